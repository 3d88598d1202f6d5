/*
 * Defines how battle maps, fight scenes and the windows around them are opened, and how the
 * outcome of a fight becomes a list of prizes. An outcome passes through prizesOf, where addDrop
 * reads its numbers according to the kind of fight, and ends in the prize window 24. Fast fights
 * come with prizes already made and join at that last step. PvpFight holds the kind of fight and
 * its result for code elsewhere, so these functions write it before they open anything.
 */
#include "manager/link/fights.h"

#include "data/food.h"
#include "globals/heroBossData.h"
#include "globals/pvpFight.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/heroChallenge.h"
#include "net/message/paradeWar.h"
#include "net/message/pvpMap.h"
#include "net/message/robCity.h"
#include "net/message/teamFight.h"
#include "net/message/vexilList.h"
#include "ui/common/newGuide.h"
#include "util/bagItem.h"
#include "util/purse.h"

namespace LinkManager {

const Link toPvpWavePopPanel{.set = PackageSet::bossBattle, .panel = 139, .shows = true};
const Link toZhuGongFightPrizePanel{.load = {"", "fightResult"}, .panel = 442, .centre = false};
const Link toBattle3V3ReadyPanel{
    .load = {"Battle3V3Assets VipAssets"}, .panel = 256, .ask = {CG_Teamfight_MyTeamInfoMessage{}}};
const Link toBattle3V3ResultPanel{.load = {"Battle3V3Assets", "pvpScene"}, .panel = 255};
const Link toBattle3V3RecordPanel{.load = {"Battle3V3Assets"}, .panel = 254, .ask = {CG_Teamfight_RegInfoMessage{}}};
// Asks for the own team and the state of the contest, with askFirst putting both requests ahead of
// the scene.
const Link enter3V3Scence{.set = PackageSet::lords,
                          .load = {"Battle3V3Assets PvpAssets", "arenaIcon"},
                          .scene = scenes::BATTLE_3V3,
                          .askFirst = true,
                          .ask = {CG_Teamfight_MyTeamInfoMessage{}, CG_Teamfight_InfoMessage{}}};
const Link enter3V3FightScence{
    .set = PackageSet::lords, .load = {"Battle3V3Assets", "pvpScene pvpHero"}, .scene = scenes::FIGHT_3V3};
const Link toChallengePanel{
    .load = {"challengeAssets", "challenge"}, .panel = 347, .ask = {CG_ContestHeroAct_Panel_InfoMessage{}}};
const Link toChallengeHeroPanel{
    .load = {"challengeAssets PvpAssets"}, .panel = 348, .ask = {CG_ContestHeroAct_Fight_StartMessage{}}};
const Link toChallengeFightPanel{
    .set = PackageSet::lords, .load = {"challengeAssets PvpAssets", "pvpHero pvpScene"}, .panel = 350};
const Link toChallengeResultPanel{.load = {"challengeAssets PvpAssets"}, .panel = 349};
// Neither this link nor the next names a window, a scene or a reply window. They load the packages
// and ask for the city battle's data.
const Link toCityBattle{.load = CITY_BATTLE, .ask = {CG_Robcity_InfoMessage{}}};
const Link toCityRegistrationPanel{.load = CITY_BATTLE, .ask = {CG_Robcity_InfoMessage{}}};
const Link toCityBattleReportPanel{
    .load = {"CityBattleAssets", "vexilEffect"}, .panel = 271, .ask = {CG_Robcity_MyRegMessage{}}};
const Link toZhugongBattleScene{.set = PackageSet::monsters,
                                .load = {"", "fightResult door words fightScene roleTower"},
                                .scene = scenes::ZHUGONG_BATTLE_SCENE};
const Link toCivilizationBattlePanel{.load = {"rBattleAssets"}, .panel = 505};
// The notice spells out level 60 and the stage to pass, so it must be changed together with level
// and wave.
const Link toParadeWarStartScene{
    .gate = {.level = 60, .wave = 1400, .notice = Gate::tip, .text = "Chưa mở, cần đạt cấp 60 và vượt ải Kiến Nghiệp!"},
    .set = PackageSet::towers,
    .load = {"paradeWarAssets", "fightScene ParadeEffect"},
    .scene = scenes::PARADE_WARSTART_SCENE,
    .ask = {CG_Battle_Field_PanelMessage{}}};
const Link toParadeHechengPanel{.load = PARADE, .panel = 658, .shows = true};
const Link toParadeMonsterPanel{.load = PARADE, .panel = 660};
const Link toParadeEquipPanel{.load = PARADE, .panel = 661, .ask = {CG_Battle_Field_HadEquipMessage{}}};
const Link toParadeGetCardPanel{.load = PARADE, .panel = 662, .ask = {CG_Battle_Field_CardMessage{}}};
const Link toParadeSkillPanel{.load = PARADE, .panel = 677, .ask = {CG_Battle_Field_SkillOptMessage{}}};
const Link toParadeFightPrizePanel{.load = PARADE, .panel = 664, .centre = false, .shows = true};
const LinkWith<int> to3V3PopPanel{{.load = {"Battle3V3Assets"}, .panel = 257}};
// The argument is a shared_ptr, so a window that keeps it also keeps the hero alive.
const LinkWith<std::shared_ptr<HeroVo>> toHeroEquipPanel{{.load = PARADE, .panel = 663}};

}  // namespace LinkManager

