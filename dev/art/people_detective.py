"""What the detective and his partner do: every movement is a few poses with everything between worked out."""
import math

from figure import (CHIN, CROSSED, DOWN, POINT, STAND, arm, far_at, hand_at, lit, person, play, pose, tween, walk)
from svg import RED, at, box, disc, line, oval, path

acts = {}                        # sprite name: function from the frame to SVG text
LOWER = 64                       # the partner's origin lies so much higher than everybody's
ALARM = '#5a1226'                # the light of the last night at the police station


def act(name, who, move, d=1, down=0, over=None, **changes):
    """A sprite from key poses or a function of the frame; over adds things in the figure's own pixels."""
    def draw(frame):
        p = move(frame) if callable(move) else play(move, frame)
        inner = person(who, p, d=d, extra=over(frame) if over else '', **changes)
        return at(0, down, inner) if down else inner
    acts[name] = draw


def both(name, who, move, **more):
    act(f'{name}_left', who, move, d=-1, **more)
    act(f'{name}_right', who, move, d=1, **more)


def stand(name, who, p=STAND, down=0):
    """Two frames: seen from the left, from the right."""
    acts[name] = lambda frame: at(0, down, person(who, p, d=1 if frame else -1))


def turn(name, who, to, frames=2, down=0):
    """Half round in one or two frames, to the side that `to` gives."""
    middle = pose(view='front', side=.45, near=arm(6, 4), far=arm(-6, -4), near_foot=(14, 0, 0), far_foot=(-9, 0, 0), y=2)
    after = pose(side=.75, near=arm(4, 12), far=arm(-4, 8), near_foot=(14, 0, 0), far_foot=(-6, 6, -18), y=3, sway=-8)

    def draw(frame):
        inner = person(who, middle, d=-to) if frame == 0 else person(who, after, d=to)
        return at(0, down, inner)
    acts[name] = draw


def arriving(base=STAND):
    """Three frames from the last step to standing."""
    last = pose(base, side=.4, lean=-3, y=3, near_foot=(34, 0, 10), far_foot=(-30, 0, -14), near=arm(-8, 10), far=arm(12, 8), sway=14)
    return [(0, last), (1, pose(base, side=.25, lean=-2, y=1, near_foot=(28, 0, 0), far_foot=(-20, 0, -6), near=arm(4, -4), far=arm(0, 6), sway=9)),
            (2, pose(base, lean=-1, sway=4)), (3, pose(base))]


# --------------------------------------------------------------------------------------------------- detective
QV = 'quorvin'
stand('spr_qv_stand', QV)
both('spr_qv_walk', QV, walk)
both('spr_qv_trans', QV, arriving())
turn('spr_qv_turn_left', QV, -1)
turn('spr_qv_turn_right', QV, 1)

THINK = pose(CHIN, nod=7, look=(0, 2), brow=2)
both('spr_qv_think', QV, [(0, tween(STAND, THINK, .35)), (2, THINK)])
LOOK_UP = pose(nod=-20, head=(-4, 2), look=(1, -3), lean=-3)
both('spr_qv_lookup', QV, [(0, tween(STAND, LOOK_UP, .4)), (2, LOOK_UP)])

STROKE = pose(CHIN, near=hand_at(34, -106, 54, -46), near_hand='hand', nod=-3)
LOWER_STROKE = pose(STROKE, near=hand_at(38, -86, 56, -38), nod=3, lids=.4)
both('spr_qv_beard', QV, [(0, STAND), (2, STROKE), (3.5, LOWER_STROKE), (5, STROKE), (6.5, LOWER_STROKE), (8, STROKE), (9, STROKE), (12, STAND)])

RAISING = pose(near=arm(48, 60), near_hand='fist')
AIMED = pose(POINT, lean=4, brow=3, sway=-4)
both('spr_qv_point', QV, [(0, STAND), (1.5, RAISING), (3, AIMED), (10, AIMED), (11.5, RAISING), (13, STAND)])

OPEN_COAT = pose(near=hand_at(-6, -44, 48, -30), near_hand='fist', nod=8, look=(0, 2))
BOOK = pose(nod=12, look=(0, 3), far=far_at(34, -44, -32, -26), far_front=1, far_holds='notebook', far_hand='fist',
            near=hand_at(40, -40, 50, -18), near_hand='fist', near_holds='pen')
WRITES = pose(BOOK, near=hand_at(56, -36, 56, -14))
both('spr_qv_note', QV, [(0, STAND), (2.5, OPEN_COAT), (4, OPEN_COAT), (6, BOOK), (7, WRITES), (8, BOOK), (9, WRITES), (10, BOOK),
                         (11, WRITES), (12, BOOK), (14, pose(BOOK, nod=4, look=(0, 0)))])


