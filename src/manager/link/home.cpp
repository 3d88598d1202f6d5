/*
 * Moves the player between the own home, a friend's home and the scenes around them, and keeps the
 * state that tells these apart. UserData.isFriendHome says whose home is shown, and toCityHome is
 * where it changes here. Flags in GlobalVarData choose the way back to the main scene and are used
 * up by it. The remaining functions send a request or open a window from there.
 */
#include "manager/link/home.h"

#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "globals/arenaHub.h"
#include "globals/campaignData.h"
#include "globals/friendUserData.h"
#include "globals/globalVarData.h"
#include "globals/pvpFight.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/arena.h"
#include "net/message/cooldown.h"
#include "net/message/friends.h"
#include "net/message/tax.h"
#include "net/message/walkGift.h"
#include "ui/common/newGuide.h"
#include "ui/kit/ask.h"
#include "ui/map/homeMap.h"
#include "ui/map/mapManager.h"
#include "ui/map/placementRequests.h"
#include "ui/scene/sceneManager.h"
#include "ui/scene/wishes.h"
#include "util/purse.h"

namespace LinkManager {

const Link toGardenScene{.load = {"", "GardenEffect"}, .scene = scenes::GARDEN_SCENE};
const Link toChatPanel{.panel = 175};
const LinkWith<std::string> toMonsterDesc{{.load = {"ReadmeAssets"}, .panel = 167, .showFirst = true}};

}  // namespace LinkManager

void LinkManager::enterMainScene(int mapId, int waveId, bool enter) {
    toCityHome();
    // toCityHome returns early when the own home is already shown, yet toFriendHome may have set
    // this id before its reply came. So it is cleared here in any case.
    UserData.curFriendUId = {};
    CampaignData.dungeonId = 0;
    if (enter) linkWorld().enter(SceneType.MAIN);
    // GUIDE_MAP + 1 to GUIDE_MAP + 3 are asked for as map 1, with the wave unchanged; GUIDE_MAP
    // itself and GUIDE_MAP + 4 are asked for as they are.
    const bool isGuideMap = mapId > GUIDE_MAP && mapId <= GUIDE_MAP + 3;  // parts of the first map
    HomeMap::ask(isGuideMap ? 1 : mapId, waveId);
}

void LinkManager::backToMainScene() {
    // Reading the flag also clears it, so this way back is taken once. If both flags are set, the
    // garden's waits for the next call.
    if (std::exchange(GlobalVarData.isBackFromDieWar, false))
        return enterMainScene(UserData.curMapId, UserData.curWaveId);
    if (std::exchange(GlobalVarData.isBackFromGarden, false)) {
        linkWorld().enter(SceneType.GARDEN_SCENE);
        return;
    }
    // Later loads of the pvpFight set go by this type, so the one from the last fight must not
    // linger.
    PvpFight.type = FightType::PVP_NORMAL;
    linkWorld().enter(SceneType.MAIN);
    MapManager::initNpcWalk();
}

void LinkManager::toMainTownScene() {
    Link{.load = {"", "MainTown MainTownNight"}, .scene = SceneType.MAIN_TOWN_SCENE}.then(
        [] { NewGuide::getInstance().obeyed(SideGuide::pvpGuide, 1); });
}

void LinkManager::toCityHome(bool toOwn) {
    // The two flags have opposite senses, so unequal means already there: toOwn true with
    // isFriendHome false changes nothing and sends no event.
    if (UserData.isFriendHome != toOwn) return;
    UserData.isFriendHome = !toOwn;
    if (toOwn) UserData.curFriendUId = FriendUserData.uId = {};
    endWishes();  // another home is another place, though the scene is the same
    // Sent last, so that listeners find the new state in UserData.
    EventManager::dispatchEvent(GameEvent(GameEvent::HOME_CHANGED, toOwn));
}
void LinkManager::toFriendHome(Long friendId, int option1, int option2) {
    UserData.curFriendUId = friendId;
    ask(CG_Get_Friend_InfoMessage{friendId, option1, option2});
}
void LinkManager::npcWalk(int npcCode, int npcId) {
    // Goes by the home that is shown, not by curFriendUId, which may already name a friend whose
    // data are still on their way.
    const Long owner = UserData.isFriendHome ? FriendUserData.uId : UserData.uId;
    linkWorld().send(CG_ClickWalkMessage{.uid = owner, .npcCode = npcCode, .npcId = npcId});
}
void LinkManager::removeTower(int towerId, int xIndex, int yIndex) {
    Alert::show(sceneLife(), getString("alert_removeTower"), {.ok = [=] {
                    PlacementRequests::removeTower(towerId, {xIndex, yIndex});
                }});
}

void LinkManager::toTax() {
    Link{.panel = 19, .centre = false, .ask = {CG_Tax_InfoMessage{}}}.then(
        [] { NewGuide::getInstance().finish(SideGuide::taxGuide); });
}
void LinkManager::reduceCd(int kind) {
    // Across servers the kind is ignored: the request just says true for the top war and false for
    // the other arena.
    if (ArenaHub.isTopWar || ArenaHub.isInMSArena)
        ask(CG_CrossArena_SpeedMessage{ArenaHub.isTopWar});
    else
        ask(CG_Reduce_CDMessage{kind});
}
void LinkManager::refreshUserData() {
    // Asks the server nothing; it announces the four currencies as changed so that displays read
    // them anew.
    for (const int currency : {Currency::EXPERIENCE, Currency::GOLD, Currency::SILVER, Currency::EXPLOIT})
        EventManager::dispatchEvent(GameEvent(GameEvent::PURSE_CHANGED, currency));
}
void LinkManager::setGuidStep() { NewGuide::getInstance().setGuidStep(); }
void LinkManager::toReadme(int page) { Link{.load = {"ReadmeAssets"}, .panel = 32, .showFirst = true}(page); }
