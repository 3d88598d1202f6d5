/*
 * Keeps a tavern for each player: a list of heroes on offer, refreshed at one of four tiers, from
 * which one is hired or sealed into souls. A request is checked and paid for first and changes the
 * offers after that; the full list is told again after a refresh or a recruitment. A crazy run,
 * started with a card, opens a span of time in which tier 3 refreshes and sealing cost nothing.
 * Points gathered by refreshes lead to one sure guest of grade 5.
 */
#include "net/message/pub.h"

#include "../order.h"
#include "activities.h"
#include "base/number.h"
#include "data/crazyOffer.h"
#include "data/hero.h"
#include "data/shop.h"
#include "draws.h"
#include "guide.h"
#include "heroes.h"
#include "lord.h"
#include "memberships.h"
#include "purse.h"
#include "soulStore.h"
#include "till.h"

namespace {

constexpr int32_t CRAZY_ACTIVITY = 329, TOP_VIP = 4, SUPER_VIP = 8, POINTS_NEEDED = 100, GUIDED_HERO = 430002;
constexpr int32_t COLLECTION = 7, FIRST_SOUL = 10910, PLAIN_CARDS = 1147, YELLOW_CARDS = 1148;

// The grades are inclusive bounds for the heroes drawn, and waitSeconds is the pause between two
// free refreshes, where 0 means that none is free.
struct Tier {
    int32_t id, token, gold, waitSeconds;
    int32_t leastGrade, mostGrade;
};
// The position in this array, not the id, picks the entry in Pub::freeAt and in the waits and
// tokens told to the client: id 5 stands at index 3. Reordering the rows would give saved times to
// other tiers.
constexpr Tier TIERS[]{{1, 2801, 10, 1800, 3, 4},
                       {2, 2802, 50, 8 * 3600, 3, 5},
                       {3, 2803, 200, 48 * 3600, 4, 5},
                       {5, 2804, 1000, 0, 5, 5}};
constexpr size_t GUESTS_AT_ONCE = 6;
constexpr int32_t GUESTS[]{101002, 101003, 102001, 102002, 101001, 102003,
                           104002, 103001, 103002, 103003, 104001, 104003};

struct Pub {
    static constexpr const char* name = "pub";
    // Ids 1 to 6 are used up here, so lastId starts at 6 and the next guest gets 7.
    std::vector<PubOffer> offers{{Long::of(int64_t{1}), 101003}, {Long::of(int64_t{2}), 102003},
                                 {Long::of(int64_t{3}), 103001}, {Long::of(int64_t{4}), GUIDED_HERO},
                                 {Long::of(int64_t{5}), 102002}, {Long::of(int64_t{6}), 104003}};
    std::vector<Long> freeAt{std::size(TIERS)};
    int32_t lastId = 6, points = 0, plainCards = 0, yellowCards = 0;
    Long crazyUntil{};

