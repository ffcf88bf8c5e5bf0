"""The pictures of the tutorial cards: what the game shows, cut out and pinned to the page. No words: the game writes them."""
import dreams_hub
import interface_finds as finds
import interface_hud as hud
import interface_signs as signs
from bag_things import COLOURS, jar_lantern, old_photo
from figure import POINT, person, walk
from interface_file import photograph, tab, thumb, town
from interface_signs import RING, button, ring
from minds_board import COLOURS as BULLETS
from svg import INK, LAMP, NIGHT, PALE, PAPER, RED, at, box, disc, glow, line, path, polar

W, H = 560, 400


def scene(inner, ground='street'):
    """A cut-out of the game on the page, a little askew."""
    name = f'sc{ground}'
    view = f'M{-W / 2 + 14} {-H / 2 + 18}L{W / 2 - 16} {-H / 2 + 12}L{W / 2 - 12} {H / 2 - 18}L{-W / 2 + 10} {H / 2 - 12}z'
    back = {
        'street': box(-300, -220, 600, 440, NIGHT[1]) + disc(200, -130, 34, PALE[1])
            + path('M-300 40L-200 -90L-90 30L10 -60L130 40L240 -40L300 30V220H-300z', NIGHT[2])
            + box(-300, 104, 600, 120, '#24363a') + box(-300, 104, 600, 7, NIGHT[3]),
        'room': box(-300, -220, 600, 440, '#2c3b3f') + ''.join(box(x, -220, 44, 330, '#31444a') for x in range(-300, 300, 88))
            + box(-300, 104, 600, 14, '#4a3630') + box(-300, 118, 600, 120, '#3a2a27'),
        'mind': box(-300, -220, 600, 440, PALE[0]) + path('M-300 -220H300V-60Q0 -10 -300 -80z', PALE[1], 'opacity=".6"')
            + path('M-300 130Q-60 90 120 120T300 110V220H-300z', INK) + line('M-300 138Q-60 98 120 128T300 118', RED, 4),
        'dive': box(-300, -220, 600, 440, '#14080d') + glow(0, 0, 330, RED, .5),
        'dark': box(-300, -220, 600, 440, '#141e22'),
    }[ground]
    return at(0, 0, path(f'M{-W / 2 + 18} {-H / 2 + 26}L{W / 2 - 8} {-H / 2 + 20}L{W / 2 - 4} {H / 2 - 8}L{-W / 2 + 16} {H / 2 - 2}z', '#000000', 'opacity=".28"')
            + path(f'M{-W / 2 + 2} {-H / 2 + 8}L{W / 2 - 4} {-H / 2 + 1}L{W / 2 - 1} {H / 2 - 7}L{-W / 2 - 1 + 2} {H / 2 - 1}z',
                   '#ffffff')
            + f'<clipPath id="{name}"><path d="{view}"/></clipPath><g clip-path="url(#{name})">{back}{inner}</g>'
            + at(0, -H / 2 + 9, path('M-46 -11L48 -8L45 13L-49 10z', LAMP, 'opacity=".85"'), -2), 0, 1.14)


def somebody(who, x, p=None, d=1, size=.78):
    return at(x, 156 - 160 * size, person(who, p, d), 0, size)


def tap(sprite, frame):
    """Here somebody clicks, or taps: the hand is a finger and a pointer. The game lays it over the pictures."""
    return hand(ring(26, RED, 5) + ring(38, RED, 3, extra='opacity=".55"'))


def hold(sprite, frame):
    """… and here he doesn't let go: the ring fills."""
    x, y = polar(36, 90 * frame)
    filled = ring(36, RED, 9) if frame == 3 else line(f'M0 -36A36 36 0 {int(frame > 1)} 1 {x:.2f} {y:.2f}', RED, 9)
    return hand(disc(0, 0, 20, RED) + ring(36, PALE[0], 9) + filled)


