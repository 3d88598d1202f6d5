#pragma once
#include "ui/component/textFieldIcon.h"
#include "ui/kit/view.h"

struct GC_Get_Act_Type_ListMessage;
struct GC_IS_IWAN_AUTHORMessage;
struct GC_Loading_FB_RoleMessage;
struct GC_Vip_InfoMessage;
struct PurseAsked;

// The player's own buttons around his home. It stands aside while he visits a friend. What changes by itself has a file
// of its own: the activities, the gifts, the tasks, the fight.
class MyFaceLayer final : public View {
public:
    MyFaceLayer();
    void updateActivities(const GC_Get_Act_Type_ListMessage&);
    void addIwanButton(const GC_IS_IWAN_AUTHORMessage&);
    void showPurchase(const GC_Loading_FB_RoleMessage&, const PurseAsked&);  // gold, and perhaps a higher VIP level
    void showVip(const GC_Vip_InfoMessage&) { updateVip(); }

private:
    Ref<Button> add(uint32_t id, std::string_view look, Point at, std::string_view tip, Call press);
    void updateVip();
    void updateByWave();
    const Ref<TextFieldIcon> _vip = make<TextFieldIcon>();
    Ref<Button> _mainTown, _dailyActivity, _dailyTasks, _liveness;
    int _vipScore = 0;  // as last told; a purse with another one means that he has paid
    Life _life;
};
