/*
 * Shows the knockout bracket of the championship, with its battle reports, challenges, bets and
 * prizes. show redraws the bracket from MSWarData, then asks for the fight prizes, if the player
 * is in the race, and for the bet already placed. The replies come back through the ReplyTo
 * entries at the end; the one about the bet redraws the bracket and adds either a flag on the
 * backed player or the betting buttons. Drawing and betting both depend on the current stage in
 * MSWarData, so that has to be set before show runs.
 */
#include "com/zolt/global/gameParam.h"
#include "com/zolt/manager/soundManager.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "manager/sendFight.h"
#include "manager/tooltipManager.h"
#include "net/httpServerManager.h"
#include "net/message/side.h"
#include "runtime/graphics.h"
#include "runtime/html.h"
#include "ui/common/errorTip.h"
#include "ui/common/session.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"
#include "ui/scene/msWar/msWarScene.h"
#include "util/arenaUtil.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/itemTooltips.h"
#include "util/msWarUtil.h"

namespace {

using namespace LinkManager;
using namespace MSWarUtil;

// The tier that fights at the current stage, 0 at STEP_TENTH. It is negative at stages with a
// lower number, so test the result before using it as an index.
int fightingTier() { return MSWarData.curWarStage - MSWarType::STEP_TENTH; }
Request fightPrizes() {
    return CG_GET_FIGHT_REWARD_INFOMessage{MSWarData.matchNum, std::to_string(MSWarData.curWarStage),
                                           std::to_string(GameParam.sNum)};
}

// One seat of the bracket.
class PlayerItem final : public View {
public:
    // Copies the seat, so the view doesn't depend on MSWarData staying unchanged. An empty seat
    // gets its background and nothing more.
    PlayerItem(int tier, const MSWarSeat& place) : index(tier), seat(place) {
        enum Mark { WON = 1, LOST };
        const auto& player = seat.playerInfo;
        picture("msWarScene_seatBg", {}, {SEAT_WIDTH, SEAT_HEIGHT});
        mouseChildren = false;
        handCursor = tier > 0;
        if (!player) return;
        // A player in the champion's seat counts as a winner whatever win says. The viewer's own
        // colour is tested first, so it takes the place of the colour for a win or a loss.
        const int win = tier == CHAMPION_TIER ? WON : player->win;
        const Pigment colour = player->uid == UserData.uId ? Ink::gain
                               : win == WON                ? Ink::gold
                               : win == LOST               ? Ink::off
                                                           : Ink::plain;
        text({.at = {-5, 4}, .width = SEAT_WIDTH + 10, .color = colour, .size = 10, .align = "center"})
            ->mytext(ArenaUtil::getShowStr(player->name, SEAT_WIDTH + 10, 10));
        tooltip(*this, escapeHtml(substitute("[{0}] {1}, cấp {2}", {player->server, player->name, player->lv})));
        if (tier == CHAMPION_TIER) picture("msWarScene_championFlag", {-20, -30}, {100, 26});
    }
    void showBetFlag() { picture("msWarScene_betFlag", {SEAT_WIDTH - 12, -9}, {20, 20}); }
    // Needs a seat with a player, which offerOperations sees to by disabling both buttons on an
    // empty one. The stage sent counts from STEP_NINTH, not from STEP_TENTH as in fightingTier.
    void askFight(int code) const {
        const auto& player = *seat.playerInfo;
        const FightAsked asked = expectFight(FightType::PVP_MSWAR, {.enemyUID = player.uid});
        HttpServerManager::getInstance().setMsg({SideKind::CHAMPIONSHIP, code, MSWarData.matchNum, player.uid.text(),
                                                 player.server, index + MSWarType::STEP_NINTH},
                                                wholeRun(), {.carries = asked});
    }

