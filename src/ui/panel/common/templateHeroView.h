#pragma once
#include "ui/panel/common/heroTemplateItem.h"
#include "util/heroTemplateUtil.h"

struct TemplateHeroLook {
    Point portrait, name, equipment;
    size_t columns = TemplateRoster::SLOTS;  // of the equipment
};

// The hero of a tournament's roster at whom the player looks: portrait, name with his story, and what he wears.
class TemplateHeroView final : public View {
public:
    explicit TemplateHeroView(const TemplateHeroLook&);
    void show(const HeroVo&, const TemplateRoster&);

private:
    Ref<Image> _portrait, _name;
    std::array<Ref<EquipTemplateItem>, TemplateRoster::SLOTS> _worn;
};
