"""Flat figures made of parts. A character is a row of looks, a pose is a handful of numbers, so any character can
take any pose, and a movement is a few poses with everything between them worked out.

    person('ken')                                 stands, faces right, origin mid-body, soles at y 160
    person('ken', walk(frame))                    frame 0 to 7 of a walk
    person('ken', pose(near=raised), d=-1)        another pose, seen from the other side
    person(ghost('ken'), SIT)                     as he looks in his own dreams: black with red eyes
    person('ken', play([(0, STAND), (4, SIT)], frame))    moves from one pose to the next

All places are in pixels of the unscaled figure, x to where it looks, y down.
"""
import math
import re

from svg import INK, RED, at, box, disc, line, mix, oval, path, tone

# ---------------------------------------------------------------------------------------------- characters
# top, legs, accent, skin, hair: colours. cut: hair or hat. wear: clothes. tall, wide: size against the common figure.
CAST = {
    'quorvin': dict(top='#2a3136', legs='#20272b', accent=RED, hair='#241c1b', cut='hat', wear='coat', iris=RED, moustache=True, glasses='#1b1b1b',
                    glow=True, nose=1.15),
    'dadar': dict(top='#e6dfc8', legs='#3a4a55', accent='#1f6f78', hair='#7a2f24', cut='bun', wear='coat',
                  tall=.94, wide=.94, nose=.8),
    'ken': dict(top='#5b6f8a', legs='#2b3440', accent='#dfe9ee', hair='#1d1a1a', cut='short', wear='hoodie',
                tall=1.02, mouth='sad', brow=-5, nose=1.1),
    'sean': dict(top='#b8552f', legs='#40302a', accent='#f2e2c4', hair='#d8a24a', cut='short', wear='jacket',
                 tall=1.06, mouth='smirk', nose=.9),
    'zozi': dict(top='#6a4b8a', legs='#2d2438', accent='#ffd34f', hair='#e6f1f3', cut='curly', wear='jacket',
                 skin='#b98562', mouth='smile', glasses='#ffd34f', nose=1.15),
    'eliot': dict(top='#3d7a5a', legs='#2c3a33', accent='#c9e265', hair='#a0522d', cut='mop', wear='hoodie',
                  tall=.8, wide=.88, brow=-5, mouth='small', nose=.55),
    'paul': dict(top='#6f6a5d', legs='#3f3b35', accent='#a7683a', hair='#cfd3d1', cut='bald', wear='cardigan',
                 tall=.96, wide=1.14, brow=-4, nose=1.2),
    'robin': dict(top='#c2708a', legs='#4b2f3a', accent='#6f4a63', hair='#5a3a2a', cut='long', wear='dress', tall=.95, brow=-5, nose=.75),
    'adam': dict(top='#8a8f3c', legs='#36402e', accent='#23282b', hair='#1d1a1a', cut='cap', wear='jacket',
                 skin='#8d5a3c', tall=1.04, brow=4),
    'benji': dict(top='#f0a23a', legs='#3b4f6b', accent='#fff2cf', hair='#a39a8e', cut='bald', wear='apron', moustache=True,
                  tall=.86, wide=.92, brow=-4, nose=.65),
    'alex': dict(top='#dfe9ee', legs='#56606b', accent='#2f7fb3', hair='#3b2c28', cut='beard', wear='jacket',
                 tall=1.08, wide=1.08, brow=3, nose=1.15),
    'zach': dict(top='#2f4d6b', legs='#222c38', accent='#ff8a3c', hair='#d8642f', cut='spiky', wear='hoodie',
                 tall=.98, wide=.92, brow=4, mouth='smirk', nose=.85),
    'reuben': dict(top='#46302a', legs='#2a211f', accent='#b99a5b', hair='#9a9c99', cut='beard', wear='apron',
                   tall=1, wide=1.14, nose=1.22),
    'olivia': dict(top='#2d8c8a', legs='#e9c4a6', accent='#f2e2c4', hair='#e2b45a', cut='long', wear='dress',
                   tall=.98, brow=-4, mouth='small', nose=.65),
    'josh': dict(top='#8a3b2f', legs='#33373b', accent='#1b1b1b', hair='#3a2a22', cut='long', wear='jacket',
                 tall=1.05, wide=.95, stubble=True, brow=-3, nose=1.12),
    'emilia': dict(top='#93b7c9', legs='#2e3f52', accent='#f3c77a', hair='#2e2330', cut='bob', wear='shirt',
                   skin='#d9a982', tall=.95, wide=1.02, glasses='#1b1b1b', brow=3, nose=.8),
    'marry': dict(top='#f4f8f7', legs='#7f9db0', accent='#5fb3a8', hair='#c9793b', cut='tail', wear='overall',
                  tall=.97, wide=.96, mouth='smile', nose=.7),
    'justine': dict(top='#f1cf5b', legs='#2b2b33', accent='#fff6df', hair='#f6e3b4', cut='wave', wear='fur',
                    tall=1, wide=.96, glasses='#1b1b1b', shades=True, mouth='smile', nose=.75),
    'chief': dict(top='#33507a', legs='#24344f', accent='#e8c15a', hair='#6b4a35', cut='peaked', wear='uniform',
                  tall=1.06, wide=1.2, moustache=True, nose=1.3),
    'rebecca': dict(top='#d8d2ea', legs='#e9c4a6', accent='#8f7fb8', hair='#191419', cut='long', wear='dress',
                    skin='#f0d6c4', tall=.97, nose=.7),
}
CAST['zozi_og'] = CAST['zozi']
CAST['zozi_ng'] = dict(CAST['zozi'], top='#a08cc4', accent='#2d2438', legs='#3d3554', wear='cardigan', glasses=None,
                       mouth='flat')
CAST['olivia_cry'] = dict(CAST['olivia'], mouth='sad', tears=True)
CAST['alex_towel'] = dict(CAST['alex'], wear='bare', top='#e9c4a6', legs='#e9c4a6', accent='#f4f8f7', shoes='#e9c4a6')
CAST['quorvin_dream'] = dict(CAST['quorvin'], top='#e6f1f3', legs='#afc4c1', skin='#dfe8ee', hair='#7fa39f',
                             cut='short', shoes='#56837a')

RIM = '#87a7ab'            # the moon stands behind and to the right of everybody
PLAIN = dict(nose=1, top='#8fb0a9', legs='#33474a', accent='#f3c77a', skin='#e9c4a6', hair='#241c1b', cut='short',
             wear='jacket', tall=1, wide=1, iris=INK, glow=False, mouth='flat', brow=0, shoes='#151a1a', glasses=None,
             shades=False, moustache=False, stubble=False, faceless=False, tears=False)


