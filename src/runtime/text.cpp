#include "runtime/text.h"

struct TextField::Body {
    std::string text, html;
    TextFormat format;
};

TextField::TextField() : _body(std::make_unique<Body>()) {}
TextField::~TextField() = default;
const std::string& TextField::text() const { return _body->text; }
void TextField::text(std::string_view text) { _body->text = text; }
void TextField::width(double) {}
void TextField::height(double) {}
Box TextField::content() const { return {}; }
void TextField::typed(std::string_view text) { _body->text += text; }
bool TextField::key(int, bool, bool) { return false; }
void TextField::focus(bool) {}
void TextField::draw(Canvas&) const {}
