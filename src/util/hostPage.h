#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

// The page that a web edition stands in. This edition has none: calls go nowhere and bring no answer.
struct HostPageState {
    using Value = std::variant<std::string, double>;
    using Values = std::vector<Value>;
    std::function<std::string(std::string_view function, const Values&)> call;
    std::function<void(std::string_view name, std::function<void(const Values&)>)> offer;  // what the page may call
};
inline HostPageState HostPage;

// Where the page may lead the player. The navigation puts its actions in place: offerPageActions().
struct PageActionsState {
    std::function<void()> toVirtual = [] {}, toTenpayPanel = [] {}, toMall = [] {};
    std::function<void()> askApplyInfo = [] {};                                // the state of the activity to apply for
    std::function<void(const std::string& value)> fastPayBack = [](auto&) {};  // the result of a quick payment
    std::function<void()> tellClosed = [] {};                                  // a web page that the settings leave out
};
inline PageActionsState PageActions;
