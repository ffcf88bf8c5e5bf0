"""The dreams of Zozi, Eliot and Olivia. Places are those of the room."""
import math
import re

import figure
from dreams_moods import MOODS, dreamt, red_sun, shade, sky
from figure import arm, person, pose
from mindwords import blend, clipped, dice, dissolving, drift, ground, halves, hills, poly, shine, sun, threads, tree, veil
from svg import INK, RED, at, box, disc, line, mix, oval, path, tone

# -------------------------------------------------------------------------------------------------------- Zozi


def garden_chair(x, y, colour, d=1, front=False):
    """An iron chair on y, from the side with its back to the left, or from the front."""
    if front:
        back = line('M-38 -66V-176Q-36 -214 0 -214Q36 -214 38 -176V-66', colour, 9) + line('M0 -212V-72M-38 -150H38', colour, 5) + oval(0, -158, 19, 25, 'none', f'stroke="{colour}" stroke-width="5"')
        return at(x, y, back + line('M-42 -62L-46 0M42 -62L46 0', colour, 8) + oval(0, -64, 48, 11, tone(colour, .7)))
    return at(x, y, line('M-44 -78Q-52 -130 -66 -172Q-72 -190 -56 -192', colour, 8) + line('M-60 -160L-44 -92', colour, 5) + line('M-40 -72L-54 0M38 -72L48 0M-48 -34H43', colour, 7) + box(-48, -82, 92, 12, tone(colour, 1.35), 6), 0, d, 1)


def zozi_truth(m):
    """Two old friends in a garden of nerves, and a table for three. Over the third chair hangs an apron."""
    iron, cloth_, shade_ = '#3b2f4c', '#f4eefa', '#cdbbdc'
    cup = lambda x, c: at(x, -121, oval(0, 3, 21, 5, shade_) + path('M-14 -17H14Q13 1 0 2Q-13 1 -14 -17z', c) + path('M3 -17H14Q13 1 0 2z', tone(c, .8)) + line('M14 -13q9 4 -1 9', c, 3.5))
    steam = line('M-84 -146q-9 -14 2 -26t0 -28M84 -146q9 -14 -2 -26t0 -28', '#ffffff', 4, 'opacity=".6"')
    pot = at(-30, -122, path('M-27 0Q-35 -34 0 -38Q35 -34 27 0z', '#6a4b8a') + path('M6 -38Q35 -34 27 0H8z', '#523a6c') + path('M-30 -16Q-46 -20 -49 -36L-42 -36Q-38 -26 -27 -24z', '#6a4b8a') + line('M29 -28q18 6 0 20', '#523a6c', 5) + disc(0, -41, 6, RED))
    table = at(935, 944, path('M-112 -118Q0 -104 112 -118L124 -56Q96 -40 76 -58Q40 -34 8 -54Q-30 -34 -62 -56Q-94 -38 -124 -56z', cloth_) + path('M24 -108Q80 -110 112 -118L124 -56Q96 -40 76 -58Q58 -44 34 -44z', shade_)
               + box(-7, -52, 14, 50, iron) + path('M-52 2Q0 -20 52 2z', iron) + oval(0, -118, 112, 15, '#ffffff') + cup(-84, '#a98fc0') + cup(84, '#a98fc0') + pot + cup(34, RED) + steam)
    apron = at(947, 744, path('M-26 -30Q0 -40 26 -30L36 58Q0 70 -36 58z', '#ffffff') + path('M4 -35Q18 -35 26 -30L36 58Q20 64 8 64z', '#e3d6ee') + box(-15, 14, 30, 24, '#cdbbdc', 3) + line('M-26 -26Q-48 4 -44 40M26 -26Q50 0 42 46', '#ffffff', 5), 0, .78)
    far = ''.join(tree(x, 900, h, '#b9a3cc', 'zt', i, width=.05) for i, (x, h) in enumerate(((-240, 320), (60, 260), (420, 300), (1320, 280), (1640, 340), (2050, 300))))
    return (sky(m) + red_sun(935, 360, 170, m) + drift(-360, 2280, 120, 280, 44, m.paper, 5, 'zt', rows=7, gap=74) + hills(-360, 2280, 900, 130, 300, '#c9b3d8', 'zt') + far + ground(938, m.ground, 'zt', edge='#a98fc0')
            + garden_chair(947, 926, RED, front=True) + garden_chair(574, 944, iron) + garden_chair(1292, 944, iron, -1) + apron + table)


def synapse(sprite, frame):
    """Nerves that hang from above like willows, a light at the end of each."""
    k = sprite.name[-1]
    colour, n = {'1': ('#5d3f7d', 4), '2': ('#4a3166', 5), '3': ('#7d5fa0', 3)}[k]
    throw, out = dice('synapse', k), ''
    for i in range(n):
        x = 100 + (sprite.w - 200) * (i + .5) / n
        end, long = x + throw.uniform(-70, 70), throw.uniform(330, 620) * (1.1 if k == '3' else 1)
        out += threads(x, -20, end, long, colour, 15 - 2 * int(k), 'syn', k, i, splits=5, spread=60) + shine(end, long, 46, 46, '#f4eefa', .7) + disc(end, long, 6, ('#ffffff', RED)[i % 2])
    return dissolving(0, -40, sprite.w, 840, out, .12, across=True)


