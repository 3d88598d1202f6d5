/*
 * Registers the bag, and the windows for opening, using, selling and receiving items, under the
 * feature "bag". Apart from the bag and the gift choice, the rows hand their windows made-up
 * items, counts and texts, so these open whatever the bag holds.
 */
#include "manager/link/bag.h"
#include "base/lang.h"
#include "net/message/gift.h"
#include "net/serviceManager.h"
#include "ui/panel/bag/sellAllPanel.h"
#include "ui/panel/bag/wnEquipTipsPanel.h"
#include "ui/panel/dropPanel.h"
#include "ui/panel/giftBoxPanel.h"
#include "util/bagItem.h"
#include "ways.h"

namespace {

using namespace LinkManager;

const std::vector<Prize> PRIZES{{1, 1, 500}, {3, 3, 2}, {3, 5, 1}};  // silver and two kinds of items

// Only sends a request. Window 458 has to come of the answer, so the way depends on the gift being
// in the bag.
void askToOpenChoice() {
    constexpr int64_t GIFT = 13;  // in the bag of a new character
    send(CG_Gift_OpenMessage{.id = Long::of(GIFT), .num = 1});
}
// parseArr takes a list, so the single prize is wrapped in one and taken out again with front.
void openMany() { multiOpenPanel(EquipUtil::parseArr({{4, 2, 5}}).front()); }

// The callbacks for askSellCount and confirmCost do nothing, so an answer given in those windows
// runs no further code of the row. The excuse "error tip" is a piece of the fault that Watch words
// as "error tip for a reply".
const std::vector<Way> rows{
    {.name = "toBag",
     .go = [] { toBag(); },
     .panel = 3,
     .order = "give=13,3,10",
     .excuses = {{"goes on beneath the button", "a thing's menu lies over its neighbours"}}},
    {.name = "toSelectGiftPanel", .go = askToOpenChoice, .panel = 458},
    {.name = "multiOpenPanel", .go = openMany, .panel = 64, .excuses = {{"error tip", "these boxes are in no bag"}}},
    {.name = "toCommonUseProp",
     .go = [] { toCommonUseProp(EquipUtil::getPropVo(1), getString("getSuccess"), Call()); },
     .panel = 28},
    {.name = "toNumberChoosePanel", .go = [] { toNumberChoosePanel("Chọn số lượng", "Ngọc Thô", 20); }, .panel = 107},
    {.name = "askSellCount", .go = [] { askSellCount(EquipUtil::getPropVo(3), [](int) {}); }, .panel = 236},
    {.name = "confirmCost",
     .go = [] { confirmCost("Cường hóa trang bị?", "2", EquipUtil::getPropVo(4), [] {}); },
     .panel = 330},
    {.name = "showGiftBox", .go = [] { showGiftBox(EquipUtil::parseArr(PRIZES)); }, .panel = 20},
    {.name = "updateDrop",
     .go = [] { updateDrop(EquipUtil::parseArr(PRIZES)); },
     .panel = 70,
     .excuses = {{"is empty", "it has flown away by then"}}},
};
const Ways ways{"bag", rows};

}  // namespace
