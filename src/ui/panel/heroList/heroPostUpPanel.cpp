/*
 * Shows a hero's way from post to post and sends the request to raise him one step. The hero given
 * to show is kept in _hero, and fill draws from him: showCards hands four consecutive posts to the
 * cards, then the texts and the button follow. Answers from the server arrive in promoted and
 * listed, which draw again from _hero. The two page buttons change _first and redraw just the
 * cards.
 */
#include "data/building.h"
#include "globals/constObject.h"
#include "net/message/heroGrowth.h"
#include "net/message/heroList.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/window.h"
#include "ui/panel/common/pubHeroItem.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/heroUtil.h"
#include "vo/heroVo.h"

namespace {

// The hero level required to go on from the given post to the next, read from that post's row. A
// post without a row yields 1.
int levelToLeave(int trait) {
    const auto* const step = transferData().find(trait);
    return step ? step->needLevel : 1;
}

// Joins one phrase per cost, in the order of upTraitCost, each with its amount filled in. An entry
// with an empty kind adds nothing, so a hero without costs gives an empty string.
std::string costText(const HeroVo& hero) {
    std::string text;
    for (const auto& [kind, amount] : hero.upTraitCost()) {
        if (kind.empty()) continue;
        const auto* const key = kind == "1"   ? "useSilver"
                                : kind == "2" ? "useGold"
                                : kind == "5" ? "usePebble"
                                              : "useExploit";
        text += substitute(getString(key), {amount});
    }
    return text;
}

// One post of a hero, and the towers that it opens.
class PostUpItem final : public View {
public:
    static constexpr double WIDTH = 110;
    PostUpItem() {
        _bg = picture("postUp_cBg_enable", {}, {WIDTH, 250});
        _icon = picture("", {30, 10});
        _trait = text({.at = {60, 12}, .color = Ink::gold, .size = 16, .bold = true});
        _need = text({.at = {0, 226}, .width = WIDTH, .align = "center"});
        _towers = {picture(""), picture("")};
    }
    void update(const HeroVo& hero, int trait) {
        const bool reached = hero.trait >= trait;
        _bg->show(reached ? "postUp_cBg_enable" : "postUp_cBg_unEnable");
        _icon->show(heroTypeIcon(hero.type));
        tooltip(*_icon, heroPostNameData(hero.type, trait));
        _trait->mytext(std::to_string(trait));
        // A row holds the level for leaving its post, so the level for reaching this one stands in
        // the row before: card 3 reads row 2. Post 1 has nothing before it and shows 1.
        _need->mytext("Lv " + std::to_string(trait == 1 ? 1 : levelToLeave(trait - 1)));
        // Post 1 has a single tower, found by the hero's type and centred at 132. Later posts have
        // two upgrades, centred at 86 and 178.
        showTower(*_towers[0], trait == 1 ? buildingData().find(hero.type) : upgradedBuilding(hero.type, 1, trait),
                  trait == 1 ? 132 : 86);
        showTower(*_towers[1], trait == 1 ? nullptr : upgradedBuilding(hero.type, 2, trait), 178);
        for (const auto& part : {_icon, _towers[0], _towers[1]}) ColorUtil::greyUnless(reached, *part);
    }

private:
    // A null tower empties both the picture and its tooltip, which is needed because the same card
    // is filled again for another post when the page turns.
    static void showTower(Image& image, const BuildingTemplateData* tower, double middle) {
        constexpr double ROOM = 88;
        image.show(tower ? "tower_body" + tower->imgKey : "");
        // The scale left by the previous picture must go before measuring. With ROOM among the
        // three values, small pictures keep their size and the divisor is never zero: 176 by 120
        // gets 88 / 176 = 0.5, while 50 by 40 gets 1.
        image.scale(1);
        image.scale(ROOM / std::max({image.width(), image.height(), ROOM}));
        // Uses the size after scaling: a picture of 88 by 60 around 132 lands at x 11, y 102.
        image.moveTo({(WIDTH - image.width()) / 2, middle - image.height() / 2});
        tooltip(image, tower ? tower->name + "<br>" + Pigment{0xcccccc}(tower->des) : "", 160);
    }

    Ref<Image> _bg, _icon;
    Ref<GameTextField> _trait, _need;
    std::array<Ref<Image>, 2> _towers;
};

class HeroPostUpPanel final : public DropInPanel, public Shows<HeroRef> {
public:
    HeroPostUpPanel()
        : DropInPanel({.panelId = 22, .isMask = true, .isPopType = true, .size = {640, 460}, .picture = "panel_bg_2"},
                      75) {}

