/*
 * Shows how far the player has climbed a tower of floors and sends his requests to fight, sweep,
 * view a floor or buy vit. Replies drive the display: updateInfo stores a whole state in _tower
 * and hands its viewed floor to showFloor, which a reply about a single floor reaches directly.
 * The main panel works out how many sweeps are possible and passes them as a Sweep to a small
 * second panel, which sends the chosen number. The reply to a sweep refreshes the first panel,
 * closes the second and opens the prizes.
 */
#include "data/thousandTower.h"
#include "globals/bossData.h"
#include "globals/constObject.h"
#include "manager/link/bosses.h"
#include "manager/link/lord.h"
#include "manager/sendFight.h"
#include "ui/common/errorTip.h"
#include "ui/common/session.h"
#include "ui/common/sweepPrizes.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/outsideClick.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/fastbattle/quickBattlePanel.h"
#include "util/colorUtil.h"

namespace {

using namespace LinkManager;
using Tower = ThousandTowerState;

struct Sweep {
    int curLevel = 0, curLevelCount = 0, vit = 0;  // the floor, and the fights that he can afford there
};

void view(int floor) { send(CG_BASIL_LEVEL_INFOMessage{floor}); }
void refuse(std::string_view key) { ErrorTip::getInstance().alert(getString(key)); }

class ThousandTowerLayer final : public View {
public:
    ThousandTowerLayer() {
        _tile = picture("thousandTower_layer", {}, {220, 62});
        _number = text({.at = {0, 18}, .width = 220, .size = 16, .bold = true, .align = "center"});
        handCursor = true;
        // The floor is read at the press, so a tile that updateInfo has given another floor asks
        // for the new one.
        onClick([this] { view(_floor); });
    }
    void updateInfo(int floor, int viewed, int current) {
        _floor = floor;
        // Floor 0, which showFloor passes when no floor is viewed, and floors past the last one
        // hide the tile.
        visible = floor >= 1 && floor <= Tower::MAX_LAYER;
        _number->myHtmlText((floor == current ? Ink::gold : Ink::plain)(
            substitute(floor == current ? "» Tầng {0} «" : "Tầng {0}", {floor})));
        ColorUtil::greyIf(floor > current, *_tile);
        ColorUtil::ringIf(floor == viewed, *_tile, Ink::gold);
    }

private:
    int _floor = 0;
    Ref<Image> _tile;
    Ref<GameTextField> _number;
};

// The tower of a thousand floors: the next one is fought, those beneath it can be swept.
class ThousandTowerPanel final : public DropInPanel {
public:
    ThousandTowerPanel()
        : DropInPanel({.panelId = 179, .size = {720, 530}, .picture = "panel_bg", .title = "thousandTower_title"}) {}

