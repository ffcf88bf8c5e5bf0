"""The dreams of Benji, Alex and Zach, and the vision of Alex's murder. Places are those of the room."""
import math

import figure
from dreams_moods import MOODS, dreamt, red_sun, sky
from figure import arm, person, pose
from mindwords import blend, blob, clipped, cloud, dice, drift, ground, hills, island, poly, shine, sun, threads, tree, veil
from svg import INK, RED, at, box, disc, line, mix, oval, path, polar, tone

# ------------------------------------------------------------------------------------------------------- Benji


def benji_truth(m):
    """The tracks behind the sawmill. The tunnel has been boarded up for twenty years; in here the boards are off. Reaches to x 2460."""
    ramp = line('M-180 -325L1085 940', m.ground, 26) + line('M-180 -347L1085 918', '#e9d3a8', 8) + ''.join(line(f'M{x} {x - 145}V935', m.ground, 13) + line(f'M{x} {x + 60}L{x + 150} {x + 5}', m.ground, 8) for x in range(300, 900, 150))
    hut = at(1690, 935, box(-150, -250, 300, 250, '#c9863a') + poly(((50, -250), (150, -250), (150, 0), (25, 0)), '#a86c2b') + path('M-184 -242L0 -360L184 -242z', m.ground) + box(-108, -176, 76, 66, m.paper) + box(34, -150, 76, 150, m.ground)
             + ''.join(line(f'M-150 {-y}H150', '#a86c2b', 4) for y in range(40, 250, 42)))
    signal = at(1420, 935, box(-7, -520, 14, 520, m.ground) + box(-34, -560, 68, 130, m.ground, 10) + disc(0, -526, 20, RED) + shine(0, -526, 90, 90, RED, .6) + disc(0, -468, 20, '#5d4a33') + box(-60, -380, 120, 24, m.paper, 3) + line('M-40 -379l30 22M-6 -379l30 22', RED, 9))
    rock = path('M1830 940L1905 640L1990 560L2050 330L2210 236L2330 262L2470 170V940z', '#8f5f26') + path('M2210 236L2330 262L2470 170V940H2300L2240 420z', '#75491b') + path('M1905 640L1990 560L2020 700L1960 940H1830z', '#a3702f')
    stones = ''.join(at(2160 + 172 * math.cos(a), 610 + 190 * math.sin(a), box(-24, -20, 48, 40, ('#e9d3a8', '#c9ab75')[i % 2], 3), math.degrees(a) + 90) for i, a in enumerate(math.pi + k * math.pi / 10 for k in range(11)))
    stones += ''.join(box(x - 20, y, 40, 42, ('#e9d3a8', '#c9ab75')[i % 2], 3) for x in (1988, 2332) for i, y in enumerate(range(632, 930, 46)))
    mouth = path('M2006 940V610A154 172 0 0 1 2314 610V940z', '#1d1208') + path('M2060 940V640A100 120 0 0 1 2260 640V940z', '#0d0803')
    boards = ''.join(at(x, y, box(-90, -13, 180, 26, '#c9863a') + box(20, -13, 70, 26, '#a86c2b') + disc(-78, 0, 4, m.ground), t) for x, y, t in ((1965, 720, 74), (1950, 905, -8), (2350, 690, 108), (2090, 922, 5)))
    rails = path('M-360 890H2470V1080H-360z', '#7a5a33') + line('M-360 906H2470', '#e9d3a8', 6) + ''.join(poly(((x, 950), (x + 52, 950), (x + 40, 1010), (x - 22, 1010)), m.ground) for x in range(-360, 2470, 96)) + line('M-360 958H2470', '#e9d3a8', 9) + line('M-360 1000H2470', '#e9d3a8', 12)
    return (sky(m, w=2830) + red_sun(1000, 380, 170, m) + drift(-360, 2470, 110, 290, 40, m.paper, 5, 'bt', rows=6, gap=84) + hills(-360, 2470, 900, 220, 330, '#e0a44f', 'bt') + hills(-360, 2470, 935, 140, 240, '#b87f33', 'bt2')
            + rock + mouth + stones + ramp + hut + signal + rails + boards)


def rush(sprite, frame):
    """Streaks of wind, on a layer of their own. They run out into points."""
    throw, out = dice('rush'), ''
    for _ in range(46):
        x, y, w, h = throw.uniform(-360, 2200), throw.uniform(60, 930), throw.uniform(200, 900), throw.uniform(4, 16)
        out += path(f'M{x:.0f} {y:.0f}Q{x + w * .2:.0f} {y - h / 2:.0f} {x + w:.0f} {y:.0f}Q{x + w * .2:.0f} {y + h / 2:.0f} {x:.0f} {y:.0f}z', '#fff6dd')
    return out


