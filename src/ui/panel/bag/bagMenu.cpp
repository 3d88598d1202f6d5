/*
 * Works out what a bag cell's menu offers and what each choice does. choices() looks at the cell's
 * state first and at the item type second, then hands over to a helper for that kind of item. A
 * choice pairs a word with an action, and some add a condition. The actions run later, when the
 * player presses, so they hold copies of the thing or its id rather than references into the cell.
 * They send a message or open another panel, some of them after a question.
 */
#include "ui/panel/bag/bagMenu.h"

#include "data/collection.h"
#include "globals/constObject.h"
#include "globals/localCacheData.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "manager/link/equipment.h"
#include "manager/link/lotteries.h"
#include "manager/link/shops.h"
#include "manager/link/social.h"
#include "net/message/gather.h"
#include "net/message/gift.h"
#include "net/message/lordMaterial.h"
#include "net/serviceManager.h"
#include "ui/common/errorTip.h"
#include "ui/common/newGuide.h"
#include "ui/kit/ask.h"
#include "ui/kit/panel.h"
#include "ui/panel/bag/sellAllPanel.h"
#include "ui/panel/securityLock/behindLock.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

// The count that sell() sends when the player has not chosen a number.
constexpr int WHOLE_STACK = 0;

// The bag panel's own lifetime, found by its panelId 3, for the questions asked from its menu. The
// panel has to exist when this is called.
Life& bagIsShown() {
    constexpr uint32_t BAG = 3;
    return UIManager::getPanelByID(BAG)->shown;
}

// behindLock has two ways to go on. The first gets a password and sends the request; the second
// gives the thing to panel 90 and opens the security panel in "check" mode. Three pieces of code
// 101 go there as 3 and 101, a whole stack as 0 and 0.
void sell(const BagThing& thing, int itemType, int count) {
    behindLock(
        [=](std::string password) {
            sendUnlocked(CG_Sell_BagMessage{thing.id, itemType, std::move(password), count});
        },
        [=] {
            showIn(90, given(thing.id, itemType));
            LinkManager::toSecurityPanel("check", count, count == WHOLE_STACK ? 0 : thing.codeId);
        });
}

Call selling(const BagThing& thing, int itemType) {
    return [thing, itemType] {
        confirmThen(bagIsShown(), substitute(getString("makeSureSell"), {thing.name, thing.num}),
                    [thing, itemType] { sell(thing, itemType, WHOLE_STACK); });
    };
}
// Asks for a count first. The item type is fixed, so this is for props only.
Call sellingSome(const BagThing& thing) {
    return [thing] { askSellCount(thing, [thing](int count) { sell(thing, BagItemType::PROPS, count); }); };
}

// Items that let an event begin anew.
struct Reset {
    int code, activity;
    std::string_view question;
};
constexpr Reset resets[]{
    {200001, 413,
     "Hoạt động Giáng Sinh sẽ được reset, chúa công sẽ bắt đầu làm từ nhiệm vụ Giáng Sinh đầu tiên, chúa công đồng "
     "ý?"},
    {200002, 288, "Cây Vàng sẽ được reset, chúa công sẽ mua lại từ cây đầu tiên, chúa công đồng ý?"},
    {200003, 408, "Tiệm Bánh sẽ được reset, chúa công có thể mua tất cả các loại bánh, chúa công đồng ý?"}};

std::vector<MenuChoice> ofProp(const BagThing& thing) {
    constexpr int LUCKY_BOX = 5005;
    // This box and the reset items below return early: they can be opened but not sold.
    if (thing.codeId == LUCKY_BOX) return {{"word_open", [] { LinkManager::toLuckyBoxPanel(); }}};
    // The action copies question, a view of a literal that lives as long as the program.
    for (const auto& [code, activity, question] : resets)
        if (thing.codeId == code)
            return {{"word_open", [question = question, activity = activity] {
                         confirmThen(bagIsShown(), question, CG_Open_PositionMessage{.activity = activity});
                     }}};
    std::vector<MenuChoice> choices{{"word_sell", sellingSome(thing), thing.canSell == 1}};
    // The index doubles as the shop's tab: 201 stands at index 1 and opens tab 1. Opening is put
    // before selling.
    constexpr int VOUCHERS[]{101, 201, 301};  // each has its tab in their shop
    for (int tab = 0; tab < std::ssize(VOUCHERS); ++tab)
        if (thing.codeId == VOUCHERS[tab])
            choices.insert(choices.begin(), {"word_open", [tab] { LinkManager::toVoucherShopPanel(tab); }});
    return choices;
}

