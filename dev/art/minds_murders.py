"""What the detective sees of a murder when he comes to its place: three posters each, one red disc in all of them. Whoever did it
is never more than a shadow without hair or hat. Frames 1, 3, 5 stay; 0, 2, 4 are the bursts of light that they come out of."""
import bust
import figure
from mindwords import curve, dice, poly, shine
from svg import LAMP, PAPER, RED, at, box, disc, line, path, polar, tone
from things_outdoors import giant

WIDE, HIGH, MIDDLE = 2640, 1080, 1320


class light:
    """The colours of a picture: at rest, or in the burst, where night is white."""
    def __init__(self, burst):
        self.burst = burst
        self.night = '#ffffff' if burst else '#0f0a0d'
        self.glow = '#ffb3c3' if burst else '#5f0d27'
        self.seam = '#c9d4d6' if burst else '#2b1d24'
        self.shadow = '#0f0a0d'


def ground(t):
    return box(0, 0, WIDE, HIGH, t.night)


def sun(t, x, y, r):
    halo = '' if t.burst else shine(x, y, r * 1.9, r * 1.9, RED, .5, .4)
    return halo + disc(x, y, r, RED)


def steam(x, y, high, colour, width=9):
    return ''.join(line(f'M{x + dx} {y}q{-w} {-high * .25:.0f} 0 {-high * .5:.0f}t0 {-high * .5:.0f}', colour, width, f'opacity="{o}"')
                   for dx, w, o in ((-26, 22, .55), (0, 26, .9), (26, 20, .55)))


def cup(x, y, size, colour):
    """Standing on y."""
    return at(x, y, line('M58 -78q46 0 40 34t-52 28', colour, 15) + path('M-66 -104H66Q66 -24 34 0H-34Q-66 -24 -66 -104z', colour)
              + path('M8 -104H66Q66 -24 34 0H2z', tone(colour, .76)), 0, size)


# ------------------------------------------------------------------------------------------------------------- Rebecca
JARS = (150, 300, .9), (430, 150, 1.25), (640, 430, .8), (2010, 420, .8), (2230, 170, 1.25), (2480, 320, .9)


def jar(t, x, y, size, wire=True):
    """One of her lanterns on its wire."""
    hung = line(f'M{x} -10V{y}', t.seam, 4) + shine(x, y + 70 * size, 190 * size, 190 * size, LAMP, .4) if wire else ''
    return (hung
            + at(x, y, box(-30, 0, 60, 18, '#7d8f8c', 4) + path('M-40 34Q-40 18 -26 18H26Q40 18 40 34V112Q40 126 26 126H-26Q-40 126 -40 112z', LAMP)
                 + path('M6 18H26Q40 18 40 34V112Q40 126 26 126H-4z', tone(LAMP, .8)) + disc(0, 74, 13, '#fff6df'), 0, size))


def tea_for_two(t):
    """She looks at whoever has come in, with the cup that he has brought in her hands. His shadow stands behind her."""
    guest = 'M720 1080Q730 742 984 676Q1120 648 1144 576Q1086 500 1086 356Q1086 112 1320 112Q1554 112 1554 356Q1554 500 1496 576Q1520 648 1656 676Q1910 742 1920 1080z'
    holds = bust.pose(turn=0, mouth='smile', brow=-4, near=(124, -168), far=(-124, -168), near_elbow=(186, -120), far_elbow=(-186, -120),
                      far_front=1, near_hand='flat', far_hand='flat')
    return (ground(t) + sun(t, MIDDLE, 480, 560) + ''.join(jar(t, *j) for j in JARS) + path(guest, t.shadow)
            + at(MIDDLE, 1230, dressed(t, holds) + cup(0, -130, 1.05, PAPER), 0, 1.06) + steam(MIDDLE, 950, 120, PAPER))


def dressed(t, p):
    return bust.bust(bust.looks('rebecca', light=None if t.burst else ('#ff9db2', .1)), p)


