/*
 * Checks the links to equipment, from strengthening to the legend windows, against their promised
 * packages, places and requests. Most rows pass plain values; the legend rows pass an item whose
 * id must come back in the request where one is sent. toPutOnEquip, given LIST, must fetch, open
 * and ask nothing.
 */
#include "actions.h"
#include "manager/link/equipment.h"

#include "net/message/polySoul.h"
#include "vo/equipVo.h"
#include "vo/legendVo.h"

namespace {

// A function at namespace scope, because LEADS puts the arguments into a lambda without captures,
// which Action::run needs as a plain function pointer. A local variable of the test could not be
// used there.
LegendVo item() {
    LegendVo made;
    made.id = ID;
    return made;
}

}  // namespace

TEST_F(Links, ofEquipment) {
    // An id is written as two numbers, so the item's {0, 5} ends the request 4314 0 0 5. In 4318 0
    // 7 0 5 the 7 passed to tolegendInscriptionPanel stands before it, and in 4320 0 0 5 0 one
    // more number follows it.
    expect({
        LEADS(equipToStrong, (), "", "9", ""),
        LEADS(toExtract, (), "AlchemyAssets AlchemyEffect", "174", ""),
        LEADS(toOneKeyStrong, (), "", "157", ""),
        LEADS(toNewComboSuitPanel, (), "NewComboSuitAssets", "147", "10203"),
        LEADS(toEquipSeclectPanel, (), "", "152", ""),
        LEADS(toPolySoulNewPanel, (), "PolySoulNewAssets polySoul PolySoulMc", "387", ""),
        LEADS(toPolySoulPanel, (), "PolySoulAssets polySoul", "274", ""),
        LEADS(toPolySoulRecordPanel, (7, std::vector<SoulRecord>()), "", "286", ""),
        LEADS(toPolySoulSpeedPanel, (Lives(), "x", [](bool) {}), "", "287", ""),
        LEADS(toJewelryStrongPanel, (), "JewelryAssets equipSynthesis JewelryEffect", "284", "11000"),
        LEADS(toArtifactScene, (), "ArtifactAssets ArtifactEffect TherionEffect", "s46", "5786 1, 5788"),
        LEADS(toTherionScene, (), "ArtifactAssets TheriontAssets ArtifactEffect TherionEffect", "s51",
              "32535 1, 32537"),
        LEADS(toArtifactBackPanel, (), "ArtifactBackAssets", "459", "19954"),
        LEADS(toExtractStonePanel, (), "double11Assets MonoPolyAssets boxOpenMc", "507", "7122"),
        LEADS(toSpecialEquipScene, (), "SpecialEquipAssets SpecialEquipEffect", "s56", "3150, 3154"),
        LEADS(toEquipHolyPanel, (), "equipHolyAssets equipHolySynMc", "718", ""),
        LEADS(toEquipHolySelectPanel, (std::vector<std::shared_ptr<EquipVo>>()), "equipHolyAssets", "719", ""),
        LEADS(toLegendMainScene, (), "legendAssets legendeffectsMc", "s90", "4324"),
        LEADS(toLegendBagPanel, (ID), "legendAssets legendeffectsMc", "760", "4324"),
        LEADS(toLegendLevelUpPanel, (item()), "legendAssets legendeffectsMc", "761", "4314 0 0 5"),
        LEADS(toLegendStarLvPanel, (item()), "legendAssets legendeffectsMc", "762", "4316 0 0 5"),
        LEADS(toLegendEngravePanel, (item()), "legendAssets legendeffectsMc", "763", "4320 0 0 5 0"),
        LEADS(tolegendForgingPanel, (), "legendAssets legendeffectsMc", "764", ""),
        LEADS(tolegendArtificePanel, (), "legendAssets legendeffectsMc", "765", ""),
        LEADS(tolegendExtendsPanel, (), "legendAssets legendeffectsMc", "766", ""),
        LEADS(tolegendRefineEquipPanel, (ID), "legendAssets legendeffectsMc", "767", ""),
        LEADS(tolegendInscriptionPanel, (7, item()), "legendAssets legendeffectsMc", "768", "4318 0 7 0 5"),
        LEADS(tolegendInscriptionAutoPanel, (LegendMwBean(), item()), "legendAssets legendeffectsMc", "776", ""),
        LEADS(toPutOnEquip, (LIST), "", "", ""),
    });
}
