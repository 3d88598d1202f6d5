/*
 * Reads card sets and turntable prizes from three files. The two card tables share one reader and
 * differ in the number of slots, ten against four. The readers are ordinary functions rather than
 * lambdas because the header offers them to other tables of the same layout.
 */
#include "data/poker.h"

namespace {

Table<PokerTemplateData> pokers, drops;
const TableFile pokerFile("app_poker.csv", pokers,
                          [](const Row& row, PokerTemplateData& d) { return readPoker(row, d, 10); });
const TableFile dropFile("app_pvedrop.csv", drops,
                         [](const Row& row, PokerTemplateData& d) { return readPoker(row, d, 4); });

Table<GambleTemplateData> gambles;
const TableFile gambleFile("app_turntable.csv", gambles,
                           [](const Row& row, GambleTemplateData& d) { return readGamble(row, d, 3); });

}  // namespace

int readPoker(const Row& row, PokerTemplateData& d, int slots) {
    row(0, d.id);
    // Slot 1 starts at column 2, slot 2 at column 6 and slot 10 at column 38. A run without a card
    // puts nothing, so later cards keep their slot numbers.
    for (int slot = 1; slot <= slots; ++slot)
        for (const Prize& card : row.run(4 * slot - 2, 4 * slot - 2)) d.items.put(slot, card);
    return d.id;
}

int readGamble(const Row& row, GambleTemplateData& d, int places) {
    row(0, d.id);
    for (int place = 0; place < places; ++place) {
        GambleTemplateData::Item item;
        // Places start at columns 3, 10 and 17 when there are three.
        row(3 + 7 * place, item.isAddMsg, item, item.des);
        // An item type of 0 marks an empty place, which leaves a gap instead of moving the next
        // prize up.
        if (item.itemType) d.items.put(place, item);
    }
    return d.id;
}

const Table<PokerTemplateData>& pokerData() { return pokers; }
const Table<PokerTemplateData>& pveDropData() { return drops; }
const Table<GambleTemplateData>& gambleData() { return gambles; }