def zozi_unc(m):
    """A hall that is much too large, and every picture on its pillars is one of him."""
    pillars = ''.join(box(x, 0, 120, 930, c) + poly(((x + 70, 0), (x + 120, 0), (x + 120, 930), (x + 58, 930)), tone(c, .84)) + box(x - 16, 880, 152, 50, tone(c, .9)) + ''.join(line(f'M{x + k} 0V880', tone(c, .92), 4) for k in (20, 42, 64))
                      for x, c in ((-300, '#8a8799'), (120, '#9b98aa'), (640, '#a7a4b6'), (1200, '#a7a4b6'), (1680, '#9b98aa'), (2080, '#8a8799')))
    him = lambda x, y, w, t, **how: at(x, y, box(-w * .5 - 9, -w * .62 - 9, w + 18, w * 1.24 + 18, '#c9a25a', 4) + box(-w * .5, -w * .62, w, w * 1.24, '#3b3947')
                                       + clipped(f'M{-w * .5} {-w * .62}h{w}v{w * 1.24}h{-w}z', f'<g transform="scale({w / 105:.2f}) translate(-4,168)">{figure.head(figure.looks(dreamt("zozi", "zozi_unc", keep=.2)), pose(view="front", **how))}</g>'), t)
    pillars += him(-240, 430, 92, -3) + him(180, 300, 84, 2, lids=1) + him(1260, 470, 84, -2, mouth='smile') + him(1740, 330, 92, 3, mouth='sad') + him(2140, 520, 92, -2, lids=.5)
    window = path('M800 640V300A160 160 0 0 1 1120 300V640z', '#ffe9a8') + line('M960 140V640M800 420H1120', '#8a8799', 12) + poly(((800, 640), (1120, 640), (1420, 1080), (560, 1080)), '#ffe9a8', 'opacity=".2"')
    floor = veil(-360, 930, 2640, 150, (0, '#5d5a6d'), (1, m.ground)) + ''.join(line(f'M{960 + (x - 960) * .6:.0f} 930L{x} 1080', '#3b3947', 4) for x in range(-800, 2800, 210)) + line('M-360 990H2280', '#3b3947', 4)
    return sky(m) + shine(960, 400, 700, 560, '#ffe9a8', .5) + window + pillars + floor


def big_head(sprite, frame):
    """More of him hangs there and blinks: one awake, one who'd like to sleep."""
    first = sprite.name.endswith('1')
    lids = frame / (sprite.frames - 1)
    one = figure.looks(dreamt('zozi', 'zozi_unc', keep=.2), tall=1, wide=1, **({} if first else dict(glasses=None)))
    face = f'<g transform="scale({2.1 if first else 1.8}) translate(-4,164)">' + figure.head(one, pose(lids=lids if first else .5 + lids / 2, mouth='small' if first else 'sad', view='front')) + '</g>'
    strings = ''.join(line(f'M{x} -150Q{x + 14} -260 {x - 6} -400', '#6d6a7d', 4) for x in (-40, 40))
    return strings + face


def zozi_lie(m):
    """A bedroom at night, tidier than it was. The lamp is turned down, and a boy sits on the stairs and listens."""
    wall = veil(-360, 0, 2640, 900, (0, '#2b5456'), (1, '#6fa398')) + ''.join(path(f'M{x} {y}q9 -16 0 -26q-9 10 0 26M{x} {y}q-15 -3 -19 -13M{x} {y}q15 -3 19 -13', 'none', 'stroke="#83b3a7" stroke-width="3.5" opacity=".4"') for i, x in enumerate(range(-340, 2290, 96)) for y in range(70 + i % 2 * 56, 800, 112))
    window = at(170, 140, box(-14, -14, 268, 328, '#dff3ec', 6) + box(0, 0, 240, 300, '#16303c') + disc(160, 84, 32, '#f7fdfa') + clipped('M0 0H240V300H0z', hills(0, 240, 300, 70, 90, '#24474a', 'zl', bottom=300)) + line('M120 0V300M0 150H240', '#dff3ec', 11))
    steps = ''.join(box(1560 + i * 76, 878 - i * 62, 900, 62, ('#3f706c', '#376561')[i % 2]) + box(1552 + i * 76, 872 - i * 62, 900, 12, '#8fc0b4') for i in range(10))
    boy = at(1774, 604, person(dreamt('eliot', 'zozi_lie', keep=.5, top='#dff3ec', legs='#b3d9cc'), pose(figure.SIT, near=figure.hand_at(36, -30, 48, -10), far=figure.far_at(30, -34, 10, -10), nod=8, lids=.2), d=-1), 0, .72)
    rail = ''.join(box(1590 + i * 76, 716 - i * 62, 11, 160, '#24474a') for i in range(10)) + line('M1566 738L2300 140', '#24474a', 17) + box(1556, 690, 24, 190, '#1d3b3e', 5) + disc(1568, 686, 17, '#1d3b3e')
    lamp = at(1330, 900, shine(0, -116, 300, 240, '#ffcf7a', .5) + box(-60, -44, 120, 14, '#3f706c', 3) + box(-50, -30, 12, 40, '#2f5a58') + box(38, -30, 12, 40, '#2f5a58') + oval(0, -46, 22, 6, '#24474a') + box(-4, -84, 8, 40, '#24474a') + path('M-38 -82L-22 -132H22L38 -82z', '#d9a45c') + path('M4 -132H22L38 -82H8z', '#b8803f') + oval(0, -82, 38, 5, '#ffe2a0'))
    return (wall + window + box(-360, 858, 2640, 42, '#dff3ec') + box(-360, 892, 2640, 8, '#8fc0b4') + steps + boy + rail + veil(-360, 900, 2640, 180, (0, '#7a6a55'), (1, '#3d3a33')) + ''.join(line(f'M-360 {y}H2280', '#5d5244', 4) for y in (936, 984, 1044))
            + oval(960, 990, 560, 50, '#4f8578', 'opacity=".8"') + oval(960, 946, 350, 17, '#24302c', 'opacity=".5"') + lamp)


