// Horses are caught, wait in the temporary stable when the ranch is full, and grow.
#include <utility>

#include "../order.h"
#include "data/equip.h"
#include "data/horse.h"
#include "data/row.h"
#include "lord.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stable.h"
#include "stock.h"

namespace {

constexpr int32_t LASSO = 9001, STAR_PILL = 9002, HEIR_PILL = 9003, ROOM = 40, HIGHEST_STAR = 20;
constexpr int64_t HOUR = 3'600'000;
// Each breed has its weight at the same index in RARITY. The weights add up to 100 and so read as
// percentages: 1701 has a chance of 36 in 100.
constexpr int32_t BREEDS[]{1701, 1702, 1703, 1704, 5701, 5702, 5703, 5704, 5709};
constexpr int32_t RARITY[]{36, 26, 16, 10, 3, 3, 2, 2, 2};

// Holds the temporary stable and the time of the next free catch; the herd itself is in the Stable
// record. foal raises lastId for both places, so ids begin at 301 and do not clash when a horse
// moves.
struct Ranch {
    static constexpr const char* name = "ranch";
    struct Waiting : HorseBean {
        Long until;
        void fields(Fields& f) {
            HorseBean::fields(f);
            f(until);
        }
    };
    std::vector<Waiting> waiting;
    Long freeAt;
    int32_t lastId = 300;
    bool isStocked = false;
    void fields(Fields& f) { f(waiting, freeAt, lastId, isStocked); }
};

std::vector<HorseBean>& herdOf(Player& player) { return player.record<Stable>().horses; }

HorseBean foal(Player& player, int32_t code) {
    HorseBean horse;
    horse.id = Long::of(int64_t{++player.record<Ranch>().lastId});
    horse.code = code;
    return horse;
}
void keepWaiting(Player& player, const HorseBean& horse) {
    player.record<Ranch>().waiting.push_back({horse, Long::of(epochMilliseconds() + 72 * HOUR)});
}

// The first visit to the ranch brings a few horses, and what it takes to work on them.
void stock(Player& player) {
    // Sets the flag and tests its old value in one step, so a second call does nothing.
    if (std::exchange(player.record<Ranch>().isStocked, true)) return;
    HorseBean best = foal(player, 5701);
    best.lv = 12;
    best.starLv = 3;
    herdOf(player).insert(herdOf(player).begin(), best);
    for (const int32_t code : {5701, 5702, 1701, 1702, 1703, 1704}) herdOf(player).push_back(foal(player, code));
    for (const int32_t code : {1701, 1702, 1701, 5703}) keepWaiting(player, foal(player, code));
    grant(player, {{ITEM, LASSO, 60}, {ITEM, STAR_PILL, 10}, {ITEM, HEIR_PILL, 2}});
}

GC_getHorseInfosMessage listOf(Player& player) {
    const int64_t wait = player.record<Ranch>().freeAt.value() - epochMilliseconds();
    return {int32_t(std::max<int64_t>(0, wait / 1000)), heldOf(player, ITEM, LASSO), {}, herdOf(player)};
}
const Serves horses(CG_getHorseInfosMessage::type, [](Visit& visit) {
    visit.reply.add(listOf(visit.player));
    visit.reply.add(GC_Horse_ActMessage{.catching = 0, .racing = 1});
});

const Serves catching(CG_freshHorseMessage::type, [](Visit& visit) {
    constexpr int32_t NO_LASSO = -6106;
    const int32_t count = visit.asked<CG_freshHorseMessage>().num == 10 ? 10 : 1;
    auto& ranch = visit.player.record<Ranch>();
    // Only a single catch can be free, once in 8 hours; a catch of ten always takes ten lassos.
    // Payment is settled before the first foal is made, so a refusal adds no horse.
    if (count == 1 && ranch.freeAt.value() <= epochMilliseconds())
        ranch.freeAt = Long::of(epochMilliseconds() + 8 * HOUR);
    else if (!pay(visit, {ITEM, LASSO, count}))
        return visit.reply.refuse(GC_freshHorseMessage::type, NO_LASSO);
    GC_freshHorseMessage caught{heldOf(visit.player, ITEM, LASSO), {}};
    for (int32_t i = 0; i < count; ++i) {
        const HorseBean horse = foal(visit.player, BREEDS[rollWeighted(RARITY)]);
        auto& herd = herdOf(visit.player);
        // With 38 horses in the herd, a catch of ten puts two there and eight into the temporary
        // stable.
        if (herd.size() < ROOM)
            herd.push_back(horse);
        else
            keepWaiting(visit.player, horse);
        caught.horses.push_back({horse.code, 1});
    }
    visit.reply.add(caught);
});

const Serves stablePages(CG_HorseBagMessage::type, [](Visit& visit) {
    constexpr size_t PAGE = 18, BLOCK = 10 * PAGE;
    if (!visit.player.record<Ranch>().isStocked) {
        stock(visit.player);
        visit.reply.add(listOf(visit.player));
    }
    auto& waiting = visit.player.record<Ranch>().waiting;
    // Horses whose time is up are dropped only when this list is asked for, before pages are
    // counted and the seconds left are worked out.
    std::erase_if(waiting, [](const auto& horse) { return horse.until.value() <= epochMilliseconds(); });
    GC_HorseBagMessage list{
        std::max(1, visit.asked<CG_HorseBagMessage>().page), int32_t((waiting.size() + PAGE - 1) / PAGE), {}};
    // Starts at the asked page and sends up to ten pages at once: page 2 begins at index 18 and
    // reaches 197 at most. The page count above is rounded up, so 19 horses make 2 pages.
    for (size_t i = size_t(list.page - 1) * PAGE; i < waiting.size() && list.horses.size() < BLOCK; ++i)
        list.horses.push_back({waiting[i], int32_t((waiting[i].until.value() - epochMilliseconds()) / 1000)});
    visit.reply.add(list);
});
const Order crowd("stabled", [](const Ordered& o) {
    for (int32_t i = 0; i < o.number(); ++i) keepWaiting(o.player(), foal(o.player(), BREEDS[i % 4]));
});

const Serves fetching(CG_getHorseFromBagMessage::type, [](Visit& visit) {
    auto& waiting = visit.player.record<Ranch>().waiting;
    GC_getHorseFromBagMessage moved;
    for (const Long& id : visit.asked<CG_getHorseFromBagMessage>().ids) {
        const auto found = std::ranges::find(waiting, id, &HorseBean::id);
        // Ids that are unknown or find the ranch full are skipped, so a request can succeed in
        // part. An id given twice is no longer found the second time.
        if (found == waiting.end() || herdOf(visit.player).size() >= ROOM) continue;
        // Copied before the erase, which invalidates found. The copy is a plain HorseBean and
        // drops until.
        herdOf(visit.player).push_back(*found);
        waiting.erase(found);
        moved.ids.push_back(id);
    }
    constexpr int32_t RANCH_FULL = -6136;
    if (moved.ids.empty())
        visit.reply.refuse(moved.type, RANCH_FULL);
    else
        visit.reply.add(moved);
});

// Turns other horses into experience for the one with this id. Both feeding requests share it and
// differ only in isFood and the reply type. The rules for both are kept here: the horse itself,
// horses with a heroId and codes without an equipment row are not eaten.
template <class Reply>
void feed(Visit& visit, const Long& id, const std::function<bool(const HorseBean&, const EquipTemplateData&)>& isFood) {
    auto& stable = visit.player.record<Stable>();
    if (!stable.horseOf(id)) return visit.reply.refuse(Reply::type, Refusal::FAILED);
    int32_t gain = 0;
    const size_t eaten = std::erase_if(stable.horses, [&](const HorseBean& one) {
        const auto* breed = equipData().find(one.code);
        const bool goes = breed && one.id != id && one.heroId.isZero() && isFood(one, *breed);
        gain += goes ? breed->horseExp : 0;
        return goes;
    });
    if (!eaten) return visit.reply.refuse(Reply::type, Refusal::NO_MATERIAL);
    // Looked up again, because erasing may have moved the horses in the vector.
    HorseBean& horse = *stable.horseOf(id);
    horse.exp += gain;
    // Several levels can be gained at once: if levels 1 and 2 need 100 and 150, a horse at level 1
    // with 260 reaches level 3 with 10 left. At a level without a row the loop stops and exp is
    // kept.
    for (const HorseExpTemplateData* step; (step = horseExpData().find(horse.lv)) && horse.exp >= step->exp; ++horse.lv)
        horse.exp -= step->exp;
    visit.reply.add(Reply{horse});
}
const Serves feeding(CG_improveHorseMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_improveHorseMessage>();
    feed<GC_improveHorseMessage>(visit, asked.id,
                                 [&](const auto& one, const auto&) { return std::ranges::count(asked.used, one.id); });
});
const Serves feedingAll(CG_batch_improveHorseMessage::type, [](Visit& visit) {
    constexpr int32_t NAMED = 5;
    const auto asked = visit.asked<CG_batch_improveHorseMessage>();
    const auto names = [](const std::string& list, int32_t one) {
        return std::ranges::count(splitText(list, ","), std::to_string(one)) > 0;
    };
    // Only horses at level 1 without stars are taken. Below trait 5 the listed quality is enough;
    // from 5 up the code must be listed too. With qualities "2,5" a horse of trait 2 goes, one of
    // trait 5 only if codes has it.
    feed<GC_batch_improveHorseMessage>(visit, asked.id, [&](const auto& one, const auto& breed) {
        const bool isFoal = one.lv == 1 && !one.starLv;
        return isFoal && names(asked.qualities, breed.trait) && (breed.trait < NAMED || names(asked.codes, one.code));
    });
});

