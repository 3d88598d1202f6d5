/*
 * Keeps an object's listeners in order of priority and calls those that match an event. Entries
 * are shared between the list and any running dispatch, so adding and removing are possible from
 * within a listener.
 */
#include "runtime/event.h"

#include <algorithm>

#include "runtime/display.h"

Point Event::local() const { return currentTarget ? currentTarget->toLocal(stagePoint) : stagePoint; }

void Dispatcher::on(std::string_view type, const Listener& listener, int priority) {
    add({std::string(type), listener, priority, false, {}, false});
}
void Dispatcher::on(std::string_view type, Life& life, const Listener& listener, int priority) {
    add({std::string(type), listener, priority, true, life.token(), false});
}

void Dispatcher::add(Entry entry) {
    if (!entry.listener) return;
    if (!_entries) _entries = std::make_shared<Entries>();
    // Ended entries go first, or one whose Life is over would block the same listener from being
    // added again below.
    std::erase_if(*_entries, [](const auto& old) { return !old->listens(); });
    for (const auto& old : *_entries)
        if (old->type == entry.type && old->listener == entry.listener) return;
    // Goes behind its equals: into priorities 5, 0, a new 0 comes last and a 3 between them.
    const auto after = std::find_if(_entries->begin(), _entries->end(),
                                    [&](const auto& old) { return old->priority < entry.priority; });
    _entries->insert(after, std::make_shared<Entry>(std::move(entry)));
}

void Dispatcher::off(std::string_view type, const Listener& listener) {
    if (!_entries) return;
    std::erase_if(*_entries, [&](const auto& entry) {
        const bool gone = entry->type == type && entry->listener == listener;
        // A running dispatch walks its own copy of the list, and only this mark tells it to skip
        // the entry.
        if (gone) entry->removed = true;
        return gone;
    });
}

bool Dispatcher::has(std::string_view type) const {
    return _entries && std::any_of(_entries->begin(), _entries->end(),
                                   [&](const auto& entry) { return entry->type == type && entry->listens(); });
}

bool Dispatcher::dispatch(Event& event) const {
    if (!has(event.type)) return true;
    // The copy leaves out later additions and keeps the entries alive.
    const Entries now = *_entries;
    for (const auto& entry : now)
        if (entry->type == event.type && entry->listens()) entry->listener(event);
    return !event.cancelled();
}
