/*
 * Runs a board of ten prizes on which a figure moves round a closed track. A press goes through
 * move to the server; the reply reaches showResult, which counts the steps, lets walk take them
 * one by one and ends in showPrize. _moving bars a second press during that time. _curStep is the
 * figure's place between moves, and the info reply refreshes the remaining moves and the notices.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/luckyWheel.h"
#include "globals/roleData.h"
#include "manager/link/lotteries.h"
#include "net/message/turnTable.h"
#include "ui/common/errorTip.h"
#include "ui/common/rewards.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"

namespace {

constexpr int BOARD = CG_Wheel_InfoMessage::BOARD;
// In walking order: cells 0 to 4 run left to right along the top, 5 to 9 right to left along the
// bottom. Token::standOn relies on this order for its turns, and addCell puts codeId 1 at index 0.
constexpr Point STEP_INFO[]{{122, 167}, {211, 134}, {333, 129}, {467, 139}, {555, 159},
                            {561, 256}, {472, 279}, {324, 287}, {209, 288}, {119, 256}};
constexpr int CELLS = std::size(STEP_INFO);

// The offset is half of the 80 by 40 cell picture, so this is the middle of the cell.
Point standingPlace(int cell) { return STEP_INFO[cell] + Point{40, 20}; }

// The lord, with an arrow that shows where he goes next.
class Token final : public View {
public:
    Token() : _walks(RoleData.curXingXiangData().isWalkedRole()) {
        const std::string& pic = RoleData.curXingXiangData().pic;
        _figure = clip({"Master_" + pic, "Master" + pic});
        _arrow = picture("costTurn_arrow");
        // Lets the pointer through to the cell beneath, whose tooltip would otherwise be covered.
        mouseEnabled = mouseChildren = false;
    }
    // Sets the place, the facing and the arrow together. Cells 4 to 8 mirror the whole view, which
    // also turns the unrotated arrow to the left; cells 4 and 9 are the corners, where it is
    // rotated down or up instead.
    void standOn(int cell) {
        // A figure that does not walk gets its arrow 20 higher.
        const double lift = _walks ? 0 : 20;
        const bool down = cell == 4, up = cell == CELLS - 1;
        moveTo(standingPlace(cell));
        scaleX = cell >= 4 && !up ? -1 : 1;
        _arrow->rotation = down ? 90 : up ? -90 : 0;
        _arrow->moveTo(down ? Point{30, -50 - lift} : Point{up ? -30.0 : -20.0, -lift});
        _figure->gotoAndPlay("stand");
    }
    void walk() {
        if (_walks) _figure->gotoAndPlay("walk");
    }

private:
    const bool _walks;
    Ref<Clip> _figure;
    Ref<Image> _arrow;
};

// Ten prizes on a closed track. The server names where the lord lands, and he walks there.
class CostTurnPanel final : public BasePanel {
public:
    CostTurnPanel()
        : BasePanel({.panelId = 424,
                     .isMask = true,
                     .size = {740, 510},
                     .picture = "panel2_bg1",
                     .title = "costTurn_titleWord",
                     .close = {"button2_close"}}) {}

    void updata(const GC_Wheel_InfoMessage& info, const CG_Wheel_InfoMessage& asked) {
        if (asked.kind != BOARD) return;
        updataNum(info.tries);
        // Lines beyond the notices received are blanked, so no old text stays behind.
        for (size_t i = 0; i < _notices.size(); ++i)
            _notices[i]->myHtmlText(i < info.notices.size() ? info.notices[i].text : "");
    }
    void showResult(const GC_Wheel_TryMessage& won, const CG_Wheel_TryMessage& asked) {
        if (asked.kind != BOARD) return;
        updataNum(won.tries);
        if (!isOpened) return showRewards(won.prizes);  // he has closed it meanwhile
        _moving = shown.token();                        // also where the board was closed and opened again meanwhile
        // The figure walks for a single move with at most one prize and a position on the board.
        // Anything else gives 0 steps, and the prize is shown at once.
        const bool walks = won.prizes.size() <= 1 && asked.count == 1 && won.position >= 1 && won.position <= CELLS;
        // position counts from 1 and _curStep from 0. From cell 3 to position 6 this is 21 % 10 +
        // 1 = 2 steps; to position 4, his own cell, 19 % 10 + 1 = 10. Adding 2 * CELLS keeps the
        // left side of % from going negative.
        const int steps = walks ? (won.position - _curStep - 2 + 2 * CELLS) % CELLS + 1 : 0;  // to his own cell: a lap
        // The reply is copied into the callback because the walk goes on long after this call has
        // returned.
        walk(steps, [this, won] { showPrize(won); });
    }
    void betEnded(const GC_Wheel_HandMessage&) {  // it may have brought moves
        anew([] { send(CG_Wheel_InfoMessage{.kind = BOARD}); });
    }
    void clear() override {
        for (const auto& line : _notices) line->mytext("");
        _token->standOn(_curStep = 0);
    }

private:
    void initChildUI() override {
        picture("costTurn_mapBg", {40, 46}, {660, 315});
        picture("costTurn_infoBg", {40, 368}, {660, 118});
        picture("costTurn_infoWord", {54, 372});
        // exchange hands out the present top and moves it on, so the lines stand at 396, 416, 436
        // and 456.
        for (double top = 396; auto& line : _notices)
            line = text({.at = {58, std::exchange(top, top + 20)}, .width = 582, .size = 11, .font = "Arial Black"});
        button({.at = {265, 200}, .word = "costTurn_btnWord", .background = "button2_dailyBtn", .id = 1},
               [this] { move(1); });
        button({.at = {385, 200}, .word = "costTurn_btn1Word", .background = "button2_blueBtn", .id = 2},
               [this] { move(10); });
        _count = text({.at = {308, 178}, .width = 130, .size = 11, .align = "center", .font = "Arial Black"});
        ruleButton({.at = {615, 56}, .word = "word2_ruleWord", .background = "button2_smallBtn"}, "turnNew_rule");
        for (const auto& row : turnTableData()) addCell(row);
        _token = put(make<Token>(), {});
        // Uses the notices and the token, so it has to come after both are made.
        clear();
    }
    void addCell(const TurnPlateData& row) {
        const auto item = EquipUtil::getBagItemVo(row);
        // The codeId check also guards the index into STEP_INFO on the next line.
        if (row.codeId < 1 || row.codeId > CELLS || item.name.empty()) return;
        View& cell = *put(make<View>(), STEP_INFO[row.codeId - 1]);
        cell.picture("costTurn_" + std::to_string(row.itemColor), {}, {80, 40});
        const auto bubble = cell.clip({"TipEffect", "monoPolyEffect"}, {50, 0});
        const auto icon = make<SWFLoader>(ResourcePath.getPropUrl(item.imgKey));
        icon->resize(33, 38);
        icon->moveTo({10, 10});
        // The icon goes into the inner clip where there is one, and otherwise straight into the
        // bubble.
        auto* const inner = bubble->child<Clip>("mc");
        (inner ? *inner : *bubble).addChild(icon);
        tooltip(cell, substitute("{0}*{1}", {item.name, row.itemNum}));
    }

    // Shows and stores the number in one step, as move checks _leftTimes before it sends anything.
    void updataNum(int moves) { _count->mytext("剩余次数：" + std::to_string(_leftTimes = moves)); }
    void move(int moves) {
        if (_moving) return;
        if (_leftTimes < moves) return ErrorTip::getInstance().alert(getString("qq_turnPlate1"));
        // Taken before sending, so that a second press finds the board busy.
        _moving = shown.token();
        // Frees the buttons and fetches the state again, since the count held here may no longer
        // be right.
        const auto refused = [this] {
            _moving = {};
            send(CG_Wheel_InfoMessage{.kind = BOARD});  // he may have moved all the same
        };
        send(CG_Wheel_TryMessage{.count = moves, .kind = BOARD}, shown, {.refused = refused});
    }
    // Takes one step and calls itself for the rest, half a second each; 3 steps take 1.5 seconds.
    // standOn comes first each time, so facing and arrow fit the cell just reached, also after the
    // last step.
    void walk(int steps, const Call& arrived) {
        _token->standOn(_curStep);
        if (steps == 0) return arrived();
        // Moved on before the tween starts, so _curStep names the cell he is heading for while he
        // is under way.
        _curStep = (_curStep + 1) % CELLS;
        _token->walk();
        const Point goal = standingPlace(_curStep);
        // The lambda copies arrived; holding the reference would leave it dangling once this call
        // returns.
        tween(shown, *_token, 0.5,
              {.x = goal.x, .y = goal.y, .ease = ease::linear, .end = [=, this] { walk(steps - 1, arrived); }});
    }
    // Several prizes are listed in a window; otherwise a bet value of 1 opens the bet panel. The
    // tip follows in either case.
    void showPrize(const GC_Wheel_TryMessage& won) {
        _moving = {};
        if (won.prizes.size() > 1)
            showRewards(won.prizes);
        else if (won.bet == 1)
            LinkManager::toTurnBetPanel();
        AutoTip::addItem(getString("success_getAndInBag"));
    }

    int _leftTimes = 0, _curStep = 0;
    LifeToken _moving;  // from the press until the prize is shown
    Ref<Token> _token;
    Ref<GameTextField> _count;
    std::array<Ref<GameTextField>, 4> _notices;
};
const PanelEntry<CostTurnPanel> entry{"costTurnPanel", 318};
const ReplyTo<&CostTurnPanel::updata> onInfo;
// showResult deals with a closed board itself, by showing the rewards without a walk.
const ReplyToBuilt<&CostTurnPanel::showResult> onTry;
const ReplyTo<&CostTurnPanel::betEnded> onBet;

}  // namespace
