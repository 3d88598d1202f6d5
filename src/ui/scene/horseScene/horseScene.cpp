/*
 * Shows the ranch, where horses are paged through, inspected and caught. Entering builds the views
 * once and asks for the bag; the list reply then fills the timer, the count, the pager and the
 * eight spots, and choosing a spot fills the sheet. The horses themselves live in UserData, and
 * the spots only hold references to them. Event marks are kept outside the scene in RanchMarks, so
 * they outlast a visit.
 */
#include "com/zolt/global/global.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "net/message/horse.h"
#include "net/newestState.h"
#include "ui/component/backButtton.h"
#include "ui/component/pageButton.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/horseSystem/horsePanel.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"

namespace {

constexpr Point SPOTS[]{{110, 270}, {265, 250}, {420, 270}, {575, 250}, {130, 410}, {285, 390}, {440, 410}, {595, 390}};
// Spots and page size are one number: a point added to SPOTS also lengthens the page, and the page
// arithmetic follows.
constexpr int PAGE = std::size(SPOTS);

class HorseSceneImgItem final : public View {
public:
    HorseSceneImgItem() {
        _figure = put(make<HorseFigure>(), {});
        _figure->scale(0.72);
        _name = text({.at = {-70, 4}, .width = 140, .bold = true, .align = "center"});
        handCursor = true;
        mouseChildren = false;
    }
    void update(const EquipRef& shown) {
        horse = shown;
        // A null horse and one with codeId 0 both count as an empty spot. The name keeps its old
        // text then, which the hidden view does not show.
        visible = horse && horse->codeId;
        _figure->show(visible ? horse->codeId : 0);
        if (visible) _name->myHtmlText(coloured(horse->trait, horse->name) + " Lv" + std::to_string(horse->level));
    }
    void selected(bool on) { ColorUtil::ringIf(on, *_figure, Ink::gold); }

    EquipRef horse;

private:
    Ref<HorseFigure> _figure;
    Ref<GameTextField> _name;
};

struct RanchMarks : Counted {
    GC_Horse_ActMessage latest;  // they may come before the first visit
};

// The ranch: the player's horses, eight at a time, and the ways to catch more and to the races.
class HorseScene final : public Scene {
public:
    void enter() override {
        // build() makes the sheet last, so a sheet means that every view is there and later visits
        // reuse them.
        if (!_sheet) build();
        // Redrawn at each visit, because clear() empties the ground.
        sceneGround(*_ground, "pvp_arenaMapBg", "pvpMap/horseMap.jpg");
        UIManager::backMainTownButton().show(*this, {Global.GAME_WIDTH() - 100.0, 505});
        UserData.bagHorse.clear();
        send(CG_HorseBagMessage{1});
        const bool mayRace = UserData.maxWaveId >= ConstObject.gambleHorseOpenWave;
        _race->enable(mayRace);
        tooltip(*_race, mayRace ? "" : getString("gambleHorse_open"));
        showMarks();
    }
    void clear() override {
        _ground->removeChildren();
        // The next visit starts on the first page; the total stays until a new list corrects it.
        _pager->set(1, _pager->totalNum());
        _sheet->close();
    }

