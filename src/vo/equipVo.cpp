/*
 * Turns the levels of a piece of equipment into its figures and answers what the next level, star
 * or refining would bring. The template row gives base and growth, star and recasting raise that
 * by percentages, and a holy level adds a flat amount at the end. Results are kept in figures and
 * jingLian, so invalidateAttack must follow each change of a level. Suit states are a copy taken
 * from the wearer by updateSuitState, and the two suit lists are built from that copy.
 */
#include "vo/equipVo.h"

#include <algorithm>

#include "data/equipGrowth.h"
#include "data/gearPosition.h"
#include "data/holyEquip.h"
#include "data/horse.h"
#include "data/peerless.h"
#include "data/roleEquip.h"
#include "data/suit.h"
#include "vo/equipAppend.h"

namespace {

constexpr int HOLY_FROM = 14, HOLY_GRADE = 10;  // offering levels before the first holy one; holy levels of one grade
constexpr int MOST_SOUL_LEVELS = 100, MOST_PIECES = 8;

const EquipTemplateData& templateOf(int code, bool ofLord) {
    // Static, so the address kept in tempData stays valid, and an unknown code needs no null check
    // by the readers.
    static const EquipTemplateData unknown;
    const auto* row = ofLord ? roleEquipData().find(code) : wornTemplate(code);
    return row ? *row : unknown;
}

Attributes raised(const Attributes& a, int64_t percent) {
    // The cast drops the fraction: 155 raised by 10 percent is 170.5 and becomes 170.
    const auto raise = [&](int64_t value) { return static_cast<int64_t>(double(value) * double(100 + percent) / 100); };
    return {raise(a.attack), raise(a.lucky), raise(a.speed), raise(a.range), raise(a.hp)};
}

Attributes horseStar(int code, int star) {
    const auto* stars = horseUpStarPropertyData().find(code);
    const auto* row = stars ? stars->find(star) : nullptr;
    return row ? Attributes{row->attack, 0, row->speed, row->range, row->hp} : Attributes{};
}

const JingLianTemplateData* refining(const EquipVo& equip, int count) {
    if (count < 0 || count > equip.tempData->canJingLianTime) return nullptr;
    // Trait 3, position 2, count 4 give key 103204. A count above what the template allows has
    // been turned away before.
    return jingLianData().find(100000 + equip.trait * 1000 + equip.tempData->position * 100 + count);
}

}  // namespace

// The one place that turns levels into figures.
Attributes equipFigures(const EquipTemplateData& t, const EquipLevels& levels) {
    const bool isHorse = t.position == GearPosition::HORSE;
    // A horse starts at level 1, so its base figures belong to that level; other gear starts at 0
    // and grows from the first strengthening on. The max keeps a horse at level 0 from falling
    // below its base.
    const int64_t steps = isHorse ? std::max(0, levels.level - 1) : levels.level;
    Attributes figures{t.attackBase + t.attackGrow * steps, t.luckyBase + t.luckyGrow * steps,
                       t.speedBase + t.speedGrow * steps, t.rangeBase + t.rangeGrow * steps,
                       t.hpBase + t.hpGrow * steps};
    // A horse's stars add flat amounts from a table of their own, and recasting plays no part.
    if (isHorse) return figures += horseStar(t.id, levels.star);
    const auto* star = equipStarUpData().find(levels.star);
    const auto* recast = recastData().find(levels.recast);
    // The two percentages compound: 1000 with 10 for the star and 20 for recasting becomes 1100,
    // then 1320, not 1300. Each step drops its fraction, so their order can matter.
    return raised(raised(figures, star ? star->addProRate : 0), recast ? recast->add : 0);
}

EquipVo::EquipVo(int code, bool ofLord) : EquipVo(templateOf(code, ofLord)) {
    // Set again after the other constructor, because for an unknown code that one copied the id of
    // the empty row.
    codeId = code;
    isLord = ofLord;
    if (ofLord) starLevel = tempData->starLv;
    // The figures from the delegated constructor were worked out before the code and the lord's
    // star level were set, so they are made anew.
    invalidateAttack();
}

EquipVo::EquipVo(const EquipTemplateData& t) : tempData(&t), position(t.position) {
    codeId = t.id;
    name = t.name;
    des = t.des;
    imgKey = t.imgKey;
    trait = t.trait;
    sellPrice = t.sellPriceBase;
    equipType = t.type;
    // Entries of the same nature type add up, and a type other than these four is ignored.
    for (const auto& nature : t.degreeUpNatureList) {
        if (nature.natureType == 1) step.attack += nature.natureNum;
        if (nature.natureType == 2) step.speed += nature.natureNum;
        if (nature.natureType == 3) step.hp += nature.natureNum;
        if (nature.natureType == 4) step.range += nature.natureNum;
    }
    invalidateAttack();
}

// The last three digits are the level, the two before them the offering, and the rest the star:
// 1612140 is star 16, offering 12, level 140. The figures stay as they were until invalidateAttack
// is called.
void EquipVo::readLevel(int packed) {
    level = packed % 1000;
    offerLv = packed / 1000 % 100;
    if (!isLord) starLevel = packed / 100000;  // lord gear has a code of its own for each star
}

