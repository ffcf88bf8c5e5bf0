#include "game/world/staging/hosts.h"

#include "game/state/state.h"
#include "game/world/characters/npc.h"
#include "game/world/characters/partner.h"
#include "game/world/characters/quorvin.h"

namespace {

constexpr int no_node_yet = 99;         // state.hostnode while he walks in

void place_guests(const resident& r, const obj_npc& host) {
    const auto face_host = [&](auto* guest, double x) {
        if (guest) guest->x = x, guest->dir = x < host.x ? 1 : -1;
    };
    for (const beside_host& b : r.guests)
        if (b.node == state.hostnode && static_cast<int>(b.face) == host.dir)
            face_host(stage.first<obj_quorvin>(), b.he), face_host(stage.first<obj_dadar>(), b.she);
}

}  // namespace

void place_host(const resident& r, int came_by, bool scene_goes_on) {
    for (int i = 0; i < static_cast<int>(r.nodes.size()); ++i) {
        auto* node = stage.create<obj_hoststopper>(r.nodes[i].x, r.y, "Back");
        node->endpoint = r.nodes[i].endpoint, node->node_index = i;
    }
    const auto spot = std::find_if(r.spots.begin(), r.spots.end(), [=](const host_spot& s) { return s.code == came_by; });
    if (r.met_as) state.recent_encounter[person_table[r.who].encounter] = r.met_as;
    if (spot == r.spots.end()) return;

    auto* host = stage.create<obj_npc>(spot->x, r.y, "Instances");
    host->character = r.look();
    host->dir = static_cast<int>(spot->face);
    host->host = obj_npc::waiting_host;
    const bool node_is_known = state.hostnode >= 0 && state.hostnode < static_cast<int>(r.nodes.size());
    if ((came_by == r.from_him || scene_goes_on) && node_is_known) {
        host->x = r.nodes[state.hostnode].x;
        if (state.hostdir) host->dir = state.hostdir;
        if (came_by == r.from_him && !scene_goes_on) place_guests(r, *host);
    } else if (spot->walks_in) {
        host->host = obj_npc::guiding_host, host->mode = obj_npc::walking, host->locked = 1;
        state.hostnode = no_node_yet;
    }
}

int greeting(person_code who, const greetings& g, std::initializer_list<story_flag> learned_at_first) {
    constexpr int visited = 2;
    if (state.knowledge[g.permit] == warrant::search_under_way) return g.to_search;
    if (std::exchange(state.knowledge[g.made], visited) != visited) {
        state.person(who).acquaintance() = acquaintance::met;
        for (story_flag f : learned_at_first) state.knowledge[f] = 1;
        return g.at_first;
    }
    if (g.after_search && state.knowledge[g.permit] == warrant::searched) return g.after_search;
    return state.person(who).cooperation() > takes_it_amiss ? g.again : g.coolly;
}
