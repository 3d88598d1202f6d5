/*
 * Shows a score race as a window with a column of tabs, and registers that window twice, for the
 * gambling and the tavern event, with a Race holding what differs. Opening it chooses the first
 * tab, which shows that sheet and sends its request. Replies arrive at the panel, which looks up
 * the sheet by class and event and hands the data on. Claiming a standard or a local rank prize
 * ends in a refresh, so that the sheets catch up with the new state.
 */
#include "base/seconds.h"
#include "manager/link/lotteries.h"
#include "manager/link/shops.h"
#include "ui/common/received.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/rank/screenWindow.h"
#include "ui/panel/score/scoreRaceViews.h"

namespace {

struct Race {
    uint32_t panelId;
    int event;
    std::string_view letter, infoKey;  // the letter is in the names of its pictures
    bool withSpending = false;
    void (*takePart)();
};

class SixYearScorePanel final : public ScreenWindow {
public:
    explicit SixYearScorePanel(const Race& race)
        : ScreenWindow({.panelId = race.panelId, .picture = "sixYearScore_bg"}), _race(race) {}

    void ask() override { _tabs.choose(0); }
    void updata(const GC_RankAll_ScoreOpenMessage& race) {
        auto* const standards = view<PerStandardView>(race.event);
        // A reply for another event finds no sheet and is dropped before it can touch the numbers
        // or the countdown.
        if (!standards) return;
        standards->update(race);
        _numbers->myHtmlText(labelValueHtml("Điểm tửu quán: ", race.tavernNumber) + "<br>" +
                             labelValueHtml("Điểm cầu may: ", race.gamblingNumber));
        // The old countdown has to go first: with no seconds left no new one starts, and the old
        // one would run on.
        _time->clear();
        if (const int seconds = wholeSeconds(race.countdown.value()); seconds > 0)
            _time->countDown(seconds, [this] { _time->clear(); });
    }
    void showLocal(const GC_RankAll_LocalOpenMessage& reply) {
        if (auto* const ranks = view<OneServerRank>(reply.event)) ranks->updateData(reply.ranking);
    }
    // Takes the score ranks and the spending ranks alike, as it needs nothing but their event and
    // rows.
    template <class Ranks>
    void showAll(const Ranks& reply) {
        if (auto* const ranks = view<AllServerRank>(reply.event)) ranks->update(reply.rows);
    }
    void standardTaken(const GC_RankAll_ScoreAwardMessage&) {
        AutoTip::claimed();
        refresh();
    }
    void localTaken(const GC_RankAll_LocalAwardMessage& reply) {
        showReceivedGift(reply.giftId);
        refresh();
    }
    // No refresh here: AllServerRank keeps no claim state that a new reply would change.
    void allTaken(const GC_RankAll_AllAwardMessage& reply) { showReceivedGift(reply.giftId); }

private:
    void initChildUI() override {
        // With the letter "a", "Title" becomes "sixYearScore_aTitle". A new race therefore needs
        // its own title picture and a pair of button pictures for each tab.
        const auto symbol = [this](std::string_view end) {
            return "sixYearScore_" + std::string(_race.letter) + std::string(end);
        };
        centreAcross(*picture(symbol("Title"), {0, 20}));
        picture("sixYearScore_figure", {10, 330}, {160, 214});
        inset({176, 96, 720, 440});
        inset({176, 542, 720, 44});
        text({.at = {186, 546}, .width = 700, .color = Ink::faint})->myHtmlText(getString(_race.infoKey));
        inset({706, 44, 190, 46});
        _numbers = text({.at = {716, 48}, .width = 176});
        _time = put(make<TimerLabel>("冲榜剩余时间："), {180, 70});

        // The order counts: a sheet's index is also its tab number and the number in its button
        // pictures, and index 0 is the one opened first.
        _views = {make<PerStandardView>(_race.event), make<OneServerRank>(_race.event, _race.takePart),
                  make<AllServerRank>(_race.event)};
        // Makes five sheets instead of three. The added two differ from their namesakes above by
        // their event, which is what view() goes by.
        if (_race.withSpending) {
            _views.push_back(make<OneServerRank>(ScoreRace::SPENDING, [] { LinkManager::toMall(); }));
            _views.push_back(make<AllServerRank>(ScoreRace::SPENDING));
        }
        for (size_t i = 0; i < _views.size(); ++i) {
            put(_views[i], {186, 106});
            // Five tabs stand at y 100, 144, 188, 232 and 276, which keeps them above the figure
            // at 330.
            _tabs.add(tab({{16, 100 + 44.0 * double(i)},
                           "sixYearScore_tab",
                           "sixYearScore_tab_selected",
                           symbol("btn_unselected" + std::to_string(i)),
                           symbol("btn_selected" + std::to_string(i))}));
        }
        // A choice sends a new request but doesn't empty the sheet, so one that was open before
        // shows its former content until the reply comes.
        _tabs.chosen = [this](int chosen) {
            for (size_t i = 0; i < _views.size(); ++i) _views[i]->visible = int(i) == chosen;
            _views[size_t(chosen)]->ask();
        };
    }
    // Neither test is enough alone: sheets of different classes share an event, and with spending
    // there are two sheets of the same class. Returns null if nothing matches.
    template <class Sheet>
    Sheet* view(int event) const {
        for (const auto& one : _views)
            if (auto* const sheet = dynamic_cast<Sheet*>(one.get()); sheet && sheet->event == event) return sheet;
        return nullptr;
    }

    // A copy of the settings. Its string views point at literals in the entries below, so they
    // stay valid for as long as the panel lives.
    const Race _race;
    std::vector<Ref<ScoreRaceView>> _views;
    TabGroup<> _tabs;
    Ref<GameTextField> _numbers;
    Ref<TimerLabel> _time;
};
const PanelEntry<SixYearScorePanel> gambling{"sixYearScoreAPanel", 0,
                                             Race{.panelId = 549,
                                                  .event = ScoreRace::GAMBLING,
                                                  .letter = "a",
                                                  .infoKey = "GambleAward_info",
                                                  .withSpending = true,
                                                  .takePart = [] { LinkManager::toGamble(); }}};
const PanelEntry<SixYearScorePanel> tavern{"sixYearScoreZPanel", 0,
                                           Race{.panelId = 548,
                                                .event = ScoreRace::TAVERN,
                                                .letter = "z",
                                                .infoKey = "PubAward_info",
                                                .takePart = LinkManager::toPub}};
const ReplyTo<&SixYearScorePanel::updata> onStandards;
const ReplyTo<&SixYearScorePanel::showLocal> onLocal;
const ReplyTo<&SixYearScorePanel::showAll<SideScoreRanks>> onScores;
const ReplyTo<&SixYearScorePanel::showAll<SideSpendingRanks>> onSpending;
const ReplyTo<&SixYearScorePanel::standardTaken> onStandardTaken;
const ReplyTo<&SixYearScorePanel::localTaken> onLocalTaken;
const ReplyTo<&SixYearScorePanel::allTaken> onAllTaken;

}  // namespace
