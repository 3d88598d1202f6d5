/*
 * Fills a window of eggs, ranking and claim button from a single answer, the one to the question
 * that ask() sends. Opening an egg comes back to showPirze(), which starts the egg's animation and
 * hands it a callback that presents the prizes at its end. A granted claim changes the button and
 * shows a tip. The handlers use the parts that initChildUI() makes, so these must exist first.
 */
#include "manager/link/events.h"
#include "ui/common/rewards.h"
#include "ui/common/session.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/newEggs/openEggItems.h"

namespace {

class NewEggsRankItem final : public OpenEggRankItem {
public:
    // The word given here becomes the start of the base's picture names, such as newEggs_item1 and
    // newEggs_slot1.
    NewEggsRankItem() : OpenEggRankItem("newEggs") {}

private:
    // The base empties the place before each call, so one picture is added and none pile up. Rank
    // 4 asks for newEggRankNum_4.
    void showPlace(View& place, int rank) override { place.picture("newEggRankNum_" + std::to_string(rank), {8, 7}); }
};

// Three eggs to open, beside the day's ranking with the gift of each place.
class NewEggsPanel final : public BasePanel {
public:
    NewEggsPanel()
        : BasePanel({.panelId = 443,
                     .isMask = true,
                     .size = {780, 470},
                     .picture = "newEggs_bg",
                     .title = "newEggs_title",
                     .close = {"newEggs_close"}}) {}

    void ask() override { send(CG_Act_OpenEggs_OpenpanelMessage{}); }
    void updata(const GC_Act_OpenEggs_OpenpanelMessage& event) {
        _timeTxt->mytext("活动时间：" + periodText(event.start, event.end, "---"));
        fillCells(_eggList, event.eggs);
        std::vector<OpenEggRankLine> lines;
        // Each line is marked to carry a gift, which makes the row look one up by its rank.
        for (const auto& one : event.today) lines.push_back({one, true});
        _ranks->show(std::move(lines));
        // Rank 0 means that the player has no place, and words stand in for the number.
        _rankTxt->mytext(event.rank ? std::to_string(event.rank) : "未上榜");
        _getBtn->state(event.claim);
    }
    void showPirze(const GC_Act_OpenEggs_TriggerMessage& won, const CG_Act_OpenEggs_TriggerMessage& asked) {
        // The prizes are copied into the callback because it runs after the animation, when the
        // message may be gone. More than one prize goes to the reward window, while one or none
        // goes to showRewards().
        const auto present = [prizes = won.prizes] {
            if (prizes.size() > 1)
                LinkManager::toActEggsRewardPanel(prizes);
            else
                showRewards(prizes);
        };
        // The answer does not say which egg was opened, so the number comes from the request. It
        // counts from 1: egg 3 is index 2, and egg 0 would wrap to a huge size_t and fail the
        // bound.
        if (const auto egg = size_t(asked.egg - 1); egg < _eggList.size()) _eggList[egg]->playMc(won, present);
        refresh();  // the points have moved the ranking
    }
    void getSuccess(const GC_Act_OpenEggs_AwardMessage&) {
        _getBtn->granted();
        AutoTip::claimed();
    }
    // Hides the eggs and empties the ranking. The period, the player's rank and the claim button
    // keep their last values until updata() sets them again.
    void clear() override {
        for (const auto& egg : _eggList) egg->clear();
        _ranks->show(std::vector<OpenEggRankLine>());
    }

private:
    void initChildUI() override {
        _timeTxt = text({.at = {28, 44}, .color = Ink::gain, .size = 13});
        _timeTxt->mytext("领奖时间");
        // Eggs are 144 wide and stand 152 apart, at 24, 176 and 328, which leaves 8 between them.
        // The number i + 1 is what each egg sends when it is opened, and showPirze() relies on
        // that order.
        for (int i = 0; i < 3; ++i) _eggList.push_back(put(make<OpenEggItem>("newEggs", i + 1), {24 + i * 152.0, 76}));
        const CellGrid grid{.rows = 5,
                            .step = {0, 50},
                            .empty = EmptyCell::cleared,
                            .pager = Point{70, 254},
                            .pagerLook = {.left = "button2_prev", .right = "button2_next"},
                            .leastPages = 0};
        _ranks = put(make<PagedCells<NewEggsRankItem>>(grid), {494, 76});
        text({.at = {500, 366}, .color = Ink::label})->mytext("Hạng của bạn:");
        _rankTxt = text({.at = {594, 366}, .bold = true});
        _rankTxt->mytext("排行");
        text({.at = {500, 388}, .color = Ink::faint})->mytext("排名每日0点重置");
        const ClaimLook look{.background = "button2_longBtn", .ready = "newEggs_yrankWord"};
        const auto claim = [] {
            Session::sendOrAsk(CG_Act_OpenEggs_AwardMessage{}, CG_Act_OpenEggs_OpenpanelMessage{});
        };
        _getBtn = untilTold(put(make<ClaimButton>(look, claim), {554, 418}));
        ruleButton({.at = {28, 418}, .word = "word2_ruleWord", .background = "button2_normalBtn"}, "actEgg_rule");
    }

    std::vector<Ref<OpenEggItem>> _eggList;
    Ref<PagedCells<NewEggsRankItem>> _ranks;
    Ref<GameTextField> _timeTxt, _rankTxt;
    Ref<ClaimButton> _getBtn;
};
const PanelEntry<NewEggsPanel> entry{"newEggsPanel", 340};
const ReplyTo<&NewEggsPanel::updata> onEvent;
const ReplyTo<&NewEggsPanel::showPirze> onOpened;
const ReplyTo<&NewEggsPanel::getSuccess> onClaimed;

}  // namespace
