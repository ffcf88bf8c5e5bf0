"""What stands around the board of the mind-surf: the cavern of the head, the stem, the wave and who rides on it."""
import math

from figure import arm, person, pose, tween
from minds_board import HOT
from mindwords import MIST, PALE, clipped, curve, dice, poly, shine, threads, veil
from svg import RED, at, disc, line, mix, oval, path, polar, tone

CELL = 126
LANES = (((189, 1320), 'x'), ((-1320, -189), 'x'), ((-690, -189), 'y'))      # from the brain's centre outwards


def around(inner):
    """Pictures of the whole view have the place from which the board's centre lies 200 px below."""
    return at(0, 200, inner)


def skull(r):
    """The cavern: a head seen from the front, wide enough for the board."""
    return f'M0 {-r}C{r * .9:.0f} {-r} {r * 1.15:.0f} {-r * .35:.0f} {r * 1.02:.0f} {r * .2:.0f}C{r * .95:.0f} {r * .6:.0f} {r * .5:.0f} {r * .8:.0f} {r * .42:.0f} {r * 1.3:.0f}H{-r * .42:.0f}C{-r * .5:.0f} {r * .8:.0f} {-r * .95:.0f} {r * .6:.0f} {-r * 1.02:.0f} {r * .2:.0f}C{-r * 1.15:.0f} {-r * .35:.0f} {-r * .9:.0f} {-r} 0 {-r}z'


def nerves(colour, width, opacity, seed):
    ends = ((-1330, -700), (-1330, -60), (-1330, 330), (1330, -700), (1330, -60), (1330, 330), (-620, -720), (620, -720))
    starts = ((-250, -250), (-560, -215), (-250, 250), (250, -250), (560, -215), (250, 250), (-235, -260), (235, -260))
    return ''.join(threads(*b, *a, colour, width, seed, i, splits=3, spread=90, opacity=opacity) for i, (a, b) in enumerate(zip(starts, ends)))


def lanes():
    """Three lanes from the right, the left and above, with a dot for every beat: bullets belong to the screen."""
    out, countdown = [], (270, 4, 0)                                    # there its digits stand: 41 would be 4.1
    for turn, long in ((0, 1320), (180, 1320), (270, 690)):
        rails = ''.join(veil(200, y - 1.5, long - 200, 3, (0, MIST, .5), (.55, MIST, .2), (1, MIST, 0), across=True) for y in (-189, -63, 63, 189))
        strips = ''.join(veil(189, y, long - 189, CELL, (0, MIST, o), (.6, MIST, o * .5), (1, MIST, 0), across=True)
                         for y, o in ((-189, .045), (-63, .09), (63, .045)))
        dots = ''.join(disc(CELL * i, y, 5 if i < 7 else 3, MIST, f'opacity="{max(.08, .5 - i * .05):.2f}"')
                       for i in range(2, int(long / CELL) + 1) for y in (-CELL, 0, CELL) if (turn, i, y) != countdown)
        out.append(at(0, 0, strips + rails + dots, turn))
    return ''.join(out)


def brain_back(sprite, frame):
    sky = veil(-1320, -689, 2640, 1080, (0, '#0b1418'), (.55, '#16292e'), (1, '#27474b'))
    layers = ''.join(at(0, -40, path(skull(r), c), 0, 1.25, 1) for r, c in ((700, '#14252a'), (560, '#182d32'), (430, '#1d353a')))
    glow = disc(0, 0, 330, '#3a1a2b') + disc(0, 0, 292, '#4a1d30')
    sea = veil(-1320, 250, 2640, 141, (0, '#0b1418', 0), (1, '#0b1418', .75))
    return around(sky + layers + nerves('#27474b', 13, .6, 'nerves') + shine(0, 0, 620, 620, RED, .22, .3) + glow + lanes() + sea)


