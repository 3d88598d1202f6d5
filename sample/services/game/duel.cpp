/*
 * Works out fights between two armies of heroes and reports them to the player. His army is built
 * from his heroes and what strengthens them; the enemy is made up from an Opponent and measured by
 * that army, so the player's side has to be built first. Field then sets the first standing hero
 * of each side against each other, bout after bout, until a side has nobody left. workOut turns
 * the bouts into a report without paying anything, and fight adds the prizes, the caller's hook
 * and the reply.
 */
#include "duel.h"

#include <cmath>
#include <random>

#include "data/equip.h"
#include "data/equipGrowth.h"
#include "data/hero.h"
#include "data/heroGrowth.h"
#include "data/heroSkin.h"
#include "data/holyEquip.h"
#include "data/horse.h"
#include "data/peerless.h"
#include "data/poker.h"
#include "data/progress.h"
#include "data/roleEquip.h"
#include "data/thousandTower.h"
#include "guild.h"
#include "heroes.h"
#include "lord.h"
#include "lordEstate.h"
#include "newCharacter.h"
#include "purse.h"
#include "stable.h"
#include "stock.h"
#include "workshop.h"

namespace {

constexpr int32_t LORD_FIGHTS_FROM = 302;  // a wave
constexpr size_t LONGEST_BOUT = 14;        // hits; then the weaker one gives way
constexpr double RIVALS_GROW = 0.75;       // beside the player's heroes: so his growth pays, and the best stay hard
constexpr int64_t FIRST_RIVAL = 900'000;   // their ids, and a hundred times that for their heroes

bool hasBoss(int type) {
    using T = FightType;
    constexpr int types[]{T::PVP_BOSS,         T::PVP_SUPER_BOSS,  T::PVP_HERO_TOWER,
                          T::PVP_HERO_VISIT,   T::PVP_FIGHT_BOSS,  T::PVP_FIGHT_FOOTBOSS,
                          T::PVP_REWARSOLDIER, T::PVP_YEARMONSTER, T::FAMILYBOSS};
    return std::ranges::count(types, type);
}

// The fixed figures stand when the hero table has no row for the code. Growth counts from the
// second level: a hero of level 1 has the bare figures of his row, one of level 10 nine times the
// growth on top.
HeroPvpBean fighterOf(Long id, int32_t code, int32_t level, int32_t trait) {
    HeroPvpBean bean;
    bean.heroId = id;
    bean.heroCode = code;
    bean.lv = level;
    bean.trait = trait;
    bean.attack = 12'000;
    bean.hp = 90'000;
    bean.speed = 30;
    const auto* const row = heroData().find(Heroes::tableCode(code));
    if (!row) return bean;
    bean.attack = row->attack;
    bean.hp = row->hp;
    bean.speed = row->speed;
    if (const auto* const growth = heroGrowUpData(row->type, row->grade, trait)) {
        bean.attack += growth->attack * (level - 1);
        bean.hp += growth->hp * (level - 1);
        bean.speed += growth->speed * (level - 1);
    }
    return bean;
}

void addGrown(HeroPvpBean& hero, const EquipTemplateData* row, int32_t steps, double times = 1) {
    if (!row) return;
    hero.attack += (row->attackBase + double(row->attackGrow) * steps) * times;
    hero.hp += (row->hpBase + double(row->hpGrow) * steps) * times;
    hero.speed += int((row->speedBase + row->speedGrow * steps) * times);
}
void wear(HeroPvpBean& hero, const EquipItemBean& piece) {
    // A packed level of 203045 splits into 2 stars (divided by 100000) and level 45 (the remainder
    // by 1000).
    constexpr int32_t LEVELS = 1000, STARS = 100'000;  // within a packed level
    const auto* const row = wornTemplate(piece.code);
    const auto* const star = equipStarUpData().find(piece.lv / STARS);
    addGrown(hero, row, piece.lv % LEVELS, 1 + (star ? star->addProRate / 100.0 : 0));
    // Trait 4, position 2 and a jingLianTimes of 3 make the key 104203.
    const int32_t refined = row ? 100'000 + row->trait * 1000 + row->position * 100 + piece.jingLianTimes : 0;
    if (const auto* const gain = jingLianData().find(refined)) addFigures(hero, *gain);
    if (!row) return;
    if (const auto* const holy = holyRankOf(piece)) {
        hero.attack += holy->addAttack;
        hero.speed += holy->addSpeed;
        hero.hp += holy->addHp;
    }
    for (const auto& [figure, gain] : row->degreeUpNatureList) addFigure(hero, Figure(figure), gain);  // of a jewel
}
void dress(Player& player, HeroPvpBean& lord) {  // in the gear that is his own
    constexpr int32_t ON_LORD = 4, RECAST = 1000;
    for (const auto& piece : player.record<Stock>().equipment) {
        // Here the packing differs from that in wear: 3025 means recast 3 and level 25.
        const auto* const recast = recastData().find(piece.lv / RECAST);
        if (piece.place == ON_LORD)
            addGrown(lord, roleEquipData().find(piece.code), piece.lv % RECAST, 1 + (recast ? recast->add / 100.0 : 0));
    }
}
// A horse of level 1 brings its base figures alone. Stars are found by horse code and then by star
// level; if either is absent they add nothing.
void ride(HeroPvpBean& hero, const HorseBean& horse) {
    addGrown(hero, wornTemplate(horse.code), horse.lv - 1);
    const auto* const stars = horseUpStarPropertyData().find(horse.code);
    if (const auto* const gain = stars ? stars->find(horse.starLv) : nullptr) addFigures(hero, *gain);
}

// The player is not needed here, but the signature has to match the other functions that arm runs
// through. Grade 3 with 5 stars looks up row 305.
void addStars(Player&, HeroPvpBean& hero) {
    const auto* const row = heroData().find(Heroes::tableCode(hero.heroCode));
    const auto* const stars = row ? heroWakeData().find(row->grade * 100 + hero.lvStar) : nullptr;
    if (!stars) return;
    hero.attack += stars->attack;
    hero.hp += stars->blood;
    hero.speed += stars->speed;
}
void addSkin(Player& player, HeroPvpBean& hero) {
    for (const auto& skin : player.record<Heroes>().skins) {
        const auto* const row = skin.heroId == hero.heroId ? heroSkinData().find(skin.skinCode) : nullptr;
        if (!row) continue;
        // Flat gains come before the percentages, which therefore also raise them and whatever arm
        // added earlier.
        addFigures(hero, *row);
        addPercent(hero, Figure::ATTACK, row->attackPer);
        addPercent(hero, Figure::SPEED, row->speedPer);
        addPercent(hero, Figure::HP, row->hpPer);
    }
}

void arm(Player& player, HeroPvpBean& hero) {  // with all that his lord has spent on him
    const HeroBean own = strengthened(player, *player.record<Heroes>().find(hero.heroId));
    hero.attack += own.attackAppend;
    hero.hp += own.hpAppend;
    hero.speed += own.speedAppend;
    for (const auto& piece : player.record<Stock>().equipment)
        if (piece.heroId == hero.heroId) wear(hero, piece);
    for (const auto& horse : player.record<Stable>().horses)
        if (horse.heroId == hero.heroId) ride(hero, horse);
    // The order counts: the percentages in addSkin act on what the functions before it have
    // brought, but not on what the book, artifact and beast gear add afterwards.
    for (const auto add : {addBonds, addPotentials, addWarSoul, addLegend, addCommand, addElements, addBanners,
                           addMagic, addStars, addSkin, addBook, addArtifact, addBeastGear})
        add(player, hero);
    // The chance is folded into the attack instead of being rolled: a gain of 0.1 makes it 1.1
    // times as high. It comes last so that it covers everything above.
    hero.attack *= 1 + technologyGain(player, Technology::CRITICAL);  // a critical hit does twice the harm
}

// Skill 313 is 31 with digit 3 and raises attack by 6 percent; 323 raises hit points by as much. A
// passive skill gives attack a further 2 percent.
void support(const PvpPet& pet, HeroPvpBean& hero) {  // as the texts of its skills say
    constexpr double STEP = 0.02;
    constexpr int32_t FIERCE = 31;  // the skill before its level's digit; the other one protects
    if (!pet.isOpen) return;
    (pet.pvpSkillId / 10 == FIERCE ? hero.attack : hero.hp) *= 1 + STEP * (pet.pvpSkillId % 10);
    if (pet.passiveSkillId) hero.attack *= 1 + STEP;
}

// An army without fighters answers 10'000 instead of dividing by zero, so an enemy can still be
// measured by it.
double mean(const Army& army, double HeroPvpBean::*figure) {
    double sum = 0;
    for (const auto& one : army.fighters) sum += one.*figure;
    return army.fighters.empty() ? 10'000 : sum / double(army.fighters.size());
}

// Call this before the lord joins the army, because his attack and hit points are the means of the
// fighters already in it. His speed stays as fighterOf set it.
HeroPvpBean lordOf(const Army& army, int32_t form, int32_t skill = 0) {
    HeroPvpBean lord = fighterOf(Long::of(int64_t{-100}), HeroPvpBean::LORD, army.level, form);
    lord.attack = std::round(mean(army, &HeroPvpBean::attack));
    lord.hp = std::round(mean(army, &HeroPvpBean::hp));
    lord.pvpSkillId = skill;
    return lord;
}

double power(const HeroPvpBean& dealer) {  // of his skill, as its text says
    constexpr int32_t RAISED = 1005;
    return dealer.pvpSkillId >= RAISED ? 2.4 : 1.8;
}

std::vector<int32_t> madeUpHeroes(int32_t number, size_t count, int type) {
    std::vector<int32_t> all, chosen;
    if (type == FightType::PVP_THOUSANDTOWER)
        for (const auto& row : thousandTowerBattleData()) all.push_back(row.id);
    else
        for (const auto& row : heroData()) all.push_back(row.id);
    // The choice depends on the number alone, so the same opponent gets the same heroes. With 100
    // rows, number 3 takes position 21, then position 26 of the 99 that remain. Chosen rows are
    // erased, so none comes twice, and a short table yields fewer than count.
    for (size_t i = 0; i < count && !all.empty(); ++i) {
        const auto one = all.begin() + ptrdiff_t((size_t(number) * 7 + i * 5) % all.size());
        chosen.push_back(*one);
        all.erase(one);
    }
    return chosen;
}

// One fight being worked out. The same armies always fight the same way.
class Field {
public:
    // The seed comes from the enemy's uid and the player's wins and losses, so the rolls repeat
    // until one of these changes.
    Field(Army& own, Army& enemy) : _sides{&own, &enemy}, _dice(uint32_t(enemy.uid.low + own.wins * 31 + own.losses)) {
        for (const Army* const army : _sides)
            for (const auto& one : army->fighters) _full[&one] = one.hp;
    }

