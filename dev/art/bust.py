"""People from close by, as they face each other in an interrogation: half figures made of parts. The looks are those of
the same people in the street (figure.CAST); a pose is a handful of numbers, so a movement is a few poses with everything
between them worked out.

    bust('ken')                                   half figure, looks right, origin below him where the picture ends
    bust('ken', pose(near=at_chin, mouth='open'))
    bust('ken', tween(STAND, CROSSED, .5))

Places are pixels, x to where the figure looks, y down, the mouth about 590 above the origin. A head is drawn about the
point between its eyes; turn 1 looks right, 0 to us, -1 left, so a head can shake.
"""
import math
import re
import zlib

import figure
from svg import INK, LAMP, RED, at, box, disc, line, mix, oval, path, tone

# What only shows from close by. rise: how much higher a person stands than most; size: of the whole figure.
CLOSE = {
    'quorvin': dict(moustache=True, spectacles=True),
    'ken': dict(rise=6),
    'sean': dict(jaw=1, rise=26, size=1.02),
    'zozi': dict(rise=-6, spectacles=True),
    'zozi_og': dict(rise=-6, spectacles=True),
    'zozi_ng': dict(rise=-6),
    'eliot': dict(jaw=0, rise=-20, size=.9, face=1.04, cheeks=1),
    'paul': dict(jaw=1, rise=-30, face=1.06),
    'robin': dict(jaw=0, lashes=1, rise=-150, size=.97),
    'adam': dict(jaw=1, rise=14),
    'benji': dict(jaw=0, rise=-16, size=.93, face=1.04, cheeks=1),
    'alex': dict(rise=30, size=1.05),
    'alex_towel': dict(rise=30, size=1.05),
    'zach': dict(jaw=.2, rise=-160, size=.96, freckles=1),
    'reuben': dict(rise=-4, size=1.03, face=1.05),
    'olivia': dict(jaw=0, lashes=1, rise=-20, size=.97),
    'olivia_cry': dict(heavy=.25, brow=-6, jaw=0, lashes=1, rise=-20, size=.97),
    'josh': dict(rise=20),
}


LAST_LIGHT = '#7a0f2b', .34         # under which the last confrontation stands


def looks(who, **changes):
    if isinstance(who, str) and who.endswith('_last'):
        return looks(who[:-5], light=LAST_LIGHT, **changes)
    one = figure.looks(who)
    if isinstance(who, str):
        one = {**one, **CLOSE.get(who, {})}
    return {**dict(rise=0, size=1, face=1, cheeks=0, freckles=0, spectacles=False, light=None, jaw=.6, lashes=0, heavy=0), **one, **changes}


# ---------------------------------------------------------------------------------------------------- poses
NEAR, FAR = (120, -420), (-126, -420)          # shoulders
RAISED = 30                                    # so much higher than its own drawing does the chest stand
UPPER, FORE = 205, 196

STAND = dict(
    x=0, y=0, lean=0, shrug=0,                  # the chest: moved, turned forwards in degrees, shoulders pulled up
    turn=1, nod=0, tilt=0, head=(0, 0),         # head: to which side, face lowered by pixels, bent forwards, pushed
    back=0,                                     # 1: we see the person from behind
    near=(150, -8), far=(-158, -8),             # wrists
    near_elbow=None, far_elbow=None,            # elbows, where they do not simply follow
    near_hand='rest', far_hand='rest', near_turn=0, far_turn=0, near_flip=0, far_flip=0,
    near_holds='', far_holds='',
    far_front=0, near_under=0,                  # the far arm lies over the chest (2: and over the hair); the near one under the head
    brow=None, lift=0, lids=0, look=(0, 0), wide=0, mouth=None,
    tears=0, sweat=0, smoke=0, glint=0, glasses=0,       # glasses: 1 wears sunglasses; smoke: how far a breath of it has gone
)


def pose(base=None, **changes):
    return figure.changed(base or STAND, **changes)


def tween(a, b, share):
    """Between two poses. An elbow that only one of them places starts from where it would be by itself."""
    out = {part: figure.blend(a[part], b[part], share) for part in STAND}
    for which, shoulder, side in (('near', NEAR, 1), ('far', FAR, -1)):
        joint = f'{which}_elbow'
        if a[joint] or b[joint]:
            out[joint] = figure.blend(*(p[joint] or elbow_of(shoulder, p[which], side) for p in (a, b)), share)
    if 0 < share < 1:                                    # on its way behind the back it would end in a stump
        x, y = out['far']
        out['far_front'] = max(a['far_front'], b['far_front'], -160 < x < 150 and y > -460)
    return out


# -------------------------------------------------------------------------------------------------- drawing
def n(value):
    return f'{value:.1f}'.rstrip('0').rstrip('.') if abs(value) > .04 else '0'


def pt(*pairs):
    return ' '.join(f'{n(x)} {n(y)}' for x, y in pairs)


def morph(side, front, turn):
    """A path between two with the same letters: seen half from the side, seen from the front."""
    numbers = iter(re.findall(r'-?[\d.]+', front))
    return re.sub(r'-?[\d.]+', lambda m: n(float(m[0]) * turn + float(next(numbers)) * (1 - turn)), side)


def cut(form, inner):
    """Only what lies inside a form."""
    name = f'k{zlib.crc32(form.encode()):08x}'           # no id may look like a colour
    return f'<clipPath id="{name}"><path d="{form}"/></clipPath><g clip-path="url(#{name})">{inner}</g>'


def split(form, colour, x, slant=0, factor=.74):
    """A form in two tones, parted along one straight line through x at height 0; the left part lies in shade."""
    top, low = f'{n(x - slant)} -1000', f'{n(x + slant)} 1000'
    return (cut(f'M{n(x - slant - 1)} -1000L{n(x + slant - 1)} 1000H1600V-1000z', path(form, colour))
            + cut(f'M{top}L{low}H-1600V-1000z', path(form, tone(colour, factor))))


