#pragma once
#include <deque>

#include "component/ccombox.h"
#include "component/cgroup.h"
#include "component/cscroll.h"
#include "net/message/chat.h"
#include "ui/kit/shell.h"
#include "ui/kit/view.h"

// The chat of the editions for computers: four tabs, a list that scrolls, and a line to write in. Collapsed, it shows
// the newest lines for some seconds.
class Chat final : public View {
public:
    static Chat& instance() { return shell<Chat>(); }
    Chat();

    void addMSG(const ChatMessage&);
    void sendMSG();
    void addPlayerName(std::string_view name);  // what is written next goes to him alone
    void addmsg(std::string_view text);         // where the caret stood

    static std::string convDIV(std::string_view text);  // faces as they are sent

    bool showState() const { return _showState; }
    void showState(bool expanded);
    bool shortChatShowInput() const { return _shortChatShowInput; }
    void shortChatShowInput(bool);  // also while it is collapsed
    bool isActivation() const { return _isActivation; }
    void isActivation(bool);  // the player writes

protected:
    void placed(Stage*) override;

private:
    void buildList();
    void buildBar();
    void buildInput();
    void showChannel();
    void updata();
    void onKeyDown(int code);
    bool isTooSoon();
    void write(std::string_view text);

    std::vector<std::deque<ChatMessage>> _channels{4};  // by tab
    std::deque<Ref<DisplayObject>> _shown;
    Cgroup _tabs;
    const Ref<Container> _listPart = make<Container>(), _list = make<Container>(), _short = make<Container>();
    Ref<Cscroll> _scroll;
    Ref<Ccombox> _chooser;
    const Ref<Container> _bar = make<Container>();  // behind the line to write in
    Ref<TextField> _input;
    Ref<Cbutton> _face, _send;
    Ref<DisplayObject> _expand, _collapse;
    double _expandX = 0;  // while nothing is hidden
    Ref<DisplayObject> _facePanel;
    std::string _oldFriendName;
    double _sendTime = -1e9;
    int _point = 0;  // of the caret
    bool _showState = false, _isActivation = false, _shortChatShowInput = false;
    Life _keys;
};
