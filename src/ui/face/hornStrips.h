#pragma once
#include "net/message/horn.h"
#include "ui/face/radioMsg.h"

// News around the home battlefield: the operator's at the top, those of players and activities above the bar of
// buttons.
class HornStrips final : public View {
public:
    HornStrips();
    void callPlayers(const GC_Get_Horn_ListMessage&);
    void callBarrage(const GC_Get_Barrage_Horn_ListMessage&);
    void callActivities(const GC_Activity_Horn_ListMessage&);
    void callSystem(const GC_Sys_Horn_ListMessage&);
    void callAwards(const GC_Egg_PublicAwardMessage&);

private:
    const Ref<RadioMsg> _upMsg, _radioMsg, _newHorn;
};
