/*
 * Carries the requests for work on a piece of equipment and the answers that tell how it ended.
 * Requests start with CG_ and answers with GC_; a message has its number in type and hands its
 * members to Fields in a fixed order. Messages with the same members share a template, and the
 * number keeps them distinct types, so one cannot be passed where another of the same shape is
 * expected. Several kinds of work take two exchanges: the first shows the costs or what the player
 * holds, the second does the work.
 */
#pragma once
#include "net/message/workShapes.h"

// What the workshop and the holy forge do to the equipment of heroes. Ids are those of pieces.

template <int Type>
struct PieceAndThings {
    // A second alias with the same number would name the same type, not a new message.
    static constexpr int type = Type;
    Long id{};
    std::vector<Prize> things{};
    void fields(Fields& f) { f(id, things); }
};
template <int Type>
struct PieceAndUsed {
    static constexpr int type = Type;
    Long id{};
    std::vector<Long> used{};
    void fields(Fields& f) { f(id, used); }
};

using CG_Equip_Update_ShowMessage = AboutId<10501>;
struct GC_Equip_Update_ShowMessage {
    static constexpr int type = 10502;
    int32_t rate = 0;         // percent
    int32_t protectGold = 0;  // what makes it certain
    int32_t cooldown = 0;     // seconds
    void fields(Fields& f) { f(rate, protectGold, cooldown); }
};
struct CG_Equip_Update_OperatorMessage {
    static constexpr int type = 10503;
    Long id{};
    // True asks for the certain attempt that protectGold pays for; an untouched message goes
    // without it.
    bool protect = false;
    void fields(Fields& f) { f(id, protect); }
};
// Read stopCode before success: success false with stopCode 0 is an attempt that failed, but with
// another stopCode nothing was tried at all.
struct GC_Equip_Update_OperatorMessage {
    static constexpr int type = 10504;
    Long id{};
    bool success = false;
    int32_t stopCode = 0;  // why no attempt was made; 0: one was
    int32_t level = 0, cooldown = 0;
    void fields(Fields& f) { f(id, success, stopCode, level, cooldown); }
};
using CG_Equip_Demotion_OperatorMessage = AboutId<10511>;
using GC_Equip_Demotion_OperatorMessage = AboutIdAndNumber<10512>;  // its level
using CG_Demote_lowestMessage = AboutId<10530>;
using GC_Demote_lowestMessage = AboutIdAndNumber<10531>;

using CG_GodEquip_MaterialMessage = Empty<10513>;
using GC_GodEquip_MaterialMessage = AboutThings<10514>;  // what the player holds
using CG_GodEquip_SynthesisMessage = AboutIds<10515>;    // the first gains a star, the others are used up
// PieceAndUsed does not fit here, because the ids used up come before the piece.
struct GC_GodEquip_SynthesisMessage {
    static constexpr int type = 10516;
    std::vector<Long> used{};
    Long id{};
    int32_t code = 0;
    void fields(Fields& f) { f(used, id, code); }
};

using CG_SPLIT_GOD_EQUIPMessage = AboutId<11957>;
using GC_SPLIT_GOD_EQUIPMessage = GivenUp<11958>;
using CG_SPLIT_COMMON_EQUIPMessage = AboutIds<11959>;  // melts them
using GC_SPLIT_COMMON_EQUIPMessage = GivenUp<11960>;
using CG_ONEKEY_SPLIT_EQUIPMessage = Empty<11963>;
using GC_ONEKEY_SPLIT_EQUIPMessage = GivenUp<11964>;
using CG_CHECK_LOCK_EQUIPMessage = Empty<11965>;
using GC_CHECK_LOCK_EQUIPMessage = AboutIds<11966>;
using CG_CHANGE_STATUS_EQUIPMessage = AboutIdAndNumber<11967>;  // 1: locked against melting
using GC_CHANGE_STATUS_EQUIPMessage = AboutIdAndNumber<11968>;

using CG_JILIAN_OPENMessage = AboutId<5310>;
using GC_JILIAN_OPENMessage = AboutThings<5311>;  // what the player holds
using CG_JILIAN_STARTMessage = PieceAndUsed<5312>;
// The level stands between the id and the list, so this cannot be a PieceAndUsed either.
struct GC_JILIAN_STARTMessage {
    static constexpr int type = 5313;
    Long id{};
    int32_t level = 0;  // of offering
    std::vector<Long> used{};
    void fields(Fields& f) { f(id, level, used); }
};
using CG_BACK_JILIAN_EQUIPMessage = AboutId<5388>;
using GC_BACK_JILIAN_EQUIPMessage = PieceAndThings<5389>;  // given back

using CG_ImpEquip_CostInfosMessage = AboutId<10536>;
using GC_ImpEquip_CostInfosMessage = PieceAndThings<10537>;  // what the player holds
using CG_GetEquip_ImproveMessage = AboutId<10538>;
using GC_GetEquip_ImproveMessage = AboutIdAndNumber<10539>;  // its new code

using CG_HolyWeapons_OpenPanelMessage = Empty<9139>;
using GC_HolyWeapons_OpenPanelMessage = AboutThings<9140>;  // what the player holds
// Names a code instead of the id of a piece. The answer is Empty, so it tells nothing about the
// piece that results.
struct CG_HolyWeapons_RemoldingMessage {
    static constexpr int type = 9141;
    int32_t code = 0;
    std::vector<Long> used{};
    void fields(Fields& f) { f(code, used); }
};
using GC_HolyWeapons_RemoldingMessage = Empty<9142>;
template <int Type>
struct PieceRanked {
    static constexpr int type = Type;
    Long id{};
    int32_t code = 0, level = 0;  // packed, see EquipVo::readLevel()
    void fields(Fields& f) { f(id, code, level); }
};
using CG_HolyWeapons_ForgingMaterialMessage = AboutId<9143>;
using GC_HolyWeapons_ForgingMaterialMessage = PieceAndThings<9144>;  // what the player holds
using CG_HolyWeapons_ForgingMessage = AboutId<9145>;
using GC_HolyWeapons_ForgingMessage = PieceRanked<9146>;
using CG_HolyWeapons_ForgingDownMessage = AboutId<9254>;
using GC_HolyWeapons_ForgingDownMessage = PieceRanked<9255>;
using CG_HolyWeapons_ElevationMaterialMessage = AboutId<4540>;
using GC_HolyWeapons_ElevationMaterialMessage = PieceAndThings<4541>;
using CG_HolyWeapons_ElevationMessage = PieceAndUsed<9147>;
// The number 9148 and the first three members come from the base.
struct GC_HolyWeapons_ElevationMessage : PieceRanked<9148> {
    std::vector<Long> used{};
    // Hides the base's fields(), which is not virtual, and so must call it. Without that call id,
    // code and level would be left out; with the call after f(used) they would come in the wrong
    // order.
    void fields(Fields& f) {
        PieceRanked::fields(f);
        f(used);
    }
};
