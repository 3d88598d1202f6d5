/*
 * Holds the lord, soldier and PvP links against the packages, places and requests expected of
 * them. Where one action sends several requests a comma parts them, as in toVexilPanel: 26001 with
 * the body 0 0 9, then 26024 without a body.
 */
#include "actions.h"
#include "manager/link/lord.h"

TEST_F(Links, ofLord) {
    // For a player of level 1 at wave 1 toPvpSoulScene does nothing, as linkTest.cpp shows, so its
    // row depends on the player state the fixture starts from. Of its two arguments
    // toPvpTongHuaPanel sends only the 8.
    expect({
        LEADS(toVexilPanel, (), "", "51", "26001 0 0 9, 26024"),
        LEADS(toZhuGong, (), "RoleAssets roleTower zhugongMc/loongMc lords", "", "19024, 19122"),
        LEADS(toZhuGongEquipStrong, (2), "", "106", "19807"),
        LEADS(toChooseRoleSkill, (), "", "98", ""),
        LEADS(toSkillContiner, ("skill"), "RoleAssets", "98", ""),
        LEADS(toZhuGongPvpSkillContiner, (), "RoleAssets", "178", ""),
        LEADS(toZhuGongUpPanel, (), "RoleAssets", "215", "10203"),
        LEADS(toWuXingPanel, (), "RoleAssets wuXingShow wuxingUp", "99", "19221"),
        LEADS(toRoleReachPanel, (), "roleChangeAssets", "225", "5211 1"),
        LEADS(toRenamePanel, (), "renameAssets", "", "5858"),
        LEADS(toComAbilityPanel, (), "commanderAssets", "360", ""),
        LEADS(toSoldierPanel, (), "commanderAssets polySoul", "361", "5492 1"),
        LEADS(toSealPanel, (ID), "commanderAssets SealEffect", "362", ""),
        LEADS(toSoldierListPanel, (), "commanderAssets", "363", "5492 1"),
        LEADS(toPvpBookScene, (), "PvpBookAssets", "s55", "3110"),
        LEADS(toSelectHeroPanel, (), "PvpAssets", "546", ""),
        LEADS(toPvpSoulScene, (), "PvpSoulAssets PvpSoulEffect PvpSoul PvPSoulEffect2", "s75", "3740"),
        LEADS(toPvpTongHuaPanel, (ID, 8), "sponsorAssets", "742", "4204 8"),
        LEADS(toPvpZhuanShuPanel, (), "sponsorAssets", "741", "4200"),
    });
}
