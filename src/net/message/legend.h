/*
 * Carries the work on legend equipment: wearing, forging, smelting, improving and inheriting, and
 * the refining of ordinary pieces into meteor gold. Replies of the same layout share a template
 * and differ only in their number, so a field added to a template changes every message made from
 * it. Replies that alter an item send it whole, mostly with the money beside it. The operation
 * numbers are not uniform: 0 is a query in some requests and a real action in others.
 */
#pragma once
#include "base/prize.h"
#include "net/data/legendBean.h"
#include "net/wire/message.h"

// Legend equipment. A request with an operation only asks for the state with 0, and acts with the others.
struct LegendOp {
    enum : int32_t { QUERY, ACT };
};
struct LegendMoney {
    Long general, exclusive;  // meteor gold: for every hero, and for the one concerned
    int32_t special = 0;      // star steel
    void fields(Fields& f) { f(general, exclusive, special); }
};
struct LegendPieces {  // of ordinary equipment
    int32_t codeId = 0, num = 0;
    void fields(Fields& f) { f(codeId, num); }
};
template <int Type>
struct LegendOperation {
    static constexpr int type = Type;
    int32_t op = LegendOp::QUERY;
    Long id;
    void fields(Fields& f) { f(op, id); }
};
template <int Type>
struct LegendChanged {
    static constexpr int type = Type;
    LegendMoney money;
    LegendBean item;
    void fields(Fields& f) { f(money, item); }
};
// There is no money here, so the receiver must learn from elsewhere what the making has cost. The
// event's own making, 4383, uses this layout as well.
template <int Type>
struct LegendCreated {
    static constexpr int type = Type;
    LegendBean item;
    void fields(Fields& f) { f(item); }
};
// Serves the request to put an item on as well as the replies to putting on and taking off.
template <int Type>
struct LegendWorn {
    static constexpr int type = Type;
    Long heroId, id;
    void fields(Fields& f) { f(heroId, id); }
};
template <int Type>
struct LegendsRemoved {
    static constexpr int type = Type;
    LegendMoney money;
    std::vector<Long> legendIdList;
    void fields(Fields& f) { f(money, legendIdList); }
};

using CG_LegendEquip_GetInfoMessage = LegendOperation<4300>;  // of a hero; acting repairs his inscriptions
struct GC_LegendEquip_GetInfoMessage {
    static constexpr int type = 4301;
    Long heroId;
    LegendMoney money;
    std::vector<LegendBean> items;  // the one that he wears, or none
    void fields(Fields& f) { f(heroId, money, items); }
};
using CG_LegendEquip_ListMessage = Empty<4324>;
struct GC_LegendEquip_ListMessage {
    static constexpr int type = 4325;
    std::vector<LegendBean> items;
    void fields(Fields& f) { f(items); }
};

using CG_LegendEquip_PutOnMessage = LegendWorn<4306>;
using GC_LegendEquip_PutOnMessage = LegendWorn<4307>;
// The hero is enough, as he wears at most one; the reply adds the id of the item that came off.
struct CG_LegendEquip_PutOffMessage {
    static constexpr int type = 4308;
    Long heroId;
    void fields(Fields& f) { f(heroId); }
};
using GC_LegendEquip_PutOffMessage = LegendWorn<4309>;

struct CG_LegendEquip_Forge_OpenMessage {
    static constexpr int type = 4302;
    int32_t forgingId = 0;
    void fields(Fields& f) { f(forgingId); }
};
struct GC_LegendEquip_Forge_OpenMessage {
    static constexpr int type = 4303;
    struct Candidate {
        Long id;
        int32_t code = 0, lv = 0;
        void fields(Fields& f) { f(id, code, lv); }
    };
    std::vector<Prize> itemList;
    // The five lists are passed in turn after itemList, with no count of lists before them. An
    // empty one must still be passed, or those behind it would move to the wrong piece.
    std::vector<Candidate> equipList[5];  // for each piece of the suit
    void fields(Fields& f) {
        f(itemList);
        for (auto& candidates : equipList) f(candidates);
    }
};
struct CG_LegendEquip_ForgeMessage {
    static constexpr int type = 4304;
    int32_t forgingId = 0, material = 0;
    std::vector<Long> pieces;
    void fields(Fields& f) { f(forgingId, material, pieces); }
};
using GC_LegendEquip_ForgeMessage = LegendCreated<4305>;

