"""The level-up inside the detective's own head, the last rhythm game, coffins and a few lights."""
import math

import figure
from figure import arm, looks, person, pose, stone, tween
from minds_board import HOT, STRESS, orb
from mindwords import (BLACK, MIST, PALE, blend, clipped, curve, dice, halves, poly, shine, threads, veil)
from svg import RED, at, box, disc, line, mix, oval, path, polar, tone

# -------------------------------------------------------------------------------------------------- level-up
HEAD = 'M0 -505C330 -505 470 -330 452 -60C440 150 380 270 262 346Q222 376 222 420Q230 462 400 486Q500 500 548 560H-548Q-500 500 -400 486Q-230 462 -222 420Q-222 376 -262 346C-380 270 -440 150 -452 -60C-470 -330 -330 -505 0 -505z'


def level_back(sprite, frame):
    layer = sprite.name[-1]
    if layer == '2':
        rays = ''.join(poly(((0, -40), polar(1700, d - 4), polar(1700, d + 4)), '#1c3237') for d in range(0, 360, 20))
        return veil(-1325, -545, 2650, 1090, (0, '#0d171c'), (1, '#27474b')) + rays + shine(0, -40, 1000, 760, RED, .42, .2)
    if layer == '3':
        return ''.join(threads(*polar(1460, d + 8), *polar(430, d), '#3c5f62', 10, 'lvl', d, splits=4, spread=90) for d in range(12, 372, 24))
    if layer == '4':                 # his head from behind, hollow
        ears = ''.join(path(f'M{s * 440} -84Q{s * 524} -118 {s * 532} -30Q{s * 524} 70 {s * 432} 88z', '#10181c', f'stroke="{RED}" stroke-width="7"') for s in (-1, 1))
        return (ears + at(0, 22, path(HEAD, '#000', 'opacity=".35"'), 0, 1.04) + path(HEAD, '#10181c') + clipped(HEAD, path('M40 -600H600V600H-40z', '#0b1215'))
            + path(HEAD, 'none', f'stroke="{RED}" stroke-width="7"'))
    corners = ''.join(at(sx * 1325, 545, path('M0 0V-330Q-90 -250 -120 -150Q-240 -120 -260 0z', '#080d0f') + ''.join(
        line(f'M{-x} 0Q{-x - 10} {-h * .6:.0f} {-x + 26} {-h}', '#080d0f', 10) for x, h in ((300, 120), (380, 84), (460, 140), (560, 70), (650, 104))), 0, sx, 1) for sx in (-1, 1))
    shelf = ''.join(line(f'M-250 {y}H246', '#2b3d42', 3) for y in (-127, 3, 133))
    return corners + shelf


def filled_mark(lit):
    c = HOT if lit else tone(HOT, .66)
    return (shine(0, 0, 36, 36, HOT, .5) if lit else '') + disc(0, 0, 26, c) + path('M3 -26A26 26 0 0 1 -3 26z', tone(c, .75)) + disc(-8, -9, 5, mix(c, '#ffffff', .6))


def level_bullet(sprite, frame):
    """The mind bullet of a row, plain or lit, with its first mark: no colour is without."""
    from minds_board import bullet_shape
    bullet = shine(0, 0, 74, 62, HOT, .75, .3) + at(0, 0, bullet_shape(), 0, .94) if frame else at(0, 0, bullet_shape(tone(HOT, .66)), 0, .84)
    return bullet + at(133, 0, filled_mark(frame))


