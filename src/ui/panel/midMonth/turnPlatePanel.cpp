/*
 * Runs three prize wheels, each a window with a ring of prizes, a start button and rolling news of
 * winners. A click sends a request; the reply brings the positions where the lamp stops and the
 * prizes to show once it has. The shared base owns the ring, the button and the news, while each
 * window lays out its own parts and chooses its request. Two of the windows count turns through
 * the same messages, and the third has messages of its own. Rewards are booked by separate
 * handlers that work straight from the reply.
 */
#include "base/launch.h"
#include "data/luckyWheel.h"
#include "manager/link/platform.h"
#include "net/message/turnPlate.h"
#include "ui/common/errorTip.h"
#include "ui/common/loadRun.h"
#include "ui/common/membership.h"
#include "ui/common/rewards.h"
#include "ui/common/session.h"
#include "ui/common/winnersNews.h"
#include "ui/component/newsRoll.h"
#include "ui/component/tickBox.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"
#include "ui/panel/midMonth/turnPlatePrizeItem.h"

namespace {

PanelFlags wheelWindow(PanelFlags flags) {
    flags.size = {660, 470};
    flags.frame = FrameStyle::notice;
    return flags;
}

// Twelve prizes in a ring. The server draws; then a lamp runs round, slows down and stops where it has decided, and
// only then the prizes are shown. They are the player's already, even if he closes the window meanwhile.
class LampWheel : public BasePanel {
public:
    // The button stays off from the reply until the lamp has stopped, so no click can begin a draw
    // during the run. The prizes are copied into the callback because the message may be gone when
    // it runs. With an empty prize list no reward window opens, but the button still comes back.
    void showResult(const std::vector<int32_t>& positions, const std::vector<Prize>& prizes) {
        _start->enable(false);
        _ring.run(_run, positions, [this, prizes] {
            if (!prizes.empty()) showRewards(prizes);
            _start->enable(true);
        });
    }

    // The button returns to _hasPrizes and not simply to true, so a wheel that was built without
    // prizes stays unplayable. It also brings back a button that showResult() had turned off for a
    // run.
    void clear() override {
        _ring.reset();
        _news->clear();
        _start->enable(_hasPrizes);
    }

protected:
    explicit LampWheel(PanelFlags flags) : BasePanel(wheelWindow(flags)) {}

    // The marks of the last draw go before the request is sent, so old winning slots are not lit
    // while the answer is awaited.
    virtual void start() {
        _ring.unmark();
        askForDraw();
    }
    virtual void askForDraw() = 0;

    // Has to run in initChildUI(), since it makes the _start that showResult(), clear() and
    // askForDraw() use without a test. A null table still gives a full ring, but with empty cells
    // and a disabled button.
    void addRing(const Table<TurnPlateData>* prizes) {
        put(PanelBgFactory::createGradualShape(636, 340), {12, 45});
        picture("turnPlate_girl", {-150, 120});
        picture("turnPlate_redBg", {RING.x - 10, RING.y - 10}, {340, 340});
        for (int slot = 0; slot < TOTAL_NUM; ++slot) {
            // A square of four cells a side has 4 * 4 - 4 = 12 cells on its edge, which is
            // TOTAL_NUM. Slots count from 0 and table rows from 1, so slot 0 takes row 1 and slot
            // 11 takes row 12.
            const auto cell = _ring.add(put(make<TurnPlatePrizeItem>(), RING + ringPlace(slot, 4, 4, {STEP, STEP})));
            if (const auto* const prize = prizes ? prizes->find(slot + 1) : nullptr) cell->update(*prize);
        }
        // The centre of the four by four square: 40 + 160 = 200 across and 55 + 160 = 215 down.
        const Point middle{RING.x + 2 * STEP, RING.y + 2 * STEP};
        const auto shine = clip({"startPlay", "turnPlate"}, middle);
        // The inner clip is looked up by name and may be missing, so each handler that uses it
        // tests it first.
        auto* const turning = shine->child<Clip>("mc");
        const auto rest = [turning] {
            if (turning) turning->gotoAndStop(10);
        };
        rest();
        _start = button({.word = "turnPlate_beginLabel", .background = "turnPlate_playBtn"}, [this] { start(); });
        _start->resetBgBitmapData({.down = make<Image>("turnPlate_playBtnClick")->picture()});
        // The pointer itself becomes the flag: null gives false. clear() later sets the button
        // from the same flag.
        _start->enable(_hasPrizes = prizes);
        _start->moveTo({middle.x - _start->width() / 2, middle.y - _start->height() / 2});
        _start->onOverHandler = [turning](Button&) {
            if (turning) turning->gotoAndPlay(1);
        };
        _start->onOutHandler = [rest](Button&) { rest(); };
    }

    // Takes the place of the text; the background reaches 8 beyond it on each side. Two lines of
    // 60 at a width of 208 get a background of 224 by 136. It is added first so that it lies
    // behind the news.
    void addNews(Point at, const NewsRollLook& look) {
        stretched("panel_noticeBg", {12, 12, 13, 13},
                  {at.x - 8, at.y - 8, look.width + 16, look.lines * look.lineHeight + 16});
        _news = put(make<NewsRoll>(look), at);
    }

