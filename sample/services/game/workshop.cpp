/*
 * Handles the work on equipment: raising and lowering levels, adding stars, making offerings,
 * climbing holy ranks and melting what is not wanted. Requests that name one piece go through
 * onPiece, which finds it and runs the work on it, and the piece's progress sits packed in its
 * single lv. Pieces to be consumed are checked by areSpare, which respects the locks kept in
 * Workshop, and then erased by useUp. Erasing shifts the stored pieces, so a handler must be done
 * with its own piece before that, or go on with ids alone.
 */
#include "workshop.h"

#include "data/equip.h"
#include "data/equipGrowth.h"
#include "data/equipImprove.h"
#include "data/holyEquip.h"
#include "data/offeringCost.h"
#include "globals/constantType.h"
#include "lord.h"
#include "memberships.h"
#include "net/message/equipWork.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "waits.h"

namespace {

// A packed level is stars * 100000 + offerings * 1000 + level: 1002030 means 10 stars, 2 offerings
// and level 30. Offerings above 14 count as holy ranks, so 17 of them are rank 3.
constexpr int32_t STAR = 100'000, OFFER = 1000, FIRST_HOLY = 14;  // the last three of packed levels
// Waits of 60 seconds add up, and at 1800 no further attempt is taken. The rate of 80 shown to the
// player matches the four successes in five that strengthen grants.
constexpr int32_t WAIT = 60, WAIT_LIMIT = 1800, PROTECTION = 2, RATE = 80;

struct Workshop {
    static constexpr const char* name = "workshop";
    Long readyAt{};
    int32_t attempts = 0;
    std::vector<Long> locked;
    void fields(Fields& f) { f(readyAt, attempts, locked); }
};

auto& piecesOf(Visit& visit) { return visit.player.record<Stock>().equipment; }
EquipItemBean* heroesPiece(Visit& visit, const Long& id) {  // null: not his, or of the lord's
    auto* const piece = pieceOf(visit.player, id);
    return piece && equipData().has(piece->code) ? piece : nullptr;
}
int32_t offerOf(const EquipItemBean& piece) { return piece.lv % STAR / OFFER; }
int32_t holyOf(const EquipItemBean& piece) { return std::max(0, offerOf(piece) - FIRST_HOLY); }
// Codes are compared by position, so the ids must come in the same order as the codes. An id given
// twice fails, as one piece would otherwise pay for two. The loop ends at the shorter list, and
// the last line then rejects unequal lengths.
bool areSpare(Visit& visit, const std::vector<Long>& ids, const std::vector<int32_t>& codes) {
    const auto spare = sparePieces(visit.player);
    for (size_t i = 0; i < ids.size() && i < codes.size(); ++i)
        if (const auto piece = std::ranges::find(spare, ids[i], &EquipItemBean::id);
            piece == spare.end() || piece->code != codes[i] || std::ranges::count(ids, ids[i]) > 1)
            return false;
    return ids.size() == codes.size();
}
// After this, pointers and references to stored pieces may no longer point at the same piece.
void useUp(Visit& visit, const std::vector<Long>& ids) {
    std::erase_if(piecesOf(visit), [&](const EquipItemBean& piece) { return std::ranges::count(ids, piece.id); });
}
// Works on its own copy of the costs and puts the amount that the player holds in place of each
// price, so the reply tells his stock and not the cost.
std::vector<Prize> held(Visit& visit, std::vector<Prize> things) {
    for (Prize& thing : things) thing.itemNum = heldOf(visit.player, thing.itemType, thing.itemId);
    return things;
}

// Serves a request that begins with a piece. The work adds its reply, or says that it cannot be done.
template <class Request>
Serves onPiece(std::function<bool(Visit&, EquipItemBean&, const Request&)> work) {
    return {Request::type, [work](Visit& visit) {
                const auto asked = visit.asked<Request>();
                auto* const piece = heroesPiece(visit, asked.id);
                // A refusal goes out under the number after the request's, so this fits only pairs
                // numbered that way. Work that has already added a refusal of its own must return
                // true, or a second one would follow.
                if (!piece || !work(visit, *piece, asked))
                    visit.reply.refuse(Request::type + 1, piece ? Refusal::NO_MATERIAL : Refusal::FAILED);
            }};
}
// The constant true lets a handler end with its condition and the answer joined in one expression.
template <class Reply>
bool answer(Visit& visit, const Reply& reply) {
    visit.reply.add(reply);
    return true;
}

// Hands out a reference to readyAt itself, so a wait ended through it is the one that strengthen
// looks at.
const EndsWait wait(ConstantType.CD_UP_TYPE_QIANG_HUA,
                    [](Player& player) -> Long& { return player.record<Workshop>().readyAt; });
const Serves forge(CG_Equip_Update_ShowMessage::type, [](Visit& visit) {
    visit.reply.add(
        GC_Equip_Update_ShowMessage{RATE, PROTECTION, secondsUntil(visit.player.record<Workshop>().readyAt)});
});
const Serves strengthen = onPiece<CG_Equip_Update_OperatorMessage>([](Visit& visit, auto& piece, const auto& asked) {
    enum Stop { NONE, NO_SILVER, NO_GOLD, WAITING, AT_LORDS_LEVEL };
    auto& shop = visit.player.record<Workshop>();
    const auto& lord = visit.player.record<Lord>();
    const auto* const price = equipMoneyData().find(piece.lv % OFFER);
    // The order matters, because paying the silver is the last test and takes it. Gold for
    // protection is only compared here and is paid further down, so a lack of it costs no silver.
    // A level without a price row stops in the same way as one that has reached the lord's.
    const Stop stop = !price || piece.lv % OFFER >= lord.level   ? AT_LORDS_LEVEL
                      : secondsUntil(shop.readyAt) >= WAIT_LIMIT ? WAITING
                      : asked.protect && lord.gold < PROTECTION  ? NO_GOLD
                      : !pay(visit, SILVER, price->needPrice)    ? NO_SILVER
                                                                 : NONE;
    // Protection costs 2 gold, succeeds without chance and leaves attempts alone. Without it every
    // fifth attempt fails: the first four raise the level, the fifth takes the silver and the wait
    // for nothing.
    const bool success = !stop && (asked.protect ? pay(visit, GOLD, PROTECTION) : ++shop.attempts % 5 != 0);
    if (!stop) prolong(shop.readyAt, WAIT);
    piece.lv += success;
    return answer(
        visit, GC_Equip_Update_OperatorMessage{piece.id, success, stop, piece.lv % OFFER, secondsUntil(shop.readyAt)});
});
template <class Reply>
bool lower(Visit& visit, EquipItemBean& piece, int32_t levels) {  // half of what they have cost comes back
    int32_t silver = 0;
    while (levels-- > 0)
        if (const auto* const price = equipMoneyData().find(--piece.lv % OFFER)) silver += price->givePrice;
    give(visit, {{CURRENCY, SILVER, silver}});
    return answer(visit, Reply{piece.id, piece.lv % OFFER});
}
const Serves demote = onPiece<CG_Equip_Demotion_OperatorMessage>([](Visit& visit, auto& piece, const auto&) {
    return piece.lv % OFFER > 1 && lower<GC_Equip_Demotion_OperatorMessage>(visit, piece, 1);
});
const Serves demoteWholly = onPiece<CG_Demote_lowestMessage>([](Visit& visit, auto& piece, const auto&) {
    // A piece of level 30 takes 29 steps down and ends at level 1. One already at level 1 takes
    // none and still gets its answer.
    return lower<GC_Demote_lowestMessage>(visit, piece, piece.lv % OFFER - 1);
});

const Serves godMaterials(CG_GodEquip_MaterialMessage::type,
                          [](Visit& visit) { visit.reply.add(GC_GodEquip_MaterialMessage{}); });
const Serves synthesis(CG_GodEquip_SynthesisMessage::type, [](Visit& visit) {
    auto ids = visit.asked<CG_GodEquip_SynthesisMessage>().ids;
    // The first id is the piece to improve and the others are consumed for it. Its own id is taken
    // out of the list below, or it would be used up as well.
    auto* const piece = ids.empty() ? nullptr : heroesPiece(visit, ids.front());
    const auto* const step = piece ? equipStarUpData().find(piece->lv / STAR + 1) : nullptr;
    if (step) std::erase(ids, piece->id);
    // Needs as many spare copies of the same code as the row of the next star asks for. Without
    // such a row there is no further star, and the request is refused.
    if (!step || !areSpare(visit, ids, std::vector(size_t(step->needEquipNum), piece->code)))
        return visit.reply.refuse(GC_GodEquip_SynthesisMessage::type, Refusal::NO_MATERIAL);
    piece->lv += STAR;
    visit.reply.add(GC_GodEquip_SynthesisMessage{ids, piece->id, piece->code});
    useUp(visit, ids);
});

const Serves breakUp = onPiece<CG_SPLIT_GOD_EQUIPMessage>([](Visit& visit, auto& piece, const auto& asked) {
    const auto& row = *equipData().find(piece.code);
    if (piece.place != Stock::BAG || !row.canSplit) return false;
    // From here on piece must not be touched. The row belongs to the table and stays valid, and
    // the id comes from the request.
    useUp(visit, {asked.id});
    give(visit, {row.transForm});
    return answer(visit, GC_SPLIT_GOD_EQUIPMessage{{asked.id}, {row.transForm}});
});
// Walks through the copy that sparePieces returns, so worn and locked pieces are left out whatever
// isMeant says. The silver is summed in the reply itself, which then serves as the list of what to
// give.
template <class Reply>
void melt(Visit& visit, const std::function<bool(const EquipItemBean&, const EquipTemplateData&)>& isMeant) {
    Reply reply{{}, {{CURRENCY, SILVER, 0}}};
    for (const auto& piece : sparePieces(visit.player))
        if (const auto* row = equipData().find(piece.code); row && isMeant(piece, *row)) {
            reply.gone.push_back(piece.id);
            reply.gained[0].itemNum += row->sellPriceBase;
        }
    if (reply.gone.empty()) return visit.reply.refuse(Reply::type, Refusal::FAILED);
    useUp(visit, reply.gone);
    give(visit, reply.gained);
    visit.reply.add(reply);
}
const Serves meltSome(CG_SPLIT_COMMON_EQUIPMessage::type, [](Visit& visit) {
    const auto ids = visit.asked<CG_SPLIT_COMMON_EQUIPMessage>().ids;
    melt<GC_SPLIT_COMMON_EQUIPMessage>(
        visit, [&](const auto& piece, const auto&) { return std::ranges::count(ids, piece.id) > 0; });
});
const Serves meltAll(CG_ONEKEY_SPLIT_EQUIPMessage::type, [](Visit& visit) {
    melt<GC_ONEKEY_SPLIT_EQUIPMessage>(visit, [](const auto&, const auto& row) { return !row.godType; });
});
const Serves locks(CG_CHECK_LOCK_EQUIPMessage::type, [](Visit& visit) {
    visit.reply.add(GC_CHECK_LOCK_EQUIPMessage{visit.player.record<Workshop>().locked});
});
const Serves lock = onPiece<CG_CHANGE_STATUS_EQUIPMessage>([](Visit& visit, auto&, const auto& asked) {
    auto& locked = visit.player.record<Workshop>().locked;
    // Erasing first keeps an id from being listed twice when it is locked again, and is all that
    // unlocking needs.
    std::erase(locked, asked.id);
    if (asked.value) locked.push_back(asked.id);
    return answer(visit, GC_CHANGE_STATUS_EQUIPMessage{asked.id, asked.value});
});

const Serves offeringMeans(CG_JILIAN_OPENMessage::type,
                           [](Visit& visit) { visit.reply.add(GC_JILIAN_OPENMessage{held(visit, offeringCost(1))}); });
const Serves offering = onPiece<CG_JILIAN_STARTMessage>([](Visit& visit, auto& piece, const auto&) {
    const auto cost = offeringCost(offerOf(piece) + 1);
    // An empty cost means that there is no further offering. Payment stands last, so a piece with
    // fewer than ten stars costs nothing. From 1002030 the cost of the third offering is taken and
    // lv becomes 1003030.
    if (cost.empty() || piece.lv / STAR < 10 || !payAll(visit, cost)) return false;
    piece.lv += OFFER;
    return answer(visit, GC_JILIAN_STARTMessage{piece.id, offerOf(piece)});
});
const Serves takeBack = onPiece<CG_BACK_JILIAN_EQUIPMessage>([](Visit& visit, auto& piece, const auto&) {
    if (offerOf(piece) >= FIRST_HOLY && holyRankOf(piece)) {  // forged, for less than it would bring
        visit.reply.refuse(GC_BACK_JILIAN_EQUIPMessage::type, Refusal::FORGED);
        return true;
    }
    const auto* const back = equipOfferingBackDic().find(offerOf(piece));
    if (!back) return false;
    // Takes away all offerings at once and keeps stars and level: 1014040 becomes 1000040.
    piece.lv -= offerOf(piece) * OFFER;
    give(visit, {back->front()});
    return answer(visit, GC_BACK_JILIAN_EQUIPMessage{piece.id, {back->front()}});
});

std::vector<Prize> improvementOf(const EquipItemBean& piece) {
    const auto* const row = equipImproveData().find(piece.code);
    return row ? std::vector(row->materialList.begin(), row->materialList.end()) : std::vector<Prize>();
}
const Serves improveMeans = onPiece<CG_ImpEquip_CostInfosMessage>([](Visit& visit, auto& piece, const auto&) {
    return answer(visit, GC_ImpEquip_CostInfosMessage{piece.id, held(visit, improvementOf(piece))});
});
const Serves improve = onPiece<CG_GetEquip_ImproveMessage>([](Visit& visit, auto& piece, const auto&) {
    const int32_t next = equipData().find(piece.code)->improveEquipCode;
    // Only the code changes, so the improved piece keeps its packed level. A next code of 0 means
    // that it cannot be improved, and is tested before anything is paid.
    return next && payAll(visit, improvementOf(piece)) &&
           answer(visit, GC_GetEquip_ImproveMessage{piece.id, piece.code = next});
});

// Replaces the offering part alone. Setting rank 4 on 1017040 adds (14 + 4 - 17) * 1000 and gives
// 1018040.
void setHoly(EquipItemBean& piece, int32_t level) { piece.lv += (FIRST_HOLY + level - offerOf(piece)) * OFFER; }

const Serves holyMeans(CG_HolyWeapons_OpenPanelMessage::type,
                       [](Visit& visit) { visit.reply.add(GC_HolyWeapons_OpenPanelMessage{}); });
const Serves cast(CG_HolyWeapons_RemoldingMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_HolyWeapons_RemoldingMessage>();
    const auto* const recipe = equipHolyListData().find(asked.code);
    // The used pieces must follow the order of the recipe's list, since areSpare compares them one
    // by one.
    if (!recipe || vipLevelOf(visit.player) < recipe->vipLv ||
        !areSpare(visit, asked.used, {recipe->equipList.begin(), recipe->equipList.end()}))
        return visit.reply.refuse(GC_HolyWeapons_RemoldingMessage::type, Refusal::NO_MATERIAL);
    useUp(visit, asked.used);
    visit.player.record<Stock>().addPiece(asked.code);
    visit.reply.add(GC_HolyWeapons_RemoldingMessage{});
});
const Serves rankMeans = onPiece<CG_HolyWeapons_ForgingMaterialMessage>([](Visit& visit, auto& piece, const auto&) {
    const auto* const rank = holyRankOf(piece);
    return rank && answer(visit, GC_HolyWeapons_ForgingMaterialMessage{piece.id, held(visit, rank->materialDataList)});
});
const Serves rankUp = onPiece<CG_HolyWeapons_ForgingMessage>([](Visit& visit, auto& piece, const auto&) {
    const auto* const rank = holyRankOf(piece);
    if (!rank || !rank->isCanUpRank || !payAll(visit, rank->materialDataList)) return false;
    setHoly(piece, holyOf(piece) + 1);
    return answer(visit, GC_HolyWeapons_ForgingMessage{piece.id, piece.code, piece.lv});
});
const Serves rankDown = onPiece<CG_HolyWeapons_ForgingDownMessage>([](Visit& visit, auto& piece, const auto&) {
    // The row below holds what the step up from there had cost, so its materials are what comes
    // back. It has to be found before setHoly changes the rank.
    const auto* const lower = holyRankOf(piece, -1);
    if (!lower) return false;
    setHoly(piece, holyOf(piece) - 1);
    give(visit, lower->materialDataList);
    return answer(visit, GC_HolyWeapons_ForgingDownMessage{piece.id, piece.code, piece.lv});
});
const Serves subMeans = onPiece<CG_HolyWeapons_ElevationMaterialMessage>([](Visit& visit, auto& piece, const auto&) {
    const auto* const rank = holyRankOf(piece);
    return rank && answer(visit, GC_HolyWeapons_ElevationMaterialMessage{piece.id, held(visit, {rank->costItem2})});
});
const Serves elevate = onPiece<CG_HolyWeapons_ElevationMessage>([](Visit& visit, auto& piece, const auto& asked) {
    const auto* const rank = holyRankOf(piece);
    // The piece must not be among those it consumes. The payment comes after all other checks, so
    // a failed one leaves the materials untouched.
    if (!rank || !rank->isCanSub || std::ranges::count(asked.used, piece.id) ||
        !areSpare(visit, asked.used, std::vector(size_t(rank->subCostNum), rank->subCostItemId)) ||
        !pay(visit, rank->costItem2))
        return false;
    setHoly(piece, holyOf(piece) + 1);
    // The reply reads the piece and gives it its new code, so it has to be built after setHoly and
    // before useUp.
    visit.reply.add(GC_HolyWeapons_ElevationMessage{{piece.id, piece.code = rank->equipSubCode, piece.lv}, asked.used});
    useUp(visit, asked.used);
    return true;
});

}  // namespace