    // A template because three different replies carry the same fields. _tower has to be stored
    // before showFloor runs, as that reads the level and the fight counts from it.
    template <class Reply>
    void updateInfo(const Reply& tower) {
        constexpr int LAST_PLACE = 1000;
        _tower = tower;
        _levelTxt->text(std::to_string(tower.level));
        // Place 1000 is passed on as it is, while 1001 and beyond go to rankText as 0.
        _rankTxt->mytext(rankText(tower.rank > LAST_PLACE ? 0 : tower.rank));
        _fightsTxt->myHtmlText(
            substitute(getString("thousandTower_totalCountLeft"), {tower.curCount, tower.totalCount}));
        const Pigment ink = tower.vit > ConstObject.thousandTowerVitLimit ? Ink::lacking : Ink::gain;
        _vitTxt->myHtmlText(substitute(getString("thousandTower_leftVit"), {ink(std::to_string(tower.vit))}));
        // The button stands after the text's measured width, so the text has to be set first.
        // Enabling it here also brings it back after buyVit has used _buy->off().
        _buy->x = _vitTxt->x + _vitTxt->textWidth() + 12;
        _buy->enable(true);
        _floorInput->num(tower.level);
        showFloor({tower.curLevel, tower.curLevelCount});
    }
    void showFloor(const GC_BASIL_LEVEL_INFOMessage& viewed) {
        _tower.curLevel = viewed.floor;
        _tower.curLevelCount = viewed.count;
        _floorFightsTxt->myHtmlText(substitute(getString("thousandTower_countLeft"), {viewed.count}));
        const bool isNext = viewed.floor == _tower.level, hasFights = _tower.curCount < _tower.totalCount;
        _fight->enable(isNext && hasFights);
        tooltip(*_fight, isNext ? "" : getString("thousandTower_fightError"));
        _fightAll->enable(!isNext && hasFights && viewed.count < Tower::COUNT);
        // First floor of the block of COUNT floors that holds the viewed one. With a COUNT of 5,
        // floor 7 gives (7 - 1) / 5 * 5 + 1 = 6, and floor 5 gives 1. The clamp makes a floor past
        // the last one show the last block.
        const int lowest = (std::clamp(viewed.floor, 1, Tower::MAX_LAYER) - 1) / Tower::COUNT * Tower::COUNT + 1;
        for (int floor = lowest; const auto& tile : _tiles)
            tile->updateInfo(viewed.floor ? floor++ : 0, viewed.floor, _tower.level);
        showRewards(viewed.floor);
    }
    void clear() override {
        _tower = {.vitBuyId = -1};
        showFloor({});
        // These are blanked after showFloor, which writes a fight count even when no floor is
        // viewed.
        for (const auto& line : {_floorFightsTxt, _fightsTxt, _vitTxt}) line->text("");
    }

private:
    void initChildUI() override {
        inset({20, 44, 350, 466});
        picture("thousandTower_level", {30, 52}, {100, 20});
        _levelTxt = text({.at = {132, 53}, .color = Ink::gold, .bold = true});
        picture("thousandTower_rankNum", {30, 78}, {100, 20});
        _rankTxt = text({.at = {132, 79}, .color = Ink::gold});
        button({.at = {286, 62}, .word = "thousandTower_rankTxt"}, toThousandTowerRankPanel);
        picture("thousandTower_award", {30, 106}, {100, 20});
        _rewards = put(make<PagedCells<PrizeItem>>(
                           CellGrid{.columns = 3, .rows = 2, .step = {84, 96}, .empty = EmptyCell::cleared}),
                       {32, 128});
        _floorFightsTxt = text({.at = {30, 326}, .width = 170});
        _fightsTxt = text({.at = {200, 326}, .width = 165});
        const auto action = [this](double x, std::string_view word, uint32_t id, Call press) {
            return button({.at = {x, 352}, .word = word, .background = ButtonUtil::MiddleYellow, .id = id},
                          std::move(press));
        };
        _fight = action(24, "thousandTower_starFight", 1, [this] {
            // The request names no floor, so the level being fought is kept here, and it is set
            // before the fight is sent.
            ThousandTowerData.battleLevel = _tower.level;
            sendFight(FightType::PVP_THOUSANDTOWER, CG_BASIL_START_FIGHTMessage{});
        });
        _fightAll = action(110, "thousandTower_allFight", 2, [this] { offerSweep(); });
        action(196, "thousandTower_hero", 3, [] { toHeroPvpSelectPanel(); });
        action(282, "thousandTower_changeVexil", 4, [] { toVexilPanel(); });
        _vitTxt = text({.at = {30, 392}, .width = 200});
        _buy = untilTold(button({.at = {130, 390}, .background = "button_addBtn", .id = 6}, [this] { buyVit(); }));
        tooltip(*_buy, substitute(getString("thousandTower_buyVitTip"), {ThousandTowerData.buyVitCount}));
        picture("thousandTower_rule", {30, 418}, {100, 20});
        text({.at = {30, 440}, .width = 330, .color = Ink::faint, .size = 11})
            ->myHtmlText(getString("thousandTower_rule"));
        addTower();
        // clear() writes to the tiles, buttons, rewards and text lines, so it can run only after
        // all of them have been made.
        clear();
    }
    void addTower() {
        picture("thousandTower_bg", {380, 44}, {320, 416});
        // Each turn uses the old top and then moves it up by 80, so the first tile stands at 382
        // and the next at 302. That puts the lowest floor of a block at the bottom.
        for (double top = 382; auto& tile : _tiles)
            tile = put(make<ThousandTowerLayer>(), {430, std::exchange(top, top - 80)});
        picture("thousandTower_bottom", {380, 464}, {320, 46});
        picture("thousandTower_gotoLevel", {410, 477}, {100, 20});
        _floorInput = put(make<InputTxt>(InputLook{.maxChars = 4}), {516, 474});
        _floorInput->minNum = 1;
        _floorInput->total = Tower::MAX_LAYER;
        _floorInput->num(1);
        button({.at = {590, 473}, .word = "thousandTower_gotoBtn", .id = 5}, [this] {
            const int floor = _floorInput->num();
            // A floor above the next one is refused with a message, while a number below 1 is
            // dropped silently.
            if (floor > _tower.level) return refuse("thousandTower_error");
            if (floor >= 1) view(floor);
        });
    }

