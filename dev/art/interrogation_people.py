"""Who faces whom in an interrogation, and how they move: every pose of everybody as key poses with frames between.

What a frame is held for, loops back to or jumps to follows from the game: where a pose loops, its frames close the ring."""
import zlib

from bust import STAND, bust, n, pose, tween
from svg import at, box, disc, line, path

moves = {}                       # sprite name: (who, [pose of each frame])


def frames(count, keys, smooth):
    """One pose a frame from [(frame, pose), ...]. Every movement takes a single step half-way, unless it has to be
    smooth: it is quick, then it rests, and a big picture is not kept for every little change."""
    out = []
    for i in range(count):
        for (start, a), (end, b) in zip(keys, keys[1:]):
            if i < end:
                share = max(0, i - start) / (end - start)
                if not smooth and end - start > 2:
                    middle = start + (end - start) // 2
                    share = 0 if i < middle else .5 if i == middle else 1
                out.append(tween(a, b, share) if share % 1 else b if share else a)
                break
        else:
            out.append(keys[-1][1])
    return out


def move(name, who, count, *keys, smooth=False):
    moves[f'spr_inter_{name}'] = who, frames(count, keys, smooth)


def order(name, who, letters, **poses):
    """The same where a few poses come again and again: a letter for every frame."""
    moves[f'spr_inter_{name}'] = who, [poses[letter] for letter in letters]


def said(p, mouth='talk', **changes):
    return pose(p, mouth=mouth, **changes)


def half(p, share=.5):
    """On the way there from standing."""
    return tween(STAND, p, share)


# --- what anybody can do with his hands ------------------------------------------------------------------------------
CHIN = pose(near=(64, -436), near_hand='pinch', near_turn=10)
STROKE = pose(CHIN, near=(72, -410), near_turn=18, nod=5)
HIPS = pose(near=(104, -150), near_elbow=(232, -262), near_hand='fist', far=(-104, -150), far_elbow=(-226, -262), far_hand='fist', far_front=1)
CROSSED = pose(near=(-66, -262), near_hand='flat', far=(54, -300), far_hand='flat', far_turn=0, far_front=1)
POCKETS = pose(near=(58, -66), near_elbow=(186, -236), near_hand='pocket', far=(-42, -66), far_elbow=(-190, -236), far_hand='pocket', far_front=1)     # of a hoodie
WRUNG = pose(near=(50, -220), near_elbow=(176, -250), near_hand='flat', far=(-20, -212), far_elbow=(-176, -250), far_hand='fist', far_front=1)
PALMS = pose(near=(206, -372), near_hand='open', near_elbow=(192, -200), far=(-8, -352), far_hand='open', far_elbow=(-120, -240), far_front=1)
SHRUG = pose(near=(246, -330), near_hand='open', far=(-192, -322), far_hand='open', shrug=26, lift=8, mouth='small')
FIST = pose(near=(214, -470), near_hand='fist', near_elbow=(236, -270), brow=8)
NECK = pose(far=(-118, -560), far_hand='flat', far_elbow=(-262, -430))
HUNG = pose(tilt=20, nod=22, head=(12, 22), lids=.55, lean=3, y=10)

# --- the detective ---------------------------------------------------------------------------------------------------
NOTE = pose(far=(-52, -250), far_front=1, far_hand='fist', far_holds='notebook', far_elbow=(-146, -222),
            near=(118, -268), near_elbow=(214, -214), near_hand='pinch', near_holds='pen')
WRITES = pose(NOTE, nod=13, tilt=5, lids=.3, look=(0, 6), near=(102, -284))
WIND = pose(near=(168, -520), near_hand='pinch', near_elbow=(216, -330), lean=-2, brow=2)
AIM = pose(near=(306, -424), near_hand='point', near_elbow=(176, -320), lean=4, brow=5)
THINKER = pose(near=(64, -436), near_hand='pinch', near_turn=10, near_elbow=(120, -246), far=(60, -226), far_hand='flat', far_elbow=(-150, -214), far_front=1)
TO_GLASSES = pose(near=(148, -582), near_hand='pinch', near_turn=-14, near_elbow=(216, -390))
WITH_PEN = pose(near=(262, -330), near_hand='pinch', near_holds='pen_point', near_elbow=(168, -226))
SMOKES = pose(near=(158, -392), near_elbow=(222, -214), near_hand='pinch', near_holds='cigarette', near_turn=10)
LIFTS = pose(SMOKES, near=(150, -187), near_elbow=(174, -194), near_turn=-18)
AT_LIPS = pose(near=(96, -486), near_elbow=(190, -316), near_hand='pinch', near_holds='cigarette', near_turn=8, lids=.45, mouth='small')
OFF = pose(near=(318, -300), near_hand='flat', near_elbow=(190, -214), near_turn=-12, nod=-4, tilt=-3)


def detective(name, who):
    order(f'{name}_idle', who, 'abb', a=pose(y=6, nod=6, tilt=2), b=STAND)
    order(f'{name}_note', who, 'abccdefe', a=half(NOTE, .55), b=pose(NOTE, nod=8), c=NOTE, d=WRITES, e=pose(WRITES, near=(116, -262)), f=pose(WRITES, near=(98, -272)))
    order(f'{name}_point', who, 'abbbbcdefffghg', a=half(WIND), b=WIND, c=pose(WIND, lean=-4, near=(158, -530)), d=tween(WIND, AIM, .6),
        e=pose(AIM, near=(318, -430), lean=6), f=AIM, g=said(AIM), h=said(AIM, 'open', near=(300, -432)))
    order(f'{name}_beard', who, 'abccdccdccce', a=half(CHIN), b=half(CHIN, .9), c=CHIN, d=STROKE, e=pose(CHIN, tilt=-2, lids=.25))
    order(f'{name}_think', who, 'abbc', a=half(THINKER), b=THINKER, c=pose(THINKER, tilt=-3, nod=-4, look=(3, -5)))
    high = pose(near=(182, -396), near_hand='flat', near_elbow=(208, -226))
    order(f'{name}_wave', who, 'abbcddcbceecff', a=half(high), b=high, c=tween(high, OFF, .5), d=said(OFF), e=said(OFF, 'open'), f=pose(OFF, lids=.3))
    order(f'{name}_glasses', who, 'abccdeeccbaf', a=half(TO_GLASSES, .35), b=half(TO_GLASSES, .75), c=TO_GLASSES, d=pose(TO_GLASSES, near=(142, -594), nod=-3),
        e=pose(TO_GLASSES, near=(142, -594), nod=-3, glint=1), f=STAND)
    order(f'{name}_pen', who, 'abbcddccddccb', a=half(WITH_PEN), b=WITH_PEN, c=said(WITH_PEN, near=(280, -300)), d=said(WITH_PEN, 'open'))


