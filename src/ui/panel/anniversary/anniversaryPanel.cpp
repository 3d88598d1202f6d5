/*
 * Shows one window for the anniversary: tasks on the left, a prize ring and a track of score gifts
 * in the middle, the ranking on the right. ask() sends the request, and the answer reaches
 * update(), which sets the parts from the server's state. Clicks send claims and draws; their
 * replies change the few parts concerned at once, and a draw asks for the full state as well. The
 * gift and ring tables count from 1 while the cells count from 0, so indexes are shifted by one
 * between them.
 */
#include "base/launch.h"
#include "base/number.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/anniversary.h"
#include "data/gift.h"
#include "data/textPieces.h"
#include "globals/anniversaryData.h"
#include "globals/constantType.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "manager/link/bag.h"
#include "manager/link/daily.h"
#include "manager/link/events.h"
#include "manager/link/lotteries.h"
#include "manager/link/platform.h"
#include "manager/link/shops.h"
#include "net/message/anniversary.h"
#include "ui/common/rewards.h"
#include "ui/component/backButtton.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/lampRing.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/prizeItem.h"
#include "util/colorUtil.h"
#include "util/horseUtil.h"

namespace {

using namespace LinkManager;

// Outside the class because the mall's task below needs the id to close the window.
constexpr PanelFlags WINDOW{.panelId = 295, .size = {920, 520}, .picture = "anniversary_bg"};
// In pixels from the foot of the track, lowest gift first. The last has to equal TRACK_HEIGHT for
// a full score to fill the line.
constexpr double TRACK[]{0, 33, 71, 108, 168, 230};  // how high each score gift stands

void goIf(bool isOpen, void (*go)(), std::string_view whyNot) {
    if (isOpen)
        go();
    else
        AutoTip::alert(getString(whyNot));
}

// The place in this list ties three things together: the text "anniversary_task" with the same
// number, the button, and the piece of taskState that update() reads. A task moved here has to
// move in the strings and in the server's answer too.
constexpr void (*TASKS[])(){[] { toDailySign(); },
                            [] {
                                if (AnniversaryData.dayComplete)
                                    AlertNotice::show(getString("anniversary_tip8"));
                                else
                                    toOnLineActivity();
                            },
                            [] {
                                goIf(
                                    UserData.level >= 20, [] { toAnswerPanel(); }, "anniversary_tip5");
                            },
                            [] { SceneManager::enter(SceneType.WORLD_MAP); },
                            [] { goIf(UserData.maxWaveId >= 122, enterArenaScene, "pvp_unenterTips"); },
                            [] {
                                goIf(
                                    HorseUtil::HORSE_OPEN && UserData.maxWaveId >= ConstantType.HORSE_OPEN_WAVE,
                                    [] { toHorseScene(); }, "horse_open_wave");
                            },
                            [] { toGamble(); },
                            [] {
                                UIManager::closePanel(WINDOW.panelId);
                                toMall();
                            }};

// An id without a row, such as 0, clears the old picture and passes an empty tooltip, so a cell
// that is used again does not keep its last gift.
void showGiftPicture(SWFLoader& picture, int giftId, double side) {
    const auto* const gift = gifBoxData().find(giftId);
    if (gift)
        picture.load(ResourcePath.getPropUrl(gift->imgKey));
    else
        picture.clear();
    picture.resize(side, side);
    View::tooltip(picture, gift ? gift->des : "", 150);
}

std::string pointsText(int score) { return substitute(getString("anniversary_tip3"), {score}); }

class ScoreGiftItem final : public View {
public:
    // `row` may be null when the table lacks this gift: the item then has no picture and its id is
    // 0, which the click refuses to send.
    ScoreGiftItem(const AnniversaryScoreData* row, bool isTop) {
        const double side = isTop ? 60 : 40;
        const auto ground = picture(isTop ? "anniversary_11" : "anniversary_10");
        const auto gift = put(make<SWFLoader>(), {(ground->width() - side) / 2, (ground->height() - side) / 2});
        if (row) showGiftPicture(*gift, row->giftId, side);
        _stamp = picture("anniversary_got", {0, side / 2 - 6});
        _stamp->mouseEnabled = false;
        onClick([this, id = row ? row->id : 0] {
            if (_state == ClaimState::READY && id > 0) send(CG_ANNIVERSARY_SCORE_AWARDMessage{id});
        });
        // Needs _stamp, so it comes after the pictures.
        state(ClaimState::NOT_YET);
    }
    // The look and the right to click go together: grey before the score is reached, a hand while
    // the gift can be claimed, the stamp once it is taken.
    void state(ClaimState now) {
        _state = now;
        ColorUtil::greyIf(now == ClaimState::NOT_YET, *this);
        handCursor = now == ClaimState::READY;
        _stamp->visible = now == ClaimState::TAKEN;
    }

private:
    ClaimState _state = ClaimState::NOT_YET;
    Ref<Image> _stamp;
};

struct RankLine : AnniversaryRank {
    bool isOwn = false;
};

class ScoreRankItem final : public View {
public:
    void update(const RankLine& line) {
        constexpr int LAST_OLD_SERVER = 37;
        _highlight->visible = line.isOwn;
        _medal->show(line.rank >= 1 && line.rank <= 3 ? "anniversary_" + std::to_string(line.rank) : "");
        _rank->mytext(std::to_string(line.rank));
        _name->mytext(line.name);
        _score->mytext(pointsText(line.score));
        // Two sets of rewards share one table. Rank 3 reads row 1003 up to server 37 and row 2003
        // on later ones.
        const int firstRow = Launch.sNum <= LAST_OLD_SERVER ? 1000 : 2000;
        // Ranks from 1000 on get no gift here, since 1000 + 1001 would land on 2001, the later
        // servers' row for rank 1.
        const auto* const row = line.rank < 1000 ? anniversaryRankData().find(firstRow + line.rank) : nullptr;
        showGiftPicture(*_reward, row ? row->giftId : 0, 44);
    }

private:
    const Ref<Image> _highlight = picture("anniversary_bg1", {}, {232, 58}), _medal = picture("", {8, 13});
    const Ref<GameTextField> _rank = text({.at = {8, 19}, .width = 32, .size = 14, .bold = true, .align = "center"});
    const Ref<GameTextField> _name = text({.at = {48, 9}, .color = Ink::link});
    const Ref<GameTextField> _score = text({.at = {48, 30}, .color = Ink::gold});
    const Ref<SWFLoader> _reward = put(make<SWFLoader>(), {180, 7});
};

// Eight kinds of daily play earn points, which bring gifts, draws and a place in a ranking.
class AnniversaryPanel final : public BasePanel {
public:
    AnniversaryPanel() : BasePanel(WINDOW) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        UIManager::backNomalButton().show(*this, {846, 452});
    }
    void ask() override { send(CG_ANNIVERSARY_OPENPANELMessage{}); }
    void update(const GC_ANNIVERSARY_OPENPANELMessage& event) {
        _score->myHtmlText(getString("anniversary_tip1") + std::to_string(event.score));
        showDraws(event.count);
        const TextPieces states(event.taskState, ',');
        for (size_t i = 0; i < _tasks.size(); ++i) {
            // The pieces come in the order of TASKS. "0" shows the button, "1" the tick in the
            // same place, and another value hides both.
            _tasks[i].go->visible = states[i] == "0";
            _tasks[i].tick->visible = states[i] == "1";
        }
        _rankAward->enable(event.rankAward.isReady());

        std::vector<RankLine> lines;
        // The player's own line is the one whose rank equals the rank that the message gives for
        // him.
        for (const auto& one : event.dataArr) lines.push_back({one, one.rank == event.rank});
        _ranks->show(std::move(lines));

        double filled = 0;
        for (size_t i = 0; i < _gifts.size(); ++i) {
            const auto* const row = anniversaryScoreData().find(int(i) + 1);
            const bool isReached = row && event.score >= row->score;
            const bool isTaken = event.awardState.find(std::to_string(i + 1)) != std::string::npos;
            // Taken goes before ready, or a claimed gift with enough score would invite a second
            // claim.
            _gifts[i]->state(isTaken ? ClaimState::TAKEN : isReached ? ClaimState::READY : ClaimState::NOT_YET);
            // The last gift reached decides, so the line ends at a gift and not between two: with
            // the first three reached it is 71 high.
            if (isReached) filled = TRACK[i];
        }
        // The filled line is uncovered from below. With 71 filled the box starts at 230 - 71 = 159
        // and is 71 high; with 0 nothing shows.
        _track->mask = Box{0, TRACK_HEIGHT - filled, 200, filled};
    }

