/*
 * Keeps a player's chosen line-ups and answers the requests to see and save them. The main one
 * lives in the heroes' own pvpState, the others as lists of hero ids in the Formations record.
 * Saving checks the ids first and then answers with the function that also serves looking, so the
 * reply shows what is now stored. The qualifying line-ups have two lists of their own and a note
 * of which one is in use.
 */
#include "lineUp.h"

#include "heroes.h"
#include "net/message/lineUp.h"
#include "refusals.h"

namespace {

constexpr int32_t MAIN = 1;  // the formation that fights; it stands with the heroes themselves

struct Formations {
    static constexpr const char* name = "formations";
    // Each starts as two empty lists. Formation 2 is others[0] and formation 3 is others[1]; mould
    // 1 is qualifying[0].
    std::vector<std::vector<Long>> others{2}, qualifying{2};  // against the world boss and across servers; the season's
    int32_t qualifyingInUse = 1;
    void fields(Fields& f) { f(others, qualifying, qualifyingInUse); }
};

// Wants at least one id, each of a hero he owns and each named once: {5, 5} fails because 5 counts
// twice.
bool areHis(Player& player, const std::vector<Long>& ids) {
    const auto& heroes = player.record<Heroes>();
    return !ids.empty() &&
           std::ranges::all_of(ids, [&](Long id) { return heroes.find(id) && std::ranges::count(ids, id) == 1; });
}

void tellFormation(Visit& visit, int32_t formation) {
    const auto& others = visit.player.record<Formations>().others;
    // Any number without a list of its own is answered with the main formation; with two lists, 4
    // gives index 2 and falls back.
    const bool isOther = formation > MAIN && formation - 2 < int32_t(others.size());
    visit.reply.add(GC_PVP_Hero_UPMessage{
        .formation = isOther ? formation : MAIN,
        .heroIds = isOther ? others[size_t(formation - 2)] : visit.player.record<Heroes>().lineUp()});
}
const Serves lookedAt(CG_UpHero_StyleMessage::type,
                      [](Visit& visit) { tellFormation(visit, visit.asked<CG_UpHero_StyleMessage>().formation); });

const Serves stored(CG_PVP_Hero_UPMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_PVP_Hero_UPMessage>();
    if (asked.formation < MAIN || asked.formation > 3 || !areHis(visit.player, asked.heroIds))
        return visit.reply.refuse(GC_PVP_Hero_UPMessage::type, Refusal::FAILED);
    if (asked.formation > MAIN) visit.player.record<Formations>().others[size_t(asked.formation - 2)] = asked.heroIds;
    // All heroes are rewritten, so one left out of the list drops to 0. Places count from 1: with
    // {7, 9}, hero 9 gets 2.
    if (asked.formation == MAIN)
        for (auto& hero : visit.player.record<Heroes>().all) {
            const auto place = std::ranges::find(asked.heroIds, hero.heroId);
            hero.pvpState = place == asked.heroIds.end() ? 0 : int32_t(place - asked.heroIds.begin()) + 1;
        }
    tellFormation(visit, asked.formation);
});

const Serves mould(CG_QUALIFYING_MOULD_SETMessage::type, [](Visit& visit) {
    const int32_t asked = visit.asked<CG_QUALIFYING_MOULD_SETMessage>().formation;
    // Looking at a mould does not change which one is in use; only confirming it does.
    const auto kept = qualifyingLineUp(visit.player, asked == 1 || asked == 2 ? asked : 0);
    visit.reply.add(GC_QUALIFYING_MOULD_SETMessage{.formation = kept.mould, .heroIds = kept.heroIds});
});
const Serves mouldStored(CG_QUALIFYING_MOULD_CONFIRMMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_QUALIFYING_MOULD_CONFIRMMessage>();
    if (asked.formation < 1 || asked.formation > 2 || !areHis(visit.player, asked.heroIds))
        return visit.reply.refuse(GC_QUALIFYING_MOULD_CONFIRMMessage::type, Refusal::FAILED);
    auto& kept = visit.player.record<Formations>();
    kept.qualifying[size_t(asked.formation - 1)] = asked.heroIds;
    kept.qualifyingInUse = asked.formation;
    visit.reply.add(GC_QUALIFYING_MOULD_CONFIRMMessage{});
});

}  // namespace

std::vector<Long> lineUpFor(Player& player, Formation formation) {
    // MAIN has no list here, and 1 - 2 would wrap around to a huge index.
    if (formation == Formation::MAIN) return {};
    return player.record<Formations>().others[size_t(formation) - 2];
}

QualifyingLineUp qualifyingLineUp(Player& player, int32_t mould) {
    auto& kept = player.record<Formations>();
    if (!mould) mould = kept.qualifyingInUse;
    auto& heroIds = kept.qualifying[size_t(mould - 1)];
    // heroIds is a reference, so this stores the main line-up in mould 1; later changes to the
    // main one no longer reach it. Mould 2 stays empty until it is saved.
    if (mould == 1 && heroIds.empty()) heroIds = player.record<Heroes>().lineUp();
    return {mould, heroIds};
}