# ----------------------------------------------------------------------------------------------------- arms
def elbow_of(shoulder, wrist, side):
    """Where the elbow is: as low as it can be and a little out. An arm may come towards us and look shorter."""
    (sx, sy), (wx, wy) = shoulder, wrist
    if math.hypot(wx - sx, wy - sy) >= UPPER + FORE - 2:
        share = UPPER / (UPPER + FORE)
        return sx + (wx - sx) * share, sy + (wy - sy) * share
    best = None
    for length in (FORE, FORE * .85, FORE * .7):
        for step in range(0, 360, 2):
            x, y = wx + length * math.cos(math.radians(step)), wy + length * math.sin(math.radians(step))
            far = math.hypot(x - sx, y - sy)
            cost = -y - 9 * min(0, side * x - 100) * .2 + 9 * max(0, far - UPPER) + 2 * max(0, 120 - far) + .8 * (FORE - length) + .8 * max(0, side * x - 230)
            if best is None or cost < best[0]:
                best = cost, x, y
    return best[1:]


def outline(places, widths, sides=(1, -1)):
    """The edges of a bent limb: for each joint the points at both sides of it."""
    edges = [[], []]
    for i, (x, y) in enumerate(places):
        before, after = places[max(0, i - 1)], places[min(len(places) - 1, i + 1)]
        angle = math.atan2(after[1] - before[1], after[0] - before[0])
        for edge, s in zip(edges, sides):
            edge.append((x - math.sin(angle) * widths[i] / 2 * s, y + math.cos(angle) * widths[i] / 2 * s))
    return edges


def limb(shoulder, elbow, wrist, colour, widths, shade=.78):
    """A bent sleeve in two tones: the side that looks down and back lies in shade, from the shoulder on."""
    joints = [shoulder, elbow, wrist]
    out = disc(round(shoulder[0], 1), round(shoulder[1], 1), round(widths[0] / 2, 1), colour)
    for a, b, wa, wb in zip(joints, joints[1:], widths, widths[1:]):
        left, right = outline([a, b], [wa, wb])
        out += path(f'M{pt(*left, *reversed(right))}z', colour)
    out += disc(round(elbow[0], 1), round(elbow[1], 1), round(widths[1] / 2, 1), colour)
    dx, dy = wrist[0] - shoulder[0], wrist[1] - shoulder[1]
    side = 1 if dy * .55 + dx * .83 > 0 else -1
    inside = (elbow[0] - shoulder[0]) * (wrist[1] - elbow[1]) - (elbow[1] - shoulder[1]) * (wrist[0] - elbow[0])
    edges = [outline([a, b], [wa, wb], (side, -side))[0] for a, b, wa, wb in zip(joints, joints[1:], widths, widths[1:])]
    start = outline([shoulder, elbow], [widths[0] * .86, 0], (side, -side))[0][0]
    dark = tone(colour, shade)
    if inside * side > 0:                                # the shade runs along the outside of the bend: round it
        out += cut(f'M{pt(elbow)}L{pt(edges[0][1])}L{pt((elbow[0] * 2 - shoulder[0] * .5 - wrist[0] * .5, elbow[1] * 2 - shoulder[1] * .5 - wrist[1] * .5), edges[1][0])}z',
                   disc(round(elbow[0], 1), round(elbow[1], 1), round(widths[1] / 2, 1), dark))
    return (out + path(f'M{pt(start, edges[0][1], elbow)}z', dark) + path(f'M{pt(elbow, edges[1][0], edges[1][1], wrist)}z', dark))


def finger(x0, y0, x1, y1, width, colour):
    return line(f'M{n(x0)} {n(y0)}L{n(x1)} {n(y1)}', colour, width)


def hand(kind, skin):
    """About 95 long from the wrist at 0,0 along x; the thumb lies above."""
    if kind == 'pocket':                                 # bust() draws the pocket over the sleeve
        return ''
    dark, line_tone = tone(skin, .86), tone(skin, .66)
    palm = path('M-14 -23Q18 -36 48 -30Q60 -12 54 22Q30 34 -14 24z', skin) + path('M-14 8Q24 14 55 4L54 22Q30 34 -14 24z', dark)
    if kind == 'rest':
        return (finger(44, 16, 70, 22, 15, dark) + finger(46, 6, 82, 10, 16, dark) + finger(46, -6, 86, -4, 16, skin) + finger(44, -18, 80, -18, 16, skin)
                + palm + finger(14, -22, 50, -36, 17, skin) + line('M52 -12L84 -12M52 1L82 3', line_tone, 3))
    if kind == 'fist':
        out = path('M-14 -24Q20 -38 56 -32Q74 -26 72 -4Q74 26 54 32Q26 38 -14 24z', skin) + path('M-14 6Q30 16 73 2Q74 26 54 32Q26 38 -14 24z', dark)
        return out + line('M50 -14Q62 -16 70 -13M50 2Q62 0 71 2M48 17Q58 15 66 17', line_tone, 3.5) + finger(16, -16, 48, -4, 19, skin) + line('M22 -4Q38 6 54 5',
            line_tone, 3.5)
    if kind == 'point':
        out = finger(44, -20, 116, -22, 17, skin) + path('M-14 -24Q20 -38 52 -32Q68 -26 66 -4Q68 26 50 32Q26 38 -14 24z',
            skin) + path('M-14 6Q30 16 67 2Q68 26 50 32Q26 38 -14 24z', dark)
        return out + line('M46 -10Q60 -12 66 -9M46 4Q58 2 66 4M44 18Q54 16 62 18', line_tone, 3.5) + finger(12, -14, 44, -2, 18, skin) + line('M18 -2Q34 8 50 7',
            line_tone, 3.5)
    if kind == 'open':
        return (finger(36, 14, 82, 42, 15, dark) + finger(40, 4, 100, 16, 16, skin) + finger(40, -8, 104, -14, 16, skin) + finger(36, -18, 92, -40, 16, skin)
                + palm + finger(12, -20, 30, -62, 17, skin) + line('M22 -4Q34 6 36 20', line_tone, 3))
    if kind == 'flat':                                   # fingers together, laid on something
        return (palm + finger(44, 18, 74, 20, 15, dark) + finger(46, 7, 88, 7, 16, skin) + finger(46, -6, 92, -7, 16, skin) + finger(44, -19, 84, -21, 16, skin)
                + line('M54 -13L88 -14M54 1L88 0M52 13L80 13', line_tone, 3) + finger(14, -24, 46, -44, 17, skin))
    if kind == 'pinch':                                  # holds something thin between thumb and finger
        return (finger(44, 18, 60, 8, 15, dark) + finger(46, 8, 68, 0, 15, dark) + finger(44, -20, 78, -18, 15, skin) + finger(78, -18, 88, -4, 14, skin)
                + palm + finger(16, -14, 50, 2, 18, skin) + finger(50, 2, 84, 0, 15, skin) + line('M24 -2Q40 14 56 12', line_tone, 3))
    if kind == 'thumb':
        return hand('fist', skin) + finger(22, -22, 26, -66, 19, skin) + line('M17 -58Q24 -64 33 -60', line_tone, 3)
    raise KeyError(kind)


