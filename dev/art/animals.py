"""The two animals of the town, built like its people: a row of looks, a few poses. They face right; d=-1 mirrors.

    beast('cat', step=f)        on its legs; step 0 to 7 walks, None stands
    sitting('cat', tail=1)      tail 0 to 1 flicks
    lying('coop', breath=.5)    curled up; breath 0 to 1; awake 0 to 1 lifts the head and opens the eyes
"""
import math

from svg import at, disc, line, oval, path, tone

# floor: how far below the origin the paws stand
LOOKS = {
    'cat': dict(fur='#14181b', light='#303b41', eye='#f3c77a', nose='#b98562', collar=None, size=1, ears='up', floor=60),
    'coop': dict(fur='#a56f42', light='#d9a56c', eye='#1b1b1b', nose='#1b1b1b', collar='#2d8c8a', size=1.35, ears='down', floor=60),
}


def face(one, lids=0, angry=0, mouth=0):
    """A head about its own middle, looking right."""
    fur, light = one['fur'], one['light']
    out = []
    if one['ears'] == 'up':
        out.append(path('M-19 -10L-17 -36L-2 -20zM6 -20L19 -35L21 -9z', fur) + path('M-14 -16L-14 -29L-6 -20z', one['nose'], 'opacity=".7"'))
        out.append(oval(1, 0, 23, 20, light) + path('M-22 0Q-21 -20 1 -20Q-8 0 0 20Q-21 18 -22 0z', fur))
    else:
        out.append(oval(0, 0, 22, 20, light) + path('M4 -6Q28 -8 33 4Q33 15 16 16L0 14z', light) + path('M-22 0Q-21 -20 0 -20Q-8 0 -2 20Q-21 18 -22 0z', fur)
                   + oval(32, 1, 5.5, 4.5, one['nose']) + path('M-14 -17Q-32 -12 -27 14Q-16 20 -12 2z', tone(fur, .7)))
    eyes = (2, 15) if one['ears'] == 'up' else (5, 17)
    for x in eyes:
        if lids >= 1:
            out.append(line(f'M{x - 4} -1q4 3 8 0', tone(fur, .5) if one['ears'] == 'down' else one['eye'], 2.4))
        else:
            out.append(oval(x, -2, 4.4, round(5.5 * (1 - .6 * lids), 1), one['eye']))
            if one['ears'] == 'up':
                out.append(oval(x + .8, -2, 1.5, round(4.5 * (1 - .6 * lids), 1), '#1b1b1b'))
    if one['ears'] == 'up':
        out.append(path('M7 6h6l-3 4z', one['nose']))
        if mouth:
            out.append(path('M5 11h10l-5 8z', '#b5616a'))
    elif mouth:
        out.append(path('M14 14Q24 14 28 9Q26 24 18 22z', '#c9707a'))
    return ''.join(out)


def collar(one, x, y, turn):
    return at(x, y, path('M-4 -15Q4 0 -2 15L5 15Q11 0 3 -15z', one['collar']) + disc(4, 14, 4, '#f3c77a'), turn) if one['collar'] else ''


def placed(one, inner, d):
    s = one['size']
    return f'<g transform="translate(0 {one["floor"]}) scale({d * s:g} {s:g}) translate(0 -60)">{inner}</g>'


def beast(who, step=None, d=1, low=0, stretch=0, tail=0, lids=0, mouth=0, head=(0, 0)):
    """Standing, walking, running (stretch), creeping (low)."""
    one = LOOKS[who]
    fur, light = one['fur'], one['light']
    dark = tone(fur, .6)
    y = low + (0 if step is None else 1.5 * math.sin(step * math.pi / 2))
    out = []
    for i, (hip, shift) in enumerate(((-30, 0), (30, 4), (-24, 4), (36, 0))):
        swing = 0 if step is None else (13 + 16 * stretch) * math.cos((step + shift) / 8 * 2 * math.pi)
        up = 0 if step is None else max(0, 7 * math.sin((step + shift) / 8 * 2 * math.pi)) + 6 * stretch
        foot = hip + swing
        colour = dark if i < 2 else fur if hip < 0 else light
        out.append(line(f'M{hip} {12 + y:.1f}L{hip + swing * .4 - 3:.1f} {34 + y * .5:.1f}L{foot:.1f} {55 - up:.1f}', colour, 10 if who == 'cat' else 12)
                   + oval(round(foot + 4, 1), round(56 - up, 1), 8, 4, colour))
    tip = 14 * tail
    if who == 'cat':
        rear = line(f'M-38 {2 + y:.1f}Q-62 {-4 + y:.1f} -66 {-28 + tip:.1f}Q-66 -44 -54 {-48 + tip:.1f}', fur, 8) if not stretch else line(f'M-40 {y:.1f}Q-64 {-6 + y:.1f} -88 {-12 + tip:.1f}', fur, 8)
    else:
        rear = path(f'M-34 {-8 + y:.1f}Q-62 {-14 + y:.1f} -68 {-44 + tip:.1f}Q-46 {-44 + tip:.1f} -28 {6 + y:.1f}z', light)
    body = (path(f'M-42 {2 + y:.1f}Q-40 {-18 + y:.1f} -8 {-14 + y:.1f}Q30 {-20 + y:.1f} 44 {-8 + y:.1f}Q48 {16 + y:.1f} 30 {22 + y:.1f}Q0 {18 + y:.1f} -24 {24 + y:.1f}Q-44 {20 + y:.1f} -42 {2 + y:.1f}z', light)
            + path(f'M-42 {2 + y:.1f}Q-40 {-18 + y:.1f} -8 {-14 + y:.1f}L12 {-16 + y:.1f}L-2 {20 + y:.1f}Q-16 {22 + y:.1f} -24 {24 + y:.1f}Q-44 {20 + y:.1f} -42 {2 + y:.1f}z', fur))
    hx, hy = 52 + 8 * stretch + head[0], -22 + y + 10 * stretch + head[1]
    neck = line(f'M36 {-2 + y:.1f}L{hx - 4:.1f} {hy + 4:.1f}', light, 20)
    out += [rear, body, neck, collar(one, 44, -10 + y, 35), at(round(hx, 1), round(hy, 1), face(one, lids, 0, mouth))]
    return placed(one, ''.join(out), d)


