/*
 * Runs the banner window: it keeps copies of the bag and of one formation's worn banners, and
 * draws both sides from them. Two server lists each replace their own half of the bag. Replies to
 * wearing, taking off and mixing adjust single stacks, while breaking, turning, combining, selling
 * and sorting ask for both lists again. A press on a cell becomes a request or fills a work
 * canvas, depending on the open tab. The reply handlers use the children that initChildUI builds,
 * so it has to run before them.
 */
#include "com/zolt/events/eventManager.h"
#include "com/zolt/events/gameEvent.h"
#include "events/myEvent.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "net/message/qualifying.h"
#include "net/newestState.h"
#include "ui/common/rewards.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabbedPages.h"
#include "ui/kit/window.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "ui/panel/vexil/vexilCanvases.h"
#include "ui/scene/sceneType.h"

namespace {

using namespace VexilRules;

// One cell of the bag grid. It asks _marked only while it is updated, so the ring moves to another
// stack only when the grid is filled again.
class VexilItem final : public View {
public:
    VexilItem(std::function<void(const VexilVo&)> click, std::function<Long()> marked) : _marked(std::move(marked)) {
        picture("common_itemBg_1", {}, {54, 54});
        _banner = put(make<VexilSimpleItem>(), {2, 2});
        _count = text({.at = {0, 0}, .width = 53, .size = 11, .align = "right"});
        _ring = picture("vexil_cellSelected", {}, {54, 54});
        mouseChildren = false;
        // The click gets a copy because a press can refill the grid and so overwrite _data while
        // the banner is still in use. A cleared cell has no _data and ignores the click.
        onClick([this, click = std::move(click)] {
            if (_data) click(VexilVo(*_data));
        });
    }

    void update(const VexilVo& banner) {
        _data = banner;
        _ring->visible = banner.id == _marked();
        _banner->update(banner);
        _count->mytext("x" + std::to_string(banner.num));
        tooltip(*this, itemTip(banner), 170);
        handCursor = true;
    }
    // Has to undo all that update sets, or an emptied cell would keep its old count, tip or ring.
    void clear() {
        _data.reset();
        _banner->clear();
        _count->mytext("");
        tooltip(*this, "");
        handCursor = _ring->visible = false;
    }

private:
    const std::function<Long()> _marked;
    std::optional<VexilVo> _data;
    Ref<Image> _ring;
    Ref<VexilSimpleItem> _banner;
    Ref<GameTextField> _count;
};

// The player's banners: worn by formations and heroes, mixed, broken and turned into others.
class VexilPanel final : public DropInPanel, public Shows<HeroRef> {
public:
    VexilPanel()
        : DropInPanel({.panelId = 51,
                       .isPopType = true,
                       .size = {720, 484},
                       .picture = "panel_bg",
                       .title = "vexil_panelTitle"}) {}

    void show(HeroRef hero) override { _onHero->updataHero(hero); }

    // The scene decides the formation. Rows count from 0 and formations from 1, so style 2 selects
    // row 1 and style 3 row 2; elsewhere row 0 is selected and the server is asked for the
    // formation in use.
    void open(bool centred) override {
        DropInPanel::open(centred);
        const int scene = SceneType.curType;
        const int style = scene == SceneType.SUPER_BOSS_WAR                                           ? 2
                          : scene == SceneType.MSWAR_LOW_SCENE || scene == SceneType.MSWAR_HIGH_SCENE ? 3
                                                                                                      : 0;
        _onFormation->formations->selectedIndex(std::max(0, style - 1));
        _onFormation->askFor(style);
    }
    // The lists are of the formation that the server was asked for last, be its answer lost.
    void askAnew() override { _onFormation->askFor(_onFormation->formationIndex()); }
    void close() override {
        DropInPanel::close();
        if (SceneType.curType == SceneType.NEWARENASCENE) send(CG_QUALIFYING_MATCH_OPENMessage{});
    }
    // With the bag empty, stack finds nothing, so showAll also takes the chosen banner off the
    // three work canvases.
    void clear() override {
        _worn.clear();
        _bag.clear();
        resetFilters();
        showAll();
    }

