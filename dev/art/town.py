"""The street from end to end. Every house has its place around its door; what can be looked at, doors included, stands
where the street's map has it. Pieces of the street are cut out of this one long picture."""
import math
from functools import cache

import things
import things_small as s
import ways
from forms import BRASS, CHINA, DARK, STEEL, bottle, cloth, dice, jar, leaf, poly, pot, slab, stroke
from inside import BESIDE, room_map, thing_sizes
from outside import (KERB, TOP, broad_tree, chimney, fence, gable, glow, hedge, lamp_post, pine, pines, porch, ridge, shade, sky, slope, steps, tape, walls,
                     window)
from svg import INK, LAMP, PALE, at, box, disc, mix, oval, path, tone, words

BOTTOM, PIECE = 930, 1280                         # the band that houses fill ends there; how long a piece of it is


# --- houses, from left to right; x is the middle of the door -------------------------------------------------------

def family(x, name):
    """Who lives here, on the porch: people are sent to them by name."""
    w = 40 + 17 * len(name)
    return slab(x - w / 2, KERB - 380, w, 40, '#e7dcc0', 4) + words(x, KERB - 348, name, 34, INK)


def planks(x, y, w, h):
    """A window that has been nailed up."""
    return ''.join(at(x + w / 2, y + h * u, slab(-w / 2 - 20, -12, w + 40, 24, wood, 2) + disc(-w / 2 - 8, 0, 3.5, DARK) + disc(w / 2 + 8, 0, 3.5, DARK), turn)
                   for u, turn, wood in ((.24, 5, '#8a6a4a'), (.52, -7, '#7a5a3f'), (.82, 3, '#8a6a4a')))


def suco(x):
    """Three boys live here: broad, warm, never quite tidy."""
    a, w, t = x - 470, 940, KERB - 420
    out = hedge(a - 330, a - 10, high=84) + walls(a, w, 420, '#6a5a38') + slope(a, w, t, 210, '#3f3426') + chimney(a + 730, t - 130, 96)
    out += gable(a + 120, 260, t - 10, 150, '#4a3d2c', 14) + poly([(a + 130, t), (a + 250, t - 128), (a + 370, t)], '#75643f') + window(a + 214, t - 84, 72, 70, curtain='#4d7a78')
    for i, (u, lit) in enumerate(((60, 1), (270, 0), (600, 1), (790, 1))):
        out += window(a + u, t + 44, 92, 108, lit, '#2f2519', ('#4d7a78', None, '#c2573c', '#c9853f')[i])
    out += window(a + 70, t + 236, 150, 112, True, '#2f2519', '#4d7a78') + window(a + 700, t + 236, 150, 112, False, '#2f2519')
    return out + porch(x, 280, KERB - 338, '#4a3d2c', '#7a6238') + family(x, 'SUCO') + steps(x, 250) + slab(a + 610, KERB - 92, 62, 92, '#39494a', 6) + disc(a + 560, KERB - 18, 18, '#c2573c')


def cade(x):
    """Tall and narrow, with a tower; all of it purple, on purpose."""
    a, w, t = x - 290, 580, KERB - 470
    out = fence(a - 240, a - 8, high=120, colour='#4d3f5a') + fence(a + w + 8, a + w + 260, high=120, colour='#4d3f5a') + walls(a, w, 470, '#584668', 30) + gable(a, w, t, 190, '#2f2638')
    out += walls(a + w - 190, 190, 560, '#63507a', 30) + poly([(a + w - 212, KERB - 556), (a + w - 95, KERB - 716), (a + w + 22, KERB - 556)], '#35294a') + poly([(a + w - 95, KERB - 716), (a + w + 22, KERB - 556), (a + w - 70, KERB - 556)], '#281f38') + disc(a + w - 95, KERB - 722, 9, BRASS)
    out += window(a + w - 136, KERB - 520, 82, 116, True, '#241c30', '#8a6fae') + window(a + w - 136, KERB - 320, 82, 120, True, '#241c30', '#8a6fae') + window(a + 70, t + 50, 84, 118, False, '#241c30') + window(a + 232, t + 50, 84, 118, True, '#241c30', '#c9a25a')
    out += disc(a + 244, t - 62, 40, '#241c30') + disc(a + 244, t - 62, 31, '#f3c77a') + box(a + 241, t - 94, 6, 64, '#241c30') + box(a + 212, t - 65, 64, 6, '#241c30') + window(a + 56, KERB - 240, 92, 120, True, '#241c30', '#8a6fae')
    return out + porch(x, 260, KERB - 338, '#35294a', '#7a5a9a') + family(x, 'CADE') + steps(x, 230) + slab(a - 262, KERB - 150, 26, 150, '#4d3f5a', 3)


