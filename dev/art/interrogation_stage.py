"""The room in which questions are asked, which is no room: slanted boards that drift by, bars above and below, bubbles,
the choice between two thoughts, and the menu between the questions."""
import interface_signs as signs
from bag_things import find
from bust import cut
from forms import dice, poly
from interface_finds import card
from interface_signs import RING
from svg import INK, PAPER, RED, at, box, disc, glow, line, path, tone

W, H = 1920, 1080
STEP = 192                       # the boards repeat so often across, and lean over by as much from top to bottom


def boards(pattern):
    """Slanted boards whose edges meet on all four sides. pattern: (from, to, colour) within one step."""
    out = ''
    for k in range(-2, 11):
        for a, b, colour in pattern:
            x = k * STEP
            out += poly([(x + a, 0), (x + b, 0), (x + b + STEP, H), (x + a + STEP, H)], colour)
    return out


def wedges(seed, colours, count, width):
    """Long splinters along the boards, each whole within the picture or carried on at its other side."""
    luck, out = dice(seed), ''
    for i in range(count):
        x, y, length, w = luck.randrange(0, W, 32), luck.uniform(40, 420), luck.uniform(320, 600), luck.uniform(*width)
        lean = length * STEP / H
        for shift in (-W, 0, W):
            if -400 < x + shift < W + 100:
                out += poly([(x + shift + w / 2, y), (x + shift + w + lean * .4, y + length * .4), (x + shift + w / 2 + lean, y + length),
                    (x + shift + lean * .4, y + length * .4)], colours[i % len(colours)])
    return out


