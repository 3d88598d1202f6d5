#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "runtime/display.h"
#include "runtime/textFormat.h"

enum class AutoSize { None, Left, Center, Right };

// Plain or HTML text, and the input line. Laid out when it is first measured or shown after a change, never before.
// Text that is only shown may reach beyond it; what is typed is cut and scrolls.
class TextField : public DisplayObject {
public:
    static constexpr double MARGIN = 2;  // the frame keeps it around the text

    TextField();
    ~TextField() override;

    const std::string& text() const;  // plain, also after html
    void text(std::string_view);
    void appendText(std::string_view);
    const std::string& htmlText() const;
    void htmlText(std::string_view);

    const TextFormat& defaultTextFormat() const;
    void defaultTextFormat(const TextFormat&);                         // for texts set from now on
    void setTextFormat(const TextFormat&, int from = 0, int to = -1);  // for what stands there, by character

    AutoSize autoSize() const;
    void autoSize(AutoSize);  // Center and Right move the field, so that its middle or its right edge stays
    bool wordWrap() const;
    void wordWrap(bool);
    bool multiline() const;
    void multiline(bool);  // whether Enter begins a new line; a text that is set may have several all the same
    std::optional<uint32_t> background, border;

    double textWidth() const;  // measured, without the margin
    double textHeight() const;
    int numLines() const;
    Box lineBox(int line) const;
    int characterAt(Point local) const;  // -1: none there
    Box characterBox(int index) const;

    // Room that <img src width height/> left in the text, for its owner to lay pictures over.
    struct Gap {
        std::string source;
        Box box;
    };
    std::vector<Gap> gaps() const;

    // Input
    bool input = false;
    int maxChars = 0;      // typed ones; 0: no limit
    std::string restrict;  // "0-9", "a-zA-Z", "^<>"; empty: everything
    bool password() const;
    void password(bool);  // shows a star for each character
    int caret() const;
    void caret(int index);
    void select(int from, int to);
    std::pair<int, int> selection() const;  // the same place twice: nothing is selected
    void replaceSelected(std::string_view);

    using DisplayObject::height;
    using DisplayObject::width;
    void width(double) override;
    void height(double) override;
    Box content() const override;

    // From the stage, for the field that has the focus.
    void typed(std::string_view text);
    void composing(std::string_view text);         // an input method's unfinished word: shown, but not yet its text
    std::string finishComposing();                 // as typed; what it was
    bool key(int code, bool control, bool shift);  // true: the field used it
    void focus(bool);

protected:
    void draw(Canvas&) const override;
    void placed(Stage*) override;

private:
    struct Body;
    std::unique_ptr<Body> _body;
};