// The key is the code with two digits for the rank: code 7101 at rank 3 gives 710103, and with
// above at -1 it gives 710102. Null means that the table has no such rank.
const EquipHolyUpRankTemplateData* holyRankOf(const EquipItemBean& piece, int32_t above) {
    return equipHolyUpRankData().find(std::to_string(piece.code * 100 + holyOf(piece) + above));
}

// Returns copies, so changes to them do not reach the stock and callers may erase stored pieces
// while walking through these. The least refined come first, and among equals those of the lowest
// packed level.
std::vector<EquipItemBean> sparePieces(Player& player) {
    auto spare = player.record<Stock>().equipment;
    std::erase_if(spare, [&](const EquipItemBean& piece) {
        return piece.place != Stock::BAG || std::ranges::count(player.record<Workshop>().locked, piece.id);
    });
    std::ranges::stable_sort(spare, {},
                             [](const EquipItemBean& piece) { return std::pair(piece.jingLianTimes, piece.lv); });
    return spare;
}

void stockWorkshop(Player& player) {
    auto& stock = player.record<Stock>();
    for (const int32_t lv : {1, 1, 10 * STAR + 2 * OFFER + 30}) stock.addPiece(7001, lv);
    // Packs to 1017040, which is holy rank 3; the next piece packs to 1024040, rank 10.
    stock.addPiece(7101, 10 * STAR + (FIRST_HOLY + 3) * OFFER + 40);
    stock.addPiece(7101, 10 * STAR + (FIRST_HOLY + 10) * OFFER + 40);
}
