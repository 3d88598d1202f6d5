/*
 * Shows the Santa event with its dates, progress and two gifts, and keeps what the rest of the
 * program needs to know of it in ConstObject. The state message has two receivers: updata() fills
 * the window, and placeSanta() stores the task and place and shows or removes the NPC. The
 * handlers for a quick finish and a new name ask for that state again, since the next task is
 * learned from it. When the activity list no longer has the event open, an empty state clears
 * everything by the same path.
 */
#include "globals/constObject.h"
#include "globals/userData.h"
#include "net/message/activityList.h"
#include "net/message/santa.h"
#include "ui/common/npcManager.h"
#include "ui/component/bar.h"
#include "ui/face/activityGates.h"
#include "ui/panel/common/festivalParts.h"
#include "util/colorUtil.h"

namespace {

// The id of the event in the activity list, by which endWithEvent() finds it.
constexpr int SANTA = 413;

class SantaPanel final : public BasePanel {
public:
    SantaPanel()
        : BasePanel({.panelId = 577,
                     .isMask = true,
                     .isPopType = true,
                     .size = {560, 380},
                     .frame = FrameStyle::gift,
                     .title = "santa_title"}) {}

    void updata(const GC_GET_SANTA_PANELMessage& obj) {
        _date->mytext(periodText(obj.startTime, obj.endTime, "---", DateForm::withoutYear));
        _hint->visible = obj.showMapId != 0;
        _daily->update(Festival::giftBox(ConstObject.santaGiftId, 1));
        _sign->update(Festival::giftBox(ConstObject.santaSignGiftId, 1));
        // The two statuses are wrapped as the messages that also answer a claim, so the gifts are
        // coloured by the same code on opening and after a claim.
        updataPrize({obj.dayStatus});
        updataSignPrize({obj.status});
        _bar->update(obj.num, ConstObject.santaTaskNum);
        // Done and needed tasks, such as 3/10.
        _bar->text(substitute("{0}/{1}", {obj.num, ConstObject.santaTaskNum}));
    }
    void updataPrize(const GC_GET_SANTA_DAYREWARDMessage& day) {
        ColorUtil::greyUnless(day.dayStatus == day.READY, *_daily);
    }
    void updataSignPrize(const GC_GET_SANTA_SIGNMessage& sign) {
        if (sign.status == sign.READY) ColorUtil::setNomalColor(*_sign);
        if (sign.status == sign.TAKEN) ColorUtil::setBlackColor(*_sign);
    }
    // Empties the bar and the gift cells, so that old progress is not seen before the next state
    // arrives.
    void clear() override {
        _bar->update(0, 100);
        _bar->text("");
        _daily->clear();
        _sign->clear();
    }

private:
    void initChildUI() override {
        picture("santa_npc", {20, 100});
        _date = Festival::labelled(*this, "Thời gian:", {130, 50}, 70);
        _hint = text({.at = {215, 90}, .width = 315, .color = Ink::faint});
        _hint->mytext("Ông Già Noel đang dạo trên bản đồ. Hãy tìm ông để nhận nhiệm vụ!");
        text({.at = {215, 138}, .color = Ink::label})->mytext("Nhiệm vụ đã hoàn thành");
        _bar = put(make<Bar>("santa_bar", "santa_barBg"), {215, 162});
        _daily = reward("Quà mỗi ngày", 215, [this] { claim(CG_GET_SANTA_DAYREWARDMessage{}); });
        _sign = reward("Quà điểm danh", 380, [this] { claim(CG_GET_SANTA_SIGNMessage{}); });
    }
    // The click is copied into the cell's handler, which drops the argument it gets, so callers
    // can pass a plain action.
    Ref<PrizeItem> reward(std::string_view caption, double left, Call click) {
        inset({left, 200, 150, 148});
        text({.at = {left, 208}, .width = 150, .color = Ink::gold, .bold = true, .align = "center"})->mytext(caption);
        return put(Festival::bareCell([click](auto&) { click(); }), {left + 32, 238});
    }
    // Serves both claims. It only says that the gift was received; the new colour comes with the
    // answer, through updataPrize() or updataSignPrize().
    void claim(const auto& request) {
        send(request, shown, {.done = [] { AutoTip::claimed(); }});
    }

    Ref<GameTextField> _date, _hint;
    Ref<Bar> _bar;
    Ref<PrizeItem> _daily, _sign;
};
const PanelEntry<SantaPanel> entry{"santaPanel", SANTA};
const ReplyTo<&SantaPanel::updata> onState;
const ReplyTo<&SantaPanel::updataPrize> onDaily;
const ReplyTo<&SantaPanel::updataSignPrize> onSign;

void placeSanta(const GC_GET_SANTA_PANELMessage& obj) {
    // The task windows find their row by this id, so it has to be current before their data
    // arrives.
    ConstObject.santaTaskId = obj.taskId;
    ConstObject.santaTaskStatus = obj.taskStatus;
    ConstObject.santaMapId = obj.showMapId;
    ConstObject.santaWaveId = obj.showWaveId;
    NpcManager::openSantaNPC(obj.showMapId != 0);
    // Map 0 means that Santa is nowhere, so what is shown of him goes too.
    if (obj.showMapId == 0) NpcManager::clearSantaNpcShow();
}
const OnReply<&placeSanta> onPlace;

// Santa goes with his event, and his task with him: while the player has one, the merchant sells nothing.
void endWithEvent(const GC_Get_Act_Type_ListMessage& list) {
    const auto isOn = [](const auto& one) { return one.id == SANTA && isOpenToPlayer(one.status); };
    // Skips the work when neither a task nor a place is known, as the list may come again after
    // the event is over.
    const bool isAbout = ConstObject.santaTaskId || ConstObject.santaMapId;
    // An empty list counts as the end of the event as well, since none_of is true for it.
    if (isAbout && std::ranges::none_of(list.activities, isOn)) placeSanta({});
}
const OnReply<&endWithEvent> onActivities;

// Updates the status alone; the id stays the one from the latest state.
void keepStatus(const GC_GET_SANTA_TASKMessage& task) { ConstObject.santaTaskStatus = task.status; }
const OnReply<&keepStatus> onTask;

void finishedQuickly(const GC_GET_SANTA_TASKGOLDMessage&) { send(CG_GET_SANTA_PANELMessage{}); }
const OnReply<&finishedQuickly> onQuickFinish;

void renamed(const GC_GET_SANTA_TASKCHNAMEMessage&, const CG_GET_SANTA_TASKCHNAMEMessage& asked) {
    // exchange() stores the name and returns the old one. If the player kept his name, the two are
    // equal and no success is announced, though the task is over all the same. The name is taken
    // from the request.
    const bool isNew = std::exchange(UserData.userName, asked.name) != asked.name;
    if (isNew) AutoTip::addItem("Đổi tên thành công");
    send(CG_GET_SANTA_PANELMessage{});
}
const OnReply<&renamed> onName;

}  // namespace