    void showRewards(int floor) {
        constexpr int PLACES = 5;
        std::vector<BagItemVo> items;
        // Without a row for the floor the loop never runs and an empty list replaces the rewards
        // shown before. A place without an item is skipped, so the later ones move up.
        const auto* const row = thousandTowerData().find(floor);
        for (int place = 1; row && place <= PLACES; ++place)
            if (const auto item = EquipUtil::getPokerItem(row->pokerId, place)) items.push_back(*item);
        _rewards->show(items);
    }
    void offerSweep() const {
        // The smallest of three limits wins: sweeps left on the floor, fights left in all, and
        // fights that the vit pays for. With 3 and 8 left and a vit of 50 at 20 a fight, 50 / 20 =
        // 2, so 2 are offered.
        int count = std::min(Tower::COUNT - _tower.curLevelCount, _tower.totalCount - _tower.curCount);
        // A cost of 0 skips both this limit and the division by it.
        if (ConstObject.thousandTowerUseVit > 0) count = std::min(count, _tower.vit / ConstObject.thousandTowerUseVit);
        toThousandToweFightTipPanel(Sweep{_tower.curLevel, count, _tower.vit});
    }
    void buyVit() {
        // The id comes with the last full state, so each such reply decides what the next purchase
        // is. Without a matching row the player gets a message and no request is sent.
        const auto* const purchase = thousandTowerBuyVitData().find(_tower.vitBuyId);
        if (!purchase) return refuse("thousandTower_buyVitErrorTip");
        confirmThen(
            shown,
            substitute(getString("thousandTower_buyVit"), {purchase->count, ConstObject.thousandTowerBuyVitCount}),
            [this] { Session::sendThenAsk(CG_BASIL_ADD_VITMessage{}, CG_BASIL_OPEN_PANELMessage{}, _buy->off()); });
    }

    Tower _tower;
    Ref<GameTextField> _levelTxt, _rankTxt, _floorFightsTxt, _fightsTxt, _vitTxt;
    Ref<PagedCells<PrizeItem>> _rewards;
    Ref<Button> _fight, _fightAll, _buy;
    std::array<Ref<ThousandTowerLayer>, Tower::COUNT> _tiles;  // from the bottom up
    Ref<InputTxt> _floorInput;
};
const PanelEntry<ThousandTowerPanel> entry{"thousandTowerPanel"};
const ReplyTo<&ThousandTowerPanel::updateInfo<GC_BASIL_OPEN_PANELMessage>> onOpened;
const ReplyTo<&ThousandTowerPanel::updateInfo<GC_BASIL_ADD_VITMessage>> onBought;
const ReplyTo<&ThousandTowerPanel::updateInfo<GC_BASIL_SWEETMessage>> onSwept;
const LatestReplyTo<&ThousandTowerPanel::showFloor> onFloor;

// Writes the raw rank to the shared data without needing a panel; the cut at 1000 applies only to
// the panel's text.
template <class Reply>
void takeRank(const Reply& tower) {
    ThousandTowerData.currRank = tower.rank;
}
const OnReply<&takeRank<GC_BASIL_OPEN_PANELMessage>> onRank;
const OnReply<&takeRank<GC_BASIL_ADD_VITMessage>> onRankAfterPurchase;
const OnReply<&takeRank<GC_BASIL_SWEETMessage>> onRankAfterSweep;

// How often a floor is to be swept.
class ThousandTowerFightTipPanel final : public QuickBattlePanel, public Shows<Sweep> {
public:
    ThousandTowerFightTipPanel()
        : QuickBattlePanel({.panelId = 181,
                            .isPopType = true,
                            .size = {170, 170},
                            .picture = "panel_quickBattle_bg",
                            .lines = GridLines{20, 20, 40, 40}}) {}

    void show(Sweep offer) override {
        _floor = offer.curLevel;
        // The lower bound is 1 when a sweep is possible and 0 when none is, so an offer of 0 can
        // stand, and sweep() then sends nothing.
        _count->bounds(offer.curLevelCount > 0, 99);
        _count->value(offer.curLevelCount);
        _orderTxt->myHtmlText(substitute(getString("thousandTower_leftVit"), {offer.vit}));
        onOutsideClick(shown, *this, [this] { closeHandler(); });
    }

private:
    void initChildUI() override {
        addControls();
        _btn1->visible = false;
        _btn2->y = 34;
        _count->y = 80;
        _txt->y = 83;
        _orderTxt->y = 122;
    }
    void fight() override {}
    void sweep(int times) override {
        if (times > 0) sendFight(FightType::PVP_THOUSANDTOWER, CG_BASIL_SWEETMessage{_floor, times});
    }
    int _floor = 0;
};
const PanelEntry<ThousandTowerFightTipPanel> sweepEntry{"thousandTowerFightTipPanel"};

// Runs on the same reply as onSwept: that one refreshes the tower, while this one closes the
// choice of count before the prizes open.
void showGains(const GC_BASIL_SWEETMessage& sweep) {
    UIManager::closePanel(permanentPanel<ThousandTowerFightTipPanel>());
    toFastFightPvpPrizePanel(prizesOf(sweep.gains));
}
const GoOnReply<&showGains> onGains;

}  // namespace
