#!/usr/bin/env python3
"""Moves the mouths in a ride: puts keyframes in place of the rows that are only sketched.

    mouths.py content/rides/ride1.txt [SEED]

How a sketch looks stands in content/rides/README.md. The same file and seed give the same keyframes.
"""
import random
import re
import sys
import textwrap
from collections import Counter
from pathlib import Path

from rows import text_of

SHAPES = {'qv': 6, 'dadar': 5}
LONGEST = 12                          # frames for which one shape may stay, if there is room for enough of them
ANY = '?'


def read_sketch(words, where):
    """[(frame, shape) or '..', …] and how many keyframes there are to be."""
    count = int(words.pop()[1:]) if words[-1].startswith('=') else None
    entries = []
    for word in words:
        if word == '..':
            entries.append(word)
            continue
        if not (found := re.fullmatch(r'(\d+):(\d|\?)', word)):
            sys.exit(f'{where}: {word} is no frame:shape')
        entries.append((int(found[1]), ANY if found[2] == ANY else int(found[2])))
    if ('..' in entries) != (count is not None) or '..' in (entries[0], entries[-1]):
        sys.exit(f'{where}: a sketch begins and ends with a keyframe and closes with their number, as =24')
    return entries, count


def spread(missing, gaps):
    """So many keyframes for each gap: one after the other where a shape stays longest."""
    given = [0] * len(gaps)
    for _ in range(missing):
        longest = max(range(len(gaps)), key=lambda i: gaps[i] / (given[i] + 1))
        given[longest] += 1
    return given


def holds(frames, parts, chance):
    """How long each of the shapes stays that share these frames."""
    longest = max(LONGEST, -(-frames // parts))
    stays = [1] * parts
    for _ in range(frames - parts):
        stays[chance.choice([i for i in range(parts) if stays[i] < longest])] += 1
    return stays


def fill_gaps(entries, count, chance, where):
    at = [i for i, entry in enumerate(entries) if entry == '..']
    gaps = [entries[i + 1][0] - entries[i - 1][0] for i in at]
    missing = count - (len(entries) - len(at))
    if missing < 0 or missing > sum(g - 1 for g in gaps):
        sys.exit(f'{where}: there is no room for {count}')
    for i, parts in reversed(list(zip(at, spread(missing, gaps)))):
        frame, new = entries[i - 1][0], []
        for stay in holds(entries[i + 1][0] - frame, parts + 1, chance)[:-1]:
            frame += stay
            new.append((frame, ANY))
        entries[i:i + 1] = new
    return entries


def choose_shapes(keys, number, wanted, chance, where):
    """Any shape becomes one of the open ones; none comes twice in a row, and each as often as wanted."""
    open_ones = [i for i, (_, shape) in enumerate(keys) if shape == ANY]
    shapes = [shape for _, shape in keys]
    if wanted:
        left = Counter(dict(zip(range(1, number + 1), wanted))) - Counter(s for s in shapes if s != ANY)
        supply = list(left.elements())
        if len(supply) != len(open_ones):
            sys.exit(f'{where}: {len(open_ones)} shapes are open, but {len(supply)} are left')
    else:
        supply = [chance.randint(1, number) for _ in open_ones]
    chance.shuffle(supply)
    for i, shape in zip(open_ones, supply):
        shapes[i] = shape

    def repeats(i):
        return (i > 0 and shapes[i] == shapes[i - 1]) + (i + 1 < len(shapes) and shapes[i] == shapes[i + 1])

    for _ in range(100_000):
        if not (wrong := [i for i in open_ones if repeats(i)]):
            return [(frame, shape) for (frame, _), shape in zip(keys, shapes)]
        a, b = chance.choice(wrong), chance.choice(open_ones)
        before = repeats(a) + repeats(b)
        shapes[a], shapes[b] = shapes[b], shapes[a]
        if repeats(a) + repeats(b) > before:
            shapes[a], shapes[b] = shapes[b], shapes[a]
    sys.exit(f'{where}: these shapes always come twice in a row')


def rows_of(who, keys):
    """A row a phrase: it ends when the mouth closes."""
    words = ' '.join(f'{frame}:{shape}' for frame, shape in keys)
    for phrase in re.findall(r'.*?:0(?: |$)|.+$', words):
        yield from textwrap.wrap(f'{who} {phrase.strip()}', 120, subsequent_indent=who + ' ')


def main(file, seed=1):
    chance = random.Random(int(seed))
    lines = text_of(Path(file)).split('\n')
    wanted, sketched = {}, {}
    for n, line in enumerate(lines):
        who, *words = line.split() or ['']
        if who == 'shapes':
            wanted[words[0]] = [int(w) for w in words[1:]]
            lines[n] = None
        elif who in SHAPES:
            where = f'{file}:{n + 1}'
            entries, count = read_sketch(words, where)
            sketched.setdefault(who, []).append((n, fill_gaps(entries, count, chance, where) if count else entries))
    for who, rows in sketched.items():
        keys = choose_shapes([key for _, row in rows for key in row], SHAPES[who], wanted.get(who), chance, f'{file}: {who}')
        for n, row in rows:
            lines[n] = '\n'.join(rows_of(who, keys[:len(row)]))
            keys = keys[len(row):]
    with open(file, 'w', encoding='utf-8') as text:
        text.write(re.sub(r'\n{3,}', '\n\n', '\n'.join(line for line in lines if line is not None)))


if __name__ == '__main__':
    if len(sys.argv) not in (2, 3):
        sys.exit(__doc__)
    main(*sys.argv[1:])
