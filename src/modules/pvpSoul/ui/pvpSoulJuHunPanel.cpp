/*
 * Shows how far a soul has been gathered and lets the player raise it a level or reset it. show()
 * keeps the soul code, ask() requests its state, and update() clears the window and fills it from
 * the answer and the level and talent tables. That answer stays in _state, from which the panes
 * and the reset question are written. Raising and resetting go out as one message with different
 * options, so a single handler, changed(), takes both answers and refreshes.
 */
#include <cmath>

#include "data/pvpSoul.h"
#include "globals/constObject.h"
#include "modules/pvpSoul/soulTexts.h"
#include "net/message/pvpSoul.h"
#include "ui/common/errorTip.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"

namespace {

using Change = CG_PvpSoul_Juhun_OptMessage;

constexpr int TOP_LEVEL = 803;  // a row of the constants

// Rounds down, below zero too, where integer division would not: 1250 gives 12, and -50 gives -1.
int points(int hundredths) { return int(std::floor(hundredths / 100.0)); }
std::string more(int amount) { return Pigment{0x59ff69}("+" + std::to_string(amount)); }

class PvpSoulJuHunItem final : public View {
public:
    PvpSoulJuHunItem() {
        inset({0, 0, 196, 66});
        _text = text({.at = {10, 6}, .width = 180, .size = 11, .leading = 3});
    }
    void update(const SoulTalentTemplateData& talent, int actIndex, int level) {
        // The active talent is tested first, as its level may be reached as well. At soul level 12
        // with the level 10 talent active, a level 5 one reads as passed and a level 20 one as
        // still locked.
        const std::string state = talent.index == actIndex ? Ink::gain("Đang kích hoạt")
                                  : level >= talent.level  ? Ink::faint("Đã vượt qua")
                                                          : Ink::off(substitute("Tụ hồn cấp {0} mở", {talent.level}));
        _text->myHtmlText(
            substitute("<b>{0}</b><br>Công {1}  Tốc {2}  Máu {3}<br>{4}",
                       {Ink::gold(talent.name), points(talent.attack), talent.speed, points(talent.hp), state}));
    }

private:
    Ref<GameTextField> _text;
};

// Gathering: a soul's level with what it gives, and the talents that it wakes.
class PvpSoulJuHunPanel final : public BasePanel, public Shows<Long, int> {
public:
    PvpSoulJuHunPanel()
        : BasePanel({.panelId = 1125,
                     .isMask = true,
                     .isPopType = true,
                     .size = {700, 440},
                     .picture = "PvpSoulJuHun_bg",
                     .title = "PvpSoulJuHun_title",
                     .close = SoulPanels::CLOSE}) {}

    void show(Long heroId, int soulCode) override {
        // The hero matters only to close(); the gathering requests go by the soul code.
        _heroID = heroId;
        _soulCode = soulCode;
    }
    void ask() override { send(CG_PvpSoul_Juhun_PanelMessage{_soulCode}); }
    void close() override {
        BasePanel::close();
        send(CG_PvpSoul_Hero_InfoMessage{_heroID});
    }
    void clear() override {
        _state = {};
        for (const auto& field : {_now, _next, _cost}) field->mytext("");
        for (const auto& talent : _talents) talent->visible = false;
        _raise->enable(false);
    }

    void update(const GC_PvpSoul_Juhun_PanelMessage& state, const CG_PvpSoul_Juhun_PanelMessage& asked) {
        // Drops a late answer for a soul that the window no longer shows.
        if (asked.number != _soulCode) return;
        // Must precede the assignment, since it empties _state. It also hides the talents and
        // disables _raise, and the lines below switch on again what this state calls for.
        clear();
        _state = state;
        _bar->update(state.level, ConstObject.constData[TOP_LEVEL]);
        const auto talents = getJuHunListBySoulCode(_soulCode);
        // Talents beyond the five cells are not shown; with fewer, the spare cells stay hidden.
        for (size_t i = 0; i < std::min(talents.size(), _talents.size()); ++i) {
            _talents[i]->visible = true;
            _talents[i]->update(talents[i], state.actIndex, state.level);
        }
        const auto* const level = juhunLevelDict().find(state.level);
        if (!level) return _raise->enable(true);  // the server knows whether there is a next one
        showLevel(*level);
        showNext(*level);
    }
    void changed(const GC_PvpSoul_Juhun_OptMessage&) { refresh(); }

private:
    void initChildUI() override {
        // The first talent stands lowest, at y 340, and the fifth at 56, so the list climbs beside
        // the upright bar.
        for (size_t i = 0; i < _talents.size(); ++i)
            _talents[i] = put(make<PvpSoulJuHunItem>(), {52, 340 - 71.0 * double(i)});
        _bar = put(make<Bar>("PvpSoulJuHun_bar", "PvpSoulJuHun_barBG"), {28, 406});
        _bar->rotation = Degrees(-90);
        // Draws a frame and returns the text field in it, set 12 in from the left: 262 gives 274.
        // Inside this method it hides the static pane(), which builds the markup.
        const auto pane = [this](double x) {
            picture("PvpSoulJuHun_bg1", {x, 120}, {150, 104});
            return text({.at = {x + 12, 132}, .width = 134, .color = Ink::faint});
        };
        _now = pane(262);
        _next = pane(526);
        _raise = button({.at = {424, 156}, .background = "PvpSoulJuHun_btn1", .id = 1}, [this] {
            send(Change{_soulCode, Change::RAISE}, shown, {.until = _raise->off()});
        });
        _cost = text({.at = {319, 240}, .width = 300, .size = 13, .align = "center"});
        button({.at = {578, 372}, .background = "PvpSoulJuHun_resetBtn", .id = 2}, [this] { reset(); });
        clear();
    }

