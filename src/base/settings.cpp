/*
 * Reads the children of an XML root into a table of names and trimmed texts, where setting() looks
 * them up; an unknown name gives "".
 */
#include "base/settings.h"

#include <pugixml.hpp>

#include "base/xml.h"

namespace {

std::string trimmed(const std::string& text) {  // editors break long lines
    constexpr const char* BLANKS = " \t\r\n";
    const size_t first = std::min(text.find_first_not_of(BLANKS), text.size());
    // With nothing but blanks, `first` is the size, and the result is empty.
    return text.substr(first, text.find_last_not_of(BLANKS) + 1 - first);
}

}  // namespace

bool SettingsState::read(std::string_view xml) {
    const auto document = parseXml(xml);
    if (!document) return false;
    // Cleared only once the new text has parsed, so a broken one leaves the old values.
    values.clear();
    for (const auto& element : document->document_element().children())
        values[element.name()] = trimmed(xmlText(element));
    return true;
}

std::string setting(std::string_view name) {
    const auto found = Settings.values.find(name);
    return found == Settings.values.end() ? "" : found->second;
}