def level_mark(sprite, frame):
    """Empty lit, empty or next plain, filled plain, filled lit, next chosen."""
    if sprite.name.endswith('_ani'):
        r = (29, 33)[frame]
        return shine(0, 0, 36, 36, HOT, .6) + disc(0, 0, r - 4, 'none', f'stroke="{HOT}" stroke-width="6"') + path('M-11 0H11M0 -11V11', 'none', f'stroke="{mix(HOT, "#ffffff", .5)}" stroke-width="7"')
    ring = lambda c, w: disc(0, 0, 24, '#10181c', f'stroke="{c}" stroke-width="{w}"')
    if frame == 0:
        return ring(tone(HOT, .7), 5)
    if frame == 1:
        return ring(tone(HOT, .42), 4)
    if frame == 4:
        return shine(0, 0, 36, 36, HOT, .5) + ring(HOT, 6) + path('M-11 0H11M0 -11V11', 'none', f'stroke="{HOT}" stroke-width="7"')
    return filled_mark(frame == 3)


# --------------------------------------------------------------------------------------- the last rhythm game
DEEP = ('#1a1320', '#3b2038', '#6d3550')
HUB = 1029, 514


def distant(sprite, frame):
    rays = ''.join(poly((HUB, (HUB[0] + 2200 * math.cos(math.radians(d - 3)), HUB[1] + 2200 * math.sin(math.radians(d - 3))),
                         (HUB[0] + 2200 * math.cos(math.radians(d + 3)), HUB[1] + 2200 * math.sin(math.radians(d + 3)))), '#c96a86', 'opacity=".3"') for d in range(0, 360, 24))
    return shine(*HUB, 1400, 900, '#e08aa0', .75, .1) + rays


def cross(sprite, frame):
    """The three lanes on which the balls come."""
    out = ''
    for d in (0, 44, -44):
        out += at(*HUB, veil(230, -46, 1500, 92, (0, '#ffc2cd', .16), (1, '#ffc2cd', 0), across=True) + veil(230, -47, 1500, 3, (0, '#ffc2cd', .6), (1, '#ffc2cd', 0), across=True)
                  + veil(230, 44, 1500, 3, (0, '#ffc2cd', .6), (1, '#ffc2cd', 0), across=True), d)
        out += at(*HUB, veil(230, -46, 1500, 92, (0, '#ffc2cd', .16), (1, '#ffc2cd', 0), across=True) + veil(230, -47, 1500, 3, (0, '#ffc2cd', .6), (1, '#ffc2cd', 0), across=True)
                  + veil(230, 44, 1500, 3, (0, '#ffc2cd', .6), (1, '#ffc2cd', 0), across=True), d + 180)
    return out


def sea_floor(sprite, frame):
    """Nerve threads in the deep: the backdrop of the stage."""
    water = veil(-360, 0, 2640, 1080, (0, DEEP[2], .42), (.5, DEEP[1], .3), (1, DEEP[0], .92))
    web = ''.join(threads(HUB[0] + 190 * math.cos(math.radians(d)), HUB[1] + 190 * math.sin(math.radians(d)), HUB[0] + 1500 * math.cos(math.radians(d + 12)),
                          HUB[1] + 1000 * math.sin(math.radians(d + 12)), c, w, 'fp', d, splits=4, spread=100)
                  for d, c, w in [(d, '#54304f', 22) for d in range(10, 370, 45)] + [(d, '#7d4566', 10) for d in range(30, 390, 60)])
    return water + web


def stage(sprite, frame):
    """The floor he stands on; a ring of light runs outward when it pulses."""
    rings = ''.join(oval(0, 0, 130 + i * 120, 20 + i * 17, 'none', f'stroke="{mix("#8a4a68", "#ffd7e0", max(0, 1 - abs(i - frame * .62) / 1.1) if frame else 0)}" stroke-width="{7 if frame and abs(i - frame * .62) < 1 else 4}"') for i in range(6))
    return (path('M-860 0Q-860 -112 0 -112Q860 -112 860 0V60H-860z', '#22141f') + at(0, 0, oval(0, 0, 860, 112, '#2f1b2b')) + rings
            + (oval(0, 0, 700, 92, '#ff8fa3', f'opacity="{max(0, .32 - frame * .032):.2f}"') if frame else ''))