def looks(who, **changes):
    """A character's row: by name, or a row of one's own; changes go on top."""
    return {**PLAIN, **(CAST[who] if isinstance(who, str) else who), **changes}


def lit(who, light, share):
    """The same character under coloured light, or in the dark: every colour moves towards it."""
    return {part: mix(value, light, share) if isinstance(value, str) and value.startswith('#') and part != 'iris' else value
            for part, value in looks(who).items()}


def ghost(who, ground='#23282b', **changes):
    """The same shape as it is inside a mind: one dark colour, red accent and eyes."""
    one = looks(who)
    return {**one, 'top': ground, 'legs': tone(ground, .8), 'skin': ground, 'hair': tone(ground, 1.25), 'accent': RED,
            'iris': RED, 'glow': True, 'lips': '#94112f', 'shoes': tone(ground, .6), 'glasses': None, **changes}


def stone(who, colour, **changes):
    """The same shape in tones of one colour: a statue, a shadow, a figure far away."""
    one = looks(who)
    return {**one, 'top': colour, 'legs': tone(colour, .85), 'skin': tone(colour, 1.12), 'hair': tone(colour, .7),
            'accent': tone(colour, 1.25), 'iris': tone(colour, .4), 'glow': False, 'lips': tone(colour, .62), 'shoes': tone(colour, .6), 'glasses': None, **changes}


# ---------------------------------------------------------------------------------------------------- poses
UPPER, FORE = 55, 50          # arm
THIGH, SHIN = 52, 52.4        # leg
NEAR, FAR = (25, -84), (-24, -84)          # shoulders of the standing figure


def arm(angle, bend=0, fore=1):
    """Where elbow and wrist are, from the shoulder. 0 hangs down, 90 points ahead; bend lifts the forearm further."""
    a, b = math.radians(angle), math.radians(angle + bend)
    ex, ey = UPPER * math.sin(a), UPPER * math.cos(a)
    return ex, ey, ex + fore * FORE * math.sin(b), ey + fore * FORE * math.cos(b)


def hand_at(x, y, ex, ey, shoulder=NEAR):
    """An arm by places on the figure: the wrist at x, y and the elbow at ex, ey."""
    return ex - shoulder[0], ey - shoulder[1], x - shoulder[0], y - shoulder[1]


def far_at(x, y, ex, ey):
    return hand_at(x, y, ex, ey, FAR)


STAND = dict(
    x=0, y=0,                     # pelvis, against its place when standing
    lean=0,                       # upper body, degrees forwards
    side=0,                       # 0 half turned to us, 1 seen from the side
    near=arm(14, -20), far=arm(-16, 14),
    near_hand='hand', far_hand='hand', near_holds='', far_holds='',
    far_front=0,                  # 1: the far arm lies over the chest
    near_foot=(23, 0, 0), far_foot=(-17, 0, 0),     # ankle's x, sole over the floor, toe up in degrees
    nod=0, head=(0, 0),           # head: degrees down, and pushed by pixels
    look=(0, 0), lids=0,          # where the eyes go, and eyelids, 0 open to 1 shut
    brow=None, mouth=None,        # brow 9 furious to -9 afraid, mouth one of MOUTHS; None: the character's own
    lips='',                      # what hangs between them
    sway=0, lift=0,               # hem of a coat or dress: blown back, blown up
    sit=0,                        # 1: long clothes lie over the thighs
    view='side',                  # side, front or back
    shadow=0,
)


def changed(base, **changes):
    """A pose that differs from another one in what is named."""
    unknown = set(changes) - set(base)
    if unknown:
        raise KeyError(f'no such part of a pose: {unknown}')
    return {**base, **changes}


def pose(base=None, **changes):
    return changed(base or STAND, **changes)


def blend(a, b, share):
    """A number or place between two; what cannot be between (a hand's shape, a mouth) changes half-way."""
    if isinstance(a, tuple) and isinstance(b, tuple):
        return tuple(blend(p, q, share) for p, q in zip(a, b))
    if isinstance(a, (int, float)) and isinstance(b, (int, float)):
        return a + (b - a) * share
    return b if share >= .5 else a


def swing(a, b, share):
    """An arm between two: it turns in its joints, the short way round, and keeps its length."""
    out = []
    for (ax, ay), (bx, by) in (((a[0], a[1]), (b[0], b[1])), ((a[2] - a[0], a[3] - a[1]), (b[2] - b[0], b[3] - b[1]))):
        start, end = math.atan2(ax, ay), math.atan2(bx, by)
        end = start + (end - start + math.pi) % (2 * math.pi) - math.pi
        angle, size = blend(start, end, share), blend(math.hypot(ax, ay), math.hypot(bx, by), share)
        out += [size * math.sin(angle), size * math.cos(angle)]
    return out[0], out[1], out[0] + out[2], out[1] + out[3]


def tween(a, b, share):
    return {part: (swing if part in ('near', 'far') else blend)(a[part], b[part], share) for part in STAND}


def play(keys, frame):
    """The pose at a frame, from key poses [(frame, pose), ...] in order; before and after them the end ones hold."""
    for (start, a), (end, b) in zip(keys, keys[1:]):
        if frame < end:
            return tween(a, b, max(0, (frame - start) / (end - start)))
    return keys[-1][1]


def walk(frame, stride=1.0, base=None, swing=34, bounce=5, **changes):
    """A walk of eight frames. A planted foot goes back 40 x stride a frame, as fast as people walk over the floor.
    The near foot lands on frame 1, the far one on frame 5."""
    def foot(t):
        t %= 8
        ground = [(1, (62, 0, 16)), (2, (24, 0, 0)), (3, (-16, 0, 0)), (4, (-54, 0, -24)), (5, (-72, 3, -46)),
                  (6, (-42, 12, -38)), (7, (6, 16, -12)), (8, (50, 9, 14)), (9, (62, 0, 16))]
        if t < 1:
            t += 8
        for (s, a), (e, b) in zip(ground, ground[1:]):
            if s <= t <= e:
                x, h, turn = blend(a, b, (t - s) / (e - s))
                return x * stride, h * min(1, stride + .2), turn * min(1, stride + .2)
        return ground[0][1]
    turn = math.cos((frame - 1) / 8 * 2 * math.pi)          # 1: near foot ahead, so near arm back
    low = math.cos((frame - 1) / 4 * 2 * math.pi)           # 1: feet apart, body low
    reach = swing * min(1.15, .35 + .65 * stride)
    start = base or STAND
    return pose(start, **{**dict(
        side=.55, lean=start['lean'] + 3, y=bounce * (low + .6) * min(1, stride), near_foot=foot(frame), far_foot=foot(frame + 4),
        near=arm(-reach * turn + 2, 16 - 12 * turn), far=arm(reach * turn + 2, 16 + 12 * turn),
        sway=-7 + 5 * math.sin((frame - 1) / 4 * 2 * math.pi), nod=1.5 * low), **changes})


