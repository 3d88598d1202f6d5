// The lord: grade, forms, skills, name, elements and gear.
#include "net/message/lordGrowth.h"

#include "../playerName.h"
#include "calendar.h"
#include "data/cost.h"
#include "data/item.h"
#include "data/peerless.h"
#include "data/role.h"
#include "data/roleEquip.h"
#include "data/roleSkill.h"
#include "duel.h"
#include "heroes.h"
#include "lord.h"
#include "lordEstate.h"
#include "net/message/lord.h"
#include "net/message/lordEquip.h"
#include "net/message/lordMaterial.h"
#include "newCharacter.h"
#include "waits.h"

namespace {

// Grade 0 marks a record that is still to be filled in, with elements empty. Code that needs the
// grade or the elements therefore goes through lordOf and not straight to the record.
struct LordGrowth {
    static constexpr const char* name = "lordGrowth";
    int32_t grade = 0;  // 0: he has not been seen yet
    int32_t form = 1, skill = 1, renames = 0, pvpSkill = 1001;
    int32_t rollingDay = -1;  // when he was last given tokens for the elements
    // forms lists the looks he owns, while form is the one he wears. special holds two skill
    // slots, in which 0 stands for an empty one.
    std::vector<int32_t> forms{1}, special{1, 0};
    // Pairs of skill and status. A status of 0 keeps a skill from being switched to until it has
    // been learned.
    std::vector<GC_LordPvpSkillLoadMessage::Skill> pvpSkills{{1001, 1}, {1003, 0}};
    std::vector<ElementLevel> elements;
    Long forgeReadyAt{};
    void fields(Fields& f) {
        f(grade, form, skill, renames, pvpSkill, forms, special, pvpSkills, elements, forgeReadyAt, rollingDay);
    }
};

// Going to the record without lordOf is enough here, because lordOf leaves forms alone when it
// fills in the rest.
const Past dressed([](Player& player) { player.record<LordGrowth>().forms = {1, 3}; });

// Gives the record and, the first time, derives grade, second skill slot and elements from the
// lord's level. Later calls return at once, so a rise in level alone does not change the grade.
LordGrowth& lordOf(Player& player) {
    constexpr int32_t LEVELS = 20;  // that a lord who comes ready-made has needed for a grade
    auto& lord = player.record<LordGrowth>();
    if (lord.grade) return lord;
    // Level 120 gives grade 6 and level 1 gives 1. The lower bound matters: a grade of 0 would
    // make the next call fill the record again and append five more elements.
    lord.grade = std::clamp(player.record<Lord>().level / LEVELS, 1, 7);
    if (lord.grade > 1) lord.special[1] = 2;
    // The order of the keys is a rule, since refining and addElements reach the elements by
    // position: key 11 is at 0, key 15 at 4.
    for (int32_t key = 11; key <= 15; ++key) lord.elements.push_back({key, lord.grade > 5 ? 2 : 0});
    return lord;
}

// Written field by field, not from the client's description, so that a mistake in either shows.
const Serves figure(CG_Main_Role_DataMessage::type, [](Visit& visit) {
    const auto& lord = lordOf(visit.player);
    auto& body = visit.reply.message(GC_Main_Role_DataMessage::type);
    for (const int32_t value : {1000, lord.grade, lord.form, lord.skill, lord.special[0], lord.special[1]})
        body.writeInt(value);
});
const Serves figures(CG_Xing_Xiang_Open_ListMessage::type, [](Visit& visit) {
    const auto& forms = lordOf(visit.player).forms;
    auto& body = visit.reply.message(GC_Xing_Xiang_Open_ListMessage::type);
    for (const int32_t value : {1000, int32_t(forms.size())}) body.writeInt(value);
    for (const int32_t form : forms) {
        body.writeInt(form);
        body.writeInt(0);  // for good
    }
});
const Serves slots(CG_Zg_Grid_StatusMessage::type,
                   [](Visit& visit) { visit.reply.add(GC_Zg_Grid_StatusMessage{lordOf(visit.player).grade > 1}); });

const Serves opening(CG_Xing_Xiang_OpenMessage::type, [](Visit& visit) {
    const int32_t form = visit.asked<CG_Xing_Xiang_OpenMessage>().value;
    auto& forms = lordOf(visit.player).forms;
    // Tested before the price, so a form that he already owns is not paid for twice.
    if (std::ranges::count(forms, form)) return decline<GC_Xing_Xiang_OpenMessage>(visit, Refusal::TAKEN);
    const auto* const row = xingXiangData().find(form);
    // The text is a kind and an amount: "1,5000" would cost 5000 silver, while another kind
    // compares the amount with his level and takes nothing.
    const auto condition = splitText(row ? row->openCondition : "", ",");  // the sample's ask for silver, or a level
    const int32_t needed = condition.size() > 1 ? toInt(condition[1]) : 0;
    // A missing row has to be turned away before condition[0] is read below, as its condition was
    // split from an empty text.
    if (!row) return decline<GC_Xing_Xiang_OpenMessage>(visit);
    if (condition[0] == "1" && !pay(visit, SILVER, needed))
        return decline<GC_Xing_Xiang_OpenMessage>(visit, Refusal::NO_SILVER);
    if (condition[0] != "1" && visit.player.record<Lord>().level < needed)
        return decline<GC_Xing_Xiang_OpenMessage>(visit, Refusal::LEVEL_TOO_LOW);
    forms.push_back(form);
    visit.reply.add(GC_Xing_Xiang_OpenMessage{form});
});

const Serves dressing(CG_Image_ChooseMessage::type, [](Visit& visit) {
    const int32_t form = visit.asked<CG_Image_ChooseMessage>().value;
    auto& lord = lordOf(visit.player);
    if (!std::ranges::count(lord.forms, form)) return decline<GC_Image_ChooseMessage>(visit);
    // The assignment inside the braces stores the form and sends the same value.
    visit.reply.add(GC_Image_ChooseMessage{lord.form = form});
});

const Serves choosing(CG_Skill_ChooseMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Skill_ChooseMessage>();
    auto& lord = lordOf(visit.player);
    const bool isNormal = asked.kind == asked.NORMAL;
    // A special skill names its slot by the skill now in it, so an oldId of 0 finds an empty slot.
    // For a normal skill the result goes unused.
    const auto slot = std::ranges::find(lord.special, asked.oldId);
    // The new skill must be in the table of its own kind, and a special one needs a slot that was
    // found, since the slot is written through right after.
    if (!(isNormal ? roleBuildNData() : roleBuildSData()).has(asked.newId) || (!isNormal && slot == lord.special.end()))
        return decline<GC_Skill_ChooseMessage>(visit);
    (isNormal ? lord.skill : *slot) = asked.newId;
    visit.reply.add(GC_Skill_ChooseMessage{});
});

