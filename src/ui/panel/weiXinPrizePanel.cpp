/*
 * Lists three follower milestones with their gifts and a claim button for each. One message type
 * serves both for listing and for claiming, so update() looks at the request that was answered
 * before it hands the tiers to the rows. Each row picks its own tier out of the list by codeId and
 * redraws its button and up to four prizes.
 */
#include "data/gift.h"
#include "net/message/platformEvents.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

using Tier = GC_WeixinMessage::Tier;

// An item without a name gives an empty string, which leaves the cell blank. Currency puts the
// formatted amount before the name; other prizes put the name first, so three of an item X read
// "X×3".
std::string prizeHtml(const Prize& prize) {
    const BagItemVo item = EquipUtil::getBagItemVo(prize);
    if (item.name.empty()) return "";
    if (prize.itemType == Prize::CURRENCY) return StringUtil::getFormatNum(prize.itemNum) + Ink::plain(item.name);
    return substitute("{0}×{1}", {coloured(item.trait, item.name), prize.itemNum});
}

class FollowerTier final : public View {
public:
    FollowerTier(std::string_view title, const Tier& tier) : _tier(tier) {
        picture("weiXin_itemBg", {}, {470, 76});
        picture(title, {12, 26});
        for (int cell = 0; auto& prize : _prizes) {
            // Two columns, filled row by row. The integer division comes before the
            // multiplication: cell 3 gets x = 100 + 136 = 236 and y = 16 + 24 = 40.
            prize = text(
                {.at = {100 + cell % 2 * 136.0, 16 + cell / 2 * 24.0}, .width = 134, .height = 24, .color = Ink::gold});
            ++cell;
        }
        // The click reads _tier.id, not the constructor's argument, so it sends the id from the
        // latest list.
        _claim = button({.at = {382, 24}, .id = uint32_t(tier.codeId)},
                        [this] { send(CG_WeixinMessage{.kind = CG_WeixinMessage::CLAIM, .id = _tier.id}); });
    }
    void enable(bool on) { _claim->enable(on); }
    void update(const std::vector<Tier>& listed) {
        constexpr std::string_view WORDS[]{"activity_btnLabel_3", "activity_btnLabel_1", "activity_btnLabel_5",
                                           "activity_btnLabel_2", "activity_btnLabel_3"};
        constexpr int READY = 2;
        for (const Tier& tier : listed)
            if (tier.codeId == _tier.codeId) _tier = tier;
        // A state outside the table leaves the button's word and enabled state as they were.
        // Within it, the state is the index, and 2 alone enables the button.
        if (_tier.btnState >= 0 && _tier.btnState < std::ssize(WORDS)) {
            _claim->setIcon2(WORDS[_tier.btnState]);
            _claim->enable(_tier.btnState == READY);
        }
        const auto gift = giftContents(_tier.codeId);
        // Has to follow the state check above, since it overrules a ready state when the gift
        // table lacks this code.
        if (!gifBoxData().has(_tier.codeId)) _claim->enable(false);
        // Writes all four cells each time, so a shorter gift blanks the leftovers; prizes past the
        // fourth are not shown.
        for (size_t i = 0; i < _prizes.size(); ++i) _prizes[i]->myHtmlText(i < gift.size() ? prizeHtml(gift[i]) : "");
    }

private:
    Tier _tier;
    std::array<Ref<GameTextField>, 4> _prizes;
    Ref<Button> _claim;
};

// Gifts for all, as the game gains followers in the messaging app.
class WeiXinPrizePanel final : public BasePanel {
public:
    WeiXinPrizePanel() : BasePanel({.panelId = 118, .isMask = true, .size = {680, 400}, .title = "weiXin_title"}) {}

    void update(const GC_WeixinMessage& list, const CG_WeixinMessage& asked) {
        if (asked.kind == asked.CLAIM) AutoTip::claimed();
        for (const auto& row : _rows) row->update(list.tiers);
    }

private:
    void initChildUI() override {
        constexpr int FIRST_GIFT = 1453;
        centreAcross(*picture("weiXin_promptTxt", {0, 52}));
        picture("weiXin_icon", {26, 134}, {150, 150});
        for (int row = 0; const auto* const title : {"weiXin_num_2_wan", "weiXin_num_5_wan", "weiXin_num_8_wan"}) {
            // The rows take the consecutive gift codes 1453, 1454 and 1455, by which update()
            // later matches the server's tiers.
            _rows.push_back(
                untilTold(put(make<FollowerTier>(title, Tier{row, FIRST_GIFT + row}), {186, 90 + 82.0 * row})));
            ++row;
        }
        text({.at = {26, 348}, .width = 628, .bold = true, .align = "center"})->mytext(getString("qqWeiXinPrize_txt"));
    }
    std::vector<Ref<FollowerTier>> _rows;
};
const PanelEntry<WeiXinPrizePanel> entry{"weiXinPrizePanel", 226};
const ReplyTo<&WeiXinPrizePanel::update> onTiers;

}  // namespace
