#pragma once
#include "data/newArena.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/shell.h"

// The search for an opponent in the qualifying. It goes on in other scenes.
class NewArenaManager final : public Counted {
public:
    NewArenaManager();
    static NewArenaManager& getInstance() { return shell<NewArenaManager>(); }
    static const NewArenaRankTemplateData* getRank(int score);  // below every tier: the lowest; null: there are none

    bool isMatch() const { return _poll.isRunning(); }
    void isMatch(bool searches) { _poll.holds(_life, searches); }
    void battleEnd() { isMatch(false); }

private:
    PollWhile _poll;
    Life _life;
};
