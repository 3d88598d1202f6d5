/*
 * Keeps one notice on the screen and lines up those shown meanwhile. The first call puts the
 * dialog on the top layer; later ones wait until a click or the timer goes through tryClose(),
 * which shows the next one or takes the dialog down and runs `closed`. The guide's notices go
 * through a type of their own, so their queue and their `closed` are apart.
 */
#include "ui/panel/alertNotice.h"

#include <deque>

#include "com/zolt/global/gameLayers.h"
#include "com/zolt/utils/gameTimer.h"
#include "ui/common/newGuideDialog.h"
#include "ui/kit/shell.h"
#include "ui/kit/veil.h"
#include "util/stringUtil.h"

namespace {

struct Notice {
    std::string say;
    int heroCode;
    int time;
};

class Notices : public Container {
public:
    Notices() {
        addChild(_dialog);
        onClick([this] { tryClose(); });
    }

    void show(Notice notice, Call closed) {
        isOpen = true;
        if (parent())
            _waiting.push_back(std::move(notice));
        else
            appear(notice);
        // A call without a `closed` replaces it too, so an earlier one is then dropped.
        _closed = std::move(closed);
    }
    bool isOpen = false;

private:
    static constexpr int SHORTEST = 600;  // the click that led here must not close it

    void appear(const Notice& notice) {
        say(notice);
        drawVeil(graphics());
        _dialog->moveTo({(Global.GAME_WIDTH() - _dialog->width()) / 2, (Global.GAME_HEIGHT - _dialog->height()) / 2});
        Global.game->topLayer->addChild(this);
        // Taken when the dialog appears and not for the notices after it, so SHORTEST counts from
        // the first: opened at 10000, a click at 10400 leaves it, one at 10700 closes it.
        _openTime = Global.timeStamp;
    }
    void say(const Notice& notice) {
        _dialog->updateHero(notice.heroCode);
        _dialog->htmlText(notice.say);
        _timer.reset();
        _timer.delay = notice.time;
        // With 0 or less, as with the default -1, it waits for a click.
        if (notice.time > 0) _timer.start(_life, [this] { tryClose(); });
    }
    void tryClose() {
        isOpen = false;
        if (!_waiting.empty()) {
            say(std::exchange(_waiting.front(), {}));
            _waiting.pop_front();
        } else if (Global.timeStamp - _openTime > SHORTEST) {
            removeFromParent();
            _timer.reset();
            // Emptied before it is called, and after the dialog has left the screen, so that a
            // show() from within it appears at once and its own `closed` survives.
            if (const Call closed = std::exchange(_closed, {})) closed();
        }
    }

    const Ref<NewGuideDialog> _dialog = make<NewGuideDialog>(false);
    std::deque<Notice> _waiting;
    Call _closed;
    int64_t _openTime = 0;
    GameTimer _timer{0, 1};
    Life _life;
};
class GuideNotices final : public Notices {};

}  // namespace

void AlertNotice::show(std::string_view html, int heroCode, int delay, Call closed) {
    if (!html.empty()) shell<Notices>().show({StringUtil::trim(html), heroCode, delay}, std::move(closed));
}
bool AlertNotice::running() { return shell<Notices>().parent(); }
bool AlertNotice::isOpen() { return shell<Notices>().isOpen; }

void AlertNoticeGuide::show(std::string_view html, int heroCode, int delay, Call closed) {
    if (!html.empty()) shell<GuideNotices>().show({StringUtil::trim(html), heroCode, delay}, std::move(closed));
}