def brain_back1(sprite, frame):
    if frame == 0:
        return ''
    if frame == 2:                   # little time left: only the brain stays lit
        hole = 'M-1320 -689H1320V391H-1320zM0 -330A330 330 0 1 0 .1 -330z'
        return around(path(hole, '#05080a', 'fill-rule="evenodd" opacity=".72"') + ''.join(
            disc(0, 0, 330 - i * 13, 'none', f'stroke="#05080a" stroke-width="13" opacity="{.6 - i * .1:.1f}"') for i in range(6)))
    colour, seed = (('#afc4c1', 'nerves') if frame == 1 else (RED, 'nerves'))
    return around(nerves(colour, 5, .55 if frame == 1 else .8, seed) + shine(0, 0, 720, 560, colour, .3 if frame == 1 else .45, .2))


def swirl(arms, r, colour, turn=2.2, width=.5):
    out = []
    for i in range(arms):
        there, back = [], []
        for k in range(13):
            t = k / 12
            a = i * 360 / arms + t * turn * 120
            there.append(polar(r * (.06 + .92 * t), a))
            back.append(polar(r * (.06 + .92 * t), a + 360 / arms * width * (1 - t) * 1.1 + 2))
        out.append(path(curve(there + back[::-1]), colour, f'opacity="{.75 if i % 2 else .45}"'))
    return ''.join(out)


def stem_light(sprite, frame):
    return shine(0, 0, 230, 230, '#ffc2cd', .7) + swirl(6, 225, '#ff8fa3')


def final_twirl(sprite, frame):
    return shine(0, 0, 470, 470, RED, .5) + swirl(8, 465, RED, 2.6, .6)


def stand(sprite, frame):
    """The stem under the brain, down into the wave; two frames of a slow pulse."""
    out = []
    for i, (x, w) in enumerate(((-34, 24), (34, 24), (-13, 30), (14, 28))):
        s = 3 if (i + frame) % 2 else 0
        out.append(line(f'M{x * .8:.0f} -24Q{x * 1.5 + s:.0f} 60 {x:.0f} 110T{x * 1.9:.0f} 215', ('#56706e', '#6d8885', '#8fa8a4', '#a3bab7')[i], w - s))
    knots = ''.join(oval(0, y, 34 + y * .12, 9, '#3b5250', 'opacity=".55"') for y in (30 + 6 * frame, 84 + 6 * frame, 140 + 6 * frame))
    return shine(0, 60, 110, 150, '#000000', .5) + ''.join(out) + knots


WAVE = 240


def crest(frame, kind, x):
    """Height of the water at a place of a segment; at its ends every kind has the same."""
    t = x / WAVE
    own = {'a': 5 * math.sin(4 * math.pi * t), 'b': -7, 'c': 6 * math.cos(6 * math.pi * t)}[kind]
    return 7 * math.sin(2 * math.pi * (t - frame / 7)) + own * math.sin(math.pi * t) ** 2


def wave(sprite, frame):
    kind = sprite.name[-1]
    colours = ('#8f1233', '#5d0f25', '#ff8fa3') if '_ed_' in sprite.name else ('#56837a', '#1f3c40', PALE)
    top = [(x, crest(frame, kind, x)) for x in range(0, WAVE + 1, 20)]
    body = 'M' + 'L'.join(f'{x} {y:.1f}' for x, y in top) + f'V60H0z'
    deep = 'M' + 'L'.join(f'{x} {y * .6 + 13:.1f}' for x, y in top) + f'V60H0z'
    foam = line('M' + 'L'.join(f'{x} {y:.1f}' for x, y in top), colours[2], 4)
    return clipped(f'M0 -40H{WAVE}V60H0z', path(body, colours[0]) + path(deep, colours[1]) + foam
                   + line(f'M{60 + frame * 9} 24h{34 if kind == "a" else 20}M{160 - frame * 5} 36h26', colours[0], 3, 'opacity=".7"'))