def bolt(x, y, angle, far, thick, colour):
    """Lightning from a point outwards: it jumps from side to side and gets thinner."""
    throw = dice('bolt', angle)
    along = [0, .2, .34, .55, .7, 1]
    bends = [(polar(far * a, angle), throw.uniform(.4, 1) * far * .09 * (-1) ** i if 0 < a < 1 else 0) for i, a in enumerate(along)]
    nx, ny = polar(1, angle + 90)
    def side(way):
        return [(x + p[0] + nx * (b + way * thick * (1 - a)), y + p[1] + ny * (b + way * thick * (1 - a))) for a, (p, b) in zip(along, bends)]
    return poly(side(1) + side(-1)[::-1], colour)


def two_sparks(t):
    """A light at her neck, two points of it, a finger apart. She has no time to be afraid."""
    x, y = 1336, 706
    her = dressed(t, bust.pose(turn=1, lids=1, mouth='small', brow=-7, nod=-14, tilt=-13, head=(-10, 0)))
    glove = (path('M1400 -330L640 -84Q560 -66 500 -78L470 96Q560 96 640 132L1400 470z', t.shadow)
             + path('M190 -70Q210 -122 290 -122H430Q510 -118 520 -60V70Q500 118 440 116L250 128Q214 130 208 100Q186 92 190 62Q172 50 178 20Q164 0 176 -22Q170 -52 190 -70z', t.shadow)
             + line('M236 -96Q300 -150 372 -140', t.shadow, 48) + path('M40 -50H230V44H40Q24 44 24 28V-34Q24 -50 40 -50z', t.shadow)
             + ''.join(box(0, i * 26 - 7, 40, 14, t.shadow) for i in (-1, 1)))
    rays = ''.join(poly(((x, y), *((x + polar(2400, d + w)[0], y + polar(2400, d + w)[1]) for w in (-4.5, 4.5))), t.glow) for d in range(8, 360, 18))
    sparks = ''.join(bolt(x, y, *b, '#ffffff') for b in ((-64, 430, 20), (-30, 300, 13), (36, 300, 13), (66, 420, 20), (100, 360, 18), (140, 430, 20), (196, 330, 14)))
    return (ground(t) + rays + disc(x + 130, y - 120, 560, RED) + shine(x, y, 420, 420, '#ffffff', .8, .1)
            + at(1226, 1700, her, 0, -2, 2) + at(x + 8, y, glove, 4) + shine(x, y, 150, 150, '#ffffff', .95, .1) + sparks
            + disc(x, y - 26, 17, '#ffffff') + disc(x, y + 26, 17, '#ffffff'))


def lock(turn, far, bend, wide, colour):
    """A lock of hair from the middle outwards, thin at its end."""
    def spot(share, aside, off=0):
        x, y = polar(far * share, turn)
        dx, dy = polar(aside + off, turn + 90)
        return x + dx, y + dy
    points = [spot(0, 0, wide), spot(.45, bend, wide * .8), spot(.78, -bend * .5, wide * .42), spot(1, bend * .5), spot(.78, -bend * .5, -wide * .42),
              spot(.45, bend, -wide * .8), spot(0, 0, -wide)]
    return path(curve(points), colour)


def on_the_floor(t):
    """From above, her head towards us. One would say that she sleeps, but for the one thin line. One lantern still burns."""
    x, y = MIDDLE, 440
    throw = dice('her hair')
    hair = ''.join(lock(turn, throw.uniform(500, 600) - abs(turn + 90) * 1.5, (turn + 90) * .7, 64 - abs(turn + 90) * .2, ('#191419', '#191419', '#2f222a')[i % 3])
                   for i, turn in enumerate(range(-176, -2, 11)))
    her = dressed(t, bust.pose(turn=0, lids=1, mouth='small', brow=-3, near=(330, -560), far=(-260, 0), near_elbow=(280, -330)))
    cut = line('M-36 -500Q14 -474 70 -496', RED, 11)
    floor = ''.join(line(f'M{i * 330 - 60} 0V1080', t.seam, 6) for i in range(9))
    lamp = shine(2070, 780, 620, 520, LAMP, .5, .1) + at(2170, 750, jar(t, 0, 0, 1.7, wire=False), 76)
    return ground(t) + floor + lamp + disc(x, y + 90, 530, RED) + at(x, y, hair + at(0, 668 * 1.3, her + cut, 0, 1.3), 172)


