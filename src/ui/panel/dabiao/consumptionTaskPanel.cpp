/*
 * Shows a window with activities as tabs, seven to a page, and beside them the rewards of the
 * selected one. A list reply is sorted and spread over the pages; choosing a tab stores its id in
 * _actId and asks the server, and the reply builds a new content that show() swaps in for the old.
 * A reply can arrive after the player has moved to another tab, so the handlers of contents and
 * claims check _actId first. After a claim the content either marks its row itself or is asked for
 * again.
 */
#include "com/zolt/manager/resourceManager.h"
#include "net/message/packLadder.h"
#include "runtime/html.h"
#include "ui/common/session.h"
#include "ui/component/pageButton.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/dabiao/targetContents.h"

namespace {

using Activity = TargetActivity;
using Info = GC_DaBiaoInfo_ListMessage;

// "": that of the content before stays.
std::string_view groundOfTargets(int actId) {
    switch (actId) {
        case Activity::WAVES:
        case Activity::EQUIPMENT:
        case Activity::LEVELS:
            return "openServiceMain_content2Bg";
        case Activity::RECHARGE:
            return "openServiceMain_content4Bg";
        case Activity::HEROES:
            return "openServiceMain_content1Bg";
        default:
            return {};
    }
}

// Many small activities in one window: a tab for each, and beside them what the selected one rewards.
class ConsumptionTaskPanel final : public BasePanel {
public:
    ConsumptionTaskPanel()
        : BasePanel({.panelId = 102,
                     .isMask = true,
                     .size = {740, 490},
                     .picture = "openServiceMain_bg",
                     .title = "openService_titbg",
                     .close = {"openServiceMain_close"}}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        if (centred) y += 10;
    }

    void enterList(const GC_DaBiaoListMessage& list) {
        _activities = list.activities;
        // Descending by the pair: a higher statiuse comes first, and among equals the higher id.
        // Ids 5 and 9 with 1 and id 12 with 0 give the order 9, 5, 12.
        std::ranges::sort(_activities, std::greater(),
                          [](const Activity& one) { return std::pair(one.statiuse, one.actId); });
        const auto current = std::ranges::find(_activities, _actId, &Activity::actId);
        const bool staysPut = Occasion.isAnew && current != _activities.end();  // with it, should it have moved up
        // Place 0 also serves when the activity is no longer in the list.
        const size_t place = staysPut ? size_t(current - _activities.begin()) : 0;
        // Pages count from 1 and tabs from 0: place 9 is tab 2 on page 2, and 15 activities need
        // (15 + 6) / 7 = 3 pages.
        _pager->set(int(place / TABS + 1), int((_activities.size() + TABS - 1) / TABS));
        _tabs.select(int(place % TABS));
        showPage(_pager->curNum());
    }

