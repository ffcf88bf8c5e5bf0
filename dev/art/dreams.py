"""Stand-ins for everything inside dreams: the shore with the doors, each dream's scenery and who is in it."""
import dreams_hub
import minds_stage
import plain

painters = {**dreams_hub.painters, 'spr_brain_twirl': minds_stage.final_twirl}
paint = plain.paint
