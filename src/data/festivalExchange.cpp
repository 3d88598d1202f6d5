/*
 * Loads the festival exchange offers and groups them into lists by menu.
 */
#include "data/festivalExchange.h"

namespace {

Table<std::vector<ExchangeTempData>> menus;
// Dividing the id by 100 gives the menu: offer 305 goes to menu 3.
const TableFile menuFile("app_festivalExchange.csv", menus,
                         [](const Row& row, ExchangeTempData& d) { return readExchange(row, d) / 100; });

}  // namespace

const Table<std::vector<ExchangeTempData>>& festivalExchangeData() { return menus; }
