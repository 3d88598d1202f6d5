/*
 * Lets the player choose and order the heroes of a formation and sends the result. The picker
 * holds the choice; the name list is rebuilt from it after each change and passes its own edits
 * back through the picker. Picking a formation in the box asks the server for it, and the answer
 * fills the picker. Since answers can come late, _asked remembers the latest request and
 * _shownFormation the formation on display, so that outdated answers are dropped and refused ones
 * undone.
 */
#include "com/zolt/views/component/comboBox.h"
#include "globals/userData.h"
#include "manager/sendFight.h"
#include "net/message/lineUp.h"
#include "ui/common/newGuide.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/heroPicker.h"
#include "ui/kit/window.h"
#include "ui/scene/sceneType.h"
#include "util/heroUtil.h"

namespace {

// The chosen heroes in their order; each can be moved up, or taken out.
class HeroNamePanel final : public View {
public:
    explicit HeroNamePanel(std::function<void(std::vector<Long>)> changed) : _changed(std::move(changed)) {}

    // Rebuilds all rows from nothing. There are as many as places, at most 12, and those beyond
    // the chosen heroes show the empty text without buttons.
    void update(const std::vector<Long>& ids, size_t places) {
        constexpr size_t MOST = 12;
        removeChildren();
        for (size_t i = 0; i < std::min(places, MOST); ++i) {
            const double top = double(i) * 29;
            const HeroRef hero = i < ids.size() ? HeroUtil::getHeroByHeroID(ids[i]) : nullptr;
            const auto name = text({.at = {0, top + 3}, .width = 128, .height = 26});
            name->myHtmlText(substitute("{0}. {1}", {i + 1, hero ? hero->colorName() : Ink::off("Trống")}));
            if (name->numLines() > 1) name->y -= 8;  // both lines stand beside the buttons
            if (!hero) continue;
            // The button keeps its own copies of the callback and the ids: pressing it leads back
            // into update, which removes the buttons, and ids is only a reference to the caller's
            // list.
            const auto edit = [&](double x, std::string_view look, auto change) {
                return button({.at = {x, top}, .background = look},
                              [tell = _changed, ids, change] { tell(change(ids)); });
            };
            // Swaps with the row above in a copy of the order: from {7, 8, 9}, row 1 gives {8, 7,
            // 9}. Row 0 has nobody above, so its button must stay disabled or i - 1 would wrap
            // round.
            edit(128, "pvpHero_moveUp", [i](auto order) {
                std::swap(order[i], order[i - 1]);
                return order;
            })->enable(i > 0);
            edit(152, "pvpHero_takeOut", [i](auto order) {
                order.erase(order.begin() + long(i));
                return order;
            });
        }
    }

private:
    const std::function<void(std::vector<Long>)> _changed;
};

// Which heroes fight, in each of the three formations that the server keeps.
class HeroPvpSelectPanelNew final : public DropInPanel {
public:
    HeroPvpSelectPanelNew()
        : DropInPanel(
              {.panelId = 487, .isMask = true, .isPopType = true, .size = {780, 460}, .picture = "panel2_bg3"}) {}

    void open(bool centred) override {
        DropInPanel::open(centred);
        const int scene = SceneType.curType;
        const bool acrossServers = scene == SceneType.MSWAR_LOW_SCENE || scene == SceneType.MSWAR_HIGH_SCENE;
        // The scene decides the formation offered first: index 1 or 2 asks for formation 2 or 3.
        // Index 0 asks for 0, so the server's answer may still move the box.
        const int index = scene == SceneType.SUPER_BOSS_WAR ? 1 : acrossServers ? 2 : 0;
        _box->selectedIndex(index);
        _shownFormation = 1;  // the main heroes, until the one in use has come
        _picker->show(HeroOffer{UserData.hero, int(UserData.pvpHeroNum)}.asLinedUp());
        showNames();
        askFormation(index ? index + 1 : 0);
    }
    void showCurFormationList(const GC_PVP_Hero_UPMessage& kept, const CG_UpHero_StyleMessage& asked) {
        if (asked.formation != _asked) return;  // he has picked another since, or heroes
        // Formation 3 or any other value leaves the box where it is.
        if (kept.formation == 1 || kept.formation == 2) _box->selectedIndex(kept.formation - 1);
        _shownFormation = formation();
        _picker->showFormation(kept.heroIds);
        showNames();
    }
    void clear() override { _picker->clear(); }

private:
    void initChildUI() override {
        centreAcross(*picture("panel_titleBgBig", {0, -20}));
        centreAcross(*picture("pvpHero_panelTitle_toBattle", {0, -10}));
        _picker = put(make<HeroPicker>([this] { confirm(); }), {26, 48});
        _picker->changed = [this] { chosen(); };
        picture("panel2_bg4", {568, 48}, {190, 390});
        _names = put(make<HeroNamePanel>([this](std::vector<Long> ids) {
                         _picker->choose(std::move(ids));
                         chosen();
                     }),
                     {576, 90});
        _box = put(make<ComboBox>(130, 23, 22), {598, 58});
        _box->verticalGap(1);
        _box->rowCount(4);
        _box->dataProvider({"Đội hình chính", "Đội chiến Lữ Bố", "Đội liên server"});
        _box->on(event::CHANGE, [this] { askFormation(formation()); });
    }
    int formation() const { return _box->selectedIndex() + 1; }
    void askFormation(int wanted) {  // 0: the one in use, which may well be the one that is shown
        _asked = wanted;
        if (wanted) _picker->awaitFormation();
        // A refusal of an older request is ignored. Otherwise the box returns to the formation
        // still on display, and the picker gets a copy of its own choice back, which ends the wait
        // begun by awaitFormation.
        send(CG_UpHero_StyleMessage{.formation = wanted}, shown, {.refused = [this, wanted] {
                 if (wanted != _asked) return;
                 _box->selectedIndex(_shownFormation - 1);
                 _picker->showFormation(std::vector(_picker->chosen()));
             }});
    }
    void chosen() {
        // After an edit _asked is no longer 0, so a late answer about the formation in use fails
        // the comparison in showCurFormationList and cannot overwrite the edit.
        if (!_asked) _asked = formation();  // for the one on show, whichever is in use
        showNames();
    }
    void showNames() { _names->update(_picker->chosen(), UserData.pvpHeroNum); }
    // The choice is sent before closing, because clear empties the picker.
    void confirm() {
        sendLineUp(formation(), _picker->chosen(), formation() == 1);
        closePanel();
        NewGuide::getInstance().obeyedAll(SideGuide::pvpGuide);
    }

    int _asked = 0, _shownFormation = 1;
    Ref<HeroPicker> _picker;
    Ref<HeroNamePanel> _names;
    Ref<ComboBox> _box;
};
const PanelEntry<HeroPvpSelectPanelNew> entry{"heroPvpSelectPanelNew"};
const ReplyTo<&HeroPvpSelectPanelNew::showCurFormationList> onFormation;

}  // namespace
