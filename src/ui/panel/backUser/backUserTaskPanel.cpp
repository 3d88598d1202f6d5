/*
 * Shows a chain of task buttons, the line that joins them and the details of the chosen task with
 * its claim button. A task list fills _tasks and the button states, stretches the line and chooses
 * a button, and that choice runs showTask. The claim button sends the chosen task's number, and
 * the answer marks its button as taken. From then on the button knows more than _tasks, so
 * showTask reads the state from the button and only the progress from _tasks.
 */
#include "data/returningPlayer.h"
#include "net/message/comeback.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/backUser/comebackEvent.h"
#include "ui/panel/common/smallPrizes.h"
#include "util/colorUtil.h"

namespace {

constexpr size_t TASKS = 7;
constexpr double SPACING = 72, LINE_HEIGHT = 20;

class TaskIndexBtn final : public View {
public:
    explicit TaskIndexBtn(size_t position) {
        picture("backUserNewTask_" + std::to_string(position + 1), {12, 12}, {28, 28});
        handCursor = true;
    }
    void selected(bool on) {
        // Selection replaces the background, so leaving it applies the stored state again to bring
        // the right one back.
        if (on)
            _bg->show("backUserNewTask_selectBg");
        else
            state(_state);
    }
    ClaimState state() const { return _state; }
    void state(ClaimState now) {
        _state = now;
        _bg->show(now == ClaimState::NOT_YET ? "backUserNewTask_noComBg" : "backUserNewTask_comBg");
        ColorUtil::ringIf(now.isReady(), *this, Ink::gold);  // its reward waits
    }

private:
    ClaimState _state;
    const Ref<Image> _bg = picture("backUserNewTask_noComBg");
};

// A chain of seven tasks, of which one is shown with its reward.
class BackUserTaskPanel final : public BasePanel {
public:
    BackUserTaskPanel()
        : BasePanel({.panelId = 385,
                     .isMask = true,
                     .size = {580, 400},
                     .picture = "backUserNewTask_bg",
                     .title = "backUserNewTask_title"}) {}

    void updata(const GC_ReBack_TasksMessage& list) {
        _tasks = list.tasks;
        for (size_t i = 0; i < std::min(TASKS, _tasks.size()); ++i) _buttons.all()[i]->state(_tasks[i].state);
        // The first unfinished task is chosen. With three tasks done, open is at index 3 and the
        // line is uncovered for 3 * 72 = 216. If none is open, the choice falls on index 0 and the
        // line keeps its width.
        const auto open = std::ranges::find(_tasks, ClaimState::NOT_YET, &ComebackTask::state);
        const int current = open == _tasks.end() ? 0 : std::min<int>(open - _tasks.begin(), TASKS - 1);
        _line->mask->width = std::max(_line->mask->width, current * SPACING);
        // Comes last: choosing runs showTask, which reads the button states and _tasks set above.
        _buttons.choose(current);
    }
    void getSuccess(const GC_ReBack_TaskAwardMessage&, const CG_ReBack_TaskAwardMessage& asked) {
        AutoTip::claimed();
        // Tasks count from 1 in the message, buttons from 0. A negative position turns into a huge
        // size_t, so the one comparison below rejects both ends.
        const int position = asked.task - 1;
        if (size_t(position) < TASKS) _buttons.all()[size_t(position)]->state(ClaimState::TAKEN);
        // The player may have moved to another task before the answer came; the claim button then
        // belongs to that one and stays as it is.
        if (position == _buttons.selected()) _claim->granted();
    }
    void clear() override { _buttons.select(-1); }

private:
    static constexpr Point CHAIN{48, 110};

    void initChildUI() override {
        text({.at = {30, 46}, .width = 520})->myHtmlText(getString("backUserTask_info"));
        // (7 - 1) * 72 = 432 wide. It starts at x 26, the middle of the first icon (12 + 28 / 2),
        // and ends at the middle of the last.
        const Extent line{(TASKS - 1) * SPACING, LINE_HEIGHT};
        picture("backUserNewTask_lineBg", CHAIN + Point{26, 16}, line);
        _line = put(make<View>(), CHAIN + Point{26, 16});
        _line->picture("backUserNewTask_line", {}, line);
        // A mask without width hides the finished line until updata widens it.
        _line->mask = Box{0, 0, 0, LINE_HEIGHT};
        for (size_t i = 0; i < TASKS; ++i) _buttons.add(put(make<TaskIndexBtn>(i), CHAIN + Point{i * SPACING, 0}));
        _buttons.chosen = [this](int position) { showTask(size_t(position)); };

        inset({30, 190, 520, 140});
        _marker = picture("backUserNewTask_selectSanjiao", CHAIN + Point{16, 58});
        _task = text({.at = {46, 204}, .width = 490, .color = Ink::gold, .size = 14});
        _rewards = put(
            make<SmallPrizes>(SmallPrizesLook{.background = "backUserNewTask_itemBg", .step = {62, 0}, .room = 500}),
            {46, 250});
        const ClaimLook look{"backUserNewTask_btn", {}, "backUserNewTask_getWrod", "backUserNewTask_getEnd"};
        _claim = untilTold(
            put(make<ClaimButton>(look, [this] { send(CG_ReBack_TaskAwardMessage{_buttons.selected() + 1}); }),
                {240, 344}));
    }

    void showTask(size_t position) {
        _marker->x = CHAIN.x + 16 + position * SPACING;
        const bool isListed = position < _tasks.size();
        // Null past the end of the table: the text is then emptied and the rewards cleared.
        const auto* const row = position < backUserTaskData().size() ? &backUserTaskData()[position] : nullptr;
        _task->mytext(row ? row->doc + substitute(":{0}/{1}", {isListed ? _tasks[position].has : 0, row->target}) : "");
        if (row)
            _rewards->showGift(row->itemId);
        else
            _rewards->clear();
        const ClaimState state = isListed ? _buttons.all()[position]->state() : ClaimState::NOT_YET;
        const bool isOpen = state == ClaimState::NOT_YET || state.isReady();
        _claim->state(isOpen ? state : ClaimState::TAKEN);  // whatever else is told: he has it
    }

    std::vector<ComebackTask> _tasks;
    TabGroup<TaskIndexBtn> _buttons;
    Ref<View> _line;
    Ref<Image> _marker;
    Ref<GameTextField> _task;
    Ref<SmallPrizes> _rewards;
    Ref<ClaimButton> _claim;
};
const PanelEntry<BackUserTaskPanel> entry{"backUserTaskPanel", COMEBACK_ACTIVITY};
const ReplyTo<&BackUserTaskPanel::updata> onTasks;
const ReplyTo<&BackUserTaskPanel::getSuccess> onClaimed;

}  // namespace