def bed_curtain(sprite, frame):
    """A thin curtain round the bed, drawn aside in the middle."""
    out = line('M-430 -330H430', '#5f9a8c', 9) + ''.join(disc(x, -326, 7, '#5f9a8c') for x in range(-414, 430, 46))
    for side in (-1, 1):
        for i in range(4):
            a, b, foot = 424 - i * 62, 424 - (i + 1) * 62, 424 - i * 40
            out += path(f'M{side * a} -326Q{side * (a - 10)} -80 {side * foot} 232H{side * (foot - 44)}Q{side * (b - 16)} -80 {side * b} -326z', ('#ffffff', '#cfe9e0')[i % 2], f'opacity="{(.42, .5)[i % 2]}"')
    return out


def elisa(sprite, frame):
    """She lies in her bed and breathes. Somebody says that she sleeps: her eyes stay shut. The bed's wheels stand 140 px below her."""
    steel, dark = '#7fa39f', '#5f8580'
    one = dreamt('robin', 'zozi_lie', hair='#5d4a5f', top='#ffffff')
    up = frame * 4
    bars = lambda x, top: line(f'M{x} 126V{top}', dark, 13) + disc(x, top, 8, '#e0607a')
    behind = bars(-272, -96) + bars(252, -64) + line('M-272 -70H-252M-272 -30H-252', dark, 8)
    pillow = box(-264, -28, 128, 42, '#cfe6dc', 18) + path('M-210 -28H-154Q-136 -28 -136 -10V-4Q-136 14 -154 14H-196z', '#b0d0c4')
    head = f'<g transform="translate(-198,{-38 - up * .6:.0f}) rotate({-74 + up * 1.5:.0f}) scale(.8) translate(-4,164)">{figure.head(figure.looks(one), pose(lids=1, mouth="smile"))}</g>'
    blanket = f'M-152 -14Q-80 {-62 - frame * 3} 14 {-56 - frame * 2}Q150 -62 226 -28Q250 -12 248 52H-158Q-164 10 -152 -14z'
    mattress = box(-262, 6, 508, 34, '#ffffff', 10) + box(-262, 24, 508, 16, '#cfe6dc', 8)
    frame_ = box(-276, 52, 534, 16, steel, 6) + box(-276, 62, 534, 8, dark, 4) + line('M-200 68L200 112M200 68L-200 112', dark, 6) + ''.join(disc(x, 128, 12, '#24474a') + disc(x, 128, 4, '#cfe6dc') for x in (-272, 252))
    return behind + mattress + pillow + head + halves(blanket, '#8fc9b9', 30, 20, .86) + line(f'M-150 6Q40 {-24 - frame} 240 -2', '#e0607a', 6) + frame_


def doctor_door(sprite, frame):
    """The door in the wall through which the doctor comes, wider with every frame."""
    t = (0, .3, .65, .9, .9)[frame]
    wide = 170 * (1 - t * .8)
    return box(-106, -232, 212, 404, '#7fb3a9', 4) + box(-88, -214, 176, 386, '#24474a') + shine(0, 0, 90, 190, '#fff3c9', .8 * t) + path(f'M-88 -214L{-88 + wide:.0f} {-214 + 24 * t:.0f}V{172 + 10 * t:.0f}L-88 172z', '#ffffff') + (disc(-88 + wide * .84, -10, 8, '#e0607a'))


# ------------------------------------------------------------------------------------------------------- Eliot


def fir(x, base, h, colour):
    return path(''.join(f'M{x - h * .26 * (1 - k * .22):.0f} {base - h * k * .24:.0f}L{x} {base - h * (.4 + k * .2):.0f}L{x + h * .26 * (1 - k * .22):.0f} {base - h * k * .24:.0f}z' for k in range(4)), colour)


def camp(sprite, frame):
    """The clearing by night. 0 covers the whole view, 1 only the near trees and the ground, over the vision."""
    throw, out = dice('camp'), ''
    if frame == 0:
        out = veil(-360, 0, 2640, 1080, (0, '#232b2d'), (.55, '#161916'), (1, '#121512')) + ''.join(disc(throw.uniform(-340, 2260), throw.uniform(0, 420), throw.uniform(1.5, 3.5), '#8f9a94') for _ in range(60))
        out += ground(620, '#1f2826', 'thicket', wave=30) + ''.join(fir(x, 900, throw.uniform(420, 620), '#1f2826') for x in range(-340, 2300, 120)) + veil(-360, 620, 2640, 300, (0, '#1f2826', 0), (.5, '#1f2826')) + shine(920, 860, 900, 330, '#ff9a4a', .2)
    near = ''.join(fir(x, 960, h, '#0e1210') for x, h in ((-300, 900), (-120, 760), (60, 640), (1800, 660), (1980, 820), (2200, 940)))
    logs = ''.join(at(x, 965, box(-90, -30, 180, 34, '#2b2320', 16) + oval(s * 88, -13, 11, 17, '#4a3a30') + line('M-70 -20H40', '#1d1816', 3)) for x, s in ((520, 1), (1330, -1)))
    tent = at(1620, 940, path('M-170 0L0 -230L170 0z', '#26302e') + path('M0 -230L170 0H40z', '#1a2220') + path('M-34 0L0 -180L34 0z', '#0e1210'))
    sticks = line('M786 968L868 868M1058 968L974 864', '#8a6a4a', 7)                 # nothing on them
    sweets = at(1464, 982, path('M-30 0Q-36 -22 -27 -42L-33 -54L-20 -48L-8 -56L6 -48L22 -56L24 -42Q35 -20 29 0z', '#d97f96') + path('M4 -48L22 -56L24 -42Q35 -20 29 0H6z', '#a85a72') + box(-20, -30, 30, 17, '#f4eefa', 3)
                + ''.join(box(x, y, 17, 13, c, 5) for x, y, c in ((36, -12, '#f4eefa'), (52, -9, '#e6c4d0'), (44, -23, '#f4eefa'))))
    return out + near + path('M-360 930Q500 900 960 915T2280 925V1080H-360z', '#121512') + oval(920, 960, 470, 46, '#1d211c') + tent + at(1600, 944, bush()) + logs + sticks + sweets