struct CG_LegendEquip_RefineMessage {  // smelts legend items
    static constexpr int type = 4312;
    // PAGE is 0 and takes the place of LegendOp::QUERY.
    enum Op : int32_t { PAGE, GRADES, ONE };
    int32_t op = PAGE;
    // Grades 3 and 4, for example, travel as "3,4".
    std::string grades;  // joined by ","
    Long heroId;
    std::vector<Long> ids;
    // All four members are passed whatever op is, so those that an operation does not need go out
    // with their defaults.
    void fields(Fields& f) { f(op, grades, heroId, ids); }
};
using GC_LegendEquip_RecoverMessage = LegendsRemoved<4311>;
using GC_LegendEquip_RefineMessage = LegendsRemoved<4313>;

using CG_LegendEquip_ResonateMessage = LegendOperation<4314>;
using GC_LegendEquip_ResonateMessage = LegendChanged<4315>;
using CG_LegendEquip_StarOptMessage = LegendOperation<4316>;
using GC_LegendEquip_StarOptMessage = LegendChanged<4317>;

struct CG_LegendEquip_InscriptionMessage {
    static constexpr int type = 4318;
    // Starts at 1 to leave 0 for LegendOp::QUERY, so LOCK is 3. Rolling and taking the result are
    // two requests.
    enum Op : int32_t { REROLL = 1, REPLACE, LOCK };
    int32_t op = LegendOp::QUERY, index = 1;
    Long id;
    // The index goes before the id here, but after it in the engraving request; making the two
    // alike would break one of them.
    void fields(Fields& f) { f(op, index, id); }
};
struct GC_LegendEquip_InscriptionMessage {
    static constexpr int type = 4319;
    LegendMoney money;
    int32_t index = 1, newCode = 0;  // rolled, and not taken yet
    LegendBean item;
    void fields(Fields& f) { f(money, index, newCode, item); }
};

struct CG_LegendEquip_EngraveMessage {
    static constexpr int type = 4320;
    // Here too 0 stays the query, which makes CLEAR 4.
    enum Op : int32_t { ENGRAVE = 1, SAVE, SWITCH_LOCK, CLEAR };
    int32_t op = LegendOp::QUERY;
    Long id;
    int32_t index = 0;
    void fields(Fields& f) { f(op, id, index); }
};
using GC_LegendEquip_EngraveMessage = LegendChanged<4321>;

struct CG_LegendEquip_InheritMessage {
    static constexpr int type = 4322;
    // LEVELS is 0, so unlike the requests above, a message left at its defaults names an action
    // and not a query.
    enum Op : int32_t { LEVELS, ALL };
    int32_t op = LEVELS;
    Long source, target;
    void fields(Fields& f) { f(op, source, target); }
};
struct GC_LegendEquip_InheritMessage {
    static constexpr int type = 4323;
    LegendMoney money;
    // Both items are sent, so that the receiver can replace both of its copies.
    LegendBean source, target;
    void fields(Fields& f) { f(money, source, target); }
};

// Ordinary equipment is refined into meteor gold.
struct CG_LegendEquip_RecoverOpenMessage {
    static constexpr int type = 4326;
    int32_t tab = 0;
    Long heroId;
    void fields(Fields& f) { f(tab, heroId); }
};
struct GC_LegendEquip_RecoverOpenMessage {
    static constexpr int type = 4327;
    int32_t flag = 0;  // not 0: more lies in the temporary bag
    std::vector<LegendPieces> pieces;
    void fields(Fields& f) { f(flag, pieces); }
};
struct CG_LegendEquip_RecoverOptMessage {
    static constexpr int type = 4328;
    Long heroId;
    // Pieces are named by code and number, not by id. The reply gives only the money, so what was
    // used up has to be taken from this request.
    std::vector<LegendPieces> pieces;
    void fields(Fields& f) { f(heroId, pieces); }
};
struct GC_LegendEquip_RecoverOptMessage {
    static constexpr int type = 4329;
    LegendMoney money;
    void fields(Fields& f) { f(money); }
};
