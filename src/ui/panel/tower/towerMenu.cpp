/*
 * Decides which controls appear for a tower or for a free cell. A tower with a hero gets
 * OptionPanel; one without gets a removal button and, above level 1, an event that asks for a
 * hero. A free cell gets TowerBuildPanel. The presses end in requests that carry ids and cells
 * copied when the buttons were made, and some of the steps also move the guide for new players on.
 */
#include "ui/panel/tower/towerMenu.h"

#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/gameLayers.h"
#include "data/building.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "manager/link/heroes.h"
#include "manager/link/home.h"
#include "ui/common/newGuide.h"
#include "ui/kit/shell.h"
#include "ui/map/battlefield.h"
#include "ui/map/placementRequests.h"
#include "ui/panel/tower/ringPanel.h"
#include "ui/scene/sceneType.h"
#include "ui/units/tower.h"
#include "util/stringUtil.h"

namespace {

constexpr std::string_view REMOVE = "tower_remove", REMOVE_HERO = "tower_remove_hero", UPGRADE = "tower_up";

constexpr uint32_t HERO_SHEET = 2;

void guided() {
    if (auto& guide = NewGuide::getInstance(); guide.pointsAt()) guide.goOn();  // else it waits for something else
}

bool isPointedAt(const Tower& tower) { return NewGuide::getInstance().beneathArrow() == &tower; }

std::string describe(const BuildingTemplateData& building) {
    return substitute("{0}<br><font color='#CCCCCC'>{1}</font>", {building.name, building.des});
}

std::string pictureOf(const BuildingTemplateData& building) {  // those of the third to the fifth level share one
    const std::string& key = building.imgKey;
    // The size test comes first so that key[2] exists. A key such as "a14" gives tower_up, while
    // "a12" gives tower_a12.
    return key.size() == 3 && key[2] >= '3' && key[2] <= '5' ? std::string(UPGRADE) : "tower_" + key;
}

// On a tower with its hero: the next level or its two branches, and the ways out.
class OptionPanel final : public RingPanel {
public:
    OptionPanel() : RingPanel({.panelId = 5}) {}

    void openByPoint(Tower& tower) {
        constexpr double ARMED_AFTER = 60;
        empty();
        const TowerVo& data = tower.data();
        const HeroRef& hero = tower.heroData();
        const GridPoint cell = tower.cell();
        const auto& next = data.nextLevelIds;
        // Branching needs at least two ids, and a tower at the highest level gets no upgrades
        // whatever its data lists.
        const bool branches = next.size() > 1 && data.level < ConstObject.towerMaxLv;

        if (branches) {
            offer(next[0], TOP_LEFT, hero, data.level, cell);
            offer(next[1], TOP_RIGHT, hero, data.level, cell);
        } else if (data.level < ConstObject.towerMaxLv && !next.empty()) {
            offer(next[0], ABOVE, hero, data.level, cell);
        } else {
            choice(ABOVE, {.picture = "tower_max", .tip = getString("notUpgradeForTower")}, [] {});
        }
        // With branches the upgrades take the top corners and removal stands alone below;
        // otherwise removal and sending the hero away share the lower corners. Both presses hold
        // copies of the id and cell, so they do not rely on the tower still being there.
        choice(branches ? BELOW : BOTTOM_RIGHT, {.picture = REMOVE, .tip = getString("removeTower")},
               [id = data.id, cell] { LinkManager::removeTower(id, cell.x, cell.y); });
        if (!branches)
            choice(BOTTOM_LEFT, {.picture = REMOVE_HERO, .tip = getString("sentAwayHero")},
                   [id = hero->id, cell] { PlacementRequests::removeHero(id, cell); });
        openAt({tower.x, tower.y}, ARMED_AFTER);
    }

private:
    static constexpr Point ABOVE{0, -50}, BELOW{0, 45};

    void offer(int buildingId, Point at, const HeroRef& hero, int level, GridPoint cell) {
        const auto* building = buildingData().find(buildingId);
        if (!building) return;
        // Only the note depends on the hero: a trait of 3 at tower level 2 gives the green one, a
        // trait of 2 the red one. The button calls transformTower in both cases, with a callback
        // that opens the hero's panel.
        const std::string fits = hero->trait > level
                                     ? "<br><font color='#00FF00'>" + getString("canUpgrade") + "</font>"
                                     : "<br><font color='#FF0000'>" + getString("notUpgradeForHero") + "</font>";
        choice(at, {pictureOf(*building), describe(*building) + fits, building, double(hero->rangeTotal())}, [=] {
            PlacementRequests::transformTower(buildingId, cell, [hero] { LinkManager::toHeroPostUpPanel(hero); });
        });
    }
};

// On a free cell: the four kinds of towers.
class TowerBuildPanel final : public RingPanel {
public:
    TowerBuildPanel() : RingPanel({.panelId = 6}) {}