const Serves rising(CG_Main_Role_RenewedMessage::type, [](Visit& visit) {
    using Reply = GC_Main_Role_RenewedMessage;
    const auto given = visit.asked<CG_Main_Role_RenewedMessage>().heroes;
    auto& lord = lordOf(visit.player);
    const auto* const step = roleData().find(lord.grade);
    const auto isHis = [&](const auto& hero) { return visit.player.record<Heroes>().find(hero.id); };
    // A grade whose nextGrade has no row of its own is the end of the climb. Heroes are counted
    // against materialList, and those given must be the player's.
    if (!step || !roleData().has(step->nextGrade) || given.size() != step->materialList.size() ||
        !std::ranges::all_of(given, isHis))
        return decline<Reply>(visit, Refusal::NO_MATERIAL);
    if (visit.player.record<Lord>().level < step->unlockLevel) return decline<Reply>(visit, Refusal::LEVEL_TOO_LOW);
    // Exploit is taken after the other tests, and the heroes go once it is paid, so a refusal
    // leaves them where they are.
    if (!pay(visit, {CURRENCY, EXPLOIT, step->honorCost})) return decline<Reply>(visit, Refusal::NO_EXPLOIT);
    for (const auto& hero : given) removeHero(visit.player, hero.id);
    // An avatarUnlock of 0 means that this step brings no form.
    if (step->avatarUnlock) lord.forms.push_back(step->avatarUnlock);
    visit.reply.add(Reply{lord.grade = step->nextGrade});
});

