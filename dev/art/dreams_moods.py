"""The colours of every dream. Truth is pale with a red sun, doubt has two minds about its light, a lie is painted too well.

    top, middle, low: the sky; ground; ink and paper: the darkest and palest of its people; hot: the one bright colour
"""
from collections import namedtuple

import figure
from mindwords import sun, veil
from svg import RED, mix, tone

Mood = namedtuple('Mood', 'top middle low ground ink paper hot')

MOODS = {name: Mood(*colours.split()) for name, colours in {
    'ken_truth': f'#7f9f9b #a6bfbb #e0ebea #23282b #23282b #e6f1f3 {RED}',
    'ken_unc': f'#3b2f4a #7a5f7d #c9a9b0 #1d1826 #1d1826 #efe2ea {RED}',
    'ken_lie': f'#12131f #27294a #4a3f7d #0d0d16 #15162a #f2ecff #ffc53d',
    'josh_truth': f'#25353d #66785f #e0d8a6 #2b2a1f #2b2a1f #f4efd6 {RED}',
    'josh_unc': f'#141a2b #2b3352 #5d5270 #10121c #10121c #d9d4ec {RED}',
    'josh_lie': f'#e58ba0 #f2b3a8 #fbe0c4 #6b2b4a #4a1f38 #fff3e6 #2d8c8a',
    'adam_truth': f'#c9a25a #ecd08c #fff3cf #4a3424 #33241b #fff7e2 {RED}',
    'adam_unc': f'#5b7f9f #a9b8bd #f3c79a #2b3440 #24303a #f2eee6 {RED}',
    'adam_lie': f'#2f7d7a #63b0a4 #c4e6d4 #153a3d #12292e #eefaf4 {RED}',
    'zozi_truth': f'#6a4b8a #a98fc0 #ecdff2 #2d2438 #2d2438 #f4eefa {RED}',
    'zozi_unc': f'#4a4a5f #8a8799 #cfcbd2 #26242f #26242f #efedf3 #ffd34f',
    'zozi_lie': f'#7fb3a9 #b3d9cc #eef8f2 #33595a #24474a #f7fdfa #e0607a',
    'eliot_truth': f'#232b2d #1c2224 #161916 #0e100f #161916 #f0c9fc #ff9a4a',
    'eliot_unc': f'#10241c #1f4a38 #3d7a5a #0a1611 #0a1611 #d6f0c9 #c9e265',
    'eliot_lie': f'#5fae7d #a3d69a #f0f2b3 #2c5a3d #1f4530 #fbfde6 #e2574c',
    'olivia_truth': f'#2d6f78 #5fa3a3 #cfe6dc #1d3f47 #17333b #eef7f2 {RED}',
    'olivia_unc': f'#16303c #2f5a66 #6f9a9a #0e1f28 #0e1f28 #d9ebe8 {RED}',
    'olivia_lie': f'#1f1530 #5a2a5f #c9578a #160d22 #1c112b #ffe6f2 #ffd27a',
    'sean_truth': f'#b8552f #e09a5c #f7dcae #4a2a20 #3b211b #fff1da {RED}',
    'sean_unc': f'#2b2f38 #4d5560 #8a8f93 #16191e #16191e #d6dadc {RED}',
    'sean_lie': f'#24121a #5a1f2b #a83a3a #180b10 #1c0d13 #ffe0d2 #ffb13d',
    'robin_truth': f'#2c1420 #93383a #ff9d5c #23131a #1c0f16 #fff0dc {RED}',
    'robin_unc': f'#54606b #93a0a3 #d8dcd4 #272f36 #232b31 #f0f2ec #c2708a',
    'robin_lie': f'#1b2440 #3d4f7d #7d93b8 #11172b #141b31 #e6edfa #ffd34f',
    'paul_truth': f'#5a2b2f #ad4f59 #e8a08a #2b1518 #2b1518 #fde6da {RED}',
    'paul_unc': f'#6b6558 #a39c86 #ddd6bd #332f26 #2e2a22 #f5f1e0 #a73a32',
    'paul_lie': f'#7fa9d9 #b9d3ef #fdf6e8 #5b7fae #33517a #ffffff #f2a93b',
    'benji_truth': f'#d98a2b #f2b95c #fde9b8 #4a3218 #3a2713 #fff6dd {RED}',
    'benji_unc': f'#1a1430 #2f2350 #4a3570 #120d22 #1a1430 #e9e0ff #ff5fa8',
    'benji_lie': f'#8ec9dc #ffe3a8 #fff4d6 #b98a3a #4a3320 #fffaf0 #ff8a3c',
    'alex_truth': f'#1a2a38 #33505f #6d8a93 #101a22 #101a22 #dceaf0 {RED}',
    'alex_unc': f'#3a2a22 #6f4a33 #b8793f #1f1612 #1f1612 #f7e3c4 #ff7a3c',
    'alex_lie': f'#5fb3d9 #a9dcec #f7f7d2 #3f7d4a #24523a #ffffff #f0607a',
    'zach_truth': f'#2f4d6b #6f93ad #d2e2ea #1a2a3b #17263a #eef5fa {RED}',
    'zach_unc': f'#3d4a2b #7f8a4a #d9d28a #20260f #1f2613 #f7f6d9 #ff8a3c',
    'zach_lie': f'#123a5a #1f7a9a #7fd4d0 #0b2438 #0c2740 #eafcfa #ff6f61',
    'reuben_truth': f'#0e1417 #1b2a2f #33505a #0a0e10 #0a0e10 #cfeff5 #5cdbee',
    'reuben_unc': f'#2a211f #4a3a33 #7d6a5a #171110 #171110 #e6dccb {RED}',
    'reuben_lie': f'#1a0f14 #3a141f #6b1f30 #10080c #12090d #f4dcdc {RED}',
    'coop_truth': f'#a3b87f #ccd9a3 #f4f3d2 #3f4a2b #33402a #fcfdec {RED}',
    'coop_unc': f'#2f5b6b #5c93a0 #b5d2cd #17333d #17333d #e9f6f4 #5cdbee',
    'coop_lie': f'#f28367 #f6a98a #ffe2c9 #66604f #4a4438 #fff6ea #3f8fc4',
    'cat_truth': f'#22172b #3a2545 #6b4560 #150d1c #150d1c #e9d6e0 {RED}',
    'cat_unc': f'#0f1a24 #1f3a45 #3f6f70 #081018 #0a141c #d9f2ea #f3c77a',
    'cat_lie': f'#4a8f6a #9fcf8f #eaf4c4 #22553a #1c4a33 #fbfff0 #e2574c',
    'dadar_unc': f'#f28367 #f9b98a #fde8bd #66604f #4a3a3a #fff5e0 #1f8f9a',
    'alex_murder': f'#2b0f18 #6b1a2b #d9475a #14070c #14070c #f7dada {RED}',
}.items()}