    void openByPoint(GridPoint cell) {
        constexpr double ARMED_AFTER = 100;
        empty();
        // The ids are paired with the corners clockwise from the top left. An id without data
        // leaves its corner empty, and the others keep their places.
        for (const auto& [id, at] : {std::pair{1, TOP_LEFT}, {3, TOP_RIGHT}, {4, BOTTOM_RIGHT}, {2, BOTTOM_LEFT}})
            if (const auto* building = buildingData().find(id))
                choice(at,
                       {.picture = "tower_" + std::to_string(id),
                        .tip = describe(*building),
                        .offers = building,
                        .tipWidth = 160},
                       [id = id, cell] { build(id, cell); });
        openAt(cellPoint(cell), ARMED_AFTER);
    }

private:
    static void build(int id, GridPoint cell) {  // elsewhere a tower comes with its hero only
        if (SceneType.curType != SceneType.MAIN && SceneType.curType != SceneType.DIE_WORLD) return;
        PlacementRequests::insertTower(Long::of(int64_t{id}), cell, NewGuide::getInstance().awaitNext());
    }
};

// Over a tower that lacks its hero: it may go. It stands above the grey mask, beside the window of the heroes.
class TowerRemoveCanvas final : public View {
public:
    void open(const Tower& tower) {
        // askForHero may have put the mask up already, so it is shown here only when it is absent
        // or detached.
        if (!UIManager::gameMask() || !UIManager::gameMask()->parent()) UIManager::showMask();
        // The same view serves one tower after another, so the listeners and the button of the
        // last one go first. Otherwise they would pile up, and an old button would still remove
        // the earlier tower.
        _open.end();
        removeChildren();
        const auto remove = button({.background = REMOVE}, [this, id = tower.data().id, cell = tower.cell()] {
            close();  // whatever the answer is; and nobody is to be seated in a tower that goes
            UIManager::closePanel(HERO_SHEET);
            LinkManager::removeTower(id, cell.x, cell.y);
        });
        remove->moveTo({-remove->width() / 2, -remove->height() / 2});
        moveTo(battlefield().onScreen({tower.x, tower.y - 50}));
        Global.game->panelLayer->addChild(this);
        UIManager::gameMask()->on(mouse::CLICK, _open, [this] { close(); });
        EventManager::addEventListener(GameEvent::SCENE_CHANGED, _open, [this] { close(); });
    }
    void close() {
        // A second call changes nothing. This matters because hideMask would otherwise take away a
        // mask that another window had put up.
        if (!parent()) return;
        _open.end();
        removeFromParent();
        UIManager::hideMask();
    }

private:
    Life _open;
};

const PanelEntry<OptionPanel> options{"optionPanel"};
const PanelEntry<TowerBuildPanel> buildings{"towerBuildPanel"};

}  // namespace

void TowerMenu::askForHero(const HeroWanted& wanted) {
    // With nobody listening no window would open, so neither the mask nor the guide is touched.
    if (!EventManager::hasEventListener(GameEvent::HERO_WANTED)) return;
    UIManager::showMask();  // until the window of the heroes closes
    EventManager::dispatchEvent(GameEvent(GameEvent::HERO_WANTED, wanted));
    guided();
}

void TowerMenu::open(Tower& tower) {
    if (tower.heroData()) {
        if (isPointedAt(tower)) return NewGuide::getInstance().setGuidStep();  // he was to build it
        return panel<OptionPanel>()->openByPoint(tower);
    }
    const TowerVo& data = tower.data();
    // At level 1 no hero is asked for and only the guide may move on. The removal button follows
    // in either case.
    if (data.level > 1)
        askForHero({data.type, data.level, tower.cell()});
    else if (isPointedAt(tower))
        guided();
    shell<TowerRemoveCanvas>().open(tower);  // above that window's mask
}

void TowerMenu::openBuildings(GridPoint cell) { panel<TowerBuildPanel>()->openByPoint(cell); }
void TowerMenu::closeRemoval() { shell<TowerRemoveCanvas>().close(); }
