"""The eighteen things that can be found, each inside a circle of radius 50 around 0,0. In the bag they are as large as a thumb; in the
detective's hand they fill a third of the screen, so they have details that only show there.

    find(3)                the old photograph in colours
    find(3, INKED)         the same as it is scribbled into the case file
"""
from collections import namedtuple

from figure import CAST
from interface_signs import ring
from svg import HAND_FONT, INK, LAMP, PAPER, RED, at, box, disc, line, oval, path, tone, words

Tones = namedtuple('Tones', 'ink dark mid pale white red warm green blue')
COLOURS = Tones(INK, '#27474b', '#56837a', '#afc4c1', PAPER, RED, LAMP, '#3d7a5a', '#4d7f9a')
INKED = Tones('#34393a', '#59615f', '#8d9590', '#c9c8ba', '#f7f2e3', '#59615f', '#b9b4a0', '#7b847f', '#9aa19b')
FLOWER = '#3f6fd0'                  # the blue of the tea


def half(form, colour):
    """A form with its left half in shadow."""
    name = 'h' + ''.join(c for c in form if c.isdigit())[:24]
    return (path(form, colour) + f'<clipPath id="{name}"><path d="{form}"/></clipPath>'
            f'<path d="M-60 -60H6L-10 60H-60z" clip-path="url(#{name})" opacity=".2"/>')


def written(x, y, text, size, colour, angle=0):
    return at(x, y, words(0, 0, text, size, colour, HAND_FONT), angle)


def bombo(t, colour):
    """The green giant from the gift shop, as he is printed on everything."""
    return (path('M-24 -8Q0 -26 24 -8Q44 0 40 32L27 33L23 14L20 42H4L0 26L-4 42H-20L-23 14L-27 33L-40 32Q-44 0 -24 -8z', colour)
            + path('M-12 -18V-32Q-12 -44 0 -44Q12 -44 12 -32V-18Q0 -10 -12 -18z', colour)
            + oval(-5, -31, 3, 4, t.white) + oval(5, -31, 3, 4, t.white))


def jar_lantern(t):
    """A K is scratched into the lid, from below."""
    lid = (oval(0, 0, 24, 9, t.dark) + oval(0, 1.500, 20, 6.500, t.pale)
           + at(0, 2, path('M-4 -4V4M4 -4L-3 0L4 4', 'none', f'stroke="{t.ink}" stroke-width="1.600"'), 0, 1, .9))
    return (at(5, -40, lid, -16) + line('M-25 -24Q-38 -46 -16 -46', t.mid, 2.500)
            + half('M-22 -27H22Q30 -18 30 -8V36Q30 46 20 46H-20Q-30 46 -30 36V-8Q-30 -18 -22 -27z', t.pale)
            + oval(0, -27, 22, 5, t.dark) + oval(0, -26, 19, 3.500, t.mid)
            + disc(0, 14, 24, t.warm, 'opacity=".35"') + disc(0, 14, 16, t.warm, 'opacity=".6"')
            + path('M-8 10Q-8 0 0 0Q8 0 8 10Q8 17 4 21H-4Q-8 17 -8 10z', t.white) + line('M-2 20L-1 14M2 20L1 14', t.dark, 1) + ring(2.800, t.red, 1.200, 0, 11)
            + box(-4, 21, 8, 8, t.dark, 1) + line('M0 29Q-2 38 8 40T22 34', t.ink, 1.600)
            + line('M-24 -8V30', t.white, 3, 'opacity=".7"'))


