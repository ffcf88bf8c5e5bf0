"""What the town's people do where they stand and sit."""
import math

from dreams_moods import dreamt
from figure import (CHIN, CROSSED, HELD, SIT, STAND, THUMB, WAVE, arm, far_at, ghost, hand_at, lit, person, play, pose, stone, tween, walk)
from forms import poly
from people_detective import ALARM, act, acts, both, stand, turn
from svg import at, box, disc, line, oval, path, tone

FRONT = pose(view='front', side=.12, near=arm(9, -8), far=arm(-9, 8), near_foot=(18, 0, 0), far_foot=(-13, 0, 0))


# ---------------------------------------------------------------------------------------------------- seats
def armchair(colour):
    """What of the chair is behind who sits in it, seen half from the side."""
    dark = tone(colour, .72)
    return (path('M-92 150V-22Q-92 -42 -72 -42H-44Q-24 -42 -24 -22V150z', dark) + path('M-92 150V-22Q-92 -42 -72 -42H-66V150z', tone(colour, .58))
            + box(-60, 58, 104, 92, dark, 14) + box(-84, 148, 9, 13, '#2a211f') + box(30, 148, 9, 13, '#2a211f'))


def armrest(colour):
    """The side of the chair that is nearer than the sitter."""
    return path('M-84 152V70Q-84 54 -66 54H14Q30 54 30 70V152z', colour) + path('M-84 152V70Q-84 54 -66 54H-34L-44 152z', tone(colour, .82)) + box(-78, 62, 100, 5, tone(colour, 1.2), 2)


def stool(colour='#5d3b2c'):
    return box(-46, 104, 78, 11, colour, 4) + line('M-30 114L-38 158M16 114L26 158M-34 140H21', tone(colour, .7), 6)


def wheelchair_back():
    return line('M-62 -22H-46V106H34', '#3a4a52', 7) + box(-46, 102, 84, 10, '#27363d', 3) + box(-54, -6, 11, 76, '#27363d', 3)


def wheelchair_front():
    spokes = ''.join(line(f'M-14 112L{-14 + 42 * math.cos(a):.1f} {112 + 42 * math.sin(a):.1f}', '#8fa3a8', 2) for a in (.3, 1.35, 2.4, 3.45, 4.5, 5.55))
    ring = '<circle cx="-14" cy="112" r="{}" fill="none" stroke="{}" stroke-width="{}"/>'
    return (line('M38 106L54 140H74M-46 62H22V84', '#3a4a52', 6) + disc(50, 148, 13, '#1b2226') + disc(50, 148, 5, '#8fa3a8')
            + spokes + ring.format(45, '#1b2226', 7) + ring.format(35, '#8fa3a8', 2.5) + disc(-14, 112, 6, '#3a4a52'))


def seated(who, chair, d=1, front='', down=0, **changes):
    """Draws a pose with its seat."""
    return lambda p: at(0, down, person(who, p, d=d, behind=chair, extra=front, **changes))


def sits(name, who, move, chair, **more):
    draw = seated(who, chair, **more)
    acts[name] = lambda frame: draw(move(frame) if callable(move) else play(move, frame))


# ------------------------------------------------------------------------------------------------------- Adam
LOWER = 21                       # his feet stand that much lower than everybody's
ON_BED = pose(SIT, near=hand_at(58, 6, 50, -26), far=far_at(50, 10, -4, -26), lean=14, nod=8)
CAP = pose(near=hand_at(46, -180, 70, -118), near_hand='fist', nod=5)
for name, move in {
    'spr_adam_standup': [(0, ON_BED), (2, pose(SIT, lean=32, x=2, y=26, near=arm(40, 0), far=arm(36, 0), sit=0)), (3.4, pose(lean=8, y=4)), (4, STAND)],
    'spr_adam_sit_ide': [(0, ON_BED), (1, pose(ON_BED, near_foot=(54, 0, 16))), (2, pose(ON_BED, nod=-4, look=(2, -1))), (3, pose(ON_BED, near_foot=(54, 0, 16), nod=-4)), (5, ON_BED)],
    'spr_adam_left_idle': [(0, STAND), (4, STAND), (6, CAP), (7, pose(CAP, nod=12, head=(2, 2))), (8, CAP), (10, STAND), (11.5, pose(nod=-6, head=(-3, 0), look=(-3, 0))), (14, STAND)],
}.items():
    act(name, 'adam', move, d=-1, down=LOWER)
acts['spr_adam_sit_mask'] = lambda frame: at(0, LOWER, person('adam', ON_BED, d=-1))


def at_the_cliffs(frame):
    """From looking out over the edge to facing who talks to him."""
    if frame < 2:
        return pose(view='back', near=arm(8, -8), far=arm(-9, 8), near_foot=(17, 0, 0), far_foot=(-15, 0, 0), nod=0 if frame == 0 else -4)
    if frame < 4:
        return pose(FRONT, nod=6 if frame == 2 else 0, lids=.4 if frame == 2 else 0, mouth='sad')
    return pose(side=.4, near_foot=(18, 4, -8), far_foot=(-10, 0, 0)) if frame == 4 else pose(mouth='sad' if frame == 5 else 'flat')


act('spr_adam_woods', 'adam', at_the_cliffs, d=-1, down=LOWER)

