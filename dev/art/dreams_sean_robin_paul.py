"""The dreams of Sean, Robin and Paul. Places are those of the room."""
import math

import figure
from dreams_moods import MOODS, dreamt, red_sun, shade, sky
from figure import arm, person, pose, tween
from mindwords import blob, clipped, cloud, curve, dice, drift, ground, halves, hills, poly, shine, sun, tree, veil
from svg import INK, RED, at, box, disc, line, mix, oval, path, polar, tone

# -------------------------------------------------------------------------------------------------------- Sean


def sean_truth(m):
    """The evening is his letter: the sky is its envelope, and the sun the seal, which is broken. On the hill is her house; every evening he waits until there's a light on."""
    x, y = 940, 350
    flaps = (box(-360, 0, 2640, 1080, '#e8a86c') + poly(((-360, -200), (x, y), (-360, 1100)), '#d98a52') + poly(((2280, -200), (x, y), (2280, 1100)), '#cf7d47') + poly(((-360, 1100), (x, y - 40), (2280, 1100)), '#eebb82')
             + poly(((-420, -290), (2340, -290), (x + 40, y + 60), (x - 40, y + 60)), '#8f4a2a', 'opacity=".3"') + poly(((-420, -330), (2340, -330), (x + 34, y + 26), (x, y + 40), (x - 34, y + 26)), '#f6d09c'))
    wax = shine(x, y, 430, 430, RED, .45) + path(blob(x, y, 176, 172, .07, 'seal', n=14), RED) + disc(x, y, 128, mix(RED, '#ffffff', .16)) + disc(x, y, 116, mix(RED, '#ffffff', .3))
    heart = path(f'M{x} {y + 70}Q{x - 96} {y - 4} {x - 66} {y - 48}Q{x - 28} {y - 80} {x} {y - 30}Q{x + 28} {y - 80} {x + 66} {y - 48}Q{x + 96} {y - 4} {x} {y + 70}z', '#c4123c')
    crack = poly(((x - 6, y - 190), (x + 20, y - 96), (x - 16, y - 30), (x + 22, y + 26), (x - 8, y + 84), (x + 16, y + 190), (x - 4, y + 190), (x - 30, y + 86), (x - 2, y + 28), (x - 38, y - 30), (x - 2, y - 96), (x - 22, y - 190)), '#f6d09c')
    scraps, throw = box(-360, 764, 2640, 80, '#eec391'), dice('drafts')
    for low, step, size, colour in ((714, 96, 92, '#dfa56c'), (794, 84, 78, '#eec391'), (850, 70, 60, '#fbe3bf')):        # all that he wrote before it
        for a in range(-380, 2320, step):
            b, r = low + size * .3 - 110 * (abs(a - x) / 1300) ** 1.5 + throw.uniform(-14, 14), size * throw.uniform(.8, 1.15)
            rim = [(a + r * throw.uniform(.82, 1.1) * math.cos(k * .785), b + r * throw.uniform(.82, 1.05) * math.sin(k * .785)) for k in range(8)]
            mid = a + r * throw.uniform(-.2, .2), b - r * throw.uniform(0, .3)
            scraps += poly(rim, colour) + poly((mid, rim[7], rim[0], rim[1], rim[2]), tone(colour, .86)) + poly((mid, rim[4], rim[5]), mix(colour, '#ffffff', .35)) + poly((mid, rim[2], rim[3]), tone(colour, .93))
    house = at(1670, 626, shine(30, -70, 200, 170, '#fff1c4', .7) + box(-80, -130, 160, 190, '#7a3d24') + poly(((20, -130), (80, -130), (80, 60), (6, 60)), '#5f2e1b') + path('M-104 -122L0 -216L104 -122z', m.ground) + box(38, -206, 22, 50, m.ground) + box(-54, -92, 44, 50, '#5f2e1b') + box(14, -96, 50, 58, '#fff1c4') + line('M39 -96v58M14 -67h50', m.ground, 5) + box(-50, -10, 40, 70, m.ground))
    sheet = path('M-360 840Q300 822 960 834T2280 830V1080H-360z', '#f8e2ba') + line('M-360 840Q300 822 960 834T2280 830', '#e0b98a', 5)
    hand = ''.join(line(f'M{a} {b}' + ''.join(f'q{throw.randint(6, 13)} {-throw.randint(8, 22)} {throw.randint(14, 22)} 0t{throw.randint(10, 20)} 0' for _ in range(throw.randint(2, 6))), '#a9653c', 4.5) for b in (892, 938, 984, 1030) for a in range(320, 1560, 190))
    pen = at(1000, 1050, path('M-420 -17H150L196 -12V12L150 17H-420Q-440 0 -420 -17z', m.ground) + path('M-420 2H196V12L150 17H-420z', '#2b1812') + box(-120, -20, 16, 40, '#f3c77a') + path('M196 -11L290 0L196 11z', '#f3c77a') + line('M214 0H284', m.ground, 3), -3)
    return flaps + wax + heart + crack + house + scraps + sheet + hand + pen


def paper_ball(sprite, frame):
    return halves(blob(0, 0, 22, 21, .14, 'ball', n=9), '#ffffff', 3, 7, .72) + line('M-13 -6l9 5l-5 9M-2 9l8 3M5 -13l4 10l9 2', '#a9653c', 2.4)


def sean_unc(m):
    """A storm, and everybody whom he owes something comes up out of the ground."""
    return sky(m) + shine(960, 860, 1200, 330, RED, .3) + hills(-360, 2280, 900, 200, 330, '#5b626d', 'su')


def storm_clouds(sprite, frame):
    """Long banks that scroll with the wind."""
    near = sprite.name.endswith('2')
    return ''.join(cloud(x, (190, 330)[near] + i % 3 * 30, 620, (190, 150)[near], ('#3b424c', '#565e69')[near], sprite.name, i) for i, x in enumerate(range(-800, 2800, 430)))


def storm_ground(sprite, frame):
    m = MOODS['sean_unc']
    return path('M-360 880Q300 840 960 862T2280 876V1080H-360z', m.ground) + line('M-360 880Q300 840 960 862T2280 876', '#4d5560', 6) + ''.join(
        box(x - 15, y - 70, 30, 76, '#2b2f38', 14) + line(f'M{x} {y - 56}v30M{x - 9} {y - 44}h18', '#4d5560', 4) for x, y in ((-200, 930), (180, 905), (1660, 915), (2090, 925)))


