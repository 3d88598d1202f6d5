// A stack of banners has its code as its id; a banner's next level has the next code.
#include "calendar.h"
#include "data/banner.h"
#include "duel.h"
#include "heroes.h"
#include "lordEstate.h"
#include "net/message/vexil.h"
#include "newCharacter.h"
#include "stock.h"

namespace {

// The lists send this to the client; mixing goes by whether the table has the next code.
constexpr int32_t TOP_LEVEL = 3;
constexpr int64_t LOADING = 60'000;  // at most, before a replay begins

// The bag holds the banners that are free. One that is worn or carried has been taken out of it,
// and comes back as a new entry.
struct Banners {
    static constexpr const char* name = "banners";
    struct Formation {
        std::vector<int32_t> codes;
        void fields(Fields& f) { f(codes); }
    };
    // The size of a stack is the number of equal entries: 101 stands here four times, so its stack
    // starts at 4.
    std::vector<int32_t> bag{101, 101,  101,  101,  103,  201, 201,
                             301, 8101, 8101, 8101, 8201, 8202};  // one entry for each
    // An int cannot turn into a Formation, so the 3 is read as a count and makes three empty ones;
    // worn relies on that number.
    std::vector<Formation> formations{3};
    std::vector<CarriedVexil> carried;
    // lastId gives each carried banner an id of its own, the first being 100'001, because two with
    // the same code must be told apart.
    int32_t shown = 1, lastId = 100'000;
    void fields(Fields& f) { f(bag, formations, carried, shown, lastId); }

