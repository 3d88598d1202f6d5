/*
 * Lays out one line with its text, its prizes and its claim button, and fits the prizes into the
 * space between the other two. The height of the row decides once, in the constructor, which of
 * the two prize views exists; update must use that one, as the other reference stays empty.
 */
#include "ui/kit/claimRow.h"

#include "ui/factory/panelBgFactory.h"

namespace {
constexpr double MARGIN = 8;
constexpr Point CELL = RewardLook{}.step;
constexpr double LEAST_WITH_NAMES = 70;  // in a lower row they could not be read
constexpr SmallPrizesLook SMALL{.background = "common_itemBg", .step = {58, 0}};
constexpr double SMALL_SIDE = 54;
}  // namespace

ClaimRow::ClaimRow(const ClaimRowLook& look, Take take) : _look(look) {
    put(PanelBgFactory::createSimpleCtBg(1, look.size.x, look.size.y), {});
    _label = text({.at = {MARGIN, 0}, .width = look.labelWidth});
    if (look.size.y < LEAST_WITH_NAMES) {
        _small = put(make<SmallPrizes>(SMALL), {look.labelWidth + 2 * MARGIN, 0});
    }
    _rewards = put(make<RewardRow>(), {look.labelWidth + 2 * MARGIN, 0});
    // `_id` is read at the press, so a row that was refilled claims the line it shows now.
    _claim = make<ClaimButton>(look.button, [this, take = std::move(take)] { take(_id); });
    put(_claim, {look.size.x - _claim->width() - MARGIN, (look.size.y - _claim->height()) / 2});
}

void ClaimRow::update(const ClaimLine& line) {
    _id = line.id;
    _label->myHtmlText(line.html);
    // The height depends on the text, so the label is centred only after it has been set.
    _label->y = (_look.size.y - _label->height()) / 2;
    _claim->state(line.state);
    const auto fit = [&](View& row, Point cell, double margin) {
        const double wanted = cell.x * static_cast<double>(std::max<size_t>(1, line.prizes.size()));
        // The smallest factor wins, and 1 keeps few prizes from growing. Five small prizes in a
        // row 50 high with 234 free before the button: 46 / 54 = 0.85 by height, 234 / 290 = 0.81
        // by width, so 0.81.
        row.scale(std::min({1.0, (_look.size.y - margin) / cell.y, (_claim->x - row.x) / wanted}));
        row.y = (_look.size.y - cell.y * row.scaleY) / 2;
    };
    if (_small) {
        _small->show(line.prizes);
        fit(*_small, {SMALL.step.x, SMALL_SIDE}, 4);
    } else {
        _rewards->show(line.prizes);
        fit(*_rewards, CELL, MARGIN);
    }
}

void ClaimRow::granted(int id) {
    if (id == _id) _claim->granted();
}