def grab(reach, pocket=OPEN_COAT):
    return [(0, tween(STAND, reach, .45)), (1, reach), (2, reach), (3, tween(reach, pocket, .55)), (4, pocket)]


both('spr_qv_grab_up', QV, grab(pose(near=arm(132, 14), near_hand='open', nod=-16, lean=3, look=(1, -3), near_foot=(26, 0, 0), far_foot=(-17, 0, -16), y=-5)))
both('spr_qv_grab_middle', QV, grab(pose(near=arm(74, 10), near_hand='open', lean=9, nod=6, look=(1, 1))))
both('spr_qv_grab_down', QV, grab(pose(near=arm(62, 8), near_hand='open', lean=42, nod=6, look=(1, 3), x=-14, y=34, far=arm(-34, -16),
                                       near_foot=(34, 0, 0), far_foot=(-34, 0, -24))))


def breath(amount, x=34, y=-140):
    """Smoke that leaves the mouth, in three flat clouds."""
    if amount <= 0:
        return ''
    return ''.join(disc(round(x + 14 + i * 16 + 22 * amount, 1), round(y - i * 9 - 34 * amount, 1), round((6 + 4 * i) * (.5 + amount), 1), '#e6f1f3',
                        f'opacity="{max(0, .42 - .3 * amount):.2f}"') for i in range(3))


PACK = pose(near=hand_at(12, -30, 50, -22), near_hand='fist', nod=8, look=(0, 2))
TO_LIPS = pose(near=hand_at(40, -124, 60, -66), near_hand='fist', near_holds='cigarette_out')
LIGHTS = pose(near=hand_at(56, -126, 66, -66), near_hand='fist', near_holds='lighter', lips='cigarette', nod=10, lids=.5,
              far=far_at(64, -112, -10, -50), far_front=1, far_hand='hand')
LIT = pose(lips='cigarette', near=hand_at(46, 10, 46, -34), near_hand='fist')
DRAGS = pose(near=hand_at(44, -124, 62, -66), near_hand='fist', lips='cigarette', lids=.6, nod=-4)
HOLDS = pose(near=hand_at(62, -62, 52, -24), near_hand='fist', near_holds='cigarette', nod=-7)
both('spr_qv_smoke1', QV, [(0, STAND), (2, PACK), (4, PACK), (5, TO_LIPS), (6, TO_LIPS), (7, LIGHTS), (11, LIGHTS), (12, LIT), (13, LIT), (14, DRAGS)])
both('spr_qv_smoke2', QV, [(0, DRAGS), (2, DRAGS), (3, HOLDS), (6, HOLDS), (7, DRAGS)],
     over=lambda f: breath((f - 3) / 4) if f >= 3 else '')
FLICKS = pose(near=hand_at(56, 6, 52, -30), near_hand='open', nod=10, look=(0, 3))
STAMPS = pose(FLICKS, near=arm(10, 0), near_hand='hand', near_foot=(34, 10, 6), y=0)
CRUSHES = pose(STAMPS, near_foot=(32, 0, -4), lean=4)


def falling_butt(frame):
    """Out of the hand and under the shoe; it lies where the real one is left afterwards."""
    if frame < 5:
        return breath((frame - 1) / 4) if frame > 1 else ''
    drop = min(1, (frame - 4) / 2)
    return at(56 - 29 * drop, 20 + 144 * drop ** 2, box(-5, -3, 11, 4, '#f4f8f7') + box(-5, -3, 4, 4, '#d99a3c'), 40 * (1 - drop))


both('spr_qv_smoke3', QV, [(0, DRAGS), (1, DRAGS), (2, HOLDS), (4, HOLDS), (5, FLICKS), (7, FLICKS), (8, STAMPS), (9, CRUSHES), (10, CRUSHES),
                           (11, STAMPS), (12, CRUSHES), (13, STAND)], over=falling_butt)


def eyeshine(amount):
    """The red light around his eyes and hands when he enters a mind."""
    if amount <= 0:
        return ''
    return (oval(24, -164, round(34 + 26 * amount), round(17 + 15 * amount), RED, f'opacity="{.3 * amount:.2f}"')
            + ''.join(f'<circle cx="134" cy="-98" r="{round(12 + 12 * i + 8 * amount)}" fill="none" stroke="{RED}" stroke-width="3" opacity="{(.75 - .22 * i) * amount:.2f}"/>'
                      for i in range(3)))


