"""The dreams of Ken, Josh and Adam. Places are those of the room; the floor is where the feet stand."""
import math

import figure
from dreams_moods import MOODS, dreamt, red_sun, shade, sky
from figure import arm, person, pose
from mindwords import blend, blob, clipped, cloud, curve, dice, drift, ground, halves, hills, island, poly, shine, sun, tree, veil
from svg import INK, RED, at, box, disc, line, mix, oval, path, polar, tone

# -------------------------------------------------------------------------------------------------------- Ken


def letter(x, y, s, turn, paper, ink):
    return at(x, y, box(-70, -50, 140, 100, paper) + poly(((6, -50), (70, -50), (70, 50), (-6, 50)), tone(paper, .93)) + line('M-70 -50L0 12L70 -50', ink, 7) + disc(0, 14, 12, RED), turn, s)


def grass(y, colour, *seed, left=-340, right=2280, step=90, high=(60, 150), width=8):
    throw, out, x = dice('grass', *seed), '', left
    while x < right:
        h = throw.uniform(*high)
        out += line(f'M{x:.0f} {y + 16}q{throw.uniform(-16, 4):.0f} {-h * .6:.0f} {throw.uniform(-34, 34):.0f} {-h:.0f}', colour, width)
        x += throw.uniform(.5, 1.5) * step
    return out


def beside_her(y):
    """She lies there. The footprints that lead away from her are pictures of their own, as Ken mops them up."""
    lying = pose(near=arm(2, 10), far=arm(-24, -30), near_foot=(30, 0, 30), far_foot=(-4, 0, 40), lids=1, head=(0, 0), mouth='flat')
    her = f'<g transform="translate(335,{y - 26}) scale(-1,1) rotate(-90) scale(1.02)">{person(dreamt("rebecca", "ken_truth"), lying)}</g>'
    pool = oval(470, y + 24, 230, 26, '#8f1233') + oval(290, y + 34, 130, 17, '#8f1233')
    return pool + her


def ken_truth(m):
    """Notices that nobody opens, and what he has mopped away."""
    letters = ''.join(letter(*a, m.paper, '#7fa39f') for a in ((700, 240, 1, -12), (470, 330, .6, 9), (1000, 165, .5, -20), (60, 210, .8, 14), (1700, 160, .55, 8), (-210, 420, .7, -8), (1930, 330, .9, -14)))
    box_ = at(330, 560, box(-46, -190, 92, 190, m.ground) + box(-36, -180, 72, 180, RED) + box(-22, -140, 44, 10, m.ground, 4) + disc(22, -86, 6, m.paper))
    post = at(1180, 985, box(-9, -190, 18, 200, m.ground) + path('M-64 -190V-262Q-64 -300 -24 -300H40Q76 -300 76 -262V-190z', m.ground) + path('M14 -300H40Q76 -300 76 -262V-190H14z', tone(m.ground, .7)) + box(60, -290, 8, 60, RED))
    return (sky(m) + drift(-360, 2280, 250, 270, 50, m.paper, 5, 'ken', rows=7, gap=70) + red_sun(1330, 330, 150, m)
            + island(330, 560, 300, 190, '#7fa39f', 'ken1') + box_ + island(1760, 620, 280, 170, '#7fa39f', 'ken2') + at(1760, 620, tree(0, 4, 170, m.ground, 'kt')) + island(-170, 700, 240, 150, '#8fb0ab', 'ken3')
            + letters + post + ground(985, m.ground, 'ken', edge=RED) + grass(985, m.ground, 'ken') + beside_her(985))


def puffs(sprite, frame):
    """0 and 1 pink clouds, 2 to 4 puffs of fog."""
    if frame < 2:
        return cloud(0, 60, (330, 260)[frame], 120, '#f0a3b3', 'pink', frame, shade='#d97f96') + cloud((70, -50)[frame], 84, 230, 70, '#f7c6cf', 'pink top', frame, shade='#e69bac')
    return shine(0, 0, (150, 180, 130)[frame - 2], (64, 48, 76)[frame - 2], '#e6f1f3', .75, .1) + shine((-50, 60, 20)[frame - 2], 20, 90, 36, '#ffffff', .5)


def leaning_house(x, base, w, h, lean, wall, lit):
    top = base - h
    shape = f'M{x} {base}L{x + lean} {top}L{x + lean + w * .5} {top - w * .45:.0f}L{x + lean + w} {top}L{x + w} {base}z'
    out = path(shape, wall) + clipped(shape, poly(((x + w * .55, base), (x + lean + w * .55, top - 300), (x + w * 2, top - 300), (x + w * 2, base)), tone(wall, .74)))
    for r in range(3):
        for c in range(2):
            t = (r + .6) / 3.6
            wx, wy = x + lean * (1 - t) + w * (.18 + .4 * c), top + h * t
            out += shine(wx + w * .11, wy - 4, 58, 58, lit, .5) + box(wx, wy - 30, w * .22, 52, lit) + line(f'M{wx + w * .11:.0f} {wy - 30:.0f}v52M{wx:.0f} {wy - 6:.0f}h{w * .22:.0f}', tone(wall, .7), 4)
    return out


