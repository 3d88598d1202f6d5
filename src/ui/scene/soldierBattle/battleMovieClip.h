#pragma once
#include <map>

#include "runtime/clip.h"
#include "ui/scene/soldierBattle/renderManager.h"

class PlayerRole;

// The clips that have played, for whoever needs one of the same name next.
class BattleClipCache {
public:
    Ref<Clip> take(const std::string& name);  // null: there is no such symbol
    void cacheItem(const std::string& name, const Ref<Clip>& clip) { _spare.emplace(name, clip); }
    void dispose() { _spare.clear(); }

private:
    std::multimap<std::string, Ref<Clip>> _spare;
};

// A clip that moves on by one frame with each tick, and tells of its key frames and of the end of each pass. Without
// its symbol it is empty and does nothing.
class BattleMovieClip : public Container, public IRenderAble {
public:
    static constexpr std::string_view EVENT_PRE_END = "BASE_ACTION_PRE_END", KEY_FRAME = "sprite_aniamtiin_key_frame",
                                      EVENT_END = "BASE_ACTION_END";
    BattleMovieClip(BattleClipCache&, std::string animationName, bool takesMouse = false);

    bool dispatchEvt = true, loop = true;
    bool reverse = false, flop = false;  // only kept, for its owner
    Call recalFunction;                  // called once, when a pass ends without looping

    void upDate() override;
    void dispose();         // its clip goes back into the cache
    void resetAnimation();  // shows the first frame, wherever the pass is
    void resizeAnimation(double newWidth, double newHeight);

    int currentFrame() const { return _clip ? _clip->currentFrame() : 0; }
    int totalFrames() const { return _clip ? _clip->totalFrames() : 0; }
    int keyFrameNumber() const { return static_cast<int>(_keyFrame.size()); }
    const std::string& speed() const { return _speed; }              // its label; "": none
    Box getRec() const { return _clip ? _clip->content() : Box{}; }  // in the clip's own coordinates
    Ref<Picture> getMCCurrentFrameBitmap() const;

private:
    void readLabels();
    void endPass();
    void tell(std::string_view type);

    BattleClipCache& _cache;
    const std::string _animationName;
    Ref<Clip> _clip;
    std::string _speed;
    std::vector<int> _keyFrame;
    int _ticks = 0;  // of this pass
    bool _isFinished = false, _playsByItself = false;
    Life _holding;
};

// One that brings a fighter onto the field.
class BenchMovieClip final : public BattleMovieClip {
public:
    using BattleMovieClip::BattleMovieClip;
    PlayerRole* toPlayerUI = nullptr;
};
