/*
 * Declares what client and server exchange about the alchemy furnace, as seven request and reply
 * pairs numbered 7094 to 7107. Two of them show a panel, the player's own or that of a friend
 * named by uid; the others add a material, choose or refine a formula, manage friends and collect
 * products. Each fields() hands its members to Fields in a set sequence, so both ends must agree
 * on that sequence.
 */
#pragma once
#include "net/message/workShapes.h"

// The furnace: four materials, brought by its owner and his friends, make one product.
struct FurnaceMaterial {
    // Counts from 1, so CAN_GIVE is 2 and FULL is 4; the default status 0 is none of these.
    enum Status : int32_t { ADDED_BY_VIEWER = 1, CAN_GIVE, URGENT, FULL };
    int32_t code = 0, status = 0;
    void fields(Fields& f) { f(code, status); }
};
struct FurnaceHelp {
    std::string name{};
    int32_t code = 0;
    Long time{};
    void fields(Fields& f) { f(name, code, time); }
};
struct FurnaceFriend {
    std::string friendUid{}, name{};
    int32_t lv = 0;
    void fields(Fields& f) { f(friendUid, name, lv); }
};

using CG_Act_Alchemy_OpenPanelMessage = Empty<7094>;
struct GC_Act_Alchemy_OpenPanelMessage {
    static constexpr int type = 7095;
    Long now{};
    int32_t formula = 0;
    std::string head{};
    int32_t additions = 0, refinings = 0;  // left today
    int32_t ready = 0;                     // products that wait to be collected
    std::vector<FurnaceMaterial> materials{};
    std::vector<FurnaceHelp> helps{};
    void fields(Fields& f) { f(now, formula, head, additions, refinings, ready, materials, helps); }
};

struct CG_Act_Alchemy_Friend_OpenPanelMessage {
    static constexpr int type = 7096;
    std::string uid{};
    void fields(Fields& f) { f(uid); }
};
struct GC_Act_Alchemy_Friend_OpenPanelMessage {
    static constexpr int type = 7097;
    Long now{};
    int32_t formula = 0, additions = 0;
    std::string head{}, name{};
    std::vector<FurnaceMaterial> materials{};
    std::vector<Prize> row{};
    std::vector<FurnaceHelp> helps{};
    // additions goes before head here but after it in the player's own panel, so the two layouts
    // are not interchangeable.
    void fields(Fields& f) { f(now, formula, additions, head, name, materials, row, helps); }
};

struct CG_Act_Alchemy_SendMessage {
    static constexpr int type = 7098;
    std::string owner{};  // "": the player's own furnace
    int32_t code = 0;
    void fields(Fields& f) { f(owner, code); }
};
using GC_Act_Alchemy_SendMessage = AboutNumber<7099>;  // the material

struct CG_Act_Alchemy_OptMessage {
    static constexpr int type = 7100;
    // Counts from 0, unlike the Operation for friends below: 1 is REFINE here and SEARCH there.
    enum Operation : int32_t { CHOOSE, REFINE };
    int32_t formula = 0, operation = CHOOSE;
    void fields(Fields& f) { f(formula, operation); }
};
using GC_Act_Alchemy_OptMessage = Empty<7101>;

using CG_Act_Alchemy_FriendMessage = Empty<7102>;
struct GC_Act_Alchemy_FriendMessage {
    static constexpr int type = 7103;
    std::vector<FurnaceFriend> friends{};
    void fields(Fields& f) { f(friends); }
};

struct CG_Act_Alchemy_Friend_OptMessage {
    static constexpr int type = 7104;
    enum Operation : int32_t { SEARCH = 1, ADD, REMOVE };
    std::string uid{};
    int32_t operation = SEARCH;
    void fields(Fields& f) { f(uid, operation); }
};
// Its operation starts at 0, which is no value of the request's enum, until it is filled in.
struct GC_Act_Alchemy_Friend_OptMessage {
    static constexpr int type = 7105;
    int32_t operation = 0;
    FurnaceFriend who{};
    void fields(Fields& f) { f(operation, who); }
};

using CG_Act_Alchemy_Collect_OptMessage = Empty<7106>;
using GC_Act_Alchemy_Collect_OptMessage = AboutThings<7107>;