const Serves pvpSkills(CG_LordPvpSkillLoadMessage::type, [](Visit& visit) {
    visit.reply.add(GC_LordPvpSkillLoadMessage{lordOf(visit.player).pvpSkill, lordOf(visit.player).pvpSkills});
});
using PvpSkill = GC_LordPvpSkillLoadMessage::Skill;
const Serves switching(CG_LordPvpSkillSwitchMessage::type, [](Visit& visit) {
    auto& lord = lordOf(visit.player);
    // Searches the player's own list, not the table, so a skill that he does not have is refused
    // like a locked one.
    const auto skill =
        std::ranges::find(lord.pvpSkills, visit.asked<CG_LordPvpSkillSwitchMessage>().newId, &PvpSkill::skillId);
    if (skill == lord.pvpSkills.end() || !skill->status) return decline<GC_LordPvpSkillSwitchMessage>(visit);
    visit.reply.add(GC_LordPvpSkillSwitchMessage{lord.pvpSkill = skill->skillId});
});
const Serves learning(CG_LordPvpSkillUpgradeMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_LordPvpSkillUpgradeMessage>();
    auto& lord = lordOf(visit.player);
    // The status is not asked for here: a locked skill is learned by this same request and comes
    // out with status 1.
    const auto skill = std::ranges::find(lord.pvpSkills, asked.oldId, &PvpSkill::skillId);
    const auto* const target = rolePvpSkillData().find(asked.newId);
    if (skill == lord.pvpSkills.end() || !target) return decline<GC_LordPvpSkillUpgradeMessage>(visit);
    std::vector<Prize> books;
    // The books are gathered into one list so that the whole price is settled by a single payAll.
    for (const auto& [book, count] : target->materialList) books.push_back({LordPrizeKind::SKILL_BOOK, book, count});
    if (!payAll(visit, books)) return decline<GC_LordPvpSkillUpgradeMessage>(visit, Refusal::NO_MATERIAL);
    *skill = {asked.newId, 1};
    // The old id has just left pvpSkills, so a selection that still named it would point to
    // nothing. Another selected skill stays as it is.
    if (lord.pvpSkill == asked.oldId) lord.pvpSkill = asked.newId;
    visit.reply.add(GC_LordPvpSkillUpgradeMessage{});
});

const Serves naming(CG_OPEN_RENAME_PANALMessage::type, [](Visit& visit) {
    visit.reply.add(GC_OPEN_RENAME_PANALMessage{visit.player.name, lordOf(visit.player).renames});
});
const Serves renaming(CG_CONFIRM_RENAMEMessage::type, [](Visit& visit) {
    const std::string name = visit.asked<CG_CONFIRM_RENAMEMessage>().name;
    // A reference, so that the increment below reaches the record.
    int32_t& renames = lordOf(visit.player).renames;
    if (!objectionTo(name, visit.player.server).empty()) return decline<GC_CONFIRM_RENAMEMessage>(visit, BAD_NAME);
    // Prices rise with the renames done and stay at the last row. With 5 rows the third rename
    // uses row 3 and the seventh row 5. The result is dereferenced at once, so the rows must be
    // numbered from 1 without gaps.
    if (!pay(visit, GOLD, *renameGoldData().find(std::min(renames + 1, int32_t(renameGoldData().size())))))
        return decline<GC_CONFIRM_RENAMEMessage>(visit, Refusal::NO_GOLD);
    ++renames;
    visit.player.name = name;
    visit.reply.add(GC_CONFIRM_RENAMEMessage{});
});

