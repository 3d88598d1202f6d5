/*
 * Runs the chat window: an expanded list with tabs, and a short view that shows new lines while
 * the list is folded. addMSG() files a line under its tabs, makes its cells and has updata() stack
 * them. sendMSG() goes the other way, choosing between a private and a public message by the text
 * and the chooser. _channels keeps the lines of every tab, while _shown holds the cells of the
 * selected one. _point remembers the caret while the field is out of focus.
 */
#include "game/window/chat/chat.h"

#include "base/clock.h"
#include "base/utf8.h"
#include "component/cdomainAccess.h"
#include "component/cimg.h"
#include "game/kit/fontColorKit.h"
#include "game/kit/keywords.h"
#include "game/window/chat/chatCell.h"
#include "game/window/chat/facePanel.h"
#include "net/serviceManager.h"
#include "runtime/keys.h"
#include "runtime/stage.h"
#include "util/textStyle.h"

namespace {

constexpr double currentHeight = 138, intervale = 16;  // of the list, and between it and the line to write in
constexpr size_t MAX_NUMBER = 200;                     // lines in each list
constexpr int GAP = 5;                                 // seconds between two lines to everybody
// The index of the private entry in the list that buildBar() gives the chooser; the two must stay
// in step.
constexpr int PERSONAL_ENTRY = 2;                      // of the chooser

struct Tab {
    std::string_view label;
    int32_t channel;
};
// The position of a tab is also its index in _channels and in _tabs, and the first must stay the
// one that takes everything.
constexpr Tab TABS[]{{"Tất cả", ChatMessage::SYSTEM},
                     {"Thế giới", ChatMessage::WORLD},
                     {"Server", ChatMessage::COUNTRY},
                     {"Chat riêng", ChatMessage::PERSONAL}};

// The first tab is known by its address, so pass an element of TABS, not a copy. System lines
// belong to every tab.
bool belongs(const ChatMessage& line, const Tab& tab) {
    return &tab == TABS || line.type == ChatMessage::SYSTEM || line.type == tab.channel;
}

// Drops the oldest entry once there are more than MAX_NUMBER: the 201st pushes out the first.
template <class List, class Item>
void append(List& list, Item item) {
    list.push_back(std::move(item));
    if (list.size() > MAX_NUMBER) list.pop_front();
}

}  // namespace

// The order counts: buildInput() takes its height from the bar, and showState() touches parts that
// all three have made.
Chat::Chat() {
    buildList();
    buildBar();
    buildInput();
    put(_short, {0, currentHeight});
    showState(false);
}

void Chat::buildList() {
    addChild(_listPart);
    _listPart->addChild(make<Cimg>("res/ui/chatBg.png", CLoader::HIGHT));
    _scroll = make<Cscroll>("res.newchatScorllSkin");
    const auto view = make<Container>();
    // Cuts off whatever of the list lies outside the visible height.
    view->mask = Box{0, 0, 300, currentHeight};
    view->x = _scroll->width() + 4;
    view->addChild(_list);
    _listPart->addChild(view);
    _listPart->addChild(_scroll);
    _scroll->visiHeight = currentHeight;
    _scroll->height(currentHeight);
    _scroll->target(_list.get());

    for (const auto& tab : TABS) {
        const auto button = make<Cbutton>(CbuttonLook{.lable = tab.label, .skin = "res.ui_chat_chanel_btskin"});
        // Counts the tabs added so far, giving x = 0, 56, 112 and 168, so it must come before the
        // add below.
        button->moveTo({56.0 * double(_tabs.arr.size()), -22});
        // A plain pointer, because a Ref kept in the button's own handler would keep the button
        // alive.
        button->onClick([this, button = button.get()] { _tabs.selectItemByItem(button); });
        _tabs.add(button);
        _listPart->addChild(button);
    }
    _tabs.selectItemById(0);
    // Set after the first selection, which therefore needs no rebuild of the still empty list.
    _tabs.change = [this] { showChannel(); };
}

