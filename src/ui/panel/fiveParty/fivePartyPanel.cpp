/*
 * Shows the party's tasks in six columns, each with a button that leads to the task, its progress
 * and a prize claimed by clicking. updata() fills the columns from the server's list; a click
 * sends the claim, and getSuccess() marks the column and reveals a gift box if one was drawn. The
 * box waits for a clip to finish, and _reveal lets a new claim or the closing cut that short. An
 * award that arrives with the panel closed goes to showLate().
 */
#include "data/anniversaryWish.h"
#include "manager/link/events.h"
#include "manager/link/festivals.h"
#include "manager/link/heroes.h"
#include "manager/link/home.h"
#include "manager/link/lotteries.h"
#include "net/message/fiveParty.h"
#include "ui/common/rewards.h"
#include "ui/component/backButtton.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/playOnce.h"
#include "ui/panel/common/festivalParts.h"

namespace {

using namespace LinkManager;

// Where the task of each column is done.
constexpr void (*WAYS[])(){[] { toPub(); },
                           [] { toGamble(); },
                           [] { toActHeroTrainPanel(); },
                           [] { toSendWarmPanel(); },
                           [] { toThanksGivingPanel(); },
                           [] { toRegressionPanel(); }};

class FivePartyColumn final : public View {
public:
    explicit FivePartyColumn(Call go) {
        inset({0, 0, 130, 236});
        button({.at = {31, 12}, .label = "Đi Ngay"}, std::move(go));
        _text = text({.at = {6, 50}, .width = 118, .align = "center"});
        _glow = picture("fiveParty_glow", {15, 120}, {100, 108});
        _prize = put(Festival::bareCell([this](EquipItem&) { take(); }), {22, 126});
        _prize->handCursor = _prize->noTips = true;
        _mark = picture("fiveParty_taken", {25, 158}, {80, 26});
        // The mark lies over the prize, so it must not take the mouse: the click has to reach
        // take().
        _mark->mouseEnabled = false;
        // Touches all the parts made above, so it comes last.
        clear();
    }
    void update(const FivePartyTask& task) {
        clear();
        _task = task;
        showState();
        const auto* const row = partyData().find(task.id);
        if (!row) return;  // the gift can be taken also without its words
        _prize->update(*row);
        tooltip(*_prize, _prize->data() ? _prize->data()->des : "", 150);
        _text->myHtmlText(substitute("{0}<br>{1}/{2}", {row->des, task.curNum, row->num}));
    }
    // Turns the column to taken without waiting for a new list. Every column is told of the claim,
    // and the one holding that task id reacts.
    void granted(int id) {
        if (id == _task.id) {
            _task.state = ClaimState::TAKEN;
            showState();
        }
    }
    void clear() {
        _task = {};
        _prize->clear();
        _text->mytext("");
        tooltip(*_prize, "");
        showState();
    }

private:
    void showState() {
        _glow->visible = _task.state.isReady();
        _mark->visible = _task.state.isTaken();
    }
    // Only a ready prize sends a claim. Otherwise the click just explains, with one text for a
    // prize already taken and another for one not yet earned.
    void take() const {
        if (_task.state.isReady()) return send(CG_Act_Party_AwardMessage{_task.id});
        AutoTip::addItem(getString(_task.state.isTaken() ? "five_oneTime" : "five_getGiftInof"));
    }

    FivePartyTask _task;
    Ref<GameTextField> _text;
    Ref<PrizeItem> _prize;
    Ref<Image> _glow, _mark;
};

class FivePartyPanel final : public BasePanel {
public:
    FivePartyPanel()
        : BasePanel({.panelId = 483,
                     .isMask = true,
                     .size = {880, 520},
                     .frame = FrameStyle::gift,
                     .title = "fiveParty_title",
                     .close = {""}}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        UIManager::backButton().show(*this, {790, 438}, [this] {
            closePanel();
            backToMainScene();
        });
    }
    void updata(const GC_Act_Party_OpenPanelMessage& state) {
        _giftPrize->visible = false;
        _columns->show(state.dataList);
    }
    void getSuccess(const GC_Act_Party_AwardMessage& drawn, const CG_Act_Party_AwardMessage& asked) {
        // An earlier reveal may still be playing; ending it keeps its callback from showing the
        // old box after this claim.
        _reveal.end();
        _giftPrize->visible = false;
        // A giftId of 0 means that no box was drawn. The gift is built now and captured by value,
        // so the callback needs nothing from the message later.
        if (drawn.giftId)
            playOnce(_reveal, {"PartyEggMc", "partyMc"}, {.at = Point{440, 120}, .parent = this},
                     [this, gift = Festival::giftBox(drawn.giftId, 1)] {
                         _giftPrize->update(gift);
                         _giftPrize->visible = true;
                     });
        for (const auto& column : _columns->cells) column->granted(asked.id);
        AutoTip::claimed();
    }
    void clear() override {
        _reveal.end();
        // The empty message hides the box and empties the columns, because the grid clears cells
        // that have no entry.
        updata({});
        UIManager::backButton().unShow(*this);
    }

private:
    void initChildUI() override {
        picture("fiveParty_ground", {30, 50}, {820, 138});
        _giftPrize = put(make<PrizeItem>(), {397, 72});
        _giftPrize->visible = false;
        const CellGrid grid{.columns = std::size(WAYS), .step = {138, 0}, .empty = EmptyCell::cleared};
        // The counter in the maker hands out WAYS in order, one per cell. The column count comes
        // from the same array, so the two stay in step when a way is added.
        _columns =
            put(make<PagedCells<FivePartyColumn>>(grid, [i = 0]() mutable { return make<FivePartyColumn>(WAYS[i++]); }),
                {30, 196});
        text({.at = {36, 458}, .color = Ink::faint})
            ->mytext("Hoàn thành nhiệm vụ rồi nhấn vào phần thưởng để nhận; may mắn sẽ được thêm một hộp quà.");
    }

    Life _reveal;
    Ref<PagedCells<FivePartyColumn>> _columns;
    Ref<PrizeItem> _giftPrize;
};
const PanelEntry<FivePartyPanel> entry{"fivePartyPanel"};
const ReplyTo<&FivePartyPanel::updata> onState;
const ReplyTo<&FivePartyPanel::getSuccess> onClaim;

void showLate(const GC_Act_Party_AwardMessage& drawn) {  // he has closed the window meanwhile
    // With the panel on show getSuccess() reveals the box itself, so this check keeps it from
    // being shown twice.
    if (drawn.giftId && !whileShown<FivePartyPanel>()) showRewards({Festival::giftBox(drawn.giftId, 1)});
}
const GoOnReply<&showLate> onLate;

}  // namespace
