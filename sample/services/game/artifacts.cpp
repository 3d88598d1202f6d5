/*
 * Builds up heroes' artifacts node by node, sets stones into them, raises spirit equipment and
 * runs the stone draws. What belongs to one hero lies in an Artifact entry under his id; own
 * fetches the whole record and adds the day's materials on the way. Loose stones and souls lie in
 * the stock instead, so the cost of a node is taken from two places. Changing nodes, or putting in
 * or taking out a stone on request, ends with tellHeroes. The two functions at the end turn the
 * stored state into a hero's figures.
 */
#include "base/number.h"
#include "calendar.h"
#include "data/artifact.h"
#include "data/spiritEquip.h"
#include "data/stone.h"
#include "data/treasure.h"
#include "duel.h"
#include "heroes.h"
#include "lord.h"
#include "lordEstate.h"
#include "memberships.h"
#include "net/message/artifact.h"
#include "net/message/artifactBack.h"
#include "net/message/gemStoneDraw.h"
#include "net/message/spiritEquip.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

// Artifacts, their stones and where those are drawn, and spirit equipment.
namespace {

constexpr int32_t STONE = 24, BOW_SOUL = 10910;

// The number of nodes is the artifact's level, so no level is stored. spiritSteps counts the
// raises above the hero's first spirit row.
struct Artifact {
    Long heroId{};
    std::vector<int32_t> nodes{};
    std::vector<InlaidStone> stones{};
    int32_t spiritSteps = 0;
    void fields(Fields& f) { f(heroId, nodes, stones, spiritSteps); }
};
struct Artifacts {
    static constexpr const char* name = "artifacts";
    std::vector<Artifact> all;
    // The order is that of the first two entries in a cost list; materialsOf adds the souls as the
    // third.
    std::vector<Prize> materials{{1, 12, 0}, {1, 8, 0}};  // besides souls, which lie in the bag
    int32_t resetCards = 0, spiritDust = 0;
    bool visited = false, hasFirstStones = false;
    int32_t day = 0;
    Long lastShown{};  // a step names only its node
    // Adds an empty entry for a hero not seen before, even when the caller only reads. That can
    // move the others in memory, so a reference from an earlier call may not outlive a call with a
    // new id.
    Artifact& of(const Long& id) {
        const auto found = std::ranges::find(all, id, &Artifact::heroId);
        return found == all.end() ? all.emplace_back(Artifact{id}) : *found;
    }
    void fields(Fields& f) { f(all, materials, resetCards, spiritDust, visited, hasFirstStones, day, lastShown); }
};
// The first request of a new day brings the grant, and days without a visit bring none. Materials,
// souls and dust add up, so 900 unspent become 1800, but reset cards are set to 1 and cannot be
// saved.
Artifacts& own(Visit& visit) {  // each day brings new materials
    constexpr int32_t MATERIALS[]{900, 600}, SOULS = 120, DUST = 12;
    auto& own = visit.player.record<Artifacts>();
    if (!Calendar::isNewDay(own.day)) return own;
    for (size_t i = 0; i < own.materials.size(); ++i) own.materials[i].itemNum += MATERIALS[i];
    grant(visit.player, {{LordPrizeKind::SOUL_STONE, BOW_SOUL, SOULS}});
    own.resetCards = 1;
    own.spiritDust += DUST;
    return own;
}
// Returns a copy, so changing it spends nothing. The souls must stay last, because activation and
// reset treat the last entry as the one from the stock.
std::vector<Prize> materialsOf(Visit& visit) {
    auto all = own(visit).materials;
    all.push_back({LordPrizeKind::SOUL_STONE, BOW_SOUL, heldOf(visit.player, LordPrizeKind::SOUL_STONE, BOW_SOUL)});
    return all;
}
int32_t codeOf(const HeroBean& hero) { return Heroes::tableCode(hero.heroCode); }

const Serves heroes(CG_GOD_HERO_LISTMessage::type, [](Visit& visit) {
    // The exchange reports whether he had been here before: false on the first visit, true from
    // then on.
    GC_GOD_HERO_LISTMessage reply{std::exchange(own(visit).visited, true)};
    for (const auto& hero : visit.player.record<Heroes>().all)
        if (artifactHeroData().has(codeOf(hero))) reply.heroIds.push_back(hero.heroId);
    visit.reply.add(reply);
});
const Serves materials(CG_GOD_MATERIAL_REMINDMessage::type,
                       [](Visit& visit) { visit.reply.add(GC_GOD_MATERIAL_REMINDMessage{materialsOf(visit)}); });
const Serves info(CG_GOD_GET_INFOMessage::type, [](Visit& visit) {
    // The hero is remembered because activation sends a node alone and works on the hero shown
    // last.
    const Long hero = own(visit).lastShown = visit.body.readLong();
    visit.reply.add(GC_GOD_GET_INFOMessage{own(visit).of(hero).nodes});
});
const Serves levels(CG_GOD_FIND_LISTMessage::type, [](Visit& visit) {
    GC_GOD_FIND_LISTMessage reply;
    for (const auto& one : own(visit).all) reply.levels.push_back({one.heroId, int32_t(one.nodes.size())});
    visit.reply.add(reply);
});

const Serves giftState(CG_GOD_BAKC_PANELMessage::type, [](Visit& visit) {
    visit.reply.add(GC_GOD_BAKC_PANELMessage{visit.player.record<Claims>().has(GC_GOD_BAKC_REWARDMessage::type, 0)});
});
// The highest artifact picks the gift. A range holds from but not below: with 3 and 6, level 5
// fits and level 6 goes to the next range. All ranges share one claim, so he gets a single gift.
const Serves gift(CG_GOD_BAKC_REWARDMessage::type, [](Visit& visit) {
    int32_t level = 0;
    for (const auto& one : own(visit).all) level = std::max(level, int32_t(one.nodes.size()));
    for (const auto& [giftId, from, below] : ARTIFACT_GIFTS)
        if (level >= from && level < below) {
            if (claim(visit, GC_GOD_BAKC_REWARDMessage::type, 0, true, giftContents(giftId)))
                visit.reply.add(GC_GOD_BAKC_REWARDMessage{1});
            return;
        }
    visit.reply.refuse(GC_GOD_BAKC_REWARDMessage::type, Refusal::FAILED);
});

const Serves activation(CG_GOD_DOMessage::type, [](Visit& visit) {
    const auto* const node = artifactData().find(visit.body.readInt());
    const auto* const hero = visit.player.record<Heroes>().find(own(visit).lastShown);
    if (!node || !hero || codeOf(*hero) != node->heroID)
        return visit.reply.refuse(GC_GOD_DOMessage::type, Refusal::FAILED);
    auto& nodes = own(visit).of(hero->heroId).nodes;
    // Three nodes make the next one cost row 4; no row means that the artifact is complete.
    const auto* const cost = artifactUpgradeData().find(int32_t(nodes.size()) + 1);
    if (!cost || std::ranges::count(nodes, node->id) ||
        !std::ranges::equal(materialsOf(visit), cost->expendList, std::greater_equal(), &Prize::itemNum,
                            &Prize::itemNum))
        return visit.reply.refuse(GC_GOD_DOMessage::type, Refusal::NO_MATERIAL);
    // Nothing here checks the amounts again, so the comparison above must come first. The two
    // materials are taken from the record, the souls at the end of the list from the stock.
    auto& held = own(visit).materials;
    for (size_t i = 0; i < held.size(); ++i) held[i].itemNum -= cost->expendList[i].itemNum;
    pay(visit, cost->expendList.back());
    nodes.push_back(node->id);
    visit.reply.add(GC_GOD_DOMessage{node->id});
    tellHeroes(visit);
});

const Serves reset(CG_GOD_RESETMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_GOD_RESETMessage>();
    const bool withCard = asked.mode == asked.WITH_CARD;
    auto& nodes = own(visit).of(asked.heroId).nodes;
    // withCard counts as 0 or 1, here and in the sums below. One node alone cannot be reset, even
    // with a card.
    if (nodes.size() < 2 || own(visit).resetCards < withCard)
        return visit.reply.refuse(GC_GOD_RESETMessage::type, Refusal::NO_MATERIAL);
    own(visit).resetCards -= withCard;
    GC_GOD_RESETMessage reply{materialsOf(visit)};
    // The list is reused for its kinds, and each amount starts again from 0. With three nodes the
    // costs of levels 1 and 2 come back, and a card adds level 3.
    for (size_t i = 0; i < reply.things.size(); ++i) {
        int32_t& back = reply.things[i].itemNum = 0;
        for (int32_t level = 1; level < int32_t(nodes.size()) + withCard; ++level)
            back += artifactUpgradeData().find(level)->expendList[i].itemNum;
        if (i < own(visit).materials.size()) own(visit).materials[i].itemNum += back;
    }
    grant(visit.player, {reply.things.back()});
    // Cleared last, since the sums above need the number of nodes.
    nodes.clear();
    visit.reply.add(reply);
    tellHeroes(visit);
});

