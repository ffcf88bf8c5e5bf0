"""The people and animals as they stand in the world."""
import people_arrest
import people_detective
import people_rest
import people_town

painters = {}
acts = {**people_detective.acts}


def paint(sprite, frame):
    return acts[sprite.name](frame)