    void giftTaken(const GC_ANNIVERSARY_SCORE_AWARDMessage& taken) {
        AutoTip::alert(getString("weiXin_tip"));
        // Ids count from 1, places from 0. An id of 0 wraps round to a huge place, which the
        // comparison refuses together with ids past the last gift.
        for (const auto& id : splitText(taken.ids, ","))
            if (const auto place = size_t(toInt(id)) - 1; place < _gifts.size())
                _gifts[place]->state(ClaimState::TAKEN);
    }
    void drawn(const GC_ANNIVERSARY_LUCKMessage& won) {
        showRewards(won.prizes);
        // Turns the draw button off until a new answer brings the true count.
        showDraws(0);
        refresh();  // he may have more
    }
    void rankRewardTaken(const GC_ANNIVERSARY_RANK_AWARDMessage&) {
        AutoTip::alert(getString("weiXin_tip"));
        _rankAward->enable(false);
    }
    // The rest keeps its last values until update() overwrites them.
    void clear() override { _ranks->show(std::vector<RankLine>()); }

private:
    static constexpr double TRACK_HEIGHT = 230;

    void initChildUI() override {
        text({.at = {0, 20}, .width = 920, .color = Ink::gold, .size = 20, .bold = true, .align = "center"})
            ->mytext("Tích Điểm Kỷ Niệm");
        addTasks();
        addRing();
        addTrack();
        addRanking();
    }
    void addTasks() {
        inset({20, 58, 220, 442});
        for (uint32_t i = 0; i < std::size(TASKS); ++i) {
            const double top = 74 + i * 53;
            text({.at = {30, top + 5}, .width = 140})->myHtmlText(getString("anniversary_task" + std::to_string(i)));
            // Button and tick share one place, as update() shows one of them at most. Until it has
            // run, the button is what stands there.
            _tasks.push_back({button({.at = {172, top}, .background = "anniversary_btn", .id = i}, TASKS[i]),
                              picture("anniversary_ok", {178, top + 3})});
            _tasks.back().tick->visible = false;
        }
    }
    void addRing() {
        inset({248, 58, 400, 442});
        constexpr Point RING{278, 110};
        for (int i = 0; i < 8; ++i) {
            // Eight cells go round a 3 by 3 square and leave its middle to the draw button. Cell i
            // takes row i + 1 of the table, and one without a row is not filled.
            const auto cell = put(make<PrizeItem>(PrizeItem::Handler(), CellKeys{"common_itemBg", ""}),
                                  RING + ringPlace(i, 3, 3, {58, 58}));
            cell->setIconScale(0.6);
            cell->scale(0.6);
            cell->nameTextField()->visible = false;
            if (const auto* const row = anniversaryTurntableData().find(i + 1)) cell->update(*row);
        }
        _draw =
            button({.at = RING + Point{42, 42}, .word = "anniversary_word0", .background = "anniversary_btn0", .id = 8},
                   [] { send(CG_ANNIVERSARY_LUCKMessage{}); });
        _draws = text({.at = {262, 72}, .width = 180, .color = Ink::gold, .size = 14, .align = "center"});
        text({.at = {262, 290}, .width = 180})->myHtmlText(getString("anniversary_tip"));
        text({.at = {262, 446}, .width = 376, .color = Ink::faint})->myHtmlText(getString("anniversary_tip6"));
        text({.at = {262, 470}, .width = 376, .color = Ink::faint})->myHtmlText(getString("anniversary_tip7"));
    }
    void addTrack() {
        constexpr Point TOP{540, 160};
        _score = text({.at = {456, 72}, .width = 180, .color = Ink::gold, .size = 14, .align = "center"});
        picture("anniversary_line0", TOP, {12, TRACK_HEIGHT});
        // Lies exactly over the plain line and holds the filled one. Its mask cuts off what the
        // score has not reached; the empty box hides it until update().
        _track = put(make<View>(), TOP);
        _track->picture("anniversary_line1", {}, {12, TRACK_HEIGHT});
        _track->mask = Box{};
        for (size_t i = 0; i < std::size(TRACK); ++i) {  // left and right in turn, since they stand close
            const auto* const row = anniversaryScoreData().find(int(i) + 1);
            const bool isTop = i + 1 == std::size(TRACK);
            // TOP.x + 6 is the middle of the line, which is 12 wide. Gift 0 centres at 546 - 46 =
            // 500, gift 1 at 546 + 46 = 592.
            const double middle = TOP.x + 6 + (i % 2 ? 46 : -46), side = isTop ? 66 : 46;
            // Centres the gift on its height: gift 1 has its middle at 160 + 230 - 33 = 357 and,
            // being 46 high, starts at 334.
            const double top = TOP.y + TRACK_HEIGHT - TRACK[i] - side / 2;
            _gifts.push_back(put(make<ScoreGiftItem>(row, isTop), {middle - side / 2, top}));
            if (row)
                text({.at = {middle - 40, top + side}, .width = 80, .size = 11, .align = "center"})
                    ->mytext(pointsText(row->score));
        }
    }
    void addRanking() {
        inset({656, 58, 244, 384});
        text({.at = {656, 66}, .width = 244, .color = Ink::label, .size = 14, .bold = true, .align = "center"})
            ->mytext("Bảng xếp hạng");
        // Five lines of 61 take 305, and the pager follows at 312.
        const CellGrid grid{.rows = 5,
                            .step = {0, 61},
                            .empty = EmptyCell::hidden,
                            .pager = Point{66, 312},
                            .pagerLook = {.gap = 50, .left = "anniversary_page0", .right = "anniversary_page1"},
                            .leastPages = 0};
        _ranks = put(make<PagedCells<ScoreRankItem>>(grid), {662, 94});
        button({.at = {658, 460}, .word = "anniversary_word1", .background = "anniversary_btn1", .id = 9}, toVirtual);
        _rankAward = untilTold(
            button({.at = {746, 460}, .word = "anniversary_word2", .background = "anniversary_btn2", .id = 10},
                   [] { send(CG_ANNIVERSARY_RANK_AWARDMessage{}); }));
        tooltip(*_rankAward, getString("anniversary_tip4"));
    }