const Serves stones(CG_STONE_GET_LISTMessage::type, [](Visit& visit) {
    if (!std::exchange(own(visit).hasFirstStones, true))
        grant(visit.player, {{STONE, 7011, 7}, {STONE, 7021, 2}, {STONE, 7033, 1}});
    // The exchange empties the set as the stones are handed back, so the next request cannot
    // return them again. The list below is built afterwards and includes them.
    for (Artifact& one : own(visit).all)  // those of a hero who is gone come back
        if (!visit.player.record<Heroes>().find(one.heroId))
            for (const auto& stone : std::exchange(one.stones, {})) grant(visit.player, {{STONE, stone.code, 1}});
    GC_STONE_GET_LISTMessage reply;
    for (const auto& stack : visit.player.record<Stock>().stacks)
        if (stack.itemType == STONE) reply.stones.push_back({stack.id, stack.codeId, stack.num});
    visit.reply.add(reply);
});
// Null if the id is not in the stock, is no stone or has no row. The row belongs to the table, so
// it stays usable after the stack is taken.
const StoneTemplateData* stoneOf(Visit& visit, const Long& id) {
    const auto* const stack = visit.player.record<Stock>().find(id);
    return stack && stack->itemType == STONE ? stoneData().find(stack->codeId) : nullptr;
}
const Serves fusion(CG_STONE_COMBINEMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_STONE_COMBINEMessage>();
    const auto* const row = stoneOf(visit, asked.id);
    // nextLevel is also the code of the stone that is granted; a negative one is refused before
    // anything is taken.
    if (!row || row->nextLevel < 0 || !visit.player.record<Stock>().take(asked.id, 3 * std::min(asked.value, 999)))
        return visit.reply.refuse(GC_STONE_COMBINEMessage::type, Refusal::NO_MATERIAL);
    grant(visit.player, {{STONE, row->nextLevel, asked.value}});
    visit.reply.add(GC_STONE_COMBINEMessage{row->nextLevel, asked.value});
});
const Serves inlaid(CG_STONE_HERO_GET_LISTMessage::type, [](Visit& visit) {
    visit.reply.add(GC_STONE_HERO_GET_LISTMessage{own(visit).of(visit.body.readLong()).stones});
});
const Serves inlay(CG_STONE_HERO_UPMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_STONE_HERO_UPMessage>();
    auto& set = own(visit).of(asked.heroId).stones;
    auto& stock = visit.player.record<Stock>();
    const auto* const row = stoneOf(visit, asked.stoneId);
    // Finds the lowest free place of 0 to 3: with 0 and 2 taken it is 1. A full set is refused
    // before a stone leaves the stock.
    int32_t place = 0;
    while (std::ranges::count(set, place, &InlaidStone::place)) ++place;
    if (place > 3) return visit.reply.refuse(GC_STONE_HERO_UPMessage::type, Refusal::ALL_PLACES_TAKEN);
    if (!row || !stock.take(asked.stoneId, 1))
        return visit.reply.refuse(GC_STONE_HERO_UPMessage::type, Refusal::FAILED);
    // The stone gets a new id of its own, by which takeOut finds it later; the id of the stack
    // would not tell two stones from it apart.
    set.push_back({place, row->code, Long::of(int64_t(++stock.lastId))});
    visit.reply.add(GC_STONE_HERO_UPMessage{});
    tellHeroes(visit);
});
const Serves takeOut(CG_STONE_HERO_DOWNMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_STONE_HERO_DOWNMessage>();
    auto& set = own(visit).of(asked.heroId).stones;
    const auto stone = std::ranges::find(set, asked.stoneId, &InlaidStone::stoneId);
    if (stone == set.end()) return visit.reply.refuse(GC_STONE_HERO_DOWNMessage::type, Refusal::FAILED);
    // The code is read before the erase, which makes the iterator invalid.
    grant(visit.player, {{STONE, stone->code, 1}});
    set.erase(stone);
    visit.reply.add(GC_STONE_HERO_DOWNMessage{asked.heroId, asked.stoneId});
    tellHeroes(visit);
});

