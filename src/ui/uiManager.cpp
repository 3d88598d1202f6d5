/*
 * Keeps the windows from registration to closing. add() files a maker, init() and initActiveUI()
 * make the windows, and openPanel() and closePanel() show and hide them while keeping the list of
 * opened ones. Everything hangs on one registry, whose type and id tables point into its entries.
 * The mask, the tower's range and the shared back buttons live here too, because no single window
 * owns them.
 */
#include "ui/uiManager.h"

#include <map>

#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/gameLayers.h"
#include "manager/link/home.h"
#include "manager/reportManager.h"
#include "manager/tooltipManager.h"
#include "runtime/graphics.h"
#include "ui/component/backButtton.h"
#include "ui/kit/offer.h"
#include "ui/kit/panel.h"
#include "ui/kit/shell.h"
#include "ui/kit/veil.h"
#include "ui/map/battlefield.h"
#include "ui/scene/sceneManager.h"

namespace {

// Two windows carry one id here and there: the number opens the one that players are led to.
struct Winner {
    uint32_t panelId;
    std::string_view field;
};
constexpr Winner winners[]{{119, "turnPlatePanel"}};

struct Entry {
    PanelMaker maker;
    Ref<BasePanel> panel;
};

struct Registry {
    std::map<std::string_view, Entry> entries;  // by field, so that the order of making never changes
    // These pointers stay good while entries grows, as a std::map does not move its nodes. An
    // entry must therefore never be erased on its own.
    std::map<std::type_index, Entry*> types;
    std::map<uint32_t, Entry*> ids;
    std::vector<std::string> doubled;
    std::vector<Ref<BasePanel>> opened;  // remembered from openPanel() to closePanel() or clear()
    Ref<Container> mask;
    std::map<std::string_view, Ref<BackButtton>> waysBack;  // by icon
};
Registry& registry() {  // panels enter it before main() begins
    // Being local, it is built on the first call, whichever source file's globals are initialised
    // first.
    static Registry only;
    return only;
}

std::string_view winnerOf(uint32_t panelId) {
    for (const auto& winner : winners)
        if (winner.panelId == panelId) return winner.field;
    return {};
}

void number(Entry& entry) {
    // The first window to claim an id keeps it, and a later one is listed as doubled. For 119 the
    // named winner takes the id whether it comes first or second, and the loser is not listed.
    const auto [place, isNew] = registry().ids.try_emplace(entry.panel->panelId, &entry);
    if (isNew) return;
    const auto winner = winnerOf(entry.panel->panelId);
    if (winner == entry.maker.field)
        place->second = &entry;
    else if (winner != place->second->maker.field)
        registry().doubled.emplace_back(entry.maker.field);
}

template <class Wanted>
void makePanels(Wanted wanted) {
    for (auto& [field, entry] : registry().entries) {
        // Windows already made are skipped, so this may run again with a longer list of
        // activities.
        if (entry.panel || !wanted(entry.maker.activeId)) continue;
        entry.panel = entry.maker.make();
        number(entry);
    }
}

Container& layer() { return *Global.game->panelLayer; }

bool isModal(const DisplayObject& object) {
    const auto* panel = dynamic_cast<const BasePanel*>(&object);
    return panel && panel->isMask && panel->isOpened;
}

const Ref<Container>& mask() {
    auto& made = registry().mask;
    if (!made) {
        made = make<Container>();
        drawVeil(made->graphics());
    }
    return made;
}

void forget(const BasePanel& panel) {
    std::erase_if(registry().opened, [&](const auto& one) { return one.get() == &panel; });
}

// The way and the tip count only on the first call for an icon. Later calls get the same button,
// so a different way needs a different icon.
BackButtton& wayBack(std::string_view icon, Call way, std::string_view tip = {}) {
    auto& button = registry().waysBack[icon];
    if (!button) button = make<BackButtton>(icon, std::move(way), tip);
    return *button;
}

void shut(BasePanel& panel) {
    panel.close();
    TooltipManager::closeTip();  // what it told of may lie beneath now
    panel.shown.end();
}

}  // namespace

void UIManager::add(const PanelMaker& maker) {
    const auto [place, isNew] = registry().entries.try_emplace(maker.field, Entry{maker, {}});
    if (!isNew) throw std::logic_error("two panels are called " + std::string(maker.field));
    registry().types.emplace(maker.type, &place->second);
}

void UIManager::init() {
    makePanels([](int activeId) { return activeId == 0; });
}
void UIManager::initActiveUI(const std::vector<int32_t>& openActivities) {
    makePanels([&](int activeId) { return std::ranges::find(openActivities, activeId) != openActivities.end(); });
}

