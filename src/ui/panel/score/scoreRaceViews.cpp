/*
 * Builds the sheets of a score race and fills them with what the server sends. The constructors
 * lay out the fixed parts, with addMyScore() and addRankPrizes() for pieces that more than one
 * sheet needs. After that ask() sends the request for a sheet's data, and the sheet's update
 * method shows the reply. The sheets register for no replies themselves, so their owner has to
 * pass these on. Prizes aren't part of the rank replies: they are looked up in xmasData() by the
 * activity type that belongs to the event and the board.
 */
#include "ui/panel/score/scoreRaceViews.h"

#include "data/festival.h"
#include "data/gift.h"
#include "manager/link/events.h"
#include "manager/link/linkWorld.h"
#include "net/message/side.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/smallRewards.h"
#include "ui/kit/window.h"
#include "ui/panel/rank/serverLabel.h"

namespace {

constexpr Point RANKS{380, 76};
// Prize rows are LINE + 2 = 58 high and LINE + 5 = 61 apart, so five of them starting at y 76 end
// at 76 + 4 * 61 + 58 = 378, just above the buttons at BOTTOM.
constexpr double LINE = 56, BOTTOM = 388;
constexpr int LINES = 5;

std::string span(Long start, Long end) { return periodText(start, end, "-", DateForm::seconds); }

class PubScorePrizeItem final : public View {
public:
    PubScorePrizeItem() {
        put(PanelBgFactory::createSimpleCtBg(1, 366, LINE + 2), {});
        _number = picture("", {8, 18});
        const CellKeys keys{"sixYearScore_smallBg1", "sixYearScore_smallBg1"};
        _items =
            put(make<RewardRow>(RewardLook{.step = {58, 0}, .iconScale = 0.5, .keys = keys, .room = 240}), {120, 3});
    }
    void update(int giftId, int place) {
        // The picture's number is the place counted from 1, times 11: place 0 shows
        // sixYearScoreNum_11 and place 4 shows sixYearScoreNum_55.
        _number->show("sixYearScoreNum_" + std::to_string((place + 1) * 11));
        _items->showGift(giftId);
        withoutNames(*_items);
    }

private:
    Ref<Image> _number;
    Ref<RewardRow> _items;
};

}  // namespace

void ScoreRaceView::addMyScore() {
    picture("sixYearScore_mySocre1", {0, BOTTOM}, {110, 24});
    _score = put(make<DigitSlot>(), {116, BOTTOM + 2});
}

void ScoreRaceView::addRankPrizes(ScoreRace::Board board) {
    // Rows with another award are passed over, so a tier is listed once: award 4 is kept, 5 and 6
    // are not.
    constexpr int FIRST_OF_TIER[]{1, 2, 4, 7, 11};
    std::vector<int> gifts;
    // A cell learns just the gift and its place, not the award, so the tier picture beside a prize
    // is right as long as the table yields these rows by rising award.
    for (const auto& row : xmasData())
        if (row.actType == ScoreRace::actType(event, board) && std::ranges::count(FIRST_OF_TIER, row.award))
            gifts.push_back(row.giftId);
    picture("sixYearScore_11", {103, 48}, {160, 24});
    picture("sixYearScore_12", {460, 48}, {160, 24});
    put(make<PagedCells<PubScorePrizeItem>>(CellGrid{.rows = LINES, .step = {0, LINE + 5}}), {0, RANKS.y})->show(gifts);
}

PerStandardView::PerStandardView(int event) : ScoreRaceView(event) {
    // Captures the event by value, because the rows call this long after the constructor has
    // returned.
    const auto take = [event](int tier) { send(CG_RankAll_ScoreAwardMessage{event, tier}); };
    _rows = put(make<PagedCells<ClaimRow>>(CellGrid{.rows = LINES, .step = {0, 76}, .pager = Point{580, BOTTOM}},
                                           ClaimRow::maker({.size = {700, 73}, .labelWidth = 190}, take)),
                {});
    addMyScore();
}

void PerStandardView::ask() const { send(CG_RankAll_ScoreOpenMessage{event}); }

void PerStandardView::update(const GC_RankAll_ScoreOpenMessage& race) {
    std::vector<ClaimLine> lines;
    for (const auto& row : xmasData()) {
        if (row.actType != ScoreRace::actType(event, ScoreRace::STANDARDS)) continue;
        lines.push_back(
            {row.award, "Đạt " + Ink::gold(std::to_string(row.condition)) + " điểm", giftContents(row.giftId)});
        // A standard that the reply doesn't mention keeps the default state of ClaimLine.
        for (const auto& standard : race.standards)
            if (standard.tier == row.award) lines.back().state = standard.state;
    }
    _rows->show(lines);
    _score->show(race.score);
}

