#pragma once
#include "ui/kit/view.h"

enum class Claim { notYet, ready, taken };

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
          _words{std::string(look.notYet), std::string(look.ready), std::string(look.taken)} {
        state(Claim::notYet);
    }
    void state(Claim now) {
        const auto& word = _words[static_cast<size_t>(now)];
        setIcon2(word.empty() ? _words[1] : word);
        enable(now == Claim::ready);
    }
    void granted() { state(Claim::taken); }

private:
    const std::array<std::string, 3> _words;
};