    void updata(const Info& info, const CG_DaBiaoInfo_ListMessage& asked) {
        // The request tells which activity was asked for. Without this check a late reply would
        // replace the content of the tab chosen since.
        if (asked.actId != _actId) return;
        // Holds the id by value, because the content keeps this function after the reply is gone.
        const auto claim = [actId = info.actId](int aid) {
            send(CG_DaBiaoInfo_RewardMessage{.actId = actId, .aid = aid});
        };
        const auto list = [&](std::string_view figure, std::string_view goal) {
            // The heading is set as markup, so the server's two texts are escaped; only the breaks
            // and the tags in the figure's pattern act as markup. The figure takes the reply's
            // number, the goal is filled in later for each row.
            const std::string heading = escapeHtml(info.text) + "<br>" + substitute(figure, {info.number}) + "<br>" +
                                        escapeHtml(info.secondText);
            return makeTargetList({heading, goal, info.seconds, info.rows, claim});
        };
        switch (info.kind) {
            case Info::EVERY_PRIZE:
                // The 0 stands where the other lists pass the seconds, so this kind has no
                // countdown.
                return show("openServiceMain_content1Bg",
                            makeTargetList({escapeHtml(info.secondText), "Đạt mốc {0}", 0, info.rows, claim}));
            case Info::SPENDING:
                return show("openServiceMain_contentBg", list("Đã tiêu: <b>{0}</b> Vàng", "Tiêu {0} Vàng"));
            case Info::TARGETS:
                return show(groundOfTargets(info.actId), makeConsumeLvContent(info));
            case Info::PICTURE:
                show("openServiceMain_contentBg", makeConsumeImgContent(info.actId, info.seconds));
                // Has to follow show(), which makes the ground visible again.
                _ground->visible = info.actId != Activity::GAMBLE_PICTURE;
                return;
            case Info::DAYS:
                return show("openServiceMain_contentBg", list("Đã tích lũy: <b>{0}</b> ngày", "Đủ {0} ngày"));
            case Info::LORD:
                return showLord(info.rows);
            case Info::LADDER:
                return show("openServiceMain_content3Bg", makeConsumYueyaoContent(info.number));
            // A kind not handled above empties the area and leaves the ground picture as it was.
            default:
                return show({}, make<TargetContent>());
        }
    }
    // The request for these rows carries no activity id, so the selected tab alone decides whether
    // the reply is still wanted. The ladder and the daily activity work the same way.
    void updataLord(const GC_ImproveAct_InfoMessage& info) {
        if (_actId == Activity::LORD) showLord(info.dataProvider);
    }
    void updataLadder(const GC_BUY_YUEYAOMessage& ladder) {
        if (_actId == Activity::LADDER) show("openServiceMain_content3Bg", makeConsumYueyaoContent(ladder.num));
    }
    void updateActive(const GC_Act_HappyEveryDayMessage& today) {
        if (_actId != Activity::EVERY_DAY) return;
        const std::string heading = substitute("<b>Mỗi Ngày Một Niềm Vui</b><br>Ngày thứ {0}, hôm nay đã nạp {1} Vàng",
                                               {today.day, today.number});
        const auto take = [](int aid) {
            Session::sendOrAsk(CG_Act_HappyEveryDay_AwardMessage{.aid = aid}, CG_Act_HappyEveryDayMessage{});
        };
        show("openServiceMain_content1Bg", makeTargetList({heading, "Nạp {0} Vàng", 0, today.rows, take}));
    }

    void getSuccess(const GC_DaBiaoInfo_RewardMessage& taken) {
        if (taken.actId != _actId) return;
        // The contents of these two kinds change the row in place and show their own tip. For the
        // others the tip comes from here, and a fresh reply brings the new states.
        const bool marksItself = taken.kind == Info::EVERY_PRIZE || taken.kind == Info::TARGETS;
        if (!marksItself) return tellAndAsk();
        // An answer with another state leaves the rows as they are.
        if (taken.state == ReachRow::TAKEN) _content->getSuccess(taken.aid);
    }
    // The lord's rows come from makeTargetList(), whose content marks the taken row without a new
    // request.
    void getRoleSuccess(const GC_ImproveAct_AwardMessage& taken) {
        if (_actId == Activity::LORD) _content->getSuccess(taken.aid);
    }
    void dayTaken(const GC_Act_HappyEveryDay_AwardMessage&) {
        if (_actId == Activity::EVERY_DAY) tellAndAsk();
    }

private:
    // The seven tabs and their stars are made once and hidden; showPage() fills and shows as many
    // as a page needs. The last tab starts at 50 + 54 * 6 = 374, above the pager at 436.
    void initChildUI() override {
        for (size_t i = 0; i < TABS; ++i) {
            const double top = 50 + 54 * double(i);
            _tabs.add(tab({{24, top}, "openService_default", "openService_selected"}))->visible = false;
            _stars.push_back(picture("openService_xing1", {168, top - 4}));
            _stars.back()->visible = false;
        }
        // The tab number is only a position on the page. The activity is read from the tab's id,
        // so showPage() must write the ids before it chooses a tab.
        _tabs.chosen = [this](int tab) {
            _actId = int(_tabs.all()[size_t(tab)]->id);
            askForContent();
        };
        _pager = put(make<PageButton>([this](int page) { showPage(page); }), {50, 436});
        _ground = picture("openServiceMain_contenBg", CONTENT, TargetContent::SIZE);
        // An empty content is put in at once, because show() reads the place of the current
        // content and removes it without testing for null.
        _content = put(make<TargetContent>(), CONTENT);
    }

