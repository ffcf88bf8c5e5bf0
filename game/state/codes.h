// Numbers with a meaning that stand in the record. People have their own in people.h, story flags in story_flags.h.
#pragma once

// state.general_location: where the current outing leads.
namespace area {
enum code { street, suco_house, cade_house, bar, hostel, crimescene_house, gift_shop, seans_house, woods,
            caravan, goodman_house, police_station };
}

// state.streets[1]: what goes on in the street. Whoever enters a house or the woods makes an ordinary street of it.
namespace on_street {
enum story { first_night, morning_of_the_murder, car_is_gone, everybody_still_there, josh_was_asked, ken_was_asked, ordinary,
             eliot_comes_by, sean_lies_there, zach_comes_by };
}

// state.policestation[1]: whether he still has to be welcomed there, or stands by the cell, whose door has just opened or closed.
namespace at_station {
enum arrival { from_the_cell = -2, is_known, first_night, first_day };
}

// state.doors[1] and the dreams behind the doors; those used up in this visit stand in state.doors[2 + kind].
namespace door {
enum kind { none, truth, uncertainty, lie };
}

// state.doors[2]: whose mind is dived into. People's own stand in person_table.
namespace mind {
enum subject { ken, training_1, training_2, training_3, training_4, dadar, josh, adam, zozi, eliot, olivia, sean, cat, robin,
               paul, benji, alex, zach, reuben, coop, final_1, final_2, final_3 };
}

// The search warrant of a house: state.knowledge[warrant_…].
namespace warrant {
enum step { none, taken, search_under_way, searched };
}

// state.lab[item]
namespace lab_work {
enum step { none, handed_in, ready = 3, given_back };
}

// state.recent_encounter has places for all questionable people, and for these.
namespace encounter {
enum place { technician = 2, coop = 14 };
}

// state.tutorial: what has been explained, each once.
namespace lesson {
enum number { arrests = 2, case_file, talking_waits, day_is_over, three_doors, dives_without_play, plain_dive, dark_dive, sprinting };
}