    static constexpr int TOTAL_NUM = 12;
    static constexpr double STEP = 80;
    static constexpr Point RING{40, 55};
    static constexpr double RIGHT = 395;  // where the column beside the ring begins
    Ref<NewsRoll> _news;
    Ref<Button> _start;

private:
    bool _hasPrizes = false;  // a platform without a membership has none
    LampRing _ring;
    Life _run;  // outlasts a further click on its icon, which opens it anew
};

// Has turns that the server counts, and takes one of them or all at once.
class TurnsWheel : public LampWheel {
public:
    // The request is looked at as well as the reply, because draws for which isOfRing() holds get
    // the same kind of answer and are not shown here. The new state is asked for at once, without
    // waiting for the lamp's callback.
    void showPrizes(const GC_LUCK_RANDOMMessage& won, const CG_LUCK_RANDOMMessage& asked) {
        if (asked.isOfRing()) return;
        showResult(won.positionList, won.itemList);
        send(CG_GET_LUCK_INFOMessage{});  // how many turns are left
    }

protected:
    using LampWheel::LampWheel;
    void askForDraw() override {
        using Draw = CG_LUCK_RANDOMMessage;
        // The box is read at the moment of the click, so ticking it later does not change a draw
        // already sent.
        const Draw draw{.mode = _all->selected() ? Draw::ALL : Draw::ONE};
        Session::sendOrAsk(draw, CG_GET_LUCK_INFOMessage{}, _start->off());
    }

    // Each derived window makes it in initChildUI(); askForDraw() relies on that.
    Ref<CheckBox> _all;
};

class TurnPlatePanel final : public TurnsWheel {
public:
    TurnPlatePanel() : TurnsWheel({.panelId = 119, .title = "turnPlate_panelTitle"}) {}

    void update(const GC_GET_LUCK_INFOMessage& state) {
        _left->show(state.turns);
        _cost->show(state.second);
        _news->update(newsOf(state.records));
    }

private:
    void initChildUI() override {
        addRing(&turnPlateData());
        addNews({RIGHT, 70}, {.lines = 5});

        const auto left = picture("turnPlate_timesLeft", {40, 400});
        _left = put(make<DigitSlot>(), {45 + left->width(), 402});
        picture("turnPlate_costPrompt", {220, 400});
        _cost = put(make<DigitSlot>(NumUtil::STYLE, DigitSlot::Align::middle), {220 + 70 + 34, 402});
        _all = put(make<CheckBox>(), {RIGHT, 402});
        picture("turnPlate_playAll", {RIGHT + 25, 400});
        text({.at = {RIGHT, 358}, .width = 230, .size = 11})->myHtmlText(getString("qqTurnPlate_def"));
    }

    Ref<DigitSlot> _left, _cost;
};

// Keeps no count of turns and has no box for playing all, so it builds on LampWheel directly and
// shows a result without asking for the state again.
class DialyChargeTurnPlatePanel final : public LampWheel {
public:
    DialyChargeTurnPlatePanel() : LampWheel({.panelId = 119, .title = "turnPlate_firstChargeTitle"}) {}

    void update(const GC_Turntable_InfoLoadingMessage& state) { _news->update(newsOf(state.records)); }
    void showPrizes(const GC_Turntable_RandomMessage& won) { showResult(won.positionList, won.itemList); }

private:
    void initChildUI() override {
        addRing(&firstChargeTurnPlateData());
        picture("turnPlate_rule", {RIGHT, 50});
        text({.at = {RIGHT, 75}, .width = 230, .size = 11})
            ->myHtmlText(
                "1.玩家每日在充值界面充值任意档次可获得一次抽奖机会。<br>2.玩家每日最多只能获得一次抽奖机会。<br>"
                "3.抽奖机会每日零点后清零。");
        picture("turnPlate_recentRecords", {RIGHT, 195});
        addNews({RIGHT, 225}, {.lines = 3, .width = 210, .lineHeight = 40, .moveSeconds = 3, .holdSeconds = 3});
        button({.at = {150, 400}, .word = "turnPlate_charge", .background = ButtonUtil::CentreActBtn},
               [] { LinkManager::toVirtual(); });
    }
    void askForDraw() override { send(CG_Turntable_RandomMessage{}); }
};

// Draws for members of a platform, in the colour of the membership.
struct MemberWheel {
    // The colour completes the name of the title picture and the word goes into the rules. An
    // empty timeKey means that no time text is written when the window is built.
    std::string_view colour, word, timeKey;
    // Number of the first of two neighbouring button pictures: 1 and 2 for yellow, 3 and 4 for
    // blue, 5 and 6 for pink.
    int firstButton;
    const Table<TurnPlateData>& (*prizes)();
};
// Null on a platform without a membership, so callers must test it. The entries are static, and
// the pointer stays valid for the whole run.
const MemberWheel* membership() {
    static constexpr MemberWheel yellow{"y", "<font color='#FFD800'>黄钻</font>", "qqTurnPlate_huang", 1,
                                        QQTurnPlateDataY},
        blue{"b", "<font color='#00CCFF'>蓝钻</font>", "", 3, QQTurnPlateDataB},
        pink{"p", "<font color='#ff5688'>粉钻</font>", "qqTurnPlate_fen", 5, QQTurnPlateDataP};
    switch (Launch.platform) {
        case 1:
            return &yellow;
        case 2:
            return &blue;
        case 5:
        case 8:
            return &pink;
        default:
            return nullptr;
    }
}

class QQTurnPlatePanel final : public TurnsWheel {
public:
    QQTurnPlatePanel() : TurnsWheel({.panelId = 169}) {}

