"""Rooms from within, cut open like a doll's house: a wall with its paper, a floor, and on them what the room's map
places. The furniture of every room that nobody can look into stands in rooms.py."""
import json
from functools import cache
from pathlib import Path

import things
import things_furniture as f
import things_small as s
import ways
from outside import pines
from forms import BRASS, DARK, STEEL, cloth, dice, leaf, pane, poly, slab, stroke
from rows import rows_of, text_of
from svg import LAMP, PALE, at, box, disc, glow, mix, oval, path, tone

CONTENT = Path(__file__).resolve().parent.parent.parent / 'content'
BESIDE = 360                                     # wide displays see this much on both sides of a room
DEPTH = 28                                       # from the wall's foot to the line that people walk on


@cache
def room_map(name):
    """Width, and (kind, x, y) of everything that the room's map places."""
    m = json.loads(text_of(CONTENT / 'rooms' / f'{name}.tmj'))
    placed = [(o.get('type') or o.get('class', ''), o['x'], o['y']) for layer in m['layers'] for o in layer['objects']]
    return m['width'] * m['tilewidth'], placed


@cache
def thing_sizes():
    return {r[0]: tuple(int(n) - 2 * things.MARGIN for n in r[2].split('x')) for r in rows_of(CONTENT / 'art' / 'things.tsv')}


