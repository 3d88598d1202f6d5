#pragma once
#include "net/wire/message.h"

// The many messages that name nothing but a hero.
template <int Type>
struct AboutHero {
    static constexpr int type = Type;
    Long heroId{};
    void fields(Fields& f) { f(heroId); }
};
