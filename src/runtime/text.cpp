#include "runtime/text.h"

#include <glib.h>

#include "base/characterRule.h"
#include "base/clock.h"
#include "base/utf8.h"
#include "runtime/canvas.h"
#include "runtime/html.h"
#include "runtime/keys.h"
#include "runtime/machine.h"
#include "runtime/stage.h"
#include "runtime/textLayout.h"

namespace {

constexpr double LARGEST_PICTURE = 8192, CARET_BLINK_MS = 500;
constexpr uint32_t SELECTED = 0x3399FF;
constexpr std::string_view LINK_EVENT = "event:";

const TextFormat& plainFormat() {
    static const TextFormat format{.font = "Tahoma",
                                   .size = 12,
                                   .color = 0,
                                   .bold = false,
                                   .italic = false,
                                   .underline = false,
                                   .align = "left",
                                   .leading = 0,
                                   .letterSpacing = 0};
    return format;
}

// Some keyboards, and texts from some machines, have the tones of Vietnamese letters as signs of their own.
std::string withJoinedTones(std::string_view text) {
    const std::string whole = utf8::repaired(text);
    const std::unique_ptr<char, decltype(&g_free)> joined(g_utf8_normalize(whole.c_str(), -1, G_NORMALIZE_NFC), g_free);
    return joined.get();
}

}  // namespace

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

    int caret = 0, anchor = 0;  // the selection lies between them
    std::string composed;       // stands at the caret until the input method has finished it
    bool focused = false;
    Weak<Stage> stage;  // that gave the focus
    double caretMoved = 0;
    Point scroll;
    Life focus, dragging, links;

    struct Measures {
        double width, height;
        Box ink;
    };
    mutable std::optional<Measures> measures;    // all that is needed of a text once it is drawn
    mutable std::unique_ptr<TextLayout> layout;  // until then, and when somebody asks for single letters
    mutable Ref<Picture> picture;
    mutable Box drawn;
    mutable double detail = 0;

    int length() const { return static_cast<int>(utf8::length(styled.text)); }
    size_t byteOf(int character) const { return utf8::sub(styled.text, 0, static_cast<size_t>(character)).size(); }
    bool fitsWidth() const { return autoSize != AutoSize::None && !wordWrap; }
    Box room() const { return Box{0, 0, width, height}.grown(-MARGIN); }
    Box frame() const {
        return {0, 0, fitsWidth() ? measured().width + 2 * MARGIN : width,
                autoSize == AutoSize::None ? height : measured().height + 2 * MARGIN};
    }

    const Measures& measured() const {
        if (!measures) measures = {laidOut().width(), laidOut().height(), laidOut().ink()};
        return *measures;
    }
    Pixels letters(const Box& area, double fineness) const {
        Pixels pixels = laidOut().draw(area, fineness);
        layout.reset();
        return pixels;
    }
    const TextLayout& laidOut() const {
        if (layout) return *layout;
        const std::optional<double> room = fitsWidth() ? std::nullopt : std::optional(width - 2 * MARGIN);
        layout = std::make_unique<TextLayout>(shown(), room, wordWrap);
        return *layout;
    }
    StyledText shown() const {
        if (password) return {std::string(utf8::length(styled.text + composed), '*'), styled.runs[0].format};
        StyledText all = styled;
        if (composed.empty()) return all;
        const size_t at = byteOf(caret);
        all.replace(at, at, composed);
        all.format(at, at + composed.size(), {.underline = true});
        return all;
    }
    Box caretBox() const { return laidOut().caret(caret + static_cast<int>(utf8::length(composed))); }

    void changed() {
        layout.reset();
        measures.reset();
        picture = {};
        if (!fitsWidth() || autoSize == AutoSize::Left) return;
        const double fitting = laidOut().width() + 2 * MARGIN;
        field.x += (width - fitting) * field.scaleX * (autoSize == AutoSize::Center ? .5 : 1);
        width = fitting;
    }
    void show(StyledText text) {
        const bool atEnd = caret == length();
        styled = std::move(text);
        asSet = true;
        caret = anchor = atEnd ? length() : std::min(caret, length());
        scroll = {};
        listenToLinks();
        changed();
        if (focused) scrollToCaret();
    }

    void listenToLinks();
    void moveCaret(int to, bool selecting) {
        caret = std::clamp(to, 0, length());
        if (!selecting) anchor = caret;
        caretMoved = clockMilliseconds();
        scrollToCaret();
    }
    void scrollToCaret() {
        const Box at = caretBox(), seen = room();
        const auto follow = [](double& offset, double from, double to, double room, double all) {
            if (all <= room)
                offset = 0;
            else if (from < offset)
                offset = from;
            else if (to > offset + room)
                offset = to - room;
        };
        follow(scroll.x, at.x, at.right(), seen.width, laidOut().width());
        follow(scroll.y, at.y, at.bottom(), seen.height, laidOut().height());
    }
    int wordEdge(int from, int step) const;
    int nearest(const Event& event) const {
        return laidOut().nearest(field.toLocal(event.stagePoint) - Point{MARGIN, MARGIN} + scroll);
    }
    void press(const Event&);
    bool edit(int code, bool control);
    std::string selected() const;
    void drawGround(Canvas&, const Box& frame) const;
    void drawLetters(Canvas&, Box area, Point origin) const;
    void announce() const {
        Event event(event::CHANGE, {}, true);
        field.dispatch(event);
    }
};

