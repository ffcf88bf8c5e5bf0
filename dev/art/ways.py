"""Doors, stairs and paths: how one gets from place to place. A backdrop shows each where its object stands; its lit
picture has the same form, glowing, with the sign of the button that takes it."""
from forms import BRASS, DARK, GLASS, STEEL, dice, knob, leaf, pane, poly, slab, stroke
from svg import INK, PALE, at, box, disc, mix, oval, path, tone, words

FLOOR, GROUND = 132, 182            # how far the wall's foot is below a way's origin, in a house and on the street


def door(colour='#6d4a38', foot=FLOOR, w=168, h=392, glass=None, opened=0, locks=0, brass=BRASS):
    """A door in its frame; opened: 0 shut to 1 wide open, into the dark."""
    x, y = -w / 2, foot - h
    frame = tone(colour, .62)
    out = slab(x - 14, y - 14, w + 28, h + 14, frame, 2, cut=.95, lean=0) + box(x, y, w, h, DARK)
    wide = w * (1 - opened * .86)
    if opened:
        leaf_ = poly([(x, y), (x + wide, y + 22 * opened), (x + wide, y + h - 10 * opened), (x, y + h)], colour) + poly([(x + wide * .7, y + 16 * opened), (x + wide, y + 22 * opened), (x + wide, y + h - 10 * opened), (x + wide * .66, y + h - 7 * opened)], tone(colour, .78))
        return out + leaf_ + (knob(x + wide - 12 * (1 - opened * .6), foot - h * .47, 7, brass) if opened < .9 else '')
    out += slab(x, y, w, h, colour, 2)
    if glass:
        out += pane(x + w * .16, y + h * .09, w * .68, h * .34, tone(colour, .7), glass, thick=8)
    else:
        out += slab(x + w * .14, y + h * .07, w * .3, h * .34, tone(colour, 1.14), 2) + slab(x + w * .56, y + h * .07, w * .3, h * .34, tone(colour, 1.05), 2)
    out += slab(x + w * .14, y + h * .56, w * .3, h * .36, tone(colour, 1.14), 2) + slab(x + w * .56, y + h * .56, w * .3, h * .36, tone(colour, 1.05), 2)
    for i in range(locks):                                # every second one is a bolt
        high = y + h * (.05 + .9 * i / locks)
        out += (slab(x + w - 40, high, 50, 11, STEEL, 3) + disc(x + w - 30, high + 5, 7, tone(STEEL, 1.3)) if i % 2 else
                slab(x + w - 30, high - 6, 22, 28, brass, 3) + disc(x + w - 19, high + 5, 4, DARK) + box(x + w - 21, high + 6, 4, 10, DARK))
    return out + disc(x + w - 17, foot - h * .48, 8, brass) + disc(x + w - 17, foot - h * .48 + 1, 4, tone(brass, .7))


def doorway(colour='#6d4a38', light='#3d5a5c'):
    """An open door, with the light of the next room in it."""
    w, h = 150, 384
    x, y = -w / 2, FLOOR - h
    out = slab(x - 14, y - 14, w + 28, h + 14, tone(colour, .62), 2, cut=.95, lean=0) + box(x, y, w, h, light) + poly([(x, y + h * .78), (x + w, y + h * .78), (x + w, FLOOR), (x, FLOOR)], tone(light, .6))
    out += poly([(x + w * .2, y), (x + w, y), (x + w, y + h * .78), (x + w * .5, y + h * .78)], mix(light, '#f3c77a', .25))
    return out + slab(x - 6, y + 4, 34, h + 4, colour) + knob(x + 20, FLOOR - h * .48, 6)