// The first row with the hero's code gives the base, and the steps are added: skillID 101 with 2
// steps gives 103. The rows of one hero must therefore have consecutive ids. Without a hero or a
// row it is 0.
int32_t spiritOf(Player& player, const Long& heroId) {
    const auto* const hero = player.record<Heroes>().find(heroId);
    for (const auto& row : spiequipData())
        if (hero && row.heroCode == codeOf(*hero))
            return row.skillID + player.record<Artifacts>().of(heroId).spiritSteps;
    return 0;
}
const Serves spirit(CG_SPREQUP_INFOMessage::type, [](Visit& visit) {
    visit.reply.add(GC_SPREQUP_INFOMessage{spiritOf(visit.player, visit.body.readLong()), own(visit).spiritDust});
});
const Serves higherSpirit(CG_SPREQUP_DOMessage::type, [](Visit& visit) {
    const Long heroId = visit.body.readLong();
    const auto* const next = spiequipData().find(spiritOf(visit.player, heroId) + 1);
    if (!next) return visit.reply.refuse(GC_SPREQUP_DOMessage::type, Refusal::HIGHEST_LEVEL);
    if (own(visit).spiritDust < next->needItem.itemNum)
        return visit.reply.refuse(GC_SPREQUP_DOMessage::type, Refusal::NO_MATERIAL);
    ++own(visit).of(heroId).spiritSteps;
    // The subtraction happens inside the reply, which thus carries the dust that is left.
    visit.reply.add(GC_SPREQUP_DOMessage{next->skillID, own(visit).spiritDust -= next->needItem.itemNum});
});

