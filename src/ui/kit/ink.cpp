/*
 * Turns a colour into "#rrggbb", padded with zeros, and wraps markup in it.
 */
#include "ui/kit/ink.h"

#include <cstdio>

#include "util/stringUtil.h"

std::string Pigment::code() const {
    char text[8];
    // The mask leaves six digits, which with # and the closing zero fill the 8 bytes.
    std::snprintf(text, sizeof text, "#%06x", rgb & 0xffffff);
    return text;
}

std::string Pigment::operator()(std::string_view html) const { return StringUtil::setColor(html, code()); }