def net(sprite, frame):
    """A torn net between two masts: hanging, blown to the left, blown to the right."""
    push = {'3': 0, '4': 130, '5': -130}[sprite.name[-1]] + (frame * 2 - 1) * (4 if sprite.name.endswith('3') else 22)
    masts = box(-470, -330, 16, 660, '#16191e') + box(454, -330, 16, 660, '#16191e')
    place = lambda u, v: (-455 + 910 * u + push * math.sin(math.pi * u) * v * .9 + 14 * math.sin(v * 6 + frame * 2 + u * 5), -310 + 520 * v + 46 * math.sin(math.pi * u) - abs(push) * .28 * v * math.sin(math.pi * u))
    lines = ''
    for i in range(12):
        lines += 'M' + 'L'.join('{:.0f} {:.0f}'.format(*place(i / 11, k / 8)) for k in range(9 if i % 4 else 6))
    for j in range(8):
        lines += 'M' + 'L'.join('{:.0f} {:.0f}'.format(*place(k / 11, j / 8)) for k in range(12 if j < 6 else 8))
    return masts + line(lines, '#2b2f38', 4)


def risen(who, p, size=.62):
    """Somebody in the ground up to the neck: the chin is at the origin, the body hangs below."""
    return at(0, 0, f'<g transform="scale({size}) translate(-4,104)">{person(shade(who, "sean_unc", top="#23272e", skin="#2b2f38", legs="#16191e", hair="#16191e", tall=1, wide=1), p)}</g>')


def crowd(sprite, frame):
    """The walkers of the storm, all but the chair and the thrown ones six frames of swaying."""
    name = sprite.name.replace('spr_dream_sean_unc_crowd', '')
    kind, s = int(name[0]), math.sin(frame / 6 * 2 * math.pi)
    if kind == 6:                    # only hands
        return ''.join(at(x, 0, path(f'M-10 40L-9 {-70 - h + s * 5:.0f}Q-16 {-92 - h} -13 {-112 - h}Q-6 {-106 - h} -6 {-92 - h}L-3 {-118 - h}L3 {-94 - h}L9 {-116 - h}L9 {-90 - h}L17 {-102 - h}Q18 {-80 - h} 11 {-66 - h}L10 40z', '#2b2f38'), s * 5 * d) for x, h, d in ((-34, 6, 1), (30, 26, -1)))
    if kind in (7, 8):
        spin = pose(near=arm(120 - frame * 12, 30), far=arm(-120 + frame * 10, -30), near_foot=(54 - frame * 4, 30, 20), far_foot=(-50 + frame * 5, 20, -30), mouth='shout', lean=frame * 3, sway=-20)
        return at(0, 0, person(shade(('josh', 'adam')[kind - 7], 'sean_unc', top='#23272e', skin='#2b2f38'), spin), 0, .6)
    if kind == 5:
        k = [(0, pose(near=arm(150, 20), far=arm(-160, -10))), (9, pose(near=arm(172, 6), far=arm(-176, 0))), (12, pose(near=arm(60, 10), far=arm(50, 10), lean=16)), (18, pose(near=arm(60, 10), far=arm(50, 10), lean=12)),
             (30, pose(near=arm(172, 6), far=arm(-176, 0))), (36, pose(near=arm(60, 10), far=arm(50, 10), lean=16))]
        p = figure.play(k, frame)
        up = p['near'][3] < -40
        chair = path('M-34 0H34V10H-34zM-34 10h9v46h-9zM25 10h9v46h-9zM-34 -58h9V0h-9zM25 -58h9V0h-9zM-34 -58H34v12H-34zM-34 -34H34v9H-34z', '#4d5560')
        return risen('adam', p) + (at(4, -104, chair, 180 + s * 4) if up else at(64, -22, chair, 100))
    who = ('paul', 'reuben', 'robin', 'josh', 'adam')[kind - 1]
    p = pose(near=arm(20 + 8 * s, -10), far=arm(-20 + 8 * s, 10), nod=3 * s, lean=3 * s)
    look = name.split('_')[1] if '_' in name else '1'
    if look == '2':
        return risen(who, pose(p, view='front'))
    if look == '3':
        return risen(who, pose(p, near=arm(128 + 14 * s, 20), near_hand='point', mouth='shout', brow=9))
    if kind == 2:
        return risen(who, pose(p, near=arm(140 + 10 * s, 14), near_hand='open', far=arm(-140 + 10 * s, -14)))
    return risen(who, p)


def mass(sprite, frame):
    """The far crowd, left and right, shoulder to shoulder. At its ends it is lower: whoever stands there stands farther in front."""
    out = ''
    for row, (y, c) in enumerate(((150, '#343a44'), (200, '#282d35'), (256, '#1d2127'))):
        for i in range(2 - row, 12 + row):
            x = 50 + i * 62 + row % 2 * 30 + (frame - 1) * 6 * (1 if (i + row) % 2 else -1)
            h = y + (i * 37 + row * 19) % 26 + 14 * max(0, abs(i - 6.5) - 4)
            out += disc(x, h, 24, c) + path(f'M{x - 40} 400Q{x - 44} {h + 24} {x} {h + 20}Q{x + 44} {h + 24} {x + 40} 400z', c)
            if (i * 5 + row) % 7 == 0:
                out += line(f'M{x + 26} {h + 50}L{x + 40 + frame * 5} {h - 40}', c, 15)
    return out


def wind_grass(sprite, frame):
    lean = (0, 34, 52, 40)[frame]
    return ''.join(line(f'M{x} 70Q{x + lean * .3:.0f} {70 - h * .5:.0f} {x + lean + (i % 3 - 1) * 8:.0f} {70 - h + lean * .3:.0f}', '#16191e', 7) for i, (x, h) in enumerate((x, 40 + (x * 7) % 60) for x in range(-960, 980, 46)))


def fog_pillar(sprite, frame):
    """Three thin bands of fog that wind round each other, foot at the origin. They waver, or bend over to the left in eight frames."""
    second, bends = 'fogb' in sprite.name, sprite.name.endswith('2')
    lean, high, out = (frame / 7) ** 1.4 if bends else 0, 400 if second else 520, ''
    for k, colour in enumerate(('#aeb4b8', '#c3c9cc', '#e0e4e6')):
        left, right = [], []
        for i in range(11):
            t = i / 10
            x = -150 * t ** 1.6 * (1 - 2 * lean) + (10 + 58 * t) * math.sin(6 * t + 2.1 * k + frame * 1.26)
            wide = 3 + 30 * t * (1 - t ** 5)
            left.append((x - wide, -high * t))
            right.append((x + wide, -high * t))
        out += path(curve(left + right[::-1]), colour, 'opacity=".7"')
    return out


