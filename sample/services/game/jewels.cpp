// Refining, breaking up in batches, and the jewellery workshop.
#include "data/equip.h"
#include "data/equipGrowth.h"
#include "data/jewelryActivity.h"
#include "duel.h"
#include "lordEstate.h"
#include "net/message/jewelry.h"
#include "net/message/refine.h"
#include "securityLock.h"
#include "workshop.h"

namespace {

// The field `lv` holds two numbers, the stars in hundred thousands and the level in the rest:
// 300'012 means three stars at level 12.
constexpr int32_t STAR = 100'000;  // within a packed level
constexpr int32_t NO_PIECE = -14;

JewelBean beanOf(const EquipItemBean& piece) { return {piece.id, piece.code, piece.lv, piece.place, piece.heroId}; }

const Serves stones(CG_Get_Refine_ItemMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Get_Refine_ItemMessage{held(visit, LordItem::REFINE_STONE)});
});

const Serves refining(CG_Refinement_EquipMessage::type, [](Visit& visit) {
    using Reply = GC_Refinement_EquipMessage;
    auto* const piece = pieceOf(visit.player, visit.asked<CG_Refinement_EquipMessage>().id);
    // A kind is found only if the piece was, so testing `kind` first below also covers a missing
    // piece before its refining count is read.
    const auto* const kind = piece ? wornTemplate(piece->code) : nullptr;
    if (!kind || piece->jingLianTimes >= kind->canJingLianTime) return decline<Reply>(visit);
    // The row's key packs trait, position and the next step into one number: trait 4, position 2
    // and three refinings done give 100'000 + 4000 + 200 + 4 = 104'204.
    const auto* const step =
        jingLianData().find(100'000 + kind->trait * 1000 + kind->position * 100 + piece->jingLianTimes + 1);
    // Payment is tried last, so a step without a row costs no stones.
    if (!step || !pay(visit, {ITEM, LordItem::REFINE_STONE, step->cost}))
        return decline<Reply>(visit, Refusal::NO_MATERIAL);
    visit.reply.add(Reply{piece->id, ++piece->jingLianTimes, 0, held(visit, LordItem::REFINE_STONE)});
});

const Serves batch(CG_Split_Fast_EquipMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Split_Fast_EquipMessage>();
    if (!unlocks(visit, asked.password)) return;
    GC_Split_Fast_EquipMessage reply;
    for (const auto& piece : sparePieces(visit.player)) {
        const auto* const kind = equipData().find(piece.code);
        const bool isRaised = piece.lv > 1 || piece.jingLianTimes;  // stars and offerings count in the level
        // The request names qualities as text parted by commas, and each part is compared whole,
        // so "12" does not select trait 1.
        if (!kind || !kind->canSplit || isRaised ||
            !std::ranges::count(splitText(asked.qualities, ","), std::to_string(kind->trait)))
            continue;
        reply.broken.push_back(piece.id);
        // Gains of one item are merged by its id: pieces that yield 5 and 3 of it leave a single
        // entry of 8.
        const auto same = std::ranges::find(reply.gained, kind->transForm.itemId, &Prize::itemId);
        if (same == reply.gained.end())
            reply.gained.push_back(kind->transForm);
        else
            same->itemNum += kind->transForm.itemNum;
        dropPiece(visit.player, piece.id);
    }
    if (reply.broken.empty()) return decline<GC_Split_Fast_EquipMessage>(visit, NO_PIECE);
    visit.reply.add(reply);
    give(visit, reply.gained);
});

struct Jewel {
    EquipItemBean* piece = nullptr;
    const EquipTemplateData* kind = nullptr;  // null: he has no such jewel
};
// The result has three shapes: both null without a piece, a piece with a null kind if it is no
// jewel, or both set. Callers must therefore test `kind` before they use `piece`.
Jewel jewelOf(Visit& visit, const Long& id) {
    auto* const piece = pieceOf(visit.player, id);
    return {piece, piece ? jewelryData().find(piece->code) : nullptr};
}

const Serves stars(CG_Jewelry_Star_UpMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Jewelry_Star_UpMessage>();
    // An unknown jewel is not refused at once. Its null kind makes the loop skip every material,
    // and the empty list then leads to the one refusal below.
    const auto* const kind = jewelOf(visit, asked.id).kind;
    GC_Jewelry_Star_UpMessage reply;
    for (const Long& id : asked.materials) {
        const auto* const spare = pieceOf(visit.player, id);
        // A material must be another piece, lie in the bag and have the code that this kind of
        // jewel names. Whatever fails is passed over, and the rest still count.
        if (!kind || !spare || id == asked.id || spare->place != Stock::BAG ||
            spare->code != kind->equipStarMaterial.itemId)
            continue;
        dropPiece(visit.player, id);
        reply.used.push_back(id);
    }
    if (reply.used.empty()) return decline<GC_Jewelry_Star_UpMessage>(visit, Refusal::NO_MATERIAL);
    // The jewel is looked up again after the drops, as a pointer into the stock taken before them
    // might no longer point to it. It must exist here, since `used` fills only for a known jewel
    // and skips the jewel's own id.
    auto& jewel = *pieceOf(visit.player, asked.id);
    // Each material adds one star and leaves the level alone: two of them turn 100'012 into
    // 300'012.
    jewel.lv += STAR * int32_t(reply.used.size());
    reply.jewel = beanOf(jewel);
    visit.reply.add(reply);
});

const Serves gradeStones(CG_Get_Jewelry_ItemMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Get_Jewelry_ItemMessage{held(visit, LordItem::JEWEL_STONE)});
});

