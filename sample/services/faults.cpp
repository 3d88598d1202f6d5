#include "faults.h"

#include <mutex>

#include "base/number.h"
#include "captcha.h"
#include "game.h"
#include "order.h"

namespace {

struct WantedTrouble {
    Trouble trouble;
    std::string path;
    int message = 0, times = -1;
};
std::vector<WantedTrouble> wanted;
std::mutex guard;

bool fits(const WantedTrouble& order, const WebRequest& request) {
    return order.times && request.path.starts_with(order.path) &&
           (!order.message || order.message == requestId(request.body));
}

void addTrouble(const Ordered& ordered, const Trouble& trouble) {
    const std::scoped_lock lock(guard);
    wanted.push_back(
        {trouble, ordered.beside("path"), toInt(ordered.beside("message")), toInt(ordered.beside("times", "-1"))});
}
const Order orders[]{
    {"slow", [](const Ordered& o) { addTrouble(o, {.slow = o.number()}); }},
    {"silent", [](const Ordered& o) { addTrouble(o, {.slow = -1}); }},
    {"cut", [](const Ordered& o) { addTrouble(o, {.cut = true}); }},
    {"damage", [](const Ordered& o) { addTrouble(o, {.damage = true}); }},
    {"refuse", [](const Ordered& o) { addTrouble(o, {.refuse = o.number()}); }},
    {"clear", [](const Ordered&) { endTrouble(); }},
    {"captcha", [](const Ordered& o) { Captcha::order(o.text); }},
};

}  // namespace

void endTrouble() {
    const std::scoped_lock lock(guard);
    wanted.clear();
}

Trouble troubleFor(const WebRequest& request) {
    const std::scoped_lock lock(guard);
    if (request.path.starts_with("control")) return {};
    for (auto& order : wanted) {
        if (!fits(order, request)) continue;
        if (order.times > 0) --order.times;
        return order.trouble;
    }
    return {};
}

void apply(const Trouble& trouble, const WebRequest& request, WebAnswer& answer) {
    if (trouble.refuse) {
        if (request.path == "game")
            answer.body = refusal(requestId(request.body), *trouble.refuse);
        else if (request.path.starts_with("web/"))
            answer = {.body = "error;Dịch vụ đang bảo trì"};
        else
            answer = {.body = "refused", .status = 403};
    }
    if (trouble.cut) answer.body.resize(answer.body.size() / 2);
    if (trouble.damage)
        for (size_t i = answer.body.size() / 3; i < answer.body.size(); i += 7)
            answer.body[i] = static_cast<char>(~answer.body[i]);
}
