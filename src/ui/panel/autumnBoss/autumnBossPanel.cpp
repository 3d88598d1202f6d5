/*
 * Runs two windows of a festival: one with three boss cards, their remaining attempts and the
 * event's period, and one where tokens are exchanged for goods. The boss cards are built once from
 * the boss table and stay locked until the server sends the counts. The exchange window keeps the
 * last token counts it was told and builds the offers of the chosen tab from them, so each new
 * answer redraws that tab through the same path as a click.
 */
#include "data/festivalExchange.h"
#include "data/food.h"
#include "manager/link/bosses.h"
#include "manager/link/festivals.h"
#include "net/message/harvest.h"
#include "net/message/pvpFight.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/panel/common/exchangeItem.h"
#include "ui/panel/common/festivalParts.h"

namespace {

class AutumnItem final : public View {
public:
    // The boss may be null, which gives a card with an empty name and tip and the id 0. The index
    // counts from 0 but the pictures from 1, so index 0 loads "autumnExchange_boss1".
    AutumnItem(int index, const BossTemplateData* boss) {
        inset({0, 0, 190, 300});
        text({.at = {0, 10}, .width = 190, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext(boss ? boss->name : "");
        tooltip(*picture("autumnExchange_boss" + std::to_string(index + 1), {25, 40}, {140, 170}),
                boss ? boss->des : "", 170);
        _count = text({.at = {0, 220}, .width = 190, .align = "center"});
        _fight = button({.at = {46, 248}, .background = ButtonUtil::BigYellow, .label = "Khiêu Chiến"},
                        [id = boss ? boss->id : 0] { LinkManager::tofoodBossBeginFight(id); });
        // Starts the card locked; it has to come after the text and the button are made, because
        // clear uses both.
        clear();
    }
    void updata(int count) {
        _count->myHtmlText(labelValueHtml("Lượt còn lại: ", count));
        _fight->enable(count > 0);
    }
    void clear() {
        _count->mytext("");
        _fight->enable(false);
    }

private:
    Ref<GameTextField> _count;
    Ref<Button> _fight;
};

class AutumnBossPanel final : public BasePanel {
public:
    AutumnBossPanel()
        : BasePanel({.panelId = 404,
                     .isMask = true,
                     .size = {650, 450},
                     .frame = FrameStyle::gift,
                     .title = "autumnExchange_bossTitle"}) {}

    // The counts are matched to the cards by position, so count1 belongs to the first row of the
    // boss table, count2 to the second and count3 to the third. The three cards must exist by
    // then.
    void updata(const GC_Food_BossInfoMessage& state) {
        _bossItemList[0]->updata(state.count1);
        _bossItemList[1]->updata(state.count2);
        _bossItemList[2]->updata(state.count3);
        _timeTxt->myHtmlText(Ink::label(getString("expand_time")) +
                             Pigment{0xfff6ca}(periodText(state.start, state.end, "---", DateForm::withoutYear)));
    }
    void clear() override {
        for (const auto& card : _bossItemList) card->clear();
        // The check, like the loop over a list that may be empty, lets clear run before the parts
        // have been built.
        if (_timeTxt) _timeTxt->mytext("");
    }

private:
    void initChildUI() override {
        _timeTxt = text({.at = {30, 46}});
        ruleButton({.at = {586, 40}, .window = RuleLook::guildWar}, "foodBoss_rule", 1);
        std::vector<const BossTemplateData*> bosses;
        for (const auto& boss : foodBossData()) bosses.push_back(&boss);
        // Brings the list to exactly three: with two bosses in the table the third entry becomes
        // null, which AutumnItem accepts, and with five the last two are dropped. The loop below
        // can then index 0 to 2 without a check.
        bosses.resize(3);
        for (int i = 0; i < 3; ++i)
            _bossItemList.push_back(put(make<AutumnItem>(i, bosses[size_t(i)]), {30.0 + i * 200, 76}));
        button({.at = {276, 390}, .background = ButtonUtil::BigYellow, .label = "Đổi Thưởng"},
               [] { LinkManager::toAutumnExchangePanel(); });
    }

    std::vector<Ref<AutumnItem>> _bossItemList;
    Ref<GameTextField> _timeTxt;
};
const PanelEntry<AutumnBossPanel> bossEntry{"autumnBossPanel"};
const ReplyTo<&AutumnBossPanel::updata> onBosses;

class AutumnExchangePanel final : public BasePanel {
    using State = GC_Food_Exchange_InfoMessage;

public:
    AutumnExchangePanel()
        : BasePanel({.panelId = 405,
                     .isMask = true,
                     .size = {470, 510},
                     .frame = FrameStyle::gift,
                     .title = "autumnExchange_title"}) {}

    void ask() override { send(CG_Food_Exchange_InfoMessage{}); }
    // The counts must be stored before a tab is chosen, because the gate refuses every tab while
    // there are none. The first answer finds -1 selected and opens tab 0; later ones choose the
    // current tab again, which redraws it with the new counts.
    void updata(const State& state) {
        _data = state.tokens;
        _tabs.choose(std::max(0, _tabs.selected()));
    }
    // After an outage they reach the server only when this is open already.
    void claimedDrops(const GC_Food_PickAwardMessage&) { refresh(); }
    void clear() override {
        if (_items) _items->reveal(0);
    }

private:
    void initChildUI() override {
        for (int i = 0; i < 3; ++i) {
            const std::string name = "autumnExchange_autumn" + std::to_string(i), plain = name + "_default",
                              lit = name + "_selected";
            _tabs.add(tab({.at = {36.0 + i * 114, 46}, .background = plain, .selected = lit}));
        }
        // A click before the first answer is refused, since menuClickHandler reads _data without
        // asking whether it is there.
        _tabs.gate = [this](int) { return _data.has_value(); };
        _tabs.chosen = [this](int kind) { menuClickHandler(kind); };
        inset({30, 78, 410, 376});
        const auto exchange = [this](const ExchangeTempData& row) {
            Festival::take(*this, CG_Food_ExchangeMessage{row.id});
        };
        _items = put(make<PagedCells<ExchangeItem>>(
                         CellGrid{.columns = 3, .rows = 2, .step = {132, 182}, .pager = Point{0, 374}, .leastPages = 0},
                         [exchange] { return make<ExchangeItem>(exchange); }),
                     {46, 88});
        _held = text({.at = {220, 466}, .width = 185, .bold = true, .align = "right"});
        _token = picture("", {410, 462});
    }
    // Turns a tab into its token and offers. Three numberings start from the same kind: tab 2 uses
    // the picture "autumnExchange_15", the text "foodBoss_item3" and the goods under key 3.
    void menuClickHandler(int kind) {
        constexpr int FIRST_ROW_KIND = 13;
        const auto held = std::ranges::find(*_data, State::TOKENS[kind], &State::Held::itemId);
        // A token that the server did not list counts as none held.
        const Token token{"autumnExchange_" + std::to_string(FIRST_ROW_KIND + kind),
                          Ink::lacking(getString("foodBoss_item" + std::to_string(kind + 1))),
                          held == _data->end() ? 0 : held->itemNum};
        std::vector<ExchangeOffer> offers;
        // Each offer carries its own copy of the token, so a cell has both the price row and the
        // held amount. A kind without goods leaves the list empty.
        if (const auto* const rows = festivalExchangeData().find(kind + 1))
            for (const auto& row : *rows) offers.push_back({row, token});
        // Sorting has to come before the list is moved into the cells on the next step.
        std::ranges::sort(offers, {}, [](const ExchangeOffer& offer) { return offer.row.id; });
        _items->show(std::move(offers));
        _held->myHtmlText(substitute(getString("foodBoss_lastNum"), {token.held}));
        _token->show(token.picture);
        tooltip(*_token, token.tip);
    }

    // Without a value nothing has been told yet; an empty list is an answer too, and means that
    // none of the tokens is held.
    std::optional<std::vector<State::Held>> _data;
    TabGroup<> _tabs;
    Ref<PagedCells<ExchangeItem>> _items;
    Ref<GameTextField> _held;
    Ref<Image> _token;
};
const PanelEntry<AutumnExchangePanel> exchangeEntry{"autumnExchangePanel", 327};
const ReplyTo<&AutumnExchangePanel::updata> onTokens;
const ReplyTo<&AutumnExchangePanel::claimedDrops> onClaimedDrops;

}  // namespace
