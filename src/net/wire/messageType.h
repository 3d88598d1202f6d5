#pragma once
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>

// The catalogue of the protocol: every request (CG) and server message (GC) by name and id.
namespace MessageType {

struct Entry {
    int16_t id;  // as it travels
    std::string_view name;
};
std::span<const Entry> all();  // by rising id; 3826 and 3827 carry two names each

std::string_view name(int id);  // "" for the few messages that feature modules bring along
std::optional<int> id(std::string_view name);
std::string className(int id);  // for the log

// The server message that answers a request: GC_X for CG_X, or the next id where the catalogue lacks the request. Some
// requests have none of their own.
std::optional<int> replyTo(int request);

// Server messages of the feature modules, which stand outside the catalogue; each request is the id before.
std::span<const int16_t> moduleReplies();

}  // namespace MessageType
