/*
 * Shows the guild's grounds as a picture that can be moved about, and opens what the chosen
 * building stands for. Once the picture is there, arrived() scales it to cover the stage and sets
 * how far it may move; a chosen name is then looked up in BUILDINGS.
 */
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/global.h"
#include "data/cityWar.h"
#include "globals/unionData.h"
#include "manager/link/guild.h"
#include "manager/tooltipManager.h"
#include "ui/component/backButtton.h"
#include "ui/kit/panScene.h"
#include "ui/kit/window.h"

namespace {

using namespace LinkManager;

// The first server and all others have different rows. A missing row counts as closed and gives
// the same notice as too low a guild level.
void toCityWar() {
    constexpr int FIRST_SERVER = 1001, OTHERS = 1002;
    const auto* const war = unionWarAllData().find(GameParam.sNum == 1 ? FIRST_SERVER : OTHERS);
    if (!war || UnionData.unionLevel < war->limitLv) return AutoTip::alert(getString("union_war_open_prompt"));
    toUnionWarPanel();
}

struct Building {
    std::string_view name;
    void (*enter)();
};
constexpr Building BUILDINGS[]{{"unionPay", toUnionRedPanel},
                               {"unionMain", toUnionMy},
                               {"unionBoss", [] { toUnionBossPanel(); }},
                               {"unionTechnology", [] { toUnionTechnologyNewPanel(); }},
                               {"unionCar", [] { toUnionChariot(); }},
                               {"unionWar", toCityWar},
                               {"guildWar", [] { toGuildWarScene(); }}};

// The guild's grounds, whose buildings lead to all that it does.
class UnionMainScene final : public PanScene {
public:
    void enter() override {
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 60.0, 552});
        showPlace("unionMc");
    }
    void clear() override {
        TooltipManager::closeTip();
        PanScene::clear();
    }

private:
    void arrived() override {
        const double width = Global.GAME_WIDTH(), height = Global.GAME_HEIGHT;
        // Back to natural size first, because the ratios below are computed from the measured
        // width and height.
        _picture->scale(1);
        if (_picture->width() <= 0 || _picture->height() <= 0) return;
        // The larger ratio covers both directions, and 1.0 prevents shrinking. A picture of 800 x
        // 600 on a stage of 1000 x 600 is scaled by 1.25 to 1000 x 750, which leaves 0 and 150 to
        // move.
        _picture->scale(std::max({1.0, width / _picture->width(), height / _picture->height()}));
        const Point over{std::trunc(_picture->width() - width), std::trunc(_picture->height() - height)};
        _reach = {-over.x, -over.y, over.x, over.y};
        _ground->moveTo(_reach.centre());
    }
    // Names without a row are ignored.
    void chosen(std::string_view name) override {
        const auto* const building = std::ranges::find(BUILDINGS, name, &Building::name);
        if (building != std::end(BUILDINGS)) building->enter();
    }
};
const SceneEntry<UnionMainScene> entry{SceneType.UNION_MAIN_SCENE};

}  // namespace
