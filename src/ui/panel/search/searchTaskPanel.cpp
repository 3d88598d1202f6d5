/*
 * Shows the search task: tabs for the lines, the five points of the line looked at, the map of
 * points on offer, and two boxes of prizes to collect. ask() requests the state, and updata()
 * spreads the reply over these parts. When prizes have been collected, showPrize() displays them,
 * opens the wheel if a box was won, and refreshes. The current line and the line on show are kept
 * apart, so looking at another tab changes nothing about the progress.
 */
#include "com/zolt/global/global.h"
#include "data/searchTask.h"
#include "manager/link/link.h"
#include "ui/kit/ask.h"
#include "ui/kit/tabGroup.h"
#include "ui/panel/common/festivalParts.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/giftBoxPanel.h"
#include "ui/panel/search/showMapView.h"
#include "util/bagItem.h"

namespace {

using State = GC_Get_DiscoverInfoMessage;
using Take = CG_Get_Visit_RewardMessage;
constexpr size_t LINES = 8;

std::array<int, 5> pointsOf(const SearchTaskTemplateData& line) {
    return {line.point1, line.point2, line.point3, line.point4, line.point5};
}

// The five points of a line, and its prize.
class ShowListItem final : public View {
public:
    void updateList(int lineId, size_t visited) {
        removeChildren();
        const auto* const line = searchLineDataList().find(lineId);
        // An unknown line, such as 0 when there is no route, leaves the view empty.
        if (!line) return;
        size_t place = 0;
        for (const int point : pointsOf(*line)) {
            const double left = 94.0 * double(place);
            // Compares first and counts afterwards: with 2 visited, places 0 and 1 are drawn as
            // done and places 2 to 4 as still open.
            const bool isVisited = place++ < visited;
            picture(isVisited ? "searchNew_stepDone" : "searchNew_step", {left, 15}, {90, 28});
            const uint32_t color = isVisited ? Ink::gold : Ink::plain;
            text({.at = {left, 19}, .width = 84, .height = 20, .color = color, .align = "center"})
                ->mytext(searchPointName(point));
        }
        put(make<SmallPrizes>(), {474, 0})->show(line->items);
    }
};

class SearchPrizeItem final : public View {
public:
    SearchPrizeItem(Take::Kind kind, std::string_view caption) {
        inset({0, 0, 200, 212});
        text({.at = {0, 10}, .width = 200, .color = Ink::gold, .bold = true, .align = "center"})->mytext(caption);
        put(_prizes, {11, 40});
        _take = button({.at = {66, 172}, .id = uint32_t(kind), .label = "Nhận"}, [kind] { send(Take{kind}); });
    }
    void enable(bool on) { _take->enable(on); }
    void updataPrize(const std::vector<Prize>& list) {
        // The list is kept as well as shown, because showPrize() needs it when the reply to the
        // claim arrives.
        _prizes->show(prizes = list);
        enable(!list.empty());
    }

    std::vector<Prize> prizes;

private:
    const Ref<SmallPrizes> _prizes = make<SmallPrizes>(SmallPrizesLook{.columns = 3, .most = 6});
    Ref<Button> _take;
};

class SearchTaskPanel final : public BasePanel {
public:
    SearchTaskPanel()
        : BasePanel({.panelId = 233,
                     .isMask = true,
                     .size = {810, 550},
                     .frame = FrameStyle::shop,
                     .title = "searchNew_titleBg"}) {}

