"""The way into a mind: big heads from the front, what lies under them, and the glow between."""
import bust as close
import figure
from figure import looks, person, pose
from mindwords import MIST, clipped, halves, poly, shine, threads, veil
from svg import INK, RED, box, disc, line, mix, oval, path, polar, tone

SIZE = 6.6                           # a figure's head at this size fills the height of the view
EYES = 4, -164                       # the point between a figure's eyes
AWAY = pose(view='front', lids=0)    # wide open: they see nobody any more

WHO = {'ng': 'zozi_ng', 'og': 'zozi', 'towel': 'alex_towel', 'tears': 'olivia_cry'}


def big(inner):
    return f'<g transform="translate(0,30) scale({SIZE}) translate({-EYES[0]},{-EYES[1]})">{inner}</g>'


def stare(iris):
    """Eyes that look through whoever dives: the pupils are the way in."""
    return ''.join(oval(x, -164, 8.5, 10.5, '#f4f8f7') + disc(x, -164, 6.2, iris) + disc(x, -164, 4, INK) + disc(x - 2, -167, 1.3, '#fff') for x in (-11, 19))


def from_close(who, behind='', **how):
    """The head of the interrogation, turned to us, over the same skull."""
    one = close.looks(who, rise=0, size=1)
    if one['hair'] == figure.CAST['zozi']['hair']:
        one['hair'] = '#a3b9c0'          # the dive begins in white, where white hair would be gone
    return f'<g transform="translate(0,-14) scale(2.15) translate(-2,668)">{behind}{close.bust(one, turn=0, wide=.55, **how)}</g>'


def face(sprite, frame):
    who = sprite.name.split('_')[-1]
    return from_close(WHO.get(who, who))


def old_zach(sprite, frame):
    one = looks('zach', tall=1, wide=1, cut='beard', hair='#d9dedc', skin='#dcb79b', top='#4a5a66', accent='#afc4c1', wear='cardigan')
    wrinkles = line('M-24 -188q28 -6 56 0M-22 -181q26 -5 52 0M-27 -156q5 4 9 3M35 -156q-5 4 -9 3M-20 -148q5 -6 10 -6M28 -148q-5 -6 -10 -6', '#b48a70', 1.4)
    return big(person(one, AWAY, extra=wrinkles + stare('#7f9db0')))


# Under the skin. The outlines are those of the figure's head, so that one layer lies under the other.
SKULL = 'M-32 -172Q-34 -207 4 -207Q42 -207 40 -172Q40 -152 32 -147Q34 -128 22 -121Q4 -115 -14 -121Q-26 -128 -24 -147Q-32 -152 -32 -172z'
BONE, FLESH = '#e9e4d4', '#c2374a'


def skull(sprite, frame):
    if 'cat' in sprite.name or 'coop' in sprite.name:
        return beast(sprite, frame)
    neck = ''.join(box(-7 + i % 2, -117 + i * 9, 22, 7, tone(BONE, .9 - i * .05), 2) for i in range(6))
    ribs = line('M4 -70Q-60 -66 -78 20M4 -70Q68 -66 86 20', BONE, 9) + line('M4 -48Q-40 -50 -62 20M4 -48Q48 -50 70 20', tone(BONE, .8), 8)
    holes = (path('M-25 -166Q-24 -177 -10 -176Q0 -174 0 -164Q-3 -153 -13 -153Q-24 -154 -25 -166z', INK) + path('M33 -166Q32 -177 18 -176Q8 -174 8 -164Q11 -153 21 -153Q32 -154 33 -166z', INK)
             + path('M4 -156L-1 -143Q4 -146 9 -143z', INK))
    teeth = box(-14, -136, 36, 11, tone(BONE, .95), 3) + line('M-8 -135v9M-2 -135v9M4 -135v9M10 -135v9M16 -135v9M-13 -130.500h34', '#6d675a', 1.3)
    return big(ribs + neck + halves(SKULL, BONE, 3, 4, .84) + holes + teeth + line('M14 -206l-4 9l5 6l-3 8', '#a8a292', 1.2))


