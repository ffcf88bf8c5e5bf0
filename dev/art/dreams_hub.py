"""Between the dreams: the shore with the three doors, the way in and out, the clip after the third door, the last dive."""
import math

import figure
from figure import arm, looks, person, pose, stone, tween
from mindwords import PALE, blend, clipped, cloud, curve, dice, dissolving, drift, nerve, poly, shine, sun, threads, veil
from svg import INK, RED, at, box, disc, line, mix, oval, path, polar, tone

GHOST = 'quorvin_dream'              # the detective as he is inside minds

# ------------------------------------------------------------------------------------------------------ the shore
SHORE = 'M900 1080Q860 1000 830 930Q780 860 880 818Q960 786 1100 780H2280V1080z'


def mountain(x, w, h, colour, base=655):
    """Far away over the water: a peak with a shoulder, its right side in shade, its foot in the haze."""
    top = x + w * .46
    defs, lit = blend(((0, colour), (.7, colour), (1, mix(colour, '#e2edec', .7))))
    dark = tone(colour, .9)
    more, shade_ = blend(((0, dark), (.7, dark), (1, mix(dark, '#e2edec', .7))))
    return (defs + more + path(f'M{x} {base}L{x + w * .2:.0f} {base - h * .42:.0f}L{x + w * .3:.0f} {base - h * .5:.0f}L{top:.0f} {base - h}L{x + w * .6:.0f} {base - h * .66:.0f}L{x + w * .74:.0f} {base - h * .56:.0f}L{x + w} {base}z', lit)
            + path(f'M{top:.0f} {base - h}L{x + w * .6:.0f} {base - h * .66:.0f}L{x + w * .74:.0f} {base - h * .56:.0f}L{x + w} {base}H{x + w * .5:.0f}L{x + w * .56:.0f} {base - h * .38:.0f}L{x + w * .45:.0f} {base - h * .6:.0f}z', shade_))


def hub(sprite, frame):
    sky = veil(-360, 0, 2640, 700, (0, '#7ba19d'), (.55, '#a9c3bf'), (1, '#e2edec'))
    far = ''.join(mountain(*peak) for peak in ((-420, 300, 120, '#a9c3bf'), (-150, 420, 170, '#9ab8b3'), (130, 360, 96, '#a9c3bf'), (1330, 420, 120, '#b1c9c5'), (1620, 560, 214, '#9ab8b3'), (1960, 430, 150, '#a9c3bf')))
    sea = veil(-360, 650, 2640, 430, (0, '#c3d6d3'), (.2, '#7fa39f'), (1, '#2f5355'))
    mirror = ''.join(box(330 - w / 2, 668 + i * 19, w, 7, mix(RED, '#c3d6d3', .25 + i * .06), 3, f'opacity="{.85 - i * .08:.2f}"') for i, w in enumerate((250, 300, 210, 250, 160, 190, 90)))
    sand = path(SHORE, '#23282b') + clipped(SHORE, veil(700, 770, 1600, 330, (0, '#3b484b'), (.25, '#2b3437'), (1, '#171d20'))
                                            + drift(800, 2300, 850, 300, 12, '#4b5b5e', 4, 'sand', rows=4, gap=52, opacity=.5))
    rim = line('M900 1080Q860 1000 830 930Q780 860 880 818Q960 786 1100 780H2280', '#e6f1f3', 5, 'opacity=".75"')
    reeds = ''.join(line(f'M{x} {y}q-9 -{h * .6:.0f} {b} -{h}', '#171d20', 8) for x, y, h, b in (
        (1890, 830, 150, 26), (1940, 842, 210, -12), (2010, 838, 120, 30), (2100, 850, 180, 8), (2190, 842, 130, -20), (1275, 1085, 90, 14), (1590, 1090, 120, -16), (2040, 1090, 150, 20)))
    return at(360, 0, sky + sun(330, 560, 118) + drift(-360, 2280, 130, 260, 50, '#e6f1f3', 5, 'hub', rows=6, gap=78) + far + sea + mirror + sand + rim + reeds)


