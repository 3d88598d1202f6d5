/*
 * Holds the home links against the packages, places and requests expected of them. A place written
 * with an s is a scene, a bare number is a window.
 */
#include "actions.h"
#include "manager/link/home.h"

TEST_F(Links, ofHome) {
    // Arguments can be just the tail of a body: npcWalk given 7 and 8 sends 0 9 ahead of them.
    // Both enterMainScene and backToMainScene reach s1 here, but only the first sends 10301.
    expect({
        LEADS(toCityHome, (true), "", "", ""),
        LEADS(toFriendHome, (ID), "", "", "23004 0 5 0 0"),
        LEADS(npcWalk, (7, 8), "", "", "10805 0 9 7 8"),
        LEADS(removeTower, (1, 2, 3), "", "", ""),
        LEADS(setGuidStep, (), "", "", ""),
        LEADS(toTax, (), "", "19", "24000"),
        LEADS(reduceCd, (7), "", "", "10907 7"),
        LEADS(toReadme, (), "ReadmeAssets", "32", ""),
        LEADS(enterMainScene, (7, 8), "", "s1", "10301 7 8"),
        LEADS(backToMainScene, (), "", "s1", ""),
        LEADS(refreshUserData, (), "", "", ""),
        LEADS(toRulePanel, (), "", "", ""),
        LEADS(toRulePanelNew, ("x", 7), "", "", ""),
        LEADS(toMainTownScene, (), "MainTown MainTownNight", "s14", ""),
        LEADS(toMonsterDesc, ("x"), "ReadmeAssets", "167", ""),
        LEADS(toChatPanel, (), "", "175", ""),
        LEADS(toGuideIntroPanel, (1), "", "", ""),
        LEADS(toIntroducePopPanel, (1), "", "", ""),
        LEADS(toGardenScene, (), "GardenEffect", "s48", ""),
    });
}