def rebecca(sprite, frame):
    t = light(frame % 2 == 0)
    return (tea_for_two, two_sparks, on_the_floor)[frame // 2](t)


def blood(sprite, frame):
    """Grows at her throat while she still smiles. Lies over the first picture at 1114, 561."""
    ends = ((140, 158), (164, 186), (186, 180), (212, 214), (238, 184), (256, 178), (276, 152)) if frame == 0 else (
        (138, 158), (160, 262), (184, 232), (212, 352), (240, 236), (262, 282), (278, 152))
    return path(curve([(140, 152), (208, 170), (278, 146), *reversed(ends)]), RED)


# ---------------------------------------------------------------------------------------------------------------- Sean
def somebody_waits(t):
    """He stands before the statue at night. The long shadow isn't the statue's, nor his."""
    stone = '#56837a' if t.burst else '#3d605a'
    statue = giant(MIDDLE, 852, 640, 850, stone) + box(MIDDLE - 340, 850, 680, 56, tone(stone, .86)) + box(MIDDLE + 60, 850, 280, 56, tone(stone, .66))
    street = path('M0 900H2640V1080H0z', t.glow)
    stranger = path('M1376 938Q1392 906 1440 914Q1482 922 1500 944Q1560 930 1640 950Q1900 1000 2240 1090H1560Q1500 1010 1470 976Q1396 976 1376 938z', t.shadow)
    return (ground(t) + sun(t, MIDDLE, 430, 600) + statue + street + stranger
            + at(MIDDLE, 790, figure.person(figure.looks('sean'), figure.pose(view='back')), 0, 1.05))


def glass_in_his_hand(t):
    """He got hold of something. It broke."""
    x, y = 1300, 560
    rays = ''.join(poly(((x, y), *((x + polar(2400, d + w)[0], y + polar(2400, d + w)[1]) for w in (-4.5, 4.5))), t.glow) for d in range(4, 360, 18))
    skin = figure.looks('sean')['skin']
    arm = path('M-330 -150L-14 -30V30L-330 150z', '#b8552f') + path('M-330 40L-14 8V30L-330 150z', tone('#b8552f', .74))
    throw = dice('splinters')
    splinters = ''
    for i in range(26):
        px, py = polar(throw.uniform(250, 760), throw.uniform(-75, 60))
        r = throw.uniform(14, 46)
        splinters += at(x + px, y + py, poly(((-r, -r * .3), (r * .9, -r * .5), (r * .1, r * .7)), PAPER if i % 3 else '#9fc4cf'), throw.uniform(0, 360))
    return ground(t) + rays + disc(x + 60, y, 500, RED) + splinters + at(x - 270, y + 190, arm + bust.hand('open', skin), -34, 5)


def at_the_giants_feet(t):
    """From above again. His keys lie far off, and the little lantern on them still shines."""
    x, y = MIDDLE, 460
    him = bust.bust(bust.looks('sean'), bust.pose(turn=0, lids=1, mouth='small', near=(330, -560), far=(-330, -520), near_elbow=(280, -330), far_elbow=(-300, -320)))
    keys = (shine(2080, 800, 520, 440, LAMP, .5, .1) + at(2080, 800, line('M0 -30a34 34 0 1 1 1 0M-6 -26L-70 54M8 -26L40 70', '#c4d4d2', 13), 30) + at(2150, 840, jar(t, 0, 0, .8, wire=False), 50))
    feet = ''.join(path(f'M{a} -20H{a + 420}V110Q{a + 420} 210 {a + 210} 210Q{a} 210 {a} 110z', '#56837a') + path(f'M{a + 250} -20H{a + 420}V110Q{a + 420} 210 {a + 210} 210z', '#3d605a') for a in (560, 1660))
    return ground(t) + keys + disc(x, y + 80, 530, RED) + feet + at(x, y, at(0, 668 * 1.25, him, 0, 1.25), 184)


def sean(sprite, frame):
    return (somebody_waits, glass_in_his_hand, at_the_giants_feet)[frame // 2](light(frame % 2 == 0))


# ---------------------------------------------------------------------------------------------------------------- Alex
def smoke_from(x, y, high, colour):
    return line(f'M{x} {y}q-50 {-high * .2:.0f} 0 {-high * .4:.0f}t-10 {-high * .36:.0f}t40 {-high * .24:.0f}', colour, 11, 'opacity=".8"')


def last_cigarette(t):
    """He laughs at something. Whoever stands behind him doesn't."""
    guest = 'M1240 1080Q1250 742 1504 676Q1640 648 1664 576Q1606 500 1606 356Q1606 112 1840 112Q2074 112 2074 356Q2074 500 2016 576Q2040 648 2176 676Q2430 742 2440 1080z'
    him = bust.bust(bust.looks('alex'), bust.pose(turn=-1, mouth='grin', lids=.4, tilt=4, near=(-96, -470), near_elbow=(150, -190), near_hand='pinch', near_holds='cigarette'))
    return ground(t) + sun(t, 1700, 480, 560) + path(guest, t.shadow) + at(1130, 1260, him, 0, 1.15) + smoke_from(960, 660, 560, '#9db8b5' if t.burst else PAPER)


def it_falls(t):
    """Nothing but what he let go."""
    sparks = ''.join(disc(1330 - i * 26 + (i * 37) % 60, 480 - i * 58, 24 - i * 2.4, LAMP if i % 2 else '#ff8a3c') for i in range(8))
    streaks = ''.join(line(f'M{180 + i * 190} {(i * 331) % 500 - 100}v{420 + (i * 97) % 300}', t.glow, 12) for i in range(13))
    cigarette = box(-250, -38, 420, 76, PAPER, 10) + box(-250, 6, 420, 32, '#c4d4d2', 8) + box(-410, -38, 170, 76, '#d99a3c', 12) + box(-410, 6, 170, 32, '#a8702a', 10) + box(164, -36, 56, 72, '#ff8a3c', 14) + shine(200, 0, 150, 150, LAMP, .9, .1)
    return ground(t) + streaks + disc(1400, 640, 430, RED) + sparks + at(1270, 540, cigarette, 38)


def it_burns_on(t):
    """From above. It goes on burning for a while."""
    x, y = MIDDLE, 440
    him = bust.bust(bust.looks('alex'), bust.pose(turn=0, lids=1, mouth='small', near=(330, -560), far=(-260, 0), near_elbow=(280, -330)))
    stub = shine(2060, 800, 300, 260, '#ff8a3c', .5, .1) + at(2060, 800, box(0, -13, 120, 26, PAPER, 5) + box(116, -13, 50, 26, '#d99a3c', 5) + disc(0, 0, 16, '#ff8a3c'), 18) + smoke_from(2046, 780, 460, '#9db8b5')
    return ground(t) + disc(x, y + 90, 530, RED) + at(x, y, at(0, 668 * 1.25, him, 0, 1.25), 172) + stub


def alex(sprite, frame):
    return (last_cigarette, it_falls, it_burns_on)[frame // 2](light(frame % 2 == 0))


painters = {'spr_flashes1': rebecca, 'spr_flashes_blood': blood, 'spr_sm_flashes2': sean, 'spr_flashes3': alex}
