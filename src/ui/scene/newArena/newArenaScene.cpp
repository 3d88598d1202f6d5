/*
 * Shows the player's tier, tasks and best rivals, and takes him from the search to the choosing
 * step before a fight. Whether a search runs is kept by NewArenaManager and not here, so the scene
 * redraws from it on entry, on replies and on each tick of its clock. The season's reply fills
 * both sides and the figures, and the gift replies ask for it again. State replies open, refresh
 * or hide the choosing step, which lies above everything else.
 */
#include "com/zolt/global/global.h"
#include "globals/roleData.h"
#include "manager/link/fights.h"
#include "manager/link/home.h"
#include "net/message/pvpMap.h"
#include "net/newestState.h"
#include "runtime/html.h"
#include "ui/common/loadRun.h"
#include "ui/common/session.h"
#include "ui/component/backButtton.h"
#include "ui/kit/iconRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/introPages.h"
#include "ui/scene/newArena/newArenaManager.h"
#include "ui/scene/newArena/newArenaSelectScene.h"
#include "ui/scene/warScene.h"
#include "ui/tooltip/tooltipPvpWorldMapItem.h"

namespace {

NewArenaManager& manager() { return NewArenaManager::getInstance(); }

// One task and its button. PagedCells may give the same cell another task, so update() sets
// everything anew and leaves nothing of the former one.
class NewArenaTaskItem final : public View {
public:
    NewArenaTaskItem() {
        inset({0, 0, 226, 58});
        _text = text({.at = {6, 8}, .width = 150});
        _text->mouseEnabled = true;
        _claim = button({.at = {156, 15}, .label = "Nhận"}, [this] {
            // Reads _id at the click, so a cell that has been given another task claims the one it
            // shows now.
            Session::sendOrAsk(CG_QUALIFYING_GET_REWARDMessage{_id}, CG_QUALIFYING_OPENPANALMessage{});
        });
    }
    void update(const QualifyingTask& task) {
        _id = task.taskId;
        // A task not yet done and one already taken both disable the button; its label tells them
        // apart.
        _claim->enable(task.state.isReady());
        _claim->label(task.state.isTaken() ? "Đã nhận" : "Nhận");
        const auto* const row = newArenaTaskData().find(task.taskId);
        visible = row || task.state.isReady();  // the gift can be taken also without its words
        // Emptied before the early return, or a task without a row would keep the words and tip of
        // the one shown before.
        _text->text("");
        tooltip(*_text, "");
        if (!row) return;
        // Progress beyond the goal is cut: 7 of 5 is shown as 5 of 5.
        _text->myHtmlText(Ink::gold(row->name) + "<br>" + haveNeed(std::min(task.num, row->count), row->count));
        std::string tip = row->desc;
        // Entries with item type 0 are empty places in the row and get no line.
        for (const Prize& prize : row->items)
            if (prize.itemType) tip += "<br>" + itemTip(prize);
        tooltip(*_text, tip, 200);
    }

private:
    int _id = 0;
    Ref<GameTextField> _text;
    Ref<Button> _claim;
};

// The season's qualifying: the player's tier and tasks, the best five, and the search for an opponent.
class NewArenaScene final : public WarScene {
public:
    void enter() override {
        showBackdrop({"pvp_arenaMapBg", "pvpMap/newArenaBg.jpg"});
        // The parts are built on the first entry and kept; _match stands for all of them.
        if (!_match) build();
        // Going back this way gives the search up as well. The cancel must be decided from the
        // manager, since the scene holds no such flag itself.
        showBack(UIManager::backButton(), [] {
            if (manager().isMatch()) send(CG_QUALIFYING_CANCELMessage{});
            LinkManager::backToMainScene();
        });
        // Needed on every entry, as the search may have begun, gone on or ended while another
        // scene was shown.
        showMatching();
    }
    // Puts away what belongs to the scene, but sends no cancel and leaves the manager's poll
    // running, so a search outlives the scene.
    void clear() override {
        TooltipPvpWorldMapItem::close();
        _selectScene->clear();
        _clock.reset();
    }