const Serves grade(CG_Jewelry_Grade_UpMessage::type, [](Visit& visit) {
    using Reply = GC_Jewelry_Grade_UpMessage;
    const auto [piece, kind] = jewelOf(visit, visit.asked<CG_Jewelry_Grade_UpMessage>().id);
    // The next grade is the next code, so a jewel whose code has no successor in the table is
    // declined before anything is paid.
    if (!kind || !jewelryData().has(piece->code + 1)) return decline<Reply>(visit);
    if (!pay(visit, kind->degreeUpNeed)) return decline<Reply>(visit, Refusal::NO_MATERIAL);
    // The outcome of the roll is added to the code. The price is already paid and the answer goes
    // out either way, so a failed roll shows only in an unchanged code.
    piece->code += lucky(kind->degreeUpPercent);
    visit.reply.add(Reply{piece->id, beanOf(*piece), held(visit, LordItem::JEWEL_STONE)});
});

const Serves split(CG_Split_JewelryMessage::type, [](Visit& visit) {
    GC_Split_JewelryMessage reply;
    for (const Long& id : visit.asked<CG_Split_JewelryMessage>().ids) {
        const auto [piece, kind] = jewelOf(visit, id);
        if (!kind || piece->place != Stock::BAG) continue;
        // The remainder is worked out before the exchange stores it: 300'012 becomes 12, and the
        // old value divided by STAR gives three materials back.
        const int32_t count = std::exchange(piece->lv, piece->lv % STAR) / STAR;
        // The bean is copied before `addPiece`, because growing the stock may move its pieces and
        // leave `piece` dangling. `kind` points into the data table and stays usable.
        reply.changed.push_back(beanOf(*piece));
        for (int32_t i = 0; i < count; ++i)
            reply.added.push_back(beanOf(visit.player.record<Stock>().addPiece(kind->equipStarMaterial.itemId)));
    }
    // Jewels without stars are listed as changed too, so only the returned materials tell whether
    // the request achieved anything.
    if (reply.added.empty())
        decline<GC_Split_JewelryMessage>(visit);
    else
        visit.reply.add(reply);
});

const Serves leaching(CG_Leach_JewelryMessage::type, [](Visit& visit) {
    GC_Leach_JewelryMessage reply;
    for (const Long& id : visit.asked<CG_Leach_JewelryMessage>().ids) {
        const auto [piece, kind] = jewelOf(visit, id);
        if (!kind || piece->place != Stock::BAG) continue;
        dropPiece(visit.player, id);
        reply.gone.push_back(id);
        // The kind comes from the data table, so it can still be read after the piece is dropped.
        reply.gained.push_back(kind->extractGet);
    }
    if (reply.gone.empty())
        decline<GC_Leach_JewelryMessage>(visit);
    else
        visit.reply.add(reply);
    give(visit, reply.gained);
});

const Serves dust(CG_Jewelry_Activation_ItemMessage::type, [](Visit& visit) {
    visit.reply.add(
        GC_Jewelry_Activation_ItemMessage{{{ITEM, LordItem::POTENTIAL_DUST, held(visit, LordItem::POTENTIAL_DUST)}}});
});

const Serves potential(CG_Jewelry_ActivationMessage::type, [](Visit& visit) {
    using Reply = GC_Jewelry_ActivationMessage;
    const auto asked = visit.asked<CG_Jewelry_ActivationMessage>();
    const auto* const piece = pieceOf(visit.player, asked.id);
    const auto* const row = piece ? jewelryPotentialData().find(piece->code) : nullptr;
    // Positions run from 1 to 5 and index `posList` directly, which is why the list has six
    // entries and leaves entry 0 unused.
    if (!row || asked.index < 1 || asked.index > 5) return decline<Reply>(visit);
    auto& all = visit.player.record<JewelPotentials>().all;
    auto own = std::ranges::find(all, asked.id, &JewelryStateBean::id);
    // A value of 0 means the position was never activated, and this decides which of the two
    // prices applies.
    const bool isFirst = own == all.end() || !own->posList[size_t(asked.index)];
    // Payment comes before the insertion below, so a player who cannot pay gets no empty row.
    if (!payAll(visit, potentialCost(piece->code, isFirst))) return decline<Reply>(visit, Refusal::NO_MATERIAL);
    // Inserting may move the list, so the iterator is replaced by the one that points to the new
    // row.
    if (own == all.end()) own = all.insert(own, {asked.id, 1, std::vector<int32_t>(6)});
    // The value falls between 30 and 100 percent of the position's maximum: with a maximum of 200
    // and a draw of 20 it is 200 * 50 / 100 = 100.
    own->posList[size_t(asked.index)] = row->poten[size_t(asked.index)].max * (30 + anyBelow(71)) / 100;
    Reply reply{asked.id, 1};
    for (int32_t pos = 1; pos <= 5; ++pos)
        if (const int32_t value = own->posList[size_t(pos)]) reply.jewelryInfo.push_back({pos, value});
    visit.reply.add(reply);
});

}  // namespace

// Adds the activated potentials of the jewels this hero wears to his figures. A jewel that is
// gone, or worn by another, leaves `row` null and its loop ends at once.
void addPotentials(Player& player, HeroPvpBean& hero) {
    for (const auto& jewel : player.record<JewelPotentials>().all) {
        const auto* const piece = pieceOf(player, jewel.id);
        const auto* const row =
            piece && piece->heroId == hero.heroId ? jewelryPotentialData().find(piece->code) : nullptr;
        for (size_t i = 1; row && i < jewel.posList.size(); ++i)
            addFigure(hero, Figure(row->poten[i].type), jewel.posList[i]);
    }
}