def bar(x):
    """In the Rocks: stone, low, and lit by its own name."""
    a, w, t = x - 400, 800, KERB - 300
    luck, out = dice('bar wall'), pines(a - 120, a + w + 140, KERB - 140, 150, 280, '#1b3330', 70, 5) + box(a, t, w, 300, '#4a4a44')
    for row in range(8):
        left = a + (row % 2) * 34 - 40
        while left < a + w:
            wide = luck.uniform(56, 100)
            l, r = max(a, left + 3), min(a + w, left + wide - 3)
            if r > l:
                out += box(l, t + row * 38 + 3, r - l, 32, mix('#55554d', '#3f4442', luck.random()), 7)
            left += wide
    out += poly([(a + w * .78, t), (a + w, t), (a + w, KERB), (a + w * .75, KERB)], '#000000', 'opacity=".22"') + slope(a, w, t, 96, '#2f2624', 34, 40) + chimney(a + 90, t - 40, 84)
    out += window(a + 70, t + 116, 170, 100, True, '#241a17', None) + window(a + 560, t + 116, 170, 100, True, '#241a17', None)
    out += ''.join(bottle(a + 592 + i * 26, t + 216, 15, 56 + (i % 3) * 8, ('#4d7a58', '#8a4b3c', '#56837a')[i % 3], labelled=False) for i in range(5))
    out += slab(x - 215, t - 104, 430, 92, '#1f1513', 10, cut=.97) + sign_of_the_bar(x, t - 58, 1) + steps(x, 230)
    return out + poly([(x + 120, KERB), (x + 136, KERB - 62), (x + 270, KERB - 62), (x + 286, KERB)], '#4d342a') + poly([(x + 204, KERB - 62), (x + 270, KERB - 62), (x + 286, KERB), (x + 208, KERB)], '#3b2720')


def sign_of_the_bar(x, y, lit):
    """Its neon letters; lit 0 to 1."""
    dark = words(x, y + 24, 'IN THE ROCKS', 84, 'none', extra='stroke="#5a3a30" stroke-width="4"')
    if not lit:
        return dark
    return glow(x, y, 290, '#e7903c', .5 * lit) + words(x, y + 24, 'IN THE ROCKS', 84, 'none', extra=f'stroke="#e7903c" stroke-width="10" opacity="{.35 * lit:.2f}"') + words(x, y + 24, 'IN THE ROCKS', 84, 'none', extra=f'stroke="{mix("#8a5a3a", "#f7dca0", lit)}" stroke-width="4"')


def hostel(x):
    """The biggest house in town, a lodge for walkers who used to come."""
    a, w, t = x - 380, 1330, KERB - 500
    out = walls(a, w, 500, '#4f564a', 28, cut=.8) + slope(a, w, t, 170, '#2c3330', 40, 130) + chimney(a + 180, t - 110, 90) + chimney(a + 1060, t - 120, 80, False)
    for i in range(7):
        out += window(a + 64 + i * 182, t + 48, 88, 104, i != 3, '#232b26', ('#c9853f', '#5f7d7a')[i % 2])
    out += slab(a - 14, t + 196, w + 28, 16, '#6a6f5a', 3) + ''.join(box(a + 8 + i * 44, t + 152, 7, 46, '#7a7a5f') for i in range(31)) + slab(a - 4, t + 146, w + 8, 10, '#8a8a6a', 4)
    for i, u in enumerate((70, 560, 770, 980, 1170)):
        out += window(a + u, t + 268, 108, 122, i != 4, '#232b26', '#c9853f')
    return out + porch(x, 290, KERB - 338, '#3a443c', '#8a8a6a') + steps(x, 260, n=2) + slab(a + 468, KERB - 70, 190, 14, '#8a6f4a', 3) + slab(a + 480, KERB - 56, 12, 56, '#6a5438') + slab(a + 634, KERB - 56, 12, 56, '#6a5438')


