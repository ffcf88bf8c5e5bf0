"""The small signs of the interface and the buttons that carry them. A sign fits a circle of radius 30 around 0,0 and is
drawn in one colour on one ground, so that it can be printed on anything."""
from minds_board import HOT
from svg import INK, PALE, RED, TITLE_FONT, at, box, disc, line, path, polar, tone, words

RING = PALE[1]


def ring(r, colour, width, x=0, y=0, extra=''):
    return f'<circle cx="{x:g}" cy="{y:g}" r="{r:g}" fill="none" stroke="{colour}" stroke-width="{width:g}" {extra}/>'


def wedge(r, share, colour, x=0, y=0):
    """A slice of a disc, clockwise from the top: how much of an hour."""
    if share >= 1:
        return disc(x, y, r, colour)
    px, py = polar(r, share * 360 - 90)
    return path(f'M{x:g} {y:g}V{y - r:g}A{r:g} {r:g} 0 {int(share > .5)} 1 {x + px:.2f} {y + py:.2f}z', colour)


# ------------------------------------------------------------------------------------------------------ signs
def menu(c, g):
    return ''.join(box(-22, y, 44, 8, c, 1) for y in (-20, -4, 12))


def notebook(c, g):
    return (box(-19, -25, 40, 50, c, 3) + line('M-10 -25V25', g, 3)
            + ''.join(box(-3, y, w, 5, g) for y, w in ((-13, 16), (-2, 16), (9, 10)))
            + ''.join(disc(-19, y, 4, c) for y in (-14, 0, 14)))


def bag(c, g):
    return (line('M-11 -12V-18Q-11 -25 0 -25Q11 -25 11 -18V-12', c, 6) + path('M-25 -12H25L21 23H-21z', c)
            + line('M-25 -1Q0 9 25 -1', g, 3.5) + box(-5, -2, 10, 11, c) + box(-3, 1, 6, 6, g))


def back(c, g):
    return path('M-26 -2L-4 -22V-10H8Q26 -10 26 10Q26 22 18 26Q20 8 8 6H-4V18z', c)


def eye(c, g):
    return path('M-28 0Q0 -30 28 0Q0 30 -28 0z', c) + disc(0, 0, 12, g) + disc(0, 0, 6, c)


def lens(c, g):
    return (line('M9 9L23 23', c, 9) + disc(-4, -4, 19, c) + disc(-4, -4, 13, g) + path('M-14 -4Q-4 -14 6 -4Q-4 6 -14 -4z', c)
            + disc(-4, -4, 3.5, g))


def sparks(c, g):
    """Everything there is to touch lights up."""
    star = 'M0 -{0}Q{1} -{1} {0} 0Q{1} {1} 0 {0}Q-{1} {1} -{0} 0Q-{1} -{1} 0 -{0}z'
    return (path(star.format(19, 3), c) + at(19, -17, path(star.format(9, 1.5), c)) + at(-19, 17, path(star.format(9, 1.5), c))
            + at(18, 18, path(star.format(6, 1), c)) + at(-18, -18, path(star.format(6, 1), c)))


def talk(c, g):
    return path('M-26 -20H26V10H4L-8 24V10H-26z', c) + ''.join(disc(x, -5, 4, g) for x in (-12, 0, 12))


def mind(c, g):
    """A head, and the wave to ride in it."""
    return (path('M-20 26V12Q-29 2 -25 -10Q-20 -28 2 -28Q24 -27 24 -6L29 5L23 7V17H12V26z', c)
            + line('M-17 -4Q-10 -15 -2 -7T14 -9', g, 4.5) + line('M-17 7Q-10 -4 -2 4T14 2', g, 4.5))


def cuffs(c, g):
    """Askew: side by side they would be binoculars."""
    chain = ''.join(ring(4, c, 3, x, -x) for x in (-4, 4))
    return (ring(10.5, c, 5.5, -14, 14) + ring(10.5, c, 5.5, 14, -14) + chain
            + at(-7, 7, box(-6, -4, 12, 8, c, 2), 45) + at(7, -7, box(-6, -4, 12, 8, c, 2), 45))


def yes(c, g):
    return line('M-17 2L-5 14L18 -13', c, 10)


def no(c, g):
    return line('M-13 -13L13 13M13 -13L-13 13', c, 10)


def page(c, g):
    return (path('M-20 -25H8L20 -13V25H-20z', c) + path('M8 -25V-13H20z', g, 'opacity=".45"')
            + line('M-9 6H8M1 -2L9 6L1 14', g, 5))


def wave(c, g):
    return (path('M-28 18Q-24 -22 8 -22Q24 -20 25 -6Q16 -15 7 -9Q0 -3 8 9Q14 17 28 18z', c)
            + line('M-14 12Q-12 -8 2 -13', g, 4))


