/*
 * Loads the slot machine's prizes by giftCode and the dream machine's events by their text id.
 */
#include "data/slotMachine.h"

namespace {

Table<TigerTurntableTemplateData> prizes;
const TableFile prizeFile("app_tigerTurntable.csv", prizes, [](const Row& row, auto& d) {
    row(0, d.giftCode, d.reward);
    // The reward ends at column 3; columns 4 to 6 are not read.
    row(7, d.info);
    return d.giftCode;
});

Table<DreamEventTemplateData> events;
const TableFile eventFile("app_dreamEvent.csv", events, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.desc);
    // Column 3 is passed over; the item takes 4 to 6.
    row(4, d.item);
    return d.id;
});

}  // namespace

const Table<TigerTurntableTemplateData>& tigerTurntableData() { return prizes; }
const Table<DreamEventTemplateData>& dreamEventData() { return events; }
