/*
 * Two exchange windows of the hero tower share one form that turns two of an item into one of
 * another. The first window holds just that form; the second puts it beside a skill book form,
 * under two tabs. A request with nothing filled in asks for the present state, and a filled one
 * trades. Each reply arrives together with the request it answers, which is how the update methods
 * tell a finished trade from a plain refresh.
 */
#include "globals/heroTowerData.h"
#include "ui/common/session.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/heroTower/skillBookContainer.h"

namespace {

using Exchange = CG_KillHero_ExchangeMessage;
using Books = CG_SKILLBOOK_EXCHANGE_SKILLBOOKMessage;

// Two of what the tower's guards drop for one of something better, as often as the player likes.
class PropContainer final : public View {
public:
    PropContainer() {
        inset({0, 0, 475, 340});
        // std::exchange hands out the present left edge and moves it on by 140, so the icons stand
        // at 56, 196 and 336. The signs below start at 140 and land at 140 and 280, which makes
        // the row read as given + given = taken.
        for (double left = 56; const int item : {Exchange::GIVEN, Exchange::GIVEN, Exchange::TAKEN})
            put(make<PrizeItem>(), {std::exchange(left, left + 140), 44})->update(Prize{Prize::ITEM, item, 1});
        for (double left = 140; const char* const sign : {"+", "="})
            text({.at = {std::exchange(left, left + 140), 74},
                  .width = 56,
                  .color = Ink::gold,
                  .size = 24,
                  .bold = true,
                  .align = "center"})
                ->text(sign);
        _numTxt = put(
            make<InputTxt>(InputLook{.width = 90, .background = "heroTowerScene_numBg"}, [this] { allowExchange(); }),
            {192, 186});
        _promptTxt = text({.at = {0, 224}, .width = 475, .size = 11, .bold = true, .align = "center"});
        // The number is read when the button is clicked, so the request carries what the field
        // holds at that moment.
        _exchange =
            button({.at = {188, 270}, .word = "heroTowerScene_wordBigChange", .background = ButtonUtil::BigYellow},
                   [this] { Session::sendOrAsk(Exchange{_numTxt->num()}, Exchange{}, _exchange->off()); });
        // This must come last: clear() writes to the prompt and the number and, through
        // allowExchange, to the button, so all three have to exist.
        clear();
    }
    void update(const GC_KillHero_ExchangeMessage& held, const Exchange& asked) {
        if (asked.times > 0) AutoTip::claimed();
        _promptTxt->myHtmlText(substitute(getString("hero_tower_num_prompt"), {held.count}));
        // One trade uses up two items, so whole-number division gives how many trades are
        // possible: 5 held allow 2 and leave one over, while 1 held allows 0.
        _numTxt->offer(held.count / 2, held.count / 2);
        allowExchange();
    }
    void clear() {
        _promptTxt->text("");
        // The inner assignment runs first, so the limit is already 0 when the number is set to 0.
        _numTxt->num(_numTxt->total = 0);
        allowExchange();
    }

private:
    void allowExchange() { _exchange->enable(_numTxt->num() > 0); }
    Ref<InputTxt> _numTxt;
    Ref<GameTextField> _promptTxt;
    Ref<Button> _exchange;
};

class HeroTowerExchangePanel final : public DropInPanel {
public:
    HeroTowerExchangePanel()
        : DropInPanel({.panelId = 294,
                       .isMask = true,
                       .size = {515, 460},
                       .picture = "heroTowerScene_changeBg",
                       .close = {.at = Point{484, 60}}},
                      0) {}

    // Asks how many items are held without trading any; the reply reaches update() with the same
    // empty request.
    void ask() override { send(Exchange{}); }
    void update(const GC_KillHero_ExchangeMessage& held, const Exchange& asked) { _items->update(held, asked); }
    void clear() override { _items->clear(); }

private:
    void initChildUI() override {
        centreAcross(*picture("heroTowerScene_title", {0, 40}));
        _items = put(make<PropContainer>(), {20, 100});
    }
    Ref<PropContainer> _items;
};
const PanelEntry<HeroTowerExchangePanel> itemsEntry{"heroTowerExchangePanel"};
const ReplyTo<&HeroTowerExchangePanel::update> onHeld;

class SkillBookExchangePanel final : public DropInPanel {
public:
    SkillBookExchangePanel()
        : DropInPanel({.panelId = 305,
                       .isMask = true,
                       .size = {515, 440},
                       .picture = "heroTowerScene_bg",
                       .title = "heroTowerScene_title"}) {}

    // Sends nothing by itself. It picks the first tab and relies on the callback set in
    // initChildUI to send the request.
    void ask() override { _tabs.choose(ITEMS); }
    void updateProp(const GC_KillHero_ExchangeMessage& held, const Exchange& asked) { _items->update(held, asked); }
    void update(const GC_SKILLBOOK_EXCHANGE_SKILLBOOKMessage& list, const Books& asked) {
        // Opening the tab also leads here, with an untouched Books request, so the action is
        // checked before the success tip is shown.
        if (asked.action == Books::trade) AutoTip::claimed();
        // The highest floor is read when the reply arrives and decides which offers are open to
        // the player.
        _books->update(list, HeroTowerData.maxFloor);
    }
    void clear() override {
        _items->clear();
        _books->clear();
    }

private:
    // The values are compared with the tab number, so they must keep the order in which
    // initChildUI adds the tabs.
    enum Sheet { ITEMS, BOOKS };

    void initChildUI() override {
        for (double left = 20; const std::string word : {"heroTowerScene_prop", "heroTowerScene_skill_book"})
            _tabs.add(tab({{std::exchange(left, left + 117), 48},
                           "heroTowerScene_menuBig_default",
                           "heroTowerScene_menuBig_selected",
                           word + "_default",
                           word + "_selected"}));
        _items = put(make<PropContainer>(), {20, 80});
        _books = put(make<SkillBookContainer>(), {20, 80});
        // Both sheets lie at the same spot, so one is hidden whenever the other is shown. Each
        // choice also asks the server again, so a sheet does not depend on what it held when it
        // was last seen.
        _tabs.chosen = [this](int sheet) {
            _items->visible = sheet == ITEMS;
            _books->visible = sheet == BOOKS;
            if (sheet == ITEMS)
                send(Exchange{});
            else
                send(Books{});
        };
    }
    TabGroup<> _tabs;
    Ref<PropContainer> _items;
    Ref<SkillBookContainer> _books;
};
const PanelEntry<SkillBookExchangePanel> booksEntry{"skillBookExchangePanel"};
const ReplyTo<&SkillBookExchangePanel::updateProp> onItems;
const ReplyTo<&SkillBookExchangePanel::update> onBooks;

}  // namespace