std::vector<Prize> starPrice(const HorseBean* horse, bool atOnce) {  // none: it takes no further star
    const auto* cost = horse && horse->starLv < HIGHEST_STAR ? horseUpStarMaterialData().find(horse->code) : nullptr;
    if (!cost) return {};
    if (atOnce) return {cost->oneKeyUpCost, {CURRENCY, GOLD, cost->oneKeyMoney}};
    return {cost->materialList.begin(), cost->materialList.end()};
}
template <class Request, class Reply>
Serves raisesStar(bool atOnce) {
    return {Request::type, [atOnce](Visit& visit) {
                HorseBean* const horse = visit.player.record<Stable>().horseOf(visit.asked<Request>().id);
                const auto price = starPrice(horse, atOnce);
                // An empty price also covers a missing horse, so this test must come before horse
                // is used below, and before anything is paid.
                if (price.empty() || !payAll(visit, price))
                    return visit.reply.refuse(Reply::type, Refusal::NO_MATERIAL);
                ++horse->starLv;
                visit.reply.add(Reply{*horse});
            }};
}
const Serves star = raisesStar<CG_horse_starMessage, GC_horse_starMessage>(false);
const Serves boughtStar = raisesStar<CG_horse_star_fastMessage, GC_horse_star_fastMessage>(true);
const Serves starMaterials(CG_HorseStar_Material_StatusMessage::type, [](Visit& visit) {
    const Long id = visit.asked<CG_HorseStar_Material_StatusMessage>().id;
    auto materials = starPrice(visit.player.record<Stable>().horseOf(id), false);
    // The price serves as a list of kinds here; its amounts are overwritten with what the player
    // holds.
    for (Prize& part : materials) part.itemNum = heldOf(visit.player, part.itemType, part.itemId);
    visit.reply.add(GC_HorseStar_Material_StatusMessage{materials});
});