    // Fights one bout until a hero falls, or returns nothing once a side has nobody standing.
    // Wounds are written into the armies, so the victor meets his next rival with what he has
    // left.
    std::optional<PvpFightOneBean> nextBout() {
        HeroPvpBean* const pair[]{next(0), next(1)};
        if (!pair[0] || !pair[1]) return {};
        PvpFightOneBean bout{pair[0]->heroId, pair[0]->heroCode, pair[1]->heroId, pair[1]->heroCode, pair[0]->lv};
        // The faster hero opens the bout; at equal speed it is the own side.
        int side = pair[0]->speed >= pair[1]->speed ? 0 : 1;
        for (; pair[0]->hp > 0 && pair[1]->hp > 0; side = 1 - side) {
            HeroPvpBean &dealer = *pair[side], &target = *pair[1 - side];
            // Shares of full hit points are compared, not amounts. After 14 hits a dealer with 40
            // percent left fells a target with 30 percent at once; a weaker dealer takes his
            // ordinary turn, and the test is repeated for the other.
            const bool endsIt = bout.attackItems.size() >= LONGEST_BOUT && left(dealer) >= left(target);
            bout.attackItems.push_back(endsIt ? strike(side, target, PvpHit::SKILL, target.hp)
                                              : act(side, dealer, target));
        }
        return bout;
    }
    bool stands(int side) { return next(side); }

private:
    // The fallen stay in the vector with no hit points, which keeps the addresses in _full valid
    // and lets callers see who fell.
    HeroPvpBean* next(int side) {
        auto& all = _sides[size_t(side)]->fighters;
        const auto found = std::ranges::find_if(all, [](const HeroPvpBean& one) { return one.hp > 0; });
        return found == all.end() ? nullptr : &*found;
    }
    double left(const HeroPvpBean& one) const { return one.hp / _full.at(&one); }
    // Harm is capped at what the target has left, so he ends at exactly 0 and the damage summed in
    // workOut contains no excess.
    static PvpHit strike(int side, HeroPvpBean& target, int32_t type, double harm) {
        harm = std::min(std::round(harm), target.hp);
        target.hp -= harm;
        return {side + 1, type, harm};
    }
    // The action follows from the count of the side's turns, which runs on through all bouts.
    // Turns 6 and 17 do no harm; turns 3 and 10 heal if allowed; every fourth turn uses the skill;
    // the others are plain blows. The first match wins: 17 also fits the healing rule, yet does
    // nothing.
    PvpHit act(int side, HeroPvpBean& dealer, HeroPvpBean& target) {
        // Between 1.90 and 2.09 times the attack. The roll is made before the case is chosen, so
        // each turn uses up exactly one.
        const double blow = dealer.attack * (1.9 + double(_dice() % 20) / 100);
        const int turn = ++_turns[size_t(side)];
        // A side that began with a single fighter, such as a lone boss, does not heal.
        const bool mayHeal = _sides[size_t(side)]->fighters.size() > 1 && dealer.hp < _full[&dealer] / 2;
        if (turn % 11 == 6) return strike(side, target, PvpHit::BLOW, 0);
        if (turn % 7 == 3 && mayHeal) {
            const double mended = std::round(std::min(blow, _full[&dealer] / 2));
            dealer.hp += mended;
            // A heal carries 11 or 12 where a strike carries 1 or 2.
            return {side + 11, PvpHit::HEAL, mended};
        }
        return turn % 4 ? strike(side, target, PvpHit::BLOW, blow)
                        : strike(side, target, PvpHit::SKILL, blow * power(dealer));
    }

