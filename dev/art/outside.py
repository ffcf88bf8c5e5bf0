"""The open air at night: sky, mountains, trees, houses and ground, in layers that grow paler with distance."""
import ways
from forms import BRASS, CHINA, DARK, STEEL, cloth, dice, leaf, pane, poly, slab, stroke
from svg import LAMP, NIGHT, PALE, at, box, disc, glow, mix, oval, path, tone, words

KERB = 870                                       # where houses stand; people walk in front of it
TOP = 130                        # nothing of a house is seen above it


def shade(name, *stops, across=False):
    """A soft change of colour, from top to bottom: (place, colour, strength)."""
    turn = 'x1="0" y1="0" x2="1" y2="0"' if across else 'x1="0" y1="0" x2="0" y2="1"'
    return f'<defs><linearGradient id="{name}" {turn}>' + ''.join(f'<stop offset="{o}" stop-color="{c}" stop-opacity="{a}"/>' for o, c, a in stops) + '</linearGradient></defs>'


def sky(a, b, moon=1420, high=1080):
    luck = dice('stars')
    out = shade('sky', (0, '#0d171c', 1), (.55, '#1f3c40', 1), (1, '#56837a', 1)) + box(a, 0, b - a, high, 'url(#sky)')
    for _ in range(round((b - a) / 22)):
        out += disc(luck.uniform(a, b), luck.uniform(0, 470) ** 1 * .9, luck.choice((1.2, 1.6, 2.3)), PALE[1], f'opacity="{luck.uniform(.2, .8):.2f}"')
    if moon:
        out += glow(moon, 200, 300, '#e6f1f3', .5) + disc(moon, 200, 66, '#e6f1f3') + disc(moon + 20, 186, 10, '#cfe0de') + disc(moon - 22, 222, 15, '#cfe0de') + disc(moon + 12, 236, 7, '#cfe0de')
    return out


def ridge(a, b, y, high, step, colour, snow=None, seed=1, foot=1080):
    """Mountains that overlap: each has a shoulder on both sides, a lit and a dark flank, and stands before or behind the next."""
    luck, x, peaks = dice('ridge', seed), a - 100, []
    while x < b + 200:
        peaks.append((x, y - luck.uniform(.3, 1) * high))
        x += luck.uniform(1, 2.4) * step
    out = box(a - 100, y + high * .1, b - a + 200, foot - y - high * .1, colour)
    for px, py in sorted(peaks, key=lambda p: p[1]):                 # the highest stand farthest
        h = y + high * .25 - py
        w, k = h * luck.uniform(1.05, 1.5) + step * .4, luck.uniform(.3, .5)
        tint = mix(colour, '#56837a', .22 * (y - py) / high)         # paler the farther away
        left = [(px - w * k * .72, py + h * k), (px - w * k * 1.05, py + h * (k + .06)), (px - w, py + h)]
        right = [(px + w * k * .8, py + h * k * .9), (px + w * k * 1.15, py + h * (k + .02)), (px + w, py + h)]
        spine = [(px + w * 2.4, foot), (px + w * .5, foot), (px + w * .02, py + h * .62), (px + w * .12, py + h * .34)]
        out += poly([(px, py), *right, (px + w * 2.4, foot), (px - w * 2.4, foot), *left[::-1]], tint)
        out += poly([(px, py), *right, *spine], tone(tint, .8))
        if snow:
            s = h * .2
            cap = [(px, py), (px - s * .72, py + s), (px - s * .3, py + s * .74), (px + s * .02, py + s * 1.3), (px + s * .34, py + s * .8), (px + s * .78, py + s * .98)]
            out += poly(cap, snow, 'opacity=".6"') + poly([(px, py), (px + s * .12, py + s * .6), (px + s * .02, py + s * 1.3), *cap[4:]], tone(snow, .74), 'opacity=".5"')
    return out


def pine(x, y, h, colour):
    w, right = h * .37, []
    for k in range(1, 6):
        t = k / 5
        right += [(x + w / 2 * t, y - h + h * t * .95), (x + w / 2 * t * .5, y - h + h * t * .95 - h * .03)]
    left = [(2 * x - px, py) for px, py in reversed(right)]
    return box(x - h * .02, y - h * .08, h * .04, h * .08, tone(colour, .7)) + poly([(x, y - h)] + right + left, colour) + poly([(x, y - h)] + right + [(x, y - h * .06)], tone(colour, .82))


