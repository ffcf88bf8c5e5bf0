// What the detective finds and hears of, and can show people and ask them about. things.inc and topics.inc are the lists.
//
//     state.item[thing::glove]                 he carries it; state.lab[…] tells what the laboratory does with it
//     state.topic[topic::lake]                 he knows of it
//     state.person(ken).shown(thing::glove), state.person(ken).asked(topic::lake)
#pragma once

namespace thing {
enum code {
#define thing(name, words) name,
#include "game/state/things.inc"
#undef thing
};
}

namespace topic {
enum code {
    none,
#define topic(name, words) name,
#include "game/state/topics.inc"
#undef topic
};
}
