"""The painters of the interrogation: its people, its stage, its intro, and the retro game on the television."""
import interrogation_intro
import interrogation_people
import interrogation_stage
import retro_game
import retro_set
from plain import paint

painters = {}
for part in (interrogation_intro, interrogation_people, interrogation_stage, retro_game, retro_set):
    painters.update(part.painters)

HALF = ('spr_int_backs', 'spr_inter_redlight', 'spr_inter_final_', 'spr_interintro_', 'spr_pb_tv_light')


def scale(sprite):
    """The figures stand close to us for hours, so they are painted in full; what is soft or soon gone is not."""
    if sprite.name.startswith('spr_interintro_back') and sprite.name.endswith('_final'):
        return 1                                         # drawn at twice their size as it is
    return .5 if sprite.name.startswith(HALF) else 1
