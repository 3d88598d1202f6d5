/*
 * Sells a pack that lets the player shoot arrows for a gift, and runs the game in a ShootingField
 * beside the offer. The offer message decides whether he may buy or play. When a game ends, the
 * field hands its score to the callback given in initChildUI(), which sends it; the reply reaches
 * updateScore() with the day's total and perhaps a gift.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/gift.h"
#include "data/shop.h"
#include "net/message/discountPacks.h"
#include "ui/common/received.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/smallRewards.h"
#include "ui/kit/window.h"
#include "ui/panel/alert.h"
#include "ui/panel/buyGift/shootingField.h"

namespace {

class BuyGiftPanel final : public BasePanel {
public:
    BuyGiftPanel()
        : BasePanel({.panelId = 492, .size = {572, 490}, .frame = FrameStyle::gift, .title = "BuyGift_title"}) {}

    void update(const GC_Act_BuyGift_Game_OpenPanelMessage& offer) {
        // The id is stored for the buy button even if the table has no such row; the texts made
        // from the pack are then empty.
        const auto* const pack = shopData().find(_shopId = offer.shopId);
        _period->mytext(periodText(offer.start, offer.end, "---"));
        _invitation->myHtmlText(
            pack ? substitute("Mua gói {0} để được bắn tên nhận quà", {Ink::gold(std::to_string(pack->cost))}) : "");
        _price->mytext(pack ? substitute("{0}Q点", {pack->cost}) : "");
        showTotal(offer.total);
        // Exactly one of the two buttons is on: buying while the pack is for sale, playing in any
        // other state.
        _buy->enable(offer.state == offer.FOR_SALE);
        _start->enable(offer.state != offer.FOR_SALE);
        showGift(gifBoxData().find(offer.giftId));
    }
    void updateScore(const GC_Act_BuyGift_Game_AddScoreMessage& result) {
        showTotal(result.total);
        // A gift id other than 0 shows the gift in place of the score notice, so just one of the
        // two appears.
        if (result.giftId) return showReceivedGift(result.giftId);
        AlertNew::show(shown, substitute("个人今天总成绩 {0} 分", {result.total}), {.buttons = 1});
    }
    void clear() override {
        showGift(nullptr);
        // A game cut short here never calls back with a score, so the start button must be brought
        // back by hand on the next line.
        _field->stop();
        _start->visible = true;
    }

private:
    void initChildUI() override {
        _period = text({.at = {28, 48}, .width = 516, .color = Ink::gain, .align = "center"});
        _invitation = text({.at = {28, 82}, .width = 516, .size = 14, .align = "center"});
        ruleButton({.at = {516, 78}}, "buygift");
        inset({28, 121, 204, 300});
        _picture = put(make<SWFLoader>(), {91, 132});
        const RewardLook look{
            .step = {60, 0}, .centred = true, .iconScale = 0.5, .keys = {"common_itemBg", "common_itemBg"}};
        _contents = {put(make<RewardRow>(look), {130, 232}), put(make<RewardRow>(look), {130, 294})};
        _price = text({.at = {28, 376}, .width = 204, .color = Ink::gold, .size = 16, .bold = true, .align = "center"});
        _buy = untilTold(button({.at = {81, 434}, .background = ButtonUtil::BigYellow, .label = "Mua gói"}, [this] {
            buyShopRow(_shopId, 1, CG_Act_BuyGift_Game_OpenPanelMessage{}, _buy->off());
        }));
        _total = text({.at = {244, 440}, .size = 14});
        _start = untilTold(button({.at = {446, 434}, .background = ButtonUtil::BigYellow, .label = "Bắt đầu"}, [this] {
            // Hidden for as long as the game runs, so that a second game can't be started over the
            // first; the callback below shows it again.
            _start->visible = false;
            _field->start();
        }));
        _field = put(make<ShootingField>([this](int score) {
                         _start->visible = true;
                         send(CG_Act_BuyGift_Game_AddScoreMessage{score}, wholeRun(),
                              {.afterTwin = true});  // the game before may have brought as much
                     }),
                     {});
    }
    void showTotal(int total) { _total->myHtmlText(labelValueHtml("Điểm hôm nay: ", std::to_string(total) + "分")); }
    // Shows the pack's picture, tip and contents; a null gift empties all three, which is how
    // clear() uses it.
    void showGift(const GiftTemplateData* gift) {
        _picture->load(gift ? ResourcePath.getPropUrl(gift->imgKey) : "");
        tooltip(*_picture,
                gift ? substitute(getString("mall_propTip"), {"#f0bd48", gift->name, "#f0bd48", gift->des}) : "", 170);
        const auto prizes = gift ? giftContents(gift->id) : std::vector<Prize>();
        std::vector<Prize> rows[2];
        // At most five prizes, two in the upper row and three in the lower: four prizes are split
        // 2 and 2, and a single one leaves the lower row empty.
        for (size_t i = 0; i < std::min<size_t>(5, prizes.size()); ++i) rows[i >= 2].push_back(prizes[i]);
        for (size_t i = 0; i < 2; ++i) {
            _contents[i]->show(rows[i]);
            // Follows show(), which fills the row anew.
            withoutNames(*_contents[i]);
        }
    }

    int _shopId = 0;
    Ref<GameTextField> _period, _invitation, _price, _total;
    Ref<SWFLoader> _picture;
    std::array<Ref<RewardRow>, 2> _contents;
    Ref<Button> _buy, _start;
    Ref<ShootingField> _field;
};
const PanelEntry<BuyGiftPanel> entry{"buyGiftPanel"};
const ReplyTo<&BuyGiftPanel::update> onOffer;
const ReplyTo<&BuyGiftPanel::updateScore> onScore;

}  // namespace
