/*
 * Holds the small lookups behind the game's constants: numbers turned into translated names,
 * placeholder heroes into pictures, and buffs into clip frames. An unknown number gives an empty
 * text or 0 and no error, so callers can test the result.
 */
#include "globals/constObject.h"

#include <initializer_list>

namespace {

std::string nameOf(std::initializer_list<std::string_view> keys, int32_t number) {
    // Numbers count from 1 while the list counts from 0, so moneyType(2) reads index 1, "gold".
    // The lower bound is tested first, which keeps negative numbers out of the unsigned cast.
    return number < 1 || static_cast<size_t>(number) > keys.size() ? "" : getString(keys.begin()[number - 1]);
}

}  // namespace

std::string ConstObjectState::moneyType(int32_t kind) {
    return nameOf({"silver", "gold", "exploit", "exp", "token"}, kind);
}

std::string ConstObjectState::equipTypeName(int32_t position) {
    return nameOf({"equipWeapon", "equipHead", "equipPlastron", "equipWrister", "equipOrnaments", "equipShoes",
                   "equipHorse", "equipUp"},
                  position);
}

std::string ConstObjectState::heroPostName(int32_t heroType) {
    return nameOf({"arrowHero", "gunHero", "magicHero", "armyHero"}, heroType);
}

// Picture names don't simply repeat the code, as 77777 and 88888 show, so a new placeholder needs
// its own case. The views point at literals and stay valid for good.
std::string_view ConstObjectState::unknownHero(int32_t code) {
    switch (code) {
        case 0:
            return "heroFragment/00000";
        case 22222:
            return "heroFragment/22222";
        case 33333:
            return "heroFragment/33333";
        case 66666:
            return "heroFragment/66666";
        case 77777:
            return "heroFragment/7777";
        case 88888:
            return "heroFragment/9999";
        case 90000:
            return "heroFragment/90000";
        case 99999:
            return "heroFragment/9998";
        default:
            return "";
    }
}

int32_t ConstObjectState::pvpBuffMcFrame(int32_t buffId) {
    // Built once, on the first call. Several buffs may share a frame: 19, 20 and 36 all show frame
    // 4.
    static const std::map<int32_t, int32_t> frames{{16, 1},  {17, 2},  {18, 3},  {19, 4},  {20, 4},  {21, 5},  {23, 8},
                                                   {25, 10}, {26, 5},  {27, 3},  {28, 1},  {29, 6},  {30, 11}, {31, 12},
                                                   {32, 1},  {33, 5},  {34, 13}, {35, 5},  {36, 4},  {38, 14}, {44, 1},
                                                   {45, 1},  {47, 16}, {50, 17}, {55, 19}, {70, 20}, {71, 20}, {95, 1}};
    const auto found = frames.find(buffId);
    return found == frames.end() ? 0 : found->second;
}
