#pragma once
#include "net/message/pub.h"
#include "ui/kit/view.h"

class ButtonIcon;

// The four buttons that bring other heroes into the tavern, each with its tokens and the time until it is free.
class PubTiers final : public View {
public:
    // The button's id is its tier. It is heard once the player's VIP level allows it.
    explicit PubTiers(std::function<void(const Button&)> refresh);
    ~PubTiers() override;

    void update(const GC_Pub_ListMessage&);
    void addTo(ButtonLock&);
    void lock();  // the first three, for two seconds
    void showCrazy(bool);
    void clear();

private:
    struct Tier {
        Ref<ButtonIcon> button;
        Ref<GameTextField> tokens;
    };
    bool admits(int tier) const;
    bool isSuperOpen() const;
    void refreshBtnState(bool usable);
    static void countDown(ButtonIcon&, int seconds);

    int _activeLv = -1, _activeLv2 = -1;
    std::vector<Tier> _tiers;
    Ref<Image> _topBadge, _superBadge;
    Ref<View> _glow;
    Life _locked;
};
