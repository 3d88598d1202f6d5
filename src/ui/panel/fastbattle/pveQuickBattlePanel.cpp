/*
 * Offers a fight or a sweep for the wave selected on the world map, and deals with the results of
 * a sweep. The panel keeps no copy of the selection but reads it from WorldMapScene at the moment
 * it is needed. The reply to a sweep is handled apart from the panel, which has closed by then:
 * one function gathers the prizes into a single list and shows them, another asks for the player's
 * new state. Both compare with the request that was sent and leave out one that ends a battle.
 */
#include "base/lang.h"
#include "base/number.h"
#include "data/poker.h"
#include "data/wave.h"
#include "globals/userData.h"
#include "net/message/sweep.h"
#include "net/serviceManager.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shows.h"
#include "ui/panel/fastbattle/quickBattlePanel.h"
#include "ui/panel/giftBoxPanel.h"
#include "ui/scene/worldMap/worldMapScene.h"
#include "util/bagItem.h"
#include "util/purse.h"
#include "util/stringUtil.h"

namespace {

// For the wave that was picked on the world map.
class PveQuickBattlePanel final : public QuickBattlePanel, public Shows<> {
public:
    PveQuickBattlePanel()
        : QuickBattlePanel({.panelId = 37,
                            .isMask = true,
                            .size = {244, 244},
                            .picture = "panel_smallBg",
                            .lines = GridLines{40, 40, 160, 200}}) {}

    void show() override {
        countAnew();
        const auto* const wave = waveData().find(scene<WorldMapScene>().selectedWaveId());
        // A wave that is not in the table gives set 0; if no such set is found, the row of samples
        // is empty.
        showRewards(wave ? wave->pokerId : 0);
    }
    void countAnew() override { _orderTxt->text(substitute(getString("fastBattle_lastToken"), {UserData.armyOrder})); }

private:
    void fight() override {
        scene<WorldMapScene>().enterMainScene();
        closePanel();
    }
    void sweep(int times) override {
        const auto& map = scene<WorldMapScene>();
        send(CGFastWarStartMessage{.mapId = map.selectedMapId(), .waveId = map.selectedWaveId(), .num = times});
        closePanel();
    }
};
const PanelEntry<PveQuickBattlePanel> panel{"pveQuickBattlePanel"};

// Prizes of the same type and id become one entry: 3 of an item and then 2 more show as 5. The
// first one found keeps its place in the list.
void add(std::vector<Prize>& prizes, const Prize& more) {
    const auto same = std::ranges::find_if(
        prizes, [&](const Prize& one) { return one.itemType == more.itemType && one.itemId == more.itemId; });
    if (same == prizes.end())
        prizes.push_back(more);
    else
        same->itemNum += more.itemNum;
}

std::vector<Prize> prizesOf(const GCFastWarStartMessage& won) {
    std::vector<Prize> all;
    // Currencies come first in the list, and those with nothing gained are left out.
    for (const auto& [code, amount] : {std::pair{int(Currency::SILVER), toInt(won.silver.number())},
                                       {int(Currency::GOLD), won.gold},
                                       {int(Currency::EXPLOIT), won.exploit},
                                       {int(Currency::EXPERIENCE), won.chExp}})
        if (amount > 0) all.push_back({Prize::CURRENCY, code, amount});
    // The reply names the cards drawn by their slots, and a slot may occur more than once. For
    // "2|5|2" with a multiple of 2 and 3 items on the card in slot 2, that card alone brings 12. A
    // multiple of 0 counts as 1, and slots that the set does not have are skipped.
    if (const auto* const set = pokerData().find(won.pokerId))
        for (const auto& slot : splitText(won.poker, "|"))
            if (const Prize* const card = set->items.find(toInt(slot)))
                add(all, {card->itemType, card->itemId, card->itemNum * std::max(1, won.multiple)});
    // Each entry stands for one piece, so equal items are counted by merging; the multiple is not
    // applied to them.
    for (const auto& item : won.itemList) add(all, {item.type, item.codeId, 1});
    return all;
}

// What all the battles together have brought. A battle that was only cut short has a report of its own.
void report(const GCFastWarStartMessage& won, const CGFastWarStartMessage& asked) {
    if (!asked.endsBattle()) showGiftBox(EquipUtil::parseArr(prizesOf(won)), GiftTitle::prize);
}
const GoOnReply<&report> onSwept;

// So much at once may raise him by several levels, and a server need not tell each gain as well.
void settle(const GCFastWarStartMessage&, const CGFastWarStartMessage& asked) {
    if (!asked.endsBattle()) askWhatHeHas();
}
const OnReply<&settle> onGains;

}  // namespace