    // The number and the button change here together, so that the button is on just when a draw is
    // left.
    void showDraws(int count) {
        _draws->myHtmlText(getString("anniversary_tip2") + std::to_string(count));
        _draw->enable(count > 0);
    }

    struct Task {
        Ref<Button> go;
        Ref<Image> tick;
    };
    std::vector<Task> _tasks;
    std::vector<Ref<ScoreGiftItem>> _gifts;
    Ref<View> _track;
    Ref<PagedCells<ScoreRankItem>> _ranks;
    Ref<GameTextField> _score, _draws;
    Ref<Button> _draw, _rankAward;
};
const PanelEntry<AnniversaryPanel> entry{"anniversaryPanel"};
const ReplyTo<&AnniversaryPanel::update> onEvent;
const ReplyTo<&AnniversaryPanel::giftTaken> onGift;
const ReplyTo<&AnniversaryPanel::drawn> onDrawn;
const ReplyTo<&AnniversaryPanel::rankRewardTaken> onRankReward;

// The reply to a draw has two handlers. This one hands the prizes to bookRewards() and needs no
// panel object, while drawn() shows them.
void bookPrizes(const GC_ANNIVERSARY_LUCKMessage& won) { bookRewards(won.prizes); }
const OnReply<&bookPrizes> onPrizes;

}  // namespace
