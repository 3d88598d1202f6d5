/*
 * Takes the answers to extraction: what was given up is dropped first, then the gains are shown.
 * Heroes, equipment, stones and fragments report through tell, which turns an empty gain into a
 * notice of failure.
 */
#include "net/message/extraction.h"

#include "net/message/alchemy.h"
#include "net/reply.h"
#include "ui/common/autoTip.h"
#include "ui/common/dropHero.h"
#include "ui/common/rewards.h"
#include "util/equipUtil.h"

namespace {

void tell(const std::vector<Prize>& gained) {
    if (gained.empty())
        AutoTip::addItem("Chiết xuất thất bại");
    else
        showRewards(gained);
}

// Serves the reply for one hero and the one for several. The heroes named in gone are dropped even
// if nothing was gained.
template <class Reply>
void takeHeroes(const Reply& done) {
    dropHeroes(done.gone);
    tell(done.gained);
}
const OnReply<&takeHeroes<GC_LEACH_HEROMessage>> onHero;
const OnReply<&takeHeroes<GC_LEACH_HERO_LISTMessage>> onHeroes;

template <class Reply>
void takeEquipment(const Reply& done) {
    for (const Long& id : done.gone) EquipUtil::dropItem(id);
    tell(done.gained);
}
const OnReply<&takeEquipment<GC_LEACH_EQUIPMessage>> onPiece;
const OnReply<&takeEquipment<GC_LEACH_EQUIP_LISTMessage>> onPieces;

void takeStones(const GC_DOGZ_STONE_EXTRACTIONMessage& done) { tell(done.gained); }
const OnReply<&takeStones> onStones;

void takeFragments(const GC_LEACH_HeroFragmentMessage& done) { tell(done.things); }
const OnReply<&takeFragments> onFragments;

// Goes past tell, so an empty list brings no notice of failure.
void takeProducts(const GC_Act_Alchemy_Collect_OptMessage& done) { showRewards(done.things); }
const OnReply<&takeProducts> onProducts;

}  // namespace
