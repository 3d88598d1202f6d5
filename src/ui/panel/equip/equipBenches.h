/*
 * Declares the benches behind the workshop's tabs. Each of them is a WorkBench that decides
 * through takes() which pieces it works on and through preview() what is shown for a piece. Where
 * the material count belongs to one piece, the bench derives from MaterialBench and supplies the
 * list of what its step needs. The public methods are the way in for server replies, which the
 * workshop panel passes on.
 */
#pragma once
#include "net/message/equipWork.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/clearWait.h"
#include "ui/kit/workBench.h"

// The tabs of the equipment workshop, but for refining.

class EquipStrongCanvas final : public WorkBench {
public:
    EquipStrongCanvas();
    void updateMagic(const Long& id, const GC_Equip_Update_ShowMessage&);
    void upOrDownSuccess(const GC_Equip_Update_OperatorMessage&);
    void cooldown(int seconds);

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;
    // Empties the rate, so that the figure of the last piece does not stay on show once none is
    // chosen.
    void unchosen() override { _rate->mytext(""); }
    void clicked(const EquipRef&) override;

    Ref<TimerLabel> _cooldown;
    Ref<ClearWait> _clearCd;
    Ref<GameTextField> _rate;
    Ref<CheckBox> _protect;
};

// A bench whose step takes materials, of which the server says how many the player holds.
class MaterialBench : public WorkBench {
public:
    using WorkBench::WorkBench;
    void updateMaterialList(const Long& id, const std::vector<Prize>& held);  // unless another is chosen by now

protected:
    virtual std::vector<WorkMaterial> needs(const EquipVo&, const std::vector<Prize>& held) const = 0;
    // By default the table is ready as soon as the materials suffice; EquipOfferingContainer,
    // which has two buttons of its own, overrides this.
    virtual void counted(bool enough) { table->ready(enough); }
};

class EquipSynthesisCanvas final : public WorkBench {
public:
    EquipSynthesisCanvas();
    // Takes no id, unlike the method of the same name in MaterialBench: this count is not tied to
    // one piece.
    void updateMaterialList(const std::vector<Prize>& held);

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;
};

class EquipBreakUpContainer final : public WorkBench {
public:
    EquipBreakUpContainer();

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;
};

class EquipMeltContainer final : public WorkBench {
public:
    EquipMeltContainer();

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;

    Ref<Button> _melt, _lock;
};

class EquipOfferingContainer final : public MaterialBench {
public:
    EquipOfferingContainer();

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;
    std::vector<WorkMaterial> needs(const EquipVo&, const std::vector<Prize>& held) const override;
    void counted(bool enough) override;

    Ref<Button> _offer, _back;
};

class EquipImproveContainer final : public MaterialBench {
public:
    EquipImproveContainer();

private:
    bool takes(const EquipVo&) const override;
    void preview(const EquipVo&) override;
    std::vector<WorkMaterial> needs(const EquipVo&, const std::vector<Prize>& held) const override;
};
