/*
 * Shows a ranking race: its reward tiers, the current ranks, the time left and one main button. A
 * race type selects a row of a small table, which supplies the pictures, the texts and the place
 * where points are earned. The order is show, then open, then the reply: open draws with the race
 * that show has picked, and updata fills in the figures. When the countdown ends the state is
 * asked for again, and that answer leads through updata once more.
 */
#include "base/seconds.h"
#include "data/festival.h"
#include "manager/link/bag.h"
#include "manager/link/lord.h"
#include "manager/link/lotteries.h"
#include "net/message/rankingRace.h"
#include "ui/common/session.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/rulePanel.h"

namespace {

struct Race {
    std::string_view dress, textKey, ruleKey;  // the names of its pictures begin with the first
    void (*earnPoints)();
};
// The order counts: show takes types 1 to 3 as the first three rows and anything else as the
// fourth.
constexpr Race RACES[]{{"actAnmin", "anmin1_info", "admin_rule", [] { LinkManager::toGamble(); }},
                       {"actPub", "actpub_info2", "actpub_rule", LinkManager::toPub},
                       {"actWuxing", "actWuxing1_info", "actWuxing_rule", LinkManager::toWuXingPanel},
                       {"actHorse", "actHorse_info", "actHorse_rule", [] { LinkManager::toHorseScene(); }}};

// The first place of each tier; a tier ends just before the next begins, which gives 1, 2-3, 4-6,
// 7-10 and 11 onwards. Must stay ascending for the binary search in ActAnminItem.
constexpr int FIRST_PLACES[]{1, 2, 4, 7, 11};  // of the tiers

// Keeps the rows of this activity whose award is the first place of a tier, so one label can speak
// for a whole range. The order is that of the table.
std::vector<XmasTemplateData> rewardTiers() {
    constexpr int RANKING_RACE = 3;
    std::vector<XmasTemplateData> tiers;
    for (const auto& row : xmasData())
        if (row.actType == RANKING_RACE && std::ranges::count(FIRST_PLACES, row.award)) tiers.push_back(row);
    return tiers;
}

class ActAnminItem final : public View {
public:
    void update(const XmasTemplateData& tier) {
        // The first entry above the tier's own place. For 1 that is 2, directly after it, so a
        // single place is named; for 4 it is 7, which gives 4-6; for 11 there is none, and the
        // label reads as from 11 on.
        const auto next = std::ranges::upper_bound(FIRST_PLACES, tier.award);
        _places->mytext(next == std::end(FIRST_PLACES) ? substitute("Từ hạng {0}", {tier.award})
                        : *next == tier.award + 1      ? substitute("Hạng {0}", {tier.award})
                                                       : substitute("Hạng {0}-{1}", {tier.award, *next - 1}));
        _gift->showGift(tier.giftId);
    }

private:
    const Ref<GameTextField> _places = text({.at = {0, 18}, .color = Ink::gold, .bold = true});
    const Ref<SmallPrizes> _gift =
        put(make<SmallPrizes>(SmallPrizesLook{.background = "common_itemBg", .room = 240}), {92, 0});
};

// One window for four races. While one runs, its button leads to where points are earned; afterwards it takes the
// reward.
class ActAnminPanel final : public BasePanel, public Shows<int> {
public:
    ActAnminPanel()
        : BasePanel({.panelId = 436,
                     .isMask = true,
                     .size = {720, 500},
                     .picture = "actAnmin_bg",
                     .close = {"button2_close"}}) {}

