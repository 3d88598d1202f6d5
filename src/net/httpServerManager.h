#pragma once
#include <map>
#include <string>

#include "net/questions.h"
#include "runtime/http.h"

// Asks the services beside the game server: each kind of question by its number. The answer reaches whoever has bound
// itself to its message; one overtaken by a newer question for the same place is dropped, and its asker refused. Only a
// gift code's answer always counts: it grants something.
//
// What only fills a place is asked again until an answer comes, as long as the player stays there. What he has pressed
// to get elsewhere is not: a fight, and the way to the championship.
class HttpServerManager {
public:
    static HttpServerManager& getInstance();

    template <class... Argument>
    void setMsg(int kind, const Argument&... arguments) {
        ask({kind, arguments...}, Questions::visit, {});
    }
    void setMsg(const std::vector<int32_t>& numbers, const Answer& answer = {}) {
        ask({numbers.begin(), numbers.end()}, Questions::visit, answer);
    }
    template <class... Argument>
    void setMsg(Life& life, const Answer& answer, int kind, const Argument&... arguments) {
        ask({kind, arguments...}, life, answer);
    }

    // A fight that a service keeps under the name of its report. It arrives like the reply of that type.
    void getFight(const std::string& address, std::string_view reportName, int replyType, Answer = {});

private:
    struct Argument {
        Argument(int32_t number) : number(number) {}
        template <std::convertible_to<std::string_view> Text>
        Argument(const Text& text) : text(text), isText(true) {}
        int32_t number = 0;
        std::string text{};
        bool isText = false;
    };
    using Arguments = std::vector<Argument>;  // the kind first
    struct Question;
    static const Question* find(const Arguments&);
    void ask(Arguments, Life&, const Answer&);

    using Read = std::function<int32_t(GameByteArray body, const Asked&)>;  // gives the result code
    void complete(const Bytes& question, const http::Answer&, const Read&, bool grants = false);

    Questions _questions;
};
