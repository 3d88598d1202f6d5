/*
 * Builds the table of ways to the lord's own panels, the hero and soldier panels, the equipment
 * and jewel panels, the furnace, and the beast, special equipment and artifact windows. Most rows
 * call a LinkManager function and then list the presses that lead further in. Where a row needs a
 * panel opened directly, a Link is filled in and called on the spot, either in a small helper or
 * in the row itself. The helpers and shared excuses come first because rows is filled from them
 * during static initialisation.
 */
#include "manager/link/lord.h"

#include "manager/link/equipment.h"
#include "net/message/securityLock.h"
#include "util/equipPool.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Used by the three rows whose complaint is "stays disabled" because a reply is still awaited:
// toComAbilityPanel, toSealPanel and toTherionScene. As a compile-time constant it does not depend
// on the order of initialisation, unlike the Excuse below it.
constexpr const char* UNANSWERED =
    "nothing may be spent on a hero whose answer has not come; a click on him asks again";
// Copied into the rows of toComAbilityPanel and toSealPanel, so it must be constructed before
// rows.
const Excuse NOTHING_TO_RESET{"error tip for a reply", "who was never trained has nothing to give back"};

// The callback does nothing, so picking a piece of equipment in this panel has no effect through
// it; the way is only about the panel itself. The candidates are what the pool yields for code
// 18011.
void pickEquipment() {
    toEquipSeclectPanel(EquipUtil::getCodeEquipFormPool(18011), std::function([](const EquipRef&) {}));
}
// The Link carries a CG_Lock_InfoMessage in ask along with the panel number. The trailing
// parentheses call the temporary Link; without them nothing would be opened. The row breakBatch
// names 433 a second time, and the two numbers must agree.
void toBatch() { Link{.panel = 433, .ask = {CG_Lock_InfoMessage{}}}(); }
// Needs "commanderAssets" in load and four arguments that a caller would otherwise supply: 5, 20,
// 110101 and 40 are a fixed sample. The panel passed in reaches only the Link, so soldierUpgrade
// has to write 393 both in its go and in its panel.
void toSoldierRow(uint32_t panel) { Link{.load = {"commanderAssets"}, .panel = panel}(5, 20, 110101, 40); }

// Makes the five jewel rows, which share panel 284, the starting call and both excuses, and differ
// in the tab pressed first.
Way jewels(const char* name, std::vector<std::string> steps) {
    // Appended last so that the tab is changed before an item is pressed. jewelGrades becomes
    // "press jewelryStrong_btnTWord2", then "press EquipStrongItem"; toJewelryStrongPanel passes
    // an empty list and has only the item press.
    steps.push_back("press EquipStrongItem");
    // Here the row is returned as one braced value, so steps must already be complete: it is moved
    // away in this expression.
    return {.name = name,
            .go = [] { toJewelryStrongPanel(); },
            .panel = 284,
            .steps = std::move(steps),
            .excuses = {{"closed in the middle", "opened anew, no jewel is chosen"},
                        {"\"Kích Hoạt\" stays disabled", "a click on the jewel asks again for what he holds"}}};
}

