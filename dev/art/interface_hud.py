"""What lies over the world while it is explored: buttons, prompts, menus above people, speech bubbles, the pointer of a
gamepad, and the sheets of control glyphs."""
import math
import random

import interface_signs as signs
from bust import portrait
from interface_signs import RING, button, pine, plate, ring
from svg import INK, LAMP, NIGHT, PALE, PAPER, RED, at, box, disc, line, path, polar, tone


# ---------------------------------------------------------------------------------------------- the corner buttons
def pad_glyph(side, family):
    return at(34, 36, signs.start_button() if side == 'start' else signs.face_button(side, family), 0, .58)


CORNERS = [(signs.menu, 'start', 'ps'), (signs.menu, 'start', 'pad'), (signs.menu, None, None),
           (signs.notebook, 'left', 'ps'), (signs.notebook, 'left', 'pad'), (signs.notebook, None, None),
           (signs.bag, 'up', 'ps'), (signs.bag, 'up', 'pad'), (signs.bag, None, None),
           (signs.back, 'right', 'ps'), (signs.back, 'right', 'pad'), (signs.back, None, None),
           (signs.menu, 'start', 'nx')]


def corner_button(sprite, frame):
    sign, side, family = CORNERS[frame]
    return button(sign) + (pad_glyph(side, family) if side else '')


def pressed(sign):
    """Held under the pointer: white, since the game colours it, and never quite still."""
    def paint(sprite, frame):
        return button(sign, 50, ink='#ffffff', turn=(-5, 5)[frame % 2], size=1.12)
    return paint


def touch_button(sign):
    return lambda sprite, frame: button(sign, 50, y=10, ink='#ffffff')   # below its words


def quick_sign(c, g):
    return signs.notebook(c, g) + disc(17, 17, 15, g) + at(17, 17, signs.person(RED, g), 0, .42)


def quick_note(sprite, frame):
    return (ring(50 + 4 * frame, RED, 4, extra=f'opacity="{.8 - .4 * frame}"') + button(quick_sign, turn=(-3, 3)[frame]))


def quick_note_open(sprite, frame):
    """The same button while its cards lie open: it takes them away again. It stands off its own point."""
    return at(85, -61, button(lambda c, g: signs.notebook(c, g) + disc(16, 16, 16, g) + at(16, 16, signs.no(RED, g), 0, .6),
                              turn=(-3, 3)[frame]))


def topic_stored(sprite, frame):
    """The case file takes in a card: it opens its mouth, swallows, and shakes itself."""
    drop = (0, .35, .7, 1, 1, 1, 1, 1, 1)[frame]
    bump = (1, 1, 1.04, 1.14, .94, 1.06, .98, 1.02, 1)[frame]
    card = at(0, -58 + 52 * drop, box(-17, -21, 34, 42, PAPER, 3) + disc(0, -3, 9, RED), -14 + 20 * drop, 1 - .3 * drop)
    glow = disc(0, 0, 52 + 3 * (frame - 3), RED, f'opacity="{max(0, .55 - .1 * (frame - 3)):.2f}"') if frame > 2 else ''
    return glow + at(0, 0, button(signs.notebook), 0, bump) + (card if drop < 1 else '')


def mouse_hint(sprite, frame):
    return at(64, 46, signs.mouse('left'))


# ------------------------------------------------------------------------------------------------------- day clock
def clock_face(glow=0):
    out = disc(0, 3, 47, '#000000', 'opacity=".3"') + disc(0, 0, 46, RING) + disc(0, 0, 42, INK)
    for k in range(12):
        a = k * 30
        out += line('M%.1f %.1fL%.1f %.1f' % (*polar(37, a), *polar(31 if k % 3 == 0 else 34, a)), RING, 4 if k % 3 == 0
                    else 2.5)
    return out + (disc(0, 0, 42, RED, f'opacity="{glow:.2f}"') if glow else '')


HANDS = line('M0 0V-18', RING, 6), line('M0 0V-28', RED, 4.5) + disc(0, 0, 5, RED)       # of the hours, of the minutes


