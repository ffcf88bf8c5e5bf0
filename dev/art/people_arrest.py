"""An arrest, close up: held-out arms, the handcuffs, and the face that takes it in."""
import bust
from figure import looks, stone
from people_detective import acts
from svg import at, box, disc, line, path, tone

# ------------------------------------------------------------------------------------------------------- faces
# For two frames only a dark shape, then the light falls on it and the person understands. Feelings: brow, mouth, look.
STUNNED = dict(brow=-8, mouth='open', look=(0, 0))
FEELINGS = {
    'adam': dict(brow=-6, mouth='sad', look=(0, 4)), 'alex': dict(brow=2, mouth='flat', look=(3, 0)), 'alex_towel': dict(brow=-7, mouth='open', look=(-3, 0)),
    'benji': dict(brow=-9, mouth='open', look=(0, -2)), 'eliot': dict(brow=-3, mouth='smirk', look=(-3, 0)), 'josh': dict(brow=-9, mouth='teeth', look=(0, 0)),
    'ken': dict(brow=-10, mouth='teeth', look=(0, 0)), 'olivia': dict(brow=-6, mouth='flat', look=(0, 2), tears=.6), 'paul': dict(brow=-5, mouth='sad', look=(0, 4)),
    'reuben': dict(brow=-6, mouth='flat', look=(-2, 3)), 'robin': dict(brow=-8, mouth='open', look=(3, 0)), 'sean': dict(brow=8, mouth='shout', look=(0, 0)),
    'zach': dict(brow=-3, mouth='grin', look=(0, -3)), 'zozi_ng': dict(brow=-5, mouth='smile', look=(0, 0)), 'zozi_og': dict(brow=-5, mouth='smile', look=(0, 0)),
}
SIZE, EYES = 1.77, 472           # of the half figure that faces one in an interrogation, and where its eyes are
FADE = ('<defs><linearGradient id="down" gradientUnits="userSpaceOnUse" x1="0" y1="850" x2="0" y2="1060"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>'
        '<radialGradient id="corner"><stop offset=".62" stop-color="#000"/><stop offset="1" stop-color="#000" stop-opacity="0"/></radialGradient>'
        '<mask id="body" maskUnits="userSpaceOnUse" x="-700" y="0" width="1400" height="1080"><rect x="-700" y="0" width="1400" height="1080" fill="url(#down)"/>'
        '<ellipse cx="-330" cy="960" rx="175" ry="200" fill="url(#corner)"/><ellipse cx="330" cy="960" rx="175" ry="200" fill="url(#corner)"/></mask></defs>')      # the shoulders lose themselves in the dark


def face(who, frame):
    feeling = dict(FEELINGS[who])
    feeling['look'] = tuple(2.5 * v for v in feeling['look'])
    one = bust.looks(who, tears=False, rise=0, size=1)
    if frame < 2:
        one = stone(one, '#1f3c40' if frame == 0 else '#27474b', spectacles=False, light=None)
        p = dict(lids=1)
    elif frame < 5:
        p = dict(lids=(1, .6, .15)[frame - 2], brow=(0, 0, feeling['brow'] * .5)[frame - 2], mouth=one['mouth'] if frame < 4 else 'small')
    else:
        p = feeling
    return FADE + f'<g mask="url(#body)"><g transform="translate(0,{EYES - 6 * min(frame, 4) + 24}) scale({SIZE}) translate(-12,668)">{bust.bust(one, turn=0, **p)}</g></g>'


for who in FEELINGS:
    acts[f'spr_arresting_{who}'] = lambda f, who=who: face(who, f)
acts['spr_arresting_zozi_og'] = lambda f: face('zozi_og', f + 2)        # goes on where the other look's shape stood

# -------------------------------------------------------------------------------------------------------- arms
WRIST = 236                      # from the middle to a wrist; the rings are hinged 342 from it