class Room:
    """What the painters of single rooms draw with. foot is where the wall meets the floor."""

    def __init__(self, name, look):
        self.name, self.look = name, look
        self.width, self.placed = room_map(name)
        self.foot = next(y for kind, x, y in self.placed if kind == 'obj_quorvin') + 160 - DEPTH
        self.t = look['tones']
        self.luck = dice(name)
        ends = [x for kind, x, y in self.placed if kind == 'obj_floorend']
        self.left, self.right = look.get('walls') or (min(ends) - 60, max(ends) + 60)
        self.top = look.get('top', self.foot - 610)
        self.lights = []

    # --- furniture ---
    def stand(self, kind, x, w, h, on=0, tones=None, **more):
        """Something on the floor, or on something else that is `on` high."""
        return at(x, self.foot - on - h / 2, kind(w, h, tones or self.t, dice(self.name, x, kind.__name__), **more))

    def hang(self, kind, x, y, w, h, **more):
        return at(x, y, kind(w, h, self.t, dice(self.name, x, kind.__name__), **more))

    def worktop(self, a, b, high=180, doors=True):
        """Kitchen units from a to b."""
        t, out = self.t, ''
        n = max(1, round((b - a) / 110))
        out += box(a + 6, self.foot - 14, b - a - 12, 14, DARK) + box(a, self.foot - high + 10, b - a, high - 24, tone(t.pale, .72))
        if doors:
            for i in range(n):
                x, w = a + 4 + i * (b - a - 8) / n, (b - a - 8) / n - 4
                out += slab(x, self.foot - high + 20, w, high - 38, tone(t.pale, .86), 2) + box(x + w * .3, self.foot - high + 30, w * .4, 5, STEEL, 2)
        return out + slab(a - 6, self.foot - high, b - a + 12, 16, tone(t.wood, 1.25), 2, cut=.97, lean=0)

    def cupboards(self, a, b, y, high=120):
        """Plain cupboards on the wall."""
        return self.hang(f.wall_cupboard, (a + b) / 2, y, b - a, high)

    # --- windows and light ---
    def window(self, x, w=300, h=290, y=None, curtain=None, moon=True):
        y = y or self.top + 130
        frame, c = tone(self.t.wood, .55), self.look['curtain'] if curtain is None else curtain
        sky = f'<svg x="{x - w / 2:g}" y="{y:g}" width="{w:g}" height="{h:g}" viewBox="0 0 {w:g} {h:g}">' + box(0, 0, w, h, '#27474b')
        sky += poly([(0, h), (0, h * .7), (w * .3, h * .42), (w * .55, h * .72), (w * .8, h * .5), (w, h * .7), (w, h)], '#1f3c40') + (disc(w * .7, h * .26, h * .13, '#e6f1f3') if moon else '')
        sky += ''.join(poly([(w * u - 16, h), (w * u, h * (.62 + .1 * (i % 2))), (w * u + 16, h)], '#17302f') for i, u in enumerate((.05, .16, .3, .42, .66, .78, .95))) + '</svg>'
        bars = box(x - 5, y, 10, h, frame) + box(x - w / 2, y + h * .42, w, 10, frame) + ''.join(box(px, py, pw, ph, frame) for px, py, pw, ph in ((x - w / 2 - 14, y - 14, w + 28, 14), (x - w / 2 - 14, y, 14, h), (x + w / 2, y, 14, h)))
        out = sky + bars + slab(x - w / 2 - 26, y + h, w + 52, 17, tone(self.t.wood, .9), 2)
        if c:
            out += cloth(x - w / 2 - 42, y - 26, 62, h + 78, c, 3) + cloth(x + w / 2 - 20, y - 26, 62, h + 78, tone(c, .82), 3) + slab(x - w / 2 - 58, y - 34, w + 116, 13, tone(self.t.wood, .7), 6)
        floor = self.foot + 190
        self.lights.append(f'<defs><linearGradient id="moonfall" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{PALE[0]}" stop-opacity=".04"/><stop offset=".6" stop-color="{PALE[0]}" stop-opacity=".15"/><stop offset="1" stop-color="{PALE[0]}" stop-opacity="0"/></linearGradient></defs>')
        self.lights.append(poly([(x - w / 2, y + h), (x + w / 2, y + h), (x + w / 2 - 160, floor), (x - w / 2 - 260, floor)], 'url(#moonfall)'))
        return out

    def lamp(self, x, drop=130, colour=None, reach=1.0):
        """A lamp from the ceiling, and its light."""
        y = self.top + drop
        shade = colour or self.look['shade']
        self.shine(x, y + 30, reach)
        self.lights.append(f'<defs><linearGradient id="cone" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#f7dca0" stop-opacity=".3"/><stop offset="1" stop-color="#f7dca0" stop-opacity="0"/></linearGradient></defs>'
                           + poly([(x - 46, y + 34), (x + 46, y + 34), (x + 330 * reach, self.foot + 120), (x - 330 * reach, self.foot + 120)], 'url(#cone)') + glow(x, self.foot + 80, 380 * reach, LAMP, .26, .2)
                           + path(f'M{x - 52:g} {y + 34:g}Q{x - 46:g} {y - 16:g} {x - 10:g} {y - 18:g}H{x + 10:g}Q{x + 46:g} {y - 16:g} {x + 52:g} {y + 34:g}z', shade, 'opacity=".55"')
                           + oval(x, y + 34, 42, 8, '#fff2cf') + glow(x, y + 36, 90, '#fff2cf', .5, .5))
        return box(x - 2, self.top, 4, drop, DARK) + path(f'M{x - 52:g} {y + 34:g}Q{x - 46:g} {y - 16:g} {x - 10:g} {y - 18:g}H{x + 10:g}Q{x + 46:g} {y - 16:g} {x + 52:g} {y + 34:g}z', shade) \
            + path(f'M{x + 4:g} {y - 18:g}h6Q{x + 46:g} {y - 16:g} {x + 52:g} {y + 34:g}H{x + 12:g}z', tone(shade, .75)) + oval(x, y + 34, 40, 7, '#fff2cf')

    def shine(self, x, y, reach=1.0, colour='#f3c77a'):
        self.lights.append(glow(x, y, 330 * reach, colour, .42))

    def rug(self, x, w, colour, y=None):
        y = y or self.foot + 66
        return poly([(x - w / 2, y), (x + w / 2, y), (x + w / 2 + 40, y + 74), (x - w / 2 - 40, y + 74)], colour) + poly([(x - w / 2 + 18, y + 9), (x + w / 2 - 18, y + 9), (x + w / 2 + 12, y + 65), (x - w / 2 - 12, y + 65)], mix(colour, '#ffffff', .16)) \
            + poly([(x - w / 2 + 40, y + 18), (x + w / 2 - 40, y + 18), (x + w / 2 - 18, y + 56), (x - w / 2 + 18, y + 56)], colour)

    def arch(self, x, wide=54):
        """Where one part of a floor ends and the next begins: a beam and its posts."""
        c = tone(self.t.wood, .7)
        return slab(x - wide / 2, self.top, wide, self.foot - self.top, c, cut=.6) + slab(x - wide / 2 - 16, self.top, wide + 32, 34, tone(c, 1.2), 2) + slab(x - wide / 2 - 8, self.foot - 30, wide + 16, 30, tone(c, 1.1), 2)


# --- walls and floors ----------------------------------------------------------------------------------------------