BasePanel* UIManager::find(std::type_index type) {
    const auto found = registry().types.find(type);
    return found == registry().types.end() ? nullptr : found->second->panel.get();
}
BasePanel& UIManager::permanent(std::type_index type) {
    const auto found = registry().types.find(type);
    // Windows tied to an activity are refused even when made, so callers that rely on a reference
    // find out at once.
    if (found == registry().types.end() || found->second->maker.activeId || !found->second->panel)
        throw std::logic_error(std::string(type.name()) + " is no window that is always there");
    return *found->second->panel;
}
std::vector<BasePanel*> UIManager::madePanels() {
    std::vector<BasePanel*> made;
    for (const auto& [field, entry] : registry().entries)
        if (entry.panel) made.push_back(entry.panel.get());
    return made;
}
BasePanel* UIManager::getPanelByID(uint32_t panelId) {
    const auto found = registry().ids.find(panelId);
    return found == registry().ids.end() ? nullptr : found->second->panel.get();
}

void UIManager::openPanel(BasePanel& panel, bool centre) {
    if (!panel.isOpened) {
        // Other windows are closed before this one joins the list, or clear() would meet it there
        // too. A pop type leaves them open.
        if (!panel.isPopType) clear();
        forget(panel);
        registry().opened.emplace_back(&panel);
        TooltipManager::closeTip();  // after a tap on a phone no pointer moves on to close it
    }
    // The contents are built on the first opening and kept for later ones.
    if (!std::exchange(panel.hadInitChild, true)) {
        panel.initUI();
        panel.initChildUI();
    }
    panel.shown.end();
    panel.open(centre);
    panel.ask();
    EventManager::dispatchEvent(GameEvent(GameEvent::PANEL_OPENED, panel.panelId));
    ReportManager::openPanelReport(static_cast<int32_t>(panel.panelId));
}
void UIManager::openPanel(uint32_t panelId, bool centre) {
    if (auto* panel = getPanelByID(panelId)) openPanel(*panel, centre);
}

void UIManager::closePanel(BasePanel& panel) {
    if (!panel.isOpened) return;
    endOffer(panel.panelId);
    // The list may hold the last reference, and forget() drops it, so the window is kept alive
    // until the end.
    const Ref<BasePanel> held = &panel;
    shut(panel);
    forget(panel);
    // With this window gone, another modal one may be topmost and need the mask under it.
    placeMask();
}
void UIManager::closePanel(uint32_t panelId) {
    if (auto* panel = getPanelByID(panelId)) closePanel(*panel);
}

void UIManager::clear() {
    // A copy is walked because forget() shortens the real list. Windows on another layer stay open
    // and remembered.
    for (const auto& panel : std::vector(registry().opened)) {
        if (panel->parent() != &layer()) continue;
        shut(*panel);
        forget(*panel);
    }
}
int UIManager::hasOpenedNum() { return static_cast<int>(registry().opened.size()); }
std::vector<uint32_t> UIManager::openedIds() {
    std::vector<uint32_t> ids;
    for (const auto& panel : registry().opened) ids.push_back(panel->panelId);
    return ids;
}
std::vector<uint32_t> UIManager::openedWindows() {
    constexpr uint32_t CHAT = 175;
    auto ids = openedIds();
    std::erase(ids, CHAT);
    return ids;
}

void UIManager::placeMask() {
    for (int i = layer().numChildren() - 1; i >= 0; --i) {
        if (!isModal(*layer().childAt(i))) continue;
        const int at = layer().childIndex(*mask());
        // Putting the mask at the window's index pushes the window up: with the window at 1 and
        // the mask at 2, they end up as mask 1, window 2.
        if (at < 0 || at > i) layer().addChildAt(mask(), i);
        return;
    }
}
void UIManager::showMask() { layer().addChild(mask()); }
void UIManager::hideMask() { layer().removeChild(registry().mask); }
Container* UIManager::gameMask() { return registry().mask.get(); }

void UIManager::showTowerAttackRange(Point centre, double radius) {
    // The range is drawn on the windows' layer, so the battlefield point has to become a screen
    // point. The circle is flattened: radius 100 gives an ellipse 200 wide and 180 high.
    const Point at = battlefield().onScreen(centre);
    Graphics& drawing = layer().graphics();
    drawing.clear();
    drawing.line(1, 0x5b6d18);
    drawing.beginFill(0x8db357, 0.3);
    drawing.ellipse({at.x - radius, at.y - 0.9 * radius, 2 * radius, 1.8 * radius});
}
void UIManager::hideTowerAttackRange() { layer().graphics().clear(); }

BackButtton& UIManager::backButton() {
    return wayBack("FaceBackCityIcon", LinkManager::backToMainScene, getString("goBackMain"));
}
BackButtton& UIManager::backMainTownButton() { return wayBack("BackMainTownIcon", LinkManager::toMainTownScene); }
BackButtton& UIManager::backNomalButton() { return wayBack("BackBeforIcon", LinkManager::backToMainScene); }

std::vector<std::string> UIManager::doubledIds() { return registry().doubled; }

// The makers stay registered, since add() is not called again, and init() can rebuild from them.
// The ids must go: otherwise each window would meet its own old number and be listed as doubled.
void UIManager::reset() {
    for (auto& [field, entry] : registry().entries) entry.panel = {};
    registry().ids.clear();
    registry().doubled.clear();
    registry().opened.clear();
    registry().mask = {};
    registry().waysBack.clear();
    resetShell();
}
