"""What every painter draws with: the poster's colours, its two tones, and a few shapes as SVG text."""
import math

RED = '#f81d51'            # the detective, danger, what is chosen; nothing else is this red
NIGHT = ('#0d171c', '#1f3c40', '#27474b', '#56837a')
PALE = ('#afc4c1', '#e6f1f3')
LAMP = '#f3c77a'
FLOOR = '#3a2a27'
INK, PAPER = '#1b1b1b', '#f4f8f7'

TITLE_FONT = 'Bebas Neue'
HAND_FONT = 'LXGW WenKai'


def tone(colour, factor=.72):
    """The same colour darker (below 1) or lighter (above 1): the second tone of a form."""
    channels = (int(colour[i:i + 2], 16) for i in (1, 3, 5))
    return '#%02x%02x%02x' % tuple(max(0, min(255, int(c * factor))) for c in channels)


def mix(a, b, share):
    """A colour between two: share 0 is a, 1 is b."""
    pairs = ((int(a[i:i + 2], 16), int(b[i:i + 2], 16)) for i in (1, 3, 5))
    return '#%02x%02x%02x' % tuple(round(p + (q - p) * share) for p, q in pairs)


def at(x, y, inner, angle=0, sx=1, sy=None):
    turn = f' rotate({angle})' if angle else ''
    size = f' scale({sx},{sx if sy is None else sy})' if (sx != 1 or sy not in (None, 1)) else ''
    return f'<g transform="translate({x:g},{y:g}){turn}{size}">{inner}</g>'


def path(d, fill, extra=''):
    return f'<path d="{d}" fill="{fill}" {extra}/>'


def line(d, stroke, width, extra=''):
    return f'<path d="{d}" fill="none" stroke="{stroke}" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round" {extra}/>'


def box(x, y, w, h, fill, r=0, extra=''):
    return f'<rect x="{x:g}" y="{y:g}" width="{w:g}" height="{h:g}" rx="{r}" fill="{fill}" {extra}/>'


def disc(x, y, r, fill, extra=''):
    return f'<circle cx="{x:g}" cy="{y:g}" r="{r:g}" fill="{fill}" {extra}/>'


def oval(x, y, rx, ry, fill, extra=''):
    return f'<ellipse cx="{x:g}" cy="{y:g}" rx="{rx:g}" ry="{ry:g}" fill="{fill}" {extra}/>'


def glow(x, y, r, colour, strength=.6, squash=1):
    """Soft light: the only soft thing in the picture."""
    name = f'g{colour[1:]}{int(strength * 100)}'
    return (f'<defs><radialGradient id="{name}"><stop offset="0" stop-color="{colour}" stop-opacity="{strength}"/>'
            f'<stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient></defs>'
            + oval(x, y, r, r * squash, f'url(#{name})'))


def words(x, y, text, size, fill=INK, font=TITLE_FONT, anchor='middle', extra=''):
    text = text.replace('&', '&amp;').replace('<', '&lt;')
    return (f'<text x="{x:g}" y="{y:g}" font-family="{font}" font-size="{size:g}" text-anchor="{anchor}" '
            f'fill="{fill}" {extra}>{text}</text>')


def polar(r, degrees):
    return r * math.cos(math.radians(degrees)), r * math.sin(math.radians(degrees))
