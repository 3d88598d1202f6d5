/*
 * Walks through the rule once and lets the last part that matches decide. A character that no part
 * matches keeps the starting answer, so an empty rule allows nothing.
 */
#include "base/characterRule.h"

#include <utility>

#include "base/utf8.h"

bool ruleAllows(std::string_view rule, char32_t character) {
    // In "^<>" the "^" starts with yes and turns `include` to no, so "<" is then refused.
    bool allowed = rule.starts_with('^'), include = true, range = false, literal = false;
    char32_t previous = 0;
    for (size_t at = 0; at < rule.size();) {
        const char32_t c = utf8::next(rule, at);
        if (!std::exchange(literal, false) && (c == '-' || c == '^' || c == '\\')) {
            if (c == '-') range = true;
            if (c == '^') include = !include;
            if (c == '\\') literal = true;
            continue;
        }
        if (range ? previous <= character && character <= c : character == c) allowed = include;
        previous = range ? 0 : c;
        range = false;
    }
    return allowed;
}
