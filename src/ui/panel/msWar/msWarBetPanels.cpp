// Betting on the championship: placing a bet, the player's bets, and the rules with the largest stakes.
#include <deque>
#include <numeric>

#include "com/zolt/views/component/comboBox.h"
#include "globals/userData.h"
#include "runtime/html.h"
#include "ui/common/session.h"
#include "ui/component/tickBox.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/scene/msWar/msWarScene.h"
#include "util/colorUtil.h"
#include "util/msWarUtil.h"

namespace {

using Pairing = std::array<SideMatch::Player, 2>;

// Takes a bet on one of two players. Cards, texts, radio buttons and _pairing share the same
// order, so the index of the chosen button names the player everywhere.
class MSWarBetPanel final : public DropInPanel, public Shows<Pairing> {
public:
    MSWarBetPanel() : DropInPanel({.panelId = 144, .size = {460, 380}, .title = "msWarPanel_betTitle"}) {}

    void show(Pairing pairing) override {
        _pairing = pairing;
        // The stakes on offer depend on the stage and the player's level. The box lists them in
        // the order of _stakes, so its index is also theirs, and vote() relies on that.
        _stakes = MSWarUtil::stakesFor(MSWarData.curWarStage, int(UserData.level));
        std::vector<std::string> labels;
        for (const auto& stake : _stakes) labels.push_back(StringUtil::getFormatNum(stake.itemPayNum));
        _list->dataProvider(labels);
        if (labels.empty())
            _list->htmlText("");
        else
            _list->selectedIndex(0);
        // Names and servers are escaped because they are put into HTML.
        for (size_t i = 0; i < pairing.size(); ++i)
            _texts[i]->myHtmlText(Ink::gold(escapeHtml(pairing[i].name)) + "<br>" +
                                  labelValueHtml("Máy chủ: ", escapeHtml(pairing[i].server)) + "<br>" +
                                  labelValueHtml("Cấp: ", pairing[i].lv));
        _choice->selectedIndex(0);
        // Called outright, so the ring is right even if setting the index raises no CHANGE, as
        // when the first was already chosen.
        markChosen();
    }
    void clear() override {
        // Without a pairing vote() sends nothing.
        _pairing.reset();
        for (const auto& field : _texts) field->mytext("");
    }

private:
    void initChildUI() override {
        for (const double x : {30, 270}) {
            _cards.push_back(picture("msWarPanel_cardBg", {x, 50}, {160, 110}));
            _texts.push_back(text({.at = {x, 70}, .width = 160, .size = 13, .align = "center", .leading = 8}));
            const auto mark = put(make<RadioButton>(), {x + 44, 168});
            mark->text("Ủng hộ");
            _choice->addRadioButton(mark);
        }
        _choice->on(event::CHANGE, [this] { markChosen(); });
        text({.at = {190, 88}, .width = 80, .color = Ink::gold, .size = 24, .bold = true, .align = "center"})
            ->mytext("VS");
        text({.at = {30, 204}, .width = 400, .color = Ink::faint})->myHtmlText(getString("mswar_vote_desc"));
        text({.at = {30, 274}, .width = 130, .color = Ink::label, .align = "right"})
            ->myHtmlText(getString("mswar_vote_txt"));
        _vote =
            button({.at = {280, 268}, .background = ButtonUtil::BigYellow, .label = "Đặt cược"}, [this] { vote(); });
        _list = put(make<ComboBox>(75, 23, 22), {170, 272});
        _list->verticalGap(1);
        _list->rowCount(3);
    }
    void markChosen() {
        for (int i = 0; const auto& card : _cards) ColorUtil::ringIf(i++ == _choice->selectedIndex(), *card, Ink::gold);
    }
    void vote() const {
        const auto stake = size_t(_list->selectedIndex());
        // A selection of -1 turns into a huge size_t, so this one comparison refuses both no
        // selection and an empty list of stakes.
        if (!_pairing || stake >= _stakes.size()) return;
        const auto& backed = _pairing->at(size_t(_choice->selectedIndex()));
        // The stage comes from the stake that was shown, so the bet and the question after it name
        // the same one even if the current stage has moved on.
        const int match = MSWarData.matchNum, stage = _stakes[stake].curStage;
        // The bet is followed by a request for the bets of this match and stage; the button is
        // kept off meanwhile through what off() returns.
        Session::sendThenAsk(CG_DO_BETMessage{match, stage, _stakes[stake].codeId, backed.server, backed.uid},
                             CG_BET_INFOMessage{match, std::to_string(stage)}, _vote->off());
    }

