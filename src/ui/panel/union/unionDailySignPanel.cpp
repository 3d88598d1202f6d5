/*
 * Shows the guild's daily gift in two rows, the present one and the next one, and lets the player
 * claim the first. updata() fills both rows and notes the present gift's id; the claim button
 * sends that id, and receiveStaus() checks the answer against it. The other button closes the
 * window and leads to the donation.
 */
#include "manager/link/guild.h"
#include "net/message/union.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/union/unionLook.h"

namespace {

// The gift of one post on one level of the guild.
class BoonRow final : public View {
public:
    explicit BoonRow(std::string_view heading) {
        inset({0, 0, 440, 122});
        picture(heading, {12, 8});
        text({.at = {14, 48}, .color = Ink::label})->mytext("Cấp quân đoàn");
        _level = put(make<DigitSlot>("unionDailySign", DigitSlot::Align::right), {130, 46});
        _post = picture("", {12, 80});
        _gift = put(make<RewardRow>(RewardLook{.columns = 3}), {156, 12});
    }
    void update(std::optional<int> level, std::optional<int> post, int giftId) {
        constexpr size_t PLACES = 3;
        const std::string digits = level ? std::to_string(*level) : "";
        // Keeps the last three digits: 1234 shows as 234 and 12 as 12. Without a level the string
        // is empty and the start works out as 0, so substr() stays in range.
        _level->show(digits.substr(digits.size() - std::min(digits.size(), PLACES)));
        _post->show(post ? "unionDailySign_post_" + std::to_string(*post) : "");
        // Gift id 0 means none and leaves the row of rewards empty.
        _gift->show(giftId ? std::vector<Prize>{{Prize::GIFT_BOX, giftId, 1}} : std::vector<Prize>{});
    }

private:
    Ref<DigitSlot> _level;
    Ref<Image> _post;
    Ref<RewardRow> _gift;
};

// What the guild gives its member each day, and what it will give him next.
class UnionDailySignPanel final : public BasePanel {
public:
    UnionDailySignPanel()
        : BasePanel(UnionLook::popUp(
              {.panelId = 111, .size = {480, 360}, .picture = "unionPanel_bg4", .title = "unionDailySign_title"})) {}

    void updata(const GC_Alliance_BoonInitListMessage& boon) {
        _giftId = boon.nowGiftId;
        _now->update(boon.nowUnionLv, boon.nowPostId, boon.nowGiftId);
        // In the next row 0 stands for nothing to show, so it becomes an empty optional; the
        // present row's numbers go through as they are.
        const auto unlessNone = [](int number) { return number ? std::optional(number) : std::nullopt; };
        _next->update(unlessNone(boon.nextUnionLv), unlessNone(boon.nextPostId), boon.nextGiftId);
        _claim->enable(boon.nowStatus != 0);
    }
    void receiveStaus(const GC_Alliance_BoonGiftMessage& claimed) {
        // An answer for another gift than the one on show must not switch off the button.
        if (claimed.giftId != _giftId) return;
        AutoTip::claimed();
        _claim->enable(false);
    }
    void clear() override {
        for (const auto& row : {_now, _next}) row->update({}, {}, 0);
    }

private:
    void initChildUI() override {
        _now = put(make<BoonRow>("unionMain_currentReceive"), {20, 46});
        _next = put(make<BoonRow>("unionMain_nextReceive"), {20, 176});
        _claim = untilTold(button({.at = {130, 312}, .word = "unionDailySign_receive", .background = UnionLook::NORMAL},
                                  [this] { send(CG_Alliance_BoonGiftMessage{_giftId}); }));
        button({.at = {266, 312}, .word = "unionDailySign_donate", .background = UnionLook::NORMAL, .id = 1}, [this] {
            closePanel();
            LinkManager::toUnionDonate();
        });
        clear();
    }

    int32_t _giftId = 0;
    Ref<BoonRow> _now, _next;
    Ref<Button> _claim;
};
const PanelEntry<UnionDailySignPanel> entry{"unionDailySignPanel"};
const ReplyTo<&UnionDailySignPanel::updata> onBoon;
const ReplyTo<&UnionDailySignPanel::receiveStaus> onClaimed;

}  // namespace
