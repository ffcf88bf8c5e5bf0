"""Words that the pictures inside minds share: soft light by gradients, hard forms in two tones, and the shapes that come
back in every dream (suns, islands, clouds, nerve threads)."""
import colorsys
import math
import random
import zlib

from svg import at, box, disc, line, mix, path, tone

VIEW = -360, 0, 2640, 1080           # the widest view in design pixels: left, top, width, height
BLACK, PALE, MIST = '#1c2327', '#e6f1f3', '#afc4c1'


def dice(*names):
    """A generator that always throws the same for the same names."""
    return random.Random(zlib.crc32(' '.join(map(str, names)).encode()))


def blend(stops, across=False, tilt=0, radial=False):
    """A gradient for a fill. Stops are (place, colour) or (place, colour, opacity). Returns its definition and the fill."""
    rows = ''.join(f'<stop offset="{s[0]}" stop-color="{s[1]}"' + (f' stop-opacity="{s[2]:g}"' if len(s) > 2 else '') + '/>'
                   for s in stops)
    turn = f' gradientTransform="rotate({tilt},.5,.5)"' if tilt else ''
    run = '' if radial else (' x2="1" y2="0"' if across else ' x2="0" y2="1"')
    kind = 'radialGradient' if radial else 'linearGradient'
    name = f'b{zlib.crc32((kind + run + turn + rows).encode()):x}'
    return f'<defs><{kind} id="{name}"{run}{turn}>{rows}</{kind}></defs>', f'url(#{name})'


def veil(x, y, w, h, *stops, across=False, tilt=0, extra=''):
    """A rectangle of light or dark that changes along its height (or width)."""
    defs, fill = blend(stops, across, tilt)
    return defs + box(x, y, w, h, fill, extra=extra)


def shine(x, y, rx, ry, colour, strength=.6, core=0.0):
    """Soft light around a point. With a core, full strength up to that share of the radius."""
    stops = [(0, colour, strength)] + ([(core, colour, strength)] if core else []) + [
        (core + (1 - core) * .45, colour, strength * .35), (1, colour, 0)]
    defs, fill = blend(stops, radial=True)
    return defs + f'<ellipse cx="{x:g}" cy="{y:g}" rx="{rx:g}" ry="{ry:g}" fill="{fill}"/>'


def poly(points, fill, extra=''):
    return path('M' + 'L'.join(f'{x:.0f} {y:.0f}' for x, y in points) + 'z', fill, extra)


def curve(points, closed=True):
    """A smooth outline through points (path text)."""
    n = len(points)
    out = [f'M{points[0][0]:.1f} {points[0][1]:.1f}']
    for i in range(n if closed else n - 1):
        a, b, c, d = (points[(i + k) % n] if closed else points[max(0, min(n - 1, i + k))] for k in (-1, 0, 1, 2))
        out.append(f'C{b[0] + (c[0] - a[0]) / 6:.1f} {b[1] + (c[1] - a[1]) / 6:.1f} '
                   f'{c[0] - (d[0] - b[0]) / 6:.1f} {c[1] - (d[1] - b[1]) / 6:.1f} {c[0]:.1f} {c[1]:.1f}')
    return ''.join(out) + ('z' if closed else '')


def blob(x, y, rx, ry, rough, *names, n=12):
    """The outline of a lump (path text)."""
    throw = dice('blob', *names)
    ring = []
    for i in range(n):
        a, r = 2 * math.pi * i / n, 1 + throw.uniform(-rough, rough)
        ring.append((x + rx * r * math.cos(a), y + ry * r * math.sin(a)))
    return curve(ring)


def clipped(shape, inner):
    """What lies inside an outline (path text)."""
    name = f'c{zlib.crc32(shape.encode()):x}'
    return f'<clipPath id="{name}"><path d="{shape}"/></clipPath><g clip-path="url(#{name})">{inner}</g>'


def dissolving(x, y, w, h, inner, soft=.14, across=False):
    """What fades out towards two sides of a rectangle, top and bottom or left and right: for pictures that would show where they end."""
    name = f'd{zlib.crc32(inner.encode()):x}'
    light = veil(x, y, w, h, (0, '#000000'), (soft, '#ffffff'), (1 - soft, '#ffffff'), (1, '#000000'), across=across)
    return f'<mask id="{name}" maskUnits="userSpaceOnUse" x="{x}" y="{y}" width="{w}" height="{h}">{light}</mask><g mask="url(#{name})">{inner}</g>'


