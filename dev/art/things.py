"""The things that can be looked at closely. A room's backdrop shows each where its object stands in the room's map
(see places.py); the sprite itself is what light does to it: frame 0 the soft glow of its outline, frame 1 the stronger
one under the pointer. Further frames are for things that draw themselves, and for how a thing looks afterwards."""
import re
from collections import namedtuple

import figure
import things_furniture as f
import things_outdoors as o
import things_small as s
import things_told as told
from forms import dice, slab
from svg import PALE, at, box, disc, oval, path

MARGIN = 26                                     # room for the glow around the thing itself

Tones = namedtuple('Tones', 'wood cloth accent pale')
tones = {                                       # by the code in the name: whose house it stands in
    'b': Tones('#5a3626', '#7a4b3c', '#c9a25a', '#c9985a'),
    'c': Tones('#a9784a', '#4d9a9a', '#c9783c', '#e7dcc0'),
    'cb cff cgf': Tones('#5d3f50', '#8a6f8f', '#c9a25a', '#cfc2cf'),
    'er': Tones('#8a6a4a', '#5d8a6a', '#c9e265', '#e6e7d0'),
    'gr': Tones('#4d3548', '#7a5a9a', '#ffd34f', '#d9cfe0'),
    'rr': Tones('#6d4a38', '#8a7a4a', '#c9783c', '#c9bfa6'),
    'cs rb rg rgf': Tones('#6d4a38', '#6f918e', '#c9a25a', '#bccbcd'),
    'rr1': Tones('#7a5244', '#8f7fb8', '#c98a86', '#e6e1ef'),
    'gb gbe ggf': Tones('#7a4f38', '#b07a6a', '#7a8a5a', '#e7d9c4'),
    'gs cs_street': Tones('#7a4630', '#c2573c', '#e7a35a', '#e7c89a'),
    'hb hbh hff hk hl hs hsh': Tones('#8a6f4a', '#6f8f8c', '#c9783c', '#d3d6c0'),
    'sar sb sbr sff sg sgb sgf sk szr': Tones('#8a6238', '#c9903c', '#4d7a78', '#e7dcb8'),
    'shb shbr shff shg shk': Tones('#4b5960', '#b8642f', '#d8a24a', '#c9d2d3'),
    'w': Tones('#6d4a38', '#7a8a5a', '#c9985a', '#d6cba8'),
}
tones = {code: t for codes, t in tones.items() for code in codes.split()}


def victim(w, h, t, luck, used=False):
    """She lies on her back, her dark hair around her. She is no longer than that: where she ends people stand."""
    lying = figure.pose(near=figure.arm(2, 10), far=figure.arm(-4, -8), near_foot=(10, 0, 10), far_foot=(-10, 4, 10), lids=1, head=(0, 14), mouth='flat', view='front')
    return (path(f'M{-w * .44:g} {h * .3:g}q{w * .06:g} {h * .24:g} {w * .26:g} {h * .2:g}t{w * .3:g} {-h * .02:g}q{w * .12:g} {-h * .1:g} {-w * .04:g} {-h * .22:g}z', '#3d141c')
            + path(f'M{-w * .36:g} {h * .34:g}q{w * .08:g} {h * .14:g} {w * .22:g} {h * .1:g}t{w * .18:g} {-h * .06:g}z', '#5c1a26')
            + f'<g transform="translate({w * .01:g},{h * .06:g}) rotate(-90) scale({w / 418:g})">{figure.person("rebecca", lying)}</g>')


def stain(w, h, t, luck, used=False):
    """The floor is still wet."""
    return oval(0, 0, w / 2, h * .4, '#4f6f72') + oval(-w * .08, -h * .06, w * .34, h * .22, '#7fa39f') + oval(w * .4, h * .3, w * .08, h * .12, '#4f6f72') + oval(-w * .1, -h * .1, w * .12, h * .07, '#c2d6d3')


def supper_table(w, h, t, luck, used=False):
    """A small table, and on it a jar that is always lit. Below it there's room for a bag."""
    high = h * .33
    return at(0, high / 2, f.table(w, h - high, t, luck)) + at(-w * .1, -h / 2 + high / 2, s.single_jar(high * .74, high, t, luck))


