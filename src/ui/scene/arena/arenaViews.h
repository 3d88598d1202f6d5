#pragma once
#include "net/message/arena.h"
#include "net/wire/frame.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/textTable.h"
#include "util/arenaUtil.h"

void challengeInArena(Arena, const SideArenaPlayer& opponent, int ownRank, bool ofTopFive = false);

// What is pressed in these views acts in the arena whose data they show, whichever the player has chosen since.
struct ArenaStanding {
    Arena arena{};
    int rank = 0, boxRank = 0;
    Arena boxArena{};
    ClaimState boxState{};
    int wins = 0;
    int seconds = -1;  // until the ranks are settled; -1: they are being settled
    int players = 0;
    std::vector<SideArenaPlayer> leaders{};
    std::string notes{};  // markup
};

// The player's standing, yesterday's box and yesterday's best.
class ArenaLeftView final : public View {
public:
    static constexpr double WIDTH = 236;
    ArenaLeftView();
    void updata(const ArenaStanding&);
    void getBoxSuccess(ClaimState);
    void clear();
    Call settled;                                // the time until then is over
    std::function<void(const Request&)> change;  // sends it; what is lost is the scene's to find out

private:
    void claimBox() const;
    void showRanks() const;

    Arena _arena;
    Ref<GameTextField> _standing, _boxState;
    Ref<TimerLabel> _time;
    Ref<Image> _box;
    Ref<Button> _claim, _lists;
    Ref<TextTable> _leaders;
};

struct ArenaChallenges {
    Arena arena{};
    int rank = 0, left = 0;
    std::vector<SideArenaPlayer> opponents{};
    int cooldown = 0;
    std::string closed{};  // why nobody can be challenged
};

// Whom the player may challenge, how often and when.
class ArenaRightView final : public View {
public:
    static constexpr double WIDTH = 290;
    ArenaRightView();
    void updata(ArenaChallenges);
    void updateChallengeList(std::vector<SideArenaPlayer>);
    void addBattleNum();
    void speedTime();
    void clear();
    std::function<void(const Request&)> change;  // as above

private:
    void showOpponents(Refill);
    void buyChallenge() const;
    void clearWait() const;

    ArenaChallenges _state;
    Ref<GameTextField> _left, _closed;
    Ref<TimerLabel> _cooldown;
    Ref<Button> _more, _speed, _refresh;
    Ref<TextTable> _opponents;
};

// The figures of the best, the first in the middle.
class ArenaTopThreeView final : public View {
public:
    void update(const std::vector<ArenaFigure>&, size_t count = 3);
    void clearTopThreeZhuGong() { removeChildren(); }
};