detective('qv', 'quorvin')
order('qv_smoke', 'quorvin', 'abbcddddddceeffgghhiibb', a=LIFTS, b=SMOKES, c=tween(SMOKES, AT_LIPS, .6), d=AT_LIPS,
      **{letter: pose(SMOKES, mouth='oh' if i < 3 else 'small', smoke=.14 + .2 * i) for i, letter in enumerate('efghi')})

# --- the town --------------------------------------------------------------------------------------------------------
def talks(name, who):
    move(f'{name}_idle', who, 3, (0, pose(mouth='small', nod=5, y=5)), (1, said(STAND)), (2, STAND))


talks('ken', 'ken')
move('ken_beard', 'ken', 14, (0, CHIN), (3, STROKE), (5, STROKE), (7, pose(CHIN, look=(-4, 3))), (10, pose(STROKE, look=(-4, 3))), (12, CHIN), (13, CHIN))
move('ken_fist', 'ken', 10, (0, half(FIST)), (2, pose(FIST, mouth='teeth')), (3, pose(FIST, mouth='shout', near=(226, -440))), (5, pose(FIST, mouth='shout')),
    (7, pose(FIST, mouth='teeth', near=(226, -440))), (9, pose(FIST, mouth='sad')))
BACK_OFF = pose(x=-16, lean=-5, near=(192, -400), near_hand='open', near_elbow=(204, -214), wide=1, brow=-5, lift=8, mouth='oh')
move('ken_shock', 'ken', 7, (0, half(BACK_OFF, .35)), (2, pose(BACK_OFF, x=-26)), (3, BACK_OFF), (4, said(BACK_OFF)), (5, said(BACK_OFF, 'open')), (6, said(BACK_OFF)))
SCRATCH = pose(near=(44, -742), near_hand='flat', near_elbow=(206, -590), look=(5, -4), brow=-2, mouth='wavy')
move('ken_scratch', 'ken', 5, (0, half(SCRATCH)), (1, SCRATCH), (2, pose(SCRATCH, near=(28, -752))), (3, SCRATCH), (4, pose(SCRATCH, near=(58, -734))))
CLENCH = pose(near=(206, -180), near_elbow=(226, -300), near_hand='fist', far=(-150, -190), far_elbow=(-232, -300), far_hand='fist', far_front=1, brow=-7, mouth='teeth',
    sweat=1, shrug=14)
move('ken_clench', 'ken', 5, (0, half(CLENCH)), (1, CLENCH), (2, pose(CLENCH, shrug=18, x=3)), (3, CLENCH), (4, pose(CLENCH, shrug=18, x=-3)))
move('ken_thumbs', 'ken', 5, (0, half(WRUNG)), (1, pose(WRUNG, look=(0, 8), nod=6)), (2, pose(WRUNG, near=(46, -228), look=(0, 8), nod=6)),
    (3, pose(WRUNG, look=(0, 8), nod=6)), (4, pose(WRUNG, look=(-4, 3))))
move('ken_belt', 'ken', 6, (0, half(HIPS)), (1, pose(HIPS, y=4)), (2, pose(HIPS, brow=6)), (3, pose(HIPS, brow=6, tilt=-4, x=5)),
    (4, pose(HIPS, brow=6, tilt=-6, x=8, mouth='smirk')), (5, pose(HIPS, brow=6, tilt=-4, x=5)))

talks('sean', 'sean')
AWAY = pose(NECK, turn=-.75, look=(4, 3), brow=-3, mouth='wavy', lids=.2)
move('sean_avert', 'sean', 12, (0, pose(turn=.7)), (2, pose(NECK, turn=.1)), (5, AWAY), (7, AWAY), (8, pose(AWAY, turn=-.62)), (9, pose(AWAY, lids=.95)),
    (10, pose(AWAY, look=(-6, 3), turn=-.5)), (11, pose(AWAY, look=(-8, 0), turn=-.5, brow=0)))
TAP = pose(near=(122, -448), near_hand='point', near_elbow=(198, -264), near_turn=-6)         # at his chin: alone in the air, one finger looks rude
move('sean_finger', 'sean', 14, (0, half(TAP, .4)), (3, TAP), (5, TAP), (6, pose(TAP, near_turn=6)), (7, TAP), (8, pose(TAP, near_turn=6)), (9, TAP),
    (10, pose(TAP, look=(4, -4), tilt=-3)), (12, pose(TAP, look=(4, -4), tilt=-3)), (13, TAP))
SHAKES = pose(FIST, near=(204, -400), near_elbow=(236, -214), mouth='teeth', lean=3)
move('sean_fist', 'sean', 4, (0, half(SHAKES, .7)), (1, SHAKES), (2, pose(SHAKES, near=(210, -412), lean=4)), (3, pose(SHAKES, near=(202, -404), mouth='flat')))
LAUGH = pose(mouth='grin', lids=1, tilt=-7, lean=-3, near=(60, -262), near_hand='flat', near_elbow=(190, -246), lift=6)
move('sean_laugh', 'sean', 6, (0, pose(mouth='smile')), (2, half(LAUGH, .8)), (3, LAUGH), (4, pose(LAUGH, y=10, mouth='shout')), (5, pose(LAUGH, y=4)))
SERIOUS = pose(CROSSED, brow=4, nod=4)
move('sean_serious', 'sean', 6, (0, half(SERIOUS, .3)), (3, SERIOUS), (4, said(SERIOUS)), (5, SERIOUS))
SHOUT = pose(near=(262, -392), near_hand='open', near_elbow=(212, -222), lean=6, brow=9, mouth='shout')
move('sean_shout', 'sean', 13, (0, half(SHOUT, .25)), (3, pose(half(SHOUT, .7), mouth='teeth')), (6, SHOUT), (7, SHOUT),
    (8, pose(SHOUT, mouth='open', near=(270, -360))), (9, SHOUT), (10, pose(SHOUT, mouth='talk')), (11, pose(SHOUT, near=(270, -360))), (12, pose(SHOUT, mouth='open')))
