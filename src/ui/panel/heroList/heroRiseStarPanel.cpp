/*
 * Lets the player spend spirits on a hero's next star, or give a hero up to gain spirits. Both
 * tabs share StarCanvas, which lists heroes, tracks the chosen one and draws his details, while
 * the derived canvases supply the filter, the text and the request. The wake tab is listed when
 * the spirit count arrives from the server; the seal tab is listed at once from UserData. After a
 * success message the lists are filtered anew, and a chosen hero who is no longer listed is
 * dropped.
 */
#include "globals/userData.h"
#include "net/message/heroGrowth.h"
#include "ui/common/dropHero.h"
#include "ui/kit/ask.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/heroItem.h"
#include "ui/panel/heroList/heroStarNumShow.h"
#include "util/colorUtil.h"
#include "util/tipHtml.h"

namespace {

// The key is the grade times 100 plus the star, with grades above 9 sharing the rows of 9: grade
// 11 and star 3 give 903. The result is null when the table has no such row, which callers use to
// recognise the last star.
const HeroWakeTemplateData* wakeStep(const HeroVo& hero, int star) {
    return heroWakeData().find(std::min(hero.grade, 9) * 100 + star);
}

// Heroes in pages at the left, of whom the player chooses one; at the right what would become of him, and the button
// for it.
class StarCanvas : public View {
public:
    // An empty list also drops the chosen hero, since he cannot be found in it.
    void clear() { list({}); }
    // May be set before the list is filled; list then keeps him if he is in it and turns to his
    // page.
    HeroRef chosen;

protected:
    StarCanvas(std::string_view label, Call act) {
        const CellGrid grid{
            .columns = 3, .rows = 3, .step = {105, 114}, .empty = EmptyCell::cleared, .pager = Point{98, 345}};
        _cells = put(make<PagedCells<Cell>>(grid, [this] { return make<Cell>(*this); }), {8, 8});
        _name = text({.at = {335, 16}, .width = 240, .size = 15, .bold = true, .align = "center"});
        _stars = put(make<HeroStarNumShow>(), {400, 46});
        _details = text({.at = {355, 84}, .width = 215, .size = 13, .leading = 9});
        _act = button({.at = {405, 338}, .background = ButtonUtil::BigYellow, .label = label}, std::move(act));
        _act->enable(false);
    }
    void list(std::vector<HeroRef> heroes) {
        // The place and the emptiness are taken before heroes is moved into the cells, after which
        // the vector can no longer be relied on.
        const auto found = std::ranges::find(heroes, chosen);
        const bool isListed = found != heroes.end();
        const auto place = size_t(found - heroes.begin());
        if (!isListed) chosen = {};
        _isEmpty = heroes.empty();
        _cells->show(std::move(heroes), Refill::samePage);
        if (isListed) _cells->reveal(place);
        showChosen();
    }
    // Brings everything that depends on chosen up to date: the marks on the cells, name, stars,
    // button and details. It must run after each change of chosen or of what details reads. With
    // nobody chosen, the name field says whether there is no suitable hero or the player has yet
    // to pick one.
    void showChosen() {
        for (const auto& cell : _cells->cells) cell->mark();
        _name->myHtmlText(chosen ? chosen->colorName() : _isEmpty ? "Không có tướng phù hợp" : "Hãy chọn một tướng");
        _stars->updateStarNum(chosen ? chosen->lvStar() : 0);
        // The button's actions read chosen without a check and rely on this condition.
        _act->enable(chosen && canAct(*chosen));
        _details->myHtmlText(chosen ? details(*chosen) : "");
    }
    virtual std::string details(const HeroVo&) const = 0;
    virtual bool canAct(const HeroVo&) const { return true; }
    // Switches the button off and returns the handle for it, which seal attaches to its request.
    std::shared_ptr<void> rest() const { return _act->off(); }

private:
    struct Cell final : View {
        explicit Cell(StarCanvas& canvas) : canvas(canvas) {
            card = put(make<HeroItem>([&canvas](HeroItem& clicked) {
                           // A click on an empty card changes nothing, so the choice stays.
                           if (clicked.data()) {
                               canvas.chosen = clicked.data();
                               canvas.showChosen();
                           }
                       }),
                       {});
        }
        void update(const HeroRef& hero) {
            card->update(hero);
            card->showStar(hero->lvStar(), {70, 75});
            mark();
        }
        void clear() { card->clear(); }
        // The first test is needed because an empty card would otherwise equal an empty choice and
        // be marked.
        void mark() { card->selected(card->data() && card->data() == canvas.chosen); }
        StarCanvas& canvas;
        Ref<HeroItem> card;
    };
    bool _isEmpty = true;
    Ref<PagedCells<Cell>> _cells;
    Ref<GameTextField> _name, _details;
    Ref<HeroStarNumShow> _stars;
    Ref<Button> _act;
};

class HeroOpenCanvas final : public StarCanvas {
public:
    HeroOpenCanvas() : StarCanvas("Thức Tỉnh", [this] { send(CG_Hero_AwakeningMessage{chosen->id}); }) {}
    // Filters a copy, so the player's own hero list stays whole.
    void getCanRiseHero() {
        auto heroes = UserData.hero;
        std::erase_if(heroes, [](const HeroRef& hero) { return !hero->tempData().canWake; });
        list(std::move(heroes));
    }
    void updateSoulNum(int spirits) {
        _spirits = spirits;
        showChosen();
    }

private:
    // Possible as long as there is a row for the next star.
    bool canAct(const HeroVo& hero) const override { return wakeStep(hero, hero.lvStar() + 1); }
    std::string details(const HeroVo& hero) const override {
        const auto* const next = wakeStep(hero, hero.lvStar() + 1);
        if (!next) return Ink::gold("Đã đạt cấp sao tối đa") + "<br>" + labelValueHtml("Tướng Hồn: ", _spirits);
        const auto* const reached = wakeStep(hero, hero.lvStar());
        // A hero without a row for his present star counts from zero, so his lines start at +0.
        const HeroWakeTemplateData now = reached ? *reached : HeroWakeTemplateData{};
        // Some tables name the price of a star in the row before it; only these have one in the row for no stars.
        const auto* const none = wakeStep(hero, 0);
        // The row for star 0 shows which layout applies. For a hero at star 2, a cost in row 0
        // means the price is read from row 2; otherwise it is read from row 3.
        const int cost = (none && none->costNum ? now : *next).costNum;
        const auto line = [](const std::string& label, int from, int to) {
            return label + "+" + std::to_string(from) + Ink::gain("  →  +" + std::to_string(to)) + "<br>";
        };
        // Attack and blood are shown in hundredths with the fraction cut off: 250 appears as +2.
        return line(tip::label("attack"), now.attack / 100, next->attack / 100) +
               line(tip::label("attackSpeed"), now.speed, next->speed) +
               line(tip::label("range"), now.range, next->range) +
               line(tip::label("blood"), now.blood / 100, next->blood / 100) +
               line(Ink::label("Kỹ năng (%): "), now.skillAddition, next->skillAddition) + "<br>" +
               Ink::label("Tướng Hồn: ") + haveNeed(_spirits, cost);
    }
    int _spirits = 0;
};

class HeroCloseCanvas final : public StarCanvas {
public:
    HeroCloseCanvas() : StarCanvas("Phong Ấn", [this] { seal(); }) {}
    void getCanCloseHero() {
        auto heroes = UserData.hero;
        // Locked heroes are left out, so they cannot be chosen for sealing.
        std::erase_if(heroes, [](const HeroRef& hero) { return !hero->tempData().canClose || hero->isLock; });
        list(std::move(heroes));
    }

private:
    std::string details(const HeroVo& hero) const override {
        return labelValueHtml("Nhận Tướng Hồn: ", hero.tempData().soleNum) + "<br><br>" +
               Ink::faint("Tướng bị phong ấn sẽ rời khỏi đội ngũ vĩnh viễn.");
    }
    void seal() const {
        // The id is taken when the question is asked, so the request concerns the hero named in it
        // even if the choice changes meanwhile. The test by mayDropHeroes runs only after the
        // player has agreed.
        confirmThen(lifeAround(*this), substitute("Phong ấn {0}? Tướng sẽ mất vĩnh viễn.", {chosen->colorName()}),
                    [this, id = chosen->id] {
                        if (mayDropHeroes(1)) send(CG_Hero_SealMessage{id}, wholeRun(), {.until = rest()});
                    });
    }
};

// Wakes heroes to higher stars for spirits, and gives heroes up for them.
class HeroRiseStarPanel final : public BasePanel, public Shows<HeroRef> {
public:
    HeroRiseStarPanel()
        : BasePanel({.panelId = 217,
                     .isMask = true,
                     .isPopType = true,
                     .size = {614, 480},
                     .frame = FrameStyle::wide,
                     .title = "heroRiseStar_titleName"}) {}

