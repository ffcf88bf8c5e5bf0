"""Who is met in the dreams. A row says who it is, how far below the origin he stands, where he looks and which poses he
takes at which frames; everything between is worked out. Colours come from the dream.
"""
import math

import animals
import figure
from dreams_moods import MOODS, dream_of, dreamt, light_of, shade
from dreams_sean_robin_paul import fallen_tree
from dreams_zozi_eliot_olivia import microphone
from figure import CHIN, CROSSED, DOWN, POINT, SHRUG, SIT, STAND, arm, far_at, hand_at, person, pose, tween, walk
from mindwords import clipped, poly, shine
from people_town import wheelchair_back, wheelchair_front
from svg import INK, RED, at, box, disc, line, mix, oval, path, tone

# People who live in dreams only
CAST = {
    'kaia': dict(top='#c9853a', legs='#5a3a2a', accent='#2d6f78', hair='#6b2a24', cut='wave', wear='dress', skin='#d9a982', tall=.98),
    'mother': dict(top='#dfe9ee', legs='#dfe9ee', accent='#afc4c1', hair='#8d8f8c', cut='wave', wear='dress', skin='#e6d3cb', tall=1),
    'gracie': dict(top='#d9475a', legs='#3a2a3f', accent='#ffd34f', hair='#3a2130', cut='tail', wear='hoodie', tall=.84, wide=.88, mouth='smirk'),
    'grandpa': dict(top='#8a6a3f', legs='#4a3a2a', accent='#e6d3a8', hair='#e6e6e0', cut='bald', wear='cardigan', tall=.94, wide=1.06, glasses='#4a3a2a'),
    'friend': dict(top='#3f8fc4', legs='#33475f', accent='#fff3e6', hair='#f0c46a', cut='short', wear='shirt', tall=1.04, mouth='smile'),
    'doctor': dict(top='#ffffff', legs='#5f7f8a', accent='#5fb3a9', hair='#3a3f44', cut='short', wear='coat', tall=1.04, mouth='flat'),
    'boss': dict(top='#4f5d6b', legs='#3a4450', accent=RED, hair='#8d8f8c', cut='short', wear='shirt', wide=1.2, moustache=True, tall=1.02),
    'shaman': dict(top='#b8553a', legs='#7a3a2a', accent='#ffd34f', hair='#e6e6e0', cut='long', wear='coat', skin='#a36c4a', tall=1, stubble=True),
    'fan': dict(top='#ff8fb0', legs='#4a3f7d', accent='#ffc53d', hair='#8a4a2f', cut='tail', wear='hoodie', tall=.92, wide=.92, mouth='grin', glasses='#ffc53d'),
    'double': dict(figure.CAST['ken'], top='#f2ecff', accent='#ffc53d', wear='coat', glasses='#12131f', shades=True, mouth='smirk', brow=4),
    'young_robin': dict(figure.CAST['robin'], wear='hoodie', cut='bob', tall=1, wide=1),
    'young_josh': dict(figure.CAST['josh'], stubble=False, tall=1, wide=.9, nose=1),
    'boy': dict(figure.CAST['alex'], cut='wave', wear='hoodie', top='#5f9fc4', accent='#ffd34f', hair='#4a342e', tall=.9, wide=.9),
    'burglar': dict(top='#3a4152', legs='#23283a', accent='#e6edfa', hair='#14181f', cut='cap', wear='jacket', skin='#c9a58f', stubble=True),
    'big_zozi': dict(figure.CAST['zozi'], tall=1, wide=1.2, top='#5d5a6d'),
}

TALK = pose(near=arm(44, 66), near_hand='open', lean=2)
THUMB = pose(near=arm(38, 62), near_hand='thumb', mouth='smile')
BOTH = pose(near=arm(50, 62), far=arm(-52, -60), near_hand='open', far_hand='open', mouth='open')
HIPS = pose(near=hand_at(28, -20, 66, -52), far=far_at(-24, -20, -62, -52))
FIST = pose(near=arm(120, 50), near_hand='fist', mouth='shout', lean=7, brow=9)
SHOUT = pose(near=arm(70, 16), near_hand='point', far=arm(-30, -50), mouth='shout', lean=12, brow=9)
SHOUT2 = pose(SHOUT, near=arm(84, 22), lean=7)
PRAY = pose(near=hand_at(22, -78, 50, -40), far=far_at(16, -76, 8, -34), far_front=1, nod=8)
FEAR = pose(near=hand_at(40, -116, 60, -60), far=far_at(12, -118, -50, -70), near_hand='open', far_hand='open', mouth='open', lean=-7, brow=-8)
LAUGH = pose(near=hand_at(8, -20, 52, -30), far=far_at(20, -150, -44, -110), mouth='grin', lean=-10, nod=-14, lids=1)
LOOK_BACK = pose(view='front', near=arm(20, 20))
KNEEL = pose(y=64, near_foot=(40, 0, 0), far_foot=(-70, 2, -40), near=arm(36, 30), far=arm(10, 20), lean=10, sit=1, nod=10)
ON_FLOOR = pose(x=-24, y=98, side=.3, near_foot=(84, 0, 50), far_foot=(66, 0, 46), near=arm(26, 50), far=arm(-34, 10))
CRY = pose(near=hand_at(30, -150, 58, -84), far=far_at(10, -152, -46, -96), nod=16, lean=8)
HAND = pose(near=arm(82, 4), near_hand='open')
ON_AIR = pose(near=hand_at(42, -92, 62, -42), near_hand='fist', near_holds='station', far=far_at(-24, -20, -62, -52), mouth='smile')
ASKS = pose(near=arm(48, 12), near_hand='fist', near_holds='station', far=far_at(-10, -10, -58, -40), lean=30, nod=10, mouth='smile')
WAVE_ARMS = pose(near=arm(150, 20), far=arm(-150, -20), near_hand='open', far_hand='open', mouth='grin')


def loop(*poses, every=1):
    """Key poses one after the other, and back to the first."""
    return [(i * every, p) for i, p in enumerate(poses)] + [(len(poses) * every, poses[0])]


BROOM = dict(far=far_at(-42, -34, -48, -58), far_hand='fist', far_holds='broom')

BREATH = loop(STAND, pose(y=1, near=arm(17, -20)), pose(y=2, near=arm(19, -18)))

# Where Alex holds his lever in each frame, how low his head is, and his mouth
LEVER = [(84, -74, 0, None), (88, -66, 4, None), (96, -50, 8, 'teeth'), (104, -28, 12, 'teeth'), (100, -40, 8, 'shout'), (104, -28, 10, 'shout'), (94, -54, 6, 'open'), (86, -70, 2, None)]


# What somebody has with him: functions from his looks, the dream's colours and the frame to what is drawn behind him and before him

def lever(one, m, frame):
    """It stands before him on the floor; its knob is where his hands are."""
    x, y = LEVER[frame][:2]
    return (path('M72 160L82 118H152L164 160z', '#4a342a') + path('M120 118H152L164 160H126z', '#33221a') + oval(117, 118, 36, 9, '#6f4a33') + line(f'M117 118L{x + 10} {y - 4}', '#c9a25a', 11) + line(f'M120 118L{x + 13} {y - 4}', '#8f7038', 4)
            + disc(x + 12, y - 18, 14, RED) + path(f'M{x + 12} {y - 32}a14 14 0 0 1 0 28z', tone(RED, .75))), ''


def wheelchair(one, m, frame):
    return wheelchair_back(), wheelchair_front()


def armchair(one, m, frame):
    c = '#3f6f7d'
    return (path('M-84 150V-36Q-84 -78 -40 -78H40Q86 -78 86 -36V150z', c) + path('M20 -78H40Q86 -78 86 -36V150H6z', tone(c, .78)) + box(-60, 84, 120, 50, tone(c, 1.15), 12),
            path('M60 152V58Q60 38 82 38Q104 38 104 58V152z', tone(c, .9)) + path('M-104 152V58Q-104 38 -82 38Q-62 38 -62 58V152z', tone(c, 1.12)) + line('M-88 152v10M88 152v10', INK, 9))