def silhouette(kind, colour):
    return re.sub('#[0-9a-f]{6}', colour, hand(kind, colour))


def cigarette(lit=True):
    return box(0, -5, 54, 10, '#f4f8f7', 3) + box(-12, -5, 16, 10, '#d99a3c', 3) + (disc(56, 0, 7, '#ff8a3c') if lit else '')


def pen(x0, y0, x1, y1):
    """From its end to its point."""
    k = 16 / math.hypot(x1 - x0, y1 - y0)
    dx, dy = (x1 - x0) * k, (y1 - y0) * k
    return line(f'M{n(x0)} {n(y0)}L{n(x1 - dx)} {n(y1 - dy)}', INK, 12) + line(f'M{n(x1 - dx)} {n(y1 - dy)}L{n(x1)} {n(y1)}', LAMP,
        6) + line(f'M{n(x0)} {n(y0)}L{n(x0 + dx)} {n(y0 + dy)}', RED, 12)


def notebook():
    return (box(-66, -58, 132, 108, '#3a2a27', 8) + box(-58, -52, 116, 94, '#dfe3d6', 4) + path('M-58 -52H-10L-26 42H-58z', '#c4cbbf')
            + line('M-40 -28H42M-40 -10H36M-40 8H44M-40 26H10', '#8fa8a4', 5) + ''.join(box(x, -64, 7, 18, '#7d8f8c', 3) for x in (-44, -22, 0, 22, 40)))


HELD = {
    'cigarette': lambda: at(86, -4, cigarette(), -90),
    'pen': lambda: pen(30, -88, 112, 20),
    'pen_point': lambda: pen(44, 22, 168, -36),
    'notebook': lambda: at(62, -34, notebook(), 8),
    'phone': lambda: at(66, -12, box(-58, -32, 118, 64, INK, 10) + box(-48, -26, 94, 52, '#afe0e6', 4) + path('M-48 -26H-6L-34 26H-48z', '#8cc3cc'), 6),
    'tissue': lambda: path('M30 -34L74 -46L104 -12L92 34L50 26L24 6z', '#f4f8f7') + path('M30 -34L52 -40L62 28L50 26L24 6z', '#cfdcdb'),
    'sunglasses': lambda: at(84, 0, path('M-46 -14h38q4 34 -17 36q-22 -2 -21 -36zM8 -14h38q2 34 -19 36q-22 -2 -19 -36z', INK) + line('M-12 -10H12', INK, 7), 78),
}


def arm(one, p, which, shoulder):
    side = 1 if which == 'near' else -1
    wrist = p[which]
    elbow = p[f'{which}_elbow'] or elbow_of(shoulder, wrist, side)
    front = which == 'near' or p['far_front']
    skin = one['skin'] if front else tone(one['skin'], .74)
    top = mix(one['top'], '#ffffff', .05) if which == 'near' else tone(one['top'], .9 if front else .66)
    wear = one['wear']
    angle = math.degrees(math.atan2(wrist[1] - elbow[1], wrist[0] - elbow[0]))
    flip = p[f'{which}_flip']
    if abs(angle) > 100:
        flip = 1 - flip
    held = p[f'{which}_holds']
    inner = (HELD[held]() if held and held != 'cigarette' and not held.startswith('pen') else '') + hand(p[f'{which}_hand'],
        skin) + (HELD[held]() if held in ('cigarette', 'pen', 'pen_point') else '')
    place = f'rotate({n(angle + p[f"{which}_turn"])}) scale(1.12,{-1.12 if flip else 1.12})'
    out = f'<g transform="translate({pt(wrist)}) {place}">{inner}</g>'
    if front and wrist[1] < -400:                        # before the face it throws a little shade
        out = f'<g transform="translate({pt((wrist[0] - 9, wrist[1] + 8))}) {place}">{silhouette(p[f"{which}_hand"], tone(skin, .72))}</g>' + out
    if wear == 'bare':
        return out + limb(shoulder, elbow, wrist, skin, (74, 58, 44), .84)
    if wear == 'apron':                                  # sleeves rolled up
        stop = elbow[0] + (wrist[0] - elbow[0]) * .22, elbow[1] + (wrist[1] - elbow[1]) * .22
        roll = outline([elbow, stop], [74, 72])
        return (out + limb(shoulder, elbow, wrist, skin, (70, 60, 46), .84) + limb(shoulder, elbow, stop, top, (86, 74, 70))
                + path(f'M{pt(roll[0][1], roll[1][1])}L{pt((roll[1][1][0] + (wrist[0] - elbow[0]) * .07, roll[1][1][1] + (wrist[1] - elbow[1]) * .07), (roll[0][1][0] + (wrist[0] - elbow[0]) * .07, roll[0][1][1] + (wrist[1] - elbow[1]) * .07))}z', tone(top, 1.2)))
    wide = {'coat': (92, 80, 66), 'hoodie': (88, 80, 58), 'dress': (74, 62, 48), 'cardigan': (84, 72, 58)}.get(wear, (86, 74, 58))
    out += limb(shoulder, elbow, wrist, top, wide)
    size = math.hypot(wrist[0] - elbow[0], wrist[1] - elbow[1]) or 1
    ux, uy = (wrist[0] - elbow[0]) / size, (wrist[1] - elbow[1]) / size
    a, b = outline([(wrist[0] - ux * 20, wrist[1] - uy * 20), (wrist[0] + ux * 3, wrist[1] + uy * 3)], [wide[2] + 7, wide[2] + 5])
    cuff = {'coat': tone(top, 1.35), 'hoodie': tone(top, .7), 'dress': one['accent']}.get(wear, tone(top, .7))
    return out + path(f'M{pt(*a, *reversed(b))}z', cuff if front else tone(cuff, .7))


# ----------------------------------------------------------------------------------------------------- chest
CHEST = 'M-64 -474Q-140 -456 -172 -388Q-186 -210 -150 80H150Q182 -210 166 -390Q136 -456 76 -474Q6 -452 -64 -474z'
SLIM = 'M-60 -474Q-128 -456 -154 -388Q-160 -262 -118 -176Q-136 -80 -166 80H160Q140 -80 118 -176Q156 -262 148 -390Q124 -456 70 -474Q6 -452 -60 -474z'


