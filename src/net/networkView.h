#pragma once
#include <functional>
#include <limits>
#include <optional>
#include <string>
#include <string_view>

#include "net/followUp.h"

// What the player sees of the network. The screens put theirs in place; until then nothing shows.
struct NetworkViewState {
    std::function<void(std::string_view text, int seconds)> errorTip = [](std::string_view, int) {};
    std::function<void(std::string_view text)> floatingTip = [](std::string_view) {};
    std::function<void(bool)> busy = [](bool) {};  // requests are out, or none is any more
    std::function<void()> outOfStep = [] {};       // an answer got lost: what the server has booked must be asked for
    using Ask = std::function<void(Life&, const FollowUp&)>;  // sends a question, each time that it is called
    // Asks until an answer comes or the Life ends; without the screens only once.
    std::function<void(const Ask&, Life&, const FollowUp&)> insist = [](const Ask& ask, Life& life,
                                                                        const FollowUp& then) { ask(life, then); };
    std::function<std::optional<std::string>(int code)> errorText = [](int) { return std::optional<std::string>(); };
    bool isDown = false;                                            // the game server: it answers nothing
    int answers = 0;                                                // that have come from it
    double lastFailure = -std::numeric_limits<double>::infinity();  // when the player last heard of one
};
inline NetworkViewState NetworkView;
