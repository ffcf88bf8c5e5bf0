"""The animals, the dead, the detective inside a mind, and what is neither: shadow and light."""
import math

from animals import beast, bowing, lying, sitting
from dreams_hub import portal
from figure import STAND, arm, far_at, hand_at, lit, person, play, pose, tween, walk
from people_detective import LOOK_UP, act, acts, arriving, through_door
from svg import RED, at, oval, path

# ---------------------------------------------------------------------------------------------------- animals
acts['spr_cat_sit'] = lambda f: sitting('cat', d=-1, tail=f)
acts['spr_cat_turn'] = lambda f: beast('cat', d=-1, head=(-10, -4))
acts['spr_cat_walk'] = lambda f: beast('cat', step=(1, 5)[f], d=-1)


def flees(frame):
    """One look, then off to the left, faster and faster, until nobody sees it any more."""
    if frame == 0:
        return beast('cat', d=-1, low=6, mouth=1)
    if frame == 10:
        return ''
    gone = -26 * frame - 9.5 * frame * frame
    return at(gone, -5 if frame % 2 else 0, beast('cat', step=(0, 3)[frame % 2], d=-1, stretch=1))


def hides(frame):
    """Into a hole at its left: nothing shows beyond the edge."""
    if frame == 3:
        return ''
    return (f'<clipPath id="hole"><rect x="-46" y="-90" width="400" height="200"/></clipPath>'
            f'<g clip-path="url(#hole)">{at((0, -52, -104)[frame], 0, beast("cat", step=frame * 2, d=-1, low=5))}</g>')


acts['spr_cat_flee'] = flees
acts['spr_cat_hide'] = hides
SHELF = -42                      # asleep its middle is its place
acts['spr_cat_sleep'] = lambda f: at(0, SHELF, lying('cat', breath=(0, .3, .6, .9, 1, .75, .45, .2)[f]))
acts['spr_cat_stretch1'] = lambda f: at(0, SHELF, lying('cat', awake=1) if f == 0 else beast('cat', lids=1))
acts['spr_cat_stretch2'] = lambda f: at(0, SHELF, bowing('cat', down=.8 + .2 * f, claws=f))
acts['spr_cat_mindsurf'] = lambda f: at(0, SHELF, lying('cat', awake=(f + 1) / 3) + ''.join(
    f'<circle cx="44" cy="6" r="{26 + 11 * i}" fill="none" stroke="#f3c77a" stroke-width="2.500" opacity="{(.7 - .2 * i) * f / 2:.2f}"/>' for i in range(3) if f))
acts['spr_coop_sleep_woods'] = lambda f: at(0, -34, oval(10, 61, 84, 7, '#000000', 'opacity=".35"') + lying('coop', breath=.3, awake=f / 4, tail=f % 2))

# ---------------------------------------------------------------------------------- the detective inside a mind
PALE = 'quorvin_dream'
act('spr_qv_dream_stand', PALE, [(0, STAND), (1, pose(lids=.9))])
act('spr_qv_dream_walk', PALE, walk)
act('spr_qv_dream_trans', PALE, arriving())
act('spr_qv_dream_turn', PALE, lambda f: (pose(view='front', side=.45, near=arm(6, 4), far=arm(-6, -4), near_foot=(14, 0, 0), far_foot=(-9, 0, 0), y=2),
                                          pose(view='front', side=.7, near=arm(4, 10), far=arm(-4, -8), near_foot=(12, 5, -12), far_foot=(-6, 0, 0), y=2))[f])
act('spr_qv_dream_lookup', PALE, [(0, tween(STAND, LOOK_UP, .4)), (2, LOOK_UP)])
acts['spr_qv_dream_door'] = lambda frame: at(0, 0, through_door(PALE, '#23282b', aside=40)(frame))

WATER = 112                      # how deep he stands in it, and where its surface is from his origin
TOP = 100


def rings(x, y, size, strength=1.0, count=3):
    return ''.join(f'<ellipse cx="{x:g}" cy="{y:g}" rx="{(24 + 22 * i) * size:.1f}" ry="{(5 + 4 * i) * size:.1f}" fill="none" stroke="#f4f8f7" stroke-width="3" '
                   f'opacity="{max(0, strength * (.75 - .2 * i)):.2f}"/>' for i in range(count))