def hand(touches):
    return at(0, 0, touches + at(4, 29, path(signs.HAND, '#ffffff', f'stroke="{INK}" stroke-width="4" stroke-linejoin="round"')
                   + line('M8 2V12M16 4V13', INK, 3)), 0, 1.14)


def doorway(x, lit=False, open_=False):
    frame = box(x - 50, -70, 100, 176, INK) + (glow(x, 10, 150, LAMP, .5) if lit else '')
    leaf = (box(x - 40, -60, 80, 166, LAMP)
            + path(f'M{x - 40} -60L{x - 8} -44V118L{x - 40} 106z', '#6b2b38') if open_
            else box(x - 40, -60, 80, 166, '#6b2b38') + box(x - 28, -46, 56, 50, LAMP) + disc(x + 26, 36, 5, LAMP))
    return frame + leaf


# ---------------------------------------------------------------------------------------------------- the town
def walking(sprite, frame):
    p = walk((1, 3, 5, 7)[frame])
    ground = ''.join(box(x - frame * 20, 168, 70, 6, NIGHT[3]) for x in range(-300, 420, 130))
    return scene(ground + somebody('quorvin', -60, p)
                 + line('M20 168H150M132 156L152 168L132 180', RED, 6), 'street')


def sprinting(sprite, frame):
    p = walk((1, 3, 5, 7)[frame], 1.25, swing=52, lean=14)
    rush = ''.join(line(f'M{x - frame * 16} {y}h{w}', PALE[0], 5, 'opacity=".6"')
                   for x, y, w in ((-280, -30, 110), (-250, 20, 90), (-290, 70, 120), (-200, -70, 70)))
    return scene(rush + somebody('dadar', -96, p) + somebody('quorvin', 30, p)
                 + at(200, 0, hud.fast_pointer(sprite, frame * 2), 180), 'street')


def doors(sprite, frame):
    return scene(somebody('quorvin', -150) + doorway(90, True, frame == 1), 'street')


def door_cost(sprite, frame):
    return scene(somebody('quorvin', -190) + doorway(96, True) + at(96, -110, hud.answers(frame, 1 / 2), 0, 1.1)
                 + at(-66, -124, hud.day_clock(10, 10 + 30 * frame, .3 * frame)), 'street')


def looking(sprite, frame):
    cone = f'M-150 -40L300 {-190 + 46 * frame}V{70 + 46 * frame}z'
    things = (box(60, 70, 190, 14, '#6d4a38') + box(76, 84, 14, 40, '#4d342a') + box(220, 84, 14, 40, '#4d342a')
              + at(110, 42, jar_lantern(COLOURS), 0, .6) + at(204, 44, old_photo(COLOURS), 0, .55))
    lit = f'<clipPath id="cone"><path d="{cone}"/></clipPath>'
    return scene(things + somebody('quorvin', -170)
                 + f'<path d="M-300 -220H300V220H-300z{cone}" fill="#05090b" opacity=".62" fill-rule="evenodd"/>'
                 + path(cone, LAMP, 'opacity=".16"')
                 + ring(38, PALE[1], 4, 110, 42) + at(110 + 90 * frame, 40, hud.big_pointer(sprite, 6), 0, .6), 'room')


def looking_costs(sprite, frame):
    return scene(box(-40, 60, 190, 14, '#6d4a38') + box(-24, 74, 14, 46, '#4d342a') + box(120, 74, 14, 46, '#4d342a')
                 + at(54, 22, jar_lantern(COLOURS), 0, .8) + ring(46, RED, 5, 54, 22)
                 + at(54, -130, hud.answers(frame, 1 / 16), 0, 1.05) + somebody('quorvin', -190), 'room')


def with_menu(picked, locked):
    return somebody('ken', 90, None, -1, .62) + at(90, -104, hud.person_menu(picked, locked), 0, .66)