SURFS = pose(near=hand_at(100, -96, 62, -76), near_hand='open', far=far_at(2, -150, -58, -118), far_hand='point', far_front=1, lean=-4, brow=4,
             sway=-12, lift=4, near_foot=(32, 0, 0), far_foot=(-28, 0, 0), y=4)
SURF = [(0, STAND), (2, tween(STAND, SURFS, .5)), (4, SURFS), (5, SURFS), (6, pose(SURFS, sway=-20, lift=8))]
both('spr_qv_surf', QV, SURF, over=lambda f: eyeshine((0, 0, 0, 0, .3, .6, 1, 1)[f]))

def glowing_eyes(frame):
    """Alone, to lie over him."""
    amount = min(1, frame / 4) * (.85 + .15 * math.cos((frame - 4) / 6 * 2 * math.pi))
    return ''.join(oval(24, -164, round(rx * (.5 + .5 * amount)), round(ry * (.5 + .5 * amount)), RED, f'opacity="{o * amount:.2f}"')
                   for rx, ry, o in ((74, 46, .14), (54, 32, .2), (36, 18, .3)))


acts['spr_qv_eyes'] = glowing_eyes

# Looking closely: the body alone, and the head that follows his eyes.
SLOW = lambda frame: walk(frame, stride=.5)
acts['spr_qv_insp_stand'] = lambda frame: person(QV, d=1 if frame else -1, headless=True)
both('spr_qv_insp_walk', QV, SLOW, headless=True)
both('spr_qv_insp_head', QV, lambda f: pose(nod=(f - 4) * 8.5, head=(round((4 - f) * 2.2, 1), 0), look=(1, round((f - 4) * .9, 1))), only_head=True)


# From behind, through a door: he gets smaller and darker with every step.
def through_door(who, dark, aside=0):
    back = pose(view='back', near=arm(8, -8), far=arm(-10, 8), near_foot=(15, 0, 0), far_foot=(-15, 0, 0))
    handle = pose(back, near=hand_at(48, -14, 50, -40), lean=1)

    def draw(frame):
        if frame < 5:
            return person(who, play([(0, back), (2, handle), (4, handle), (5, back)], frame))
        t = (frame - 5) / 6                              # 0 to 1 over the doorstep and on
        up = 4 if frame % 2 else 0
        step = pose(back, near_foot=(15, up * 3, 0), far_foot=(-15, 12 - up * 3, 0), near=arm(6, 8 + up), far=arm(-6, -8 - up))
        if t >= 1:
            return ''
        inner = person(lit(who, dark, .2 + .75 * t), step)
        size = 1 - .2 * t
        return f'<g opacity="{1 - max(0, t - .6) * 2:.2f}">' + at(aside * t, 160 * (1 - size) - 14 * t, inner, 0, size) + '</g>'
    return draw


acts['spr_qv_door'] = through_door(QV, '#0d171c')

# The last evenings: the same man under the red light, and his end.
RED_LIT = lit(QV, ALARM, .28)
acts['spr_qv_stand_r'] = lambda frame: person(RED_LIT)
act('spr_qv_trans_right_r', RED_LIT, [(0, pose(lean=3, side=.2, near_foot=(28, 0, 0))), (2, pose(CROSSED, lean=-2))])
act('spr_qv_point_right_r', RED_LIT, [(0, STAND), (1.5, RAISING), (3, AIMED), (10, AIMED), (11.5, RAISING), (13, STAND)])
act('spr_qv_surf_right_r', RED_LIT, SURF, over=lambda f: eyeshine((0, 0, 0, 0, .3, .6, 1, 1)[f]))


def end(frame):
    tired = pose(nod=16, lids=.5, lean=3, near=arm(8, -6), far=arm(-10, 8), look=(0, 2))
    if frame < 2:
        return person(QV, play([(0, tired), (2, STAND)], frame))
    if frame < 4:
        return person(QV, pose(view='front', side=.3 if frame == 2 else .15, near=arm(9, -8), far=arm(-9, 8)), d=1 if frame == 2 else -1)
    return person(QV, d=-1)


acts['spr_qv_end'] = end

# ---------------------------------------------------------------------------- the run with the partner in tow
def run(frame, length=12):
    """Twelve frames: the near foot lands on frame 3, the far one on frame 9."""
    def foot(t):
        t = t % length / length * 12
        keys = [(0, (46, 0, 6)), (2, (2, 0, 0)), (4, (-62, 4, -46)), (6, (-78, 46, -84)), (8, (-16, 48, -50)), (10, (52, 34, 14)), (12, (46, 0, 6))]
        for (s, a), (e, b) in zip(keys, keys[1:]):
            if s <= t <= e:
                return tuple(p + (q - p) * (t - s) / (e - s) for p, q in zip(a, b))
    beat = math.cos((frame - 3) / 6 * 2 * math.pi)
    return pose(side=.7, lean=26, y=2 + 9 * beat, near_foot=foot(frame - 3), far_foot=foot(frame + 3), near=arm(30 - 46 * math.cos((frame - 3) / 12 * 2 * math.pi), 84),
                far=arm(-96, 4), far_hand='fist', sway=-40 - 6 * beat, lift=20 + 5 * beat, nod=-14, brow=4, far_front=0)


