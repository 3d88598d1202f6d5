/*
 * Shows three winners, with the player in second place if hasComeFar holds for him, and grants the
 * gift of that place. The window and the award use the same condition, message type and place, so
 * they agree on whether it can be claimed.
 */
#include "net/message/glory.h"

#include "feastKit.h"
#include "folk.h"
#include "net/message/side.h"
#include "newCharacter.h"

namespace {

using Granted = GC_Act_AnminAllSerever_RankHonorAwardMessage;
constexpr int32_t OWN_PLACE = 2, OWN_GIFT = 18513;

const ServesSide winners(SideKind::GLORY, [](SideVisit& visit) {
    if (!visit.player) return;
    SideGlory glory;
    glory.state = Feast::claimState<Granted>(*visit.player, OWN_PLACE, hasComeFar(*visit.player));
    glory.winners = {{Folk::name(3), 1012, Long::of(Folk::FIRST_ID + 3)},
                     {visit.player->name, visit.player->server, Long::of(int64_t{visit.player->uid})},
                     {Folk::name(5), 8, Long::of(Folk::FIRST_ID + 4)}};
    // Index 1 is the player's own row, which goes to someone else as long as he has not come far
    // enough.
    if (!hasComeFar(*visit.player)) glory.winners[OWN_PLACE - 1] = {Folk::name(7), 5, Long::of(Folk::FIRST_ID + 7)};
    visit.reply.add(glory);
});

const Serves award(CG_Act_AnminAllSerever_RankHonorAwardMessage::type, [](Visit& visit) {
    if (!claim(visit, Granted::type, OWN_PLACE, hasComeFar(visit.player), giftContents(OWN_GIFT))) return;
    visit.reply.add(Granted{});
    visit.reply.add(GC_Act_AnminAllSerever_HonorRadioMessage{{{visit.player.name, OWN_PLACE}}});
});

}  // namespace
