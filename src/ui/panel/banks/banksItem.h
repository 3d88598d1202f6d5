/*
 * Holds the data of one payout line and the row that shows it: update copies a line in, and the
 * claim button runs the collect action of that copy.
 */
#pragma once
#include "ui/kit/claimRow.h"

struct BankLine {
    std::string when, what;  // markup
    ClaimState state = ClaimState::NOT_YET;
    Call collect{};
};

// A day on which a deposit or a pack pays out.
class BanksItem final : public View {
public:
    static constexpr double WIDTH = 590, STEP = 35;
    BanksItem() {
        inset({0, 0, WIDTH, STEP - 2});
        _when = text({.at = {12, 7}, .width = 220});
        _what = text({.at = {240, 7}, .width = 240, .color = Ink::gold});
        // Reads _line at the moment of the click, so a row that has been given another line
        // collects for the one it shows now.
        _collect = put(make<ClaimButton>(ClaimRowLook{}.button, [this] { _line.collect(); }), {WIDTH - 95, 2});
    }
    void update(const BankLine& line) {
        _line = line;
        _when->myHtmlText(line.when);
        _what->myHtmlText(line.what);
        _collect->state(line.state);
    }

private:
    BankLine _line;
    Ref<GameTextField> _when, _what;
    Ref<ClaimButton> _collect;
};
