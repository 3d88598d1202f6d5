/*
 * Checks by the rows of app_buyhero.csv that a hero of a grade can be bought once the one listed
 * before him is there.
 */
#include "../csvRows.h"
#include "client.h"
#include "ui/panel/freeCallHero/heroDataManager.h"

TEST(FreeCallHero, theHeroesOfAGradeAreBoughtInTheirOrder) {
    Client client;
    readRows("app_buyhero.csv", {{{0, "11"}, {3, "4"}}, {{0, "21"}, {3, "5"}}, {{0, "12"}, {3, "4"}}});
    HeroDataManager heroes;
    heroes.listGrade(4, {});
    // Two heroes have grade 4, and RED_END closes the list.
    ASSERT_EQ(heroes.list().size(), 3u);
    EXPECT_EQ(heroes.list().back().petId, HeroDataManager::RED_END);
    EXPECT_TRUE(heroes.getCurEnable(11));
    EXPECT_FALSE(heroes.getCurEnable(12));

    heroes.listGrade(4, {{.petId = 11, .isGotHero = false}});
    EXPECT_TRUE(heroes.getCurEnable(12));
}
