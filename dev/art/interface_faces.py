"""The detective and his partner from close by, as the title, the car and the foreword need them: the same two people as
in the street, with room for a moustache. Origin: the middle of the closed mouth; about 330 pixels wide at the face."""
from svg import INK, RED, at, disc, line, oval, path, tone

SKIN, FELT, COAT, HAIR = '#e9c4a6', '#2d3438', '#23282b', '#241c1b'
LIPS = '#7c4a3c'


def clip(name, form, inner):
    return f'<clipPath id="{name}"><path d="{form}"/></clipPath><g clip-path="url(#{name})">{inner}</g>'


# ------------------------------------------------------------------------------------------------------ the detective
def detective_body(turn=0, width=470):
    """Coat, collar and shirt; reaches 640 below the mouth."""
    w = width
    out = path('M-104 96L-40 60H60L116 92L90 230H-80z', tone(COAT, .6)) + path('M-78 44H84V190H-78z', tone(SKIN, .72))
    out += path(f'M{-w * .4:.0f} 176Q{-w * .86:.0f} 220 {-w:.0f} 660H{w}Q{w * .88:.0f} 214 {w * .42:.0f} 174L114 120L4 330L-98 120z', COAT)
    out += path(f'M{-w * .4:.0f} 176Q{-w * .86:.0f} 220 {-w:.0f} 660H{-w * .34:.0f}L{-w * .2:.0f} 170z', tone(COAT, .72))
    out += (path('M-98 112L4 400L114 108Q62 158 6 162Q-52 158 -98 112z', RED)
            + path('M-98 112L4 400L-6 162Q-56 156 -98 112z', tone(RED, .74)))
    out += (path('M-104 96L-190 178L-120 300L4 470L-24 352Q-94 240 -104 96z', tone(COAT, 1.35))
            + path('M116 92L204 176L140 296L4 470L30 352Q104 236 116 92z', tone(COAT, 1.6)))
    out += path('M-104 96L-190 178L-120 300L-70 366Q-112 236 -104 96z', tone(COAT, .95))
    return out


def detective_head(turn=0, gaze=0, lids=0, brow=0, moustache=True, closed=True, glasses=True):
    """turn: -1 looks left, 1 right; gaze moves only the eyes; lids 0 open to 1 shut."""
    f = 46 * turn                                        # how far the face's features move
    out = ''
    for side, x in ((-1, -158), (1, 160)):               # ears and hair at the temples
        if side * turn < .75:
            out += oval(x + f * .25, -96, 26, 42, tone(SKIN, .8 if side < 0 else .92))
    face = 'M-158 -250Q-172 -60 -120 36Q-70 104 4 106Q76 102 126 34Q172 -60 158 -250z'
    out += (path(face, SKIN)
            + path(f'M-158 -250Q-172 -60 -120 36Q-84 86 -36 100Q{-86 + f:.0f} -20 {-46 + f:.0f} -250z', tone(SKIN, .84)))
    out += path(f'M-166 -250L-172 -96L-150 -62L-136 -200zM166 -250L172 -96L152 -62L138 -200z', HAIR)
    ex = (-72 + f, 66 + f)
    for i, x in enumerate(ex):                           # eyes behind red glass
        out += at(x, -146, oval(0, 0, 27, 25 * (1 - .62 * lids), '#fff') + disc(gaze * 9 + f * .12, 1, 13.5, RED)
                  + disc(gaze * 9 + f * .12, 1, 6, INK)
                  + path(f'M-32 {-30 + 30 * lids:.0f}Q0 {-42 + 34 * lids:.0f} 32 {-30 + 30 * lids:.0f}V-44H-32z',
                         tone(SKIN, .9)))
        out += line(f'M{x - 42} {-200 + brow * (1 - 2 * i):.0f}L{x + 42} {-200 - brow * (1 - 2 * i):.0f}', HAIR, 15)
    nose = f'M{-14 + f * 1.1:.0f} -146L{-30 + f * 1.7:.0f} -58Q{2 + f * 1.7:.0f} -38 {34 + f * 1.7:.0f} -58L{12 + f * 1.2:.0f} -146z'
    out += (path(nose, tone(SKIN, .93))
            + path(f'M{-14 + f * 1.1:.0f} -146L{-30 + f * 1.7:.0f} -58Q{-14 + f * 1.7:.0f} -44 {2 + f * 1.7:.0f} -44z',
                   tone(SKIN, .74)))
    if glasses:
        out += detective_glasses(f)
    if closed:
        out += line(f'M{-36 + f:.0f} 2Q{f:.0f} -3 {38 + f:.0f} 0', LIPS, 9)
    if moustache:
        out += at(f * 1.15, 0, detective_moustache())
    return out + hat(f)


def detective_glasses(f=0):
    rims = ''
    for x, r in ((-72 + f, 50 - max(0, -f) * .1), (66 + f, 50 - max(0, f) * .1)):
        rims += (disc(x, -146, r, RED, 'opacity=".42"')
                 + f'<circle cx="{x:.0f}" cy="-146" r="{r:.0f}" fill="none" stroke="{INK}" stroke-width="9"/>'
                 + path(f'M{x - 26:.0f} -176L{x - 4:.0f} -188L{x - 24:.0f} -118L{x - 34:.0f} -130z', '#fff', 'opacity=".3"'))
    return (rims + line(f'M{-22 + f:.0f} -150Q{-3 + f:.0f} -164 {16 + f:.0f} -150M{-122 + f:.0f} -152L-160 -158M{116 + f:.0f} -152L160 -158', INK, 9))


