"""Backdrops, doors and the small things that belong to places. Rooms are painted by rooms.py, the open air by wild.py and
town.py, doors and stairs by ways.py, what is nearest to us by close_to_us.py."""
import math
import re
from functools import cache

import close_to_us
import figure
import outside
import plain
import rooms
import things
import things_furniture as f
import things_small as s
import town
import ways
import wild
from forms import BRASS, STEEL, dice, leaf, poly, slab, stroke, wheel
from inside import BESIDE, CONTENT, room_map, thing_sizes
from outside import KERB, shade
from svg import INK, LAMP, NIGHT, PALE, RED, at, box, disc, glow, line, mix, oval, path, polar, tone


def scale(sprite):
    """Backdrops with small things on them stay sharp; soft and far ones need not."""
    if re.match('spr_(room_.*_back|street_[0-9]+|street_ground|front_|mindmobile)', sprite.name):
        return 1
    return .5 if sprite.w * sprite.h >= 480 * 480 else 1


# --- the street's layers -------------------------------------------------------------------------------------------

def street_sky(sprite, frame):
    return outside.sky(-BESIDE, 1920 + BESIDE)


def street_mountains(sprite, frame):
    a, b = -BESIDE, sprite.w - BESIDE
    return outside.ridge(a, b, 560, 330, 230, '#27474b', '#7fa39f', 3, 900) + outside.ridge(a, b, 640, 200, 170, '#1f3a3e', None, 5, 900)


def street_forest(sprite, frame):
    """Repeats itself: what leaves on one side comes in on the other."""
    w, luck, out = sprite.w, dice('far wood'), ''
    for i in range(62):
        x, h = i * w / 62 + luck.uniform(-9, 9), luck.uniform(90, 200)
        for shift in (-w, 0, w):
            if -60 < x + shift < w + 60:
                out += outside.pine(x + shift, 765, h, mix('#17302f', '#23433f', (i * 7 % 5) / 5))
    return box(0, 755, w, 135, '#17302f') + out + shade('haze', (0, PALE[0], 0), (.5, PALE[0], .34), (1, PALE[0], .05)) + box(0, 570, w, 320, 'url(#haze)')


def street_piece(sprite, frame):
    left = -BESIDE + (int(sprite.name.split('_')[2]) - 1) * town.PIECE
    return at(-left, -town.TOP, town.piece(left, left + town.PIECE))


def street_ground(sprite, frame):
    return at(0, -KERB + 4, town.ground(0, sprite.w))


def street_lamp(sprite, frame):
    return outside.lamp_post(0, 0)


# --- doors and other ways ------------------------------------------------------------------------------------------

@cache
def places_of(way):
    """Where it stands: (everything that the map of that room places, x, y), one for every time."""
    kinds = {kind for kind, leads in ways.leads.items() if leads == way}
    maps = (room_map(file.stem)[1] for file in sorted((CONTENT / 'rooms').glob('*.tmj')))
    return [(placed, x, y) for placed in maps for kind, x, y in placed if kind in kinds]


def behind(name, light):
    """What stands before it in its room hides its light. A door of many rooms has nothing before it."""
    if len(places_of(name)) != 1:
        return light
    placed, x, y = places_of(name)[0]
    hidden = ''
    for thing, tx, ty in placed:
        if thing.startswith('obj_i_') and things.known(thing)[0] not in things.apart and abs(tx - x) < 500:
            hidden += at(tx - x, ty - y, things.in_one_colour(things.draw(thing, *thing_sizes()['spr_' + thing[4:]]), '#000000'))
    return f'<mask id="before_{name}" maskUnits="userSpaceOnUse" x="-999" y="-999" width="1998" height="1998">{box(-999, -999, 1998, 1998, "#ffffff")}{hidden}</mask><g mask="url(#before_{name})">{light}</g>'


