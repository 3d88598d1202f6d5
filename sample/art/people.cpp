/*
 * Decides how a figure is dressed and armed. Warrior::ofName cuts a picture's name down to the
 * part that tells the person, looks that up in a fixed table and, if it is not there, lets chance
 * dress the figure from the same part. Warrior::soldier works apart from this, from two digits
 * alone. The table is filled at the start of the program, before main, so ofName must not be
 * called while the globals of other files are still being set up.
 */
#include <map>

#include "figures.h"

namespace {

// GREY_HAIR is also the robe of "skin1", so a change to it shows there too.
constexpr Colour NIGHT_BLUE = INK.lighter(0.18), STRAW_YELLOW = Colour::of(0xC79A3D), GREY_HAIR = Colour::of(0xD8D4CA);

// The warriors with a constant of their own stand under more than one key of the table, this one
// as a hero, as a guard and as a monster. Fields left out keep what Warrior gives them; those
// named must come in the order in which Warrior declares them, or the code does not compile.
constexpr Warrior FLYING_GENERAL{
    .robe = PLUM, .trim = GOLD, .hat = Warrior::CROWN, .weapon = Warrior::HALBERD, .bulk = 1.15};
// The trim is a lighter shade of the robe but names its colour again, so a new robe needs a new
// trim as well.
constexpr Warrior GUAN_YU{
    .robe = JADE, .trim = JADE.lighter(0.2), .hat = Warrior::SCARF, .weapon = Warrior::HALBERD, .beard = true};
constexpr Warrior ZHUGE_LIANG{
    .robe = WHITE.darker(0.12), .trim = SLATE, .hat = Warrior::SCHOLAR, .weapon = Warrior::FAN};
constexpr Warrior HUA_XIONG{.robe = NIGHT_BLUE, .hat = Warrior::PLUME, .weapon = Warrior::BLADE, .beard = true};
constexpr Warrior ZHANG_LIAO{.robe = SLATE, .hat = Warrior::PLUME, .weapon = Warrior::HALBERD, .beard = true};
constexpr Warrior DIAN_WEI{
    .robe = WOOD_LIGHT, .trim = LACQUER, .hat = Warrior::TOPKNOT, .weapon = Warrior::BLADE, .beard = true, .bulk = 1.2};
constexpr Warrior XU_CHU{.robe = ORANGE, .hat = Warrior::TOPKNOT, .weapon = Warrior::BLADE, .bulk = 1.2};
constexpr Warrior ZHOU_TAI{.robe = SLATE, .trim = LACQUER, .hat = Warrior::SCARF, .weapon = Warrior::BLADE};
constexpr Warrior LU_XUN{.robe = JADE, .trim = PARCHMENT, .hat = Warrior::SCHOLAR, .weapon = Warrior::BLADE};
// Also the model for unknown names with "girl" in them: ofName copies it and changes only the
// trim, so a change here reaches further than the table.
constexpr Warrior LADY{.robe = PLUM, .hat = Warrior::TOPKNOT, .weapon = Warrior::BLADE, .bulk = 0.85};

// Nothing else here sets isBeast, neither the table nor chance, so no other entry leads to a
// beast.
constexpr Warrior NIAN{.robe = LACQUER, .weapon = Warrior::NONE, .bulk = 1.2, .isBeast = true};

// By the last part of the names of his pictures. Who appears under several has one face.
const std::map<std::string_view, Warrior> PEOPLE{
    // heroes
    {"101001", {.robe = GOLD.darker(0.25), .weapon = Warrior::BOW, .beard = true, .hair = GREY_HAIR}},
    {"101002", {.robe = MOSS, .hat = Warrior::PLUME, .weapon = Warrior::BOW}},
    {"101003", {.robe = LACQUER, .hat = Warrior::TOPKNOT, .weapon = Warrior::BOW}},
    {"102001", {.robe = SLATE, .trim = PARCHMENT, .weapon = Warrior::SPEAR, .beard = true}},
    {"102002", {.robe = WOOD_LIGHT, .hat = Warrior::SCARF, .weapon = Warrior::BLADE, .beard = true, .hair = GREY_HAIR}},
    {"102003", {.robe = MOSS, .hat = Warrior::STRAW, .weapon = Warrior::STAFF, .beard = true}},
    {"103001", ZHUGE_LIANG},
    {"103002", {.robe = LACQUER, .hat = Warrior::PLUME, .weapon = Warrior::BLADE}},
    {"103003", {.robe = PLUM, .hat = Warrior::SCHOLAR, .weapon = Warrior::STAFF, .beard = true}},
    {"104001", GUAN_YU},
    {"104002", {.robe = NIGHT_BLUE, .hat = Warrior::SCARF, .weapon = Warrior::SPEAR, .beard = true, .bulk = 1.2}},
    {"104003", {.robe = WHITE.darker(0.12), .trim = SLATE, .hat = Warrior::PLUME, .weapon = Warrior::SPEAR}},
    {"104008", FLYING_GENERAL},
    {"111001", {.robe = GOLD, .trim = PARCHMENT, .hat = Warrior::SCHOLAR, .weapon = Warrior::FAN}},
    {"130011", {.robe = GOLD.darker(0.25), .hat = Warrior::PLUME, .weapon = Warrior::SPEAR}},
    {"130012", ZHANG_LIAO},
    {"130013", LU_XUN},
    {"130014", DIAN_WEI},
    {"140025", {.robe = LACQUER, .weapon = Warrior::SPEAR}},
    {"140027", {.robe = GOLD, .trim = LACQUER, .hat = Warrior::CROWN, .weapon = Warrior::NONE}},
    {"340002", LU_XUN},
    {"340003", {.robe = JADE, .trim = PARCHMENT, .weapon = Warrior::SPEAR}},
    {"430002", ZHOU_TAI},
    {"440004", XU_CHU},
    {"skin1", {.robe = GREY_HAIR, .hat = Warrior::PLUME}},
    {"skin2", {.robe = GOLD, .trim = LACQUER, .hat = Warrior::PLUME}},
    {"skin3", {.robe = NIGHT_BLUE, .hat = Warrior::PLUME}},
    {"1", LADY},  // who receives every visitor
    // who guards stages and towers
    {"40", FLYING_GENERAL},
    {"301", HUA_XIONG},
    {"302", {.robe = JADE, .hat = Warrior::HELMET, .weapon = Warrior::BLADE, .beard = true}},
    {"303", {.robe = LACQUER, .hat = Warrior::HELMET, .weapon = Warrior::SPEAR, .beard = true}},
    {"304", FLYING_GENERAL},
    {"305", {.robe = STRAW_YELLOW, .hat = Warrior::SCARF, .weapon = Warrior::SPEAR}},
    {"306", {.robe = STRAW_YELLOW, .hat = Warrior::SCARF, .weapon = Warrior::BLADE, .beard = true}},
    {"307", {.robe = PLUM, .hat = Warrior::HELMET, .weapon = Warrior::HALBERD}},
    {"308", {.robe = SLATE, .hat = Warrior::HELMET, .weapon = Warrior::SPEAR}},
    {"309", {.robe = LACQUER, .hat = Warrior::SCARF, .weapon = Warrior::BLADE}},
    {"310", {.robe = STRAW_YELLOW, .hat = Warrior::TOPKNOT, .weapon = Warrior::BLADE, .beard = true}},
    {"311", ZHANG_LIAO},
    {"312", XU_CHU},
    {"313", DIAN_WEI},
    {"314", ZHOU_TAI},
    {"315", {.robe = MOSS, .trim = LACQUER, .hat = Warrior::SCARF, .weapon = Warrior::BLADE, .beard = true}},
    {"316", {.robe = SLATE, .hat = Warrior::STRAW, .weapon = Warrior::SPEAR}},
    {"317", {.robe = LACQUER, .hat = Warrior::CROWN, .weapon = Warrior::HALBERD, .beard = true}},
    {"401",
     {.robe = LACQUER.darker(0.3), .hat = Warrior::SCHOLAR, .weapon = Warrior::BLADE, .beard = true, .bulk = 1.2}},
    {"402", NIAN},
    {"1048", NIAN},
    {"403", {.robe = MOSS, .hat = Warrior::CROWN, .weapon = Warrior::HALBERD, .beard = true}},
    {"404", LADY},
    // monsters
    {"2001", {.robe = STRAW_YELLOW.darker(0.1), .trim = STRAW_YELLOW, .hat = Warrior::SCARF}},
    {"2002", {.robe = STRAW_YELLOW.darker(0.1), .trim = STRAW_YELLOW, .hat = Warrior::SCARF, .weapon = Warrior::BOW}},
    {"2003", {.robe = LACQUER, .weapon = Warrior::BLADE, .beard = true}},
    {"2004", {.robe = JADE, .mount = Warrior::HORSE}},
    {"2005", {.robe = SLATE, .weapon = Warrior::BLADE, .shield = true}},
    {"2006", {.robe = PLUM, .hat = Warrior::SCHOLAR, .weapon = Warrior::STAFF}},
    {"2007", {.robe = MOSS, .hat = Warrior::SCARF, .mount = Warrior::ELEPHANT}},
    {"2008",
     {.robe = STRAW_YELLOW, .hat = Warrior::SCHOLAR, .weapon = Warrior::STAFF, .beard = true, .hair = GREY_HAIR}},
    {"2009", HUA_XIONG},
    {"2010", FLYING_GENERAL},
    {"2018", GUAN_YU},
    {"2019", ZHUGE_LIANG},
    // townspeople
    {"Person1", {.robe = MOSS, .hat = Warrior::STRAW}},
    {"Person2", LADY},
    {"Person3", {.robe = SLATE, .hat = Warrior::SCHOLAR, .beard = true}},
    {"Person4", {.robe = WOOD_LIGHT, .trim = LACQUER, .hat = Warrior::SCARF, .bulk = 1.2}},
    {"Person5", {.robe = SLATE, .trim = PARCHMENT, .hat = Warrior::TOPKNOT, .bulk = 0.85, .hair = GREY_HAIR}},
    {"Person6", {.robe = LACQUER, .hat = Warrior::HELMET}},
    {"Person7", {.robe = ORANGE, .hat = Warrior::STRAW}},
    {"Person8", {.robe = JADE, .hat = Warrior::TOPKNOT, .bulk = 0.8}},
    {"Person22", {.robe = NIGHT_BLUE, .trim = PARCHMENT, .hat = Warrior::SCARF, .beard = true}},
    {"Person24", {.robe = GOLD, .trim = LACQUER, .hat = Warrior::TOPKNOT, .beard = true, .hair = GREY_HAIR}},
    {"matchmaker", {.robe = LACQUER, .hat = Warrior::TOPKNOT, .bulk = 0.85}},
    {"oldMan", {.robe = PARCHMENT, .trim = LACQUER, .hat = Warrior::TOPKNOT, .beard = true, .hair = GREY_HAIR}}};

// Portrait, figure in a fight and figure on the map have names of their own, but all end alike.
std::string_view personOf(std::string_view name) {
    // Exactly six digits at the end make a hero's number: "hero_104001" gives "104001". Seven are
    // not cut down to six, and "skin1" or "Person22" stay whole, which is how the table has them.
    constexpr size_t HERO_DIGITS = 6;
    constexpr std::string_view MONSTER = "monster";
    // Has to go first: "monster2004" ends with four digits and would come back whole, while the
    // table knows it as "2004".
    if (name.starts_with(MONSTER)) return name.substr(MONSTER.size());
    // In a name of digits alone nothing else is found, and npos + 1 is 0: "401" counts as three
    // digits and stays as it is.
    const size_t digits = name.find_last_not_of("0123456789") + 1;
    return name.size() - digits == HERO_DIGITS ? name.substr(digits) : name;
}

Warrior byChance(std::string_view person) {
    // Starts from the person's part and not from the whole name, so that pictures which end alike
    // start it alike.
    Whim whim(person);
    constexpr Colour robes[] = {LACQUER, JADE, SLATE, PLUM, MOSS, WOOD_LIGHT, GOLD.darker(0.25)};
    Warrior who;
    // The array's own size is the bound, so a new robe joins by itself. The bounds for hats and
    // weapons below are written by hand and have to follow their enums.
    who.robe = robes[whim.below(std::size(robes))];
    who.trim = whim.below(2) ? GOLD : PARCHMENT;
    who.hat = Warrior::Hat(whim.below(7));
    // Gives 1 to 6, so the weapon with the value 0 is left out.
    who.weapon = Warrior::Weapon(1 + whim.below(6));
    // A beard for one outcome in three. The draws share one whim, so a line moved or put in
    // between can change what the others give.
    who.beard = whim.below(3) == 0;
    who.bulk = whim.between(0.9, 1.2);
    return who;
}

}  // namespace

