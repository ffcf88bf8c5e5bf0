"""The board of the mind-surf: the brain in its four quarters, what flies at it, and what bursts.

Pieces that the game tints are painted in one red; cells are 126 px; the brain lies around 0,0.
"""
import math

from mindwords import BLACK, MIST, PALE, blob, clipped, curve, dice, halves, hue, poly, shine
from svg import INK, at, box, disc, line, mix, oval, path, polar, tone

HOT = '#fb2441'                      # turned round the hue circle it gives the other three colours of bullets
COLOURS = {'red': HOT, 'yellow': hue(HOT, .14), 'cyan': hue(HOT, .55), 'purple': hue(HOT, .78)}
STRESS = '#7d5fa8'                   # the rim of what is dark
SIDES = {'right': 0, 'down': 90, 'left': 180, 'up': 270}
LOBES = {'right': '#bfd0ce', 'down': '#a3bab7', 'left': '#cfdcdb', 'up': '#e0eaeb'}


def rim(r, degrees, n=3.4):
    """How far the brain reaches in a direction: rounder than its nine cells, squarer than a disc."""
    a = math.radians(degrees)
    return r / (abs(math.cos(a)) ** n + abs(math.sin(a)) ** n) ** (1 / n)


def folds(side, colour, press):
    """The furrows of one quarter: a few hooked lines, each with room around it, as one draws a brain with a brush."""
    throw, out = dice('furrows', side), []
    for r, spots in ((70, (4,)), (118, (-24, 22)), (170, (-34, -2, 31))):
        for k, d in enumerate(spots):
            x, y = polar(rim(r, d) - press * r / 206, d)
            turn = d + 90 + throw.choice((-34, -12, 14, 38))
            hook = throw.choice((-1, 1))
            long = throw.uniform(30, 38)
            points = [(-long * .8, hook * 24), (-long * 1.12, hook * 5), (-long * .6, -hook * 11), (0, hook * 4), (long * .55, hook * 13), (long * 1.1, -hook * 3), (long * .85, -hook * 24)]
            out.append(at(round(x), round(y), line(curve(points, closed=False), colour, 8.5), round(turn)))
    return ''.join(out)


def lobe(side, press=0.0):
    """One quarter, facing right, in two tones."""
    throw = dice('lobe', side)
    outer = [polar(rim(206, d) * (1 + throw.uniform(-.014, .014)) - press, d) for d in range(-42, 43, 7)]
    shape = curve([(16, 0), (60, -44), *outer, (60, 44)])
    colour = LOBES[side]
    lower = 'M0 0L300 30V300H-20z'
    return shape, path(shape, colour) + clipped(shape, folds(side, tone(colour, .7), press) + clipped(lower, path(lower, tone(colour, .82))
                                                + folds(side, tone(colour, .56), press)) + line(shape, mix(colour, '#ffffff', .5), 7, 'opacity=".55"'))


def quarter(sprite, frame):
    side = sprite.name.split('_')[2]
    if sprite.name.endswith('_black'):
        shape, inner = lobe(side)
        inner += path(shape, '#120f18', f'opacity="{(.55, .88)[frame]}"')
        if frame:
            inner += line(shape, STRESS, 3, 'opacity=".7"')
        return at(0, 0, inner, SIDES[side])
    press = (0, 22, 15, 8, 3, -3, -1)[frame]
    shape, inner = lobe(side, press)
    if frame:
        flush = (0, .75, .6, .42, .28, .16, .07)[frame]
        inner += clipped(shape, shine(200, 0, 190, 190, HOT, flush))
    return at(0, 0, inner, SIDES[side])


def backbrain(sprite, frame):
    """Turns with the board: a dark bed with a mark on one side, so that a turn can be seen."""
    ticks = ''.join(line('M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(*polar(rim(250, d, 4), d), *polar(rim(262, d, 4), d)), MIST, 4,
                         f'opacity="{.75 if d % 90 == 0 else .3}"') for d in range(0, 360, 15))
    bed = curve([polar(rim(243, d, 4), d) for d in range(0, 360, 12)])
    return shine(0, 0, 315, 315, '#000000', .55, .6) + path(bed, '#101b20', 'opacity=".92"') + ticks + \
        poly(((0, -278), (11, -262), (-11, -262)), HOT)


