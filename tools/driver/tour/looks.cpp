/*
 * Lists in words what looks broken in a window or a scene: texts too wide, leftover placeholders,
 * things off the screen or outside the frame, texts that lie on each other or run beneath a
 * button. Inspection does all this in its constructor. The single looks come first and fill
 * _lines, which the two searches for collisions then read. An index into _seen also gives the
 * drawing order, so what has a higher index lies above.
 */
#include "looks.h"

#include <cmath>
#include <regex>

#include "base/utf8.h"
#include "runtime/graphics.h"
#include "runtime/stage.h"
#include "runtime/text.h"
#include "sight.h"
#include "ui/kit/panel.h"

namespace {

constexpr double SLACK = 6;  // nobody minds so few pixels

bool isPicture(const DisplayObject& object) {
    return !dynamic_cast<const Container*>(&object) && !dynamic_cast<const TextField*>(&object);
}

// The inner box may stick out by SLACK and still counts as within.
bool isWithin(const Box& inner, const Box& outer) {
    const Box room = outer.grown(SLACK);
    return inner.x >= room.x && inner.y >= room.y && inner.right() <= room.right() && inner.bottom() <= room.bottom();
}

bool isInButton(const DisplayObject& object) {
    return dynamic_cast<const Button*>(&object) || (object.parent() && isInButton(*object.parent()));
}

class Inspection {
public:
    // The place must be on a stage, whose size is read here; flawsOf sees to that.
    explicit Inspection(Container& place)
        : _place(place), _seen(seenOn(place)), _screen{0, 0, place.stage()->stageWidth, place.stage()->stageHeight} {
        // The first child of a panel is taken for its frame unless it belongs to a button. For a
        // scene the frame stays empty, and then hasGround accepts everything.
        if (dynamic_cast<BasePanel*>(&place) && place.numChildren() && !isInButton(*place.childAt(0)))
            _frame = place.childAt(0)->toStage()(place.childAt(0)->content());
        for (size_t i = 0; i < _seen.size(); ++i) {
            if (const auto* const field = dynamic_cast<const TextField*>(_seen[i].object)) lookAtText(*field, i);
            if (dynamic_cast<const Button*>(_seen[i].object)) lookAtButton(i);
        }
        // Both searches need the lines of all fields, so they cannot join the loop above.
        findOverlaps();
        findBeneathButtons();
    }
    std::set<std::string> flaws;

private:
    struct Line {
        // The index points into _seen and the number counts lines within the field, from 0. The
        // box is already cut to what can be seen.
        size_t index;
        int number;
        const TextField* field;
        Box box;
    };

    std::string placeOf(const DisplayObject& object) const {
        // Turned into the place's own coordinates, so that a flaw reads the same wherever the
        // window stands.
        const Point at = _place.toLocal(object.toGlobal({}));
        return " at " + std::to_string(std::lround(at.x)) + "," + std::to_string(std::lround(at.y));
    }
    std::string nameOf(const TextField& field) const {
        // A running clock would otherwise make a new flaw each second: "1:05" and "12:34:56" both
        // become "00:00".
        static const std::regex ticking(R"(\d+(:\d\d)+)");
        const std::string text = std::regex_replace(field.text(), ticking, "00:00");
        return "text \"" + std::string(utf8::sub(text, 0, 32)) + '"' + placeOf(field);
    }
    std::string frameSize() const {
        return " (" + std::to_string(std::lround(_frame.width)) + " x " + std::to_string(std::lround(_frame.height)) +
               ")";
    }

    bool hasPictureAt(Point at, size_t from, size_t to) const {
        // The range leaves out "to" itself. A container counts only by what is drawn in its own
        // graphics; a picture gets 2 pixels more on its sides, which bridges small gaps.
        return std::any_of(_seen.begin() + long(from), _seen.begin() + long(to), [&](const Seen& one) {
            auto* const drawn = dynamic_cast<Container*>(one.object);
            if (drawn) return one.cut(drawn->graphics().bounds()).contains(at);
            return isPicture(*one.object) && one.place().grown(2).contains(at);
        });
    }
    // Side tabs and banners widen a window: what stands on a picture of its own is not lost beside the frame.
    bool hasGround(const Box& box, size_t index) const {
        // Two points are tested, near the left and the right end. In a box 8 wide the inset is 4,
        // so both fall on the centre instead of crossing over.
        const double inset = std::min(SLACK, box.width / 2);
        return _frame.empty() || isWithin(box, _frame) ||
               (hasPictureAt({box.x + inset, box.centre().y}, 0, index) &&
                hasPictureAt({box.right() - inset, box.centre().y}, 0, index));
    }