def safe(w, h, t, luck, used=False):
    x, y = -w / 2, -h / 2
    if used:
        return slab(x, y, w, h, '#39494a', 5) + path(f'M{x + 12:g} {y + 12:g}H{-x - 12:g}V{-y - 12:g}H{x + 12:g}z', '#101617') + slab(x + w * .2, y + h * .6, w * .5, h * .2, '#f4f0e2', 2) + slab(-x, y + 4, 22, h - 8, '#59686a', 4)
    return slab(x, y, w, h, '#39494a', 5) + slab(x + 10, y + 10, w - 20, h - 20, '#59686a', 4) + disc(-w * .08, 0, w * .16, '#b9c6c4') + disc(-w * .08, 0, w * .06, '#39494a') + slab(w * .2, -h * .12, 9, h * .24, '#b9c6c4', 4)


kinds = {                                       # by the name without its house, or with it where houses differ
    f.drawers: 'drawers drawer leftdrawer chest dresser drawers_a drawers_b',
    f.nightstand: 'nightstand leftnightstand rightnightstand',
    f.cabinet: 'cabinet cupboard cupboard_t cabinet_after stand console',
    f.wardrobe: 'wardrobe ggf_cupboard', f.rebeccas_wardrobe: 'rr1_wardrobe', f.grey_wardrobe: 'gbe_wardrobe', f.seans_cabinet: 'shbr_cabinet',
    f.wall_cupboard: 'compartments compartment compartment_a compartment_b compartment_c leftcompartment rightcompartment leftcompartment_t '
                     'rightcompartment_t minibar cupboard_a cupboard_b cupboard_c cabinet_a cabinet_b cabinet_c sk_drawers_a',
    f.shelf: 'shelf shelf2 shelf_a shelf_b leftshelf shelf_stuff shelf_tv',
    f.toys: 'shelf_toys szr_shelf_stuff gs_rightshelf w_shelf_b',
    f.table: 'table couchtable', f.desk: 'desk', f.bed: 'bed', f.chair: 'chair oldchair', f.armchair: 'armchair',
    f.rocking_chair: 'rockingchair', f.stool: 'stool', f.bench: 'bench', f.counter: 'counter', f.lockers: 'lockers locker',
    f.fridge: 'fridge', f.oven: 'oven', f.stove: 'stove', f.sink: 'sink', f.dishwasher: 'dishwasher', f.washer: 'washer',
    f.microwave: 'microwave', f.coffee_machine: 'coffemashine coffeemashine coffeemaker', f.toaster: 'toaster',
    f.pots: 'hk_pots ggf_kitchenware', f.utensils: 'kitchen_utensils kitchenware', f.dishes: 'dishes table_things',
    f.drying_rack: 'hk_dryingrack', f.clothes_rack: 'dryingrack', f.colander: 'colander', f.jars: 'jars', f.rebeccas_jars: 'cs_jars', f.spices: 'spices',
    f.bottles: 'bottles bottle', f.paper_towels: 'papertowels', f.water_heater: 'waterheater', f.box_of_things: 'box',
    f.toilet: 'toilet toilet_a toilet_b toilet_c', f.basin: 'sgb_sink shb_sink', f.shower: 'shower', f.lift: 'lift', f.towel: 'towel',
    f.toothbrushes: 'toothbrushes', f.cosmetics: 'cosmetics shampoo', f.soap: 'soap', f.hairdryer: 'hairdryer',
    s.picture: 'picture painting painting_a painting_b picture1 picture2', s.neighbours: 'cs_picture3', s.pictures: 'pictures', s.poster: 'poster',
    s.posters: 'posters shg_poster', s.drawings: 'drawings drawings_a drawings_b', s.calendar: 'calendar', s.note: 'note notes flyer rules',
    s.postit: 'postit', s.wall_map: 'cratermap', s.flag: 'flag', s.clock: 'clock', s.fur: 'fur', s.sign: 'sign',
    s.hooks: 'coat coathanger jackets jacket', s.hangers: 'hangers', s.lamp: 'lamp', s.modern_lamp: 'modernlight shbr_lamp shff_lamp',
    s.lantern: 'lantern', s.lanterns: 'lanters', s.jar_lights: 'jarlights', s.single_jar: 'singlejar', s.vase: 'vase flowers',
    s.plant: 'plant', s.bare_plant: 'leaflessplant', s.tree: 'tree', s.cactus: 'cactus', s.weed: 'weed', s.herbs: 'herbs',
    s.tank: 'aquarium', s.ants: 'antfarm', s.terrarium: 'terrarium', s.globe: 'atlas', s.bird: 'sparrow', s.bowl: 'fruitbowl',
    s.cat_bowl: 'bowl bowl_atf dogbowl', s.shoes: 'shoes shoes2', s.shoe_rack: 'shoerack', s.umbrellas: 'umbrellarack umbrella_holder',
    s.shoes_and_umbrella: 'shoesandumbrella', s.jacket_and_shoes: 'jacketandshoes', s.slippers: 'bunnyshoes', s.purse: 'purse',
    s.suitcase: 'suitcase', s.bags_and_boxes: 'bagsandboxes c_stuff cff_stuff hs_stuff_a', s.pile_of_boxes: 'pileofboxes rr_stuff hs_stuff_b',
    s.sports_bag: 'sportsbag sportsbag_s', s.backpack: 'backpack', s.heap: 'clothes', s.folded: 'clothesstack', s.shirt: 'shirt', s.hoody: 'hoody',
    s.pants: 'pants', s.basket: 'basket clothesbasket', s.baskets: 'baskets', s.bin_: 'trashcan sar_trash gb_trash shb_trash', s.rubbish: 'hk_trash',
    s.television: 'tv tv_on', s.tv_cabinet: 'tv_cabinet', s.console: 'mediaconsole', s.computer: 'pc', s.laptop: 'laptop', s.boombox: 'boombox',
    s.register: 'register', s.vacuum: 'vacuum', s.dumbbell: 'dumbbell dumbell', s.home_gym: 'homegym', s.fitness: 'fitness', s.guitar: 'gitar',
    s.ball: 'ball', s.duck: 'duck', s.toy_detective: 'quorvin', s.books: 'books', s.documents: 'documents', s.magazine: 'magzine',
    s.clipboard: 'clipboard', s.medicine: 'medicine', s.display: 'display', s.gifts: 'gifts', s.tray: 'tray', s.showcase: 'case',
    s.dog_bed: 'dogbed', s.heater: 'heater', s.ramp: 'ramp', s.window: 'window', s.open_shelf: 'shelves shelf1', s.tools: 'tools',
    s.flasks: 'flasks', s.shears: 'shears', s.loose_wallpaper: 'hff_patch', s.loose_board: 'hidingspot', s.hair_tie: 'hairtie',
    victim: 'victim', stain: 'wetfloor', supper_table: 'sgf_stand', safe: 'safe safe_before safe_after',
    o.rebeccas_car: 'rebeccascar', o.joshs_car: 'joshcar', o.olivias_car: 'oliviacar', o.jeep: 'jeep', o.family_car: 'sg_car',
    o.hostel_sign: 'hostelsign', o.hostel_arrow: 'giftshop_hostelsign', o.private_sign: 'private', o.parking_sign: 'parkingsign',
    o.shop_signs: 'giftshopsigns', o.bombo_sign: 'bombo_sign', o.home_of_bombo: 'home_of_bombo', o.cartoon_sign: 'bombo_cartoon_sign',
    o.bell_sign: 'bellsigncade', o.antenna: 'hostelantenna goodmanantenna', o.shop_lamps: 'giftshoplamps', o.shop_window: 'giftshopwindow',
    o.chain_lock: 'chainlock', o.flowers: 'rg_flowers firstplantgoodman secondflowergoodman thirdflowersuco', o.roses: 'roses',
    o.patch: 'patch goodmanpatch goodmanpatch2', o.ivy: 'ivy', o.crate: 'crate crate_opened', o.bush: 'bigbush', o.thorns: 'thorns', o.gnomes: 'gnomes',
    o.head_pot: 'headpot', o.lying_pot: 'lyingpot', o.watering_can: 'wateringcan', o.barrel: 'rainbarrel', o.hose: 'hose', o.deck_chair: 'deckchair',
    o.slide: 'slide', o.tyre: 'tire', o.welcome_mat: 'seanwelcome', o.lying_tree: 'lyingtree', o.statue: 'bombo', o.dead_man: 'sean', o.keys: 'seanskeys',
    s.flower_pots: 'pots giftshopleftpots giftshoprightpots', o.twig: 'twig', o.cross: 'cross', o.pulley: 'pulley', s.tea_jars: 'w_pots',
}
kinds = {name: draw for draw, names in kinds.items() for name in names.split()}