TextField::TextField() : _body(std::make_unique<Body>(*this)) {}
TextField::~TextField() = default;

const std::string& TextField::text() const { return _body->styled.text; }
void TextField::text(std::string_view text) {
    if (_body->asSet && !_body->html && text == _body->styled.text) return;
    _body->html.reset();
    _body->show({utf8::repaired(text), _body->format});
}
void TextField::appendText(std::string_view text) {
    if (text.empty()) return;
    const std::string more = utf8::repaired(text);
    if (_body->html) *_body->html += escapeHtml(more);
    StyledText all = _body->styled;
    all.append(more, _body->format);
    _body->show(std::move(all));
    _body->asSet = false;  // what stood there keeps its look
}

const std::string& TextField::htmlText() const {
    if (!_body->html) _body->html = escapeHtml(_body->styled.text);
    return *_body->html;
}
void TextField::htmlText(std::string_view html) {
    if (_body->asSet && _body->html && html == *_body->html) return;
    _body->html = utf8::repaired(html);
    _body->show(readHtml(*_body->html, _body->format));
}

const TextFormat& TextField::defaultTextFormat() const { return _body->format; }
void TextField::defaultTextFormat(const TextFormat& format) {
    TextFormat merged = _body->format;
    merged.merge(format);
    if (merged == _body->format) return;
    _body->format = std::move(merged);
    _body->asSet = false;
    if (_body->styled.text.empty()) {
        _body->styled = {"", _body->format};
        _body->changed();
    }
}
void TextField::setTextFormat(const TextFormat& format, int from, int to) {
    const int length = _body->length();
    const int first = std::clamp(from, 0, length), last = to < 0 ? length : std::clamp(to, first, length);
    const auto before = _body->styled.runs;
    _body->styled.format(_body->byteOf(first), _body->byteOf(last), format);
    if (_body->styled.runs == before) return;
    _body->asSet = false;
    _body->listenToLinks();
    _body->changed();
}

AutoSize TextField::autoSize() const { return _body->autoSize; }
void TextField::autoSize(AutoSize size) {
    if (size == _body->autoSize) return;
    const Box before = _body->frame();
    _body->autoSize = size;
    _body->width = before.width;
    _body->height = before.height;
    _body->changed();
}
bool TextField::wordWrap() const { return _body->wordWrap; }
void TextField::wordWrap(bool wrap) {
    if (wrap == std::exchange(_body->wordWrap, wrap)) return;
    _body->changed();
}
bool TextField::multiline() const { return _body->multiline; }
void TextField::multiline(bool several) { _body->multiline = several; }
bool TextField::password() const { return _body->password; }
void TextField::password(bool hidden) {
    if (hidden == std::exchange(_body->password, hidden)) return;
    _body->changed();
}

