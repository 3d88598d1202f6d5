/*
 * Offers the heroes who are free for a map cell on a sheet that slides up from the lower edge, and
 * sends the chosen one there. A HERO_WANTED event brings the cell and the tower's type and level,
 * which are kept in _wanted and read by open() and dispatchHero(). The sheet opens empty and fills
 * when the reply to ask() arrives; the radio buttons then filter the same user data without a new
 * request. With no hero left, a recruiting cell takes the first place. The tutorial changes what a
 * click does while its arrow points into the sheet.
 */
#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/tween.h"
#include "globals/constantType.h"
#include "globals/userData.h"
#include "manager/link/lotteries.h"
#include "net/message/heroList.h"
#include "net/serviceManager.h"
#include "ui/common/newGuide.h"
#include "ui/component/tickBox.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/panel.h"
#include "ui/kit/replyTo.h"
#include "ui/map/placementRequests.h"
#include "ui/panel/common/heroItem.h"
#include "ui/panel/tower/towerMenu.h"
#include "util/heroUtil.h"

namespace {

constexpr double SLIDE = 0.2;  // seconds

// The sheet at the lower edge with the heroes who may enter a tower, or have one built on a free cell.
class HeroDispatchPanel final : public BasePanel {
public:
    HeroDispatchPanel() : BasePanel({.panelId = 2, .isMask = true, .picture = "heroDispatch_panelBg"}) {
        EventManager::addEventListener(GameEvent::HERO_WANTED, _life, [this](Event& event) {
            // Stored before the panel opens, because open() reads the tower's type from it.
            _wanted = std::any_cast<const HeroWanted&>(event.data);
            UIManager::openPanel(*this, false);
        });
    }

    void open(bool) override {
        // Stops a closing slide that is still running; its end would remove the sheet that has
        // just been opened again.
        _leaving.end();
        mouseChildren = true;
        BasePanel::open(false);
        // Starts just below the visible area, from where the tween brings it up by its own height.
        moveTo({(Global.GAME_WIDTH() - frameWidth()) / 2, Global.GAME_HEIGHT});
        tween(shown, *this, SLIDE, {.y = Global.GAME_HEIGHT - frameHeight(), .ease = ease::linear});
        UIManager::gameMask()->on(mouse::CLICK, shown, [this] { closePanel(); });
        for (const auto& kind : _kinds) kind->visible = !_wanted.towerType;
        // Reset before _kind is set: the group's CHANGE handler writes _kind too, and run later it
        // would replace the tower's type with 0.
        _kindGroup->selectedIndex(0);
        _kind = _wanted.towerType;
        // Clears the heroes of the last opening. An empty list also shows the recruiting cell, so
        // that has to be hidden after this call and not before.
        showHeroes({});
        _recruit->visible = false;  // until it is known that nobody is free
    }
    void ask() override { send(CG_Loading_HeroMessage{}); }
    void updateHeroList(const GC_Loading_HeroMessage&) { showHeroes(UserData.hero); }

    void close() override {
        TowerMenu::closeRemoval();
        UIManager::hideMask();
        // Marked closed at once, though the sheet stays on the stage until the slide ends and
        // removes it.
        isOpened = false;
        mouseChildren = false;  // one touch, one hero
        tween(_leaving, *this, SLIDE,
              {.y = Global.GAME_HEIGHT, .ease = ease::linear, .end = [this] { removeFromParent(); }});
    }

private:
    void initChildUI() override {
        _title = picture("", {20, 8});
        constexpr std::string_view kinds[]{"entire", "arrowHero", "gunHero", "magicHero", "armyHero"};
        for (const auto kind : kinds) {
            const auto button = make<RadioButton>(TickPictures{"component_radio_bg2", "component_radio_tick2"});
            button->text(getString(kind));
            _kindGroup->addRadioButton(button);
            // The count is read before the button is added, so the first stands at 230 and the
            // third at 230 + 2 * 90 = 410.
            _kinds.push_back(put(button, {230 + 90.0 * double(_kinds.size()), 12}));
        }
        _kindGroup->on(event::CHANGE, _life, [this] { showKind(_kindGroup->selectedIndex()); });
        const auto card = [this] {
            return make<HeroItem>([this](HeroItem& chosen) { dispatchHero(*chosen.data()); }, HeroItem::inFull);
        };
        const CellGrid grid{.columns = 7, .step = {105, 0}, .pager = Point{330, 118}, .leastPages = 0};
        _heroes = put(make<PagedCells<HeroItem>>(grid, card), {30, 34});
        _recruit = put(make<HeroItem>([this](HeroItem&) { recruit(); }), {30, 34});
        _recruit->setIcon("hero_addGrid", {7, 8});
        tooltip(*_recruit, "Không có tướng rảnh. Có thể chiêu mộ thêm ở Tửu Quán.");
    }

