#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/heroPvpSelectItem.h"

std::vector<HeroRef> lineUpOf(std::vector<HeroRef>);  // those with a place in it, in their order

struct HeroOffer {
    std::vector<HeroRef> heroes;  // told apart by their ids: give those that nobody owns any number
    int limit = 0;
    std::vector<Long> chosen{};
    bool withFallen = false;  // heroes whose `pvpState` says so cannot be chosen

    HeroOffer& asLinedUp();   // chooses by their `pvpState`
    HeroOffer& cutToLimit();  // what was chosen for a larger fight
};

// Heroes in pages, of whom the player chooses some in an order; beneath them the count, the pager, a button that
// chooses the first ones and one that confirms. It is 530 wide, and 116 high for each row and 36 more.
//     _picker = put(make<HeroPicker>([this] { send(CG_X{.heroIds = _picker->chosen()}); }), {40, 50});
//     _picker->show(HeroOffer{UserData.hero, 5}.asLinedUp());
class HeroPicker final : public View {
public:
    explicit HeroPicker(Call confirm, int rows = 3);

    void show(HeroOffer);
    void clear() { show({}); }
    const std::vector<Long>& chosen() const { return _offer.chosen; }
    void choose(std::vector<Long> ids);  // on the same page; tells nobody

    // A formation that the server keeps: nothing is chosen until it has come. All its entries count, offered or not.
    void awaitFormation();
    void showFormation(const std::vector<Long>& ids);

    Call changed;  // by the player

private:
    struct Cell final : View {
        explicit Cell(HeroPicker&);
        void update(const HeroRef& hero) {
            item->update(hero);
            picker.mark(*item);
        }
        void clear() { item->clear(); }
        HeroPicker& picker;
        Ref<HeroPvpSelectItem> item;
    };
    void toggle(HeroPvpSelectItem&);
    void chooseFirst();
    void mark(HeroPvpSelectItem&) const;
    void showCount(size_t count);
    bool hasFallen(const HeroVo& hero) const { return _offer.withFallen && hero.pvpState < 0; }
    bool hasRoom() const { return int(chosen().size()) < _offer.limit; }

    HeroOffer _offer;
    Ref<PagedCells<Cell>> _cells;
    Ref<GameTextField> _freeHeroTxt;
    Ref<Button> _sureBtn;
};
