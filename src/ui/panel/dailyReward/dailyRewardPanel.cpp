/*
 * Shows the gifts of the platform the game runs on: one daily gift at the top and seven numbered
 * days in a scrolling list below. The platform decides the look and the base of the gift ids, and
 * a gift's id is that base plus its day. One reply carries the states of all gifts in this order,
 * and after a claim the whole set is asked for again. The rows are built once with the window and
 * only refilled later.
 */
#include "data/dailyReward.h"
#include "globals/platformParam.h"
#include "manager/tooltipManager.h"
#include "net/message/dailyReward.h"
#include "ui/kit/scrollList.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"

namespace {

using States = GC_PlatGift_InfoMessage;

// Both values belong together: the base selects the gifts, the prefix the pictures of the same
// platform.
struct PlatformSkin {
    int baseId;
    std::string prefix;
};
// The first match wins, and the last line serves wherever neither test holds.
PlatformSkin skinHere() {
    if (PlatformParam.isOnlyQQGame()) return {3000, "dailyreward_"};
    if (PlatformParam.isOnlyQzone()) return {2000, "dailyreward_qzone_"};
    return {14000, "dailyreward_tgp_"};
}

// What one gift holds, and the button that takes it.
class PlatformGift final : public View {
public:
    explicit PlatformGift(uint32_t buttonId) {
        _prizes = put(make<SmallPrizes>(SmallPrizesLook{"dailyreward_slotBG", 0.5, {56, 0}, 3, 3}), {});
        // Sends the id held at the time of the click, so the same button serves whatever gift
        // update() set last.
        _claim = button({{196, 8}, "dailyreward_receive", "button_biglongBlue_default", buttonId},
                        [this] { send(CG_PlatGift_AwardMessage{_id}); });
        _claim->resetBgBitmapData({.disable = ButtonPictures::named("dailyreward_receive_disable").up});
        // Until the first update the button stays disabled, as there is no valid id to send.
        clear();
    }
    void update(int id, int state) {
        _id = id;
        const auto* const record = dailyRewardData().find(id);
        // An id without a record empties the slots, so the prizes shown before don't remain.
        if (record)
            _prizes->showGift(record->itemId);
        else
            _prizes->clear();
        // A state outside the known range leaves the button as it was.
        if (state < States::NOT_YET || state > States::EXPIRED) return;
        // Only a ready gift can be taken. One that is not yet due keeps the usual caption but is
        // disabled.
        _claim->enable(state == States::READY);
        _claim->setIcon2(state == States::TAKEN     ? "dailyreward_received"
                         : state == States::EXPIRED ? "dailyreward_expired"
                                                    : "dailyreward_receive");
    }
    void clear() {
        _prizes->clear();
        _claim->enable(false);
    }

private:
    int32_t _id = 0;
    Ref<SmallPrizes> _prizes;
    Ref<Button> _claim;
};

class DailyRewardItem final : public View {
public:
    // Builds the parts of the row, so a second call would add them again. It must come before
    // updateItem() and clear(), which use the picture and the gift made here.
    void update(int day) {
        _day = day;
        // Odd days get the striped ground, even days none.
        picture("dailyreward_itemBG")->visible = day % 2;
        picture("dailyreward_itemTxt", {14, 17});
        _dayPicture = picture("", {112, 14});
        picture("dailyreward_arrow", {156, 16});
        _gift = put(make<PlatformGift>(0), {200, 4});
    }
    void updateItem(int baseId, int state) {
        _dayPicture->show("dailyreward_" + std::to_string(_day));
        // With base 14000, day 3 is gift 14003.
        _gift->update(baseId + _day, state);
    }
    void clear() {
        _dayPicture->show("");
        _gift->clear();
    }

private:
    int _day = 0;
    Ref<Image> _dayPicture;
    Ref<PlatformGift> _gift;
};

class DailyRewardPanel final : public BasePanel {
public:
    DailyRewardPanel() : BasePanel({.panelId = 368, .size = {600, 470}, .picture = "dailyreward_panelBG"}) {}

    void update(const States& list) {
        // Index 0 is the daily gift and 1 to 7 are the days. A list that is too short counts the
        // rest as not yet due.
        const auto stateOf = [&](size_t day) { return day < list.states.size() ? list.states[day] : States::NOT_YET; };
        const int baseId = skinHere().baseId;
        _daily->update(baseId, stateOf(0));
        for (size_t i = 0; i < _days->rows.size(); ++i) _days->rows[i]->updateItem(baseId, stateOf(i + 1));
    }
    // The answer itself isn't read; the new states come with the reply to this request.
    void granted(const GC_PlatGift_AwardMessage&) {
        AutoTip::claimed();
        send(CG_PlatGift_InfoMessage{});
    }
    // Empties the gifts and keeps the rows, so the next update() can fill them again.
    void clear() override {
        _daily->clear();
        for (const auto& row : _days->rows) row->clear();
        TooltipManager::closeTip();
    }

private:
    void initChildUI() override {
        const std::string prefix = skinHere().prefix;
        centreAcross(*picture(prefix + "title", {0, -10}));
        picture(prefix + "bg2", {20, 44}, {560, 84});
        const auto info = text({.at = {34, 68}, .width = 180, .color = Ink::gold, .size = 13});
        info->myHtmlText(getString("dailyRewardTips2"));
        // Lets the text take the pointer, which its tooltip needs.
        info->mouseEnabled = true;
        tooltip(*info, getString("dailyRewardTips"), 220);
        _daily = put(make<PlatformGift>(1), {230, 62});

        picture(prefix + "bg", {20, 150}, {560, 304});
        // At 56 a row, 280 shows five of the seven days; the others are reached by scrolling.
        _days = put(make<ScrollList<DailyRewardItem>>(Extent{524, 280}, 56, [] { return make<DailyRewardItem>(); }),
                    {30, 168});
        // Creates the rows that update() and clear() run through.
        _days->show(std::vector{1, 2, 3, 4, 5, 6, 7});
        centreAcross(*picture("dailyreward_bg_3", {0, 134}));
    }

    Ref<PlatformGift> _daily;
    Ref<ScrollList<DailyRewardItem>> _days;
};
const PanelEntry<DailyRewardPanel> entry{"dailyRewardPanel"};
const ReplyTo<&DailyRewardPanel::update> onStates;
const ReplyTo<&DailyRewardPanel::granted> onGranted;

}  // namespace
