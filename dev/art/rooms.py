"""How each room looks: its house's paper and wood, and the furniture that only fills it. What can be looked into comes
from the room's map; numbers are places in the room, in pixels."""
import things_furniture as f
import things_outdoors as o
import things_small as s
import things_told as told
import ways
from forms import BRASS, CHINA, DARK, STEEL, book_row, bottle, cloth, dice, jar, leaf, pane, poly, slab, stroke
from inside import Room, paint
from svg import INK, LAMP, PALE, at, box, disc, glow, line, mix, oval, path, tone, words
from things import tones

# --- houses: the paper on their walls, their floors and lamps ------------------------------------------------------
rebecca = dict(wall='#2c3b3f', wall2='#31444a', pattern='stripes', trim='#4a3630', floor='#4a342e', curtain='#6b2b38', shade='#a9683f', tones=tones['rgf'])
cade = dict(wall='#3a2f42', wall2='#45384f', pattern='diamonds', trim='#4a3345', floor='#3f2e38', curtain='#7a5a2f', shade='#c9a25a', tones=tones['cgf'])
sean = dict(wall='#2f3a42', wall2='#39464f', pattern='plain', trim='#22292e', floor='#4b4640', curtain='#8a4a2a', shade='#d8a24a', dado='#384750', tones=tones['shg'])
suco = dict(wall='#4d4a34', wall2='#57543c', pattern='stripes', trim='#5d4224', floor='#4f3a26', curtain='#4d7a78', shade='#c9783c', tones=tones['sgf'])
goodman = dict(wall='#4f3f3c', wall2='#5d4a45', pattern='flowers', trim='#5b3628', floor='#4a3128', curtain='#7a8a5a', shade='#e7c89a', dado='#54382c', tones=tones['ggf'])
hostel = dict(wall='#4a5246', wall2='#525b4d', pattern='plain', trim='#3a4a44', floor='#4a4a42', curtain='#8a6f4a', shade='#5f7d7a', dado='#3a554f', tones=tones['hl'])
bar = dict(wall='#4a2f28', wall2='#553730', pattern='bricks', trim='#2f1d17', floor='#3a261e', curtain='#4d2f22', shade='#4d7a58', tones=tones['b'])
shop = dict(wall='#5a3a2c', wall2='#64422f', pattern='boards', trim='#3f2419', floor='#4f3324', curtain='#8a4b3c', shade='#c2573c', tones=tones['gs'])
station = dict(wall='#33474a', wall2='#3a5054', pattern='plain', trim='#1f2e31', floor='#3f4a4a', laid='tiles', curtain=None, shade='#39504f', dado='#2a3c3f', tones=tones['hl']._replace(wood='#5b4a3c', pale='#b9c6c4'))


def bath(house, wall):
    return dict(house, wall=tone(wall, .8), wall2=wall, pattern='tiles', floor='#414d4d', laid='tiles', curtain=None, dado=None)


def of(house, **changes):
    return dict(house, **changes)


# --- what several rooms have ---------------------------------------------------------------------------------------

def mirror(r, x, y=430, w=110, h=130):
    return slab(x - w / 2, y - h / 2, w, h, tone(r.t.wood, 1.2), 6) + box(x - w / 2 + 8, y - h / 2 + 8, w - 16, h - 16, '#8fb0ab', 3) + poly([(x - w / 2 + 14, y + h / 2 - 10), (x - w / 2 + 14, y), (x + w * .1, y - h / 2 + 10), (x + w * .32, y - h / 2 + 10)], '#afc4c1')


def washstand(r, x, mirrored=True):
    return r.stand(f.basin, x, 150, 214) + (mirror(r, x) if mirrored else '')


def bathtub(r, a, b):
    y = r.foot
    return slab(a, y - 120, b - a, 106, CHINA, 26, cut=.9, lean=.03) + slab(a - 8, y - 130, b - a + 16, 17, '#f4f8f7', 8, cut=.95) + box(a + 26, y - 16, 20, 16, STEEL, 4) + box(b - 46, y - 16, 20, 16, STEEL, 4) \
        + stroke(f'M{b - 40:g} {y - 130:g}v-60h-34v16', '#b9c6c4', 8)


def small_window(r, x, y=None):
    return r.window(x, 130, 150, y or r.foot - 500, curtain='', moon=False)