def day_clock(hour, minute, glow=0):
    return clock_face(glow) + at(0, 0, HANDS[0], hour * 30) + at(0, 0, HANDS[1], minute * 6)


def clock_and_hands(sprite, frame):
    """One by one: the game turns the hands."""
    return (clock_face(), *HANDS)[frame]


def time_runs(sprite, frame):
    return clock_face(.4 * math.sin(frame / 9 * math.pi))


# ------------------------------------------------------------------------------------------------- yes or no, and what it costs
COSTS = [1 / 8, 1 / 4, 1 / 2, 3 / 4, 1, 2, None, 1 / 32, 1 / 16, 3 / 16, 3 / 8]        # hours of each row of three frames


def paper_note(w, h, x, y, colour=PAPER):
    l, t = x - w / 2, y - h / 2
    return (path(f'M{l + 4:g} {t + 5:g}L{l + w + 5:g} {t + 2:g}L{l + w + 2:g} {t + h + 6:g}L{l + 2:g} {t + h + 4:g}z',
                 '#000000', 'opacity=".3"')
            + path(f'M{l:g} {t + 3:g}L{l + w:g} {t:g}L{l + w - 2:g} {t + h:g}L{l + 2:g} {t + h - 1:g}z', colour)
            + path(f'M{l:g} {t + 3:g}L{l + w * .24:g} {t + 2.3:g}L{l + w * .2:g} {t + h - .8:g}L{l + 2:g} {t + h - 1:g}z',
                   '#000000', 'opacity=".06"'))


def answers(picked, cost=0):
    """A paper with yes and no, and above them the time that a yes takes. picked: 0 none, 1 yes, 2 no."""
    note = paper_note(194, 98, 0, 51)
    top = at(0, -20, disc(0, 2, 33, '#000000', 'opacity=".3"') + disc(0, 0, 33, INK) + ring(33, RING, 3)
             + signs.clock(cost)(RING, INK)) if cost != 0 else ''
    return (note + top + button(signs.yes, 36 if picked != 1 else 39, picked == 1, -47, 50)
            + button(signs.no, 36 if picked != 2 else 39, picked == 2, 48, 51))


