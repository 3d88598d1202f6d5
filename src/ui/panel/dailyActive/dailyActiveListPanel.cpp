/*
 * Lists the daily activities and leads the player to them. The activities come from local data and
 * the server's reply only tells which are running; each line combines both with the player's
 * level, and its button closes the list and goes to the activity through the table of ways. Below
 * the list a gift code can be entered: the code is sent to the server first, and the pass in the
 * reply goes with it to the HTTP server. A second, smaller window offers two shops from the same
 * table.
 */
#include "data/activity.h"
#include "globals/userData.h"
#include "manager/link/daily.h"
#include "manager/link/events.h"
#include "manager/link/fights.h"
#include "manager/link/games.h"
#include "manager/link/shops.h"
#include "net/httpServerManager.h"
#include "net/message/dailyActive.h"
#include "net/message/side.h"
#include "ui/kit/hangingPanel.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/codeEntry.h"
#include "util/colorUtil.h"

namespace {

// A plain function pointer, so a lambda in the table can't capture anything.
struct DailyWay {
    int codeId;
    void (*go)();
};
const DailyWay WAYS[]{
    {1001, [] { LinkManager::toPurchase(); }},
    {1007, [] { LinkManager::toVoucherShopPanel(0); }},
    {1101, [] { LinkManager::enter3V3Scence(); }},
    {1102, [] { LinkManager::toCityBattle(); }},
    {1103, [] { LinkManager::toCivilizationBattlePanel(); }},
    {1104, LinkManager::toSpecialCopies},
    {1105, LinkManager::toAprilGiftPanel},
    {1106, LinkManager::toTimeLimitGiftPanel},
    {1107, [] { LinkManager::toCockFightPanel(); }},
};
// An id without an entry gives an empty Call. Callers have to test it or use an id known to be in
// WAYS; 1104 has a way, 1108 has none.
Call wayTo(int codeId) {
    const auto way = std::ranges::find(WAYS, codeId, &DailyWay::codeId);
    return way == std::end(WAYS) ? Call{} : way->go;
}

std::string iconOf(int codeId) { return "dialyActive_icons" + std::to_string(codeId); }
std::string nameOf(int codeId) { return "dialyActive_word" + std::to_string(codeId); }

// Points into the data of dailyActive() and doesn't own it, so that data must outlast the lines.
struct DailyLine {
    const DialyActiveTemplateData* activity;
    bool isRunning;
};

class DailyActiveItem final : public View {
public:
    explicit DailyActiveItem(Call left) {
        inset({0, 0, 520, 100});
        _icon = picture("", {14, 14});
        _name = picture("", {100, 8});
        _des = text({.at = {102, 36}, .width = 300, .color = Ink::faint, .leading = 1});
        _time = text({.at = {102, 74}, .width = 300});
        _state = text({.at = {404, 20}, .width = 110, .align = "center"});
        // The id is read at the click and not captured, because a cell is filled with another
        // activity when the page changes. The list is closed before the way is taken.
        _go = button({.at = {417, 50}, .background = ButtonUtil::MiddleYellow, .label = "Tham gia"},
                     [this, left = std::move(left)] {
                         left();
                         wayTo(int(_go->id))();
                     });
    }
    void update(const DailyLine& line) {
        const auto& activity = *line.activity;
        // The level decides the grey icon and whether the button can be pressed; the running state
        // changes only the text.
        const bool isReached = int(UserData.level) >= activity.openLevel;
        _icon->show(iconOf(activity.codeId));
        _name->show(nameOf(activity.codeId));
        ColorUtil::greyUnless(isReached, *_icon);
        _des->myHtmlText(activity.des);
        _time->myHtmlText(labelValueHtml("Thời gian: ", activity.time));
        // A missing level comes before the running state: at level 20 an activity from level 30
        // shows "Cần cấp 30" even while it is running.
        _state->myHtmlText(!isReached       ? Ink::lacking(substitute("Cần cấp {0}", {activity.openLevel}))
                           : line.isRunning ? Ink::gain("Đang mở")
                                            : Ink::off("Chưa mở"));
        _go->id = uint32_t(activity.codeId);
        // Activities without a way have no button, so the click never meets an empty Call.
        _go->visible = bool(wayTo(activity.codeId));
        _go->enable(isReached);
    }

private:
    Ref<Image> _icon, _name;
    Ref<GameTextField> _des, _time, _state;
    Ref<Button> _go;
};

class DailyActiveListPanel final : public HangingPanel {
public:
    DailyActiveListPanel()
        : HangingPanel({.panelId = 211, .isPopType = true, .size = {560, 486}, .title = "dialyActive_title"}) {}