    VexilBean stack(int32_t code) const {
        return {Long::of(int64_t{code}), code, int32_t(std::ranges::count(bag, code)), 1};
    }
    std::vector<VexilBean> stacks(bool ofHeroes) const {
        std::vector<VexilBean> list;
        // Going through the table gives one stack for each code, in table order; a code that the
        // table lacks is not listed.
        for (const auto& row : vexilData())
            if ((row.id >= FIRST_HERO_BANNER) == ofHeroes && stack(row.id).num) list.push_back(stack(row.id));
        return list;
    }
    // Takes all or nothing: with four of 101 in the bag, asking for five changes nothing. Counts
    // below 1 are turned away here, so callers can pass the client's number as it is, and the
    // count made first means that find meets an entry each time.
    bool take(int32_t code, int32_t count) {
        if (count < 1 || stack(code).num < count) return false;
        while (count--) bag.erase(std::ranges::find(bag, code));
        return true;
    }
    // Formations are numbered from 1, so 2 gives index 1. Numbers out of range are drawn to the
    // nearest end: 0 gives the first formation and 9 the third.
    std::vector<int32_t>& worn(int32_t formation) { return formations[size_t(std::clamp(formation, 1, 3) - 1)].codes; }
};

// Puts the codes straight on the first formation; the bag is not touched.
const Past worn([](Player& player) { player.record<Banners>().formations[0].codes = {102, 202, 302, 402, 502}; });

// Handlers that use the bag come through here, so that banners won as prizes are in it before
// anything is counted or taken.
Banners& bannersOf(Visit& visit) {
    auto& banners = visit.player.record<Banners>();
    // The predicate also does the moving. It is applied once to each stack, so a stack of 3 adds
    // three entries to the bag and then leaves Stock.
    std::erase_if(visit.player.record<Stock>().stacks, [&](const Stock::Stack& reward) {  // they come as any thing does
        if (reward.itemType != Prize::BANNER) return false;
        banners.bag.insert(banners.bag.end(), size_t(reward.num), reward.codeId);
        return true;
    });
    return banners;
}
// Works for the ids of stacks, which are codes. The id of a carried banner comes from lastId and
// must not be read this way.
int32_t codeOf(const Long& id) { return int32_t(id.low); }
VexilBean single(int32_t code) { return {Long::of(int64_t{code}), code, 1, 2}; }

// Holds the banners of both sides of a fight for a short time. Asking for one side leaves the
// other in place.
struct LentBanners {
    static constexpr const char* name = "lentBanners";
    std::vector<int32_t> own{}, rivals{};  // empty once they have been asked for
    Long until{};
    void fields(Fields& f) { f(own, rivals, until); }
};

void list(Visit& visit, bool ofOwn, const std::vector<int32_t>& worn) {
    GC_Get_Vexillum_ListMessage list{.maxLv = TOP_LEVEL};
    if (ofOwn) list.bag = bannersOf(visit).stacks(false);
    for (const int32_t code : worn)
        if (code) list.worn.push_back(single(code));
    visit.reply.add(list);
}
const Serves lists(CG_Get_Vexillum_ListMessage::type, [](Visit& visit) {
    const Long uid = visit.asked<CG_Get_Vexillum_ListMessage>().uid;
    const bool ofOwn = uid.value() == visit.player.uid;
    auto& lent = visit.player.record<LentBanners>();
    // The exchange empties the list at the first request, even one that comes too late, so the
    // next request gets the banners that are worn now.
    const auto inFight = std::exchange(ofOwn ? lent.own : lent.rivals, {});
    const bool isLent = !inFight.empty() && Calendar::millisecondsTo(lent.until) > 0;
    list(visit, ofOwn, isLent ? inFight : wornBanners(visit.player, uid));
});
const Serves style(CG_UpVex_StyleMessage::type, [](Visit& visit) {
    auto& banners = bannersOf(visit);
    // The number is stored as the client sent it; worn brings it into 1 to 3 at each use.
    banners.shown = visit.asked<CG_UpVex_StyleMessage>().value;
    list(visit, true, banners.worn(banners.shown));
});
const Serves heroList(CG_Get_VexHero_ListMessage::type, [](Visit& visit) {
    auto& banners = bannersOf(visit);
    std::erase_if(banners.carried, [&](const CarriedVexil& one) {  // what a hero who is gone has carried comes back
        // The comma puts the banner back in the bag and then yields true, which drops the entry
        // from carried. This comes before the reply, so the stacks sent there count it already.
        return !visit.player.record<Heroes>().find(one.heroId) && (banners.bag.push_back(one.banner.codeId), true);
    });
    visit.reply.add(GC_Get_VexHero_ListMessage{banners.carried, banners.stacks(true), TOP_LEVEL});
});

const Serves wearing(CG_Wear_VexillumMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Wear_VexillumMessage>();
    auto& banners = bannersOf(visit);
    // Taking the new banner comes first, so a refusal leaves the formation as it was.
    if (!banners.take(codeOf(asked.id), 1)) return decline<GC_Wear_VexillumMessage>(visit);
    GC_Wear_VexillumMessage reply{single(codeOf(asked.id))};
    if (std::erase(banners.worn(asked.formation), codeOf(asked.replaces)))
        reply.replaced = {single(banners.bag.emplace_back(codeOf(asked.replaces)))};
    banners.worn(asked.formation).push_back(codeOf(asked.id));
    visit.reply.add(reply);
});
const Serves takingOff(CG_Take_VexillumMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Take_VexillumMessage>();
    if (!std::erase(bannersOf(visit).worn(asked.value), codeOf(asked.id)))
        return decline<GC_Take_VexillumMessage>(visit);
    visit.reply.add(GC_Take_VexillumMessage{single(bannersOf(visit).bag.emplace_back(codeOf(asked.id)))});
});
const Serves carrying(CG_Wear_VexHeroMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Wear_VexHeroMessage>();
    auto& banners = bannersOf(visit);
    const int32_t code = codeOf(asked.id);
    // A hero carries three at most. That is tested before take, since otherwise a refusal for want
    // of room would cost the banner.
    if (std::ranges::count(banners.carried, asked.heroId, &CarriedVexil::heroId) >= 3 || !banners.take(code, 1))
        return decline<GC_Wear_VexHeroMessage>(visit, Refusal::ALL_PLACES_TAKEN);
    banners.carried.push_back({{Long::of(int64_t{++banners.lastId}), code, 1, 2}, asked.heroId});
    visit.reply.add(GC_Wear_VexHeroMessage{banners.carried.back(), banners.stack(code)});
});
const Serves layingDown(CG_TakeOff_VexHeroMessage::type, [](Visit& visit) {
    const Long id = visit.asked<CG_TakeOff_VexHeroMessage>().id;
    auto& banners = bannersOf(visit);
    // Searches by the banner's own id and not by its code, as the same code may be carried more
    // than once.
    const auto one = std::ranges::find(banners.carried, id, [](const CarriedVexil& c) { return c.banner.id; });
    if (one == banners.carried.end()) return decline<GC_TakeOff_VexHeroMessage>(visit);
    // The code is copied out before the erase, after which the iterator is no longer valid.
    const int32_t code = banners.bag.emplace_back(one->banner.codeId);
    banners.carried.erase(one);
    visit.reply.add(GC_TakeOff_VexHeroMessage{banners.stack(code), id});
});