void Chat::buildBar() {
    put(_bar, {0, currentHeight + intervale});
    const auto skin = CdomainAccess::getClass("res.ui_chat_bg");
    if (skin) _bar->addChild(skin);
    // Without the skin, or without the named child, an empty container stands in, so that the rest
    // can use both buttons without a check.
    const auto part = [&](std::string_view name, bool expands) {
        Ref<DisplayObject> button = skin ? skin->child(name) : nullptr;
        if (!button) button = make<Container>();
        button->onClick([this, expands] { showState(expands); });
        return button;
    };
    _collapse = part("upbt", false);
    _expand = part("downbt", true);
    // Its place in the skin, noted before showState() moves it.
    _expandX = _expand->x;

    _chooser = make<Ccombox>(
        std::vector<ComboxEntry>{
            {"Thế giới", ChatMessage::WORLD}, {"Server", ChatMessage::COUNTRY}, {"Chat riêng", ChatMessage::PERSONAL}},
        4, 55);
    _chooser->setSelectById(0);
    _chooser->change = [this] {
        if (_chooser->value() == ChatMessage::PERSONAL) write("/TênĐốiPhương ");
    };
    _bar->addChild(_chooser);
}

void Chat::buildInput() {
    const double y = _bar->y;
    _input = put(make<TextField>(), {60, y});
    _input->resize(157, 20);
    _input->input = true;
    _input->maxChars = 100;
    _input->defaultTextFormat({.font = "Tahoma", .size = 12, .color = FontColorKit::nomarl});
    _input->on(event::FOCUS_IN, [this] { _isActivation = true; });
    // A click on a face takes the focus away; the caret is kept so that addmsg() can insert there.
    _input->on(event::FOCUS_OUT, [this] {
        _point = _input->selection().first;
        _isActivation = false;
    });
    _face = put(make<Cbutton>(CbuttonLook{.skin = "res.chat_face_button"}), {220, y});
    _face->onClick([this] {
        // Made on first use and kept for later clicks.
        if (!_facePanel) _facePanel = make<FacePanel>();
        put(_facePanel, {150, _bar->y - 155});
    });
    _send = put(make<Cbutton>(CbuttonLook{.skin = "res.chat_enter_button"}), {_face->x + _face->width() + 3, y});
    _send->onClick([this] { sendMSG(); });
}

// The old listener goes first, so a change of stage never leaves two. With no stage, it only stops
// listening.
void Chat::placed(Stage* stage) {
    _keys.end();
    if (stage) stage->on(event::KEY_DOWN, _keys, [this](const Event& event) { onKeyDown(event.keyCode); });
}
// The first Enter goes into the field, the next one sends.
void Chat::onKeyDown(int code) {
    if (code != key::Enter) return;
    if (_isActivation)
        sendMSG();
    else
        isActivation(true);
}

void Chat::addMSG(const ChatMessage& line) {
    for (size_t tab = 0; tab < _channels.size(); ++tab)
        if (belongs(line, TABS[tab])) append(_channels[tab], line);
    _short->addChild(make<ChatCellAnima>(line));
    // Only a line of the selected tab gets a cell in the list. Both it and its channel go through
    // append(), so they drop their oldest entry together.
    if (belongs(line, TABS[size_t(_tabs.getSelectIndex())])) append(_shown, Ref<DisplayObject>(make<ChatCell>(line)));
    updata();
}

void Chat::showChannel() {
    _shown.clear();
    for (const auto& line : _channels[size_t(_tabs.getSelectIndex())]) _shown.push_back(make<ChatCell>(line));
    updata();
}

// Stacks everything anew from the heights of the cells. In the list, heights of 20 and 35 give y =
// 0 and 20. The short view grows upwards from its origin: with the newest 20 high and the one
// before it 35, they stand at -20 and -55.
void Chat::updata() {
    _list->removeChildren();
    double y = 0;
    for (const auto& line : _shown) {
        line->y = y;
        y += line->height();
        _list->addChild(line);
    }
    y = 0;
    for (int i = _short->numChildren() - 1; i >= 0; --i) {  // the newest one lowest
        const auto& line = _short->childAt(i);
        y -= line->height();
        line->y = y;
    }
    Event complete(Cscroll::UPDATE_COMPLETE);
    _list->dispatch(complete);
    _scroll->setMaxPoint();
}

