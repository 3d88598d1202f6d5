#include "manager/link/fights.h"

#include "data/food.h"
#include "globals/heroBossData.h"
#include "globals/pvpFight.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/paradeWar.h"
#include "ui/common/newGuide.h"
#include "util/bagItem.h"
#include "util/purse.h"

namespace {

std::vector<BagItemVo> only(std::optional<BagItemVo> item) {
    return item ? std::vector{std::move(*item)} : std::vector<BagItemVo>();
}

std::vector<BagItemVo> dropsOfFoodBoss() {  // all of one kind
    const auto& drops = HeroBossData.willGetPropList;
    const auto* const row = drops.empty() ? nullptr : foodDropData().find(drops[0].code);
    if (!row) return {};
    BagItemVo item = EquipUtil::getBagItemVo(*row);
    item.num = int(drops.size());
    return {item};
}

// What the numbers of a drop mean depends on the kind of fight.
void addDrop(LinkManager::FightOutcome& fight) {
    constexpr Prize SILVER_COINS{1, 1, 0};
    switch (fight.type) {
        case FightType::PVP_SUPER_BOSS:
            if (fight.pokerId) fight.items = {EquipUtil::getBagItemVo({Prize::GIFT_BOX, fight.pokerId, 1})};
            return;
        case FightType::SOLDIERBATTLE:
            if (fight.poker == SILVER_COINS.itemType && fight.pokerId == SILVER_COINS.itemId)
                fight.silver = fight.multiple;
            else
                fight.items = {EquipUtil::getBagItemVo({fight.poker, fight.pokerId, fight.multiple})};
            return;
        case FightType::PVP_FIGHT_FOOTBOSS:
            fight.items = dropsOfFoodBoss();
            return;
        default:
            fight.items = only(EquipUtil::getPokerItem(fight.pokerId, fight.poker, fight.multiple));
    }
}

}  // namespace

void LinkManager::enterPvpWorldMap(bool withVexil) {
    PvpFight.type = FightType::PVP_NORMAL;
    ask(27000);
    linkWorld().enter(SceneType.PVP_WORLD);
    if (withVexil) ask(26001, std::string(), UserData.uId);
    if (auto& guide = NewGuide::getInstance(); guide.pvpGuide) guide.nextGuide();
}

void LinkManager::toHeroPvpSelectPanel(int type) {
    if (type >= 1 && type <= 3)
        Link{.load = {"PvpAssets"}, .panel = 23, .centre = false}(type);
    else
        Link{.load = {"PvpAssets"}, .panel = 487, .centre = false}();
}
void LinkManager::toPvpQuickBattlePanel(Long uid) {
    Link{.load = {"WorldMapAssets"}}.then([uid] {
        if (!isOpen(115)) Link{.panel = 115}(uid);
    });
}

LinkManager::FightPrizes LinkManager::prizesOf(FightOutcome fight) {
    addDrop(fight);
    return fight;
}
void LinkManager::toFightPvpPrizePanel(FightOutcome fight) {
    PvpFight.isWin = fight.isWin;
    const FightPrizes prizes = prizesOf(std::move(fight));
    EquipUtil::parseGetMoney(prizes.items);
    toBossFastChallengePrizePanel(prizes);
}
void LinkManager::toFastFightPvpPrizePanel(FightPrizes prizes) {
    prizes.isWin = 3;
    toBossFastChallengePrizePanel(prizes);
}
void LinkManager::toBossFastChallengePrizePanel(const FightPrizes& prizes) {
    Link{.panel = 24, .centre = false}(prizes);
}

void LinkManager::enterCityBattleScene(int infoType) {
    constexpr Packages CITIES{"CityBattleAssets", "pvpScene pvpHero CityBattleMc"};
    Link{.load = CITIES, .scene = SceneType.CITY_INFO_SCENE, .showFirst = true, .ask = {5644}}(infoType);
}
void LinkManager::toCityItemInfoPanel(int viewType, int cityId, int state) {
    Link{.load = {"CityBattleAssets"}, .panel = 270, .ask = {{5650, viewType ? cityId : 0}}}(cityId, state);
}
void LinkManager::toParadeWarMainScene(int type, int waveId, std::shared_ptr<void> until) {
    Link{.set = PackageSet::monsters, .load = {"paradeWarAssets", "fightScene"}}.then([=] {
        linkWorld().send(CG_Battle_Field_StarLoadMessage{waveId, type}, {.until = until});
    });
}