namespace {

// Turns an item that may be missing into a list of one or none, the form that the prizes need.
std::vector<BagItemVo> only(std::optional<BagItemVo> item) {
    return item ? std::vector{std::move(*item)} : std::vector<BagItemVo>();
}

// Joins the drops into one entry: five drops give the item of the first one with num 5. No drops,
// or a code without a row in the table, give an empty list.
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
    // Used only to recognise silver by type and id; the last number is not compared.
    constexpr Prize SILVER_COINS{1, 1, 0};
    switch (fight.type) {
        case FightType::PVP_SUPER_BOSS:
            // A pokerId of 0 means no gift box, and the items stay as they came.
            if (fight.pokerId) fight.items = {EquipUtil::getBagItemVo({Prize::GIFT_BOX, fight.pokerId, 1})};
            return;
        case FightType::SOLDIERBATTLE:
            // Here poker is the item's type, pokerId its id and multiple the amount. With 1, 1,
            // 500 the fight gets 500 silver and no new item; with 1, 2, 3 it gets one entry of
            // three pieces.
            if (fight.poker == SILVER_COINS.itemType && fight.pokerId == SILVER_COINS.itemId)
                fight.silver = fight.multiple;
            else
                fight.items = {EquipUtil::getBagItemVo({fight.poker, fight.pokerId, fight.multiple})};
            return;
        case FightType::PVP_FIGHT_FOOTBOSS:
            fight.items = dropsOfFoodBoss();
            return;
        default:
            // The lookup may yield nothing, which only turns into an empty list.
            fight.items = only(EquipUtil::getPokerItem(fight.pokerId, fight.poker, fight.multiple));
    }
}

}  // namespace

void LinkManager::enterPvpWorldMap(bool withVexil) {
    // Set before entering, so that the scene already finds the normal kind of fight in the shared
    // state.
    PvpFight.type = FightType::PVP_NORMAL;
    linkWorld().enter(SceneType.PVP_WORLD);
    linkWorld().insistOnLast(CG_PVP_Map_ListMessage{});
    // The list is asked for with the player's own id, and only after the scene has been entered.
    if (withVexil) linkWorld().insistOnLast(CG_Get_Vexillum_ListMessage{.uid = UserData.uId});
    NewGuide::getInstance().obeyed(SideGuide::pvpGuide, 2);
}

void LinkManager::toHeroPvpSelectPanel(int type) {
    // Types 1 to 3 open window 23 and are passed to it. Any other value, such as 0 or 4, opens 487
    // without an argument.
    if (type >= 1 && type <= 3)
        Link{.load = {"PvpAssets"}, .panel = 23, .centre = false}(type);
    else
        Link{.load = {"PvpAssets"}, .panel = 487, .centre = false}();
}
void LinkManager::toPvpQuickBattlePanel(Long uid) {
    Link{.load = {"WorldMapAssets"}}.then([uid] {
        // Checked after loading, because an earlier call may have opened the window in the
        // meantime. An open window is left alone and does not receive the new uid.
        if (!isOpen(115)) Link{.panel = 115}(uid);
    });
}

// Works on its own copy, so addDrop may overwrite items and silver without touching the caller's
// outcome.
LinkManager::FightPrizes LinkManager::prizesOf(FightOutcome fight) {
    addDrop(fight);
    return fight;
}
void LinkManager::toFightPvpPrizePanel(FightOutcome fight) {
    // Must be read before the move in the next line, after which fight can no longer be relied on.
    PvpFight.isWin = fight.isWin;
    const FightPrizes prizes = prizesOf(std::move(fight));
    EquipUtil::parseGetMoney(prizes.items);
    toBossFastChallengePrizePanel(prizes);
}
void LinkManager::toFastFightPvpPrizePanel(FightPrizes prizes) {
    // Replaces whatever result the prizes carried. The parameter is a copy, so the caller's value
    // stays, and PvpFight.isWin is not changed on this path.
    prizes.isWin = 3;
    toBossFastChallengePrizePanel(prizes);
}
// Both prize functions above end here, so a change to window 24 affects ordinary and fast fights
// alike.
void LinkManager::toBossFastChallengePrizePanel(const FightPrizes& prizes) {
    Link{.panel = 24, .centre = false}(prizes);
}

void LinkManager::enterCityBattleScene(int infoType) {
    constexpr Packages CITIES{"CityBattleAssets", "pvpScene pvpHero CityBattleMc"};
    Link{.load = CITIES, .scene = SceneType.CITY_INFO_SCENE, .showFirst = true, .ask = {CG_Robcity_MyZoneMessage{}}}(
        infoType);
}
void LinkManager::toCityItemInfoPanel(int viewType, int cityId, int state) {
    // With viewType 0 the request carries 0 instead of the city, yet the window still gets the
    // real one. For example, (0, 7, 2) asks for 0 and (1, 7, 2) asks for 7, and both open with 7
    // and 2.
    Link{.load = {"CityBattleAssets"}, .panel = 270, .ask = {CG_Robcity_ViewCityMessage{viewType ? cityId : 0}}}(cityId,
                                                                                                                 state);
}
void LinkManager::toParadeWarMainScene(int type, int waveId, std::shared_ptr<void> until) {
    // The callback copies until, so the shared object stays alive through the loading and is still
    // there to be passed along with the request.
    Link{.set = PackageSet::monsters, .load = {"paradeWarAssets", "fightScene"}}.then([=] {
        // The message takes the wave first and the type second, the reverse of this function's
        // parameters. Both are int, so a swap would compile.
        linkWorld().send(CG_Battle_Field_StarLoadMessage{waveId, type}, {.until = until});
    });
}
