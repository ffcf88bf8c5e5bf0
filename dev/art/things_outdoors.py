"""Cars, signs, plants and odds and ends of street, garden and woods; see things_furniture.py."""
from forms import BRASS, CHINA, DARK, STEEL, bottle, cloth, dice, knob, leaf, legs, pane, poly, pot, slab, stroke, wheel
from svg import INK, LAMP, at, box, disc, line, mix, oval, path, tone, words
from things_small import bare_plant, flower_pots, giant, lantern, lanterns, plant, vase

WOOD = '#6d4a38'


# --- cars ----------------------------------------------------------------------------------------------------------

def car(w, h, t, luck, used=False, colour='#7fa39f', shape='small', faces=1, extra=''):
    """From its side, w long, standing on its wheels, its nose to the right."""
    x, y = -w / 2, -h / 2
    r = h * .185
    floor, belt = y + h * .82, y + h * .42
    roof = {'small': (.2, .3, .66, .82), 'old': (.12, .2, .6, .72), 'van': (.02, .05, .78, .9), 'jeep': (.06, .09, .62, .68)}[shape]
    a, b, c, d = (x + w * v for v in roof)
    nose = belt + h * (.06 if shape in ('small', 'old') else 0)
    body = f'M{x:g} {belt + 6:g}L{a:g} {belt:g}L{b:g} {y:g}H{c:g}L{d:g} {belt:g}L{x + w * .96:g} {nose:g}Q{x + w:g} {nose + 4:g} {x + w:g} {nose + h * .16:g}V{floor:g}H{x:g}z'
    glass = '#1f3c40'
    out = path(body, colour) + path(f'M{x:g} {y + h * .62:g}H{x + w:g}V{floor:g}H{x:g}z', tone(colour, .74))
    out += poly([(b + 8, y + h * .07), ((b + c) / 2 - 5, y + h * .07), ((b + c) / 2 - 5, belt - 3), (a + (b - a) * .35 + 8, belt - 3)], glass)
    out += poly([((b + c) / 2 + 6, y + h * .07), (c - 5, y + h * .07), (d - (d - c) * .3 - 4, belt - 3), ((b + c) / 2 + 6, belt - 3)], glass)
    out += poly([((b + c) / 2 + 14, y + h * .07), ((b + c) / 2 + 36, y + h * .07), ((b + c) / 2 + 22, belt - 3), ((b + c) / 2 + 6, belt - 3), ((b + c) / 2 + 6, y + h * .2)], '#35585b')
    out += box((b + c) / 2 - 1, belt, 3, floor - belt, tone(colour, .6)) + box((b + c) / 2 - w * .07, belt + 14, w * .045, 5, tone(colour, .55), 2)
    out += slab(x + w * .955, nose + h * .05, w * .045, h * .09, '#f7dca0', 3) + box(x, belt + h * .08, w * .022, h * .11, '#a8453c') + slab(x - 5, floor - h * .07, w + 10, h * .08, tone(colour, .5), 4)
    for cx in (x + w * .2, x + w * .79):
        out += path(f'M{cx - r * 1.22:g} {floor:g}a{r * 1.22:g} {r * 1.22:g} 0 0 1 {r * 2.44:g} 0z', '#0d1417') + wheel(cx, y + h - r, r)
    return out + extra if faces > 0 else f'<g transform="scale(-1,1)">{out}{extra}</g>'


def rebeccas_car(w, h, t, luck, used=False):
    return car(w, h, t, luck, colour='#c98a86')