def vision(sprite, frame):
    """What they see in the fire: the forest stands in violet flames."""
    throw, out = dice('vision'), ''
    for i in range(30):
        x, h = -360 + i * 92, throw.uniform(300, 820)
        out += path(f'M{x - 80} 1000Q{x - 60} {1000 - h * .5:.0f} {x + throw.uniform(-40, 40):.0f} {1000 - h:.0f}Q{x + 70} {1000 - h * .5:.0f} {x + 90} 1000z', ('#cf4df6', '#e9a8fc', '#8f2bb0')[i % 3], 'opacity=".6"')
    return veil(-360, 0, 2640, 1080, (0, '#2b1038'), (.6, '#8f2bb0'), (1, '#f0c9fc')) + out + sun(960, 360, 150, '#f0c9fc')


def pillars(sprite, frame):
    """Burning trunks in the vision."""
    out = ''
    for i, (x, w, h) in enumerate(((-680, 90, 760), (-380, 70, 640), (420, 76, 680), (720, 96, 800))):
        blaze = lambda k, c: at(x + w * .5, -h + 20, path('M-58 10Q-96 -60 -52 -130Q-46 -84 -26 -76Q-40 -160 10 -232Q6 -150 30 -104Q46 -122 46 -158Q96 -70 60 10Q44 70 2 96Q-42 70 -58 10z', c), 0, k if (frame + i) % 2 else -k, k)
        embers = line(f'M{x + w * .3} {-h * .16:.0f}l14 {-h * .12:.0f}l-12 {-h * .1:.0f}l18 {-h * .14:.0f}M{x + w * .66} {-h * .46:.0f}l-12 {-h * .1:.0f}l12 {-h * .12:.0f}', ('#cf4df6', '#e9a8fc')[frame], 6)
        out += (shine(x + w / 2, -h, 170, 210, '#e9a8fc', .6) + path(f'M{x - 26} 10Q{x + 4} -40 {x + 10} {-h}L{x + w * .5} {-h - 40}L{x + w - 12} {-h + 20}Q{x + w - 6} -40 {x + w + 24} 10z', '#1d0a26') + embers
                + blaze(.95, '#cf4df6') + blaze(.64, '#e9a8fc') + blaze(.36, '#ffffff'))
    return out


def fire(sprite, frame):
    """Flames at the camp fire."""
    logs = at(0, 0, line('M-58 8L50 -12', '#4a3226', 18) + line('M58 8L-50 -12', '#33221a', 18) + disc(-58, 8, 9, '#8a6a4a') + disc(58, 8, 9, '#8a6a4a'))
    out = ''
    for w, h, c in ((56, 150, '#e2574c'), (42, 112, '#ff9a4a'), (26, 74, '#ffd27a'), (13, 40, '#fff3cf')):
        a, b = ((-9, 1.0), (10, 1.1), (2, .92))[frame]
        out += path(f'M{-w} 0Q{-w * 1.1} {-h * .45 * b:.0f} {-w * .2 + a} {-h * .62 * b:.0f}Q{a} {-h * .8 * b:.0f} {a * 1.6} {-h * b:.0f}Q{w * .7 + a} {-h * .6 * b:.0f} {w * .8} {-h * .34:.0f}Q{w * 1.2} -12 {w} 0z', c)
    return logs + out


def fire_glow(sprite, frame):
    return shine(0, -30, 620, 380, '#ff9a4a', .55) + shine(0, -30, 250, 200, '#ffd27a', .5)


def bush(shakes=0):
    """Its foot is at the origin."""
    leaves = ''.join(disc(x + shakes * (y / 100), -y, r, c) for x, y, r, c in ((-66, 30, 46, '#1a2620'), (0, 50, 60, '#223229'), (66, 32, 48, '#1a2620'), (-30, 84, 40, '#2b3d32'), (34, 88, 42, '#223229'), (0, 20, 50, '#141c18')))
    return clipped('M-125 -145H125V-6L112 0L98 -8L80 2L62 -6L40 4L18 -5L-6 3L-30 -6L-54 3L-78 -7L-98 2L-112 -8L-125 0z', leaves)


def watcher(sprite, frame):
    """A bush that rattles; somebody looks out of it."""
    s = (0, 9, -8, 10, -9, 7, -7, 5, -4, 0)[frame]
    return bush(s) + ''.join(oval(x + s, -62, 9, 6 if frame not in (4, 5) else 1.5, '#f0c9fc') + disc(x + s + 1, -62, 3, INK) for x in (-15, 17))


def microphone():
    """Its foot is 35 below the origin; the sign of the station is on it."""
    return path('M-15 14Q-19 -34 0 -36Q19 -34 15 14z', '#5a4030') + path('M3 -36Q19 -34 15 14H3z', '#402c21') + box(-18, 12, 36, 23, '#d6f0c9', 3) + box(3, 12, 15, 23, '#9fc494', 3) + disc(0, 23, 6, '#3d7a5a')


def reed(x, y, bend, high, size=1.0, colour='#0a1611'):
    """What grows in this marsh is microphones."""
    top = at(x + bend, y - high, at(0, -34, microphone()), bend * .16, size)
    return line(f'M{x} {y}Q{x - bend * .2:.0f} {y - high * .6:.0f} {x + bend} {y - high}', colour, 9 * size) + path(f'M{x} {y}Q{x - 26} {y - high * .4:.0f} {x - 40 - bend * .3:.0f} {y - high * .66:.0f}Q{x - 8} {y - high * .4:.0f} {x + 8} {y}z', colour) + top


