/*
 * Shows treasures to stake on, the rewards to claim with the winners, and the numbers drawn, each
 * on its own tab. Choosing a tab goes through openTab, which asks the server for that view; the
 * replies then fill the lists. Stakes and claims are also kept in maps by treasure, because the
 * reply to an action holds only what changed and is merged into them before the list is drawn
 * anew.
 */
#include "data/treasure.h"
#include "manager/link/lotteries.h"
#include "net/message/treasure.h"
#include "ui/kit/ask.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"

namespace {

// An id without a row gives an empty name rather than an error.
std::string nameOf(int treasureId) {
    const auto* const row = treasureData().find(treasureId);
    return row ? EquipUtil::getBagItemVo(*row).name : "";
}

// Stakes out of a limit, where the row sets one.
bool isFull(int stakes, int limit) { return limit && stakes >= limit; }
// 3 stakes with a limit of 10 read "3/10"; a limit of 0 means there is none, and only "3" is
// shown.
std::string outOf(int stakes, int limit) {
    return limit ? substitute("{0}/{1}", {stakes, limit}) : std::to_string(stakes);
}

// row points into the table of treasures, which must outlive the line.
struct StakeLine {
    const TreasureTemplateData* row;
    TreasureStake stake;
};

class TreasureItem final : public View {
public:
    TreasureItem() {
        inset({0, 0, WIDTH, 262});
        _reward = put(make<PrizeItem>(), {(WIDTH - 86) / 2, 12});
        _terms = text({.at = {8, 120}, .width = WIDTH - 16, .size = 11});
        _invest =
            button({.at = {(WIDTH - 84) / 2, 220}, .background = ButtonUtil::MiddleYellow, .label = "Góp"}, [this] {
                // The message is built at the click, so it names the treasure the question was
                // about even if this cell is filled anew meanwhile.
                confirmThen<AlertNew>({lifeAround(*this), _cost}, "Góp " + *_cost + " để nhận một số dự thưởng?",
                                      CG_DO_CIMELIAMessage{.id = _id});
            });
    }
    void update(const StakeLine& line) {
        const auto& [row, stake] = line;
        _id = row->id;
        _cost = substitute("{0} {1}",
                           {row->costItemNum, EquipUtil::getBagItemVo({row->costItemType, row->costItemId, 1}).name});
        _reward->update(Prize(*row));
        _terms->myHtmlText(labelValueHtml("Mỗi lần: ", *_cost) + "<br>" +
                           labelValueHtml("Của tôi: ", outOf(stake.mine, row->investLimit)) + "<br>" +
                           labelValueHtml("Tổng: ", outOf(stake.all, row->capacity)));
        // All three must hold: state 0, room under the player's own limit and room in the
        // treasure. With 5 of 5 own stakes the button is off, even if the treasure has 20 of 100.
        _invest->enable(stake.state == 0 && !isFull(stake.mine, row->investLimit) && !isFull(stake.all, row->capacity));
    }

private:
    static constexpr double WIDTH = 146;
    int _id = 0;
    Quoted<std::string> _cost;
    Ref<PrizeItem> _reward;
    Ref<GameTextField> _terms;
    Ref<Button> _invest;
};

// Two columns of texts under their captions.
class TreasureList final : public View {
public:
    // Both columns take half the width, and the captions use the same columns as the rows so that
    // they line up.
    TreasureList(double width, std::string_view left, std::string_view right) {
        const std::vector<TextColumn> columns{{width / 2}, {width / 2}};
        inset({0, 0, width, 262});
        put(make<TextRow>(TextRowLook{.columns = columns, .color = Ink::gold, .bold = true}), {0, 8})
            ->update({{left, right}});
        rows = put(make<PagedCells<TextRow>>(CellGrid{.rows = 8, .step = {0, 27}, .pager = Point{width / 2 - 60, 232}},
                                             TextRow::maker({.columns = columns, .height = 25})),
                   {0, 36});
    }
    Ref<PagedCells<TextRow>> rows;
};

// Players stake materials on treasures; each stake has a number, and one number wins each treasure.
class TreasurePanel final : public BasePanel {
public:
    TreasurePanel()
        : BasePanel({.panelId = 427,
                     .isMask = true,
                     .size = {660, 490},
                     .picture = "treasure_bg",
                     .title = "treasure_title",
                     .close = {"button2_close"}}) {}