def stairs_up(colour='#6d4a38', faces=1):
    """A flight that begins here and goes up into the dark, to the right or the left."""
    out, n, w, h, x = '', 10, 330, 400, -40
    hall, top = x + w * .56, FLOOR - h - 96                # the dark landing where it arrives
    out += box(hall - 12, top - 12, x + w + 14 - hall, FLOOR - top, tone(colour, .5)) + box(hall, top, x + w - hall, FLOOR - top, '#0d1417') + poly([(x + w, top), (x + w, FLOOR - h), (hall + 60, top)], '#1a2427')
    for i in range(n):
        left, top = x + i * w / n, FLOOR - (i + 1) * h / n
        out += box(left, top, w - i * w / n, h / n + 1, tone(colour, .72 + .03 * (i % 2))) + box(left - 5, top, w / n + 9, 8, tone(colour, 1.35))
    out += poly([(x + w, FLOOR - h), (x + w, FLOOR), (x + w * .9, FLOOR)], tone(colour, .5))
    out += ''.join(box(x + i * w / n - 5, FLOOR - (i + 1) * h / n, w - i * w / n + 5, h / n + .5, '#0d1417', 0, f'opacity="{(i - 5) * .17:.2f}"') for i in range(6, n))      # its upper steps lose themselves in it
    out += ''.join(box(x + 12 + i * w / 5, FLOOR - 118 - i * h / 5, 9, 122, tone(colour, 1.1)) for i in range(5))
    out += stroke(f'M{x + 8:g} {FLOOR - 122:g}L{x + w - 8:g} {FLOOR - 122 - h * .86:g}', tone(colour, 1.5), 15) + slab(x + 2, FLOOR - 150, 24, 150, tone(colour, 1.3), 4) + disc(x + 14, FLOOR - 156, 15, tone(colour, 1.5))
    return out if faces > 0 else f'<g transform="scale(-1,1)">{out}</g>'


def stairs_down(colour='#6d4a38', faces=1):
    """A stairwell: a doorway with steps that go down, behind a rail."""
    w, h = 230, 396
    x, y = -w / 2, FLOOR - h
    out = slab(x - 14, y - 14, w + 28, h + 14, tone(colour, .62), 2, cut=.96, lean=0) + box(x, y, w, h, '#0d1417')
    for i in range(6):
        shade = tone(colour, .95 - i * .14)
        out += box(x + i * 15, FLOOR - 26 - i * 26 + 2, w - i * 30, 26, tone(shade, .7)) + box(x + i * 15, FLOOR - 26 - i * 26 + 2, w - i * 30, 8, shade)
    out = out + poly([(x, y), (x + w, y), (x + w - 90, y + 150), (x + 90, y + 150)], '#1a2427')
    rail = stroke(f'M{x + 20:g} {FLOOR - 92:g}L{x + 88:g} {FLOOR - 220:g}M{x + w - 20:g} {FLOOR - 92:g}L{x + w - 88:g} {FLOOR - 220:g}', tone(colour, 1.4), 11)
    return out + rail + slab(x + 10, FLOOR - 104, 18, 104, tone(colour, 1.3), 3) + slab(x + w - 28, FLOOR - 104, 18, 104, tone(colour, 1.2), 3)


def ladder(colour='#8a6a4a', up=True, foot=FLOOR, high=430):
    """Two poles and their rungs; down: its upper end looks out of a hatch."""
    top = foot - high if up else foot - 120
    out = '' if up else poly([(-110, foot + 6), (-84, foot - 22), (84, foot - 22), (110, foot + 6)], '#0d1417') + slab(-116, foot + 4, 232, 10, tone(colour, .7))
    low = foot if up else foot - 4
    n = round((low - top) / 42)
    out += ''.join(slab(-52, low - (i + .6) * (low - top) / n, 104, 13, tone(colour, 1.2), 3) for i in range(n))
    return out + slab(-64, top, 17, low - top, colour, 4) + slab(47, top, 17, low - top, tone(colour, .85), 4)


def garden_door(colour='#8a6238'):
    """Glass, with the night garden behind it."""
    w, h = 176, 392
    x, y = -w / 2, FLOOR - h
    return slab(x - 12, y - 12, w + 24, h + 12, tone(colour, .62), 2, cut=.95, lean=0) + pane(x, y, w, h, colour, '#27474b', thick=16) + leaf(x + 50, y + h - 30, -10, 110, 12, '#1d332c') + leaf(x + 118, y + h - 30, 14, 90, 12, '#1d332c') + box(x + w - 26, y + h * .5, 7, 44, BRASS, 3)


def gate(colour='#8a6a4a', foot=82):
    """A garden gate between two posts."""
    out = ''.join(path(f'M{-70 + i * 24:g} {foot}v-158l9 -15l9 15v158z', (colour, tone(colour, .85))[i % 2]) for i in range(6))
    return out + box(-78, foot - 130, 156, 14, tone(colour, .75)) + box(-78, foot - 48, 156, 14, tone(colour, .75)) + slab(-98, foot - 196, 24, 196, tone(colour, .7), 3) + slab(76, foot - 196, 24, 196, tone(colour, .6), 3) + knob(56, foot - 92, 6)