    // Replaces the worn banners and the formation half of the bag. Both early returns leave the
    // present contents as they are.
    void update(const GC_Get_Vexillum_ListMessage& list) {
        if (_choices.isNews()) return listAgain();  // it doesn't know of them
        if (!_lists.takes()) return;                // two requests bring it
        _worn.clear();
        for (const auto& bean : list.worn) _worn.push_back(bannerOf(bean));
        takeHalf(list.bag, false, list.maxLv);
    }
    // Touches only the hero half of the bag; _worn and the other half stay.
    void updataHeroList(const GC_Get_VexHero_ListMessage& list) {
        if (_choices.isNews()) return listAgain();
        takeHalf(list.bag, true, list.maxLv);
    }

    // Banners that were pushed out go back to the bag and the new one leaves its stack: 3 become
    // 2, and a stack of 1 disappears. The request is needed for its formation, because _worn holds
    // only the one on show and a reply for another may change the bag alone.
    void putOnSuccess(const GC_Wear_VexillumMessage& done, const CG_Wear_VexillumMessage& asked) {
        // Counting again here would take a second banner off the stack, so only the display and
        // the listeners are brought up to date.
        if (_lists.isNews()) return wornChanged();  // the list knew of it
        for (const auto& off : done.replaced) takeOff(off, asked.formation);
        count(done.worn, held(done.worn.id) - 1);
        if (asked.formation == _onFormation->formationIndex()) _worn.emplace_back(bannerOf(done.worn)).num = 1;
        wornChanged();
    }
    void putOffSuccess(const GC_Take_VexillumMessage& done, const CG_Take_VexillumMessage& asked) {
        if (!_lists.isNews()) takeOff(done.banner, asked.value);
        wornChanged();
    }
    // The reply gives what is left in the stack, so nothing is subtracted, and applying it twice
    // leaves the same count.
    void putOn1Success(const GC_Wear_VexHeroMessage& done) {
        count(done.source, done.source.num);
        wornChanged();
    }
    void putOff1Success(const GC_TakeOff_VexHeroMessage& done) {
        count(done.banner, done.banner.num);
        wornChanged();
    }

    template <class Reply, class Asked>
    void mixSuccess(const Reply& done, const Asked& asked) {
        // Has to be asked before count changes the stack. With 1 held, the reply names only one of
        // the two stacks used, and the lists must tell what is left of the other.
        if (held(done.used.id) < 2) listAgain();  // the other was of another stack
        count(done.used, done.used.num);
        count(done.result, done.result.num);
        offerLevels(bannerOf(done.result).lv);
        // If the mixed stack is still on the canvas, the result takes its place, ready for the
        // next mix. stack reads _bag, so this comes after both counts.
        if (_work[0]->selectedId() == asked.id) _work[0]->update(stack(done.result.id));
        AutoTip::addItem("Ghép cờ thành công");
        showAll();
    }
    // No stack is adjusted from the reply; the bag changes when the lists arrive, after a failure
    // too.
    template <class Reply>
    void breakMsgBack(const Reply& done) {
        if (done.success)
            showRewards(done.gained);
        else
            AutoTip::addItem("Phân giải thất bại");
        listAgain();
    }
    template <class Reply>
    void transMsgBack(const Reply& done) {
        AutoTip::addItem(done.value == 1 ? "Chuyển đổi thành công" : "Chuyển đổi thất bại");
        listAgain();
    }
    void comMsgBack(const GC_Vexillum_combinationMessage& done) {
        AutoTip::addItem(done.value == 1 ? "Kết hợp thành công" : "Kết hợp thất bại");
        listAgain();
    }
    void sorted(const GC_VexHero_ClearUpMessage&) {
        AutoTip::addItem("Đã sắp xếp túi cờ");
        listAgain();
    }
    void sold(const GC_Sell_VexHeroMessage&) { listAgain(); }

private:
    // The values are the order in which initChildUI adds the pages, and a work tab less MIX is its
    // index in _work: 1, 2, 3 give 0, 1, 2. All of these must change together.
    enum Tab { FORMATION, MIX, BREAK, TRANSFER, HERO };

