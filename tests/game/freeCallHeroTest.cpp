#include "client.h"
#include "data/heroOffer.h"
#include "ui/panel/freeCallHero/heroDataManager.h"

TEST(FreeCallHero, theHeroesOfAGradeAreBoughtInTheirOrder) {
    Client client;
    loadTable("app_buyhero.csv", "\"\"\n\"\"\n\"11\",\"1\",\"500\",\"4\"\n\"21\",\"1\",\"900\",\"5\"\n\"12\",\"2\",\"600\",\"4\"\n");
    HeroDataManager heroes;
    heroes.listGrade(4, {});
    ASSERT_EQ(heroes.list().size(), 3u);
    EXPECT_EQ(heroes.list().back().petId, HeroDataManager::RED_END);
    EXPECT_TRUE(heroes.getCurEnable(11));
    EXPECT_FALSE(heroes.getCurEnable(12));

    heroes.listGrade(4, {{.petId = 11, .isGotHero = false}});
    EXPECT_TRUE(heroes.getCurEnable(12));
}
