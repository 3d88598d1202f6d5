// Legend equipment, and the event around it.
#include "../order.h"
#include "base/number.h"
#include "calendar.h"
#include "data/legendEquip.h"
#include "duel.h"
#include "globals/constantType.h"
#include "heroes.h"
#include "lordEstate.h"
#include "net/message/legendEvent.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"
#include "workshop.h"

namespace {

// Star steel is a currency id whose amount is kept in `Legends::steel`, while plans and stones are
// ordinary items in the stock.
constexpr int32_t STAR_STEEL = 9002, PLAN = 9014, STONE = 9015;

// All that the handlers below keep about a player's legend items between requests. `find`,
// `goldOf` and `add` hand out pointers or references into its vectors, so adding an item, or a
// hero's purse, may invalidate those taken earlier.
struct Legends {
    static constexpr const char* name = "legends";
    struct Item : LegendBean {
        // An inscription that was rolled but not yet accepted: `rolledRow` is the row it was
        // rolled for, with 0 for none, and `rolled` is its code.
        int32_t rolledRow = 0, rolled = 0;
        void fields(Fields& f) {
            LegendBean::fields(f);
            f(rolledRow, rolled);
        }
    };
    std::vector<Item> items;
    int32_t gold = 50'000, steel = 0, lastId = 0, stonesUsed = 0;
    std::vector<LegendPieces> exclusive;  // meteor gold, by the hero's id
    std::vector<int32_t> floorsTaken, goalsTaken;
    Long chosenHero;  // whose exclusive gold the player has before him
    int32_t day = 0;
    void fields(Fields& f) {
        f(items, gold, steel, lastId, stonesUsed, exclusive, floorsTaken, goalsTaken, chosenHero, day);
    }

