// Numbers with a meaning that stand in the record. People have their own in people.h, story flags in story_flags.h.
#pragma once

// state.general_location: where the current outing leads.
namespace area {
enum code { street, suco_house, cade_house, bar, hostel, crimescene_house, gift_shop, seans_house, woods,
            caravan, goodman_house, police_station };
}

// state.inspect, where nobody inspects a thing: what holds everybody. Only that it isn't 0 counts; the numbers are those of saves.
namespace busy {
inline constexpr double comes_through_water = 1, opens_door = -9999, overhears = 9999, chooses = 9999, story = 99999, day_ends = 999998,
                        arrives = 999999, hears_remark = 999999, tries_locked_door = 9999999;
}

// state.on_street(): what goes on there. Whoever enters a house or the woods makes an ordinary street of it.
namespace on_street {
enum story { first_night, morning_of_the_murder, car_is_gone, everybody_still_there, josh_was_asked, ken_was_asked, ordinary,
             eliot_comes_by, sean_lies_there, zach_comes_by };
}

// state.way_into_street(): where he has come from, or beside whom he stands after a talk.
namespace into_street {
enum way { at_the_car, left_of_ken, right_of_ken, left_of_josh, right_of_josh, from_rebeccas_house, from_hostel, from_cade_house,
           fourth_morning, left_of_eliot, right_of_eliot, third_morning, right_of_ken_on_third_day, left_of_ken_on_third_day,
           from_seans_house, from_gift_shop, from_caravan, from_goodman_house, from_rebeccas_garden, from_suco_house, from_bar,
           from_woods, last_morning, last_morning_alex_in_cell, fifth_morning = 25, left_of_ken_on_fifth_day, right_of_ken_on_fifth_day };
}

// state.murder_room(): how far it is.
namespace murder_room {
enum story { not_seen, body_lies_there, ken_was_approached, body_is_gone, technician_works };
}

// state.crate_in_garden()
namespace crate {
enum step { closed, opened, emptied };
}

// state.in_gift_shop(): who is there, and how the detective comes in.
namespace in_gift_shop {
enum story { nobody_yet, both_overheard, both, right_of_josh, left_of_josh, beside_sean, left_alone, from_the_cat };
}

// state.friends_in_bar(): Josh and Alex.
namespace friends_in_bar {
enum story { not_overheard, overheard = 2, have_left };
}

// state.sean_in_lobby(): he waits until the day is over, or until he is somewhere else.
namespace sean_in_lobby {
enum story { not_yet, waits, has_waited };
}

// state.sean_at_cliffs(), state.adam_at_cliffs(): a meeting lasts until the detective leaves the woods.
namespace at_cliffs {
enum story { not_yet, has_begun, was_talked_to, comes_from_coop, sean_has_left, adam_has_left = 3 };
}

// state.at_station(): whether he still has to be welcomed there, or stands by the cell, whose door has just opened or closed.
namespace at_station {
enum arrival { from_the_cell = -2, is_known, first_night, first_day };
}

// state.evening_with_partner(): they have trained, in vain or not, or gone through the day.
namespace evening_with_partner {
enum story { begins, gave_up_training, has_trained, day_was_gone_through };
}

// state.last_door() and the dreams behind the doors; those used up in this visit stand in state.doors[2 + kind].
namespace door {
enum kind { none, truth, uncertainty, lie };
}

// state.whose_mind(): who is dived into. People's own stand in person_table.
namespace mind {
enum subject { ken, training_1, training_2, training_3, training_4, dadar, josh, adam, zozi, eliot, olivia, sean, cat, robin,
               paul, benji, alex, zach, reuben, coop, final_1, final_2, final_3 };
}

// state.blackcatquest and state.coop: a cat without a home, and Sean's dog.
namespace black_cat {
enum story { unknown, was_met, lives_in_shop, mind_is_seen };
}
namespace coop {
enum story { unknown, was_met, mind_is_seen };
}

// A way into the woods: state.knowledge[way_to_…].
namespace way_known {
enum step { unheard_of, told_of, was_there };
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

// state.tutorial: what has been explained, each once. Of doors he learns at the first house; then there is a button that lights up
// whatever can be touched.
namespace lesson {
enum number { minds_bring_topics, arrests = 2, doors, talking_waits, day_is_over, three_doors, dives_without_play, plain_dive, dark_dive, sprinting };
}
