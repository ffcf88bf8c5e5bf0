"""The case file: paper on a table, photographs, a ribbon of town, and small marks in ink."""
import math
import random

import animals
import interface_signs as signs
from bust import portrait
from figure import head, pose, stone
from interface_finds import INKED, subject
from interface_hud import pad_glyph, paper_note
from interface_signs import button, colour_form, ring
from minds_board import COLOURS as BULLETS
from mindwords import clipped
from svg import INK, LAMP, PALE, PAPER, RED, at, box, disc, glow, line, path, polar, tone

SHEET, FOLD, PENCIL, WOOD = '#efe9d8', '#d9d1ba', '#6d7573', '#3a2a27'


def rough(frame, *names):
    """The same small unevenness for the same thing, another for its other drawing."""
    return random.Random(f'{frame} {names}')


# ----------------------------------------------------------------------------------------------------------- the paper
def table(sprite, frame):
    """The open file on the detective's table. It lies a degree askew, and so does all that is written in it."""
    throw = random.Random(2)
    out = box(-360, 0, 2640, 1080, WOOD)
    for i, y in enumerate(range(-40, 1080, 96)):
        out += (box(-360, y, 2640, 4, '#2b1f1d')
                + ''.join(line(f'M{x:.0f} {y + throw.uniform(20, 80):.0f}q{throw.uniform(60, 160):.0f} {throw.uniform(-8, 8):.0f} {throw.uniform(160, 320):.0f} 0', '#33241f', 3)
                                                        for x in (throw.uniform(-360, 400), throw.uniform(400, 1300),
                                                                  throw.uniform(1300, 2200))))
    out += glow(1300, 120, 900, LAMP, .2)
    out += (path('M204 296L1832 268L1850 1120L224 1120z', '#12100f', 'opacity=".5"')
            + path('M180 268L1808 238L1826 1120L200 1120z', '#8a6a4a')
            + path('M188 276L1800 247L1816 1120L206 1120z', '#c9c0a6'))
    out += (path('M188 275L1796 246L1812 1120L206 1120z', SHEET)
            + path('M846 263L862 262.700L878 1120H862z', FOLD, 'opacity=".8"')
            + path('M188 275L470 270L430 1120H206z', '#000000', 'opacity=".025"'))
    out += at(90, 120, ring(52, '#2b1f1d', 7,
                            extra='opacity=".7"'))                                          # where the cup stood
    out += at(1640, 96, box(-210, -9, 360, 18, RED, 2) + box(-210, -9, 360, 6, tone(RED, 1.2))
              + path('M150 -9L192 0L150 9z', '#e9c4a6') + path('M178 -3L192 0L178 3z', INK)
              + box(-240, -9, 30, 18, PALE[0], 3), 7)
    out += at(-190, 560, disc(8, 12, 120, '#12100f', 'opacity=".4"') + disc(0, 0, 118, '#e6f1f3') + disc(0, 0, 96, '#2b1a14')
              + path('M-96 0A96 96 0 0 1 20 -94Q-40 -40 -30 30z', '#3a241c')
              + line('M104 -54Q176 -60 160 6Q150 50 100 62', '#e6f1f3', 24))
    return at(360, 0, out
              + at(2084, 700, paper_note(230, 300, 0, 0, SHEET)
                   + ''.join(box(-84, y, throw.uniform(90, 168), 8, PALE[0]) for y in range(-110, 120, 32)), 9))


def memory_marks(sprite, frame):
    """Pencil strokes over a dream that is remembered: a hatched edge, and lines that don't lie still."""
    throw = rough(frame, 'memory')
    out = ''
    for _ in range(150):
        side = throw.choice('lrtb')
        x, y = {'l': (throw.uniform(-20, 260), throw.uniform(0, 1080)),
                'r': (throw.uniform(2380, 2660), throw.uniform(0, 1080)),
                't': (throw.uniform(0, 2640), throw.uniform(-20, 70)),
                'b': (throw.uniform(0, 2640), throw.uniform(1010, 1100))}[side]
        out += line(f'M{x:.0f} {y:.0f}l{throw.uniform(60, 150):.0f} {-throw.uniform(40, 120):.0f}', '#8d9590', 3,
                    f'opacity="{throw.uniform(.25, .7):.2f}"')
    for x in range(100, 2640, 420):
        y = throw.uniform(120, 900)
        out += line(f'M{x} {y:.0f}q{throw.uniform(60, 120):.0f} {throw.uniform(-14, 14):.0f} {throw.uniform(150, 280):.0f} 0',
                    '#8d9590', 2, 'opacity=".35"')
    return out


