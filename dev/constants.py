#!/usr/bin/env python3
"""Turns the names in content/ into typed C++ constants: constants.py CONTENT OUT

Writes sprites.h, sounds.h and rooms.h, and names.cpp with all names in the order of their handles. A file that would
not change is left alone, so that nothing is compiled again.
"""
import re
import sys
from pathlib import Path

from rows import rows_of, text_of


def write(file, text):
    if not file.exists() or file.read_text() != text:
        file.parent.mkdir(parents=True, exist_ok=True)
        file.write_text(text)


def main(content, out):
    content, out = Path(content), Path(out)
    names = {
        'sprite': sorted({row[0] for file in (content / 'art').glob('*.tsv') for row in rows_of(file)}),
        'sound': sorted(row[0] for row in rows_of(content / 'sound' / 'sounds.tsv')),
        'room': text_of(content / 'rooms' / 'rooms.txt').split(),
    }
    lost = [name for name in names['room'] if not (content / 'rooms' / f'{name}.tmj').exists()]
    if lost:
        print(f'content/rooms/rooms.txt: there is no map {", ".join(name + ".tmj" for name in lost)}', file=sys.stderr)
        return 1
    tables = []
    for what, all_names in names.items():
        wrong = [name for name in all_names if not re.fullmatch(r'[A-Za-z]\w*', name)]
        if wrong:
            print(f'not a name: {", ".join(wrong)}', file=sys.stderr)
            return 1
        write(out / f'{what}s.h', f'// Made from content/ at build time.\n#pragma once\n#include "engine/handles.h"\n\n'
              + ''.join(f'inline constexpr {what} {name}{{{i}}};\n' for i, name in enumerate(all_names)))
        tables.append('    {' + ', '.join(f'"{name}"' for name in all_names) + '}')
    write(out / 'names.cpp', '// Made from content/ at build time.\n#include "engine/art/catalogue.h"\n\n'
          'void name_all_content();\nvoid name_all_content() {\n    name_content(\n' + ',\n'.join(tables) + ');\n}\n')
    return 0


if __name__ == '__main__':
    sys.exit(main(*sys.argv[1:3]))
