/*
 * Plays a symbol's frames: each frame says which parts are children of the clip, where they stand
 * and which events it tells. A jump or step shows its frame at once but only notes it in `_owed`;
 * the events follow at the clip's next tick. ClipClock ticks the clips in the clocked list, which
 * wake joins and which a clip leaves when it neither plays nor owes anything. Listeners run in the
 * middle of a tick and may jump, or end the clip, so the code after them checks again.
 */
#include "runtime/clip.h"

#include "runtime/text.h"

namespace {

// Entries are plain pointers: a clip that ends takes itself out, so the clock keeps none alive.
std::vector<Clip*>& clocked() {
    static std::vector<Clip*> clips;
    return clips;
}

std::map<std::string, Clip::Behaviour, std::less<>>& behaviours() {
    static std::map<std::string, Clip::Behaviour, std::less<>> all;
    return all;
}

Ref<DisplayObject> built(const ClipSymbol::Part& part) {
    if (const auto* clip = std::get_if<std::shared_ptr<const ClipSymbol>>(&part)) return make<Clip>(*clip);
    if (const auto* picture = std::get_if<Ref<Picture>>(&part)) {
        auto bitmap = make<Bitmap>(*picture);
        bitmap->byShape = true;
        return bitmap;
    }
    const ClipText& look = *std::get<std::shared_ptr<const ClipText>>(part);
    auto field = make<TextField>();
    field->defaultTextFormat({.size = look.size, .color = look.color, .bold = look.bold != 0, .align = look.align});
    field->resize(look.width, look.height);
    field->text(look.text);
    field->mouseEnabled = false;
    return field;
}

}  // namespace

// The numbers are copied, so a change stays with this clip. The behaviour runs last, when the
// children of frame 1 are there for it to find.
Clip::Clip(std::shared_ptr<const ClipSymbol> symbol) : _symbol(std::move(symbol)), _slots(_symbol->slots.size()) {
    for (const auto& number : _symbol->numbers) _numbers.insert_or_assign(number.name, number.value);
    jump(1, true);
    if (const auto known = behaviours().find(_symbol->name); known != behaviours().end()) known->second(*this);
}

Clip::~Clip() {
    // Replaced by null, not erased: the clock may be walking the list by index at this moment, and
    // its next tick clears the nulls away.
    if (_clocked) std::ranges::replace(clocked(), this, nullptr);
}

void Clip::play() {
    _playing = true;
    wake();
}
void Clip::gotoAndPlay(int frame) { jump(frame, true); }
void Clip::gotoAndStop(int frame) { jump(frame, false); }
void Clip::gotoAndPlay(std::string_view label) {
    if (const int frame = frameOf(label)) jump(frame, true);
}
void Clip::gotoAndStop(std::string_view label) {
    if (const int frame = frameOf(label)) jump(frame, false);
}

// From frame 1, nextFrame and then jumps to 5 and 8 leave 2 and 8 owed. A new clip that is sent to
// 5 before its first tick does not tell the events of frame 1.
void Clip::jump(int frame, bool play) {
    // Two jumps in one go count as the last one; a step taken before them still counts.
    if (_jumped && !_owed.empty()) _owed.pop_back();
    // Set before show, because a frame that stops must win over the wish to play.
    _playing = play;
    // In a clip of 10 frames 0 becomes 1 and 99 becomes 10. The symbol needs at least one frame.
    show(std::clamp(frame, 1, totalFrames()));
    _owed.push_back(_frame);
    _jumped = true;
    wake();
}

// Steps once and halts, also when the clip was playing; the step goes wherever playing would have
// gone.
void Clip::nextFrame() {
    show(following());
    _playing = false;
    _owed.push_back(_frame);
    _jumped = false;
    wake();
}

int Clip::totalFrames() const { return static_cast<int>(_symbol->frames.size()); }
std::string_view Clip::symbolName() const { return _symbol->name; }