void raiseStar(const BagThing& thing) {
    constexpr int JEWELRY = 5, JEWELRY_LEVEL = 60;
    // Only jewelry has a level to reach: at 59 the player gets the notice, at 60 the panel.
    if (thing.position != JEWELRY) return LinkManager::equipToStrong({}, 1, 1);
    if (UserData.level >= JEWELRY_LEVEL) return LinkManager::toJewelryStrongPanel();
    ErrorTip::getInstance().alert(substitute("{0}级开启该功能", {JEWELRY_LEVEL}));
}
std::vector<MenuChoice> ofEquipment(const BagThing& thing) {
    if (thing.godType) return {{"word_upStar", [thing] { raiseStar(thing); }}};
    return {{"word_sell", selling(thing, BagItemType::EQUIPMENT)}};
}

// A count of 0 goes out for the two callers that let the player choose none: hero fragments, and
// all equipment fragments at once.
void combine(const BagThing& thing, int itemType, int count = 0) {
    send(CG_Fragment_SynthesisMessage{.id = thing.id, .itemType = itemType, .count = count});
}

std::vector<MenuChoice> ofHeroFragment(const BagThing& thing) {
    constexpr int UNIVERSAL_TOKEN = 55555501;
    if (thing.codeId == UNIVERSAL_TOKEN) return {{"word_exchange", [thing] { exchangeTokens(thing); }}};
    const auto toHero = [thing] {
        combine(thing, BagItemType::HERO_FRAGMENTS);
        NewGuide::getInstance().endLesson();
    };
    return {{"word_hecheng", toHero, thing.num >= ConstObject.heroFragmentUnit},
            {"word_sell", selling(thing, BagItemType::HERO_FRAGMENTS), !UserData.inTutorial()}};
}

void exchangeFragment(const BagThing& thing) {
    const auto* const row = collectionData().find(thing.codeId);
    // The first entry of each list is read below, so both must have one; otherwise nothing
    // happens.
    if (!row || row->needItems.empty() || row->exchangeItems.empty()) return;
    const auto need = EquipUtil::getBagItemVo(row->needItems[0]), gain = EquipUtil::getBagItemVo(row->exchangeItems[0]);
    confirmThen(bagIsShown(),
                substitute(getString("equipFrament_exchange"),
                           {colorStr(need.trait), need.name, need.num, colorStr(gain.trait), gain.name, gain.num}),
                CG_Exchange_GatherGift_ListMessage{.id = row->id, .exchangeType = row->type});
}

std::vector<MenuChoice> ofEquipFragment(const BagThing& thing) {
    constexpr int RARE = 5004600, RARE_UNIT = 100;
    // 250 pieces at a unit of 100 let the player choose up to 250 / 100 = 2 below. Under one unit
    // that would be 0, but then enough is false.
    const int unit = thing.codeId == RARE ? RARE_UNIT : ConstObject.equipFragmentUnit;
    const bool enough = thing.num >= unit;
    const auto all = [thing] { combine(thing, BagItemType::ALL_EQUIP_FRAGMENTS); };
    const auto some = [thing, unit] {
        LinkManager::toNumberChoosePanel(
            "số lượng: ", thing.name, thing.num / unit,
            [thing](int count) { combine(thing, BagItemType::EQUIP_FRAGMENTS, count); }, 1);
    };
    std::vector<MenuChoice> choices{{"word_multiHecheng", all, enough}, {"word_hecheng", some, enough}};
    if (thing.godType == 1) return choices;
    choices.push_back({"word_sell", selling(thing, BagItemType::EQUIP_FRAGMENTS)});
    const std::string code = std::to_string(thing.codeId);
    // The third digit of the code has to be 1: 5014600 passes, 5004600 does not. The size test
    // keeps the index inside the string.
    if (code.size() > 2 && code[2] == '1' && thing.trait == 3)
        choices.push_back({"word_exchange", [thing] { exchangeFragment(thing); }});
    return choices;
}