move('sean_shrug', 'sean', 5, (0, half(SHRUG)), (1, SHRUG), (2, said(SHRUG)), (3, pose(SHRUG, tilt=5)), (4, pose(SHRUG, shrug=10, near=(236, -300), far=(-182, -292))))


def zozi(name, who):
    belt = pose(HIPS, brow=1)
    move(f'{name}_belt', who, 9, (0, half(HIPS)), (2, HIPS), (4, pose(belt, x=8, tilt=-3)), (6, pose(belt, x=0)), (7, pose(belt, lids=1)), (8, belt))
    cross = pose(CROSSED, brow=5, mouth='flat', tilt=-3)
    move(f'{name}_cross', who, 5, (0, half(cross, .4)), (3, cross), (4, cross))
    rub = pose(near=(110, -590), near_hand='fist', near_elbow=(216, -410), lids=1, tilt=6, mouth='sad')
    move(f'{name}_eye', who, 8, (0, STAND), (1, half(rub, .6)), (3, rub), (4, pose(rub, near=(102, -598))), (5, pose(rub, near=(110, -606))), (6, half(rub, .6)),
        (7, half(rub, .3)))
    talks(name, who)


def zozi_more(name, who):
    come = pose(near=(232, -356), near_hand='open', near_elbow=(206, -176), mouth='talk', lift=6)
    move(f'{name}_comeon', who, 5, (0, half(come)), (1, come), (2, pose(come, near=(216, -380), near_turn=-20, mouth='open')), (3, come),
        (4, pose(come, near=(216, -380), near_turn=-20, mouth='open')))
    lean = pose(x=30, lean=13, head=(6, 4), near=(250, -120), near_elbow=(262, -270), far=(-60, -150), far_elbow=(-172, -250), far_front=1, brow=6, mouth='smirk')
    move(f'{name}_lean', who, 12, (0, STAND), (2, half(lean, .1)), (10, lean), (11, pose(lean, lean=15)), smooth=True)
    think = pose(THINKER, look=(3, -6), tilt=-4, mouth='small')
    move(f'{name}_think', who, 8, (0, half(think, .4)), (2, think), (3, pose(think, look=(0, 0))), (4, pose(think, lids=1)), (5, think), (7, pose(think, nod=-4)))


zozi('zozi', 'zozi')
zozi('zozi_ng', 'zozi_ng')
zozi_more('zozi', 'zozi')
zozi_more('zozi_ng', 'zozi_ng')

talks('eliot', 'eliot')
CROSS_BOY = pose(near=(150, -40), near_hand='fist', far=(-160, -40), far_hand='fist', shrug=16, brow=8, mouth='sad', tilt=5)
move('eliot_angry', 'eliot', 8, (0, half(CROSS_BOY)), (2, pose(CROSS_BOY, mouth='shout', tilt=0)), (4, pose(CROSS_BOY, mouth='shout', tilt=0)), (5, CROSS_BOY),
    (6, pose(CROSS_BOY, shrug=22)), (7, pose(CROSS_BOY, shrug=16, x=3)))
CALM = pose(PALMS, brow=-5, mouth='wavy')
move('eliot_appease', 'eliot', 13, (0, half(CALM, .3)), (3, CALM), (5, CALM), (7, said(CALM, near=(222, -340), far=(6, -322))), (9, said(CALM, 'open')),
    (11, said(CALM, near=(222, -340), far=(6, -322))), (12, CALM))
UP_HAND = pose(near=(176, -690), near_hand='open', near_elbow=(210, -500), lean=-2, shrug=8, brow=-3)
move('eliot_hand', 'eliot', 14, (0, half(UP_HAND, .2)), (4, UP_HAND), (6, said(UP_HAND, near=(190, -684))), (8, said(UP_HAND, 'open')),
    (10, said(UP_HAND, near=(190, -684))), (12, pose(UP_HAND, mouth='small')))
HORROR = pose(near=(134, -540), near_hand='flat', near_elbow=(212, -370), far=(-100, -530), far_hand='flat', far_elbow=(-200, -370), far_front=1, turn=.25, wide=1,
    brow=-8, lift=10, mouth='open')
move('eliot_horror', 'eliot', 11, (0, pose(wide=.6, mouth='oh')), (2, pose(half(HORROR, .6), mouth='oh')), (4, HORROR), (6, pose(HORROR, x=4, mouth='shout')),
    (8, pose(HORROR, x=-4, mouth='shout')), (10, HORROR))
WRING = pose(WRUNG, brow=-5, nod=5)
OTHER_WRING = pose(WRING, near=(34, -234), far=(-6, -200))
move('eliot_milking', 'eliot', 12, (0, WRING), (2, OTHER_WRING), (4, WRING), (5, pose(WRING, look=(-6, 0))), (7, pose(OTHER_WRING, look=(-6, 0))),
    (9, pose(WRING, look=(0, 5))), (11, pose(OTHER_WRING, look=(0, 5))))
BITES = pose(near=(84, -470), near_hand='fist', near_elbow=(176, -290), far=(70, -240), far_hand='flat', far_elbow=(-150, -220), far_front=1, brow=-8, shrug=16, sweat=1,
    mouth='wavy')
move('eliot_nervous', 'eliot', 7, (0, half(BITES)), (1, half(BITES, .8)), (2, pose(BITES, look=(6, 0))), (3, pose(BITES, look=(6, 0), x=3)),
    (4, pose(BITES, look=(0, 3))), (5, pose(BITES, look=(-7, 0), x=3)), (6, pose(BITES, look=(-7, 0))))