    void update(const GC_GET_LUCK_INFOMessage& state) {
        _leftTime = state.turns;
        _left->show(state.turns);
        _second->show(state.second);
        _news->update(newsOf(state.records));
        // On this platform the period comes with the server's state; elsewhere the line keeps what
        // initChildUI() wrote.
        if (Launch.platform == BLUE)
            _time->mytext("活动时间:" + periodText(state.start, state.end, "---", DateForm::withoutYear));
    }

private:
    void initChildUI() override {
        const auto* const member = membership();
        if (member) centreAcross(*picture(substitute("QQTurnPlate_title_{0}", {member->colour}), {0, -10}));
        addRing(member ? &member->prizes() : nullptr);
        picture("QQTurnPlate_title_tips", {RIGHT, 50});
        text({.at = {RIGHT, 75}, .width = 230, .size = 11})
            ->myHtmlText(substitute(getString("qq_turnPlate"), {member ? member->word : ""}));
        picture("QQTurnPlate_title_msg", {RIGHT, 205});
        addNews({RIGHT, 235}, {.lines = 2, .width = 208, .lineHeight = 60});

        const auto left = picture("turnPlate_timesLeft", {40, 400});
        _left = put(make<DigitSlot>(), {45 + left->width(), 402});
        const auto second = picture("QQTurnPlate_txt", {200, 400});
        _second = put(make<DigitSlot>(), {205 + second->width(), 402});
        _left->show(0);
        _second->show(0);
        _all = put(make<CheckBox>(), {RING.x, 430});
        picture("turnPlate_playAll", {RING.x + 25, 428});
        _time = text({.at = {RING.x, 380}, .width = 4 * STEP, .size = 11, .align = "center"});
        // Without a membership the window still has its ring, news and counters, but no time text
        // and no buttons to buy one.
        if (!member) return;
        if (!member->timeKey.empty()) _time->mytext(getString(member->timeKey));
        // Kind 1 stands at 395 and kind 2 at 510. For pink they show pictures 5 and 6.
        for (const int kind : {1, 2})
            button({.at = {RIGHT + (kind - 1) * 115.0, 400},
                    .background = substitute("QQTurnPlate_btn_{0}", {member->firstButton + kind - 1})},
                   [kind] { buyMembership(kind); });
    }
    // The check comes before the base method, so a refused click leaves the marks of the last draw
    // alone. _leftTime is 0 until a state has arrived, and a click before that gets the alert too.
    void start() override {
        if (_leftTime > 0)
            TurnsWheel::start();
        else
            ErrorTip::getInstance().alert(getString("qq_turnPlate1"));
    }

    static constexpr int BLUE = 2;
    int _leftTime = 0;
    Ref<DigitSlot> _left, _second;
    Ref<GameTextField> _time;
};

const PanelEntry<TurnPlatePanel> wheel{"turnPlatePanel"};
const PanelEntry<DialyChargeTurnPlatePanel> rechargeWheel{"dialyChargeTurnPlatePanel"};
const PanelEntry<QQTurnPlatePanel> memberWheel{"qqTurnPlatePanel"};  // of activity 212 or 251
const ReplyTo<&TurnPlatePanel::update> onState;
// Bound to the common base, since both windows with counted turns inherit the method.
const ReplyTo<&TurnsWheel::showPrizes> onDrawn;
const ReplyTo<&DialyChargeTurnPlatePanel::showPrizes> onRechargeDrawn;
const ReplyTo<&QQTurnPlatePanel::update> onMemberState;

// Its icon asks for the state alone; the answer opens the window.
void openRechargeWheel(const GC_Turntable_InfoLoadingMessage& state) {
    // The state is copied because the window opens only after loading. The load hangs on the
    // scene's life, as there need be no window yet.
    LoadRun::loadResources(sceneLife(), {"TurnPlateAssets"}, {"turnPlate"},
                           [state] { openWith(&DialyChargeTurnPlatePanel::update, state); });
}
const GoOnReply<&openRechargeWheel> onRechargeState;

// Needs no window and does not wait for the lamp. It also covers the draws that showPrizes()
// passes over.
void bookPrizes(const GC_LUCK_RANDOMMessage& won) { bookRewards(won.itemList); }
void bookRechargePrizes(const GC_Turntable_RandomMessage& won) { bookRewards(won.itemList); }
const OnReply<&bookPrizes> onPrizes;
const OnReply<&bookRechargePrizes> onRechargePrizes;

}  // namespace
