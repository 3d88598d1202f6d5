/*
 * Plays the duels of one battle at the same time, one layer under another, and then tells who won.
 * replayVanguardDuels loads the figures, enters the scene and passes the battle to update. From
 * there callbacks lead on: the opening clip to start, the third finished duel or the skip button
 * to end, and end to the winner and the result panel. start and end read _battle, so update stores
 * it before it plays anything.
 */
#include "base/number.h"
#include "com/zolt/global/global.h"
#include "data/cityWar.h"
#include "globals/pvpFight.h"
#include "ui/common/loadRun.h"
#include "ui/kit/window.h"
#include "ui/panel/msWar/msWarFightResultPanel.h"
#include "ui/panel/union/unionWar/unionWarHeroFightLayer.h"
#include "ui/scene/pvp/skipButton.h"
#include "ui/scene/unionWar/cityWarBattle.h"
#include "ui/scene/unionWar/warShow.h"
#include "ui/scene/warScene.h"

namespace {

// The three duels of the vanguards, replayed at once.
class UnionWarFightScene final : public WarScene {
public:
    void enter() override {
        showBackdrop({"pvp_unionWarFight1", "pvpMap/unionWarFight1.jpg"});
        // The title is made once and marks the scene as built. Adding the listeners again on a
        // later enter would count each finished duel more than once.
        if (_title) return;
        _title = put(make<WarShowTitle>(), {});
        // The layers stand at y 30, 180 and 330.
        for (double y = 30; auto& layer : _layers) {
            layer = put(make<UnionWarHeroFightLayer>(), {0, y});
            layer->stage->on(DuelStage::FIGHT_END, [this] {
                if (++_ended == _layers.size()) end();
            });
            y += 150;
        }
    }
    void clear() override {
        for (const auto& layer : _layers) layer->clear();
        removeChild(std::exchange(_skip, {}));
        clearBackdrop();
        clearFires();
    }

    void update(const CityWarBattle& battle) {
        _battle = battle;
        _ended = 0;
        _title->setUnionName(battle->leftName, battle->rightName);
        // A city with fightBg 2 gets unionWarFight2.jpg; for an unknown city the picture set by
        // enter stays.
        if (const auto* const city = unionWarCity().find(battle->cityId))
            showBackdrop({"pvp_unionWarFight1", substitute("pvpMap/unionWarFight{0}.jpg", {city->fightBg})});
        playOnce(current, {"PvpBeginFight", "pvpScene"}, Point{Global.STAGE_MOVECENTER(), 0}, [this] { start(); });
    }

private:
    void start() {
        if (const auto lines = playOnce(current, {"PvpSpeedLine", "pvpHero"}, inWarCentre())) {
            lines->scaleX = 1.5;
            lines->scaleY = 2;
        }
        _skip = put(make<SkipButton>([this] {
                        for (const auto& layer : _layers) layer->jumpEnd();
                        end();
                    }),
                    {Global.GAME_WIDTH() / 2.0 - 65, 550});
        lightFires();
        for (size_t i = 0; i < _layers.size(); ++i) {
            const CityWarDuel& duel = _battle->duels[i];
            _layers[i]->setPlayerNames(duel.myName, duel.enemyName);
            _layers[i]->update(duel.items, duel.tempMhero, duel.tempOhero, {duel.lordCode, duel.lordHp.number()},
                               {duel.enemyLordCode, duel.enemyLordHp.number()});
        }
    }
    void end() {
        removeChild(std::exchange(_skip, {}));
        const int lastWin = _battle->vanguardResult;
        // tell holds its own battle, so the panel still belongs to this one if update has replaced
        // _battle by then.
        const Call tell = [battle = _battle] {
            showWarFightResult({battle->vanguardResult, battle->leftName, battle->rightName, "unionWar"},
                               [battle](const std::string& sentence) { showVanguardResult(battle, sentence); });
        };
        // With neither side as winner there is no name for the banner, so the panel follows after
        // a plain wait.
        if (lastWin != FightSide::OWN && lastWin != FightSide::ENEMY) return after(current, 1500, tell);
        showWarWinner(current, WarPhase::vanguards, lastWin == FightSide::OWN ? _battle->leftName : _battle->rightName,
                      nullptr, tell);
    }

    CityWarBattle _battle;
    size_t _ended = 0;
    Ref<WarShowTitle> _title;
    std::array<Ref<UnionWarHeroFightLayer>, 3> _layers;
    Ref<SkipButton> _skip;
};

const SceneEntry<UnionWarFightScene> entry{SceneType.UNION_WAR_FIGHT_SCENE};

// Gathers the figures to load from both sides of the duels, each key once and in the order met.
// Keys 12, 12 and 0 give just 12, provided that fighter has its own package.
std::vector<int> getFightHeroList(const CityWarBattle& battle) {
    std::vector<int> keys;
    for (const CityWarDuel& duel : battle->duels)
        for (const auto* const side : {&duel.tempMhero, &duel.tempOhero})
            for (const HeroPvpBean& hero : *side) {
                const Fighter who(hero);
                const int key = toInt(who.figureKey);
                if (key > 0 && who.hasOwnPackage() && !std::ranges::count(keys, key)) keys.push_back(key);
            }
    return keys;
}

}  // namespace

void replayVanguardDuels(const CityWarBattle& battle) {
    LoadRun::loadPvpAssets(sceneLife(), FightType::PVP_NORMAL, getFightHeroList(battle),
                           [battle] { enterScene<UnionWarFightScene>().update(battle); });
}
