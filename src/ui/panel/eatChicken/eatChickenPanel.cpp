/*
 * Enters the player for a battle royale and takes him to its scene once a round is found. The
 * reply with the host is stored in GameConfig and followed by a request for the state, which
 * brings the period, score and price. start sends the match request, after a question if it costs
 * gold; its acceptance starts the polling in _matching. That polling belongs to the whole run and
 * ends with a round id or with a refusal that counts as final.
 */
#include "data/royalePrizes.h"
#include "manager/link/games.h"
#include "ui/kit/ask.h"
#include "ui/kit/offer.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/scene/eatChicken/royaleSeat.h"

namespace {

// The way into the battle royale: what it costs and brings, and the wait for seven others.
class EatChickenPanel final : public BasePanel {
public:
    EatChickenPanel()
        : BasePanel({.panelId = 514,
                     .isMask = true,
                     .isPopType = true,
                     .size = {600, 490},
                     .picture = "eatChicken_bg",
                     .title = "eatChicken_title"}) {}

    void connect(const GC_ROUND_GET_IPMessage& host) {
        GameConfig.server1Url = host.address;
        GameConfig.server1Name = host.name;
        GameConfig.key = host.key;
        send(CG_ROUND_GET_INFOMessage{});
    }
    void update(const GC_ROUND_GET_INFOMessage& state) {
        _status = state.status;
        // The price is that of the next game: after 2 games today it is looked up for the third.
        // The cap comes before the + 1, so the sum cannot overflow.
        _price = royalePrice(std::min(state.gamesToday, INT32_MAX - 1) + 1);
        _period->myHtmlText(labelValueHtml("Thời gian: ", periodText(state.start, state.end, " - ")));
        // The first star gives the optional price and the second its number. A price of 0 is shown
        // as free.
        _figures->myHtmlText(
            labelValueHtml("Điểm của tôi: ", state.score) + "<br>" +
            labelValueHtml("Trận kế tiếp: ", **_price ? substitute("{0} Vàng", {**_price}) : "Miễn phí"));
    }
    void goDoMatch(const GC_ROUND_DO_MATCHMessage&) {
        // Drops the id of an earlier round before the wait for a new one begins.
        GameConfig.roundId.clear();
        showMatching(true);
        anew([] { send(CG_ROUND_GET_INFOMessage{}); });  // the next place has a price of its own
    }
    void matched(const GC_PER_ROUNDMessage& round) {
        // An empty id means that no round is ready yet. Once the polling has stopped, a late or
        // repeated answer is ignored, so the scene is not entered twice.
        if (round.roundId.empty() || !_matching.isRunning()) return;
        showMatching(false);
        // The move to the scene may have to wait, so the id is copied and stored only when it
        // happens. It is tied to the whole run, as the window may be closed by then.
        whenFree(wholeRun(), [id = round.roundId] {
            GameConfig.roundId = id;
            LinkManager::toEatchickenScene();
        });
    }
    // A forgotten price makes start ask for the state again before anything can be paid.
    void clear() override { _price = std::nullopt; }

private:
    void initChildUI() override {
        _period = text({.at = {0, 46}, .width = 600, .align = "center"});
        ruleButton({.at = {548, 42}}, "eatchicken_rule");
        inset({26, 74, 548, 312});
        for (int i = 0; i < ROYALE_PLAYERS; ++i) {
            const auto* const prize = royalePrize(RoyaleList::game, i + 1);
            // A place without a prize leaves its spot empty, and the others do not move up.
            if (!prize) continue;
            // Four places to a row: i = 5 is column 1 of row 1, so x = 36 + 132 = 168 and y = 82 +
            // 152 = 234.
            const Point at{36.0 + i % 4 * 132, 82.0 + i / 4 * 152};
            text({.at = at, .width = 132, .color = Ink::gold, .bold = true, .align = "center"})
                ->mytext(substitute("Hạng {0}", {i + 1}));
            put(make<PrizeItem>(), {at.x + 23, at.y + 22})->update(*prize);
            text({.at = {at.x, at.y + 122}, .width = 132, .color = Ink::faint, .align = "center"})
                ->mytext(substitute("+{0} điểm", {prize->score}));
        }
        _figures = text({.at = {36, 404}, .width = 200, .leading = 8});
        _start = button({.at = {251, 410}, .background = ButtonUtil::BigYellow}, [this] { start(); });
        button({.at = {460, 410}, .background = ButtonUtil::BigYellow, .id = 1, .label = "Xếp Hạng"},
               [this] { LinkManager::toEatRankPanel(_status); });
        showMatching(false);
    }
    // Three cases: an unknown price only asks for the state, a price above 0 needs a confirmation,
    // and a price of 0 sends the match request at once.
    void start() {
        const auto match = [] { send(CG_ROUND_DO_MATCHMessage{Launch.sNum, UserData.uId}); };
        if (!*_price) return send(CG_ROUND_GET_INFOMessage{});  // nobody pays what he has not been told
        if (**_price)
            confirmThen({shown, _price}, substitute("Dùng {0} Vàng để vào trận?", {**_price}), match);
        else
            match();
    }
    void showMatching(bool waits) {  // nothing gives up the place that he has paid for, so he may close the window
        constexpr double PATIENCE = 60'000;
        _matching.holds(wholeRun(), waits);
        // Ends the timer of an earlier wait, which could otherwise enable the button in the middle
        // of a new one.
        _patience.end();
        _start->label(waits ? "Đang ghép..." : "Bắt Đầu");
        _start->enable(!waits);
        // After a minute the button works again, but the polling goes on, so a round found later
        // is still taken.
        if (waits) after(_patience, PATIENCE, [this] { _start->enable(true); });  // the server may have forgotten him
    }
    // Sent once per poll. Only a refusal that isOver accepts ends the wait; after others the next
    // poll tries again.
    void askForGame() {
        send(CG_PER_ROUNDMessage{ownRoyaleSeat()}, wholeRun(), {.refused = [this](int feedback) {
                 if (PollWhile::isOver(feedback)) showMatching(false);
             }});
    }

    int _status = 0;
    Quoted<std::optional<int>> _price;
    Ref<GameTextField> _period, _figures;
    Ref<Button> _start;
    PollWhile _matching{1000, [this] { askForGame(); }};
    // Covers just the timer that enables the start button, so showMatching can end it without
    // touching the polling.
    Life _patience;
};
const PanelEntry<EatChickenPanel> entry{"eatChickenPanel", 375};
const ReplyTo<&EatChickenPanel::connect> onHost;
const ReplyTo<&EatChickenPanel::update> onState;
const ReplyToBuilt<&EatChickenPanel::goDoMatch> onQueued;
const ReplyToBuilt<&EatChickenPanel::matched> onRound;

}  // namespace
