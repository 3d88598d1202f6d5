/*
 * Gives heroes of grade 9 and above souls to wear, raises those souls against payment and turns
 * them into fight figures. Requests reach the player's souls through soulsOf, which sets them up
 * on the first visit; many of those about a worn soul go through ofWornSoul, which finds it by its
 * hero. Raising steps other than gathering take their price from pvpSoulCostData by request number
 * in payStep, and the same table prices the refund when a soul is reset or sold. infoOf works out
 * the figures both for the client and for addWarSoul, so a change there alters the fights as well.
 */
#include "net/message/pvpSoul.h"

#include "data/hero.h"
#include "data/pvpSoul.h"
#include "duel.h"
#include "heroes.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

constexpr int32_t ESSENCE = 10001, STONE = 10002, PEARL = 10003, GEM_DUST = 10004;
constexpr int32_t ALTAR_TOO_LOW = -10001, MUST_BREAK_THROUGH = -10002, NOT_AT_THE_BARRIER = -10003;
constexpr int32_t SAINT = 9, ALTAR_STEP = 100, BARRIER = 5, GEM_SLOTS = 6, TOP_GEM = 4;

// A gem's code is its kind (attack, speed, hit points) in the hundreds and its level; it is its stack's id as well.
struct Soul {
    int32_t code = 0;
    Long heroId{};
    int32_t strengthen = 0, refine = 0, mastery = 0, bond = 0, assimilation = 0, gathering = 0;
    // The round brackets make six zeros, that is six empty slots; braces would make one entry with
    // the value 6.
    std::vector<int32_t> gems = std::vector<int32_t>(GEM_SLOTS);

    Long id() const { return Long::of(int64_t{code}); }
    void fields(Fields& f) { f(code, heroId, strengthen, refine, mastery, bond, assimilation, gathering, gems); }
};
// A soul's code occurs once in all, as buying refuses a second one. gems holds just the loose
// gems, for one set in a soul is taken out of its stack.
struct Souls {
    static constexpr const char* name = "pvpSouls";
    int32_t altarExp = -1;  // not visited yet
    std::vector<Soul> all{};
    std::vector<SoulGems> gems{};

    // Level 1 covers 0 to 99, and 250 gives level 3.
    int32_t altarLevel() const { return 1 + altarExp / ALTAR_STEP; }
    // Finds the first soul with that value in the given field. A zero value finds none, or else a
    // zero hero id would lead to a soul that nobody wears. The pointer goes into all, so it must
    // not be used after souls are added or removed.
    template <class Field>
    Soul* with(Field Soul::*field, Field value) {
        const auto found = std::ranges::find(all, value, field);
        return found == all.end() || value == Field{} ? nullptr : &*found;
    }
    bool changeGems(int32_t code, int32_t by) {  // false: there are not so many
        auto stack = std::ranges::find(gems, code, &SoulGems::gemCode);
        // A missing gem gets an empty stack, which serves both ways: adding fills it, while taking
        // leaves it at 0, so that it is erased below and false is returned.
        if (stack == gems.end()) stack = gems.insert(stack, {Long::of(int64_t{code}), code});
        const bool isEnough = stack->num + by >= 0;
        if (isEnough) stack->num += by;
        if (!stack->num) gems.erase(stack);
        return isEnough;
    }
    void fields(Fields& f) { f(altarExp, all, gems); }
};