    void initChildUI() override {
        _tabs = put(make<TabbedPages>([this](int tab) { showTab(tab); }), {30, 38});
        const auto add = [this](const std::string& word, auto canvas) {
            return _tabs->add(word + "_default", word + "_selected", canvas);
        };
        _onFormation = add("vexil_vexilMenu", make<VexilOnCanvas>());
        // A braced list is evaluated from left to right, which keeps the pages in the order of
        // Tab.
        _work = {add("vexil_mixMenu", make<VexilMixCanvas>([this](int code) { return getBagItemNum(code); })),
                 add("vexilNew_break", make<VexilBreakCanvas>()), add("vexilNew_trans", make<VexilTransCanvas>())};
        _onHero = add("vexilNew_heroVexil", make<VexilHeroCancas>());
        _tabs->select(FORMATION);

        inset({396, 72, 294, 390});
        const CellGrid grid{.columns = 5,
                            .rows = 5,
                            .step = {56, 62},
                            .empty = EmptyCell::cleared,
                            .pager = Point{40, 312},
                            .leastPages = 0};
        const auto cell = [this] {
            return make<VexilItem>([this](const VexilVo& banner) { press(banner); }, [this] { return marked(); });
        };
        _grid = put(make<PagedCells<VexilItem>>(grid, cell), {404, 114});
        button({.at = {618, 426}, .word = "text_sortTxt"}, [] { send(CG_VexHero_ClearUpMessage{}); });
        text({.at = {404, 84}, .color = Ink::label})->myHtmlText(getString("vexil_flag"));
        _typeFilter = put(make<ComboBox>(130), {450, 82});
        _levelFilter = put(make<ComboBox>(94), {588, 82});
        for (const auto& filter : {_typeFilter, _levelFilter}) {
            filter->rowCount(6);
            filter->on(event::CHANGE, [this] { doFilterData(Refill::firstPage); });
        }
        std::vector<std::string> names{getString("vexil_all")};
        // _types grows in step with the names: row 0 is "all" with type 0, and each further row
        // has its type at the same index.
        for (const auto& [place, type] : GlobalVarData.vexilTypeName) {
            _types.push_back(type.id);
            names.push_back(type.label);
        }
        _typeFilter->dataProvider(std::move(names));
        // Gives the level filter its rows "all" and Lv1 before showAll reads its selection.
        offerLevels(1);
        showAll();
    }

    // Rows are added but never taken away, and a row's number is its level: a highest of 3 gives
    // "all", Lv1, Lv2, Lv3. The choice is saved and put back around the change of rows, with row 0
    // if there was none.
    void offerLevels(int highest) {
        constexpr int BEYOND_ANY = 99;
        if (highest <= _maxLv) return;
        _maxLv = std::min(highest, BEYOND_ANY);
        std::vector<std::string> names{getString("vexil_all")};
        for (int level = 1; level <= _maxLv; ++level) names.push_back("Lv" + std::to_string(level));
        const int chosen = _levelFilter->selectedIndex();
        _levelFilter->dataProvider(std::move(names));
        _levelFilter->selectedIndex(std::max(0, chosen));
    }

    // The pointer leads into _bag, so it holds only until count or takeHalf changes that vector.
    // Null if no stack has the id.
    const VexilVo* stack(const Long& id) const {
        const auto found = std::ranges::find(_bag, id, &VexilVo::id);
        return found == _bag.end() ? nullptr : &*found;
    }
    // Sums over the whole bag, as banners of one code can lie in several stacks.
    int getBagItemNum(int code) const {
        int sum = 0;
        for (const auto& one : _bag) sum += one.codeId == code ? one.num : 0;
        return sum;
    }
    int held(const Long& id) const { return stack(id) ? stack(id)->num : 0; }
    // Sets the stack to num instead of adding to it, by removing it and appending it anew. With 0
    // or less it stays out, so the -1 that comes from an unknown stack adds nothing.
    void count(const VexilBean& bean, int num) {
        std::erase_if(_bag, [&](const VexilVo& one) { return one.id == bean.id; });
        if (num > 0) _bag.emplace_back(bannerOf(bean)).num = num;
    }
    // The banner joins its stack, or starts one of 1 when held gives 0. _worn changes only if the
    // formation is the one on show.
    void takeOff(const VexilBean& bean, int formation) {
        count(bean, held(bean.id) + 1);
        if (formation == _onFormation->formationIndex())
            std::erase_if(_worn, [&](const VexilVo& one) { return one.id == bean.id; });
    }

