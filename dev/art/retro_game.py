"""Zach's favourite game: a policeman's adventure from the age of the cartridge, in six colours; and the television and the
pad that it is played with."""
import math
from functools import lru_cache

from forms import dice
from pixels import Screen

W, H = 240, 190


def full(draw):
    """A painter from a function that draws on an empty screen."""
    def paint(sprite, frame):
        s = Screen(W, H)
        draw(s, frame)
        return s.svg()
    return paint


# ------------------------------------------------------------------------------------------------------------ title
def night(s):
    """The city under a big moon, and the two beams of a police car."""
    s.box(0, 0, W, H, 'd')
    s.mesh(0, 40, W, 30, 'm', 4)
    s.mesh(0, 70, W, 40, 'm', 2)
    s.box(0, 110, W, 40, 'm')
    luck = dice('stars')
    for _ in range(40):
        s.dot(luck.randrange(W), luck.randrange(90), luck.choice('rpp'))
    s.oval(216, 30, 17, 17, 'p')
    s.oval(213, 28, 14, 14, 'w')
    for x, y, r in ((208, 24, 2), (219, 33, 3), (211, 36, 1)):
        s.oval(x, y, r, r, 'p')
    x = -4
    while x < W:
        w, h = luck.randrange(15, 30), luck.randrange(24, 66)
        s.box(x, 142 - h, w, h + 10, 'd')
        s.box(x + w - 3, 142 - h, 3, h + 10, 'k')
        for j in range(146 - h, 138, 7):
            for i in range(x + 3, x + w - 5, 5):
                if luck.random() < .45:
                    s.box(i, j, 2, 3, luck.choice('rpp'))
        x += w + luck.choice((0, 0, 3))
    s.box(0, 146, W, 44, 'k')
    s.mesh(0, 146, W, 3, 'd')
    s.box(0, 152, W, 1, 'm')
    s.box(0, 182, W, 1, 'm')


LOGOS = (('POLICE', 'BOY'), ('JUSTICE', 'MAN'))


def logo(s, which, settled):
    above, below = LOGOS[which]
    size = 4 if len(above) < 7 else 3
    wide = len(above) * (5 * size + 3) - 3
    low = len(below) * (5 * 6 + 4) - 4
    x, y, lx = (W - wide) // 2, 32, (W - low) // 2
    for shift, c in ((3, 'k'), (2, 'k')):
        s.write(x + shift, y + shift, above, c, size, 3, 4)
        s.write(lx + shift, y + 35 + shift, below, c, 6, 4)
    s.write(x, y, above, 'p', size, 3, 4)
    s.write(lx, y + 34, below, 'r', 6, 4)
    for row in range(y, y + 13):                          # light falls on the upper half
        s.rows[row] = ['w' if c == 'p' else c for c in s.rows[row]]
    for row in range(y + 34, y + 52):
        s.rows[row] = ['p' if c == 'r' else c for c in s.rows[row]]
    s.edge('k')
    if settled:
        for cx, cy in ((lx - 14, y + 54), (lx + low + 13, y + 54)):
            star(s, cx, cy, 9, 'p', 'r')
    else:
        for i in range(9):                                # it still falls into its place
            s.box(lx + 4 + i * 12, y - 14 + i % 3 * 3, 1, 9, 'p')


def star(s, cx, cy, r, c, core=None):
    s.poly([(cx + (r if k % 2 == 0 else r * .42) * math.sin(k * math.pi / 5) + .5, cy - (r if k % 2 == 0 else r * .42) * math.cos(k * math.pi / 5)
        + .5) for k in range(10)], c)
    if core:
        s.oval(cx, cy, 1.5, 1.5, core)


