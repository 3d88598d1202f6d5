/*
 * The main window of the hero challenge shows the day's numbers, the daily awards, the award for a
 * run of wins and the start button. A standing message fills it through updata. A granted award is
 * then worked into what is already there, without a new standing. Starting leads to the choice of
 * heroes, directly while free fights are left and otherwise after a question about the price.
 */
#include "data/contest.h"
#include "globals/constObject.h"
#include "manager/link/fights.h"
#include "net/message/heroChallenge.h"
#include "ui/common/session.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/ask.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"

namespace {

using Claiming = CG_ContestHeroAct_AwardMessage;

// Enters only into the price. Whether a fight is free is decided by the count in the standing
// message.
constexpr int FREE_FIGHTS = 3;

// One award: what it asks for, what it holds, and the button that takes it.
class AwardRow final : public View {
public:
    // The kind picks the award table, the wording and what a claim asks for, so one class serves
    // both sorts of award.
    explicit AwardRow(Claiming::Kind kind = Claiming::DAILY) : _kind(kind) {
        inset({0, 0, 430, 66});
        _wins = text({.at = {6, 14}, .width = 84, .color = Ink::gold, .align = "center"});
        _prizes = put(make<RewardRow>(RewardLook{
                          .step = {58, 0}, .iconScale = 0.6, .keys = {"common_itemBg_1", "common_itemBg_1"}}),
                      {96, 6});
        // Reads _awardID at the click, so the claim is for the award last given to update.
        const auto take = [this] {
            Session::sendOrAsk(Claiming{_kind, _awardID}, CG_ContestHeroAct_Panel_InfoMessage{});
        };
        constexpr ClaimLook LOOK{.ready = "challenge_getWord", .taken = "challenge_gotWord"};
        _claim = put(make<ClaimButton>(LOOK, take), {342, 18});
    }
    void update(const ContestAward& award) {
        const bool isDaily = _kind == Claiming::DAILY;
        // Null if the table doesn't know the award. The row then has no words and no prizes, and
        // its button shows only if the award is ready.
        const auto* const row = (isDaily ? contestAwardData() : contestTenAwardData()).find(award.awardID);
        std::vector<Prize> prizes;
        // Entries whose itemType is 0 are empty places and are left out.
        if (row) std::ranges::copy_if(row->rewardList, std::back_inserter(prizes), &Prize::itemType);
        // Four prizes, 58 apart from x = 96, end at 328, just before the claim button at 342. The
        // minimum keeps resize from adding blank prizes to a shorter list.
        prizes.resize(std::min<size_t>(prizes.size(), 4));
        _awardID = award.awardID;
        _wins->mytext(row ? substitute(isDaily ? "Hôm nay thắng {0} trận" : "Thắng liên tiếp {0} trận", {row->winNum})
                          : "");
        _prizes->show(prizes);
        for (const auto& cell : _prizes->cells) cell->nameTextField()->visible = false;
        _claim->visible = row || award.state.isReady();  // also without its words
        _claim->state(award.state);
    }

private:
    const Claiming::Kind _kind;
    int _awardID = 0;
    Ref<GameTextField> _wins;
    Ref<RewardRow> _prizes;
    Ref<ClaimButton> _claim;
};

class ChallengePanel final : public DropInPanel {
public:
    ChallengePanel()
        : DropInPanel({.panelId = 347,
                       .isMask = true,
                       .size = {760, 560},
                       .picture = "challenge_redBg",
                       .close = {.at = Point{722, 8}}},
                      0) {}

