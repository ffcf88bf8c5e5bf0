"""The first minutes: logos, title, options, foreword, the opening pictures, and the night in the hotel."""
import math
import random
import re

import interface_signs as signs
import outside
from figure import pose, person, stone, walk
from interface_car import dark
from interface_faces import clip, detective_body, detective_head
from interface_signs import pine, ring
from mindwords import shine
from svg import INK, LAMP, NIGHT, PALE, RED, TITLE_FONT, at, box, disc, glow, line, mix, oval, path, polar, tone, words


def shade(name, stops, across=False):
    """A gradient: its definition; use url(#name). stops: place, colour, opacity."""
    way = 'x2="1" y2="0"' if across else 'x2="0" y2="1"'
    return f'<defs><linearGradient id="{name}" x1="0" y1="0" {way}>' + ''.join(
        f'<stop offset="{p}" stop-color="{c}" stop-opacity="{o}"/>' for p, c, o in stops) + '</linearGradient></defs>'


# ------------------------------------------------------------------------------------------------------------ the name
ADVANCE = dict(Q=.396, U=.398, O=.396, R=.402, V=.402, I=.19, N=.427)
LETTERS, GAP, CAPS = 270, 16, 189


def name_width(text='QUORVIN'):
    return sum(ADVANCE[c] * LETTERS + GAP for c in text) - GAP


def little_hat(colour, band=None):
    return (path('M-62 0Q-60 -14 -36 -16L-32 -54Q0 -66 33 -54L37 -16Q61 -14 62 0Q0 -12 -62 0z', colour)
            + path('M-36 -24Q0 -33 36 -24V-15Q0 -24 -36 -15z', band) if band else path(
                'M-62 0Q-60 -14 -36 -16L-36 -18Q0 -27 37 -18L37 -16Q61 -14 62 0Q0 -12 -62 0zM-35 -26L-32 -54Q0 -66 33 -54L36 -26Q0 -35 -35 -26z', colour))


def name(ink, eye, band=None, grown=1.0, lid=1.0):
    """The game's name; its O is an eye that opens, its Q wears the hat. Baseline at 0, middle at 0."""
    x, out = -name_width() / 2, ''
    for i, c in enumerate('QUORVIN'):
        w = ADVANCE[c] * LETTERS
        late = max(0, min(1, grown * 1.9 - abs(i - 2) * .22))
        if c == 'O':
            cx, cy, h = x + w / 2, -CAPS / 2, CAPS / 2 * max(.06, lid)
            r, iris = min(h, 40), 21 if lid > .5 else 42 * lid
            lids = (
                f'M{cx - 50} {cy}V{cy - h + r:.1f}Q{cx - 50} {cy - h:.1f} {cx} {cy - h:.1f}Q{cx + 50} {cy - h:.1f} {cx + 50} {cy - h + r:.1f}'
                f'V{cy + h - r:.1f}Q{cx + 50} {cy + h:.1f} {cx} {cy + h:.1f}Q{cx - 50} {cy + h:.1f} {cx - 50} {cy + h - r:.1f}z')
            hole = f'M{cx - 21} {cy}A21 {iris:.1f} 0 0 0 {cx + 21} {cy}A21 {iris:.1f} 0 0 0 {cx - 21} {cy}z' if lid > .12 else ''
            out += path(lids + hole, ink, 'fill-rule="evenodd"') + (disc(cx, cy, 10 * lid, eye) if lid > .3 else '')
        elif late > 0:
            half = CAPS / 2 * late + 1
            letter = words(x, 0, c, LETTERS, ink, TITLE_FONT, 'start', 'font-weight="bold"')
            tail = 26 if c == 'Q' else 0
            out += letter if late == 1 else clip(f'n{i}{int(late * 100)}',
                                                 f'M{x - 10:.0f} {-CAPS / 2 - half:.1f}H{x + w + 10:.0f}V{-CAPS / 2 + half + tail * late:.1f}H{x - 10:.0f}z', letter)
        x += w + GAP
    fall = max(0, min(1, grown * 2.6 - 1.6))
    if fall > 0:
        out += (f'<g opacity="{fall:.2f}">'
                + at(-name_width() / 2 + ADVANCE['Q'] * LETTERS / 2 - 4, -CAPS
                     + 2 - 46 * (1 - fall), little_hat(ink, band), -9, .92) + '</g>')
    return out


