#include "ui/kit/claimRow.h"

#include "ui/factory/panelBgFactory.h"

namespace {
constexpr double MARGIN = 8;
constexpr Point CELL = RewardLook{}.step;
constexpr double LEAST_WITH_NAMES = 70;  // in a lower row they could not be read
constexpr SmallPrizesLook SMALL{.background = "common_itemBg", .step = {58, 0}};
constexpr double SMALL_SIDE = 54;
}  // namespace

Claim claimState(ClaimState state) { return claimState(state.number, ClaimState::NOT_YET); }

Claim claimState(int state, int notYet) {
    if (state == notYet + 1) return Claim::ready;
    return state == notYet + 2 ? Claim::taken : Claim::notYet;
}

ClaimRow::ClaimRow(const ClaimRowLook& look, Take take) : _look(look) {
    put(PanelBgFactory::createSimpleCtBg(1, look.size.x, look.size.y), {});
    _label = text({.at = {MARGIN, 0}, .width = look.labelWidth});
    if (look.size.y < LEAST_WITH_NAMES) {
        const double side = std::min(SMALL_SIDE, look.size.y - 4);
        _small = put(make<SmallPrizes>(SMALL), {look.labelWidth + 2 * MARGIN, (look.size.y - side) / 2});
        _small->scale(side / SMALL_SIDE);
    }
    _rewards = put(make<RewardRow>(), {look.labelWidth + 2 * MARGIN, 0});
    _claim = make<ClaimButton>(look.button, [this, take = std::move(take)] { take(_id); });
    put(_claim, {look.size.x - _claim->width() - MARGIN, (look.size.y - _claim->height()) / 2});
}

void ClaimRow::update(const ClaimLine& line) {
    _id = line.id;
    _label->myHtmlText(line.html);
    _label->y = (_look.size.y - _label->height()) / 2;
    _claim->state(line.state);
    if (_small) return _small->show(line.prizes);
    _rewards->show(line.prizes);
    const double wanted = CELL.x * static_cast<double>(std::max<size_t>(1, line.prizes.size()));
    _rewards->scale(std::min({1.0, (_look.size.y - MARGIN) / CELL.y, (_claim->x - _rewards->x) / wanted}));
    _rewards->y = (_look.size.y - CELL.y * _rewards->scaleY) / 2;
}

void ClaimRow::granted(int id) {
    if (id == _id) _claim->granted();
}