// A text of the form "/name words" goes to that name, whatever the chooser says. Otherwise the
// chooser decides, and only public lines have to keep the gap; one that comes too soon stays in
// the field.
void Chat::sendMSG() {
    const std::string text = convDIV(_input->text());
    if (text.empty()) return;
    const std::string known = "/" + _oldFriendName + " ";  // a name may hold blanks itself
    // With "Old Fox" as the last friend, known is 9 long and space is 8, so the name comes out
    // whole. A search for the first blank would have stopped after "Old".
    const size_t space = text.starts_with(known) ? known.size() - 1 : text.find(' ');
    if (text.starts_with('/') && space != text.npos) {
        const std::string target = text.substr(1, space - 1);
        send(CG_ChatSendMesMessage{ChatMessage::PERSONAL, target, Keywords::replace(text.substr(space + 1))});
        addPlayerName(target);
    } else if (_chooser->value() == ChatMessage::PERSONAL) {
        // A copy, since addPlayerName() assigns to _oldFriendName from the view it is given.
        const std::string target = _oldFriendName;
        send(CG_ChatSendMesMessage{ChatMessage::PERSONAL, target, Keywords::replace(text)});
        addPlayerName(target);
    } else if (!isTooSoon()) {
        _sendTime = clockMilliseconds();
        _input->text("");
        send(CG_ChatSendMesMessage{_chooser->value(), "", Keywords::replace(text)});
    }
}

// Tells whether the gap still runs, and if so adds a notice to the player's own chat. Part seconds
// are cut off: after 3.4 seconds passed is 3 and the notice says 2. Capping at GAP before the
// conversion keeps a very long pause within an int.
bool Chat::isTooSoon() {
    const int passed = int(std::min((clockMilliseconds() - _sendTime) / 1000, double(GAP)));
    if (passed >= GAP) return false;
    addMSG({.text = "Chat quá nhanh, chờ " + std::to_string(GAP - passed) + " giây"});
    return true;
}

// The text is written last, to replace the sample name that a change of the chooser writes.
void Chat::addPlayerName(std::string_view name) {
    _chooser->setSelectById(PERSONAL_ENTRY);
    _oldFriendName = name;
    write("/" + _oldFriendName + " ");
}

void Chat::write(std::string_view text) {
    _input->text(text);
    // Counted in characters, not bytes, as the caret is.
    _point = int(utf8::length(text));
    isActivation(true);
}

// Inserts at the remembered caret and moves it behind the new text: "ab" with the caret at 1 and
// "[f 3]" become "a[f 3]b" with the caret at 6.
void Chat::addmsg(std::string_view text) {
    const std::string before = _input->text();
    const auto at = size_t(_point);
    _input->text(std::string(utf8::sub(before, 0, at)) + std::string(text) + std::string(utf8::sub(before, at)));
    _point += int(utf8::length(text));
    isActivation(true);
}

void Chat::isActivation(bool on) {
    _isActivation = on;
    if (!on || !stage()) return;
    // Copied first, because a change of focus can run the FOCUS_OUT handler, which overwrites
    // _point.
    const int caret = _point;
    stage()->focus(_input.get());
    _input->caret(caret);
}

// "[f 3]" becomes <img src='3' />
std::string Chat::convDIV(std::string_view text) {
    std::string html(text);
    for (size_t at = 0; (at = html.find("[f", at)) != html.npos;) {
        const size_t end = html.find(']', at);
        // Something must stand between the blank and the bracket: "[f 3]" has its end at 4 and
        // passes, "[f ]" has it at 3 and stays text. The cast is needed because isspace() is
        // undefined for negative values, which UTF-8 bytes can give.
        const bool isFace = end != html.npos && end > at + 3 && std::isspace(static_cast<unsigned char>(html[at + 2]));
        if (!isFace) {
            at += 2;
            continue;
        }
        const std::string tag = "<img src='" + html.substr(at + 3, end - at - 3) + "' />";
        html.replace(at, end + 1 - at, tag);
        // Goes on behind the tag, so that the text just put in is not searched again.
        at += tag.size();
    }
    return html;
}

// Sets what is visible and where the bar stands. The field shows when expanded, or folded if
// shortChatShowInput() has asked for it. Without the field the bar slides out to the left and the
// button moves back within it: widths of 300 and 20 give -217 and 215, and the two add up to -2
// for any widths.
void Chat::showState(bool expanded) {
    _showState = expanded;
    const bool writes = expanded || _shortChatShowInput;
    _listPart->visible = _collapse->visible = expanded;
    _short->visible = _expand->visible = !expanded;
    _input->visible = _face->visible = _send->visible = writes;
    const double bar = _bar->width(), button = _expand->width();
    constexpr double SEEN = 65;  // of the bar, where all else of it is out of the screen
    _bar->x = writes ? 0 : button - bar - 2 + SEEN;
    _expand->x = writes ? _expandX : bar - button - SEEN;
}
// Applies the present state again, so the change shows at once.
void Chat::shortChatShowInput(bool on) {
    _shortChatShowInput = on;
    showState(_showState);
}
