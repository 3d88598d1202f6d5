/*
 * Replays recorded bouts against the clock, telling _show whatever has fallen due. Steps add to
 * _due instead of counting from now, so a late frame makes up all it missed.
 */
#include "ui/scene/pvp/boutPlayer.h"

#include "base/clock.h"
#include "com/zolt/frame.h"

void BoutPlayer::play(std::vector<PvpFightOneBean> bouts) {
    stop();
    _bouts = std::move(bouts);
    _bout = 0;
    _next = Next::bout;
    _due = clockMilliseconds();
    everyFrame(_playing, [this] { catchUp(); });
    catchUp();
}

void BoutPlayer::stop() {
    _next = Next::nothing;
    _playing.end();
}

void BoutPlayer::rush() {
    while (_next != Next::nothing && !isAtEnd()) step();
    stop();
}

void BoutPlayer::catchUp() {
    while (_next != Next::nothing && clockMilliseconds() >= _due) {
        if (isAtEnd()) {
            stop();
            _show.fightEnds();
            return;
        }
        step();
    }
}

// At the default pace a single bout of two hits begins at 0, hits at 400 and 900, ends at 1400,
// and the fight ends at 1700. State moves on before _show is called, so a stop() from inside it
// holds.
void BoutPlayer::step() {
    const PvpFightOneBean& bout = _bouts[_bout];
    if (_next == Next::bout) {
        _next = Next::hit;
        _hit = 0;
        _due += _pace.comingOn;
        _show.boutBegins(bout);
    } else if (_hit < bout.attackItems.size()) {
        _due += _pace.hit;
        _show.hitFalls(bout.attackItems[_hit++]);
    } else {
        _next = Next::bout;
        ++_bout;
        _due += _pace.between;
        _show.boutEnds(bout);
    }
}
