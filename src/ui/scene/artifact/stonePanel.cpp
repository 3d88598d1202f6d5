/*
 * Lets the player set stones into a hero's artifact on one tab and fuse them on the other, both
 * drawing on the same paged bag. _fuses says which tab is open, and with it which stones are
 * listed and what a click on one does. Nothing is changed locally: each action is sent to the
 * server, and its reply makes the panel ask again for the bag and the hero's stones. showInlaid at
 * the end is used by the artifact scene as well.
 */
#include "data/stone.h"
#include "ui/kit/countField.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/scene/artifact/artifactWindows.h"
#include "util/bagItem.h"
#include "util/heroUtil.h"

namespace {

// The id is added afterwards because the item is built from kind, code and number alone; the click
// handlers send this id to say which stone is meant.
BagItemVo stoneItem(int code, int num, const Long& id) {
    BagItemVo item = EquipUtil::getBagItemVo({STONE_PRIZE, code, num});
    item.id = id;
    return item;
}

// Sets the player's stones into a hero's artifact, and fuses three of a kind into one of the next level.
class StonePanel final : public BasePanel {
public:
    StonePanel()
        : BasePanel({.panelId = 510,
                     .isMask = true,
                     .isPopType = true,
                     .size = {680, 450},
                     .picture = "stone_bg2",
                     .title = "stone_title",
                     .close = {"button_close"}}) {}

    void ask() override {
        if (!_heroId.isZero()) askAgain();
    }
    void setHeroID(Long heroId) {
        _heroId = heroId;
        askAgain();
    }
    // Rebuilds the bag from the server's list. The fusion tab takes each stone that has a row in
    // stoneData; the other tab takes only those with a description for this hero, so it stays
    // empty when the hero isn't found.
    void updateStoneList(const GC_STONE_GET_LISTMessage& held) {
        const HeroRef hero = HeroUtil::getHeroByHeroID(_heroId);
        std::vector<BagItemVo> stones;
        for (const auto& [id, code, num] : held.stones)
            if (const auto* const row = stoneData().find(code);
                row && (_fuses || (hero && row->getHeroDesc(std::to_string(hero->heroCode)))))
                stones.push_back(stoneItem(code, num, id));
        // Highest type first and, within a type, highest level first; stones equal in both keep
        // the server's order.
        std::ranges::stable_sort(stones, std::greater(), [](const BagItemVo& stone) {
            const auto& row = *stoneData().find(stone.codeId);
            return std::pair(row.type, row.level);
        });
        _bag->show(std::move(stones), Refill::samePage);
        // The stone chosen for fusing may be used up or fewer by now, so the choice is dropped
        // along with its count.
        resetFusion();
    }
    void updateInlayList(const GC_STONE_HERO_GET_LISTMessage& inlaid, const CG_STONE_HERO_GET_LISTMessage& asked) {
        if (asked.heroId == _heroId) showPlaces(inlaid.stones);
    }
    // The reply's contents are not read. It only signals that a fusion, a setting or a removal is
    // done and both lists are out of date.
    template <class Reply>
    void changed(const Reply&) {
        askAgain();
    }
    void clear() override {
        showPlaces({});
        selectTab(false);
    }

private:
    void initChildUI() override {
        for (size_t i = 0; i < _tabs.size(); ++i)  // plain buttons: a click on the selected one asks again
            _tabs[i] = button({.at = {24 + double(i) * 98, 44},
                               .word = "stone_txt" + std::to_string(i + 1),
                               .background = "stone_tab1"},
                              [this, i] { selectTab(i == 1); });
        inset({354, 78, 302, 352});
        const CellGrid grid{
            .columns = 3, .rows = 3, .step = {96, 102}, .empty = EmptyCell::cleared, .pager = Point{80, 310}};
        _bag = put(make<PagedCells<PrizeItem>>(
                       grid, [this] { return make<PrizeItem>([this](EquipItem& cell) { clicked(*cell.data()); }); }),
                   {366, 88});
        buildInlay();
        buildFusion();
        // Comes last because it touches the tabs, both pages and the fusion fields, which must all
        // exist by then.
        selectTab(false);
    }
    void buildInlay() {
        _inlayPage = put(make<View>(), {24, 78});
        _inlayPage->picture("stone_bg3", {}, {322, 352});
        for (size_t i = 0; i < _places.size(); ++i) {
            const double top = 14 + double(i) * 81;
            _places[i] = _inlayPage->put(make<PrizeItem>([this](EquipItem& cell) {
                                             send(CG_STONE_HERO_DOWNMessage{_heroId, cell.data()->id});
                                         }),
                                         {14, top});
            _places[i]->scale(0.8);
            _effects[i] = _inlayPage->text({.at = {94, top + 18}, .width = 216});
        }
        showPlaces({});
    }
    void buildFusion() {
        View& page = *(_fusePage = put(make<View>(), {24, 78}));
        page.picture("stone_bg4", {}, {322, 352});
        _chosen = page.put(make<PrizeItem>(), {36, 50});
        page.picture("stone_icon1", {143, 84}, {36, 30});
        _next = page.put(make<PrizeItem>(), {200, 50});
        page.text({.at = {76, 190}})->mytext("số lượng");
        _count = page.put(make<CountField>(CountField::Look{.least = 0, .most = 0, .buttons = false, .digits = 3}),
                          {140, 188});
        _most = page.text({.at = {192, 190}});
        _fuse = page.button({.at = {112, 236}, .word = "stone_txt3", .background = "stone_btn"}, [this] {
            // setMost keeps the button disabled while the most is 0, and the most rises above 0
            // only after a stone has been chosen, so there is data to read here.
            send(CG_STONE_COMBINEMessage{_chosen->data()->id, _count->value()}, wholeRun(), {.until = _fuse->off()});
        });
        page.text({.at = {16, 296}, .width = 290, .color = 0xffff00, .align = "center"})
            ->mytext("3 Thạch giống nhau có thể hợp thành 1 Thạch cấp cao");
    }

