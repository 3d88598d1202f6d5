/*
 * Runs the window where the chosen hero is put into a timed training, taken out of it, or given
 * experience at once by leaps that cost tokens. Replies reach TrainPanel through the ReplyTo
 * entries at the end; they change _training, which maps a hero to his mode and end time, and then
 * call showQueue, which redraws the queue, the marks on the cards and the mode buttons. Experience
 * takes another way: updateExp changes the hero himself, whether or not the window is shown, and
 * then tells the window through grew. The list must be asked for before the modes can be judged,
 * so updateHeroList sends that request.
 */
#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "data/progress.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "manager/link/home.h"
#include "net/message/bag.h"
#include "net/message/cooldown.h"
#include "net/message/training.h"
#include "runtime/stage.h"
#include "ui/common/newGuide.h"
#include "ui/common/session.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/face/iconButtonLayer.h"
#include "ui/kit/ask.h"
#include "ui/kit/clearWait.h"
#include "ui/kit/window.h"
#include "ui/panel/heroList/heroAbstractPanel.h"
#include "ui/panel/heroList/heroSheet.h"
#include "util/bagItem.h"
#include "util/heroChanged.h"

namespace {

// HOUR is in seconds. Modes count from 1, so FINAL_MODE is also how many buttons are built.
constexpr int HOUR = 3600, FINAL_MODE = 3, QUEUE_SLOT = 3;

Ref<Clip> playClip(std::string_view name, const ClipShow& where = {}, Call end = {}) {
    return AutoTip::addMc({name, "upMovie"}, where, std::move(end));
}

// A mode with its time and price, or the training that runs in it.
class TrainItem final : public Button {
public:
    // mode must lie between 1 and 3, as mode - 1 picks the name.
    TrainItem(int mode, Call click)
        : Button(ButtonPictures::named("train_itemBg"), [click = std::move(click)](Button&) { click(); }), mode(mode) {
        constexpr const char* NAMES[]{"Huấn Luyện Cơ Bản", "Huấn Luyện Chuyên Sâu", "Huấn Luyện Tối Cao"};
        const auto face = make<View>();
        addChild(face);
        // The face lies over the button, so it lets the mouse through to it.
        face->mouseEnabled = face->mouseChildren = false;
        if (const auto* const row = trainTypeData().find(mode))
            face->picture("train_type" + std::to_string(row->imgKey), {12, 11});
        face->text({.at = {82, 8}, .color = Ink::gold, .size = 14, .bold = true})->mytext(NAMES[mode - 1]);
        _terms = face->text({.at = {82, 31}, .width = 225});
        _left = face->put(make<TimerLabel>("Đang huấn luyện: "), {82, 38});
    }
    // Shows what a training would take and cost for a hero of this level. Without a row for the
    // mode the terms stay empty; without a price only the price becomes "-".
    void showMode(int level) {
        _left->clear();
        const auto* const row = trainTypeData().find(mode);
        // The key is text joined from "2", the mode and the formatted level, so the price depends
        // on both the mode and the hero's level.
        const auto* const cost = costData().find("2" + std::to_string(mode) + StringUtil::formatNumToString(level, 3));
        if (!row) return _terms->mytext("");
        const std::string price =
            cost ? substitute("{0} {1}", {cost->value, EquipUtil::getBagItemVo({Prize::CURRENCY, cost->type, 1}).name})
                 : "-";
        _terms->myHtmlText(substitute("{0} giờ, kinh nghiệm ×{1}<br>", {row->needTime, row->expTimes}) +
                           labelValueHtml("Giá: ", price));
    }
    // The terms and the countdown share one place on the button, so each of the two show methods
    // empties the other's text.
    void showTraining(int seconds) {
        _terms->mytext("");
        _left->countDown(seconds);
    }
    void stop() { _left->clear(); }
    const int mode;

private:
    Ref<GameTextField> _terms;
    Ref<TimerLabel> _left;
};

class TrainPanel final : public HeroAbstractPanel {
public:
    TrainPanel() : HeroAbstractPanel({.panelId = 7, .title = "word_panelTitle_train"}) {}

    void open(bool centred) override {
        HeroAbstractPanel::open(centred);
        NewGuide::getInstance().obeyed(SideGuide::trainGuide, 1);
    }
    void updateHeroList(const std::vector<HeroRef>& heroes, int page = 1) override {
        HeroAbstractPanel::updateHeroList(heroes, page);
        // The mode buttons are locked until the list is answered, because a click before that
        // would be judged by an outdated _training.
        send(CGTrainningListMessage{}, shown, {.until = _starting.off()});
        showTokens();
    }
    void hireSuccess(const Long& heroId) override {
        HeroAbstractPanel::hireSuccess(heroId);
        // Erasing the entry also drops its end timer, so no end is asked for this hero later.
        _training.erase(heroId);
        showQueue();
    }

