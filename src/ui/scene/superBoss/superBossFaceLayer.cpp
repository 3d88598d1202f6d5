/*
 * Draws the ranking, the player's own figures and the controls over a boss scene, and turns
 * presses into requests. update() stores the prices, fills the table and ends in showWait(), which
 * weighs readyAt against the world clock, enables either the fight or the revive button, and tries
 * the automatic fight once no wait is left. SuperBossData decides between the messages of a guild
 * and those of the world. The layer starts out cleared and shows its controls only after an
 * update().
 */
#include "ui/scene/superBoss/superBossFaceLayer.h"

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "globals/bossData.h"
#include "manager/link/bosses.h"
#include "manager/sendFight.h"
#include "net/message/superBoss.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/iconRow.h"
#include "ui/kit/window.h"
#include "util/bossRules.h"

namespace {

struct Buff {
    int32_t type;
    std::string_view name;
};
// The purchase handlers keep references to these entries, so the table has to outlive the layer,
// as it does at namespace scope. Its order is also the order of the buttons and of the figures
// beneath them.
constexpr Buff BUFFS[]{{2, "Công"}, {5, "Máu"}, {8, "Bạo Kích"}};

// Without data from the server nobody takes part; the null test has to come first.
bool takesPart() { return SuperBossData.myData && SuperBossData.myData->takesPart(); }
// Zero or less once readyAt is reached, which the callers read as no wait.
int secondsToWait() { return int(std::ceil((SuperBossData.readyAt - worldMilliseconds()) / 1000)); }

}  // namespace

SuperBossFaceLayer::SuperBossFaceLayer(Life& sceneIsCurrent) : _current(sceneIsCurrent) {
    using namespace LinkManager;
    const double width = Global.GAME_WIDTH();
    _ranks =
        put(make<TextTable>(TableLook{
                .columns = {{"Hạng", 45}, {"Chúa công", 132}, {"Sát thương", 85}}, .rows = 8, .step = 24, .pager = {}}),
            {14, 14});
    inset({14, 238, 262, 48});
    _own = text({.at = {22, 242}, .width = 220});

    // Places count from the right edge in steps of 112: on a width of 1000, place 1 starts at 888
    // and place 4 at 552.
    const auto way = [width](View& on, int place, std::string_view label, Call go) {
        on.button({.at = {width - 112.0 * place, 16}, .background = ButtonUtil::BigYellow, .label = label},
                  std::move(go));
    };
    way(*this, 1, "Quy Tắc", toBossInfoPanel);
    way(*this, 2, "Thưởng", toSuperBossAward);
    _worldOnly = put(make<View>(), {});
    way(*_worldOnly, 3, "Cài Đặt", toSetautoFightBossPanel);
    way(*_worldOnly, 4, "Đơn Đấu", toFigthBossPanel);
    put(make<IconRow>(std::vector{RowIcon::lineUp(), RowIcon::banners()}), {40, 525});
    // Stays last, because it ends in clear(), which reaches for _ranks, _own and _worldOnly made
    // above.
    addFightControls({width / 2 - 250, 500});
}

void SuperBossFaceLayer::addFightControls(Point at) {
    _controls = put(make<View>(), at);
    _controls->inset({0, 0, 560, 90});
    for (double left = 12; const Buff& buff : BUFFS)
        _buying.add(*_controls->button(
            {.at = {std::exchange(left, left + 90), 14}, .background = ButtonUtil::MiddleYellow, .label = buff.name},
            [this, &buff] { buy(buff.type, buff.name); }));
    _buffs = _controls->text({.at = {12, 56}, .width = 280, .size = 11});
    _fight = _controls->button({.at = {300, 12}, .background = ButtonUtil::LongYellow, .id = 1, .label = "Tấn Công"},
                               [this] { fight(false); });
    _revive = _controls->button({.at = {444, 12}, .background = ButtonUtil::BlueMetalBtn, .id = 2, .label = "Hồi Sinh"},
                                [this] { revive(); });
    _wait = _controls->put(make<TimerLabel>("Chờ: "), {446, 56});
    _auto = _controls->put(make<CheckBox>(), {304, 54});
    _auto->text("Tự động đánh");
    _auto->on(event::CHANGE, [this] { startAutoFight(); });
    clear();
}

void SuperBossFaceLayer::buy(int32_t buff, std::string_view name) {
    confirmThen({_current, _buffGold}, substitute("Dùng {0} vàng để tăng {1}?", {*_buffGold, name}), [this, buff] {
        if (SuperBossData.inGuild())
            Session::sendOrAsk(CG_ARMYBOSS_USE_BUFFMessage{buff}, CG_ARMYBOSS_INFOMessage{}, _buying.off());
        else
            Session::sendOrAsk(CG_WORLDBOSS_USE_BUFFMessage{buff}, CG_WORLDBOSS_INFOMessage{}, _buying.off());
    });
}