# ------------------------------------------------------------------------------------------------------- Alex
REST = pose(SIT, near=hand_at(44, 14, 36, -22), far=far_at(40, 18, -30, -22))
GLASS = pose(SIT, near=hand_at(58, -16, 48, -4), near_hand='fist', near_holds='glass', far=far_at(40, 18, -30, -22), far_front=1)
DRINKS = pose(GLASS, near=hand_at(46, -108, 66, -56), nod=-14, lids=.6)
TO_YOU = pose(GLASS, nod=-4, head=(-4, 0), look=(-2, 0), near=hand_at(52, -8, 46, -2), brow=2)
sits('spr_alex_bar', 'alex', [(0, GLASS), (4, pose(TO_YOU, view='front', mouth='flat')), (4.9, pose(TO_YOU, view='front')), (5, tween(GLASS, DRINKS, .55)), (6, DRINKS)], stool())
TOWEL = poly([(-34, 44), (14, 40), (54, 58), (50, 108), (40, 116), (-34, 108)], '#f4f8f7') + poly([(14, 40), (54, 58), (50, 108), (40, 116)], '#cfdcdc')
SPREAD = pose(SIT, far=far_at(40, 18, -30, -22), near=hand_at(58, 26, 40, -20), lean=-8, x=-12)
for name, d in (('spr_alex_sitting', -1), ('spr_alex_sitting_2', 1)):
    sits(name, 'alex_towel', [(0, SPREAD), (1, pose(SPREAD, near=hand_at(59, 21, 41, -23), nod=3, head=(0, 1)))], armchair('#7d5240'),
         front=TOWEL + armrest('#7d5240'), d=d, down=60)
SMOKES = pose(near=hand_at(44, -124, 64, -66), near_hand='fist', near_holds='cigarette', lids=.6, nod=-4)
ASIDE = pose(near=hand_at(62, -46, 54, -20), near_hand='fist', near_holds='cigarette', far=far_at(24, -34, -38, -34), far_front=1)
ASH = pose(ASIDE, near=hand_at(66, -28, 56, -14), nod=8, look=(1, 2))


def puffs(frame):
    return ''.join(disc(48 + 15 * i + 8 * (frame - 4), -144 - 10 * i - 12 * (frame - 4), 7 + 4 * i, '#e6f1f3', f'opacity="{.4 - .08 * (frame - 4):.2f}"') for i in range(3)) if 4 <= frame < 8 else ''


act('spr_alex_smoking', 'alex', [(0, ASIDE), (2, SMOKES), (3.5, SMOKES), (5, pose(ASIDE, nod=-10)), (7, pose(ASIDE, nod=-6)), (8, ASIDE), (9, pose(ASIDE, nod=4)), (10, ASH),
                                 (11, ASIDE), (12, ASH), (13, ASIDE), (15, ASIDE)], over=puffs)
BEARD = pose(CHIN, near=hand_at(30, -96, 52, -40), nod=-2)
act('spr_alex_stand', 'alex', [(0, STAND), (3, BEARD), (4.5, pose(BEARD, near=hand_at(33, -80, 54, -34), nod=3)), (6, BEARD), (8, pose(CROSSED, brow=3)), (11, pose(CROSSED, brow=3)), (13, STAND)], d=-1)

# ------------------------------------------------------------------------------------------------------ Benji
SHY = pose(far=far_at(-32, -150, -72, -110), nod=9, look=(1, 2), near_foot=(19, 0, 0), far_foot=(-8, 0, 0), mouth='small')
for look, who in (('benji', 'benji'), ('benji_dream', dreamt('benji', 'benji_lie', keep=.6))):
    stand(f'spr_{look}_stand', who)
    both(f'spr_{look}_walk', who, walk)
    both(f'spr_{look}_idle', who, [(0, tween(STAND, SHY, .35)), (2, SHY)])
    turn(f'spr_{look}_turn_left', who, 1)                # named after the side he leaves
    turn(f'spr_{look}_turn_right', who, -1)
PLEADS = pose(near=arm(52, 40), far=arm(36, 50), near_hand='open', far_hand='open', mouth='open', brow=-5, lean=4)
act('spr_benji_end', 'benji', [(0, STAND), (1, pose(nod=2, head=(0, 1))), (2, STAND), (4, SHY), (6, tween(STAND, PLEADS, .6)), (8, PLEADS), (9, pose(PLEADS, near=arm(60, 48), lean=7)),
                               (10, PLEADS), (12, pose(PLEADS, near=arm(26, 40), far=arm(10, 40), mouth='sad'))])

# ------------------------------------------------------------------------------------------------------ chief
act('spr_chief_cs', 'chief', lambda f: pose(CROSSED, nod=8, look=(0, 3), mouth='sad', brow=4), down=17)
MUSES = pose(CHIN, near=hand_at(30, -108, 52, -46), nod=4, brow=3)


def of_the_chief(move):
    """He is placed by his top left corner."""
    return lambda frame: at(176, 225, person('chief', move(frame)))


acts['spr_chief_think'] = of_the_chief(lambda f: play([(0, STAND), (3, MUSES), (5, pose(MUSES, nod=-4, look=(1, -3))), (6, pose(MUSES, nod=-4, look=(1, -3))), (9, MUSES)], f))
acts['spr_chief_turn'] = lambda frame: at(176, 225, person('chief', (pose(FRONT, side=.4), FRONT, pose(brow=5, near=arm(30, 70), near_hand='open', mouth='open'))[frame], d=1 if frame < 2 else -1))

