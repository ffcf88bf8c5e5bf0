"""Gardens and woods: one screen each, as wide as the widest display."""
import figure
import things
import things_small as s
import ways
from forms import BRASS, DARK, STEEL, dice, leaf, poly, slab, stroke
from inside import BESIDE, room_map, thing_sizes
from outside import broad_tree, chimney, fence, gable, glow, hedge, lamp_post, pine, pines, ridge, shade, sky, slope, steps, walls, window
from svg import LAMP, PALE, at, box, disc, mix, oval, path, tone

A, B = -BESIDE, 1920 + BESIDE
GROUND = 880                                     # where things stand; people's soles are 80 lower


def behind(moon, seed, near=True):
    """Sky, mountains, a far wood and the mist before it."""
    out = sky(A, B, moon) + ridge(A, B, 600, 330, 230, '#27474b', '#7fa39f', seed) + ridge(A, B, 680, 190, 170, '#1f3a3e', None, seed + 1)
    if near:
        out += pines(A, B, 800, 150, 300, '#1b3535', 62, seed + 2)
    return out + shade('mist', (0, PALE[0], 0), (.5, PALE[0], .26), (1, PALE[0], 0)) + box(A, 600, B - A, 260, 'url(#mist)')


def meadow(colour='#243b36', y=GROUND - 40, seed=1):
    luck = dice('meadow', seed)
    out = shade('lawn', (0, colour, 1), (1, '#0b1214', 1)) + path(f'M{A} {y + 10}Q{200} {y - 14} 960 {y}T{B} {y + 4}V1080H{A}z', 'url(#lawn)')
    for _ in range(260):
        x, z = luck.uniform(A, B), luck.uniform(y + 14, 1070)
        out += leaf(x, z, luck.uniform(-26, 26), luck.uniform(12, 26) * (.6 + (z - y) / 300), 3, mix(colour, '#56837a', luck.uniform(.1, .45)))
    return out


def big_trunk(x, y, wide, colour='#2f2420', top=-20):
    return path(f'M{x - wide * .5:g} {top}Q{x - wide * .36:g} {y * .6:g} {x - wide * .46:g} {y - 60:g}Q{x - wide * .6:g} {y - 14:g} {x - wide * .95:g} {y:g}H{x + wide * .95:g}Q{x + wide * .6:g} {y - 16:g} {x + wide * .46:g} {y - 70:g}Q{x + wide * .36:g} {y * .6:g} {x + wide * .5:g} {top}z', colour) \
        + path(f'M{x + wide * .1:g} {top}Q{x + wide * .04:g} {y * .6:g} {x + wide * .12:g} {y:g}H{x + wide * .95:g}Q{x + wide * .6:g} {y - 16:g} {x + wide * .46:g} {y - 70:g}Q{x + wide * .36:g} {y * .6:g} {x + wide * .5:g} {top}z', tone(colour, .72))


def rock(x, y, w, h, colour='#4b5a5a'):
    return poly([(x - w / 2, y), (x - w * .4, y - h * .6), (x - w * .08, y - h), (x + w * .28, y - h * .78), (x + w / 2, y)], colour) + poly([(x - w * .08, y - h), (x + w * .28, y - h * .78), (x + w / 2, y), (x + w * .06, y)], tone(colour, .74))


def rebeccas_garden():
    """Behind her wall: roses, vegetables, and the back of the house, half eaten by ivy."""
    out = behind(1010, 61) + hedge(A, 420, GROUND - 10, 260, '#1b332e') + hedge(520, 1330, GROUND - 10, 190, '#1d3730') + broad_tree(200, GROUND, 560, '#1f3a34') + broad_tree(1120, GROUND - 30, 430, '#24413a')
    out += walls(1330, B - 1330, 700, '#35504f', 28, GROUND, .9) + window(1760, 330, 130, 160, True, '#182626', '#8a3444') + window(1760, 620, 130, 150, False, '#182626') + window(2020, 620, 130, 150, False, '#182626') + window(2020, 330, 130, 160, False, '#182626') + slab(1318, 150, 24, GROUND - 150, '#223535')
    out += meadow('#2a453c', seed=61) + path(f'M330 {GROUND + 14}q500 -34 1100 0l120 70q-700 -40 -1340 0z', '#4b5a55', 'opacity=".5"')
    out += slab(1118, GROUND - 70, 150, 12, '#8a6a4a', 3) + slab(1130, GROUND - 118, 128, 12, '#8a6a4a', 3) + slab(1134, GROUND - 62, 12, 62, '#6a5038') + slab(1242, GROUND - 62, 12, 62, '#5a442f')
    return out + at(512, GROUND - 250, s.lantern(40, 66, things.tones['rg'], None)) + glow(512, GROUND - 240, 190, LAMP, .4) + slab(508, GROUND - 220, 8, 220, '#23302f')