    // Only the half that the list speaks for is dropped, so the two lists can arrive in either
    // order without wiping each other.
    void takeHalf(const std::vector<VexilBean>& beans, bool ofHeroes, int maxLv) {
        std::erase_if(_bag, [ofHeroes](const VexilVo& one) { return isOfHero(one) == ofHeroes; });
        for (const auto& bean : beans) _bag.push_back(bannerOf(bean));
        offerLevels(maxLv);
        resetFilters();
        showAll(Refill::firstPage);
    }
    static void listAgain() {
        send(CG_Get_Vexillum_ListMessage{.uid = UserData.uId});
        send(CG_Get_VexHero_ListMessage{});
    }

    // _choices is marked here because both list handlers check it before they take a list. Only
    // formation 1 is announced, each worn banner with a count of 1. Changes to a hero's banners
    // pass through here too and announce the same _worn again.
    void wornChanged() {
        _choices.takes();
        showAll();
        if (_onFormation->formationIndex() != 1) return;
        std::vector<VexilBean> worn;
        for (const auto& banner : _worn) worn.push_back({banner.id, banner.codeId, 1, banner.place});
        EventManager::dispatchEvent(GameEvent(MyEvent::VEXIL_ON_CHANGE, worn));
    }

    // Each work canvas gets its own stack afresh, so a new count shows and a vanished stack
    // empties it. The grid comes last, since its cells ask marked for what the canvases hold.
    void showAll(Refill refill = Refill::samePage) {
        _onFormation->update(_worn);
        _onHero->update();
        for (const auto& canvas : _work) canvas->update(stack(canvas->selectedId()));
        doFilterData(refill);
    }

    void resetFilters() {
        _typeFilter->selectedIndex(0);
        _levelFilter->selectedIndex(0);
    }
    // In both filters row 0 gives the value 0, which lets everything through.
    void doFilterData(Refill refill) {
        const int tab = _tabs->selected();
        // Turning is offered for level 1 alone, whatever level was chosen before.
        if (tab == TRANSFER) _levelFilter->selectedIndex(1);
        const int type = _types.at(size_t(_typeFilter->selectedIndex())), level = _levelFilter->selectedIndex();
        std::vector<VexilVo> passed;
        for (const auto& one : _bag) {
            const bool fitsTab = tab == FORMATION ? !isOfHero(one) : tab != HERO || one.codeId > FIRST_HERO_BANNER;
            if (fitsTab && (!type || one.type == type) && (!level || one.lv == level)) passed.push_back(one);
        }
        // Types rise and levels fall within a type: type 1 Lv3, type 1 Lv1, type 2 Lv5. Equal ones
        // keep their order in _bag.
        std::ranges::stable_sort(passed, {}, [](const VexilVo& one) { return std::pair(one.type, -one.lv); });
        _grid->show(std::move(passed), refill);
    }

    // The canvases are emptied so that a stack chosen on one tab isn't still chosen on the next.
    // The hero tab starts with the first hero who may carry banners; if there is none, its hero
    // stays as it was.
    void showTab(int tab) {
        for (const auto& canvas : _work) canvas->update(nullptr);
        if (const auto heroes = carriers(); tab == HERO && !heroes.empty()) _onHero->updataHero(heroes.front());
        resetFilters();
        doFilterData(Refill::firstPage);
    }

