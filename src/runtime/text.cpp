/*
 * Turns what a field is given into styled text, and lays it out, measures and draws it when that
 * is first needed. Setters that alter the letters go through changed(), which drops layout,
 * measures and picture; laidOut(), measured() and drawLetters() make them again on demand. A
 * change that bypasses changed() would leave the old letters standing. Callers count places in
 * characters, the runs in bytes.
 */
#include "runtime/text.h"

#include "base/clock.h"
#include "base/utf8.h"
#include "runtime/canvas.h"
#include "runtime/html.h"
#include "runtime/machine.h"
#include "runtime/textBody.h"

namespace {

constexpr double LARGEST_PICTURE = 8192, CARET_BLINK_MS = 500;
constexpr uint32_t SELECTED = 0x3399FF;
constexpr std::string_view LINK_EVENT = "event:";

}  // namespace

const TextFormat& TextField::Body::plainFormat() {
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

void TextField::Body::show(StyledText text) {
    // Both are judged by the old text, so they have to be read before styled is replaced. A caret
    // at 3 of 3 goes to 6 when six characters are set; one at 1 stays there.
    const bool isAllSelected = caret != anchor && std::abs(caret - anchor) == length(),
               staysAtEnd = isAllSelected || caret == length();
    styled = std::move(text);
    asSet = true;
    caret = staysAtEnd ? length() : std::min(caret, length());
    anchor = isAllSelected ? 0 : caret;  // what he types next still replaces all that stands there
    scroll = {};
    listenToLinks();
    changed();
    if (focused) scrollToCaret();
}

void TextField::Body::changed() {
    layout.reset();
    measures.reset();
    picture = {};
    if (!fitsWidth() || autoSize == AutoSize::Left) return;
    const double fitting = laidOut().width() + 2 * MARGIN;
    // Moves the field by the width it has lost, all of it for Right and half for Center: from 100
    // to 60 at scale 1 that is 40 or 20. The width stored next is where the following change
    // starts from.
    field.x += (width - fitting) * field.scaleX * (autoSize == AutoSize::Center ? .5 : 1);
    width = fitting;
}

TextField::TextField() : _body(std::make_unique<Body>(*this)) {}
TextField::~TextField() = default;

const std::string& TextField::text() const { return _body->styled.text; }
void TextField::text(std::string_view text) {
    // The same text may be skipped only while it still has the look it was set with; after
    // appendText() or a new format it has to be styled afresh.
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
    // Runs count bytes: in "äb" the characters 1 to 2 are the bytes 2 to 3.
    _body->styled.format(_body->byteOf(first), _body->byteOf(last), format);
    if (_body->styled.runs == before) return;
    _body->asSet = false;
    _body->listenToLinks();
    _body->changed();
}

AutoSize TextField::autoSize() const { return _body->autoSize; }
void TextField::autoSize(AutoSize size) {
    if (size == _body->autoSize) return;
    // Has to be read in the old mode, as changed() moves the field from the size seen until now:
    // 100 wide before and 60 after, Right shifts it by 40.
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

// ---- Measures

Box TextField::Body::frame() const {
    // A wrapped text keeps the set width even while its height follows the lines; the set height
    // counts only for None.
    return {0, 0, fitsWidth() ? measured().width + 2 * MARGIN : width,
            autoSize == AutoSize::None ? height : measured().height + 2 * MARGIN};
}
const TextField::Body::Measures& TextField::Body::measured() const {
    if (!measures) measures = {laidOut().width(), laidOut().height(), laidOut().ink()};
    return *measures;
}
const TextLayout& TextField::Body::laidOut() const {
    if (layout) return *layout;
    // Without a room the lines take their natural width; otherwise the margins come off, so a
    // width of 100 leaves 96. The reference returned here holds only until changed() or letters()
    // drops the layout.
    const std::optional<double> room = fitsWidth() ? std::nullopt : std::optional(width - 2 * MARGIN);
    layout = std::make_unique<TextLayout>(shown(), room, wordWrap);
    return *layout;
}
StyledText TextField::Body::shown() const {
    // One star for each character, those of the unfinished word included; the look is that of the
    // first run, so there has to be one.
    if (password) return {std::string(utf8::length(styled.text + composed), '*'), styled.runs[0].format};
    StyledText all = styled;
    if (composed.empty()) return all;
    const size_t at = byteOf(caret);
    all.replace(at, at, composed);
    all.format(at, at + composed.size(), {.underline = true});
    return all;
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
    // Unlike the boxes of lines and characters, these leave out the scroll.
    for (auto& gap : _body->laidOut().gaps()) all.push_back({std::move(gap.source), moved(gap.box, {MARGIN, MARGIN})});
    return all;
}

void TextField::width(double wanted) {
    // The negated test turns away NaN too, which a plain wanted < 0 would let through.
    if (wanted == _body->width || !(wanted >= 0)) return;
    _body->width = wanted;
    if (!_body->fitsWidth()) _body->changed();
}
void TextField::height(double wanted) {
    if (wanted >= 0) _body->height = wanted;
}
Box TextField::content() const { return _body->frame(); }

// ---- Links

void TextField::Body::listenToLinks() {
    // The earlier listeners go first, or each new text with links would add another pair and one
    // click would send its link twice.
    links.end();
    if (std::none_of(styled.runs.begin(), styled.runs.end(),
                     [](const auto& run) { return run.format.url.has_value(); }))
        return;
    // What stands behind "event:", or the address of a page: whoever hears the event decides whether it opens.
    const auto linkAt = [this](const Event& event) -> std::string_view {
        const int character = field.characterAt(event.local());
        // The format is asked for before a miss is sorted out, so -1 is raised to 0 and the next
        // test discards the answer.
        const auto& url = laidOut().formatOf(std::max(0, character)).url;
        if (character < 0 || !url) return {};
        // "event:buy" gives "buy". A bare "event:" gives an empty view whose pointer is still set
        // and so counts as a link, which is why the listeners test data() and not empty().
        if (url->starts_with(LINK_EVENT)) return std::string_view(*url).substr(LINK_EVENT.size());
        return isWebAddress(*url) ? std::string_view(*url) : std::string_view();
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

// ---- Drawing

void TextField::Body::drawGround(Canvas& canvas, const Box& frame) const {
    if (field.background) canvas.fill(frame, *field.background, 1);
    if (!field.border) return;
    // The edges lie inside the frame, and the upright ones leave out the corners, so that none is
    // filled twice: in a height of 20 they are 18 tall.
    for (const Box& edge :
         {Box{frame.x, frame.y, frame.width, 1}, Box{frame.x, frame.bottom() - 1, frame.width, 1},
          Box{frame.x, frame.y + 1, 1, frame.height - 2}, Box{frame.right() - 1, frame.y + 1, 1, frame.height - 2}})
        canvas.fill(edge, *field.border, 1);
}

// Draws the letters within an area of the text, and keeps their picture until that or the fineness changes.
void TextField::Body::drawLetters(Canvas& canvas, Box area, Point origin) const {
    // A text too large for one picture is drawn coarser: an announcement of 300 letters is, where the screen is fine.
    const double fineness = std::min(canvas.detail, LARGEST_PICTURE / std::max(area.width, area.height));
    // The picture begins on a whole screen pixel, or it would be blurred.
    area.x = std::floor(area.x * fineness) / fineness;
    area.y = std::floor(area.y * fineness) / fineness;
    if (!picture || detail != fineness || drawn != area) {
        const bool isBlank = (styled.text.empty() && composed.empty()) || area.empty();
        const auto [width, height] = TextLayout::sheet(area, fineness);
        picture = isBlank ? nullptr
                          : make<Picture>(width, height, [this, area, fineness] { return letters(area, fineness); });
        detail = fineness;
        // Noted after its corner was moved to a whole pixel, since the test above compares areas
        // in that state; the unmoved one would remake the picture at each drawing.
        drawn = area;
    }
    if (!picture) return;
    const Box whole{0, 0, double(picture->width()), double(picture->height())};
    canvas.picture(*picture, whole,
                   {area.x + origin.x, area.y + origin.y, whole.width / fineness, whole.height / fineness});
}

Pixels TextField::Body::letters(const Box& area, double fineness) const {
    Pixels pixels = laidOut().draw(area, fineness);
    // The measures outlive it, and laidOut() builds a new one when single letters are asked for.
    layout.reset();
    return pixels;
}

void TextField::draw(Canvas& canvas) const {
    const Body& body = *_body;
    const Box frame = content(), ink = body.measured().ink;
    const Point origin = Point{MARGIN, MARGIN} - body.scroll;
    body.drawGround(canvas, frame);
    // Letters may reach beyond the frame, so both together decide whether anything can be seen.
    // The return has to stay ahead of clip(), which needs its unclip() below.
    if (!canvas.sees(frame.united(moved(ink, origin)))) return;
    if (input) canvas.clip(frame.grown(-1));
    const auto [from, to] = selection();
    if (body.focused && from != to)
        for (const Box& part : body.laidOut().selection(from, to)) canvas.fill(moved(part, origin), SELECTED, .5);

    const Box letters = ink.grown(1);
    // An input field draws only the part in view: with a scroll of 50 the origin is at -48, and a
    // frame from 0 to 100 shows the text from 48 to 148. Scrolling can therefore call for a new
    // picture.
    body.drawLetters(canvas, input ? letters.common(moved(frame, Point{} - origin)) : letters, origin);
    // Counted from caretMoved, so a caret that has just moved is lit. After 1200 ms it is at 200
    // of 1000 and shows; after 700 ms it does not.
    const bool lit = std::fmod(clockMilliseconds() - body.caretMoved, 2 * CARET_BLINK_MS) < CARET_BLINK_MS;
    if (body.focused && input && lit) canvas.fill(moved(body.caretBox(), origin), body.format.color.value_or(0), 1);
    if (input) canvas.unclip();
}