// Both digits count from '1' and wrap round after five arms and three grades, so arm '6' is the
// same as '1'. Neither may be below '1', as the remainder would be negative and no index. For
// example, soldier('3', '2') is arm 2 and grade 1: a jade robe, a helmet and a halberd, on a
// horse.
Warrior Warrior::soldier(char armDigit, char gradeDigit) {
    constexpr Weapon WEAPONS[]{BLADE, BOW, HALBERD, SPEAR, STAFF};
    constexpr Colour ROBES[]{SLATE, JADE, LACQUER};
    const int arm = (armDigit - '1') % 5, grade = (gradeDigit - '1') % 3;
    // The grade picks the robe, and the arm the hat, weapon and mount. The shield needs both:
    // soldier('1', '1') has a blade alone, soldier('1', '2') a blade and a shield.
    return {.robe = ROBES[grade],
            .hat = arm == 4 ? SCHOLAR : HELMET,
            .weapon = WEAPONS[arm],
            .mount = arm == 2 ? HORSE : ON_FOOT,
            .shield = arm == 0 && grade > 0};
}

Warrior Warrior::ofName(std::string_view name) {
    const std::string_view person = personOf(name);
    // The table goes before everything else, so "girl" in a name changes nothing for a person it
    // knows.
    const auto known = PEOPLE.find(person);
    if (known != PEOPLE.end()) return known->second;
    const Warrior who = byChance(person);
    // Sought in the whole name, because personOf may have cut it off: of "girl_123456" only
    // "123456" is left.
    if (name.find("girl") == name.npos) return who;
    Warrior lady = LADY;
    // The trim is all that is kept of what chance drew; robe, hat, weapon and bulk are those of
    // LADY.
    lady.trim = who.trim;
    return lady;
}
