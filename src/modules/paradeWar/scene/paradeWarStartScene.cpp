/*
 * Shows the player's standing in the parade war and starts or resumes a run. The buttons stay
 * hidden until updata receives a standing; it fills the map name, the score line and the
 * difficulty pager. Turning a page goes through showDifficulty, which sets _waveIndex, the wave
 * that both buttons hand to the main scene. A claim reply redraws only the prizes. clear() hides
 * the buttons again, and updata relies on that to recognise the first standing of a visit.
 */
#include "com/zolt/global/global.h"
#include "data/parade.h"
#include "gameWz4.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "manager/link/home.h"
#include "modules/paradeWar/data/paradeData.h"
#include "ui/common/session.h"
#include "ui/component/bar.h"
#include "ui/component/pageButton.h"
#include "ui/kit/ask.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

using Start = CG_Battle_Field_StarLoadMessage;

// FULL_SCORE is the scale of the day's bar. PRICE_OF_A_RUN only fills in the question that start()
// asks; nothing here subtracts it.
constexpr int FULL_SCORE = 600, PRICE_OF_A_RUN = 200;
constexpr uint32_t PROPS_PANEL = 659;

// The day's score, and the ten prizes along its way.
class ScoreLine final : public View {
public:
    // Builds ten columns, each with a prize cell, a mark over it and the needed score below. It
    // ends with clear(), which uses all of them and the claim button, so that call has to stay
    // last.
    ScoreLine() {
        picture("paradeWar_dayScore", {}, {130, 24});
        _score = text({.at = {134, 2}, .width = 100, .color = Ink::gold, .size = 15, .bold = true});
        _bar = put(make<Bar>("paradeWar_bar", "paradeWar_barBg"), {0, 100});
        _bar->resetIcon("paradeWar_barIcon", {-22, -7});
        // Columns are 53 apart, so the tenth starts at 53 * 9 = 477 and ends at 530, short of the
        // claim button at 548. The cells, marks and needs have to keep the same step to stay
        // aligned.
        for (size_t i = 0; i < _cells.size(); ++i) {
            _cells[i] =
                put(make<PrizeItem>(nullptr, CellKeys{"common_itemBg_1", "common_itemBg_1"}), {53.0 * double(i), 38});
            _cells[i]->setIconScale(0.7);
            _cells[i]->bgVisible(false);
            _cells[i]->nameTextField()->visible = false;
            _marks[i] = picture("paradeMain_getEd", {53.0 * double(i) + 1, 56}, {52, 20});
            _marks[i]->mouseEnabled = false;
            _needs[i] =
                text({.at = {53.0 * double(i), 116}, .width = 53, .color = Ink::faint, .size = 11, .align = "right"});
        }
        _claim = button({.at = {548, 66}, .word = "paradeWar_getWord", .background = "paradeWar_getBtn", .id = 2},
                        [] { Session::sendOrAsk(CG_Battle_Field_RewardMessage{}, CG_Battle_Field_PanelMessage{}); });
        clear();
    }
    void showScore(int score) {
        _score->mytext(std::to_string(score));
        _bar->update(score, FULL_SCORE);
    }
    // Joins two sources by position: the table gives the prize and the score needed, the reply
    // gives the state of each place. The order of the states therefore has to match the order of
    // the table's rows.
    void showPrizes(const std::vector<ClaimState>& states) {
        size_t place = 0;
        for (const auto& row : paradeIntegralData()) {
            // Rows beyond the tenth have no cell and are left out; without this stop the arrays
            // would be overrun.
            if (place == _cells.size()) break;
            _needs[place]->mytext(std::to_string(row.score));
            _cells[place++]->update(Prize{row.itemType, row.itemId, 0});
        }
        bool mayClaim = false;
        for (size_t i = 0; i < _cells.size(); ++i) {
            // A short list counts as NOT_YET for the rest: with three states, cells 3 to 9 are
            // grey and unmarked. That is also how clear() can pass an empty list.
            const ClaimState state = i < states.size() ? states[i] : ClaimState::NOT_YET;
            ColorUtil::greyUnless(state.isReady(), *_cells[i]);
            // The mark appears for a state that is neither READY nor NOT_YET, so the two tests
            // together stand for a prize already dealt with.
            _marks[i]->visible = state != ClaimState::READY && state != ClaimState::NOT_YET;
            // One ready prize is enough to enable the single claim button.
            mayClaim |= state.isReady();
        }
        _claim->enable(mayClaim);
    }
    // showPrizes({}) still draws the table's prizes into the cells, so the cells are emptied after
    // it and not before. The needed scores it wrote stay on show.
    void clear() {
        showPrizes({});
        _bar->update(0, FULL_SCORE);
        for (const auto& cell : _cells) cell->clear();
    }

private:
    Ref<GameTextField> _score;
    Ref<Bar> _bar;
    std::array<Ref<PrizeItem>, 10> _cells;
    std::array<Ref<Image>, 10> _marks;
    std::array<Ref<GameTextField>, 10> _needs;  // the score for each, where the bar reaches it
    Ref<Button> _claim;
};

