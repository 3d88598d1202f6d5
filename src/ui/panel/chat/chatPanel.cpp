/*
 * Shows the chat lines that the server sends and sends what the player types, on a panel that
 * slides in and out of a corner. One of two timers calls pullMsg: _timer while the panel is open,
 * _timerClosed while it is closed. The answer comes in through takeLines, which turns it into
 * markup for applayMsg to keep and draw. When lines arrive while it is closed, the closed polling
 * stops and CHAT_NEWS is dispatched with true; open dispatches it with false, and close starts the
 * closed polling again. Typed text goes from the field through sendMsg and limited, and _lastTxt
 * keeps it for the Up key.
 */
#include "base/clock.h"
#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/utils/gameTimer.h"
#include "com/zolt/utils/tween.h"
#include "globals/platformParam.h"
#include "net/message/chat.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "runtime/keys.h"
#include "runtime/stage.h"
#include "ui/common/errorTip.h"
#include "ui/kit/cooldown.h"
#include "ui/kit/panel.h"
#include "ui/panel/chat/faceCanvas.h"
#include "ui/panel/chat/richTextField.h"
#include "ui/scene/sceneType.h"
#include "util/chatText.h"
#include "util/stringUtil.h"
#include "util/textStyle.h"

namespace {

constexpr size_t MAX_NUM = 30;   // lines
constexpr int FACE_MAX_NUM = 5;  // in one message
constexpr int MAX_CHAR = 32;
constexpr Point CORNER{102, 378};  // beside the button that opens it
constexpr double SLIDE = 0.3;      // seconds
constexpr uint32_t FACES = 1, SEND = 2;

struct Faces {
    int count = 0;
    std::string text;  // without those that are too many
};
// Walks the text byte by byte and takes "/:" with two digits as one face code of four bytes. Codes
// beyond FACE_MAX_NUM are dropped from the text but still counted: six codes in a row give a count
// of 6 and a text of five. A code cut short, such as "/:1", stays as plain characters.
Faces limited(std::string_view text) {
    const auto isCode = [&](size_t at) {
        const auto digit = [&](size_t place) {
            return place < text.size() && text[place] >= '0' && text[place] <= '9';
        };
        return text.substr(at, 2) == "/:" && digit(at + 2) && digit(at + 3);
    };
    Faces faces;
    for (size_t at = 0; at < text.size();) {
        const size_t length = isCode(at) ? 4 : 1;
        if (length == 1 || ++faces.count <= FACE_MAX_NUM) faces.text += text.substr(at, length);
        at += length;
    }
    return faces;
}

// What the players of this edition say to each other. It slides out from behind the button in the corner, and asks for
// news also while it is closed.
class ChatPanel final : public BasePanel {
public:
    ChatPanel() : BasePanel({.panelId = 175}) { pollClosed(); }

    void open(bool) override {
        Stage::hasOrdered = true;           // or the second half of a double click would undo it
        if (isOpened) return closePanel();  // the button that opens it closes it too
        // Without a parent it is first put one frame width left of the corner, so that the slide
        // has somewhere to come from.
        if (!parent()) {
            moveTo({CORNER.x - frameWidth(), CORNER.y});
            Global.game->panelLayer->addChild(this);
        }
        _timerClosed.stop();
        tellNews(false);
        isOpened = true;
        _timer.start(_polling, [this] { pullMsg(); });
        slide(CORNER.x);
    }
    void ask() override { pullMsg(); }
    void close() override {
        isOpened = false;
        _timer.stop();
        toFaceCanvas(false);
        slide(CORNER.x - frameWidth());
        pollClosed();
    }

    void applayMsg(const std::vector<std::string>& lines) {
        if (!std::exchange(hadInitChild, true)) initUI();  // news may come before it was ever open
        _chatVec.insert(_chatVec.end(), lines.begin(), lines.end());
        // The oldest lines go first: 28 kept and 5 new make 33, so 3 are erased at the front.
        if (_chatVec.size() > MAX_NUM) _chatVec.erase(_chatVec.begin(), _chatVec.end() - MAX_NUM);
        _richTF->update(_chatVec);
        // A closed panel tells of news once, then stops asking until it has been opened and closed
        // again.
        if (isOpened || !_timerClosed.running()) return;
        _timerClosed.stop();
        tellNews(true);
    }

private:
    void initUI() override {
        _bg->show("chat_bg");
        addChild(_bg);
        _richTF = put(make<RichTextField>(260, 100), {6, 5});

        _inputTxt = put(make<GameTextField>(true, false), {8, 110});
        _inputTxt->defaultTextFormat(TextStyle::getTextFormat());
        _inputTxt->resize(195, 20);
        _inputTxt->input = true;
        _inputTxt->maxChars = MAX_CHAR;
        // Picks one of chat_des1 to chat_des4: a random 0.6 gives 1 + 2, so chat_des3.
        _inputTxt->htmlText(getString("chat_des" + std::to_string(1 + int(randomNumber() * 4))));
        _inputTxt->on(event::FOCUS_IN, [this] { dropPlaceholder(); });
        _inputTxt->on(event::KEY_DOWN, [this](const Event& event) { onKeyDown(event.keyCode); });
        _inputTxt->on(event::KEY_UP, [this](const Event& event) {
            if (event.keyCode == key::Enter) _inputTxt->text("");
        });

        const auto add = [this](Point at, std::string_view look, uint32_t id, std::string_view tip) {
            const auto made = button({.at = at, .background = look, .id = id}, [this, id] { btnHandler(id); });
            tooltip(*made, getString(tip));
        };
        add({208, 108}, ChatText::faceSymbol(15), FACES, "chat_des7");
        add({236, 108}, "chat_send", SEND, "chat_des8");
    }