def front_frame(sprite, frame):
    """Four brackets around the brain that breathe with the beat."""
    r = 232 + (0, 3, 7)[frame]
    colour = (MIST, PALE, '#ffffff')[frame]
    one = line(f'M{r - 46} {-r}H{r - 12}Q{r} {-r} {r} {-r + 12}V{-r + 46}', colour, (5, 6, 8)[frame],
               f'opacity="{(.55, .8, 1)[frame]}"')
    return ''.join(at(0, 0, one, 90 * i) for i in range(4))


GUARD = '#4fe08f'                       # green: no bullet and nothing of the brain has it


def barrier(sprite, frame):
    """A shield of seven plates above the quarter: 1 to 10 build it, 6 to 10 also loop, 11 to 16 break it."""
    if frame == 0:
        return ''
    out = []
    for i in range(7):
        middle = 270 + (i - 3) * 12.4
        if frame <= 10:
            grown = min(1, max(0, (frame - abs(i - 3) * .9) / 2.2))
            out_by, turn = (1 - grown) * 26, 0
            lit = .1 + .55 * max(0, 1 - abs((frame - 6) % 5 * 1.6 - i) / 2) if frame > 5 else .7 * (1 - grown) + .1
            alpha = min(1, grown * 1.4)
        else:
            step = frame - 10
            out_by, turn, lit = step * (9 + abs(i - 3) * 3), step * (i - 3) * 11, 1 - step / 6
            alpha = max(0, 1 - step / 7)
        if alpha <= 0:
            continue
        points = [polar(rim(r, d) + out_by, d) for r, d in ((204, middle - 5.6), (241, middle - 5.6), (246, middle),
                                                           (241, middle + 5.6), (204, middle + 5.6))]
        x, y = polar(rim(222, middle) + out_by, middle)
        plate = poly([(a - x, b - y) for a, b in points], mix(GUARD, '#ffffff', lit * .8), f'stroke="{BLACK}" stroke-width="4"')
        edge = poly([(a - x, b - y) for a, b in points[2:] + [points[2]]], '#000000', 'opacity=".16"')
        out.append(f'<g opacity="{alpha:.2f}">' + at(x, y, plate + edge, turn) + '</g>')
    return ''.join(out)


# Blocks and bullets

def lump(name, size=1.0, squash=1.0, colour=HOT):
    """A lump of brain matter that fills a cell."""
    shape = blob(0, 0, 54 * size, 54 * size * squash, .055, name, n=14)
    fold = tone(colour, .62)
    folds = ('M-38 -14q10 -20 30 -12t26 -16M-30 14q14 -16 30 -4t34 -12M-18 40q8 -18 24 -10t26 -14M-46 4q6 10 0 18M44 -24q-8 12 2 22')
    return halves(shape, colour, 4, 14, .78) + clipped(shape, at(0, 0, line(folds, fold, 7), 0, size, size * squash)
        + oval(-20 * size, -34 * size * squash, 17 * size, 8 * size * squash, mix(colour, '#ffffff', .55), 'opacity=".8"'))


def block_in(sprite, frame):
    return lump('block', (.42, .78, 1.08, .97)[frame], (1, 1.08, .94, 1.03)[frame])


def block(sprite, frame):
    size, squash = ((1, 1.02), (1.005, 1), (1.01, .975), (1.015, .965), (1.005, .985))[frame]
    return lump('block', size, squash)


def block_up(sprite, frame):
    size = (1.12, 1.18, 1.08, .98)[frame]
    ring = (44, 58, 62, 0)[frame]
    return lump('block', min(size, 1.12)) + (disc(0, 0, ring, 'none', f'stroke="#fff" stroke-width="{(12, 8, 3, 0)[frame]}"') if ring else '')


def bullet_shape(colour=HOT, length=1.0):
    """Points left."""
    body = f'M{-60 * length:.1f} 0Q{-36 * length:.1f} -12 {-20 * length:.1f} -27Q0 -37 22 -33Q46 -26 46 0Q46 26 22 33Q0 37 {-20 * length:.1f} 27Q{-36 * length:.1f} 12 {-60 * length:.1f} 0z'
    groove = ''.join(f'M{x} -40q{-9 * length:.1f} 40 10 80' for x in (-24, 2, 26))
    return (path(body, colour) + clipped(body, poly(((-80, 5), (60, -3), (60, 60), (-80, 60)), tone(colour, .74))
            + line(groove, tone(colour, .58), 6) + oval(-4, -22, 22, 6, mix(colour, '#ffffff', .6))))


def bullet(sprite, frame):
    return bullet_shape()


