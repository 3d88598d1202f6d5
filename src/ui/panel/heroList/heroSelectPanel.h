#pragma once
#include <functional>

#include "vo/heroVo.h"

// Lets the player pick one of some heroes. It stays open until the caller has accepted the choice and closes it.
struct HeroSelectPanel {
    static void update(std::vector<HeroRef>, std::function<void(const HeroRef&)> picked = {},
                       std::string_view html = {});
    static void closePanel();
};