def wading(p, deep, x=0, name='w'):
    """What of him is above the water, and the rings around him."""
    return (f'<clipPath id="{name}"><rect x="-400" y="-400" width="1000" height="{400 + TOP}"/></clipPath>'
            f'<g clip-path="url(#{name})">{at(x, deep, person(PALE, p))}</g>' + (rings(x, TOP, 1 + .003 * deep) if deep else ''))


def wades(deep):
    return lambda f: wading(walk(1 if f == 0 else 5, stride=.5, near=arm(50 + 8 * f, 40), far=arm(42 - 8 * f, 40)), deep - 3 * f) + (rings(-46, TOP + 3, .7, .6, 2) if f else '')


def out_of_the_water(frame):
    """Five frames up to the shore, where he stands 255 pixels further on."""
    share = frame / 4
    crawl = pose(lean=34, near=arm(60, 20), far=arm(50, 30), x=-8, y=14, near_foot=(40, 0, 0), far_foot=(-36, 0, -30), nod=-10)
    p = play([(0, pose(lean=10, near=arm(50, 40), far=arm(42, 40))), (1, crawl), (2, pose(crawl, near_foot=(54, 10, 10))), (3, pose(lean=14, near=arm(24, 20), near_foot=(34, 0, 0))), (4, STAND)], frame)
    x, deep = 255 * share, (WATER, 74, 34, 8, 0)[frame]
    if deep < 40:
        drops = ''.join(oval(x - 34 + 19 * i, 70 + 13 * (i % 3), 2.5, 6, '#f4f8f7', 'opacity=".8"') for i in range(4)) if frame < 4 else ''
        return rings(150, TOP + 26, .8 + .2 * frame, .9 - .2 * frame) + at(x, 0, person(PALE, p)) + drops
    return wading(p, deep, x)


acts['spr_qv_3doors_entry1'] = wades(WATER)
acts['spr_qv_3doors_entry2'] = out_of_the_water
acts['spr_qv_3doors_entry3'] = lambda f: rings(150, TOP + 26, (.9, 1, 1.25, 1.5, 1.8)[f], (.3, .9, .7, .5, .35)[f])
acts['spr_qv_3doors_entry_final1'] = wades(40)
READY = pose(near=arm(172, 4), far=arm(176, 4), near_hand='open', far_hand='open', nod=-10, y=-3)
BREATH_IN = pose(near=arm(-30, -20), far=arm(-40, -20), lean=-8, nod=-16, mouth='puff', lids=.7)
acts['spr_qv_3doors_entry_final3'] = lambda f: wading(play([(0, STAND), (2, BREATH_IN), (3, BREATH_IN), (5, READY)], f), 40)


def plunges(frame):
    """Head first: at frame 4 he meets the water, and the rings run out."""
    if frame < 4:
        bend = play([(0, READY), (1, pose(READY, y=22, lean=20)), (3, pose(READY, lean=6, near_foot=(12, 14, -50), far_foot=(-12, 14, -50)))], frame)
        flying = at((0, 6, 60, 122)[frame], (40, 40, -60, -44)[frame], person(PALE, bend), (0, 0, 46, 104)[frame])
        return f'<clipPath id="dive"><rect x="-300" y="-500" width="900" height="{500 + TOP}"/></clipPath><g clip-path="url(#dive)">{flying}</g>' + rings(0, TOP, 1)
    t = frame - 4
    splash = ''
    if t < 6:
        high = (60, 128, 150, 120, 66, 20)[t]
        splash = ''.join(path(f'M{216 + 17 * i - 8} {TOP}Q{216 + i * (17 + 4 * t)} {TOP - high * (1.25 - .3 * abs(i)):.0f} {216 + 17 * i + 8} {TOP}z', '#f4f8f7', 'opacity=".85"') for i in range(-3, 4))
    return rings(216, TOP, .8 + .28 * t, 1 - t / 15, 4) + splash


acts['spr_qv_3doors_entry_final2'] = plunges


# Through the way out of a mind, from 160 pixels to its left.
def way_out(frame, size=1.0):
    return at(0, 0, portal(None, frame % 2), 0, round(size, 2)) if size > 0 else ''


REACHES = pose(near=arm(82, 6), near_hand='open', lean=10, near_foot=(40, 0, 0), far_foot=(-24, 0, -14), y=3)


