#pragma once
#include "ui/kit/view.h"
#include "ui/scene/budokai/budokaiManager.h"

// A hero, banner or skill of the stage, in a pool or in a player's slot. 60 by 60.
class BudokaiCell final : public View {
public:
    using Click = std::function<void(BudokaiCell&)>;
    BudokaiCell(BudokaiStep::Phase, Click);

    void update(int code, int skillType = 0);  // 0: empty
    void clear();
    int code() const { return _code; }
    int skillType() const { return _skillType; }

    void selected(bool on) { _ring->visible = on; }
    void playCanChoose(bool awaitsChoice) { _waiting->visible = awaitsChoice; }
    void playBattle();                    // the server has put it here
    void takeOut(std::string_view mark);  // of its pool, for both players
    bool isTaken() const { return _isTaken; }

private:
    const BudokaiStep::Phase _phase;
    int _code = 0, _skillType = 0;
    bool _isTaken = false;
    Ref<View> _content;
    Ref<Image> _waiting, _ring, _mark;
    Life _arrival;
};
