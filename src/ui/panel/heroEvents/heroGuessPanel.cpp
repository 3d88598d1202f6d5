/*
 * Shows a guessing game whose time, wrong picks and hidden hero come from the server. An open or
 * start reply goes through update, which sets up the cells and starts a countdown that uncovers
 * the picture. A pick is marked here at once and sent; the reply to it updates the lives and, if
 * it carries prizes, ends the game and asks for the state again. The choice of faces is drawn on
 * this side, so it's kept together with the marks until the hidden number changes.
 */
#include <numeric>
#include <set>

#include "base/clock.h"
#include "base/number.h"
#include "com/zolt/utils/gameTimer.h"
#include "data/globalDes.h"
#include "data/row.h"
#include "net/message/heroEvents.h"
#include "ui/common/errorTip.h"
#include "ui/common/session.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/giftBoxPanel.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

// TICKS is the full bar: the timer steps by 100, so a restTime of 15000 gives 150 ticks.
constexpr int TICKS = 150, LIVES = 3, BLOCK = 20, HEADS = 60;

std::string headOf(int number) { return "HeroGuessHead_" + std::to_string(number); }

// The hidden one and others of his block of twenty, in any order.
std::vector<int> candidates(int hidden, size_t count) {
    // With randomNumber in [0, 1) the result is an index from 0 to size - 1.
    const auto anyBelow = [](size_t size) { return static_cast<size_t>(randomNumber() * double(size)); };
    std::vector<int> numbers(BLOCK);
    // Finds the first number of the block: for 27, 26 / 20 * 20 + 1 gives 21, so the block is 21
    // to 40. The 1 is taken off first so that 20 still belongs to 1 to 20.
    std::iota(numbers.begin(), numbers.end(), hidden > HEADS ? 0 : std::max(hidden - 1, 0) / BLOCK * BLOCK + 1);
    // Shuffles from the back, swapping each place with a random one at or before it.
    for (size_t left = numbers.size(); left > 1; --left) std::swap(numbers[left - 1], numbers[anyBelow(left)]);
    const auto place = static_cast<size_t>(std::ranges::find(numbers, hidden) - numbers.begin());
    // If the hidden one landed behind the cut, he replaces a random one in front of it. No number
    // appears twice, because his old place goes with the resize: with count 12 and place 15, one
    // of 0 to 11 is overwritten and 15 is dropped.
    if (place >= count && place < numbers.size()) numbers[anyBelow(count)] = hidden;
    numbers.resize(count);
    return numbers;
}

// One cell of the grid. Whether it can be picked depends on _number alone: without it a click does
// nothing and no hand is shown.
class HeroGuessItem final : public View {
public:
    explicit HeroGuessItem(std::function<void(int)> picked) {
        picture("HeroGuess_itemBg", {}, {76, 76});
        _face = picture("", {3, 3});
        _face->scale(0.7);
        onClick([this, picked = std::move(picked)] {
            if (_number) picked(*_number);
        });
    }
    void reset() { show("HeroGuess_icon5", {}); }
    void lock() { show("HeroGuess_lock", {}); }
    void update(int number, bool isWrong) { show(headOf(number), number, isWrong); }

private:
    void show(std::string_view face, std::optional<int> number, bool isWrong = false) {
        _face->show(face);
        ColorUtil::greyIf(isWrong, *_face);
        // A wrong face stays visible in grey but loses its number, so it can't be picked a second
        // time.
        _number = isWrong ? std::nullopt : number;
        handCursor = _number.has_value();
    }
    std::optional<int> _number;
    Ref<Image> _face;
};

