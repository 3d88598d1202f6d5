#pragma once
#include <string>

#include "runtime/clip.h"

// What somebody says, in a bubble beside them: it opens, shows the words for a while, and closes.
class TalkBubble {
public:
    struct Ends {
        Call said{};  // the words go
        Call over{};  // and so does the bubble
    };
    void say(Container& ground, Point at, const std::string& html, Ends);
    void hush();  // at once, and nobody is called

private:
    Ref<Clip> _bubble;
    Life _speech;
};