def threat(t):
    """Block letters on a gift-shop bag, folded small for a pocket, thrown away."""
    paper = 'M-38 -38L-6 -44L36 -36L42 2L34 40L-8 44L-40 34L-36 0z'
    text = ''.join(words(-1, y, row, 11.500, t.ink) for y, row in
                   ((-22, 'SUNDAY NIGHT.'), (-8, 'OR EVERYBODY'), (6, 'HEARS WHERE'), (20, 'IT BEGAN.')))
    return (half(paper, '#d9c29a' if t is COLOURS else t.white) + at(20, 20, bombo(t, t.green), 8, .42).replace('<g ', '<g opacity=".45" ', 1)
            + path('M-40 34L-36 0L-38 -38L-20 -41L-14 2L-22 39z', '#000000', 'opacity=".08"')
            + line('M-37 0L-2 -4L42 2M-2 -43L-4 0L-6 43', t.white, 1.200, 'opacity=".8"') + at(0, 0, text, -3))


def bunch(t):
    """Keys on a ring."""
    out = ring(15, tone(t.pale, .62), 4, 0, -32)
    for angle, colour, head in ((40, t.pale, t.ink), (-34, t.warm, None)):
        bow = box(-11, -10, 22, 20, head, 6) + ring(3, t.pale, 2, 0, -5) if head else disc(0, 0, 11, colour) + disc(0, -5, 3.500, t.dark)
        out += at(9 if angle < 0 else -9, -20, box(-3.500, 6, 7, 48, colour) + path('M3 36h7v5h-4v4h6v6h-9z', colour) + line('M0 14V50', t.ink, .8, 'opacity=".4"') + bow, angle)
    return out


def keys(t):
    """Rebecca's: one is painted green."""
    green = '#4fa85c' if t is COLOURS else t.green
    small = ring(6, green, 4) + box(-2.500, 5, 5, 28, green) + box(2, 23, 6, 4, green) + box(2, 29, 5, 4, green)
    return bunch(t) + at(0, -12, small, 4)


def lantern_keys(t):
    """Sean's, with a lantern like everybody's, but as small as a thimble. It is off."""
    lantern = (line('M0 -4V6', t.mid, 2) + box(-7, 6, 14, 5, t.ink, 1.500) + half('M-9 11H9Q12 14 12 18V34Q12 38 8 38H-8Q-12 38 -12 34V18Q-12 14 -9 11z', t.pale)
               + path('M-3 22Q-3 17 0 17Q3 17 3 22L2 27H-2z', t.dark) + line('M-8 17V32', t.white, 1.500))
    return bunch(t) + at(1, -15, lantern, 4, 1.35)


def child(x, y, who, t, jumper=True, size=1.0):
    """A head with hair, and the jumper of the home."""
    hair, skin = who
    if t is not COLOURS:
        hair, skin = t.dark, t.white
    body = path('M-9 30V10Q-8 4 0 4Q8 4 9 10V30z', t.blue if jumper else t.red) + (box(-3, 12, 6, 1.500, t.white) if jumper else '')
    return at(x, y, body + disc(0, -3, 7.500, hair) + oval(0, -1, 5.600, 6.300, skin) + path('M-6 -3Q-5 -9 0 -9Q5 -9 6 -3Q0 -6 -6 -3z', hair)
              + disc(-2, -.5, .8, t.ink) + disc(2, -.5, .8, t.ink) + line('M-1.800 2.500Q0 3.800 1.800 2.500', t.ink, .6), 0, size)


