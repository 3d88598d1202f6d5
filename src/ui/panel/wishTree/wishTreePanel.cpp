/*
 * Shows four wishes on a tree, their gifts in a list beside it, and a final gift that can be
 * claimed. The order of the server's list gives the roles: the first four entries fill the tree
 * and the rows, and the fifth is the final gift. updata() keeps the fifth's wid for the claim
 * button, and success() locks that button once the award is confirmed.
 */
#include "net/message/wishTree.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/common/smallPrizes.h"
#include "util/colorUtil.h"

namespace {

constexpr Point PLACES[]{{94, 140}, {170, 89}, {246, 140}, {170, 185}};
// Both the number of places on the tree and the index of the final gift, the entry right after
// them.
constexpr size_t FINAL = std::size(PLACES);

class WishTreeItem final : public View {
public:
    WishTreeItem() {
        _box->setBgVisible(false);
        _box->setScale(0.65);
    }
    void updata(const WishTreeWish& wish) {
        _box->setIconPng(wish.giftId, GiftItem::gift);
        // Coloured from READY onwards, so a wish in a later state does not turn grey again.
        ColorUtil::greyUnless(wish.state >= ClaimState::READY, *this);
    }
    void clear() { _box->clear(); }

private:
    const Ref<GiftItem> _box = put(make<GiftItem>(), {-16, -16});
};

class WishTreePanel final : public BasePanel {
public:
    WishTreePanel()
        : BasePanel({.panelId = 379,
                     .isMask = true,
                     .size = {760, 530},
                     .frame = FrameStyle::gift,
                     .title = "wishTree_title"}) {}

    void updata(const GC_WishTree_InfoMessage& state) {
        const auto& wishes = state.wishes;
        fillCells(_wishes, wishes);
        // Bounded by both sizes, as the list may be shorter than the four rows or hold the final
        // gift as well.
        for (size_t i = 0; i < std::min(FINAL, wishes.size()); ++i) _lines[i]->showGift(wishes[i].giftId);
        // Forgotten before the length check, so after a list without a final gift a click sends
        // nothing.
        _wid.reset();
        if (wishes.size() <= FINAL) return;
        _wid = wishes[FINAL].wid;
        _finalGift->showGift(wishes[FINAL].giftId);
        _claim->enable(wishes[FINAL].state.isReady());
    }
    void success(const GC_WishTree_AwardMessage&) {
        // Locks the button at once from the reply, without waiting for another state message.
        _claim->enable(false);
        AutoTip::claimed();
    }
    void clear() override {
        for (const auto& line : _lines) line->clear();
        _finalGift->show({});
    }

private:
    void initChildUI() override {
        picture("wishTree_tree", {32, 50}, {330, 330});
        inset({28, 390, 340, 112});
        inset({378, 52, 354, 274});
        inset({378, 334, 354, 168});
        text({.at = {40, 400}, .width = 316})->myHtmlText(getString("wishTreeinfo"));
        for (size_t i = 0; i < FINAL; ++i) {
            // The rows stand at 62, 127, 192 and 257, and each label sits 18 lower, beside its
            // prizes.
            const double top = 62.0 + 65.0 * double(i);
            _wishes.push_back(put(make<WishTreeItem>(), PLACES[i]));
            text({.at = {390, top + 18}, .color = Ink::label})->mytext(substitute("Điều ước {0}", {i + 1}));
            _lines.push_back(put(make<SmallPrizes>(SmallPrizesLook{.room = 248}), {476, top}));
        }
        _finalGift = put(make<RewardRow>(RewardLook{.centred = true, .room = 346}), {555, 346});
        _claim = untilTold(button({.at = {506, 456}, .background = ButtonUtil::BigYellow, .label = "Nhận"}, [this] {
            if (_wid) send(CG_WishTree_AwardMessage{*_wid});
        }));
    }

    std::optional<int32_t> _wid;  // of the final gift
    std::vector<Ref<WishTreeItem>> _wishes;
    std::vector<Ref<SmallPrizes>> _lines;
    Ref<RewardRow> _finalGift;
    Ref<Button> _claim;
};
const PanelEntry<WishTreePanel> entry{"wishTreePanel", 314};
const ReplyTo<&WishTreePanel::updata> onState;
const ReplyTo<&WishTreePanel::success> onClaim;

}  // namespace
