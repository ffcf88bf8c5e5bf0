"""What stands between us and a room or a street: nearly black, cut off by the picture's lower edge, three forms of each. A
map says by `frame` which of them it places. Their foot is at 0."""
from forms import dice, leaf
from svg import box, disc, line, oval, path

BLACK, EDGE = '#090e10', '#141d20'          # EDGE: the little that one sees of their forms


def fence(frame, luck):
    if frame == 2:                           # split rails, crossed
        posts = ''.join(path(f'M{x - 13} 6L{x - 10} -96L{x + 2} -102L{x + 13} -94V6z', BLACK) for x in (-388, -132, 126, 386))
        return posts + ''.join(line(f'M{a} {p}L{b} {q}', BLACK, 15) for a, b, p, q in ((-396, -126, -70, -58), (-396, -126, -28, -36), (-140, 132, -64, -72), (-140, 132, -34, -24), (118, 392, -60, -70), (118, 392, -30, -34)))
    tops = ('l9 -15l9 15', 'q0 -14 9 -14q9 0 9 14')[frame]
    pickets = ''.join(path(f'M{x} 6v-{(80, 72)[frame] - (x * 7) % 5 * 3}{tops}V6z', BLACK) for x in range(-364, 360, (57, 40)[frame]))
    posts = ''.join(path(f'M{x} 6v-94l13 -14l13 14v94z', BLACK) for x in (-412, 386))
    tufts = ''.join(leaf(x + luck.uniform(-22, 12) * (1 if x > 0 else -1), 6, luck.uniform(-24, 24), luck.uniform(36, 78), 7, BLACK) for x in (-384, 384) for _ in range(9))
    return pickets + posts + tufts + box(-404, -62, 806, 10, BLACK) + box(-404, -28, 806, 10, BLACK)


def grass(frame, luck):
    blades = ''.join(leaf(luck.uniform(-386, 386), 6, luck.uniform(-26, 26), luck.uniform(30, 92 if frame else 104), 7, BLACK) for _ in range(84))
    if frame == 1:                           # reeds
        for x in (-250, -214, -176, 96, 138, 290):
            lean, high = luck.uniform(-14, 14), luck.uniform(88, 102)
            blades += line(f'M{x} 6L{x + lean:.0f} {-high:.0f}', BLACK, 3.5) + line(f'M{x + lean * .66:.0f} {-high * .66:.0f}L{x + lean * .9:.0f} {-high * .9:.0f}', BLACK, 11)
    if frame == 2:                           # stones, and umbels gone to seed
        blades += path('M-330 10Q-322 -40 -268 -44Q-206 -46 -190 10zM150 10Q162 -26 204 -28Q246 -26 256 10z', BLACK) + path('M-268 -44Q-206 -46 -190 10H-226Q-236 -24 -268 -44z', EDGE)
        for x in (-90, -44, 20, 330):
            high = luck.uniform(76, 98)
            blades += line(f'M{x} 6V{-high:.0f}' + ''.join(f'M{x} {-high + 22:.0f}L{x + d} {-high - 4 + abs(d) * .3:.0f}' for d in (-22, -11, 11, 22)), BLACK, 3)
            blades += ''.join(disc(x + d, -high - 4 + abs(d) * .3, 5, BLACK) for d in (-22, -11, 0, 11, 22))
    return blades + box(-430, -4, 860, 10, BLACK)