def old_photo(t):
    """Rebecca, held by Alex, Sean beside her, Kaia behind them. Zach stands apart, and has no such jumper."""
    def look(name):
        return CAST[name]['hair'], CAST[name].get('skin', '#e9c4a6')
    picture = (path('M-39 -32L37 -36L40 20L-36 24z', t.mid) + path('M-39 -32L37 -36L38 -16L-38 -8z', t.pale)
               + path('M-38 -10L-24 -24L-10 -10L4 -26L20 -12L38 -20V0H-38z', t.green)
               + path('M10 24L13 -20L8 -38H26L22 -20L25 24z', '#6b4530' if t is COLOURS else t.dark) + path('M-2 -38H38V-26Q24 -18 16 -24Q4 -18 -2 -28z', tone(t.green, .8))
               + box(3, -22, 28, 4, t.warm) + ''.join(box(13, y, 9, 1.600, t.warm) for y in (-14, -8, -2)))
    kids = (child(-13, -12, ('#6b2a24', '#d9a982'), t, size=1.05) + child(-24, -3, look('alex'), t) + child(-11, 2, look('rebecca'), t, size=.86)
            + path('M-25 8Q-16 13 -8 9L-9 6Q-16 8 -23 4z', t.blue) + child(4, -1, look('sean'), t, size=.98)
            + child(29, 0, look('zach'), t, False, .82))
    return (half('M-45 -38L43 -43L47 38L-41 43z', t.white)
            + '<clipPath id="snap"><path d="M-39 -32L37 -36L40 20L-36 24z"/></clipPath>' + f'<g clip-path="url(#snap)">{picture}{kids}</g>')


def vial(t):
    blue = FLOWER if t is COLOURS else t.blue
    return at(0, 2, path('M-7 -52Q-7 -60 0 -60Q7 -60 7 -52V-40H-7z', t.red) + box(-11, -42, 22, 12, t.ink, 2)
              + half('M-10 -30H10V-24Q18 -20 18 -10V36Q18 44 10 44H-10Q-18 44 -18 36V-10Q-18 -20 -10 -24z', t.pale)
              + path('M-18 2Q0 6 18 2V36Q18 44 10 44H-10Q-18 44 -18 36z', blue)
              + box(-2, -30, 4, 58, t.white, 2, 'opacity=".75"') + path('M-2 10H2V28L0 32L-2 28z', blue, 'opacity=".6"')
              + line('M-13 -8V34', t.white, 2.500, 'opacity=".7"'), 14)


def mask(t, worn=False):
    """Knitted, with holes. Somebody looks out of a burglar's."""
    out = half('M-32 46V-8Q-32 -48 0 -48Q32 -48 32 -8V46Q0 38 -32 46z', t.ink)
    out += line('M-20 -34V40M-10 -44V38M0 -46V38M10 -44V38M20 -34V40', t.dark, 1, 'opacity=".7"')
    if worn:
        return (out + path('M-24 -14Q-12 -22 -4 -12Q-12 -4 -24 -8zM24 -14Q12 -22 4 -12Q12 -4 24 -8z', t.white)
                + disc(-13, -12, 3, t.ink) + disc(13, -12, 3, t.ink) + path('M-10 18Q0 12 10 18Q0 25 -10 18z', t.white)
                + line('M-31 34Q0 26 31 34', t.dark, 4))
    holes = ''.join(oval(x, y, rx + 3, ry + 3, t.dark) + oval(x, y, rx, ry, t.pale) + path(f'M{x - rx} {y}Q{x} {y - ry * 2} {x + rx} {y}z', t.mid)
                    for x, y, rx, ry in ((-13, -12, 8, 5.500), (13, -12, 8, 5.500), (0, 18, 10, 4.500)))
    return out + holes + ''.join(line(f'M{x} 34V43', t.dark, 2.500) for x in range(-28, 30, 7))


def watch(t):
    marks = ''.join(at(0, 0, box(-1, -19, 2, 5 if a % 90 == 0 else 3, t.ink), a) for a in range(0, 360, 30))
    strap = half('M-13 -54H13L11 -20H-11z', '#6b4530' if t is COLOURS else t.dark) + half('M-11 20H11L13 56H-13z', '#6b4530' if t is COLOURS else t.dark)
    return at(0, 0, strap + ''.join(disc(0, y, 1.600, t.ink) for y in (34, 41, 48)) + line('M-9 -50V-24M9 -50V-24M-9 24V52M9 24V52', t.warm, .8, 'stroke-dasharray="3 2"')
              + box(25, -4, 7, 8, t.pale, 2) + half('M-27 0A27 27 0 0 1 27 0A27 27 0 0 1 -27 0z', t.pale) + disc(0, 0, 21.500, t.white) + marks
              + line('M0 0L-7 -9', t.ink, 3.500) + line('M0 0V-16', t.ink, 2.500) + line('M0 3L10 9', t.red, 1.200) + disc(0, 0, 2.500, t.red)
              + path('M-14 -14Q0 -22 12 -16L-16 4Q-18 -8 -14 -14z', '#ffffff', 'opacity=".35"'), 14)