def joshs_car(w, h, t, luck, used=False):
    """An old van with surf stickers, one door in another colour."""
    x, y = -w / 2, -h / 2
    seam, belt = x + w * .415, y + h * .42                  # the door that came from another van ends at its seam and below its window
    extra = box(seam + 2, belt + 2, w * .235, h * .2, '#8a7a4a') + box(seam + 2, y + h * .62, w * .235, h * .14, tone('#8a7a4a', .74)) + box(seam + w * .19, belt + 14, w * .036, 5, tone('#8a7a4a', .5), 2)
    board = path(f'M{x + w * .06:g} {y - h * .045:g}Q{x + w * .2:g} {y - h * .1:g} {x + w * .62:g} {y - h * .07:g}L{x + w * .7:g} {y - h * .045:g}Q{x + w * .4:g} {y - h * .01:g} {x + w * .06:g} {y - h * .045:g}z', '#e7dcc0')
    extra += board + line(f'M{x + w * .12:g} {y - h * .05:g}L{x + w * .66:g} {y - h * .055:g}', '#c2573c', 4) + ''.join(box(x + w * u, y - h * .045, 9, h * .05, DARK) for u in (.2, .52))
    wave = f'M{x + w * .47:g} {y + h * .6:g}q9 -17 24 -11q-11 3 -9 11q14 -15 30 -3v13h-45z'
    extra += path(wave, '#e7dcc0')
    return car(w, h, t, luck, colour='#a35f45', shape='van', faces=-1, extra=extra)


def olivias_car(w, h, t, luck, used=False):
    return car(w, h, t, luck, colour='#2d8c8a', shape='old', faces=-1)


def jeep(w, h, t, luck, used=False):
    spare = h * .15                             # its fifth wheel hangs at the back
    w -= spare
    x, y = -w / 2, -h / 2
    return at(spare / 2, 0, car(w, h, t, luck, colour='#6a7a4a', shape='jeep', extra=disc(x - 2, y + h * .52, h * .15, '#101617') + disc(x - 2, y + h * .52, h * .07, STEEL) + box(x + w * .08, y - 9, w * .56, 9, DARK, 3)))


def family_car(w, h, t, luck, used=False):
    return car(w, h, t, luck, colour='#8a7f5a', shape='van')


# --- signs and what hangs on houses --------------------------------------------------------------------------------

def board_sign(w, h, text, face='#e6f1f3', ink=INK, size=None, post=0, frame=WOOD):
    """Letters on a board, perhaps on a post."""
    high = h * (1 - post)
    out = box(-7, -h / 2 + high * .5, 14, h - high * .5, tone(frame, .8)) if post else ''
    out += slab(-w / 2, -h / 2, w, high, frame, 5) + box(-w / 2 + 7, -h / 2 + 7, w - 14, high - 14, face, 3)
    lines = text.split('/')
    size = size or min(high * .62 / len(lines), w * 1.9 / max(map(len, lines)))
    for i, word in enumerate(lines):
        out += words(0, -h / 2 + high / 2 + size * (.36 + i - (len(lines) - 1) / 2), word, size, ink)
    return out


def hostel_sign(w, h, t, luck, used=False):
    """Below it hangs a note: hands wanted."""
    return at(0, -h * .08, board_sign(w, h * .84, 'HOSTEL')) + at(w * .26, h * .36, box(-w * .11, -h * .13, w * .22, h * .27, '#f3d77a') + ''.join(box(-w * .08, -h * .06 + k * h * .08, w * (.15 - k * .04), 3, '#59686a') for k in range(2)), -3)


def hostel_arrow(w, h, t, luck, used=False):
    """The hostel's sign at the other end of the street."""
    return at(w * .07, 0, board_sign(w * .86, h, 'HOSTEL', post=.45)) + poly([(-w * .5, -h * .22), (-w * .34, -h * .38), (-w * .34, -h * .06)], WOOD)


def private_sign(w, h, t, luck, used=False):
    return board_sign(w, h, 'PRIVATE', '#a8453c', '#f4f0e2', post=.45)


def parking_sign(w, h, t, luck, used=False):
    return box(-5, -h / 2, 10, h, STEEL) + slab(-w / 2, -h / 2, w, w, '#39607a', 7) + words(0, -h / 2 + w * .83, 'P', w * .9, '#f4f8f7')


def shop_signs(w, h, t, luck, used=False):
    """Three arrows on one post, all pointing at the shop."""
    out = box(-7, -h / 2, 14, h, tone(WOOD, .8))
    for i, c in enumerate(('#c9783c', '#4d7a78', '#a8453c')):
        y, s = -h / 2 + 12 + i * h * .2, 1 - i * .1
        out += poly([(w / 2 * s, y), (-w * .36 * s, y), (-w / 2 * s, y + h * .075), (-w * .36 * s, y + h * .15), (w / 2 * s, y + h * .15)], c) + box(-w * .28 * s, y + h * .055, w * .6 * s, h * .04, '#f4f0e2')
    return out