SULK = pose(POCKETS, shrug=12, turn=.3, look=(-6, 6), brow=5, mouth='sad')
move('eliot_pockets', 'eliot', 6, (0, half(SULK, .4)), (3, SULK), (4, SULK), (5, pose(SULK, shrug=22)))

SITS = pose(near=(52, -176), near_elbow=(196, -246), near_hand='rest', far=(-34, -170), far_elbow=(-196, -246), far_hand='rest', far_front=1)
move('paul_idle', 'paul', 3, (0, SITS), (1, pose(SITS, nod=5)), (2, SITS))
move('paul_blink', 'paul', 5, (0, SITS), (1, pose(SITS, lids=.35)), (2, pose(SITS, lids=.7)), (3, pose(SITS, lids=1)), (4, pose(SITS, lids=1, nod=4)))
move('paul_mouth', 'paul', 3, (0, SITS), (1, pose(SITS, mouth='small')), (2, pose(SITS, mouth='talk')))
move('paul_mouthblink', 'paul', 3, (0, pose(SITS, lids=.7)), (1, pose(SITS, mouth='small', lids=1)), (2, pose(SITS, mouth='talk', lids=1)))
GONE = pose(SITS, turn=-.9, brow=4, mouth='sad', x=-8)
move('paul_turn', 'paul', 7, (0, pose(SITS, turn=.7)), (2, pose(SITS, turn=0, lids=.8)), (4, GONE), (5, pose(GONE, lids=1)), (6, pose(GONE, look=(4, 4))))

talks('robin', 'robin')
FOLDED = pose(near=(38, -226), near_elbow=(176, -250), near_hand='rest', far=(-20, -216), far_elbow=(-176, -250), far_hand='fist', far_front=1)
BOW = pose(FOLDED, **{part: HUNG[part] for part in ('tilt', 'nod', 'head', 'lids', 'lean', 'y')})
move('robin_bow', 'robin', 6, (0, FOLDED), (2, tween(FOLDED, BOW, .6)), (4, BOW), (5, pose(BOW, lids=1)))
CURL = pose(far=(-66, -430), far_hand='pinch', far_front=2, far_elbow=(-196, -260), tilt=-5, look=(3, -2))
move('robin_hair', 'robin', 9, (0, half(CURL, .3)), (3, CURL), (4, CURL), (5, pose(CURL, far=(-72, -380), look=(0, 6))), (7, pose(CURL, far=(-76, -360), look=(0, 6))),
    (8, pose(CURL, far=(-70, -396), look=(0, 6))))
move('robin_hands', 'robin', 5, (0, FOLDED), (2, pose(FOLDED, nod=6, look=(0, 5))), (4, pose(FOLDED, nod=10, look=(0, 8), near=(30, -236))))
WARY = pose(FOLDED, brow=-5, shrug=10)
move('robin_paranoid', 'robin', 7, (0, WARY), (2, pose(WARY, turn=.3, look=(-6, 0))), (4, pose(WARY, turn=-.7, look=(6, 0))), (6, pose(WARY, turn=-.85, look=(7, -3))))
SAD = pose(near=(70, -404), near_hand='flat', near_elbow=(172, -230), tilt=10, nod=12, lids=.4, brow=-7, mouth='sad')
move('robin_sad', 'robin', 7, (0, half(SAD, .3)), (4, SAD), (5, pose(SAD, lids=1)), (6, pose(SAD, y=6)))
NO = pose(FOLDED, brow=-4, lids=.3, mouth='sad')
move('robin_shake', 'robin', 5, (0, NO), (2, pose(NO, turn=.15)), (4, pose(NO, turn=-.5)))
YELL = pose(near=(230, -170), near_elbow=(226, -300), near_hand='fist', far=(-180, -150), far_elbow=(-226, -290), far_hand='fist', lean=7, brow=8, mouth='shout')
move('robin_shout', 'robin', 10, (0, half(YELL, .3)), (2, pose(half(YELL, .7), mouth='teeth')), (4, YELL), (5, pose(YELL, mouth='open')), (6, pose(YELL, x=4)),
    (7, pose(YELL, mouth='open')), (8, YELL), (9, pose(YELL, mouth='teeth')))

talks('adam', 'adam')
EASY = pose(PALMS, brow=-4)
order('adam_appease', 'adam', 'abedcde', a=half(EASY, .4), b=half(EASY, .8), c=EASY, d=said(EASY, near=(212, -350), far=(-2, -330)),
    e=said(EASY, 'open', near=(216, -340), far=(4, -322)))
move('adam_back', 'adam', 8, (0, pose(turn=.9)), (1, pose(turn=.1, x=-4)), (2, pose(turn=-.5, x=-8)), (3, pose(turn=-.95, x=-12)), (4, pose(back=1, x=-10, shrug=8)),
    (5, pose(back=1, x=-10)), (7, pose(back=1, x=-10)))
PROUD = pose(tilt=-11, nod=-8, brow=3, mouth='smirk', lids=.25, lean=-2)
move('adam_chin', 'adam', 4, (0, STAND), (1, half(PROUD, .6)), (2, PROUD))
GRIN = pose(mouth='grin', tilt=-4, lift=5, brow=1)
move('adam_grin', 'adam', 4, (0, pose(mouth='smile')), (1, pose(mouth='smirk', tilt=-2)), (2, GRIN), (3, GRIN))
TREMBLES = pose(near=(60, -262), near_hand='fist', near_elbow=(176, -230), far=(-30, -256), far_hand='fist', far_elbow=(-172, -230), far_front=1, shrug=20, brow=-8,
    mouth='wavy', sweat=1, wide=.5)
move('adam_shaky', 'adam', 7, (0, pose(brow=-5)), (1, half(TREMBLES, .6)), (2, TREMBLES), (4, pose(TREMBLES, x=5)), (5, pose(TREMBLES, x=-4, mouth='teeth')),
    (6, pose(TREMBLES, x=4, mouth='teeth')))