def flesh(sprite, frame):
    if 'cat' in sprite.name or 'coop' in sprite.name:
        return beast(sprite, frame)
    shape = figure.FACE['front']
    neck = path('M-11 -126H19L22 -92Q70 -82 86 20H-78Q-62 -82 -14 -92z', tone(FLESH, .8)) + line('M-6 -120Q-12 -90 -44 20M0 -118Q-4 -80 -14 20M8 -118Q12 -80 22 20M14 -120Q20 -90 52 20', mix(FLESH, '#ffffff', .35), 2.5)
    muscles = ''.join(line(f'M{-30 + i * 3} {-176 + i * 7}Q{-20 + i * 3} {-150 + i * 4} {-8 + i} {-134 + i * 2}M{38 - i * 3} {-176 + i * 7}Q{28 - i * 3} {-150 + i * 4} {16 - i} {-134 + i * 2}', mix(FLESH, '#ffffff', .3), 1.8) for i in range(6))
    brow = ''.join(line(f'M{-14 + i * 6} -206V-184', mix(FLESH, '#ffffff', .25), 1.8) for i in range(7))
    eyes = ''.join(disc(x, -164, 12, tone(FLESH, .55)) + disc(x, -164, 9.5, '#f4f8f7') + disc(x, -164, 5, '#56837a') + disc(x, -164, 3, INK) for x in (-11, 19))
    mouth = box(-12, -137, 32, 9, BONE, 3) + line('M-6 -136v7M0 -136v7M6 -136v7M12 -136v7M-11 -132.500h30', '#6d675a', 1.2)
    return big(neck + halves(shape, FLESH, 3, 5, .78) + clipped(shape, muscles + brow) + path('M4 -156L-2 -142Q4 -146 10 -142z', tone(FLESH, .5)) + eyes + mouth)


# The two animals that can be entered
CAT = 'M-52 -60L-58 -128Q-34 -118 -18 -98Q0 -103 18 -98Q34 -118 58 -128L52 -60Q66 -30 52 2Q34 40 0 42Q-34 40 -52 2Q-66 -30 -52 -60z'
DOG = 'M-40 -96Q0 -116 40 -96Q56 -74 50 -40Q46 -8 30 8Q28 46 0 48Q-28 46 -30 8Q-46 -8 -50 -40Q-56 -74 -40 -96z'