// A hero's picture is uncovered bit by bit; three wrong picks or the time end the game.
class HeroGuessPanel final : public BasePanel {
public:
    HeroGuessPanel()
        : BasePanel({.panelId = 572,
                     .isMask = true,
                     .size = {680, 500},
                     .picture = "HeroGuess_bg",
                     .title = "HeroGuess_title",
                     .close = {"HeroGuess_close"}}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // Follows BasePanel::open, which is told whether to centre, so that this height is the one
        // that stays.
        y = 40;
    }
    // Serves both the open and the start reply, as they share the fields read here. No rest time
    // means that no game is running.
    template <class State>
    void update(const State& game) {
        _freeTimes = game.freeTimes;
        // Rounds up, so even a rest of 1 counts as one tick and the game as running.
        _ticks = int(std::ceil(game.restTime / 100.0));
        const bool runs = _ticks > 0;
        if (!runs || game.randomNum != _hiddenNumber) {  // another game: within one, each hero keeps his place
            // State 1 gives 12 faces and leaves the last four cells locked; other states fill all
            // 16. Without a game the list is empty, which resets the cells.
            _candidates = runs ? candidates(game.randomNum, game.state == 1 ? 12 : 16) : std::vector<int>();
            _wrong.clear();
            // Has to be zeroed before showLives, which never lowers the count and would carry the
            // last game's losses over.
            _wrongNum = 0;
        }
        _hiddenNumber = runs ? game.randomNum : 0;  // the next game may hide the same one
        showLives(game.wrongNum);
        showCandidates();
        _hidden->show(runs ? headOf(game.randomNum) : "");
        _default->visible = !runs;
        _withGold->enable(!runs);
        _withTelescope->enable(!runs);
        _timer.reset();
        if (runs) _timer.start(shown, [this] { tick(); });
        // Between games the bar stands full.
        showTime(runs ? _ticks : TICKS);
        _period->mytext(periodText(game.beginTime, game.endTime, " - ", DateForm::withoutYear));
        _turns->mytext(game.freeTimes > 0 ? "Lượt miễn phí còn: " + std::to_string(game.freeTimes)
                                          : "Lượt chơi còn: " + std::to_string(game.restTimes));
        _items->mytext("Đạo cụ có: " + std::to_string(game.itemNum));
        // The open reply can bring prizes too. It is already the current state, so there is no
        // need to ask again after showing them.
        if (!game.itemList.empty()) showResult("HeroGuess_Fail", game.itemList, false);
    }
    void updateGuess(const GC_HeroGuess_GuessMessage& guess) {
        // Compared before showLives raises _wrongNum; the other way round the alert would never
        // appear.
        if (guess.wrongNum > _wrongNum) ErrorTip::getInstance().alert("Đoán sai!");
        showLives(guess.wrongNum);
        // No prizes means that the game goes on.
        if (guess.itemList.empty()) return;
        // The game is over, so the countdown must not run out and ask for the state on its own.
        _timer.reset();
        showResult(guess.wrongNum == LIVES ? "HeroGuess_Fail" : "HeroGuess_Success", guess.itemList, true);
    }
    void clear() override { _timer.reset(); }

private:
    using Start = CG_HeroGuess_StartMessage;
    static constexpr Point HIDDEN{110, 108};

    void initChildUI() override {
        _period = text({.at = {0, 40}, .width = 680, .color = Ink::gain, .align = "center"});
        picture("HeroGuess_tips", {36, 68}, {250, 22});
        picture("HeroGuess_bg3", {100, 98}, {120, 120});
        _default = picture("HeroGuess_icon5", HIDDEN, {100, 100});
        // The hidden picture has a view of its own, so that the mask in showTime cuts it and
        // nothing else.
        _window = put(make<View>(), {});
        _hidden = _window->picture("", HIDDEN);
        _bar = put(make<Bar>("HeroGuess_bar", "HeroGuess_barbg"), {232, 218});
        _bar->rotation = -90;
        picture("HeroGuess_icon4", {229, 222}, {20, 20});
        // Each life is two pictures in one place. Only the upper one is kept, and hiding it brings
        // out the one below.
        for (size_t i = 0; i < _lives.size(); ++i) {
            picture("HeroGuess_icon2", {112 + double(i) * 35, 226}, {26, 26});
            _lives[i] = picture("HeroGuess_icon1", {112 + double(i) * 35, 226}, {26, 26});
        }
        picture("HeroGuess_line", {36, 268}, {250, 4});
        for (const double x : {84, 216}) picture("HeroGuess_icon3", {x, 284}, {20, 20});
        picture("HeroGuess_txt1", {110, 283}, {100, 22});
        showPreview();
        // Four cells to a row: cell 6 is in column 2 of row 1, at 484, 154.
        for (size_t i = 0; i < _cells.size(); ++i)
            (_cells[i] = put(make<HeroGuessItem>([this](int number) { pick(number); }),
                             {320 + double(i % 4) * 82, 72 + double(i / 4) * 82}))
                ->reset();

        _withGold = untilTold(
            button({.at = {170, 424}, .word = "HeroGuess_txt2", .background = "HeroGuess_btn1", .id = 1}, [this] {
                const Call start = [this] { begin(Start::FREE_OR_GOLD); };
                // A free turn starts without a question; otherwise the gold has to be confirmed
                // first.
                if (_freeTimes)
                    start();
                else
                    confirmThen<AlertNew>({shown, _freeTimes}, "Xác nhận dùng 100 vàng để bắt đầu chơi?", start);
            }));
        _withTelescope = untilTold(
            button({.at = {370, 424}, .word = "HeroGuess_txt3", .background = "HeroGuess_btn2", .id = 2}, [this] {
                confirmThen<AlertNew>(shown, "Xác nhận dùng kính viễn vọng mini để bắt đầu chơi?",
                                      [this] { begin(Start::TELESCOPE); });
            }));
        for (const auto& start : {_withGold, _withTelescope}) _starting.add(*start);
        _turns = text({.at = {150, 462}, .width = 180, .align = "center"});
        _items = text({.at = {350, 462}, .width = 180, .align = "center"});
        ruleButton({.at = {610, 34}, .background = "HeroGuess_rule"}, "HeroGuess_Rule");
    }
    void showPreview() {
        constexpr int PREVIEW = 25;
        const auto* const row = globalDes().find(PREVIEW);
        if (!row) return;
        std::vector<Prize> gifts;
        // The text holds gift box ids separated by bars, and each becomes one preview cell.
        for (const auto& id : splitText(row->des2, "|")) gifts.push_back({Prize::GIFT_BOX, toInt(id), 0});
        const auto preview =
            put(make<RewardRow>(
                    RewardLook{.step = {88, 0}, .centred = true, .iconScale = 0.5, .keys = {"HeroGuess_slotBG1", ""}}),
                {160, 306});
        preview->show(gifts);
        for (const auto& cell : preview->cells) cell->bgVisible(false);
    }