    void slide(double to) {
        // The mask is in the panel's own coordinates, so it moves against x: at x = 102 it starts
        // at 0, at x = 52 it starts at 50. Its left edge thus stays at the corner while the panel
        // slides out from behind it.
        const auto showInWindow = [this] { mask = Box{CORNER.x - x, 0, frameWidth() + 110, frameHeight()}; };
        showInWindow();
        _sliding.end();
        tween(_sliding, *this, SLIDE, {.x = to, .ease = ease::linear, .step = showInWindow});
    }

    void tellNews(bool waiting) { EventManager::dispatchEvent(GameEvent(GameEvent::CHAT_NEWS, waiting)); }

    void pollClosed() {
        if (!_timerClosed.running()) _timerClosed.start(_polling, [this] { pullMsg(); });
    }
    // Both timers and ask come through here, and the cooldown keeps them from asking too often
    // together. It starts even outside the main scene, where nothing is sent.
    void pullMsg() {
        if (!_pull.isOver()) return;
        _pull.start();
        if (SceneType.curType == SceneType.MAIN) unprompted([] { send(CG_ChatPullMesMessage{}); });
    }

    void sendMsg() {
        if (!_send.isOver()) return ErrorTip::getInstance().alert(getString("chat_des10"));
        std::string text = _inputTxt->text();
        std::ranges::replace_if(
            text, [](char c) { return std::string_view("\t\n\v\f\r").find(c) != std::string_view::npos; }, ' ');
        _lastTxt = text;
        if (StringUtil::trim(text).empty()) return ErrorTip::getInstance().alert(getString("chat_des9"));
        // Kept before '<' is escaped, so that Up brings back readable text and not markup.
        _lastTxt = limited(text).text;

        std::string safe = _lastTxt;
        // The replacement holds no '<', so the search can go on from the same place and still end.
        for (size_t at = 0; (at = safe.find('<', at)) != safe.npos;) safe.replace(at, 1, "&lt;");
        unprompted([&] {  // he goes on talking should the answer get lost
            send(CG_ChatSendMesMessage{.channel = ChatMessage::WORLD, .mes = safe});
        });
        _send.start();
        _inputTxt->text("");
        toFaceCanvas(false);  // it lies over the lines
    }

    // The hint is dropped first, or it would be sent as a message or have a face added to it.
    void btnHandler(uint32_t id) {
        dropPlaceholder();
        if (id == FACES)
            toFaceCanvas(!_faceCanvas || !_faceCanvas->parent());
        else
            sendMsg();
        write();
    }
    void toFaceCanvas(bool shown) {
        if (shown && !_faceCanvas) {
            _faceCanvas = make<FaceCanvas>([this](const Button& face) { addFace(int(face.id)); });
            _faceCanvas->moveTo({frameWidth() - _faceCanvas->width(), 106 - _faceCanvas->height()});
        }
        if (_faceCanvas) setChild(_faceCanvas, shown);
    }
    void addFace(int face) {
        toFaceCanvas(false);
        // With five codes already in the field nothing is added, since sendMsg would drop the
        // sixth.
        if (limited(_inputTxt->text()).count >= FACE_MAX_NUM) return;
        _inputTxt->text(_inputTxt->text() + ChatText::faceCode(face));  // also into a full line
        write();
    }

    void onKeyDown(int code) {
        if (code == key::Enter) sendMsg();
        if (code != key::Up) return;
        _inputTxt->text(_lastTxt);
        write();
    }
    void dropPlaceholder() {
        if (std::exchange(_hasPlaceholder, false)) _inputTxt->text("");
    }
    void write() {
        if (stage()) stage()->focus(_inputTxt.get());
        _inputTxt->caret(int(_inputTxt->text().size()));
    }

    // _pull is a little shorter than _timer, so that the regular tick of the open panel finds it
    // over.
    Cooldown _pull{9500}, _send{2100};
    GameTimer _timer{10'000}, _timerClosed{20'000};
    Life _polling, _sliding;
    bool _hasPlaceholder = true;
    std::string _lastTxt;
    std::vector<std::string> _chatVec;
    Ref<GameTextField> _inputTxt;
    Ref<RichTextField> _richTF;
    Ref<FaceCanvas> _faceCanvas;
};
const PanelEntry<ChatPanel> entry{"chatPanel"};

void takeLines(const GC_ChatPullMesMessage& news) {
    // An empty answer must end here, because applayMsg takes being called as news and would stop
    // the closed polling.
    if (PlatformParam.device != PlatformParam.D_MOBI || news.lines.empty()) return;
    std::vector<std::string> lines;
    for (const auto& line : news.lines) lines.push_back(ChatText::lineHtml(line));
    permanentPanel<ChatPanel>().applayMsg(lines);
}
const OnReply<&takeLines> onLines;

}  // namespace
