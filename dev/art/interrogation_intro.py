"""What precedes every interrogation: the dark lifts from his face, he writes behind his pad, he looks up, and his eye takes
us in. Before the last confrontation the same stands in red light."""
import re

from bust import cut
from forms import poly
from interface_faces import detective_body, detective_head
from interrogation_stage import backs, backs_final
from svg import INK, LAMP, RED, at, box, glow, line, mix, oval, path, tone

SKIN, COAT, FELT = '#e9c4a6', '#23282b', '#2d3438'
DARK = '#0d0f10'


def reddened(svg, share=.36):
    """The same picture under the last night's light."""
    return re.sub('#[0-9a-f]{6}', lambda m: m[0] if m[0] in (RED, DARK) else mix(m[0], '#8a1030', share), svg)


def lens(x, strength):
    return oval(x, -146, 46, 46, '#ffffff', f'opacity="{strength}"')


def man(gaze=0, lids=0, turn=0, glint=0):
    """From the front, the middle of his mouth at 0,0; about 1000 wide at the shoulders."""
    return detective_body() + detective_head(turn, gaze, lids) + (lens(-72 + 46 * turn, glint) + lens(66 + 46 * turn, glint) if glint else '')


# ------------------------------------------------------------------------------------------------------ the backgrounds
def wide(tile, dark, share):
    """The boards of the interrogation, as wide as the widest view."""
    boards = ''.join(at(360 + 960 + x, 540, tile(None, 0)) for x in (-1920, 0, 1920))
    return boards + box(0, 0, 2640, 1080, dark, 0, f'opacity="{share}"')


def back1(last):
    return wide(backs_final if last else backs, DARK, .8)


def back2(last):
    """Light comes in from behind him."""
    rays = ''
    for i in range(-7, 8):
        rays += poly([(1320 + i * 40, 560), (1320 + i * 330 - 70, -40), (1320 + i * 330 + 60, -40)], '#a31a3c',
            'opacity=".5"') + poly([(1320 + i * 40, 560), (1320 + i * 330 - 90, 1120), (1320 + i * 330 + 70, 1120)], '#a31a3c', 'opacity=".28"')
    return wide(backs_final if last else backs, DARK, .45) + rays + glow(1320, 560, 900, RED, .55)


def back3(last):
    return wide(backs_final if last else backs, DARK, .25) + glow(1320, 300, 1100, LAMP if not last else '#ff6a86',
        .32) + poly([(1320 - 120, -10), (1320 + 120, -10), (2100, 1090), (540, 1090)], '#f7dca0' if not last else '#ffb0bd', 'opacity=".08"')


# ----------------------------------------------------------------------------------------------------------- the face
def face(frame):
    """The shade of his hat draws up over his face; then the glasses catch the light."""
    inner = at(960, 905, man(glint=(0, 0, 0, 0, 0, .25, .95, .3)[frame]), 0, 2.3)
    edge = (930, 830, 730, 600, 430, 250, 70, -60)[frame]   # how far down it still reaches
    if edge < -40:
        return inner
    return inner + path(f'M-360 -10H2280V{edge - 70}L-360 {edge + 70}z', DARK) + path(f'M-360 {edge + 70}L2280 {edge - 70}V{edge - 58}L-360 {edge + 78}z', RED)


def writes(frame):
    """Behind his pad, and so out of focus."""
    gaze, lids, turn = ((-.5, .62, -.1), (-.3, .62, -.06), (-.1, .62, -.02), (.1, .62, .02), (.3, .62, .05), (.1, .95, .02), (-.1, .62, -.02), (-.3, .55, -.05),
        (0, .1, 0))[frame]
    soft = '<filter id="soft" x="-5%" y="-5%" width="110%" height="110%"><feGaussianBlur stdDeviation="3.2"/></filter>'
    return soft + f'<g filter="url(#soft)">{at(0, 34, man(gaze, lids, turn), 0, .575)}</g>'


def end(frame, tile=backs):
    """He looks up, and we fall into his eye, behind which the boards drift by."""
    low = 68                                             # as he sat while he wrote
    if frame < 4:
        return at(0, low, man(glint=(0, 0, .9, .35)[frame]), 0, 1.15)
    eye = -72, -146
    k = frame - 3
    size = 1.15 * 1.86 ** k
    share = min(1, k / 5)                                # the eye comes to the middle on the way
    x, y = eye[0] * 1.15 * (1 - share), (low + eye[1] * 1.15) * (1 - share)
    if size * 6 > 1600:
        return at(-1320, -540, wide(tile, DARK, .3))
    return at(x, y, at(-eye[0], -eye[1], man()), 0, round(size, 3))


