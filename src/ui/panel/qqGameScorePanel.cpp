#include "base/number.h"
#include "base/settings.h"
#include "data/row.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/window.h"
#include "ui/panel/onlineRewardPanel.h"
#include "util/jsUtil.h"

namespace {

constexpr int FIRST_ROW = 80001, ROWS = 4;  // by their activities

// "2,3" tells the rows' states in their order, "80002:3" that of one activity.
int stateOf(int activityId, std::string_view states) {
    int place = FIRST_ROW;
    for (const auto& piece : splitText(states, ",")) {
        const auto parts = splitText(piece, ":");
        const int id = parts.size() == 2 ? toInt(parts[0]) : place;
        if (id == activityId) return toInt(parts.back());
        ++place;
    }
    return OnlineRewardPanel::NOT_REACHED;
}

// Gifts for all, as the game's rating on the platform rises.
class QQGameScorePanel final : public OnlineRewardPanel {
public:
    QQGameScorePanel()
        : OnlineRewardPanel({.panelId = 79, .isMask = true, .size = {520, 410}, .title = "qqGameScore_panelTitle"}) {}

    void update(const GC_Brush_ListMessage& list) {
        for (const auto& claim : _claims) showState(*claim, stateOf(int(claim->id), list.states));
    }

private:
    void initChildUI() override {
        put(PanelBgFactory::getBgDecorate(484, 285), {18, 42});
        picture("qqGameScore_label", {36, 60});
        button({.at = {380, 54}, .background = "qqGameScore_btn"}, [] { JSUtil::openURL(setting("rating_url")); });
        for (int row = 0; row < ROWS; ++row) {
            const double top = 100 + 55.0 * row;
            inset({28, top, 464, 50});
            picture("qqGameScore_score_" + std::to_string(row + 1), {42, top + 14});
            addClaim(FIRST_ROW + row, {380, top + 9});
        }
        text({.at = {28, 336}, .width = 464})
            ->myHtmlText(
                "1. 亲爱的主公，“冲五星赢豪礼”活动隆重举行！更多好礼更多惊喜。<br>2. "
                "即日起，只要评分达成一项标准，大家方可在次日领取奖励。");
    }
};
const PanelEntry<QQGameScorePanel> entry{"qqGameScorePanel", 209};
const ReplyTo<&QQGameScorePanel::update> onStates;

}  // namespace