// The scene does not refresh on the reply to a revival, so the info request sent along is what
// brings the new state here.
void SuperBossFaceLayer::revive() {
    confirmThen({_current, _wait->waiting, _reviveGold}, substitute("Dùng {0} vàng để đánh tiếp ngay?", {*_reviveGold}),
                [this] {
                    if (SuperBossData.inGuild())
                        Session::sendThenAsk(CG_ARMYBOSS_REVIVEMessage{}, CG_ARMYBOSS_INFOMessage{}, _revive->off());
                    else
                        Session::sendThenAsk(CG_WORLDBOSS_REVIVEMessage{}, CG_WORLDBOSS_INFOMessage{}, _revive->off());
                });
}

void SuperBossFaceLayer::update(const SuperBossMyData& mine) {
    _buffGold = mine.buffGold;
    _reviveGold = mine.reviveGold;
    std::vector<TableLine> lines;
    // Harm is shown as a hundredth of the number sent, so 45600 reads 456. The flag is true for
    // the player's own row.
    for (const auto& one : mine.ranks)
        lines.push_back({{one.rankIndex, one.name, one.harmNum.value() / 100}, one.rankIndex == mine.myRank});
    _ranks->show(lines);
    _own->myHtmlText(labelValueHtml("Hạng của bạn: ", rankText(mine.myRank)) + "<br>" +
                     labelValueHtml("Sát thương: ", mine.myHurt));
    std::string bought;
    // Goes through the fixed table rather than the buffs held, so one not bought still shows +0%.
    // Values come in tenths of a percent: 125 reads +12.5%.
    for (const Buff& buff : BUFFS) {
        const auto held = std::ranges::find(mine.buffs, buff.type, &BossBuff::buffType);
        bought +=
            labelValueHtml(buff.name, substitute(" +{0}%   ", {held == mine.buffs.end() ? 0 : held->buffValue / 10.0}));
    }
    _buffs->myHtmlText(bought);
    _worldOnly->visible = _auto->visible = SuperBossData.curSceneType == SuperBossData.TYPE_SUPER_BOSS;
    _controls->visible = takesPart();
    if (!takesPart()) _auto->selected(false);
    // Comes last, since it may start an automatic fight, which depends on the visibility and the
    // tick settled just above.
    showWait();
}

void SuperBossFaceLayer::clear() {
    // A fight asked for before the layer was cleared must not block the first one after it.
    _asking = _controls->visible = _worldOnly->visible = false;
    _ranks->clear();
    _own->text("");
    _wait->clear();
    if (!PvpFight.isBeginning) _auto->selected(false);  // it goes on only from one fight to the next
}

void SuperBossFaceLayer::showWait() {
    const int seconds = secondsToWait();
    _fight->enable(seconds <= 0);
    _revive->enable(seconds > 0);
    if (seconds <= 0) {
        _wait->clear();
        return startAutoFight();
    }
    _wait->countDown(seconds, [this] {
        // Makes the next check find no wait. Otherwise a clock slightly behind the timer would
        // begin another countdown instead of enabling the fight.
        SuperBossData.readyAt = 0;
        showWait();
    });
}

void SuperBossFaceLayer::startAutoFight() {
    // takesPart() also guarantees that myData is there before the next line dereferences it.
    if (!_auto->visible || !_auto->selected() || !takesPart() || secondsToWait() > 0) return;
    if (SuperBossUtil::allowsAutoFight(SuperBossData.autoFightData, *SuperBossData.myData)) fight(true);
}

void SuperBossFaceLayer::fight(bool automatic) {
    // The order matters: _asking is set only when no fight is on screen. Set before an early
    // return, it would stay true with no callback to reset it, and block later fights.
    if (isFightOnScreen() || std::exchange(_asking, true)) return;
    const Request request = SuperBossData.inGuild() ? Request(CG_ARMYBOSS_FIGHTMessage{SuperBossData.selectBossType})
                                                    : Request(CG_WORLDBOSS_FIGHTMessage{automatic});
    sendFight(FightType::PVP_SUPER_BOSS, request, {}, _current,
              {.done = [this] { _asking = false; },
               .refused =
                   [this] {
                       _asking = false;
                       // Unticked so that the next update does not ask again for a fight that was
                       // just refused.
                       _auto->selected(false);
                   }});
}