// Makes one banner of the next level out of two equal ones: from four of 101, two are left and one
// 102 is added. Both banner kinds share it and differ only in their messages.
template <class Request, class Reply>
void mix(Visit& visit) {
    const int32_t code = codeOf(visit.asked<Request>().id);
    auto& banners = bannersOf(visit);
    // A code is at its top level when the table has no code + 1. Banners are counted before pay is
    // called, so missing material costs no silver, and the take further down finds its two.
    if (!vexilData().has(code + 1) || banners.stack(code).num < 2) return decline<Reply>(visit, Refusal::NO_MATERIAL);
    if (!pay(visit, SILVER, vexilData().find(code)->cost)) return decline<Reply>(visit, Refusal::NO_SILVER);
    banners.take(code, 2);
    banners.bag.push_back(code + 1);
    visit.reply.add(Reply{banners.stack(code + 1), banners.stack(code)});
}
const Serves mixing(CG_Synthesis_VexillumMessage::type,
                    mix<CG_Synthesis_VexillumMessage, GC_Synthesis_VexillumMessage>);
const Serves mixingOfHero(CG_Syn_VexHeroMessage::type, mix<CG_Syn_VexHeroMessage, GC_Syn_VexHeroMessage>);

template <class Request, class Reply>
void breakUp(Visit& visit) {
    const auto asked = visit.asked<Request>();
    const auto* const row = vexilData().find(codeOf(asked.id));
    // take stands last, so a banner that yields nothing is not lost. Its success also keeps
    // asked.value between 1 and the number held, before it multiplies the gain.
    if (!row || !row->breakItem || !bannersOf(visit).take(row->id, asked.value)) return decline<Reply>(visit);
    const std::vector<Prize> gained{{ITEM, row->breakItem->codeId, row->breakItem->num * asked.value}};
    visit.reply.add(Reply{true, gained});
    give(visit, gained);
}
const Serves breaking(CG_Vexillum_excreteOutMessage::type,
                      breakUp<CG_Vexillum_excreteOutMessage, GC_Vexillum_excreteOutMessage>);
const Serves breakingOfHero(CG_Broken_VexHeroMessage::type,
                            breakUp<CG_Broken_VexHeroMessage, GC_Broken_VexHeroMessage>);

// Exchanges banners of one code for those of another, whose code is in asked.value. On terms of
// needNum 3 and backNum 1, three entries leave the bag and one comes in.
template <class Request, class Reply>
void turn(Visit& visit) {
    const auto asked = visit.asked<Request>();
    auto& banners = bannersOf(visit);
    // take is tried only on terms for the wanted code. An unknown banner, no such terms or too few
    // banners all end in the refusal at the bottom.
    if (const auto* const row = vexilData().find(codeOf(asked.id)))
        for (const auto& terms : row->transItems)
            if (toInt(terms.codeId) == asked.value && banners.take(row->id, toInt(terms.needNum))) {
                banners.bag.insert(banners.bag.end(), size_t(toInt(terms.backNum)), asked.value);
                return visit.reply.add(Reply{1});
            }
    decline<Reply>(visit, Refusal::NO_MATERIAL);
}
const Serves turning(CG_Vexillum_exchangeMessage::type, turn<CG_Vexillum_exchangeMessage, GC_Vexillum_exchangeMessage>);
const Serves turningOfHero(CG_Exchage_VexHeroMessage::type, turn<CG_Exchage_VexHeroMessage, GC_Exchage_VexHeroMessage>);

