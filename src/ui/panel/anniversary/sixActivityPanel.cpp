/*
 * Lets the player pick a wave and fill four slots with monsters, then fight or go on to the sweep
 * window. The server's answer arrives in updata(), which fills the roster and either keeps the
 * chosen wave or selects the current one. selectWave() starts a new line-up, pick() and a click on
 * a slot change it, and showLineUp() draws it. The choice is also written to SixWarData, where the
 * sweep window and the shared checks read it, so a change that skips these methods would leave
 * them with old values.
 */
#include "base/number.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/sixYearWar.h"
#include "globals/sixWarData.h"
#include "globals/userData.h"
#include "manager/link/events.h"
#include "net/message/robWar.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/anniversary/sixWarRules.h"
#include "ui/scene/battle/battleStart.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"

namespace {

using OnCode = std::function<void(int)>;

// Carries the mark along with the wave, so a new selection is shown by handing the whole list to
// the cells again.
struct WaveChoice : RobWarWave {
    bool isSelected = false;
};

class SixPassItem final : public View {
public:
    explicit SixPassItem(OnCode choose) {
        handCursor = true;
        // Reads _wave at the click, since update() may have given the cell another wave by then.
        onClick([this, choose = std::move(choose)] { choose(_wave); });
    }
    void update(const WaveChoice& wave) {
        _wave = wave.wave;
        const auto* const row = sixYearmapData().find(wave.wave);
        _name->mytext(row ? row->name : std::to_string(wave.wave));
        const int stars = std::clamp(wave.rating, 0, RobWarWave::BEST);
        // A state other than these two counts as won and shows the stars, held between 0 and BEST.
        _state->myHtmlText(wave.state == RobWarWave::LOCKED ? Ink::off("Chưa mở")
                           : wave.state == RobWarWave::OPEN ? Ink::gain("Có thể đánh")
                                                            : Ink::gold(substitute("{0}/3 sao", {stars})));
        ColorUtil::ringIf(wave.isSelected, *_ground, Ink::gold);
    }

private:
    int _wave = 0;
    const Ref<Container> _ground = inset({0, 0, 112, 56});
    const Ref<GameTextField> _name =
        text({.at = {0, 7}, .width = 112, .height = 23, .size = 13, .bold = true, .align = "center"});
    const Ref<GameTextField> _state = text({.at = {0, 30}, .width = 112, .align = "center"});
};

// Serves both grids: the roster leaves isMustNeed false, the slots set it from what the wave asks
// for.
struct MonsterFace {
    int code = 0;
    bool isGrey = false;  // not usable yet, or still to be picked
    bool isMustNeed = false;
};

class SixMonsterItem final : public View {
public:
    explicit SixMonsterItem(OnCode click) {
        onClick([this, click = std::move(click)] {
            if (_code) click(_code);
        });
    }
    void update(const MonsterFace& face) {
        const auto* const monster = sixYearMonsterData().find(face.code);
        // A code missing from the table becomes 0, so that a cell without a picture does not
        // answer clicks.
        _code = monster ? face.code : 0;
        handCursor = monster;
        _picture->load(monster ? ResourcePath.getPropUrl(monster->picture) : "");
        _picture->resize(72, 72);
        ColorUtil::greyIf(face.isGrey, *_picture);
        _name->myHtmlText(monster ? coloured(monster->grade, monster->name) : "");
        _mark->mytext(face.isMustNeed ? "Bắt buộc" : "");
        tooltip(*this, monster ? monster->des : "", 150);
    }
    void clear() { update({}); }

private:
    int _code = 0;
    const Ref<Container> _ground = inset({0, 0, 84, 100});
    const Ref<SWFLoader> _picture = put(make<SWFLoader>(), {6, 5});
    const Ref<GameTextField> _name = text({.at = {0, 79}, .width = 84, .height = 20, .align = "center"});
    // Stands above the cell, not in it: the slots are at 352, so the mark is at 333 and needs that
    // room kept free.
    const Ref<GameTextField> _mark = text({.at = {0, -19}, .width = 84, .color = Ink::gold, .align = "center"});
};

// Prepares the war in which the player leads the monsters: he picks a wave, and four of them.
class SixActivityPanel final : public BasePanel {
public:
    SixActivityPanel()
        : BasePanel(
              {.panelId = 372, .isMask = true, .size = {680, 530}, .picture = "sixYear_bg", .title = "sixYear_title"}) {
    }

