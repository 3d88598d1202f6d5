/*
 * Keeps the families of the world and serves what players do in them: founding, joining, weekly
 * rewards and the running of members. The families live in one shared record, reached through
 * families(), which first turns the week over when it is due. What concerns a single player, such
 * as a pending application, is in his own Kinsman record. familyOf joins the two and settles a due
 * admission on the way, so it is asked before anything that depends on membership. Requests for
 * members only go through servesKin, which refuses a player without a family.
 */
#include "family.h"

#include "../order.h"
#include "base/utf8.h"
#include "calendar.h"
#include "data/family.h"
#include "guild.h"
#include "lord.h"
#include "mailBox.h"
#include "memberships.h"
#include "purse.h"
#include "stock.h"

namespace {

// A family earns its members the weekly reward with 500 activity in the week before. Each member
// counts for 45 at the start of a week, so seven begin it with 315.
constexpr int32_t FOUNDING_GOLD = 1000, ACTIVE_WEEK = 500, WEEK_OF_A_MEMBER = 45;
constexpr int32_t REVIEW = 30;  // seconds until a family that no player heads takes an applicant

// The ids start at 50 within the family's hundred, clear of its first members: family 1001 has
// applicants 100150 and 100151, and members from 100100.
std::vector<FamilyApplicant> applicantsOf(int64_t family) {
    return {{Long::of(family * 100 + 50), "Tôn Thượng Hương", 104, 3}, {Long::of(family * 100 + 51), "Mã Đại", 101, 0}};
}

std::vector<Family> firstFamilies() {
    constexpr const char* people[]{"Tử Hoàn", "Tử Kiến", "Nguyên Nhượng", "Diệu Tài", "Tử Hiếu", "Văn Liệt", "Bá Phù"};
    std::vector<Family> all{};
    for (int64_t n = 0; const char* const name : {"Lưu Gia", "Tào Gia", "Tôn Gia", "Mã Gia", "Tư Mã", "Gia Cát"}) {
        Family& family = all.emplace_back(Family{Long::of(1001 + n),
                                                 name,
                                                 "Mỗi ngày cùng nhau đánh trùm nhé!",
                                                 int32_t(3 - n / 2),
                                                 320,
                                                 860,
                                                 int32_t(n % 3 * 10),
                                                 0,
                                                 Long::of(900 - n * 100),
                                                 {},
                                                 applicantsOf(1001 + n)});
        // The families shrink from seven members to two. The first two members get posts 1 and 2,
        // and the names are shifted by n so that each family starts with a different one.
        for (int64_t i = 0; i < 7 - n; ++i)
            family.members.push_back({Long::of((1001 + n) * 100 + i), people[(i + n) % 7], int32_t(118 - i * 2),
                                      i < 2 ? int32_t(i + 1) : FAMILY_MEMBER, Long::of(1500 - i * 170)});
        ++n;
    }
    return all;
}

int32_t thisWeek() { return Calendar::weekOf(Calendar::today()); }

struct Families {
    static constexpr const char* name = "families";
    std::vector<Family> all = firstFamilies();
    // The week that the activity counts belong to; families() compares it with the current one.
    int32_t week = thisWeek();
    void fields(Fields& f) { f(all, week); }
};

// begun tells whether the first placement was dealt with, knownPost is the post last shown to the
// player, and rewardWeek is the week whose reward he took, -1 for none.
struct Kinsman {
    static constexpr const char* name = "kinsman";
    bool begun = false;
    int32_t knownPost = 0, rewardWeek = -1;
    Long appliedTo{}, admittedAt{};
    void fields(Fields& f) { f(begun, knownPost, rewardWeek, appliedTo, admittedAt); }
};

// A level without a row has room for nobody, so no applicant can be accepted there.
int32_t capOf(const Family& family) {
    const auto* const level = familyinformationData().find(family.level);
    return level ? level->population : 0;
}
// The pointer leads into the shared list, and founding a family may move that list, so it must not
// be kept across one.
Family* familyWithId(Long id) {
    const auto found = std::ranges::find(families(), id, &Family::id);
    return found == families().end() ? nullptr : &*found;
}
void admit(Family& family, Player& player, int32_t post) {
    // The old head steps down before the new one is inserted; the other way round, the new head
    // would be demoted too.
    for (auto& one : family.members)
        if (post == FAMILY_HEAD && one.post == FAMILY_HEAD) one.post = FAMILY_MEMBER;
    family.members.insert(post == FAMILY_HEAD ? family.members.begin() : family.members.end(),
                          {uidOf(player), player.name, player.record<Lord>().level, post});
    auto& kinsman = player.record<Kinsman>();
    // Clears the application, so that it is not carried out twice, and sets the known post, so
    // that joining is not announced as a promotion. The reward week is kept: changing families
    // does not bring a second reward in the same week.
    kinsman = {true, post, kinsman.rewardWeek};
}

// Finding the family may change it. There is no timer for admissions: an application whose wait is
// over takes effect here, the next time anything asks for the player's family.
Family* familyOf(Player& player) {
    auto& kinsman = player.record<Kinsman>();
    // The mark is set on the first call for each player, but only one from server 1 is made head
    // of the first family. As it stays set, leaving that family later does not put him back.
    if (!std::exchange(kinsman.begun, true) && player.server == 1) admit(families().front(), player, FAMILY_HEAD);
    if (Family* const wanted = familyWithId(kinsman.appliedTo); wanted && !secondsUntil(kinsman.admittedAt))
        admit(*wanted, player, FAMILY_MEMBER);
    for (Family& family : families())
        if (family.member(uidOf(player))) return &family;
    return nullptr;
}

const Order standing("family", [](const Ordered& order) {
    Player& player = order.player();
    // Leaves the present family first, so that the player is not listed in two.
    if (Family* const his = familyOf(player)) {
        std::erase_if(his->members, [&](const auto& one) { return one.uid == uidOf(player); });
        if (!his->members.empty()) his->members.front().post = FAMILY_HEAD;
    }
    // "none" ends without a family; a word other than "head" or "elder" makes a plain member.
    if (order.text != "none")
        admit(families().front(), player,
              order.text == "head"    ? FAMILY_HEAD
              : order.text == "elder" ? GREAT_ELDER
                                      : FAMILY_MEMBER);
});

const Serves membership(CG_FamilyStronghold_IsFamilyMessage::type, [](Visit& visit) {
    visit.reply.add(GC_FamilyStronghold_IsFamilyMessage{familyOf(visit.player) != nullptr});
});

const Serves founding(CG_FamilyStronghold_CreateMessage::type, [](Visit& visit) {
    using Done = GC_FamilyStronghold_CreateMessage;
    const std::string name = visit.asked<CG_FamilyStronghold_CreateMessage>().text;
    if (familyOf(visit.player)) return visit.reply.refuse(Done::type, ALREADY_IN);
    // The limit is 6 characters, not bytes: "Tư Mã" counts as 5 although its accents take more
    // bytes. Only an exactly equal name counts as taken.
    if (name.empty() || utf8::length(name) > 6 || std::ranges::count(families(), name, &Family::name))
        return visit.reply.refuse(Done::type, NAME_TAKEN);
    // Paid after the other checks, so a refused name costs no gold.
    if (!pay(visit, GOLD, FOUNDING_GOLD)) return visit.reply.refuse(Done::type, Refusal::NO_GOLD);
    // New families go to the end, so the last id is the highest: after the first six, 1001 to
    // 1006, comes 1007.
    const int64_t id = families().back().id.value() + 1;
    families().push_back(
        {.id = Long::of(id), .name = name, .notice = "Chào mừng tộc nhân mới!", .applicants = applicantsOf(id)});
    admit(families().back(), visit.player, FAMILY_HEAD);
    visit.reply.add(Done{});
});

const Serves listing(CG_FamilyStronghold_ListMessage::type, [](Visit& visit) {
    const std::string wanted = visit.asked<CG_FamilyStronghold_ListMessage>().text;
    GC_FamilyStronghold_ListMessage list;
    for (const Family& one : families()) {
        const auto head = std::ranges::find(one.members, FAMILY_HEAD, &FamilyMember::post);
        // An empty text lists all families that have a head; otherwise the text must be the whole
        // id.
        if (head != one.members.end() && (wanted.empty() || wanted == one.id.text()))
            list.families.push_back({one.id, one.name, head->name, one.level, int32_t(one.members.size()), capOf(one),
                                     one.needLevel, one.needVip});
    }
    visit.reply.add(list);
});

const Serves joining(CG_FamilyStronghold_JoinMessage::type, [](Visit& visit) {
    using Done = GC_FamilyStronghold_JoinMessage;
    const Family* const family = familyWithId(visit.asked<CG_FamilyStronghold_JoinMessage>().id);
    const auto& lord = visit.player.record<Lord>();
    if (familyOf(visit.player)) return visit.reply.refuse(Done::type, ALREADY_IN);
    if (!family) return visit.reply.refuse(Done::type, Refusal::FAILED);
    if (lord.level < family->needLevel || vipLevelOf(visit.player) < family->needVip)
        return visit.reply.refuse(Done::type, Refusal::LEVEL_TOO_LOW);
    auto& kinsman = visit.player.record<Kinsman>();
    // Only notes the application; familyOf admits the player once the 30 seconds are over.
    // Applying again replaces the earlier family and restarts the wait.
    kinsman.appliedTo = family->id;
    kinsman.admittedAt = inSeconds(REVIEW);
    visit.reply.add(Done{});
});

// 2 is taken, 1 is due and 0 is not reached. It is last week's activity that counts: 500 gives 1,
// 499 gives 0.
int32_t weekState(Player& player, const Family& family) {
    return player.record<Kinsman>().rewardWeek == thisWeek() ? 2 : family.lastActivity >= ACTIVE_WEEK;
}
const Perishable weeksReward(
    "Gia Tộc",
    [](Player& player) {  // the first of those that he may choose from
        // familyOf would place a player who has not begun, so it is not asked for him.
        const Family* const family = player.record<Kinsman>().begun ? familyOf(player) : nullptr;
        const bool isDue = family && weekState(player, *family) == 1;
        return isDue ? std::vector<Prize>{*familystandardlistData().begin()} : std::vector<Prize>();
    },
    [](Player&) { return thisWeek() * 7 + 3; });
const Serves stronghold = servesKin(CG_FamilyStronghold_PanelMessage::type, [](FamilyVisit& visit) {
    // A smaller number is a higher post. Going from 2 to 1 is reported once, because the post
    // shown is stored in the same step; the next panel sends 0.
    const bool raised = visit.me.post < std::exchange(visit.player.record<Kinsman>().knownPost, visit.me.post);
    const Family& family = visit.family;
    visit.reply.add(GC_FamilyStronghold_PanelMessage{family.name, family.notice, raised ? visit.me.post : 0,
                                                     visit.me.post, family.activity, family.lastActivity,
                                                     weekState(visit.player, visit.family)});
});
const Serves rewarding = servesKin(CG_FamilyStronghold_RewardMessage::type, [](FamilyVisit& visit) {
    const auto* const row = familystandardlistData().find(visit.asked<CG_FamilyStronghold_RewardMessage>().number);
    const int32_t state = weekState(visit.player, visit.family);
    if (!row || state != 1) return visit.refuse(state == 0 ? Refusal::NOT_REACHED : Refusal::TAKEN);
    // From here on weekState gives 2, so the reward cannot be taken again this week.
    visit.player.record<Kinsman>().rewardWeek = thisWeek();
    give(visit, {*row});
    visit.reply.add(GC_FamilyStronghold_RewardMessage{});
});
const Serves notice = servesKin(CG_FamilyStronghold_UpdateNoticeMessage::type, [](FamilyVisit& visit) {
    if (visit.me.post != FAMILY_HEAD) return visit.refuse(NO_RIGHT);
    visit.family.notice = visit.asked<CG_FamilyStronghold_UpdateNoticeMessage>().text;
    visit.reply.add(GC_FamilyStronghold_UpdateNoticeMessage{});
});

const Serves info = servesKin(CG_FamilyStronghold_InfoMessage::type, [](FamilyVisit& visit) {
    const Family& family = visit.family;
    visit.reply.add(GC_FamilyStronghold_InfoMessage{family.id, family.name, family.level, family.exp, family.members});
});
const Serves applicants = servesKin(CG_FamilyStronghold_ApplyMessage::type, [](FamilyVisit& visit) {
    visit.reply.add(
        GC_FamilyStronghold_ApplyMessage{visit.family.needLevel, visit.family.needVip, visit.family.applicants});
});
const Serves standard = servesKin(CG_FamilyStronghold_UpdateApplyMessage::type, [](FamilyVisit& visit) {
    const auto asked = visit.asked<CG_FamilyStronghold_UpdateApplyMessage>();
    if (!visit.isOfficer()) return visit.refuse(NO_RIGHT);
    // Negative demands become 0, which means none.
    visit.family.needLevel = std::max(0, asked.level);
    visit.family.needVip = std::max(0, asked.vipLevel);
    visit.reply.add(GC_FamilyStronghold_UpdateApplyMessage{});
});
const Serves cleaning = servesKin(CG_FamilyStronghold_CleanApplyMessage::type, [](FamilyVisit& visit) {
    if (!visit.isOfficer()) return visit.refuse(NO_RIGHT);
    visit.family.applicants.clear();
    visit.reply.add(GC_FamilyStronghold_CleanApplyMessage{});
});
const Serves deciding = servesKin(CG_FamilyStronghold_DisposeApplyMessage::type, [](FamilyVisit& visit) {
    const auto asked = visit.asked<CG_FamilyStronghold_DisposeApplyMessage>();
    Family& family = visit.family;
    const auto who = std::ranges::find(family.applicants, asked.uid, &FamilyApplicant::uid);
    if (!visit.isOfficer() || who == family.applicants.end()) return visit.refuse(NO_RIGHT);
    // Only accepting needs room; an applicant can be turned down in a full family.
    if (asked.accept && int32_t(family.members.size()) >= capOf(family)) return visit.refuse(IS_FULL);
    // Copied into the members before the erase, which makes who invalid.
    if (asked.accept) family.members.push_back({who->uid, who->name, who->level});
    family.applicants.erase(who);
    visit.reply.add(GC_FamilyStronghold_DisposeApplyMessage{});
});

const Serves managing = servesKin(CG_FamilyStronghold_DisposeMemberMessage::type, [](FamilyVisit& visit) {
    const auto asked = visit.asked<CG_FamilyStronghold_DisposeMemberMessage>();
    Family& family = visit.family;
    FamilyMember* const who = family.member(asked.uid);
    // One can act only on a strictly lower post, which also rules out oneself and one's equals.
    // Officers below the head may do nothing but expel.
    if (!who || who->post <= visit.me.post || (asked.action != asked.expel && visit.me.post != FAMILY_HEAD))
        return visit.refuse(NO_RIGHT);
    const auto* const level = familyinformationData().find(family.level);
    if (asked.action == asked.makeElder &&
        (!level || std::ranges::count(family.members, GREAT_ELDER, &FamilyMember::post) >= level->elderNum))
        return visit.refuse(IS_FULL);
    // The head gives up his post as he hands it over, so the family keeps a single head.
    if (asked.action == asked.handOver) visit.me.post = FAMILY_MEMBER;
    who->post = asked.action == asked.handOver    ? FAMILY_HEAD
                : asked.action == asked.makeElder ? GREAT_ELDER
                                                  : FAMILY_MEMBER;
    // Comes last, because erasing moves the members that who and visit.me point at.
    if (asked.action == asked.expel)
        std::erase_if(family.members, [&](const auto& one) { return one.uid == asked.uid; });
    visit.reply.add(GC_FamilyStronghold_DisposeMemberMessage{});
});

}  // namespace

