/*
 * Runs the roll call event, where a drum calls generals, rewards are claimed, points fill a bar
 * and sets of props are traded for more claims. A state message fills the whole panel. Replies to
 * a claim or a call start the cards stepping forward, and the end of that run asks for the state
 * again, since state messages are ignored while it lasts. The wanted reward and the button state
 * are kept between messages, because the reply that adds claims brings neither.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/rollcall.h"
#include "net/message/rollCall.h"
#include "ui/component/bar.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/sequence.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/colorUtil.h"

namespace {

// Rewards are numbered 1 to 7, and these numbers are also the ids of their rows in the table.
constexpr int REWARDS = 7;

// The cell's own name is removed because the items that use it put their own text beneath the
// icon.
Ref<PrizeItem> smallCell() {
    const auto cell = make<PrizeItem>(PrizeItem::Handler(), CellKeys{"common_itemBg", ""});
    cell->setIconScale(0.55);
    cell->nameTextField()->removeFromParent();
    return cell;
}

// A reward, and the call that brings it.
class RollCallItem final : public View {
public:
    // An id without a row, such as the 0 held before the first state, passes null to the cell and
    // empties the text. Only the first prize of a row is shown.
    void updata(int rewardId) {
        const auto* const row = rollcallReward().find(rewardId);
        fillCell(*_prize, row ? &row->rewardArr[0] : nullptr);
        _call->mytext(row ? row->desc : "");
    }
    void mark(bool on) { ColorUtil::ringIf(on, *_prize, Ink::gold, 12, 12); }

private:
    // Initialised in place, which works because the View base is complete before the members are
    // built; the cell can therefore be put into it here.
    const Ref<PrizeItem> _prize = put(smallCell(), {19, 0});
    const Ref<GameTextField> _call = text({.at = {0, 56}, .width = 92, .size = 11, .align = "center"});
};

class RollCallGiftItem final : public View {
public:
    // The count given to the box is 0, and the line below shows the points until the gift has been
    // received.
    void update(const RollCallGift& gift) {
        constexpr int RECEIVED = 2;
        _box->update(Prize{Prize::GIFT_BOX, gift.giftId, 0});
        _points->myHtmlText(gift.state == RECEIVED ? Ink::gain("Đã nhận") : substitute("{0} điểm", {gift.points}));
    }

private:
    const Ref<PrizeItem> _box = put(smallCell(), {8, 0});
    const Ref<GameTextField> _points = text({.at = {0, 56}, .width = 70, .size = 11, .align = "center"});
};

class RollCallPropItem final : public View {
public:
    // The number owned is written below the cell and not in it, so that a prop the player has none
    // of can be coloured as lacking.
    void update(const Prize& prop) {
        _item->update(Prize{prop.itemType, prop.itemId, 0});
        _count->myHtmlText((prop.itemNum > 0 ? Ink::plain : Ink::lacking)(std::to_string(prop.itemNum)));
    }

private:
    const Ref<PrizeItem> _item = put(smallCell(), {});
    const Ref<GameTextField> _count = text({.at = {0, 56}, .width = 54, .size = 11, .align = "center"});
};

// The generals whom the drum has called. Those who count for the reward stand out.
class TurnCanvas final : public View {
public:
    // Sets the cards in their final places at once, with no movement; run builds on this.
    void updata(const std::vector<RollCallEntry>& called) {
        clear();
        for (const auto& one : called) addCard(one);
    }
    void run(const std::vector<RollCallEntry>& called, Call done) {  // they step forward one by one
        updata(called);
        std::vector<SequenceStep> steps;
        for (const auto& card : children()) {
            // Each card starts unseen and 20 too high, and gets its own step down to 0, so five
            // cards take five steps of 0.2.
            card->alpha = 0;
            card->y = -20;
            steps.push_back(moving(*card, 0.2, {.y = 0, .alpha = 1}));
        }
        steps.emplace_back([this, done = std::move(done)] {
            // The flag falls before done is called, so the state that done asks for is not turned
            // away by the panel.
            isRunning = false;
            done();
        });
        // Set only now, because updata above goes through clear, which resets it.
        isRunning = true;
        play(_running, std::move(steps));
    }
    void clear() {
        // The movement must end before the children are removed, since its steps work on those
        // cards.
        _running.end();
        isRunning = false;
        removeChildren();
    }
    bool isRunning = false;

private:
    void addCard(const RollCallEntry& called) {
        constexpr int ROOM = 5;
        // There is room for five; further cards are dropped.
        if (numChildren() == ROOM) return;
        // The place follows from the cards already there: the third finds two and stands at 208.
        const auto card = put(make<View>(), {numChildren() * 104.0, 0});
        const auto ground = card->inset({0, 0, 96, 106});
        if (called.status == 1) ColorUtil::addColorRing(*ground, Ink::gold);
        const auto hero = std::ranges::find(rollcallHero(), called.rewardId, &RollcallHeroTempData::heroCode);
        // A general missing from the table leaves a bare card, so the cards after it keep their
        // places.
        if (hero == rollcallHero().end()) return;
        card->put(make<SWFLoader>(ResourcePath.getPropUrl("hero/" + hero->heroPic)), {4, 6})->resize(88, 70);
        const uint32_t color = called.status == 1 ? Ink::gold : Ink::plain;
        card->text({.at = {0, 82}, .width = 96, .height = 20, .color = color, .align = "center"})
            ->mytext(hero->heroName);
        tooltip(*card, hero->heroDes, 150);
    }
    Life _running;
};

class RollCallPanel final : public BasePanel {
public:
    RollCallPanel()
        : BasePanel({.panelId = 334,
                     .isMask = true,
                     .size = {720, 500},
                     .picture = "rollCall_bg",
                     .title = "rollCall_title"}) {}

    void updata(const GC_RollCallAct_Panel_InfoMessage& event) {
        if (_drum->isRunning) return;  // this may not know of the last claim: its end asks anew
        _drum->updata(event.drum);
        take(event);
        _gifts->show(event.gifts);
        updataProp(event.props);
        _tip->myHtmlText(getString("rollCall_tip"));
    }
    // The reply already names the next reward, so that is shown at once while the new cards are
    // still stepping forward.
    void claimed(const GC_RollCallAct_AwardMessage& next) {
        AutoTip::claimed();
        take(next);
        starRun(next.drum);
    }
    void called(const GC_RollCallAct_CallRoleMessage& call) { starRun(call.drum); }
    // Brings only the props and the number of claims; the button is judged with the state kept
    // from the last take.
    void claimAdded(const GC_RollCallAct_AddAwardNumMessage& now) {
        updataProp(now.props);
        updataCanAwardNum(now.canAwardNum);
        askState();  // an answer on its way may not know of it
    }
    void clear() override {
        // This also resets isRunning, so a panel closed in the middle of a run accepts the next
        // state.
        _drum->clear();
        _bar->update(0, 1);
        _bar->text("");
        _tip->mytext("");
        for (const auto& cell : _rewards) cell->mark(false);
    }

private:
    void initChildUI() override {
        inset({24, 46, 672, 90});
        for (int i = 0; i < REWARDS; ++i) {
            _rewards.push_back(put(make<RollCallItem>(), {32 + i * 94.0, 54}));
            _rewards.back()->updata(i + 1);
        }
        _drum = put(make<TurnCanvas>(), {30, 156});
        text({.at = {560, 152}, .width = 132, .color = Ink::label, .align = "center"})
            ->myHtmlText(getString("rollCall_reward"));
        _current = put(make<RollCallItem>(), {580, 178});
        _claimsLeft = text({.at = {30, 288}, .color = Ink::gold, .size = 14});
        _claim = untilTold(button({.at = {0, 276}, .word = "rollCall_getReward", .background = ButtonUtil::BigActBtn},
                                  [] { send(CG_RollCallAct_AwardMessage{}); }));
        centreAcross(*_claim);
        ruleButton({{626, 284}, "dailySign_yBtn", "button_smallYellow", RuleLook::guildWar}, "rollCall_rule");

        inset({24, 330, 326, 128});
        _gifts = put(make<PagedCells<RollCallGiftItem>>(CellGrid{.columns = 4, .step = {77, 0}}), {36, 340});
        _bar = put(make<Bar>("rollCall_barFront", "rollCall_barBg"), {36, 426});
        updataBar(0, 300);

        inset({358, 330, 338, 128});
        _props = put(make<PagedCells<RollCallPropItem>>(CellGrid{.columns = 5, .step = {64, 0}}), {372, 340});
        _more = untilTold(button({.at = {462, 420}, .word = "rollCall_getNum", .background = "rollCall_btnBg", .id = 1},
                                 [] { send(CG_RollCallAct_AddAwardNumMessage{}); }));
        _sets = text({.at = {590, 425}, .size = 14});
        _tip = text({.at = {24, 464}, .width = 672, .color = Ink::faint, .align = "center"});
    }

    // Serves both the state and the claim reply, which share these fields. The two members must be
    // set before updataCanAwardNum, which reads them.
    void take(const auto& state) {
        _rewardId = state.rewardId;
        _btnState = state.btnState;
        updataCanAwardNum(state.canAwardNum);
        updataBar(state.curPoints, 200);
    }
    void updataCanAwardNum(int left) {
        _claimsLeft->myHtmlText(substitute(getString("rollCall_getNum"), {left}));
        // Claims left are not enough by themselves: with 2 left and a button state other than 1,
        // the button stays disabled.
        _claim->enable(left > 0 && _btnState == 1);
        _current->updata(_rewardId);
        // The id is raised before it is compared, so the first cell is 1. A reward of 3 rings the
        // third cell and clears the others; 0 rings none.
        for (int id = 0; const auto& cell : _rewards) cell->mark(++id == _rewardId);
    }
    void updataBar(int points, int most) {
        _bar->update(points, most);
        _bar->text(substitute("{0}/{1}", {points, most}));
    }
    void updataProp(std::vector<Prize> props) {
        // Cut to the cells there are, and before the sets are counted, so the number rests only on
        // props that can be seen.
        if (props.size() > _props->cells.size()) props.resize(_props->cells.size());
        // The scarcest prop decides: counts of 4, 2 and 7 make 2 sets. An empty list is handled
        // apart because it has no minimum.
        const int sets = props.empty() ? 0 : std::ranges::min(props, {}, &Prize::itemNum).itemNum;
        _sets->myHtmlText((sets == 0 ? Ink::lacking : Ink::gain)(substitute("({0})", {sets})));
        _more->enable(sets > 0);
        // The list is moved away here, so this must stay the last use of it.
        _props->show(std::move(props));
    }
    static void askState() {
        anew([] { send(CG_RollCallAct_Panel_InfoMessage{}); });
    }
    // Both the claim and the call end here, so either one finishes by fetching a fresh state.
    void starRun(const std::vector<RollCallEntry>& called) {
        _drum->run(called, [] { askState(); });  // new points may have brought a gift
    }

    int _rewardId = 0, _btnState = 0;
    std::vector<Ref<RollCallItem>> _rewards;
    Ref<RollCallItem> _current;
    Ref<TurnCanvas> _drum;
    Ref<PagedCells<RollCallGiftItem>> _gifts;
    Ref<PagedCells<RollCallPropItem>> _props;
    Ref<Bar> _bar;
    Ref<GameTextField> _claimsLeft, _sets, _tip;
    Ref<Button> _claim, _more;
};
const PanelEntry<RollCallPanel> entry{"rollCallPanel", 299};
const LatestReplyTo<&RollCallPanel::updata> onEvent;
const ReplyTo<&RollCallPanel::claimed> onClaimed;
const ReplyTo<&RollCallPanel::called> onCalled;
const ReplyTo<&RollCallPanel::claimAdded> onClaimAdded;

}  // namespace
