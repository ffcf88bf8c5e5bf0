"""Stand-ins for everything inside dreams: the shore with the doors, each dream's scenery and who is in it.

Scenery of a room is a picture of its own, spr_room_NAME_back, in the place of the room: it reaches from x -360 to 2280.
"""
import dreams_benji_alex_zach
import dreams_hub
import dreams_ken_josh_adam
import dreams_people
import dreams_reuben_coop_cat
import dreams_sean_robin_paul
import dreams_zozi_eliot_olivia
import minds_stage
import plain
from dreams_moods import MOODS, dream_of

PARTS = dreams_hub, dreams_ken_josh_adam, dreams_zozi_eliot_olivia, dreams_sean_robin_paul, dreams_benji_alex_zach, dreams_reuben_coop_cat, dreams_people
painters = {'spr_brain_twirl': minds_stage.final_twirl}
backs, fronts = {}, {}                # a front is frame 1 of the backdrop: what hides somebody, at another depth, or what has become of the place
for part in PARTS:
    painters.update(part.painters)
    backs.update(getattr(part, 'BACKS', {}))
    fronts.update(getattr(part, 'FRONTS', {}))


def scale(sprite):
    """Big pictures are soft enough at half size, but whoever talks with him stands beside him, and a door stays the same when it lights up."""
    if sprite.name.startswith(('spr_3doors_', 'spr_dream_zozi_unc_', 'spr_dream_eliot_unc_gracie')) and 'water' not in sprite.name:
        return 1
    return .5 if sprite.w * sprite.h >= 480 * 480 else 1


def paint(sprite, frame):
    dream = dream_of(sprite.name)
    if sprite.name.endswith('_back') and dream in backs:
        return (backs, fronts)[frame][dream](MOODS[dream])
    return plain.paint(sprite, frame)
