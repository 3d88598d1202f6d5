/*
 * Shows the prizes of an arena event by place, with one tab for each arena, next to the player's
 * own rank and gift. The info reply picks the player's tab and decides between running, claimable
 * and finished. The countdown's end and a successful claim both ask for that info again, so the
 * state on screen comes from the server. Levels and tab indices run in opposite directions, and
 * the code converts between them by subtracting from LEVELS.
 */
#include "base/seconds.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/gift.h"
#include "data/task.h"
#include "net/message/arena.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "util/bagItem.h"

namespace {

// Places 1 to 3 have a gift each and places 4 to 10 share the fourth, so four rows cover ten
// ranks.
constexpr int LEVELS = 3, PLACES = 4, LAST_REWARDED = 10;

std::vector<int> giftsOf(int level) {  // by place
    constexpr int ARENA_EVENT = 5;
    // The rows are copied, so sorting them leaves the shared table in its order.
    std::vector<TaskActiveBean> rows;
    if (const auto* const all = taskActiveData().find(ARENA_EVENT))
        std::ranges::copy_if(*all, std::back_inserter(rows), [&](const auto& row) { return row.param1 == level; });
    // After this the first gift belongs to the best place. Rows with an equal param2 keep their
    // table order, and a level without rows gives an empty list.
    std::ranges::stable_sort(rows, {}, &TaskActiveBean::param2);
    std::vector<int> gifts;
    for (const auto& row : rows) gifts.push_back(row.giftId);
    return gifts;
}

class ArenaActiveItem final : public View {
public:
    ArenaActiveItem() {
        inset({0, 0, 370, 66});
        _place = text({.at = {0, 22}, .width = 110, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _prizes = put(make<SmallPrizes>(SmallPrizesLook{.room = 240}), {118, 6});
    }
    void update(int giftId, int index) {
        // Indices 0 to 2 read as places 1 to 3, and index 3 as the shared range.
        _place->mytext(index + 1 < PLACES ? substitute("Hạng {0}", {index + 1}) : "Hạng 4 - 10");
        _prizes->showGift(giftId);
    }
    void clear() {
        _place->mytext("");
        _prizes->clear();
    }

private:
    Ref<GameTextField> _place;
    Ref<SmallPrizes> _prizes;
};

// The event that rewards the ten best of each arena when it is over.
class ArenaActivePanel final : public BasePanel {
public:
    ArenaActivePanel() : BasePanel({.panelId = 137, .size = {660, 470}, .title = "arenaActive_title"}) {}

    void update(const GC_REWARD_INFOMessage& info) {
        // The highest arena is the leftmost tab: level 3 gives index 0 and level 1 gives index 2.
        // Clamping keeps an unexpected level on an existing tab.
        _tabs.choose(LEVELS - std::clamp(info.rankLv, 1, LEVELS));
        _own->mytext(rankText(info.rankIndex) + "\n" + std::to_string(info.rankLv));
        // A gift counts only once the time is up, whatever the reward field says before that.
        const bool runs = info.remindSecond > 0, hasGift = !runs && info.hasReward != ClaimState::NOT_YET;
        _running->visible = runs;
        // A player in places 1 to 10 whose reward is not marked yet is waiting for a change of
        // state, so the countdown takes its length from secondsToNextState.
        const bool isDue =
            info.hasReward == ClaimState::NOT_YET && info.rankIndex > 0 && info.rankIndex <= LAST_REWARDED;
        _time->countDown(isDue ? secondsToNextState(info.remindSecond) : info.remindSecond,
                         [] { send(CG_REWARD_INFOMessage{}); });
        _canClaim = !runs && info.hasReward.isReady();
        _ended->visible = !runs && !_canClaim;
        _state->show(!hasGift ? "" : _canClaim ? "arenaActive_canGetPrize" : "arenaActive_hasGetPrize");
        // The box and the gift take nearly the same spot, so exactly one is visible: the box until
        // there is a gift to show.
        _box->visible = !hasGift;
        _gift->visible = hasGift;
        _gift->handCursor = _canClaim;
        if (!runs) showOwnGift(info);
    }
    void clear() override { _time->clear(); }

private:
    void initChildUI() override {
        // Added from the highest level down, at 26, 138 and 250, so that a tab's index equals
        // LEVELS minus its level. The handler below and update rely on this.
        for (int level = LEVELS; level >= 1; --level) {
            const std::string word = substitute("arenaActive_arena{0}", {level});
            _tabs.add(tab({{26 + (LEVELS - level) * 112.0, 42},
                           "arenaActive_tabBgBlack",
                           "arenaActive_tabBgShinning",
                           word,
                           word}));
        }
        _tabs.chosen = [this](int index) {
            if (auto gifts = giftsOf(LEVELS - index); !gifts.empty()) _rows->show(std::move(gifts));
        };
        _rows = put(
            make<PagedCells<ArenaActiveItem>>(CellGrid{.rows = PLACES, .step = {0, 70}, .empty = EmptyCell::cleared}),
            {24, 78});
        inset({24, 362, 612, 86});
        text({.at = {34, 368}, .width = 592, .color = Ink::faint})
            ->myHtmlText(getString("arena_active_rule1") + getString("arena_active_rule2"));

        inset({404, 78, 232, 276});
        picture("arenaActive_selfInfoPro", {414, 90}, {100, 44});
        _own = text({.at = {520, 92}, .width = 110, .color = Ink::gold, .leading = 7});
        _running = put(make<View>(), {414, 150});
        _running->picture("arenaActive_leftTimePro", {}, {100, 22});
        _time = _running->put(make<TimerLabel>("", TimeForm::days), {106, 2});
        _box = picture("arenaActive_box", {481, 190}, {78, 78});
        _gift = put(make<SWFLoader>(), {481, 184});
        _gift->onClick([this] {
            // A gift already taken stays visible, so visibility alone does not stop a second claim
            // from being sent.
            if (!_canClaim) return;
            send(CG_GET_ARENA_REWARDMessage{}, shown, {.done = [] {
                     AutoTip::claimed();
                     anew([] { send(CG_REWARD_INFOMessage{}); });
                 }});
        });
        _state = picture("", {460, 284});
        _ended = picture("arenaActive_activeFinished", {460, 316}, {120, 26});
    }

    void showOwnGift(const GC_REWARD_INFOMessage& info) {
        const auto gifts = giftsOf(info.rankLv);
        // Rank 7 becomes place 4 and rank 2 stays 2. A rank past the tenth is left as it is, so
        // that it lies beyond a list of four gifts and shows none.
        const int place = info.rankIndex <= LAST_REWARDED ? std::min(info.rankIndex, PLACES) : info.rankIndex;
        // The bounds are tested before the list is read, since rank 0 would index before its
        // start.
        if (place < 1 || place > int(gifts.size()) || !gifBoxData().has(gifts[size_t(place - 1)])) return;
        const BagItemVo gift = EquipUtil::getBagItemVo({Prize::GIFT_BOX, gifts[size_t(place - 1)], 1});
        _gift->load(ResourcePath.getPropUrl(gift.imgKey));
        tooltip(*_gift, itemTip(gift), 200);
    }

    bool _canClaim = false;
    TabGroup<> _tabs;
    Ref<PagedCells<ArenaActiveItem>> _rows;
    Ref<GameTextField> _own;
    Ref<View> _running;
    Ref<TimerLabel> _time;
    Ref<Image> _box, _state, _ended;
    Ref<SWFLoader> _gift;
};

const PanelEntry<ArenaActivePanel> entry{"areanActivePanel"};
const OpenOnReply<&ArenaActivePanel::update> onInfo;

}  // namespace
