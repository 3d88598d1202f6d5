/*
 * Carries three joint activities of a family: the fight against its boss, the fights against other
 * families, and the war for one of the countries. Each has a panel with its state, messages to
 * take part, reports or rankings, and a reward that is claimed by a number. The parts share the
 * stages, the lists of hero ids and the entries for comrades, and they use the single-value
 * templates of family.h. Some answers are Empty, so what they changed is seen only when the panel
 * or list is asked for again.
 */
#pragma once
#include <algorithm>

#include "net/message/family.h"

// What a family does together.
enum FamilyStage : int32_t { SIGNING_UP = 1, FIGHTING, OVER };
// A size for the callers to keep to: FamilyHeroes holds a vector of any length and does not check
// it.
inline constexpr int FAMILY_LINE_UP = 5;  // heroes

// Serves both for sending a line-up and for getting one back. The two are different types, so
// heroIds has to be copied from one to the other.
template <int Type>
struct FamilyHeroes {
    static constexpr int type = Type;
    std::vector<Long> heroIds{};
    void fields(Fields& f) { f(heroIds); }
};
struct FamilyComrade {
    Long uid{};
    std::string name{};
    // Because the sense depends on the message that brings the entry, never compare or sort
    // entries from the two sources together.
    int32_t figure = 0;  // his power against the boss, his level in the fight
    void fields(Fields& f) { f(uid, name, figure); }
};

// ------------------------------------------------------------------------------------------------------- its boss

using CG_FamilyBoss_PanelMessage = Empty<3950>;
struct GC_FamilyBoss_PanelMessage {
    static constexpr int type = 3951;
    int32_t bossId = 0;
    // Both start at zero, so test fullHp before dividing by it to draw a bar.
    Long hp{}, fullHp{};
    int32_t seconds = 0, fightsLeft = 0;
    ClaimState awardState{};
    void fields(Fields& f) { f(bossId, hp, fullHp, seconds, fightsLeft, awardState); }
};
using CG_FamilyBoss_ReportMessage = Empty<3952>;
struct GC_FamilyBoss_ReportMessage {
    static constexpr int type = 3953;
    struct Report {
        std::string name{};
        Long hurt{};
        // Comes as text, so it cannot be compared as a number.
        std::string time{};
        void fields(Fields& f) { f(name, hurt, time); }
    };
    std::vector<Report> reports{};
    void fields(Fields& f) { f(reports); }
};
using CG_FamilyBoss_RankMessage = Empty<3954>;
struct GC_FamilyBoss_RankMessage {
    static constexpr int type = 3955;
    struct Place {
        // The rank is sent with the row here, unlike in the ranking of the countries, where the
        // position in the list counts.
        int32_t rank = 0;
        std::string name{};
        Long hurt{};
        void fields(Fields& f) { f(rank, name, hurt); }
    };
    int32_t myRank = 0;
    std::vector<Place> places{};
    void fields(Fields& f) { f(myRank, places); }
};
using CG_FamilyBoss_HerosUpMessage = FamilyHeroes<3956>;
using GC_FamilyBoss_HerosUpMessage = Empty<3957>;
using CG_FamilyBoss_RewardMessage = FamilyNumber<3958>;
using GC_FamilyBoss_RewardMessage = FamilyNumber<3959>;
using CG_FamilyBoss_AssistMessage = FamilyId<3960>;  // who is to help; zero only asks who can
struct GC_FamilyBoss_AssistMessage {
    static constexpr int type = 3961;
    std::vector<FamilyComrade> helpers{};
    // To be matched with the uid of a helper. Test for zero first, since a helper's uid starts at
    // zero as well.
    Long chosen{};  // who helps in the next fight; zero: nobody yet
    void fields(Fields& f) { f(helpers, chosen); }
};
using CG_FamilyBoss_HerosOpenMessage = Empty<3962>;
using GC_FamilyBoss_HerosOpenMessage = FamilyHeroes<3963>;
using CG_FamilyBoss_FightMessage = Empty<3964>;
using GC_FamilyBoss_FightMessage = Empty<3965>;

// ------------------------------------------------------------------------------------------ against other families

