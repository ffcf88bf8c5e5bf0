"""Pictures made of single pixels, for what an old machine shows. Draw on a Screen with the palette's letters; its svg()
holds one block for each run of equal pixels.

    s = Screen(240, 190, 'd'); s.oval(120, 80, 30, 30, 'p'); s.stamp(8, 8, ['.r.', 'rrr']); s.svg()
"""
import math

PALETTE = {'k': '#240c10', 'd': '#4c1e22', 'm': '#8f3541', 'r': '#e15a66', 'p': '#ffb2b9', 'w': '#fff3f0'}

LETTERS = {                      # five by seven
    'A': '01110 10001 10001 11111 10001 10001 10001', 'B': '11110 10001 10001 11110 10001 10001 11110', 'C': '01111 10000 10000 10000 10000 10000 01111',
    'E': '11111 10000 10000 11110 10000 10000 11111', 'I': '11111 00100 00100 00100 00100 00100 11111', 'J': '00111 00001 00001 00001 10001 10001 01110',
    'L': '10000 10000 10000 10000 10000 10000 11111', 'M': '10001 11011 10101 10101 10001 10001 10001', 'N': '10001 11001 10101 10101 10011 10001 10001',
    'O': '01110 10001 10001 10001 10001 10001 01110', 'P': '11110 10001 10001 11110 10000 10000 10000', 'S': '01111 10000 10000 01110 00001 00001 11110',
    'T': '11111 00100 00100 00100 00100 00100 00100', 'U': '10001 10001 10001 10001 10001 10001 01110', 'Y': '10001 10001 01010 00100 00100 00100 00100'}


class Screen:
    def __init__(self, w, h, ground='.'):
        self.w, self.h = w, h
        self.rows = [[ground] * w for _ in range(h)]

    def dot(self, x, y, c):
        if 0 <= x < self.w and 0 <= y < self.h:
            self.rows[y][x] = c

    def box(self, x, y, w, h, c):
        for row in self.rows[max(0, y):max(0, y + h)]:
            a, b = max(0, x), min(self.w, x + w)
            if b > a:
                row[a:b] = c * (b - a)

    def frame(self, x, y, w, h, edge, inside):
        """A box with its corners bitten off."""
        self.box(x + 1, y, w - 2, h, edge)
        self.box(x, y + 1, w, h - 2, edge)
        self.box(x + 2, y + 2, w - 4, h - 4, inside)

    def oval(self, cx, cy, rx, ry, c, half=None):
        """half: 'l', 'r', 't' or 'b' draws only that side."""
        for y in range(math.floor(cy - ry), math.ceil(cy + ry) + 1):
            for x in range(math.floor(cx - rx), math.ceil(cx + rx) + 1):
                if ((x - cx) / (rx + .3)) ** 2 + ((y - cy) / (ry + .3)) ** 2 <= 1 and (
                        half is None or (half == 'l' and x < cx) or (half == 'r' and x > cx) or (half == 't' and y < cy) or (half == 'b' and y > cy)):
                    self.dot(x, y, c)

    def poly(self, points, c):
        for y in range(math.floor(min(p[1] for p in points)), math.ceil(max(p[1] for p in points)) + 1):
            cuts = sorted(ax + (y + .5 - ay) * (bx - ax) / (by - ay) for (ax, ay), (bx, by) in zip(points, points[1:] + points[:1]) if (ay <= y + .5) != (by <= y + .5))
            for a, b in zip(cuts[::2], cuts[1::2]):
                self.box(round(a), y, max(1, round(b) - round(a)), 1, c)

    def line(self, x0, y0, x1, y1, c, thick=1):
        steps = int(max(abs(x1 - x0), abs(y1 - y0), 1))
        for i in range(steps + 1):
            self.box(round(x0 + (x1 - x0) * i / steps - (thick - 1) / 2), round(y0 + (y1 - y0) * i / steps - (thick - 1) / 2), thick, thick, c)

    def mesh(self, x, y, w, h, c, every=2):
        """Every second pixel, like a chessboard: the old way to have one more colour."""
        for j in range(y, y + h):
            for i in range(x, x + w):
                if (i + j) % every == 0:
                    self.dot(i, j, c)

    def stamp(self, x, y, picture, flip=False):
        for j, row in enumerate(picture):
            for i, c in enumerate(row[::-1] if flip else row):
                if c != '.':
                    self.dot(x + i, y + j, c)

    def write(self, x, y, text, c, size=1, gap=1, tall=None):
        for letter in text:
            if letter != ' ':
                for j, row in enumerate(LETTERS[letter].split()):
                    for i, bit in enumerate(row):
                        if bit == '1':
                            self.box(x + i * size, y + j * (tall or size), size, tall or size, c)
            x += (5 if letter != ' ' else 3) * size + gap
        return x

    def edge(self, c):
        """A rim around everything drawn so far."""
        spots = [(x, y) for y in range(self.h) for x in range(self.w) if self.rows[y][x] == '.' and any(
            0 <= x + i < self.w and 0 <= y + j < self.h and self.rows[y + j][x + i] != '.' for i, j in ((1, 0), (-1, 0), (0, 1), (0, -1)))]
        for x, y in spots:
            self.rows[y][x] = c
        return self

    def lay(self, other, x=0, y=0):
        for j, row in enumerate(other.rows):
            for i, c in enumerate(row):
                if c != '.':
                    self.dot(x + i, y + j, c)
        return self

    def svg(self, x=0, y=0):
        """Runs of equal pixels, and equal runs under each other as one block."""
        blocks, open_runs = {}, {}
        for j, row in enumerate(self.rows + [['.'] * self.w]):
            runs, i = {}, 0
            while i < self.w:
                start, c = i, row[i]
                while i < self.w and row[i] == c:
                    i += 1
                if c != '.':
                    runs[start, i, c] = open_runs.pop((start, i, c), j)
            for (a, b, c), top in open_runs.items():
                blocks.setdefault(c, []).append(f'M{a + x} {top + y}H{b + x}V{j + y}H{a + x}z')
            open_runs = runs
        return ''.join(f'<path shape-rendering="crispEdges" fill="{PALETTE[c]}" d="{"".join(parts)}"/>' for c, parts in sorted(blocks.items()))
