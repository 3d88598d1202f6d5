/*
 * Provides the tournament's windows for choosing heroes, viewing rewards and replaying past
 * fights. The hero choice is sent on confirmation, and its window closes when the server answers.
 * One reward class serves two windows, ranks and goals, whose replies are directed by panel id;
 * each reply is laid over the fixed list of rewards before it is shown. The history window also
 * takes two kinds of reply, which share one table and differ in the function that replays a fight.
 */
#include "globals/expeditionData.h"
#include "manager/sendFight.h"
#include "net/message/finalPvP.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/heroPvpSelectPanel.h"
#include "ui/scene/finalPvP/finalRewards.h"
#include "util/utils.h"

namespace {

class HeroTemplatePvPSelectPanel final : public LineUpPanel, public Shows<HeroOffer> {
public:
    HeroTemplatePvPSelectPanel() : LineUpPanel({.panelId = 374}) {}
    void show(HeroOffer offer) override {
        // panelType is shared through ExpeditionData, so a value left from another selection is
        // overwritten before the picker shows.
        ExpeditionData.panelType = 0;
        // Nine heroes are the limit here, whatever the offer came with.
        offer.limit = 9;
        _picker->show(std::move(offer));
    }
    // Closing waits for this reply instead of happening in confirm(), so the choice stays on
    // screen until the server has answered.
    void stored(const GC_UltTounament_HeroInfo_UpdateMessage&) { closePanel(); }

private:
    void confirm(const std::vector<Long>& heroIds) override {
        CG_UltTounament_HeroInfo_UpdateMessage lineUp;
        for (const Long id : heroIds) lineUp.heroes.push_back(int32_t(id.value()));  // a template's id is its row
        send(lineUp);
    }
};
const PanelEntry<HeroTemplatePvPSelectPanel> lineUp{"heroTemplatePvPSelectPanel"};
const ReplyTo<&HeroTemplatePvPSelectPanel::stored> onLineUp;

// Adds what both reward windows have in common to a copy of the flags. Being constexpr, it lets
// RANKS and GOALS be constants whose panel ids also serve the reply handlers below.
constexpr PanelFlags rewardWindow(PanelFlags flags) {
    flags.isMask = flags.isPopType = true;
    flags.size = {540, 495};
    return flags;
}
constexpr PanelFlags RANKS = rewardWindow({.panelId = 375, .title = "FinalPvP_rankTitle"}),
                     GOALS = rewardWindow({.panelId = 376, .title = "FinalPvP_reachTitle"});

// The rewards by rank, or those by score.
class FinalRewardPanel final : public BasePanel {
public:
    using BasePanel::BasePanel;