double TextField::textWidth() const { return _body->measured().width; }
double TextField::textHeight() const { return _body->measured().height; }
int TextField::numLines() const { return _body->laidOut().lineCount(); }

static Box moved(Box box, Point by) { return {box.x + by.x, box.y + by.y, box.width, box.height}; }

Box TextField::lineBox(int line) const {
    if (line < 0 || line >= numLines()) return {};
    return moved(_body->laidOut().line(line), Point{MARGIN, MARGIN} - _body->scroll);
}
int TextField::characterAt(Point local) const {
    return _body->laidOut().characterAt(local - Point{MARGIN, MARGIN} + _body->scroll);
}
Box TextField::characterBox(int index) const {
    if (index < 0 || index >= _body->length()) return {};
    return moved(_body->laidOut().character(index), Point{MARGIN, MARGIN} - _body->scroll);
}
std::vector<TextField::Gap> TextField::gaps() const {
    std::vector<Gap> all;
    for (auto& gap : _body->laidOut().gaps()) all.push_back({std::move(gap.source), moved(gap.box, {MARGIN, MARGIN})});
    return all;
}

void TextField::width(double wanted) {
    if (wanted == _body->width || !(wanted >= 0)) return;
    _body->width = wanted;
    if (!_body->fitsWidth()) _body->changed();
}
void TextField::height(double wanted) {
    if (wanted >= 0) _body->height = wanted;
}
Box TextField::content() const { return _body->frame(); }

void TextField::Body::listenToLinks() {
    links.end();
    if (std::none_of(styled.runs.begin(), styled.runs.end(),
                     [](const auto& run) { return run.format.url.has_value(); }))
        return;
    const auto linkAt = [this](const Event& event) -> std::string_view {
        const int character = field.characterAt(event.local());
        const auto& url = laidOut().formatOf(std::max(0, character)).url;
        return character >= 0 && url && url->starts_with(LINK_EVENT) ? std::string_view(*url).substr(LINK_EVENT.size())
                                                                     : std::string_view();
    };
    field.on(mouse::MOVE, links, [this, linkAt](Event& event) { field.handCursor = linkAt(event).data(); });
    field.on(mouse::CLICK, links, [this, linkAt](Event& click) {
        const std::string_view link = linkAt(click);
        if (!link.data()) return;
        Event event(event::LINK, {}, true);
        event.text = link;
        event.stagePoint = click.stagePoint;
        field.dispatch(event);
    });
}

// ---- Input

int TextField::caret() const { return _body->caret; }
void TextField::caret(int index) { _body->moveCaret(index, false); }
void TextField::select(int from, int to) {
    _body->moveCaret(from, false);
    _body->moveCaret(to, true);
}
std::pair<int, int> TextField::selection() const { return std::minmax(_body->caret, _body->anchor); }

void TextField::replaceSelected(std::string_view with) {
    const auto [from, to] = selection();
    const std::string letters = utf8::repaired(with);
    _body->styled.replace(_body->byteOf(from), _body->byteOf(to), letters);
    _body->html.reset();
    _body->asSet = false;
    _body->changed();
    _body->moveCaret(from + static_cast<int>(utf8::length(letters)), false);
}

void TextField::composing(std::string_view text) {
    if (text == _body->composed) return;
    _body->composed = utf8::repaired(text);
    _body->changed();
    _body->scrollToCaret();
}

std::string TextField::finishComposing() {
    const std::string word = _body->composed;
    if (!word.empty()) typed(word);
    return word;
}

