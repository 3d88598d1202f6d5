/*
 * Sells one pack at a time and keeps the buy button in step with the offer. updata stores the
 * status and the places left, which decide whether the places are shown or a code is asked for.
 * uodataRaleName may then fill in that code, so it has to follow updata, which empties the field.
 * buy sends what the state and the field hold at that moment.
 */
#include "ui/panel/inviteRecharge/buyCanvas.h"

#include "base/debugLog.h"
#include "data/shop.h"
#include "manager/link/shops.h"
#include "net/message/inviteRecharge.h"
#include "net/message/shop.h"
#include "net/message/side.h"
#include "runtime/graphics.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/texts.h"
#include "ui/panel/common/giftItem.h"

BuyCanvas::BuyCanvas(Call bought) {
    const auto line = [this](Point at, double width, uint32_t color, std::string_view first) {
        const auto field = text({.at = at, .width = width, .color = color});
        field->mytext(first);
        return field;
    };
    _period = line({15, 10}, 400, Ink::gold, "活动时间");
    _info = line({15, 36}, 400, Ink::faint, "活动说明：");
    _pack = put(make<GiftItem>(), {50, 150});
    _pack->setBgVisible(false);
    _pack->setScale(0.9);
    text({.at = {170, 150}, .color = Ink::label})->mytext("Giá gốc:");
    text({.at = {170, 176}, .color = Ink::label})->mytext("Giá bán:");
    _listPrice = line({235, 150}, 0, Ink::off, "价格");
    _price = line({235, 176}, 0, Ink::gold, "当前价格");
    Graphics& strike = put(make<Shape>(), {232, 159})->graphics();
    strike.beginFill(Ink::lacking);
    strike.rect({0, 0, 50, 2});
    _places = line({170, 206}, 0, Ink::plain, "剩余名额");
    // Nearly the same spot as _places; updata shows one and hides the other.
    _code = put(make<InputTxt>(
                    InputLook{.maxChars = 30, .allowed = "0-9 \\-", .width = 200, .align = "left", .prompt = "Mã mời"},
                    [this] { checkButton(); }),
                {170, 204});
    _code->visible = false;
    button({{80, 280}, "inviteRecharge_wordRech", "inviteRecharge_rechBtn"},
           [] { LinkManager::toInviteRechargePanel(1); });
    _buy = button({{250, 280}, "inviteRecharge_wordBuy2", "button2_blueBtn"}, [this, bought = std::move(bought)] {
        buy();
        bought();
    });
    checkButton();
}
BuyCanvas::~BuyCanvas() = default;

void BuyCanvas::updata(const SideInvite& offer) {
    _status = offer.status;
    _leaderNum = offer.places;
    _period->mytext(periodText(offer.start, offer.end, "--", DateForm::seconds));
    _info->myHtmlText(getString("inviteRechargeInfo"));
    const bool isInvited = _leaderNum <= 0 && isShopRow(InvitePack::INVITED);
    // When the shop data has no such article, the prices, the code and the picture stay as they
    // were.
    if (const auto* const article = shopData().find(isInvited ? InvitePack::INVITED : InvitePack::LEADER)) {
        _listPrice->mytext("50000");
        _price->mytext(substitute("{0} Vàng", {article->price()}));
        _places->mytext("剩余名额" + std::to_string(_leaderNum));
        _places->visible = _leaderNum > 0;
        _code->visible = !_places->visible;
        _code->text("");
        _pack->setIconPng(article->id, GiftItem::article);
    }
    checkButton();
}

// With "a|b|12-3|9" and no places left, 12-3 goes into the field and 9 is later sent as the
// inviter; with fewer than three parts the field is left alone.
void BuyCanvas::uodataRaleName(std::string_view roleText) {
    _role = splitText(roleText, "|");
    if (_leaderNum <= 0 && _role.size() > 2) _code->text(_role[2]);
    checkButton();
}

void BuyCanvas::clear() {
    _status = 0;
    _period->mytext("");
    _info->mytext("");
    _code->text("");
    checkButton();
}

// Status 1 is needed in either case. A code of blanks counts as none, because it is trimmed here
// just as it is in buy.
void BuyCanvas::checkButton() {
    _buy->enable(_status == 1 && (_leaderNum > 0 || !StringUtil::trim(_code->text()).empty()));
}

// A leader's order carries "0" for both code and inviter; an invited player's carries the trimmed
// code, and "0" for the inviter if no fourth field came.
void BuyCanvas::buy() {
    const bool isLeader = _leaderNum > 0;
    const int id = isLeader ? InvitePack::LEADER : InvitePack::INVITED;
    const std::string code = isLeader ? "0" : StringUtil::trim(_code->text());
    const std::string inviter = !isLeader && _role.size() > 3 ? _role[3] : "0";
    BuyUtil::buyItem(GoodsSource::SHOP, id, 1, code, inviter);
    debugLog(substitute("购买id{0}, 1,{1},{2}", {id, code, inviter}));
    // The inviter goes with one order; a later one sends "0" unless uodataRaleName has run again.
    _role.clear();
}
