// Families meet in rounds of three bouts. Members sign up with a line-up, and may fight at each other's side.
#include "data/family.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "manager/sendFight.h"
#include "net/message/familyActivities.h"
#include "ui/panel/family/familyLook.h"
#include "ui/panel/heroPvpSelectPanel.h"

namespace {

class FamilyFightSelectPanel final : public LineUpPanel {
public:
    // A sign-up offers the player's heroes here. Confirming sends their ids, and the server's
    // reply closes the panel.
    FamilyFightSelectPanel() : LineUpPanel({.panelId = 1205}) {}

    // The base opens first, then the title and the offer are set. The offer is built from
    // UserData.hero at each opening, so heroes gained since the last one are included.
    void open(bool centred) override {
        LineUpPanel::open(centred);
        showTitle("pvpHero_panelTitle_toCanzhan");
        _picker->show(HeroOffer{UserData.hero, FAMILY_LINE_UP}.asLinedUp().cutToLimit());
    }
    // Runs on the server's reply and not on the click, so the line-up stays on screen until the
    // sign-up is acknowledged. The same reply also reaches FamilyFightPanel and FamilyFightScene,
    // which then ask for their own data again.
    void applied(const GC_FamilyFight_ApplyMessage&) {
        AutoTip::addItem("Ghi danh thành công");
        closePanel();
    }

private:
    // Only sends. Closing is left to applied.
    void confirm(const std::vector<Long>& heroIds) override { send(CG_FamilyFight_ApplyMessage{heroIds}); }
};
const PanelEntry<FamilyFightSelectPanel> selectEntry{"familyFightSelectPanel"};
const ReplyTo<&FamilyFightSelectPanel::applied> onApplied;

// Who of the family has signed up.
class FamilyFightPanel final : public FamilyTablePanel {
public:
    FamilyFightPanel()
        : FamilyTablePanel({.panelId = 1204,
                            .picture = "familyList_bg",
                            .title = "familyFight_applyTitle",
                            .table = {{{"Tộc nhân", 280}, {"Cấp", 140}}}}) {}

    void ask() override { send(CG_FamilyFight_ApplyPanelMessage{}); }
    // Replaces the whole table from the reply and settles both buttons. With seconds at 0 both are
    // off, even for a member who is in the list. With seconds at 50 joining is on for everyone,
    // and withdrawing only if one of the lines is the player's own.
    void update(const GC_FamilyFight_ApplyPanelMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& one : list.fighters) lines.push_back({{one.name, one.figure}, one.uid == UserData.uId});
        _table->show(lines);
        // Looks at the time alone, so a member already in the list can still open the line-up
        // panel.
        _apply->enable(list.seconds > 0);
        _cancel->enable(list.seconds > 0 && std::ranges::any_of(lines, &TableLine::own));
    }
    // One body serves the replies to joining and to withdrawing. Their content is not read: the
    // full list is asked for again and update redraws from it.
    template <class Reply>
    void changed(const Reply&) {
        ask();
    }

private:
    // update uses _apply and _cancel without a check, so both have to be made here before the
    // first list arrives.
    void initChildUI() override {
        FamilyTablePanel::initChildUI();
        _apply = untilTold(action(20, "Tham Gia", [] { openPanel<FamilyFightSelectPanel>(); }));
        _cancel = untilTold(action(342, "Rút Lui", [] { send(CG_FamilyFight_CancelMessage{}); }));
    }
    Ref<Button> _apply, _cancel;
};
const PanelEntry<FamilyFightPanel> applyEntry{"familyFightPanel"};
const ReplyTo<&FamilyFightPanel::update> onFighters;
const ReplyTo<&FamilyFightPanel::changed<GC_FamilyFight_ApplyMessage>> onJoined;
const ReplyTo<&FamilyFightPanel::changed<GC_FamilyFight_CancelMessage>> onCancelled;

class FamilyFightAssistPanel final : public FamilyTablePanel {
public:
    FamilyFightAssistPanel()
        : FamilyTablePanel({.panelId = 1206,
                            .picture = "familyList_bg",
                            .title = "familyFight_assistTitle",
                            .table = {.columns = {{"Tộc nhân", 220}, {"Cấp", 100}, {"", 100}}, .step = 36}}) {}

    void ask() override { send(CG_FamilyFight_AssistPanelMessage{}); }
    // The names are listed whatever the time. The button to help is added to a line only while
    // seconds is above 0, so afterwards the same table is read-only.
    void update(const GC_FamilyFight_AssistPanelMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& one : list.fighters) {
            lines.push_back({{one.name, one.figure}});
            if (list.seconds > 0)
                lines.back().actions = {{"Giúp", [uid = one.uid] {
                                             // The uid is copied into the handler because the
                                             // click comes long after the loop and its message are
                                             // gone. The request goes through sendFight with the
                                             // fight's type, where the other requests here use
                                             // plain send.
                                             sendFight(FightType::FAMILYFIGHT, CG_FamilyFight_AssistMessage{uid});
                                         }}};
        }
        _table->show(lines);
    }
};
const PanelEntry<FamilyFightAssistPanel> assistEntry{"familyFightAssistPanel"};
const ReplyTo<&FamilyFightAssistPanel::update> onNeedy;

class FamilyFightRankPanel final : public FamilyTablePanel {
public:
    FamilyFightRankPanel()
        : FamilyTablePanel(
              {.panelId = 1207,
               .picture = "familyList_bg",
               .title = "familyFight_resultTitle",
               .table = {{{"Vòng", 55}, {"Gia tộc", 120}, {"Đối thủ", 120}, {"Tỉ số", 65}, {"Ba trận", 170}}}}) {}