struct StoneBoxes {
    static constexpr const char* name = "stoneBoxes";
    std::vector<GemStoneBox> boxes{{{}, 10}, {{}, 10}};  // `freeCountdown` is the moment of the next free draw
    std::vector<GemStoneDrawn> log{{2, "Bạch Hổ", {STONE, 7033, 1}}, {1, "Tiểu Kiều", {STONE, 7012, 1}}};
    int32_t draws = 0, day = 0;
    void fields(Fields& f) { f(boxes, log, draws, day); }
};
// A new day gives back the free draws only; the countdown and the count to the lucky draw run on.
StoneBoxes& todaysBoxes(Visit& visit) {
    auto& event = visit.player.record<StoneBoxes>();
    if (Calendar::isNewDay(event.day))
        for (auto& box : event.boxes) box.useFree = 0;
    return event;
}
const Serves boxes(CG_Act_OpenGemStone_OpenPanelMessage::type, [](Visit& visit) {
    const auto& event = todaysBoxes(visit);
    GC_Act_OpenGemStone_OpenPanelMessage reply{Calendar::start(),
                                               Calendar::end(),
                                               event.boxes,
                                               event.log,
                                               {treasureShowList().begin(), treasureShowList().end()}};
    // The reply gets the time left in place of the moment, and 0 once it has passed. The stored
    // boxes keep the moment.
    for (auto& box : reply.boxes)
        box.freeCountdown = Long::of(std::max<int64_t>(0, Calendar::millisecondsTo(box.freeCountdown)));
    visit.reply.add(reply);
});
const Serves drawing(CG_Act_OpenGemStoneMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_OpenGemStoneMessage>();
    const bool isTop = asked.box == 2, isTen = asked.count == 10;
    auto& event = todaysBoxes(visit);
    auto& box = event.boxes[isTop];
    // Only a single draw can be free, up to 5 times a day, or 2 from the top box. Less than a
    // second of waiting counts as over.
    const bool mayBeFree =
        !isTen && Calendar::millisecondsTo(box.freeCountdown) < 1000 && box.useFree < (isTop ? 2 : 5);
    // The tests stop at the first failure, so too low a VIP level costs no gold. Ten draws are
    // charged as nine: 450, or 1800 from the top box.
    if ((isTop && vipLevelOf(visit.player) < 4) ||
        (asked.free ? !mayBeFree : !pay(visit, GOLD, (isTop ? 200 : 50) * (isTen ? 9 : 1))))
        return visit.reply.refuse(GC_Act_OpenGemStoneMessage::type, Refusal::NO_GOLD);
    if (asked.free) {
        ++box.useFree;
        box.freeCountdown = Long::of(epochMilliseconds() + 600'000);
    }
    GC_Act_OpenGemStoneMessage reply;
    for (int i = 0; i < (isTen ? 10 : 1); ++i) {
        // Starting from 10, the tenth draw is the lucky one and the count begins again, so ten
        // draws in a row from one box hold exactly one.
        const bool lucky = --box.nexLuck == 0;
        if (lucky) box.nexLuck = 10;
        // draws is shared by both boxes and moves the code by 0, 10 or 20 in turn; the top box and
        // luck add 1 each. Draw 4 gives 7021, or 7023 when lucky from the top box.
        reply.prizes.push_back({STONE, 7011 + ++event.draws % 3 * 10 + isTop + lucky, 1});
    }
    grant(visit.player, reply.prizes);
    // Of ten draws only the last prize is logged. The newest comes first, and the log is cut at
    // 20.
    event.log.insert(event.log.begin(), {asked.box, visit.player.name, reply.prizes.back()});
    event.log.resize(std::min<size_t>(event.log.size(), 20));
    reply.log = event.log;
    visit.reply.add(reply);
});

}  // namespace