def person_menu(sprite, frame):
    return scene(somebody('quorvin', -150, size=.62) + with_menu((0, 1)[frame], True), 'room')


def person_menu_open(sprite, frame):
    """His mind is meant, and nothing else."""
    return scene(somebody('quorvin', -150, size=.62) + with_menu(2, False), 'room')


def after_talk(sprite, frame):
    """Three ways to go on: things to the left, topics to the right, leaving below. Their words stand under the signs."""
    spots = ((-150, -40, signs.bag), (150, -40, signs.notebook), (0, 84, signs.back))
    return scene(line('M-150 -40L150 -40L0 84z', '#2f4146', 10)
                 + ''.join(button(sign, 54, i == frame, x, y) for i, (x, y, sign) in enumerate(spots)), 'dark')


def time_out(sprite, frame):
    return scene(somebody('dadar', 130, POINT if frame else None, -1) + somebody('quorvin', 30)
                 + at(-150, -20, hud.day_clock(12, 0, .5 * frame), 0, 2.2), 'room')


def objective(sprite, frame):
    """The days up to the arrest, and room for three words: left, right, and on the big note."""
    note = lambda x, y, w, h, a, c=PAPER: at(x, y,
        path(f'M{-w / 2 + 4} {-h / 2 + 6}H{w / 2 + 6}V{h / 2 + 8}H{-w / 2 + 4}z', '#000000', 'opacity=".3"')
                                             + path(f'M{-w / 2} {-h / 2}H{w / 2}V{h / 2}H{-w / 2}z', c)
                                             + disc(0, -h / 2 + 6, 7, RED), a)
    return scene(line('M-170 -40Q-60 -110 20 20T190 10', RED, 5, 'stroke-dasharray="14 9"') + note(-180, -20, 150, 124, 3)
                 + note(178, -30, 150, 124, -4) + note(0, 60, 170, 150, 7, LAMP)
                 + at(-20, -140, finds.murder(COLOURS), 0, .8), 'dark')


def arrest(sprite, frame):
    cards = ''.join(at(x, 10 - 22 * (i == 1 + frame), hud.suspect_card(i == 1 + frame)(sprite, n), (-4, 1, 5)[i], .72)
                    for i, (x, n) in enumerate(((-164, 16), (0, 9), (164, 12))))
    return scene(cards + at(0, 146, signs.cuffs(RING, INK), 0, 1), 'dark')


def last_day(sprite, frame):
    """Four days are crossed out. On the last one somebody sits in the cell: this one, or that one."""
    over = ''.join(at(x, y, path('M-42 -52H42V52H-42z', PAPER) + box(-42, -52, 84, 20, INK) + at(0, 10, signs.no('#8fa8a4', PAPER)), a, .92)
                   for x, y, a in ((-204, -40, -4), (-112, -50, 2), (-196, 68, 3), (-100, 60, -3)))
    hair = ('M-34 -2Q-36 -46 0 -46Q36 -46 34 -2z', 'M-40 46Q-42 -48 0 -48Q42 -48 40 46z')[frame]
    somebody_ = path('M-62 84Q-60 40 0 38Q60 40 62 84z', '#56837a') + path(hair, '#27474b') + path('M-27 -8Q-24 -26 0 -28Q24 -26 27 -8Q28 34 0 38Q-28 34 -27 -8z', PALE[1])
    cell = box(-82, -66, 164, 150, PALE[0]) + somebody_ + ''.join(box(x, -66, 9, 150, INK) for x in range(-70, 80, 33)) + box(-82, -66, 164, 9, INK)
    today = path('M-94 -124H94V98H-94z', PAPER) + box(-94, -124, 188, 46, RED) + ''.join(ring(9, PALE[0], 5, x, -124) for x in (-50, 50)) + cell
    return scene(over + at(112, 18, today, 3, 1.12), 'dark')