def towed(frame, angle, x, y):
    """The partner, blown out behind him like a flag."""
    flap = math.sin(frame / 6 * 2 * math.pi)
    p = pose(near=arm(172, 6, 1.7), far=arm(160, 14, 1.7), near_hand='fist', mouth='shout', brow=-6, near_foot=(16 + 10 * flap, 6, -50), far_foot=(-14 - 12 * flap, 10, -50),
             lean=-4 * flap, sway=14 * flap, lift=8, nod=-12)
    return at(x, y + 5 * flap, person('dadar', p), angle)


def start(frame):
    back = pose(side=.5, lean=-6, far=arm(-62, 4), far_hand='fist', near=arm(30, 60), near_foot=(40, 0, 10), far_foot=(-34, 0, -10), y=8, head=(-4, 0), mouth='grin')
    share = frame / 3
    p = tween(back, run(2), max(0, share * 1.2 - .2))
    her = pose(near=arm(58 + 70 * share, 8), near_hand='fist', far=arm(40 + 60 * share, 10), side=.4, lean=8 + 10 * share, mouth='open', brow=-4,
               near_foot=(26, 4 * frame, -12 * share), far_foot=(-24, 10 * frame, -30 * share), sway=-14 * share)
    x = (0, 14, 36, 62)[frame]
    return at(x - 92 - 8 * frame, -9 * frame, person('dadar', her), 16 * share) + at(x, 0, person(QV, p))


def sprint(frame):
    return towed(frame, 74, -238, -72) + at(14, 0, person(QV, run(frame)))


def sliding(frame):
    """Heels down, coat flying forwards, until he stands."""
    slide = pose(side=.6, lean=-20, x=-18, y=22, near_foot=(58, 0, 24), far_foot=(18, 0, 14), near=arm(74, 20), far=arm(-64, -20), near_hand='open', sway=30, lift=14,
                 nod=12, mouth='teeth', brow=-4)
    deep = pose(slide, lean=-24, y=30, sway=38, x=-24)
    p = play([(0, slide), (2, deep), (3.5, slide), (5, pose(slide, lean=-8, x=-4, y=6, sway=16, near=arm(30, 10), far=arm(-20, 0), near_foot=(40, 0, 4), far_foot=(-10, 0, 0), mouth='flat')), (7, STAND)], frame)
    return at(round(-30 + 5 * frame), 0, person(QV, p))


for side, d in (('left', -1), ('right', 1)):
    acts[f'spr_qv_sprint_start_{side}'] = lambda f, d=d: at(0, 0, start(f), 0, d, 1)
    acts[f'spr_qv_sprint_{side}'] = lambda f, d=d: at(0, 0, sprint(f), 0, d, 1)
    acts[f'spr_qv_sprint_end_{side}'] = lambda f, d=d: at(0, 0, sliding(f), 0, d, 1)

# ------------------------------------------------------------------------------------------------------ partner
DA = 'dadar'
stand('spr_dadar_stand', DA, down=LOWER)
both('spr_dadar_walk', DA, walk, down=LOWER)
both('spr_dadar_trans', DA, arriving(), down=LOWER)
turn('spr_dadar_turn_left', DA, -1, down=LOWER)
turn('spr_dadar_turn_right', DA, 1, down=LOWER)
SWIPES = pose(near=hand_at(60, -64, 52, -22), near_hand='fist', near_holds='phone', nod=14, look=(1, 3), lids=.25, far=far_at(26, -30, -36, -26), far_front=1)
both('spr_dadar_sp', DA, [(0, STAND)])
for side, d in (('left', -1), ('right', 1)):
    act(f'spr_dadar_sp_{side}1', DA, [(0, tween(STAND, SWIPES, .3)), (1, tween(STAND, SWIPES, .7)), (2, SWIPES)], d=d, down=LOWER)
    act(f'spr_dadar_sp_{side}2', DA, [(0, SWIPES), (1, pose(SWIPES, far=far_at(48, -64, -30, -34), nod=16))], d=d, down=LOWER)
for name in ('spr_dadar_sp_left', 'spr_dadar_sp_right'):
    del acts[name]
