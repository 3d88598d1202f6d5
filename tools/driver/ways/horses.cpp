/*
 * Builds the table of ways to the horse windows and the horse-betting windows and hands it to a
 * Ways object named "horses". A row says how to set out (go), which panel or scene it is meant to
 * end on, what to press in between, and which complaints are excused. Rows behind the ranch come
 * from atRanch and rows behind the betting panel from atBets. All of it is built while the
 * program's static objects are initialised, but the go calls run only when somebody invokes them.
 */
#include "manager/link/bag.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Has to stay above rows: atRanch copies this list while rows is being initialised, and objects in
// one file are initialised from top to bottom.
const std::vector<Excuse> LASSOS{{"took 10 thing 9001", "ten horses take ten lassos"},
                                 {"item 95 instead of", "the first tokens for the races are handed out unasked"},
                                 {"stays without \"71:", "the time left does not run while it is shown"},
                                 {"at NewsRoll", "what others have won rolls by once"}};

// Takes steps by value so that the list can be moved into the Way; the excuses are copied for each
// row.
Way atRanch(const char* name, uint32_t panel, std::vector<std::string> steps) {
    Way way{.name = name, .go = [] { toHorseScene(); }, .excuses = LASSOS};
    way.panel = panel;
    way.steps = std::move(steps);
    return way;
}
// Builds the row through atRanch and then replaces only go, so betting rows keep the LASSOS
// excuses too. Another excuse put into atRanch would reach them as well.
Way atBets(const char* name, uint32_t panel, std::vector<std::string> steps) {
    Way way = atRanch(name, panel, std::move(steps));
    way.go = [] { toGambleHorsePanel(); };
    return way;
}

// Rows may share a panel and differ only in the presses: horseLevel, horseStar and horseInherit
// all end on 177, by way of label 1, 2 or 3. Designated initialisers must keep the order in which
// Way declares its members, or the row does not compile.
const std::vector<Way> rows{
    {.name = "toCollectionForPanel", .go = [] { toCollectionForPanel(); }, .panel = 60},
    {.name = "toHorseScene", .go = [] { toHorseScene(); }, .scene = SceneType.HORSE_SCENE, .excuses = LASSOS},
    atRanch("horseStable", 319, {"press horseBag_btnWorld"}),
    atRanch("horseCatch", 183, {"press horseScene_getTen", "until button activity_btnSureWord", "wait 1000"}),
    atRanch("horseLevel", 177, {"press horsePanel_label_1", "press EquipStrongItem", "press \"Hồng Tông*\""}),
    atRanch("horseStar", 177, {"press horsePanel_label_2", "press EquipStrongItem"}),
    atRanch("horseInherit", 177, {"press horsePanel_label_3", "press EquipStrongItem"}),
    atRanch("horseBatch", 182, {"press horsePanel_label_1", "press EquipStrongItem", "press \"Hàng Loạt\""}),
    atRanch("horseOneKey", 273, {"press horsePanel_label_2", "press EquipStrongItem", "press \"Thăng Nhanh\""}),
    atBets("toGambleHorsePanel", 198, {}),
    atBets("horseRace", 197, {"press GambleHorseInfoItem", "press gambleHorse_startMacth", "wait 2500"}),
    atBets("horseResults", 201, {"press GambleHorseInfoItem", "press gambleHorse_startMacth", "until panel 201 20000"}),
    atBets("horseRecords", 199, {"press gambleHorse_todayHorseEx", "wait 7000"}),
    atBets("horseShop", 200, {"press gambleHorse_shop"}),
};
// Nothing here names this object again, so whatever makes the table known has to happen in its
// constructor. It stands below rows because it needs the finished vector.
const Ways ways{"horses", rows};

}  // namespace
