/*
 * Draws the parts that the gathering panels share: an amount with its picture, a row of slots with
 * timers, and a gift chest. MergeSlots keeps one record for each slot and draws every change
 * through show(). Its owner calls update() to set the type and its locations, then passes later
 * replies in by location. It sends nothing itself: presses go out through the Requests it was
 * built with.
 */
#include "ui/panel/polySoul/soulViews.h"

#include "com/zolt/resource/resourcePath.h"
#include "data/soulGathering.h"
#include "globals/globalVarData.h"
#include "manager/link/equipment.h"
#include "ui/common/errorTip.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {
// Reached through shell() and not kept in a MergeSlots, so the choice is not tied to one view.
struct SpeedPrompt final : Counted {
    bool tipNoSHow = false;
};
}  // namespace

// Each 300 seconds begun cost one: 600 seconds cost 2, 601 cost 3, and 0 cost nothing.
int soulSpeedPrice(int seconds) { return seconds / 300 + (seconds % 300 > 0); }

SoulUserItem::SoulUserItem(bool hasTip) : _hasTip(hasTip) {
    _img = put(make<SWFLoader>(), {});
    _amount = text({.at = {28, 4}});
}

void SoulUserItem::setData(int itemType, int itemId, int64_t amount, double scale) {
    const BagItemVo item = EquipUtil::getBagItemVo({itemType, itemId, 1});
    _img->load(ResourcePath.getPropUrl(item.imgKey));
    _img->scale(scale);
    // The number follows the size of the picture: at scale 0.3 it stands at 26.4 and 4.2.
    _amount->moveTo({78 * scale + 3, 44 * scale - 9});
    // The division drops the rest, so 19,999 shows as 1 with the unit while 9,999 is written out.
    // The tooltip has the full amount.
    _amount->mytext(amount >= 10'000 ? std::to_string(amount / 10'000) + getString("wan") : std::to_string(amount));
    if (_hasTip) tooltip(*this, substitute(getString("polySoul_userData_tip"), {item.name, amount}), 100);
}

MergeSlots::MergeSlots(Requests requests) : _requests(std::move(requests)) {
    for (size_t i = 0; i < _slots.size(); ++i) build(i);
    // Gives each slot a location and a look before the first records arrive.
    update(0, {});
}

void MergeSlots::build(size_t index) {
    // The handlers below keep this reference. That works because _slots is an array inside the
    // view, so its elements do not move.
    Slot& slot = _slots[index];
    View& view = *put(make<View>(), {130.0 * double(index), 0});
    slot.ground = view.picture("");
    // The location is read at the press, so the handler stays right after update() has changed the
    // type.
    slot.result =
        view.put(make<PrizeItem>([this, &slot](EquipItem&) { _requests.collect(slot.data.location); }), {17, 10});
    slot.secret = view.picture("", {17, 10});
    slot.secret->onClick([] { ErrorTip::getInstance().alert(getString("polySoul_tip_6")); });
    slot.time = view.put(make<TimerLabel>(), {33, 108});
    slot.speed = view.button({.at = {19, 132}, .word = "polySoul_speedWord"}, [this, &slot] { speedUp(slot); });
    slot.unlock = view.button({.at = {19, 64}, .word = "polySoul_openWord"}, [this, index] { unlock(index); });
}

void MergeSlots::update(int soulType, const std::vector<SoulSlot>& records) {
    _type = soulType;
    // Type 0 has locations 1 to 3, type 1 has 4 to 6.
    int location = soulType * SoulSlot::PER_TYPE;
    for (Slot& slot : _slots) {
        show(slot, {.location = ++location});
        slot.unlock->visible = false;  // nobody has said that it is locked
    }
    for (const SoulSlot& record : records)
        if (Slot* const slot = at(record.location)) show(*slot, record);
    offerNext();
}

// Enables only the first locked slot from the left: if the second and third are locked, the second
// is enabled and the third is not. It reads the visibility that show() has set, so it has to run
// after it. An open question about unlocking ends here, since its slot may no longer be the next.
void MergeSlots::offerNext() {
    _unlocking.end();
    bool isNext = true;
    for (Slot& slot : _slots) {
        slot.unlock->enable(isNext);
        isNext = isNext && !slot.unlock->visible;
    }
}

MergeSlots::Slot* MergeSlots::at(int location) {
    const auto found = std::ranges::find(_slots, location, [](const Slot& slot) { return slot.data.location; });
    return found == _slots.end() ? nullptr : &*found;
}