def ball_of_mind(sprite, frame):
    name = sprite.name
    if name == 'spr_finalplug_backlight2':
        return shine(0, 0, 330, 330, '#ffffff', .8, .3)
    if name == 'spr_finalplug_backlight3':
        return shine(0, 0, 330, 330, '#ff8fa3', .7, .35) + disc(0, 0, 146, 'none', 'stroke="#ffd7e0" stroke-width="8"')
    fold = ''.join(line(f'M-100 {y}q25 -26 50 0t50 0t50 0t50 0', '#c9627f', 17) for y in range(-84, 100, 34))
    shape = 'M-132 0A132 132 0 1 1 132 0A132 132 0 1 1 -132 0z'
    return (shine(0, 0, 230, 230, '#000000', .5, .5) + disc(0, 0, 146, '#120d16') + path(shape, '#a34763') + clipped(shape, fold + poly(((12, -150), (150, -150), (150, 150), (-16, 150)), '#3b1229', 'opacity=".38"'))
            + path('M-92 -66Q-66 -104 -22 -112', 'none', 'stroke="#ffd7e0" stroke-width="10" stroke-linecap="round" opacity=".8"') + disc(0, 0, 34, '#120d16') + disc(0, 0, 22, RED))


def shield(sprite, frame):
    """One arm of the barrier, to the right of the pivot: rest 0 to 4, turning 5 and 6."""
    wide = (25, 25.6, 26, 25.6, 25, 21, 17)[frame]
    out_by = (0, 2, 4, 3, 1, -8, -14)[frame]
    def arc(a, b, c):
        top = [polar(b + out_by, -wide + wide * i / 5) for i in range(11)]
        low = [polar(a + out_by, wide - wide * i / 5) for i in range(11)]
        return path(curve(top + low), c)
    strut = poly((polar(150, -7), polar(186 + out_by, -4), polar(186 + out_by, 4), polar(150, 7)), '#c4d4d2')
    blur = ''.join(path(curve([polar(198, -wide - 16 + 3 * i) for i in range(6)], closed=False), 'none', 'stroke="#e6f1f3" stroke-width="14" opacity=".3"') for _ in range(1)) if frame > 4 else ''
    return blur + strut + arc(180, 214, PALE) + arc(180, 193, '#9db8b5') + ''.join(disc(*polar(203 + out_by, a * wide), 4.5, '#56837a') for a in (-.8, -.4, 0, .4, .8))


def frame_in_front(sprite, frame):
    """Near rocks and threads that frame the stage."""
    if sprite.name == 'spr_finalplug_backlight4':
        return ''.join(shine(x, y, 520, 460, '#c93a5c', .6) for x, y in ((-300, 1000), (2220, 1000), (-340, 60), (2260, 60)))
    side = 'M-420 -40V1140H250Q150 1040 60 1030Q-20 1000 -40 880Q-150 800 -130 640Q-240 520 -190 360Q-250 240 -180 140Q-170 30 -40 -40z'
    lit = line('M250 1140Q150 1040 60 1030Q-20 1000 -40 880Q-150 800 -130 640Q-240 520 -190 360Q-250 240 -180 140Q-170 30 -40 -40', '#54304f', 7)
    weed = ''.join(line(f'M{x} 1100Q{x - 30} {1100 - h * .6:.0f} {x + 20} {1100 - h}', '#0e0a12', 13) for x, h in ((120, 190), (180, 120), (260, 150), (330, 80)))
    return ''.join(at(x, 0, path(side, '#0e0a12') + lit + weed, 0, s, 1) for x, s in ((0, 1), (1920, -1)))


def lamps(sprite, frame):
    """Five lamps above the stage, one a frame."""
    x = (360, 700, 1029, 1358, 1698)[frame]
    lean = (HUB[0] - x) * .55
    defs, fill = blend(((0, '#ffd7e0', .5), (1, '#ffd7e0', 0)))
    return defs + poly(((x - 26, 70), (x + 26, 70), (x + lean + 230, 980), (x + lean - 230, 980)), fill) + at(x, 52, path('M-16 -52H16V-24H-16z', '#0e0a12') + path('M-30 -26H30L40 16H-40z', '#241722') + oval(0, 16, 40, 11, '#fff0f3'), -lean / 22)