def bush(frame, luck):
    if frame == 1:                           # ferns
        out = ''
        for x, a, long in ((-190, -52, 150), (-170, -16, 176), (-150, 24, 150), (-40, -40, 170), (-10, -4, 168), (20, 34, 160), (150, -34, 150), (176, 8, 172), (200, 46, 150)):
            out += f'<g transform="translate({x},34) rotate({a})">' + line(f'M0 0Q10 {-long * .5:.0f} 0 {-long}', BLACK, 5) + ''.join(
                leaf(5, -long * k, s * (62 - 20 * k), 52 * (1.1 - k), 9, BLACK) for k in (.16, .28, .4, .52, .64, .76, .88) for s in (-1, 1)) + '</g>'
        return out + oval(0, 44, 270, 34, BLACK)
    lumps = [(luck.uniform(-250, 250), luck.uniform(0, 40), luck.uniform(60, 100)) for _ in range(12)]
    out = ''.join(disc(x, y, r, BLACK) for x, y, r in lumps)
    if frame == 0:
        return out + ''.join(leaf(luck.uniform(-250, 250), -20, luck.uniform(-46, 46), luck.uniform(90, 146), 12, BLACK) for _ in range(24))
    for x, a in ((-220, -30), (-130, -8), (-30, 14), (60, -18), (150, 10), (230, 34)):          # thorny shoots with hips
        out += f'<g transform="translate({x},-20) rotate({a})">' + line('M0 10Q16 -60 4 -138', BLACK, 6) + ''.join(leaf(6, y, s * 56, 34, 10, BLACK) for y, s in ((-30, 1), (-58, -1), (-84, 1), (-108, -1))) + oval(4, -142, 9, 12, BLACK) + '</g>'
    return out


def plant(frame, luck):
    if frame == 0:
        return ''.join(leaf(luck.uniform(-10, 10), 30, a, luck.uniform(170, 244), 30, BLACK) for a in range(-78, 79, 13))
    if frame == 1:                           # big leaves with slits, each on its stem
        out = ''
        for a, long, size in ((-66, 150, .9), (-38, 180, 1), (-10, 168, 1.1), (20, 186, .95), (46, 160, 1.05), (72, 136, .85)):
            heart = path('M0 22Q-58 34 -60 -18L-34 -14L-56 -36Q-48 -56 -30 -66L-16 -40L-18 -74L0 -84Q46 -64 58 -30L34 -22L60 -10Q54 34 0 22z', BLACK) + line('M0 18V-70', EDGE, 3)
            out += f'<g transform="rotate({a})">' + line(f'M0 40V{-long + 20}', BLACK, 6) + f'<g transform="translate(0,{-long + 30}) rotate({a * .4:.0f}) scale({size})">{heart}</g></g>'
        return out
    arms = 'M-16 40V-96Q-16 -150 6 -150Q28 -150 28 -96V40zM24 -40H62Q72 -40 72 -52V-92Q72 -106 84 -106Q98 -106 98 -92V-44Q98 -10 66 -10H24zM-12 -14H-48Q-76 -16 -76 -46V-70Q-76 -84 -63 -84Q-50 -84 -50 -70V-52Q-50 -42 -40 -42H-12z'
    spines = ''.join(line(f'M{x} {y}l-5 -5M{x} {y}l5 -5', BLACK, 2) for x, y in ((6, -152), (-16, -110), (28, -116), (84, -108), (-63, -86), (98, -70), (-76, -58)))
    return path(arms, BLACK) + line('M6 -136V30M84 -94V-46M-63 -72V-46', EDGE, 3) + spines + path('M-74 14H88L78 60H-62z', BLACK) + box(-82, 8, 178, 12, EDGE, 3)


def chair(frame, luck):
    if frame == 0:                           # a ladder of slats between two posts
        posts = path('M-86 40V-178Q-86 -192 -76 -192Q-66 -192 -66 -178V40zM66 40V-178Q66 -192 76 -192Q86 -192 86 -178V40z', BLACK)
        return posts + ''.join(path(f'M-74 {y}Q0 {y - 14} 74 {y}V{y + 26}Q0 {y + 12} -74 {y + 26}z', BLACK) for y in (-170, -118, -66)) + line('M-70 -168Q0 -181 70 -168', EDGE, 3)
    if frame == 1:                           # spindles under a round back
        return line('M-76 40V-110Q-74 -186 0 -186Q74 -186 76 -110V40', BLACK, 17) + line('M-48 40L-42 -150M-17 40L-14 -180M17 40L14 -180M48 40L42 -150', BLACK, 8) + line('M-70 -118Q-66 -180 0 -181', EDGE, 3)
    return path('M-80 40L-70 -160Q-68 -190 -40 -190H40Q68 -190 70 -160L80 40zM-26 -150Q0 -136 26 -150Q14 -122 26 -100Q0 -112 -26 -100Q-14 -122 -26 -150z', BLACK, 'fill-rule="evenodd"') + line('M-60 -160Q-58 -181 -38 -181H30', EDGE, 3)