def search(sprite, frame):
    home = (path('M-40 116V-40L70 -130L180 -40V116z', '#2f4a4c') + path('M-40 116V-40L70 -130L40 116z', '#243c3e')
            + path('M-62 -34L70 -146L202 -34L190 -20L70 -118L-50 -20z', INK) + box(40, 30, 60, 86, '#6b2b38')
            + box(-14, -10, 46, 44, LAMP) + box(116, -10, 46, 44, LAMP))
    paper = at(-150, -60, path('M-56 -72H56V72H-56z', PAPER) + disc(26, 42, 17, RED)
               + line('M-36 -44H36M-36 -24H36M-36 -4H20M-36 16H10', PALE[0], 6), (-7, -3)[frame])
    return scene(home + paper + somebody('quorvin', -206, None, 1, .62)
                 + at(140, 60, signs.lens(RING, INK), 0, 1.3 + .2 * frame), 'street')


def case_file(sprite, frame):
    book = (path('M-230 -110L228 -120L234 190L-226 196z', '#efe9d8') + path('M-6 -115H6L12 192H0z', '#d9d1ba')
            + ''.join(at(x, -130, tab(sprite, 3 if i == frame else 0), 0, .42) for i, x in enumerate((-160, -10))))
    left = (at(-150, 0, photograph(sprite, 0), -2, .5) + ''.join(box(-70, y, 56, 7, '#b9b4a0') for y in (-40, -20, 0, 20))
            + ''.join(at(-200 + i * 44, 110, thumb(sprite, n), 0, .8) for i, n in enumerate((1, 25, 33, 13))))
    return scene(book + left
                 + at(122, 60, town(sprite, 0) + ''.join(town(sprite, n) for n in (2, 12, 17, 22, 27, 32, 37, 45)), 0, .24), 'dark')


def quick_notes(sprite, frame):
    said = at(-52, -124, path('M-120 -40H120V30H-20L-44 62V30H-120z', '#1b2224')
              + ''.join(box(x, -16, w, 10, PALE[0]) for x, w in ((-92, 60), (-22, 44), (32, 60))) + box(-92, 6, 70, 10, RED))
    card = at(150, 40, path('M-76 -110H76V130H-76z', '#efe9d8') + at(0, -40, photograph(sprite, 16), 0, .46)
              + ''.join(box(-50, y, w, 7, '#b9b4a0') for y, w in ((40, 100), (58, 90), (76, 96), (94, 60)))) if frame else ''
    return scene(somebody('dadar', -150, None, 1, .6) + said + card + at(214, -140, hud.quick_note(sprite, 0), 0, .8), 'room')


# --------------------------------------------------------------------------------------------------- inside a mind
BULLET = {name[0]: colour for name, colour in BULLETS.items()}


def shot(x, y, colour, a=0, size=1):
    return at(x, y, path('M-24 0Q-18 -15 4 -15H22V15H4Q-18 15 -24 0z', BULLET[colour])
              + path('M-24 0H22V15H4Q-18 15 -24 0z', '#000000', 'opacity=".2"')
              + line('M30 -8H48M30 8H56', BULLET[colour], 4, 'opacity=".6"'), a, size)


def cell(x, y, colour, lit=False):
    return at(x, y, box(-22, -22, 44, 44, BULLET[colour], 9)
              + path('M-22 -13Q-22 -22 -13 -22H4L-12 22H-13Q-22 22 -22 13z', '#000000', 'opacity=".16"')
              + (box(-26, -26, 52, 52, 'none', 12, 'stroke="#ffffff" stroke-width="5"') if lit else ''))


DIGITS = {'0': 'M0 -26Q16 -26 16 0T0 26T-16 0T0 -26z', '1': 'M-8 -16L4 -26V26', '4': 'M4 -26L-16 8H16M6 -6V26',
          '9': 'M16 -10A16 16 0 1 1 16 -11Q18 10 -2 26'}


