/*
 * Lets the player spend tickets and silver on several runs through the hidden pass at once. The
 * info message brings the number of tickets; together with the silver and the cost for the
 * player's level it sets the upper bound of the count field. Each change of the count shows its
 * price anew. Sweeping sends the count with the map and wave held in HidePassData and closes the
 * panel, and the gains arrive in a reply of their own that uses nothing of the panel.
 */
#include "data/hiddenPass.h"
#include "globals/hidePassData.h"
#include "globals/userData.h"
#include "net/message/hidePass.h"
#include "net/serviceManager.h"
#include "ui/common/errorTip.h"
#include "ui/kit/countField.h"
#include "ui/kit/replyTo.h"
#include "ui/panel/dropPanel.h"
#include "util/bagItem.h"

namespace {

constexpr int MOST = 99;

// A level without a row yields an empty prize, which looks like a cost of nothing; that is why
// countAnew looks for the row itself.
Prize cost(size_t entry) {  // of one run: silver, then tickets
    const auto* const row = hideWaveCostData().find(static_cast<int>(UserData.level));
    return row ? row->costList[entry] : Prize();
}
// With 7 tickets at 2 a run the result is 3, as the cast drops the half. The cap is applied before
// the cast, so a huge amount of silver cannot overflow the int. A price of zero sets no limit of
// its own and gives MOST.
int affordable(double owned, size_t entry) {
    const int each = cost(entry).itemNum;
    return each > 0 ? static_cast<int>(std::min<double>(owned / each, MOST)) : MOST;
}

// Runs through the hidden pass that need no fight, as many as tickets and silver allow.
class FastBattlePanel final : public BasePanel {
public:
    FastBattlePanel() : BasePanel({.panelId = 472, .isMask = true, .picture = "FastBattle_bg"}) {}

    // The bounds are still 0 to 0 after clear, so countAnew has to widen them before a count of 1
    // is offered. The costs are shown once more afterwards because the offer may change the value.
    void update(const GC_HIDMAP_INFOMessage& state) {
        _held = state.tickets;
        _owned->text("Hiện có: " + std::to_string(_held));
        countAnew();
        _count->offer(1);
        showCosts(_count->value());
        _sweep->enable(true);
    }
    void countAnew() override {
        const bool isOffered = hideWaveCostData().find(static_cast<int>(UserData.level));
        // The scarcer of the two decides: tickets for 12 runs and silver for 5 allow 5. Without a
        // cost row for the level the bound is 0.
        _count->bounds(0, isOffered ? std::min(affordable(_held, 1), affordable(UserData.silver, 0)) : 0);
        showCosts(_count->value());
    }
    void clear() override {  // until the tickets are here
        _held = 0;
        _count->bounds(0, 0);
        _count->value(0);
        showCosts(0);
    }

private:
    void initChildUI() override {
        _closeButton->resetBgBitmapData(ButtonPictures::named("button2_close"));
        resetClosePosition({230, -20});
        picture("FastBattle_txt3", {33, 45});
        picture("FastBattle_txtbg", {126, 40});
        picture("FastBattle_1", {197, 73});
        picture("FastBattle_148", {99, 70});
        // Neither button checks a limit; the new value goes to the field, which holds the bounds.
        button({.at = {97, 41}, .background = "FastBattle_minus", .id = 1},
               [this] { _count->enter(_count->value() - 1); });
        button({.at = {195, 41}, .background = "FastBattle_plus", .id = 2},
               [this] { _count->enter(_count->value() + 1); });
        _count = put(
            make<CountField>(
                CountField::Look{.least = 0, .most = 0, .buttons = false, .width = 60, .framed = false, .digits = 3},
                [this](int count) { showCosts(count); }),
            {129, 43});
        _tickets = text({.at = {31, 83}});
        _silver = text({.at = {143, 83}});
        _owned = text({.at = {89, 126}});
        _owned->text("Hiện có: 0");
        _sweep = untilTold(button({.at = {40, 145}, .word = "FastBattle_txt2", .background = "button2_normalBtn"},
                                  [this] { sweep(); }));
        button({.at = {152, 145}, .word = "FastBattle_txt1", .background = "button2_normalBtn"},
               [] { SceneManager::enter(SceneType.WORLD_MAP); });
        // Has to stay last, since it writes to the count field and the cost texts made above.
        clear();
    }

    // Widened before the multiplication: 50000000 silver for each of 99 runs is 4950000000, more
    // than an int can hold.
    void showCosts(int count) {
        _tickets->text("Cần: " + std::to_string(int64_t{cost(1).itemNum} * count));
        _silver->text(std::to_string(int64_t{cost(0).itemNum} * count));
    }

    void sweep() {
        const int count = _count->value();
        // With no runs chosen the panel stays open, so the number can still be entered.
        if (!count) return ErrorTip::getInstance().alert(" Hãy nhập số lượt Càn Quét");
        send(CG_HiddenMap_FastWarMessage{{HidePassData.mapId, HidePassData.waveId}, count});
        closePanel();
    }

    int _held = 0;  // tickets
    Ref<CountField> _count;
    Ref<GameTextField> _tickets, _silver, _owned;
    Ref<Button> _sweep;
};
const PanelEntry<FastBattlePanel> panel{"fastBattlePanel"};
const ReplyTo<&FastBattlePanel::update> onState;

void showGains(const GC_HiddenMap_FastWarMessage& won) { updateDrop(EquipUtil::parseArr(won.items)); }
const OnReply<&showGains> onSwept;

}  // namespace
