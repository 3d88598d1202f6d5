#pragma once
#include "net/message/pub.h"
#include "ui/kit/view.h"

class Bar;
class DigitSlot;

// A small picture with a count beneath it: hero cards, or a soul item.
class PubHeroChipItem final : public View {
public:
    explicit PubHeroChipItem(std::string_view icon);
    void updata(int count) { _count->mytext(std::to_string(count)); }
    void clear() { _count->mytext(""); }

private:
    Ref<GameTextField> _count;
};

// What the player has gathered in the tavern: cards, souls, soul items and points. It lies over the whole window.
class PubHoldings final : public View {
public:
    PubHoldings();
    ~PubHoldings() override;
    void update(const GC_Pub_ListMessage&);
    void showGains(const GC_Pub_RecruitmentMessage&);
    void showSouls();
    void setSoulsCount(const std::vector<Prize>& held);
    void clear();

private:
    struct SoulIcon {
        int itemId;
        Ref<PubHeroChipItem> chip;
    };
    Ref<PubHeroChipItem> addCards(std::string_view icon, Point at, std::string_view tipKey);
    void setSoulsType(const std::vector<Prize>&);
    void addSoulCount(int souls, const Prize& item);
    void dropUpdate(int giftId);

    std::vector<SoulIcon> _soulItems;
    Ref<View> _soulLayer;
    Ref<PubHeroChipItem> _plain, _yellow;
    Ref<Image> _soulIcon;
    Ref<DigitSlot> _soulCount;
    Ref<Bar> _points;
    Life _showing;
};
