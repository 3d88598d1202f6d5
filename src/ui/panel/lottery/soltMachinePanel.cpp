/*
 * Plays drawn lottery numbers on five reels and adds a line of text for each result. show() sorts
 * the prizes by level and starts a chain: announce sets the title, runMachine spins the reels, and
 * the last reel to stop calls tell and announces the next place. The chain ends when place reaches
 * the size of _queue, which also covers an empty list.
 */
#include "globals/userData.h"
#include "manager/link/lotteries.h"
#include "net/message/lottery.h"
#include "ui/kit/reel.h"
#include "ui/kit/veil.h"
#include "ui/kit/window.h"
#include "ui/panel/lottery/lotteryNumber.h"

namespace {

using Prizes = std::vector<LotteryPrizeBean>;

// Compares the name and the last four characters of the id. Padding keeps substr in range for
// short ids: "7" becomes "00007" and then "0007".
bool isPlayers(const LotteryPrizeBean& prize) {
    const auto lastFour = [](std::string id) { return id.insert(0, "0000").substr(id.size() - 4); };
    return prize.name == UserData.userName && lastFour(prize.uidStr) == lastFour(UserData.uId.text());
}

// Plays the lottery's last draw, prize after prize, once in a run. A click anywhere ends it.
class SoltMachinePanel final : public BasePanel, public Shows<Prizes> {
public:
    SoltMachinePanel()
        : BasePanel({.panelId = 9000, .isPopType = true, .size = {590, 300}, .picture = "soltMachine_bg"}) {}

    // _hasOpen is never reset, so a second call returns at once. The cover is moved after the
    // panel has its final position, because -x and -y bring it back to the origin of the parent.
    void show(Prizes prizes) override {
        if (std::exchange(_hasOpen, true)) return;
        UIManager::openPanel(*this);
        y -= 75;
        _cover->moveTo({-x, -y});
        _queue = std::move(prizes);
        std::ranges::stable_sort(_queue, {}, &LotteryPrizeBean::level);
        announce(0);
    }

private:
    void initChildUI() override {
        _cover = make<Shape>();
        drawVeil(_cover->graphics(), 0.5);
        _cover->onClick([this] { closeHandler(); });
        addChildAt(_cover, 0);
        _title = picture("", {0, 14});
        for (size_t i = 0; i < LOTTERY_DIGITS; ++i) {
            const Point at{34 + 105.0 * double(i), 70};
            inset({at.x, at.y, 100, 105});
            _reels.push_back(
                put(make<Reel>(ReelLook{.size = {100, 105}, .prefix = "soltMachine_", .last = 9, .seconds = 1.5}), at));
        }
        for (double top = 195; auto& line : _lines)
            line = text({.at = {20, std::exchange(top, top + 28)}, .width = 550, .size = 14, .align = "center"});
    }

    void announce(size_t place) {
        if (place == _queue.size()) return;
        _title->show(_queue[place].level == 1 ? "soltMachine_grand" : "soltMachine_first");
        centreAcross(*_title);
        after(shown, 1000, [this, place] { runMachine(place); });
    }
    void runMachine(size_t place) {
        const std::string digits = lotteryDigits(_queue[place].num);
        const Call stopped = [this, place] {
            tell(place);
            announce(place + 1);
        };
        // Starts are 0.5 apart, so the fifth reel, starting at 2.0, stops last and alone carries
        // the callback.
        for (size_t i = 0; i < LOTTERY_DIGITS; ++i)
            _reels[i]->play(shown, digits[i] - '0', i + 1 == LOTTERY_DIGITS ? stopped : Call(), 0.5 * double(i));
    }
    void tell(size_t place) {
        const LotteryPrizeBean& prize = _queue[place];
        _lines[place % _lines.size()]->myHtmlText(substitute(
            getString("lottery_solt_txt_item"),
            {getString(prize.level == 1 ? "lottery_grand_prize" : "lottery_first_prize"), lotteryDigits(prize.num),
             "#ffe259", getString(isPlayers(prize) ? "lottery_winning" : "lottery_not_winning")}));
    }

    bool _hasOpen = false;
    Prizes _queue;
    Ref<Shape> _cover;
    Ref<Image> _title;
    std::vector<Ref<Reel>> _reels;
    std::array<Ref<GameTextField>, 3> _lines;
};
const PanelEntry<SoltMachinePanel> entry{"soltMachinePanel"};

}  // namespace
