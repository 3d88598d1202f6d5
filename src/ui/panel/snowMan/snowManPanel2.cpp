/*
 * Shows a snowman that a whole server builds together, with prizes for the player's own total and
 * for the common one. A state message brings the totals, the claims and the equipment; fractionOf
 * turns each total into the height of a bar, and the common fraction also decides how much of the
 * figure build lays. Giving snow refreshes the window when it is done, and the prizes drawn are
 * shown by a function that needs no panel.
 */
#include "data/newSnowMan.h"
#include "net/message/snowman.h"
#include "ui/common/rewards.h"
#include "ui/component/bar.h"
#include "ui/kit/countField.h"
#include "ui/panel/common/festivalParts.h"
#include "ui/panel/snowMan/snowManProgress.h"

namespace {

constexpr int OWN = 1, WORLD = 2, TIERS = 10;

// Collects the scores of one type from the rows with ids up to 10 and lets snowManFraction place
// the total among them, so the bars follow the tiers and not the bare total.
double fractionOf(int type, int total) {
    std::vector<int> scores;
    for (const auto& row : snowManRewardData())
        if (row.id <= TIERS && row.type == type) scores.push_back(row.score);
    return snowManFraction(scores, total);
}

struct Stage {
    // The stage is laid once the common fraction has reached this value.
    double from;
    std::array<std::string_view, 2> layers;
    size_t piece;  // of the equipment, from 1
    // One of these two follows the layers, worn if the piece is there and bare if not.
    std::string_view worn, bare;
    Point cell;
};
// Must stay sorted by the first number, because build stops at the first stage not yet reached.
// The order also stacks the pictures, later ones on top, which is why the pieces do not run from 1
// to 5.
constexpr Stage STAGES[]{{0.2, {"SnowMan_body1"}, 1, "SnowMan_body2", "", {20, 310}},
                         {0.4, {"SnowMan_head"}, 3, "SnowMan_scarf", "", {20, 120}},
                         {0.6, {"SnowMan_leftHand", "SnowMan_rightHand1"}, 4, "SnowMan_rightHand2", "", {376, 310}},
                         {0.8, {}, 2, "SnowMan_hat2", "SnowMan_hat1", {20, 30}},
                         {0.9, {}, 5, "SnowMan_weapen2", "SnowMan_weapen1", {376, 30}}};

class SnowManRewardItem final : public View {
public:
    SnowManRewardItem(BasePanel& window, int tier) {
        const auto* const row = snowManRewardData().find(tier);
        // Only the first five tiers, the left column, get a ground of their own.
        if (tier <= TIERS / 2) inset({-3, -3, 134, 64});
        const auto cell = put(Festival::smallCell(0.6), {});
        if (row) cell->update(row->item);
        text({.at = {62, 4}, .width = 66, .color = Ink::gold, .align = "center"})
            ->mytext(row ? std::to_string(row->score) : "");
        // The click handler keeps the window by reference, so this item must not outlive it; the
        // panel makes the items as its own children.
        _claim = window.untilTold(
            put(make<ClaimButton>(Festival::CLAIM,
                                  [&window, tier] { Festival::take(window, CG_SnowmanPrizeMessage{tier}); }),
                {62, 28}));
    }
    void update(ClaimState state) { _claim->state(state); }

private:
    Ref<ClaimButton> _claim;
};

class SnowManPanel2 final : public BasePanel {
public:
    SnowManPanel2()
        : BasePanel({.panelId = 584,
                     .isMask = true,
                     .size = {860, 560},
                     .frame = FrameStyle::list,
                     .title = "SnowMan_title"}) {}

