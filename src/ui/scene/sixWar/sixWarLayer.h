#pragma once
#include "ui/scene/battle/bloodMc.h"
#include "ui/scene/sixWar/monsterItemInSixPve.h"

// What the player needs in the reverse-defence war: his monsters, the magic that pays for them, where they set out, and
// how much blood the defender has left. It raises MyEvent::GAME_OVER when nothing can happen any more.
class SixWarLayer final : public View {
public:
    SixWarLayer();

    void init(int bloodLimit);
    void update(const std::vector<int32_t>& monsterCodes);
    void updateHp(int blood, int lost);
    void updateMagic(int magic, int limit);
    void initStartRange(const std::vector<SixWarMapTemplateData::PutPoint>&);
    void initHpXY(Point base);
    void updateMonsterSelected(const MonsterItemInSixPve*);  // null: none
    void selectedIndex(int);                                 // presses a slot, if there is one
    void clear();

private:
    void checkGameOver() const;

    int _bloodLimit = 0, _magicLimit = 0;
    Ref<View> _marks;
    Ref<GameTextField> _blood, _magic;
    const Ref<BloodMc> _base = make<BloodMc>();
    std::vector<Ref<MonsterItemInSixPve>> _slots;
    Life _fight;
};
