/*
 * Shows one wave as a button that can be given another wave later. The constructor makes the parts
 * and update fills them from an entry; a press hands over the place set by the latest update. The
 * tip is put together from the wave data, without the lines that would be empty.
 */
#include "ui/scene/worldMap/buttonWave.h"

#include <set>

#include "data/combat.h"
#include "data/monster.h"
#include "data/wave.h"
#include "ui/kit/texts.h"

namespace {

std::string monsterTypes(const WaveTemplateData& wave) {
    // The set names each type once, in order of type number: five groups of two types give two
    // names.
    std::set<int> types;
    for (const auto& group : wave.monsterListInBar)
        if (const auto* const monster = monsterData().find(group.monsterCode)) types.insert(monster->type);
    std::vector<std::string> names;
    for (const int type : types)
        if (const auto* const row = harmRateData().find(type)) names.push_back(row->typeName);
    return StringUtil::join(names, ", ");
}

std::string tipOf(const WaveTemplateData& wave) {
    std::string tip = StringUtil::setColor(wave.name, "#ffd800") + "<br>" + wave.des;
    if (const std::string types = monsterTypes(wave); !types.empty())
        tip += "<br>" + labelValueHtml("Quân địch: ", types);
    if (!wave.bossName.empty()) tip += "<br>" + labelValueHtml("Thủ lĩnh: ", wave.bossName);
    return tip;
}

}  // namespace

ButtonWave::ButtonWave(std::function<void(size_t)> chosen) {
    _button = button({.background = "worldmap_wave"}, [this, chosen = std::move(chosen)] { chosen(_place); });
    _number = text({.at = {0, 7}, .width = 54, .size = 14, .bold = true, .align = "center"});
    _boss = picture("worldmap_bossSign", {36, -4});
    for (int i = 0; i < 3; ++i) _stars[i] = picture("", {4.0 + 16 * i, 32});
    // Number, boss sign and stars lie over the button and would catch its presses. The loop comes
    // last so that it reaches them all.
    for (const auto& child : children())
        if (child != Ref<DisplayObject>(_button)) child->mouseEnabled = false;
}

void ButtonWave::update(const WaveEntry& entry, int place) {
    _place = size_t(place);
    _button->id = uint32_t(place + 1);
    _button->enable(entry.isOpen);
    _number->text(std::to_string(entry.number));
    _number->alpha = entry.isOpen ? 1 : 0.5;
    const auto* const wave = waveData().find(entry.waveId);
    _boss->visible = wave && !wave->bossName.empty();
    tooltip(*_button, wave ? tipOf(*wave) : "", 190);
    // An open wave with 2 stars shows two lit and one dark; a closed wave gets no dark ones.
    for (int i = 0; i < 3; ++i)
        _stars[i]->show(i < entry.stars ? "worldmap_star_light" : entry.isOpen ? "worldmap_star_dark" : "");
}
