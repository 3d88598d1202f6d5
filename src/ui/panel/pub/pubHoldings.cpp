/*
 * Shows what the player owns in the tavern and lets new gains fly to the place where they are
 * counted. update sets the counts from the list message and rebuilds the soul chips; setSoulsCount
 * later corrects the numbers on chips that exist already. showGains moves pictures but changes no
 * count, so a new list is needed for the figures. The soul chips and _soulItems describe the same
 * items and are renewed together in setSoulsType.
 */
#include "ui/panel/pub/pubHoldings.h"

#include "globals/constObject.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "ui/common/scoreNumberAdd.h"
#include "ui/component/bar.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/texts.h"
#include "ui/panel/dropPanel.h"
#include "util/bagItem.h"
#include "util/purse.h"

namespace {

// PubHeroChipItem puts its picture at {11, 0} with a size of 30 by 30, so the centre is 11 + 15 =
// 26 across and 15 down. The two must change together.
constexpr Point MIDDLE{26, 15};  // of a chip's picture

int getSoulsIndex(const Prize& item) {  // from 1; 0: it is no soul item
    for (int index = 1; const Prize& soul : ConstObject.SOULS_ARR) {
        if (soul.itemType == item.itemType && soul.itemId == item.itemId) return index;
        ++index;
    }
    return 0;
}

void toHeroFragments() {
    constexpr int HERO_FRAGMENTS = 3;
    if (!UserData.inTutorial()) LinkManager::toBagTab(HERO_FRAGMENTS);
}

Point middleOf(const PubHeroChipItem& chip) { return Point{chip.x, chip.y} + MIDDLE; }

}  // namespace

PubHeroChipItem::PubHeroChipItem(std::string_view icon) {
    picture(icon, {11, 0}, {30, 30});
    _count = text({.at = {0, 26}, .width = 42, .color = 0xFEEF00, .size = 11, .align = "right"});
    handCursor = true;
    // The picture and the count take no mouse events of their own, so the chip answers as one
    // piece.
    mouseChildren = false;
}

PubHoldings::PubHoldings() {
    // This view covers the window, so its empty area must not take presses meant for the controls
    // below it.
    mouseEnabled = false;
    // The soul chips get a layer of their own, so that setSoulsType can remove them at one stroke
    // and leave the other pictures alone.
    _soulLayer = put(make<View>(), {});
    _plain = addCards("pub_chipIcon", {618, 196}, "pub_HeroChip_tip");
    _yellow = addCards("pub_chipIcon1", {656, 196}, "pub_HeroChip_tip1");
    _soulIcon = picture("pub_soulIcon", {580, 298}, {30, 30});
    tooltip(*_soulIcon, getString("pubPanel_soul_tip"), 150);
    _soulCount = put(make<DigitSlot>(), {615, 303});
    _points = put(make<Bar>("pub_progress", "pub_progressBg"), {30, 400});
}
PubHoldings::~PubHoldings() = default;

Ref<PubHeroChipItem> PubHoldings::addCards(std::string_view icon, Point at, std::string_view tipKey) {
    const auto chip = put(make<PubHeroChipItem>(icon), at);
    chip->onClick(toHeroFragments);
    tooltip(*chip, getString(tipKey), 150);
    return chip;
}

void PubHoldings::update(const GC_Pub_ListMessage& list) {
    _plain->updata(list.plainCards);
    _yellow->updata(list.yellowCards);
    _points->update(list.points, list.pointsNeeded);
    _points->text(substitute("{0}/{1}", {list.points, list.pointsNeeded}));
    holdSouls(list.souls);
    setSoulsType(list.soulItems);
}

void PubHoldings::showSouls() { _soulCount->show(UserData.soul); }

void PubHoldings::setSoulsType(const std::vector<Prize>& items) {
    _soulLayer->removeChildren();
    _soulItems.clear();
    // At most as many chips are made as there are known soul items. The place follows i: 580, 540,
    // 500 and so on towards the left. An item that is not in SOULS_ARR is skipped and leaves its
    // place empty.
    for (size_t i = 0; i < std::min(items.size(), ConstObject.SOULS_ARR.size()); ++i) {
        const int index = getSoulsIndex(items[i]);
        if (!index) continue;
        const auto chip =
            _soulLayer->put(make<PubHeroChipItem>("pub_soul_" + std::to_string(index)), {580 - 40.0 * double(i), 196});
        chip->updata(items[i].itemNum);
        tooltip(*chip, itemTip(items[i]), 200);
        _soulItems.push_back({items[i].itemId, chip});
    }
}

void PubHoldings::setSoulsCount(const std::vector<Prize>& held) {
    // A chip whose item is missing from held keeps the number it shows, and held items without a
    // chip are ignored.
    for (const auto& icon : _soulItems)
        if (const auto soul = std::ranges::find(held, icon.itemId, &Prize::itemId); soul != held.end())
            icon.chip->updata(soul->itemNum);
}

void PubHoldings::showGains(const GC_Pub_RecruitmentMessage& hire) {
    addSoulCount(hire.souls, hire.soulItem);
    if (hire.giftId) dropUpdate(hire.giftId);
}

void PubHoldings::addSoulCount(int souls, const Prize& item) {
    if (souls > 0) ScoreNumberAdd::addItem(souls, {10, 30}, *_soulIcon);
    if (item.itemNum <= 0) return;
    const auto icon = std::ranges::find(_soulItems, item.itemId, &SoulIcon::itemId);
    // A soul item that has no chip yet flies to a fixed point instead.
    const Point goal = icon == _soulItems.end() ? Point{610, 215} : middleOf(*icon->chip);
    updateDrop(EquipUtil::parseArr({item}), {.to = goal, .parent = this});
}

void PubHoldings::dropUpdate(int giftId) {
    constexpr int PLAIN_CARDS = 1147;
    // Any other gift is treated as yellow cards. Plain ones fly to {644, 211}, which is the chip's
    // {618, 196} plus MIDDLE, and the others to {682, 211}.
    const bool isPlain = giftId == PLAIN_CARDS;
    const Point goal = middleOf(isPlain ? *_plain : *_yellow);
    // Runs later, when the drop is gone. The token taken now tells whether this showing still
    // lasts, so nothing sparkles once clear has ended it.
    const auto sparkle = [this, isPlain, goal, showing = _showing.token()] {
        if (showing) playOnce(_showing, {isPlain ? "WenHao" : "WenHao1", "upMovie"}, {.at = goal, .parent = this});
    };
    updateDrop(EquipUtil::parseGift(giftId), {.to = goal, .gone = sparkle, .parent = this});
}

void PubHoldings::clear() {
    // Ended first, so that drops still in flight do not set off a sparkle over the emptied view.
    _showing.end();
    setSoulsType({});
    _plain->clear();
    _yellow->clear();
}
