/*
 * Lets the player stake silver on matches of a day or on the champion, and claim winnings.
 * Choosing a tab runs openTab(), which sends the request for its list; updateVs() or updateCp()
 * fills the cells from the reply. A clicked country goes through pick(), which sets the limits of
 * the input, and stake() sends the bet after a confirmation. Bet replies change the stored figures
 * and refill the same page, whereupon the lit item calls pick() again with its new figures.
 */
#include "com/zolt/views/component/comboBox.h"
#include "runtime/html.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/ballGame/ballGameItems.h"

namespace {

// Starts at 1 because these numbers also go to the server as the tab of a reward request and form
// part of picture and text names; tab() adds 1 to the zero-based selection.
enum Tab { MATCHES = 1, CHAMPION };
constexpr int HIGHEST_STAKE = 1'000'000;

// Silver on the matches of a day, or on who will be champion.
class BallGamePanel final : public DropInPanel {
public:
    BallGamePanel()
        : DropInPanel({.panelId = 193,
                       .isMask = true,
                       .size = {640, 560},
                       .picture = "footBallMain_bg",
                       .close = {.at = Point{604, 4}}},
                      0) {}

    void ask() override { _tabs.choose(0); }

    void updateVs(const GC_Get_FIFA_ListMessage& list) {
        // The player may have changed tabs before the reply came; winnings and claim button are
        // shared by both tabs, so a late list must not overwrite them.
        if (tab() != MATCHES) return;
        showWinnings(list.winnings);
        _time->mytext(list.time);
        _days = list.days;
        std::vector<std::string> labels;
        for (const auto& day : _days) labels.push_back(escapeHtml(day.label));
        // Read before the labels are replaced, so that it reflects the player's own choice of day.
        const bool staysPut = Occasion.isAnew && _dayBox->selectedIndex() >= 0;
        const int today = std::clamp(list.dayIndex, -1, int(labels.size())) + 1;
        _dayBox->dataProvider(std::move(labels));
        if (!staysPut) _dayBox->selectedIndex(today);
        showMatches(Refill::firstPage);
    }
    void updateCp(const GC_Get_FIFA_ChampionMessage& list) {
        if (tab() != CHAMPION) return;
        showWinnings(list.winnings);
        _nations = list.countries;
        // Brings the winner to the front and keeps the order of the others: A B C D with C as
        // winner becomes C A B D.
        if (const auto winner = std::ranges::find(_nations, 1, &FootballCountry::win); winner != _nations.end())
            std::rotate(_nations.begin(), winner, winner + 1);
        _countries->show(_nations);
    }
    void betOnMatch(const GC_Bet_FIFAMessage& bet, const CG_Bet_FIFAMessage& asked) {
        // The match id comes from the request. Both sides are offered the stake, and add() changes
        // just the one whose country id fits.
        for (auto& day : _days)
            for (auto& match : day.matches)
                if (match.id == asked.matchId) {
                    add(match.data1, bet.stake);
                    add(match.data2, bet.stake);
                }
        showMatches(Refill::samePage);
    }
    void betOnChampion(const GC_Bet_FIFA_ChampionMessage& bet) {
        for (auto& country : _nations) add(country, bet.stake);
        _countries->show(_nations, Refill::samePage);
    }
    void rewardSuc(const GC_Get_FIFA_RewardMessage& claim) {
        if (claim.tab != tab()) return;
        AutoTip::claimed();
        // On the match tab the sum is reset as well; on the champion tab it stays visible and only
        // the button is disabled.
        if (tab() == MATCHES)
            showWinnings({});
        else
            _claim->enable(false);
    }
    void clear() override {
        showWinnings({});
        pick(nullptr);
        _dayBox->htmlText("");  // each opening begins with the current day
    }

private:
    void initChildUI() override {
        centreAcross(*picture("footBallMain_title", {0, 2}));
        for (const int number : {MATCHES, CHAMPION}) {
            const std::string word = "footBallMain_menuWord_" + std::to_string(number);
            _tabs.add(View::tab({.at = {100.0 * number - 74, 46},
                                 .background = "footBallMain_default",
                                 .selected = "footBallMain_selected",
                                 .word = word + "0",
                                 .selectedWord = word + "1"}));
        }
        _tabs.chosen = [this](int) { openTab(); };
        picture("footBallMain_backBg4", {22, 78}, {596, 30});
        _time = text({.at = {130, 84}, .width = 380, .align = "center"});
        addLists();
        addStake();
        _tip = text({.at = {28, 498}, .width = 584, .color = Ink::faint});
        _dayBox = put(make<ComboBox>(71, 21, 22), {32, 82});
        _dayBox->verticalGap(1);
        _dayBox->rowCount(6);
        _dayBox->on(event::CHANGE, [this] {
            // The pick belongs to a match of the day just left, so it is dropped before the other
            // matches are shown.
            pick(nullptr);
            showMatches(Refill::firstPage);
        });
    }
    void addLists() {
        constexpr Point LIST{25, 132}, PAGER{235, 284};
        // One callback serves the cells of both lists, so there is a single pick across the whole
        // panel.
        const NationItem::Picked picked = [this](const BallPick* one) { pick(one); };
        _matches = put(make<PagedCells<VsItem>>(CellGrid{.rows = 4, .step = {0, 70}, .pager = PAGER},
                                                [&] { return make<VsItem>(picked); }),
                       LIST);
        _countries = put(make<PagedCells<CpItem>>(CellGrid{.columns = 2, .rows = 4, .step = {300, 70}, .pager = PAGER},
                                                  [&] { return make<CpItem>(picked); }),
                         LIST);
        // These headings stand over the odds of the two columns: CpItem puts its odds at 212, and
        // the second column begins 300 further right.
        for (const double left : {212, 512})
            _countries->text({.at = {left, -21}, .width = 74, .color = Ink::label, .align = "center"})
                ->mytext(getString("fifa_peilv"));
    }
    void addStake() {
        constexpr double TOP = 462;
        text({.at = {28, TOP + 3}})->myHtmlText(getString("ballGameTitle1"));
        _input = put(make<InputTxt>(InputLook{.width = 76}), {100, TOP});
        _stake = button(
            {.at = {184, TOP - 4}, .word = "footBallMain_xiazhu", .background = "button_bigGreen_default", .id = 1},
            [this] { stake(); });
        _winningsLabel = text({.at = {292, TOP + 3}, .width = 125, .align = "right"});
        _winningsBox = stretched("common_txt_bg", {11, 11, 12, 12}, {422, TOP, 90, 25});
        _winnings = text({.at = {422, TOP + 3}, .width = 90, .color = Ink::gold, .align = "center"});
        _claim = button(
            {.at = {518, TOP - 4}, .word = "footBallMain_receive", .background = "button_bigGreen_default", .id = 2},
            [this] { send(CG_Get_FIFA_RewardMessage{.tab = tab()}); });
    }