def ken_unc(m):
    """A street at night that leans towards whoever is alone in it. Every lamp is on, and nobody is at home."""
    houses = ''.join(leaning_house(x, 900, w, h, l, c, '#f3c77a') for x, w, h, l, c in (
        (-390, 260, 520, 70, '#54425f'), (-90, 230, 400, 56, '#5f4a68'), (1290, 240, 430, -60, '#5f4a68'), (1560, 280, 560, -90, '#54425f'), (1890, 300, 480, -110, '#463650')))
    road = path('M-360 900H2280V1080H-360z', m.ground) + path('M420 900L-100 1080H1500L1010 900z', '#2b2438') + ''.join(poly(((700 - i * 9, 912 + i * 44), (728 + i * 3, 912 + i * 44), (732 + i * 5, 940 + i * 44), (697 - i * 11, 940 + i * 44)), '#8f7a92') for i in range(4))
    lamp = at(1236, 930, box(-7, -440, 14, 450, m.ground) + path('M-5 -438Q-90 -470 -110 -410', 'none', f'stroke="{m.ground}" stroke-width="12"') + shine(-110, -380, 230, 230, '#f3c77a', .6) + path('M-140 -412H-80L-92 -378H-128z', '#f3c77a'))
    return (sky(m) + sun(640, 420, 240, '#c9a9b0', inner=.86) + drift(-360, 2280, 120, 300, 60, '#efe2ea', 4, 'kenunc', rows=6, gap=80, opacity=.3)
            + hills(-360, 2280, 900, 260, 200, '#6a5270', 'kenunc') + houses + road + line('M-360 900H2280', '#8f7a92', 6) + lamp)


def ken_twisted(sprite, frame):
    """The same street, wound up around the one who swells."""
    m, out = MOODS['ken_unc'], ''
    for i in range(16):
        a0 = i * 22.5
        there = [(560 + (140 + 1900 * t) * math.cos(math.radians(a0 + 130 * t)), 740 + (100 + 1500 * t) * math.sin(math.radians(a0 + 130 * t))) for t in (k / 9 for k in range(10))]
        back = [(560 + (140 + 1900 * t) * math.cos(math.radians(a0 + 11 + 130 * t)), 740 + (100 + 1500 * t) * math.sin(math.radians(a0 + 11 + 130 * t))) for t in (k / 9 for k in range(9, -1, -1))]
        out += path(curve(there + back), ('#8f1233', '#5d0f25')[i % 2], 'opacity=".85"')
    eyes = ''.join(at(x, y, path('M-34 0Q0 -26 34 0Q0 26 -34 0z', m.paper) + disc(0, 0, 12, INK), t) for x, y, t in ((1500, 260, 20), (1820, 560, -30), (180, 180, -14), (-160, 500, 40), (1120, 120, 8), (2090, 240, 12)))
    return veil(-360, 0, 2640, 1080, (0, '#2b0a18'), (1, '#6b1233')) + out + shine(560, 740, 420, 420, RED, .7, .2) + eyes + path('M-360 960Q600 900 2280 970V1080H-360z', '#1d0a14')


def shimmer(sprite, frame):
    """Thorns that close in from all sides; laid over the picture twice."""
    throw, out = dice('shimmer'), ''
    for i in range(44):
        side = i % 4
        p = throw.uniform(-1, 1)
        long, wide = throw.uniform(90, 240), throw.uniform(14, 34)
        x, y, a = ((p * 1300, -540, 90), (p * 1300, 540, -90), (-1320, p * 520, 0), (1320, p * 520, 180))[side]
        out += at(x, y, poly(((0, -wide), (long, 0), (0, wide)), '#5d0f25'), a + throw.uniform(-16, 16))
    return out


def killer(sprite, frame):
    """Feet at the origin. A coat and no face. Breathes, breathes harder; bloated he fills the street."""
    m = MOODS['ken_unc']
    one = shade('ken', 'ken_unc', cut='short', hair=m.ink, accent=tone(m.ink, 1.9), faceless=True, wear='coat', tall=1.12, wide=1.1)
    if sprite.name == 'spr_killer':
        fierce, k = frame > 2, frame % 3
        p = pose(y=-2 + 3 * k, near=arm(20 + (30 if fierce else 0) + 3 * k, 18), far=arm(-24 - (20 if fierce else 0), -10), near_hand='fist', lean=(10 if fierce else 4) + k, nod=6, mouth='teeth' if fierce else None)
        return at(0, -166, person(one, p))
    t = min(1, frame / 12)
    pulse = math.sin((frame - 12) * 1.05) if frame >= 12 else 0
    rx, ry = 60 + 250 * t ** 1.3 + 9 * pulse, 110 + 150 * t ** 1.3 - 7 * pulse
    cy = -150 - 120 * t ** 1.2
    body = blob(0, cy, rx, ry, .045, 'bloat', frame % 3, n=16)
    boils = ''.join(disc(*[p + q for p, q in zip((0, cy), polar(rx * .74, d))], 13 + 20 * t, tone(m.ink, 1.5)) + disc(*[p + q for p, q in zip((-4, cy - 5), polar(rx * .74, d))], 5 + 9 * t, RED, 'opacity=".75"') for d in (20, 75, 140, 200, 250, 320)) if frame > 3 else ''
    head = at(0, cy - ry * .82 + 150, at(0, 0, figure.head(one, pose(mouth='shout', brow=8)), 0, 1 + .35 * t))
    legs = box(-34 - 40 * t, -70, 34, 70, tone(m.ink, .7), 5) + box(8 + 40 * t, -70, 34, 70, tone(m.ink, .7), 5)
    arms = line(f'M{-rx * .8:.0f} {cy - 20:.0f}L{-rx * 1.25:.0f} {cy + 70:.0f}M{rx * .8:.0f} {cy - 20:.0f}L{rx * 1.25:.0f} {cy + 70:.0f}', m.ink, 24 + 14 * t)
    return legs + arms + shine(0, cy, rx * 1.3, ry * 1.3, RED, .35 * t, .6) + halves(body, m.ink, rx * .2, 40, .7) + clipped(body, boils) + head


def streak(sprite, frame):
    return path('M0 0Q-40 -130 -14 -300Q0 -380 0 -400Q8 -380 18 -300Q40 -130 0 0z', '#c9a9b0', 'opacity=".5"') + path('M0 -10Q-14 -130 0 -290Q14 -130 0 -10z', '#efe2ea', 'opacity=".55"')


