/*
 * Shows gift rows that are filled from one server message: the first row takes the daily reward,
 * the rest take rewards for a number of login days. Each row's button sends a claim with the type
 * and day of its own reward. Rows are built once and then refilled, so every update starts by
 * hiding them.
 */
#include "net/message/aiWanUnion.h"
#include "ui/kit/window.h"
#include "ui/panel/taskActive/getGiftBoxItem.h"

namespace {

// A gift box for each day, and three for so many days of logging in.
class ActivityUnionLoginPanel final : public BasePanel {
public:
    ActivityUnionLoginPanel()
        : BasePanel({.panelId = 117, .isMask = true, .size = {610, 390}, .title = "unionLogin_title"}) {}

    void update(const GC_GET_IWAN_INFOMessage& rewards) {
        clear();
        fill(_rows[0], rewards.everyDay, "Mỗi ngày");
        // The smaller count wins: with two login rewards and four rows, rows 1 and 2 are filled
        // and row 3 stays hidden from clear().
        for (size_t i = 0; i < std::min(rewards.loginDays.size(), _rows.size() - 1); ++i)
            fill(_rows[i + 1], rewards.loginDays[i], substitute("{0} ngày", {rewards.loginDays[i].giftDay}));
    }
    void clear() override {
        for (const auto& row : _rows) {
            row.caption->mytext("");
            row.gift->clear();
        }
    }

private:
    struct Line {
        Ref<GameTextField> caption;
        Ref<GetGiftBoxItem> gift;
    };

    void initChildUI() override {
        for (const double top : {52, 164, 232, 300})
            _rows.push_back(
                {text({.at = {20, top + 20}, .width = 96, .color = Ink::label, .size = 14, .align = "center"}),
                 put(make<GetGiftBoxItem>("button_bigBluebtn"), {118, top})});
        text({.at = {20, 130}, .width = 570, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext("Quà tích lũy đăng nhập");
    }
    void fill(const Line& row, const UnionActivityBean& reward, std::string_view caption) {
        row.caption->mytext(caption);
        row.gift->initData(reward.giftBoxId, "", [this, reward] {
            send(CG_GET_IWAN_REWARDMessage{reward.giftType, reward.giftDay}, shown,
                 {.done = [] { AutoTip::claimed(); }});
        });
        // This has to follow initData, which puts the button back to NOT_YET.
        row.gift->getStatus(reward.getStatus);
    }

    std::vector<Line> _rows;
};
const PanelEntry<ActivityUnionLoginPanel> entry{"activityUnionLoginPanel"};
const ReplyTo<&ActivityUnionLoginPanel::update> onRewards;

}  // namespace
