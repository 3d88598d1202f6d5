#include "globals/pvpFight.h"
#include "manager/link/fights.h"
#include "manager/link/home.h"
#include "net/data/pvpFightBean.h"
#include "ui/panel/fightPrizePanel.h"
#include "ui/scene/pvp/fightKinds.h"
#include "ui/scene/sceneManager.h"

namespace {

// What a fight between heroes has brought. Closing it leads back to where the fight was asked for.
class FightPvpPrizePanel final : public FightPrizePanel, public Shows<LinkManager::FightPrizes> {
public:
    FightPvpPrizePanel() : FightPrizePanel({.panelId = 24, .isMask = true, .isPopType = true}) {}

    void show(LinkManager::FightPrizes prizes) override {
        _isWin = prizes.isWin;
        const auto goOn = [here = sceneLife().token(), wayBack = fightKind(PvpFight.type).wayBack](int) {
            if (here && wayBack) wayBack();  // not if it was another scene that closed it
            LinkManager::refreshUserData();
        };
        BattlePrizes gains{prizes.silver, prizes.exploit, prizes.exp};
        for (const auto& item : prizes.items) gains.items.push_back({item.itemType, item.codeId, item.num});
        update(gains, {goOn});
    }

private:
    void initUI() override { layOut(true); }
    void creatMc() override {
        if (_isWin != PvpFightBean::WON && _isWin != PvpFightBean::LOST) return;
        showDuelMc(_isWin == PvpFightBean::WON, 40);
    }
    int _isWin = 0;
};
const PanelEntry<FightPvpPrizePanel> entry{"fightPvpPrizePanel"};

}  // namespace