def fog_ball(sprite, frame):
    c = ('#8a8f93', '#9aa0a4', '#b8bdc0', '#c9cdd0')[frame]
    return shine(0, 0, 110, 96, c, .8, .2) + shine((-40, 36, -20, 50)[frame], 20, 70, 56, c, .7)


def sean_lie(m):
    """He is the lord of the house, and the money comes from diving."""
    panels = ''.join(box(x, 90, 190, 700, '#6b2630', 4) + box(x + 16, 106, 158, 668, '#5a1f2b', 4) + poly(((x + 100, 106), (x + 174, 106), (x + 174, 774), (x + 84, 774)), '#4a1924') for x in range(-350, 2200, 214) if not 720 < x < 1100)
    hearth = (box(720, 380, 480, 550, '#8f3a33') + box(690, 350, 540, 46, '#c97a4a', 4) + poly(((960, 350), (1230, 350), (1230, 396), (950, 396)), '#a35f38') + path('M790 930V600A170 120 0 0 1 1130 600V930z', '#180b10') + shine(960, 870, 400, 330, '#ff8a3c', .7)
              + at(960, 920, ''.join(path(f'M{-w} 0Q{-w} {-h * .5} 0 {-h}Q{w} {-h * .5} {w} 0z', c) for w, h, c in ((110, 210, '#e2574c'), (76, 160, '#ff9a3c'), (42, 100, '#ffe0a0')))))
    portrait = box(810, 60, 300, 270, m.hot, 6) + box(826, 76, 268, 238, '#24121a') + clipped('M826 76H1094V314H826z', f'<g transform="translate(960,420) scale(1.3)">{person(dreamt("sean", "sean_lie"), pose(view="front"))}</g>')
    floor = veil(-360, 920, 2640, 160, (0, '#7a2f33'), (1, m.ground)) + oval(960, 1000, 640, 60, '#a83a3a') + oval(960, 1000, 560, 48, 'none', f'stroke="{m.hot}" stroke-width="5"')
    luck, gold = dice('coins'), ''
    for x, w, h in ((120, 330, 250), (1700, 380, 300), (2130, 260, 170), (-260, 230, 150)):          # what he has brought up, still wet
        gold += path(f'M{x - w} 936Q{x - w * .5:.0f} {936 - h * .5:.0f} {x} {936 - h}Q{x + w * .5:.0f} {936 - h * .55:.0f} {x + w} 936z', '#b8741f') + path(f'M{x} {936 - h}Q{x + w * .5:.0f} {936 - h * .55:.0f} {x + w} 936H{x + w * .2:.0f}z', '#8f5616')
        for _ in range(46):
            u = luck.uniform(-.92, .92)
            y = 930 - luck.uniform(0, .94) * h * (1 - abs(u)) ** 1.15
            gold += oval(x + u * w, y, 17, 7, '#8f5616') + oval(x + u * w, y - 4, 17, 7, ('#ffb13d', '#ffd27a', '#e69a2e')[luck.randint(0, 2)])
    helmet = lambda x, y, k: at(x, y, path('M-58 60H58L70 96H-70z', '#a86a2b') + disc(0, 0, 66, '#c98a3a') + path('M10 -65A66 66 0 0 1 10 65Q40 0 10 -65z', '#94602a') + disc(-8, 0, 36, '#7a4a1f') + disc(-8, 0, 28, '#2f5a66') + path('M-28 -10Q-16 -26 4 -24', 'none', 'stroke="#cfe6ea" stroke-width="6" stroke-linecap="round"') + line('M-8 -28V28M-36 0H20', '#7a4a1f', 6) + box(-14, -84, 28, 20, '#94602a', 5)
                                + ''.join(disc(x_, 78, 6, '#ffd27a') for x_ in (-44, -15, 15, 44)), 0, k)
    weed = line('M1640 652q-40 60 -8 120t-14 110M1752 650q44 70 6 130t22 110M96 700q-34 50 -4 100', '#2f6f55', 13)
    return sky(m) + panels + box(-360, 800, 2640, 120, '#3a141c') + line('M-360 804H2280', m.hot, 5) + hearth + portrait + floor + gold + helmet(1700, 560, 1) + helmet(116, 632, .72) + weed


def red_mist(sprite, frame):
    if sprite.name.endswith('1504'):
        return shine(0, 0, 560, 120, '#ff8a6a', .4) + shine(-260, 30, 260, 60, '#ffe0d2', .35)
    x = -1 if sprite.name.endswith('fog1') else 1
    return shine(x * 300, 0, 560, 130, '#a83a3a', .6) + shine(x * -240, -30, 440, 90, '#ff8a6a', .35) + shine(0, 40, 760, 60, '#ffe0d2', .25)


# ------------------------------------------------------------------------------------------------------- Robin


def flame(x, y, h, *names):
    throw = dice('flame', *names)
    lean = throw.uniform(-.2, .2) * h
    tongue = lambda k: f'M{x - .26 * h * k:.0f} {y}Q{x - .34 * h * k:.0f} {y - .45 * h * k:.0f} {x + lean * k:.0f} {y - h * k:.0f}Q{x + .1 * h * k:.0f} {y - .6 * h * k:.0f} {x + .24 * h * k:.0f} {y - .5 * h * k:.0f}Q{x + .34 * h * k:.0f} {y - .2 * h * k:.0f} {x + .24 * h * k:.0f} {y}z'
    return path(tongue(1), '#e0552f') + path(tongue(.66), '#ff9d3f') + path(tongue(.34), '#ffe29a')


def fallen_tree(down=False):
    """Its trunk leans over him, held up by a log, or lies on him; he is at the origin."""
    return at(*((-232, -6) if down else (-20, -42)), box(-330, -30, 640, 58, '#4a2a26', 26) + box(-330, -30, 640, 20, '#6b3d33', 10) + line('M-250 8H-90M-20 -4H150M190 10H270', '#2c1714', 5) + oval(306, 0, 15, 28, '#c98a5f') + oval(306, 0, 8, 15, '#8a5a3f')
              + line('M-300 -10L-390 -90M-310 6L-420 -10M-290 14L-380 70M-120 -24L-160 -110L-120 -150M-150 -80L-200 -96', '#4a2a26', 14), 4 if down else -8)


LOG = box(-27, -104, 54, 104, '#5d352c', 10) + oval(0, -100, 27, 11, '#c98a5f') + line('M-11 -72v50M9 -80v66', '#3a201b', 4)