def lock(c, g):
    return (line('M-10 -4V-12Q-10 -22 0 -22Q10 -22 10 -12V-4', c, 6) + box(-17, -5, 34, 26, c, 3) + disc(0, 5, 4, g)
            + box(-2, 6, 4, 8, g))


def person(c, g):
    return disc(0, -10, 12, c) + path('M-22 26Q-22 4 0 4Q22 4 22 26z', c)


def star(c, g):
    return path('M' + 'L'.join('%.1f %.1f' % polar(28 if i % 2 == 0 else 12, i * 36 - 90) for i in range(10)) + 'z', c)


# ------------------------------------------------------------------------------- the colours of mind bullets, as forms
FORMS = {'purple': 'M0 -8L8 0L0 8L-8 0z', 'red': 'M-6 -6H6V6H-6z', 'yellow': 'M0 -8L8 6H-8z',
         'cyan': 'M-7 0A7 7 0 0 1 7 0A7 7 0 0 1 -7 0z'}


def colour_form(colour, ink='#ffffff'):
    """For those who see no colours."""
    return path(FORMS[colour], ink)


def colour_symbol(sprite, frame):
    """0-3 stand in for a bullet, 4-7 lie on a block; painted in red, which the game turns into the other colours."""
    colour = ('purple', 'red', 'yellow', 'cyan')[frame % 4]
    if frame > 3:
        return at(0, 0, path(FORMS[colour], '#ffffff', f'stroke="{tone(HOT, .5)}" stroke-width="1"'), 0, 3.6)
    return at(0, 0, path(FORMS[colour], HOT, 'stroke="#ffffff" stroke-width="1.600" stroke-linejoin="round"')
              + at(0, 0, colour_form(colour, tone(HOT, .66)), 0, .45), 0, 5.2)


def clock(share):
    """A clock whose filled part is the time that something takes; 1 and more is hours, None all that is left."""
    def sign(c, g, lit=RED):
        if share is None:                              # the sun goes down on this day
            return path('M-24 8A24 24 0 0 1 24 8z', lit) + ''.join(
                line('M%.1f %.1fL%.1f %.1f' % (*(v + w for v, w in zip(polar(28, a), (0, 8))),
                                               *(v + w for v, w in zip(polar(34, a), (0, 8)))), lit, 4)
                for a in range(-162, 0, 36)) + line('M-30 10H30M-20 19H20', c, 4.5)
        if share > 1:
            return at(-13, 0, sign_of_hour(c, lit, 1)) + at(15, 0, sign_of_hour(c, lit, 1))
        return sign_of_hour(c, lit, share, 1.25)
    return sign


def sign_of_hour(c, lit, share, size=1):
    r = 21 * size
    ticks = ''.join(line('M%.1f %.1fL%.1f %.1f' % (*polar(r - 3, a), *polar(r - 6, a)), INK if share >= 1 else c, 2.5)
                    for a in range(0, 360, 90))
    return disc(0, 0, r, c) + disc(0, 0, r - 3.5, INK) + wedge(r - 3.5, share, lit) + ticks + disc(0, 0, 2.5, c)


# ---------------------------------------------------------------------------------------------------- buttons
def button(sign, r=48, lit=False, x=0, y=0, ground=INK, ink=RING, turn=0, size=None):
    """A dark disc with a pale ring and a pale sign; chosen, it is red."""
    if lit:
        ground, ink = RED, '#ffffff'
    size = size or r / 48
    return at(x, y, disc(0, r * .06, r, '#000000', 'opacity=".3"') + disc(0, 0, r, ink)
              + disc(0, 0, r - max(2.5, r * .075), ground)
              + path('M%.1f %.1fA%g %g 0 0 1 %.1f %.1fz' % (*polar(r * .925, 115), r * .925, r * .925, *polar(r * .925, 295)),
                     '#000000', 'opacity=".16"')
              + at(0, 0, sign(ink, ground), turn, size))


def pine(x, y, h, colour):
    """A pine of the woods around the town, its foot at x, y."""
    out = ''
    for i in range(4):
        half, top = h * (.12 + .05 * i), y - h + i * h * .2
        out += path(f'M{x:.0f} {top:.0f}L{x + half:.0f} {top + h * .4:.0f}H{x - half:.0f}z', colour)
    return out


