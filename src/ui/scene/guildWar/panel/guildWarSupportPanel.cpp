/*
 * Shows the state of a donation round and lets the player give goods from three slots, each in
 * multiples of a set amount. The server's state arrives in updata, which fills the cells, the
 * limits of the fields, the values, the bar and the countdown. Typing a number enables the button
 * of its slot; donate() then asks for confirmation and sends the slot and the multiple. When the
 * donation is answered, success() empties the fields and requests the state again, so the new
 * totals come back through updata.
 */
#include "data/guildWar.h"
#include "net/message/mapWar.h"
#include "ui/component/bar.h"
#include "ui/component/inputTxt.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"

namespace {

// Supplies for the guild, given in multiples of a fixed amount.
class GuildWarSupportPanel final : public BasePanel {
public:
    GuildWarSupportPanel()
        : BasePanel({.panelId = 519, .isMask = true, .size = {560, 440}, .title = "support_title"}) {}

    void updata(const GC_CORPS_CONTRI_PANELMessage& state) {
        _period->mytext("活动时间：" + periodText(state.startMill, state.endMill, "---"));
        for (size_t i = 0; i < _slots.size(); ++i) {
            // Slots count from 0, the rows of the dictionary from 1. donate() adds the same 1 when
            // it names the slot to the server.
            const auto* const row = guildWarSupportDic().find(int(i) + 1);
            fillCell(*_slots[i].cell, row);
            // The limit is how many whole multiples the stock covers: 250 pieces at 100 each allow
            // 2. A missing row or an amount of zero gives a limit of 0, which also avoids a
            // division by zero.
            _slots[i].input->offer(0, row && row->itemNum > 0 ? std::max(0, state.num[i] / row->itemNum) : 0);
        }
        // Must come before the check of the remaining time, since roundEnds() disables the buttons
        // that this may enable.
        enableByFields();
        showValues({state.mycontri, state.corpcontri, state.nextcontri, substitute("{0}倍", {state.currate})});
        // The bar shows the bonus above the plain rate: a rate of 1.5 fills 50 of 200, and from 3
        // on it is full.
        _bar->update(std::clamp((state.currate - 1.0) * 100, 0.0, 200.0), 200);
        // The time left is in milliseconds. Less than a second would be cut to 0 by the division
        // below, so the round counts as over at once.
        if (state.contridown < 1000) return roundEnds();
        _time->countDown(state.contridown / 1000, [this] { roundEnds(); });
    }
    void success(const GC_CORPS_DO_CONTRIMessage&) {
        resetFields();
        send(CG_CORPS_CONTRI_PANELMessage{});
    }
    // Also called at the end of initChildUI, so the slots and the bar have to exist by then.
    void clear() override {
        for (const Slot& slot : _slots) slot.cell->clear();
        resetFields();
        _bar->update(0, 200);
    }

private:
    struct Slot {
        Ref<PrizeItem> cell;
        Ref<Button> donate;
        Ref<InputTxt> input;
    };

    void initChildUI() override {
        _period = text({.at = {24, 46}, .width = 480, .color = Ink::faint});
        _period->mytext("活动时间：");
        ruleButton({.at = {506, 40}}, "guildWarSupport_rule");
        inset({24, 74, 512, 124});
        for (int i = 0;
             const auto* const label : {"我捐献的物资：", "当前军团物资：", "下一级需要物资：", "当前奖励收益："}) {
            // Places the labels in two columns and two lines: indexes 0 and 1 on the first, 2 and
            // 3 on the second. Their order has to match that of the values given to showValues().
            const Point at{44 + i % 2 * 250.0, 84 + i / 2 * 26.0};
            text({.at = at, .color = Ink::label})->mytext(label);
            _values.push_back(text({.at = at + Point{110, 0}}));
            ++i;
        }
        showValues({0, 0, 0, 0});
        _bar = put(make<Bar>("support_barFront", "support_barBg"), {80, 142});
        _time = put(make<TimerLabel>("本轮捐献倒计时："), {195, 170});

        inset({24, 206, 512, 208});
        for (size_t i = 0; i < _slots.size(); ++i) {
            const double x = 80 + double(i) * 157;
            _slots[i] = {put(make<PrizeItem>(), {x, 220}),
                         button({.at = {x + 1, 328}, .background = ButtonUtil::MiddleYellow, .label = "Quyên góp"},
                                [this, i] { donate(i); }),
                         put(make<InputTxt>(InputLook{.maxChars = 3}, [this] { enableByFields(); }), {x + 13, 370})};
            _slots[i].input->total = 0;
        }
        clear();
    }

    void showValues(const std::array<Value, 4>& values) {
        for (size_t i = 0; i < values.size(); ++i) _values[i]->mytext(values[i].text);
    }
    void resetFields() {
        for (const Slot& slot : _slots) slot.input->num(0);
        enableByFields();
    }
    void enableByFields() {
        for (const Slot& slot : _slots) slot.donate->enable(slot.input->num() != 0);
    }
    void roundEnds() {
        _time->clear();
        for (const Slot& slot : _slots) slot.donate->enable(false);
    }
    void donate(size_t slot) {
        const int multiples = _slots[slot].input->num();
        // The cell holds the goods that updata put there; without them there is nothing to name in
        // the question, so the click does nothing.
        const auto* const goods = _slots[slot].cell->data();
        if (!goods || multiples <= 0) return;
        confirmThen(shown, substitute("是否要捐献{0}倍{1}", {multiples, goods->name}),
                    CG_CORPS_DO_CONTRIMessage{int(slot) + 1, multiples});
    }

    std::array<Slot, 3> _slots;
    std::vector<Ref<GameTextField>> _values;
    Ref<GameTextField> _period;
    Ref<TimerLabel> _time;
    Ref<Bar> _bar;
};

const PanelEntry<GuildWarSupportPanel> entry{"guildWarSupportPanel"};
const ReplyTo<&GuildWarSupportPanel::updata> onState;
const ReplyTo<&GuildWarSupportPanel::success> onDonated;

}  // namespace
