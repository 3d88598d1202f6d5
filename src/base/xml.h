#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <variant>

namespace pugi {
class xml_document;
class xml_node;
}  // namespace pugi

using XmlDocument = std::shared_ptr<const pugi::xml_document>;
XmlDocument parseXml(std::string_view);  // null: not well-formed

std::string xmlText(const pugi::xml_node& element);
std::string xmlEscaped(std::string_view);  // for the text of an element

// Which child of an element fills which variable. What is missing there reads as "", 0 or false.
struct XmlField {
    const char* element;
    std::variant<std::string*, int32_t*, bool*> target;
    const char* attribute = nullptr;  // null: the element's text
};
void readFields(const pugi::xml_node& parent, std::initializer_list<XmlField>);
void readFields(const XmlDocument&, std::initializer_list<XmlField>);  // of its root element, whatever that is called