def board(r, x, y, w):
    return slab(x - w / 2, y, w, 13, tone(r.t.wood, 1.2), 2) + box(x - w * .36, y + 13, 8, 20, tone(r.t.wood, .7)) + box(x + w * .36 - 8, y + 13, 8, 20, tone(r.t.wood, .7))


def boards(r, x, w, *heights):
    """Open shelves on the wall, at these heights over the floor."""
    return ''.join(board(r, x, r.foot - high, w) for high in heights)


def bunk(r, x, w=330, colour=None):
    """Two beds, one over the other."""
    t = r.t._replace(cloth=colour or r.t.cloth)
    out = slab(x - w / 2, r.foot - 400, 16, 400, tone(t.wood, 1.1), 3) + slab(x + w / 2 - 16, r.foot - 400, 16, 400, t.wood, 3)
    return out + r.stand(f.bed, x, w, 170, tones=t) + r.stand(f.bed, x, w, 170, on=215, tones=t) + ''.join(box(x + w / 2 - 62, r.foot - 60 - i * 58, 48, 9, tone(t.wood, 1.3), 3) for i in range(6))


# --- the house where somebody died ---------------------------------------------------------------------------------

def lily_firstfloor(r):
    out = r.window(890, 180, 230, moon=False) + r.cupboards(1020, 1180, 420) + r.cupboards(1420, 1560, 420) + r.worktop(1010, 1975) + r.arch(2010)
    out += r.window(2230, 330, 290, moon=False) + r.rug(2230, 520, '#5d2a35') + r.stand(f.couch, 2215, 430, 200) + r.stand(f.drawers, 2450, 190, 118) + r.stand(f.cabinet, 2655, 250, 92)
    return out + r.rug(330, 260, '#35504f') + r.lamp(400, 120) + r.lamp(1480, 120) + r.lamp(2500, 110, reach=1.2) + r.lamp(2960, 120)


def lilys_bath(r):
    return small_window(r, 690) + r.stand(f.stool, 985, 80, 100) + mirror(r, 850, 440, 130, 150) + board(r, 1120, 525, 200) + r.rug(870, 200, '#6f918e') + r.lamp(960, 100)


def lilys_room1(r):
    out = r.window(590, 260, 270) + r.rug(820, 560, '#5f5580') + r.lamp(1000, 110) + board(r, 1420, 470, 130) + at(1420, 432, s.jar_lights(110, 66, r.t, r.luck))
    r.shine(380, 560, .7)
    return out + r.stand(s.lantern, 355, 40, 66, on=140)


def marker(x, y, n):
    return poly([(x - 17, y), (x - 8, y - 44), (x + 8, y - 44), (x + 17, y)], LAMP) + words(x, y - 9, str(n), 26, INK)


def crimescene(r):
    """Her study: one half works, one half is a place where somebody lay."""
    out = r.window(820, 150, 230, y=250, moon=False) + r.stand(f.desk, 660, 330, 188) + boards(r, 945, 250, 285, 385) + r.stand(f.stool, 1070, 84, 100) + r.arch(1590)
    out += r.rug(1960, 420, '#35504f') + r.stand(s.plant, 2105, 100, 190) + r.lamp(1290, 110) + r.lamp(1990, 120)
    lay = 'M124 842C122 792 176 774 240 778Q310 774 372 780L430 776L470 770Q494 768 500 790L508 826Q510 852 490 862L462 874L452 908L424 922L372 914Q300 922 262 916Q190 922 150 900Q124 878 124 842z'      # where she lies, from above the floor
    out += at(0, 6, path(lay, '#39242a')) + f'<path d="{lay}" fill="none" stroke="{PALE[1]}" stroke-width="5" stroke-dasharray="22 11"/>'
    out += marker(640, 924, 1) + marker(944, 884, 2) + marker(524, 946, 3)
    r.shine(420, 700, 1.5, '#e6f1f3')
    r.shine(800, 630, .8, '#e6f1f3')
    return out


# --- police, shop, bar ---------------------------------------------------------------------------------------------

office_chair = slab(1076, 764, 84, 12, '#39494a', 5) + box(1112, 776, 10, 26, DARK) + slab(1084, 800, 66, 8, DARK, 3) + slab(1150, 690, 12, 84, '#39494a', 5)