def cartridge(t):
    """Zach has written his name on it."""
    label = (path('M-26 -30H26V10H-26z', t.blue) + disc(14, -20, 5, t.white) + path('M-26 10V-2L-12 -14L-2 -4L8 -12L26 4V10z', t.dark)
             + path('M-10 10V-6L-2 -15H6L14 -6V10z', t.ink) + box(-14, -8, 32, 3.500, t.red) + disc(-1, -1, 2, t.warm) + disc(6, -1, 2, t.warm))
    return (half('M-36 -42H36V32L28 44H-28L-36 32z', t.mid) + line('M-31 -36H-28M28 -36H31', t.dark, 3) + box(-29, -33, 58, 62, t.white, 3) + label
            + box(-25, 12, 50, 15, t.pale) + written(0, 19.500, "ZACH'S.", 8, t.ink, -2) + written(0, 26, 'NOT YOURS.', 6, t.ink, -2)
            + ''.join(box(x, 35, 5, 7, t.warm) for x in (-22, -13, -4, 5, 14)))


def cat_food(t):
    return (half('M-38 -18V26Q0 44 38 26V-18z', t.red) + path('M-38 -4Q0 14 38 -4V14Q0 32 -38 14z', t.white)
            + oval(0, -18, 38, 13, t.pale) + oval(0, -18, 32, 9.500, t.mid) + oval(0, -18, 25, 6.500, t.pale) + ring(6, t.dark, 2, 6, -19) + box(-8, -21, 12, 4, t.dark, 2)
            + path('M-18 26V0L-10 7H-1L7 0V26Q-6 36 -18 26z', t.ink) + disc(-10, 15, 2.400, t.warm) + disc(-1, 15, 2.400, t.warm)
            + path('M-7.500 20H-3.500L-5.500 22.500z', t.red) + line('M-14 19L-22 17M-14 22L-22 23M3 19L11 17M3 22L11 23', t.ink, .9)
            + path('M15 15Q23 7 30 13L35 8V20L30 16Q23 22 15 15z', t.blue) + disc(19, 14, 1, t.white))


def stun_gun(t):
    """Two prongs, a finger apart."""
    prongs = ''.join(box(x, -46, 8, 20, t.pale, 2) + box(x + 2, -50, 4, 6, t.warm, 1) for x in (-17, 9))
    return at(0, 0, prongs + half('M-21 -30H21L19 -4L16 46Q0 50 -16 46L-19 -4z', t.ink) + box(-21, -30, 42, 6, t.dark)
              + path('M4 -20L-7 -5H-1L-4 7L8 -9H1z', t.warm) + box(-6, 12, 12, 13, t.red, 3) + line('M-3 16H3M-3 19H3', t.white, 1)
              + line('M-12 31H12M-11 36H11M-11 41H11', t.mid, 2), -10)


def glove(t):
    """A left one, old, with a burnt hole in its thumb."""
    form = 'M-20 34V6L-35 -13Q-36 -24 -27 -21L-18 -9V-36Q-13 -45 -8 -36V-43Q-3 -51 3 -43V-39Q9 -47 14 -37V-27Q20 -33 24 -25V8L18 34z'
    burnt = disc(-28, -13, 5, '#6b4530' if t is COLOURS else t.dark) + disc(-28, -13, 3.400, t.warm, 'opacity=".85"') + disc(-28, -13, 2.400, t.dark)
    return at(0, 0, half(form, t.ink) + line('M-8 -34V-10M3 -40V-10M14 -34V-12', t.dark, 2) + path('M-14 0Q2 -10 19 0L16 22Q0 28 -14 22z', t.dark, 'opacity=".55"')
              + line('M-17 10L-12 26M21 -18V6', '#7b1d2c' if t is COLOURS else t.dark, 1.400) + half('M-21 32H19L21 48H-22z', t.dark)
              + line('M-18 36H17M-19 40H18M-20 44H19', t.mid, 1, 'opacity=".8"') + burnt, 10)


