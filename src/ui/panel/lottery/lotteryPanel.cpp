/*
 * Runs the lottery panel, where a player buys items, bets and claims, and a second panel that
 * lists the player's own bets. Each state reply goes to LotteryPanel::update, which refreshes
 * texts, prizes, countdown and main button. Bets, claims and purchases end by asking for that
 * state again, so the new counts arrive through update. _submitStatus and the time left decide
 * together whether the main button bets, claims or is shut.
 */
#include "base/clock.h"
#include "base/seconds.h"
#include "data/shop.h"
#include "manager/link/lotteries.h"
#include "net/message/lottery.h"
#include "ui/common/session.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/reel.h"
#include "ui/kit/window.h"
#include "ui/panel/lottery/lotteryNumber.h"

namespace {

using Lottery = GC_LOTTERY_OPENPANELMessage;
constexpr int ACTIVITY = 236;
constexpr std::string_view RULES =
    "1、天下布武礼包最多可购买25个，每打开天下布武礼包会获得一个天下布武礼盒并额外赠送一个布武令。<br>"
    "2、每期优胜奖将获得最佳阵容总积分中的50%，一等奖为最佳阵容总积分的20%，剩余最佳阵容总积分的10%存入下期。<br>"
    "3、每人每天最多可以使用20个布武令抽取阵容，每次抽取系统将自动生成武将阵容。<br>"
    "4、领奖有效期在下期前，到期不领奖，积分将回归下期阵容积分。<br>"
    "5、出售阵容积分可以获得金币。";

// A bet is given a number; when the time is up, the server draws those that win.
class LotteryPanel final : public BasePanel {
public:
    LotteryPanel()
        : BasePanel({.panelId = 127,
                     .isMask = true,
                     .size = {760, 585},
                     .picture = "lotteryPanel_bg",
                     .close = {"lotteryPanel_close", Point{724, 4}}}) {}

    // y is set after the base call so that 0 replaces whatever that call left there.
    void open(bool centred) override {
        BasePanel::open(centred);
        y = 0;
    }

    // The steps depend on each other: closeBets reads the time set by countDown and the
    // _submitStatus set by showMode. Run before showMode, its closing would be undone by a reply
    // that still says BET.
    void update(const Lottery& lottery) {
        auto prizes = lottery.prizes;
        // Keeps at most three prizes, one for each of the ROWS rows; the trimmed list is also what
        // toSoltMachine receives.
        prizes.resize(std::min(prizes.size(), ROWS));
        _score->mytext(std::to_string(lottery.score));
        showPrizes(prizes);
        _bets->mytext(std::to_string(lottery.betsToday) + "/20");
        _items->mytext(std::to_string(lottery.items) + "个");
        _time->countDown(wholeSeconds(lottery.toDraw.value()), [this] { askAfterDraw(); });
        if (lottery.toDraw.value() <= 0) askAfterDraw();  // it is still being drawn
        showMode(lottery.mode);
        closeBets();
        LinkManager::toSoltMachine(prizes);
    }

    // Five blanks empty the tiles so that the reels can run over them. Each reel passes ten random
    // faces and stops on its digit, the eleventh. Only the first reel carries a callback, so one
    // bet causes one request for the new state.
    void betSuccess(const GC_LOTTERY_BETMessage& bet) {
        constexpr int PASSING = 10;
        const std::string digits = lotteryDigits(bet.number);
        _number->show("     ");
        for (size_t i = 0; i < LOTTERY_DIGITS; ++i) {
            std::vector<std::string> faces;
            // Relies on randomNumber() staying below 1: 0.37 gives '3', while 1 would give a
            // character past '9'.
            for (int n = 0; n < PASSING; ++n) faces.push_back(lotteryFace(char('0' + int(randomNumber() * 10))));
            faces.push_back(lotteryFace(digits[i]));
            _reels[i]->roll(shown, faces, i == 0 ? Call([] { send(CG_LOTTERY_OPENPANELMessage{}); }) : Call());
        }
    }
    void claimed(const GC_LOTTERY_AWARDMessage&) {
        AutoTip::claimed();
        send(CG_LOTTERY_OPENPANELMessage{});
    }