void TextField::typed(std::string_view text) {
    composing("");
    auto [from, to] = selection();
    const std::string before(from ? utf8::sub(this->text(), size_t(from) - 1, 1) : "");
    std::string given = withJoinedTones(before + std::string(text));
    if (given.starts_with(before))
        given.erase(0, before.size());
    else
        --from;  // a tone has joined the letter before it
    int room = maxChars > 0 ? maxChars - (_body->length() - (to - from)) : std::numeric_limits<int>::max();
    std::string taken;
    for (size_t at = 0; at < given.size() && room > 0;) {
        const size_t begin = at;
        const char32_t c = utf8::next(given, at);
        const bool control = c < ' ' && !(c == '\n' && _body->multiline);
        if (control || (!restrict.empty() && !ruleAllows(restrict, c))) continue;
        taken += given.substr(begin, at - begin);
        --room;
    }
    if (taken.empty()) return;
    select(from, to);
    replaceSelected(taken);
    _body->announce();
}

std::string TextField::Body::selected() const {
    const auto [from, to] = std::minmax(caret, anchor);
    return std::string(utf8::sub(styled.text, static_cast<size_t>(from), static_cast<size_t>(to - from)));
}

int TextField::Body::wordEdge(int from, int step) const {
    const auto blank = [this](int index) { return utf8::sub(styled.text, static_cast<size_t>(index), 1) == " "; };
    const auto inside = [&](int at) { return step < 0 ? at > 0 : at < length(); };
    const int ahead = step < 0 ? -1 : 0;
    while (inside(from) && blank(from + ahead)) from += step;
    while (inside(from) && !blank(from + ahead)) from += step;
    return from;
}

bool TextField::key(int code, bool control, bool shift) {
    if (_body->edit(code, control)) return true;
    const auto go = [&](int to) {
        _body->moveCaret(to, shift);
        return true;
    };
    const auto [from, to] = selection();
    const bool leaves = from != to && !shift && !control;  // an arrow alone goes to the end of what was selected
    const int caret = _body->caret;
    const TextLayout& layout = _body->laidOut();
    const Box at = layout.caret(caret), line = layout.line(layout.lineOf(caret));
    constexpr double FAR = 1e5;
    switch (code) {
        case key::Left:
            return go(control ? _body->wordEdge(caret, -1) : leaves ? from : caret - 1);
        case key::Right:
            return go(control ? _body->wordEdge(caret, 1) : leaves ? to : caret + 1);
        case key::Home:
            return go(control ? 0 : layout.nearest({-FAR, line.y}));
        case key::End:
            return go(control ? _body->length() : layout.nearest({FAR, line.y}));
        case key::Up:
            return layout.lineCount() > 1 && go(layout.nearest({at.x, at.y - 1}));
        case key::Down:
            return layout.lineCount() > 1 && go(layout.nearest({at.x, at.bottom() + 1}));
        default:
            return false;
    }
}

bool TextField::Body::edit(int code, bool control) {
    const auto remove = [this](int other) {
        if (caret == anchor) anchor = std::clamp(other, 0, length());
        if (caret != anchor) {
            field.replaceSelected("");
            announce();
        }
        return true;
    };
    if (code == key::Backspace) return remove(control ? wordEdge(caret, -1) : caret - 1);
    if (code == key::Delete) return remove(control ? wordEdge(caret, 1) : caret + 1);
    if (code == key::Enter && multiline) {
        field.typed("\n");
        return true;
    }
    if (!control) return false;
    if (code == 'A') {
        field.select(0, length());
        return true;
    }
    if (code == 'V') {
        field.typed(machine().clipboard());
        return true;
    }
    if (code != 'C' && code != 'X') return false;
    if (caret == anchor || password) return true;
    machine().clipboard(selected());
    return code == 'C' || remove(caret);
}