def robin_truth(m, down=False):
    """The woods on the night of the fire. A tree has come down, but not quite: a log holds it up, until that is kicked away."""
    far = ''.join(tree(x, 930, 620 + i % 3 * 90, '#6b2a33', 'rt', i) for i, x in enumerate(range(-300, 2290, 170)))
    burning = ''.join(shine(x, 900, 260, 190, '#ff7a3a', .5) + flame(x, 945, h, 'rt', x) for x, h in ((-240, 210), (-90, 130), (110, 170), (1290, 120), (1440, 190), (1620, 260), (1800, 150), (2020, 230), (2200, 160)))
    near = ''.join(tree(x, 950, h, m.ink, 'rtn', x, width=.075) for x, h in ((20, 980), (1560, 900), (1930, 1060)))
    log = at(*((1180, 1000, LOG, -84) if down else (895, 942, LOG)))
    return sky(m) + shine(960, 700, 1500, 420, '#ff7a3a', .4) + far + burning + near + ground(938, m.ground, 'rt', edge='#7a3a33') + at(680, 900, fallen_tree(down)) + log


def rising_smoke(sprite, frame):
    return ''.join(shine(x, y, rx, ry, '#33202a', .5) for x, y, rx, ry in ((-360, 60, 420, 120), (60, 20, 480, 150), (420, 70, 380, 110), (0, -80, 300, 90)))


