// The lord's peerless pieces and their strategies. A piece takes materials without a camp, a strategy those of its own.
#include "data/peerless.h"

#include "lordEstate.h"
#include "net/message/lordEquip.h"

namespace {

// Both lists share one row type, told apart by its skill: 0 for a piece, the skill's id for a
// strategy.
struct Peerless {
    static constexpr const char* name = "peerless";
    std::vector<PeerlessLevel> pieces, strategies;
    void fields(Fields& f) { f(pieces, strategies); }
};

// Fills the record on first use, with an empty list of pieces as the sign that this has not
// happened yet. A piece starts at the level isDefault gives, a strategy at 0.
Peerless& peerlessOf(Visit& visit) {
    auto& own = visit.player.record<Peerless>();
    if (!own.pieces.empty()) return own;
    for (const auto& row : peerlessEquipData()) {
        own.pieces.push_back({row.codeID, 0, row.isDefault});
        // A zero marks an unused skill slot.
        for (const int skill : {row.skillID, row.skillID1, row.skillID2, row.skillID3, row.skillID4})
            if (skill) own.strategies.push_back({row.codeID, skill, 0});
    }
    return own;
}

const Serves pieces(CG_MainRole_Equip_Consecrate_OpenPanelMessage::type, [](Visit& visit) {
    visit.reply.add(GC_MainRole_Equip_Consecrate_OpenPanelMessage{
        {allHeld(visit.player, LordPrizeKind::PEERLESS_MATERIAL), peerlessOf(visit).pieces}});
});
const Serves strategies(CG_MainRole_Equip_Strategy_OpenPanelMessage::type, [](Visit& visit) {
    visit.reply.add(GC_MainRole_Equip_Strategy_OpenPanelMessage{
        {allHeld(visit.player, LordPrizeKind::PEERLESS_MATERIAL), peerlessOf(visit).strategies}});
});

// Raises one entry by one level. The key says which member the asked code is matched with: the
// code for pieces, the skill for strategies. An unknown entry and one without a next level are
// both declined.
template <class Request, class Reply>
void raise(Visit& visit, std::vector<PeerlessLevel>& list, int32_t PeerlessLevel::*key) {
    const auto asked = visit.asked<Request>();
    const auto one = std::ranges::find(list, asked.code, key);
    const auto* const next = one == list.end() ? nullptr : campExpData().find(one->level + 1);
    if (!next) return decline<Reply>(visit);
    const auto* const skill = peerlessSkillData().find(one->skill);
    int64_t exp = 0;
    std::vector<Prize> costs;
    // Materials that are unknown or of another camp enter neither the sum nor the costs, so they
    // are not charged.
    for (const auto& [code, count] : asked.materials)
        if (const auto* const row = peerlessMaterialData().find(code); row && row->camp == (skill ? skill->camp : 0)) {
            // Widened before multiplying, so that a large count cannot overflow 32 bits.
            exp += int64_t{row->exp} * count;
            costs.push_back({LordPrizeKind::PEERLESS_MATERIAL, code, count});
        }
    // The sum is checked before anything is paid. What goes beyond the need is not kept: if 100 is
    // needed and 150 offered, the level rises by one and all the offered materials are charged.
    if (exp < next->exp || !payAll(visit, costs)) return decline<Reply>(visit, Refusal::NO_MATERIAL);
    ++one->level;
    visit.reply.add(Reply{1});
}
const Serves consecrating(CG_MainRole_Equip_ConsecrateMessage::type, [](Visit& visit) {
    raise<CG_MainRole_Equip_ConsecrateMessage, GC_MainRole_Equip_ConsecrateMessage>(visit, peerlessOf(visit).pieces,
                                                                                    &PeerlessLevel::code);
});
const Serves studying(CG_MainRole_Equip_StrategyMessage::type, [](Visit& visit) {
    raise<CG_MainRole_Equip_StrategyMessage, GC_MainRole_Equip_StrategyMessage>(visit, peerlessOf(visit).strategies,
                                                                                &PeerlessLevel::skill);
});

}  // namespace
