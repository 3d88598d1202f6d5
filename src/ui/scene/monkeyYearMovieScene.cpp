/*
 * Plays back a monkey year result whose amounts are already in the reply. watch enters the scene
 * and hands the result to updata, which seats the players and sends a coin from each seat to the
 * pot. When the last coin lands, announce and deliver alternate: a sign for the turn, then the
 * monkey goes from seat to seat, each step started by the end of the one before. The pending steps
 * belong to _showing, so ending it halts the show.
 */
#include <span>

#include "com/zolt/global/global.h"
#include "manager/link/festivals.h"
#include "manager/link/home.h"
#include "net/message/monkeyYear.h"
#include "ui/component/backButtton.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/scene/sceneType.h"

namespace {

constexpr int TURNS = 5;
constexpr Point HOME{490, 330}, POT{460, 200};
constexpr Point TEN[]{{100, 130}, {260, 90},  {420, 55},  {585, 90},  {745, 135},
                      {805, 325}, {640, 410}, {420, 450}, {210, 410}, {35, 320}};
constexpr Point EIGHT[]{{35, 250}, {210, 90}, {420, 55}, {630, 90}, {805, 250}, {630, 410}, {420, 445}, {210, 410}};
constexpr Point FOUR[]{{35, 250}, {425, 55}, {805, 250}, {425, 445}};

// The seat count follows the type: 8 for type 2, 4 for type 3, and 10 for other values.
std::span<const Point> seatsOf(int monkeyType) {
    if (monkeyType == 2) return EIGHT;
    if (monkeyType == 3) return FOUR;
    return TEN;
}

class MonkeyYearMovieItem final : public View {
public:
    void updata(const MonkeySeat& entry) {
        _entry = entry;
        _name->mytext(entry.name);
        _total->mytext("0 vàng");
    }
    // turn counts from 1. With gold of 10, 20 and 30, turn 2 sets the total to 30 and lets "+20"
    // rise. The entry needs gold for each turn up to TURNS.
    void showTurnMovie(int turn) {
        int64_t sum = 0;
        for (int i = 0; i < turn; ++i) sum += _entry.gold[size_t(i)];
        _total->mytext(std::to_string(sum) + " vàng");
        AutoTip::alertRise(substitute("+{0}", {_entry.gold[size_t(turn - 1)]}), Ink::gold, *this,
                           {.at = {60, 10}, .by = -50});
    }

private:
    MonkeySeat _entry;
    const Ref<Image> _seat = picture("monkeyYearScene_seat");
    const Ref<GameTextField> _name = text({.at = {0, 12}, .width = 120, .bold = true, .align = "center"});
    const Ref<GameTextField> _total = text({.at = {0, 36}, .width = 120, .color = Ink::gold, .align = "center"});
};

class MonkeyYearMovieScene final : public Scene {
public:
    void enter() override {
        // The parts are built on the first entry and kept for later ones. updata relies on _title
        // and _table, so it must come after enter.
        if (!_title) {
            sceneGround(*this, "monkeyYearScene_bg", "pvpMap/monkeyYearMovieBg.jpg");
            _title = picture("");
            _table = put(make<View>(), {(Global.GAME_WIDTH() - 980) / 2.0, 0});
            showTitle(1);
        }
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 60.0, 550}, [] {
            LinkManager::backToMainScene();
            LinkManager::toMonkeyYearPrizePanel();
        });
    }
    void clear() override {
        // The steps end before the list is emptied, since their callbacks index _playerList.
        _showing.end();
        _playerList.clear();
        _table->removeChildren();
    }
    void updata(int monkeyType, const std::vector<MonkeySeat>& entries) {
        clear();
        showTitle(monkeyType);
        const auto seats = seatsOf(monkeyType);
        // Entries beyond the number of seats are left out: 6 entries of type 3 give 4 players.
        for (size_t i = 0; i < entries.size() && i < seats.size(); ++i) {
            _playerList.push_back(_table->put(make<MonkeyYearMovieItem>(), seats[i]));
            _playerList.back()->updata(entries[i]);
        }
        _monkey = _table->clip({"MonkeyMovie", "monkeyYearMovie"}, HOME);
        _monkey->gotoAndPlay("stand");
        getMoneyNum = 0;
        for (const auto& seat : _playerList) {
            const auto coin =
                _table->picture(substitute("monkeyYearPanel_monkey{0}", {monkeyType}), {seat->x + 40, seat->y - 50});
            tween(_showing, *coin, 2, {.x = POT.x, .y = POT.y, .ease = ease::sineIn, .end = [this, coin] {
                                           coin->removeFromParent();
                                           // Turn 1 starts when as many coins have landed as there
                                           // are players. With no players no coin flies, and the
                                           // monkey just stands.
                                           if (++getMoneyNum == _playerList.size()) announce(1);
                                       }});
        }
    }

private:
    void showTitle(int monkeyType) {
        _title->show(substitute("monkeyYearScene_title{0}", {monkeyType}));
        _title->moveTo({(Global.GAME_WIDTH() - _title->width()) / 2, (Global.GAME_HEIGHT - _title->height()) / 2});
    }
    void announce(int turn) {
        if (turn > TURNS) {
            _monkey->gotoAndPlay("stand");
            return tween(_showing, *_monkey, 0.8, {.x = HOME.x, .y = HOME.y});
        }
        const auto sign = playOnce(_showing, {"RoundMovie", "monkeyYearMovie"}, Point{_table->x + 480, 300},
                                   [this, turn] { deliver(turn, 0); });
        if (auto* const number = sign ? sign->child<Clip>("round") : nullptr) number->gotoAndStop(turn);
    }
    // Calls itself for the next seat until place reaches the end of the list, then hands over to
    // announce for the next turn. With 4 players, turn 1 visits places 0 to 3, and place 4 begins
    // turn 2. After turn 5, announce sends the monkey home.
    void deliver(int turn, size_t place) {
        if (place == _playerList.size()) return announce(turn + 1);
        const auto& seat = *_playerList[place];
        _monkey->gotoAndPlay("pre");
        tween(_showing, *_monkey, 0.8, {.x = seat.x + 60, .y = seat.y + 100, .end = [this, turn, place] {
                                            _playerList[place]->showTurnMovie(turn);
                                            deliver(turn, place + 1);
                                        }});
    }

    Ref<Image> _title;
    Ref<View> _table;
    Ref<Clip> _monkey;
    std::vector<Ref<MonkeyYearMovieItem>> _playerList;
    size_t getMoneyNum = 0;
    Life _showing;  // ends every step that is pending
};
const SceneEntry<MonkeyYearMovieScene> entry{SceneType.MONKEY_YEAR_CHECK_SCENE};

void watch(const GC_Monkey_CheckMessage& result) {
    enterScene<MonkeyYearMovieScene>().updata(result.monkeyType, result.seats);
}
const GoOnReply<&watch> onResult;

}  // namespace