move('adam_shock', 'adam', 6, (0, half(BACK_OFF, .3)), (2, BACK_OFF), (3, pose(BACK_OFF, x=-28, mouth='open')), (4, BACK_OFF), (5, pose(BACK_OFF, x=-20)))
WEEPS = pose(tilt=12, nod=14, lids=1, brow=-8, mouth='cry', tears=.2)
COVERS = pose(WEEPS, near=(96, -570), near_hand='flat', near_elbow=(206, -390))
move('adam_tears', 'adam', 8, (0, pose(mouth='wavy', brow=-6)), (1, pose(mouth='wavy', brow=-8, nod=8, lids=.5)), (2, pose(WEEPS, tears=.1)), (3, pose(WEEPS, tears=.4)),
    (4, pose(WEEPS, tears=.7)), (5, half(COVERS, .8)), (7, COVERS))
SNIFF = pose(brow=-6, mouth='sad', nod=8, lids=.3, tears=.1)
SLEEVE = pose(SNIFF, near=(64, -604), near_hand='fist', near_elbow=(212, -490), lids=1, tears=0)
order('adam_wipe', 'adam', 'abccdefefefefeedgghhggaa', a=SNIFF, b=pose(SNIFF, nod=4, mouth='wavy'), c=pose(SNIFF, nod=0, tears=.5), d=half(SLEEVE, .6), e=SLEEVE,
    f=pose(SLEEVE, near=(98, -596)),
      g=pose(SNIFF, tears=0, mouth='small'), h=pose(SNIFF, tears=0, lids=1, mouth='small'))

move('benji_idle', 'benji', 4, (0, pose(mouth='small', nod=5, y=5)), (1, said(STAND)), (2, pose(mouth='small')), (3, STAND))
move('benji_cross', 'benji', 8, (0, half(CROSSED, .3)), (3, pose(CROSSED, brow=5, mouth='sad')), (5, pose(CROSSED, brow=5, mouth='sad', turn=.2)),
    (7, pose(CROSSED, brow=5, mouth='sad', turn=.1, look=(-6, -2))))
DAB = pose(near=(-50, -556), near_hand='fist', near_elbow=(176, -526), far=(-336, -690), far_hand='flat', far_elbow=(-236, -536), tilt=22, head=(8, 18), lids=1,
    mouth='smile')
move('benji_dab', 'benji', 4, (0, half(DAB)), (2, DAB), (3, pose(DAB, tilt=27, y=6, far=(-346, -702))))
SHAKE = pose(lids=.3, brow=2, mouth='flat')
move('benji_disagree', 'benji', 10, (0, pose(SHAKE, turn=.9)), (2, pose(SHAKE, turn=.1)), (4, pose(SHAKE, turn=-.6)), (6, pose(SHAKE, turn=.1)),
    (8, pose(SHAKE, turn=.9)), (9, pose(brow=2)))
move('benji_grin', 'benji', 5, (0, pose(mouth='smile')), (2, pose(mouth='grin', lift=6, tilt=-4)), (4, pose(mouth='grin', lift=10, tilt=-8, lids=1, y=6)))
move('benji_hang', 'benji', 12, (0, half(HUNG, .15)), (7, HUNG), (9, pose(HUNG, lids=1, y=16)), (11, pose(HUNG, mouth='sad')))
GLUM = pose(FOLDED, tilt=8, nod=10, brow=-8, mouth='sad')
move('benji_sad', 'benji', 9, (0, half(GLUM, .2)), (4, GLUM), (6, pose(GLUM, lids=1)), (8, pose(GLUM, tears=.3)))
move('benji_shock', 'benji', 13, (0, pose(wide=.4)), (3, pose(half(HORROR, .6), mouth='oh')), (5, HORROR), (7, pose(HORROR, x=5)), (9, pose(HORROR, x=-5)),
    (11, pose(HORROR, mouth='oh')))


talks('alex', 'alex')
move('alex_grin', 'alex', 4, (0, pose(mouth='smile')), (1, pose(mouth='smirk', tilt=-2)), (2, GRIN), (3, GRIN))
GROOMS = pose(near=(76, -776), near_hand='flat', near_elbow=(216, -610), tilt=-4, lids=.35)
move('alex_hair', 'alex', 15, (0, half(GROOMS, .2)), (4, GROOMS), (7, pose(GROOMS, near=(-10, -796), near_elbow=(196, -640))), (9, GROOMS),
    (12, pose(half(GROOMS, .3), mouth='smile')), (14, pose(mouth='smile')))
STARE = pose(turn=.75, brow=5, lids=.35, nod=5, lean=3)
move('alex_look', 'alex', 4, (0, pose(turn=.2)), (1, pose(turn=.4, lids=1)), (3, STARE))
MAD = pose(near=(250, -392), near_hand='point', near_elbow=(202, -212), lean=6, brow=9, mouth='shout')
move('alex_mad', 'alex', 6, (0, half(MAD, .4)), (1, pose(half(MAD, .8), mouth='teeth')), (2, MAD), (3, pose(MAD, mouth='open', near=(262, -372))),
    (4, pose(MAD, mouth='teeth')), (5, pose(MAD, near=(262, -372))))
DOWN = pose(HUNG, mouth='sad', brow=-7)
move('alex_sad', 'alex', 5, (0, half(DOWN, .4)), (2, DOWN), (3, pose(DOWN, lids=1)), (4, pose(DOWN, y=15, lids=1)))
order('alex_smoke', 'alex', 'abccccefghiibbjjb', a=LIFTS, b=SMOKES, c=pose(AT_LIPS, near=(92, -494)), j=pose(SMOKES, near=(146, -318), lids=.3),
      **{letter: pose(SMOKES, mouth='oh' if i < 3 else 'small', smoke=.14 + .2 * i) for i, letter in enumerate('efghi')})
