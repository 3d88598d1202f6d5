/*
 * Lets the player go from a hero to one of the hero's suits and on to its members. The reply with
 * the heroes fills the list, which is shown in pages of eight cards. Choosing a card fills the
 * clouds round the hero's face, and choosing a cloud fills the description and the row of members.
 * Each step picks the first entry of the next, so a new page or hero refreshes everything below
 * it.
 */
#include "data/suit.h"
#include "globals/userData.h"
#include "net/message/heroList.h"
#include "ui/component/pageButton.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/heroItem.h"
#include "ui/panel/common/newComboSuitImage.h"
#include "ui/panel/newComboSuit/suitMembers.h"
#include "util/constUtil.h"

namespace {

constexpr size_t PAGE_NUM = 8;
// Clockwise from the upper left round the face. The place in this list is also the place of the
// suit in the hero's comboSuit.
constexpr std::array<Point, 6> CLOUD_POSITION{{{300, 52}, {598, 52}, {640, 140}, {598, 228}, {300, 228}, {258, 140}}};

class NewComboSuitCloud final : public View {
public:
    NewComboSuitCloud() {
        picture("newComboSuitPanl_cloud", {}, {150, 64});
        _ring = picture("newComboSuitPanl_cloudSelected", {}, {150, 64});
        _name = text({.at = {5, 20}, .width = 140, .size = 13, .bold = true, .align = "center"});
        // Sends a click on the name or the picture to the cloud as a whole.
        mouseChildren = false;
        handCursor = true;
    }

    // A null suit, or one missing from the table, hides the cloud.
    void update(const ComboSuitSingleBean* bond) {
        const auto* row = bond ? comboSuitData().find(bond->id) : nullptr;
        visible = row;
        if (row) _name->myHtmlText((bond->state ? Ink::gain : Ink::plain)(row->name));
    }
    void selected(bool on) { _ring->visible = on; }

private:
    Ref<Image> _ring;
    Ref<GameTextField> _name;
};

// The suits of the player's heroes: what each gives, and who or what belongs to it.
class NewComBoSuitPanel final : public DropInPanel {
public:
    NewComBoSuitPanel()
        : DropInPanel({.panelId = 147,
                       .isMask = true,
                       .size = {820, 540},
                       .picture = "newComboSuitPanl_bg",
                       .title = "newComboSuitPanl_title"}) {}

    void ask() override {
        // The exchange sets the flag while reading it, so the notice comes only the first time
        // this panel asks.
        if (!std::exchange(_hasTold, true)) AlertNotice::show(getString("newComboSuit_open_comdition"));
    }
    void clear() override { _heroList.clear(); }

    // The reply serves only as a signal, since the heroes are read from UserData. Only those that
    // have a suit and are at least FIRST_RATE are kept, so the first cloud always has a suit to
    // show.
    void updateHeroList(const GC_Loading_HeroMessage&) {
        _heroList.clear();
        for (const auto& hero : UserData.hero)
            if (!hero->comboSuit().empty() && hero->grade >= HeroGrade::FIRST_RATE) _heroList.push_back(hero);
        // Rounds up: 8 heroes make one page, 9 make two, and none make 0.
        const int page = _pager->refill(static_cast<int>((_heroList.size() + PAGE_NUM - 1) / PAGE_NUM));
        if (!_heroList.empty()) return pageHandler(page);
        AlertNotice::show(getString("newComboSuit_not_hero"));
        closePanel();
    }

private:
    void initChildUI() override {
        // Two columns of four: card 5 stands at 132, 266.
        for (size_t i = 0; i < PAGE_NUM; ++i)
            _cards.add(put(make<HeroItem>(), {24 + double(i % 2) * 108, 36 + double(i / 2) * 115}));
        // The gate lets a card be chosen only while it is enabled.
        _cards.gate = [this](int card) { return _cards.all()[size_t(card)]->enable(); };
        _cards.chosen = [this](int card) { updateHeroComboSuit(_cards.all()[size_t(card)]->data()); };
        _pager = put(make<PageButton>([this](int page) { pageHandler(page); }), {80, 498});

        inset({248, 40, 552, 266});
        _face = put(make<HeroItem>(), {474, 116});
        for (const Point at : CLOUD_POSITION) _clouds.add(put(make<NewComboSuitCloud>(), at))->update(nullptr);
        _clouds.chosen = [this](int cloud) { updateSingleComboSuit(_curHero->comboSuit().at(size_t(cloud))); };

        inset({248, 314, 552, 204});
        _description = text({.at = {329, 328}, .width = 390, .size = 13, .align = "center"});
        _members = put(make<View>(), {0, 392});
    }

    // Pages count from 1, so page 2 starts at hero 8. Each card is cleared before the test, which
    // leaves the spare ones on the last page empty.
    void pageHandler(int page) {
        size_t place = size_t(page - 1) * PAGE_NUM;
        for (const auto& card : _cards.all()) {
            card->clear();
            if (place >= _heroList.size()) continue;
            card->update(_heroList[place]);
            // The step to the next hero belongs in this last use, so that both calls speak of the
            // same one.
            card->showStar(_heroList[place++]->lvStar());
        }
        _cards.choose(0);
    }

    void updateHeroComboSuit(const HeroRef& hero) {
        // Must be set before the first cloud is chosen below, because that handler reads the suit
        // and its members from _curHero.
        _curHero = hero;
        _face->update(hero);
        const auto& bonds = hero->comboSuit();
        // Clouds beyond the hero's suits are hidden, and suits beyond the sixth are not shown.
        for (size_t i = 0; i < _clouds.all().size(); ++i)
            _clouds.all()[i]->update(i < bonds.size() ? &bonds[i] : nullptr);
        _clouds.choose(0);
    }

    void updateSingleComboSuit(const ComboSuitSingleBean& bond) {
        constexpr double STEP = 104;
        // Done before the lookup, so that a suit missing from the table leaves no members of the
        // previous one behind.
        _members->removeChildren();
        const auto* suit = comboSuitData().find(bond.id);
        if (!suit) return _description->mytext("");
        // The description takes two values, the colour of the grade with its leading # and the
        // amount for that grade.
        const std::string effect =
            substitute(suit->des, {"#" + colorStr(bond.grade), suit->propertyGradeValue(bond.grade)});
        _description->myHtmlText((bond.state ? Ink::gain : Ink::plain)(suit->name + "：" + effect));
        // The place of each picture comes from how many are there already, so they stand 104 apart
        // from 0.
        for (const auto& [code, owned] : suitMembers(*suit, *_curHero))
            _members->put(make<NewComboSuitImage>(), {STEP * _members->numChildren(), 0})
                ->update(code, owned, NewComboSuitImage::Kind(suit->type));
        const double width = STEP * _members->numChildren();
        fitRow(*_members, 540, {width, 110});
        // Centres the row on 524, the middle of the frame that starts at 248 and is 552 wide. Four
        // members at full scale are 416 wide and start at 316. The scale has to be read after
        // fitRow, which may have changed it.
        _members->x = 524 - width * _members->scaleX / 2;
    }

    std::vector<HeroRef> _heroList;
    HeroRef _curHero;
    bool _hasTold = false;
    TabGroup<HeroItem> _cards;
    TabGroup<NewComboSuitCloud> _clouds;
    Ref<PageButton> _pager;
    Ref<HeroItem> _face;
    Ref<GameTextField> _description;
    Ref<View> _members;
};
const PanelEntry<NewComBoSuitPanel> entry{"newComBoSuitPanel"};
const ReplyTo<&NewComBoSuitPanel::updateHeroList> onHeroes;

}  // namespace
