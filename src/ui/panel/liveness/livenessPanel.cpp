/*
 * Shows activity points for the day and week, reward boxes to claim and a list of tasks with their
 * progress. A state reply goes to LivenessPanel::update, which refreshes the points, hands the box
 * list to each box and joins the task table with the player's progress. Clicking a ready box or
 * task goes through claim(), while an unfinished task leads to the place given by leadTo(). A
 * granted reward makes the panel ask for the state again, so the view changes by way of update.
 */
#include "data/liveness.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "manager/link/daily.h"
#include "manager/link/home.h"
#include "manager/link/lotteries.h"
#include "manager/link/platform.h"
#include "manager/link/shops.h"
#include "net/message/liveness.h"
#include "ui/common/session.h"
#include "ui/component/bar.h"
#include "ui/face/loginButtons.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/scrollList.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/scene/sceneManager.h"

namespace {

using ClaimRequest = CG_Act_Zh_GetRewardMessage;
constexpr std::string_view DIGITS = "LivenessNum1";
constexpr int DAY_BOXES = 5;

void claim(ClaimRequest::Kind kind, int id) {
    Session::sendOrAsk(ClaimRequest{kind, id}, CG_Act_Zh_OpenPanelMessage{});
}
bool isDoubled() {
    constexpr int DOUBLE_LIVENESS = 384;
    return UserData.hasActivity(DOUBLE_LIVENESS);
}

// The enumerators count up from ARENA = 2, so HIRE is 3 and ROB_FOOD is 12; inserting one in the
// middle would shift the types after it. A type without a case does nothing.
void leadTo(int type) {
    enum { ARENA = 2, HIRE, GAMBLE, CAMPAIGN, TOP_UP, GROUP_BUY, SPECIAL_COPY, TAVERN, GAMBLE_MORE, TAX, ROB_FOOD };
    switch (type) {
        case ARENA:
            return LinkManager::enterArenaScene();
        case HIRE:
        case TAVERN:
            return LinkManager::toPub();
        case GAMBLE:
        case GAMBLE_MORE:
            return LinkManager::toGamble();
        case CAMPAIGN:
            SceneManager::enter(SceneType.WORLD_MAP);
            return;
        case TOP_UP:
            return LinkManager::toVirtual();
        case GROUP_BUY:
            return LinkManager::toGroupBuyNewPanel();
        case SPECIAL_COPY:
            return LinkManager::toSpecialCopies();
        case TAX:
            return LinkManager::toTax();
        case ROB_FOOD:
            return shell<LoginButtons>().clickRobFood();
    }
}

// task points into the table from livenessData() and owns nothing, while progress is a copy from
// the reply.
struct TaskLine {
    const LivenessTemplateData* task;
    LivenessTaskBean progress;
    bool isOdd = false;
};

class LivenessItem final : public View {
public:
    // Adds its children without removing those of an earlier call, so it relies on starting with
    // an empty row.
    void update(const TaskLine& line) {
        const auto& task = *line.task;
        const std::string type = std::to_string(task.type);
        picture(line.isOdd ? "Liveness_contextBG2" : "Liveness_contextBG1");
        picture("Liveness_img_" + type, {8, 6});
        picture("Liveness_type_" + type, {58, 6});
        text({.at = {164, 8}, .color = Ink::gain})
            ->mytext(substitute("（{0}/{1}）", {line.progress.taskNum, task.num}));
        text({.at = {60, 31}, .width = 230, .color = Ink::faint})->mytext(task.desc);
        text({.at = {284, 19}, .color = Ink::gold})->mytext("活跃：" + std::to_string(task.score));

        const auto cell = put(make<PrizeItem>(PrizeItem::Handler{}, CellKeys{"Liveness_cell", ""}), {352, 10});
        cell->setIconScale(0.3);
        cell->update(task.item);
        cell->bgVisible(false);
        cell->nameTextField()->removeFromParent();
        if (isDoubled()) text({.at = {386, 19}, .color = Ink::gain, .bold = true})->mytext("x2");

        constexpr Point ACTION{414, 14};
        // The click handlers copy id and type, because line is only a reference and need not
        // outlive this call.
        if (line.progress.taskState == LivenessTaskBean::TAKEN)
            picture("Liveness_txt3", {ACTION.x, ACTION.y + 3});
        else if (line.progress.taskState == LivenessTaskBean::READY)
            button({ACTION, "Liveness_txt1", "Liveness_btn2"}, [id = task.id] { claim(ClaimRequest::TASK, id); });
        else
            button({ACTION, "Liveness_txt2", "Liveness_btn"}, [type = task.type] { leadTo(type); });
    }
};

// Ids 1 to 5 are the boxes of the day and higher ids those of the week, so id 6 uses
// Liveness_bigBox_1.
class LivenessBox final : public View {
public:
    // _id has to be initialised before _picture, because isOfDay() reads it; the declaration order
    // below ensures this.
    explicit LivenessBox(int id)
        : _id(id),
          _picture(isOfDay() ? "Liveness_box_" + std::to_string(id)
                             : "Liveness_bigBox_" + std::to_string(id - DAY_BOXES)) {
        _box = button({.background = _picture, .id = uint32_t(id)}, [this] {
            // Nothing disables the button while the box is not ready, so readiness is checked here
            // at the moment of the click.
            if (_isReady) claim(isOfDay() ? ClaimRequest::DAY_BOX : ClaimRequest::WEEK_BOX, _id);
        });
        // Decided once when the box is built, whereas a task row asks isDoubled() on each update.
        if (isDoubled()) picture(isOfDay() ? "Liveness_double1" : "Liveness_double2", {_box->width() - 22, -6});
        _glow =
            clip({"LivenessEffect_" + std::to_string(id), "LivenessEffect"}, {_box->width() / 2, _box->height() / 2});
        // The glow lies above the button and would otherwise catch the clicks meant for it.
        _glow->mouseEnabled = _glow->mouseChildren = _glow->visible = false;
        _glow->stop();
    }
    void update(const std::vector<LivenessBoxBean>& boxes) {
        const auto own = std::ranges::find(boxes, _id, &LivenessBoxBean::rewardId);
        // A box that the reply does not list counts as not yet earned.
        const ClaimState state = own == boxes.end() ? ClaimState::NOT_YET : own->rewardState;
        _glow->visible = _isReady = state.isReady();
        if (_isReady)
            _glow->gotoAndPlay(1);
        else
            _glow->stop();
        // Any state other than NOT_YET shows the open picture, so a ready box already looks open.
        _box->resetBgBitmapData(ButtonPictures::named(state == ClaimState::NOT_YET ? _picture : _picture + "_open"));
        if (const auto* const reward = livenessRewardData().find(_id)) tooltip(*_box, itemTip(reward->item), 150);
    }

private:
    bool isOfDay() const { return _id <= DAY_BOXES; }

