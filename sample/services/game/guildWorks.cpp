// What a guild's members build up together: funds, technologies and the chariot; and its daily gift.
#include "calendar.h"
#include "data/cityWar.h"
#include "data/guild.h"
#include "data/hero.h"
#include "globals/constObject.h"
#include "guild.h"
#include "heroes.h"
#include "lord.h"
#include "purse.h"
#include "stock.h"

namespace {

// A technology's id is its type times LEVELS plus the level: 3005 is type 3 at level 5.
constexpr int32_t TRIES = 200, FIRST_BOON = 11000,
                  LEVELS = 1000;  // ids that one technology may take

struct Worker {
    static constexpr const char* name = "guildWorker";
    // Day -1 stands for a day before any real one, so gift and tries are both open to a new
    // member.
    int32_t boonDay = -1, triesDay = -1, tries = 0;
    std::vector<int32_t> studied{};
    void fields(Fields& f) { f(boonDay, triesDay, tries, studied); }

    // Refills the tries on the first call of a day and counts on isNewDay to store today in
    // triesDay. The caller gets a reference and takes off what he uses.
    int32_t& triesLeft() {
        if (Calendar::isNewDay(triesDay)) tries = TRIES;
        return tries;
    }
    // Each level studied leaves one id in the list, and the level starts at 1. With 3001, 3002 and
    // 5001 studied, type 3 stands at level 3 and type 5 at level 2.
    int32_t levelOf(int32_t type) const {  // how far he himself has studied a technology
        return 1 + int32_t(std::ranges::count(studied, type, [](int32_t id) { return id / LEVELS; }));
    }
};

// A negative amount takes away, as the chariot's upgrade does with the guild's money.
void add(Long& sum, int64_t more) { sum = Long::of(sum.value() + more); }

const Serves donating = servesMember(CG_Alliance_offerMessage::type, [](GuildVisit& visit) {
    const auto asked = visit.asked<CG_Alliance_offerMessage>();
    // Counted anew at each call, so the answer at the end shows what is left after a donation. A
    // request of another kind just gets the holdings.
    const auto holdings = [&] {
        return GC_Alliance_offerMessage{heldOf(visit.player, ITEM, IRON), heldOf(visit.player, ITEM, WOOD)};
    };
    if (asked.kind == asked.donate) {
        // Both amounts are checked before either is paid, so that iron is not taken when the wood
        // is lacking.
        if (asked.iron < 0 || asked.wood < 0 || asked.iron > holdings().iron || asked.wood > holdings().wood)
            return visit.refuse(Refusal::NO_MATERIAL);
        pay(visit, {ITEM, IRON, asked.iron});
        pay(visit, {ITEM, WOOD, asked.wood});
        // The same points go to the guild's experience, its money and the giver's contribution.
        const int32_t points = asked.iron * asked.IRON_POINTS + asked.wood * asked.WOOD_POINTS;
        visit.guild.exp += points;
        add(visit.guild.money, points);
        add(visit.me.contribution, points);
        visit.guild.log(ConstantType.UNION_GONG_XIAN, {visit.me.name, std::to_string(points)});
    }
    visit.reply.add(holdings());
});

// ---------------------------------------------------------------------------------------------------- technologies

Guild::Science* scienceOf(Guild& guild, int32_t anyLevel) {
    const auto found =
        std::ranges::find(guild.sciences, anyLevel / LEVELS, [](const auto& one) { return one.id / LEVELS; });
    return found == guild.sciences.end() || !unionTechnologyNewData().has(found->id) ? nullptr : &*found;
}

const Serves sciences = servesMember(CG_Alliance_TechInfoMessage::type, [](GuildVisit& visit) {
    GC_Alliance_TechInfoMessage list;
    for (const auto& science : visit.guild.sciences) list.scienceIds.push_back(science.id);
    visit.reply.add(list);
});

const Serves detail = servesMember(CG_Alliance_openTeckMessage::type, [](GuildVisit& visit) {
    const auto asked = visit.asked<CG_Alliance_openTeckMessage>();
    const auto* const science = scienceOf(visit.guild, asked.scienceId);
    if (!science) return visit.refuse(Refusal::FAILED);
    const auto& row = *unionTechnologyNewData().find(science->id);
    // A technology may have a single cost; the second holding is then 0 rather than a read past
    // the list.
    const auto holding = [&](size_t i) {
        return i < row.costList.size() ? heldOf(visit.player, row.costList[i].itemType, row.costList[i].itemId) : 0;
    };
    // For study the level shown is the player's own, otherwise that of the guild.
    const int32_t level = asked.kind == TECH_STUDY ? visit.player.record<Worker>().levelOf(row.type) : row.level;
    visit.reply.add(GC_Alliance_openTeckMessage{asked.kind, TECH_UPGRADE, science->id, level, holding(0), holding(1),
                                                science->offer1, science->offer2});
});

// Raises the player's own level, not the guild's. Returns 0 or the refusal to send.
int32_t study(GuildVisit& visit, int32_t type) {  // 0: done
    auto& worker = visit.player.record<Worker>();
    const auto* const level = unionTechnologyNewData().find(type * LEVELS + worker.levelOf(type));
    // The row of the present level holds the price of the step to the next, so without a next row
    // nothing is charged.
    if (!level || !unionTechnologyNewData().has(level->nextlv)) return Refusal::HIGHEST_LEVEL;
    const auto& row = *level;
    if (!payAll(visit, row.studyList)) return Refusal::NO_MATERIAL;
    // levelOf counts this entry by its thousands, so the row's id must lie in the range of its
    // type.
    worker.studied.push_back(row.scienceId);
    return 0;
}

// Gives items towards the guild's next level. Returns 0 when done and otherwise the code for the
// refusal, with nothing taken.
int32_t contribute(GuildVisit& visit, Guild::Science& science, const UnionThNewTemplateData& row, int32_t item,
                   int32_t count) {
    const auto cost = std::ranges::find(row.costList, item, &Prize::itemId);
    if (cost == row.costList.end() || count <= 0) return -1;
    // The first cost is counted in offer1 and another one in offer2. It is a reference, so adding
    // to it below changes the guild's technology.
    int32_t& given = cost == row.costList.begin() ? science.offer1 : science.offer2;
    // With 100 needed and 70 given, an offer of 50 is cut to 30.
    count = std::min(count, cost->itemNum - given);  // no more is taken than is lacking
    if (count <= 0) return ENOUGH_GIVEN;
    if (!pay(visit, {cost->itemType, item, count})) return -8;
    given += count;
    add(visit.me.contribution, count);
    // The level rises when every cost is met; one with a single cost needs only offer1. The new
    // value is built from the id alone, which also drops the offers of the old level.
    if (science.offer1 >= row.costList[0].itemNum &&
        (row.costList.size() < 2 || science.offer2 >= row.costList[1].itemNum))
        science = {row.nextlv};
    return 0;
}

const Serves raising = servesMember(CG_Alliance_UpTechMessage::type, [](GuildVisit& visit) {
    const auto asked = visit.asked<CG_Alliance_UpTechMessage>();
    auto* const science = scienceOf(visit.guild, asked.techId);
    if (!science) return visit.refuse(Refusal::FAILED);
    const auto& row = *unionTechnologyNewData().find(science->id);
    const int32_t error = asked.kind == TECH_STUDY ? study(visit, row.type)
                                                   : contribute(visit, *science, row, asked.itemCode, asked.count);
    if (error) return visit.refuse(error);
    // Read after the work is done, so a technology that has just risen is answered with its new
    // id.
    visit.reply.add(GC_Alliance_UpTechMessage{asked.kind, science->id});
    // Both guild level and own study feed strengthenByGuild, so the heroes' figures may have
    // changed.
    tellHeroes(visit);
});

// --------------------------------------------------------------------------------------------------------- chariot

int32_t pointsLacking(int32_t points, int UnionWarCarStrengData::*need) {
    for (const auto& step : technologyStrengthData()) points -= step.*need;
    return std::max(0, -points);
}
// carExp counts only towards the present level. At level 3 with 50, costs of 100 and 200 and level
// 5 as the highest, 250 are lacking.
int32_t fundsLacking(const Guild& guild) {  // up to the highest level
    int32_t sum = -guild.carExp;
    for (int32_t level = guild.carLevel; unionTechnologyData().has(level + 1); ++level)
        sum += unionTechnologyData().find(level)->unionWarCarExp;
    return std::max(0, sum);
}

const Serves chariot = servesMember(CG_Alliance_getBuildingInfoMessage::type, [](GuildVisit& visit) {
    const Guild& guild = visit.guild;
    visit.reply.add(GC_Alliance_getBuildingInfoMessage{guild.carLevel, guild.carExp, guild.carAttack, guild.carBlood,
                                                       heldOf(visit.player, ITEM, CHARIOT_STONE),
                                                       visit.player.record<Worker>().triesLeft()});
});

const Serves building = servesMember(CG_Alliance_operateBuildingMessage::type, [](GuildVisit& visit) {
    const auto asked = visit.asked<CG_Alliance_operateBuildingMessage>();
    Guild& guild = visit.guild;
    if (asked.amount <= 0) return visit.refuse(Refusal::FAILED);
    if (asked.kind == asked.upgrade) {
        const auto* const post = unionPositionPower().find(visit.me.post);
        // The head may always upgrade; others need a post whose row allows it.
        if (!visit.isHead() && !(post && post->upgradeWarCar)) return visit.refuse(NO_RIGHT);
        // Cut to what is lacking, so no funds are spent beyond the highest level. Zero therefore
        // means that it is reached.
        const int32_t amount = std::min(asked.amount, fundsLacking(guild));
        if (!amount) return visit.refuse(Refusal::HIGHEST_LEVEL);
        if (guild.money.value() < amount) return visit.refuse(NOT_ENOUGH_FUNDS);
        add(guild.money, -amount);
        guild.carExp += amount;
        // One payment may raise several levels: 350 with costs of 100 and 200 gives two and leaves
        // 50. The cost is looked up at the old level before carLevel moves on.
        while (unionTechnologyData().has(guild.carLevel + 1) &&
               guild.carExp >= unionTechnologyData().find(guild.carLevel)->unionWarCarExp)
            guild.carExp -= unionTechnologyData().find(guild.carLevel++)->unionWarCarExp;
    } else {
        const bool isAttack = asked.kind == asked.attack;
        int32_t& points = isAttack ? guild.carAttack : guild.carBlood;
        const int32_t lacking =
            pointsLacking(points, isAttack ? &UnionWarCarStrengData::attackNeed : &UnionWarCarStrengData::hpNeed);
        // Rounded up, so the last stone may overshoot: 25 lacking at 10 a stone takes (25 + 9) /
        // 10 = 3.
        const int32_t stones =
            std::min(asked.amount, (lacking + ConstObject.contributeNum - 1) / ConstObject.contributeNum);
        // A reference, lessened only after the payment has gone through.
        int32_t& tries = visit.player.record<Worker>().triesLeft();
        if (!stones) return visit.refuse(Refusal::HIGHEST_LEVEL);
        if (tries < stones) return visit.refuse(USED_UP);
        if (!pay(visit, {ITEM, CHARIOT_STONE, stones})) return visit.refuse(Refusal::NO_MATERIAL);
        tries -= stones;
        points += stones * ConstObject.contributeNum;
    }
    visit.reply.add(GC_Alliance_operateBuildingMessage{});
});

// ------------------------------------------------------------------------------------------------------ daily gift

int32_t boonOf(int32_t level) { return FIRST_BOON + (level + 2) / 3; }

const Serves boons = servesMember(CG_Alliance_BoonInitListMessage::type, [](GuildVisit& visit) {
    // A member without a post is shown by his rank instead.
    const int32_t level = visit.guild.level, post = visit.me.post ? visit.me.post : visit.me.rankId;
    GC_Alliance_BoonInitListMessage boon{level, post, boonOf(level),
                                         visit.player.record<Worker>().boonDay != Calendar::today()};
    // Looks for the first level with another gift, at most three steps on: from level 2 it is 4.
    // The fields for the next gift stay unset if the guild cannot reach that level.
    int32_t next = level + 1;
    while (boonOf(next) == boonOf(level)) ++next;
    if (unionInfoData().has(next)) {
        boon.nextUnionLv = next;
        boon.nextPostId = post;
        boon.nextGiftId = boonOf(next);
    }
    visit.reply.add(boon);
});

const Serves claiming = servesMember(CG_Alliance_BoonGiftMessage::type, [](GuildVisit& visit) {
    const int32_t gift = visit.asked<CG_Alliance_BoonGiftMessage>().giftId;
    if (gift != boonOf(visit.guild.level)) return visit.refuse(Refusal::FAILED);
    // This test is also what marks the day as used, as nothing else here writes boonDay. It must
    // follow the check of the gift, or a wrong id would cost the day's claim.
    if (!Calendar::isNewDay(visit.player.record<Worker>().boonDay)) return visit.refuse(Refusal::TAKEN);
    give(visit, {{Prize::GIFT_BOX, gift, 1}});
    visit.reply.add(GC_Alliance_BoonGiftMessage{gift});
});

}  // namespace

