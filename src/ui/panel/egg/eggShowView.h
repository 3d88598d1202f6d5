#pragma once
#include "com/zolt/views/component/scrollContainer.h"
#include "net/message/goldenEgg.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/view.h"

// The score that smashing has brought, and the rewards for it.
class EggShowView final : public View {
public:
    EggShowView();
    void updata(const std::vector<GoldenEggTier>&, int score);
    void updateScore(int score);
    void granted(int tier);  // from 1
    void playPrize(Life&);
    void clear();

private:
    std::vector<GoldenEggTier> _tiers;
    std::vector<Ref<ClaimButton>> _claims;
    Ref<GameTextField> _score;
    Ref<ScrollContainer> _view;
    const Ref<View> _rows = make<View>();
};