BORROWED = {'josh_unc_josh': 'josh_truth', 'josh_unc_grandpa': 'josh_truth'}  # named after one dream, standing in another
ELSEWHERE = {'alex_mother': 'alex_truth', 'ken_impersonator': 'ken_lie', 'ken_mascot': 'ken_lie', 'ken_qv': 'ken_lie'}


def dream_of(name):
    """The dream that a sprite or room name belongs to."""
    plain = name.replace('spr_', '').replace('own_', '').replace('dreams_', '').replace('dream_', '').replace('room_', '').replace('uncertainty', 'unc')
    if plain in BORROWED:
        return BORROWED[plain]
    found = next((d for d in sorted(MOODS, key=len, reverse=True) if plain.startswith(d)), None)
    return found or next((d for start, d in ELSEWHERE.items() if plain.startswith(start)), None)


def sky(mood, x=-360, y=0, w=2640, h=1080):
    return veil(x, y, w, h, (0, mood.top), (.5, mood.middle), (.88, mood.low), (1, mood.low))


def red_sun(x, y, r, mood):
    return sun(x, y, r, mood.hot)


def light_of(colour):
    r, g, b = (int(colour[i:i + 2], 16) for i in (1, 3, 5))
    return (r * .3 + g * .59 + b * .11) / 255


def large(one):
    """Whether the accent is a whole garment or hat: too much of the hot colour."""
    return one['wear'] in ('apron', 'bare', 'overall', 'fur') or one['cut'] == 'cap'


def dreamt(who, dream, keep=.3, **changes):
    """Somebody in the colours of a dream: from its ink to its paper by how dark they are awake, with a rest of their own."""
    mood, one = MOODS[dream], figure.looks(who)

    def turn(colour, low=.06):
        share = min(1, max(0, (light_of(colour) - low) / .8))
        return mix(mix(mood.ink, mood.paper, share), colour, keep)
    new = {part: turn(one[part]) for part in ('top', 'legs', 'skin', 'hair', 'shoes')}
    new['accent'] = turn(one['accent']) if large(one) else mood.hot
    if one['glasses']:
        new['glasses'] = mood.hot if not one['shades'] else mood.ink
    new['iris'] = figure.INK
    return {**one, **new, **changes}


def shade(who, dream, **changes):
    """Somebody as a black shape of the dream with burning eyes."""
    mood, accent = MOODS[dream], mix(MOODS[dream].ink, MOODS[dream].hot, .25) if large(figure.looks(who)) else MOODS[dream].hot
    return figure.ghost(who, mood.ink, **{'accent': accent, 'iris': mood.hot, **changes})


def darker(colour, share=.72):
    return tone(colour, share)