    // Opening begins on the first tab, and choosing it sends the first request.
    void ask() override { _tabs.choose(0); }

    // Takes the complete state: the known stakes are dropped first, so a treasure that is no
    // longer told falls back to none. Stakes can be taken back only once the event is over.
    void updataSure(const GC_CIMELIA_ACT_INFOMessage& state) {
        const bool isOver = state.status == 1;
        _time->mytext(isOver ? "活动已经结束" : periodText(state.start, state.end, "---", DateForm::withoutYear));
        _takeBack->enable(isOver);
        _stakeOf.clear();
        showStakes(state.stakes, Refill::firstPage);
    }
    // Merges the changed stakes and keeps the page the player was on.
    void updataSureBean(const GC_DO_CIMELIAMessage& changed) { showStakes(changed.stakes, Refill::samePage); }
    // Replaces the claims as a whole, so the old states are dropped before the new ones are
    // entered.
    void updataRole(const GC_CIMELIA_CAN_LISTMessage& lists) {
        _claimOf.clear();
        showClaims(lists.claims, Refill::firstPage);
        std::vector<TextLine> lines;
        for (const auto& winner : lists.winners) lines.push_back({{winner.name, nameOf(winner.id)}});
        _winners->rows->show(lines);
    }
    void claimed(const GC_PICK_REWARD_CIMELIAMessage& changed, const CG_PICK_REWARD_CIMELIAMessage& asked) {
        AutoTip::claimed();
        // The reply does not say which reward was asked for, so the request tells it. Marked
        // before the merge, so a state told by the server has the last word.
        _claimOf[asked.id] = ClaimState::TAKEN;
        showClaims(changed.claims, Refill::samePage);
    }
    void updataNum(const GC_CIMELIA_NUMBER_LISTMessage& numbers) {
        showNumbers(*_own, numbers.own);
        showNumbers(*_winning, numbers.winning);
    }
    // The lists are not emptied here but in openTab, when the panel is opened anew.
    void clear() override { _time->mytext(""); }

private:
    void initChildUI() override {
        picture("treasure_timeBtm", {200, 40}, {260, 26});
        _time = text({.at = {200, 44}, .width = 260, .color = Ink::gain, .align = "center"});
        _time->mytext(getString("mid_autumn_gift"));
        ruleButton({.at = {430, 74}, .word = "treasure_ruleWord", .background = "treasure_btn"}, "treasure");
        _takeBack = untilTold(button({.at = {536, 74}, .word = "treasure_get1Word", .background = "treasure_btn"},
                                     [] { LinkManager::toTreasureGetPanel(); }));
        // The view is taken by reference because the loop fills it. number goes up while the tab's
        // x is worked out, so the word must be built before that; the tabs stand at 26, 136 and
        // 246.
        for (int number = 1; auto& view : _views) {
            const std::string word = "treasure_word" + std::to_string(number);
            _tabs.add(tab({.at = {110.0 * number++ - 84, 78},
                           .background = "treasure_btn_default",
                           .selected = "treasure_btn_over",
                           .word = word + "_default",
                           .selectedWord = word + "_over"}));
            view = put(make<View>(), {26, 112});
        }
        _tabs.chosen = [this](int tab) { openTab(tab); };
        _stakes = _views[0]->put(
            make<PagedCells<TreasureItem>>(CellGrid{.columns = 4, .step = {154, 0}, .pager = Point{244, 268}}), {});
        const auto claim = [](int id) { send(CG_PICK_REWARD_CIMELIAMessage{.id = id}); };
        _claims =
            _views[1]->put(make<PagedCells<ClaimRow>>(CellGrid{.rows = 3, .step = {0, 89}, .pager = Point{100, 268}},
                                                      ClaimRow::maker({.size = {320, 84}, .labelWidth = 120}, claim)),
                           {});
        _winners = _views[1]->put(make<TreasureList>(280, "Người trúng", "Bảo vật"), {328, 0});
        _own = _views[2]->put(make<TreasureList>(300, "Bảo vật", "Số của tôi"), {});
        _winning = _views[2]->put(make<TreasureList>(300, "Bảo vật", "Số trúng"), {308, 0});
        text({.at = {28, 424}, .width = 604, .color = Ink::faint})->myHtmlText(getString("treasure_Info"));
    }