// Nodes add the figures of their rows; a stone adds the gain of its type times its level, so type
// 3 at level 2 adds 400. The type indexes GAINS and must stay within 0 to 3.
void strengthenByArtifact(Player& player, HeroBean& hero) {
    constexpr int32_t GAINS[]{0, 30, 2, 200};  // of a stone, for each level, by its colour
    for (const auto& own : player.record<Artifacts>().all) {
        if (own.heroId != hero.heroId) continue;
        for (const int32_t node : own.nodes)
            if (const auto* const row = artifactData().find(node)) strengthen(hero, row->attr);
        for (const auto& stone : own.stones)
            if (const auto* const row = stoneData().find(stone.code))
                strengthen(hero, Figure(row->type), GAINS[row->type] * row->level);
    }
}

void addArtifact(Player& player, HeroPvpBean& hero) {
    // The spirit's effect is counted as more life: an addNum of 20 divides by 0.8 and turns 1000
    // into 1250. addNum must stay below 100.
    if (const auto* const spirit = spiequipData().find(spiritOf(player, hero.heroId)))
        if (const auto* const less = artifactAttrData().find(spirit->effectID)) hero.hp /= 1 - less->addNum / 100.0;
    const auto* const gear = artifactEquipData().find(Heroes::tableCode(hero.heroCode));
    const auto level = int32_t(player.record<Artifacts>().of(hero.heroId).nodes.size());
    // Each worn piece that is on the hero's own list adds its percentage times the level: 5 with
    // four nodes adds 20. The three lists in gear are read at the same index, so they must match
    // in order and length.
    for (const auto& piece : player.record<Stock>().equipment)
        for (size_t i = 0; gear && piece.heroId == hero.heroId && i < gear->equipList.size(); ++i)
            if (piece.code == toInt(gear->equipList[i]))
                addPercent(hero, Figure(gear->affixTypeList[i]), toInt(gear->affixAttribute[i]) * level);
}