// Where a run begins, or is taken up again.
class ParadeWarStartScene final : public Scene {
public:
    ParadeWarStartScene() {
        sceneGround(*this, "paradeWar_bg", "");
        picture("paradeWar_title", {340 * Global.SCALE_WIDTH(), 30}, {300, 52})->scaleX = Global.SCALE_WIDTH();
        // Everything in the middle hangs on one view shifted by STAGE_MOVECENTER, so addMiddle can
        // use fixed coordinates whatever the width of the stage. The two buttons at the right edge
        // are shifted by STAGE_MOVERIGHT instead.
        addMiddle(*put(make<View>(), {Global.STAGE_MOVECENTER(), 0}));
        const double right = Global.STAGE_MOVERIGHT();
        button({.at = {24, 516}, .background = "paradeWar_propBtn", .id = 1}, [] { Link{.panel = PROPS_PANEL}(); });
        button({.at = {820 + right, 516}, .background = "paradeWar_helpBtn", .id = 3},
               [] { LinkManager::toRulePanelNew("parade_rule", 4); });
        button({.at = {896 + right, 516}, .background = "paradeWar_backBtn", .id = 4},
               [] { LinkManager::enterMainScene(UserData.curMapId, UserData.curWaveId); });
    }
    void enter() override {
        // gameWz4 may be null, so it is tested before the call; on D_MOBI the chat is left alone.
        if (PlatformParam.device != PlatformParam.D_MOBI && Global.gameWz4)
            Global.gameWz4->chatShowInputForShortChat(false);
    }
    void clear() override {
        _scores->clear();
        _pager->clear();
        _starting->visible = _continue->visible = false;
    }

