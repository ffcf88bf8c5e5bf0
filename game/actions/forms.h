// What scenes make people do. An action goes by its number in the scenes and is a row in the file of its chapter here: the first
// night, Ken's dreams, …, and everywhere for what any scene may use. A new one is a row there. These are the acts that many rows
// share; what a second row needs, too, comes to them. Whoever an act speaks of and does not find in the room is left out, and the
// scene goes on. To give somebody the word takes no action, but a row in content/scenes/cast.tsv.
#pragma once

#include "game/dialogue/actions.h"
#include "game/state/state.h"

using condition = std::function<bool()>;

act does(std::function<void()> what);                               // what only one row does
act play(sound s, double priority);

// --- how the scene goes on ---------------------------------------------------------------------------------------------
act wait(int frames);
// Two jumps, which obj_dialoge has for functions, too. After a step: that one is left out, whatever it is. At a step: its line plays,
// or what is pinned there; an action that isn't pinned counts as done. Without the condition the scene goes on as usual.
act go_on_after(int step);
act go_on_after(int step, condition when, int only_in_scene = -1);
act go_on_at(int step);
act go_on_at(int step, condition when, int only_in_scene = -1);
act in_other_words(int wednesday);                                  // what is said every day: at this step, on Thursday 10 later, on Friday 20
act go_on_in(int scene, int step);                                  // in another one, whatever stands there
act go_on_in(int scene, int step, condition when);
act until(condition over);                                          // somebody ends the wait; `over`: nobody will any more
act until_he_arrives();                                             // the detective, where he was sent
act until_somebody_arrives();                                       // those he talks with
act last(condition over);                                           // it leads away; the scene ends with it
act until_room_is_left();

// --- the detective -----------------------------------------------------------------------------------------------------
struct gesture {
    double frame = 0, speed = .2;
    int still_after = -1;                                           // frames; -1: it goes on
};
act he_poses(sprite to_the_left, sprite to_the_right, const gesture& how);   // the pose stays until the scene ends
act he_turns(int stands_after);
act he_walks_to(std::function<double()> x);
act memory_flash(int which);                                        // how it was: three, one after the other
act he_stands();                                                    // where he is, without control
act finds_item(int pocket);                                         // thing::…
act learns_topic(int topic);                                        // topic::…; shows its card, and waits for it
act learns(story_flag f);

// --- the others --------------------------------------------------------------------------------------------------------
act partner_follows(bool yes);                                      // or stays where she is
act both_walk_slowly(bool yes);                                     // the detective and his partner
act people_pose(sprite s, const gesture& how);                      // those he talks with; they keep the pose
// Only this one: look_of::…. Some poses have parts: obj_npc::pose_goes_on.
act person_poses(int look, sprite to_the_left, sprite to_the_right, const gesture& how, int rests_after, int goes_on = -1, int goes_on_too = -1);
act people_walk_to(double x, double speed = 0);                     // … and the scene waits for them; 0: at their own pace
void show_figures(const std::string& kind_name, sprite s, const gesture& how);
act figure_poses(std::string kind_name, sprite s, const gesture& how, int rests_after);   // its alarm 0 ends it
act set(std::string kind_name, std::string field, double to);

// --- minds -------------------------------------------------------------------------------------------------------------
enum facing { to_the_left = -1, to_the_right = 1 };
act he_appears(double x, double y, facing way);                     // … and the scene waits for him
act he_appears(facing way);                                         // where his room has him stand
act all_goes_pale();                                                // before he dives
act exit_portal(double x);
act opens_way_out(act a);                                           // … it does, too: for the check of the dreams
act gestures(std::string kind_name, int which);                     // somebody in a dream: game/dreams/figures.h

// --- asking and explaining ---------------------------------------------------------------------------------------------
act ask_for_time(int cost);                                         // yes or no, beside what he is busy with
act ask_for_nothing();                                              // yes or no, above his head
act open_card(int card);                                            // of the case file

// --- the end of an outing ----------------------------------------------------------------------------------------------
void woods_are_left();                                              // whoever waited there is gone
void searches_are_over();                                           // house searches that are under way