// Sums the steps above the present level less what is already gathered. With 30 gathered and two
// steps of 100 and 200 left, 270 are lacking. At the highest level the sum is 0 or less, which the
// callers take as full.
int32_t lacking(const ElementLevel& element) {  // experience up to the highest level
    int32_t sum = -element.exp;
    for (int32_t lv = element.lv + 1; const auto* const next = pveBuffData().find(lv); ++lv) sum += next->exp;
    return sum;
}
// Adds experience and climbs as many levels as it pays for. From 30, a gain of 300 passes steps of
// 100 and 200 and leaves 30. At the highest level there is no next row, so the loop ends and the
// surplus stays in exp. The result holds the element as it stands afterwards and the gain.
ElementRoll raise(ElementLevel& element, int32_t exp) {
    element.exp += exp;
    for (const RolePveTemplateData* next; (next = pveBuffData().find(element.lv + 1)) && element.exp >= next->exp;
         ++element.lv)
        element.exp -= next->exp;
    return {element, exp};
}
int32_t tokens(Visit& visit) { return heldOf(visit.player, ITEM, LordItem::ELEMENT_TOKEN); }

const Serves elements(CG_GET_WXINFOMessage::type, [](Visit& visit) {
    constexpr int32_t TOKENS_A_DAY = 5;
    // The daily gift is handed out when the elements are looked at, before the tokens are counted
    // for the reply, so the number sent includes it.
    if (Calendar::isNewDay(lordOf(visit.player).rollingDay)) {
        give(visit, {{ITEM, LordItem::ELEMENT_TOKEN, TOKENS_A_DAY}});
        for (int32_t element = 1; element <= 5; ++element) give(visit, {{BagItemType::MATERIALS, element, 2}});
    }
    visit.reply.add(GC_GET_WXINFOMessage{lordOf(visit.player).elements, 1, tokens(visit)});
});
const Serves rolling(CG_WX_RANDOMMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_WX_RANDOMMessage>();
    const int32_t times = asked.kind == asked.HUNDRED ? 100 : asked.kind == asked.TEN ? 10 : 1;
    // Tokens for the full number of rolls must be there, though fewer may be spent in the end.
    if (tokens(visit) < times) return decline<GC_WX_RANDOMMessage>(visit, Refusal::NO_MATERIAL);
    GC_WX_RANDOMMessage reply{.costKey = 1};
    for (int32_t i = 0; i < times; ++i) {
        // Gathered anew for each roll, since the one before may have filled an element. The
        // pointers hold because nothing adds to or removes from the elements meanwhile.
        std::vector<ElementLevel*> growing;
        for (ElementLevel& one : lordOf(visit.player).elements)
            if (lacking(one) > 0) growing.push_back(&one);
        if (growing.empty()) break;
        // A roll brings 10, 15, 20, 25 or 30. The empty list was ruled out above, so the index is
        // valid.
        reply.elements.push_back(raise(*growing[size_t(anyBelow(growing.size()))], 10 + 5 * anyBelow(5)));
    }
    if (reply.elements.empty()) return decline<GC_WX_RANDOMMessage>(visit, Refusal::HIGHEST_LEVEL);
    // Charges for the rolls made: if 10 are asked for and all elements are full after 4, 4 tokens
    // go. The count for the reply is read after this.
    pay(visit, {ITEM, LordItem::ELEMENT_TOKEN, int32_t(reply.elements.size())});
    reply.held = tokens(visit);
    visit.reply.add(reply);
});
const Serves refining(CG_Ti_Lian_StartMessage::type, [](Visit& visit) {
    constexpr int32_t EXP = 10;  // of each material
    const auto asked = visit.asked<CG_Ti_Lian_StartMessage>();
    auto& stock = visit.player.record<Stock>();
    const int32_t material = stock.find(asked.id) ? stock.find(asked.id)->codeId : 0;
    // Picks the element by the material's code: 1 gives position 0 and 5 gives position 4.
    ElementLevel& element = lordOf(visit.player).elements[size_t(material + 4) % 5];
    // Rounded up, so that 23 lacking call for 3 materials. The count taken is cut to this, which
    // keeps him from wasting more on a full element.
    const int32_t useful = (lacking(element) + EXP - 1) / EXP;
    if (useful <= 0) return decline<GC_Ti_Lian_StartMessage>(visit, Refusal::HIGHEST_LEVEL);
    const int32_t count = std::min(asked.count, useful);
    if (!stock.take(asked.id, count)) return decline<GC_Ti_Lian_StartMessage>(visit);
    raise(element, EXP * count);
    visit.reply.add(GC_Ti_Lian_StartMessage{});
});