def policestation(r, chair=office_chair):
    """A desk for whoever comes in, one for the partner, a cell and a corner that is called the lab."""
    out = r.window(500, 200, 230, moon=False) + at(760, 400, s.wall_map(230, 170, r.t, r.luck)) + at(1010, 400, s.posters(150, 150, r.t, r.luck))
    out += r.stand(f.desk, 925, 230, 186) + r.stand(f.lockers, 1190, 120, 330) + chair
    out += box(1262, r.top + 26, 320, r.foot - r.top - 26, '#4a6264') + ''.join(box(1262, y, 320, 3, '#3d5356') for y in range(int(r.top) + 60, int(r.foot), 46))
    out += slab(1290, r.foot - 88, 190, 20, '#59686a', 3) + slab(1296, r.foot - 104, 178, 18, '#6f8f8c', 8) + small_bars(1530, 300)
    out += r.worktop(1604, 1870, 176) + r.stand(s.flasks, 1676, 130, 110, on=176) + r.stand(s.computer, 1806, 120, 104, on=176) + boards(r, 1736, 220, 400) + r.hang(f.jars, 1736, r.foot - 436, 200, 66)
    return out + r.lamp(290, 80, reach=.8) + r.lamp(1010, 80, reach=.9) + r.lamp(1740, 80, reach=.8)


def last_evening(r):
    """Ken stands where the chair was."""
    return policestation(r, chair='')


def small_bars(x, y):
    return box(x - 44, y, 88, 78, '#27474b') + disc(x + 14, y + 24, 11, '#e6f1f3') + ''.join(box(x - 40 + i * 22, y, 6, 78, DARK) for i in range(4))


def giftshop(r):
    t = r.t
    out = slab(468, r.foot - 186, 412, 186, t.wood, 4, cut=.94, lean=.02) + slab(456, r.foot - 194, 436, 18, tone(t.wood, 1.5), 4, cut=.96) + board(r, 385, 506, 230) + board(r, 385, 404, 190)
    out += r.worktop(900, 1275, 110, doors=False) + s.giant(1310, r.foot, 100, 210, '#6a7f5a') + poly([(r.left, r.top + 26), (r.right, r.top + 26), (r.right, r.top + 46), (r.left, r.top + 46)], '#8a4b3c')
    out += ''.join(poly([(r.left + i * 60, r.top + 46), (r.left + i * 60 + 30, r.top + 84), (r.left + i * 60 + 60, r.top + 46)], ('#c2573c', '#e7c89a', '#4d7a78')[i % 3]) for i in range(int((r.right - r.left) / 60)))
    r.shine(620, 290, 1.1, '#e7903c')
    return out + r.rug(1000, 420, '#8a4b3c') + r.lamp(1100, 110)


def intherocks(r):
    """In the Rocks: billiards, a neon sign, and a counter that has heard everything."""
    out = r.worktop(395, 640, 154) + at(560, 400, s.poster(120, 160, r.t, dice(1))) + at(730, 380, s.clock(96, 96, r.t, r.luck))
    table = r.foot + 10
    out += slab(820, table - 150, 470, 40, '#5a3626', 6, cut=.9) + poly([(846, table - 150), (1264, table - 150), (1240, table - 172), (870, table - 172)], '#2f6a50') + ''.join(disc(930 + i * 62, table - 163, 8, ('#c2573c', '#f4f0e2', '#e7c35a', '#4d7a78', '#5d3a55')[i]) for i in range(5)) + slab(860, table - 110, 36, 110, '#4a2c20') + slab(1214, table - 110, 36, 110, '#3f251b')
    out += neon(r, 1296, 300)
    out += box(1500, 250, 780, r.foot - 250, '#2f1d17') + slab(1490, 240, 800, 22, '#6a4230', 3)
    for row, y in enumerate((372, 510)):
        out += slab(1510, y, 760, 12, '#7a4f38', 2)
        for i in range(24):
            if not (row == 1 and i < 7):
                luck = dice(row, i)
                out += bottle(1532 + i * 31.5, y, 22, luck.uniform(64, 96), luck.choice(('#4d7a58', '#8a4b3c', '#c9985a', '#56837a', '#5d3a55', '#d6b27c')), labelled=False)
    r.shine(1880, 420, 1.5, '#e7a35a')
    out += r.stand(f.table, 2550, 180, 150) + r.stand(f.bottles, 2540, 60, 70, on=150, labelled=False) + at(2560, 390, s.pictures(250, 190, r.t, dice(3))) + r.stand(f.table, 2870, 170, 150) + r.stand(f.stool, 2770, 80, 110) + r.window(2880, 220, 230)
    return out + r.lamp(1060, 190, '#2f6a50', .9) + r.lamp(2385, 150) + r.lamp(3110, 150) + r.lamp(430, 150)


