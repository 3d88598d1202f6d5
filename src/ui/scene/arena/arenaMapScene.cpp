/*
 * Shows one arena at a time and turns the server's replies into updates of its left, right and top
 * views. enter() loads the assets, builds the views once and calls update(). The handlers of the
 * arena's data store their part in _info, _home or _across, and update() draws once the views
 * exist and either _across or both _info and _home are there, so replies and loading may finish in
 * any order. Handlers compare _arena with the kind of arena they serve, and forget() empties
 * everything when another arena is chosen.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "globals/arenaData.h"
#include "globals/constantType.h"
#include "globals/pvpFight.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "net/data/pvpFightBean.h"
#include "net/message/cooldown.h"
#include "net/occasion.h"
#include "runtime/html.h"
#include "runtime/stage.h"
#include "ui/common/arenaResultTip.h"
#include "ui/common/loadRun.h"
#include "ui/common/session.h"
#include "ui/component/backButtton.h"
#include "ui/face/radioMsg.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/scene/arena/arenaIconBar.h"
#include "ui/scene/arena/arenaViews.h"
#include "ui/scene/warScene.h"
#include "util/purse.h"

namespace {

using namespace LinkManager;

// UPDATE_COOLDOWN is handed to showUpdateCooldown(), which takes seconds, so it lasts 12 hours.
constexpr int UPDATE_COOLDOWN = 43'200, LINE_LIST_MOST = 5000;
constexpr double HORN_PAUSE = 300'000;

// Goes by the level in UserData, which keepInfo() and keepAdvanced() write, not by _arena.
bool isAdvanced() { return UserData.arenaLv == GC_Arena_Into_AdvancedMessage::ADVANCED; }
Arena::Kind across(const auto& asked) { return asked.isTopWar ? Arena::topWar : Arena::crossServer; }

std::vector<SideArenaPlayer> players(const std::vector<SideArenaRow>& rows) {
    std::vector<SideArenaPlayer> all;
    for (const auto& row : rows) all.push_back({row.uid, row.name, "", row.lv, row.rank});
    return all;
}

// The arena at home, the advanced one, a line across servers or the top war, as ArenaHub says. What comes before its
// packages is kept and shown with them.
class ArenaMapScene final : public WarScene, public Shows<> {
public:
    // Made here and not in build(), because announce() uses it without asking whether the views
    // exist.
    ArenaMapScene() { _radioMsg = put(make<RadioMsg>(), {10, 490}); }

    void enter() override {
        _arena = ArenaUtil::current();
        showLook();
        // showLook() has run once before loading, so the backdrop and the back button need not
        // wait for the assets. It runs again in here because the part that touches the views is
        // skipped until build() has made them. On a later visit the views are kept and only
        // refreshed.
        LoadRun::loadResources(current, {"VipAssets", "ArenaAssets", "BoxAssets", "PvpAssets"}, {"arenaIcon"}, [this] {
            if (!_left) build();
            showLook();
            lightFires();
            update();
            // Figures that came before _top existed were only stored, and are drawn now. If they
            // have been drawn already, _hasFigures stops a second drawing.
            updateTopThree({_figures});
        });
    }
    void show() override {  // the player has chosen an arena; what he saw of another one is over
        const Arena chosen = ArenaUtil::current();
        // Choosing the arena already on show keeps its data; a different kind or number starts
        // empty and waits for new replies.
        if (chosen.kind == _arena.kind && chosen.number == _arena.number) return;
        _arena = chosen;
        forget();
        showLook();
    }
    void exit() override {
        _horn.reset();
        // Resetting the flag matters as much as stopping the music: on the next enter() showLook()
        // compares against it, and would not start the track if it were still true.
        if (std::exchange(_playsMusic, false)) SoundManager::stopMusic();
    }
    void clear() override {
        ArenaHub.isTopWar = ArenaHub.isInMSArena = false;
        clearFires();
        forget();
    }

    // Brings one half of what the home arena needs; takeHome() brings the other. _across has to
    // go, since update() prefers it to the home data.
    void takeInfo(const GC_Arena_InfoMessage& info) {
        if (_arena.kind != Arena::ordinary) return;
        _info = info;
        _arena.number = info.arenaLv;  // not known yet to who comes from the town
        _across.reset();
        // Called on its own because update() returns before its own showLook() while _home is
        // still missing.
        showLook();
        update();
    }
    void takeHome(const SideArena& home) {
        if (_arena.kind != Arena::ordinary) return;
        _home = home;
        _across.reset();
        // The top three may have changed, so the next list of figures may be drawn over the
        // present one.
        _hasFigures = false;
        CG_Main_Role_Info_ListMessage figures;
        for (const auto& one : home.nowTopThree) figures.uids.push_back(one.uid);
        // The replies with these figures end in updateTopThree(). With nobody ranked yet there is
        // nothing to ask for.
        if (!figures.uids.empty()) Session::insistOnLast(figures, current);
        update();
    }
    void takeHomeOfGame(const GC_Arena_HOME_INFOMessage& home) {
        // The values go in by position, so their order has to match the members of SideArena.
        takeHome({home.rankIndex, home.yesterdayRankIndex, home.yesterdayArenaLv, int32_t(home.allArenaPnum.value()),
                  home.yesterdayRankList, home.challengList, home.nowRankList});
    }
    // The counterpart of takeInfo() and takeHome() for the two arenas across servers: one reply is
    // enough to draw, and the home data is dropped.
    void takeAcross(const SideCrossArena& data) {
        if (_arena.kind == Arena::ordinary) return;
        _across = data;
        _info.reset();
        _home.reset();
        // The top view gives out its places by index, not by rank, so the best must come first:
        // ranks 3, 1, 2 become 1, 2, 3. Equal ranks keep the order in which they came.
        std::ranges::stable_sort(_across->yesFiveRanks, {}, &SideArenaPlayer::rank);
        update();
    }
    void updateTopThree(const GC_Main_Role_Info_ListMessage& list) {
        _figures = list.figures;
        // The exchange stands last so that _hasFigures is set only when the figures are really
        // drawn. If an earlier test returns, they stay in _figures and the flag is untouched.
        if (_figures.empty() || !_top || _arena.kind != Arena::ordinary || std::exchange(_hasFigures, true)) return;
        _top->update(_figures);
    }
    void updateChallengeList(const GC_Arena_Challenge_List_BackMessage& list) {
        if (!_home || !_right) return;
        // Stored as well as shown, or the next update() would bring back the former opponents from
        // _home.
        _home->challengeList = list.opponents;
        _right->updateChallengeList(players(list.opponents));
    }
    void announce(const GC_Arena_Horn_ListMessage& horn) {
        for (const auto& line : horn.texts) _radioMsg->addMsg(escapeHtml(line));
    }
    void boxTaken(const GC_Arena_RewardMessage& box) {
        AutoTip::claimed();
        // The notice appears whichever arena is on show, but the box on screen is changed only if
        // it belongs to the home arena.
        if (shows(Arena::ordinary)) _left->getBoxSuccess(box.boxState);
    }
    void boxTakenAcross(const GC_CrossArena_AwardMessage& box, const CG_CrossArena_AwardMessage& asked) {
        AutoTip::claimed();
        // Which of the two arenas is meant is read from the request, since the player may have
        // moved on before the answer came.
        if (shows(across(asked))) _left->getBoxSuccess(box.boxState);
    }
    void addBattleNumSuccess(const GC_CrossArena_AddCountMessage&, const CG_CrossArena_AddCountMessage& asked) {
        if (shows(across(asked))) _right->addBattleNum();
    }
    void speedCdSuccess(const GC_CrossArena_SpeedMessage&, const CG_CrossArena_SpeedMessage& asked) {
        if (shows(across(asked))) _right->speedTime();
    }
    void cooldownCleared(const GC_Reduce_CDMessage&, const CG_Reduce_CDMessage& asked) {
        // The request names the kind of wait it clears; other kinds leave the arena's own wait
        // alone.
        if (asked.kind == ConstantType.CD_UP_TYPE_JING_JI && shows(Arena::ordinary)) _right->speedTime();
    }
    void advanced(const GC_Arena_Into_AdvancedMessage&) { enterArenaScene(); }
    void updateSuc(const GC_CrossArena_UpdateMessage&) {
        if (shows(Arena::crossServer)) showUpdateCooldown(UPDATE_COOLDOWN);
        AutoTip::addItem(getString("mSArena_updateSuc"));
    }
    // Reached in two ways: by the server's answer when the wait was cleared on request, and from
    // showUpdateCooldown() when the countdown runs out by itself.
    void CDSuc(const GC_CrossArena_CDMessage&) {
        if (!shows(Arena::crossServer)) return;
        showUpdateCooldown(0);
        playOnce(current, {"CDSuccess", "upMovie"}, Point{Global.GAME_WIDTH() / 2.0 - 10, 270});
    }

private:
    bool shows(Arena::Kind asked) const { return _left && _arena.kind == asked; }  // another one may have taken over
    // The data goes first, whether or not there are views; after that the views are emptied if
    // build() has made them. The backdrop, icons and corner buttons are left to showLook().
    void forget() {
        _info.reset();
        _home.reset();
        _across.reset();
        _figures.clear();
        _hasFigures = false;
        if (!_left) return;
        _left->clear();
        _right->clear();
        _top->clearTopThreeZhuGong();
        _advance->visible = _hours->visible = false;
        showUpdateCooldown(0);
    }
    // Used for what changes something on the server. After a lost answer the whole arena is asked
    // for again, so the views follow what the server holds; other refusals get no further step
    // here.
    void change(const Request& request) {  // a lost answer leaves open what is left, waited for or claimed
        send(request, current, {.refused = [this](int feedback) {
                 if (feedback == Feedback::LOST) askForArena(_arena);
             }});
    }
    void advance() {
        send(CG_Arena_Into_AdvancedMessage{}, current, {.refused = [this](int feedback) {
                 if (feedback != Feedback::LOST) return;
                 UserData.arenaLv = 0;  // as from the town: the server knows which arena is his
                 askForArena(_arena);
             }});
    }

    void build() {
        const double width = Global.GAME_WIDTH(), middle = width / 2;
        _doors = put(make<View>(), {0, 95});
        for (const bool isLeft : {true, false})
            _doors->put(make<SWFLoader>(ResourcePath.in("pvpMap/", isLeft ? "leftDoor" : "rightDoor", ".png")),
                        {isLeft ? 0 : width - 57, 0});
        picture("arenaMain_title", {middle - 130, 4}, {260, 44});
        _top = put(make<ArenaTopThreeView>(), {middle - 20, 0});
        _left = put(make<ArenaLeftView>(), {0, 52});
        // Set before the first update(), because the left view hands it to its timer when it is
        // filled.
        _left->settled = [this] { askForArena(_arena); };
        _right = put(make<ArenaRightView>(), {width - ArenaRightView::WIDTH - 8, 52});
        // Both views send through change(), so they share its handling of a lost answer.
        _left->change = _right->change = [this](const Request& request) { change(request); };
        _icons = put(make<ArenaIconBar>(), {0, 528});
        _advance = button({.at = {middle - 90, 440}, .word = "arenaMain_btnWord", .background = "arenaMain_btnBg"},
                          [this] { confirmThen(current, getString("arena_7_sure"), [this] { advance(); }); });
        _advance->visible = false;

        // Three buttons share this corner. showLook() shows exactly one: _lines at home, _update
        // across servers, _topWarRanks in the top war.
        const Point corner{width - 120, 488};
        _lines = button({.at = corner, .background = ButtonUtil::BigYellow, .label = "Liên Server"},
                        [] { send(CG_CrossArena_PanleMessage{}); });
        _topWarRanks = button({.at = corner, .word = "topWarScene_rankWord", .background = ButtonUtil::BigYellow},
                              [] { toMSArenaRankPanel(true); });
        _update = button({.at = corner, .word = "arenaMain_mSArena_update"}, [this] {
            confirmThen(current, getString("mSArena_tip1"), [this] { change(CG_CrossArena_UpdateMessage{}); });
        });
        _clearUpdate = button({.at = corner + Point{-30, 2}, .background = ButtonUtil::CDbtn}, [this] {
            confirmThen({current, _updateTime->waiting}, getString("mSArena_CD"),
                        [this] { change(CG_CrossArena_CDMessage{}); });
        });
        _updateTime = put(make<TimerLabel>(), corner + Point{-90, 5});
        _updateTime->limit = 0;
        // Has to come after the three lines above have made _update, _clearUpdate and _updateTime,
        // as it uses all of them.
        showUpdateCooldown(0);

        _hours = put(make<View>(), {middle - 90, 50});
        _hours->picture("topWarScene_timeBg", {}, {180, 26});
        _hoursText = _hours->text({.at = {0, 4}, .width = 180, .align = "center"});
        _hours->visible = false;
        addChild(_radioMsg);
    }

    // Sets all that depends on the kind of arena but not on its figures. It is called before
    // build() too, so whatever needs no views stands before the check of _left.
    void showLook() {
        const bool atHome = _arena.kind == Arena::ordinary;
        const char* const name = !atHome ? "mSArena" : isAdvanced() ? "arenaMainAdvance" : "arenaMain";
        showBackdrop({"pvp_arenaMapBg", substitute("pvpMap/battleBg_{0}.jpg", {name}), true});
        (atHome ? UIManager::backButton() : UIManager::backMainTownButton()).unShow(*this);
        showBack(atHome ? UIManager::backMainTownButton() : UIManager::backButton());
        // Music is touched only when the wish changes. The first call in the advanced arena turns
        // false into true and starts the track; the next finds true on both sides and lets it play
        // on.
        const bool hasPlayed = std::exchange(_playsMusic, isAdvanced());
        if (_playsMusic != hasPlayed) {
            if (_playsMusic)
                SoundManager::playMusic("dorvakelin/MsArena", 0);
            else
                SoundManager::stopMusic();
        }
        if (!_left) return;
        _doors->visible = !isAdvanced();
        _left->x = atHome ? 20 : 8;
        _icons->x = Global.STAGE_MOVECENTER() + (atHome ? 50 : -100);
        // Until _across has come nobody counts as applied, so in the top war the icon of the
        // records waits for that reply.
        _icons->rebuild(_arena.kind, _across && _across->hasApplied());
        _lines->visible = atHome;
        _update->visible = _arena.kind == Arena::crossServer;
        _topWarRanks->visible = _arena.kind == Arena::topWar;
        // Stops the countdown and hides _clearUpdate, which would otherwise stay in the corner of
        // an arena that has no update.
        if (!_update->visible) showUpdateCooldown(0);
    }

    void update() {
        // The gate for all drawing. At home, one of _info and _home alone is not enough, because
        // showHome() needs both.
        if (!_left || !(_across || (_info && _home))) return;
        showLook();
        _hours->visible = _across.has_value();
        _advance->visible = !_across && UserData.arenaLv < GC_Arena_Into_AdvancedMessage::ADVANCED &&
                            UserData.maxWaveId >= ConstantType.arena_advance_wave;
        if (_across)
            showAcross(*_across);
        else
            showHome(*_info, *_home);
        listenForHorn();
    }
    void showHome(const GC_Arena_InfoMessage& info, const SideArena& home) {
        // A level missing from the table gives a null pointer, and the left view then gets no line
        // about the rating.
        const auto* const rating = arenaRatingData().find(info.arenaLv);
        _left->updata({_arena,
                       home.myRank,
                       home.myYesterRank,
                       {Arena::ordinary, home.myYesterArena},
                       info.boxState,
                       info.winNum,
                       info.time,
                       home.attendNum,
                       players(home.topList),
                       rating ? labelValueHtml("Đấu trường: ", rating->name) : ""});
        _right->updata({_arena, home.myRank, info.challengeNum, players(home.challengeList), info.cdTime});
        if (PvpFight.type != FightType::PVP_ARENA) return;
        // The exchange takes the result away, so the tip comes once, with the first home data
        // after the fight, and later updates find 0.
        if (const int result = std::exchange(PvpFight.isWin, 0))
            ArenaUtil::battleResultAutoTip(PvpFight.myRankIndex, home.myRank, result == PvpFightBean::WON);
    }
    void showAcross(const SideCrossArena& data) {
        const bool isTopWar = _arena.kind == Arena::topWar;
        // The two arenas read serverState differently: a value of 2 means settling in the top war,
        // but not across servers.
        const bool isSettling = isTopWar ? data.serverState != 0 : data.serverState == 1;
        std::string notes =
            labelValueHtml("Giờ kết toán: ", isTopWar ? escapeHtml(data.calBeginTime) : "21:00 - 21:30");
        if (!isTopWar) {
            ArenaHub.hasApplay = data.hasApplied();
            notes += "<br>" +
                     labelValueHtml("Hôm nay: ", substitute("{0} thắng, {1} thua", {data.addWin, data.decreaseWin}));
            showUpdateCooldown(data.updateCD);
        }
        // While settling, -1 goes in place of the seconds; the left view then hides its timer and
        // asks again after a while.
        _left->updata({_arena, data.curRank, data.awardRank, _arena, data.awardState, data.maxWin,
                       isSettling ? -1 : data.surplusCalBeginTime, data.total, data.yesFiveRanks, notes});
        // Any text here also takes the fight buttons from the list of opponents. Settling goes
        // before the missing right to take part when both hold.
        const char* const closed = isSettling                       ? "Đang kết toán, chưa thể thách đấu"
                                   : isTopWar && !data.hasApplied() ? "Chúa công chưa có tư cách tham chiến"
                                                                    : "";
        _right->updata({_arena, data.curRank, data.chaCount, data.enemyInfos, data.chaCD, closed});

        std::vector<ArenaFigure> best;
        for (const auto& one : data.yesFiveRanks)
            best.push_back({one.uid, one.name, one.lv, one.rank, one.lordFigure, one.vipLv});
        // best is captured by value because the loading may end after _across has been replaced or
        // reset.
        LoadRun::loadZhugongAssets(current, RoleData.zhugongMcList(), [this, best] { _top->update(best, 5); });
        _hoursText->mytext(data.fightBeginTime + "-" + data.fightEndTime);
        // Across servers the list is cut: of 7200 players 5000 count. In the top war the full
        // number stands.
        ArenaData.rankListSize = isTopWar ? data.total : std::min(data.total, LINE_LIST_MOST);
    }
    // Keeps three things in step: above 0 the update is locked, the button to clear the wait is
    // shown and the timer runs; otherwise it is the reverse. The end of the countdown leads
    // through CDSuc() back here with 0, which unlocks the update.
    void showUpdateCooldown(int seconds) {
        _update->enable(seconds <= 0);
        _clearUpdate->visible = seconds > 0;
        if (seconds > 0)
            _updateTime->countDown(seconds, [this] { CDSuc({}); });
        else
            _updateTime->clear();
    }

    // The news are asked for once after a pause, and from then on only while the player does something.
    void listenForHorn() {
        if (auto* const screen = stage()) screen->on(mouse::CLICK, current, _anyClick);
        pauseHorn();
    }
    // Starts the pause from the beginning, so each drawn update() also puts off the next question.
    void pauseHorn() {
        _horn.reset();
        _horn.start(current, askHorn);
    }
    static void askHorn() {
        unprompted([] { getArenaHornMsg(); });
    }

    Arena _arena;  // whose data it shows; the hub's choice of a line may be open over it
    // _across does not stand beside _info or _home: takeAcross() resets both of them, and each of
    // the home handlers resets _across.
    std::optional<GC_Arena_InfoMessage> _info;
    std::optional<SideArena> _home;
    std::optional<SideCrossArena> _across;
    std::vector<ArenaFigure> _figures;
    // _hasFigures tells that figures were drawn since the last home data; _playsMusic is what
    // showLook() last asked of the music.
    bool _hasFigures = false, _playsMusic = false;
    GameTimer _horn{HORN_PAUSE, 1};
    // Clicks during the pause do nothing. The first one after it asks and starts a new pause, so
    // clicking fast does not multiply the requests.
    const Listener _anyClick = [this] {
        if (!_horn.running()) {
            askHorn();
            pauseHorn();
        }
    };
    Ref<RadioMsg> _radioMsg;
    Ref<View> _doors, _hours;
    // Null until build() has run. The views are made together there, so a test of _left covers the
    // others.
    Ref<ArenaLeftView> _left;
    Ref<ArenaRightView> _right;
    Ref<ArenaTopThreeView> _top;
    Ref<ArenaIconBar> _icons;
    Ref<Button> _advance, _lines, _topWarRanks, _update, _clearUpdate;
    Ref<TimerLabel> _updateTime;
    Ref<GameTextField> _hoursText;
};

// Touches nothing but UserData, which isAdvanced() and update() read later, so it needs no scene.
void keepInfo(const GC_Arena_InfoMessage& info) {
    UserData.arenaLv = countOf(info.arenaLv);
    UserData.arenaBattleNum = countOf(info.challengeNum);
}
void keepAdvanced(const GC_Arena_Into_AdvancedMessage&) { UserData.arenaLv = GC_Arena_Into_AdvancedMessage::ADVANCED; }

const SceneEntry<ArenaMapScene> entry{SceneType.ARENA_MAP};
const OnReply<&keepInfo> infoKept;
const OnReply<&keepAdvanced> advancedKept;
// Handlers with a second parameter take the request along with its answer; boxTakenAcross() and
// others learn from it which arena was meant.
const ReplyTo<&ArenaMapScene::takeInfo> onInfo;
const ReplyTo<&ArenaMapScene::takeHome> onHome;
const ReplyTo<&ArenaMapScene::takeHomeOfGame> onHomeOfGame;
const ReplyTo<&ArenaMapScene::takeAcross> onAcross;
const ReplyTo<&ArenaMapScene::updateTopThree> onFigures;
const ReplyTo<&ArenaMapScene::updateChallengeList> onOpponents;
const ReplyTo<&ArenaMapScene::announce> onHorn;
const ReplyTo<&ArenaMapScene::boxTaken> onBox;
const ReplyTo<&ArenaMapScene::boxTakenAcross> onBoxAcross;
const ReplyTo<&ArenaMapScene::addBattleNumSuccess> onChallengeBought;
const ReplyTo<&ArenaMapScene::speedCdSuccess> onSpeed;
const ReplyTo<&ArenaMapScene::cooldownCleared> onCooldown;
const ReplyTo<&ArenaMapScene::advanced> onAdvanced;
const ReplyTo<&ArenaMapScene::updateSuc> onUpdate;
const ReplyTo<&ArenaMapScene::CDSuc> onUpdateCleared;

}  // namespace
