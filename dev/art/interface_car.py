"""The two in the car: the morning ride, seen from in front, and the shot from the side that opens it. Street lamps pass,
so everything is painted twice, dark and lit, and a light frame shows the lit one or a strip of it."""
import re

from interface_faces import (LIPS, clip, detective_body, detective_glasses, detective_head, detective_moustache, partner_body,
                             partner_head)
from interface_signs import pine
from svg import INK, LAMP, NIGHT, PALE, RED, at, box, disc, glow, line, mix, oval, path, tone


def shifted(picture, to, share):
    """The same picture in another light. The detective's red stays what it is."""
    def one(found):
        colour = found.group(0)
        colour = colour if len(colour) == 7 else '#' + ''.join(c * 2 for c in colour[1:])
        return colour if colour == RED else mix(colour, to, share)
    return re.sub(r'#[0-9a-f]{6}\b|#[0-9a-f]{3}\b', one, picture)


def dark(picture):
    return shifted(picture, '#12232a', .4)


def lit(picture):
    return shifted(picture, '#ffe2ae', .22)


# ----------------------------------------------------------------------------------------- the ride, seen from in front
QV, DADAR = (563, 481), (1484, 356)                      # their mouths
SIDE = 640, 545, 470, 380, 290, 190, 90                  # how the lamp's strip runs over the detective
SIDE_DADAR = 1900, 1870, 1840, 1810, 1785, 1760, 1740    # and over her, never as far as her mouth


def strip(x, inner, name, width=170):
    return clip(f'{name}{x}', f'M{x - width / 2:g} -80H{x + width / 2:g}L{x + width / 2 - 120:g} 1160H{x - width / 2 - 120:g}z',
                inner)


def in_light(frame, whole, places, name):
    """Frame 0 dark, 1 lit from ahead, 2 to 8 with a strip of light that moves on."""
    if frame == 0:
        return dark(whole)
    if frame == 1:
        return lit(whole)
    return strip(places[frame - 2], lit(whole), name)


def qv(turn=0, gaze=0, tilt=0, **how):
    return at(*QV, detective_body() + at(0, 0, detective_head(turn, gaze, **how), tilt))


POSES = {'spr_cs_qv_2': dict(turn=-.8, gaze=-1, tilt=-3), 'spr_cs_qv_1': dict(turn=.1, lids=.2),
         'spr_cs_qv_3': dict(turn=.1, gaze=1.2, tilt=4)}


def detective(sprite, frame):
    return in_light(frame, qv(**POSES[sprite.name]), SIDE, 'q')


def turning(frames):
    return lambda sprite, frame: dark(qv(**frames[frame]))


def dadar(sprite, frame):
    return at(-1075, 0, in_light(frame, at(*DADAR, partner_body() + partner_head(-.1, -.4)), SIDE_DADAR, 'd'))


MOUTHS = [                       # a to f: what the lips do, about the middle of the mouth
    path('M-36 -4Q0 -10 38 -4Q30 18 0 18Q-28 18 -36 -4z', '#4a1f1c') + path('M-30 -4Q0 -8 32 -4L28 3Q0 0 -26 3z', '#f4f8f7'),
    line('M-26 2Q0 8 28 0', LIPS, 11),
    path('M-15 -4Q0 -12 17 -4Q20 20 1 21Q-18 20 -15 -4z', '#4a1f1c', f'stroke="{LIPS}" stroke-width="5"'),
    path('M-30 -5Q0 -12 32 -5Q32 28 0 29Q-30 28 -30 -5z', '#4a1f1c')
          + path('M-18 20Q0 10 20 20Q10 28 0 29Q-10 28 -18 20z', '#b5544c'),
    path('M-38 -6Q0 -12 40 -6Q40 34 0 36Q-38 34 -38 -6z', '#4a1f1c') + path('M-32 -6Q0 -10 34 -6L30 2Q0 -2 -28 2z', '#f4f8f7')
          + path('M-22 26Q0 14 24 26Q12 35 0 36Q-12 35 -22 26z', '#b5544c'),
    path('M-30 -3Q0 -8 32 -3L28 10Q0 14 -26 10z', '#f4f8f7', f'stroke="{LIPS}" stroke-width="5"'),
]


def patch(name, head, mouth, f=0, top=-10):
    """A mouth with the skin around it, which hides the closed one. Its edges lie on whole pixels, or they would show."""
    return clip(name, f'M{-56 + f} {top}H{58 + f}V50H{-56 + f}z', head) + mouth