    const int index;  // its tier
    const MSWarSeat seat;
};

// What each of the player's fights in the bracket brings.
class PrizeProgressShow final : public View {
public:
    using Entry = GC_GET_FIGHT_REWARD_INFOMessage::Entry;
    // Takes the list by value because updateSinglePrizeState passes _prizes itself: the copy is
    // made before the member is overwritten. Boxes are spaced 62 apart, so three prizes use x of
    // 0, 62 and 124 and get a shade 192 wide.
    void update(std::vector<Entry> prizes) {
        _prizes = std::move(prizes);
        removeChildren();
        graphics().clear();
        if (!_prizes.empty()) shadeCaption(*this, {-4, -4, 62.0 * double(_prizes.size()) + 6, 66});
        for (double x = 0; const Entry& one : _prizes) {
            add(one, x);
            x += 62;
        }
    }
    void updateSinglePrizeState(int stage) {
        for (Entry& one : _prizes)
            if (one.stage == stage) one.state = ClaimState::TAKEN;
        update(_prizes);
    }

private:
    void add(const Entry& one, double x) {
        // The click handler keeps its own copy of the entry, as the next update replaces the list
        // that one refers to.
        const auto box = button({.at = {x + 8, 0}, .background = "msWarScene_stageBox"}, [one] {
            Session::sendOrAsk(CG_GET_FIGHT_REWARDMessage{MSWarData.matchNum, one.stage}, fightPrizes());
        });
        box->enable(one.state.isReady());
        if (const auto* const prize = msWarPrizeData().find(one.stage)) tooltip(*box, itemTip(*prize), 150);
        text({.at = {x - 4, 42}, .width = 68, .size = 10, .align = "center"})
            ->mytext(one.state.isTaken() ? "Đã nhận" : msWarStageName(one.stage));
    }
    std::vector<Entry> _prizes;
};

// The bracket of the last thirty-two, with the bets on it.
class MSWarHighScene final : public MSWarScene {
public:
    MSWarHighScene() : MSWarScene(true) {
        onClick([this] {
            if (_operations) _operations->removeChildren();
        });
    }
    void enter() override {
        MSWarScene::enter();
        SoundManager::playMusic("dorvakelin/MsWar", 0);
    }
    void exit() override { SoundManager::stopMusic(); }

    void show(SideMatch state) override {
        updateInfo(state.seconds, state.support);
        drawBracket();
        if (MSWarData.isIn32Race)
            Session::insistOnLast(fightPrizes(), current);
        else
            _prizes->update({});
        Session::insistOnLast(CG_BET_INFOMessage{state.matchNum, std::to_string(state.stage)}, current);
    }
    void updatePrizeState(const GC_GET_FIGHT_REWARD_INFOMessage& info) { _prizes->update(info.prizes); }
    void updateSinglePrizeState(const GC_GET_FIGHT_REWARDMessage& taken) {
        AutoTip::claimed();
        _prizes->updateSinglePrizeState(taken.stage);
    }
    void challengeTimeLeft(const GC_CROSS_IMAGE_TIMEMessage& wait) {
        // Adds a second to a wait that is still running, so 30 becomes 31, while 0 or less becomes
        // 0. The limit comes before the addition, so INT32_MAX doesn't overflow.
        _challengeWait->countDown(wait.seconds > 0 ? std::min(wait.seconds, INT32_MAX - 1) + 1 : 0);
    }