std::vector<Long> saintsOf(Player& player) {
    std::vector<Long> ids;
    for (const auto& hero : player.record<Heroes>().all)
        if (const auto* const row = heroData().find(Heroes::tableCode(hero.heroCode)); row && row->grade >= SAINT)
            ids.push_back(hero.heroId);
    return ids;
}
Souls& soulsOf(Player& player) {
    auto& souls = player.record<Souls>();
    if (souls.altarExp >= 0) return souls;
    // Marks the record as set up, so the gifts below come once.
    souls.altarExp = 0;
    if (hasComeFar(player)) {
        const auto saints = saintsOf(player);
        souls.all = {{1, saints.empty() ? Long() : saints.front(), 3}, {2}};
        for (const int32_t code : {201, 101, 302, 301, 102}) souls.changeGems(code, code % 100 == 1 ? 7 : 2);
    }
    grant(player, {{ITEM, ESSENCE, 900}, {ITEM, STONE, 200}, {ITEM, PEARL, 20}, {ITEM, GEM_DUST, 45}});
    return souls;
}
int32_t essenceOf(Player& player) { return heldOf(player, ITEM, ESSENCE); }
// Soul 1 costs 300 and soul 3 costs 500; sell pays the same back.
int32_t priceOf(int32_t soulCode) { return 200 + 100 * soulCode; }

// Takes the price of a step, or refuses with that reply.
bool payStep(Visit& visit, int request, int reply, int32_t times = 1) {
    const Prize* const cost = pvpSoulCostData().find(request);
    // A request without a row costs nothing. Callers raise the level just after true, so a refused
    // step changes nothing.
    const bool isPaid = !cost || pay(visit, {cost->itemType, cost->itemId, cost->itemNum * times});
    if (!isPaid) visit.reply.refuse(reply, Refusal::NO_MATERIAL);
    return isPaid;
}

// Serves a request about the soul that a hero wears.
template <class Asked>
Serves ofWornSoul(void (*serve)(Visit&, Soul&, const Asked&)) {
    // The refusal goes out as the request's number plus one, so replies must be numbered that way.
    // The handler is a plain function pointer, hence its lambda can't capture, and it must not add
    // or remove souls while it holds the reference.
    return {Asked::type, [serve](Visit& visit) {
                const auto asked = visit.asked<Asked>();
                Soul* const soul = soulsOf(visit.player).with(&Soul::heroId, asked.heroId);
                if (soul)
                    serve(visit, *soul, asked);
                else
                    visit.reply.refuse(Asked::type + 1, Refusal::FAILED);
            }};
}

std::vector<Prize> costOf(std::initializer_list<std::pair<int, int32_t>> steps) {  // requests, and how often each
    std::vector<Prize> spent;
    for (const auto& [request, times] : steps)
        if (const Prize* const cost = pvpSoulCostData().find(request); cost && times)
            spent.push_back({cost->itemType, cost->itemId, cost->itemNum * times});
    return spent;
}
std::vector<Prize> spentOnLevels(const Soul& soul) {
    // Each fifth refine level was a break through at its own price: level 7 refunds one of those
    // and six plain steps.
    return costOf({{CG_PvpSoul_Strengthen_OptMessage::type, soul.strengthen},
                   {CG_PvpSoul_Refine_OptMessage::type, soul.refine - soul.refine / BARRIER},
                   {CG_PvpSoul_Refine_UpgradeMessage::type, soul.refine / BARRIER}});
}

const SoulTalentTemplateData* talentOf(const Soul& soul) {
    const SoulTalentTemplateData* best = nullptr;
    // The last fitting row wins, so the rows have to stand in rising order of level.
    for (const auto& talent : juhunInfoDict())
        if (talent.soulCode == soul.code && talent.level <= soul.gathering) best = &talent;
    return best;
}
std::vector<Prize> spentOnGathering(const Soul& soul) {
    std::vector<Prize> spent;
    if (!soul.gathering) return spent;
    // The refund is the one item on the current level's row, not a sum over the levels below.
    // gathering must be a key of that table.
    spent.push_back(juhunLevelDict().find(soul.gathering)->revertItem);
    if (const auto* const talent = talentOf(soul)) spent.push_back(talent->revertItem);
    return spent;
}

// ------------------------------------------------------------------------------------------------ altar and shop

