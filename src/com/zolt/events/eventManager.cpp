/*
 * Forwards each call to one Dispatcher shared by the whole program, so sender and listener need
 * only agree on a name. Clearing puts a fresh one in its place.
 */
#include "com/zolt/events/eventManager.h"

namespace {

Dispatcher hub;

}  // namespace

void EventManager::addEventListener(std::string_view name, Life& life, const Listener& listener, int priority) {
    hub.on(name, life, listener, priority);
}
void EventManager::removeEventListener(std::string_view name, const Listener& listener) { hub.off(name, listener); }
bool EventManager::hasEventListener(std::string_view name) { return hub.has(name); }
bool EventManager::dispatchEvent(Event&& event) { return hub.dispatch(event); }
void EventManager::clear() { hub = {}; }
