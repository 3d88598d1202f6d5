/*
 * Loads the map points and the events from two CSV files into tables keyed by their ids.
 */
#include "data/travel.h"

namespace {

Table<TravelTemplateData> points;
const TableFile pointFile("app_travel.csv", points, [](const Row& row, auto& d) {
    row(0, d.id);
    const std::vector<int> place = row.ints(1, ',');
    // The file counts from 1 and the record from 0: 3,5 gives {2, 4}. A missing second number
    // counts as 0 and gives -1.
    d.position = {place[0] - 1.0, (place.size() > 1 ? place[1] : 0) - 1.0};
    row(2, d.chapter, d.chapterName, d.eventType, d.eventStr);
    return d.id;
});

Table<TravelEventTemplateData> events;
const TableFile eventFile("app_event.csv", events, [](const Row& row, auto& d) {
    row(0, d.eventId, d.eventType, d.proportion, d.title, d.head, d.headDesc, d.eventDesc);
    // Four column pairs, from 8 and 9 to 14 and 15, hold the actions. An unfilled pair is left
    // out, so an action's index need not tell its columns.
    for (size_t column = 8; column <= 14; column += 2)
        if (row.filled(column)) d.actionList.push_back({row.text(column), row.split(column + 1, '|')});
    return d.eventId;
});

}  // namespace

const Table<TravelTemplateData>& travelData() { return points; }
const Table<TravelEventTemplateData>& travelEventData() { return events; }
