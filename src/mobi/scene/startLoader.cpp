#include "mobi/scene/startLoader.h"

#include "mobi/global/localConfig.h"

namespace {

Life request;

// The service reads a "+" as a blank, and Base64 is full of them.
std::string queryValue(std::string_view value) {
    constexpr std::string_view impossible = "+ #\"<>\\^`{|}";
    std::string written;
    for (const char c : value) {
        const bool plain = c > ' ' && c < 127 && impossible.find(c) == impossible.npos;
        written += plain ? std::string(1, c) : http::escaped({&c, 1});
    }
    return written;
}

// Many a script ends its answer with an empty line, and the last value would take that along.
std::string withoutLineEnd(std::string_view text) {
    return std::string(text.substr(0, text.find_last_not_of("\r\n") + 1));
}

}  // namespace

void load(std::string address, http::Done done, http::Progress progress) {
    request.end();
    http::get(std::move(address), request, std::move(done), std::move(progress));
}

void stopLoading() { request.end(); }

std::string webAddress(std::string_view path, const WebPairs& pairs) {
    std::string address = LocalConfig.webUrl + std::string(path);
    char joint = '?';
    for (const auto& [name, value] : pairs) {
        ((address += joint) += name) += "=" + queryValue(value);
        joint = '&';
    }
    return address;
}

void askWebService(std::string_view path, const WebPairs& pairs,
                   std::function<void(const std::optional<std::string>&)> reply) {
    load(webAddress(path, pairs), [reply = std::move(reply)](const http::Answer& answer) {
        reply(answer.ok() ? std::optional(withoutLineEnd(answer.text())) : std::nullopt);
    });
}
