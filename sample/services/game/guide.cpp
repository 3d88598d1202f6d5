#include "guide.h"

#include "../order.h"
#include "lord.h"
#include "net/message/guide.h"

namespace {

const Serves guide(CG_GuidMessage::type, [](Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    lord.guideStep = std::max(lord.guideStep, visit.asked<CG_GuidMessage>().step + 1);
    visit.reply.add(GC_GuidMessage{.nextStep = lord.guideStep});
});

// The sample's tutorial is short. This leads on from a step of the long one that other servers have.
const Order lesson("guideStep", [](const Ordered& o) {
    o.player().record<Lord>().guideStep = o.number();
    o.player().record<Tutorial>().steps = 22;
});

}  // namespace

void towerLessonEnds(Visit& visit, int32_t map) {
    constexpr int32_t TOWER_LESSON = 1;
    auto& lord = visit.player.record<Lord>();
    if (lord.guideStep == TOWER_LESSON && lord.map == map)
        visit.reply.add(GC_Guid_TriggerMessage{.nextStep = ++lord.guideStep});
}