def water(sprite, frame):
    """The sea left of the shore; it lies over the backdrop. The second one is a breaker that runs up to the sand."""
    area = 'M-360 720H780Q800 800 815 840Q760 900 820 960Q850 1010 880 1080H-360z'
    wave = sprite.name.endswith('2')
    out = ''
    for i in range(7):
        y = 742 + i * 48
        push = (frame * 9 if wave else frame * 5) * (1 if i % 2 else -1)
        out += drift(-420 + push, 900, y, 190, 12 + i * 3, '#dfeceb', 3 + i * .5, 'water', i, opacity=.5)
    if wave:                         # a roller that comes in along the whole shore; far out it runs to a point
        far, high, o = ((250, 16, .45), (160, 26, .75), (78, 22, .95), (16, 12, .6))[frame]
        crest = lambda thick: (f'M{812 - far} 806Q{742 - far - thick * .4:.0f} 868 {782 - far - thick:.0f} 958Q{816 - far - thick:.0f} 1024 {862 - far - thick:.0f} 1086'
                               f'H{874 - far}Q{828 - far} 1020 {796 - far} 954Q{760 - far} 868 {812 - far} 806z')
        out += f'<g opacity="{o}">' + path(crest(high * 2.2), '#7fa39f') + path(crest(high * .7), '#f4f8f7') + '</g>'
    edge = line('M815 836Q752 900 822 962Q850 1010 884 1080', '#ffffff', (7, 9)[frame % 2], f'opacity="{(.7, .9)[frame % 2]}"')
    return clipped(area, out) + edge


def footprint(sprite, frame):
    return at(0, (-3, 4)[frame], oval(0, 0, 13, 4, '#0f1315', 'opacity=".8"') + oval(-12, 0, 4.5, 3, '#0f1315', 'opacity=".8"'))


# ------------------------------------------------------------------------------------------------------ the doors
LOOKS = {                            # leaf, frame, light behind it, what its eye does
    'truth': ('#e6f1f3', '#23282b', '#ffffff', 1.0), 'lies': (RED, '#23282b', '#ffc2cd', .0),
    'uncertainty_t': ('#9fb9b6', '#23282b', '#ffffff', .55), 'uncertainty_l': ('#b0647a', '#23282b', '#ffc2cd', .4),
}


def sign(kind, opened, colour, iris):
    """The eye above the handle: open on the truth, shut on the lie, in doubt between them."""
    up = 34 * opened
    shape = f'M-46 0Q0 {-up * 1.7:.0f} 46 0Q0 {up * 1.7:.0f} -46 0z'
    lashes = ''.join(line(f'M{x} {(up * .85 if opened > .1 else 8) * (1 - (x / 46) ** 2) + 4:.0f}l{x * .12:.0f} 11', colour, 5) for x in (-26, 0, 26))
    if opened < .1:
        return line('M-46 0Q0 20 46 0', colour, 7) + lashes
    return path(shape, colour) + clipped(shape, disc(0, 0, 17, iris) + disc(0, 0, 8, INK)) + ('' if kind == 'truth' else lashes)