void TextField::focus(bool on) {
    Body& body = *_body;
    body.focused = on;
    body.focus.end();
    body.dragging.end();
    if (!on) return composing("");
    body.stage = stage();
    body.caretMoved = clockMilliseconds();
    this->on(mouse::DOWN, body.focus, [&body](Event& event) { body.press(event); });
    this->on(mouse::DOUBLE_CLICK, body.focus,
             [&body, this] { select(body.wordEdge(body.caret, -1), body.wordEdge(body.caret, 1)); });
    this->on(mouse::WHEEL, body.focus, [&body](Event& event) {
        const double hidden = std::max(0.0, body.laidOut().height() - body.room().height),
                     step = 3 * body.laidOut().line(0).height;
        body.scroll.y = std::clamp(body.scroll.y - event.delta * step, 0.0, hidden);
    });
}

void TextField::placed(Stage* stage) {
    if (stage || !_body->focused) return;
    if (const Ref<Stage> left = _body->stage.lock()) left->focus(nullptr);  // a closed window takes no more letters
}

void TextField::Body::press(const Event& event) {
    moveCaret(nearest(event), false);
    Stage* const stage = field.stage();
    if (!stage) return;
    stage->on(mouse::MOVE, dragging, [this](Event& move) { moveCaret(nearest(move), true); });
    stage->on(mouse::UP, dragging, [this] { dragging.end(); });
}

// ---- Drawing

void TextField::Body::drawGround(Canvas& canvas, const Box& frame) const {
    if (field.background) canvas.fill(frame, *field.background, 1);
    if (!field.border) return;
    for (const Box& edge :
         {Box{frame.x, frame.y, frame.width, 1}, Box{frame.x, frame.bottom() - 1, frame.width, 1},
          Box{frame.x, frame.y + 1, 1, frame.height - 2}, Box{frame.right() - 1, frame.y + 1, 1, frame.height - 2}})
        canvas.fill(edge, *field.border, 1);
}

// Draws the letters within an area of the text, and keeps their picture until that or the fineness changes.
void TextField::Body::drawLetters(Canvas& canvas, Box area, Point origin) const {
    // The picture begins on a whole screen pixel, or it would be blurred.
    const double fineness = canvas.detail, most = LARGEST_PICTURE / fineness;
    area.x = std::floor(area.x * fineness) / fineness;
    area.y = std::floor(area.y * fineness) / fineness;
    area.width = std::min(area.width, most);
    area.height = std::min(area.height, most);
    if (!picture || detail != fineness || drawn != area) {
        const bool isBlank = (styled.text.empty() && composed.empty()) || area.empty();
        const auto [width, height] = TextLayout::sheet(area, fineness);
        picture = isBlank ? nullptr
                          : make<Picture>(width, height, [this, area, fineness] { return letters(area, fineness); });
        detail = fineness;
        drawn = area;
    }
    if (!picture) return;
    const Box whole{0, 0, double(picture->width()), double(picture->height())};
    canvas.picture(*picture, whole,
                   {area.x + origin.x, area.y + origin.y, whole.width / fineness, whole.height / fineness});
}

void TextField::draw(Canvas& canvas) const {
    const Body& body = *_body;
    const Box frame = content(), ink = body.measured().ink;
    const Point origin = Point{MARGIN, MARGIN} - body.scroll;
    body.drawGround(canvas, frame);
    if (!canvas.sees(frame.united(moved(ink, origin)))) return;
    if (input) canvas.clip(frame.grown(-1));
    const auto [from, to] = selection();
    if (body.focused && from != to)
        for (const Box& part : body.laidOut().selection(from, to)) canvas.fill(moved(part, origin), SELECTED, .5);

    const Box letters = ink.grown(1);
    body.drawLetters(canvas, input ? letters.common(moved(frame, Point{} - origin)) : letters, origin);
    const bool lit = std::fmod(clockMilliseconds() - body.caretMoved, 2 * CARET_BLINK_MS) < CARET_BLINK_MS;
    if (body.focused && input && lit) canvas.fill(moved(body.caretBox(), origin), body.format.color.value_or(0), 1);
    if (input) canvas.unclip();
}
