/*
 * Follows a red packet by its redEntityId. The list of held packets gives the id, sending passes
 * it with the receivers, and looking, grabbing and taking back each pass it again through
 * AboutRedPacket. The replies to these four do not repeat the id, so the caller has to keep it
 * while it waits.
 */
#pragma once
#include "net/message/union.h"

// Red packets: gold that one member of a guild sends and the others grab.
using CG_Alliance_HasRedGiftMessage = Empty<5080>;
struct GC_Alliance_HasRedGiftMessage {
    static constexpr int type = 5081;
    struct Packet {
        Long redEntityId{};
        int32_t state = 0;  // 0: the player may still grab from it
        void fields(Fields& f) { f(redEntityId, state); }
    };
    std::vector<Packet> dataProvider{};
    void fields(Fields& f) { f(dataProvider); }
};

using CG_Alliance_RedGiftsMessage = Empty<5084>;
struct GC_Alliance_RedGiftsMessage {  // those that the player holds
    static constexpr int type = 5085;
    // A different type from the Packet above, and with its number before the id instead of after
    // it. The nesting lets both keep the same name.
    struct Packet {
        int32_t rid = 0;  // its kind
        Long redEntityId{};
        void fields(Fields& f) { f(rid, redEntityId); }
    };
    std::vector<Packet> held{};
    void fields(Fields& f) { f(held); }
};

struct CG_Alliance_SendRedMessage {
    static constexpr int type = 5086;
    Long redEntityId{};
    std::vector<Long> receivers{};
    void fields(Fields& f) { f(redEntityId, receivers); }
};
using GC_Alliance_SendRedMessage = Empty<5087>;

template <int Type>
struct AboutRedPacket {
    static constexpr int type = Type;
    Long redEntityId{};
    void fields(Fields& f) { f(redEntityId); }
};
using CG_Alliance_GetRedGiftInfoMessage = AboutRedPacket<5088>;
struct GC_Alliance_GetRedGiftInfoMessage {
    static constexpr int type = 5089;
    // open is 0 and also the default of state below, so a message that was never filled reads as
    // open.
    enum State : int32_t { open, notForHim, ended };
    enum RedType : int32_t { forSome = 1, forAll };
    struct Grab {
        int32_t state = 0;  // higher ones stand first
        std::string accepterName{};
        int32_t num = 0;
        void fields(Fields& f) { f(state, accepterName, num); }
    };
    int32_t state = open;
    std::string senderName{};
    int32_t goldHas = 0, redType = forAll;
    std::vector<UnionName> roleList{};
    std::vector<Grab> infoList{};
    // Both are durations as of the reply, so they have to be counted down from its arrival; a
    // later look at the stored numbers would show too much time.
    int32_t robCd = 0, disCd = 0;  // seconds until he may grab, and until it expires
    void fields(Fields& f) { f(state, senderName, goldHas, redType, roleList, infoList, robCd, disCd); }
};

using CG_Alliance_RobRedMessage = AboutRedPacket<5090>;
struct GC_Alliance_RobRedMessage {
    static constexpr int type = 5091;
    int32_t robCd = 0, num = 0;
    void fields(Fields& f) { f(robCd, num); }
};

using CG_Alliance_recoverMessage = AboutRedPacket<5094>;
using GC_Alliance_recoverMessage = Empty<5095>;