void tellAltar(Visit& visit) {
    const auto& souls = soulsOf(visit.player);
    // An altarExp of 125 is shown as level 2 with 25 on the way to the next.
    visit.reply.add(GC_PvpSoul_AltarMessage{souls.altarLevel(), souls.altarExp % ALTAR_STEP, essenceOf(visit.player)});
}
const Serves altar(CG_PvpSoul_AltarMessage::type, tellAltar);
const Serves offering(CG_PvpSoul_Altar_UpgradeMessage::type, [](Visit& visit) {
    if (!payStep(visit, CG_PvpSoul_Altar_UpgradeMessage::type, GC_PvpSoul_AltarMessage::type)) return;
    // Four offerings make one altar level.
    soulsOf(visit.player).altarExp += ALTAR_STEP / 4;
    tellAltar(visit);
});

const Serves shop(CG_PvpSoul_ShopOptMessage::type, [](Visit& visit) {
    auto& souls = soulsOf(visit.player);
    GC_PvpSoul_ShopOptMessage reply{essenceOf(visit.player)};
    for (const auto& row : pvpSoulData())
        reply.offers.push_back({row.soulCode, priceOf(row.soulCode), souls.with(&Soul::code, row.soulCode) != nullptr});
    visit.reply.add(reply);
});
const Serves buy(CG_PvpSoul_ShopBuyMessage::type, [](Visit& visit) {
    auto& souls = soulsOf(visit.player);
    const int32_t code = visit.asked<CG_PvpSoul_ShopBuyMessage>().number;
    if (!pvpSoulData().has(code) || souls.with(&Soul::code, code) || !pay(visit, {ITEM, ESSENCE, priceOf(code)}))
        return visit.reply.refuse(GC_PvpSoul_ShopBuyMessage::type, Refusal::NO_MATERIAL);
    souls.all.push_back({code});
    visit.reply.add(GC_PvpSoul_ShopBuyMessage{essenceOf(visit.player)});
});
const Serves sell(CG_PvpSoul_SellMessage::type, [](Visit& visit) {
    auto& souls = soulsOf(visit.player);
    const auto code = int32_t(visit.asked<CG_PvpSoul_SellMessage>().soulId.low);
    const Soul* const soul = souls.with(&Soul::code, code);
    if (!soul || !soul->heroId.isZero()) return visit.reply.refuse(GC_PvpSoul_SellMessage::type, Refusal::FAILED);
    // The refunds below read through soul, which points into souls.all, so the erasing comes after
    // them.
    for (const int32_t gem : soul->gems)
        if (gem) souls.changeGems(gem, 1);
    give(visit, spentOnLevels(*soul));
    give(visit, spentOnGathering(*soul));
    give(visit, costOf({{CG_PvpSoul_ZhuanjingMessage::type, soul->mastery},
                        {CG_PvpSoul_ZhuanShuOptMessage::type, soul->bond},
                        {CG_PvpSoul_TongHuaMessage::type, soul->assimilation}}));
    give(visit, {{ITEM, ESSENCE, priceOf(code)}});
    std::erase_if(souls.all, [code](const Soul& one) { return one.code == code; });
    visit.reply.add(GC_PvpSoul_SellMessage{essenceOf(visit.player)});
});

std::vector<Prize> exchangeable(Player& player) {
    // Called for its gifts on a first visit, which the counts below must include.
    soulsOf(player);
    return {{ITEM, GEM_DUST, heldOf(player, ITEM, GEM_DUST)}, {ITEM, STONE, heldOf(player, ITEM, STONE)}};
}
const Serves exchanges(CG_PvpSoul_ExchangeOpenMessage::type, [](Visit& visit) {
    visit.reply.add(GC_PvpSoul_ExchangeOpenMessage{exchangeable(visit.player)});
});
const Serves exchange(CG_PvpSoul_ExchangeMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_PvpSoul_ExchangeMessage>();
    const auto row = std::ranges::find(pvpSoulExchangeData(), asked.row, &SoulExchangeTemplateData::id);
    if (row == pvpSoulExchangeData().end() || asked.count != 1 || !pay(visit, row->need))
        return visit.reply.refuse(GC_PvpSoul_ExchangeMessage::type, Refusal::NO_MATERIAL);
    if (row->gain.itemType == Prize::GEM)
        soulsOf(visit.player).changeGems(row->gain.itemId, row->gain.itemNum);
    else
        give(visit, {row->gain});
    visit.reply.add(GC_PvpSoul_ExchangeMessage{exchangeable(visit.player)});
});