    // Replaces the whole picture of the trainings with what the server tells. _queue and _training
    // must both be set before showQueue compares them.
    void trainingList(const GCTrainningListMessage& list) {
        if (!_curHeroData) return;
        NewGuide::getInstance().obeyed(SideGuide::trainGuide, 2);
        _leapNum = list.tokens;
        _queue = list.queue;
        _training.clear();
        // Both times come from the server, so an error in the player's own clock does not matter:
        // an end at 5000 told at 1400 leaves 3600 seconds. An end already past gives zero or less,
        // which begin answers by asking for the end.
        for (const auto& entry : list.entries)
            begin(entry.heroId, entry.mode, double(entry.endTime) - entry.currentTime);
        if (_training.contains(_curHeroId)) NewGuide::getInstance().obeyed(SideGuide::trainGuide, 3);
        startCooldown(list.cooldown);
        showQueue();
        showTokens();
    }
    void trainHeroSuccess(const GCTrainningStartMessage& start) {
        playClip("TrainStartSuccess");
        // The reply brings no duration, so it is taken from the mode's row: 8 hours become 28800
        // seconds. For an unknown mode no entry is made.
        const auto* const mode = trainTypeData().find(start.mode);
        if (mode) begin(start.heroId, start.mode, mode->needTime * HOUR);
        showQueue();
        NewGuide::getInstance().obeyed(SideGuide::trainGuide, 3);
    }
    // Only the entry goes here; the experience that the same message brings is booked by
    // updateExp.
    void trainEndSuccess(const GCTrainningEndMessage& end) {
        _training.erase(end.heroId);
        showQueue();
        AutoTip::addItem(getString("cancelTrain"));
    }
    // Serves the single and the hundredfold leap alike; the message type supplies the price in
    // TOKENS.
    template <class Leap>
    void speedTrainHeroSuccess(const Leap& leap) {
        // Frees the one-key run to send its next leap.
        _awaitsLeap = false;
        // The cooldown is only ever raised here. A reply with less time than the label still
        // counts leaves the label as it is.
        if (leap.cooldown > _cooldown->leaveTime()) startCooldown(leap.cooldown);
        // The count is kept here without asking the list again, and stops at 0 when fewer tokens
        // are known than the leap takes.
        _leapNum = std::max(0, _leapNum - Leap::TOKENS);
        showTokens();
        // A hero who has reached the player's level ends the run, by the limit that modeClicked
        // also applies.
        if (leap.level >= int(UserData.level)) stopOneKUp();
    }
    // Called by updateExp after the hero has been changed. Without a new level only the experience
    // is redrawn; a new level also changes the prices, which depend on it.
    void grew(const HeroVo& hero, bool newLevel, int64_t exp) {
        if (isOneKUp()) _addExp += exp;
        if (!newLevel) return _sheet->updateExp();
        if (_newLevel && _newLevel->parent())  // a run brings the next level sooner than its banner ends
            _newLevel->gotoAndPlay(1);
        else
            _newLevel = playClip("HeroUpLvSuccess");
        updateNaturn(hero.id);
        updateTrainMode();
    }
    // The reply is not looked at: which cooldown was cleared stands in the request, and other
    // kinds are no concern of this window.
    void speedCdSuccess(const GC_Reduce_CDMessage&, const CG_Reduce_CDMessage& asked) {
        if (asked.kind == ConstantType.CD_UP_TYPE_TU_FEI) startCooldown(0);
    }
    void addLimitSuccess(const GC_Buy_MaxMessage& bought) {
        if (bought.kind != QUEUE_SLOT) return;
        ++_queue;
        showQueue();
    }

    // Clearing _training also drops the end timers. A training that ends while the window is
    // closed is therefore asked for at the next list, when begin finds no time left. _counting is
    // not ended here, so the number at home goes on falling.
    void clear() override {
        startCooldown(0);
        stopOneKUp();
        HeroAbstractPanel::clear();
        _training.clear();
        for (const auto& item : _modes) item->stop();
    }

private:
    struct Training {
        int mode = 0;
        // In milliseconds, while begin takes seconds.
        double end = 0;  // on the world's clock
        Life goesOn;
    };

