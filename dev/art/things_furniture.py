"""Furniture, kitchens and bathrooms. Every function draws one kind of thing, w wide and h high around 0,0, in the
tones of its house; `used` shows it opened or emptied."""
from forms import BRASS, CHINA, DARK, STEEL, book_row, bottle, cloth, grip, jar, knob, legs, pane, poly, slab, stroke
from svg import box, disc, mix, oval, path, tone

SWING = 22          # how far an open door reaches beyond its cupboard


def drawers(w, h, t, luck, used=False, rows=None):
    """A chest of drawers; used: the top one stands open."""
    x, y, leg = -w / 2, -h / 2, h * .07
    rows = rows or max(1, round(h / 62))
    high = (h - leg - 14) / rows
    out = legs(x + 8, y + h - leg, w - 16, leg, t.wood) + slab(x, y, w, h - leg, t.wood, 3) + slab(x - 5, y, w + 10, 10, tone(t.wood, 1.2), 2)
    for i in range(rows):
        top = y + 14 + i * high
        if used and i == 0:
            out += box(x + 8, top, w - 16, high * .55, DARK) + cloth(x + w * .2, top + high * .1, w * .3, high * .6, t.cloth, 2)
            out += slab(x + 2, top + high * .5, w - 4, high * .8, tone(t.wood, 1.25), 2) + grip(0, top + high * .9, w * .2)
        else:
            out += slab(x + 8, top, w - 16, high - 8, tone(t.wood, 1.12), 2) + grip(0, top + high / 2 - 4, w * .2)
    return out


def nightstand(w, h, t, luck, used=False):
    return drawers(w, h, t, luck, used, rows=2)


def cabinet(w, h, t, luck, used=False):
    """Two doors; used: the left one stands open on a dark inside."""
    x, y, leg = -w / 2, -h / 2, h * .06
    out = legs(x + 10, y + h - leg, w - 20, leg, t.wood) + slab(x, y, w, h - leg, t.wood, 3)
    inside = h - leg - 26
    for i in (0, 1):
        left = x + 10 + i * (w - 20) / 2
        wide = (w - 20) / 2 - 4
        if used and i == 0:
            out += box(left, y + 16, wide, inside, DARK) + box(left, y + 16 + inside * .5, wide, 7, tone(t.wood, .8))
            out += bottle(left + wide * .3, y + 16 + inside * .5, 16, min(50, inside * .4), t.accent) + box(left + wide * .2, y + 16 + inside * .78, wide * .6, inside * .22, t.pale)
            out += poly([(left, y + 16), (left - SWING, y + 6), (left - SWING, y + inside + 28), (left, y + 16 + inside)], tone(t.wood, 1.3))
        else:
            out += slab(left, y + 16, wide, inside, tone(t.wood, 1.12), 2) + slab(left + wide * .14, y + 16 + inside * .12, wide * .72, inside * .76, tone(t.wood, 1.22), 2)
            out += knob(left + (wide - 9 if i == 0 else 9), y + 16 + inside / 2)
    return out + slab(x - 5, y, w + 10, 12, tone(t.wood, 1.25), 2)


def seans_cabinet(w, h, t, luck, used=False):
    """His half: a wetsuit at the very back, and below it his socks, ironed."""
    out = cabinet(w, h, t, luck, used)
    if not used:
        return out
    left, top, wide, high = -w / 2 + 10, -h / 2 + 16, (w - 20) / 2 - 4, h * .94 - 26
    suit = ((-15, 0), (15, 0), (32, 84), (21, 88), (15, 46), (15, 164), (3, 164), (0, 96), (-3, 164), (-15, 164), (-15, 46), (-21, 88), (-32, 84))
    out += box(left, top, wide, high, DARK) + poly([(left + wide / 2 + a, top + 18 + b) for a, b in suit], '#4a6a74')
    out += poly([(left + wide / 2 + a, top + 18 + b) for a, b in ((-4, 0), (4, 0), (4, 92), (-4, 92))], t.accent)
    out += box(left, top + high * .86, wide, 7, tone(t.wood, .8))
    return out + ''.join(slab(left + 7 + i * wide / 3.2, top + high * .86 - 15, wide / 4, 15, t.pale, 4) for i in range(3))