# ------------------------------------------------------------------------------------------------------ Eliot
HAIR = pose(near=hand_at(40, -196, 66, -130), near_hand='fist', nod=6, look=(0, -2))
both('spr_eliot_hair', 'eliot', [(0, STAND), (3, HAIR), (4, pose(HAIR, near=hand_at(46, -208, 68, -136))), (5, HAIR), (6, pose(HAIR, near=hand_at(46, -208, 68, -136)))])
PULL_A = pose(near=hand_at(36, -206, 66, -136), far=far_at(-10, -184, -62, -130), far_front=1, near_hand='fist', far_hand='fist', mouth='teeth', brow=4, nod=2)
PULL_B = pose(PULL_A, near=hand_at(30, -186, 64, -130), far=far_at(-16, -208, -64, -138), nod=-4)


def wringing(frame):
    return play([(0, tween(STAND, PULL_A, .6)), (1, PULL_A), (3, PULL_B), (5, PULL_A), (7, PULL_B), (9, PULL_A), (11, tween(STAND, PULL_A, .6))], frame % 11)


both('spr_eliot_hair_milking', 'eliot', wringing)
stand('spr_eliot_stand', 'eliot')
turn('spr_eliot_turn_left', 'eliot', -1)
turn('spr_eliot_turn_right', 'eliot', 1)

# ----------------------------------------------------------------------------------------------------- Emilia
BEHIND_COUNTER = 120             # her origin lies above her, so that the counter may hide her legs
YAWNS = pose(near=hand_at(40, -122, 62, -64), near_hand='open', mouth='shout', lids=1, nod=-12, head=(-4, 0))
STRETCHES = pose(near=arm(158, 10), far=arm(-164, -8), mouth='shout', lids=1, nod=-16, lean=-5, near_hand='fist', far_hand='fist', y=-4)
PICKS = pose(near=hand_at(44, -126, 64, -68), near_hand='point', nod=-6, look=(2, 1))
PICKS_ON = pose(PICKS, near=hand_at(41, -130, 66, -72), nod=-10, head=(-2, 0))
LOOKS_AT_IT = pose(near=hand_at(56, -88, 58, -42), near_hand='point', nod=10, look=(2, 3), brow=-3)
WIPES = pose(near=hand_at(34, 6, 48, -26), near_hand='fist', look=(-3, 0))
ALERT_A = pose(near=hand_at(38, -138, 72, -92), far=far_at(-22, -138, -62, -92), far_front=1, near_hand='open', far_hand='open', mouth='shout', brow=-8)
ALERT_B = pose(near=arm(140, 30), far=arm(-140, -30), near_hand='open', far_hand='open', mouth='shout', brow=-8, head=(-5, 0))
GREETS = [(0, STAND), (2, WAVE), (3, pose(WAVE, near=arm(112, 26), mouth='smile')), (4, pose(WAVE, mouth='smile')), (5, pose(WAVE, near=arm(112, 26), mouth='smile')), (6, pose(WAVE, mouth='smile')), (9, STAND)]
PANIC = [(0, ALERT_A), (1, pose(ALERT_A, head=(-6, 0), nod=-6)), (2, pose(ALERT_A, head=(5, 0), nod=5)), (3, tween(ALERT_A, ALERT_B, .5)), (4, ALERT_B),
         (5, pose(ALERT_B, near=arm(152, 6), far=arm(-128, -44), head=(5, 0))), (6, pose(ALERT_B, near=arm(128, 44), far=arm(-152, -6))), (8, ALERT_B)]
for end, who in (('', 'emilia'), ('_r', lit('emilia', ALARM, .28))):
    act(f'spr_emilia{end}', who, [(0, STAND)], down=BEHIND_COUNTER)
    act(f'spr_emilia_wave{end}', who, GREETS, down=BEHIND_COUNTER)
    act(f'spr_emilia_yawn{end}', who, [(0, STAND), (3, pose(mouth='open', nod=-4, lids=.5)), (5, YAWNS), (9, pose(YAWNS, nod=-16)), (11, pose(near=hand_at(36, -60, 56, -34), lids=.6)), (13, STAND)], down=BEHIND_COUNTER)
    act(f'spr_emilia_pick1{end}', who, [(0, STAND), (2, pose(look=(-3, 0))), (4, PICKS), (5, PICKS)], down=BEHIND_COUNTER)
    act(f'spr_emilia_pick2{end}', who, lambda f: PICKS if f % 2 == 0 else PICKS_ON, down=BEHIND_COUNTER)
    act(f'spr_emilia_pick3{end}', who, [(0, PICKS), (2, tween(PICKS, LOOKS_AT_IT, .8)), (3, LOOKS_AT_IT), (4, WIPES), (6, STAND)], down=BEHIND_COUNTER)
act('spr_emilia_panic', lit('emilia', ALARM, .28), PANIC, down=BEHIND_COUNTER)
act('spr_emilia_panic_normal', 'emilia', PANIC, down=BEHIND_COUNTER)
act('spr_emilia_stand', 'emilia', [(0, STAND), (1, pose(nod=6, head=(0, 1))), (2, pose(nod=13, head=(1, 3), lids=.4))], d=-1)
act('spr_emilia_strech', 'emilia', [(0, tween(STAND, STRETCHES, .25)), (1, tween(STAND, STRETCHES, .7)), (2, STRETCHES), (3, pose(STRETCHES, lean=-8, nod=-20))], d=-1)

# ------------------------------------------------------------------------------------------------------- Josh
JOSH_REST = pose(GLASS, lean=6, nod=6)
sits('spr_josh_bar', 'josh', [(0, JOSH_REST), (3, pose(JOSH_REST, view='front', lean=0, nod=0, mouth='smirk')), (3.9, pose(JOSH_REST, view='front', lean=0, nod=0, mouth='smirk')), (4, pose(JOSH_REST, near=hand_at(50, -70, 60, -30), nod=-4)),
                              (5, pose(DRINKS, lean=2))], stool(), d=-1)
