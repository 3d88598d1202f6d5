/*
 * Shows a tree whose apples are picked one at a time for gold. The state reply decides the
 * figure's pose, which buttons work and how many apples still hang. Choosing an apple colour sends
 * the choice and closes the window, and the reply then prepares the tree behind it. A pick's reply
 * starts a chain on one shared life: the figure moves, the tree shakes, the apple falls, and only
 * then are the gold and the multiple announced. Ending that life is how a new pick or a closing
 * window cuts the chain short.
 */
#include <bit>
#include <chrono>

#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/global.h"
#include "data/appleTree.h"
#include "data/shop.h"
#include "data/textPieces.h"
#include "globals/constObject.h"
#include "net/message/appleTree.h"
#include "ui/common/moneyDrop.h"
#include "ui/kit/ask.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/sequence.h"
#include "ui/kit/window.h"

namespace {

using State = GC_Apple_InfoMessage;
using Pick = CG_Apple_GetMessage;
constexpr std::string_view CLIPS = "appleNewMc";

// "2017/01/01", a day earlier, is "12.31".
std::string monthAndDay(std::string_view date, int daysEarlier = 0) {
    using namespace std::chrono;
    const TextPieces pieces(date, '/');
    const auto number = [&](size_t place) { return std::atoi(pieces[place].c_str()); };
    // The shift is made on a day count, so it carries over month and year ends. The parts are
    // printed without leading zeros: "2017/03/05" gives "3.5".
    const year_month_day moved(sys_days(year(number(0)) / number(1) / number(2)) - days(daysEarlier));
    return substitute("{0}.{1}", {unsigned(moved.month()), unsigned(moved.day())});
}

// Picks count from 1. The result is empty for a pick without a row or values, and that check must
// come first, since ranges::max needs at least one element.
std::optional<int> largestMultiple(int pick) {
    const auto* const row = appleTreeDic().find(pick);
    if (!row || row->valueItemArr.empty()) return {};
    return std::ranges::max(row->valueItemArr, {}, &AppleTreeTemplateData::Value::times).times;
}

// It outlasts the window.
void showBanner(int multiple) {
    const auto holder = make<View>();
    const auto banner = holder->clip({"CritMc", CLIPS}, {Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0});
    // The frame is the power of two: 2 gives frame 1, 8 gives 3 and 256 gives 8. Other values,
    // such as 1 or 6, fall back to frame 1. The range is tested first, so a negative number never
    // reaches the unsigned cast.
    const bool hasFrame = multiple >= 2 && multiple <= 256 && std::has_single_bit(unsigned(multiple));
    banner->gotoAndStop(hasFrame ? std::countr_zero(unsigned(multiple)) : 1);
    banner->scale(0.3);
    // The banner lies over the game, so it must not catch clicks meant for what is below.
    holder->mouseEnabled = holder->mouseChildren = false;
    Global.game->topLayer->addChildAt(holder, 0);
    // Played on the whole run's life and not on a panel's. The last step holds its own reference
    // to the holder and takes it off the layer.
    play(wholeRun(), {moving(*banner, 0.5, {.scaleX = 1, .scaleY = 1}),
                      moving(*banner, 0.5, {.y = by(-50), .alpha = 0}), [holder] { holder->removeFromParent(); }});
}

// Plays a part of the tree until it says that the next step begins. A missing one holds nothing up.
SequenceStep untilFire(Clip* part) {
    return SequenceStep::of([part = Ref<Clip>(part)](Life& life, const Call& next) {
        if (!part) return next();
        part->gotoAndStop(1);
        part->play();
        // Both handlers below can fire for one playing, so they share a single call. The first one
        // empties it before running it, and the second then finds nothing; without this the chain
        // would advance twice.
        const auto once = [waiting = std::make_shared<Call>(next)] {
            if (const Call go = std::exchange(*waiting, {})) go();
        };
        part->on("fire", life, once);
        // A clip that has no "fire" still lets the chain go on when it reaches its end.
        part->on(Clip::LAST_FRAME, life, once);
    });
}

class AppleTreePanel final : public BasePanel {
public:
    AppleTreePanel()
        : BasePanel({.panelId = 216, .size = {800, 520}, .frame = FrameStyle::gift, .title = "appleNew_title"}) {}

