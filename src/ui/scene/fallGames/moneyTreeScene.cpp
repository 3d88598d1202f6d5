/*
 * Runs a game of falling coins and settles its harvest. It needs both the step from show() and the
 * basket from build(), which comes once the background is there; both call countDown(), and the
 * later call gets through. start() turns the table row of the step into waiting coins, a timer
 * releases them one by one, and fall() counts the gold until no coin is left. The panel then shows
 * the multiplied sum and either collects it or goes back to the tree.
 */
#include "base/drawing.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/gameTimer.h"
#include "data/moneyTree.h"
#include "manager/link/games.h"
#include "manager/link/home.h"
#include "net/message/moneyTree.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"

namespace {

constexpr int ACTIVITY = 288;

void backToTree() {
    // An answer, a refusal and the timeout can each lead here. The first one leaves the scene, and
    // this test makes a later one do nothing.
    if (SceneManager::getCurrentScene() != SceneManager::getSceneByID(SceneType.MONEY_TREE_SCENE)) return;
    LinkManager::backToMainScene();
    LinkManager::toMoneyTreePanel();
}

// The harvest. The scene has no way out of its own, so each button here leads out of it.
class MoneyTreePrizePanel final : public BasePanel {
public:
    MoneyTreePrizePanel()
        : BasePanel({.panelId = 298,
                     .size = {340, 240},
                     .picture = "moneyTreePanel_littleBg",
                     .title = "moneyTreePanel_promptFinish"}) {}

    void update(int gold, double multiple) {
        // The fraction is cut off: 25 gold times 1.5 gives 37. The same total is shown and sent.
        _total = int(multiple * gold);
        _text->myHtmlText(
            substitute("Thu Hoạch: {0} Vàng<br>Phân Bón: x {1}<br>Tổng: {2} Vàng", {gold, multiple, _total}));
    }

private:
    void initChildUI() override {
        _text = text({.at = {0, 66}, .width = 340, .color = Ink::gold, .size = 15, .align = "center", .leading = 10});
        button({{50, 180}, "moneyTreePanel_wordReset", "moneyTreePanel_btnSmallBg"}, [this] { closeHandler(); });
        button({{190, 180}, "moneyTreePanel_wordGetMoney", "moneyTreePanel_btnSmallBg", 1}, [this] { collect(); });
    }
    // Leaves without collecting: nothing is sent for this harvest.
    void closeHandler() override {
        closePanel();
        backToTree();
    }
    void collect() {
        constexpr double PATIENCE = 10'000;
        // The request and the timer hang on the scene's life, because the panel closes below,
        // before an answer can arrive.
        auto& stay = SceneManager::getGameScene(SceneType.MONEY_TREE_SCENE)->current;
        const auto collected = [] {
            AutoTip::claimed();
            backToTree();
        };
        send(CG_MONEYTREE_LUCKMessage{_total}, stay, {.done = collected, .refused = backToTree});
        // Leads out of the scene even if the server does not answer, as the panel with its buttons
        // is gone by then.
        after(stay, PATIENCE, backToTree);
        closePanel();
    }

