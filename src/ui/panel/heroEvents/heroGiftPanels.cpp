/*
 * Replies fill three independent panels, and their claim buttons send a request without changing
 * the gift's state themselves. That state moves when the award reply comes back to a method of the
 * same panel. The first panel draws hero cards and one row of prizes, the second hands each reply
 * on to its two gift rows, and the third has a single button that a reply switches on or off.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/gift.h"
#include "net/message/heroEvents.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/pubHeroItem.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/heroBuilders.h"
#include "util/heroTooltips.h"
#include "util/itemTooltips.h"
#include "util/jsUtil.h"

// Three small events in which a gift is claimed.
namespace {

class CollectHeroAcitcityPanel final : public BasePanel {
public:
    CollectHeroAcitcityPanel()
        : BasePanel({.panelId = 289, .isPopType = true, .size = {700, 420}, .title = "collectHero_title"}) {}

    void updata(const GC_HeroAct_InfosMessage& event) {
        constexpr double STEP = 131;
        // Cards are made anew for each message, so the earlier ones have to go first or they would
        // pile up.
        clear();
        // Centres the row and then moves it 10 to the right: in a frame 700 wide, five heroes take
        // 655 and start at 32.5. Six would take 786 and start at -33, left of the edge.
        double left = (frameWidth() - STEP * double(event.heroes.size())) / 2 + 10;
        for (const auto& [code, state] : event.heroes) {
            const HeroRef hero = HeroUtil::getHeroVo(code);
            const auto card = _heroes->put(make<PubHeroItem>(), {left, 0});
            card->update(*hero);
            card->mouseChildren = card->handCursor = false;
            tooltip(*card, HeroUtil::getHeroTooltip(*hero), 160);
            // A hero whose state is zero is darkened, while the others keep their colours.
            if (!state) ColorUtil::setBlackColor(*card);
            left += STEP;
        }
        auto prizes = giftContents(event.giftId);
        // Cuts a long list to four but never lengthens a short one: six prizes become four, three
        // stay three.
        prizes.resize(std::min<size_t>(prizes.size(), 4));
        _prizes->show(prizes);
        _claim->state(event.state);
    }
    void getSuccess(const GC_HeroAct_AwardMessage&) {
        _claim->granted();
        AlertNotice::show(getString("cdk_state_6"));
    }
    // The claim button isn't touched here; the next updata sets its state.
    void clear() override {
        _heroes->removeChildren();
        _prizes->show({});
    }

private:
    void initChildUI() override {
        text({.at = {0, 44}, .width = 700, .color = Ink::gold, .size = 14, .align = "center"})
            ->mytext("Thu thập đủ các tướng sau để nhận quà");
        _heroes = put(make<View>(), {0, 84});
        inset({30, 264, 640, 128});
        _prizes = put(make<RewardRow>(RewardLook{.step = {104, 0}, .keys = {"collectHero_giftItemBg", ""}}), {56, 280});
        _claim = untilTold(put(make<ClaimButton>(ClaimLook{.background = ButtonUtil::BigYellow,
                                                           .ready = "collectHero_lignqu",
                                                           .taken = "collectHero_getTxtBtm"},
                                                 [] { send(CG_HeroAct_AwardMessage{}); }),
                               {540, 312}));
    }
    Ref<View> _heroes;
    Ref<RewardRow> _prizes;
    Ref<ClaimButton> _claim;
};
const PanelEntry<CollectHeroAcitcityPanel> collectEntry{"collectHeroAcitcityPanel"};
const ReplyTo<&CollectHeroAcitcityPanel::updata> onCollection;
const ReplyTo<&CollectHeroAcitcityPanel::getSuccess> onCollected;

// One gift with its pictures and claim button. It remembers the mid of the gift it shows, and the
// button sends nothing while there is none.
class HeroGiftItem final : public View {
public:
    explicit HeroGiftItem(int number) {
        picture("heroGift_itemBg" + std::to_string(number), {}, {600, 120});
        _pictures = put(make<View>(), {46, 12});
        _claim = put(make<ClaimButton>(BIG_CLAIM,
                                       [this] {
                                           if (_mid) send(CG_HeroGift_AwardMessage{*_mid});
                                       }),
                     {480, 44});
    }
    void update(const HeroGiftBean& gift) {
        clear();
        _mid = gift.mid;
        _claim->state(gift.state);
        constexpr double ROOM = 430, PICTURE = 64, WITH_NAME = 140;
        const auto items = EquipUtil::parseArr(giftContents(gift.gid));
        // Shares the room out evenly within limits. Three items would get 143 each and are held to
        // 140, four get 107.5, and seven would get 61 but are raised to 64. The inner max keeps an
        // empty list from dividing by zero.
        const double step = std::clamp(ROOM / std::max(1.0, double(items.size())), PICTURE, WITH_NAME);
        double left = 0;
        for (const BagItemVo& item : items) {
            const auto image = _pictures->put(make<SWFLoader>(ResourcePath.getPropUrl(item.imgKey)), {left, 0});
            image->scale(0.8);
            tooltip(*image, BagItemUtil::getBagItemToolTip(item), 160);
            _pictures->text({.at = {left - 34, 74}, .width = 130, .height = 20, .align = "center"})
                ->mytext(substitute("{0} ×{1}", {step < WITH_NAME ? "" : item.name, item.num}));
            left += step;
        }
        // At the smallest step seven items need 448, more than ROOM, so the width really used is
        // passed along with the room there is.
        fitRow(*_pictures, ROOM, {left, 92});
    }
    void enable(bool on) { _claim->enable(on); }
    void claimed(const GC_HeroGift_AwardMessage& award) {
        // The panel offers an award to both rows, and the mid decides which one takes it. A
        // cleared row has no mid, and an empty optional equals no number.
        if (award.mid == _mid) _claim->state(award.state);
    }
    void clear() {
        _mid.reset();
        _pictures->removeChildren();
    }

private:
    std::optional<int> _mid;
    Ref<View> _pictures;
    Ref<ClaimButton> _claim;
};

class HeroGiftPanel final : public BasePanel {
public:
    HeroGiftPanel() : BasePanel({.panelId = 281, .isPopType = true, .size = {650, 330}, .title = "heroGift_title"}) {}

    void updata(const GC_HeroGift_InfosMessage& list) { fillCells(_rows, list.gifts); }
    void successUpdata(const GC_HeroGift_AwardMessage& award) {
        for (const auto& row : _rows) row->claimed(award);
    }

private:
    void initChildUI() override {
        _rows = {untilTold(put(make<HeroGiftItem>(1), {25, 50})), untilTold(put(make<HeroGiftItem>(2), {25, 182}))};
    }
    std::array<Ref<HeroGiftItem>, 2> _rows;
};
const PanelEntry<HeroGiftPanel> giftEntry{"heroGiftPanel"};
const ReplyTo<&HeroGiftPanel::updata> onGifts;
const ReplyTo<&HeroGiftPanel::successUpdata> onGiftClaimed;

class HeroYellowPanel final : public BasePanel {
public:
    HeroYellowPanel()
        : BasePanel({.panelId = 268,
                     .isMask = true,
                     .size = {460, 320},
                     .picture = "heroYellow_bg",
                     .title = "heroYellow_title"}) {}

    // A READY reply opens the award button and other kinds close it. CLAIMED therefore both locks
    // the button and shows the notice.
    void update(const GC_YELLOWDIAMON_REFERENCEMessage& gift) {
        setBtnState(gift.backType == gift.READY);
        if (gift.backType == gift.CLAIMED) AutoTip::claimed();
    }
    void clear() override { setBtnState(false); }

private:
    void initChildUI() override {
        constexpr int GIFT = 3115;
        using Ask = CG_YELLOWDIAMON_REFERENCEMessage;
        // The row may be missing from the table, so the pointer is tested before its description
        // is used.
        const auto* const gift = gifBoxData().find(GIFT);
        text({.at = {0, 52}, .width = 460, .color = Ink::gold, .size = 14, .align = "center"})
            ->mytext("Gia hạn Hoàng Toản, nhận ngay danh tướng!");
        tooltip(*picture("heroYellow_gift", {165, 96}, {130, 130}), gift ? gift->des : "", 230);
        button({.at = {80, 252}, .background = "heroYellow_buyYellowBtn"}, [] { JSUtil::rechargeMoney(); });
        _award = button({.at = {250, 252}, .background = "heroYellow_getAwardBtn"}, [] { send(Ask{Ask::CLAIM}); });
        // Has to come after _award is made, since setBtnState uses it. The button stays off until
        // a reply says READY.
        setBtnState(false);
    }
    // Button and hint are changed together, so the text saying what is still needed stands on a
    // locked button and is taken off an open one.
    void setBtnState(bool ready) {
        _award->enable(ready);
        tooltip(*_award, ready ? "" : "续费黄钻后即可领取");
    }
    Ref<Button> _award;
};
const PanelEntry<HeroYellowPanel> yellowEntry{"heroYellowPanel"};
const ReplyTo<&HeroYellowPanel::update> onYellowGift;

}  // namespace
