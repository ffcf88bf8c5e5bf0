// The doors on the street. They ask whether going in is worth the time, while he walks up to them. Some houses have a bell, and
// a scene at the door may decide when it opens:
//
//     if (auto* door = dynamic_cast<obj_entry*>(first_figure("obj_cade_house_entry"))) door->open_after(1);
#pragma once

#include "game/state/people.h"
#include "game/world/navigation/hotspot.h"

struct entry_facts;
struct busy_marker;

struct obj_entry : obj_hotspot {
    enum { asks = 2, is_entered, at_the_door };             // its mode

    int confirm = 0;                // 1 yes, 2 no
    double halo_a = -1;

    explicit obj_entry(const entry_facts& e);

    void open_after(int frames);    // then he pays and goes in
    void wait_for_resident();       // who has rung waits; perhaps nobody opens
    bool may_still_open() const;
    person_code resident() const;   // who would open
    int permit() const;             // the house's search warrant: warrant_…

    bool is_asking() const override { return question_hangs; }
    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;
    void draw_end() override;
    void draw_sign() const;         // what is behind it; outdoors it is drawn with the light, behind people

protected:
    void lights_up() override;
    void activate() override;
    void act() override;
    void call_it_off() override;

private:
    enum { price_is_read = 2, opens, stays_shut, warrant_is_taken_out };       // alarms

    const entry_facts& entry;
    menu_pointing hears;
    bool question_hangs = false;
    double hangs_higher = 0;        // than the door
    box door;

    void hang_question();
    void read_question();
    void take_question_down();
    bool cat_is_on_its_way() const;
    void open_door();
    void talk_at_the_door(int scene, const busy_marker& marker);
};
