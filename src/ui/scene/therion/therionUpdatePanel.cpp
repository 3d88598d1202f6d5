/*
 * Lets the player roll a new talent for one slot and compare it with the current one before taking
 * it. show() sets the hero and slot, roll() asks for a candidate, refrash() displays it, and
 * replaced() closes the panel once it has been taken. The answers about talents are compared with
 * _heroId and _slotId, because they may concern a slot shown earlier. The scene behind is brought
 * up to date through reloadBeast, at the latest when the panel is cleared after a roll.
 */
#include "data/therion.h"
#include "net/newestState.h"
#include "ui/kit/ask.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/window.h"
#include "ui/scene/sceneType.h"
#include "ui/scene/therion/therionViews.h"

namespace {

class TalentPlace final : public View {
public:
    explicit TalentPlace(std::string_view heading) {
        inset({0, 0, 340, 104});
        text({.at = {96, 8}, .color = Ink::label})->mytext(heading);
        picture("Therion_slot", {14, 14}, {70, 77});
        _icon = picture("", {20, 20});
        _name = text({.at = {96, 32}, .width = 230, .color = Ink::gold, .size = 13, .bold = true});
        _effect = text({.at = {96, 56}, .width = 230});
    }

    // An id without a row, such as that of an empty place, gives the unknown icon; talentTitle and
    // talentEffect then give empty texts.
    void show(int talentId) {
        const auto* row = therionGridData().find(talentId);
        showTherionIcon(*_icon, row ? "icon_" + row->icon : "Therion_unknow");
        _name->myHtmlText(talentTitle(talentId));
        _effect->myHtmlText(talentEffect(talentId));
    }

private:
    Ref<Image> _icon;
    Ref<GameTextField> _name, _effect;
};

// Rolls new talents for one slot of a beast, until the player takes one.
class TherionUpdatePanel final : public BasePanel, public Shows<Long, TherionTalent> {
public:
    TherionUpdatePanel()
        : BasePanel(
              {.panelId = 475, .isMask = true, .isPopType = true, .size = {390, 370}, .title = "Therion_talentTitle"}) {
    }

    void show(Long heroId, TherionTalent talent) override {
        _heroId = heroId;
        _slotId = talent.Id;
        update(talent);
    }
    void ask() override { send(CG_THERION_MATERIAL_REMINDMessage{}); }
    void told(const GC_THERION_GET_INFOMessage& beast, const CG_THERION_GET_INFOMessage& asked) {
        // A beast asked for before the latest roll still carries the former candidate, so it must
        // not overwrite the one on display.
        if (asked.id != _heroId || _rolls.isNews()) return;
        const auto talent = std::ranges::find(beast.talents, _slotId, &TherionTalent::Id);
        if (talent == beast.talents.end()) return;
        update(*talent);
        _roll->enable(true);
    }
    void clear() override {
        _effect.end();
        // The flag is taken and reset in one step, so a second clear() without a new roll does not
        // ask again.
        if (std::exchange(_refreshed, false)) reloadBeast();
    }

    void refrash(const GC_THERION_REF_BOTTOMMessage& rolled, const CG_THERION_REF_BOTTOMMessage& asked) {
        // The roll has taken place even if the panel was closed or moved to another slot
        // meanwhile. The candidate is not displayed then, but the scene still has to fetch the
        // changed beast.
        if (!isOpened || asked.heroId != _heroId || asked.id != _slotId) return reloadBeast();
        _refreshed = true;
        _rolls.changes();
        offer(rolled.talent);
        _roll->enable(true);
        refresh();
        // Ends the effect of the previous roll, so that quick rolls do not play on top of each
        // other.
        _effect.end();
        playOnce(_effect, {"Therion_Update", "TherionEffect"}, {.at = Point{74, 208}, .parent = this});
    }
    void replaced(const GC_THERION_SURE_BOTTOMMessage&, const CG_THERION_SURE_BOTTOMMessage& asked) {
        if (asked.heroId == _heroId && asked.id == _slotId) {
            // Reset before closing, so that clear() does not reload the beast in addition to the
            // call at the end.
            _refreshed = false;
            closePanel();
        }
        reloadBeast();
    }
    void setItemNum(const GC_THERION_MATERIAL_REMINDMessage& held) {
        _items->mytext(substitute("Khải Linh Đan {0}/8", {held.refreshItems}));
    }

private:
    void initChildUI() override {
        _current = put(make<TalentPlace>("Thiên phú hiện tại"), {25, 44});
        _next = put(make<TalentPlace>("Thiên phú mới"), {25, 156});
        _items = text({.at = {25, 272}, .width = 340, .color = Ink::gold, .align = "center"});
        _roll = untilTold(
            button({.at = {76, 308}, .background = ButtonUtil::BigYellow, .label = "Làm Mới"}, [this] { roll(); }));
        _replace = button({.at = {216, 308}, .background = ButtonUtil::BigYellow, .label = "Thay Thế"}, [this] {
            send(CG_THERION_SURE_BOTTOMMessage{_heroId, _slotId});
        });
        // Both buttons share one lock, which roll() hands to its request: the old candidate cannot
        // be taken while a new one is on its way.
        _rolling.add(*_roll);
        _rolling.add(*_replace);
    }

    // Does nothing if there is no such scene. The scene under this id has to implement Shows<>,
    // since a failed cast to a reference throws std::bad_cast.
    static void reloadBeast() {
        if (auto* const beasts = SceneManager::getSceneByID(SceneType.THERION_SCENE))
            dynamic_cast<Shows<>&>(*beasts).show();
    }

    void update(const TherionTalent& talent) {
        _current->show(talent.soulId);
        offer(talent.soulId2);
    }
    // An id of 0 stands for no candidate and disables the button that would take it.
    void offer(int talentId) {
        _candidate = talentId;
        _next->show(talentId);
        _replace->enable(talentId != 0);
    }

    void roll() {
        constexpr int WORTH_KEEPING = 7;
        // The request is built when the button is pressed, so a later confirmation still concerns
        // the hero and slot shown at that moment.
        const Call again = [this, request = CG_THERION_REF_BOTTOMMessage{_heroId, _slotId}] {
            send(request, shown, {.until = _rolling.off()});  // the old candidate is gone by then
        };
        // A candidate of level 6 is rolled away at once, one of level 7 only after a confirmation.
        // Without a row there is nothing to lose, so no question is asked.
        const auto* row = therionGridData().find(_candidate);
        if (!row || row->level < WORTH_KEEPING) return again();
        confirmThen<AlertNew>(shown, substitute("Đã đạt tới thiên phú Lv {0}, xác nhận làm mới?", {row->level}), again);
    }

    Long _heroId, _slotId;
    int _candidate = 0;
    bool _refreshed = false;  // the scene knows nothing of the candidate yet
    NewestState _rolls;       // nor does a beast that was asked for before
    Ref<TalentPlace> _current, _next;
    Ref<GameTextField> _items;
    Ref<Button> _roll, _replace;
    ButtonLock _rolling;
    Life _effect;
};
const PanelEntry<TherionUpdatePanel> entry{"therionUpdatePanel"};
const ReplyToBuilt<&TherionUpdatePanel::refrash> onRolled;
const ReplyToBuilt<&TherionUpdatePanel::replaced> onReplaced;
const ReplyTo<&TherionUpdatePanel::setItemNum> onItems;
const ReplyTo<&TherionUpdatePanel::told> onBeast;

}  // namespace
