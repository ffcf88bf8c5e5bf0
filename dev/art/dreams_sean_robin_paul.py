"""The dreams of Sean, Robin and Paul. Places are those of the room."""
import math

import figure
from dreams_moods import MOODS, dreamt, red_sun, shade, sky
from figure import arm, person, pose, tween
from mindwords import blob, clipped, cloud, curve, dice, drift, ground, halves, hills, poly, shine, sun, tree, veil
from svg import INK, RED, at, box, disc, line, oval, path, polar, tone

# -------------------------------------------------------------------------------------------------------- Sean


def sean_truth(m):
    """His office in the evening sun; she throws the contract back at him, ball by ball."""
    wall = sky(m) + veil(680, 0, 1600, 850, (0, '#e09a5c'), (1, '#f2c78f')) + poly(((-360, 0), (680, 0), (680, 850), (-360, 1010)), '#c9713f') + line('M680 0V850', '#8f4a2a', 6)
    window = clipped('M900 130H1500V560H900z', veil(900, 130, 600, 430, (0, '#b8552f'), (1, '#f7dcae')) + red_sun(1210, 380, 100, m) + ''.join(box(x, 560 - h, 62, h, '#7a3a2a') for x, h in ((910, 150), (985, 230), (1070, 120), (1290, 190), (1370, 260), (1445, 140))))
    frame_ = ''.join(box(x, 120, 16, 450, m.paper) for x in (890, 1192, 1494)) + box(880, 116, 640, 16, m.paper) + box(870, 560, 660, 20, m.paper)
    rays = poly(((900, 570), (1500, 570), (1250, 1080), (380, 1080)), '#fff1da', 'opacity=".22"')
    floor = path('M680 850H2280V1080H-360V1010z', '#8f4a2a') + ''.join(line(f'M{x} 850L{680 + (x - 680) * 1.7:.0f} 1080', '#7a3d24', 4) for x in range(-60, 2300, 180))
    desk = at(1740, 860, box(-220, -150, 440, 22, m.ground) + box(-200, -128, 150, 138, tone(m.ground, .8)) + box(180, -128, 20, 138, tone(m.ground, .7)) + ''.join(box(-190, -118 + i * 44, 130, 36, m.ground, 3) + disc(-125, -100 + i * 44, 4, '#f3c77a') for i in range(3))
              + box(-20, -190, 130, 40, m.paper) + box(-10, -202, 110, 14, '#e6d3b8') + path('M140 -150v-70l40 -40', 'none', f'stroke="{m.ink}" stroke-width="8"') + poly(((150, -276), (214, -238), (196, -214), (138, -250)), '#f3c77a'))
    shelf = at(-40, 300, poly(((-260, 40), (330, 0), (330, 18), (-260, 64)), m.ground) + ''.join(poly(((x, 40 - (x + 260) * .068), (x + 34, 38 - (x + 260) * .068), (x + 34, -60 - (x + 260) * .05 + i % 3 * 16), (x, -62 - (x + 260) * .05 + i % 3 * 16)), c)
              for i, (x, c) in enumerate(zip(range(-240, 290, 40), ('#7a3a2a', '#f7dcae', '#b8552f', '#4a2a20', RED) * 3))))
    balls = ''.join(at(x, y, crumpled(1), t, .8) for x, y, t in ((760, 850, 20), (820, 866, 70), (730, 880, 10), (900, 862, 130)))
    plant = ''.join(at(x, 1110, path('M0 0Q{0} -120 {1} -{2}Q{3} -90 0 0z'.format(k * .2, k, 230 - abs(k) * .55, k * .75 + 24), m.ink)) for x in (-290, 2190) for k in (-190, -110, -40, 40, 110, 190))
    return wall + window + frame_ + shelf + floor + rays + desk + balls + plant


def crumpled(s):
    return halves(blob(0, 0, 15 * s, 14 * s, .14, 'ball', n=9), '#fff1da', 2, 5, .8) + line('M-8 -4l6 4l-3 6M4 -8l2 7l6 1', '#c9a98a', 1.6)


