#include "guide.h"

#include "lord.h"
#include "net/message/guide.h"

namespace {

const Serves guide(CG_GuidMessage::type, [](Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    lord.guideStep = std::max(lord.guideStep, visit.asked<CG_GuidMessage>().step + 1);
    visit.reply.add(GC_GuidMessage{.nextStep = lord.guideStep});
});

}  // namespace

void towerLessonEnds(Visit& visit) {
    constexpr int32_t TOWER_LESSON = 1;
    auto& lord = visit.player.record<Lord>();
    if (lord.guideStep == TOWER_LESSON) visit.reply.add(GC_Guid_TriggerMessage{.nextStep = ++lord.guideStep});
}