def suco_garden():
    """The boys' side of the house: a drive, a hose, thorns where the ball always lands."""
    out = behind(560, 71) + hedge(A, 980, GROUND - 6, 170, '#1d3730') + broad_tree(120, GROUND, 520, '#24413a') + broad_tree(930, GROUND - 16, 400, '#1f3a34')
    out += walls(1060, B - 1060, 560, '#6a5a38', 27, GROUND, .86) + slope(1060, B - 1060 + 200, GROUND - 560, 190, '#3f3426', 34, 150) + window(1082, 420, 116, 130, True, '#2f2519', '#4d7a78') + window(1500, 420, 116, 130, False, '#2f2519') + window(1800, 420, 116, 130, True, '#2f2519', '#c2573c')
    out += slab(1560, GROUND - 236, 560, 236, '#59684f', 3, cut=.94) + ''.join(box(1572, GROUND - 222 + i * 44, 536, 4, '#465441') for i in range(5)) + glow(1320, 560, 220, LAMP, .4) + slab(1306, 524, 28, 22, '#f7dca0', 4)
    return out + meadow('#2f4636', seed=71) + poly([(1500, GROUND - 30), (2280, GROUND - 30), (2280, 1080), (1380, 1080)], '#3f4a4a') + stroke(f'M300 {GROUND - 150}h180M300 {GROUND - 150}v150M480 {GROUND - 150}v150', '#b9c6c4', 8)


def campfire(x, y):
    """Black stones round cold ashes, and two logs to sit on."""
    log = lambda cx, cy, w: slab(cx - w / 2, cy - 34, w, 34, '#5a4034', 17, cut=.9) + disc(cx + w / 2 - 17, cy - 17, 15, '#8a6a4a') + disc(cx + w / 2 - 17, cy - 17, 8, '#6d4f38')
    ring = ((-92, 4), (-70, -14), (-34, -24), (6, -26), (44, -22), (76, -10), (94, 8), (66, 24), (24, 32), (-20, 32), (-62, 22))
    out = oval(x, y + 4, 96, 26, '#1a1f1f') + oval(x - 8, y + 2, 58, 13, '#59625f') + stroke(f'M{x - 40} {y + 8}L{x + 34} {y - 12}M{x - 30} {y - 12}L{x + 44} {y + 10}', '#14100e', 11)
    return log(x - 200, y + 6, 170) + log(x + 214, y + 12, 150) + out + ''.join(oval(x + dx, y + dy, 19, 13, '#2b3433') + oval(x + dx - 4, y + dy - 4, 11, 6, '#4b5a5a') for dx, dy in sorted(ring, key=lambda p: p[1]))


def clearing():
    """A circle without trees, and somebody's campfire."""
    out = behind(960, 81) + pines(A, 560, GROUND - 10, 420, 760, '#15292a', 84, 82) + pines(1390, B, GROUND - 10, 420, 760, '#15292a', 84, 83)
    out += meadow('#2f4f48', seed=81) + shade('ray', (0, PALE[1], .26), (1, PALE[1], 0)) + poly([(860, 0), (1060, 0), (1420, 960), (520, 960)], 'url(#ray)') + oval(960, 930, 470, 40, PALE[1], 'opacity=".13"')
    out += ''.join(rock(x, y, w, w * .6) for x, y, w in ((640, 892, 90), (760, 878, 66), (1300, 884, 80), (1370, 900, 110), (900, 868, 50)))
    out += campfire(830, 930) + ''.join(disc(x, y, r, c) for x, y, r, c in ((1250, 850, 58, '#1b332e'), (1330, 842, 74, '#1f3a34'), (1404, 856, 52, '#1b332e')))
    return out + big_trunk(-150, 1000, 150) + big_trunk(1960, 1010, 170)