SIT = pose(x=-6, y=46, side=.3, near_foot=(52, 0, 0), far_foot=(32, 0, 0), near=hand_at(42, 22, 36, -28), far=far_at(32, 24, -22, -28), sit=1)
CROSSED = pose(near=hand_at(-16, -28, 40, -34), far=far_at(22, -34, -40, -34), far_front=1)
CHIN = pose(near=hand_at(31, -102, 50, -42), near_hand='fist', far=far_at(24, -36, -38, -34), far_front=1)
PHONE = pose(near=hand_at(6, -134, 52, -84), near_hand='fist', near_holds='phone')
POINT = pose(near=arm(86, 2), near_hand='point')
WAVE = pose(near=arm(112, 58), near_hand='open')
THUMB = pose(near=arm(38, 62), near_hand='thumb')
SHRUG = pose(near=arm(26, 66), far=arm(-40, -60), near_hand='open', far_hand='open')
DOWN = pose(lean=24, nod=14, near=arm(28, 4))


# ------------------------------------------------------------------------------------------ things in a hand
def cigarette(lit=1):
    return box(0, -2.5, 17, 4, '#f4f8f7') + (disc(18, -.5, 3, '#ff8a3c') if lit else '')


def notebook():
    return at(2, -6, box(-4, -18, 26, 32, '#3a2a27', 2) + box(0, -15, 20, 26, '#f4f8f7')
              + line('M3 -9h13M3 -3h13M3 3h9', '#8fa8a4', 2), -14)


HELD = {
    'cigarette': cigarette,
    'cigarette_out': lambda: cigarette(0),
    'lighter': lambda: box(-4, -12, 9, 15, '#c9ced0', 2) + path('M0 -13 Q-5 -20 1 -29 Q7 -20 3 -13z', '#f3c77a'),
    'notebook': notebook,
    'pen': lambda: line('M-9 -14L8 10', '#f4f8f7', 4),
    'phone': lambda: at(0, -4, box(-6, -15, 12, 27, '#1b1b1b', 3) + box(-4, -12, 8, 19, '#afe0e6'), 8),
    'camera': lambda: (box(-6, -20, 34, 24, '#1b1b1b', 4) + box(2, -27, 13, 9, '#2d3438', 2) + disc(24, -8, 8, '#56837a')
                       + disc(26, -8, 4, '#e6f1f3')),
    'tablet': lambda: at(0, 0, box(-8, -26, 36, 27, '#1b1b1b', 3) + box(-5, -23, 30, 21, '#9fd0d6'), 12),
    'glass': lambda: path('M-7 -22h15l-2 24h-11z', '#e6f1f3', 'opacity=".75"') + path('M-6 -11h13l-1.500 13h-10z', '#d99a3c'),
    'mug': lambda: box(-8, -16, 16, 19, '#e6f1f3', 2) + line('M8 -11q8 4 0 9', '#e6f1f3', 3),
    'cloth': lambda: path('M-10 -4 L12 -8 L18 12 L4 18 L-12 12z', '#e6f1f3') + path('M-10 -4 L2 -6 L4 18 L-12 12z', '#c4d3d2'),
    'bag': lambda: (line('M-7 2 Q0 -16 9 2', '#4a3226', 4) + path('M-20 2h42l4 34h-50z', '#8a5a3c')
                    + path('M-20 2h16l-2 34h-18z', '#6b4530') + box(-2, 10, 9, 8, '#f3c77a')),
    'bottle': lambda: path('M-5 4v-22l3 -6v-10h6v10l3 6v22z', '#56837a') + box(-5, -12, 12, 9, '#f4f8f7'),
    'shears': lambda: line('M-7 14Q-11 2 0 0Q11 2 7 14', '#e13d4c', 5) + path('M-3 2L-5 -34Q2 -24 4 0z', '#dfe5e6') + path('M3 2L7 -32Q-1 -22 -4 0z', '#aeb8ba') + disc(0, 0, 3, '#5b6a6d'),
    'butt': lambda: box(2, -2, 9, 4, '#f4f8f7') + box(2, -2, 4, 4, '#d99a3c'),
}


# --------------------------------------------------------------------------------------------------- drawing
def n(value):
    return f'{value:.1f}'.rstrip('0').rstrip('.') if abs(value) > .04 else '0'


def points(*pairs):
    return ' '.join(f'{n(x)} {n(y)}' for x, y in pairs)


def fill_path(parts, colour, extra=''):
    """parts: letters and places by turns, e.g. ['M', a, 'Q', b, c, 'L', d]."""
    return path(''.join(part if isinstance(part, str) else f'{n(part[0])} {n(part[1])} ' for part in parts) + 'z', colour, extra)


def ankle(x, height, turn):
    """Where the ankle is when the lowest corner of the turned shoe is at that height over the floor."""
    sin, cos = math.sin(math.radians(-turn)), math.cos(math.radians(turn))
    return x, 162 - height - max(-15 * sin + 12 * cos, 30 * sin + 12 * cos)


def knee(hip, ankle):
    """Where the knee is when it bends forwards; a leg that would have to be too long is straight."""
    dx, dy = ankle[0] - hip[0], ankle[1] - hip[1]
    far = math.hypot(dx, dy) or 1
    if far >= THIGH + SHIN:
        return hip[0] + dx * .5, hip[1] + dy * .5
    along = (THIGH ** 2 - SHIN ** 2 + far ** 2) / (2 * far)
    out = math.sqrt(max(0, THIGH ** 2 - along ** 2))
    return hip[0] + (dx * along + dy * out) / far, hip[1] + (dy * along - dx * out) / far


