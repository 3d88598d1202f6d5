#pragma once
#include <map>
#include <optional>

#include "com/zolt/utils/gameTimer.h"
#include "runtime/clip.h"
#include "vo/skillVo.h"

class Monster;

// One cast of a hero's skill, until its last clip has played. It tells UnitsManager when it is over.
class SkillEffect final : public Counted {
public:
    explicit SkillEffect(const SkillVo&);
    void init(std::optional<Point> stagePoint);  // of the aim; none: the pointer's, or the middle
    void clear();

private:
    Point aimOnStage(std::optional<Point> given) const;
    void addClip(Point offset = {});
    void repeat();
    void clipEnded();
    void fire();
    void strike(double range, double attack, bool leavesEffect);
    void leaveEffect(Monster&, double harm);
    void tellTotal() const;

    const SkillVo _skill;
    Point _aim, _pointer;  // on the battlefield, and on the stage
    int _clipsLeft, _firesLeft;
    double _total = 0;
    Weak<Clip> _latest;
    GameTimer _repeat;
    std::map<uint32_t, double> _affected;  // monsters that its effect still works on, and until when
    Life _life;
};