    const int _id;
    const std::string _picture;
    bool _isReady = false;
    Ref<Button> _box;
    Ref<Clip> _glow;
};

class LivenessPanel final : public BasePanel {
public:
    LivenessPanel() : BasePanel({.panelId = 537, .size = {700, 480}, .title = "Liveness_title"}) {}

    void update(const GC_Act_Zh_OpenPanelMessage& state) {
        constexpr int FULL_DAY = 150;
        _dayPoints->show(state.dayPoints);
        _weekPoints->show(state.weekPoints);
        _bar->update(state.dayPoints, FULL_DAY);
        for (const auto& box : _boxes) box->update(state.boxes);

        std::vector<TaskLine> lines;
        // Tasks the reply does not mention are left out.
        for (const auto& task : livenessData())
            if (const auto own = std::ranges::find(state.tasks, task.id, &LivenessTaskBean::taskId);
                own != state.tasks.end())
                lines.push_back({&task, *own});
        // Higher taskState comes first and equal states keep their table order. The stripes are
        // set afterwards, since they depend on the final place.
        std::ranges::stable_sort(lines, std::greater{}, [](const TaskLine& line) { return line.progress.taskState; });
        for (size_t i = 0; i < lines.size(); ++i) lines[i].isOdd = i % 2;
        _tasks->show(lines, false);
    }
    void granted(const GC_Act_Zh_GetRewardMessage&) {
        AutoTip::claimed();
        send(CG_Act_Zh_OpenPanelMessage{});
    }

private:
    void initChildUI() override {
        inset({20, 44, 530, 116});
        text({.at = {28, 58}, .width = 80, .color = Ink::label, .align = "center"})->mytext("Hôm nay");
        _dayPoints = put(make<DigitSlot>(DIGITS, DigitSlot::Align::middle), {68, 88});
        _dayPoints->scale(0.8);
        _bar = put(make<Bar>("Liveness_barFront", "Liveness_barBg"), {60, 116});
        for (int id = 1; id <= DAY_BOXES; ++id) {
            const double middle = 60 + 90 * id;
            _boxes.push_back(put(make<LivenessBox>(id), {middle - 27, 56}));
            picture("Liveness_score_" + std::to_string(id), {middle - 20, 134});
        }

        inset({558, 44, 122, 416});
        text({.at = {558, 58}, .width = 122, .color = Ink::label, .align = "center"})->mytext("Tuần này");
        _weekPoints = put(make<DigitSlot>(DIGITS, DigitSlot::Align::middle), {619, 86});
        // Box 1 gets id 6 at top 160 with the label 500, box 2 gets id 7 at top 310 with 1000.
        // These labels are fixed here and do not come from the reply.
        for (const int box : {1, 2}) {
            const double top = 10 + 150 * box;
            _boxes.push_back(put(make<LivenessBox>(DAY_BOXES + box), {579, top}));
            put(make<DigitSlot>(DIGITS, DigitSlot::Align::middle), {619, top + 86})->show(500 * box);
        }

        inset({20, 166, 530, 294});
        _tasks =
            put(make<ScrollList<LivenessItem>>(Extent{500, 286}, 57, [] { return make<LivenessItem>(); }), {25, 170});
    }

    Ref<DigitSlot> _dayPoints, _weekPoints;
    Ref<Bar> _bar;
    // Five boxes of the day, then two of the week; each finds its own entry by id, so this order
    // does not matter to update().
    std::vector<Ref<LivenessBox>> _boxes;
    Ref<ScrollList<LivenessItem>> _tasks;
};
const PanelEntry<LivenessPanel> entry{"livenessPanel"};
const ReplyTo<&LivenessPanel::update> onState;
const ReplyTo<&LivenessPanel::granted> onGranted;

}  // namespace