def overlook():
    """The whole valley: one street, and a light in every window. The lake is hidden by the trees below."""
    luck = dice('town below')
    out = sky(A, B, 520) + ridge(A, B, 520, 300, 260, '#2b4d51', '#8fb0ab', 91) + ridge(A, B, 600, 170, 190, '#23433f', None, 92) + path(f'M{A} 640Q960 560 {B} 640V1080H{A}z', '#1d3737')
    out += glow(1000, 690, 560, LAMP, .22, .22) + path('M330 716Q1000 668 1560 704L1568 716Q1000 684 330 730z', '#56837a', 'opacity=".55"')
    for i in range(11):                              # as the street has them, seen from above
        x, y = 400 + i * 108 + luck.uniform(-14, 14), 704 - 22 * (1 - ((i - 5) / 5) ** 2) + luck.uniform(-3, 3)
        w, h = luck.uniform(46, 64), luck.uniform(26, 36)
        out += box(x, y - h, w, h, '#2c3f42') + box(x + w * .6, y - h, w * .4, h, '#22343a') + poly([(x - 6, y - h), (x + w * .3, y - h - 20), (x + w * .7, y - h - 20), (x + w + 6, y - h)], '#182a2d')
        out += ''.join(box(x + w * u, y - h * .72, 8, 10, LAMP) for u in (.2, .66)) + glow(x + w * .45, y - h * .5, 44, LAMP, .5)
    out += pines(A, B, 800, 40, 74, '#1b3535', 30, 94) + pines(A, B, 860, 60, 130, '#152a2b', 40, 93) + shade('mist', (0, PALE[0], 0), (.5, PALE[0], .2), (1, PALE[0], 0)) + box(A, 720, B - A, 160, 'url(#mist)')
    out += path(f'M{A} {GROUND - 30}H1560l40 34l-26 60l60 46l-20 90H{A}z', '#39494a') + path(f'M1560 {GROUND - 30}l40 34l-26 60l60 46l-20 90H1480l30 -120z', '#283536') + path(f'M{A} {GROUND - 34}H1566v16H{A}z', '#3f5a4d')
    return out + ''.join(slab(x, GROUND - 108, 14, 86, '#5a4034') for x in range(-330, 1300, 150)) + slab(A, GROUND - 96, 1590, 11, '#6d4a38', cut=.98) + slab(A, GROUND - 58, 1590, 11, '#5a3d2e', cut=.98) + big_trunk(-120, 1000, 130) + pine(150, GROUND - 20, 560, '#15292a')


def bent_pine(x, y):
    """The wind has always come from the left."""
    out = path(f'M{x - 16} {y}Q{x - 20} {y - 150} {x + 40} {y - 270}Q{x + 80} {y - 340} {x + 150} {y - 372}L{x + 152} {y - 362}Q{x + 96} {y - 324} {x + 62} {y - 256}Q{x + 16} {y - 140} {x + 18} {y}z', '#3a2a25')
    out += path(f'M{x - 16} {y - 26}Q{x - 18} {y - 4} {x - 44} {y + 6}H{x + 48}Q{x + 20} {y - 4} {x + 17} {y - 26}z', '#3a2a25')
    out += stroke(f'M{x + 6} {y - 150}Q{x + 40} {y - 186} {x + 84} {y - 188}M{x + 30} {y - 240}Q{x + 70} {y - 262} {x + 120} {y - 262}M{x + 78} {y - 318}Q{x + 120} {y - 326} {x + 176} {y - 322}', '#3a2a25', 8)
    for dx, dy, w, h, c in ((26, -180, 128, 34, '#1b3535'), (-16, -232, 92, 24, '#1b3535'), (48, -254, 168, 42, '#1f3d3a'), (20, -306, 112, 30, '#1b3535'), (88, -318, 186, 42, '#234541'), (66, -364, 150, 34, '#1f3d3a')):
        a, b = x + dx, y + dy                        # needles that the wind combs to the right
        teeth = ''.join(f'L{a + w * k:.0f} {b + h * t:.0f}' for k, t in ((1.1, -.12), (.86, .2), (.9, .42), (.64, .28), (.62, .56), (.42, .32), (.34, .6), (.2, .26), (-.04, .3)))
        out += path(f'M{a:.0f} {b:.0f}Q{a + w * .3:.0f} {b - h * .9:.0f} {a + w:.0f} {b - h * .4:.0f}{teeth}z', c) + path(f'M{a:.0f} {b:.0f}Q{a + w * .3:.0f} {b - h * .9:.0f} {a + w:.0f} {b - h * .4:.0f}L{a + w * .5:.0f} {b - h * .2:.0f}z', tone(c, 1.22))
    return out