# What no backdrop shows. The counter of the bar is a picture of its own, before whoever serves; all others can go and
# draw themselves, as frame 2.
apart = set('''b_counter cs_victim cs_singlejar cs_street_seanskeys cs_street_jeep cs_street_chainlock cs_street_bigbush cs_street_lyingtree gs_bowl gs_bowl_atf
    hff_patch hs_hidingspot rg_crate_opened shg_cabinet shg_safe shg_safe_before shg_safe_after w_twig w_hairtie
    cs_street_sean hb_sportsbag hb_sportsbag_s hb_tv hb_tv_on'''.split())


def known(name):
    """A thing's name without what comes and goes with a house search, and the code of its house."""
    name = re.sub('^(spr|obj)_i_|_sw$', '', name)
    code = max((c for c in tones if name.startswith(c + '_')), key=len)
    return name, code


def draw(name, w, h, used=False):
    """The thing itself, w wide and h high around 0,0."""
    name, code = known(name)
    kind = told.kinds.get(name) or kinds.get(name) or kinds.get(name[len(code) + 1:]) or f.box_of_things       # what nobody has drawn yet is still in its box
    return kind(w, h, tones[code], dice(name), used)


def in_one_colour(svg, colour):
    svg = re.sub(r' opacity="?[^"\s/>]*"?', '', svg)
    return re.sub(r'(fill|stroke)="(?!none)[^"]*"', rf'\1="{colour}"', svg)