using CG_FamilyFight_PanelMessage = Empty<3970>;
struct GC_FamilyFight_PanelMessage {
    static constexpr int type = 3971;
    struct Standing {
        std::string family{};
        int32_t score = 0;
        // The family comes by name only, without an id, so this flag is what picks out the
        // player's own row.
        bool isOwn = false;
        void fields(Fields& f) { f(family, score, isOwn); }
    };
    int32_t stage = SIGNING_UP, seconds = 0;
    bool applied = false;
    std::vector<Standing> standings{};
    void fields(Fields& f) { f(stage, seconds, applied, standings); }
};
// Used for the sign-up and for the assist panel alike; figure is a level in both.
template <int Type>
struct FamilyFighters {
    static constexpr int type = Type;
    int32_t seconds = 0;
    std::vector<FamilyComrade> fighters{};
    void fields(Fields& f) { f(seconds, fighters); }
};
using CG_FamilyFight_ApplyPanelMessage = Empty<3972>;
using GC_FamilyFight_ApplyPanelMessage = FamilyFighters<3973>;
using CG_FamilyFight_ApplyMessage = FamilyHeroes<3974>;
using GC_FamilyFight_ApplyMessage = Empty<3975>;
using CG_FamilyFight_AssistPanelMessage = Empty<3976>;
using GC_FamilyFight_AssistPanelMessage = FamilyFighters<3977>;
using CG_FamilyFight_AssistMessage = FamilyId<3978>;  // a fight at his side follows
using GC_FamilyFight_AssistMessage = Empty<3979>;
using CG_FamilyFight_RewardMessage = FamilyNumber<3980>;
using GC_FamilyFight_RewardMessage = FamilyNumber<3981>;
using CG_FamilyFight_ResultMessage = Empty<3982>;
struct GC_FamilyFight_ResultMessage {
    static constexpr int type = 3983;
    struct Round {
        int32_t round = 0;
        std::string familyName1{}, familyName2{}, resultTotal{};
        // The bouts are seen from the first family's side. Results of 1, 0 and 1 mean that
        // familyName1 won the first and third bouts, whichever of the two is the player's family.
        int32_t result1 = 0, result2 = 0, result3 = 0;  // 1: the first family has won that bout
        std::string reportId1{}, reportId2{}, reportId3{};
        void fields(Fields& f) {
            // Goes by kind and not by bout: the three results come first, then the three report
            // ids. Pairing result1 with reportId1 here would change the layout.
            f(round, familyName1, familyName2, resultTotal, result1, result2, result3, reportId1, reportId2, reportId3);
        }
    };
    int32_t myLoseNum = 0;
    ClaimState state{};
    // Its rows hold no mark for the player's own family, so that has to be found by name.
    std::vector<Round> itemList{};
    void fields(Fields& f) { f(myLoseNum, state, itemList); }
};
using CG_FamilyFight_CancelMessage = Empty<3984>;
using GC_FamilyFight_CancelMessage = Empty<3985>;

// ------------------------------------------------------------------------------------------- for one of the countries

template <int Type>
struct FamilyCountries {
    static constexpr int type = Type;
    struct Country {
        int32_t id = 0, families = 0, power = 0;
        void fields(Fields& f) { f(id, families, power); }
    };
    int32_t stage = SIGNING_UP, seconds = 0, ownCountry = 0;
    std::vector<Country> countries{};
    void fields(Fields& f) { f(stage, seconds, ownCountry, countries); }
};
using CG_FamilyCountry_MainMessage = Empty<4220>;
using GC_FamilyCountry_MainMessage = FamilyCountries<4221>;
using CG_FamilyCountry_ApplyPanelMessage = Empty<4222>;
using GC_FamilyCountry_ApplyPanelMessage = FamilyCountries<4223>;
using CG_FamilyCountry_ApplyMessage = FamilyNumber<4224>;  // the country
using GC_FamilyCountry_ApplyMessage = Empty<4225>;