    static std::string pane(std::string_view head, const Value& attack, const Value& speed, const Value& hp) {
        return substitute("<b>{0}</b><br>Công: {1}<br>Tốc: {2}<br>Máu: {3}", {Ink::gold(head), attack, speed, hp});
    }
    void showLevel(const SoulLevelTemplateData& level) {
        const auto* const talent = juhunInfoDict().find(_state.actIndex);
        const SoulBonus bonus = talent ? SoulBonus(*talent) : SoulBonus();
        const auto with = [&](int own, int added) {
            // The bonus's attack decides for all three figures whether an addition follows; 12
            // with 3 added reads "12 +3".
            return std::to_string(own) + (bonus.attack ? " " + more(added) : "");
        };
        _now->myHtmlText(pane(substitute("Cấp hiện tại: {0}", {_state.level}),
                              with(points(level.attack), points(bonus.attack)), with(level.speed, bonus.speed),
                              with(points(level.hp), points(bonus.hp))));
    }
    void showNext(const SoulLevelTemplateData& level) {
        const auto* const next = level.nextID ? juhunLevelDict().find(level.nextID) : nullptr;
        // At the top level the cost stays blank and the button disabled, as clear() left them.
        if (!next) return _next->myHtmlText(pane("Cấp sau", "cấp tối đa", "cấp tối đa", "cấp tối đa"));
        // The gain is subtracted in hundredths and then rounded once: from 1050 to 1210 is 160,
        // shown as +1.
        _next->myHtmlText(pane(substitute("Cấp sau: {0}", {_state.level + 1}),
                               more(points(next->attack - level.attack)), more(next->speed - level.speed),
                               more(points(next->hp - level.hp))));
        // An empty list counts as 0. The number is only shown: the button is enabled below even
        // when it falls short.
        const int held = _state.held.empty() ? 0 : _state.held.front().itemNum;
        // The price of leaving a level stands in that level's own row, not in the next one's.
        _cost->myHtmlText(EquipUtil::getBagItemVo(level.costItem).name + " " + haveNeed(held, level.costItem.itemNum));
        _raise->enable(true);
    }
    void reset() {
        const auto* const level = juhunLevelDict().find(_state.level);
        if (_state.level < 1) return ErrorTip::getInstance().alert("Reset tụ hồn cần cấp tụ hồn > 1");
        std::string question = "Cấp tụ hồn trở về 0, hiệu quả thiên phú biến mất.";
        // A refund is named only if its row is found: the level's row gives the first, and the
        // active talent's, looked up for a non-zero actIndex, the second.
        if (level) question += substitute(" <br>Hoàn lại {0} Đồng Hóa Thạch", {level->revertItem.itemNum});
        if (const auto* const talent = _state.actIndex ? juhunInfoDict().find(_state.actIndex) : nullptr)
            question += substitute(" và {0} Tụ Hồn Châu", {talent->revertItem.itemNum});
        confirmThen<AlertNew>(shown, question, Change{_soulCode, Change::RESET});
    }

    Long _heroID;
    int _soulCode = 0;
    // The last accepted answer; showLevel(), showNext() and reset() read it.
    GC_PvpSoul_Juhun_PanelMessage _state;
    std::array<Ref<PvpSoulJuHunItem>, 5> _talents;
    Ref<Bar> _bar;
    Ref<GameTextField> _now, _next, _cost;
    Ref<Button> _raise;
};
const PanelEntry<PvpSoulJuHunPanel> entry{"pvpSoulJuHunPanel"};
const ReplyTo<&PvpSoulJuHunPanel::update> onState;
const ReplyTo<&PvpSoulJuHunPanel::changed> onChange;

}  // namespace