@full
def title(s, frame):
    if frame == 0:
        night(s)
    else:
        logo(s, (frame - 1) // 2, frame % 2)


@full
def text_box(s, frame):
    """The box of every text; its marks stand beside the upper and the lower of two answers."""
    if frame == 0:
        s.frame(50, 123, 146, 62, 'k', 'p')
        s.box(53, 126, 140, 56, 'r')
        s.frame(53, 126, 140, 56, 'r', 'w')
        for x in (50, 192):
            for y in (123, 181):
                s.box(x, y, 4, 4, 'm')
        return
    y = 146 if frame == 1 else 160
    s.poly([(55, y - 4), (60, y + .5), (55, y + 5)], 'd')
    s.box(187, y - 5, 4, 11, 'r')


def tile(sprite, frame):
    """Badges on the wallpaper of every talk."""
    s = Screen(48, 38, 'm')
    s.mesh(0, 0, 48, 38, 'd', 4)
    star(s, 11, 9, 7, 'r')
    star(s, 35, 28, 7, 'r')
    return s.svg(-24, -19)


# ------------------------------------------------------------------------------------------------- who talks to whom
def to_the_ground(s, period=1):
    """What they wear goes on behind the text box."""
    for y in range(124, H):
        s.rows[y] = list(s.rows[124 - period + (y - 124) % period])
    return s


def eye(s, x, y, c='k', shut=False):
    if shut:
        s.box(x, y + 3, 4, 1, c)
    else:
        s.box(x, y, 4, 6, c)
        s.box(x, y, 2, 2, 'w')


def hero(s, shut=False, down=0, mouth=0):
    """Police Boy: all cap and good will."""
    y = down
    s.poly([(10, 124), (16, 98 + y), (34, 90 + y), (66, 90 + y), (86, 99 + y), (92, 124)], 'd')
    s.poly([(10, 124), (16, 98 + y), (34, 90 + y), (40, 124)], 'k')
    s.poly([(42, 90 + y), (52, 106 + y), (62, 90 + y)], 'w')
    s.poly([(50, 97 + y), (55, 97 + y), (57, 124), (49, 124)], 'r')
    star(s, 75, 106 + y, 6, 'p', 'r')
    s.box(44, 84 + y, 16, 9, 'r')
    s.oval(52, 68 + y, 25, 21, 'p')
    s.oval(52, 68 + y, 25, 21, 'r', 'l')
    s.oval(56, 68 + y, 24, 20, 'p')
    s.oval(30, 70 + y, 5, 6, 'r')
    eye(s, 54, 62 + y, shut=shut)
    eye(s, 67, 62 + y, shut=shut)
    s.box(78, 69 + y, 4, 4, 'r')
    s.box(60, 78 + y, 10, 3 if mouth else 1, 'd')
    for x in (49, 52, 73):
        s.dot(x, 73 + y, 'r')
    s.poly([(22, 56 + y), (20, 34 + y), (42, 24 + y), (68, 25 + y), (86, 38 + y), (82, 56 + y)], 'd')
    s.poly([(22, 56 + y), (20, 34 + y), (42, 24 + y), (40, 56 + y)], 'k')
    s.box(24, 50 + y, 60, 6, 'k')
    s.poly([(58, 55 + y), (90, 53 + y), (98, 60 + y), (64, 61 + y)], 'm')
    star(s, 63, 40 + y, 7, 'p', 'r')
    to_the_ground(s).edge('k')


def portrait(count, draw):
    """Both heroes breathe and blink; the picture changes with every second frame of the game, so most frames repeat."""
    def paint(sprite, frame):
        s = Screen(W, H)
        draw(s, shut=frame % 40 in (30, 31), down=1 if frame % 20 >= 10 else 0)
        return s.svg()
    return paint


def justice(s, shut=False, down=0):
    y = down
    s.poly([(4, 124), (8, 84 + y), (30, 90 + y), (78, 90 + y), (98, 84 + y), (104, 124)], 'r')
    s.poly([(4, 124), (8, 84 + y), (30, 90 + y), (26, 124)], 'm')
    s.poly([(18, 124), (22, 100 + y), (40, 92 + y), (66, 92 + y), (84, 100 + y), (90, 124)], 'w')
    s.poly([(18, 124), (22, 100 + y), (40, 92 + y), (42, 124)], 'p')
    star(s, 56, 110 + y, 11, 'r')
    s.box(42, 82 + y, 24, 12, 'r')
    s.poly([(32, 40 + y), (78, 40 + y), (80, 74 + y), (68, 90 + y), (46, 90 + y), (32, 74 + y)], 'p')
    s.poly([(32, 40 + y), (46, 40 + y), (44, 88 + y), (32, 74 + y)], 'r')
    s.box(30, 52 + y, 52, 14, 'd')
    for x in (54, 68):
        s.box(x, 56 + y, 7, 1 if shut else 5, 'w')
    s.box(56, 78 + y, 14, 2, 'd')
    s.box(80, 64 + y, 4, 6, 'p')
    s.poly([(30, 52 + y), (28, 28 + y), (48, 20 + y), (76, 24 + y), (84, 40 + y), (70, 36 + y), (62, 44 + y)], 'k')
    to_the_ground(s).edge('k')


@full
def king(s, frame):
    """The old king of the police, who sends the hero out."""
    s.poly([(130, 124), (138, 92), (164, 84), (200, 84), (226, 94), (234, 124)], 'r')
    s.poly([(204, 84), (226, 94), (234, 124), (206, 124)], 'm')
    s.poly([(150, 86), (214, 86), (222, 98), (142, 98)], 'w')
    for x in range(148, 220, 10):
        s.box(x, 91, 3, 4, 'd')
    s.oval(182, 60, 25, 25, 'p')
    s.oval(182, 60, 25, 25, 'r', 'r')
    s.oval(178, 60, 23, 24, 'p')
    s.poly([(156, 62), (208, 62), (206, 88), (184, 116), (164, 92)], 'w')
    s.poly([(196, 62), (208, 62), (206, 88), (184, 116), (188, 84)], 'p')
    s.poly([(160, 68), (178, 63), (196, 68), (178, 75)], 'p')
    s.box(172, 76, 12, 3, 'd')
    eye(s, 163, 52)
    eye(s, 177, 52)
    s.box(160, 46, 10, 3, 'w')
    s.box(175, 46, 10, 3, 'w')
    s.box(152, 57, 5, 5, 'r')
    s.poly([(154, 42), (150, 14), (166, 28), (180, 8), (194, 28), (212, 14), (208, 42)], 'p')
    s.poly([(196, 42), (198, 26), (212, 14), (208, 42)], 'r')
    s.box(154, 36, 54, 6, 'r')
    for x in (162, 180, 198):
        s.oval(x, 38, 2, 2, 'w')
    to_the_ground(s).edge('k')


def thief(s, x=0, y=0, arms='up', face='grin'):
    """The Crimeling: small, masked, and sorry for nothing."""
    def p(*points):
        return [(a + x, b + y) for a, b in points]
    s.poly(p((150, 124), (154, 96), (168, 88), (198, 88), (212, 96), (216, 124)), 'w')
    for j in range(92, 124, 8):
        s.box(152 + x, j + y, 64, 4, 'd')
    s.poly(p((156, 60), (138, 46), (150, 74)), 'r')
    s.poly(p((208, 60), (226, 44), (214, 74)), 'm')
    s.oval(182 + x, 66 + y, 28, 24, 'r')
    s.oval(182 + x, 66 + y, 28, 24, 'm', 'r')
    s.oval(179 + x, 66 + y, 26, 23, 'r')
    s.box(154 + x, 54 + y, 56, 13, 'k')
    for a in (161, 181):
        s.poly(p((a, 57), (a + 11, 60), (a + 10, 65), (a + 1, 64)), 'w')
        s.box(a + 3 + x, 60 + y, 3, 4, 'k')
    if face == 'grin':
        s.poly(p((164, 74), (200, 72), (194, 84), (172, 84)), 'k')
        for a in range(167, 197, 6):
            s.poly(p((a, 75), (a + 5, 75), (a + 2.5, 80)), 'w')
    else:
        s.poly(p((170, 84), (182, 74), (196, 84)), 'k')
        s.box(176 + x, 80 + y, 12, 2, 'w')
    s.poly(p((154, 52), (158, 34), (180, 28), (204, 36), (210, 52)), 'd')
    s.poly(p((192, 30), (204, 36), (210, 52), (194, 52)), 'k')
    s.box(152 + x, 49 + y, 60, 5, 'm')
    if arms == 'up':
        s.line(158 + x, 100 + y, 136 + x, 82 + y, 'd', 8)
        s.oval(134 + x, 79 + y, 5, 5, 'r')
        s.line(208 + x, 100 + y, 230 + x, 84 + y, 'd', 8)
        s.oval(232 + x, 80 + y, 5, 5, 'm')


@full
def thief_portrait(s, frame):
    thief(s, -6)
    to_the_ground(s, 8)
    s.oval(218, 104, 19, 24, 'p')                         # with what he took
    s.oval(218, 104, 19, 24, 'r', 'r')
    s.box(210, 76, 14, 7, 'm')
    s.box(206, 82, 22, 3, 'd')
    star(s, 216, 106, 10, 'm')
    s.edge('k')


@full
def lady(s, frame):
    """Miss Damseline, who had long freed herself."""
    s.poly([(150, 40), (136, 124), (226, 124), (212, 40)], 'm')
    s.poly([(150, 40), (136, 124), (156, 124), (160, 50)], 'd')
    s.poly([(146, 124), (158, 96), (172, 88), (194, 88), (208, 96), (220, 124)], 'r')
    s.poly([(170, 88), (182, 108), (196, 88)], 'p')
    s.box(176, 80, 14, 12, 'p')
    s.oval(181, 62, 23, 24, 'p')
    s.oval(181, 62, 23, 24, 'r', 'r')
    s.oval(178, 62, 21, 23, 'p')
    for x in (164, 179):
        eye(s, x, 57)
        s.box(x - 2, 55, 7, 2, 'k')
    s.box(169, 75, 9, 2, 'm')
    s.box(171, 77, 5, 1, 'm')
    s.box(160, 68, 5, 2, 'r')
    s.poly([(154, 66), (156, 36), (182, 30), (208, 38), (210, 74), (202, 56), (180, 46), (166, 52)], 'm')
    s.poly([(200, 34), (208, 38), (210, 74), (202, 56)], 'd')
    s.poly([(164, 34), (168, 20), (176, 28), (182, 16), (188, 28), (196, 20), (200, 34)], 'p')
    s.oval(182, 27, 2, 2, 'r')
    to_the_ground(s).edge('k')


# ------------------------------------------------------------------------------------------------------ the walk map
def cell(number):
    """Where somebody on that cell stands."""
    return 15 * ((number - 1) % 16 + 1) - 8, 16 * ((number - 1) // 16 + 1) + 88


def bush(s, x, y, sway, c='r'):
    s.oval(x + sway, y - 2, 7, 6, 'm')
    s.oval(x - 2 + sway, y - 4, 4, 3, c)
    for a, b in ((-4, 1), (3, -2), (1, 2)):
        s.dot(x + a + sway, y + b, 'p')


@full
def crime_station(s, frame):
    """The square before the Crime Station. What is in the way stands on its cells; treetops hang over whoever walks by."""
    sway = frame % 2
    if frame == 0:
        s.box(0, 0, W, H, 'm')
        s.box(0, 0, W, 92, 'd')
        for j in range(0, 90, 8):                         # bricks
            for i in range(-(j // 8 % 2) * 8, W, 16):
                s.box(i, j, 15, 7, 'd')
                s.box(i, j + 7, 16, 1, 'k')
                s.box(i + 15, j, 1, 7, 'k')
        s.box(0, 88, W, 5, 'k')
        for x in (12, 44, 184, 212):                      # barred windows with light behind
            s.frame(x, 34, 22, 28, 'k', 'p')
            s.box(x + 2, 46, 18, 14, 'r')
            for i in range(4, 20, 5):
                s.box(x + i, 34, 2, 28, 'k')
        s.frame(78, 36, 98, 22, 'k', 'm')                 # the sign over the door
        s.box(82, 40, 90, 14, 'd')
        s.frame(112, 62, 30, 32, 'k', 'k')                # the door
        s.box(116, 66, 22, 28, 'r')
        s.box(118, 68, 18, 26, 'p')
        s.mesh(118, 68, 18, 12, 'r', 2)
        s.box(109, 92, 36, 4, 'p')
        for row in range(6):
            for column in range(17):
                x, y = 15 * column - 8 - 7, 16 * row + 96
                for i in range(0, 15, 3):
                    s.dot(x + i, y, 'd')
                for j in range(0, 16, 3):
                    s.dot(x, y + j, 'd')
                if (row * 5 + column * 3) % 7 == 0:
                    s.box(x + 4, y + 9, 2, 1, 'r')
        s.box(0, 93, W, 2, 'd')
        x, y = cell(2)                                    # a bin
        s.frame(x - 6, y - 9, 12, 15, 'k', 'd')
        s.box(x - 7, y - 10, 14, 3, 'p')
        x, y = cell(20)                                   # a bench over two cells
        s.box(x - 7, y - 3, 29, 5, 'k')
        s.box(x - 7, y - 7, 29, 4, 'p')
        s.box(x - 7, y - 2, 29, 2, 'r')
        s.box(x - 5, y + 2, 3, 4, 'k')
        s.box(x + 17, y + 2, 3, 4, 'k')
        for number in (77, 93):                           # two trees
            x, y = cell(number)
            s.box(x - 2, y - 8, 5, 13, 'k')
            s.box(x - 5, y + 4, 11, 2, 'd')
        x, y = cell(79)                                   # a parked police car over two cells
        s.frame(x - 7, y - 9, 32, 14, 'k', 'w')
        s.box(x - 5, y - 2, 28, 4, 'r')
        s.frame(x, y - 14, 18, 9, 'k', 'd')
        s.oval(x, y + 4, 3, 3, 'k')
        s.oval(x + 18, y + 4, 3, 3, 'k')
        x, y = cell(14)                                   # a hydrant
        s.frame(x - 4, y - 8, 9, 13, 'k', 'r')
        s.box(x - 6, y - 4, 13, 3, 'k')
    elif frame < 3:                                       # lies on the floor, under the hero
        for x, y in ((8, 100), (92, 97), (158, 97), (230, 104)):
            bush(s, x, y, sway)
        x, y = cell(79)
        s.box(x + 5 + (0 if sway else 4), y - 16, 4, 3, 'w' if sway else 'r')
        s.box(x + 5 + (4 if sway else 0), y - 16, 4, 3, 'd')
        for k in range(5):                                # paper that the wind turns over
            s.box((37, 96, 142, 20, 118)[k] + sway * 2, (140, 176, 128, 178, 150)[k] - sway, 3 - sway, 2, 'p')
    else:
        for number, r in ((77, 11), (93, 12)):
            x, y = cell(number)
            s.oval(x + sway, y - 16, r, r - 1, 'k')
            s.oval(x + sway, y - 17, r - 1, r - 3, 'd')
            s.oval(x - 3 + sway, y - 19, r // 2, r // 3, 'm')
            for a, b in ((-6, -12), (4, -20), (6, -14), (-2, -23)):
                s.dot(x + a + sway, y + b, 'r')
        s.box(0, 187 + sway, W, 6, 'k')                   # the hedge at the near edge
        for x in range(-2, W, 9):
            s.oval(x + 4, 190 + (x // 9 + sway) % 2, 5, 5, 'k')
            s.dot(x + 3, 187 + (x // 9 + sway) % 2, 'm')


def small(facing):
    """The hero on the map. He takes a step every eighth frame of the walk."""
    def paint(sprite, frame):
        step = (0, 0, 1, 1, 0, 0, 2, 2)[frame % 8]
        s = Screen(16, 18)
        bob = 1 if step else 0
        s.box(4, 1 - bob + 1, 8, 3, 'd')                  # cap
        s.box(3, 4 - bob + 1, 10, 2, 'k')
        if facing == 'up':
            s.box(4, 6 - bob + 1, 8, 3, 'k')
            s.box(4, 9 - bob + 1, 8, 1, 'p')
        else:
            s.box(4, 6 - bob + 1, 8, 4, 'p')
            eyes = {'down': (5, 9), 'right': (8, 11), 'left': (4, 7)}[facing]
            for x in eyes:
                s.box(x, 7 - bob + 1, 1, 2, 'k')
            s.dot({'down': 7, 'right': 10, 'left': 5}[facing], 2 - bob + 1, 'w')
        s.box(4, 10 - bob + 1, 8, 4, 'w')                 # shirt
        s.box(7, 10 - bob + 1, 2, 3, 'r')
        if facing == 'up':
            s.box(4, 10 - bob + 1, 8, 4, 'p')
        swing = (0, 1, -1)[step]
        s.box(2, 11 - bob + 1 + swing, 2, 3, 'p')
        s.box(12, 11 - bob + 1 - swing, 2, 3, 'p')
        s.box(4, 14, 3, 3 - (step == 1), 'k')             # legs
        s.box(9, 14, 3, 3 - (step == 2), 'k')
        return s.svg(-8, -11)
    return paint


# ------------------------------------------------------------------------------------------------------------ the fight
@lru_cache
def arena(kind):
    s = Screen(W, H, 'd')
    if kind == 'credits':
        s.box(0, 0, 24, H, 'm')
        for y in range(4, H, 24):
            star(s, 12, y + 8, 7, 'r')
        s.box(W - 4, 0, 4, H, 'm')                        # the right column of words ends close to it
        return s
    light = {'flash': 'p', 'pulse': 'r', 'pulse2': 'r'}.get(kind, 'm')
    dark = {'flash': 'r', 'pulse': 'm', 'pulse2': 'm'}.get(kind, 'd')
    s.box(0, 0, W, H, dark)
    for k in range(24):                                   # rays from behind the opponent
        a, b = k * math.pi / 12, (k + .5) * math.pi / 12
        s.poly([(182, 58), (182 + 260 * math.cos(a), 58 + 260 * math.sin(a)), (182 + 260 * math.cos(b), 58 + 260 * math.sin(b))], light)
    s.box(0, 104, W, 86, 'k')
    s.mesh(0, 104, W, 4, dark)
    s.oval(182, 100, 54, 9, 'r' if kind != 'flash' else 'w')
    s.oval(182, 99, 50, 7, 'm' if kind != 'flash' else 'p')
    s.oval(52, 132, 62, 11, 'm')
    s.oval(52, 131, 57, 9, 'd')
    body = Screen(W, H)
    held = kind in ('pulse', 'struggle', 'pulse2')
    shift = {'pulse': -3, 'pulse2': 3}.get(kind, 0)
    thief(body, shift + (6 if kind == 'flash' else 0), -24 + (2 if kind == 'flash' else 0), 'down' if held else 'up', 'hurt' if kind == 'flash' or held else 'grin')
    if held:
        cuffs(body, 182 + shift, 77)
    body.box(0, 100, W, 90, '.')
    body.edge('k')
    s.lay(body)
    if kind in ('pulse', 'pulse2'):
        for x, y in ((132, 30), (230, 26), (126, 70), (234, 74)):
            s.line(x, y, x + (8 if x < 180 else -8), y + (5 if y < 50 else -3), 'w', 2)
    return s


def cuffs(s, x, y):
    for side in (-1, 1):
        s.oval(x + side * 13, y, 9, 9, 'w')
        s.oval(x + side * 13, y, 6, 6, 'r')
        s.oval(x + side * 13, y + 1, 5, 5, 'd')
    s.box(x - 4, y - 2, 9, 4, 'p')


def battle(sprite, frame):
    return arena(('credits', 'normal', 'flash', 'pulse', 'struggle', 'pulse2')[frame]).svg()


@full
def breaks_free(s, frame):
    for k in range(10):                                   # the links fly in all directions
        a = k * math.pi / 5 + .2
        r = 14 + frame * 17
        x, y = 182 + r * math.cos(a), 80 + r * .8 * math.sin(a)
        s.box(round(x) - 3, round(y) - 2, 7, 5, 'k')
        s.box(round(x) - 2, round(y) - 1, 5, 3, 'w' if k % 2 else 'p')
        if frame < 3:
            s.line(182 + (r - 9) * math.cos(a + .3), 80 + (r - 9) * .8 * math.sin(a + .3), 182 + (r + 4) * math.cos(a + .3), 80 + (r + 4) * .8 * math.sin(a + .3), 'w', 2)


@full
def blow(s, frame):
    """The baton comes down; in the end only stars go round his head."""
    if frame < 5:
        a = math.radians((-150, -112, -74, -40, -28)[frame])
        x, y = 118, 92
        ex, ey = x + 58 * math.cos(a), y + 58 * math.sin(a)
        s.line(x, y, ex, ey, 'k', 11)
        s.line(x, y, ex, ey, 'r', 7)
        s.line(x + 10 * math.cos(a), y + 10 * math.sin(a), ex, ey, 'p', 3)
        s.oval(x, y, 7, 7, 'k')
        s.oval(x, y, 5, 5, 'p')
    if frame in (3, 4, 5):
        r = (12, 24, 30)[frame - 3]
        s.poly([(176 + (r if k % 2 else r * .5) * math.cos(k * math.pi / 8), 44 + (r if k % 2 else r * .5) * math.sin(k * math.pi / 8)) for k in range(16)], 'w')
        s.poly([(176 + (r if k % 2 else r * .5) * .6 * math.cos(k * math.pi / 8), 44 + (r if k % 2 else r * .5) * .6 * math.sin(k * math.pi / 8)) for k in range(16)],
            'r')
    if frame >= 5:
        for x, y in ((146, 14), (172, 4), (202, 8), (222, 22)):
            star(s, x, y + 4, 6, 'k')
            star(s, x, y + 4, 4, 'w')


@full
def cuffs_on(s, frame):
    """They fly over, open, and snap shut."""
    k = min(1, frame / 6)
    x, y = 92 + 90 * k, 96 - 19 * k - 46 * math.sin(k * math.pi)
    body = Screen(W, H)
    if frame < 7:
        gap = 6 * (1 - abs(2 * k - 1))
        for side in (-1, 1):
            body.oval(round(x + side * (11 + gap)), round(y), 8, 8, 'w')
            body.oval(round(x + side * (11 + gap)), round(y), 5, 5, '.')
        body.box(round(x) - 5, round(y) - 2, 11, 4, 'p')
    else:
        cuffs(body, 182, 77)
    body.edge('k')
    s.lay(body)
    if frame in (7, 8):
        for a, b in ((-30, -14), (30, -14), (-34, 6), (34, 6), (0, -22)):
            s.line(182 + a * .8, 77 + b * .8, 182 + a * (1 + .2 * (frame - 7)), 77 + b * (1 + .2 * (frame - 7)), 'w', 2)


@full
def energy(s, frame):
    """The label stands on the plate, seven lamps under it go out one by one."""
    s.frame(132, 88, 104, 28, 'k', 'p')
    s.box(134, 90, 100, 24, 'w')
    s.box(137, 104, 94, 8, 'd')
    for k in range(7):
        s.box(139 + 13 * k, 106, 11, 4, 'r' if k < 7 - frame else 'm')
        if k < 7 - frame:
            s.box(139 + 13 * k, 106, 11, 1, 'p')


@full
def hero_back(s, frame):
    s.poly([(4, 134), (10, 100), (30, 90), (70, 90), (92, 102), (98, 134)], 'd')
    s.poly([(4, 134), (10, 100), (30, 90), (34, 134)], 'k')
    s.box(49, 94, 2, 40, 'k')
    s.oval(76, 68, 5, 6, 'p')
    s.oval(26, 68, 5, 6, 'r')
    s.oval(51, 66, 25, 21, 'm')
    s.oval(51, 66, 25, 21, 'k', 'l')
    s.oval(54, 65, 22, 19, 'm')
    s.box(42, 83, 18, 10, 'r')
    s.box(42, 83, 6, 10, 'm')
    s.poly([(22, 62), (20, 36), (40, 26), (66, 26), (84, 38), (82, 62)], 'd')
    s.poly([(22, 62), (20, 36), (40, 26), (38, 62)], 'k')
    s.box(22, 56, 60, 7, 'k')
    s.line(72, 91, 90, 102, 'r')
    s.box(40, 92, 22, 2, 'p')
    s.line(90, 104, 112, 92, 'm', 12)
    s.oval(116, 90, 6, 6, 'p')
    s.edge('k')


@full
def justice_back(s, frame):
    s.poly([(2, 134), (14, 92), (34, 86), (72, 86), (90, 92), (104, 134)], 'r')
    s.poly([(2, 134), (14, 92), (34, 86), (30, 134)], 'm')
    star(s, 56, 112, 14, 'p')
    s.box(42, 76, 22, 12, 'p')
    s.poly([(30, 36), (76, 36), (78, 66), (68, 82), (42, 82), (30, 66)], 'k')
    s.box(28, 52, 52, 8, 'd')
    s.poly([(28, 54), (16, 60), (14, 68), (28, 60)], 'd')
    s.poly([(30, 44), (28, 26), (48, 18), (74, 22), (80, 44)], 'k')
    s.line(94, 100, 114, 88, 'p', 11)
    s.oval(116, 86, 7, 7, 'w')
    s.edge('k')


@lru_cache
def spiral():
    """In which order the blocks of the opening fall away: from the edge inwards, round and round."""
    order, seen, x, y, dx, dy = [], set(), 0, 0, 1, 0
    while len(order) < 24 * 19:
        order.append((x, y))
        seen.add((x, y))
        if not (0 <= x + dx < 24 and 0 <= y + dy < 19 and (x + dx, y + dy) not in seen):
            dx, dy = -dy, dx
        x, y = x + dx, y + dy
    return order


def opening(sprite, frame):
    """The screen flickers three times, then the fight unrolls."""
    if frame < 30:
        return Screen(24, 19, 'w' if frame // 5 % 2 else 'k').svg()
    s = Screen(24, 19, 'k')
    gone = round((frame - 29) / 62 * 24 * 19)
    for x, y in spiral()[:gone]:
        s.dot(x, y, '.')
    for x, y in spiral()[gone:gone + 8]:
        s.dot(x, y, 'r')
    return s.svg()


painters = {
    'spr_pb_title_background': title, 'spr_pb_title_textbox': text_box, 'spr_pb_back': tile, 'spr_pb_policeboy_portrait': portrait(40, hero),
    'spr_pb_justiceman': portrait(40, justice),
    'spr_pb_elderking_portrait': king, 'spr_pb_crimeling_portrait': thief_portrait, 'spr_pb_damseline_portrait': lady, 'spr_pb_policeboy_crimestation': crime_station,
    'spr_pb_battle_back': battle, 'spr_pb_battle_freeing_fx': breaks_free, 'spr_pb_battle_putinplace': blow, 'spr_pb_cuffs': cuffs_on, 'spr_pb_energy': energy,
    'spr_pb_policeboy_back': hero_back, 'spr_pb_justiceman_back': justice_back, 'spr_pb_transition': opening}
painters.update({f'spr_pb_small_boy_{facing}': small(facing) for facing in ('down', 'up', 'left', 'right')})
