#include "actions.h"
#include "manager/link/equipment.h"
#include "vo/legendVo.h"

namespace {

LegendVo item() {
    LegendVo made;
    made.id = ID;
    return made;
}

}  // namespace

TEST_F(Links, ofEquipment) {
    expect({
        ACTION(equipToStrong, (), "", "9", ""),
        ACTION(toExtract, (), "AlchemyAssets AlchemyEffect", "174", ""),
        ACTION(toOneKeyStrong, (), "", "157", ""),
        ACTION(toNewComboSuitPanel, (), "NewComboSuitAssets", "147", "10203"),
        ACTION(toEquipSeclectPanel, (), "", "152", ""),
        ACTION(toPolySoulNewPanel, (), "PolySoulNewAssets polySoul PolySoulMc", "387", ""),
        ACTION(toPolySoulPanel, (), "PolySoulAssets polySoul", "274", "13700 1"),
        ACTION(toPolySoulRecordPanel, (7, LIST), "", "286", ""),
        ACTION(toPolySoulSpeedPanel, ("x", [](bool) {}), "", "287", ""),
        ACTION(toJewelryStrongPanel, (), "JewelryAssets equipSynthesis JewelryEffect", "284", "11000"),
        ACTION(toArtifactScene, (), "ArtifactAssets ArtifactEffect TherionEffect", "s46", "5786 1, 5788"),
        ACTION(toTherionScene, (), "ArtifactAssets TheriontAssets ArtifactEffect TherionEffect", "s51",
               "32535 1, 32537"),
        ACTION(toArtifactBackPanel, (), "ArtifactBackAssets", "459", "19954"),
        ACTION(toExtractStonePanel, (), "double11Assets MonoPolyAssets boxOpenMc", "507", "7122"),
        ACTION(toSpecialEquipScene, (), "SpecialEquipAssets SpecialEquipEffect", "s56", "3150, 3154"),
        ACTION(toEquipHolyPanel, (), "equipHolyAssets equipHolySynMc", "718", ""),
        ACTION(toEquipHolySelectPanel, (LIST), "equipHolyAssets", "719", ""),
        ACTION(toLegendMainScene, (), "legendAssets legendeffectsMc", "s90", ""),
        ACTION(toLegendBagPanel, (ID), "legendAssets legendeffectsMc", "760", "4324"),
        ACTION(toLegendLevelUpPanel, (item()), "legendAssets legendeffectsMc", "761", "4314 0 0 5"),
        ACTION(toLegendStarLvPanel, (item()), "legendAssets legendeffectsMc", "762", "4316 0 0 5"),
        ACTION(toLegendEngravePanel, (item()), "legendAssets legendeffectsMc", "763", "4320 0 0 5 0"),
        ACTION(tolegendForgingPanel, (), "legendAssets legendeffectsMc", "764", ""),
        ACTION(tolegendArtificePanel, (), "legendAssets legendeffectsMc", "765", ""),
        ACTION(tolegendExtendsPanel, (), "legendAssets legendeffectsMc", "766", ""),
        ACTION(tolegendRefineEquipPanel, (ID), "legendAssets legendeffectsMc", "767", ""),
        ACTION(tolegendInscriptionPanel, (7, item()), "legendAssets legendeffectsMc", "768", "4318 0 7 0 5"),
        ACTION(tolegendInscriptionAutoPanel, (LIST, item()), "legendAssets legendeffectsMc", "776", ""),
        ACTION(toPutOnEquip, (LIST), "", "", ""),
    });
}