def neon(r, x, y):
    """Its board hangs on the wall; its letters belong to the light."""
    r.lights.append(glow(x, y, 330, '#e7903c', .42) + ''.join(words(x, y + 26, 'IN THE ROCKS', 82, 'none', extra=f'stroke="{colour}" stroke-width="{wide}"') for wide, colour in ((10, '#b8622a'), (4, '#ffe6b0'))))
    return slab(x - 190, y - 62, 380, 118, '#231512', 12, cut=.97)


# --- the hostel ----------------------------------------------------------------------------------------------------

def plate(x, what):
    """Over a door, so that guests find by night what they are looking for."""
    ink = '#1f3c40'
    signs = {'beds': line('M-27 -14V16M-27 8H27V16M27 8V-1', ink, 6) + box(-22, -8, 15, 9, ink, 4) + path('M-4 -8H18Q27 -8 27 3H-4z', ink),
             'shower': line('M-18 17V-15H8V-9', ink, 5) + path('M-6 -1Q-6 -11 8 -11Q22 -11 22 -1z', ink) + line('M0 5V9M8 5V9M16 5V9M0 14V18M8 14V18M16 14V18', ink, 3.5),
             'toilet': box(-17, -17, 12, 20, ink, 2) + path('M-5 0H21Q21 12 8 14L10 19H-9L-5 12z', ink),
             'staff': disc(0, 0, 19, '#a8353f') + box(-12, -4, 24, 8, '#e6f1f3'),
             'kitchen': path('M-17 -6H17V12Q17 17 12 17H-12Q-17 17 -17 12z', ink) + line('M-24 -2H-17M17 -2H24M-16 -11H16M0 -11V-15', ink, 5)}
    return at(x, 333, box(-40, -25, 80, 50, '#56837a', 7) + box(-36, -21, 72, 42, '#e6f1f3', 5) + signs[what])


def hostel_lobby(r):
    out = slab(930, r.foot - 186, 215, 186, r.t.wood, 4) + slab(918, r.foot - 194, 240, 18, tone(r.t.wood, 1.35), 4) + slab(1006, 340, 86, 60, tone(r.t.wood, .7), 3)
    out += ''.join(box(1013 + i * 17, 352, 4, 22, BRASS) + disc(1015 + i * 17, 380, 6, BRASS) for i in range(5)) + r.rug(620, 420, '#8a5a3a')
    return out + plate(791, 'kitchen') + plate(1557, 'staff') + r.lamp(400, 90) + r.lamp(1040, 90) + r.lamp(1540, 90)


def hostel_kitchen(r):
    return r.worktop(475, 1390) + board(r, 1320, 472, 170) + small_window(r, 812, 260) + r.lamp(640, 90) + r.lamp(1290, 90)


def hostel_staffroom(r):
    return r.stand(f.desk, 1040, 320, 186) + r.stand(f.chair, 905, 96, 190) + at(1034, 400, s.calendar(110, 140, r.t, r.luck)) + r.window(1220, 150, 190, moon=False) + r.lamp(960, 90)


def toilet(r):
    return small_window(r, 930) + r.stand(f.paper_towels, 1030, 44, 70, on=250) + r.stand(s.bin_, 830, 60, 76) + r.lamp(800, 80, reach=.8)


def hostel_shower(r):
    return r.stand(f.shower, 860, 180, 420) + at(740, 430, f.towel(120, 170, r.t, r.luck)) + r.lamp(900, 80, reach=.8)


def hostel_bathhallway(r):
    return mirror(r, 670, 430, 70, 110) + mirror(r, 946, 430, 70, 110) + plate(533, 'toilet') + plate(807, 'toilet') + plate(1085, 'shower') + at(1215, 420, s.note(70, 90, r.t, r.luck)) + at(1320, 400, f.towel(110, 150, r.t, r.luck)) + r.stand(s.basket, 1450, 110, 120) + r.lamp(670, 80) + r.lamp(1230, 80)