def pop(sprite, frame):
    """A boil that swells and pops; it opens towards upper left."""
    last = sprite.frames - 1
    t = frame / last
    if t < .6:
        r = 22 + 62 * t / .6
        return shine(0, 0, r * 1.4, r * 1.4, RED, .4) + disc(0, 0, r, '#8f1233') + path(f'M{r * .2:.0f} {-r:.0f}A{r:.0f} {r:.0f} 0 0 1 {-r * .2:.0f} {r:.0f}z', '#5d0f25') + oval(-r * .35, -r * .4, r * .26, r * .16, '#ffc2cd')
    k, throw = (t - .6) / .4, dice('pop')
    return disc(0, 0, 88 + 14 * k, 'none', f'stroke="#ffc2cd" stroke-width="{12 * (1 - k):.0f}"') + ''.join(disc(*polar(60 + 56 * k, i * 36 + throw.uniform(-9, 9)), (13 - i % 3 * 3) * (1 - k * .7), '#b81a42') for i in range(10))


def gun(sprite, frame):
    return path('M-40 -18H36V-2H6L2 10H-12L-20 30H-40L-32 -2H-40z', '#23282b') + path('M-40 -18H36V-12H-40z', '#7d8f8c') + path('M-8 4q8 8 10 -6', 'none', 'stroke="#23282b" stroke-width="4"')


def footprint(sprite, frame):
    return oval(0, 0, 34, 10, RED) + oval(-48, 0, 14, 8, RED)


def mop(sprite, frame):
    """Stands on the floor at 0,0, its handle at the height of a hand."""
    return (line('M0 -12V-236', '#c9a25a', 9) + line('M3 -12V-236', '#8a6f3a', 3) + box(-20, -26, 40, 14, '#7d8f8c', 4)
            + ''.join(line(f'M{x} -14Q{x * 1.3:.0f} -4 {x * 1.7:.0f} 3', ('#f4f8f7', '#cfdcdb')[i % 2], 9) for i, x in enumerate(range(-18, 19, 6))))


def vomit(sprite, frame):
    return oval(121, 158, 62, 10, '#83a53a') + oval(116, 156, 50, 7, '#9bbf4a') + oval(98, 154, 12, 3, '#c3dc7c')


def star(x, y, r, colour, turn=0):
    return at(x, y, poly([polar(r if i % 2 == 0 else r * .44, -90 + i * 36) for i in range(10)], colour), turn)


def curtain(x, w, h, colour, side, n=5):
    """A stage curtain, gathered at the side."""
    out = ''
    for i in range(n):
        a, b = x + side * w * i / n, x + side * w * (i + 1) / n
        out += path(f'M{a:.0f} -10Q{a + side * 26:.0f} {h * .5:.0f} {a - side * 30 * i / n:.0f} {h}H{b - side * 50 * (i + 1) / n:.0f}Q{b + side * 14:.0f} {h * .5:.0f} {b:.0f} -10z', (colour, tone(colour, .8))[i % 2])
    return out


def ken_lie(m):
    """A great show, and the star of it is Ken."""
    beams = ''
    for x, tx, o in ((300, 700, .34), (960, 1120, .4), (1620, 1500, .34), (620, 1480, .16), (1300, 720, .16)):
        defs, fill = blend(((0, '#ffe9b0', o), (1, '#ffe9b0', 0)))
        beams += defs + poly(((x - 20, 0), (x + 20, 0), (tx + 190, 960), (tx - 190, 960)), fill)
    lights = ''.join(disc(x, 96 + 40 * math.sin((x + 300) / 190), 13, '#ffc53d' if i % 2 else '#fff3c9') for i, x in enumerate(range(188, 1760, 66)))      # not behind the buttons
    crowd = ''.join(disc(x, 1046 + (i * 37) % 26, 40, '#08080f') + box(x - 46, 1070, 92, 40, '#08080f', 18) + (line(f'M{x + 40} 1060L{x + 58} {975 + i % 3 * 10}', '#08080f', 15) if i % 3 == 0 else '') for i, x in enumerate(range(-330, 2300, 104)))
    giant = at(960, 560, star(0, -60, 330, '#4a3f7d') + star(0, -60, 264, '#5f51a0') + at(0, 90, figure.person(shade('ken', 'ken_lie', top='#2b2950', skin='#2b2950', hair='#1a1836'), pose(near=arm(150, 10), near_hand='fist', far=arm(-40, -60))), 0, 1.5))
    floor = veil(-360, 900, 2640, 180, (0, '#5f51a0'), (.3, '#3a3170'), (1, '#15162a')) + line('M-360 900H2280', '#ffc53d', 7) + ''.join(line(f'M{960 + (x - 960) * .7:.0f} 904L{x} 1080', '#2b2456', 4) for x in range(-700, 2700, 170))
    return (veil(-360, 0, 2640, 1080, (0, m.top), (1, m.low)) + giant + ''.join(star(x, y, r, '#ffc53d', t) for x, y, r, t in ((260, 300, 34, 10), (1650, 260, 44, -14), (520, 190, 20, 20), (1400, 170, 22, 0)))
            + floor + beams + curtain(-360, 380, 930, '#8f1f3f', 1) + curtain(2280, 380, 930, '#8f1f3f', -1) + lights + crowd)


# ------------------------------------------------------------------------------------------------------- Josh


BEAST = 'M-150 0L-170 -190Q-250 -230 -236 -380Q-226 -470 -150 -520Q-130 -610 -60 -640L-84 -700L-34 -664Q0 -676 34 -664L84 -700L60 -640Q130 -610 150 -520Q226 -470 236 -380Q250 -230 170 -190L150 0H50L30 -110H-30L-50 0z'


