/*
 * Shows one line at a time in a bubble whose clip sets the pace: its events put the words in, take
 * them out and report the end. With no words or no clip, the first callback comes at once and the
 * second after a fixed wait, so a speaker who depends on both never gets stuck.
 */
#include "ui/units/talkBubble.h"

#include "com/zolt/frame.h"
#include "com/zolt/manager/resourceManager.h"
#include "ui/component/gameTextField.h"
#include "util/textStyle.h"

void TalkBubble::say(Container& ground, Point at, const std::string& html, Ends ends) {
    constexpr double EDGE = 8, UNSEEN = 3000;  // milliseconds
    hush();
    // The callback is copied first because hush() ends _speech, which may destroy this very
    // function along with what it holds.
    const auto over = [this, over = std::move(ends.over)] {
        const Call next = over;
        hush();
        if (next) next();
    };
    if (!html.empty()) _bubble = ResourceManager::getMovieClip("DialogBg", "npcWalk");
    if (!_bubble) {
        if (ends.said) ends.said();
        return after(_speech, UNSEEN, over);
    }
    const auto words = make<GameTextField>(false, false);  // black letters need no dark edge
    words->defaultTextFormat(TextStyle::getTextFormat(0, 11, false, "center"));
    words->wordWrap(true);
    _bubble->mouseEnabled = _bubble->mouseChildren = false;
    _bubble->moveTo(at);
    ground.addChild(_bubble);
    _bubble->on("say", _speech, [this, words, html] {
        // Measured before the words are added, so they don't widen the box. A room 120 wide leaves
        // them 104.
        const Box room = _bubble->content();
        words->moveTo({room.x + EDGE, room.y + EDGE});
        words->width(room.width - 2 * EDGE);
        words->myHtmlText(html);
        _bubble->addChild(words);
    });
    _bubble->on("sayEnd", _speech, [words, said = std::move(ends.said)] {
        words->removeFromParent();
        if (said) said();
    });
    _bubble->on("playEnd", _speech, over);
    _bubble->gotoAndPlay(1);
}

void TalkBubble::hush() {
    _speech.end();
    if (const auto gone = std::exchange(_bubble, {})) gone->removeFromParent();
}
