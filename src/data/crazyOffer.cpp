/*
 * Loads two offer tables of the same column layout through one shared reader, with the code as a
 * text key.
 */
#include "data/crazyOffer.h"

namespace {

std::string readOffer(const Row& row, CrazyOfferTemplateData& d) {
    // The offer is its own prize: d in the middle fills the TextPrize part from the columns
    // between time and shopId.
    row(0, d.code, d.time, d, d.shopId);
    return d.code;
}

Table<CrazyOfferTemplateData> heroOffers;
const TableFile heroOfferFile("app_crazyPlacate.csv", heroOffers, readOffer);

Table<CrazyOfferTemplateData> gambleOffers;
const TableFile gambleOfferFile("app_crazyWanted.csv", gambleOffers, readOffer);

}  // namespace

const Table<CrazyOfferTemplateData>& crazyPlacateData() { return heroOffers; }
const Table<CrazyOfferTemplateData>& crazyWantedData() { return gambleOffers; }