    void update(const State& state) {
        // Has to come before updata, as it hides the choices and starts the figure, and updata
        // then sets the pose and choices that fit the state.
        initTree();
        updateTiem(state.timeText);
        updata(state);
    }
    void putSuccess(const GC_Apple_PutMessage&, const CG_Apple_PutMessage& asked) {
        // The colour comes from the request. It is set before hangApples, which turns it into the
        // frame of each apple; 0 picked hangs a full tree.
        _appleId = asked.appleId;
        pose("down", true);
        hangApples(0);
    }
    void getSuccess(const GC_Apple_GetMessage& result, const Pick& asked) {
        pose("happy", false);
        // The current number still belongs to the pick just made, so the next one is one higher.
        // When that has no row, the multiple already shown stays.
        if (const auto next = largestMultiple(_curNum + 1)) _multiple->show(*next);
        _total->show(result.totalGold);
        // Stops a chain still running from an earlier pick and removes its falling apple before
        // the new chain begins.
        endPick();
        play(_picking, {untilFire(_tree->child<Clip>(asked.kind == Pick::PAID ? "man2_mc" : "man1_mc")),
                        untilFire(_tree->child<Clip>("tree_mc")), [this, result] { dropApple(result); }});
    }
    void clear() override {
        endPick();
        _role->stop();
        for (const auto& digits : {_freeGold, _paidGold, _multiple, _total}) digits->removeChildren();
        _appleId = 0;
        // Counting each apple as picked puts every place on its empty frame.
        hangApples(State::APPLES);
    }

private:
    void initChildUI() override {
        picture("appleNew_ground", {28, 48}, {500, 444});
        _tree = clip({"TreeMc", CLIPS}, {215, 440});
        _tree->playAll(false);
        _tree->mouseEnabled = _tree->mouseChildren = false;
        _role = clip({"RoleMc", CLIPS}, {440, 470});
        offer("appleR", CG_Apple_PutMessage::RED, "apple_rTip", "apple_sureBuy1");
        offer("appleG", CG_Apple_PutMessage::GREEN, "apple_gTip", "apple_sureBuy2");
        inset({538, 48, 234, 262});
        inset({538, 318, 234, 174});
        _rule = text({.at = {548, 58}, .width = 214});
        _rule->myHtmlText(getString("apple_doc"));
        _multiple = digitsAfter("Bội số cao nhất:", 330);
        _total = digitsAfter("Vàng đã nhận:", 360);
        // The free pick is sent at once, while the paid one below asks for confirmation first.
        _free = untilTold(pickButton("Hái Thường", 398, "apple_sureGet1", [] { send(Pick{Pick::FREE}); }));
        _paid = untilTold(pickButton("Hái Cao Cấp", 442, "apple_sureGet2",
                                     [this] { confirmThen(shown, getString("apple_sureGet"), Pick{Pick::PAID}); }));
        _freeGold = put(make<DigitSlot>("appleNew"), {696, 404});
        _paidGold = put(make<DigitSlot>("appleNew"), {696, 448});
    }
    void offer(std::string_view child, int appleId, std::string_view tipKey, std::string_view questionKey) {
        auto* const apple = _role->child(child);
        // The apples to choose from are parts of the figure's clip. One that is absent is skipped,
        // so the list holds only parts that exist, hidden until the state calls for a choice.
        if (!apple) return;
        _choices.emplace_back(apple);
        apple->handCursor = true;
        apple->visible = false;
        tooltip(*apple, getString(tipKey), 150);
        // The question key is kept as a view inside the handler, so callers must pass text that
        // lives as long as the panel, as the literals above do.
        apple->onClick([this, appleId, questionKey] {
            confirmThen(shown, getString(questionKey), [this, appleId] {
                send(CG_Apple_PutMessage{appleId});
                closePanel();
            });
        });
    }
    Ref<DigitSlot> digitsAfter(std::string_view caption, double top) {
        text({.at = {550, top}, .color = Ink::label})->mytext(caption);
        return put(make<DigitSlot>("appleNew"), {666, top});
    }
    Ref<Button> pickButton(std::string_view label, double top, std::string_view tipKey, Call click) {
        const auto made =
            button({.at = {552, top}, .background = ButtonUtil::BigYellow, .label = label}, std::move(click));
        tooltip(*made, getString(tipKey), 200);
        text({.at = {653, top + 3}, .color = Ink::gain, .size = 16, .bold = true})->mytext("+");  // no price
        picture("common_smallGoldIcon", {668, top + 4});
        return made;
    }