HOLDS = pose(near=(70, -160), near_elbow=(206, -250), near_hand='fist')
move('alex_towel_idle', 'alex_towel', 4, (0, pose(HOLDS, mouth='small', nod=5)), (1, said(HOLDS)), (2, HOLDS), (3, said(HOLDS)))
DRIES = pose(HOLDS, far=(-96, -600), far_hand='fist', far_elbow=(-250, -450), far_front=0, tilt=8, lids=1)
move('alex_towel', 'alex_towel', 11, (0, HOLDS), (3, tween(HOLDS, DRIES, .8)), (5, DRIES), (6, pose(DRIES, tilt=2)), (8, DRIES), (9, pose(DRIES, tilt=2)),
    (10, tween(HOLDS, DRIES, .9)))
LEAP = pose(near=(60, -176), near_elbow=(216, -240), near_hand='fist', far=(-40, -170), far_elbow=(-216, -240), far_hand='fist', far_front=1, y=-30, shrug=24, wide=1,
    brow=-6, mouth='shout')
order('alex_towel_jump', 'alex_towel', 'abccddefe', a=HOLDS, b=pose(HOLDS, y=14, wide=.5), c=LEAP, d=pose(LEAP, y=-10), e=pose(LEAP, y=4, mouth='oh'),
    f=pose(LEAP, y=10, mouth='oh'))
move('alex_towel_towel_look', 'alex_towel', 6, (0, pose(HOLDS, turn=.2)), (2, pose(HOLDS, turn=.4, lids=1)), (3, pose(HOLDS, turn=.75, brow=5, lids=.35, nod=5)),
    (4, pose(HOLDS, turn=.75, brow=7, lids=.35)), (5, pose(HOLDS, turn=.75, brow=7, mouth='smirk', tilt=-4)))
MAD_HELD = pose(MAD, far=(-20, -160), far_elbow=(-206, -246), far_hand='fist', far_front=1)
order('alex_towel_towel_mad', 'alex_towel', 'abbcdcdcecdce', a=tween(HOLDS, MAD_HELD, .3), b=pose(tween(HOLDS, MAD_HELD, .8), mouth='teeth'), c=MAD_HELD,
    d=pose(MAD_HELD, mouth='open', near=(262, -372)), e=pose(MAD_HELD, mouth='teeth'))
move('alex_towel_towel_sad', 'alex_towel', 6, (0, HOLDS), (3, pose(HOLDS, tilt=18, nod=20, head=(12, 20), brow=-7, mouth='sad', lids=.5)),
    (4, pose(HOLDS, tilt=18, nod=20, head=(12, 20), brow=-7, mouth='sad', lids=1)),
     (5, pose(HOLDS, tilt=18, nod=20, head=(12, 24), brow=-7, mouth='sad', lids=1)))
COOL = pose(HOLDS, x=22, lean=9, far=(-212, -150), far_elbow=(-250, -300), mouth='smirk', lids=.3, tilt=-8)
move('alex_towel_towel_lean', 'alex_towel', 8, (0, tween(HOLDS, COOL, .3)), (3, COOL), (4, COOL), (5, said(COOL, tilt=-6)), (6, said(COOL, 'smile')),
    (7, pose(COOL, mouth='grin')))

talks('zach', 'zach')
RAGE = pose(near=(232, -250), near_elbow=(252, -360), near_hand='fist', far=(-176, -240), far_elbow=(-236, -350), far_hand='fist', far_front=1, lean=6, brow=9,
    mouth='shout', shrug=12)
move('zach_angry', 'zach', 11, (0, half(RAGE, .2)), (3, pose(half(RAGE, .8), mouth='teeth')), (5, RAGE), (6, pose(RAGE, mouth='open')), (7, RAGE),
    (8, pose(RAGE, mouth='open')), (9, pose(RAGE, mouth='teeth')), (10, RAGE))
SOB = pose(near=(96, -560), near_hand='flat', near_elbow=(206, -390), far=(-40, -556), far_hand='flat', far_elbow=(-176, -390), far_front=1, turn=.45, tilt=8, nod=12,
    lids=1, mouth='cry', shrug=14)
move('zach_cry', 'zach', 12, (0, pose(brow=-7, mouth='wavy')), (3, pose(WEEPS, tears=.3)), (5, pose(WEEPS, tears=.8)), (9, SOB), (10, SOB),
    (11, pose(SOB, y=8, shrug=22)))
move('zach_fist', 'zach', 7, (0, half(FIST, .3)), (3, pose(FIST, mouth='teeth')), (4, pose(FIST, mouth='shout', near=(226, -440))), (5, pose(FIST, mouth='teeth')),
    (6, pose(FIST, mouth='open', near=(226, -440))))
ACCUSE = pose(near=(292, -400), near_hand='point', near_elbow=(190, -270), lean=5, brow=7, mouth='open')
move('zach_point', 'zach', 12, (0, half(ACCUSE, .2)), (3, pose(ACCUSE, near=(300, -404), lean=7)), (4, ACCUSE), (5, said(ACCUSE)), (6, ACCUSE), (7, said(ACCUSE)),
    (8, said(ACCUSE, 'teeth')), (9, ACCUSE), (10, half(ACCUSE, .5)), (11, pose(brow=5)))
move('zach_shrug', 'zach', 7, (0, half(SHRUG, .4)), (2, SHRUG), (3, said(SHRUG)), (4, SHRUG), (6, pose(SHRUG, shrug=10, near=(236, -300), far=(-182, -292))))
SHY = pose(NECK, far_elbow=(-250, -420), turn=.55, look=(4, 8), brow=-5, nod=8, mouth='wavy', shrug=10)
move('zach_shy', 'zach', 6, (0, half(SHY, .3)), (3, SHY), (4, SHY), (5, pose(SHY, tilt=5, far=(-110, -572))))

talks('reuben', 'reuben')
CREEPY = pose(near=(60, -250), near_elbow=(186, -236), near_hand='flat', far=(-24, -240), far_elbow=(-186, -236), far_hand='fist', far_front=1, lean=6, nod=10, tilt=5,
    lids=.45, brow=5, mouth='smile')
move('reuben_creepy', 'reuben', 7, (0, half(CREEPY, .3)), (3, CREEPY), (4, CREEPY), (5, pose(CREEPY, near=(50, -262), far=(-14, -228))),
    (6, pose(CREEPY, mouth='grin', near=(50, -262), far=(-14, -228))))
