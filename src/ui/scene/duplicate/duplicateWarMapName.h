#pragma once
#include "ui/kit/view.h"

// Names the special copy, in its world and in its battle.
class DuplicateWarMapName final : public View {
public:
    DuplicateWarMapName();
    void updateMapName(int mapId);       // with how hard it is
    void updateNameInBattle(int mapId);  // and that it is being fought

private:
    void show(int mapId, std::string_view more);
    Ref<GameTextField> _name, _more;
};