    int64_t crazyLeft() const { return std::max<int64_t>(0, Calendar::millisecondsTo(crazyUntil)); }
    void fields(Fields& f) { f(offers, freeAt, lastId, points, plainCards, yellowCards, crazyUntil); }
};

// Goes from the kind to its card and from there to the shop's article: a limit of 5 with 2 bought
// leaves 3. An unknown kind or article gives blank figures.
CrazyCards cardsOf(Player& player, int32_t kind) {
    const auto* const card = crazyWantedData().find(kind);
    const auto* const article = card ? shopData().find(card->shopId) : nullptr;
    if (!article) return {};
    return {article->limitNum - player.record<Till>().count(article->id),
            heldOf(player, article->itemType, article->itemId)};
}
CrazyRun runOf(Player& player) {
    return {Long::of(player.record<Pub>().crazyLeft()), cardsOf(player, 1), cardsOf(player, 2), cardsOf(player, 3)};
}

void tellCrazyRun(Visit& visit) {
    const CrazyRun run = runOf(visit.player);
    visit.reply.add(GC_Pub_Crazy_InfoMessage{Calendar::start(), Calendar::end(), run.left, TOP_VIP, run.oneMinute,
                                             run.threeMinutes, run.fiveMinutes});
}
const Serves crazyInfo(CG_Pub_Crazy_InfoMessage::type, tellCrazyRun);

void tellOffers(Visit& visit) {
    Player& player = visit.player;
    const auto& pub = player.record<Pub>();
    const auto wait = [&](size_t tier) {
        return pub.freeAt[tier].isZero() ? 0 : std::max(0, Calendar::secondsTo(pub.freeAt[tier]));
    };
    const auto tokens = [&](size_t tier) { return heldOf(player, ITEM, TIERS[tier].token); };
    GC_Pub_ListMessage list{pub.offers, pub.plainCards, pub.yellowCards, pub.points >= POINTS_NEEDED,
                            wait(0),    wait(1),        wait(2),         tokens(0),
                            tokens(1),  tokens(2),      tokens(3),       TOP_VIP,
                            SUPER_VIP,  pub.points,     POINTS_NEEDED,   player.record<Lord>().soul};
    // The codes are 10910, 10920, 10930 and 10940, the ones that recruit gives for hero types 1 to
    // 4.
    for (int32_t soul = FIRST_SOUL; soul < FIRST_SOUL + 40; soul += 10)
        list.soulItems.push_back({COLLECTION, soul, heldOf(player, COLLECTION, soul)});
    visit.reply.add(list);
    if (Activities::isOpen(CRAZY_ACTIVITY)) tellCrazyRun(visit);
}

const Serves list(CG_Pub_ListMessage::type, [](Visit& visit) {
    // The gifts come first, so that the token counts told next include them.
    giveDaily(visit, CG_Pub_ListMessage::type, {{ITEM, TIERS[0].token, 3}, {ITEM, TIERS[1].token, 1}});
    tellOffers(visit);
    SoulStoreService::tellHeld(visit);
});

int32_t guestOf(Player& player, int32_t leastGrade, int32_t mostGrade) {
    std::vector<int32_t> codes;
    for (const int32_t code : GUESTS)
        if (const auto* const hero = heroData().find(code);
            hero && hero->grade >= leastGrade && hero->grade <= mostGrade)
            codes.push_back(code);
    return drawFrom(player, codes);
}

bool payRefresh(Visit& visit, const Tier& tier) {  // with time, else a token, else gold
    // The subtraction finds the index, so tier has to refer into TIERS itself; a copy would give a
    // wild one.
    Long& freeAt = visit.player.record<Pub>().freeAt[size_t(&tier - TIERS)];
    // A paid refresh leaves freeAt alone, so the wait for the free one goes on.
    if (!tier.waitSeconds || Calendar::millisecondsTo(freeAt) > 0)
        return pay(visit, {ITEM, tier.token, 1}) || pay(visit, GOLD, tier.gold);
    freeAt = Long::of(epochMilliseconds() + tier.waitSeconds * int64_t{1000});
    return true;
}

void refresh(Visit& visit, bool isCrazy) {
    const auto tier = std::ranges::find(TIERS, visit.asked<CG_Pub_RefreshMessage>().tier, &Tier::id);
    const auto refuse = [&](int32_t code) { visit.reply.refuse(GC_Pub_ListMessage::type, code); };
    auto& pub = visit.player.record<Pub>();
    if (tier == std::end(TIERS)) return refuse(Refusal::FAILED);
    if (vipLevelOf(visit.player) < (tier->id == 5 ? SUPER_VIP : tier->id == 3 ? TOP_VIP : 0))
        return refuse(Refusal::LOW_VIP);
    // Just tier 3 is free during a run. The condition below then skips payRefresh, so such a turn
    // doesn't restart the tier's own wait.
    const bool isFree = isCrazy && tier->id == 3 && pub.crazyLeft() > 0;
    if (!isFree && !payRefresh(visit, *tier)) return refuse(Refusal::NO_GOLD);

    const bool isLucky = pub.points >= POINTS_NEEDED;
    // Luck is judged by the points from before this refresh. Tier 5 adds 25, so four refreshes
    // from 0 reach 100, and the fifth is lucky and starts again at 0.
    pub.points = isLucky ? 0 : std::min(POINTS_NEEDED, pub.points + 5 * tier->id);
    // The one whom a newcomer can pay waits for him.
    std::erase_if(pub.offers, [](const PubOffer& offer) { return offer.heroCode != GUIDED_HERO; });
    // Fills up to six: five new guests if the guided hero still waits, else six. A lucky refresh
    // makes just the first of them grade 5.
    for (bool isGreat = isLucky; pub.offers.size() < GUESTS_AT_ONCE; isGreat = false)
        pub.offers.push_back(
            {Long::of(int64_t{++pub.lastId}),
             isGreat ? guestOf(visit.player, 5, 5) : guestOf(visit.player, tier->leastGrade, tier->mostGrade)});
    tellOffers(visit);
}
const Serves plainRefresh(CG_Pub_RefreshMessage::type, [](Visit& visit) { refresh(visit, false); });
// refresh reads the body as a CG_Pub_RefreshMessage here too, so both requests must carry the tier
// alike.
const Serves crazyRefresh(CG_Pub_Crazy_RefreshMessage::type, [](Visit& visit) { refresh(visit, true); });

// A hired hero joins the player, a sealed one becomes souls. Great ones bring a card either way.
void recruit(Visit& visit, const Long& heroId, bool seals, bool isFree) {
    auto& pub = visit.player.record<Pub>();
    // heroId is the id of an offer, not the hero's code in the table.
    const auto offer = std::ranges::find(pub.offers, heroId, &PubOffer::id);
    const auto* const hero = offer == pub.offers.end() ? nullptr : heroData().find(offer->heroCode);
    if (!hero || (seals && hero->grade < 4))
        return visit.reply.refuse(GC_Pub_RecruitmentMessage::type, Refusal::FAILED);
    const auto& roster = visit.player.record<Heroes>();
    if (!seals && std::ssize(roster.all) >= heroPlaces(visit.player) + roster.addedPlaces)
        return visit.reply.refuse(GC_Pub_RecruitmentMessage::type, Refusal::NO_PLACE_FOR_HERO);
    // Payment is the last check, so a request refused for another reason costs nothing.
    if (!isFree && !pay(visit, GOLD, hero->moneyCost))
        return visit.reply.refuse(GC_Pub_RecruitmentMessage::type, Refusal::NO_GOLD);
    pub.offers.erase(offer);

    GC_Pub_RecruitmentMessage reply{.heroId = heroId};
    if (hero->grade >= 4) {
        reply.giftId = hero->grade == 4 ? PLAIN_CARDS : YELLOW_CARDS;
        ++(hero->grade == 4 ? pub.plainCards : pub.yellowCards);
        give(visit, giftContents(reply.giftId));
    }
    if (seals) {
        // A hero of grade 4 yields 40 souls, put in the reply and added to the lord in one go.
        visit.player.record<Lord>().soul += reply.souls = 10 * hero->grade;
        reply.soulItem = {COLLECTION, FIRST_SOUL + 10 * (hero->type - 1), 1};
    }
    give(visit, {seals ? reply.soulItem : Prize{HERO, hero->id, 1}});
    visit.reply.add(reply);
    tellOffers(visit);  // the cards have become more
}
const Serves hire(CG_Pub_RecruitmentMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Pub_RecruitmentMessage>();
    recruit(visit, asked.heroId, asked.kind == asked.SEAL, false);
});
const Serves crazySeal(CG_Pub_Crazy_Recruitment2FyMessage::type, [](Visit& visit) {
    if (!visit.player.record<Pub>().crazyLeft())
        return visit.reply.refuse(GC_Pub_RecruitmentMessage::type, Refusal::OVER);
    recruit(visit, visit.asked<CG_Pub_Crazy_Recruitment2FyMessage>().heroId, true, true);
});

const Serves crazyStart(CG_Pub_Crazy_StartMessage::type, [](Visit& visit) {
    const auto* const card = crazyWantedData().find(visit.asked<CG_Pub_Crazy_StartMessage>().kind);
    auto& pub = visit.player.record<Pub>();
    // pay stands last, so no card is used up while a run is still going on.
    if (!card || pub.crazyLeft() || !pay(visit, *card))
        return visit.reply.refuse(GC_Pub_Crazy_StartMessage::type, Refusal::NO_MATERIAL);
    // The time is in minutes: 3 makes 180,000 milliseconds. It has to be set before runOf reads
    // what is left.
    pub.crazyUntil = Long::of(epochMilliseconds() + toInt(card->time) * int64_t{60'000});
    visit.reply.add(GC_Pub_Crazy_StartMessage{runOf(visit.player)});
});

// The sample's tutorial is short. This gives it a last lesson in the tavern.
const Order lesson("tavernGuide", [](const Ordered& o) {
    constexpr int32_t TAVERN_STEP = 41;
    o.player().record<Lord>().guideStep = TAVERN_STEP;
    o.player().record<Tutorial>().steps = TAVERN_STEP + 1;
});

}  // namespace