def qv_mouth(shape, pose):
    how = POSES[pose]
    f, tilt = round(46 * how['turn']), how.get('tilt', 0)

    def paint(sprite, frame):
        head = at(0, 0, detective_head(how['turn'], closed=False, moustache=False, glasses=False), tilt)
        whole = at(*QV, patch('m' + pose[-1], head, at(0, 0, at(f, 0, MOUTHS[shape]), tilt), f, -8))
        return at(-498, -441, in_light(frame, whole, SIDE, 'm'))
    return paint


def dadar_mouth(shape):
    def paint(sprite, frame):
        whole = at(*DADAR, patch('md', partner_head(-.1, closed=False), at(-4, 0, MOUTHS[shape], 0, .86), -4, -12))
        return at(-1424, -321, (dark(whole), lit(whole), '')[frame])   # no strip comes there
    return paint


REAR = 'M620 150Q960 120 1300 150L1370 420H550z'         # the rear window


def seats():
    def seat(x, w=330):
        return (path(f'M{x - w} 1080L{x - w + 30} 470Q{x} 400 {x + w - 30} 470L{x + w} 1080z', '#1d2a2e')
                + path(f'M{x - w} 1080L{x - w + 30} 470Q{x - w + 60} 440 {x - w + 130} 428L{x - w + 120} 1080z', '#162023')
                + box(x - 120, 250, 240, 170, '#1d2a2e', 44) + box(x - 120, 250, 70, 170, '#162023', 30)
                + box(x - 70, 410, 22, 60, '#0d1417') + box(x + 48, 410, 22, 60, '#0d1417'))
    return seat(QV[0]) + seat(DADAR[0])


def road(sprite, frame):
    """What stays behind the car: 20 metres of road and woods that come again and again, in metres of real perspective."""
    horizon, lens, eye, stretch = 246, 700, 2.2, 20
    gone = stretch * frame / sprite.frames

    def far(metres):                              # what size a metre has there
        return lens / metres

    def ground(metres):
        return horizon + far(metres) * eye

    def hazy(colour, metres):
        return mix(colour, NIGHT[1], min(.9, metres / 90))

    out = box(550, 120, 820, 300, NIGHT[1]) + path('M550 246L700 196L820 232L1010 180L1180 226L1290 200L1370 246z', '#1a3337')
    out += box(550, horizon, 820, 180, '#14262a')
    out += path(f'M958 {horizon}H962L{960 + 3.2 * far(5):.0f} {ground(5):.0f}H{960 - 3.2 * far(5):.0f}z', '#24363a')
    for i in range(16, -1, -1):                   # dashes, ten metres from each other, and how long they are
        near, end = i * 10 + gone % 10 - 2, i * 10 + gone % 10 + 2
        if near > 4:
            a, b = .09 * far(near), .09 * far(end)
            out += path(f'M{960 - a:.1f} {ground(near):.1f}H{960 + a:.1f}L{960 + b:.1f} {ground(end):.1f}H{960 - b:.1f}z',
                        mix(PALE[0], '#24363a', min(.9, .3 + near / 120)))
    woods = ((2, -5.6, 7), (5, 6.4, 8.5), (8, -8.5, 10), (11, 5.4, 6), (13, -6.2, 9), (16, 8, 10.5), (19, -5.2, 5.5), (19.5, 6, 7.5))
    trees = sorted(((z + gone) % stretch + stretch * i, x, h) for z, x, h in woods for i in range(7))
    for metres, x, h in reversed(trees):
        if metres > 5:
            size = far(metres)
            out += pine(960 + x * size, ground(metres), h * size, hazy('#081013', metres))
    out += glow(960, 440, 300, RED, .3, .35)      # the tail lights
    return at(-550, -120, clip('rear', REAR, out + seats()))