def opening_name(sprite, frame):
    grown = min(1, (frame + 1) // 2 / 7)                     # two frames show one picture: it is wide and always in memory
    return at(960, 246, name('#ffffff', '#ffffff', None, grown, min(1, .1 + grown * 1.25)))


def name_in_colour(sprite, frame):
    return at(960, 246, name('#ffffff', RED, RED))


def name_over_clouds(sprite, frame):
    return at(0, 95, name('#ffffff', RED, RED))


# ----------------------------------------------------------------------------------------------------------- the title
def house(x, y, w, h, colour, throw, awake=True):
    """A house of the far town: two tones, a pointed roof, a window or two, with light while people are awake."""
    out = box(x, y - h, w, h, colour) + box(x, y - h, w * .34, h, tone(colour, .75))
    out += (path(f'M{x - 10:.0f} {y - h:.0f}L{x + w / 2:.0f} {y - h - w * .55:.0f}L{x + w + 10:.0f} {y - h:.0f}z',
                 tone(colour, .62)) + path(
        f'M{x - 10:.0f} {y - h:.0f}L{x + w / 2:.0f} {y - h - w * .55:.0f}L{x + w * .36:.0f} {y - h:.0f}z', tone(colour, .45)))
    for k in range(2):
        if throw.random() < .62:
            wx = x + w * (.16 + .46 * k)
            out += ((glow(wx + w * .11, y - h * .63, w * .5, LAMP, .3) if awake else '')
                    + box(wx, y - h * .8, w * .2, h * .34, LAMP if awake else tone(colour, .7))
                    + box(wx + w * .09, y - h * .8, w * .025, h * .34, colour))
    return out


def title_town(sprite, frame):
    """The whole sky with the town at its foot; it drifts a little to the left and up, so it is larger than the view."""
    throw = random.Random(21)
    w = 2700
    out = shade('ts', ((0, '#0a1216', 1), (.55, '#1a3337', 1), (1, '#3f6a66', 1))) + box(0, 0, w, 1130, 'url(#ts)')
    out += ''.join(disc(throw.uniform(0, w), throw.uniform(0, 620), throw.uniform(1, 2.6), PALE[1],
                        f'opacity="{throw.uniform(.2, .9):.2f}"') for _ in range(150))
    out += (glow(330, 250, 420, PALE[0], .38) + disc(330, 250, 108, PALE[1]) + disc(296, 226, 20, PALE[0])
            + disc(370, 290, 13, PALE[0]) + disc(352, 196, 8, PALE[0]))
    out += outside.ridge(0, w, 850, 330, 330, '#27474b', '#7fa39f', 8) + outside.ridge(0, w, 930, 170, 230, '#1f3c40', None, 12)      # below the name, which stands before the sky
    out += shade('tf', ((0, PALE[0], 0), (.5, PALE[0], .26), (1, PALE[0], 0))) + box(0, 700, w, 260, 'url(#tf)')
    out += ''.join(pine(x, 960, throw.uniform(70, 150), '#183034') for x in range(-20, w, 44))
    x = 40
    while x < w:
        hw = throw.uniform(86, 130)
        awake = not 700 < x < 1540                           # there the menu stands, on every display
        out += house(x, 1014 + throw.uniform(-12, 10), hw, throw.uniform(84, 124), '#152a2e', throw, awake)      # its foot lies behind the ground
        x += hw + throw.uniform(24, 150)
    return out + chapel(612, 1010, '#122428') + bombo(1296, 990, '#1d383a') + path(f'M0 985Q900 950 1500 980T{w} 975V1130H0z', '#0c1518')


def chapel(x, y, colour):
    dark_ = tone(colour, .7)
    return (box(x, y - 110, 120, 110, colour) + path(f'M{x - 8} {y - 110}L{x + 64} {y - 160}L{x + 128} {y - 110}z', dark_) + box(x - 44, y - 170, 50, 170, colour) + box(x - 44, y - 170, 18, 170, dark_)
            + path(f'M{x - 50} {y - 170}L{x - 19} {y - 262}L{x + 12} {y - 170}z', dark_) + path(f'M{x - 19} {y - 262}L{x + 12} {y - 170}H{x - 14}z', colour) + line(f'M{x - 19} {y - 284}V{y - 258}M{x - 27} {y - 275}H{x - 11}', colour, 4)
            + glow(x - 19, y - 140, 50, LAMP, .4) + disc(x - 19, y - 140, 8, LAMP))


def bombo(x, y, colour):
    """The town's monster, as its statue stands over the roofs."""
    body = f'M{x - 46} {y}V{y - 66}Q{x - 74} {y - 62} {x - 68} {y - 112}Q{x - 62} {y - 156} {x - 28} {y - 160}Q{x - 24} {y - 192} {x} {y - 192}Q{x + 24} {y - 192} {x + 28} {y - 160}Q{x + 62} {y - 156} {x + 68} {y - 112}Q{x + 74} {y - 62} {x + 46} {y - 66}V{y}z'
    return path(body, colour) + clip('bt', f'M{x + 6} {y - 200}H{x + 90}V{y}H{x - 8}z', path(body, tone(colour, .74))) + disc(x - 8, y - 170, 3, PALE[0]) + disc(x + 8, y - 170, 3, PALE[0])


def title_detective(sprite, frame):
    """He rises from the lower right corner and looks over to the name."""
    inner = dark(detective_body(0, 500) + detective_head(-.62, -.5, lids=.28))
    moonlit = re.sub(r'(fill|stroke)="#[0-9a-f]{3,6}"', r'\1="#7fa39f"', inner)            # on the side of the moon
    return (glow(-302, -520, 440, RED, .34) + at(-307, -403, moonlit, 0, .9) + at(-302, -400, inner, 0, .9)
            + shade('tb', ((0, '#0c1518', 0), (1, '#0c1518', .92))) + box(-1000, -330, 1040, 340, 'url(#tb)'))


# --------------------------------------------------------------------------------------------------------- the options
def clipboard(sprite, frame):
    out = (path('M26 60L684 48L696 1046L16 1056z', '#000000', 'opacity=".4"')
           + path('M14 52L676 44L684 1036L8 1044z', '#3a2a27') + path('M14 52L120 50.700L92 1043L8 1044z', '#2b1f1d'))
    out += path('M40 92L652 84L658 1008L36 1014z', '#1f3034') + path('M40 92L150 90.600L126 1013L36 1014z', '#1a292d')
    out += path('M66 852L630 848V852L66 856z', RED)
    return (out + path('M220 24H476L488 96H208z', '#8fa8a4') + path('M220 24H300L286 96H208z', '#6d8783')
            + disc(348, 40, 26, '#8fa8a4') + disc(348, 40, 12, '#1f3034') + box(208, 88, 280, 12, '#56706c', 3))


def lockpaper(sprite, frame):
    """White, the game colours it: a paper with a lock; drawn at an eighth of its size."""
    return at(0, 0, path('M-168 -216H96L176 -136V216H-168z', 'none', 'stroke="#fff" stroke-width="36" stroke-linejoin="round"')
              + at(4, 30, signs.lock('#ffffff', '#1f3034'), 0, 4.6), (-3, 3)[frame])


def resume(sprite, frame):
    return (ring(37, '#ffffff', 7) + path('M-11 -19L21 0L-11 19z', '#ffffff') if frame == 0 else ring(38, '#ffffff', 7)
            + path('M-9 -20L24 0L-9 20z', '#ffffff'))


def cup(sprite, frame):
    return at(0, 0, path('M-24 -34H24V-12Q22 10 0 12Q-22 10 -24 -12z', '#ffffff')
              + line('M-24 -26H-37Q-37 -6 -20 -4M24 -26H37Q37 -6 20 -4', '#ffffff', 6)
              + path('M-6 10H6V24H18V36H-18V24H-6z', '#ffffff'), (-4, 4)[frame])


def arrow(colour, sign=None):
    def paint(sprite, frame):
        return path('M30 14L8 33L30 52z', colour,
                    f'stroke="{sign or colour}" stroke-width="{6 if sign else 4}" stroke-linejoin="round"')
    return paint


# ---------------------------------------------------------------------------------------------------- cards of companies
def company(sprite, frame):
    """Two marks without a name: who made it, who brought it here."""
    if frame == 0:
        eye = (path('M-330 0Q0 -300 330 0Q0 300 -330 0z', PALE[1]) + disc(0, 0, 128, INK) + disc(0, 0, 92, RED)
               + disc(0, 0, 40, INK) + path('M-330 0Q0 -300 330 0Q0 -220 -330 0z', RED))
        return at(0, 30, eye) + at(0, -130, little_hat(PALE[1], RED), 0, 3.1)
    out = (disc(0, 0, 300, '#27474b')
           + clip('co', 'M-300 0A300 300 0 0 1 300 0A300 300 0 0 1 -300 0z', disc(80, -70, 104, LAMP)
                  + path('M-300 300V90L-110 -140L40 40L140 -60L320 130V300z', '#0d171c')
                                            + path('M-110 -140L-64 -84L-104 -64L-150 -92z', PALE[1])
                  + path('M-320 170Q0 100 320 180V320H-320z', PALE[1])))
    return out + ring(300, PALE[1], 22)


def icon(sprite, frame):
    """The eye under the hat."""
    eye = (path('M-54 0Q0 -52 54 0Q0 52 -54 0z', PALE[1]) + disc(0, 0, 22, INK) + disc(0, 0, 16, RED) + disc(0, 0, 7, INK))
    return box(-64, -64, 128, 128, NIGHT[0], 22) + at(0, 22, eye) + at(0, -6, little_hat(PALE[1], RED), 0, .78)


def partner_mark(sprite, frame):
    inner = (signs.talk, signs.star, signs.wave)[frame]
    return (disc(0, 0, 160, (NIGHT[2], RED, NIGHT[3])[frame]) + ring(160, PALE[1], 10)
            + at(0, 0, inner(PALE[1], (NIGHT[2], RED, NIGHT[3])[frame]), 0, 3.4))


# --------------------------------------------------------------------------------------------------------- the foreword
def foreword(part):
    """A head in three parts that breathe out of step: the outline, the storm, the small sun in it."""
    def paint(sprite, frame):
        k = (-3, 3)[frame]
        if part == 0:
            return at(0, 0, line('M-96 200V96Q-150 40 -136 -52Q-112 -178 14 -178Q150 -172 148 -34L176 34L142 46V104Q140 126 96 122H66V200', PALE[1], 11), k * .3)
        if part == 1:
            return ''.join(line(f'M-98 {y + k}Q-40 {y - 46 - k} 12 {y}T112 {y - 12}', PALE[0], 7,
                                f'opacity="{.85 - .16 * i}"') for i, y in enumerate((-60, -20, 20, 60)))
        return (glow(20, -92, 90, RED, .5) + disc(20, -92, 30 + k, RED)
                + ''.join(line('M%.1f %.1fL%.1f %.1f' % (20 + polar(42 + k, a)[0], -92 + polar(42 + k, a)[1], 20
                                                         + polar(54 + k, a)[0], -92 + polar(54 + k, a)[1]), RED, 6)
                          for a in range(0, 360, 45)))
    return paint


# ---------------------------------------------------------------------------------------------------- the opening pictures
def door(sprite, frame):
    """A corridor, and at its end a door that comes closer. Light leaks out around it."""
    out = box(-1650, -675, 3300, 1350, '#0c1417')
    out += (path('M-1650 -675L-330 -250H330L1650 -675z', '#101b1f') + path('M-1650 675L-330 330H330L1650 675z', '#2b1f1d')
            + path('M-1650 -675L-330 -250V330L-1650 675z', '#1b2c30') + path('M1650 -675L330 -250V330L1650 675z', '#152327'))
    for i in range(1, 9):                                                        # panels of the walls, boards of the floor
        s = .2 + .8 * (i / 8) ** 1.7
        x = 1650 * s
        t, b = (end + (x - 330) * slope for end, slope in ((-250, -425 / 1320), (330, 345 / 1320)))      # where the wall ends, there
        out += line(f'M{-x:.0f} {t:.0f}V{b:.0f}M{x:.0f} {t:.0f}V{b:.0f}', '#0c1417', 3 + 8 * s)
        out += line(f'M{-x:.0f} {b:.0f}H{x:.0f}', '#1f1514', 2 + 5 * s)
    out += box(-330, -250, 660, 580, '#14232a') + glow(0, 60, 620, RED, .55)
    out += (box(-158, -216, 316, 546, RED) + box(-144, -204, 288, 534, '#4a1420')
            + path('M-144 -204H-40L-80 330H-144z', '#3a0f19'))
    for x, y, w, h in ((-112, -172, 96, 190), (16, -172, 96, 190), (-112, 50, 96, 230), (16, 50, 96, 230)):
        out += box(x, y, w, h, '#36101a') + box(x + 7, y + 7, w - 14, h - 14, '#551827')
    out += disc(116, 44, 14, LAMP) + disc(112, 40, 5, '#fff2d0')
    return out + path('M-158 330H158L420 675H-420z', RED, 'opacity=".28"')


def above(kind):
    """Looked at from above, and turned while it is shown, so it has no up or down."""
    def paint(sprite, frame):
        throw = random.Random(kind)
        if kind == 'clouds':
            out = shade('ac', ((0, '#2a4a50', 1), (1, '#5f8a86', 1))) + box(-1050, -840, 2100, 1680, 'url(#ac)')
            for layer, colour in enumerate(('#3a5f63', '#5d8783', '#8fb0ab', '#c4d3d2')):
                for _ in range(15):
                    x, y, r = throw.uniform(-1100, 1100), throw.uniform(-860, 860), throw.uniform(60,
                        150) * (1.25 - layer * .14)
                    out += ''.join(disc(x + throw.uniform(-1.6, 1.6) * r, y
                                        + throw.uniform(-.5, .5) * r, r * throw.uniform(.5, 1), colour) for _ in range(6))
                out += shine(throw.uniform(-700, 700), throw.uniform(-500, 500), 700, 700, '#e6f1f3', .2)
            return out + shine(0, 0, 980, 980, '#0d171c', .6)
        out = box(-1050, -840, 2100, 1680, '#0b1417')
        crowns = sorted((throw.uniform(-860, 860), throw.uniform(-1080, 1080), throw.uniform(44, 88)) for _ in range(620))
        for y, x, r in crowns:
            colour = mix('#11242a', '#2b5154', throw.random())
            points = (lambda k: 'M'
                      + 'L'.join('%.0f %.0f' % (x + r * k * (1 if i % 2 == 0 else .66) * math.cos(i * math.pi / 7), y
                                                + r * k * (1 if i % 2 == 0 else .66) * math.sin(i * math.pi / 7))
                                 for i in range(14)) + 'z')
            out += path(points(1), tone(colour, .6)) + path(points(.72), colour) + path(points(.4), tone(colour, 1.3))
        way = 'M-1080 520Q-520 300 -260 420T360 -80T1080 -420'
        return (out + shine(0, 0, 900, 900, '#05090b', .8) + line(way, '#0a1215', 70) + line(way, '#24363a', 48)
                + line(way, '#7f9a95', 4, 'stroke-dasharray="26 30"'))
    return paint


def road(sprite, frame):
    throw = random.Random(5)
    out = shade('rs', ((0, '#0a1216', 1), (1, '#2b5154', 1))) + box(-1320, -540, 2640, 760, 'url(#rs)')
    out += ''.join(disc(throw.uniform(-1320, 1320), throw.uniform(-540, -60), throw.uniform(1, 2.5), PALE[1], 'opacity=".6"')
                   for _ in range(90))
    out += path('M-1320 140L-1000 -120L-720 40L-380 -220L-60 20L240 -150L560 60L900 -190L1320 40V300H-1320z', '#1f3c40')
    out += ''.join(pine(x, 170, throw.uniform(120, 260), ('#173035', '#12262a')[i % 2])
                   for i, x in enumerate(range(-1330, 1340, 46)))
    out += (path('M-1320 150Q0 120 1320 150V540H-1320z', '#0f1c20') + box(-1320, 190, 2640, 190, '#1a282c')
            + box(-1320, 190, 2640, 8, '#56706c') + box(-1320, 374, 2640, 8, '#56706c'))
    return out + ''.join(path(f'M{x} 280h120l-8 10h-120z', PALE[0], 'opacity=".7"') for x in range(-1290, 1320, 240))


def road_front(sprite, frame):
    throw = random.Random(8)
    out = path('M-1320 440Q-400 400 200 430T1320 420V540H-1320z', '#060b0d')
    out += ''.join(line(f'M{x} 450q{throw.uniform(-14, 14):.0f} -40 {throw.uniform(-30, 30):.0f} {-throw.uniform(40, 110):.0f}',
                        '#060b0d', 6) for x in range(-1310, 1320, 34))
    for x in range(-1200, 1400, 520):                                           # posts with a red eye that cars wake
        out += box(x - 9, 300, 18, 160, '#060b0d', 3) + box(x - 9, 322, 18, 12, RED)
    return out


def racing_car(sprite, frame):
    """It crosses the view in five frames, so it drags its lights behind it. Its point lies far to the left."""
    x = -sprite.ox
    body = 'M60 70L110 10Q150 -18 260 -20H420Q500 -16 560 40L640 60Q668 70 666 116H40Q30 86 60 70z'
    streak = (shade('cr', ((0, RED, .9), (1, RED, 0)), True) + path('M650 66H1500V84L650 96z', 'url(#cr)')
              + shade('cw', ((0, '#fff2d0', 0), (1, '#fff2d0', .85)), True) + path('M-700 40L60 74V100L-700 180z', 'url(#cw)'))
    return at(x + 720, 216, streak + oval(350, 150, 350, 16, '#000', 'opacity=".5"') + path(body, '#2d3438')
              + path('M60 70L110 10Q150 -18 260 -20H300L270 116H40Q30 86 60 70z', '#1b2124')
              + path('M140 60L172 16Q190 2 260 0V62zM284 0H410Q470 4 520 60H284z', LAMP, 'opacity=".7"')
              + path('M196 62V30Q214 6 232 30V62zM330 62V26Q352 0 372 26V62z', '#0d1417')
              + path('M182 20Q214 0 246 20z', '#0d1417')
              + ''.join(disc(a, 118, 46, '#0a0f11') + disc(a, 118, 24, '#56706c') for a in (150, 540))
              + disc(56, 86, 12, '#fff2d0') + box(652, 70, 14, 26, RED, 3))


# ------------------------------------------------------------------------------------------------------ the night in the hotel
def hotel(sprite, frame):
    """The front of the hotel. One long window is open to what lies behind it, where he stands; then the light goes on."""
    lamp = frame == 1
    wall = '#16262a'
    window = 'M380 430H1540V850H380z'
    throw = random.Random(3)
    out = shade('hs', ((0, '#0a1216', 1), (1, '#1f3c40', 1))) + box(-360, 0, 2640, 150, 'url(#hs)')
    out = path('M-360 0H2280V1080H-360z' + window, wall, 'fill-rule="evenodd"')
    out += ''.join(line(f'M-360 {y}H{380 if 430 < y < 850 else 2280}'
                        + (f'M1540 {y}H2280' if 430 < y < 850 else ''), '#101d20', 3) for y in range(60, 1080, 46))
    out += box(-360, 0, 2640, 120, '#0b1417') + box(-360, 112, 2640, 14, '#24363a')
    for i, x in enumerate(range(-300, 2230, 290)):                              # the row of windows above
        out += (box(x - 12, 176, 174, 178, '#0d1417') + box(x, 188, 150, 154, '#1f3c40' if throw.random() < .8 else '#c9a25a')
                + path(f'M{x} 188h60l-40 154h-20z', '#ffffff', 'opacity=".05"') + box(x + 71, 188, 8, 154, '#0d1417'))
    for x in (-330, -60, 1660, 1930):                                           # and the dark rooms beside his
        out += (box(x - 12, 470, 224, 324, '#0d1417') + box(x, 482, 200, 300, '#1b3236')
                + path(f'M{x} 482h80l-60 300h-20z', '#ffffff', 'opacity=".04"') + box(x + 96, 482, 8, 300, '#0d1417'))
    if lamp:
        out += box(380, 430, 1160, 420, '#e0aa5a') + glow(960, 560, 700, '#fff2d0', .75)
        out += ''.join(box(x, 430, 40, 420, '#c98f45', 0, 'opacity=".35"') for x in range(400, 1540, 96))
        out += (path('M1290 850V770H1500V850z', '#8a4b3c') + box(1280, 742, 230, 40, '#e6f1f3', 10)
                + path('M1440 430V560M1400 560H1480L1500 620H1380z', '#5d3a2a') + box(1437, 430, 6, 130, '#5d3a2a'))
        out += at(1150, 706, person(stone('quorvin', '#2a1b18')))
        out += path('M380 850H1540L1760 1080H160z', LAMP, 'opacity=".12"')
    frame_bar = '#0d1417'
    out += (path('M360 410H1560V870H360zM380 430V850H1540V430z', frame_bar, 'fill-rule="evenodd"')
            + ''.join(box(x - 7, 430, 14, 420, frame_bar) for x in (670, 960, 1250)) + box(340, 866, 1240, 26, '#24363a'))
    out += path('M380 430H470Q440 640 400 850H380zM1540 430H1450Q1480 640 1520 850H1540z', '#6b2b38' if not lamp else '#a73a45')
    return at(360, 0, out + box(-360, 1010, 2640, 70, '#060b0d') + path('M-360 1010H2280V1018H-360z', '#24363a'))


def waiting(sprite, frame):
    """He stands at the window in the dark, then takes off."""
    night = stone('quorvin', '#1b0d12', iris=RED, accent='#5a1224')
    return person(night, (pose(), pose(nod=6, lean=3), pose(lean=8, nod=2, side=.4))[frame])


def leaving(sprite, frame):
    return person(stone('quorvin', '#1b0d12', iris=RED, accent='#5a1224'), walk((1, 5)[frame]))


def lock_opens(sprite, frame):
    """After a win: it jumps, its bow swings open, and it is gone in light."""
    t = frame / 11
    lift = 26 * min(1, max(0, t * 2.4 - .5))
    bow = at(-36, -20, line('M0 0V-44Q0 -86 36 -86Q72 -86 72 -44V-6', PALE[1], 20), -34 * min(1, max(0, t * 2 - .8)))
    body = (box(-62, -16, 124, 102, PALE[1], 12)
            + path('M-62 -4Q-62 -16 -50 -16H-6L-26 86H-50Q-62 86 -62 74z', '#000000', 'opacity=".14"') + disc(0, 26, 15, INK)
            + path('M-6 30H6L11 62H-11z', INK))
    rays = ''.join(line('M%.0f %.0fL%.0f %.0f' % (*polar(96 + 26 * t, a), *polar(112 + 40 * t, a)), RED, 9)
                   for a in range(0, 360, 30)) if .35 < t < .95 else ''
    return f'<g opacity="{1 if t < .8 else max(0, (1 - t) * 5):.2f}">{rays}{at(0, -lift, bow)}{body}</g>'


painters = {
    'spr_logo1': opening_name, 'spr_logo2': name_in_colour, 'spr_gameintro_logo': name_over_clouds,
    'spr_titleback1': title_town, 'spr_titleback2': title_detective,
    'spr_mm_clipboard': clipboard, 'spr_mm_privacy_policy': lockpaper, 'spr_mm_resume_game': resume, 'spr_mm_achievements': cup,
    'spr_mm_settings_arrow_grey': arrow('#7f9a95'), 'spr_mm_settings_arrow_red': arrow(RED),
            'spr_mm_arrow_left_selected': arrow('#ffffff', RED),
    'spr_icon': icon, 'spr_logos': company, 'spr_logos_2': partner_mark, 'spr_fw1': foreword(0), 'spr_fw2': foreword(1), 'spr_fw3': foreword(2),
    'spr_gameintro_door': door, 'spr_gameintro_clouds': above('clouds'), 'spr_gameintro_woods': above('woods'),
    'spr_gameintro_road': road, 'spr_gameintro_road_front': road_front, 'spr_gameintro_road_car': racing_car,
    'spr_lock_open': lock_opens,
    'spr_hotel': hotel, 'spr_rozozozadhotel': waiting, 'spr_hotel_qv2': leaving,
}
