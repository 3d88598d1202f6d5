#pragma once
#include "net/wire/message.h"

// The bag. Its equipment comes in a list of its own, see equipList.h; gift boxes are opened by gift.h.

// What the tabs of the bag hold, as the requests below name it.
struct BagItemType {
    enum : int32_t {
        EQUIPMENT = 1,
        PROPS,
        EQUIP_FRAGMENTS,
        HERO_FRAGMENTS,
        GIFT_BOXES,
        COLLECTION_ITEMS = 7,
        MATERIALS = 9,
        SKILL_BOOKS = 13,
        ALL_EQUIP_FRAGMENTS = 103  // asks for as many pieces as they give
    };
};

struct BagStack {
    Long id;
    int32_t codeId = 0, num = 0;
    int32_t place = 0;  // 1 bag, 2 temporary bag
    int32_t time = 0;   // milliseconds left in the temporary bag
    void fields(Fields& f) { f(id, codeId, num, place, time); }
};
template <int Type, int32_t ItemType>
struct BagList {
    static constexpr int type = Type;
    static constexpr int32_t itemType = ItemType;
    int32_t openNum = 0;  // open cells
    std::vector<BagStack> stacks;
    void fields(Fields& f) { f(openNum, stacks); }
};
using CG_Get_Item_ListMessage = Empty<13000>;
using GC_Get_Item_ListMessage = BagList<13001, BagItemType::PROPS>;
using CG_Get_Gift_ListMessage = Empty<12000>;
using GC_Get_Gift_ListMessage = BagList<12001, BagItemType::GIFT_BOXES>;
using CG_Get_Fragment_ListMessage = Empty<11004>;  // of equipment
using GC_Get_Fragment_ListMessage = BagList<11005, BagItemType::EQUIP_FRAGMENTS>;
using CG_Hero_Fragment_ListMessage = Empty<11010>;
using GC_Hero_Fragment_ListMessage = BagList<11011, BagItemType::HERO_FRAGMENTS>;
using CG_SkillbookListMessage = Empty<32599>;
using GC_SkillbookListMessage = BagList<32598, BagItemType::SKILL_BOOKS>;

template <int Type>
struct BagEntry {
    static constexpr int type = Type;
    Long id;
    int32_t itemType = 0;
    void fields(Fields& f) { f(id, itemType); }
};
using CG_Bag_ReceiveMessage = BagEntry<11002>;  // out of the temporary bag; id 0: everything of the kind
using GC_Bag_Receive_BackMessage = BagEntry<11003>;

template <int Type>
struct Synthesis {
    static constexpr int type = Type;
    Long id;
    int32_t itemType = 0, count = 0;
    void fields(Fields& f) { f(id, itemType, count); }
};
using CG_Fragment_SynthesisMessage = Synthesis<11006>;
using GC_Fragment_SynthesisMessage = Synthesis<11007>;

struct CG_Sell_BagMessage {
    static constexpr int type = 11008;
    Long id;
    int32_t itemType = 0;
    std::string password;  // of the security lock
    int32_t count = 0;     // 0: the whole stack
    void fields(Fields& f) { f(id, itemType, password, count); }
};
struct GC_Sell_BagMessage {
    static constexpr int type = 11009;
    Long id;
    int32_t itemType = 0, left = 0;
    void fields(Fields& f) { f(id, itemType, left); }
};

template <int Type>
struct MaxBought {
    static constexpr int type = Type;
    int32_t kind = 1;  // 1: one more cell of the bag
    void fields(Fields& f) { f(kind); }
};
using CG_Buy_MaxMessage = MaxBought<11012>;
using GC_Buy_MaxMessage = MaxBought<11013>;

struct CG_Gift_Fragment_All_SynthesisMessage {
    static constexpr int type = 11956;
    int32_t mode = 1;  // 1: one, 2: all
    Long id;
    int32_t itemType = BagItemType::GIFT_BOXES;
    void fields(Fields& f) { f(mode, id, itemType); }
};
using GC_Gift_Fragment_SynthesisMessage = BagEntry<12005>;

template <int Type>
struct SkillBook {
    static constexpr int type = Type;
    Long id;
    void fields(Fields& f) { f(id); }
};
using CG_SkillbookSynthesisMessage = SkillBook<32597>;
using GC_SkillbookSynthesisMessage = SkillBook<32596>;

template <int Type>
struct ActivityReset {  // an item that lets an activity begin anew
    static constexpr int type = Type;
    int32_t activity = 0;
    void fields(Fields& f) { f(activity); }
};
using CG_Open_PositionMessage = ActivityReset<-10001>;
using GC_Open_PositionMessage = ActivityReset<-10002>;
