/*
 * Shows the returning player's awards on four tabs. An info message replaces _taskList and refills
 * the rows; choosing a tab changes the tip and refills them from the first page. Both go through
 * updateData, which joins the fixed award table with the states in _taskList. Claiming a row sends
 * its task id, and the answer marks that task as taken and refills the same page.
 */
#include "base/number.h"
#include "data/comeback.h"
#include "net/message/comeback.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "util/utils.h"

namespace {

constexpr int PAGES = 4;  // the gift, seven days, the first recharge, tasks: the table's types 1 to 4

// Cuts the formatted date behind the day sign, which has to be in it. The sizes are bytes: in
// UTF-8 the sign in the example starts at 7 and takes 3, so the first 10 bytes stay.
std::string getDateBy(Long time) {  // 05月03日
    constexpr std::string_view DAY = "日";
    const std::string dated = Utils::transDate2(time, false, true);
    return dated.substr(0, dated.find(DAY) + DAY.size());
}

// One string holds the tips of the pages, parted by {space}. Each turn drops the text up to the
// next separator: from "a{space}b{space}c", page 1 leaves "b{space}c" and returns "b". With too
// few parts the result is empty.
std::string tipOf(int page) {
    constexpr std::string_view BETWEEN = "{space}";
    std::string tips = getString("reback_tip3");
    for (; page > 0; --page) {
        const size_t end = tips.find(BETWEEN);
        tips = end == std::string::npos ? "" : tips.substr(end + BETWEEN.size());
    }
    return tips.substr(0, tips.find(BETWEEN));
}

class RebackPanel final : public BasePanel {
public:
    RebackPanel()
        : BasePanel({.panelId = 318,
                     .isMask = true,
                     .size = {720, 480},
                     .picture = "rebackAward_bg",
                     .title = "rebackAward_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        _tabs.choose(0);
    }
    void update(const GC_ReBack_InfoMessage& event) {
        _days->myHtmlText(substitute(getString("reback_tip1"), {event.leftDay}));
        _period->mytext(periodText(event.startTime, event.endTime, "-", getDateBy));
        // Tasks that the new message leaves out must not keep their old state.
        _taskList.clear();
        for (const auto& task : event.tasks) _taskList[task.taskId] = task;
        updateData(Refill::samePage);
    }
    void getSuccess(const GC_ReBack_AwardMessage&, const CG_ReBack_Award& asked) {
        // The answer itself is not read; the request it belongs to tells the task.
        _taskList[asked.taskId].state = ClaimState::TAKEN;
        AutoTip::claimed();
        updateData(Refill::samePage);
    }
    void clear() override { _rows->show(std::vector<ClaimLine>()); }

private:
    void initChildUI() override {
        for (int i = 0; i < PAGES; ++i)
            _tabs.add(tab({.at = {22, 76 + i * 56.0},
                           .background = "rebackAward_menuBg_default",
                           .selected = "rebackAward_menuBg_select",
                           .word = "rebackAward_menu_default_" + std::to_string(i),
                           .selectedWord = "rebackAward_menu_select_" + std::to_string(i)}));
        _tabs.chosen = [this](int page) {
            _tip->myHtmlText(tipOf(page));
            updateData(Refill::firstPage);
        };
        _days = text({.at = {26, 46}, .size = 13});
        _period = text({.at = {400, 46}, .width = 292, .color = Ink::gain, .size = 13, .align = "right"});
        picture("rebackAward_contentBg", {160, 74}, {538, 386});
        _tip = text({.at = {174, 84}, .width = 510, .color = Ink::faint});
        _rows = put(make<PagedCells<ClaimRow>>(
                        CellGrid{.rows = 3, .step = {0, 100}, .pager = Point{196, 304}, .pagerOnlyIfNeeded = true},
                        ClaimRow::maker({.size = {514, 96}}, [](int id) { send(CG_ReBack_Award{id}); })),
                    {172, 116});
    }

    void updateData(Refill refill) {
        std::vector<ClaimLine> lines;
        for (const auto& row : rebackAwardData()) {
            if (row.type != _tabs.selected() + 1) continue;
            // A task that no message has told of gets a default entry here, so its row is still
            // listed.
            const RebackTask& task = _taskList[row.taskId];
            const int goal = toInt(row.reqData1);
            // Progress stops at the goal: 12 of 10 shows as 10 of 10. A goal of 0 shows none.
            const std::string progress = goal > 0 ? "<br>" + haveNeed(std::min(task.param, goal), goal) : "";
            lines.push_back({row.taskId, Ink::gold(row.name) + progress, row.giftData, task.state});
        }
        _rows->show(std::move(lines), refill);
    }

    std::map<int, RebackTask> _taskList;
    TabGroup<> _tabs;
    Ref<GameTextField> _days, _period, _tip;
    Ref<PagedCells<ClaimRow>> _rows;
};
const PanelEntry<RebackPanel> entry{"rebackPanel"};
const OpenOnReply<&RebackPanel::update> onEvent;
const ReplyTo<&RebackPanel::getSuccess> onClaimed;

}  // namespace
