/*
 * Joins folder, key and extension into the path of a picture or sound, and fills the list of what
 * is loaded without a version. Pictures go through ResourcePath.in(), while the sound path is put
 * together here from GameConfig.resourcePreUrl. The path functions keep no state and do not check
 * the key; addFilterResources() is the one that changes something shared, the list in Resources.
 */
#include "util/resourceUtil.h"

#include "com/zolt/global/resources.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"

namespace ResourceUtil {

std::string getSoundPath(std::string_view name, std::string_view ext) {
    // The views are copied into strings first, because operator+ does not join a std::string with
    // a string_view.
    return GameConfig.resourcePreUrl + ResourcePath.soundPath + std::string(name) + std::string(ext);
}
std::string getNewGuideHeroUrl(std::string_view key, std::string_view ext) {
    return ResourcePath.in("newGuideHero/", key, ext);
}
std::string getImageByCommon(std::string_view key, std::string_view ext) {
    return ResourcePath.in("common/", key, ext);
}
std::string getZhuGongImageName(std::string_view key, std::string_view ext) {
    return ResourcePath.in("role/", key, ext);
}
std::string getZhuGongLittleImageName(std::string_view key, std::string_view ext) {
    return ResourcePath.in("role/littleRole/", key, ext);
}
std::string getDabiaoImage(std::string_view key) {
    // Both conditions must hold: "big101000" on XIN_MA ends in "_xinma.png", while the same key on
    // another platform, or another key on XIN_MA, ends in plain ".png".
    const bool regional = key == "big101000" && GameConfig.platform == PlatformParamState::XIN_MA;
    return ResourcePath.in("dabiao/", key, regional ? "_xinma.png" : ".png");
}
std::string getZhuGongSkillImageUrl(std::string_view key) { return ResourcePath.in("zhuGong/skill/", key, ".png"); }
std::string getUnionWarCityUrl(int city) {
    return ResourcePath.in("unionWar/unionWarCity/", std::to_string(city), ".jpg");
}
// City 3 asks for the picture numbered 103, in the same folder as the others.
std::string getUnionWarCity1Url(int city) { return getUnionWarCityUrl(100 + city); }
std::string getSoldierUrl(std::string_view key) { return ResourcePath.in("soldier/", key, ".png"); }
std::string getSoldierSkillUrl(std::string_view key, std::string_view ext) { return ResourcePath.in("", key, ext); }

void addFilterResources() {
    // This assignment replaces the whole list, so a second call leaves no duplicates, but entries
    // put in earlier by others are lost. It has to come before the loop below, which appends to
    // it.
    Resources.filterNoVersion = {"arena/",       "collection/", "equip/",    "giftBox/", "hero/",   "heroFragment/",
                                 "horse/",       "map/",        "material/", "prop/",    "pvpMap/", "pvpSkill/",
                                 "rolePvpBook/", "shop/",       "skill/",    "vexil/",   "zhuGong/"};
    for (const std::string_view package :
         {"tower1",          "tower2",      "tower3",      "tower4",      "introduceMc",  "monster2",
          "monster3",        "monster4",    "monster5",    "monster6",    "monster7",     "towerHeroGY",
          "towerHeroGJ",     "towerHeroLB", "towerHeroZF", "towerHeroZY", "towerHeroZGL", "towerHeroCC",
          "towerHeroZHOUYU", "towerHeroDC", "GetHorse",    "Horse1701",   "Horse2701",    "Horse3701",
          "Horse4701",       "Horse5701",   "Horse5702",   "Horse5703",   "Horse5704"})
        Resources.filterNoVersion.push_back(std::string(package) + ".pkg");
}

}  // namespace ResourceUtil
