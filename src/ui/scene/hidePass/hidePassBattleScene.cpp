/*
 * Runs the hidden pass's fight and settles it with the server. The start reply loads the assets,
 * stores warRan and enters the scene, whose BattleCore plays the wave and calls report() at the
 * end. The end reply then books the prizes and either fills the prize panel or asks for the map
 * again. HidePassData carries the state between these steps, so its mapId and waveId must be set
 * before the scene is entered.
 */
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "data/hiddenPass.h"
#include "globals/campaignData.h"
#include "globals/globalVarData.h"
#include "globals/hidePassData.h"
#include "manager/link/campaign.h"
#include "net/message/hidePass.h"
#include "ui/common/battleReport.h"
#include "ui/common/loadRun.h"
#include "ui/component/backButtton.h"
#include "ui/face/musicUnit.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shell.h"
#include "ui/map/placementRequests.h"
#include "ui/panel/fightPrizePanel.h"
#include "ui/scene/battle/battleCore.h"
#include "ui/scene/battle/fightReport.h"
#include "ui/uiManager.h"
#include "util/bagItem.h"
#include "util/purse.h"

namespace {

const AfterBattle BACK_TO_PASS{[](int) { LinkManager::hideMapWarEnd(); }};

BattleWave waveOf(int mapId) {  // found by its map: the server counts waves in its own way
    const auto* const map = mapData().find(mapId);
    // Only the first wave id counts, even where the map lists more. An unknown map, a map without
    // waves or a wave without a row all give an empty wave, and no null is followed.
    const auto* const row = map && !map->waveIds.empty() ? hideWaveData().find(map->waveIds.front()) : nullptr;
    if (!row) return {};
    return {row->pathMonsters, {.bloodRate = row->pveMonsterHpRate, .hidePass = true}, mapId};
}

// The one wave of the hidden pass.
class HidePassBattleScene final : public Scene {
public:
    void enter() override {
        addChild(&shell<MusicUnit>());
        _core.enter(HidePassData.curHp);
        _core.begin(waveOf(HidePassData.mapId));
    }
    // Undoes what report() wrote to curHp, the value that enter() hands to the core as its
    // starting blood.
    void clear() override { HidePassData.curHp = HidePassData.HP_LIMIT; }
    void exit() override { _core.leave(); }

private:
    void report() {
        HidePassData.curHp = _core.blood();
        HidePassData.warResult = CampaignData.fightResult;
        // Blood earns stars only after a win: a lost fight reports 0, whatever is left.
        const int stars = HidePassData.warResult == GlobalVarData.winNum ? starsFor(_core.blood()) : 0;
        reportBattle(CG_HidHiddenMap_WarEndMessage{HidePassData.warResult, HidePassData.warRan, HidePassData.waveId,
                                                   stars, fightingHeroes(), fightingTowers()},
                     permanentPanel<FightPrizePanel>().expect(_core.blood(), BACK_TO_PASS),
                     [] { permanentPanel<FightPrizePanel>().update({}); });
        constexpr double PAUSE = 1000;  // the last one falls
        after(current, PAUSE, [this] {
            BattleCore::close([] { LinkManager::toFightPrizePanel(); });
            // The way out should the server not let the player back into the pass.
            UIManager::backMainTownButton().show(*this, {Global.GAME_WIDTH() - 65.0, 552},
                                                 [] { SceneManager::enter(SceneType.WORLD_MAP); });
        });
    }

    BattleCore _core{*this, battles::HIDE_PASS, {.ended = [this] { report(); }}};
};
const SceneEntry<HidePassBattleScene> entry{SceneType.HIDE_PASS_BATTLE_SCENE};

void startBattle(const GC_HiddenMap_WarStartMessage& battle) {
    // The message is only borrowed, so warRan is copied for the callback; it is stored before the
    // scene is entered, because report() sends it back.
    LoadRun::loadWarAssets(sceneLife(), [warRan = battle.warRan] {
        HidePassData.warRan = warRan;
        SceneManager::enter(SceneType.HIDE_PASS_BATTLE_SCENE);
    });
}
const GoOnReply<&startBattle> onStart;

void showPrizes(const GC_HidHiddenMap_WarEndMessage& end, const BattleReport& report) {
    // The items are booked in every case, even when no panel waits for them and the player is
    // elsewhere.
    EquipUtil::parseGetMoney(EquipUtil::parseArr(end.items));

    if (report.isAwaited)
        permanentPanel<FightPrizePanel>().update(end, BACK_TO_PASS);
    else if (SceneType.curType == SceneType.HIDE_PASS_SCENE)
        PlacementRequests::askForMap();  // it came without these stars
}
const OnReply<&showPrizes> onEnd;

}  // namespace