CALM = pose(view='back', near=arm(20, 10), far=arm(-20, -10))
CALL = pose(view='back', near=arm(108, 44), far=arm(-108, -44), y=-2)
HOLD = pose(view='back', near=arm(84, 62), far=arm(-84, -62))
LEFT = pose(view='back', near=arm(60, 20), far=arm(-132, -30), lean=-5)
RIGHT = pose(view='back', near=arm(132, 30), far=arm(-60, -20), lean=5)


def conductor(sprite, frame):
    """He leads the shield with his arms, from behind: opening 0 to 10, loop 11 to 14, step 15, loop 16 to 19."""
    if frame <= 10:
        p = figure.play([(0, CALM), (3, CALM), (7, CALL), (10, HOLD)], frame)
    elif frame <= 14:
        p = tween(HOLD, LEFT, (0, .5, 1, .5)[frame - 11])
    elif frame == 15:
        p = CALL
    else:
        p = tween(HOLD, RIGHT, (0, .5, 1, .5)[frame - 16])
    return shine(0, 20, 120, 190, RED, .25) + person('quorvin', p, shadow=1)


def stress(sprite, frame):
    """Faces left at angle 0; stretched while it darts."""
    if sprite.name.endswith('explode'):
        if frame < 3:
            return ''
        return dark_burst(frame - 3, 7)
    long = (1, 1.02, 1.05, 1.1, 1.06, 1.2, 1.38, 1.5, 1.46, 1.34, 1.16)[frame]
    streak = ''.join(path(f'M10 {y - 5}L{60 + 30 * long + i * 6:.0f} {y}L10 {y + 5}z', STRESS, 'opacity=".55"') for i, y in enumerate((-20, 0, 20))) if frame > 4 else ''
    return streak + at(0, 0, orb(frame), 0, long * .92, .92 / long ** .5)


def dark_burst(step, steps):
    throw, left = dice('fp burst'), 1 - step / steps
    parts = ''
    for i in range(11):
        x, y = polar(14 + step * throw.uniform(6, 13), i * 33 + throw.uniform(-8, 8))
        r = throw.uniform(9, 19) * left
        parts += at(x, y, poly(((-r, -r * .5), (r, -r * .3), (r * .1, r)), BLACK if i % 3 else STRESS), step * 20 * (i % 2 * 2 - 1))
    return shine(0, 0, 74, 74, '#e9d8ff', .8 * left) + parts


def small_break(sprite, frame):
    return dark_burst(frame, 5)


def blitz(sprite, frame):
    grown, left = (frame + 1) / 7, 1 - frame / 7
    rays = ''.join(poly((polar(30, d - 4), polar(470 * grown ** .5, d), polar(30, d + 4)), '#fff') for d in range(8, 368, 24))
    return shine(0, 0, 480, 480, '#ffffff', min(1, 1.2 * left), .25 * left) + f'<g opacity="{left:.2f}">{rays}</g>'


def unplugged(sprite, frame):
    """The end: the plug is out, the light dies, he stands alone."""
    wire = 'M1029 0Q980 150 1060 260T1010 430Q1000 470 1029 500'
    return (veil(0, 0, 1920, 1080, (0, '#161616'), (.7, '#241722'), (1, '#161616')) + shine(1025, 690, 620, 360, '#c93a5c', .5)
            + line(wire, '#0b0a0c', 26) + line(wire, '#54304f', 7) + at(1029, 520, box(-40, -30, 80, 70, PALE, 10) + poly(((4, -30), (40, -30), (40, 40), (-8, 40)), MIST)
            + box(-24, 40, 12, 34, '#c9a25a') + box(12, 40, 12, 34, '#c9a25a'))
            + at(1025, 700, oval(0, 0, 120, 34, '#0b0a0c') + oval(0, -4, 104, 26, '#3b1229') + box(-26, -12, 12, 16, '#0b0a0c', 3) + box(14, -12, 12, 16, '#0b0a0c', 3))
            + path('M0 940Q480 890 960 920T1920 905V1080H0z', '#0e0a12') + at(700, 770, person('quorvin', pose(view='side', nod=-14, near=arm(16, -10)))))