def bombo_sign(w, h, t, luck, used=False):
    return board_sign(w, h, 'BOMBO', '#6a7f5a', '#f4f0e2', post=.45)


def home_of_bombo(w, h, t, luck, used=False):
    """The shop's own board, over its door."""
    return slab(-w / 2, -h / 2, w, h, '#8a4b3c', 8, cut=.9, lean=.03) + box(-w / 2 + 8, -h / 2 + 8, w - 16, h - 16, '#f3e7c4', 4) + words(w * .06, h * .24, 'HOME OF BOMBO', min(h * .7, w * .15), '#5b2f2c') + giant(-w * .41, h * .42, h * .5, h * .84)


def cartoon_sign(w, h, t, luck, used=False):
    """A painted giant with a hole for one's own face."""
    x, y = -w / 2, -h / 2
    return (box(x + w * .14, y + h * .5, 16, h * .5, tone(WOOD, .8)) + box(x + w * .8, y + h * .5, 16, h * .5, tone(WOOD, .7)) + slab(x, y, w, h * .86, '#4d9a9a', 12, cut=.88)
            + poly([(x + 6, y + h * .62), (x + w * .3, y + h * .3), (x + w * .52, y + h * .58), (x + w * .76, y + h * .34), (x + w - 6, y + h * .6), (x + w - 6, y + h * .84), (x + 6, y + h * .84)], '#35604f')
            + giant(0, y + h * .86, w * .62, h * .76, '#7a9a5a') + oval(0, y + h * .25, w * .075, h * .062, '#101617') + words(0, y + h * .81, 'BOMBO LOVES YOU', w * .115, '#f3e7c4'))


def bell_sign(w, h, t, luck, used=False):
    return slab(-w / 2, -h / 2, w, h, BRASS, 4) + box(-w * .34, -h * .36, w * .68, h * .16, '#f4f0e2') + disc(0, h * .16, w * .18, DARK) + disc(0, h * .16, w * .1, '#f4f0e2')


def antenna(w, h, t, luck, used=False):
    out = box(-3, -h * .4, 7, h * .9, STEEL)
    for i, k in enumerate((.5, .44, .38, .3)):
        out += stroke(f'M{-w * k:g} {-h * (.42 - i * .14):g}H{w * k:g}', STEEL, 5)
    return out


def shop_lamps(w, h, t, luck, used=False):
    return lanterns(w, h, t, luck)


def shop_window(w, h, t, luck, used=False):
    """The lit window of the gift shop, full of giants."""
    w, h = w - 28, h - 36                       # its frame and its sill
    x, y = -w / 2, -h / 2
    out = slab(x - 8, y - 8, w + 16, h + 16, '#5b2f2c', 4, cut=.95) + box(x + 6, y + 6, w - 12, h - 12, '#f3c77a')
    out += poly([(x + 6, y + 6), (x + w * .3, y + 6), (x + 6, y + h * .8)], '#f9e0a8') + box(x + 6, y + h * .58, w - 12, 8, '#8a4b3c')
    for i in range(max(3, round(w / 62))):
        cx = x + 40 + i * 62
        if cx < x + w - 24:
            out += giant(cx, y + h - 8, 46, h * .34, ('#6a7f5a', '#4d7a78', '#a9683f')[i % 3]) + (slab(cx - 15, y + h * .58 - 40, 30, 40, ('#c2573c', '#4d7a78')[i % 2], 4) if i % 2 else disc(cx, y + h * .58 - 18, 18, '#f4f0e2'))
    return out + box(x + w * .5 - 4, y, 8, h, '#5b2f2c') + slab(x - 14, y + h + 2, w + 28, 16, '#6d3a34', 3)


def chain_lock(w, h, t, luck, used=False):
    """A chain across a shut cellar hatch, from one staple to the other."""
    links = ''.join(f'<ellipse cx="{u * w * .5:g}" cy="{-h * (.08 + .1 * u * u):g}" rx="8" ry="6" fill="none" stroke="{(STEEL, "#b9c6c4")[i % 2]}" stroke-width="4"/>' for i, u in enumerate(k / 5 - 1 for k in range(11)))
    staples = ''.join(slab(x - 6, -h * .24, 12, 16, '#23282b', 2) for x in (-w * .53, w * .53))
    bow = f'<path d="M{-w * .1:g} 0V{-h * .1:g}a{w * .1:g} {w * .1:g} 0 0 1 {w * .2:g} 0V0" fill="none" stroke="#b9c6c4" stroke-width="6"/>'
    return staples + links + bow + slab(-w * .17, -h * .03, w * .34, h * .28, BRASS, 5) + disc(0, h * .08, 5, INK) + box(-2, h * .08, 4, 11, INK)