    // Looks an item up by its own id or, given `heroId`, by the hero who wears it. A zero id finds
    // nothing, as otherwise a search by hero would return the first item that nobody wears.
    Item* find(const Long& id, Long LegendBean::*by = &LegendBean::id) {
        const auto found = std::ranges::find(items, id, by);
        return found == items.end() || id.isZero() ? nullptr : &*found;
    }
    // Asking is enough to create an entry of 0 for a new hero, so even `money` may lengthen the
    // list. The reference holds until the next entry is added.
    int32_t& goldOf(const Long& hero) {
        const auto found = std::ranges::find(exclusive, int32_t(hero.low), &LegendPieces::codeId);
        return found != exclusive.end() ? found->num : exclusive.emplace_back(LegendPieces{int32_t(hero.low), 0}).num;
    }
    LegendMoney money(const Long& hero) { return {Long::of(int64_t{gold}), Long::of(int64_t{goldOf(hero)}), steel}; }
    // The grade must have a row in the table, since the result is used unchecked. Ids are counted
    // up from 1, which keeps zero free to mean no item.
    Item& add(int32_t code, int32_t grade) {
        const auto& quality = *legendGradeData().find(grade);
        Item& item = items.emplace_back();
        item.id = Long::of(int64_t{++lastId});
        item.codeId = code;
        item.grade = grade;
        item.skillId = 1000 + code;
        // Each item gets two neighbouring elements: code 3 takes the third and the fourth, counted
        // from WU_XING_JIN as the first.
        for (const int32_t place : {code, code + 1})
            item.infoList.push_back({ConstantType.WU_XING_JIN - 1 + place, quality.baseElement, quality.addElement});
        return item;
    }
};
Legends& of(Visit& visit) { return visit.player.record<Legends>(); }

// Takes the price from wherever it is kept and returns false, with the gold and steel kept here
// untouched, if there is too little. Items and currencies below METEOR_GOLD go to `pay`, star
// steel and meteor gold come out of the Legends record.
bool spend(Visit& visit, const Long& hero, const Prize& price) {  // the hero's own gold goes first
    auto& legends = of(visit);
    if (price.itemType != CURRENCY || price.itemId < METEOR_GOLD) return pay(visit, price);
    // The subtraction runs only if there is enough steel, and the comma then makes the expression
    // true.
    if (price.itemId == STAR_STEEL) return legends.steel >= price.itemNum && (legends.steel -= price.itemNum, true);
    // A price of 300 with 100 of the hero's own takes 200 from the common gold. If that falls
    // short, the return below comes before either is reduced.
    const int32_t own = std::min(legends.goldOf(hero), price.itemNum);
    if (legends.gold < price.itemNum - own) return false;
    legends.goldOf(hero) -= own;
    legends.gold -= price.itemNum - own;
    return true;
}
const LegendDeedTemplateData& deedOf(const LegendBean& item) { return *legendDeedData().find(item.actionLv); }
// Callers must make their other checks first, since the price is gone once this returns true.
bool work(Visit& visit, LegendBean& item, const Prize& price) {  // every paid step adds to the deed
    if (!spend(visit, item.heroId, price)) return false;
    const int32_t full = toInt(deedOf(item).needMax);
    // Progress stops at the full mark, and what goes beyond is lost: with a mark of 100, 95
    // becomes 100.
    item.actionExp = std::min(full, item.actionExp + 10);
    // The level rises only if the next one has a row, which keeps `deedOf` valid. At the last
    // level the progress stays at its mark.
    if (item.actionExp == full && legendDeedData().has(item.actionLv + 1)) {
        ++item.actionLv;
        item.actionExp = 0;
    }
    return true;
}

// Picks a code for one row of an item: first the kinds that may stand there, then a grade by the
// weights of the deed's level, then one of two variants. The row itself is not changed, so callers
// can store the code at once or offer it first.
int32_t rollInscription(const LegendBean& item, int32_t index) {
    const bool takesGold = legendInscriptionCostData().find(index)->costType == 1;
    std::vector<int32_t> kinds;
    for (const auto& rule : legendInscriptAutoData()) {
        const auto holds = [&](const LegendMwBean& row) {
            // A code is kind * 100 + grade * 20, less 10 for the lower variant. Kind 3 at grade 5
            // gives 400, so 1 is taken off before dividing to get 3 and not 4. The row being
            // rolled is left out, so it may get its own kind again.
            return row.index != index && (row.curCode - 1) / 100 == rule.skillType;
        };
        // Kinds whose position belongs to the other sort of row are left out, and so are those
        // already on another row of the item.
        if (rule.skillType > 1 && rule.posType != (takesGold ? 2 : 1) && std::ranges::none_of(item.mwList, holds))
            kinds.push_back(rule.skillType);
    }
    const int32_t grade = 1 + rollWeighted(takesGold ? deedOf(item).mw1List : deedOf(item).mw2List);
    // At least one kind must be left over, since the pick indexes the list directly.
    return kinds[size_t(rollBetween(0, int32_t(kinds.size()) - 1))] * 100 + grade * 20 - 10 * rollBetween(0, 1);
}
void addStar(LegendBean& item) {
    // The star is counted up first, so the row that is read belongs to the star just reached, and
    // the number rises even where the table has no such row.
    const auto* star = legendEquipStarData().find(++item.starLv);
    const auto index = int32_t(item.mwList.size()) + 1;
    // One star opens one row at most: an item with two rows gets its third when the new star's
    // limit is 3 or more. Rows are numbered from 1 in the order they open, and `inscribe` relies
    // on that.
    if (star && toInt(star->unlockInscription) >= index)
        item.mwList.push_back({.index = index, .curCode = rollInscription(item, index)});
}

const Past armed([](Player& player) {  // his best hero wears a weapon, and others lie ready
    constexpr int32_t BEST = 142011;
    auto& legends = player.record<Legends>();
    // Five stars make a weapon of code 3, grade 4 and level 12, and one star makes one of code 4,
    // grade 2 and level 4.
    for (const int32_t stars : {5, 1}) {
        auto& item = legends.add(stars == 5 ? 3 : 4, stars == 5 ? 4 : 2);
        item.level = 2 * stars + 2;
        // Stars are added one by one and not set as a number, because each may open an inscription
        // row.
        for (int32_t i = 0; i < stars; ++i) addStar(item);
    }
    // The five-star weapon was added first, so it is the front one. The hero must already be among
    // the player's heroes, since the search result is used unchecked.
    legends.items.front().heroId =
        std::ranges::find(player.record<Heroes>().all, BEST, &Heroes::Hero::heroCode)->heroId;
    legends.add(4, 3);
    legends.add(3, 1);
});
void bringSuit(Player& player) {  // to forge, on the first visit to the scene
    for (const int32_t code : {4001, 4002, 4003, 4004, 4006, 3002, 3002, 3003, 1001})
        player.record<Stock>().addPiece(code);
}
void inscribeAnew(Visit& visit) {  // each Monday; who has locked a row has paid for one of them
    for (auto& item : of(visit).items)
        for (auto& row : item.mwList)
            if (!std::exchange(row.lock, 0)) row.curCode = rollInscription(item, row.index);
}
void supply(Visit& visit) {  // each day: what nothing else brings
    if (!Calendar::isNewDay(of(visit).day)) return;
    of(visit).steel += 200;
    give(visit, {{ITEM, 9011, 5}, {ITEM, 9012, 3}, {ITEM, 9013, 1}, {ITEM, PLAN, 2}, {ITEM, STONE, 6}});
}
const Order gold("meteorGold", [](const Ordered& o) { o.player().record<Legends>().gold = o.number(); });

GC_LegendEquip_ListMessage listOf(Visit& visit) {
    // Items whose hero the player no longer has are freed here, before the list goes out.
    for (auto& item : of(visit).items)
        if (!visit.player.record<Heroes>().find(item.heroId)) item.heroId = {};
    // The items are copied as plain LegendBean, so the pending roll is not part of the list.
    return {{of(visit).items.begin(), of(visit).items.end()}};
}
const Serves list(CG_LegendEquip_ListMessage::type, [](Visit& visit) { visit.reply.add(listOf(visit)); });

const Serves info(CG_LegendEquip_GetInfoMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_LegendEquip_GetInfoMessage>();
    // Remembered for the inheritance handler, which charges this hero's gold first.
    of(visit).chosenHero = asked.id;
    // This must stand before `supply`, where `isNewDay` is handed the same `day`: once that holds
    // today, the two weeks are equal and the weekly change would be missed.
    if (Calendar::weekOf(of(visit).day) != Calendar::weekOf(Calendar::today())) {
        // Day 0 marks a player who has never been here. He gets the pieces to forge, and his
        // inscriptions are left as they are.
        if (of(visit).day)
            inscribeAnew(visit);
        else
            bringSuit(visit.player);
        visit.reply.add(listOf(visit));
    }
    supply(visit);
    GC_LegendEquip_GetInfoMessage state{asked.id, of(visit).money(asked.id), {}};
    if (auto* const item = of(visit).find(asked.id, &LegendBean::heroId)) {
        // Only ACT rolls anew, and it leaves locks in place, unlike the weekly change. Other
        // requests just read the item.
        for (auto& row : item->mwList)
            if (asked.op == LegendOp::ACT && !row.lock) row.curCode = rollInscription(*item, row.index);
        state.items = {*item};
    }
    visit.reply.add(state);
});