def pines(base, h, step, colour, *seed, left=-400, right=2320):
    throw, out, x = dice('pines', *seed), '', left
    while x < right:
        t, w = h * throw.uniform(.6, 1), step * throw.uniform(.5, .75)
        out += ''.join(f'M{x - w * (1 - k * .26):.0f} {base - t * k * .27:.0f}L{x:.0f} {base - t * (.42 + k * .28):.0f}L{x + w * (1 - k * .26):.0f} {base - t * k * .27:.0f}z' for k in range(3))
        x += step * throw.uniform(.55, 1.1)
    return path(out, colour)


def josh_truth(m):
    """Grandfather carves the beast and tells that it is real: in the trees it stands and listens."""
    beast = at(960, 930, path(BEAST, '#8a8f60') + clipped(BEAST, poly(((40, -800), (400, -800), (400, 20), (-20, 20)), '#7a8056')) + oval(-46, -560, 12, 17, m.paper) + oval(46, -560, 12, 17, m.paper), 0, 1.15)
    bench = at(960, 944, box(-250, -118, 500, 22, '#6d4a2b') + poly(((30, -118), (250, -118), (250, -96), (10, -96)), '#543820') + box(-220, -98, 20, 98, '#543820') + box(200, -98, 20, 98, '#3f2a18')
                + ''.join(at(x, -118, path(BEAST, c), 0, s) for x, c, s in ((-170, '#b8733f', .12), (-70, '#8a5a33', .15), (60, '#c98a4f', .1), (160, '#8a5a33', .13))))
    luck = dice('warm night')
    stars = ''.join(disc(luck.uniform(-350, 2270), luck.uniform(10, 430), luck.uniform(1.5, 4), m.paper, f'opacity="{luck.uniform(.4, .95):.2f}"') for _ in range(80))
    flies = ''.join(shine(x, y, 26, 26, '#f7e38a', .8) + disc(x, y, 4, '#fff9d6') for x, y in ((luck.uniform(-300, 2220), luck.uniform(620, 930)) for _ in range(22)))
    return (sky(m) + stars + red_sun(960, 400, 250, m) + drift(-360, 2280, 190, 280, 40, m.paper, 4, 'josh', rows=4, gap=90, opacity=.35) + pines(900, 420, 130, '#8b9466', 'far') + beast
            + pines(930, 520, 190, '#5c6340', 'near', left=-400, right=420) + pines(930, 520, 190, '#5c6340', 'near2', left=1560) + ground(945, m.ground, 'josh', edge='#c9c48a')
            + ''.join(oval(x, 985 + i % 2 * 26, 40, 12, '#3f3d2c') + ''.join(oval(x + 24 + k * 9, 975 + i % 2 * 26 + k * 7, 7, 4, '#3f3d2c') for k in range(3)) for i, x in enumerate((240, 430, 1500, 1690, 1880))) + flies + bench)


def josh_unc(m):
    """Behind the giant: mountains in the moonlight, red on one side, gold on the other."""
    return (sky(m) + shine(560, 180, 700, 520, '#c23b4f', .55) + shine(1480, 720, 640, 460, '#af903c', .5) + hills(-360, 2280, 760, 330, 330, '#232a44', 'bombo', sharp=True) + hills(-360, 2280, 880, 260, 260, '#1a1f35', 'bombo2', sharp=True)
            + ground(925, '#12141f', 'bombo', edge='#3b3f5f', wave=6))


def bombo_layers(sprite, frame):
    m, k = MOODS['josh_unc'], sprite.name[-1]
    if k == '2':                     # moonlight on the rims of the mountains
        return sun(636 + 180, 170, 92, '#d9d4ec', halo=4)
    if k == '3':
        return pines(940, 420, 150, '#141829', 'b3', left=-400, right=520) + pines(940, 420, 150, '#141829', 'b3r', left=1480)
    return pines(990, 560, 210, '#0b0d17', 'b4', left=-420, right=200) + pines(990, 560, 210, '#0b0d17', 'b4r', left=1800)


def bombo_wobble(sprite, frame):
    """Mist that hangs about the giant's feet and head."""
    if sprite.name.endswith('back2'):
        return ''.join(shine(x, 0, 420, 90, '#5d5270', .55) for x in (-620, -180, 300, 700))
    return shine(-340, 40, 520, 190, '#c23b4f', .3) + shine(360, -30, 520, 150, '#af903c', .3)