class Rig:
    """Where everything of one figure in one pose is: chest() and hips() take places of the standing figure there."""

    def __init__(self, p):
        self.p = p
        self.w = 1 - .2 * p['side']                         # the chest is narrower from the side
        self.px, self.py = p['x'], 44 + p['y']
        lean = math.radians(p['lean'])
        self.sin, self.cos = math.sin(lean), math.cos(lean)
        close = 1 - .72 * p['side']                         # and the shoulders and hips stand one behind the other
        self.near_shoulder = self.chest(NEAR[0] * close / self.w, NEAR[1])
        self.far_shoulder = self.chest(FAR[0] * close / self.w, FAR[1])
        self.near_hip = self.px + 16 * close + 2, self.py + 2
        self.far_hip = self.px - 15 * close, self.py + 2
        self.near_ankle, self.far_ankle = ankle(*p['near_foot']), ankle(*p['far_foot'])
        self.near_knee, self.far_knee = knee(self.near_hip, self.near_ankle), knee(self.far_hip, self.far_ankle)
        self.neck = self.chest(3, -104)

    def chest(self, x, y):
        x, y = x * self.w, y - 44
        return self.px + x * self.cos - y * self.sin, self.py + y * self.cos + x * self.sin

    def hips(self, x, y):
        return self.px + x * self.w, self.py + y - 44

    def turned(self, x, y):
        """An arm's place, from its shoulder, leans with the chest."""
        return x * self.cos - y * self.sin, y * self.cos + x * self.sin


def leg(rig, which, one):
    hip, joint, ankle = (getattr(rig, f'{which}_{part}') for part in ('hip', 'knee', 'ankle'))
    colour = one['legs'] if which == 'near' else tone(one['legs'], .72)
    turn = -rig.p[f'{which}_foot'][2]
    shoe = one['shoes'] if which == 'near' else tone(one['shoes'], .75)
    foot = at(round(ankle[0], 1), round(ankle[1], 1), path('M-14 -3H14Q29 0 31 12H-15z', shoe), round(turn))
    width = 24 if one['wear'] in ('dress', 'bare') and one['legs'] == one['skin'] else 28
    return line(f'M{points(hip)}L{points(joint)}L{points(ankle)}', colour, width, 'style="stroke-linecap:butt"') + foot


HANDS = {
    'hand': 'M-3 -8H9Q20 -6 20 2Q17 9 8 9H-3z',
    'fist': 'M-3 -9H9Q17 -8 17 0Q17 9 8 9H-3z',
    'open': 'M-3 -8H6L22 -11Q26 -8 22 -6L25 -3Q27 1 23 2L22 5Q22 9 17 8L8 9L5 16Q0 17 0 12L-3 8z',
    'point': 'M-3 -9H10L30 -8Q34 -5 30 -2L15 -1Q17 9 8 9H-3z',
    'thumb': 'M-3 -9H9Q17 -8 17 0Q17 9 8 9H-3zM1 -7L3 -23Q8 -27 11 -21L11 -6z',
    'thumb_back': 'M-3 -9H9Q17 -8 17 0Q17 9 8 9H-3zM1 7L3 23Q8 27 11 21L11 6z',
}


def limb(rig, which, one):
    """An arm with its hand and what that holds."""
    sx, sy = getattr(rig, f'{which}_shoulder')
    ex, ey, wx, wy = rig.p[which]
    (ex, ey), (wx, wy) = rig.turned(ex, ey), rig.turned(wx, wy)
    ex, ey, wx, wy = sx + ex, sy + ey, sx + wx, sy + wy
    front = which == 'near' or rig.p['far_front']
    top = mix(one['top'], '#ffffff', .07) if which == 'near' else tone(one['top'], .86 if front else .58)
    skin = one['skin'] if front else tone(one['skin'], .72)
    if one['wear'] in ('bare', 'apron') and one.get('sleeve') is None:
        sleeve = .0 if one['wear'] == 'bare' else .55
    else:
        sleeve = one.get('sleeve', 1)
    angle = math.degrees(math.atan2(wy - ey, wx - ex))
    out = []
    held = rig.p[f'{which}_holds']
    hx, hy = wx + 9 * math.cos(math.radians(angle)), wy + 9 * math.sin(math.radians(angle))
    if held:
        out.append(at(round(hx, 1), round(hy, 1), HELD[held]()))
    shape = HANDS[rig.p[f'{which}_hand']]
    flip = ',-1' if math.cos(math.radians(angle)) < -.2 else ''
    out.append(f'<g transform="translate({points((wx, wy))}) rotate({round(angle)}) scale(1{flip or ",1"})">{path(shape, skin)}</g>')
    butt = 'style="stroke-linecap:butt"'
    route = f'M{points((sx, sy))}L{points((ex, ey))}L{points((wx, wy))}'
    if sleeve < 1:                                      # a bare forearm
        out.append(line(route, skin, 16, butt))
        stop = (sx + (ex - sx) * .75, sy + (ey - sy) * .75) if sleeve else None
        if stop:
            out.append(disc(round(sx, 1), round(sy, 1), 11, top) + line(f'M{points((sx, sy))}L{points(stop)}', top, 23, butt))
        else:
            out.append(disc(round(sx, 1), round(sy, 1), 9, skin))
        return ''.join(out)
    shade = tone(top, .82)
    dx, dy = wx - sx, wy - sy
    size = math.hypot(dx, dy) or 1
    ox, oy = -dy / size * 5, dx / size * 5              # the second tone lies along the back of the arm
    if ox > 0 and abs(dy) > abs(dx):
        ox, oy = -ox, -oy                               # so that a hanging arm stands out from the chest
    if abs(dx) >= abs(dy) and oy < 0:
        ox, oy = -ox, -oy
    out.append(disc(round(sx, 1), round(sy, 1), 11, top) + line(route, top, 22, butt))
    out.append(line(f'M{points((sx + ox, sy + oy))}L{points((ex + ox, ey + oy))}L{points((wx + ox, wy + oy))}', shade, 12, butt))
    return ''.join(out)


