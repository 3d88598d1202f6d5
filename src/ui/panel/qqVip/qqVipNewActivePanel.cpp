#include "base/launch.h"
#include "base/number.h"
#include "com/zolt/views/component/scrollContainer.h"
#include "data/platformGift.h"
#include "globals/platformParam.h"
#include "net/message/memberGifts.h"
#include "ui/common/membership.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/common/smallPrizes.h"

namespace {

struct Diamond {
    const Table<QQActTemplateData>& (*gifts)();
    std::string_view title, open, forFriend, periodKey;
    Pigment colour;
    std::string_view name;
};
constexpr Diamond YELLOW{actHuangData,
                         "qqVipNewActive_panelTitle",
                         "qqVipNewActive_openSuper_yellow",
                         "qqVipNewActive_friend",
                         "qq_yellow_time",
                         {0xFFD800},
                         "Hoàng Toản hào hoa"};
constexpr Diamond BLUE{actLanData,
                       "qqVipNewActive_panelTitle_blue",
                       "qqVipNewActive_openVip_blue",
                       "qqVipNewActive_friendBlue",
                       "qq_bule_time",
                       {0x00CCFF},
                       "Lam Toản hào hoa"};
constexpr Diamond PINK{
    actFenData, "qqVipNewActive_panelTitle_red", "qqVipNewActive_openVip_red", "", "qq_red_time", {0xff5688},
    "Phấn Toản"};

const Diamond* diamondHere() {
    switch (Launch.platform) {
        case PlatformParamState::QQ_YELLOW:
            return &YELLOW;
        case PlatformParamState::QQ_BLUE:
            return &BLUE;
        case PlatformParamState::WEBSITE:
        case PlatformParamState::TGP:
            return &PINK;
        default:
            return nullptr;
    }
}

std::string rulesHtml(const Diamond& diamond) {
    const auto stressed = [&](std::string_view words) { return "<b>" + diamond.colour(words) + "</b>"; };
    const std::string counted = &diamond == &PINK ? stressed("số lần mở hoặc gia hạn, không theo số tháng")
                                                  : stressed("số lần") + " mở hoặc gia hạn, không theo số tháng";
    return substitute(
        "1. Chỉ mở hoặc gia hạn {0} tại {1} mới được tính.<br>2. Quà được nhận theo {2}.<br>"
        "3. Mở hoặc gia hạn một tháng được cộng {3}.",
        {stressed(diamond.name), stressed("trang này"), counted, stressed("1 lần")});
}

class QQGiftItem final : public View {
public:
    explicit QQGiftItem(const QQActTemplateData& row) : _row(row) {
        inset({0, 0, 182, 122});
        const auto gift = put(make<GiftItem>(), {10, 20});
        gift->setIconPng(row.giftId, GiftItem::gift);
        tooltip(*gift, giftBoxTip(row.giftId), 150);
        _count = text({.at = {96, 28}, .width = 76, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        const ClaimLook look{.notYet = "activity_btnLabel_4"};
        _claim = put(make<ClaimButton>(look, [id = row.id] { send(CG_GetRoleAct_RewardMessage{.giftType = id}); }),
                     {98, 66});
    }
    void update(int count, std::string_view claimedIds) {
        const auto ids = splitText(claimedIds, ",");
        const bool isClaimed = std::ranges::any_of(ids, [this](const auto& id) { return toInt(id) == _row.id; });
        _count->mytext(substitute("{0} / {1}", {count, _row.maxRecharge}));
        _claim->state(isClaimed                   ? ClaimState::TAKEN
                      : count >= _row.maxRecharge ? ClaimState::READY
                                                  : ClaimState::NOT_YET);
    }
    void clear() {
        _count->mytext("");
        _claim->state(ClaimState::NOT_YET);
    }

private:
    const QQActTemplateData _row;
    Ref<GameTextField> _count;
    Ref<ClaimButton> _claim;
};

// Counts how often a diamond has been opened or renewed from here, with gifts along the way.
class QQVipNewActivePanel final : public BasePanel {
public:
    QQVipNewActivePanel() : BasePanel({.panelId = 78, .isMask = true, .size = {640, 510}}) {}

    void update(const GC_Vip_GiftMessage& reply) {
        if (reply.kind != CG_Vip_GiftMessage::ACTIVITY) return;
        _offer = offerOf(reply);
        for (const auto& one : _purchases) one->enable(true);
        _num = reply.number;
        _count->mytext(std::to_string(_num));
        for (const auto& gift : _gifts) gift->update(_num, reply.states);
    }
    void getRewardSuccess(const GC_GetRoleAct_RewardMessage& claim) {
        AutoTip::claimed();
        for (const auto& gift : _gifts) gift->update(_num, claim.param);
    }
    void clear() override {
        _num = 0;
        _count->mytext("");
        for (const auto& gift : _gifts) gift->clear();
    }

private:
    void initChildUI() override {
        picture("qqVipNewActive_label", {506, 62});
        _count = text({.at = {496, 96}, .width = 120, .color = Ink::gold, .size = 28, .bold = true, .align = "center"});
        const Diamond* const diamond = diamondHere();
        if (!diamond) return;
        centreAcross(*picture(diamond->title, {0, -10}));
        inset({24, 44, 466, 124});
        text({.at = {36, 52}, .width = 446, .color = Ink::gain})->myHtmlText(getString(diamond->periodKey));
        text({.at = {36, 74}, .color = Ink::label})->myHtmlText(getString("qqVipNewAct_txt"));
        text({.at = {36, 96}, .width = 446})->myHtmlText(rulesHtml(*diamond));
        const auto own = addPurchase(diamond->open, 1);
        if (diamond->forFriend.empty())
            centreAcross(*own);
        else
            addPurchase(diamond->forFriend, 2);
        addGifts(diamond->gifts());
    }
    Ref<Button> addPurchase(std::string_view look, int target) {
        const auto made =
            untilTold(button({.at = {target * 170.0, 452}, .background = look, .id = uint32_t(target)}, [this, target] {
                JSUtil::qqVipActive(_offer, target);
                closeHandler();
            }));
        return _purchases.emplace_back(made);
    }
    void addGifts(const Table<QQActTemplateData>& rows) {
        const auto grid = put(make<ScrollContainer>(572, 260, make<ScrollBar>(ScrollBarLook{})), {28, 180});
        for (int place = 0; const auto& row : rows) {
            _gifts.push_back(make<QQGiftItem>(row));
            _gifts.back()->moveTo({place % 3 * 190.0, place / 3 * 130.0});
            grid->addMyChild(_gifts.back());
            ++place;
        }
        grid->updateDisplayList();
    }

    int _num = 0;
    JSUtil::VipOffer _offer;
    Ref<GameTextField> _count;
    std::vector<Ref<Button>> _purchases;
    std::vector<Ref<QQGiftItem>> _gifts;
};
const PanelEntry<QQVipNewActivePanel> entry{"qqVipNewActivePanel"};  // of activity 208, or for the pink diamond of 246
const ReplyTo<&QQVipNewActivePanel::update> onState;
const ReplyTo<&QQVipNewActivePanel::getRewardSuccess> onReward;

}  // namespace