def drill(sprite, frame, colour=HOT):
    """Eight frames: it bites in, and is swallowed in the last three."""
    depth = (0, 8, 14, 18, 21, 30, 44, 58)[frame]
    shrink = (1, 1, 1, 1, 1, .92, .7, .4)[frame]
    groove = ''.join(f'M{x + frame % 3 * 9 - 34} -40q-9 40 10 80' for x in range(0, 90, 27))
    body = 'M-60 0Q-36 -12 -20 -27Q0 -37 22 -33Q46 -26 46 0Q46 26 22 33Q0 37 -20 27Q-36 12 -60 0z'
    dark = tone(colour, .58) if colour != BLACK else STRESS
    piece = path(body, colour) + clipped(body, poly(((-80, 5), (60, -3), (60, 60), (-80, 60)), tone(colour, .74)) + line(groove, dark, 6))
    sparks = ''
    throw = dice('drill', frame)
    for _ in range(6 if frame < 6 else 3):
        a = throw.uniform(-75, 75)
        x, y = polar(throw.uniform(20, 48), a)
        sparks += line(f'M{-52 + x * .7:.0f} {y:.0f}l{x * .3:.0f} {y * .3:.0f}', mix(colour, '#ffffff', .6) if colour != BLACK else STRESS, 5)
    return clipped('M-60 -63H63V63H-60z', at(-depth, 0, piece, 0, 1, shrink)) + sparks


def dark_drill(sprite, frame):
    return drill(sprite, frame, BLACK) + (disc(0, 0, 10 - frame, '#c9b3ee') if frame < 6 else '')


def burst(sprite, frame):
    """A block that clears: pulled out along its line, then a bright bar."""
    turn = {'horizontal': 0, 'vertikal': 90, 'diagonal1': -45, 'diagonal2': 45}[sprite.name.split('_')[-1]]
    if frame == 0:
        inner = lump('block', .96, .9)
    elif frame == 1:
        inner = at(0, 0, lump('block', .95, .8), 0, 1.3, .8) + oval(0, 0, 60, 16, '#fff', 'opacity=".8"')
    elif frame == 2:
        inner = oval(0, 0, 92, 26, HOT) + oval(0, 0, 80, 13, '#fff')
    else:
        inner = oval(0, 0, 97, 13, mix(HOT, '#ffffff', .35)) + oval(0, 0, 88, 6, '#fff')
    throw = dice('burst', frame)
    drops = ''.join(disc(throw.uniform(-85, 85), throw.choice((-1, 1)) * throw.uniform(14, 18 + frame * 13), throw.uniform(3, 8 - frame), HOT)
                    for _ in range(frame * 4))
    return at(0, 0, inner + drops, turn)


def tail(sprite, frame):
    """The comet tail, longer with every frame; its bullet is 57 px to the left."""
    colour = COLOURS[{'spr_schweif': 'red', 'spr_schweif_gelb': 'yellow', 'spr_schweif_blau': 'cyan', 'spr_schweif_lila': 'purple'}[sprite.name]]
    long = (26, 56, 88, 114, 132, 144)[frame]
    left = -34
    return ''.join(path(f'M{left} {-h}Q{left + long * .4:.0f} {-h * .9:.0f} {left + long * s:.0f} {y}Q{left + long * .4:.0f} {h * .9:.0f} {left} {h}z', c, f'opacity="{o}"')
                   for h, s, y, c, o in ((27, 1, 0, tone(colour, .6), .55), (18, .82, -3, colour, .8), (9, .6, 2, mix(colour, '#ffffff', .5), .9)))


def center_bullet(sprite, frame):
    """Rises from the bottom edge to the centre cell (391 px up) in fourteen frames."""
    top = -391 * min(1, ((frame + 1) / 13) ** .8)
    wide = 20 + 6 * math.sin(frame * 1.3)
    sway = 9 * math.sin(frame * .9)
    stem = f'M{-wide - 12:.0f} 4Q{-wide * .6 + sway:.0f} {top * .5:.0f} -15 {top + 20:.0f}L15 {top + 20:.0f}Q{wide * .6 + sway:.0f} {top * .5:.0f} {wide + 12:.0f} 4z'
    rings = ''.join(line(f'M-40 {top + 60 + i * 54 + frame % 3 * 18:.0f}q40 16 80 -4', tone(HOT, .58), 6) for i in range(7))
    return (path(stem, HOT) + clipped(stem, poly(((4, top), (70, top), (70, 10), (-8, 10)), tone(HOT, .74)) + rings)
            + at(0, top + 12, at(0, 0, bullet_shape(length=1.0), 90), 0, .82 + .1 * (frame == 13)))