def armchair(frame, luck):
    if frame == 0:                           # a round back, and a cushion that leans on it
        body = path('M-146 60V-70Q-140 -146 0 -148Q140 -146 146 -70V60z', BLACK) + path('M-190 60V-44Q-190 -78 -156 -78Q-120 -78 -120 -44V60zM120 60V-44Q120 -78 156 -78Q190 -78 190 -44V60z', BLACK)
        return body + path('M-84 40L-70 -74Q-40 -66 20 -96Q28 -50 52 34z', EDGE) + line('M-134 -92Q-96 -138 0 -138Q60 -138 96 -122', EDGE, 4)
    if frame == 1:                           # a wing chair
        return path('M-120 60L-132 -60Q-150 -70 -148 -110Q-146 -156 -110 -150Q0 -164 110 -150Q146 -156 148 -110Q150 -70 132 -60L120 60z', BLACK) + path('M-176 60V-20Q-176 -48 -146 -48H-110V60zM176 60V-20Q176 -48 146 -48H110V60z', BLACK) + ''.join(
            disc(x, y, 4, EDGE) for x, y in ((-60, -104), (0, -110), (60, -104), (-30, -66), (30, -66), (-60, -28), (0, -30), (60, -28))) + line('M-134 -118Q-130 -142 -108 -139Q0 -152 90 -141', EDGE, 4)
    throw = path('M10 -112Q60 -120 104 -96L116 44H14z', EDGE) + ''.join(line(f'M{x} -108L{x + 3} 44', BLACK, 5) for x in (34, 62, 88))
    return path('M-192 60V-50Q-190 -112 -128 -112H128Q190 -112 192 -50V60z', BLACK) + path('M-150 -104Q-150 -124 -128 -124H-8Q4 -124 4 -104zM8 -104Q8 -124 24 -124H128Q150 -124 150 -104z', BLACK) + throw + line('M-182 -54Q-178 -102 -128 -102H-10', EDGE, 4)


def table(frame, luck):
    top = path('M-230 -70H230L222 -46H-222z', BLACK) + path('M-204 -50h20l-6 100h-10zM204 -50h-20l6 100h10z', BLACK) + line('M-226 -68H224', EDGE, 3)
    if frame == 0:                           # a lamp that is off, and books
        lamp = path('M20 -70Q22 -84 50 -86V-120H12L34 -184H86L108 -120H70V-86Q98 -84 100 -70z', BLACK)
        return top + lamp + line('M18 -122H102', EDGE, 3) + box(-150, -82, 104, 13, BLACK, 2) + box(-142, -94, 88, 12, BLACK, 2) + path('M-138 -96L-60 -112L-57 -101L-135 -86z', BLACK)
    if frame == 1:                           # flowers in a jug, a cup
        stems = ''.join(leaf(-90, -122, a, h, 12, BLACK) for a, h in ((-50, 44), (-18, 58), (16, 54), (48, 46)))
        heads = ''.join(disc(x, y, 11, BLACK) for x, y in ((-124, -156), (-104, -176), (-76, -174), (-54, -154), (-90, -160)))
        return top + stems + heads + path('M-112 -70Q-126 -96 -108 -116L-112 -130H-68L-72 -116Q-54 -96 -68 -70z', BLACK) + path('M84 -70L78 -100H122L116 -70z', BLACK) + line('M122 -94q16 8 -4 18', BLACK, 5) + line('M-106 -126H-74', EDGE, 3)
    return top + path('M-60 -70Q-116 -76 -126 -108H66Q56 -76 0 -70z', BLACK) + ''.join(disc(x, y, r, BLACK) for x, y, r in ((-84, -114, 20), (-46, -120, 22), (-8, -116, 20), (28, -112, 17))) + path(
        'M118 -70V-128Q118 -140 128 -146V-180H144V-146Q154 -140 154 -128V-70z', BLACK) + line('M-120 -106H60', EDGE, 3)


FORMS = {f.__name__: f for f in (fence, grass, bush, plant, chair, armchair, table)}


def paint(sprite, frame):
    kind = sprite.name.removeprefix('spr_front_')
    return FORMS[kind](frame, dice(kind, frame))