def dashes(seed, colours, count, long, thick, rows):
    """Level strokes; they run on from side to side."""
    luck, out = dice(seed), ''
    for i in range(count):
        x, y, w, h = luck.uniform(0, W), rows * luck.randrange(1, H // rows), luck.uniform(*long), luck.uniform(*thick)
        for shift in (0, -W):
            if x + shift + w > 0:
                out += poly([(x + shift, y), (x + shift + w, y + h * .5), (x + shift, y + h)], colours[i % len(colours)])
    return out


BACK, BOARD, EDGE = '#24353a', '#34494e', '#3d555a'


def backs(sprite, frame):
    if frame == 0:
        return at(-960, -540, box(0, 0, W, H, BACK) + boards([(0, 74, BOARD), (74, 80, EDGE), (104, 158, '#2f4348'), (158, 162, BOARD)])
                  + wedges('boards', ('#2a3c41', '#41595e', '#1d2b2f'), 9, (26, 52)) + dashes('dashes', ('#8a2440', '#6a2438'), 7, (240, 520), (6, 11), 60))
    if frame == 1:                                       # as it looks when it races
        return at(-960, -540, box(0, 0, W, H, '#1d2b2f') + dashes('race', ('#2f4348', '#3d555a', '#16211f', '#2f4348', '#56716f'), 90, (500, 1500), (10, 44), 12)
                  + dashes('red', (RED, '#a31a3c', '#7d1832'), 16, (400, 1100), (6, 20), 30))
    return frame_of_bars('#0d0f10', '#7a1531', .32)


TOP, LOW, LEAN = 134, 1000, 36   # where the bars end at the left, and what they lose towards the right


def frame_of_bars(colour, light, strength):
    """The foreground: two slanted bars, and a breath of red along them, which doubles while the tension lasts."""
    out = ''
    for name, y, way in (('t', TOP, 1), ('u', LOW, -1)):
        lean = -LEAN if way > 0 else LEAN
        out += (f'<defs><linearGradient id="{name}{light[1:]}" gradientUnits="userSpaceOnUse" x1="0" y1="{y}" x2="{-way * 130 * lean / W:.2f}" y2="{y + way * 130}"><stop offset="0" stop-color="{light}" stop-opacity="{strength}"/>'
                f'<stop offset=".5" stop-color="{light}" stop-opacity="{strength * .3:.2f}"/><stop offset="1" stop-color="{light}" stop-opacity="0"/></linearGradient></defs>')
        out += poly([(0, y), (W, y + lean), (W, y + lean + way * 140), (0, y + way * 140)], f'url(#{name}{light[1:]})')
        edge = 0 if way > 0 else H
        out += poly([(0, edge), (W, edge), (W, y + lean), (0, y)], colour) + poly([(0, y), (W, y + lean), (W, y + lean + way * 3), (0, y + way * 6)], RED,
            'opacity=".55"')
    return at(-960, -540, out)


def backs_final(sprite, frame):
    if frame == 0:
        return at(-960, -540, box(0, 0, W, H, '#4a0d1f') + boards([(0, 74, '#7a1531'), (74, 80, '#94193a'), (104, 158, '#64112a'), (158, 162, '#7a1531')])
                  + wedges('last', ('#2b0812', '#a31a3c', '#1b060c'), 14, (34, 76)) + dashes('lastd', ('#f0506f', '#c42049'), 9, (240, 620), (6, 12), 60))
    return frame_of_bars('#12060a', '#f81d51', .5)


def red_light(sprite, frame):
    return glow(0, 0, 500, RED, .62)


# ------------------------------------------------------------------------------------------------------ what is said
TALK = '#11171a'
SPEECH = 'M-262 -178Q-280 -178 -280 -160L-272 172Q-270 192 -250 192L252 184Q272 182 272 164L282 -172Q282 -194 262 -193z'
THOUGHT = 'M-264 -106Q-281 -106 -281 -89L-274 96Q-273 113 -256 113L254 107Q272 106 272 89L281 -97Q281 -114 264 -113z'


def slip(form, colour, fold, under=None):
    """A sheet with a fold, on its shadow or on another colour."""
    return (path(form, under, 'transform="translate(-13 15)"') if under else path(form, '#000000', 'opacity=".3" transform="translate(9 12)"')) + path(form,
        colour) + cut(form, path('M-400 -300H-110L-204 300H-400z', fold))


def bubble(sprite, frame):
    """What is said is pale on dark; a thought that can be said is paper, and the chosen one lies on red."""
    return (slip(SPEECH, TALK, '#1b2427'), slip(THOUGHT, PAPER, '#e6efed', RED), slip(THOUGHT, '#e0eae8', '#d2dfdc'))[frame]


def pointer(sprite, frame):
    return at(0, 0, path('M-96 -46L122 0L-96 34z', TALK), -20)


def thought(sprite, frame):
    """Rises from his head to what he thinks of saying."""
    out = ''
    for x, y, r in ((-92, 84, 13), (-56, 52, 20), (-6, 14, 30), (58, -38, 46)):
        out += disc(x - 4, y + 5, r, RED) + disc(x, y, r, PAPER) + path(f'M{x - r * .5:.1f} {y - r * .866:.1f}A{r} {r} 0 0 0 {x - r * .5:.1f} {y + r * .866:.1f}z',
            '#e6efed')
    return out


def choice(sprite, frame):
    """The little word between the two thoughts stands on it; it points to the one that is meant."""
    up = 'M-128 -42L-30 -45L0 -74L30 -46L128 -50L122 40L-124 46z'
    inner = path(up, TALK) + path('M-128 -42L-86 -43L-92 45L-124 46z', '#1b2427') + line('M-112 32L112 27', '#2f4348', 4)
    return inner if frame == 0 else at(0, 6, inner, 0, 1, -1)


# -------------------------------------------------------------------------------------------- the menu between questions
def clock(sprite, frame):
    """What a question takes from the day: a few minutes, or all that is left."""
    return disc(0, 4, 46, '#000000', 'opacity=".3"') + disc(0, 0, 46, RED if frame else RING) + disc(0, 0, 42, INK) + at(0, 0,
        signs.clock(None if frame else 1 / 8)(RING, INK), 0, 1.25)


def tones(lit):
    return (PAPER, '#dfe9e7', RED) if lit else ('#cbd8d6', '#b7c7c4', '#6f8683')


def satchel(lit):
    """His partner's bag: the word stands on its flap."""
    pale, shade, mark = tones(lit)
    body = 'M-152 -64Q0 -92 152 -64L160 132Q0 160 -160 132z'
    out = line('M-86 -66Q-96 -178 -30 -184H30Q96 -178 86 -66', shade,
        20) + (path(body, RED, 'transform="translate(-12 14)"') if lit else path(body, '#000000', 'opacity=".28" transform="translate(8 12)"'))
    out += path(body, pale) + path('M-152 -64Q-110 -74 -70 -78L-88 146Q-126 142 -160 132z', shade)
    return out + line('M-156 62Q-60 92 0 92Q60 92 156 62', mark, 7) + box(-27, 70, 54, 46, mark, 6) + box(-13, 82, 26, 22, pale, 3)


def notes(lit):
    """What he wants to talk about: a pad with a clip, and a bubble on it."""
    pale, shade, mark = tones(lit)
    body = 'M-150 -78L148 -84L154 134L-146 140z'
    out = (path(body, RED, 'transform="translate(-12 14)"') if lit else path(body, '#000000', 'opacity=".28" transform="translate(8 12)"')) + path(body,
        pale) + path('M-150 -78L-62 -80L-84 139L-146 140z', shade)
    out += path('M-64 -104H64L74 -66H-74z', mark) + path('M-40 -140H40L48 -100H-48z', tone(mark, .8))
    return out + at(0, 98, signs.talk(mark, pale), 0, 1.25) + line('M-118 84H-62M-118 108H-78M62 82H120M78 106H118', shade if lit else '#a3b6b3', 7)


def way_out(lit):
    pale, shade, mark = tones(lit)
    body = 'M-84 -78L80 -84L84 96L-80 98z'
    out = (path(body, RED, 'transform="translate(-10 12)"') if lit else path(body, '#000000', 'opacity=".28" transform="translate(8 10)"')) + path(body,
        pale) + path('M-84 -78L-42 -79L-52 97L-80 98z', shade)
    return out + path('M-34 56H12V40L48 66L12 92V76H-34z', mark) + line('M-60 -58L58 -62', mark, 6)


def menu(sprite, frame):
    return (at(-262, -108, satchel(frame == 1), -3 if frame == 1 else 0, 1.04 if frame == 1 else 1)
        + at(268, -108, notes(frame == 2), 3 if frame == 2 else 0, 1.04 if frame == 2 else 1)
            + at(0, 234, way_out(frame == 3), -3 if frame == 3 else 0, 1.05 if frame == 3 else 1))


def stuff(sprite, frame):
    """The same cards as the topics have, with what there is in the bag."""
    k, lit = divmod(frame, 2)
    ground = '#f7b9c6' if lit else '#afc4c1'
    inner = disc(0, 0, 122, ground) + path('M-40 -115A122 122 0 0 0 -70 100z', '#000000', 'opacity=".07"') + at(0, 0, find(k), 0,
        2.05) + path('M-148 136L146 134L146.5 147L-149 149z', RED)
    if lit:
        return path('M-60 -58L58 -60L60 58L-58 60z', RED) + at(0, 0, card(inner), 0, .345)
    return at(0, 0, card(inner), 0, .335)


def check(sprite, frame):
    return line('M-34 4L-10 30L38 -32', '#000000', 24, 'opacity=".3" transform="translate(3 5)"') + line('M-34 4L-10 30L38 -32', PAPER,
        24) + line('M-34 4L-10 30L38 -32', RED, 13)


painters = {'spr_int_backs': backs, 'spr_int_backs_final': backs_final, 'spr_inter_redlight': red_light, 'spr_inter_sb': bubble, 'spr_inter_sb_handle': pointer,
    'spr_inter_sb_think': thought,
            'spr_inter_choose': choice, 'spr_inter_clock': clock, 'spr_inter_main': menu, 'spr_inter_stuff': stuff, 'spr_inter_stuff_check': check}