    void initChildUI() override {
        HeroAbstractPanel::initChildUI();
        inset({RIGHT, TOP, RIGHT_WIDTH, 292});
        const auto area = put(make<View>(), {RIGHT + 10, TOP});
        _queueLabel = area->text({.at = {2, 10}, .size = 13});
        _queueLabel->mouseEnabled = true;
        if (Launch.platform == PlatformParam.QQ_BLUE) tooltip(*_queueLabel, getString("blueTrainTip1"));
        // The buttons stand at y 38, 120 and 202 for modes 1, 2 and 3.
        for (int mode = 1; mode <= FINAL_MODE; ++mode)
            _modes.push_back(untilTold(
                area->put(make<TrainItem>(mode, [this, mode] { modeClicked(mode); }), {0, -44.0 + mode * 82})));
        // One lock holds all the modes, so a second one cannot be started while the first is
        // unanswered.
        for (const auto& item : _modes) _starting.add(*item);
        inset({RIGHT, 344, RIGHT_WIDTH, 174});
        buildLeaps(*put(make<View>(), {RIGHT + 10, 344}));
    }
    void buildLeaps(View& area) {
        _tokens = area.text({.at = {2, 12}, .size = 13});
        _cooldown = area.put(make<TimerLabel>(), {2, 40});
        _cooldown->limit = ConstObject.cdTimerLimit;
        _cooldown->tick = [this] { showCooldown(); };
        _clearCd = area.put(make<ClearWait>("cancelTrainCD", clearCooldown), {80, 37});
        // Wraps an action so that a click without a chosen hero does nothing. The inner function
        // copies act, because it outlives this call.
        const auto action = [&](double x, std::string_view word, uint32_t id, Call act) {
            return area.button({.at = {x, 78}, .word = word, .background = ButtonUtil::BigYellow, .id = id},
                               [this, act] {
                                   if (_curHeroData) act();
                               });
        };
        _leap = action(0, "word_wordTuFei1", 13, [this] { leap(CGTrainningLeapMessage{_curHeroId}); });
        tooltip(*_leap, getString("trainUsePropTip"), 150);
        _hundred = action(108, "word_wordTuFei100", 15, [this] {
            // The request is made at the click, so the leaps go to the hero who was chosen when
            // the question was asked.
            confirmThen(shown, getString("trainUsePropTip2"),
                        [this, request = CGTrainningLeap_MaxMessage{_curHeroId}] { leap(request); });
        });
        tooltip(*_hundred, getString("trainUsePropTip1"), 150);
        // The two share a lock: using either one rests both.
        for (const auto& one : {_leap, _hundred}) _leaping.add(*one);
        _oneKey = action(216, "equipStrong_word4", 11, [this] {
            Stage::hasOrdered = true;  // or the second half of a double click would ask him to begin again
            if (isOneKUp())
                stopOneKUp();
            else
                confirmThen(shown, getString("oneK_Exp"), [this] { startOneKUp(); });
        });
        _autoClear = area.put(make<CheckBox>(), {2, 130});
        _autoClear->htmlText(substitute(getString("use_f2"), {"#dabd7a"}));
        // Comes last, since it needs _clearCd and _leap to exist.
        showCooldown();
    }

    static void clearCooldown() { LinkManager::reduceCd(ConstantType.CD_UP_TYPE_TU_FEI); }

    void preGetHero() override {
        // The last button is mode 3, which is offered only to players for whom it is open.
        _modes.back()->visible = UserData.openTopTrain > 0;
        HeroAbstractPanel::preGetHero();
    }
    // The marks are set after the base has handled the page. Cards without a hero are passed over.
    void heroPageHandle(int page) override {
        HeroAbstractPanel::heroPageHandle(page);
        for (const auto& card : _heroItems)
            if (card->data() && _training.contains(card->data()->id)) card->setIcon("train_timeSign", {75, -10});
    }
    void updateCurHero(HeroItem& card) override {
        // The run leaps for _curHeroId at each beat, so a change of hero now would spend the
        // tokens on somebody else.
        if (isOneKUp()) return;
        HeroAbstractPanel::updateCurHero(card);
        updateTrainMode();
    }

    // Books a training that has this many seconds left and sets the timer for its end. With 60
    // seconds left the end lies 60000 milliseconds from now. The entry stays until the server
    // confirms the end, even if no time is left.
    void begin(const Long& heroId, int mode, double seconds) {
        _training.erase(heroId);  // with its end: the server may list a hero twice
        Training& training = _training[heroId];
        training.mode = mode;
        training.end = worldMilliseconds() + seconds * 1000;
        if (seconds <= 0) return send(CGTrainningEndMessage{heroId});  // asking anew after a refusal would never end
        dueIn(training.goesOn, seconds * 1000, [this, heroId] {
            finish(heroId);
            playClip("TrainSuccess");
        });
    }
    // If the end is refused, the list is asked for instead, and trainingList rebuilds the entries
    // from it.
    void finish(const Long& heroId) { Session::sendOrAsk(CGTrainningEndMessage{heroId}, CGTrainningListMessage{}); }