def lanterns_on_sill(x, y, w, h):
    """She turned jam jars into lanterns. They are still burning."""
    row = ''.join(jar(x + w * u, y + h - 4, 22, tall, '#c9a25a', '#5a4a34', '#fff2cf') + disc(x + w * u, y + h - 4 - tall * .3, 5, '#ffffff')
                  for u, tall in ((.2, 34), (.44, 42), (.78, 30)))
    return row + box(x, y + h - 5, w, 5, '#182626')


def crimescene(x):
    """Rebecca's house. One window upstairs is lit, and there is tape."""
    a, w, t = x - 330, 640, KERB - 440
    out = fence(a - 150, a - 10, high=104) + walls(a, w, 440, '#3f5c5f') + gable(a, w, t, 230, '#23353a') + chimney(a + 90, t - 70, 110, False)
    out += window(a + 250, t - 108, 100, 104, True, '#182626', '#8a3444') + window(a + 70, t + 50, 112, 122, True, '#182626', None) + window(a + 440, t + 50, 112, 122, False, '#182626')
    out += lanterns_on_sill(a + 70, t + 50, 112, 122)
    out += window(a + 60, KERB - 232, 130, 112, False, '#182626') + window(a + 476, KERB - 232, 120, 112, True, '#182626', '#8a3444')
    return out + porch(x, 250, KERB - 338, '#23353a', '#8fb0ab') + steps(x, 230) + tape(a - 40, x - 130, KERB - 96) + tape(x + 130, a + w + 40, KERB - 96)


def garden(x):
    """Rebecca's garden, over its wall."""
    out = hedge(x - 260, x + 260, high=190, colour='#1b332e') + broad_tree(x + 190, KERB - 40, 330) + broad_tree(x - 210, KERB - 30, 260, '#1f3a34')
    out += slab(x - 290, KERB - 120, 190, 120, '#5a625c', 3) + slab(x + 102, KERB - 120, 190, 120, '#4d5550', 3) + box(x - 296, KERB - 132, 202, 15, '#6f7a72', 3) + box(x + 96, KERB - 132, 202, 15, '#6f7a72', 3)
    arch = f'<path d="M{x - 92} {KERB - 190}V{KERB - 250}a92 80 0 0 1 184 0V{KERB - 190}" fill="none" stroke="#39494a" stroke-width="14"/>'
    luck = dice('rose arch')
    return out + arch + ''.join(leaf(x + 92 * u, KERB - 250 - 70 * (1 - u * u) ** .5 + luck.uniform(-8, 8), luck.uniform(0, 360), 24, 9, luck.choice(('#35604f', '#2f5547'))) for u in [i / 16 - 1 for i in range(33)]) \
        + ''.join(disc(x + 92 * u, KERB - 252 - 76 * (1 - u * u) ** .5, 8, '#b8485a') for u in (-.9, -.6, -.2, .15, .5, .85))


def giftshop(x):
    """All that the town has to sell."""
    a, w, t = x - 270, 860, KERB - 330
    out = walls(a, w, 330, '#7a4630', 28, cut=.86) + slope(a, w, t, 190, '#4a2a22', 34, 80)
    out += chimney(a + 690, t - 120, 84)
    awning = ''.join(poly([(a + 20 + i * 41, KERB - 246), (a + 61 + i * 41, KERB - 246), (a + 56 + i * 41, KERB - 210), (a + 15 + i * 41, KERB - 210)], ('#c2573c', '#f3e7c4')[i % 2]) for i in range(20))
    return out + at(0, -30, awning) + steps(x, 220)