void MergeSlots::show(Slot& slot, SoulSlot data) {
    slot.data = data;
    // A full slot is either gathering, with the secret picture and a running timer, or ready, with
    // its result to be pressed. The time left decides which.
    const bool isFull = data.state && data.configid != SoulSlot::EMPTY, gathers = isFull && data.time > 0;
    slot.ground->show("polySoul_mergeBg_" + std::to_string(_type));
    ColorUtil::greyUnless(data.state, *slot.ground);
    slot.unlock->visible = !data.state;
    slot.speed->visible = data.state;
    slot.speed->enable(gathers);
    slot.secret->show(gathers ? "polySoul_secret_" + std::to_string(_type) : "");
    slot.result->visible = isFull && !gathers;
    const Prize* gain = soulGainData().find(data.configid);
    if (slot.result->visible) slot.result->update(gain ? *gain : Prize{});
    slot.time->clear();
    // Only the local copy loses its time; the record in the slot keeps it for the countdown. When
    // that ends, show() runs again with this copy and the slot turns ready.
    data.time = 0;
    if (gathers) slot.time->countDown(slot.data.time, [this, &slot, data] { show(slot, data); });
}

std::optional<int> MergeSlots::freeLocation() const {
    for (const Slot& slot : _slots)
        if (slot.data.state && slot.data.configid == SoulSlot::EMPTY) return slot.data.location;
    return std::nullopt;
}

void MergeSlots::speedSuccess(int location) {
    AutoTip::addItem(getString("speedSuccess"));
    // The config id is taken from the slot, as only a location is passed in. Without time left the
    // slot is ready at once.
    if (Slot* const slot = at(location)) show(*slot, {0, location, slot->data.configid, 1});
}

void MergeSlots::openMergeItem(int location) {
    if (Slot* const slot = at(location)) show(*slot, {.location = location, .state = 1});
    offerNext();
}

void MergeSlots::getMergeItem(int location) {
    // A collected slot looks just like one newly unlocked: open and empty.
    openMergeItem(location);
    AutoTip::addMc({"PutInBagSuccess", "upMovie"});
}

void MergeSlots::speedUp(Slot& slot) {
    constexpr double PRICE_HOLDS = 300'000;
    // Computed anew at each call from the running timer, so the amount sent may be lower than the
    // one in the question.
    const auto price = [&slot] { return soulSpeedPrice(slot.time->leaveTime()); };
    const auto request = [this, price, location = slot.data.location] {
        // The time may have run out while the question stood open, and then there is nothing left
        // to pay for.
        if (price() > 0) _requests.speedUp(location, price());
    };
    if (shell<SpeedPrompt>().tipNoSHow) return request();
    // A new press ends the question of an earlier one. The timer then ends this one too, as the
    // price it names grows stale.
    _offer.end();
    after(_offer, PRICE_HOLDS, [this] { _offer.end(); });
    LinkManager::toPolySoulSpeedPanel(Lives{lifeAround(*this), _offer},
                                      substitute(getString("polySoul_tip_1"), {price()}), [request](bool ticked) {
                                          // Set on confirmation only, so cancelling with a tick
                                          // changes nothing.
                                          shell<SpeedPrompt>().tipNoSHow = ticked;
                                          request();
                                      });
}

void MergeSlots::unlock(size_t index) {
    // Index 1 of type 0 reads polySoulSecondCost_0, and its question is polySoul_OpenItem_2.
    const std::string key = (index == 1 ? "polySoulSecondCost_" : "polySoulThirdCost_") + std::to_string(_type);
    confirmThen(
        {lifeAround(*this), _unlocking},
        substitute(getString("polySoul_OpenItem_" + std::to_string(index + 1)), {GlobalVarData.polySoulOpenDic[key]}),
        [this, location = _slots[index].data.location] { _requests.unlock(location); });
}

SoulGiftChest::SoulGiftChest(Call claim) {
    clip({"giftBg", "polySoul"}, {40, 44})->scale(0.6);
    const auto gift = put(make<GiftItem>(), {});
    gift->setIconPng(GlobalVarData.polySoulGiftId, GiftItem::gift);
    gift->setScale(0.8);
    gift->setBgVisible(false);
    handCursor = true;
    // Presses on the picture have to count as presses on the chest, which holds the handler.
    mouseChildren = false;
    onClick([this, claim] {
        if (_isReady)
            claim();
        else
            AutoTip::addItem(getString("polySoul_userData_tip_1"));
    });
}

void SoulGiftChest::getGiftAwardSuccess() {
    // State 0 hides the chest and makes it not ready until another state arrives.
    awardState(0);
    AutoTip::claimed();
}
