/*
 * Moves gems between the player's stock and the six slots of one hero's soul, and combines,
 * reforges, breaks up and sorts the stock. Opening sends two requests, whose answers fill the
 * slots and the stock independently of each other. The gem picked in the stock is kept in _chosen,
 * which choose() alone sets and the action buttons read. No result is worked out here: after a
 * change the panel refreshes and shows what the server says.
 */
#include "modules/pvpSoul/soulTexts.h"
#include "net/message/pvpSoul.h"
#include "ui/common/rewards.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"

namespace {

constexpr size_t SLOTS = 6;

BagItemVo gemOf(Long id, int code, int num) {
    BagItemVo gem = EquipUtil::getBagItemVo({Prize::GEM, code, num});
    // The lookup is given no id, so the server's is set afterwards; the choice, inlaying,
    // reforging and breaking up go by it.
    gem.id = id;
    return gem;
}

struct GemStack {
    BagItemVo gem;
    bool isChosen = false;
};
class GemCell final : public PrizeItem {
public:
    using PrizeItem::PrizeItem;
    void update(const GemStack& stack) {
        PrizeItem::update(stack.gem);
        selected(stack.isChosen);
    }
    // The mark goes with the gem, or a cell emptied by a refill would still look chosen.
    void clear() override {
        PrizeItem::clear();
        selected(false);
    }
};

// The gems in a hero's soul, and those that the player holds.
class PvpSoulGemPanel final : public BasePanel, public Shows<Long> {
public:
    PvpSoulGemPanel()
        : BasePanel({.panelId = 690,
                     .isMask = true,
                     .isPopType = true,
                     .size = {640, 540},
                     .title = "PvpSoul_gemTitle",
                     .close = SoulPanels::CLOSE}) {}

    void show(Long heroId) override { _heroId = heroId; }
    void ask() override {
        send(CG_PvpSoul_Gem_HeroMessage{_heroId});
        send(CG_PvpSoul_Gem_ListMessage{});
    }
    void close() override {
        BasePanel::close();
        // Its answer also reaches the main soul window, whose figures for this hero may have
        // changed with the gems.
        send(CG_PvpSoul_Hero_InfoMessage{_heroId});
    }
    void clear() override {
        for (const auto& slot : _slots) slot->clear();
        _held.clear();
        // Comes after the stock is emptied, since choose() redraws the pages from it.
        choose(nullptr);
    }