    // Only stores the hero; open makes him the choice, so show has to come first.
    void show(HeroRef hero) override { _comeInHero = std::move(hero); }
    void open(bool centred) override {
        BasePanel::open(centred);
        // Set before the tab is chosen, so that he is already in place when the spirit count
        // arrives and the list is filled.
        if (_comeInHero) _wake->chosen = _comeInHero;
        _tabs.choose(WAKE);
    }
    void updateSoulNum(const GC_Get_HeroSpiritCountMessage& count) { showSpirits(count.spirits); }
    void weakHeroSuccess(const GC_Hero_AwakeningMessage& woken) {
        AutoTip::addItem("Thức tỉnh thành công!");
        showSpirits(woken.spirits);
    }
    // The new count goes to the wake canvas, and the seal canvas is listed again from the current
    // heroes.
    void closeHeroSuccess(const GC_Hero_SealMessage& sealed) {
        AutoTip::addItem("Phong ấn thành công!");
        _wake->updateSoulNum(sealed.spirits);
        _seal->getCanCloseHero();
    }
    void clear() override {
        _comeInHero = {};
        _wake->clear();
        _seal->clear();
    }

private:
    // The values are the positions of the tabs, so they must follow the order of the addTab calls.
    enum Tab { WAKE, SEAL };