const Serves putOn(CG_LegendEquip_PutOnMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_LegendEquip_PutOnMessage>();
    auto* const item = of(visit).find(asked.id);
    if (!item || !visit.player.record<Heroes>().find(asked.heroId))
        return visit.reply.refuse(GC_LegendEquip_PutOnMessage::type, Refusal::FAILED);
    // A hero wears one item, so the earlier one is freed first. The order matters if he already
    // wears the item asked for: it is cleared here and set again on the next line.
    if (auto* const before = of(visit).find(asked.heroId, &LegendBean::heroId)) before->heroId = {};
    item->heroId = asked.heroId;
    visit.reply.add(GC_LegendEquip_PutOnMessage{asked.heroId, asked.id});
});
const Serves putOff(CG_LegendEquip_PutOffMessage::type, [](Visit& visit) {
    auto* const item = of(visit).find(visit.asked<CG_LegendEquip_PutOffMessage>().heroId, &LegendBean::heroId);
    if (!item) return visit.reply.refuse(GC_LegendEquip_PutOffMessage::type, Refusal::FAILED);
    // Values in braces are evaluated from left to right, so the reply carries the hero who wore
    // the item while the item itself is already free.
    visit.reply.add(GC_LegendEquip_PutOffMessage{std::exchange(item->heroId, {}), item->id});
});