def clothes(rig, one):
    """What covers the chest and hips; long clothes end in a hem that the pose can sway."""
    c, h, p = rig.chest, rig.hips, rig.p
    top, accent, wear = one['top'], one['accent'], one['wear']
    dark, darker = tone(top), tone(top, .6)
    back = p['view'] == 'back'
    out = []
    long = wear in ('coat', 'overall', 'fur')
    skirt = wear == 'dress'
    if (long or skirt) and not p['sit']:
        down = {'coat': 112, 'overall': 96, 'fur': 92, 'dress': 84}[wear] - p['lift']
        flare = {'coat': 60, 'overall': 47, 'fur': 50, 'dress': 52}[wear]
        reach = (rig.far_knee[0] + rig.far_ankle[0]) / 2, (rig.near_knee[0] + rig.near_ankle[0]) / 2
        floor = min(h(0, down)[1], 146)                 # a coat does not hang through the floor
        left = min(h(-flare + p['sway'] * 1.6, 0)[0], min(reach) - 15), floor - abs(p['sway']) * .6
        bent = 0 if skirt else max(rig.far_knee[0], rig.near_knee[0]) + 20          # a knee pushes the cloth ahead
        right = max(h(flare + p['sway'], 0)[0], max(reach) + 12, bent), floor - 4
        middle = (left[0] + right[0]) / 2, max(left[1], right[1]) + 14
        split = left[0] + (right[0] - left[0]) * .4, (left[1] + right[1]) / 2 + 7
        if skirt:
            out.append(fill_path(['M', c(-30, -92), 'Q', c(-30, -40), c(-26, -18), 'Q', h(-40, 46), left, 'Q', middle, right,
                                  'Q', h(40, 44), c(28, -18), 'Q', c(32, -50), c(32, -92), 'Q', c(0, -108), c(-30, -92)], top))
            out.append(fill_path(['M', c(-30, -92), 'Q', c(-30, -40), c(-26, -18), 'Q', h(-40, 46), left, 'L', split,
                                  'L', c(-8, -98)], dark))
        else:
            out.append(fill_path(['M', c(-36, -94), 'Q', c(-46, -10), left, 'Q', middle, right, 'Q', c(50, -14), c(38, -94),
                                  'Q', c(0, -112), c(-36, -94)], top))
            out.append(fill_path(['M', c(-36, -94), 'Q', c(-46, -10), left, 'L', split, 'L', c(-6, -50), 'L', c(-8, -103)], dark))
            if not back:
                hem = split[0] + (right[0] - split[0]) * .42, right[1] + 4
                out.append(line(f'M{points(c(13, -60))}L{points(c(11, 30))}L{points(hem)}', darker, 3.5))
    else:
        if (long or skirt) and p['sit']:                # the skirt lies over the thighs and hangs from the knee
            kx, ky = rig.near_knee
            out.append(fill_path(['M', c(-34, 10), 'L', h(-36, 62), 'L', (kx - 4, ky + 26), 'L', (kx + 18, ky + 20),
                                  'L', (kx + 14, ky - 15), 'L', c(30, 14)], top))
            out.append(fill_path(['M', h(-36, 46), 'L', h(-36, 62), 'L', (kx - 4, ky + 26), 'L', (kx + 2, ky + 2)], dark))
        edge = {'hoodie': 56, 'shirt': 50, 'apron': 48, 'bare': 40}.get(wear, 58)
        if wear == 'bare':
            edge = 44
        out.append(fill_path(['M', c(-35, -92), 'Q', c(-42, -20), h(-36, edge), 'Q', h(1, edge + 5), h(38, edge), 'Q', c(44, -20),
                              c(36, -92), 'Q', c(0, -111), c(-35, -92)], top))
        out.append(fill_path(['M', c(-35, -92), 'Q', c(-42, -20), h(-36, edge), 'L', h(-9, edge + 2), 'L', c(-5, -102)], dark))
    if back:
        if wear in ('coat', 'jacket', 'fur'):
            out.append(line(f'M{points(c(1, -92))}L{points(h(0, 52))}', darker, 3))
        return ''.join(out)
    out.append(DETAIL[wear](rig, one, dark, darker))
    return ''.join(out)


def lapels(rig, one, dark, darker):
    c = rig.chest
    return (fill_path(['M', c(-24, -104), 'L', c(8, -44), 'L', c(32, -102), 'L', c(24, -119), 'L', c(-18, -119)], one['accent'])
            + fill_path(['M', c(-30, -99), 'L', c(-26, -120), 'L', c(-8, -112), 'L', c(7, -50)], tone(one['top'], .86))
            + fill_path(['M', c(36, -97), 'L', c(30, -119), 'L', c(18, -112), 'L', c(10, -49)], tone(one['top'], 1.16)))


def open_neck(rig, one, dark, darker):
    c, h = rig.chest, rig.hips
    return (fill_path(['M', c(-14, -106), 'L', c(8, -54), 'L', c(24, -106)], one['accent'])
            + line(f'M{points(c(8, -54))}L{points(h(8, 57))}', darker, 3))


def hood(rig, one, dark, darker):
    c, h = rig.chest, rig.hips
    return (fill_path(['M', c(-31, -104), 'Q', c(0, -78), c(33, -102), 'Q', c(31, -82), c(2, -75), 'Q', c(-27, -80), c(-31, -104)],
                      tone(one['top'], .8))
            + fill_path(['M', h(-6, 14), 'L', h(28, 14), 'L', h(34, 42), 'L', h(-11, 42)], tone(one['top'], .86))
            + line(f'M{points(c(-4, -78))}L{points(c(-4, -48))}M{points(c(12, -78))}L{points(c(12, -52))}', one['accent'], 4))


def belt(rig, one, dark, darker):
    c = rig.chest
    return fill_path(['M', c(-27, -24), 'L', c(30, -24), 'L', c(29, -11), 'L', c(-26, -11)], one['accent'])


def buttons(rig, one, dark, darker):
    c, h = rig.chest, rig.hips
    spots = [c(9, -66), c(9, -34), c(9, -2), h(9, 30)]
    return (fill_path(['M', c(-14, -106), 'L', c(8, -74), 'L', c(26, -106)], tone(one['accent'], 1.1))
            + line(f'M{points(c(8, -74))}L{points(h(8, 57))}', darker, 3)
            + ''.join(disc(round(x, 1), round(y, 1), 3.4, one['accent']) for x, y in spots)
            + line(f'M{points(h(-30, 28))}L{points(h(-12, 28))}', darker, 3))


def tie(rig, one, dark, darker):
    c, h = rig.chest, rig.hips
    return (fill_path(['M', c(-16, -106), 'L', c(7, -84), 'L', c(28, -106), 'L', c(24, -92), 'L', c(8, -76), 'L', c(-12, -92)],
                      '#f4f8f7')
            + fill_path(['M', c(3, -86), 'L', c(12, -86), 'L', c(15, -40), 'L', c(8, -30), 'L', c(1, -40)], one['accent']))


def uniform(rig, one, dark, darker):
    c, h = rig.chest, rig.hips
    x, y = c(22, -64)
    return (tie(rig, dict(one, accent='#1b1b1b'), dark, darker)
            + fill_path(['M', h(-37, 30), 'L', h(40, 30), 'L', h(39, 44), 'L', h(-36, 44)], '#1b1b1b')
            + fill_path(['M', h(2, 30), 'L', h(16, 30), 'L', h(16, 44), 'L', h(2, 44)], one['accent'])
            + fill_path(['M', (x, y - 9), 'L', (x + 8, y - 4), 'L', (x + 6, y + 7), 'L', (x, y + 11), 'L', (x - 6, y + 7), 'L', (x - 8, y - 4)],
                        one['accent']))


def overall(rig, one, dark, darker):
    c = rig.chest
    return (fill_path(['M', c(-15, -106), 'L', c(8, -60), 'L', c(26, -106)], one['accent'])
            + fill_path(['M', c(18, -48), 'L', c(33, -47), 'L', c(33, -28), 'L', c(18, -29)], tone(one['top'], .84))
            + line(f'M{points(c(24, -56))}L{points(c(24, -40))}', one['accent'], 4))


