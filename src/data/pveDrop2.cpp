/*
 * Keeps a second table of stage cards, read with the four-slot layout of readPoker.
 */
#include "data/pveDrop2.h"

namespace {

Table<PokerTemplateData> drops;
const TableFile dropFile("app_pvedrop2.csv", drops, [](const Row& row, auto& d) { return readPoker(row, d, 4); });

}  // namespace

const Table<PokerTemplateData>& pveDropData2() { return drops; }