// A request about one item, which is answered with the item as it is afterwards. `act` gives the refusal, or 0.
template <class Request, class Reply>
Serves operation(int32_t (*act)(Visit&, Legends::Item&, const Request&)) {
    return {Request::type, [act](Visit& visit) {
                const auto asked = visit.asked<Request>();
                auto* const item = of(visit).find(asked.id);
                // A query skips `act` and goes straight to the reply, so it shows the current
                // state without cost.
                const int32_t refusal = !item                         ? Refusal::FAILED
                                        : asked.op == LegendOp::QUERY ? 0
                                                                      : act(visit, *item, asked);
                if (refusal) return visit.reply.refuse(Reply::type, refusal);
                Reply reply;
                // The gold shown is that of the item's wearer, the same purse that `work` charges.
                reply.money = of(visit).money(item->heroId);
                reply.item = *item;
                // Only a reply type with a `newCode` member gets this part. The others compile
                // without it, so their requests need no index.
                if constexpr (requires { reply.newCode; }) {
                    reply.index = asked.index;
                    // A roll that waits for another row is reported as 0.
                    reply.newCode = item->rolledRow == asked.index ? item->rolled : 0;
                }
                visit.reply.add(reply);
            }};
}

int32_t resonate(Visit& visit, Legends::Item& item, const CG_LegendEquip_ResonateMessage&) {
    // Read before `work`, which may raise the deed's level, so this step still pays out by the
    // level it was paid at.
    const auto& deed = deedOf(item);
    // The highest level is refused before the payment, so it costs nothing.
    if (!legendStrengthData().has(item.level + 1)) return Refusal::HIGHEST_LEVEL;
    if (!work(visit, item, {deed.stItemType, deed.stItemId, deed.stItemNum})) return Refusal::NO_MATERIAL;
    item.exp += rollBetween(deed.minExp, deed.maxExp);
    // A step raises the level once at most, and the surplus is kept: with 100 needed, 95 and a
    // roll of 20 lead to the next level with 15.
    if (const int32_t full = legendStrengthData().find(item.level)->needExp; item.exp >= full) {
        item.exp -= full;
        ++item.level;
    }
    return 0;
}
const Serves resonance = operation<CG_LegendEquip_ResonateMessage, GC_LegendEquip_ResonateMessage>(resonate);

