/*
 * Picks the numbers for games of chance, from a queue in the player's record while it holds some
 * and at random after that. It also grants a feature's prizes once a day and keeps short lists of
 * wins, newest first.
 */
#include "draws.h"

#include "../order.h"
#include "runtime/html.h"
#include "till.h"

namespace {

struct Luck {
    static constexpr const char* name = "luck";
    std::vector<int32_t> next;
    void fields(Fields& f) { f(next); }
};
const Order rigged("draw", [](const Ordered& o) { o.player().record<Luck>().next = o.numbers(); });

}  // namespace

int32_t drawOf(Player& player, int32_t outcomes) {
    auto& next = player.record<Luck>().next;
    if (next.empty()) return 1 + int32_t(randomNumber() * outcomes);
    // A queued 12 with 7 outcomes becomes 7, so drawFrom, which subtracts one, stays inside its
    // list; outcomes must be at least 1.
    const int32_t drawn = std::clamp(next.front(), 1, outcomes);
    next.erase(next.begin());
    return drawn;
}

void giveDaily(Visit& visit, int32_t feature, const std::vector<Prize>& prizes) {
    if (!visit.player.record<Claims>().has(feature, Calendar::today()))
        claim(visit, feature, Calendar::today(), true, prizes);
}

void Winnings::add(const Player& player, const std::vector<Prize>& prizes) {
    constexpr size_t TOLD = 4, KEPT = 100;
    if (prizes.empty()) return;
    news.insert(news.begin(),
                {"<font color='#66ccff'>" + escapeHtml(player.name) + "</font> nhận được", prizes.front()});
    all.insert(all.begin(), prizes.begin(), prizes.end());
    news.resize(std::min(news.size(), TOLD));
    all.resize(std::min(all.size(), KEPT));
}