    // The reward panel sends this same request. One reply feeds both panels: this one reads
    // itemList, the other myLoseNum and state.
    void ask() override { send(CG_FamilyFight_ResultMessage{}); }
    void update(const GC_FamilyFight_ResultMessage& results) {
        // Only 1 counts as a win and every other value reads as a loss, so results 1, 0, 1 give
        // "Thắng, Thua, Thắng". The total score beside them is taken from the message and not
        // added up from the bouts.
        const auto bout = [](int result) { return result == 1 ? "Thắng" : "Thua"; };
        std::vector<TableLine> lines;
        for (const auto& one : results.itemList)
            lines.push_back({{one.round, one.familyName1, one.familyName2, one.resultTotal,
                              substitute("{0}, {1}, {2}", {bout(one.result1), bout(one.result2), bout(one.result3)})}});
        _table->show(lines);
    }
};
const PanelEntry<FamilyFightRankPanel> rankEntry{"familyFightRankPanel"};
const ReplyTo<&FamilyFightRankPanel::update> onResults;

class FamilyFightRewardPanel final : public BasePanel {
public:
    FamilyFightRewardPanel()
        : BasePanel({.panelId = 1208,
                     .isMask = true,
                     .size = {520, 370},
                     .picture = "familyList_bg",
                     .title = "familyFight_rewardTitle",
                     .close = {"family_closeBtn"}}) {}

    void ask() override { send(CG_FamilyFight_ResultMessage{}); }
    void update(const GC_FamilyFight_ResultMessage& results) {
        // The reward row follows from the losses, counted from 1: no loss gives row 1, two losses
        // row 3. More losses than there are rows stay on the last one, so 5 losses with 3 rows
        // give min(6, 3) = 3. With an empty table the cap is skipped, since it would turn the
        // number into 0.
        const int rows = int(familyFightRewards().size()), earned = results.myLoseNum + 1;
        _rows->show(rewardLines(familyFightRewards(), rows ? std::min(earned, rows) : earned, results.state));
    }
    // No row is marked as taken here. A changed claim state can only come in with the next
    // results, through update.
    void rewarded(const GC_FamilyFight_RewardMessage&) {
        AutoTip::claimed();
        refresh();
    }

private:
    // Three rows fit on a page, 100 apart. The row number that a claim button hands over is sent
    // to the server as it is.
    void initChildUI() override {
        _rows = put(make<PagedCells<ClaimRow>>(
                        CellGrid{.rows = 3, .step = {0, 100}, .pager = Point{180, 296}, .pagerOnlyIfNeeded = true},
                        ClaimRow::maker({}, [](int row) { send(CG_FamilyFight_RewardMessage{row}); })),
                    {20, 46});
    }
    Ref<PagedCells<ClaimRow>> _rows;
};
const PanelEntry<FamilyFightRewardPanel> rewardEntry{"familyFightRewardPanel"};
const ReplyTo<&FamilyFightRewardPanel::update> onEarned;
const ReplyTo<&FamilyFightRewardPanel::rewarded> onRewarded;

class FamilyFightScene final : public FamilyPlace, public Shows<GC_FamilyFight_PanelMessage> {
public:
    static constexpr Packages PACKAGES{"PvpAssets"};

    // The columns add up to 90 + 250 + 120 = 460, the width of the line above them, which starts
    // at the same 260. That keeps the sign-up notice centred over the table, so change both
    // together.
    FamilyFightScene() : FamilyPlace("familyFight_bg", "familyFight_title", LinkManager::tofamilyScene) {
        _standings =
            _middle->put(make<TextTable>(TableLook{
                             .columns = {{"Hạng", 90}, {"Gia tộc", 250}, {"Điểm", 120}}, .rows = 8, .step = 38}),
                         {260, 130});
        _applied = _middle->text(
            {.at = {260, 100}, .width = 460, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        addActions({{"Ghi Danh", [] { openPanel<FamilyFightPanel>(); }},
                    {"Trợ Chiến", [] { openPanel<FamilyFightAssistPanel>(); }},
                    {"Kết Quả", [] { openPanel<FamilyFightRankPanel>(); }},
                    {"Phần Thưởng", [] { openPanel<FamilyFightRewardPanel>(); }}});
    }
    void show(GC_FamilyFight_PanelMessage war) override {
        std::vector<TableLine> lines;
        // The place is the position in the message: the size is read before the line is added, so
        // the first family gets 1. Nothing is sorted here, and families with equal scores still
        // get different places.
        for (const auto& one : war.standings) lines.push_back({{lines.size() + 1, one.family, one.score}, one.isOwn});
        _standings->show(lines);
        _applied->mytext(war.applied ? "Bạn đã ghi danh" : "Bạn chưa ghi danh");
        showStage(war.stage, war.seconds, LinkManager::tofamilyFightScene);
    }
    // Signing up or withdrawing changes what show displays, so the whole state is asked for again
    // instead of patching the notice alone.
    template <class Reply>
    void changed(const Reply&) {
        send(CG_FamilyFight_PanelMessage{});
    }

private:
    Ref<TextTable> _standings;
    Ref<GameTextField> _applied;
};
const SceneEntry<FamilyFightScene> sceneEntry{SceneType.FAMILY_FIGHT_SCENE};
const GoOnReply<&enterPlace<FamilyFightScene, GC_FamilyFight_PanelMessage>> onWar;
const ReplyTo<&FamilyFightScene::changed<GC_FamilyFight_ApplyMessage>> onSignedUp;
const ReplyTo<&FamilyFightScene::changed<GC_FamilyFight_CancelMessage>> onWithdrawn;

}  // namespace