    int tab() const { return _tabs.selected() + 1; }
    void openTab() {
        const bool isMatches = tab() == MATCHES;
        showWinnings({});
        if (!Occasion.isAnew) pick(nullptr);
        _matches->visible = _dayBox->visible = isMatches;
        _countries->visible = !isMatches;
        _tip->myHtmlText(getString(isMatches ? "shengfu" : "guanjun"));
        // The titles run against the tab numbers: tab 1 takes ballGameTitle3 and tab 2 takes
        // ballGameTitle2.
        _winningsLabel->myHtmlText(getString("ballGameTitle" + std::to_string(4 - tab())));
        if (isMatches)
            send(CG_Get_FIFA_ListMessage{});
        else
            send(CG_Get_FIFA_ChampionMessage{});
    }
    void showMatches(Refill refill) {
        const int day = _dayBox->selectedIndex();
        // An index without a day, such as -1 for no selection, shows an empty list instead of
        // reading outside _days.
        _matches->show(day >= 0 && day < std::ssize(_days) ? _days[static_cast<size_t>(day)].matches
                                                           : std::vector<FootballMatch>(),
                       refill);
    }
    void showWinnings(const FootballWinnings& won) {
        const std::string digits = std::to_string(won.silver);
        // The limit differs by one between the tabs: exactly 100000 stays in plain digits for the
        // champion but is shortened for matches. The tooltip gives the full sum from 100000 on in
        // both.
        const int longest = tab() == CHAMPION ? 100'000 : 99'999;  // in plain digits
        _winnings->mytext(won.silver > longest ? StringUtil::getFormatNum(won.silver) : digits);
        tooltip(*_winningsBox, won.silver > 99'999 ? getString("cur_silver") + digits : "");
        _claim->enable(won.claim.isReady() && won.silver > 0);
    }
    static void add(FootballCountry& country, const FootballStake& stake) {
        // Added in 64 bits and capped, since the field has 32: 2147000000 + 1000000 would exceed
        // INT32_MAX and becomes 2147483647.
        if (country.countryId == stake.countryId)
            country.sliver = int32_t(std::min<int64_t>(int64_t{country.sliver} + stake.amount, INT32_MAX));
    }

    // Makes one country the current pick, or none on null, and brings marks, input and button in
    // line with it. It also runs when the picked country's figures change, and the pointer need
    // not outlive the call because the pick is copied.
    void pick(const BallPick* one) {
        // Must be worked out before _picked changes. The same pick keeps the amount typed so far,
        // a new one starts at 1, and no pick gives 0.
        const int amount = !one ? 0 : _picked && _picked->isSame(*one) ? _input->num() : 1;
        _picked = one ? std::optional(*one) : std::nullopt;
        for (const auto& row : _matches->cells) row->mark(one);
        for (const auto& cell : _countries->cells) cell->mark(one);
        // Room is what the country's maximum still allows. With a maximum of 500000 and 420000
        // staked it is 80000, so a typed 100000 drops to 80000. At or above the maximum the input
        // is held at 0 and the button is disabled.
        const int64_t room = one ? int64_t{one->country.sliverMax} - one->country.sliver : HIGHEST_STAKE;
        _input->total = int(std::clamp<int64_t>(room, 0, HIGHEST_STAKE));
        _input->num(std::min(amount, _input->total));
        _stake->enable(one && one->country.takesBets() && room > 0);
    }
    void stake() {
        const int silver = _input->num();
        if (silver == 0 || !_picked) return;
        // Silver, country, match and tab are copied into the confirmation, so the bet sent is the
        // one the question named, even if the pick or the tab changes before the answer.
        const int country = _picked->country.countryId;
        if (const std::string name = countryName(country); !name.empty())
            confirmThen(shown, substitute(getString("ok_tips"), {name, silver}),
                        [silver, country, match = _picked->matchId, onMatch = tab() == MATCHES] {
                            if (onMatch)
                                send(CG_Bet_FIFAMessage{match, silver, country});
                            else
                                send(CG_Bet_FIFA_ChampionMessage{silver, country});
                        });
        // Runs as soon as the question has been asked, not after it is answered.
        _input->num(1);
    }

    std::vector<FootballDay> _days;
    std::vector<FootballCountry> _nations;
    // A copy, not a pointer into a cell, since cells are refilled with other countries when the
    // page or day changes.
    std::optional<BallPick> _picked;
    TabGroup<> _tabs;
    Ref<ComboBox> _dayBox;
    Ref<PagedCells<VsItem>> _matches;
    Ref<PagedCells<CpItem>> _countries;
    Ref<InputTxt> _input;
    Ref<Button> _stake, _claim;
    Ref<DisplayObject> _winningsBox;
    Ref<GameTextField> _time, _tip, _winningsLabel, _winnings;
};
const PanelEntry<BallGamePanel> entry{"ballGamePanel", 255};
const ReplyTo<&BallGamePanel::updateVs> onMatches;
const ReplyTo<&BallGamePanel::updateCp> onCountries;
// This reply's handler also takes the request that it answers, because it finds the match by the
// id in there.
const ReplyTo<&BallGamePanel::betOnMatch> onMatchBet;
const ReplyTo<&BallGamePanel::betOnChampion> onChampionBet;
const ReplyTo<&BallGamePanel::rewardSuc> onClaim;

}  // namespace