    // An empty ref keeps the hero from before. While the panel is closed he is just stored, and
    // open does the drawing.
    void show(HeroRef hero) override {
        if (hero) _hero = std::move(hero);
        if (isOpened) fill();
    }
    void open(bool centred) override {
        DropInPanel::open(centred);
        fill();
    }
    // The cards and texts are drawn from _hero; the id in the message decides only whether the tip
    // appears.
    void promoted(const GC_Hero_TraitUpMessage& hero) {
        fill();
        if (HeroUtil::isInList(hero.heroId))  // his tower stays as it was until the player raises it
            AutoTip::addItem(getString("canUpgrade"));
    }
    void listed(const GC_Loading_HeroMessage&) {  // with heroes made anew
        // Hence the lookup by id, as the kept object may be an outdated one. If the hero is not
        // found, show receives an empty ref and stays with the object it has.
        if (_hero) show(HeroUtil::getHeroByHeroID(_hero->id));
    }
    // _hero is kept, so the delayed callback of the post button still has a hero to read.
    void clear() override {
        for (const auto& field : {_name, _post, _nextPost, _cost}) field->mytext("");
        _postUpBtn->enable(false);
    }

private:
    void initChildUI() override {
        centreAcross(*picture("panel_titleBg", {0, -22}));
        centreAcross(*picture("word_panelTitle_postUp", {0, -9}));
        _name = text({.at = {0, 36}, .width = 640, .size = 14, .bold = true, .align = "center"});
        stretched("panel_brown_bg", {8, 8, 17, 17}, {44, 62, 552, 282});
        for (size_t i = 0; i < _items.size(); ++i) _items[i] = put(make<PostUpItem>(), {54 + double(i) * 140, 70});
        for (size_t i = 0; i < _arrows.size(); ++i)
            _arrows[i] = picture("postUp_next", {168 + double(i) * 140, 184}, {22, 22});
        _way = picture("postUp_arrow", {70, 326}, {500, 10});
        _left = pageButton("button_arrow_L_2", {14, 180}, 1);
        _right = pageButton("button_arrow_R_2", {600, 180}, 2);
        picture("postUp_label_1", {50, 354});
        _post = text({.at = {156, 356}, .color = Ink::gold, .size = 13});
        _nextLabel = picture("postUp_label_2", {330, 354});
        _nextPost = text({.at = {436, 356}, .color = Ink::gain, .size = 13});
        picture("postUp_label_3", {50, 382});
        _cost = text({.at = {156, 384}, .width = 440, .size = 13});
        // The handler reads _hero without a check. That holds because the button starts disabled
        // and fill enables it only when there is a hero.
        _postUpBtn =
            button({.at = {270, 414}, .word = "word_sure", .background = ButtonUtil::FourWord, .id = 2}, [this] {
                send(CG_Hero_TraitUpMessage{_hero->id});
                // Prevents a second request right after the first. The delayed call gives the
                // button back without needing an answer, except at the top post.
                _postUpBtn->enable(false);
                after(shown, 1200, [this] { _postUpBtn->enable(!isAtTop()); });
            });
        _postUpBtn->enable(false);
    }
    // The argument first is the post that the page begins with: 1 shows posts 1 to 4, 2 shows
    // posts 2 to 5.
    Ref<Button> pageButton(std::string_view name, Point at, int first) {
        const auto made = put(make<Button>(ButtonPictures::named(name, "_default"),
                                           [this, first](Button&) {
                                               _first = first;
                                               showCards();
                                           }),
                              at);
        made->id = uint32_t(first - 1);
        return made;
    }

    bool isAtTop() const { return _hero->trait >= ConstObject.heroMaxTrait; }

    void showCards() {
        if (!_hero) return;
        for (size_t i = 0; i < _items.size(); ++i) _items[i]->update(*_hero, _first + int(i));
        // Arrow i leads from card i to the next, so it is coloured once the hero has left card i's
        // post. At trait 3 on the first page, arrows 0 and 1 are coloured (1 < 3, 2 < 3) and arrow
        // 2 is grey.
        for (size_t i = 0; i < _arrows.size(); ++i) ColorUtil::greyUnless(_first + int(i) < _hero->trait, *_arrows[i]);

        _left->enable(_first != 1);
        _right->enable(_first == 1);
        _way->show(_first == 1 ? "postUp_arrow" : "postUp_arrow1");
    }
    void fill() {
        if (!_hero) return;
        showCards();
        const bool top = isAtTop();
        _name->myHtmlText(coloured(_hero->grade, _hero->name) + " Lv" + std::to_string(_hero->level));
        _post->mytext(_hero->postName);
        _nextLabel->visible = !top;
        // At the top the label is hidden, and the text moves left into its place.
        _nextPost->x = top ? 330 : 436;
        _nextPost->mytext(top ? getString("heroHaveMaxLevel") : heroPostNameData(_hero->type, _hero->trait + 1));
        _cost->myHtmlText(top ? getString("heroUpgradeMax")
                              : substitute(getString("towerPostDesc"), {levelToLeave(_hero->trait), costText(*_hero)}));
        _postUpBtn->enable(!top);
    }

    HeroRef _hero;
    int _first = 1;  // the post of the left card
    std::array<Ref<PostUpItem>, 4> _items;
    std::array<Ref<Image>, 3> _arrows;
    Ref<Image> _way, _nextLabel;
    Ref<GameTextField> _name, _post, _nextPost, _cost;
    Ref<Button> _left, _right, _postUpBtn;
};
const PanelEntry<HeroPostUpPanel> entry{"heroPostUpPanel"};
const ReplyTo<&HeroPostUpPanel::promoted> onPromoted;
const ReplyTo<&HeroPostUpPanel::listed> onHeroes;

}  // namespace