using CG_FamilyCountry_PanelMessage = Empty<4226>;
struct GC_FamilyCountry_PanelMessage {
    static constexpr int type = 4227;
    struct City {
        // A city's country starts at 0, which is also what ownCountry holds while there is none.
        // Check ownCountry for 0 before comparing the two, or such cities would count as his.
        int32_t id = 0, country = 0, defence = 0;
        void fields(Fields& f) { f(id, country, defence); }
    };
    // The stock that attacks draw on: with provisions at 120 and march at 50 there is enough for
    // two. The answer to a gift brings the number there is, so it replaces this value and is not
    // added to it.
    int32_t stage = SIGNING_UP, seconds = 0, provisions = 0;
    std::vector<City> cities{};
    int32_t ownCountry = 0, march = 0;  // 0: none yet; the provisions that an attack takes
    void fields(Fields& f) { f(stage, seconds, provisions, cities, ownCountry, march); }
};
using CG_FamilyCountry_ProvisionMessage = FamilyNumber<4228>;  // how many he gives
using GC_FamilyCountry_ProvisionMessage = FamilyNumber<4229>;  // how many there are
using CG_FamilyCountry_AttackMessage = FamilyNumber<4230>;     // the city
struct GC_FamilyCountry_AttackMessage {
    static constexpr int type = 4231;
    // Starts at 1, so the 0 that result begins with is neither a victory nor a defeat.
    enum Result : int32_t { won = 1, lost };
    int32_t city = 0, result = 0;
    void fields(Fields& f) { f(city, result); }
};
using CG_FamilyCountry_BattleReportMessage = FamilyNumber<4232>;  // the page
struct GC_FamilyCountry_BattleReportMessage {
    static constexpr int type = 4233;
    struct Report {
        std::string time{}, attacker{}, defender{};
        int32_t result = 0;
        void fields(Fields& f) { f(time, attacker, defender, result); }
    };
    // Both are 0 until an answer fills them, so a pager has to cope with no pages.
    int32_t page = 0, pages = 0;
    std::vector<Report> reports{};
    void fields(Fields& f) { f(page, pages, reports); }
};
using CG_FamilyCountry_ProvisionReportMessage = Empty<4234>;
struct GC_FamilyCountry_ProvisionReportMessage {
    static constexpr int type = 4235;
    struct Report {
        std::string name{};
        int32_t count = 0;
        std::string time{};
        void fields(Fields& f) { f(name, count, time); }
    };
    std::vector<Report> reports{};
    // Applies to every report above: a gift of 10 at a price of 50 cost 500. The product of two
    // int32_t can overflow, so widen it for large counts.
    int32_t silver = 0;  // what one of them costs
    void fields(Fields& f) { f(reports, silver); }
};
using CG_FamilyCountry_CRankMessage = Empty<4236>;
struct GC_FamilyCountry_CRankMessage {
    static constexpr int type = 4237;
    struct Place {
        int32_t rank = 0;  // counts for nothing: their order does
        int32_t Id = 0, familyNum = 0, power = 0;
        void fields(Fields& f) { f(rank, Id, familyNum, power); }
    };
    int32_t myCountryId = 0;
    ClaimState state{};
    std::vector<Place> itemList{};
    // Finds the first row whose Id is the player's country and counts from 1: with the Ids 3, 1, 2
    // and myCountryId 1 the result is 2. It relies on itemList staying in the order received, so
    // sorting or filtering the list changes the rank. An empty list gives 0. While myCountryId is
    // still 0, a row with Id 0 would match.
    int myRank() const {  // 0: his country is not among them
        const auto own = std::ranges::find(itemList, myCountryId, &Place::Id);
        return own == itemList.end() ? 0 : int(own - itemList.begin()) + 1;
    }
    void fields(Fields& f) { f(myCountryId, state, itemList); }
};
using CG_FamilyCountry_RewardMessage = FamilyNumber<4238>;
using GC_FamilyCountry_RewardMessage = FamilyNumber<4239>;
using CG_FamilyCountry_CancelMessage = Empty<4240>;
using GC_FamilyCountry_CancelMessage = Empty<4241>;
using CG_FamilyCountry_FRankMessage = Empty<4242>;
struct GC_FamilyCountry_FRankMessage {
    static constexpr int type = 4243;
    struct Place {
        int32_t rank = 0;
        std::string family{};
        int32_t power = 0;
        void fields(Fields& f) { f(rank, family, power); }
    };
    // Sent as a number here, so it need not be worked out from the rows as myRank() does for the
    // countries.
    int32_t myRank = 0;
    std::vector<Place> places{};
    void fields(Fields& f) { f(myRank, places); }
};
