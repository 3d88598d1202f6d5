#pragma once
#include <string_view>

#include "base/point.h"

class Container;

// Speech bubbles over units. One at a time for each, for three seconds.
class PopChatManager {
public:
    static void addChat(Container& owner, Point offset, std::string_view text);
    static void removeChatDic(const Container& owner);
};
