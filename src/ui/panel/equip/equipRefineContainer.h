#pragma once
#include "ui/kit/workBench.h"

// The workshop's tab that refines a piece by one step, for refine stones.
class EquipRefineContainer final : public WorkBench {
public:
    EquipRefineContainer();

    void getEquipList(Long equipId = {}, int position = 1);  // what the next list is to show
    void updateEquipList(std::vector<EquipRef>);
    void updateRefineNum(int stones);
    void refineSuccess(int stones);  // after the list has been given anew

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;
    void clicked(const EquipRef&) override;

    Long _curEquipId;
    int _materialNum = 0;
};