def way_in(countdown, along):
    """The countdown above, the way to the flag below."""
    count = ''.join(at(-22 + 44 * i, -128, line(DIGITS[d], PALE[1], 7)) for i, d in enumerate(countdown))
    surfer = at(-170 + 70 * along, 112, path('M-9 -42H9L16 0H-16z', INK) + disc(0, -52, 11, PALE[1]) + box(-15, -64, 30, 7, INK)
                + box(-30, 0, 60, 9, RED, 5))
    flag = at(196, 120, line('M0 0V-70', PALE[1], 5) + path('M0 -70L40 -58L0 -44z', RED))
    water = path('M-322 124Q-290 112 -258 124T-194 124T-130 124T-66 124T-2 124T62 124T126 124T190 124T254 124T322 124V229H-322z', '#2f6f75')
    return count + surfer + flag + water


def brain(inner='', turn=0):
    lobes = (path('M-92 0Q-104 -62 -52 -82Q-14 -112 22 -88Q84 -96 96 -34Q116 10 84 44Q60 96 4 88Q-44 104 -70 66Q-108 44 -92 0z',
                  '#e9b6b4') + path('M-92 0Q-104 -62 -52 -82Q-14 -112 0 -92L-30 92Q-56 88 -70 66Q-108 44 -92 0z', '#c98f92'))
    return (at(0, 0, lobes
               + ''.join(line(d, '#a86a72', 5)
                         for d in ('M-60 -50Q-30 -70 -16 -44', 'M20 -62Q52 -70 64 -40', 'M-74 24Q-50 10 -40 34',
                                   'M40 60Q62 48 66 20')), turn) + inner)


def dive_brain(sprite, frame):
    x = -210 + 50 * frame
    return scene(at(0, 6, brain() + shot(x, 0, 'r', 180) + shot(-x, 14, 'c'), 0, .8) + way_in(('41', '40')[frame], frame), 'dive')


def grid(rows, lit=()):
    out = ''
    for j, row in enumerate(rows):
        for i, c in enumerate(row):
            if c != '.':
                out += cell((i - (len(row) - 1) / 2) * 50, (j - (len(rows) - 1) / 2) * 50, c, (i, j) in lit)
    return out


def dive_in(sprite, frame):
    return scene(brain(grid(('..', 'r.' if frame else '..'))) + (shot(-190, 25, 'r', 180) if not frame else ''), 'dive')


def dive_three(sprite, frame):
    inner = (grid(('ryr', 'rcr', 'rpy'), ((0, 0), (0, 1), (0, 2))) if not frame
             else at(-50, 0, ''.join(line('M%.0f %.0fL%.0f %.0f' % (*polar(20, a), *polar(46, a)), '#ffffff', 6)
                                     for a in range(0, 360, 45))) + grid(('.yr', '.cr', '.py')))
    return scene(brain(inner), 'dive')


def dive_next(sprite, frame):
    """A burst adds to the countdown, and he gets on."""
    rows = grid(('rrr', 'yc.')) if not frame else grid(('...', 'yc.'))
    plus = line('M104 -128H132M118 -142V-114', '#ffffff', 6) if frame else ''
    return scene(plus + at(0, 6, brain(rows), 0, .8) + way_in('49' if frame else '40', frame), 'dive')


def dive_turn(sprite, frame):
    """A press to the left turns it left, just in time: the red bullet hits the red block, and that grows."""
    before, hit = frame < 2, frame > 3
    blocks = at(0, 0, cell(0, -50, 'r') + cell(50, 0, 'y') + cell(0, 50, 'c'), 0 if before else -90)
    grown = at(-50, 0, cell(0, 0, 'r', True), 0, 1.5) if hit else ''
    arrow = line('M30 -128A132 132 0 0 0 -98 -86', PALE[1], 8) + path('M-118 -66L-112 -104L-82 -78z', PALE[1]) if frame in (1, 2) else ''
    bullet = '' if hit else shot(-236 + 36 * frame, 0, 'r', 180)
    return scene(brain(blocks + grown, 0 if before else -90) + arrow + bullet, 'dive')