    int _total = 0;
    Ref<GameTextField> _text;
};
const PanelEntry<MoneyTreePrizePanel> prizeEntry{"moneyTreePrizePanel", ACTIVITY};
const Ignored<GC_MONEYTREE_LUCKMessage> collected;  // its request hears of it

struct MoneyItem final : Image {
    MoneyItem(int kind, int gold, double speed)
        : Image("moneyTree_coin" + std::to_string(kind)), gold(gold), speed(speed) {}
    const int gold;
    const double speed;
};

// Picks a speed between the two numbers: "3|7" with a random value of 0.5 gives 5. Without a bar
// the search wraps round to the start of the text, both numbers are the same, and "4" gives 4.
double speedWithin(const std::string& range) {  // "3|7"
    const int least = std::atoi(range.c_str()), most = std::atoi(range.substr(range.find('|') + 1).c_str());
    return std::max(1.0, least + randomNumber() * (most - least));  // a coin that hangs would never end the game
}

// Coins fall from the tree into a basket that follows the pointer.
class MoneyTreeScene final : public Scene, public Shows<int, bool> {
public:
    void enter() override {
        // The basket exists from the first entry on, so background and figures are made once.
        if (!_basket) sceneBackground(current, *this, "pvpMap/moneyTree.jpg", [this] { build(); });
    }
    void show(int step, bool free) override {
        // Removes what an earlier game left, including its gold. It must come before _prepared is
        // set, since clear() resets that too.
        clear();
        // Kept at 1 or more because drop() divides by the step.
        _step = std::max(1, step);
        _free = free;
        _prepared = true;
        countDown();
    }
    void clear() override {
        _game.end();
        for (const auto& coin : std::exchange(_falling, {})) coin->removeFromParent();
        _waiting.clear();
        _gold = 0;
        _prepared = false;
    }

private:
    void build() {
        const double middle = Global.GAME_WIDTH() / 2.0;
        clip({"MoneyTreeSceneMC", "moneyTree"}, {middle, 100});
        _basket = picture("moneyTree_basket", {middle, Global.GAME_HEIGHT - 80.0}, {120, 60});
        countDown();
    }
    void countDown() {
        // Called from show() and from build(), in whichever order they come; the first call
        // returns here and the second starts the game.
        if (!_basket || !_prepared) return;
        everyFrame(_game, [this] {
            // Outside 150 to 830 the pointer is ignored and the basket stays. drop() spreads the
            // coins over the same range.
            if (const double x = mousePoint().x; x > 150 && x < 830) _basket->x = x - _basket->width() / 2;
        });
        playOnce(_game, {"TimeAction", "moneyTree"}, Point{500, 270}, [this] { start(); });
    }
    void start() {
        // Without a row for the step no coins wait, and fall() ends the game on its first run with
        // 0 gold.
        if (const auto* const row = moneyTreeData().find(_step)) {
            _multiple = _free ? row->freeMultiple : row->payMultiple;
            // The position in the list, counted from 1, selects the coin's picture.
            for (int kind = 1; const auto& coin : row->getMoneyList) {
                // Drawn once per kind, so all coins of one kind fall equally fast.
                const double speed = speedWithin(_free ? row->normalSpeed : row->multipleSpeed);
                for (int i = 0; i < coin.times; ++i) _waiting.push_back(make<MoneyItem>(kind, coin.itemNum, speed));
                ++kind;
            }
        }
        _timer.start(_game, [this] { drop(); });
        // Started only after the coins are waiting, as fall() takes two empty lists for the end of
        // the game.
        everyFrame(_game, [this] { fall(); });
    }
    void drop() {
        // Higher steps shorten the fixed part of the pause: 300 at step 1, 100 at step 3. The
        // random part of up to 400 stays the same.
        _timer.delay = 300.0 / _step + 400 * randomNumber();
        if (_waiting.empty()) return _timer.stop();
        _falling.push_back(put(takeAny(_waiting), {150 + randomNumber() * 680, 50 + randomNumber() * 30}));
    }
    void fall() {
        // A caught coin adds its gold and goes, one past the bottom goes without gain, and the
        // others move on by their speed.
        std::erase_if(_falling, [this](const Ref<MoneyItem>& coin) {
            if (catches(*coin)) {
                _gold += coin->gold;
            } else if (coin->y <= Global.GAME_HEIGHT - coin->height()) {
                coin->y += coin->speed;
                return false;
            }
            coin->removeFromParent();
            return true;
        });
        if (!_falling.empty() || !_waiting.empty()) return;
        _game.end();
        // Without the panel there would be no way out of the scene, so the player is taken to the
        // main scene.
        if (!panel<MoneyTreePrizePanel>()) return LinkManager::backToMainScene();
        openWith(&MoneyTreePrizePanel::update, _gold, _multiple);
    }
    // The coin's middle must be no lower than the basket's upper edge and lie between its sides.
    // With the basket at 400 and 120 wide, a coin 30 wide is caught at x 390, its middle at 405,
    // but not at 380, its middle at 395.
    bool catches(const MoneyItem& coin) const {
        const double middle = coin.x + coin.width() / 2, left = _basket->x;
        return coin.bounds().touches(_basket->bounds()) && coin.y <= _basket->y - coin.height() / 2 &&
               ((coin.x < left && middle > left) || (coin.x > left && middle < left + _basket->width()));
    }

    int _step = 1, _gold = 0;
    bool _free = true, _prepared = false;
    double _multiple = 1;
    std::vector<Ref<MoneyItem>> _waiting, _falling;
    Ref<Image> _basket;
    GameTimer _timer{500};
    Life _game;
};
const SceneEntry<MoneyTreeScene> entry{SceneType.MONEY_TREE_SCENE};

}  // namespace