def way(sprite, frame, name, ending):
    """The lit picture of a door or a path, with what to press."""
    picture = ways.ways[name]
    low = {'garden_entry': -60, 'caravan_entry': -70}.get(name, -92 if name.endswith('entry') else -150)
    high = low if ending == 'mo' else max(-300, 44 - sprite.oy)             # with a pad he stands before it: above his hat
    x = 120 if 'attic' not in name and name.endswith('upstairs') or name == 'lilys_stairs_exit' else 0
    x = 60 if name == 'hostel_upstairs' else x                           # those end below the bag's button
    if ending != 'mo' and name in ('cadehouse_entry', 'goodmanhouse_entry', 'sucohouse_entry'):
        x = 100                                                          # beside the plate that says who lives there
    before_people = name in ('roomexit', 'sucohouse_gardendoor')         # they must not vanish behind it
    light = things.glow(name, picture, (.62, 1)[frame], 0 if before_people else .24)
    only_light = before_people or name == 'normal_door'                  # that one is drawn by the game, in the colour of its house
    return behind(name, things.ends_softly(sprite, ('' if only_light else picture) + light)) + at(x, high, ways.button(ending))


def inner_door(sprite, frame):
    return ways.inner_door(opened=min(1, frame / 9))


# --- police --------------------------------------------------------------------------------------------------------

def cell_door(sprite, frame):
    """Bars from wall to wall; frame 1: the gate in them stands open."""
    top, foot = -452, 134
    out = slab(-166, top, 332, 16, '#59686a') + slab(-166, foot - 14, 332, 14, '#59686a') + slab(-166, -60, 332, 11, '#6f7f7d')
    bars = range(-158, 160, 29) if frame == 0 else [*range(-158, -60, 29), -50, -43, -36, -29]
    if frame:
        out = slab(-166, top, 332, 16, '#59686a') + slab(-166, foot - 14, 130, 14, '#59686a') + slab(-166, -60, 130, 11, '#6f7f7d')
    return out + ''.join(box(x, top + 10, 9, foot - top - 18, '#8c9c9a') + box(x + 6, top + 10, 3, foot - top - 18, '#59686a') for x in bars) + (slab(84, -74, 44, 42, '#39494a', 3) + disc(106, -54, 6, INK) if frame == 0 else '')


def station_counter(sprite, frame):
    t = things.tones['hl']._replace(wood='#5b4a3c')
    return at(0, 0, f.counter(300, 176, t, dice('desk'))) + at(88, -112, s.documents(80, 40, t, dice(2))) + slab(-118, -104, 70, 18, '#39494a', 4) + at(-84, -118, box(-4, -20, 8, 22, STEEL) + disc(0, -22, 9, BRASS))


def bar_counter(sprite, frame):
    return f.counter(640, 190, things.tones['b'], dice('bar')) + at(-210, -128, f.bottles(60, 70, things.tones['b'], dice(1), labelled=False)) + slab(130, -116, 26, 22, '#c9985a', 3) + slab(166, -112, 24, 18, '#8fb0ab', 3)


def portal(sprite, frame, growth=1.0):
    """A hole in the wall, its edge alive."""
    luck, out, r = dice('portal', frame), '', 118 * growth
    for k, c in ((1.18, '#8a1436'), (1, RED), (.8, '#2a0712')):
        edge = [polar(r * k * luck.uniform(.9, 1.08), a) for a in range(0, 360, 15)]
        out += poly([(x, y * .62) for x, y in edge], c)
    return out + (oval(0, 0, r * .45, r * .24, '#0b0306') if growth > .4 else '')


def portal_light(sprite, frame):
    return glow(0, 0, 300, RED, (.5, .66)[frame], .7)


def portal_opens(sprite, frame):
    return portal(sprite, frame, (.08, .28, .52, .78, 1)[frame])


def station_wall(sprite, frame):
    """The wall above a portal, once more, so that what falls out of it comes from behind."""
    x = 849 if sprite.name.endswith('1') else 1113
    return at(-x, 0, f'<svg x="{x - sprite.ox}" y="0" width="{sprite.w}" height="{sprite.h}" viewBox="{x - sprite.ox} 0 {sprite.w} {sprite.h}">{rooms.draw("room_policestation_final2")}</svg>')


# --- murder --------------------------------------------------------------------------------------------------------

