/*
 * Runs the screen of one battle royale game. The ReplyTo objects at the end route server messages
 * to the scene's methods, which pass them to the map, the side views and the countdown. The
 * countdown steers the turn: isOwnMove() is worked out from the seconds left, and the hint, the
 * confirm button and the map's isMe() follow from it. Map and attributes that come before the
 * scene is shown wait in FirstNews until enter() takes them.
 */
#include "com/zolt/global/global.h"
#include "manager/link/games.h"
#include "ui/component/backButtton.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/scene/eatChicken/eatchickenMap.h"
#include "ui/scene/eatChicken/eatchickenViews.h"
#include "ui/scene/eatChicken/royaleSeat.h"

namespace {

struct FirstNews : Counted {  // of a game: they may come before its number, which leads here
    GC_ROUND_MAP_INFOMessage map;
    GC_ROUND_ATTRIBUTEMessage he;
};

// A game of the battle royale. The server runs it: the scene asks for news each second and sends the player's moves.
class EatchickenScene final : public Scene {
public:
    EatchickenScene() {
        constexpr double DESIGN_WIDTH = 980;
        stretchedGround(*this, "eatChicken_ground");
        const auto table = put(make<View>(), {(Global.GAME_WIDTH() - DESIGN_WIDTH) / 2, 0});
        _map = table->put(make<EatchickenMap>(), {238, 56});
        _myInfo = table->put(make<EatMyInfoView>(), {16, 48});
        _record = table->put(make<EatBattleRecordView>(), {764, 48});
        _hint = table->put(make<EatTishiView>(), {360, 10});
        table->picture("eatChicken_timeBtm", {774, 408}, {110, 30});
        _digits = table->put(make<DigitSlot>("eatChickenNum1"), {892, 410});
        _sure = table->button({{804, 456}, "eatChicken_trueWord", "eatChicken_trueBtn", 0}, [this] { sendMove(); });
        table->button({.at = {84, 338}, .background = "eatChicken_bagIcon", .id = 1},
                      [] { send(CG_ROUND_EQUP_LISTMessage{ownRoyaleSeat()}); });
        _countdown->tick = [this] { _digits->show(_countdown->leaveTime()); };
    }

    void enter() override {
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 60.0, 552});
        _poll.holds(current);
        updataSureBtn();
        auto& first = shell<FirstNews>();
        // A side of 0 means that no map was kept. The exchange empties the store, so the next
        // entry does not begin with this game's news.
        if (first.map.side) updataMapInfo(std::exchange(first.map, {}));
        if (first.he.players) updataInfo(std::exchange(first.he, {}));
    }
    void exit() override { send(CG_ROUND_REF_GOLDMessage{}); }
    void clear() override {
        _map->clear();
        _myInfo->clear();
        _record->clear();
        _hint->clear();
        _poll.stop();
        _countdown->clear();
        _turnClip.end();
        // The round ends with the scene, so its id must not outlive it.
        GameConfig.roundId.clear();
    }

    void updataMapInfo(const GC_ROUND_MAP_INFOMessage& map) {
        _map->updataMapInfo(map.side, map.elements);
        startCountdown(map.seconds);
    }
    // Whole seconds are kept: 7900 milliseconds become 7.
    void updataCd(const GC_ROUND_UPDATE_WAITMessage& wait) { startCountdown(wait.milliseconds / 1000); }
    void SuccessMove(const GC_ROUND_DO_MOVEMessage&, const CG_ROUND_DO_MOVEMessage& move) {
        // The cell is taken from the request that this answers, because the map's px and py may
        // have changed since it was sent.
        _map->sureMove(move.px, move.py);
        // With no seconds left isOwnMove() is false, so the map takes no more choices until a new
        // countdown arrives.
        startCountdown(0);
        updataSureBtn();
    }
    void updataCurPlayer(const GC_ROUND_CUR_MOVEMessage& turn) {
        _hint->updata(substitute("当前玩家{0}正在移动", {turn.index}));
    }
    void updataInfo(const GC_ROUND_ATTRIBUTEMessage& he) {
        // The steps shown are one less than the sight, matching the reach in
        // EatchickenMap::choose(): a sight of 4 gives 3. The max keeps a sight of 0 from showing
        // as -1.
        _myInfo->updata(he.name, he.hp, he.attack, std::max(1, he.sight) - 1);
        _map->updataSee(he.sight);
        _map->updataRoleNum(he.players);
    }
    void updataMapSee(const GC_ROUND_BUFF_SEEMessage& buff) { _map->updataSee(buff.see); }
    void updataPoison(const GC_ROUND_MAP_DESTROYMessage& poison) { _map->updataPoison(poison.rings); }
    void updataMapelement(const GC_ROUND_SPRITE_ADDMessage& come) { _map->updataMapelement(come.elements); }
    void destroyElement(const GC_ROUND_SPRITE_DESTROYMessage& gone) { _map->destroyElement(gone.ids); }
    void updataRecord(const GC_ROUND_BATTLE_RECORDMessage& fight) {
        // Names are looked up on the map, which keeps the entries of the fallen, so this also
        // works when the piece has already been destroyed.
        _record->updataRecord(fight, *_map);
        _record->updataNum(fight.count);
        _map->settlEment(fight);
    }
    void showFound(const GC_ROUND_REF_BOXXMessage& found) {
        LinkManager::toEatShowGetPanel(int(found.kind), found.ids);
    }
    void showBag(const GC_ROUND_EQUP_LISTMessage& bag) {
        LinkManager::toEatShowGetPanel(int(GC_ROUND_REF_BOXXMessage::LIST), bag.ids);
    }
    void showResult(const GC_ROUND_GET_SCOREMessage& end) {
        // This does not stop the poll by itself; the next tick() sees it and stops instead of
        // asking again.
        _map->isOver = true;
        _countdown->clear();
        _digits->show(0);
        // The message is const, so the names are filled into a copy, found on the map by uid.
        auto hurts = end.hurtList;
        for (auto& one : hurts) one.name = _map->nameOf(one.uid);
        LinkManager::toEatResultPanel(end.rank, end.endState, end.cause, hurts);
    }