    // For a hero in training the click means cancelling, after a question that keeps his id.
    // Otherwise it starts the mode.
    void modeClicked(int mode) {
        if (_training.contains(_curHeroId))
            return confirmThen(shown, substitute(getString("cancelTrainTip"), {_curHeroData->name}),
                               [this, id = _curHeroId] { finish(id); });
        // A hero may not train beyond the player's level: 20 against 20 is refused. Level 1 is
        // exempt, or a new player at level 1 could never begin.
        if (_curHeroData->level >= int(UserData.level) && _curHeroData->level > 1)
            return AutoTip::addItem(getString("train_heroLvLimit"));
        if (auto& guide = NewGuide::getInstance(); guide.asksFor(SideGuide::trainGuide, 3)) guide.fullScreenMask();
        // If the start is refused the guide is given up, as its third step waits for a training
        // that will not come.
        send(CGTrainningStartMessage{_curHeroId, mode}, shown,
             {.refused = [] { NewGuide::getInstance().giveUp(SideGuide::trainGuide); }, .until = _starting.off()});
    }

    // Gives each button one of four states. The mode that runs stays enabled, for cancelling; the
    // other modes of a hero in training are off. A hero without training finds all modes on while
    // a place is free, and all off when, say, 2 of 2 places are taken by others.
    void updateTrainMode() {
        if (!_curHeroData) return;
        constexpr const char* TIPS[]{"baseTrain", "expertTrain", "finalTrain"};
        const auto entry = _training.find(_curHeroId);
        const bool trains = entry != _training.end(), isFull = int(_training.size()) >= _queue;
        for (const auto& item : _modes) {
            const bool runs = trains && entry->second.mode == item->mode;
            // Rounded up, so 0.4 seconds still count as 1 and the label does not finish before the
            // training does.
            if (runs)
                item->showTraining(int(std::ceil((entry->second.end - worldMilliseconds()) / 1000)));
            else
                item->showMode(_curHeroData->level);
            item->enable(runs || (!trains && !isFull));
            tooltip(*item,
                    getString(runs     ? "clickCancelTrain"
                              : trains ? "haveTrain"
                              : isFull ? "haveTrainMax"
                                       : TIPS[item->mode - 1]),
                    120);
        }
    }
    // To be called after any change of _training or _queue, since all that is drawn from them is
    // renewed here.
    void showQueue() {
        _queueLabel->myHtmlText(Pigment{0xdabd7a}(getString("queue") + " ") +
                                substitute("{0} / {1}", {_training.size(), _queue}));
        std::vector<double> ends;
        for (const auto& [hero, training] : _training) ends.push_back(training.end);
        countAtHome(std::move(ends));
        heroPageHandle(_pageBtn->curNum());
        updateTrainMode();
    }
    // Shows how many trainings still run, then waits for the nearest end and counts again. With
    // ends in 10 and 30 minutes it shows 2, after 10 minutes 1, and 20 minutes later 0. It works
    // on its own copy of the times, because clear empties _training.
    void countAtHome(std::vector<double> ends) {  // also once this window is closed
        std::erase_if(ends, [](double end) { return end <= worldMilliseconds(); });
        shell<IconButtonLayer>().trainingNum(int(ends.size()));
        // The earlier wait must end even when nothing is left, or it would later show a number
        // from an outdated list.
        _counting.end();
        if (ends.empty()) return;
        // Worked out before ends is moved into the callback.
        const double next = std::ranges::min(ends) - worldMilliseconds();
        dueIn(_counting, next, [this, ends = std::move(ends)] { countAtHome(ends); });
    }
    void showTokens() { _tokens->myHtmlText(substitute(getString("useFlyProp"), {_leapNum})); }

    // Zero or less just clears the label. The callback at the end of the count passes 0, so it
    // does not start another.
    void startCooldown(int seconds) {
        _cooldown->clear();
        if (seconds > 0) _cooldown->countDown(seconds, [this] { startCooldown(0); });
        showCooldown();
    }
    // Runs at each tick as well, so the single leap is enabled again once the time left has fallen
    // to the limit.
    void showCooldown() {
        const int left = _cooldown->leaveTime();
        _clearCd->wait(left);
        _leap->enable(left <= ConstObject.cdTimerLimit);
    }

    void leap(const Request& request) {
        send(request);
        NewGuide::getInstance().obeyedAll(SideGuide::trainGuide);
        // The callback does nothing but own the lock: both leap buttons stay off until it is
        // dropped after a second.
        after(shown, 1000, [rest = _leaping.off()] {});
    }