def paper_ball(sprite, frame):
    return crumpled(1)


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
    """The far crowd, left and right, shoulder to shoulder."""
    right, out = 'right' in sprite.name, ''
    for row, (y, c) in enumerate(((120, '#343a44'), (170, '#282d35'), (226, '#1d2127'))):
        for i in range(13):
            x = 66 + i * 62 + row * 26 + (frame - 1) * 6 * (1 if (i + row) % 2 else -1)
            h = y - (abs(i - 6) * 9 if not right else abs(i - 6) * 7) * .6 + (i * 37 + row * 19) % 26 + 30
            out += disc(x, h, 24, c) + path(f'M{x - 40} 400Q{x - 44} {h + 24} {x} {h + 20}Q{x + 44} {h + 24} {x + 40} 400z', c)
            if (i * 5 + row) % 7 == 0:
                out += line(f'M{x + 26} {h + 50}L{x + 40 + frame * 5} {h - 40}', c, 15)
    return out


def wind_grass(sprite, frame):
    lean = (0, 34, 52, 40)[frame]
    return ''.join(line(f'M{x} 70Q{x + lean * .3:.0f} {70 - h * .5:.0f} {x + lean + (i % 3 - 1) * 8:.0f} {70 - h + lean * .3:.0f}', '#16191e', 7) for i, (x, h) in enumerate((x, 40 + (x * 7) % 60) for x in range(-960, 980, 46)))


def fog_pillar(sprite, frame):
    """A column of fog, foot at the origin. It stands (and wavers) or bends over to the left in eight frames."""
    second, bends = 'fogb' in sprite.name, sprite.name.endswith('2')
    lean = (frame / 7) ** 1.4 if bends else 0
    wave = math.sin(frame / 5 * 2 * math.pi) * 12 if not bends else 0
    high = 520 if not second else 400
    side = lambda t: -150 * t ** 1.6 * (1 - 2 * lean) + wave * t * 2
    top = [(side(i / 8) - (64 + 26 * math.sin(i)) * (1 - .55 * i / 8), -high * i / 8) for i in range(9)]
    back = [(side(i / 8) + (64 + 26 * math.cos(i)) * (1 - .55 * i / 8), -high * i / 8) for i in range(8, -1, -1)]
    inner = [(side(i / 8) - 20 * (1 - i / 9), -high * i / 8) for i in range(8)] + [(side(i / 8) + 26 * (1 - i / 9), -high * i / 8) for i in range(7, -1, -1)]
    return path(curve(top + back), '#aeb4b8') + path(curve(inner), '#d6dadc')


def fog_ball(sprite, frame):
    c = ('#8a8f93', '#9aa0a4', '#b8bdc0', '#c9cdd0')[frame]
    return shine(0, 0, 110, 96, c, .8, .2) + shine((-40, 36, -20, 50)[frame], 20, 70, 56, c, .7)


def sean_lie(m):
    """He is the lord of the house, and the fire is always burning."""
    panels = ''.join(box(x, 90, 190, 700, '#6b2630', 4) + box(x + 16, 106, 158, 668, '#5a1f2b', 4) + poly(((x + 100, 106), (x + 174, 106), (x + 174, 774), (x + 84, 774)), '#4a1924') for x in range(-350, 2200, 214) if not 720 < x < 1100)
    hearth = (box(720, 380, 480, 550, '#8f3a33') + box(690, 350, 540, 46, '#c97a4a', 4) + poly(((960, 350), (1230, 350), (1230, 396), (950, 396)), '#a35f38') + path('M790 930V600A170 120 0 0 1 1130 600V930z', '#180b10') + shine(960, 870, 400, 330, '#ff8a3c', .7)
              + at(960, 920, ''.join(path(f'M{-w} 0Q{-w} {-h * .5} 0 {-h}Q{w} {-h * .5} {w} 0z', c) for w, h, c in ((110, 210, '#e2574c'), (76, 160, '#ff9a3c'), (42, 100, '#ffe0a0')))))
    portrait = box(810, 60, 300, 270, m.hot, 6) + box(826, 76, 268, 238, '#24121a') + clipped('M826 76H1094V314H826z', f'<g transform="translate(960,420) scale(1.3)">{person(dreamt("sean", "sean_lie"), pose(view="front"))}</g>')
    floor = veil(-360, 920, 2640, 160, (0, '#7a2f33'), (1, m.ground)) + oval(960, 1000, 640, 60, '#a83a3a') + oval(960, 1000, 560, 48, 'none', f'stroke="{m.hot}" stroke-width="5"')
    return sky(m) + panels + box(-360, 800, 2640, 120, '#3a141c') + line('M-360 804H2280', m.hot, 5) + hearth + portrait + floor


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


