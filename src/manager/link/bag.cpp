/*
 * Describes the windows and scenes of the bag, item use and horses as constant links, most of them
 * with packages to load and requests to send. A LinkWith also fixes the types of the arguments its
 * window receives. The functions cover what those types do not.
 */
#include "manager/link/bag.h"

#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/bag.h"
#include "net/message/gather.h"
#include "net/message/gatherGift.h"
#include "net/message/horse.h"
#include "net/message/horseRace.h"
#include "ui/common/newGuide.h"

namespace LinkManager {

const Link toSelectGiftPanel{.load = {"BagAssets"}, .panel = 458};
const Link toCollectionForPanel{
    .load = {"ShareAssets"}, .panel = 60, .ask = {CG_Get_GatherGift_ListMessage{}, CG_Get_Gather_ListMessage{}}};
const Link toHorseScene{.load = {"HorseAssets"},
                        .scene = scenes::HORSE_SCENE,
                        .askFirst = true,  // a first visit brings more of them, which the scene's own question tells
                        .ask = {CG_getHorseInfosMessage{}}};
// Names no window or scene: it loads the horse assets and sends the same request as toHorseScene.
const Link toHorsePanel{.load = {"HorseAssets"}, .ask = {CG_getHorseInfosMessage{}}};
const Link toHorseStrongBatchPanel{.load = {"HorseAssets"}, .panel = 182};
const Link toHorseMatch{.load = {"", "horseMatch"}, .panel = 197};
const Link toGambleHorsePanel{.load = {"HorseAssets", "horseMatch"}, .panel = 198, .ask = {CG_HR_InfoMessage{}}};
const Link toGambleHorseExchangePanel{.load = {"ArenaAssets"}, .panel = 200, .ask = {CG_HR_SilverMessage{}}};
const Link toGambleHorseAwardPanel{.panel = 201};
const Link toHorseExperiencePanel{.panel = 199, .ask = {CG_HR_Info_AllMessage{}}};
const LinkWith<int> toBagTab{{.panel = 3}};
const LinkWith<int> toHorseStrongPanel{
    {.load = {"HorseAssets"}, .panel = 177, .ask = {CG_Horse_ExtendsItemsNumMessage{}}}};
const LinkWith<BagItemVo, std::string, Call> toCommonUseProp{{.load = {"MallAssets"}, .panel = 28}};
const LinkWith<std::string, std::string, int, std::function<void(int)>, int> toNumberChoosePanel{{.panel = 107}};

}  // namespace LinkManager

// Opens the same window as toBagTab, but without a tab.
void LinkManager::toBag() { Link{.panel = 3, .shows = true}(); }
void LinkManager::buyMax(int kind) { ask(CG_Buy_MaxMessage{kind}); }
// Window 28 also serves toCommonUseProp, with an item, a text and a call. It must therefore accept
// both lists of arguments, in the order given here.
void LinkManager::toUseProp(int tokenType, int costNum, int time, const BagItemVo& item, int battleNum) {
    Link{.load = {"MallAssets"}, .panel = 28}(tokenType, costNum, time, item, battleNum);
}
