/*
 * Rolls a new inscription for one row of a legend item and lets the player keep it, reroll it or
 * lock the row. Each reply passes through updata(), which stores the row, the pending roll and the
 * price that the buttons and the automatic run then use. A run starts when show() receives a goal;
 * tick() sends one roll at a time until money, count or goal ends it. stopAuto() is the common way
 * out and reports what was spent.
 */
#include "com/zolt/utils/gameTimer.h"
#include "globals/userData.h"
#include "manager/link/equipment.h"
#include "runtime/html.h"
#include "ui/kit/ask.h"
#include "ui/panel/legend/legendPanel.h"
#include "util/bagItem.h"

namespace {

using Inscribe = CG_LegendEquip_InscriptionMessage;
using LegendRules::AutoGoal;
using LegendRules::Inscription;

constexpr std::string_view GOOD_ENOUGH = "当前铭文属性强于设置选项";
// Code 0 stands for no inscription and gives null, as callers expect for an empty row or when no
// roll is pending.
const Inscription* inscription(int code) { return code ? legendInscriptionInfoData().find(code) : nullptr; }

// One row of inscriptions is rolled anew, by hand or once a second until a goal is met.
class LegendInscriptionPanel final : public LegendDeedPanel, public Shows<AutoGoal> {
public:
    LegendInscriptionPanel()
        : LegendDeedPanel(legendWindow({.panelId = 768, .size = {420, 410}, .title = "legendMw_title"})) {}

    void updata(const GC_LegendEquip_InscriptionMessage& reply, const Inscribe& asked) {
        // Comes first, since it sets `item`, whose rows are searched next.
        const auto* deed = take(reply.item);
        const auto found = std::ranges::find(item->mwList, reply.index, &LegendMwBean::index);
        // A row the item does not have yet becomes an empty one that still carries its index,
        // because later requests are built from _row.index.
        _row = found == item->mwList.end() ? LegendMwBean{.index = reply.index} : *found;
        _newCode = reply.newCode;
        showRow(*_current, _row);
        showRow(*_pending, {.curCode = _newCode});
        _lock->setIcon2(_row.lock ? "legendMw_lock" : "legendMw_unLock");
        if (deed) showCost(*deed);
        if (asked.op == Inscribe::REROLL)
            playOnce(shown, {"LegendMwMc", "legendeffectsMc"}, {.at = Point{190, 165}, .parent = this});
    }

    void ask() override {
        if (item) send(Inscribe{LegendOp::QUERY, _row.index, item->id});
    }
    void show(AutoGoal goal) override {
        if (!isOpened || !item) return;
        // Refused before the first roll is paid for, when the row already holds something better
        // than the goal.
        if (goal.isOutdoneBy(inscription(_row.curCode))) return AutoTip::addItem(GOOD_ENOUGH);
        _run = {goal};
        _auto->setIcon2("legendMw_stopWord");
        _timer.start(_looping, [this] { tick(); });
    }
    void clear() override {
        LegendDeedPanel::clear();
        // Must come before stopAuto(): with no answered rolls left in _run, closing the window
        // brings up no summary.
        _run = {};
        stopAuto();
        _current->visible = _pending->visible = false;
        _chances->clear();
    }

private:
    void initChildUI() override {
        _current = addRow(46, "Minh văn hiện tại");
        _pending = addRow(120, "Minh văn mới");
        _lock = button({.at = {350, 72}, .word = "legendMw_unLock", .background = "legendMw_lockBtn"}, [this] {
            if (!_row.lock)
                warnThen("锁定后，下周一本条铭文行为不会被重置。锁定铭文需要消耗1000金币，是否锁定？", Inscribe::LOCK);
        });
        _chances = put(make<LegendProbItem>(), {60, 206});
        text({.at = {0, 260}, .width = 420, .color = Ink::faint, .align = "center"})
            ->mytext("未锁定的铭文行为会在每周一0点重置");
        working.add(*button({.at = {42, 316}, .background = "legendMw_changeBtn", .id = 0}, [this] {
            if (const auto* roll = inscription(_newCode))
                warnThen(LegendRules::replaceWarning(inscription(_row.curCode), *roll), Inscribe::REPLACE);
        }));
        // An empty warning lets warnThen() send at once; only a pending roll of grade 5 or more
        // asks first.
        working.add(*button({.at = {156, 316}, .background = "legendMw_mwBtn", .id = 1}, [this] {
            const auto* roll = inscription(_newCode);
            warnThen(roll && roll->grade >= 5 ? "当前刷新出<5>品质的铭文尚未替换，是否继续刷新？" : "",
                     Inscribe::REROLL);
        }));
        // Left out of `working`, so it can still stop a run while a roll is being waited for.
        _auto =
            button({.at = {270, 316}, .word = "legendMw_autoWord", .background = "legendMw_clearBtn", .id = 2}, [this] {
                if (_timer.running()) return stopAuto();
                if (item) LinkManager::tolegendInscriptionAutoPanel(_row, *item);
            });
    }
    Ref<LegendMwItem> addRow(double top, std::string_view caption) {
        text({.at = {42, top}, .color = Ink::label})->mytext(caption);
        inset({42, top + 22, 300, 46});
        const auto row = put(make<LegendMwItem>(LegendMwItem::INSCRIPTION), {42, top + 22});
        row->visible = false;
        return row;
    }
    // A code of 0 hides the view, for the current row as for the pending one.
    static void showRow(LegendMwItem& view, const LegendMwBean& row) {
        view.updata(row);
        view.visible = row.curCode;
    }
    // The row's index decides the currency. With costType 1 the first price and mw1List apply;
    // another type, or no entry for the index, takes the second price and mw2List.
    void showCost(const LegendDeedTemplateData& deed) {
        const auto* slot = legendInscriptionCostData().find(_row.index);
        _takesGold = slot && slot->costType == 1;
        _price = _takesGold ? Prize{deed.inscriptionType1, deed.inscriptionId1, deed.inscriptionNum1}
                            : Prize{deed.inscriptionType2, deed.inscriptionId2, deed.inscriptionNum2};
        _chances->updata(_takesGold ? deed.mw1List : deed.mw2List);
        cost->mytext(LegendRules::costLine(_price));
    }
    void warnThen(std::string_view warning, int op) {
        if (!item) return;
        // The request is fixed when the button is pressed, so a reply that arrives during the
        // question cannot change its row or item.
        const Call act = [this, request = Inscribe{op, _row.index, item->id}] {
            send(request, wholeRun(), {.until = working.off()});
        };
        if (warning.empty())
            act();
        else
            confirmThen<AlertNew>(shown, escapeHtml(warning), act);
    }