def time_cost(sprite, frame):
    return answers(frame % 3, COSTS[frame // 3])


def prompt_of(cost):
    return lambda sprite, frame: answers(frame, cost)


def halo(sprite, frame):
    return ring(42, RED, 3.5) + ring(42, '#ffffff', 2)


def cost_badge(sprite, frame):
    """Added as light over the thing, so nothing of it may be dark."""
    share = [1 / 32, 1 / 16, 1 / 8, 3 / 16, 1 / 4, 3 / 8, 1 / 2, None][frame]
    if share is None:
        return at(0, 44, signs.clock(None)(RING, INK), 0, 1.1)
    return at(0, 44, ring(36, RING, 5) + signs.wedge(29, share, RED) + disc(0, 0, 3, RING))


def confirm(sprite, frame):
    return at(0, 0, button(signs.yes, 43 + 2 * frame, frame == 1))


def pad_prompt(dark):
    """The button to press; its tail ends above the head of somebody tall. Dark rooms get a pale one."""
    def paint(sprite, frame):
        ground = PAPER if dark else INK
        tail = path('M-13 34L0 52L13 34z', ground)
        sign = at(0, 0, signs.face_button('down', 'ps' if frame else 'pad'), 0, .88)
        return at(0, -75, tail + disc(0, 0, 43, ground) + sign)
    return paint


# -------------------------------------------------------------------------------------------------- the menu above a person
CHOICES = [(-73, 21, signs.talk), (2, -83, signs.mind), (70, 20, signs.cuffs)]
SHUT = '#56635f'


def closed(sign):
    return lambda c, g: f'<g opacity=".55">{sign(c, g)}</g>' + at(16, 16, disc(0, 0, 14, g) + signs.lock(c, g), 0, .62)


def person_menu(picked, locked, grown=1):
    out = line('M-73 21L2 -83L70 20z', INK, 13, 'opacity=".55"')
    for i, (x, y, sign) in enumerate(CHOICES):
        shut = locked and i
        lit = picked == i + 1
        out += (button(closed(sign), 40, False, x, y, '#20292a', SHUT) if shut else
                button(sign, 46 if lit else 42, lit, x, y))
    return at(0, 40 * (1 - grown), out, 0, grown) if grown != 1 else out


def mind_cleared(sprite, frame):
    """Lies over the mind's button, with a plate for a word above it."""
    return (disc(2, -83, 42, INK, 'opacity=".62"') + ring(40, '#56837a', 5, 2, -83)
            + at(2, -83, signs.yes('#9fd0c2', INK), 0, 1.05)
            + plate(170, 32, INK, .2, 0, -127) + path('M-75 -111.500h156', 'none', f'stroke="#56837a" stroke-width="2.500"'))


# ------------------------------------------------------------------------------------------------------------ bubbles
SPEECH, THOUGHT = '#1b2224', PALE[1]
SPEECH_RIM = '#52656a'                # so that it stands out in the dark
THOUGHT_RIM = '#6f8f8f'               # … and before a white wall


def speech_form(w, h):
    """A plate with soft corners and one edge that isn't quite straight."""
    x, y, r = w / 2, h / 2, 34
    return (f'M{-x + r} {-y}L{x - r} {-y + 3}Q{x} {-y + 4} {x} {-y + r}L{x - 3} {y - r}Q{x - 4} {y} {x - r} {y}'
            f'L{-x + r} {y - 2}Q{-x + 2} {y - 3} {-x + 2} {y - r}L{-x} {-y + r}Q{-x} {-y} {-x + r} {-y}z')


def cloud_form(w, h, shift=0):
    """A thought: the same plate with a scalloped edge."""
    points = []
    for i in range(18):
        a = (i + shift) / 18 * 2 * math.pi
        c, s = math.cos(a), math.sin(a)
        k = (abs(c) ** 4 + abs(s) ** 4) ** -.25                      # between a circle and a box
        points.append((w / 2 * .95 * c * k, h / 2 * .93 * s * k))
    d = f'M{points[0][0]:.0f} {points[0][1]:.0f}'
    for i, (x, y) in enumerate(points):
        nx, ny = points[(i + 1) % 18]
        r = math.hypot(nx - x, ny - y) * .62
        d += f'A{r:.0f} {r:.0f} 0 0 1 {nx:.0f} {ny:.0f}'
    return d + 'z'


OPENING = (.55, .85, 1.05, 1)


def bubble(kind):
    def paint(sprite, frame):
        size, thought = OPENING[frame % 4], frame > 3
        if kind == 'sketch':
            rough = random.Random(frame)
            form = cloud_form(356, 236) if thought else speech_form(352, 232)
            strokes = ''.join(at(rough.uniform(-3, 3), rough.uniform(-3, 3),
                                 path(form, 'none', 'stroke="#6d7573" stroke-width="3"'), rough.uniform(-.8, .8))
                              for _ in range(2))
            return at(0, 0, path(form, '#fbf8ee') + strokes, 0, size)
        if thought:
            form, rim = cloud_form(360, 240), f'stroke="{THOUGHT_RIM}" stroke-width="3"'
            return at(0, 0, at(3, 6, path(form, '#000000', 'opacity=".22"')) + path(form, THOUGHT, rim), 0, size)
        colour = '#1c4652' if kind == 'water' else SPEECH
        form = speech_form(352, 232)
        air = ''.join(ring(r, '#7fc3cf', 2.500, x, y, 'opacity=".5"')
                      for r, x, y in ((9, 150, -90), (5, 134, -102), (6, -152, 88))) if kind == 'water' else ''
        plate = path(form, colour, f'stroke="{SPEECH_RIM}" stroke-width="3"')
        return at(0, 0, at(3, 7, path(form, '#000000', 'opacity=".3"')) + plate + air, 0, size)
    return paint


def pointer(colour, edge=None):
    form = 'M-23 -26Q-13 12 2 52Q10 12 25 -26z'
    return lambda sprite, frame: path(form, colour, f'stroke="{edge}" stroke-width="3"' if edge else '')


def puff(r, aside):
    """A link between thinker and thought. They stand aside of their points, or they would lie on his face."""
    return lambda sprite, frame: disc(aside + 1, 3, r, '#000000', 'opacity=".22"') + disc(aside, 0, r, THOUGHT, f'stroke="{THOUGHT_RIM}" stroke-width="2.500"')


# -------------------------------------------------------------------------------------------------- plates for words
def banner(sprite, frame):
    """A dark strip for a name. Its ends melt away: at half its width it lies behind prompts, too, and must not look out there. The game stretches it."""
    def melts(name, colour, full, ends, most=1):
        return (f'<linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="{-ends}" x2="{ends}">'
                + ''.join(f'<stop offset="{.5 + x / ends / 2:.3g}" stop-color="{colour}" stop-opacity="{o}"/>' for x, o in ((-ends, 0), (-full, most), (full, most), (ends, 0))) + '</linearGradient>')
    return (melts('strip', INK, 150, 240, .92) + melts('under', RED, 120, 190)
            + path('M-250 -40L250 -44V40L-250 44z', 'url(#strip)') + path('M-250 38L250 34V40L-250 44z', 'url(#under)'))


def text_box(sprite, frame):
    """The words begin at its point."""
    return (path('M-34 -22L436 -30L424 214L-24 222z', INK, 'opacity=".9"') + path('M-34 -22L-20 -22.300L-11 221L-24 222z', RED))


def dim(sprite, frame):
    return box(0, 0, 960, 540, '#0d171c', 0, 'opacity=".72"')


# ------------------------------------------------------------------------------------------------------------ pointers
def big_pointer(sprite, frame):
    """The gaze of a gamepad player: 0-3 it opens, 4-5 over a button, 6-7 over something to look at. Its dark rim shows on white."""
    def gaze(open_, colour=RING, fill=0):
        h = 30 * open_
        return (path(f'M-40 0Q0 {-2 * h:.0f} 40 0Q0 {2 * h:.0f} -40 0z', 'none', f'stroke="{INK}" stroke-width="12" stroke-linejoin="round" stroke-opacity=".55"')
                + disc(0, 0, max(4, 12 * open_) + 4, INK, 'opacity=".55"') + path(f'M-40 0Q0 {-2 * h:.0f} 40 0Q0 {2 * h:.0f} -40 0z', 'none' if not fill
                     else colour, f'fill-opacity="{fill}" stroke="{colour}" stroke-width="5" stroke-linejoin="round"')
                + disc(0, 0, max(4, 12 * open_), colour))
    if frame < 4:
        return gaze((.15, .45, .75, 1)[frame])
    if frame < 6:
        return ring(34 - 6 * (frame - 4), RING, 6) + disc(0, 0, 8 + 4 * (frame - 4), RED)
    return at(0, 0, gaze(1, RED, .25)
              + ''.join(line('M%.1f %.1fL%.1f %.1f' % (*polar(44, a), *polar(54, a)), RED, 5)
                        for a in (-90, -50, -130, 90, 50, 130)),
              0, 1 + .12 * (frame - 6))


def fast_pointer(sprite, frame):
    """Three arrowheads that run to the left."""
    out = ''
    for i in range(3):
        light = (frame // 2 + i) % 3
        out += path(f'M{-34 + i * 30} 0l26 -30h14l-22 30l22 30h-14z', (RED, RING, '#7f9a95')[light])
    return out


# ------------------------------------------------------------------------------------------------------- control glyphs
def glyphs(family):
    pad = {
        0: lambda: signs.face_button('down', family),
           1: lambda: signs.shoulder({'ps': 'L2', 'nx': 'ZL'}.get(family, 'LT'), True),
        2: lambda: signs.shoulder({'ps': 'R2', 'nx': 'ZR'}.get(family, 'RT'), True), 3: lambda: signs.stick('L'),
           4: signs.cross_pad,
        5: lambda: signs.face_button('right', family), 6: lambda: signs.face_button('down', family),
           7: lambda: signs.stick('R', 'all'),
        8: lambda: at(0, 0, signs.shoulder({'ps': 'R1', 'nx': 'R'}.get(family, 'RB')), 0, 1),
           9: lambda: signs.face_button('right', family),
        10: lambda: signs.face_button('up', family), 11: lambda: signs.face_button('left', family)}
    arrow = path('M-14 0L6 -13V13z', RING)
    hand = {
        0: lambda: signs.mouse('left'), 1: lambda: signs.mouse('left'), 2: lambda: signs.mouse('right'),
        3: lambda: at(-25, 0, signs.key(arrow, 46))
            + at(25, 0, signs.key(at(0, 0, arrow, 180), 46)), 4: lambda: signs.mouse('left', 'sides'),
        5: lambda: button(signs.lens, 40), 6: lambda: signs.mouse('left'), 7: lambda: signs.mouse(None, 'sides'),
        8: lambda: signs.mouse('left', 'sides'), 9: lambda: signs.key(line('M14 0H-14M-4 -10L-14 0L-4 10', RING, 6)),
        10: lambda: button(signs.bag, 40), 11: lambda: button(signs.notebook, 40)}
    touch = {frame: signs.finger for frame in range(12)} | {frame: hand[frame] for frame in (5, 10, 11)}

    def paint(sprite, frame):
        return at(64, 46, {'mouse': hand, 'finger': touch}.get(family, pad)[frame]())
    return paint


# -------------------------------------------------------------------------------------------------- the partner's board
def board_row(sprite, frame):
    """0-5 plates, 6-13 marks at their right end."""
    if frame < 6:
        unknown, chosen, lit = frame > 3, frame in (2, 3), frame % 2
        if unknown:                                      # nothing to do there yet, or a word to press: low and plain
            rim = plate(1000, 66, 'none', .14, shade=False).replace('fill="none"', f'fill="none" stroke="{PALE[1] if lit else PALE[0]}" stroke-width="{4 if lit else 2}"')
            return plate(1000, 66, '#dbe8e5' if lit else '#b4c7c2', .14, shade=False) + rim
        colour = ('#eaf3f1' if lit else '#dce8e5') if chosen else (PALE[1] if lit else '#c3d2cf')
        out = (at(4, 6, plate(1008, 84, '#000000', .14, shade=False).replace('/>', ' opacity=".35"/>'))
               + plate(1008, 84, colour, .14))
        if chosen:
            out += path('M-498 -42h18l-12 84h-18z', RED, 'transform="translate(6 0)"') + path('M-486 36H493L492 42H-487z', RED)
        return out
    if frame > 10:                                       # houses: to be searched, searched, the next one
        house = path('M-22 20V-3L0 -22L22 -3V20z', (INK, SHUT, RED)[frame - 11])
        return at(340, 0, house + (at(0, 3, signs.yes('#ffffff', INK), 0, .62) if frame > 11 else ''))
    if frame == 8:
        return plate(176, 40, INK, .2, 361, 0) + at(250, 0, signs.yes(INK, PALE[0]), 0, .9)
    chosen = frame > 8                                   # a tag for a word, and how many steps of the task are taken
    steps = {6: 0, 7: 1, 9: 1, 10: 2}[frame]
    return plate(168, 34, PAPER if chosen else INK, .2, 331, -17) + ''.join(
        at(313 + 36 * i, 22, ring(9, RED if chosen else INK, 4)
           + (disc(0, 0, 9, RED if chosen else INK) if i < steps else '')) for i in range(2))


# ------------------------------------------------------------------------------------------------------ who goes to the cell
def card_plate(lit):
    ground = RED if lit else '#2a3a3c'
    return (path('M-97 -137L103 -143L99 143L-101 139z', '#000000', 'opacity=".4"')
            + path('M-101 -139L99 -145L95 139L-103 135z', INK)
            + path('M-92 -130L90 -135L87 66L-94 64z', ground)
            + path('M-92 -130L-40 -131.400L-62 64L-94 64z', '#000000', 'opacity=".2"'))


SUSPECTS = ['adam', 'olivia', 'zozi_og', 'zozi_ng', 'eliot', 'reuben', 'josh', 'robin', 'paul', 'benji', 'alex', 'alex_towel',
            'zach', 'ken', 'sean']


def suspect_card(lit):
    def paint(sprite, frame):
        if frame == 0:
            return card_plate(lit) + at(0, -34, signs.back('#ffffff' if lit else RING, INK), 0, 1.9)
        if frame == 1:
            return (card_plate(lit).replace('#2a3a3c', '#1f2a2c')
                    + at(0, -10, disc(0, -34, 34, INK) + path('M-64 76Q-62 8 0 8Q62 8 64 76z', INK), 0, 1))
        tag = path('M-64 -112H72L68 -74H-68z', PAPER)             # for what it costs
        return card_plate(lit) + portrait(SUSPECTS[frame - 2], 'M-91 -130L89 -135L86 66L-93 64z', .37, -10) + tag
    return paint


# ------------------------------------------------------------------------------------------------------ where to in the woods
def stones(far, near, light):
    """Somewhere: a clearing with a ring of stones, and nobody who knows who put them there."""
    trees = ''.join(pine(x, 96, h, far) for x, h in ((-126, 150), (-92, 112), (-58, 84), (62, 88), (96, 128), (130, 160)))
    ring_ = ''.join(path(f'M{x - w} {y}L{x - w * .7:.0f} {y - h}L{x + w * .4:.0f} {y - h - 5}L{x + w} {y}z', near) for x, y, w, h in (
        (-34, 92, 7, 20), (2, 90, 8, 24), (38, 93, 7, 19), (-64, 104, 9, 27), (66, 105, 9, 30), (-42, 122, 12, 32), (42, 123, 12, 34)))
    return trees + path('M-160 96Q0 78 160 96V150H-160z', far) + ring_ + disc(2, 110, 5, light)


def lights_below(far, near, light):
    """The overlook: the town's windows on the slope below."""
    roofs = ''.join(path(f'M{x - 15} {y}V{y - 14}L{x} {y - 27}L{x + 15} {y - 14}V{y}z', near) + box(x - 8, y - 12, 6, 7, light) + (box(x + 3, y - 12, 6, 7, light) if x % 3 else '')
                    for x, y in ((-112, 80), (-70, 92), (-22, 90), (24, 104), (72, 106), (114, 118), (-94, 118), (-42, 124)))
    return path('M-160 20L-96 -26L-52 14L10 -40L74 22L112 -4L160 40V150H-160z', far) + roofs + path('M60 150Q100 132 160 134V150z', near)


def hut_in_tree(far, near, light):
    """The treehouse in its crown."""
    crown = ''.join(disc(x, y, r, far) for x, y, r in ((-66, 34, 44), (-16, 10, 50), (44, 20, 48), (82, 52, 34), (-98, 62, 28)))
    hut = path('M-34 88V50L4 28L42 50V88z', near) + path('M-44 54L4 24L52 54L46 62L4 36L-38 62z', far) + box(-8, 58, 16, 18, light)
    ladder = line('M20 90L26 146M34 90L40 146M21 102H35M23 114H37M24 126H38', near, 3.5)
    return crown + path('M-18 150Q-6 120 -10 84H16Q12 122 26 150z', far) + hut + box(-46, 86, 100, 7, near) + ladder


def edge(far, near, light):
    """The cliffs: the ground ends, and one pine leans over it."""
    tree = line('M-6 84Q6 50 46 28', near, 8) + ''.join(path(f'M{x} {y}q26 -20 58 -6q-20 14 -58 6z', near) for x, y in ((18, 44), (30, 28), (6, 60))) + path('M40 30q4 -24 30 -30q-4 22 -30 30z', near)
    return (path('M60 150L96 70L118 96L160 44V150z', far) + path('M-160 82L-20 80L34 88L22 106L30 126L10 150H-160z', near) + path('M22 106L30 126L10 150H-40L-12 112z', far)
            + tree + disc(112, -62, 15, light) + ''.join(line(f'M{x} {y}h{w}', far, 5) for x, y, w in ((44, 112, 60), (58, 128, 70))))


WOODS_WAYS = stones, lights_below, hut_in_tree, edge


def woods_way(way, lit):
    """What waits at the end of a way, in two tones of its card."""
    tones = (tone(RED, .8), tone(RED, .55), '#ffe2ae') if lit else ('#1d3136', '#38565a', LAMP)
    return at(0, -20 * lit, f'<clipPath id="way"><path d="M-149 -141L145 -147L139 137L-151 133z"/></clipPath><g clip-path="url(#way)">{WOODS_WAYS[way](*tones)}</g>')


def woods(sprite, frame):
    """0-5 the trees part, 6-7 a card, 8-10 and 16 what it costs, 14-15 back, 18-25 what is on the cards; selected ones are red."""
    if frame > 17:
        return woods_way(*divmod(frame - 18, 2))
    if frame < 6:                                        # a wood grows up behind the cards, out of the mist
        grown = (.3, .45, .65, .85, 1.05, 1)[frame]
        throw = random.Random(7)
        out = ''
        for shade, tall in ((NIGHT[2], 330), (NIGHT[1], 250)):
            out += ''.join(pine(x + throw.uniform(-9, 9), 158, throw.uniform(.8, 1) * tall * grown * (1 - (x / 520) ** 2), shade)
                           for x in range(-300, 301, 50))
        mist = ('<linearGradient id="mist" x2="0" y2="1"><stop offset=".3" stop-color="#ffffff"/><stop offset="1" stop-color="#000000"/></linearGradient>'
                f'<mask id="misty" maskUnits="userSpaceOnUse" x="-340" y="-260" width="680" height="430">{box(-340, -260, 680, 430, "url(#mist)")}</mask>')
        return f'{mist}<g mask="url(#misty)">{out}</g>'
    if frame in (6, 7):
        lit = frame == 7
        up = -20 * lit
        ground = RED if lit else '#0f1b1e'
        return at(0, up, path('M-148 -140L152 -146L146 146L-152 142z', '#000000', 'opacity=".35"')
                  + path('M-152 -144L148 -150L142 140L-154 136z', ground)
                  + path('M-152 -144L-60 -146L-90 138L-154 136z', '#000000', 'opacity=".16"'))
    if 8 <= frame <= 13:
        lit = frame > 10
        share = (1 / 4, 1 / 2, 3 / 4)[(frame - 8) % 3]
        return at(0, -100 - 20 * lit, disc(0, 0, 34, INK) + ring(34, RING, 3) + signs.clock(share)(RING, INK))
    if frame in (14, 15):
        return at(0, 226, button(signs.back, 44 + 3 * (frame - 14), frame == 15))
    return at(-3, -100 - 22 * (frame == 17), plate(142, 40, PAPER, .2))


def last_card(sprite, frame):
    """The end of a trial game: a dark sky, a red sun, and a plate that leads to the shop."""
    return (box(-1320, -540, 2640, 1080, NIGHT[0]) + disc(0, 0, 330, RED, 'opacity=".16"')
            + disc(0, 0, 250, RED, 'opacity=".35"')
            + path('M-1320 210Q-700 120 0 200T1320 180V540H-1320z', '#0b1114') + plate(400, 100, PAPER, .2, 0, -40)
            + at(-6, -40, path('M-34 -22H-24L-14 14H20L30 -12H-20', 'none',
                               f'stroke="{INK}" stroke-width="7" stroke-linejoin="round" stroke-linecap="round"')
                 + disc(-9, 25, 5, INK) + disc(15, 25, 5, INK) + line('M48 0H78M66 -12L78 0L66 12', RED, 7)))


# Strokes in a cell of 16 by 26; none of them looks like a letter.
SECRET_SIGNS = (
    'M0 -12V12M-7 -3L7 -9', 'M-6 -12L6 0L-6 12M-6 0H0', 'M-7 12V-5Q0 -17 7 -5V12M0 0V4', 'M0 -12V12M-7 6L7 6M-4 -12H4',
    'M-7 -6L0 -12L7 -6M0 -12V12M-7 12H0', 'M0 -10A5 5 0 1 0 .1 -10M0 0V12M-6 7H6', 'M-6 -12V12M-6 4L7 -7M7 -7V0',
    'M-7 -12L7 12M7 -4L-7 8', 'M-7 -10Q0 4 7 -10M0 -3V12M-5 12H5', 'M-7 10H7L0 -12ZM0 3V4', 'M7 -12V12H-7M-3 -3H7',
    'M-7 -6H7M-7 4H7M0 -12V12', 'M0 -12L7 -3L0 6L-7 -3ZM0 6V12', 'M-7 12Q-7 -12 7 -12M-3 2H7M7 2V9', 'M-7 -12H7L-7 4M-1 12H7',
    'M-6 -12V4Q0 14 6 4V-3M6 -11V-10', 'M-7 0H7M-4 -11H4M-4 11H4', 'M7 -12Q-8 -8 -4 1Q7 3 5 12M-6 10V11', 'M-7 12V-4L7 -12V4M0 4V5',
    'M0 12V0L-7 -12M0 0L7 -12M-6 7H6')


painters = {
    'spr_ui_buttons': corner_button, 'spr_ui_menue_mo': pressed(signs.menu), 'spr_ui_notes_mo': pressed(signs.notebook),
    'spr_ui_stuff_mo': pressed(signs.bag), 'spr_ui_back_mo': pressed(signs.back),
    'spr_ui_inspection_button': touch_button(signs.lens), 'spr_ui_interactive_button': touch_button(signs.sparks),
    'spr_ui_notes_quicknote': quick_note, 'spr_ui_notes_quicknote_open': quick_note_open, 'spr_ui_notes_quicknote_overlay': dim,
    'spr_ui_notes_topic': topic_stored, 'spr_ui_new_notes': mouse_hint,
    'spr_ui_time': clock_and_hands, 'spr_ui_time_ani': time_runs,
    'spr_timecosts': time_cost, 'spr_confirmcheck': time_cost, 'spr_jesnoprompt': prompt_of(0), 'spr_day': prompt_of(None),
    'spr_halfhour': prompt_of(1 / 2), 'spr_confirmhalo': halo, 'spr_inp_timecost': cost_badge, 'spr_confirm': confirm,
    'spr_prompt': pad_prompt(False), 'spr_prompt_dark': pad_prompt(True),
    'spr_personclick': lambda sprite, frame: person_menu(frame, False),
    'spr_personclick_locked': lambda sprite, frame: person_menu(frame, True),
    'spr_pc_pop': lambda sprite, frame: person_menu(0, False, (.35, .72, 1.08)[frame]),
    'spr_pc_pop_locked': lambda sprite, frame: person_menu(0, True, (.35, .72, 1.08)[frame]),
    'spr_personclick_ms_complete': mind_cleared,
    'spr_secret_signs': lambda sprite, frame: line(SECRET_SIGNS[frame], '#ffffff', 3),
    'spr_ui_sb1': bubble('plain'), 'spr_ui_sb_s': bubble('sketch'), 'spr_ui_sb_u': bubble('water'),
    'spr_ui_sb2': pointer(SPEECH, SPEECH_RIM), 'spr_ui_sb2_s': pointer('#fbf8ee', '#6d7573'), 'spr_ui_sb2_u': pointer('#1c4652', SPEECH_RIM),
    'spr_ui_sb3': puff(20, 30), 'spr_ui_sb4': puff(13, 62), 'spr_ui_sb5': puff(8, 74),
    'spr_ui_street_location_banner': banner, 'spr_textbox': text_box,
    'spr_mouse_big': big_pointer, 'spr_mouse_fast': fast_pointer,
    'spr_mouse_input': glyphs('mouse'), 'spr_touch_input': glyphs('finger'), 'spr_xbox_input': glyphs('pad'), 'spr_ps5_input': glyphs('ps'),
            'spr_nx_input': glyphs('nx'),
    'spr_lindatasks_andsw': board_row, 'spr_ui_arrest_menu': suspect_card(False), 'spr_ui_arrest_menu_mo': suspect_card(True),
    'spr_ui_woods': woods, 'spr_endofdemo': last_card,
}