def fur(rig, one, dark, darker):
    c = rig.chest
    tufts = [(-30, -98, 13), (-22, -88, 13), (-8, -78, 13), (7, -72, 13), (21, -80, 13), (33, -91, 13), (36, -101, 11)]
    return ''.join(disc(*(round(v, 1) for v in c(x, y)), r, one['accent']) for x, y, r in tufts)


def apron(rig, one, dark, darker):
    c, h = rig.chest, rig.hips
    return (line(f'M{points(c(-14, -104))}L{points(c(-12, -66))}M{points(c(27, -104))}L{points(c(27, -66))}', one['accent'], 5)
            + fill_path(['M', c(-15, -68), 'L', c(31, -68), 'L', c(36, -14), 'L', h(38, 84), 'L', h(-24, 84), 'L', c(-20, -14)], one['accent'])
            + fill_path(['M', c(-15, -68), 'L', c(3, -68), 'L', h(-2, 84), 'L', h(-24, 84), 'L', c(-20, -14)], tone(one['accent'], .78)))


def bare(rig, one, dark, darker):
    h, c = rig.hips, rig.chest
    return (line(f'M{points(c(-12, -52))}Q{points(c(-2, -44), c(8, -52))}M{points(c(14, -52))}Q{points(c(22, -45), c(30, -53))}',
                 tone(one['skin'], .8), 3)
            + fill_path(['M', h(-38, 22), 'L', h(40, 22), 'L', h(44, 96), 'L', h(-42, 96)], one['accent'])
            + fill_path(['M', h(-38, 22), 'L', h(-8, 22), 'L', h(-14, 96), 'L', h(-42, 96)], tone(one['accent'], .8)))


DETAIL = {'coat': lapels, 'jacket': open_neck, 'hoodie': hood, 'dress': belt, 'cardigan': buttons, 'shirt': tie,
          'uniform': uniform, 'overall': overall, 'fur': fur, 'apron': apron, 'bare': bare}


# ---------------------------------------------------------------------------------------------------- heads
# Drawn about the figure's own place of the head: chin at y -120, middle of the face at 4,-164.
FACE = {'side': 'M-32 -170Q-34 -208 6 -208Q40 -206 40 -172L{tip} -160L40 -156Q40 -122 8 -120Q-28 -124 -32 -170z',
        'front': 'M-33 -168Q-34 -208 4 -208Q42 -208 41 -168Q41 -122 4 -120Q-33 -122 -33 -168z'}
SHADE = {'side': 'M-32 -170Q-34 -208 -4 -208Q-20 -160 -2 -121Q-28 -128 -32 -170z',
         'front': 'M-33 -168Q-34 -208 -2 -208Q-16 -160 -4 -121Q-32 -126 -33 -168z'}
CAP = 'M-36 -150Q-46 -222 8 -220Q48 -218 42 -186Q16 -200 -10 -190Q-18 -176 -20 -154z'           # hair seen half from the side
CAP_FRONT = 'M-36 -156Q-46 -221 4 -221Q54 -221 44 -156L36 -162Q36 -186 22 -192Q-8 -204 -24 -186L-28 -162z'
SKULL = 'M-36 -152Q-46 -221 4 -221Q54 -221 44 -152Q38 -124 4 -121Q-30 -124 -36 -152z'            # all hair: from behind


def hair_behind(one, view):
    """Hair that hangs behind the neck, drawn before the head."""
    hair, dark = one['hair'], tone(one['hair'], .8)
    if one['cut'] == 'long':
        if view == 'side':
            return path('M-38 -176Q-52 -110 -40 -66Q-10 -72 4 -110L-6 -190z', dark)
        return path('M-40 -176Q-50 -110 -44 -72Q-20 -66 -14 -110H20Q28 -66 52 -72Q58 -110 48 -176z', dark)
    if one['cut'] == 'wave':
        return path('M-38 -180Q-62 -130 -44 -96Q-52 -80 -36 -74Q-8 -78 2 -118L-6 -190z' if view == 'side' else
                    'M-40 -180Q-60 -130 -46 -84Q-20 -76 -14 -118H22Q28 -76 54 -84Q68 -130 48 -180z', dark)
    if one['cut'] == 'tail':
        return path('M-32 -190Q-62 -190 -64 -150Q-64 -120 -48 -104Q-52 -140 -26 -168z', dark) if view == 'side' else ''
    return ''


