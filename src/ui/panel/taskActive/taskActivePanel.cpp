/*
 * Lets the player pick a running activity and claim its gifts. The list of types fills the slots,
 * and showGroup then draws the chosen activity from local data and asks the server for its state.
 * That answer starts the countdown and sets the claim buttons, and a granted reward marks its row
 * as taken. Slots, replies and drawing share _type, the activity on show.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/task.h"
#include "net/message/taskActive.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/scrollList.h"
#include "ui/kit/window.h"
#include "ui/panel/taskActive/getGiftBoxItem.h"
#include "util/colorUtil.h"

namespace {

std::string pictureOf(std::string_view size, int type) {
    return ResourcePath.in("taskActiveImage/", std::string(size) + std::to_string(type), ".jpg");
}

// Splits seconds into days, hours, minutes and seconds, and leaves the days out when there are
// none: 90061 gives 1 day, 01 hour, 01 minute and 01 second.
std::string timeLeftText(int seconds) {
    const auto part = [](int number, std::string_view unit) {
        return StringUtil::formatNumToString(number, 2) + getString(unit);
    };
    const int days = seconds / 86400;
    return "Thời gian : " + (days ? std::to_string(days) + " ngày " : "") + part(seconds / 3600 % 24, "hour") +
           part(seconds / 60 % 60, "minute") + part(seconds % 60, "second");
}

// The small picture by which an activity is chosen.
class TaskActiveSlot final : public View {
public:
    // The slot keeps a reference to the window's choice, not a copy, so mark() sees each change
    // without being told the new type. The referenced int must outlive the slot.
    TaskActiveSlot(const int& shown, std::function<void(int type)> chosen) : _shown(shown) {
        addChild(_picture);
        handCursor = true;
        on(mouse::OVER, [this] { ColorUtil::highLight(*_picture); });
        on(mouse::OUT, [this] { ColorUtil::removeAllFilers(*_picture); });
        on(mouse::DOWN, [this] { ColorUtil::setHalfColor(*_picture, 0.4); });
        on(mouse::UP, [this] { ColorUtil::setNomalColor(*_picture); });
        onClick([this, chosen = std::move(chosen)] { chosen(_type); });
    }
    void update(int type) {
        _picture->load(pictureOf("small_", _type = type));
        mark();
    }
    void mark() { ColorUtil::ringIf(_type == _shown, *this, Ink::gold); }
    void clear() { _picture->clear(); }

private:
    const int& _shown;  // the type that the window shows
    int _type = 0;
    const Ref<SWFLoader> _picture = make<SWFLoader>();
};

class TaskActiveRow final : public View {
public:
    void update(const TaskActiveBean& task) {
        // The claim reads id when it is pressed, so a row reused for another task sends the id of
        // the task it now holds.
        id = task.id;
        put(gift, {})->initData(task.giftId, task.des, [this] { send(CG_Get_TaskAct_RewardMessage{id}); });
    }

    int32_t id = 0;
    const Ref<GetGiftBoxItem> gift = make<GetGiftBoxItem>();
};

class TaskActivePanel final : public BasePanel {
public:
    TaskActivePanel()
        : BasePanel(
              {.panelId = 96, .isMask = true, .isPopType = true, .size = {720, 510}, .title = "taskActive_title"}) {}

    void updata(const GC_Get_TaskAct_TypesMessage& running) {
        auto types = running.types;
        // Types without local data are dropped here because showGroup dereferences the lookup
        // without checking it.
        std::erase_if(types, [](int type) { return !taskActiveData().has(type); });
        _slots->show(types);
        // The current activity is kept if Occasion.isAnew is set and the type is still in the
        // list; otherwise the first type is shown. With an empty list nothing is drawn or asked.
        const bool staysPut = Occasion.isAnew && std::ranges::find(types, _type) != types.end();
        if (!types.empty()) showGroup(staysPut ? _type : types.front());
    }
    void infoDataBack(const GC_Get_TaskAct_InfoMessage& info) {
        // The player may have chosen another activity while this answer was on its way, and its
        // time and states would then land on the wrong rows.
        if (info.activityType != _type) return;
        // Whole seconds are kept, so 5999 ms counts down from 5. The clamp turns a negative time
        // into 0 and keeps a huge one within int.
        _time->countDown(int(std::clamp<int64_t>(info.millisecondsLeft.value() / 1000, 0, INT32_MAX)));
        _time->tick();
        for (const auto& task : info.states) setStatus(task.id, task.status);
    }
    void getRewardSuccess(const GC_Get_TaskAct_RewardMessage& granted) {
        setStatus(granted.id, ClaimState::TAKEN);
        AutoTip::addItem(getString("success_getAndInBag"));
    }
    void clear() override { _slots->show(std::vector<int>{}); }

private:
    void initChildUI() override {
        inset({20, 44, 176, 446});
        _slots = put(make<PagedCells<TaskActiveSlot>>(
                         CellGrid{.rows = 3, .step = {0, 128}, .pager = Point{32, 396}},
                         [this] { return make<TaskActiveSlot>(_type, [this](int type) { showGroup(type); }); }),
                     {28, 54});
        put(_big, {206, 44});
        _des = text({.at = {208, 172}, .width = 490, .leading = 2});
        _time = put(make<TimerLabel>(), {470, 176});
        _time->tick = [this] { _time->htmlText(Ink::gain(timeLeftText(_time->leaveTime()))); };
        _rows = put(make<ScrollList<TaskActiveRow>>(Extent{GetGiftBoxItem::WIDTH + 2, 198}, GetGiftBoxItem::HEIGHT + 4,
                                                    [] { return make<TaskActiveRow>(); }),
                    {206, 290});
    }
    // The type must have local data with at least one task, since both the lookup and front() are
    // used unchecked. The rows start as NOT_YET and get their real states when infoDataBack runs.
    void showGroup(int type) {
        // _type has to change before the slots are marked, because they compare themselves with it
        // by reference.
        const auto& tasks = *taskActiveData().find(_type = type);
        for (const auto& slot : _slots->cells) slot->mark();
        const auto heading = [](std::string_view words) { return "<font size='16'>" + Ink::gold(words) + "</font>"; };
        _big->load(pictureOf("big_", type));
        _rows->show(tasks);
        _des->myHtmlText(heading("Nội dung Hoạt Động: ") + "<br>" + tasks.front().title + "<br><br>" +
                         heading("Phần thưởng: "));
        // The list starts 6 below the description, whose height is known only once its text is
        // set.
        _rows->y = _des->y + _des->height() + 6;
        _time->clear();
        send(CG_Get_TaskAct_InfoMessage{type});
    }
    // Sets the button of the row with this id; an id that no row carries changes nothing.
    void setStatus(int id, ClaimState status) {
        for (const auto& row : _rows->rows)
            if (row->id == id) row->gift->getStatus(status);
    }

    int _type = 0;  // of the activity shown
    Ref<PagedCells<TaskActiveSlot>> _slots;
    const Ref<SWFLoader> _big = make<SWFLoader>();
    Ref<GameTextField> _des;
    Ref<TimerLabel> _time;
    Ref<ScrollList<TaskActiveRow>> _rows;
};
const PanelEntry<TaskActivePanel> entry{"taskActivePanel"};
const ReplyTo<&TaskActivePanel::updata> onTypes;
const ReplyTo<&TaskActivePanel::infoDataBack> onStates;
const ReplyTo<&TaskActivePanel::getRewardSuccess> onGranted;

}  // namespace