const Serves heirPills(CG_Horse_ExtendsItemsNumMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Horse_ExtendsItemsNumMessage{heldOf(visit.player, ITEM, HEIR_PILL)});
});
const Serves inheriting(CG_Horse_ExtendsMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Horse_ExtendsMessage>();
    auto& stable = visit.player.record<Stable>();
    HorseBean *from = stable.horseOf(asked.from), *to = stable.horseOf(asked.to);
    // pay stands last, so a pill is asked for only when the pair is valid: two different horses
    // with the same code.
    if (!from || !to || from == to || from->code != to->code || !pay(visit, {ITEM, HEIR_PILL, 1}))
        return visit.reply.refuse(GC_Horse_ExtendsMessage::type, Refusal::NO_MATERIAL);
    if (asked.kind == asked.star) {
        // The receiver's own value is replaced, not added to: 7 stars passed to a horse with 3
        // leave 0 and 7. The other branch moves level and exp together in the same way.
        to->starLv = std::exchange(from->starLv, 0);
    } else {
        to->lv = std::exchange(from->lv, 1);
        to->exp = std::exchange(from->exp, 0);
    }
    GC_Horse_ExtendsMessage both;
    for (const HorseBean* one : {from, to}) both.horses.push_back({one->id, one->lv, one->exp, one->code, one->starLv});
    visit.reply.add(both);
});

}  // namespace