def curtain(sprite, frame):
    """Darkness with folds; its right edge is soft."""
    out = shade('night', (0, '#1b1b1b', 1), (.52, '#1b1b1b', 1), (1, '#1b1b1b', 0), across=True) + box(0, 0, 1000, 1080, 'url(#night)')
    for i in range(9):
        x = 470 + i * 58
        out += path(f'M0 0H{x}q{30 - i * 6} 540 {-12 + i * 5} 1080H0z', '#1b1b1b', 'opacity=".16"')
    return out


def murder_street(sprite, frame):
    """Around Bombo: tape, lamps on tripods, numbers on the ground."""
    if sprite.name.endswith('1'):
        return outside.tape(560, 1250, KERB + 30, 22) + tripod(700, 960) + marker(1180, 1000, 1)
    return outside.tape(-20, 560, KERB + 30, 22) + tripod(470, 960) + oval(90, 968, 210, 22, '#4d1620') + oval(180, 978, 90, 11, '#39101a') + marker(-110 + 220, 1022, 2) + marker(330, 1000, 3)


def marker(x, y, n):
    return rooms.marker(x, y, n)


def tripod(x, y, light=330):
    return glow(x, y - 330, light, '#e6f1f3', .5) + stroke(f'M{x} {y - 300}L{x - 56} {y}M{x} {y - 300}L{x + 56} {y}M{x} {y - 330}V{y - 10}', '#23282b', 9) + slab(x - 40, y - 372, 80, 56, '#23282b', 6) + box(x - 32, y - 364, 64, 40, '#f4f8f7', 3)


def room_front(sprite, frame):
    """The police lamp that stands in the study. Its light lies on the room: whoever passes would else be lit all at once."""
    return at(0, 70, tripod(0, 0, light=70), sx=.8)             # its feet stand where people's do, as some pass before it and some behind


def blood(sprite, frame):
    return path('M-34 -60q20 -16 40 -2q26 4 22 34q4 26 -14 36v44q-4 12 -9 0v-40l-12 6v66q-4 12 -9 0v-62q-24 -6 -26 -34q-12 -30 8 -48z', '#6a1a2a') + disc(30, 40, 6, '#6a1a2a') + disc(-36, 34, 4, '#6a1a2a')


# --- light, air, ground --------------------------------------------------------------------------------------------

def moonlight(sprite, frame):
    """Beams through the clouds."""
    out = shade('beam', (0, PALE[0], .2), (.7, PALE[0], .07), (1, PALE[0], 0))
    for x, w, lean in (((60, 130, 330), (420, 70, 260), (760, 170, 300)), ((150, 90, 320), (330, 150, 290), (820, 80, 330)))[frame]:
        out += poly([(x + lean, 0), (x + lean + w, 0), (x + w * 1.7, 1080), (x - w * .5, 1080)], 'url(#beam)')
    return out


def soft(radius, colour, strength):
    return lambda sprite, frame: glow(0, 0, radius, colour, strength)


def spotlight(sprite, frame):
    """A hole in the dark: black where light falls."""
    return ('<defs><radialGradient id="hole"><stop offset=".62" stop-color="#000000"/><stop offset="1" stop-color="#000000" stop-opacity="0"/></radialGradient></defs>' + disc(0, 0, 290, 'url(#hole)'))


def dust(sprite, frame):
    luck, k = dice(sprite.name), frame / 7
    return ''.join(disc(luck.uniform(-10, 10) - (20 + i * 13) * k, -luck.uniform(0, 16) - i * 5 * k, (7 + i * 2.2) * (.5 + k), PALE[0], f'opacity="{(1 - k) * .5:.2f}"') for i in range(6))


def star(r, colour, thin=.2):
    return poly([polar(r if i % 2 == 0 else r * thin, i * 45 - 90) for i in range(8)], colour)


def glitter(sprite, frame):
    luck = dice('glitter', frame)
    return ''.join(at(luck.uniform(-46, 46), luck.uniform(-26, 26), star(luck.uniform(5, 14), PALE[1])) for _ in range(3))


