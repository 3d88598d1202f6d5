/*
 * Shows nine gift tiers along a bridge and two figures that advance on it, one for gold recharged
 * and one for gold spent. The state message fills the tiers from the table and puts the figures at
 * their last taken tiers; a claim reply lets a figure walk on, or brings both together and
 * replaces them with the pair. Clicking a tier shows what its gift holds and, if it is ready,
 * claims it. The three pointIndex marks carry the standing places from one message to the next.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/gift.h"
#include "data/loversBridge.h"
#include "data/textPieces.h"
#include "manager/link/platform.h"
#include "net/message/doubleSeventh.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/itemTooltips.h"
#include "util/tipHtml.h"
#include "util/utils.h"

namespace {

using State = GC_MagpieBridgeAct_Panel_InfoMessage;
// These values are compared with the type column of the table, so they have to keep its numbering.
enum Track { RECHARGE = 1, SPEND, BOTH };
constexpr Pigment RECHARGE_INK{0xf9ca67}, SPEND_INK{0x11f8ca};
constexpr int TIERS = 9;
// Tier n stands at index n - 1. The first four climb from the left end, the next four from the
// right end, and the ninth is in the middle.
constexpr Point PLACES[TIERS]{{20, 210},  {96, 185},  {172, 161}, {248, 147}, {675, 210},
                              {599, 185}, {523, 161}, {447, 147}, {346, 137}};

// Tiers count from 1. Tier 1 on the recharge track gives {20 + 20, 210 - 30} = {40, 180}, a little
// above the gift itself.
Point standingPlace(int tier, Track track) {
    return {PLACES[tier - 1].x + (track == RECHARGE ? 20 : 25), PLACES[tier - 1].y - 30};
}
// Writes the amount in the colour of its track, the same as in the totals at the top of the panel.
std::string conditionHtml(const MagpiebridgeTemplateData& row) {
    const auto recharge = [](const std::string& gold) {
        return RECHARGE_INK(substitute(getString("valentineDay_getNum"), {gold}));
    };
    const auto spend = [](const std::string& gold) {
        return SPEND_INK(substitute(getString("valentineDay_costNum"), {gold}));
    };
    if (row.type != BOTH) return row.type == RECHARGE ? recharge(row.condition) : spend(row.condition);
    // A tier that needs both holds two amounts in one field: "100|50" becomes a recharge line of
    // 100 and a spending line of 50. With any other number of parts the label stays empty.
    const TextPieces amounts(row.condition, '|');
    return amounts.size() == 2 ? recharge(amounts[0]) + "<br>" + spend(amounts[1]) : "";
}

class ValentineDayGiftItem final : public View {
public:
    explicit ValentineDayGiftItem(Call click) {
        _bg = picture("valentineDay_itemBg", {3, 0}, {64, 64});
        picture("valentineDay_nameBg", {-2, 66}, {74, 18});
        // A second strip for the second line of the label, shown for tiers that need both amounts.
        _secondLine = picture("valentineDay_nameBg", {-2, 84}, {74, 18});
        _secondLine->visible = false;
        _icon = put(make<SWFLoader>(), {});
        _icon->handCursor = true;
        _icon->onClick([click = std::move(click)] { click(); });
        _label = text({.at = {-3, 66}, .width = 76, .size = 11, .align = "center"});
        _stamp = picture("", {5, 20});
        _stamp->mouseEnabled = false;
    }
    void updateItem(const MagpiebridgeTemplateData& row) {
        // These three are kept for the panel, which reads them when the tier is clicked or its
        // claim is answered.
        id = row.id;
        type = row.type;
        codeId = row.itemId;
        const auto* const gift = gifBoxData().find(codeId);
        // Cleared before the lookup, so a tier whose gift is unknown does not keep the picture of
        // an earlier one.
        _icon->clear();
        if (gift) _icon->load(ResourcePath.getPropUrl(gift->imgKey));
        _icon->scale(type == BOTH ? 0.9 : 0.7);
        _icon->moveTo(type == BOTH ? Point{1, -2} : Point{9, 6});
        tooltip(*_icon, gift ? tip::described(gift->name, gift->des) : "", 200);
        _secondLine->visible = type == BOTH;
        _label->myHtmlText(conditionHtml(row));
    }
    void addState(ClaimState status) {
        state = status;
        // A status outside this range is stored but leaves the look as it was.
        if (status < ClaimState::NOT_YET || status > ClaimState::TAKEN) return;
        // One of the two colour functions is run in either case, so a tier that was dark gets its
        // normal colour back when its status changes.
        const auto paint = status.isTaken() ? ColorUtil::setBlackColor : ColorUtil::setNomalColor;
        paint(*_icon);
        paint(*_bg);
        _stamp->show(status.isTaken() ? "valentineDay_getWrod" : "");
        if (status.isReady())
            addEffect();
        else
            clearEffect();
    }
    void clear() {
        state = {};
        _stamp->show("");
        clearEffect();
    }

    int id = 0, type = 0, codeId = 0;
    ClaimState state;

private:
    void addEffect() {
        // Repeated state messages can report the same tier as ready; the clip that already plays
        // is kept instead of adding a second.
        if (_effectMc) return;
        _effectMc = clip({"EffectMc", "valentineDay"}, {35, 32});
        // The effect lies over the icon and must let clicks through to it.
        _effectMc->mouseEnabled = _effectMc->mouseChildren = false;
    }
    void clearEffect() {
        if (_effectMc) _effectMc->removeFromParent();
        // Letting go of the clip is what allows addEffect to create a new one later.
        _effectMc = {};
    }

    Ref<Image> _bg, _secondLine, _stamp;
    Ref<SWFLoader> _icon;
    Ref<GameTextField> _label;
    Ref<Clip> _effectMc;
};

class ContentItem final : public View {
public:
    ContentItem() {
        picture("valentineDay_itemBg", {18, 0}, {64, 64});
        _image = put(make<SWFLoader>(), {27, 9});
        _name = text({.at = {0, 66}, .width = 100, .color = 0xdfb97c, .size = 11, .align = "center"});
    }
    void updata(const Prize& prize) {
        const BagItemVo item = EquipUtil::getBagItemVo(prize);
        _name->mytext(item.name);
        _image->load(ResourcePath.getPropUrl(item.imgKey));
        _image->scale(prize.itemType == Prize::EQUIPMENT ? 0.5 : prize.itemType == Prize::HERO_FRAGMENT ? 0.45 : 0.6);
        tooltip(*this, BagItemUtil::getPrizeToolTip(item), 170);
        // Undoes clear, which just hides the cell and leaves its old content in place.
        visible = true;
    }
    void clear() { visible = false; }

private:
    Ref<SWFLoader> _image;
    Ref<GameTextField> _name;
};

class ValentineDayPanel final : public BasePanel {
public:
    ValentineDayPanel()
        : BasePanel({.panelId = 351,
                     .isMask = true,
                     .isPopType = true,
                     .size = {766, 490},
                     .frame = FrameStyle::gift,
                     .title = "valentineDay_title"}) {}

    void updata(const State& state) {
        _getNumTxt->mytext(substitute("当前充值{0}金币", {state.recharged}));
        _costNumTxt->mytext(substitute("当前消费{0}金币", {state.spent}));
        const auto date = [](Long time) { return Utils::transDate(time, false, true); };
        const std::string period = substitute(getString("goldComing_text_6"), {date(state.start), date(state.end)});
        // A zero start time means there is no period to show.
        _timer->mytext(state.start.isZero() ? "" : period);
        // The loop number is at once the key in the table and the award code in the message, and
        // one more than the index of the item.
        for (int id = 1; id <= TIERS; ++id) {
            const auto* const row = magpiebridgeData().find(id);
            if (!row) continue;
            const auto record = std::ranges::find(state.tiers, id, &State::Tier::awardCode);
            auto& tier = *_itemList[size_t(id - 1)];
            tier.updateItem(*row);
            // A tier that the server does not mention counts as not yet reached.
            tier.addState(record == state.tiers.end() ? ClaimState::NOT_YET : record->status);
            // Picks the mark of the tier's own track. Ids rise through the loop, so the last taken
            // tier wins: with recharge tiers 1 and 2 taken, pointIndex1 ends at 2 and the figure
            // stands at {116, 155}. A track with nothing taken keeps the mark it had.
            int& mark = row->type == RECHARGE ? pointIndex1 : row->type == SPEND ? pointIndex2 : pointIndex3;
            if (tier.state.isTaken()) mark = id;
            // The gift for both tracks fills the row of contents, so there is something to see
            // before the first click.
            if (row->type != RECHARGE && row->type != SPEND) setRewards(row->itemId);
        }
        _role1Mc->moveTo(standingPlace(pointIndex1, RECHARGE));
        _role2Mc->moveTo(standingPlace(pointIndex2, SPEND));
        showPair(pointIndex3 != 0);
    }
    void updataRoleMc(const GC_MagpieBridgeAct_AwardMessage& claimed) {
        const int id = claimed.tier;
        if (id < 1 || id > TIERS) return;
        // Ends earlier walks before a new one begins, so that two movements do not pull at the
        // same figure.
        stopWalks();
        auto& tier = *_itemList[size_t(id - 1)];
        if (tier.type == RECHARGE)
            advance(*_role1Mc, pointIndex1, id, RECHARGE);
        else if (tier.type == SPEND)
            advance(*_role2Mc, pointIndex2, id, SPEND);
        else
            meetAt(id);
        AutoTip::claimed();
        // Marked here without waiting for a new state message; the effect goes away and another
        // click no longer sends a claim.
        tier.addState(ClaimState::TAKEN);
    }
    void clear() override {
        for (const auto& tier : _itemList) tier->clear();
        for (const auto& slot : _conItems) slot->clear();
        // The figures are made together in initChildUI, so testing one tells whether there is
        // anything to stop.
        if (_role1Mc) stopWalks();
    }

private:
    void initChildUI() override {
        picture("valentineDay_bridge", {16, 72}, {734, 236});
        _getNumTxt = text({.at = {30, 46}, .color = RECHARGE_INK, .size = 14, .bold = true});
        _costNumTxt =
            text({.at = {486, 46}, .width = 250, .color = SPEND_INK, .size = 14, .bold = true, .align = "right"});
        for (size_t i = 0; i < TIERS; ++i)
            _itemList.push_back(put(make<ValentineDayGiftItem>([this, i] { pick(*_itemList[i]); }), PLACES[i]));
        _role1Mc = figure("Role1Mc", standingPlace(pointIndex1, RECHARGE));
        _role2Mc = figure("Role2Mc", standingPlace(pointIndex2, SPEND));
        // The pair has one fixed place, at the ninth tier, {371, 107}.
        _role3Mc = figure("Role3Mc", standingPlace(TIERS, BOTH));
        showPair(false);
        inset({24, 316, 718, 116});
        _typeBtm = picture("", {34, 356});
        for (int i = 0; i < 5; ++i) _conItems.push_back(put(make<ContentItem>(), {160.0 + i * 112, 326}));
        _timer = text({.at = {28, 438}, .width = 570, .color = Ink::faint});
        button({.at = {630, 438}, .background = ButtonUtil::BigYellow, .label = "Nạp Vàng"}, LinkManager::toVirtual);
    }
    Ref<Clip> figure(std::string_view name, Point at) {
        const auto made = clip({name, "valentineDay"}, at);
        made->mouseEnabled = made->mouseChildren = false;
        return made;
    }

    void pick(const ValentineDayGiftItem& tier) {
        // A tier that is not ready sends nothing, but its contents are still shown below.
        if (tier.state.isReady()) send(CG_MagpieBridgeAct_AwardMessage{tier.id});
        setRewards(tier.codeId);
        _typeBtm->show(tier.type == RECHARGE ? "valentineDay_word1" : tier.type == SPEND ? "valentineDay_word2" : "");
    }
    void setRewards(int giftId) {
        // An unknown gift leaves the cells with what they last showed.
        if (gifBoxData().has(giftId)) fillCells(_conItems, giftContents(giftId));
    }

    void walk(Clip& who, Point to, Call end = {}) {
        tween(_walks, who, 1, {.x = to.x, .y = to.y, .ease = ease::linear, .end = std::move(end)});
    }
    void advance(Clip& who, int& mark, int tier, Track track) {
        // A figure does not walk backwards, and once the pair is shown the two no longer move.
        // With the mark at 3, claiming tier 2 moves nothing, while tier 4 sends the recharge
        // figure to {268, 117}.
        if (tier <= mark || _role3Mc->visible) return;
        // The mark moves when the walk starts, so a claim that arrives on the way is compared with
        // the new tier.
        walk(who, standingPlace(mark = tier, track));
    }
    void meetAt(int tier) {
        walk(*_role1Mc, standingPlace(tier, RECHARGE));
        // Both walks last equally long, so it is enough that one of them swaps the two figures for
        // the pair at its end.
        walk(*_role2Mc, standingPlace(tier, SPEND), [this] { showPair(true); });
    }
    void stopWalks() {
        stopTweens(*_role1Mc, true);
        stopTweens(*_role2Mc, true);
    }
    // Either the pair or the two single figures are visible, not both. advance reads the pair's
    // visibility to know that they have met.
    void showPair(bool on) {
        _role3Mc->visible = on;
        _role1Mc->visible = _role2Mc->visible = !on;
    }

    int pointIndex1 = 1, pointIndex2 = 5, pointIndex3 = 0;  // the tiers on which the two and the pair stand
    Life _walks;                                            // outlasts the closing, which calls their ends
    std::vector<Ref<ValentineDayGiftItem>> _itemList;
    std::vector<Ref<ContentItem>> _conItems;
    Ref<GameTextField> _timer, _getNumTxt, _costNumTxt;
    Ref<Clip> _role1Mc, _role2Mc, _role3Mc;
    Ref<Image> _typeBtm;
};
const PanelEntry<ValentineDayPanel> entry{"valentineDayPanel", 306};
const ReplyTo<&ValentineDayPanel::updata> onState;
const ReplyTo<&ValentineDayPanel::updataRoleMc> onClaim;

}  // namespace