    // A banner at its top level is turned away from mixing only; the other work tabs take it. The
    // grid is refilled on the same page to move the ring.
    void press(const VexilVo& banner) {
        const int tab = _tabs->selected();
        if (tab == FORMATION) return wear(banner);
        if (tab == HERO) return giveToHero(banner);
        if (tab == MIX && isAtTop(banner)) return AutoTip::addItem(getString("vexil_flagToplimit"));
        _work[size_t(tab - MIX)]->update(&banner);
        doFilterData(Refill::samePage);
    }

    // Outside the three work tabs the id is zero, which stands for no stack, as in selectedId.
    Long marked() const {  // the stack that is being worked on
        const int tab = _tabs->selected();
        return tab >= MIX && tab <= TRANSFER ? _work[size_t(tab - MIX)]->selectedId() : Long{};
    }
    // Until the formation's banners have come, _worn may still be those of another, and wearing
    // would judge by the wrong set. Nothing changes here: putOnSuccess does that once the server
    // agrees.
    void wear(const VexilVo& banner) const {
        if (!_onFormation->isThere()) return;
        const Wearing way = wearing(banner, _worn);
        if (!way.refusal.empty()) return AutoTip::addItem(getString(way.refusal));
        send(CG_Wear_VexillumMessage{banner.id, way.replaces, banner.place, _onFormation->formationIndex()});
    }
    // A hero with 3 banners gets a notice; unlike in a formation, none is replaced.
    void giveToHero(const VexilVo& banner) const {
        const HeroRef& hero = _onHero->heroData();
        if (!hero) return AutoTip::addItem(getString("vexil_noHero"));
        if (carriedBy(hero->id).size() >= ON_HERO) return AutoTip::addItem(getString("vexil_unsnatchFlag"));
        send(CG_Wear_VexHeroMessage{banner.id, hero->id});
    }

    std::vector<VexilVo> _worn, _bag;  // those that heroes carry stand in UserData
    std::vector<int> _types{0};        // of the filter's rows
    int _maxLv = 0;
    NewestState _lists, _choices;
    Ref<TabbedPages> _tabs;
    Ref<VexilOnCanvas> _onFormation;
    std::array<Ref<VexilWorkCanvas>, 3> _work;
    Ref<VexilHeroCancas> _onHero;
    Ref<PagedCells<VexilItem>> _grid;
    Ref<ComboBox> _typeFilter, _levelFilter;
};
const PanelEntry<VexilPanel> entry{"vexilPanel"};
const LatestReplyTo<&VexilPanel::update> onList;
const ReplyTo<&VexilPanel::updataHeroList> onHeroList;
const ReplyTo<&VexilPanel::putOnSuccess> onWorn;
const ReplyTo<&VexilPanel::putOffSuccess> onTakenOff;
const ReplyTo<&VexilPanel::putOn1Success> onCarried;
const ReplyTo<&VexilPanel::putOff1Success> onLaidDown;
// Formation and hero banners have messages of their own, so each shared template is instantiated
// for both.
const ReplyTo<&VexilPanel::mixSuccess<GC_Synthesis_VexillumMessage, CG_Synthesis_VexillumMessage>> onMixed;
const ReplyTo<&VexilPanel::mixSuccess<GC_Syn_VexHeroMessage, CG_Syn_VexHeroMessage>> onMixedOfHero;
const ReplyTo<&VexilPanel::breakMsgBack<GC_Vexillum_excreteOutMessage>> onBroken;
const ReplyTo<&VexilPanel::breakMsgBack<GC_Broken_VexHeroMessage>> onBrokenOfHero;
const ReplyTo<&VexilPanel::transMsgBack<GC_Vexillum_exchangeMessage>> onTurned;
const ReplyTo<&VexilPanel::transMsgBack<GC_Exchage_VexHeroMessage>> onTurnedOfHero;
const ReplyTo<&VexilPanel::sold> onSold;
const ReplyTo<&VexilPanel::comMsgBack> onCombined;
const ReplyTo<&VexilPanel::sorted> onSorted;

}  // namespace
