#pragma once
#include "base/utf8.h"
#include "runtime/stage.h"
#include "runtime/text.h"
#include "runtime/textLayout.h"

// What a TextField keeps. text.cpp sets, measures and draws the text; textInput.cpp is for who types.
struct TextField::Body {
    explicit Body(TextField& field) : field(field) {}

    TextField& field;
    StyledText styled{"", plainFormat()};
    TextFormat format = plainFormat();
    mutable std::optional<std::string> html;  // unset: made from the plain text when asked for
    bool asSet = true;                        // nothing changed the look of the text since it was set
    AutoSize autoSize = AutoSize::None;
    bool wordWrap = false, multiline = false, password = false;
    double width = 100, height = 100;
    Life links;

    static const TextFormat& plainFormat();
    int length() const { return static_cast<int>(utf8::length(styled.text)); }
    size_t byteOf(int character) const { return utf8::sub(styled.text, 0, static_cast<size_t>(character)).size(); }
    void show(StyledText);
    void changed();
    void listenToLinks();

    struct Measures {
        double width, height;
        Box ink;
    };
    mutable std::optional<Measures> measures;    // all that is needed of a text once it is drawn
    mutable std::unique_ptr<TextLayout> layout;  // until then, and when somebody asks for single letters

    bool fitsWidth() const { return autoSize != AutoSize::None && !wordWrap; }
    Box frame() const;
    const Measures& measured() const;
    const TextLayout& laidOut() const;
    StyledText shown() const;

    mutable Ref<Picture> picture;
    mutable Box drawn;
    mutable double detail = 0;

    void drawGround(Canvas&, const Box& frame) const;
    void drawLetters(Canvas&, Box area, Point origin) const;
    Pixels letters(const Box& area, double fineness) const;

    // Input
    int caret = 0, anchor = 0;  // the selection lies between them
    std::string composed;       // stands at the caret until the input method has finished it
    bool focused = false;
    Weak<Stage> stage;  // that gave the focus
    double caretMoved = 0;
    Point scroll;
    Life focus, dragging;

    Box room() const { return Box{0, 0, width, height}.grown(-MARGIN); }
    Box caretBox() const { return laidOut().caret(caret + static_cast<int>(utf8::length(composed))); }
    void moveCaret(int to, bool selecting);
    void scrollToCaret();
    int passed(int from, int step, bool blanks) const;  // as many of them as stand there
    int wordEdge(int from, int step) const;
    int nearest(const Event&) const;
    void press(const Event&);
    bool edit(int code, bool control);
    std::string selected() const;
    void announce() const;
};