    // The checks come before the roll, so the tick after the last answer ends the run. With a
    // count of 10, ten rolls are answered and the next tick stops. A pending roll that meets the
    // goal stops it without paying again.
    void tick() {
        if ((_takesGold ? UserData.currentMoney : UserData.specialItem) < _price.itemNum)
            return stopAuto(_takesGold ? "需要消耗的陨金不足" : "需要消耗的星纹钢不足");
        if (_run.answered >= _run.goal.count) return stopAuto("完成自动停止");
        if (_run.goal.isMetBy(inscription(_newCode))) return stopAuto(GOOD_ENOUGH);
        // If an answer takes longer than a second, the ticks in between send nothing.
        if (std::exchange(_run.waits, true)) return;
        // The price is captured at sending, because a reply may put another one into _price.
        const auto done = [this, paid = _price.itemNum] {
            _run.waits = false;
            ++_run.answered;
            _run.spent += paid;
        };
        send(Inscribe{Inscribe::REROLL, _row.index, item->id}, _looping,
             {.done = done, .refused = [this] { stopAuto(); }, .until = working.off()});
    }
    void stopAuto(std::string_view why = {}) {
        _timer.stop();
        _looping.end();
        _auto->setIcon2("legendMw_autoWord");
        if (!why.empty()) AutoTip::addItem(why);
        // Emptying _run while reading it makes a second call silent. Two rolls at 50 and one at 60
        // are reported as 3 and 160; with none answered there is no summary.
        if (const Run run = std::exchange(_run, {}); run.answered)
            AlertNew::show(shown,
                           substitute("自动铭文{0}次，共消耗{1}{2}",
                                      {run.answered, run.spent, EquipUtil::getBagItemVo(_price).name}),
                           {.buttons = 1});
    }

    struct Run {
        AutoGoal goal{};
        int answered = 0;
        // Sum of the prices that held when the answered rolls were sent.
        int64_t spent = 0;
        bool waits = false;  // for the answer to a roll
    } _run;
    GameTimer _timer{1000};
    Life _looping;
    LegendMwBean _row;
    // The roll that waits to be taken; 0 if there is none.
    int _newCode = 0;
    Prize _price;
    bool _takesGold = true;  // meteor gold, or else star steel
    Ref<LegendMwItem> _current, _pending;
    Ref<LegendProbItem> _chances;
    Ref<Button> _lock, _auto;
};
const PanelEntry<LegendInscriptionPanel> entry{"legendInscriptionPanel"};
const LatestReplyTo<&LegendInscriptionPanel::updata> onInscription;

}  // namespace