def plaza(x):
    """Where the giant stands, and where coaches used to turn."""
    out = hedge(x - 560, x - 330, high=70) + hedge(x + 330, x + 560, high=70) + broad_tree(x - 480, KERB - 20, 380, '#20393a') + broad_tree(x + 470, KERB - 20, 350, '#24413a')
    return out + slab(x - 300, KERB - 22, 600, 26, '#59686a', 5) + slab(x - 270, KERB - 38, 540, 18, '#6b7a78', 4) + glow(x, KERB - 330, 420, '#afc4c1', .22)


def sean(x):
    """New money: concrete, glass and a light nobody turns off."""
    a, w, t = x - 330, 1000, KERB - 400
    out = slab(a, KERB - 300, w, 300, '#59686f', cut=.82) + slab(a + 260, t - 40, 640, 190, '#39494f', cut=.8) + slab(a + 236, t - 58, 688, 22, '#232d31') + slab(a - 20, KERB - 316, w + 40, 20, '#2c383d')
    out += window(a + 300, t - 4, 330, 112, True, '#1a2326', None, False) + ''.join(box(a + 300 + i * 82, t - 4, 5, 112, '#1a2326') for i in range(1, 4)) + window(a + 700, t - 4, 150, 112, False, '#1a2326', bars=False)
    out += window(a + 470, KERB - 262, 430, 200, True, '#1a2326', None, False) + ''.join(box(a + 470 + i * 143, KERB - 262, 6, 200, '#1a2326') for i in (1, 2)) + path(f'M{a + 520} {KERB - 62}v-70q0 -26 26 -26h100q26 0 26 26v70z', '#b8642f') + box(a + 760, KERB - 150, 90, 6, '#39494f') + slab(a + 770, KERB - 210, 70, 60, '#39494f', 3)
    out += window(a + 40, KERB - 250, 110, 130, False, '#1a2326', bars=False) + ''.join(slab(a + 180 + i * 16, KERB - 300, 8, 300, '#a9683f') for i in range(4))
    return out + steps(x, 300, n=1, colour='#6b7a80') + slab(x - 170, KERB - 340, 340, 14, '#232d31') + slab(a + w + 30, KERB - 130, 210, 130, '#47565c', 2) + slab(a + w + 110, KERB - 100, 60, 6, '#f7dca0', 2)


def woods(x):
    """The trees come down to the road and leave one gap."""
    out = pines(x - 480, x - 150, KERB, 360, 640, '#15292a', 66, 21) + pines(x + 170, x + 560, KERB, 340, 620, '#15292a', 66, 22) + pines(x - 200, x + 200, KERB - 70, 220, 340, '#1f3a3a', 60, 23)
    return out + path(f'M{x - 130} {KERB + 20}Q{x - 40} {KERB - 70} {x - 24} {KERB - 150}H{x + 30}Q{x + 50} {KERB - 60} {x + 140} {KERB + 20}z', '#39504d')


def caravan(x):
    a, w = x - 190, 620
    out = pines(a - 60, a + w + 240, KERB - 60, 240, 420, '#182e2e', 80, 31) + stroke(f'M{a + w + 4} {KERB - 34}h84', '#39494a', 12)
    out += slab(a, KERB - 380, w, 326, '#c9c2a8', 54, cut=.8) + box(a + 4, KERB - 196, w - 8, 44, '#c9783c') + box(a + 4, KERB - 144, w - 8, 10, '#4d9a9a')
    out += window(a + 320, KERB - 322, 190, 100, True, '#59686a', '#4d9a9a', False) + disc(a + 150, KERB - 40, 45, '#101617') + disc(a + 150, KERB - 40, 24, STEEL) + disc(a + 470, KERB - 40, 45, '#101617') + disc(a + 470, KERB - 40, 24, STEEL)
    out += poly([(x + 70, KERB - 344), (x + 420, KERB - 344), (x + 470, KERB - 290), (x + 110, KERB - 290)], '#b8642f') + box(x + 462, KERB - 290, 6, 290, '#7d8f8c') + box(x + 112, KERB - 290, 6, 290, '#7d8f8c')
    bulbs = ''.join(disc(x + 120 + i * 42, KERB - 278 + (i % 2) * 6, 6, '#fff2cf') + glow(x + 120 + i * 42, KERB - 276, 34, '#f3c77a', .5) for i in range(9))
    return out + bulbs + slab(a + 500, KERB - 372, 60, 20, '#8c9c9a', 4)


