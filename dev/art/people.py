"""The people and animals as they stand in the world."""
import people_detective

painters = {}
acts = {**people_detective.acts}


def paint(sprite, frame):
    return acts[sprite.name](frame)
