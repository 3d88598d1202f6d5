/*
 * Draws the points on offer as towns on a map, where the player can travel to one, lock some, or
 * have the offer renewed. update() stores the state and redraws the towns from it. A click on a
 * town sends its step at once, while a renewal passes through refresh(), which warns if the next
 * point would be lost, and then payRefresh(), which uses a free refresh before search items and
 * those before gold.
 */
#include "ui/panel/search/showMapView.h"

#include "data/searchTask.h"
#include "globals/constObject.h"
#include "ui/common/session.h"
#include "ui/component/tickBox.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

using Step = CG_Get_DiscoverInfoMessage;
constexpr Point PLACES[]{{30, 14}, {210, 6}, {390, 18}, {46, 122}, {226, 112}, {406, 124}};

std::string searchItemName() { return EquipUtil::getPropVo(ConstObject.searchId).name; }

}  // namespace

std::string searchPointName(int pointId) {
    const auto* const row = searchLineDataInfoList().find(pointId);
    return row ? row->pointName : "";
}

ShowMapView::ShowMapView() {
    picture("searchNew_ground", {}, {540, 232});
    _points = put(make<View>(), {});
    _refresh = button({.at = {0, 238}, .background = ButtonUtil::BigYellow, .label = "Làm Mới"}, [this] { refresh(); });
    _price = text({.at = {110, 244}, .width = 430});
}

void ShowMapView::update(const GC_Get_DiscoverInfoMessage& state, int nextPoint) {
    _goldPrice = state.goldPrice;
    _state = state;
    _nextPoint = nextPoint;
    // Locks are kept from one state to the next, so those on points no longer offered must go;
    // otherwise they would still count in lockNum() and be sent with the next refresh.
    std::erase_if(_locked, [&](int32_t point) { return std::ranges::count(state.offered, point) == 0; });
    _points->removeChildren();
    // Stops at the shorter of the two lists: there are six places, and a seventh offer wouldn't be
    // drawn.
    for (size_t i = 0; i < std::min(state.offered.size(), std::size(PLACES)); ++i)
        addPoint(state.offered[i], PLACES[i]);
    _price->myHtmlText(labelValueHtml("Miễn phí: ", state.freeRefreshes) + "    " +
                       labelValueHtml(searchItemName() + ": ", state.searchItems) + "    " +
                       labelValueHtml("Giá Vàng: ", state.goldPrice));
}

void ShowMapView::clear() {
    // Drops a payRefresh() that is still waiting, so no question about the price comes up after
    // the map has been cleared.
    _asking.end();
    _state.reset();
    _locked.clear();
    _points->removeChildren();
    _price->mytext("");
}

void ShowMapView::addPoint(int32_t pointId, Point at) {
    const auto* const row = searchLineDataInfoList().find(pointId);
    if (!row) return;
    const std::string symbol = "searchNew_town" + std::to_string(row->pointPic);
    const auto town =
        _points->button({.at = at + Point{20, 0}, .background = symbol, .id = uint32_t(pointId)}, [pointId] {
            send(Step{Step::GO, {pointId}});
        });
    tooltip(*town, row->pointDes, 170);
    const bool isNext = pointId == _nextPoint;
    if (isNext) ColorUtil::addColorRing(*town, Ink::gold);
    const uint32_t color = isNext ? Ink::gold : Ink::plain;
    _points->text({.at = at + Point{0, 56}, .width = 96, .height = 22, .color = color, .bold = true, .align = "center"})
        ->mytext(row->pointName);
    const auto lock = _points->put(make<CheckBox>(), at + Point{20, 78});
    lock->text("Khóa");
    lock->selected(_locked.contains(pointId));
    lock->on(event::CHANGE, [this, pointId] {
        // erase() returns 0 if the point wasn't locked, so each change flips the lock. This agrees
        // with the box because the box was set from the same set above.
        if (!_locked.erase(pointId)) _locked.insert(pointId);
    });
}

void ShowMapView::refresh() {
    // Without a state there are no locks or prices to go by, so the button asks for the state
    // instead.
    if (!_state) return send(Step{});
    // The next point is at risk only if there is one, it is on offer now and it isn't locked.
    const bool losesNext =
        _nextPoint && std::ranges::count(_state->offered, _nextPoint) && !_locked.contains(_nextPoint);
    if (!losesNext) return payRefresh();
    askOnce(lifeAround(*this), LocalCacheData.searchHasNextPoint, getString("search_alert3"), [this] {
        after(_asking, 1, [this] { payRefresh(); });  // this question must have closed before the next
    });
}

void ShowMapView::payRefresh() {
    if (!_state) return;
    // Copies the locks at this moment, so the step that is sent later is the one the question was
    // asked about.
    const auto go = [this, step = Step{.op = Step::REFRESH, .locked = {_locked.begin(), _locked.end()}}] {
        Session::sendOrAsk(step, Step{}, _refresh->off());  // the free one may be used up
    };
    if (_state->freeRefreshes > 0) return go();
    // Reached when no free refresh is left. Enough items means at least searchCostNum: with a cost
    // of 2, owning 2 will do, while owning 1 leads on to the gold question.
    if (_state->searchItems >= ConstObject.searchCostNum)
        return askOnce(lifeAround(*this), LocalCacheData.searchAlert,
                       substitute(getString("search_alert1"), {ConstObject.searchCostNum, searchItemName()}), go);
    askOnce({lifeAround(*this), _goldPrice}, LocalCacheData.searchAlertGold,
            substitute(getString("search_alert2"), {*_goldPrice}), go);
}
