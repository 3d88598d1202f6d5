/*
 * Lets a player win the favour of visiting heroes with wine and sparring, then trade full favour
 * for a gift. The requests go through withGuest, which finds the table row and the player's own
 * entry for that hero, starts the fights afresh when the stay has changed, and then runs the
 * action. An action adds its own reply and returns true, or returns false to have withGuest
 * refuse. Favour is capped at the row's happyNu, and award sets it back to zero.
 */
#include "net/message/heroVisit.h"

#include "data/heroVisit.h"
#include "duel.h"
#include "globals/constObject.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "visitors.h"

namespace {

constexpr int32_t WINE = 8;  // an item

// The stay value tells which visit the fights were counted in. Favour is not tied to it and lasts
// from one stay to the next.
struct Guest {
    int32_t code = 0, favour = 0, fights = 0, stay = 0;
    void fields(Fields& f) { f(code, favour, fights, stay); }
};
struct Guests {
    static constexpr const char* name = "guests";
    std::vector<Guest> met;
    void fields(Fields& f) { f(met); }
};

template <class Act>
Serves withGuest(int request, int reply, Act act) {
    return {request, [=](Visit& visit) {
                // Reads the first number of the body, so an action that reads again, as toast
                // does, gets the second.
                const auto* const row = heroVisitData().find(visit.body.readInt());
                if (!row) return visit.reply.refuse(reply, Refusal::FAILED);
                auto& met = visit.player.record<Guests>().met;
                const auto known = std::ranges::find(met, row->heroCode, &Guest::code);
                // Meets the hero for the first time with zero favour and fights.
                Guest& guest = known == met.end() ? met.emplace_back(Guest{row->heroCode}) : *known;
                // exchange() stores the current stay and hands back the former one, so a
                // difference shows up once per stay.
                if (std::exchange(guest.stay, Visitors::stay()) != Visitors::stay()) guest.fights = 0;
                if (!act(visit, *row, guest)) visit.reply.refuse(reply, Refusal::NO_MATERIAL);
            }};
}

const Serves info = withGuest(5712, 5713, [](Visit& visit, const HeroVisitTemplateData& row, Guest& guest) {
    // Splits one counter in two for the client: 5 fights with 3 free ones are shown as 3 free and
    // 2 paid.
    const int32_t free = std::min(guest.fights, row.freePktimes);
    visit.reply.add(GC_VisitHero_InfoMessage{guest.code, guest.favour, heldOf(visit.player, ITEM, WINE), free,
                                             guest.fights - free, Visitors::secondsLeft()});
    return true;
});
const Serves toast = withGuest(5714, 5715, [](Visit& visit, const HeroVisitTemplateData& row, Guest& guest) {
    const int32_t perCup = ConstObject.heroVisitWineGet;
    // Takes no more cups than are needed, rounding up: with 100 wanted, 85 reached and 10 a cup,
    // (15 + 9) / 10 gives 2 cups even if 5 were asked for. At full favour this is 0, so no wine is
    // spent.
    const int32_t cups = std::min(visit.body.readInt(), (row.happyNu - guest.favour + perCup - 1) / perCup);
    if (cups < 1 || !pay(visit, {ITEM, WINE, cups})) return false;
    // The last cup may overshoot, 85 + 20 in that example, so the sum is cut to 100.
    guest.favour = std::min(row.happyNu, guest.favour + cups * perCup);
    visit.reply.add(GC_VisitHero_ToastMessage{guest.favour, heldOf(visit.player, ITEM, WINE)});
    return true;
});
const Serves spar = withGuest(5716, 27004, [](Visit& visit, const HeroVisitTemplateData& row, Guest& guest) {
    if (guest.fights >= row.freePktimes + row.payPktimes) return false;
    // Gold is asked for only once the free fights are used up, and after the overall limit has
    // been tested.
    if (guest.fights >= row.freePktimes && !pay(visit, GOLD, ConstObject.heroVisitFightCost)) return false;
    ++guest.fights;
    // Favour grows before the fight is run, so it doesn't depend on the outcome.
    guest.favour = std::min(row.happyNu, guest.favour + ConstObject.heroVisitFightGet);
    fight(visit, FightType::PVP_HERO_VISIT, {.code = guest.code});
    return true;
});
const Serves award = withGuest(5717, 5718, [](Visit& visit, const HeroVisitTemplateData& row, Guest& guest) {
    if (guest.favour < row.happyNu) return false;
    // Emptied before the gift is given; the next gift needs the full favour again.
    guest.favour = 0;
    give(visit, {{row.giftType, row.giftId, row.giftNum}});
    visit.reply.add(GC_VisitHero_AwardMessage{});
    return true;
});

}  // namespace
