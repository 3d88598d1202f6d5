/*
 * Runs the window of a wishing event on three replies. The state reply fills the whole window; the
 * replies to a wish and to a claim change what they can at once and then ask for the state again.
 * Both of these also receive the request they answer, which tells them the button or icon
 * concerned. The card count and the card's shop row are kept from the state for wishPremium, which
 * either sends the wish or offers to buy a card.
 */
#include "com/zolt/manager/resourceManager.h"
#include "data/anniversaryWish.h"
#include "data/shop.h"
#include "data/textPieces.h"
#include "net/message/sendWarm.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/tipHtml.h"

namespace {

using State = GC_Act_SendWarmOpenpanelMessage;
using Wish = CG_Act_SendWarmAddSoceMessage;
using Award = CG_Act_SendWarmAwardMessage;
// The table's first four rows are the tasks; row 5, after them, carries the gift ids of the stages
// in its other field.
constexpr int TASKS = 4, STAGES = 7, STAGE_GIFTS_ROW = 5;
constexpr Point PLACES[]{{327, 150}, {403, 100}, {479, 150}, {403, 195}}, CROWN{420, 150};

std::string giftTip(int giftId) {
    const auto gift = EquipUtil::getBagItemVo({Prize::GIFT_BOX, giftId, 1});
    return gift.name.empty() ? "" : tip::described(coloured(gift.trait, gift.name), gift.des);
}

class SendWarmPanel final : public BasePanel {
public:
    SendWarmPanel()
        : BasePanel({.panelId = 482,
                     .isMask = true,
                     .size = {820, 520},
                     .frame = FrameStyle::gift,
                     .title = "sendWarm_title"}) {}

    void updata(const State& state) {
        _time->mytext("活动时间：" + periodText(state.start, state.end, "---"));
        _goldNum = state.goldNum;
        _cardShopId = state.cardShopId;
        _progress->visible = state.progressMax != 0;
        _bar->update(state.progress, state.progressMax);
        // The text is capped once the goal is passed: 130 of 100 reads 100/100, while the bar gets
        // the raw numbers.
        _bar->text(substitute("{0}/{1}", {std::min(state.progress, state.progressMax), state.progressMax}));
        for (size_t i = 0; i < _tasks.size(); ++i) {
            // Count i belongs to row i + 1. A count missing from the message or a row missing from
            // the table blanks the text.
            const auto* const row = i < state.taskCounts.size() ? sendWarmData().find(int(i) + 1) : nullptr;
            _tasks[i]->mytext(row ? substitute("{0}/{1}", {state.taskCounts[i], row->amount}) : "");
        }
        showStages(state.stage, state.stageState.isReady());
        showTree(state.gifts);
        // Both buttons depend on freeNum. The card that the premium wish needs as well is looked
        // at on the click, in wishPremium.
        _free->enable(state.freeNum > 0);
        _premium->enable(state.freeNum > 0);
        tooltip(*_free, "本次消耗1个祈愿符，可获得免费祝福礼包x1", 150);
        tooltip(*_premium, "本次消耗1个祈愿符，1个祈福卡，可获得超值祝福礼包x1", 150);
    }
    void isPlayMc(const GC_Act_SendWarmAddSoceMessage& wished, const Wish& asked) {
        _goldNum = wished.goldNum;
        flyFrom(asked.kind == Wish::PREMIUM ? *_premium : *_free);
        showTree(wished.giftList);
        send(CG_Act_SendWarmOpenpanelMessage{});  // the reply tells nothing of charms and progress
    }
    void getSuccess(const GC_Act_SendWarmAwardMessage&, const Award& asked) {
        AutoTip::claimed();
        // Places are counted from 1. A place of 0 wraps round to the largest size_t and fails both
        // bounds checks below.
        const auto place = size_t(asked.place - 1);
        if (asked.kind == Award::STAGE && place < _stageGifts.size()) ColorUtil::setBlackColor(*_stageGifts[place]);
        if (asked.kind == Award::TREE && place < _places.size()) _places[place]->show("wishing_spent");
        send(CG_Act_SendWarmOpenpanelMessage{});  // the next stage's gift may wait
    }
    void clear() override {
        tooltip(*_free, "");
        tooltip(*_premium, "");
        _time->mytext("");
        // Back to unknown, so that wishPremium does nothing until the next state has come.
        _goldNum.reset();
        land();
    }

private:
    void initChildUI() override {
        _time = text({.at = {32, 46}, .color = Ink::gold});
        _time->mytext("领奖时间");
        ruleButton({.at = {756, 42}}, "sendWarm_rule");
        inset({28, 74, 220, 340});
        inset({606, 74, 186, 416});
        for (int i = 0; i < TASKS; ++i) {
            const auto* const row = sendWarmData().find(i + 1);
            text({.at = {42, 90.0 + i * 80}, .width = 192, .color = Ink::label})->myHtmlText(row ? row->des : "");
            _tasks.push_back(text({.at = {42, 128.0 + i * 80}, .width = 192, .bold = true, .align = "right"}));
        }
        text({.at = {32, 426}, .width = 216, .color = Ink::faint})
            ->mytext("小提示：先完成左侧任务，获得祈愿符，才可进行免费或者超值祈愿哦！");
        picture("wishing_tree", {262, 60}, {330, 330});
        // The size is read before the push, so the claims bear the places 1 to 4.
        for (const Point at : PLACES)
            _places.push_back(gift("wishing_spent", at, {Award::TREE, int(_places.size()) + 1}));
        for (int i = 0; i < STAGES; ++i) {
            // The stages climb from the bottom: stage 1 stands at 430, stage 7 at 88.
            const double top = 430.0 - i * 57;
            _characters.push_back(picture("sendWarm_stage" + std::to_string(i + 1), {620, top + 10}));
            _stageGifts.push_back(gift("wishing_gift", {730, top}, {Award::STAGE, i + 1}));
        }
        _progress = put(make<View>(), {280, 400});
        _progress->picture("sendWarm_progressWord", {0, -3}, {90, 22});
        _bar = _progress->put(make<Bar>("activity_dayBarFont", "activity_dayBarBg"), {104, 0});
        _free = button({.at = {300, 446}, .background = ButtonUtil::BigYellow, .label = "Ước Thường"},
                       [] { send(Wish{Wish::FREE}); });
        _premium = button({.at = {450, 446}, .background = ButtonUtil::BigYellow, .label = "Ước Cao Cấp"},
                          [this] { wishPremium(); });
    }
    Ref<Image> gift(std::string_view symbol, Point at, Award claim) {
        const auto icon = picture(symbol, at, {48, 48});
        icon->handCursor = true;
        icon->onClick([claim] { send(claim); });
        return icon;
    }