def wings(one, m, frame):
    return (path('M-20 -70Q-110 -150 -120 -60Q-116 10 -24 -10zM20 -70Q110 -150 120 -60Q116 10 24 -10z', '#ffffff') + path('M-26 -50Q-90 -90 -96 -40Q-80 0 -24 -20zM26 -50Q90 -90 96 -40Q80 0 24 -20z', '#dbe8f8'),
            oval(0, -224, 34, 8, 'none', 'stroke="#f2a93b" stroke-width="6"'))


def cable(one, m, frame):
    """A coil of it, over his shoulder."""
    return '', at(-4, -42 - 7 * frame, ''.join(oval(k, k * .6, 27 - k * .4, 42 - k, 'none', f'stroke="{c}" stroke-width="5"') for k, c in ((-7, m.ink), (-2, '#7d9a4a'), (3, m.ink), (8, m.hot))) + line('M-12 -34l20 -8', m.paper, 6), 14)


def good_jacket(one, m, frame):
    """Put on for a cup of tea: a flower in the buttonhole and a handkerchief."""
    return '', ''.join(disc(23 + a, -70 + b, 5.5, '#f5f1e0') for a, b in ((0, -6), (6, -1), (4, 6), (-4, 6), (-6, -1))) + disc(23, -70, 4, m.hot) + path('M14 -34l5 -11l5 7l6 -8l3 12z', '#f5f1e0')


def cape(one, m, frame):
    return path(f'M-30 -84Q-{110 + frame * 12} 0 -{130 + frame * 14} 130Q-60 110 10 60z', m.hot), ''


def letter(one, m, frame):
    """It lies under his foot, and a ruler on it."""
    return poly(((38, 150), (132, 144), (150, 166), (46, 172)), '#f4f8f7') + line('M62 157l52 -3M66 164l30 -2', m.hot, 4) + poly(((78, 142), (148, 137), (150, 145), (80, 150)), '#f3c77a'), ''


def own_sea(one, m, frame):
    """The boss stands in the sea up to his knees, and it has come with him."""
    return '', oval(0, 144, 102, 27, '#e6f4fa') + oval(0, 143, 94, 22, '#6fa6cf') + oval(0, 137, 80, 13, '#83b4db') + line(f'M-70 {146 + frame % 2 * 3}q13 -8 27 0t27 0t27 0t27 0t27 0', '#ffffff', 3.5)


def party_hat(colour):
    """Paper, on a rubber band; nobody takes it off when the fun is over."""
    return lambda one, m, frame: ('', path('M-20 -206L0 -242L26 -210Q2 -200 -20 -206z', colour) + path('M0 -242L26 -210Q14 -204 4 -203z', tone(colour, .8)) + disc(0, -240, 5, RED) + line('M-9 -221l23 5', RED, 4))