    void showSlots(const GC_PvpSoul_Gem_HeroMessage& set, const CG_PvpSoul_Gem_HeroMessage& asked) {
        // An answer for a hero shown before is dropped, or his gems would appear in this one's
        // slots.
        if (asked.heroId != _heroId) return;
        for (const auto& slot : _slots) slot->clear();
        // Entries with code 0 are passed over. The cast turns a negative index into a huge one, so
        // the one comparison rejects -1 as well as 6.
        for (const auto& gem : set.list)
            if (gem.gemCode && size_t(gem.gemIndex) < SLOTS)
                _slots[size_t(gem.gemIndex)]->update(gemOf(gem.gemId, gem.gemCode, 1));
    }
    void listGems(const GC_PvpSoul_Gem_ListMessage& held) {
        _held.clear();
        for (const auto& one : held.list) _held.push_back(gemOf(one.gemId, one.gemCode, one.num));
        // Keeps the choice through a refresh by finding its id in the new stock; if that gem is
        // gone, the choice falls away.
        const auto same = std::ranges::find(_held, _chosen ? _chosen->id : Long(), &BagItemVo::id);
        choose(same == _held.end() ? nullptr : &*same);
        // Must follow choose(), which writes its own hint into the same field.
        if (_held.empty()) _about->myHtmlText(Ink::faint("Chưa có ngọc nào. Hãy đến Đổi ngọc."));
    }
    void inlaid(const GC_PvpSoul_Gem_InlayMessage&) { refresh(); }
    template <class Reply>
    void made(const Reply& gem) {
        showRewards({{Prize::GEM, gem.number, 1}});
        refresh();
    }
    void resolved(const GC_PvpSoul_Gem_ResolveMessage& refund) {
        showRewards(refund.list);
        refresh();
    }

private:
    void initChildUI() override {
        text({.at = {34, 44}, .color = Ink::label})->mytext("Ngọc đang khảm (nhấn để tháo)");
        inset({26, 66, 588, 112});
        for (size_t slot = 0; slot < SLOTS; ++slot)
            _slots[slot] = put(make<PrizeItem>([this, slot](EquipItem& cell) {
                                   // A press on a filled slot sends its index with an empty gem
                                   // id, which takes the gem out; an empty slot sends nothing.
                                   if (cell.data()) send(CG_PvpSoul_Gem_InlayMessage{_heroId, {}, int32_t(slot)});
                               }),
                               {37 + 96.0 * double(slot), 74});
        inset({26, 186, 588, 250});
        const CellGrid grid{
            .columns = 6, .rows = 2, .step = {96, 102}, .empty = EmptyCell::cleared, .pager = Point{235, 208}};
        _gems = put(make<PagedCells<GemCell>>(
                        grid, [this] { return make<GemCell>([this](EquipItem& cell) { choose(cell.data()); }); }),
                    {37, 194});
        _about = text({.at = {30, 446}, .width = 580, .align = "center"});

        double x = 42;
        const auto add = [&](std::string_view label, Call press) {
            return button({.at = {std::exchange(x, x + 115), 482}, .background = ButtonUtil::FourWord, .label = label},
                          std::move(press));
        };
        // A braced list is evaluated left to right, so the buttons stand in the written order, at
        // x 42, 157, 272 and 387. The lambdas read _chosen without a test and rely on choose()
        // disabling these four while it is empty. The sorting button below needs no gem and so
        // stays out of _uses.
        _uses = {add("Khảm", [this] { inlay(); }),
                 add("Hợp thành",
                     [this] {
                         askThen("Ghép 3 viên {0} thành một viên cao hơn?", CG_PvpSoul_Gem_SynMessage{_chosen->codeId});
                     }),
                 add("Rèn lại",
                     [this] { askThen("Rèn một viên {0} thành loại khác?", CG_PvpSoul_GemForgeMessage{_chosen->id}); }),
                 add("Phân giải",
                     [this] { askThen("Phân giải một viên {0}?", CG_PvpSoul_Gem_ResolveMessage{{{_chosen->id}}}); })};
        add("Sắp xếp", [] { Session::sendThenAsk(CG_PvpSoul_Gem_ClearUpMessage{}, CG_PvpSoul_Gem_ListMessage{}); });
        choose(nullptr);
    }
    void choose(const BagItemVo* gem) {
        // The copy is made first and gem is not used after the loop over _uses, because the
        // pointer may lead into a cell that _gems->show() refills.
        _chosen = gem ? std::optional(*gem) : std::nullopt;
        _about->myHtmlText(gem ? Ink::gold(gem->name) + ": " + gem->des : Ink::faint("Hãy chọn một viên ngọc"));
        for (const auto& use : _uses) use->enable(gem);
        std::vector<GemStack> stacks;
        for (const auto& one : _held) stacks.push_back({one, _chosen && one.id == _chosen->id});
        _gems->show(std::move(stacks), Refill::samePage);
    }
    void inlay() {
        // The first empty slot is taken: with 0, 1 and 3 filled, the gem goes to 2.
        const auto free = std::ranges::find_if(_slots, [](const Ref<PrizeItem>& slot) { return !slot->data(); });
        if (free == _slots.end()) return AutoTip::addItem("Không còn lỗ khảm trống");
        send(CG_PvpSoul_Gem_InlayMessage{_heroId, _chosen->id, int32_t(free - _slots.begin())});
    }
    void askThen(std::string_view question, const Request& request) {
        // The request's own type picks the price row, so the question names the cost of the very
        // request that is confirmed.
        confirmThen(shown, substitute(question, {_chosen->name}) + "<br>" + stepPrice(request.type), request);
    }

    Long _heroId;
    std::vector<BagItemVo> _held;
    std::optional<BagItemVo> _chosen;
    std::array<Ref<PrizeItem>, SLOTS> _slots;
    Ref<PagedCells<GemCell>> _gems;
    Ref<GameTextField> _about;
    std::vector<Ref<Button>> _uses;
};
const PanelEntry<PvpSoulGemPanel> entry{"pvpSoulGemPanel"};
const ReplyTo<&PvpSoulGemPanel::showSlots> onSlots;
const ReplyTo<&PvpSoulGemPanel::listGems> onGems;
const ReplyTo<&PvpSoulGemPanel::inlaid> onInlay;
const ReplyTo<&PvpSoulGemPanel::made<GC_PvpSoul_Gem_SynMessage>> onCombined;
const ReplyTo<&PvpSoulGemPanel::made<GC_PvpSoul_GemForgeMessage>> onForged;
const ReplyTo<&PvpSoulGemPanel::resolved> onResolved;

}  // namespace
