/*
 * Builds the entrance to the tower in its constructor: two columns of ranks with a door between
 * them, the player's highest floor below, and buttons to other screens. enter() asks the server
 * for the tower's state, and the reply fills the columns and the player's floor in update(). A
 * click on the door goes on to the main scene of the tower.
 */
#include "com/zolt/global/global.h"
#include "manager/link/bosses.h"
#include "manager/link/home.h"
#include "net/message/towers.h"
#include "runtime/graphics.h"
#include "ui/common/session.h"
#include "ui/face/clipIcon.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"

namespace {

// The hero tower's door, between the ten who have climbed highest.
class HeroTowerScene final : public Scene {
public:
    HeroTowerScene() {
        const double width = Global.GAME_WIDTH(), middle = width / 2;
        stretchedGround(*this, "pvp_arenaMapBg");
        clip({"DoorMC", "heroTowerFight1"}, {middle, Global.GAME_HEIGHT / 2.0});
        // The columns are 250 wide and start at middle - 460 and middle + 210, so they lie evenly
        // on both sides and leave 420 free for the door.
        for (double left = middle - 460; auto& column : _columns) {
            picture("heroTowerScene_rankTitleBg", {left, 150}, {250, 236});
            picture("heroTowerScene_rankTitle", {left + 45, 158}, {160, 26});
            column = put(make<PagedCells<TextRow>>(CellGrid{.rows = ROWS, .step = {0, 37}},
                                                   TextRow::maker({.columns = {{40}, {130}, {70}}})),
                         {left + 5, 198});
            left += 670;
        }
        picture("heroTowerScene_mostFloorPrompt1", {middle - 130, 524}, {260, 64});
        text({.at = {middle - 130, 528}, .width = 260, .color = Ink::label, .align = "center"})
            ->mytext("Tầng cao nhất của bạn");
        _maxFloorTxt = text({.at = {middle - 130, 546}, .width = 260, .size = 24, .bold = true, .align = "center"});
        button({.at = {30, 24}, .word = "heroTowerScene_rankWorld"}, LinkManager::toHeroTowerRankPanel);
        button({.at = {width - 100, 24}, .word = "heroTowerScene_wordSmallChange", .id = 1},
               LinkManager::toHeroTowerChangePanel);

        const auto door = put(make<Container>(), {middle, 400});
        door->addChild(clip({"EnterMC", "heroTowerFight1"}));
        // A circle with an alpha of 0 can't be seen but still takes clicks, so the door reacts
        // within 70 of its centre and doesn't depend on the shape of the animation.
        door->graphics().beginFill(0, 0);
        door->graphics().circle({}, 70);
        door->handCursor = true;
        door->onClick([] { SceneManager::enter(SceneType.HERO_TOWER_MAIN_SCENE); });
        put(clipIcon({"BackMainTownIcon", "iconMovie"}, [] { LinkManager::toMainTownScene(); }), {width - 80, 525});
    }
    // The texts and columns have no content until the reply comes, and each entry asks anew, so
    // the ranks are renewed on return.
    void enter() override { Session::insistOnLast(CG_KillHero_PanelMessage{}, current); }

    void update(const GC_KillHero_PanelMessage& tower) {
        _maxFloorTxt->text(std::to_string(tower.state.maxFloor));
        // The place runs on from the first column to the second: seven ranks give 5 lines and then
        // 2. With five or fewer the second column gets an empty list, and ranks beyond the tenth
        // are left out.
        for (size_t place = 0; const auto& column : _columns) {
            std::vector<TextLine> lines;
            for (; lines.size() < ROWS && place < tower.topRank.size(); ++place)
                lines.push_back({{tower.topRank[place].rank, tower.topRank[place].name,
                                  substitute("Tầng {0}", {tower.topRank[place].floor})}});
            column->show(lines);
        }
    }

private:
    // Sets both the height of each grid and the point where update() moves on to the next column.
    static constexpr int ROWS = 5;
    std::array<Ref<PagedCells<TextRow>>, 2> _columns;
    Ref<GameTextField> _maxFloorTxt;
};
const SceneEntry<HeroTowerScene> entry{SceneType.HERO_TOWER_SCENE};
const ReplyTo<&HeroTowerScene::update> onTower;

}  // namespace