    std::optional<Pairing> _pairing;
    std::vector<MSWarBetTemplateData> _stakes;
    std::vector<Ref<Image>> _cards;
    std::vector<Ref<GameTextField>> _texts;
    const Ref<RadioButtonGroup> _choice = make<RadioButtonGroup>();
    Ref<ComboBox> _list;
    Ref<Button> _vote;
};

// A lost bet can pay something back too. An undecided one counts as 0.
int returnOf(const ChampionshipBet& bet, const MSWarBetTemplateData& stake) {
    return bet.result == bet.WON ? stake.itemWinNum : bet.result == bet.LOST ? stake.itemLoseNum : 0;
}

class MSWarBetRecordPanel final : public BasePanel {
public:
    MSWarBetRecordPanel() : BasePanel({.panelId = 143, .size = {600, 360}, .title = "msWarPanel_myBetTitle"}) {}

    // Sums up all bets, then shows a page of them. The lines are drawn by select() from MSWarData,
    // not from this argument, so keepBets() must have stored the list before.
    void update(const GC_BET_LISTMessage& list) {
        double staked = 0, returned = 0;
        // A bet whose stake is not found adds nothing to the sums but still counts in the number
        // of bets.
        for (const auto& bet : list.bets)
            if (const auto* const stake = MSWarUtil::stakeOf(bet)) {
                staked += stake->itemPayNum;
                returned += returnOf(bet, *stake);
            }
        _summary->myHtmlText(
            substitute(getString("mswar_bet_desc"),
                       {list.bets.size(), StringUtil::getFormatNum(staked), StringUtil::getFormatNum(returned)}));
        // Rounds up and keeps at least one page: 0 or 5 bets make 1 page, 6 make 2. The first line
        // of the page that the pager settles on is then selected, index 5 for page 2.
        const int page = _pager->refill(std::max(1, (int(list.bets.size()) + ROWS - 1) / ROWS));
        select(size_t((page - 1) * ROWS));
    }
    void getBetPrize(const GC_GET_BET_REWARDMessage&) {
        AutoTip::claimed();
        // Redraws the page so that the bet shows as taken, which needs keepPaid() to have changed
        // the stored list first. With nothing selected the claim button goes off.
        select(NONE);
    }
    void clear() override { select(NONE); }

private:
    static constexpr int ROWS = 5;
    // The largest size_t is beyond every index, so the bounds checks in select() cover it without
    // a case of its own.
    static constexpr size_t NONE = size_t(-1);

    void initChildUI() override {
        _summary = text({.at = {24, 46}, .width = 552, .align = "center"});
        _rows =
            put(make<TextTable>(TableLook{
                    .columns = {{"Vòng đấu", 90}, {"Ủng hộ", 192}, {"Tiền cược", 90}, {"Kết quả", 90}, {"Thưởng", 90}},
                    .rows = ROWS,
                    .step = 38,
                    .pager = std::nullopt}),
                {24, 74});
        _pager = put(make<PageButton>([this](int page) { select(size_t((page - 1) * ROWS)); }), {240, 308});
        _claim = button({.at = {476, 304}, .background = ButtonUtil::BigYellow, .label = "Nhận thưởng"}, [this] {
            send(CG_GET_BET_REWARDMessage{MSWarData.matchNum, _betId});
        });
    }
    // Redraws the current page and settles what the claim button will do. The index counts through
    // all bets, not within the page: page 2 shows indexes 5 to 9, or fewer at the end.
    void select(size_t chosen) {
        const auto& bets = MSWarData.myBetRecordList;
        const auto first = size_t((_pager->curNum() - 1) * ROWS);
        std::vector<TableLine> lines;
        for (size_t i = first; i < std::min(bets.size(), first + ROWS); ++i) {
            const ChampionshipBet& bet = bets[i];
            const auto* const stake = MSWarUtil::stakeOf(bet);
            lines.push_back({.cells = {msWarStageName(bet.stage), "[" + bet.server + "] " + bet.name,
                                       stake ? StringUtil::getFormatNum(stake->itemPayNum) : "",
                                       bet.result == bet.WON    ? "Thắng"
                                       : bet.result == bet.LOST ? "Thua"
                                                                : "Chờ đấu",
                                       bet.status.isReady()   ? "Có thể nhận"
                                       : bet.status.isTaken() ? "Đã nhận"
                                                              : "-"},
                             .own = i == chosen,
                             .pick = [this, i] { select(i); }});
        }
        _rows->show(lines);
        _claim->enable(chosen < bets.size() && bets[chosen].status.isReady());
        // With nothing selected the old id stays, but the button is off then and cannot send it.
        if (chosen < bets.size()) _betId = bets[chosen].betId;
    }

