/*
 * Holds the closing request of the latest battle and sends it until an answer settles it. ended()
 * stores the request with its deadlines and sends it, heard() clears it, and unanswered() chooses
 * between dropping it, a quick retry and a slow one. Both retries come back through tells(), which
 * sends only when nothing is under way.
 */
#include "ui/common/battleReport.h"

#include <optional>

#include "base/clock.h"
#include "com/zolt/frame.h"
#include "net/message/role.h"
#include "net/networkView.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "ui/common/session.h"
#include "ui/kit/shell.h"

namespace {

constexpr double PATIENCE = 10'000;         // of a player who waits for the result
constexpr double LONGEST_REFUSAL = 60'000;  // by a server that is there, and yet never takes it

class LastBattle final : public Counted {
public:
    void ended(const Request& request, Life& battle, FollowUp::Refused refused) {
        _end = request;
        _report = {battle.token()};
        _refused = std::move(refused);
        _pause = 2000;
        _letGoAt = clockMilliseconds() + PATIENCE;
        _givenUpAt = clockMilliseconds() + LONGEST_REFUSAL;
        tell();
    }

    bool tells() {
        if (Session::isOver()) _end.reset();
        if (_end && !_isUnderWay) unprompted([this] { tell(); });
        return _end.has_value();
    }

private:
    void tell() {
        _isUnderWay = true;
        // tells() may be called from outside before a waiting retry is due, so that retry is
        // cancelled here.
        _again.end();
        send(*_end, wholeRun(),
             {.done = [this] { heard(); },
              .refused = [this](int feedback) { unanswered(feedback); },
              .carries = _report,
              .afterTwin = true});
    }

    void heard() {
        _end.reset();
        _refused = {};
        if (!_report.isAwaited) NetworkView.outOfStep();  // what he looks at by now may not show his win
    }

    void unanswered(int feedback) {
        _isUnderWay = false;
        const double now = clockMilliseconds();
        // While the connection is down the final deadline moves along, so the 60 seconds count
        // from the last failure of that kind.
        if (NetworkView.isDown) _givenUpAt = now + LONGEST_REFUSAL;
        if (!Occasion.answer.isUnheard || now >= _givenUpAt) {
            _end.reset();
            if (feedback == Feedback::LOST) Session::insistOnEach(CG_Loading_RoleMessage{});
        } else if (now < _letGoAt) {
            // The pauses double from 2 seconds. If each attempt fails at once, the retries go out
            // after about 2, 6 and 14 seconds, and the failure at 14 is past the 10 seconds of
            // patience. The return keeps the refusal from the caller until then.
            return after(_again, std::exchange(_pause, 2 * _pause), [this] { tells(); });
        } else {
            Session::askLater(_again, PATIENCE, [this] { tells(); });
            NetworkView.errorTip("Kết quả trận đấu sẽ được ghi nhận khi có kết nối lại.", 5);
        }
        // Taken out of the member first, so that a callback which reports another battle can store
        // its own.
        const auto letGo = std::exchange(_refused, {});
        if (_report.isAwaited) letGo(feedback);
    }

    std::optional<Request> _end;  // until the server knows of it
    bool _isUnderWay = false;
    Life _again;
    BattleReport _report;
    FollowUp::Refused _refused;
    double _pause = 0, _letGoAt = 0, _givenUpAt = 0;
};

}  // namespace

void reportBattle(const Request& request, Life& battle, FollowUp::Refused refused) {
    shell<LastBattle>().ended(request, battle, std::move(refused));
}
bool tellsLastBattle() { return shell<LastBattle>().tells(); }