def tab(sprite, frame):
    """idle, under the pointer (two drawings), open."""
    colour = ('#4b5f5e', '#8fa8a4', '#8fa8a4', SHEET)[frame]
    lift = (8, 2, 0, 0)[frame]
    k = 1.5 * (frame == 2)
    form = f'M{-176 + k} 44L{-150 + k} {-34 + lift}Q{-147 + k} {-40 + lift} {-138 + k} {-40 + lift}L{140 - k} {-45 + lift}Q{150 - k} {-45 + lift} {153 - k} {-38 + lift}L{178 - k} 38z'
    return (path(form, colour)
            + (path('M-150 -33L-147 -39L-138 -40L140 -45L150 -44L153 -36z', RED) if frame == 3
               else path(f'M-176 44L-150 {-34 + lift}L-110 {-40 + lift}L-130 43z', '#000000', 'opacity=".12"')))


def shoulder_prompt(sprite, frame):
    return at(0, 0, signs.shoulder(('LB', 'L1', 'RB', 'R1', 'R', 'L')[frame]), 0, .8)


# ------------------------------------------------------------------------------------------------------------ people
CARDS = ['ken', 'zach', 'alex', 'alex_towel', 'benji', 'robin', 'adam', 'josh', 'sean', 'olivia', 'eliot', 'reuben', 'paul',
         'zozi_ng', 'zozi_og']
WINDOW = 'M-98 -106L96 -109L98 78L-96 81z'