// The forge is at its best while it is cold.
constexpr int32_t FORGE_WAIT = 7, LONGEST_WAIT = 1800, RECAST = 1000;  // a recasting within a packed level
// Gives the time by reference, so that ending the wait changes the record itself.
const EndsWait forgeWait(FORGE_WAIT, [](Player& player) -> Long& { return lordOf(player).forgeReadyAt; });
LordForge forgeOf(Player& player) {
    const int32_t wait = secondsUntil(lordOf(player).forgeReadyAt);
    // Each full 30 seconds of waiting cost one percent: 600 seconds leave 80, and from 1800 on the
    // rate stays at 40.
    return {std::max(40, 100 - wait / 30), wait == 0, wait};
}

const Serves forge(CG_GET_QH_INFOMessage::type,
                   [](Visit& visit) { visit.reply.add(GC_GET_QH_INFOMessage{forgeOf(visit.player)}); });
const Serves strengthening(CG_ZG_EQUIP_ENHANCEMessage::type, [](Visit& visit) {
    using Reply = GC_ZG_EQUIP_ENHANCEMessage;
    const auto asked = visit.asked<CG_ZG_EQUIP_ENHANCEMessage>();
    auto* const piece = pieceOf(visit.player, asked.id);
    // lv packs two numbers, recastings times 1000 plus the level of strengthening: 2005 is level 5
    // after two recastings. The price goes by the 5 alone, and a level without a row cannot be
    // raised.
    const auto* const price = piece ? roleEquipMoneyData().find(piece->lv % RECAST) : nullptr;
    if (!price) return decline<Reply>(visit, Refusal::HIGHEST_LEVEL);
    if (forgeOf(visit.player).cooldown >= LONGEST_WAIT) return decline<Reply>(visit, Refusal::MUST_WAIT);
    if (!pay(visit, GOLD, price->needPrice)) return decline<Reply>(visit, Refusal::NO_GOLD);
    // Protection settles it without a roll. Otherwise the rate is read before prolong, so this
    // attempt's own heat does not count against it.
    const bool success = asked.protect || lucky(forgeOf(visit.player).rate);
    // Adds 1 or 0, so a failure takes the gold but no level.
    piece->lv += success;
    prolong(lordOf(visit.player).forgeReadyAt, 120);
    // The forge is asked again here, so the reply tells of the longer wait and the lower rate.
    visit.reply.add(Reply{asked.id, success, 0, piece->lv % RECAST, forgeOf(visit.player)});
});

const Serves starMaterials(CG_ZG_GET_ITEMMessage::type, [](Visit& visit) {
    visit.reply.add(GC_ZG_GET_ITEMMessage{allHeld(visit.player, LordPrizeKind::LORD_MATERIAL)});
});
const Serves recastMaterials(CG_MainRole_Equip_Recast_OpenPanelMessage::type, [](Visit& visit) {
    visit.reply.add(GC_MainRole_Equip_Recast_OpenPanelMessage{allHeld(visit.player, LordPrizeKind::LORD_MATERIAL)});
});