def hostel_firstfloor(r):
    return plate(918, 'beds') + plate(1500, 'shower') + r.stand(s.plant, 1090, 110, 200) + r.rug(900, 620, '#8a5a3a') + r.stand(f.stool, 500, 80, 96) + r.lamp(600, 90) + r.lamp(1200, 90)


def hostel_bedrooms(r):
    out = bunk(r, 590, 400) + r.window(936, 170, 220) + bunk(r, 1370, 240, '#c9783c') + r.rug(880, 360, '#8a5a3a')
    return out + at(1180, 717, s.television(196, 150, r.t, r.luck)) + at(534, 761, told.bag_with_a_heart(150, 80, r.t, r.luck)) + r.lamp(1110, 90)


# --- the Cade house ------------------------------------------------------------------------------------------------

def drying_beans(r, x):
    """On a cloth on the floor: whoever comes in is told to mind them."""
    y, luck = r.foot + 78, dice('beans')
    heap = ''.join(at(x + luck.uniform(-96, 96), y + 7 + i / 4, oval(0, 0, 7, 4, luck.choice(('#8a3f34', '#a8564a', '#6d2f2a'))), luck.randint(-60, 60)) for i in range(130))
    return poly([(x - 110, y), (x + 110, y), (x + 134, y + 46), (x - 134, y + 46)], '#dfe3d6') + poly([(x + 40, y), (x + 110, y), (x + 134, y + 46), (x + 34, y + 46)], '#c4cbbf') + heap


def cade_groundfloor(r):
    out = r.rug(350, 260, '#5a4a2f') + r.stand(f.couch, 1890, 250, 190) + r.window(1880, 220, 250, moon=False) + r.rug(1680, 760, '#5a4a2f') + r.worktop(2925, 3370)
    out += board(r, 3250, 481, 250) + drying_beans(r, 840)
    return out + r.lamp(430, 120) + r.lamp(1250, 100, reach=1.2) + r.lamp(2330, 120) + r.lamp(3090, 110)


def cade_bathroom(r):
    return washstand(r, 1075, False) + mirror(r, 1075, 400) + small_window(r, 730) + r.stand(f.cosmetics, 905, 120, 60, on=170) + r.rug(820, 220, '#8a6f8f') + r.lamp(900, 90)


def eliots_room(r):
    out = r.stand(f.table, 655, 250, 100) + at(930, 380, s.posters(230, 190, r.t, r.luck)) + r.window(690, 180, 220, moon=False) + r.rug(860, 480, '#4d7a58') + r.stand(s.laptop, 900, 88, 64, on=168)
    return out + r.stand(f.bed, 250, 330, 190) + r.lamp(1130, 100)


def gabes_room(r):
    return r.window(700, 280, 260) + r.rug(820, 620, '#5a4a7a') + at(1060, 390, s.pictures(190, 160, r.t, r.luck)) + r.stand(s.lantern, 1065, 44, 70, on=150) + r.lamp(918, 100)


def attic(r):
    """Under the roof."""
    dark = '#241a18'
    out = poly([(r.left, r.top), (r.left + 430, r.top), (r.left, r.foot - 190)], dark) + poly([(r.right, r.top), (r.right - 330, r.top), (r.right, r.foot - 210)], dark)
    out += stroke(f'M{r.left} {r.foot - 190}L{r.left + 430} {r.top}M{r.right} {r.foot - 210}L{r.right - 330} {r.top}', '#5a4034', 18)
    out += slab(r.left, r.top + 66, r.right - r.left, 22, '#4d362c', cut=.98) + r.stand(f.stool, 1095, 190, 80) + r.stand(f.table, 1300, 250, 110) + r.rug(1080, 560, '#6a6a3a')
    return out + box(1189, r.top + 88, 3, 116, DARK) + r.lamp(860, 140, reach=.9)


def cade_firstfloor(r):
    out = r.window(1770, 260, 270) + r.stand(f.couch, 1800, 330, 190) + r.stand(s.plant, 1590, 110, 210) + r.rug(1750, 700, '#5a4a2f')
    return out + r.lamp(560, 120) + r.lamp(1290, 120) + r.lamp(1900, 120) + r.lamp(2520, 120)


# --- Sean's house --------------------------------------------------------------------------------------------------