    // Type 2 gives RACES[1]; 0, 4 or a negative number gives RACES[3], so the index cannot leave
    // the table.
    void show(int type) override { _race = &RACES[type >= 1 && type <= 3 ? type - 1 : 3]; }
    void open(bool centred) override {
        BasePanel::open(centred);
        // The window may have been opened for another race before, whose pictures would otherwise
        // stay beneath the new ones.
        _dress->removeChildren();
        const std::string dress(_race->dress);
        centreAcross(*_dress->picture(dress + "_title", {0, -10}));
        _dress->picture(dress + "_infoWord", {28, 44});
        _dress->picture(dress + "_content1Bg", {22, 104}, {360, 316});
        _dress->picture(dress + "_content2Bg", {390, 104}, {308, 316});
    }
    void updata(const GC_ActAnmin_OpenMessage& race) {
        // Kept for the main button, whose handler decides by it at the moment of the click. The
        // picture on the button is changed along with it, so that word and deed agree.
        _isRunning = race.status == race.RUNNING;
        _main->setIcon2(_isRunning ? "actAnmin_rankWord" : "actAnmin_getWord");
        // During the race the button leads elsewhere and is always enabled; afterwards it needs a
        // reward that is ready.
        _main->enable(_isRunning || race.claim.isReady());
        _tiers->show(rewardTiers());
        std::vector<TextLine> lines;
        for (const auto& one : race.ranks) lines.push_back({{one.rank, one.name, one.score}});
        _ranks->show(std::move(lines));
        const int seconds = wholeSeconds(race.millisecondsLeft.value());
        _time->countDown(_isRunning ? secondsToNextState(seconds) : seconds, [this] {
            _time->clear();
            Session::insistOnEach(CG_ActAnmin_OpenMessage{});  // nothing else turns the window to its rewards
        });
        // If either end of the period is missing, the field keeps what it had, at first the bare
        // caption from initChildUI.
        if (!race.claimStart.isZero() && !race.claimEnd.isZero())
            _claimTime->mytext("领奖时间：" + periodText(race.claimStart, race.claimEnd, "---"));
        _info->myHtmlText(substitute(getString(_race->textKey), {race.value}));
    }
    void getSuccess(const GC_ActAnmin_AwardMessage&) {
        // Stops a second claim at once, without waiting for a new state of the race.
        _main->enable(false);
        AutoTip::claimed();
    }
    void clear() override {
        _tiers->show(std::vector<XmasTemplateData>());
        _ranks->show(std::vector<TextLine>());
    }

private:
    void initChildUI() override {
        _dress = make<View>();
        // At index 1 the race's pictures lie above the lowest child and below the texts, lists and
        // buttons that are put in afterwards.
        addChildAt(_dress, 1);
        _time = put(make<TimerLabel>("冲榜剩余时间："), {28, 76});
        _info = text({.at = {390, 76}, .width = 304, .align = "right"});
        _tiers = put(make<PagedCells<ActAnminItem>>(CellGrid{.rows = 5, .step = {0, 60}}), {38, 115});

        // The heading and the rows share these columns, so they stay aligned when a width is
        // changed.
        const TextRowLook row{.columns = {{56}, {150}, {86}}};
        put(make<TextRow>(TextRowLook{row.columns, Ink::label}), {398, 118})->update({{"Hạng", "Chúa công", "Điểm"}});
        picture("panel2_txtBG2", {511, 384})->resize(66, 24);
        const CellGrid grid{.rows = 6,
                            .step = {0, 38},
                            .empty = EmptyCell::cleared,
                            .pager = Point{87, 230},
                            .pagerLook = {.left = "button2_prev", .right = "button2_next"},
                            .leastPages = 0};
        _ranks = put(make<PagedCells<TextRow>>(grid, TextRow::maker(row)), {398, 154});

        _claimTime = text({.at = {28, 426}, .color = Ink::faint});
        _claimTime->mytext("领奖时间");
        button({.at = {28, 452}, .word = "word2_ruleWord", .background = "button2_normalBtn"},
               [this] { showRule(_race->ruleKey); });
        // The handler reads _isRunning and _race when pressed, not when built, so one button
        // serves four races in both states.
        _main =
            untilTold(button({.at = {494, 448}, .word = "actAnmin_rankWord", .background = "button2_dailyBtn"}, [this] {
                if (_isRunning)
                    _race->earnPoints();
                else
                    send(CG_ActAnmin_AwardMessage{});
            }));
    }

    // Points at the first race from the start, so open and updata have a valid one even if show
    // was not called.
    const Race* _race = RACES;
    bool _isRunning = true;
    Ref<View> _dress;
    Ref<TimerLabel> _time;
    Ref<GameTextField> _info, _claimTime;
    Ref<PagedCells<ActAnminItem>> _tiers;
    Ref<PagedCells<TextRow>> _ranks;
    Ref<Button> _main;
};
const PanelEntry<ActAnminPanel> entry{"actAnminPanel"};
const ReplyTo<&ActAnminPanel::updata> onRace;
const ReplyTo<&ActAnminPanel::getSuccess> onClaimed;

}  // namespace
