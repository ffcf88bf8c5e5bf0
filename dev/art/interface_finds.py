"""What the detective finds out and finds: a small picture for every topic and for every thing in the bag.

    find(3)          thing 3 (from 0) in colours, inside a circle of radius 50 around 0,0
    subject(21)      topic 21 (from 1)
    subject(21, INKED)     the same as it is scribbled into the case file
"""
import interface_signs as signs
from bag_things import COLOURS, INKED, find, half, mask
from figure import head, looks, stone
from interface_signs import button, ring, wedge
from svg import INK, LAMP, PAPER, RED, at, box, disc, line, oval, path, tone


def face(t, who, **changes):
    if t is COLOURS:
        one = looks(who)
    else:
        one = stone(who, t.mid, skin=t.white, iris=t.ink, hair=t.dark, accent=t.red)
    return at(-4, 148, head(dict(one, **changes)), 0, .86)


# ------------------------------------------------------------------------------------------------------------- topics
def sick(t):
    return (half('M-28 -10H28L20 42H-20z', t.blue) + oval(0, -10, 28, 9, t.dark)
            + path('M-22 -10Q-8 -20 4 -12Q18 -18 22 -9Q0 2 -22 -10z', t.green)
            + line('M-28 -10Q0 -56 28 -10', t.pale, 4) + path('M14 -4Q22 6 18 18Q12 10 14 -4z', t.green))


def footprints(t):
    def sole(x, y, a):
        return at(x, y, path('M-11 -6Q-13 -32 0 -32Q13 -32 10 -6Q8 2 -9 2z', t.ink)
                  + path('M-9 8H8Q10 22 0 23Q-10 22 -9 8z', t.ink)
                  + line('M-7 -20H6M-8 -11H7', t.white, 3), a)
    return sole(-20, 16, -12) + sole(20, -6, 10)


def lovers(t):
    heart = 'M0 42Q-46 12 -42 -14Q-38 -38 -16 -34Q-4 -32 0 -20Q4 -32 16 -34Q38 -38 42 -14Q46 12 0 42z'
    return half(heart, t.red) + at(-14, 2, signs.person(t.white, t.red), 0, .62) + at(14, 2, signs.person(t.ink, t.red), 0, .62)


def debts(t):
    note = lambda y, a: at(0, y, box(-40, -18, 80, 36, t.green, 2) + box(-34, -12, 68, 24, t.white, 1)
                           + disc(0, 0, 9, t.green), a)
    return note(14, 6) + note(2, -5) + note(-10, 3) + disc(30, 26, 14, t.warm) + disc(30, 26, 9, tone(t.warm, .8))


def pines(t):
    trunks = ''.join(box(x - 3, y - 8, 6, 12, t.ink) for x, y in ((-26, 36), (26, 36), (0, 40)))
    return (disc(16, -20, 16, t.warm) + trunks + signs.pine(-26, 34, 58, t.mid) + signs.pine(26, 34, 52, t.dark)
            + signs.pine(0, 38, 84, t.green))


def framed(t):
    return (half('M-34 -44H34V44H-34z', t.warm) + box(-26, -36, 52, 72, t.white)
            + path('M-26 36V14Q-12 -2 0 14Q12 0 26 14V36z', t.dark) + disc(-10, -2, 9, t.mid) + disc(11, -4, 9, t.ink)
            + line('M-20 -44L0 -52L20 -44', t.ink, 3))


def forest_fire(t):
    flame = 'M-38 40Q-48 8 -24 -10Q-22 4 -14 6Q-16 -26 8 -48Q6 -22 22 -10Q26 -18 24 -26Q46 4 36 40z'
    return (half(flame, t.red) + path('M-22 40Q-26 18 -8 8Q-4 18 2 16Q4 2 12 -6Q12 10 24 22Q26 32 22 40z', t.warm)
            + path('M-34 40L-28 18L-22 40zM20 40L28 12L36 40z', t.ink))


def safe(t):
    return (half('M-40 -38H40V34H-40z', t.dark) + box(-30, -28, 60, 52, t.mid, 2) + disc(0, -2, 18, t.pale)
            + disc(0, -2, 13, t.ink) + line('M0 -16V12M-14 -2H14', t.pale, 4) + box(-34, 34, 12, 8, t.ink)
            + box(22, 34, 12, 8, t.ink) + disc(0, -2, 4, t.red))


