"""Stand-ins for the mind-surf, its intro, the level-up and the last rhythm game."""
import minds_board
import minds_heads
import minds_murders
import minds_stage
import minds_story
import plain

painters = {**minds_board.painters, **minds_stage.painters, **minds_heads.painters, **minds_story.painters, **minds_murders.painters}
paint = plain.paint
