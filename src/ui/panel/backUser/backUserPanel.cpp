/*
 * Shows an event that rewards the player for friends who have come back and lets him name who
 * called him, with two further gifts on that side. The server's full state fills the friend list,
 * both gifts and the input field. Answers to claims carry no target that is used here, so the
 * request tells which friend or gift to update. Naming a caller locks the field at once and then
 * asks for the full state again.
 */
#include "com/zolt/global/global.h"
#include "net/message/comeback.h"
#include "net/occasion.h"
#include "runtime/html.h"
#include "ui/common/errorTip.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/scrollList.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/common/prizeIcons.h"
#include "util/arenaUtil.h"
#include "util/bagItem.h"

namespace {

// Used only to show what the gift holds; the claims in the friend list send the friend's uid and
// the kind PER_FRIEND instead.
constexpr int GIFT_PER_FRIEND = 4581;
constexpr std::string_view CLAIM_BUTTON = "button_egg_smallBtn";

// Only ever shortens the list: of seven items with a limit of five the first five stay, while
// three items stay three, so no empty items are added.
std::vector<BagItemVo> firstOfGift(int giftId, size_t most) {
    auto items = EquipUtil::parseGift(giftId);
    if (items.size() > most) items.resize(most);
    return items;
}

class BackUserItem final : public View {
public:
    // The parts are made here and no references to them are kept, so a changed friend is shown by
    // handing the whole list over again, as updateList does.
    void update(const CalledFriend& one) {
        const bool isBack = one.backState == 1;
        picture("backUser_itemBg", {}, {315, 33});
        const auto name = text({.at = {8, 7}, .color = Ink::link});
        name->mytext(ArenaUtil::getShowStr(one.name, 75));
        name->mouseEnabled = true;
        // The row shows the name as getShowStr gives it for 75, and the tip holds it in full. It
        // is escaped so that a character such as < in a name is read as text.
        tooltip(*name, escapeHtml(one.name));
        text({.at = {90, 7}, .width = 40, .align = "center"})->mytext(std::to_string(one.lv));
        text({.at = {130, 7}, .width = 94, .color = isBack ? Ink::gain : Ink::off, .align = "center"})
            ->mytext(getString(isBack ? "backUser_desc_4" : "backUser_desc_5"));
        // The word depends on the claim state alone, so a friend who is not back yet still shows
        // the prize word. The button works only when he is back and the state is READY.
        const auto word = one.state == CallBackState::CLAIMED ? "backUser_hasAward" : "backUser_getPrize";
        button({.at = {226, 1}, .word = word, .background = CLAIM_BUTTON}, [uid = one.uid] {
            send(CG_GET_HUILIU_GIFTMessage{uid, CallBackAward::PER_FRIEND});
        })->enable(isBack && one.state == CallBackState::READY);
    }
};

// One of the two gifts that are not tied to a friend. Its request therefore leaves the uid empty
// and tells the gift by its kind alone.
class GiftSprite final : public View {
public:
    GiftSprite(CallBackAward::Kind kind, std::string_view caption) {
        text({.color = Ink::gold, .bold = true})->mytext(caption);
        _icon = put(make<GiftItem>(), {0, 22});
        _icon->setScale(0.8);
        _items = put(make<PrizeIcons>(PrizeIcons::Look{.columns = 3, .step = {48, 0}, .side = 40}), {96, 28});
        _claim = button({.at = {120, 82}, .word = "backUser_getAward", .background = CLAIM_BUTTON}, [kind] {
            send(CG_GET_HUILIU_GIFTMessage{{}, kind});
        });
    }
    void update(const CallBackAward& award) {
        _icon->setIconPng(award.itemId, GiftItem::gift);
        // Three items at most, to fit the three columns of the icons.
        _items->show(firstOfGift(award.itemId, 3));
        _claim->enable(award.state == CallBackState::READY);
    }
    void enable(bool on) { _claim->enable(on); }

private:
    Ref<GiftItem> _icon;
    Ref<PrizeIcons> _items;
    Ref<Button> _claim;
};

// The earlier comeback event: a reward for each friend who has come back, and gifts for naming who has called the
// player.
class BackUserPanel final : public BasePanel {
public:
    BackUserPanel() : BasePanel({.panelId = 258, .isMask = true, .size = {680, 460}, .picture = "panel_bg"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // The shift is added to the x left by the base call, so it must come after it. The girl's
        // picture begins 175 to the left of the window.
        x += 100;  // room for the girl
    }
    void updateData(const GC_OPEN_BACKUSER_PANNALMessage& event) {
        // A copy is kept because a later claim changes one friend in it and shows the list again
        // without asking the server.
        _listData = event.friends;
        updateList();
        for (const auto& award : event.awards)
            if (auto* const gift = giftOf(award.awardType)) gift->update(award);
        setSureBtnState(event.inputState != 0, event.inputText);
    }
    void inviteSuccess(const GC_TO_COMMONDMessage& caller) {
        AutoTip::addItem(getString("backUser_tip_2"));
        // Locks the field with the id that the server confirmed, which replaces whatever was
        // typed.
        setSureBtnState(false, caller.commondUid.text());
        send(CG_OPEN_BACKUSER_PANNALMessage{});  // a gift may be his now
    }
    void getAwardSuccess(const GC_GET_HUILIU_GIFTMessage&, const CG_GET_HUILIU_GIFTMessage& asked) {
        if (asked.awardType == CallBackAward::PER_FRIEND) {
            const auto one = std::ranges::find(_listData, asked.uid, &CalledFriend::uid);
            // If the friend is no longer in the list, nothing is changed and the success movie is
            // not played either.
            if (one == _listData.end()) return;
            // The state has to be set before updateList, because the sort there moves the friends
            // and the iterator would then point at another one.
            one->state = CallBackState::CLAIMED;
            updateList();
        } else if (auto* const gift = giftOf(asked.awardType)) {
            gift->enable(false);
        }
        // Centred across the stage: with a width of 1000 it plays at x = 500.
        AutoTip::addMc({"PrizeSuccess", "upMovie"}, {.at = Point{Global.GAME_WIDTH() / 2.0, 270}});
    }

private:
    void initChildUI() override {
        picture("backUser_girl", {-175, 200});
        centreAcross(*picture("backUser_titleBg", {0, -12}));
        centreAcross(*picture("backUser_title", {0, -4}));

        picture("backUser_leftBg", {20, 44}, {360, 396});
        text({.at = {32, 54}, .width = 335})->myHtmlText(getString("backUser_desc_1"));
        _friends =
            put(make<ScrollList<BackUserItem>>(Extent{335, 180}, 35, [] { return make<BackUserItem>(); }), {32, 110});
        text({.at = {32, 318}, .color = Ink::gold, .bold = true})->mytext("Quà cho mỗi người bạn trở về");
        put(make<PrizeIcons>(PrizeIcons::Look{.columns = 5, .step = {64, 0}, .side = 47}), {40, 354})
            ->show(firstOfGift(GIFT_PER_FRIEND, 5));

        picture("backUser_rightBg", {388, 44}, {272, 396});
        text({.at = {400, 54}, .width = 250})->myHtmlText(getString("backUser_desc_2"));
        _inputTxt = put(make<InputTxt>(InputLook{.maxChars = 15, .allowed = "0-9 \\-", .width = 150}), {402, 82});
        _sureBtn = button({.at = {562, 79}, .word = "backUser_sure", .background = CLAIM_BUTTON}, [this] { name(); });
        _backUserGift = untilTold(put(make<GiftSprite>(CallBackAward::BACK_USER_GIFT, "Quà trở về"), {402, 122}));
        _friendGift = untilTold(put(make<GiftSprite>(CallBackAward::FRIEND_GIFT, "Quà bạn bè"), {402, 252}));
        text({.at = {400, 390}, .width = 250, .color = Ink::faint})->myHtmlText(getString("backUser_desc_3"));
    }

    // Gives null for any other kind, PER_FRIEND included, so callers must check the result.
    GiftSprite* giftOf(int awardType) const {
        if (awardType == CallBackAward::BACK_USER_GIFT) return _backUserGift.get();
        return awardType == CallBackAward::FRIEND_GIFT ? _friendGift.get() : nullptr;
    }
    void updateList() {
        // Higher states come first, and friends with the same state keep the order they had. After
        // a claim the friend may therefore move within the list.
        std::ranges::stable_sort(_listData, std::greater(), &CalledFriend::state);
        _friends->show(_listData);
    }
    void setSureBtnState(bool mayName, std::string_view named) {
        // The field, its children and its text input are switched together, so a locked field
        // takes neither clicks nor typing.
        _inputTxt->mouseEnabled = _inputTxt->mouseChildren = _inputTxt->numTxt->input = mayName;
        // A locked field always shows the given text. An open one is left alone while
        // Occasion.isAnew is set, so a repeated answer does not wipe a half-typed id.
        if (!mayName || !Occasion.isAnew) _inputTxt->text(named);  // what he has typed stays
        _sureBtn->enable(mayName);
    }
    // Reduces the text to its digits, so "12-34 5" is sent as 12345. Text without any digit, such
    // as "--", brings up a tip and sends nothing.
    void name() {
        std::string digits = _inputTxt->text();  // ids are also written in groups, with blanks or dashes between them
        std::erase_if(digits, [](char letter) { return letter < '0' || letter > '9'; });
        if (digits.empty()) return ErrorTip::getInstance().alert(getString("backUser_tip_1"));
        send(CG_TO_COMMONDMessage{Long::stringToLong(digits)});
    }

    std::vector<CalledFriend> _listData;
    Ref<ScrollList<BackUserItem>> _friends;
    Ref<GiftSprite> _backUserGift, _friendGift;
    Ref<InputTxt> _inputTxt;
    Ref<Button> _sureBtn;
};
const PanelEntry<BackUserPanel> entry{"backUserPanel", 272};
const ReplyTo<&BackUserPanel::updateData> onEvent;
const ReplyTo<&BackUserPanel::inviteSuccess> onNamed;
const ReplyTo<&BackUserPanel::getAwardSuccess> onClaimed;

}  // namespace
