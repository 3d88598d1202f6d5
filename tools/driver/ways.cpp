#include "ways.h"

#include "base/launch.h"
#include "data/dungeon.h"
#include "data/shop.h"
#include "globals/hidePassData.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "manager/link/campaign.h"
#include "manager/link/daily.h"
#include "manager/link/events.h"
#include "manager/link/guild.h"
#include "manager/link/home.h"
#include "manager/link/shops.h"
#include "net/message/dieWar.h"
#include "net/message/gift.h"
#include "net/message/hidePass.h"
#include "net/message/specialCopy.h"
#include "net/message/turnPlate.h"
#include "net/message/warStart.h"
#include "net/serviceManager.h"
#include "ui/kit/ask.h"
#include "ui/kit/panel.h"
#include "ui/panel/bag/sellAllPanel.h"
#include "ui/panel/bag/wnEquipTipsPanel.h"
#include "ui/panel/chenMiPanel.h"
#include "ui/panel/dropPanel.h"
#include "ui/panel/fightPrizePanel.h"
#include "ui/panel/giftBoxPanel.h"
#include "ui/panel/search/searchAlertPanel.h"
#include "ui/panel/tower/towerMenu.h"
#include "ui/scene/dieWar/dieWarWorldScene.h"
#include "ui/scene/duplicate/duplicateWorldScene.h"
#include "ui/scene/sceneManager.h"
#include "ui/units/tower.h"
#include "ui/units/units.h"
#include "util/bagItem.h"

