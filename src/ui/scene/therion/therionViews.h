#pragma once
#include "net/message/therion.h"
#include "ui/kit/view.h"

// The picture of a talent or a combo, 58 x 65.
void showTherionIcon(Image&, std::string_view symbol);
std::string talentTitle(int talentId);  // its name and level; "" without a row
std::string talentEffect(int talentId);

// One of the five talents; a click leads to rolling it anew.
class TherionBtmItem final : public View {
public:
    TherionBtmItem();
    void update(const Long& heroId, const TherionTalent&);
    void setDefault(int slot);

private:
    Long _heroId;
    std::optional<TherionTalent> _talent;
    Ref<Image> _icon;
    Ref<GameTextField> _level;
};

// One of the four combos: a bonus while the beast has talents of all the kinds that it names.
class TherionRightItem final : public View {
public:
    TherionRightItem();
    void setData(const Long& heroId, const TherionCombo&, int heroCode, const std::vector<int>& heldTypes);
    void setDefault(int heroCode, int index);

private:
    std::vector<int> describe(int heroCode, int index);  // gives the kinds that its row names
    void showTypes(const std::vector<int>& types, const std::vector<int>& held);
    void roll() const;

    Long _heroId, _comboId;
    Prize _cost;
    Ref<Image> _icon;
    Ref<GameTextField> _name, _effect;
    std::vector<Ref<Image>> _types;
    std::vector<Ref<Clip>> _met;
    Ref<Clip> _allMet;
    Ref<Button> _roll;
};
