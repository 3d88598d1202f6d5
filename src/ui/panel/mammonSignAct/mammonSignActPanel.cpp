/*
 * Shows a sign-in event with its periods, a path of days, three counters and a paged list of coins
 * to claim. One message from the server fills the whole panel. Signing changes nothing here
 * directly but asks for that message again, whereas an award is applied in place to its row and to
 * the counter of what is left. Making up for missed days happens in a panel of its own, which
 * listens to the same signing reply.
 */
#include "manager/link/daily.h"
#include "net/message/mammonSign.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "util/utils.h"

namespace {

// The number of cells on the path. It should stay even, as addDays splits it into two halves that
// lie above each other.
constexpr size_t DAYS = 8;

class MammonSignInfoItem final : public View {
public:
    MammonSignInfoItem() {
        picture("mammonSign_dayBg");
        _date = text({.at = {0, 8}, .width = 76, .bold = true, .align = "center"});
        _mark = picture("", {5, 34});
    }
    void updata(const MammonDay& day) {
        _date->mytext(Utils::transDate1(day.time));
        // A status that is neither signed nor missed is shown as still to come.
        _mark->show(day.status == MammonDay::SIGNED   ? "mammonSign_signed"
                    : day.status == MammonDay::MISSED ? "mammonSign_missed"
                                                      : "mammonSign_toCome");
    }
    void clear() {
        _date->mytext("");
        _mark->show("");
    }

private:
    Ref<GameTextField> _date;
    Ref<Image> _mark;
};

class MammonGetInfoItem final : public View {
public:
    MammonGetInfoItem() {
        _date = text({.at = {0, 5}, .color = Ink::label});
        _coins = text({.at = {46, 5}, .width = 84, .color = Ink::gold, .align = "right"});
        // The callback reads _row on the click, so the button is made once and claims whichever
        // row the cell was last filled with.
        claim = put(make<ClaimButton>(ClaimRowLook{}.button, [this] { send(CG_MammonSignAct_Award{_row}); }), {146, 0});
    }
    void update(const MammonCoins& coins, int place) {
        // Places count from 0 but the request counts rows from 1, so place 0 claims row 1.
        _row = place + 1;
        _date->mytext(Utils::transDate1(coins.time));
        _coins->mytext(substitute("{0} Vàng", {coins.coinNum}));
        claim->state(coins.status);
    }

    // Public because the panel marks it as granted when the award's reply arrives.
    Ref<ClaimButton> claim;

private:
    int32_t _row = 0;
    Ref<GameTextField> _date, _coins;
};

class MammonSignActPanel final : public BasePanel {
public:
    MammonSignActPanel()
        : BasePanel({.panelId = 355, .isMask = true, .size = {700, 470}, .title = "mammonSign_title"}) {}