// Several rows share a go and a panel and are told apart by an argument or a press.
// toZhuGongEquipStrong is called with 1, 2, 4 and 5, always for panel 106. The furnace rows walk
// on from toExtract: one press stays on 174, a second leads to 498 or 499, and a third, after the
// friends, to 500. The steps must therefore keep their order, since a later button appears only
// behind the earlier one. Functions that need no argument can be given to go by name; the others
// are wrapped in a lambda.
const std::vector<Way> rows{
    {.name = "toZhuGong", .go = toZhuGong, .panel = 97},
    {.name = "toSkillContiner", .go = [] { toSkillContiner("skill"); }, .panel = 98},
    {.name = "toZhuGongPvpSkillContiner", .go = [] { toZhuGongPvpSkillContiner(); }, .panel = 178},
    {.name = "toZhuGongUpPanel", .go = [] { toZhuGongUpPanel(); }, .panel = 215},
    {.name = "toZhuGongEquipStrong", .go = [] { toZhuGongEquipStrong(1); }, .panel = 106},
    {.name = "lordStars", .go = [] { toZhuGongEquipStrong(2); }, .panel = 106, .steps = {"press \"Long Kiếm*\""}},
    {.name = "lordPeerless", .go = [] { toZhuGongEquipStrong(4); }, .panel = 106},
    {.name = "lordStrategies", .go = [] { toZhuGongEquipStrong(5); }, .panel = 106},
    {.name = "toRoleReachPanel", .go = [] { toRoleReachPanel(); }, .panel = 225},
    {.name = "toRenamePanel",
     .go = [] { toRenamePanel(); },
     .panel = 266,
     .excuses = {{"error tip for a reply", "an empty name is the server's to refuse"}}},
    {.name = "toWuXingPanel",
     .go = toWuXingPanel,
     .panel = 99,
     .excuses = {{"for CG_WX_RANDOM", "ten or a hundred times one, as the button's picture says"}}},
    {.name = "newLordSkill",
     .go = toWuXingPanel,
     .panel = 104,
     .steps = {"press fiveAttribute_playHundredTimeLabel"},
     .excuses = {{"did not open again", "a skill is new only once"}}},
    {.name = "toComAbilityPanel",
     .go = [] { toComAbilityPanel(); },
     .panel = 360,
     .excuses = {{"stays disabled", UNANSWERED},
                 {"\"comAbility_saveBtn\" does nothing", "without soldiers there is nothing to save"},
                 NOTHING_TO_RESET}},
    {.name = "abilityLevelUp", .go = [] { toComAbilityPanel(); }, .panel = 367, .steps = {"press comAbility_up"}},
    {.name = "toSealPanel",
     .go = [] { toSealPanel(); },
     .panel = 362,
     .excuses = {{"stays disabled", UNANSWERED}, NOTHING_TO_RESET}},
    {.name = "toSoldierListPanel", .go = [] { toComAbilityPanel(); }, .panel = 363, .steps = {"press comAbility_add"}},
    {.name = "toSoldierPanel", .go = [] { toSoldierPanel(); }, .panel = 361},
    {.name = "soldierUpgrade", .go = [] { toSoldierRow(393); }, .panel = 393},
    {.name = "soldierExchange", .go = [] { toSoldierPanel(); }, .panel = 461, .steps = {"press \"Kích Hoạt\""}},
    {.name = "toVexilPanel", .go = toVexilPanel, .panel = 51},
    {.name = "toSelectHeroPanel", .go = [] { toSelectHeroPanel(); }, .panel = 546},

    {.name = "breakBatch", .go = toBatch, .panel = 433},
    {.name = "refine",
     .go = [] { equipToStrong(); },
     .panel = 9,
     .steps = {"press equipStrong_btnTWord_4", "press \"Vũ Khí Thô*\""},
     .excuses = {choosesAnew("equipStrong_btnWordJingLian")}},
    {.name = "offeringBack", .go = [] { Link{.panel = 244}(1, Call()); }, .panel = 244},
    {.name = "toNewComboSuitPanel",
     .go = [] { toNewComboSuitPanel(); },
     .panel = 147,
     .steps = {"wait 1500", "click middle 300"}},
    {.name = "toEquipSeclectPanel", .go = pickEquipment, .panel = 152},
    jewels("toJewelryStrongPanel", {}),
    jewels("jewelGrades", {"press jewelryStrong_btnTWord2"}),
    jewels("jewelsSplit", {"press jewelryStrong_btnTWord3"}),
    jewels("jewelsExtracted", {"press jewelryStrong_btnTWord4"}),
    jewels("jewelPotentials", {"press jewelryStrong_btnTWord5"}),
    {.name = "toExtract",
     .go = [] { toExtract(); },
     .panel = 174,
     .steps = {"press ExtractCell"},
     .excuses = {choosesAnew("word_extraceBtnLabel")}},
    {.name = "extractFragments",
     .go = [] { toExtract(); },
     .panel = 447,
     .steps = {"press word_extraceFragmentNormal", "press \"Hàng Loạt\""}},
    {.name = "ownFurnace", .go = [] { toExtract(); }, .panel = 174, .steps = {"press \"Luyện Đan\""}},
    {.name = "formulas",
     .go = [] { toExtract(); },
     .panel = 498,
     .steps = {"press \"Luyện Đan\"", "press \"Công Thức\""}},
    {.name = "furnaceFriends",
     .go = [] { toExtract(); },
     .panel = 499,
     .steps = {"press \"Luyện Đan\"", "press \"Bạn Bè\""}},
    {.name = "friendsFurnace",
     .go = [] { toExtract(); },
     .panel = 500,
     .steps = {"press \"Luyện Đan\"", "press \"Bạn Bè\"", "press Alchemy_txt9"},
     .excuses = {choosesAnew("Alchemy_txt10")}},
    {.name = "toTherionScene",
     .go = [] { toTherionScene(); },
     .scene = SceneType.THERION_SCENE,
     .steps = {"press \"0/2\"", "wait 2500"},
     .excuses = {{"stays disabled", UNANSWERED}}},
    {.name = "beastTalent",
     .go = [] { toTherionScene(); },
     .panel = 475,
     .steps = {"press \"0/2\"", "wait 2500", "press TherionBtmItem"}},
    {.name = "devour",
     .go = [] { toTherionScene(); },
     .panel = 476,
     .order = "spareHorses=4",
     .steps = {"press Therion_txt8"}},
    {.name = "toSpecialEquipScene", .go = [] { toSpecialEquipScene(); }, .scene = SceneType.SPECIALEQUIP_SCENE},
    {.name = "activateSpecial",
     .go = [] { toSpecialEquipScene(); },
     .panel = 568,
     .steps = {"press SpecialEquip_place2"}},
    {.name = "feedSpecial",
     .go = [] { toSpecialEquipScene(); },
     .panel = 569,
     .steps = {"press SpecialEquip_place1", "press \"Hàn Tinh*\""},
     .excuses = {choosesAnew("Cường Hóa")}},
    {.name = "artifactTips",
     .go =
         [] {
             // Both asset names are given in load for this panel, which is opened without
             // arguments. The number 429 is repeated in the row's panel, so change them together.
             Link{.load = {"ArtifactAssets", "ArtifactEffect"}, .panel = 429}();
         },
     .panel = 429,
     .steps = {"wait 1000"},
     .excuses = {{"is empty", "its words are in its clip"},
                 {"outside the frame", "it has none: the button stands beneath its clip"}}},
    {.name = "toArtifactBackPanel", .go = [] { toArtifactBackPanel(); }, .panel = 459},
};
// Reads rows in its constructor, and so cannot be moved above it.
const Ways ways{"lord", rows};

}  // namespace