// --------------------------------------------------------------------------------------------------- who wears what

GC_PvpSoul_Hero_InfoMessage infoOf(Souls& souls, Long heroId) {
    GC_PvpSoul_Hero_InfoMessage info{{heroId}};
    if (const Soul* const soul = souls.with(&Soul::heroId, heroId)) {
        // Attack, speed and hit points: 5 gives 4000, 1 and 30,000. The division drops the rest,
        // so below 3 there is no speed.
        const auto times = [](int32_t n) { return GC_PvpSoul_Hero_InfoMessage::Figures{800 * n, n / 3, 6000 * n}; };
        info.soulCode = soul->code;
        info.strengthenLevel = soul->strengthen;
        info.refineLevel = soul->refine;
        // The places are fixed: the soul itself, strengthening, refining, gems, assimilation and
        // last gathering. Those of gems and gathering are filled in below. Soul 1 without mastery
        // or bond counts 6 in the first, which is 4800 attack.
        info.attList = {times(5 + soul->code + soul->mastery + soul->bond),
                        times(soul->strengthen),
                        times(2 * soul->refine),
                        {},
                        times(soul->assimilation)};
        auto& gems = info.attList[3];
        for (const int32_t gem : soul->gems) {
            // The comparison gives 1 or 0 and so picks the gem's kind, and % 100 leaves its level:
            // 103 adds 6000 attack, 204 adds 4 speed and 302 adds 30,000 hit points. An empty slot
            // adds nothing.
            gems.attack += (gem / 100 == 1) * gem % 100 * 2000;
            gems.speed += (gem / 100 == 2) * gem % 100;
            gems.hp += (gem / 100 == 3) * gem % 100 * 15'000;
        }
        if (const auto* const level = juhunLevelDict().find(soul->gathering))
            info.attList[5] = {level->attack, level->speed, level->hp};
    }
    return info;
}
void tellHero(Visit& visit, Long heroId) { visit.reply.add(infoOf(soulsOf(visit.player), heroId)); }
const Serves heroInfo(CG_PvpSoul_Hero_InfoMessage::type,
                      [](Visit& visit) { tellHero(visit, visit.asked<CG_PvpSoul_Hero_InfoMessage>().heroId); });

const Serves heroes(CG_PvpSoul_HeroMessage::type, [](Visit& visit) {
    GC_PvpSoul_HeroMessage reply;
    for (const Long id : saintsOf(visit.player)) {
        const Soul* const soul = soulsOf(visit.player).with(&Soul::heroId, id);
        reply.list.push_back({id, soul ? soul->code : 0});
    }
    visit.reply.add(reply);
});
const Serves owned(CG_PvpSoul_ListMessage::type, [](Visit& visit) {
    GC_PvpSoul_ListMessage reply;
    for (const Soul& soul : soulsOf(visit.player).all)
        reply.list.push_back({soul.id(), soul.code, soul.strengthen, soul.heroId});
    visit.reply.add(reply);
});
const Serves wear(CG_PvpSoul_HeroUpMessage::type, [](Visit& visit) {
    auto& souls = soulsOf(visit.player);
    const auto asked = visit.asked<CG_PvpSoul_HeroUpMessage>();
    if (!std::ranges::count(saintsOf(visit.player), asked.heroId))
        return visit.reply.refuse(GC_PvpSoul_Hero_InfoMessage::type, Refusal::FAILED);
    // Taking off comes first, so a hero wears one soul at most. An id of 0 finds no soul below,
    // which leaves him without one, and a soul worn by another hero moves over.
    if (Soul* const old = souls.with(&Soul::heroId, asked.heroId)) old->heroId = {};
    if (Soul* const soul = souls.with(&Soul::code, int32_t(asked.soulId.low))) soul->heroId = asked.heroId;
    tellHero(visit, asked.heroId);
});