namespace {

using namespace LinkManager;

const std::vector<Prize> PRIZES{{1, 1, 500}, {3, 3, 2}, {3, 5, 1}};  // silver and two kinds of items

void askToOpenChoice() {
    constexpr int64_t GIFT = 13;  // in the bag of a new character
    send(CG_Gift_OpenMessage{.id = Long::of(GIFT), .num = 1});
}
void openManned() {
    for (const auto& [cell, tower] : Units.towerDic)
        if (tower->heroData()) return TowerMenu::open(*tower);
}
void openMemberWheel() {  // only editions with a membership have prizes for it
    const int platform = std::exchange(Launch.platform, PlatformParam.QQ_YELLOW);
    toQQTurnPlate.then([platform] { Launch.platform = platform; });
}
void openFightPrizes() {
    panel<FightPrizePanel>()->update({120, 30, 60, PRIZES}, {});
    toFightPrizePanel();
}
void openCopyPrizes() {
    constexpr int ROBBER = 3001;
    GC_SpecialCopy_EndMessage end;
    end.normalPrizeList = {{PRIZES[0], ROBBER, 5}};
    end.alllPrizeList = PRIZES;
    Link{.panel = 214}(end);
}
SearchFlag searchQuestion;
ConfirmFlag tickedQuestion;

const std::vector<Way> toWindows{
    // bag and shops
    {"toBag", [] { toBag(); }, 3},
    {"toSelectGiftPanel", askToOpenChoice, 458},
    {"multiOpenPanel",
     [] {
         multiOpenPanel(EquipUtil::parseArr({{4, 2, 5}}).front());
     },
     64},
    {"toCommonUseProp", [] { toCommonUseProp(EquipUtil::getPropVo(1), getString("getSuccess"), Call()); }, 28},
    {"toNumberChoosePanel", [] { toNumberChoosePanel("Chọn số lượng", "Ngọc Thô", 20); }, 107},
    {"askSellCount", [] { askSellCount(EquipUtil::getPropVo(3), [](int) {}); }, 236},
    {"confirmCost", [] { confirmCost("Cường hóa trang bị?", "2", EquipUtil::getPropVo(4), [] {}); }, 330},
    {"showGiftBox", [] { showGiftBox(EquipUtil::parseArr(PRIZES)); }, 20},
    {"updateDrop", [] { updateDrop(EquipUtil::parseArr(PRIZES)); }, 70},
    {"toMall", [] { toMall(); }, 4},
    {"toBuyProp", [] { toBuyProp(1, 2, 1, 100); }, 27},
    {"toAlertMallBuyPanel", [] { toAlertMallBuyPanel(*shopData().find(1), 2); }, 76},

    // days and events
    {"toDailySign", [] { toDailySign(); }, 26},
    {"toTurnPlate", [] { toTurnPlate(); }, 119},
    {"toQQTurnPlate", openMemberWheel, 169},
    {"rechargeWheel", [] { send(CG_Turntable_InfoLoadingMessage{}); }, 119},

    // home
    {"toTax", [] { toTax(); }, 19},
    {"toChatPanel", [] { toChatPanel(); }, 175},
    {"openManned", openManned, 5, 0, true},
    {"openBuildings",
     [] {
         TowerMenu::openBuildings({14, 10});
     },
     6, 0, true},
    {"askForHero",
     [] {
         TowerMenu::askForHero({.towerType = 0, .towerLevel = 0, .cell = {14, 10}});
     },
     2},

    // campaign
    {"toTranScriptPanel", [] { toTranScriptPanel(101210); }, 39},
    {"toWantedPanel", [] { toWantedPanel(dungeonData().find(101110), Call()); }, 40},
    {"toChooseWave", [] { toChooseWave(1, 5); }, 80},
    {"toQuickBattlePanel", [] { toQuickBattlePanel(); }, 37},
    {"toFastBattlePanel", [] { toFastBattlePanel(); }, 472},
    {"fightPrizes", openFightPrizes, 11},
    {"specialCopies", [] { send(CG_SpecialCopy_OpenPanelMessage{.kind = 1}); }, 213},
    {"copyPrizes", openCopyPrizes, 214},

    // explanations and questions
    {"toReadme", [] { toReadme(); }, 32, 0, true},
    {"toMonsterDesc", [] { toMonsterDesc("1000"); }, 167, 0, true},
    {"toGuideIntroPanel", [] { toGuideIntroPanel(1, 1); }, 203},
    {"toIntroducePopPanel", [] { toIntroducePopPanel(1); }, 246},
    {"explainFeature", [] { explainFeature(Feature::ZHUGONG); }, 245, 0, true},
    {"toRulePanel", [] { toRulePanel(); }, 416},
    {"Alert", [] { Alert::show("Bạn muốn bán?"); }, 10},
    {"AlertNew", [] { AlertNew::show("Bạn muốn bán?"); }, 418},
    {"ConfirmPanelNew", [] { ConfirmPanelNew::show(tickedQuestion, "Bạn muốn bán?", {}); }, 453},
    {"SearchAlertPanel", [] { SearchAlertPanel::show(searchQuestion, "Mua 5 thẻ?", [] {}); }, 235},
    {"ChenMiPanel", [] { ChenMiPanel::show("Bạn đã chơi 3 giờ. Hãy nghỉ ngơi!"); }, 82},
};

void startWave() { send(CGWarStartMessage{.mapId = UserData.curMapId, .waveId = UserData.curWaveId}); }

constexpr int COPY_AREA = 10001;
void fightInCopyArea() {
    send(CG_InDieWarMapMessage{.mapId = COPY_AREA}, wholeRun(),
         {.done = [] { DieWarWorldScene::toWarStart(COPY_AREA, 1); }});
}
void fightInHiddenPass() {
    send(CG_HiddenMap_InItMessage{}, wholeRun(), {.done = [] {
             send(CG_HiddenMap_WarStartMessage{{HidePassData.mapId, HidePassData.waveId}});
         }});
}

constexpr int SPECIAL_COPY = 30101;
void fightInSpecialCopy() {
    send(CG_SpecialCopy_MapMessage{.mapId = SPECIAL_COPY}, wholeRun(),
         {.done = [] { send(CG_SpecialCopyStartMessage{.mapId = SPECIAL_COPY}); }});
}

const std::vector<Way> toScenes{
    {"toMainTownScene", [] { toMainTownScene(); }, 0, SceneType.MAIN_TOWN_SCENE},
    {"toGardenScene", [] { toGardenScene(); }, 0, SceneType.GARDEN_SCENE},
    {"worldMap", [] { SceneManager::enter(SceneType.WORLD_MAP); }, 0, SceneType.WORLD_MAP},
    {"startWave", startWave, 0, SceneType.BATTLE},
    {"copyArea", [] { send(CG_InDieWarMapMessage{.mapId = COPY_AREA}); }, 0, SceneType.DIE_WORLD},
    {"fightInCopyArea", fightInCopyArea, 0, SceneType.DIE_BATTLE},
    {"hiddenPass", [] { send(CG_HiddenMap_InItMessage{}); }, 0, SceneType.HIDE_PASS_SCENE},
    {"fightInHiddenPass", fightInHiddenPass, 0, SceneType.HIDE_PASS_BATTLE_SCENE},
    {"specialCopy", [] { DuplicateWorldScene::ask(SPECIAL_COPY); }, 0, SceneType.DUPLICATE_WORLD_SCENE},
    {"fightInSpecialCopy", fightInSpecialCopy, 0, SceneType.DUPLICATE_BATTLE_SCENE},
};

}  // namespace

const std::vector<Way>& allWays() {
    static const std::vector<Way> ways = [] {
        auto all = toWindows;
        all.insert(all.end(), toScenes.begin(), toScenes.end());
        return all;
    }();
    return ways;
}
