// A boss whom the members of a family wear down in turns, each with a few fights a day.
#include "data/family.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "manager/sendFight.h"
#include "net/message/familyActivities.h"
#include "ui/common/session.h"
#include "ui/panel/family/familyLook.h"
#include "ui/panel/heroPvpSelectPanel.h"
#include "ui/scene/superBoss/superBossMonster.h"

namespace {

// Whole division cuts the fraction: 12345 hundredths are shown as 123.
int64_t damageOf(Long hundredths) { return hundredths.value() / 100; }

class FamilyBossSelectPanel final : public LineUpPanel {
public:
    FamilyBossSelectPanel() : LineUpPanel({.panelId = 1201}) {}

    // The picker is filled at once with nobody chosen, then again by update() when the server
    // names the saved line-up. A refusal fills it with nobody chosen once more, so that
    // awaitFormation() is followed by an offer either way.
    void open(bool centred) override {
        LineUpPanel::open(centred);
        showTitle("pvpHero_panelTitle_toBattle");
        offer();
        _picker->awaitFormation();
        send(CG_FamilyBoss_HerosOpenMessage{}, shown, {.refused = [this] { offer(); }});
    }
    void update(const GC_FamilyBoss_HerosOpenMessage& lineUp) { offer(lineUp.heroIds); }
    // confirm() only sends. The panel closes here, when the server has answered that the line-up
    // is saved.
    void saved(const GC_FamilyBoss_HerosUpMessage&) {
        AutoTip::addItem("Đã lưu đội hình");
        closePanel();
    }

private:
    // All heroes of the player are offered, with those in `chosen` picked; an empty list means
    // none. cutToLimit() is applied last, to the finished offer.
    void offer(std::vector<Long> chosen = {}) {
        _picker->show(HeroOffer{UserData.hero, FAMILY_LINE_UP, std::move(chosen)}.cutToLimit());
    }
    void confirm(const std::vector<Long>& heroIds) override { send(CG_FamilyBoss_HerosUpMessage{heroIds}); }
};
const PanelEntry<FamilyBossSelectPanel> selectEntry{"familyBossSelectPanel"};
const ReplyTo<&FamilyBossSelectPanel::update> onLineUp;
const ReplyTo<&FamilyBossSelectPanel::saved> onSaved;

class FamilyBossRecordPanel final : public FamilyTablePanel {
public:
    FamilyBossRecordPanel()
        : FamilyTablePanel({.panelId = 1202,
                            .picture = "familyList_bg",
                            .title = "familyBoss_recordTitle",
                            .table = {{{"Tộc nhân", 160}, {"Sát thương", 130}, {"Thời gian", 160}}}}) {}

    // Fills nothing by itself: the table changes when the reply reaches update().
    void ask() override { send(CG_FamilyBoss_ReportMessage{}); }
    void update(const GC_FamilyBoss_ReportMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& one : list.reports) lines.push_back({{one.name, damageOf(one.hurt), one.time}});
        _table->show(lines);
    }
};
const PanelEntry<FamilyBossRecordPanel> recordEntry{"familyBossRecordPanel"};
const ReplyTo<&FamilyBossRecordPanel::update> onReports;

class FamilyBossRankPanel final : public FamilyTablePanel {
public:
    FamilyBossRankPanel()
        : FamilyTablePanel({.panelId = 1203,
                            .picture = "familyList_bg",
                            .title = "familyBoss_rankTitle",
                            .table = {{{"Hạng", 90}, {"Tộc nhân", 190}, {"Sát thương", 170}}}}) {}

    void ask() override { send(CG_FamilyBoss_RankMessage{}); }
    void update(const GC_FamilyBoss_RankMessage& list) {
        std::vector<TableLine> lines;
        // The player's own line is found by its rank, not by name. If no place has his rank, no
        // line is marked.
        for (const auto& one : list.places)
            lines.push_back({{one.rank, one.name, damageOf(one.hurt)}, one.rank == list.myRank});
        _table->show(lines);
    }
};
const PanelEntry<FamilyBossRankPanel> rankEntry{"familyBossRankPanel"};
const ReplyTo<&FamilyBossRankPanel::update> onRanks;

// The panel message carries the state of the boss, and show() draws all of it anew. The helpers
// come in a message of their own, which show() asks for each time. Taking a reward doesn't change
// the scene directly either: it asks for the panel message again.
class FamilyBossScene final : public FamilyPlace, public Shows<GC_FamilyBoss_PanelMessage> {
public:
    static constexpr Packages PACKAGES{"SuperBossAssets PvpAssets", "superBoss"};