def morph(sprite, frame):
    """The shadow behind him grows wheels."""
    t, ink = (frame + 1) / 8, '#12080d'
    big, small = 118 * t, 40 * t
    wheel = lambda x, r: disc(x, 298 - r, r, 'none', f'stroke="{ink}" stroke-width="{5 + 9 * t:.0f}"') + ''.join(line('M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(x, 298 - r, *(c + d for c, d in zip((x, 298 - r), polar(r, a)))), ink, 3) for a in range(0, 360, 30))
    seat = line(f'M{-96 * t:.0f} {298 - 150 * t:.0f}H{84 * t:.0f}L{104 * t:.0f} {298 - 360 * t:.0f}l{50 * t:.0f} -14M{-96 * t:.0f} {298 - 150 * t:.0f}L{-128 * t:.0f} {298 - 30 * t:.0f}H{-176 * t:.0f}', ink, 6 + 12 * t)
    return f'<g opacity="{.3 + .65 * t:.2f}">' + wheel(40, big) + wheel(-112 * t, small) + seat + '</g>' + shine(0, 120, 260, 220, RED, .22 * t)


def robin_unc(m):
    """Their kitchen. The sea lies on the table, kilometres of it, and it runs over the edge; he is a small man on the other shore."""
    wall = veil(-360, 0, 2640, 920, (0, '#6f7f88'), (.6, '#a3b0b0'), (1, '#c3cbc6')) + veil(-360, 0, 1100, 920, (0, '#d8dcd4', .5), (1, '#d8dcd4', 0), across=True)
    tiles = ''.join(line(f'M-360 {y}H2280', '#8f9c9d', 3) for y in range(560, 900, 56)) + ''.join(line(f'M{x} 560V900', '#8f9c9d', 3) for x in range(-350, 2280, 56))
    window = at(1010, 130, box(-20, -16, 340, 352, m.paper, 4) + veil(0, 0, 300, 320, (0, '#8fa0a6'), (.55, '#d8dcd4'), (.56, '#7f949a'), (1, '#5f757b')) + sun(150, 120, 42, '#ffffff', halo=2) + line('M150 0V320M0 160H300', m.paper, 12)
                + path('M-46 -34H40Q64 150 -6 356H-66z', m.hot) + path('M366 -34H280Q256 150 326 356H386z', tone(m.hot, .8)) + line('M-70 -34H390', m.ink, 9))
    cupboard = lambda x, c: box(x, 150, 300, 260, c, 4) + box(x + 12, 164, 130, 232, tone(c, 1.1), 3) + box(x + 158, 164, 130, 232, tone(c, 1.05), 3) + disc(x + 130, 290, 6, m.ink) + disc(x + 170, 290, 6, m.ink)
    stove = at(1760, 905, box(-110, -230, 220, 230, '#54606b', 4) + box(-92, -170, 184, 130, m.ink, 6) + line('M-80 -150H80', '#d8dcd4', 6) + ''.join(disc(x, -204, 9, m.paper) for x in (-70, -24, 24, 70)) + path('M-70 -232h90v-60h-90z', m.hot) + line('M20 -270h46', m.ink, 8))
    lamp = line('M815 0V420', m.ink, 5) + shine(815, 500, 480, 330, '#fff6e0', .75) + path('M735 486Q745 420 815 416Q885 420 895 486z', m.ink) + path('M815 416Q885 420 895 486H822z', tone(m.ink, .7)) + oval(815, 486, 80, 11, '#fff6e0')
    floor = veil(-360, 905, 2640, 175, (0, '#7f8a8c'), (1, m.ground)) + ''.join(poly(((960 + x, 905), (960 + x + 80, 905), (960 + (x + 80) * 1.7, 1080), (960 + x * 1.7, 1080)), '#5f6b70', 'opacity=".55"') for x in range(-1440, 1440, 160))
    top = 'M560 742H1070L1130 812H500z'
    sea = clipped(top, veil(490, 740, 650, 74, (0, '#c9d6d4'), (.5, '#7f9aa0'), (1, '#4f6a73')) + drift(490, 1140, 752, 46, 4, '#ffffff', 2, 'ts', rows=2, gap=9, opacity=.7) + drift(490, 1140, 776, 70, 7, '#ffffff', 3, 'ts2', rows=3, gap=13, opacity=.8))
    cloth_ = path('M500 812H1130L1146 890' + ''.join(f'q-20 {(22, 12)[i % 2]} -44.8 0' for i in range(15)) + 'z', m.paper) + clipped('M500 812H1130L1146 902H474z', ''.join(box(x, 812, 22, 100, m.hot, extra='opacity=".55"') for x in range(486, 1150, 56)) + box(470, 846, 690, 16, m.hot, extra='opacity=".55"'))
    spill = ''.join(path(f'M{x} 806q{w} -8 {2 * w} 0v{h}q{-w * .3:.0f} 26 {-w} 26q{-w * .8:.0f} -4 {-w} -26z', '#6b858c', 'opacity=".92"') + line(f'M{x + w * .6:.0f} 816v{h * .8:.0f}', '#ffffff', 3, 'opacity=".7"') for x, w, h in ((586, 24, 60), (742, 34, 92), (944, 20, 44), (1046, 27, 74)))
    pools = oval(770, 1000, 170, 15, '#6b858c') + oval(1060, 992, 100, 10, '#6b858c') + oval(600, 988, 80, 9, '#6b858c')
    legs = ''.join(box(x, 880, 20, 100, '#54473f') for x in (520, 1090)) + box(600, 872, 14, 70, '#3b3230') + box(1016, 872, 14, 70, '#3b3230')
    ship = at(760, 762, path('M-34 -4H34L24 9H-26z', m.ink) + box(-14, -15, 26, 12, m.paper, 2) + box(0, -27, 8, 13, m.hot) + path('M4 -30q-8 -10 -20 -8t-22 -10', 'none', 'stroke="#eef1ee" stroke-width="6" stroke-linecap="round" opacity=".8"'))
    boat = lambda x, y, k: at(x, y, path('M-15 0H15L10 7H-11z', m.ink) + path('M0 -2V-27L14 -5z', '#ffffff') + path('M-2 -2V-21L-11 -5z', m.paper), 0, k)
    shaker = at(1012, 778, oval(0, 2, 30, 6, '#8a7a6a') + path('M-15 0L-11 -52H11L15 0z', '#ffffff') + path('M-13.500 -18H13.500L15 0H-15zM-12 -40H12L12.600 -30H-12.600z', m.hot) + path('M-13 -52Q0 -70 13 -52z', m.ink) + path('M-13 -56L-190 -78V-40z', '#fff6c9', 'opacity=".55"') + disc(0, -56, 4, '#fff6c9'))
    cup = at(590, 790, path('M-24 -30H20Q20 0 -2 0Q-24 0 -24 -30z', '#ffffff') + line('M20 -24q15 6 -2 16', '#ffffff', 5) + oval(-2, -30, 22, 4, '#a7683a'))
    return wall + cupboard(-300, '#9aa8a9') + cupboard(60, '#a9b5b4') + cupboard(1420, '#7f8c90') + cupboard(1790, '#76848a') + tiles + window + stove + floor + lamp + pools + legs + path(top, '#4f6a73') + cloth_ + sea + boat(860, 752, .7) + ship + boat(920, 790, 1.1) + boat(676, 776, .9) + shaker + cup + spill


def sea_fog(sprite, frame):
    x = 1 if sprite.name.endswith('1') else -1
    return shine(x * 420, 0, 700, 110, '#f0f2ec', .7) + shine(x * -360, 30, 620, 80, '#d8dcd4', .7) + shine(0, -40, 420, 60, '#ffffff', .5)


def robin_lie(m):
    """His living room by night; six burglars, he swears, and one of them was a giant."""
    wall = veil(-360, 0, 2640, 900, (0, m.top), (1, '#2f3f68')) + ''.join(path(f'M{x} {y}l14 -22l14 22l-14 22z', '#35466f') for i, x in enumerate(range(-340, 2290, 92)) for y in range(70 + i % 2 * 60, 800, 120))
    window = at(330, 160, box(-20, -20, 360, 440, '#5d6f9f', 4) + box(0, 0, 320, 400, '#0d1528') + disc(220, 110, 52, m.paper) + line('M160 0V400M0 200H320', '#5d6f9f', 14) + path('M-60 -30H40Q60 200 -20 440H-90z', '#8f3a52') + path('M380 -30H280Q260 200 340 440H410z', '#6b2b3f')) + poly(((330, 560), (650, 560), (990, 1080), (300, 1080)), m.paper, 'opacity=".1"')
    cupboard = at(1440, 900, box(-130, -520, 260, 520, '#4a3a4f', 6) + poly(((30, -520), (130, -520), (130, 0), (10, 0)), '#382c3d') + line('M0 -510V-10', '#2b2230', 6) + disc(-16, -250, 7, m.hot) + disc(16, -250, 7, m.hot))
    clock = at(1760, 900, box(-56, -460, 112, 460, '#5a3f33', 8) + disc(0, -390, 40, m.paper) + line('M0 -390V-362M0 -390L18 -395', m.ink, 5) + box(-30, -320, 60, 220, '#2b1f1c', 4) + line('M0 -320V-180', m.hot, 4) + disc(0, -170, 16, m.hot))
    floor = veil(-360, 900, 2640, 180, (0, '#3f3344'), (1, m.ground)) + line('M-360 902H2280', '#5d4a5f', 8) + oval(960, 985, 520, 44, '#6b3a52')
    return wall + window + cupboard + clock + floor


def sofa(m):
    """A picture of its own, as somebody hides behind it; its feet are at the origin."""
    return box(-222, -34, 26, 34, '#2b2230', 4) + box(196, -34, 26, 34, '#2b2230', 4) + box(-226, -60, 452, 52, '#263a5c', 8) + box(-210, -190, 420, 130, '#3f5f8f', 30) + box(-240, -120, 480, 100, '#4f73a8', 26) + poly(((60, -190), (210, -190), (240, -20), (40, -20)), '#000', 'opacity=".18"')


def burglar_hole(sprite, frame):
    """The rug that the last one has lifted."""
    return oval(0, 150, 150, 26, '#070a12') + path('M-150 150Q0 104 150 150Q120 96 20 92Q-110 96 -150 150z', '#8f3a52') + line('M-130 138Q0 98 130 138', '#c9708a', 5)


def great_eyes(sprite, frame):
    """A pair of eyes over the whole picture, opening in six frames."""
    t = (.04, .2, .45, .72, .95, 1)[frame]
    out = ''
    for x, s in ((560, 1), (1360, -1)):
        up, low = 230 * t, 190 * t
        shape = f'M{x - 300} 560Q{x} {560 - up * 1.7:.0f} {x + 300} 540Q{x} {560 + low * 1.7:.0f} {x - 300} 560z'
        out += path(shape, '#f4f8f7', 'stroke="#0b0f18" stroke-width="16"') + clipped(shape, disc(x + 20 * s, 550, 108, '#ffd34f') + disc(x + 20 * s, 550, 50, INK) + disc(x - 14 * s, 510, 18, '#fff'))
        out += line(f'M{x - 300} {430 - 120 * t:.0f}Q{x} {300 - 120 * t:.0f} {x + 300} {420 - 130 * t:.0f}', '#0b0f18', 34)
    return shine(960, 550, 1100, 560, '#0b0f18', .8 * t) + f'<g opacity="{min(1, .1 + 1.6 * t):.2f}">{out}</g>'        # hardly open, they are hardly there


# -------------------------------------------------------------------------------------------------------- Paul


def rising(x, y, over, up, n, share, r, wide, colour):
    """A pillar of smoke that leans over to one side as it climbs. At share 1 each of its lumps has arrived where the next one was at 0."""
    lumps, lit, shady = [((k + share) / n, k % 2) for k in range(n)], '', ''
    for u, odd in lumps:
        size = (r + (wide - r) * u) * min(1, .3 + u * n * .7)
        a, b = x + over * u ** 1.7 + (odd * 2 - 1) * size * .3, y - up * u
        lit += disc(round(a, 1), round(b, 1), round(size, 1), colour)
        shady += disc(round(a + size * .34, 1), round(b + size * .2, 1), round(size * .62, 1), tone(colour, .87))
    return lit + shady


def little_bed(x, sleeper=None):
    """An iron bed of the home, seen from its foot, on y 0. Whoever isn't in it has thrown the blanket back."""
    iron, sheet, wool = '#e8b09c', '#fde6da', '#b8505c'
    bars = lambda top, w: line(f'M{-w} 0V{top}Q{-w} {top - 20} 0 {top - 22}Q{w} {top - 20} {w} {top}V0', iron, 6) + line(''.join(f'M{a} {top - 18}V{top + 52}' for a in (-w // 2, 0, w // 2)), iron, 3.5)
    out = bars(-128, 48) + path('M-40 -90Q-44 -118 -28 -120H28Q44 -118 40 -90z', sheet) + path('M6 -120H28Q44 -118 40 -90H0z', '#e6c0b2')
    if sleeper:
        out += at(0, -108, at(-4, 164, figure.head(figure.looks(sleeper), pose(view='front', lids=1, mouth='flat', brow=0))), 7, .56)
    out += path('M-45 -92H45L54 -26H-54z', sheet if not sleeper else wool)
    if sleeper:
        out += path('M8 -92H45L54 -26H2z', tone(wool, .8)) + path('M-46 -96Q0 -84 46 -96L48 -78Q0 -68 -48 -78z', sheet) + oval(-16, 3, 9, 5, sheet) + oval(6, 3, 9, 5, sheet)
    else:
        out += oval(0, -106, 17, 7, '#d9ab9c') + path('M-54 -26L-50 -54L-4 -50L46 -84L54 -26z', wool) + path('M-4 -50L46 -84L50 -54L20 -34z', '#e6c0b2')
    return at(x, 0, out + bars(-52, 55))


def before_the_smoke():
    """Four beds stand in the fire, and two of them are empty. Paul only gets as far as the tree. Places are those of the room."""
    beds = little_bed(1020, dict(cut='mop', hair='#4a2a2c', skin='#f6c7b0')) + little_bed(1156, dict(cut='short', hair='#d99a5c', skin='#f6c7b0')) + little_bed(1292) + little_bed(1428)
    return shine(1224, 880, 330, 150, '#ffd0b4', .5) + at(0, 934, oval(1224, 2, 290, 12, '#1c0d10') + beds) + at(770, 905, fallen_tree(), 0, .74)


def smoke(sprite, frame):
    """The woods burn, in a loop of 32 frames, drawn at 2.2 times its size. In the sun a face forms, and the smoke was her hair all the time.

    Two frames after each other are the same. Frame 32 stands before it, in its own size.
    """
    if frame == 32:
        return at(-544, -589, before_the_smoke())
    f, m = frame // 2 * 2, MOODS['paul_truth']
    kind = sprite.name.split('_smoke')[-1].strip('_')
    share, t = f / 32, f / 32 * 2 * math.pi
    shown = {'': 0, 'transition': min(1, f / 22), 'face': 1, 'speak': 1}[kind]
    x, y = 556, 176                                                     # of the sun, and of her face
    out = veil(-170, 0, 1210, 491, (0, '#45202a'), (.5, '#9c4650'), (.82, '#f29a6c'), (1, '#ffd08f'))
    for a, over in ((-110, 90), (150, -60), (930, 70)):
        out += rising(a, 430, over, 520, 9, share, 30, 92, '#843a45')
    out += shine(x, y, 300, 270, RED, .6) + disc(x, y, 138 - 10 * shown, RED) + disc(x, y, 112, mix(RED, '#ffffff', .28))
    for i, a in enumerate(range(-160, 1040, 47)):                       # what is left of the woods
        flick, high = (i * 5 + f // 4) % 4, 110 + i * 37 % 120
        out += poly(((a, 426), (a + 3, 426 - high), (a + 7, 438 - high), (a + 14, 426)), '#5a222c') + line(f'M{a + 5} {426 - high * .6:.0f}l{(i % 2 * 2 - 1) * 13} -17', '#5a222c', 3.5)
        for b, tall in ((a - 14, 34 + i * 53 % 88 + 7 * flick), (a + 12, 20 + i * 31 % 40 + 5 * (3 - flick))):
            tongue = lambda k: f'M{b - 15 * k:.1f} 428q{-8 * k:.1f} {-tall * k * .5:.0f} {(14 + 2 * flick) * k:.1f} {-tall * k:.0f}q{4 * k:.1f} {tall * k * .4:.0f} {15 * k:.1f} {tall * k * .52:.0f}q{6 * k:.1f} {tall * k * .2:.0f} {-3 * k:.1f} {tall * k * .5:.0f}z'
            out += path(tongue(1), ('#ff7a3f', '#f2653a')[i % 2]) + path(tongue(.5), '#ffd08f')
    if shown:
        says = kind == 'speak' and ('small', 'puff')[f // 2 % 2]
        one = figure.looks('robin', cut='short', skin='#ffba9c', hair='#6b2b35', lips='#a8434f', iris=m.ink)
        face = figure.head(one, pose(view='front', brow=-4, look=(-3, 7), lids=.42, mouth=says or 'flat'))
        out += f'<g opacity="{shown:.2f}">' + path(f'M{x - 30} {y + 80}H{x + 34}L{x + 44} {y + 160}H{x - 40}z', '#c9806f') + at(x, y + 4 + 3 * math.sin(t), at(-4, 164, face), 2 * math.sin(t), 2.45) + '</g>'
    for i in range(7):                                                  # her shoulders
        out += disc(x + (i - 3) * 44, round(360 + (i - 3) ** 2 * 5 + 4 * math.sin(t + i), 1), 52, '#4d1e27')
    out += box(x - 150, 380, 300, 50, '#4d1e27')
    for side in (-1, 1):                                                # her hair: it comes up out of the fire on both sides, and closes above her
        for k, colour in ((2, '#843a45'), (1, '#6b2b35'), (0, '#7c333d')):
            out += rising(x + side * (188 + 50 * k), 440, side * (190 * k - 112), 500, 11, share, 32, 84, colour)
    out += shine(60, 440, 420, 150, '#ff9a5c', .5) + shine(1010, 440, 330, 150, '#ff9a5c', .5)
    return out + path('M-170 424Q300 412 600 420T1040 424V491H-170z', '#2b1518')


def paul_unc(m):
    """A waiting hall whose clock has too many hands. Every Sunday a cup of tea: after twenty years they stand as high as the arches."""
    clock = at(1048, 258, disc(0, 0, 200, m.ground) + disc(0, 0, 180, m.paper) + ''.join(line('M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(*polar(150, d), *polar(168, d)), m.ink, 8) for d in range(0, 360, 30))
               + ''.join(line('M0 0L{:.0f} {:.0f}'.format(*polar(r, d)), c, w) for r, d, c, w in ((120, -90, m.ink, 9), (130, 20, m.ink, 7), (96, 140, m.hot, 7), (140, -30, m.ink, 5), (110, 200, m.ink, 6), (134, 95, m.hot, 4))) + disc(0, 0, 14, m.hot))
    arches = ''.join(path(f'M{x - 170} 920V470A170 170 0 0 1 {x + 170} 470V920z', '#8f8872') + path(f'M{x - 140} 920V474A140 140 0 0 1 {x + 140} 474V920z', '#c9c2a3') + line(f'M{x} 334V920M{x - 140} 620H{x + 140}', '#8f8872', 8) for x in (-180, 240, 1860, 2280))
    tiles = veil(-360, 915, 2640, 165, (0, '#8f8872'), (1, m.ground)) + ''.join(poly(((960 + x, 915), (960 + x + 90, 915), (960 + (x + 90) * 1.6, 1080), (960 + x * 1.6, 1080)), '#6b6558', 'opacity=".5"') for x in range(-1500, 1500, 180))
    piled = dice('cups')

    def tower(x, n, size, pale):
        out, lean = '', 0
        for i in range(n):
            lean += piled.uniform(-5, 5) + (x < 960) * .6 - (x > 960) * .6
            c = mix(piled.choice(('#f5f1e0', '#e6dcc0', '#d9b8a0', '#b9c4b0', '#c98a7a')), '#c2bba0', pale)
            out += at(lean, -i * 31, oval(0, 0, 33, 5, tone(c, .8)) + path('M-25 -31H25Q24 -4 9 0H-9Q-24 -4 -25 -31z', c) + path('M7 -31H25Q24 -4 9 0H2z', tone(c, .82)) + line('M25 -24q15 3 -1 14' if i % 2 else 'M-25 -24q-15 3 1 14', tone(c, .9), 4.5))
        return at(x, 932, out, 0, size)
    towers = ''.join(tower(x, piled.randint(9, 15), .8, .55) for x in (-330, -60, 60, 420, 560, 1330, 1500, 1690, 2040, 2190)) + ''.join(tower(x, n, 1.05, .12) for x, n in ((-250, 16), (-170, 11), (120, 18), (205, 13), (300, 7), (385, 4), (1420, 3), (1500, 6), (1590, 11), (1680, 17), (1770, 12), (2010, 15), (2100, 9)))
    throw, waiting = dice('waiting'), box(-360, 1056, 2640, 30, m.ink)
    for x in range(-320, 2280, 190):
        head = at(x + throw.uniform(-16, 16), 1034 + throw.uniform(-8, 14), oval(0, 0, 27, 33, m.ink) + path('M-56 60Q-50 28 0 26Q50 28 56 60z', m.ink)
                  + (box(-46, -16, 92, 9, m.ink, 4) + box(-25, -46, 50, 34, m.ink, 8) if throw.random() < .4 else ''), throw.uniform(-7, 7), 1.5)
        waiting += head if throw.random() < .8 else ''
    return sky(m) + arches + shine(1048, 258, 460, 400, '#ffffff', .5) + clock + tiles + towers + waiting


def paul_lie(m):
    """Heaven is a dinner at which nobody is missing. The gate stands open; behind the table wait four chairs, and one of them he has painted."""
    wing = lambda x, lean: ''.join(line(f'M{x + lean * k} {-330 - 50 * math.sin(k / 5 * math.pi) + 16 * k * (lean > 0) + 16 * (5 - k) * (lean < 0):.0f}V{8 * k if lean > 0 else 8 * (5 - k)}', m.hot, 8) for k in range(6)) + line(f'M{x} -120L{x + lean * 5} -100M{x} -290L{x + lean * 5} -260', m.hot, 8)
    gate = at(1560, 900, ''.join(box(x, -470, 34, 470, '#ffffff') + box(x + 20, -470, 14, 470, '#dbe6f5') + disc(x + 17, -490, 26, m.hot) for x in (-210, 176)) + wing(-200, -26) + wing(214, 26) + path('M-176 -390Q0 -520 176 -390', 'none', f'stroke="{m.hot}" stroke-width="12"'))
    rays = ''.join(poly(((960, -60), (960 + 1800 * math.cos(math.radians(d - 4)), 1800 * math.sin(math.radians(d - 4))), (960 + 1800 * math.cos(math.radians(d + 4)), 1800 * math.sin(math.radians(d + 4)))), '#ffffff', 'opacity=".26"') for d in range(10, 180, 16))
    chair = lambda x, c, dots=(): at(x, 860, path('M-46 40V-150Q-44 -186 0 -186Q44 -186 46 -150V40H30V-40H-30V40z', c) + path('M6 -186Q44 -186 46 -150V40H30V-40H6z', tone(c, .84)) + box(-26, -140, 52, 76, '#dbe8f8', 6) + ''.join(disc(a, b, 9, e) + disc(a, b, 3.5, '#ffffff') for a, b, e in dots))
    painted = [(x, y, c) for (x, y), c in zip(((-36, -150), (-14, -172), (14, -172), (36, -150), (-38, -104), (38, -104), (-38, -58), (38, -58)), ('#ffd34f', '#3d8a55', '#ffd34f', '#3d8a55') * 2)]
    chairs = chair(310, '#a9bcd3') + chair(905, '#e0405c', painted) + chair(1075, '#a9bcd3') + chair(600, '#a9bcd3')
    return sky(m) + rays + shine(960, 0, 900, 460, '#fff6d2', .9) + ''.join(cloud(x, y, w, h, '#ffffff', 'pl', i, shade='#d3e2f5') for i, (x, y, w, h) in enumerate(((-100, 330, 420, 110), (1950, 260, 460, 120), (420, 210, 260, 70), (1130, 400, 300, 80)))) + gate + ''.join(
        cloud(x, 930, 620, 150, '#f2f7fd', 'plb', i, shade='#c9daf0') for i, x in enumerate(range(-300, 2400, 420))) + chairs + veil(-360, 915, 2640, 165, (0, '#f2f7fd'), (1, '#a9c3e6'))


def dinner(m):
    """The table before them: a roast where he stands, and a plate for everybody. It reaches 1140 to the right, its top lies at the origin."""
    cloth_, shade_ = '#ffffff', '#d3e2f5'
    folds = ''.join(path(f'M{x} 10L{x - 16} 118H{x + 30}L{x + 18} 10z', shade_) for x in range(60, 1130, 118))
    hem = 'M0 0H1140L1166 112' + ''.join(f'q-30 18 {-1192 / 12:.1f} 0' for _ in range(12)) + 'z'
    plate = lambda x: at(x, -2, oval(0, 0, 42, 8, '#c9daf0') + oval(0, -2, 42, 8, '#f2f7fd') + oval(0, -2, 26, 4.5, '#dbe8f8'))
    glass_ = lambda x: at(x, -2, path('M-10 -46H10Q10 -22 0 -20Q-10 -22 -10 -46z', '#b9d3ef', 'opacity=".85"') + path('M-9 -36H9Q8 -22 0 -21Q-8 -22 -9 -36z', '#e0405c') + line('M0 -20V0M-9 0H9', '#9fb9da', 3))
    candle = lambda x: at(x, -2, shine(0, -74, 46, 46, '#fff3cf', .9) + box(-6, -60, 12, 60, '#fff6e8') + box(1, -60, 5, 60, '#e6d3b8') + path('M0 -86q11 18 0 26q-11 -8 0 -26z', '#f2a93b'))
    roast = at(232, -4, oval(0, 0, 96, 13, '#a9bcd3') + oval(0, -3, 96, 12, '#dbe6f5') + path('M-70 -6Q-74 -62 -14 -66Q52 -66 66 -24Q70 -8 60 -4H-64z', '#b8693a') + path('M-10 -66Q52 -66 66 -24Q70 -8 60 -4H0Q24 -34 -10 -66z', '#8f4a28') + path('M58 -20L92 -36L97 -28L104 -24L66 -8z', '#f4e2c4')
               + line('M-44 -40q14 -14 30 -16', '#e09a5c', 6) + path('M-70 -6Q-66 -38 -48 -52Q-42 -28 -50 -4z', '#f0c39a') + ''.join(disc(x, -4, 8, c) for x, c in ((-82, '#7fb765'), (74, '#e0405c'), (86, '#7fb765'))))
    bread = at(700, -4, path('M-52 0Q-58 -34 0 -36Q58 -34 52 0z', '#d9a45c') + path('M8 -36Q58 -34 52 0H16z', '#b8803f') + line('M-28 -28l10 14M-4 -32l10 16M20 -30l10 14', '#f4dcae', 4))
    feet = cloud(190, 196, 330, 90, '#ffffff', 'd1', shade='#dbe8f8') + cloud(600, 204, 540, 96, '#ffffff', 'd2', shade='#dbe8f8') + cloud(950, 196, 330, 90, '#ffffff', 'd3', shade='#dbe8f8')
    return (path(hem, cloth_) + clipped(hem, folds) + oval(570, 0, 572, 9, '#f2f7fd') + line('M0 2H1140', '#c9daf0', 3) + plate(60) + glass_(120) + roast + plate(470) + glass_(536) + candle(590) + bread + plate(850) + glass_(920) + candle(985) + plate(1060) + feet)


def heaven_cloud(sprite, frame):
    k = sprite.name[-1]
    if k == '2':
        return ''.join(cloud(x, 60, 560, 130, '#ffffff', 'h2', i, shade='#dbe8f8') for i, x in enumerate((-980, -420, 560, 1060)))
    return ''.join(cloud(x, 60, 700, 110, '#ffffff', 'h3', i, shade='#c9daf0') for i, x in enumerate((-1050, 0, 1100)))


def heaven_fog(sprite, frame):
    return cloud(0, 50, (340, 260)[sprite.name[-1] == '2'], 100, '#ffffff', sprite.name, shade='#dbe8f8')


BACKS = {'sean_truth': sean_truth, 'sean_unc': sean_unc, 'sean_lie': sean_lie, 'robin_truth': robin_truth, 'robin_unc': robin_unc, 'robin_lie': robin_lie,
         'paul_unc': paul_unc, 'paul_lie': paul_lie}
FRONTS = {'robin_truth': lambda m: robin_truth(m, down=True), 'robin_lie': lambda m: at(960, 905, sofa(m)), 'paul_lie': lambda m: at(300, 858, dinner(m))}

painters = {
    'spr_dream_sean_truth_paperball': paper_ball, 'spr_room_sean_uncertainty_clouds1': storm_clouds, 'spr_room_sean_uncertainty_clouds2': storm_clouds,
    'spr_room_sean_uncertainty_ground': storm_ground, 'spr_dream_sean_unc_peopleright': mass, 'spr_dream_sean_unc_poepleleft': mass, 'spr_dream_sean_unc_grass': wind_grass,
    'spr_dream_sean_unc_fogball_back': fog_ball, 'spr_dream_robin_truth_smoke2': rising_smoke, 'spr_dream_robin_truth_morph': morph, 'spr_dream_robin_lie_eyes': great_eyes,
    'spr_dream_robin_lie_burglar6_b': burglar_hole, 'spr_dream_robin_unc_fog1': sea_fog, 'spr_dream_robin_unc_fog2': sea_fog, 'spr_dream_paul_lie_clouds2': heaven_cloud,
    'spr_dream_paul_lie_clouds3': heaven_cloud, 'spr_dream_paul_lie_fog1': heaven_fog, 'spr_dream_paul_lie_fog2': heaven_fog,
}
for _n in '345':
    painters[f'spr_dream_sean_unc_back{_n}'] = net
for _n in ('1', '2', '3_1', '3_2', '3_3', '4_1', '4_2', '4_3', '5', '6', '7', '8'):
    painters[f'spr_dream_sean_unc_crowd{_n}'] = crowd
for _n in ('fog1', 'fog2', 'fogb1', 'fogb2'):
    painters[f'spr_dream_sean_unc_{_n}'] = fog_pillar
for _n in ('fog1', 'fog1504', 'fog2'):
    painters[f'spr_dream_sean_lie_{_n}'] = red_mist
for _n in ('', '_face', '_speak', '_transition'):
    painters[f'spr_dream_paul_truth_smoke{_n}'] = smoke
