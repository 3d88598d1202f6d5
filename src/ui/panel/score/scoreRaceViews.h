/*
 * Declares the sheets that a score race window shows in turn: one for score standards, one for the
 * ranks of a single server and one for those of all servers. Their base lets the owner call ask()
 * on whichever is open, while replies go to the update method of the concrete class.
 */
#pragma once
#include "net/message/scoreRace.h"
#include "net/message/side.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/textTable.h"

// The sheets of a score race, each 700 by 420.
class ScoreRaceView : public View {
public:
    explicit ScoreRaceView(int event) : event(event) {}
    virtual void ask() const = 0;
    const int event;

protected:
    void addMyScore();
    void addRankPrizes(ScoreRace::Board);
    // Set by addMyScore(), which AllServerRank doesn't call, so there it stays unset.
    Ref<DigitSlot> _score;
};

// Prizes for reaching a score.
class PerStandardView final : public ScoreRaceView {
public:
    explicit PerStandardView(int event);
    void ask() const override;
    void update(const GC_RankAll_ScoreOpenMessage&);

private:
    Ref<PagedCells<ClaimRow>> _rows;
};

class OneServerRank final : public ScoreRaceView {
public:
    OneServerRank(int event, Call takePart);
    void ask() const override;
    void updateData(const ScoreRaceRanking&);

private:
    // Starting as RUNNING makes the first reply count as new, so a prize that is READY then can be
    // claimed.
    int _state = ScoreRaceRanking::RUNNING;
    Long _begin;
    std::vector<SideServerRow> _all;
    Ref<GameTextField> _times;
    Ref<TextTable> _ranks;
    Ref<Button> _action;
};

class AllServerRank final : public ScoreRaceView {
public:
    explicit AllServerRank(int event);
    void ask() const override;
    void update(const std::vector<SideServerRow>&);

private:
    Ref<TextTable> _ranks;
};
