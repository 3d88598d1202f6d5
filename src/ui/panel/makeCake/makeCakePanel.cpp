/*
 * Runs an event in three steps: buy the base pack, buy one of three cake packs, then claim the
 * gift that belongs to it. Each state from the server throws away the buttons and builds them
 * again, enabled according to how far the player has come. The frames and headings are made once
 * in initChildUI() and stay, while everything rebuilt lives in _slots. A purchase closes the
 * panel, and a successful claim disables the claim buttons at once.
 */
#include "data/gift.h"
#include "data/shop.h"
#include "net/message/moonCake.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/window.h"
#include "util/tipHtml.h"

namespace {

using State = GC_Act_Mooncakes_OpenPanelMessage;

class MakeCakePanel final : public BasePanel {
public:
    MakeCakePanel()
        : BasePanel({.panelId = 502,
                     .isMask = true,
                     .isPopType = true,
                     .size = {680, 440},
                     .frame = FrameStyle::gift,
                     .title = "makeCake_title"}) {}

    void update(const State& state) {
        // The slots are added anew below, so the old ones must go first or they would lie doubled.
        clear();
        _period->mytext(periodText(state.start, state.end, "---", DateForm::withoutYear));
        addPack(State::BASE, {34, 270}, !state.baseBought);
        const int packs[]{State::PACK_A, State::PACK_B, State::PACK_C}, gifts[]{state.giftA, state.giftB, state.giftC};
        // Without a choice this falls through to 2, which enables nothing, because the gifts below
        // also require a chosen pack.
        const int chosen = state.chosenPack == State::PACK_A ? 0 : state.chosenPack == State::PACK_B ? 1 : 2;
        for (int i = 0; i < 3; ++i) {
            // The three packs open together once the base is bought and close together once one is
            // chosen. With PACK_B chosen, no pack can be bought and only the gift at index 1 can
            // be claimed.
            addPack(packs[i], {245, 126.0 + i * 100}, state.baseBought && !state.chosenPack);
            addReward(gifts[i], {456, 126.0 + i * 100},
                      state.baseBought && state.chosenPack && !state.claimed && i == chosen);
        }
    }
    void getSuccess(const GC_Act_Mooncakes_AwardMessage&) {
        AutoTip::claimed();
        for (const auto& claim : _claims) claim->enable(false);
    }
    void clear() override {
        // Before initChildUI() has made the slots there is nothing to clear.
        if (!_slots) return;
        _period->mytext("");
        _slots->removeChildren();
        // Dropped along with the buttons, so getSuccess() acts on those of the current state.
        _claims.clear();
    }

private:
    void initChildUI() override {
        _period = text({.at = {30, 44}, .color = Ink::gold});
        ruleButton({.at = {616, 38}}, "makeCake_rule", 1);
        // Three columns 202 wide and 211 apart, starting at 28, 239 and 450.
        double left = 28;
        for (const auto* const step : {"1. Mua nguyên liệu", "2. Chọn một loại bánh", "3. Nhận thưởng"}) {
            inset({left, 72, 202, 346});
            text({.at = {left, 82}, .width = 202, .color = Ink::label, .size = 14, .bold = true, .align = "center"})
                ->mytext(step);
            left += 211;
        }
        picture("makeCake_baseIcon", {69, 130}, {120, 120});
        // Made last so that the buttons lie above the frames and the picture.
        _slots = put(make<View>(), {});
    }
    // The point is the left edge of the label, with the button 46 further right and the label 42
    // below its top. {34, 270} puts the button at {80, 270} and the label at {34, 312}.
    Ref<Button> addSlot(Point at, std::string_view word, const std::string& label, bool enabled, Call click) {
        const auto made = _slots->button({.at = {at.x + 46, at.y}, .word = word, .background = ButtonUtil::BigYellow},
                                         std::move(click));
        made->enable(enabled);
        _slots->text({.at = {at.x, at.y + 42}, .width = 190, .align = "center"})->mytext(label);
        return made;
    }
    // A pack missing from the shop table still gets its button, with a substitute label and no
    // tooltip. The base pack has its price on a second line.
    void addPack(int shopId, Point at, bool enabled) {
        const auto* const row = shopData().find(shopId);
        const auto label =
            row ? substitute("{0}{1}{2}Q点", {row->name, shopId == State::BASE ? "\n" : "", row->cost}) : "空礼包";
        const auto buy = addSlot(at, "makeCake_buyWord", label, enabled, [this, shopId] {
            buyShopRow(shopId);
            closePanel();
        });
        if (row) tooltip(*buy, tip::described(row->name, row->des), 200);
    }
    void addReward(int giftId, Point at, bool enabled) {
        const auto* const row = gifBoxData().find(giftId);
        // The claim message carries no gift id, so the three buttons send the same; which of them
        // can be pressed is settled in update().
        _claims.push_back(addSlot(at, "makeCake_getWord", row ? row->name : "空礼包", enabled,
                                  [] { send(CG_Act_Mooncakes_AwardMessage{}); }));
        if (row) tooltip(*_claims.back(), tip::described(row->name, row->des), 200);
    }

    Ref<GameTextField> _period;
    Ref<View> _slots;
    std::vector<Ref<Button>> _claims;
};
const PanelEntry<MakeCakePanel> entry{"makeCakePanel", 366};
const ReplyTo<&MakeCakePanel::update> onState;
const ReplyTo<&MakeCakePanel::getSuccess> onClaim;

}  // namespace
