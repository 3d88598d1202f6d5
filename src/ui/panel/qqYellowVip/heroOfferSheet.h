#pragma once
#include "ui/kit/view.h"

class HeroFigures;
class HeroPortrait;
class HeroVo;
class SkillItem;

// The hero whom a membership brings, and how many have taken him.
class HeroOfferSheet final : public View {
public:
    static constexpr Extent SIZE{270, 215};
    HeroOfferSheet(bool ofBlueDiamond, bool withGrade);
    ~HeroOfferSheet() override;
    void update(const HeroVo&);
    void joined(std::string_view key, int players);

private:
    Ref<HeroPortrait> _portrait;
    Ref<HeroFigures> _figures;
    Ref<SkillItem> _skill;
    Ref<GameTextField> _name, _joined;
};
