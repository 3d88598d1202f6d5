#pragma once
#include <optional>

#include "../game.h"
#include "net/message/battleRoyale.h"

// One game of the battle royale between the player and seven others, whom the server moves: one at each of his polls.
struct RoyaleGame {
    static constexpr const char* name = "royaleGame";
    struct Piece : RoyaleElement {
        int32_t hp = 0, attack = 0, sight = 0;
        void fields(Fields& f) {
            RoyaleElement::fields(f);
            f(hp, attack, sight);
        }
    };

    std::string roundId;        // empty: none is on
    std::vector<Piece> pieces;  // those that are gone keep their places, with the kind 0; the player is the first
    std::vector<int32_t> bag;
    std::vector<RoyaleHurt> hurts;
    int32_t turn = 0, round = 0, cause = 0, idlePolls = 0;
    void fields(Fields& f) { f(roundId, pieces, bag, hurts, turn, round, cause, idlePolls); }

    void begin(Visit&);
    void poll(GameReply&);
    bool move(GameReply&, int32_t x, int32_t y);               // false: not his turn, or too far
    std::optional<GC_ROUND_GET_SCOREMessage> outcome() const;  // once it is over for him
    int32_t standing() const;

private:
    void step(GameReply&, Piece&, int32_t x, int32_t y);
    void pickUp(GameReply&, Piece& finder, Piece& thing);
    void equip(GameReply&, Piece&, int32_t equipment);
    void fight(GameReply&, Piece& attacker, Piece& defender);
    void moveRival(GameReply&, Piece&);
    void endTurn(GameReply&);
    void poison(GameReply&);
    void tellAttributes(GameReply&) const;
    void remove(GameReply&, Piece&);
};