int32_t breakThrough(Visit& visit, Legends::Item& item, const CG_LegendEquip_StarOptMessage&) {
    const auto& deed = deedOf(item);
    const auto* star = legendEquipStarData().find(item.starLv);
    if (!star) return Refusal::HIGHEST_LEVEL;
    if (item.level < star->needLv) return Refusal::LEVEL_TOO_LOW;
    // The star's cost factor is in thousandths: a base of 20 with a factor of 1500 costs 30.
    if (!work(visit, item, {deed.starType, deed.starId, deed.starNum * star->costPer / 1000}))
        return Refusal::NO_MATERIAL;
    // The chance is out of 10'000, so a rate of 3000 and a deed bonus of 500 succeed in 35 of 100
    // tries. A failure returns 0 as well: the material is spent and the star stays as it was.
    if (rollBetween(1, 10'000) <= star->successRate + deed.starAdd) addStar(item);
    return 0;
}
const Serves starForce = operation<CG_LegendEquip_StarOptMessage, GC_LegendEquip_StarOptMessage>(breakThrough);

int32_t engrave(Visit& visit, Legends::Item& item, const CG_LegendEquip_EngraveMessage& asked) {
    const auto& deed = deedOf(item);
    const auto* locks =
        legendLockCostData().find(int32_t(std::ranges::count(item.mwList, 1, &LegendMwBean::engraveLock)));
    const auto* star = legendEquipStarData().find(item.starLv);
    // Locked rows make engraving dearer by thousandths: 10 with a surcharge of 500 costs 15. A
    // number of locks without a row in the table adds nothing.
    const int32_t price = deed.engraveNum * (1000 + (locks ? locks->costPer : 0)) / 1000;
    if (asked.op == asked.ENGRAVE) {
        // If every row is locked, or there is none, nothing could change, so this is refused
        // before payment.
        if (!std::ranges::count(item.mwList, 0, &LegendMwBean::engraveLock)) return Refusal::FAILED;
        if (!work(visit, item, {deed.engraveType, deed.engraveId, price})) return Refusal::NO_MATERIAL;
    }
    for (auto& row : item.mwList) {
        // The result is only a proposal in `newValue`, and a later SAVE or CLEAR decides on it.
        // The star's limit caps it, and a star without a row sets no cap.
        if (asked.op == asked.ENGRAVE && !row.engraveLock)
            row.newValue =
                std::min(rollBetween(deed.minEngrave, deed.maxEngrave), star ? star->engraveValue : INT32_MAX);
        // A `newValue` of 0 means that nothing is pending, so saving leaves such a row's value
        // alone. The copy must come before the next line wipes the proposal.
        if (asked.op == asked.SAVE && row.newValue) row.curValue = row.newValue;
        if (asked.op == asked.SAVE || asked.op == asked.CLEAR) row.newValue = 0;
        if (asked.op == asked.SWITCH_LOCK && row.index == asked.index) row.engraveLock = !row.engraveLock;
    }
    return 0;
}
const Serves engraving = operation<CG_LegendEquip_EngraveMessage, GC_LegendEquip_EngraveMessage>(engrave);

int32_t inscribe(Visit& visit, Legends::Item& item, const CG_LegendEquip_InscriptionMessage& asked) {
    if (asked.index < 1 || asked.index > int32_t(item.mwList.size())) return Refusal::FAILED;
    // Rows are numbered from 1 in the order they were opened, so row n lies at place n - 1.
    auto& row = item.mwList[size_t(asked.index - 1)];
    if (asked.op == asked.LOCK) {
        if (row.lock) return Refusal::FAILED;
        // The result of the payment becomes the lock, so without enough gold the row stays open
        // and the refusal follows.
        row.lock = pay(visit, GOLD, 1000);
        return row.lock ? 0 : Refusal::NO_GOLD;
    }
    if (asked.op == asked.REPLACE) {
        // A roll can be accepted only for the row it was made for, and only once, because
        // `rolledRow` is cleared right after.
        if (item.rolledRow != row.index) return Refusal::FAILED;
        item.rolledRow = 0;
        row.curCode = item.rolled;
        return 0;
    }
    const auto& deed = deedOf(item);
    const Prize price = legendInscriptionCostData().find(row.index)->costType == 1
                            ? Prize{deed.inscriptionType1, deed.inscriptionId1, deed.inscriptionNum1}
                            : Prize{deed.inscriptionType2, deed.inscriptionId2, deed.inscriptionNum2};
    if (!work(visit, item, price)) return Refusal::NO_MATERIAL;
    // A new roll replaces one that still waits, even if that was for another row. The row's
    // present code stays until REPLACE.
    item.rolledRow = row.index;
    item.rolled = rollInscription(item, row.index);
    return 0;
}
const Serves inscription = operation<CG_LegendEquip_InscriptionMessage, GC_LegendEquip_InscriptionMessage>(inscribe);

const Serves inheritance(CG_LegendEquip_InheritMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_LegendEquip_InheritMessage>();
    auto *from = of(visit).find(asked.source), *to = of(visit).find(asked.target);
    // Naming the same item twice gives no row and is refused, as otherwise it would be reset to
    // nothing below. The price depends on the level of the source.
    const auto* row = from && to && from != to ? legendStrengthData().find(from->level) : nullptr;
    const bool all = asked.op == asked.ALL;
    if (!row || !spend(visit, of(visit).chosenHero,
                       all ? Prize{row->transferType2, row->transferId2, row->transferNum2}
                           : Prize{row->transferType1, row->transferId1, row->transferNum1}))
        return visit.reply.refuse(GC_LegendEquip_InheritMessage::type, Refusal::NO_MATERIAL);
    // The target's own level is overwritten, not swapped, and the source falls back to level 1.
    to->level = std::exchange(from->level, 1);
    to->exp = std::exchange(from->exp, 0);
    while (to->starLv < from->starLv) addStar(*to);
    // Only the dearer way also hands over the inscriptions. It does so after the stars, since
    // `addStar` may have rolled new rows that these replace.
    if (all) to->mwList = from->mwList;
    from->starLv = 0;
    from->mwList.clear();
    visit.reply.add(GC_LegendEquip_InheritMessage{of(visit).money(of(visit).chosenHero), *from, *to});
});

const Serves forgeOpen(CG_LegendEquip_Forge_OpenMessage::type, [](Visit& visit) {
    const auto* suit = legendEquipSuitInfoData().find(visit.asked<CG_LegendEquip_Forge_OpenMessage>().forgingId);
    if (!suit) return visit.reply.refuse(GC_LegendEquip_Forge_OpenMessage::type, Refusal::FAILED);
    GC_LegendEquip_Forge_OpenMessage offer;
    for (const auto& material : legendforgeMaterialData())
        if (const int32_t held = heldOf(visit.player, ITEM, material.code))
            offer.itemList.push_back({ITEM, material.code, held});
    for (const auto& piece : sparePieces(visit.player))
        for (size_t i = 0; i < suit->equipList.size(); ++i)
            if (piece.code == suit->equipList[i]) offer.equipList[i].push_back({piece.id, piece.code, piece.lv});
    visit.reply.add(offer);
});
const Serves forge(CG_LegendEquip_ForgeMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_LegendEquip_ForgeMessage>();
    const auto* suit = legendEquipSuitInfoData().find(asked.forgingId);
    const auto* material = legendforgeMaterialData().find(asked.material);
    // Reads `suit` without a check, so it may run only after the test for null, which stands first
    // in the condition below.
    const auto isUsed = [&](const EquipItemBean& piece) {
        return std::ranges::count(asked.pieces, piece.id) && std::ranges::count(suit->equipList, piece.code);
    };
    // Exactly five spare pieces must be both named in the request and part of the suit. The
    // material is paid last, so a wrong choice costs nothing.
    if (!suit || !material || std::ranges::count_if(sparePieces(visit.player), isUsed) != 5 ||
        !pay(visit, {ITEM, asked.material, 1}))
        return visit.reply.refuse(GC_LegendEquip_ForgeMessage::type, Refusal::NO_MATERIAL);
    std::erase_if(visit.player.record<Stock>().equipment, isUsed);
    visit.reply.add(GC_LegendEquip_ForgeMessage{of(visit).add(suit->id, 1 + rollWeighted(material->numList))});
});