    FamilyBossScene() : FamilyPlace("familyBoss_bg", "familyBoss_title", LinkManager::tofamilyScene) {
        _boss = _middle->put(make<SuperBossMonster>(), {290, 370});
        // The number that a claim row hands over goes to the server as the reward asked for.
        _reward =
            _middle->put(make<PagedCells<ClaimRow>>(
                             CellGrid{}, ClaimRow::maker({}, [](int row) { send(CG_FamilyBoss_RewardMessage{row}); })),
                         {50, 424});
        _helpers =
            _middle->put(make<TextTable>(TableLook{
                             .columns = {{"Trợ chiến", 150}, {"Lực chiến", 100}, {"", 90}}, .rows = 8, .step = 38}),
                         {590, 110});
        _middle->inset({190, 388, 200, 26});
        _fights = _middle->text({.at = {190, 391}, .width = 200, .align = "center"});
        // front() picks the button that show() turns on and off, so the challenge has to stay
        // first in this list.
        _challenge = addActions({{"Khiêu Chiến", [this] { challenge(); }},
                                 {"Đội Hình", [] { openPanel<FamilyBossSelectPanel>(); }},
                                 {"Chiến Báo", [] { openPanel<FamilyBossRecordPanel>(); }},
                                 {"Xếp Hạng", [] { openPanel<FamilyBossRankPanel>(); }}})
                         .front();
    }
    void show(GC_FamilyBoss_PanelMessage boss) override {
        send(CG_FamilyBoss_AssistMessage{});  // a fight that got lost has used up its helper too
        _boss->show(boss.bossId);
        // Rounding up keeps a sliver of blood for a boss who still lives: 1 of 1000000 gives 1
        // percent, not 0. The test for fullHp avoids a division by zero, and the clamp holds more
        // than full blood at 100.
        _boss->showBlood(boss.fullHp.value() > 0
                             ? int(std::clamp(std::ceil(100 * boss.hp.number() / boss.fullHp.number()), 0.0, 100.0))
                             : 0);
        _fights->myHtmlText(labelValueHtml("Lượt đánh còn: ", boss.fightsLeft));
        // A living boss isn't enough, the player must have a fight left as well.
        _challenge->enable(boss.hp.value() > 0 && boss.fightsLeft > 0);
        _reward->show(rewardLines(familyBossRewards(), 1, boss.awardState));
        showStage(boss.hp.value() > 0 ? FIGHTING : OVER, boss.seconds, LinkManager::toFamilyBossScene);
    }
    // The same message lists the helpers and invites one. `asked` is the request behind this
    // reply: with a zero id it was only for the list, so the tip is left out.
    void showHelpers(const GC_FamilyBoss_AssistMessage& list, const CG_FamilyBoss_AssistMessage& asked) {
        if (!asked.id.isZero()) AutoTip::addItem("Tộc nhân sẽ trợ chiến ở trận tới");
        std::vector<TableLine> lines;
        // The button keeps a copy of the id, as `one` is gone by the time it is pressed. The line
        // of the chosen helper is marked.
        for (const auto& one : list.helpers)
            lines.push_back(
                {{one.name, one.figure}, one.uid == list.chosen, {{"Mời", [uid = one.uid] { invite(uid); }}}});
        // Inviting somebody from a later page leaves the player on that page.
        _helpers->show(lines, Refill::samePage);
    }
    // The rows are not altered here. The panel message brings the new award state, and show()
    // draws it.
    void rewarded(const GC_FamilyBoss_RewardMessage&) {
        AutoTip::claimed();
        send(CG_FamilyBoss_PanelMessage{});
    }

private:
    void challenge() {  // a relative may have felled him by now
        // If the fight is refused, the scene is asked for again and so shows what has become of
        // the boss.
        sendFight(FightType::FAMILYBOSS, CG_FamilyBoss_FightMessage{}, {}, current,
                  {.refused = [] { LinkManager::toFamilyBossScene(); }});
    }
    static void invite(Long relative) {
        // The second message names no relative, so it only asks for the list.
        Session::sendOrAsk(CG_FamilyBoss_AssistMessage{relative}, CG_FamilyBoss_AssistMessage{});
    }

    Ref<SuperBossMonster> _boss;
    Ref<Button> _challenge;
    Ref<PagedCells<ClaimRow>> _reward;
    Ref<TextTable> _helpers;
    Ref<GameTextField> _fights;
};
const SceneEntry<FamilyBossScene> sceneEntry{SceneType.FAMILY_BOSS_SCENE};
const GoOnReply<&enterPlace<FamilyBossScene, GC_FamilyBoss_PanelMessage>> onBoss;
// showHelpers() takes the request along with the reply, which the listeners around it do without.
const LatestReplyTo<&FamilyBossScene::showHelpers> onHelpers;
const ReplyTo<&FamilyBossScene::rewarded> onRewarded;

}  // namespace
