#include "../game.h"
#include "net/message/horse.h"

namespace {

constexpr int32_t REFUSED = -1;

// The first hero rides; another horse waits in the stable.
struct Stable {
    static constexpr const char* name = "stable";
    std::vector<HorseBean> horses{horse(201, 1007, Long::of(int64_t{1})), horse(202, 2007, {})};
    void fields(Fields& f) { f(horses); }

    HorseBean* horseOf(const Long& id) {
        const auto found = std::ranges::find(horses, id, &HorseBean::id);
        return found == horses.end() ? nullptr : &*found;
    }

private:
    static HorseBean horse(int64_t id, int32_t code, const Long& rider) {
        HorseBean horse;
        horse.id = Long::of(id), horse.code = code, horse.lv = 3, horse.heroId = rider;
        return horse;
    }
};

const Serves horses(6100, [](Visit& visit) {
    GC_getHorseInfosMessage list;
    list.num = 3, list.horses = visit.player.record<Stable>().horses;
    visit.reply.add(list);
});

const Serves mount(6108, [](Visit& visit) {
    const auto ride = visit.asked<CG_On_HorseMessage>();
    auto& stable = visit.player.record<Stable>();
    HorseBean* const horse = stable.horseOf(ride.horseId);
    if (!horse) return visit.reply.refuse(GC_On_HorseMessage::type, REFUSED);
    for (auto& other : stable.horses)
        if (other.heroId == ride.heroId) other.heroId = {};
    horse->heroId = ride.heroId;
    visit.reply.add(GC_On_HorseMessage{ride.horseId, ride.heroId});
});

const Serves dismount(6110, [](Visit& visit) {
    const auto ride = visit.asked<CG_Off_HorseMessage>();
    if (HorseBean* const horse = visit.player.record<Stable>().horseOf(ride.horseId)) horse->heroId = {};
    visit.reply.add(GC_Off_HorseMessage{ride.horseId, ride.heroId});
});

}  // namespace