    void askAgain() const {
        send(CG_STONE_HERO_GET_LISTMessage{_heroId});
        send(CG_STONE_GET_LISTMessage{});
    }
    void selectTab(bool fuses) {
        _fuses = fuses;
        for (size_t i = 0; i < _tabs.size(); ++i)
            _tabs[i]->resetBgBitmapData(ButtonPictures::named(i == size_t(fuses) ? "stone_tab2" : "stone_tab1"));
        _inlayPage->visible = !fuses;
        _fusePage->visible = fuses;
        resetFusion();
        // The bag's filter depends on the tab, so the list is fetched anew and goes through
        // updateStoneList with the new setting.
        send(CG_STONE_GET_LISTMessage{});
    }
    void showPlaces(const std::vector<InlaidStone>& stones) {
        showInlaid(_places, stones);
        const HeroRef hero = HeroUtil::getHeroByHeroID(_heroId);
        for (size_t i = 0; i < _places.size(); ++i) {
            // A description needs both a filled place and a known hero; if either is missing, the
            // place is labelled as empty.
            const auto* const row = _places[i]->data() && hero ? stoneData().find(_places[i]->data()->codeId) : nullptr;
            const auto* const effect = row ? row->getHeroDesc(std::to_string(hero->heroCode)) : nullptr;
            _effects[i]->myHtmlText(effect ? Ink::gain(*effect) + "<br>" + Ink::faint("Nhấn để tháo")
                                           : Ink::off("Chưa khảm"));
        }
    }
    // The bounds are set before the value so that the value falls within the new range. The count
    // starts at 1 if at least one fusion is possible and at 0 otherwise, when the button is
    // disabled too.
    void setMost(int most) {
        _most->mytext("/ " + std::to_string(most));
        _count->bounds(0, most);
        _count->value(std::min(most, 1));
        _fuse->enable(most > 0);
    }
    void resetFusion() {
        _chosen->clear();
        _next->clear();
        setMost(0);
    }
    // On the inlay tab a click sends the stone to the server straight away; on the fusion tab it
    // only picks the stone to be fused. The row is sure to exist, since updateStoneList lets no
    // stone without one into the bag.
    void clicked(const BagItemVo& stone) {
        if (!_fuses) return send(CG_STONE_HERO_UPMessage{_heroId, stone.id});
        // Holds the code of the stone that results, not a level number; -1 means that there is
        // none higher.
        const int next = stoneData().find(stone.codeId)->nextLevel;
        if (next == -1) {
            resetFusion();
            AutoTip::alert("đã đạt cấp tối đa");
            return;
        }
        _chosen->update(stone);
        _next->update(Prize{STONE_PRIZE, next, 0});
        // Three stones make one: 7 allow 2 fusions with 1 left over, while 2 allow none and leave
        // the button disabled. A negative number is treated as 0.
        setMost(std::max(stone.num / 3, 0));
    }

    Long _heroId;
    bool _fuses = false;
    std::array<Ref<Button>, 2> _tabs;
    Ref<PagedCells<PrizeItem>> _bag;
    Ref<View> _inlayPage, _fusePage;
    StonePlaces _places;
    std::array<Ref<GameTextField>, 4> _effects;
    Ref<PrizeItem> _chosen, _next;
    Ref<CountField> _count;
    Ref<GameTextField> _most;
    Ref<Button> _fuse;
};
const PanelEntry<StonePanel> entry{"stonePanel"};
const ReplyTo<&StonePanel::updateStoneList> onHeld;
const ReplyTo<&StonePanel::updateInlayList> onInlaid;
const ReplyToBuilt<&StonePanel::changed<GC_STONE_COMBINEMessage>> onFused;
const ReplyToBuilt<&StonePanel::changed<GC_STONE_HERO_UPMessage>> onSet;
const ReplyToBuilt<&StonePanel::changed<GC_STONE_HERO_DOWNMessage>> onTakenOut;

}  // namespace

void openStones(const Long& heroId) { openWith(&StonePanel::setHeroID, heroId); }

void showInlaid(const StonePlaces& places, const std::vector<InlaidStone>& stones) {
    // All places are emptied first, so a place that the list does not mention ends up empty and
    // not with its former stone.
    for (const auto& place : places) place->clear();
    // The conversion to size_t turns a negative place into a huge number, so one comparison keeps
    // out both ends and only places 0 to 3 are filled.
    for (const auto& [place, code, id] : stones)
        if (size_t(place) < places.size()) places[size_t(place)]->update(stoneItem(code, 0, id));
}
