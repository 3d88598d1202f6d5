#include "base/settings.h"
#include "ui/kit/window.h"
#include "ui/panel/onlineRewardPanel.h"
#include "util/jsUtil.h"

namespace {

constexpr PanelFlags WINDOW{.panelId = 85, .isMask = true, .size = {520, 420}, .title = "qqWeiBo_panelTitle"};
constexpr int FIRST_ROW = 90020, ROWS = 4;  // by their activities

// Gifts for all, as the game's microblog gains followers.
class QQWeiBoPanel final : public OnlineRewardPanel {
public:
    QQWeiBoPanel() : OnlineRewardPanel(WINDOW) {}

private:
    void initChildUI() override {
        centreAcross(*button({.at = {0, 50}, .word = "qqWeiBo_btnLabel", .background = ButtonUtil::BigYellow},
                             [] { JSUtil::openURL(setting("weibo_url")); }));
        for (int row = 0; row < ROWS; ++row) {
            const double top = 96 + 55.0 * row;
            inset({28, top, 464, 50});
            picture("qqWeiBo_score_" + std::to_string(row + 1), {42, top + 14});
            addClaim(FIRST_ROW + row, {380, top + 9});
        }
        text({.at = {28, 322}, .width = 464})->myHtmlText(getString("qqWeiBo_txt1"));
        text({.at = {28, 376}, .width = 464, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext(getString("qqWeiBo_txt2"));
    }
};
const PanelEntry<QQWeiBoPanel> entry{"qqWeiBoPanel", 213};
const ReplyTo<&OnlineRewardPanel::showStates> onStates{WINDOW.panelId};

}  // namespace
