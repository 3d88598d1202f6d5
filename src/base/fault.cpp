/*
 * Tells a fault once per run, however often it is reported, and finds the line where an XML text
 * breaks.
 */
#include "base/fault.h"

#include <cstdio>
#include <pugixml.hpp>
#include <set>

#include "base/debugLog.h"

void reportFault(const std::string& line) {
    static std::set<std::string> told;
    if (!told.insert(line).second) return;
    std::fprintf(stderr, "%s\n", line.c_str());
    debugLog(line);
}

std::string xmlFault(std::string_view text) {
    pugi::xml_document document;
    const auto result = document.load_buffer(text.data(), text.size());
    const auto line = 1 + std::ranges::count(text.substr(0, static_cast<size_t>(result.offset)), '\n');
    return "line " + std::to_string(line) + ": " + result.description();
}