def door(sprite, frame):
    """It stands on its sill, 156 px below the origin. 0 shut, 1 and 2 the eye goes out, then it opens and shuts behind whoever went in."""
    name = sprite.name.replace('spr_3doors_', '')
    kind = 'truth' if name.startswith('truth') else 'lies' if name.startswith('lies') else 'uncertainty'
    key = kind if kind != 'uncertainty' else f'uncertainty_{name[-1]}'
    leaf, frame_colour, beam, opened = LOOKS[key]
    button = next((b for b in ('mo', 'ps', 'xb') if f'_{b}' in name), None)
    lit = button is not None
    turned = (0, 0, 0, .25, .55, .8, .9, .9, .8, .55, .25, 0)[frame] if not lit and sprite.frames > 3 else 0
    out_of_light = not lit and frame == 2
    if out_of_light:
        leaf, opened = mix(leaf, '#3b484b', .78), 0
    elif not lit and frame == 1:
        opened *= .4
    glow = shine(0, -60, 190, 300, beam if kind != 'truth' else '#ffffff', (.5, .62)[frame % 2]) if lit else ''
    if lit:                              # an edge of light, as round the doors in town
        glow += path('M-112 156V-234H-126V-262H126V-234H112V156', 'none', 'stroke="#ffffff" stroke-width="12" stroke-linejoin="round" opacity=".85"')
    case = path('M-112 156V-238H112V156H88V-214H-88V156z', frame_colour) + path('M88 156V-214L100 -226V156z', '#10171a') + box(-126, -262, 252, 28, frame_colour, 3) + box(-126, -246, 252, 12, '#10171a', 3)
    step = path('M-132 156H132L146 174H-146z', '#3b484b') + box(-146, 172, 292, 9, '#10171a')
    dark = box(-88, -214, 176, 370, '#0d1214')
    if turned:
        dark = veil(-88, -214, 176, 370, (0, beam), (1, mix(beam, leaf, .5))) + shine(0, 0, 120, 240, '#ffffff', .7)
    wide = 176 * (1 - turned)
    skew = 26 * turned
    panel = f'M-88 -214L{-88 + wide:.0f} {-214 + skew:.0f}V{156 + skew * .6:.0f}L-88 156z'
    face = path(panel, leaf) + clipped(panel, poly(((-88 + wide * .56, -260), (200, -260), (200, 260), (-88 + wide * .48, 260)), tone(leaf, .84)))
    if wide > 60:
        ink = INK if kind == 'truth' or key.endswith('_t') else '#3b0d1b'
        cells = ''.join(f'<rect x="{-66 + i * 74}" y="{y}" width="58" height="{h}" fill="none" stroke="{tone(leaf, .66)}" stroke-width="5"/>' for i in (0, 1) for y, h in ((-20, 72), (72, 70)))
        signs = at(0, -118, sign(kind, opened, ink if not out_of_light else '#23282b', RED if kind != 'lies' else '#fff')) + disc(62, 40, 9, '#f3c77a' if not out_of_light else '#5b6668')
        if kind == 'lies':           # painted on: a second door that is none
            cells += line('M-70 -196V160H50', tone(leaf, .66), 4, 'stroke-dasharray="14 10"')
        squeeze = wide / 176
        face += clipped(panel, at(-88 + 88 * squeeze, skew * .4, cells + signs, 0, squeeze, 1))
    pad = ''
    if button in ('ps', 'xb'):
        mark = line('M-9 -9L9 9M9 -9L-9 9', '#9fc7ef', 5) if button == 'ps' else f'<text x="0" y="11" font-family="Bebas Neue" font-size="32" text-anchor="middle" fill="#7be08a">A</text>'
        pad = at(0, -306, disc(0, 0, 26, INK, f'stroke="{PALE}" stroke-width="4"') + mark)
    return glow + oval(0, 168, 152, 15, '#000', 'opacity=".4"') + dark + case + face + step + pad


def lock(sprite, frame):
    """Chains over a door; the padlock hangs 23 px beside its middle."""
    links = lambda x0, y0, x1, y1: ''.join(oval(x0 + (x1 - x0) * i / 9, y0 + (y1 - y0) * i / 9, 12, 8, 'none', f'stroke="{("#afc4c1", "#7d8f8c")[i % 2]}" stroke-width="5" transform="rotate({math.degrees(math.atan2(y1 - y0, x1 - x0)):.0f},{x0 + (x1 - x0) * i / 9:.0f},{y0 + (y1 - y0) * i / 9:.0f})"') for i in range(10))
    return (links(-98, -130, 142, 60) + links(-98, 60, 142, -130) + at(23, -24, line('M-22 -6v-20a22 22 0 0 1 44 0v20', '#dfe9ee', 12)
            + box(-38, -8, 76, 62, '#c9a25a', 8) + poly(((4, -8), (38, -8), (38, 54), (-8, 54)), '#94743c') + disc(0, 18, 9, INK) + box(-4, 20, 8, 20, INK, 3)))


