#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "base/life.h"

// Requests that never hold up the picture. Answers arrive through deliverOutside(); ending the Life gives the request
// up, and nothing of it is delivered any more.
namespace http {

using Bytes = std::vector<uint8_t>;

struct Answer {
    int status = 0;         // 0: none came, `error` says why
    bool isUnsent = false;  // nor has anything of the post's body gone out
    Bytes body{};
    std::string error{};  // holds no address: those carry the login
    bool ok() const;      // not so a page, as a hotel's network gives it in place of data
    std::string_view text() const { return {reinterpret_cast<const char*>(body.data()), body.size()}; }
};
using Done = std::function<void(Answer)>;
using Progress = std::function<void(double loaded, double total)>;  // total 0: unknown

void get(std::string url, Life&, Done, Progress = {});
void post(std::string url, Bytes body, Life&, Done);  // never sent twice, whatever becomes of the connection

std::string escaped(std::string_view);  // for a part of an address

constexpr double LONGEST_SILENCE = 30'000;  // milliseconds without a byte

// For runs that can be repeated: each request goes out once those before it are answered, since a server may else take
// them in any order, and the services are asked to tell a delay as a number, which passes on the injected clock.
void repeatable(bool);

// A test puts its own network in place; null brings the real one back.
struct Request {
    std::string url;
    bool isPost = false;
    Bytes body{};
    LifeToken life{};
    Done done{};
    Progress progress{};
};
void useNetwork(std::function<void(Request)>);

}  // namespace http
