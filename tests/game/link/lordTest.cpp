#include "actions.h"
#include "manager/link/lord.h"

TEST_F(Links, ofLord) {
    expect({
        ACTION(toVexilPanel, (), "", "51", "26001 0 0 9, 26024"),
        ACTION(toZhuGong, (), "RoleAssets roleTower zhugongMc/loongMc lords", "", "19024, 19122"),
        ACTION(toZhuGongEquipStrong, (2), "", "106", "19807"),
        ACTION(toChooseRoleSkill, (), "", "98", ""),
        ACTION(toSkillContiner, ("skill"), "RoleAssets", "98", ""),
        ACTION(toZhuGongPvpSkillContiner, (), "RoleAssets", "178", ""),
        ACTION(toZhuGongUpPanel, (), "RoleAssets", "215", "10203"),
        ACTION(toWuXingPanel, (), "RoleAssets wuXingShow wuxingUp", "99", "19221"),
        ACTION(toRoleReachPanel, (), "roleChangeAssets", "225", "5211 1"),
        ACTION(toRenamePanel, (), "renameAssets", "", "5858"),
        ACTION(toComAbilityPanel, (), "commanderAssets", "360", ""),
        ACTION(toSoldierPanel, (), "commanderAssets polySoul", "361", "5492 1"),
        ACTION(toSealPanel, (ID), "commanderAssets SealEffect", "362", ""),
        ACTION(toSoldierListPanel, (), "commanderAssets", "363", "5492 1"),
        ACTION(toPvpBookScene, (), "PvpBookAssets", "s55", "3110"),
        ACTION(toSelectHeroPanel, (), "PvpAssets", "546", ""),
        ACTION(toPvpSoulScene, (), "PvpSoulAssets PvpSoulEffect PvpSoul PvPSoulEffect2", "s75", "3740"),
        ACTION(toPvpTongHuaPanel, (ID, 8), "sponsorAssets", "742", "4204 8"),
        ACTION(toPvpZhuanShuPanel, (), "sponsorAssets", "741", "4200"),
    });
}
