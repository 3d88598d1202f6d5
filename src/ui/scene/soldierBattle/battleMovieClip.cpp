/*
 * Plays a borrowed clip tick by tick and tells listeners of its key frames and its end. The
 * constructor takes the clip from the cache and dispose() hands it back. upDate() sets the frame
 * itself, unless the clip holds further clips: then it plays on its own and LAST_FRAME ends the
 * pass. Both ways lead to endPass().
 */
#include "ui/scene/soldierBattle/battleMovieClip.h"

#include "com/zolt/manager/resourceManager.h"
#include "ui/scene/soldierBattle/soldierClips.h"

namespace {

constexpr int PLAIN_KEY_FRAME = 4;

bool holdsClip(const Clip& clip) {
    return std::ranges::any_of(clip.children(), [](const auto& child) { return dynamic_cast<Clip*>(child.get()); });
}

}  // namespace

Ref<Clip> BattleClipCache::take(const std::string& name) {
    // Taken out of the store, so two movies cannot share one clip.
    const auto spare = _spare.extract(name);
    return spare ? spare.mapped() : ResourceManager::getMovieClip(name, SOLDIER_DOMAIN);
}

BattleMovieClip::BattleMovieClip(BattleClipCache& cache, std::string animationName, bool takesMouse)
    : _cache(cache), _animationName(std::move(animationName)), _clip(cache.take(_animationName)) {
    mouseEnabled = mouseChildren = takesMouse;
    if (!_clip) return;
    addChild(_clip);
    _clip->gotoAndStop(1);
    readLabels();
    _clip->on(Clip::LAST_FRAME, _holding, [this] {
        if (_playsByItself) endPass();
    });
}

void BattleMovieClip::readLabels() {
    const auto symbol = ResourceManager::clipSymbol(_clip->symbolName());
    for (int frame = 1; symbol && frame <= totalFrames(); ++frame) {
        const std::string& label = symbol->frames[size_t(frame - 1)].label;
        if (frame == 1 && label.find("speed") != label.npos) _speed = label;
        if (!label.empty() && label.find("sound") == label.npos) _keyFrame.push_back(frame);
    }
    // Labels on frames 3 and 8 give these two as keys; with no usable label frame 4 stands in.
    if (_keyFrame.empty()) _keyFrame = {PLAIN_KEY_FRAME};
}

void BattleMovieClip::upDate() {
    if (!_clip || (_isFinished && !loop)) return;
    const Ref<BattleMovieClip> held = this;  // whoever listens may let go of it
    _isFinished = false;
    _playsByItself = holdsClip(*_clip);
    ++_ticks;
    if (_playsByItself)
        _clip->play();
    else
        _clip->gotoAndStop(std::min(_ticks + 1, totalFrames()));
    // Compares ticks, not the frame shown. A clip of 3 frames without labels ends on tick 2 and
    // does not reach key 4; its listeners then hear just the end.
    if (std::ranges::count(_keyFrame, _ticks)) {
        tell(EVENT_PRE_END);
        tell(KEY_FRAME);
    }
    // Asked again, because a listener may have called dispose().
    if (_clip && !_playsByItself && currentFrame() == totalFrames()) endPass();
}

void BattleMovieClip::endPass() {
    const Ref<BattleMovieClip> held = this;
    _ticks = 0;
    _playsByItself = false;
    _isFinished = !loop;
    _clip->gotoAndStop(loop ? 1 : totalFrames());
    // Emptied before the call, so it runs once and may set a successor. A looping clip keeps it.
    if (const Call call = loop ? Call() : std::exchange(recalFunction, {})) call();
    tell(EVENT_END);
}

void BattleMovieClip::tell(std::string_view type) {
    Event event(type);
    if (dispatchEvt) dispatch(event);
}

void BattleMovieClip::dispose() {
    if (!_clip) return;
    // The clip goes on to another user, so the listener and the scale must not go with it. A
    // second call finds no clip and returns.
    _holding.end();
    _clip->stop();
    _clip->scale(1);
    removeChild(_clip);
    _cache.cacheItem(_animationName, std::exchange(_clip, {}));
    _keyFrame.clear();
}

void BattleMovieClip::resetAnimation() {
    if (_clip) _clip->gotoAndStop(1);
}
void BattleMovieClip::resizeAnimation(double newWidth, double newHeight) {
    if (_clip) _clip->resize(newWidth, newHeight);
}

Ref<Picture> BattleMovieClip::getMCCurrentFrameBitmap() const {
    if (!_clip) return {};
    const Box area = getRec();
    return snapshot(*_clip, {area.x - 2, area.y - 1, std::ceil(area.width), std::ceil(area.height)});
}