def housemate(t):
    return (half('M-36 42V-6L0 -40L36 -6V42z', t.pale) + path('M-46 0L0 -46L46 0L38 8L0 -30L-38 8z', t.red)
            + box(-22, 10, 18, 32, t.ink) + box(4, 10, 18, 32, t.dark) + disc(-8, 28, 2.5, t.warm) + disc(9, 28, 2.5, t.warm))


def wine(t):
    def glass(x, a, c):
        return at(x, 0, path('M-14 -38H14Q16 -8 0 -4Q-16 -8 -14 -38z', t.pale)
                  + path('M-15 -24H15Q14 -8 0 -5Q-14 -8 -15 -24z', c) + line('M0 -4V34M-12 36H12', t.mid, 5), a)
    return glass(-20, -12, t.red) + glass(20, 12, t.red)


def broken_heart(t):
    return (path('M-4 40Q-48 12 -44 -14Q-40 -38 -18 -34Q-10 -32 -6 -24L4 -8L-8 6L2 22z', t.red)
            + path('M6 38Q46 12 44 -14Q40 -38 18 -34Q8 -32 4 -24L14 -8L2 6L12 22z', tone(t.red, .72)))


def camp(t):
    return (half('M-46 36L0 -34L46 36z', t.warm) + path('M-16 36L0 0L16 36z', t.ink)
            + line('M0 -34L-8 -46M0 -34L8 -46', t.ink, 4) + path('M-46 36H46V42H-46z', t.dark) + disc(34, -28, 9, t.pale))


def kaia(t):
    """A woman nobody here talks about gladly: her face stays empty."""
    return (path('M-30 44Q-40 -44 0 -46Q40 -44 30 44z', t.ink) + path('M-12 8H12V22H-12z', t.pale)
            + half('M-20 -14Q-20 -34 0 -34Q20 -34 20 -14Q20 14 0 14Q-20 14 -20 -14z', t.white)
            + path('M-34 46Q-32 20 0 20Q32 20 34 46z', t.green) + signs.words(0, 2, '?', 36, t.red, extra='font-weight="bold"'))


def news(t):
    return at(0, 0, half('M-14 -44Q0 -54 14 -44V-12H-14z', t.ink) + line('M-14 -36H14M-14 -28H14M-14 -20H14', t.mid, 3)
              + path('M-10 -8H10L6 44H-6z', t.dark)
              + box(-22, -10, 44, 16, t.red, 2) + box(-14, -5, 28, 6, t.white), 16)


def wheelchair(t):
    return (ring(24, t.ink, 6, -4, 18) + disc(-4, 18, 5, t.red) + line('M-22 -36H-14L-8 -6H20L26 28H38', t.ink, 7)
            + disc(30, 36, 7, t.ink) + path('M-16 -32L-8 -32L-2 -8H18V0H-10z', t.red) + line('M-12 -18H10', t.ink, 5))


def parents(t):
    return (at(-17, 6, signs.person(t.dark, t.white), 0, 1.15) + at(18, 8, signs.person(t.red, t.white), 0, 1.05)
            + at(0, 30, signs.person(t.ink, t.white), 0, .72))


def party(t):
    return (half('M-10 -44H4V-24Q14 -14 14 -4V42H-20V-4Q-20 -14 -10 -24z', t.green) + box(-20, 4, 34, 22, t.white)
            + box(-20, 10, 34, 5, t.red)
            + line('M26 18V-24L42 -30V10', t.ink, 5) + oval(21, 20, 8, 6, t.ink) + oval(37, 12, 8, 6, t.ink))


def grave(t):
    return (half('M-26 40V-14Q-26 -42 0 -42Q26 -42 26 -14V40z', t.pale) + line('M0 -26V2M-10 -16H10', t.dark, 6)
            + path('M-42 42Q0 28 42 42z', t.green) + line('M24 36Q28 18 22 8', t.green, 3.5) + disc(22, 4, 8, t.red)
            + disc(22, 4, 3, t.warm))