    void clear() override {
        for (const auto& reel : _reels) reel->stop();
    }

private:
    static constexpr size_t ROWS = 3;
    static constexpr double ROW = 58;

    void initChildUI() override {
        centreAcross(*picture("lotteryPanel_title", {0, 2}));
        picture("lotteryPanel_txt1", {280, 50});
        _score = text({.at = {400, 46}, .color = Ink::gold, .size = 20, .bold = true});
        inset({24, 80, 712, 206});
        picture("lotteryPanel_txt2", {60, 84});
        picture("lotteryPanel_txt3", {450, 84});
        _prizes = put(make<View>(), {60, 108});
        showPrizes({});
        _time = put(make<TimerLabel>("距离下次公布结果："), {295, 290});
        // Checks on each tick, so betting shuts while the panel stays open, without a reply.
        _time->tick = [this] { closeBets(); };
        addBetting();
        text({.at = {30, 464}, .width = 700, .color = Ink::faint})->myHtmlText(RULES);
    }
    void addBetting() {
        constexpr int PACK = 11099;
        constexpr Point NUMBER{197, 321};
        picture("lotteryPanel_item", {187, 313}, {386, 100});
        _number = put(make<LotteryNumber>(74, 0.7, "lotteryPanel_slotBG1"), NUMBER);
        _number->show(BLANK_NUMBER);
        // The reels use the same step of 74 as the number, so each covers its own tile: reel 2
        // starts at 197 + 148 = 345.
        for (size_t i = 0; i < LOTTERY_DIGITS; ++i)
            _reels.push_back(put(make<Reel>(ReelLook{.size = {70, 80}, .scale = 0.7, .seconds = 1.5}),
                                 NUMBER + Point{74.0 * double(i), 2}));
        picture("lotteryPanel_txt4", {40, 335});
        _items = text({.at = {44, 362}, .size = 14, .bold = true});
        picture("lotteryPanel_txt6", {600, 335});
        _bets = text({.at = {604, 362}, .size = 14, .bold = true});
        _bets->mytext("0/20");

        button({.at = {40, 422}, .word = "lotteryPanel_txt12", .background = "lotteryPanel_btn1"},
               [this] { buyShopRow(PACK, 1, shown, {.done = [] { send(CG_LOTTERY_OPENPANELMessage{}); }}); });
        picture("lotteryPanel_txt11", {160, 420});
        if (const auto* const pack = shopData().find(PACK))
            text({.at = {205, 420}, .color = Ink::gold})->mytext(std::to_string(pack->cost));
        text({.at = {160, 440}, .size = 11})->mytext("限购25个");
        // _submitStatus is read at the click, so one button serves both requests.
        _main = untilTold(button({.at = {320, 420}, .background = "lotteryPanel_btn2", .id = 3}, [this] {
            if (_submitStatus)
                send(CG_LOTTERY_BETMessage{});
            else
                send(CG_LOTTERY_AWARDMessage{});
        }));
        // Needs _main, and gives the button its picture before the first reply.
        showMode(Lottery::BET);
        button({.at = {600, 420}, .word = "lotteryPanel_txt5", .background = "lotteryPanel_btn2"},
               [] { LinkManager::toMyLotteryPanel(); });
    }