def bench(x, y):
    """For whoever likes to look down."""
    return (''.join(slab(x + dx, y - 54, 10, 54, '#39494a') for dx in (10, 176)) + slab(x, y - 62, 196, 13, '#7a5a44', 3) + slab(x, y - 108, 196, 12, '#7a5a44', 3)
            + slab(x, y - 88, 196, 12, '#6d4f3c', 3) + ''.join(slab(x + dx, y - 112, 9, 56, '#39494a') for dx in (12, 176)))


def cliffs():
    """Where the mountain stops. Sean walks his dog here, if it is a dog."""
    out = sky(A, B, 1500) + ridge(A, B, 640, 300, 260, '#2b4d51', '#8fb0ab', 95) + shade('mist', (0, PALE[0], 0), (.5, PALE[0], .34), (1, PALE[0], 0)) + box(A, 560, B - A, 420, 'url(#mist)')
    out += ridge(1400, B, 880, 120, 130, '#2b4d51', None, 97) + shade('depth', (0, '#7fa39f', 0), (.45, '#7fa39f', .38), (1, '#afc4c1', .5)) + box(1300, 700, B - 1300, 380, 'url(#depth)')
    out += path('M1700 1080Q1790 1040 1900 1036T2080 1004Q2150 992 2280 996V1006Q2160 1004 2096 1018T1920 1052Q1830 1058 1760 1080z', '#dfeceb', 'opacity=".5"')     # the river, far below
    out += ''.join(pine(x, y, 22 + (y - 960) * .34, '#2b4a48') for x, y in ((1690, 1010), (1726, 1048), (1790, 1004), (1838, 1016), (1880, 1072), (1960, 986), (1996, 1070), (2040, 1052), (2110, 1066), (2170, 976), (2210, 1052)))
    face = f'M1480 {GROUND - 24}L1640 {GROUND - 26}L1672 {GROUND - 4}L1644 {GROUND + 22}L1662 {GROUND + 62}L1612 {GROUND + 96}L1624 {GROUND + 140}L1570 1080H1380z'
    out += path(f'M{A} {GROUND - 20}L700 {GROUND - 34}L1640 {GROUND - 26}L1672 {GROUND - 4}L1600 {GROUND + 10}L1500 {GROUND + 70}L1440 1080H{A}z', '#4b5a5a') + path(face, '#2a383c')
    out += path(f'M1600 {GROUND + 10}L1672 {GROUND - 4}L1644 {GROUND + 22}L1662 {GROUND + 62}L1580 {GROUND + 70}z', '#3d4d50') + stroke(f'M1556 {GROUND + 40}L1650 {GROUND + 24}M1520 {GROUND + 92}L1618 {GROUND + 92}M1490 {GROUND + 140}L1606 {GROUND + 150}', '#1c282b', 5)
    luck = dice('cracks')
    out += ''.join(stroke(f'M{x:g} {luck.uniform(900, 1040):g}l{luck.uniform(40, 120):g} {luck.uniform(-12, 12):g}l{luck.uniform(30, 90):g} {luck.uniform(-10, 10):g}', '#39474a', 4) for x in range(-300, 1400, 120))
    out += ''.join(rock(x, y, w, h) for x, y, w, h in ((640, 866, 200, 120), (930, 862, 130, 70), (1290, 864, 220, 130), (60, 870, 260, 190)))
    out += bent_pine(1452, GROUND - 14) + bench(1010, GROUND + 4) + ''.join(leaf(x + dx, 874 + dy, a, 30 + dy, 4, '#3f5f57') for x in (120, 540, 700, 905, 1180, 1290, 1560) for dx, dy, a in ((-10, 2, -24), (-3, 6, -8), (4, 4, 10), (10, 1, 26)))
    return out + pine(-90, GROUND - 10, 620, '#15292a') + pine(476, GROUND - 14, 380, '#1b3535') + pine(-260, GROUND, 700, '#132525')