RIDE = pose(y=30, lean=12, side=.5, near_foot=(44, 8, 0), far_foot=(-46, 8, 0), near=arm(64, 24), far=arm(-74, -14), sway=-22, lift=6)
SPRINT = pose(RIDE, y=46, lean=34, near=arm(92, 4), far=arm(-96, -8), sway=-34, nod=-10)
LEAP = pose(RIDE, y=8, lean=-8, near=arm(150, 16), far=arm(-140, -20), sway=-30, lift=14)


def rider(p, board_turn=0, turn=0, up=0):
    """The detective on his board, soles on the wave at 0."""
    board = path('M-96 0Q-84 -12 0 -11Q84 -12 104 -20Q98 2 60 7H-70Q-92 8 -96 0z', HOT) + path('M-96 0Q-84 8 -70 7H60Q90 5 102 -10Q40 0 -96 0z', tone(HOT, .72))
    man = at(0, -166, person('quorvin', p))
    return at(0, -up, at(0, 0, at(0, 0, board, board_turn) + man, turn), 0, .52)


def surfer(sprite, frame):
    if sprite.name.endswith('_speedy'):
        spray = ''.join(path(f'M-46 0Q{-70 - i * 12} {-6 - i * 9 - frame * 4} {-96 - i * 9 + frame * 6} {-14 - i * 13}Q{-74 - i * 8} {-2 - i * 4} -40 4z', PALE, f'opacity="{.8 - i * .2}"') for i in range(3))
        return spray + rider(pose(SPRINT, y=46 + 3 * frame), -8)
    if sprite.name.endswith('_trick'):
        t = frame / 24
        high = 62 * math.sin(math.pi * min(1, max(0, (t - .12) / .72)))
        share = min(1, high / 40)
        turn = -360 * min(1, max(0, (t - .18) / .6))
        splash = ''
        if frame >= 20:
            k = frame - 19
            splash = ''.join(path(f'M{s * 20} 0Q{s * (34 + k * 6)} {-16 - k * 5} {s * (44 + k * 9)} {-6 + k * 2}Q{s * 36} -2 {s * 20} 0z', PALE) for s in (-1, 1))
        man = rider(tween(RIDE, LEAP, share), -10 * share)
        return splash + at(0, -high, at(0, -92, at(0, 92, man), turn))           # round his belt: his hat stays out of the water
    bob = math.sin(2 * math.pi * frame / 7)
    return at(0, 2 + 4 * bob, rider(pose(RIDE, y=30 + 5 * bob, lean=12 + 3 * bob), 3 * bob))


def flag(sprite, frame):
    late = '_ed' in sprite.name
    wag = (-5, 6)[frame]
    cloth = f'M4 -112Q30 {-124 + wag} 54 {-110 - wag}T98 {-104 + wag}L84 {-82 - wag * .5:.0f}L96 {-58 + wag}Q70 {-66 - wag} 50 {-62 + wag}T4 -58z'
    colour = '#2f4d6b' if late else HOT
    return (clipped('M-20 -160H120V8H-20z', line('M0 -118V30', '#0d171c', 9) + line('M-1.500 -118V30', MIST, 4) + disc(0, -120, 7, PALE))
            + path(cloth, colour) + clipped(cloth, poly(((50, -140), (140, -140), (140, -40), (38, -40)), tone(colour, .75))
            + at(44, -86, path('M-14 6Q-20 -6 -8 -12Q0 -20 10 -12Q22 -8 16 4Q12 14 0 11Q-8 14 -14 6z', '#fff') + line('M0 -15V10M-10 -3Q-4 -8 0 -3M10 -3Q5 2 1 0', colour, 2.5))))


