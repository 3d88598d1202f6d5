/*
 * Runs the tournament lobby: the player's standing on the left, the titles and their holders in
 * the middle, the search for an opponent below. The lobby reply fills it through updateInfo(),
 * which also picks a title; select() then asks for that title's holders and updateOfficial() shows
 * them. Pressing the match button sends a request, whose reply names the server that connect()
 * hands to BudokaiMatch; matchUpdate() keeps the button's meaning in step with the search. The
 * scene object serves more than one visit, so clear() has to put back what a visit changed.
 */
#include "base/seconds.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "data/budokai.h"
#include "manager/link/equipment.h"
#include "manager/link/home.h"
#include "manager/link/link.h"
#include "manager/sendFight.h"
#include "net/message/budokai.h"
#include "net/socketManager.h"
#include "ui/common/received.h"
#include "ui/common/session.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/scene.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/scene/budokai/budokaiMatch.h"
#include "ui/scene/pvp/heroPvpNpc.h"

namespace {

using Lobby = GC_InteractiveArena_PanelMessage;
using Search = GC_InteractiveArena_ConnInfoMessage;
using Holder = GC_InteractiveArena_RanksRoleMessage::Holder;
constexpr int TITLES = 21;

std::vector<Prize> rewardsOf(const BudokaiTemplateData* title) {
    std::vector<Prize> rewards;
    if (title) rewards.assign(title->itemList.begin(), title->itemList.end());
    // Entries with itemType 0 are left out, so they take no cell in the reward row. A title that
    // was not found gives an empty list, which clears the row.
    std::erase_if(rewards, [](const Prize& one) { return !one.itemType; });
    return rewards;
}

class OfficialButton final : public Button {
public:
    OfficialButton(int title, Call choose)
        : Button({ground(1), ground(2), ground(2), ground(3)}, [choose = std::move(choose)](Button&) { choose(); }),
          _title(std::to_string(title)) {
        selected(false);
    }
    // enable() has to run before selected(false), which reads the enabled state to pick the icon.
    // The selection mark is lost here, so updateInfo() calls select() afterwards.
    void held(bool byAnybody) {
        enable(byAnybody);
        View::tooltip(*this, byAnybody ? "" : "暂无玩家拥有该军衔");
        selected(false);
    }
    // enableofficial_ belongs to the disabled button. Title 5 shows selectofficial_5 when
    // selected, otherwise official_5 if somebody holds it and enableofficial_5 if nobody does.
    void selected(bool on) { setIcon2((on ? "selectofficial_" : enable() ? "official_" : "enableofficial_") + _title); }

private:
    static Ref<Picture> ground(int state) {
        return ResourceManager::getBitmapData("Budokai_btn" + std::to_string(state));
    }
    const std::string _title;
};

// Those who hold a title, one at a time.
class HeroView final : public View {
public:
    HeroView() {
        _figure = put(make<View>(), {});
        _name = text({.at = {-150, 22}, .width = 300, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _arrows = put(make<View>(), {});
        // Adding the size before subtracting 1 keeps the unsigned index from going below zero:
        // with 3 holders at index 0, 0 + 3 - 1 = 2, the last one.
        _arrows->button({.at = {-170, -70}, .background = "Budokai_prev"},
                        [this] { show(_index + _holders.size() - 1); });
        _arrows->button({.at = {134, -70}, .background = "Budokai_next"}, [this] { show(_index + 1); });
        update({});
    }
    void update(std::vector<Holder> holders) {
        _holders = std::move(holders);
        _arrows->visible = !_holders.empty();
        show(0);
    }

private:
    // Clears the old figure and name first, so an empty list leaves nothing behind, and returns
    // before a modulo by zero. The index wraps round: with 3 holders, 3 becomes 0.
    void show(size_t index) {
        _figure->removeChildren();
        _name->mytext("");
        if (_holders.empty()) return;
        const Holder& holder = _holders[_index = index % _holders.size()];
        _name->mytext(holder.serverName + " " + holder.roleName);
        if (const auto figure = lordFigure(holder.mainRoleCode)) _figure->put(figure, {})->scale(1.5);
    }
    std::vector<Holder> _holders;
    size_t _index = 0;
    Ref<View> _figure, _arrows;
    Ref<GameTextField> _name;
};

class BudokaiScene final : public Scene {
public:
    BudokaiScene() {
        sceneGround(*this, "Budokai_bg", "");
        View& view = *put(make<View>(), {Global.STAGE_MOVECENTER(), 0});
        view.picture("Budokai_title", {360, 8}, {260, 44});
        view.ruleButton({.at = {20, 18}, .window = RuleLook::guildWar}, "budokai_rule");
        view.button({.at = {928, 16}, .background = ButtonUtil::PanelClose}, [] {
            SocketManager::getInstance().close();
            LinkManager::backToMainScene();
        });
        addStanding(view);
        addTitles(view);
        addSearch(view);
    }
    void enter() override {
        expectFight(FightType::PVP_BUDOKAI);
        EventManager::addEventListener(BUDOKAI_SEARCH_ENDED, current, [this] { matchUpdate({Search::ENDED}); });
    }
    void clear() override {
        matchUpdate({Search::ENDED});
        _isKnown = false;
        _effect->visible = false;
        _effect->stop();
        // Zeroing _selected makes the next updateInfo() choose a title afresh instead of keeping
        // this one.
        if (_selected) _titles[size_t(std::exchange(_selected, 0) - 1)]->selected(false);
        _ownRewards->show({});
        _rewards->show({});
        _scoreNum = 0;
        _holders->update({});
    }

    void updateInfo(const Lobby& lobby) {
        _score->show(lobby.score);
        int reached = 0;
        // Both bounds are inclusive and the last matching row wins; with no match the number stays
        // 0 and the picture is Leftofficial_0.
        for (const auto& title : budokaiOfficialData())
            if (lobby.score >= title.min && lobby.score <= title.max) reached = title.id;
        _reached->show("Leftofficial_" + std::to_string(reached));
        const auto* const own = budokaiOfficialData().find(lobby.title);
        _ownTitle->mytext(own ? own->name : "无军阶");
        _ownRewards->show(rewardsOf(own));
        _receive->enable(lobby.awardState.isReady());
        updateScore({lobby.points});
        _isKnown = true;
        showWait(wholeSeconds(lobby.wait.value()));
        // Set before updateTimes(), which adds it to the bought battles for the label.
        _surplusFreeNum = lobby.freeBattles;
        updateTimes({lobby.boughtBattles, lobby.paidCount});

        int first = 0;
        // Counting down leaves first at the lowest held title: if 4 and 9 are held, it ends at 4.
        // A holder entry with roleNum 0 does not count.
        for (int title = TITLES; title >= 1; --title) {
            const bool isHeld =
                std::ranges::any_of(lobby.holders, [&](const auto& one) { return one.title == title && one.roleNum; });
            _titles[size_t(title - 1)]->held(isHeld);
            if (isHeld) first = title;
        }
        // A selection already made survives a refresh. With no selection and no holders at all,
        // title 1 is chosen. select() also repeats the request for holders, so a refresh renews
        // them.
        select(_selected ? _selected : std::max(1, first));
    }
    void updateOfficial(const GC_InteractiveArena_RanksRoleMessage& reply,
                        const CG_InteractiveArena_RanksRoleMessage& asked) {
        // A reply may arrive after another title was picked; one that was asked for an earlier
        // title is dropped.
        if (asked.title == _selected) _holders->update(reply.holders);
    }
    void receiveUpdate(const GC_InteractiveArena_AwardMessage& award) {
        _receive->enable(false);
        updateScore({award.currentScore});
        showReceived(award.items);
    }
    void connect(const GC_InteractiveArena_FightMessage& server) {
        if (replyIsLate()) return;
        matchUpdate({Search::SEARCHING});  // from now on another press ends the search
        BudokaiMatch::connect(server);
    }
    // FOUND leaves _isMatch as it was and changes only the wording, so a press at that stage still
    // cancels a running search. ENDED clears the flag and any other state sets it.
    void matchUpdate(const Search& search) {
        if (search.state != Search::FOUND) _isMatch = search.state != Search::ENDED;
        _match->setIcon2(_isMatch && search.state != Search::FOUND ? "Budokai_txt6" : "Budokai_txt5");
    }
    void updateTimes(const GC_ADD_PAY_TIMESMessage& bought) {
        _battleTimes = bought.times;
        // Widened to 64 bits so that the sum of two ints can't overflow.
        _battles->mytext(substitute("战斗次数：{0}", {int64_t{_surplusFreeNum} + _battleTimes}));
        _paid->mytext(substitute("付费次数：{0}", {bought.userTimes}));
    }
    void updateScore(const GC_WUDAO_EXCHANGEMessage& left) { _points->show(_scoreNum = left.points); }

private:
    static Ref<RewardRow> rewardCells() {
        return make<RewardRow>(RewardLook{.step = {98, 102}, .columns = 2, .iconScale = 0.9});
    }
    static Ref<GameTextField> caption(View& view, Point at, std::string_view words = {}) {
        const auto field =
            view.text({.at = at, .width = 220, .color = Ink::label, .size = 14, .bold = true, .align = "center"});
        field->mytext(words);
        return field;
    }

    void addStanding(View& view) {
        constexpr uint32_t EXCHANGE = 446;
        view.inset({20, 62, 220, 520});
        caption(view, {20, 72}, "Điểm của tôi");
        _score = view.put(make<DigitSlot>("Snum", DigitSlot::Align::middle), {130, 98});
        _reached = view.picture("", {50, 132});
        _ownTitle = caption(view, {20, 186});
        _ownRewards = view.put(rewardCells(), {38, 214});
        _receive = view.button({.at = {81, 426}, .background = ButtonUtil::BigYellow, .label = "Nhận thưởng"},
                               [] { send(CG_InteractiveArena_AwardMessage{}); });
        _receive->enable(false);
        caption(view, {20, 478}, "Điểm võ đạo");
        _points = view.put(make<DigitSlot>("Snum", DigitSlot::Align::middle), {130, 504});
        view.button({.at = {81, 538}, .background = ButtonUtil::BigYellow, .label = "Đổi quà"},
                    [this] { Link{.panel = EXCHANGE}(_scoreNum); });
    }
    void addTitles(View& view) {
        view.inset({252, 62, 476, 290});
        _name = view.picture("", {400, 72});
        _holders = view.put(make<HeroView>(), {490, 296});
        // Seven to a row, three rows: title 9 has i = 8, so it sits at 252 + 1 * 68.5 = 320.5
        // across and 362 + 1 * 44 = 406 down.
        for (int i = 0; i < TITLES; ++i)
            _titles.push_back(view.put(make<OfficialButton>(i + 1, [this, i] { select(i + 1); }),
                                       {252.0 + i % 7 * 68.5, 362.0 + i / 7 * 44}));
        _effect = view.clip({"ButtonEffect", "BudokaiEffect"});
        _effect->visible = _effect->mouseEnabled = _effect->mouseChildren = false;
        view.inset({740, 62, 220, 520});
        _medal = view.picture("", {780, 90});
        _need = caption(view, {740, 250});
        caption(view, {740, 310}, "Thưởng danh hiệu");
        _rewards = view.put(rewardCells(), {758, 342});
    }
    void addSearch(View& view) {
        view.inset({252, 500, 476, 82});
        _battles = view.text({.at = {272, 518}, .size = 14});
        _paid = view.text({.at = {272, 544}, .size = 14});
        _match = view.button({.at = {426, 519}, .word = "Budokai_txt5", .background = ButtonUtil::BigActBtn},
                             [this] { pressMatch(); });
        _wait = view.put(make<TimerLabel>("Chờ: ", TimeForm::minutes), {590, 532});
    }

    // The number must lie in 1 to TITLES, since it indexes _titles. The old holders go at once, so
    // that they don't stand under the new title while its reply is awaited. A title without a
    // table row is still selected, with its rewards, points and pictures left empty.
    void select(int number) {
        _holders->update({});
        if (_selected) _titles[size_t(_selected - 1)]->selected(false);
        OfficialButton& chosen = *_titles[size_t((_selected = number) - 1)];
        chosen.selected(true);
        _effect->moveTo({chosen.x, chosen.y});
        _effect->visible = true;
        _effect->play();
        const auto* const title = budokaiOfficialData().find(number);
        _rewards->show(rewardsOf(title));
        _need->mytext(title ? substitute("所需积分：{0}", {title->min}) : "");
        _medal->show(title ? "Budokai_level" + std::to_string(title->icon) : "");
        _name->show(title ? "Centerofficial_" + std::to_string(number) : "");
        send(CG_InteractiveArena_RanksRoleMessage{number});
    }
    // Blocks the match button while a wait runs. The countdown ends by calling this with 0, which
    // clears the label and opens the button again.
    void showWait(int seconds) {
        _wait->clear();
        if (seconds) _wait->countDown(seconds, [this] { showWait(0); });
        _match->enable(seconds <= 0);
    }
    // A press does one of five things, tested in this order: ask for the lobby state, cancel,
    // search, buy at once, or buy after a warning. Cancelling comes before the battle count, so a
    // search can be ended even when no battles are left.
    void pressMatch() {
        constexpr double REST = 1500;
        if (!_isKnown) return send(CG_InteractiveArena_PanelMessage{});  // it tells how many battles are left
        // The callback is empty; its capture holds what off() returned for 1.5 seconds, which
        // spaces out presses.
        after(current, REST, [rest = _match->off()] {});
        if (_isMatch) return cancelSearch();
        if (_surplusFreeNum || _battleTimes)  // unless a search that was broken off has used it up
            return Session::sendOrAsk(CG_InteractiveArena_FightMessage{}, CG_InteractiveArena_PanelMessage{},
                                      _match->off());
        if (!_isShowTip) return buyBattle();
        LinkManager::toPolySoulSpeedPanel(
            current, "您将消耗一枚武道令增加一次\n战斗次数中途退出武道令及\n付费次数不会被返还。", [this](bool ticked) {
                _isShowTip = !ticked;
                buyBattle();
            });
    }
    void buyBattle() {
        Session::sendOrAsk(CG_ADD_PAY_TIMESMessage{}, CG_InteractiveArena_PanelMessage{}, _match->off());
    }
    // The message has to go before close(), as it travels over the same socket.
    void cancelSearch() {
        SocketManager::getInstance().send(CG_InteractiveArena_Match_CancelMessage{});
        SocketManager::getInstance().close();
        matchUpdate({Search::ENDED});
    }

    int _scoreNum = 0, _surplusFreeNum = 0, _battleTimes = 0, _selected = 0;
    bool _isKnown = false;  // the lobby's state on this visit
    bool _isMatch = false, _isShowTip = true;
    Ref<DigitSlot> _score, _points;
    Ref<Image> _reached, _medal, _name;
    Ref<GameTextField> _ownTitle, _need, _battles, _paid;
    Ref<RewardRow> _ownRewards, _rewards;
    Ref<Button> _receive, _match;
    Ref<TimerLabel> _wait;
    Ref<HeroView> _holders;
    Ref<Clip> _effect;
    std::vector<Ref<OfficialButton>> _titles;
};
const SceneEntry<BudokaiScene> entry{SceneType.BUDOKAI_SCENE};
const ReplyTo<&BudokaiScene::updateInfo> onInfo;
const ReplyTo<&BudokaiScene::updateOfficial> onHolders;
const ReplyTo<&BudokaiScene::receiveUpdate> onAward;
const ReplyTo<&BudokaiScene::connect> onServer;
const ReplyTo<&BudokaiScene::matchUpdate> onSearch;
const ReplyTo<&BudokaiScene::updateTimes> onBought;
const ReplyTo<&BudokaiScene::updateScore> onExchanged;

}  // namespace