def photograph(sprite, frame):
    """A photograph of somebody, free and (odd frames) in the cell; last Rebecca, remembered and as she was found."""
    out = (path('M-106 -116L110 -120L113 122L-102 125z', '#000000', 'opacity=".22"')
           + path('M-111 -121L106 -124L109 117L-107 121z', '#ffffff'))
    if frame >= 30:
        dead = frame == 31
        who = stone('rebecca', '#8fa0a8', skin='#c9d3d6', iris='#56636a') if dead else 'rebecca'
        return (out + path(WINDOW, '#2b3a40' if dead else '#c9dcd6')
                + portrait(who, WINDOW, lids=1 if dead else 0, mouth='flat' if dead else 'smile')
                + (path('M62 -116L112 -70L110 -96L88 -120z', INK) if dead
                   else at(70, -112, path('M-26 -9L26 -12L24 9L-28 11z', LAMP, 'opacity=".8"'), 12)))
    cell = frame % 2
    out += (path(WINDOW, '#7b9297' if cell else PALE[0])
            + path('M-98 -106L-30 -107L-52 80L-96 81z', '#000000', 'opacity=".08"')
            + portrait(CARDS[frame // 2], WINDOW))
    if cell:
        out += (''.join(box(x - 5, -108, 10, 188, '#20292c')
                        + box(x - 5, -108, 4, 188, '#43525a') for x in range(-72, 90, 36))
                + path('M-104 50L104 44L105 70L-103 76z', RED))
    return out


FACES = ['ken', 'reuben', 'zach', 'alex', 'benji', 'robin', 'olivia', 'paul', 'eliot', 'zozi_ng', 'josh', 'adam', 'sean',
         'rebecca']


def small_head(who, size=.33, p=None):
    clipped = '<clipPath id="th"><path d="M-21 0A21 21 0 0 1 21 0A21 21 0 0 1 -21 0z"/></clipPath>'
    return clipped + f'<g clip-path="url(#th)">{at(-2, 166 * size, head(who, p), 0, size)}</g>'


def blank_face(chosen):
    ground, ink = (RED, '#ffffff') if chosen else ('#d9d4c2', '#a9a896')
    return disc(0, 0, 21, ground) + at(0, 1, signs.person(ink, ground), 0, .62) + ring(20.5, ink, 2)


def thumb(sprite, frame):
    if frame == 0:
        return blank_face(False)
    who, state = FACES[(frame - 1) // 4], (frame - 1) % 4
    ground, edge = (('#c9cfc4', PENCIL), ('#e3ded0', INK), ('#e3ded0', INK), (RED, RED))[state]
    return disc(0, 0, 21, ground) + at(0, 0, small_head(who), (0, -5, 5, 0)[state]) + ring(20.8, edge, 2 + (state > 0))


def face_mark(sprite, frame):
    if frame > 1:
        sits = animals.sitting(('coop', 'cat')[frame - 2])
        return disc(0, 0, 21, '#c9cfc4') + clipped('M-21 0A21 21 0 0 1 21 0A21 21 0 0 1 -21 0z', at(-8, 20, sits, 0, .58)) + ring(20.8, PENCIL, 2)
    return disc(0, 0, 21, '#c9cfc4') + small_head(('dadar', 'marry')[frame]) + ring(20.8, PENCIL, 2)


# ---------------------------------------------------------------------------------------------------- marks and levels
def check(sprite, frame):
    """A box, ticked or not (the ticked one is placed 9 lower, since its tick reaches up), and what a dive asks for."""
    if frame < 2:
        y = -9 * frame
        frame_line = line(f'M-15 {y - 14}L15 {y - 15}L16 {y + 14}L-14 {y + 15}z', '#34393a', 4)
        return frame_line + (line('M-11 -10L-1 2L22 -34', RED, 7) if frame else '')
    colour = ('yellow', 'cyan', 'red', 'purple')[(frame - 2) // 2]
    dx, dy = {'yellow': (25, 10), 'cyan': (35, -7), 'red': (36, -28), 'purple': (26, -48)}[colour]
    x, y = dx - 6, dy + 12                                  # its word stands to the right of the mark
    return (line(f'M{x * .35:.0f} {y * .35:.0f}L{x - 6} {y}', PENCIL, 2.5) + disc(x, y, 9, BULLETS[colour])
            + (at(x, y, colour_form(colour), 0, .8) if frame % 2 else ''))


def mind_levels(sprite, frame):
    """Four bullets with the levels they have reached; all marks but the first lie under the panel, which has holes for them."""
    rows = dict(purple=-72, red=-24, yellow=24, cyan=72)
    if frame > 1:
        colour = ('cyan', 'yellow', 'purple', 'red')[(frame - 2) // 3]
        return ''.join(disc(10 + 32 * i, rows[colour], 11, BULLETS[colour]) for i in range((frame - 2) % 3 + 1))
    out = ''
    for colour, y in rows.items():
        bullet = (path(f'M-97 {y}Q-91 {y - 17} -67 {y - 17}H-43V{y + 17}H-67Q-91 {y + 17} -97 {y}z', BULLETS[colour])
                  + path(f'M-97 {y}H-43V{y + 17}H-67Q-91 {y + 17} -97 {y}z', '#000000', 'opacity=".16"'))
        out += (bullet + (at(-66, y, colour_form(colour)) if frame else '') + disc(-22, y, 11, BULLETS[colour])
                + ''.join(ring(13, '#34393a', 3, -22 + 32 * i, y) for i in range(4)))
    return out + line('M-96 -106Q0 -112 92 -106M-96 104Q0 110 92 104', PENCIL, 2.5)


# ------------------------------------------------------------------------------------------------------------- topics
def topic_icon(sprite, frame):
    topic, state = frame // 4 + 1, frame % 4
    if state == 0:
        return at(0, 0, subject(topic, INKED), 0, 1.42)
    if state == 3:
        return disc(0, 0, 78, RED) + disc(0, 0, 70, PAPER) + at(0, 0, subject(topic), 0, 1.18)
    throw = rough(1, topic)                                  # there are many: both drawings are one
    wobble = 'M' + 'L'.join('%.0f %.0f' % polar(73 + throw.uniform(-3, 3), a) for a in range(0, 360, 20)) + 'z'
    return path(wobble, '#fbf8ee') + line(wobble, '#34393a', 4) + at(0, 0, subject(topic), -4, 1.18)


def topic_unknown(sprite, frame):
    colour = (('#c9c3ae', SHEET), (RED, PAPER))[frame]
    return (ring(62, colour[0], 6, extra='stroke-dasharray="16 11"')
            + signs.words(0, 34, '?', 96, colour[0], extra='font-weight="bold"'))


# ---------------------------------------------------------------------------------------------------------- the town
# where each place stands, from the map's middle; its size; roof
PLACES = {'goodman': (360, 89), 'caravan': (262, 121), 'sean': (164, 121), 'giftshop': (25, 121), 'rebecca': (-58, 87),
          'suco': (-394, -113),
          'cade': (-315, -38), 'bar': (-251, 18), 'hostel': (-154, 67)}
STRIP = ['goodman', 'caravan', 'sean', 'giftshop', 'rebecca', 'suco', 'cade', 'bar', 'hostel']


def place(name, wall, roof, hole, accent):
    def house(w, h, r):
        return (path(f'M{-w / 2} 34V{34 - h}L0 {34 - h - r}L{w / 2} {34 - h}V34z', wall)
                + path(f'M{-w / 2} 34V{34 - h}L{-w * .1:.0f} {34 - h - r * .8:.0f}V34z', tone(wall, .82))
                + path(f'M{-w / 2 - 7} {34 - h + 4}L0 {34 - h - r - 6}L{w / 2 + 7} {34 - h + 4}L{w / 2 + 1} {34 - h + 9}L0 {34 - h - r + 6}L{-w / 2 - 1} {34 - h + 9}z', roof))
    door = lambda x, c=accent: box(x - 6, 12, 12, 22, c)
    pane = lambda x, y, w=11, h=12: box(x - w / 2, y, w, h, hole)
    return {
        'suco': lambda: house(78, 42, 24) + door(-18) + pane(4, 6) + pane(22, 6) + pane(0, -22, 14) + box(20, -38, 9, 20, roof),
        'cade': lambda: at(0, 4, house(54, 32, 20) + door(10) + pane(-12, 10), 0, .9),
        'bar': lambda: path('M-40 34V-4H40V34z', wall) + path('M-40 34V-4H-10V34z', tone(wall, .82))
            + path('M-46 -4L-38 -18H38L46 -4z', roof) + door(20) + pane(-18, 8, 26, 12)
            + at(-2, -30, box(-9, -8, 18, 18, accent) + line('M9 -4h7v9h-7', accent, 3)),
        'hostel': lambda: path('M-30 40V-40H30V40z', wall) + path('M-30 40V-40H-8V40z', tone(wall, .82))
            + box(-35, -48, 70, 10, roof) + ''.join(pane(x, y) for x in (-15, 2, 18) for y in (-30, -10))
            + box(-6, 16, 14, 24, accent),
        'rebecca': lambda: at(0, 4, house(58, 40, 26) + door(-10) + pane(12, 8) + pane(0, -20, 12))
            + line('M-34 30L36 16M-34 18L36 30', accent, 4),
        'giftshop': lambda: path('M-30 24V-16H30V24z', wall) + path('M-36 -16H36L32 0H-32z', roof)
            + ''.join(path(f'M{x} -16h9l-1 16h-8z', wall) for x in (-26, -8, 10)) + box(-20, 6, 18, 12, hole)
            + box(8, 4, 11, 20, accent),
        'sean': lambda: house(80, 36, 30) + door(22) + pane(-20, 8, 20, 12) + pane(0, -18, 14) + box(-32, -30, 9, 18, roof),
        'caravan': lambda: path('M-36 20V-8Q-34 -24 -16 -24H22Q36 -24 38 -6V20z', wall) + path('M-36 20V4H38V20z', roof)
            + disc(-14, 22, 8, roof) + disc(16, 22, 8, roof) + pane(-14, -14, 18, 13) + box(8, -12, 13, 30, accent)
            + line('M38 16H48', roof, 4),
        'goodman': lambda: house(86, 32, 20) + door(-4) + pane(-26, 10, 14) + pane(22, 10, 14)
            + ''.join(disc(x, 32, 8, roof) for x in (-46, -36, 40, 50)),
    }[name]()


def town(sprite, frame):
    """0 the ribbon of town without its places; then five drawings of each: unknown, known, under the pointer (two), chosen."""
    if frame == 0:
        street = 'M-420 -48Q-376 -36 -330 10T-180 130Q-60 178 60 171T300 166T418 128'      # both ends lie within the picture
        trees = ''.join(at(x, y, path('M0 -26L9 -6H-9zM0 -14L12 8H-12z', '#b9c2b2'), 0, s) for x, y, s in (
            (-230, -70, 1), (-200, -56, 1.3), (-250, -40, .9), (-90, -20, 1.2), (-60, -30, 1), (60, 20, 1.2), (90, 34, .9),
                (250, 30, 1.1), (410, 20, 1), (430, 36, 1.3), (-20, 10, .9), (-150, -40, .8), (210, 46, .8)))
        hills = at(0, 46, path('M-120 -96L-60 -170L-20 -130L40 -196L110 -110L150 -140L210 -96z', '#dcd7c4')
                   + path('M40 -196L62 -168L44 -176L26 -166z', '#fbf8ee')
                   + path('M-60 -170L-44 -152L-58 -158L-72 -152z', '#fbf8ee'))
        return (hills + line(street, '#a9b7ae', 34) + line(street, '#7fa39f', 25)
                + line(street, SHEET, 3, 'stroke-dasharray="14 12"') + trees)
    name, state = STRIP[(frame - 1) // 5], (frame - 1) % 5
    x, y = PLACES[name]
    if state == 0:
        return at(x, y, place(name, '#cdc5ab', '#b5ad92', '#e6e1cf', '#bfb79c')
                  + signs.words(0, 22, '?', 40, PENCIL, extra='font-weight="bold"'))
    looks_now = [None, ('#8d9590', '#34393a', SHEET, '#59615f'), ('#56837a', INK, LAMP, RED), ('#56837a', INK, LAMP, RED),
                 (RED, INK, '#ffe2ae', '#7d0f29')][state]
    return at(x, y, (disc(0, 4, 52, RED, 'opacity=".14"') if state == 4 else '')
              + place(name, *looks_now), 0, (1, 1, 1.08, 1.08, 1.1)[state])


def compass(sprite, frame):
    return at(-380, 148, ring(26, PENCIL, 3) + path('M0 -36L7 0L0 36L-7 0z', '#a9a896') + path('M0 -36L7 0H-7z', RED)
              + line('M-34 0H-28M28 0H34', PENCIL, 4))


def warrant_arrow(sprite, frame):
    """From the warrant at the top of the map to the house."""
    name = ['suco', 'cade', 'bar', 'hostel', 'rebecca', 'sean', 'caravan', 'goodman'][frame]
    x, y = PLACES[name]
    y -= 56
    sx, sy = 0, -150
    mx, my = .88 * x, min(sy - 15, y - 39)                  # above the house, so that the head comes down onto its roof
    a = math.degrees(math.atan2(y - my, x - mx))
    return (line(f'M{sx} {sy}Q{mx:.0f} {my:.0f} {x} {y}', RED, 6, 'stroke-dasharray="16 10"')
            + at(x, y, path('M8 0L-16 -13L-10 0L-16 13z', RED), a))


def searched(sprite, frame):
    """A stamp; its word stands above it."""
    return at(0, 0, line('M-28 -14L26 -16L28 13L-26 15z', RED, 4) + line('M-14 0L-4 9L15 -9', RED, 6), -6)


def warrant(sprite, frame):
    return (paper_note(206, 120, 0, 0, '#fbf8ee') + disc(0, -54, 10, RED) + disc(-3, -57, 3.5, '#ffffff', 'opacity=".6"')
            + line('M-84 44H84', RED, 4))


def map_pin(sprite, frame):
    k = (-3, 3)[frame]
    return at(0, 0, path('M0 0L-18 -28A22 22 0 1 1 18 -28z', RED) + path('M0 0L-18 -28A22 22 0 0 1 -4 -61z', tone(RED, .76))
              + disc(0, -40, 8, '#ffffff'), k)


# ---------------------------------------------------------------------------------------------------- status page, buttons
def status(sprite, frame):
    """The left page of the day: a sun beside its name, the cell with its bunk, and lines between what the others are at."""
    rule = lambda y: line(f'M-310 {y}Q0 {y - 9} 306 {y - 10}', FOLD, 4)
    sun = disc(0, 0, 12, RED) + ''.join(line('M%.0f %.0fL%.0f %.0f' % (*polar(17, a), *polar(23, a)), RED, 4) for a in range(0, 360, 45))
    wall = path('M-142 -232L156 -237L160 22L-138 26z', '#e3dcc6')
    dark, pale = '#9d9885', '#f4efdf'
    window = path('M-34 -206L46 -207L46 -146L-34 -145z', dark) + disc(22, -184, 11, pale) + ''.join(
        line(f'M{x} -206L{x} -146', pale, 5) for x in (-14, 6, 26))
    bunk = (path('M-128 -70L-60 -71L-60 -48L-128 -47z', pale) + path('M-128 -49L130 -52L130 -34L-128 -31z', dark)
            + line('M-124 -42L-136 -118M126 -45L152 -121', dark, 4))
    bucket = path('M70 -18L122 -19L114 20L78 21z', dark) + line('M70 -18Q96 -48 122 -19', dark, 4)
    bars = ''.join(line(f'M{x} -234L{x + 4} 24', '#c3bba1', 8) for x in range(-118, 150, 38))
    lock = path('M130 -118L174 -119L175 -78L131 -77z', '#59615f') + line('M139 -118Q152 -148 165 -119', '#59615f', 6) + disc(152, -98, 5, pale)
    return (at(-288, -364, sun, 0, .85, .85) + rule(-244) + wall + window + bunk + bucket + bars
            + line('M-142 -232L156 -237L160 22L-138 26z', '#b9b4a0', 6) + lock
            + rule(110) + rule(224))


def wait_button(sprite, frame):
    if frame == 0:
        return line('M-99 -35L100 -37L101 35L-98 37z', '#34393a', 6)
    left, state = frame < 4, (frame - 1) % 3
    x = -131 if left else 127
    colour = ('#59615f', RED, RED)[state]
    return at(x, 0, path('M17 -30L-19 0L17 30z', colour, f'stroke="{colour}" stroke-width="4" stroke-linejoin="round"'),
              (0, -5, 5)[state], 1 if left else -1, 1)


def corner(sign):
    """Closes the file, turns the page, dives on: with a mouse, and for two kinds of pad."""
    return lambda sprite, frame: button(sign) + (pad_glyph('right', (None, 'ps', 'pad')[frame]) if frame else '')


def corner_held(sign):
    return lambda sprite, frame: button(sign, 50, True, turn=(-5, 5)[frame])


def quick_card(sprite, frame):
    sheet = (path('M12 16L470 8L474 842L16 850z', '#12100f', 'opacity=".45"') + path('M4 8L462 2L466 836L8 842z', SHEET)
             + path('M4 8L120 6.500L92 841L8 842z', '#000000', 'opacity=".035"'))
    if frame == 0:
        return f'<g opacity=".55">{sheet}</g>'
    return sheet + path('M4 8L462 2L462.200 14L4.200 20z', RED)


def underline(sprite, frame):
    return path('M-190 4Q-60 -6 190 -5Q60 2 -188 10z', RED)


painters = {
    'spr_note_back': table, 'spr_note_remeber': memory_marks, 'spr_note_tabs': tab, 'spr_note_tab_promts': shoulder_prompt,
    'spr_note_char': photograph, 'spr_note_char_thumbs': thumb, 'spr_note_char_thumbs2': lambda sprite, frame: blank_face(True),
    'spr_note_marry_thumb': lambda sprite, frame: face_mark(sprite, 1), 'spr_note_faces': face_mark,
    'spr_note_map_check': check, 'spr_note_mindbullets': mind_levels, 'spr_note_topics': topic_icon,
            'spr_note_topic_na': topic_unknown,
    'spr_note_map': town, 'spr_note_map_circle': compass, 'spr_note_map_sw_arrows': warrant_arrow,
            'spr_note_map_sw_alreadysearched': searched,
    'spr_note_sw': warrant, 'spr_note_pin': map_pin, 'spr_note_police': status, 'spr_note_wait': wait_button,
            'spr_note_line': underline,
    'spr_note_ui1': corner(signs.no), 'spr_note_ui2': corner_held(signs.no), 'spr_note_ui_n1': corner(signs.page),
    'spr_note_ui_n2': corner_held(signs.page), 'spr_note_ui_s1': corner(signs.wave), 'spr_note_ui_s2': corner_held(signs.wave),
    'spr_quicknote_back': quick_card,
}