    // Takes a whole standing and may run several times in one visit. The status has to be stored
    // before the buttons are laid out, and the difficulty is settled last, once the highest one is
    // known.
    void updata(const GC_Battle_Field_PanelMessage& standing) {
        _isUnderWay = standing.status != 0;
        _freecount = standing.freecount;
        // A map without a row in the table leaves both texts as they were, while the rest of the
        // standing is still shown.
        if (const auto* const map = paradeMapSiteData().find(ParadeData.curMapId)) {
            _mapName->mytext(map->mapName);
            _openings->mytext(substitute("Lượt mở: {0}", {_freecount}));
        }
        _scores->showScore(standing.dayScore);
        _scores->showPrizes(standing.prizeStates);
        // Shows the start button and learns in the same step whether it was hidden, which is so
        // only for the first standing since construction or clear().
        const bool isFirst = !std::exchange(_starting->visible, true);
        _continue->visible = _isUnderWay;
        // With a run under way, start moves left to 326 to make room for continue at 534; alone it
        // stands at 431, about midway between them.
        _starting->x = _isUnderWay ? 326 : 431;
        // Never below 1, so the pager has at least one page even when no wave has been reached.
        const int highest = std::max(1, WaveCode::difficulty(ParadeData.curMaxWaveId));
        // The first standing opens on the highest difficulty; later ones keep the player's page,
        // within the limit. With a highest of 4 the pager starts at 4; if the player turns to 2
        // and another standing comes, min(2, 4) keeps 2.
        const int chosen = isFirst ? highest : std::min(_pager->curNum(), highest);
        _pager->set(chosen, highest);
        // Called even if the page is unchanged, because the wave also depends on the current map.
        showDifficulty(chosen);
    }
    void updataPrizeItemList(const GC_Battle_Field_RewardMessage& prizes) {
        AutoTip::claimed();
        _scores->showPrizes(prizes.list);
    }

private:
    void addMiddle(View& view) {
        view.picture("paradeWar_bar1Bg", {130, 110}, {720, 390});
        view.picture("paradeWar_dayRecord", {170, 140}, {130, 24});
        _mapName = view.text({.at = {304, 142}, .width = 220, .color = Ink::gold, .size = 15, .bold = true});
        view.picture("paradeWar_selectBg", {600, 128}, {210, 84});
        _difficulty = view.picture("", {645, 138});
        _pager = view.put(make<PageButton>([this](int page) { showDifficulty(page); },
                                           PageLook{.left = "paradeWar_leftBtn", .right = "paradeWar_rightBtn"}),
                          {648, 176});
        _scores = view.put(make<ScoreLine>(), {176, 226});

        _starting = view.put(make<View>(), {431, 400});
        _start =
            _starting->button({.word = "paradeWar_startWord", .background = "paradeWar_bigYBtn"}, [this] { start(); });
        _openings = _starting->text({.at = {0, 50}, .width = 120, .align = "center"});
        _continue =
            view.button({.at = {534, 400}, .word = "paradeWar_backWord", .background = "paradeWar_bigYBtn", .id = 1},
                        [this] { LinkManager::toParadeWarMainScene(Start::GO_ON, _waveIndex); });
        _starting->visible = _continue->visible = false;
    }
    // Keeps the picture and _waveIndex in step: both buttons read the index, so changing the
    // picture alone would send the player to another wave than the one shown.
    void showDifficulty(int difficulty) {
        _difficulty->show("paradeWar_word" + std::to_string(difficulty));
        _waveIndex = WaveCode::of(ParadeData.curMapId, difficulty);
    }
    void start() {
        // The wave is copied here, so a page turned or a standing received while the question is
        // open does not change what the player agreed to. _start->off() is evaluated only when
        // begin runs.
        const Call begin = [this, wave = _waveIndex] {
            LinkManager::toParadeWarMainScene(Start::NEW_RUN, wave, _start->off());
        };
        // Only a run under way needs a question, since starting anew would replace it; otherwise
        // the run begins at once.
        if (!_isUnderWay) return begin();
        // The price line appears only when no free openings are left: with _freecount 1 the
        // question stands alone, with 0 it is followed by the price of 200.
        const std::string price =
            _freecount > 0 ? "" : "<br>" + substitute(getString("parade_costNum"), {PRICE_OF_A_RUN});
        confirmThen(current, getString("parade_rstart") + price, begin);
    }

    bool _isUnderWay = false;
    int _freecount = 0, _waveIndex = 1;
    Ref<GameTextField> _mapName, _openings;
    Ref<Image> _difficulty;
    Ref<PageButton> _pager;
    Ref<ScoreLine> _scores;
    Ref<View> _starting;
    Ref<Button> _start, _continue;
};
const SceneEntry<ParadeWarStartScene> entry{SceneType.PARADE_WARSTART_SCENE};
const ReplyTo<&ParadeWarStartScene::updata> onStanding;
const ReplyTo<&ParadeWarStartScene::updataPrizeItemList> onPrizes;

}  // namespace
