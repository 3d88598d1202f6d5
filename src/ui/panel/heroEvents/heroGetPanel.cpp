/*
 * An award reply passes its value to LinkManager, and show looks that id up and sends the reel
 * towards it. The end of the spin and the sure button both lead to showPrize, which fills in
 * picture, name and description. The two paths share _row, so without a row neither of them shows
 * a prize.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/protectInvite.h"
#include "manager/link/heroes.h"
#include "net/message/heroEvents.h"
#include "ui/kit/reel.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/itemTooltips.h"
#include "util/tipHtml.h"

namespace {

// A reel that stops on the reward for an invitation.
class HeroGetPanel final : public BasePanel, public Shows<int> {
public:
    HeroGetPanel()
        : BasePanel({.panelId = 331, .isMask = true, .isPopType = true, .size = {420, 330}, .picture = "HeroGet_bg"}) {}

    void show(int rewardId) override {
        _row = heroGetData().find(rewardId);
        _sure->enable(true);
        // An id that isn't in the table leaves the reel still, and a press on the button then does
        // nothing.
        if (_row) _reel->play(shown, rewardId, [this] { showPrize(); });
    }
    void clear() override {
        _desc->mytext("");
        _name->mytext("");
        _prize->clear();
        _reel->clear();
        _sure->enable(true);
    }

private:
    void initChildUI() override {
        centreAcross(*picture("panel_littlePanelTitleBg", {0, -14}));
        centreAcross(*picture("HeroGet_title", {0, -8}));
        picture("HeroGet_flagBg", {66, 50}, {130, 140});
        _reel = put(make<Reel>(ReelLook{.size = {100, 100}, .prefix = "HeroGet_", .first = 1, .last = 6}), {81, 70});
        picture("common_bagItemBg_default", {260, 60});
        _prize = put(make<SWFLoader>(), {265, 65});
        _name = text({.at = {258, 158}, .width = 90, .size = 11, .align = "center"});
        _desc = text({.at = {25, 208}, .width = 370, .size = 11});
        _sure = button({.at = {161, 276}, .word = "HeroGet_sureWord1", .background = ButtonUtil::BigYellow}, [this] {
            // A press during the spin skips the rest of it and shows the prize at once.
            if (_row) showPrize();
        });
    }
    void showPrize() {
        const BagItemVo item = EquipUtil::getBagItemVo(*_row);
        _desc->myHtmlText(tip::described(_row->name, _row->des));
        _prize->load(ResourcePath.getPropUrl(item.imgKey));
        tooltip(*_prize, BagItemUtil::getPrizeToolTip(item), 150);
        _name->myHtmlText(coloured(item.trait, item.name) + " × " + std::to_string(item.num));
        // When the button came first the reel may still be turning. Disabling the button
        // afterwards keeps a second press from filling the prize in again.
        _reel->stop();
        _sure->enable(false);
    }

    // Points at a row of the table and isn't owned here; null if the id wasn't found.
    const HeroGetTemplateData* _row = nullptr;
    Ref<Reel> _reel;
    Ref<SWFLoader> _prize;
    Ref<GameTextField> _name, _desc;
    Ref<Button> _sure;
};
const PanelEntry<HeroGetPanel> entry{"heroGetPanel"};

void spin(const GC_ProtectInvite_AwardMessage& award) { LinkManager::toHeroGetPanel(award.value); }
const GoOnReply<&spin> onAward;

}  // namespace
