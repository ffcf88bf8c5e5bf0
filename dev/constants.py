#!/usr/bin/env python3
"""Turns the names in content/ into typed C++ constants: constants.py CONTENT OUT

Writes sprites.h, sounds.h and rooms.h, and names.cpp with all names in the order of their handles. A file that would
not change is left alone, so that nothing is compiled again.
"""
import re
import sys
from pathlib import Path


def rows(file):
    return [line.split('\t')[0] for line in file.read_text(encoding='utf-8').splitlines()[1:] if line.strip()]


def write(file, text):
    if not file.exists() or file.read_text() != text:
        file.parent.mkdir(parents=True, exist_ok=True)
        file.write_text(text)


def main(content, out):
    content, out = Path(content), Path(out)
    names = {
        'sprite': sorted({name for file in (content / 'art').glob('*.tsv') for name in rows(file)}),
        'sound': sorted(rows(content / 'sound' / 'sounds.tsv')),
        'room': [line for line in (content / 'rooms' / 'rooms.txt').read_text().split() if line],
    }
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
