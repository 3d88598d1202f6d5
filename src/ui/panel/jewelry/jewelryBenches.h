#pragma once
#include "ui/component/tickBox.h"
#include "ui/kit/workBench.h"

// The five tabs of the jewellery workshop.

class JewelryStarUpContiner final : public WorkBench {  // a star for each spare jewel of its kind
public:
    JewelryStarUpContiner();

private:
    void preview(const EquipVo&) override;
    std::vector<Long> spares(const EquipVo&) const;
};

class JewelryStepUpContiner final : public WorkBench {  // the next grade, with some luck
public:
    JewelryStepUpContiner();
    void updateStoneNum(int count);

private:
    void preview(const EquipVo&) override;

    int _stones = 0;
};

class JewelryBreakUpContiner final : public WorkBench {  // its stars become jewels again
public:
    JewelryBreakUpContiner();

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;
};

class JewelryExtractContiner final : public WorkBench {
public:
    JewelryExtractContiner();

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;
};

class JewelryActivation final : public WorkBench {  // five potentials, each rolled by itself
public:
    JewelryActivation();
    void updateItem(std::vector<Prize> held);

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;
    void unchosen() override { _lines->visible = false; }
    bool isActive() const;  // the chosen potential
    void showCosts();
    void roll();

    std::vector<Prize> _held;
    Ref<Button> _roll;

    Ref<View> _lines;
    std::vector<Ref<RadioButton>> _potentials;
    const Ref<RadioButtonGroup> _choice = make<RadioButtonGroup>();
};
