/*
 * This is the betting window for horse races: cards for the horses, payouts for the chosen one,
 * secret tips for sale and the start button. The choice is kept by the panel, and the cards read
 * it through a reference, so they have to be filled again whenever it changes. Choosing a horse
 * stays local until the start button sends it. Replies from the server fill in the horses, the
 * bets and the tips already bought.
 */
#include "data/horseRace.h"
#include "manager/link/bag.h"
#include "net/message/horseRace.h"
#include "ui/common/errorTip.h"
#include "ui/kit/ask.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/horseSystem/gambleHorse/raceWindows.h"
#include "util/bagItem.h"

namespace {

constexpr int NONE = GC_HR_InfoMessage::NONE;

class GambleHorseInfoItem final : public View {
public:
    // Keeps a reference to the panel's choice, not a copy, so the variable must outlive the card.
    // A change to it shows up only at the card's next update().
    GambleHorseInfoItem(const int& chosen, std::function<void(const RaceEntrant&)> click) : _chosen(chosen) {
        _ground = picture("gambleHorse_card0");
        _stand = put(make<View>(), {54, 92});
        _name = text({.at = {0, 6}, .width = 116, .bold = true, .align = "center"});
        _form = text({.at = {0, 98}, .width = 116, .align = "center", .leading = 2});
        handCursor = true;
        // Clicks on the picture or the texts count as clicks on the card itself.
        mouseChildren = false;
        // Hands over a copy on purpose: the click can lead to choose(), which refills the cards
        // and so resets _horse while the callback is still using its argument.
        onClick([this, click] { click(RaceEntrant(_horse)); });
    }
    void update(const RaceEntrant& horse) {
        // Wipes the card first, so a horse without a data row, which returns early below, does not
        // keep the previous form and tooltip. It also resets _horse, so the argument must not
        // refer to this card's own _horse.
        clear();
        _horse = horse;
        if (horse.horseId == _chosen) _ground->show("gambleHorse_card1");
        showRaceHorse(*_stand, horse.horseId, 1);
        _name->myHtmlText(raceHorseName(horse.horseId));
        const auto* row = gambleHorseData().find(horse.horseId);
        if (!row) return;
        const auto* state = gambleHorseStateData().find(row->state1);
        _form->myHtmlText(row->qualityDesc + "<br>" +
                          (state ? StringUtil::setColor(state->state, state->colorStr) : ""));
        tooltip(*this, row->desc, 170);
    }
    void clear() {
        _horse = {};
        _ground->show("gambleHorse_card0");
        _stand->removeChildren();
        _name->text("");
        _form->text("");
        tooltip(*this, "");
    }

private:
    const int& _chosen;
    RaceEntrant _horse;
    Ref<Image> _ground;
    Ref<View> _stand;
    Ref<GameTextField> _name, _form;
};

// Three insiders, each of whom sells a tip.
class SecretResultMoudle final : public View {
public:
    SecretResultMoudle() {
        // Slots count from 1 while the lists count from 0: slot 2 stands at top 38 and is kept at
        // index 1.
        for (int slot = 1; slot <= 3; ++slot) {
            const double top = (slot - 1) * 38.0;
            picture("gambleHorse_secret_" + std::to_string(slot), {0, top});
            _tips.push_back(text({.at = {42, top + 6}, .width = 350}));
            _buttons.push_back(button({.at = {398, top}, .label = "Mua tin"}, [this, slot] { buy(slot); }));
        }
        clear();
    }
    // Works in two passes. The first writes the price and opens the button for every slot; the
    // second puts the bought tips over that and closes their buttons. The other way round, prices
    // would cover the tips. A slot without a price gets no text and no working button.
    void update(const std::vector<GC_HR_BuyMsgMessage>& bought) {
        for (size_t i = 0; i < _tips.size(); ++i) {
            const std::string cost = price(int(i) + 1);
            _tips[i]->myHtmlText(cost.empty() ? "" : Ink::faint("Tin mật, giá " + cost));
            _buttons[i]->enable(!cost.empty());
        }
        for (const auto& tip : bought) updateSecretInfo(tip.slot, tip.text);
    }
    // Serves both the full refresh and the reply to a single purchase. Slots outside the list are
    // ignored, and the button is closed so that a tip on display is not bought again.
    void updateSecretInfo(int slot, const std::string& tip) {
        if (slot < 1 || slot > int(_tips.size())) return;
        _tips[size_t(slot - 1)]->mytext(tip);
        _buttons[size_t(slot - 1)]->enable(false);
    }
    void clear() {
        for (const auto& tip : _tips) tip->text("");
        for (const auto& button : _buttons) button->enable(false);
    }

private:
    // An empty result means the slot has no cost row; update() uses that to keep its button
    // closed, so buy() is reached only with a price to name.
    static std::string price(int slot) {
        const auto* cost = gambleHorseExpendData().find(slot);
        return cost ? std::to_string(cost->itemNum) + " " + EquipUtil::getBagItemVo(*cost).name : "";
    }
    void buy(int slot) {
        confirmThen(lifeAround(*this), "Dùng " + price(slot) + " để mua tin mật?", CG_HR_BuyMsgMessage{slot});
    }
    std::vector<Ref<GameTextField>> _tips;
    std::vector<Ref<Button>> _buttons;
};

class GambleHorsePanel final : public RacePanel {
public:
    GambleHorsePanel()
        : RacePanel({.panelId = 198, .size = {760, 575}, .picture = "gambleHorse_bg1", .title = "gambleHorse_title"},
                    atOnce) {}