# --- gardens -------------------------------------------------------------------------------------------------------

def flowers(w, h, t, luck, used=False, colours=('#c98a86', '#e7c89a', '#f4f0e2', '#7a5272'), n=None):
    """A bed of flowers growing from the ground."""
    out = ''
    many = n or max(4, round(w / 13))
    for i in range(many):
        cx, tall, c = -w / 2 + ((i + .5) / n if n else luck.uniform(.03, .97)) * w, h * luck.uniform(.45, .95), luck.choice(colours)
        out += box(cx - 2, h / 2 - tall, 4, tall, '#3f6a5a') + leaf(cx, h / 2 - tall * .3, luck.choice((-50, 50)), tall * .35, 6, '#4d7a58') + ''.join(disc(cx + 6 * p, h / 2 - tall + 6 * q, 6.5, c) for p, q in ((-1, 0), (1, 0), (0, -1), (0, 1))) + disc(cx, h / 2 - tall, 4.5, '#8a5f3a')
    return out + path(f'M{-w / 2:g} {h / 2:g}q{w / 2:g} {-h * .3:g} {w:g} 0z', '#35604f')


def roses(w, h, t, luck, used=False):
    """A rose bush."""
    out = ''.join(disc(w * u, h * v, min(w, h) * r, c) for u, v, r, c in ((-.24, .12, .3, '#2f5547'), (.24, .14, .3, '#284a3e'), (0, -.1, .34, '#35604f'), (.02, .2, .32, '#2f5547')))
    for _ in range(11):
        cx, cy = luck.uniform(-w * .4, w * .4), luck.uniform(-h * .36, h * .3)
        out += disc(cx, cy, 9, '#b8485a') + disc(cx + 2, cy + 1, 5, '#8f3246')
    return out


def patch(w, h, t, luck, used=False):
    """A vegetable bed."""
    out = path(f'M{-w / 2:g} {h / 2:g}q{w * .04:g} {-h * .34:g} {w * .14:g} {-h * .34:g}h{w * .72:g}q{w * .1:g} 0 {w * .14:g} {h * .34:g}z', '#4a3428') + path(f'M{w * .1:g} {h * .16:g}h{w * .26:g}q{w * .1:g} 0 {w * .14:g} {h * .34:g}H{w * .06:g}z', '#38271e')
    n = max(3, round(w / 44))
    for i in range(n):
        cx = -w * .42 + (i + .5) * w * .84 / n
        out += ''.join(leaf(cx, h * .24, a, h * luck.uniform(.42, .66), 8, ('#5d8a6a', '#7a9a5a', '#4d7a58')[i % 3]) for a in (-48, -20, 12, 44)) + (disc(cx, h * .24, 8, '#c9783c') if i % 3 == 1 else '')
    return out


def ivy(w, h, t, luck, used=False):
    """A wall grown over from below."""
    top = [(-w / 2, h / 2)] + [(-w / 2 + i * w / 8, -h * luck.uniform(.02, .42) * (1 if i % 2 else .6)) for i in range(9)] + [(w / 2, h / 2)]
    out = poly(top, '#1d332c')
    for i in range(8):
        cx = -w * .42 + i * w * .12
        out += stroke(f'M{cx:g} {h / 2:g}q{luck.uniform(-30, 30):g} {-h * .3:g} {luck.uniform(-16, 16):g} {-h * luck.uniform(.6, .95):g}', '#2a4438', 5)
    for _ in range(round(w * h / 620)):
        cy = luck.random() ** .6
        cx = luck.uniform(-.5, .5) * (.56 + .44 * cy)
        out += leaf(w * cx, min(h * (cy - .48), h / 2 - 30), luck.uniform(120, 240), 30, 13, luck.choice(('#2f5547', '#35604f', '#284a3e', '#3f6a5a', '#4d7a58')))
    return out