def goodman(x):
    """Kept up for sixty years, with a ramp since last spring. All windows are nailed up but one."""
    a, w, t = x - 360, 800, KERB - 340
    out = fence(a - 700, a - 20, high=86, colour='#8a7a66') + walls(a + w - 10, 250, 210, '#6a4e3f') + poly([(a + w - 20, KERB - 250), (a + w + 268, KERB - 200), (a + w + 268, KERB - 186), (a + w - 20, KERB - 206)], '#3f2c25') + window(a + w + 90, KERB - 150, 84, 76, False, '#33231d') + walls(a, w, 340, '#7a5a48') + gable(a, w, t, 290, '#4a342c') + chimney(a + 560, t - 110, 170)
    out += window(a + 340, t - 150, 120, 110, True, '#33231d', '#7a8a5a') + window(a + 60, t + 76, 140, 120, True, '#33231d', '#7a8a5a') + window(a + 560, t + 76, 150, 120, True, '#33231d', '#b07a6a')
    out += ''.join(slab(px, t + 212, 164, 20, '#5b3628', 3) + ''.join(disc(px + 14 + i * 17, t + 206, 8, ('#c98a86', '#e7c89a', '#5d8a6a')[i % 3]) for i in range(9)) for px in (a + 48, a + 553))
    out += poly([(x + 110, KERB - 26), (x + 330, KERB), (x + 110, KERB)], '#8c9c9a') + stroke(f'M{x + 114} {KERB - 96}L{x + 330} {KERB - 72}M{x + 130} {KERB - 94}V{KERB - 26}M{x + 318} {KERB - 72}V{KERB}', STEEL, 6)
    out += planks(a + 340, t - 150, 120, 110) + planks(a + 560, t + 76, 150, 120) + planks(a + w + 90, KERB - 150, 84, 76)
    return out + porch(x, 250, KERB - 334, '#4a342c', '#c9bfa6') + family(x, 'GOODMAN') + steps(x, 230, n=2, colour='#6b5a4f')


def landing(x):
    """An empty plot: two benches, the map of the valley, and nobody."""
    return broad_tree(x - 420, KERB, 420, '#1f3a3a') + broad_tree(x + 380, KERB, 380, '#24413a') + hedge(x - 700, x + 640, high=64) + slab(x - 96, KERB - 250, 200, 150, '#6d4a38', 4) + at(x + 4, KERB - 175, s.wall_map(172, 122, things.tones['gs'], dice(0))) \
        + slab(x - 82, KERB - 100, 12, 100, '#5a3d2e') + slab(x + 78, KERB - 100, 12, 100, '#4a3226') + slab(x - 320, KERB - 62, 170, 12, '#7a5a44', 3) + slab(x - 310, KERB - 108, 150, 12, '#7a5a44', 3) + slab(x - 300, KERB - 62, 10, 62, '#39494a') + slab(x - 180, KERB - 62, 10, 62, '#39494a')


def stop(x):
    """The bus stop. The last bus has left."""
    return hedge(x - 480, x + 420, high=78) + broad_tree(x - 330, KERB, 400, '#20393a') + slab(x - 170, KERB - 270, 340, 18, '#2c383d', 3) + slab(x - 160, KERB - 254, 12, 254, '#39494f') + slab(x + 148, KERB - 254, 12, 254, '#2c383d') + box(x - 148, KERB - 236, 296, 150, '#4d7a78', extra='opacity=".35"') \
        + poly([(x - 60, KERB - 236), (x + 10, KERB - 236), (x - 60, KERB - 86), (x - 130, KERB - 86)], '#afc4c1', 'opacity=".2"') + slab(x - 110, KERB - 62, 220, 13, '#7a5a44', 3) + slab(x - 96, KERB - 50, 10, 50, '#39494a') + slab(x + 86, KERB - 50, 10, 50, '#39494a') \
        + box(x - 234, KERB - 250, 8, 250, STEEL) + disc(x - 230, KERB - 262, 32, '#c9a25a') + words(x - 230, KERB - 249, 'BUS', 32, INK)