// ---------------------------------------------------------------------------------------------------------- raising

const Serves strengthen = ofWornSoul<CG_PvpSoul_Strengthen_OptMessage>([](Visit& visit, Soul& soul, const auto& asked) {
    using Reply = GC_PvpSoul_Strengthen_OptMessage;
    // At altar level 1 the limit is 20, so a soul at 17 that asks for 10 gets 3, and one at 20
    // gets 0 and is refused. The clamp turns a request below 1 into 1.
    const int32_t times = std::min(std::clamp(asked.number, 1, 10),  // of ten, those that the altar still allows
                                   20 * soulsOf(visit.player).altarLevel() - soul.strengthen);
    if (times < 1) return visit.reply.refuse(Reply::type, ALTAR_TOO_LOW);
    if (payStep(visit, asked.type, Reply::type, times)) visit.reply.add(Reply{soul.strengthen += times});
});
// True at 4, 9, 14 and so on. refine and breakThrough test it in opposite ways, so at each level
// just one of them works.
bool atBarrier(const Soul& soul) { return soul.refine % BARRIER == BARRIER - 1; }
const Serves refine = ofWornSoul<CG_PvpSoul_Refine_OptMessage>([](Visit& visit, Soul& soul, const auto& asked) {
    using Reply = GC_PvpSoul_Refine_OptMessage;
    if (atBarrier(soul)) return visit.reply.refuse(Reply::type, MUST_BREAK_THROUGH);
    if (payStep(visit, asked.type, Reply::type)) visit.reply.add(Reply{++soul.refine});
});
const Serves breakThrough =
    ofWornSoul<CG_PvpSoul_Refine_UpgradeMessage>([](Visit& visit, Soul& soul, const auto& asked) {
        using Reply = GC_PvpSoul_Refine_UpgradeMessage;
        if (!atBarrier(soul)) return visit.reply.refuse(Reply::type, NOT_AT_THE_BARRIER);
        if (payStep(visit, asked.type, Reply::type)) visit.reply.add(Reply{++soul.refine});
    });
const Serves master = ofWornSoul<CG_PvpSoul_ZhuanjingMessage>([](Visit& visit, Soul& soul, const auto& asked) {
    if (payStep(visit, asked.type, GC_PvpSoul_ZhuanjingMessage::type))
        visit.reply.add(GC_PvpSoul_ZhuanjingMessage{++soul.mastery});
});
const Serves reset = ofWornSoul<CG_PvpSoul_ResetMessage>([](Visit& visit, Soul& soul, const auto&) {
    // Counted before the levels are cleared, which would leave nothing to refund. Mastery, bond,
    // assimilation and gathering stay as they are.
    const auto refund = spentOnLevels(soul);
    soul.strengthen = soul.refine = 0;
    give(visit, refund);
    visit.reply.add(GC_PvpSoul_ResetMessage{refund});
});

const Serves bonds(CG_PvpSoul_ZhuanShuMessage::type, [](Visit& visit) {
    GC_PvpSoul_ZhuanShuMessage reply;
    for (const Soul& soul : soulsOf(visit.player).all)
        if (!soul.heroId.isZero()) reply.list.push_back({{soul.heroId, soul.code}, soul.bond});
    visit.reply.add(reply);
});
const Serves bind = ofWornSoul<CG_PvpSoul_ZhuanShuOptMessage>([](Visit& visit, Soul& soul, const auto& asked) {
    // Any other number drops the bond to 0, with neither a price nor a refund.
    const bool raises = asked.number == asked.RAISE;
    if (raises && !payStep(visit, asked.type, GC_PvpSoul_ZhuanShuOptMessage::type)) return;
    soul.bond = raises ? soul.bond + 1 : 0;
    visit.reply.add(GC_PvpSoul_ZhuanShuOptMessage{});
});

