/*
 * Holds three small windows that take no data from a caller and lay out their content once, when
 * they are built. One offers to share a success, one is a bare poster, and one shows the prizes of
 * a gift beside a button that opens a page to follow.
 */
#include "mobi/global/localConfig.h"
#include "ui/kit/smallRewards.h"
#include "ui/kit/window.h"
#include "ui/panel/share/shareType.h"
#include "util/jsUtil.h"

namespace {

class ShareFlauntPanel final : public BasePanel {
public:
    ShareFlauntPanel()
        : BasePanel({.panelId = 69,
                     .isMask = true,
                     .isPopType = true,
                     .size = {420, 280},
                     .picture = "share_bg",
                     .title = "share_congratulationTitle"}) {}

private:
    void initChildUI() override {
        picture("share_flauntHero", {16, 56}, {140, 190});
        picture("share_flauntMedal", {250, 44}, {56, 56});
        text({.at = {164, 108}, .width = 230, .size = 13, .align = "center"})
            ->myHtmlText(getString("shareflauntpanel"));
        picture("share_rewardIcon", {242, 176}, {26, 26});
        // A fixed figure, not read from the share table.
        text({.at = {274, 178}, .color = Ink::gold, .size = 15, .bold = true})->mytext("3000");
        button({.at = {230, 220}, .background = ButtonUtil::BigYellow, .label = "Khoe ngay"}, [this] {
            // Its number, 999, lies apart from the other moments, which run from 1 to 14.
            JSUtil::qzoneShareDemoCall(ShareType::SHARE_DEMO);
            closePanel();
        });
    }
};
const PanelEntry<ShareFlauntPanel> flaunt{"shareFlauntPanel"};

// Adds no controls of its own and, unlike the other two windows here, asks for no mask.
class WeiXinPanel final : public BasePanel {
public:
    WeiXinPanel() : BasePanel({.panelId = 454, .size = {480, 330}, .picture = "weiXin_bg", .title = "weiXin_title"}) {}

private:
    void initChildUI() override { picture("weiXin_poster", {30, 50}, {420, 250}); }
};
const PanelEntry<WeiXinPanel> weiXin{"weiXinPanel"};

class WebChatPanel final : public BasePanel {
public:
    WebChatPanel() : BasePanel({.panelId = 133, .isMask = true, .size = {520, 280}, .title = "webChat_title"}) {}

private:
    void initChildUI() override {
        constexpr int GIFT = 1220;
        picture("webChat_girl", {22, 44}, {160, 214});
        text({.at = {207, 50}, .width = 285, .size = 13})->myHtmlText(getString("webChat_des"));
        const auto prizes =
            put(make<RewardRow>(RewardLook{
                    .step = {70, 0}, .iconScale = 0.6, .keys = {"common_itemBg", "common_itemBg"}, .room = 290}),
                {207, 130});
        // The row is filled first, so that withoutNames has the prizes to work on.
        prizes->showGift(GIFT);
        withoutNames(*prizes);
        // The address is read on the click, so a followUrl set after the window was built still
        // counts.
        button({.at = {296, 214}, .background = ButtonUtil::BigYellow, .label = "Theo dõi"},
               [] { JSUtil::openURL(LocalConfig.followUrl); });
    }
};
const PanelEntry<WebChatPanel> webChat{"webChatPanel", 226};

}  // namespace
