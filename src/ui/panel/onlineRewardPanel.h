#pragma once
#include "net/message/platformGifts.h"
#include "ui/kit/cooldown.h"
#include "ui/kit/panel.h"

// A window whose rows are each claimed by the id of an activity. Their buttons come with the server's states.
class OnlineRewardPanel : public BasePanel {
public:
    enum State { NOT_REACHED = 1, READY, CLAIMED, OVER };
    using Words = std::array<std::string_view, 4>;  // on the button, by state
    static constexpr Words USUAL_WORDS{"activity_btnLabel_1", "activity_btnLabel_5", "activity_btnLabel_2",
                                       "activity_btnLabel_3"};

    explicit OnlineRewardPanel(const PanelFlags& flags, const Words& words = USUAL_WORDS)
        : BasePanel(flags), _words(words) {}

    void showStates(const GC_Online_ListMessage&);
    void getRewardSuccess(const GC_Online_RewardMessage&);
    void clear() override;

protected:
    void addClaim(int activityId, Point at, std::string_view background = ButtonUtil::BigYellow);
    void showState(Button&, int state) const;

    std::vector<Ref<Button>> _claims;  // each has the id of its activity

private:
    const Words _words;
    Cooldown _guard{1200};
};
