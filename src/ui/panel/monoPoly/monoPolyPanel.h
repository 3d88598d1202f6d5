#pragma once
#include "net/message/monoPoly.h"
#include "ui/kit/panel.h"
#include "ui/panel/monoPoly/boardRing.h"
#include "ui/panel/monoPoly/favorTrack.h"
#include "ui/panel/monoPoly/rollingDice.h"

// What a throw and a hand game carry: where the figure stood, and by which state of the board.
struct BoardMoment {
    int state = 0, position = 0;
};

// The dice board: three laps round a ring of cells. The server rolls; the client walks and shows where it ends.
class MonoPolyPanel final : public BasePanel {
public:
    MonoPolyPanel();
    void update(const GC_MONOPOLY_OPENPANELMessage&);
    void diceResult(const GC_MONOPOLY_DICEMessage&, const BoardMoment& thrown);
    void missionClaimed(const GC_MONOPOLY_AWARD_PASSMessage&);
    void favorClaimed(const GC_MONOPOLY_AWARD_GOODMessage&);
    void addBuffSuccess(const GC_MONOPOLY_ADD_BUFFMessage&);
    int favor() const { return _track ? _track->favor() : 0; }
    void handPlayed(int gain, const BoardMoment& begun);
    BoardMoment moment() const { return {_states, _position}; }
    void clear() override;

private:
    enum PopUp { FINISH = 1, HERO_HALT, NOTICE, BOX = 5 };
    struct Mission {
        Ref<View> box;
        Ref<ClaimButton> claim;
    };

    void initChildUI() override;
    void addControls();
    void addMissions();
    void roll();
    void roleRun();
    void tweenEnd();
    void stepResult();
    void popMc(PopUp);
    void afterNotice(PopUp);
    void buyHorse();
    void showMission();
    void showFinished(bool);
    void showFreeCount(int);
    void setBetCount(int);
    void updateMissionState(std::string_view claimed);
    int mission() const;
    bool finished() const;

    int _states = 0;  // that the server has told
    int _position = 0, _stepNum = 0, _freeCount = 0, _bets = 0;
    bool _needPopItems = false, _hasDoubleBuff = false, _halted = false;
    Long _longId;
    std::string _claimedMissions;
    std::vector<Prize> _getedRewards;
    std::vector<Mission> _missions;
    Ref<BoardRing> _ring;
    Ref<BoardFigure> _figure;
    Ref<FavorTrack> _track;
    Ref<RollingDice> _dice;
    Ref<View> _rolling;
    Ref<Button> _roll, _bet;
    Ref<DigitSlot> _missionNumber, _free;
    Ref<GameTextField> _betCount;
    Ref<Image> _passed;
    Life _walk;
};
