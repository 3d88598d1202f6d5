#include "faults.h"

#include <mutex>

#include "base/number.h"
#include "captcha.h"
#include "game.h"
#include "game/activities.h"
#include "game/lord.h"

namespace {

struct Order {
    Trouble trouble;
    std::string path;
    int message = 0, times = -1;
};
std::vector<Order> orders;
std::mutex guard;

bool fits(const Order& order, const WebRequest& request) {
    return order.times && request.path.starts_with(order.path) &&
           (!order.message || order.message == requestId(request.body));
}

const WebRoute control("control", [](const WebRequest& request) {
    orderTrouble(request.query);
    return WebAnswer{.body = "ok"};
});

}  // namespace

void orderTrouble(const std::map<std::string, std::string>& values) {
    const std::scoped_lock lock(guard);
    const auto number = [&](const char* name, int fallback = 0) {
        return values.contains(name) ? toInt(values.at(name)) : fallback;
    };
    if (values.contains("clear")) orders.clear();
    if (values.contains("captcha")) Captcha::order(values.at("captcha"));
    Lord::firstLevel = number("level", Lord::firstLevel);
    Lord::firstWave = number("wave", Lord::firstWave);
    Activities::iconsFrom = number("icons", Activities::iconsFrom);
    Order order{.trouble = {.slow = values.contains("silent") ? -1 : number("slow"),
                            .cut = number("cut") != 0,
                            .damage = number("damage") != 0},
                .path = values.contains("path") ? values.at("path") : "",
                .message = number("message"),
                .times = number("times", -1)};
    if (values.contains("refuse")) order.trouble.refuse = number("refuse");
    if (order.trouble.slow || order.trouble.cut || order.trouble.damage || order.trouble.refuse)
        orders.push_back(order);
}

Trouble troubleFor(const WebRequest& request) {
    const std::scoped_lock lock(guard);
    if (request.path == "control") return {};
    for (auto& order : orders) {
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