def splat(sprite, frame):
    grown, left = min(1, (frame + 1) / 5), max(0, 1 - frame / 12)
    out = path(f'M{-50 * grown:.0f} 0Q{-30 * grown:.0f} {-14 * left:.0f} 0 {-18 * left:.0f}Q{30 * grown:.0f} {-14 * left:.0f} {50 * grown:.0f} 0z', MIST)
    throw = dice('splat')
    for i in range(9):
        side, high, width = throw.choice((-1, 1)), throw.uniform(40, 92), throw.uniform(5, 46)
        t = min(1, (frame + throw.uniform(0, 1.5)) / 11)
        x, y = side * width * t * 1.1, -4 * high * t * (1 - t)
        if t < 1:
            out += path(f'M{x:.0f} {y - 9:.0f}q6 8 0 13q-7 -4 0 -13z', PALE if i % 2 else '#8fb0ab')
    if frame < 7:
        tall = (26, 52, 66, 60, 44, 26, 10)[frame]
        out += path(f'M-13 0Q-5 {-tall * .6:.0f} 0 {-tall}Q6 {-tall * .6:.0f} 13 0z', PALE)
    return out


def surfed(sprite, frame):
    """The win: the detective rides a great wave out of the white."""
    t = min(1, frame / 9)
    rise = 1 - (1 - t) ** 2
    out = lambda r, d: (r * math.cos(math.radians(d)), .6 * r * math.sin(math.radians(d)))         # wider than high, as the banner is
    reach = 320 + 200 * rise
    rays = ''.join(poly((out(150, d - 3), out(reach, d - 4), out(reach * 1.02, d), out(reach, d + 4), out(150, d + 3)), '#ffd3da' if i % 2 else '#dfe9ea')
                   for i, d in enumerate(range(165, 376, 15)))
    disc_ = disc(0, 0, 90 + 150 * rise, RED) + disc(0, 0, 68 + 112 * rise, mix(RED, '#ffffff', .28))
    y = 230 - 130 * rise
    low = min(322, y + 214)                              # both ends of the wave run out in points, and nothing reaches the border
    crest = f'M-534 {y + 104:.0f}Q-420 {y + 10:.0f} -250 {y + 60:.0f}T70 {y + 30:.0f}Q200 {y - 190 * rise:.0f} 420 {y - 170 * rise:.0f}'
    swell = (path(f'{crest}Q300 {y - 60:.0f} 330 {y + 60:.0f}Q400 {y + 120:.0f} 534 {y + 96:.0f}Q330 {low:.0f} 0 {low:.0f}T-534 {y + 104:.0f}z', '#1f3c40')
             + path(f'M-480 {y + 112:.0f}Q-380 {y + 60:.0f} -230 {y + 100:.0f}T90 {y + 80:.0f}Q190 {y - 20:.0f} 320 {y - 60 * rise:.0f}Q250 {y + 30:.0f} 290 {y + 100:.0f}Q340 {y + 140:.0f} 440 {y + 124:.0f}Q260 {low - 14:.0f} 0 {low - 14:.0f}T-480 {y + 112:.0f}z', '#56837a')
             + line(crest, '#ffffff', 9))
    man = at(-60 + 40 * rise, y + 58, rider(tween(RIDE, pose(RIDE, near=arm(168, 6), y=20), rise), -9), -4, 2.0)
    drops = ''.join(disc(*out((300 + i % 3 * 70) * rise, 200 + i * 17), 7 + i % 3 * 4, ('#56837a', RED, '#1f3c40')[i % 3]) for i in range(9))
    return rays + disc_ + drops + swell + man


painters = {
    'spr_brain_back': brain_back, 'spr_brain_back1': brain_back1, 'spr_brain_center': stem_light, 'spr_brain_twirl': final_twirl,
    'spr_brain_stand': stand, 'spr_brainflag': flag, 'spr_brainwaves_flag_f_ed': flag, 'spr_brainwave_splat': splat,
    'spr_brainsurfer': surfer, 'spr_brainsurfer_speedy': surfer, 'spr_brainsurfer_trick': surfer, 'spr_surfed': surfed,
}
for _kind in 'abc':
    painters[f'spr_brainwave_{_kind}'] = wave
