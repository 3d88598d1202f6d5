#pragma once
#include "ui/kit/view.h"

class InputTxt;

// The field for a gift code, with its button. The text stays after a press, in case it was mistyped.
class CodeEntry final : public View {
public:
    static constexpr const char* ANY_ACTIVITY = "cdkeyAll";

    explicit CodeEntry(std::function<void(const std::string& code)> entered);  // trimmed, and perhaps empty
    ~CodeEntry() override;
    void clear();

    // The window stays open, should the answer get lost. Without a code or an activity nothing is sent.
    static void redeem(const std::string& code, const std::string& activity);

private:
    Ref<InputTxt> _code;
};