def wall_cupboard(w, h, t, luck, used=False):
    """A kitchen cupboard, hung or under the counter, without legs."""
    x, y = -w / 2, -h / 2
    out = slab(x, y, w, h, tone(t.pale, .8), 2)
    n = max(1, round(w / 95))
    for i in range(n):
        left, wide = x + 5 + i * (w - 10) / n, (w - 10) / n - 5
        if used and i == 0:
            out += box(left, y + 5, wide, h - 10, DARK) + box(left, y + h * .5, wide, 6, tone(t.pale, .6))
            out += jar(left + wide * .3, y + h * .5, 20, 30, '#4d7a78', t.accent) + box(left + wide * .2, y + h * .72, wide * .6, h * .28 - 6, t.cloth, 4)
            out += poly([(left, y + 5), (left - SWING, y - 6), (left - SWING, y + h + 4), (left, y + h - 5)], t.pale)
        else:
            out += slab(left, y + 5, wide, h - 10, tone(t.pale, .92), 2) + box(left + wide - 13, y + h / 2 - 14, 5, 28, STEEL, 2)
    return out


def wardrobe(w, h, t, luck, used=False, hung=None):
    """hung: colour and length of each dress, where somebody speaks of them."""
    x, y = -w / 2, -h / 2
    out = legs(x + 12, y + h - 14, w - 24, 14, t.wood, 20) + slab(x, y + 12, w, h - 26, t.wood, 3)
    half = (w - 20) / 2
    if used:
        out += box(x + 10, y + 26, w - 20, h - 54, DARK) + box(x + 10, y + 50, w - 20, 6, STEEL)
        for i, (colour, long) in enumerate(hung or [(c, luck.uniform(.35, .55)) for c in (t.cloth, t.accent, '#5d3a55', t.pale)]):
            out += cloth(x + 18 + i * (w - 40) / 4, y + 56, (w - 52) / 4, h * long, colour, 2)
        out += slab(x - SWING, y + 18, SWING, h - 34, tone(t.wood, 1.25)) + slab(x + w, y + 18, SWING, h - 34, tone(t.wood, .9))
    else:
        for i in (0, 1):
            left = x + 8 + i * (half + 2)
            out += slab(left, y + 26, half, h - 54, tone(t.wood, 1.12), 2)
            for top, tall in ((y + 42, h * .32), (y + 56 + h * .32, h * .4)):
                out += slab(left + half * .14, top, half * .72, tall, tone(t.wood, 1.22), 2)
            out += box(left + (half - 14 if i == 0 else 8), y + h * .46, 6, 34, BRASS, 3)
    return out + slab(x - 8, y, w + 16, 16, tone(t.wood, 1.25), 2)


def rebeccas_wardrobe(w, h, t, luck, used=False):
    return wardrobe(w, h, t, luck, used, [(t.cloth, .46), (t.accent, .42), ('#5d3a55', .5), ('#f7f5fb', .75)])


def grey_wardrobe(w, h, t, luck, used=False):
    """At the very end hangs a belt."""
    out = wardrobe(w, h, t, luck, used, [('#7d8486', .5), ('#6a7173', .54), ('#8d9394', .47)])
    return out + slab(w / 2 - 42, -h / 2 + 56, 9, h * .5, '#4f8a5a', 2) + box(w / 2 - 45, -h / 2 + 62, 15, 13, BRASS) if used else out