def robin_truth(m):
    """The woods on the night of the fire. A tree has come down, but not quite: a log holds it up."""
    far = ''.join(tree(x, 930, 620 + i % 3 * 90, '#6b2a33', 'rt', i) for i, x in enumerate(range(-300, 2290, 170)))
    burning = ''.join(shine(x, 900, 260, 190, '#ff7a3a', .5) + flame(x, 945, h, 'rt', x) for x, h in ((-240, 210), (-90, 130), (110, 170), (1290, 120), (1440, 190), (1620, 260), (1800, 150), (2020, 230), (2200, 160)))
    near = ''.join(tree(x, 950, h, m.ink, 'rtn', x, width=.075) for x, h in ((20, 980), (1560, 900), (1930, 1060)))
    trunk = at(660, 858, box(-330, -30, 640, 58, '#4a2a26', 26) + box(-330, -30, 640, 20, '#6b3d33', 10) + line('M-250 8H-90M-20 -4H150M190 10H270', '#2c1714', 5) + oval(306, 0, 15, 28, '#c98a5f') + oval(306, 0, 8, 15, '#8a5a3f')
               + line('M-300 -10L-390 -90M-310 6L-420 -10M-290 14L-380 70M-120 -24L-160 -110L-120 -150M-150 -80L-200 -96', '#4a2a26', 14), -8)
    log = box(868, 838, 54, 104, '#5d352c', 10) + oval(895, 842, 27, 11, '#c98a5f') + line('M884 870v50M904 862v66', '#3a201b', 4)
    return sky(m) + shine(960, 700, 1500, 420, '#ff7a3a', .4) + far + burning + near + ground(938, m.ground, 'rt', edge='#7a3a33') + trunk + log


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
    """A waiting room by a grey sea; perhaps he did it, perhaps he only watched."""
    sea = veil(-360, 560, 2640, 520, (0, '#d8dcd4'), (1, '#5f757b')) + drift(-360, 2280, 600, 200, 12, m.paper, 4, 'ru', rows=7, gap=44)
    boats = ''.join(at(x, y, path('M-60 0H60L40 26H-44z', m.ink) + path('M0 -8V-96L54 -14z', m.paper) + path('M-6 -8V-74L-40 -14z', tone(m.paper, .85)), t, s) for x, y, t, s in ((1640, 600, 4, .9), (240, 640, -3, .7)))
    pier = box(-360, 930, 2640, 26, '#54606b') + ''.join(box(x, 956, 26, 130, '#3b464f') for x in range(-300, 2290, 190)) + ''.join(line(f'M{x} 932V954', '#3b464f', 4) for x in range(-340, 2290, 74))
    rail = ''.join(box(x, 780, 10, 150, m.ink) for x in range(-340, 2290, 190)) + line('M-360 786Q960 800 2280 786', m.ink, 8)
    return sky(m, h=600) + sun(1197, 320, 96, m.paper, halo=4) + sun(1060, 360, 60, '#f0d9de', halo=2) + sea + boats + rail + pier