    bool isOneKUp() const { return _run.running(); }
    // Begins a run that looks twice a second whether it can leap. It ends by the button, a
    // refusal, the level limit or the closing of the window.
    void startOneKUp() {
        NewGuide::getInstance().obeyedAll(SideGuide::trainGuide);
        _oneKey->setIcon2("equipStrong_word5");
        _run.start(shown, [this] {
            const FollowUp stopIfRefused{.refused = [this] { stopOneKUp(); }};
            // At the limit the run either asks for the cooldown to be cleared or, without the
            // tick, idles until enough time has passed. Below it one leap is sent, and the flag
            // holds back the next until the answer is there; otherwise a slow answer would let
            // requests pile up.
            if (_cooldown->leaveTime() >= ConstObject.cdTimerLimit) {
                if (_autoClear->selected())
                    send(CG_Reduce_CDMessage{ConstantType.CD_UP_TYPE_TU_FEI}, shown, stopIfRefused);
            } else if (!std::exchange(_awaitsLeap, true)) {
                send(CGTrainningLeapMessage{_curHeroId}, shown, stopIfRefused);
            }
        });
    }
    // May be called when no run is going, as clear does: nothing was gained then, so no notice
    // appears. Taking the sum out with exchange lets the next run count from 0.
    void stopOneKUp() {
        _run.reset();
        _awaitsLeap = false;
        _oneKey->setIcon2("equipStrong_word4");
        const int64_t gained = std::exchange(_addExp, 0);
        if (gained <= 0) return;
        const Point at{Global.GAME_WIDTH() / 2.0 - 60, Global.GAME_HEIGHT / 2.0 + 20};
        playClip("QuickTrainSuccess", {.at = at}, [gained] {  // a new level's clip stands where the notice comes
            AutoTip::addItem(substitute(getString("add_exp"), {gained}));
        });
    }

    std::map<Long, Training> _training;
    // The wait of countAtHome, kept apart from the timers in _training because it outlasts them.
    Life _counting;
    int _queue = 2, _leapNum = 0;
    int64_t _addExp = 0;       // during the one-key run
    bool _awaitsLeap = false;  // the run waits for its answer
    GameTimer _run{500};
    std::vector<Ref<TrainItem>> _modes;
    ButtonLock _starting, _leaping;
    Ref<GameTextField> _queueLabel, _tokens;
    Ref<TimerLabel> _cooldown;
    Ref<Clip> _newLevel;  // the banner of the last one
    Ref<Button> _leap, _hundred, _oneKey;
    Ref<ClearWait> _clearCd;
    Ref<CheckBox> _autoClear;
};
const PanelEntry<TrainPanel> entry{"trainPanel"};
const ReplyTo<&TrainPanel::trainingList> onList;
const ReplyTo<&TrainPanel::trainHeroSuccess> onStarted;
const ReplyTo<&TrainPanel::trainEndSuccess> onEnded;
const ReplyTo<&TrainPanel::speedTrainHeroSuccess<GCTrainningLeapMessage>> onLeap;
const ReplyTo<&TrainPanel::speedTrainHeroSuccess<GCTrainningLeap_MaxMessage>> onLeaps;
const ReplyTo<&TrainPanel::speedCdSuccess> onCooled;
const ReplyTo<&TrainPanel::addLimitSuccess> onQueueSlot;

// Books the experience from a reply on the hero. An unknown hero is ignored, and so is a reply
// that brings neither a higher level nor more experience.
template <class Reply>
void updateExp(const Reply& now) {
    const HeroRef hero = HeroUtil::getHeroByHeroID(now.heroId);
    if (!hero) return;
    const bool newLevel = now.level > hero->level;
    if (!newLevel && now.exp <= hero->exp) return;
    // Must be worked out before the hero is changed. At 80 of 100, a reply with the next level and
    // 30 gives 30 - 80 + 100 = 50.
    const int64_t gained = now.exp - hero->exp + (newLevel ? hero->expLimit : 0);
    hero->level = now.level;
    hero->exp = now.exp;
    heroChanged(*hero);
    if (auto* const screen = whileShown<TrainPanel>()) screen->grew(*hero, newLevel, gained);
}
// These are tied to a free function and not to the panel, so heroes also grow while the window is
// closed.
const OnReply<&updateExp<GCTrainningEndMessage>> onTrained;
const OnReply<&updateExp<GCTrainningLeapMessage>> onLeapt;
const OnReply<&updateExp<GCTrainningLeap_MaxMessage>> onLeaptFar;

}  // namespace
