#include "ui/common/session.h"

#include <algorithm>

#include "com/zolt/frame.h"
#include "globals/userData.h"
#include "manager/link/openings.h"
#include "net/message/role.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "net/socketServerManager.h"
#include "runtime/html.h"
#include "ui/kit/panel.h"
#include "ui/kit/shell.h"
#include "ui/panel/alert.h"
#include "util/jsUtil.h"
#include "util/purse.h"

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
    return [request](Life& life, const FollowUp& then) { send(request, life, then); };
}

// Of several questions about the same subject: a choice that another one has followed is not asked for again.
enum class Counts { each, last };

void askUntilAnswered(const Ask& ask, Life& life, const FollowUp& then, Counts counts = Counts::each,
                      double pause = PAUSE) {
    if (shell<Standing>().isOver) return;
    FollowUp next = then;
    next.refused = [=, &life](int feedback) {
        if (feedback != Feedback::LOST) return then.refused(feedback);
        Session::askLater(life, pause, [=, &life, isNewest = Occasion.answer.isNewest, isAnew = Occasion.isAnew] {
            if (counts == Counts::last && !isNewest) return;
            const During occasion(Occasion.isAnew, isAnew);
            askUntilAnswered(ask, life, then, counts, std::min(2 * pause, LONGEST_PAUSE));
        });
    };
    unprompted([&] { ask(life, next); });
}

Call askingFor(const Request& state, const std::shared_ptr<void>& rest) {
    return [state, rest] {
        askUntilAnswered(sending(state), shell<Standing>().questions, {.until = rest, .afterTwin = true});
    };
}

// After a lost answer nobody knows what the server has booked, nor what the windows should say.
class Resynchronisation final : public Counted {
public:
    void outOfStep() {
        if (UserData.uId.isZero()) return;  // he has not come yet, and brings it all
        const bool isDue = std::exchange(_isLost, true);
        const bool mayBeDone = !Occasion.answer.isUnheard;
        _isByDeed |= Occasion.answer.isDeedLost && mayBeDone;
        if (mayBeDone && (Occasion.answer.isDeedLost || _round.expired())) _held.push_back(Occasion.held);
        // What the client asks by itself hurries no round that is due later: a server that is down is left in peace.
        if (_round.expired() && (!isDue || Occasion.answer.isDeedLost)) askAnew();
    }

private:
    struct Round {  // each of its questions holds it: it ends with the last answer
        Resynchronisation& all;
        LifeToken life;
        std::vector<std::shared_ptr<void>> held;  // what is to rest until the new state is there
        int answers = NetworkView.answers;
        ~Round() {
            if (life) all.answered(*this);
        }
    };

    void askAnew() {  // again and again, until nothing of it gets lost
        _next.end();
        _isLost = false;
        const auto round = std::shared_ptr<Round>(new Round{*this, _life.token(), std::exchange(_held, {})});
        _round = round;
        holding(round, [this] {
            askWhatHeHas();
            const auto silent = askForWindows();
            if (!std::exchange(_isByDeed, false)) return;  // what has just been won stays
            for (BasePanel* const window : silent)         // what they show may have gone
                if (window->isOpened) window->closeHandler();
        });
    }
    void answered(Round& round) {
        if (round.answers == NetworkView.answers) std::ranges::move(round.held, std::back_inserter(_held));  // all lost
        _pause = _isLost ? std::min(2 * _pause, LONGEST_PAUSE) : PAUSE / 2;  // a reply may be damaged for good
        if (_isLost) Session::askLater(_next, _pause, [this] { askAnew(); });
    }

    bool _isLost = false, _isByDeed = false;
    std::vector<std::shared_ptr<void>> _held;  // for the next round
    double _pause = PAUSE / 2;
    std::weak_ptr<Round> _round;
    Life _life, _next;
};

}  // namespace

void Session::bringUpToDate() { shell<Resynchronisation>().outOfStep(); }

void Session::askLater(Life& life, double pause, const Call& ask) {
    constexpr double SOON = 1000;  // after the server answers again
    after(life, std::min(pause, PAUSE), [=, &life] {
        if (pause <= PAUSE) return unprompted(ask);
        askLater(life, NetworkView.isDown ? PAUSE + SOON : pause - PAUSE, ask);
    });
}

void Session::insistOnEach(const Request& request, FollowUp::Refused refused) {
    const bool mayBeForHisFigures = request.type == CG_Loading_RoleMessage::type;  // if one is under way
    askUntilAnswered(sending(request), shell<Standing>().questions,
                     {.refused = std::move(refused), .afterTwin = mayBeForHisFigures});
}
void Session::insistOnLast(const Request& request, Life& place, const FollowUp& then) {
    insistOnLast(sending(request), place, then);
}
void Session::insistOnLast(const Ask& ask, Life& place, const FollowUp& then) {
    askUntilAnswered(ask, place, then, Counts::last);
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