# ------------------------------------------------------------------------------------------------ in and out
def portal(sprite, frame):
    """A red eye of light above the ground, two frames."""
    rings = ''.join(path(curve([polar((r + 7 * math.sin(3 * math.radians(d) + frame * 2.2 + i)) * 1, d) for d in range(0, 360, 20)]), c, f'transform="scale(.72 1)" opacity="{o}"')
                    for i, (r, c, o) in enumerate(((150, RED, .3), (128, RED, 1), (100, mix(RED, '#ffffff', .35), 1), (70, mix(RED, '#ffffff', .7), 1), (40, '#ffffff', 1))))
    motes = ''.join(disc(*polar(112 + (i * 37 + frame * 13) % 50, i * 47 + frame * 16), 3 + i % 3, PALE) for i in range(9))
    return oval(0, 162, 96, 12, '#000', 'opacity=".35"') + shine(0, 0, 175, 195, RED, .5, .3) + rings + motes


def appear(sprite, frame):
    """The detective gathers out of motes of light; from frame 13 on he stands."""
    t = min(1, frame / 13)
    throw, out = dice('appear'), ''
    for i in range(34):
        x, y = throw.uniform(-40, 40), throw.uniform(-190, 150)
        a, far = throw.uniform(0, 360), throw.uniform(60, 120)
        dx, dy = polar(far * (1 - t) ** 1.4, a + 90 * (1 - t))
        r = throw.uniform(4, 11) * (1 - t * .75)
        if t < 1:
            out += disc(x + dx, y + dy * .7, r, ('#ffffff', PALE, RED)[i % 3], f'opacity="{min(1, .25 + t):.2f}"')
    man = person(GHOST, tween(pose(near=arm(60, 40), far=arm(-60, -40), nod=18, lids=1), figure.STAND, max(0, (t - .5) * 2)))
    return (shine(0, -10, 100, 190, '#ffffff', .75 * math.sin(math.pi * min(1, t * 1.05)) if t < .95 else 0)
            + out + (f'<g opacity="{min(1, max(0, (t - .25) / .6)):.2f}">{man}</g>' if t > .25 else ''))


def floating(sprite, frame):
    """Weightless: the coat opens, the arms go up."""
    t = min(1, frame / 6)
    up = pose(near=arm(118, 30), far=arm(-110, -34), near_foot=(34, 26, -30), far_foot=(-34, 16, -46), lean=-8, nod=-16, lids=1, lift=24, sway=10)
    return person(GHOST, tween(figure.STAND, up, t))


def guide(sprite, frame):
    """Dadar in the hub looks left: frame 0 waits, 1 to 8 she reaches out, grabs and lets go."""
    keys = [(0, pose(near=arm(20, 30))), (2, pose(near=arm(96, 4), near_hand='open', lean=9)), (4, pose(near=arm(88, 10), near_hand='fist', lean=14)),
            (6, pose(near=arm(120, 40), near_hand='fist', lean=-6)), (8, pose(near=arm(40, 40), near_hand='open'))]
    return person(looks('dadar', top='#f4f8f7', accent=RED, legs='#7fa39f'), figure.play(keys, frame), d=-1)