def sea_fog(sprite, frame):
    x = 1 if sprite.name.endswith('1') else -1
    return shine(x * 420, 0, 700, 110, '#f0f2ec', .7) + shine(x * -360, 30, 620, 80, '#d8dcd4', .7) + shine(0, -40, 420, 60, '#ffffff', .5)


def robin_lie(m):
    """His living room by night; six burglars, he swears, and one of them was a giant."""
    wall = veil(-360, 0, 2640, 900, (0, m.top), (1, '#2f3f68')) + ''.join(path(f'M{x} {y}l14 -22l14 22l-14 22z', '#35466f') for i, x in enumerate(range(-340, 2290, 92)) for y in range(70 + i % 2 * 60, 800, 120))
    window = at(330, 160, box(-20, -20, 360, 440, '#5d6f9f', 4) + box(0, 0, 320, 400, '#0d1528') + disc(220, 110, 52, m.paper) + line('M160 0V400M0 200H320', '#5d6f9f', 14) + path('M-60 -30H40Q60 200 -20 440H-90z', '#8f3a52') + path('M380 -30H280Q260 200 340 440H410z', '#6b2b3f')) + poly(((330, 560), (650, 560), (990, 1080), (300, 1080)), m.paper, 'opacity=".1"')
    cupboard = at(1440, 900, box(-130, -520, 260, 520, '#4a3a4f', 6) + poly(((30, -520), (130, -520), (130, 0), (10, 0)), '#382c3d') + line('M0 -510V-10', '#2b2230', 6) + disc(-16, -250, 7, m.hot) + disc(16, -250, 7, m.hot))
    clock = at(1760, 900, box(-56, -460, 112, 460, '#5a3f33', 8) + disc(0, -390, 40, m.paper) + line('M0 -390V-416M0 -390L16 -380', m.ink, 5) + box(-30, -320, 60, 220, '#2b1f1c', 4) + line('M0 -320V-180', m.hot, 4) + disc(0, -170, 16, m.hot))
    sofa = at(960, 905, box(-210, -190, 420, 130, '#3f5f8f', 30) + box(-240, -120, 480, 100, '#4f73a8', 26) + poly(((60, -190), (210, -190), (240, -20), (40, -20)), '#000', 'opacity=".18"'))
    floor = veil(-360, 900, 2640, 180, (0, '#3f3344'), (1, m.ground)) + line('M-360 902H2280', '#5d4a5f', 8) + oval(960, 985, 520, 44, '#6b3a52')
    return wall + window + cupboard + clock + floor + sofa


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
    return shine(960, 550, 1100, 560, '#0b0f18', .8 * t) + out


# -------------------------------------------------------------------------------------------------------- Paul


