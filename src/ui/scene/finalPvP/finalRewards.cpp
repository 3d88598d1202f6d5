/*
 * Turns the tables of rank and score rewards into sorted, captioned lines, and draws one such line
 * with its texts and gift. Captions are numbered after sorting, so they follow the position in the
 * list and not the id.
 */
#include "ui/scene/finalPvP/finalRewards.h"

#include "base/number.h"
#include "data/finalPvP.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/smallRewards.h"
#include "ui/kit/window.h"

std::vector<FinalReward> rankRewards() {
    std::vector<FinalReward> lines;
    for (const auto& row : finalPvPRankData()) lines.push_back({toInt(row.id), toInt(row.giftID)});
    // Ids 2, 5 and 9 would get the places 1, 2 and 3.
    std::ranges::stable_sort(lines, {}, &FinalReward::id);
    for (int place = 0; auto& line : lines) line.caption = substitute("Hạng {0}", {++place});
    return lines;
}

std::vector<FinalReward> reachRewards() {
    std::vector<FinalReward> lines;
    for (const auto& row : finalPvPReachData())
        lines.push_back({toInt(row.id), toInt(row.giftID), "", row.score + " điểm"});
    // Sorted downwards, so the row with the highest id becomes number 1.
    std::ranges::stable_sort(lines, std::greater(), &FinalReward::id);
    for (int place = 0; auto& line : lines) line.caption = substitute("Mốc {0}", {++place});
    return lines;
}

FinalRewardItem::FinalRewardItem(double width, bool hasState) {
    put(PanelBgFactory::createSimpleCtBg(1, width, 60), {});
    _caption = text({.at = {10, 8}, .color = Ink::gold, .size = 14, .bold = true});
    _detail = text({.at = {10, 32}});
    _state = text({.at = {width - 130, 20}, .width = 120, .size = 13, .align = "right"});
    // The room for gifts shrinks when a state text is to stand at the right: at width 324 it is 48
    // with a state and 168 without.
    _gift = put(make<RewardRow>(RewardLook{.step = {58, 0},
                                           .iconScale = 0.55,
                                           .keys = {"common_itemBg", "common_itemBg"},
                                           .room = width - (hasState ? 276 : 156)}),
                {146, 3});
}

void FinalRewardItem::update(const FinalReward& line) {
    _caption->mytext(line.caption);
    _detail->mytext(line.detail);
    _state->mytext(line.state);
    _gift->showGift(line.giftId);
    withoutNames(*_gift);
}
