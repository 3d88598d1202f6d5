#pragma once
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "net/questions.h"
#include "runtime/http.h"

// Asks the services beside the game server (`SideKind`). The answer reaches whoever has bound itself to its message;
// one overtaken by a newer question for the same place is dropped, and its asker refused. Only a gift code's answer
// always counts: it grants something.
//
// What only fills a place is asked again until an answer comes, as long as the player stays there. What he has pressed
// to get elsewhere is not: a fight, and the way to the championship.
class HttpServerManager {
public:
    static HttpServerManager& getInstance();

    using Argument = std::variant<int32_t, std::string>;
    // The kind first, as in `setMsg({SideKind::BOSS_RANKS})`.
    void setMsg(std::vector<Argument>, Life& = Questions::visit, const FollowUp& = {});

    // A fight that a service keeps under the name of its report. It arrives like the reply of that type.
    void getFight(const std::string& address, std::string_view reportName, int replyType, FollowUp = {});

private:
    using Read = int32_t (*)(int type, GameByteArray body, const Asked&);  // gives the result code
    void complete(const Bytes& question, const http::Answer&, int type, Read, bool grants = false);

    Questions _questions;
};
