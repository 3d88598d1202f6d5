#pragma once
#include "ui/scene/pvp/duelStage.h"

struct UnionWarZhuGongBean {  // a lord in such a fight
    int heroCode = HeroPvpBean::LORD;
    double hp = 0;  // 0: he takes no part
};

// One of three duels that are replayed one above the other, 110 apart: a band across the screen, whose fighters stand
// 170 beneath its `y`. Its events are those of its `stage`.
class UnionWarHeroFightLayer final : public View {
public:
    UnionWarHeroFightLayer();

    int id = 0;  // 0 top, 1 middle, 2 bottom
    const Ref<DuelStage> stage;

    void setPlayerNames(std::string_view own, std::string_view enemy);
    // Plays it, once the figures of its heroes have been loaded.
    void update(std::vector<PvpFightOneBean> bouts, const std::vector<HeroPvpBean>& own,
                const std::vector<HeroPvpBean>& enemy, const UnionWarZhuGongBean& ownLord,
                const UnionWarZhuGongBean& enemyLord);
    void jumpEnd();
    void clear();

private:
    void start();
    Call _start;
    Life _loading;
    Ref<GameTextField> _ownName, _enemyName;
};
