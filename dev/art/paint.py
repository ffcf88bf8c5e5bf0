#!/usr/bin/env python3
"""Paints a stand-in for every sprite that has no real art yet.

    paint.py OUT                    paints what changed, on all cores
    paint.py --sheet FILE PATTERN   one picture of all sprites whose names match, to look at
    paint.py --labels OUT           writes each sprite's name on it

The manifests content/art/*.tsv say which sprites there are. The module of the same name beside this file holds
their painters: functions from (sprite, frame) to SVG text, in pixels, with the sprite's origin at 0,0.
A picture is a strip of frames from left to right, in rows when it would get too wide. Where frames repeat, each
is in the strip once and NAME.frames lists which one every frame shows. NAME@half.png is painted at half size: all big
ones are, unless their module has a function scale(sprite) that says otherwise.
"""
import ctypes
import hashlib
import importlib
import json
import multiprocessing
import os
import re
import sys
from collections import namedtuple
from functools import cache
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path.append(str(HERE.parent))
from rows import rows_of  # noqa: E402

MANIFESTS = HERE.parent.parent / 'content' / 'art'
WIDEST = 16384                       # pixels in a row of a strip
HALF_FROM = 480 * 480                # pixels of a frame from which half size is enough

Sprite = namedtuple('Sprite', 'name frames w h ox oy group shows family')


def manifest():
    for file in sorted(MANIFESTS.glob('*.tsv')):
        for name, frames, size, origin, _mask, group, shows in rows_of(file):
            w, h = map(int, size.split('x'))
            ox, oy = map(int, origin.split(','))
            yield Sprite(name, int(frames), w, h, ox, oy, group, shows, file.stem)


def module_of(sprite):
    try:
        return importlib.import_module(sprite.family)
    except ModuleNotFoundError as missing:
        if missing.name != sprite.family:
            raise
        return importlib.import_module('plain')


def painter(sprite):
    """The family's painter for a sprite: an entry of its table, or its function for everything else."""
    module = module_of(sprite)
    return getattr(module, 'painters', {}).get(sprite.name) or module.paint


def scale_of(sprite):
    by_module = getattr(module_of(sprite), 'scale', None)
    return by_module(sprite) if by_module else .5 if sprite.w * sprite.h >= HALF_FROM else 1


def frame_svg(sprite, frame, labels=False):
    inner = painter(sprite)(sprite, frame)
    if labels:
        inner += (f'<text x="{-sprite.ox + 4}" y="{-sprite.oy + 16}" font-size="14" fill="#f0f" '
                  f'font-family="monospace">{sprite.name} {frame}</text>')
    return inner


