/*
 * Sums up a finished challenge from the same message that the fights were played from. Each fight
 * becomes one line with both names and its outcome, while the outcome of the whole picks the title
 * and the prizes. The button closes the window and leads back to the challenge window.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "data/contest.h"
#include "manager/link/fights.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/challenge/challengeFightLayer.h"

namespace {

bool isWon(const ChallengeFightBean& fight) { return fight.beanData.iswin == PvpFightBean::WON; }

// Takes the first row of the table whose awardType equals the outcome, and gives an empty list if
// there is none. Only the first four places of that row are looked at, and those with itemType 0
// are left out, so fewer than four prizes may come back.
std::vector<Prize> prizesFor(int outcome) {
    std::vector<Prize> prizes;
    for (const auto& row : contestAwardData()) {
        if (row.awardType != outcome) continue;
        std::copy_if(row.rewardList.begin(), row.rewardList.begin() + 4, std::back_inserter(prizes),
                     [](const Prize& one) { return one.itemType; });
        break;
    }
    return prizes;
}

class ResultInfoItem final : public View {
public:
    // The player's side stands on the left, and the win or loss is told from that side. A side
    // with nobody on it leaves its name blank.
    explicit ResultInfoItem(const ChallengeFightBean& fight) {
        picture("result_itemBg1", {}, {158, 30});
        text({.at = {0, 6}, .width = 158, .align = "center"})->mytext(shownName(fight.myHerobeanShow));
        picture("result_VS", {159, 4}, {28, 22});
        picture("result_itemBg2", {188, 0}, {160, 30});
        text({.at = {188, 6}, .width = 160, .align = "center"})->mytext(shownName(fight.enemyHerobeanShow));
        picture(isWon(fight) ? "result_win" : "result_lose", {350, 4}, {46, 22});
    }
};

class ChallengeResultPanel final : public BasePanel, public Shows<GC_ContestHeroAct_FightMessage> {
public:
    ChallengeResultPanel()
        : BasePanel({.panelId = 349,
                     .isMask = true,
                     .isPopType = true,
                     .size = {480, 440},
                     .picture = "panel_bg_2",
                     .close = {""}}) {}

    void show(GC_ContestHeroAct_FightMessage challenge) override {
        // Lines are added to the list and not replaced, so those of an earlier challenge must go
        // first.
        clear();
        double y = 0;
        for (const auto& fight : challenge.fights) {
            const auto line = make<ResultInfoItem>(fight);
            // The line gets the old y while y moves on, so lines stand at 0, 35, 70 and so on.
            line->y = std::exchange(y, y + 35);
            _list->addMyChild(line);
        }
        _list->updateDisplayList();
        _list->scrollPosition(0);
        // Any outcome other than WON gets the second title. It is centred after the picture is
        // set, because the width belongs to the new picture.
        _title->show(challenge.iswin == PvpFightBean::WON ? "result_title1" : "result_title2");
        centreAcross(*_title);
        _prizes->show(prizesFor(challenge.iswin));
        for (const auto& cell : _prizes->cells) cell->nameTextField()->visible = false;
        // Fights that aren't won count as lost: 8 wins out of 13 give 8 and 5. The signed size
        // keeps the subtraction in signed numbers.
        const auto wins = std::ranges::count_if(challenge.fights, isWon);
        _info->myHtmlText(substitute(getString("challenge_info"), {wins, std::ssize(challenge.fights) - wins}));
    }
    // The list is all that needs emptying, as show overwrites title, prizes and info.
    void clear() override { _list->removeAllChildren(); }

private:
    void initChildUI() override {
        centreAcross(*picture("panel_titleBgBig", {0, -12}));
        // Starts without a picture, because the outcome is known only in show.
        _title = picture("", {0, -2});
        picture("result_contentBg1", {24, 46}, {432, 180});
        picture("result_contentBg2", {24, 232}, {432, 146});
        centreAcross(*picture("result_contentTitle", {0, 238}, {130, 22}));
        _list = put(make<ScrollContainer>(415, 138, make<ScrollBar>()), {33, 56});
        _info = text({.at = {24, 200}, .width = 432, .align = "center"});
        _prizes = put(
            make<RewardRow>(RewardLook{
                .step = {100, 0}, .centred = true, .iconScale = 0.9, .keys = {"common_itemBg_2", "common_itemBg_2"}}),
            {240, 290});
        centreAcross(*button({.at = {0, 386}, .word = "result_sureWord", .background = ButtonUtil::BigYellow4}, [this] {
            closePanel();
            LinkManager::toChallengePanel();
        }));
    }

    Ref<Image> _title;
    Ref<ScrollContainer> _list;
    Ref<GameTextField> _info;
    Ref<RewardRow> _prizes;
};
const PanelEntry<ChallengeResultPanel> entry{"challengeResultPanel", HERO_CHALLENGE};

}  // namespace
