#pragma once
#include "ui/kit/iconRow.h"
#include "util/arenaUtil.h"

// The icons beneath an arena. Which of them are shown depends on the arena; away from phones each keeps its own place.
class ArenaIconBar final : public View {
public:
    ArenaIconBar();
    void rebuild(Arena::Kind, bool isInTopWar);

private:
    Ref<IconRow> _row;
    std::vector<double> _places;
};