def hoodie_pocket(top):
    return path('M-74 -112H92L118 60H-104z', tone(top, .86)) + line('M-74 -112L-104 60M92 -112L118 60', tone(top, .62), 5)


def chest(one, back):
    top, accent, skin, wear = one['top'], one['accent'], one['skin'], one['wear']
    darker = tone(top, .55)
    form = SLIM if wear == 'dress' else CHEST
    out = split(form, top, -40, 12, .72)
    if back:
        return out + line('M6 -440V30', darker, 5) + path('M-64 -474Q6 -430 76 -474L60 -496H-50z', tone(top, .85))
    if wear == 'coat':
        return out + (path('M-58 -478L26 -150L92 -478Q14 -430 -58 -478z', accent) + path('M-58 -478L26 -150L4 -446Q-30 -456 -58 -478z', tone(accent, .72))
                      + path('M-64 -500L-122 -440L-98 -338L-128 -316L26 -96L0 -226Q-52 -350 -46 -486z', tone(top, 1.18))
                      + path('M-64 -500L-122 -440L-98 -338L-128 -316L-72 -236Q-92 -370 -64 -500z', tone(top, .84))
                      + path('M96 -500L148 -438L126 -338L152 -316L26 -96L42 -226Q84 -350 82 -486z', tone(top, 1.42)) + line('M26 -96L30 40', darker, 6)
                      + disc(56, -64, 10, darker) + disc(58, 8, 10, darker))
    if wear == 'hoodie':
        back_of_hood = path('M-112 -440Q-108 -520 8 -522Q124 -520 124 -440Q8 -380 -112 -440z', tone(top, .5))
        return back_of_hood + out + (path('M-113 -448Q-128 -372 8 -346Q140 -372 125 -448Q100 -410 8 -398Q-84 -410 -113 -448z', tone(top, 1.14))
                      + path('M-113 -448Q-128 -372 8 -346L4 -398Q-84 -410 -113 -448z', tone(top, .86)) + line('M-30 -366V-252M50 -368V-266', accent, 11)
                      + hoodie_pocket(top))
    if wear == 'cardigan':
        return out + (path('M-58 -480L22 -286L86 -480Q12 -444 -58 -480z', tone(accent, 1.12)) + path('M-58 -480L22 -286L2 -452Q-34 -460 -58 -480z', tone(accent, .8))
                      + line('M-66 -486L22 -286L92 -486', tone(top, 1.2), 17) + line('M22 -286L28 40', darker, 6)
                      + ''.join(disc(46, y, 9, accent) for y in (-240, -150, -60))
                      + path('M-118 -96H-50V-84H-118z', darker))
    if wear == 'dress':
        return out + (path('M-46 -482Q10 -350 74 -482Q14 -446 -46 -482z', skin) + path('M-46 -482Q-30 -430 -6 -412L2 -460Q-24 -468 -46 -482z', tone(skin, .82))
                      + line('M-48 -482Q12 -346 78 -482', accent, 10) + path('M-121 -196Q0 -172 120 -196L124 -156Q0 -130 -124 -156z', accent)
                      + path('M-121 -196Q-80 -188 -34 -184L-32 -144Q-80 -148 -124 -156z', tone(accent, .78)))
    if wear == 'apron':
        return out + (path('M-50 -480L14 -404L80 -480Q14 -446 -50 -480z', skin)
            + path('M-64 -488L-16 -402L14 -404L-44 -476zM94 -488L44 -402L14 -404L76 -476z', tone(top, 1.28)) + line('M14 -404V-312', darker, 5)
                      + line('M-74 -470L-66 -312M102 -470L92 -312', accent, 17) + path('M-84 -316H110L122 40H-104z', accent)
                      + path('M-84 -316H-14L-26 40H-104z', tone(accent, .76)) + path('M-30 -170H74L68 -86H-24z', tone(accent, .86))
                      + line('M-30 -170H74', tone(accent, .62), 5))
    if wear == 'bare':
        ink = tone(skin, .74)
        towel = '#f4f8f7'
        return out + (line('M-58 -420Q-20 -400 4 -408M96 -420Q60 -400 34 -408', ink, 6) + line('M-96 -276Q-50 -242 0 -268M34 -268Q76 -242 122 -276M16 -392V-296', ink, 6)
            + disc(-48, -290, 7, ink) + disc(86, -290, 7, ink)
                      + line('M18 -234V-190', ink, 5) + path('M-164 -176Q0 -136 164 -178L174 60H-170z', towel)
                      + path('M-164 -176Q-110 -160 -40 -154L-26 60H-170z', '#c7d5d4') + path('M-164 -176Q0 -136 164 -178L166 -150Q0 -106 -166 -146z', '#dfe9ee')
                      + path('M62 -156L118 -166L132 40H76z', '#dfe9ee') + line('M-160 -20Q0 10 170 -22', '#9fc4cf', 12))
    collar = tone(top, 1.2)                              # a jacket
    return out + (path('M-52 -480L26 -268L84 -480Q14 -442 -52 -480z', accent) + path('M-52 -480L26 -268L4 -450Q-30 -460 -52 -480z', tone(accent, .78))
                  + path('M-64 -494L-96 -426L-20 -330L26 -262L-8 -380Q-40 -430 -46 -480z', tone(top, .9))
                  + path('M92 -494L126 -426L58 -330L26 -262L46 -380Q76 -430 78 -480z', collar)
                  + line('M26 -262L32 40', darker, 6) + line('M-124 -110L-60 -98M86 -98L134 -108', darker, 5))