# ---------------------------------------------------------------------------------------------------- pad and pen
def sleeve(x0, y0, x1, y1, w0, w1):
    """From the wrist down out of the picture."""
    return (poly([(x0 - w0, y0), (x0 + w0, y0), (x1 + w1, y1), (x1 - w1, y1)], COAT)
        + poly([(x0 - w0, y0), (x0 - w0 * .2, y0), (x1 - w1 * .2, y1), (x1 - w1, y1)], tone(COAT, .72))
            + poly([(x0 - w0 - 10, y0 - 4), (x0 + w0 + 10, y0 - 4), (x0 + w0 + 10, y0 + 46), (x0 - w0 - 10, y0 + 46)], tone(COAT, 1.5)))


def pad():
    """He holds it low, so that his eyes stay free."""
    paper = 'M-330 -300L262 -322L292 262L-318 286z'
    rings = ''.join(box(x, -362, 22, 70, '#7d8f8c', 10) for x in range(-290, 240, 76))
    notes = ''.join(line(f'M{-264 + 8 * i} {-214 + 62 * i}q40 -22 80 0t80 0t80 0t{80 - 18 * (i % 3)} 0', '#34393a' if i < 6 else '#8fa8a4', 9) for i in range(7))
    palm = path('M-480 60Q-430 -40 -320 -6L-290 240Q-340 390 -470 360z', SKIN) + path('M-480 60L-400 40L-420 368Q-450 372 -470 360z', tone(SKIN, .84))
    thumb = line('M-392 70L-216 22', tone(SKIN, .7), 64, 'transform="translate(-4 12)"') + line('M-392 70L-216 22', SKIN, 64) + line('M-216 2L-194 6',
        tone(SKIN, .84), 16)
    return at(-36, 212, palm + sleeve(-410, 300, -550, 900, 104, 190)
        + path('M-346 -330L270 -352L304 280L-330 306z', '#000000', 'opacity=".3" transform="translate(16 22)"') + path('M-346 -330L270 -352L304 280L-330 306z', '#3a2a27')
              + path(paper, '#eef1e8') + cut(paper, path('M-500 -500H-150L-240 500H-500z', '#d5dace')) + notes + line('M-316 -258L264 -278', RED, 6) + rings + thumb,
              0, .9)


def writing_hand():
    """The point of the pen at 0,0. Thumb and forefinger lie before the pen, the other fingers behind it; the cuff covers the wrist."""
    shade, crease = tone(SKIN, .84), tone(SKIN, .66)
    forearm = poly([(-86, 0), (86, 0), (190, 900), (-190, 900)], COAT) + poly([(-86, 0), (-20, 0), (-50, 900), (-190, 900)], tone(COAT, .72))
    palm = 'M176 -196Q262 -252 356 -176Q424 -104 470 10L356 92Q262 82 206 30Q160 -60 176 -196z'
    curled = line('M262 30Q190 44 168 2', tone(SKIN, .76), 62) + line('M250 -16Q168 8 128 -50', shade, 62) + path('M98 -138L244 -178L300 -30L112 -70z', shade)
    stem = line('M20 -29L252 -365', INK, 38) + line('M0 0L20 -29', LAMP, 19) + line('M222 -322L252 -365', RED, 38)
    thumb = line('M300 -30Q196 -10 112 -98', crease, 62, 'transform="translate(2 9)"') + line('M300 -30Q196 -10 112 -98', SKIN, 60)
    finger = line('M244 -178Q160 -214 98 -138', crease, 58, 'transform="translate(3 8)"') + line('M244 -178Q160 -214 98 -138', SKIN, 58)
    return (curled + path(palm, SKIN) + cut(palm, path('M200 40Q330 20 480 -40V120H200z', shade)) + stem + finger + thumb
        + at(414, 62, forearm + box(-100, -14, 200, 54, tone(COAT, 1.5), 6), -36))


def hand_with_pen(frame):
    """The point runs along the line and jumps back."""
    x, y = ((0, 0), (-22, 9), (-40, -7), (-62, 8), (-84, -6), (-52, -22))[frame % 6]
    return at(x - 384, y + 441, writing_hand())


def last(draw):
    return lambda *frame: reddened(draw(*frame))


painters = {}
for tail, night in (('', lambda draw: draw), ('_final', last)):
    grow = (lambda draw: at(0, 0, draw(True), 0, .5)) if tail else (lambda draw: draw(False))
    grow3 = (lambda: at(-660, -270, back3(True), 0, .5)) if tail else (lambda: at(-1320, -540, back3(False)))
    painters.update({
        f'spr_interintro_back1{tail}': lambda s, f, g=grow: g(back1), f'spr_interintro_back2{tail}': lambda s, f, g=grow: g(back2),
        f'spr_interintro_back3{tail}': lambda s, f, g=grow3: g(),
        f'spr_interintro_face{tail}': lambda s, f, n=night: n(face)(f), f'spr_interintro_blurred{tail}': lambda s, f, n=night: n(writes)(f),
        f'spr_interintro_end{tail}': lambda s, f, n=night, t=backs_final if tail else backs: n(end)(f, t),
        f'spr_interintro_notes{tail}': lambda s, f, n=night: n(pad)(), f'spr_interintro_pen{tail}': lambda s, f, n=night: n(hand_with_pen)(f)})