def crate(w, h, t, luck, used=False):
    """A garden chest; used: open and empty."""
    x, y = -w / 2, -h / 2
    if used:
        out = poly([(x + 8, y + h * .3), (x + w * .06, y - 22), (x + w * .98, y - 22), (x + w - 8, y + h * .3)], '#8a5f3a') + box(x + 10, y + h * .22, w - 20, h * .2, DARK)
        return out + ''.join(slab(x, y + h * (.34 + i * .22), w, h * .2, '#a9784a', 2) for i in range(3)) + box(x + w * .06, y + h * .32, 14, h * .68, '#7a5230') + box(x + w * .88, y + h * .32, 14, h * .68, '#6a4528')
    out = ''.join(slab(x, y + h * (.26 + i * .25), w, h * .23, '#a9784a', 2) for i in range(3)) + box(x + w * .06, y + h * .24, 14, h * .76, '#7a5230') + box(x + w * .88, y + h * .24, 14, h * .76, '#6a4528')
    return out + slab(x - 6, y + h * .05, w + 12, h * .22, '#b98a52', 4) + slab(-12, y + h * .2, 24, 28, STEEL, 4)


def bush(w, h, t, luck, used=False):
    w, h = w * .84, h * .8
    parts = ((-.3, .16, .24, '#1f3a34'), (.32, .18, .23, '#1b332e'), (-.08, -.1, .3, '#2a4a40'), (.2, -.04, .27, '#24413a'), (-.36, .3, .2, '#24413a'), (.06, .24, .3, '#1f3a34'))
    out = ''.join(oval(w * u, h * v, w * r, h * r * 1.25, c) for u, v, r, c in parts)
    return out + ''.join(leaf(luck.uniform(-w * .4, w * .4), luck.uniform(-h * .3, h * .4), luck.uniform(-60, 60), 18, 6, '#35604f') for _ in range(26))


def thorns(w, h, t, luck, used=False):
    out = ''
    for i in range(9):
        a = luck.uniform(-.5, .5)
        d = f'M{a * w * .5:g} {h / 2:g}Q{a * w * 1.2:g} {-h * luck.uniform(.2, .6):g} {luck.uniform(-.5, .5) * w:g} {luck.uniform(-.2, .4) * h:g}'
        out += stroke(d, ('#3a4a38', '#4a3a38', '#2f4a40')[i % 3], 7)
    return out + ''.join(leaf(luck.uniform(-w * .42, w * .42), luck.uniform(-h * .3, h * .44), luck.uniform(0, 360), 17, 5, luck.choice(('#35604f', '#6a4a3c'))) for _ in range(34))


def gnomes(w, h, t, luck, used=False):
    """One of them is fishing."""
    out = ''
    for cx, s, c in ((-.28, 1, '#a8453c'), (.02, .82, '#4d7a78'), (.3, .94, '#c9a25a')):
        g = h * s
        out += at(w * cx, h / 2, slab(-g * .16, -g * .42, g * .32, g * .42, ('#39607a', '#8a4b3c', '#4d6a58')[int(cx * 10) % 3], 6) + disc(0, -g * .5, g * .13, '#e7c3a3') + path(f'M{-g * .13:g} {-g * .47:g}q{g * .13:g} {g * .36:g} {g * .26:g} 0z', '#f4f0e2') + poly([(-g * .17, -g * .54), (g * .17, -g * .54), (g * .03, -g)], c))
    return out + stroke(f'M{-w * .4:g} {h * .3:g}L{-w * .49:g} {-h * .26:g}', '#8a5f3a', 4) + stroke(f'M{-w * .49:g} {-h * .26:g}V{h * .4:g}', '#c2cfcf', 1.5)


def head_pot(w, h, t, luck, used=False):
    """A flower pot with a face; the plant is its hair."""
    return ''.join(leaf(0, 0, a, h * .46, 8, ('#5d8a6a', '#4d7a58')[i % 2]) for i, a in enumerate((-70, -46, -22, 0, 22, 46, 70))) + slab(-w * .32, -h * .06, w * .64, h * .56, '#c98a62', 14) + disc(-w * .12, h * .14, 5, INK) + disc(w * .1, h * .14, 5, INK) + stroke(f'M{-w * .1:g} {h * .3:g}q{w * .1:g} {h * .1:g} {w * .2:g} 0', INK, 4)