def glint(sprite, frame):
    return glow(0, 0, 54, '#f7dca0', .8) + star(44, '#fff2cf', .12) + star(20, '#ffffff', .3)


def footprint(sprite, frame):
    return f'<g transform="rotate({(-6, 4, 10)[frame]}) scale(1,.42)">' + oval(-16, 0, 24, 13, '#101617') + oval(19, 0, 12, 10, '#101617') + '</g>'


def butt(sprite, frame):
    return slab(-9, -3, 18, 5, '#f4f0e2', 2) + box(-9, -3, 6, 5, '#c9783c') + disc(10, -1, 2.4, '#e7903c')


def leaf_in_air(sprite, frame):
    return f'<g transform="rotate(70)">{leaf(0, 13, 0, 26, 9, ("#7a7a4a", "#8a5a3a")[frame])}</g>'


def candle(sprite, frame):
    lean, high = ((0, 24), (3, 28), (-3, 22), (1, 31))[frame]
    return glow(0, -44, 120, LAMP, .5 + high / 200) + slab(-7, -30, 14, 44, '#f4ead0', 3) + path(f'M0 -32q-11 -9 {lean} {-high}q10 {high - 9} {-lean} {high}z', '#f7dca0') + slab(-17, 10, 34, 7, BRASS, 3)


def bar_lights(sprite, frame):
    return town.sign_of_the_bar(0, 0, (1, .45)[frame])


def porch_light(sprite, frame):
    return glow(0, 0, 300, '#f3c77a', .62) + slab(-14, -18, 28, 26, '#fff2cf', 5) + poly([(-20, 8), (20, 8), (150, 250), (-150, 250)], LAMP, 'opacity=".13"')


def television(sprite, frame):
    """Flickering programmes: the news in frames 0 to 3, a film in 4 to 7."""
    luck = dice('tv', frame)
    back = ('#5f8fa3', '#7fa9b8', '#4d7a8f', '#8fb9c4', '#a9683f', '#8a4b3c', '#c9985a', '#6a3a34')[frame]
    out = glow(0, 0, 190, back, .5) + box(-80, -50, 160, 100, back)
    out += disc(-20 + 9 * (frame % 4), -8, 20, '#e7c3a3') + slab(-50 + 9 * (frame % 4), 14, 62, 36, INK, 9) if frame < 4 else out + poly([(-80, 50), (-30, -20 + 6 * (frame % 4)), (20, 50)], tone(back, .6)) + disc(40, -18, 13 + frame, '#f7dca0')
    return out + ''.join(box(-80, luck.uniform(-50, 44), 160, 3, '#ffffff', extra='opacity=".2"') for _ in range(3))


def nerves(sprite, frame):
    """What the overlook becomes, a little more every day."""
    luck, out = dice('nerves'), ''
    for i in range(13):
        x, y = -1320 + i * 220, -540
        d = f'M{x} {y}' + ''.join(f'q{luck.uniform(-90, 90):.0f} {luck.uniform(40, 110):.0f} {luck.uniform(-60, 90):.0f} {luck.uniform(120, 190):.0f}' for _ in range(luck.randint(2, 5)))
        out += line(d, '#8a1436', 9, 'opacity=".55"') + line(d, RED, 3, 'opacity=".8"')
    return out