# ----------------------------------------------------------------------------------------------------- heads
MOUTHS = {                       # about the middle of the mouth: lips, what is inside, teeth, tongue
    'flat': ('M-29 0H29',), 'smile': ('M-31 -6Q0 20 31 -8',), 'sad': ('M-29 9Q0 -15 29 9',), 'smirk': ('M-27 5Q10 9 32 -13',), 'small': ('M-13 0H13',),
    'wavy': ('M-30 2Q-20 -9 -10 1T10 1T30 1',),
    'talk': ('M-24 -4Q0 -14 26 -5Q24 17 2 18Q-22 16 -24 -4z', '#4a1f1c', 'M-14 -8Q2 -12 18 -7L16 -2H-12z'),
    'open': ('M-21 -14Q0 -24 23 -14Q28 26 2 30Q-24 26 -21 -14z', '#4a1f1c', 'M-14 -17Q2 -21 16 -17L14 -8H-13z'),
    'shout': ('M-33 -18Q0 -36 35 -20Q44 38 2 46Q-40 38 -33 -18z', '#4a1f1c', 'M-26 -23Q0 -33 27 -24L24 -10H-24z', 'M-18 32Q4 14 24 31Q4 44 -18 32z'),
    'grin': ('M-36 -13Q0 -4 37 -17Q34 24 4 27Q-30 25 -36 -13z', '#f4f8f7'),
    'teeth': ('M-35 -14Q0 -20 36 -14Q40 2 35 19Q0 24 -34 19Q-40 2 -35 -14z', '#f4f8f7'),
    'oh': ('M-13 -12Q2 -18 16 -12Q21 14 2 18Q-18 14 -13 -12z', '#4a1f1c'),
    'cry': ('M-30 10Q0 -28 32 9Q34 24 2 20Q-32 25 -30 10z', '#4a1f1c'),
}
FACE = ('M-112 -18Q-118 -142 8 -140Q114 -134 112 -22Q118 42 104 76Q84 138 26 138Q-14 136 -58 106Q-108 62 -112 -18z',
        'M-112 -18Q-118 -142 0 -140Q118 -142 112 -18Q114 42 92 80Q54 138 0 138Q-54 138 -92 80Q-114 42 -112 -18z')


JAW = ('M-112 -18Q-118 -142 8 -140Q114 -134 112 -22Q120 46 112 88Q94 142 30 142Q-26 140 -74 108Q-112 60 -112 -18z',
       'M-112 -18Q-118 -142 0 -140Q118 -142 112 -18Q116 52 102 92Q66 142 0 142Q-66 142 -102 92Q-116 52 -112 -18z')


def brow_line(x, y, angle, width, colour):
    rise = math.sin(math.radians(angle)) * width
    return line(f'M{n(x - width)} {n(y - rise)}Q{n(x)} {n(y - abs(rise) * .12 - 4)} {n(x + width)} {n(y + rise)}', colour, 13)


def eyes(one, p, t):
    """Eyes, lids, brows, and glasses."""
    f, dy = 53 * t, p['nod']
    gap = 47 - 19 * t
    lx, ly = p['look']
    wide = p['wide']
    lids = min(1, max(0, p['lids'], one['heavy'] * (1 - wide)))
    brow = one['brow'] if p['brow'] is None else p['brow']
    skin, hair = one['skin'], tone(one['hair'], .8)
    glow = one['glow']
    out = ''
    for i, x in enumerate((f - gap, f + gap)):
        rx, ry = (17 if i == 0 or t < .5 else 15), 22
        if lids >= .95:
            out += line(f'M{n(x - 19)} {n(dy + 4)}Q{n(x)} {n(dy + 15)} {n(x + 19)} {n(dy + 4)}', tone(skin, .45), 8)
        elif glow:
            form = f'M{n(x - 22)} {n(dy)}Q{n(x)} {n(dy - 27)} {n(x + 22)} {n(dy)}Q{n(x)} {n(dy + 25)} {n(x - 22)} {n(dy)}z'
            inner = disc(round(x + lx + 3 * t, 1), round(dy + ly, 1), 12, RED) + disc(round(x + lx + 3 * t, 1), round(dy + ly, 1), 5, INK)
            lid = path(f'M{n(x - 30)} {n(dy - 40)}H{n(x + 30)}V{n(dy - 25 + 42 * lids)}H{n(x - 30)}z', tone(skin, .86)) if lids > .05 else ''
            out += path(form, '#ffffff') + cut(form, inner + lid)
        else:
            if wide:
                out += oval(round(x, 1), round(dy, 1), round(rx + 9 * wide, 1), round(ry + 8 * wide, 1), '#f4f8f7')
            k = 1 - .42 * wide
            top = dy - ry + 2 * ry * lids * .9
            ball = oval(round(x + lx, 1), round(dy + ly, 1), round(rx * k, 1), round(ry * k, 1),
                one['iris'] if one['iris'] != INK else '#191615') + disc(round(x + lx - 5 * k, 1), round(dy + ly - 8 * k, 1), round(4.5 * k, 1), '#ffffff',
                'opacity=".85"')
            if lids > .05:
                form = f'M{n(x - 40)} {n(top)}H{n(x + 40)}V{n(dy + 60)}H{n(x - 40)}z'
                out += cut(form, ball) + line(f'M{n(x - rx - 3)} {n(top + 1)}H{n(x + rx + 3)}', tone(skin, .5), 7)
            else:
                out += ball
                if one['lashes']:
                    out += line(f'M{n(x - rx + 1)} {n(dy - ry * .6)}l-12 -9' if i == 0 else f'M{n(x + rx - 1)} {n(dy - ry * .6)}l10 -9', '#191615', 7)
        inner_end = -1 if i and (t <= .55 or brow < 0) else 1
        out += brow_line(x + (i * 5 - 3) * t, dy - 44 - p['lift'], brow * 3.4 * inner_end, 21 if t > .5 else 24, hair)
    if one['spectacles']:
        out += spectacles(one, f, gap, dy, t, p['glint'])
    return out


def spectacles(one, f, gap, dy, t, glint=0):
    rim, glass = (INK, RED) if one['glow'] else (one['glasses'] or INK, '#ffffff')
    out = ''
    for i, x in enumerate((f - gap - 3, f + gap + 3)):
        rx = 33 if i == 0 or t < .5 else 27
        out += oval(round(x, 1), round(dy + 1, 1), rx, 34, glass, f'opacity="{.4 if one["glow"] else .2}"')
        if glint:                                        # the light falls full on them
            out += oval(round(x, 1), round(dy + 1, 1), rx, 34, '#ffffff', f'opacity="{n(.85 * glint)}"')
        out += f'<ellipse cx="{n(x)}" cy="{n(dy + 1)}" rx="{rx}" ry="34" fill="none" stroke="{rim}" stroke-width="7"/>'
        out += path(f'M{n(x - 17)} {n(dy - 19)}L{n(x - 4)} {n(dy - 26)}L{n(x - 15)} {n(dy + 16)}L{n(x - 22)} {n(dy + 6)}z', '#ffffff', 'opacity=".35"')
    out += line(f'M{n(f - gap + 28)} {n(dy - 4)}Q{n(f)} {n(dy - 12)} {n(f + gap - 24)} {n(dy - 4)}M{n(f - gap - 36)} {n(dy - 4)}L{n(-104 + 30 * t)} {n(dy - 10)}', rim, 7)
    return out if t > .5 else out + line(f'M{n(f + gap + 36)} {n(dy - 4)}L{n(104 + 8 * t)} {n(dy - 10)}', rim, 7)