// The pointer is good only until members are added or removed.
FamilyMember* Family::member(Long uid) {
    const auto found = std::ranges::find(members, uid, &FamilyMember::uid);
    return found == members.end() ? nullptr : &*found;
}

std::vector<Family>& families() {
    auto& families = World.record<Families>();
    // The new week is stored in the same step, so the turn happens once, on the first access in
    // that week. The finished count moves to lastActivity, where weekState reads it, and the new
    // one starts from the number of members. After several idle weeks there is still only one
    // turn.
    if (std::exchange(families.week, thisWeek()) != thisWeek())
        for (Family& one : families.all)
            one.lastActivity = std::exchange(one.activity, int32_t(one.members.size()) * WEEK_OF_A_MEMBER);
    return families.all;
}

// Points count three times: for the member, for the family's week and for its experience.
void FamilyVisit::contribute(int32_t points) {
    me.contribution = Long::of(me.contribution.value() + points);
    family.activity += points;
    family.exp = Long::of(family.exp.value() + points);
    const auto* const level = familyinformationData().find(family.level);
    // At most one level is gained per call, and what is left over is kept: with 1000 needed, 1050
    // leaves 50. At the last level experience just keeps adding up.
    if (!level || family.exp.value() < level->familyexp || !familyinformationData().has(family.level + 1)) return;
    family.exp = Long::of(family.exp.value() - level->familyexp);
    ++family.level;
}

// Refusals are sent under the request's number plus one, so a request served this way must have
// its reply numbered right after it.
Serves servesKin(int request, std::function<void(FamilyVisit&)> serve) {
    return {request, [serve, request](Visit& visit) {
                Family* const family = familyOf(visit.player);
                if (!family) return visit.reply.refuse(request + 1, NO_GUILD);
                // The member is certain to exist, since familyOf returns only a family that has
                // the player among its members.
                FamilyVisit kin{visit, *family, *family->member(uidOf(visit.player)), request + 1};
                serve(kin);
            }};
}