# ------------------------------------------------------------------------------------------- the clip after three doors
def above_clouds(sprite, frame):
    """The detective over the clouds: first he trembles, then his eyes open."""
    first = sprite.name == 'spr_dream_cleared_draw'
    shake = (-3, 3)[frame] if first else 0
    lids = 1 if first else (1, .5, 0)[frame]
    one = looks(GHOST, tall=1, wide=1)
    calm = pose(view='front', lids=lids, near=figure.hand_at(24, -66, 52, -40), far=figure.far_at(-14, -66, -46, -40), far_front=1, nod=4 if first else -4)
    sky = veil(-1320, -540, 2640, 1080, (0, '#23282b'), (.45, '#3f6164'), (1, '#afc4c1'))
    disc_ = sun(0, -130, 250, halo=3, inner=.8)
    rays = ''.join(poly((polar(300, d - 1.5), polar(1500, d - 3.5), polar(1500, d + 3.5), polar(300, d + 1.5)), '#ffffff', 'opacity=".05"') for d in range(0, 360, 15))
    return sky + at(0, -130, rays) + disc_ + drift(-1320, 1320, -420, 300, 40, PALE, 4, 'cleared', rows=5, gap=110, opacity=.3) + at(shake, 230, person(one, calm), 0, 2.7)


def cleared_clouds(sprite, frame):
    back = ''.join(cloud(x, -20 - i % 3 * 26, 620, 190, '#c9d9d7', 'cl back', i) for i, x in enumerate(range(-1250, 1400, 370)))
    front = ''.join(cloud(x, 22, 760, 170, '#f4f8f7', 'cl front', i, shade='#d3e0df') for i, x in enumerate(range(-1300, 1500, 430)))
    return back + box(-1330, -46, 2660, 60, '#c9d9d7') + front


def cleared_drop(sprite, frame):
    """A tear falls into the clouds and rings run out."""
    if frame < 4:
        return path(f'M0 {-170 + frame * 44}q18 30 0 44q-18 -14 0 -44z', RED) + disc(-4, -142 + frame * 44, 3, '#fff')
    k = frame - 3
    return ''.join(oval(0, 0, 26 + k * 24 + i * 26, 6 + k * 5 + i * 6, 'none', f'stroke="{RED}" stroke-width="{max(1, 7 - k - i * 2)}" opacity="{1 - k * .2:.2f}"') for i in range(2))


def cleared_glow(sprite, frame):
    return veil(0, 0, 1920, 1080, (0, '#1a0509'), (.7, '#8a2240'), (1, '#ffc2cd')) + shine(960, 980, 1200, 620, '#ffffff', .8)


# --------------------------------------------------------------------------------------------------- the last dive
def thought(x, y, r, *names, colour='#ffe3ea', shade_='#e9a3b6'):
    """Something between a jellyfish and a small brain, on its way up."""
    throw = dice('thought', *names)
    bell = f'M{-r} {r * .2:.0f}Q{-r * 1.06:.0f} {-r * .9:.0f} 0 {-r * .94:.0f}Q{r * 1.06:.0f} {-r * .9:.0f} {r} {r * .2:.0f}' + ''.join(f'q{-r * .2:.0f} {r * .24:.0f} {-r * .4:.0f} 0' for _ in range(5)) + 'z'
    folds = ''.join(path(f'M{r * a:.0f} {r * b:.0f}q{r * .22:.0f} {-r * .26:.0f} {r * .4:.0f} 0t{r * .34:.0f} {r * .02:.0f}', 'none', f'stroke="{shade_}" stroke-width="{r * .07:.1f}" stroke-linecap="round"') for a, b in ((-.7, -.3), (-.1, -.5), (-.3, -.06), (.12, -.18)))
    arms = ''.join(nerve(r * k, r * .2, r * (k + throw.uniform(-.5, .5)), r * 1.3, r * (k * .7 + throw.uniform(-.3, .3)), r * throw.uniform(1.9, 3), r * .11, shade_) for k in (-.62, -.3, 0, .32, .64))
    return shine(x, y, r * 2.6, r * 2.6, '#ffffff', .26) + at(x, y, arms + path(bell, colour) + clipped(bell, poly(((r * .25, -r), (r * 1.2, -r), (r * 1.2, r), (r * .05, r)), shade_, 'opacity=".45"')) + folds, throw.uniform(-16, 16))