# name: (who, floor below the origin, direction, keys, more)
PEOPLE = {
    'adam_lie_adam': ('adam', 160, -1, [(0, pose(HIPS, mouth='small', lids=.2)), (2, pose(TALK, mouth='small')), (3, pose(HAND, mouth='small')), (5, FIST)], dict(late=5, has=party_hat('#eefaf4'))),
    'adam_lie_josh': ('josh', 160, -1, [(0, pose(mouth='grin', lids=1)), (2, pose(TALK, mouth='grin')), (5, pose(THUMB, mouth='grin')), (7, FIST)], dict(late=7, has=party_hat('#f3c77a'))),
    'adam_lie_eliot': ('eliot', 160, -1, [(0, LAUGH), (1, HIPS)], dict(late=1, has=party_hat('#ff8fa3'))),
    'adam_lie_sean': ('sean', 160, -1, [(0, pose(CROSSED, mouth='grin', lids=1, nod=-8)), (1, FIST)], dict(late=1, has=party_hat('#5fb3a9'))),
    'adam_lie_reuben': ('reuben', 160, -1, [(0, pose(HIPS, mouth='grin', lids=1)), (1, BOTH)], dict(late=1, has=party_hat('#f3c77a'))),
    'adam_lie_olivia': ('olivia', 160, -1, [(0, pose(TALK, mouth='grin')), (1, POINT)], dict(late=1, has=party_hat('#ff8fa3'))),
    'adam_unc_adam': ('adam', 152, 1, [(0, STAND), (2, SHRUG), (4, POINT)], {}),
    'adam_unc_sean': ('sean', 179, -1, [(0, CROSSED), (4, SHOUT), (6, HIPS), (7, SHOUT2)], {}),
    'alex_lie_alex': ('boy', 115, -1, [(0, pose(ON_FLOOR, nod=6)), (1, ON_FLOOR), (2, pose(ON_FLOOR, near=arm(60, 60))), (3, pose(ON_FLOOR, near=arm(30, 50))), (4, pose(ON_FLOOR, near=arm(96, 40), near_hand='open', mouth='smile')), (5, pose(ON_FLOOR, near=arm(110, 30), near_hand='open', mouth='grin'))], dict(size=.72)),
    'alex_lie_kaia': ('kaia', 165, 1, [(0, pose(mouth='smile')), (1, pose(near=arm(30, 40), mouth='smile')), (2, pose(near=arm(96, 40), near_hand='open', mouth='smile')), (3, pose(TALK, mouth='smile')), (4, pose(BOTH, mouth='grin')), (5, pose(BOTH, lean=-5, mouth='grin'))], {}),
    'alex_mother': ('mother', 158, 1, loop(HAND, pose(HAND, near=arm(86, 6)), pose(HAND, near=arm(90, 8)), pose(HAND, near=arm(86, 6)))[:4] + [(4, STAND), (5, pose(near=arm(20, 10), nod=10, lids=.6)), (6, pose(near=arm(24, 12), nod=12, lids=.8)), (7, pose(near=arm(20, 10), nod=14, lids=1))], {}),
    'alex_truth_alex': ('boy', 156, -1, [(0, pose(nod=-6)), (1, pose(nod=-6, y=1)), (2, pose(nod=-6, y=2)), (3, DOWN), (6, HAND), (8, pose(nod=18, near=arm(10))), (9, CRY)], dict(size=.66)),
    'alex_unc_alex': ('alex', 149, 1, [(i, pose(near=hand_at(x, y, 70, -40), near_hand='fist', far=far_at(x - 5, y + 15, 34, -28), far_hand='fist', far_front=1, nod=nod, mouth=mouth)) for i, (x, y, nod, mouth) in enumerate(LEVER)], dict(has=lever)),
    'alex_unc_zach': ('zach', 102, -1, [(0, STAND), (4, pose(nod=10, near=arm(10), far=arm(-6)))], dict(size=.64)),
    'alex_unc_zach1': ('zach', 102, -1, [(0, pose(nod=10)), (4, HAND)], dict(size=.64)),
    'alex_unc_zach2': ('zach', 102, -1, [(0, pose(nod=10)), (4, FEAR)], dict(size=.64)),
    'benji_truth_alex': ('alex', 160, -1, [(0, CROSSED), (1, pose(CROSSED, nod=4)), (2, pose(CROSSED, lean=-6, mouth='grin'))], {}),
    'benji_truth_zach': ('zach', 160, -1, [(0, STAND), (2, pose(near=hand_at(40, -70, 56, -36), near_holds='watch', near_hand='fist', nod=10)), (4, pose(near=hand_at(34, -96, 60, -50), near_holds='watch', near_hand='fist', nod=16))], {}),
    'cat_lie_rebecca': ('rebecca', 162, 1, [(0, STAND), (1, TALK), (2, pose(HAND, mouth='smile')), (3, pose(DOWN, lean=8, near=arm(30, 12))), (4, pose(DOWN, lean=15, near=arm(32, 16), near_hand='open', mouth='smile'))], {}),
    'cat_lie_sean': ('sean', 188, -1, [(0, HIPS), (1, TALK), (2, THUMB)], {}),
    'cat_unc_sean': ('sean', 188, -1, [(0, STAND), (3, HAND), (5, POINT), (6, SHOUT)], {}),
    'coop_truth_sean': ('sean', 176, -1, [(0, CROSSED), (1, TALK), (2, SHOUT), (3, SHOUT2), (4, FIST)], {}),
    'coop_unc_rebecca': ('rebecca', 192, 1, [(0, pose(DOWN, mouth='smile')), (1, pose(DOWN, lean=28, near=arm(40, 10))), (2, pose(DOWN, lean=32, near=arm(56, 8), near_hand='open', mouth='smile'))], {}),
    'coop_unc_sean': ('sean', 172, -1, [(0, STAND), (1, HIPS), (2, TALK), (3, BOTH), (4, pose(BOTH, y=4)), (5, pose(BOTH, near=arm(76, 60)))], {}),
    'dadar_unc_boss': ('boss', 160, -1, [(0, HIPS), (1, TALK), (2, POINT), (3, pose(POINT, near=arm(94, 0), mouth='shout')), (4, FIST), (5, SHOUT), (6, pose(FIST, lean=12))], dict(has=own_sea)),
    'dadar_unc_dadar': ('dadar', 160, 1, [(0, pose(nod=10)), (1, STAND), (2, TALK), (3, SHRUG), (4, BOTH)], {}),
    'dadar_unc_qv': ('quorvin', 160, -1, [(0, STAND), (1, pose(near=arm(60, 70))), (2, pose(near=hand_at(44, -196, 66, -120), near_hand='fist', nod=6))], {}),
    'dadar_unc_shaman': ('shaman', 160, 1, [(0, PRAY), (1, TALK), (2, BOTH), (3, WAVE_ARMS), (4, pose(WAVE_ARMS, lean=-8, nod=-14, lids=1))], {}),
    'eliot_truth_eliot': ('eliot', 152, 1, BREATH, dict(fire=True)),
    'eliot_truth_eliot_startle': ('eliot', 152, 1, [(0, STAND), (1, FEAR), (2, pose(FEAR, y=6, lean=-12))], dict(fire=True)),
    'eliot_truth_eliot_startle2': ('eliot', 152, 1, [(0, FEAR), (1, pose(FEAR, lean=-5)), (2, pose(FEAR, lean=-9))], dict(fire=True)),
    'eliot_truth_eliot_pickup': ('eliot', 152, 1, [(0, FEAR), (3, pose(DOWN, lean=46, y=20, near=arm(60, 2))), (5, pose(DOWN, lean=46, y=20, near=arm(60, 2), near_holds='torch')), (8, pose(near=arm(110, 20), near_hand='fist', near_holds='torch'))], dict(fire=True)),
    'eliot_truth_eliot_torch': ('eliot', 152, 1, [(0, pose(near=arm(110, 20), near_hand='fist', near_holds='torch')), (1, pose(near=arm(115, 18), near_hand='fist', near_holds='torch2'))], dict(fire=True)),
    'eliot_truth_gracie': ('gracie', 152, -1, BREATH, dict(fire=True)),
    'eliot_truth_gracie_yell': ('gracie', 152, -1, [(0, STAND), (2, pose(WAVE_ARMS, mouth='shout')), (4, SHOUT), (6, pose(WAVE_ARMS, mouth='shout', lean=6)), (9, STAND)], dict(fire=True)),
    'eliot_truth_gracie_grin': ('gracie', 152, -1, [(0, STAND), (1, pose(HIPS, mouth='grin')), (2, pose(LAUGH, lids=0))], dict(fire=True)),
    'eliot_truth_gracie_turn': ('gracie', 152, -1, [(0, STAND), (1, pose(view='front')), (2, pose(view='back'))], dict(fire=True)),
    'eliot_truth_gracie_turn2': ('gracie', 152, -1, [(0, pose(view='back')), (1, pose(view='back', y=1)), (2, pose(view='back', y=2))], dict(fire=True)),
    'eliot_unc_eliot': ('eliot', 152, 1, [(0, pose(nod=-14)), (2, pose(y=-14, near_foot=(23, 14, -34), far_foot=(-17, 14, -34), near=arm(10), far=arm(-12), nod=-18, head=(0, -4), mouth='smile'))], dict(has=cable)),
    'eliot_unc_gracie': ('gracie', 300, -1, [(0, ON_AIR), (4, pose(ASKS, mouth='smile')), (5, ASKS), (6, pose(ASKS, mouth='open')), (7, pose(ASKS, nod=12)), (9, pose(ASKS, nod=8, mouth='open'))], dict(size=2.35)),
    'eliot_lie_zozi': ('zozi', 152, 1, [(0, STAND), (2, TALK), (4, pose(BOTH, x=-8, mouth='grin')), (7, pose(WAVE_ARMS, x=10, lean=7))], {}),
    'own_eliot_lie_zozi': ('zozi', 152, 1, [(0, STAND)], {}),
    'eliot_lie_zozi2': ('zozi', 152, 1, [(0, WAVE_ARMS), (4, BOTH), (8, pose(PRAY, mouth='smile'))], {}),
    'eliot_lie_eliot': ('eliot', 156, -1, [(0, pose(mouth='open', nod=-5))], {}),                # he would like to ask something
    'eliot_lie_eliot1': ('eliot', 156, -1, [(0, pose(mouth='smile')), (4, pose(WAVE_ARMS)), (6, pose(WAVE_ARMS, y=-14, near_foot=(30, 26, 0), far_foot=(-22, 22, 0))), (8, WAVE_ARMS), (10, pose(WAVE_ARMS, y=-14, near_foot=(30, 26, 0), far_foot=(-22, 22, 0))), (12, pose(mouth='smile'))], {}),
    'eliot_lie_eliot2': ('eliot', 156, -1, [(0, pose(PRAY, mouth='smile', lean=-1)), (1, pose(PRAY, mouth='smile', lean=1, y=-3))], {}),
    'josh_lie_boyfriend': ('friend', 152, 1, [(0, pose(mouth='smile')), (2, pose(HAND, mouth='smile')), (3, pose(HAND, lean=5, mouth='grin'))], {}),
    'josh_lie_josh': ('josh', 152, -1, [(0, pose(mouth='smile')), (2, pose(HAND, mouth='smile')), (3, pose(TALK, mouth='smile'))], {}),
    'josh_lie_josh_scratch': ('josh', 152, -1, [(0, STAND), (3, pose(near=hand_at(14, -206, 62, -140), nod=5)), (4, pose(near=hand_at(20, -210, 64, -142), nod=4)), (5, pose(near=hand_at(6, -204, 60, -138), nod=7)), (7, pose(near=hand_at(14, -206, 62, -140), nod=5))], {}),
    'josh_lie_josh_hang': ('josh', 152, -1, [(0, pose(near=arm(6, 0), nod=6)), (2, pose(HAND, nod=3)), (3, TALK)], {}),
    'josh_unc_grandpa': ('grandpa', 170, -1, [(0, STAND), (3, TALK), (5, WAVE_ARMS), (7, pose(near=arm(130, 40), far=arm(-130, -40), near_hand='open', far_hand='open', mouth='shout', lean=10)), (9, STAND)], {}),
    'josh_unc_josh': ('young_josh', 158, 1, [(0, STAND), (3, CHIN), (6, SHRUG), (8, STAND), (11, BOTH), (14, STAND)], dict(size=.8)),
    'ken_impersonator': ('double', 180, 1, [(0, HIPS), (2, pose(near=arm(150, 10), near_hand='point', far=far_at(-24, -20, -62, -52))), (4, pose(near=hand_at(30, -140, 60, -80), near_hand='fist', near_holds='mike', far=arm(-60, -30))), (7, pose(near=hand_at(30, -140, 60, -80), near_hand='fist', near_holds='mike', far=arm(-110, -20), mouth='shout', lean=-9)), (8, HIPS), (9, pose(HIPS, lean=4))], {}),
    'ken_qv_fan': ('fan', 180, -1, [(0, STAND), (4, pose(PRAY, mouth='grin')), (8, STAND)], {}),
    'ken_qv_fan_shake': ('fan', 180, -1, [(0, WAVE_ARMS), (2, pose(WAVE_ARMS, y=-12, near_foot=(28, 20, 0), far_foot=(-20, 16, 0))), (4, WAVE_ARMS), (6, pose(WAVE_ARMS, y=-12, near_foot=(28, 20, 0), far_foot=(-20, 16, 0))), (8, WAVE_ARMS)], {}),
    'ken_unc_shaking': ('ken', 160, -1, [(i, pose(FEAR, x=(-3, 3)[i % 2], near_holds='pistol', near=arm(84, 4 + i % 3), near_hand='fist')) for i in range(8)], {}),
    'ken_unc_falling': ('ken', 160, -1, [(0, FEAR), (2, pose(WAVE_ARMS, lean=-30, mouth='shout', y=20, near_foot=(60, 30, 30), far_foot=(10, 0, 10))), (3, pose(WAVE_ARMS, mouth='shout'))], dict(fall=(0, 10, 30, 62, 84, 90))),
    'ken_unc_curl': ('ken', 160, -1, [(0, pose(lids=.3)), (12, pose(near=hand_at(40, -60, 60, -30), near_foot=(60, 40, 0), far_foot=(50, 60, 0), nod=20, lids=1, y=10)), (25, pose(near=hand_at(46, -90, 66, -40), far=far_at(40, -80, 20, -40), far_front=1, near_foot=(76, 76, 0), far_foot=(66, 84, 0), nod=30, lids=1, y=10))], dict(fall=(90,) * 26)),
    'olivia_truth_olivia': ('olivia', 171, 1, [(0, pose(**BROOM))], {}),
    'olivia_truth_olivia_arms': ('olivia', 171, 1, [(0, pose(**BROOM)), (3, pose(TALK, **BROOM)), (6, pose(near=hand_at(-14, -34, 42, -36), **BROOM))], {}),
    'olivia_truth_olivia_shock': ('olivia', 171, 1, [(0, pose(**BROOM)), (3, pose(near=hand_at(40, -116, 60, -60), near_hand='open', mouth='open', brow=-8, **BROOM)), (5, pose(near=hand_at(44, -120, 64, -64), near_hand='open', mouth='shout', brow=-8, nod=-6, **BROOM))], {}),
    'olivia_truth_sean_shout': ('sean', 194, -1, [(0, STAND), (5, SHOUT), (7, SHOUT), (10, SHOUT2)], {}),
    'olivia_truth_sean_shrug': ('sean', 194, -1, [(0, STAND), (3, SHRUG), (4, pose(SHRUG, lean=-5))], {}),
    'olivia_truth_sean_throw': ('sean', 194, -1, [(0, pose(near=arm(150, -40), near_holds='glass', near_hand='fist', lean=-10)), (2, pose(near=arm(176, -50), near_holds='glass', near_hand='fist', lean=-18)), (6, pose(near=arm(190, -40), near_holds='glass', near_hand='fist', lean=-20, brow=9)), (9, pose(near=arm(92, 0), near_hand='open', lean=16, mouth='shout', brow=9)), (12, pose(near=arm(50, 0), near_hand='open', lean=24, mouth='teeth', brow=9)), (14, pose(near=arm(10), nod=14, lean=8))], {}),
    'paul_lie_paul': ('paul', 160, 1, [(0, pose(near=hand_at(62, -36, 62, -62), near_hand='fist', near_holds='knife', mouth='smile')), (2, pose(near=hand_at(74, -8, 64, -46), near_hand='fist', near_holds='knife', lean=6, mouth='grin'))], {}),
    'paul_lie_rebecca': ('rebecca', 160, 1, [(0, pose(nod=4, mouth='smile')), (1, pose(mouth='smile')), (2, pose(TALK, mouth='smile')), (3, pose(near=arm(30, 40), mouth='smile')), (4, pose(HAND, mouth='smile')), (5, pose(HAND, lean=5, mouth='grin'))], dict(has=wings)),
    'paul_lie_robin': ('robin', 160, -1, [(0, pose(PRAY, mouth='smile'))], dict(has=wings)),
    'paul_truth_paul': ('paul', 194, 1, [(0, pose(nod=4)), (1, pose(nod=5, y=1)), (2, pose(nod=6, y=2)), (3, SHRUG), (6, FEAR), (9, KNEEL), (10, pose(KNEEL, nod=16)), (11, KNEEL)], {}),
    'paul_unc_paul': ('paul', 168, 1, [(0, STAND), (1, TALK), (2, SHOUT), (3, FIST)], {}),
    'paul_unc_zozi': ('zozi', 159, -1, [(0, pose(near=hand_at(50, -52, 50, -34), near_holds='tea', mouth='smile')), (1, pose(near=hand_at(74, -62, 58, -42), near_holds='tea', mouth='smile')), (2, pose(near=hand_at(94, -68, 60, -46), near_holds='tea', nod=6, mouth='grin'))], dict(has=good_jacket)),
    'reuben_unc_alex': ('alex', 192, -1, [(0, STAND), (1, TALK), (2, POINT), (3, pose(POINT, lean=8, mouth='open'))], {}),
    'reuben_unc_reuben': ('reuben', 192, -1, [(0, pose(near=hand_at(28, -40, 56, -30), near_holds='glass')), (1, pose(near=hand_at(28, -40, 56, -30), near_holds='glass', nod=9)), (2, pose(near=hand_at(28, -40, 56, -30), near_holds='glass', nod=16))], {}),
    'reuben_unc_reuben_shy': ('reuben', 192, -1, [(0, STAND), (4, pose(near=hand_at(16, -206, 62, -140), nod=10, lean=-4)), (7, pose(CHIN, nod=18, lids=.5))], {}),
    'robin_truth_robin': ('young_robin', 124, -1, [(0, STAND), (1, HIPS), (2, pose(near_foot=(-50, 20, -30), lean=-6)), (3, pose(near_foot=(-84, 40, -50), lean=-10, near=arm(40), far=arm(-40))), (4, pose(near_foot=(-90, 46, -54), lean=-12, near=arm(46), far=arm(-46))),
                                                        (5, pose(near_foot=(92, 30, 40), lean=-14, near=arm(-40), far=arm(50), mouth='teeth', brow=9)), (6, pose(near_foot=(50, 10, 10), lean=-4)), (7, pose(view='front', lids=.4)), (8, CRY)], {}),
    'robin_unc_paul': ('paul', 160, 1, [(0, SIT), (1, pose(SIT, near=hand_at(56, -26, 58, -40), near_hand='open')), (2, pose(SIT, near=hand_at(64, -30, 58, -44), near_hand='open', lean=8, mouth='open')), (3, pose(SIT, near=hand_at(50, -30, 56, -36), near_hand='open', lean=5))], dict(has=wheelchair)),
    'robin_unc_robin': ('robin', 160, -1, [(0, STAND), (1, pose(y=1)), (2, pose(y=2)), (3, pose(near=arm(40, 40))), (7, FIST), (10, pose(near=arm(84, 10), near_hand='fist')), (13, CRY), (14, CRY), (15, pose(CRY, y=3)), (16, pose(CRY, y=1, nod=20))], {}),
    'sean_lie_olivia': ('olivia', 171, 1, [(0, pose(mouth='smile')), (3, pose(PRAY, mouth='smile')), (6, pose(BOTH, mouth='grin'))], {}),
    'sean_lie_sean': ('sean', 194, -1, [(0, HIPS)], {}),
    'sean_lie_sean_shout': ('sean', 194, -1, [(0, HIPS), (5, pose(WAVE_ARMS, mouth='shout')), (7, FIST), (10, pose(FIST, near=arm(136, 40), lean=-4))], {}),
    'sean_lie_sean_shrug': ('sean', 194, -1, [(0, HIPS), (3, SHRUG), (4, pose(SHRUG, mouth='smirk'))], {}),
    'sean_truth_rebecca': ('rebecca', 169, -1, [(0, CROSSED), (2, pose(near=hand_at(30, -50, 58, -36), far=far_at(34, -50, 10, -30), far_front=1, near_holds='paper')), (3, pose(near=arm(150, -30), near_hand='fist', near_holds='ball', lean=-10)), (5, pose(near=arm(76, 0), near_hand='open', lean=12)), (8, STAND), (11, SHOUT), (14, CROSSED)], {}),
    'sean_truth_sean': ('sean', 194, 1, [(0, STAND)], {}),
    'sean_truth_sean_laugh': ('sean', 194, 1, [(0, STAND), (3, LAUGH), (4, pose(LAUGH, lean=-14, y=3)), (5, LAUGH)], {}),
    'sean_truth_sean_plead': ('sean', 194, 1, [(0, STAND), (4, pose(PRAY, lean=8, mouth='open', brow=-6))], {}),
    'sean_unc1': ('sean', 60, 1, [(0, pose(KNEEL, sway=-30, far=arm(60, 70), near=arm(50, 6), near_holds='pen', near_hand='fist')), (1, pose(KNEEL, sway=-44, lean=16, far=arm(60, 70), near=arm(54, 6), near_holds='pen', near_hand='fist'))], dict(has=letter)),
    'sean_unc2': ('sean', 60, 1, [(0, pose(KNEEL, sway=30, lean=-2, near=arm(50, 80), far=arm(30, 60))), (1, pose(KNEEL, sway=44, lean=-8, near=arm(54, 80), far=arm(34, 60)))], dict(has=letter)),
    'zach_lie_zach': ('zach', 160, -1, [(0, pose(SIT, view='front')), (1, pose(SIT, view='front', nod=10)), (2, pose(SIT, view='front', nod=-4, mouth='smile')), (3, pose(SIT, view='front', nod=14, lids=1))], dict(has=armchair)),
    'zach_truth_quorvin': ('quorvin', 165, -1, [(0, HIPS), (1, pose(HIPS, sway=-5)), (2, pose(HIPS, sway=-10)), (3, pose(HIPS, sway=-6)), (4, STAND), (8, pose(near=arm(96, 4), near_hand='open', lean=10)), (12, pose(near=arm(70, 20), near_hand='thumb')), (13, pose(near=arm(72, 22), near_hand='thumb', sway=-6)), (14, pose(near=arm(70, 20), near_hand='thumb', sway=-11))], dict(keep=.8)),
    'zach_truth_zach': ('zach', 102, 1, [(0, pose(nod=-12)), (1, pose(nod=-8, near=arm(30, 50))), (4, pose(BOTH, nod=-12)), (7, pose(near=arm(140, 10), near_hand='point', nod=-14, mouth='open')), (10, pose(PRAY, nod=-14, mouth='smile')), (12, pose(WAVE_ARMS, nod=-10))], dict(size=.64)),
    'zach_unc_bravezach': ('zach', 160, 1, [(0, HIPS), (1, pose(FIST, mouth='grin')), (2, pose(FIST, near=arm(150, 20), mouth='grin'))], dict(has=cape)),
    'zozi_lie_zozi': ('zozi', 160, -1, [(0, STAND), (3, pose(PRAY, mouth='open', brow=-6)), (5, HAND), (6, pose(HAND, lean=8)), (7, FEAR)], {}),
    'own_zozi_lie_doc': ('doctor', 160, 1, [(0, pose(lean=-6)), (2, TALK), (3, pose(TALK, near_holds='bottle')), (4, pose(near=hand_at(46, -40, 56, -40), near_hand='fist', near_holds='bottle', nod=8, mouth='flat'))], {}),
    'zozi_truth_paul': ('paul', 152, -1, [(0, STAND), (1, TALK), (2, LAUGH), (3, pose(near=arm(50, 60))), (4, pose(near=arm(70, 50))), (5, pose(near=hand_at(46, -150, 66, -90), near_hand='fist', near_holds='glass'))], {}),
    'zozi_truth_zozi': ('zozi', 152, 1, [(0, STAND), (1, TALK), (2, BOTH), (3, pose(near=arm(50, 60))), (4, pose(near=arm(70, 50))), (5, pose(near=hand_at(46, -150, 66, -90), near_hand='fist', near_holds='glass'))], {}),
    'own_zozi_truth_zozi': ('zozi', 152, 1, [(0, STAND)], {}),
    'zozi_truth_zozi_idle': ('zozi', 152, 1, [(0, pose(nod=8)), (1, pose(nod=16, lean=4))], {}),
    'zozi_unc_biggabe': ('big_zozi', 290, 1, [(0, HIPS), (2, POINT), (4, pose(SHOUT, nod=16))], dict(size=1.9)),
    'zozi_unc_zozi1': ('zozi', 286, -1, [(0, STAND), (1, TALK), (2, BOTH)], dict(size=1.76)),
    'zozi_unc_zozi_turn': ('zozi', 286, -1, [(0, pose(view='front'))], dict(size=1.76)),
}
PEOPLE['own_eliot_truth_gracie'] = PEOPLE['eliot_truth_gracie']
PEOPLE['zozi_unc_zozi2'] = PEOPLE['zozi_unc_zozi_idle'] = PEOPLE['zozi_unc_zozi1']


