"""Things that somebody speaks of so closely that their kind isn't enough: they show what is said. See things_furniture.py."""
import things_furniture as f
import things_outdoors as o
import things_small as s
from forms import BRASS, CHINA, DARK, STEEL, cloth, jar, leaf, poly, pot, slab, stroke
from svg import INK, PAPER, at, box, disc, line, mix, oval, path, tone


# --- faces in frames -----------------------------------------------------------------------------------------------

def face(w, h, back, hair, top, skin='#e7c3a3', long=False, bald=False, laughs=False, asleep=False, beard=False, moustache=False, freckled=False):
    """Somebody's portrait, w wide and h high around 0,0."""
    r = min(w, h) * .23
    y = -h * .06
    out = box(-w / 2, -h / 2, w, h, back) + path(f'M{-r * 1.7:g} {h / 2:g}Q{-r * 1.6:g} {y + r * 1.25:g} 0 {y + r * 1.25:g}T{r * 1.7:g} {h / 2:g}z', top)
    if not bald:
        out += path(f'M{-r * 1.16:g} {y + r * (1.9 if long else .3):g}Q{-r * 1.3:g} {y - r * 1.5:g} 0 {y - r * 1.42:g}T{r * 1.16:g} {y + r * (1.9 if long else .3):g}z', hair)
    out += oval(0, y, r * .92, r * 1.08, skin) + path(f'M{r * .2:g} {y - r * 1.05:g}Q{r * .92:g} {y - r * .9:g} {r * .92:g} {y:g}T{r * .1:g} {y + r * 1.08:g}z', tone(skin, .86))
    if not bald:
        out += path(f'M{-r * .96:g} {y - r * .2:g}Q{-r:g} {y - r * 1.2:g} 0 {y - r * 1.2:g}T{r * .96:g} {y - r * .2:g}Q{r * .3:g} {y - r * .8:g} 0 {y - r * .78:g}T{-r * .96:g} {y - r * .2:g}z', hair)
    if beard:
        out += path(f'M{-r * .92:g} {y + r * .1:g}Q0 {y + r * .5:g} {r * .92:g} {y + r * .1:g}Q{r * .9:g} {y + r * 1.35:g} 0 {y + r * 1.35:g}T{-r * .92:g} {y + r * .1:g}z', hair)
    thin = max(1.6, r * .1)
    for x in (-r * .38, r * .38):
        out += line(f'M{x - r * .16:g} {y:g}q{r * .16:g} {r * .14:g} {r * .32:g} 0', INK, thin) if asleep or laughs else disc(x, y, r * .11, INK)
    if moustache:
        out += path(f'M0 {y + r * .36:g}Q{-r * .5:g} {y + r * .24:g} {-r * .56:g} {y + r * .6:g}Q{-r * .2:g} {y + r * .62:g} 0 {y + r * .5:g}Q{r * .2:g} {y + r * .62:g} {r * .56:g} {y + r * .6:g}Q{r * .5:g} {y + r * .24:g} 0 {y + r * .36:g}', hair if not bald else '#6d5a48')
    if laughs:
        out += path(f'M{-r * .4:g} {y + r * .42:g}H{r * .4:g}Q{r * .3:g} {y + r * .86:g} 0 {y + r * .86:g}T{-r * .4:g} {y + r * .42:g}', '#7a2f2a')
    elif not moustache:
        out += line(f'M{-r * .24:g} {y + r * .58:g}q{r * .24:g} {r * .16:g} {r * .48:g} 0', '#7a4a3c', thin)
    return out


def framed(w, h, frame, inside, rim=9):
    return slab(-w / 2, -h / 2, w, h, frame, 2) + inside(w - 2 * rim, h - 2 * rim)


def hung(w, h, frame, *insides):
    """Three pictures together, the first one large."""
    places = ((-.26, -.08, .46, .8), (.27, -.26, .4, .46), (.22, .26, .32, .42))
    return ''.join(at(w * x, h * y, framed(w * pw, h * ph, frame, inside, 6)) for (x, y, pw, ph), inside in zip(places, insides))


def young_woman(w, h, t, luck, used=False):
    """She laughs, and the painter had to hurry."""
    return framed(w, h, DARK, lambda w, h: face(w, h, '#8a7a9a', '#5d3a2f', '#4d7a58', long=True, laughs=True))


def girl_and_a_hand(w, h, t, luck, used=False):
    """The hand on her shoulder belongs to somebody who has been cut off."""
    def inside(w, h):
        return (face(w, h, '#9fb8a6', '#191419', '#c98a86', skin='#f0d6c4', long=True, asleep=True)
                + slab(w * .3, h * .24, w * .2, h * .17, '#5b6b8a', 3) + path(f'M{w * .32:g} {h * .24:g}H{w * .16:g}q{-w * .05:g} {h * .02:g} {-w * .04:g} {h * .1:g}q{w * .08:g} {h * .08:g} {w * .2:g} {h * .06:g}z', '#e7c3a3'))
    return framed(w, h, BRASS, inside)


def woman_with_apron(w, h, t, luck, used=False):
    def inside(w, h):
        return face(w, h, '#7a5a48', '#5d3a2f', '#7a9a8a', long=True) + poly([(-w * .1, h / 2), (-w * .08, h * .28), (w * .08, h * .28), (w * .1, h / 2)], PAPER)
    return framed(w, h, t.wood, inside)


def man_and_his_plate(w, h, t, luck, used=False):
    return framed(w, h, t.wood, lambda w, h: face(w, h, '#8a5f3a', '#a39a8e', '#f0a23a', bald=True, moustache=True) + oval(0, h * .43, w * .2, h * .05, CHINA) + oval(0, h * .425, w * .12, h * .025, '#afc4c1'))


def drawn_asleep(w, h, t, luck, used=False):
    """In pencil."""
    return framed(w, h, t.wood, lambda w, h: face(w, h, '#f4f0e2', '#59686a', '#c2cfcf', skin='#f4f0e2', long=True, asleep=True) + box(-w / 2, h * .38, w, h * .12, '#dcd5bd'))


def at_table(w, h, t, luck, used=False):
    """Benji, Zach and Alex, always eating."""
    soup = lambda w, h: path(f'M{-w * .24:g} {h * .36:g}H{w * .24:g}Q{w * .2:g} {h / 2:g} 0 {h / 2:g}T{-w * .24:g} {h * .36:g}', CHINA)
    return hung(w, h, BRASS, lambda w, h: face(w, h, '#4d7a78', '#a39a8e', '#f0a23a', bald=True, moustache=True) + soup(w, h),
                lambda w, h: face(w, h, '#8a5f3a', '#d8642f', '#2f4d6b') + soup(w, h), lambda w, h: face(w, h, '#5d3a55', '#3b2c28', '#dfe9ee', beard=True) + soup(w, h))


def two_boys(w, h, t, luck, used=False):
    """They get bigger from picture to picture. One laughs, the other one looks at him."""
    def both(size):
        return lambda w, h: (box(-w / 2, -h / 2, w, h, '#9fb8a6') + at(-w * .22, h * .16, face(w * .5, h * size, '#9fb8a6', '#d8642f', '#2f4d6b', laughs=True))
                             + at(w * .24, h * .16, face(w * .5, h * size, '#9fb8a6', '#3b2c28', '#a8453c')))
    return ''.join(at(w * x, h * (.22 - high / 2), framed(w * .31, h * high, t.wood, both(.66), 6)) for x, high in ((-.34, .5), (0, .62), (.34, .74)))


