#pragma once
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/prizeItem.h"

// What a lord battle has brought. It hangs over the closed door, and leads home and back into the event.
class ZhuGongFightPrizePanel final : public DropInPanel {
public:
    ZhuGongFightPrizePanel();
    void update(int levelScore, int equipScore, const std::vector<BagItemVo>& prizes);  // before it opens
    void clear() override;

private:
    void updateBg() override;
    void initChildUI() override;
    void landed() override;

    Ref<GameTextField> _levelScore, _equipScore;
    Ref<PagedCells<PrizeItem>> _prizes;
    Ref<Button> _end;
    Ref<Clip> _result;
};
