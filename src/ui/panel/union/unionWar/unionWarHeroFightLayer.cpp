/*
 * Plays a finished duel between two line-ups once their assets are loaded. update() stores the
 * whole show as a closure, and start() takes it out and runs it, called either by the loader or by
 * a skip. Whoever comes first plays it, and the other finds nothing left.
 */
#include "ui/panel/union/unionWar/unionWarHeroFightLayer.h"

#include "com/zolt/global/global.h"
#include "ui/common/loadRun.h"

namespace {

constexpr double FEET = 170;

// A lord joins at the end of his side's line-up, under the code LORD, and is left out if he has no
// hp.
std::vector<Fighter> fighters(const std::vector<HeroPvpBean>& heroes, const UnionWarZhuGongBean& lord) {
    std::vector<Fighter> all(heroes.begin(), heroes.end());
    if (lord.hp <= 0) return all;
    HeroPvpBean entry;
    entry.heroCode = HeroPvpBean::LORD;
    entry.hp = lord.hp;
    all.emplace_back(entry);
    return all;
}

}  // namespace

UnionWarHeroFightLayer::UnionWarHeroFightLayer()
    : stage(make<DuelStage>(StageLook{.size = 0.78, .ranks = {{150, 0}, {200, 0}, {250, 0}, {300, 0}, {350, 0}}})) {
    const double middle = Global.GAME_WIDTH() / 2.0;
    clip({"PvpLane", "pvpScene"}, {middle, FEET});
    put(stage, {middle, FEET});
    const auto nameAt = [&](double left) {
        return text({.at = {left, FEET + 2},
                     .width = 200,
                     .color = Ink::onPaper,
                     .bold = true,
                     .align = "center",
                     .outline = false});
    };
    _ownName = nameAt(middle - 350);
    _enemyName = nameAt(middle + 150);
}

void UnionWarHeroFightLayer::setPlayerNames(std::string_view own, std::string_view enemy) {
    _ownName->mytext(own);
    _enemyName->mytext(enemy);
}

void UnionWarHeroFightLayer::update(std::vector<PvpFightOneBean> bouts, const std::vector<HeroPvpBean>& own,
                                    const std::vector<HeroPvpBean>& enemy, const UnionWarZhuGongBean& ownLord,
                                    const UnionWarZhuGongBean& enemyLord) {
    auto all = fighters(own, ownLord);
    const auto others = fighters(enemy, enemyLord);
    // Copies the first side now, because the enemies are appended to it below for loading.
    _start = [this, first = all, others, bouts = std::move(bouts)] {
        stage->lineUp(first, others);
        stage->play(bouts);
    };
    all.insert(all.end(), others.begin(), others.end());
    // Ends an earlier load before a new one begins.
    _loading.end();
    LoadRun::loadPvpAssets(_loading, 0, getFightHeroList(all), [this] { start(); });
}

// Emptying _start first means one update() plays at most once.
void UnionWarHeroFightLayer::start() {
    if (const Call ready = std::exchange(_start, {})) ready();
}

// Starts a fight still waiting for its assets, since there must be a line-up to jump to the end
// of.
void UnionWarHeroFightLayer::jumpEnd() {
    start();
    stage->jumpEnd();
}

void UnionWarHeroFightLayer::clear() {
    // A load that finishes after this finds nothing to start.
    _start = {};
    stage->clear();
    setPlayerNames("", "");
}