def plate(w, h, colour, slant=.18, x=0, y=0, shade=True):
    """A slanted plate around x, y, in two tones."""
    s = h * slant
    left, right = x - w / 2, x + w / 2
    form = f'M{left + s:g} {y - h / 2:g}H{right:g}L{right - s:g} {y + h / 2:g}H{left:g}z'
    return (path(form, colour)
            + (path(f'M{left + s:g} {y - h / 2:g}h{w * .2:g}L{left + w * .2 - s:g} {y + h / 2:g}H{left:g}z', '#000000',
                    'opacity=".1"') if shade else ''))


# ------------------------------------------------------------------------------------- controls, without any maker
def key(sign, w=72):
    return (box(-w / 2, -34, w, 70, '#0d0f10', 11) + box(-w / 2, -38, w, 68, RING, 11)
            + box(-w / 2 + 5, -33, w - 10, 55, INK, 8) + at(0, -5, sign))


def letter(text, size=50, colour=RING):
    return words(0, size * .36, text, size, colour, TITLE_FONT, extra='font-weight="bold"')


def mouse(pressed=None, arrows=False):
    """A mouse; pressed: left, right or none of its buttons."""
    body = 'M-25 -14Q-25 -38 0 -38Q25 -38 25 -14V14Q25 39 0 39Q-25 39 -25 14z'
    half = {'left': 'M-25 -4V-14Q-25 -38 0 -38V-4z', 'right': 'M25 -4V-14Q25 -38 0 -38V-4z'}.get(pressed)
    out = path(body, RING) + path('M-20 -14Q-20 -33 0 -33Q20 -33 20 -14V14Q20 34 0 34Q-20 34 -20 14z', INK)
    if half:
        out += path(half, RED)
    out += line('M0 -34V-4M-21 -4H21', RING, 4)
    if arrows:
        out += path('M-34 0L-48 -10V10zM34 0L48 -10V10z', RING) if arrows == 'sides' else path(
            'M-34 0L-46 -8V8zM34 0L46 -8V8z', RING)
    return out


HAND = 'M-11 -24Q-11 -31 -4 -31Q3 -31 3 -24V-2L19 2Q27 4 26 12L23 29Q21 39 11 39H-3Q-10 39 -14 33L-27 13Q-30 7 -25 4Q-20 2 -16 6L-11 11z'


def finger():
    """A hand whose finger touches something."""
    return (ring(15, RED, 4.5, -4, -24)
            + path(HAND, INK, f'stroke="{RING}" stroke-width="5" stroke-linejoin="round"') + line('M8 2V12M16 4V13', RING, 3.5))


SIDES = {'down': 90, 'right': 0, 'left': 180, 'up': 270}


def face_button(side, family):
    """One of a pad's four buttons: where it lies, and what is usually printed on it."""
    letters = {'pad': dict(down='A', right='B', left='X', up='Y'), 'nx': dict(down='B', right='A', left='Y', up='X')}
    shapes = {'down': line('M-11 -11L11 11M11 -11L-11 11', RING, 6), 'right': ring(12.5, RING, 5.5),
              'left': path('M-11 -11H11V11H-11z', 'none', f'stroke="{RING}" stroke-width="5.500"'),
              'up': path('M0 -14L13.500 9H-13.500z', 'none', f'stroke="{RING}" stroke-width="5.500" stroke-linejoin="round"')}
    inner = shapes[side] if family == 'ps' else letter(letters[family][side], 38)
    dots = ''.join(disc(*polar(36, angle), 6.5 if s == side else 4.5, RED if s == side else RING) for s, angle in SIDES.items())
    return disc(0, 0, 29, RING) + disc(0, 0, 25.5, INK) + inner + dots


def shoulder(text, lower=False):
    form = 'M-38 24V2Q-38 -24 -12 -24H38V24z' if not lower else 'M-34 -30H34V10Q30 30 4 30H-22Q-34 30 -34 14z'
    return path(form, RING, 'stroke-linejoin="round"') + at(0, 0, path(form, INK), 0, .87) + letter(text, 36)


def stick(which, arrows='sides'):
    """The left stick or the right one, L or R, and where it goes."""
    ways = (0, 180) if arrows == 'sides' else (0, 90, 180, 270)
    return disc(0, 0, 27, RING) + disc(0, 0, 23, INK) + letter(which, 38) + ''.join(
        at(0, 0, path('M45 0L32 -10V10z', RED), a) for a in ways)


def cross_pad():
    form = 'M-11 -33H11V-11H33V11H11V33H-11V11H-33V-11H-11z'
    return path(form, RING) + at(0, 0, path(form, INK), 0, .82) + path('M-30 0L-18 -7V7zM30 0L18 -7V7z', RED)


def start_button():
    return (box(-26, -15, 52, 30, RING, 15) + box(-22, -11, 44, 22, INK, 11)
            + ''.join(box(-9, y, 18, 3, RING) for y in (-6, -1.5, 3)))
