/*
 * Shows eight tasks as cards, a gift for the whole set, and three boxes earned by blessings
 * received from others. One state message drives everything: update() sets the bar, the count, the
 * cards, the set's claim button and the boxes. Claims go through Festival::take() with the id of
 * the card or box. Boxes are stored in id order, and update() finds them by that order.
 */
#include "data/wishPool.h"
#include "manager/link/link.h"
#include "net/message/wishPool.h"
#include "ui/component/bar.h"
#include "ui/panel/common/festivalParts.h"

namespace {

using State = GC_WishPool_OpenPanelMessage;
constexpr int CARDS = 8, BOXES = 3, FULL = 10;

// Lies face down until its task is told.
class WishPoolCardItem final : public View {
public:
    explicit WishPoolCardItem(BasePanel& window) {
        _face->inset({0, 0, 150, 156});
        _name = _face->text(
            {.at = {0, 6}, .width = 150, .height = 22, .color = Ink::gold, .bold = true, .align = "center"});
        _desc = _face->text({.at = {8, 28}, .width = 134, .size = 11, .align = "center"});
        _prize = _face->put(Festival::smallCell(0.6), {10, 86});
        _progress = _face->text({.at = {72, 90}, .width = 72, .align = "center"});
        // Reads _id at the click, so a card that has been given another task claims for the new
        // one. The window is held by reference and must outlive the card.
        const auto take = [this, &window] { Festival::take(window, CG_WishPool_Task_RewardMessage{_id}); };
        _claim = window.untilTold(_face->put(make<ClaimButton>(Festival::CLAIM, take), {74, 116}));
        turn(false);
    }
    // Can be called repeatedly with different tasks. A task without a table row shows its back
    // unless its gift is ready; then the face appears with the claim button but no words or prize.
    void update(const WishPoolTask& task) {
        const auto* const row = wishpoolData().find(_id = task.id);
        const ClaimState state = task.taskState;
        turn(row || state == ClaimState::READY);  // the gift can be taken also without its words
        _claim->state(state);
        // Blanked before the early return, or the words of an earlier task would remain on a card
        // whose new task has no row.
        for (const auto& line : {_name, _desc, _progress}) line->mytext("");
        _prize->clear();
        if (!row) return;
        _name->mytext(row->name);
        _desc->myHtmlText(row->desc);
        _prize->update(row->item);
        // Progress is capped at the goal: 7 done of 5 needed reads "5/5".
        _progress->mytext(substitute("{0}/{1}", {std::min(task.curNum, row->need), row->need}));
    }

private:
    void turn(bool faceUp) {
        _face->visible = faceUp;
        _back->visible = !faceUp;
    }

    int32_t _id = 0;
    // These two are initialised before the constructor's body, which already builds on _face.
    const Ref<Image> _back = picture("wishpool_cardBack", {}, {150, 156});
    const Ref<View> _face = put(make<View>(), {});
    Ref<GameTextField> _name, _desc, _progress;
    Ref<PrizeItem> _prize;
    Ref<ClaimButton> _claim;
};

class WishPoolPanel final : public BasePanel {
public:
    WishPoolPanel()
        : BasePanel({.panelId = 542,
                     .isMask = true,
                     .isPopType = true,
                     .size = {830, 540},
                     .frame = FrameStyle::gift,
                     .title = "wishpool_title"}) {}