    void showPage(int page) {
        const auto label = [](int actId, int look) {
            return ResourceManager::getBitmapData(substitute("label_{0}_{1}", {actId, look}));
        };
        // Page 2 begins at place 7. On the last page the places beyond the list only hide their
        // tabs.
        for (size_t i = 0, place = size_t(page - 1) * TABS; i < TABS; ++i, ++place) {
            ButtonTab& tab = *_tabs.all()[i];
            tab.visible = place < _activities.size();
            // Visibility is tested first, since place may lie past the end of _activities.
            _stars[i]->visible = tab.visible && _activities[place].statiuse == 1;
            if (!tab.visible) continue;
            const int actId = _activities[place].actId;
            tab.id = uint32_t(actId);
            tab.updateIcons({label(actId, 2), label(actId, 1)});
        }
        _tabs.choose(0);
    }

    // The request is wrapped in anew(), and show() looks at Occasion.isAnew to stay on the page. A
    // claim on the second page would otherwise lead back to the first.
    void tellAndAsk() const {
        AutoTip::claimed();
        anew([this] { askForContent(); });
    }
    // Three activities have requests of their own, with their own handlers for the replies. The
    // rest are asked for by id and answered in updata().
    void askForContent() const {
        if (_actId == Activity::LORD) return send(CG_ImproveAct_InfoMessage{});
        if (_actId == Activity::LADDER) return send(CG_BUY_YUEYAOMessage{});
        if (_actId == Activity::EVERY_DAY) return send(CG_Act_HappyEveryDayMessage{});
        send(CG_DaBiaoInfo_ListMessage{.actId = _actId});
    }

    void show(std::string_view ground, const Ref<TargetContent>& content) {
        // The gamble poster may have hidden the ground, so each new content starts with it
        // visible.
        _ground->visible = true;
        if (!ground.empty()) _ground->show(ground);
        // The place must be read from the old content before _content is replaced.
        if (Occasion.isAnew) content->reveal(_content->place());  // he stays on his page
        removeChild(_content);
        _content = put(content, CONTENT);
    }
    // Used for the lord's own reply and for a general reply of that kind, so both look alike and
    // send the same claim.
    void showLord(const std::vector<ReachRow>& rows) {
        show("openServiceMain_content2Bg",
             makeTargetList({"<b>Chúa Công Thăng Tiến</b><br>Nâng phẩm chất chúa công để nhận quà.",
                             "Chúa công đạt bậc {0}", 0, rows,
                             [](int aid) { send(CG_ImproveAct_AwardMessage{.aid = aid}); }}));
    }

    static constexpr size_t TABS = 7;
    static constexpr Point CONTENT{196, 48};
    std::vector<Activity> _activities;
    int _actId = 0;  // of the selected tab
    TabGroup<> _tabs;
    std::vector<Ref<Image>> _stars;
    Ref<PageButton> _pager;
    Ref<Image> _ground;
    Ref<TargetContent> _content;
};
const PanelEntry<ConsumptionTaskPanel> entry{"dabiaoPanel"};
const ReplyTo<&ConsumptionTaskPanel::enterList> onList;
const ReplyTo<&ConsumptionTaskPanel::updata> onContent;
const ReplyTo<&ConsumptionTaskPanel::updataLord> onLord;
const ReplyTo<&ConsumptionTaskPanel::updataLadder> onLadder;
const ReplyTo<&ConsumptionTaskPanel::updateActive> onEveryDay;
const ReplyTo<&ConsumptionTaskPanel::getSuccess> onTaken;
const ReplyTo<&ConsumptionTaskPanel::getRoleSuccess> onLordTaken;
const ReplyTo<&ConsumptionTaskPanel::dayTaken> onDayTaken;

}  // namespace