SLIDES = pose(side=.5, lean=-14, x=-10, y=12, near_foot=(48, 0, 18), far_foot=(10, 0, 10), near=arm(84, 24), far=arm(-70, -10), near_hand='open', far_hand='open',
              sway=26, lift=8, mouth='open', brow=-5)
both('spr_dadar_sprint_end', DA, [(0, SLIDES), (2, pose(SLIDES, lean=-18, y=18, sway=32)), (3, tween(SLIDES, STAND, .45)), (5, STAND)], down=LOWER)

# 82 pixels ahead lies a butt; it is in her hand from frame 8 on
BENDS = pose(lean=56, x=-30, y=46, near=arm(50, -4), near_hand='hand', far=arm(20, 30), near_foot=(34, 0, 0), far_foot=(-30, 0, -26), nod=8, look=(1, 3))
TAKEN = pose(BENDS, near_hand='fist', near_holds='butt')
SHOWS = pose(near=hand_at(58, -74, 52, -30), near_hand='fist', near_holds='butt', nod=8, brow=4, look=(1, 1), mouth='sad')
both('spr_dadar_pickup', DA, [(0, STAND), (2, tween(STAND, BENDS, .6)), (4, BENDS), (7.9, BENDS), (8, TAKEN), (9, TAKEN), (10, tween(TAKEN, SHOWS, .6)), (11, SHOWS), (12, SHOWS)],
     down=LOWER)

BAG = pose(near=hand_at(44, -34, 52, -10), far=far_at(42, -30, -24, -10), far_front=1, near_hand='fist', far_hand='fist', near_holds='bag', nod=12, look=(1, 3), lean=3)
BEHIND = pose(near=arm(-34, 10), far=arm(10, 20), side=.35, lean=2)
both('spr_dadar_stuff', DA, [(0, STAND), (2, BEHIND), (2.5, pose(BEHIND, near_holds='bag')), (4, tween(BEHIND, BAG, .7)), (5, BAG), (7, BAG)], down=LOWER)


def passing(frame):
    """Seven steps of 44 pixels through a doorway, one hand on the door."""
    p = walk(frame + 1)
    pushing = pose(p, near=arm(70, 16), near_hand='open')
    return at(44 * frame, 0, person(DA, tween(p, pushing, (0, .7, 1, 1, .6, .2, 0)[min(frame, 6)])))


for side, d in (('left', -1), ('right', 1)):
    acts[f'spr_dadar_door_{side}'] = lambda f, d=d: at(0, LOWER, passing(f), 0, d, 1)

# At her desk. The chair belongs to the room.
SEATED = pose(x=-8, y=44, side=.2, near_foot=(48, 0, 0), far_foot=(26, 0, 0), sit=1, near=hand_at(50, -16, 40, -10), far=far_at(34, -18, -34, -14), far_front=1,
              near_hand='fist', near_holds='tablet', far_hand='point', nod=12, look=(1, 3))
act('spr_dadar_sitandswipe', DA, [(0, SEATED), (1, pose(SEATED, far=far_at(46, -24, -30, -14))), (2, pose(SEATED, far=far_at(26, -24, -32, -14))), (3, pose(SEATED, nod=8, lids=.3))], down=LOWER, d=-1)
UP = pose(SEATED, near_holds='', far_front=0, near=arm(30, 30), far=arm(20, 20), near_hand='hand', far_hand='hand')
act('spr_dadar_standup', DA, [(0, UP), (1, pose(lean=22, x=-14, y=22, near_foot=(34, 0, 0), far_foot=(6, 0, 0), near=arm(30, 14), far=arm(24, 10))), (2, pose(lean=6, near_foot=(25, 0, 0)))], down=LOWER, d=-1)
TRANCE = pose(near=hand_at(24, -148, 62, -104), far=far_at(4, -148, -56, -108), far_front=1, near_hand='point', far_hand='point', lids=1, nod=-5, brow=2, lean=-2)
act('spr_dadar_mindsurf', DA, [(0, STAND), (3, tween(STAND, TRANCE, .7)), (5, TRANCE), (8, pose(TRANCE, nod=-9, sway=-4))], down=LOWER, d=-1,
    over=lambda f: ''.join(f'<circle cx="20" cy="-164" r="{46 + 15 * i}" fill="none" stroke="#8fe0d6" stroke-width="3" opacity="{max(0, (f - 3) / 4) * (.6 - .2 * i):.2f}"/>' for i in range(3)) if f > 3 else '')
acts['spr_finale_dadar'] = lambda frame: at(0, LOWER, person(lit(DA, ALARM, .28), pose(CROSSED, brow=4, mouth='sad')))