// Tells whether the materials cover the experience needed, and takes them if so. For a need of
// 250, two worth 100 and one worth 60 reach -10 and are paid. The surplus is lost, and codes
// without a row neither count nor cost.
bool feeds(Visit& visit, const std::vector<LordMaterialUse>& materials, int32_t need) {
    std::vector<Prize> costs;
    for (const auto& [code, count] : materials)
        if (const auto* const row = roleEquipMaterial().find(code)) {
            need -= row->addExp * count;
            costs.push_back({LordPrizeKind::LORD_MATERIAL, code, count});
        }
    // The order matters: payAll runs once the sum suffices, so too few materials cost nothing.
    return need <= 0 && payAll(visit, costs);
}
const Serves star(CG_ZG_EQUIP_SXMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_ZG_EQUIP_SXMessage>();
    auto* const piece = pieceOf(visit.player, asked.id);
    const auto* const row = piece ? roleEquipData().find(piece->code) : nullptr;
    // feeds stands last because it pays. A nextEquipCodeId of 0 marks the highest star and is
    // caught before that.
    if (!row || !row->nextEquipCodeId || !feeds(visit, asked.materials, row->needExp))
        return decline<GC_ZG_EQUIP_SXMessage>(visit, Refusal::NO_MATERIAL);
    // A star is a new code for the same piece, so its lv, with strengthening and recastings, is
    // kept.
    piece->code = row->nextEquipCodeId;
    visit.reply.add(GC_ZG_EQUIP_SXMessage{1});
});
const Serves recasting(CG_MainRole_Equip_RecastMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_MainRole_Equip_RecastMessage>();
    auto* const piece = pieceOf(visit.player, asked.id);
    // The next recasting is looked up by number: 2005 has two behind it and needs row 3.
    const auto* const next = piece ? recastData().find(piece->lv / RECAST + 1) : nullptr;
    if (!next || !feeds(visit, asked.materials, next->exp))
        return decline<GC_MainRole_Equip_RecastMessage>(visit, Refusal::NO_MATERIAL);
    // Adding a whole 1000 leaves the strengthening alone: 2005 becomes 3005.
    piece->lv += RECAST;
    visit.reply.add(GC_MainRole_Equip_RecastMessage{1});
});

}  // namespace

// Like the two below, this goes through lordOf, so a lord who has not been seen yet is filled in
// before he is read.
int32_t lordGrade(Player& player) { return lordOf(player).grade; }
int32_t lordForm(Player& player) { return lordOf(player).form; }
int32_t lordPvpSkill(Player& player) { return lordOf(player).pvpSkill; }

// Adds what the lord's elements bring to a hero's figures for a fight. The hero must be one of the
// player's own, because his kind is read from the Heroes record without a test.
void addElements(Player& player, HeroPvpBean& hero) {  // in thousandths, speed as it is
    // The names serve as positions in elements, in the order in which lordOf adds them.
    enum Element { METAL, WOOD, WATER, FIRE, EARTH };
    // The member pointer picks the column of the element's level. A level without a row adds 0.
    const auto gain = [&](Element element, int RolePveTemplateData::*figure) {
        const auto* const row = pveBuffData().find(lordOf(player).elements[element].lv);
        return row ? row->*figure : 0;
    };
    using Row = RolePveTemplateData;
    const auto* const own = player.record<Heroes>().find(hero.heroId);
    // The kind decides which single element strengthens the attack: earth for 3, water for 4, wood
    // for the rest.
    const int32_t attack = own->kind == 3   ? gain(EARTH, &Row::att1Add)
                           : own->kind == 4 ? gain(WATER, &Row::att2Add)
                                            : gain(WOOD, &Row::att4Add);
    // A gain of 50 makes a factor of 1.05, so an attack of 2000 becomes 2100. Dividing by 1000.0
    // and not 1000 keeps the fraction.
    hero.attack *= 1 + attack / 1000.0;
    hero.hp *= 1 + gain(FIRE, &Row::att3Add) / 1000.0;
    hero.speed += gain(METAL, &Row::att5Add);
}