def small_lantern(lit):
    """A jar no bigger than a thumb, with a hook for a ring of keys."""
    glass = 'M-9 -31H9Q13 -28 13 -23V-7Q13 0 7 0H-7Q-13 0 -13 -7V-23Q-13 -28 -9 -31z'
    return ((shine(0, -16, 54, 54, '#ffd34f', .9, .2) if lit else '') + oval(0, -43, 5, 6, 'none', f'stroke="{INK}" stroke-width="3"') + path(glass, '#ffdc7a' if lit else '#7f9a97')
            + clipped(glass, box(2, -32, 20, 36, '#f0a93c' if lit else '#5f7a78')) + disc(0, -17, 5, '#ffffff' if lit else INK) + box(-10, -37, 20, 8, INK, 2))


figure.HELD.update({
    'small lantern': lambda: small_lantern(False),
    'small lantern, lit': lambda: small_lantern(True),
    'torch': lambda: line('M-6 20L6 -26', '#6b4a33', 8) + path('M-8 -28Q-18 -52 4 -78Q22 -52 16 -28z', '#ff9a4a') + path('M-1 -30Q-6 -44 4 -58Q12 -44 9 -30z', '#fff3cf'),
    'torch2': lambda: line('M-6 20L6 -26', '#6b4a33', 8) + path('M-8 -28Q-12 -56 12 -84Q20 -54 16 -28z', '#ff9a4a') + path('M-1 -30Q-2 -46 8 -62Q12 -46 9 -30z', '#fff3cf'),
    'watch': lambda: line('M0 -4V-13', '#f0c9fc', 4) + disc(0, 6, 12, '#f0c9fc') + disc(0, 6, 8.5, '#ffffff') + line('M0 6V0M0 6l4 3', INK, 2),
    'tea': lambda: path('M-6 -24H24Q23 0 9 2Q-5 0 -6 -24z', '#f4f8f7') + path('M12 -24H24Q23 0 9 2z', '#c9bfa8') + oval(9, -24, 15, 3.5, '#a7683a') + oval(9, 5, 20, 4, '#ddd6bd') + line('M4 -32q-6 -9 1 -17t0 -17M14 -32q-6 -9 1 -17t0 -17', '#ffffff', 3, 'opacity=".75"'),
    'broom': lambda: line('M-2 -96L0 150', '#c9a25a', 7) + path('M-12 148H12L24 192H-22z', '#e2b45a') + path('M2 148H12L24 192H4z', '#b58c3f') + box(-13, 142, 26, 9, RED, 2),
    'station': lambda: line('M0 12L2 -8', '#12131f', 7) + at(4, -24, microphone(), 8, .55),
    'mike': lambda: line('M0 8L6 -10', '#12131f', 6) + disc(8, -16, 8, '#7d8f8c'),
    'pistol': lambda: path('M-4 -12H34V-2H12L8 8H0L-4 14H-12L-6 -2z', '#23282b'),
    'paper': lambda: poly(((-6, -20), (26, -24), (28, 10), (-4, 14)), '#fff1da'),
    'ball': lambda: disc(6, -8, 12, '#fff1da'),
    'knife': lambda: box(-4, -5, 20, 9, '#2b2320', 3) + path('M16 -7L66 -3Q58 6 16 5z', '#dfe9ee'),
})


