/*
 * Shows the cards for timed runs, starts a run and counts down its remaining time. Data from the
 * server enters by update, or by updateCrazyInfo when just the run has changed; both renew the
 * counts and restart the clock. showRun then switches between the two states, and the clock's
 * visibility is itself the record of whether a run is on. The owner hears of each switch through
 * _changed, and through _ranOut when the countdown ends.
 */
#include "ui/panel/pub/pubCrazyView.h"

#include "base/seconds.h"
#include "manager/link/lotteries.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"

PubCrazyView::PubCrazyView(Call changed, Call ranOut) : _changed(std::move(changed)), _ranOut(std::move(ranOut)) {
    mouseEnabled = false;
    _buttons.push_back(button({.at = {596, 372}, .background = "pub_buyBtn"}, [this] { toShop(); }));
    // kind counts from 1 beside the minutes, so 1, 3 and 5 minutes are kinds 1, 2 and 3, with left
    // edges at 220, 345 and 470.
    for (int kind = 1; const int minutes : {1, 3, 5}) {
        const double left = 95 + 125.0 * kind;
        _buttons.push_back(
            button({.at = {left + 14, 396}, .background = "pub_startBtn"}, [=, this] { start(kind, minutes); }));
        text({.at = {left, 428}, .width = 126, .color = 0xFF6600, .align = "center"})
            ->mytext(substitute("消耗：{0}分钟招贤卡*1", {minutes}));
        ++kind;
    }
    _clock = put(make<View>(), {26, 412});
    _clock->picture("pub_bg2", {}, {192, 26});
    _time = _clock->put(make<TimerLabel>("疯狂招贤结束倒计时："), {4, 3});
    _clock->visible = false;
}
PubCrazyView::~PubCrazyView() = default;

void PubCrazyView::update(const GC_Pub_Crazy_InfoMessage& info) {
    // This replaces the whole struct, purchasesLeft included, so updateCrazyInfo has to come after
    // it to fill in the purchases.
    _packs = {.startTime = info.startTime, .endTime = info.endTime, .activeLV = info.activeLV};
    updateCrazyInfo({info.left, info.oneMinute, info.threeMinutes, info.fiveMinutes});
}

void PubCrazyView::updateCrazyInfo(const CrazyRun& run) {
    _packs.purchasesLeft = {run.oneMinute.surplusNum, run.threeMinutes.surplusNum, run.fiveMinutes.surplusNum};
    _held = {run.oneMinute.hasNum, run.threeMinutes.hasNum, run.fiveMinutes.hasNum};
    const int seconds = wholeSeconds(run.left.value());
    _time->countDown(seconds, [this] {
        stop();
        AutoTip::addItem("Thẻ chiêu hiền đã hết hiệu lực");
        _ranOut();
    });
    // With 0 seconds left this hides the clock and clears the countdown set just above.
    showRun(seconds > 0);
}

void PubCrazyView::start(int kind, int minutes) {
    // kind starts at 1 and _held at 0. Without a card of that kind the press leads to the shop,
    // and no start request is made.
    if (_held[static_cast<size_t>(kind - 1)] <= 0) return toShop();
    confirmThen(lifeAround(*this), substitute(getString("crazy_sure"), {minutes}),
                CG_Pub_Crazy_StartMessage{.kind = kind});
}

void PubCrazyView::toShop() const { LinkManager::toCrazyBuyPanel(_packs); }

void PubCrazyView::showRun(bool running) {
    _clock->visible = running;
    if (!running) _time->clear();
    enable(!running);
    // Comes last because the owner's callback asks isRunning, which reads the visibility set
    // above.
    _changed();
}