SCRATCH = pose(near=hand_at(4, -18, 50, -18), near_hand='hand', nod=4, lean=-2)
SCRATCH_ON = pose(SCRATCH, near=hand_at(10, 0, 52, -8))


def scratching(pause=STAND):
    return [(0, pause), (2, SCRATCH), (3, SCRATCH_ON), (4, SCRATCH), (5, SCRATCH_ON), (6, SCRATCH), (7, SCRATCH_ON), (8, SCRATCH), (10, pause)]


BACK_OF_HEAD = pose(far=far_at(-34, -176, -76, -124), far_hand='open', nod=8, lids=.4, mouth='smirk')
ON_THE_WAY = [pose(far=far_at(-92, -62, -64, -100)), pose(far=far_at(-84, -160, -80, -108), far_hand='open', nod=4)]       # not behind his hair
act('spr_josh_idlescratch', 'josh', [(0, STAND), (1, ON_THE_WAY[0]), (2, ON_THE_WAY[1]), (3, BACK_OF_HEAD), (4, pose(BACK_OF_HEAD, far=far_at(-38, -156, -76, -112))), (5, BACK_OF_HEAD), (6, pose(BACK_OF_HEAD, far=far_at(-38, -156, -76, -112))), (7, BACK_OF_HEAD),
                                     (8, pose(BACK_OF_HEAD, far=far_at(-38, -156, -76, -112))), (9, BACK_OF_HEAD), (10, ON_THE_WAY[1]), (11, ON_THE_WAY[0]), (12, STAND), (15, STAND)], d=-1)
act('spr_josh_smile_left', 'josh', [(0, STAND), (2, pose(mouth='smirk', nod=-5)), (4, pose(mouth='grin', nod=-9, brow=-4)), (5, pose(mouth='grin', nod=-5, brow=-4, head=(0, 3))), (6, pose(mouth='grin', nod=-9, brow=-4)),
                                    (7, pose(mouth='grin', nod=-5, brow=-4, head=(0, 3))), (8, pose(mouth='grin', nod=-9, brow=-4)), (12, pose(mouth='grin', nod=-7, brow=-3)), (15, STAND)], d=-1)
sits('spr_josh_sit', 'josh', [(0, pose(SIT, lean=16, nod=10, near=hand_at(58, 4, 50, -26), far=far_at(48, 8, -2, -26))), (2, pose(SIT, lean=2, nod=-10, look=(1, -2), mouth='smirk'))], armchair('#5f7466'), front=armrest('#5f7466'))
acts['spr_josh_standandturn'] = lambda f: person('josh', (STAND, pose(side=.45, near_foot=(16, 5, -10)), FRONT, FRONT, pose(side=.45, near_foot=(16, 5, -10)), STAND)[f], d=-1 if f < 3 else 1)

# ---------------------------------------------------------------------------------------------------- Justeen
GLAM = pose(near=hand_at(36, 4, 62, -40), near_hand='fist', far=arm(-14, 10), lean=-3, x=3)
act('spr_justine_idle', 'justine', [(0, GLAM), (1, pose(GLAM, nod=3, head=(1, 1)))], d=-1, down=8)
PUSHES = pose(GLAM, near=hand_at(44, -150, 68, -100), near_hand='point')
act('spr_justine_glasses', 'justine', [(0, GLAM), (4, PUSHES), (7, pose(PUSHES, nod=10, head=(2, 2))), (9, pose(PUSHES, nod=10, head=(2, 2))), (12, PUSHES), (17, GLAM)], d=-1, down=8)


def in_car(frame):
    """Behind the glass of its first window."""
    window = 'M-89 67L-61 -13H69V67z'
    nod = (0, 0, 1, 2, 3, 2, 1, 0)[frame]
    return (f'<clipPath id="window"><path d="{window}"/></clipPath><g clip-path="url(#window)">'
            + at(-6, 130 + nod, person('justine', pose(near=arm(20, 60)), d=-1), 0, .62) + '</g>' + path(window, '#31585b', 'opacity=".28"'))


acts['spr_justine_car'] = in_car

# ------------------------------------------------------------------------------------------------ Ken, Kenneth
stand('spr_ken_stand', 'ken')
both('spr_ken_walk', 'ken', walk)
both('spr_ken_scratch', 'ken', [(0, STAND)] + [(f + 1, p) for f, p in scratching()[1:]] + [(14, STAND)])
TEETH = pose(mouth='teeth', brow=-7, nod=14, look=(1, 3), near=arm(10, 24), far=arm(-8, -14), near_hand='fist', far_hand='fist', lean=2)
both('spr_ken_teeth', 'ken', [(0, tween(STAND, TEETH, .4)), (1, TEETH)])
for side, d in (('left', -1), ('right', 1)):
    act(f'spr_ken_teeth_{side}_loop', 'ken', [(0, TEETH), (1, pose(TEETH, head=(2, 1), near=arm(12, 28), nod=17))], d=d)
turn('spr_ken_turn_left', 'ken', -1)
turn('spr_ken_turn_right', 'ken', 1)
RED_KEN = lit('ken', ALARM, .28)
act('spr_ken_r', RED_KEN, [(0, STAND)])
act('spr_ken_scratch_right_r', RED_KEN, [(0, STAND)] + [(f + 1, p) for f, p in scratching()[1:]] + [(14, STAND)])
act('spr_finale_kenneth2', RED_KEN, [(0, TEETH), (1, pose(TEETH, head=(2, 1), lean=6)), (2, pose(TEETH, head=(-1, 0), lean=5))])