const Serves smelting(CG_LegendEquip_RefineMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_LegendEquip_RefineMessage>();
    auto& legends = of(visit);
    std::vector<Long> gone;
    // The predicate also adds the gold and notes the id. That works because `erase_if` applies it
    // exactly once to each item.
    std::erase_if(legends.items, [&](const LegendBean& item) {
        const bool isNamed = std::ranges::count(asked.ids, item.id) ||
                             std::ranges::count(splitText(asked.grades, ","), std::to_string(item.grade));
        // Items that a hero wears are kept, even if their id or grade was named.
        if (!isNamed || !item.heroId.isZero()) return false;
        // An item returns an amount for its kind and one for its level. Both go to the common
        // gold, not to a hero's own.
        legends.gold += legendEquipData().find(item.codeId)->itemNum + legendStrengthData().find(item.level)->reverNum;
        gone.push_back(item.id);
        return true;
    });
    if (gone.empty()) return visit.reply.refuse(GC_LegendEquip_RefineMessage::type, Refusal::NO_MATERIAL);
    visit.reply.add(GC_LegendEquip_RefineMessage{legends.money(asked.heroId), gone});
});

const Serves refinable(CG_LegendEquip_RecoverOpenMessage::type, [](Visit& visit) {
    const int32_t tab = visit.asked<CG_LegendEquip_RecoverOpenMessage>().tab;
    GC_LegendEquip_RecoverOpenMessage offer;
    std::map<int32_t, int32_t> held;
    // The flag counts the pieces that lie in the temporary bag.
    for (const auto& piece : visit.player.record<Stock>().equipment) offer.flag += piece.place == Stock::TEMPORARY_BAG;
    for (const auto& piece : sparePieces(visit.player))
        if (const auto* row = legendRefineData().find(piece.code); row && row->grade == tab) ++held[piece.code];
    for (const auto& [code, num] : held) offer.pieces.push_back({code, num});
    visit.reply.add(offer);
});
const Serves refining(CG_LegendEquip_RecoverOptMessage::type, [](Visit& visit) {
    // Taken as a copy that can be changed, since the loop counts the wanted numbers down.
    auto asked = visit.asked<CG_LegendEquip_RecoverOptMessage>();
    for (const auto& piece : sparePieces(visit.player)) {
        const auto wanted = std::ranges::find(asked.pieces, piece.code, &LegendPieces::codeId);
        const auto* row = legendRefineData().find(piece.code);
        // The count falls with each piece taken: of three equal pieces with 2 wanted, two go and
        // the third stays. The search result must be tested before `wanted` is read.
        if (!row || wanted == asked.pieces.end() || wanted->num-- <= 0) continue;
        of(visit).goldOf(asked.heroId) += row->itemNum;
        dropPiece(visit.player, piece.id);
    }
    visit.reply.add(GC_LegendEquip_RecoverOptMessage{of(visit).money(asked.heroId)});
});