def lit_by_fire(one, frame):
    """Colours flicker between a warm light and the night."""
    share = (.3, .2, .12)[frame % 3]
    return {k: mix(v, '#ff9a4a', share) if isinstance(v, str) and v.startswith('#') and k in ('top', 'skin', 'hair', 'legs') else v for k, v in one.items()}


# Whoever only stands about gets no shadow from the game
UNSHADED = 'adam_lie_', 'adam_truth_', 'dadar_unc_boss', 'dadar_unc_qv', 'dadar_unc_shaman', 'dadar_unc_friend', 'zach_unc_', 'zach_truth_', 'zozi_lie_zozi'


def dream_person(sprite, frame):
    name = sprite.name.replace('spr_own_dream_', 'own_').replace('spr_dream_', '')
    who, floor, d, keys, more = PEOPLE[name]
    dream = dream_of(sprite.name)
    late = more.get('late') is not None and frame >= more['late']
    who = CAST.get(who, who)
    one = shade(who, dream) if late else dreamt(who, dream, keep=more.get('keep', .3))
    if more.get('fire'):
        one = lit_by_fire(one, frame)
    p = figure.play(keys, frame)
    size = more.get('size', 1)
    if name.startswith(UNSHADED) and not more.get('fall'):
        p = pose(p, shadow=1)
    behind, before = more['has'](one, MOODS[dream], frame) if 'has' in more else ('', '')
    man = person(one, p, d=d, behind=behind, extra=before)
    if more.get('fall'):                  # tips over backwards and ends on the floor
        turn = more['fall'][min(frame, len(more['fall']) - 1)]
        man = at(0, 160, at(0, 0, at(0, -160, man), turn * -d), 0) if turn < 80 else at(-d * 60, 128, at(0, 0, man, turn * -d))
    if late:
        man = shine(0, -150, 120, 120, RED, .4) + man
    return at(0, floor - 160 * size, man, 0, size)


