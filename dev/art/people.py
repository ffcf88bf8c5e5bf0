"""The people and animals as they stand in the world."""
import people_arrest
import people_detective
import people_rest
import people_town
import plain

painters = {}
acts = {**people_detective.acts}


def paint(sprite, frame):
    """In a pose that nobody has drawn yet the detective just stands there."""
    act = acts.get(sprite.name) or (acts['spr_qv_stand'] if sprite.name.startswith('spr_qv_') else None)
    return act(frame) if act else plain.paint(sprite, frame)