def sea_bed(sprite, frame):
    """The surface seen from below: ripples of light, the foot of the shore, and thoughts that rise."""
    light = ''.join(clipped(f'M{x} 0H{x + 120}L{x + 330} 1080H{x - 40}z', veil(x - 60, 0, 420, 1080, (0, '#ffffff', .09), (.97, '#ffffff', 0))) for x in range(-300, 2200, 290))
    top = drift(-360, 2280, 26, 160, 34, '#ffe3ea', 7, 'surface', rows=3, gap=30, opacity=.6)
    slope = 'M1240 0Q1300 150 1480 220Q1660 300 1740 520Q1850 700 2010 760Q2160 830 2280 1080V0z'
    roots = ''.join(threads(x, -20, x + b, h, '#a84f66', w, 'root', x, splits=3, spread=70) for x, b, h, w in ((-280, 90, 620, 20), (-60, -60, 420, 13), (780, 80, 380, 12), (1130, -90, 560, 17)))
    rising = ''.join(thought(x, y, r, x) for x, y, r in ((900, 560, 66), (1240, 840, 42), (660, 900, 30), (1420, 520, 26), (120, 800, 48), (-210, 900, 60), (2080, 930, 34)))
    return at(360, 0, light + top + roots + rising + path(slope, '#5b2a45') + clipped(slope, path('M1400 0Q1440 120 1620 190Q1800 260 1880 480Q1990 640 2140 700L2280 800V0z', '#3d1c33')) + line(
        'M1240 0Q1300 150 1480 220Q1660 300 1740 520Q1850 700 2010 760Q2160 830 2280 1080', '#e08aa0', 6))


def deep_threads(sprite, frame):
    """Four layers of nerves: 3 nearest the surface, then 0, 1 and 2 far down."""
    colour, width, n = (('#7d3b5c', 15, 7), ('#4a2440', 24, 6), ('#2e1729', 34, 7), ('#8f4262', 10, 8))[frame]
    throw, out = dice('deep', frame), ''
    for i in range(n):
        left = i % 2 == 0
        x0, y0 = (-360 if left else 2280), throw.uniform(60, 1000)
        x1, y1 = (throw.uniform(300, 1000) if left else throw.uniform(920, 1650)), throw.uniform(100, 980)
        out += threads(x0, y0, x1, y1, colour, width, 'deep', frame, i, splits=4, spread=120)
    if frame == 2:
        for i in range(5):
            x = throw.uniform(-200, 2100)
            out += ''.join(nerve(x + k * 26, 1090, x + k * 40 - 40, 940, x + k * 44, 840 - k % 2 * 70, 15, colour) for k in range(-2, 3))
    if frame == 3:
        out += ''.join(thought(x, y, r, x, colour='#f2c2cf', shade_='#c9758d') for x, y, r in ((820, 250, 40), (160, 640, 56), (1780, 420, 48), (960, 800, 28)))
    return at(360, 0, dissolving(-360, 0, 2640, 1080, out))


figure.HELD.update({
    'flask': lambda: box(-11, -34, 22, 48, INK, 4) + box(2, -34, 9, 48, '#33424a', 4) + box(-11, -22, 22, 5, PALE) + path('M-10 -36V-50Q-10 -54 -6 -54H6Q10 -54 10 -50V-36z', PALE),
    'stun gun': lambda: at(0, 0, path('M-12 16L-14 -28H14L12 16z', INK) + path('M2 -28H14L12 16H2z', '#33424a') + box(-13, -41, 7, 14, PALE, 1) + box(6, -41, 7, 14, PALE, 1) + line('M-9 -45L-3 -52L2 -43L9 -48', RED, 4), 20),
})


