// Emilia's list of houses that can be searched. It stands in the police station; scenes open it by its field `on`.
#pragma once

bool some_house_may_be_searched();      // he has been in one, and nobody has looked through it yet