def inside(frame):
    """The inside of the car behind the two; 1-3 are the light that a lamp throws into it, from ahead, beside, behind."""
    if frame == 0:
        out = box(-360, 0, 2640, 1080, '#121b1f')
        out += path('M-360 0H2280V120Q960 20 -360 120z', '#0c1316')                                            # roof
        out += path(REAR, NIGHT[1])
        out += path('M-360 190L250 150L330 500L-360 640z',
                    NIGHT[1]) + path('M-360 430L-200 330L-60 420L110 300L300 440L330 500L-360 640z', NIGHT[0])   # side windows
        out += (path('M2280 190L1670 150L1590 500L2280 640z', NIGHT[1])
                + path('M2280 400L2120 300L1980 420L1810 320L1620 430L1590 500L2280 640z', NIGHT[0]))
        return out + seats()
    if frame == 1:
        return (glow(QV[0], 500, 760, LAMP, .34) + glow(DADAR[0], 420, 760, LAMP, .3)
                + path('M-360 100Q960 0 2280 100V130Q960 36 -360 130z', LAMP, 'opacity=".35"'))
    if frame == 2:
        return (path('M-360 190L250 150L330 500L-360 640z', LAMP, 'opacity=".5"')
                + path('M2280 190L1670 150L1590 500L2280 640z', LAMP, 'opacity=".5"')
                + path('M250 150L700 1080H360L180 600z', LAMP, 'opacity=".12"') + glow(40, 380, 420, LAMP, .6)
                + glow(1900, 380, 420, LAMP, .6))
    return (path('M620 150Q960 120 1300 150L1370 420H550z', LAMP, 'opacity=".35"') + glow(960, 250, 330, '#fff2d0', .85)
            + glow(960, 360, 620, LAMP, .25))


def driving_hands(light):
    """Her hands on the wheel; light 0 to 1."""
    skin = lambda dark: mix(mix('#e9c4a6', '#12232a', dark), mix('#e9c4a6', LAMP, dark * .6), light)
    hand = (path('M-48 60Q-62 -6 -34 -26Q0 -44 34 -24Q60 -4 46 60z', skin(.38)) + path('M-48 60Q-62 -6 -34 -26Q-22 -33 -8 -35L-18 60z', tone(skin(.55), 1 - light * .2))
            + line('M-16 -24V16M6 -28V16M26 -20V18', tone(skin(.62), 1 - light * .34), 5))
    return at(1268, 838, hand, -46) + at(1704, 838, hand, 46)


def sleeves(light):
    """From her elbows, which lie under the dashboard's edge, up to the wheel."""
    coat = mix(mix('#e6dfc8', '#12232a', .4), mix('#e6dfc8', LAMP, .3), light)
    out = ''
    for s in (1, -1):
        x = lambda v: 1486 + s * (v - 1486)
        out += path(f'M{x(1236)} 600Q{x(1196)} 760 {x(1200)} 980H{x(1178)}Q{x(1176)} 760 {x(1236)} 600z', tone(coat, .66))      # between arm and chest
        out += path(f'M{x(1112)} 990Q{x(1126)} 850 {x(1222)} 806L{x(1290)} 872Q{x(1236)} 900 {x(1228)} 990z', tone(coat, .92 if s > 0 else .8))
        out += path(f'M{x(1222)} 806L{x(1290)} 872L{x(1272)} 886L{x(1202)} 818z', tone(coat, .6))
    return out


def board(frame):
    """What lies between us and them: the dashboard, and the wheel with her hands on it."""
    form, rim = 'M-360 960Q300 880 960 900T2280 950V1080H-360z', 'M1232 1130A268 268 0 1 1 1740 1130'
    if frame:
        lit = (line('M-360 962Q300 882 960 902T2280 952', LAMP, 9, 'opacity=".8"') + path(form, LAMP, 'opacity=".14"') + line(rim, '#4a3a26', 24)
               + line('M1226 975A272 272 0 0 1 1746 975', '#fff2d0', 6, 'opacity=".8"') + driving_hands(1))
        return lit if frame == 1 else clip('seatside', 'M-360 780H700L560 1080H-360zM1500 780H2280V1080H1420z', lit)
    return (sleeves(0) + path(form, '#0d1417') + path('M-360 960Q300 880 960 900T2280 950V966Q1600 908 960 914T-360 976z', '#223036')
            + line(rim, '#0a0f11', 40) + line(rim, '#1c272b', 24) + driving_hands(0)
            + at(960, 912, path('M-7 0L-4 -26H4L7 0z', '#39474b') + disc(0, -40, 20, RED) + disc(-5, -44, 14, tone(RED, 1.15))
                 + disc(-6, -42, 2.5, INK) + disc(5, -42, 2.5, INK)))


