/*
 * The watch record may outlast its object: whichever goes last, the object or its final watcher,
 * deletes it.
 */
#include "runtime/ref.h"

Counted::~Counted() {
    if (!_watch) return;
    _watch->object = nullptr;
    if (!_watch->watchers) delete _watch;
}

Counted::Watch* Counted::watch() const {
    if (!_watch) _watch = new Watch{const_cast<Counted*>(this)};
    return _watch;
}

void Counted::unwatch(Watch* watch) {
    if (--watch->watchers || watch->object) return;
    delete watch;
}