// Adds the guild's level and what the player has studied beyond his first: guild level 5 and own
// level 3 give 0.02 * 7 = 0.14. Without a guild or the technology it is 0.
double technologyGain(Player& player, Technology technology) {
    constexpr double STEP = 0.02;  // as the texts of their levels say
    const auto type = int32_t(technology);
    Guild* const guild = joinedGuild(player);
    const auto* const science = guild ? scienceOf(*guild, type * LEVELS) : nullptr;
    return science ? STEP * (science->id % LEVELS + player.record<Worker>().levelOf(type) - 1) : 0;
}

// Adds to what the hero already has, so a second call on the same values would count the bonus
// twice. Unknown heroes are left as they are.
void strengthenByGuild(Player& player, HeroBean& hero) {
    const auto* const row = heroData().find(Heroes::tableCode(hero.heroCode));
    const auto* const growth = row ? heroGrowUpData(row->type, row->grade, hero.trait) : nullptr;
    if (!growth) return;
    // With base 100, growth 10, level 11 and a gain of 0.1 it is (100 + 100) * 0.1 = 20; fractions
    // are cut off.
    const auto gain = [&](Technology technology, double base, double grow) {
        return int32_t((base + grow * (hero.level - 1)) * technologyGain(player, technology));
    };
    hero.attackAppend += gain(Technology::ATTACK, row->attack, growth->attack);
    hero.hpAppend += gain(Technology::HP, row->hp, growth->hp);
    hero.speedAppend += gain(Technology::SPEED, row->speed, growth->speed);
}

int32_t chariotHp(Player& player) {
    const Guild* const guild = joinedGuild(player);
    const auto* const level = guild ? unionTechnologyData().find(guild->carLevel) : nullptr;
    if (!level) return 0;
    int32_t points = guild->carBlood, added = 0;
    // The last step fully paid decides alone; its hpAdd replaces the one before instead of adding
    // to it. With needs of 100 and 200, 250 points reach just the first step.
    for (const auto& step : technologyStrengthData()) {
        if ((points -= step.hpNeed) < 0) break;
        added = step.hpAdd;
    }
    return int32_t((level->unionWarCarHp + added) * (1 + technologyGain(player, Technology::CHARIOT_HP)));
}
