"""The dreams of Reuben, of the two animals and of Dadar. Places are those of the room."""
import math

import animals
from dreams_moods import MOODS, red_sun, shade, sky
from figure import arm, person, pose
from mindwords import blend, blob, clipped, cloud, dice, drift, ground, hills, poly, shine, sun, threads, veil
from svg import INK, RED, at, box, disc, line, mix, oval, path, polar, tone

# ------------------------------------------------------------------------------------------------------ Reuben


COPPER = 'M640 930Q520 640 640 420Q740 250 900 214Q930 150 1020 144Q1110 150 1140 214Q1300 250 1400 420Q1520 640 1400 930Q1020 1010 640 930z'


def reuben_truth(m):
    """A cave, and in it a still as large as a chapel. Something in the copper is awake."""
    teeth = lambda y, s, n, h, c, seed: ''.join(poly(((x, y), (x + w, y), (x + w * .5 + d, y + s * t)), c) for x, w, t, d in ((-400 + i * 2800 / n, 2800 / n * 1.1, dice(seed, i).uniform(.4, 1) * h, dice(seed, i, 'd').uniform(-20, 20)) for i in range(n)))
    copper, dark, pale = '#a05c38', '#6b3a26', '#e09a68'
    neck = line('M1020 190Q1020 40 1240 60Q1500 90 1640 330', copper, 74) + line('M1040 160Q1060 62 1240 78Q1480 104 1622 336', dark, 26) + line('M1000 180Q1010 22 1240 40', pale, 9)
    ridges = line('M612 560Q1020 640 1428 560M640 800Q1020 880 1400 800M890 222Q1020 258 1150 222', dark, 12) + ''.join(disc(x, y, 9, pale) + disc(x + 2, y + 2, 6, dark) for x, y in ((660, 590), (760, 612), (880, 626), (1160, 626), (1280, 612), (1380, 590), (690, 828), (800, 850), (1240, 850), (1350, 828)))
    pot = path(COPPER, copper) + clipped(COPPER, path('M1090 100Q1340 420 1180 1010H1600V100z', dark) + line('M700 470Q760 320 900 270', pale, 20) + line('M668 540Q674 516 680 500', pale, 20))
    tub = box(1560, 330, 190, 590, '#4a3a33', 14) + box(1670, 330, 80, 590, '#382b26', 14) + ''.join(line(f'M1572 {400 + i * 84}Q1655 {434 + i * 84} 1738 {400 + i * 84}', '#b8704a', 17) for i in range(6)) + box(1552, 470, 206, 16, '#7d8f8c') + box(1552, 760, 206, 16, '#7d8f8c') + line('M1750 880h70v34', '#b8704a', 16)
    jar = box(1786, 936, 76, 92, '#cfeff5', 12, 'opacity=".45"') + box(1791, 982, 66, 42, '#5cdbee', 8, 'opacity=".85"') + shine(1824, 990, 120, 90, '#5cdbee', .45) + path('M1820 914q9 16 0 22q-9 -6 0 -22z', '#5cdbee')
    flowers = ''.join(at(x, y, line(f'M0 0Q{t} -30 {t * 1.4} -{h}', '#2f6f66', 5) + at(t * 1.4, -h, ''.join(oval(*polar(11, k * 72), 10, 7, '#5c8fee', f'transform="rotate({k * 72},{polar(11, k * 72)[0]:.0f},{polar(11, k * 72)[1]:.0f})"') for k in range(5)) + disc(0, 0, 5, '#e9f6ff'))) for x, y, t, h in ((520, 946, -8, 62), (552, 950, 6, 84), (584, 946, 12, 50), (1460, 948, -10, 74), (1492, 944, 8, 54)))
    fire = shine(1020, 960, 620, 150, '#5cdbee', .6) + ''.join(path(f'M{x - w} 966Q{x - w} {966 - h * .5:.0f} {x} {966 - h}Q{x + w} {966 - h * .5:.0f} {x + w} 966z', c) for x, w, h, c in ((760, 34, 76, '#2f8fa8'), (880, 40, 96, '#5cdbee'), (1010, 46, 84, '#2f8fa8'), (1140, 38, 100, '#5cdbee'), (1270, 34, 72, '#2f8fa8'))) + ''.join(oval(x, 968, 74, 34, '#16232a') for x in (640, 770, 910, 1060, 1200, 1330, 1420))
    return (sky(m) + shine(1020, 560, 1000, 520, '#2f6f80', .7) + teeth(0, 1, 17, 400, '#16232a', 'a') + teeth(940, -1, 15, 300, '#1b2c34', 'b') + teeth(0, 1, 26, 220, '#0a0e10', 'c') + neck + tub + pot + ridges + ground(950, m.ground, 'rt', edge='#33505a', wave=5)
            + fire + flowers + jar)


