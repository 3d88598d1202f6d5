#pragma once
#include "data/table.h"

// A gem for heroes. Three equal ones make one of the next level.
class StoneTemplateData {
public:
    int code = 0;
    std::string name, icon;
    int type = 0;  // the colour, 1 to 3; any other value fits all
    int group = 0, level = 0;
    int trait = 0;           // quality
    std::string heroName;    // the heroes of the descriptions, in their order, separated by ";"
    int nextLevel = 0;       // the code of the next stone; -1 for the highest
    std::string allDisplay;  // the description when the effect is the same for every hero
    int generalID = 0;

    // "code,...;code,..." and as many descriptions, separated by ";" too.
    void setHeroDesc(std::string_view heroCodes, std::string_view descriptions);
    const std::string* getHeroDesc(const std::string& heroCode) const;  // null: the stone is not for him
    const std::map<std::string, std::string>& heroCodeDescData() const { return _heroCodeDescData; }
    std::string typeString() const;
    std::string des() const;  // marked up

private:
    std::map<std::string, std::string> _heroCodeDescData;
    std::vector<std::string> _heroCodeDescArray;
};
const Table<StoneTemplateData>& stoneData();
