/*
 * Reads the countries into a vector in file order, so callers index by position and the reader
 * returns no key.
 */
#include "data/football.h"

namespace {

std::vector<FbCountryBean> countries;
const TableFile countryFile("app_football.csv", countries,
                            [](const Row& row, FbCountryBean& d) { row(0, d.countryId, d.countryName, d.odds); });

}  // namespace

const std::vector<FbCountryBean>& footballData() { return countries; }