const Serves combining(CG_Vexillum_combinationMessage::type, [](Visit& visit) {
    auto& banners = bannersOf(visit);
    const auto* const row = vexilData().find(codeOf(visit.asked<CG_Vexillum_combinationMessage>().id));
    // The partner is looked for before the first banner is taken, so its absence costs nothing.
    if (!row || !row->completeId || !banners.stack(row->canComId).num || !banners.take(row->id, 1))
        return decline<GC_Vexillum_combinationMessage>(visit, Refusal::NO_MATERIAL);
    banners.take(row->canComId, 1);
    banners.bag.push_back(row->completeId);
    visit.reply.add(GC_Vexillum_combinationMessage{1});
});

// Nothing needs to change, because stacks are listed in table order whatever the order of the bag.
const Serves sorting(CG_VexHero_ClearUpMessage::type,
                     [](Visit& visit) { visit.reply.add(GC_VexHero_ClearUpMessage{}); });

const Serves selling(CG_Sell_VexHeroMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Sell_VexHeroMessage>();
    if (!bannersOf(visit).take(codeOf(asked.id), asked.value)) return decline<GC_Sell_VexHeroMessage>(visit);
    visit.reply.add(GC_Sell_VexHeroMessage{});
    give(visit, {{CURRENCY, SILVER, vexilData().find(codeOf(asked.id))->sellPriceBase * asked.value}});
});

// Each banner raises two figures. A value of 12 adds 12 to SPEED but 1200 to another figure. The
// code must be in the table, as its row is read without a test.
void addBanner(int32_t code, HeroPvpBean& hero) {
    const auto* const row = vexilData().find(code);
    for (const auto& [kind, value] : {std::pair(row->addType, row->addValue), {row->addType1, row->addValue1}})
        addFigure(hero, Figure(kind), Figure(kind) == Figure::SPEED ? value : 100 * value);
}

}  // namespace

std::vector<int32_t> wornBanners(Player& player, Long uid) {
    auto& own = player.record<Banners>();
    if (uid.value() == player.uid) return own.worn(own.shown);
    std::vector<int32_t> codes;  // others wear one of each kind
    // The level follows from the uid, so a rival shows the same banners each time: a low part of 7
    // gives 7 % 3 = 1, and so 102, 202, 302, 402 and 502.
    for (int32_t kind = 1; kind <= 5; ++kind) codes.push_back(kind * 100 + 1 + int32_t(uid.low % 3));
    return codes;
}

// Replaces what was lent before, even if nobody asked for it. After a minute both lists lapse, and
// lists falls back on wornBanners.
void lendBanners(Player& player, std::vector<int32_t> own, std::vector<int32_t> rivals) {
    player.record<LentBanners>() = {std::move(own), std::move(rivals), Long::of(epochMilliseconds() + LOADING)};
}

void addBanners(const std::vector<int32_t>& codes, HeroPvpBean& hero) {  // and the set that they make
    constexpr size_t FULL_SET = 5;
    const auto levelOf = [](int32_t code) { return vexilData().find(code)->lv; };
    // The weakest banner sets the level: 3, 3, 2, 3, 3 make a set of level 2. The size is tested
    // first because min needs at least one element.
    const int32_t setLevel = codes.size() < FULL_SET ? 0 : levelOf(std::ranges::min(codes, {}, levelOf));
    if (const auto* const set = vexilAppendData().find(setLevel)) {
        hero.attack += 100 * set->attackAdd;
        hero.speed += set->speedAdd;
        hero.hp += 100 * set->bloodAdd;
    }
    for (const int32_t code : codes) addBanner(code, hero);
}
void raiseBanners(Player& player, Formation formation) {  // the main ones, where he has chosen no others
    auto& own = player.record<Banners>();
    // This is the same field that style sets, so the choice stays and also decides what
    // wornBanners returns later.
    own.shown = own.worn(int32_t(formation)).empty() ? int32_t(Formation::MAIN) : int32_t(formation);
}
// Worn banners count for whichever hero is passed, carried ones only for the hero with the
// matching id. The figures are added to what is there, so a second call would count them twice.
void addBanners(Player& player, HeroPvpBean& hero) {
    auto& own = player.record<Banners>();
    addBanners(own.worn(own.shown), hero);
    for (const auto& [banner, heroId] : own.carried)
        if (heroId == hero.heroId) addBanner(banner.codeId, hero);
}