def nose(one, p, t):
    skin, dy = one['skin'], p['nod'] * .9
    f, out = 53 * t, 50 * t * one['nose']
    if t > .6:                                           # it stands out over the edge of the face
        return (path(f'M{n(96 + 4 * t)} {n(dy - 30)}L{n(90 + out)} {n(dy + 14)}Q{n(95 + out)} {n(dy + 33)} {n(74 + out)} {n(dy + 36)}L{n(88 + 8 * t)} {n(dy + 40)}z', skin)
                + path(f'M{n(92 + out * .98)} {n(dy + 23)}Q{n(90 + out * .98)} {n(dy + 34)} {n(74 + out)} {n(dy + 36)}L{n(84 + 8 * t)} {n(dy + 40)}L{n(86 + 12 * t)} {n(dy + 22)}z', tone(skin, .84)))
    return path(f'M{n(f * 1.15 - 2)} {n(dy - 16)}L{n(f * 1.6 + 17)} {n(dy + 32)}Q{n(f * 1.6)} {n(dy + 44)} {n(f * 1.6 - 19)} {n(dy + 32)}z', tone(skin, .83))


def ear(one, x, y, factor=.9):
    skin = tone(one['skin'], factor)
    return oval(x, y, 17, 28, skin) + line(f'M{n(x - 5)} {n(y - 10)}Q{n(x + 9)} {n(y - 6)} {n(x + 1)} {n(y + 10)}', tone(skin, .72), 4.5)


def head(one, p):
    """The head about the point between the eyes."""
    if p['back']:
        return head_behind(one)
    t = abs(p['turn'])
    f, dy = 53 * t, p['nod']
    skin, cut_name = one['skin'], one['cut']
    form = morph(morph(*JAW, t), morph(*FACE, t), one['jaw'])
    out = hair_behind(one, t)
    near_ear, far_ear = ('', '') if cut_name == 'long' else (ear(one, round(-112 + 48 * t), round(10 + 4 * t)), ear(one, round(112 - 6 * t), 10) if t < .5 else '')
    from_front = t < .25
    if not from_front:
        out += far_ear
    elif cut_name == 'curly':                            # the curls fall over them
        out += near_ear + far_ear
    out += path(form, skin) + cut(form, path(morph('M-200 -200H-26Q-74 0 -8 200H-200z', 'M-200 -200H-34Q-62 0 -22 200H-200z', t), tone(skin, .86)))
    if one['cheeks']:
        out += cut(form, oval(f - 52 + 8 * t, dy + 44, 20, 13, '#e58f7c', 'opacity=".4"') + oval(f + 54 - 10 * t, dy + 44, 20, 13, '#e58f7c', 'opacity=".4"'))
    if one['freckles']:
        out += ''.join(disc(round(f + x, 1), round(dy + y, 1), 3.6, tone(skin, .76)) for x, y in ((-50, 34), (-36, 42), (-22, 35), (26, 36), (40, 42), (-34, 27)))
    beard = one['cut'] == 'beard'
    if one['stubble']:
        out += cut(form, path(morph('M-120 60Q-40 96 20 50Q60 30 128 46V160H-120z', 'M-120 50Q-60 70 0 46Q60 70 120 50V160H-120z', t), one['hair'], 'opacity=".3"'))
    if cut_name == 'bald':
        out += path(morph('M-6 104Q60 150 108 92L110 114Q88 160 30 160Q0 150 -6 104z', 'M-62 104Q0 150 62 104L60 132Q30 164 0 164Q-30 164 -60 132z', t), one['hair'])
    if beard:
        whiskers = morph('M-86 34Q-30 70 28 54Q80 40 114 54Q130 182 38 194Q-74 176 -86 34z', 'M-108 30Q-50 74 0 54Q50 74 108 30Q118 190 0 196Q-118 190 -108 30z', t)
        out += split(whiskers, one['hair'], -12, 14, .78)
    lips = one.get('lips') or (tone(skin, .7) if beard else mix(skin, '#5a2018', .62))
    form_of = MOUTHS[p['mouth'] or one['mouth']]
    mouth = line(form_of[0], lips, 10) if len(form_of) == 1 else (
        path(form_of[0], form_of[1]) + (path(form_of[2], '#f4f8f7') if len(form_of) > 2 else '') + (path(form_of[3], '#b5483f') if len(form_of) > 3 else '')
        + path(form_of[0], 'none', f'stroke="{lips}" stroke-width="7" stroke-linejoin="round"'))
    if (p['mouth'] or one['mouth']) in ('teeth', 'grin'):
        mouth += line('M-17 -11V20M1 -10V23M19 -12V20' + ('M-34 3H35' if p['mouth'] == 'teeth' else ''), '#9db3b0', 4)
    out += at(round(60 * t, 1), round(80 + dy * .8, 1), mouth, 0, 1 - .08 * t, 1)
    out += nose(one, p, t)
    if one['moustache']:
        out += at(round(64 * t, 1), round(60 + dy * .85, 1),
            path('M-46 10Q-34 -18 -4 -13L2 -10L8 -13Q38 -17 48 9Q30 0 14 4Q4 8 0 3Q-4 8 -14 5Q-32 2 -46 10z', one['hair']), 0, 1 - .1 * t, 1)
    out += eyes(one, p, t)
    out += hair_over(one, t, dy)
    if not from_front:
        out += near_ear
    elif cut_name != 'curly':
        out += at(-8, 0, near_ear) + at(232, 0, far_ear, 0, -1, 1)
    if p['tears'] or one['tears']:
        out += tears(one, p['tears'] or .25, p['nod'], t)
    if p['sweat']:
        out += path('M-30 -58q-15 25 0 31q15 -6 0 -31z', '#9fd7ee') + path('M142 -58q-13 22 0 27q13 -5 0 -27z', '#9fd7ee')
    if p['smoke']:
        out += smoke(p['smoke'], 60 * t + 34)
    if p['glasses'] > .5:
        gap = 47 - 19 * t
        y = dy - 6
        out += path(f'M{n(f - gap - 36)} {n(y - 20)}h62q4 46 -28 48q-32 -4 -34 -48zM{n(f + gap - 24)} {n(y - 20)}h54q0 46 -28 48q-28 -4 -26 -48z',
            INK) + line(f'M{n(f - gap + 20)} {n(y - 16)}H{n(f + gap - 20)}M{n(f - gap - 34)} {n(y - 14)}L-78 {n(y - 20)}', INK, 8)
    return out