def cave_eye(sprite, frame):
    """It opens in the middle of the copper, as large as a door; drawn from x -360."""
    if frame == 0:
        return ''
    t = (0, .12, .42, .78, 1)[frame]
    up, low = 190 * t, 160 * t
    shape = f'M690 566Q1020 {566 - up * 1.9:.0f} 1350 552Q1020 {566 + low * 1.9:.0f} 690 566z'
    veins = ''.join(threads(x, 566, x + d * 150, 566 + e, '#e0607a', 5, 'eye', i, splits=3, spread=18) for i, (x, d, e) in enumerate(((712, 1, -34), (730, 1, 38), (1326, -1, -34), (1310, -1, 40))))
    iris = disc(1020, 562, 152, '#12333d') + disc(1020, 562, 142, '#5cdbee') + ''.join(line('M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(1020 + polar(62, d)[0], 562 + polar(62, d)[1], 1020 + polar(134, d)[0], 562 + polar(134, d)[1]), '#1f8fa8', 6) for d in range(0, 360, 15)) + oval(1020, 562, 42, 98, INK) + oval(974, 502, 26, 18, '#ffffff')
    lid = f'M664 566Q1020 {566 - max(70, up * 2.3):.0f} 1376 550Q1020 {566 + max(60, low * 2.3):.0f} 664 566z'
    lashes = ''.join(line(f'M{1020 + x} {566 - up * 1.02 * (1 - (x / 360) ** 2):.0f}l{x * .16:.0f} {-46 + abs(x) * .05:.0f}', '#4a2618', 11) for x in range(-240, 241, 80))
    return at(360, 0, shine(1020, 566, 800, 520, '#5cdbee', .4 * t) + lashes + path(lid, '#7a4229') + path(shape, '#eaf8fa', 'stroke="#3a1e12" stroke-width="13"') + clipped(shape, veins + iris + path(f'M660 {566 - up * 1.9:.0f}H1380V{566 - up * .55:.0f}Q1020 {566 - up * 1.1:.0f} 660 {566 - up * .5:.0f}z', '#0a0e10', 'opacity=".25"')))


def bar(m, wood, lit):
    """The bar In the Rocks, as all his dreams have it."""
    shelves = ''.join(box(560, y, 800, 16, tone(wood, .8)) + ''.join(path(f'M{x - 13} {y}V{y - 52}Q{x - 13} {y - 62} {x - 6} {y - 70}V{y - 92}H{x + 6}V{y - 70}Q{x + 13} {y - 62} {x + 13} {y - 52}V{y}z', c) for x, c in ((590 + i * 45, ('#56837a', '#b8793f', '#8f3b45', '#c9a25a')[(i * 7 + y) % 4]) for i in range(17))) for y in (380, 520, 660))
    counter = box(420, 770, 1080, 30, wood) + box(450, 800, 1020, 130, tone(wood, .72)) + ''.join(box(470 + i * 143, 816, 120, 100, tone(wood, .6), 4) for i in range(7))
    lamps = ''.join(line(f'M{x} 0V190', m.ink, 5) + shine(x, 240, 240, 200, lit, .65) + path(f'M{x - 54} 240Q{x - 40} 190 {x} 190Q{x + 40} 190 {x + 54} 240z', lit) for x in (620, 960, 1300))
    stools = ''.join(box(x - 34, 850, 68, 14, m.ink, 6) + box(x - 5, 862, 10, 80, m.ink) + box(x - 30, 936, 60, 8, m.ink, 4) for x in (540, 800, 1120, 1380))
    return shelves + counter + lamps + stools


def reuben_unc(m):
    """The bar, as far as the fog lets it be seen."""
    luck, stones = dice('bar stones'), ''
    for row, y in enumerate(range(-30, 900, 84)):            # courses of stones that fit each other
        x = -400 - luck.uniform(0, 80)
        while x < 2300:
            w = luck.uniform(84, 190)
            stones += path(blob(x + w / 2, y + 42, w / 2 - 5, 38, .05, 'stone', row, round(x), n=8), mix('#4a3b34', '#6f5d4c', min(1, row / 9 + luck.uniform(-.12, .12)) if row else .1))
            x += w
    return sky(m) + stones + bar(m, '#5d3f2b', '#f3c77a') + veil(-360, 930, 2640, 150, (0, '#4a3a30'), (1, m.ground)) + line('M-360 932H2280', '#7d6a5a', 6)


def bar_fog(sprite, frame):
    if sprite.name.endswith('top'):
        return shine((0, -60, 50)[frame], 0, (270, 240, 280)[frame], (90, 120, 70)[frame], '#e6dccb', .26)
    return shine((-40, 60, 0)[frame], 0, (250, 220, 286)[frame], (110, 150, 90)[frame], '#e6dccb', .38) + shine((120, -110, 90)[frame], 40, 150, 70, '#c9bda8', .34)


def negative(sprite, frame):
    """The same bar when the light turns round: what was dark is pale, and under the stones are bones."""
    m = MOODS['reuben_unc']._replace(ink='#f7e9ec')
    ribs = ''.join(path(f'M{x} 930Q{x - s * 150} 520 {x + s * 30} {170 + i * 14}', 'none', f'stroke="#f7e9ec" stroke-width="{26 - i}" stroke-linecap="round"') for i, (x, s) in enumerate((x, s) for x, s in ((-250, 1), (-90, 1), (80, 1), (260, 1), (2170, -1), (2010, -1), (1840, -1), (1660, -1))))
    skull = at(960, 170, path('M-130 30Q-150 -130 0 -140Q150 -130 130 30Q120 70 90 76V120H-90V76Q-120 70 -130 30z', '#f7e9ec') + path('M-84 -10Q-50 -50 -20 -6Q-30 34 -62 30Q-88 20 -84 -10zM84 -10Q50 -50 20 -6Q30 34 62 30Q88 20 84 -10zM0 30L-14 62H14z', '#8f1233') + line('M-60 84V116M-30 84V116M0 84V116M30 84V116M60 84V116', '#8f1233', 5))
    return veil(-1320, -540, 2640, 1080, (0, '#3a0a18'), (.6, '#8f1233'), (1, '#f0a3b3')) + at(-960, -540, ribs + bar(m, '#f0c9d0', '#3a0a18') + skull + path('M-360 930H2280V1080H-360z', '#f0c9d0') + line('M-360 932H2280', '#8f1233', 7))


def reuben_lie(m):
    """A stage. Before it stand ten thousand people; at the very back one sits at a counter and doesn't look up."""
    folds = ''.join(path(f'M{x} -10Q{x + 20 * s} 460 {x - 6 * s} 925H{x + 74 * s}Q{x + 66 * s} 460 {x + 80 * s} -10z', c) for s, x0 in ((1, -360), (-1, 2280)) for i, c in enumerate(('#5a1526', '#43101d', '#5a1526', '#43101d')) for x in (x0 + i * 76 * s,))
    truss = box(-360, 70, 2640, 12, '#2b2027') + box(-360, 118, 2640, 12, '#2b2027') + line(''.join(f'M{x} 76l40 48l40 -48' for x in range(-360, 2280, 80)), '#2b2027', 6)
    tower = lambda x: ''.join(at(x, 925 - k * 150, box(-84, -146, 168, 142, '#1b1318', 8) + disc(0, -76, 52, '#2b2027') + disc(0, -76, 22, '#120b0f') + disc(-62, -126, 6, RED)) for k in range(3))
    drums = at(1330, 925, disc(0, -110, 92, '#2b2027') + disc(0, -110, 78, '#e9d9cf') + disc(0, -110, 30, RED) + box(-190, -176, 96, 66, '#6b1f30', 8) + box(94, -176, 96, 66, '#6b1f30', 8) + line('M-210 -250h110M100 -260h116M-150 -250V-20M160 -260V-20', '#c9a25a', 8))
    back = shade('alex', 'reuben_lie', top='#5a2a2a', skin='#8a5a48', hair='#2b1518', legs='#2b1518', accent='#5a2a2a')
    counter = at(1640, 560, shine(0, 10, 330, 250, '#f3c77a', .5) + path('M0 -150V-96M-44 -70Q-36 -98 0 -98Q36 -98 44 -70z', '#f3c77a', 'stroke="#f3c77a" stroke-width="4"') + ''.join(box(x, -34 - h, 11, h, c, 3) for x, h, c in ((-120, 30, '#56837a'), (-98, 38, '#b8793f'), (-76, 28, '#8f3b45'), (66, 36, '#56837a'), (90, 30, '#c9a25a'), (112, 38, '#8f3b45')))
                 + box(-150, -34, 300, 8, '#8a5a3a') + box(-160, 40, 320, 14, '#a8703f', 3) + at(0, 42, person(back, pose(view='back', near=arm(30, 60), far=arm(-30, -60), nod=6)), 0, .5) + box(-150, 54, 300, 62, '#5d3a2a') + path('M-170 116H170L120 150H-120z', '#2b1518'))
    crowd = ''.join(at(x, 1076 + dice('crowd', x).uniform(-16, 14), oval(0, -30, 30, 36, m.ink) + box(-44, 0, 88, 70, m.ink, 26) + (line('M30 10L54 -92', m.ink, 20) if dice('crowd', x, 'h').random() < .55 else '') + (line('M-30 10L-50 -84', m.ink, 20) if dice('crowd', x, 'g').random() < .3 else '')) for x in range(-340, 2290, 82))
    return sky(m) + truss + folds + tower(-60) + tower(1980) + counter + drums + veil(-360, 920, 2640, 160, (0, '#3a2028'), (1, m.ground)) + line('M-360 922H2280', '#7a3a48', 7) + crowd


def stab_light(sprite, frame):
    """Six lamps over the stage; each chord lights the next one, with a flash."""
    x = (300, 560, 820, 1080, 1340, 1600)[frame]
    colour = (RED, '#ffb13d', '#ff6fa0', RED, '#ffb13d', '#ff6fa0')[frame]
    foot = 780 + (x - 950) * .35
    cone = ((x - 20, 160), (x + 20, 160), (foot + 190, 960), (foot - 190, 960))
    if sprite.name.endswith('3'):
        return shine(x, 190, 300, 240, '#ffffff', .8) + poly(cone, '#ffffff', 'opacity=".5"')
    return poly(cone, colour, 'opacity=".24"') + oval(foot, 960, 190, 24, colour, 'opacity=".35"') + shine(x, 170, 130, 110, colour, .9) + at(x, 150, path('M-30 -30H30L22 26H-22z', '#120b0f') + oval(0, 26, 22, 8, '#fff3e0'), (foot - x) * -.03)


def stage_nerves(sprite, frame):
    return ''.join(threads(x, -540, x + d, 60, '#5a1f2e', 17, 'rl', i, splits=5, spread=80, opacity=.5) for i, (x, d) in enumerate(((-1150, 120), (1130, -110))))


# -------------------------------------------------------------------------------------------------------- Coop


def bone(x, y, s, c, turn=0):
    return at(x, y, box(-60, -13, 120, 26, c) + ''.join(disc(a, b, 19, c) for a in (-62, 62) for b in (-13, 13)) + box(-50, 2, 100, 11, tone(c, .86)), turn, s)


def coop_truth(m):
    """Her garden, forty centimetres high: what is grass to others is a forest."""
    blade = lambda x, h, w, bend, c: at(x, 945, path(f'M{-w} 0Q{-w * .9 + bend * .1:.0f} {-h * .6:.0f} {bend} {-h}Q{w * .9 + bend * .3:.0f} {-h * .55:.0f} {w} 0z', c) + path(f'M0 0Q{bend * .25:.0f} {-h * .58:.0f} {bend} {-h}Q{w * .9 + bend * .3:.0f} {-h * .55:.0f} {w} 0z', tone(c, .9)))
    luck = dice('blades')
    grass = ''.join(blade(x + luck.uniform(-30, 30), luck.uniform(*high), luck.uniform(*wide), luck.uniform(-110, 110), c)
                    for c, step, high, wide in (('#b9cc8f', 64, (260, 520), (13, 22)), ('#9db56f', 150, (200, 430), (16, 26))) for x in range(-360, 2300, step))
    daisy = lambda x, h, d, s: at(x, 945, line(f'M0 0Q{d} {-h * .5} {d * .4} {-h}', '#7f9a52', 12) + at(d * .4, -h, ''.join(oval(*polar(46, k * 30), 27, 11, '#ffffff', f'transform="rotate({k * 30},{polar(46, k * 30)[0]:.0f},{polar(46, k * 30)[1]:.0f})"') for k in range(12)) + disc(0, 0, 25, '#f2c23a') + path('M4 -25A25 25 0 0 1 -4 25z', '#d9a22a'), 0, s, s * .8))
    grass += daisy(130, 610, 40, 1.2) + daisy(1120, 330, -30, .8) + daisy(1590, 650, -50, 1.3)
    sunflowers = ''.join(at(x, 940, line(f'M0 0Q{d} {-h * .5} {d * .5} {-h}', '#5d7a3a', 13) + path(f'M{d * .6} {-h * .5}q60 -50 90 0q-50 30 -90 0z', '#6f8f45') + at(d * .5, -h, ''.join(oval(*polar(54, k * 30), 26, 13, '#f2c23a', f'transform="rotate({k * 30},{polar(54, k * 30)[0]:.0f},{polar(54, k * 30)[1]:.0f})"') for k in range(12)) + disc(0, 0, 36, '#6b4526'))) for x, h, d in ((-230, 560, 30), (-40, 430, -24), (1830, 480, 26), (2020, 600, -30), (2200, 450, 20)))
    hole = oval(1240, 975, 120, 20, '#2b2316') + path('M1330 975Q1390 900 1450 975z', '#6b5130') + bone(1400, 938, .5, m.paper, -24)
    return sky(m) + red_sun(700, 330, 150, m) + drift(-360, 2280, 90, 280, 40, m.paper, 5, 'ct', rows=6, gap=80) + hills(-360, 2280, 900, 150, 340, '#c3d49b', 'ct') + grass + sunflowers + ground(938, m.ground, 'ct', edge='#a3b87f') + hole


def garden_wall(sprite, frame):
    """Pieces of the garden wall that have come loose."""
    k = int(sprite.name[-1])
    w, h = ((300, 210), (240, 290), (360, 170))[k - 1]
    out = box(-w / 2, -h, w, h, '#c9b48a')
    rows = round(h / 42)
    for row in range(rows):
        y, high = -h + row * h / rows, h / rows - 6
        for col in range(-1, w // 76 + 1):
            x = max(-w / 2, -w / 2 + col * 76 + row % 2 * 38)
            r = min(w / 2, -w / 2 + (col + 1) * 76 + row % 2 * 38)
            if r - x > 12:
                out += box(x + 3, y + 3, r - x - 6, high, ('#b8794f', '#a86a45', '#c28a5f')[(row + col) % 3], 3)
    return out + poly(((w * .1, -h), (w / 2, -h), (w / 2, 0), (0, 0)), '#000', 'opacity=".13"') + poly(((-w / 2, 0), (w / 2, 0), (w * .2, 70), (-w * .1, 40), (-w * .3, 66)), '#8f5a3b') + ''.join(line(f'M{x} {-h}q{d} -26 {d * 2} -44', '#5d7a3a', 6) for x, d in ((-w * .3, -6), (-w * .2, 5), (w * .25, 8)))


def soft_clouds(sprite, frame):
    m = MOODS['coop_truth' if 'truth' in sprite.name else 'coop_lie']
    if 'truth' in sprite.name:
        return cloud(-500, 50, 520, 120, m.paper, 'ctc', shade='#dfe8bf') + cloud(320, 70, 620, 130, m.paper, 'ctc2', shade='#dfe8bf')
    if sprite.name.endswith('cloud2'):
        return cloud(-300, 40, 560, 110, '#fff6ea', 'clc', shade='#f6cfae') + cloud(520, 66, 420, 90, '#fff6ea', 'clc2', shade='#f6cfae')
    back = sprite.name.endswith('back')
    out = ''.join(cloud(x, 60, 640, (170, 130)[not back], ('#f9c9a3', '#fff6ea')[not back], sprite.name, i, shade=('#f0a985', '#f6cfae')[not back]) for i, x in enumerate((-980, -330, 330, 980)))
    if frame:                        # the picture slips for a moment
        cuts = ((-130, -60, 60), (-60, -10, -46), (-10, 30, 30), (30, 80, -22))
        out = ''.join(clipped(f'M-1320 {a}H1320V{b}H-1320z', at(d * (1, -1, .6, -.5, .3)[frame - 1], 0, out)) for a, b, d in cuts) + ''.join(box(-900 + i * 420, -90 + (i * 53 + frame * 31) % 150, 160, 10, ('#3f8fc4', '#e0405c')[i % 2]) for i in range(5))
    return out


def dog_nerves(sprite, frame):
    return ''.join(threads(x, -200, x + d, 140, '#8fa86b', 14, 'cn', i, splits=4, spread=60, opacity=.8) for i, (x, d) in enumerate(((-900, 160), (-320, -120), (420, 130), (980, -100))))


def way_to_treehouse(m):
    """Past the bar, into the bush, left at every tree that he has left a message on: up there is a house. All feet are at 940."""
    far, near = '#2a5563', '#21464f'
    bar = at(60, 944, box(-190, -210, 380, 210, near) + path('M-220 -204L-180 -262H180L220 -204z', '#1a3a43') + box(-30, -150, 66, 150, '#3d6d78', 3) + ''.join(box(x, -150, 78, 56, '#f3c77a', 3) + box(x + 36, -150, 6, 56, near) for x in (-150, 76))
             + shine(-110, -120, 130, 90, '#f3c77a', .35) + box(-96, -262, 192, 34, '#b5d2cd', 4) + ''.join(path(f'M{x} -254h12l-3 9v9h5h-16h5v-9z', near) for x in (-60, -6, 48)))
    bush = ''.join(disc(x, y, r, c) for x, y, r, c in ((330, 900, 62, far), (400, 870, 74, near), (470, 905, 60, far), (384, 930, 50, '#2f6270')))
    trunk = path('M1196 946Q1226 800 1214 560H1276Q1268 800 1304 946z', near) + path('M1250 560H1276Q1268 800 1304 946H1262z', '#1a3a43') + line('M1222 640Q1130 590 1092 500M1270 620Q1370 580 1412 476', near, 26)
    crown = ''.join(disc(x, y, r, c) for x, y, r, c in ((1090, 470, 96, far), (1410, 460, 104, far), (1180, 370, 116, near), (1320, 360, 120, near), (1250, 300, 104, far)))
    house = box(1120, 590, 250, 14, '#b5d2cd') + box(1144, 470, 200, 120, '#3d6d78') + box(1270, 470, 74, 120, '#2f5a66') + path('M1116 476L1244 396L1372 476z', '#17333d') + box(1180, 500, 52, 48, '#f3c77a', 3) + shine(1206, 524, 110, 90, '#f3c77a', .5)
    ladder = line('M1140 604L1118 944M1180 604L1158 944', '#b5d2cd', 6) + ''.join(line(f'M{1138 - i * 2.6:.0f} {636 + i * 42}h40', '#b5d2cd', 5) for i in range(8))
    marks = at(1252, 850, bone(0, 0, .36, m.hot), 12)
    return bar + bush + trunk + crown + house + ladder + marks


def coop_unc(m):
    """What a nose sees: the air is full of ribbons, and one of them leads to her."""
    ribbons = ''.join(path(f'M-360 {y}Q{200 + i * 60} {y - 170 + i * 30} 700 {y + 60}T1500 {y - 50}T2280 {y + 40}V{y + 44}Q1900 {y - 10} 1500 {y}T700 {y + 112}T-360 {y + 46}z', c, 'opacity=".55"') for i, (y, c) in enumerate(((240, '#5cdbee'), (400, '#f3c77a'), (560, '#e08aa0'), (700, '#9fcf8f'))))
    prints = ''.join(at(x, y, oval(0, 0, 13, 10, '#0f2830') + ''.join(disc(a, -14 + abs(a) * .25, 5, '#0f2830') for a in (-13, -4, 5, 14)), 80, .9) for x, y in ((380, 990), (470, 1010), (600, 985), (700, 1012), (1240, 990), (1350, 1014), (1480, 988)))
    posts = ''.join(at(x, 940, box(-12, -h, 24, h, '#2b4d58') + box(-20, -h - 14, 40, 18, '#2b4d58', 4) + (box(-70, -h + 20, 150, 60, '#b5d2cd', 4) + bone(4, -h + 50, .5, '#17333d') if i == 1 else '')) for i, (x, h) in enumerate(((-190, 300), (1760, 380), (2090, 260))))
    return sky(m) + sun(550, 440, 170, '#e9f6f4', halo=3.2) + ribbons + hills(-360, 2280, 930, 150, 280, '#3a6d7a', 'cu') + way_to_treehouse(m) + posts + ground(938, m.ground, 'cu', edge='#5cdbee') + prints


def coop_lie_back(sprite, frame):
    """Half the size of the view: the dull way home, and after the cut the land of sausages."""
    if frame == 0:
        return veil(-660, -270, 1320, 540, (0, '#b9b4a3'), (1, '#ded8c4')) + path('M-660 150Q-200 120 200 150T660 140V270H-660z', '#8f8a76') + path('M-200 270L-20 150H20L260 270z', '#a8a28c') + ''.join(box(x, 40, 8, 110, '#66604f') for x in range(-620, 660, 110)) + line('M-660 70H660', '#66604f', 4) + line('M-660 106H660', '#66604f', 4)
    m = MOODS['coop_lie']
    sausage = lambda x, y, r, t: at(x, y, path('M-60 -14Q0 30 60 -14Q76 -6 68 8Q0 62 -68 8Q-76 -6 -60 -14z', '#a8432f') + path('M-50 -4Q0 34 50 -4', 'none', 'stroke="#d97a5a" stroke-width="5" stroke-linecap="round"'), t, r)
    rays = ''.join(poly(((0, -40), polar(900, d - 6), polar(900, d + 6)), '#ffe2c2', 'opacity=".5"') for d in range(0, 360, 30))
    trees = ''.join(box(x - 6, 10, 12, 186, '#7a4a33') + box(x + 1, 10, 5, 186, '#5d3826') + ''.join(sausage(x + dx, y, .5, t) for dx, y, t in ((-34, -10, 20), (30, -20, -30), (0, -50, 4), (-24, 30, -16), (28, 26, 24))) for x in (-540, -380, 400, 560))
    return veil(-660, -270, 1320, 540, (0, m.top), (.55, m.middle), (1, m.low)) + rays + sun(0, -40, 80, '#fff6ea') + hills(-660, 660, 170, 90, 170, '#d98a5f', 'cl', bottom=270) + trees + path('M-660 190Q-200 176 200 196T660 186V270H-660z', m.ground) + line('M-660 190Q-200 176 200 196T660 186', '#3f8fc4', 4) + ''.join(bone(x, 226, .3, '#fff6ea', t) for x, t in ((-480, 20), (-150, -14), (260, 30), (520, -24)))


# --------------------------------------------------------------------------------------------------------- cat


def cat_truth(m):
    """The backs of the town by night, as long as a chase; people are only legs and hands. The room is 3700 wide."""
    throw, far, near = dice('roofs'), '', ''
    x = -360
    while x < 4060:
        w, h = throw.randint(190, 330), throw.randint(200, 430)
        far += box(x, 900 - h, w, h, '#3a2545') + path(f'M{x - 14} {904 - h}L{x + w / 2:.0f} {900 - h - 90}L{x + w + 14} {904 - h}z', '#2f1d3a') + ''.join(box(x + a * w, 900 - h + b * 80, 34, 46, '#f3c77a' if throw.random() < .3 else '#291833') for a in (.2, .6) for b in (.5, 1.5, 2.5) if b * 80 + 50 < h)
        x += w + throw.randint(-10, 60)
    for x in range(-300, 4060, 620):
        near += box(x, 700, 300, 240, '#1f1429') + ''.join(box(x + i * 50, 690, 6, 250, '#150d1c') for i in range(7)) + box(x + 380, 760, 90, 180, '#2b1d38', 6) + box(x + 370, 744, 110, 22, '#382748', 6)
    stars = ''.join(disc(throw.uniform(-350, 4050), throw.uniform(0, 460), throw.uniform(1.5, 4), m.paper) for _ in range(130))
    eyes_ = ''.join(at(x, y, oval(-12, 0, 7, 5, '#f3c77a') + oval(12, 0, 7, 5, '#f3c77a')) for x, y in ((240, 690), (1130, 740), (1900, 690), (3420, 730)))
    return (veil(-360, 0, 4420, 1080, (0, m.top), (.6, m.middle), (1, m.low)) + stars + sun(930, 350, 130, m.hot) + sun(2490, 330, 110, m.paper, halo=3) + far + near + eyes_
            + path('M-360 930H4060V1080H-360z', m.ground) + line('M-360 932H4060', m.hot, 5) + ''.join(oval(x, 1010, 130, 14, '#2f1d3a') for x in range(100, 4000, 540)))


def loose_tiles(sprite, frame):
    """They have come off a roof and float above it: on the left still in their rows."""
    near = sprite.name.endswith('2')
    throw, colours = dice(sprite.name), ('#5c3b68', '#523460', '#684573') if near else ('#422a4e', '#3b2546', '#4a3056')
    out = ''
    for row in (3, 2, 1, 0):
        for col in range(9):
            apart, c = (col / 8) ** 2, colours[(row + 2 * col) % 3]
            x, y = -230 + col * 47 + row % 2 * 23 + apart * throw.uniform(0, 60), -52 + row * 30 + apart * throw.uniform(-44, 50)
            out += at(x, y, path('M-23 -34H23V8Q20 32 0 34Q-20 32 -23 8z', c) + line('M-22 8Q-19 31 0 33Q19 31 22 8', mix(c, '#e9d6e0', .28), 4), apart * throw.uniform(-80, 80))
    return at(0, 0, out, -6, 1 if near else .8)


def leg_from_below(x, lift, cloth_, leather, laces=True):
    """A trouser leg that goes up into the dark, and a shoe as large as a sofa. The sole stands 415 below the origin."""
    shoe = path('M-74 0V-70Q-70 -118 -20 -122L44 -118Q70 -92 118 -74Q178 -58 182 -14V0z', leather) + path('M44 -118Q70 -92 118 -74Q178 -58 182 -14V0H60Q20 -60 44 -118z', tone(leather, .74)) + box(-80, -8, 266, 20, tone(leather, .4), 5)
    shoe += line('M30 -104l44 -18M52 -86l44 -18M78 -70l42 -16', '#e9d6e0', 6) if laces else ''
    defs, fill = blend(((0, '#22172b'), (.45, '#22172b'), (.85, cloth_), (1, cloth_)))
    leg = defs + path('M-84 -96Q-104 -560 -118 -1010H78Q66 -560 56 -96Q-12 -76 -84 -96z', fill) + path('M2 -1010H78Q66 -560 56 -96Q30 -86 4 -84Q20 -560 2 -1010z', '#0b0710', 'opacity=".3"') + line('M-82 -120Q-12 -98 56 -120', tone(cloth_, .6), 7)
    return at(x, 415 - lift, shoe + leg, -lift * .12)


def giant_sean(sprite, frame):
    """The two men as she sees them: shoes, and somewhere above them voices. At the end one of them lies there, and has a face."""
    if sprite.name.startswith('spr_own'):
        quiet = leg_from_below(150, 0, '#3a2c47', '#6b6080', False) + leg_from_below(20, 0, '#30243c', '#564c66', False)
        loud = leg_from_below(-350, 0, '#4a2840', '#7a3542') + leg_from_below(-180, (46, 0, 90)[frame], '#5f3753', '#a04353')
        return oval(90, 418, 270, 14, '#0b0710', 'opacity=".6"') + oval(-240, 418, 280, 14, '#0b0710', 'opacity=".6"') + quiet + loud
    one = shade('sean', 'cat_truth', top='#5a3348', skin='#c9a0ae', hair='#8a5a5f', legs='#2b1826', iris=INK, accent=RED, tall=1, wide=1, glow=False)
    lies = pose(view='front', near=arm(152, 22, 1.5), near_hand='open', far=arm(-3, 3), near_foot=(30, 0, 30), far_foot=(-26, 0, -24), nod=-8, look=(2, -3), mouth='flat')
    puddle = path('M-330 478Q-240 446 -60 452Q160 438 250 470Q300 500 170 512Q-60 530 -230 514Q-370 506 -330 478z', '#3a0f22') + line('M-210 470Q-40 458 120 462', '#8f2f4a', 5)
    splinters = ''.join(at(x, y, poly(((-9, 5), (0, -12), (8, 6)), c), t) for x, y, c, t in ((236, 506, '#e9d6e0', 10), (262, 492, '#ffffff', 60), (284, 510, '#c9a7f0', -30), (216, 524, '#ffffff', 130), (308, 498, '#e9d6e0', 80)))
    return puddle + at(-190, 412, person(one, lies), 90, 1.9) + splinters


def running_cat(sprite, frame):
    """It runs to the left through a long frame; at the second spot it paces from right to left and is mirrored for the way back."""
    if sprite.name.endswith('cat4'):
        x = 230
        if frame < 2:
            return at(x, 0, animals.beast('cat', frame * 2, d=-1))
        return at(x, 0, animals.sitting('cat', d=(-1, 1)[frame > 2], tail=(frame - 2) / 2, head=(0, (3, 1, 0)[frame - 2])))
    if sprite.name.endswith('firstspot'):
        if frame < 3:
            return at(0, 0, animals.sitting('cat', d=-1, tail=frame / 2))
        x = -14 * (frame - 2) - 3.4 * (frame - 2) ** 2
        return at(x, -8 * abs(math.sin(frame)), animals.beast('cat', (frame * 2) % 8, d=-1, stretch=min(1, (frame - 2) / 3)))
    t = frame / 15
    return at(230 - 460 * (t * t * (3 - 2 * t)), 0, animals.beast('cat', frame % 8, d=-1, stretch=.35 * math.sin(math.pi * t)))


def cat_unc(m):
    """Below the landing stage: fish rise out of the dark like lanterns."""
    piles = ''.join(box(x, 0, 44, 940, '#13262f') + poly(((x + 26, 0), (x + 44, 0), (x + 44, 940), (x + 22, 940)), '#0d1b22') + ''.join(box(x - 5, y, 54, 12, '#1f3a45') for y in (240, 560, 800)) for x in (-290, 60, 420, 1480, 1830, 2170))
    planks = box(-360, 0, 2640, 70, '#13262f') + ''.join(line(f'M{x} 0V66', '#0a141c', 6) for x in range(-340, 2290, 80))
    gaps = ''.join(poly(((x, 70), (x + 20, 70), (x + 150, 940), (x + 40, 940)), m.hot, 'opacity=".08"') for x in range(-300, 2200, 190))
    boat = path('M300 62H800Q770 176 640 190H440Q330 176 300 62z', '#3a2a26') + path('M560 62H800Q770 176 640 190H540z', '#2a1f1d') + line('M322 104H780M356 146H752', '#5a4036', 5) + box(540, 176, 14, 44, '#2a1f1d')
    anchor = line('M740 110Q800 420 716 800', '#5f8a86', 5, 'stroke-dasharray="12 7"') + at(712, 880, line('M0 -76V40M-34 -48H34M-54 0Q-46 44 0 44Q46 44 54 0', '#5f8a86', 12) + disc(0, -84, 13, 'none', 'stroke="#5f8a86" stroke-width="8"'), 14)
    ladder = line('M1232 40V700M1296 40V700', '#0f1f28', 13) + ''.join(line(f'M1232 {y}H1296', '#16303a', 10) for y in range(90, 700, 74))
    lost = at(1130, 944, path('M-36 0L-50 -76H50L36 0z', '#6f9f9a') + path('M10 -76H50L36 0H6z', '#4f7d7a') + oval(0, -76, 50, 11, '#16303a') + line('M-50 -76Q0 -150 50 -76', '#6f9f9a', 5), -9) + at(250, 946, path('M-52 0V-50H-10L0 -30L50 -18Q58 -6 50 0z', '#4f7d7a') + box(-52, -6, 104, 8, '#6f9f9a'), 4)
    return sky(m) + sun(960, 420, 170, m.hot, halo=3.2) + hills(-360, 2280, 930, 110, 260, '#1f4450', 'cau') + gaps + ladder + piles + boat + planks + anchor + lost + ground(938, m.ground, 'cau', edge='#3f6f70')


def rising_fish(sprite, frame):
    """Foot at the origin; widens as it rises."""
    c = ('#f3c77a', '#d9f2ea')[frame]
    h = (210, 170)[frame]
    out = shine(0, -h, 130, 130, c, .45) + line(f'M0 0Q{(-14, 16)[frame]} {-h * .5} 0 {-h + 56}', c, 4, 'opacity=".7"')
    fish = (path('M-66 0Q-30 -40 22 -26Q44 -18 56 -6L88 -30Q80 0 88 30L56 6Q36 26 -4 30Q-44 30 -66 0z', c) + path('M-66 0Q-44 30 -4 30Q36 26 56 6L88 30Q84 14 83 2Q10 14 -66 0z', tone(c, .78))
            + path('M-14 -31Q6 -56 30 -50Q18 -38 20 -26z', tone(c, .86)) + oval(-6, 4, 26, 13, '#fffbe6', 'opacity=".75"') + disc(-44, -6, 5.5, '#0a141c') + line('M-26 -20Q-18 -2 -28 16', tone(c, .6), 3.5))
    return out + at(0, -h, fish, (32, 148)[frame], .82, (.82, -.82)[frame])


def water_weed(sprite, frame):
    return ''.join(line(f'M{x} 120Q{x - 30} 20 {x + b} {-h}', '#081018', 17) for x, h, b in ((-1240, 130, 40), (-1170, 60, -20), (-1090, 100, 30), (-900, 40, -20), (880, 60, 20), (1040, 120, -30), (1130, 70, 24), (1230, 140, -20))) + path('M-1320 120Q-700 70 0 96T1320 80V130H-1320z', '#081018')


def sitting_bird(x, y, colour, side=1, s=1):
    """It stays where it is; its feet are at x, y."""
    return at(x, y, line('M-6 0V-14M8 0V-14', '#c98a3a', 4) + path('M-62 -4L-34 -30Q-28 -58 4 -60Q14 -86 38 -80Q54 -76 52 -56Q50 -14 8 -12Q-20 -12 -34 -20z', colour) + path('M-50 -8Q-30 -46 10 -44Q8 -20 -22 -18z', tone(colour, .78))
              + disc(34, -64, 4.5, INK) + path('M50 -68L74 -60L50 -54z', '#f3a13a'), 0, side * s, s)


def bird_tree(m):
    """Its lowest branch is just as high as a cat can jump."""
    wood, leaf_ = '#6d5238', ('#2f7a48', '#3d8a55', '#4a9d63')
    crown = ''.join(disc(x, y, r, leaf_[i % 3]) for i, (x, y, r) in enumerate(((40, 250, 150), (-120, 330, 130), (220, 300, 130), (100, 140, 140), (-60, 170, 120), (280, 190, 100))))
    return (path('M40 950Q70 760 64 260H126Q130 760 168 950z', wood) + path('M100 260H126Q130 760 168 950H126Q104 760 100 260z', tone(wood, .8)) + line('M110 560Q300 520 600 548', wood, 20) + line('M90 640Q-80 610 -250 634', wood, 18) + line('M430 538Q500 500 540 466', wood, 11)
            + crown + sitting_bird(270, 524, m.hot) + sitting_bird(390, 528, '#3f8fc4', -1) + sitting_bird(548, 534, '#ffd34f', -1, .9) + sitting_bird(-150, 612, '#3f8fc4'))


def low_fence(a, b, colour):
    return ''.join(path(f'M{x} 940V828l13 -18l13 18V940z', colour) + box(x + 15, 824, 11, 116, tone(colour, .88)) for x in range(a, b, 44)) + box(a - 12, 852, b - a + 20, 12, colour) + box(a - 12, 902, b - a + 20, 12, colour)


def cat_lie(m):
    """The garden where milk flows and birds do not fly away."""
    fountain = at(1740, 940, path('M-170 0L-130 -90H130L170 0z', '#d9e6c9') + path('M20 -90H130L170 0H10z', '#b8cfa6') + oval(0, -92, 150, 22, '#ffffff') + box(-16, -260, 32, 170, '#d9e6c9') + oval(0, -262, 74, 14, '#ffffff') + ''.join(path(f'M{s * 50} -262Q{s * 110} -240 {s * 106} -96', 'none', 'stroke="#ffffff" stroke-width="13"') for s in (-1, 1)))
    fence = low_fence(1060, 1530, '#f7f9ec') + sitting_bird(1130, 812, m.hot, 1, .9) + sitting_bird(1440, 812, '#ffd34f', -1, .9)
    saucer = at(720, 962, oval(0, 0, 58, 13, '#d9e6c9') + oval(0, -3, 50, 9, '#ffffff'))
    daisies = ''.join(line(f'M{x} {y}v{h}', '#2f7a48', 4) + disc(x, y, 9, '#fbfff0') + disc(x, y, 4, '#ffd34f') for x, y, h in ((x, 950 + x * 7 % 60, 20) for x in range(-330, 2280, 97)))
    hedge = ''.join(disc(x, 900 + (i * 37) % 30, 96, ('#3d8a55', '#337a4a')[i % 2]) for i, x in enumerate(range(-350, 2330, 120)))
    return sky(m) + sun(860, 320, 140, '#ffe27a') + hills(-360, 2280, 880, 210, 380, '#7fc47a', 'cal') + hedge + fence + bird_tree(m) + fountain + ground(938, '#3f9d55', 'cal', edge='#fbfff0') + daisies + saucer + ''.join(at(x, 985 + i % 3 * 26, disc(0, 0, 16, c) + path('M-12 -8Q0 6 12 -4M-14 4Q0 14 13 6', 'none', 'stroke="#ffffff" stroke-width="2.5"')) for i, (x, c) in enumerate(((260, m.hot), (740, '#3f8fc4'), (1380, '#ffd34f'), (2010, m.hot))))


def bush(sprite, frame):
    """Pops up in three frames; in a remembered dream only its outline is left."""
    up = (.45, .8, 1)[frame]
    leaves = ((-70, -40, 56), (0, -66, 72), (70, -40, 56), (-34, -100, 50), (38, -104, 48))
    if sprite.name.endswith('remember'):
        return at(0, 0, ''.join(disc(x, y, r, 'none', 'stroke="#1c4a33" stroke-width="5" stroke-dasharray="16 10"') for x, y, r in leaves), 0, 1, up)
    return at(0, 0, ''.join(disc(x, y, r, c) for (x, y, r), c in zip(leaves, ('#2f7a48', '#3d8a55', '#2f7a48', '#4a9d63', '#3d8a55'))) + ''.join(disc(x, y, 8, RED) for x, y in ((-60, -56), (-10, -110), (44, -70), (80, -30), (10, -40))) + box(-120, -10, 240, 12, '#22553a', 6), 0, 1, up)


# ------------------------------------------------------------------------------------------------------- Dadar


def dadar_unc(m):
    """The holiday she has never taken."""
    fire_ = at(1182, 930, line('M-44 6L38 -14', '#7a4a33', 16) + line('M44 6L-38 -14', '#5d3826', 16) + ''.join(path(f'M{-w} 0Q{-w} {-h * .5} 0 {-h}Q{w} {-h * .5} {w} 0z', c) for w, h, c in ((40, 100, '#e2574c'), (27, 74, '#ff9a3c'), (14, 44, '#ffe0a0'))))
    return (sky(m) + sun(700, 520, 200, '#fff0c9') + ''.join(path(f'M{700 - w} {690 + i * 24}h{2 * w}v8h{-2 * w}z', '#fff0c9', 'opacity=".7"') for i, w in enumerate((180, 140, 160, 100))) + veil(-360, 670, 2640, 240, (0, '#83b4db'), (1, '#5c93b8'), extra='opacity=".85"')
            + path('M1240 690Q1460 640 1620 590T1960 560T2280 500V690z', '#d9876a') + path('M1960 556T2280 500V690H1880z', '#c47458') + path('M-360 880Q500 850 1100 872T2280 862V1080H-360z', '#f3d9a8') + path('M-360 975Q700 950 2280 985V1080H-360z', '#dcb885') + fire_
            + at(1560, 935, poly(((-110, -60), (60, -90), (70, -70), (-100, -40)), RED) + line('M-96 -46L-120 10M50 -76L90 10M-40 -54L-20 10', m.ink, 8) + ''.join(poly(((-110 + i * 34, -60 - i * 6), (-94 + i * 34, -63 - i * 6), (-86 + i * 34, -43 - i * 6), (-102 + i * 34, -40 - i * 6)), '#fff5e0') for i in range(5))))


def palm(sprite, frame):
    h, lean = ((640, 60), (520, -50), (760, 90), (420, -36))[frame]
    trunk = path(f'M-24 0Q{lean * .2 - 20:.0f} {-h * .5:.0f} {lean - 12} {-h}H{lean + 12}Q{lean * .2 + 24:.0f} {-h * .5:.0f} 24 0z', '#8a6a4f') + path(f'M4 0Q{lean * .2 + 6:.0f} {-h * .5:.0f} {lean} {-h}H{lean + 12}Q{lean * .2 + 24:.0f} {-h * .5:.0f} 24 0z', '#6b4f3a')
    leaves = ''.join(at(lean, -h, path('M0 0Q90 -80 230 30Q120 -22 0 8z', ('#1f8f9a', '#177580')[i % 2]), a) for i, a in enumerate((-168, -130, -92, -50, -16, 12, 150, 176)))
    return trunk + leaves + disc(lean - 12, -h + 16, 16, '#5d432f') + disc(lean + 12, -h + 18, 15, '#4a3424')


def beach_waves(sprite, frame):
    """They come in and run out; the 21st frame is the one that is heard."""
    t = frame / 21 * 2 * math.pi
    y = 26 * math.sin(t - 1.2)
    lines_ = ''.join(drift(-1320, 1320, -110 + i * 34 + 6 * math.sin(t + i), 230, 10, '#e6f4fa', 4, 'bw', i, opacity=.55) for i in range(3))
    foam = f'M-1320 {y + 10:.0f}Q-800 {y + 44:.0f} -300 {y + 16:.0f}T600 {y + 26:.0f}T1320 {y + 8:.0f}'
    return lines_ + line(foam, '#83b4db', 54, 'opacity=".5" transform="translate(0 -22)"') + line(foam, '#ffffff', 11 + 4 * math.sin(t))


BACKS = {'reuben_truth': reuben_truth, 'reuben_unc': reuben_unc, 'reuben_lie': reuben_lie, 'coop_truth': coop_truth, 'coop_unc': coop_unc, 'cat_truth': cat_truth,
         'cat_unc': cat_unc, 'cat_lie': cat_lie, 'dadar_unc': dadar_unc}

painters = {
    'spr_reuben_truth_back': cave_eye, 'spr_reuben_unc_fog': bar_fog, 'spr_reuben_unc_fog_top': bar_fog, 'spr_dream_reuben_unc_negative': negative,
    'spr_dream_reuben_lie_back2': stab_light, 'spr_dream_reuben_lie_back3': stab_light, 'spr_dream_reuben_lie_neurons': stage_nerves, 'spr_dream_coop_truth_clouds2': soft_clouds,
    'spr_dream_coop_truth_neurons': dog_nerves, 'spr_dream_coop_lie_cloud2': soft_clouds, 'spr_dream_coop_lie_clouds_back': soft_clouds, 'spr_dream_coop_lie_clouds_front': soft_clouds,
    'spr_dream_coop_lie_back': coop_lie_back, 'spr_own_dream_cat_truth_sean': giant_sean, 'spr_dream_cat_truth_sean': giant_sean, 'spr_dream_cat_truth_firstspot': running_cat,
    'spr_dream_cat_truth_secondspot': running_cat, 'spr_dream_cat_truth_cat4': running_cat, 'spr_dream_cat_unc_element1': rising_fish, 'spr_dream_cat_unc_front1': water_weed,
    'spr_dream_cat_tiles2': loose_tiles, 'spr_dream_cat_tiles3': loose_tiles, 'spr_dream_cat_lie_bush': bush, 'spr_dream_cat_lie_bush_remember': bush, 'spr_dream_dadar_unc_palm1': palm, 'spr_dream_dadar_unc_waves': beach_waves,
}
for _n in '123':
    painters[f'spr_dream_coop_truth_wall{_n}'] = garden_wall