    int _betId = 0;
    Ref<GameTextField> _summary;
    Ref<TextTable> _rows;
    Ref<PageButton> _pager;
    Ref<Button> _claim;
};

// The largest stakes of one band of levels, from the final down.
class BetRuleItem final : public TextRow {
public:
    // The first column stays without text, because the picture of the band lies over it.
    BetRuleItem() : TextRow({.columns = {{96}, {70}, {70}, {70}, {70}, {70}}}) { _band = picture("", {4, 0}); }
    void update(int band) {
        TextLine line{{""}};
        // Runs from the last stage down, in the same order as the headings that MSWarBetRulePanel
        // makes; the two loops must stay alike. Amounts are shown in units of ten thousand: 250000
        // becomes 25.
        for (int stage = MSWarType::STEP_FOURTEENTH; stage >= MSWarType::STEP_TENTH; --stage)
            line.cells.emplace_back(substitute(getString("mswar_wan"), {largest(stage, band) / 10'000.0}));
        // The last stage decides for the whole line: without a stake there, the band is left
        // blank, picture included.
        const bool isOffered = largest(MSWarType::STEP_FOURTEENTH, band) > 0;
        TextRow::update(isOffered ? line : TextLine{});
        _band->show(isOffered ? substitute("msWarPanel_lv{0}", {band}) : "");
    }

private:
    static int largest(int stage, int band) {
        int most = 0;
        if (const auto* const rules = msWarBetRuleData().find(stage))
            for (const auto& rule : *rules)
                if (rule.codeId / 1000 == band) most = std::max(most, rule.itemPayNum);
        return most;
    }
    Ref<Image> _band;
};

class MSWarBetRulePanel final : public BasePanel {
public:
    MSWarBetRulePanel()
        : BasePanel({.panelId = 150, .isMask = true, .size = {760, 380}, .title = "msWarPanel_betRuleTitle"}) {}

private:
    void initChildUI() override {
        constexpr int BANDS = 21;
        inset({24, 46, 256, 306});
        text({.at = {34, 54}, .width = 236})->myHtmlText(getString("mswar_bet_rule"));
        TableLook look{.columns = {{"Cấp", 96}}, .rows = 7, .step = 35, .pager = std::nullopt};
        // A deque leaves its strings in place as more are added, where a vector may move them. The
        // columns are built from references to these strings, so the captions are kept until the
        // table has been made.
        std::deque<std::string> captions;
        for (int stage = MSWarType::STEP_FOURTEENTH; stage >= MSWarType::STEP_TENTH; --stage)
            look.columns.push_back({captions.emplace_back(msWarStageName(stage)), 70});
        // This table supplies the headings. The bands are drawn by the paged cells below, one line
        // height of 35 lower, at 81; 21 bands fill three pages of 7.
        put(make<TextTable>(look), {290, 46});
        std::vector<int> bands(BANDS);
        std::iota(bands.begin(), bands.end(), 1);
        put(make<PagedCells<BetRuleItem>>(CellGrid{.rows = 7, .step = {0, 35}, .pager = Point{165, 246}}), {290, 81})
            ->show(bands);
    }
};

void betPlaced(const GC_DO_BETMessage&) {
    UIManager::closePanel(permanentPanel<MSWarBetPanel>());  // whichever match it shows: each stage takes one bet
    AutoTip::addItem("Đặt cược thành công");
}
void keepBets(const GC_BET_LISTMessage& list) { MSWarData.myBetRecordList = list.bets; }
void keepPaid(const GC_GET_BET_REWARDMessage& paid) {
    // An id that is not in the stored list is passed over.
    const auto bet = std::ranges::find(MSWarData.myBetRecordList, paid.betId, &ChampionshipBet::betId);
    if (bet != MSWarData.myBetRecordList.end()) bet->status = ClaimState::TAKEN;
}

const PanelEntry<MSWarBetPanel> bet{"msWarBetPanel"};
const PanelEntry<MSWarBetRecordPanel> records{"msWarBetRecordPanel"};
const PanelEntry<MSWarBetRulePanel> rules{"msWarBetRulePanel"};
const OnReply<&betPlaced> onPlaced;
// The two keepers change the stored bets that the record panel draws from, so they have to run
// before the panel's own handlers of the same replies.
const OnReply<&keepBets> betsKept;
const OnReply<&keepPaid> paidKept;
const OpenOnReply<&MSWarBetRecordPanel::update> onBets;
const ReplyTo<&MSWarBetRecordPanel::getBetPrize> onPaid;

}  // namespace