def trail(foot=FLOOR, wide=1.0):
    """A trodden path that winds away between the trees, and a sign on its post."""
    def bend(k, colour, extra=''):
        p = lambda x: f'{x * wide * k:g}'
        return path(f'M{p(-150)} {foot + 34}Q{p(-60)} {foot + 4} {p(-6)} {foot - 8}Q{p(44)} {foot - 22} {p(20)} {foot - 42}Q{p(-4)} {foot - 56} {p(14)} {foot - 72}H{p(30)}'
                    f'Q{p(22)} {foot - 58} {p(52)} {foot - 44}Q{p(104)} {foot - 20} {p(70)} {foot - 2}Q{p(60)} {foot + 10} {p(110)} {foot + 30}Q{p(-20)} {foot + 48} {p(-150)} {foot + 34}z', colour, extra)
    out = bend(1.1, '#1f3a38', 'opacity=".55"') + bend(1, '#6d8a80', 'opacity=".75"')
    post = oval(-62, foot + 2, 26, 5, '#000000', 'opacity=".35"') + box(-69, foot - 214, 14, 216, '#5b3a24') + box(-60, foot - 214, 5, 216, '#452a19')
    return out + post + poly([(8, foot - 200), (-98, foot - 200), (-122, foot - 174), (-98, foot - 148), (8, foot - 148)], '#a9784a') + poly([(8, foot - 174), (8, foot - 148), (-98, foot - 148), (-122, foot - 174)], '#8a5f3a')


def caravan_door(colour='#e7dcc0', foot=FLOOR, w=130, h=340):
    x, y = -w / 2, foot - h
    return slab(x - 10, y - 10, w + 20, h + 14, '#8c9c9a', 24) + slab(x, y, w, h, colour, 18) + pane(x + 28, y + 34, w - 56, 96, '#8c9c9a', '#f3c77a', False, 8) + box(x, y + h * .52, w, 16, '#c9783c') + slab(x + w - 30, y + h * .6, 9, 34, STEEL, 4) + slab(x - 6, foot, w + 12, 12, '#59686a', 3)


def double_door(colour='#4b6260'):
    """The station's way out."""
    w, h = 232, 392
    x, y = -w / 2, FLOOR - h
    out = slab(x - 14, y - 14, w + 28, h + 14, tone(colour, .6), 2, cut=.96, lean=0)
    for i in (0, 1):
        left = x + i * w / 2 + 2
        out += slab(left, y, w / 2 - 4, h, colour, 2) + pane(left + 18, y + 40, w / 2 - 40, 150, tone(colour, .7), '#27474b', False, 8) + slab(left + (w / 2 - 22 if i == 0 else 8), y + h * .5, 9, 62, '#b9c6c4', 4)
    return out + slab(-52, y - 52, 104, 34, '#2f6a50', 4) + words(0, y - 25, 'EXIT', 30, '#e6f1f3')


def inner_door(opened=0):
    """Grey: the game gives it the colour of its house."""
    return door('#d0d0d0', opened=opened, brass='#fff3b0')


ways = {   # by the lit picture's name without its ending
    'normal_door': inner_door(), 'standard_exit': door('#8a8f6a'), 'roomexit': doorway(),
    'lilys_frontdoor_exit': door('#5b2f2c', glass='#27474b'), 'lilys_stairs_exit': stairs_up('#6d4a38'), 'crimescene_exit': stairs_down('#6d4a38'),
    'cadehouse_exit': door('#4d3548', glass='#27474b'), 'cadehouse_upstairs': stairs_up('#5d3f50'), 'cadehouse_downstair': stairs_down('#5d3f50'),
    'cadehouse_atticupstairs': ladder('#7a5a6a'), 'cadehouse_attic_downstairs': ladder('#8a6a4a', up=False),
    'seanhouse_exit': door('#39494f', glass='#27474b'), 'seanhouse_upstairs': stairs_up('#59686f'), 'seanhouse_downstairs': stairs_down('#59686f'),
    'sucohouse_exit': door('#6a4a2a', glass='#27474b'), 'sucohouse_upstairs': stairs_up('#8a6238'), 'sucohouse_downstairs': stairs_down('#8a6238'),
    'sucohouse_gardendoor': garden_door(), 'sucohouse_kitchenentry': door('#8a6238', foot=70, h=352, glass='#f3c77a'),
    'goodmanhouse_exit': door('#6a3f30', glass='#27474b', locks=9), 'hostel_exit': door('#5f7d7a', glass='#27474b'), 'hostel_upstairs': stairs_up('#8a6f4a'), 'hostel_downstairs': stairs_down('#8a6f4a'),
    'policestation_exit': double_door(), 'bar_exit': door('#4d2f22', glass='#27474b'), 'caravan_exit': caravan_door(),
    'garden_exit': gate(foot=98), 'clearing_exit': trail(110), 'cliff_exit': trail(110), 'overlook_exit': trail(110), 'treehouse_exit': trail(110),
    'treehouse_int_entry': ladder('#8a6a4a', foot=140, high=592), 'treehouse_int_exit': ladder('#8a6a4a', up=False),
    'sucohouse_entry': door('#b8823a', GROUND, 138, 312, glass='#f3c77a'), 'cadehouse_entry': door('#6a4b8a', GROUND, 138, 312), 'bar_entry': door('#8a3b2f', GROUND, 138, 312, glass='#f3c77a'),
    'hostel_entry': door('#4d7a78', GROUND, 138, 312, glass='#f3c77a'), 'crimescene_entry': door('#5b2f2c', GROUND, 138, 312, glass='#f3c77a'), 'garden_entry': gate(),
    'giftshop_entry': door('#c2573c', GROUND, 138, 312, glass='#f3c77a'), 'seanhouse_entry': door('#2f4a5a', GROUND, 138, 312), 'woods_entry': trail(GROUND),
    'caravan_entry': caravan_door(foot=GROUND - 24, h=280), 'goodmanhouse_entry': door('#7a4f38', GROUND, 138, 312, glass='#f3c77a', locks=9),
}