# ------------------------------------------------------------------------------------------------ those who need more


def walker(sprite, frame):
    """People who walk through their dream: Robin when she was young, Zozi as a giant."""
    if 'robin' in sprite.name:
        return at(0, 124 - 160, person(dreamt(CAST['young_robin'], 'robin_truth'), walk(frame * 8 / 6 + 1), d=-1))
    return at(0, 286 - 160 * 1.76, person(dreamt('zozi', 'zozi_unc'), walk(frame * 8 / 6 + 1, stride=.8), d=-1), 0, 1.76)


def lights_out(sprite, frame):
    """Adam and Rebecca in the hall of lamps: the frame says how much light is left."""
    adam = sprite.name.endswith('adam')
    one = dreamt('adam' if adam else 'rebecca', 'adam_truth')
    left = 1 if adam and frame < 3 else max(.16, 1 - (frame - (2 if adam else 0)) / 8.5)
    one = {k: mix('#17120f', v, left) if isinstance(v, str) and v.startswith('#') else v for k, v in one.items()}
    if adam and frame < 3:
        return person(one, walk(frame * 8 / 3, stride=1.3, lean=14, mouth='open'), d=-1)       # he doesn't get any nearer
    if adam:
        keys = [(3, PRAY), (7, pose(HAND, brow=-8)), (10, FEAR), (11, FEAR), (12, pose(lids=1)), (13, pose(nod=10)), (14, pose(nod=10, lids=1))]
        return person({**one, 'iris': RED if frame > 11 else one['iris']}, figure.play(keys, frame), d=-1)
    halo = shine(0, -120, 190, 190, '#ffffff', .8 * max(0, 1 - frame / 7)) + (disc(0, -160, 74, 'none', f'stroke="#fff7e2" stroke-width="7" opacity="{max(0, 1 - frame / 6):.2f}"') if frame < 6 else '')
    return halo + person(one, pose(BOTH, mouth='smile') if frame < 5 else pose(near=arm(12), nod=16, lids=1))


SLIDE = pose(y=16, lean=-8, near=arm(80, 20), far=arm(-86, -20), near_foot=(46, 0, 0), far_foot=(-40, 0, 0), mouth='grin')


def benji_rides(sprite, frame):
    """Benji on a trolley: he slides in, stops, holds out against the wind of the train."""
    kind = sprite.name.split('benji_truth_benji')[-1].strip('_')
    one = dreamt('benji', 'benji_truth')
    brave = pose(HIPS, mouth='smile')
    if kind in ('', 'start'):
        p = figure.play([(0, SLIDE), (5, pose(SLIDE, lean=-16)), (8, pose(SLIDE, lean=14, mouth='open')), (11, brave)], frame)
    elif kind == 'stop':
        p = figure.play([(0, brave), (3, pose(WAVE_ARMS))], frame)
    elif kind == 'wind':
        p = pose(lean=-26 - 4 * frame, near=arm(40, 80), far=arm(30, 70), far_front=1, sway=-50, lids=1, mouth='teeth', nod=10)
    elif kind == 'windend':
        p = figure.play([(0, pose(lean=-22, near=arm(40, 80), sway=-40, lids=1, mouth='teeth')), (3, pose(WAVE_ARMS))], frame)
    elif kind == 'lookleft':
        return trolley() + person(one, pose(FEAR, lean=0), d=-1)
    else:
        p = pose(near=arm(8, (20, 46)[frame]), near_hand='open', nod=8, brow=-8)
    return trolley() + person(one, p)


def trolley():
    return box(-90, 160, 180, 18, '#7a4a24', 4) + box(10, 160, 80, 18, '#5d3818', 4) + ''.join(disc(x, 188, 15, '#33241a') + disc(x, 188, 5, '#e9d3a8') for x in (-58, 58))


def party_guest(sprite, frame):
    """Benji and Kaia in pink or blue light."""
    colour = '#4fa3ff' if sprite.name.endswith('blau') else '#ff5fa8'
    m = MOODS['benji_unc']
    benji = 'benji_unc_benji' in sprite.name
    one = figure.looks('benji' if benji else CAST['kaia'])
    one = {**one, **{k: mix(mix(m.ink, mix(colour, '#ffffff', .55), min(1, light_of(one[k]) * 1.15)), colour, .25) for k in ('top', 'legs', 'skin', 'hair', 'shoes', 'accent')}}
    if benji:
        keys = [(0, STAND), (3, pose(near=arm(60, 50), lean=-4)), (5, pose(HAND, lean=6)), (7, pose(BOTH, mouth='grin'))]
        return person(one, figure.play(keys, frame), d=-1)
    sit = pose(SIT, mouth='smile')
    keys = [(0, sit), (3, pose(sit, near=arm(90, 50))), (6, pose(sit, near=arm(120, 30), near_hand='open', mouth='open')), (9, pose(sit, near=arm(60, 70), lean=-12, mouth='grin')), (12, pose(sit, near=hand_at(40, -150, 66, -90), lean=4, mouth='small')), (14, pose(sit, near=hand_at(40, -150, 66, -90), nod=20, lids=1))]
    return at(0, 60 - 160, box(-76, 96, 150, 66, mix(m.ground, colour, .3), 24) + person(one, figure.play(keys, frame)))


def shoes():
    """Three pairs, so that nobody can leave: hers, his, and the visitor's. They stand 72 below the origin."""
    shoe = lambda x, c, t=0, d=1: at(x, 71, path('M-36 0Q-41 -33 -27 -37Q-12 -30 -2 -20Q30 -17 38 -5V0z', c) + path('M-36 -2H39V4H-36z', tone(c, .55)) + line('M-6 -18l9 -6M5 -15l9 -6', '#fcfdec', 3), t, d, abs(d))
    return shoe(-92, '#5d3a2a', 0, -1) + shoe(-60, '#7a4a33', 0, -1) + shoe(-8, '#f4f8f7', 0, -1) + shoe(22, '#dfe9ee') + shoe(98, RED, -26) + shoe(112, RED)


def beasts(sprite, frame):
    """The cat and the dog, paws at 60 below the origin unless the dream says otherwise."""
    name = sprite.name.replace('spr_dream_', '')
    if name == 'cat_truth':
        return at(0, 0, animals.sitting('cat', tail=frame / 3, head=(0, -frame), lids=(0, .5, 1, 0)[frame]), 0, 1.25)
    if name == 'cat_unc_cat':
        return animals.beast('cat', None, tail=frame / 5, head=(2 * frame, -3 * frame), mouth=1 if frame > 3 else 0)
    if name == 'cat_lie_cat':
        if frame < 8:
            return animals.sitting('cat', tail=(1 - math.cos(frame / 8 * 2 * math.pi)) / 2, nod=4 * math.sin(frame / 8 * 2 * math.pi))
        if frame == 8:                    # she springs up, and stands there for a while
            return at(0, -40, animals.beast('cat', 2, stretch=1, mouth=1))
        return animals.beast('cat', None, tail=1, head=(4, -4))
    if name == 'coop_truth_coop':
        return shoes() + at(0, -19, animals.lying('coop', breath=frame, awake=.55, tail=frame))
    if frame < 5:                         # Coop in his lie: walks left, then looks up and pants
        return at(0, -5, animals.beast('coop', frame * 8 / 5, d=-1, tail=frame % 2))
    return at(0, -5, animals.sitting('coop', d=-1, tail=frame % 2, mouth=1 if frame > 7 else 0, head=(0, -(frame - 6) * 2), nod=(0, 0, 4, 8, -4, -8)[frame - 5]))


