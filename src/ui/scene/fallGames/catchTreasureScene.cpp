/*
 * Runs a catching game and passes the catch to a panel that claims it or gives it up. prelude()
 * loads the treasures, starts the frame loop and plays a countdown, after which a timer calls
 * drop() until nothing is pending. fall() moves the items, gathers the caught ones and, once all
 * have dropped and the air is empty, opens the panel. Closing the panel calls back into ready(),
 * and the reply with the remaining plays unlocks the start button. The work of a round hangs on
 * _game, so stop() ends it in one step.
 */
#include "base/drawing.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/gameTimer.h"
#include "data/catchTreasure.h"
#include "globals/constObject.h"
#include "net/message/catchTreasure.h"
#include "ui/common/errorTip.h"
#include "ui/component/backButtton.h"
#include "ui/kit/ask.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

constexpr std::string_view CLIPS = "CatchTreasure";
using Treasures = std::vector<CatchTreasureData>;

// What was caught, to be claimed or given up.
class GetAwardPanel final : public BasePanel {
public:
    GetAwardPanel()
        : BasePanel({.panelId = 240,
                     .isMask = true,
                     .isPopType = true,
                     .size = {460, 290},
                     .title = "catchTreasure_awardTitle"}) {}

    // Keeps the id of each caught row for the claim but merges equal items for display. Rows 3 and
    // 7 with 5 pieces each of the same item give the ids "3,7" and one prize of 10.
    void update(const Treasures& caught, Call over) {
        std::vector<Prize> prizes;
        _over = std::move(over);
        _ids.clear();
        for (const auto& row : caught) {
            _ids += (_ids.empty() ? "" : ",") + std::to_string(row.id);
            const auto same = std::ranges::find_if(prizes, [&](const Prize& prize) {
                return prize.itemType == row.itemType && prize.itemId == row.itemId;
            });
            if (same == prizes.end())
                prizes.push_back(row);
            else
                same->itemNum += row.itemNum;
        }
        _prizes->show(prizes);
    }
    void clear() override {  // whatever closes it, the game is ready again
        // The callback is taken out before it is called, so it runs once per catch. It has to
        // precede the request below: ready() turns the start button off, and the reply with the
        // count turns it on again.
        if (const auto over = std::exchange(_over, {})) over();
        // After a claim the count is requested by claim() itself, once the server has answered.
        if (!std::exchange(_claimed, false)) send(CG_OPEN_TREASURE_PANNALMessage{});
    }

private:
    void initChildUI() override {
        const CellGrid grid{.columns = 4, .step = {96, 0}, .empty = EmptyCell::cleared, .pager = Point{128, 116}};
        _prizes = put(make<PagedCells<PrizeItem>>(grid), {43, 58});
        button({.at = {100, 228}, .background = ButtonUtil::BigYellow, .id = 1, .label = "Nhận thưởng"},
               [this] { confirmThen(shown, getString("getAward_tip1"), [this] { claim(); }); });
        button({.at = {262, 228}, .background = ButtonUtil::BigYellow, .id = 2, .label = "Từ bỏ"},
               [this] { closeHandler(); });
    }
    // Closing means giving up the catch, hence the question. claim() goes straight to closePanel()
    // and is not asked again.
    void closeHandler() override {
        confirmThen(shown, getString("getAward_tip2"), [this] { closePanel(); });
    }
    void claim() {
        // Requested after success and refusal alike, as the start button waits for this count in
        // either case.
        const auto count = [] { send(CG_OPEN_TREASURE_PANNALMessage{}); };
        // The request is tied to the whole run, not to the panel, because the panel closes before
        // the answer comes.
        send(CG_GET_AWARDMessage{_ids}, wholeRun(),
             {.done =
                  [count] {
                      AutoTip::claimed();
                      count();
                  },
              .refused = count});
        // Must be set before closePanel(), since clear() reads it to decide whether to request the
        // count.
        _claimed = true;
        closePanel();
    }