def steps_in(frame):
    """0 to 2: up to it, hand out. Then in, and it closes behind him; the rest is empty."""
    if frame < 3:
        p = play([(0, walk(1)), (1, walk(4)), (2, REACHES)], frame)
        return way_out(frame) + at((-160, -122, -104)[frame], 0, person(PALE, p))
    if frame < 11:
        t = (frame - 2) / 8
        x = -104 + 104 * min(1, t * 1.35)
        inner = person(lit(PALE, RED, min(1, t * 1.2)), tween(walk(frame), REACHES, .4))
        size = 1 - .55 * max(0, t - .3)
        return way_out(frame) + f'<g opacity="{min(1, 2.1 - 2 * t):.2f}">{at(x, 0, inner, 0, size)}</g>'
    size = 1 - (frame - 10) / 7
    return way_out(frame, size) if frame < 17 else ''


acts['spr_qv_dream_portal'] = steps_in


# ----------------------------------------------------------------------------------------------------- the dead
def lies(who, p, d=1, **changes):
    """Stretched out on the floor, on the back, the head to the left."""
    body = at(0, 0, person(who, p, **changes), -90)
    return oval(-28, 34, 160, 21, '#2b0c13', 'opacity=".8"') + at(0, 0, body, 0, d, 1)


DEAD = pose(lids=1, mouth='open', near=arm(40, 20), far=arm(-46, -24), near_hand='open', far_hand='open', near_foot=(30, 0, -24), far_foot=(-20, 0, -24), nod=-4, brow=-4)
acts['spr_sm_sean_corpse'] = lambda frame: at(0, 128, lies('sean', DEAD))
acts['spr_corpse_alex'] = lambda frame: at(0, 34, lies('alex', pose(DEAD, near=arm(158, 12), far=arm(-22, -16), far_hand='fist', far_holds='shears', view='front'), d=-1))

# ------------------------------------------------------------------------------------------- out of the coffins
WAKES = pose(near=hand_at(10, -40, 46, -36), far=far_at(16, -30, -40, -36), far_front=1, lids=1)
STEPS_OUT = [(0, WAKES), (2, pose(WAKES, lids=.4)), (4, pose(WAKES, lids=0, near_foot=(40, 8, 8), lean=4)), (6, pose(near_foot=(44, 0, 0), far_foot=(-16, 0, -20), lean=6, near=arm(30, 20))),
             (8, pose(near=hand_at(44, -150, 68, -100), near_hand='open', lids=.6, nod=-4)), (10, pose(mouth='small', nod=-4, brow=-4))]
acts['spr_finale_rebecca'] = lambda f: at(min(f, 7) * 3, 14 + min(f, 7) * 1.5, person('rebecca', play(STEPS_OUT, f)))
acts['spr_finale_sean'] = lambda f: at(18, 24, person('sean', pose(mouth='small', brow=-5, near=hand_at(34, -168, 66, -120), near_hand='open', nod=-4)))

# ------------------------------------------------------------------------------------------------ shadow, light
acts['spr_peopleshadow'] = lambda frame: (
    '<defs><radialGradient id="s"><stop offset="0" stop-color="#000" stop-opacity=".5"/><stop offset=".62" stop-color="#000" stop-opacity=".42"/>'
    '<stop offset="1" stop-color="#000" stop-opacity="0"/></radialGradient></defs>' + oval(0, 0, 75, 14, 'url(#s)'))


def cone(frame):
    """What his look lights, from his eyes to the left: black where it falls, soft at the edges and the far end."""
    far, rays = 1700, []
    for half, strength in ((36, .16), (34.5, .2), (33, .26), (31.5, .34), (30, .5), (28.5, 1)):
        y = far * math.sin(math.radians(half))
        x = far * math.cos(math.radians(half))
        rays.append(path(f'M0 0L{-x:.0f} {-y:.0f}A{far} {far} 0 0 0 {-x:.0f} {y:.0f}z', 'url(#look)', f'opacity="{strength}"'))
    return ('<defs><radialGradient id="look" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1700"><stop offset="0" stop-color="#000"/>'
            '<stop offset=".7" stop-color="#000"/><stop offset="1" stop-color="#000" stop-opacity="0"/></radialGradient></defs>' + ''.join(rays))


acts['spr_visioncone'] = cone
