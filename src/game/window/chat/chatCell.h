#pragma once
#include "net/message/chat.h"
#include "ui/kit/view.h"

// One line of the chat's window: who speaks, as a link to a private talk, and what he says, with moving faces.
class ChatCell : public View {
public:
    explicit ChatCell(const ChatMessage&);
};

// The same for the short view: it stays a few seconds and fades.
class ChatCellAnima final : public ChatCell {
public:
    explicit ChatCellAnima(const ChatMessage&);

private:
    int _left = 100;  // beats
    Life _fading;
};