def shelf(w, h, t, luck, used=False, fill='books'):
    """Open boards with books, boxes and small things."""
    x, y = -w / 2, -h / 2
    rows = max(1, round(h / 105))
    high = (h - 10) / rows
    out = box(x, y, w, h, tone(t.wood, .5)) + slab(x, y, 12, h, t.wood) + slab(x + w - 12, y, 12, h, tone(t.wood, .8))
    for i in range(rows):
        foot = y + (i + 1) * high
        left, right = x + 16, x + w - 16
        if used and i == rows - 1:
            out += book_row(left, foot, (right - left) * .3, high * .7, luck)
        elif fill == 'toys' and i % 2 == 0:
            for k in range(int((right - left) // 44)):
                cx = left + 22 + k * 44
                out += luck.choice((lambda: disc(cx, foot - 15, 15, luck.choice(('#c2573c', t.accent, '#4d7a78'))),
                                    lambda: slab(cx - 15, foot - 30, 30, 30, luck.choice((t.accent, '#4d7a78', '#a9683f'))),
                                    lambda: poly([(cx - 16, foot), (cx, foot - 40), (cx + 16, foot)], luck.choice(('#5d8a6a', t.pale)))))()
        elif fill == 'jars':
            for k in range(int((right - left) // 38)):
                out += jar(left + 19 + k * 38, foot, 30, high * luck.uniform(.45, .7), '#56837a', luck.choice((BRASS, STEEL)), luck.choice(('#8a4b3c', '#6a7a4a', '#c9a25a', None)))
        else:
            cut = luck.uniform(.45, 1)
            out += book_row(left, foot, (right - left) * cut, high * .82, luck)
            if cut < .75:
                out += slab(left + (right - left) * cut + 8, foot - high * .45, (right - left) * (1 - cut) - 10, high * .45, luck.choice((t.accent, t.cloth, '#a9683f')), 2)
        out += slab(x, foot, w, 10, tone(t.wood, 1.15))
    return out + slab(x - 4, y - 2, w + 8, 10, tone(t.wood, 1.2))


def toys(w, h, t, luck, used=False):
    return shelf(w, h, t, luck, used, 'toys')


def table(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return legs(x + w * .06, y + 14, w * .88, h - 14, t.wood) + box(x + w * .06, y + 14, w * .88, 12, tone(t.wood, .75)) + slab(x, y, w, 16, tone(t.wood, 1.2), 2)


def desk(w, h, t, luck, used=False):
    """A writing desk with drawers on its right and papers on it."""
    x, y = -w / 2, -h / 2
    top = y + h * .2
    out = table(w, h - h * .2, t, luck).join((f'<g transform="translate(0,{h * .1:g})">', '</g>'))
    out += slab(x + w * .64, top + 16, w * .28, h * .46, tone(t.wood, 1.05), 2)
    for i in (0, 1):
        out += slab(x + w * .66, top + 22 + i * h * .21, w * .24, h * .18, tone(t.wood, 1.2), 2) + knob(x + w * .78, top + 22 + i * h * .21 + h * .09, 4)
    out += slab(x + w * .1, top - 8, w * .24, 8, t.pale) + slab(x + w * .12, top - 14, w * .2, 6, '#afc4c1') + book_row(x + w * .74, top, w * .2, h * .2, luck)
    return out + slab(x + w * .45, top - 20, 14, 20, t.accent, 2) + stroke(f'M{x + w * .45 + 4:g} {top - 20:g}l-5 -18m9 18l4 -20', STEEL, 3)


def bed(w, h, t, luck, used=False):
    """Seen from its side, the pillow on the left; used: the cover is thrown back."""
    x, y = -w / 2, -h / 2
    top = y + h * .45
    out = slab(x, y, 18, h, tone(t.wood, 1.15), 5) + slab(x + w - 16, y + h * .35, 16, h * .65, t.wood, 5)
    out += slab(x + 10, top + h * .25, w - 22, h * .2, t.wood) + slab(x + 14, top, w - 28, h * .28, '#c2cfcf', 10)
    out += slab(x + 24, top - h * .16, w * .2, h * .2, t.pale, 14)
    if used:
        return out + path(f'M{x + w * .55:g} {top - h * .02:g}q{w * .1:g} {-h * .28:g} {w * .22:g} {-h * .1:g}q{w * .12:g} {-h * .1:g} {w * .19:g} {h * .06:g}V{top + h * .42:g}H{x + w * .5:g}z', t.cloth)
    drape = f'M{x + w * .28:g} {top - h * .05:g}q{w * .3:g} {-h * .08:g} {w * .69:g} 0V{top + h * .36:g}H{x + w * .26:g}z'
    return out + path(drape, t.cloth) + poly([(x + w * .74, top - h * .08), (x + w * .97, top - h * .05), (x + w * .97, top + h * .36), (x + w * .68, top + h * .36)], tone(t.cloth, .8)) \
        + poly([(x + w * .28, top - h * .05), (x + w * .37, top - h * .08), (x + w * .35, top + h * .36), (x + w * .26, top + h * .36)], mix(t.cloth, '#ffffff', .35))


def chair(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    seat = y + h * .52
    return (legs(x + w * .1, seat, w * .78, h * .48, t.wood, 10) + slab(x + w * .08, y, 12, h * .55, tone(t.wood, 1.1), 4)
            + slab(x + w * .08, y + h * .06, w * .2, h * .3, t.cloth, 6) + slab(x + w * .04, seat, w * .9, 16, tone(t.wood, 1.2), 5) + slab(x + w * .12, seat - 9, w * .78, 11, t.cloth, 5))


def armchair(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return (legs(x + w * .12, y + h - 16, w * .76, 16, t.wood, 12) + slab(x + w * .12, y, w * .76, h * .8, t.cloth, 22)
            + slab(x + w * .2, y + h * .52, w * .6, h * .2, mix(t.cloth, '#ffffff', .14), 10) + slab(x + w * .14, y + h * .66, w * .72, h * .26, tone(t.cloth, .85), 6)
            + slab(x, y + h * .4, w * .2, h * .52, tone(t.cloth, 1.1), 14) + slab(x + w * .8, y + h * .4, w * .2, h * .52, tone(t.cloth, .9), 14))


def couch(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    out = legs(x + w * .08, y + h - 16, w * .84, 16, t.wood, 14) + slab(x + w * .05, y, w * .9, h * .8, t.cloth, 20, cut=.8)
    for i in (0, 1):
        out += slab(x + w * (.12 + i * .385), y + h * .46, w * .375, h * .2, mix(t.cloth, '#ffffff', .13), 9)
    out += slab(x + w * .08, y + h * .62, w * .84, h * .3, tone(t.cloth, .85), 6)
    out += slab(x, y + h * .34, w * .1, h * .58, tone(t.cloth, 1.1), 14) + slab(x + w * .9, y + h * .34, w * .1, h * .58, tone(t.cloth, .85), 14)
    return out + f'<g transform="translate({x + w * .22:g},{y + h * .36:g}) rotate(-14)">' + slab(-w * .07, -h * .14, w * .14, h * .3, t.accent, 8) + '</g>'


def rocking_chair(w, h, t, luck, used=False):
    return f'<g transform="rotate(-7)">{chair(w * .9, h * .9, t, luck)}</g>' + stroke(f'M{-w / 2:g} {h * .4:g}Q0 {h * .56:g} {w / 2:g} {h * .36:g}', tone(t.wood, 1.1), 10)


def stool(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return legs(x + w * .1, y + 10, w * .8, h - 10, t.wood, 10) + box(x + w * .1, y + h * .6, w * .8, 7, tone(t.wood, .8)) + slab(x, y, w, 16, t.cloth, 7)


def bench(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    out = legs(x + w * .05, y + h * .45, w * .9, h * .55, t.wood, 14) + slab(x, y + h * .42, w, 16, tone(t.wood, 1.2), 4)
    for i in (0, 1):
        out += slab(x, y + i * h * .18, w, h * .12, tone(t.wood, 1.1), 4)
    return out + slab(x + w * .08, y, 10, h * .5, t.wood) + slab(x + w * .88, y, 10, h * .5, t.wood) + slab(x + w * .1, y + h * .36, w * .3, 12, t.cloth, 6)


def counter(w, h, t, luck, used=False):
    """A long bar counter with a foot rail."""
    x, y = -w / 2, -h / 2
    out = slab(x + 10, y + 16, w - 20, h - 16, t.wood, cut=.9, lean=.02)
    n = max(2, round(w / 130))
    for i in range(n):
        left, wide = x + 18 + i * (w - 36) / n, (w - 36) / n - 10
        out += slab(left, y + 34, wide, h - 78, tone(t.wood, 1.2), 3)
    return out + box(x + 10, y + h - 30, w - 20, 7, BRASS, 3) + slab(x, y, w, 20, tone(t.wood, 1.45), 4, cut=.9, lean=.02)


def lockers(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    n = max(1, round(w / 75))
    out = slab(x, y, w, h - 8, '#4b6260', 3) + box(x + 6, y + h - 8, w - 12, 8, DARK)
    for i in range(n):
        left, wide = x + 5 + i * (w - 10) / n, (w - 10) / n - 4
        if used and i == 0:
            out += box(left, y + 6, wide, h - 20, DARK) + cloth(left + wide * .2, y + 30, wide * .6, h * .4, t.cloth, 2) + slab(left - SWING, y + 4, SWING, h - 16, '#7d9a96')
        else:
            out += slab(left, y + 6, wide, h - 20, '#5f7d7a', 2) + ''.join(box(left + wide * .25, y + 22 + k * 11, wide * .5, 4, '#39504f') for k in range(4)) + box(left + wide - 12, y + h * .48, 5, 20, STEEL)
    return out


# --- kitchens ------------------------------------------------------------------------------------------------------

def fridge(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    if used:
        out = slab(x, y, w, h, CHINA, 9) + box(x + 9, y + 10, w - 18, h - 26, '#f3e7c4')
        for i in range(1, 4):
            out += box(x + 9, y + 10 + i * (h - 26) / 4, w - 18, 4, STEEL) + bottle(x + w * .25, y + 10 + i * (h - 26) / 4, 14, 44, '#5d8a6a') + slab(x + w * .45, y + i * (h - 26) / 4 - 16, w * .35, 26, luck.choice(('#c2573c', t.accent)), 3)
        return out + slab(x + w, y, SWING, h - 6, tone(CHINA, .85), 6)
    out = slab(x, y, w, h - 6, CHINA, 9) + box(x + 8, y + h - 6, w - 16, 6, DARK) + box(x + 3, y + h * .32, w - 6, 5, STEEL)
    out += box(x + 11, y + h * .2, 7, h * .09, STEEL, 3) + box(x + 11, y + h * .38, 7, h * .15, STEEL, 3)
    return out + slab(x + w * .45, y + h * .4, w * .22, h * .07, t.accent) + slab(x + w * .55, y + h * .49, w * .24, h * .08, '#f4f8f7') + disc(x + w * .5, y + h * .4, 4, '#8a4b3c')


def oven(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    out = slab(x, y, w, h, '#b9c6c4', 4) + slab(x, y, w, h * .17, '#8c9c9a', 3)
    for i in range(4):
        out += disc(x + w * (.17 + i * .22), y + h * .085, min(8, w * .06), DARK)
    if used:
        return out + box(x + w * .08, y + h * .24, w * .84, h * .5, DARK) + box(x + w * .1, y + h * .48, w * .8, 5, STEEL) + slab(x + w * .22, y + h * .36, w * .5, h * .12, t.accent, 4) + slab(x + w * .03, y + h * .76, w * .94, h * .18, '#8c9c9a', 3)
    return out + pane(x + w * .08, y + h * .28, w * .84, h * .52, '#59686a', '#2a2320', bars=False, thick=8) + box(x + w * .12, y + h * .22, w * .76, 7, STEEL, 3)


def stove(w, h, t, luck, used=False):
    """Only the top: rings and a pot."""
    x, y = -w / 2, h / 2
    return slab(x, y - 14, w, 14, '#59686a', 3) + slab(x + w * .14, y - h * .72, w * .36, h * .72 - 14, STEEL, 6) + box(x + w * .04, y - h * .58, w * .56, 7, DARK, 3) \
        + slab(x + w * .6, y - h * .4, w * .26, h * .4 - 14, '#8a4b3c', 5) + box(x + w * .82, y - h * .34, w * .18, 6, DARK, 3)


def sink(w, h, t, luck, used=False):
    """A kitchen sink in its cupboard; used: the doors stand open."""
    x, y = -w / 2, -h / 2
    top = y + h * .3
    out = stroke(f'M{x + w * .5:g} {top:g}v{-h * .2:g}q0 {-h * .1:g} {w * .11:g} {-h * .1:g}t{w * .11:g} {h * .1:g}v{h * .04:g}', '#c2cfcf', 9)
    out += f'<g transform="translate(0,{h * .15 + 8:g})">{wall_cupboard(w, h * .7 - 16, t, luck, used)}</g>'
    return out + slab(x - 4, top, w + 8, 16, '#8c9c9a', 3) + box(x + w * .2, top + 4, w * .6, 7, '#59686a', 3) + bottle(x + w * .86, top, 14, h * .2, '#5d8a6a')


def dishwasher(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return slab(x, y, w, h, CHINA, 4) + slab(x, y, w, h * .16, '#8c9c9a', 3) + box(x + w * .2, y + h * .21, w * .6, 8, STEEL, 4) + disc(x + w * .84, y + h * .08, 5, t.accent) + box(x + w * .12, y + h * .06, w * .2, 6, DARK)


def washer(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    r = min(w, h) * .31
    return (slab(x, y, w, h, CHINA, 6) + slab(x, y, w, h * .17, '#afc4c1', 5) + disc(x + w * .82, y + h * .085, 8, STEEL) + box(x + w * .1, y + h * .06, w * .3, 7, '#59686a')
            + disc(0, y + h * .58, r, STEEL) + disc(0, y + h * .58, r * .78, '#1f3c40') + path(f'M{-r * .7:g} {y + h * .6:g}q{r * .35:g} {-r * .5:g} {r * .7:g} {-r * .1:g}t{r * .7:g} 0a{r * .76:g} {r * .76:g} 0 0 1 {-r * 1.4:g} 0z', t.cloth))


def microwave(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return slab(x, y, w, h, '#b9c6c4', 5) + pane(x + 8, y + 9, w * .64, h - 18, '#59686a', '#1f2b2e', False, 5) + box(x + w * .78, y + h * .2, w * .14, h * .14, '#5d8a6a') + ''.join(disc(x + w * .85, y + h * (.5 + i * .18), 4, DARK) for i in range(3))


def coffee_machine(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return (slab(x, y, w * .42, h, '#39494a', 5) + slab(x, y, w, h * .3, '#4b6260', 5) + slab(x, y + h * .9, w, h * .1, '#39494a', 3)
            + slab(x + w * .48, y + h * .44, w * .4, h * .44, '#6f8f8c', 6) + box(x + w * .5, y + h * .6, w * .36, h * .26, '#3b2620', 4) + disc(x + w * .8, y + h * .14, 5, t.accent))


def toaster(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return slab(x + w * .2, y, w * .24, h * .4, '#c9985a', 5) + slab(x + w * .54, y + 4, w * .24, h * .4, '#b98648', 5) + slab(x, y + h * .26, w, h * .74, '#b9c6c4', 10) + box(x + w - 12, y + h * .5, 9, 14, DARK, 3)


def pots(w, h, t, luck, used=False):
    """Pans hanging from a rail."""
    x, y = -w / 2, -h / 2
    out = box(x, y, w, 7, STEEL, 3)
    n = max(2, round(w / 60))
    for i in range(n):
        cx, r = x + (i + .5) * w / n, min(w / n * .42, h * .28) * luck.uniform(.8, 1)
        colour = luck.choice(('#59686a', '#8a4b3c', '#7d8f8c'))
        out += box(cx - 3, y + 4, 6, h - 2 * r - 6, tone(colour, .7)) + disc(cx, y + h - r, r, colour) + disc(cx, y + h - r, r * .72, tone(colour, .75))
    return out


def utensils(w, h, t, luck, used=False):
    """Spoons and ladles in a crock."""
    x, y = -w / 2, h / 2
    out = ''
    for i, top in enumerate(('spoon', 'fork', 'turner', 'spoon')):
        a = -18 + i * 12
        colour = luck.choice((STEEL, '#c9985a', '#b9c6c4'))
        head = oval(0, -h * .9, w * .1, h * .09, colour) if top == 'spoon' else box(-w * .08, -h * .96, w * .16, h * .15, colour, 3)
        out += f'<g transform="translate({x + w * (.35 + i * .1):g},{y - h * .1:g}) rotate({a})">{box(-3, -h * .85, 6, h * .7, colour, 3)}{head}</g>'
    return out + slab(x + w * .22, y - h * .45, w * .56, h * .45, t.accent, 6)


def dishes(w, h, t, luck, used=False):
    """A stack of plates, cups beside it."""
    x, y = -w / 2, h / 2
    n = max(3, int(h * .8 / 9))
    out = ''.join(slab(x + w * .04 + luck.uniform(0, 5), y - (i + 1) * 9, w * .5, 7, (CHINA, '#afc4c1')[i % 2], 3) for i in range(n))
    for i in range(max(1, int(h / 60))):
        out += slab(x + w * .64, y - 26 - i * 28, w * .24, 25, (t.accent, t.cloth)[i % 2], 5) + f'<circle cx="{x + w * .9:g}" cy="{y - 14 - i * 28:g}" r="7" fill="none" stroke="{(t.accent, t.cloth)[i % 2]}" stroke-width="4"/>'
    return out


def drying_rack(w, h, t, luck, used=False):
    """Plates standing in a rack."""
    x, y = -w / 2, h / 2
    out = ''.join(oval(x + w * (.15 + i * .14), y - h * .5, w * .06, h * .42, (CHINA, '#afc4c1')[i % 2]) for i in range(6))
    return out + box(x, y - h * .28, w, 6, STEEL, 3) + box(x, y - 8, w, 8, STEEL, 3) + ''.join(box(x + i * w / 7, y - h * .28, 4, h * .28, STEEL) for i in range(1, 8))


def clothes_rack(w, h, t, luck, used=False):
    """Washing on a folding rack."""
    x, y = -w / 2, -h / 2
    out = stroke(f'M{x + w * .12:g} {y + h:g}L{x + w * .8:g} {y + h * .1:g}M{x + w * .88:g} {y + h:g}L{x + w * .2:g} {y + h * .1:g}', STEEL, 7) + box(x, y + h * .08, w, 7, STEEL, 3)
    left = x + w * .04
    while left < x + w * .86:
        wide = w * luck.uniform(.13, .22)
        out += cloth(left, y + h * .1, wide, h * luck.uniform(.3, .55), luck.choice((t.cloth, t.accent, t.pale, '#5d3a55')), 2)
        left += wide + 6
    return out


def colander(w, h, t, luck, used=False):
    return path(f'M{-w / 2:g} {-h * .3:g}H{w / 2:g}Q{w * .4:g} {h / 2:g} 0 {h / 2:g}T{-w / 2:g} {-h * .3:g}', '#b9c6c4') + path(f'M{w * .1:g} {-h * .3:g}H{w / 2:g}Q{w * .4:g} {h / 2:g} 0 {h / 2:g}z', '#8c9c9a') \
        + ''.join(disc(-w * .3 + i * w * .12, h * (.02 + (i % 2) * .16), 4, '#59686a') for i in range(6)) + box(-w * .56, -h * .36, w * 1.12, 9, STEEL, 4)


def jars(w, h, t, luck, used=False, n=0, empty=None):
    n = n or max(2, round(w / 44))
    return ''.join(jar(-w / 2 + (i + .5) * w / n, h / 2, w / n * .84, h * luck.uniform(.66, 1), '#6f9a94', luck.choice((BRASS, STEEL, '#8a4b3c')), None if i == empty else luck.choice(('#8a4b3c', '#7a8a4a', '#c9a25a', '#c2cfcf'))) for i in range(n))


def rebeccas_jars(w, h, t, luck, used=False):
    """The fourth one is for spare time."""
    return jars(w, h, t, luck, used, 4, 3)


def spices(w, h, t, luck, used=False):
    if used:
        return slab(-w / 2, h * .34, w, h * .16, t.wood) + jar(-w * .3, h * .34, w * .16, h * .5, '#6f9a94', BRASS) + f'<g transform="translate({w * .2:g},{h * .25:g}) rotate(84)">{jar(0, 0, w * .16, h * .5, "#6f9a94", BRASS, "#8a4b3c")}</g>'
    return slab(-w / 2, h * .34, w, h * .16, t.wood) + f'<g transform="translate(0,{-h * .1:g})">{jars(w * .94, h * .88, t, luck)}</g>'


def bottles(w, h, t, luck, used=False, labelled=True):
    n = max(2, round(w / 30))
    return ''.join(bottle(-w / 2 + (i + .5) * w / n, h / 2, w / n * .72, h * luck.uniform(.68, 1), luck.choice(('#4d7a58', '#8a4b3c', '#c9985a', '#56837a', '#5d3a55')), labelled) for i in range(n))


def paper_towels(w, h, t, luck, used=False):
    return slab(-w * .5, h * .42, w, h * .08, t.wood, 3) + box(-4, -h / 2, 8, h * .95, t.wood) + slab(-w * .36, -h * .38, w * .72, h * .8, '#f4f8f7', 5)


def water_heater(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return stroke(f'M{x + w * .3:g} {y + h * .8:g}v{h * .2:g}M{x + w * .7:g} {y + h * .8:g}v{h * .2:g}', '#a9683f', 7) + slab(x, y, w, h * .86, CHINA, 18) + disc(0, y + h * .62, 11, '#59686a') + box(-1, y + h * .56, 3, 9, t.accent)


def box_of_things(w, h, t, luck, used=False):
    """A cardboard box, its lid half open."""
    x, y = -w / 2, -h / 2
    return (poly([(x, y + h * .24), (x - w * .1, y + h * .06), (x + w * .4, y + h * .02), (x + w * .5, y + h * .24)], '#c9985a') + poly([(x + w * .5, y + h * .24), (x + w * .62, y), (x + w * 1.08, y + h * .08), (x + w, y + h * .24)], '#a9784a')
            + slab(x, y + h * .22, w, h * .78, '#b98a52') + box(x + w * .42, y + h * .22, w * .12, h * .5, '#d6b27c'))


# --- bathrooms -----------------------------------------------------------------------------------------------------

def toilet(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return (slab(x + w * .04, y, w * .42, h * .46, CHINA, 7) + slab(x, y, w * .5, h * .09, '#f4f8f7', 4) + disc(x + w * .25, y + h * .18, 6, STEEL)
            + path(f'M{x + w * .1:g} {y + h * .5:g}H{x + w:g}Q{x + w * .95:g} {y + h * .78:g} {x + w * .68:g} {y + h * .82:g}V{y + h:g}H{x + w * .2:g}V{y + h * .8:g}z', CHINA)
            + poly([(x + w * .66, y + h * .5), (x + w, y + h * .5), (x + w * .9, y + h * .74), (x + w * .68, y + h * .82), (x + w * .68, y + h), (x + w * .5, y + h)], tone(CHINA, .8))
            + slab(x + w * .06, y + h * .44, w * .96, h * .09, t.accent, 6))


def basin(w, h, t, luck, used=False):
    """A wash basin on its foot, with a mirror's worth of tap."""
    x, y = -w / 2, -h / 2
    return (stroke(f'M0 {y + h * .24:g}v{-h * .14:g}q0 {-h * .08:g} {w * .1:g} {-h * .08:g}t{w * .1:g} {h * .08:g}', '#8c9c9a', 8) + slab(-w * .13, y + h * .4, w * .26, h * .6, tone(CHINA, .9), 4)
            + path(f'M{x:g} {y + h * .24:g}H{x + w:g}Q{x + w * .9:g} {y + h * .52:g} 0 {y + h * .52:g}T{x:g} {y + h * .24:g}', CHINA)
            + path(f'M{w * .14:g} {y + h * .24:g}H{x + w:g}Q{x + w * .9:g} {y + h * .52:g} 0 {y + h * .52:g}z', tone(CHINA, .8)) + slab(x - 5, y + h * .2, w + 10, h * .07, '#f4f8f7', 5))


def shower(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    return (slab(x, y + h * .94, w, h * .06, CHINA, 4) + box(x, y, w, h * .94, '#2f4f52') + stroke(f'M{x + w * .2:g} {y + h * .6:g}V{y + h * .1:g}h{w * .24:g}v{h * .03:g}', '#b9c6c4', 7)
            + slab(x + w * .32, y + h * .13, w * .24, h * .03, '#b9c6c4', 4) + cloth(x + w * .52, y + h * .03, w * .46, h * .88, t.cloth, 4) + box(x - 5, y, w + 10, 9, STEEL, 4))


def lift(w, h, t, luck, used=False):
    """A seat that helps into the bath."""
    x, y = -w / 2, -h / 2
    return (slab(x, y + h * .55, w, h * .45, CHINA, 18) + box(x - 4, y + h * .52, w + 8, 13, '#f4f8f7', 6) + slab(x + w * .66, y, 14, h * .62, STEEL, 4)
            + slab(x + w * .3, y + h * .36, w * .42, 15, t.accent, 6) + slab(x + w * .6, y + h * .05, 16, h * .34, t.accent, 6))


def towel(w, h, t, luck, used=False):
    return box(-w / 2, -h / 2, w, 8, STEEL, 4) + cloth(-w * .38, -h / 2 + 4, w * .76, h * .92, t.cloth, 3) + box(-w * .38, h * .22, w * .76, 10, t.pale)


def toothbrushes(w, h, t, luck, used=False):
    out = ''.join(f'<g transform="rotate({a})">{box(-3, -h * .5, 6, h * .7, c, 3)}{box(-3, -h * .5, 10, 12, "#f4f8f7", 2)}</g>' for a, c in ((-16, '#c2573c'), (4, '#4d7a78'), (20, '#c9a25a')))
    return out + slab(-w * .26, h * .02, w * .52, h * .48, t.pale, 7)


def cosmetics(w, h, t, luck, used=False):
    """Small bottles and tubes on a board."""
    x, y = -w / 2, h / 2
    out, left = slab(x, y - 8, w, 8, t.wood, 2), x + 6
    while left < x + w - 18:
        wide, tall = luck.uniform(13, 24), h * luck.uniform(.4, .95) - 8
        colour = luck.choice((t.accent, t.cloth, '#f4f8f7', '#c98a86', '#5d3a55'))
        out += slab(left, y - 8 - tall * .8, wide, tall * .8, colour, 5) + box(left + wide * .25, y - 8 - tall, wide * .5, tall * .22, STEEL, 2)
        left += wide + 5
    return out


def soap(w, h, t, luck, used=False):
    return slab(-w * .34, -h * .5, w * .3, h * .9, t.accent, 7) + stroke(f'M{-w * .19:g} {-h * .5:g}v{-h * .06:g}h{w * .16:g}', STEEL, 5) + slab(w * .06, h * .12, w * .4, h * .26, '#f4d9d2', 9) + slab(-w / 2, h * .4, w, h * .1, CHINA, 4)


def hairdryer(w, h, t, luck, used=False):
    return stroke(f'M{-w * .06:g} {h * .2:g}q{-w * .1:g} {h * .4:g} {w * .3:g} {h * .26:g}', DARK, 5) + slab(-w * .18, -h * .1, w * .2, h * .5, tone(t.accent, .8), 7) + slab(-w * .4, -h * .42, w * .66, h * .4, t.accent, h * .18) + slab(w * .2, -h * .36, w * .26, h * .28, DARK, 3)