// The event.
constexpr int32_t REWARDS = 6;
// Smelting items lowers the floor again, but rewards already taken stay recorded in `floorsTaken`.
int32_t floorOf(Visit& visit) { return std::min(REWARDS, int32_t(of(visit).items.size())); }  // one for each item
// Two stones make one goal, so 5 stones reach two goals, and 12 or more reach all six.
int32_t goalsReached(Visit& visit) { return std::min(REWARDS, of(visit).stonesUsed / 2); }
// Rewards 1 to 6 go through items 9011, 9012 and 9013 in pairs, with two pieces for the odd number
// and one for the even.
Prize rewardOf(int32_t index) { return {ITEM, 9011 + (index - 1) / 2, 1 + index % 2}; }
// Gives 2 for taken, 1 for ready and 0 for not reached or out of range. Taken is tested first, so
// it still holds if `reached` falls later.
int32_t stateOf(const std::vector<int32_t>& taken, int32_t index, int32_t reached) {
    return std::ranges::count(taken, index) ? 2 : index >= 1 && index <= reached;
}
template <class Reply>
void takeReward(Visit& visit, std::vector<int32_t>& taken, int32_t index, int32_t reached) {
    // Both a reward already taken and one not yet reached end here with the same refusal.
    if (stateOf(taken, index, reached) != 1) return visit.reply.refuse(Reply::type, Refusal::TAKEN);
    taken.push_back(index);
    give(visit, {rewardOf(index)});
    visit.reply.add(Reply{index});
}