    void showBetFlag(const GC_BET_INFOMessage& backed, const CG_BET_INFOMessage& asked) {
        if (asked.stage != std::to_string(MSWarData.curWarStage)) return;  // a bet of the last moment
        // Redrawing first removes the flag or the buttons left by the last answer.
        drawBracket();
        const auto tier = size_t(fightingTier());
        // A negative tier has become a huge size_t by now, so this one test turns away stages
        // before the bracket as well as those past the final.
        if (tier > FINAL_TIER) return;
        for (const auto& view : _views)
            if (const auto& one = view->seat.playerInfo;
                size_t(view->index) == tier && one && one->uid == backed.uid && one->server == backed.server)
                return view->showBetFlag();
        // Reached when no seat of this tier holds the backed player, so the betting buttons and
        // the flag don't appear together.
        showSupportBtnsInfo(tier);
    }
    // An itemType of 0 means no prize: the box goes grey and the claim button off. The stage is
    // kept for the click on _claim, which reads it at that moment.
    void updateObsoleteInfo(const GC_GET_ELIMINATE_REWARD_INFOMessage& info) {
        const bool isDue = info.prize.itemType;
        _prizeStage = info.stage;
        tooltip(
            *_box,
            isDue ? BagItemUtil::getBagItemToolTip(EquipUtil::getBagItemVo(info.prize)) : getString("msWar_no_prize"),
            150);
        ColorUtil::greyUnless(isDue, *_box);
        _claim->enable(isDue);
    }

private:
    void build() override {
        constexpr GridLines GRID{10, 10, 11, 11};
        View& all = *_middle;
        _dragon = all.picture("msWarScene_long", {425, 150}, {130, 100});
        for (const double x : {14, 642}) all.stretched("face_prizeIconBg", GRID, {x, 6, 324, 46});
        all.stretched("face_prizeIconBg", GRID, {335, 56, 310, 86});
        const auto word = [&](double x, std::string_view name, Call press) {
            all.button({{x, 13}, name, ButtonUtil::BigYellow}, std::move(press));
        };
        word(23, "word_mswarRule", [] { toMSWarRulePanel(); });
        word(127, "word_mswarHistoryRank", toMSWarHistoryRankPanel);
        word(231, "word_mswarBetRule", [] { toMSWarBetRulePanel(); });
        word(651, "word_mswarExchange", [] { toMSWarExchangePanel(); });
        word(755, "word_mswarMyScale", toMSWarMyScorePanel);
        word(859, "word_mswarMyBet", toMSWarBetRecordPanel);
        _progress = all.text({.at = {345, 62}, .width = 290, .color = Ink::gold, .bold = true, .align = "center"});
        all.put(_time, {458, 96});
        _supportLabel = all.picture("msWarScene_mySupperPro", {400, 116}, {120, 22});
        _support = all.put(make<DigitSlot>(), {524, 117});

        _prizes = all.put(make<PrizeProgressShow>(), {336, 366});
        _box = all.picture("task_box1_default", {424, 452});
        _claim = all.button({{490, 466}, "task_dailyLabel_2"}, [this] { claimPrize(_prizeStage); });
        _claim->enable(false);
        _bracket = put(make<View>(), {});
        _operations = put(make<View>(), {});
    }
    void stageEnds() override {
        MSWarData.hasGetPlayerInfo = false;
        if (MSWarData.curWarStage != MSWarType::STEP_FIFTHTEENTH) return;
        MSWarData.hasBeenObsoleteed = MSWarData.isIn32Race = false;
        initPosition();
    }

    void updateInfo(int seconds, int support) {
        _progress->myHtmlText(getString(substitute("mswar_high_scene_progress_{0}", {MSWarData.curWarStage})));
        countDown(seconds);
        _supportLabel->visible = _support->visible = support > 0;
        _support->show(std::max(0, support));
        _dragon->visible = MSWarData.curWarStage >= MSWarType::STEP_FOURTEENTH;
    }
    // Rebuilds lines and seats from MSWarData. Children and _views are cleared together, so that
    // _views holds the seats now on the screen and none from an earlier drawing.
    void drawBracket() {
        _bracket->removeChildren();
        _views.clear();
        Graphics& pen = _bracket->graphics();
        pen.clear();
        for (const MSWarLine& line : MSWarData.lineInfoList) {
            pen.line(2, line.color);
            pen.moveTo(line.startPoint);
            pen.lineTo(line.middlePoint);
            pen.lineTo(line.endPoint);
        }
        const bool isOver = MSWarData.curWarStage == MSWarType::STEP_FIFTHTEENTH;
        for (int tier = 0; const auto& seats : MSWarData.memberInfoList) {
            // Tier 0 shows empty seats too, later tiers wait for a player, and the champion's seat
            // also waits for the last stage.
            for (const MSWarSeat& one : seats)
                if (tier == 0 || (one.playerInfo && (tier < CHAMPION_TIER || isOver))) addView(tier, one);
            ++tier;
        }
    }
    void addView(int tier, const MSWarSeat& place) {
        const auto view = _views.emplace_back(_bracket->put(make<PlayerItem>(tier, place), place.at));
        // A plain pointer here, as a Ref held by the view's own handler would keep the view alive
        // for good. The delayed call takes a Ref instead, because the bracket may be redrawn
        // before it runs.
        view->onClick([this, chosen = view.get()] {  // after the scene has taken the last buttons off
            after(current, 200, [this, held = Ref<PlayerItem>(chosen)] { offerOperations(held); });
        });
    }