    void lookAtText(const TextField& field, size_t index) {
        static const std::regex placeholder(R"(\{\d+\}|%[sd]\b|<font color|&nbsp;|\bNaN\b|\bundefined\b)");
        // An input field holds what the player types, and blank text cannot look wrong.
        if (field.input || field.text().find_first_not_of(" \n\r\t") == std::string::npos) return;
        // Only the first leftover is named: "{0}" for "Level {0} of {1}".
        if (std::smatch found; std::regex_search(field.text(), found, placeholder))
            flaws.insert(nameOf(field) + " still holds " + found.str());
        constexpr double UNSET = 100;       // the width of a field that was given none
        constexpr double OTHER_FONT = 1.2;  // ours may run so much wider than the one that a field was measured for
        const double room = field.content().width;
        // A field 200 wide may hold text up to 246: a fifth more for the font, and the slack.
        if (room != UNSET && field.textWidth() > room * OTHER_FONT + SLACK)
            flaws.insert(nameOf(field) + " is wider than its field: " + std::to_string(std::lround(field.textWidth())) +
                         " in " + std::to_string(std::lround(room)));
        for (int line = 0; line < field.numLines(); ++line) {
            const Box box = _seen[index].cut(field.lineBox(line));
            // A line that is cut away entirely is not seen, so it cannot lie wrong.
            if (box.empty()) continue;
            _lines.push_back({index, line, &field, box});
            if (!isWithin(box, _screen))
                flaws.insert(nameOf(field) + " is off the screen");
            else if (!hasGround(box, index))
                flaws.insert(nameOf(field) + " is outside the frame" + frameSize());
        }
    }

    void lookAtButton(size_t index) {
        DisplayObject& button = *_seen[index].object;
        const Box box = _seen[index].place();
        if (box.empty()) return;
        const auto name = [&] { return "button \"" + namesOf(button).front() + '"' + placeOf(button); };
        // A button is judged by its centre, so one that is partly off the screen passes. It need
        // only touch the frame, unlike a text, which must lie within it or on a picture.
        if (!_screen.contains(box.centre()))
            flaws.insert(name() + " is off the screen");
        else if (!box.touches(_frame.grown(SLACK)) && !hasGround(box, index))
            flaws.insert(name() + " is outside the frame" + frameSize());
    }

    static Box letters(const Box& line) {  // a line is higher than they are
        // Keeps the middle half: of a line at y 100 that is 20 high, 105 to 115 remain. Lines set
        // close together thus do not count as overlapping.
        return {line.x, line.y + line.height / 4, line.width, line.height / 2};
    }

    // A text that takes a line more than its place has room for.
    void findBeneathButtons() {
        for (const Line& line : _lines)
            for (size_t i = line.index + 1; line.number > 0 && i < _seen.size(); ++i) {
                // Only from a field's second line on, and only for buttons drawn after the field.
                if (!dynamic_cast<const Button*>(_seen[i].object)) continue;
                const Box both = letters(line.box).common(_seen[i].place());
                // The button must have something drawn at that very point, or the text remains
                // readable. The range begins with the button itself.
                if (both.width >= SLACK && !both.empty() && hasPictureAt(both.centre(), i, _seen.size()))
                    flaws.insert(nameOf(*line.field) + " goes on beneath the button \"" +
                                 namesOf(*_seen[i].object).front() + '"');
            }
    }

    void findOverlaps() {
        for (auto lower = _lines.begin(); lower != _lines.end(); ++lower)
            for (auto upper = lower + 1; upper != _lines.end(); ++upper) {
                // The lines were added in drawing order, so the second of a pair never lies below
                // the first, and each pair comes up once.
                const Box both = letters(lower->box).common(letters(upper->box));
                if (both.width < SLACK || both.empty()) continue;
                if (lower->field->text() == upper->field->text() && isWithin(lower->box, upper->box))
                    continue;  // a shadow
                // A picture drawn between the two hides the lower text, and then they do not
                // clash.
                if (!hasPictureAt(both.centre(), lower->index, upper->index))
                    flaws.insert(nameOf(*upper->field) + " lies on " + nameOf(*lower->field));
            }
    }

    Container& _place;
    const std::vector<Seen> _seen;
    const Box _screen;
    Box _frame;  // empty: it has none
    std::vector<Line> _lines;
};

}  // namespace

std::set<std::string> flawsOf(Container& place) {
    return place.stage() ? Inspection(place).flaws : std::set<std::string>();
}

bool isEmpty(Container& window) {
    const size_t frame = window.numChildren() ? seenOn(*window.childAt(0)).size() : 0;
    const auto seen = seenOn(window);
    // Skips one entry and those of the first child: if seenOn gives 4 for that child, the search
    // begins at the sixth. The minimum keeps the start within a shorter list.
    return std::none_of(seen.begin() + long(std::min(seen.size(), 1 + frame)), seen.end(), [](const Seen& one) {
        if (const auto* const field = dynamic_cast<const TextField*>(one.object)) return !field->text().empty();
        return isPicture(*one.object) && !one.place().empty() && !isInButton(*one.object);
    });
}
