#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

// The picture of a skill in its frame, which says what the skill does while the pointer is over it.
class SkillItem final : public View {
public:
    enum Kind { battle = 1, pvp, secondPvp, spirit = 5 };  // spirit: of a hero of the highest grades
    static constexpr double SIZE = 64;

    SkillItem();
    void update(int skillId, int kind = battle, double attack = 0);  // with its hero's attack it tells the damage
    void clear();
    int skillID() const { return _skillId; }  // 0: empty, also when no table knows the skill

    void imageSize(double);  // about the middle of the frame
    void bgVisible(bool on) { _bg->visible = on; }

private:
    int _skillId = 0;
    Ref<Image> _bg;
    const Ref<SWFLoader> _img = make<SWFLoader>();
};
