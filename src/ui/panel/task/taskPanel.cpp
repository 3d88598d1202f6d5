/*
 * Shows the main tasks, claims finished ones and leads the player to where an open one is done.
 * takeTasks() receives the list: it files the prizes of claimable tasks in TaskRewards, opens the
 * window if that was asked for, and passes the tasks to it or, with the window closed, lights the
 * task button if something can be claimed. A claim is answered to takeReward(), which has the
 * prizes booked and asks for the next list.
 */
#include <map>

#include "base/number.h"
#include "data/map.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "manager/link/closed.h"
#include "manager/link/daily.h"
#include "manager/link/home.h"
#include "manager/link/shops.h"
#include "net/message/task.h"
#include "ui/common/newGuide.h"
#include "ui/component/menuButtons.h"
#include "ui/component/pageButton.h"
#include "ui/face/taskButton.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/purse.h"
#include "vo/taskVo.h"

namespace {

constexpr int ROWS = 5;

struct Stage {
    int map, wave;
};
// Reads "3,45" as map 3, wave 45. Fewer than two parts, or an empty one among the first two, gives
// no stage.
std::optional<Stage> stageOf(const TaskVo& task) {
    const auto parts = splitText(task.comInfo, ",");
    if (parts.size() < 2 || parts[0].empty() || parts[1].empty()) return {};
    return Stage{toInt(parts[0]), toInt(parts[1])};
}

std::string whatIsLeft(const TaskVo& task) {
    constexpr int WAVES = 20;  // of a map
    if (task.completeType == TaskVo::reachWave && !task.canClaim())
        return "<br>" + substitute(getString("task_complete"), {task.completeValue - int(UserData.maxWaveId)});
    const auto stage = task.completeType == TaskVo::onStage ? stageOf(task) : std::nullopt;
    if (!stage) return "";
    const auto* const map = mapData().find(stage->map);
    // The wave is shown by its place among the map's 20: 45 becomes 5, and 40, whose remainder is
    // 0, becomes 20.
    const int number = stage->wave % WAVES;
    return substitute(getString("task_completeJf"), {map ? map->name : "", number ? number : WAVES});
}

// A stage task whose stage cannot be read leads nowhere.
void leadTo(const TaskVo& task) {
    if (task.completeType != TaskVo::onStage) return LinkManager::toMall(task.finishId);
    if (const auto stage = stageOf(task)) LinkManager::enterMainScene(stage->map, stage->wave);
}

// What the finished tasks bring. The client books the currencies, whichever window has claimed them and whatever has
// become of it; only for a claim within the tutorial does the server send them.
struct TaskRewards : Counted {
    std::map<int64_t, std::vector<BagItemVo>> prizes;  // by the task's own id
    std::optional<Long> guidedClaim;

    void completeSuccess(Long id) {
        // Takes the prizes out of the map, so a second success for the same id books nothing.
        const auto task = prizes.extract(id.value());
        // An empty guidedClaim differs from any id, so ordinary claims are booked.
        if (task && guidedClaim != id) EquipUtil::parseGetMoney(task.mapped());
    }
};

void askForNextTasks() {
    anew([] { LinkManager::toMainTask(false); });
}

class TaskPanel final : public BasePanel {
public:
    TaskPanel() : BasePanel({.panelId = 15, .isMask = true, .size = {600, 440}, .title = "task_panelTitle"}) {}

    void update(std::vector<TaskVo> tasks) {
        _tasks = std::move(tasks);
        const int count = int(_tasks.size());
        _pager->visible = count > ROWS;
        // Rounds up: 11 tasks make (11 + 4) / 5 = 3 pages.
        showPage(_pager->refill((count + ROWS - 1) / ROWS));
        if (!count) return;
        // Keeps the task being read if it is still on this page; otherwise the page's first entry
        // is chosen. showPage() must have run before, as it marks the entry and sets the ids that
        // choose() uses as indices.
        const auto isRead = [](const auto& entry) { return entry->visible && entry->selected(); };
        const auto same = std::ranges::find_if(_entries, isRead);
        choose(same == _entries.end() ? *_entries.front() : **same);
    }
    void askAnew() override { send(CG_Get_Task_Main_ListMessage{}); }
    void clear() override {
        for (const auto& entry : _entries) entry->clear();
        _curTask.reset();
        shell<TaskButton>().showCount();
    }

private:
    void initChildUI() override {
        inset({20, 46, 186, 372});
        for (int row = 0; row < ROWS; ++row) {
            const auto entry = make<ButtonTaskMenu>([this](Button& pressed) { choose(pressed); });
            entry->numState = row;
            _entries.push_back(put(entry, {28, 56.0 + 42 * row}));
        }
        _pager = put(make<PageButton>([this](int page) { showPage(page); }), {66, 272});
        tooltip(*button({.at = {84, 342}, .background = "task_fightIcon"}, [] { LinkManager::toSectionMission(); }),
                "Nhiệm vụ chương");

        inset({214, 46, 366, 330});
        picture("task_desc", {222, 54});
        _des = text({.at = {232, 80}, .width = 336});
        picture("task_condition", {222, 146});
        _condition = text({.at = {232, 172}, .width = 336});
        picture("task_award", {222, 238});
        for (int i = 0; i < 3; ++i) {
            _prizes.push_back(put(make<PrizeItem>(), {256.0 + 100 * i, 268}));
            _prizes.back()->setIconScale(0.8);
            _prizes.back()->visible = false;
        }
        _button = button(
            {.at = {350, 384}, .word = "activity_btnLeaveWord", .background = ButtonUtil::SmallActBtn, .id = 100},
            [this] { act(); });
    }