    void update(const GC_QUALIFYING_OPENPANALMessage& season) {
        _remaining->mytext(substitute("本日剩余参与次数：{0}", {season.remaining}));
        // The figures wait for their assets. The list is copied into the callback because the
        // season's message may be gone by the time loading ends.
        LoadRun::loadZhugongAssets(current, RoleData.zhugongMcList(),
                                   [this, best = season.figures] { showFigures(best); });
        // A copy, since the message is const. Tasks with equal ids keep the order in which they
        // were sent.
        auto tasks = season.tasks;
        std::ranges::stable_sort(tasks, {}, &QualifyingTask::taskId);
        _tasks->show(tasks);
        _rule->myHtmlText(newArenaRuleData());
        showTier(season.score);
        // A state outside the known range leaves the box as it was.
        if (season.rewardState >= ClaimState::NOT_YET && season.rewardState <= ClaimState::TAKEN)
            _box->enable(season.rewardState.isReady());
    }
    // The reply's content is not used: the manager has its own handlers that start or stop the
    // search, and here the view is drawn from the result.
    template <class Reply>
    void matchResult(const Reply&) {
        showMatching();
    }
    // The order matters. A newly opened step is cleared first, so the ready marks of this same
    // state must be set after it, or they would be lost.
    void updateState(const GC_QUALIFYING_STATEMessage& state) {
        // He was ready for one who has left, and the next one came between two answers.
        const bool isAnother = state.mine == state.CHOOSING && _selectScene->isReady() && !_ready.isNews();
        // A step already open for the present opponent is left alone, as opening it again would
        // wipe its contents and countdown on each poll.
        if (state.found == 1 && manager().isMatch() && (!_selectScene->visible || isAnother)) selectStep();
        if (!state.found && state.mine == state.SEARCHING) _selectScene->clear();  // the opponent has left
        if (state.mine == state.READY || state.other == state.READY) _selectScene->updateState(state.mine, state.other);
        showMatching();
    }
    void updateSelectInfo(const GC_QUALIFYING_MATCH_OPENMessage& match) { _selectScene->updateSelectInfo(match); }
    void prepare(const GC_QUALIFYING_FIGHT_PREPAREMessage&) {
        // A poll's answer that still says CHOOSING can cross this reply. While _ready counts as
        // news, updateState does not take such an answer for a new opponent.
        _ready.changes();
        _selectScene->prepare();
    }
    // Serves the season's gift and the tasks' gifts alike. Asking for the season again brings the
    // new claim states, so no button is changed by hand.
    template <class Reply>
    void claimed(const Reply&) {
        AutoTip::claimed();
        send(CG_QUALIFYING_OPENPANALMessage{});
    }

private:
    void build() {
        const double middle = Global.GAME_WIDTH() / 2.0, right = Global.GAME_WIDTH() - 258.0;
        // The right-hand board is 250 wide, so 258 leaves a margin of 8, the same as on the left.
        picture("NewArena_title", {middle - 130, 4}, {260, 44});
        // The layer's origin lies on the middle line, so the figures' places can be given as
        // offsets to either side.
        _figures = put(make<View>(), {middle, 0});
        buildTier(*put(make<View>(), {8, 60}));
        picture("NewArena_infoBg", {right, 60}, {250, 420});
        text({.at = {right, 68}, .width = 250, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext("Luật Chơi");
        _rule = text({.at = {right + 14, 96}, .width = 222, .color = Ink::faint});

        shadeCaption(*put(make<View>(), {}), {middle - 110, 449, 220, 44});
        _remaining = text({.at = {middle - 150, 452}, .width = 300, .align = "center"});
        _remaining->mytext("本日剩余参与次数：");
        _waited = text({.at = {middle - 150, 472}, .width = 300, .color = Ink::gold, .align = "center"});
        _match = button({{middle - 80, 498}, "NewArena_txt4", "NewArena_btn5"}, [this] {
            // Cancelling does not stop the search at once; the reply to it does.
            if (manager().isMatch()) return send(CG_QUALIFYING_CANCELMessage{});
            // A refusal that isOver() recognises changes nothing. After any other the search is
            // taken to be running, and if it is not, the poll finds both sides idle and stops it.
            send(CG_QUALIFYING_MATCHMessage{}, current, {.refused = [this](int feedback) {
                     if (PollWhile::isOver(feedback)) return;
                     manager().isMatch(true);  // perhaps: the poll will tell
                     showMatching();
                 }});
        });
        put(make<IconRow>(std::vector{RowIcon::heroes()}), {30, 515});
        button({.at = {110, 515}, .background = "NewArena_btn3"}, [] { LinkManager::toHeroPvpSelectPanel(3); });
        button({.at = {190, 515}, .background = "NewArena_btn1"}, [] { UIManager::openPanel(538); });
        button({.at = {right - 50, 515}, .background = "NewArena_btn2"}, [] { UIManager::openPanel(539); });
        // Reads the tier at the click. Before a season has come it is 0, which lights none of the
        // columns.
        button({.at = {right + 30, 515}, .background = "NewArena_btn6"}, [this] { Link{.panel = 541}(_tierId); });
        button({.at = {right + 110, 515}, .background = "NewArena_btn7"}, [] { explainFeature(Feature::NewArena); });
        // Put last to lie above the rest. It hides itself at the end of its constructor.
        _selectScene = put(make<NewArenaSelectScene>(), {});
    }
    void buildTier(View& side) {
        side.picture("NewArena_infoBg", {}, {250, 420});
        _badge = side.picture("", {16, 16});
        _score = side.text({.at = {16, 76}, .width = 130, .align = "center"});
        _box = side.button({.at = {164, 20}, .background = "NewArenaBox_NewArena_1"}, [] {
            Session::sendOrAsk(CG_QUALIFYING_SEASON_REWARDMessage{}, CG_QUALIFYING_OPENPANALMessage{});
        });
        // Stays shut until a season's reply says that the gift is ready.
        _box->enable(false);
        _nextBg = side.picture("rankTxt_txtBG", {14, 124}, {144, 30});
        _nextWord = side.picture("", {16, 128});
        _nextBox = side.picture("", {170, 112});
        side.text({.at = {0, 190}, .width = 250, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext("Nhiệm Vụ Ngày");
        _tasks = side.put(make<PagedCells<NewArenaTaskItem>>(CellGrid{.rows = 3, .step = {0, 63}}), {12, 218});
    }

    void showFigures(const std::vector<QualifyingFigure>& best) {
        // Ordered from the best down: the first stands alone in the middle, the others in pairs
        // beside and below him. Fewer players leave the last places empty, and more than five are
        // not drawn.
        constexpr Point PLACES[]{{0, 200}, {-150, 250}, {150, 250}, {-80, 400}, {80, 400}};
        _figures->removeChildren();
        for (size_t i = 0; i < std::min(best.size(), std::size(PLACES)); ++i) {
            const auto& one = best[i];
            // The tooltip wants victories and defeats in percent, so a win rate of 70 gives 30 for
            // the other.
            const PvpMapUserBean player{one.imgUrl,        one.name, one.lv,       one.winrate,
                                        100 - one.winrate, {0, 1},   one.mainRole, one.vip};
            const auto figure = _figures->put(make<WarFigure>(one.mainRole, 110, escapeHtml(one.name)), PLACES[i]);
            // Holds a copy of the player, because the list he came from is gone when the mouse
            // arrives.
            figure->on(mouse::OVER, [player] { TooltipPvpWorldMapItem::show(player); });
            figure->on(mouse::OUT, [] { TooltipPvpWorldMapItem::close(); });
        }
    }
    // Shows the tier reached and the one after it, with the gift of each. Without any tiers just
    // the score is written.
    void showTier(int score) {
        const auto boxOf = [](int tier) { return substitute("NewArenaBox_NewArena_{0}", {tier}); };
        _score->myHtmlText(labelValueHtml("Điểm mùa: ", score));
        const auto* const tier = NewArenaManager::getRank(score);
        if (!tier) return;
        _tierId = tier->id;
        _box->resetBgBitmapData(ButtonPictures::named(boxOf(tier->id)));
        tooltip(*_box, itemTip(tier->item), 150);
        _badge->show(substitute("rankTxt_{0}", {tier->id}));

        // Relies on tier ids following one another without a gap. If there is no next row, he is
        // at the top, and the empty pictures and the highest-rank sign take its place.
        const auto* const next = newArenaRankData().find(tier->id + 1);
        _nextBg->visible = next;
        _nextWord->show(next ? substitute("rankTxt_next{0}", {next->id}) : "");
        _nextBox->show(next ? boxOf(next->id) : "NewArena_maxRank");
        // Set in both cases, since the same picture serves for either and would otherwise keep the
        // scale of the last call.
        _nextBox->scale(next ? 0.8 : 1);
        tooltip(*_nextBox, next ? itemTip(next->item) : "", 150);
    }

    // Brings button, clock and choosing step in line with the manager. It can be called at any
    // time and as often as needed, because a clock already running is not started again.
    void showMatching() {
        const bool searches = manager().isMatch();
        _match->setIcon2(searches ? "NewArena_txt7" : "NewArena_txt4");
        if (!searches) {
            _clock.reset();
            _selectScene->clear();
        }
        // Starting it again would set the waiting time back to zero. Each tick comes back here, so
        // an end of the search noticed by the manager shows within a second.
        if (searches && !_clock.running()) _clock.start(current, [this] { showMatching(); });  // it may have ended
        showWaited();
    }
    // The clock ticks once in 1000 ms, so its count is the seconds waited. It counts from the
    // entry into this scene, not from the start of a search carried over from elsewhere.
    void showWaited() { _waited->mytext("已经等待时间：" + countdownText(_clock.currentCount())); }
    // clear() hides the step and ends its pending request, so it has to come before both showing
    // and asking. Adding the child again lifts it above its siblings.
    void selectStep() {
        _selectScene->clear();
        _selectScene->visible = true;
        addChild(_selectScene);
        _selectScene->ask();
    }

    int _tierId = 0;
    NewestState _ready;
    GameTimer _clock{1000};
    Ref<View> _figures;
    Ref<PagedCells<NewArenaTaskItem>> _tasks;
    Ref<GameTextField> _remaining, _waited, _rule, _score;
    Ref<Image> _badge, _nextBg, _nextWord, _nextBox;
    Ref<Button> _match, _box;
    Ref<NewArenaSelectScene> _selectScene;
};

const SceneEntry<NewArenaScene> entry{SceneType.NEWARENASCENE};
const ReplyTo<&NewArenaScene::update> onSeason;
// The manager listens to this reply as well: there it starts the search, here it redraws the
// button and the clock.
const ReplyTo<&NewArenaScene::matchResult<GC_QUALIFYING_MATCHMessage>> onAccepted;
const ReplyTo<&NewArenaScene::matchResult<GC_QUALIFYING_CANCELMessage>> onCancelled;
const ReplyTo<&NewArenaScene::updateState> onState;
const ReplyTo<&NewArenaScene::updateSelectInfo> onMatch;
const ReplyTo<&NewArenaScene::prepare> onPrepared;
const ReplyTo<&NewArenaScene::claimed<GC_QUALIFYING_SEASON_REWARDMessage>> onSeasonGift;
const ReplyTo<&NewArenaScene::claimed<GC_QUALIFYING_GET_REWARDMessage>> onTaskGift;

}  // namespace