def thrown(sprite, frame):
    return bullet_shape(length=.8)


# What is dark

def orb(frame, lean=0, flat=1.0, long=1.0):
    shape = blob(lean, 0, 41 * long, 41 * flat, .05, 'orb', frame % 3, n=13)
    spikes = ''.join(poly((polar(38, d - 9), polar(57 + 4 * ((d // 45 + frame) % 2), d + 3), polar(38, d + 9)), BLACK) for d in range(20, 380, 45))
    return (shine(lean, 0, 62, 62, STRESS, .6, .55) + at(lean, 0, spikes, frame * 7, long, flat) + path(shape, BLACK)
            + clipped(shape, poly(((-80, 8), (80, -8), (80, 80), (-80, 80)), '#0c1013')) + line(shape, STRESS, 3)
            + at(lean - 8 * long, -2, path('M-17 0Q0 -15 17 0Q0 15 -17 0z', '#f4f8f7') + disc(-4, 0, 6.5, STRESS) + disc(-5, 0, 3, BLACK), 0, 1, flat))


def dark_orb(sprite, frame):
    if sprite.name == 'spr_darkorb':
        return orb(frame, flat=(1, .96)[frame])
    return orb(frame, *((4, .94, 1.03), (8, .84, 1.08), (11, .78, 1.1), (-4, .8, 1.24), (-8, .78, 1.28), (-2, .9, 1.08))[frame])


def dark_break(sprite, frame):
    """A dark orb breaks on a barrier; the barrier is to its left."""
    throw = dice('dark break', frame)
    if frame == 0:
        return at(-10, 0, orb(1, flat=1.15, long=.78)) + line('M-54 -52Q-64 0 -54 52', '#fff', 9)
    parts = ''
    for i in range(9):
        a = i * 40 + throw.uniform(-12, 12)
        x, y = polar(12 + frame * 13, a)
        s = 17 - frame * 3
        parts += at(x, y, poly(((-s, -s * .6), (s, -s * .2), (s * .2, s)), BLACK if i % 3 else STRESS), throw.uniform(0, 360))
    return shine(0, 0, 60, 60, '#c9b3ee', .75 - frame * .18) + parts + line('M-54 -52Q-64 0 -54 52', '#fff', 9 - frame * 2.5, f'opacity="{1 - frame * .25}"')


def wipe(sprite, frame):
    """Ink closes over a block and tears away with it."""
    if frame < 5:
        r = (18, 32, 46, 56, 62)[frame]
        return path(blob(0, 0, r, r, .12, 'wipe', frame, n=11), '#120f18') + line(blob(0, 0, r, r, .12, 'wipe', frame, n=11), STRESS, 4)
    throw, left = dice('wipe', 'end'), 1 - (frame - 4) / 6
    parts = ''.join(disc(*polar(throw.uniform(4, 44) * (1.25 - left * .3), i * 31), throw.uniform(14, 24) * left, '#120f18') for i in range(12))
    return parts + ''.join(disc(*polar(throw.uniform(10, 52), i * 51), 5 * left, STRESS) for i in range(7))


# Small effects

def effects(sprite, frame):
    """Sparks, shards and bits, told apart by name."""
    name = sprite.name
    violet = 'finalplug' in name
    hot = '#c9b3ee' if violet else '#ffffff'
    if name in ('spr_effect1', 'spr_effekt1_finalplug'):
        rays = ''.join(at(0, 0, path(f'M-{4 - frame} -14L0 -{(66, 40, 54, 34)[(i + frame) % 4]}L{4 - frame} -14z', hot), 45 * i) for i in range(8))
        return shine(0, 0, 68, 68, hot, .5 - frame * .2) + rays + (disc(0, 0, 15, hot) if not frame else disc(0, 0, 26, 'none', f'stroke="{hot}" stroke-width="4"'))
    if name in ('spr_effect2', 'spr_upgraded_block_effect_finalplug'):
        long = (78, 92)[frame]
        return poly(((14 + frame * 26, -7 + frame * 3), (long, -2), (long, 2), (14 + frame * 26, 7 - frame * 3)), hot) + disc(long - 4, 0, 5 - frame * 2, hot)
    if name == 'spr_brainbit':
        colour = ('#cfdcdb', '#a3bab7', '#e0eaeb')[frame]
        return halves(blob(0, 0, (12, 9, 14)[frame], (9, 9, 8)[frame], .2, name, frame, n=7), colour, 0, 4, .7)
    if name == 'spr_braindrop':
        return path('M15 0Q4 -8 -6 -6Q-14 0 -6 6Q4 8 15 0z', COLOURS[('purple', 'red', 'yellow', 'cyan')[frame]]) + disc(-5, -2, 2, '#fff', 'opacity=".8"')
    if name == 'spr_shine':
        return shine(0, -20, 275, 300, '#cfe3de', .5) + shine(0, 164, 150, 20, '#cfe3de', .8)      # he stands in it
    if name == 'spr_smog':
        return shine(0, 0, 38, 38, '#3b2f52', .9, .35) + shine(-10, -8, 16, 16, STRESS, .35)
    if name == 'spr_backshine':
        return shine(0, 0, 118, 118, '#ffd9df', .8, .1)
    if name == 'spr_flare':
        return shine(0, 0, 390, 46, '#ff8fa3', .6) + shine(0, 0, 380, 15, '#ffffff', .9, .2)
    return shine(0, 0, 60, 60, '#ffffff', .8)


def backlight(sprite, frame):
    """Behind the right side, shown by adding."""
    defs = shine(214, 0, 250, 250, '#ff5a74', .85)
    rays = ''.join(poly((polar(190, d - 1.6), polar(430, d - 4), polar(430, d + 4), polar(190, d + 1.6)), '#ff8fa3', 'opacity=".16"') for d in range(-40, 41, 10))
    return clipped('M0 0L460 -440V440z', defs + rays)


def explode(sprite, frame):
    """The win: rings and rays that run out over the whole board."""
    grown = ((frame + 1) / 16) ** .6
    r, left = 355 * grown, 1 - frame / 16
    rays = ''.join(poly((polar(r * .35, d - 2), polar(r * (1 if i % 2 else .8), d), polar(r * .35, d + 2)), '#fff' if i % 3 else HOT)
                   for i, d in enumerate(range(0, 360, 15)))
    return (shine(0, 0, r, r, '#ffffff', .8 * left) + f'<g opacity="{min(1, left * 1.6):.2f}">{rays}'
            + disc(0, 0, r * .82, 'none', f'stroke="#fff" stroke-width="{30 * left:.0f}"')
            + disc(0, 0, r * .55, 'none', f'stroke="{HOT}" stroke-width="{22 * left:.0f}"') + '</g>')


def eye(opened, red=HOT, lid=BLACK, wide=170):
    """An eye as a sign: opened from 0 to 1."""
    up, low = -112 * opened + 10, 92 * opened + 12
    shape = f'M{-wide} 8Q0 {up * 1.5:.0f} {wide} 8Q0 {low * 1.5:.0f} {-wide} 8z'
    brow = path(f'M{-wide - 14} 10Q0 {-168 + 20 * (1 - opened):.0f} {wide + 14} 10Q0 {150 - 30 * (1 - opened):.0f} {-wide - 14} 10z', lid)
    iris = disc(0, 4, 50, red) + disc(0, 4, 30, mix(red, '#ffffff', .3)) + disc(0, 4, 21, BLACK) + disc(-12, -10, 9, '#fff')
    lashes = ''.join(line(f'M{x} {8 + 34 * (1 - (x / wide) ** 2):.0f}l{x * .1:.0f} 24', lid, 9) for x in (-120, -70, -24, 24, 70, 120))
    return brow + (path(shape, '#f4f8f7') + clipped(shape, iris + poly(((-wide, -120), (wide, -120), (wide, up * .6 + 22), (-wide, up * .6 + 30)), '#000', 'opacity=".18"'))
                   if opened > .04 else line(f'M{-wide} 8Q0 62 {wide} 8', PALE, 7)) + lashes


def eye_lock(sprite, frame):
    """Lost: the eye closes and a lock falls shut on it."""
    opened = max(0, 1 - frame / 5)
    out = shine(0, 10, 235, 150, '#000000', .55, .3) + eye(opened)
    if frame > 5:
        drop = (-70, -22, 6, -4, 0)[frame - 6]
        shut = 20 if frame < 8 else 0
        lock = (line(f'M-24 {-6 - shut}v-22a24 24 0 0 1 48 0v{22 + (0 if not shut else -8)}', MIST, 13)
                + box(-42, -8, 84, 66, HOT, 9) + poly(((4, -8), (42, -8), (42, 58), (-10, 58)), tone(HOT, .75)) + disc(0, 18, 9, BLACK) + box(-4, 20, 8, 20, BLACK, 3))
        out += f'<g opacity="{(.5, 1, 1, 1, 1)[frame - 6]}">' + at(0, drop, lock) + '</g>'
    return out


def eye_wake(sprite, frame):
    """It opens, and is gone before there is a face behind it."""
    opened, left = (0, .06, .16, .1, .3, .8, 1.06, 1, 1, 1, 1)[frame], (1, 1, 1, 1, 1, 1, 1, 1, .7, .35, 0)[frame]
    return f'<g opacity="{left}">' + shine(0, 10, 235, 150, '#ffffff', .5) + eye(opened, red='#2f4d6b') + '</g>'


def surf_badge(sprite, frame):
    """The four colours of bullets, plain and with the signs for those who see no colours."""
    colour = COLOURS[('red', 'yellow', 'cyan', 'purple')[frame % 4]]
    sign = ('M-5 -5h10v10h-10z', 'M0 -6.5L6.5 5H-6.5z', 'M0 -6a6 6 0 1 0 .1 0z', 'M0 -7L7 0L0 7L-7 0z')[frame % 4]
    return disc(0, 0, 12, colour) + clipped('M-13 -13H13V13H-13z', path('M2 -11.8A12 12 0 0 1 2 11.8L-3 11.6Z', tone(colour, .76))) + (path(sign, '#fff') if frame > 3 else '')


def plate(sprite, frame):
    return path('M-95 0L-86 -21H86L95 0L86 21H-86z', INK) + path('M-95 0L-86 21H86L95 0z', '#101010') + line('M-84 -16H84', MIST, 2, 'opacity=".5"')


def digits(sprite, frame):
    """Digits that pop; the fourth frame of each rests."""
    from svg import words
    size = (1.34, 1.2, 1.08, 1)[frame % 4]
    text = '+' if sprite.name == 'spr_plus' else str(frame // 4)
    shape = words(0, 31, text, 88, '#ffffff', extra='stroke="#10181c" stroke-width="9" stroke-linejoin="round" paint-order="stroke"')
    return at(0, 0, shape, 0, size)


def digits_shade(sprite, frame):
    """Behind the countdown while a bullet passes: dark enough to read it, thin enough to see the colour of what comes."""
    return shine(0, 0, 124, 88, INK, .5, .5)


def requirement(sprite, frame):
    """Met: a tick. Missed: a cross."""
    if frame == 0:
        return disc(0, 0, 44, '#3d8f7c') + path('M6 -43.6A44 44 0 0 1 -6 43.6z', '#2f7465') + line('M-20 2L-5 18L22 -16', '#fff', 12)
    return disc(0, 0, 44, HOT) + path('M6 -43.6A44 44 0 0 1 -6 43.6z', tone(HOT, .76)) + line('M-16 -16L16 16M16 -16L-16 16', '#fff', 12)


painters = {
    'spr_backbrain': backbrain, 'spr_backlight': backlight, 'spr_brain_front': front_frame, 'spr_stress_barrier': barrier,
    'spr_brainblock_i': block_in, 'spr_brainleak': block, 'spr_brainleakupgrade': block_up, 'spr_brainbullet': bullet,
    'spr_braindrill': drill, 'spr_darkblock_drill': dark_drill, 'spr_centerbullet': center_bullet, 'spr_outbullet': thrown,
    'spr_darkorb': dark_orb, 'spr_darkorb_move': dark_orb, 'spr_darkblock_destroy': dark_break,
    'spr_darkblock_wipe': wipe, 'spr_explode': explode, 'spr_eye_lock': eye_lock, 'spr_eye_wake_ed': eye_wake,
    'spr_surfreq': surf_badge, 'spr_surfreq_frame': plate, 'spr_numbers': digits, 'spr_numbers_shade': digits_shade, 'spr_plus': digits, 'spr_nbs_reqlvl': requirement,
}
for _side in SIDES:
    painters[f'spr_brain_{_side}'] = painters[f'spr_brain_{_side}_black'] = quarter
for _way in ('horizontal', 'vertikal', 'diagonal1', 'diagonal2'):
    painters[f'spr_brainbullet_{_way}'] = burst
for _tail in ('', '_gelb', '_blau', '_lila'):
    painters[f'spr_schweif{_tail}'] = tail
for _bit in ('effect1', 'effekt1_finalplug', 'effect2', 'upgraded_block_effect_finalplug', 'brainbit', 'braindrop', 'shine', 'smog',
             'backshine', 'flare'):
    painters[f'spr_{_bit}'] = effects
