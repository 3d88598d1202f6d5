/*
 * Takes fights from the server's report to the result panel: lining up the heroes, playing or
 * skipping the bouts, booking the gains and leading back afterwards. victory() supplies one report
 * with known numbers, which show() puts straight on the screen, while the booking cases let it
 * come in as a message or as the answer to a request. Time moves when the client is told so, hence
 * pass() decides how far a fight has got, and panel 24 being open marks the result. UserData,
 * HeroBossData and PvpFight are shared globals, so the order of sending, answering and showing
 * matters.
 */
#include "ui/scene/pvp/duel.h"

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/bossData.h"
#include "globals/heroBossData.h"
#include "globals/userData.h"
#include "linkRecord.h"
#include "manager/link/home.h"
#include "manager/link/link.h"
#include "manager/sendFight.h"
#include "net/message/familyActivities.h"
#include "net/message/pvpMap.h"
#include "net/message/token.h"
#include "screen.h"
#include "ui/common/networkNotices.h"
#include "ui/component/backButtton.h"
#include "ui/kit/heroPicker.h"
#include "ui/kit/replyTo.h"
#include "ui/scene/pvp/duelStage.h"
#include "ui/scene/pvp/fightKinds.h"
#include "ui/scene/pvp/pvpBattleScene.h"
#include "ui/scene/pvp/skipButton.h"

namespace {

using T = FightType;

Long id(int64_t number) { return Long::of(number); }

// The number becomes both id and code, so a line-up matches bout() whichever of the two is
// compared. The default of 1000 hp equals the blow that fells hero 1 in victory().
HeroPvpBean hero(int64_t number, double hp = 1000) {
    HeroPvpBean bean;
    bean.heroId = id(number);
    bean.heroCode = int(number);
    bean.hp = hp;
    return bean;
}
PvpFightOneBean bout(int own, int enemy, std::vector<PvpHit> hits = {}) {
    return {id(own), own, id(enemy), enemy, 1, std::move(hits)};
}

// Hero 1 falls, hero 2 stands.
PvpFightReport victory() {
    // Own heroes are listed as 2, 1 although 1 fights first, so the listed order differs from the
    // fighting order. The .4 in the enemy's hp brings out how remainders are rounded.
    PvpFightReport report{.myHerobean = {hero(2), hero(1)}, .enemyHerobean = {hero(9, 1000.4)}};
    report.beanData = {.lv = 30, .exp = 7, .silver = 500, .exploit = 9, .iswin = PvpFightBean::WON, .enemyName = "Bá"};
    // The hits marked 1 take 300 + 200 = 500 from hero 9. The recoil of 100 counts against him for
    // some kinds of fight, which the boss test relies on.
    report.beanData.items = {bout(1, 9, {{1, PvpHit::BLOW, 300}, {2, PvpHit::BLOW, 1000}}),
                             bout(2, 9, {{2, PvpHit::RECOIL, 100}, {11, PvpHit::HEAL, 50}, {1, PvpHit::SKILL, 200}})};
    return report;
}

// The members are built before the constructor's body runs, so network and client exist when the
// UI is set up. The destructor clears the globals, or silver and boss hp would carry over into the
// next test.
class Duels : public GameDataTest {
protected:
    Duels() {
        UserData.uId = id(5);
        UserData.level = 30;
        UIManager::init();
    }
    ~Duels() override {
        UserData = {};
        HeroBossData = {};
        SuperBossData = {};
    }

    // Time goes by in frames of 50 ms, so timers get their steps in between: 850 makes 17 frames.
    // A length that is no multiple of 50 is rounded up.
    void pass(double milliseconds) {
        for (; milliseconds > 0; milliseconds -= 50) client.after(50);
    }
    // This way round books nothing: no message comes in, so silver and orders stay as they were.
    void show(int type) {
        PvpFight.type = type;
        showDuel(prepareDuel(victory(), type));
    }
    static Scene& scene() { return *SceneManager::getCurrentScene(); }
    static void skip() {
        Event click(mouse::CLICK);
        allOf<SkipButton>(scene()).at(0)->dispatch(click);
    }
    // Requests are looked up by type because others may be open beside the wanted one. An answered
    // request leaves the list, so an index has to be fetched again after an answer.
    size_t question(int type) const {  // as many as are open: it has not been asked
        size_t index = 0;
        while (index < network.open.size() && network.type(index) != type) ++index;
        return index;
    }
    static bool isOpen(uint32_t panelId) { return UIManager::getPanelByID(panelId)->isOpened; }