def strip(sprite, labels):
    """The SVG of the whole strip, its scale, and which picture each frame shows."""
    pictures, shown = [], []
    for frame in range(sprite.frames):
        inner = frame_svg(sprite, frame, labels)
        if inner not in pictures:
            pictures.append(inner)
        shown.append(pictures.index(inner))
    scale = scale_of(sprite)
    w, h = max(1, int(sprite.w * scale)), max(1, int(sprite.h * scale))
    rows = -(-len(pictures) // max(1, WIDEST // w))
    columns = -(-len(pictures) // rows)        # no row much emptier than the others
    cells = ''.join(
        f'<svg x="{i % columns * w}" y="{i // columns * h}" width="{w}" height="{h}" '
        f'viewBox="{-sprite.ox} {-sprite.oy} {sprite.w} {sprite.h}" preserveAspectRatio="none">{inner}</svg>'
        for i, inner in enumerate(pictures))
    return document(columns * w, rows * h, cells), scale, shown


def document(w, h, inner):
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="{w}" height="{h}">{inner}</svg>'


class Place(ctypes.Structure):
    _fields_ = [(side, ctypes.c_double) for side in ('x', 'y', 'w', 'h')]


class Fault(ctypes.Structure):
    _fields_ = [('domain', ctypes.c_uint32), ('code', ctypes.c_int), ('words', ctypes.c_char_p)]


@cache
def libraries():
    """What rsvg-convert is made of. Started for each picture, it took longer to start than to paint most of them."""
    rsvg, cairo, gio = (ctypes.CDLL(name) for name in ('librsvg-2.so.2', 'libcairo.so.2', 'libgio-2.0.so.0'))
    for call in (gio.g_memory_input_stream_new_from_data, rsvg.rsvg_handle_new_from_stream_sync, cairo.cairo_image_surface_create, cairo.cairo_create):
        call.restype = ctypes.c_void_p
    return rsvg, cairo, gio


def render(svg, file):
    beside, text, fault = Path(f'{file}.new'), svg.encode(), ctypes.POINTER(Fault)()
    w, h = map(int, re.match(r'<svg [^>]*width="(\d+)" height="(\d+)"', svg).groups())
    rsvg, cairo, gio = libraries()
    pointer, unlimited, argb = ctypes.c_void_p, 1, 0
    stream = pointer(gio.g_memory_input_stream_new_from_data(text, ctypes.c_ssize_t(len(text)), None))
    drawing = pointer(rsvg.rsvg_handle_new_from_stream_sync(stream, None, unlimited, None, ctypes.byref(fault)))
    gio.g_object_unref(stream)
    if not drawing:
        raise RuntimeError(f'{file.name}: {fault.contents.words.decode()}')
    surface = pointer(cairo.cairo_image_surface_create(argb, w, h))
    canvas = pointer(cairo.cairo_create(surface))
    painted = rsvg.rsvg_handle_render_document(drawing, canvas, ctypes.byref(Place(0, 0, w, h)), ctypes.byref(fault))
    written = painted and cairo.cairo_surface_write_to_png(surface, str(beside).encode()) == 0
    cairo.cairo_destroy(canvas)
    cairo.cairo_surface_destroy(surface)
    gio.g_object_unref(drawing)
    if not written:
        raise RuntimeError(f'{file.name}: {"can not be written" if painted else fault.contents.words.decode()}')
    os.replace(beside, file)


def paint(job):
    sprite, out, labels, before = job
    try:
        svg, scale, shown = strip(sprite, labels)
        digest = hashlib.sha1(svg.encode() + bytes(str(shown), 'ascii')).hexdigest()
        file = out / (sprite.name + ('@half.png' if scale < 1 else '.png'))
        if digest == before and file.exists():
            return sprite.name, digest, None
        for old in (out / f'{sprite.name}.png', out / f'{sprite.name}@half.png', out / f'{sprite.name}.frames'):
            old.unlink(missing_ok=True)
        if shown != list(range(sprite.frames)):
            (out / f'{sprite.name}.frames').write_text(' '.join(map(str, shown)) + '\n')
        render(svg, file)
        return sprite.name, digest, None
    except Exception as error:      # one broken painter must not keep the others from being seen
        return sprite.name, None, f'{sprite.family}.py: {sprite.name}: {type(error).__name__}: {error}'


def paint_all(out, labels):
    out.mkdir(parents=True, exist_ok=True)
    record = out / 'painted.json'
    before = json.loads(record.read_text()) if record.exists() else {}
    real = {file.stem.split('@')[0] for file in MANIFESTS.glob('*.png')}
    jobs = [(s, out, labels, before.get(s.name)) for s in manifest() if s.name not in real]
    jobs.sort(key=lambda job: -job[0].w * job[0].h * job[0].frames)
    with multiprocessing.Pool() as pool:
        done = list(pool.imap_unordered(paint, jobs))
    record.write_text(json.dumps({name: digest for name, digest, _ in done if digest}, indent=0, sort_keys=True))
    faults = [fault for _, _, fault in done if fault]
    print('\n'.join(sorted(faults)), file=sys.stderr, end='\n' if faults else '')
    changed = sum(digest != before.get(name) for name, digest, _ in done)
    print(f'{len(done)} pictures, {changed} painted, {len(faults)} faults')
    return 1 if faults else 0


def sheet(file, pattern, cell=240):
    """Every matching sprite with up to twelve of its frames, a row each or several to a row."""
    x = y = 0
    cells, wide = [], 1920
    for sprite in manifest():
        if not re.search(pattern, sprite.name):
            continue
        frames = range(min(sprite.frames, 12))
        size = min(1, cell / max(sprite.w, sprite.h))
        w, h = sprite.w * size, sprite.h * size
        if x and x + len(frames) * (w + 6) > wide:
            x, y = 0, y + cell + 26
        cells.append(f'<text x="{x}" y="{y + 14}" font-size="13" font-family="monospace">{sprite.name} {sprite.frames}</text>')
        for frame in frames:
            if x + w > wide:
                x, y = 0, y + cell + 26
            cells.append(f'<svg x="{x}" y="{y + 20}" width="{w}" height="{h}" viewBox="{-sprite.ox} {-sprite.oy} '
                         f'{sprite.w} {sprite.h}"><rect x="{-sprite.ox}" y="{-sprite.oy}" width="{sprite.w}" '
                         f'height="{sprite.h}" fill="#56837a"/>{frame_svg(sprite, frame)}</svg>')
            x += w + 6
    tall = y + cell + 30
    render(document(wide, tall, f'<rect width="{wide}" height="{tall}" fill="#afc4c1"/>' + ''.join(cells)), Path(file))


def main(arguments):
    sys.path.insert(0, str(HERE))
    labels = '--labels' in arguments
    arguments = [a for a in arguments if a != '--labels']
    if len(arguments) == 3 and arguments[0] == '--sheet':
        sheet(arguments[1], arguments[2])
        return 0
    if len(arguments) != 1:
        print(__doc__, file=sys.stderr)
        return 2
    return paint_all(Path(arguments[0]), labels)


if __name__ == '__main__':
    sys.exit(main(sys.argv[1:]))