    // With 12 candidates, cells 0 to 11 show faces and 12 to 15 the lock.
    void showCandidates() {
        for (size_t i = 0; i < _cells.size(); ++i) {
            if (_candidates.empty())
                _cells[i]->reset();
            else if (i < _candidates.size())
                _cells[i]->update(_candidates[i], _wrong.contains(_candidates[i]));
            else
                _cells[i]->lock();
        }
    }
    void pick(int number) {
        if (number != _hiddenNumber) _wrong.insert(number);  // at once: the answer may get lost, and he costs one life
        // Redraws before the answer arrives, so a wrong face is grey and out of use straight away.
        showCandidates();
        send(CG_HeroGuess_GuessMessage{number});
    }
    // Running out of time doesn't decide the game here: the countdown stops, and the reply to the
    // question tells how things stand.
    void tick() {
        if (--_ticks <= 0) {
            _timer.reset();
            askWhatIsNext();
        }
        showTime(std::max(_ticks, 0));
    }
    // Moves the mask up as time passes. At 150 ticks it begins 79 below the top and shows the
    // lowest 21 of 100, at 75 it shows 60.5, and at 0 the whole picture.
    void showTime(int ticks) {
        _bar->update(ticks, TICKS);
        _window->mask = Box{HIDDEN.x, HIDDEN.y + 79.0 * ticks / TICKS, 100, 100};
    }
    void showLives(int wrongNum) {
        _wrongNum = std::max(_wrongNum, wrongNum);  // the answer to an earlier question may come later
        // Lives go from the right: after one wrong pick 0 and 1 stay visible, since 2 + 1 is no
        // longer below 3.
        for (size_t i = 0; i < _lives.size(); ++i) _lives[i]->visible = int(i) + _wrongNum < LIVES;
    }
    void showResult(std::string_view clip, const std::vector<Prize>& prizes, bool askAgain) {
        // The gift box waits for the clip to end, so the prizes are copied into the callback,
        // which outlives the message.
        playOnce(shown, {clip, "HeroGuessEffect"}, ClipShow{.endEvent = ""}, [this, prizes, askAgain] {
            showGiftBox(EquipUtil::parseArr(prizes), GiftTitle::prize);
            if (askAgain) askWhatIsNext();
        });
    }
    void begin(Start::Kind kind) { Session::sendOrAsk(Start{kind}, CG_HeroGuess_OpenMessage{}, _starting.off()); }
    void askWhatIsNext() {  // without an answer he may at least begin anew
        // Normally the reply reaches update, which frees the buttons. A refused question brings no
        // such reply, so they are freed here.
        const Call mayBegin = [this] {
            _freeTimes = 0;  // rather a question too many than gold taken without one
            _withGold->enable(true);
            _withTelescope->enable(true);
        };
        send(CG_HeroGuess_OpenMessage{}, shown, {.refused = mayBegin, .afterTwin = true});
    }

    Quoted<int> _freeTimes;
    // _hiddenNumber is 0 while no game runs.
    int _hiddenNumber = 0, _wrongNum = 0, _ticks = 0;
    std::vector<int> _candidates;
    std::set<int> _wrong;  // picked in this game: each costs one life
    GameTimer _timer{100};
    std::array<Ref<HeroGuessItem>, 16> _cells;
    std::array<Ref<Image>, LIVES> _lives;
    Ref<View> _window;
    Ref<Image> _hidden, _default;
    Ref<Bar> _bar;
    Ref<GameTextField> _period, _turns, _items;
    Ref<Button> _withGold, _withTelescope;
    ButtonLock _starting;
};
const PanelEntry<HeroGuessPanel> entry{"heroGuessPanel"};
const ReplyTo<&HeroGuessPanel::update<GC_HeroGuess_OpenMessage>> onState;
const ReplyTo<&HeroGuessPanel::update<GC_HeroGuess_StartMessage>> onStarted;
const ReplyTo<&HeroGuessPanel::updateGuess> onGuessed;

}  // namespace
