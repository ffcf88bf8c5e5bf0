"""The television in Zach's room, its light, and the pad that the mouse plays on. The picture shines through a hole."""
from bust import cut
from forms import dice, slab
from interface_signs import ring
from svg import FLOOR, PAPER, RED, at, box, disc, glow, line, path, tone

GLASS = 719, 72, 1919, 1022          # where the picture is, from the left end of the widest view
WALL, STRIPE, WOOD, SHELL = '#1c2a2f', '#213238', '#4d342a', '#171d1f'


def room():
    """What one sees of the dark room beside the set."""
    luck = dice('zach')
    out = box(0, 0, 2640, 1080, WALL) + ''.join(box(x, 0, 60, 1080, STRIPE) for x in range(0, 2640, 120))
    out += at(330, 300, box(-150, -200, 300, 400, '#0f1719') + box(-138, -188, 276, 376, '#6b2b38') + disc(0, -20, 96, '#f3c77a', 'opacity=".5"')
              + path('M0 -130L26 -52L108 -52L42 -4L66 74L0 26L-66 74L-42 -4L-108 -52L-26 -52z', '#23282b') + box(-100, 110, 200, 24, '#c9a25a')
              + box(-64, 146, 128, 12, '#c9a25a') + path('M-138 -188H-40L-90 188H-138z', '#000000', 'opacity=".18"'), -3)
    out += box(2180, 420, 460, 20, WOOD)
    x = 2200
    while x < 2620:                                       # his cartridges
        w, h = luck.randint(26, 44), luck.randint(96, 130)
        out += slab(x, 420 - h, w, h, luck.choice(('#4d5b5f', '#7a3a42', '#39505a', '#8a7a55', '#2f3d42')), 2) + box(x + 6, 420 - h + 14, w - 12, 30, '#a9b7b3')
        x += w + luck.choice((3, 3, 3, 24))
    return out + box(0, 1046, 2640, 34, tone(FLOOR, .8))


def television(sprite, frame):
    x0, y0, x1, y1 = GLASS
    hole = f'M0 0H2640V1080H0zM{x0 + 26} {y0}H{x1 - 26}Q{x1} {y0} {x1} {y0 + 26}V{y1 - 26}Q{x1} {y1} {x1 - 26} {y1}H{x0 + 26}Q{x0} {y1} {x0} {y1 - 26}V{y0 + 26}Q{x0} {y0} {x0 + 26} {y0}z'
    body = slab(640, 8, 1500, 1056, WOOD, 44, .985, .01) + box(640, 8, 1500, 26, tone(WOOD, 1.25), 13)
    body += box(662, 30, 1456, 1014, SHELL, 36) + path('M680 1044L760 30H700Q662 30 662 66V1008Q662 1040 680 1044z', '#0f1415')
    body += box(684, 44, 1270, 1002, '#0b0f10', 56) + path(f'M684 1000V100Q684 44 740 44H1898Q1954 44 1954 100V116Q1940 60 1890 60H750Q700 60 700 112V1000z', '#2d3438')
    knobs = ''
    for y, turn in ((180, -40), (330, 25)):
        knobs += disc(2036, y + 6, 56, '#000000', 'opacity=".4"') + disc(2036, y, 54, '#c9ced0') + disc(2036, y, 42, '#7d8f8c') + at(2036, y,
            box(-7, -44, 14, 88, '#2d3438', 5), turn)
        knobs += ''.join(at(2036, y, box(-2, -70, 4, 10, '#7d8f8c'), a) for a in range(-120, 121, 40))
    knobs += ''.join(box(1982, y, 108, 10, '#0b0f10', 5) for y in range(500, 860, 26)) + disc(2036, 940, 12, RED) + disc(2036, 940, 26, RED, 'opacity=".22"')
    return f'<clipPath id="hole"><path clip-rule="evenodd" d="{hole}"/></clipPath><g clip-path="url(#hole)">{room()}{glow(1320, 560, 1250, "#e15a66", .3, .62)}{body}{knobs}</g>'


def light(sprite, frame):
    return glow(0, 0, 640, '#ffb2b9', .9, .42)


# -------------------------------------------------------------------------------------------------------------- the pad
PLASTIC, INSET = '#d5d8cf', '#2d3438'
ARMS = {'left': (126, 880), 'up': (224, 820), 'right': (278, 874), 'down': (196, 930)}
ROUND = {'confirm': (409, 845), 'cancel': (491, 909)}


def pad(sprite, frame):
    """Lies before the set, turned a little, its cable running up to it."""
    form = 'M10 800Q22 770 60 766L520 734Q560 732 574 766L640 960Q650 1000 610 1012L560 1090H-60L-40 1020Q-50 980 -40 940z'
    out = line('M110 772Q90 690 200 694T322 724', '#0f1415', 13) + path(form, '#000000', 'opacity=".4" transform="translate(14 18)"')
    out += path(form, PLASTIC) + cut(form, path('M-200 600H150L-40 1200H-300z',
        '#b4bab2')) + path('M26 822Q36 792 70 790L505 760Q540 758 550 784L606 952Q610 976 584 980L30 1016Q-4 1018 -10 990Q-12 960 -6 940z', INSET)
    out += line('M168 886L286 868M222 810L196 944', '#11171a', 74) + at(330, 930, box(-34, -9, 30, 14, '#56837a', 7) + box(8, -12, 30, 14, '#56837a', 7), -5)
    out += ''.join(disc(x, y, 44, '#11171a') for x, y in ROUND.values()) + line('M70 828L88 996', RED, 9)
    return at(122, -1080, out)


def key(name, state):
    """state 0 at rest, 1 the light round it while the pointer is there, 2 pressed."""
    turn = {'up': 0, 'right': 90, 'down': 180, 'left': 270}.get(name)
    x, y = {**ARMS, **ROUND}[name]
    if state == 1:
        return at(x, y, ring(36, PAPER, 6) if turn is None else f'<rect x="-29" y="-29" width="58" height="58" rx="10" fill="none" stroke="{PAPER}" stroke-width="6"/>', 6)
    ground, low = (('#5a6a6d', 0), None, (RED, 4))[state]
    if turn is None:
        face = RED if state == 0 else tone(RED, .72)
        sign = line('M-12 1L-3 10L13 -9', PAPER, 6) if name == 'confirm' else line('M-9 -9L9 9M9 -9L-9 9', PAPER, 6)
        return at(x, y + low, disc(0, 5 - low, 34, tone(face, .6)) + disc(0, 0, 33, face) + path('M-16.5 -28.6A33 33 0 0 0 -16.5 28.6z', '#000000', 'opacity=".16"')
            + sign)
    return at(x, y + low, box(-27, -27 + 5 - low, 54, 54, tone(ground, .6), 9) + box(-27, -27, 54, 54, ground, 9)
        + path('M-27 -18Q-27 -27 -18 -27H-8L-14 27H-18Q-27 27 -27 18z', '#000000', 'opacity=".16"')
              + at(0, 0, path('M0 -14L13 9H-13z', PAPER if state else '#afc4c1'), turn), 6)


def keys(sprite, frame):
    return at(0, -1080, key(('confirm', 'cancel', 'down', 'left', 'right', 'up')[frame // 3], frame % 3))


painters = {'spr_pb_tv': television, 'spr_pb_tv_light': light, 'spr_pb_controller': pad, 'spr_pb_controller_buttons': keys}