def pines(a, b, y, low, high, colour, gap, seed):
    luck, x, out = dice('pines', seed), a, ''
    while x < b:
        out += pine(x, y + luck.uniform(-4, 8), luck.uniform(low, high), mix(colour, '#0d171c', luck.uniform(0, .2)))
        x += luck.uniform(.5, 1.4) * gap
    return out


def broad_tree(x, y, h, colour='#24413a', seed=0):
    """One crown, not five balls: its lumps share their colour; what looks down is dark, what looks at the moon is pale."""
    luck = dice('tree', x, seed)
    out = path(f'M{x - h * .05:g} {y:g}Q{x - h * .02:g} {y - h * .2:g} {x - h * .024:g} {y - h * .5:g}H{x + h * .024:g}Q{x + h * .02:g} {y - h * .2:g} {x + h * .06:g} {y:g}z', '#2a211d')
    out += stroke(f'M{x:g} {y - h * .3:g}L{x - h * .13:g} {y - h * .46:g}M{x:g} {y - h * .36:g}L{x + h * .12:g} {y - h * .5:g}', '#2a211d', round(h * .022, 1))
    lumps = [(u, v, r * luck.uniform(.92, 1.08)) for u, v, r in ((-.2, .58, .13), (.2, .57, .13), (-.11, .5, .11), (.09, .49, .12), (-.15, .72, .14), (.15, .71, .14), (0, .8, .16), (0, .62, .17))]
    for dx, dy, k, f in ((0, 0, 1, .72), (.024, .034, .88, 1)):
        out += ''.join(disc(x + h * (u + dx), y - h * (v + dy), h * r * k, tone(colour, f)) for u, v, r in lumps)
    for u, v, r in lumps[4:]:                                 # a few strokes of leaves towards the moon
        out += f'<path d="M{x + h * (u + r * .1):g} {y - h * (v + r * .82):g}a{h * r * .8:g} {h * r * .8:g} 0 0 1 {h * r * .62:g} {h * r * .5:g}" fill="none" stroke="{tone(colour, 1.3)}" stroke-width="{h * .012:.1f}" stroke-linecap="round"/>'
    return out


def lamp_post(x, foot=985):
    return (shade('cone', (0, '#f7dca0', .42), (1, '#f7dca0', 0)) + poly([(x - 20, foot - 515), (x + 20, foot - 515), (x + 230, foot), (x - 230, foot)], 'url(#cone)') + oval(x, foot, 240, 32, LAMP, 'opacity=".2"')
            + box(x - 6, foot - 535, 12, 532, '#0e1516') + slab(x - 14, foot - 60, 28, 60, '#0e1516', 4) + path(f'M{x - 34} {foot - 515}L{x - 20} {foot - 557}H{x + 20}L{x + 34} {foot - 515}z', '#0e1516')
            + box(x - 20, foot - 519, 40, 12, '#fff2cf') + glow(x, foot - 513, 150, '#f3c77a', .7))


def fence(a, b, foot=KERB, high=110, colour='#39494a', gap=34):
    out = ''.join(path(f'M{x:g} {foot}v{-high + 14}l9 -14l9 14v{high - 14}z', (colour, tone(colour, .85))[i % 2]) for i, x in enumerate(range(int(a), int(b - 17), gap)))
    return out + box(a, foot - high * .72, b - a, 9, tone(colour, .7)) + box(a, foot - high * .28, b - a, 9, tone(colour, .7))


def hedge(a, b, foot=KERB, high=90, colour='#1f3a34'):
    luck, out, x = dice('hedge', a), box(a, foot - high * .7, b - a, high * .7, colour), a
    while x < b:
        r = luck.uniform(.3, .42) * high
        out += disc(min(max(x, a + r * .6), b - r * .6), foot - high * .7, r, mix(colour, '#35604f', luck.uniform(0, .4)))
        x += r * 1.1
    return out


# --- houses --------------------------------------------------------------------------------------------------------

def window(x, y, w, h, lit=True, frame='#182626', curtain='#c9853f', bars=True):
    """From outside: x, y its upper left corner."""
    out = glow(x + w / 2, y + h / 2, min(230, max(w, h) * 1.5), '#f3c77a', .34) if lit else ''
    out += box(x - 7, y - 7, w + 14, h + 14, frame) + box(x, y, w, h, '#f3c77a' if lit else '#1d2f33')
    if lit and curtain:
        out += path(f'M{x} {y}q{w * .3:g} {h * .5:g} 0 {h}zM{x + w} {y}q{-w * .3:g} {h * .5:g} 0 {h}z', curtain, 'opacity=".85"')
    elif not lit:
        out += poly([(x, y + h * .5), (x + w * .5, y), (x + w * .72, y), (x, y + h * .78)], '#2a4347')
    if bars:
        out += box(x + w / 2 - 3, y, 6, h, frame) + box(x, y + h * .45, w, 6, frame)
    return out + slab(x - 12, y + h + 6, w + 24, 9, tone(frame, 1.7), 2)