def smoke(gone, x):
    """A breath of smoke, from the lips away, thinner and thinner."""
    out = ''
    for i in range(5):
        k = gone * 1.5 - i * .16
        if 0 < k < 1.2:
            out += disc(round(x + 24 + 150 * k + 9 * i, 1), round(84 - 120 * k * k - 6 * i, 1), round(12 + 40 * k, 1), '#dfe9e8', f'opacity="{max(0, .62 - .5 * k):.2f}"')
    return out


def tears(one, run, dy, t):
    f, gap = 53 * t, 47 - 19 * t
    out = ''
    for x, shift in ((f - gap, 0), (f + gap, .5)):
        k = (run + shift) % 1
        out += line(f'M{n(x - 2)} {n(dy + 26)}V{n(dy + 46 + 30 * k)}', '#9fd7ee', 9,
            'opacity=".85"') + path(f'M{n(x - 2)} {n(dy + 40 + 34 * k)}q-13 24 0 30q13 -6 0 -30z', '#9fd7ee')
    return out


def hair_behind(one, t):
    hair = tone(one['hair'], .76)
    if one['cut'] == 'long':
        return path(morph('M-122 -50Q-176 150 -134 300Q-60 306 -6 160H-6Q-8 100 -12 40Q-16 -30 -20 -100z', 'M-130 -50Q-170 140 -140 290Q-62 300 -74 112H74Q62 300 140 290Q170 140 130 -50z', t),
            hair)
    return ''


SHORT = ('M-124 43Q-155 -180 12 -176Q140 -170 120 -60L112 -70Q104 -78 88 -88Q20 -112 -43 -81Q-64 -37 -72 31z',
         'M-124 25Q-155 -177 0 -177Q155 -177 124 25L102 6Q106 -60 62 -86Q-30 -124 -87 -68Q-98 -40 -102 6z')


def hair_over(one, t, dy):
    hair, kind = one['hair'], one['cut']
    dy = dy * .5
    shade = lambda form, x=-54, factor=.76: split(form, hair, x, 22, factor)
    if kind in ('short', 'beard', 'bun'):
        return (disc(round(-96 * t, 1), -176, 58, tone(hair, .8)) if kind == 'bun' else '') + shade(morph(*SHORT, t))
    if kind == 'long':
        return shade(morph('M-132 120Q-176 -186 12 -182Q140 -172 121 -52Q60 -120 -34 -82Q-62 -30 -84 150z',
                           'M-132 120Q-176 -184 0 -184Q176 -184 132 120Q116 -60 0 -112Q-116 -60 -84 150z', t))
    if kind == 'mop':
        return shade(morph('M-120 50Q-164 -196 14 -196Q156 -186 134 -24L104 -58L78 -18L44 -58L6 -20L-26 -54L-60 -12L-76 40z',
                           'M-124 44Q-168 -196 0 -196Q168 -196 126 44L104 -30L70 -54L36 -16L2 -50L-34 -16L-68 -54L-102 40z', t))
    if kind == 'spiky':
        return shade(morph('M-116 48L-152 -40L-124 -58L-156 -136L-96 -134L-92 -210L-28 -172L18 -230L52 -172L120 -200L116 -138L160 -112L122 -62Q40 -112 -43 -78Q-64 -36 -74 36z',
                           'M-122 30L-152 -50L-122 -68L-142 -146L-82 -140L-62 -214L-8 -172L42 -226L66 -168L128 -186L122 -128L156 -96L122 30L102 -40Q10 -118 -94 -62Q-100 -36 -102 10z', t))
    if kind == 'curly':
        spots = [((-106, -38, 56), (-118, -40, 48)), ((-92, -112, 62), (-86, -112, 58)), ((-26, -154, 62), (-24, -152, 62)), ((48, -152, 58), (44, -152, 62)),
                 ((106, -104, 44), (98, -108, 54)), ((-104, 20, 40), (-122, 8, 30)), ((124, -60, 0), (120, -40, 46))]
        places = [tuple(round(a * t + b * (1 - t), 1) for a, b in zip(*pair)) for pair in spots]
        out = ''.join(disc(x, y, r, hair) for x, y, r in places if r > 8)
        return out + ''.join(disc(round(x - 9, 1), y + 9, round(r * .66, 1), tone(hair, .84)) for x, y, r in places[:3] + places[5:6])
    if kind == 'bald':
        return path(morph('M-122 52Q-138 -44 -104 -72Q-86 -40 -70 40z', 'M-122 40Q-134 -40 -112 -66Q-102 -30 -102 40z', t),
            hair) + ('' if t > .5 else path('M122 40Q134 -40 112 -66Q102 -30 102 40z', hair))
    sides = path(morph('M-118 46Q-134 -50 -118 -98L-54 -88L-74 34z', 'M-122 34Q-134 -50 -118 -92L-94 -80L-102 24z', t),
        hair) + ('' if t > .5 else path('M122 34Q134 -50 118 -92L94 -80L102 24z', hair))
    if kind == 'cap':
        cloth = one['accent']
        form = morph('M-128 -46Q-138 -190 6 -190Q134 -186 126 -66Q4 -100 -128 -46z', 'M-128 -46Q-138 -190 0 -190Q138 -190 128 -46Q0 -104 -128 -46z', t)
        peak = morph('M54 -92Q150 -98 226 -58Q226 -40 196 -38Q110 -66 24 -62z', 'M-92 -76Q0 -116 92 -76Q126 -30 112 -24Q0 -74 -112 -24Q-126 -30 -92 -76z', t)
        return sides + split(form, tone(cloth, 1.15), -40, 20, .72) + path(peak, tone(cloth, 1.6)) + disc(6, -188, 10,
            tone(cloth, 1.6)) + line(morph('M6 -186Q60 -150 74 -88', 'M0 -186Q0 -150 0 -100', t), tone(cloth, .8), 4)
    if kind == 'hat':
        felt = one.get('hat', '#2d3438')
        crown = morph('M-122 -96Q-136 -246 10 -246Q140 -246 128 -98Q4 -136 -122 -96z', 'M-124 -96Q-138 -246 0 -246Q138 -246 124 -96Q0 -136 -124 -96z', t)
        brim = morph('M-196 -92Q-184 -116 -120 -122Q10 -158 130 -126Q196 -112 208 -78Q208 -56 176 -58Q20 -108 -158 -58Q-202 -60 -196 -92z',
            'M-202 -92Q-190 -118 -120 -124Q0 -154 120 -124Q190 -118 202 -92Q200 -62 162 -66Q0 -108 -162 -66Q-200 -62 -202 -92z', t)
        return (sides + path(morph('M-70 -84Q30 -116 122 -78L116 -46Q30 -80 -66 -48z', 'M-106 -80Q0 -112 106 -80L104 -50Q0 -80 -104 -50z', t), '#000000', 'opacity=".2"')
            + split(crown, felt, -46, 16, .76)
                + split(morph('M-124 -132Q6 -170 130 -132V-100Q6 -138 -123 -98z', 'M-126 -132Q0 -170 126 -132V-98Q0 -138 -126 -98z', t), one['accent'], -46, 16, .72)
                + split(brim, felt, -70, 26, .76))
    return sides