def sean_groundfloor(r):
    out = r.rug(360, 260, '#8a4a2a') + at(1500, 380, s.picture(290, 160, r.t, dice(4))) + r.window(2230, 260, 270) + r.stand(f.couch, 2235, 290, 190) + r.rug(2500, 980, '#8a4a2a')
    return out + r.lamp(430, 130) + r.lamp(1740, 130) + r.lamp(2760, 110, reach=1.3) + r.lamp(3190, 130) + r.stand(s.plant, 3270, 120, 260)


def sean_kitchen(r):
    out = r.worktop(445, 1195) + r.cupboards(620, 800, 390, 110) + r.cupboards(980, 1190, 390, 110) + small_window(r, 530, 240) + r.stand(f.table, 1370, 210, 150) + r.stand(s.vase, 1370, 80, 120, on=150)
    return out + r.lamp(890, 100) + r.lamp(1370, 140)


def sean_bathroom(r):
    return bathtub(r, 435, 670) + r.stand(f.toilet, 935, 130, 180) + mirror(r, 1110, 400, 140, 150) + r.rug(800, 260, '#8a4a2a') + small_window(r, 550, 250) + r.stand(f.cosmetics, 780, 130, 60, on=140) + r.lamp(900, 100)


def sean_bedroom(r):
    return r.stand(f.bed, 910, 370, 220) + r.rug(900, 560, '#8a4a2a') + r.lamp(1166, 100)


def sean_firstfloor(r):
    out = r.stand(f.cabinet, 370, 210, 70) + r.stand(f.cabinet, 1840, 110, 120) + r.window(1304, 220, 250) + r.stand(s.plant, 1300, 100, 210) + r.rug(620, 560, '#39504f') + at(1850, 380, s.picture(170, 130, r.t, dice(8))) + r.stand(s.plant, 2330, 120, 250)
    return out + r.lamp(640, 120) + r.lamp(1500, 120) + r.lamp(2040, 120)


# --- the Suco house ------------------------------------------------------------------------------------------------

def suco_groundfloor(r):
    out = r.rug(390, 260, '#35605f') + r.window(1040, 260, 250) + r.stand(f.table, 1040, 290, 150) + r.stand(f.chair, 920, 96, 200) + r.stand(s.bowl, 1060, 96, 56, on=150) + r.stand(f.cabinet, 2200, 300, 90) + r.rug(2150, 620, '#35605f')
    return out + r.lamp(430, 110) + r.lamp(1270, 110) + r.lamp(1950, 110) + r.lamp(2400, 110)


def suco_corridor(r):
    out = r.window(1730, 200, 240) + r.rug(1650, 620, '#35605f') + r.window(2920, 200, 240, moon=False) + r.rug(2950, 460, '#35605f') + r.stand(f.stool, 1560, 90, 100) + r.stand(s.basket, 1420, 100, 110)
    return out + r.lamp(640, 110) + r.lamp(1245, 110) + r.lamp(2200, 110) + r.lamp(2900, 110) + r.lamp(3520, 110)


def suco_kitchen(r):
    return r.worktop(680, 1290) + r.window(898, 76, 150, 226, curtain='', moon=False) + board(r, 1215, 476, 150) + r.lamp(750, 110) + r.lamp(1320, 110)


def guests_bathroom(r):
    return mirror(r, 770, 400) + small_window(r, 930, 230) + r.lamp(1065, 90, reach=.8)


def suco_bathroom(r):
    return bathtub(r, 620, 900) + small_window(r, 650, 320) + washstand(r, 1000, False) + mirror(r, 1000, 340, 100, 90) + board(r, 650, 615, 90) + r.rug(880, 260, '#c9903c') + r.lamp(870, 60)


def alexs_room(r):
    return r.stand(f.bed, 905, 300, 200) + r.window(895, 200, 210) + r.rug(860, 520, '#39504f') + r.lamp(690, 100)


def benjis_room(r):
    return r.stand(f.bed, 700, 280, 200) + r.window(670, 180, 210) + r.rug(820, 560, '#c9783c') + at(1060, 390, s.posters(190, 190, r.t, r.luck)) + r.lamp(880, 100)


def zachs_room(r):
    cushions = ''.join(slab(x, r.foot + 44, 92, 26, c, 12) for x, c in ((720, '#8a6a4a'), (838, '#c9783c')))         # one of them is new
    return r.stand(f.table, 1215, 150, 110) + r.rug(820, 560, '#39607a') + cushions + r.window(1220, 150, 190, moon=False) + r.lamp(860, 100)