def zozi_and_reuben(t):
    return at(-19, -6, face(t, 'zozi'), 0, .66) + at(22, 8, face(t, 'reuben'), 0, .66)


def bombo(t):
    """The statue: a green giant with a small head."""
    return (half('M-24 -10Q0 -30 24 -10Q46 -4 42 34L26 36L24 14L22 44H-22L-24 14L-26 36L-42 34Q-46 -4 -24 -10z', t.green)
            + half('M-14 -18V-34Q-14 -48 0 -48Q14 -48 14 -34V-18Q0 -10 -14 -18z', t.green)
            + oval(-5, -33, 4, 6, t.ink) + oval(7, -33, 4, 6, t.ink) + path('M-8 -22Q1 -17 10 -22Q1 -12 -8 -22z', t.ink))


def founders(t):
    return (path('M-46 -8L0 -46L46 -8L40 -1L0 -34L-40 -1z', t.red)
            + at(-15, 16, signs.person(t.dark, t.white), 0, 1.05) + at(17, 16, signs.person(t.ink, t.white), 0, 1.05))


def murder(t):
    outline = 'M-8 -38Q4 -44 10 -32Q10 -24 6 -20L34 -30L38 -22L10 -4L10 10L28 36L18 42L0 20L-14 42L-24 36L-12 8V-6L-36 8L-42 0L-12 -22Q-14 -32 -8 -38z'
    return (path(outline, t.dark, 'opacity=".35"')
            + line(outline, t.white if t is COLOURS else t.ink, 5, 'stroke-dasharray="11 7"')
            + path('M14 -34Q30 -44 40 -32Q44 -22 30 -20Q16 -22 14 -34z', t.red))


def burn_marks(t):
    """On a neck, below the chin, a finger apart."""
    return (path('M-36 -46H36V8Q34 28 20 26H-20Q-34 28 -36 8z', t.dark)                                # hair
            + path('M-46 46Q-42 26 -17 22L0 42L17 22Q42 26 46 46z', t.white)                              # blouse
            + half('M-17 -14H17V22L0 42L-17 22z', t.warm) + path('M-17 -14H17V-4Q0 10 -17 -4z', t.dark, 'opacity=".3"')
            + path('M-26 -46H26V-26Q22 -4 0 -2Q-22 -4 -26 -26z', t.warm) + line('M-7 -19H7', t.ink, 3)
            + ''.join(disc(x, 14, 6, t.red, 'opacity=".6"') + disc(x, 14, 3.2, t.ink) for x in (-7, 7)))


def parcels(t):
    return (half('M-42 -6H18V42H-42z', t.warm) + box(-17, -6, 9, 48, t.ink) + box(-42, 14, 60, 6, t.ink)
            + at(20, -22, half('M-18 -16H18V16H-18z', t.white) + box(-3, -16, 6, 32, t.red) + box(-18, -3, 36, 6, t.red), 8))


def tea(t):
    return (line('M24 0Q46 0 42 16Q38 28 20 26', t.white, 7) + half('M-32 -8H28Q30 36 -2 38Q-34 36 -32 -8z', t.white)
            + oval(-2, -8, 30, 8, t.blue) + line('M-44 44H40', t.dark, 6)
            + line('M-14 -20Q-22 -30 -14 -38M6 -20Q-2 -32 6 -46', t.dark, 4))


def black_cat(t):
    return (path('M-22 44Q-32 6 -14 -6L-20 -38L-6 -26H8L22 -40L20 -8Q34 8 26 44z', t.ink)
            + line('M26 38Q48 30 38 6', t.ink, 7)
            + path('M-12 -12Q-6 -18 -1 -11Q-7 -6 -12 -12zM8 -11Q13 -18 18 -12Q13 -6 8 -11z', t.warm)
            + disc(-6, -12, 2, t.ink) + disc(13, -12, 2, t.ink) + path('M0 -4H7L3.500 0z', t.red))


def suitcase(t):
    return (box(-14, -42, 28, 18, 'none', 4, f'stroke="{t.ink}" stroke-width="5"') + half('M-42 -28H42V38H-42z', t.warm)
            + box(-30, -28, 8, 66, t.ink) + box(22, -28, 8, 66, t.ink) + at(0, 8, path('M-10 -8H10V8H-10z', t.red), 10)
            + disc(4, 20, 6, t.white))