HIGHER = {1: 200, 2: 200, 3: 150}     # he halts when a memory is only half in the picture: it hangs that much above its origin


def memory(sprite, frame):
    """A broken picture frame in the deep with two people in it, their heads some 130 px below its top edge."""
    which = int(sprite.name[-1])
    left, right = {1: ('zozi', 'eliot'), 2: ('rebecca', 'zozi'), 3: ('zozi', 'sean')}[which]
    xs = {1: (-100, 140), 2: (0, 210), 3: (-1390, -1220)}[which]
    ground = {1: '#a94f70', 2: '#6d3550', 3: '#43203a'}[which]
    x0, x1, bottom = xs[0] - 150, xs[1] + 150, 690
    wood = tone(ground, .5)
    inside = f'M{x0} 40L{x1} 12L{x1 + 10} {bottom}L{x0 - 14} {bottom - 20}z'
    border = f'M{x0 - 36} 6L{x1 + 30} -26L{x1 + 48} {bottom + 34}L{x0 - 52} {bottom + 16}z' + inside
    poses = {1: (pose(near=arm(52, 20), near_hand='open', lean=12, nod=10, brow=-6, mouth='sad'), pose(near=arm(20, 60), nod=-12)),
             2: (pose(near=arm(30, 20), near_hand='open', mouth='smile'), pose(near=arm(24, 84), near_hand='fist', near_holds='flask', mouth='flat')),
             3: (pose(near=arm(6, 78), near_hand='fist', near_holds='stun gun', mouth='flat'), pose(lean=-10, near=arm(116, 40), near_hand='open', brow=6, mouth='shout'))}[which]
    one = lambda who: stone(who, mix(PALE, ground, .25), accent=RED, iris=RED)
    scene = veil(x0 - 60, -30, x1 - x0 + 120, bottom + 90, (0, mix(ground, '#ffffff', .35)), (1, ground)) + shine((x0 + x1) / 2, 200, 300, 260, '#ffffff', .4)
    scene += path(f'M{x0 - 60} 590Q{(x0 + x1) / 2} 566 {x1 + 60} 596V{bottom + 60}H{x0 - 60}z', wood)
    small = .76 if which == 1 else 1                     # a boy of ten
    scene += at(xs[0], 420, person(one(left), poses[0])) + at(xs[1], 420 + 160 * (1 - small), person(one(right), poses[1], d=-1), 0, small)
    weed = ''.join(nerve(x0 - 52 + i * 15, bottom + 42, x0 - 120 + i * 34, bottom - 130, x0 - 50 + i * 20 - i % 2 * 46, bottom - 230 - i % 3 * 50, 15, tone(ground, .4)) for i in range(5))
    trail = ''.join(threads((x0 + x1) / 2 + s * 120, bottom + 20, (x0 + x1) / 2 + s * 330, bottom + 330, tone(ground, .6), 16, 'memory', which, s) for s in (-1, 1))
    trail = dissolving(x0 - 400, -1000, 1600, 2060, trail, .1)
    return at(0, -HIGHER[which], trail + clipped(inside, scene) + path(border, wood, 'fill-rule="evenodd"') + line(f'M{x0} 40L{x1} 12', mix(ground, '#ffffff', .5), 5) + weed)


SWIM = pose(side=.6, lean=58, nod=-30, x=-10, y=0, near=arm(150, 10), far=arm(20, 30), near_foot=(-96, 62, -60), far_foot=(-70, 96, -60), sway=-14)


LOWER = 60                           # the diver hangs that much below his origin, so that his head stays in the picture