    void initChildUI() override {
        ColorUtil::addBlackMask(*stretched("panel_grayWhite_bg", {8, 8, 17, 17}, {15, 76, 585, 385}));
        picture("heroRiseStar_flag", {352, 84}, {240, 316})->alpha = 0.8;
        const auto addTab = [this](double x, std::string_view word, std::string_view selectedWord) {
            _tabs.add(tab({.at = {x, 44},
                           .background = "heroRiseStar_labBlack",
                           .selected = "heroRiseStar_labNormal",
                           .word = word,
                           .selectedWord = selectedWord}));
        };
        addTab(24, "heroRiseStar_openBlack", "heroRiseStar_open");
        addTab(124, "heroRiseStar_closeBlack", "heroRiseStar_close");
        _wake = put(make<HeroOpenCanvas>(), {15, 76});
        _seal = put(make<HeroCloseCanvas>(), {15, 76});
        // Shows one canvas and clears the other, which also forgets the hero chosen there. For the
        // wake tab the request goes out first and showSpirits fills the list on the answer.
        _tabs.chosen = [this](int tab) {
            setChild(_wake, tab == WAKE);
            setChild(_seal, tab == SEAL);
            if (tab == SEAL) {
                _seal->getCanCloseHero();
                return _wake->clear();
            }
            send(CG_Get_HeroSpiritCountMessage{});
            _seal->clear();
        };
    }
    void showSpirits(int spirits) {
        // The list comes first, then the count, whose redraw shows the chosen hero's price against
        // the new number of spirits.
        _wake->getCanRiseHero();
        _wake->updateSoulNum(spirits);
    }

    HeroRef _comeInHero;
    TabGroup<> _tabs;
    Ref<HeroOpenCanvas> _wake;
    Ref<HeroCloseCanvas> _seal;
};
const PanelEntry<HeroRiseStarPanel> entry{"heroRiseStarPanel"};
const OpenOnReply<&HeroRiseStarPanel::updateSoulNum> onSpirits;
const ReplyTo<&HeroRiseStarPanel::weakHeroSuccess> onWoken;
const ReplyTo<&HeroRiseStarPanel::closeHeroSuccess> onSealed;

}  // namespace
