/*
 * Loads the event links by id, skipping columns 5 to 7 between the event and the two prizes.
 */
#include "data/eventLink.h"

namespace {

Table<EventLinkTemplateData> links;
const TableFile linkFile("app_eventlink.csv", links, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.code, d.name, d.event);
    row(8, d.needItem, d.rewardItem, d.desc);
    return d.id;
});

}  // namespace

const Table<EventLinkTemplateData>& eventLinkData() { return links; }
