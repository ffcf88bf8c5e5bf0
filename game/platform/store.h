// The online service that this build of the game is made for: sign-in, achievements, saves in its cloud. In these names
// a store is that service, not a shop. Without a service every call is fine and does nothing.
#pragma once

#include "engine/store/json.h"

#include <string>
#include <string_view>
#include <vector>

// What can be achieved, by the game's own numbers. content/platform/ gives each service's names for them.
namespace achievement {
enum number {
    surfed_ken = 1, surfed_josh, surfed_adam, surfed_sean, surfed_olivia, surfed_zozi, surfed_eliot, surfed_reuben,
    surfed_robin, surfed_paul, surfed_benji, surfed_alex, surfed_zach, surfed_coop, surfed_cat,
    retro_game_finished, ended_without_rebecca_and_sean, partner_never_sent, item_shown_to_three, zach_arrested,
    sprinted_to_the_goal, ended_at_the_station, final_rhythm_unhurt, ended_in_the_kitchen, four_houses_searched,
    woods_explored, all_colours_full, surfed_hard_mind, surfed_hardest_mind, all_items, all_topics, all_minds_cleared,
    count = all_minds_cleared
};
}

// What the service has answered so far.
struct online_answers {
    bool is_store_initialized = false;            // it is there, or can't be had: the start goes on
    struct {                                      // files in its cloud
        bool IsQueringFiles = false, DidFileQueryFailed = false;
        bool IsReadingFiles = false, DidReadingFilesFailed = false;
        bool IsWrittingFiles = false, DidWrittingFilesFailed = false;
    } cloud;
};
extern online_answers online;

void scr_store_collect_achievement(int number);   // any number of times
bool has_achievement_screen();                    // the service's own
void scr_store_show_achievements();
void scr_store_app_review();                      // asks the player for a word in the shop; the system decides whether

// For the developers' overlay.
bool scr_store_is_signed_in();
void scr_store_sign_in();
void scr_store_ask_for_statuses();                // of all achievements, from the service; it answers later,
std::vector<std::string> scr_store_statuses();    // with a line for each

// Cards of a console that tell what to do next, 1 to 29. This build has none.
bool has_activities();
void scr_store_start_activity(int number);
void scr_store_enable_activity(int number);       // all up to this one
void scr_store_complete_activity(int number);

// --- from the start of the program to its end ------------------------------------------------------------------------
void scr_store_initialization();                  // online.is_store_initialized tells when it is over
void scr_store_tick();
void scr_store_clean_up();

// A card of the console was chosen: the title goes on with the saved game at once, unless it has begun one since.
bool scr_store_asks_to_continue();
void scr_store_may_ask_to_continue(bool yes);     // the title, while it waits

// --- what the service answers ----------------------------------------------------------------------------------------
void scr_store_social_async(const flat_record& event);
void scr_store_dialog_async(const flat_record& event);
void scr_store_system_async(const flat_record& event);

// --- saves in its cloud: answers come in online.cloud -----------------------------------------------------------------
bool scr_store_current_store_has_cloud_save();
void scr_store_cloud_single_query(std::string_view file);
void scr_store_cloud_save(std::string_view file, std::string_view folder);
void scr_store_cloud_load(std::string_view file, std::string_view folder);
