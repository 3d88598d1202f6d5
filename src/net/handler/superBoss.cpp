/*
 * Takes the boss state for the world and the guild boss alike into `SuperBossData`. `takeState` is
 * instantiated for each reply type and works out from the type which family it belongs to and
 * which fields it has. Further handlers clear the award state and keep the settings of the
 * automatic fight.
 */
#include "net/message/superBoss.h"

#include "base/clock.h"
#include "globals/bossData.h"
#include "net/reply.h"
#include "net/serviceManager.h"

namespace {

// One scene serves both families of messages.
template <class Reply>
void takeState(const Reply& state) {
    // Relies on the numbering: guild message types lie below the first world type. A new message
    // outside that order would land in the wrong family.
    const bool isOfGuild = Reply::type < CG_WORLDBOSS_OPENPANELMessage::type;
    // The wait is turned into a point in time: 30 seconds become now plus 30,000 milliseconds.
    SuperBossData.take(isOfGuild, state, worldMilliseconds() + state.waitSeconds * 1000.0);
    // Replies without this field leave the earlier total standing.
    if constexpr (requires { state.totalAtt; }) SuperBossData.totalAtt = state.totalAtt;
    constexpr bool isInfo =
        Reply::type == GC_WORLDBOSS_INFOMessage::type || Reply::type == GC_ARMYBOSS_INFOMessage::type;
    if (isInfo && isOfGuild == SuperBossData.inGuild()) SuperBossData.addTimeSign();
}
template <class... Reply>
using TakesState = std::tuple<OnReply<&takeState<Reply>>...>;
const TakesState<GC_WORLDBOSS_INFOMessage, GC_WORLDBOSS_USE_BUFFMessage, GC_WORLDBOSS_FIGHTMessage,
                 GC_ARMYBOSS_INFOMessage, GC_ARMYBOSS_USE_BUFFMessage, GC_ARMYBOSS_FIGHTMessage,
                 GC_ARMYBOSS_CLICKMessage>
    onState;

template <class Reply>
void awarded(const Reply&) {
    if (SuperBossData.myData) SuperBossData.myData->awardState = 0;
}
const OnReply<&awarded<GC_WORLDBOSS_AWARDMessage>> onWorldAward;
const OnReply<&awarded<GC_ARMYBOSS_AWARDMessage>> onGuildAward;

template <class Settings>
void takeSettings(const Settings& now) {
    // Both numbers arrive one higher than they are kept: 3 becomes 2, while 1 and 0 both become 0.
    const int banners = std::max(0, now.vexMould - 1), heroes = std::max(0, now.heroMould - 1);  // 0: never saved
    SuperBossData.autoFightData = {banners, heroes, now.bossHpParam, now.rankParam, now.attackParam};
}
const OnReply<&takeSettings<GC_WORLDBOSS_AUTOFIGHT_INFOMessage>> onSettings;

// The server holds what was sent, whatever has been typed since.
void saved(const GC_WORLDBOSS_AUTOFIGHT_INFO_SAVEMessage&, const CG_WORLDBOSS_AUTOFIGHT_INFO_SAVEMessage& sent) {
    takeSettings(sent);
}
const OnReply<&saved> onSaved;

}  // namespace