def train(sprite, frame):
    """A locomotive, higher than a house; its wheels stand 645 px below the origin. One window is lit, and a girl's hand lies on it."""
    rushing = sprite.name.startswith('spr_own')
    body = 'M-600 645V250Q-590 130 -470 96L-330 70H330V645z'
    out = path(body, '#2f3f4a') + clipped(body, poly(((-600, 420), (330, 380), (330, 700), (-600, 700)), '#1d2830') + box(-620, 300, 960, 34, RED) + box(-620, 346, 960, 10, '#fff6dd'))
    out += box(-450, 140, 150, 120, '#7d9aa6', 8) + box(-436, 154, 122, 92, '#1d2830', 4) + ''.join(box(x, 150, 110, 110, '#56707e', 8) + box(x + 12, 162, 86, 86, '#1d2830', 4) + path(f'M{x + 12} 162h30l-30 50z', '#2f3f4a') for x in (-70, 90, 250))
    girl = path('M-34 86Q-32 40 -10 34Q-24 -6 8 -12Q38 -6 26 34Q46 42 48 86z', '#3a2713') + path('M-14 30Q-24 -14 8 -16Q42 -12 30 30L22 10Q2 8 -6 12z', '#1d1208') + path('M-30 60V26M-38 40V22M-30 36V16M-22 38V20', 'none', 'stroke="#3a2713" stroke-width="7" stroke-linecap="round"')
    out += shine(-175, 205, 190, 170, '#ffd27a', .75) + box(-230, 146, 116, 118, '#fff6dd', 8) + clipped('M-220 156H-124V254H-220z', box(-222, 154, 100, 102, '#ffd27a') + at(-172, 172, girl))
    out += shine(-590, 440, 300, 240, '#fff3c9', .9) + disc(-560, 440, 46, '#fff6dd') + disc(-560, 440, 30, '#ffffff')
    m_dark = '#14191d'
    out += path('M-640 645L-600 540H-420V645z', m_dark) + ''.join(line(f'M{x} 548L{x - 34} 640', '#3f4f59', 8) for x in range(-580, -420, 34))
    out += ''.join(disc(x, 590, 62, m_dark) + disc(x, 590, 44, '#56707e') + disc(x, 590, 12, '#fff6dd') + line('M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(x + polar(44, a)[0], 590 + polar(44, a)[1], x - polar(44, a)[0], 590 - polar(44, a)[1]), m_dark, 9) for x, a in ((-330, 20), (-180, 50), (-10, 80), (150, 20)))
    if rushing:
        out = ''.join(path(f'M-600 {y}H700L{900 + i * 40} {y + 8}L700 {y + 22}H-600z', c, 'opacity=".6"') for i, (y, c) in enumerate(((120, '#fff6dd'), (240, '#7d9aa6'), (310, RED), (430, '#fff6dd'), (540, '#7d9aa6')))) + out
    return out


def train_smoke(sprite, frame):
    if sprite.name.endswith('ball'):
        return shine(0, 0, 60, 56, '#fff6dd', .8, .25)
    return path(blob(0, 0, 74, 52, .14, 'ts', frame), '#e9d3a8', 'opacity=".8"') + path(blob(-10, -10, 46, 30, .14, 'ts2', frame), '#fff6dd', 'opacity=".7"')


def party(lit, colour, season=''):
    """Benji's room: lit in one colour from the lamp at the left, or not at all. Its window is the train's: when it's pink it is still August out there, when it's
    blue the winters come, and on the hook hangs the coat that he never gave her."""
    m, winter = MOODS['benji_unc'], season == 'winter'
    c = lambda a: mix(a, colour, .62) if lit else a
    wall = veil(-360, 0, 2640, 900, (0, c('#2a2047')), (1, c('#3d2f63'))) + ''.join(disc(x, y, 8, c('#4f3f7d')) for i, x in enumerate(range(-340, 2290, 90)) for y in range(60 + i % 2 * 55, 860, 110))
    sky_, far, near = {'winter': ('#27407a', '#b9d3f5', '#eaf4ff'), 'summer': ('#ffd9a8', '#f0a07a', '#c9708a')}.get(season, ('#1a1430', '#2a2047', '#221a3a'))
    pane = 'M600 180H1180Q1210 180 1210 210V510Q1210 540 1180 540H600Q570 540 570 510V210Q570 180 600 180z'
    flakes = ''.join(disc(580 + i * 97 % 620, 190 + i * 61 % 340, 4 + i % 3 * 2, '#ffffff') for i in range(44)) if winter else disc(1060, 300, 46, '#fff3d9') if season else ''
    out = (veil(570, 180, 640, 360, (0, sky_), (1, mix(sky_, '#ffffff', .25))) + flakes + hills(560, 1220, 470, 90, 150, far, 'bu', bottom=540) + hills(560, 1220, 540, 70, 210, near, 'bu2', bottom=540)
           + ''.join(line(f'M{x} 540V300M{x - 26} 326H{x + 26}M{x - 20} 348H{x + 20}', '#3d2f63', 7) for x in (690, 890, 1090)) + line('M570 322Q630 350 690 326T890 326T1090 326T1210 330', '#3d2f63', 3))
    window = (box(540, 150, 700, 420, c('#8a79b5'), 46) + box(556, 166, 668, 388, c('#4f3f7d'), 38) + clipped(pane, out + poly(((640, 180), (760, 180), (600, 540), (480, 540)), '#ffffff', 'opacity=".14"')) + box(570, 268, 640, 9, c('#8a79b5')) + box(850, 258, 80, 22, c('#e9e0ff'), 8)
              + box(520, 566, 740, 20, c('#8a79b5'), 6))
    rack = line('M560 118H1220', c('#8a79b5'), 9) + ''.join(line(f'M{x} 118q-4 -34 8 -60', c('#8a79b5'), 6) for x in (600, 890, 1180)) + line('M560 92H1220', c('#6b569a'), 4) + box(680, 30, 150, 84, c('#c98a5a'), 8) + box(760, 30, 70, 84, c('#a86c42'), 8) + box(732, 16, 46, 18, c('#5a3a2a'), 8) + box(700, 30, 12, 84, c('#5a3a2a')) + box(798, 30, 12, 84, c('#5a3a2a'))
    hook = box(392, 292, 76, 16, c('#8a79b5'), 5) + line('M430 304v18q0 14 14 10', c('#e9e0ff'), 7)
    sleeve = 'M34 -4Q58 4 62 30L82 196L50 204L34 90z'
    coat = at(438, 340, path('M-34 -4Q0 -18 34 -4L64 320H-64z', '#f2b23a') + path('M4 -12Q22 -10 34 -4L64 320H4z', '#cf8f26') + path(sleeve, '#b87a1f') + at(0, 0, path(sleeve, '#f7c35a'), 0, -1, 1) + at(0, 0, box(48, 186, 36, 20, '#7a4a24', 8), 8) + at(0, 0, box(-84, 186, 36, 20, '#7a4a24', 8), -8)
              + box(-68, 306, 136, 24, '#7a4a24', 11) + path('M-42 0Q-40 -26 0 -26Q40 -26 42 0Q30 26 4 34Q-30 26 -42 0z', '#7a4a24') + path('M-18 -14Q0 -22 18 -14L4 14z', '#7a4a24') + line('M4 34V306', '#7a4a24', 4) + ''.join(disc(-10, y, 6, '#7a4a24') for y in (76, 128, 180, 232)) + box(-54, 150, 108, 14, '#7a4a24')) if winter else ''
    lamp = at(160, 633, box(-110, 80, 220, 190, c('#33264f'), 6) + path('M-24 80L-34 -60Q0 -96 34 -60L24 80z', c('#e9e0ff')) + path('M-18 60L-24 -40Q0 -66 24 -40L18 60z', colour if lit else '#5d4a8f') + (shine(0, 0, 330, 330, colour, .8) if lit else ''))
    dark = path('M1890 0H2280V1080H1850Q1940 700 1880 480Q1860 240 1890 0z', '#0d0918')
    floor = veil(-360, 900, 2640, 180, (0, c('#3f2f66')), (1, m.ground)) + line('M-360 902H2280', c('#6b569a'), 6) + oval(900, 985, 560, 46, c('#5d3f8f'))
    beam = poly(((190, 600), (190, 660), (2280, 1000), (2280, 200)), colour, 'opacity=".16"') if lit else ''
    return wall + window + rack + hook + coat + lamp + floor + beam + dark


def party_light(sprite, frame):
    """0 off, 1 to 3 pink, 4 to 6 blue, each from weak to full."""
    if frame == 0:
        return party(False, '#5d4a8f')
    colour, season = ('#ff5fa8', 'summer') if frame < 4 else ('#4fa3ff', 'winter')
    share = (.5, .8, 1)[(frame - 1) % 3]
    return party(True, mix('#6b569a', colour, share), season)


def party_end(sprite, frame):
    """0 the room without light, 7 the morning after."""
    if frame < 7:
        return party(False, '#5d4a8f')
    return (party(True, '#c9d9ee', 'summer') + poly(((900, 0), (1500, 0), (1250, 1080), (500, 1080)), '#ffffff', 'opacity=".3"')
            + ''.join(at(x, 965, path('M-13 0V-20H-6V-34H6V-20H13V0z', '#6b8a7a'), t) for x, t in ((620, 88), (1180, 94), (1320, 84))) + ''.join(disc(x, 1000 + i % 3 * 16, 5, ('#ff5fa8', '#4fa3ff', '#ffd27a')[i % 3]) for i, x in enumerate(range(300, 1800, 57))))


def table(sprite, frame):
    c = ('#4a3570', '#c94f8f', '#4f7fc9')[frame]
    return (box(-12, 16, 24, 90, tone(c, .6)) + path('M-80 116Q0 90 80 116z', tone(c, .6)) + path('M-190 0V12A190 24 0 0 0 190 12V0z', c) + oval(0, 0, 190, 24, mix(c, '#ffffff', .25))
            + path('M-120 -4h34l-5 -46h-24z', mix(c, '#ffffff', .6)) + path('M40 -6h30l-4 -40h-22z', mix(c, '#ffffff', .5)) + path('M-30 -2V-50Q-30 -62 -24 -70V-92H-12V-70Q-6 -62 -6 -50V-2z', mix(c, '#0d0918', .4)))


def long_arm(sprite, frame):
    """Arms that reach into the room out of the dark at the right; the shoulder is at the origin."""
    k = int(sprite.name[-1])
    c = ('#2b1f45', '#35275a', '#241a3a', '#3f2f66')[k - 1]
    a = (frame % 2 * 2 - 1) * 16 if sprite.frames == 2 else 20 * math.sin(frame * math.pi / 2)
    long = (430, 520, 380, 470)[k - 1]
    hand = ''.join(line(f'M{-long} {a:.0f}L{-long - 44 - (i == 1) * 8} {a + (i - 1.5) * 19:.0f}', c, 13) for i in range(4)) + disc(-long, a, 24, c)
    defs, sleeve = blend(((0, c), (.72, c), (.93, '#0d0918')), across=True)
    return defs + line(f'M0 0Q{-long * .5:.0f} {-44 + a * .4:.0f} {-long} {a:.0f}', sleeve, 36) + hand


def light_pulse(sprite, frame):
    return shine(0, 0, 95, 95, ('#4fa3ff', '#ff5fa8')[frame], 1, .1)


def benji_lie(m):
    """A walk between ripe fields. The path is wide enough for four."""
    wheat = lambda y, h, colour, seed, step: ''.join(line(f'M{x + dice(seed, x).uniform(-6, 6):.0f} {y}q{dice(seed, x, 1).uniform(-14, 14):.0f} -{h * .6:.0f} {dice(seed, x, 2).uniform(6, 26):.0f} -{h + dice(seed, x, 3).uniform(-14, 14):.0f}', colour, 5) for x in range(-360, 2290, step))
    poplars = ''.join(path(f'M{x} {640 - h * .1:.0f}Q{x - 34} {640 - h * .5:.0f} {x} {640 - h}Q{x + 34} {640 - h * .5:.0f} {x} {640 - h * .1:.0f}z', '#8fa860') + path(f'M{x} {640 - h * .1:.0f}L{x} {640 - h}Q{x + 34} {640 - h * .5:.0f} {x} {640 - h * .1:.0f}z', '#6f8a4a') + box(x - 4, 612, 8, 34, '#6b4a2f') for x, h in ((-220, 260), (-130, 330), (-40, 290), (50, 240), (1560, 300), (1660, 360), (1760, 310), (1870, 250)))
    river = path('M-360 690Q300 660 900 690T2280 680V730Q1500 740 900 724T-360 734z', '#9fd3df') + line('M100 700h180M620 706h140M1200 702h220M1800 704h160', '#e8f7fa', 5)
    kites = ''.join(at(x, y, poly(((0, -50), (34, 0), (0, 60), (-34, 0)), c) + poly(((0, -50), (34, 0), (0, 60)), tone(c, .85)) + line('M0 60q-30 50 10 90t-10 80', m.ink, 3), t) for x, y, c, t in ((420, 250, m.hot, 18), (1480, 190, RED, -14)))
    way = path('M-360 905Q400 884 960 896T2280 892V1000Q1500 1010 960 1002T-360 1010z', '#e8cf9a') + line('M-360 905Q400 884 960 896T2280 892', '#c9a564', 5)
    front = path('M-360 1006Q960 992 2280 1002V1080H-360z', m.ground) + at(0, 0, wheat(1090, 96, '#d9a441', 'front', 22))
    return (veil(-360, 0, 2640, 1080, (0, m.top), (.5, m.middle), (1, m.low)) + sun(960, 330, 110, '#ffd667') + cloud(300, 210, 420, 90, '#fffaf0', 'bl1') + cloud(1700, 300, 480, 100, '#fffaf0', 'bl2') + kites + hills(-360, 2280, 660, 120, 380, '#c9c77a', 'bl')
            + poplars + river + hills(-360, 2280, 800, 60, 520, '#e0b352', 'bl3') + wheat(905, 74, '#d09a3a', 'back', 20) + way + front)


# -------------------------------------------------------------------------------------------------------- Alex


def alex_truth(m):
    """The door of her room stands open; he is still too small to go in."""
    door = box(820, 220, 300, 710, '#6d8a93') + box(846, 246, 248, 684, '#f7f1dc') + shine(970, 560, 520, 480, '#f7f1dc', .5) + poly(((846, 930), (1094, 930), (1420, 1080), (520, 1080)), '#f7f1dc', 'opacity=".4"') + poly(((1094, 246), (1240, 200), (1240, 980), (1094, 930)), '#4f6d78') + disc(1215, 600, 9, '#f3c77a')
    pictures = ''.join(at(x, y, box(-w / 2, -h / 2, w, h, '#6d8a93') + box(-w / 2 + 12, -h / 2 + 12, w - 24, h - 24, '#22384a') + disc(0, 0, min(w, h) * .2, c), t) for x, y, w, h, t, c in ((340, 380, 130, 170, -3, RED), (560, 420, 110, 110, 4, '#dceaf0'), (1500, 400, 150, 120, 2, '#dceaf0'), (1740, 360, 110, 160, -4, '#6d8a93')))
    stripes = ''.join(box(x, 0, 66, 900, '#1f3444') for x in range(-360, 2290, 132))
    return sky(m) + stripes + pictures + door + veil(-360, 930, 2640, 150, (0, '#2b4252'), (1, m.ground), extra='opacity=".92"') + box(-360, 922, 820 + 360, 12, '#4f6d78') + box(1240, 922, 1040, 12, '#4f6d78') + poly(((846, 934), (1094, 934), (1420, 1080), (520, 1080)), '#f7f1dc', 'opacity=".35"')


def gear(x, y, r, teeth, colour, turn=0, hole=True):
    ring = []
    for i in range(teeth):
        for d, q in ((-.28, 1), (-.18, 1.14), (.18, 1.14), (.28, 1)):
            ring.append(polar(r * q, (i + d) * 360 / teeth + turn))
    spokes = ''.join(line('M0 0L{:.0f} {:.0f}'.format(*polar(r * .74, turn + k * 72)), tone(colour, .62), r * .12) for k in range(5))
    shape = 'M' + 'L'.join(f'{a:.1f} {b:.1f}' for a, b in ring) + 'z'
    return at(x, y, path(shape, colour) + clipped(shape, poly(((r * .2, -2 * r), (2 * r, -2 * r), (2 * r, 2 * r), (-r * .2, 2 * r)), tone(colour, .78))) + (disc(0, 0, r * .74, tone(colour, .5)) + spokes + disc(0, 0, r * .2, tone(colour, 1.2)) if hole else ''))


def machine(sprite, frame):
    """The press that runs in his head: backdrop, piston, machinery, anvil, sides."""
    m, k = MOODS['alex_unc'], sprite.name[-1]
    iron, rust, lit = '#4a3a33', '#8f5a33', '#f7c98a'
    if k == '1':
        pipes = ''.join(line(f'M{x} -10V{y}H{x + d}V1090', c, w) for x, y, d, c, w in ((-240, 300, 130, '#6f4a33', 40), (60, 520, -110, '#5d3d2b', 30), (420, 240, 90, '#6f4a33', 34), (1500, 240, -90, '#6f4a33', 34), (1860, 520, 110, '#5d3d2b', 30), (2160, 300, -130, '#6f4a33', 40)))
        return at(360, 0, veil(-360, 0, 2640, 1080, (0, m.top), (.6, m.middle), (1, '#3a2a22')) + shine(960, 640, 900, 520, '#ff9a4a', .65) + pipes + veil(-360, 930, 2640, 150, (0, '#5d432f'), (1, m.ground)) + line('M-360 932H2280', lit, 6)
                  + ''.join(poly(((x, 950), (x + 60, 950), (x + 30, 990), (x - 30, 990)), '#e0a03a', 'opacity=".8"') for x in range(-340, 2280, 130)))
    if k == '2':
        return (box(-54, 0, 108, 470, '#7d6a5a') + box(10, 0, 44, 470, '#5d4d42') + ''.join(box(-64, y, 128, 20, iron) for y in range(30, 460, 90)) + path('M-130 470H130L160 530V612H-160V530z', '#6d5a4d') + path('M20 470H130L160 530V612H6z', iron) + box(-160, 596, 320, 18, lit) + ''.join(disc(x, 560, 10, iron) for x in (-110, -55, 0, 55, 110)))
    if k == '4':
        turn = frame * 360 / 16 / sprite.frames
        return (gear(330, 250, 170, 16, rust, turn) + gear(620, 90, 120, 12, '#6f4a33', -turn * 16 / 12 + 8) + gear(560, 470, 130, 12, '#a36a3a', -turn * 16 / 12 + 15) + gear(900, 300, 190, 16, rust, turn + 4) + gear(1160, 560, 150, 12, '#6f4a33', -turn * 16 / 12)
                + line('M170 20V420', iron, 26) + box(130, 400, 80, 40, iron, 5) + gear(250, 640, 84, 8, '#a36a3a', turn * 2))
    if k == '5':
        return path('M-190 0H190L150 60H96L120 330H-120L-96 60H-150z', '#6d5a4d') + path('M20 0H190L150 60H96L120 330H6z', iron) + box(-200, -14, 400, 22, lit) + shine(0, 0, 240, 60, '#ff9a4a', .7)
    return (path('M-360 0H70L120 90V300L60 380V620L130 700V1080H-360z', '#2b1f1a') + path('M70 0L120 90V300L60 380V620L130 700V1080H90V716L24 628V374L82 294V98L34 0z', '#4a342a') + ''.join(disc(x, y, 13, '#6f4a33') for x, y in ((20, 60), (30, 240), (-10, 460), (20, 680), (40, 860), (40, 1010)))
            + at(-120, 480, disc(0, 0, 90, '#4a342a') + disc(0, 0, 72, m.paper) + line('M0 0L{:.0f} {:.0f}'.format(*polar(56, -50)), RED, 8) + ''.join(line('M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(*polar(56, d), *polar(66, d)), INK, 5) for d in range(140, 401, 26)) + disc(0, 0, 9, INK)))


def motor(sprite, frame):
    s = frame * 7 - 3
    return (box(-150, -110, 300, 150, '#6f4a33', 16) + poly(((30, -110), (150, -110), (150, 40), (6, 40)), '#543726') + ''.join(box(x, -130, 20, 180, '#8f5a33', 6) for x in (-110, -60, -10, 40, 90)) + gear(-190, -30, 60, 10, '#a36a3a', frame * 18)
            + line(f'M150 -40H210L230 {-60 + s}', '#4a342a', 16) + disc(100, -138 + s * .4, 16, '#f7c98a') + box(-170, 36, 340, 20, '#3a2a22', 4))


def steam(sprite, frame):
    """Shoots up from its foot and thins out."""
    t, throw, out = (frame + 1) / 11, dice('steam'), ''
    for i in range(9):
        h = 30 + 250 * t * (i + 1) / 9
        r = (12 + 34 * t * (.5 + i / 12)) * (1 - .2 * t)
        out += disc(throw.uniform(-1, 1) * 34 * t, -h, r, ('#fff3df', '#e6d3bd')[i % 2], f'opacity="{max(0, .85 - t * .8):.2f}"')
    return out


def alex_lie(m):
    """A picnic, the whole family, the sun out every day."""
    luck = dice('painted grass')
    splashes = ''.join(path(f'M{x:.0f} {y:.0f}q{d:.0f} -{h * .6:.0f} {d * 1.6:.0f} -{h:.0f}q{3 - d * .3:.0f} {h * .5:.0f} 8 {h:.0f}z', '#ffffff', 'opacity=".9"') for x, y, d, h in ((luck.uniform(230, 1700), luck.uniform(964, 992), luck.uniform(-7, 7), luck.uniform(16, 34)) for _ in range(150)))
    paint_pot = at(330, 1004, oval(0, 2, 44, 8, '#ffffff') + path('M-30 -46H30L25 0H-25z', '#7d9aa6') + path('M6 -46H30L25 0H4z', '#5f7c88') + oval(0, -46, 30, 7, '#ffffff') + path('M14 -46q8 16 2 30q-8 -12 -2 -30z', '#ffffff') + line('M-8 -48L-34 -88', '#b8793f', 7))
    house = at(1750, 800, box(-120, -150, 240, 150, '#ffffff') + poly(((30, -150), (120, -150), (120, 0), (10, 0)), '#dcebdc') + path('M-150 -140L0 -260L150 -140z', m.hot) + path('M0 -260L150 -140H16z', tone(m.hot, .8)) + box(-30, -84, 60, 84, '#5fb3d9') + box(60, -250, 26, 60, m.hot))
    kite = at(480, 230, path('M0 -70L50 0L0 90L-50 0z', m.hot) + path('M0 -70L50 0L0 90z', tone(m.hot, .8)) + line('M0 90Q30 160 -10 220T20 330', '#ffffff', 4), 16)
    return sky(m) + sun(1440, 200, 120, '#ffe27a') + kite + hills(-360, 2280, 820, 200, 420, '#a3d67f', 'al') + house + hills(-360, 2280, 900, 130, 330, '#7fc46a', 'al2') + ground(938, '#5fa853', 'al', edge='#ffffff') + ''.join(
        at(x, y, ''.join(disc(*polar(8, k * 72), 6, c) for k in range(5)) + disc(0, 0, 5, '#ffe27a')) for x, y, c in ((x, 965 + (i * 41) % 90, ('#ffffff', m.hot, '#ffffff')[i % 3]) for i, x in enumerate(range(-330, 2290, 88)))) + splashes + paint_pot


def picnic(m):
    """The cloth before the fence, a basket, and a cake with a bottle in it."""
    basket = at(-186, 20, path('M-58 -46H58L48 4H-48z', '#b8793f') + path('M14 -46H58L48 4H8z', '#8a5a2f') + line('M-54 -30H54M-50 -14H50', '#8a5a2f', 4) + path('M-50 -46Q0 -118 50 -46', 'none', 'stroke="#8a5a2f" stroke-width="9"') + path('M-58 -46Q-30 -62 0 -50Q30 -64 58 -46z', '#ffffff'))
    bottle = at(-6, -124, path('M-13 0V-34Q-13 -48 -6 -54V-78H6V-54Q13 -48 13 -34V0z', '#3d7a5a') + path('M2 -78H6V-54Q13 -48 13 -34V0H2z', '#2c5a42') + box(-13, -32, 26, 19, '#f7f7d2') + box(-7, -86, 14, 11, '#c9a25a', 2), 7)
    cake = at(176, 22, oval(0, 2, 104, 12, '#a9dcec') + oval(0, -2, 104, 11, '#ffffff') + bottle + box(-82, -56, 164, 54, '#f7e3b4', 8) + box(-82, -34, 164, 10, m.hot) + box(-58, -104, 116, 52, '#f7e3b4', 8) + box(-58, -84, 116, 9, m.hot) + box(14, -104, 44, 48, '#d9b87a', 8, 'opacity=".5"')
                + path('M-64 -98Q-60 -116 -40 -116H40Q60 -116 64 -98Q56 -82 48 -98Q38 -76 26 -98Q14 -84 4 -98Q-8 -78 -20 -98Q-32 -84 -40 -98Q-54 -80 -64 -98z', '#ffffff') + path('M-88 -50Q-86 -62 -58 -62H58Q86 -62 88 -50Q80 -36 70 -50Q58 -30 44 -50Q30 -36 18 -50Q4 -30 -10 -50Q-24 -36 -36 -50Q-50 -32 -62 -50Q-78 -34 -88 -50z', '#ffffff')
                + ''.join(disc(x, -118, 10, RED) + line(f'M{x - 5} -126h10', '#3f7d4a', 4) for x in (-44, 26, 46)))
    return (poly(((-270, -26), (270, -26), (330, 54), (-330, 54)), '#ffffff') + ''.join(poly(((-270 + i * 108, -26), (-216 + i * 108, -26), (-264 + i * 132, 54), (-330 + i * 132, 54)), m.hot, 'opacity=".7"') for i in range(5)) + basket + cake)


def picnic_cloud(sprite, frame):
    if sprite.name.endswith('1'):
        return cloud(-330, 40, 480, 150, '#ffffff', 'pc1', shade='#d3ecf2') + cloud(360, 70, 560, 130, '#ffffff', 'pc1b', shade='#d3ecf2')
    return cloud(-420, 50, 380, 90, '#f2fbfd', 'pc3', shade='#cfe9ef') + cloud(400, 30, 440, 110, '#f2fbfd', 'pc3b', shade='#cfe9ef')


def fence(sprite, frame):
    """The white one is fresh, and painted by somebody who has never painted: it drips, and he has missed a board."""
    old = sprite.name.startswith('spr_dream_zach')
    c = '#6b5a33' if old else '#ffffff'

    def post(i, x):
        own, top = ('#c9a57a' if not old and i == 14 else c), -90 - (i * 31 % 40 if old else 0)
        drips = ''.join(path(f'M{x + a} 92v{h}a4 4 0 0 0 8 0v{-h}z', c) for a, h in ((6, 12 + i * 7 % 15), (24, 7 + i * 11 % 18))) if not old and i != 14 else ''
        half = path(f'M{x} 100V-20l12 26l9 -30l10 22l9 -18V100z', c) if own != c else ''
        return path(f'M{x} 100V{top}L{x + 20} {top - 26}L{x + 40} {top}V100z', own) + path(f'M{x + 22} {top - 22}L{x + 40} {top}V100H{x + 18}z', tone(own, .84)) + half + drips
    return box(-760, -60, 1520, 18, tone(c, .92)) + box(-760, 24, 1520, 18, tone(c, .92)) + ''.join(post(i, x) for i, x in enumerate(range(-760, 740, 74)) if not (old and i in (5, 6, 13)))


def alex_murder(m):
    """Nothing holds any more."""
    return sky(m) + red_sun(960, 470, 260, m)


def murder_piece(sprite, frame):
    """The layers of the vision, each as large as the view around its middle: 0 nerves, 1 to 3 and 12 clouds, 5 to 10 and 13 pieces of the street."""
    m = MOODS['alex_murder']
    frame = 0 if sprite.name.endswith('neurons') else frame
    if frame == 0:
        return ''.join(threads(x, -560, x * .7, y, '#8f1f38', 18, 'am', i, splits=5, spread=110, opacity=.8) for i, (x, y) in enumerate(((-1100, 200), (-640, 100), (-160, -120), (420, 0), (860, 160), (1220, 60))))
    if frame in (1, 2, 3, 12):
        y, c, h = {1: (-330, '#8f2338', 150), 2: (170, '#b83a4d', 150), 3: (350, '#5d1426', 170), 12: (660, '#2b0a14', 190)}[frame]
        return ''.join(cloud(x, y + i % 2 * 46, 720, h, c, 'amc', frame, i) for i, x in enumerate(range(-1200, 1400, 520)))
    slab = lambda x, y, w, h, t, inner='': at(x, y, inner + island(0, 0, w, h, '#6b3a44', 'am', frame, x), t)
    house = lambda h, c, lit: box(-90, -h, 180, h, c) + poly(((20, -h), (90, -h), (90, 0), (6, 0)), tone(c, .74)) + path(f'M-110 {-h + 6}L0 {-h - 90}L110 {-h + 6}z', m.ink) + box(-54, -h + 40, 40, 50, lit) + box(16, -h + 40, 40, 50, m.ink) + box(-24, -70, 44, 70, m.ink)
    if frame == 5:
        return slab(-760, 120, 380, 190, -5, house(230, '#8f4f5a', '#f3c77a'))
    if frame == 6:
        return slab(760, 60, 360, 180, 6, house(270, '#7a4350', m.ink))
    if frame == 7:
        lamp = box(-6, -260, 12, 260, m.ink) + path('M-5 -258Q-50 -280 -64 -240', 'none', f'stroke="{m.ink}" stroke-width="9"') + shine(-64, -226, 130, 130, '#f3c77a', .7) + path('M-84 -226H-44L-52 -244H-76z', '#f3c77a')
        return slab(-330, -190, 230, 130, 4, lamp)
    if frame == 8:                   # the ground on which the two stand
        return island(0, 398, 2900, 230, '#54303a', 'am ground') + line('M-1440 396Q0 300 1440 396', '#d9475a', 5) + ''.join(box(x, 410, 90, 9, '#c9a7a7') for x in range(-1390, 1390, 190))
    if frame == 9:
        return slab(330, -250, 200, 110, -7, tree(0, 0, 190, m.ink, 'amt'))
    if frame == 10:                  # who lies there, nearer to us than whoever comes past
        man = figure.stone('alex', '#d9b8bb', iris=INK)
        return at(250, 432, path('M-230 16Q-120 -26 40 -18Q210 -20 240 18Q130 50 -40 44Q-200 48 -230 16z', '#b8122f') + at(0, -6, at(0, 0, person(man, pose(view='front', lids=1, near=arm(-110, 20), far=arm(130, 20), near_foot=(32, 0, 30), far_foot=(-26, 0, -20), mouth='open')), -90)))
    if frame == 13:
        return ''.join(at(x, y, box(-r, -r * .5, 2 * r, r, '#6b3a44') + box(0, -r * .5, r, r, '#4f2a33'), t) for x, y, r, t in ((-1050, 300, 46, 20), (-560, 470, 34, -30), (1000, 400, 52, 14), (1150, -180, 30, 50), (560, 500, 26, 70), (-1120, -60, 24, 10)))
    return ''


# -------------------------------------------------------------------------------------------------------- Zach


def dots(x0, y0, x1, y1, colour, step=34, grow=8):
    """Print dots that grow downwards, as in a comic."""
    return ''.join(disc(x + (j % 2) * step / 2, y, 2 + grow * (y - y0) / (y1 - y0), colour) for j, y in enumerate(range(y0, y1, step // 2 + 4)) for x in range(x0, x1, step))


def zach_truth(m):
    """In his comic the great detective comes to the town, and only one boy believes him."""
    town = ''.join(box(x, 930 - h, w, h, c) + path(f'M{x - 14} {936 - h}L{x + w / 2} {930 - h - w * .42:.0f}L{x + w + 14} {936 - h}z', tone(c, .72)) + box(x + w * .2, 970 - h, w * .22, 46, m.paper if i % 2 else '#f3c77a') + box(x + w * .58, 970 - h, w * .22, 46, '#1a2a3b') for i, (x, w, h, c) in enumerate((
        (-330, 210, 230, '#5b7f9a'), (-60, 180, 170, '#6f93ad'), (1380, 200, 200, '#6f93ad'), (1640, 230, 260, '#5b7f9a'), (1930, 200, 180, '#6f93ad'), (2140, 180, 240, '#5b7f9a'))))
    return sky(m) + dots(-360, 40, 2290, 620, '#5b7f9a', 44, 7) + red_sun(820, 420, 260, m) + town + ground(938, m.ground, 'zat', edge=m.paper)


def comic_cloud(sprite, frame):
    return ''.join(cloud(x, y, w, h, '#eef5fa', 'cc', i, shade='#b9d0de') for i, (x, y, w, h) in enumerate(((-900, 40, 460, 110), (-260, 90, 320, 80), (380, 20, 520, 120), (1050, 80, 380, 90))))


def leaf_wave():
    """The woods rear up and break like a sea: a wall of leaves with a crest that curls over, and leaves for foam."""
    out, throw = '', dice('leaf wave')
    for lift, colour in ((0, '#5f7536'), (52, '#728a40'), (112, '#879f4b')):
        out += path(f'M-380 {950}V{760 + lift}Q-60 {700 + lift} 180 {520 + lift * .9:.0f}Q420 {300 + lift * .7:.0f} 760 {214 + lift * .55:.0f}Q1010 {168 + lift * .6:.0f} 1150 {300 + lift * .35:.0f}Q1216 {380 + lift * .1:.0f} 1168 {452 - lift * .3:.0f}Q1130 {350 + lift * .3:.0f} 1010 {352 + lift * .3:.0f}Q840 {360 + lift * .5:.0f} 800 {520 + lift * .4:.0f}Q770 {720 + lift * .3:.0f} 960 950z', colour)
    leaf_ = lambda x, y, r, t, c: at(x, y, path(f'M{-r} 0Q0 {-r * .8:.0f} {r} 0Q0 {r * .8:.0f} {-r} 0z', c) + path(f'M{-r} 0Q0 {r * .8:.0f} {r} 0z', tone(c, .84)), t)
    rim = ((-300, 744), (-80, 688), (110, 584), (250, 462), (400, 340), (560, 262), (730, 218), (890, 200), (1030, 224), (1130, 290), (1190, 370), (1176, 450))
    for x, y in rim:
        for _ in range(9):
            out += leaf_(x + throw.gauss(0, 46), y + throw.gauss(4, 22), throw.uniform(13, 27), throw.uniform(0, 180), throw.choice(('#a8bd62', '#c3d17c', '#e0e2a0', '#ff8a3c')))
    for _ in range(26):                                                  # spray
        out += leaf_(throw.uniform(900, 1330), throw.uniform(150, 640), throw.uniform(7, 15), throw.uniform(0, 180), throw.choice(('#c3d17c', '#e0e2a0', '#ff8a3c')))
    return out + ''.join(line(f'M{x} 950Q{x - 60} {y + 160} {x + 250} {y}', '#5f7536', 7) for x, y in ((40, 620), (240, 520), (440, 440), (620, 420)))


def zach_unc(m):
    """Under the tree house. It's far to the nearest sea, so the woods make a wave of their own: would he jump, if nobody looked?"""
    house = at(1560, 560, box(-170, -150, 340, 200, '#8a6a3a') + poly(((30, -150), (170, -150), (170, 50), (6, 50)), '#6b5130') + path('M-210 -140L0 -260L210 -140z', m.ground) + box(-110, -90, 80, 70, '#f3c77a') + box(40, -80, 70, 130, m.ground) + ''.join(line(f'M-170 {y}H170', '#6b5130', 4) for y in (-100, -50, 0)) + box(-210, 46, 420, 22, '#54401f') + line('M-120 68V376M-70 68V376' + ''.join(f'M-120 {y}H-70' for y in range(100, 376, 44)), '#54401f', 8))
    crown = 'M1290 330Q1250 240 1340 190Q1350 80 1480 84Q1560 -10 1680 50Q1800 30 1840 140Q1950 190 1890 300Q1900 390 1790 392Q1700 440 1600 400Q1480 440 1420 384Q1320 400 1290 330z'
    trunk = path('M1500 1000Q1540 700 1520 400L1640 400Q1630 760 1690 1000z', '#3d2f18') + path('M1590 400H1640Q1630 760 1690 1000H1600z', '#2b210f') + path(crown, '#6b7f3a') + clipped(crown, path('M1560 -40Q1700 180 1600 460H2000V-40z', '#54662d') + line('M1380 180q40 -40 90 -30M1500 110q50 -30 100 -10M1340 280q30 -30 70 -24', '#8fa452', 12))
    return sky(m) + sun(990, 560, 112, '#f7e9a0') + sun(1150, 640, 46, m.hot, halo=2.2) + hills(-360, 2280, 880, 200, 300, '#a8ad5f', 'zu') + leaf_wave() + trunk + house + ground(938, m.ground, 'zu', edge='#7f8a4a')


def woods(sprite, frame):
    """Far trunks that lose themselves in the light above."""
    trunks = ''.join(box(x, -420, w, 860, c) + poly(((x + w * .6, -420), (x + w, -420), (x + w, 440), (x + w * .5, 440)), tone(c, .8)) for x, w, c in ((-1240, 60, '#5d6638'), (-1050, 40, '#6f7844'), (-860, 70, '#545c32'), (-520, 44, '#6f7844'), (160, 40, '#6f7844'), (960, 50, '#5d6638'), (1180, 70, '#545c32')))
    light = veil(-1320, -430, 2640, 870, (0, '#000000'), (.4, '#ffffff'), (1, '#ffffff'))
    return f'<mask id="trunks" maskUnits="userSpaceOnUse" x="-1320" y="-430" width="2640" height="870">{light}</mask><g mask="url(#trunks)">{trunks}</g>'


def warm_light(sprite, frame):
    return shine(0, 0, 300, 230, {'spr_zach_unc_light': '#ffcf7a', 'spr_reuben_unc_light': '#ff8a5a', 'spr_coop_truth_light': '#fff6c4'}[sprite.name], .8)


SCREEN = 170, 84, 1480, 850                          # left, top, right, bottom of the great television in its room


def on_screen(inner, x, y):
    """What of a layer whose origin is at x, y lies on the television's screen."""
    left, top, right, bottom = SCREEN
    return clipped(f'M{left - x} {top - y + 40}q0 -40 40 -40H{right - x - 40}q40 0 40 40V{bottom - y - 30}q0 30 -40 30H{left - x + 40}q-40 0 -40 -30z', inner)


def zach_lie(m):
    """A living room by night. The beach is the television, as high as the wall; its sand trickles onto the floor, and the sea has got a switch."""
    wall = veil(-360, 0, 2640, 900, (0, '#0b2030'), (1, '#16384a')) + ''.join(box(x, 0, 46, 880, '#0f2a3c') for x in range(-350, 2290, 118)) + box(-360, 862, 2640, 22, '#0a1b28')
    floor = veil(-360, 884, 2640, 196, (0, '#2b3a44'), (1, '#0b1a24')) + ''.join(line(f'M-360 {y}H2280', '#1d2c36', 4) for y in (918, 962, 1020))
    case = box(100, 20, 1760, 890, '#6b4426', 46) + path('M1300 20H1814Q1860 20 1860 66V864Q1860 910 1814 910H1180z', '#4f3019') + box(146, 62, 1358, 810, '#1a1410', 56) + box(140, 908, 90, 60, '#33200f', 6) + box(1730, 908, 90, 60, '#33200f', 6)
    palm_ = lambda x, y, h, t: at(x, y, path(f'M-14 0Q-40 {-h * .5} 20 {-h}L34 {-h + 6}Q-10 {-h * .5} 16 0z', '#8a6a4a') + ''.join(at(26, -h, path('M0 0Q70 -60 170 20Q90 -14 0 0z', '#1f9a7a' if i % 2 else '#177a62'), a) for i, a in enumerate((-160, -118, -70, -24, 14, 190))), t)
    beach = (veil(160, 80, 1330, 780, (0, m.top), (.5, m.middle), (.88, m.low), (1, m.low)) + sun(560, 390, 150, '#ffd27a') + ''.join(path(f'M{560 - w} {560 + i * 26}h{2 * w}v9h{-2 * w}z', '#ffe9b0', 'opacity=".7"') for i, w in enumerate((150, 120, 140, 90, 110)))
             + veil(160, 545, 1330, 310, (0, '#1f8fa8'), (1, '#5fc4c4'), extra='opacity=".8"') + palm_(1240, 552, 190, -4) + palm_(1290, 556, 250, 8) + path('M1160 560Q1250 520 1370 560z', '#d9b87a'))
    panel = (at(1680, 210, disc(0, 0, 86, '#c9a25a') + disc(0, 0, 74, '#fde8bd') + ''.join(line('M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(*polar(58, d), *polar(68, d)), INK, 6) for d in range(0, 360, 30)) + line('M0 0L3 -38', INK, 9) + line('M0 0L{:.0f} {:.0f}'.format(*polar(54, -30)), INK, 6) + disc(0, 0, 7, m.hot))
             + at(1680, 430, disc(0, 0, 78, '#33200f') + disc(0, 0, 62, m.hot) + path('M0 -62A62 62 0 0 1 0 62z', tone(m.hot, .8)) + box(-11, -60, 22, 120, '#ffe1dc', 9) + disc(-96, -58, 8, '#fde8bd') + disc(96, -58, 8, '#fde8bd'))
             + ''.join(box(1570, y, 220, 13, '#2b1a0c', 6) for y in range(570, 850, 30)))
    sand = path('M150 872Q240 820 420 836Q800 800 1100 834Q1330 820 1500 872Q1580 930 1740 1010Q1200 1080 760 1050Q260 1060 30 1000Q110 930 150 872z', '#f2d7a0') + path('M30 1000Q260 940 620 962T1300 950Q1560 930 1740 1010Q1200 1080 760 1050Q260 1060 30 1000z', '#d9b87a')
    shells = ''.join(at(x, y, path('M-14 6Q-14 -14 0 -16Q14 -14 14 6Q0 12 -14 6z', c) + line('M-6 4L-3 -11M6 4L3 -11M0 6V-13', tone(c, .8), 2), t) for x, y, c, t in ((330, 985, '#ffe1dc', -20), (700, 1018, '#fff6e8', 12), (1300, 1000, '#ffe1dc', 30)))
    lamp = lambda x: shine(x, 400, 260, 300, '#ffcf7a', .5) + box(x - 5, 410, 10, 500, '#0a1b28') + path(f'M{x - 60} 420L{x - 34} 330H{x + 34}L{x + 60} 420z', '#f3c77a') + oval(x, 910, 50, 9, '#0a1b28')
    return wall + floor + lamp(-130) + lamp(2110) + case + on_screen(beach, 0, 0) + panel + sand + shells


def surf(sprite, frame):
    """The sea on the screen: a calm loop of two frames, or one wave that comes in twelve."""
    loop = sprite.name.endswith('loop')
    out = ''
    for i in range(4):
        y = -60 + i * 34 + (frame * 5 if loop else math.sin(frame * .52 + i) * 5)
        out += drift(-820, 560, y, 210, 14, '#eafcfa', 4 + i, 'surf', i, opacity=.6)
    if not loop:
        t = frame / 11
        h = 190 * math.sin(math.pi * min(1, t * 1.1)) if t < .9 else 10
        y = -90 + 170 * t
        crest = f'M-900 {y + 40:.0f}Q-560 {y - h:.0f} -250 {y - h:.0f}Q60 {y - h:.0f} 300 {y - h * .35:.0f}Q430 {y:.0f} 620 {y + 30:.0f}'
        out += path(f'{crest}V{y + 60:.0f}H-900z', '#2b9aae') + line(crest, '#ffffff', 14)
        out += ''.join(disc(-740 + i * 92, y - h * .5 + (i * 37) % 60, 9, '#eafcfa') for i in range(14)) if .2 < t < .85 else ''
    return on_screen(out + path(f'M-820 {74 + frame % 2 * 8}Q-400 {104 + frame % 2 * 8} -120 {80 + frame % 2 * 6}T560 {86 + frame % 2 * 8}V130H-820z', '#ffffff', 'opacity=".75"'), 960, 740)


def tv_glow(sprite, frame):
    return shine(0, 0, 420, 300, '#bfe9ff', .6, .1)


def wires(sprite, frame):
    """Nerves in the sky of the perfect beach; every two frames of the flashes light one part of them."""
    lines_ = ((-830, -330, -560, -110), (-500, -360, -260, -90), (-60, -350, 160, -100), (300, -330, 560, -120))
    if sprite.name.endswith('neurons'):
        return on_screen(''.join(threads(*l, '#0c3f5f', 10, 'zl', i, splits=4, spread=50, opacity=.5) for i, l in enumerate(lines_)), 960, 380)
    i = frame // 2
    return on_screen(threads(*lines_[i], ('#ffffff', '#ff6f61')[frame % 2], (10, 15)[frame % 2], 'zl', i, splits=4, spread=50), 960, 380)


BACKS = {'benji_truth': benji_truth, 'benji_lie': benji_lie, 'alex_truth': alex_truth, 'alex_lie': alex_lie, 'alex_murder': alex_murder,
         'zach_truth': zach_truth, 'zach_unc': zach_unc, 'zach_lie': zach_lie}
FRONTS = {'alex_lie': lambda m: at(1220, 985, picnic(m))}

painters = {
    'spr_room_benji_truth_wind': rush, 'spr_dream_benji_truth_train': train, 'spr_own_dream_benji_truth_train': train, 'spr_dream_benji_truth_smoke': train_smoke,
    'spr_dream_benji_truth_smokeball': train_smoke, 'spr_dream_benji_background': party_light, 'spr_dream_benji_unc_back': party_end, 'spr_dream_benji_unc_front1': table,
    'spr_dream_benji_unc_light': light_pulse, 'spr_alaex_dream_motor': motor, 'spr_dream_steam': steam, 'spr_dream_alex_lie_cloud1': picnic_cloud,
    'spr_dream_alex_lie_cloud3': picnic_cloud, 'spr_dream_alex_lie_fence': fence, 'spr_dream_zach_unc_fence1': fence, 'spr_dream_alex_murder_cloud1': murder_piece,
    'spr_dream_alex_murder_neurons': murder_piece, 'spr_dream_zach_truth_clouds': comic_cloud, 'spr_dream_zach_unc_woods': woods, 'spr_zach_unc_light': warm_light,
    'spr_reuben_unc_light': warm_light, 'spr_coop_truth_light': warm_light, 'spr_dream_zach_lie_waves': surf, 'spr_dream_zach_lie_waves_loop': surf,
    'spr_dream_zach_lie_tvlight': tv_glow, 'spr_dream_zach_lie_neurons': wires, 'spr_dream_zach_lie_synapses': wires,
}
for _n in '12456':
    painters[f'spr_dream_back_alex_unc{_n}'] = machine
for _n in '1234':
    painters[f'spr_dream_benji_unc_arm{_n}'] = long_arm