DREAM_KEN = ghost('ken')
turn('spr_ken_dream_turn_left', DREAM_KEN, -1)
turn('spr_ken_dream_turn_right', DREAM_KEN, 1)
both('spr_ken_dream_walk', DREAM_KEN, walk)
SICK = pose(near=hand_at(20, -8, 48, -34), far=far_at(26, 4, -30, -26), far_front=1, lean=14, nod=14, mouth='sad', lids=.4, brow=-4)
HEAVES = pose(SICK, lean=46, x=-14, y=14, nod=10, mouth='puff', lids=1)
SPILLS = pose(HEAVES, lean=54, nod=4, mouth='shout')


def spill(frame):
    """What leaves him, from the mouth down to the floor."""
    if not 5 <= frame < 13:
        return ''
    reach = min(1, (frame - 4) / 3)
    thin = 1 if frame < 11 else .5
    return (path(f'M112 -34Q130 {-10 + 40 * reach:.0f} {130} {-20 + 178 * reach:.0f}H{130 - 22 * thin:.0f}Q112 {10 * reach:.0f} 100 -30z', '#9bbf4a')
            + (oval(120, 158, 34 + 3 * (frame - 7), 7, '#9bbf4a') if frame >= 7 else ''))


act('spr_ken_dream_sick', DREAM_KEN, [(0, tween(STAND, SICK, .4)), (2, SICK), (3, pose(SICK, lean=24)), (5, HEAVES)])
act('spr_ken_dream_puke', DREAM_KEN, [(0, HEAVES), (2, pose(HEAVES, lean=38, head=(-4, -2))), (4, pose(HEAVES, lean=34)), (5, SPILLS), (8, pose(SPILLS, lean=58)), (10, SPILLS), (12, pose(SPILLS, lean=50)), (15, HEAVES)], over=spill)
PANICS = pose(near=hand_at(36, -150, 72, -108), far=far_at(-20, -150, -62, -108), far_front=1, near_hand='open', far_hand='open', mouth='shout', brow=-8)
act('spr_ken_dreams_panic1', DREAM_KEN, [(0, tween(STAND, PANICS, .3)), (2, PANICS)])
act('spr_ken_dreams_panic2', DREAM_KEN, lambda f: pose(PANICS, head=((0, 0), (5, 1), (3, 0), (0, 0), (-5, 1), (-3, 0))[f % 6], nod=(0, 6, 3, 0, -6, -3)[f % 6], lean=(0, 3, 2, 0, -3, -2)[f % 6]))

