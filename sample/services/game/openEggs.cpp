/*
 * Sells eggs for gold, and ranks the player each day by the points they bring. Points gather in
 * the record until the first request of a new day, when eggsOf() moves them to yesterday's score;
 * that score's place decides the gift that can be claimed today. A gift left unclaimed is mailed
 * at the next change of day. Handlers that use the score or the gift must therefore go through
 * eggsOf() before they read either.
 */
#include "net/message/openEggs.h"

#include "../onGranted.h"
#include "calendar.h"
#include "data/eggRank.h"
#include "mailBox.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

const std::vector<OpenEggOffer> EGGS{{1, 10, 90}, {2, 30, 270}, {3, 80, 720}};

struct OpenedEggs {
    static constexpr const char* name = "openEggs";
    int32_t day = 0, points = 0, yesterday = 0, opened = 0;
    std::vector<Prize> won;  // each thing once, with its count
    void add(const Prize& prize) {
        const auto same = std::ranges::find(won, prize.itemId, &Prize::itemId);
        if (same == won.end())
            won.push_back(prize);
        else
            same->itemNum += prize.itemNum;
    }
    void fields(Fields& f) { f(day, points, yesterday, opened, won); }
};
const Past opened([](Player& player) {  // fifteen silver eggs the day before
    auto& eggs = player.record<OpenedEggs>();
    eggs.points = 450;
    eggs.won = {{ITEM, 2, 15}, {ITEM, 5, 15}};
});

// The player joins seven fixed names with 700 down to 100 points, but only if he has points
// himself. He is added last and the sort is stable, so on a tie he stands behind: 450 points make
// fourth place, 500 also fourth.
std::vector<OpenEggRank> ranking(const std::string& player, int32_t points) {
    std::vector<OpenEggRank> ranks;
    for (const auto* name : {"Bạch Hổ", "Thanh Long", "Tiểu Kiều", "Độc Cô", "Lãng Tử", "Hồng Nhan", "Vô Danh"})
        ranks.push_back({0, name, 700 - 100 * int32_t(ranks.size())});
    if (points) ranks.push_back({0, player, points});
    std::ranges::stable_sort(ranks, std::greater(), &OpenEggRank::score);
    for (size_t i = 0; i < ranks.size(); ++i) ranks[i].rank = int32_t(i + 1);
    return ranks;
}

int32_t placeOf(const std::string& player, const std::vector<OpenEggRank>& ranks) {
    const auto own = std::ranges::find(ranks, player, &OpenEggRank::name);
    return own == ranks.end() ? 0 : own->rank;
}

// Empty if the place has no gift or it has been claimed. The claim is kept under eggs.day, the day
// on which it can be taken, not the day the points were earned.
std::vector<Prize> dueTo(Player& player) {  // for yesterday's place
    const auto& eggs = player.record<OpenedEggs>();
    const auto* const gift = newEggsData().find(placeOf(player.name, ranking(player.name, eggs.yesterday)));
    const bool isTaken = player.record<Claims>().has(GC_Act_OpenEggs_AwardMessage::type, eggs.day);
    return gift && !isTaken ? std::vector{Prize{Prize::GIFT_BOX, gift->giftId, 1}} : std::vector<Prize>();
}
OpenedEggs& eggsOf(Player& player) {
    auto& eggs = player.record<OpenedEggs>();
    if (eggs.day == Calendar::today()) return eggs;
    // Must come before the day and the scores change, since dueTo() reads the old ones. After that
    // exchange() hands the points on and starts the new day at 0.
    mailLateReward(player, dueTo(player), "Đập Trứng");
    eggs.day = Calendar::today();
    eggs.yesterday = std::exchange(eggs.points, 0);
    return eggs;
}

const Serves state(CG_Act_OpenEggs_OpenpanelMessage::type, [](Visit& visit) {
    const std::string& player = visit.player.name;
    const auto& eggs = eggsOf(visit.player);
    const auto today = ranking(player, eggs.points), yesterday = ranking(player, eggs.yesterday);
    const int32_t claim =
        visit.player.record<Claims>().state(GC_Act_OpenEggs_AwardMessage::type, eggs.day, !dueTo(visit.player).empty());
    visit.reply.add(GC_Act_OpenEggs_OpenpanelMessage{Calendar::start(), Calendar::end(), placeOf(player, today), claim,
                                                     EGGS, today, yesterday});
});
const Serves opening(CG_Act_OpenEggs_TriggerMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_OpenEggs_TriggerMessage>();
    const auto egg = std::ranges::find(EGGS, asked.egg, &OpenEggOffer::kind);
    // Any count other than 10 opens a single egg.
    const int32_t count = asked.count == 10 ? 10 : 1;
    if (egg == EGGS.end() || !pay(visit, GOLD, count == 1 ? egg->price : egg->priceOfTen))
        return visit.reply.refuse(GC_Act_OpenEggs_TriggerMessage::type, Refusal::NO_GOLD);
    auto& eggs = eggsOf(visit.player);
    // Points follow the full price even where ten are cheaper: ten of the first kind cost 90 gold
    // but bring 100 points.
    GC_Act_OpenEggs_TriggerMessage won{egg->price * count, eggs.points += egg->price * count};
    // No chance is involved: the running count of opened eggs steps through items 2, 5, 8, 4, 7,
    // 3, 6 and then begins again. The egg's kind is the amount.
    for (int32_t i = 0; i < count; ++i) won.prizes.push_back({ITEM, 2 + eggs.opened++ * 3 % 7, egg->kind});
    for (const Prize& prize : won.prizes) eggs.add(prize);
    give(visit, won.prizes);
    visit.reply.add(won);
    for (int32_t i = 1; i < count; ++i) OnGranted::tell(asked.type, visit);  // each egg counts
});
const Serves award(CG_Act_OpenEggs_AwardMessage::type, [](Visit& visit) {
    // Called first for its effect too: on a new day it mails the old gift and moves the scores, so
    // that dueTo() speaks of the right day.
    const int32_t day = eggsOf(visit.player).day;
    const auto due = dueTo(visit.player);
    if (claim(visit, GC_Act_OpenEggs_AwardMessage::type, day, !due.empty(), due))
        visit.reply.add(GC_Act_OpenEggs_AwardMessage{});
});
const Serves received(CG_Act_OpenEggs_AwardLogMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Act_OpenEggs_AwardLogMessage{visit.player.record<OpenedEggs>().won});
});

}  // namespace