def giant(sprite, frame):
    """Bombo: stone that wakes, his middle 450 px right of his origin and 210 below it. Dormant it is a rock; it rises in 24 frames; then 0 to 7 it breathes and up to 13 it roars."""
    name = sprite.name
    asleep = name == 'spr_dream_bombo'
    wake = 0 if asleep else min(1, frame / 22) if name == 'spr_dream_back_bombo' else 1
    breath = 0 if asleep or name == 'spr_dream_back_bombo' else min(frame, 7) / 7
    roar = max(0, frame - 7) / 6 if name.endswith('idle') else 0
    rise = 40 * (1 - wake) - 12 * breath - 14 * roar
    stone_, dark, moss = '#3f4763', '#2b3148', '#5d6b8a'
    wide = 1 - .1 * (1 - wake) + .02 * breath
    body = f'M-300 390L-340 150Q-380 -20 -300 -120Q-240 -210 -130 -230Q0 -250 130 -230Q240 -210 300 -120Q380 -20 340 150L300 390z'
    crack = 'M-190 -150L-150 -40L-200 60L-140 170M160 -120L190 0L140 90L210 240M-20 120L20 210L-30 300'
    out = at(0, rise * .4, halves(body, stone_, 40, 60, .72) + clipped(body, line(crack, dark, 9))
             + clipped('M-420 -300H-60L-120 300L-420 372z', clipped(body, line(body, '#c23b4f', 40, 'opacity=".45"'))) + clipped('M90 -300H420V372L120 300z', clipped(body, line(body, '#c9a04a', 30, 'opacity=".4"'))), 0, wide, 1)
    hand = lambda s: (line(f'M{s * 310} {-70 + rise * .5:.0f}Q{s * (400 + 20 * wake)} {60 + rise:.0f} {s * (330 + 30 * roar)} {250 + rise - 120 * roar:.0f}', dark if s > 0 else stone_, 92)
                      + ''.join(disc(s * (300 + 30 * roar) + k * 30 - 30, 300 + rise - 120 * roar + abs(k) * -6, 30, stone_ if s < 0 else dark) for k in (0, 1, 2)))
    eye_h = 26 * max(0, wake * 1.6 - .6) * (1 - .2 * breath)
    jaw = 8 + 10 * breath * 0 + 74 * roar + 8 * wake
    head = 'M-150 20Q-180 -120 -96 -180L-130 -262L-50 -206Q0 -216 50 -206L130 -262L96 -180Q180 -120 150 20Q80 74 0 74Q-80 74 -150 20z'
    face = halves(head, moss, 20, 30, .7) + clipped('M-200 -300H-10V-10L-200 30z', clipped(head, line(head, '#c23b4f', 22, 'opacity=".4"'))) + clipped('M40 -300H200V30L40 -10z', clipped(head, line(head, '#c9a04a', 16, 'opacity=".35"')))
    if eye_h > 1:
        face += ''.join(shine(x, -84, 70, 56, '#ffd27a', .6) + oval(x, -84, 30, eye_h, '#ffd27a') + oval(x, -84, 9, eye_h * .9, INK) for x in (-60, 60)) + line('M-100 -124L-34 -108M100 -124L34 -108', dark, 15)
    else:
        face += line('M-92 -80q30 14 62 0M30 -80q30 14 62 0', dark, 9)
    face += path(f'M-84 -14Q0 -30 84 -14Q78 {jaw:.0f} 0 {jaw + 6:.0f}Q-78 {jaw:.0f} -84 -14z', '#12141f') + (''.join(poly(((x, -22 + abs(x) * .06), (x + 18, -22 + abs(x) * .06), (x + 9, 2 + roar * 8)), '#d9d4ec') for x in (-70, -44, -14, 16, 44)) if wake > .7 else '')
    nose = path('M-18 -50H18L0 -26z', dark)
    price = at(196, -40 + rise * .6, line('M-30 -96Q-14 -60 0 -44', '#d9d4ec', 5) + path('M-34 -22L0 -48L34 -22V74H-34z', '#d9d4ec') + path('M4 -45L34 -22V74H-4z', '#aba6c4') + disc(0, -26, 7, dark) + line('M-18 12H18M-18 32H18M-18 52H6', '#c23b4f', 7), 7)       # he's for sale
    nods = 2 * math.sin(frame) if name == 'spr_dream_back_bombo' and frame < 22 else 0
    return at(450, 210, hand(-1) + hand(1) + out + price + at(0, -190 + rise * 1.2, face + nose, nods))


def bombo_light(sprite, frame):
    return shine(520, 130, 760, 560, '#8f2b3f', .9) + shine(1460, 760, 620, 460, '#6b5a24', .9)


def pebble(sprite, frame):
    shape = 'M-44 10L-30 -26L10 -36L42 -12L36 24L-6 36z'
    if frame == 0:
        return halves(shape, '#4a5270', 4, 10, .66)
    return clipped(shape, poly((((-60, -50), (20, -50), (-60, 40)), ((-60, -50), (50, -50), (-60, 60)), ((60, 50), (-10, 50), (60, -10)), ((60, 50), (-40, 50), (60, -30)))[frame - 1], ('#e0405c', '#a83a52', '#b8963f', '#ffd27a')[frame - 1], 'opacity=".8"'))


def bombo_fog(sprite, frame):
    return shine(0, 0, (300, 340, 280)[frame], (80, 70, 100)[frame], ('#c23b4f', '#0b0d17', '#0b0d17')[frame], (.55, .9, .8)[frame], .15) + shine((90, -110, 60)[frame], 24, 170, 46, ('#e0405c', '#141829', '#141829')[frame], .6)


def josh_lie(m):
    """A flat in the city, so new that it floats. Everything is pink, nobody has to say anything."""
    hearts = ''.join(at(x, y, path('M0 26C-60 -14 -40 -62 0 -34C40 -62 60 -14 0 26z', '#fff3e6', 'opacity=".45"'), t, s) for x, y, t, s in (
        (200, 260, -14, 1.3), (620, 140, 8, .8), (980, 330, -6, 1), (1480, 180, 14, 1.5), (1780, 420, -10, .9), (-180, 520, 12, 1.1), (2090, 220, -8, 1.2)))
    throw, city = dice('city'), ''
    for x in range(-360, 2290, 118):                                     # far away, and only from outside
        h, w = throw.uniform(170, 430), throw.uniform(84, 112)
        city += box(x, 900 - h, w, h, '#f3b9ae') + box(x + w * .64, 900 - h, w * .36, h, '#e9a7a3') + ''.join(box(x + 12 + a * 24, 918 - h + b * 34, 12, 17, '#fff3e6', extra=f'opacity="{.85 if throw.random() < .5 else .3}"') for a in range(3) for b in range(int(h / 34) - 1))
    return (sky(m) + sun(980, 640, 330, '#fff3e6', halo=2.2) + city + hearts + ''.join(cloud(x, y, w, 120, '#fff3e6', 'jl', i, shade='#f7cfc0') for i, (x, y, w) in enumerate(((-140, 820, 560), (520, 880, 700), (1400, 850, 760), (2140, 800, 500))))
            + ground(938, '#f7cfc0', 'joshlie', wave=8, edge='#ffffff') + veil(-360, 955, 2640, 125, (0, '#e58ba0', 0), (1, '#b8567a')))