move('reuben_disagree', 'reuben', 10, (0, pose(SHAKE, turn=.8)), (2, pose(SHAKE, turn=.1)), (4, pose(SHAKE, turn=-.6)), (6, pose(SHAKE, turn=.2)),
    (8, pose(SHAKE, turn=.9)), (9, pose(brow=3)))
RUBS = pose(NECK, tilt=5, look=(-5, 4), brow=-3, mouth='wavy')
move('reuben_neck', 'reuben', 14, (0, half(NECK, .2)), (4, half(NECK, .85)), (5, pose(RUBS, far=(-108, -576))), (6, RUBS), (7, pose(RUBS, far=(-124, -548))), (8, RUBS),
    (9, pose(NECK, tilt=2)), (10, pose(RUBS, tilt=12, lids=1)),
     (11, pose(RUBS, tilt=12, lids=1, far=(-108, -576))), (12, pose(RUBS, tilt=12, lids=1)), (13, pose(RUBS, tilt=12, lids=1, far=(-124, -548))))
NOSE = pose(near=(178, -512), near_hand='point', near_elbow=(208, -330), near_turn=-14, look=(4, 3))
move('reuben_nose', 'reuben', 8, (0, STAND), (4, NOSE), (5, NOSE), (6, pose(NOSE, near=(174, -518), near_turn=-10)),
    (7, pose(NOSE, near=(178, -522), near_turn=-18, lids=.5)))
move('reuben_shock', 'reuben', 6, (0, half(BACK_OFF, .3)), (2, pose(BACK_OFF, x=-26)), (3, BACK_OFF), (4, pose(BACK_OFF, mouth='open')),
    (5, pose(BACK_OFF, x=-22, mouth='open')))
move('reuben_shrug', 'reuben', 3, (0, STAND), (1, half(SHRUG, .6)), (2, SHRUG))
BASHFUL = pose(near=(92, -480), near_hand='flat', near_elbow=(190, -300), tilt=9, turn=.6, look=(-5, 7), brow=-4, mouth='smile')
move('reuben_shy', 'reuben', 7, (0, half(BASHFUL, .2)), (4, BASHFUL), (6, pose(BASHFUL, lids=.5, tilt=12)))


def olivia(name, who):
    """What she does with dry eyes and with wet ones; several gestures exist for either arm."""
    talks(name, who)
    arm = pose(far=(96, -300), far_hand='flat', far_front=1, far_elbow=(-124, -228), near=(142, -20))
    move(f'{name}_arm', who, 7, (0, half(arm, .3)), (3, arm), (5, pose(arm, look=(-5, 5), tilt=4)), (6, arm))
    hip = pose(near=(104, -150), near_elbow=(232, -262), near_hand='fist', brow=5, mouth='sad', lids=.25, tilt=-4)
    held = pose(hip, near=(-30, -290), near_hand='flat', near_elbow=(146, -226))
    for tail, p in (('', hip), ('_la', held)):
        move(f'{name}_displeased{tail}', who, 6, (0, half(p, .4)), (3, p), (5, pose(p, turn=.8)))
    curl = pose(far=(-56, -400), far_hand='pinch', far_front=2, far_elbow=(-190, -240), tilt=-6, look=(3, -3))
    low = pose(curl, far=(-62, -346), look=(0, 6))
    move(f'{name}_hair', who, 19, (0, half(curl, .2)), (4, curl), (8, low), (9, low), (12, curl), (14, pose(curl, tilt=-2)), (15, pose(low, turn=.8)), (16, low),
        (17, pose(low, far=(-72, -358))), (18, pose(low, far=(-58, -372))))
    fright = pose(wide=1, brow=-8, lift=10, mouth='open', lean=-3)
    for tail, hand in (('', dict(near=(78, -470), near_hand='flat', near_elbow=(182, -290))),
        ('_la', dict(far=(-2, -470), far_hand='flat', far_elbow=(-140, -290), far_front=1))):
        p = pose(fright, **hand)
        move(f'{name}_shock{tail}', who, 6, (0, half(p, .2)), (2, half(p, .8)), (3, p), (5, pose(p, x=-10)))


olivia('olivia', 'olivia')
olivia('olivia_cry', 'olivia_cry')
for tail, hand in (('', dict(near=(246, -330), near_hand='open')), ('_la', dict(far=(-262, -322), far_hand='open'))):
    NO_IDEA = pose(lift=8, shrug=16, mouth='small', brow=-3, **hand)
    move(f'olivia_noidea{tail}', 'olivia', 8, (0, half(NO_IDEA, .3)), (3, NO_IDEA), (4, said(NO_IDEA)), (5, NO_IDEA), (7, pose(NO_IDEA, tilt=6)))
    move(f'olivia_cry_shrug{tail}', 'olivia_cry', 4, (0, STAND), (1, half(NO_IDEA, .6)), (2, NO_IDEA), (3, pose(NO_IDEA, tilt=6)))
PONDERS = pose(THINKER, look=(3, -6), tilt=-4)
move('olivia_think', 'olivia', 8, (0, half(PONDERS, .2)), (3, pose(PONDERS, look=(0, 0))), (4, PONDERS), (5, pose(PONDERS, look=(-4, -4))),
    (6, pose(PONDERS, look=(-4, -4), lids=1)), (7, PONDERS))
SOBS = pose(near=(90, -548), near_hand='flat', near_elbow=(200, -380), far=(-36, -546), far_hand='flat', far_elbow=(-170, -380), far_front=1, turn=.5, tilt=10, nod=14,
    lids=1, brow=-8, mouth='cry', shrug=12)
SOB_AIR = pose(tears=.3, lids=1, brow=-8, mouth='cry', nod=10)
move('olivia_cry', 'olivia_cry', 13, (0, pose(SOB_AIR, mouth='sad')), (1, SOB_AIR), (2, pose(SOB_AIR, shrug=12, y=-5, tears=.6)), (3, pose(SOB_AIR, tears=.9)),
    (8, SOBS), (10, pose(SOBS, shrug=22, y=8)), (12, SOBS))

