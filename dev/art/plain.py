"""For sprites that nobody has painted yet: a flat two-tone plate of the right size."""
import zlib

from svg import NIGHT, PALE, mix, path


def paint(sprite, frame):
    colour = mix(NIGHT[2], PALE[0], zlib.crc32(sprite.name.encode()) % 100 / 160)
    l, t, r, b = -sprite.ox, -sprite.oy, sprite.w - sprite.ox, sprite.h - sprite.oy
    m = (l + r) / 2 + (frame % 4) * sprite.w / 40
    return path(f'M{l} {t}H{r}V{b}H{l}z', colour) + path(f'M{l} {t}H{m}L{m - sprite.w / 8:g} {b}H{l}z', mix(colour, '#000000', .25))
