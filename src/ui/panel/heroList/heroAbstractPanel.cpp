/*
 * Keeps a paged list of heroes with one current hero, and draws him in the sheet beside it.
 * getHeroData() sets the wanted id and asks for the heroes; the reply leads to updateHeroList(),
 * which settles the current hero, fills the page and draws the middle. A click on a cell changes
 * the current hero without a new request for the list. Replies that alter heroes are bound below
 * and reach the screens that are shown, which redraw from the shared user data. _curHeroId
 * outlives a refill, and so the same hero stays chosen while he is in the list.
 */
#include "ui/panel/heroList/heroAbstractPanel.h"

#include "globals/platformParam.h"
#include "globals/userData.h"
#include "net/message/extraction.h"
#include "net/message/heroForm.h"
#include "net/message/heroGrowth.h"
#include "net/message/spiritEquip.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/window.h"
#include "ui/panel/heroList/heroSheet.h"

namespace {

constexpr size_t PAGE = 8;
// Must stay equal to the panelId of HeroOpenGridPanel, the window that opens on the reply to the
// request in clicked().
constexpr uint32_t SLOTS_PANEL = 465;

// A negative heroMax counts as 0, as the cast would turn it into a huge number. A heroMax of 20
// and 5 added slots give 25.
size_t capacity() { return static_cast<size_t>(std::max(UserData.heroMax, 0)) + UserData.addedHeroGrid; }

// The replies have changed the heroes by now; whichever of the screens is open follows.
template <class Reply, auto Follow>
struct ToHeroScreen {
    // Follow may take no argument or the hero's id. The requires test chooses at compile time, so
    // a reply without a heroId can be bound to a method such as refill().
    ToHeroScreen() {
        ReplySignature<void(const Reply&)>::bind(HandlerOrder::window, [](const Reply& reply) {
            for (auto* const screen : reach<HeroAbstractPanel>(Reach::shown))
                if constexpr (requires { (screen->*Follow)(); })
                    (screen->*Follow)();
                else
                    (screen->*Follow)(reply.heroId);
        });
    }
};
const ToHeroScreen<GC_Delete_HeroMessage, &HeroAbstractPanel::hireSuccess> onFired;
const ToHeroScreen<GC_Loading_HeroMessage, &HeroAbstractPanel::updateFigures> onListed;
const ToHeroScreen<GC_Hero_OpenGridMessage, &HeroAbstractPanel::addGridSuc> onSlots;
const ToHeroScreen<GC_LOCK_DOMessage, &HeroAbstractPanel::updateNaturn> onLocked;
const ToHeroScreen<GC_Hero_TraitUpMessage, &HeroAbstractPanel::updateNaturn> onPromoted;
const ToHeroScreen<GC_Hero_AwakeningMessage, &HeroAbstractPanel::updateNaturn> onWoken;
const ToHeroScreen<GC_Skin_OptMessage, &HeroAbstractPanel::updateNaturn> onSkin;
const ToHeroScreen<GC_Hero_SealMessage, &HeroAbstractPanel::refill> onSealed;
const ToHeroScreen<GC_LEACH_HEROMessage, &HeroAbstractPanel::refill> onExtracted;
const ToHeroScreen<GC_LEACH_HERO_LISTMessage, &HeroAbstractPanel::refill> onAllExtracted;
const ToHeroScreen<GC_Get_GodHeroMessage, &HeroAbstractPanel::refill> onRaised;
const ToHeroScreen<GC_Get_God_Omnipotent_HeroMessage, &HeroAbstractPanel::refill> onRaisedWithCards;
const ToHeroScreen<GC_Hero_UpGradeMessage, &HeroAbstractPanel::refill> onUpgraded;

// The hero's id is taken from the request, the skill from the reply.
void showSpirit(const GC_SPREQUP_INFOMessage& spirit, const CG_SPREQUP_INFOMessage& asked) {
    for (auto* const screen : reach<HeroAbstractPanel>(Reach::shown))
        screen->updateHeroSkill(asked.heroId, spirit.skillId);
}
const OnReply<&showSpirit> onSpirit;

PanelFlags screen(PanelFlags flags) {
    flags.size = {920, 532};
    flags.picture = "panel_bg";
    return flags;
}

}  // namespace

HeroAbstractPanel::HeroAbstractPanel(PanelFlags flags) : DropInPanel(screen(flags)) {}
HeroAbstractPanel::~HeroAbstractPanel() = default;

void HeroAbstractPanel::initChildUI() {
    buildList();
    picture("word_info", {MIDDLE + 6, 20});
    _sheet = put(make<HeroSheet>(), {MIDDLE, TOP});
}

void HeroAbstractPanel::buildList() {
    picture("word_hero_list", {22, 20});
    _ownLabel = text({.at = {110, 22}, .width = 118, .align = "right"});
    _ownLabel->mouseEnabled = true;
    if (Launch.platform == PlatformParam.QQ_BLUE) tooltip(*_ownLabel, getString("blueHeroTip1"), 165);
    // Two columns and four rows, filled from left to right: cell 5 stands at x = 22 + 105 = 127
    // and y = 44 + 2 * 113 = 270.
    for (size_t i = 0; i < PAGE; ++i)
        _heroItems.push_back(put(make<HeroItem>([this](HeroItem& cell) { clicked(cell); }),
                                 {22 + double(i % 2) * 105, TOP + double(i / 2) * 113}));
    _pageBtn = put(make<PageButton>([this](int page) { heroPageHandle(page); }), {68, 498});
}