def dive_plain(sprite, frame):
    return scene(at(-10, 0, brain(grid(('rry', 'ccp'), ((0, 0), (1, 0)) if frame else ())), 0, .96) + shot(214, -60, 'y')
                 + shot(-214, 40, 'p', 180), 'dive')


def dark_orb(x, y, size=1):
    return at(x, y, disc(0, 0, 27, '#0b0b10') + disc(-6, -7, 14, '#2b2738')
              + path('M-12 4L0 12L12 4', 'none', f'stroke="{RED}" stroke-width="4"') + disc(-9, -3, 4, RED)
              + disc(9, -3, 4, RED), 0, size)


def dive_dark(sprite, frame):
    wall = line('M-122 -60Q-146 0 -122 60', '#4fe08f', 12)
    return scene(brain(grid(('ry', 'cp'))) + wall + dark_orb(-200 + 36 * frame, 0, 1.15 if not frame else 1)
                 + (''.join(line('M%.0f %.0fL%.0f %.0f' % (-140 + polar(30, a)[0], polar(30, a)[1], -140
                                                           + polar(46, a)[0], polar(46, a)[1]), '#ffffff', 5)
                            for a in range(100, 270, 34)) if frame else '') + shot(210, 30, 'r'), 'dive')


def no_dive(sprite, frame):
    need = ''.join(at(-150 + 300 * i, 0, disc(0, 0, 62, INK) + ring(62, RING, 5) + shot(2, -16, c, 0, 1.1)
                      + ''.join(disc(-27 + 18 * k, 26, 6, BULLET[c] if k < n + (frame if i else 0) else '#4b5a5e')
                                for k in range(4))) for i, (c, n) in enumerate((('r', 4), ('c', 2))))
    return scene(at(0, -10, signs.mind(RING, INK), 0, 2) + need, 'dark')


def three_doors(sprite, frame):
    """Truth, uncertainty, lie; their words stand over the doors."""
    out = ''
    for i, (x, c) in enumerate(((-170, PALE[1]), (0, '#7fa39f'), (170, RED))):
        up = 0 if i != 1 else -14 - 5 * frame
        out += at(x, up, path('M-62 116H62L30 160Q0 178 -34 158z', '#56837a') + box(-42, -30, 84, 146, INK)
                  + box(-33, -21, 66, 137, c) + disc(20, 52, 5, INK)
                  + at(0, 14, dreams_hub.sign(('truth', 'uncertainty', 'lies')[i], (1, .55, 0)[i], INK, RED), 0, .5))
    return scene(out + at(-86, 30, person('quorvin_dream'), 0, .46), 'mind')


painters = {
    'spr_help_tap': tap, 'spr_help_hold': hold,
    'spr_help_walk': walking, 'spr_help_sprint': sprinting, 'spr_help_doors': doors, 'spr_help_door_timecost': door_cost,
    'spr_help_inspectmode': looking, 'spr_help_inspectmode_time': looking_costs, 'spr_help_interactionmenue': person_menu,
    'spr_help_interaction_menue2': person_menu_open, 'spr_help_aftertalk': after_talk, 'spr_help_outoftime': time_out,
    'spr_help_objective': objective, 'spr_help_arrest': arrest, 'spr_help_lastday': last_day, 'spr_help_sw': search,
    'spr_help_notes': case_file, 'spr_help_quicknotes': quick_notes, 'spr_help_nobsmode': no_dive,
            'spr_help_3doors': three_doors,
    'spr_help_ms1': dive_brain, 'spr_help_ms2': dive_in, 'spr_help_ms3': dive_three, 'spr_help_ms4': dive_next,
            'spr_help_ms5': dive_turn,
    'spr_help_ms6': dive_plain, 'spr_help_ms7': dive_dark,
}