    void showHeroes(std::vector<HeroRef> heroes) {
        _title->show("heroDispatch_title_" + std::to_string(_kind));
        // Drops heroes whose code is in DISPATCH_HERO_ARR, those of another kind, and those found
        // by HeroUtil::isInList(). With _kind 2 a hero of type 1 goes; with _kind 0 the type does
        // not matter.
        std::erase_if(heroes, [this](const HeroRef& hero) {
            return std::ranges::count(ConstantType.DISPATCH_HERO_ARR, hero->heroCode) ||
                   (_kind && hero->type != _kind) || HeroUtil::isInList(hero->id);
        });
        // Has to be read before the next line moves the list away.
        _recruit->visible = heroes.empty();
        _heroes->show(std::move(heroes));
    }

    void showKind(int kind) {
        // Needed for the call from recruit(), where no radio button was clicked; when the group
        // itself calls, the index is the one it has already.
        _kindGroup->selectedIndex(kind);
        _kind = kind;
        showHeroes(UserData.hero);
    }

    void recruit() {
        // Both are read while the sheet is still open. In the tutorial an empty list under a
        // filter leads back to the unfiltered one, and not to the end of the lesson.
        const bool isTaught = isInLesson(), lacksKindAlone = _kindGroup->selectedIndex() > 0;
        if (isTaught && lacksKindAlone) return showKind(0);  // any of his heroes will do
        closePanel();
        isTaught ? NewGuide::getInstance().endLesson() : LinkManager::toPub();  // all of them have towers already
    }

    bool isInLesson() const {  // the tutorial's arrow points into it
        const auto arrow = NewGuide::getInstance().pointsAt();
        // Uses the place where the sheet comes to rest, not its present y, which changes during
        // the slide. The arrow's point is converted to the game's coordinates to match.
        const Box place{x, Global.GAME_HEIGHT - frameHeight(), frameWidth(), frameHeight()};
        return arrow && place.contains(Global.game->toLocal(*arrow));
    }

    void dispatchHero(const HeroVo& hero) {
        FollowUp then;
        // Outside the tutorial the follow-up stays empty and the request is sent without one.
        if (isInLesson()) then = NewGuide::getInstance().awaitNext(true);  // no other one goes on with his tower
        if (!_wanted.towerLevel) PlacementRequests::insertTower(hero.id, _wanted.cell, then);
        if (_wanted.towerLevel > 1) PlacementRequests::insertHero(hero.id, _wanted.cell, then);
        closePanel();
    }

    HeroWanted _wanted;
    int _kind = 0;  // of the heroes shown; 0: all
    Ref<Image> _title;
    std::vector<Ref<RadioButton>> _kinds;
    const Ref<RadioButtonGroup> _kindGroup = make<RadioButtonGroup>();
    Ref<PagedCells<HeroItem>> _heroes;
    Ref<HeroItem> _recruit;  // stands in the first place when no hero is left
    // _life holds the listeners that last as long as the panel. The closing slide has a life of
    // its own, so that open() can end it and leave them in place.
    Life _life, _leaving;
};
const PanelEntry<HeroDispatchPanel> entry{"heroDispatchPanel"};
const ReplyTo<&HeroDispatchPanel::updateHeroList> onHeroes;

}  // namespace
