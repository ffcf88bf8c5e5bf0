"""Plain forms that furniture, things and houses are made of: each is itself and a darker half, split along one line."""
import zlib
from random import Random

from svg import box, disc, line, mix, path, tone

BRASS, STEEL, GLASS, CHINA, DARK = '#c9a25a', '#7d8f8c', '#31585b', '#dfe9ee', '#161d20'
COVERS = ('#8a4b3c', '#c9a25a', '#4d7a78', '#7d8f8c', '#5d3a55', '#b8b3a0', '#35504f', '#a9683f')


def dice(*seed):
    """The same luck every time."""
    return Random(zlib.crc32(repr(seed).encode()))


def poly(points, fill, extra=''):
    return f'<polygon points="{" ".join(f"{x:g},{y:g}" for x, y in points)}" fill="{fill}" {extra}/>'


def slab(x, y, w, h, colour, r=0, cut=.68, lean=.08):
    """A board, a box, a door: the right part lies in shade."""
    a, b = x + w * (cut + lean / 2), x + w * (cut - lean / 2)
    shade = poly([(a, y), (x + w, y), (x + w, y + h), (b, y + h)], tone(colour, .78))
    if r:
        r = min(r, w / 2, h / 2)
        shade = path(f'M{a:g} {y:g}H{x + w - r:g}q{r} 0 {r} {r}V{y + h - r:g}q0 {r} {-r} {r}H{b:g}z', tone(colour, .78))
    return box(x, y, w, h, colour, r) + shade


def knob(x, y, r=5, colour=BRASS):
    return disc(x, y, r, colour)


def grip(x, y, w, colour=BRASS):
    return box(x - w / 2, y - 3, w, 6, colour, 3)


def legs(x, y, w, h, colour, thick=14):
    """Two legs under something w wide."""
    return box(x, y, thick, h, tone(colour, .85)) + box(x + w - thick, y, thick, h, tone(colour, .62))


def pane(x, y, w, h, frame, glass=GLASS, bars=True, thick=10):
    """A window or a picture: frame, glass and a streak of light."""
    inner = box(x, y, w, h, frame) + box(x + thick, y + thick, w - 2 * thick, h - 2 * thick, glass)
    gw, gh = w - 2 * thick, h - 2 * thick
    inner += poly([(x + thick + gw * .12, y + thick), (x + thick + gw * .34, y + thick), (x + thick + gw * .1, y + thick + gh), (x + thick, y + thick + gh),
                   (x + thick, y + thick + gh * .55)], mix(glass, '#ffffff', .12))
    if bars:
        inner += box(x + w / 2 - thick * .35, y, thick * .7, h, frame) + box(x, y + h * .42, w, thick * .7, frame)
    return inner


def book_row(x, y, w, tall, luck, covers=COVERS):
    """Books standing on y, from x on."""
    out, right = [], x + w
    while x < right - 10:
        thick = min(luck.randint(11, 24), right - x)
        high = tall * luck.uniform(.62, .98)
        colour = luck.choice(covers)
        out.append(slab(x, y - high, thick, high, colour, cut=.75))
        x += thick + luck.choice((1, 1, 1, 1, 9))
    return ''.join(out)


def jar(x, y, w, h, glass, lid, filled=None):
    """A jar standing on y, its middle at x."""
    body = box(x - w / 2, y - h * .84, w, h * .84, glass, w * .18)
    if filled:
        body += box(x - w / 2 + 3, y - h * .5, w - 6, h * .5 - 3, filled, w * .14)
    return body + box(x - w * .38, y - h, w * .76, h * .18, lid, 3) + box(x - w * .34, y - h * .72, w * .12, h * .5, mix(glass, '#ffffff', .4), 2)


def bottle(x, y, w, h, colour, labelled=True):
    """A bottle standing on y, its middle at x."""
    d = f'M{x - w / 2:g} {y:g}v{-h * .55:g}q0 {-h * .12:g} {w * .3:g} {-h * .18:g}v{-h * .27:g}h{w * .4:g}v{h * .27:g}q{w * .3:g} {h * .06:g} {w * .3:g} {h * .18:g}v{h * .55:g}z'
    return path(d, colour) + box(x + w * .14, y - h * .55, w * .36, h * .55, tone(colour, .75)) + (box(x - w / 2, y - h * .42, w, h * .22, mix(colour, '#f4f8f7', .7)) if labelled else '')


def leaf(x, y, angle, long, wide, colour):
    """One leaf from its stem at x, y."""
    return (f'<g transform="translate({x:g},{y:g}) rotate({angle:g})">'
            + path(f'M0 0Q{wide} {-long * .45:g} 0 {-long}Q{-wide} {-long * .45:g} 0 0', colour)
            + path(f'M0 0Q{wide} {-long * .45:g} 0 {-long}z', tone(colour, .75)) + '</g>')


def pot(x, y, w, h, colour):
    """A flower pot standing on y."""
    return (poly([(x - w * .42, y - h * .8), (x + w * .42, y - h * .8), (x + w * .32, y), (x - w * .32, y)], colour)
            + poly([(x + w * .1, y - h * .8), (x + w * .42, y - h * .8), (x + w * .32, y), (x + w * .08, y)], tone(colour, .75))
            + slab(x - w / 2, y - h, w, h * .24, tone(colour, 1.08), 3))


def cloth(x, y, w, h, colour, folds=3):
    """Something hanging from y: a curtain, a coat, a towel."""
    step = w / folds
    d = f'M{x:g} {y:g}H{x + w:g}V{y + h:g}' + ''.join(f'q{-step / 2:g} {h * .04:g} {-step:g} 0' for _ in range(folds)) + 'z'
    lines = ''.join(box(x + step * (i + .62), y, step * .38, h, tone(colour, .8)) for i in range(folds))
    return path(d, colour) + lines


def wheel(x, y, r, hub=STEEL, tyre='#101617'):
    return disc(x, y, r, tyre) + disc(x, y, r * .58, hub) + path(f'M{x:g} {y - r * .58:g}a{r * .58:g} {r * .58:g} 0 0 1 0 {r * 1.16:g}z', tone(hub, .72)) + disc(x, y, r * .16, tyre)


def stroke(d, colour, width):
    return line(d, colour, width)
