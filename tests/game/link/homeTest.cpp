#include "actions.h"
#include "manager/link/home.h"

TEST_F(Links, ofHome) {
    expect({
        ACTION(toCityHome, (true), "", "", ""),
        ACTION(toFriendHome, (ID), "", "", "23004 0 5 0 0"),
        ACTION(npcWalk, (7, 8), "", "", "10805 0 9 7 8"),
        ACTION(removeTower, (1, 2, 3), "", "", ""),
        ACTION(setGuidStep, (), "", "", ""),
        ACTION(toTax, (), "", "19", "24000"),
        ACTION(reduceCd, (7), "", "", "10907 7"),
        ACTION(toReadme, (), "ReadmeAssets", "32", ""),
        ACTION(enterMainScene, (7, 8), "", "s1", "10301 7 8"),
        ACTION(backToMainScene, (), "", "s1", ""),
        ACTION(refreshUserData, (), "", "", ""),
        ACTION(toRulePanel, (), "", "", ""),
        ACTION(toRulePanelNew, ("x", 7), "", "", ""),
        ACTION(toMainTownScene, (), "MainTown MainTownNight", "s14", ""),
        ACTION(toMonsterDesc, ("x"), "ReadmeAssets", "167", ""),
        ACTION(toChatPanel, (), "", "175", ""),
        ACTION(toGuideIntroPanel, (1), "", "", ""),
        ACTION(toIntroducePopPanel, (1), "", "", ""),
        ACTION(toGardenScene, (), "GardenEffect", "s48", ""),
    });
}
