/*
 * Shows up to four rebates, each with what was spent, the percentage and what comes back, and lets
 * the player claim them. The reply gives the state and the amounts, while names, percentages and
 * kinds of item come from the local table. A row's claim button carries the id of its rebate: it
 * is sent with the claim, and the confirmation is offered to all rows, of which the one with that
 * id marks itself as granted.
 */
#include "data/spending.h"
#include "net/message/tradeEvents.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "util/numUtil.h"

namespace {

using Rebates = GC_Act_Rebate_OpenpanelMessage;

class BackItem final : public View {
public:
    BackItem() {
        picture("actBackGift_itemBg", {}, {580, 68});
        _name = text({.at = {14, 24}, .width = 140, .color = Ink::gold, .bold = true});
        _percent = put(make<View>(), {160, 22});
        _used = addSide(244);
        _returned = addSide(366);
        // Takes the id from the button at the click, so the handler stays right when updata gives
        // the row another rebate.
        _claim = put(make<ClaimButton>(ClaimLook{.ready = "actBackGift_getWord"},
                                       [this] { send(CG_Act_Rebate_AwardMessage{.id = int32_t(_claim->id)}); }),
                     {492, 20});
        clear();
    }
    void updata(const Rebates::Rebate& rebate) {
        // Must precede the new state, since clear sets the button back to NOT_YET. State and id
        // are in turn set before the table is searched, so that a missing table row does not block
        // the claim.
        clear();
        _claim->state(rebate.status);
        _claim->id = uint32_t(rebate.tableId);
        const auto* const row = partyRebateData().find(rebate.tableId);
        if (!row) return;  // the gift can be taken also without its words
        _name->mytext(row->name);
        // The percentage is a child made of pictures, not a text that is overwritten; without this
        // a second update would lay one number over another.
        _percent->removeChildren();
        _percent->addChild(NumUtil::getNumSpHasPlus(row->percent + "+", "actBackGift"));
        _used.show({row->costType, row->costId}, rebate.useNum);
        _returned.show({row->itemType, row->itemId}, rebate.returnNum);
    }
    void success(int id) {
        // The button keeps the id unsigned; cast back to int, it equals the number from the server
        // again, even a negative one.
        if (id == int(_claim->id)) _claim->granted();
    }
    void clear() {
        _name->mytext("");
        _claim->state(ClaimState::NOT_YET);
    }

private:
    struct Side {
        Ref<SmallPrizes> cell;
        Ref<GameTextField> count;
        // The item is shown without a number of its own, as the amount comes from the server and
        // stands in the text beside it.
        void show(const Prize& item, int number) const {
            cell->show({item});
            count->mytext(substitute("x {0}", {number}));
        }
    };
    Side addSide(double left) {
        return {
            put(make<SmallPrizes>(SmallPrizesLook{.background = "actBackGift_prizeBg", .iconScale = 0.4}), {left, 13}),
            text({.at = {left + 46, 25}})};
    }

    Ref<GameTextField> _name;
    Ref<View> _percent;
    Side _used, _returned;
    Ref<ClaimButton> _claim;  // with the id of its row
};

// A part of what is spent during the activity comes back afterwards.
class ActBackGiftPanel final : public BasePanel {
public:
    ActBackGiftPanel()
        : BasePanel({.panelId = 451, .size = {640, 440}, .picture = "actBackGift_bg", .close = {"actBackGift_close"}}) {
    }

    void updata(const Rebates& list) {
        _spending->mytext(periodText(list.openStart, list.openEnd, "-", DateForm::days));
        _claiming->mytext(periodText(list.claimStart, list.claimEnd, "-", DateForm::days));
        fillCells(_rows, list.rebates);
    }
    void success(const GC_Act_Rebate_AwardMessage& claim) {
        for (const auto& row : _rows) row->success(claim.id);
        AutoTip::claimed();
    }
    void clear() override {
        for (const auto& row : _rows) row->clear();
    }

private:
    void initChildUI() override {
        centreAcross(*picture("actBackGift_titleBg", {0, -12}));
        centreAcross(*picture("actBackGift_title", {0, -2}));
        _spending = addPeriod("Thời gian tiêu phí:", 44);
        _claiming = addPeriod("Thời gian nhận:", 360);
        // The columns are relative to the window, those in BackItem to the row, which begins at
        // 30: the amount used, at 244 there, lies at 274 under the caption at 280. The first pair
        // is spelled out to give the braced ones their type.
        for (const auto& [caption, left] : {std::pair{"Hoàn trả (%)", 180.0}, {"Đã dùng", 280.0}, {"Nhận lại", 402.0}})
            text({.at = {left, 88}, .color = Ink::label, .bold = true})->mytext(caption);
        // The exchange hands out the old value and stores the next, so the rows stand at 112, 187,
        // 262 and 337.
        for (double top = 112; auto& row : _rows) row = put(make<BackItem>(), {30, std::exchange(top, top + 75)});
    }
    // The caption is filled before it is measured, as the field for the dates begins 4 to the
    // right of its end. That second field is the one returned.
    Ref<GameTextField> addPeriod(std::string_view caption, double left) {
        const auto label = text({.at = {left, 54}, .color = Ink::label});
        label->mytext(caption);
        return text({.at = {label->bounds().right() + 4, 54}, .color = Ink::gain});
    }

    std::array<Ref<BackItem>, 4> _rows;
    Ref<GameTextField> _spending, _claiming;
};
const PanelEntry<ActBackGiftPanel> entry{"actBackGiftPanel"};
const ReplyTo<&ActBackGiftPanel::updata> onRebates;
const ReplyTo<&ActBackGiftPanel::success> onClaim;

}  // namespace
