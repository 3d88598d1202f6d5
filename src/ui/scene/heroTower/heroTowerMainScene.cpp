/*
 * Draws the tower around the player's current floor: a gauge of the height reached, three guards
 * to pick from, the prizes of the picked floor, and buttons to fight, sweep and reset. The first
 * enter() loads the assets and the background, then init() builds the views once; later entries
 * only refresh them. show() takes everything from HeroTowerData, and the server's replies lead
 * back to it through changed(). Picking a guard calls showFloor, which changes the prizes but not
 * the floor that is fought.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/boss.h"
#include "globals/constantType.h"
#include "globals/heroTowerData.h"
#include "manager/link/bosses.h"
#include "manager/link/home.h"
#include "manager/link/linkWorld.h"
#include "manager/sendFight.h"
#include "ui/face/clipIcon.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/iconRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/common/pubHeroItem.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/tipHtml.h"
#include "vo/vexilVo.h"

namespace {

// The guard of one floor.
class HeroTowerHeroItem final : public View {
public:
    HeroTowerHeroItem() {
        put(_picture, {})->scale(0.68);
        _kind = picture("", {-8, 84});
        _level = text({.at = {36, 96}, .bold = true});
        handCursor = true;
    }
    // A floor without an entry clears the picture, kind, level and tip, so nothing of the floor
    // shown before remains. An unlit guard is drawn grey.
    void updateFloorData(int floor, bool lit) {
        const auto* const guard = heroTowerData().find(floor);
        _picture->load(guard ? ResourcePath.getHeroUrl(guard->imgKey) : "");
        _kind->show(guard ? heroTypeIcon(guard->type) : "");
        _level->text(guard ? "Lv" + std::to_string(guard->level) : "");
        tooltip(*this, guard ? tip::described(guard->name, guard->des) : "", 150);
        ColorUtil::greyUnless(lit, *_picture);
    }
    void selected(bool on) { ColorUtil::ringIf(on, *_picture, Ink::lacking); }

private:
    const Ref<SWFLoader> _picture = make<SWFLoader>();
    Ref<Image> _kind;
    Ref<GameTextField> _level;
};

// Where the hero tower is climbed: three floors, what each holds, and the fight for the next one.
class HeroTowerMainScene final : public Scene, public Shows<> {
public:
    void enter() override {
        // _fightMC doubles as the mark that init() has run. Without this check a second entry
        // would build all the views again on top of the first.
        if (_fightMC) return show();
        linkWorld().load(PackageSet::none, {"HeroTowerAssets", "arenaIcon heroTowerFight1 fightBtnMovie"},
                         [this, here = current.token()] {
                             // Loading may end after the player has gone elsewhere; the token
                             // taken at the start tells whether the scene is still the current
                             // one.
                             if (here) sceneBackground(current, *this, "pvpMap/heroTowerMain.jpg", [this] { init(); });
                         });
    }

    void show() override {
        // Replies can arrive before the assets are loaded, when there are no views to fill yet.
        // init() calls show() itself at its end, so nothing is lost.
        if (!_fightMC) return;
        const HeroTowerState& tower = HeroTowerData;
        // The lowest of the three floors on show. With curFloor 5 they are 5, 6 and 7; with
        // curFloor 0 there is no floor 0 to show, so they are 1, 2 and 3.
        const int first = std::max(1, tower.curFloor);
        // The share of the tower climbed, at most 1. The bar grows upwards, so its y falls as its
        // height rises and its foot stays at 82 + 432 = 514: at half height it is 216 tall and
        // starts at 298.
        const double height = GAUGE * std::min(1.0, double(first) / ConstantType.heroTowerMaxFloor);
        _bar->y = 82 + GAUGE - height;
        if (_bar->picture()) _bar->height(height);
        _floorLabel->y = _bar->y - 13;
        _floorNum->show(first);
        for (int i = 0; const auto& guard : _guards.all()) {
            // Guards up to the highest floor reached are in colour, those above it grey. After a
            // reset this can light floors above the current one.
            guard->updateFloorData(first + i, tower.maxFloor >= first + i);
            ++i;
        }
        _guards.select(-1);
        // Puts the fight button beside the guard of the next floor. That is the second guard once
        // a floor has been taken, as with 5, 6, 7 and floor 6 next, but the first guard at the
        // start, when floor 1 is next.
        _fightMC->y = _guards.all()[tower.curFloor > 0]->y + 30;
        showFloor(first);
        _leftTimesTxt->myHtmlText(substitute(getString("hero_tower_times"), {tower.freeTime, tower.resetTime}));
    }
    // Nothing is read from the reply itself; it only tells that the state may have changed, and
    // show() draws it from HeroTowerData.
    template <class Reply>
    void changed(const Reply&) {
        show();
    }

private:
    static constexpr double GAUGE = 432;

    void init() {
        const double width = Global.GAME_WIDTH(), right = width - 290, middle = width / 2;
        addGauge();
        // The y falls as the place rises: 395, 210 and 25, so the lowest floor is at the bottom.
        for (int i = 0; i < 3; ++i) _guards.add(put(make<HeroTowerHeroItem>(), {middle - 150, 395 - 185.0 * i}));
        // Turns the place into a floor from the same base as show(); the two have to stay alike,
        // or the prizes would belong to another guard.
        _guards.chosen = [this](int place) { showFloor(std::max(1, HeroTowerData.curFloor) + place); };
        _fightMC = put(clipIcon({"FightBtn", "fightBtnMovie"},
                                [this] {
                                    // The floor is worked out at the click, so it is the one after
                                    // the current floor even when that has changed since the
                                    // button was built.
                                    sendFight(FightType::PVP_HERO_TOWER, CG_KillHero_ChallengeMessage{},
                                              {.heroTowerFloorNum = HeroTowerData.curFloor + 1}, current, orAsk());
                                }),
                       {middle + 10, 0});

        // Draws one titled box for prizes and returns the digits in its title, so that showFloor()
        // can change the floor number there. The grids are added after the boxes to lie above
        // their backgrounds.
        const auto box = [&](double top, double height, std::string_view caption) {
            const auto ground = picture("HeroTowerMain_prizeBg", {right, top}, {270, 230});
            if (ground->picture()) ground->height(height);
            picture(caption, {right + 30, top + 6}, {160, 24});
            return put(make<DigitSlot>("heroTowerScene", DigitSlot::Align::middle), {right + 205, top + 8});
        };
        _floorNums = {box(12, 236, "HeroTowerMain_prizePrompt1"), box(254, 152, "HeroTowerMain_verilPrompt1")};
        _gifts =
            put(make<PagedCells<PrizeItem>>(CellGrid{.columns = 3, .rows = 2, .step = {84, 98}}), {right + 10, 46});
        _banners = put(make<PagedCells<VexilSimpleItem>>(CellGrid{.columns = 3, .rows = 2, .step = {70, 56}}),
                       {right + 40, 288});

        picture("HeroTowerMain_smallBg", {right, 412}, {270, 96});
        tooltip(*button({.at = {right + 16, 424}, .word = "HeroTowerMain_reset", .background = ButtonUtil::BigYellow4},
                        [this] { send(CG_KillHero_ResetMessage{}, current, orAsk()); }),
                getString("hero_tower_tips_reset"), 150);
        tooltip(
            *button({.at = {right + 16, 464},
                     .word = "HeroTowerMain_fightAll",
                     .background = ButtonUtil::BigYellow4,
                     .id = 1},
                    [this] { sendFight(FightType::PVP_HERO_TOWER, CG_KillHero_RushMessage{}, {}, current, orAsk()); }),
            getString("hero_tower_tips_fight_all"), 150);
        _leftTimesTxt = text({.at = {right + 130, 440}, .width = 135, .size = 11, .bold = true, .align = "center"});
        button({.at = {30, 24}, .word = "heroTowerScene_rankWorld", .id = 2}, LinkManager::toHeroTowerRankPanel);
        put(make<IconRow>(std::vector{RowIcon::heroes(), RowIcon::lineUp(), RowIcon::banners(), RowIcon::lord()}),
            {middle - 330, 530});
        put(clipIcon({"BackMainTownIcon", "iconMovie"}, [] { LinkManager::toMainTownScene(); }), {width - 80, 525});
        // Works only after _fightMC is set above, as show() returns at once while it is null.
        show();
    }

    static FollowUp orAsk() {  // a lost answer leaves open where he stands
        return {.refused = [](int feedback) {
            // Only a lost answer asks for the state again, and its reply redraws the scene through
            // changed(). Other refusals do nothing here.
            if (feedback == Feedback::LOST) send(CG_KillHero_PanelMessage{});
        }};
    }

    void addGauge() {
        picture("HeroTowerMain_progressBg", {76, 78}, {24, GAUGE + 8});
        _bar = picture("HeroTowerMain_progressBar", {80, 0}, {16, GAUGE});
        const double top = ConstantType.heroTowerMaxFloor;
        // The marks use the same scale as the bar, counted down from the top: a floor at half the
        // tower's height stands at 75 + 216 = 291.
        for (const int floor : {10, 30, 50})
            picture("HeroTowerMain_floor" + std::to_string(floor), {14, 75 + GAUGE * (top - floor) / top}, {60, 18});
        // The plate and its digits are children of one view, so show() moves them along with the
        // top of the bar in one step.
        _floorLabel = put(make<View>(), {104, 0});
        _floorLabel->picture("HeroTowerMain_floorNumBg", {}, {96, 28});
        _floorLabel->picture("HeroTowerMain_ceng", {46, 4}, {44, 20});
        _floorNum = _floorLabel->put(make<DigitSlot>("HeroTowerMain", DigitSlot::Align::right), {46, 4});
    }

    // Both boxes show the same floor. If it has no entry, empty lists are passed on, so the prizes
    // of the floor picked before don't stay.
    void showFloor(int floor) {
        for (const auto& number : _floorNums) number->show(floor);
        const auto* const guard = heroTowerData().find(floor);
        _gifts->show(guard ? EquipUtil::parsePoker(guard->pokerId) : std::vector<BagItemVo>());
        _banners->show(guard ? std::vector<VexilVo>(guard->vexilArr.begin(), guard->vexilArr.end())
                             : std::vector<VexilVo>());
    }

    TabGroup<HeroTowerHeroItem> _guards;  // from the bottom up
    Ref<Clip> _fightMC;                   // null: not built yet
    Ref<Image> _bar;
    Ref<View> _floorLabel;
    Ref<DigitSlot> _floorNum;
    std::array<Ref<DigitSlot>, 2> _floorNums;
    Ref<PagedCells<PrizeItem>> _gifts;
    Ref<PagedCells<VexilSimpleItem>> _banners;
    Ref<GameTextField> _leftTimesTxt;
};
const SceneEntry<HeroTowerMainScene> entry{SceneType.HERO_TOWER_MAIN_SCENE};
// One template serves the three replies, with an instance for each message type, so that opening,
// resetting and sweeping all redraw the scene.
const ReplyTo<&HeroTowerMainScene::changed<GC_KillHero_PanelMessage>> onTower;
const ReplyTo<&HeroTowerMainScene::changed<GC_KillHero_ResetMessage>> onReset;
const ReplyTo<&HeroTowerMainScene::changed<GC_KillHero_RushMessage>> onSwept;

}  // namespace
