#pragma once
#include "base/life.h"
#include "net/data/pvpFightBean.h"

struct BoutPace {           // milliseconds
    double comingOn = 400;  // from the beginning of a bout to its first hit
    double hit = 500;       // for each hit
    double between = 300;   // from its end to the next one
};

// Whoever shows a fight is told what happens in it.
class BoutShow {
public:
    virtual void boutBegins(const PvpFightOneBean&) = 0;
    virtual void hitFalls(const PvpHit&) = 0;
    virtual void boutEnds(const PvpFightOneBean&) {}
    virtual void fightEnds() = 0;

protected:
    ~BoutShow() = default;
};

// The timeline of a replay: bout after bout, hit after hit. Slow frames do not make it longer.
class BoutPlayer {
public:
    explicit BoutPlayer(BoutShow& show, const BoutPace& pace = {}) : _show(show), _pace(pace) {}

    void play(std::vector<PvpFightOneBean>);  // the first bout begins at once
    void stop();                              // nothing more is told
    void rush();                              // all that is left happens now, but for the end

private:
    enum class Next { nothing, bout, hit };
    void catchUp();
    void step();
    bool isAtEnd() const { return _next == Next::bout && _bout == _bouts.size(); }

    BoutShow& _show;
    const BoutPace _pace;
    std::vector<PvpFightOneBean> _bouts;
    size_t _bout = 0, _hit = 0;
    Next _next = Next::nothing;
    double _due = 0;
    Life _playing;
};
