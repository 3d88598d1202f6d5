/*
 * Runs an event window with two boxes that can be opened once or ten times, partly for free. The
 * event message fills both boxes, the period, the showcase and the log. An order goes out from a
 * box, and its reply is used twice: the open panel renews its log and asks for the event message
 * again, which brings new waits and free draws, while showWon presents the prizes and offers ten
 * more draws.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "data/treasure.h"
#include "globals/userData.h"
#include "manager/link/games.h"
#include "manager/link/lotteries.h"
#include "net/message/gemStoneDraw.h"
#include "runtime/html.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/cliffordResult.h"
#include "util/bagItem.h"

namespace {

// freeDraws is held against the number already used, and vip is the lowest level that may buy, 0
// letting everyone in. The prices are for display: an order carries kind, the free flag and the
// count.
struct BoxTerms {
    int kind;
    std::string_view name;
    int freeDraws, price, priceOfTen;
    uint32_t vip;
};
// The order matters: the panel matches boxes to the event by position, and the log takes the first
// entry for box 1 and the second for other numbers.
constexpr BoxTerms BOXES[]{{1, "超级宝藏", 5, 50, 450, 0}, {2, "至尊宝藏", 2, 200, 1800, 4}};
constexpr int ACTIVITY = 370;

void askThen(Lives asker, Call order) {
    confirmThen(std::move(asker), "适度娱乐理性消费,确认购买？", std::move(order));
}

class TreasureBox final : public View {
public:
    explicit TreasureBox(const BoxTerms& terms) : _terms(terms) {
        inset({0, 0, 240, 290});
        text({.at = {0, 8}, .width = 240, .color = Ink::gold, .size = 16, .bold = true, .align = "center"})
            ->mytext(terms.name);
        picture("stonePanel_box" + std::to_string(terms.kind), {60, 38}, {120, 120});
        _info = text({.at = {0, 164}, .width = 240, .color = Ink::gain, .align = "center"});
        _countdown = put(make<TimerLabel>("Miễn phí sau: "), {46, 186});
        _coin = picture("mall_goldIcon", {34, 218});
        _price = text({.at = {54, 217}, .color = Ink::gold});
        picture("mall_goldIcon", {144, 218});
        _priceOfTen = text({.at = {164, 217}, .color = Ink::gold});
        _one = button({.at = {16, 244}, .background = ButtonUtil::BigYellow, .label = "Mở 1 lần"}, [this] { buy(1); });
        _ten =
            button({.at = {126, 244}, .background = ButtonUtil::BigYellow, .label = "Mở 10 lần"}, [this] { buy(10); });
        clear();
    }
    void updata(const GemStoneBox& box) {
        // Milliseconds become whole seconds, rounded down: 90,500 gives 90, while 999 or a
        // negative value gives 0 and so no wait. The clamp comes before the cast, so a huge value
        // cannot overflow int.
        const int seconds = int(std::clamp<int64_t>(box.freeCountdown.value() / 1000, 0, INT32_MAX));
        _used = box.useFree;
        _countdown->clear();
        // When the wait ends the box changes its own price line, without a new message. _used must
        // be set by then, as showPrice reads it.
        if (seconds) _countdown->countDown(seconds, [this] { showPrice(0); });
        _info->mytext(_terms.vip ? substitute("再买{0}次必中", {box.nexLuck}) : "");
        showPrice(seconds);
        for (const auto& one : {_one, _ten}) one->enable(true);
        _priceOfTen->mytext("x" + std::to_string(_terms.priceOfTen));
    }
    void clear() {
        _countdown->clear();
        for (const auto& one : {_one, _ten}) one->enable(false);  // until the prices are here
        for (const auto& field : {_info, _price, _priceOfTen}) field->mytext("");
    }

private:
    // Free needs both an ended wait and a draw left: with 5 free draws, 4 used and 0 seconds show
    // as free, 5 used show x50. buy relies on the _isFree set here.
    void showPrice(int seconds) {
        _isFree = seconds <= 0 && _used < _terms.freeDraws;
        _coin->visible = !_isFree;
        _price->mytext(_isFree ? "免费" : "x" + std::to_string(_terms.price));
    }
    void buy(int count) {
        if (UserData.vipLv() < _terms.vip) return AlertNotice::show(getString("stonePanel_Open_Top"));
        // _isFree is read when the order runs, so if the wait ends while the question is open, a
        // single draw goes out as free. Ten draws are sent as paid in either case.
        const Call order = [this, count] {
            send(CG_Act_OpenGemStoneMessage{_terms.kind, count == 1 && _isFree, count}, wholeRun(),
                 {.until = count > 1 ? _ten->off() : nullptr});
        };
        if (count == 1 && _isFree)
            order();
        else
            askThen(lifeAround(*this), order);
    }

    // Refers into BOXES, which lasts for the whole program; a temporary passed to the constructor
    // would leave this dangling.
    const BoxTerms& _terms;
    int _used = 0;
    bool _isFree = false;
    Ref<TimerLabel> _countdown;
    Ref<GameTextField> _info, _price, _priceOfTen;
    Ref<Image> _coin;
    Ref<Button> _one, _ten;
};

// An event with two boxes of artifact stones, and what others have drawn from them.
class ExtractStonePanel final : public BasePanel {
public:
    ExtractStonePanel()
        : BasePanel({.panelId = 507, .isMask = true, .size = {780, 500}, .title = "stonePanel_title"}) {}

    void updata(const GC_Act_OpenGemStone_OpenPanelMessage& event) {
        // The shorter of the two lists sets the limit, so surplus entries are ignored and a box
        // without an entry keeps its state.
        for (size_t i = 0; i < std::min(event.boxes.size(), _boxes.size()); ++i) _boxes[i]->updata(event.boxes[i]);
        _period->mytext("活动时间：" + periodText(event.start, event.end, "---"));
        _showcase->show({treasureShowList().begin(), treasureShowList().end()});
        for (const auto& cell : _showcase->cells) cell->bgVisible(false);
        updataRadio(event.log);
        _prizes = event.prizes;
        _prizeList->enable(!_prizes.empty());
    }
    void success(const GC_Act_OpenGemStoneMessage& drawn) {
        updataRadio(drawn.log);
        send(CG_Act_OpenGemStone_OpenPanelMessage{});
    }
    void clear() override {
        for (const auto& box : _boxes) box->clear();
        updataRadio({});
    }

private:
    void initChildUI() override {
        _period = text({.at = {26, 44}, .color = Ink::gain});
        for (size_t i = 0; i < _boxes.size(); ++i)
            _boxes[i] = put(make<TreasureBox>(BOXES[i]), {24 + double(i) * 248, 72});
        inset({520, 72, 236, 290});
        _scroll = put(make<ScrollContainer>(224, 278), {526, 78});
        _log = text({.width = 204});
        _scroll->addMyChild(_log);
        inset({24, 370, 732, 110});
        _showcase = put(make<RewardRow>(RewardLook{.step = {89, 0}, .iconScale = 0.7, .room = 712}), {34, 376});
        _prizeList =
            button({.at = {590, 40}, .label = "Phần thưởng"}, [this] { LinkManager::toMonoPolyRewardPanel(_prizes); });
        ruleButton({.at = {716, 38}}, "stonePanel_rule");
    }
    // Replaces the whole log. The text is read as HTML, so names are escaped lest a "<" in one be
    // taken for markup.
    void updataRadio(const std::vector<GemStoneDrawn>& log) {
        std::string lines;
        for (const auto& [box, name, prize] : log)
            lines += substitute(getString("stonePanel_Radio"),
                                {escapeHtml(name), BOXES[box != 1].name,
                                 EquipUtil::getBagItemVo(prize).name + "*" + std::to_string(prize.itemNum)}) +
                     "<br>";
        _log->myHtmlText(lines);
        _scroll->updateDisplayList();
    }

    std::vector<Prize> _prizes;
    std::array<Ref<TreasureBox>, 2> _boxes;
    Ref<GameTextField> _period, _log;
    Ref<ScrollContainer> _scroll;
    Ref<RewardRow> _showcase;
    Ref<Button> _prizeList;
};
const PanelEntry<ExtractStonePanel> entry{"extractStonePanel", ACTIVITY};
const ReplyTo<&ExtractStonePanel::updata> onEvent;
const ReplyTo<&ExtractStonePanel::success> onDrawn;

void showWon(const GC_Act_OpenGemStoneMessage& drawn, const CG_Act_OpenGemStoneMessage& asked) {
    // The box number is copied because asked is a reference that may be gone when the player
    // presses. The repeat is for ten paid draws even after a single one; after ten it goes out
    // with no further question.
    const Call tenMore = [box = asked.box] { send(CG_Act_OpenGemStoneMessage{box, false, 10}); };
    Call again = tenMore;
    if (asked.count == 1) again = [tenMore] { askThen(wholeRun(), tenMore); };  // he has not agreed to their price yet
    LinkManager::toCliffordResultPanel(CliffordResult{drawn.prizes, CliffordResult::GEM_STONES, again});
}
const GoOnReply<&showWon> onWon;  // also for who has closed the window meanwhile

}  // namespace