    void ask() override { send(CG_Get_DiscoverInfoMessage{}); }
    void updata(const State& state) {
        // The step with the lowest pointIndex stands for the line itself: its pointId is the
        // line's id, and the other steps are visited points. A route of three steps therefore
        // means two points visited. For an empty route this is the end iterator and mustn't be
        // dereferenced.
        const auto first = std::ranges::min_element(state.route, {}, &SearchRouteStep::pointIndex);
        // Has to be decided before _curLineId changes. If it holds, the reply leaves the player's
        // chosen line and tab alone.
        const bool looksAtAnother = Occasion.isAnew && _shownLineId != _curLineId;
        _curLineId = state.route.empty() ? 0 : first->pointId;
        _visited = state.route.empty() ? 0 : state.route.size() - 1;
        showLine(looksAtAnother ? _shownLineId : _curLineId);
        const auto* const line = searchLineDataList().find(_curLineId);
        // With 2 points visited the next one is at index 2, the third. 0 means there is none,
        // either because no line is known or because its five points are done.
        _map->update(state, line && _visited < pointsOf(*line).size() ? pointsOf(*line)[_visited] : 0);
        // Hidden first, because the current line may have no tab, and the mark would then stay at
        // the former one.
        _mark->visible = false;
        for (size_t i = 0; i < _lines.all().size(); ++i) {
            const auto& tab = *_lines.all()[i];
            if (int(tab.id) != _curLineId) continue;
            if (!looksAtAnother) _lines.select(int(i));
            put(_mark, {tab.x - 4, tab.y - 4})->visible = true;
        }
        _finds->updataPrize(state.prizes1);
        _linePrizes->updataPrize(state.prizes2);
    }
    void showPrize(const GC_Get_Visit_RewardMessage& taken) {
        constexpr uint32_t WHEEL = 234;
        auto& slot = taken.kind == Take::FINDS ? *_finds : *_linePrizes;
        // The reply names the kind but not the prizes, so they come from the last state and must
        // be read before the slot is emptied below.
        if (!slot.prizes.empty()) {
            showGiftBox(EquipUtil::parseArr(slot.prizes), GiftTitle::prize);
            AutoTip::addMc({"PutInBagSuccess", "upMovie"}, {.at = Point{Global.GAME_WIDTH() / 2.0, 200}});
        }
        slot.updataPrize({});
        // The box is the number that SearchRewardPanel counts from 1 on its ring; with 0 there is
        // nothing to run to and the window stays shut.
        if (taken.box > 0) Link{.panel = WHEEL}(taken.box, taken.itemType, taken.itemId);
        refresh();
    }
    void clear() override { _map->clear(); }

private:
    void initChildUI() override {
        text({.at = {32, 46}, .width = 700, .color = Ink::faint})->myHtmlText(getString("search_Remind1"));
        ruleButton({.at = {746, 40}, .window = RuleLook::guildWar}, "search");
        for (const auto& line : searchLineDataList()) {
            const int i = int(_lines.all().size());
            // Tabs fill two rows of four: index 5 lands at x 30 + 136 = 166 and y 74 + 36 = 110.
            // Lines after the eighth get no tab.
            if (i == LINES) break;
            const std::string label = substitute("Tuyến {0}", {line.lineId});
            const auto one = _lines.add(tab({.at = {30.0 + i % 4 * 136, 74.0 + i / 4 * 36},
                                             .background = "searchNew_tab",
                                             .selected = "searchNew_tab_selected",
                                             .label = label}));
            // updata() finds the tab of the current line by this id.
            one->id = uint32_t(line.lineId);
            one->onClick([this, id = line.lineId] { showLine(id); });  // the selected one too
        }
        _lines.select(0);
        _mark = picture("searchNew_flag", {}, {26, 26});
        _mark->visible = _mark->mouseEnabled = false;
        inset({28, 148, 540, 68});
        _points = put(make<ShowListItem>(), {32, 153});
        _map = put(make<ShowMapView>(), {28, 222});
        _finds = untilTold(put(make<SearchPrizeItem>(Take::FINDS, "Vật phẩm tìm được"), {580, 74}));
        _linePrizes = untilTold(put(make<SearchPrizeItem>(Take::LINES, "Thưởng hoàn thành tuyến"), {580, 292}));
        text({.at = {32, 504}, .width = 740, .color = Ink::faint})->myHtmlText(getString("search_Remind2"));
    }
    void closeHandler() override {
        // With points locked the player is asked first, because clearing the map drops the locks.
        if (_map->lockNum() == 0) return BasePanel::closeHandler();
        askOnce(shown, LocalCacheData.searchHasLockPoint, getString("search_alert4"),
                [this] { BasePanel::closeHandler(); });
    }
    // Works on what is already known and sends nothing. Visited points belong to the current line,
    // so another line is drawn with none done.
    void showLine(int lineId) {
        _shownLineId = lineId;
        _points->updateList(lineId, lineId == _curLineId ? _visited : 0);
    }

    int _curLineId = 0, _shownLineId = 0;
    size_t _visited = 0;  // points of that line
    TabGroup<> _lines;
    Ref<Image> _mark;
    Ref<ShowListItem> _points;
    Ref<ShowMapView> _map;
    Ref<SearchPrizeItem> _finds, _linePrizes;
};
const PanelEntry<SearchTaskPanel> entry{"searchTaskPanel", 266};
const ReplyTo<&SearchTaskPanel::updata> onState;
const ReplyTo<&SearchTaskPanel::showPrize> onPrize;

}  // namespace
