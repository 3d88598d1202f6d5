/*
 * Keeps the ordered troubles and spoils the answers to the requests they fit. Orders append to
 * `wanted`, `troubleFor` adds up the entries that fit a request and counts them down, and
 * `serveInTrouble` builds the answer from that sum. The delay is only worked out here:
 * `serveInTrouble` does not wait. `guard` protects `wanted` and the counters in its entries.
 */
#include "faults.h"

#include <cmath>
#include <mutex>

#include "base/number.h"
#include "captcha.h"
#include "game.h"
#include "order.h"

namespace {

struct WantedTrouble {
    Trouble trouble;
    std::string path;
    // A `message` of 0 fits any request. `times` is -1 for no limit and 0 when used up.
    int message = 0, times = -1;
    int slowest = 0, met = 0;

    // Far from the last one each time, so that a later answer often comes first.
    int delay() {
        // Steps of the golden ratio, taken without their whole part, spread the delays. With
        // slow=100 and slowest=1100 they are about 1100, 482, 864 and 246 ms, so the second answer
        // overtakes the first. Without `slowest` each delay is `slow`.
        constexpr double GOLDEN = 0.618;
        const double part = GOLDEN * met++;
        return slowest ? slowest - int((slowest - trouble.slow) * (part - std::floor(part))) : trouble.slow;
    }
};
std::vector<WantedTrouble> wanted;
std::mutex guard;

// An empty path fits every request, as every text starts with it. The frame is read only when a
// message id was ordered.
bool fits(const WantedTrouble& order, const WebRequest& request) {
    return request.path.starts_with(order.path) && (!order.message || order.message == requestId(request.body));
}

void addTrouble(const Ordered& ordered, const Trouble& trouble) {
    const std::scoped_lock lock(guard);
    wanted.push_back({trouble, ordered.beside("path"), toInt(ordered.beside("message")),
                      toInt(ordered.beside("times", "-1")), toInt(ordered.beside("slowest"))});
}
// Refuses in the form that each kind of caller reads; only the game's reply carries the code.
WebAnswer refused(const WebRequest& request, int code) {
    if (request.path == "game") return {.body = refusal(requestId(request.body), code)};
    if (request.path.starts_with("web/")) return {.body = "error;Dịch vụ đang bảo trì"};
    return {.body = "refused", .status = 403};
}

const Order orders[]{
    {"slow", [](const Ordered& o) { addTrouble(o, {.slow = o.number()}); }},
    {"silent", [](const Ordered& o) { addTrouble(o, {.slow = -1}); }},
    {"cut", [](const Ordered& o) { addTrouble(o, {.cut = true}); }},
    {"lose", [](const Ordered& o) { addTrouble(o, {.lose = true}); }},
    {"away", [](const Ordered& o) { addTrouble(o, {.away = true}); }},
    {"page", [](const Ordered& o) { addTrouble(o, {.page = true}); }},
    {"damage", [](const Ordered& o) { addTrouble(o, {.damage = true}); }},
    {"refuse", [](const Ordered& o) { addTrouble(o, {.refuse = o.number()}); }},
    {"clear", [](const Ordered&) { endTrouble(); }},
    {"captcha", [](const Ordered& o) { Captcha::order(o.text); }},
};

}  // namespace

// The mutex is not recursive, so this must not be called while `guard` is held.
void endTrouble() {
    const std::scoped_lock lock(guard);
    wanted.clear();
}

// The first delay and the first code win, while the flags add up. A `slow` of -1 is not zero, so
// an earlier `silent` outlasts a later `slow`. A code of 0 counts as set too.
void Trouble::add(const Trouble& other) {
    if (!slow) slow = other.slow;
    if (!refuse) refuse = other.refuse;
    cut |= other.cut;
    damage |= other.damage;
    lose |= other.lose;
    away |= other.away;
    page |= other.page;
}

Trouble troubleFor(const WebRequest& request) {
    const std::scoped_lock lock(guard);
    Trouble all;
    // Control requests are spared, or `silent=1` would also swallow the `clear=1` that ends it.
    if (request.path.starts_with("control")) return all;
    for (auto& order : wanted) {
        if (!order.times || !fits(order, request)) continue;
        if (order.times > 0) --order.times;
        Trouble met = order.trouble;
        met.slow = order.delay();
        all.add(met);
    }
    return all;
}

WebAnswer serveInTrouble(const Trouble& trouble, const WebRequest& request) {
    // The order of these steps decides what is done: `away`, `page` and `refuse` keep `serve` from
    // running, while `lose` comes after it, so its effects stand although the answer is gone.
    if (trouble.away) return {.status = 503};
    if (trouble.page) return {.body = "<!DOCTYPE html>\n<html><body>Room number</body></html>", .type = "text/html"};
    WebAnswer answer = trouble.refuse ? refused(request, *trouble.refuse) : serve(request);
    if (trouble.lose) return {.body = "lost", .status = 502};
    if (trouble.cut) answer.body.resize(answer.body.size() / 2);
    // Flips every seventh byte from a third of what `cut` left: in 30 bytes those at 10, 17 and
    // 24. The beginning stays true.
    if (trouble.damage)
        for (size_t i = answer.body.size() / 3; i < answer.body.size(); i += 7)
            answer.body[i] = static_cast<char>(~answer.body[i]);
    return answer;
}
