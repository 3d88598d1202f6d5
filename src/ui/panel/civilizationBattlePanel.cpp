/*
 * Builds the window from which the player enters the civilization march. Everything is laid out in
 * initChildUI(), and no message changes it afterwards. The name and description come from map 1 of
 * the data, while the start button leads straight to the battle scene.
 */
#include "data/soldierBattlefield.h"
#include "manager/link/soldiers.h"
#include "ui/component/pageButton.h"
#include "ui/kit/ask.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"

namespace {

// The line breaks are HTML, so this text belongs only in something that parses HTML. The adjoining
// literals form one string.
constexpr const char* RULES =
    "Nhấn vào thành của ta, hoặc kéo khung quanh nhiều thành, rồi nhấn vào nơi muốn tiến tới.<br>"
    "Bên đông quân hơn giữ được thành. Kỹ năng không tốn gì, chỉ cần chờ hồi.";

// The way into the civilization march. There is one map, so the pager and the change button have nothing to turn to.
class CivilizationBattlePanel final : public BasePanel {
public:
    CivilizationBattlePanel()
        : BasePanel({.panelId = 505, .size = {600, 470}, .picture = "rBattle_bg", .title = "rBattle_title"}) {}

private:
    void initChildUI() override {
        for (const double x : {36, 132})
            _tabs.add(tab({.at = {x, 46},
                           .background = "rBattle_menu_default",
                           .selected = "rBattle_menu_selected",
                           .word = "rBattle_battle_default",
                           .selectedWord = "rBattle_battle_selected"}));
        for (const auto& one : _tabs.all()) one->resetBgBitmapData(ButtonPictures::named("rBattle_menu", "_default"));
        _tabs.select(0);
        picture("rBattle_bg1", {84, 118}, {432, 222});
        picture("rBattle_map1", {90, 124}, {420, 210});
        picture("rBattle_nameBg", {190, 82}, {220, 32});
        // If the data has no map 1, only the name and description are left out, and the player can
        // still start.
        if (const auto* const map = civMapData().find(1)) {
            text({.at = {190, 87}, .width = 220, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
                ->mytext(map->name);
            text({.at = {50, 346}, .width = 500, .color = Ink::faint, .align = "center"})->mytext(map->display);
        }
        // Counted from x = 42, the gap of 490 reaches 532, so the arrows stand clear of the map's
        // frame, which spans 84 to 516.
        const PageLook arrows{.gap = 490, .label = false, .left = "rBattle_left", .right = "rBattle_right"};
        // Page 1 of 1 leaves no page to turn to, which is why the handler can be empty.
        put(make<PageButton>([](int) {}, arrows), {42, 214})->set(1, 1);
        // The function is passed directly, since starting needs nothing from the panel.
        button({.at = {240, 404}, .word = "rBattle_startBtnWord", .background = "rBattle_startBtnBg"},
               LinkManager::toCivilizationBattleScene);
        button({.at = {84, 408}, .word = "rBattle_changeIcon", .background = "rBattle_changeBtn", .id = 1},
               [] { AutoTip::addItem("Hiện chỉ có một bản đồ."); });
        button({.at = {418, 408}, .word = "rBattle_ruleInfo", .background = "rBattle_ruleBtn"},
               [this] { Alert::show(shown, RULES, {.buttons = 1}); });
    }

    TabGroup<> _tabs;
};
const PanelEntry<CivilizationBattlePanel> entry{"civilizationBattlePanel"};

}  // namespace
