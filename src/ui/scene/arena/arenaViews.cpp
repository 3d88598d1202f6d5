/*
 * Fills the side panels and the top figures of the arena scene, and starts the fights. The owner
 * passes a whole state to updata(); the panels remember the arena, the right one its entire state,
 * and their buttons act on that memory later. Most requests leave through the change callback,
 * which the owner has to set before a button is used. Once an answer is in, getBoxSuccess(),
 * addBattleNum() or speedTime() alters just the part concerned, without a new updata().
 */
#include "ui/scene/arena/arenaViews.h"

#include "base/seconds.h"
#include "data/cost.h"
#include "globals/constantType.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "manager/sendFight.h"
#include "net/message/cooldown.h"
#include "runtime/html.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/texts.h"
#include "ui/scene/warScene.h"
#include "util/colorUtil.h"

namespace {

constexpr double HEIGHT = 430;

bool isAcrossServers(Arena arena) { return arena.kind != Arena::ordinary; }

void heading(View& view, double width, std::string_view words) {
    // Both panels use one picture, made at the width of the right panel and then scaled, so for
    // the right panel the factor is 1.
    view.picture("arenaMain_sideBg", {}, {ArenaRightView::WIDTH, HEIGHT})->scaleX = width / ArenaRightView::WIDTH;
    view.text({.at = {0, 8}, .width = width, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
        ->mytext(words);
}

// Tells first what the present box holds, by the rank and arena it is counted for, then what
// better ranks would bring, seen from the current rank. The two may overlap, so the band already
// told is left out by comparing pointers; without a band nothing is left out.
std::string boxTip(const ArenaStanding& standing) {
    const auto* const band = ArenaUtil::getMyBoxData(standing.boxRank, standing.boxArena);
    std::string tip = band ? Ink::gold(band->desc) + "<br>" + ArenaUtil::getArenaBoxRewardStr(*band, standing.boxRank)
                           : "Có thứ hạng khi kết toán sẽ được nhận rương";
    for (const auto* const better : ArenaUtil::getFrontBoxsData(standing.rank, standing.arena))
        if (better != band)
            tip += "<br><br>" + Ink::label(better->desc) + "<br>" + ArenaUtil::getArenaBoxRewardStr(*better);
    return tip;
}

}  // namespace

void challengeInArena(Arena arena, const SideArenaPlayer& opponent, int ownRank, bool ofTopFive) {
    using Fight = CG_ARENA_FightMessage;
    Fight fight{.uid = opponent.uid, .server = opponent.server, .rank = opponent.rank};
    // The home arena keeps this type and leaves mode untouched. Across servers mode carries the
    // number of the arena, in the top war a fixed value.
    int type = FightType::PVP_ARENA;
    if (arena.kind == Arena::crossServer) {
        type = FightType::PVP_MSARENA;
        fight.mode = arena.number;
    }
    if (arena.kind == Arena::topWar) {
        type = FightType::PVP_TOP_WAR;
        fight.mode = Fight::TOP_WAR;
    }
    sendFight(
        type, fight,
        {.enemyUID = opponent.uid, .isMSArenaTop5 = ofTopFive, .myRankIndex = ownRank, .enemyRankIndex = opponent.rank},
        sceneLife(),
        {.refused = [arena] { LinkManager::askForArena(arena); }});  // fought, or he has another rank by now
}

ArenaLeftView::ArenaLeftView() {
    heading(*this, WIDTH, "Thành Tích");
    _standing = text({.at = {14, 32}, .width = WIDTH - 24, .leading = 2});
    _time = put(make<TimerLabel>(Ink::label("Kết toán sau: ")), {14, 140});
    _box = picture("commonBox_boxClose_1", {18, 164});
    _boxState = text({.at = {88, 164}, .width = 140, .color = Ink::faint});
    _claim = button({.at = {90, 187}, .label = "Nhận"}, [this] { claimBox(); });
    _leaders = put(
        make<TextTable>(TableLook{
            .columns = {{"Hạng", 44}, {"Hôm qua", 128}, {"Cấp", 40}}, .rows = 5, .step = 25, .pager = std::nullopt}),
        {12, 228});
    _lists = button({.at = {53, 389}, .background = ButtonUtil::LongYellow, .label = "Bảng xếp hạng"},
                    [this] { showRanks(); });
    // Stands last because it writes to the texts, timer, table and box made above.
    clear();
}

void ArenaLeftView::claimBox() const {
    if (isAcrossServers(_arena))
        change(CG_CrossArena_AwardMessage{_arena.kind == Arena::topWar});
    else
        change(CG_Arena_RewardMessage{});
}

void ArenaLeftView::showRanks() const {
    if (_arena.kind == Arena::topWar) return LinkManager::toTopWarPrize();
    if (_arena.kind == Arena::crossServer) return LinkManager::toMSArenaRankPanel();
    LinkManager::toArenaRankPanel();
}

void ArenaLeftView::updata(const ArenaStanding& standing) {
    _arena = standing.arena;
    std::vector<std::string> lines{labelValueHtml("Hạng hiện tại: ", rankText(standing.rank))};
    if (_arena.kind != Arena::topWar) lines.push_back(labelValueHtml("Hạng hôm qua: ", rankText(standing.boxRank)));
    lines.push_back(labelValueHtml("Thắng liên tiếp: ", standing.wins));
    lines.push_back(labelValueHtml("Số người tham gia: ", standing.players));
    _standing->myHtmlText(StringUtil::join(lines, "<br>") + "<br>" + standing.notes);
    constexpr int SETTLING = 60;  // nobody tells how long it takes: then it is asked for again
    // Negative seconds mean that settling is under way: with -1 the timer is hidden but still runs
    // for 60, then calls settled, which asks for the arena again. With 0 or more the timer is seen
    // and counts to the next state.
    _time->visible = standing.seconds >= 0;
    _time->countDown(_time->visible ? secondsToNextState(standing.seconds) : SETTLING, settled);
    tooltip(*_box, boxTip(standing), 220);
    getBoxSuccess(standing.boxState);

    std::vector<TableLine> leaders;
    // The 128 given to getShowStr() is the width of the name column set in the constructor; change
    // both together.
    for (const auto& one : standing.leaders)
        leaders.push_back({{one.rank, ArenaUtil::getShowStr(one.name, 128), one.lv}, one.uid == UserData.uId});
    _leaders->show(leaders);
    _lists->label(_arena.kind == Arena::topWar ? "Phần thưởng" : "Bảng xếp hạng");
}

// Called with each updata() and again after a claim. A box that is neither ready nor NOT_YET is
// shown as already claimed.
void ArenaLeftView::getBoxSuccess(ClaimState box) {
    const bool isReady = box.isReady();
    _claim->enable(isReady);
    ColorUtil::greyUnless(isReady, *_box);
    _boxState->mytext(isReady ? "Rương xếp hạng" : box == ClaimState::NOT_YET ? "Chưa có rương" : "Đã nhận rương");
}

void ArenaLeftView::clear() {
    _standing->mytext("");
    _time->clear();
    _leaders->clear();
    tooltip(*_box, "");
    getBoxSuccess({});
}

ArenaRightView::ArenaRightView() {
    heading(*this, WIDTH, "Đối Thủ");
    _left = text({.at = {14, 32}});
    _more = button({.at = {112, 30}, .background = ButtonUtil::Add}, [this] { buyChallenge(); });
    tooltip(*_more, "Mua lượt thách đấu");
    _cooldown = put(make<TimerLabel>(Ink::label("Chờ: ")), {156, 32});
    _speed = button({.at = {252, 29}, .background = ButtonUtil::CDbtn}, [this] {
        // At home the price follows from the time left at the moment of the click. Across servers,
        // or if no price is found, the question names no amount: a price of 10 gives "10 Vàng",
        // none gives just "Vàng".
        const auto* const price = isAcrossServers(_state.arena) ? nullptr : priceOfWait(_cooldown->leaveTime());
        const std::string gold = price ? std::to_string(price->taxCostNum) + " " : "";
        confirmThen({lifeAround(*this), _cooldown->waiting}, substitute("Dùng {0}Vàng xóa thời gian chờ?", {gold}),
                    [this] { clearWait(); });
    });
    _opponents = put(
        make<TextTable>(TableLook{
            .columns = {{"Hạng", 46}, {"Tên", 112}, {"Cấp", 38}, {"", 70}}, .rows = 10, .step = 29, .leastPages = 1}),
        {12, 58});
    _closed = text({.at = {12, 408}, .width = WIDTH - 24, .color = Ink::lacking, .size = 11, .align = "center"});
    _refresh = button({.at = {212, 382}, .label = "Đổi"}, [this] { change(CG_Arena_Challenge_List_BackMessage{}); });
    clear();
}

void ArenaRightView::buyChallenge() const {
    // The arena is copied when the question opens, so the purchase goes to that one even if _state
    // is replaced before the player agrees. At home the info is asked for afterwards and brings
    // the new count; across servers the answer leads to addBattleNum().
    confirmThen(lifeAround(*this), "Dùng Vàng mua thêm 1 lượt thách đấu?", [this, arena = _state.arena] {
        if (isAcrossServers(arena))
            change(CG_CrossArena_AddCountMessage{arena.kind == Arena::topWar});
        else
            Session::sendThenAsk(CG_Arena_Add_ChallengeNumMessage{}, CG_Arena_InfoMessage{});
    });
}

// The wait on screen goes on until the answer arrives and the scene calls speedTime().
void ArenaRightView::clearWait() const {
    if (isAcrossServers(_state.arena))
        change(CG_CrossArena_SpeedMessage{_state.arena.kind == Arena::topWar});
    else
        change(CG_Reduce_CDMessage{ConstantType.CD_UP_TYPE_JING_JI});
}

void ArenaRightView::updata(ArenaChallenges state) {
    _state = std::move(state);
    _more->enable(true);
    _refresh->visible = !isAcrossServers(_state.arena);
    _closed->mytext(_state.closed);
    _cooldown->countDown(_state.cooldown, [this] { speedTime(); });
    // With nothing to wait for, the timer is cleared at once. Otherwise speedTime() runs when the
    // countdown ends and hides the button along with it.
    if (_state.cooldown <= 0) speedTime();
    _speed->visible = _state.cooldown > 0;
    showOpponents(Refill::firstPage);
}

void ArenaRightView::clear() {  // nothing is bought before it is known for which arena
    updata({});
    // Has to follow updata(), which enables this button and sets the visibility of _refresh.
    _more->enable(false);
    _refresh->visible = false;
}

void ArenaRightView::updateChallengeList(std::vector<SideArenaPlayer> opponents) {
    _state.opponents = std::move(opponents);
    // A new list starts on its first page, while addBattleNum() keeps the page the player is on.
    showOpponents(Refill::firstPage);
}

void ArenaRightView::addBattleNum() {
    // Counted up here without new data from the server. The rows are drawn again because going
    // from 0 to 1 brings back their fight buttons.
    ++_state.left;
    showOpponents(Refill::samePage);
}

void ArenaRightView::speedTime() {
    _cooldown->clear();
    _speed->visible = false;
}

void ArenaRightView::showOpponents(Refill refill) {
    _left->myHtmlText(labelValueHtml("Lượt còn: ", _state.left));
    std::vector<TableLine> lines;
    for (const auto& one : _state.opponents) {
        TableLine line{{one.rank, ArenaUtil::getShowStr(one.name, 112), one.lv}, one.uid == UserData.uId};
        if (!one.server.empty()) line.tips = {"", escapeHtml("[" + one.server + "] " + one.name)};
        // No fight against oneself, without attempts left or while a notice says the arena is
        // closed. The action copies opponent, arena and rank, so it does not depend on a later
        // change of _state.
        if (!line.own && _state.left > 0 && _state.closed.empty())
            line.actions = {
                {"Đấu", [one, arena = _state.arena, rank = _state.rank] { challengeInArena(arena, one, rank); }}};
        lines.push_back(std::move(line));
    }
    _opponents->show(std::move(lines), refill);
}

// Places go by position in best, not by the rank inside, so the caller has to sort. The first
// figure stands in the middle and is larger, 125 against 105.
void ArenaTopThreeView::update(const std::vector<ArenaFigure>& best, size_t count) {
    constexpr Point PLACES[]{{0, 220}, {-135, 280}, {135, 280}, {-70, 440}, {70, 440}};
    // The former figures go first, or the new ones would be put on top of them.
    clearTopThreeZhuGong();
    // The smallest of three limits holds: 4 figures with a count of 5 give 4, and there are never
    // more than the five places.
    for (size_t i = 0; i < std::min({best.size(), count, std::size(PLACES)}); ++i) {
        const ArenaFigure& one = best[i];
        // The caption is HTML, so the name is escaped to keep its characters from being read as
        // markup.
        const std::string caption = Ink::gold(substitute("Hạng {0}", {one.rank})) + "<br>" + escapeHtml(one.name);
        tooltip(*put(make<WarFigure>(one.lordFigure, i ? 105 : 125, caption), PLACES[i]),
                substitute("Cấp {0}, VIP {1}", {one.lv, one.vipLv}));
    }
}
