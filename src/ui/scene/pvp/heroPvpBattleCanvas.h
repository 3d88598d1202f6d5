#pragma once
#include "ui/kit/view.h"
#include "ui/scene/pvp/duel.h"

inline constexpr Extent SIDE_PANEL{486, 116};  // of each side, at the foot of the duel scene

// Who fights for a player: his heroes and his lord, grey once they have fallen, and what strengthens them.
class HeroPvpBattleCanvas final : public View {
public:
    explicit HeroPvpBattleCanvas(const DuelSide&, int side);

    void updateVexil(const std::vector<int>& banners);
    void updateWuxing(const std::vector<WuXingBean>&);
    void setToDieState(const Long& heroId, bool fallen = true);  // RoleData.rolePvpId is the lord

private:
    std::vector<std::pair<Long, Ref<View>>> _heads;
    Ref<View> _banners, _elements;
};

// The head, name and level of a player in an upper corner, with a line beneath them.
class NamePlate final : public View {
public:
    static constexpr double WIDTH = 240;
    NamePlate(std::string_view image, std::string_view name, int level, std::string_view more);
};
