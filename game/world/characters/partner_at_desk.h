// The partner at her desk in the police station. Once an evening she gets up and goes through the day with him; then she asks what
// she may look into, and whether they train. As long as there is a task that nobody has given her, she can be asked again. Her bag
// is there, too.
#pragma once

#include "game/world/characters/talkable.h"

bool a_task_is_open();                  // on her board

struct obj_dadar_ps : obj_talkable {
    // Scenes write what she shall do; she goes on from there by herself.
    enum { sits, shall_stand, stands_up, stands, shall_sit, sits_down, dives = 99 };
    int stand = sits;

    enum { put_away, asked_for, reaches_for_it, has_it };
    int stuff = put_away;               // her bag: the exploration screen asks for it, opens it and puts it away

    int recap = 0;                      // 1: she gets up for it, 2: it has begun
    int tasktrigger = 0, trainingtrigger = 0;       // 1: what she wants to talk about next

    obj_dadar_ps();
    void create() override;
    void begin_step() override;
    void on_alarm(int which) override;
    void step() override;
    void put_bag_away() { stuff = put_away, stand = shall_sit; }

protected:
    void talk() override;

private:
    bool may_be_asked_again() const;
    void move();
    void swipe();                       // on her phone
    void begin(int& about, int scene);
};
