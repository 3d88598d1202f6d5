/*
 * Keeps the waiting fighters at full strength in _queue and the one now fighting, with what he has
 * left, in _fighter. heroUp() moves an entry from the first to the second, and what the fighter
 * before him had left drops out of the sum. Until the first heroUp(), harm, heal and reBorn change
 * nothing.
 */
#include "ui/panel/battle3V3/teamHp.h"

#include <algorithm>

namespace {
// Clamped before the cast, since turning a double outside the range of int64_t is undefined.
int64_t whole(double hundredths) { return int64_t(std::clamp(hundredths, 0.0, 1e15)); }
}  // namespace

TeamHp::TeamHp(const std::vector<HeroPvpBean>& heroes, double lordHp) {
    for (const auto& hero : heroes) _queue.push_back({hero.heroCode, whole(hero.hp)});
    _queue.push_back({HeroPvpBean::LORD, whole(lordHp)});
    _total = current();
}

void TeamHp::heroUp(int heroCode) {
    const auto next = std::ranges::find(_queue, heroCode, &Entry::heroCode);
    if (next == _queue.end()) return;
    _fighter = *next;
    _queue.erase(next);
}
void TeamHp::harm(int heroCode, double amount) {
    if (_fighter && _fighter->heroCode == heroCode)
        _fighter->left = std::max<int64_t>(0, _fighter->left - whole(amount));
}
void TeamHp::heal(int heroCode, double amount) {
    if (heroCode >= 0 && _fighter && _fighter->heroCode == heroCode)
        _fighter->left = std::min(_fighter->hp, _fighter->left + whole(amount));
}
void TeamHp::reBorn() {
    if (_fighter) _fighter->left = _fighter->hp;
}

int64_t TeamHp::current() const {
    int64_t sum = _fighter ? _fighter->left : 0;
    for (const Entry& one : _queue) sum += one.hp;
    return sum;
}
