/*
 * Puts a clip on the stage, plays it from frame 1 and takes it off at its end event, at its last
 * frame or when the caller's Life is over. These three ways meet in Playing::finish().
 */
#include "ui/kit/playOnce.h"

#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/manager/resourceManager.h"

namespace {

struct Playing {
    Ref<Clip> clip;
    LifeToken asker;
    Call end;
    Life life;

    void finish() {
        // The end event and the last frame may both come; the second finds no clip and does
        // nothing.
        if (!clip) return;
        std::exchange(clip, {})->removeFromParent();
        life.end();
        if (asker && end) end();
    }
};

Point middle(const DisplayObject& object) {  // wherever its own origin lies
    const Box shown = object.bounds();
    return {(Global.GAME_WIDTH() - shown.width) / 2 - shown.x, (Global.GAME_HEIGHT - shown.height) / 2 - shown.y};
}

}  // namespace

Ref<Clip> playOnce(Life& life, Symbol symbol, const ClipShow& show, Call end) {
    const auto clip = ResourceManager::getMovieClip(symbol.name, symbol.domain);
    if (!clip) {
        if (end) end();
        return {};
    }
    clip->mouseEnabled = clip->mouseChildren = false;
    clip->moveTo(show.at ? *show.at : middle(*clip));
    clip->gotoAndPlay(1);
    (show.parent ? *show.parent : *Global.game->topLayer).addChild(clip);

    // The frame service holds the clip, so that it ends also when its parent has let go of it.
    const auto playing = std::make_shared<Playing>();
    playing->clip = clip;
    playing->asker = life.token();
    playing->end = std::move(end);
    everyFrame(playing->life, [playing] {
        if (!playing->asker) playing->finish();
    });
    // Playing holds the clip, and the clip gets these handlers, so a strong pointer here would
    // close a circle.
    const auto finish = [weak = std::weak_ptr(playing)] {
        if (const auto held = weak.lock()) held->finish();
    };
    clip->on(show.endEvent, finish);
    clip->on(Clip::LAST_FRAME, finish);
    return clip;
}