# --- the Goodman house ---------------------------------------------------------------------------------------------

def goodman_groundfloor(r):
    out = r.rug(390, 260, '#7a4a3c') + r.worktop(1255, 2055) + r.cupboards(1250, 1370, 380, 110) + r.cupboards(1780, 1990, 340, 100) + r.stand(f.oven, 1490, 140, 172, on=6) + small_window(r, 1668, 216)
    out += r.stand(f.table, 2640, 110, 110) + r.stand(f.cabinet, 3000, 230, 90) + r.window(2880, 200, 220, moon=True) + r.rug(2850, 560, '#7a4a3c')
    return out + r.lamp(430, 120) + r.lamp(1080, 120) + r.lamp(1470, 110) + r.lamp(2400, 120)


def goodman_bathroom(r):
    return washstand(r, 905, False) + board(r, 935, 490, 190) + small_window(r, 560, 250) + r.rug(820, 260, '#7a8a5a') + r.lamp(690, 90)


def goodman_bedroom(r):
    return r.window(1240, 220, 250) + r.rug(900, 700, '#7a4a3c') + r.stand(s.vase, 385, 70, 110, on=120) + r.lamp(600, 110) + r.lamp(1455, 110)


# --- elsewhere -----------------------------------------------------------------------------------------------------

def caravan(r):
    """Everything within reach, and the walls bend inwards."""
    t = r.t
    out = path(f'M{r.left} {r.top}H{r.right}V{r.top + 190}Q{r.right - 20} {r.top + 40} {r.right - 200} {r.top + 26}H{r.left + 200}Q{r.left + 20} {r.top + 40} {r.left} {r.top + 190}z', '#1b262a')
    out += r.window(612, 150, 140, y=390, moon=True) + slab(520, r.foot - 100, 250, 100, tone(t.wood, .9), 4) + slab(520, r.foot - 124, 250, 34, t.cloth, 12) + slab(520, r.foot - 250, 34, 160, t.cloth, 12) + slab(590, r.foot - 176, 130, 14, tone(t.wood, 1.3), 4) + box(648, r.foot - 164, 12, 60, STEEL)
    return out + r.worktop(755, 1115, 150, doors=False) + r.rug(960, 420, '#c9783c') + r.lamp(900, 66, reach=.8) + r.lamp(1400, 66, reach=.7)


def treehouse(r):
    out = r.stand(f.table, 1160, 230, 120) + r.window(730, 170, 190, moon=True) + r.rug(900, 420, '#6a6a3a') + slab(r.left, r.top + 80, r.right - r.left, 26, '#4d362c', cut=.98)
    out += path(f'M1400 {r.top}q30 200 -6 {r.foot - r.top}h110q-30 -260 10 -{r.foot - r.top}z', '#3f2e24') + r.stand(s.lantern, 1080, 50, 80, on=120)
    out += slab(640, 588, 250, 14, '#5a4034', 3) + ''.join(blue_bunch(664 + 50 * i, 600) for i in range(5))
    r.shine(1080, r.foot - 160, .8)
    return out + r.lamp(900, 150, reach=.8)


def blue_bunch(x, y):
    """Flowers hung up to dry."""
    stems = ''.join(stroke(f'M{x} {y}L{x + dx} {y + 54}', '#4d6a58', 3) for dx in (-12, -4, 5, 13))
    return disc(x, y, 4, BRASS) + stems + ''.join(disc(x + dx, y + dy, 8, c) for dx, dy, c in ((-13, 58, '#3f5f9a'), (-4, 66, '#5478b8'), (6, 60, '#3f5f9a'), (14, 66, '#4a6cab'), (0, 76, '#5478b8')))