const Serves plans(CG_LegendEquip_MadeOpenMessage::type, [](Visit& visit) {
    GC_LegendEquip_MadeOpenMessage offer;
    if (const int32_t held = heldOf(visit.player, ITEM, PLAN)) offer.materials = {{ITEM, PLAN, held}};
    visit.reply.add(offer);
});
const Serves making(CG_LegendEquip_MadeMessage::type, [](Visit& visit) {
    if (visit.asked<CG_LegendEquip_MadeMessage>().itemId != PLAN || !pay(visit, {ITEM, PLAN, 1}))
        return visit.reply.refuse(GC_LegendEquip_MadeMessage::type, Refusal::NO_MATERIAL);
    // A plan gives code 3 or 4 at a grade from 3 to 5, without a forging material.
    visit.reply.add(GC_LegendEquip_MadeMessage{of(visit).add(rollBetween(3, 4), rollBetween(3, 5))});
});
const Serves tower(CG_LegendEquip_TowerOpenMessage::type, [](Visit& visit) {
    GC_LegendEquip_TowerOpenMessage state{floorOf(visit), {}};
    for (int32_t i = 1; i <= REWARDS; ++i)
        state.floors.push_back({rewardOf(i), stateOf(of(visit).floorsTaken, i, state.floor)});
    visit.reply.add(state);
});
const Serves floorReward(CG_LegendEquip_TowerRewardMessage::type, [](Visit& visit) {
    takeReward<GC_LegendEquip_TowerRewardMessage>(
        visit, of(visit).floorsTaken, visit.asked<CG_LegendEquip_TowerRewardMessage>().index, floorOf(visit));
});
const Serves quest(CG_LegendEquip_ActMainMessage::type, [](Visit& visit) {
    GC_LegendEquip_ActMainMessage state{heldOf(visit.player, ITEM, STONE), of(visit).stonesUsed, {}};
    // Goal i is shown as 2 * i stones, which must match the division by 2 in `goalsReached`.
    for (int32_t i = 1; i <= REWARDS; ++i)
        state.goals.push_back({2 * i, stateOf(of(visit).goalsTaken, i, goalsReached(visit)), rewardOf(i)});
    visit.reply.add(state);
});
const Serves stone(CG_LegendEquip_ActOneOptMessage::type, [](Visit& visit) {
    if (!pay(visit, {ITEM, STONE, 1}))
        return visit.reply.refuse(GC_LegendEquip_ActOneOptMessage::type, Refusal::NO_MATERIAL);
    visit.reply.add(GC_LegendEquip_ActOneOptMessage{heldOf(visit.player, ITEM, STONE), ++of(visit).stonesUsed});
});
const Serves goalReward(CG_LegendEquip_ActTwoOptMessage::type, [](Visit& visit) {
    takeReward<GC_LegendEquip_ActTwoOptMessage>(
        visit, of(visit).goalsTaken, visit.asked<CG_LegendEquip_ActTwoOptMessage>().index, goalsReached(visit));
});

Figure raisedBy(const LegendElement& one) {  // as by those of his lord
    if (one.type == ConstantType.WU_XING_JIN) return Figure::SPEED;
    return one.type == ConstantType.WU_XING_HUO ? Figure::HP : Figure::ATTACK;
}
// Kinds 2 and 6 raise the attack, kind 4 the speed, and every other kind the hit points.
Figure raisedBy(const LegendInscriptionInfoTemplateData& text) {
    enum Kind { ATTACK = 2, SPEED = 4, CRITICAL = 6 };  // the others keep him alive
    const bool strikes = text.skillType == ATTACK || text.skillType == CRITICAL;
    return strikes ? Figure::ATTACK : text.skillType == SPEED ? Figure::SPEED : Figure::HP;
}

}  // namespace

// Goes to the common gold, which `spend` touches only after a hero's own is used up.
void addMeteorGold(Player& player, int32_t num) { player.record<Legends>().gold += num; }

// Adds the item that this hero wears to his figures: first the flat values from kind, level and
// grade, then percentages from elements and inscriptions. An item of unknown kind adds nothing.
void addLegend(Player& player, HeroPvpBean& hero) {
    for (const auto& item : player.record<Legends>().items) {
        const auto* const row = item.heroId == hero.heroId ? legendEquipData().find(item.codeId) : nullptr;
        if (!row) continue;
        // The grade's bonus is in thousandths, so 250 multiplies the values by 1.25.
        const double times = 1 + legendGradeData().find(item.grade)->attributePer / 1000.0;
        // Level 1 has only the base values. With a base of 100, 10 per level and a factor of 1.25,
        // level 4 gives (100 + 30) * 1.25 = 162.5.
        const int32_t steps = item.level - 1;
        hero.attack += (row->baseAttack + row->addAttack * steps) * times;
        // Speed is cut to a whole number, while attack and hit points are added with their
        // fractions.
        hero.speed += int((row->baseSpeed + row->addSpeed * steps) * times);
        hero.hp += (row->baseHp + row->addHp * steps) * times;
        // a hundred points of an element add 1%, and so do ten engraved ones
        for (const auto& one : item.infoList) addPercent(hero, raisedBy(one), double(one.at(item.starLv)) / 100);
        // An engraved value counts in tenths of a percent: a skill value of 3 with 25 engraved
        // adds 5.5 percent. A code without a row adds nothing.
        for (const auto& one : item.mwList)
            if (const auto* const text = legendInscriptionInfoData().find(one.curCode))
                addPercent(hero, raisedBy(*text), text->skillValue + one.curValue / 10.0);
    }
}