    void initTree() {
        _freeGold->show(ConstObject.get1Gold);
        _paidGold->show(ConstObject.get2Gold);
        _role->play();
        showChoices(false);
    }
    void updateTiem(const std::string& timeText) {
        constexpr int DATES_ROW = 10265;
        const auto* const row = shopData().find(DATES_ROW);
        // Without the row the rule keeps the plain text it was given when the window was built.
        if (!row) return;
        // The end is shown one day before the stored date, so an end of "2017/01/01" reads as
        // 12.31.
        const std::string dates = monthAndDay(row->shelfTime) + "-" + monthAndDay(row->nextFrameTime, 1);
        _rule->myHtmlText(substitute(getString("apple_doc"), {dates, timeText}));
    }
    void updata(const State& state) {
        // Clamped so that a count out of range can neither name a place off the tree nor a pick
        // beyond the last.
        const int picked = std::clamp(state.times, 0, State::APPLES);
        const bool isBare = picked == State::APPLES;
        // A bare tree is tested before the status, so it cannot be picked even if the status says
        // ripe.
        if (isBare || state.status == State::RESTING)
            pose("happy", false);
        else if (state.status == State::RIPE)
            pose("down", true);
        else if (state.status == State::CHOOSING)
            pose("up", false);
        // Must follow the pose, which hides the choices each time.
        showChoices(state.status == State::CHOOSING);
        _curNum = picked + 1;
        _multiple->removeChildren();
        _total->removeChildren();
        // With 3 picked the multiple of pick 4 is shown. A bare tree has no next pick, so the last
        // one is used.
        if (const auto best = largestMultiple(isBare ? picked : _curNum)) {
            _multiple->show(*best);
            _total->show(state.totalGold);
        }
        _appleId = state.appleId;
        hangApples(picked);
    }
    void pose(std::string_view label, bool canPick) {
        showChoices(false);
        _free->enable(canPick);
        _paid->enable(canPick);
        _role->gotoAndPlay(label);
    }
    void showChoices(bool on) {
        for (const auto& apple : _choices) apple->visible = on;
    }

    Clip* treeApple(int place) const {
        const auto* const trunk = _tree->child<Container>("tree_mc");
        const auto* const crown = trunk ? trunk->child<Container>("treeMc") : nullptr;
        // Each level of the clip may be absent, and null is then returned, so callers test the
        // result.
        return crown ? crown->child<Clip>("apple_" + std::to_string(place)) : nullptr;
    }
    void hangApples(int picked) {
        // Frame 1 is the empty place, and the colour's number plus one is its apple. With 3
        // picked, places 0 to 2 are empty; with colour 0 the whole tree is.
        for (int place = 0; place < State::APPLES; ++place)
            if (auto* const apple = treeApple(place)) apple->gotoAndStop(place < picked ? 1 : _appleId + 1);
    }
    void dropApple(const GC_Apple_GetMessage& result) {
        const auto land = [this, result] {
            removeChild(std::exchange(_falling, {}));
            AutoTip::addItem(substitute(getString("apple_getGold"), {result.goldNum}));
            MoneyDrop::run(6, 1);
            showBanner(result.multiple);
        };
        // Picks count from 1 and places from 0, so pick 4 drops apple_3. If that part is absent,
        // the reward is announced at once without a fall.
        auto* const hanging = treeApple(_curNum - 1);
        if (!hanging) return land();
        hanging->gotoAndStop(1);
        _falling =
            clip({_appleId == CG_Apple_PutMessage::RED ? "AppleR" : "AppleG", CLIPS}, toLocal(hanging->toGlobal({})));
        tween(_picking, *_falling, 2, {.y = 420, .ease = ease::bounceOut, .end = land});
    }
    void endPick() {
        _picking.end();
        removeChild(std::exchange(_falling, {}));
    }

    int _appleId = 0, _curNum = 1;  // the number of the next pick
    Life _picking;
    std::vector<Ref<DisplayObject>> _choices;
    Ref<Clip> _tree, _role, _falling;
    Ref<GameTextField> _rule;
    Ref<DigitSlot> _freeGold, _paidGold, _multiple, _total;
    Ref<Button> _free, _paid;
};
const PanelEntry<AppleTreePanel> entry{"appleTreePanel", 261};
const ReplyTo<&AppleTreePanel::update> onState;
const ReplyToBuilt<&AppleTreePanel::putSuccess> onChoice;  // choosing closes the window
const ReplyTo<&AppleTreePanel::getSuccess> onPick;

}  // namespace