    void showRanks(const GC_UltTounament_ScoreRankInfoMessage& reply) {
        // Rank 0 means that the player is not ranked, and words take the place of the number.
        _own->mytext(substitute("我的积分:{0},我的排名{1}",
                                {reply.myScore, reply.myRankIndex ? std::to_string(reply.myRankIndex) : "未上榜"}));
        // A copy of its own, so that names and scores are written into this list and not into the
        // source of the rewards.
        auto lines = rankRewards();
        for (auto& line : lines) {
            // A reward line belongs to the holder whose index equals its id, wherever he stands in
            // the reply. A rank nobody holds gets no name and 0 points.
            const auto holder = std::ranges::find(reply.rewardList, line.id, [](const auto& one) { return one.index; });
            const bool isHeld = holder != reply.rewardList.end();
            line.detail = isHeld ? holder->name : "";
            line.state = substitute("{0} điểm", {isHeld ? holder->score : 0});
        }
        _rows->show(lines);
    }
    void showGoals(const GC_UltTounament_CompleteInfoMessage& reply) {
        _own->mytext(substitute("我的积分:{0}", {reply.myScore}));
        auto lines = reachRewards();
        for (auto& line : lines) {
            // The default for goals that the reply leaves out or sends with another status. Status
            // 1 turns it into reached, 2 into claimed.
            line.state = "Chưa đạt";
            for (const auto& [id, status] : reply.reachList)
                if (id == line.id && (status == 1 || status == 2)) line.state = status == 1 ? "Đã đạt" : "Đã nhận";
        }
        _rows->show(lines);
    }
    // Empties the list on closing, so the next opening does not begin with old rewards while the
    // reply is under way.
    void clear() override { _rows->show(std::vector<FinalReward>()); }

private:
    void initChildUI() override {
        _own = text({.at = {25, 52}, .width = 490, .color = Ink::gold, .size = 14, .align = "center"});
        _rows = put(make<PagedCells<FinalRewardItem>>(CellGrid{.rows = 5, .step = {0, 70}, .pager = Point{186, 358}},
                                                      FinalRewardItem::maker(490, true)),
                    {25, 88});
    }
    Ref<GameTextField> _own;
    Ref<PagedCells<FinalRewardItem>> _rows;
};
const PanelEntry<FinalRewardPanel> ranks{"finalRankPanel", 0, RANKS};
const PanelEntry<FinalRewardPanel> goals{"finalReachPanel", 0, GOALS};
// Both windows are of the same class, so the handler needs the panel id to reach the right one.
const ReplyTo<&FinalRewardPanel::showRanks> onRanks{RANKS.panelId};
const ReplyTo<&FinalRewardPanel::showGoals> onGoals{GOALS.panelId};

// The last fights of the ultimate tournament or of the melee.
class BattleHistoryPanel final : public BasePanel {
public:
    BattleHistoryPanel()
        : BasePanel({.panelId = 377,
                     .isMask = true,
                     .isPopType = true,
                     .size = {640, 302},
                     .title = "FinalPvP_historyTitle"}) {}

    void showFinal(const GC_UltTounament_FightLogListMessage& past) {
        // The lambda turns a log's id into the replay request for this kind of fight; showFuzion()
        // does the same with its own message and fight type.
        update(past.logs, [](Long id) { sendFight(FightType::PVP_FINAL, CG_UltTounament_FightLog_ShowMessage{{id}}); });
    }
    void showFuzion(const GC_Fuzion_FightLogListMessage& past) {
        update(past.logs, [](Long id) { sendFight(FightType::PVP_FUZION, CG_Fuzion_FightLog_ShowMessage{id}); });
    }

private:
    void initChildUI() override {
        // A line fills five of these six columns; the untitled last one is left for its replay
        // action.
        const TableLook look{.columns = {{"Thời gian", 120},
                                         {"Kết quả", 80, "center", true},
                                         {"Máy chủ", 80},
                                         {"Đối thủ", 150},
                                         {"Điểm", 70},
                                         {"", 90}},
                             .rows = 5,
                             .step = 40,
                             .pager = {}};
        _table = put(make<TextTable>(look), {25, 48});
    }
    // replay is a plain function pointer, so callers can pass only lambdas without captures. Each
    // line copies it with the log's id, and neither depends on the logs once the reply is gone.
    void update(const std::vector<FightLog>& logs, void (*replay)(Long)) {
        std::vector<TableLine> lines;
        // A win value of 1 is shown as a victory, any other as a defeat.
        for (const auto& log : logs)
            lines.push_back(
                {.cells = {Utils::transDate(log.time), log.win == 1 ? Ink::gain("Thắng") : Ink::lacking("Thua"),
                           log.server, log.name, log.score},
                 .actions = {{"Xem lại", [replay, id = log.logId] { replay(id); }}}});
        _table->show(lines);
    }
    Ref<TextTable> _table;
};
const PanelEntry<BattleHistoryPanel> history{"battleHistoryPanel"};
const ReplyTo<&BattleHistoryPanel::showFinal> onFinalHistory;
const ReplyTo<&BattleHistoryPanel::showFuzion> onFuzionHistory;

}  // namespace