def gym_bag(t):
    """It has lain in a lake. A burnt shoe and a copper coil look out of it."""
    coil = ''.join(oval(16, -20 - i * 4, 12, 5, 'none', f'stroke="{"#c9743c" if t is COLOURS else t.mid}" stroke-width="2.600"') for i in range(4))
    shoe = path('M-30 -14Q-30 -34 -24 -36L-14 -34L-10 -24Q2 -20 4 -14z', t.ink) + line('M-26 -30L-16 -27M-26 -25L-14 -22', t.mid, 1.200) + path('M-30 -18Q-26 -12 -20 -18T-8 -18T4 -14H-30z', '#6b4530' if t is COLOURS else t.dark)
    return (line('M-22 -12Q-8 -52 18 -14', t.dark, 4) + coil + shoe + half('M-44 -14Q-48 38 -38 38H38Q48 38 44 -14Q0 -6 -44 -14z', t.blue)
            + line('M-44 -14Q0 -6 44 -14', t.ink, 3.500) + line('M-42 -14Q0 -6 42 -14', t.pale, 1, 'stroke-dasharray="2 2"')
            + path('M-24 -10H-16V38H-24zM16 -10H24V38H16z', t.white) + path('M-45 16Q-30 8 -18 20T10 20T44 14Q45 38 38 38H-38Q-45 38 -45 16z', '#5d5a3f' if t is COLOURS else t.mid, 'opacity=".6"')
            + box(-9, 0, 18, 11, t.ink, 1.500) + line('M-6 4H4M-6 7H1', t.dark, 1.200))


def lighter(t):
    """With Bombo on it. Never struck."""
    return at(0, 4, half('M-19 -16H19V40Q19 45 14 45H-14Q-19 45 -19 40z', t.warm) + at(0, 8, bombo(t, t.green), 0, .5) + written(0, 41, 'Z. from R.', 7, t.ink)
              + half('M-19 -42H9V-16H-19z', t.pale) + ''.join(disc(x, y, 1.500, t.dark) for x in (-13, -7, -1) for y in (-35, -29))
              + disc(12, -25, 7.500, t.dark) + ''.join(at(12, -25, box(-.6, -8, 1.200, 3, t.pale), a) for a in range(0, 360, 30)) + box(8, -18, 12, 4, t.red, 1)
              + line('M-14 -12V36', t.white, 2.500, 'opacity=".6"'), 9)


def identity_card(t):
    hair, skin = (CAST['sean']['hair'], '#e9c4a6') if t is COLOURS else (t.dark, t.white)
    face = (box(-40, -12, 28, 36, t.mid) + path('M-39 24Q-37 11 -26 11Q-15 11 -13 24z', t.dark) + path('M-34 -2Q-34 -11 -26 -11Q-18 -11 -18 -2V4H-34z', hair)
            + oval(-26, 2, 7, 9, skin) + path('M-33.500 -1Q-30 -6 -26 -5Q-21 -6 -18.500 -1Q-20 -9 -26 -9Q-32 -9 -33.500 -1z', hair)
            + disc(-28.500, 1.500, .9, t.ink) + disc(-23.500, 1.500, .9, t.ink) + line('M-28 7H-24', t.ink, .8))
    return at(0, 0, half('M-47 -29Q-47 -31 -45 -31H45Q47 -31 47 -29V30Q47 32 45 32H-45Q-47 32 -47 30z', t.pale) + box(-47, -31, 94, 13, t.blue, 2)
              + disc(38, -24.500, 4, t.warm) + line('M-41 -24.500H10', t.white, 2.500) + face + words(-6, -1, 'VANCE', 13, t.ink, anchor='start')
              + words(-6, 11, 'SEAN', 11, t.ink, anchor='start') + line('M-6 17H26M-6 22H18', t.mid, 1.800) + ring(7, t.red, 1.500, 34, 18) + written(34, 20.500, 'S.V.', 5, t.red, -12), -7)