    // The final has one button, placed by the champion's seat; other tiers have one for each
    // position in btnPosInfoList. pair++ runs as each handler is made, so the buttons pass 0, 1, 2
    // and so on in the order of the positions.
    void showSupportBtnsInfo(size_t tier) {
        if (tier == FINAL_TIER) {
            const Point centre = MSWarData.memberInfoList[CHAMPION_TIER][0].at;
            _bracket->button({centre + Point{-19, 10}, "msWarScene_winnerSupport", ButtonUtil::BigYellow},
                             [] { support(FINAL_TIER, 0); });
            return;
        }
        for (size_t pair = 0; const Point at : MSWarData.btnPosInfoList[tier])
            _bracket->button({at, "word_mswarSupport", "button_skillbtn"},
                             [tier, which = pair++] { support(tier, which); });
    }
    // Pair n is made of seats 2n and 2n + 1, so pair 3 means seats 6 and 7. Betting needs both
    // players to be known; otherwise a tip appears in place of the panel.
    static void support(size_t tier, size_t pair) {
        const auto &first = MSWarData.memberInfoList[tier][2 * pair].playerInfo,
                   &second = MSWarData.memberInfoList[tier][2 * pair + 1].playerInfo;
        if (!first || !second) return AutoTip::addItem(getString("mswar_can_not_bet"));
        toMSWarBetPanel(std::array{*first, *second});
    }

    void offerOperations(const Ref<PlayerItem>& view) {
        TooltipManager::closeTip();
        _operations->removeChildren();
        const auto report = _operations->button({{0, 0}, "msWarScene_checkReport", "button_skillbtn"},
                                                [view] { view->askFight(MSWarType::SERVER_MESSAGE_BATTLE_REPORT); });
        const auto challenge =
            _operations->button({{0, report->height()}, "msWarScene_checkChallege", "button_skillbtn"}, [this, view] {
                // Read at the click, not when the button is made, so a wait that has run out in
                // the meantime no longer blocks the challenge.
                if (const int left = _challengeWait->leaveTime())
                    return ErrorTip::getInstance().alert(substitute(getString("mswar_challenge_time_left"), {left}));
                view->askFight(MSWarType::SERVER_MESSAGE_CHALLENGE_REPORT);
            });
        tooltip(*report, getString("mswar_check_report"));
        tooltip(*challenge, getString("mswar_challenge_prompt"));
        challenge->enable(view->seat.playerInfo.has_value());
        // A report needs a player and a tier above 0, while a challenge needs just the player.
        report->enable(challenge->enable() && view->index > 0);
        // The buttons go to the right of a left seat, or one button's width to the left of a right
        // seat, so they don't cover the seat itself.
        _operations->moveTo(view->seat.at + Point{view->seat.isLeft ? SEAT_WIDTH : -report->width(), -10});
    }

    int _prizeStage = 0;
    const Ref<TimerLabel> _challengeWait = make<TimerLabel>();  // never shown
    std::vector<Ref<PlayerItem>> _views;
    Ref<View> _bracket, _operations;
    Ref<Image> _dragon, _supportLabel, _box;
    Ref<GameTextField> _progress;
    Ref<DigitSlot> _support;
    Ref<PrizeProgressShow> _prizes;
    Ref<Button> _claim;
};

const SceneEntry<MSWarHighScene> entry{SceneType.MSWAR_HIGH_SCENE};
const ReplyTo<&MSWarHighScene::updatePrizeState> onPrizes;
const ReplyTo<&MSWarHighScene::updateSinglePrizeState> onPrizeTaken;
const ReplyTo<&MSWarHighScene::challengeTimeLeft> onChallengeWait;
const ReplyTo<&MSWarHighScene::showBetFlag> onBacked;
const ReplyTo<&MSWarHighScene::updateObsoleteInfo> onEliminationPrize;

}  // namespace