    std::array<Army*, 2> _sides;
    std::array<int, 2> _turns{};
    // Hit points at the start, keyed by the fighter's address: the armies must outlive the Field,
    // and their vectors must not be resized meanwhile.
    std::map<const HeroPvpBean*, double> _full;
    std::minstd_rand _dice;
};

void addPrizes(Visit& visit, int type, PvpFightBean& record, const FightTerms& terms) {
    const bool won = record.iswin == PvpFightBean::WON;
    const int share = won ? 1 : 4;
    record.silver = terms.silver / share;
    record.exploit = terms.exploit / share;
    record.addExp = terms.exp / share;
    award(visit, {{CURRENCY, SILVER, record.silver},
                  {CURRENCY, EXPLOIT, record.exploit},
                  {CURRENCY, EXPERIENCE, record.addExp}});

    const auto* const cards = pokerData().find(terms.pokerId);
    // This fight type brings its box in defeat too; elsewhere a card needs a victory and a set of
    // more than one.
    if (type == FightType::PVP_SUPER_BOSS && terms.pokerId) {
        record.pokerId = terms.pokerId;
        award(visit, {{Prize::GIFT_BOX, terms.pokerId, 1}});
    } else if (won && cards && cards->items.length() > 1 && type != FightType::PVP_FIGHT_FOOTBOSS) {
        record.pokerId = terms.pokerId;
        constexpr int32_t SHOWN = 5;  // cards of a set that each window of its feature promises
        // Cards are numbered from 1. With 8 items, 7 wins and an enemy of level 20 it is 1 + 27 %
        // 5 = 3. The length check above keeps the divisor from being zero.
        record.poker = 1 + (record.win + record.enemyLv) % std::min(SHOWN, int32_t(cards->items.length()) - 1);
        if (const Prize* const card = cards->items.find(record.poker)) award(visit, {*card});
    }
}

}  // namespace