    void ask() override { send(CG_SnowmanPanelOpenMessage{}); }
    void update(const GC_SnowmanPanelOpenMessage& state) {
        _period->mytext(periodText(state.start, state.end, " - ", DateForm::withoutYear));
        _own->mytext(std::to_string(state.own));
        _world->mytext(std::to_string(state.world));
        _stock->mytext(substitute(" / {0}", {state.stock}));
        // Stops at the shorter of the two, so a table with fewer than six rows leaves the last
        // cells unfilled.
        for (size_t i = 0; i < _prizes.size() && i < snowManItemData().size(); ++i)
            _prizes[i]->update(snowManItemData()[i].item);
        for (size_t i = 0; i < _tiers.size(); ++i) _tiers[i]->update(state.states[i]);
        // Used twice, for the common bar and for the figure, so the two cannot drift apart.
        const double grown = fractionOf(WORLD, state.world);
        _ownBar->update(fractionOf(OWN, state.own), 1);
        _worldBar->update(grown, 1);
        build(grown, state.equipment);
    }

private:
    void initChildUI() override {
        _period = Festival::labelled(*this, "Thời gian:", {30, 40}, 70);
        ruleButton({.at = {452, 34}}, "SnowManRule");
        inset({26, 66, 454, 420});
        _figure = put(make<View>(), {26, 58});
        picture("SnowMan_snowball", {110, 496});
        _count = put(make<CountField>(CountField::Look{.most = 99, .buttons = false, .digits = 3}), {160, 505});
        _stock = text({.at = {208, 507}});
        // The count is read on the click, and the refresh afterwards brings the new totals and
        // stock.
        _give = button({.at = {290, 500}, .background = ButtonUtil::BigYellow, .label = "Góp Tuyết"}, [this] {
            send(CG_SnowmanDonateMessage{_count->value()}, shown,
                 {.done = [this] { refresh(); }, .until = _give->off()});
        });
        text({.at = {490, 40}, .color = Ink::label})->mytext("Góp tuyết có thể nhận:");
        for (int i = 0; i < 6; ++i) _prizes.push_back(put(Festival::smallCell(0.6), {490.0 + i * 58, 64}));
        _own = Festival::labelled(*this, "Cá nhân:", {520, 136}, 58);
        _world = Festival::labelled(*this, "Máy chủ:", {695, 136}, 60);
        _ownBar = upright(494);
        _worldBar = upright(670);
        for (int i = 0; i < TIERS; ++i) {
            // Tiers 1 to 5 go into the left column and 6 to 10 into the right, each climbing from
            // 466 to 170 as the bars do.
            const Point at{i < 5 ? 526.0 : 702.0, 466.0 - i % 5 * 74};
            picture("SnowMan_line", {at.x - 14, at.y + 27});
            _tiers.push_back(put(make<SnowManRewardItem>(*this, i + 1), at));
        }
    }
    // Turns a bar a quarter to the left, so that it starts at 528 and fills upwards. It stands
    // half full until the first state comes.
    Ref<Bar> upright(double left) {
        const auto bar = put(make<Bar>("festival_longBar", "festival_longBarBg"), {left, 528});
        bar->rotation = -90;
        bar->update(1, 2);
        return bar;
    }
    void build(double grown, const std::array<int32_t, 5>& equipment) {
        // The figure is laid afresh each time, or the layers of the last state would remain
        // beneath.
        _figure->removeChildren();
        for (const Stage& stage : STAGES) {
            // At 0.5 the stages from 0.2 and 0.4 are laid and the one from 0.6 ends the work.
            if (grown < stage.from) return;
            const int32_t item = equipment[stage.piece - 1];
            for (const auto layer : {stage.layers[0], stage.layers[1], item ? stage.worn : stage.bare}) lay(layer);
            if (item) _figure->put(Festival::smallCell(0.6), stage.cell)->update(Prize{Prize::ITEM, item, 0});
        }
    }
    void lay(std::string_view symbol) {
        const auto layer = _figure->picture(symbol);
        layer->mouseEnabled = false;
        // Cuts a picture larger than 454 by 436 down to that size, so it does not spill out of the
        // figure's ground; a smaller one keeps its own.
        layer->source = Box{0, 0, std::min(454.0, layer->width()), std::min(436.0, layer->height())};
    }

    Ref<GameTextField> _period, _own, _world, _stock;
    Ref<View> _figure;
    Ref<CountField> _count;
    Ref<Button> _give;
    Ref<Bar> _ownBar, _worldBar;
    std::vector<Ref<PrizeItem>> _prizes;
    std::vector<Ref<SnowManRewardItem>> _tiers;
};
const PanelEntry<SnowManPanel2> entry{"snowManPanel2"};
const ReplyTo<&SnowManPanel2::update> onState;

void showDrawn(const GC_SnowmanDonateMessage& drawn) { showRewards(drawn.prizes); }
const GoOnReply<&showDrawn> onDrawn;

}  // namespace