def mindmobile(sprite, frame):
    """The detective's car: long, black, with something on its roof that listens."""
    out = path('M-478 40Q-486 -14 -440 -26L-408 -30L-372 -126Q-366 -142 -346 -142H250Q276 -142 296 -120L372 -34L470 -18Q486 -12 486 20V112H-478z', '#23282b') + path('M-478 56H486V112H-478z', '#171b1d')
    out += poly([(-384, -36), (-356, -116), (-226, -116), (-226, -36)], '#31585b') + poly([(-206, -116), (-66, -116), (-66, -36), (-206, -36)], '#1f3c40') + poly([(-46, -116), (106, -116), (106, -36), (-46, -36)], '#1f3c40') + poly([(126, -116), (240, -116), (304, -36), (126, -36)], '#1f3c40')
    out += box(-478, 44, 964, 9, RED) + box(-216, -40, 4, 146, '#101416') + box(-56, -40, 4, 146, '#101416') + box(116, -40, 4, 146, '#101416') + ''.join(slab(x, -18, 36, 7, '#8c9c9a', 3) for x in (-200, -40)) + slab(-486, 8, 30, 26, '#f7dca0', 7) + slab(470, 4, 16, 30, '#a8453c', 4) + slab(-492, 100, 986, 18, '#101416', 6)
    out += ''.join(path(f'M{x - 74} 116a74 74 0 0 1 148 0z', '#0b0e0f') + wheel(x, 102, 58, '#8c9c9a') for x in (-310, 330))
    dish = slab(-8, -186, 16, 48, '#59686a') + f'<g transform="translate(0,-196) rotate(-24)">{oval(0, 0, 76, 25, "#8c9c9a")}{oval(0, -5, 62, 17, "#59686a")}{box(-3, -44, 6, 40, "#b9c6c4")}{disc(0, -46, 8, RED)}</g>'
    return at(-76, -14, dish, 0, .8) + out + glow(-560, 30, 190, '#f7dca0', .5)


def dots(sprite, frame):
    """The path on the map: one more dot every frame. It runs on behind the window through which one sees her."""
    out = ''
    for i in range(1, frame + 1):
        x = -46 - i * 60
        if -1340 < x < -580:
            continue
        y = 24 * ((i * .55) % 3.14 - 1.57) * (1 if int(i * .55 / 3.14) % 2 else -1)
        foot = oval(-11, 0, 15, 9, '#8a4b3c') + oval(14, 1, 7.5, 7, '#8a4b3c')          # she goes to the left: the sole ahead of the heel
        out += at(x, y + (11 if i % 2 else -11), foot, 6 if i % 2 else -6) if i % 5 else at(x, y, stroke('M-11 -11L11 11M11 -11L-11 11', '#8a4b3c', 8))
    return out


def contours():
    """The ground of the map: lines of equal height, and the window left free through which one sees her."""
    luck, step = dice('hills of the map'), 30
    hills = [(luck.uniform(-360, 2280), luck.uniform(0, 1080), luck.uniform(190, 400), luck.choice((-.7, 1, 1))) for _ in range(15)]
    high = [[sum(k * math.exp(-((x - hx) ** 2 + (y - hy) ** 2) / (r * r)) for hx, hy, r, k in hills) for x in range(-390, 2311, step)] for y in range(-30, 1111, step)]
    d = ''
    for j, (above, below) in enumerate(zip(high, high[1:])):
        for i in range(len(above) - 1):
            x, y = -390 + i * step, -30 + j * step
            corners = (x, y, above[i]), (x + step, y, above[i + 1]), (x + step, y + step, below[i + 1]), (x, y + step, below[i])
            for level in range(-6, 12):
                at_ = level / 6 + .03
                cuts = [(ax + (bx - ax) * (at_ - a) / (b - a), ay + (by - ay) * (at_ - a) / (b - a)) for (ax, ay, a), (bx, by, b) in zip(corners, corners[1:] + corners[:1]) if (a < at_) != (b < at_)]
                for (px, py), (qx, qy) in zip(cuts[::2], cuts[1::2]):
                    d += f'M{px:.0f} {py:.0f}L{qx:.0f} {qy:.0f}'
    trees = ''.join(outside.pine(x, y, 46, '#8fb3ab') for x, y in ((60, 250), (92, 268), (150, 240), (1560, 190), (1600, 206), (1770, 860), (1812, 846), (1850, 872), (330, 900), (362, 918), (2010, 420), (-150, 640), (-110, 660)))
    around = '<clipPath id="around"><path clip-rule="evenodd" d="M-360 0H2280V1080H-360zM586 286V794H1334V286z"/></clipPath>'
    return around + line(d, '#98bdb5', 3, 'clip-path="url(#around)"') + trees