    void update(const GC_HR_InfoMessage& info) {
        // The new list is stored before the search because own points into it and is still read at
        // the end of this method.
        _horses = info.horses;
        const auto own = std::ranges::find(_horses, _chosen, &RaceEntrant::horseId);
        // The player's unsent choice survives only when the window is being refreshed and that
        // horse still runs. Otherwise the server's bet takes its place.
        const bool hasChosen = Occasion.isAnew && own != _horses.end();
        if (!hasChosen) _chosen = info.betHorse;
        _secrets->update(info.tips);
        _left->mytext("Mã Lệnh còn: " + std::to_string(info.left));
        _bet->mytext("Mã Lệnh đã cược: " + std::to_string(info.bet));
        // The cards compare themselves with _chosen while being filled, so the choice has to be
        // settled by now.
        _cards->show(_horses);
        showPayouts(hasChosen ? *own : RaceEntrant());
    }
    void updateSecretInfo(const GC_HR_BuyMsgMessage& tip) { _secrets->updateSecretInfo(tip.slot, tip.text); }
    void clear() override {
        // Reset before the cards are emptied, so that no former choice remains for the next
        // filling.
        _chosen = NONE;
        _secrets->clear();
        _cards->show(std::vector<RaceEntrant>());
        _left->text("");
        _bet->text("");
    }

private:
    void initChildUI() override {
        picture("gambleHorse_gril", {-112, 330});
        inset({18, 36, 504, 362});
        picture("gambleHorse_horseInfo", {28, 40});
        const CellGrid grid{
            .columns = 4, .rows = 2, .step = {122, 146}, .empty = EmptyCell::cleared, .pager = Point{180, 296}};
        // The grid calls this to make its cards; each gets the same reference to _chosen and the
        // same way back into clicked().
        const auto card = [this] {
            return make<GambleHorseInfoItem>(_chosen, [this](const RaceEntrant& horse) { clicked(horse); });
        };
        _cards = put(make<PagedCells<GambleHorseInfoItem>>(grid, card), {29, 68});
        inset({18, 404, 504, 152});
        picture("gambleHorse_buySecret", {28, 408});
        _secrets = put(make<SecretResultMoudle>(), {28, 436});
        buildStakes(*put(make<View>(), {530, 36}));
    }
    void buildStakes(View& side) {
        side.inset({0, 0, 212, 520});
        side.picture("gambleHorse_rate", {10, 4});
        // The number of rows made here is also the number of payouts showPayouts reads, so an
        // entrant must carry at least five. The first row stands at 12 + 26 = 38, the fifth at
        // 142.
        for (int place = 1; place <= 5; ++place) {
            side.text({.at = {24, 12 + 26.0 * place}, .color = Ink::label})->mytext(substitute("Hạng {0}", {place}));
            side.picture("gambleHorse_horseToken1", {100, 10 + 26.0 * place});
            _payouts.push_back(side.text({.at = {128, 12 + 26.0 * place}, .size = 11}));
        }
        showPayouts({});
        (_left = side.text({.at = {38, 186}, .color = Ink::gold}))->mytext("0");
        side.picture("gambleHorse_horseToken1", {12, 210});
        (_bet = side.text({.at = {38, 212}, .color = Ink::gold}))->mytext("0/0");
        side.text({.at = {12, 244}, .width = 190, .color = Ink::faint})->myHtmlText(getString("gambleHorse_leftDesc"));
        _start = side.button(
            {.at = {52, 320}, .word = "gambleHorse_startMacth", .background = ButtonUtil::YellowMetalBtn, .id = 1},
            [this] { start(); });
        side.button({.at = {66, 392}, .word = "gambleHorse_todayHorseEx"}, [this] {
            // The other window is opened from the done callback of the request, not directly at
            // the click.
            send(CG_HR_HornMessage{}, shown, {.done = [] { LinkManager::toHorseExperiencePanel(); }});
        });
        side.button({.at = {66, 432}, .word = "gambleHorse_shop"}, [] { LinkManager::toGambleHorseExchangePanel(); });
        side.ruleButton({.at = {66, 472}, .word = "dailySign_yBtn"}, "gambleHorse_rule");
    }