def hair_over(one, view):
    hair, cut = one['hair'], one['cut']
    dark = tone(hair, .8)
    cap = {'side': CAP, 'front': CAP_FRONT, 'back': SKULL}[view]
    if view == 'back' and cut not in ('hat', 'cap', 'peaked', 'bald'):
        extra = ''
        if cut in ('long', 'wave'):
            extra = path('M-40 -170Q-46 -110 -40 -70Q4 -58 48 -70Q54 -110 48 -170z', hair)
        if cut == 'bun':
            extra = disc(4, -222, 19, dark)
        if cut == 'tail':
            extra = path('M-8 -180Q-14 -130 4 -100Q22 -130 16 -180z', dark)
        if cut == 'curly':
            extra = ''.join(disc(x, y, 19, hair) for x, y in ((-30, -176), (-26, -200), (4, -216), (34, -200), (40, -176)))
        return path(cap, hair) + extra
    if cut in ('short', 'long', 'wave', 'tail'):
        if cut in ('long', 'wave') and view == 'side':
            cap = 'M-38 -140Q-50 -224 8 -222Q50 -218 42 -180Q14 -198 -8 -186Q-18 -166 -22 -120z'
        if cut in ('long', 'wave') and view == 'front':
            cap = 'M-38 -116Q-50 -223 4 -223Q58 -223 46 -116L34 -150Q36 -184 4 -200Q-26 -184 -26 -150z'
        return path(cap, hair)
    if cut == 'bob':
        return path({'side': 'M-40 -126Q-52 -226 8 -224Q52 -220 44 -178Q26 -186 6 -182Q-10 -180 -12 -160L-16 -124z',
                     'front': 'M-42 -126Q-52 -226 4 -226Q60 -226 50 -126L34 -130L36 -178H-28L-26 -130z'}[view], hair)
    if cut == 'mop':
        return path({'side': 'M-38 -146Q-50 -226 8 -228Q56 -224 48 -172L36 -184L28 -170L16 -184L4 -172L-8 -184L-18 -150z',
                     'front': 'M-38 -150Q-50 -228 4 -228Q58 -228 46 -150L38 -174L26 -180L14 -168L2 -182L-12 -168L-26 -178z'}[view], hair)
    if cut == 'spiky':
        return path({'side': 'M-36 -150L-46 -178L-38 -186L-46 -210L-26 -208L-24 -232L-4 -218L10 -238L20 -218L42 -228L40 -208L52 -200L42 -186Q16 -198 -10 -190Q-18 -176 -20 -154z',
                     'front': 'M-36 -154L-46 -186L-34 -198L-34 -222L-14 -216L2 -238L18 -218L40 -226L42 -200L54 -186L44 -154L36 -176Q4 -204 -28 -176z'}[view], hair)
    if cut == 'bun':
        return disc(*{'side': (-30, -216), 'front': (4, -226)}[view], 20, dark) + path(cap, hair)
    if cut == 'bald':
        if view == 'back':
            return path('M-36 -170Q-36 -124 4 -121Q44 -124 44 -170L34 -156H-26z', hair)
        if view == 'front':
            return (path('M-36 -150Q-42 -176 -33 -186L-27 -152zM44 -150Q50 -176 41 -186L35 -152z', hair)
                    + path('M-15 -130Q4 -124 23 -130Q25 -104 4 -100Q-17 -104 -15 -130z', hair))
        return path('M-36 -148Q-40 -178 -30 -186L-18 -150z', hair) + path('M2 -130Q22 -124 40 -131Q43 -106 24 -100Q0 -106 2 -130z', hair)
    if cut == 'curly':
        spots = {'side': ((-30, -176, 18), (-26, -200, 20), (-4, -214, 20), (20, -214, 18), (38, -200, 14)),
                 'front': ((-34, -178, 16), (-28, -200, 19), (-6, -214, 20), (16, -214, 20), (36, -200, 19), (42, -178, 16))}
        return ''.join(disc(x, y, r, hair) for x, y, r in spots[view])
    if cut == 'beard':
        if view == 'front':
            return path(CAP_FRONT, hair) + path('M-33 -156Q-14 -144 4 -144Q22 -144 41 -156Q44 -100 4 -98Q-36 -100 -33 -156z', hair)
        return path(CAP, hair) + path('M-24 -150Q-6 -140 10 -146H42Q44 -108 14 -98Q-20 -104 -24 -150z', hair)
    sides = {'side': path('M-34 -150Q-40 -180 -34 -196L-14 -192L-20 -154z', hair),
             'front': path('M-35 -152Q-42 -180 -34 -194L-26 -190L-28 -156zM43 -152Q50 -180 42 -194L34 -190L36 -156z', hair),
             'back': path('M-36 -190Q-40 -136 -26 -130H34Q48 -136 44 -190z', hair)}[view]
    if cut == 'hat':
        felt = one.get('hat', '#2d3438')
        shift = {'side': 0, 'front': -1, 'back': -1}[view]
        return sides + at(shift, 0, path(
            'M-56 -190Q4 -208 66 -188Q68 -178 56 -178Q0 -194 -50 -178Q-62 -182 -56 -190zM-34 -190Q-36 -240 8 -238Q46 -240 44 -190Q4 -204 -34 -190z', felt)
            + path('M-34 -190Q-36 -236 -2 -238Q-14 -214 -10 -198z', tone(felt, .8))
            + path('M-35 -198Q4 -212 44 -198V-188Q4 -202 -35 -188z', one['accent']))
    if cut == 'cap':
        peak = {'side': 'M40 -192L72 -184Q72 -175 58 -175L-2 -180z', 'front': 'M-30 -190Q4 -200 38 -190Q48 -172 44 -170Q4 -186 -36 -170Q-40 -172 -30 -190z', 'back': ''}[view]
        return sides + path('M-38 -178Q-40 -224 6 -224Q46 -222 45 -184Q4 -192 -38 -178z', one['accent']) + path(peak, tone(one['accent'], 1.35))
    if cut == 'peaked':                                  # a police cap
        peak = {'side': 'M0 -186Q30 -196 46 -190L62 -176Q30 -182 4 -176z', 'front': 'M-30 -188Q4 -198 38 -188L42 -174Q4 -186 -34 -174z', 'back': ''}[view]
        return (sides + path('M-50 -206Q-44 -238 6 -238Q56 -238 62 -208L46 -196H-36z', one['top']) + path('M-50 -206Q-44 -238 0 -238L-10 -196H-36z', tone(one['top']))
                + path('M-38 -200Q4 -212 47 -200V-186Q4 -196 -38 -184z', INK) + path(peak, '#2d3438')
                + (disc({'side': 22, 'front': 4}[view], -212, 8, one['accent']) if view != 'back' else ''))
    return ''


MOUTHS = {                       # about the middle of the mouth
    'flat': ('M-9 0H9', 0), 'smile': ('M-9 -2Q0 7 9 -2', 0), 'sad': ('M-9 3Q0 -6 9 3', 0), 'smirk': ('M-8 2Q4 3 10 -4', 0),
    'small': ('M-4 0H4', 0),
    'open': ('M-6 -3Q0 -7 6 -3Q8 9 0 10Q-8 9 -6 -3z', '#4a1f1c'), 'shout': ('M-10 -7Q0 -11 10 -7Q13 14 0 16Q-13 14 -10 -7z', '#4a1f1c'),
    'grin': ('M-11 -4H11Q9 9 0 9Q-9 9 -11 -4z', '#f4f8f7'), 'teeth': ('M-11 -5H11V6H-11z', '#f4f8f7'),
    'puff': ('M-4 -1Q0 -5 4 -1Q5 5 0 6Q-5 5 -4 -1z', '#4a1f1c'),
}