# ---------------------------------------------------------------------------------------------------- coffins
BOX = 'M-62 -166H62L96 -92L74 166H-74L-96 -92z'
WOOD = '#4a2f2a'


def coffin_open(inside='', lid=0.0):
    """The coffin stands upright; lid 0 shut, 1 gone to the right."""
    inner = 'M-50 -152H50L80 -88L60 152H-60L-80 -88z'
    out = halves(BOX, WOOD, 4, 8) + path(inner, '#120c0e') + clipped(inner, veil(-90, -160, 180, 320, (0, '#5d2f55', .85), (1, '#1a1016', .9)) + ''.join(
        line(f'M{x} -160Q{x + 8} 0 {x} 160', '#000', 3, 'opacity=".22"') for x in range(-70, 90, 22)) + inside)
    if lid < 1:
        plank = halves(BOX, '#5b3b33', 6, 9) + line('M-46 -138H46L72 -86L54 138H-54L-72 -86z', '#7d5446', 5) + line('M0 -96V44M-30 -56H30', '#c9a25a', 11)
        out += clipped('M-130 -176H330V176H-130z', at(lid * 150, lid * 8, plank, lid * 9, 1 - lid * .12, 1)) if lid < .98 else ''
    return out


def coffin(sprite, frame):
    grind = (0, .03, .08, .15, .22, .28, .33, .36, .5, .68, .86, .97)[frame]
    dust = ''.join(disc(-90 + i * 36, 160 - (frame * 7 + i * 13) % 26, 5 + i % 3 * 3, '#8f7f78', 'opacity=".5"') for i in range(6)) if frame not in (0, 7, 11) else ''
    return coffin_open(lid=grind) + dust


def coffin_bare(sprite, frame):
    return coffin_open(lid=1)


def coffin_lid(sprite, frame):
    return halves(BOX, '#5b3b33', 6, 9) + line('M-46 -138H46L72 -86L54 138H-54L-72 -86z', '#7d5446', 5) + line('M0 -96V44M-30 -56H30', '#c9a25a', 11)


def flowers(x, y, n, seed, spread=60):
    throw, out = dice('flowers', seed), ''
    for i in range(n):
        fx, fy = x + throw.uniform(-spread, spread), y - throw.uniform(0, 20)
        c = throw.choice(('#e6f1f3', '#c9a7d8', '#f3c77a', '#e08aa0'))
        out += line(f'M{fx:.0f} {fy:.0f}V{y + 8:.0f}', '#3d7a5a', 3) + ''.join(disc(fx + 5.5 * math.cos(a), fy + 5.5 * math.sin(a), 4.6, c) for a in (0, 1.26, 2.5, 3.77, 5)) + disc(fx, fy, 3, '#7a5a2a')
    return out


def dead(sprite, frame):
    """Steam clears and shows who lies inside; from the resting frame on, the figure wakes and steps out."""
    who, rest, last = ('rebecca', 10, 28) if sprite.name.endswith('rebecca') else ('sean', 11, 31)
    asleep = pose(view='front', near=figure.hand_at(6, -50, 44, -30), far=figure.far_at(0, -40, -42, -30), far_front=1, lids=1)
    awake = pose(view='front', near=arm(20, 10), far=arm(-20, -10), lids=0)
    grey = stone(who, '#b9c6cc') if frame <= rest else looks(who)
    if frame <= rest:
        steam = ''.join(disc(math.sin(i * 2.4) * 58, 120 - i * 26 - frame * 12, 44 - frame * 2.6, '#e6f1f3', f'opacity="{max(0, .85 - frame * .085):.2f}"') for i in range(9))
        return coffin_open(at(0, 26, person(grey, asleep), 0, .74), 1) + steam
    t = (frame - rest) / (last - rest)
    out = coffin_open(lid=1) + (flowers(0, 158, int(3 + t * 12), who, 84) if t > .2 else '')
    return out + at(0, 26 - 26 * t, person(looks(who), tween(asleep, awake, min(1, t * 1.6))), 0, .74 + .26 * t)