def coop_sean(sprite, frame):
    """Sean slips between two pictures of himself, the lead in both hands. Its other end lies under Coop's paw."""
    holds = pose(near=hand_at(46, -14, 50, -36), near_hand='fist', far=far_at(40, -4, 6, -30), far_hand='fist', far_front=1)
    p = (holds, pose(holds, view='front'), pose(holds, mouth='grin', nod=5))[frame]
    if sprite.name.endswith('leash'):
        sag = (120, 96, 140)[frame]
        return line(f'M-52 16Q-150 {sag} -300 170Q-360 182 -402 176', '#3f8fc4', 7) + line('M-402 176q-26 -8 -22 4q12 9 26 -2', '#3f8fc4', 6) + line('M-44 10V34', '#3f8fc4', 9)
    one = shade('sean', 'coop_lie') if frame == 0 else dreamt('sean', 'coop_lie')
    man = person(one, p, d=-1)
    if frame == 1:
        man = ''.join(clipped(f'M-160 {a}H160V{b}H-160z', at(dx, 0, man)) for a, b, dx in ((-250, -150, 18), (-150, -60, -16), (-60, 40, 12), (40, 180, -8)))
    return at(0, 28, man)


def sparks(sprite, frame):
    """Rebecca in Coop's garden: picks something up, puts it together, and it sprays light. Then it glows, until her thumb goes under its hook.
    All this between her and the detective, who stands close before her."""
    works = pose(near=arm(14, 120), near_hand='fist', near_holds='small lantern', far=far_at(56, -53, 8, -39), far_front=1, nod=12)
    shows = pose(near=arm(30, 100), near_hand='fist', near_holds='small lantern, lit', mouth='smile')
    sprays = pose(shows, near=arm(50, 90), mouth='open')
    thumb = pose(shows, near=arm(30, 78), near_hand='thumb', nod=6)
    keys = [(0, DOWN), (1, pose(DOWN, lean=30)), (2, pose(DOWN, lean=40, y=14, near=arm(50, 2))), (3, pose(works, nod=4)), (4, works), (5, pose(works, nod=15)), (6, pose(works, lean=3, nod=15)), (7, pose(works, lean=3, nod=10)),
            (8, sprays), (15, sprays), (16, shows), (17, thumb), (18, pose(thumb, nod=9)), (19, pose(thumb, near_holds='small lantern'))]
    p = figure.play(keys, frame)
    light = ''
    if 8 <= frame < 16:
        hx, hy = 108 - (frame % 2) * 6, -126
        light = shine(hx, hy, 60, 60, '#fff6c4', .9) + ''.join(line(f'M{hx + 12 * math.cos(a):.0f} {hy + 12 * math.sin(a):.0f}L{hx + r * math.cos(a):.0f} {hy + r * math.sin(a):.0f}', RED if i % 2 else '#ffffff', 4) for i, (a, r) in enumerate((k * .7 + frame, 30 + (k * 13 + frame * 7) % 22) for k in range(9)))
    return at(0, -8, person(dreamt('rebecca', 'coop_truth'), p) + light)


def couple(sprite, frame):
    """Two in one picture: Olivia and Rebecca dance; Olivia and Sean on the floor of the shaft."""
    dream = dream_of(sprite.name)
    if sprite.name.endswith('oandr'):
        a = figure.play([(0, pose(HAND, mouth='smile')), (2, pose(near=arm(110, 10), near_hand='open', mouth='smile', lean=-6)), (3, pose(lean=12, near=arm(70, 10), mouth='smile')), (6, pose(HAND, mouth='smile'))], frame)
        b = figure.play([(0, pose(HAND, mouth='smile')), (2, pose(near=arm(70, 20), near_hand='open', lean=8)), (3, pose(lean=-12, near=arm(116, 10), mouth='grin')), (6, pose(HAND, mouth='smile'))], frame)
        return at(-90, 0, person(dreamt('rebecca', dream), a)) + at(90, 0, person(dreamt('olivia', dream), b, d=-1))
    # He puts an arm round her; in the end her head lies on his chest, and what she reaches for him with is behind him.
    his = figure.play([(0, STAND), (4, HAND), (6, pose(near=arm(70, 30), lean=4)), (8, pose(near=hand_at(64, -66, 30, -30), far=far_at(20, -40, 0, -60), lean=2, nod=10, lids=1))], frame)
    hers = figure.play([(0, pose(near=arm(50, 40))), (5, pose(near=arm(50, 40))), (8, pose(near=arm(30, 30), lean=3, nod=8, lids=1))], frame)
    his_x, her_x = ((-56, 56), (-56, 56), (-56, 56), (-56, 56), (-56, 56), (-56, 50), (-58, 40), (-66, 24), (-76, 14), (-76, 14))[frame]      # as their shadows fall
    sean, olivia = at(his_x, 0, person(dreamt('sean', dream), his)), at(her_x, 0, person(dreamt('olivia', dream), hers, d=-1))
    return at(0, 18, sean + olivia if frame < 5 else olivia + sean)


def alone(sprite, frame):
    """Olivia on the platform; her feet are 56 px to the right of the origin."""
    return at(56, 18, person(dreamt('olivia', 'olivia_unc'), figure.play([(0, pose(nod=10)), (2, FEAR), (4, pose(WAVE_ARMS, mouth='open'))], frame), d=1))


CHORDS = [(4, 0), (11, 1), (18, 2), (25, 3), (32, 4), (39, 5)]


def on_stage(sprite, frame):
    """Reuben's sixty frames: six chords that end on 4, 11, 18, 25, 32 and 39, a rest, a kick on 52, and at 57 he turns round."""
    one = dreamt('reuben', 'reuben_lie', keep=.6, wear='jacket')
    neck = far_at(64, -84, -8, -40)
    up = pose(near=arm(168, 10), near_hand='open', far=neck, lean=-12, nod=-14, mouth='shout')
    down = pose(near=hand_at(20, 12, 60, -30), near_hand='fist', far=neck, lean=12, nod=16, mouth='teeth')
    rest = pose(near=hand_at(18, -14, 58, -34), near_hand='fist', far=neck, lean=2)
    keys = [(0, rest), (2, up), (3, up)]
    for hit, _ in CHORDS:
        keys += [(hit, down), (hit + 1, down), (hit + 2, rest), (hit + 5, up), (hit + 6, up)]
    keys = [k for k in keys if k[0] < 41] + [(41, down), (44, rest), (49, pose(rest, nod=10)), (50, pose(rest, near_foot=(-60, 20, -30), lean=-6)), (51, pose(rest, near_foot=(-80, 36, -40), lean=-10)),
             (52, pose(rest, near_foot=(104, 36, 40), lean=-16)), (54, rest), (56, rest), (57, pose(rest, nod=-4)), (58, pose(rest, nod=6, lids=.5)), (59, pose(rest, nod=14, lids=.6, mouth='sad'))]
    if sprite.name.endswith('blend'):                           # added over him as he stands there at the end
        return person(figure.stone('reuben', '#4a2630', wear='jacket'), figure.play(keys, 59))
    p = figure.play(keys, frame)
    body = 'M-52 6Q-62 -34 -22 -36Q0 -24 18 -34Q52 -34 46 2Q52 40 14 38Q-4 28 -24 40Q-58 40 -52 6z'
    guitar = at(10, -8, box(30, -7, 132, 13, '#5a3a2a', 3) + box(158, -12, 30, 23, '#3a241a', 4) + path(body, RED) + clipped(body, poly(((-60, 4), (60, 4), (60, 50), (-60, 50)), '#a8122f')) + box(-18, -10, 10, 20, '#fff3e0', 2) + line('M-36 -2H176M-36 3H176', '#f4dcdc', 1.6), -24 + (p.get('lean', 0) if isinstance(p, dict) else 0) * .4)
    struck = any(hit <= frame <= hit + 1 for hit, _ in CHORDS)
    waves = ''.join(line(f'M{90 + i * 26} {-60 - i * 10}q18 24 0 52', '#ffd0d8', 5, f'opacity="{.9 - i * .25:.2f}"') for i in range(3)) if struck else ''
    box_ = box(-62, -130, 124, 128, '#1b1318', 8) + disc(0, -58, 42, '#3a2028') + disc(0, -58, 17, '#120b0f') + disc(-46, -114, 6, RED) + box(-34, -118, 80, 8, '#c9a25a', 3)
    amplifier = at(190, 160, box_) if frame < 52 else at(214 + min(frame - 52, 3) * 5, 160, box_, min(frame - 51, 4) * 22)
    return amplifier + person(one, p) + guitar + waves


