/*
 * Fills one window with either the entry conditions or the bid ranking, depending on which reply
 * arrives. Both blocks share a single submit button that acts for the visible block, so each reply
 * handler also resets the button's state and tooltip. The last bid reply is kept, and a typed
 * amount is ranked and checked against it locally before anything is sent.
 */
#include "net/message/union.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/union/unionLook.h"

namespace {

using Bids = GC_Alliance_bidRankMessage;

// For officers: who may join, or the bid for a place among the recommended guilds.
class UnionSetupInConditionPanel final : public BasePanel {
public:
    UnionSetupInConditionPanel()
        : BasePanel(UnionLook::popUp({.panelId = 112, .size = {360, 270}, .picture = "unionPanel_small1Bg"})) {}

    // The toast depends on the request, not the reply: a plain query fills the fields silently, a
    // save also confirms.
    void updataSetupInUnion(const GC_Alliance_normalMessage& least, const CG_Alliance_normalMessage& asked) {
        if (asked.kind == asked.set) AutoTip::addItem("Đã lưu điều kiện gia nhập");
        // Must be read before showBlock(), which makes the block visible and would turn this into
        // a test of isAnew alone.
        const bool isEditing = Occasion.isAnew && _conditions->visible;  // what he has entered stays
        showBlock(_conditions);
        if (!isEditing) {
            _inputVipTxt->num(least.vipLevel);
            _inputUserTxt->num(least.level);
        }
        // The bid block may have left the shared button disabled and with a rank hint.
        _submit->enable(true);
        tooltip(*_submit, "");
    }
    void updata(const Bids& bids) {
        _bids = bids;
        // With no standing bid this is 0, so bid() lets through any positive amount.
        _currentMoney = bids.state == Bids::HAS_BID ? bids.sliverWan : 0;
        std::vector<TableLine> lines;
        for (const auto& bid : bids.bids) lines.push_back({{bid.rank, bid.name, bid.amount}});
        _bidTable->show(lines);
        showBlock(_recommend);
        // Emptied before getRank(), so that the button stays disabled until an amount is typed for
        // the new ranking.
        _inputBidTxt->text("");
        getRank();
    }
    void clear() override {
        showBlock({});
        tooltip(*_submit, "");
    }

private:
    void initChildUI() override {
        _conditions = put(make<View>(), {});
        centreAcross(*_conditions->picture("unionMain_setupInUnionCondition_1", {0, -10}));
        const auto field = [](View& block, std::string_view label, Point at, int digits) {
            block.text({.at = {at.x - 170, at.y + 3}, .width = 162, .color = Ink::label, .align = "right"})
                ->mytext(label);
            return block.put(make<InputTxt>(InputLook{.maxChars = digits}), at);
        };
        _inputVipTxt = field(*_conditions, "Cấp VIP thấp nhất:", {210, 80}, 2);
        _inputUserTxt = field(*_conditions, "Cấp nhân vật thấp nhất:", {210, 130}, 3);

        _recommend = put(make<View>(), {});
        centreAcross(*_recommend->picture("unionMain_RecommendUnion", {0, -10}));
        _bidTable = _recommend->put(
            make<TextTable>(TableLook{
                .columns = {{"Hạng", 60}, {"Quân đoàn", 150}, {"Vạn bạc", 110}}, .rows = 5, .step = 22, .pager = {}}),
            {20, 38});
        _inputBidTxt = field(*_recommend, "Ra giá (vạn bạc):", {170, 186}, 5);
        _inputBidTxt->handler = [this] { getRank(); };
        _currBid = _recommend->text({.at = {240, 189}, .color = Ink::gold});

        // Visibility decides the action on each press, so a block must be switched through
        // showBlock() alone.
        _submit = button({.at = {0, 224}, .word = "text_submit2", .background = UnionLook::NORMAL}, [this] {
            if (_recommend->visible)
                bid();
            else
                saveConditions();
        });
        centreAcross(*_submit);
        showBlock({});
    }

    // Shows the given block and hides the other; an empty Ref equals neither and hides both. Both
    // blocks must exist before the first call.
    void showBlock(const Ref<View>& block) {
        for (const auto& one : {_conditions, _recommend}) one->visible = one == block;
    }

    // A character level of 0 is sent as 1, while the VIP level may go out as 0.
    void saveConditions() const {
        send(CG_Alliance_normalMessage{CG_Alliance_normalMessage::set, _inputVipTxt->num(),
                                       std::max(1, _inputUserTxt->num())});
    }

    // Equal bids rank ahead of the typed one. Against 500, 300, 300 and 100, typing 300 finds
    // three at or above it and gives rank 4.
    int rank() const {  // that the typed bid would reach
        return 1 + int(std::ranges::count_if(_bids.bids,
                                             [this](const auto& one) { return one.amount >= _inputBidTxt->num(); }));
    }
    void getRank() {
        // Takes the place of the bid state in the tooltip key, so an empty field gets a hint of
        // its own.
        constexpr int NOTHING_TYPED = 3;
        const bool typed = _inputBidTxt->num() > 0;
        _currBid->mytext(typed ? substitute("Hạng {0}", {rank()}) : "");
        _submit->enable(typed);
        tooltip(*_submit, getString("union_rankTips_" + std::to_string(typed ? _bids.state : NOTHING_TYPED)));
    }
    // A bid must beat the guild's standing one: with 500 standing, 500 is refused and 501 goes on
    // to the confirmation. A bidKind other than first or raised ends here without a message.
    void bid() {
        const int amount = _inputBidTxt->num();
        if (amount <= _currentMoney) return AutoTip::alert(getString("union_chu_jia_pro"));
        if (_bids.bidKind != Bids::first && _bids.bidKind != Bids::raised) return;
        confirmThen(shown,
                    substitute(getString(_bids.bidKind == Bids::first ? "union_bidTips" : "union_againBidTips"),
                               {amount, rank()}),
                    CG_Alliance_bidRankMessage{CG_Alliance_bidRankMessage::bid, amount});
    }

    Bids _bids;
    int32_t _currentMoney = 0;  // the guild's standing bid
    Ref<View> _conditions, _recommend;
    Ref<InputTxt> _inputVipTxt, _inputUserTxt, _inputBidTxt;
    Ref<TextTable> _bidTable;
    Ref<GameTextField> _currBid;
    Ref<Button> _submit;
};
const PanelEntry<UnionSetupInConditionPanel> entry{"unionSetupInConditionPanel"};
const OpenOnReply<&UnionSetupInConditionPanel::updataSetupInUnion> onConditions;
const OpenOnReply<&UnionSetupInConditionPanel::updata> onBids;

}  // namespace
