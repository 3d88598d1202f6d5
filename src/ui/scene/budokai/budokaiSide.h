#pragma once
#include "net/message/budokai.h"
#include "ui/scene/budokai/budokaiCell.h"

class PlayerFace;

// One player's half of the stage: who he is, his clock, his slots and his emotes. The right one is mirrored.
class BudokaiSide final : public View {
public:
    BudokaiSide(bool isLeft, const BudokaiCell::Click& slotClicked);

    void showPlayer(const GC_InteractiveArena_EnterMessage::Player&, bool isMe);
    void showTurn(const BudokaiStep&, bool withTip);
    void showTime(int seconds);
    void playFace(int face);
    void clear();

    const std::vector<Ref<BudokaiCell>>& slots(BudokaiStep::Phase phase) { return _slots[phase]; }
    std::vector<Ref<BudokaiCell>> slotsOf(const BudokaiStep&);  // that he fills in it
    Long uid;

private:
    double across(double left, double width) const { return _isLeft ? left : 980 - left - width; }
    void openFacePanel();

    const bool _isLeft;
    std::map<BudokaiStep::Phase, std::vector<Ref<BudokaiCell>>> _slots;
    Ref<PlayerFace> _face;
    Ref<GameTextField> _name;
    Ref<Button> _emote;
    Ref<Clip> _clock, _highlight, _tip;
    Ref<View> _facePanel;
    Life _emoting, _picking;
};