def smoke(sprite, frame):
    """A wall of smoke in a loop of 32 frames, drawn at 2.2 times its size; a face forms in it and speaks.

    Two frames after each other are the same.
    """
    f = frame // 2 * 2
    kind = sprite.name.split('_smoke')[-1].strip('_')
    t = f / 32 * 2 * math.pi
    shown = {'': 0, 'transition': min(1, f / 22), 'face': 1, 'speak': 1}[kind]
    out = veil(-170, 0, 1210, 491, (0, '#5a2b2f'), (.55, '#ad4f59'), (1, '#2b1518'))
    out += shine(430, 440, 620, 210, '#ffb08a', .55)                    # what burns lies behind it
    for layer, (colour, low, reach) in enumerate((('#96424c', 250, 250), ('#7c333d', 330, 210), ('#5f262f', 415, 150))):
        for i in range(15):                                             # three banks of lumps that roll upwards, the nearer the darker
            throw = dice('smoke', layer, i)
            a, r = throw.uniform(0, 6.28), throw.uniform(46, 84)
            pillar = (.5 + .5 * math.cos((i - 4 - layer * 3) * .85)) ** 1.5
            for k in range(1 + round(3 * pillar)):
                x = -190 + i * 92 + 12 * math.sin(t + a + k) + 16 * k * (i % 2 * 2 - 1) * .5
                y = low - k * reach * .3 + 10 * math.cos(t + a + k * 2)
                out += disc(round(x, 1), round(y, 1), round(r * (1 - .1 * k), 1), colour) + disc(round(x + r * .2, 1), round(y + r * .24, 1), round(r * (.7 - .07 * k), 1), tone(colour, .87))
        out += box(-170, low + 20, 1210, 491 - low, colour)
    if shown:
        cx, cy = 660, 220 + 5 * math.sin(t)
        jaw = 8 + (34 * abs(math.sin(1.5 * t)) if kind == 'speak' else 4 * math.sin(t))
        o = f'opacity="{shown:.2f}"'
        hair = ''.join(path(f'M{cx} {cy - 176}Q{cx + k * 176} {cy - 170} {cx + k * 176} {cy - 20}Q{cx + k * 172} {cy + 90} {cx + k * 236} {cy + 176 + 8 * math.sin(t + k):.0f}Q{cx + k * 128} {cy + 170} {cx + k * 124} {cy + 20}Q{cx + k * 120} {cy - 96} {cx} {cy - 128}z', '#5a2b2f', 'opacity=".8"') for k in (-1, 1))
        eyes = ''.join(path(f'M{cx + k * 36} {cy - 26}Q{cx + k * 74} {cy - 58} {cx + k * 112} {cy - 26}Q{cx + k * 74} {cy - 4} {cx + k * 36} {cy - 26}z', '#fde6da') + disc(cx + k * 72 - 6, cy - 28, 13, '#5a2b2f')
                       + line(f'M{cx + k * 30} {cy - 26}Q{cx + k * 74} {cy - 64} {cx + k * 118} {cy - 28}', '#2b1518', 6) + line(f'M{cx + k * 38} {cy - 74}Q{cx + k * 78} {cy - 92} {cx + k * 116} {cy - 70}', '#5a2b2f', 7) for k in (-1, 1))
        mouth = path(f'M{cx - 44} {cy + 84}Q{cx - 16} {cy + 72} {cx} {cy + 78}Q{cx + 16} {cy + 72} {cx + 44} {cy + 84}Q{cx} {cy + 90 + jaw * 1.2:.0f} {cx - 44} {cy + 84}z', '#8f3b45')
        out += f'<g {o}>' + hair + shine(cx, cy, 200, 200, '#ffd0b4', .85, .1) + eyes + line(f'M{cx + 4} {cy - 8}Q{cx + 18} {cy + 34} {cx - 6} {cy + 40}', '#c9707a', 5) + mouth + '</g>'
    return out + path('M-170 424Q300 412 600 420T1040 424V491H-170z', '#2b1518')