    void update(const GC_LoadActivityBannerMessage& states) {
        std::vector<DailyLine> lines;
        // The order and number of lines follow the local data. An activity the server doesn't name
        // counts as not running, and a state for an unknown id is ignored.
        for (const auto& activity : dailyActive())
            lines.push_back({&activity, std::ranges::any_of(states.dataProvider, [&](const auto& one) {
                                 return one.codeID == activity.codeId && one.state == 1;
                             })});
        _rows->show(lines);
    }

private:
    void initChildUI() override {
        // Three cells are filled anew for each page; on a last page with fewer activities the
        // spare ones are hidden. Each cell gets a function that closes this panel.
        _rows = put(make<PagedCells<DailyActiveItem>>(
                        CellGrid{.rows = 3, .step = {0, 106}, .empty = EmptyCell::hidden, .pager = Point{213, 322}},
                        [this] { return make<DailyActiveItem>([this] { closePanel(); }); }),
                    {20, 44});
        centreAcross(*picture("dialyActive_promptCDKey", {0, 404}));
        put(make<CodeEntry>([](const std::string& code) { send(CG_CDK_OpenInfoMessage{code}); }), {90, 434});
    }

    Ref<PagedCells<DailyActiveItem>> _rows;
};
const PanelEntry<DailyActiveListPanel> listEntry{"dailyActiveListPanel"};
const OpenOnReply<&DailyActiveListPanel::update> onStates;

// Second step of entering a code. The code is taken from the request, while the reply brings the
// two parts of the pass that are sent with it. An empty code ends here.
void sendCDKStr(const GC_CDK_OpenInfoMessage& pass, const CG_CDK_OpenInfoMessage& asked) {
    if (asked.code.empty()) return;
    HttpServerManager::getInstance().setMsg(
        {SideKind::GIFT_CODE, asked.code, CodeEntry::ANY_ACTIVITY, pass.first, pass.second});
}
const OnReply<&sendCDKStr> onPass;

// Two shops of the list, in a window of their own.
class MergePanel final : public BasePanel {
public:
    MergePanel()
        : BasePanel({.panelId = 345,
                     .isMask = true,
                     .isPopType = true,
                     .size = {360, 210},
                     .frame = FrameStyle::small,
                     .title = "dialyActive_mergeTitle"}) {}

private:
    // The centres 105 and 255 lie 75 to either side of the middle of the 360 wide window.
    void initChildUI() override {
        add(1001, 105,
            "玩家可通过该活动低价购入<font color='#FF0000'>稀有道具</font> "
            "，全服购入该团购商品数量达到参团人数要求，玩家即可获得该商品");
        add(1007, 255,
            "玩家可以通过活动获得100、500、1000金币3种面值的代金券，在代金券商城中抵扣金币购买对应档的礼包。"
            "每个礼包限使用一张代金券。");
    }
    // Places icon, name and tip around one centre line: for 105 the icon starts at 69 and the
    // ground of the name at 37.
    void add(int codeId, double middle, std::string_view tip) {
        const auto way =
            button({.at = {middle - 36, 62}, .background = iconOf(codeId), .id = uint32_t(codeId)}, [this, codeId] {
                // The way is called untested, so an id added here needs an entry in WAYS. Unlike
                // in the list, the window closes after the way is taken.
                wayTo(codeId)();
                closePanel();
            });
        tooltip(*way, tip, 150);
        picture("dialyActive_nameBg", {middle - 68, 142});
        picture(nameOf(codeId), {middle - 65, 145});
    }
};
const PanelEntry<MergePanel> mergeEntry{"mergePanel"};

}  // namespace
