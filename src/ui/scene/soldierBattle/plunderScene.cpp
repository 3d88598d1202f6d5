/*
 * Shows one mine at a time with its guards, and lets the player look for another or attack this
 * one. A mine arrives in show(), which fills the texts and the field and decides whether a search
 * starts by itself. Tabs and searches don't change the display directly: they lock the two action
 * buttons and ask for the scene again, and the answer comes back through show(). An attack takes
 * its line-up from the formation panel and is sent from there.
 */
#include "base/seconds.h"
#include "com/zolt/global/global.h"
#include "data/soldier.h"
#include "manager/link/soldiers.h"
#include "net/message/robOre.h"
#include "runtime/html.h"
#include "ui/component/backButtton.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/scene/soldierBattle/battleGrid.h"
#include "ui/scene/soldierBattle/soldierClips.h"
#include "util/bagItem.h"

namespace {

// Another player's mine with the soldiers who guard it: to be robbed, or passed over for the next.
class PlunderScene final : public Scene, public Shows<OreMine> {
public:
    PlunderScene() {
        sceneGround(*this, "pvp_arenaMapBg", "soldierBattleBG/bg_001.jpg");
        const auto sheet = put(make<View>(), {Global.STAGE_MOVECENTER() + 0.0, 0});
        _field = sheet->put(make<View>(), {});
        sheet->picture("plunder_title", {380, 6}, {220, 40});
        // The order has to follow the ore types counted from IRON, because a tab's index is added
        // to IRON to ask for a mine and IRON is taken off again to select the tab. The tabs
        // already added give the position: 30, 126, 222.
        for (const char* mine : {"Mỏ Sắt", "Mỏ Bạc", "Mỏ Vàng"})
            _tabs.add(sheet->tab({.at = {30 + 96.0 * double(_tabs.all().size()), 110},
                                  .background = "plunder_menu_default",
                                  .selected = "plunder_menu_selected",
                                  .label = mine}));
        _tabs.gate = [this](int tab) {
            turnTo(OreType::IRON + tab);
            return false;  // the reply selects it
        };
        sheet->inset({30, 144, 288, 270});
        _about = sheet->text({.at = {46, 158}, .width = 256, .size = 14, .leading = 10});
        _time = sheet->put(make<TimerLabel>("Thời gian còn lại: "), {46, 250});
        _cost = sheet->text({.at = {46, 290}, .width = 256});
        const auto big = ButtonUtil::BigYellow;
        _search = sheet->button({.at = {46, 320}, .background = big, .label = "Tìm mỏ"}, [this] { search(); });
        _fight = sheet->button({.at = {186, 320}, .background = big, .label = "Cướp"}, [this] { chooseFormation(); });
        sheet->button({.at = {46, 366}, .background = big, .label = "Chiến báo"}, [this] {
            _newLog->visible = false;
            LinkManager::toBattleHistory();
        });
        // Search and attack are locked together, as both act on the mine on show.
        _deeds.add(*_search);
        _deeds.add(*_fight);
        _newLog = sheet->picture("plunder_newLog", {130, 358}, {34, 18});
    }