def features(one, p, view):
    """Eyes, brows, nose, mouth and what is worn on them."""
    if one['faceless']:                                 # not even a mouth, until it opens
        mouth = p['mouth'] or one['mouth']
        form, inside = MOUTHS[mouth]
        return at(23 if view == 'side' else 4, -138, path(form, inside if mouth == 'teeth' else one['iris'])) if inside else ''
    out = []
    glow = one['glow']
    eyes = (12, 30) if view == 'side' else (-11, 19)
    mx = 23 if view == 'side' else 4
    lx, ly = p['look']
    lids = min(1, max(0, p['lids']))
    brow = one['brow'] if p['brow'] is None else p['brow']
    if view == 'front':
        out.append(path('M1 -166L9 -150H-2z', tone(one['skin'], .82)))
    if glow and lids < 1 and not one['glasses']:
        out.append(oval(sum(eyes) / 2, -164, 30, 16, one['iris'], 'opacity=".22"'))
    for i, x in enumerate(eyes):
        if lids >= 1:
            out.append(line(f'M{x - 6} -162q6 4 12 0', tone(one['skin'], .5), 3.5))
        else:
            ry = round(7 * (1 - .6 * lids), 1)
            out.append(oval(x + lx * .4, -164 + ly * .4, 5.5, ry, '#fff' if glow else one['iris']))
            if glow:
                out.append(oval(x + 1 + lx, -164 + ly, 3.6, min(5, ry), one['iris']))
            elif lids < .4:
                out.append(disc(x + lx * .4 - 1.6, -167 + ly * .4, 1.7, '#ffffff', 'opacity=".9"'))
        inner = -1 if i and (view == 'front' or brow < 0) else 1          # worry shows only where both rise to the middle
        slope = brow * inner * .6
        out.append(line(f'M{x - 6 + i} {n(-178 - slope + max(0, -brow) * -.5)}l11 {n(2 * slope)}', tone(one['hair'], .85), 4.2))
    mouth, inside = MOUTHS[p['mouth'] or one['mouth']]
    my = -138
    lips = one.get('lips') or mix(one['skin'], '#5a2018', .68)
    if one['cut'] == 'beard':
        my, lips = -134, tone(one['skin'], .72)
    if one['stubble']:
        out.append(path('M-12 -146Q6 -134 22 -150H41Q40 -122 8 -120Q-14 -122 -12 -146z' if view == 'side' else
                        'M-32 -150Q-14 -146 4 -150Q22 -146 40 -150Q38 -122 4 -120Q-30 -122 -32 -150z', one['hair'], 'opacity=".28"'))
    out.append(at(mx, my, path(mouth, inside, f'stroke="{lips}" stroke-width="2.500"') if inside else line(mouth, lips, 4)))
    if (p['mouth'] or one['mouth']) == 'teeth':
        out.append(at(mx, my, line('M-6 -4V5M0 -4V5M6 -4V5M-11 .5H11', '#8fa8a4', 1.5)))
    if p['lips']:
        out.append(at(mx + 6, my + 1, HELD[p['lips']]()))
    if one['moustache']:
        out.append(at(mx, -147, path('M-17 6Q-10 -7 0 -3Q10 -7 17 6Q8 3 0 4Q-8 3 -17 6z', one['hair'])))
    if one['glasses']:
        rim = one['glasses']
        far_x, near_x = (eyes[0] - 2, eyes[1] + 2)
        if one['shades']:
            out.append(path(f'M{far_x - 11} -172h20q2 17 -9 18q-11 -1 -11 -18zM{near_x - 9} -172h20q0 17 -11 18q-11 -1 -9 -18z', rim)
                       + line(f'M{far_x + 6} -170h6M{far_x - 11} -170L-30 -174', rim, 3.500))
        else:
            out.append(''.join(f'<circle cx="{x}" cy="-164" r="11" fill="{one["iris"] if glow else "#fff"}" fill-opacity="{.42 if glow else .22}" stroke="{rim}" stroke-width="3"/>'
                               for x in (far_x, near_x)) + line(f'M{far_x - 11} -166L-26 -170' if view == 'side' else 'M0 -164h8', rim, 3))
    if one['tears']:
        out.append(path(f'M{eyes[0] - 1} -156q-5 9 0 11q5 -2 0 -11zM{eyes[1] + 2} -152q-5 9 0 11q5 -2 0 -11z', '#9fd7ee'))
    return ''.join(out)


def head(who, p=None, view=None, hat=True):
    """A head alone, where the standing figure has it; the pose gives eyes, brows, mouth."""
    one, p = looks(who) if isinstance(who, str) or 'brow' not in who else who, p or STAND
    view = view or p['view']
    skin = one['skin']
    out = [hair_behind(one, view)]
    if view == 'back':
        out.append(path(FACE['front'], tone(skin, .9)))
        out.append(hair_over(one, view))
    else:
        out.append(path(FACE[view].replace('{tip}', n(40 + 9 * one['nose'])), skin) + path(SHADE[view], tone(skin, .85)))
        under = one['cut'] == 'beard'                   # a beard lies under the mouth
        out.append((hair_over(one, view) if under else '') + features(one, p, view) + ('' if under else hair_over(one, view)))
        if view == 'side' and one['cut'] not in ('long', 'wave', 'bob', 'curly'):
            lobe = tone(skin, .92)
            out.append(oval(-17, -157, 6, 9, lobe) + line('M-19 -161q5 2 2 7', tone(lobe, .74), 1.8))
    return ''.join(out)


def person(who='quorvin', p=None, d=1, extra='', behind='', headless=False, only_head=False, **changes):
    """A whole figure as SVG text. d -1 shows its mirror image; changes go on top of the pose;
    behind and extra are drawn with the figure, under and over it."""
    one, p = looks(who), pose(p, **changes)
    rig = Rig(p)
    nx, ny = rig.neck
    hx, hy = nx + p['head'][0], ny + p['head'][1]
    tilt = p['nod'] + p['lean'] * .35
    placed = f'<g transform="translate({points((hx, hy - 16))}) rotate({n(tilt)}) translate(-3 120)">'
    face = placed + head(one, p) + '</g>'
    if only_head:
        inner = face
    else:
        neck = path(f'M{points(rig.chest(-10, -98))}L{points((hx - 11, hy - 22), (hx + 13, hy - 22), rig.chest(16, -98))}Q{points(rig.chest(3, -88), rig.chest(-10, -98))}z',
                    tone(one['skin'], .8))
        legs = leg(rig, 'far', one) + leg(rig, 'near', one)
        far_arm, near_arm = limb(rig, 'far', one), limb(rig, 'near', one)
        under, over = ('', far_arm) if p['far_front'] else (far_arm, '')
        body = clothes(rig, one)
        if headless:
            face = ''
        if p['view'] == 'back':
            inner = under + near_arm + legs + neck + body + face + over
        else:
            inner = under + legs + body + neck + over + face + near_arm
    sx, sy = d * one['wide'], one['tall']
    shadow = oval(2, 162, 78, 10, '#000', 'opacity=".38"') if p['shadow'] else ''
    place = f'translate(0 {n(160 * (1 - sy))}) scale({sx:g} {sy:g})'
    pale = re.sub(r'(fill|stroke)="#[0-9a-f]{3,6}"', rf'\1="{RIM}"', inner)
    rim = f'<g transform="translate(2.6 -1.4) {place}">{pale}</g>'      # whole and opaque: a group's opacity takes longer to paint than the figure
    return f'<g transform="{place}">{shadow}{behind}</g>{rim}<g transform="{place}">{inner}{extra}</g>'
