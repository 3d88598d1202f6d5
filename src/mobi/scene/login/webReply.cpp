/*
 * Sorts a reply by its prefix and cuts that off: "error;Full" becomes Error with "Full".
 */
#include "mobi/scene/login/webReply.h"

WebReply WebReply::parse(const std::optional<std::string>& reply, std::initializer_list<Kind> allowed) {
    // In the order of Kind, which indexes it.
    constexpr std::string_view prefixes[] = {"success;", "create;", "login;", "error;"};
    for (const Kind kind : allowed)
        if (reply && reply->starts_with(prefixes[kind])) return {kind, reply->substr(prefixes[kind].size())};
    return {};
}