def lake(t):
    return (disc(20, -22, 14, t.warm) + path('M-48 4L-22 -32L0 -4L14 -18L36 4z', t.dark)
            + path('M-22 -32L-12 -19L-20 -16L-30 -21z', t.white) + half('M-46 4H46Q48 40 0 42Q-48 40 -46 4z', t.blue)
            + line('M-28 16Q-20 12 -12 16T4 16M-4 28Q4 24 12 28T28 28', t.white, 4))


def guitar(t):
    return at(0, 0, box(-4, -56, 8, 50, t.ink)
              + half('M-14 -6Q-4 -14 0 -10Q4 -14 14 -6Q18 4 12 10Q26 18 22 34Q16 48 0 48Q-16 48 -22 34Q-26 18 -12 10Q-18 4 -14 -6z', t.warm)
              + disc(0, 14, 8, t.ink) + box(-10, 30, 20, 5, t.ink) + line('M0 -50V30', t.white, 2)
              + box(-8, -60, 16, 12, t.red, 2), 26)


def still(t):
    return (half('M-10 -40H10V-14L34 30Q38 42 26 42H-26Q-38 42 -34 30L-10 -14z', t.pale)
            + path('M-22 10H22L34 30Q38 42 26 42H-26Q-38 42 -34 30z', t.green) + box(-15, -46, 30, 9, t.ink, 2)
            + disc(-8, 26, 5, t.white) + disc(8, 20, 3.5, t.white) + disc(6, 34, 4, t.white))


def old_friends(t):
    out = path('M-46 40Q0 26 46 40L46 46H-46z', t.dark)
    for x, h, c in ((-34, 54, t.dark), (-17, 64, t.red), (0, 56, t.mid), (17, 66, t.ink), (34, 52, t.blue)):
        out += (path(f'M{x - 8} 38V{38 - h + 20}Q{x} {38 - h + 10} {x + 8} {38 - h + 20}V38z', c)
                + disc(x, 38 - h + 8, 8, t.warm if t is COLOURS else t.white))
    return out


def burglar(t):
    return mask(t, worn=True) + at(30, 30, disc(0, 0, 15, t.red) + signs.no(t.white, t.red), 0, .8)


SUBJECTS = [None, sick, footprints, lovers, debts, pines, framed, forest_fire, safe, housemate, zozi_and_reuben, wine,
            broken_heart, camp, kaia, news,
            wheelchair, parents, bombo, grave, founders, black_cat, suitcase, lake, burn_marks, parcels, guitar, still, tea,
            old_friends, party, burglar]


def subject(topic, tones=COLOURS):
    return SUBJECTS[topic](tones)


# ------------------------------------------------------------------------------------------------------ topic cards
def card(inner, ground=PAPER):
    return (path('M-146 -156L158 -162L164 158L-150 166z', '#000000', 'opacity=".35"')
            + path('M-156 -162L150 -160L154 156L-158 160z', ground)
            + path('M-156 -162L-80 -161.500L-118 159L-158 160z', '#000000', 'opacity=".05"') + inner)


def topic_card(number):
    def paint(sprite, frame):
        return card(disc(0, 0, 122, '#afc4c1') + path('M-40 -115A122 122 0 0 0 -70 100z', '#000000', 'opacity=".07"')
                    + at(0, 0, subject(number), 0, 2.05)
                    + path('M-148 136L146 134L146.500 147L-149 149z', RED))
    return paint


def plain_card(sprite, frame):
    if frame == 0:
        return card(at(0, 0, signs.notebook(RED, PAPER), 0, 2.6) + path('M-148 136L146 134L146.500 147L-149 149z', RED))
    return card('', '#c4d3d2')


# ----------------------------------------------------------------------------------------------- the partner's bag
LEATHER, STITCH = '#5d3a2a', '#c9a25a'