const Serves assimilation(CG_PvpSoul_TongHua_PanelMessage::type, [](Visit& visit) {
    // Looked up by the soul's code, so one that nobody wears can be shown; raising it needs a hero
    // who wears it.
    const Soul* const soul =
        soulsOf(visit.player).with(&Soul::code, visit.asked<CG_PvpSoul_TongHua_PanelMessage>().number);
    visit.reply.add(GC_PvpSoul_TongHua_PanelMessage{soul ? soul->assimilation : 0, heldOf(visit.player, ITEM, STONE)});
});
const Serves assimilate = ofWornSoul<CG_PvpSoul_TongHuaMessage>([](Visit& visit, Soul& soul, const auto& asked) {
    if (payStep(visit, asked.type, GC_PvpSoul_TongHuaMessage::type))
        visit.reply.add(GC_PvpSoul_TongHuaMessage{++soul.assimilation, heldOf(visit.player, ITEM, STONE)});
});

const Serves gathering(CG_PvpSoul_Juhun_PanelMessage::type, [](Visit& visit) {
    const Soul* const soul =
        soulsOf(visit.player).with(&Soul::code, visit.asked<CG_PvpSoul_Juhun_PanelMessage>().number);
    // Gathering 0 needs a row as well, since that row holds the price of the first step.
    const auto* const level = soul ? juhunLevelDict().find(soul->gathering) : nullptr;
    if (!level) return visit.reply.refuse(GC_PvpSoul_Juhun_PanelMessage::type, Refusal::FAILED);
    const Prize held{ITEM, level->costItem.itemId, heldOf(visit.player, ITEM, level->costItem.itemId)};
    visit.reply.add(
        GC_PvpSoul_Juhun_PanelMessage{talentOf(*soul) ? talentOf(*soul)->index : 0, soul->gathering, {held}});
});
const Serves gather(CG_PvpSoul_Juhun_OptMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_PvpSoul_Juhun_OptMessage>();
    Soul* const soul = soulsOf(visit.player).with(&Soul::code, asked.soulCode);
    const auto* const level = soul ? juhunLevelDict().find(soul->gathering) : nullptr;
    const bool resets = asked.operation == asked.RESET;
    // A reset needs something gathered. A step needs a nextID other than 0, and its price is taken
    // as the last check.
    if (!level || (resets ? !soul->gathering : !level->nextID || !pay(visit, level->costItem)))
        return visit.reply.refuse(GC_PvpSoul_Juhun_OptMessage::type, Refusal::NO_MATERIAL);
    // Given back before the level is set to 0, since the refund is worked out from it.
    if (resets) give(visit, spentOnGathering(*soul));
    soul->gathering = resets ? 0 : level->nextID;
    visit.reply.add(GC_PvpSoul_Juhun_OptMessage{});
});

// ------------------------------------------------------------------------------------------------------------- gems

void tellGems(Visit& visit) { visit.reply.add(GC_PvpSoul_Gem_ListMessage{soulsOf(visit.player).gems}); }
const Serves gems(CG_PvpSoul_Gem_ListMessage::type, tellGems);
const Serves tidy(CG_PvpSoul_Gem_ClearUpMessage::type, [](Visit& visit) {
    std::ranges::sort(soulsOf(visit.player).gems, {}, &SoulGems::gemCode);
    tellGems(visit);
});
const Serves slots = ofWornSoul<CG_PvpSoul_Gem_HeroMessage>([](Visit& visit, Soul& soul, const auto&) {
    GC_PvpSoul_Gem_HeroMessage reply;
    // Empty slots are listed too, with code 0, and the size before each addition is the slot's
    // number.
    for (const int32_t code : soul.gems)
        reply.list.push_back({Long::of(int64_t{code}), code, int32_t(reply.list.size())});
    visit.reply.add(reply);
});
const Serves inlay = ofWornSoul<CG_PvpSoul_Gem_InlayMessage>([](Visit& visit, Soul& soul, const auto& asked) {
    auto& souls = soulsOf(visit.player);
    const auto code = int32_t(asked.gemId.low);
    // The cast turns a negative index into a huge one, which fails too. The index is tested before
    // a gem is taken from its stack. Code 0 takes no gem and so just empties the slot.
    if (size_t(asked.gemIndex) >= soul.gems.size() || (code && !souls.changeGems(code, -1)))
        return visit.reply.refuse(GC_PvpSoul_Gem_InlayMessage::type, Refusal::FAILED);
    if (const int32_t old = std::exchange(soul.gems[size_t(asked.gemIndex)], code)) souls.changeGems(old, 1);
    visit.reply.add(GC_PvpSoul_Gem_InlayMessage{});
});

