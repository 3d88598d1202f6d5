/*
 * Carries several unrelated events that share one pattern: ask for the state, show the gifts,
 * claim one. Some do both through a single request whose operation or kind tells them apart,
 * others have a separate claim. The defaults of the combined requests ask, so a claim has to be
 * set on purpose. Claims name a gift by index, id, day or row, depending on the event.
 */
#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// Events that are held on the platforms' own services.

struct CG_HuiliuMessage {  // the gift for one who comes back
    static constexpr int type = 11313;
    // ASK is 1 here but 0 in CG_WeixinMessage, so the numbers cannot be exchanged between events.
    enum Operation : int32_t { ASK = 1, CLAIM };
    int32_t operation = ASK;
    void fields(Fields& f) { f(operation); }
};
struct GC_HuiliuMessage {
    static constexpr int type = 11314;
    int32_t operation = CG_HuiliuMessage::ASK, giftId = 0;
    // The default is also the claimable state, so a message that was never filled in looks ready.
    int32_t state = 0;     // 0: it can be claimed
    int32_t readCode = 0;  // of the promotion
    void fields(Fields& f) { f(operation, giftId, state, readCode); }
};

struct CG_CharityAct_InfoMessage {
    static constexpr int type = 5207;
    enum Kind : int32_t { ALL = 1, OWN };
    int32_t kind = ALL;
    void fields(Fields& f) { f(kind); }
};
struct GC_CharityAct_InfoMessage {
    static constexpr int type = 5208;
    struct Tier {
        // The claim sends this index back, together with the kind of the list it came from.
        int32_t index = 0, giftId = 0;
        ClaimState state{};
        void fields(Fields& f) { f(index, giftId, state); }
    };
    // Tells which of the two lists this is, as both come under the same id.
    int32_t kind = CG_CharityAct_InfoMessage::ALL, value = 0;
    std::string text{};
    std::vector<Tier> tiers{};
    void fields(Fields& f) { f(kind, value, text, tiers); }
};
struct CG_CharityAct_Award {
    static constexpr int type = 5209;
    // The default 0 is neither ALL nor OWN, so the caller must set the kind.
    int32_t kind = 0, index = 0;
    void fields(Fields& f) { f(kind, index); }
};
struct GC_CharityAct_AwardMessage {
    static constexpr int type = 5210;
    int32_t kind = 0, index = 0;
    void fields(Fields& f) { f(kind, index); }
};

struct CG_WeixinMessage {
    static constexpr int type = 11400;
    enum Kind : int32_t { ASK, CLAIM };
    // The id is that of a Tier and counts for CLAIM; ASK leaves it at 0.
    int32_t kind = ASK, id = 0;
    void fields(Fields& f) { f(kind, id); }
};
struct GC_WeixinMessage {
    static constexpr int type = 11401;
    struct Tier {
        int32_t id = 0, codeId = 0;  // the second is its gift box
        // These numbers are the event's own and not a ClaimState; an unfilled tier counts as not
        // reached.
        int32_t btnState = 1;        // 1 not reached, 2 ready, 3 claimed, 0 and 4 over
        void fields(Fields& f) { f(id, codeId, btnState); }
    };
    std::vector<Tier> tiers{};
    void fields(Fields& f) { f(tiers); }
};

using CG_Find_Rward_ListMessage = Empty<31110>;
struct GC_Find_Rward_ListMessage {
    static constexpr int type = 31111;
    struct Gift {
        // conDay is also the key of the gift: the one for 3 days is claimed by sending 3, and the
        // reply repeats it.
        int32_t conDay = 0, giftId = 0;  // for so many days in a row
        ClaimState status{};
        void fields(Fields& f) { f(conDay, giftId, status); }
    };
    std::vector<Gift> gifts{};
    void fields(Fields& f) { f(gifts); }
};
struct CG_Get_RwardMessage {
    static constexpr int type = 31112;
    int32_t conDay = 0;
    void fields(Fields& f) { f(conDay); }
};
struct GC_Get_RewardMessage {
    static constexpr int type = 31113;
    int32_t conDay = 0;
    void fields(Fields& f) { f(conDay); }
};

using CG_GROUPON_OPENMessage = Empty<31210>;
struct GC_GROUPON_OPENMessage {  // also follows a visit and a claim
    static constexpr int type = 31211;
    enum State : int32_t { TO_VISIT, READY, CLAIMED, CLOSED };
    struct Offer {
        // This `type` is an ordinary member and hides the message's constant of the same name
        // inside Offer. A first row that was visited but not claimed is 1, READY.
        int32_t type = 0, state = TO_VISIT;  // the first is its row, from 1
        void fields(Fields& f) { f(type, state); }
    };
    std::vector<Offer> offers{};
    void fields(Fields& f) { f(offers); }
};
// The answer is the list above, so a claim is seen by the new state of its row.
struct CG_GROUPON_AWARDMessage {
    static constexpr int type = 31212;
    int32_t row = 1;
    void fields(Fields& f) { f(row); }
};
// Reports a visit to the row's page; the list that follows shows what became of it.
struct CG_GROUPON_LINKMessage {
    static constexpr int type = 31214;
    int32_t row = 1;
    void fields(Fields& f) { f(row); }
};