def new_path(sprite, frame):
    """A strip for two lines of words unrolls from a badge on which a path runs into the woods."""
    way = line('M-72 -28Q-34 -36 -52 -56T-58 -84', PALE[1], 9, f'stroke-dasharray="{4 + 20 * frame} 200"')
    trees = ''.join(outside.pine(x, y, h, c) for x, y, h, c in ((-88, -50, 44, '#56837a'), (-36, -62, 40, '#56837a'), (-26, -40, 52, '#7fa39f')))
    return box(-60, -104, 60 + 36 * frame, 88, INK, 6, 'opacity=".82"') + disc(-60, -60, 46, NIGHT[1], f'stroke="{PALE[1]}" stroke-width="4"') + trees + way


def hiker(sprite, frame):
    """She walks, stops, looks back along the path, and walks on."""
    if frame <= 7:
        return figure.person('dadar', figure.walk(frame), d=-1)
    if frame <= 15:
        return figure.person('dadar', figure.pose(near=figure.arm(100, 40)) if 10 <= frame <= 14 else figure.STAND, d=1 if frame > 9 else -1)
    return figure.person('dadar', figure.walk(frame - 16), d=-1)


painters = {
    'spr_street_sky': street_sky, 'spr_street_mountains': street_mountains, 'spr_street_forest': street_forest, 'spr_street_ground': street_ground, 'spr_street_lamp': street_lamp,
    'spr_normal_door': inner_door, 'spr_celldoor': cell_door, 'spr_station_counter': station_counter, 'spr_bar_counter': bar_counter,
    'spr_back_policestation_portal': portal, 'spr_back_policestation_portal_light': portal_light, 'spr_back_policestation_portal_opens': portal_opens,
    'spr_back_policestation_mask1': station_wall, 'spr_back_policestation_mask2': station_wall,
    'spr_crime_curtain': curtain, 'spr_sm_back_street1': murder_street, 'spr_sm_back_street2': murder_street, 'spr_crimescene_roomfronts': room_front, 'spr_bloodonbombo': blood,
    'spr_moonlight': moonlight, 'spr_particles1': soft(100, '#ffffff', .9), 'spr_particles2': lambda sprite, frame: glow(0, 0, 100, '#ffffff', .3) + disc(0, 0, 54, '#ffffff', 'opacity=".9"'),
    'spr_spotlight': spotlight, 'spr_dust': dust, 'spr_dust2': dust, 'spr_glitter': glitter, 'spr_street_key_shine': glint, 'spr_woods_fp': footprint, 'spr_stummel': butt,
    'spr_leaf_particle': leaf_in_air, 'spr_line_particle': lambda sprite, frame: slab(-30, -1.5, 60, 3, PALE[1], 1), 'spr_rain_particle': lambda sprite, frame: shade('drop', (0, PALE[1], 0), (1, PALE[1], .8)) + box(-3, -200, 6, 400, 'url(#drop)'),
    'spr_kerze1': candle, 'spr_barlights': bar_lights, 'spr_cadehouselight': porch_light, 'spr_policestation_redlight': soft(150, '#c2283c', .35), 'spr_tv_programm': television,
    'spr_overlook_neurons': nerves, 'spr_new_path': new_path, 'spr_mindmobile': mindmobile, 'spr_fasttravel_dotts': dots, 'spr_fasttravel_dadar': hiker, 'spr_floorend': lambda sprite, frame: '', 'spr_chief_ps': lambda sprite, frame: figure.person('chief', d=-1),
}


def paint(sprite, frame):
    name = sprite.name
    if name.startswith('spr_front_'):
        return close_to_us.paint(sprite, frame)
    if re.fullmatch(r'spr_street_\d+', name):
        return street_piece(sprite, frame)
    if name == 'spr_room_fasttravel_back' and frame == 1:
        return contours()
    if name.startswith('spr_room_'):
        room = name[4:-5]
        return (wild if room in wild.places else rooms).draw(room)
    lit = re.fullmatch(r'spr_(.+)_(mo|xb|ps)', name)
    return way(sprite, frame, *lit.groups()) if lit and lit[1] in ways.ways else plain.paint(sprite, frame)
