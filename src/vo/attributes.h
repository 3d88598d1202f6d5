#pragma once
#include <cstdint>

// What one source adds to a hero or to the lord. Attack and hit points count in hundredths of the shown value.
struct Attributes {
    int64_t attack = 0, lucky = 0, speed = 0, range = 0, hp = 0;

    int64_t attackDisplay() const { return shown(attack); }
    int64_t hpDisplay() const { return shown(hp); }

    Attributes& operator+=(const Attributes& more) {
        attack += more.attack;
        lucky += more.lucky;
        speed += more.speed;
        range += more.range;
        hp += more.hp;
        return *this;
    }
    friend bool operator==(const Attributes&, const Attributes&) = default;

private:
    static int64_t shown(int64_t hundredths) { return hundredths / 100 + (hundredths % 100 > 0); }  // rounded up
};
