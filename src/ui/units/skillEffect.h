#pragma once
#include <optional>

#include "base/point.h"
#include "runtime/ref.h"
#include "vo/skillVo.h"

// One cast of a hero's skill, until its last clip has played. It tells UnitsManager when it is over.
class SkillEffect final : public Counted {
public:
    explicit SkillEffect(const SkillVo&);
    void init(std::optional<Point> stagePoint);  // of the aim; none: the pointer's, or the middle
    void clear();

private:
    SkillVo _skill;
};