def lying_pot(w, h, t, luck, used=False):
    return path(f'M{w * .1:g} {h * .34:g}q{w * .2:g} {-h * .3:g} {w * .4:g} {h * .16:g}z', '#4a3428') + f'<g transform="translate({-w * .1:g},{h * .2:g}) rotate(78)">{pot(0, h * .34, h * .7, h * .72, "#a9683f")}</g>' + leaf(w * .26, h * .3, 70, h * .5, 7, '#7a7a4a') + leaf(w * .26, h * .34, 96, h * .44, 7, '#8a6a3a')


def watering_can(w, h, t, luck, used=False):
    c = '#6f8f8c'
    return stroke(f'M{w * .12:g} {-h * .2:g}Q{w * .46:g} {-h * .5:g} {w * .3:g} {h * .3:g}', c, 8) + poly([(-w * .1, h * .2), (-w * .1, h * .02), (-w * .42, -h * .3), (-w * .48, -h * .22)], tone(c, .85)) + poly([(-w * .52, -h * .14), (-w * .42, -h * .4), (-w * .36, -h * .34), (-w * .46, -h * .1)], c) + slab(-w * .16, -h * .16, w * .44, h * .66, c, 6)


def barrel(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    body = f'M{x + w * .1:g} {y:g}H{x + w * .9:g}Q{x + w * 1.06:g} 0 {x + w * .9:g} {y + h:g}H{x + w * .1:g}Q{x - w * .06:g} 0 {x + w * .1:g} {y:g}z'
    return path(body, '#5b6f5a') + path(f'M{x + w * .64:g} {y:g}H{x + w * .9:g}Q{x + w * 1.06:g} 0 {x + w * .9:g} {y + h:g}H{x + w * .6:g}z', '#455745') + ''.join(box(x + w * .03, y + h * v, w * .94, 8, '#39494a') for v in (.14, .5, .84)) + oval(0, y + 3, w * .4, h * .05, '#8fb0ab') \
        + at(0, y + 4, poly([(-24, -9), (24, -9), (15, 3), (-15, 3)], '#c2573c') + box(-1.5, -34, 3, 25, '#5b3a24') + poly([(3, -33), (20, -13), (3, -13)], '#f4f0e2'))      # a toy boat


def hose(w, h, t, luck, used=False):
    ring = lambda rx, ry: f'M{4 - rx:g} {h * .06:g}a{rx:g} {ry:g} 0 1 0 {2 * rx:g} 0a{rx:g} {ry:g} 0 1 0 {-2 * rx:g} 0z'
    out = path(ring(w * .3 + 8, h * .27 + 10) + ring(w * .3 - 8, h * .27 - 10), '#3f6a4c', 'fill-rule="evenodd"')
    out += ''.join(f'<ellipse cx="{i * 3:g}" cy="{h * .12 - i * 4:g}" rx="{w * .3:g}" ry="{h * .27:g}" fill="none" stroke="{("#5d8a6a", "#4d7a58")[i % 2]}" stroke-width="9"/>' for i in range(4))
    return out + stroke(f'M{w * .28:g} {h * .2:g}Q{w * .46:g} {h * .5:g} {w * .5:g} {h * .3:g}', '#5d8a6a', 9) + slab(w * .44, h * .2, 20, 11, BRASS, 3)


def deck_chair(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return stroke(f'M{x + w * .04:g} {y + h:g}L{x + w * .78:g} {y + h * .02:g}M{x + w * .96:g} {y + h:g}L{x + w * .2:g} {y + h * .46:g}', '#a9784a', 11) + path(f'M{x + w * .1:g} {y + h * .52:g}Q{x + w * .42:g} {y + h * 1.06:g} {x + w * .8:g} {y + 4:g}L{x + w * .92:g} {y + h * .06:g}Q{x + w * .5:g} {y + h * 1.2:g} {x + w * .1:g} {y + h * .64:g}z', '#e7c89a') \
        + stroke(f'M{x + w * .14:g} {y + h * .6:g}Q{x + w * .46:g} {y + h * 1.1:g} {x + w * .85:g} {y + h * .05:g}', '#c2573c', 7)


def slide(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return (box(x + w * .06, y, 9, h, '#5b6b8a') + box(x + w * .26, y, 9, h, '#4d5a75') + ''.join(box(x + w * .06, y + h * (.2 + i * .16), w * .23, 7, '#5b6b8a') for i in range(5))
            + path(f'M{x + w * .2:g} {y + h * .12:g}h{w * .12:g}Q{x + w * .66:g} {y + h * .8:g} {x + w:g} {y + h * .88:g}v{h * .09:g}Q{x + w * .6:g} {y + h * .96:g} {x + w * .2:g} {y + h * .24:g}z', '#c9783c') + stroke(f'M{x + w * .32:g} {y + h * .1:g}Q{x + w * .68:g} {y + h * .74:g} {x + w:g} {y + h * .85:g}', '#e7a35a', 8))


def tyre(w, h, t, luck, used=False):
    r = min(w, h) / 2
    return disc(0, 0, r, '#23292c') + path(f'M0 {-r:g}a{r:g} {r:g} 0 0 1 0 {2 * r:g}z', '#171c1e') + disc(0, 0, r * .52, '#39494a') + ''.join(f'<g transform="rotate({a})">{box(-4, -r, 8, r * .2, "#39494a")}</g>' for a in range(0, 360, 30)) + leaf(-r * .1, r * .44, -14, r * .8, 6, '#4d7a58') + leaf(r * .1, r * .44, 18, r * .7, 6, '#5d8a6a')


def welcome_mat(w, h, t, luck, used=False):
    return poly([(-w * .42, -h / 2), (w * .42, -h / 2), (w / 2, h / 2), (-w / 2, h / 2)], '#8a5f3a') + poly([(-w * .36, -h * .3), (w * .36, -h * .3), (w * .42, h * .3), (-w * .42, h * .3)], '#a9784a') + words(0, h * .18, 'WELCOME', min(h * .56, w * .19), '#3a2a27')


def lying_tree(w, h, t, luck, used=False):
    """A pine that the wind has laid across the road: its roots on the far side, its tip at our feet."""
    up, w, h = -h * .08, w * .88, h * .82
    x, y = -w / 2, h * .26
    out = ''
    for a in (-70, -34, 4, 38, 66):
        out += f'<g transform="translate({x + 20:g},{y:g}) rotate({a - 90})">' + poly([(-9, 0), (luck.uniform(-9, 9), -h * .24), (9, 0)], '#3f2c24') + '</g>'
    for i in range(26):                         # its branches, shorter towards the tip
        u = i / 25
        cx, long = x + w * (.26 + .72 * u), h * (.66 - .46 * u)
        for s, part in ((-1, 1), (1, .7)):
            out += f'<g transform="translate({cx:g},{y:g}) rotate({(24 if s < 0 else 156) + luck.uniform(-10, 10):g})">' + poly([(-20, 0), (-26, -long * part * .4), (0, -long * part), (22, -long * part * .36), (20, 0)], ('#1f3a34', '#2a4a40', '#1b332e', '#264840')[i % 4]) + '</g>'
    out += poly([(x + 10, y - h * .12), (w * .44, y - 3), (w * .44, y + 5), (x + 10, y + h * .13)], '#5a4034') + poly([(x + 10, y + h * .02), (w * .44, y + 1), (w * .44, y + 5), (x + 10, y + h * .13)], '#3f2c24')
    out += disc(x + 14, y, h * .13, '#6a4a3a') + disc(x + 14, y, h * .075, '#8a6a4a')
    return at(-w * .03, up, out, -15, -1, 1)


def statue(w, h, t, luck, used=False):
    """Bombo, the giant that the town lives off, in stone on his pedestal."""
    x, y = -w / 2, -h / 2
    out = slab(x + w * .04, y + h * .9, w * .92, h * .1, '#5f6f6d', 3) + slab(x + w * .12, y + h * .8, w * .76, h * .11, '#7d8f8c', 3) + slab(-w * .18, y + h * .825, w * .36, h * .055, BRASS, 3) + words(0, y + h * .868, 'BOMBO', h * .046, INK)
    out += giant(0, y + h * .805, w * .82, h * .82, '#7f9a92')
    moss = ''.join(oval(luck.uniform(-w * .3, w * .3), y + h * luck.uniform(.2, .7), luck.uniform(9, 26), luck.uniform(5, 12), '#5f8a6a') for _ in range(9))
    return out + moss


def dead_man(w, h, t, luck, used=False):
    """Where somebody lies: only the outline's form, for the glow."""
    return path(f'M{-w / 2:g} {h * .2:g}q{w * .04:g} {-h * .5:g} {w * .16:g} {-h * .4:g}l{w * .1:g} {h * .1:g}q{w * .3:g} {-h * .5:g} {w * .42:g} 0l{w * .3:g} {h * .14:g}v{h * .3:g}l{-w * .5:g} {h * .16:g}l{-w * .4:g} {-h * .06:g}z', '#7d8f8c')


def keys(w, h, t, luck, used=False):
    return f'<circle cx="{-w * .2:g}" cy="0" r="{h * .26:g}" fill="none" stroke="{STEEL}" stroke-width="5"/>' + ''.join(f'<g transform="translate({-w * .02:g},{h * .08:g}) rotate({a})">{box(0, -4, w * .46, 8, c, 2)}{box(w * .3, 0, 7, 12, c)}{box(w * .4, 0, 6, 10, c)}</g>' for a, c in ((-14, BRASS), (26, '#b9c6c4'))) + slab(-w * .5, -h * .1, w * .2, h * .5, '#b8552f', 4)


# --- the woods -----------------------------------------------------------------------------------------------------

def twig(w, h, t, luck, used=False):
    """A stick in the ground, on purpose; used: the hole below it."""
    y = h / 2
    if used:
        return oval(0, y - 12, 46, 13, '#14100e') + oval(62, y - 14, 34, 15, '#4a3a2c') + stroke(f'M{-w * .4:g} {y - 8:g}L{-w * .12:g} {y - 22:g}', '#8a7458', 8)
    return (oval(0, y - 10, 54, 15, '#3a2f26') + oval(-6, y - 14, 34, 9, '#4a3a2c') + stroke(f'M0 {y - 14:g}L6 {-h * .42:g}M3 {-h * .02:g}L26 {-h * .3:g}', '#8a7458', 9)
            + stroke(f'M6 {-h * .42:g}L5 {-h * .2:g}', '#c9b48a', 9) + leaf(26, -h * .3, 40, 26, 7, '#4d7a58'))


def cross(w, h, t, luck, used=False):
    """A small wooden cross with a photograph of two girls; somebody brings it flowers."""
    girls = slab(-15, -h * .27, 30, h * .16, '#c9b48a', 2) + ''.join(disc(x, -h * .2, 4, '#5d3a2f') + slab(x - 4, -h * .175, 8, h * .05, '#a8673c', 1) for x in (-6, 6))
    return (box(-w * .08, -h / 2, w * .16, h * .92, '#8a6a4a') + box(w * .01, -h / 2, w * .07, h * .92, '#6a4f36') + slab(-w * .4, -h * .26, w * .8, h * .14, '#8a6a4a', 2)
            + girls + at(0, h * .33, flowers(w * .9, h * .34, t, luck)))


def pulley(w, h, t, luck, used=False):
    """A rope over a wheel, a bucket on it."""
    x, y = -w / 2, -h / 2
    return box(-3, y + h * .1, 5, h * .7, '#b98a52') + box(w * .2, y + h * .1, 5, h * .86, '#94683a') + disc(w * .1, y + h * .1, w * .24, '#6d4a38') + disc(w * .1, y + h * .1, w * .15, '#8a5f3a') + disc(w * .1, y + h * .1, 6, STEEL) + f'<path d="M{-w * .26:g} {y + h * .84:g}q{w * .26:g} {-h * .14:g} {w * .5:g} 0" fill="none" stroke="{STEEL}" stroke-width="5"/>' + poly([(-w * .3, y + h * .83), (w * .28, y + h * .83), (w * .2, y + h), (-w * .22, y + h)], '#7d8f8c') + poly([(w * .06, y + h * .83), (w * .28, y + h * .83), (w * .2, y + h), (w * .04, y + h)], '#5f6f6d')