def treehouse():
    """A house in the oldest tree, and a rope that somebody used today."""
    out = behind(760, 101) + pines(A, 700, GROUND - 12, 360, 640, '#15292a', 90, 102) + meadow('#2c4740', seed=101)
    x = 1640
    out += big_trunk(x + 90, 960, 250, '#3f2e26') + poly([(x - 380, 330), (x + 40, 300), (x + 60, 360), (x - 380, 356)], '#3a2a23')
    out += slab(x - 300, 330, 700, 26, '#7a5a44', 3, cut=.9) + slab(x - 230, 130, 430, 200, '#8a6a4a', 2) + ''.join(box(x - 230, 130 + i * 26, 430, 3, '#6a5038') for i in range(8)) + poly([(x - 270, 140), (x - 20, 10), (x + 240, 140)], '#4a3628') + poly([(x - 20, 10), (x + 240, 140), (x + 40, 140)], '#38281e')
    out += window(x - 170, 190, 96, 90, True, '#3a2a20', '#6a6a3a') + slab(x + 20, 196, 90, 134, '#5a4034', 3) + ''.join(slab(x - 296 + i * 62, 268, 10, 64, '#8a6a4a') for i in range(2)) + slab(x - 300, 262, 76, 10, '#9a7a58', 3)
    out += ''.join(disc(cx, cy, r, c) for cx, cy, r, c in ((x - 60, -30, 190, '#1b332e'), (x + 260, 40, 210, '#1f3a34'), (x + 460, 170, 190, '#1b332e'), (x - 330, 20, 130, '#1f3a34'), (x + 140, -80, 230, '#24413a')))
    return out + poly([(1000, 332), (x - 290, 316), (x - 290, 344)], '#3a2a23') + glow(x - 120, 240, 240, LAMP, .4) + big_trunk(-140, 1000, 160)


def fasttravel():
    """The way up through the wood."""
    out = behind(700, 111) + pines(A, B, 860, 420, 720, '#1b3535', 110, 112) + meadow('#2c4740', 800, 111) + path(f'M{A} 960Q500 850 960 880T{B} 820V890Q1500 960 960 950T{A} 1060z', '#56837a', 'opacity=".4"')
    return out + ''.join(big_trunk(x, 1010, w) for x, w in ((-200, 170), (420, 120), (1500, 150), (2130, 180))) + rock(1180, 880, 150, 80)


places = {'room_rebeccas_garden': rebeccas_garden, 'room_sucohouse_garden': suco_garden, 'room_clearing': clearing, 'room_overlook': overlook, 'room_cliffs': cliffs, 'room_treehouse': treehouse, 'room_fasttravel': fasttravel}


def draw(name):
    out, sizes = places[name](), thing_sizes()
    _, placed = room_map(name)
    for kind, x, y in placed:
        if kind in ways.leads:
            out += at(x, y, ways.ways[ways.leads[kind]])
    for kind, x, y in placed:
        if kind.startswith('obj_i_') and things.known(kind)[0] not in things.apart:
            w, h = sizes['spr_' + kind[4:]]
            out += (oval(x, y + h / 2 - 2, w * .5, 10, '#000000', 'opacity=".3"') if y + h / 2 > GROUND - 30 else '') + at(x, y, things.draw(kind, w, h))
    return out + shade('dark', (0, '#0b1113', .3), (.3, '#0b1113', 0), (.8, '#0b1113', 0), (1, '#0b1113', .7)) + box(A, 0, B - A, 1080, 'url(#dark)')
