/*
 * Loads the stones by code and builds their texts for the player. The reader passes the hero codes
 * and descriptions to setHeroDesc, which keeps them twice: as a map for lookups by hero and as a
 * list in file order for des().
 */
#include "data/stone.h"

namespace {

Table<StoneTemplateData> stones;
const TableFile stoneFile("app_heroStone.csv", stones, [](const Row& row, auto& d) {
    row(0, d.code, d.name, d.icon, d.type, d.group, d.level, d.nextLevel);
    d.icon.insert(0, "stone/");
    d.setHeroDesc(row.text(7), row.text(8));
    row(10, d.generalID, d.trait, d.heroName, d.allDisplay);
    return d.code;
});

std::string heading(std::string_view text) { return "<font color='#f0bd48'>" + std::string(text) + "</font>"; }

}  // namespace

// With "101,x;102,y" and the single description "A", 101 gets "A" and 102 an empty text. The
// resize makes the loop's index valid and drops surplus descriptions; a code is the part before
// the first comma, or all of it without one.
void StoneTemplateData::setHeroDesc(std::string_view heroCodes, std::string_view descriptions) {
    const std::vector<std::string> heroes = splitText(heroCodes, ";");
    _heroCodeDescArray = splitText(descriptions, ";");
    _heroCodeDescArray.resize(heroes.size());
    _heroCodeDescData.clear();
    for (size_t i = 0; i < heroes.size(); ++i)
        _heroCodeDescData[heroes[i].substr(0, heroes[i].find(','))] = _heroCodeDescArray[i];
}

// The pointer leads into the map, so it holds only until the next setHeroDesc or the end of the
// record.
const std::string* StoneTemplateData::getHeroDesc(const std::string& heroCode) const {
    const auto found = _heroCodeDescData.find(heroCode);
    return found == _heroCodeDescData.end() ? nullptr : &found->second;
}

std::string StoneTemplateData::typeString() const {
    switch (type) {
        case 1:
            return "Thần Binh Thạch - Đỏ";
        case 2:
            return "Thần Binh Thạch - Vàng";
        case 3:
            return "Thần Binh Thạch - Cam";
        default:
            return "Thần Binh Thạch - Vạn Năng";
    }
}

std::string StoneTemplateData::des() const {
    if (!allDisplay.empty()) return heading("Mô tả: ") + allDisplay;
    std::vector<std::string> names = splitText(heroName, ";");
    // Each description needs a name beside it; missing names become empty, and surplus names are
    // not shown.
    names.resize(std::max(names.size(), _heroCodeDescArray.size()));
    std::string text = heading("Hiệu quả sau khi Khảm cho tướng:") + "<br>";
    for (size_t i = 0; i < _heroCodeDescArray.size(); ++i)
        text += heading(names[i] + ": ") + _heroCodeDescArray[i] + "<br>";
    return text;
}

const Table<StoneTemplateData>& stoneData() { return stones; }