def on_a_ladder(w, h, t, luck, used=False):
    """Rebecca at nine, at ten, at eleven."""
    def her(step):
        return lambda w, h: (box(-w / 2, -h / 2, w, h, '#8fb0ab') + stroke(f'M{-w * .3:g} {h / 2:g}V{-h / 2:g}M{w * .3:g} {h / 2:g}V{-h / 2:g}' + ''.join(f'M{-w * .3:g} {h * k:g}H{w * .3:g}' for k in (-.3, -.02, .26)), '#8a5f3a', 4)
                             + at(0, h * step, slab(-w * .14, 0, w * .28, h * .3, '#c98a86', 5) + path(f'M{-w * .17:g} {h * .05:g}Q{-w * .2:g} {-h * .26:g} 0 {-h * .26:g}T{w * .17:g} {h * .05:g}z', '#191419') + oval(0, -h * .08, w * .11, h * .1, '#f0d6c4')))
    return hung(w, h, BRASS, her(-.06), her(.04), her(.14))


def ducks_with_helmets(w, h, t, luck, used=False):
    def duck(back):
        return lambda w, h: box(-w / 2, -h / 2, w, h, back) + at(0, h * .1, s.duck(w * .62, h * .5, t, luck)) + path(f'M{-w * .27:g} {-h * .04:g}q0 {-h * .2:g} {w * .17:g} {-h * .2:g}t{w * .17:g} {h * .2:g}z', '#a8453c') + box(-w * .3, -h * .06, w * .4, h * .04, INK, 2)
    return hung(w, h, t.wood, duck('#8fb0ab'), duck('#c2cfcf'), duck('#afc4c1'))


def old_trees(w, h, t, luck, used=False):
    """A slope that burned long ago."""
    def inside(w, h):
        slope = poly([(-w / 2, h / 2), (-w / 2, h * .2), (w / 2, -h * .06), (w / 2, h / 2)], '#35504f')
        return box(-w / 2, -h / 2, w, h, '#c7b8c9') + slope + ''.join(
            box(x * w - 3, -h * .02 - x * h * .2, 6, h * .24, '#5b3a24') + poly([(x * w - w * .09, h * .02 - x * h * .2), (x * w, -h * .42 - x * h * .1), (x * w + w * .09, h * .02 - x * h * .2)], c)
            for x, c in ((-.36, '#2f5547'), (-.14, '#3f6a5a'), (.08, '#2f5547'), (.3, '#3f6a5a')))
    return framed(w, h, DARK, inside)


def friendly_mountain(w, h, t, luck, used=False):
    def inside(w, h):
        return (box(-w / 2, -h / 2, w, h, '#afc4c1') + poly([(-w * .46, h / 2), (-w * .02, -h * .4), (w * .46, h / 2)], '#56837a') + poly([(w * .04, h / 2), (-w * .02, -h * .4), (w * .46, h / 2)], '#3f6a66')
                + poly([(-w * .13, -h * .19), (-w * .02, -h * .4), (w * .1, -h * .19), (w * .03, -h * .12), (-w * .04, -h * .2)], PAPER) + disc(-w * .09, h * .08, 4.5, INK) + disc(w * .06, h * .08, 4.5, INK)
                + line(f'M{-w * .11:g} {h * .22:g}q{w * .095:g} {h * .13:g} {w * .19:g} 0', INK, 4))
    return framed(w, h, BRASS, inside)


def surfers_poster(w, h, t, luck, used=False):
    """A wave, and somebody on it."""
    return (box(-w / 2, -h / 2, w, h, '#f3c77a') + disc(w * .16, -h * .2, w * .2, '#c2573c')
            + path(f'M{-w / 2:g} {h / 2:g}V{h * .1:g}Q{-w * .2:g} {-h * .34:g} {w * .2:g} {-h * .1:g}Q{w * .02:g} {-h * .1:g} {w * .06:g} {h * .1:g}Q{w * .14:g} {h * .26:g} {w / 2:g} {h * .22:g}V{h / 2:g}z', '#2b7a8a')
            + at(-w * .1, -h * .12, box(-4, -h * .13, 8, h * .1, INK, 3) + disc(0, -h * .15, 5, INK) + line(f'M{-w * .1:g} {-h * .09:g}H{w * .1:g}', INK, 4) + path(f'M{-w * .14:g} 0q{w * .14:g} {h * .03:g} {w * .28:g} {-h * .03:g}q{-w * .1:g} {h * .07:g} {-w * .28:g} {h * .03:g}', PAPER), -14)
            + box(-w * .36, h * .36, w * .72, h * .06, PAPER))


def strong_men(w, h, t, luck, used=False):
    """Without shirts. It's always the same horizon."""
    def poster(w, h, sky):
        skin, k = '#c99a78', w / 100
        man = (line('M-23 -52L-37 -64L-30 -88M23 -52L37 -64L30 -88', skin, 11) + path('M-27 -60Q0 -68 27 -60L19 0H-19z', skin) + path('M2 -64Q18 -64 27 -60L19 0H2z', tone(skin, .82))
               + box(-6, -74, 12, 14, tone(skin, .8)) + oval(0, -84, 10, 12, skin) + path('M-11 -84Q-12 -99 0 -99T11 -84Q0 -92 -11 -84z', '#3a2a27') + line('M-12 -40Q0 -34 12 -40M0 -38V-12', tone(skin, .7), 2) + box(-20, -4, 40, 14, '#2f4d6b'))
        return (box(-w / 2, -h / 2, w, h, sky) + disc(0, 0, w * .42, '#f3e7c4') + box(-w / 2, h * .12, w, h * .38, '#1f3c40') + at(0, h * .3, man, 0, k * 1.12) + box(-w * .4, h * .38, w * .8, h * .06, '#f3e7c4'))
    return at(-w * .27, 0, poster(w * .42, h * .96, '#c2573c')) + at(w * .25, -h * .12, poster(w * .42, h * .7, '#c9783c'), 3)


def drawn_again(w, h, colours, figure):
    """The same drawing over and over, pinned up askew."""
    return ''.join(at(w * x, h * y, box(-w * .16, -h * .22, w * .32, h * .44, paper) + figure(w * .32, h * .44), a) for (x, y, a), paper in zip(((-.3, -.22, -5), (.06, -.26, 4), (.33, .06, -3), (-.08, .24, 6)), colours))


def thin_man(w, h, t, luck, used=False):
    """In a hat, over and over again. The oldest sheets are yellow."""
    man = lambda w, h: (slab(-w * .15, -h * .12, w * .3, h * .54, '#20272b', 3) + disc(0, -h * .2, w * .1, '#e7c3a3') + box(-w * .2, -h * .29, w * .4, h * .04, INK) + box(-w * .11, -h * .41, w * .22, h * .13, INK) + box(-w * .11, -h * .32, w * .22, h * .035, '#c2573c'))
    return drawn_again(w, h, ('#f4f0e2', '#e7d29a', '#f4f0e2', '#e7dcb8'), man)