void HeroAbstractPanel::getHeroData(Long heroId) {
    // The old hero is dropped at once, so until the list arrives the methods that test
    // _curHeroData draw nobody.
    _curHeroData = {};
    _curHeroId = heroId;
    preGetHero();
}

void HeroAbstractPanel::askAnew() {
    // During the tutorial the list is not asked for again.
    if (UserData.inTutorial()) return;
    send(CG_Loading_HeroMessage{}, shown, {.done = [this] { refill(); }});
}

void HeroAbstractPanel::preGetHero() {
    send(CG_Loading_HeroMessage{}, shown, {.done = [this] { updateHeroList(roster()); }});
}

std::vector<HeroRef> HeroAbstractPanel::roster() const { return UserData.hero; }

void HeroAbstractPanel::updateHeroList(const std::vector<HeroRef>& heroes, int page) {
    // An empty list changes nothing; the code below relies on a first hero being there.
    if (heroes.empty()) return;
    _heroListData = heroes;
    _ownLabel->myHtmlText(
        substitute(getString("hero_num_tip"), {substitute("{0} / {1}", {heroes.size(), capacity()})}));
    // Falls back to the first hero when the id is zero or its hero has left the list, and then
    // takes over that hero's id.
    const auto current = std::ranges::find(heroes, _curHeroId, &HeroVo::id);
    _curHeroData = current == heroes.end() ? heroes.front() : *current;
    _curHeroId = _curHeroData->id;

    // A full roster gets one cell more, for the offer of room. With 16 heroes and a capacity of 16
    // there are 17 cells and (17 + 7) / 8 = 3 pages; with a capacity of 20 there are 2.
    const size_t cells = heroes.size() + (heroes.size() == capacity());
    const auto pages = static_cast<int>((cells + PAGE - 1) / PAGE);
    // The clamp matters when the list has shrunk: page 3 of what are now 2 pages becomes page 2.
    _pageBtn->set(std::clamp(page, 1, pages), pages);
    heroPageHandle(_pageBtn->curNum());
    upateMiddleCurHero();
    askForSpirit();
}

void HeroAbstractPanel::heroPageHandle(int page) {
    // Forgotten first, as the offer may stand in another cell or on another page now.
    _addSlot = nullptr;
    // Pages count from 1, so page 2 begins with index 8.
    size_t index = static_cast<size_t>(page - 1) * PAGE;
    for (const auto& cell : _heroItems) {
        cell->clear();
        if (index < _heroListData.size()) {
            const HeroRef& hero = _heroListData[index];
            cell->update(hero);
            cell->selected(hero->id == _curHeroId);
            // Just the cell right after the last hero qualifies, and that only while the roster is
            // exactly full.
            cell->showStar(hero->lvStar(), {70, 75});
        } else if (index == _heroListData.size() && index == capacity()) {
            cell->setIcon("hero_addGrid", {7, 8});
            _addSlot = cell.get();
        }
        ++index;
    }
}

void HeroAbstractPanel::clicked(HeroItem& cell) {
    if (cell.data()) return updateCurHero(cell);
    if (&cell != _addSlot) return;
    awaitWindow(SLOTS_PANEL);
    send(CG_Hero_OpenGridOpenPanelMessage{});
}

// The cell must hold a hero, because his id is read without a check; clicked() sees to that.
void HeroAbstractPanel::updateCurHero(HeroItem& chosen) {
    for (const auto& cell : _heroItems) cell->selected(cell.get() == &chosen);
    _curHeroData = chosen.data();
    _curHeroId = _curHeroData->id;
    upateMiddleCurHero();
    askForSpirit();
}

void HeroAbstractPanel::upateMiddleCurHero(bool playEffect) {
    if (_sheet && _curHeroData) _sheet->update(_curHeroData, playEffect);
}

void HeroAbstractPanel::updateFigures() {
    // Goes straight to the sheet and not through the virtual upateMiddleCurHero(), so a screen's
    // own additions there are not redrawn.
    if (_sheet && _curHeroData) _sheet->update(_curHeroData, false);
}

void HeroAbstractPanel::askForSpirit() const {
    // Needs a current hero; both callers have just set one. A screen without the sheet does not
    // ask, having nowhere to show the skill.
    if (_sheet && _curHeroData->grade >= HeroGrade::HOLY) send(CG_SPREQUP_INFOMessage{_curHeroId});
}

void HeroAbstractPanel::updateHeroSkill(const Long& heroId, int skillId) {
    // Another hero may have been chosen while the reply was under way; his sheet must not get this
    // skill.
    if (_sheet && heroId == _curHeroId) _sheet->updateHeroSkill(skillId);
}

void HeroAbstractPanel::updateNaturn(const Long& heroId) {
    // The page is redrawn whoever has changed, the middle only when it is the current hero.
    heroPageHandle(_pageBtn->curNum());
    if (_curHeroData && heroId == _curHeroId) upateMiddleCurHero();
}

void HeroAbstractPanel::addGridSuc() {
    AutoTip::alert(getString("addGrid_suc"));
    refill();
}

void HeroAbstractPanel::hireSuccess(const Long&) {
    HeroAbstractPanel::updateHeroList(roster(), _pageBtn->curNum());  // the screen's own data still hold
}

void HeroAbstractPanel::clear() {
    // _curHeroId and _heroListData stay as they are; getHeroData() sets the id anew at the next
    // show().
    _curHeroData = {};
    _addSlot = nullptr;
    for (const auto& cell : _heroItems) cell->clear();
    if (_sheet) _sheet->clear();
}