    // Takes the list by value because it sorts it. An empty list gives three rows of BLANK_NUMBER
    // and no winner texts, as before the first reply.
    void showPrizes(std::vector<LotteryPrizeBean> prizes) {
        _prizes->removeChildren();
        for (size_t i = 0; i < (prizes.empty() ? ROWS : prizes.size()); ++i)
            _prizes->put(make<LotteryNumber>(48), {0, ROW * double(i)})
                ->show(prizes.empty() ? std::string(BLANK_NUMBER) : lotteryDigits(prizes[i].num));
        std::ranges::stable_sort(prizes, {}, &LotteryPrizeBean::level);
        for (double top = 8; const auto& prize : prizes)
            _prizes->text({.at = {390, std::exchange(top, top + ROW)}, .width = 270})
                ->mytext(prize.name + "\n获得了" + std::to_string(prize.money) + "阵容积分");
    }
    // Modes outside BET to CLOSED leave the button as it is. CLOSED keeps the betting picture and
    // _submitStatus true, but disables the button.
    void showMode(int mode) {
        if (mode < Lottery::BET || mode > Lottery::CLOSED) return;
        _submitStatus = mode != Lottery::CLAIM;
        _main->setIcon2(_submitStatus ? "lotteryPanel_txt7" : "lotteryPanel_txt13");
        _main->enable(mode != Lottery::CLOSED);
    }
    // leaveTime() is compared in seconds. A button in claim mode has _submitStatus false and is
    // left alone, so a prize can still be claimed near the draw.
    void closeBets() {  // ten minutes before the draw
        if (_time->leaveTime() <= 600 && _submitStatus) showMode(Lottery::CLOSED);
    }
    // Ends an earlier wait first, so repeated calls leave a single pending request. The delay lies
    // between 3000 and 8000, spread by randomNumber().
    void askAfterDraw() {  // not all players in the same moment
        _waiting.end();
        after(_waiting, 3000 + randomNumber() * 5000, [] { Session::insistOnEach(CG_LOTTERY_OPENPANELMessage{}); });
    }

    bool _submitStatus = true;  // the main button bets
    Life _waiting;
    Ref<GameTextField> _score, _bets, _items;
    Ref<View> _prizes;
    Ref<TimerLabel> _time;
    Ref<LotteryNumber> _number;
    std::vector<Ref<Reel>> _reels;
    Ref<Button> _main;
};

class LotterySelfItem final : public View {
public:
    LotterySelfItem() {
        inset({0, 0, 470, 60});
        _place = put(make<DigitSlot>("lotteryPanel", DigitSlot::Align::middle), {36, 20});
        _number = put(make<LotteryNumber>(50), {76, 2});
        _result = picture("", {350, 18});
    }
    // place counts from 0 and is shown from 1. States 0 and 1 have their own pictures; every other
    // value falls to lotterySelf_first.
    void update(const LotteryBet& bet, int place) {
        _place->show(place + 1);
        _number->show(lotteryDigits(bet.num));
        _result->show(bet.state == 0   ? "lotterySelf_txt10"
                      : bet.state == 1 ? "lotterySelf_grand"
                                       : "lotterySelf_first");
    }

private:
    Ref<DigitSlot> _place;
    Ref<LotteryNumber> _number;
    Ref<Image> _result;
};

class LotterySelfPanel final : public BasePanel {
public:
    LotterySelfPanel()
        : BasePanel({.panelId = 134,
                     .isMask = true,
                     .isPopType = true,
                     .size = {520, 420},
                     .picture = "lotterySelf_bg",
                     .title = "lotterySelf_label",
                     .close = {"lotteryPanel_close"}}) {}

    void update(const GC_LOTTERY_SELFBETINFOMessage& own) { _rows->show(own.bets); }

private:
    void initChildUI() override {
        // Five rows to a page, 64 apart, with the pager below them.
        _rows = put(make<PagedCells<LotterySelfItem>>(CellGrid{.rows = 5, .step = {0, 64}, .pager = Point{175, 326}}),
                    {25, 44});
    }
    Ref<PagedCells<LotterySelfItem>> _rows;
};

const PanelEntry<LotteryPanel> lottery{"lotteryPanel", ACTIVITY};
const PanelEntry<LotterySelfPanel> ownBets{"lotterySelfPanel", ACTIVITY};
const ReplyTo<&LotteryPanel::update> onLottery;
const ReplyTo<&LotteryPanel::betSuccess> onBet;
const ReplyTo<&LotteryPanel::claimed> onClaim;
const ReplyTo<&LotterySelfPanel::update> onOwnBets;

}  // namespace