void addFigure(HeroPvpBean& hero, Figure figure, int32_t gain) {
    if (figure == Figure::ATTACK) hero.attack += gain;
    if (figure == Figure::SPEED) hero.speed += gain;
    if (figure == Figure::HP) hero.hp += gain;
}
// Speed is cut to a whole number: 33 raised by 10 percent becomes 36.
void addPercent(HeroPvpBean& hero, Figure figure, double percent) {
    const double times = 1 + percent / 100;
    if (figure == Figure::ATTACK) hero.attack *= times;
    if (figure == Figure::SPEED) hero.speed = int(hero.speed * times);
    if (figure == Figure::HP) hero.hp *= times;
}

Army armyOf(Player& player, std::vector<Long> heroIds, Formation formation) {
    const auto& lord = player.record<Lord>();
    const auto& heroes = player.record<Heroes>();
    const auto& record = player.record<DuelRecord>();
    Army army{uidOf(player), player.name, player.avatar, lord.level, record.wins, record.losses};
    const bool isLineUp = heroIds.empty();
    if (isLineUp) heroIds = heroes.lineUp();
    const int32_t firstLevel = hasComeFar(player) ? Heroes::VETERAN : 10;
    Army begun;  // the same heroes before they were trained and armed
    for (const Long id : heroIds)
        if (const auto* const hero = heroes.find(id)) {
            begun.fighters.push_back(fighterOf(id, hero->heroCode, std::min(firstLevel, hero->level), hero->trait));
            army.fighters.push_back(fighterOf(id, hero->heroCode, hero->level, hero->trait));
            // Must be set before arm runs, since addStars reads it.
            army.fighters.back().lvStar = hero->lvStar;
        }
    // arm calls addBanners without a formation, so the banners have to be raised first.
    raiseBanners(player, formation);
    for (auto& fighter : army.fighters) {
        arm(player, fighter);
        support(petOf(player), fighter);
    }
    addCombos(player, army);
    // Rivals follow three quarters of the player's growth: means of 1000 before and 5000 after
    // training give 4000. This is taken before the lord joins, so it measures heroes alone.
    const auto ofRivals = [&](double HeroPvpBean::*figure) {
        return std::lerp(mean(begun, figure), mean(army, figure), RIVALS_GROW);
    };
    army.rivalAttack = ofRivals(&HeroPvpBean::attack);
    army.rivalHp = ofRivals(&HeroPvpBean::hp);
    if (isLineUp && lord.maxWave >= LORD_FIGHTS_FROM) {
        army.fighters.push_back(lordOf(army, lordForm(player), lordPvpSkill(player)));
        dress(player, army.fighters.back());
    }
    return army;
}