def paper(r, a, b):
    """The wall between a and b in the room's pattern."""
    base, second, kind = r.look['wall'], r.look['wall2'], r.look['pattern']
    top, foot = r.top, r.foot
    out = box(a, top, b - a, foot - top, base)
    low = foot - 210
    if kind == 'stripes':
        x = a - a % 120
        while x < b:
            left, right = max(a, x), min(b, x + 60)
            if right > left:
                out += box(left, top, right - left, foot - top, second)
            x += 120
    elif kind == 'diamonds':
        out += (f'<defs><pattern id="{r.name}" width="90" height="120" patternUnits="userSpaceOnUse"><path d="M45 18L72 60L45 102L18 60z" fill="{second}"/><circle cx="0" cy="0" r="7" fill="{second}"/><circle cx="90" cy="0" r="7" fill="{second}"/>'
                f'<circle cx="0" cy="120" r="7" fill="{second}"/><circle cx="90" cy="120" r="7" fill="{second}"/></pattern></defs>' + box(a, top, b - a, foot - top, f'url(#{r.name})'))
    elif kind == 'flowers':
        out += (f'<defs><pattern id="{r.name}" width="110" height="130" patternUnits="userSpaceOnUse"><g fill="{second}"><circle cx="30" cy="22" r="10"/><circle cx="18" cy="36" r="10"/><circle cx="42" cy="36" r="10"/><circle cx="30" cy="50" r="10"/>'
                f'<path d="M30 60q-16 20 2 46q14 -24 -2 -46M84 76l12 16l-12 16l-12 -16z"/></g></pattern></defs>' + box(a, top, b - a, foot - top, f'url(#{r.name})'))
    elif kind == 'tiles':
        low = top + 150
        out += (f'<defs><pattern id="{r.name}" width="56" height="56" patternUnits="userSpaceOnUse"><rect width="56" height="56" fill="{second}"/><rect x="2" y="2" width="52" height="52" fill="{mix(second, "#ffffff", .07)}"/><path d="M54 2V54H30z" fill="{second}"/></pattern></defs>'
                + box(a, low, b - a, foot - low, f'url(#{r.name})') + box(a, low - 9, b - a, 11, r.t.accent))
    elif kind == 'boards':
        x = a
        while x < b:
            out += box(x, top, min(66, b - x), foot - top, (base, second)[int(x / 70) % 2]) + box(x, top, 3, foot - top, tone(base, .7))
            x += 70
    elif kind == 'bricks':
        out += (f'<defs><pattern id="{r.name}" width="120" height="60" patternUnits="userSpaceOnUse"><rect width="120" height="60" fill="{tone(base, .8)}"/><path d="M2 2h56v26h-56zM62 2h56v26h-56zM-28 32h56v26h-56zM32 32h56v26h-56zM92 32h56v26h-56z" fill="{base}"/><path d="M62 2h56v26h-56zM32 32h56v26h-56z" fill="{second}"/></pattern></defs>'
                + box(a, top, b - a, foot - top, f'url(#{r.name})'))
    if r.look.get('dado'):
        c = r.look['dado']
        out += box(a, low, b - a, foot - low, c)
        x = a + 20
        while x < b - 60:
            out += slab(x, low + 30, min(112, b - x - 12), foot - low - 66, tone(c, 1.12), 2)
            x += 132
        out += box(a, low - 8, b - a, 14, tone(c, 1.3))
    trim = r.look['trim']
    return out + box(a, foot - 22, b - a, 22, trim) + box(a, foot - 22, b - a, 5, tone(trim, 1.25)) + box(a, top, b - a, 20, tone(trim, .75)) + box(a, top + 20, b - a, 6, tone(trim, 1.05))


def ground(r, a, b):
    """The floor towards us, getting darker."""
    c, foot, kind = r.look['floor'], r.foot, r.look.get('laid', 'boards')
    out, y, step, row = box(a, foot, b - a, 1080 - foot, c), foot, 24, 0
    while y < 1080:
        if kind == 'tiles':
            out += ''.join(poly([(x, y), (x + 90, y), (x + 90 + step * .2, y + step), (x + step * .2, y + step)], tone(c, 1.14)) for x in range(int(a + (row % 2) * 90), int(b - 90), 180))
        elif kind == 'boards':
            out += box(a, y, b - a, 3, tone(c, .74))
            luck = dice(r.name, row)
            x = a + luck.uniform(60, 500)
            while x < b:
                out += box(x, y, 4, step, tone(c, .74)) + (box(x + 6, y + 4, min(luck.uniform(120, 300), b - x - 6), step - 5, tone(c, 1.08)) if luck.random() < .4 else '')
                x += luck.uniform(330, 760)
        y, step, row = y + step, step * 1.22, row + 1
    if kind == 'carpet':
        out += ''.join(box(a, foot + 16 + i * 60, b - a, 4, tone(c, 1.1)) for i in range(6))
    return out + f'<defs><linearGradient id="fall" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#000000" stop-opacity=".12"/><stop offset=".25" stop-color="#000000" stop-opacity="0"/><stop offset="1" stop-color="#0b1113" stop-opacity=".86"/></linearGradient></defs>' + box(a, foot, b - a, 1080 - foot, 'url(#fall)')