def halves(shape, colour, x, lean=30, dark=.72):
    """A form in its two tones, split along one straight line through x."""
    return path(shape, colour) + clipped(shape, poly(((x + lean, -2000), (x - lean, 3000), (-4000, 3000), (-4000, -2000)),
                                                     tone(colour, dark)))


def hue(colour, shift):
    """The colour turned round the hue circle: 1 is a full turn."""
    r, g, b = (int(colour[i:i + 2], 16) / 255 for i in (1, 3, 5))
    h, s, v = colorsys.rgb_to_hsv(r, g, b)
    return '#%02x%02x%02x' % tuple(round(c * 255) for c in colorsys.hsv_to_rgb((h + shift) % 1, s, v))


def sun(x, y, r, colour='#f81d51', halo=2.9, inner=.73):
    return shine(x, y, r * halo, r * halo, colour, .5) + disc(x, y, r, colour) + disc(x, y, r * inner, mix(colour, '#ffffff', .28))


def drift(left, right, y, step, swing, colour, width, *names, opacity=.55, rows=1, gap=70):
    """Long calm lines that run across a sky."""
    throw = dice('drift', *names)
    out = []
    for row in range(rows):
        x, d = left, f'M{left} {y + row * gap}'
        while x < right:
            run = throw.uniform(step * .8, step * 1.25)
            d += f'q{run * throw.uniform(.25, .6):.0f} {throw.uniform(-swing, swing):.0f} {run:.0f} 0'
            x += run
        out.append(d)
    return line(''.join(out), colour, width, f'opacity="{opacity}"')


def island(x, y, w, h, top, *names, dark=None):
    """A piece of ground that floats: flat above, ragged below. x, y is the middle of its top."""
    throw = dice('island', *names)
    dark = dark or tone(top, .75)
    left = [(x + w / 2 - w * k / 6, y + 14 + h * (1 - abs(k / 3 - 1) ** 1.5) * throw.uniform(.7, 1.1)) for k in range(1, 6)]
    under = [(x - w / 2, y + 6), (x + w / 2, y + 6)] + left
    cut = x + w * throw.uniform(-.1, .15)
    return (poly(under, dark) + clipped('M' + 'L'.join(f'{a:.0f} {b:.0f}' for a, b in under) + 'z',
                                        poly(((cut, y), (x - w, y), (x - w, y + h * 2), (cut - w * .12, y + h * 2)), tone(dark, .82)))
            + path(f'M{x - w / 2:.0f} {y}q{w / 2:.0f} -{w * .08:.0f} {w} 0v{h * .11:.0f}q{-w / 2:.0f} {w * .08:.0f} {-w} 0z', top))


def hills(left, right, base, height, step, colour, *names, bottom=1080, sharp=False):
    """A skyline that closes at the bottom. Mist lies at its foot, so that the next one stands out before it."""
    throw = dice('hills', *names)
    defs, misty = blend(((0, colour), (.25, colour), (.75, mix(colour, '#ffffff', .2))))
    points, x, up = [], left, True
    while x < right + 2 * step:
        points.append((x, base - (throw.uniform(.55, 1) if up else throw.uniform(0, .4)) * height))
        x, up = x + throw.uniform(.7, 1.3) * step, not up
    if sharp:
        return defs + poly([(left, bottom)] + points + [(points[-1][0], bottom)], misty)
    return defs + path(curve(points, closed=False) + f'L{points[-1][0]:.0f} {bottom}L{left} {bottom}z', misty)


def ground(y, colour, *names, wave=14, left=-360, right=2280, edge=None, bottom=1080):
    """The floor: a long gentle line, closed at the bottom, with an edge line of light if asked for."""
    throw = dice('ground', *names)
    points = [(left + (right - left) * i / 6, y + throw.uniform(-wave, wave)) for i in range(7)]
    top = curve(points, closed=False)
    return path(top + f'L{right} {bottom}L{left} {bottom}z', colour) + (
        at(0, 15, line(top, edge, 5)) if edge else '')


def cloud(x, y, w, h, colour, *names, shade=None):
    """A cloud in two tones whose foot melts into the air."""
    throw = dice('cloud', *names)
    n = max(3, round(w / h / .55))
    lumps = []
    for i in range(n):
        share = (i + .5) / n
        r = h * (.34 + .3 * math.sin(math.pi * share)) * throw.uniform(.85, 1.15)
        lumps.append((x - w / 2 + w * share, y - r * .9, r))
    under = [(a - r * .25, b + r * .45, r * .72) for a, b, r in lumps]
    return ''.join(melting(rings, tone_, y - .72 * h, y + .04 * h) for rings, tone_ in ((lumps, colour), (under, shade or tone(colour, .86))))


