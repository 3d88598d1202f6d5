#pragma once
#include "net/message/lordEquip.h"
#include "ui/component/bar.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/clearWait.h"
#include "ui/kit/cooldown.h"
#include "ui/panel/zhuGong/equipContiner.h"

// Strengthens one piece of the lord at a time, with some luck and a wait after each attempt.
class ZhuGongEquipStrongCanvas final : public View {
public:
    ZhuGongEquipStrongCanvas();

    void updateMagic(const LordForge&);
    void updateCurSelectedEquip(bool showGain = false);
    void speedCdSuccess();
    void clear();

private:
    void buildWork();
    bool hasChoice() const;  // tells the player when he has none
    void strengthen();
    void strengthenAutomatically() const;
    void endWait();

    EquipRef _curEquipData;
    Cooldown _canStrong{1200};
    Ref<EquipContiner> _zhuGongEquipShow;
    Ref<EquipStrongItem> _curEquipItem;
    Ref<Image> _noneSign;
    std::vector<Ref<GameTextField>> _attriItems;
    Ref<Bar> _temperaBar;
    Ref<CheckBox> _checkbox;
    Ref<GameTextField> _costCoin;
    Ref<ClearWait> _cdBtn;
    Ref<TimerLabel> _cdLabel;
};