    // The first choice takes effect at once, but changing it needs a confirmation. A horse without
    // a data row and the one already chosen do nothing.
    void clicked(const RaceEntrant& horse) {
        if (!gambleHorseData().has(horse.horseId) || horse.horseId == _chosen) return;
        if (_chosen == NONE) return choose(horse);
        confirmThen(shown, substitute(getString("gambleHorse_change"), {raceHorseName(horse.horseId)}),
                    [this, horse] { choose(horse); });
    }
    // The choice is set before the cards are refilled, because they read it to pick their
    // background. Staying on the same page keeps the clicked card in view.
    void choose(const RaceEntrant& horse) {
        _chosen = horse.horseId;
        showPayouts(horse);
        _cards->show(_horses, Refill::samePage);
    }
    void showPayouts(const RaceEntrant& horse) {
        for (size_t i = 0; i < _payouts.size(); ++i) _payouts[i]->mytext(std::to_string(horse.payouts[i]));
    }
    // Without a choice nothing is sent and the player gets a message. This is the only place where
    // the chosen horse goes to the server.
    void start() {
        if (_chosen == NONE) return ErrorTip::getInstance().alert(getString("gambleHorse_error"));
        send(CG_HR_RaceMessage{_chosen}, shown, {.until = _start->off()});  // after it the tips are for another race
    }

    std::vector<RaceEntrant> _horses;
    int _chosen = NONE;
    Ref<PagedCells<GambleHorseInfoItem>> _cards;
    Ref<SecretResultMoudle> _secrets;
    std::vector<Ref<GameTextField>> _payouts;
    Ref<GameTextField> _left, _bet;
    Ref<Button> _start;
};
const PanelEntry<GambleHorsePanel> entry{"gambleHorsePanel"};
const ReplyTo<&GambleHorsePanel::update> onInfo;
const ReplyTo<&GambleHorsePanel::updateSecretInfo> onTip;

}  // namespace
