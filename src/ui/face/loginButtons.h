#pragma once
#include "net/message/loginGift.h"
#include "ui/component/buttonIcon.h"
#include "ui/kit/view.h"

struct RobFoodTemplateData;

// At the right edge: gifts for coming back each day and for staying, and the robbers of food. At the left edge waits
// the present for old friends.
class LoginButtons final : public View {
public:
    LoginButtons();
    void update(const GC_Get_Activity_InfoMessage&);
    void takenDay(const GC_Act_RewardMessage&);
    void updateOldGift(const GC_Old_User_InfoMessage&);
    void takenOldGift(const GC_Old_User_Get_GiftMessage&);
    void update3DayLeaveTime(int32_t kind, int seconds, bool todayDone = false);  // until that chain's next gift
    // The raids left today, the seconds until the one under way is over, its loot so far, whom it hits, and its row.
    void updateRobFood(int left, int seconds = 0, int loot = 0, std::string_view target = {},
                       const RobFoodTemplateData* = nullptr);
    void clickRobFood();  // as if it were pressed

private:
    Ref<ButtonIcon> add(std::string_view look, Point at, std::string_view tip, Call press);
    static void write(Button&, std::string_view word);  // across its lower edge
    void showWeek();
    std::vector<ActivityBean> _week;
    Ref<ButtonIcon> _days7, _days3, _online, _sign, _robFood, _oldGift;
};