leads = {  # the object that stands there -> its picture
    'obj_bar_exit': 'bar_exit', 'obj_cadehouse_exit': 'cadehouse_exit', 'obj_caravan_exit': 'caravan_exit', 'obj_clearing_exit': 'clearing_exit',
    'obj_cliffs_exit': 'cliff_exit', 'obj_garden_exit': 'garden_exit', 'obj_giftshop_exit': 'roomexit', 'obj_normalexit': 'roomexit',
    'obj_goodmanhouse_exit': 'goodmanhouse_exit', 'obj_hostel_exit': 'hostel_exit', 'obj_lilys_exit': 'lilys_frontdoor_exit',
    'obj_overlook_exit': 'overlook_exit', 'obj_policestation_exit': 'policestation_exit', 'obj_seanhouse_exit': 'seanhouse_exit',
    'obj_sucohouse_exit': 'sucohouse_exit', 'obj_treehouse_exit': 'treehouse_exit', 'obj_hostel_stairs': 'hostel_upstairs',
    'obj_hostel_downstairs': 'hostel_downstairs', 'obj_standardexit': 'standard_exit', 'obj_stairs_exit': 'lilys_stairs_exit',
    'obj_crimescene_ff_entry': 'crimescene_exit', 'obj_cadehouse_stairs': 'cadehouse_upstairs', 'obj_cadehouse_downstairs': 'cadehouse_downstair',
    'obj_cadehouse_atticupstairs': 'cadehouse_atticupstairs', 'obj_attic_downstairs': 'cadehouse_attic_downstairs',
    'obj_seanhouse_upstairs': 'seanhouse_upstairs', 'obj_seanhouse_downstairs': 'seanhouse_downstairs', 'obj_sucohouse_stairs': 'sucohouse_upstairs',
    'obj_sucohouse_downstairs': 'sucohouse_downstairs', 'obj_sucohouse_garden_entry': 'sucohouse_gardendoor',
    'obj_sucohouse_garden_exit': 'sucohouse_kitchenentry', 'obj_treehouse_ladder_up': 'treehouse_int_entry', 'obj_treehouse_ladder_down': 'treehouse_int_exit',
    'obj_suco_house_entry': 'sucohouse_entry', 'obj_cade_house_entry': 'cadehouse_entry', 'obj_bar_entry': 'bar_entry', 'obj_hostel_entry': 'hostel_entry',
    'obj_crimescene_entry': 'crimescene_entry', 'obj_garden_entry': 'garden_entry', 'obj_giftshop_entry': 'giftshop_entry',
    'obj_sean_house_entry': 'seanhouse_entry', 'obj_woods_entry': 'woods_entry', 'obj_caravan_entry': 'caravan_entry', 'obj_goodmanhouse_entry': 'goodmanhouse_entry',
}


def button(sign, r=38):
    """What to press: a dark disc with a pale ring and a pale sign."""
    inner = {'mo': path('M-16 -7H2V-18L20 0L2 18V7H-16z', PALE[1]), 'xb': words(0, 15, 'A', 42, PALE[1]), 'ps': stroke('M-12 -12L12 12M12 -12L-12 12', PALE[1], 7)}[sign]
    return disc(0, 0, r, INK) + f'<circle cx="0" cy="0" r="{r - 4}" fill="none" stroke="{PALE[1]}" stroke-width="4"/>' + inner