    void updata(const GC_MammonSignAct_Panel_InfoMessage& event) {
        // A begin of zero means that there is no such period, and its line stays empty instead of
        // showing a date made from zero.
        const auto period = [](std::string_view key, Long begin, Long end) {
            return begin.isZero() ? "" : substitute(getString(key), {Utils::transDate1(begin), Utils::transDate1(end)});
        };
        _signTime->myHtmlText(period("mamminSignTime", event.signBeginTime, event.signEndTime));
        _resignTime->myHtmlText(period("repeatSignTime", event.resignBeginTime, event.resignEndTime));
        updataSignInfo(event.days);
        _coins->show(event.coins);
        _signed->show(event.hasSignDay);
        _earned->show(event.canGetNum);
        _surplus->show(event.surplusNum);
        _sign->enable(event.cansign);
        _resign->enable(event.canResign);
    }
    void success(const GC_MammonSignAct_AwardMessage& award) {
        AutoTip::claimed();
        _surplus->show(award.canGet);
        const auto& rows = _coins->cells;
        // The reply counts rows from 1, so 3 means index 2, and 0 stands for the last cell.
        // Without cells, size() - 1 wraps round to a huge number, which the check below rejects
        // along with rows beyond the end.
        const size_t row = award.awardRow ? size_t(award.awardRow) - 1 : rows.size() - 1;
        if (row < rows.size()) rows[row]->claim->granted();
    }
    // The reply is not read, because signing touches the days, the counters and the buttons, and
    // one new message sets them all.
    void hasSigned(const GC_MammonSignAct_SignMessage&) { send(CG_MammonSignAct_Panel_InfoMessage{}); }
    void clear() override {
        _signTime->mytext("");
        _resignTime->mytext("");
        // An empty list goes the same way as a real one, so the cells of the path need no second
        // way of being emptied.
        updataSignInfo({});
        _coins->show(std::vector<MammonCoins>{});
        for (const auto& counter : {_signed, _earned, _surplus}) counter->removeChildren();
    }

private:
    void initChildUI() override {
        _signTime = text({.at = {28, 46}, .width = 400});
        _resignTime = text({.at = {28, 66}, .width = 400});
        addDays();
        _signed = addCounter("Ngày đã báo danh", 90);
        _earned = addCounter("Tổng Vàng tích được", 225);
        _surplus = addCounter("Vàng chưa nhận", 360);
        _sign = untilTold(button({{60, 348}, "mammonSign_signWord", ButtonUtil::BigYellow, 1},
                                 [] { send(CG_MammonSignAct_SignMessage{}); }));
        _resign = untilTold(button({{176, 348}, "mammonSign_resignWord", ButtonUtil::BigYellow, 2},
                                   [] { LinkManager::tomammonResignPanel(); }));
        ruleButton({{292, 348}, "mammonSign_ruleWord", ButtonUtil::BigYellow, RuleLook::guildWar}, "mamminSignRule");

        inset({440, 44, 240, 340});
        _coins = put(make<PagedCells<MammonGetInfoItem>>(CellGrid{.rows = 9, .step = {0, 36}}), {454, 56});
        text({.at = {28, 398}, .color = Ink::label})->mytext("说明：");
        text({.at = {72, 398}, .width = 600, .color = Ink::faint})->myHtmlText(getString("mamminSignInfo"));
    }
    void addDays() {  // four to the right, and four back
        inset({20, 92, 410, 180});
        picture("mammonSign_path", {70, 132}, {300, 6});
        picture("mammonSign_path", {70, 222}, {300, 6});
        // Joins the right ends of the two paths, which both stop at 70 + 300 = 370.
        picture("mammonSign_turn", {369, 135}, {6, 90});
        // Indices 0 to 3 lie at 40, 138, 236 and 334 in the upper row. The lower row mirrors them:
        // 4 gives 8 - 1 - 4 = 3 and lies at 334 below index 3, and 7 ends at 40 below index 0.
        for (size_t i = 0; i < DAYS; ++i)
            _days.push_back(put(make<MammonSignInfoItem>(),
                                {40 + 98 * double(i < DAYS / 2 ? i : DAYS - 1 - i), i < DAYS / 2 ? 104.0 : 194.0}));
    }
    // The caption is 134 wide and centred on middle, so 90 covers 23 to 157. Middles 135 apart
    // therefore keep neighbouring captions from overlapping.
    Ref<DigitSlot> addCounter(std::string_view caption, double middle) {
        text({.at = {middle - 67, 282}, .width = 134, .color = Ink::label, .align = "center"})->mytext(caption);
        return put(make<DigitSlot>("mammonSign", DigitSlot::Align::middle), {middle, 306});
    }
    // The path must run in order of time, whatever order the days arrive in. The list is a copy,
    // so the message is not reordered, and days with equal times keep their order.
    void updataSignInfo(std::vector<MammonDay> days) {
        std::ranges::stable_sort(days, {}, [](const MammonDay& day) { return day.time.value(); });
        fillCells(_days, days);
    }

    Ref<GameTextField> _signTime, _resignTime;
    std::vector<Ref<MammonSignInfoItem>> _days;
    Ref<PagedCells<MammonGetInfoItem>> _coins;
    Ref<DigitSlot> _signed, _earned, _surplus;
    Ref<Button> _sign, _resign;
};
const PanelEntry<MammonSignActPanel> entry{"mammonSignActPanel"};
const ReplyTo<&MammonSignActPanel::updata> onEvent;
const ReplyTo<&MammonSignActPanel::success> onAward;
const ReplyTo<&MammonSignActPanel::hasSigned> onSigned;

}  // namespace