def ring_box(t):
    return (half('M-36 6H36V40H-36z', t.red) + path('M-36 6L-28 -40H28L36 6z', tone(t.red, .62)) + path('M-28 3L-22 -34H22L28 3z', t.white)
            + path('M-30 6H30L26 16H-26z', t.pale) + ring(15, t.warm, 5, 0, -8) + ring(13, tone(t.warm, .75), 1, 0, -8)
            + path('M-10 -27L-5 -33H5L10 -27L0 -17z', t.blue) + path('M-5 -33H5L3 -27H-3z', t.white) + path('M-3 -27H3L0 -17z', t.pale)
            + line('M-30 24H30', tone(t.red, .75), 1.500) + disc(0, 24, 3, t.warm) + written(0, 11, 'E., always', 5.500, t.dark))


def cassette(t):
    reels = ''.join(disc(x, -2, 7, t.white) + ''.join(at(x, -2, box(-1, -7, 2, 3, t.ink), a) for a in range(0, 360, 60)) + disc(x, -2, 2.500, t.ink) for x in (-16, 16))
    return at(0, 0, half('M-47 -31H47V31H-47z', t.ink) + box(-39, -25, 78, 37, t.white, 3) + box(-39, -13, 78, 3, t.red) + written(0, -16, 'HIDE-AND-SEEK', 7.500, t.ink, -1)
              + box(-27, -10, 54, 16, t.dark, 8) + path('M-10 -8H10V4H-10z', t.mid) + path('M-10 -8H2L-4 4H-10z', t.ink) + reels
              + path('M-26 31L-20 17H20L26 31z', t.mid) + disc(-12, 25, 2, t.ink) + disc(12, 25, 2, t.ink)
              + ''.join(disc(x, y, 1.600, t.pale) for x in (-43, 43) for y in (-27, 27)), -8)


def letter(t):
    """Crumpled up once, smoothed out many times."""
    lines = ''.join(line(f'M-26 {y}q4 -4 8 0t8 0t8 0t8 0' + ('t8 0t8 0' if long else ''), t.blue, 1.500) for y, long in
                    ((-26, 0), (-16, 1), (-8, 1), (0, 1), (8, 1), (16, 0)))
    creases = 'M-35 -28L-8 -12L4 -44M-8 -12L-33 4M-8 -12L14 6L32 -12M14 6L10 41M14 6L34 20M-8 -12L-12 20L-32 30M-12 20L10 41'
    return at(0, 0, half('M-36 -44L-10 -42L8 -46L35 -42L33 -10L37 14L34 44L8 42L-12 46L-35 43L-33 12L-37 -12z', t.white)
              + path('M-8 -12L14 6L36 -14L33 -10L35 -42L8 -46L4 -44zM-12 20L10 44L-12 46L-35 43L-34 32z', t.pale, 'opacity=".45"')
              + line(creases, t.pale, 1.600) + lines + written(19, 33, 'S. V.', 12, t.blue, -6), 5)


FINDS = [jar_lantern, threat, keys, old_photo, vial, mask, watch, cartridge, cat_food, stun_gun, glove, gym_bag, lantern_keys, lighter,
         identity_card, ring_box, cassette, letter]


def find(k, tones=COLOURS):
    return FINDS[k](tones)