    FakeNetwork network;
    Client client;
};

TEST_F(Duels, aLineUpStandsInTheOrderOfItsFirstBouts) {
    constexpr int LORD = HeroPvpBean::LORD;
    // Hero 1 has the first bout that counts, then comes 2. The bout against the LORD is passed
    // over, so 3 ranks as one without a bout and follows 4 as listed; 77 is not in the line-up,
    // and the LORD himself is left out.
    const std::vector bouts{bout(3, LORD), bout(1, 9), bout(1, 8), bout(77, 8), bout(2, 8), bout(1, 8)};
    std::vector<int> order;
    for (const auto& one : inOrderOfBouts({hero(4), hero(LORD), hero(3), hero(2), hero(1)}, bouts, FightSide::OWN))
        order.push_back(one.heroCode);
    EXPECT_EQ(order, (std::vector{1, 2, 4, 3}));
}

TEST_F(Duels, dropsHangOnDifferentHitsThatThePlayerDeals) {
    auto bouts = victory().beanData.items;
    // Three drops meet two fitting hits, the blow of 300 and the skill of 200, so the third drop
    // hangs nowhere. Enemy blow, recoil and healing stay without.
    hangDrops(bouts, {{id(1)}, {id(2)}, {id(3)}});
    std::string hung;
    for (const auto& one : bouts)
        for (const auto& hit : one.attackItems) hung += hit.dropInfo ? 'x' : '-';
    EXPECT_EQ(hung, "x---x");
}

TEST_F(Duels, whoeverIsRebornInWhatIsSkippedStandsThereAgain) {
    const auto stage = make<DuelStage>(StageLook{});
    client.stage->addChild(stage);
    stage->lineUp({Fighter(hero(1))}, {Fighter(hero(9))});
    // The blow takes the whole 1000 hp of hero 1 and the rebirth follows in the same bout. Jumping
    // to the end must undo the fall, which would show in the rotation and the faded parent.
    stage->play({bout(1, 9, {{2, PvpHit::BLOW, 1000}, {1, PvpHit::REBIRTH}})});
    pass(850);
    stage->jumpEnd();
    for (const auto* const figure : allOf<HeroPvpNpc>(*stage)) {
        EXPECT_EQ(figure->rotation, 0);
        EXPECT_EQ(figure->parent()->alpha, 1);
    }
}

TEST_F(Duels, whatABossHasLeftDependsOnHisKind) {
    HeroBossData.curHp = 800;
    HeroBossData.totalHp = 5000;
    const struct {
        int type;
        double left, total;
    } cases[]{{T::PVP_BOSS, 401, 1000.4}, {T::PVP_HERO_VISIT, 501, 1000.4}, {T::PVP_FIGHT_BOSS, 300, 5000}};
    // PVP_BOSS counts the recoil: 1000.4 - 300 - 200 - 100 = 400.4, rounded up to 401.
    // PVP_HERO_VISIT leaves it out: 500.4 becomes 501. PVP_FIGHT_BOSS starts from the shared curHp
    // instead: 800 - 500 = 300 of 5000. The total keeps its fraction.
    for (const auto& one : cases) {
        const BossBlood blood = bossBloodAfter(prepareDuel(victory(), one.type));
        EXPECT_EQ(std::pair(blood.current, blood.total), std::pair(one.left, one.total)) << one.type;
    }
}

TEST_F(Duels, theTimelineKeepsItsTimesWhateverTheFrames) {
    struct Notes final : BoutShow {
        void boutBegins(const PvpFightOneBean&) override { told += '('; }
        void hitFalls(const PvpHit&) override { told += 'x'; }
        void boutEnds(const PvpFightOneBean&) override { told += ')'; }
        void fightEnds() override { told += '.'; }
        std::string told;
    } notes;
    BoutPlayer player(notes, {350, 350, 0});
    player.play({bout(1, 9, {{}, {}, {}}), bout(2, 9)});
    // The hits fall at 350, 700 and 1050 and the bout ends at 1400, where the next begins; having
    // no hits, that one ends at 1750 together with the fight. The frame of 1049 ms holds two hits,
    // and both must be told. A blank closes each frame's notes.
    for (const double frame : {349, 1, 1049, 1, 349, 1, 900}) {
        client.after(frame);
        notes.told += ' ';
    }
    EXPECT_EQ(notes.told, "( x xx )(  ).  ");
}

TEST_F(Duels, aFightIsBookedOnceWhenItComes) {
    UserData.pvpOrderNum = 3;
    readRow("app_poker.csv", {{0, "4"}, {2, "1"}, {3, "1"}, {4, "2000"}});
    auto report = victory();
    report.beanData.pokerId = 4;
    report.beanData.poker = 1;
    // One booking brings 500 silver from the report plus the card's 2000 times 2, so 4500.
    report.beanData.multiple = 2;
    SceneManager::enter(SceneType.PVP_WORLD);
    arrives(GC_PVP_FightMessage{report});
    EXPECT_EQ(UserData.silver, 4500);
    EXPECT_TRUE(isFightOnScreen());  // though its packages are still on their way

    expectFight(T::PVP_ARENA);
    // A fight is already on the screen, so this one is booked but not shown. Both arrivals cost an
    // order, 3 - 1 - 1 = 1, and showing the second by hand must not add its 4500 again.
    arrives(GC_PVP_FightMessage{report});
    EXPECT_EQ(UserData.pvpOrderNum, 1u);
    EXPECT_EQ(UserData.silver, 9000) << "booked, though it is not shown";
    showDuel(prepareDuel(report, PvpFight.type));
    pass(9000);
    EXPECT_TRUE(isOpen(24));
    EXPECT_EQ(UserData.silver, 9000);
}

TEST_F(Duels, aFastFightTakesTheChallengesThatWereAskedForAndDropsUnknownCards) {
    UserData.pvpOrderNum = 5;
    readRow("app_poker.csv", {{0, "4"}, {2, "1"}, {3, "1"}, {4, "2000"}});
    send(CG_PVP_FastFightMessage{id(8), 3});
    // The three challenges asked for bring the orders from 5 to 2. Silver is the reply's 700 plus
    // 2000 twice for card 4; card 99 has no row in the table and adds nothing.
    network.reply(0, Reply().id(27007).ints({1000, 1, 2, 1, 0, 700, 40, 0, 55, 5, 31, 2, 2, 4, 1, 99, 1}));
    EXPECT_EQ(UserData.pvpOrderNum, 2u);
    EXPECT_EQ(UserData.silver, 4700);
    EXPECT_EQ(UserData.level, 31u);
    EXPECT_EQ(UserData.curExp, 55);
}

TEST_F(Duels, aFightIsBookedAsWhatItWasAskedForHoweverLateItComes) {
    UserData.pvpOrderNum = 3;
    SceneManager::enter(SceneType.PVP_WORLD);
    sendFight(T::PVP_BOSS, CG_PVE_Boss_FightMessage{});
    // Two requests wait at once, so the type last set cannot tell which fight an answer belongs
    // to. The boss fight costs no order, the normal one does.
    sendFight(T::PVP_NORMAL, CG_PVP_FightMessage{});
    LinkManager::backToMainScene();
    Reply record = Reply().id(GC_PVP_FightMessage::type).ints({1000});
    record.writeBytes(bodyOf(GC_PVP_FightMessage{victory()}).bytes());
    network.reply(0, record);
    EXPECT_EQ(UserData.pvpOrderNum, 3u);
    // The first answer has removed the boss request, so index 0 is now the normal fight.
    network.reply(0, record);
    EXPECT_EQ(UserData.pvpOrderNum, 2u);
    EXPECT_EQ(UserData.silver, 1000) << "both have brought their silver";
    EXPECT_FALSE(isFightOnScreen());
}

TEST_F(Duels, theNextFightForgetsTheSwitchesOfOneThatWasRefused) {
    sendFight(T::PVP_BOSS, CG_PVE_Boss_FightMessage{}, {.enemyUID = id(3), .isFromPve = true});
    HeroBossData.fightLBDropList = {{}};
    // This request names no switches, so the enemy, the wave flag and the drops left by the
    // previous one have to be gone.
    sendFight(T::PVP_BOSS, CG_PVP_FightMessage{});
    EXPECT_FALSE(PvpFight.isFromPve);
    EXPECT_TRUE(PvpFight.enemyUID.isZero());
    EXPECT_TRUE(HeroBossData.fightLBDropList.empty());
}

TEST_F(Duels, everyTypeEndsTheSameWatchedOrSkipped) {
    LinkRecord links;
    for (int type = T::PVP_NORMAL; type <= T::URBAN; ++type) {
        std::string ends[2];
        for (const bool skips : {false, true}) {
            SceneManager::enter(SceneType.PVP_WORLD);
            links.clear();
            show(type);
            pass(700);
            // This type has no skip button, so it is watched both times.
            if (skips && type != T::PVP_FIGHT_FOOTBOSS) skip();
            pass(9000);
            ends[skips] = textsOn(scene()) + links.all;
            EXPECT_FALSE(links.places.empty()) << type;
            EXPECT_EQ(allOf<BackButtton>(scene()).size(), 1u) << type;
        }
        // Cuts off what stands before the first "Lv", since the fighters' texts may differ between
        // watching and skipping. Without an "Lv" substr throws, so a missing result fails the test
        // too.
        const auto withoutFighters = [](const std::string& all) { return all.substr(all.find("Lv")); };
        EXPECT_EQ(withoutFighters(ends[0]), withoutFighters(ends[1])) << type;
    }
}

TEST_F(Duels, belowLevel15ItMustBeWatched) {
    UserData.level = 14;
    show(T::PVP_NORMAL);
    skip();
    // At level 30 a skipped fight shows its result within 2500 ms, so a panel open here would mean
    // that the click had worked.
    pass(2000);
    EXPECT_FALSE(isOpen(24));
}

TEST_F(Duels, closingTheResultLeadsBackByTheType) {
    const std::pair<int, std::string> ways[]{{T::PVP_NORMAL, "s4"},
                                             {T::PVP_BOSS, "s9"},
                                             {T::PVP_EXPEDITION, "s32"},
                                             {T::PVP_THOUSANDTOWER, ""},
                                             {T::PVP_FUZION, "s38"}};
    for (const auto& [type, place] : ways) {
        SceneManager::enter(SceneType.PVP_WORLD);
        show(type);
        skip();
        pass(2500);
        ASSERT_TRUE(isOpen(24));
        // Recording starts once the result is open, so links followed during the fight do not
        // count. An empty place in the table means that closing leads nowhere.
        LinkRecord links;
        pass(10'000);  // by itself
        EXPECT_EQ(links.places.empty() ? "" : links.places.back(), place) << type;
        SceneType.curType = SceneType.PVP_BATTLE;
    }
}

TEST_F(Duels, theBossOfAWaveCostsAnArmyOrder) {
    LinkRecord links;
    UserData.armyOrder = 4;
    PvpFight.isFromPve = true;
    // With no count from the server the way back takes the order itself, 4 to 3, and clears the
    // flag so that it is not charged twice.
    fightKind(T::PVP_BOSS).wayBack();
    EXPECT_EQ(UserData.armyOrder, 3u);
    EXPECT_FALSE(PvpFight.isFromPve);

    sendFight(T::PVP_BOSS, CG_PVE_Boss_FightMessage{}, {.isFromPve = true});
    Reply record = Reply().id(GC_PVP_FightMessage::type).ints({1000});
    record.writeBytes(bodyOf(GC_PVP_FightMessage{victory()}).bytes());
    network.reply(question(CG_PVE_Boss_FightMessage::type), record);
    send(CGGetTokenMessage{});  // as every few seconds
    // The token answer sets the orders to 2 after the fight was answered. The way back must then
    // leave them alone, or they would drop to 1.
    network.reply(question(CGGetTokenMessage::type), Reply().tell(GCGetTokenMessage{2, 20}));
    fightKind(T::PVP_BOSS).wayBack();
    EXPECT_EQ(UserData.armyOrder, 2u) << "the server has counted it by then";
}

TEST_F(Duels, whatWasPickedUpIsClaimedAfterTheFight) {
    HeroBossData.foodBossId = 6;
    show(T::PVP_FIGHT_FOOTBOSS);
    EXPECT_TRUE(allOf<SkipButton>(scene()).empty());
    HeroBossData.willGetPropList = {{id(1), 31}, {id(2), 32}};
    pass(6000);
    for (int time = 0; time < 2; ++time) {  // again where the server cannot have heard it
        // If there is no claim, the index equals the list's size, so it is checked before it is
        // used. The claim carries the second number of each pair, 31 and 32, not the ids.
        const auto claim = question(CG_Food_PickAwardMessage::type);
        ASSERT_LT(claim, network.open.size());
        EXPECT_EQ(readHttpFrame(network.open[claim].body)->body.bytes(),
                  bodyOf(CG_Food_PickAwardMessage{6, {31, 32}}).bytes());
        network.answer(claim, {.isUnsent = true});
        pass(12'000);
    }
    EXPECT_TRUE(HeroBossData.willGetPropList.empty());
}

TEST_F(Duels, theResultStaysOpenIfTheAnswerAboutWhatWasPickedUpGetsLost) {
    showNetworkNotices();
    show(T::PVP_FIGHT_FOOTBOSS);
    HeroBossData.willGetPropList = {{id(1), 31}};
    pass(6000);
    const auto claim = question(CG_Food_PickAwardMessage::type);
    ASSERT_LT(claim, network.open.size());
    // Unlike an unsent request, a lost answer leaves open whether the server has acted.
    network.answer(claim, {.error = "lost"});
    EXPECT_TRUE(isOpen(24));
}

class Picking : public Duels {
protected:
    // Heroes get the ids 1, 2, 3 and so on by their place in the list, so cell n, counted from 0,
    // holds hero n + 1.
    void offer(const std::vector<int>& pvpStates, int limit) {
        HeroOffer offer{.limit = limit, .withFallen = true};
        for (const int state : pvpStates) {
            auto& one = offer.heroes.emplace_back(std::make_shared<HeroVo>());
            one->id = id(int64_t(offer.heroes.size()));
            one->pvpState = state;
        }
        picker->show(offer.asLinedUp());
    }
    void click(size_t cell) {
        Event event(mouse::CLICK);
        allOf<HeroItem>(*picker).at(cell)->dispatch(event);
    }
    std::string chosen() const {
        std::string all;
        for (const Long one : picker->chosen()) all += one.text();
        return all;
    }
    const Ref<HeroPicker> picker = make<HeroPicker>([] {});
};

TEST_F(Picking, heroesAreChosenInAnOrderUpToTheLimit) {
    // States 1, 2 and 3 give the order: hero 3, then 4, then 1. Hero 2 is fallen and hero 5 is not
    // chosen.
    offer({3, -1, 1, 2, 0}, 3);
    EXPECT_EQ(chosen(), "341");
    click(4);  // no room
    // Hero 4 steps out and makes room, so the later click on cell 4 puts hero 5 at the end: 3, 1,
    // 5.
    click(3);
    click(1);  // fallen
    click(9);  // empty
    click(4);
    EXPECT_EQ(chosen(), "315");
    // The button is the last but one. The choice then starts anew with 1, 3 and 4; fallen 2 is
    // passed over and 5 exceeds the limit.
    Button& automatic = *allOf<Button>(*picker).rbegin()[1];
    automatic.clickCallback(automatic);
    EXPECT_EQ(chosen(), "134");
}

TEST_F(Duels, theFamilysFightTakesTheFirstOfALargerLineUp) {
    // Seven are lined up, but the request may carry five, so places 6 and 7 are cut off.
    for (int place = 1; place <= 7; ++place) {
        const HeroRef& one = UserData.hero.emplace_back(std::make_shared<HeroVo>());
        one->id = id(place);
        one->pvpState = place;
    }
    Link{.panel = 1205}();
    press(*UIManager::getPanelByID(1205), 1);
    EXPECT_EQ(readHttpFrame(network.open.at(0).body)->body.bytes(),
              bodyOf(CG_FamilyFight_ApplyMessage{{id(1), id(2), id(3), id(4), id(5)}}).bytes());
}

TEST_F(Picking, nothingIsConfirmedBeforeTheFormationHasCome) {
    offer({1, 0}, 20);
    picker->awaitFormation();
    click(1);
    EXPECT_THROW(press(*picker, 1), std::logic_error);
    // Hero 8 is not on offer and drops out, while the earlier choice of hero 1 gives way to the
    // formation that has come.
    picker->showFormation({id(8), id(2)});
    EXPECT_EQ(chosen(), "2");
    EXPECT_NO_THROW(press(*picker, 1));
}

}  // namespace
