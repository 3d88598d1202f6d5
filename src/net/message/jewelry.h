/*
 * Holds the requests and replies for working on jewels: adding stars, raising the grade,
 * splitting, leaching and activating potentials. Requests name jewels by id alone, while replies
 * that alter or create one send the whole JewelBean, so the receiver can replace its copy instead
 * of working out the change. Those that only name ids or things reuse the shapes of workShapes.h
 * under their own numbers.
 */
#pragma once
#include "net/message/workShapes.h"

// The jewellery workshop.
struct JewelBean {
    Long id{};
    int32_t code = 0, lv = 0, place = 1;  // as in EquipItemBean
    Long heroId{};
    void fields(Fields& f) { f(id, code, lv, place, heroId); }
};

struct CG_Jewelry_Star_UpMessage {
    static constexpr int type = 10580;
    Long id{};
    // Three ids here ask for three stars.
    std::vector<Long> materials{};  // a star for each
    void fields(Fields& f) { f(id, materials); }
};
struct GC_Jewelry_Star_UpMessage {
    static constexpr int type = 10581;
    std::vector<Long> used{};
    JewelBean jewel{};
    void fields(Fields& f) { f(used, jewel); }
};

using CG_Get_Jewelry_ItemMessage = Empty<10582>;
struct GC_Get_Jewelry_ItemMessage {  // what raises the grade
    static constexpr int type = 10583;
    int32_t count = 0, second = 0;
    void fields(Fields& f) { f(count, second); }
};

using CG_Jewelry_Grade_UpMessage = AboutId<10584>;
// The id of the jewel asked about travels apart from the resulting jewel, whose own id may differ,
// so the receiver can still find the entry to replace.
struct GC_Jewelry_Grade_UpMessage {  // the same jewel again when it has failed
    static constexpr int type = 10585;
    Long oldId{};
    JewelBean jewel{};
    int32_t count = 0;
    void fields(Fields& f) { f(oldId, jewel, count); }
};

using CG_Split_JewelryMessage = AboutIds<10586>;
struct GC_Split_JewelryMessage {  // its stars become jewels again
    static constexpr int type = 10587;
    // Jewels that were already there and are altered come first, new ones second; both lists have
    // the same type, so swapping them would go unnoticed by the compiler.
    std::vector<JewelBean> changed{}, added{};
    void fields(Fields& f) { f(changed, added); }
};

using CG_Leach_JewelryMessage = AboutIds<10588>;
using GC_Leach_JewelryMessage = GivenUp<10589>;

struct CG_Jewelry_ActivationMessage {
    static constexpr int type = 10590;
    enum Option : int32_t { ACTIVATE = 1, ROLL_AGAIN };
    Long id{};
    // Counts from 1, not 0: rolling the third potential again takes optionType 2 and index 3.
    int32_t optionType = ACTIVATE, index = 1;  // of the potential, 1 to 5
    void fields(Fields& f) { f(id, optionType, index); }
};
struct GC_Jewelry_ActivationMessage {
    static constexpr int type = 10591;
    struct Potential {
        int32_t pos = 0, value = 0;
        void fields(Fields& f) { f(pos, value); }
    };
    Long id{};
    int32_t state = 0;
    std::vector<Potential> jewelryInfo{};
    void fields(Fields& f) { f(id, state, jewelryInfo); }
};

using CG_Jewelry_Activation_ItemMessage = AboutId<10592>;
using GC_Jewelry_Activation_ItemMessage = AboutThings<10593>;  // what the player holds of its costs
