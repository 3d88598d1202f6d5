#pragma once
#include "net/message/finalPvP.h"
#include "ui/kit/view.h"

class SkillItem;
class VexilSimpleItem;

// The elements, six banners and two skills with which the player enters the ultimate tournament. A click on a banner or
// a skill offers others. 600 by 150.
class FinalPvPOutfit final : public View {
public:
    FinalPvPOutfit();
    void update(const GC_UltTounament_InfoMessage&);
    void changeVexil(int oldId, int newId);
    void changeSkill(int type, int id);
    void closePicker() { _picker->removeChildren(); }

private:
    static constexpr size_t BANNERS = 6;
    Ref<View> slot(double x, Call offer);
    void drawBanners();
    void offerBanners(size_t slot);
    void offerSkills(int type);
    void openPicker(const DisplayObject& slot, const std::vector<Ref<View>>& candidates);

    std::array<int, BANNERS> _useVexil{};
    std::array<Ref<VexilSimpleItem>, BANNERS> _banners;
    std::map<int, Ref<SkillItem>> _skills;  // by type
    Ref<View> _picker;
};