OneServerRank::OneServerRank(int event, Call takePart) : ScoreRaceView(event) {
    _times = text({.width = 700, .color = Ink::gain});
    addRankPrizes(ScoreRace::THIS_SERVER);
    _ranks = put(make<TextTable>(TableLook{{{"Hạng", 60}, {"Người chơi", 170}, {"Điểm", 90}}, LINES, 48}), RANKS);
    addMyScore();
    // Reads _all at the click, so the other panel gets the full list of the latest reply, not the
    // shortened one in the table here.
    button({.at = {380, BOTTOM}, .label = "Xem tất cả"}, [this] { LinkManager::toGambleServerRankPanel(_all); });
    _action = button({.at = {600, BOTTOM}, .word = "sixYearScore_word5", .background = "button2_blueBtn"},
                     [this, takePart = std::move(takePart)] {
                         // One button serves both phases: while the race runs it leads to the
                         // place where points are earned, in any other state it claims the prize.
                         // The event is read through this, since the constructor's parameter of
                         // the same name isn't captured.
                         if (_state == ScoreRaceRanking::RUNNING)
                             takePart();
                         else
                             send(CG_RankAll_LocalAwardMessage{this->event});
                     });
}

void OneServerRank::ask() const { send(CG_RankAll_LocalOpenMessage{event}); }

void OneServerRank::updateData(const ScoreRaceRanking& race) {
    // Limits the table to the first 15 entries in the order received; _all below still takes the
    // whole list.
    constexpr size_t LISTED = 15;
    _times->mytext("积分贡献时间：" + span(race.beginTime, race.endTime) + "\n奖励领取时间：" +
                   span(race.awardBeginTime, race.awardendTime));
    _score->show(race.ownScore);
    std::vector<TableLine> lines;
    for (const auto& one : race.list)
        if (lines.size() < LISTED) lines.push_back({{one.rank, one.name, one.score}});
    _all.clear();
    for (const auto& one : race.list) _all.push_back({.rank = one.rank, .name = one.name, .score = one.score});
    _ranks->show(lines);

    // Must be worked out before _state and _begin are overwritten. A second READY reply for the
    // same begin time gives false, and the button then stays as it is instead of being switched on
    // again.
    const bool isNew = _state == race.RUNNING || race.beginTime != _begin;  // else he may have taken its prize by now
    _state = race.status;
    _begin = race.beginTime;
    _action->setIcon2(_state == race.RUNNING ? "sixYearScore_word2" : "sixYearScore_word9");
    // A running race also needs time left, so a countdown of 0 turns the button off even if the
    // status still says RUNNING. A status that is neither RUNNING nor READY turns it off too.
    if (_state != race.READY)
        _action->enable(_state == race.RUNNING && race.countdown.value() > 0);
    else if (isNew)
        _action->enable(true);
}

AllServerRank::AllServerRank(int event) : ScoreRaceView(event) {
    text({.at = {0, 10}, .width = 700, .color = Ink::gain})
        ->mytext("Xếp hạng của mọi máy chủ. Nhận thưởng sau khi cuộc đua kết thúc.");
    addRankPrizes(ScoreRace::ALL_SERVERS);
    _ranks =
        put(make<TextTable>(TableLook{{{"Hạng", 50}, {"Máy chủ", 65}, {"Người chơi", 135}, {"Điểm", 70}}, LINES, 48}),
            RANKS);
    button({.at = {600, BOTTOM}, .word = "sixYearScore_word9", .background = "button2_blueBtn"},
           [event] { send(CG_RankAll_AllAwardMessage{event}); });
    button({.at = {380, BOTTOM}, .label = "Các bảng khác"}, [event] { LinkManager::toGambleAllRankPanel(event); });
}

void AllServerRank::ask() const {
    // Spending ranks have a request kind of their own; other events share SCORE_RANKS and are told
    // apart by the event number.
    askSide({event == ScoreRace::SPENDING ? SideKind::SPENDING_RANKS : SideKind::SCORE_RANKS, event});
}

void AllServerRank::update(const std::vector<SideServerRow>& rows) {
    std::vector<TableLine> lines;
    for (const auto& row : rows) lines.push_back({{row.rank, serverLabel(row.server), row.name, row.score}});
    _ranks->show(lines);
}
