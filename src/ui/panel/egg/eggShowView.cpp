/*
 * Shows the score from smashing eggs and a scrolling list of reward tiers with claim buttons.
 * updata() rebuilds the list, while updateScore() only sets the text and button states. Tiers and
 * buttons are kept in two parallel vectors, where index i stands for tier i + 1.
 */
#include "ui/panel/egg/eggShowView.h"

#include "data/egg.h"
#include "ui/kit/playOnce.h"
#include "ui/panel/common/festivalParts.h"

EggShowView::EggShowView() {
    inset({0, 0, 250, 372});
    _score = text({.at = {0, 10}, .width = 250, .color = Ink::gold, .size = 16, .bold = true, .align = "center"});
    _view = put(make<ScrollContainer>(224, 334, make<ScrollBar>()), {12, 38});
    _view->addMyChild(_rows);
}

void EggShowView::updata(const std::vector<GoldenEggTier>& tiers, int score) {
    clear();
    for (size_t i = 0; i < tiers.size(); ++i) {
        // Rows are 64 apart, so the third tier stands at 128.
        const double top = 64.0 * double(i);
        const auto cell = _rows->put(Festival::smallCell(0.6), {0, top});
        // The prizes come from a separate table that may be shorter than the tiers; then the cell
        // stays unfilled.
        if (i < eggPrizeShowData().size()) cell->update(eggPrizeShowData()[i]);
        _rows->text({.at = {66, top + 19}})->mytext(substitute("{0} điểm", {tiers[i].need}));
        const auto take = [tier = int32_t(i + 1)] { send(CG_Egg_GetPointAwardMessage{tier}); };
        _claims.push_back(_rows->put(make<ClaimButton>(Festival::CLAIM, take), {152, top + 15}));
        _tiers.push_back(tiers[i]);
    }
    _view->updateDisplayList();
    // Comes last, since it goes through the finished vectors.
    updateScore(score);
}

void EggShowView::updateScore(int score) {
    _score->mytext(substitute("Điểm đập trứng: {0}", {score}));
    for (size_t i = 0; i < _tiers.size(); ++i) {
        const ClaimState open = score >= _tiers[i].need ? ClaimState::READY : ClaimState::NOT_YET;
        // A taken tier stays taken whatever the score says.
        _claims[i]->state(_tiers[i].state.isTaken() ? ClaimState::TAKEN : open);
    }
}

void EggShowView::granted(int tier) {
    // Changes only the stored state; the button follows with the next updateScore().
    if (tier >= 1 && tier <= std::ssize(_tiers)) _tiers[size_t(tier - 1)].state = ClaimState::TAKEN;
}

void EggShowView::playPrize(Life& life) {
    playOnce(life, {"EggPrizeMc", "egg"}, {.at = Point{125, 24}, .parent = this});
}

void EggShowView::clear() {
    // Both vectors are emptied together, because updateScore() uses an index of one for the other.
    _tiers.clear();
    _claims.clear();
    _rows->removeChildren();
    _score->mytext("");
}