    std::string _ids;
    bool _claimed = false;
    Call _over;
    Ref<PagedCells<PrizeItem>> _prizes;
};
const PanelEntry<GetAwardPanel> awardEntry{"getAwardPanel", 269};
const Ignored<GC_GET_AWARDMessage> granted;  // its request hears of it

struct TreasureItem final : Image {
    // Items are reused, so row, speed and picture are all set anew. A random value of 0.5 gives a
    // speed of 11, which fall() adds to y on every frame.
    void setData(const CatchTreasureData& row) {
        data = row;
        speed = 8 + 6 * randomNumber();
        show(row.imgId);
    }
    CatchTreasureData data;
    double speed = 0;
};

// Every treasure of the table falls once, and the catcher runs after the pointer.
class CatchTreasureScene final : public Scene {
public:
    void enter() override {
        // The parts are built on the first entry and kept for later ones.
        if (!_catcher) build();
        ready();
    }
    void clear() override {
        stop();
        // Treasures still in the air go back to the pool, so that the next round starts with an
        // empty _active.
        for (const auto& item : std::exchange(_active, {})) putAway(item);
    }
    // The one place that enables the start button: no round can begin before the server has told
    // how many plays are left. It relies on build() having made the text and the button.
    void updateTimes(const GC_OPEN_TREASURE_PANNALMessage& count) {
        _plays->myHtmlText(substitute(getString("catchTrea_txt"), {count.playsLeft, ConstObject.catTreaTotalTimes}));
        _start->enable(true);
    }

private:
    void build() {
        const double middle = Global.GAME_WIDTH() / 2.0;
        stretchedGround(*this, "catchTreasure_bg2");
        const auto window = put(make<View>(), {});
        // The giver is visible only inside this box; the part of him that reaches beyond it is cut
        // off.
        window->mask = Box{middle - 40, 136, 200, 100};
        _giver = window->clip({"GiveHero", CLIPS}, {middle, 270});
        _catcher = clip({"GetHero", CLIPS}, {middle, Global.GAME_HEIGHT - 80.0});
        _menu = put(make<View>(), {middle, Global.GAME_HEIGHT / 2.0});
        _start = _menu->button({.word = "catchTreasure_startGameWord", .background = "button_egg_bigBtn"},
                               [this] { prelude(); });
        _start->moveTo({-_start->width() / 2, -_start->height() / 2});
        _plays = _menu->text({.at = {-150, _start->height() / 2 + 6}, .width = 300, .size = 14, .align = "center"});
    }
    // The state between two rounds: menu and back button are there, the catcher stands in the
    // middle, and the start button waits for updateTimes().
    void ready() {
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 60.0, 560});
        _menu->visible = true;
        _start->enable(false);
        _catcher->x = Global.GAME_WIDTH() / 2.0;
        for (const auto& figure : {_giver, _catcher}) figure->gotoAndPlay("stand");
    }
    void prelude() {
        // A fresh list for each round, since drop() takes the treasures out of it one by one.
        _pending = catchTreasureDataList();
        // Checked before the menu and the back button go, so with an empty table the player
        // remains at the menu with a message.
        if (_pending.empty()) return ErrorTip::getInstance().alert(getString("catchTrea_tip"));
        UIManager::backButton().unShow(*this);
        // _allDropped has to be false before the frame loop starts. fall() already runs during the
        // countdown, and with nothing in the air yet it would take the round for finished.
        _menu->visible = _allDropped = false;
        _direction = 0;
        _caught.clear();
        _giver->gotoAndStop("stand");
        everyFrame(_game, [this] {
            steer();
            fall();
        });
        const Point at{Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0 - 60};
        playOnce(_game, {"TimeAction", CLIPS}, ClipShow{.at = at, .parent = this}, [this] {
            _giver->gotoAndPlay("give");
            _timer.start(_game, [this] { drop(); });
        });
    }
    // Drops one treasure and sets the pause before the next, 300 plus a random share of 400. The
    // tick after the last treasure finds the list empty, which sets _allDropped and stops the
    // timer.
    void drop() {
        _timer.delay = 300 + 400 * randomNumber();
        _allDropped = _pending.empty();
        if (_allDropped) return _timer.stop();
        // A new item is made only when none is free for reuse.
        if (_pool.empty()) _pool.push_back(make<TreasureItem>());
        const auto item = _active.emplace_back(_pool.back());
        _pool.pop_back();
        item->setData(takeAny(_pending));
        // Starts just above the upper edge, so the treasure slides into view.
        put(item, {(Global.GAME_WIDTH() - 220) * randomNumber(), -item->height()});
    }
    // Moves the catcher one stride towards the pointer and lets him rest within half a stride of
    // it. With the pointer 30 to the right he moves 24, then is 6 away and stops. A smaller
    // resting zone would let him swing back and forth around the pointer.
    void steer() {
        constexpr double STRIDE = 24;
        const double ahead = mousePoint().x - _catcher->x;
        const int direction = (ahead > STRIDE / 2) - (ahead < -STRIDE / 2);
        // The running clip is started only when the direction changes; starting it on each frame
        // would hold it at its beginning.
        if (!direction)
            _catcher->gotoAndStop("left");
        else if (direction != _direction)
            _catcher->gotoAndPlay(direction > 0 ? "right" : "left");
        _direction = direction;
        _catcher->x += direction * STRIDE;
    }
    void fall() {
        if (_allDropped && _active.empty()) {
            // Ends the frame loop before the panel opens, so that the round is not finished a
            // second time on the next frame.
            stop();
            if (!panel<GetAwardPanel>()) return ready();
            return openWith(&GetAwardPanel::update, _caught, [this] {
                // The player may have left the scene while the panel was open, and then nothing is
                // set up again.
                if (whileShown<CatchTreasureScene>()) ready();
            });
        }
        // The test does the work as well: it moves each item and answers true for those caught or
        // past the bottom. putAway() touches only _pool, so _active is not changed by others while
        // it is swept.
        std::erase_if(_active, [this](const Ref<TreasureItem>& item) {
            item->y += item->speed;
            if (catches(*item))
                _caught.push_back(item->data);
            else if (item->y <= Global.GAME_HEIGHT - item->height())
                return false;
            putAway(item);
            return true;
        });
    }
    // The item must touch the catcher from above: its lower edge at least 70 over his y and its
    // middle less than 43 from his x. With him at 500, 520, a lower edge at 445 and a middle at
    // 530 pass; a lower edge at 460 is too deep.
    bool catches(const TreasureItem& item) const {
        return item.bounds().touches(_catcher->bounds()) && item.y + item.height() <= _catcher->y - 70 &&
               std::abs(item.x + item.width() / 2 - _catcher->x) < 43;
    }
    void putAway(const Ref<TreasureItem>& item) {
        item->removeFromParent();
        _pool.push_back(item);
    }
    // Ending _game halts the frame loop, the countdown and the drop timer together. The two
    // figures play on their own and are stopped separately.
    void stop() {
        _game.end();
        _giver->stop();
        _catcher->stop();
    }

    Treasures _pending, _caught;
    // An item is in one of the two: _active while it falls, _pool while it waits for reuse.
    std::vector<Ref<TreasureItem>> _active, _pool;
    bool _allDropped = true;
    int _direction = 0;
    Ref<Clip> _giver, _catcher;
    Ref<View> _menu;
    Ref<Button> _start;
    Ref<GameTextField> _plays;
    GameTimer _timer{500};
    Life _game;
};
const SceneEntry<CatchTreasureScene> entry{SceneType.CATCH_TREASURE_SCENE};
const ReplyTo<&CatchTreasureScene::updateTimes> onCount;

}  // namespace