def neighbour(r, a, b):
    """The dark room next door, as far as one can make it out."""
    if b - a < 230:
        return ''
    luck, out = dice(r.name, a), box(a, r.top + 10, b - a, r.foot - r.top - 10, '#121b1f') + box(a, r.foot, b - a, 12, '#1a262b')
    x = a + 40
    while x < b - 150:
        kind, w, h = luck.choice(((f.wardrobe, 180, 380), (s.lamp, 110, 310), (f.armchair, 190, 210), (s.plant, 120, 220), (f.shelf, 170, 300), (f.table, 220, 150), (f.drawers, 170, 190)))
        if x + w < b - 20:
            out += things.in_one_colour(r.stand(kind, x + w / 2, w, h), luck.choice(('#19262b', '#172227')))
        x += w + luck.uniform(50, 190)
    return out


def shell(r):
    """What is cut through: the house's own walls, and the rooms beside this one."""
    a, b, far = -BESIDE, r.width + BESIDE, '#0e1518'
    out = box(a, 0, b - a, 1080, far)
    if r.look.get('alone'):
        out += pines(a, r.left - 50, r.foot + 60, 300, 620, '#131f23', 96, 1) + pines(r.right + 80, b, r.foot + 60, 300, 620, '#131f23', 96, 2)
    else:
        out += ''.join(box(x, 0, 40, max(0, r.top - 24), '#131c20') for x in range(int(a), int(b), 90))      # the beams above
        out += neighbour(r, a, r.left - 62) + neighbour(r, r.right + 62, b)
    return out + box(r.left - 30, r.top - 26, r.right - r.left + 60, 1106 - r.top, '#1b262a')


def within(r, inner):
    """Light does not pass the walls."""
    w, h = r.right - r.left, 1080 - r.top
    return f'<svg x="{r.left:g}" y="{r.top:g}" width="{w:g}" height="{h:g}" viewBox="{r.left:g} {r.top:g} {w:g} {h:g}">{inner}</svg>'


def paint(r, furniture):
    out = shell(r) + paper(r, r.left, r.right) + ground(r, r.left, r.right)
    out += furniture(r) if furniture else ''
    sizes = thing_sizes()
    for kind, x, y in r.placed:
        if kind in ways.leads:
            out += at(x, y, ways.doorway(r.t.wood) if ways.leads[kind] == 'roomexit' else ways.ways[ways.leads[kind]])
    def in_front(thing):            # what lies out on the floor hides what stands behind it, and small things are before large ones
        kind, _, y = thing
        w, h = sizes['spr_' + kind[4:]]
        return max(0, y + h / 2 - r.foot - 12), -w * h
    for kind, x, y in sorted((p for p in r.placed if p[0].startswith('obj_i_')), key=in_front):
        name = kind[4:]
        if name[2:] in things.apart:
            continue
        w, h = sizes['spr_' + name]
        if y + h / 2 > r.foot - 8 and h > 30:
            out += oval(x, y + h / 2, w * .52, 9, '#000000', 'opacity=".28"')
        out += at(x, y, things.draw(kind, w, h))
        if things.known(kind)[0].endswith('_lamp'):
            r.shine(x, y - h * .36, .8)
    dim = r.look.get('dim', .42)
    out += (f'<defs><linearGradient id="dusk" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#0b1113" stop-opacity="{dim + .3:.2f}"/><stop offset=".42" stop-color="#0b1113" stop-opacity="0"/></linearGradient></defs>'
            + box(r.left, r.top, r.right - r.left, 1080 - r.top, 'url(#dusk)'))
    return out + within(r, ''.join(r.lights))               # light lies over the dusk, so that lamps burn
