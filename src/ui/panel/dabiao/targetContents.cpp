/*
 * Makes contents for the area beside the tabs: lists of claimable rewards, three to a page, and
 * posters with buttons below them. It also holds the helpers for claim lines, countdowns and
 * buttons that other contents share. A list keeps its lines after it is built, so a taken reward
 * can be marked and the page drawn again without another reply.
 */
#include "ui/panel/dabiao/targetContents.h"

#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/gift.h"
#include "manager/link/lotteries.h"
#include "manager/link/platform.h"
#include "manager/link/shops.h"
#include "ui/common/autoTip.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/pagedCells.h"
#include "ui/uiManager.h"
#include "util/resourceUtil.h"

namespace {

class ListContent final : public TargetContent {
public:
    explicit ListContent(const TargetList& list) {
        text({.at = {15, 10}, .width = SIZE.width - 30})->myHtmlText(list.heading);
        addCountdown(*this, {15, 388}, list.seconds);
        // The row's number goes into the goal: 500 in "Tiêu {0} Vàng" gives "Tiêu 500 Vàng".
        for (const auto& row : list.rows) _lines.push_back(claimLineOf(row, substitute(list.goal, {row.needNum})));
        const CellGrid grid{.rows = 3, .step = {0, 100}, .pager = Point{380, 304}, .pagerOnlyIfNeeded = true};
        _rows = put(make<PagedCells<ClaimRow>>(grid, ClaimRow::maker({.size = {500, 96}}, list.claim)), {10, 80});
        _rows->show(_lines);
    }
    // The kept line is changed first and then all lines are shown again, which redraws the claimed
    // row while the player stays on his page.
    void getSuccess(int aid) override {
        AutoTip::claimed();
        for (auto& line : _lines)
            if (line.id == aid) line.state = ClaimState::TAKEN;
        _rows->show(_lines, Refill::samePage);
    }
    size_t place() const override { return _rows->place(); }
    // The place comes from the content shown before, which may have had more rows. Place 3 in a
    // list of three lines is past the end and is ignored.
    void reveal(size_t place) override {
        if (place < _lines.size()) _rows->reveal(place);
    }

private:
    std::vector<ClaimLine> _lines;
    Ref<PagedCells<ClaimRow>> _rows;
};

void act(TargetAction action) {
    // Must stay equal to the panelId of ConsumptionTaskPanel, or the button would not close that
    // window.
    constexpr uint32_t WINDOW = 102;
    if (action == TargetAction::recharge) LinkManager::toVirtual();
    if (action == TargetAction::tavern) LinkManager::toPub();
    if (action == TargetAction::gamble) LinkManager::toGamble();
    if (action == TargetAction::close) UIManager::closePanel(WINDOW);
}

Ref<TargetContent> poster(int actId) {
    const auto content = make<TargetContent>();
    // The picture ends at 340, above the countdown and the buttons.
    content->put(make<SWFLoader>(ResourceUtil::getDabiaoImage(std::to_string(actId))), {10, 10})->resize(500, 330);
    return content;
}

}  // namespace

// The aid becomes the id of the line, by which a list finds it again once the reward is taken.
ClaimLine claimLineOf(const ReachRow& row, std::string html) {
    return {row.aid, std::move(html), giftContents(row.gid), row.claim()};
}

void addCountdown(View& view, Point at, int seconds) {
    if (seconds <= 0) return;
    const auto label = view.put(make<TimerLabel>("Còn lại: ", TimeForm::days), at);
    // The callback gets a plain pointer; a Ref in it would make the label hold on to itself.
    label->countDown(seconds, [label = label.get()] { label->visible = false; });
}

Ref<TargetContent> makeTargetList(const TargetList& list) { return make<ListContent>(list); }

Ref<Button> addTargetButton(View& view, Point at, TargetAction action, std::string_view word) {
    // The action is captured for the click and also serves as the button's id.
    return view.button({at, word, "button2_selectBtn", uint32_t(action)}, [action] { act(action); });
}

Ref<TargetContent> makeConsumeImgContent(int actId, int seconds) {
    // A single button takes the right-hand place; the left one is used only when there are two.
    constexpr Point FIRST{270, 365}, SECOND{395, 365};
    const auto content = poster(actId);
    addCountdown(*content, {15, 372}, seconds);
    if (actId == TargetActivity::RECHARGE_AND_HIRE) {
        addTargetButton(*content, FIRST, TargetAction::recharge, "openService_getBuy");
        addTargetButton(*content, SECOND, TargetAction::tavern, "openService_getWord");
    }
    if (actId == TargetActivity::GAMBLE_PICTURE) addTargetButton(*content, SECOND, TargetAction::gamble, "word_nowGet");
    if (actId == TargetActivity::NOTICE) addTargetButton(*content, SECOND, TargetAction::close, "word_sure");
    return content;
}

// The picture is the same for any number of tiers; only the line below it changes.
Ref<TargetContent> makeConsumYueyaoContent(int tiersBought) {
    const auto content = poster(TargetActivity::LADDER);
    content->text({.at = {15, 372}, .color = Ink::gold})->mytext(substitute("Đã mua {0} gói", {tiersBought}));
    content->button({{395, 365}, "word_nowBuy", "button2_selectBtn"}, [] { LinkManager::toOffPriceGiftTempPanel(); });
    return content;
}