def one_arm(one, d, sleeve):
    """A forearm that comes towards us, down to the fist; the wrist is at y 0."""
    skin, cloth = one['skin'], one['top']
    cuff = -64 if sleeve else -470
    out = [path('M-76 -560L-58 -20H58L76 -560z', skin) + path('M-76 -560L-58 -20H-14L-8 -560z', tone(skin, .84))]
    if sleeve:
        out.append(path(f'M-128 -640L-86 {cuff}Q0 {cuff + 26} 86 {cuff}L128 -640z', cloth) + path(f'M-128 -640L-86 {cuff}Q-54 {cuff + 10} -24 {cuff + 14}L-14 -640z', tone(cloth))
                   + path(f'M-87 {cuff - 34}Q0 {cuff - 6} 87 {cuff - 34}L86 {cuff}Q0 {cuff + 26} -86 {cuff}z', tone(cloth, .6)))
    out.append(path('M-58 -30Q-96 40 -88 120Q-80 196 0 204Q80 196 88 120Q96 40 58 -30z', skin) + path('M-58 -30Q-96 40 -88 120Q-80 196 -10 204L-6 -30z', tone(skin, .84)))
    for i, x in enumerate((-66, -23, 20, 63)):          # the fingers of a loose fist
        out.append(box(x - 21, 104 + (10, 0, 2, 14)[i], 41, 92 - (14, 0, 2, 16)[i], tone(skin, 1.06 if i > 1 else .92), 20))
    out.append(path('M70 10Q118 50 100 112Q62 138 20 112Q58 92 52 50z', tone(skin, .98)) + line('M98 106Q64 128 30 112', tone(skin, .7), 4))
    return at(d * WRIST, 0, ''.join(out), d * 4, -d, 1)


def arms(who, **changes):
    one = looks(who, **changes)
    sleeve = one['wear'] not in ('bare', 'apron')
    return one_arm(one, -1, sleeve) + one_arm(one, 1, sleeve)


HELD_OUT = ('adam', 'alex', 'benji', 'eliot', 'zozi', 'josh', 'ken', 'olivia', 'paul', 'reuben', 'robin', 'sean', 'zach')
SHORT = ('eliot', 'paul')         # theirs are placed 120 higher, and so reach 120 further down
acts['spr_arresting_arms'] = lambda f: at(0, 120 if HELD_OUT[f] in SHORT else 0, arms(HELD_OUT[f]))
acts['spr_arresting_alex_towel_arms'] = lambda f: arms('alex_towel')

# ------------------------------------------------------------------------------------------------------- cuffs
STEEL, BRIGHT, DARK = '#9fb2b5', '#e6f1f3', '#5c7074'


def band(d, front):
    """Half a cuff around a wrist, from its hinge at 0 inwards by 212: the front half hangs below, the back half above."""
    bow = 62 if front else -62
    return (f'<path d="M0 0Q{d * 106} {bow * 2} {d * 212} 0" fill="none" stroke="{STEEL if front else DARK}" stroke-width="34" stroke-linecap="round"/>'
            f'<path d="M{d * 6} {-7 if front else 7}Q{d * 106} {bow * 2 - 9} {d * 206} -7" fill="none" stroke="{BRIGHT if front else STEEL}" stroke-width="7" stroke-linecap="round"/>')


def middle(closed):
    out = []
    for d in (-1, 1):
        out.append(at(d * 342, 0, band(-d, True)) + disc(d * 342, 0, 23, DARK) + disc(d * 342, 0, 11, BRIGHT))
        out.append(box(d * 126 - 34, -30, 68, 60, STEEL, 10) + box(d * 126 - 34, -30, 27, 60, DARK, 10) + disc(d * 126 + 8, 0, 9, '#1b1b1b'))
        if closed:
            out.append(line(f'M{d * 126 - 24} -46l-12 -22M{d * 126} -50v-28M{d * 126 + 24} -46l12 -22', BRIGHT, 7))
    links = ''.join(f'<ellipse cx="{x}" cy="{8 + 12 * (1 - (x / 80) ** 2):.0f}" rx="20" ry="{12 if i % 2 else 6}" fill="none" stroke="{BRIGHT if i % 2 else STEEL}" stroke-width="8"/>'
                    for i, x in enumerate((-72, -43, -14, 14, 43, 72)))
    return links + ''.join(out)


acts['spr_handcuffs'] = middle
acts['spr_handcuffs_ring'] = lambda f: band(1, False) + disc(0, 0, 23, DARK) + (disc(212, 0, 15, STEEL) if f else path('M196 -14L226 -6L222 14L200 12z', STEEL))