def josh_tile(sprite, frame):
    """Pieces of a home that rise through the picture."""
    m, k = MOODS['josh_lie'], int(sprite.name[-1])
    wood, cloth = '#a34a6a', m.hot
    slab = lambda w, y: box(-w / 2, y, w, 22, wood, 4) + poly(((w * .08, y), (w / 2, y), (w / 2, y + 22), (0, y + 22)), tone(wood, .78)) + path(f'M{-w / 2 + 20} {y + 22}L0 {y + 22 + w * .3:.0f}L{w / 2 - 20} {y + 22}z', tone(wood, .66))
    if k == 1:                       # a sofa
        return slab(330, 180) + box(-130, 60, 260, 76, cloth, 18) + box(-150, 96, 300, 60, tone(cloth, 1.15), 16) + poly(((20, 60), (130, 60), (150, 156), (10, 156)), '#000', 'opacity=".14"') + box(-130, 154, 14, 28, wood) + box(116, 154, 14, 28, wood) + line('M84 92Q92 104 88 116', '#4a1f38', 3) + at(90, 134, path('M-12 -20L0 -27L12 -20V26H-12z', '#fff3e6') + disc(0, -16, 3.5, '#4a1f38') + line('M-6 -2h12M-6 7h12M-6 16h7', RED, 3.5), 9)
    if k == 2:                       # a window with a lamp
        return slab(300, 300) + box(-92, 30, 184, 230, '#fff3e6', 6) + box(-78, 44, 156, 202, '#f2b3a8') + disc(24, 120, 40, '#fff') + line('M0 44V246M-78 140H78', '#fff3e6', 10) + path('M-110 20H110V38H-110z', wood)
    if k == 3:                       # a stair that leads nowhere
        return ''.join(box(-150 + i * 46, 620 - i * 62, 96, 18, wood, 3) + box(-150 + i * 46, 638 - i * 62, 10, 44, tone(wood, .7)) for i in range(7)) + slab(120, 182)
    return slab(280, 330) + box(-70, 110, 140, 220, '#fbe0c4', 60) + box(-52, 130, 104, 200, '#e58ba0', 46) + disc(30, 236, 7, '#fff') + ''.join(disc(x, y, 13, c) for x, y, c in ((-96, 300, '#fff3e6'), (-112, 276, m.hot), (-90, 268, '#ffd27a')))


# ------------------------------------------------------------------------------------------------------- Adam


def adam_truth(sprite, frame):
    """A hall of lamps around her; they go out one after the other until only the dark is left (frame 8)."""
    m, left = MOODS['adam_truth'], 1 - frame / 8
    dark = '#17120f'
    c = lambda a: mix(dark, a, left ** .8)
    wall = veil(-360, 0, 2640, 1080, (0, c(m.top)), (.5, c(m.middle)), (1, c(m.low)))
    rays = ''.join(poly(((640, 430), (640 + 1900 * math.cos(math.radians(d - 4)), 430 + 1900 * math.sin(math.radians(d - 4))), (640 + 1900 * math.cos(math.radians(d + 4)), 430 + 1900 * math.sin(math.radians(d + 4)))), '#ffffff', f'opacity="{.2 * left:.2f}"') for d in range(0, 360, 20))
    arches = ''.join(path(f'M{x - 130} 900V420Q{x - 130} 270 {x} 270Q{x + 130} 270 {x + 130} 420V900z', c('#f7dc9c')) + path(f'M{x - 108} 900V426Q{x - 108} 292 {x} 292Q{x + 108} 292 {x + 108} 426V900z', c('#e2bd72')) for x in (-220, 100, 1180, 1500, 1820, 2140))
    lamps = ''
    for i, x in enumerate((100, 1500, 1180, 1820, -220, 2140)):
        on = frame <= i + 1
        lamps += line(f'M{x} 0V150', c('#7a5a33'), 5) + (shine(x, 190, 190, 190, '#ffffff', .7) if on else '') + disc(x, 184, 34, '#fffbe9' if on else c('#8a7452')) + path(f'M{x - 20} 150h40l-6 14h-28z', c('#7a5a33'))
    stand = path('M470 914L500 820H780L810 914z', c('#fff3cf')) + path('M640 820H780L810 914H650z', c('#d9b56a')) + box(440, 906, 400, 20, c('#fff7e2'))
    floor = veil(-360, 914, 2640, 166, (0, c('#7a5a33')), (1, c(m.ground)))
    return wall + rays + sun(640, 430, 210 * (1 if frame < 7 else .8), mix('#3a2a20', RED, left)) + arches + lamps + floor + line('M-360 914H2280', c('#fff3cf'), 5) + stand


def adam_candles(sprite, frame):
    """Props at the left and right whose flames go out one by one."""
    n, dark = sprite.frames - 1, '#17120f'
    tall, out = sprite.name.endswith('obj1'), ''
    left = 1 - .8 * frame / n
    for i in range(n):
        x, h = (i - (n - 1) / 2) * 42, 60 + (i * 53) % 80 + (70 if tall else 0)
        on = frame <= i
        out += box(x - 12, -h, 24, h, mix(dark, '#fff7e2', left)) + box(x + 2, -h, 10, h, mix(dark, '#d9c79c', left))
        out += (shine(x, -h - 20, 50, 56, '#ffd27a', .6) + path(f'M{x} {-h - 46}q15 26 0 42q-15 -16 0 -42z', '#ff9a3c') + path(f'M{x} {-h - 30}q7 14 0 24q-7 -10 0 -24z', '#fff3cf')) if on else line(f'M{x} {-h - 2}v-10', '#2b2320', 4) + line(f'M{x} {-h - 16}q10 -14 0 -26t4 -24', '#8a7f78', 3, 'opacity=".5"')
    return out + box(-n * 24, -8, n * 48, 14, mix(dark, '#c9a25a', left), 3)