# ------------------------------------------------------------------------------------------- the shot from the side
FACE, SIZE = (186, 742), 1.7                            # his mouth, close to us
DRIVER = (1096, 520), .74
TURNS = (.98, .92, .8, .62, .45, .35)                    # he looks ahead, then over to her and to us


PANES = ('M330 330Q352 132 520 122L884 112L896 646L352 668z', 'M1016 108L1330 96L1398 616L1010 640z',
         'M1424 92L2306 50V560L1484 612z')


def steering_wheel():
    rim = 'M0 -190A84 190 0 1 1 0 190A84 190 0 1 1 0 -190z'
    return (path('M0 -26L430 60V190L0 34z', '#0d1417') + path('M0 -26L430 60V84L0 -10z', '#1f2c32')          # its column, into the dark
            + at(0, 0, line('M-78 -20L0 0L78 -20M0 0L-8 184', '#0a0f11', 30) + line('M-78 -20L0 0L78 -20M0 0L-8 184', '#202c31', 15)
                 + line(rim, '#0a0f11', 34) + line(rim, '#27343a', 18) + oval(0, 0, 27, 46, '#0a0f11') + oval(-3, 0, 18, 36, '#27343a'), 14))


def side_window(sprite, frame):
    """0 the car with open windows, 1 the light that passes on the left."""
    if frame:
        return (clip('csiw', PANES[0], glow(600, 380, 520, LAMP, .5))
                + path('M352 668L896 646L940 1080H420z', LAMP, 'opacity=".1"')
                + line('M352 668L896 646', '#fff2d0', 6, 'opacity=".6"'))

    out = (clip('csit', ''.join(PANES), box(300, 0, 2006, 700, '#27474b', 0, 'opacity=".38"'))
           + path('M-360 0H2306V1080H-360z' + ''.join(PANES), '#141e22', 'fill-rule="evenodd"'))
    out += path('M-360 0H2306V40L1424 82L1016 96L520 108Q340 118 316 330L330 700L-360 760z', '#0d1417')
    out += (path('M884 100L1016 96L1010 660H900z', '#0a1013')
            + path('M352 668L896 646L1010 640L1398 616L2306 560V1080H360z', '#18242a')
            + path('M352 668L896 646L940 1080H360z', '#10191d'))
    out += path('M1484 612L2306 560V604L1500 656z', '#2b3b41') + path('M1330 96L1424 92L1484 612L1398 616z', '#0a1013')
    out += at(1596, 800, steering_wheel()) + ''.join(disc(1820 + i * 120, 744 - i * 8, 36, '#0a1013')
                                                                 + disc(1820 + i * 120, 744 - i * 8, 27, '#3d5a58')
                                                                 + line(f'M{1820 + i * 120} {744 - i * 8}l-14 -16', RED, 5)
                                                                 for i in range(3))
    return out


def outside(sprite, frame):
    """0 the night sky, 1 far and 2 near woods that go by: their right end meets their left."""
    if frame == 0:
        return box(0, 0, sprite.w, sprite.h, NIGHT[1])
    if frame == 1:
        trees, colour = [(i * 64 + (i * i * 37) % 30, 640, 150 + (i * i * 53) % 110) for i in range(20)], '#14282c'
    else:
        trees, colour = [(90, 690, 470), (300, 700, 360), (420, 690, 520), (700, 700, 430), (820, 700, 330), (1130, 690, 500)], '#0a1316'
    return ''.join(pine(x + wrap, y, h, colour) for x, y, h in trees for wrap in (-sprite.w, 0, sprite.w))


def reflection(sprite, frame):
    shine = 'M0 0L150 -8L40 560L-110 566zM220 -12L270 -14L150 556L110 558z'
    colour, strength = ((PALE[0], .08), (LAMP, .3), (PALE[1], .28))[frame]
    return at(-509, -435,
              clip('csir', PANES[0] + PANES[1], at((560, 1000, 440)[frame], 116, path(shine, colour, f'opacity="{strength}"'))))


DRIVING = [dict(turn=.62), dict(turn=.3, gaze=-.5), dict(turn=-.1, gaze=-1), dict(turn=-.4, gaze=-1),
           dict(turn=-.5, gaze=-1, lids=.25),
           dict(turn=.9), dict(turn=.9, lids=.5), dict(turn=.84, gaze=-1), dict(turn=.72, gaze=-1.4), dict(turn=.84, gaze=-1),
           dict(turn=.9, lids=.6), dict(turn=.9, lids=1)]


