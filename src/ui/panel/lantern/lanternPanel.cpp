/*
 * Shows the lantern festival in two tabs: three lanterns to light for gold, and six rewards for
 * the number lit. The window asks for its state, and update spreads the reply over the period
 * text, the distance to the next tier and the claim buttons. Lighting and claiming both go out
 * through Festival::take with the window passed along. Prices, prizes and tier counts come from
 * the data tables when the cards are built; the state reply changes only the texts and the claim
 * states.
 */
#include "base/clock.h"
#include "data/lantern.h"
#include "net/message/lantern.h"
#include "ui/kit/ask.h"
#include "ui/kit/tabGroup.h"
#include "ui/panel/common/festivalParts.h"

namespace {

// Used both to build the reward rows and to limit missingToNextTier, so that the text never speaks
// of a tier without a row.
constexpr int TIERS = 6;

// Writes a moment as month and day in local time, such as 5月1日 for the first of May; periodText
// calls it for both ends of the period.
std::string dayOf(Long moment) {
    const LocalTime date = localTime(moment.value());
    return substitute("{0}月{1}日", {date.month, date.day});
}
// Returns how many lanterns are still needed for the first tier above `count`, or 0 when there is
// none. It stops at the first match, so the table has to list its tiers by rising count. With
// tiers at 10 and 30, a count of 12 gives 18, and a count of exactly 10 already gives 20.
int missingToNextTier(int count) {
    for (const auto& row : lanternReachData())
        if (row.id <= TIERS && row.count > count) return row.count - count;
    return 0;
}

class LanternItem final : public View {
public:
    LanternItem(BasePanel& window, int id) {
        const auto* const row = lanternData().find(id);
        // An id without a row leaves an empty card with no button.
        if (!row) return;
        inset({0, 0, 180, 350});
        picture("Lantern_" + row->img, {30, 14});
        put(make<PrizeItem>(), {47, 160})->update(row->reward);
        text({.at = {0, 268}, .width = 180, .color = Ink::gold, .align = "center"})->mytext("Vàng: " + row->cost);
        button({.at = {41, 298}, .background = ButtonUtil::BigYellow, .label = "Thắp Đèn"},
               [this, &window, id, cost = row->cost] {
                   askOnce(lifeAround(*this), LocalCacheData.lantern, "Tốn " + cost + " vàng để thắp đèn này?",
                           [&window, id] { Festival::take(window, CG_Act_GoldMinus_EatActionMessage{id}); });
               });
    }
};

class LanternRewardItem final : public View {
public:
    // A tier without a row still gets its claim button, with a blank text and no prize, so that
    // update and clear can rely on _claim.
    LanternRewardItem(BasePanel& window, int tier) {
        const auto* const row = lanternReachData().find(tier);
        inset({0, 0, 380, 60});
        text({.at = {16, 20}, .color = Ink::gold, .bold = true})
            ->mytext(row ? substitute("Thắp đủ {0} đèn", {row->count}) : "");
        if (row) put(Festival::smallCell(0.6), {190, 1})->update(row->reward);
        _claim =
            put(make<ClaimButton>(Festival::CLAIM,
                                  [&window, tier] { Festival::take(window, CG_Act_GoldMinus_AwardMessage{tier}); }),
                {295, 16});
    }
    void update(ClaimState state) { _claim->state(state); }
    void clear() { _claim->state(ClaimState::NOT_YET); }

private:
    Ref<ClaimButton> _claim;
};

class LanternPanel final : public BasePanel {
public:
    LanternPanel()
        : BasePanel({.panelId = 452, .size = {660, 490}, .frame = FrameStyle::gift, .title = "Lantern_title"}) {}

    void ask() override { send(CG_Act_GoldMinus_OpenMessage{}); }
    void update(const GC_Act_GoldMinus_OpenMessage& state) {
        _period->mytext(periodText(state.start, state.end, "-", dayOf));
        _missing->myHtmlText(
            substitute("距离下一档还差<font color='#00ff00'>{0}</font>个", {missingToNextTier(state.count)}));
        for (size_t i = 0; i < _tiers.size(); ++i)
            _tiers[i]->update(i < state.states.size() ? state.states[i] : ClaimState::NOT_YET);
    }
    // Returns to the first tab and takes back all claim states, so that the next opening does not
    // offer a claim before its state has arrived.
    void clear() override {
        _tabs.choose(LANTERNS);
        for (const auto& tier : _tiers) tier->clear();
    }

private:
    // The values are tab indexes and must follow the order in which initChildUI adds the tabs.
    enum Tab { LANTERNS, REWARDS };

    void initChildUI() override {
        _tabs.add(tab({.at = {30, 44},
                       .background = "festival_tab",
                       .selected = "festival_tab_selected",
                       .word = "Lantern_tab1",
                       .selectedWord = "Lantern_tab1On"}));
        const auto second = _tabs.add(tab({.at = {144, 44},
                                           .background = "festival_tab",
                                           .selected = "festival_tab_selected",
                                           .word = "Lantern_tab2",
                                           .selectedWord = "Lantern_tab2On"}));
        second->onClick([this] { refresh(); });  // also while it is the selected one
        _period = text({.at = {400, 50}, .width = 230, .color = Ink::gold, .align = "right"});
        _ground = picture("", {30, 76});
        _lanterns = put(make<View>(), {30, 76});
        // Ids run from 1 to 3. Cards of width 180 stand at 15, 210 and 405, which leaves gaps of
        // 15.
        for (int i = 0; i < 3; ++i) _lanterns->put(make<LanternItem>(*this, i + 1), {15.0 + i * 195, 20});
        _rewards = put(make<View>(), {30, 76});
        // The rows are pushed in tier order, which update relies on. Each is 60 high and they are
        // 63 apart, from y 8 to y 323.
        for (int i = 0; i < TIERS; ++i)
            _tiers.push_back(_rewards->put(make<LanternRewardItem>(*this, i + 1), {10, 8.0 + i * 63}));
        _rewards->picture("Lantern_3", {436, 90});
        _missing = _rewards->text({.at = {396, 240}, .width = 200, .size = 14, .align = "center"});
        // Switches the ground and the visible view together. It is set before the first choose
        // below, as the ground starts without a picture and both views start out uncovered.
        _tabs.chosen = [this](int chosen) {
            _ground->show(chosen == LANTERNS ? "Lantern_BG1" : "Lantern_BG2");
            _lanterns->visible = chosen == LANTERNS;
            _rewards->visible = chosen == REWARDS;
        };
        _tabs.choose(LANTERNS);
    }

    TabGroup<> _tabs;
    Ref<Image> _ground;
    Ref<View> _lanterns, _rewards;
    Ref<GameTextField> _period, _missing;
    std::vector<Ref<LanternRewardItem>> _tiers;
};
const PanelEntry<LanternPanel> entry{"lanternPanel"};
const ReplyTo<&LanternPanel::update> onState;

}  // namespace