def eliot_unc(m):
    """A marsh without a bottom. The moon is a lens, and she stands in its light; he is a head too short for it. Only in the water do the woods burn."""
    moon = (shine(800, 290, 460, 430, m.hot, .5) + disc(800, 290, 176, '#0a1611') + disc(800, 290, 164, '#2c5a41') + disc(800, 290, 150, '#0d2018') + disc(800, 290, 138, m.hot) + disc(800, 290, 104, '#dff08f')
            + ''.join(line('M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(800 + 138 * math.cos(a), 290 + 138 * math.sin(a), 800 + 62 * math.cos(a + 1.15), 290 + 62 * math.sin(a + 1.15)), '#8fa83f', 5) for a in (k * math.pi / 3 for k in range(6)))
            + poly([(800 + 62 * math.cos(k * math.pi / 3 + 1.15), 290 + 62 * math.sin(k * math.pi / 3 + 1.15)) for k in range(6)], '#173528') + oval(826, 264, 15, 11, '#f4f8d9') + disc(782, 314, 6, '#8fc46a'))
    defs, fill = blend(((0, '#e6f5a0', .5), (1, '#e6f5a0', .06)), across=True)
    light = defs + path('M924 166L2280 -120V760L924 414A176 176 0 0 0 924 166z', fill)
    far = hills(-360, 2280, 800, 130, 300, '#2a5f49', 'eu') + ''.join(line(f'M{x - 26} 800L{x} {y}L{x + 26} 800' + ''.join(f'M{x - 22 + k * 5} {800 - (800 - y) * k * .2:.0f}L{x + 18 - k * 4} {800 - (800 - y) * (k + 1) * .2:.0f}' for k in range(4)), '#1f4a38', 5) + disc(x, y, 7, m.hot) + shine(x, y, 50, 50, m.hot, .6) for x, y in ((250, 430), (1130, 500), (1790, 380)))
    woods = [(x, 200 + i * 61 % 190) for i, x in enumerate(range(-340, 2300, 108))]
    trunks = ''.join(tree(x, 806, h, '#17382b', 'eu', i, width=.06) for i, (x, h) in enumerate(woods))
    water, burning = veil(-360, 800, 2640, 150, (0, '#17382b'), (.4, '#8a4a26'), (.75, '#5a3420'), (1, '#12281f')), ''
    for i, (x, h) in enumerate(woods):                                  # the same trees, upside down
        wide, deep = 34 + i * 23 % 40, h * .4
        tongue = lambda k: f'M{x - wide * k:.0f} {800 + deep * .3:.0f}Q{x - wide * k:.0f} {800 + deep * (.3 + .4 * k):.0f} {x - wide * .2 * k:.0f} {800 + deep * (.3 + .7 * k):.0f}Q{x + wide * .1 * k:.0f} {800 + deep * (.3 + .45 * k):.0f} {x + wide * .5 * k:.0f} {800 + deep * (.3 + .5 * k):.0f}Q{x + wide * 1.2 * k:.0f} {800 + deep * (.3 + .2 * k):.0f} {x + wide * .8 * k:.0f} {800 + deep * .3:.0f}Q{x} {800 + deep * .12:.0f} {x - wide * k:.0f} {800 + deep * .3:.0f}z'
        burning += line(f'M{x} 800l3 {deep * .7:.0f}', '#17281f', 10) + path(tongue(1), '#d9683a') + path(tongue(.6), '#ffb45c')
    ripples = ''.join(line(f'M{x} {y}h{w}', c, 5) for x, y, w, c in ((-420 + i * 397 % 2700, 814 + i * 13 % 120, 110 + i * 53 % 230, ('#1f4a38', '#12281f', '#2a3a28')[i % 3]) for i in range(84)))
    cables = ''.join(line(d, c, w) for d, c, w in (('M-360 1010Q200 940 620 1000T1180 985T1500 962', '#050b08', 15), ('M-360 1050Q120 1010 500 1046T1240 1030T1560 966', '#2c5a41', 9), ('M2280 1030Q1900 960 1720 1010T1470 966', '#050b08', 13),
                                                   ('M-360 120Q-40 420 300 150T1010 -40', '#0d2018', 10), ('M1500 -40Q1700 170 1960 60T2280 150', '#0d2018', 10)))
    reeds = ''.join(reed(*r) for r in ((-290, 1000, 60, 300, 1.2), (-170, 1000, 40, 210), (90, 990, 50, 330, 1.15), (210, 985, 34, 210), (600, 950, 66, 236, .9), (560, 950, 40, 150, .8), (935, 950, -74, 220, .9), (985, 950, -50, 140, .8), (1690, 980, -60, 250, 1.1), (1800, 990, -44, 360, 1.2), (1990, 1000, -50, 240, 1.2), (2170, 1000, -70, 330, 1.2)))
    return sky(m) + moon + far + trunks + light + water + burning + ripples + ground(938, m.ground, 'eu', wave=6, edge='#2c5a41') + cables + reeds


def marsh_fog(sprite, frame):
    """Tiles every 440 px sideways and 432 px down."""
    out = ''
    for x, y, rx, ry, o in ((60, 96, 215, 22, .16), (250, 118, 150, 60, .13), (330, 300, 218, 26, .17), (140, 330, 190, 74, .12)):
        for dx in (-440, 0, 440):
            for dy in (-432, 0, 432):
                if -rx < x + dx < 440 + rx and -ry < y + dy < 432 + ry:
                    out += shine(x + dx, y + dy, rx, ry, '#9fcf8f', o)
    return out


def eliot_lie(m):
    """A summer that never was: all sweets, all sun."""
    lolly = lambda x, y, r, c, h: line(f'M{x} {y}V{y + h}', '#ffffff', 13) + disc(x, y, r, c) + path(''.join(f'M{x} {y}q{r * .5 * math.cos(a):.0f} {r * .5 * math.sin(a):.0f} {r * .98 * math.cos(a + .9):.0f} {r * .98 * math.sin(a + .9):.0f}' for a in (0, 1.26, 2.5, 3.77, 5)), 'none', f'stroke="#fff" stroke-width="{r * .16:.0f}" opacity=".8"')
    rays = ''.join(poly(((960, 420), (960 + 1900 * math.cos(math.radians(d - 5)), 420 + 1900 * math.sin(math.radians(d - 5))), (960 + 1900 * math.cos(math.radians(d + 5)), 420 + 1900 * math.sin(math.radians(d + 5)))), '#f7fad2', 'opacity=".4"') for d in range(0, 360, 24))
    return (sky(m) + rays + sun(960, 420, 150, '#ffe27a') + hills(-360, 2280, 860, 200, 330, '#8fcf7f', 'el') + hills(-360, 2280, 930, 150, 260, '#6fb765', 'el2')
            + lolly(-160, 560, 110, m.hot, 400) + lolly(190, 660, 80, '#ffb13d', 300) + lolly(1560, 590, 100, '#5fb3d9', 360) + lolly(1890, 510, 130, m.hot, 450) + lolly(2170, 680, 84, '#ffb13d', 280)
            + ground(938, '#4f9d5a', 'el', edge='#fbfde6') + ''.join(disc(x, 960 + (i * 29) % 90, 9, ('#ffffff', m.hot, '#ffe27a')[i % 3]) for i, x in enumerate(range(-330, 2290, 74))))


def sweet_fog(sprite, frame):
    shapes = {'2': (-150, 20, 330, 70), '3': (90, -10, 280, 90), '4': (0, 0, 420, 60)}[sprite.name[-1]]
    x, y, rx, ry = shapes
    return shine(x, y, rx, ry, '#fbfde6', .85, .15) + shine(-x * .8, -y - 16, rx * .7, ry * .7, '#f7d9b3', .7) + shine(x * .2, 24, rx, ry * .5, '#ffffff', .5)


# ------------------------------------------------------------------------------------------------------ Olivia


def olivia_truth(m):
    """Behind the walls of the house there is nothing: a pale sky and a red sun."""
    return sky(m) + red_sun(1240, 420, 190, m) + drift(-360, 2280, 80, 260, 60, m.paper, 5, 'ot', rows=13, gap=76)


def living_room(m):
    """The house as she shows it; it is cut into pieces that fall."""
    wall = veil(-360, 0, 2640, 900, (0, '#3f8a8f'), (1, '#5fa3a3')) + ''.join(box(x, 0, 54, 860, '#4a959a') for x in range(-360, 2280, 108))
    skirting = box(-360, 846, 2640, 30, m.paper) + box(-360, 876, 2640, 204, '#7a5a3f') + ''.join(line(f'M-360 {y}H2280', '#5d432f', 4) for y in (908, 946, 990, 1040))
    windows = ''.join(at(x, 170, box(-20, -20, 340, 460, m.paper, 4) + box(0, 0, 300, 420, '#17333b') + disc(200, 110, 40, m.paper) + line('M150 0V420M0 210H300', m.paper, 13) + path('M-50 -40H30Q50 230 -20 470H-70z', RED) + path('M350 -40H270Q250 230 320 470H370z', tone(RED, .75))) for x in (-250, 1500))
    sofa = at(870, 870, box(-200, -170, 400, 110, '#1d5a63', 26) + box(-230, -110, 460, 90, '#2d7a80', 22) + poly(((40, -170), (200, -170), (230, -20), (20, -20)), '#000', 'opacity=".14"') + box(-200, -24, 22, 24, m.ink) + box(178, -24, 22, 24, m.ink))
    art_ = at(870, 400, box(-150, -100, 300, 200, m.paper) + box(-134, -84, 268, 168, '#e2b45a') + disc(-30, 10, 50, RED) + path('M-134 84V30L-30 -20L60 50L134 10V84z', m.ink))
    lamp = at(1250, 870, box(-5, -420, 10, 420, m.ink) + path('M-60 -400L-34 -490H34L60 -400z', '#f3c77a') + oval(0, 0, 50, 9, m.ink) + shine(0, -430, 210, 210, '#f3c77a', .55))
    shelf = at(1990, 870, box(0, -460, 250, 460, '#5d432f') + ''.join(box(14, -446 + i * 112, 222, 98, '#4a3424') + ''.join(box(20 + k * 30, -448 + i * 112 + 30 + (k * 7 + i * 5) % 24, 24, 70 - (k * 7 + i * 5) % 24, ('#2d8c8a', m.paper, RED, '#e2b45a')[(k + i) % 4]) for k in range(7)) for i in range(4)))
    return wall + windows + art_ + skirting + sofa + lamp + shelf


def pieces():
    """The 39 pieces of the house as polygons in places of the room: eight by five with crooked edges, the last two in one."""
    columns, rows = [-360, 230, 520, 790, 1050, 1310, 1580, 1850, 2280], [0, 220, 440, 660, 870, 1080]
    throw, corner = dice('pieces'), {}
    for i, x in enumerate(columns):
        for j, y in enumerate(rows):
            loose_x, loose_y = 0 < i < 8, 0 < j < 5
            corner[i, j] = (x + (throw.randint(-66, 66) if loose_x else 0), y + (throw.randint(-58, 58) if loose_y else 0))
    cells = [[corner[i, j], corner[i + 1, j], corner[i + 1, j + 1], corner[i, j + 1]] for j in range(5) for i in range(8)]
    last = [cells[38][0], cells[38][1], cells[39][1], cells[39][2], cells[39][3], cells[38][3]]
    return cells[:38] + [last]


def piece_place(number):
    """Middle and size of a piece."""
    xs, ys = zip(*pieces()[number - 1])
    w, h = max(xs) - min(xs), max(ys) - min(ys)
    return min(xs) + w // 2, min(ys) + h // 2, w + 4, h + 4


def piece(sprite, frame):
    number = int(sprite.name.rsplit('piece', 1)[1])
    x, y, _, _ = piece_place(number)
    outline = 'M' + 'L'.join(f'{a} {b}' for a, b in pieces()[number - 1]) + 'z'
    return at(-x, -y, clipped(outline, living_room(MOODS['olivia_truth'])) + line(outline, '#17333b', 1.5, 'opacity=".5"'))


def mirror(sprite, frame):
    """On the wall where the glass will hit: whole, and after it."""
    out = box(-92, -150, 184, 300, '#e2b45a', 10) + poly(((10, -150), (92, -150), (92, 150), (-10, 150)), '#b58c3f') + box(-74, -132, 148, 264, '#cfe6dc', 4) + poly(((-74, 40), (30, -132), (60, -132), (-74, 90)), '#ffffff', 'opacity=".7"')
    if sprite.name.endswith('broken'):
        rays = ''.join(line(f'M0 0L{x} {y}', '#17333b', 4) for x, y in ((-70, -90), (-20, -128), (60, -110), (72, -20), (66, 90), (10, 128), (-60, 110), (-72, 10)))
        return out + poly(((-34, -30), (6, -50), (40, -14), (26, 34), (-16, 40), (-44, 10)), '#17333b') + rays
    return out


def glass(sprite, frame):
    tumbler = path('M-13 -18H13L10 20H-10z', '#eef7f2', 'opacity=".85"') + path('M-11 -2H11L9 17H-9z', '#d99a3c')
    if sprite.name.startswith('spr_own'):
        return at(0, 0, tumbler + path('M14 -10q26 4 44 -8q-14 20 -44 20z', '#d99a3c', 'opacity=".8"'), -40)
    return at(47, 5, tumbler, 0, .9)


def shard(sprite, frame):
    return poly(((-9, 6), (-2, -11), (8, 7)) if frame % 2 else ((-11, -3), (9, -7), (3, 9)), ('#eef7f2', '#cfe6dc', '#ffffff', '#d99a3c', '#a9cfcf')[frame])


def olivia_unc(m):
    """A shaft: seven watch from the rim, she sinks; the floor lies far below."""
    rings = ''.join(oval(960, 640 + i * 92, 900 - i * 44, 200 - i * 9, mix('#2f5a66', m.ground, i / 9)) for i in range(9))
    rim = ''.join(line(f'M{x0} {y}Q960 {y + 190} {x1} {y}', '#6f9a9a', 6, f'opacity="{o}"') for x0, x1, y, o in ((100, 1820, 700, .7), (150, 1770, 830, .5), (200, 1720, 960, .35), (250, 1670, 1090, .25)))
    floor = oval(960, 1500, 1250, 190, '#2f5a66') + oval(960, 1500, 900, 130, '#3f7480') + oval(960, 1500, 520, 76, '#6f9a9a')
    seats = ''.join(box(x - 56, y + 150, 112, 64, '#16303c', 8) for x, y in ((1510, 662), (1388, 613), (1228, 610), (843, 593), (629, 639), (475, 680), (370, 723)))
    ledge = box(1012, 664, 140, 20, '#6f9a9a', 4) + path('M1012 684H1152L1120 730H1044z', '#3f7480')
    return (veil(-360, 0, 2640, 1620, (0, m.top), (.45, m.middle), (1, m.ground)) + red_sun(960, 250, 110, m) + path('M-360 760Q960 980 2280 760V1620H-360z', m.ground) + rings + rim + floor + seats + ledge)


def far_lights(sprite, frame):
    """Two webs that move slower than the shaft."""
    k = sprite.name[-1]
    out = ''
    for i in range(7):
        x = -1200 + i * 400
        out += threads(x, -820 if k == '1' else 830, x + (90 if i % 2 else -90), -300 if k == '1' else 330, '#3f7480' if k == '1' else '#2f5a66', 12 if k == '1' else 18, 'ou', k, i, splits=4, spread=70, opacity=.7)
    return out


def platform(sprite, frame):
    return oval(0, 0, 170, 32, '#6f9a9a') + path('M-170 0Q0 64 170 0V14Q0 80 -170 14z', '#3f7480') + path('M-90 30L0 190L90 30Q0 60 -90 30z', '#16303c') + line('M-168 2Q0 62 168 2', RED, 4)


def glitch(sprite, frame):
    """Broken stripes where a face should be."""
    throw, out = dice('glitch', frame), ''
    for i in range(11):
        y = -90 + i * 17
        x, w = throw.uniform(-70, 20), throw.uniform(30, 120)
        out += box(x, y, w, throw.uniform(5, 17), throw.choice((RED, '#d9ebe8', '#0e1f28', '#5cdbee')))
    return out


def onlooker(sprite, frame):
    """Seven on the rim, and none of them has a face. When they speak they break up, and there is a mouth."""
    k = int(sprite.name[-1])
    who = ('adam', 'robin', 'paul', 'zozi', 'josh', 'marry', 'chief')[k - 1]
    one = shade(who, 'olivia_unc', top='#16303c', skin='#1f4250', hair='#0e1f28', legs='#0e1f28', tall=1, wide=1)
    nothing = path('M-14 -186Q10 -194 39 -182L41 -164Q42 -126 10 -122Q-16 -126 -18 -160z', '#1f4250') + path('M-14 -186Q-18 -140 4 -123Q-16 -126 -18 -160z', '#1a3744')
    mouth = ('', path('M8 -146H34Q32 -132 21 -131Q10 -132 8 -146z', RED), path('M2 -152H40Q38 -126 21 -125Q4 -126 2 -152z', RED), path('M8 -144H34V-138H8z', RED))[frame]
    man = person(one, pose(near=arm(14, -8)), extra=nothing + mouth)
    if not frame:
        return man
    cuts = ''
    for i, (a, b, dx) in enumerate(((-240, -170, 14), (-170, -120, -18), (-120, -30, 9), (-30, 60, -12), (60, 180, 0))):
        cuts += clipped(f'M-140 {a}H140V{b}H-140z', at(dx * (1, -1, .6)[frame - 1], 0, man))
    return cuts


def olivia_lie(m):
    """A ballroom for two; the beams never meet them, and on the wall their shadows stand back to back."""
    windows = ''.join(path(f'M{x} 780V330A90 90 0 0 1 {x + 180} 330V780z', '#7a3570') + path(f'M{x + 16} 780V334A74 74 0 0 1 {x + 164} 334V780z', '#e08ab0') + line(f'M{x + 90} 260V780M{x + 16} 520H{x + 164}', '#7a3570', 8) for x in (-240, 120, 480, 1260, 1620, 1980))
    chandelier = at(960, 0, line('M0 0V190', m.hot, 5) + ''.join(path(f'M{-r} {190 + i * 34}Q0 {240 + i * 30} {r} {190 + i * 34}', 'none', f'stroke="{m.hot}" stroke-width="7"') + ''.join(box(x - 5, 162 + i * 34, 10, 28, m.paper) + shine(x, 156 + i * 34, 36, 36, m.hot, .8) + disc(x, 156 + i * 34, 6, '#fff') for x in range(-r, r + 1, r // 2 or 1)) for i, r in enumerate((190, 120, 60))))
    floor = veil(-360, 880, 2640, 200, (0, '#8f3b70'), (.4, '#4a1f45'), (1, m.ground)) + ''.join(poly(((960 + x * .55, 880), (960 + (x + 120) * .55, 880), (960 + (x + 120) * 1.2, 1080), (960 + x * 1.2, 1080)), '#ffffff', 'opacity=".05"') for x in range(-2400, 2400, 240))
    rail = box(-360, 990, 2640, 22, m.ink) + line('M-360 990H2280', '#b0538a', 4) + ''.join(path(f'M{x - 7} 1010h14q16 36 4 80h-22q-12 -44 4 -80z', m.ink) for x in range(-340, 2290, 58))
    apart = ''.join(at(x, 880 - 160 * 2.1, person(dict(figure.looks(who), light_behind=1), pose(near=arm(10), nod=12), d=d), 0, 2.1) for x, who, d in ((380, 'rebecca', -1), (900, 'olivia', 1)))
    shadows = '<g opacity=".5">' + re.sub(r'(fill|stroke)="#[0-9a-f]{3,6}"', rf'\1="{m.top}"', apart) + '</g>'
    return sky(m) + windows + box(-360, 780, 2640, 100, '#5a2a5f') + line('M-360 784H2280', m.hot, 5) + shadows + floor + chandelier + rail


def beams(sprite, frame):
    out = ''
    for x, tx, o in ((260, 760, .3), (760, 420, .2), (1180, 1000, .26), (1620, 1260, .22), (60, 180, .14)):
        defs, fill = blend(((0, '#ffe6f2', o), (1, '#ffe6f2', 0)))
        out += defs + poly(((x - 16, 0), (x + 16, 0), (tx + 150, 1000), (tx - 150, 1000)), fill)
    return out


BACKS = {'zozi_truth': zozi_truth, 'zozi_unc': zozi_unc, 'zozi_lie': zozi_lie, 'eliot_unc': eliot_unc, 'eliot_lie': eliot_lie, 'olivia_truth': olivia_truth,
         'olivia_unc': olivia_unc, 'olivia_lie': olivia_lie}

painters = {
    'spr_dreams_zozi_unc_head1': big_head, 'spr_dreams_zozi_unc_head2': big_head, 'spr_dream_zozi_lie_veil2': bed_curtain, 'spr_dream_zozi_lie_elisa': elisa,
    'spr_dream_zozi_lie_doc': doctor_door, 'spr_dream_eliot_truth_back1': camp, 'spr_dream_eliot_truth_back2': vision, 'spr_dream_eliot_truth_back4': fire_glow,
    'spr_dream_eliot_truth_control': fire, 'spr_dream_eliot_truth_pillars': pillars, 'spr_dream_eliot_truth_rebecca': watcher, 'spr_dream_eliot_unc_fog': marsh_fog,
    'spr_dream_olivia_truth_back3': mirror, 'spr_dream_olivia_truth_broken': mirror, 'spr_dream_olivia_truth_glass': glass, 'spr_own_dream_olivia_truth_glass': glass,
    'spr_dream_olivia_truth_shard': shard, 'spr_dream_olivia_back1': far_lights, 'spr_dream_olivia_back2': far_lights, 'spr_dream_olivia_platform': platform,
    'spr_dream_olivia_unc_glitch': glitch, 'spr_dream_olivia_lie_lights': beams,
}
for _n in '123':
    painters[f'spr_dream_zozi_truth_synapse{_n}'] = synapse
for _n in ('fog2', 'fog3', 'fog4', 'foginstance2'):
    painters[f'spr_dream_eliot_lie_{_n}'] = sweet_fog
for _n in range(1, 8):
    painters[f'spr_dream_olivia_figure{_n}'] = onlooker
for _n in range(1, 40):
    painters[f'spr_d_o_t_piece{_n}'] = piece
