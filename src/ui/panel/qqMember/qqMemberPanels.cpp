#include "data/gift.h"
#include "data/platformGift.h"
#include "globals/userData.h"
#include "net/message/dayGifts.h"
#include "ui/common/membership.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeIcons.h"
#include "ui/panel/qqMember/privilegeParts.h"
#include "util/bagItem.h"

namespace {

constexpr Extent SIZE{740, 440};
constexpr PanelFlags MEMBER{.panelId = 93, .isMask = true, .size = SIZE},
    TGP{.panelId = 306, .isMask = true, .size = SIZE, .picture = "tgpQQMember_bg"};

// The day gifts of the QQ membership. Two levels share a row, which shows the lower one's gift.
class MemberGiftsPanel : public BasePanel {
public:
    MemberGiftsPanel(const PanelFlags& flags, int firstShown) : BasePanel(flags), _firstShown(firstShown) {}

    void updata(const GC_Vip_Gift_BlueInfoMessage& reply) {
        const auto gifts = dayGiftsFrom(qqBlueGiftData(), _firstShown);
        for (size_t row = 0; row < ROWS && 2 * row < gifts.size(); ++row) _rows[row]->updata(gifts[2 * row]->items);
        if (const auto* const gift = qqBlueGiftData().find(DayGift::YEAR)) _year->updata(gift->items);
        if (UserData.qqVipLv <= int(2 * ROWS)) mark(reply.status.isReady());
    }
    void getDayGiftSucess(const GC_Vip_Get_BlueGiftMessage&) {
        AutoTip::claimed();
        mark(false);
    }
    void openOrRenewSuccess(const GC_Vip_GiftMessage& reply) {
        if (reply.kind == CG_Vip_GiftMessage::HERO) JSUtil::qqVipActive(offerOf(reply));
    }

protected:
    static constexpr Box SHOWCASE{400, 80, 320, 166};  // for what each of the two has of its own

    void addGifts(std::string_view claimWord, bool withRules) {
        constexpr int TEXT_ROW = 9;
        inset({20, 80, 370, 340});
        for (size_t row = 0; row < ROWS; ++row)
            _rows[row] = put(make<DayGiftRow>(substitute("Hội viên {0}-{1}", {2 * row + 1, 2 * row + 2}), withRules),
                             {30, 92 + 54.0 * double(row)});
        _year = put(make<DayGiftRow>("Hội viên năm", false), {30, 92 + 54.0 * ROWS});
        _claim = untilTold(
            button({.at = {145, 372}, .word = claimWord, .background = ButtonUtil::LongYellow, .id = 1}, claim));
        inset({400, 254, 320, 166});
        put(makePrivilegeLines(TEXT_ROW, 296), {412, 268});
    }

    Ref<Button> _claim;

private:
    static constexpr size_t ROWS = 4;

    void mark(bool waits) {
        const int level = std::max(UserData.qqVipLv, 0);
        const std::string_view label = !level ? "" : waits ? "qqMember_label_canGet" : "qqMember_label_haveGet";
        for (int place = 0; const auto& row : _rows) row->setLabelIcon(place++ == (level - 1) / 2 ? label : "");
        _year->setLabelIcon(UserData.isYearQQVip == 1 ? label : "");
        _claim->enable(level && waits);
    }
    static void claim() {
        CG_Vip_Get_BlueGiftMessage request;
        if (UserData.qqVipLv > 0) request.giftIds.push_back(DayGift::ofLevel(UserData.qqVipLv));
        if (UserData.isYearQQVip == 1) request.giftIds.push_back(DayGift::YEAR);
        send(request);
    }

    const int _firstShown;
    std::array<Ref<DayGiftRow>, ROWS> _rows;
    Ref<DayGiftRow> _year;
};
const OpenOnReply<&MemberGiftsPanel::updata> onMemberGifts{{.panelId = MEMBER.panelId}};
const ReplyTo<&MemberGiftsPanel::updata> onTgpGifts{TGP.panelId};
const ReplyTo<&MemberGiftsPanel::getDayGiftSucess> onClaimed;

class QQMemberPanel final : public MemberGiftsPanel {
public:
    QQMemberPanel() : MemberGiftsPanel(MEMBER, 10010) {}

private:
    void initChildUI() override {
        text({.at = {28, 36}, .color = Ink::gold, .size = 18, .bold = true})->mytext("Đặc Quyền Hội Viên");
        text({.at = {240, 43}, .width = 330, .color = Ink::faint, .align = "right"})
            ->myHtmlText(getString("qqMember_right"));
        button({.at = {588, 34}, .background = "qqMember_qqMemberOpenBtn"}, JSUtil::openMemberVIP);
        picture("qqMember_qqMemberHeroBg", {SHOWCASE.x, SHOWCASE.y}, {SHOWCASE.width, SHOWCASE.height});
        addGifts("qqMember_label_day", true);
    }
};
const PanelEntry<QQMemberPanel> member{"qqMemberPanel"};

class TGPQQMemberPanel final : public MemberGiftsPanel {
public:
    TGPQQMemberPanel() : MemberGiftsPanel(TGP, 1010) {}

    void ask() override { send(CG_Tgp_InfoMessage{}); }
    void updateSpecialPrize(const GC_Tgp_InfoMessage& prize, const CG_Tgp_InfoMessage& asked) {
        if (asked.operation == asked.CLAIM) AutoTip::claimed();
        _special->state(prize.state);
        if (!gifBoxData().has(prize.giftId)) return;
        _box->show({EquipUtil::getBagItemVo({Prize::GIFT_BOX, prize.giftId, 1})});
        _contents->show(EquipUtil::parseGift(prize.giftId));
    }

private:
    void initChildUI() override {
        text({.at = {28, 36}, .color = Ink::gold, .size = 18, .bold = true})->mytext("Đặc Quyền Hội Viên TGP");
        text({.at = {400, 43}, .width = 320, .color = Ink::faint, .align = "right"})
            ->mytext("Hội viên nhận quà mỗi ngày, thêm quà đặc biệt");
        addGifts("tgpQQMember_btnWord2", false);
        inset(SHOWCASE);
        _box = put(make<PrizeIcons>(PrizeIcons::Look{.side = 62}), {426, 100});
        _contents = put(make<PrizeIcons>(PrizeIcons::Look{.columns = 5, .step = {48, 46}, .side = 42, .room = 200}),
                        {516, 104});
        const ClaimLook look{.background = ButtonUtil::LongYellow, .ready = "tgpQQMember_btnWord1"};
        _special = untilTold(
            put(make<ClaimButton>(look, [] { send(CG_Tgp_InfoMessage{.operation = CG_Tgp_InfoMessage::CLAIM}); }),
                {500, 200}));
        for (const Ref<Button>& one : {_claim, Ref<Button>(_special)})
            one->resetBgBitmapData({.disable = ButtonPictures::named("tgpQQMember_btnBlack").up});
    }

    Ref<PrizeIcons> _box, _contents;
    Ref<ClaimButton> _special;
};
const PanelEntry<TGPQQMemberPanel> tgp{"tgpQQMemberPanel"};
const ReplyTo<&TGPQQMemberPanel::updateSpecialPrize> onSpecialPrize;

}  // namespace