void EquipVo::invalidateAttack() {
    figures = withHoly(equipFigures(*tempData, {level, starLevel, recastLevel}));
    const auto* refined = jingLianTemplate();
    jingLian = refined ? Attributes{refined->attack, refined->lucky, refined->speed, refined->range, refined->hp}
                       : Attributes{};
}

Attributes EquipVo::atNextLevel() const {
    return withHoly(equipFigures(*tempData, {level + 1, starLevel, recastLevel}));
}

const EquipTemplateData* EquipVo::nextStarRow() const {
    // The next star of lord gear is a row of another code, null when there is none; other gear
    // keeps its row and only counts the star up.
    return isLord ? roleEquipData().find(tempData->nextEquipCodeId) : tempData;
}

Attributes EquipVo::atNextStar() const {
    const auto* next = nextStarRow();
    // Without a next star the present figures come back, so a comparison of the two shows no gain.
    return next ? withHoly(equipFigures(*next, {level, starLevel + 1, recastLevel})) : figures;
}

std::vector<EquipTemplateData::LordAttribute> EquipVo::addZhuGongNextStarAttribute() const {
    const auto* next = nextStarRow();
    return (next ? next : tempData)->addZhuGongAttribute;
}

int EquipVo::upNeedPrice() const {
    const auto& prices = isLord ? roleEquipMoneyData() : equipMoneyData();
    const auto* price = prices.find(level);
    if (!price && !level) price = prices.find(1);  // a table that begins with it has no row for new pieces
    return price ? price->needPrice : 0;
}

int EquipVo::hallowlevel() const { return std::max(0, offerLv - HOLY_FROM); }
// Overwrites the offering level: 0 leaves it at 14, the last one that isn't holy.
void EquipVo::hallowlevel(int level) { offerLv = HOLY_FROM + level; }
// Offering 24 is holy level 10, shown as level 10 of grade 1; offering 25 is holy level 11, shown
// as level 1 of grade 2. Taking 1 off before the division keeps the tenth level in its own grade.
int EquipVo::hallowlevelShow() const { return hallowlevel() ? (hallowlevel() - 1) % HOLY_GRADE + 1 : 0; }
int EquipVo::hallowGrade() const { return hallowlevel() ? (hallowlevel() - 1) / HOLY_GRADE + 1 : 0; }

// A table may begin each grade at level 1, as the pieces show it, or count on from the grade before.
const EquipHolyUpRankTemplateData* EquipVo::holyRank() const {
    for (const auto& row : equipHolyUpRankData())
        if (row.equipCode == codeId && row.hallowGrade == hallowGrade() &&
            (row.hallowLevel == hallowlevelShow() || row.hallowLevel == hallowlevel()))
            return &row;
    return nullptr;
}

Attributes EquipVo::withHoly(Attributes own) const {
    // Added after the percentages, so star and recasting don't raise it.
    if (const auto* rank = hallowlevel() ? holyRank() : nullptr)
        own += {.attack = rank->addAttack, .speed = rank->addSpeed, .hp = rank->addHp};
    return own;
}

const JingLianTemplateData* EquipVo::jingLianTemplate() const {
    // A count of 0 would pass the range check in refining, so a piece never refined is sorted out
    // here.
    return jingLianTime ? refining(*this, jingLianTime) : nullptr;
}
const JingLianTemplateData* EquipVo::nextJingLianTemplate() const { return refining(*this, jingLianTime + 1); }

// Copies the state instead of keeping the pointer, so it must be called again when the wearer's
// equipment changes. Without a wearer every suit row counts as not reached.
void EquipVo::updateSuitState(const EquipAppend* wearer) {
    const auto soul = wearer ? wearer->soulSuit(tempData->suitTypeId) : EquipAppend::SoulSuit{0, -1};
    _reachedSuits = wearer ? wearer->triggerIds() : std::vector<int>();
    _soulPieces = soul.pieces;
    _soulLevel = soul.level;
}

std::vector<EquipVo::SuitState> EquipVo::suitStateArr() const {
    std::vector<SuitState> states;
    if (const auto* suit = suitData().find(tempData->suitTypeId))
        for (const auto& row : *suit)
            states.push_back({row.id, std::ranges::find(_reachedSuits, row.id) != _reachedSuits.end()});
    return states;
}

std::vector<EquipVo::SoulSuitState> EquipVo::soulSuitInfoList() const {
    const int type = tempData->suitTypeId;
    const auto levelsFor = [&](int pieces, int reached) {
        std::vector<SoulSuitState> states;
        // Tries each possible level, as the table is asked by key and may have gaps.
        for (int lv = 0; lv < MOST_SOUL_LEVELS; ++lv)
            if (const int key = soulSuitKey(type, pieces, lv); soulSuitData().has(key))
                states.push_back({key, lv, lv <= reached});
        return states;
    };
    if (!type) return {};
    auto states = levelsFor(_soulPieces, _soulLevel);
    // When the worn count has no rows, as when nobody wears the piece, the list shows the smallest
    // count that has some. The -1 marks all its levels as not reached.
    for (int pieces = 1; states.empty() && pieces <= MOST_PIECES; ++pieces) states = levelsFor(pieces, -1);
    return states;
}