def steering_arm():
    """Hers that we see whole: down from the shoulder, and from the elbow up to the wheel."""
    coat, skin = '#e6dfc8', '#e9c4a6'
    return (path('M222 290L197 350L270 540Q306 606 372 586L400 556L330 500z', tone(coat, .8))                                    # its shade on the coat
            + path('M170 176Q280 190 330 300L396 428L520 386L540 462L392 552Q326 580 288 520L196 350Q168 250 170 176z', coat)
            + path('M196 350L288 520Q326 580 392 552L540 462L531 428L384 500Q346 514 322 472L222 290z', tone(coat, .72))
            + path('M512 380L534 373L557 457L536 470z', tone(coat, .58))
            + path('M538 384Q566 364 600 374Q620 386 616 424Q612 452 588 458L556 452z', skin)
            + path('M549 424Q584 436 617 416Q612 452 588 458L556 452z', tone(skin, .82))
            + line('M584 392L612 394M582 412L614 414', tone(skin, .62), 4))


def driver(sprite, frame):
    (x, y), size = DRIVER
    return at(x - 509, y - 435, dark(partner_body() + partner_head(**DRIVING[frame]) + steering_arm()), 0, size)


def passenger(sprite, frame):
    f = 46 * TURNS[frame]
    head = detective_head(TURNS[frame], gaze=.6, lids=.25, moustache=False, glasses=False, closed=True)
    return at(FACE[0] + 360, FACE[1] - 540, dark(detective_body(0, 560) + head), 0, SIZE)


def passenger_glasses(sprite, frame):
    return at(FACE[0] + 360, FACE[1] - 540, dark(detective_glasses(46 * TURNS[frame])), 0, SIZE)


def passenger_moustache(sprite, frame):
    return at(FACE[0] + 360, FACE[1] - 540, dark(at(46 * TURNS[frame] * 1.15, 0, detective_moustache())), 0, SIZE)


def from_above(sprite, frame):
    return ('<defs><linearGradient id="csa" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#05090b" stop-opacity=".85"/><stop offset=".5" stop-color="#05090b" stop-opacity=".2"/>'
            '<stop offset="1" stop-color="#05090b" stop-opacity="0"/></linearGradient></defs>'
            + box(0, 0, 1920, 420, 'url(#csa)'))


def from_right(sprite, frame):
    return ('<defs><linearGradient id="csb" x1="1" y1="0" x2="0" y2="0"><stop offset="0" stop-color="#f3c77a" stop-opacity=".75"/><stop offset="1" stop-color="#f3c77a" stop-opacity="0"/></linearGradient></defs>'
            + path('M-1100 -540H0V540H-800z', 'url(#csb)'))


painters = {
    'spr_cs_car': lambda sprite, frame: at(360, 0, inside(frame)), 'spr_cs_road': road, 'spr_cs_seats': lambda sprite,
            frame: at(359, -1, board(frame)), 'spr_cs_dadar': dadar,
    'spr_cs_qv_1to2': turning([dict(turn=-.1, gaze=-.4, lids=.5, tilt=-1), dict(turn=-.35, gaze=-.8, lids=.7, tilt=-2),
                               dict(turn=-.6, gaze=-1, lids=.3, tilt=-3)]),
    'spr_cs_qv_2to3': turning([dict(turn=.1, gaze=.4, lids=.5, tilt=1), dict(turn=.1, gaze=.8, lids=.6, tilt=2),
                               dict(turn=.1, gaze=1.1, lids=.3, tilt=3)]),
    'spr_csi_background_car': lambda sprite, frame: at(-2306, -540, side_window(sprite, frame)),
    'spr_csi_outside': outside, 'spr_csi_reflection_car': reflection, 'spr_csi_dadar': driver, 'spr_csi_qv_face': passenger,
            'spr_csi_qv_glasses': passenger_glasses,
    'spr_csi_qv_mustache': passenger_moustache, 'spr_csi_front_light_top': from_above, 'spr_csi_front_light_right': from_right,
}
painters.update({name: detective for name in POSES})
for i, shape in enumerate('abcdef'):
    painters[f'spr_lf_1{shape}'] = qv_mouth(i, 'spr_cs_qv_1')
    painters[f'spr_lf_2{shape}'] = qv_mouth(i, 'spr_cs_qv_2')
    if shape < 'f':
        painters[f'spr_lf_3{shape}'] = dadar_mouth(i)