# ------------------------------------------------------------------------------------------------------ Marry
act('spr_marry_stand_left', 'marry', [(0, STAND)], d=-1)
SHAKES = [pose(brow=-3, mouth='sad'), pose(view='front', side=.1, mouth='sad', lids=.5), pose(brow=-3, mouth='sad', head=(3, 0)), pose(view='front', side=.1, mouth='sad', lids=.5)]
act('spr_marry_shakehead_left', 'marry', lambda f: STAND if f in (0, 19) else SHAKES[f // 2 % 4], d=-1)
act('spr_marry_thumbsup_left', 'marry', [(0, tween(STAND, THUMB, .4)), (2, pose(THUMB, near=arm(48, 66), mouth='smile'))], d=-1)
LOWERED = pose(near=hand_at(50, -34, 50, -20), far=far_at(42, -30, -26, -22), far_front=1, near_hand='fist', far_hand='fist', near_holds='camera')
TO_EYE = pose(LOWERED, near=hand_at(48, -146, 66, -88), far=far_at(40, -128, -8, -66), lean=12, y=8, near_foot=(34, 0, 0), far_foot=(-28, 0, 0), lids=.6)


def flash(frame):
    """The light of her camera."""
    return (oval(96, -156, 62, 50, '#ffffff', 'opacity=".55"') + path('M96 -214L104 -166L156 -156L104 -146L96 -98L88 -146L40 -156L88 -166z', '#ffffff')) if frame == 3 else ''


act('spr_marry_photo', 'marry', [(0, LOWERED), (1, tween(LOWERED, TO_EYE, .7)), (2, TO_EYE), (5, TO_EYE)], d=-1, over=flash)
act('spr_marry_trans', 'marry', [(0, tween(TO_EYE, LOWERED, .2)), (2, tween(TO_EYE, LOWERED, .85))], d=-1)
FREE = pose(LOWERED, near=hand_at(36, 18, 48, -28), far_front=0, far=arm(-16, 14), far_hand='hand')
acts['spr_marry_turn'] = lambda f: person('marry', (tween(LOWERED, FREE, .5), pose(FREE, side=.4), pose(FREE, view='front', side=.2), pose(FREE, side=.4), FREE)[f], d=-1 if f < 3 else 1)
acts['spr_marry_turnback'] = lambda f: person('marry', (pose(FREE, view='front', side=.3), tween(FREE, LOWERED, .6))[f], d=1 if f == 0 else -1)
acts['spr_marry_case'] = lambda frame: (path('M-52 -8H52L46 34H-46z', '#2d3438') + path('M-52 -8H-8L-10 34H-46z', '#1b2226') + box(-44, -4, 88, 10, '#56837a') + path('M-52 -8L-44 -52H44L52 -8z', '#3a464b')
                                        + path('M-42 -12L-36 -46H36L42 -12z', '#7da39b') + disc(-14, -28, 9, '#1b2226') + box(6, -38, 22, 18, '#1b2226', 3) + line('M-12 34V40H12V34', '#8fa3a8', 4))
# on her knees beside the body
KNEELS = pose(x=-4, y=58, lean=22, near_foot=(46, 0, 0), far_foot=(-40, 0, -70), near=hand_at(64, 6, 56, -34), far=far_at(58, 0, 0, -30), nod=12, look=(1, 3), sit=1)


def by_the_body(who):
    notes = pose(KNEELS, near_holds='pen', far_holds='notebook', far_front=1, near_hand='fist', far_hand='fist')
    moves = ((notes, 1), (pose(notes, near=hand_at(70, 2, 58, -32)), 1), (pose(notes, near=hand_at(60, -2, 54, -36), nod=8), 1), (pose(notes, lean=10, nod=0), 1),
             (pose(notes, lean=6, nod=-12, look=(1, -2)), -1), (pose(notes, lean=6, nod=-12, look=(1, -2)), 1))
    return lambda frame: at(0, 34, person(who, moves[frame][0], d=moves[frame][1]))


acts['spr_marry_sm'] = by_the_body('marry')
acts['spr_marry_sm_regular'] = by_the_body(dict(lit('marry', '#ffffff', 0), top='#5fb3a8', accent='#f4f8f7', wear='jacket'))

# ----------------------------------------------------------------------------------------------------- Olivia
FOLDS = pose(CROSSED, nod=-3, brow=3, lean=-2)
FIXES = pose(far=far_at(-34, -150, -72, -104), far_front=1, nod=9, head=(2, 1), lids=.5)
COMBS = pose(FIXES, far=far_at(-34, -98, -72, -70), nod=13)
for look, who in (('olivia_n', 'olivia'), ('olivia_c', 'olivia_cry')):
    sniff = pose(near=hand_at(42, -148, 66, -98), near_hand='fist', lids=1, nod=10) if look == 'olivia_c' else FIXES
    stand(f'spr_{look}_stand', who)
    both(f'spr_{look}_walk', who, walk)
    turn(f'spr_{look}_turn_left', who, -1)
    turn(f'spr_{look}_turn_right', who, 1)
    both(f'spr_{look}_arms', who, [(0, STAND), (3, FOLDS), (6, pose(FOLDS, nod=-6))])
    both(f'spr_{look}_hair', who, [(0, STAND), (3, sniff), (5, sniff), (6.5, FIXES), (8, COMBS), (9.5, FIXES), (11, COMBS), (12.5, FIXES), (16, tween(STAND, FIXES, .12))])
    both(f'spr_{look}_idle', who, [(0, tween(STAND, pose(near=arm(34, 62), near_hand='open', nod=-4), .5)), (1, pose(near=arm(34, 62), near_hand='open', nod=-4)), (2, pose(near=arm(38, 70), near_hand='open', nod=4))])

# ------------------------------------------------------------------------------------------------------- Paul
PAUL = pose(SIT, near=hand_at(44, 12, 38, -24), far=far_at(40, 16, -30, -22), near_foot=(58, 6, 0), far_foot=(44, 6, 0), lean=4, nod=4)
sits('spr_paul', 'paul', [(0, PAUL), (1, pose(PAUL, near=hand_at(46, 2, 42, -28), nod=-2)), (2, pose(PAUL, nod=-8, head=(-2, 0), mouth='open')), (3, pose(PAUL, nod=0))], wheelchair_back(), front=wheelchair_front())

# ----------------------------------------------------------------------------------------------------- Reuben
WIPING = pose(near=hand_at(50, -32, 52, -14), far=far_at(38, -30, -28, -20), far_front=1, near_hand='fist', far_hand='fist', near_holds='cloth', far_holds='glass', nod=11, look=(1, 3))
WIPING_ON = pose(WIPING, near=hand_at(46, -44, 52, -18))
HELLO = pose(WIPING, near=hand_at(44, 2, 50, -28), far=far_at(40, 2, -28, -24), near_holds='cloth', far_holds='', view='front', nod=0, look=(0, 0))
act('spr_reuben_bar', 'reuben', [(0, WIPING), (1, WIPING_ON), (2, pose(WIPING, near=hand_at(56, -40, 54, -16))), (3, WIPING_ON), (4, pose(WIPING, nod=2)), (6, tween(WIPING, HELLO, .6)), (8, HELLO), (9, pose(HELLO, brow=3))])
acts['spr_reuben_bar_mask'] = lambda frame: person('reuben', HELLO)
act('spr_reuben_stand', 'reuben', [(0, STAND), (3, BEARD), (4, pose(BEARD, near=hand_at(33, -80, 54, -34))), (5, BEARD), (6, pose(CROSSED, nod=4, brow=3)), (8, pose(CROSSED, nod=4, brow=3)), (10, STAND)], d=-1)

# ------------------------------------------------------------------------------------------------------ Robin
FLOWER = pose(near=hand_at(30, -70, 54, -40), far=far_at(24, -66, -44, -44), far_front=1, near_hand='fist', far_hand='fist', nod=8, look=(0, 2))
for look, who in (('robin', 'robin'), ('robin_dream', dreamt('robin', 'robin_lie', keep=.5))):
    stand(f'spr_{look}_stand', who)
    both(f'spr_{look}_walk', who, walk)
    turn(f'spr_{look}_walk_turn_left', who, 1)           # named after the side she leaves
    turn(f'spr_{look}_walk_turn_right', who, -1)
    both(f'spr_{look}_idle', who, [(0, STAND), (2, FLOWER), (3, pose(FLOWER, near=hand_at(33, -62, 55, -36))), (4, FLOWER), (5, pose(FLOWER, near=hand_at(33, -62, 55, -36), look=(-3, 0), nod=2)), (7, pose(FLOWER, look=(-3, 0), nod=2)),
                                   (10, STAND), (12, STAND)])

# ------------------------------------------------------------------------------------------------------- Sean
HIP = pose(near=hand_at(30, 8, 66, -34), near_hand='fist', lean=-3, nod=-4)


def in_the_shop(frame):
    """He looks up at whoever talks to him (0), or down at what is for sale (6)."""
    return play([(0, pose(HIP, nod=-8, look=(1, -1))), (2, HIP), (4, pose(HIP, nod=4)), (6, pose(HIP, nod=12, look=(1, 3), lids=.3))], frame)


act('spr_sean_giftshop', 'sean', in_the_shop, d=-1)
PAPER = pose(SIT, near=hand_at(52, -26, 46, -12), far=far_at(48, -28, -24, -14), far_front=1, near_hand='fist', far_hand='fist', far_holds='notebook', nod=15, look=(1, 3), lids=.2)
sits('spr_sean_sitting', 'sean', [(0, PAPER), (1, pose(PAPER, nod=12)), (2, pose(PAPER, nod=8)), (4, pose(PAPER, nod=-2, lids=0, look=(1, 0))), (6, pose(PAPER, nod=-14, lids=0, look=(1, -2), near=hand_at(48, -8, 44, -6)))], armchair('#3f6a72'), front=armrest('#3f6a72'), d=-1)
acts['spr_sean_sitting_mask'] = lambda frame: person('sean', PAPER, d=-1, behind=armchair('#3f6a72'))
SHOUTS = pose(mouth='shout', brow=8, lean=10, near=arm(70, 20), near_hand='point', far=arm(-30, -30), far_hand='fist', nod=-4)
act('spr_sean_shout', 'sean', [(0, STAND), (2, SHOUTS), (3, pose(SHOUTS, lean=15, near=arm(78, 8))), (4, SHOUTS), (5, pose(SHOUTS, lean=15, near=arm(78, 8))), (6, SHOUTS), (8, pose(brow=6, near=arm(20, 30), near_hand='fist')), (10, STAND)], d=-1)
act('spr_sean_stand', 'sean', [(0, STAND), (2, HIP), (4, HIP), (5, pose(HIP, near=hand_at(30, 8, 66, -34), nod=6, head=(1, 2)))], d=-1)
act('spr_sean_stand_right', 'sean', [(0, STAND), (2, HIP), (4, pose(HIP, nod=6, head=(1, 2)))])

# ------------------------------------------------------------------------------------------------------- Zach
POUF = (path('M-80 120Q-92 78 -40 76H20Q62 78 58 118Q66 161 34 161H-62Q-96 160 -80 120z', '#a06a8c')
        + path('M-80 120Q-92 78 -40 76H-26Q-46 112 -36 161H-62Q-96 160 -80 120z', '#7a4d6b'))
SLOUCH = pose(SIT, lean=-6, y=48)


def watching(frame):
    """0 and 2 look left, 3 ahead, 4 and 6 right; at 2 and 6 he pays attention."""
    keen = {0: 0, 1: .5, 2: 1, 3: 0, 4: 0, 5: .5, 6: 1}[frame]
    p = tween(pose(SLOUCH, nod=12, lids=.45), pose(SLOUCH, nod=-8, lean=4, look=(1, -2)), keen)
    if frame == 3:
        p = pose(SLOUCH, view='front', nod=6, lids=.3)
    return person('zach', p, d=-1 if frame < 3 else 1, behind=POUF)


acts['spr_zach_sitting'] = watching
POCKETS = pose(near=hand_at(20, 26, 50, -20), far=far_at(-8, 28, -48, -20), nod=4)
KICKS = pose(POCKETS, near_foot=(44, 10, 20), nod=10, look=(1, 3), lean=-2)
act('spr_zach_stand', 'zach', [(0, POCKETS), (3, pose(POCKETS, nod=12, look=(0, 3))), (5, KICKS), (6, pose(KICKS, near_foot=(12, 8, -10))), (7, KICKS), (9, POCKETS), (11, pose(POCKETS, nod=-8, look=(2, -2))), (13, POCKETS)], d=-1)
HEAD_DOWN = pose(POCKETS, nod=20, lids=1, lean=6)
SPEAKS = pose(near=hand_at(46, -22, 50, -22), near_hand='open', far=far_at(-8, 28, -48, -20), mouth='open', nod=-6, brow=-4)
# He lifts his head, draws breath to say it, and doesn't.
act('spr_zach_end', 'zach', [(0, HEAD_DOWN), (3, pose(HEAD_DOWN, nod=4, lids=.2)), (6, SPEAKS), (8, SPEAKS), (10, pose(POCKETS, mouth='sad', nod=10, lids=.35, brow=-3))], d=-1, down=40)
act('spr_zach_end_shadwo', stone('zach', '#0b0e10', iris='#0b0e10'), [(0, HEAD_DOWN)], d=-1, down=40)

BOARD = (path('M-118 34Q-60 4 40 0Q128 2 146 18Q128 36 40 44Q-60 50 -118 34z', '#f3c77a') + path('M-118 34Q-60 24 40 24Q128 24 146 18Q128 36 40 44Q-60 50 -118 34z', '#d99a3c') + line('M-112 33Q20 22 142 19', '#2f4d6b', 4))
SURFER = dict(lit('zach', '#ffffff', 0), wear='shirt', top='#3f9aa6', accent='#3f9aa6', legs='#2f4d6b', shoes='#e9c4a6')


def carries(p):
    """A surfboard under the near arm."""
    return pose(p, near=hand_at(34, 10, 48, -32), near_hand='fist')


act('spr_surferzach_stand', SURFER, [(0, carries(pose(mouth='grin', nod=-4)))], d=-1, down=-30, over=lambda f: at(4, -22, BOARD, -6))
act('spr_surferzach_walk', SURFER, lambda f: carries(walk(f, stride=.75, mouth='grin')), d=-1, down=-30, over=lambda f: at(4, -22 + 3 * math.sin(f * math.pi / 2), BOARD, -6 + 2 * math.sin(f * math.pi / 2)))

# ------------------------------------------------------------------------------------------------------- Zozi
COME_ON = pose(near=arm(44, 74), far=arm(-36, -74), near_hand='open', far_hand='open', mouth='smile', nod=-6, brow=-4, lean=-4)
EYE = pose(near=hand_at(42, -152, 68, -104), near_hand='fist', lids=1, nod=8)
EYE_ON = pose(EYE, near=hand_at(38, -158, 68, -108), nod=11)
SHUT = pose(CROSSED, brow=5, lean=-3, mouth='flat')


def grabs(zozi, ken):
    """Beside him stands Kenneth; from frame 2 on he has him by the collar, in the end as a shield."""
    reach = pose(near=arm(84, 6), near_hand='open', lean=12, brow=8, mouth='teeth')
    holds = pose(near=hand_at(66, -88, 62, -40), near_hand='fist', far=far_at(74, -40, 4, -30), far_front=1, far_hand='fist', brow=8, mouth='shout', lean=4)
    calm = pose(holds, mouth='teeth', brow=8, nod=-4)
    caught = pose(near=hand_at(48, -96, 62, -50), far=far_at(10, -94, -46, -60), far_front=1, mouth='shout', brow=-8, near_hand='fist', far_hand='fist', nod=-8)

    def draw(frame):
        if frame < 2:
            return person(zozi, play([(0, SHUT), (1, reach)], frame), d=-1)
        pull = min(1, (frame - 2) / 5)
        shake = (0, 4, 0, -4)[frame % 4] if frame > 7 else 0
        me = play([(2, reach), (4, holds), (7, calm), (8, holds), (20, holds)], frame)
        if frame >= 12:
            me = pose(me, mouth='shout' if frame % 4 < 2 else 'teeth', head=(shake / 2, 0))
        victim = pose(caught, lean=(10 - 22 * pull) + shake / 2, head=(shake / 3, 0))
        return person(zozi, me, d=-1, behind='') + at(round(-128 + 34 * pull + shake), 0, person(ken, victim, d=1))
    return draw


def falls(who):
    """The strength leaves him: head, knees, floor."""
    slack = pose(nod=28, lids=1, lean=16, near=arm(-2, 0), far=arm(-12, 6), mouth='open')
    knees = pose(x=-10, y=50, lean=24, nod=30, lids=1, near=arm(-12, 4), far=arm(-18, 4), near_foot=(-38, 0, -70), far_foot=(-52, 0, -70), mouth='open')
    lies = pose(lids=1, near=arm(34, -10), far=arm(-30, 10), mouth='open', nod=-6, near_foot=(26, 0, -30), far_foot=(-14, 0, -30))

    def draw(frame):
        if frame < 7:
            return person(who, play([(0, STAND), (2, tween(STAND, slack, .6)), (3, slack), (5, knees), (7, pose(knees, lean=44))], frame), d=-1)
        angle = {7: 42, 8: 70, 9: 84}[frame]
        ground = oval(-120, 176, 190, 15, '#000000', 'opacity=".34"') if frame > 7 else ''
        return ground + at(20, {7: 140, 8: 150, 9: 156}[frame], at(0, -136, person(who, lies, d=-1)), -angle)
    return draw


for look in ('zozi_og', 'zozi_ng'):
    red = lit(look, ALARM, .28)
    stand(f'spr_{look}_stand', look)
    both(f'spr_{look}_walk', look, walk)
    turn(f'spr_{look}_turn_left', look, -1)
    turn(f'spr_{look}_turn_right', look, 1)
    both(f'spr_{look}_comeon', look, [(0, STAND), (2, COME_ON), (3, pose(COME_ON, near=arm(52, 84), far=arm(-44, -84))), (4, COME_ON)])
    both(f'spr_{look}_cross', look, [(0, STAND), (3, SHUT), (4, SHUT), (5, pose(SHUT, nod=3)), (6, pose(SHUT, nod=5, head=(1, 2))), (7, pose(SHUT, nod=2))])
    both(f'spr_{look}_eye', look, [(0, STAND), (2, EYE), (3, EYE_ON), (4, EYE), (5, EYE_ON), (6, EYE), (7, EYE_ON), (8, EYE), (10, STAND)])
    act(f'spr_{look}_stand_r', red, [(0, STAND)], d=-1)
    act(f'spr_{look}_cross_left_r', red, [(0, STAND), (3, SHUT), (4, SHUT)], d=-1)
    acts[f'spr_{look}_escalate_r'] = grabs(red, RED_KEN)
    acts[f'spr_{look}_fall'] = falls(look)