// Turns used gems of one code into one gem of the code made. The request has to be numbered one
// below its reply, as payStep looks up the price by it.
template <class Reply>
void remake(Visit& visit, int32_t code, int32_t used, int32_t made) {
    auto& souls = soulsOf(visit.player);
    if (made % 100 > TOP_GEM) return visit.reply.refuse(Reply::type, Refusal::HIGHEST_LEVEL);
    if (!souls.changeGems(code, -used)) return visit.reply.refuse(Reply::type, Refusal::NO_MATERIAL);
    if (!payStep(visit, Reply::type - 1, Reply::type)) {
        // The gems were taken before the price, so they go back when it can't be paid.
        souls.changeGems(code, used);
        return;
    }
    souls.changeGems(made, 1);
    visit.reply.add(Reply{made});
}
const Serves combine(CG_PvpSoul_Gem_SynMessage::type, [](Visit& visit) {
    const int32_t code = visit.asked<CG_PvpSoul_Gem_SynMessage>().gemCode;
    // Three of 103 make one 104; three of 104 would make 105, which is above TOP_GEM and refused.
    remake<GC_PvpSoul_Gem_SynMessage>(visit, code, 3, code + 1);
});
const Serves forge(CG_PvpSoul_GemForgeMessage::type, [](Visit& visit) {
    const auto code = int32_t(visit.asked<CG_PvpSoul_GemForgeMessage>().gemId.low);
    // Changes the kind and keeps the level, in a circle: 101 to 201, 201 to 301, 301 to 101.
    remake<GC_PvpSoul_GemForgeMessage>(visit, code, 1, code % 300 + 100);
});
const Serves resolve(CG_PvpSoul_Gem_ResolveMessage::type, [](Visit& visit) {
    Prize dust{ITEM, GEM_DUST, 0};
    // Entries that ask for 0 or fewer, or for more than there are, are passed over and the rest
    // still count. Three gems of level 2 make 30 dust.
    for (const auto& [id, num] : visit.asked<CG_PvpSoul_Gem_ResolveMessage>().list)
        if (num > 0 && soulsOf(visit.player).changeGems(int32_t(id.low), -num))
            dust.itemNum += num * 5 * int32_t(id.low % 100);
    if (!dust.itemNum) return visit.reply.refuse(GC_PvpSoul_Gem_ResolveMessage::type, Refusal::NO_MATERIAL);
    give(visit, {dust});
    visit.reply.add(GC_PvpSoul_Gem_ResolveMessage{{dust}});
});

}  // namespace

// Uses the record as it is and not soulsOf, so a fight doesn't set up the souls of a player who
// hasn't visited them yet.
void addWarSoul(Player& player, HeroPvpBean& hero) {
    auto& souls = player.record<Souls>();
    for (const auto& part : infoOf(souls, hero.heroId).attList) addFigures(hero, part);
    const Soul* const soul = souls.with(&Soul::heroId, hero.heroId);
    // The talent isn't among the figures of infoOf, so it is added by itself.
    if (const auto* const talent = soul ? talentOf(*soul) : nullptr) addFigures(hero, *talent);
}