def ends_softly(sprite, light):
    """Light that reaches the border of its picture fades out before it: it would end in a straight line."""
    fades, x, y, w, h = 20, -sprite.ox, -sprite.oy, sprite.w, sprite.h
    dark = ''.join(f'<linearGradient id="to_{side}" {way}><stop offset="0" stop-color="#000000"/><stop offset="1" stop-color="#000000" stop-opacity="0"/></linearGradient>'
                   for side, way in (('left', 'x1="0" x2="1"'), ('right', 'x1="1" x2="0"'), ('top', 'x2="0" y1="0" y2="1"'), ('bottom', 'x2="0" y1="1" y2="0"')))
    rims = box(x, y, fades, h, 'url(#to_left)') + box(x + w - fades, y, fades, h, 'url(#to_right)') + box(x, y, w, fades, 'url(#to_top)') + box(x, y + h - fades, w, fades, 'url(#to_bottom)')
    return (f'<defs>{dark}</defs><mask id="in_{sprite.name}" maskUnits="userSpaceOnUse" x="{x}" y="{y}" width="{w}" height="{h}">{box(x, y, w, h, "#ffffff")}{rims}</mask>'
            f'<g mask="url(#in_{sprite.name})">{light}</g>')


def glow(name, inner, strength, fill=.24):
    """Light around the outline and a little on the thing, to be added to what is there."""
    flat, light = in_one_colour(inner, '#000000'), in_one_colour(inner, PALE[0])
    mask = f'm{dice(name, strength).randint(0, 1 << 30)}'
    rims = ''.join(f'<g stroke="{PALE[0]}" stroke-width="{wide}" stroke-linejoin="round" opacity="{share * strength:.2g}">{light}</g>' for wide, share in ((44, .1), (28, .16), (14, .3), (5, .7)))
    return (f'<mask id="{mask}" maskUnits="userSpaceOnUse" x="-2000" y="-2000" width="4000" height="4000"><rect x="-2000" y="-2000" width="4000" height="4000" fill="#ffffff"/>{flat}</mask>'
            f'<g mask="url(#{mask})">{rims}</g>' + (f'<g opacity="{fill * strength:.2g}">{light}</g>' if fill else ''))


def scale(sprite):
    """Light is soft: what has no picture of its own needs only half its size."""
    return .5 if sprite.frames == 2 and sprite.w * sprite.h > 120 * 120 else 1


def paint(sprite, frame):
    w, h = sprite.w - 2 * MARGIN, sprite.h - 2 * MARGIN
    name, _ = known(sprite.name)
    if frame > 1:
        return draw(sprite.name, w, h, used=frame > 2 or name not in apart or name.endswith('opened'))
    return ends_softly(sprite, glow(sprite.name, draw(sprite.name, w, h), (.6, 1)[frame]))


def lantern_of_hers(sprite, frame):
    """He puts it up with the others."""
    w, h = 46, 70
    if frame > 2:
        return at(-38, -285, draw(sprite.name, w, h))
    return paint(sprite._replace(w=w + 2 * MARGIN, h=h + 2 * MARGIN, ox=w // 2 + MARGIN, oy=h // 2 + MARGIN), frame)


def last_present(sprite, frame):
    if frame < 3:
        return paint(sprite, frame)
    name, code = known(sprite.name)
    return told.last_present(sprite.w - 2 * MARGIN, sprite.h - 2 * MARGIN, tones[code], dice(name), used=True, taken=True)


painters = {'spr_i_cs_singlejar': lantern_of_hers, 'spr_i_cs_cupboard': last_present}
