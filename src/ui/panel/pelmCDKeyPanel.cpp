/*
 * Shows six tiers of a charging event and lets the player claim a code for each one that is ready.
 * Every state message rewrites the period and sets the six buttons by matching their ids to the
 * codes in the message. A click sends the tier's number; the answer opens the panel that shows the
 * code and asks for the state again.
 */
#include "base/clock.h"
#include "data/mobileCharge.h"
#include "manager/link/link.h"
#include "net/message/giftCodes.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"
#include "util/utils.h"

namespace {

std::string momentText(Long milliseconds) {
    const LocalTime time = localTime(milliseconds.value());
    return substitute("{0}月{1}日{2}:{3}",
                      {time.month, time.day, Utils::getData(time.hour), Utils::getData(time.minute)});
}

// Six tiers of gold bought; each brings a code for the edition for phones.
class PelmCDKeyPanel final : public BasePanel {
public:
    PelmCDKeyPanel()
        : BasePanel({.panelId = 400, .size = {600, 500}, .picture = "PelmCDKey_bg", .close = {"PelmCDKey_close"}}) {}

    void update(const GC_PelmCdkeyAct_infoMessage& state) {
        _period->mytext(momentText(state.beginTime) + "-" + momentText(state.endTime));
        for (const auto& tier : _tiers) {
            // The button's id is the tier's number as given in addTier. A tier that the message
            // doesn't mention counts as not ready, just like one with status 0.
            const auto found = std::ranges::find(state.dataProvider, int32_t(tier->id), &PelmTier::code);
            const bool isReady = found != state.dataProvider.end() && found->status != 0;
            tier->resetBgBitmapData(ButtonPictures::named(isReady ? "PelmCDKey_enable" : "PelmCDKey_disable"));
            tier->enable(isReady);
            tooltip(*tier, isReady ? "点击领取手游豪华兑换码" : "");
        }
    }
    // The state is asked for again so that the buttons follow the claim, while the code goes on to
    // panel 401, which displays it and offers to copy it.
    void showCode(const GC_PelmCdkeyAct_CdkeyMessage& claim) {
        const Link toCode{.panel = 401};
        send(CG_PelmCdkeyAct_infoMessage{});
        toCode(claim.code);
    }

private:
    void initChildUI() override {
        text({.at = {28, 22}, .color = Ink::gold, .size = 18, .bold = true})->mytext("Nạp Vàng Nhận Mã");
        _period = text({.at = {350, 28}, .color = Ink::gain});
        picture("PelmCDKey_bg2", {22, 60}, {556, 280});
        // Three tiers to a row. Tier 5 has index 4: 4 % 3 = 1 gives x 220, and 4 / 3 = 1 in whole
        // numbers gives y 210.
        for (int tier = 1; tier <= 6; ++tier) addTier(tier, {45 + (tier - 1) % 3 * 175.0, 80 + (tier - 1) / 3 * 130.0});
        text({.at = {28, 348}, .color = Ink::gold, .bold = true})->mytext("活动说明：");
        text({.at = {28, 372}, .width = 544})
            ->myHtmlText(
                "1、活动期间，累计充值金币达到对应档位，即可领取该档位奖励。<br>"
                "2、请妥善保管领取的兑换码，手游上线后即可在手游中兑换。<br>"
                "3、在手游中点击主公头像，进入兑换码入口兑换，有效期至9月30日。<br>4、手游现已开启公测。");
    }
    // A tier without a row in the table gets no amount and no digits, but still its button, so
    // that update finds all six.
    void addTier(int tier, Point at) {
        constexpr double WIDTH = 160;
        if (const auto* const row = pelmCDKeyData().find(tier)) {
            text({.at = at, .width = WIDTH, .size = 14, .align = "center"})
                ->mytext(substitute("Nạp {0} Vàng", {row->amount}));
            put(make<DigitSlot>("PelmCDKey", DigitSlot::Align::middle), at + Point{WIDTH / 2, 30})->show(row->des);
        }
        const auto claim = untilTold(button({.background = "PelmCDKey_disable", .id = uint32_t(tier)},
                                            [tier] { send(CG_PelmCdkeyAct_CdkeyMessage{.tier = tier}); }));
        // The button can be centred only now, since its width comes from its picture.
        claim->moveTo(at + Point{(WIDTH - claim->width()) / 2, 65});
        _tiers.push_back(claim);
    }

    Ref<GameTextField> _period;
    std::vector<Ref<Button>> _tiers;
};
const PanelEntry<PelmCDKeyPanel> entry{"pelmCDKeyPanel"};
const ReplyTo<&PelmCDKeyPanel::update> onState;
const ReplyToBuilt<&PelmCDKeyPanel::showCode> onCode;  // it is told only once

}  // namespace
