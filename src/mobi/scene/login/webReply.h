#pragma once
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>

// An answer of the login service: its kind, and what follows the ";".
struct WebReply {
    enum Kind { Success, Create, Login, Error };
    static constexpr const char* FAILED = "Lỗi xảy ra, hãy thử lại sau !";

    Kind kind = Error;
    std::string text = FAILED;

    // Anything but the kinds that the question allows, and no answer at all, is an error with the fixed text.
    static WebReply parse(const std::optional<std::string>& reply, std::initializer_list<Kind> allowed);
};