def paul_unc(m):
    """A waiting hall whose clock has too many hands."""
    clock = at(1048, 258, disc(0, 0, 200, m.ground) + disc(0, 0, 180, m.paper) + ''.join(line('M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(*polar(150, d), *polar(168, d)), m.ink, 8) for d in range(0, 360, 30))
               + ''.join(line('M0 0L{:.0f} {:.0f}'.format(*polar(r, d)), c, w) for r, d, c, w in ((120, -90, m.ink, 9), (130, 20, m.ink, 7), (96, 140, m.hot, 7), (140, -30, m.ink, 5), (110, 200, m.ink, 6), (134, 95, m.hot, 4))) + disc(0, 0, 14, m.hot))
    arches = ''.join(path(f'M{x - 170} 920V470A170 170 0 0 1 {x + 170} 470V920z', '#8f8872') + path(f'M{x - 140} 920V474A140 140 0 0 1 {x + 140} 474V920z', '#c9c2a3') + line(f'M{x} 334V920M{x - 140} 620H{x + 140}', '#8f8872', 8) for x in (-180, 240, 1860, 2280))
    bench = ''.join(at(x, 935, box(-170, -76, 340, 16, '#7a5a3f') + box(-170, -150, 340, 14, '#7a5a3f') + box(-170, -124, 340, 14, '#6a4c34') + ''.join(box(k, -150, 14, 150, '#4a3424') for k in (-150, 136))) for x in (240, 1860))
    tiles = veil(-360, 915, 2640, 165, (0, '#8f8872'), (1, m.ground)) + ''.join(poly(((960 + x, 915), (960 + x + 90, 915), (960 + (x + 90) * 1.6, 1080), (960 + x * 1.6, 1080)), '#6b6558', 'opacity=".5"') for x in range(-1500, 1500, 180))
    throw, waiting = dice('waiting'), box(-360, 1056, 2640, 30, m.ink)
    for x in range(-320, 2280, 190):
        head = at(x + throw.uniform(-16, 16), 1034 + throw.uniform(-8, 14), oval(0, 0, 27, 33, m.ink) + path('M-56 60Q-50 28 0 26Q50 28 56 60z', m.ink)
                  + (box(-46, -16, 92, 9, m.ink, 4) + box(-25, -46, 50, 34, m.ink, 8) if throw.random() < .4 else ''), throw.uniform(-7, 7), 1.5)
        waiting += head if throw.random() < .8 else ''
    return sky(m) + arches + shine(1048, 258, 460, 400, '#ffffff', .5) + clock + tiles + bench + waiting


def paul_lie(m):
    """Heaven, and everybody has forgiven him."""
    gate = at(1500, 900, ''.join(box(x, -470, 34, 470, '#ffffff') + box(x + 20, -470, 14, 470, '#dbe6f5') + disc(x + 17, -490, 26, m.hot) for x in (-210, 176)) + ''.join(line(f'M{x} -{330 + 70 * math.sin((x + 176) / 352 * math.pi):.0f}V0', m.hot, 9) for x in range(-160, 171, 40)) + path('M-176 -330Q0 -480 176 -330', 'none', f'stroke="{m.hot}" stroke-width="12"') + line('M-176 -120H176', m.hot, 9))
    rays = ''.join(poly(((960, -60), (960 + 1800 * math.cos(math.radians(d - 4)), 1800 * math.sin(math.radians(d - 4))), (960 + 1800 * math.cos(math.radians(d + 4)), 1800 * math.sin(math.radians(d + 4)))), '#ffffff', 'opacity=".26"') for d in range(10, 180, 16))
    return sky(m) + rays + shine(960, 0, 900, 460, '#fff6d2', .9) + ''.join(cloud(x, y, w, h, '#ffffff', 'pl', i, shade='#d3e2f5') for i, (x, y, w, h) in enumerate(((-100, 330, 420, 110), (1950, 260, 460, 120), (420, 210, 260, 70), (1300, 420, 300, 80)))) + gate + ''.join(
        cloud(x, 930, 620, 150, '#f2f7fd', 'plb', i, shade='#c9daf0') for i, x in enumerate(range(-300, 2400, 420))) + veil(-360, 915, 2640, 165, (0, '#f2f7fd'), (1, '#a9c3e6'))


def heaven_cloud(sprite, frame):
    k = sprite.name[-1]
    if k == '2':
        return ''.join(cloud(x, 60, 560, 130, '#ffffff', 'h2', i, shade='#dbe8f8') for i, x in enumerate((-980, -420, 560, 1060)))
    return ''.join(cloud(x, 60, 700, 110, '#ffffff', 'h3', i, shade='#c9daf0') for i, x in enumerate((-1050, 0, 1100)))


def heaven_fog(sprite, frame):
    return cloud(0, 50, (340, 260)[sprite.name[-1] == '2'], 100, '#ffffff', sprite.name, shade='#dbe8f8')


BACKS = {'sean_truth': sean_truth, 'sean_unc': sean_unc, 'sean_lie': sean_lie, 'robin_truth': robin_truth, 'robin_unc': robin_unc, 'robin_lie': robin_lie,
         'paul_unc': paul_unc, 'paul_lie': paul_lie}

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