def removal_van(m):
    """By day she leaves with Adam: his van stands open, and not all of the boxes are hers. Its foot is at the origin."""
    crate = lambda x, y, w, h: box(x, y - h, w, h, '#c98f5a') + box(x + w * .7, y - h, w * .3, h, '#a8744a') + box(x + w * .4, y - h, w * .14, h, '#e6c79c')
    body = path('M-230 -34V-250Q-230 -268 -212 -268H70V-34z', m.paper) + path('M70 -216H132L178 -130L214 -118V-34H70z', '#d9d3c4') + path('M-60 -268H70V-34H-96z', '#dfd8c9') + poly(((86, -200), (126, -200), (160, -132), (86, -132)), '#5b7f9f')
    inside = box(-218, -242, 96, 196, '#3b4652') + crate(-210, -46, 70, 62) + crate(-198, -108, 52, 48)
    wheels = ''.join(disc(x, -28, 32, '#1d252d') + disc(x, -28, 14, '#a9b8bd') for x in (-150, 142))
    return body + inside + box(-112, -150, 182, 14, m.hot) + box(196, -84, 20, 22, '#ffe2a0', 4) + wheels + crate(-330, 0, 88, 70) + crate(-318, -70, 62, 50) + crate(-420, 0, 74, 56)


def hostel_by_night():
    """By night Sean lies awake in his ears: one window of the hostel is lit. Its foot is at the origin."""
    dark, roof = '#162633', '#101c27'
    rows = ''.join(box(x, y, 40, 50, '#f3c77a' if (x, y) == (70, -246) else '#22394a', 2) for x in (-190, -100, -10, 70, 150) for y in (-246, -140))
    return shine(90, -220, 150, 130, '#f3c77a', .45) + box(-230, -280, 460, 280, dark) + path('M-262 -276L-200 -350H200L262 -276z', roof) + box(120, -392, 34, 60, roof) + rows


def thrown(m):
    """At Sean she threw things. They never came down."""
    trail = lambda x, y: line(f'M{x - 40} {y + 22}l-46 22M{x - 30} {y + 44}l-40 24M{x - 50} {y}l-40 14', '#7f9db0', 5, 'opacity=".7"')
    plate = trail(1370, 560) + at(1370, 560, oval(0, 0, 46, 20, m.paper) + oval(0, -2, 28, 11, '#c9d2d3'), -24)
    cup = trail(1690, 500) + at(1690, 500, path('M-26 -24H26L20 26H-20z', m.hot) + path('M26 -14q24 2 18 18q-4 12 -20 10', 'none', f'stroke="{m.hot}" stroke-width="8"'), 34)
    shoe = trail(1870, 430) + at(1870, 430, path('M-40 -30H-8L0 -6L44 4Q52 20 44 22H-40z', '#c98f5a') + box(-40, 18, 86, 9, m.paper), -18)
    return plate + cup + shoe


def adam_unc(m):
    """One road, two weathers. With the one she packs, at the other she throws things: which of them is love?"""
    torn = 'L930 210L900 330L985 560L960 700L1060 1080'
    day = clipped(f'M-360 0H900{torn}H-360z', sky(m) + red_sun(420, 330, 130, m) + ''.join(cloud(x, y, w, 90, m.paper, 'au', i) for i, (x, y, w) in enumerate(((40, 300, 340), (700, 220, 260), (-220, 520, 300)))) + hills(-360, 1100, 880, 200, 260, '#8fa8ad', 'aud'))
    night = clipped(f'M900 0{torn}H2280V0z', veil(800, 0, 1500, 1080, (0, '#12202e'), (1, '#3f5f73')) + ''.join(disc(1080 + (i * 211) % 1150, (i * 137) % 560, 2 + i % 3, m.paper) for i in range(40)) + disc(1560, 300, 100, m.paper) + disc(1600, 276, 88, '#1c3040') + hills(800, 2280, 880, 240, 230, '#1b2f3d', 'aun'))
    crack = line(f'M900 0{torn}', m.paper, 9)
    signs = at(980, 940, box(-9, -330, 18, 330, m.ground) + path('M-9 -310H-170L-204 -280L-170 -250H-9z', m.paper) + path('M9 -220H170L204 -190L170 -160H9z', m.hot) + path('M9 -220H170L204 -190H9z', tone(m.hot, 1.1)))
    return day + night + at(1700, 944, hostel_by_night()) + thrown(m) + at(250, 950, removal_van(m)) + crack + ground(936, m.ground, 'au', edge='#f3c79a', wave=6) + path('M700 1080L930 950H1030L1320 1080z', '#3b4652') + signs


