/*
 * Runs a prize ring from the click on a draw button to the showing of the prizes. A button sends
 * its mode, and the answer comes to showResult(), which asks for the points anew and then marks
 * the won cells at once or lets the light run to a single one first. The points arrive with the
 * score and with an exchange in the shop, and both go through showPoints(). Two locks hold the
 * draw buttons: _drawing until the answer, then enableDraws() while the light runs.
 */
#include "data/playSanguo.h"
#include "manager/link/shops.h"
#include "net/message/turnPlate.h"
#include "net/message/turnSanguo.h"
#include "net/message/turnSanguoShop.h"
#include "runtime/graphics.h"
#include "ui/common/rewards.h"
#include "ui/common/winnersNews.h"
#include "ui/component/newsRoll.h"
#include "ui/kit/window.h"
#include "ui/panel/midMonth/turnPlatePrizeItem.h"

namespace {

using Draw = CG_LUCK_RANDOMMessage;

// Fourteen prizes in a ring, drawn for gold; each brings points for the ring's shop as well.
class TurnSanguoPanel final : public BasePanel {
public:
    TurnSanguoPanel() : BasePanel({.panelId = 279, .frame = FrameStyle::wide, .title = "turnSanguo_title1"}) {}

    void update(const GC_GETSANGUO_SCOREMessage& score) {
        showPoints(score.points);
        _news->update(newsOf(score.records, {.html = true}));
    }
    void exchanged(const GC_PLAYSANGUO_EXCHANGEMessage& left) { showPoints(left.points); }  // in its shop
    void showResult(const GC_LUCK_RANDOMMessage& won, const Draw& asked) {
        // Answers to other kinds of draw arrive here too, so the request decides whether this one
        // concerns the ring.
        if (!asked.isOfRing()) return;
        if (!isOpened) return showRewards(won.itemList);  // he has closed it meanwhile
        // A single draw calls this when the light stops, after the message is gone, so it keeps
        // its own copy of the prizes.
        const auto showPrizes = [this, prizes = won.itemList] {
            if (!prizes.empty()) showRewards(prizes);
            enableDraws(true);
        };
        send(CG_GETSANGUO_SCOREMessage{});
        if (asked.mode != Draw::RING_ONE) {
            _ring.mark(won.positionList);
            showPrizes();
            return;
        }
        // The request has been answered by now and its lock is over; without this a new draw could
        // start while the light still runs. showPrizes() turns the buttons on again.
        enableDraws(false);
        _ring.run(_run, won.positionList, showPrizes);
    }
    // Turns the draws on as well, since a run that is reset may not reach showPrizes().
    void clear() override {
        _ring.reset();
        _news->clear();
        enableDraws(true);
    }

private:
    void initChildUI() override {
        picture("turnPlate_girl", {-150, 120});
        picture("turnSanguo_diaoZhui", {700, 60}, {30, 90});
        _points = text({.at = {270, 36}, .width = 200, .size = 16, .bold = true, .align = "center"});
        _points->mytext(getString("turnSanguo_jifen"));
        tab({.at = {38, 54}, .background = "turnSanguo_tabBtn_default", .word = "turnSanguo_tabBtnTxt"})
            ->selected(true);
        picture("turnSanguo_smallBg", {35, 85}, {416, 336});
        // Ring places count from 0, rows of the data from 1: place 0 takes row 1, place 13 row 14.
        // Five columns and four rows have 2 * 5 + 2 * 2 = 14 places along their edge.
        for (int i = 0; i < 14; ++i)
            addCell(playSanguoData().find(i + 1), Point{45, 95} + ringPlace(i, 5, 4, {80, 80}));

        picture("turnSanguo_mesBg1", {478, 58}, {212, 146});
        picture("turnSanguo_txt1Btm", {490, 62});
        _news = put(make<NewsRoll>(NewsRollLook{.lines = 2, .width = 185}), {490, 85});
        picture("turnSanguo_mesBg2", {478, 214}, {212, 207});
        picture("turnSanguo_txt2Btm", {490, 220});
        text({.at = {490, 248}, .width = 185})->myHtmlText(getString("turnSanguo_tip"));

        // The prices are mere words; the request carries the mode and no amount. Ten draws cost
        // 950 against 1000 singly, fifty 4500 against 5000.
        addDraw(Draw::RING_ONE, {135, 190}, "turnSanguo_startBtn", "turnSanguo_startTxtBtm", "100金币");
        addDraw(Draw::RING_TEN, {250, 184}, "turnSanguo_start2Btn", "turnSanguo_startTxt10Btm", "950金币");
        addDraw(Draw::RING_FIFTY, {250, 234}, "turnSanguo_start2Btn", "turnSanguo_startTxt50Btm", "4500金币");
        button({.at = {190, 292}, .word = "turnSanguo_goleTxtBtm", .background = "turnSanguo_goldBtn"},
               [] { LinkManager::toTurnSanguoShopPanel(); });
    }
    void showPoints(int points) { _points->mytext(getString("turnSanguo_jifen") + std::to_string(points)); }
    void addCell(const PlaySanguoData* row, Point at) {
        // A cell joins the ring even without a row, so the places after it keep their numbers.
        const auto cell = _ring.add(put(make<TurnPlatePrizeItem>(), at));
        if (!row) return;
        cell->update(*row);
        View& badge = *cell->put(make<View>(), {1, 0});
        badge.graphics().beginFill(0, 0.8);
        badge.graphics().roundRect({0, 0, 28, 16}, 6);
        badge.text({.width = 28, .color = Ink::gold, .size = 10, .align = "center"})
            ->mytext(substitute("+{0}", {row->integral}));
    }
    void addDraw(int mode, Point at, std::string_view background, std::string_view word, std::string_view price) {
        const auto made =
            button({.at = at, .background = background, .id = uint32_t(mode - Draw::RING_ONE)}, [this, mode] {
                _ring.unmark();
                send(Draw{.mode = mode}, shown, {.until = _drawing.off()});
            });
        const Box size = made->content();
        made->setIcon2(word, {0, -9});
        const auto label = text({.at = {0, size.height / 2},
                                 .width = size.width,
                                 .size = mode == Draw::RING_ONE ? 12 : 10,
                                 .align = "center",
                                 .font = "arial"});
        label->mytext(price);
        made->addChild(label);
        _draws.push_back(made);
        _drawing.add(*made);
    }
    void enableDraws(bool on) {
        for (const auto& one : _draws) one->enable(on);
    }

    LampRing _ring;
    Life _run;  // outlasts a further click on its icon, which opens it anew
    Ref<GameTextField> _points;
    Ref<NewsRoll> _news;
    std::vector<Ref<Button>> _draws;
    ButtonLock _drawing;  // until the answer
};
const PanelEntry<TurnSanguoPanel> entry{"turnSanguoPanel", 281};
const ReplyTo<&TurnSanguoPanel::update> onScore;
const ReplyTo<&TurnSanguoPanel::exchanged> onExchanged;
// Unlike the other two replies, this one has to come through after the window is closed, or the
// prizes would not be shown.
const ReplyToBuilt<&TurnSanguoPanel::showResult> onDraw;

}  // namespace
