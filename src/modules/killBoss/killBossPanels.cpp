/*
 * Lets the player strike at generals, see how much blood each has left and claim a reward for
 * those beaten; a second window lists all the rewards. Both windows are filled from the same open
 * message, which holds the whole state of the hunt. Attacks and claims go through sendDeed, which
 * pairs the deed with a request for that message, so the cards and rows change by way of update.
 * The replies to the deeds themselves only bring up a tip or the items won.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/killBoss.h"
#include "net/message/killBoss.h"
#include "ui/common/rewards.h"
#include "ui/common/session.h"
#include "ui/component/bar.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"

namespace {

using Hunt = GC_KillTheGenerals_OpenMessage;

// A general without a row in the data is named by number, so index 3 gives "Tướng 3". Callers may
// pass null.
std::string nameOf(const Hunt::General& general, const KillBossTemplateData* row) {
    return row ? row->name : substitute("Tướng {0}", {general.index});
}
// After midnight the generals stand again, and the window still shows yesterday's.
void sendDeed(const Request& deed) { Session::sendThenAsk(deed, CG_KillTheGenerals_OpenMessage{}); }
// Shared by the rows of the reward window and the button on a beaten general's card.
void claim(int index) { sendDeed(CG_KillTheGenerals_RewardMessage{index}); }

class KillBossRewardPanel final : public BasePanel {
public:
    KillBossRewardPanel()
        : BasePanel({.panelId = 1214,
                     .isMask = true,
                     .isPopType = true,
                     .size = {520, 390},
                     .title = "killBoss_rewardTitle"}) {}

    void ask() override { send(CG_KillTheGenerals_OpenMessage{}); }
    void update(const Hunt& hunt) {
        std::vector<ClaimLine> lines;
        for (const auto& general : hunt.generals) {
            const auto* const row = killBossData().find(general.index);
            // A general without a data row still gets a line and can be claimed, only with no
            // prizes shown.
            lines.push_back({general.index, "Hạ " + nameOf(general, row), {}, general.state});
            if (row) lines.back().prizes = {*row};
        }
        // The list is sent again after each claim. Staying on the page keeps the player from being
        // thrown back to the first one.
        _rows->show(lines, Refill::samePage);
    }

private:
    void initChildUI() override {
        _rows = put(make<PagedCells<ClaimRow>>(CellGrid{.rows = 3, .step = {0, 100}, .pager = Point{180, 304}},
                                               ClaimRow::maker({}, claim)),
                    {20, 44});
    }
    Ref<PagedCells<ClaimRow>> _rows;
};
const PanelEntry<KillBossRewardPanel> rewardEntry{"killBossRewardPanel"};
const ReplyTo<&KillBossRewardPanel::update> onRewards;

class GeneralCard final : public View {
public:
    GeneralCard() {
        inset({0, 0, 190, 270});
        _name = text({.at = {0, 10}, .width = 190, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        put(_portrait, {30, 40});
        _portrait->width(130);
        _portrait->height(140);
        _blood = put(make<Bar>("killBoss_bar", "killBoss_barBg"), {15, 194});
        _attack = button({.at = {46, 226}, .background = ButtonUtil::BigYellow, .label = "Tấn Công"},
                         [this] { sendDeed(CG_KillTheGenerals_AttackMessage{_index}); });
        _claim = put(make<ClaimButton>(ClaimRowLook().button, [this] { claim(_index); }), {62, 228});
    }
    // Fills the card for one general. With blood at 40 and no fights left, the attack button is
    // seen but off. At 0 it gives way to the claim button, which takes its state from the message.
    void update(const std::pair<Hunt::General, bool>& entry) {
        const auto& [general, mayAttack] = entry;
        const auto* const row = killBossData().find(general.index);
        // Both button handlers read this when clicked, so it has to follow whichever general the
        // card currently shows.
        _index = general.index;
        _name->mytext(nameOf(general, row));
        _portrait->load(row ? ResourcePath.getHeroUrl(row->imgKey) : "");
        _blood->update(general.blood, 100);
        _blood->text(substitute("{0}%", {general.blood}));
        _attack->visible = general.blood > 0;
        _attack->enable(mayAttack);
        _claim->visible = !_attack->visible;
        _claim->state(general.state);
    }

private:
    int _index = 0;
    const Ref<SWFLoader> _portrait = make<SWFLoader>();
    Ref<GameTextField> _name;
    Ref<Bar> _blood;
    Ref<Button> _attack;
    Ref<ClaimButton> _claim;
};

class KillBossPanel final : public BasePanel {
public:
    KillBossPanel() : BasePanel({.panelId = 1016, .isMask = true, .size = {640, 410}, .title = "killBoss_title"}) {}

    void update(const Hunt& hunt) {
        std::vector<std::pair<Hunt::General, bool>> cards;
        // The fights left are counted for the whole hunt and not per general, so every card gets
        // the same flag. It travels in a pair because a card's update takes a single value.
        for (const auto& general : hunt.generals) cards.emplace_back(general, hunt.fightsLeft > 0);
        _cards->show(cards, Refill::samePage);
        _left->myHtmlText(labelValueHtml("Lượt tấn công hôm nay: ", hunt.fightsLeft));
    }
    // The blood in the reply is what remains after the blow, and 0 means beaten. The card itself
    // is not touched here.
    void struck(const GC_KillTheGenerals_AttackMessage& blow) {
        AutoTip::addItem(blow.blood > 0 ? substitute("Tướng địch còn {0}% máu", {blow.blood}) : "Đã hạ tướng địch!");
    }
    // The reward window has no handler for this reply, so items claimed there are shown from here
    // as well.
    void rewarded(const GC_KillTheGenerals_RewardMessage& reward) { showRewards(reward.items); }

private:
    void initChildUI() override {
        _left = text({.at = {28, 52}, .width = 300});
        // Three cards of 190 at a step of 198 leave gaps of 8 and end at 613, which gives the same
        // margin of 27 on both sides of the 640 wide panel.
        _cards = put(make<PagedCells<GeneralCard>>(CellGrid{.columns = 3, .step = {198, 0}, .pager = Point{234, 282}}),
                     {27, 82});
        button({.at = {486, 44}, .background = ButtonUtil::LongYellow, .label = "Phần Thưởng"},
               [] { openPanel<KillBossRewardPanel>(); });
    }
    Ref<GameTextField> _left;
    Ref<PagedCells<GeneralCard>> _cards;
};
const PanelEntry<KillBossPanel> entry{"killBossPanel"};
const ReplyTo<&KillBossPanel::update> onHunt;
const ReplyTo<&KillBossPanel::struck> onStruck;
const ReplyTo<&KillBossPanel::rewarded> onRewarded;

}  // namespace
