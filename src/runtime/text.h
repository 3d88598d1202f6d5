#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "runtime/display.h"

// How letters look. What is left out keeps what the field has.
struct TextFormat {
    std::optional<std::string> font{};
    std::optional<double> size{};
    std::optional<uint32_t> color{};
    std::optional<bool> bold{}, italic{}, underline{};
    std::optional<std::string> align{};  // "left", "center", "right"
    std::optional<double> leading{}, letterSpacing{};
    std::optional<std::string> url{};  // a link; "event:..." sends a link event

    void merge(const TextFormat& over);  // takes every value that `over` gives
};

enum class AutoSize { None, Left, Center, Right };

// Plain or HTML text, and the input line. Laid out when it is first measured or shown after a change, never before.
class TextField : public DisplayObject {
public:
    TextField();
    ~TextField() override;

    const std::string& text() const;  // plain, also after html
    void text(std::string_view);
    void appendText(std::string_view);
    const std::string& htmlText() const;
    void htmlText(std::string_view);

    const TextFormat& defaultTextFormat() const;
    void defaultTextFormat(const TextFormat&);  // for texts set from now on
    void setTextFormat(const TextFormat&, int from = 0, int to = -1);  // for what stands there, by character

    AutoSize autoSize() const;
    void autoSize(AutoSize);
    bool wordWrap() const;
    void wordWrap(bool);
    bool multiline() const;
    void multiline(bool);
    std::optional<uint32_t> background, border;

    double textWidth() const;  // measured; the frame keeps 2 around it
    double textHeight() const;
    int numLines() const;
    Box lineBox(int line) const;
    int characterAt(Point local) const;  // -1: none there
    Box characterBox(int index) const;

    // Input
    bool input = false;
    bool password = false;
    int maxChars = 0;      // typed ones; 0: no limit
    std::string restrict;  // "0-9", "a-zA-Z", "^<>"; empty: everything
    int caret() const;
    void caret(int index);
    void select(int from, int to);
    void replaceSelected(std::string_view);

    using DisplayObject::height;
    using DisplayObject::width;
    void width(double) override;
    void height(double) override;
    Box content() const override;

    // From the stage, for the field that has the focus.
    void typed(std::string_view text);
    bool key(int code, bool control, bool shift);  // true: the field used it
    void focus(bool);

protected:
    void draw(Canvas&) const override;

private:
    struct Body;
    std::unique_ptr<Body> _body;
};
