/*
 * Parses XML with pugixml and copies texts or attributes into typed variables. The variant in each
 * XmlField selects the assign overload that converts the text. A null document, a missing child
 * and a missing attribute all arrive as empty text, so a listed variable is overwritten even then
 * and doesn't keep its former value.
 */
#include "base/xml.h"

#include <pugixml.hpp>

#include "base/number.h"

namespace {

void assign(std::string* target, std::string text) { *target = std::move(text); }
void assign(int32_t* target, const std::string& text) { *target = toInt(text); }
void assign(bool* target, const std::string& text) { *target = toInt(text) != 0; }

}  // namespace

XmlDocument parseXml(std::string_view text) {
    auto document = std::make_shared<pugi::xml_document>();
    // load_buffer works on its own copy, so the document may outlive the text.
    return document->load_buffer(text.data(), text.size()) ? document : nullptr;
}

std::string xmlText(const pugi::xml_node& element) {
    std::string text;
    // Joins the direct pieces only, as comments or CDATA can split a text; what stands inside
    // nested elements is left out.
    for (const auto& child : element.children())
        if (child.type() == pugi::node_pcdata || child.type() == pugi::node_cdata) text += child.value();
    return text;
}

std::string xmlEscaped(std::string_view text) {
    std::string escaped;
    for (const char c : text) {
        if (c == '&')
            escaped += "&amp;";
        else if (c == '<')
            escaped += "&lt;";
        else if (c == '>')
            escaped += "&gt;";
        else if (c == '"')
            escaped += "&quot;";
        else
            escaped += c;
    }
    return escaped;
}

void readFields(const pugi::xml_node& parent, std::initializer_list<XmlField> fields) {
    for (const auto& field : fields) {
        const auto element = parent.child(field.element);
        std::string text = field.attribute ? element.attribute(field.attribute).value() : xmlText(element);
        std::visit([&](auto* target) { assign(target, std::move(text)); }, field.target);
    }
}

void readFields(const XmlDocument& document, std::initializer_list<XmlField> fields) {
    readFields(document ? document->document_element() : pugi::xml_node(), fields);
}