def bed_of_flowers(sprite, frame):
    return flowers(0, 160, 22, 'bed', 104)


def coffin_shadow(sprite, frame):
    return oval(0, 165, (70, 108)[frame], (8, 14)[frame], '#000', f'opacity="{(.35, .5)[frame]}"')


# ---------------------------------------------------------------------------------------------------- lights
def lights(sprite, frame):
    name = sprite.name
    if name == 'spr_light_red':
        return shine(0, 0, 1300, 420, RED, .75, .1)
    if name == 'spr_red_gradient':
        return veil(0, -420, 1920, 420, (0, RED, 0), (.6, RED, .35), (1, RED, 1))
    if name == 'spr_blend2':
        return veil(-960, -540, 1920, 1080, (0, '#3b6f8f'), (.5, '#1d2f3a'), (1, '#8f5a3b'))
    out = ''
    for i in range(9):               # tiles in both directions
        throw = dice('blend', i)
        x, y, r = throw.uniform(0, 960), throw.uniform(0, 1080), throw.uniform(120, 330)
        for dx in (-960, 0, 960):
            for dy in (-1080, 0, 1080):
                if -r < x + dx < 960 + r and -r < y + dy < 1080 + r:
                    out += shine(x + dx, y + dy, r, r, ('#7fa39f', '#f3c77a', '#5b7f9f')[i % 3], .7)
    return out


def pointer(sprite, frame):
    return path('M0 0L0 27L7 21L12 32L18 29L13 19L22 18z', '#f4f8f7', 'stroke="#1b1b1b" stroke-width="2.5" stroke-linejoin="round"')


def rubble(sprite, frame):
    shapes = ('M-16 8L-12 -8L4 -14L17 -2L12 11L-4 13z', 'M-10 7L-11 -5L2 -10L11 -1L7 9z', 'M-20 6L-8 -10L12 -9L20 3L8 12L-10 12z')
    return halves(shapes[frame], '#6d6a66', 1, 4)


painters = {
    'spr_lvlup_bullet0': level_bullet, 'spr_lvlup_bullet1': level_mark, 'spr_lvlup_bullet_ani': level_mark,
    'spr_fp_distant_light': distant, 'spr_fp_cross': cross, 'spr_fp_neurons': sea_floor, 'spr_fp_stage': stage, 'spr_fp_sphere': ball_of_mind,
    'spr_finalplug_backlight2': ball_of_mind, 'spr_finalplug_backlight3': ball_of_mind, 'spr_finalplug_backlight4': frame_in_front,
    'spr_fp_rectangle': frame_in_front, 'spr_fp_stage_light1': lamps, 'spr_fp_qv': conductor, 'spr_finalplug_barrier': shield,
    'spr_finalplug_blitz': blitz, 'spr_finalplug_end': unplugged, 'spr_fp_stressball': stress, 'spr_fp_darkblock_explode': stress,
    'spr_fp_darkblock_destroy': small_break, 'spr_coffin1': coffin, 'spr_coffin_empty': coffin_bare, 'spr_coffin_door': coffin_lid,
    'spr_coffin_rebecca': dead, 'spr_coffin_sean': dead, 'spr_coffin_flowers': bed_of_flowers, 'spr_coffin_shadow': coffin_shadow,
    'spr_light_red': lights, 'spr_red_gradient': lights,
    'spr_blend1': lights, 'spr_blend2': lights, 'spr_mouse': pointer, 'spr_rubble': rubble,
}
for _layer in '2345':
    painters[f'spr_lvlup_back{_layer}'] = level_back