Army armyOf(const Opponent& who, int type, const Army& against) {
    constexpr const char* names[]{"Hổ Tướng", "Bá Vương", "Ngọa Long", "Tiểu Kiều", "Phi Tướng", "Độc Nhãn",
                                  "Cẩm Phàm", "Mỹ Nhiêm", "Phượng Sồ", "Bạch Mã",   "Hồng Nhan"};
    // Name, record and face all derive from this number. For 1003 the person is 2, the third name,
    // with 51 wins and 6 losses; a made-up level lies within 3 of the player's, but not below 1.
    const int32_t number = std::abs(who.code % 1'000'000);
    const int32_t person = number % int32_t(std::size(names));  // has one face
    Army army{.uid = Long::of(FIRST_RIVAL + number),
              .name = who.name.empty() ? names[person] : who.name,
              .image = std::to_string(hasBoss(type) ? who.code : 1001 + person % 10) + ".png",
              .level = who.level ? who.level : std::max(1, against.level + number % 7 - 3),
              .wins = 12 + number * 13 % 40,
              .losses = 5 + number * 7 % 30};
    const bool hasLord = !against.fighters.empty() && against.fighters.back().isLord();
    const bool bringsLord = hasLord && !hasBoss(type) && type != FightType::PVP_THOUSANDTOWER;
    // The player's lord is left out of the count when the enemy brings one too; otherwise he is
    // matched by one more hero. Five heroes and a lord thus face five and a lord, or six in the
    // tower.
    const size_t count = std::max<size_t>(1, against.fighters.size() - bringsLord);
    auto codes = hasBoss(type) ? std::vector{who.code} : who.heroCodes;
    if (codes.empty()) codes = madeUpHeroes(number, count, type);

    // Fewer enemies get more hit points, though not more attack: a single boss against six
    // fighters has six times as many.
    const double outnumbered = double(std::max<size_t>(1, against.fighters.size())) / double(codes.size() + bringsLord);
    const double attack = against.rivalAttack > 0 ? against.rivalAttack : mean(against, &HeroPvpBean::attack);
    const double hp = against.rivalHp > 0 ? against.rivalHp : mean(against, &HeroPvpBean::hp);
    const int32_t level = against.fighters.empty() ? 10 : against.fighters.front().lv;  // heroes as high as his own
    for (const int32_t code : codes) {
        // Uid 901003 gives its heroes the ids 90100300, 90100301 and so on.
        const Long id = Long::of(army.uid.value() * 100 + int64_t(army.fighters.size()));
        auto& one = army.fighters.emplace_back(fighterOf(id, code, hasBoss(type) ? army.level : level, 1 + number % 3));
        one.attack = std::round(attack * who.strength);
        one.hp = who.hp > 0 ? who.hp : std::round(hp * who.strength * outnumbered);
    }
    if (bringsLord) army.fighters.push_back(lordOf(army, 1 + number % 3));
    return army;
}

