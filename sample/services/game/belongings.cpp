/*
 * Serves a player's gear, items and horses from one record that starts out with a fixed set. Three
 * handlers only list its parts, while mounting and dismounting change it. Who rides is kept on the
 * horse, as the rider's id in heroId, and an empty id means that the horse is free.
 */
#include "../game.h"
#include "net/message/bag.h"
#include "net/message/equipList.h"
#include "net/message/horse.h"

namespace {

constexpr int32_t BAG = 1, ON_HERO = 3;  // places
constexpr int32_t REFUSED = -1;

// What the player owns: the first hero wears simple gear and rides, better pieces wait in the bag.
struct Belongings {
    static constexpr const char* name = "belongings";
    std::vector<EquipItemBean> equipment;
    std::vector<HorseBean> horses;
    std::vector<BagStack> items;
    void fields(Fields& f) { f(equipment, horses, items); }

    Belongings() {
        const Long wearer = Long::of(int64_t{1});
        for (const int32_t code : {1001, 1002, 1003, 1004, 1006}) add(code, ON_HERO, wearer, 5);
        for (const int32_t code : {2001, 2002, 2003, 3001, 4001}) add(code, BAG, {}, 0);
        horses = {horse(201, 1007, wearer), horse(202, 2007, {})};
        // Code 4 becomes item 304 with 12 pieces.
        for (int32_t code = 1; code <= 12; ++code)
            items.push_back({.id = Long::of(int64_t{300 + code}), .codeId = code, .num = 3 * code, .place = BAG});
    }

    // The pointer leads into the vector and holds only while no horse is added or removed.
    HorseBean* horseOf(const Long& id) {
        const auto found = std::ranges::find(horses, id, &HorseBean::id);
        return found == horses.end() ? nullptr : &*found;
    }

private:
    void add(int32_t code, int32_t place, const Long& wearer, int32_t level) {
        EquipItemBean piece;
        // Ids follow from the size before the piece is added: the first is 101, the tenth 110.
        piece.id = Long::of(int64_t(101 + equipment.size()));
        piece.code = code, piece.place = place, piece.heroId = wearer, piece.lv = level;
        equipment.push_back(piece);
    }
    static HorseBean horse(int64_t id, int32_t code, const Long& rider) {
        HorseBean horse;
        horse.id = Long::of(id), horse.code = code, horse.lv = 3, horse.heroId = rider;
        return horse;
    }
};

const Serves equipment(11000, [](Visit& visit) {
    constexpr int32_t OPEN_CELLS = 54;
    // The page number is optional; a request without one gets the first page.
    const bool isBlock = visit.body.bytesAvailable() >= sizeof(int32_t);
    const int32_t page = isBlock ? visit.body.readInt() : 1;
    GC_Send_Bag_ListMessage list;
    list.currentPage = page, list.openNum = OPEN_CELLS;
    // Everything goes out on page 1, so any other page comes back with no pieces.
    if (page == 1) list.dataProvider = visit.player.record<Belongings>().equipment;
    visit.reply.add(list);
});

const Serves items(13000, [](Visit& visit) {
    constexpr int32_t OPEN_CELLS = 54;
    visit.reply.add(GC_Get_Item_ListMessage{.openNum = OPEN_CELLS, .stacks = visit.player.record<Belongings>().items});
});

const Serves horses(6100, [](Visit& visit) {
    GC_getHorseInfosMessage list;
    list.num = 3, list.horses = visit.player.record<Belongings>().horses;
    visit.reply.add(list);
});

const Serves mount(6108, [](Visit& visit) {
    const auto ride = visit.asked<CG_On_HorseMessage>();
    auto& belongings = visit.player.record<Belongings>();
    HorseBean* const horse = belongings.horseOf(ride.horseId);
    if (!horse) return visit.reply.refuse(GC_On_HorseMessage::type, REFUSED);
    // A hero rides one horse at a time, so his present one is freed first. Done after the next
    // assignment, this loop would free the new horse too. If another hero rode the chosen horse,
    // he loses it.
    for (auto& other : belongings.horses)
        if (other.heroId == ride.heroId) other.heroId = {};
    horse->heroId = ride.heroId;
    visit.reply.add(GC_On_HorseMessage{ride.horseId, ride.heroId});
});

const Serves dismount(6110, [](Visit& visit) {
    const auto ride = visit.asked<CG_Off_HorseMessage>();
    // An unknown horse changes nothing, and the answer is the same.
    if (HorseBean* const horse = visit.player.record<Belongings>().horseOf(ride.horseId)) horse->heroId = {};
    visit.reply.add(GC_Off_HorseMessage{ride.horseId, ride.heroId});
});

}  // namespace