def adam_lie(m):
    """A party before the finest wallpaper; everybody stands as in a group portrait."""
    paper = ''.join(path(f'M{x} {y - 44}Q{x + 34} {y} {x} {y + 44}Q{x - 34} {y} {x} {y - 44}z', '#7cc2b3', 'opacity=".55"') for i, x in enumerate(range(-330, 2300, 120)) for y in range(60 + (i % 2) * 70, 820, 140))
    frame_ = box(420, 120, 1080, 690, '#f3c77a', 8) + poly(((1000, 120), (1500, 120), (1500, 810), (920, 810)), '#c9a25a') + veil(456, 156, 1008, 618, (0, '#eefaf4'), (1, '#a9d9c9'))
    hills_ = clipped('M456 156H1464V774H456z', sun(960, 420, 130, '#ffd9a0') + hills(400, 1500, 700, 180, 220, '#7cc2b3', 'al', bottom=780) + hills(400, 1500, 770, 120, 160, '#4f9d8f', 'al2', bottom=780))
    floor = veil(-360, 880, 2640, 200, (0, '#2f7d7a'), (1, m.ground)) + box(-360, 868, 2640, 16, '#f3c77a')
    lamps = ''.join(at(x, 330, shine(0, 0, 170, 170, '#fff3cf', .7) + path('M-44 30L-26 -30H26L44 30z', '#fff3cf') + box(-5, 30, 10, 60, '#c9a25a')) for x in (220, 1700))
    posts = range(-280, 2300, 400)
    ropes = ''.join(path(f'M{x} 986Q{x + 200} 1076 {x + 400} 986', 'none', f'stroke="{m.hot}" stroke-width="13"') for x in posts)
    barrier = ropes + ''.join(box(x - 9, 974, 18, 110, '#c9a25a') + box(x, 974, 9, 110, '#8f7038') + disc(x, 968, 17, '#f3c77a') for x in posts)
    flags = ''.join(line(f'M{x} {y}Q{x + 220} {y + 130} {x + 440} {y}', m.ink, 4) + ''.join(at(x + 440 * t, y + 260 * t * (1 - t), path('M-20 0H20L0 46z', ('#f3c77a', RED, '#eefaf4')[i % 3]) + path('M4 0H20L0 46z', tone(('#f3c77a', RED, '#eefaf4')[i % 3], .82))) for i, t in enumerate((.08, .22, .36, .5, .64, .78, .92)) if 160 < x + 440 * t < 1700) for x, y in ((-360, 20), (80, 20), (520, 20), (960, 20), (1400, 20), (1840, 20)))
    balloon = lambda x, y, c: at(x, y, line('M0 52Q-18 130 6 200T-4 330', m.ink, 3) + path('M0 52Q-46 26 -44 -14Q-40 -56 0 -58Q40 -56 44 -14Q46 26 0 52L8 62H-8z', c) + path('M0 52Q46 26 44 -14Q40 -56 0 -58Q30 -10 0 52z', tone(c, .82)) + oval(-18, -30, 9, 14, '#ffffff', 'opacity=".6"'))
    balloons = ''.join(balloon(*b) for b in ((320, 480, RED), (250, 560, '#f3c77a'), (370, 590, '#eefaf4'), (1560, 470, '#f3c77a'), (1640, 560, RED), (1530, 600, '#eefaf4'), (-160, 520, RED), (2080, 520, '#f3c77a')))
    return sky(m) + paper + frame_ + hills_ + lamps + floor + balloons + flags + barrier


def reveal(sprite, frame):
    """What stands behind the smiling people: a seal that unfolds while it turns."""
    t = min(1, (frame + 1) / 12)
    r = 60 + 330 * t
    arms = ''.join(at(0, 0, path(f'M0 -30L{r * .5:.0f} {-60 * t:.0f}L{r:.0f} 0L{r * .5:.0f} {60 * t:.0f}L0 30z', (INK, RED)[i % 2]), i * 45) for i in range(8))
    rings = disc(0, 0, r * .72, 'none', f'stroke="{INK}" stroke-width="16"') + disc(0, 0, r * .9, 'none', f'stroke="{RED}" stroke-width="7"')
    core = disc(0, 0, 40 + 80 * t, INK) + (path(f'M{-74 * t:.0f} 0Q0 {-74 * t:.0f} {74 * t:.0f} 0Q0 {74 * t:.0f} {-74 * t:.0f} 0z', '#f4f8f7') + disc(0, 0, 27 * t, RED) + disc(0, 0, 13 * t, INK) if frame > 3 else '')
    return (rings if frame > 1 else '') + arms + core


def adam_dark(sprite, frame):
    """Drawn at twice its size over the portrait: the wall was a cage."""
    bars = ''.join(box(x, -280, 9, 560, '#0c1518') + box(x + 5, -280, 4, 560, '#050a0b') for x in range(-650, 660, 62))
    eyes = ''.join(at(x, y, path('M-20 0Q0 -13 20 0Q0 13 -20 0z', RED) + disc(0, 0, 4.5, INK), t) for x, y, t in ((-520, -150, 8), (-330, -210, -6), (470, -170, 10), (560, -60, -8), (-590, 20, 4), (330, -220, 0)))
    return veil(-660, -280, 1320, 560, (0, '#0b1416', .96), (.8, '#153a3d', .9), (1, '#0b1416', .96)) + eyes + bars


BACKS = {'ken_truth': ken_truth, 'ken_unc': ken_unc, 'ken_lie': ken_lie, 'josh_truth': josh_truth, 'josh_unc': josh_unc, 'josh_lie': josh_lie, 'adam_unc': adam_unc, 'adam_lie': adam_lie}

painters = {
    'spr_dream_fog': puffs, 'spr_dreams_ken_unc_back2': ken_twisted, 'spr_dreams_ken_unc_front': shimmer, 'spr_killer': killer, 'spr_dream_killer_bloat': killer,
    'spr_fog': streak, 'spr_bubble1': pop, 'spr_bubble2': pop, 'spr_gun': gun, 'spr_vomit': vomit, 'spr_dream_ken_print': footprint, 'spr_dream_ken_mop': mop, 'spr_dream_bombo': giant, 'spr_dream_back_bombo': giant, 'spr_dream_back_bombo_idle': giant,
    'spr_dream_back_bombo2': bombo_layers, 'spr_dream_back_bombo3': bombo_layers, 'spr_dream_back_bombo4': bombo_layers, 'spr_dream_josh_unc_back1365': bombo_wobble,
    'spr_dream_josh_unc_back2': bombo_wobble, 'spr_dream_back_bombo_light': bombo_light, 'spr_dream_back_bombo_peble': pebble, 'spr_dream_bombo_fog_red': bombo_fog,
    'spr_dream_adam_truth_draw': adam_truth, 'spr_dream_adam_truth_obj1': adam_candles, 'spr_dream_adam_truth_obj3': adam_candles, 'spr_dream_adam_lie_draw': reveal,
    'spr_dream_adam_lie_draw2': adam_dark,
}
for _n in '1234':
    painters[f'spr_dream_josh_lie_tile{_n}'] = josh_tile