def papa_at_the_stove(w, h, t, luck, used=False):
    papa = lambda w, h: (slab(-w * .04, h * .02, w * .42, h * .38, STEEL, 2) + slab(w * .06, -h * .12, w * .24, h * .14, '#c2573c', 2) + slab(-w * .34, -h * .06, w * .24, h * .46, '#f0a23a', 5) + disc(-w * .22, -h * .16, w * .11, '#e7c3a3')
                         + line(f'M{-w * .14:g} {h * .06:g}L{w * .1:g} {-h * .14:g}', '#f0a23a', 5) + line(f'M{w * .12:g} {-h * .2:g}q{w * .06:g} {-h * .08:g} 0 {-h * .16:g}', '#afc4c1', 3))
    return drawn_again(w, h, ('#f4f0e2',) * 4, papa)


def coloured_notes(w, h, t, luck, used=False):
    """Red ones say who, blue ones how much, green ones to laugh about it."""
    out = ''
    for i, c in enumerate(('#c2573c', '#4d7a9f', '#c2573c', '#5d9a6a', '#4d7a9f', '#c2573c')):
        x, y = (i % 2 - .5) * w * .52, (i // 2 - 1) * h * .34
        out += at(x, y, box(-w * .24, -h * .15, w * .48, h * .3, c) + ''.join(box(-w * .17, -h * .08 + k * h * .08, w * (.34 - k * .07), 2.500, PAPER) for k in range(3)), (-4, 3, 2, -3, -2, 4)[i])
    return out


# --- what is switched on -------------------------------------------------------------------------------------------

def showing(picture):
    """A television with something on it."""
    def television(w, h, t, luck, used=False):
        wide, high = w - 20, h * .84 - 22
        return s.television(w, h, t, luck) + f'<svg x="{-wide / 2:g}" y="{-h / 2 + 10:g}" width="{wide:g}" height="{high:g}" viewBox="-160 -100 320 200" preserveAspectRatio="none">{picture}</svg>'
    return television


news = showing(box(-160, -100, 320, 200, '#39607a') + disc(-92, -34, 44, '#56839f') + path('M-46 100Q-44 22 20 22Q84 22 86 100z', '#c2303f') + path('M-24 20Q-30 -72 20 -72Q70 -72 64 20z', '#5d3a2a') + oval(20, -20, 30, 36, '#e7c3a3')
               + disc(8, -22, 4, INK) + disc(32, -22, 4, INK) + line('M10 0H30', '#8a4b3c', 4) + box(-160, 62, 320, 38, '#dfe9ee') + box(-160, 62, 320, 6, '#8fb0c4'))
def news_and_a_card(w, h, t, luck, used=False):
    """From G. Fenn, who wants them to stay indoors."""
    return news(w, h, t, luck) + at(w * .42, -h * .4, box(-15, -12, 30, 24, PAPER) + box(-10, -6, 20, 3, '#a8453c') + box(-10, 1, 15, 3, '#a8453c'), 6)


weather = showing(box(-160, -100, 320, 200, '#8fb8c9') + disc(-60, -24, 38, '#f3c77a') + ''.join(disc(x, y, r, '#f4f8f7') for x, y, r in ((30, 14, 30), (66, 0, 38), (104, 16, 28))) + box(24, 14, 92, 30, '#f4f8f7', 14) + box(-160, 66, 320, 34, '#39607a'))
snow = showing(box(-160, -100, 320, 200, '#59686a') + ''.join(box((i * 53) % 320 - 160, (i * 37) % 200 - 100, 20, 7, ('#c2cfcf', '#8c9c9a', '#2a3638')[i % 3]) for i in range(90)))
old_film = showing(box(-160, -100, 320, 200, '#c98a5a') + disc(0, 10, 50, '#f3c77a') + box(-160, 40, 320, 60, '#4d5f7a')
                   + ''.join(at(x, 40, path('M-26 60Q-28 -8 0 -10Q28 -8 26 60z', c) + disc(0, -30, 19, '#3a2a27') + oval(d * 5, -27, 13, 15, '#e7b38f')) for x, c, d in ((-34, '#3a2a3f', 1), (36, '#a8455a', -1))))


def games_television(w, h, t, luck, used=False):
    """An old one on its shelf. There's a slot in it."""
    x, y = -w / 2, -h / 2
    return (slab(x, y + h * .6, w, h * .4, t.wood, 3) + box(x + w * .06, y + h * .68, w * .88, h * .24, tone(t.wood, .5)) + slab(x + w * .14, y + h * .74, w * .34, h * .18, '#39607a', 2) + slab(x + w * .56, y + h * .78, w * .28, h * .14, '#c2573c', 2)
            + slab(x + w * .06, y, w * .88, h * .6, '#59686a', 9) + box(x + w * .12, y + h * .07, w * .62, h * .38, '#1f3c40', 8) + poly([(x + w * .2, y + h * .07), (x + w * .36, y + h * .07), (x + w * .24, y + h * .45), (x + w * .14, y + h * .45)], '#35605f')
            + box(x + w * .16, y + h * .5, w * .4, h * .035, INK, 2) + disc(x + w * .84, y + h * .16, 7, BRASS) + disc(x + w * .84, y + h * .3, 7, BRASS))


def warm_heater(w, h, t, luck, used=False):
    """Somebody sleeps on it: there's a cushion, and black hairs."""
    return at(0, h * .1, s.heater(w, h * .8, t, luck)) + slab(-w * .34, -h * .5, w * .62, h * .2, '#8a4b6a', 9) + ''.join(line(f'M{-w * .2 + i * w * .1:g} {-h * .44:g}q5 -5 10 0', INK, 2) for i in range(4))


def table_lamp(w, h, t, luck, used=False):
    """Screwed to a table."""
    return at(0, h * .3, f.table(w, h * .4, t, luck)) + at(0, -h * .2, s.lamp(w * .8, h * .6, t, luck))


# --- kitchens ------------------------------------------------------------------------------------------------------

def washed_jars(w, h, t, luck, used=False):
    """Seven, and not one lid."""
    glass = '#a9c6c4'
    return ''.join(at(-w / 2 + (i + .5) * w / 7, h / 2, box(-w * .057, -h * .78, w * .114, h * .78, glass, 5) + oval(0, -h * .78, w * .05, 4, '#6f9a94') + box(-w * .036, -h * .6, w * .02, h * .42, '#dfe9ee', 2)) for i in range(7))


def wooden_spoons(w, h, t, luck, used=False):
    out = ''
    for i, c in enumerate(('#c9985a', '#b98648', '#c9985a', '#a9784a')):
        out += f'<g transform="translate({-w * .15 + i * w * .1:g},{h * .4:g}) rotate({-18 + i * 12})">{box(-3, -h * .68, 6, h * .53, c, 3)}{oval(0, -h * .72, w * .1, h * .09, c)}</g>'
    return out + slab(-w * .28, h * .05, w * .56, h * .45, t.accent, 6)


def spoon_with_a_face(w, h, t, luck, used=False):
    """Paul's work."""
    return wooden_spoons(w, h, t, luck) + f'<g transform="translate({-w * .05:g},{h * .4:g}) rotate(-6)">{disc(-w * .035, -h * .74, 2.4, INK)}{disc(w * .035, -h * .74, 2.4, INK)}{line(f"M{-w * .04:g} {-h * .69:g}q{w * .04:g} {h * .03:g} {w * .08:g} 0", INK, 2)}</g>'


def cup(x, y, size, colour, filled=None):
    return at(x, y, f'<circle cx="15" cy="-13" r="7" fill="none" stroke="{colour}" stroke-width="4"/>' + slab(-13, -26, 26, 26, colour, 6) + (oval(0, -25, 11, 3.500, filled) if filled else oval(0, -25, 11, 3.500, tone(colour, .5))), 0, size)


def two_cups(w, h, t, luck, used=False):
    """One emptied, one full to the brim."""
    return cup(-w * .2, h / 2, 1.4, t.pale) + cup(w * .14, h / 2, 1.4, t.accent, '#39568a')


def places_laid(w, h, t, luck, used=False):
    """One too many."""
    return ''.join(at(-w / 2 + (i + .5) * w / 4, h / 2, slab(-w * .1, -6, w * .2, 6, CHINA, 3) + path(f'M{-w * .08:g} {-h * .46:g}H{w * .08:g}Q{w * .07:g} -6 0 -6T{-w * .08:g} {-h * .46:g}', (t.accent, t.cloth)[i % 2]) + line(f'M{w * .03:g} {-h * .5:g}L{w * .075:g} {-h * .95:g}', STEEL, 4)) for i in range(4))


def two_plates(w, h, t, luck, used=False):
    """And two forks in a glass."""
    fork = lambda x, lean: at(x, h * .4, box(-2, -h * .5, 4, h * .5, STEEL, 2) + ''.join(box(k * 5 - 1.5, -h * .72, 3, h * .2, STEEL, 1) for k in (-1, 0, 1)) + box(-6.5, -h * .54, 13, 4, STEEL, 2), lean)
    return slab(-w / 2, h * .36, w * .56, 7, CHINA, 3) + slab(-w * .48, h * .24, w * .56, 7, '#afc4c1', 3) + fork(w * .28, -10) + fork(w * .34, 12) + box(w * .2, 0, w * .22, h / 2 - 1, '#a9c6c4', 4) + box(w * .23, h * .06, w * .03, h * .36, '#dfe9ee', 2)


def one_cup_to_dry(w, h, t, luck, used=False):
    return box(-w / 2, h * .2, w, 6, STEEL, 3) + box(-w / 2, h / 2 - 8, w, 8, STEEL, 3) + ''.join(box(-w / 2 + i * w / 7, h * .2, 4, h * .3, STEEL) for i in range(1, 8)) + at(-w * .06, -h * .42, cup(0, 0, h / 48, t.accent), 180)


def last_sheet(w, h, t, luck, used=False):
    return slab(-w * .5, h * .42, w, h * .08, t.wood, 3) + box(-4, -h / 2, 8, h * .95, t.wood) + slab(-w * .14, -h * .38, w * .28, h * .8, '#b98a52', 4) + path(f'M{-w * .14:g} {-h * .36:g}H{w * .4:g}q4 {h * .4:g} -2 {h * .74:g}H{-w * .14:g}z', '#f4f8f7')


def pot_for_thirty(w, h, t, luck, used=False):
    """Pans on a rail, and one that thirty children could eat from."""
    big = at(-w * .2, h * .06, stroke(f'M{-w * .1:g} {-h * .2:g}Q0 {-h * .62:g} {w * .1:g} {-h * .2:g}', STEEL, 5) + slab(-w * .25, -h * .22, w * .5, h * .66, '#8a4b3c', 10) + slab(-w * .28, -h * .26, w * .56, h * .1, '#a9683f', 4))
    return box(-w / 2, -h / 2, w, 7, STEEL, 3) + big + ''.join(box(x - 3, -h * .46, 6, h * .4, '#59686a') + disc(x, h * .14, w * .085, c) + disc(x, h * .14, w * .06, tone(c, .75)) for x, c in ((w * .2, '#59686a'), (w * .4, '#7d8f8c')))


def knives_behind_glass(w, h, t, luck, used=False):
    """To be broken in case of carrots."""
    out = slab(-w / 2, -h / 2, w, h, '#a8453c', 4) + box(-w / 2 + 8, -h / 2 + 8, w - 16, h - 16, '#c2d6d3')
    for i in range(4):
        x, long = -w * .33 + i * w * .22, h * (.34, .4, .3, .26)[i]
        out += box(x - 4, -h * .34, 8, h * .22, INK, 3) + poly([(x - 4, -h * .12), (x + 8, -h * .12), (x + 8, -h * .12 + long * .7), (x - 4, -h * .12 + long)], '#7d8f8c')
    return out + poly([(w * .1, -h / 2 + 8), (w * .24, -h / 2 + 8), (w * .04, h / 2 - 8), (-w * .1, h / 2 - 8)], '#ffffff', 'opacity=".35"')


# --- what hangs, stands and lies -----------------------------------------------------------------------------------

def costume_in_the_shower(w, h, t, luck, used=False):
    """A giant, green, upside down, without legs."""
    giant = f'<clipPath id="no_legs">{box(-w / 2, -h * .3, w, h, INK)}</clipPath><g clip-path="url(#no_legs)">{at(-w * .12, -h * .43, s.giant(0, 0, w * .62, h * .78), 180)}</g>'
    return (slab(-w / 2, h * .44, w, h * .06, CHINA, 4) + box(-w / 2, -h / 2, w, h * .94, '#2f4f52') + line(f'M{-w * .3:g} {-h * .3:g}L{-w * .12:g} {-h * .46:g}L{w * .06:g} {-h * .3:g}z', STEEL, 5) + giant
            + cloth(w * .22, -h * .47, w * .26, h * .88, t.cloth, 3) + box(-w / 2 - 5, -h / 2, w + 10, 9, STEEL, 4))


def odds_and_ends(w, h, t, luck, used=False):
    """A sleeping bag, a lifebelt, a crown."""
    r = min(w * .24, h * .36)
    belt = f'<circle cx="{-w * .22:g}" cy="{h / 2 - r:g}" r="{r * .72:g}" fill="none" stroke="#f4f0e2" stroke-width="{r * .5:g}"/><circle cx="{-w * .22:g}" cy="{h / 2 - r:g}" r="{r * .72:g}" fill="none" stroke="#c2573c" stroke-width="{r * .5:g}" stroke-dasharray="{r * .57:g} {r * .56:g}"/>'
    bag = slab(w * .02, h * .14, w * .46, h * .36, '#4d7a78', h * .16) + disc(w * .42, h * .32, h * .15, '#6f9a94') + disc(w * .42, h * .32, h * .07, '#35504f') + box(w * .12, h * .14, 7, h * .36, BRASS)
    crown = at(w * .2, h * .14, poly([(-w * .13, 0), (-w * .17, -h * .3), (-w * .07, -h * .16), (0, -h * .36), (w * .07, -h * .16), (w * .17, -h * .3), (w * .13, 0)], BRASS) + disc(0, -h * .07, 5, '#c2573c'))
    return bag + crown + belt


def borrowed_tools(w, h, t, luck, used=False):
    """Each has its outline painted behind it. Four have been borrowed."""
    out = slab(-w / 2, -h / 2, w, h, '#a9845a', 3, cut=.86)
    shapes = (lambda c: box(-5, -44, 10, 92, c, 4) + box(-20, -48, 40, 20, c, 3), lambda c: poly([(-16, -44), (16, -44), (8, 30), (-8, 30)], c) + box(-9, 26, 18, 30, c, 5),
              lambda c: box(-3, -44, 6, 54, c) + box(-8, 6, 16, 44, c, 6), lambda c: stroke('M-14 -44L8 46M14 -44L-8 46', c, 8))
    for i in range(8):
        x, y = -w / 2 + (i % 4 + .5) * w / 4, (-.23, .25)[i // 4] * h
        there = i in (0, 3, 5, 6)
        outline = at(x, y, shapes[i % 4]('#e7dcb8'), 0, 1.16)
        out += outline + at(x, y, shapes[i % 4](('#59686a', '#8a4b3c', '#39506a', '#5b3a24')[i % 4] if there else '#b08c62'))
    return out


def soles_up(w, h, t, luck, used=False):
    """Garden shoes, soles up, and a pair of slippers."""
    lower = h - min(h, w * .128)                        # turned over they would hang from the top
    shoes = ''.join(at(w * x, lower, s.shoes(w * .24, h, t, luck), 0, 1, -1) for x in (-.38, -.13))
    slipper = lambda x: slab(w * x, h * .36, w * .22, h * .14, '#35504f', 4) + path(f'M{w * (x + .08):g} {h * .36:g}Q{w * (x + .1):g} {-h * .04:g} {w * (x + .17):g} {h * .02:g}Q{w * (x + .23):g} {h * .1:g} {w * (x + .22):g} {h * .36:g}z', '#8a6f8f')
    return shoes + slipper(.02) + slipper(.27)


def nine_shoes(w, h, t, luck, used=False):
    back = ''.join(at(-w * .4 + i * w * .2, -h * .18, s.shoes(w * .19, h * .6, t, luck)) for i in range(5))
    return back + ''.join(at(-w * .31 + i * w * .2, h * .22, s.shoes(w * .19, h * .56, t, luck)) for i in range(4))


def his_and_hers(w, h, t, luck, used=False):
    """Hers are small and muddy, his are large and clean. One pair of his is missing."""
    shoe = lambda x, y, long, c: path(f'M{x:g} {y:g}v{-long * .55:g}h{long * .36:g}q{long * .05:g} {long * .24:g} {long * .4:g} {long * .27:g}q{long * .16:g} {long * .04:g} {long * .14:g} {long * .28:g}z', c)
    out = slab(-w / 2, -h / 2, 10, h, t.wood) + slab(w / 2 - 10, -h / 2, 10, h, t.wood)
    for row, (long, colours) in enumerate(((w * .2, ('#c98a86', '#8f7fb8', '#5d8a6a')), (w * .3, ('#3a4a55',)))):
        foot = -h / 2 + h * (.46 + row * .5)
        for i, c in enumerate(colours):
            x = -w * .43 + i * w * .29
            out += shoe(x + 7, foot, long, tone(c, .75)) + shoe(x, foot, long, c) + (slab(x, foot - 6, long * .96, 6, '#5b3a24', 2) if row == 0 else '')
        out += slab(-w / 2, foot, w, 8, tone(t.wood, 1.15))
    return out


def numbered_hooks(w, h, t, luck, used=False):
    """Four, seven, eleven, seventeen: they hang as high as a child's shoulder. A scarf is left."""
    out = slab(-w / 2, -h / 2, w, h * .34, tone(t.wood, 1.2), 4)
    for i, number in enumerate(('4', '7', '11', '17')):
        x = -w * .36 + i * w * .24
        out += box(x - 13, -h * .46, 26, h * .18, PAPER, 3) + f'<text x="{x:g}" y="{-h * .31:g}" font-family="Bebas Neue" font-size="{h * .17:g}" text-anchor="middle" fill="{INK}">{number}</text>' + stroke(f'M{x:g} {-h * .2:g}v{h * .12:g}q0 {h * .1:g} 10 {h * .04:g}', BRASS, 5)
    return out + cloth(-w * .17, -h * .1, w * .09, h * .58, '#a8453c', 2)


def ready_to_go_out(w, h, t, luck, used=False):
    """One coat, one helmet, one coat to go over the coat."""
    coat = lambda x, wide, long, c: at(x, -h * .3, path(f'M0 0L{wide:g} {h * .12:g}L{wide * .8:g} {long:g}H{-wide * .8:g}L{-wide:g} {h * .12:g}z', c) + poly([(0, 0), (wide, h * .12), (wide * .8, long), (wide * .1, long)], tone(c, .76)) + stroke(f'M0 0v{-h * .1:g}', t.wood, 5))
    helmet = at(0, -h * .06, stroke(f'M0 {-h * .12:g}v{-h * .22:g}', t.wood, 4) + path(f'M{-w * .12:g} {h * .08:g}Q{-w * .13:g} {-h * .14:g} 0 {-h * .14:g}T{w * .12:g} {h * .08:g}z', '#c2573c') + box(-w * .14, h * .06, w * .28, 8, '#8a3a2f', 3) + box(-w * .02, -h * .13, w * .04, h * .2, PAPER))
    return box(-w / 2, -h / 2, w, 7, STEEL, 3) + coat(-w * .31, w * .13, h * .68, '#7a8a5a') + helmet + coat(w * .31, w * .18, h * .78, '#59686a')


def brooms_and_helmets(w, h, t, luck, used=False):
    """Behind the brooms hangs a rope ladder."""
    if not used:
        return f.wardrobe(w, h, t, luck)
    x, y = -w / 2, -h / 2
    shell = f.wardrobe(w, h, t, luck, True, [(DARK, .01)] * 4)
    ladder = stroke(f'M{w * .12:g} {y + 60:g}V{h * .3:g}M{w * .32:g} {y + 60:g}V{h * .3:g}' + ''.join(f'M{w * .12:g} {y + 84 + k * 34:g}h{w * .2:g}' for k in range(int((h * .8 - 84) / 34))), '#c9a25a', 5)
    brooms = ''.join(box(x + 24 + k * 24 - 3, y + 54, 6, h * .62, '#a9784a', 2) + poly([(x + 16 + k * 24, h * .4), (x + 20 + k * 24, h * .22), (x + 28 + k * 24, h * .22), (x + 32 + k * 24, h * .4)], ('#c9a25a', '#b98648')[k % 2]) for k in range(2))
    helmets = ''.join(at(w * dx, h / 2 - 28, path(f'M{-r:g} 0Q{-r:g} {-r * 1.2:g} 0 {-r * 1.2:g}T{r:g} 0z', c) + box(-r * 1.15, -3, r * 2.3, 6, tone(c, .7), 3)) for dx, r, c in ((.04, 24, '#59686a'), (.3, 16, '#c2573c')))
    return shell + ladder + brooms + helmets


def bag_with_a_heart(w, h, t, luck, used=False):
    """Somebody has hung it on the handle."""
    heart = path('M0 9Q-13 -1 -8 -8Q-3 -12 0 -6Q3 -12 8 -8Q13 -1 0 9z', '#e0395a')
    return s.sports_bag(w, h, t, luck, used) + line(f'M{w * .1:g} {-h * .44:g}v12', DARK, 3) + at(w * .1, -h * .44 + 18, heart)


def last_present(w, h, t, luck, used=False, taken=False):
    """Ribbons and wrapping paper. One lantern is left over, until he takes it."""
    if not used:
        return f.cabinet(w, h, t, luck)
    inside, left, wide = h * .94 - 26, -w / 2 + 10, (w - 20) / 2 - 4
    top, foot = -h / 2 + 16, -h / 2 + 16 + inside
    return (f.cabinet(w, h, t, luck, True) + box(left, top, wide, inside, DARK) + box(left, top + inside * .5, wide, 7, tone(t.wood, .8))
            + ''.join(at(left + wide * (.2 + k * .3), top + inside * .5 - 11, disc(0, 0, 11, c) + disc(0, 0, 4, DARK)) for k, c in enumerate(('#c2573c', '#c9a25a', '#8f7fb8')))
            + ('' if taken else at(left + wide * .34, foot, jar(0, 0, 26, 40, '#8fb0ab', BRASS, '#f3c77a'))) + line(f'M{left + wide * .6:g} {foot - 6:g}q8 -14 14 -4t12 -4', '#c2573c', 4))


def lamp_makers_desk(w, h, t, luck, used=False):
    """Wire, pliers, tiny bulbs."""
    top = -h / 2 + h * .2
    coil = ''.join(f'<ellipse cx="{-w * .08:g}" cy="{top - 5 - k * 5:g}" rx="15" ry="5" fill="none" stroke="#c9783c" stroke-width="3"/>' for k in range(3))
    bulbs = ''.join(disc(w * (.045 + k * .04), top - 6, 5, '#f3d77a') + box(w * (.045 + k * .04) - 2, top - 2, 4, 3, STEEL) for k in range(3))
    return f.desk(w, h, t, luck) + coil + bulbs


def yellow_dress(w, h, t, luck, used=False):
    """What she meant to wear on Monday, over the chair. It has pockets."""
    seat = -h / 2 + h * .52
    dress = path(f'M{-w * .44:g} {-h * .46:g}H{-w * .16:g}L{-w * .04:g} {seat:g}H{w * .4:g}L{w * .46:g} {h * .34:g}H{-w * .06:g}L{-w * .16:g} {seat + 12:g}H{-w * .44:g}z', '#f0c94a')
    return f.chair(w, h, t, luck) + dress + poly([(w * .16, seat), (w * .4, seat), (w * .46, h * .34), (w * .14, h * .34)], '#c9a03a') + box(w * .02, h * .13, w * .12, h * .09, '#c9a03a', 2) + box(w * .24, h * .13, w * .12, h * .09, '#a9842e', 2)


def forgotten_sock(w, h, t, luck, used=False):
    """Lockers that stand open and empty, but for a child's sock."""
    if not used:
        return f.lockers(w, h, t, luck)
    n = max(1, round(w / 75))
    left, wide = -w / 2 + 5, (w - 10) / n - 4
    sock = at(left + wide * .5, h * .42, path('M-7 -30H5V-14Q14 -12 16 -6Q16 0 8 0H-7z', '#c2573c') + box(-7, -30, 12, 6, PAPER))
    return f.lockers(w, h, t, luck, True) + box(left, -h / 2 + 6, wide, h - 20, DARK) + sock


def folders(w, h, t, luck, used=False):
    """HOUSE, CAR and DOG. Below them: SEAN."""
    x, y = -w / 2, -h / 2
    out = box(x, y, w, h, tone(t.wood, .5)) + slab(x, y, 10, h, t.wood) + slab(x + w - 10, y, 10, h, tone(t.wood, .8)) + slab(x, y, w, 12, tone(t.wood, 1.25))
    for row in range(2):
        foot = y + h * (.5 + row * .47)
        wide = (w - 28) / 4
        out += slab(x, foot, w, 10, tone(t.wood, 1.15))
        for i, c in enumerate(('#4d6a78', '#b8642f', '#5d8a6a') if row == 0 else ('#39506a',)):
            out += slab(x + 14 + i * wide, foot - h * .33, wide - 3, h * .33, c, 2) + box(x + 14 + i * wide + wide * .2, foot - h * .28, wide * .5, h * .1, PAPER) + disc(x + 14 + i * wide + wide * .45, foot - h * .06, 4, DARK)
    return out


def soap_giants(w, h, t, luck, used=False):
    """Eight, all bought on the same day."""
    return slab(-w / 2, h * .4, w, h * .1, CHINA, 4) + ''.join(s.giant(-w / 2 + (i % 4 + .5) * w / 4 + (i // 4) * w * .02, h * (.02, .42)[i // 4], w * .2, h * .46, ('#a9c98a', '#8fb07a')[i % 2]) for i in range(8))


def divided_table(w, h, t, luck, used=False):
    """Her things on the right, his on the left, and a strip of tape down the middle."""
    top = -h * .28
    return (at(0, h * .11, f.table(w, h * .78, t, luck)) + box(-5, top, 10, 17, '#f3d77a') + slab(-w * .42, top - h * .2, 20, h * .2, '#2f4d6b', 3) + slab(-w * .26, top - h * .13, 26, h * .13, '#59686a', 3)
            + ''.join(slab(w * (.12 + i * .11), top - h * (.2 - i * .03), 15, h * (.2 - i * .03), c, 4) for i, c in enumerate(('#c98a86', '#f4f8f7', '#8fb0ab'))))


def photograph_on_a_board(w, h, t, luck, used=False):
    """Five children in front of a large house. Four of them wear the same jumper."""
    x, y = -w / 2, -h / 2
    photo = slab(-w * .3, -h * .34, w * .6, h * .72, BRASS, 2) + box(-w * .27, -h * .28, w * .54, h * .6, '#8fb0ab') + box(-w * .2, -h * .22, w * .4, h * .3, '#7a4b3c')
    photo += ''.join(slab(w * (-.22 + i * .1), h * .12, w * .06, h * .2, '#a8453c' if i == 4 else '#4d7a9f', 2) + disc(w * (-.19 + i * .1), h * .07, w * .028, c) for i, c in enumerate(('#3b2c28', '#191419', '#d8a24a', '#6b2a24', '#d8642f')))
    return box(x, y, w, h, tone(t.wood, .5)) + slab(x, y, 10, h, t.wood) + slab(x + w - 10, y, 10, h, tone(t.wood, .8)) + photo + slab(x, h / 2 - 10, w, 10, tone(t.wood, 1.15)) + slab(x - 4, y - 2, w + 8, 10, tone(t.wood, 1.2))


def childrens_treasure(w, h, t, luck, used=False):
    """Marbles, a magnifying glass, and a tin that isn't meant for everybody."""
    x, y, foot = -w / 2, -h / 2, h / 2 - 10
    marbles = ''.join(disc(-w * .38 + i * 17, foot - 7, 7, c) for i, c in enumerate(('#c2573c', '#4d7a9f', '#c9a25a', '#5d8a6a')))
    glass = at(w * .02, foot - 16, f'<circle cx="0" cy="0" r="13" fill="#c2d6d3" stroke="{STEEL}" stroke-width="5"/>' + line('M10 9L24 15', t.wood, 7))
    tin = slab(w * .2, foot - h * .46, w * .24, h * .46, '#a8453c', 4) + box(w * .22, foot - h * .34, w * .2, h * .18, PAPER) + line(f'M{w * .24:g} {foot - h * .28:g}h{w * .15:g}M{w * .24:g} {foot - h * .22:g}h{w * .1:g}', INK, 3)
    return box(x, y, w, h, tone(t.wood, .5)) + slab(x, y, 10, h, t.wood) + slab(x + w - 10, y, 10, h, tone(t.wood, .8)) + marbles + glass + tin + slab(x, foot, w, 10, tone(t.wood, 1.15)) + slab(x - 4, y - 2, w + 8, 10, tone(t.wood, 1.2))


def snow_globes(w, h, t, luck, used=False):
    """In each of them it snows on the same street."""
    x, y = -w / 2, -h / 2
    globe = lambda cx, r: (disc(cx, h * .34 - r, r, '#c2d6d3') + ''.join(box(cx - r * .6 + k * r * .42, h * .34 - r * .9, r * .36, r * .66, c) for k, c in enumerate(('#7a4b3c', '#4d7a78', '#c9a25a'))) + ''.join(disc(cx + r * a, h * .34 - r * b, 2, '#ffffff') for a, b in ((-.4, 1.4), (.1, 1.6), (.45, 1.2), (-.1, 1.1)))
                           + slab(cx - r * .9, h * .3, r * 1.8, h * .1, '#5b3a24', 4))
    r = min(w * .14, h * .3)
    return box(x, y, w, h, '#4d7a78', 3) + ''.join(globe(w * dx, r) for dx in (-.3, 0, .3)) + poly([(x + w * .6, y), (x + w * .78, y), (x + w * .6, y + h), (x + w * .42, y + h)], '#ffffff', 'opacity=".18"') + slab(x - 3, y - 2, w + 6, 9, BRASS, 3) + slab(x - 3, y + h - 9, w + 6, 11, BRASS, 3)


def free_fudge(w, h, t, luck, used=False):
    cube = lambda x, y, c: slab(x - w * .07, y - h * .22, w * .14, h * .22, c, 3)
    return ''.join(cube(-w * .34 + i * w * .17, h * .26, '#a9784a') for i in range(5)) + ''.join(cube(-w * .255 + i * w * .17, h * .04, '#b98a52') for i in range(4)) + ''.join(cube(-w * .17 + i * w * .17, -h * .18, '#a9784a') for i in range(3)) + slab(-w / 2, h * .26, w, h * .16, '#b98a52', 4)


def lost_property(w, h, t, luck, used=False):
    """Single shoes, mostly."""
    x, y = -w / 2, -h / 2
    rows = max(2, round(h / 105))
    high, out = (h - 10) / rows, box(x, y, w, h, tone(t.wood, .5)) + slab(x, y, 12, h, t.wood) + slab(x + w - 12, y, 12, h, tone(t.wood, .8))
    for i in range(rows):
        foot = y + (i + 1) * high
        out += at(0, foot - high * .25, s.shoes(w - 40, high * .5, t, luck)) if i else at(0, foot - high * .24, s.folded((w - 40) * .7, high * .48, t, luck))
        out += slab(x, foot, w, 10, tone(t.wood, 1.15))
    return out + slab(x - 4, y - 2, w + 8, 10, tone(t.wood, 1.2))


def ironed_clothes(w, h, t, luck, used=False):
    """With an ashtray on top."""
    return at(0, h * .1, s.folded(w, h * .8, t, luck)) + slab(-20, -h * .46, 40, h * .16, STEEL, 4) + line(f'M4 {-h * .46:g}l14 -8', PAPER, 5)


def staff_shirt(w, h, t, luck, used=False):
    """Its back is turned to us; there's a word on it."""
    return s.shirt(w, h, t, luck, colour='#2f4d6b') + box(-w * .17, -h * .24, w * .34, h * .09, PAPER)


def two_pairs_of_shoes(w, h, t, luck, used=False):
    """Hers are parallel, his aren't."""
    pair = lambda x, y, c, a=0: at(w * x, h * .5 - y, path('M-20 0V-18H-6Q-4 -9 10 -8Q21 -6 20 0z', c), a)
    return at(0, -h * .14, s.hooks(w * .94, h * .72, t, luck)) + pair(-.3, 9, '#a8673c') + pair(-.26, 0, '#c9985a') + pair(.14, 7, '#59686a', -9) + pair(.33, 0, '#7d8f8c', 4)


def flat_ball(w, h, t, luck, used=False):
    """It has lost its air."""
    return at(0, h * .13, s.ball(w, h, t, luck), 0, 1.04, .74)


def somebody_on_the_mountain(w, h, t, luck, used=False):
    """Very small, right at the top. He's waving."""
    def inside(w, h):
        man = line('M0 0V-9M0 -7L6 -13M0 -7L-5 -3M0 0L-3 6M0 0L3 6', INK, 2.4) + disc(0, -12, 3, INK)
        return (box(-w / 2, -h / 2, w, h, '#c7b8c9') + disc(w * .3, -h * .28, h * .1, PAPER) + poly([(-w / 2, h / 2), (-w * .06, -h * .26), (w * .42, h / 2)], '#8a7290') + poly([(w * .02, h / 2), (-w * .06, -h * .26), (w * .42, h / 2)], '#6d5774')
                + poly([(-w / 2, h / 2), (-w / 2, h * .3), (w * .1, h * .18), (w / 2, h * .34), (w / 2, h / 2)], '#5d3a55') + at(-w * .06, -h * .26 - 6, man))
    return framed(w, h, BRASS, inside)


def one_full_jar(w, h, t, luck, used=False):
    """The free one."""
    return ''.join(at(-w / 2 + (i + .5) * w / 4, h / 2, jar(0, 0, w * .21, h * .9, '#6f9a94', BRASS if i == 1 else STEEL) + (box(-w * .08, -h * (.7 if i == 1 else .12), w * .16, h * (.66 if i == 1 else .09), ('#8a4b3c', '#d98a96', '#7a8a4a', '#c9a25a')[i], 6))) for i in range(4))


def one_cup_in_the_sink(w, h, t, luck, used=False):
    return f.sink(w, h, t, luck, used) + cup(-w * .28, -h * .2, .9, t.pale, '#39568a')


def clean_glasses(w, h, t, luck, used=False):
    """In a row. One of them has a cloth to itself."""
    glass = lambda x: path(f'M{x - 8:g} {-h * .2 - 26:g}h16l-2 26h-12z', '#dfe9ee', 'opacity=".85"')
    return f.sink(w, h, t, luck, used) + ''.join(glass(-w * .42 + i * 22) for i in range(3)) + slab(w * .27, -h * .2 - 5, 34, 6, '#c2573c', 2) + at(w * .27 + 17, -5, glass(0))


def bottles_without_labels(w, h, t, luck, used=False):
    return f.bottles(w, h, t, luck, labelled=False)


def licked_clean(w, h, t, luck, used=False):
    return s.cat_bowl(w, h, t, luck, used=True)


def waits_for_food(w, h, t, luck, used=False):
    return s.cat_bowl(w, h, t, luck, used=not used)


def empty_basket(w, h, t, luck, used=False):
    return s.basket(w, h, t, luck, empty=True)


def counter_with_mat(w, h, t, luck, used=False):
    return f.counter(w, h, t, luck) + slab(-w * .12, -h / 2 - 4, w * .2, 8, '#35504f', 3) + box(-w * .1, -h / 2 - 2, w * .03, 4, BRASS)


def sheep_sign(w, h, t, luck, used=False):
    """DORMITORY. And a sheep."""
    sheep = ''.join(disc(x * w * .1, y * h * .09, w * .075, PAPER) for x, y in ((-1, 0), (0, -.8), (1, 0), (0, .6), (-.6, .7), (.7, .7))) + oval(w * .17, -h * .02, w * .05, h * .09, INK) + stroke(f'M{-w * .08:g} {h * .12:g}v{h * .1:g}M{w * .07:g} {h * .12:g}v{h * .1:g}', INK, 4)
    return slab(-w / 2, -h / 2, w, h, t.wood, 4) + box(-w * .4, -h * .36, w * .8, h * .16, t.pale) + at(0, h * .14, sheep)


# --- what grows ----------------------------------------------------------------------------------------------------

def dead_plant(w, h, t, luck, used=False):
    """Nobody came in here to water it."""
    base = h / 2 - h * .26
    hanging = ''.join(path(f'M-4 {base:g}Q{w * x * .5:g} {base - h * high - 6:g} {w * x:g} {base - h * drop:g}Q{w * x * .5:g} {base - h * high + 12:g} 4 {base:g}z', c)
                      for x, high, drop, c in ((-.42, .5, .04, '#8a7a4a'), (.4, .46, .02, '#7a6a42'), (-.26, .62, .22, '#9a8a58'), (.24, .66, .26, '#8a7a4a'), (.06, .5, .46, '#7a6a42')))
    return hanging + leaf(-w * .36, h * .49, -80, w * .18, 7, '#8a7a4a') + pot(0, h / 2, w * .44, h * .3, t.accent)


def fenced_plant(w, h, t, luck, used=False):
    """There's a line on the floor round it."""
    return line(f'M{-w * .46:g} {h * .46:g}H{w * .46:g}', '#f3d77a', 5, 'stroke-dasharray="16 9"') + at(0, -h * .02, s.plant(w, h * .96, t, luck))


def cut_blue(colours, stumps, n=None):
    """A bed of flowers where somebody has cut the blue ones, quite low."""
    def bed(w, h, t, luck, used=False):
        cut = ''.join(box(-w * .4 + i * w * .8 / max(1, stumps - 1) - 2, h * .1, 5, h * .3, '#3f6a5a') + box(-w * .4 + i * w * .8 / max(1, stumps - 1) - 2, h * .1, 5, 4, '#c9e0b8') for i in range(stumps))
        return cut + o.flowers(w, h, t, luck, colours=colours, n=n)
    return bed


def crooked_rows(w, h, t, luck, used=False):
    """There's a lettuce among the carrots."""
    lettuce = at(w * .1, h * .14, ''.join(disc(x * h * .16, y * h * .12, h * .17, c) for x, y, c in ((-1, .3, '#7fae5f'), (1, .3, '#6f9a52'), (0, -.5, '#8fbe6a'), (0, .4, '#9fce78'))))
    return o.patch(w, h, t, luck) + lettuce


def one_fish(w, h, t, luck, used=False):
    return s.tank(w, h, t, luck, fish=1)


def one_umbrella(w, h, t, luck, used=False):
    return s.umbrellas(w, h, t, luck, n=1)


kinds = {
    'b_bottles': bottles_without_labels, 'b_sink': clean_glasses, 'er_ball': flat_ball, 'ggf_picture': somebody_on_the_mountain, 'gs_bowl': licked_clean, 'gs_bowl_atf': waits_for_food,
    'gs_jars': one_full_jar, 'rgf_sink': one_cup_in_the_sink, 'shg_jacketandshoes': two_pairs_of_shoes,
    'b_heater': warm_heater, 'b_counter': counter_with_mat, 'c_notes': coloured_notes, 'c_shower': costume_in_the_shower, 'c_stuff': odds_and_ends,
    'cff_painting': young_woman, 'cff_tools': borrowed_tools, 'cgf_jars': washed_jars, 'cgf_kitchen_utensils': spoon_with_a_face, 'cgf_shoes2': soles_up, 'cgf_table_things': two_cups,
    'cs_cupboard': last_present, 'cs_desk': lamp_makers_desk, 'cs_picture2': girl_and_a_hand, 'cs_street_goodmanpatch2': crooked_rows,
    'cs_street_thirdflowersuco': cut_blue(('#f4f0e2',), 5, 3), 'rg_flowers': cut_blue(('#f4f0e2', '#e7a9b0', '#d98a96'), 4),
    'er_plant': dead_plant, 'gr_picture': old_trees, 'rr_lantern': s.single_jar, 'rr_tv': snow,
    'ggf_hangers': ready_to_go_out, 'ggf_kitchenware': knives_behind_glass, 'ggf_lamp': table_lamp, 'ggf_plant': fenced_plant, 'ggf_cupboard': brooms_and_helmets, 'ggf_tv': news_and_a_card,
    'gb_pictures': ducks_with_helmets, 'gbe_pictures': on_a_ladder, 'gs_case': snow_globes, 'gs_rightshelf': lost_property, 'gs_tray': free_fudge,
    'hl_coathanger': numbered_hooks, 'hl_lockers': forgotten_sock, 'hl_painting': woman_with_apron, 'hff_painting': friendly_mountain, 'hff_sign': sheep_sign,
    'hb_tv_on': old_film, 'hb_sportsbag': bag_with_a_heart, 'hb_sportsbag_s': bag_with_a_heart, 'hk_dishes': two_plates, 'hk_dryingrack': one_cup_to_dry, 'hk_papertowels': last_sheet, 'hk_pots': pot_for_thirty,
    'rgf_kitchenware': wooden_spoons, 'rgf_shoerack': his_and_hers, 'rgf_tv': news, 'rr1_picture': drawn_asleep, 'rr1_chair': yellow_dress,
    'sgf_pictures': at_table, 'sgf_shoes': nine_shoes, 'sgf_umbrella_holder': one_umbrella, 'sgf_tv': weather, 'sff_aquarium': one_fish, 'sff_painting_a': man_and_his_plate, 'sff_pictures': two_boys,
    'sar_clothesstack': ironed_clothes, 'sar_shirt': staff_shirt, 'sb_basket': empty_basket, 'sbr_drawings': papa_at_the_stove, 'szr_drawings_b': thin_man, 'szr_poster': surfers_poster, 'szr_shelf_tv': games_television, 'sk_dishes': places_laid,
    'shg_poster': strong_men, 'shff_posters': strong_men, 'shg_stand': folders, 'shb_soap': soap_giants, 'shb_table': divided_table,
    'w_shelf_a': photograph_on_a_board, 'w_shelf_b': childrens_treasure,
}