talks('josh', 'josh')
PUTS_ON = pose(near=(156, -590), near_hand='pinch', near_elbow=(222, -400), near_turn=-16)
move('josh_glasses', 'josh', 8, (0, STAND), (1, pose(half(PUTS_ON, .35), near_holds='sunglasses')), (2, pose(half(PUTS_ON, .75), near_holds='sunglasses')),
    (3, pose(PUTS_ON, glasses=1)), (4, pose(half(PUTS_ON, .4), glasses=1)), (5, pose(glasses=1, mouth='smirk', tilt=-3)),
     (6, pose(PUTS_ON, glasses=1, mouth='smirk')), (7, pose(PUTS_ON, glasses=1, mouth='smirk', near=(150, -602), nod=-3)))
move('josh_hang', 'josh', 7, (0, half(HUNG, .2)), (3, half(HUNG, .8)), (4, HUNG), (5, pose(HUNG, lids=1)), (6, pose(HUNG, lids=1, y=18)))
move('josh_laugh', 'josh', 6, (0, pose(mouth='smile')), (2, half(LAUGH, .7)), (4, LAUGH), (5, pose(LAUGH, y=10, mouth='shout')))
move('josh_mad', 'josh', 3, (0, half(pose(CROSSED, brow=8), .5)), (2, pose(CROSSED, brow=8, mouth='sad')))
SECRET = pose(near=(112, -470), near_hand='point', near_elbow=(190, -290), lean=8, tilt=4, lids=.35, brow=3, mouth='smirk')
move('josh_mystery', 'josh', 8, (0, half(SECRET, .2)), (4, SECRET), (5, said(SECRET)), (6, SECRET), (7, said(SECRET)))
PHONE = pose(near=(150, -372), near_hand='fist', near_holds='phone', near_elbow=(176, -186), nod=14, tilt=8, look=(3, 7))
move('josh_phone', 'josh', 10, (0, half(PHONE)), (2, PHONE), (4, pose(PHONE, near_turn=5)), (6, PHONE), (7, pose(PHONE, lids=1)), (8, PHONE),
    (9, pose(PHONE, mouth='smirk')))
ITCH = pose(SCRATCH, mouth='wavy', brow=-3)
move('josh_scratch', 'josh', 7, (0, STAND), (1, half(ITCH, .5)), (3, ITCH), (4, pose(ITCH, near=(28, -752))), (5, ITCH), (6, pose(ITCH, near=(58, -734))))
ONE_HAND = pose(x=-16, lean=-5, near=(192, -400), near_hand='open', near_elbow=(204, -214), wide=1, brow=-5, lift=8, mouth='oh')        # his hair hides the other arm
move('josh_shock', 'josh', 13, (0, half(ONE_HAND, .2)), (4, pose(ONE_HAND, x=-28)), (6, ONE_HAND), (8, said(ONE_HAND, 'open')), (10, ONE_HAND), (11, ONE_HAND),
    (12, said(ONE_HAND, 'open', x=-22)))

# --- the last confrontation: everything stands in red light ------------------------------------------------------------
detective('final_qv', 'quorvin_last')
zozi('final_zozi', 'zozi_last')
zozi('final_zozi_ng', 'zozi_ng_last')
BARED = pose(near=(206, -200), near_elbow=(226, -306), near_hand='fist', far=(-160, -196), far_elbow=(-226, -300), far_hand='fist', far_front=1, lean=8, brow=9,
    mouth='teeth', nod=6, shrug=12)
for name in ('zozi', 'zozi_ng'):
    move(f'final_{name}_teeth', f'{name}_last', 8, (0, half(BARED, .4)), (1, half(BARED, .8)), (2, BARED), (3, pose(BARED, x=4, shrug=18)), (4, BARED),
        (5, pose(BARED, mouth='shout', x=4)), (6, BARED), (7, pose(BARED, x=4, shrug=18)))


def paint(sprite, frame):
    who, poses = moves[sprite.name]
    return bust(who, poses[frame])


def bruise(sprite, frame):
    """Adam after the night in the bar: what lies over his face, and not over his hands."""
    p = moves[sprite.name.removesuffix('_bruise')][1][frame]
    if p['back']:
        return ''
    t, dy = abs(p['turn']), p['nod']
    f, gap = 53 * t, 47 - 19 * t
    x = f - gap if p['turn'] >= 0 else f + gap           # it stays the same eye when he turns
    marks = (path(f'M{n(x - 25)} {n(dy + 2)}Q{n(x)} {n(dy + 38)} {n(x + 25)} {n(dy + 2)}Q{n(x + 32)} {n(dy + 46)} {n(x)} {n(dy + 50)}Q{n(x - 34)} {n(dy + 46)} {n(x - 25)} {n(dy + 2)}z', '#4b2748')
             + path(f'M{n(x - 22)} {n(dy + 28)}Q{n(x)} {n(dy + 46)} {n(x + 22)} {n(dy + 28)}Q{n(x + 18)} {n(dy + 44)} {n(x)} {n(dy + 48)}Q{n(x - 20)} {n(dy + 44)} {n(x - 22)} {n(dy + 28)}z', '#7d3a5c')
             + at(round(x - 24), round(dy + 78), box(-27, -10, 54, 20, '#e8c9a4', 9) + box(-9, -10, 18, 20, '#cfa97f') + disc(-4, -3, 2, '#8d5a3c')
             + disc(4, 4, 2, '#8d5a3c'), -24)
             + line(f'M{n(60 * t + 17)} {n(dy * .8 + 72)}l7 15', '#a2213c', 7))
    hands = bust('adam', p, only='arm')
    name = f'm{zlib.crc32((marks + hands).encode()):08x}'
    return (f'<mask id="{name}" maskUnits="userSpaceOnUse" x="-600" y="-1040" width="1200" height="1040"><rect x="-600" y="-1040" width="1200" height="1040" fill="#fff"/>{hands}</mask>'
            f'<g mask="url(#{name})">{bust("adam", p, only=marks)}</g>')


painters = {name: paint for name in moves}
painters.update({f'{name}_bruise': bruise for name in moves if name.startswith('spr_inter_adam')})
