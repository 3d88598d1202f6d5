#include "ui/common/session.h"

#include <algorithm>

#include "com/zolt/frame.h"
#include "net/message/role.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "net/socketServerManager.h"
#include "runtime/html.h"
#include "ui/kit/shell.h"
#include "ui/panel/alert.h"
#include "util/jsUtil.h"

namespace {

constexpr std::string_view FAILURE = "Lỗi xảy ra, hãy thử lại sau !";
constexpr double PAUSE = 5000, LONGEST_PAUSE = 60'000;

struct Standing : Counted {
    bool isOver = false;
    Life questions;
};

void endSession(std::string_view text) {
    shell<Standing>().isOver = true;
    shell<Standing>().questions.end();
    SocketServerManager::getInstance().close();  // it would log in again, and throw out the newer one
    Alert::show(wholeRun(), escapeHtml(text.empty() ? FAILURE : text), {.ok = JSUtil::reLogin, .buttons = 1});
}
void blocked(const GC_BlackUser_InfoMessage& message) { endSession(message.text); }
void loggedOut(const GC_Re_LoginMessage& message) { endSession(message.text); }
const OnReply<&blocked> onBlocked;
const OnReply<&loggedOut> onLoggedOut;

using Ask = NetworkViewState::Ask;
Ask sending(const Request& request) {
    return [request](Life& life, const Answer& answer) { send(request, life, answer); };
}

// Of several questions about the same subject: a choice that another one has followed is not asked for again.
enum class Counts { each, last };

void askUntilAnswered(const Ask& ask, Life& life, const Answer& answer, Counts counts = Counts::each,
                      double pause = PAUSE) {
    if (shell<Standing>().isOver) return;
    Answer next = answer;
    next.refused = [=, &life](int feedback) {
        if (feedback != Answer::LOST) return answer.refused(feedback);
        Session::askLater(life, pause, [=, &life, isNewest = Occasion.answer.isNewest, isAnew = Occasion.isAnew] {
            if (counts == Counts::last && !isNewest) return;
            const During occasion(Occasion.isAnew, isAnew);
            askUntilAnswered(ask, life, answer, counts, std::min(2 * pause, LONGEST_PAUSE));
        });
    };
    unprompted([&] { ask(life, next); });
}

Call askingFor(const Request& state, const std::shared_ptr<void>& rest) {
    return [state, rest] {
        askUntilAnswered(sending(state), shell<Standing>().questions, {.until = rest, .afterTwin = true});
    };
}

}  // namespace

void Session::askLater(Life& life, double pause, const Call& ask) {
    constexpr double SOON = 1000;  // after the server answers again
    after(life, std::min(pause, PAUSE), [=, &life] {
        if (pause <= PAUSE) return unprompted(ask);
        askLater(life, NetworkView.isDown ? PAUSE + SOON : pause - PAUSE, ask);
    });
}

void Session::insistOnEach(const Request& request, Answer::Refused refused) {
    const bool mayBeForHisFigures = request.type == CG_Loading_RoleMessage::type;  // if one is under way
    askUntilAnswered(sending(request), shell<Standing>().questions,
                     {.refused = std::move(refused), .afterTwin = mayBeForHisFigures});
}
void Session::insistOnLast(const Request& request, Life& place, const Answer& answer) {
    insistOnLast(sending(request), place, answer);
}
void Session::insistOnLast(const Ask& ask, Life& place, const Answer& answer) {
    askUntilAnswered(ask, place, answer, Counts::last);
}

void Session::sendThenAsk(const Request& request, const Request& state, const std::shared_ptr<void>& rest) {
    const Call ask = askingFor(state, rest);
    send(request, wholeRun(), {.done = ask, .refused = ask});
}

void Session::sendOrAsk(const Request& request, const Request& state, const std::shared_ptr<void>& rest) {
    const auto ask = [ask = askingFor(state, rest)] { anew(ask); };  // what he has entered meanwhile stays
    send(request, wholeRun(), {.refused = ask, .until = rest});
}

void Session::demand(const Request& request, Life& life) {
    send(request, life, {.refused = [request, &life] {
             if (shell<Standing>().isOver) return;  // its notice stands there already
             Alert::show(life, FAILURE, {.ok = [request, &life] { demand(request, life); }, .buttons = 1});
         }});
}

bool Session::isOver() { return shell<Standing>().isOver; }