def pocket(lit, kind=0):
    """What of a pocket lies behind the thing in it, and what in front."""
    x = (0, 4, -5)[kind]
    colour = tone(LEATHER, 1.18) if lit else LEATHER
    return (at(0, 14, path(f'M{-70 + x} -26Q0 -48 {70 + x} -28L64 40H-64z', tone(LEATHER, .45))),
            at(0, 14, path(f'M{-70 + x} -26Q0 {-12 + x} {70 + x} -28L66 58Q0 70 -66 58z', colour)
               + path(f'M{-70 + x} -26Q-40 -20 -24 -19L-32 63Q-50 61 -66 58z', '#000000', 'opacity=".16"')
               + line(f'M{-62 + x} -16Q0 {-3 + x} {62 + x} -18M-60 -10L-58 50Q0 60 58 50L61 -12', RED if lit
                      else STITCH, 2.500, 'stroke-dasharray="8 6"')))


POCKET_SIZE = 1.5


def bag_item(k):
    def paint(sprite, frame):
        behind, front = pocket(frame, k % 3)
        thing = at(0, (-34, -50)[frame], find(k), (-6, 4, 7, -3)[k % 4] * (1 - .5 * frame), (1, 1.08)[frame])
        return at(0, 0, behind + thing + front, 0, POCKET_SIZE)
    return paint


def in_hand(sprite, frame):
    return at(0, 0, find(frame), 0, 4)


def empty_pocket(kind):
    def paint(sprite, frame):
        behind, front = pocket(frame, kind)
        return at(0, -6 * frame, behind + front, 0, POCKET_SIZE)
    return paint


def inventory(sprite, frame):
    """The bag from above, wide open; what drifts behind it shows around it."""
    lining, band = '#587571', '#4a2f25'
    inside = 'M206 196Q960 96 1714 196L1782 1080H138z'
    out = (path('M168 176Q960 70 1800 186L1900 1080H40z', '#000000', 'opacity=".3"')
           + line('M560 140Q600 -60 960 -60T1360 140', tone(LEATHER, .8), 46)
           + path('M150 150Q960 40 1770 150L1850 1080H70z', LEATHER)
           + path('M150 150Q330 126 500 112L430 1080H70z', '#000000', 'opacity=".16"'))
    out += line('M178 172Q960 66 1742 172L1816 1080M178 172L104 1080', STITCH, 4, 'stroke-dasharray="18 12"')
    stripes = ''.join(path(f'M{x} 90h56l{(x - 960) * .09:.0f} 990h-62z', tone(lining, .92)) for x in range(150, 1800, 126))
    bands = ''.join(path(f'M100 {y}Q960 {y + 16} 1820 {y}v32Q960 {y + 48} 100 {y + 32}z', band)
                    + path(f'M100 {y}Q960 {y + 16} 1820 {y}v6Q960 {y + 22} 100 {y + 6}z', RED, 'opacity=".7"')
                    for y in (402, 682, 962))                # an elastic band runs behind each row
    shadow = (path('M206 196Q960 96 1714 196L1716 232Q960 140 203 232z', '#000000', 'opacity=".3"')
              + path('M206 196L270 186L214 1080H138z', '#000000', 'opacity=".2"'))
    return (out + path(inside, lining)
            + f'<clipPath id="bag"><path d="{inside}"/></clipPath><g clip-path="url(#bag)">{stripes}{bands}{shadow}</g>')


def into_bag(k):
    """The thing pops up over the bag's button, shows itself, and drops in."""
    def paint(sprite, frame):
        if frame > 12:
            return at(0, 0, button(signs.bag), 0, (1.08, 1, 1)[frame - 13])
        size, y = ((.6, -24), (1.12, -46), (1, -44), (.62, -10))[0 if frame == 0 else 1 if frame == 1 else 2 if frame < 12
                                                                 else 3]
        return (button(signs.bag)
                + at(0, y, disc(0, 0, 46, '#e6f1f3') + disc(0, 0, 42, '#7fa39f') + at(0, 0, find(k), 0, .72), 0, size))
    return paint


painters = {'spr_in_hand': in_hand, 'spr_topic_get': plain_card, 'spr_inventoryback': inventory}
painters.update({f'spr_topic_get_{n}': topic_card(n) for n in range(1, 32)})
painters.update({f'spr_item{k + 1}': bag_item(k) for k in range(18)})
painters.update({f'spr_ui_stuff_item{k + 1}': into_bag(k) for k in range(18)})
painters.update({f'spr_leer{k + 1}': empty_pocket(k) for k in range(3)})
