#pragma once
#include <array>

#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/component/bar.h"
#include "ui/panel/common/skillItem.h"
#include "ui/panel/heroList/heroStarNumShow.h"
#include "vo/heroVo.h"

// The middle of the hero screens: one hero with his figures, his skills and what can be done with him.
class HeroSheet final : public View {
public:
    static constexpr double WIDTH = 320;

    HeroSheet();
    void update(const HeroRef&, bool playEffect);  // with the effect, bonuses say by how much they have changed
    void updateExp();
    void updateHeroSkill(int skillId);  // the third
    void clear();

private:
    void buildButtons();
    void showHeadEffect();
    void showFigures(bool playEffect);
    void showSkills();
    void showTraitUp();
    void showButtons();
    void fire() const;

    struct Figure {
        Ref<GameTextField> field;
        double bonus = 0;
    };
    HeroRef _hero;
    Life _drawn;
    Ref<SWFLoader> _heroImg;
    Ref<View> _headEffect;
    Ref<Image> _gradeIcon, _bond;
    Ref<Bar> _expBar;
    Ref<HeroStarNumShow> _stars;
    Ref<GameTextField> _name, _post, _level, _superSkill;
    std::array<Figure, 5> _figures;
    std::array<Ref<SkillItem>, 3> _skills;
    Ref<Button> _lock, _traitUp, _riseStar, _artifact, _upgrade;
};

void showSuperSkill(GameTextField&, const HeroVo&);  // its name, and what it does as the tooltip; from grade 6 on