def head_behind(one):
    """Seen from behind: all hair or hat."""
    hair, kind, skin = one['hair'], one['cut'], one['skin']
    out = ear(one, -114, 12, .8) + ear(one, 114, 12, .9)
    skull = 'M-112 -10Q-122 -142 0 -140Q122 -142 112 -10Q108 128 0 134Q-108 128 -112 -10z'
    if kind == 'cap':
        cloth = one['accent']
        return (out + path(skull, tone(skin, .8)) + path('M-114 -40Q-112 84 -70 96H70Q112 84 114 -40z', hair)
            + split('M-128 -20Q-138 -190 0 -190Q138 -190 128 -20Q0 20 -128 -20z', tone(cloth, 1.15), -40, 20, .72)
                + path('M-44 -6Q0 -54 44 -6Q0 6 -44 -6z', hair) + line('M-46 0Q0 14 46 0', tone(cloth, 1.6), 10) + line('M0 -186V-54', tone(cloth, .8), 4))
    if kind == 'bald':
        return out + split(skull, tone(skin, .94), -40, 14, .84) + path('M-116 -20Q-116 96 -60 112H60Q116 96 116 -20Q60 40 0 40Q-60 40 -116 -20z', hair)
    return out + split('M-124 0Q-140 -178 0 -178Q140 -178 124 0Q116 120 60 128H-60Q-116 120 -124 0z', hair, -40, 16, .76)


# ------------------------------------------------------------------------------------------------- the figure
EYES = (12, -668)                # the point between the eyes of a standing figure
PIVOT = (-10, 128)               # and where the head turns on the neck, from there


def bust(who, p=None, extra='', behind='', only=None, **changes):
    """A whole half figure. only: something drawn about the point between the eyes, alone; or 'arm', the near arm alone in
    black, for a mask."""
    one, p = looks(who) if isinstance(who, str) or 'rise' not in who else who, pose(p, **changes)
    if one['light']:
        one = lit(one, *one['light'])
    lean = math.radians(p['lean'])
    sin, cos = math.sin(lean), math.cos(lean)

    def body(x, y):
        return p['x'] + x * cos - y * sin, p['y'] + y * cos + x * sin
    side = -1 if p['turn'] < 0 else 1
    px, py = body(EYES[0] + PIVOT[0], EYES[1] + PIVOT[1])
    px, py = px + p['head'][0], py + p['head'][1]
    face = one['face']
    tilt = p['tilt'] + p['lean'] * .4
    def placed(inner):
        return f'<g transform="translate({pt((px, py))}) rotate({n(tilt)}) scale({n(side * face)} 1) translate({-PIVOT[0]} {-PIVOT[1]})">{inner}</g>'
    if only == 'arm':
        inner = re.sub('#[0-9a-f]{6}', '#000000', arm(one, p, 'near', body(NEAR[0], NEAR[1] - p['shrug'])))
    elif only is not None:
        inner = placed(only)
    else:
        near, far = body(NEAR[0], NEAR[1] - p['shrug']), body(FAR[0], FAR[1] - p['shrug'])
        shoulders = path(f'M-64 -470Q-122 {n(-452 - p["shrug"])} -146 {n(-400 - p["shrug"])}L144 {n(-400 - p["shrug"])}Q120 {n(-452 - p["shrug"])} 76 -470z',
            tone(one['top'], .8)) if p['shrug'] > 2 else ''
        def upright(drawn):
            return f'<g transform="translate({pt((p["x"], p["y"]))}) rotate({n(p["lean"])}) translate(0 -{RAISED})">{drawn}</g>'
        trunk = upright(shoulders + chest(one, p['back']))
        a, b, c, d = body(-46, -470), body(64, -470), (px + 58, py - 34), (px - 46, py - 34)
        neck = path(f'M{pt(a)}L{pt(d, c, b)}Q{pt(body(10, -428), a)}z', tone(one['skin'], .76))
        far_arm, near_arm = arm(one, p, 'far', far), arm(one, p, 'near', near)
        parts = [far_arm if not p['far_front'] else '', trunk, neck, far_arm if p['far_front'] == 1 else '', near_arm if p['near_under'] else '', placed(head(one, p)),
            far_arm if p['far_front'] == 2 else '', '' if p['near_under'] else near_arm, upright(hoodie_pocket(one['top'])) if p['near_hand'] == 'pocket' else '']
        if p['back']:
            parts = [far_arm, near_arm, neck, trunk, placed(head(one, p))]
        inner = ''.join(parts)
    size = one['size']
    return f'<g transform="translate(0 {n(-590 * (1 - size) - one["rise"])}) scale({size:g})">{behind}{inner}{extra}</g>'


def portrait(who, form, size=.41, y=-16, **pose_of):
    """Head and shoulders inside a frame, around 0,0: the same face as in an interrogation, all heads at one height."""
    return cut(form, f'<g transform="translate(0,{y}) scale({size}) translate(-26,668)">{bust(looks(who, rise=0, size=1), **pose_of)}</g>')


def lit(one, light, share):
    """The same person under coloured light."""
    return {part: mix(value, light, share) if isinstance(value, str) and value.startswith('#') and part not in ('iris', 'glasses') else value for part,
        value in one.items()}
