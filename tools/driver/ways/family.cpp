/*
 * Reaches the family's scenes and the windows that lie behind them. Scenes have plain rows with a
 * go and a scene, while windows inside a scene are made by a helper from the scene's link and the
 * buttons to press. Orders choose the state needed, such as family=none for creating or joining
 * one.
 */
#include "manager/link/guild.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Makes a row that opens the activity and then presses the labels one after another until the
// panel should be there. Without labels the row would have no steps, and without an order it keeps
// an empty one.
Way behind(const Link& activity, std::string name, int panel, const std::vector<std::string>& labels,
           std::string order = {}) {
    Way way{.name = std::move(name), .go = activity, .panel = panel, .order = std::move(order)};
    // The quotes go around the whole label, so one with a space stays a single argument: {"Ghi
    // Danh", "Tham Gia"} becomes press "Ghi Danh" followed by press "Tham Gia".
    for (const auto& label : labels) way.steps.push_back("press \"" + label + "\"");
    return way;
}

// The familyBattlefield row is written out because it ends in a scene, and behind can only set a
// panel. Windows of the battlefield therefore begin with the label "Chiến Trường", which leads
// there first. Two conditions are joined by &, as in familyStage=2&country=3.
const std::vector<Way> rows{
    {.name = "toFamilyCreateScene",
     .go = [] { toFamilyCreateScene(); },
     .scene = SceneType.FAMILY_CREATE_SCENE,
     .order = "family=none"},
    {.name = "toFamilySetupPanel", .go = [] { toFamilySetupPanel(); }, .panel = 727, .order = "family=none"},
    {.name = "toFamilyListPanel", .go = [] { toFamilyListPanel(); }, .panel = 728, .order = "family=none"},
    {.name = "tofamilyScene", .go = [] { tofamilyScene(); }, .scene = SceneType.FAMILY_SCENE},
    behind(tofamilyScene, "toFamilyNMainPanel", 730, {"family_dbyBtn"}),
    behind(tofamilyScene, "toFamilyManagerPanel", 729, {"family_dbyBtn", "familyNumber_managerWord"}),
    behind(tofamilyScene, "toFamilyApplyListPanel", 731, {"family_dbyBtn", "familyNumber_applyWord"}),

    {.name = "toFamilyBossScene", .go = [] { toFamilyBossScene(); }, .scene = SceneType.FAMILY_BOSS_SCENE},
    behind(toFamilyBossScene, "familyBossLineUp", 1201, {"Đội Hình"}),
    behind(toFamilyBossScene, "familyBossRecords", 1202, {"Chiến Báo"}),
    behind(toFamilyBossScene, "familyBossRanks", 1203, {"Xếp Hạng"}),

    {.name = "tofamilyFightScene", .go = [] { tofamilyFightScene(); }, .scene = SceneType.FAMILY_FIGHT_SCENE},
    behind(tofamilyFightScene, "familyFighters", 1204, {"Ghi Danh"}),
    behind(tofamilyFightScene, "familyFightLineUp", 1205, {"Ghi Danh", "Tham Gia"}),
    behind(tofamilyFightScene, "familyFightAssist", 1206, {"Trợ Chiến"}, "familyStage=2"),
    behind(tofamilyFightScene, "familyFightResults", 1207, {"Kết Quả"}, "familyStage=3"),
    behind(tofamilyFightScene, "familyFightRewards", 1208, {"Phần Thưởng"}),

    {.name = "toFamilyCountryScene", .go = [] { toFamilyCountryScene(); }, .scene = SceneType.FAMILY_COUNTRY_SCENE},
    {.name = "familyBattlefield",
     .go = [] { toFamilyCountryScene(); },
     .scene = SceneType.FAMILY_COUNTRY_BATTLE_SCENE,
     .steps = {"press \"Chiến Trường\""}},
    behind(toFamilyCountryScene, "familyProvisions", 1209, {"Chiến Trường", "Lương Thảo"}),
    behind(toFamilyCountryScene, "familyCountries", 1210, {"Chọn Nước"}),
    behind(toFamilyCountryScene, "familyAttack", 1211, {"Chiến Trường", "Công Thành"}, "familyStage=2&country=3"),
    behind(toFamilyCountryScene, "familyCountryRanks", 1212, {"Xếp Hạng"}),
    behind(toFamilyCountryScene, "familyCountryRecords", 1213, {"Chiến Trường", "Chiến Báo"}),
};
const Ways ways{"family", rows};

}  // namespace