    void showPage(int page) {
        for (const auto& entry : _entries) {
            // Rows count from 0 and pages from 1: row 3 on page 2 is task 5 + 3 = 8. Rows past the
            // end of _tasks are hidden.
            entry->id = uint32_t((page - 1) * ROWS + entry->numState);
            entry->visible = entry->id < _tasks.size();
            if (!entry->visible) continue;
            const auto& task = _tasks[entry->id];
            // Turning pages leaves _curTask alone, so the details stay, and its entry is marked
            // again when its page comes back.
            entry->selected(_curTask && _curTask->id == task.id);
            entry->finish(task.canClaim());
            entry->update(task.name, task.type);
        }
    }
    void choose(const Button& chosen) {
        for (const auto& entry : _entries) entry->selected(entry.get() == &chosen);
        // chosen.id must be below _tasks.size(). The task is copied, so _curTask outlives a
        // replaced _tasks and its id can be looked for in the new list.
        const auto& task = _curTask.emplace(_tasks[chosen.id]);
        _des->myHtmlText(task.des);
        _condition->myHtmlText(task.completeDes + whatIsLeft(task));
        _button->setIcon2(task.canClaim()     ? "task_btnFinishWord"
                          : task.isGotoFinish ? "activity_btnGoToFinish"
                                              : "activity_btnLeaveWord");
        for (size_t i = 0; i < _prizes.size(); ++i) {
            _prizes[i]->visible = i < task.prizeItems.size();
            fillCell(*_prizes[i], _prizes[i]->visible ? &task.prizeItems[i] : nullptr);
        }
    }

    void closeHandler() override {
        auto& guide = NewGuide::getInstance();
        // Worked out before closing, so that the answer describes the guide as it was while the
        // window was open.
        const bool hasTakenReward = guide.pointsAt() && std::ranges::none_of(_tasks, &TaskVo::canClaim);
        BasePanel::closeHandler();
        if (hasTakenReward) guide.endLesson();
    }
    void act() {
        const auto task = _curTask;  // closing forgets it
        if (task && task->canClaim()) return claim(task->id);
        closeHandler();
        if (task && task->isGotoFinish == 1) leadTo(*task);
    }
    void claim(Long id) {
        const bool isGuided = UserData.newGuidIndex < UserData.newGuidTotal;
        // Set before sending, since completeSuccess() reads it when the reply comes. An ordinary
        // claim resets it.
        shell<TaskRewards>().guidedClaim = isGuided ? std::optional(id) : std::nullopt;
        const auto lost = [](int feedback) {  // the next task may be there already
            if (feedback == Feedback::LOST) askForNextTasks();
        };
        send(CG_Task_Main_RewardMessage{id}, wholeRun(), {.refused = lost});
        if (!isGuided) return;
        closePanel();
        NewGuide::getInstance().endLesson();
    }

    std::vector<TaskVo> _tasks;
    std::optional<TaskVo> _curTask;
    std::vector<Ref<ButtonTaskMenu>> _entries;
    std::vector<Ref<PrizeItem>> _prizes;
    Ref<PageButton> _pager;
    Ref<GameTextField> _des, _condition;
    Ref<Button> _button;
};
const PanelEntry<TaskPanel> entry{"taskPanel"};

void takeTasks(const GC_Get_Task_Main_ListMessage& list) {
    std::vector<TaskVo> tasks(list.dataProvider.begin(), list.dataProvider.end());
    // Claimable tasks go first; the sort is stable, so both groups keep the order of the list.
    std::ranges::stable_sort(tasks, std::greater{}, &TaskVo::canClaim);
    const int completeNum = int(std::ranges::count_if(tasks, &TaskVo::canClaim));
    // Assigned by id, so a task listed again before its claim does not add its prizes twice.
    for (const auto& task : tasks)
        if (task.canClaim()) shell<TaskRewards>().prizes[task.id.value()] = task.prizeItems;

    // exchange() comes first in the test, so the wish to open is spent even if the reply is late
    // and opens nothing.
    if (std::exchange(ConstObject.mainTaskPanelOpen, false) && !replyIsLate()) {
        openPanel<TaskPanel>();
        NewGuide::getInstance().goOn();
    }
    // Looked up after openPanel(), so that a window opened just now can get the tasks too.
    if (auto* const window = whileShown<TaskPanel>())
        window->update(std::move(tasks));
    else if (completeNum)
        shell<TaskButton>().taskBtnShine();
    shell<TaskButton>().taskComplete(completeNum);
}
const OnReply<&takeTasks> onTasks;

void takeReward(const GC_Task_Main_RewardMessage& granted) {
    shell<TaskRewards>().completeSuccess(granted.id);
    askForNextTasks();
}
const OnReply<&takeReward> onReward;

}  // namespace
