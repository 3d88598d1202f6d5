#pragma once
#include "net/message/football.h"
#include "ui/kit/view.h"

std::string countryName(int countryId);  // "" for one that the table lacks

struct BallPick {
    FootballCountry country;
    int matchId = 0;  // 0: for the champion
    bool isSame(const BallPick& other) const {
        return matchId == other.matchId && country.countryId == other.country.countryId;
    }
};

// A country with what the player has staked on it. A click picks it.
class NationItem final : public View {
public:
    // Also told when the picked country's figures change. Null: it shows another country, so no pick holds.
    using Picked = std::function<void(const BallPick*)>;
    static constexpr Extent SIZE{210, 66};
    explicit NationItem(Picked);
    void update(const BallPick&);
    void mark(const BallPick* picked);  // lit if it is the one

private:
    const Picked _picked;
    BallPick _shown;
    Ref<Image> _lit, _flag;
    Ref<GameTextField> _name, _stake;
};

class VsItem final : public View {
public:
    explicit VsItem(const NationItem::Picked&);
    void update(const FootballMatch&);
    void mark(const BallPick* picked) {
        _home->mark(picked);
        _away->mark(picked);
    }

private:
    Ref<NationItem> _home, _away;
    Ref<GameTextField> _state;
};

class CpItem final : public View {
public:
    explicit CpItem(const NationItem::Picked&);
    void update(const FootballCountry&);
    void mark(const BallPick* picked) { _nation->mark(picked); }

private:
    Ref<NationItem> _nation;
    Ref<GameTextField> _odds;
    Ref<Image> _champion;
};