    void countAnew() override { _gold->mytext(std::to_string(UserData.gold)); }
    void updata(const GC_RobWar_InfoMessage& event) {
        // Kept outside the window, for confirmWars() and the sweep's cost.
        SixWarData.hasBloodNum = event.vitality;
        _vitality->mytext(std::to_string(event.vitality));
        countAnew();
        std::vector<MonsterFace> roster;
        // Lists the whole table, and greys the monsters that the server does not name as usable.
        for (const auto& monster : sixYearMonsterData())
            roster.push_back({monster.codeId, !std::ranges::count(event.usableMonsters, monster.codeId)});
        _roster->show(std::move(roster));
        // Has to be read before _waves is replaced. With waves already there and Occasion.isAnew
        // set, the player's wave and picks stay; otherwise the server's current wave is selected
        // and the picks start over.
        const bool isChoosing = Occasion.isAnew && !_waves.empty();
        _waves = event.waves;
        if (isChoosing) return showWaves();
        selectWave(event.currentWave);
    }
    void clear() override {
        // The empty list also makes the next updata() select a wave afresh.
        _waves.clear();
        _passView->show(std::vector<WaveChoice>());
        _roster->show(std::vector<MonsterFace>());
        _slots->show(std::vector<MonsterFace>());
        updataFastBtn({});
    }

private:
    void initChildUI() override {
        _vitality = figure("sixYear_bloodBtm", 440);
        _gold = figure("sixYear_goldBtm", 540);
        picture("sixYear_word1", {28, 42});
        picture("sixYear_contentBg", {20, 68}, {640, 104});
        _passView = cells<SixPassItem>({.columns = 5, .step = {122, 0}, .pager = Point{240, 64}}, {40, 76},
                                       [this](int wave) { selectWave(wave); });

        picture("sixYear_content1Bg", {20, 180}, {640, 286});
        picture("sixYear_word2", {28, 188});
        const CellGrid roster{.columns = 6,
                              .step = {92, 0},
                              .empty = EmptyCell::cleared,
                              .pager = Point{-37, 38},
                              .pagerLook = {.gap = 570, .label = false}};
        _roster = cells<SixMonsterItem>(roster, {68, 216}, [this](int code) { pick(code); });
        picture("sixYear_word3", {28, 326});
        _slots = cells<SixMonsterItem>({.columns = SixWar::SLOTS, .step = {92, 0}, .empty = EmptyCell::cleared},
                                       {160, 352}, [this](int code) {
                                           // A required monster that still waits is in neither
                                           // list of picks, so a click on its grey face changes
                                           // nothing.
                                           _lineUp.drop(code);
                                           showLineUp();
                                       });

        ruleButton({{28, 480}, "dailySign_yBtn", "button_smallYellow", RuleLook::guildWar}, "sixWar_Rule");
        _fight = button({.at = {284, 476}, .word = "sixYear_fightBtn", .background = ButtonUtil::YellowMetalBtn},
                        [this] { fight(); });
        tooltip(*_fight, getString("startFightInfo"), 150);
        _sweep =
            button({.at = {580, 480}, .word = "sixYear_saodan", .id = 1}, [] { LinkManager::toSixWarSaodangPanel(); });
        tooltip(*_sweep, "Cần thắng ải này với 3 sao", 150);
        // Comes last, because it needs both buttons.
        updataFastBtn({});
    }
    Ref<GameTextField> figure(std::string_view icon, double left) {
        picture(icon, {left, 41});
        return text({.at = {left + 26, 42}, .color = Ink::gold, .size = 13});
    }
    template <class Cell>
    Ref<PagedCells<Cell>> cells(const CellGrid& grid, Point at, const OnCode& click) {
        // The maker holds `click` by reference, so the cells have to be made during this call; a
        // cell then keeps its own copy.
        return put(make<PagedCells<Cell>>(grid, [&] { return make<Cell>(click); }), at);
    }

