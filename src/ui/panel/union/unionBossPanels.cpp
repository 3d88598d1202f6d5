/*
 * Leads the guild's boss through four windows: his state, the choice of how to pay for opening
 * him, the fund for it and the history of openings. The boss window either enters the fight or
 * asks for the door, whose answer opens the choice; a successful start closes that window and asks
 * for the state again. The fund window takes offers and reads itself anew after each answer to
 * one. The opening and history windows appear with their data, so whoever sends for them announces
 * them with awaitWindow() first.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "data/guild.h"
#include "globals/bossData.h"
#include "globals/unionData.h"
#include "manager/link/bosses.h"
#include "manager/link/guild.h"
#include "net/message/union.h"
#include "runtime/html.h"
#include "ui/common/errorTip.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/union/sendsUnionMessage.h"
#include "ui/panel/union/unionLook.h"
#include "ui/scene/superBoss/superBossMonster.h"
#include "util/bagItem.h"

namespace {

// These flags stand outside their classes because other code needs the ids: the boss window awaits
// the opening window and started() closes it, and the fund window awaits the history.
constexpr PanelFlags OPENING = UnionLook::popUp(
    {.panelId = 307, .size = {300, 230}, .picture = "unionPanel_smallBg", .title = "unionBoss_openTitle"});
constexpr PanelFlags HISTORY = UnionLook::popUp(
    {.panelId = 309, .size = {460, 270}, .picture = "unionBoss_historyBg", .title = "unionBoss_historyTitle"});

void toTheFight() { LinkManager::enterSuperBossWorldScene(SuperBossData.TYPE_UNION_BOSS); }

// The guild's own boss: whether he is there, and for how long.
class UnionBossPanel final : public BasePanel {
public:
    UnionBossPanel()
        : BasePanel(UnionLook::window(
              {.panelId = 410, .size = {560, 420}, .picture = "unionBossNew_bg", .title = "unionBossNew_title"})) {}

    void ask() override { send(CG_Alliance_myInfoMessage{}); }  // he may have been given another post
    void update(const GC_ARMYBOSS_OPENPANELMessage& boss) {
        _state = boss.isOpen;
        const bool isOpen = boss.isOpen == boss.open, isClosed = boss.isOpen == boss.closed;
        // An open boss gives icon 4 and a working button; a closed one icon 1, a working button
        // and a tip; an unavailable one icon 1 and a dead button. In any other state a player
        // without the right to open gets the dead button too, while for one who has it the button
        // stays as it was.
        if (isOpen || isClosed || boss.isOpen == boss.unavailable || !mayOpen()) {
            _start->setIcon2(isOpen ? "unionBossNew_btnIcon_4" : "unionBossNew_btnIcon_1");
            _start->enable(isOpen || isClosed);
            tooltip(*_start, isClosed ? getString("union_boss_start_tip") : "");
        }
        // Has to follow the choice of icon, because timeIsUp() sets icon 1 again. An answer with
        // no time left thus ends like a countdown that has run out.
        if (boss.leftTime > 0)
            _time->countDown(boss.leftTime, [this] { timeIsUp(); });
        else
            timeIsUp();
        // The figure is set up while it has no boss id yet; later answers change just its health.
        if (!_figure->bossId()) _figure->show(boss.bossId);
        _figure->showHp(boss.bossHp.value());
        _figure->visible = true;
    }

private:
    void initChildUI() override {
        picture("unionBossNew_timeBg", {20, 46}, {520, 70});
        text({.at = {32, 54}, .width = 496, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("union_boss_des"));
        _time = put(make<TimerLabel>(getString("union_boss_leftTime")), {205, 92});
        _figure = put(make<SuperBossMonster>(), {280, 345});
        _figure->resetHpHigh(-130);
        // Hidden until the first answer tells which boss it is and how much health he has.
        _figure->visible = false;
        const auto way = [this](double x, std::string_view word, uint32_t id, Call go) {
            return button({.at = {x, 368}, .word = word, .background = "button2_wulianBtn", .id = id}, std::move(go));
        };
        _start = way(90, "unionBossNew_btnIcon_1", 1, [this] { start(); });
        way(225, "unionBossNew_btnIcon_2", 2, toTheFight);
        way(360, "unionBossNew_btnIcon_3", 3, LinkManager::toUnionBossFundPanel);
    }

    // Read at each use and not stored, since the right depends on a post that can change.
    static bool mayOpen() { return UnionData.curPostLimistData.openBoss; }
    void timeIsUp() {
        _start->setIcon2("unionBossNew_btnIcon_1");
        _time->clear();
    }
    // One button serves two ends. Before the first answer _state is empty and a click does
    // nothing; any state but closed leads to the fight. With a closed boss the right to open is
    // checked here as well, because the button works for members who lack it, and they get an
    // error tip.
    void start() const {
        if (!_state) return;
        if (*_state != UnionBossInfoBean::closed) return toTheFight();
        if (!mayOpen()) return ErrorTip::getInstance().alert(getString("can_not_open_boss"));
        awaitWindow(OPENING.panelId);
        send(CG_Boss_DoorMessage{});
    }

    std::optional<int> _state;
    Ref<TimerLabel> _time;
    Ref<SuperBossMonster> _figure;
    Ref<Button> _start;
};
const PanelEntry<UnionBossPanel> bossEntry{"unionBossPanel"};
const ReplyTo<&UnionBossPanel::update> onBoss;

// Offers two ways to pay, from the guild's fund or with the player's own gold. The price comes
// with the message that opens the window.
class UnionBossOpenPanel final : public BasePanel {
public:
    UnionBossOpenPanel() : BasePanel(OPENING) {}

    void updateData(const GC_Boss_DoorMessage& door) {
        _price = door.price;
        _about->myHtmlText(substitute(getString("unionFund_tip1"), {door.price}));
    }

private:
    void initChildUI() override {
        using Start = CG_ARMYBOSS_STARTMessage;
        // Captures nothing, so the buttons and the question below can each keep a copy of it.
        const auto start = [](Start::Way way) {  // another officer may have been quicker
            Session::sendOrAsk(Start{way}, CG_ARMYBOSS_OPENPANELMessage{});
        };
        centreAcross(*button({.at = {0, 52}, .word = "unionBoss_btnIcon_5", .background = UnionLook::LONG, .id = 1},
                             [start] { start(Start::fromFund); }));
        centreAcross(*button({.at = {0, 98}, .word = "unionBoss_btnIcon_6", .background = UnionLook::LONG, .id = 2},
                             [this, start] {
                                 // Paying with his own gold is confirmed first, at the price the
                                 // door message quoted; the fund pays without a question.
                                 confirmThen({shown, _price}, substitute(getString("unionFund_tip4"), {*_price}),
                                             [start] { start(Start::withOwnGold); });
                             }));
        _about = text({.at = {20, 150}, .width = 260, .color = Ink::faint, .align = "center"});
    }
    Quoted<int> _price;
    Ref<GameTextField> _about;
};
const PanelEntry<UnionBossOpenPanel> openEntry{"unionBossOpenPanel"};
const OpenOnReply<&UnionBossOpenPanel::updateData> onDoor;

// Belongs to no panel, as it deals with two: it closes the opening window, and the state it asks
// for goes to UnionBossPanel::update().
void started(const GC_ARMYBOSS_STARTMessage&) {
    UIManager::closePanel(OPENING.panelId);
    SendsUnionMessage::sendUnionBossPanelMsg();
}
const OnReply<&started> onStarted;

// Gold that the members put by for the boss; each offer is thanked with an item.
class UnionBossFundPanel final : public BasePanel {
public:
    UnionBossFundPanel()
        : BasePanel(UnionLook::popUp(
              {.panelId = 308, .size = {740, 420}, .picture = "unionBoss_fundBg", .title = "unionBoss_fundTitle"})) {}

    void updateData(const GC_BossFund_PanelMessage& fund) {
        _total->show(fund.total);
        std::vector<TableLine> lines;
        // The rank is the place in the server's order: the list is still empty at the first offer,
        // which gives 1.
        for (const auto& offer : fund.offers) lines.push_back({{lines.size() + 1, offer.userName, offer.offerNum}});
        _offers->show(lines);
    }
    void offerSuccess(const GC_BossFund_OfferMessage& offer) {
        // Levels count from 1 and rows from 0, so with five rows level 5 reads index 4. A level
        // out of range merely goes without thanks; the fund is asked for again all the same.
        if (offer.level >= 1 && size_t(offer.level) <= unionFundData().size()) {
            const UnionFundData& level = unionFundData()[size_t(offer.level - 1)];
            // The gold is widened before it is multiplied: 300000000 * 10 = 3000000000 would not
            // fit into a signed 32-bit number. addLevel() does the same.
            AutoTip::addItem(substitute(getString("unionFund_tip5"), {int64_t(level.gold) * offer.count, offer.count,
                                                                      EquipUtil::getBagItemVo(level.itemData).name}));
        }
        send(CG_BossFund_PanelMessage{});
    }

private:
    void initChildUI() override {
        text({.at = {24, 46}, .width = 400, .color = Ink::faint})->myHtmlText(getString("unionFund_tip3"));
        _levels = put(make<ScrollContainer>(410, 308, make<ScrollBar>()), {16, 90});
        // Raised before the call, so the first row is level 1, as the request and offerSuccess()
        // count it.
        for (int level = 0; const auto& row : unionFundData()) addLevel(++level, row);
        _levels->updateDisplayList();
        text({.at = {446, 54}, .color = Ink::label, .bold = true})->mytext("Quỹ hiện có:");
        _total = put(make<DigitSlot>("unionBoss"), {540, 52});
        _offers = put(make<TextTable>(TableLook{.columns = {{"Hạng", 55}, {"Thành viên", 135}, {"Đã góp", 90}},
                                                .rows = 5,
                                                .step = 40,
                                                .pager = UnionLook::PAGER,
                                                .leastPages = 1}),
                      {440, 90});
        button({.at = {510, 370}, .word = "unionBoss_btnIcon_4", .background = UnionLook::LONG}, [] {
            awaitWindow(HISTORY.panelId);
            send(CG_BossFund_OpenHistoryMessage{});
        });
    }

    // Builds one line of the list: the gold on the left, the thanks on the right, then the two
    // buttons. Lines are 104 apart, so level 3 stands at 208.
    void addLevel(int level, const UnionFundData& row) {
        constexpr Prize GOLD{1, 2, 1};
        const auto line = make<View>();
        line->y = 104.0 * (level - 1);
        _levels->addMyChild(line);
        line->picture("unionBoss_levelBg_1", {}, {410, 100});
        line->put(make<PrizeItem>(), {6, 3})->update(GOLD);
        line->put(make<PrizeItem>(), {214, 3})->update(row.itemData);
        // One pass for a single offer and one for ten at once, at heights 14 and 56. A row of 50
        // gold shows 50 and 500.
        for (double top = 14; const int count : {1, 10}) {
            line->put(make<DigitSlot>("unionBoss", DigitSlot::Align::middle), {150, top + 3})
                ->show(int64_t(row.gold) * count);
            line->button({.at = {310, top},
                          .word = count == 1 ? "unionBoss_btnIcon_7" : "unionBoss_btnIcon_8",
                          .background = "button2_bossJijinBtn"},
                         [level, count] {
                             // Carries the level and the count but no sum of gold. Both are
                             // captured by value, as the loop is long over when he clicks.
                             send(CG_BossFund_OfferMessage{level, count});
                         });
            top += 42;
        }
    }

    Ref<ScrollContainer> _levels;
    Ref<DigitSlot> _total;
    Ref<TextTable> _offers;
};
const PanelEntry<UnionBossFundPanel> fundEntry{"unionBossFundPanel"};
const ReplyTo<&UnionBossFundPanel::updateData> onFund;
const ReplyTo<&UnionBossFundPanel::offerSuccess> onOffered;

class UnionBossHistoryPanel final : public BasePanel {
public:
    UnionBossHistoryPanel() : BasePanel(HISTORY) {}

    void updateData(const GC_BossFund_OpenHistoryMessage& history) {
        std::vector<TableLine> lines;
        // The text around the name may hold markup, so the name is escaped; otherwise a < in it
        // would be read as the start of a tag.
        for (const auto& one : history.openings)
            lines.push_back({{substitute(getString("unionFund_tip2"), {escapeHtml(one.userName)}), one.timeStr}});
        _openings->show(lines);
    }

private:
    void initChildUI() override {
        _openings = put(
            make<TextTable>(TableLook{
                .columns = {{"Sự kiện", 270, "center", true}, {"Thời gian", 150}}, .rows = 5, .step = 34, .pager = {}}),
            {20, 48});
    }
    Ref<TextTable> _openings;
};
const PanelEntry<UnionBossHistoryPanel> historyEntry{"unionBossHistoryPanel"};
// Opens the window with the answer, which is why the fund window calls awaitWindow() before it
// sends the request.
const OpenOnReply<&UnionBossHistoryPanel::updateData> onHistory;

}  // namespace