rooms = {
    'room_lily_firstfloor': (rebecca, lily_firstfloor), 'room_lilys_bath': (bath(rebecca, '#3f5c5f'), lilys_bath),
    'room_lilys_room1': (of(rebecca, wall='#363a4c', wall2='#3e4357', curtain='#8a5a6a', tones=tones['rr1']), lilys_room1),
    'room_crimescene1': (of(rebecca, wall='#29353a', wall2='#2f3e44', floor='#3f2e2a', walls=(70, 2730), dim=.55), crimescene),
    'room_policestation': (of(station, walls=(130, 1884)), policestation), 'room_policestation_final': (of(station, walls=(130, 1884), dim=.5), last_evening),
    'room_policestation_final2': (of(station, walls=(130, 1884), wall='#33343f', dim=.62), last_evening), 'room_giftshop': (of(shop, walls=(190, 1570), alone=True), giftshop), 'room_intherocks': (of(bar, walls=(300, 3440)), intherocks),
    'room_hostel_lobby': (of(hostel, walls=(40, 2010)), hostel_lobby), 'room_hostel_kitchen': (of(hostel, walls=(230, 1860)), hostel_kitchen),
    'room_hostel_staffroom': (of(hostel, walls=(60, 1600)), hostel_staffroom), 'room_hostel_stafftoilet': (bath(hostel, '#5b6f5f'), toilet),
    'room_hostel_toilet1': (bath(hostel, '#4d6a6f'), toilet), 'room_hostel_toilet2': (bath(hostel, '#6a6a4d'), toilet), 'room_hostel_shower': (bath(hostel, '#4d6f6a'), hostel_shower),
    'room_hostel_bathhallway': (of(hostel, wall='#46564f'), hostel_bathhallway), 'room_hostel_firstfloor': (hostel, hostel_firstfloor), 'room_hostel_bedrooms': (hostel, hostel_bedrooms),
    'room_cadehouse_groundfloor': (cade, cade_groundfloor), 'room_cadehouse_bathroom': (bath(cade, '#5a4a63'), cade_bathroom),
    'room_cadehouse_eliotsroom': (of(cade, wall='#37463a', wall2='#3f5042', pattern='stripes', floor='#4a3a2c', curtain='#5d8a6a', tones=tones['er'], walls=(60, 1560)), eliots_room),
    'room_cadehouse_gabesroom': (of(cade, curtain='#a98a2f', tones=tones['gr']), gabes_room),
    'room_attic': (of(cade, wall='#4a362c', wall2='#523d32', pattern='boards', floor='#4a3428', tones=tones['rr'], walls=(110, 1760)), attic), 'room_cadehouse_firstfloor': (cade, cade_firstfloor),
    'room_seanhouse_groundfloor': (of(sean, walls=(10, 3390)), sean_groundfloor), 'room_seanhouse_kitchen': (sean, sean_kitchen), 'room_seanhouse_bathroom': (bath(sean, '#47585f'), sean_bathroom),
    'room_seanhouse_bedroom': (of(sean, wall='#2b3440'), sean_bedroom), 'room_seanhouse_firstfloor': (of(sean, walls=(230, 2460)), sean_firstfloor),
    'room_sucohouse_firstfloor': (suco, suco_groundfloor), 'room_sucohouse_corridor': (suco, suco_corridor), 'room_sucohouse_kitchen': (of(suco, wall='#4a5242', wall2='#525b49'), suco_kitchen),
    'room_sucohouse_guestsbathroom': (bath(suco, '#6a6446'), guests_bathroom), 'room_sucohouse_bathroom': (bath(suco, '#4f6f6a'), suco_bathroom),
    'room_sucohouse_alexs_room': (of(suco, wall='#33474f', wall2='#3b515a', curtain='#56606b'), alexs_room), 'room_sucohouse_benjis_room': (of(suco, wall='#574430', wall2='#614d37', curtain='#c9783c'), benjis_room),
    'room_sucohouse_zachs_room': (of(suco, wall='#2f3f57', wall2='#374962', curtain='#c9783c'), zachs_room),
    'room_goodmanhouse_groundfloor': (goodman, goodman_groundfloor), 'room_goodmanhouse_bathroom': (of(bath(goodman, '#6f5a50'), walls=(380, 1480)), goodman_bathroom), 'room_goodmanhouse_bedroom': (of(goodman, dado=None), goodman_bedroom),
    'room_caravan': (dict(wall='#4a5a57', wall2='#52635f', pattern='boards', trim='#8a6238', floor='#5a4634', curtain='#c9783c', shade='#c9783c', tones=tones['c'], top=260, alone=True), caravan),
    'room_treehouse_int': (dict(wall='#45342a', wall2='#4e3b30', pattern='boards', trim='#3a2a20', floor='#4a3628', curtain='#6a6a3a', shade='#c9985a', tones=tones['w'], top=200, alone=True), treehouse),
}


def draw(name):
    look, furniture = rooms[name]
    return paint(Room(name, look), furniture)