std::vector<MenuChoice> ofMaterial(const BagThing& thing) {
    const auto use = [thing] {
        LinkManager::toNumberChoosePanel(
            getString("wuXing_number_choose_prompt"), thing.name, thing.num,
            [id = thing.id](int count) { send(CG_Ti_Lian_StartMessage{.id = id, .count = count}); });
    };
    return {{"word_use", use}, {"word_sell", selling(thing, BagItemType::MATERIALS), thing.canSell == 1}};
}

std::vector<MenuChoice> ofSkillBook(const BagThing& thing) {
    std::vector<MenuChoice> choices{{"word_sell", selling(thing, BagItemType::SKILL_BOOKS)}};
    if (thing.isFragment)
        choices.insert(choices.begin(),
                       {"word_hecheng", [id = thing.id] { send(CG_SkillbookSynthesisMessage{.id = id}); }});
    return choices;
}

std::vector<MenuChoice> ofTemporary(const BagThing& thing, int itemType) {
    const auto receive = [thing, itemType] { send(CG_Bag_ReceiveMessage{.id = thing.id, .itemType = itemType}); };
    // Like gift boxes, things with godType 1 can be received from the temporary bag but not sold
    // there.
    const bool isDivine = thing.godType == 1;
    if (itemType == BagItemType::GIFT_BOXES || isDivine) return {{"word_receive", receive}};
    return {{"word_receive", receive},
            {"word_sell", itemType == BagItemType::PROPS ? sellingSome(thing) : selling(thing, itemType)}};
}

}  // namespace

std::vector<MenuChoice> BagMenu::ofGift(const BagThing& thing) {
    // Makes an action for a mode. The inner lambda copies thing and mode because combineGift is
    // gone when the choice is pressed.
    const auto combineGift = [thing](int mode) {
        return [thing, mode] { send(CG_Gift_Fragment_All_SynthesisMessage{.mode = mode, .id = thing.id}); };
    };
    // The action keeps this, so the BagMenu must outlive the menu that shows its choices.
    std::vector<MenuChoice> choices{{"word_open", [this, thing] { openGift(thing); }}};
    const bool enough = thing.num >= ConstObject.giftFragmentUnit;
    if (thing.isFragment) {
        choices.push_back({"word_hecheng", combineGift(1), enough});
        choices.push_back({"word_multiHecheng", combineGift(2), enough});
    } else if (thing.openAll && thing.num > 1) {
        choices.push_back({"word_multiOpen", [thing] { LinkManager::multiOpenPanel(thing); }});
    }
    return choices;
}

void BagMenu::openGift(const BagThing& thing) {
    // A second press during the cooldown is dropped, so one press sends one request.
    if (!_opening.isOver()) return;
    _opening.start();
    send(CG_Gift_OpenMessage{.id = thing.id, .num = 1}, wholeRun(), NewGuide::getInstance().awaitNext(true));
}

std::vector<MenuChoice> BagMenu::choices(int itemType, const BagItem& cell) {
    const auto& thing = cell.thing();
    // These two states come before the item type, since a locked cell holds no thing and a
    // temporary one has choices of its own.
    if (cell.stateType == BagCell::locked) return {{"word_open", [] { LinkManager::buyMax(1); }}};
    if (cell.stateType == BagCell::temporary) return ofTemporary(thing, itemType);
    switch (itemType) {
        case BagItemType::PROPS:
            return ofProp(thing);
        case BagItemType::GIFT_BOXES:
            return ofGift(thing);
        case BagItemType::EQUIPMENT:
            return ofEquipment(thing);
        case BagItemType::HERO_FRAGMENTS:
            return ofHeroFragment(thing);
        case BagItemType::EQUIP_FRAGMENTS:
            return ofEquipFragment(thing);
        case BagItemType::COLLECTION_ITEMS:
            return {{"word_exchange", [] { LinkManager::toCollectionForPanel(); }, thing.canChange != 0},
                    {"word_sell", selling(thing, itemType), thing.canSell == 1}};
        case BagItemType::MATERIALS:
            return ofMaterial(thing);
        // Skill books, and any type without a case above.
        default:
            return ofSkillBook(thing);
    }
}