std::string_view Clip::currentLabel() const {
    for (int frame = _frame; frame > 0; --frame)
        if (const auto& label = _symbol->frames[size_t(frame) - 1].label; !label.empty()) return label;
    return {};
}

int Clip::frameOf(std::string_view label) const {
    const auto& frames = _symbol->frames;
    const auto found = std::ranges::find(frames, label, &ClipSymbol::Frame::label);
    // Frames without a label have an empty one, so an empty search would match them. 0 means not
    // found, and the jumps by label then do nothing.
    return label.empty() || found == frames.end() ? 0 : static_cast<int>(found - frames.begin()) + 1;
}

int Clip::following() const {
    const int next = static_cast<int>(_symbol->frames[size_t(_frame) - 1].next);
    // Without a `next` of its own a frame leads to the one behind it, and the last to the first:
    // of 10 frames, 3 gives 4 and 10 gives 1.
    return next ? next : _frame % totalFrames() + 1;
}

// Goes through containers that are no clips as well, to reach the clips inside them.
void Clip::playAll(bool on) {
    const std::function<void(Container&)> all = [&](Container& within) {
        if (auto* clip = dynamic_cast<Clip*>(&within)) {
            if (on)
                clip->play();
            else
                clip->stop();
        }
        for (const auto& child : within.children())
            if (auto* container = dynamic_cast<Container*>(child.get())) all(*container);
    };
    all(*this);
}

void Clip::show(int frame) {
    _frame = frame;
    const auto& now = _symbol->frames[size_t(frame) - 1];
    if (now.stops) _playing = false;
    arrange(now);
}

// First takes out what the frame lacks, then puts the rest in the frame's order. `index` counts
// only parts that are still children here, so one moved elsewhere by the program leaves no gap.
void Clip::arrange(const ClipSymbol::Frame& frame) {
    for (size_t slot = 0; slot < _slots.size(); ++slot)
        if (_slots[slot].shown &&
            std::ranges::find(frame.placed, slot, &ClipSymbol::Placed::slot) == frame.placed.end())
            leave(slot);
    int index = 0;
    for (const auto& placed : frame.placed) {
        Slot& slot = _slots[placed.slot];
        // An unchanged placement is not applied again, so what the program did to the object's
        // position or alpha lasts until the frames place it differently.
        if (!slot.shown || slot.as != placed) place(slot, placed);
        // One that the program took out of the clip stays where the program has it.
        if (slot.shown && slot.object->parent() != this) continue;
        slot.shown = true;
        if (index >= numChildren() || childAt(index) != slot.object) addChildAt(slot.object, index);
        ++index;
    }
}

void Clip::place(Slot& slot, const ClipSymbol::Placed& placed) {
    const auto& part = _symbol->parts[placed.part];
    // The same part keeps its object and is merely moved. Another picture goes into the bitmap
    // that is there; any other change of part builds a new object.
    if (!slot.object || slot.as.part != placed.part) {
        auto* const bitmap = dynamic_cast<Bitmap*>(slot.object.get());
        const auto* const picture = std::get_if<Ref<Picture>>(&part);
        if (bitmap && picture) {
            bitmap->picture(*picture);
        } else {
            if (slot.object && slot.object->parent() == this) removeChild(slot.object);
            slot.object = built(part);
            slot.object->name = _symbol->slots[placed.slot];
            // Makes arrange add the new object, which has no parent yet, instead of passing it
            // over as one taken out.
            slot.shown = false;
        }
    }
    DisplayObject& object = *slot.object;
    object.moveTo({placed.x, placed.y});
    object.scaleX = placed.scaleX;
    object.scaleY = placed.scaleY;
    object.rotation = placed.rotation;
    object.alpha = placed.alpha;
    slot.as = placed;
}