    void enter() override { UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 65.0, 500}); }
    // Forgetting the search and the lock lets the next visit search by itself again and find its
    // buttons usable.
    void clear() override {
        _time->clear();
        _field->removeChildren();
        _hasSearched = false;
        _rest.reset();
    }

    void show(OreMine mine) override {
        _rest.reset();
        // Time left is what marks a mine as found; without it the texts, the guards and the attack
        // button fall back to their empty state.
        const bool hasTarget = mine.time.value() > 0;
        // Allows a new automatic search after a find or a change of ore. If a free search for the
        // same ore finds nothing, show() comes again with the flag still set, and the search at
        // the end is not repeated; without this the two would call each other endlessly.
        if (hasTarget || mine.oreType != _oreType) _hasSearched = false;
        _oreType = mine.oreType;
        _tabs.select(_oreType - OreType::IRON);
        // The owner's name is escaped because the field reads its text as HTML.
        _about->myHtmlText(labelValueHtml("Chủ mỏ: ", hasTarget ? escapeHtml(mine.canRobName) : "Chưa có mục tiêu") +
                           "<br>" + labelValueHtml("Sản lượng: ", hasTarget ? mine.produce : 0) + "<br>" +
                           labelValueHtml("Có thể cướp: ", hasTarget ? mine.canRobNum : 0));
        // When the time is up the scene is asked for again, so that the expired mine gives way to
        // the current state.
        _time->countDown(wholeSeconds(mine.time.value()), [] { LinkManager::toPlunderScene(); });
        const Prize& cost = mine.searchCost;
        _cost->myHtmlText(labelValueHtml(
            "Phí tìm mỏ: ",
            cost.itemNum ? std::to_string(cost.itemNum) + " " + EquipUtil::getBagItemVo(cost).name : "miễn phí"));
        _fight->enable(hasTarget);
        _newLog->visible = mine.hasNewLog;
        showField(hasTarget ? mine.soldierList : std::vector<OreDefender>());
        // A search that costs something is left to the player. The flag is set only when the first
        // two conditions hold, since the exchange comes last.
        if (!hasTarget && !cost.itemNum && !std::exchange(_hasSearched, true)) search();  // once: there may be none
    }

private:
    void showField(std::vector<OreDefender> guards) {
        _field->removeChildren();
        const std::string effect = "oreEffect_" + std::to_string(_oreType);
        // Goes in before the guards, so that they are drawn over it.
        _field->clip({effect, effect}, {835, 170});
        // A slot outside the formation has no place on the grid, so it has to go before rows and
        // feet are worked out.
        std::erase_if(guards, [](const auto& one) { return one.slot < 0 || one.slot >= FORMATION_SLOTS; });
        // Rows further back come first and are overlapped by those in front; within a row the
        // given order is kept.
        std::ranges::stable_sort(guards, {}, [](const auto& one) { return BattleGrid::rowOf(one.slot); });
        for (const auto& [slot, code] : guards) {
            // The guards stand as the right-hand team, hence the false here and the mirrored
            // figure below.
            const Point feet = BattleGrid{.cellHeight = 125}.feet({380, 380}, false, slot);
            _field->clip({soldierFigure(code) + "_stand", SOLDIER_DOMAIN}, feet)->scaleX = -1;
            if (const auto* const kind = soldierData().find(code))
                _field->text({.at = feet + Point{-60, 2}, .width = 120, .height = 20, .align = "center"})
                    ->mytext(kind->name);
        }
    }

    // Once another mine has been asked for, nothing is done to the one on show.
    void turnTo(int oreType = 0) {
        // The new hold is taken before the old one is let go, so the buttons stay locked when a
        // search passes on to turnTo().
        _rest = _deeds.off();
        LinkManager::toPlunderScene(oreType, [this] { _rest.reset(); });
    }
    void search() {
        _rest = _deeds.off();
        LinkManager::Robbing.lastPlunderType = _oreType;
        const auto show = [this] { turnTo(); };  // to this kind, or to one that he has chosen since
        // Refused or not, the mine is loaded again, which also ends the lock.
        send(CG_RobOre_Refresh_OreMessage{_oreType}, current, {.done = show, .refused = show});
    }
    void chooseFormation() {
        LinkManager::toFormationPanel(FORMATION_TO_ROB, _oreType,
                                      [oreType = _oreType](const LinkManager::LineUp& chosen) {
                                          CG_RobOre_Embattle_UpMessage attack{.oreType = oreType};
                                          for (const auto& [slot, id] : chosen) attack.places.push_back({slot, id});
                                          send(attack);
                                      });
    }

    int _oreType = 0;
    bool _hasSearched = false;
    ButtonLock _deeds;
    std::shared_ptr<void> _rest;  // of these
    TabGroup<> _tabs;
    Ref<View> _field;
    Ref<GameTextField> _about, _cost;
    Ref<TimerLabel> _time;
    Ref<Button> _search, _fight;
    Ref<Image> _newLog;
};
const SceneEntry<PlunderScene> entry{SceneType.PLUNDER_SCENE};

}  // namespace