    void updata(const GC_ContestHeroAct_Panel_InfoMessage& standing) {
        _freeNum = standing.surplusFreeNum;
        // The price grows with each fight after the free ones: with 2 fought it is 0, with 3 it is
        // costAddNum, and with 5 three times that. The cast comes before the multiplication, so
        // the product is worked out in 64 bits.
        _price = int64_t(std::max(0, standing.fightNum - FREE_FIGHTS + 1)) * ConstObject.costAddNum;
        _daily = standing.dataProvider;
        _dailyRows->show(_daily);
        _run->update(standing.continuousWinAward);
        // The order must match LABELS in initChildUI, as number i stands beside label i.
        const int64_t numbers[]{standing.fightNum, standing.winNum, standing.curContinuousWinNum, _freeNum, _price};
        for (size_t i = 0; i < _numbers.size(); ++i) _numbers[i]->show(numbers[i]);
        _start->enable(true);
    }
    // An award for a run of wins comes with its new state and simply replaces the row. For a daily
    // one only the ID is used: the matching entry in _daily is marked as taken and the rows are
    // drawn from that list again. An ID that isn't in the list changes nothing.
    void awarded(const GC_ContestHeroAct_AwardMessage& granted) {
        AutoTip::claimed();
        if (granted.kind == Claiming::RUN_OF_WINS) return _run->update(granted.award);
        for (auto& award : _daily)
            if (award.awardID == granted.award.awardID) award.state = ClaimState::TAKEN;
        _dailyRows->show(_daily, Refill::samePage);
    }
    // Empties the kept list together with the rows, so a late award can't bring old ones back. The
    // numbers lose their digits and don't fall to 0.
    void clear() override {
        _dailyRows->show(_daily = {});
        _run->update({});
        for (const auto& number : _numbers) number->removeChildren();
    }

private:
    void initChildUI() override {
        centreAcross(*picture("challenge_title", {0, 8}, {260, 44}));
        ruleButton({.at = {30, 24},
                    .word = "dailySign_yBtn",
                    .background = "button_smallYellow",
                    .window = RuleLook::guildWar},
                   "challenge_redRule");
        picture("challenge_roleBg", {56, 66}, {180, 190});
        clip({"ChallengeMc", "challenge"}, {146, 170})->mouseEnabled = false;
        constexpr std::string_view LABELS[]{"challenge_fightWord", "challenge_winDWord", "challenge_winLWord",
                                            "challenge_freeNum", "challenge_costNum"};
        // Label and number share a step of 32, so the fifth pair stands at about 398, above the
        // start button at 440.
        for (size_t i = 0; i < _numbers.size(); ++i) {
            picture(LABELS[i], {40, 270 + 32.0 * double(i)}, {130, 22});
            _numbers[i] = put(make<DigitSlot>("challenge"), {184, 271 + 32.0 * double(i)});
        }
        _start = untilTold(button({.at = {96, 440}, .word = "challenge_startWord", .background = "button_yellowBtn"},
                                  [this] { start(); }));
        text({.at = {30, 486}, .width = 232, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("challenge_costTips"));

        put(PanelBgFactory::createContentBg(1, 454, 420), {278, 66});
        picture("challenge_itemTitle1", {395, 72}, {220, 30});
        _dailyRows = put(make<PagedCells<AwardRow>>(
                             CellGrid{.rows = 3, .step = {0, 72}, .pager = Point{170, 218}, .pagerOnlyIfNeeded = true}),
                         {290, 108});
        picture("challenge_itemTitle2", {395, 362}, {220, 30});
        _run = put(make<AwardRow>(Claiming::RUN_OF_WINS), {290, 400});
        text({.at = {284, 494}, .width = 444, .color = Ink::faint})->myHtmlText(getString("challenge_tips"));
        // Has to come last, since it uses the rows, the run and the numbers made above.
        clear();
    }
    // The question names the price that updata last worked out, and the hero window opens only
    // from its callback.
    void start() {
        if (_freeNum > 0) return LinkManager::toChallengeHeroPanel();
        confirmThen({shown, _price}, substitute(getString("challenge_cost"), {*_price}),
                    [] { LinkManager::toChallengeHeroPanel(); });
    }

    int _freeNum = 0;
    Quoted<int64_t> _price;
    // Kept because an award message names a single award, while the rows are refilled from a full
    // list.
    std::vector<ContestAward> _daily;
    std::array<Ref<DigitSlot>, 5> _numbers;
    Ref<PagedCells<AwardRow>> _dailyRows;
    Ref<AwardRow> _run;
    Ref<Button> _start;
};
const PanelEntry<ChallengePanel> entry{"challengePanel", HERO_CHALLENGE};
const ReplyTo<&ChallengePanel::updata> onStanding;
const ReplyTo<&ChallengePanel::awarded> onAward;

}  // namespace
