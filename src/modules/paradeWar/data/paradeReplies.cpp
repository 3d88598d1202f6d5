// What the server's replies change of the run.
#include "com/zolt/events/eventManager.h"
#include "data/parade.h"
#include "modules/paradeWar/data/paradeData.h"
#include "net/reply.h"

namespace {

ParadeDataState& run = ParadeData;

// Tells the hub that the run has changed. It comes last in a handler, since listeners read
// ParadeData and must find it complete.
void changed() { EventManager::dispatchEvent(Event(ParadeData.CHANGED)); }

void takeStanding(const GC_Battle_Field_PanelMessage& standing) {
    run.curMapId = standing.curMapId;
    run.curWaveId = standing.curWaveId;
    run.curMaxWaveId = standing.curMaxWaveId;
    run.lastHp = standing.lastHp;
}
const OnReply<&takeStanding> onStanding;

void takeRun(const GC_Battle_Field_StarLoadMessage& loaded, const CG_Battle_Field_StarLoadMessage& asked) {
    // The gear of an earlier run is dropped only for a new one; going on keeps the list, which
    // this handler does not refill.
    if (asked.kind == asked.NEW_RUN) run.equipList.clear();
    run.curWaveId = loaded.waveCode;
    run.curMapId = WaveCode::map(loaded.waveCode);
    run.lastHp = loaded.lastHp;
    run.coin = loaded.coin;
    run.score = loaded.score;
    run.cardNum = loaded.cardNum;
    run.heroList = loaded.heroes;
    run.skillList = loaded.skills;
    changed();
}
const OnReply<&takeRun> onRun;

void takeHeroes(const GC_Battle_Field_HadHeroMessage& had) {
    std::vector<ParadeHeroBean> heroes;
    // A hero already known keeps his entry and so his cell, a new one starts from the reply's
    // data, and one the reply leaves out is gone. The list is built aside because run.hero
    // searches the old one.
    for (const auto& one : had.list) heroes.push_back(run.hero(one.id) ? *run.hero(one.id) : ParadeHeroBean{one});
    run.heroList = std::move(heroes);
    changed();
}
const OnReply<&takeHeroes> onHeroes;

void takeEquipment(const GC_Battle_Field_HadEquipMessage& had) {
    run.equipList = had.list;
    changed();
}
const OnReply<&takeEquipment> onEquipment;

void place(const GC_Battle_Field_HeroOptMessage& placed) {
    if (auto* const hero = run.hero(placed.id)) {
        hero->xIndex = placed.xIndex;
        hero->yIndex = placed.yIndex;
    }
    changed();
}
const OnReply<&place> onPlaced;

void wear(const GC_Battle_Field_EquipOptMessage& worn) {
    for (auto& piece : run.equipList)
        if (piece.id == worn.equipId) piece.heroId = worn.heroId;
    changed();
}
const OnReply<&wear> onWorn;

void merge(const GC_Battle_Field_SynthetizeMessage& made, const CG_Battle_Field_SynthetizeMessage& asked) {
    std::erase_if(run.heroList,
                  [&](const ParadeHeroBean& hero) { return std::ranges::count(asked.materials, hero.id); });
    // Runs after the materials are gone, so that run.hero no longer finds them and what they wore
    // becomes free for others.
    for (auto& piece : run.equipList)
        if (!run.hero(piece.heroId)) piece.heroId = {};
    run.heroList.push_back({made});
    changed();
}
const OnReply<&merge> onMerged;

void takeCards(const GC_Battle_Field_CardMessage& dealt) {
    run.cardNum = dealt.cardNum;
    run.cards = dealt.cards;
    changed();
}
const OnReply<&takeCards> onCards;

// The run's coins are no currency of the player's, so no cost follows these two.
void buyCard(const GC_Battle_Field_CardOptMessage& bought, const ParadeCardAsked& asked) {
    // The price comes from the card as it was when asked for, since the offer may have been dealt
    // anew meanwhile.
    run.coin -= asked.card.price;
    // A fresh deal can be shorter or hold another card in that place; then nothing is blanked. The
    // size is tested first because the index is used right after.
    const bool isStillOnOffer = asked.place < run.cards.size() && run.cards[asked.place].code == asked.card.code;
    if (isStillOnOffer) run.cards[asked.place] = {};
    if (bought.kind == ParadeCard::HERO) run.heroList.push_back({{bought.id, bought.code}});
    if (bought.kind == ParadeCard::EQUIPMENT) run.equipList.push_back({bought.id, bought.code});
    changed();
}
const OnReply<&buyCard> onCardBought;

void takeSkills(const GC_Battle_Field_SkillOptMessage& skills, const CG_Battle_Field_SkillOptMessage& asked) {
    // Of the skill operations only learning costs coins, and the table gives the cost: 50 coins
    // less a cost of 20 leave 30. Another operation, or an id without a row, leaves the coins
    // alone.
    const auto* const learnt =
        asked.operation == asked.LEARN ? paradeBattlefieldSkillPokerData().find(asked.skillId) : nullptr;
    if (learnt) run.coin -= learnt->cost;
    run.skillList = skills.owned;
    run.canGetSkillList = skills.offered;
    changed();
}
const OnReply<&takeSkills> onSkills;

void raiseCards(const GC_Battle_Field_CardLevelMessage& now) {
    run.cardNum = now.level;
    run.coin = now.coin;
    changed();
}
const OnReply<&raiseCards> onCardLevel;

void takeOutcome(const GC_Battle_Field_EndBattleMessage& outcome, const CG_Battle_Field_EndBattleMessage& asked) {
    // The result comes from the request, not the reply. The battle scene has set it to 0, so it
    // stays 0 until this answer is in.
    run.warResult = asked.result;
    run.isReported = true;
    run.curWaveId = outcome.wavecode;
    run.curMaxWaveId = outcome.maxwaveCode;
    run.coin = outcome.coin;
    run.score = outcome.score;
    run.cardNum = outcome.cardNum;
    run.prizeEquipList = outcome.equipList;
    changed();
}
const OnReply<&takeOutcome> onOutcome;

}  // namespace
