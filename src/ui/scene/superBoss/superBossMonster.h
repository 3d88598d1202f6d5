#pragma once
#include "data/boss.h"
#include "ui/component/bar.h"

// A great boss standing on (0, 0), with his name and blood above him.
class SuperBossMonster final : public View {
public:
    SuperBossMonster();
    void show(int bossId);          // of the world, the new year or a guild
    void showContract(int bossId);  // the second one of a guild
    int bossId() const { return _bossId; }
    void pick(bool);  // a light around him, but not around his name
    void showBlood(int percent);
    void showHp(int64_t left);   // where his whole is not known: a full bar with that number
    void resetHpHigh(double y);  // he shrinks to stay beneath it

private:
    void show(int bossId, const BossTemplateData&);
    int _bossId = 0;
    Ref<View> _figure, _plate;
    Ref<GameTextField> _name;
    Ref<Bar> _blood;
};
