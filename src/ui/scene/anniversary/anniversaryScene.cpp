/*
 * Lays out a row of doors, one for each row of ENTRANCES, and registers the hall as
 * ANNIVERSARY_SCENE. The constructor makes the doors in table order, and show() later walks _doors
 * and ENTRANCES with one index, so both must keep the same order and length. A door starts with
 * the look given by the constructor; show() then opens or closes those that hang on an activity.
 */
#include "com/zolt/global/global.h"
#include "manager/link/arenas.h"
#include "manager/link/events.h"
#include "ui/component/backButtton.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"

namespace {

struct Entrance {
    int activity;  // that opens it; 0: it is always open
    std::string_view name;
    void (*go)();
};
constexpr Entrance ENTRANCES[]{{312, "Phản Thủ Thành", [] { LinkManager::toSixActivityPanel(); }},
                               {313, "Đỉnh Cao Tranh Bá", LinkManager::toFinalPvPScene},
                               {0, "Đại Loạn Đấu", LinkManager::toFuzionScene}};

// The hall of the anniversary, with the doors to its three events.
class AnniversaryScene final : public Scene, public Shows<std::vector<int>> {
public:
    AnniversaryScene() {
        stretchedGround(*this, "Anniversary_bg");
        constexpr double STEP = 260, WIDTH = 200;
        // Centres the row: doors of 200 at steps of 260 span 2 * 260 + 200 = 720, so on a stage
        // 1000 wide they start at 140, 400 and 660. The 2 counts the gaps between doors and has to
        // follow the size of ENTRANCES.
        for (double left = (Global.GAME_WIDTH() - 2 * STEP - WIDTH) / 2; const auto& entrance : ENTRANCES) {
            const auto door = button(
                {.at = {left, 190}, .word = "Anniversary_enter1", .background = "Anniversary_btn1"}, entrance.go);
            door->resetBgBitmapData({.disable = ButtonPictures::named("Anniversary_btn2").up});
            door->setIcon2("Anniversary_enter1", WORD);
            door->id = uint32_t(_doors.size()) + 1;
            _doors.push_back(door);
            text({.at = {left, 224}, .width = WIDTH, .color = Ink::gold, .size = 12, .bold = true, .align = "center"})
                ->mytext(entrance.name);
            left += STEP;
        }
    }

    void enter() override { UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 60.0, 552}); }
    void show(std::vector<int> openActivities) override {
        for (size_t i = 0; i < _doors.size(); ++i) {
            // Without this skip a door with activity 0 would be disabled unless the list happened
            // to hold a 0.
            if (!ENTRANCES[i].activity) continue;
            const bool isOpen = std::ranges::count(openActivities, ENTRANCES[i].activity) > 0;
            _doors[i]->enable(isOpen);
            _doors[i]->setIcon2(isOpen ? "Anniversary_enter2" : "Anniversary_enter1", WORD);
        }
    }

private:
    static constexpr Point WORD{0, 92};  // from the middle of a door
    std::vector<Ref<Button>> _doors;
};
const SceneEntry<AnniversaryScene> entry{SceneType.ANNIVERSARY_SCENE};

}  // namespace