def diver(sprite, frame):
    """He hangs in the water, turns over, swims down."""
    wait = pose(near=arm(52 + 8 * frame, 20), far=arm(-52 - 8 * frame, -20), near_foot=(30, 14 + 6 * frame, -28), far_foot=(-26, 20 - 6 * frame, -34), lift=8)
    kick = pose(SWIM, near=arm(160 - 70 * frame, 14), far=arm(60 + 60 * frame, 10), near_foot=(-90, 58 + 40 * frame, -60), far_foot=(-74, 104 - 44 * frame, -60))
    p, turn = {'wait': (wait, 0), 'swim': (kick, 62), 'trans': (tween(wait, SWIM, (.35, .7)[frame % 2]), (20, 44)[frame % 2])}[sprite.name.split('_')[-1]]
    return at(0, LOWER, person(GHOST, p), turn)


def bubbles(sprite, frame):
    def one(x, y, r, o=1.0):
        return (disc(x, y, r, '#ffe3ea', f'opacity="{.28 * o:.2f}"') + disc(x, y, r, 'none', f'stroke="#fff" stroke-width="{max(1.5, r * .14):.1f}" opacity="{.85 * o:.2f}"')
                + path(f'M{x - r * .6:.1f} {y - r * .1:.1f}Q{x - r * .5:.1f} {y - r * .6:.1f} {x:.1f} {y - r * .66:.1f}', 'none', f'stroke="#fff" stroke-width="{r * .16:.1f}" stroke-linecap="round" opacity="{o:.2f}"'))
    name = sprite.name
    if name == 'spr_underwater_quorvin_bubbles':
        return ''.join(one(46 + 14 * math.sin(i * 2), LOWER - 170 - i * 16 - frame * 9, 5 + (i + frame) % 4 * 2, max(0, 1 - frame / 8)) for i in range(5))
    if name == 'spr_underwater_big_bubble':
        r = 10 + 30 * min(1, frame / 11)
        if frame < 13:
            return at(60, LOWER - 170, at(0, 0, one(0, 0, r), 0, 1 + .06 * math.sin(frame), 1 - .06 * math.sin(frame)))
        return ''.join(one(60 + (30 + (frame - 12) * 8) * math.cos(i), LOWER - 170 + (30 + (frame - 12) * 8) * math.sin(i), 5, 1 - (frame - 12) / 5) for i in range(8))
    if name == 'spr_underwater_bubbles2':
        return one(-6, 3, 8 + frame) + one(8, -6, 6 - frame) + one(7, 9, 3)
    if name == 'spr_underwater_bubbles':
        return (one(0, 0, 11), one(-5, 2, 7) + one(7, -4, 5), one(0, 0, 5))[frame]
    colour = ('#ffffff', '#c9a7f0', '#2e1729')[frame]
    return shine(0, 0, 9, 9, colour, .9, .3)


painters = {
    'spr_back_3doors': hub, 'spr_3doors_water1': water, 'spr_3doors_water2': water, 'spr_3doors_fp': footprint, 'spr_3doors_lock': lock,
    'spr_backportal': portal, 'spr_qv_dream_start': appear, 'spr_qvfloat': floating, 'spr_dreamlinda': guide,
    'spr_dream_cleared_draw': above_clouds, 'spr_cleared_qv2': above_clouds, 'spr_cleared_clouds': cleared_clouds, 'spr_cleared_drop': cleared_drop,
    'spr_cleared_back': cleared_glow, 'spr_underwater_sand': sea_bed, 'spr_underwater_connections': deep_threads,
}
for _name in ('big_bubble', 'bubbles', 'bubbles2', 'particle', 'particle2', 'quorvin_bubbles'):
    painters[f'spr_underwater_{_name}'] = bubbles
for _name in ('swim', 'trans', 'wait'):
    painters[f'spr_underwater_quorvin_{_name}'] = diver
for _name in '123':
    painters[f'spr_underwater_frame{_name}'] = memory
for _door in ('truth', 'lies'):
    for _look in ('', '_mo', '_ps', '_xb'):
        painters[f'spr_3doors_{_door}{_look}'] = door
for _look in ('', '_mo', '_ps', '_xb'):
    for _side in 'lt':
        painters[f'spr_3doors_uncertainty{_look}_{_side}'] = door
