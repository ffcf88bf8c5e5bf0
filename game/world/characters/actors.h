// Those who have a part in the story but can't be questioned: the two police officers, the lab technician.
#pragma once

#include "game/world/characters/talkable.h"

// Whom others may hide by standing before them.
inline constexpr std::array people_in_town{"obj_npc", "obj_marry", "obj_justeen", "obj_emilia_street"};

struct obj_justeen : obj_talkable {             // on the street on the first night
    obj_justeen();
    void create() override;
    void on_alarm(int which) override;

protected:
    void called() override;
};

struct obj_emilia : obj_talkable {              // at the police station
    enum { done = talks + 1 };                  // of highlight: no more in this visit

    obj_emilia();
    void create() override;
    void on_alarm(int which) override;
    void step() override;

protected:
    int scene() override;
};

struct obj_emilia_street : obj_talkable {
    int mode = 0;                               // 1: she nods
    int idle = 0;

    obj_emilia_street();
    void create() override;
    void on_alarm(int which) override;
    void step() override;

protected:
    int scene() override;
};

struct obj_marry : obj_talkable {               // set her mode before Create
    enum { waits, photographs, by_the_body, by_the_body_later };
    int mode = waits;
    int idle = 0, position = 0;                 // of her gestures

    obj_marry();
    void create() override;
    void on_alarm(int which) override;
    void step() override;
    void draw() override;

protected:
    int scene() override;
    double spot() const override;
};
