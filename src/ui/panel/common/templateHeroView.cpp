/*
 * Shows one hero of a roster: portrait, name and equipment. The equipment cells are made once and
 * refilled by each show(), which finds the hero's pieces by his heroCode.
 */
#include "ui/panel/common/templateHeroView.h"

#include "com/zolt/manager/resourceManager.h"
#include "ui/kit/window.h"

TemplateHeroView::TemplateHeroView(const TemplateHeroLook& look) {
    constexpr double STEP = 60;
    _portrait = picture("", look.portrait);
    _name = picture("", look.name);
    // With 2 columns, slot 3 stands 60 to the right of look.equipment and 60 below it. The columns
    // must not be 0, since they divide here.
    for (size_t slot = 0; slot < _worn.size(); ++slot)
        _worn[slot] = put(make<EquipTemplateItem>(), look.equipment + Point{STEP * double(slot % look.columns),
                                                                            STEP * double(slot / look.columns)});
}

void TemplateHeroView::show(const HeroVo& hero, const TemplateRoster& roster) {
    const std::string code = std::to_string(hero.heroCode), portrait = "pvphero_pvphero" + code;
    // A code without a portrait gets the common unknown one.
    _portrait->show(ResourceManager::getBitmapData(portrait) ? portrait : "pvphero_pvpherounknow");
    _name->show("pvpname_pvpname" + code);
    tooltip(*_name, substitute(getString("hero_stroy"), {"#f0bd48", hero.desc}), 150);
    const auto worn = roster.equipList.find(hero.heroCode);
    // A hero whom the roster lacks gets null in each slot, which empties the cells of the hero
    // shown before.
    for (size_t slot = 0; slot < _worn.size(); ++slot)
        _worn[slot]->update(worn == roster.equipList.end() ? EquipRef() : worn->second[slot]);
}