void Clip::leave(size_t index) {
    Slot& slot = _slots[index];
    slot.shown = false;
    if (slot.object->parent() == this) removeChild(slot.object);
    // A named one belongs to the program as well and keeps its state; a nameless clip begins anew when it comes back.
    if (_symbol->slots[index].empty() && dynamic_cast<Clip*>(slot.object.get())) slot.object = {};
}

void Clip::wake() {
    // A clip of one frame has nothing to play, but still needs a tick for the events it owes.
    if (_clocked || (_owed.empty() && (!_playing || totalFrames() == 1))) return;
    _clocked = true;
    clocked().push_back(this);
}

void Clip::tick() {
    const Weak<Clip> alive(this);  // a listener may drop it
    _jumped = false;
    // The list is emptied before the first event, so a frame that a listener jumps to waits for
    // the next tick.
    for (const int frame : std::exchange(_owed, {})) {
        send(frame);
        if (!alive) return;
    }
    // After a listener's jump the clip does not step on in this tick, or the new frame would be
    // left before its events were told.
    if (!_playing || !_owed.empty() || totalFrames() == 1) return;
    // The Ref holds the clip while its children change, and lets go at the end of the line; hence
    // the check that follows.
    Ref(this)->show(following());
    if (alive) send(_frame);
}

void Clip::send(int frame) {
    const Weak<Clip> alive(this);
    // Held here because the names belong to the symbol, which could otherwise go with the clip
    // halfway through the loop.
    const auto symbol = _symbol;
    const auto tell = [&](std::string_view name) {
        const Ref<Clip> kept = alive.lock();
        if (!kept) return;
        // The function set under the name comes first, then the listeners. Each name locks the
        // clip anew, so once it has ended the remaining ones are passed over.
        kept->call(name);
        Event event(name);
        if (kept->listens(name)) kept->dispatch(event);
    };
    for (const auto& name : symbol->frames[size_t(frame) - 1].events) tell(name);
    // Asks the frame being told, not `_frame`, which a listener may have changed. A clip of one
    // frame tells this too.
    if (frame == static_cast<int>(symbol->frames.size())) tell(LAST_FRAME);
}

double Clip::number(std::string_view name) const {
    const auto known = _numbers.find(name);
    return known == _numbers.end() ? 0 : known->second;
}
void Clip::number(std::string_view name, double value) {
    _numbers.insert_or_assign(std::string(name), value);
    // A function of the same name hears of the change, and already reads the new value. It gets a
    // double.
    call(name, value);
}
void Clip::function(std::string_view name, std::function<void(const std::any&)> function) {
    _functions.insert_or_assign(std::string(name), std::move(function));
}
void Clip::call(std::string_view name, const std::any& argument) {
    const auto known = _functions.find(name);
    if (known == _functions.end() || !known->second) return;
    const auto function = known->second;  // it may replace itself, or end the clip
    function(argument);
}

// Reaches only clips made from now on, since the constructor looks it up. A second behaviour for a
// symbol replaces the first.
void Clip::behave(std::string_view symbolName, Behaviour behaviour) {
    behaviours().insert_or_assign(std::string(symbolName), std::move(behaviour));
}

void ClipClock::tick() {
    auto& clips = clocked();
    const size_t known = clips.size();  // a clip made on the way waits for the next frame
    // By index, because a clip made by a listener may lengthen the list and move its entries.
    for (size_t i = 0; i < known; ++i)
        if (clips[i]) clips[i]->tick();
    std::erase_if(clips, [](Clip* clip) {
        if (!clip) return true;
        // The same condition as in wake. `_clocked` must agree with the list: left true, it would
        // keep a removed clip from ever being entered again.
        clip->_clocked = !clip->_owed.empty() || (clip->_playing && clip->totalFrames() > 1);
        return !clip->_clocked;
    });
}

size_t ClipClock::running() {
    // Clips that ended since the last tick are still in the list as nulls.
    return static_cast<size_t>(std::ranges::count_if(clocked(), [](const Clip* clip) { return clip != nullptr; }));
}
