#include "base/settings.h"

#include <pugixml.hpp>

#include "base/xml.h"

bool SettingsState::read(std::string_view xml) {
    const auto document = parseXml(xml);
    if (!document) return false;
    values.clear();
    for (const auto& element : document->document_element().children()) values[element.name()] = xmlText(element);
    return true;
}

std::string setting(std::string_view name) {
    const auto found = Settings.values.find(name);
    return found == Settings.values.end() ? "" : found->second;
}
