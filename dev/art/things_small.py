"""What lies, hangs and stands about in a room: pictures, plants, clothes, machines. Each function draws one kind of
thing, w wide and h high around 0,0; see things_furniture.py."""
import math

from forms import BRASS, CHINA, COVERS, DARK, GLASS, STEEL, book_row, bottle, cloth, jar, knob, leaf, legs, pane, poly, pot, slab, stroke
from svg import INK, PAPER, at, box, disc, glow, mix, oval, path, tone, words


# --- on the wall ---------------------------------------------------------------------------------------------------

def hills(x, y, w, h, luck):
    """The little landscape that everybody here has hung up."""
    sky, far, near = luck.choice((('#afc4c1', '#7fa39f', '#4d7a78'), ('#e7c89a', '#c98a5a', '#8a4b3c'), ('#56837a', '#35504f', '#1f3c40'), ('#c7b8c9', '#8a6f8f', '#5d3a55')))
    a, b = luck.uniform(.2, .45), luck.uniform(.55, .85)
    return (box(x, y, w, h, sky) + disc(x + w * luck.uniform(.2, .8), y + h * .28, min(w, h) * .12, '#f4ead0')
            + poly([(x, y + h), (x, y + h * .7), (x + w * a, y + h * .35), (x + w * .6, y + h * .75), (x + w * b, y + h * .45), (x + w, y + h * .8), (x + w, y + h)], far)
            + poly([(x, y + h), (x, y + h * .85), (x + w * .5, y + h * .68), (x + w, y + h * .9), (x + w, y + h)], near))


def head(x, y, w, h, luck):
    """A portrait: a head and shoulders."""
    back, skin, hair, top = luck.choice(COVERS), luck.choice(('#e7c3a3', '#c99a78', '#8a5a3c')), luck.choice(('#3a2a27', '#a9683f', '#d6b27c', '#c2cfcf')), luck.choice(COVERS)
    cx, r = x + w / 2, min(w, h) * .2
    return (box(x, y, w, h, tone(back, .8)) + path(f'M{cx - w * .34:g} {y + h:g}q0 {-h * .3:g} {w * .34:g} {-h * .3:g}t{w * .34:g} {h * .3:g}z', top) + disc(cx, y + h * .42, r * 1.18, hair)
            + oval(cx, y + h * .46, r * .86, r, skin) + path(f'M{cx:g} {y + h * .46 - r:g}a{r * .86:g} {r} 0 0 1 0 {2 * r:g}z', tone(skin, .85)))


def picture(w, h, t, luck, used=False):
    frame = luck.choice((t.wood, BRASS, DARK))
    inside = luck.choice((hills, hills, head))(-w / 2 + 9, -h / 2 + 9, w - 18, h - 18, luck)
    return slab(-w / 2, -h / 2, w, h, frame, 2) + inside


def neighbours(w, h, t, luck, used=False):
    """Small photographs of everybody; where two have hung the wall is paler."""
    out, wide, high = '', w / 3, h / 3
    for i in range(9):
        x, y = -w / 2 + (i % 3) * wide + 3, -h / 2 + i // 3 * high + 3
        if i in (2, 6):
            out += box(x + 3, y + 3, wide - 12, high - 12, '#6b8a8c')
        else:
            out += slab(x, y, wide - 6, high - 6, luck.choice((t.wood, BRASS, DARK)), 1) + head(x + 4, y + 4, wide - 14, high - 14, luck)
    return out


def pictures(w, h, t, luck, used=False):
    """Three frames hung together."""
    return (at(-w * .26, -h * .08, picture(w * .46, h * .8, t, luck)) + at(w * .27, -h * .26, picture(w * .4, h * .46, t, luck)) + at(w * .22, h * .26, picture(w * .32, h * .42, t, luck)))


def poster(w, h, t, luck, used=False):
    """A band, a film, a fight: big shapes and a line of letters that nobody can read."""
    x, y, a = -w / 2, -h / 2, luck.choice((('#c2573c', '#f3e7c4', '#1f3c40'), ('#1f3c40', '#c9a25a', '#e6f1f3'), ('#5d3a55', '#c98a86', '#f3e7c4'), ('#35504f', '#e7c89a', '#0d171c')))
    out = box(x, y, w, h, a[0]) + disc(0, y + h * .4, min(w, h) * .3, a[1]) + poly([(x, y + h * .72), (x + w * .4, y + h * .34), (x + w * .66, y + h * .6), (x + w, y + h * .3), (x + w, y + h * .78), (x, y + h * .78)], a[2])
    return out + box(x + w * .12, y + h * .83, w * .76, h * .06, a[1]) + box(x + w * .26, y + h * .92, w * .48, h * .03, a[1]) + poly([(x + w * .75, y), (x + w, y), (x + w, y + h), (x + w * .6, y + h)], '#000000', 'opacity=".12"')


def posters(w, h, t, luck, used=False):
    return at(-w * .27, 0, poster(w * .42, h * .96, t, luck)) + at(w * .25, -h * .12, poster(w * .42, h * .7, t, luck), 3)


def drawings(w, h, t, luck, used=False):
    """The street by night, in crayon, drawn from a window over and over, and pinned up askew."""
    out = ''
    for i, (px, py) in enumerate(((-.28, -.2), (.1, -.24), (.34, .1), (-.1, .24))):
        pw, ph = w * .34, h * .44
        sheet = box(-pw / 2, -ph / 2, pw, ph, '#f4f0e2') + box(-pw * .42, -ph * .42, pw * .84, ph * .84, '#3c4f6b') + disc(pw * .24, -ph * .24, pw * .09, '#f3d77a')
        for k, c in enumerate(('#c2573c', '#4d7a78', '#c9a25a')):
            x, wide, top = -pw * .38 + k * pw * .27, pw * .22, -ph * (.04, .1, 0)[k]
            sheet += poly([(x, ph * .28), (x, top), (x + wide / 2, top - ph * .15), (x + wide, top), (x + wide, ph * .28)], c)
            sheet += box(x + wide * .3, top + ph * .08, wide * .36, ph * .09, '#f3d77a' if k != i % 3 else '#27364a')
        out += at(w * px, h * py, sheet + stroke(f'M{-pw * .4:g} {ph * .33:g}q{pw * .4:g} {-ph * .06:g} {pw * .8:g} 0', '#8a9a8a', 4), luck.uniform(-9, 9))
    return out


