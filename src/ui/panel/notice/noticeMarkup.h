/*
 * Rewrites the markup of a notice by plain text replacement, so that style attributes and strong
 * tags become the font and bold forms that the text field is given.
 */
#pragma once
#include <string>
#include <string_view>
#include <utility>

// Notices are written in a web editor.
inline std::string noticeMarkup(std::string html) {
    constexpr std::pair<std::string_view, std::string_view> CHANGES[]{{"span", "font"},
                                                                      {"style=\"color:", "color=\""},
                                                                      {"<strong>", "<b>"},
                                                                      {"</strong>", "</b>"},
                                                                      {"style=\"font-size:", "size=\""}};
    // The changes run one after the other over the whole text: style="color:red" becomes
    // color="red", with the closing quote reused. Moving on by the length of the new text keeps
    // the search from examining what it has just inserted.
    for (const auto& [from, to] : CHANGES)
        for (size_t at = 0; (at = html.find(from, at)) != html.npos; at += to.size()) html.replace(at, from.size(), to);
    return html;
}