def melting(rings, colour, top, foot):
    """Overlapping discs as one form that fades out from top to foot. A mask would do the same at many times the cost."""
    name = f'm{zlib.crc32(repr((colour, round(top), round(foot))).encode()):x}'
    shape = ''.join(f'M{a - r:.0f} {b:.0f}a{r:.1f} {r:.1f} 0 1 0 {2 * r:.1f} 0a{r:.1f} {r:.1f} 0 1 0 {-2 * r:.1f} 0z' for a, b, r in rings)
    return (f'<defs><linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="{top:.0f}" y2="{foot:.0f}"><stop offset="0" stop-color="{colour}"/>'
            f'<stop offset=".55" stop-color="{colour}" stop-opacity=".42"/><stop offset="1" stop-color="{colour}" stop-opacity="0"/></linearGradient></defs>' + path(shape, f'url(#{name})'))


def nerve(ax, ay, mx, my, bx, by, thick, colour):
    """One curved thread that runs out into a point: its last third narrows to nothing."""
    t = .62
    px, py, qx, qy = ax + (mx - ax) * t, ay + (my - ay) * t, mx + (bx - mx) * t, my + (by - my) * t
    x, y = px + (qx - px) * t, py + (qy - py) * t
    far = math.hypot(qx - px, qy - py) or 1
    nx, ny = -(qy - py) / far * thick / 2, (qx - px) / far * thick / 2
    return (line(f'M{ax:.0f} {ay:.0f}Q{px:.0f} {py:.0f} {x:.1f} {y:.1f}', colour, f'{thick:.1f}')
            + path(f'M{x + nx:.1f} {y + ny:.1f}Q{qx + nx * .6:.1f} {qy + ny * .6:.1f} {bx:.0f} {by:.0f}Q{qx - nx * .6:.1f} {qy - ny * .6:.1f} {x - nx:.1f} {y - ny:.1f}z', colour))


def threads(x0, y0, x1, y1, colour, width, *names, splits=4, spread=60, opacity=1):
    """A nerve: a thread from one point to another that sends out branches; all of them end in points."""
    throw = dice('threads', *names)
    out = []

    def run(ax, ay, bx, by, thick, depth):
        mx, my = (ax + bx) / 2 + throw.uniform(-spread, spread), (ay + by) / 2 + throw.uniform(-spread, spread)
        out.append(nerve(ax, ay, mx, my, bx, by, thick, colour))
        for _ in range((0, 2, splits)[depth]):
            t = throw.uniform(.25, .8)
            sx = (1 - t) ** 2 * ax + 2 * t * (1 - t) * mx + t * t * bx
            sy = (1 - t) ** 2 * ay + 2 * t * (1 - t) * my + t * t * by
            reach = math.hypot(bx - ax, by - ay) * throw.uniform(.25, .45)
            turn = math.atan2(by - ay, bx - ax) + throw.choice((-1, 1)) * throw.uniform(.5, 1.3)
            run(sx, sy, sx + reach * math.cos(turn), sy + reach * math.sin(turn), thick * .55, depth - 1)

    run(x0, y0, x1, y1, width, 2)
    return f'<g opacity="{opacity}">' + ''.join(out) + '</g>'


def tree(x, y, h, colour, *names, width=.06):
    """A bare black tree of a few strokes."""
    throw = dice('tree', *names)
    out = []

    def branch(ax, ay, angle, length, thick, depth):
        bx, by = ax + length * math.cos(angle), ay - length * math.sin(angle)
        cx = (ax + bx) / 2 + throw.uniform(-.12, .12) * length
        out.append(line(f'M{ax:.0f} {ay:.0f}Q{cx:.0f} {(ay + by) / 2:.0f} {bx:.0f} {by:.0f}', colour, f'{thick:.1f}'))
        if depth:
            for turn in (throw.uniform(.3, .7), -throw.uniform(.3, .7), throw.uniform(-.2, .2)):
                branch(bx, by, angle + turn, length * throw.uniform(.55, .75), thick * .55, depth - 1)

    branch(x, y, math.pi / 2 + throw.uniform(-.1, .1), h * .42, h * width, 3)
    return ''.join(out)
