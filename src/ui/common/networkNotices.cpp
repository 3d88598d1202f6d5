#include "ui/common/networkNotices.h"

#include <algorithm>

#include "com/zolt/frame.h"
#include "data/progress.h"
#include "globals/userData.h"
#include "manager/link/openings.h"
#include "net/networkView.h"
#include "net/occasion.h"
#include "ui/common/autoTip.h"
#include "ui/common/errorTip.h"
#include "ui/common/loadSign.h"
#include "ui/common/session.h"
#include "ui/kit/panel.h"
#include "util/purse.h"

namespace {

// After a lost answer nobody knows what the server has booked, nor what the windows should say.
class Resynchronisation {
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
    static constexpr double PAUSE = 5000, LONGEST_PAUSE = 60'000;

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

class Connection final : public Counted {
public:
    Connection() {
        NetworkView.errorTip = [](std::string_view text, int seconds) { ErrorTip::getInstance().alert(text, seconds); };
        NetworkView.floatingTip = [](std::string_view text) { AutoTip::addItem(text); };
        NetworkView.busy = [](bool busy) { shell<LoadSign>().change(busy); };
        NetworkView.outOfStep = [this] { _resynchronisation.outOfStep(); };
        NetworkView.insist = [](const auto& ask, Life& place, const Answer& answer) {
            Session::insistOnLast(ask, place, answer);
        };
        NetworkView.errorText = [](int code) -> std::optional<std::string> {
            const auto* text = errorData().find(code);
            return text ? std::optional(*text) : std::nullopt;
        };
    }
    ~Connection() override { NetworkView = {}; }

private:
    Resynchronisation _resynchronisation;
};

}  // namespace

void showNetworkNotices() { shell<Connection>(); }