    void openTab(int tab) {
        // On a new opening the lists are emptied before the request, so an earlier visit's content
        // does not show while the answer is on its way.
        if (!Occasion.isAnew) {  // else he stays on his page
            _stakes->show(std::vector<StakeLine>());
            updataRole({});
            updataNum({});
        }
        for (int i = 0; const auto& view : _views) view->visible = i++ == tab;
        // The server counts the views from 1, the tabs count from 0.
        send(CG_GET_CIMELIA_INFOMessage{.view = tab + 1});
    }
    // Merges what was told into _stakeOf and then lists the whole table, not only the treasures
    // told.
    void showStakes(const std::vector<TreasureStake>& told, Refill refill) {
        for (const auto& stake : told) _stakeOf[stake.id] = stake;
        std::vector<StakeLine> lines;
        // The lookup creates an empty stake for a treasure without one, so it is shown with 0. row
        // must be a reference here, or the stored address would not outlast the loop step.
        for (const auto& row : treasureData()) lines.push_back({&row, _stakeOf[row.id]});
        std::ranges::sort(lines, {},
                          [](const StakeLine& line) { return std::to_string(line.row->id); });  // 10 before 2
        _stakes->show(lines, refill);
    }
    // Merges like showStakes, but lists only treasures with a known claim, in the order of their
    // ids.
    void showClaims(const std::vector<TreasureClaim>& told, Refill refill) {
        for (const auto& claim : told) _claimOf[claim.id] = claim.state;
        std::vector<ClaimLine> lines;
        // A claim whose treasure has no row is left out, as its reward could not be shown.
        for (const auto& [id, state] : _claimOf)
            if (const auto* const row = treasureData().find(id)) lines.push_back({id, nameOf(id), {*row}, state});
        _claims->show(lines, refill);
    }
    // Serves both lists of the third tab; it needs nothing but the list it is given.
    static void showNumbers(const TreasureList& list, const std::vector<TreasureNumber>& numbers) {
        std::vector<TextLine> lines;
        for (const auto& one : numbers) lines.push_back({{nameOf(one.id), one.number}});
        list.rows->show(lines);
    }

    std::map<int, TreasureStake> _stakeOf;  // by treasure; an action tells only what it has changed
    // Holds the last known state by treasure, so that claimed can mark one and redraw them all.
    std::map<int, ClaimState> _claimOf;
    TabGroup<> _tabs;
    std::array<Ref<View>, 3> _views;
    Ref<PagedCells<TreasureItem>> _stakes;
    Ref<PagedCells<ClaimRow>> _claims;
    Ref<TreasureList> _winners, _own, _winning;
    Ref<GameTextField> _time;
    Ref<Button> _takeBack;
};
const PanelEntry<TreasurePanel> entry{"treasurePanel", 333};
const ReplyTo<&TreasurePanel::updataSure> onState;
const ReplyTo<&TreasurePanel::updataSureBean> onStake;
const ReplyTo<&TreasurePanel::updataRole> onWinners;
const ReplyTo<&TreasurePanel::claimed> onClaim;
const ReplyTo<&TreasurePanel::updataNum> onNumbers;

}  // namespace
