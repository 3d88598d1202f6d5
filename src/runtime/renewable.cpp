#include "runtime/renewable.h"

#include <algorithm>

namespace {

constexpr size_t BOUND = 64 << 20;
constexpr size_t LARGE = 4 << 20;

// Frames
constexpr long A_WHILE = 240;  // what moves in a circle comes round again within them
constexpr long A_MOMENT = 24;  // what is as large as a screen stands still, or it has gone

struct {
    long frame = 0;
    size_t bytes = 0;
} now;

// The longest unused first. It is never destroyed, since pictures may last until the very end.
std::list<Renewable*>& all() {
    static auto& list = *new std::list<Renewable*>;
    return list;
}

}  // namespace

void Renewable::used(size_t bytes) {
    if (!bytes) return forget();  // without a place, or nothing would ever take it out again
    if (bytes == _bytes && _usedIn == now.frame) return;
    if (_bytes)
        all().splice(all().end(), all(), _place);
    else
        _place = all().insert(all().end(), this);
    now.bytes += bytes - _bytes;
    _bytes = bytes;
    _usedIn = now.frame;
}

void Renewable::forget() {
    if (!_bytes) return;
    all().erase(_place);
    now.bytes -= _bytes;
    _bytes = 0;
}

void Renewable::tidy() {
    ++now.frame;
    const auto isDue = [](const Renewable* one) {
        return one->_usedIn + (one->_bytes > LARGE ? A_MOMENT : A_WHILE) < now.frame;
    };
    while (now.bytes > BOUND) {
        const auto due = std::ranges::find_if(all(), isDue);
        if (due == all().end()) return;
        Renewable& one = **due;
        one.forget();
        one._letGo();  // which may take others along
    }
}