def playground(x):
    """A swing that moves when nobody sits on it."""
    out = hedge(x - 520, x + 760, high=70) + broad_tree(x - 300, KERB, 420, '#20393a') + broad_tree(x + 620, KERB - 6, 330, '#24413a')
    a = x + 250
    return out + stroke(f'M{a - 130} {KERB}l44 -270h172l44 270M{a - 86} {KERB - 270}l-20 270M{a + 86} {KERB - 270}l20 270', '#5b6b8a', 11) + stroke(f'M{a - 26} {KERB - 268}l26 196M{a + 30} {KERB - 268}l26 190', '#8c9c9a', 4) + f'<g transform="translate({a + 28},{KERB - 74}) rotate(-4)">{slab(-34, 0, 68, 10, "#a8453c", 3)}</g>'


def grove(x, wide=700, seed=0):
    """Trees between one house and the next."""
    luck, out = dice('grove', x), pines(x - wide / 2, x + wide / 2, KERB - 40, 190, 330, '#1d3737', 78, x)
    for i in range(max(1, round(wide / 330))):
        out += broad_tree(x - wide / 2 + (i + .5) * wide / max(1, round(wide / 330)) + luck.uniform(-40, 40), KERB, luck.uniform(300, 430), luck.choice(('#20393a', '#24413a', '#1f3a34')))
    return out + hedge(x - wide / 2, x + wide / 2, high=58)


def west(x):
    """The way out of the valley: a tunnel, shut at night."""
    top = [(x - 1300, 360), (x - 1080, 286), (x - 860, 250), (x - 640, 322), (x - 420, 268), (x - 180, 336), (x - 40, 300), (x + 120, 430), (x + 230, 520), (x + 300, 690), (x + 390, KERB)]
    out = poly([(x - 1300, KERB), *top], '#2a3f43')
    for (ax, ay), (bx, by) in zip(top, top[1:]):                  # the flanks that look away from the moon, and the broken edges below
        if by > ay:
            out += poly([(px, min(py, KERB)) for px, py in ((ax, ay), (bx, by), (bx - 30, by + 150), (ax + 10, ay + 210), (ax - 46, ay + 96))], '#203236')
        else:
            out += poly([(bx, by), (bx - 60, by + 120), (ax + 30, ay + 70), (ax, ay)], '#35494d')
    out += poly([(x + 120, 430), (x + 230, 520), (x + 300, 690), (x + 390, KERB), (x + 120, KERB), (x + 170, 640)], '#1c2c30')
    out += stroke(f'M{x - 560} 470l60 46l-18 70M{x - 330} 420l-40 66l30 54M{x - 700} 620l70 30M{x + 60} 560l-30 60', '#1c2c30', 5)
    out += path(f'M{x - 262} {KERB}V{KERB - 190}a182 182 0 0 1 364 0V{KERB}z', '#4b5a5a')
    for i in range(11):                                            # its stones
        d, e = math.radians(180 + i * 180 / 11), math.radians(180 + (i + 1) * 180 / 11 - 2)
        ring = [(x - 80 + r * math.cos(t), KERB - 190 + r * math.sin(t)) for r, t in ((138, d), (182 if i != 5 else 198, d), (182 if i != 5 else 198, e), (138, e))]
        out += poly(ring, ('#6b7a78', '#5f6e6d')[i % 2] if i < 7 else ('#56655f', '#4b5a5a')[i % 2])
    out += path(f'M{x - 216} {KERB}V{KERB - 186}a136 136 0 0 1 272 0V{KERB}z', '#0b1113') + path(f'M{x - 60} {KERB}V{KERB - 320}a136 136 0 0 1 116 134V{KERB}z', '#101a1d')
    out += slab(x - 92, KERB - 432, 24, 34, '#23282b', 4) + disc(x - 80, KERB - 412, 8, '#f3c77a') + glow(x - 80, KERB - 412, 150, '#f3c77a', .5)
    return out + ''.join(slab(x - 206 + i * 52, KERB - 120, 12, 120, '#7d8f8c') for i in range(6)) + slab(x - 216, KERB - 84, 272, 15, '#a8453c', 3) + slab(x - 216, KERB - 46, 272, 15, '#f4f0e2', 3) + pines(x + 150, x + 780, KERB, 220, 430, '#182e2e', 76, 42)


