#pragma once
#include "net/message/claimState.h"
#include "ui/kit/view.h"

struct ClaimLook {
    std::string_view background = ButtonUtil::SmallYellow;
    // The pictures of their words. Without one of its own `notYet` reads like `ready`.
    std::string_view notYet{}, ready = "activity_btnLabel_5", taken = "activity_btnLabel_2";
};
inline constexpr ClaimLook BIG_CLAIM{
    .background = ButtonUtil::BigYellow, .ready = "activity_btnGetWord", .taken = "activity_big_alreadyGet"};

// Takes a reward that the server keeps ready. Only then it can be pressed.
//     put(_claim = make<ClaimButton>(ClaimLook{.ready = "word_get", .taken = "word_got"},
//                                    [this] { send(CG_DAILY_GETMessage{.day = _day}); }), {200, 300});
class ClaimButton final : public Button {
public:
    ClaimButton(const ClaimLook& look, Call press)
        : Button(ButtonPictures::named(look.background), [press = std::move(press)](Button&) { press(); }),
          _notYet(look.notYet.empty() ? look.ready : look.notYet),
          _ready(look.ready),
          _taken(look.taken.empty() ? look.ready : look.taken) {
        state(ClaimState::NOT_YET);
    }
    void state(ClaimState now) {
        setIcon2(now.isTaken() ? _taken : now.isReady() ? _ready : _notYet);
        enable(now.isReady());
    }
    void granted() { state(ClaimState::TAKEN); }

private:
    const std::string _notYet, _ready, _taken;  // their words
};