    void selectWave(int id) {
        SixWarData.selectCanFigthWaveId = id;
        // The list belongs to one wave, so the last one's demands go first. A wave without a row
        // demands nothing.
        SixWarData.monsterNeedList.clear();
        if (const auto* const row = sixYearmapData().find(id))
            for (const auto& code : row->needMonster) SixWarData.monsterNeedList.push_back(toInt(code));
        // Starts empty, so picks made for another wave are gone.
        _lineUp = SixWar::LineUp(SixWarData.monsterNeedList);
        showLineUp();
        showWaves();
    }
    void showWaves() {
        const int id = SixWarData.selectCanFigthWaveId;
        std::vector<WaveChoice> choices;
        for (const auto& wave : _waves) choices.push_back({wave, wave.wave == id});
        _passView->show(std::move(choices));
        const auto selected = std::ranges::find(_waves, id, &RobWarWave::wave);
        // Brings the chosen wave into view: at index 6, with five to a page, it is on the second
        // page.
        if (selected != _waves.end()) _passView->reveal(size_t(selected - _waves.begin()));
        updataFastBtn(selected == _waves.end() ? RobWarWave{} : *selected);
    }
    void updataFastBtn(const RobWarWave& wave) {
        const bool isReached = wave.state != RobWarWave::LOCKED;
        _fight->enable(isReached);
        // Sweeping needs a won wave with the best rating. An OPEN wave may be fought but not
        // swept, a LOCKED one neither.
        _sweep->enable(isReached && wave.state != RobWarWave::OPEN && wave.rating == RobWarWave::BEST);
    }

    void pick(int code) {
        const auto result = _lineUp.pick(code);
        if (result == SixWar::LineUp::twice) AutoTip::addItem("đã có quái này");
        if (result == SixWar::LineUp::full) AutoTip::addItem("số lượng vượt quá giới hạn");
        showLineUp();
    }
    void showLineUp() {
        // Holds just the monsters really picked, so confirmWars() can compare its size with the
        // four slots; a required one that waits is drawn but not counted.
        SixWarData.monsterSixVoList = _lineUp.codes();
        std::vector<MonsterFace> faces;
        for (const auto& slot : _lineUp.slots()) faces.push_back({slot.code, slot.waits, slot.isMustNeed});
        _slots->show(std::move(faces));
    }
    void fight() {
        SixWar::confirmWars(shown, 1, substitute(getString("startWarInfo1"), {SixWar::VITALITY, SixWar::GOLD}), [this] {
            // Read once the player has agreed, and used for both the message and `carries`, so the
            // two name the same wave. The window stays open if askForBattle() returns false.
            const int wave = SixWarData.selectCanFigthWaveId;
            if (askForBattle(CG_RobWar_StartMessage{wave},
                             {.carries = SixWarAsked{wave, SixWarData.monsterSixVoList}, .until = _fight->off()}))
                closePanel();
        });
    }

    std::vector<RobWarWave> _waves;
    SixWar::LineUp _lineUp;
    Ref<PagedCells<SixPassItem>> _passView;
    Ref<PagedCells<SixMonsterItem>> _roster, _slots;
    Ref<GameTextField> _vitality, _gold;
    Ref<Button> _fight, _sweep;
};
const PanelEntry<SixActivityPanel> entry{"sixActivityPanel", SixWar::ACTIVITY};
const ReplyTo<&SixActivityPanel::updata> onEvent;

}  // namespace