def walls(x, w, h, colour, lines=26, foot=KERB, cut=.74):
    """A front of boards; the part away from the moon lies in shade."""
    dark = tone(colour, .72)
    out = box(x, foot - h, w, h, colour) + poly([(x + w * cut, foot - h), (x + w, foot - h), (x + w, foot), (x + w * (cut - .04), foot)], dark)
    return out + ''.join(box(x, foot - h + i * lines, w, 2, tone(colour, .66), extra='opacity=".6"') for i in range(1, int(h // lines))) + box(x, foot - 16, w, 16, tone(colour, .5))


def gable(x, w, y, high, colour, over=30):
    """A pointed roof on y."""
    m = x + w / 2
    return poly([(x - over, y + 8), (m, y - high), (x + w + over, y + 8)], colour) + poly([(m, y - high), (x + w + over, y + 8), (m + w * .14, y + 8)], tone(colour, .74)) + box(x - over, y + 4, w + 2 * over, 9, tone(colour, .6))


def tiles(x, w, inset, y, high, colour):
    """Rows of shingles on a roof that narrows by inset on both sides."""
    return ''.join(box(x + inset * i * 30 / high + 4, y - i * 30, w - 2 * inset * i * 30 / high - 8, 2, colour) for i in range(1, int(high / 30) + 1))


def slope(x, w, y, high, colour, over=30, inset=90):
    """A long roof on y, seen from its side."""
    return poly([(x - over, y + 8), (x + inset, y - high), (x + w - inset, y - high), (x + w + over, y + 8)], colour) + poly([(x + w * .7, y - high), (x + w - inset, y - high), (x + w + over, y + 8), (x + w * .74, y + 8)], tone(colour, .76)) \
        + tiles(x - over, w + 2 * over, inset + over, y, high, tone(colour, .7)) + box(x - over, y + 4, w + 2 * over, 9, tone(colour, .55))


def chimney(x, y, h, smoke=True, colour='#4a3a36'):
    """Its smoke rises as far as the pictures of the houses reach; there the wind takes it along."""
    out = slab(x, y - h, 44, h, colour) + slab(x - 6, y - h - 12, 56, 14, tone(colour, .8))
    if smoke:
        for i in range(4):
            r, rises = 11 + i * 4, y - h - 26 - i * 21
            stopped = max(0, TOP + r + 2 - rises)
            out += disc(x + 22 + 15 * i + (i % 2) * 9 + stopped * .8, rises + stopped, r, PALE[0], f'opacity="{.24 - i * .055:.2f}"')
    return out


def steps(x, w=220, foot=KERB, n=1, colour='#4b5a5a'):
    return ''.join(slab(x - w / 2 - i * 14, foot - 12 * (n - i) + 4, w + i * 28, 14, tone(colour, 1 - .08 * i), 2) for i in range(n))


def porch(x, w, y, colour, post='#39494a', foot=KERB):
    """A little roof over a door, on two posts."""
    return slab(x - w / 2 + 10, y, 13, foot - y, post) + slab(x + w / 2 - 23, y, 13, foot - y, tone(post, .8)) + poly([(x - w / 2 - 18, y + 6), (x - w / 2 + 30, y - 46), (x + w / 2 - 30, y - 46), (x + w / 2 + 18, y + 6)], colour) \
        + poly([(x + w * .16, y - 46), (x + w / 2 - 30, y - 46), (x + w / 2 + 18, y + 6), (x + w * .2, y + 6)], tone(colour, .75))


def tape(a, b, y, sag=16):
    """Striped tape between two posts."""
    out = f'<path d="M{a} {y}Q{(a + b) / 2:g} {y + 2 * sag} {b} {y}" fill="none" stroke="{LAMP}" stroke-width="15"/>'
    return out + f'<path d="M{a} {y}Q{(a + b) / 2:g} {y + 2 * sag} {b} {y}" fill="none" stroke="#1b1b1b" stroke-width="15" stroke-dasharray="16 26"/>' + slab(a - 5, y - 12, 9, KERB - y + 14, '#59686a') + slab(b - 5, y - 12, 9, KERB - y + 14, '#59686a')