def detective_moustache():
    return (path('M-66 -12Q-50 -48 -8 -42L0 -38L8 -42Q50 -48 66 -12Q40 -22 22 -16Q8 -12 0 -18Q-8 -12 -22 -16Q-40 -22 -66 -12z',
                 HAIR) + path(
        'M-66 -12Q-50 -48 -8 -42L0 -38V-18Q-8 -12 -22 -16Q-40 -22 -66 -12z', '#140f0e'))


def hat(f=0):
    crown = 'M-172 -268Q-184 -486 -96 -500Q4 -520 104 -500Q190 -482 174 -268Q4 -310 -172 -268z'
    return (path(crown, FELT) + clip('hatc', crown, path(f'M-260 -560H{-60 + f:.0f}L{-92 + f:.0f} -200H-260z', tone(FELT, .74)))
            + path('M-178 -316Q4 -366 180 -316V-264Q4 -312 -176 -264z', RED)
            + path('M-178 -316Q-130 -332 -84 -340L-92 -288Q-130 -280 -176 -264z', tone(RED, .74))
            + path('M-296 -262Q-290 -300 -176 -304Q4 -350 178 -304Q296 -300 304 -262Q306 -222 232 -226Q4 -284 -222 -226Q-298 -220 -296 -262z', FELT)
            + path('M-296 -262Q-290 -300 -176 -304L-92 -320L-112 -252Q-170 -242 -222 -226Q-298 -220 -296 -262z',
                   tone(FELT, .74))
            + path('M-158 -236Q4 -280 160 -236L158 -212Q4 -256 -158 -212z', '#000', 'opacity=".22"'))


# --------------------------------------------------------------------------------------------------------- the partner
TRENCH, BUN, SHIRT = '#e6dfc8', '#7a2f24', '#1f6f78'


def partner_body(width=440):
    w = width
    out = path('M-56 60H60V190H-56z', tone(SKIN, .78))
    out += path(f'M{-w * .38:.0f} 160Q{-w * .84:.0f} 200 {-w:.0f} 760H{w}Q{w * .86:.0f} 196 {w * .4:.0f} 158L84 116L2 300L-76 116z', TRENCH)
    out += path(f'M{-w * .38:.0f} 160Q{-w * .84:.0f} 200 {-w:.0f} 760H{-w * .3:.0f}L{-w * .18:.0f} 150z', tone(TRENCH, .74))
    out += (path('M-76 112L2 350L84 110Q46 146 4 150Q-40 146 -76 112z', SHIRT)
            + path('M-76 112L2 350L-4 150Q-42 145 -76 112z', tone(SHIRT, .72)))
    out += (path('M-80 100L-164 166L-100 286L2 430L-20 322Q-78 220 -80 100z', tone(TRENCH, .86))
            + path('M88 98L172 164L112 282L2 430L26 322Q84 216 88 98z', tone(TRENCH, .95)))
    return out


def partner_head(turn=0, gaze=0, lids=0, closed=True):
    f = 42 * turn
    out = disc(-10 - f * .3, -440, 74, BUN) + path(f'M-84 -440A74 74 0 0 1 -10 -514L-36 -370z', tone(BUN, .72))
    out += (path('M-162 -40Q-206 -380 0 -392Q206 -380 164 -40L128 -20H-126z', BUN)
            + path('M-162 -40Q-206 -380 -30 -392L-90 -20H-126z', tone(BUN, .72)))
    for x in (-148, 150):
        out += oval(x + f * .2, -104, 20, 34, tone(SKIN, .86)) + disc(x + f * .2, -66, 8, '#f3c77a')
    face = 'M-140 -220Q-156 -50 -104 36Q-58 94 4 96Q66 92 110 34Q156 -50 142 -220Q4 -300 -140 -220z'
    out += (path(face, SKIN)
            + path(f'M-140 -220Q-156 -50 -104 36Q-74 78 -32 90Q{-74 + f:.0f} -20 {-40 + f:.0f} -250z', tone(SKIN, .86)))
    for i, x in enumerate((-62 + f, 62 + f)):
        out += at(x, -130, oval(0, 0, 21, 26 * (1 - .85 * lids), INK)
                  + (disc(-6 + gaze * 5, -9, 6, '#fff') if lids < .5 else ''))
        out += line(f'M{x - 34} {-182 + 4 * (1 - 2 * i)}Q{x} -198 {x + 34} {-182 - 4 * (1 - 2 * i)}', BUN, 12)
    out += path(f'M{f:.0f} -120L{-18 + f * 1.6:.0f} -52Q{4 + f * 1.6:.0f} -38 {22 + f * 1.6:.0f} -52z', tone(SKIN, .8))
    for x in (-96 + f * .8, 98 + f * .8):
        out += ''.join(disc(x + a, -74 + b, 4, tone(SKIN, .78)) for a, b in ((-14, 0), (0, 9), (12, -3)))
    if closed:
        out += line(f'M{-30 + f:.0f} 0Q{f:.0f} 5 {32 + f:.0f} -2', LIPS, 8)
    out += path(f'M-156 -150Q-160 -300 0 -330Q162 -300 158 -150Q130 -232 {70 + f:.0f} -250Q{-20 + f:.0f} -220 -60 -238Q-136 -226 -156 -150z', BUN)
    return out + path(f'M-156 -150Q-160 -300 0 -330L-24 -228Q-40 -230 -60 -238Q-136 -226 -156 -150z', tone(BUN, .72))