private:
    bool isOwnMove() const {
        constexpr int MOVE_SECONDS = 8;
        // The turn is read from the clock alone: 8 to 1 seconds left are his, 0 or more than 8 are
        // not. A countdown of 20 is thus someone else's for its first 12 seconds.
        return _countdown->leaveTime() > 0 && _countdown->leaveTime() <= MOVE_SECONDS;
    }
    void startCountdown(int seconds) {
        // The old count is cleared before the new one starts. Digits, hint and clip have to come
        // after countDown(), since they depend on the time left.
        _countdown->clear();
        _countdown->countDown(std::max(0, seconds), [this] { timeIsUp(); });
        _digits->show(_countdown->leaveTime());
        refreshHint();
        playTurnClip();
    }
    void timeIsUp() {
        // The target that stands is sent without confirmation. If he chose nothing, px and py are
        // still his own cell, so he stays.
        sendMove();
        _map->isMe(false);
        playTurnClip();
        updataSureBtn();
        _digits->show(0);
    }
    void tick() {
        // The turn can become his merely because time passes, with no message, so this is checked
        // again at each poll.
        refreshHint();
        updataSureBtn();
        if (_map->isOver)
            _poll.stop();
        else
            send(CG_PER_ROUNDMessage{ownRoyaleSeat()});
    }
    void refreshHint() {
        _map->isMe(isOwnMove());
        _hint->visible = !isOwnMove() && !_map->isOver;
    }
    void playTurnClip() {
        _turnClip.end();
        const auto shown = playOnce(_turnClip, {isOwnMove() ? "MymoveMc" : "OtherMc", "eatChickenMc"}, ClipShow{});
        // The clip plays over the scene and must not catch clicks meant for the board. It may also
        // be missing.
        if (shown) shown->mouseEnabled = shown->mouseChildren = false;
    }
    // isMove ends inside the map without a call to the scene; the next tick() is what enables the
    // button again after the glide.
    void updataSureBtn() { _sure->enable(isOwnMove() && !_map->isMove); }
    // Sends whatever px and py hold at this moment, whether he pressed the button or the time ran
    // out.
    void sendMove() const { send(CG_ROUND_DO_MOVEMessage{ownRoyaleSeat(), _map->px, _map->py}); }

    Ref<EatchickenMap> _map;
    Ref<EatMyInfoView> _myInfo;
    Ref<EatBattleRecordView> _record;
    Ref<EatTishiView> _hint;
    Ref<DigitSlot> _digits;
    Ref<Button> _sure;
    const Ref<TimerLabel> _countdown = make<TimerLabel>();  // only counts
    PollWhile _poll{1000, [this] { tick(); }};
    Life _turnClip;
};
const SceneEntry<EatchickenScene> entry{SceneType.EAT_CHICKEN_SCENE};
const ReplyTo<&EatchickenScene::updataMapInfo> onMap;
const ReplyTo<&EatchickenScene::updataCd> onWait;
const ReplyTo<&EatchickenScene::SuccessMove> onMoved;
const ReplyTo<&EatchickenScene::updataCurPlayer> onTurn;
const ReplyTo<&EatchickenScene::updataInfo> onAttributes;
const ReplyTo<&EatchickenScene::updataMapSee> onSight;
const ReplyTo<&EatchickenScene::updataPoison> onPoison;
const ReplyTo<&EatchickenScene::updataMapelement> onCome;
const ReplyTo<&EatchickenScene::destroyElement> onGone;
const ReplyTo<&EatchickenScene::updataRecord> onFight;
const ReplyTo<&EatchickenScene::showFound> onFound;
const ReplyTo<&EatchickenScene::showBag> onBag;
const ReplyTo<&EatchickenScene::showResult> onResult;

void keepMap(const GC_ROUND_MAP_INFOMessage& map) {
    // Keeps the message only while the scene is not shown; a shown scene takes it through onMap. A
    // later map replaces an earlier one.
    if (!whileShown<EatchickenScene>()) shell<FirstNews>().map = map;
}
void keepAttributes(const GC_ROUND_ATTRIBUTEMessage& he) {
    // Kept under the same condition as the map, and apart from it, so the two may arrive in either
    // order.
    if (!whileShown<EatchickenScene>()) shell<FirstNews>().he = he;
}
const OnReply<&keepMap> onFirstMap;
const OnReply<&keepAttributes> onFirstAttributes;

}  // namespace