def burglar(sprite, frame):
    """Six of them behind the furniture: they twitch, and they slip away when the light goes on."""
    name = sprite.name.split('burglar')[1]
    k, part = int(name[0]), name[2:] if '_' in name else ''
    one = dreamt(CAST['burglar'], 'robin_lie', keep=.5, accent=('#e6edfa', '#8f3b52', '#3d8f7c', '#c9853a', '#6a4b8a', '#12172b')[k - 1], tall=(1, .9, 1.12, .84, 1.02, 1.1)[k - 1], wide=(1, 1.15, .9, 1, 1.2, 1.1)[k - 1])
    at_rest = (pose(near=arm(60, 60), near_hand='fist', near_holds='bag', lean=8), pose(near=arm(130, 30), far=arm(-130, -30), near_hand='open', far_hand='open', lean=4), pose(SIT, nod=-6), pose(near=arm(90, 10), near_holds='bottle', near_hand='fist'),
               pose(KNEEL, near=arm(80, 20)), pose(near=hand_at(46, -84, 58, -44), near_hand='fist', near_holds='pen', far=far_at(40, -58, -6, -32), far_front=1, far_holds='paper', nod=10))[k - 1]
    twitch = pose(at_rest, nod=at_rest['nod'] - 8, x=at_rest['x'] + 3, brow=-6, mouth='small')
    p, sink = tween(at_rest, twitch, (0, .6, 1)[min(frame, 2)]), 0
    if part in ('b', 'c') and k in (1, 2, 3, 4):
        t = frame / (sprite.frames - 1)
        p, sink = tween(at_rest, pose(DOWN, y=40, lean=30, near=arm(70, 60), far=arm(40, 50)), t), 250 * t ** 1.6
    elif k == 5 and part == 'a':
        sink = 250 * (1 - frame / 3)
    elif k == 6 and not part:
        sink = 250 * (1 - (frame + 1) / 3)
    mask = path('M2 -173H44V-156H2z', INK) + disc(12, -164, 4, '#f4f8f7') + disc(30, -164, 4, '#f4f8f7')
    man = person(one, pose(p, shadow=0 if sink else 1), extra='' if p['lean'] or p['nod'] or p['y'] else mask, d=-1)
    return clipped('M-200 -300H200V164H-200z', at(0, sink, man)) if sink else man


def beaten(sprite, frame):
    """Paul on his back under the fallen tree. He smiles and blinks, and draws in at each kick. From frame 5 it lies on him."""
    one = dreamt('paul', 'robin_truth', cut='short', hair='#8a6a5a')
    calm = pose(view='front', near=arm(52, 26), near_hand='open', far=arm(-4, 6), near_foot=(34, 0, 34), far_foot=(-30, 0, -20), mouth='smile')
    hit = pose(calm, near=hand_at(44, -150, 74, -96), far=far_at(-36, -146, -64, -96), nod=8, lids=1, mouth='shout')
    under = pose(calm, brow=-8, mouth='small')
    p = (calm, pose(calm, lids=.6), pose(calm, lids=1), hit, pose(hit, nod=3, lids=.4, brow=-8, mouth='open'), under, pose(under, lids=.6), pose(under, lids=1))[frame]
    return at(0, 4, person(one, p), 90, .95) + fallen_tree(down=frame > 4)


def surfer_sits(sprite, frame):
    """The surfer Zach would like to be: leans on his board, then stands on it."""
    one = dreamt('zach', 'zach_unc', keep=.6, wear='bare', top='#e0b48f', legs='#e0b48f', accent='#2d8c8a', hair='#f0c46a')
    keys = [(0, HIPS), (1, TALK), (2, pose(HAND, mouth='smile')), (3, TALK), (5, CHIN), (8, pose(WAVE_ARMS)), (11, pose(y=26, lean=10, side=.5, near_foot=(44, 0, 0), far_foot=(-44, 0, 0), near=arm(80, 10), far=arm(-84, -10))), (12, SHRUG), (13, pose(near=arm(40, 62), near_hand='thumb', mouth='grin'))]
    board = path('M-118 160Q-136 -60 -92 -210Q-48 -60 -66 160z', '#ff8a3c') + path('M-92 -210Q-48 -60 -66 160H-90z', tone('#ff8a3c', .8)) + line('M-92 -180V150', '#f7f6d9', 5)
    return board + person(one, figure.play(keys, frame))


def mascot(sprite, frame):
    """A man in the costume of a star."""
    s = math.sin(frame / 8 * 2 * math.pi)
    points_ = [(math.cos(math.radians(-90 + i * 36)) * (150 if i % 2 == 0 else 78), math.sin(math.radians(-90 + i * 36)) * (150 if i % 2 == 0 else 78)) for i in range(10)]
    body = poly(points_, '#ffc53d') + clipped('M' + 'L'.join(f'{a:.0f} {b:.0f}' for a, b in points_) + 'z', poly(((14, -200), (200, -200), (200, 200), (-20, 200)), '#d99a1f'))
    face_ = oval(-26, -26, 15, 21, '#fff') + oval(26, -26, 15, 21, '#fff') + disc(-24 + 5 * s, -22, 8, INK) + disc(28 + 5 * s, -22, 8, INK) + path('M-40 14Q0 60 40 14Q0 34 -40 14z', INK)
    legs = line('M-30 70V170M30 70V170', '#15162a', 24) + box(-52, 166, 42, 16, '#f2ecff', 7) + box(10, 166, 42, 16, '#f2ecff', 7)
    return legs + at(0, -30 - 6 * abs(s), body + face_, 7 * s)


painters = {f'spr_dream_{name}': dream_person for name in PEOPLE if not name.startswith('own_')}
painters.update({f'spr_own_dream_{name[4:]}': dream_person for name in PEOPLE if name.startswith('own_')})
painters.update({
    'spr_dream_robin_truth_robin_walk': walker, 'spr_dream_zozi_unc_zozi_walk': walker, 'spr_dream_adam_truth_adam': lights_out, 'spr_dream_adam_truth_rebecca': lights_out,
    'spr_dream_cat_truth': beasts, 'spr_dream_cat_unc_cat': beasts, 'spr_dream_cat_lie_cat': beasts, 'spr_dream_coop_truth_coop': beasts, 'spr_dream_coop_lie_coop': beasts,
    'spr_dream_coop_lie_sean': coop_sean, 'spr_dream_coop_lie_leash': coop_sean, 'spr_dream_coop_truth_rebecca': sparks, 'spr_dream_olivia_lie_oandr': couple,
    'spr_dream_olivia_unc_oliviasean': couple, 'spr_dream_olivia_unc_olivia': alone, 'spr_dream_reuben_lie_reuben': on_stage, 'spr_dream_reuben_lie_reuben_blend': on_stage,
    'spr_dream_robin_truth_paul': beaten, 'spr_dream_zach_unc_surfer': surfer_sits, 'spr_dream_ken_mascot': mascot,
})
for _n in ('', '_endloop', '_lookleft', '_start', '_stop', '_wind', '_windend'):
    painters[f'spr_dream_benji_truth_benji{_n}'] = benji_rides
for _n in ('benji_blau', 'benji_pink', 'kaia_blau', 'kaia_pink'):
    painters[f'spr_dream_benji_unc_{_n}'] = party_guest
for _n in ('1', '1_a', '1_c', '2', '2_b', '3', '3_b', '4', '4_b', '5', '5_a', '5_c', '6', '6_c'):
    painters[f'spr_dream_robin_lie_burglar{_n}'] = burglar
