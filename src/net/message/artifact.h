/*
 * Declares the messages for two things that a hero can carry: an artifact whose nodes are
 * activated, and stones set into numbered places. Some requests list what the player has, others
 * ask about one hero, and those that change something name a node, a stack or a stone. Shapes that
 * recur, such as AboutHero and AboutNumber, are templates on the message number, so equal layouts
 * stay separate types.
 */
#pragma once
#include "net/message/aboutHero.h"
#include "net/message/workShapes.h"

// The artifacts of heroes, and the stones that are set into them.

using CG_GOD_HERO_LISTMessage = AboutNumber<5786>;
struct GC_GOD_HERO_LISTMessage {
    static constexpr int type = 5787;
    static constexpr bool hasResult = false;
    bool opened = true;           // the player has been here before
    std::vector<Long> heroIds{};  // whose artifact is active
    void fields(Fields& f) { f(opened, heroIds); }
};
using CG_GOD_MATERIAL_REMINDMessage = Empty<5788>;
using GC_GOD_MATERIAL_REMINDMessage = AboutThings<5789>;

using CG_GOD_GET_INFOMessage = AboutHero<5782>;
struct GC_GOD_GET_INFOMessage {
    static constexpr int type = 5783;
    std::vector<int32_t> nodes{};  // that are activated
    void fields(Fields& f) { f(nodes); }
};
using CG_GOD_DOMessage = AboutNumber<5784>;  // a node
using GC_GOD_DOMessage = AboutNumber<5785>;

using CG_GOD_FIND_LISTMessage = Empty<5790>;
struct GC_GOD_FIND_LISTMessage {
    static constexpr int type = 5791;
    struct Level {
        Long heroId{};
        int32_t level = 0;
        void fields(Fields& f) { f(heroId, level); }
    };
    std::vector<Level> levels{};
    void fields(Fields& f) { f(levels); }
};

struct CG_GOD_RESETMessage {
    static constexpr int type = 16615;
    // WITH_CARD is 1 and PLAIN 2; mode starts at PLAIN, so the card has to be asked for.
    enum Mode : int32_t { WITH_CARD = 1, PLAIN };
    Long heroId{};
    int32_t mode = PLAIN;
    void fields(Fields& f) { f(heroId, mode); }
};
using GC_GOD_RESETMessage = AboutThings<16616>;  // given back

// One stack of num stones of the same code; its id is what CG_STONE_COMBINEMessage refers to.
struct HeldStone {
    Long id{};
    int32_t code = 0, num = 0;
    void fields(Fields& f) { f(id, code, num); }
};
using CG_STONE_GET_LISTMessage = Empty<32569>;
struct GC_STONE_GET_LISTMessage {
    static constexpr int type = 32570;
    std::vector<HeldStone> stones{};
    void fields(Fields& f) { f(stones); }
};
using CG_STONE_COMBINEMessage = AboutIdAndNumber<32571>;  // the stack, and how many are to be made
struct GC_STONE_COMBINEMessage {
    static constexpr int type = 32572;
    int32_t code = 0, num = 0;
    void fields(Fields& f) { f(code, num); }
};
// Has no num, unlike HeldStone: one entry stands for one stone in one place.
struct InlaidStone {
    int32_t place = 0, code = 0;  // places count from 0
    Long stoneId{};
    void fields(Fields& f) { f(place, code, stoneId); }
};
using CG_STONE_HERO_GET_LISTMessage = AboutHero<32573>;
struct GC_STONE_HERO_GET_LISTMessage {
    static constexpr int type = 32574;
    std::vector<InlaidStone> stones{};
    void fields(Fields& f) { f(stones); }
};
// Serves the requests to set and to remove a stone, and the reply to the removal. The reply to
// setting is empty, so it does not say which hero or stone it was for.
template <int Type>
struct StoneOfHero {
    static constexpr int type = Type;
    Long heroId{}, stoneId{};
    void fields(Fields& f) { f(heroId, stoneId); }
};
using CG_STONE_HERO_UPMessage = StoneOfHero<32575>;
using GC_STONE_HERO_UPMessage = Empty<32576>;
using CG_STONE_HERO_DOWNMessage = StoneOfHero<32577>;
using GC_STONE_HERO_DOWNMessage = StoneOfHero<32578>;