    void update(const GC_getHorseInfosMessage& list) {
        if (!_lists.takes()) return;  // two requests bring it
        // Time and count come before the test for horses, so that a player with none still sees
        // when a catch is free.
        updateLeftTime(list.ftime);
        updataPropNum(list);
        if (UserData.horse.empty()) return;
        _sheet->open();
        // Rounds up: 8 horses give 15 / 8 = 1 page, 9 give 16 / 8 = 2.
        const int pages = int(UserData.horse.size() + PAGE - 1) / PAGE;
        // The player keeps his page unless it no longer exists: on page 2 of 9 horses, losing one
        // leaves one page, and the current number drops to 1.
        _pager->set(std::min(_pager->curNum(), pages), pages);
        _pager->visible = true;
        showPage();
    }
    template <class Reply>
    void updataPropNum(const Reply& reply) {
        _count->myHtmlText(substitute(getString("horse_last_num"), {reply.num}));
    }
    template <class Reply>
    void grown(const Reply&) {
        // A negative index means that no spot is chosen. Otherwise the same spot is chosen anew to
        // refresh the sheet, and then each spot draws the horse it already holds, without turning
        // the page.
        if (_spots.selected() >= 0) _spots.choose(_spots.selected());
        for (const auto& spot : _spots.all()) spot->update(spot->horse);
    }
    void showMarks() {
        const auto& marks = shell<RanchMarks>().latest;
        _catchMarks->visible = marks.catching == 1;
        _raceMark->visible = marks.racing == 1;
    }

private:
    void build() {
        _ground = put(make<View>(), {});
        // Only x is stretched with the screen's width. Updating with null hides the spot until a
        // list arrives.
        for (const Point at : SPOTS)
            _spots.add(put(make<HorseSceneImgItem>(), {at.x * Global.SCALE_WIDTH(), at.y}))->update(nullptr);
        _spots.chosen = [this](int spot) {
            // An empty spot leaves the sheet as it was.
            if (const auto& horse = _spots.all()[size_t(spot)]->horse) _sheet->update(*horse);
        };
        _pager = put(make<PageButton>([this](int) { showPage(); }), {300 * Global.SCALE_WIDTH(), 445});
        _pager->visible = false;
        buildButtons(*put(make<View>(), {Global.STAGE_MOVECENTER(), 500}));
        _sheet = make<HorsePanel>();
    }
    void buildButtons(View& row) {
        row.inset({130, -6, 640, 96});
        const auto stable =
            row.button({.at = {150, 20}, .word = "horseBag_btnWorld", .background = "button_btnBg_96_49"},
                       [] { UIManager::openPanel(319); });
        tooltip(*stable, "khi Mã Trường hết chỗ, bắt được Ngựa mới sẽ để tạm trong Chuồng, tối đa 72 giờ!", 150);
        _catch = row.button({.at = {280, 8}, .word = "horseScene_getHorse", .background = "horseScene_btn"}, [this] {
            send(CG_freshHorseMessage{1}, wholeRun(), {.until = _catch->off()});  // the next may not be free
        });
        _free = row.put(make<TimerLabel>(), {322, 54});
        row.button({.at = {470, 36}, .word = "horseScene_getTen", .background = ButtonUtil::YellowMetalBtn},
                   [] { send(CG_freshHorseMessage{10}); });
        _count = row.text({.at = {440, 8}, .width = 170, .align = "center"});
        _race =
            row.button({.at = {630, 14}, .background = "horseScene_match"}, [] { LinkManager::toGambleHorsePanel(); });
        _catchMarks = row.put(make<View>(), {});
        for (const Point at : {Point{392, 0}, Point{556, 26}}) _catchMarks->picture("horseScene_flag", at);
        _raceMark = row.picture("horseScene_flag", {722, 4});
        // The flags lie over the buttons, so they must let the mouse through to them.
        _catchMarks->mouseEnabled = _catchMarks->mouseChildren = _raceMark->mouseEnabled = false;
    }

    void showPage() {
        // Page numbers start at 1 and indices at 0: page 3 begins at index 16. Spots past the end
        // of the list get null and vanish.
        size_t index = size_t(_pager->curNum() - 1) * PAGE;
        for (const auto& spot : _spots.all()) {
            spot->update(index < UserData.horse.size() ? UserData.horse[index] : nullptr);
            ++index;
        }
        _spots.choose(0);
    }
    void updateLeftTime(int seconds) {
        const auto isFree = [this] { _free->myHtmlText(getString("pubPanel_free")); };
        // The old countdown is cleared first, so it cannot go on beside the new one.
        _free->clear();
        if (seconds > 0)
            _free->countDown(seconds, isFree);
        else
            isFree();
    }

    NewestState _lists;
    Ref<View> _ground, _catchMarks;
    TabGroup<HorseSceneImgItem> _spots;
    Ref<PageButton> _pager;
    Ref<TimerLabel> _free;
    Ref<GameTextField> _count;
    Ref<Button> _catch, _race;
    Ref<Image> _raceMark;
    Ref<HorsePanel> _sheet;
};
const SceneEntry<HorseScene> entry{SceneType.HORSE_SCENE};
const ReplyTo<&HorseScene::update> onHorses;
const ReplyTo<&HorseScene::updataPropNum<GC_freshHorseMessage>> onCatch;
const ReplyTo<&HorseScene::grown<GC_horse_starMessage>> onStar;
const ReplyTo<&HorseScene::grown<GC_horse_star_fastMessage>> onBoughtStar;
const ReplyTo<&HorseScene::grown<GC_Horse_ExtendsMessage>> onInheritance;

void keepMarks(const GC_Horse_ActMessage& marks) {
    // Stored before the scene is looked for: if the ranch is not shown, enter() picks the marks up
    // from here.
    shell<RanchMarks>().latest = marks;
    if (auto* const ranch = whileShown<HorseScene>()) ranch->showMarks();
}
const OnReply<&keepMarks> onMarks;

}  // namespace