    void ask() override { send(CG_WishPool_OpenPanelMessage{}); }
    void update(const State& state) {
        constexpr int TASK_REWARD = 10860;
        _bar->update(state.blessings, FULL);
        showCount(state.blessings);
        tooltip(*_bag, itemTip(Festival::giftBox(TASK_REWARD)), 150);
        _time->mytext(periodText(state.start, state.end, "-", DateForm::withoutYear));
        _claim->state(state.rewardState);
        // Cards beyond the reported tasks get a default task, so nothing of an earlier state stays
        // on them.
        for (size_t i = 0; i < _cards.size(); ++i)
            _cards[i]->update(i < state.tasks.size() ? state.tasks[i] : WishPoolTask());
        // Darkened first, so that a box missing from the reply does not stay claimable from an
        // earlier one.
        for (const auto& box : _boxes) box.light(false);
        for (const auto& record : state.boxes) {
            // Box ids start at 1 and serve as index after subtracting 1; an id of 0 would wrap to
            // a huge index.
            if (record.boxId < 1 || record.boxId > BOXES) continue;
            const auto& box = _boxes[size_t(record.boxId - 1)];
            const auto* const row = wishpoolReward().find(record.boxId);
            tooltip(*box.button, row ? itemTip(row->item) : "", 150);
            box.light(record.boxState.isReady());
        }
    }

private:
    struct RewardBox {
        Ref<Button> button;
        Ref<Clip> glow;
        // One flag drives the button, the glow's visibility and its playing, so a lit box is
        // always a clickable one.
        void light(bool isReady) const {
            button->enable(glow->visible = isReady);
            glow->playAll(isReady);
        }
    };

    void initChildUI() override {
        // The panelId of the guild member list, which the blessing button opens.
        constexpr uint32_t GUILD_MATES = 550;
        _time = Festival::labelled(*this, "Thời gian:", {34, 48}, 70);
        ruleButton({.at = {766, 42}}, "wishpool_rule");
        // Four columns and two rows with a gap of 6: card 5 lands at x = 28 + 156 = 184 and y = 76
        // + 162 = 238.
        for (int i = 0; i < CARDS; ++i)
            _cards.push_back(put(make<WishPoolCardItem>(*this), {28.0 + i % 4 * 156, 76.0 + i / 4 * 162}));
        inset({654, 76, 148, 318});
        inset({28, 402, 774, 110});
        text({.at = {662, 120}, .width = 132, .color = Ink::gold, .align = "center"})
            ->mytext("Quà hoàn thành cả 8 nhiệm vụ");
        _bag = picture("wishpool_bag", {683, 180}, {90, 90});
        // Sends the same message as a card but without a task id, which asks for the gift of the
        // whole set.
        _claim = untilTold(
            put(make<ClaimButton>(Festival::CLAIM, [this] { Festival::take(*this, CG_WishPool_Task_RewardMessage{}); }),
                {694, 290}));
        _bar = put(make<Bar>("wishpool_barFill", "wishpool_bar"), {50, 478});
        for (int32_t id = 1; id <= BOXES; ++id) addBox(id);
        _count = text({.at = {610, 422}, .width = 180, .color = Ink::gold, .align = "center"});
        showCount(FULL);
        button({.at = {650, 456}, .background = ButtonUtil::BigYellow, .label = "Chúc Phúc"},
               [] { Link{.panel = GUILD_MATES}(); });
    }
    // Must be called with ids rising from 1, since the place in _boxes is later taken as id - 1.
    // The boxes stand at x = 172, 352 and 532.
    void addBox(int32_t id) {
        const Point at{id * 180.0 - 8, 416};
        RewardBox box;
        box.button = untilTold(button({.at = at, .background = "wishpool_box", .id = uint32_t(id)},
                                      [this, id] { Festival::take(*this, CG_WishPool_Bless_RewardMessage{id}); }));
        box.glow = clip({"WishPoolEffect" + std::to_string(id + 1), "WishPoolEffect"}, at + Point{27, 27});
        // The glow lies over the button and would otherwise catch its clicks.
        box.glow->mouseEnabled = box.glow->mouseChildren = false;
        box.light(false);
        _boxes.push_back(box);
    }
    void showCount(int blessings) { _count->mytext("当前被祝福次数：" + std::to_string(blessings)); }

    std::vector<Ref<WishPoolCardItem>> _cards;
    std::vector<RewardBox> _boxes;
    Ref<GameTextField> _time, _count;
    Ref<Image> _bag;
    Ref<Bar> _bar;
    Ref<ClaimButton> _claim;
};
const PanelEntry<WishPoolPanel> entry{"wishpoolPanel"};
const ReplyTo<&WishPoolPanel::update> onState;

}  // namespace