    // Shows the characters up to the current stage, and gives colour to that stage's gift alone,
    // if it is ready. At stage 3 with the gift ready, characters 1 to 3 are seen, the third gift
    // is lit and the other six are grey.
    void showStages(int current, bool isReady) {
        const auto* const row = sendWarmData().find(STAGE_GIFTS_ROW);
        const TextPieces giftIds(row ? row->other : "", '|');
        for (size_t i = 0; i < _stageGifts.size(); ++i) {
            const int stage = int(i) + 1;
            auto& icon = *_stageGifts[i];
            _characters[i]->visible = stage <= current;
            ColorUtil::greyUnless(stage == current && isReady, icon);
            tooltip(icon, giftTip(std::atoi(giftIds[i].c_str())), 150);
        }
    }
    // Sorts its own copy by id, so that with the same ids a gift keeps its place on the tree
    // whatever order a reply lists them in. Places beyond the gifts received are left as they
    // were.
    void showTree(std::vector<SendWarmGift> gifts) {
        std::ranges::stable_sort(gifts, {}, &SendWarmGift::id);
        for (size_t i = 0; i < std::min(gifts.size(), _places.size()); ++i) {
            _places[i]->show(gifts[i].state == SendWarmGift::HANGING ? "wishing_gift" : "wishing_spent");
            tooltip(*_places[i], giftTip(gifts[i].itemId), 150);
        }
    }

    void wishPremium() {
        constexpr int USUAL_PRICE = 30;
        if (!_goldNum) return;  // not known yet
        if (*_goldNum > 0) return send(Wish{Wish::PREMIUM});
        // The price comes from the card's shop row; 30 is asked when the table has no such row.
        const auto* const card = shopData().find(_cardShopId);
        // The row id is copied into the handler, so a state arriving while the question is open
        // cannot change what is bought.
        confirmThen(
            shown,
            substitute("确定花费{0}Q点进行一次超值祈愿么？<br>适度娱乐理性消费", {card ? card->due() : USUAL_PRICE}),
            [this, id = _cardShopId] {
                buyShopRow(id);
                closePanel();
            });
    }
    void flyFrom(const Button& pressed) {
        // Clears away a clip still on its way, as _effect and _flight hold one at a time.
        land();
        _effect = ResourceManager::getMovieClip("PaiziMc", "sendWarmMc");
        if (!_effect) return;
        put(_effect, {pressed.bounds().centre().x, pressed.y})->gotoAndPlay(2);
        // Otherwise the clip could catch clicks meant for the buttons it passes over.
        _effect->mouseEnabled = _effect->mouseChildren = false;
        tween(_flight, *_effect, 2, {.x = CROWN.x, .y = CROWN.y, .end = [this] { land(); }});
    }
    void land() {
        // The exchange empties _effect before the child is removed, so a later call does not
        // remove the same clip twice.
        _flight.end();
        removeChild(std::exchange(_effect, {}));
    }

    std::optional<int> _goldNum;  // blessing cards
    int _cardShopId = 0;
    Life _flight;
    std::vector<Ref<GameTextField>> _tasks;
    std::vector<Ref<Image>> _places, _characters, _stageGifts;
    Ref<GameTextField> _time;
    Ref<View> _progress;
    Ref<Bar> _bar;
    Ref<Button> _free, _premium;
    Ref<Clip> _effect;
};
const PanelEntry<SendWarmPanel> entry{"sendWarmPanel", 356};
const ReplyTo<&SendWarmPanel::updata> onState;
const ReplyTo<&SendWarmPanel::isPlayMc> onWish;
const ReplyTo<&SendWarmPanel::getSuccess> onClaim;

}  // namespace