def calendar(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    out = box(x, y, w, h, PAPER) + hills(x, y, w, h * .46, luck)
    for r in range(3):
        for c in range(5):
            out += box(x + w * (.08 + c * .18), y + h * (.53 + r * .15), w * .13, h * .1, '#afc4c1' if (r, c) != (1, 3) else '#8a4b3c')
    return out + box(x + w * .3, y - 4, w * .4, 7, STEEL, 3)


def note(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    out = box(x, y, w, h, '#f4f0e2') + poly([(x + w * .7, y), (x + w, y), (x + w, y + h), (x + w * .6, y + h)], '#dcd5bd')
    n = max(2, int(h / 14))
    return out + ''.join(box(x + w * .12, y + h * (i + .9) / (n + 1), w * luck.uniform(.45, .74), max(2, h * .03), '#59686a') for i in range(n)) + disc(0, y + 4, 4, '#8a4b3c')


def postit(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return poly([(x, y), (x + w, y), (x + w, y + h * .76), (x + w * .76, y + h), (x, y + h)], '#f3d77a') + poly([(x + w, y + h * .76), (x + w * .76, y + h * .76), (x + w * .76, y + h)], '#c9a84a') \
        + ''.join(box(x + w * .14, y + h * (.22 + i * .22), w * (.66 - i * .14), 3, '#6b5a2a') for i in range(3))


def wall_map(w, h, t, luck, used=False):
    """The crater and its roads."""
    x, y = -w / 2, -h / 2
    out = box(x, y, w, h, '#e7dcc0')
    for i, c in enumerate(('#c7cfae', '#9fb59a', '#7fa39f', '#56837a')):
        out += oval(-w * .04, h * .02, w * (.4 - i * .09), h * (.38 - i * .085), c)
    return out + stroke(f'M{x + 6:g} {h * .3:g}q{w * .3:g} {-h * .1:g} {w * .4:g} {-h * .3:g}t{w * .5:g} {-h * .2:g}', '#8a4b3c', 3) + disc(w * .12, -h * .14, 5, '#8a4b3c') + box(x, y, w, 6, t.wood) + box(x, y + h - 6, w, 6, t.wood)


def flag(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return box(x, y, w, h / 3 + 1, '#5d8a6a') + box(x, y + h / 3, w, h / 3 + 1, '#e7c35a') + box(x, y + h * 2 / 3, w, h / 3, '#a8453c') + poly([(x + w * .72, y), (x + w, y), (x + w, y + h), (x + w * .64, y + h)], '#000000', 'opacity=".18"')


def clock(w, h, t, luck, used=False):
    r = min(w, h) / 2
    return disc(0, 0, r, t.wood) + disc(0, 0, r * .82, '#f4f0e2') + path(f'M0 {-r * .82:g}a{r * .82:g} {r * .82:g} 0 0 1 0 {r * 1.64:g}z', '#dcd5bd') + stroke(f'M0 0V{-r * .6:g}M0 0L{r * .4:g} {r * .16:g}', INK, 5) + disc(0, 0, 5, INK)


def fur(w, h, t, luck, used=False):
    """A hide on the wall."""
    half = [(w * x, h * y) for x, y in ((0, -.5), (.12, -.42), (.3, -.5), (.42, -.3), (.26, -.16), (.3, .14), (.5, .3), (.36, .44), (.16, .32), (.06, .5), (0, .5))]
    return poly(half + [(-x, y) for x, y in reversed(half)], '#a9784a') + poly(half, '#8a5f3a')


def sign(w, h, t, luck, used=False):
    return slab(-w / 2, -h / 2, w, h, t.wood, 4) + box(-w * .4, -h * .28, w * .8, h * .16, t.pale) + box(-w * .32, -h * .02, w * .64, h * .1, t.pale) + poly([(-w * .1, h * .16), (w * .1, h * .16), (0, h * .38)], t.pale)


def hooks(w, h, t, luck, used=False):
    """A rail with coats."""
    x, y = -w / 2, -h / 2
    out = slab(x, y, w, 16, tone(t.wood, 1.2), 3)
    n = max(2, round(w / 75))
    for i in range(n):
        left, wide = x + 8 + i * (w - 16) / n, (w - 16) / n - 8
        c = luck.choice(('#5b6b8a', '#7a4b3c', '#4d6a58', '#8a7a4a', t.cloth))
        tall = h * luck.uniform(.72, .96)
        out += path(f'M{left + wide * .5:g} {y + 12:g}L{left + wide:g} {y + h * .2:g}L{left + wide * .9:g} {y + tall:g}H{left + wide * .1:g}L{left:g} {y + h * .2:g}z', c)
        out += poly([(left + wide * .5, y + 12), (left + wide, y + h * .2), (left + wide * .9, y + tall), (left + wide * .56, y + tall)], tone(c, .76)) + disc(left + wide / 2, y + 12, 5, BRASS)
    return out


def hangers(w, h, t, luck, used=False):
    out = box(-w / 2, -h / 2, w, 7, STEEL, 3)
    for i in range(4):
        cx = -w * .36 + i * w * .24
        out += stroke(f'M{cx:g} {-h / 2 + 7:g}v{h * .2:g}L{cx - w * .13:g} {h * .12:g}H{cx + w * .13:g}L{cx:g} {-h * .26:g}', t.wood, 5)
    return out + cloth(-w * .46, -h * .1, w * .2, h * .58, t.cloth, 2)


# --- lamps, plants, glass ------------------------------------------------------------------------------------------

def lamp(w, h, t, luck, used=False):
    """A standing lamp, lit."""
    x, y = -w / 2, -h / 2
    return (box(-4, y + h * .2, 8, h * .76, tone(t.wood, .7)) + slab(-w * .28, y + h - 10, w * .56, 10, t.wood, 5)
            + poly([(-w * .27, y), (w * .27, y), (w / 2, y + h * .27), (x, y + h * .27)], '#f3c77a') + poly([(w * .08, y), (w * .27, y), (w / 2, y + h * .27), (w * .1, y + h * .27)], '#d9a456'))


def modern_lamp(w, h, t, luck, used=False):
    return stroke(f'M{-w * .2:g} {h / 2 - 6:g}V{-h * .3:g}Q{-w * .2:g} {-h / 2:g} {w * .2:g} {-h / 2 + 6:g}', '#39494a', 7) + slab(-w * .44, h / 2 - 9, w * .48, 9, '#39494a', 4) + disc(w * .24, -h / 2 + w * .2, w * .2, '#f7dca0')


def lantern(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return (f'<circle cx="0" cy="{y + h * .1:g}" r="{h * .09:g}" fill="none" stroke="{DARK}" stroke-width="5"/>' + poly([(x + w * .1, y + h * .3), (-w * .1, y + h * .14), (w * .1, y + h * .14), (x + w * .9, y + h * .3)], '#39494a')
            + box(x + w * .14, y + h * .3, w * .72, h * .56, '#f3c77a') + box(x + w * .46, y + h * .3, w * .07, h * .56, '#39494a') + box(x + w * .12, y + h * .3, w * .06, h * .56, '#39494a') + box(x + w * .82, y + h * .3, w * .06, h * .56, '#39494a') + slab(x, y + h * .86, w, h * .14, '#39494a', 3))


def lanterns(w, h, t, luck, used=False):
    """Paper lanterns on a string."""
    out = stroke(f'M{-w / 2:g} {-h * .46:g}Q0 {-h * .2:g} {w / 2:g} {-h * .46:g}', DARK, 4)
    n = max(2, round(w / 80))
    for i in range(n):
        u = (i + .5) / n
        cx, cy = -w / 2 + u * w, -h * .46 + h * .52 * u * (1 - u)
        c = ('#c2573c', '#f3c77a', '#e6d7b0')[i % 3]
        r = min(w / n * .42, h * .3)
        out += box(cx - 2, cy, 4, h * .12, DARK) + oval(cx, cy + h * .12 + r, r, r * 1.08, c) + path(f'M{cx:g} {cy + h * .12 - r * .08:g}a{r:g} {r * 1.08:g} 0 0 1 0 {r * 2.16:g}z', tone(c, .8)) + box(cx - r * .35, cy + h * .1, r * .7, 6, DARK)
    return out


def jar_lights(w, h, t, luck, used=False):
    """Jars with small lamps in them."""
    n = max(2, round(w / 46))
    out = ''
    for i in range(n):
        cx, jw, jh = -w / 2 + (i + .5) * w / n, w / n * .8, h * luck.uniform(.75, 1)
        out += jar(cx, h / 2, jw, jh, '#8fb0ab', STEEL, '#f3c77a') + disc(cx, h / 2 - jh * .3, jw * .16, '#fff2cf')
    return out


def single_jar(w, h, t, luck, used=False):
    return jar(0, h / 2, w * .8, h, '#8fb0ab', BRASS, '#f3c77a') + disc(0, h * .22, w * .14, '#fff2cf')


def reach(half, angle):
    """How long something may grow at this angle from the upright and stay within half a width."""
    return half / max(.01, abs(math.sin(math.radians(angle))))


def vase(w, h, t, luck, used=False):
    """Cut flowers in a vase."""
    out = ''
    for i in range(7):
        a = -44 + i * 14.5 + luck.uniform(-4, 4)
        c = luck.choice(('#c98a86', '#e7c89a', '#f4f0e2', t.accent))
        tall = min(h * luck.uniform(.48, .62), reach(w / 2 - 14, a))
        out += f'<g transform="translate(0,{h * .1:g}) rotate({a:.1f})">' + box(-2, -tall, 4, tall, '#4d7a58') + ''.join(disc(luck.uniform(-2, 2) + 7 * p, -tall + 7 * q, 7.5, c) for p, q in ((-1, 0), (1, 0), (0, -1), (0, 1))) + disc(0, -tall, 5, '#8a5f3a') + '</g>'
    return out + path(f'M{-w * .12:g} {h * .04:g}H{w * .12:g}Q{w * .3:g} {h * .3:g} {w * .14:g} {h / 2:g}H{-w * .14:g}Q{-w * .3:g} {h * .3:g} {-w * .12:g} {h * .04:g}', t.pale) + path(f'M{w * .03:g} {h * .04:g}H{w * .12:g}Q{w * .3:g} {h * .3:g} {w * .14:g} {h / 2:g}H{w * .02:g}z', tone(t.pale, .75))


def plant(w, h, t, luck, used=False):
    """Broad leaves in a pot."""
    base = h / 2 - h * .26
    leaves = [leaf(luck.uniform(-w * .06, w * .06), base, a, min(h * luck.uniform(.5, .74), reach(w * .44, a)), w * .17, luck.choice(('#4d7a58', '#3f6a5a', '#5d8a6a'))) for a in (-66, 62, -42, 38, -20, 18, 0)]
    return ''.join(leaves) + pot(0, h / 2, w * .44, h * .3, luck.choice(('#a9683f', t.accent, t.pale)))


def branch(x, y, to_x, to_y, thick):
    """Thinner towards its end."""
    long = math.hypot(to_x - x, to_y - y)
    ax, ay = (y - to_y) / long * thick / 2, (to_x - x) / long * thick / 2
    return poly([(x + ax, y + ay), (to_x + ax / 2, to_y + ay / 2), (to_x - ax / 2, to_y - ay / 2), (x - ax, y - ay)], '#6d5a48')


def bare_plant(w, h, t, luck, used=False):
    """It has lost its leaves; two lie beside the pot."""
    branches = ((0, .24, 0, -.22, 11), (0, .05, -.26, -.24, 9), (0, -.06, .24, -.36, 9), (0, -.2, -.1, -.5, 8), (.12, -.2, .34, -.22, 6), (-.14, -.1, -.38, -.1, 6))
    return (''.join(branch(x * w, y * h, to_x * w, to_y * h, thick) for x, y, to_x, to_y, thick in branches)
            + leaf(-w * .3, h * .49, -80, w * .2, 9, '#8a7a4a') + leaf(w * .26, h * .49, 76, w * .2, 9, '#a9784a') + pot(0, h / 2, w * .44, h * .3, '#a9683f'))


def tree(w, h, t, luck, used=False):
    """A small tree in a tub."""
    out = box(-6, -h * .1, 12, h * .4, '#6d5a48')
    for cx, cy, r, c in ((-.2, -.16, .24, '#35604f'), (.22, -.14, .23, '#2f5547'), (0, -.3, .27, '#4d7a58'), (.06, -.06, .22, '#3f6a5a')):
        out += disc(w * cx, h * cy, w * r, c)
    return out + pot(0, h / 2, w * .42, h * .24, t.accent)


def cactus(w, h, t, luck, used=False):
    g = '#4d7a58'
    return (slab(-w * .13, -h / 2, w * .26, h * .8, g, w * .13) + stroke(f'M{-w * .1:g} {h * .04:g}H{-w * .32:g}V{-h * .16:g}M{w * .1:g} {-h * .06:g}H{w * .32:g}V{-h * .26:g}', g, w * .13)
            + ''.join(box(-1, -h * .42 + i * h * .12, 3, 7, '#c7cfae') for i in range(6)) + disc(0, -h / 2, w * .09, '#c98a86') + pot(0, h / 2, w * .5, h * .28, t.accent))


def weed(w, h, t, luck, used=False):
    """Blue flowers, with hardly any leaves, that need a lamp of their own."""
    out = slab(-w / 2, -h / 2, w, h * .07, '#b9c6c4', 3) + poly([(-w * .46, -h * .43), (w * .46, -h * .43), (w * .5, h * .3), (-w * .5, h * .3)], '#c7a8d9', 'opacity=".18"')
    for i in range(3):
        cx = -w * .32 + i * w * .32
        for a, long in ((-20, .42), (3, .54), (24, .38)):
            flower = ''.join(disc(7 * x, -h * long + 7 * y, 7.5, '#3f6fd0') for x, y in ((-1, 0), (1, 0), (0, -1), (0, 1))) + disc(0, -h * long, 5, '#f3d77a')
            out += f'<g transform="translate({cx:g},{h * .26:g}) rotate({a})">' + box(-2, -h * long, 4, h * long, '#4d7a58') + leaf(0, -h * long * .35, 50, h * .09, 5, '#5d8a6a') + flower + '</g>'
        out += pot(cx, h / 2, w * .24, h * .26, '#39494a')
    return out


def herbs(w, h, t, luck, used=False):
    out = ''
    for i in range(3):
        cx = -w / 2 + (i + .5) * w / 3
        out += ''.join(leaf(cx, h * .12, a, h * .5, 7, ('#5d8a6a', '#4d7a58', '#7a9a5a')[i]) for a in (-50, -25, 0, 25, 50)) + pot(cx, h / 2, w * .28, h * .42, ('#a9683f', '#b98a52', '#a9683f')[i])
    return out


def tank(w, h, t, luck, used=False, inside='fish', fish=3):
    """A glass tank: fish, ants or a reptile's desert."""
    x, y = -w / 2, -h / 2
    fill, ground = {'fish': ('#4d9a9a', '#c9a25a'), 'ants': ('#c9985a', '#8a5f3a'), 'desert': ('#8fb0ab', '#d6b27c')}[inside]
    out = box(x, y, w, h, fill) + box(x, y + h * .8, w, h * .2, ground)
    if inside == 'fish':
        out += ''.join(leaf(x + w * u, y + h * .82, a, h * .5, 7, '#35604f') for u, a in ((.14, -8), (.2, 10), (.82, -6)))
        out += ''.join(path(f'M{cx - 13:g} {cy:g}q13 -11 26 0q-13 11 -26 0M{cx - 11:g} {cy:g}l-10 -7v14z', c) for cx, cy, c in ((-w * .1, -h * .1, '#e7903c'), (w * .2, h * .1, '#f3d77a'), (w * .02, h * .2, '#e7903c'))[:fish])
    elif inside == 'ants':
        out += stroke(f'M{x + w * .1:g} {y + h * .1:g}q{w * .1:g} {h * .3:g} {w * .3:g} {h * .2:g}t{w * .2:g} {h * .3:g}t{w * .26:g} {-h * .2:g}M{x + w * .3:g} {y + h * .36:g}q0 {h * .3:g} {-w * .1:g} {h * .4:g}', '#5b3a24', 8) + ''.join(oval(luck.uniform(-w * .4, w * .4), luck.uniform(-h * .35, h * .35), 5, 3, INK) for _ in range(12))
    else:
        out += poly([(x + w * .1, y + h * .82), (x + w * .3, y + h * .46), (x + w * .5, y + h * .82)], '#8a7a6a') + stroke(f'M{w * .05:g} {h * .26:g}h{w * .26:g}q{w * .1:g} 0 {w * .1:g} {-h * .12:g}', '#7a9a5a', 10)
    out += poly([(x + w * .62, y), (x + w * .74, y), (x + w * .6, y + h), (x + w * .48, y + h)], '#ffffff', 'opacity=".2"')
    return out + slab(x - 4, y - 4, w + 8, 13, DARK, 3) + slab(x - 4, y + h - 8, w + 8, 12, DARK, 3) + box(x - 2, y, 6, h, DARK) + box(x + w - 4, y, 6, h, DARK)


def ants(w, h, t, luck, used=False):
    return tank(w, h, t, luck, used, 'ants')


def terrarium(w, h, t, luck, used=False):
    return tank(w, h, t, luck, used, 'desert')


def globe(w, h, t, luck, used=False):
    r = min(w * .42, h * .36)
    return (f'<circle cx="0" cy="{-h / 2 + r + 8:g}" r="{r + 7:g}" fill="none" stroke="{BRASS}" stroke-width="6"/>' + disc(0, -h / 2 + r + 8, r, '#56837a')
            + path(f'M{-r * .6:g} {-h / 2 + r * .8:g}q{r * .4:g} {-r * .5:g} {r * .8:g} {-r * .2:g}q{r * .1:g} {r * .5:g} {-r * .2:g} {r * .6:g}q{-r * .1:g} {r * .5:g} {-r * .4:g} {r * .4:g}z', '#c9a25a') + box(-5, -h / 2 + 2 * r + 12, 10, h - 2 * r - 24, t.wood) + slab(-w * .3, h / 2 - 14, w * .6, 14, t.wood, 6))


def bird(w, h, t, luck, used=False):
    """A stuffed sparrow on its branch."""
    return (stroke(f'M{-w / 2:g} {h * .42:g}H{w / 2:g}', t.wood, 10) + path(f'M{-w * .34:g} {-h * .1:g}q{w * .1:g} {-h * .4:g} {w * .34:g} {-h * .3:g}q{w * .3:g} {h * .1:g} {w * .2:g} {h * .46:g}q{-w * .1:g} {h * .3:g} {-w * .34:g} {h * .24:g}z', '#a9784a')
            + poly([(w * .1, 0), (w * .48, h * .3), (w * .1, h * .26)], '#6d4a38') + poly([(-w * .32, -h * .16), (-w * .46, -h * .08), (-w * .3, -h * .04)], '#e7c35a') + disc(-w * .2, -h * .16, 4, INK) + stroke(f'M{-w * .04:g} {h * .26:g}v{h * .12:g}M{w * .06:g} {h * .26:g}v{h * .12:g}', '#e7c35a', 4))


def bowl(w, h, t, luck, used=False):
    """A fruit bowl."""
    out = ''.join(disc(w * u, -h * v, w * .14, c) for u, v, c in ((-.2, .02, '#c2573c'), (.06, .1, '#e7c35a'), (.24, 0, '#7a9a5a'), (-.04, -.02, '#e7903c')))
    return out + path(f'M{-w / 2:g} 0H{w / 2:g}Q{w * .36:g} {h / 2:g} 0 {h / 2:g}T{-w / 2:g} 0', t.pale) + path(f'M{w * .12:g} 0H{w / 2:g}Q{w * .36:g} {h / 2:g} 0 {h / 2:g}z', tone(t.pale, .78))


# --- clothes and bags ----------------------------------------------------------------------------------------------

def shoes(w, h, t, luck, used=False):
    out = ''
    n = max(1, round(w / 78))
    for i in range(n):
        c = luck.choice(('#3a2a27', '#8a4b3c', '#4d6a78', '#c9985a', '#f4f0e2'))
        sw = w / n * .86
        left = -w / 2 + i * w / n
        for k, f in ((8, .75), (0, 1)):
            out += path(f'M{left + k:g} {h / 2:g}V{h / 2 - min(h, sw * .62):g}h{sw * .36:g}q{sw * .05:g} {sw * .26:g} {sw * .4:g} {sw * .3:g}q{sw * .16:g} {sw * .04:g} {sw * .14:g} {sw * .3:g}z', tone(c, f))
    return out


def shoe_rack(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    out = slab(x, y, 10, h, t.wood) + slab(x + w - 10, y, 10, h, t.wood)
    for i in range(2):
        foot = y + h * (.46 + i * .5)
        out += at(0, foot - h * .17, shoes(w - 34, h * .34, t, luck)) + slab(x, foot, w, 8, tone(t.wood, 1.15))
    return out


def umbrellas(w, h, t, luck, used=False, n=2):
    x, y = -w / 2, -h / 2
    out = ''
    for a, c in ((-9, '#8a4b3c'), (7, '#35504f'))[:n]:
        out += f'<g transform="translate(0,{h * .3:g}) rotate({a})">' + poly([(-9, -h * .62), (9, -h * .62), (3, 0), (-3, 0)], c) + stroke(f'M0 {-h * .62:g}v{-h * .08:g}q0 {-h * .08:g} {w * .14:g} {-h * .06:g}', t.wood, 6) + '</g>'
    return out + slab(x + w * .12, y + h * .5, w * .76, h * .5, '#59686a', 5) + box(x + w * .12, y + h * .62, w * .76, 6, BRASS)


def shoes_and_umbrella(w, h, t, luck, used=False):
    return at(w * .28, 0, umbrellas(w * .42, h, t, luck)) + at(-w * .2, h * .34, shoes(w * .56, h * .32, t, luck))


def jacket_and_shoes(w, h, t, luck, used=False):
    return at(0, -h * .14, hooks(w * .94, h * .72, t, luck)) + at(0, h * .41, shoes(w * .9, h * .18, t, luck))


def slippers(w, h, t, luck, used=False):
    """Slippers with long ears."""
    out = ''
    for dx in (-.25, .22):
        out += f'<g transform="translate({w * dx:g},0)">' + leaf(-w * .05, 0, -18, h * .55, w * .05, '#f4d9d2') + leaf(w * .06, 0, 8, h * .55, w * .05, '#f4d9d2') + slab(-w * .2, -h * .1, w * .42, h * .6, '#c98a86', h * .28) + disc(-w * .1, h * .12, 3, INK) + '</g>'
    return out


def purse(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return stroke(f'M{x + w * .2:g} {y + h * .42:g}Q{x + w * .24:g} {y:g} 0 {y + 4:g}T{x + w * .8:g} {y + h * .42:g}', tone(t.accent, .7), 7) + path(f'M{x + w * .1:g} {y + h * .36:g}H{x + w * .9:g}L{x + w:g} {y + h:g}H{x:g}z', t.accent) \
        + poly([(x + w * .62, y + h * .36), (x + w * .9, y + h * .36), (x + w, y + h), (x + w * .6, y + h)], tone(t.accent, .78)) + knob(0, y + h * .52, 6)


def suitcase(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return (stroke(f'M{-w * .16:g} {y + h * .16:g}v{-h * .1:g}q0 {-h * .05:g} {w * .05:g} {-h * .05:g}h{w * .22:g}q{w * .05:g} 0 {w * .05:g} {h * .05:g}v{h * .1:g}', DARK, 8) + slab(x, y + h * .14, w, h * .83, t.accent, 12)
            + box(x + w * .2, y + h * .14, 13, h * .83, '#5b3a24') + box(x + w * .74, y + h * .14, 13, h * .83, '#5b3a24') + slab(x + w * .38, y + h * .4, w * .2, h * .14, '#f4f0e2') + disc(x + w * .16, y + h * .97, 7, DARK) + disc(x + w * .84, y + h * .97, 7, DARK))


def bags_and_boxes(w, h, t, luck, used=False):
    """What was carried out and never collected."""
    return carton(-w * .26, h / 2, w * .46, h * .52) + carton(-w * .2, -h * .02, w * .36, h * .36) + at(w * .26, h * .14, purse(w * .4, h * .72, t, luck)) + at(w * .06, h * .33, sports_bag(w * .36, h * .32, t, luck))


def carton(x, y, w, h, taped=True):
    return slab(x - w / 2, y - h, w, h, '#b98a52') + (box(x - w * .07, y - h, w * .14, h * .56, '#d6b27c') if taped else stroke(f'M{x - w / 2 + 4:g} {y - h + 5:g}h{w - 8:g}', '#7d5a34', 3))


def open_flaps(x, y, w):
    """Above a carton whose upper edge is at y."""
    return (poly([(x - w / 2, y), (x + w / 2, y), (x + w * .4, y - 16), (x - w * .4, y - 16)], '#4a3520')
            + poly([(x - w / 2, y), (x - w * .4, y - 16), (x - w * .62, y - 30), (x - w * .74, y - 12)], '#cda066')
            + poly([(x + w / 2, y), (x + w * .4, y - 16), (x + w * .62, y - 30), (x + w * .74, y - 12)], '#a97c48'))


def pile_of_boxes(w, h, t, luck, used=False):
    """used: the tape is off, and the last one open."""
    rows = max(2, round(h / 120))
    out, foot = '', h / 2
    for r in range(rows):
        high = h / rows * .97
        n = 2 if r < rows - 1 else 1
        top = r == rows - 1
        for i in range(n):
            wide = w / 2 * luck.uniform(.86, .98)
            at_x = (i - (n - 1) / 2) * w / 2 + luck.uniform(-8, 8)
            out += carton(at_x, foot, wide, high * (1 if i == 0 else luck.uniform(.82, 1) if r == rows - 2 else 1), taped=not used)      # what lies on it must not float
            out += open_flaps(at_x, foot - high, wide) if used and top else ''
        foot -= high
    return out


def sports_bag(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return stroke(f'M{x + w * .3:g} {y + h * .4:g}Q0 {-h * .8:g} {x + w * .7:g} {y + h * .4:g}', DARK, 7) + slab(x, y + h * .28, w, h * .72, '#4d6a78', h * .26) + box(x + w * .1, y + h * .38, w * .8, 5, '#c2cfcf') + box(x + w * .28, y + h * .3, 9, h * .68, DARK) + box(x + w * .68, y + h * .3, 9, h * .68, DARK)


def backpack(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return stroke(f'M{-w * .12:g} {y + 8:g}q{w * .12:g} {-h * .12:g} {w * .24:g} 0', DARK, 6) + slab(x + w * .06, y + h * .04, w * .88, h * .96, '#c2573c', w * .24) + slab(x + w * .2, y + h * .5, w * .6, h * .4, '#a8453c', 9) + box(x + w * .22, y + h * .4, w * .56, 6, '#f4d9d2')


def heap(w, h, t, luck, used=False):
    """Clothes on the floor."""
    out = ''
    for i, c in enumerate((t.cloth, t.accent, '#5d3a55', t.pale)):
        cx, r = -w * .3 + i * w * .2, h * luck.uniform(.5, .95)
        out += path(f'M{cx - w * .24:g} {h / 2:g}Q{cx - w * .1:g} {h / 2 - r:g} {cx + w * .04:g} {h / 2 - r * .8:g}T{cx + w * .26:g} {h / 2:g}z', c) + path(f'M{cx + w * .04:g} {h / 2 - r * .8:g}T{cx + w * .26:g} {h / 2:g}H{cx:g}z', tone(c, .76))
    return out


def folded(w, h, t, luck, used=False):
    """A neat stack of clothes."""
    n = max(3, int(h / 15))
    return ''.join(slab(-w / 2 + luck.uniform(0, 6), h / 2 - (i + 1) * h / n, w - 8, h / n - 1, (t.cloth, t.pale, t.accent, '#5d3a55')[i % 4], 4) for i in range(n))


def shirt(w, h, t, luck, used=False, colour=None, hood=False):
    c = colour or t.cloth
    x, y = -w / 2, -h / 2
    out = path(f'M{x + w * .3:g} {y:g}H{x + w * .7:g}L{x + w:g} {y + h * .36:g}L{x + w * .82:g} {y + h * .5:g}L{x + w * .76:g} {y + h * .4:g}V{y + h:g}H{x + w * .24:g}V{y + h * .4:g}L{x + w * .18:g} {y + h * .5:g}L{x:g} {y + h * .36:g}z', c)
    out += poly([(x + w * .56, y), (x + w * .7, y), (x + w, y + h * .36), (x + w * .82, y + h * .5), (x + w * .76, y + h * .4), (x + w * .76, y + h), (x + w * .52, y + h)], tone(c, .78))
    return out + (oval(0, y + h * .03, w * .17, h * .1, tone(c, .62)) + stroke(f'M{-w * .05:g} {y + h * .12:g}v{h * .2:g}M{w * .05:g} {y + h * .12:g}v{h * .16:g}', '#f4f0e2', 4) if hood else path(f'M{-w * .1:g} {y:g}L0 {y + h * .14:g}L{w * .1:g} {y:g}z', tone(c, .6)))


def hoody(w, h, t, luck, used=False):
    return shirt(w, h, t, luck, used, '#5b6b8a', True)


def pants(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return path(f'M{x + w * .1:g} {y:g}H{x + w * .9:g}L{x + w:g} {y + h:g}H{x + w * .62:g}L0 {y + h * .36:g}L{x + w * .38:g} {y + h:g}H{x:g}z', '#39506a') + poly([(0, y), (x + w * .9, y), (x + w, y + h), (x + w * .62, y + h), (0, y + h * .36)], '#2c3f54') + box(x + w * .1, y, w * .8, 10, '#8a5f3a')


def basket(w, h, t, luck, used=False, empty=False):
    """A wicker basket with washing."""
    x, y = -w / 2, -h / 2
    out = ('' if empty else at(0, y + h * .24, heap(w * .86, h * .5, t, luck))) + poly([(x, y + h * .3), (x + w, y + h * .3), (x + w * .88, y + h), (x + w * .12, y + h)], '#b98a52') + poly([(x + w * .66, y + h * .3), (x + w, y + h * .3), (x + w * .88, y + h), (x + w * .6, y + h)], '#94683a')
    out += ''.join(box(x + w * .1, y + h * (.42 + i * .16), w * .8, 4, '#8a5f3a') for i in range(4))
    return out + slab(x - 3, y + h * .26, w + 6, 11, '#c9985a', 5)


def baskets(w, h, t, luck, used=False):
    return at(-w * .22, h * .12, basket(w * .52, h * .76, t, luck)) + at(w * .27, 0, basket(w * .44, h, t, luck))


def bin_(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return disc(-w * .14, y + h * .2, w * .16, '#f4f0e2') + disc(w * .14, y + h * .16, w * .15, '#dcd5bd') + poly([(x + w * .04, y + h * .2), (x + w * .96, y + h * .2), (x + w * .82, y + h), (x + w * .18, y + h)], '#59686a') \
        + poly([(x + w * .62, y + h * .2), (x + w * .96, y + h * .2), (x + w * .82, y + h), (x + w * .58, y + h)], '#455254') + box(x, y + h * .17, w, 8, '#8c9c9a', 4)


def rubbish(w, h, t, luck, used=False):
    """Full bags waiting to be taken out."""
    out = ''
    for cx, r in ((-.24, .8), (.22, 1)):
        rw, rh = w * .27, h * r
        out += path(f'M{w * cx - rw:g} {h / 2:g}Q{w * cx - rw * 1.1:g} {h / 2 - rh * .7:g} {w * cx - 6:g} {h / 2 - rh * .8:g}l-9 {-rh * .16:g}h26l-7 {rh * .16:g}Q{w * cx + rw * 1.1:g} {h / 2 - rh * .7:g} {w * cx + rw:g} {h / 2:g}z', '#39494a') + path(f'M{w * cx + 10:g} {h / 2 - rh * .8:g}Q{w * cx + rw * 1.1:g} {h / 2 - rh * .7:g} {w * cx + rw:g} {h / 2:g}H{w * cx + 4:g}z', '#2a3638')
    return out


# --- machines and pastimes -----------------------------------------------------------------------------------------

def television(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return slab(-w * .1, y + h * .8, w * .2, h * .14, '#2a3638') + slab(-w * .26, y + h * .93, w * .52, h * .07, '#39494a', 4) + slab(x, y, w, h * .84, '#232c2f', 6) + box(x + 10, y + 10, w - 20, h * .84 - 22, '#2f4f52') \
        + poly([(x + 10, y + 10), (x + w * .42, y + 10), (x + w * .16, y + h * .84 - 12), (x + 10, y + h * .84 - 12)], '#3d6266')


def tv_cabinet(w, h, t, luck, used=False):
    """A television in its wall of shelves and drawers."""
    x, y = -w / 2, -h / 2
    out = slab(x, y, w, h, t.wood, 3, cut=.84) + box(x + w * .24, y + h * .08, w * .52, h * .5, tone(t.wood, .5)) + at(0, y + h * .35, television(w * .46, h * .42, t, luck))
    for left in (x + 12, x + w * .78):
        for r in range(2):
            out += box(left, y + h * (.08 + r * .26), w * .2 - 12, h * .22, tone(t.wood, .5)) + book_row(left + 4, y + h * (.3 + r * .26), w * .2 - 24, h * .17, luck)
    for i in range(3):
        left, wide = x + 12 + i * (w - 24) / 3, (w - 24) / 3 - 8
        if used and i == 1:
            out += box(left, y + h * .64, wide, h * .28, DARK) + slab(left - 6, y + h * .78, wide + 12, h * .2, tone(t.wood, 1.3), 2) + book_row(left + 8, y + h * .78, wide * .5, h * .1, luck)
        else:
            out += slab(left, y + h * .64, wide, h * .28, tone(t.wood, 1.2), 2) + knob(left + wide / 2, y + h * .77)
    return out


def computer(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return slab(-w * .08, y + h * .66, w * .16, h * .14, '#59686a') + slab(x + w * .06, y, w * .88, h * .68, '#39494a', 5) + box(x + w * .1, y + 7, w * .8, h * .68 - 15, '#8fb0ab') + box(x + w * .16, y + h * .14, w * .34, 5, '#e6f1f3') + box(x + w * .16, y + h * .26, w * .5, 5, '#e6f1f3') + slab(x, y + h * .84, w, h * .16, '#b9c6c4', 4)


def laptop(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return poly([(x + w * .1, y), (x + w * .9, y), (x + w * .88, y + h * .8), (x + w * .12, y + h * .8)], '#39494a') + poly([(x + w * .14, y + 6), (x + w * .86, y + 6), (x + w * .84, y + h * .74), (x + w * .16, y + h * .74)], '#8fb0ab') \
        + poly([(x + w * .14, y + 6), (x + w * .44, y + 6), (x + w * .24, y + h * .74), (x + w * .16, y + h * .74)], '#c2d6d3') + slab(x, y + h * .8, w, h * .2, '#7d8f8c', 4)


def boombox(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    r = min(w * .17, h * .3)
    return stroke(f'M{x + w * .16:g} {y + h * .24:g}V{y + 5:g}H{x + w * .84:g}V{y + h * .24:g}', '#59686a', 8) + slab(x, y + h * .2, w, h * .8, '#455254', 9) + ''.join(disc(w * s, y + h * .64, r, '#1f2b2e') + disc(w * s, y + h * .64, r * .5, STEEL) for s in (-.3, .3)) + slab(-w * .09, y + h * .48, w * .18, h * .3, t.accent, 3) + box(x + w * .1, y + h * .27, w * .8, 8, '#8c9c9a')


def register(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return slab(x + w * .3, y, w * .4, h * .26, '#39494a', 3) + box(x + w * .35, y + h * .06, w * .3, h * .12, '#5d8a6a') + poly([(x + w * .08, y + h * .66), (x + w * .2, y + h * .26), (x + w * .8, y + h * .26), (x + w * .92, y + h * .66)], BRASS) \
        + ''.join(disc(x + w * (.3 + c * .13), y + h * (.38 + r * .14), 5, '#f4f0e2') for c in range(4) for r in range(2)) + slab(x, y + h * .66, w, h * .34, tone(BRASS, .8), 4) + knob(0, y + h * .83, 6, DARK)


def vacuum(w, h, t, luck, used=False):
    return stroke(f'M{w * .1:g} {h * .2:g}Q{w * .5:g} {-h * .5:g} 0 {-h * .44:g}T{-w * .42:g} {h * .42:g}', '#39494a', 8) + slab(-w * .5, h * .4, w * .26, h * .1, DARK, 3) + slab(-w * .1, h * .04, w * .58, h * .38, '#a8453c', h * .16) + disc(w * .02, h * .4, h * .1, DARK) + disc(w * .36, h * .4, h * .1, DARK)


def dumbbell(w, h, t, luck, used=False):
    return box(-w * .36, -h * .08, w * .72, h * .16, STEEL, 3) + ''.join(slab(w * s - w * .055, -h * .5 * k, w * .11, h * k, '#39494a', 5) for s, k in ((-.43, .7), (-.31, 1), (.31, 1), (.43, .7)))


def home_gym(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    out = slab(x + w * .1, y, 16, h * .96, '#59686a', 4) + slab(x + w * .78, y, 16, h * .96, '#455254', 4) + slab(x + w * .06, y, w * .82, 16, '#59686a', 4) + slab(x, y + h * .95, w, h * .05, '#39494a', 4)
    out += ''.join(slab(x + w * .7, y + h * (.5 + i * .06), w * .22, h * .05, '#2a3638', 2) for i in range(7)) + stroke(f'M{x + w * .8:g} {y + h * .5:g}V{y + 16:g}M{x + w * .3:g} {y + 14:g}v{h * .2:g}', '#b9c6c4', 4)
    return out + slab(x + w * .18, y + h * .22, w * .26, 9, DARK, 4) + slab(x + w * .2, y + h * .64, w * .42, 20, '#a8453c', 8) + slab(x + w * .2, y + h * .36, 20, h * .3, '#a8453c', 8) + slab(x + w * .34, y + h * .68, 12, h * .28, '#455254')


def fitness(w, h, t, luck, used=False):
    """A ball to sit on and something heavy to pick up."""
    r = min(w * .3, h * .46)
    return disc(-w * .2, h / 2 - r, r, t.accent) + path(f'M{-w * .2:g} {h / 2 - 2 * r:g}a{r:g} {r:g} 0 0 1 0 {2 * r:g}z', tone(t.accent, .78)) + at(w * .3, h * .34, dumbbell(w * .4, h * .32, t, luck))


def guitar(w, h, t, luck, used=False):
    return f'<g transform="rotate(9)">' + slab(-w * .05, -h / 2, w * .1, h * .62, '#5b3a24') + slab(-w * .08, -h / 2, w * .16, h * .1, '#3a2a27', 3) + disc(0, h * .12, w * .27, '#c9783c') + disc(0, h * .32, w * .36, '#c9783c') + path(f'M0 {-h * .04:g}a{w * .27:g} {w * .27:g} 0 0 1 {w * .2:g} {h * .2:g}a{w * .36:g} {w * .36:g} 0 0 1 {-w * .2:g} {h * .3:g}z', '#a35f2e') + disc(0, h * .16, w * .11, '#3a2a27') + box(-w * .13, h * .33, w * .26, 8, '#3a2a27') + '</g>'


def ball(w, h, t, luck, used=False):
    r = min(w, h) / 2
    return disc(0, 0, r, '#f4f0e2') + path(f'M0 {-r:g}a{r:g} {r:g} 0 0 1 0 {2 * r:g}z', '#d3d6cb') + poly([(r * .36 * x, r * .36 * y) for x, y in ((0, -1), (.95, -.31), (.59, .81), (-.59, .81), (-.95, -.31))], INK) + stroke(f'M0 {-r * .36:g}V{-r:g}M{r * .34:g} {-r * .1:g}L{r * .92:g} {-r * .34:g}M{-r * .34:g} {-r * .1:g}L{-r * .92:g} {-r * .34:g}M{r * .2:g} {r * .3:g}L{r * .56:g} {r * .8:g}M{-r * .2:g} {r * .3:g}L{-r * .56:g} {r * .8:g}', INK, 4)


def duck(w, h, t, luck, used=False):
    return path(f'M{-w * .46:g} {h * .02:g}q{w * .02:g} {h * .46:g} {w * .46:g} {h * .46:g}t{w * .44:g} {-h * .4:g}q{-w * .16:g} {h * .06:g} {-w * .34:g} 0z', '#e7c35a') + disc(-w * .12, -h * .2, h * .28, '#e7c35a') + path(f'M{w * .1:g} {h * .1:g}q{w * .2:g} {-h * .1:g} {w * .34:g} {h * .02:g}q0 {h * .36:g} {-w * .44:g} {h * .36:g}z', '#c9a03c') + poly([(-w * .34, -h * .2), (-w * .52, -h * .1), (-w * .34, -h * .06)], '#e7783c') + disc(-w * .18, -h * .26, 4, INK)


def toy_detective(w, h, t, luck, used=False):
    """A figure in a black coat and a hat, sold with the comic."""
    return slab(-w * .3, -h * .1, w * .6, h * .6, '#1b2226', 5) + poly([(-w * .08, -h * .1), (w * .08, -h * .1), (0, h * .1)], '#f81d51') + disc(0, -h * .22, w * .2, '#e7c3a3') + ''.join(disc(w * x, -h * .21, w * .07, '#f81d51') for x in (-.09, .09)) + box(-w * .1, -h * .15, w * .2, h * .02, INK, 1) + slab(-w * .22, -h * .48, w * .44, h * .2, '#232b2f', 5) + box(-w * .34, -h * .32, w * .68, h * .05, '#232b2f', 3) + box(-w * .22, -h * .36, w * .44, h * .04, '#f81d51')


def books(w, h, t, luck, used=False):
    return book_row(-w / 2, h / 2, w, h, luck)


def documents(w, h, t, luck, used=False):
    out = ''.join(at(luck.uniform(-4, 4), h * .38 - i * h * .13, box(-w * .42, 0, w * .84, h * .1, ('#f4f0e2', '#dcd5bd', '#e6f1f3')[i % 3]), luck.uniform(-3, 3)) for i in range(6))
    return out + slab(-w * .4, -h * .42, w * .5, h * .12, '#a9683f', 2)


def magazine(w, h, t, luck, used=False):
    return poly([(-w * .5, h * .2), (-w * .3, -h * .4), (w * .5, -h * .2), (w * .32, h * .46)], '#c2573c') + poly([(-w * .28, h * .06), (-w * .2, -h * .2), (w * .26, -h * .08), (w * .18, h * .2)], '#f3e7c4') + poly([(-w * .5, h * .2), (w * .32, h * .46), (w * .32, h * .54), (-w * .5, h * .28)], '#dcd5bd')


def clipboard(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return slab(x, y, w, h, '#8a5f3a', 5) + box(x + w * .1, y + h * .12, w * .8, h * .8, '#f4f0e2') + ''.join(box(x + w * .2, y + h * (.26 + i * .13), w * luck.uniform(.35, .58), 4, '#59686a') for i in range(5)) + slab(-w * .2, y - 3, w * .4, h * .13, STEEL, 4)


def medicine(w, h, t, luck, used=False):
    return slab(-w * .48, -h * .2, w * .4, h * .7, '#f4f8f7', 3) + box(-w * .34, 0, w * .12, h * .34, '#a8453c') + box(-w * .4, h * .11, w * .24, h * .12, '#a8453c') + slab(w * .02, -h * .3, w * .26, h * .8, '#c9783c', 6) + slab(0, -h * .46, w * .3, h * .2, '#f4f8f7', 4) + ''.join(disc(w * (.36 + i * .07), h * .44, 4, '#f4f8f7') for i in range(2))


def display(w, h, t, luck, used=False):
    """Postcards and badges on a turning stand."""
    x, y = -w / 2, -h / 2
    out = box(-5, y, 10, h, STEEL) + slab(-w * .3, h / 2 - 10, w * .6, 10, '#59686a', 5)
    for r in range(max(2, round(h / 66))):
        for c in range(3):
            out += slab(x + c * w / 3 + 3, y + 12 + r * 60, w / 3 - 6, 48, luck.choice(COVERS), 2) + box(x + c * w / 3 + 8, y + 18 + r * 60, w / 3 - 16, 16, '#f3e7c4')
    return out


def gifts(w, h, t, luck, used=False):
    """Mugs, snow globes and little giants for visitors."""
    out, n = '', max(3, round(w / 44))
    for i in range(n):
        cx, r = -w / 2 + (i + .5) * w / n, min(w / n * .4, h * .34)
        if i % 3 == 0:
            out += disc(cx, h / 2 - r - 12, r, '#afc4c1') + poly([(cx - r * .6, h / 2 - 14), (cx, h / 2 - r * 1.5 - 12), (cx + r * .6, h / 2 - 14)], '#4d7a58') + slab(cx - r * .9, h / 2 - 14, r * 1.8, 14, '#8a4b3c', 4)
        elif i % 3 == 1:
            out += giant(cx, h / 2, r * 1.5, h * .86)
        else:
            out += slab(cx - r * .8, h / 2 - r * 1.7, r * 1.6, r * 1.7, ('#c2573c', '#4d7a78')[i % 2], 4) + disc(cx, h / 2 - r * .85, r * .4, '#f3e7c4')
    return out


def giant(x, y, w, h, colour='#6a7f5a'):
    """The valley's giant, from a key ring to a monument: broad, mossy, friendly. Stands on y."""
    return (f'<g transform="translate({x:g},{y:g}) scale({w / 100:g},{h / 200:g})">' + path('M-34 0L-38 -70Q-62 -96 -50 -130Q-44 -150 -24 -150L-22 -168Q0 -204 22 -168L24 -150Q44 -150 50 -130Q62 -96 38 -70L34 0H8L4 -40H-4L-8 0z', colour)
            + path('M6 -188Q18 -182 22 -168L24 -150Q44 -150 50 -130Q62 -96 38 -70L34 0H8L4 -40z', tone(colour, .76)) + oval(0, -160, 15, 17, mix(colour, '#e7dcc0', .5)) + disc(-6, -163, 2.6, INK) + disc(6, -163, 2.6, INK) + path('M-7 -153q7 7 14 0z', INK) + '</g>')


def tray(w, h, t, luck, used=False):
    return at(0, -h * .1, gifts(w * .86, h * .7, t, luck)) + slab(-w / 2, h * .26, w, h * .16, '#b98a52', 4)


def showcase(w, h, t, luck, used=False):
    """A little glass case on the counter."""
    x, y = -w / 2, -h / 2
    return box(x, y, w, h, '#4d7a78', 3) + at(0, h * .12, gifts(w * .86, h * .64, t, luck)) + poly([(x + w * .6, y), (x + w * .78, y), (x + w * .6, y + h), (x + w * .42, y + h)], '#ffffff', 'opacity=".22"') + slab(x - 3, y - 2, w + 6, 9, BRASS, 3) + slab(x - 3, y + h - 9, w + 6, 11, BRASS, 3)


def cat_bowl(w, h, t, luck, used=False):
    """A bowl on the floor: with food, or licked clean."""
    food = '' if used else path(f'M{-w * .36:g} {-h * .06:g}q{w * .36:g} {-h * .6:g} {w * .72:g} 0z', '#8a5f3a')
    return food + oval(0, -h * .06, w * .42, h * .1, '#39494a' if used else '#6d4a38') + path(f'M{-w * .42:g} {-h * .06:g}q{w * .42:g} {h * .2:g} {w * .84:g} 0L{w / 2:g} {h / 2:g}H{-w / 2:g}z', '#c2573c') + poly([(w * .12, h * .02), (w * .42, -h * .06), (w / 2, h / 2), (w * .1, h / 2)], '#9a4430')


def dog_bed(w, h, t, luck, used=False):
    return oval(0, h * .12, w / 2, h * .36, tone(t.cloth, .8)) + oval(0, h * .02, w * .38, h * .22, mix(t.cloth, '#ffffff', .25)) + path(f'M{-w / 2:g} {h * .12:g}q{w / 2:g} {h * .34:g} {w:g} 0a{w / 2:g} {h * .36:g} 0 0 1 {-w:g} 0z', t.cloth) + disc(w * .14, -h * .02, h * .08, '#c2573c')


def heater(w, h, t, luck, used=False):
    """An electric one, high on the wall, its rods glowing."""
    x, y = -w / 2, -h / 2
    out = box(x + w * .2, y - 12, 8, 16, DARK) + box(x + w * .76, y - 12, 8, 16, DARK) + slab(x, y, w, h, '#59686a', 8) + box(x + 10, y + 12, w - 20, h - 24, '#2a1a16', 4)
    return out + ''.join(slab(x + 18, y + 18 + i * (h - 34) / 3, w - 36, (h - 40) / 4, ('#e7903c', '#e7783c', '#c2573c')[i], 4) for i in range(3)) + ''.join(box(x + 18 + i * (w - 36) / 6, y + 12, 3, h - 24, '#8c9c9a') for i in range(7))


def ramp(w, h, t, luck, used=False):
    return poly([(-w / 2, h / 2), (w / 2, -h * .1), (w / 2, h / 2)], tone(t.wood, 1.1)) + poly([(-w / 2, h / 2), (w / 2, -h * .1), (w / 2, -h * .24), (-w / 2, h * .36)], '#8c9c9a') + stroke(f'M{-w * .2:g} {h * .2:g}V{-h * .2:g}M{w * .36:g} {-h * .04:g}V{-h * .46:g}M{-w * .3:g} {-h * .14:g}L{w * .46:g} {-h * .48:g}', STEEL, 6)


def window(w, h, t, luck, used=False):
    return pane(-w / 2, -h / 2, w, h, t.wood, '#31585b') + slab(-w / 2 - 8, h / 2 - 4, w + 16, 13, tone(t.wood, 1.2), 3)


def open_shelf(w, h, t, luck, used=False):
    """One board on the wall with a few things on it."""
    out = slab(-w / 2, h * .36, w, h * .12, tone(t.wood, 1.2), 2) + book_row(-w * .46, h * .36, w * .34, h * .7, luck)
    return out + jar(w * .02, h * .36, w * .12, h * .5, '#6f9a94', BRASS, '#8a4b3c') + at(w * .32, h * .1, plant(w * .26, h * .6, t, luck))


def tools(w, h, t, luck, used=False):
    """A board with tools, each on its hook."""
    x, y = -w / 2, -h / 2
    out = slab(x, y, w, h, '#a9845a', 3, cut=.86)
    columns, rows = max(3, int((w - 30) / 52)), max(1, int(h / 124))
    for i in range(columns):
        cx = x + (i + .5) * w / columns
        for r in range(rows):
            cy, kind = y + (r + .5) * h / rows - 46, (i + r) % 4
            c = ('#a8453c', '#c9a25a', '#39506a', '#5b3a24')[(i + 2 * r) % 4]
            out += (box(cx - 5, cy, 10, 92, c, 4) + slab(cx - 20, cy - 4, 40, 20, STEEL, 3), poly([(cx - 16, cy), (cx + 16, cy), (cx + 8, cy + 74), (cx - 8, cy + 74)], STEEL) + box(cx - 9, cy + 70, 18, 30, c, 5),
                    box(cx - 3, cy, 6, 54, STEEL) + box(cx - 8, cy + 50, 16, 44, c, 6), stroke(f'M{cx - 14:g} {cy:g}L{cx + 8:g} {cy + 90:g}M{cx + 14:g} {cy:g}L{cx - 8:g} {cy + 90:g}', c, 8))[kind]
    return out


def flasks(w, h, t, luck, used=False):
    """Somebody has been distilling."""
    out = slab(-w / 2, h * .42, w, h * .08, t.wood, 2)
    for cx, r, c in ((-.32, .17, '#7a9a5a'), (.02, .2, '#c9783c'), (.34, .15, '#7a5272')):
        rr = w * r * .8
        out += box(w * cx - 7, -h * .3, 14, h * .5, '#8fb0ab') + disc(w * cx, h * .42 - rr, rr, '#8fb0ab') + path(f'M{w * cx - rr:g} {h * .42 - rr:g}a{rr:g} {rr:g} 0 0 0 {2 * rr:g} 0z', c)
    return out + stroke(f'M{-w * .32:g} {-h * .3:g}v{-h * .14:g}H{w * .02:g}v{h * .14:g}', '#b9c6c4', 5)


def flower_pots(w, h, t, luck, used=False):
    n = max(2, round(w / 85))
    out = ''
    for i in range(n):
        pw, ph = w / n * .8, h * luck.uniform(.7, 1)
        out += at(-w / 2 + (i + .5) * w / n, h / 2 - ph / 2, plant(pw, ph, t, luck))
    return out


def tea_jars(w, h, t, luck, used=False):
    """Big jars of something blue, a name on each."""
    n, out = max(3, round(w / 62)), ''
    for i in range(n):
        wide, tall, cx = w / n * .9, h * luck.uniform(.66, 1), -w / 2 + (i + .5) * w / n
        out += jar(cx, h / 2, wide, tall, '#6f8f9a', '#8a6a4a', '#39568a') + slab(cx - wide * .32, h / 2 - tall * .46, wide * .64, tall * .2, '#f4f0e2', 1)
    return out


def shears(w, h, t, luck, used=False):
    return f'<g transform="rotate(28)">' + poly([(-w * .06, 0), (w * .12, -h * .52), (w * .08, 0)], '#b9c6c4') + poly([(w * .06, 0), (-w * .12, -h * .52), (-w * .08, 0)], '#8c9c9a') + stroke(f'M{-w * .04:g} {h * .04:g}L{-w * .2:g} {h * .46:g}M{w * .04:g} {h * .04:g}L{w * .2:g} {h * .46:g}', '#c2573c', 11) + disc(0, 0, 6, DARK) + '</g>'


def loose_wallpaper(w, h, t, luck, used=False):
    """A patch that does not match, one corner hanging."""
    return box(-w / 2, -h / 2, w, h, '#7a8a6a') + ''.join(box(-w / 2 + w * (.1 + i * .2), -h / 2, w * .08, h, '#6a7a5c') for i in range(5)) + poly([(w * .1, -h / 2), (w / 2, -h / 2), (w / 2, -h * .1)], '#39494a') + poly([(w * .1, -h / 2), (w / 2, -h * .1), (w * .14, -h * .06)], '#b8b39a')


def loose_board(w, h, t, luck, used=False):
    """A board in the floor that gives; used: it lies beside the hole."""
    hole = box(-w / 2, -h * .2, w, h * .5, DARK) + slab(-w * .3, -h * .02, w * .4, h * .24, '#a9683f', 3) if used else slab(-w / 2, -h * .2, w, h * .5, '#5a4038', cut=.9) + stroke(f'M{-w * .44:g} {h * .06:g}h{w * .3:g}m{w * .1:g} {-h * .05:g}h{w * .36:g}', '#3a2a27', 3) + disc(w * .42, h * .05, 4, STEEL)
    return hole + (at(w * .1, -h * .32, slab(-w / 2, 0, w, h * .26, '#6a4c42', cut=.9), -7) if used else '')


def hair_tie(w, h, t, luck, used=False):
    return f'<ellipse cx="0" cy="0" rx="{w * .36:g}" ry="{h * .26:g}" fill="none" stroke="#c98a86" stroke-width="{w * .16:g}"/>' + stroke(f'M{-w * .3:g} {-h * .12:g}q{w * .2:g} {-h * .2:g} {w * .4:g} 0', '#e7b3ae', 5)


def console(w, h, t, luck, used=False):
    """A long low board for everything that plays."""
    x, y = -w / 2, -h / 2
    out = legs(x + 20, y + h - 14, w - 40, 14, t.wood) + slab(x, y, w, h - 12, t.wood, 4, cut=.9, lean=.02)
    for i in range(4):
        left, wide = x + 10 + i * (w - 20) / 4, (w - 20) / 4 - 8
        out += (box(left, y + 16, wide, h - 42, DARK) + slab(left + 10, y + h * .42, wide - 20, h * .24, '#59686a', 3) + disc(left + wide - 24, y + h * .54, 4, t.accent)) if i in (1, 2) else slab(left, y + 16, wide, h - 42, tone(t.wood, 1.2), 3)
    return out