Fought workOut(Army own, Army enemy) {
    // The fighters are copied into the report before the armies are moved, as braces are evaluated
    // in order. The report therefore keeps the starting figures, while fought.own and fought.enemy
    // take the wounds.
    Fought fought{{.myHerobean = own.fighters, .enemyHerobean = enemy.fighters}, std::move(own), std::move(enemy)};
    auto& record = fought.report.beanData;
    Field field(fought.own, fought.enemy);
    while (auto bout = field.nextBout()) record.items.push_back(std::move(*bout));
    for (const auto& bout : record.items)
        for (const auto& hit : bout.attackItems)
            if (hit.isMe == FightSide::OWN) fought.damage += hit.hp;

    // An own army without fighters has lost before the first bout.
    record.iswin = field.stands(0) ? PvpFightBean::WON : PvpFightBean::LOST;
    record.lv = fought.own.level;
    record.win = fought.own.wins;
    record.lose = fought.own.losses;
    record.enemyName = fought.enemy.name;
    record.enemyImage = fought.enemy.image;
    record.enemyLv = fought.enemy.level;
    record.enemyWin = fought.enemy.wins;
    record.enemyLose = fought.enemy.losses;
    return fought;
}

Fought workOut(Player& player, int type, const Opponent& who, const FightTerms& terms) {
    Army own = terms.own ? *terms.own : armyOf(player);
    if (hasBoss(type))
        for (auto& fighter : own.fighters) fighter.attack *= 1 + technologyGain(player, Technology::HARM_TO_BOSSES);
    return workOut(own, terms.enemy ? *terms.enemy : armyOf(who, type, own));
}

Fought fight(Visit& visit, int type, const Opponent& who, const FightTerms& terms) {
    Fought fought = workOut(visit.player, type, who, terms);
    auto& report = fought.report;
    addPrizes(visit, type, report.beanData, terms);
    // Read after the prizes, since these include experience.
    const auto& lord = visit.player.record<Lord>();
    report.beanData.lv = lord.level;
    report.beanData.exp = int32_t(lord.exp.value());
    if (lord.maxWave >= LORD_FIGHTS_FROM && !hasBoss(type)) {
        for (int32_t key = 11; key <= 15; ++key) report.enemyWuXing.push_back({key, 1 + (who.code + key) % 9});
        report.myPet = petOf(visit.player);
        if (who.code % 2) report.oPet = {true, 323, 701};
    }
    // By now the prizes are paid: what the hook changes in the report alters what is shown, not
    // what was granted.
    if (terms.first) terms.first(fought);
    if (type == FightType::PVP_NEWARENA)
        visit.reply.add(GC_PVP_Fight_NewArenaMessage{report});
    else
        visit.reply.add(GC_PVP_FightMessage{report});
    return fought;
}