def sitting(who, d=1, tail=0, lids=0, mouth=0, head=(0, 0), nod=0):
    one = LOOKS[who]
    fur, light = one['fur'], one['light']
    out = [line(f'M-22 54Q-52 58 -54 {36 - 12 * tail:.1f}Q-56 {24 - 18 * tail:.1f} -46 {22 - 22 * tail:.1f}', fur, 8),
           path('M-30 56Q-40 14 -10 -6Q4 -22 18 -18Q30 6 26 58z', light), path('M-30 56Q-40 14 -10 -6Q-2 -16 6 -19Q6 20 -2 58z', fur),
           path('M-34 60Q-36 34 -14 34Q2 40 2 60z', tone(fur, .8)), line('M10 12L14 54M20 10L24 54', light, 9), path('M4 60q2 -9 14 -8q14 -3 18 8z', light),
           collar(one, 10, -14, 70), at(12 + head[0], -34 + head[1], face(one, lids, 0, mouth), nod)]
    return placed(one, ''.join(out), d)


def lying(who, d=1, breath=0, awake=0, tail=0):
    """Curled up on the floor, head on the paws."""
    one = LOOKS[who]
    fur, light = one['fur'], one['light']
    top = 12 - 5 * breath
    out = [path(f'M-56 60Q-62 {26 - 3 * breath:.1f} -30 {top + 4:.1f}Q4 {top - 8:.1f} 34 {top + 12:.1f}Q56 30 56 60z', light),
           path(f'M-56 60Q-62 {26 - 3 * breath:.1f} -30 {top + 4:.1f}Q-14 {top - 3:.1f} 2 {top - 2:.1f}L-10 60z', fur),
           path('M-52 60Q-50 34 -26 34Q-8 38 -8 60z', tone(fur, .8)), line(f'M-50 54Q-64 62 -34 {57 - 8 * tail:.1f}Q-18 {56 - 12 * tail:.1f} -8 57', tone(fur, .7), 9),
           path('M26 60q2 -10 22 -9q20 -2 24 9z', light)]
    hx, hy = 50 - 6 * awake, 40 - 34 * awake - breath
    if awake > .3:
        out.append(line(f'M34 {30:.1f}L{hx - 4:.1f} {hy + 8:.1f}', light, 22))
    out.append(collar(one, 38 - 2 * awake, 40 - 20 * awake, 40) if awake > .3 else '')
    out.append(at(round(hx, 1), round(hy, 1), face(one, 1 - max(0, awake * 1.6 - .6)), round(14 * (1 - awake))))
    return placed(one, ''.join(out), d)


def bowing(who, d=1, down=1, claws=0):
    """Stretching: front paws out, rear up."""
    one = LOOKS[who]
    fur, light = one['fur'], one['light']
    dip = 26 * down
    out = [line('M-38 2Q-60 -8 -56 -36Q-54 -48 -44 -46', fur, 8), line('M-30 8L-34 34L-30 56M-22 8L-26 34L-20 56', fur, 11),
           path(f'M-42 2Q-38 -18 -12 -12Q20 {-6 + dip:.1f} 40 {2 + dip:.1f}L34 {24 + dip * .9:.1f}Q0 {18 + dip * .8:.1f} -24 24Q-44 20 -42 2z', light),
           path(f'M-42 2Q-38 -18 -12 -12L4 {-8 + dip * .4:.1f}L-4 {20 + dip * .4:.1f}L-24 24Q-44 20 -42 2z', fur),
           line(f'M32 {14 + dip * .9:.1f}L62 {50 + claws}L{76 + 4 * claws} 55', light, 10), at(50, round(-14 + dip * 1.3, 1), face(one, 1, 0, claws), 12)]
    return placed(one, ''.join(out), d)