def beast(sprite, frame):
    """Head, flesh or skull of the black cat or of Coop, eyes at 0,0 (cat) in pixels of a fifth."""
    cat, layer = 'cat' in sprite.name, sprite.name.split('_')[-1]
    shape = CAT if cat else DOG
    coat = '#20262b' if cat else '#b57c4c'
    colour = {'flesh': FLESH, 'skull': BONE}.get(layer, coat)
    body = 'M-60 150Q-70 60 -34 28H34Q70 60 60 150z'
    out = halves(body, tone(colour, .9), 4, 6) if layer != 'skull' else ''.join(box(-12, 40 + i * 17, 24, 13, tone(BONE, .9), 4) for i in range(7))
    if not cat and layer == 'coop':
        out += path('M-38 36Q0 58 38 36L40 50Q0 72 -40 50z', '#2d8c8a') + disc(0, 62, 9, '#f3c77a')
    ears = ''
    if not cat and layer != 'skull':
        ears = path('M-36 -92Q-74 -98 -80 -44Q-80 -10 -62 -8Q-46 -30 -44 -70z', tone(colour, .62)) + path('M36 -92Q74 -98 80 -44Q80 -10 62 -8Q46 -30 44 -70z', tone(colour, .72))
    out += halves(shape, colour, 3, 5, .8 if layer != 'skull' else .86)
    if layer == 'skull':
        out += clipped(shape, ''.join(path(f'M{s * 10} -24Q{s * 14} -52 {s * 36} -48Q{s * 50} -30 {s * 38} -10Q{s * 20} -4 {s * 10} -24z', INK) for s in (-1, 1))
                       + path('M0 -2L-9 14H9z', INK) + line('M-22 28Q0 36 22 28M-14 26v9M-6 28v9M2 28v9M10 27v9', '#6d675a', 3))
        return f'<g transform="translate(0,110) scale(4.900)">{out}{ears}</g>'
    if layer == 'flesh':
        out += clipped(shape, ''.join(line(f'M{s * (56 - i * 7)} {-70 + i * 10}Q{s * (34 - i * 4)} {-30 + i * 6} {s * 8} {10 + i * 5}', mix(FLESH, '#ffffff', .32), 3) for i in range(6) for s in (-1, 1)))
    elif cat:
        out += path('M-50 -112Q-36 -104 -26 -90L-46 -74z', '#7b5560') + path('M50 -112Q36 -104 26 -90L46 -74z', '#64434d')
    else:
        out += path('M-11 -104Q0 -108 11 -104Q15 -50 26 -12Q30 40 0 44Q-30 40 -26 -12Q-15 -50 -11 -104z', '#f2e6d2') + clipped(shape, path('M3 -120H60V60H-3z', '#000', 'opacity=".1"'))
    eye_y = -28
    iris = {'flesh': '#56837a'}.get(layer, '#f3c77a' if cat else '#6d4a38')
    for s in (-1, 1):
        if cat:
            out += path(f'M{s * 8} {eye_y + 4}Q{s * 20} {eye_y - 20} {s * 40} {eye_y - 8}Q{s * 34} {eye_y + 14} {s * 8} {eye_y + 4}z', iris) + oval(s * 24, eye_y - 2, 3.5, 10, INK) + disc(s * 24 - 3, eye_y - 7, 2, '#fff')
        else:
            out += disc(s * 23, eye_y - 4, 10, '#f4f8f7') + disc(s * 23, eye_y - 4, 8, iris) + disc(s * 23, eye_y - 4, 5, INK) + disc(s * 23 - 3, eye_y - 7, 2, '#fff')
    if cat:
        out += path('M-7 2H7L0 10z', '#b0717d') + line('M0 10V17M0 17Q-7 25 -15 20M0 17Q7 25 15 20', '#8fa8a4', 3) + ''.join(line(f'M{s * 20} {12 + i * 5}L{s * 66} {4 + i * 10}', MIST, 1.6) for i in range(3) for s in (-1, 1))
    else:
        out += path('M-14 6Q0 0 14 6Q12 20 0 20Q-12 20 -14 6z', INK) + oval(-4, 8, 4, 2, '#8fa8a4') + line('M0 20V28M0 28Q-10 38 -19 29M0 28Q10 38 19 29', tone(coat if layer != 'flesh' else FLESH, .45), 3.5)
    return f'<g transform="translate(0,110) scale(4.900)">{ears if layer == "skull" else out + ears if not cat else out}</g>'


def glow(sprite, frame):
    """Soft light between two heads, shown by adding."""
    rays = ''.join(poly((polar(120, d - 6), polar(890, d), polar(120, d + 6)), '#ffc2cd', 'opacity=".09"') for d in range(5, 365, 20))
    return shine(0, 0, 900, 900, '#ff8fa3', .34) + shine(0, 0, 420, 420, '#ffffff', .16, .1) + rays


def detective(sprite, frame):
    """The whole view: he looks at us, and dives."""
    back = veil(-1320, -540, 2640, 1080, (0, '#0b1418'), (1, '#27474b')) + disc(0, -30, 520, '#3a1226') + disc(0, -30, 430, '#5a1630') + shine(0, -30, 900, 900, RED, .3, .3)
    web = ''.join(threads(*polar(1340, d + 9), *polar(470, d), '#27474b', 9, 'qv', d, splits=3, spread=80) for d in range(0, 360, 40))
    return back + web + from_close('quorvin')


painters = {'spr_bsintro_qv': detective, 'spr_bsintro_glow': glow, 'spr_bsintro_skull': skull, 'spr_bsintro_skull_exit': skull,
            'spr_bsintro_flesh': flesh, 'spr_bsintro_flesh_exit': flesh, 'spr_ed_oldzach': old_zach}
for _who in ('adam', 'alex', 'alex_towel', 'benji', 'dadar', 'eliot', 'josh', 'ken', 'olivia', 'olivia_tears', 'paul', 'reuben', 'robin',
             'sean', 'zach', 'zozi_ng', 'zozi_og'):
    painters[f'spr_bsintro_{_who}'] = face
for _beast in ('cat', 'coop'):
    for _layer in ('', '_flesh', '_skull'):
        painters[f'spr_bsintro_{_beast}{_layer}'] = beast