def east(x):
    return pines(x - 640, x + 1400, KERB, 280, 560, '#152a2b', 62, 51)


def parts():
    """Everything that stands on the street, as (left, right, picture)."""
    width, placed = room_map('room_street')
    doors = {kind: x for kind, x, y in placed if kind.endswith('_entry')}
    out = [(-800, 2000, west(640)), (23000, 26200, east(24300))]
    for kind, house, left, right in (('suco_house', suco, 900, 620), ('cade_house', cade, 620, 620), ('bar', bar, 620, 620), ('hostel', hostel, 500, 1100), ('crimescene', crimescene, 560, 480), ('garden', garden, 420, 420),
                                     ('giftshop', giftshop, 380, 720), ('sean_house', sean, 420, 1020), ('woods', woods, 560, 640), ('caravan', caravan, 380, 800), ('goodmanhouse', goodman, 1160, 620)):
        x = doors[f'obj_{kind}_entry']
        out.append((x - left, x + right, house(x)))
    out += [(3000, 4400, playground(3600)), (11050, 11700, grove(11400, 420)), (14500, 15500, grove(15060, 760)), (16700, 17500, grove(17060, 640)), (20900, 21400, grove(21180, 300)), (22900, 23200, grove(23040, 240))]
    out += [(5400, 7000, landing(6180)), (8200, 9300, stop(8760)), (14900, 17400, plaza(next(x for kind, x, y in placed if kind.endswith('street_bombo'))))]
    out.sort(key=lambda part: part[0] != doors['obj_woods_entry'] - 560)      # trees stand behind whatever is beside them
    sizes = thing_sizes()
    for kind, x, y in placed:
        if kind in ways.leads:
            out.append((x - 200, x + 200, at(x, y, ways.ways[ways.leads[kind]])))
    for kind, x, y in placed:
        if kind.startswith('obj_i_') and things.known(kind)[0] not in things.apart:
            w, h = sizes['spr_' + kind[4:]]
            below = oval(x, y + h / 2 - 2, w * .5, 10, '#000000', 'opacity=".3"') if y + h / 2 > KERB - 4 and w > 100 else ''
            out.append((x - w / 2 - 60, x + w / 2 + 60, below + at(x, y, things.draw(kind, w, h)) + (at(x, y, lights(w, h)) if kind.endswith('giftshoplamps') else '')))
    return out


def lights(w, h):
    return ''.join(glow(-w / 2 + (i + .5) * w / 7, 0, 90, '#f3c77a', .4) for i in range(7))


street = cache(parts)


def piece(left, right):
    """What stands between two places on the street."""
    return ''.join(picture for a, b, picture in street() if a < right and b > left)


def ground(a, b, wet=True):
    """Kerb and road."""
    luck = dice('road')
    out = shade('road', (0, '#2c3d40', 1), (1, '#101617', 1)) + box(a, KERB - 4, b - a, 1084 - KERB, 'url(#road)') + box(a, KERB - 4, b - a, 30, '#465a59') + box(a, KERB + 26, b - a, 6, '#1f2b2d')
    out += ''.join(box(x, KERB - 4, 3, 30, '#35474a') for x in range(int(a), int(b), 110))
    for _ in range(round((b - a) / 70)):
        wide = luck.uniform(60, 260)
        out += box(luck.uniform(a, b - wide), luck.uniform(920, 1070), wide, 3, PALE[0], extra='opacity=".09"')
    return out
