#pragma once
#include "ui/scene/battle/battleRules.h"
#include "ui/scene/battle/skillItemInPve.h"

// The ring that a chosen skill draws around the pointer, until the player casts it somewhere or takes it back.
class SkillAim {
public:
    using Cast = std::function<void(SkillItemInPve&)>;
    SkillAim(const BattleRules& rules, Cast cast) : _rules(rules), _cast(std::move(cast)) {}

    void start(const Ref<SkillItemInPve>&);
    void cancel();
    explicit operator bool() const { return bool(_item); }

private:
    void tap();
    bool onBar(Point) const;

    const BattleRules& _rules;
    const Cast _cast;
    Ref<SkillItemInPve> _item;
    Ref<DisplayObject> _ring;
    Life _aiming;
    double _tapped = 0;
};
