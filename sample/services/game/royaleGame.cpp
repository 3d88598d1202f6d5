/*
 * Plays a battle royale on a board of nine by nine squares. The player acts through move(), and
 * each poll in between moves one rival. Both go through step(), which settles what is met on the
 * square, and endTurn(), which passes the turn on, lets the poison work once a round and reports
 * the state. Pieces are never erased, just given the kind 0, because turn is an index into their
 * list and fights hold references to its elements. The caller asks outcome() afterwards and ends
 * the game.
 */
#include "royaleGame.h"

#include "data/battleRoyale.h"
#include "folk.h"
#include "rolls.h"

namespace {

using Piece = RoyaleGame::Piece;
using End = GC_ROUND_GET_SCOREMessage;

constexpr int32_t SIDE = 9, MIDDLE = SIDE / 2, MOVE_SECONDS = 8, ROUNDS_A_RING = 2, POISON_HURT = 35, MOST_BLOWS = 6;
struct Spot {
    int32_t x, y, kind = Piece::PLAYER, code = 0;
};
// The players have to come before everything else, since turn indexes them directly, and the first
// spot is that of the human player.
constexpr Spot SPOTS[]{{1, 7},
                       {0, 3},
                       {0, 0},
                       {4, 0},
                       {8, 0},
                       {8, 4},
                       {8, 8},
                       {5, 8},
                       {2, 6, Piece::BOX, 2},
                       {3, 7, Piece::EQUIPMENT, 3},
                       {1, 5, Piece::EQUIPMENT, 5},
                       {2, 1, Piece::EQUIPMENT, 1},
                       {6, 2, Piece::BOX, 4},
                       {7, 6, Piece::EQUIPMENT, 1},
                       {4, 4, Piece::BOX, 6},
                       {3, 5, Piece::MONSTER, 1},
                       {5, 3, Piece::MONSTER, 2}};

// A diagonal step counts as one: from (1, 7) to (3, 6) the distance is 2.
int32_t distance(const Piece& from, int32_t x, int32_t y) {
    return std::max(std::abs(from.px - x), std::abs(from.py - y));
}
bool fights(const Piece& piece) { return piece.kind == Piece::PLAYER || piece.kind == Piece::MONSTER; }

}  // namespace

void RoyaleGame::begin(Visit& visit) {
    *this = {.roundId = "round" + std::to_string(rollBetween(1000, 9999))};
    for (const auto& [x, y, kind, code] : SPOTS) {
        // The id is the index plus one, which endTurn relies on when it announces whose move it
        // is.
        const auto id = int32_t(pieces.size()) + 1;
        Piece piece{{id, kind, x, y, code}};
        if (kind == Piece::PLAYER) {
            // Sets 100 hp, 16 attack and 3 sight. As a move must stay below the sight, he can go
            // two squares at first.
            piece = {{id, kind, x, y, 1 + id % 3, Long::of(Folk::FIRST_ID + id), Folk::name(id)}, 100, 16, 3};
        } else if (kind == Piece::MONSTER) {
            const auto& row = *eatMonsterList().find(code);
            piece.name = code == 1 ? "Sói Hoang" : "Mãnh Hổ";
            piece.hp = row.hp;
            piece.attack = row.maxAttack;
        }
        pieces.push_back(piece);
    }
    // The first piece was set up like a rival and now takes on the player's identity, before the
    // map is sent.
    pieces[0].uid = Long::of(int64_t{visit.player.uid});
    pieces[0].name = visit.player.name;
    visit.reply.add(GC_PER_ROUNDMessage{roundId});
    visit.reply.add(GC_ROUND_MAP_INFOMessage{SIDE, MOVE_SECONDS, {pieces.begin(), pieces.end()}});
    tellAttributes(visit.reply);
}

void RoyaleGame::poll(GameReply& reply) {
    if (turn == 0) {
        // Ten polls pass without a move; the eleventh makes him stay where he is, so that the game
        // goes on.
        if (++idlePolls > MOVE_SECONDS + 2) move(reply, pieces[0].px, pieces[0].py);  // his move has got lost
        return;
    }
    moveRival(reply, pieces[size_t(turn)]);
    endTurn(reply);
}

bool RoyaleGame::move(GameReply& reply, int32_t x, int32_t y) {
    Piece& he = pieces[0];
    // Staying on the spot is allowed, as a distance of 0 is below the sight.
    if (turn != 0 || std::min(x, y) < 0 || std::max(x, y) >= SIDE || distance(he, x, y) >= he.sight) return false;
    // Confirms a move that he asked for himself. The one forced by poll() comes with a higher idle
    // count and gets no confirmation.
    if (idlePolls <= MOVE_SECONDS + 2) reply.add(GC_ROUND_DO_MOVEMessage{});
    step(reply, he, x, y);
    // Counted after the step, so whoever fell in it is left out. With eight standing this is
    // 17000.
    reply.add(GC_ROUND_UPDATE_WAITMessage{(standing() + MOVE_SECONDS + 1) * 1000});
    endTurn(reply);
    return true;
}

int32_t RoyaleGame::standing() const { return int32_t(std::ranges::count(pieces, Piece::PLAYER, &Piece::kind)); }

std::optional<End> RoyaleGame::outcome() const {
    // He is already out of the count, so three survivors make him 4th. His own fall is tested
    // first, whatever the number of survivors.
    if (!pieces[0].kind) return End{standing() + 1, End::ELIMINATED, cause, hurts};
    return standing() == 1 ? std::optional(End{1, 0, 0, hurts}) : std::nullopt;
}

void RoyaleGame::step(GameReply& reply, Piece& piece, int32_t x, int32_t y) {
    // Kept before the move, for the way back if neither side falls.
    const Spot from{piece.px, piece.py};
    const auto goTo = [&](Spot spot) {
        piece.px = spot.x;
        piece.py = spot.y;
        reply.add(GC_ROUND_SPRITE_ADDMessage{{piece}});
    };
    goTo({x, y});
    for (auto& other : pieces) {
        if (&other == &piece || !other.kind || distance(other, x, y) > 0) continue;
        if (fights(other))
            fight(reply, piece, other);
        else
            pickUp(reply, piece, other);
        // A square with a living opponent cannot be shared. If the mover fell he is gone already,
        // and a thing picked up has the kind 0, so neither case leads back.
        if (piece.kind && other.kind) goTo(from);  // beaten back
        break;
    }
}

void RoyaleGame::pickUp(GameReply& reply, Piece& finder, Piece& thing) {
    // Rivals open boxes as well, but just the player is told what was inside.
    if (&finder == &pieces[0] && thing.kind == Piece::BOX)
        reply.add(GC_ROUND_REF_BOXXMessage{GC_ROUND_REF_BOXXMessage::BOX, {thing.code}});
    equip(reply, finder, thing.code);
    remove(reply, thing);
}

void RoyaleGame::equip(GameReply& reply, Piece& piece, int32_t equipment) {
    const auto& row = *eatEatEquipList().find(equipment);
    piece.hp += row.hp;
    piece.attack += row.maxAttack;
    piece.sight += row.value;
    // Rivals get the values too; the bag and the message about sight belong to the player.
    if (&piece != &pieces[0]) return;
    bag.push_back(equipment);
    if (row.value) reply.add(GC_ROUND_BUFF_SEEMessage{piece.sight});
}

// Blows alternate, the attacker first, until one side falls or six have been struck, three by
// each. If both survive there is no loser, and the lost hp stays lost.
void RoyaleGame::fight(GameReply& reply, Piece& attacker, Piece& defender) {
    GC_ROUND_BATTLE_RECORDMessage record{.attacker = attacker.id, .defender = defender.id, .attackerUid = attacker.uid};
    Piece *striker = &attacker, *struck = &defender;
    for (; record.blows.size() < MOST_BLOWS; std::swap(striker, struck)) {
        // With 16 attack a blow does 10 to 16.
        const int32_t blow = rollBetween(striker->attack * 2 / 3, striker->attack);
        record.blows.push_back(blow);
        (striker == &attacker ? record.dealt : record.taken) += blow;
        // Adds up what the player did to each rival for the final score. The full blow counts,
        // even beyond the hp that were left.
        if (striker == &pieces[0] && struck->kind == Piece::PLAYER) {
            const auto known = std::ranges::find(hurts, struck->uid, &RoyaleHurt::uid);
            (known != hurts.end() ? *known : hurts.emplace_back(RoyaleHurt{struck->uid})).hurt += blow;
        }
        if ((struck->hp -= blow) > 0) continue;
        record.loser = struck->id;
        if (struck->kind == Piece::MONSTER) record.loot = {eatMonsterList().find(struck->code)->drop};
        if (struck == &pieces[0]) cause = striker->kind == Piece::PLAYER ? End::PLAYERS : End::MONSTERS;
        // Leaving here skips the swap, so striker is the winner and struck the loser in the lines
        // below.
        break;
    }
    record.attackerHp = std::max(0, attacker.hp);
    // The loser is still in the list with his kind, so he is taken off by hand.
    const int32_t left = standing() - (record.loser && struck->kind == Piece::PLAYER);
    record.count = "Sống sót: " + std::to_string(left) + "/" + std::to_string(ROYALE_PLAYERS);
    reply.add(record);
    for (const int32_t found : record.loot) equip(reply, *striker, found);
    // Comes last, since it clears the kind that was needed above and its message should follow the
    // record of the fight.
    if (record.loser) remove(reply, *struck);
}

void RoyaleGame::moveRival(GameReply& reply, Piece& rival) {  // at whatever is next to him, else to the middle
    // The list order decides between several neighbours, so the human player, who is first, is
    // preferred.
    for (const auto& other : pieces)
        if (&other != &rival && other.kind && distance(rival, other.px, other.py) == 1)
            return step(reply, rival, other.px, other.py);
    // One square along each axis: from (8, 2) to (7, 3). In the middle he stays put.
    step(reply, rival, rival.px + std::clamp(MIDDLE - rival.px, -1, 1),
         rival.py + std::clamp(MIDDLE - rival.py, -1, 1));
}

void RoyaleGame::endTurn(GameReply& reply) {
    idlePolls = 0;
    // Skips rivals that are gone but stops at 0 even if the player has fallen, so the loop ends.
    do turn = (turn + 1) % ROYALE_PLAYERS;
    while (turn != 0 && !pieces[size_t(turn)].kind);
    if (turn == 0) poison(reply);
    // After the poison, so that the player sees the hp it left him.
    tellAttributes(reply);
    if (outcome()) return;
    if (turn == 0)
        reply.add(GC_ROUND_UPDATE_WAITMessage{MOVE_SECONDS * 1000});
    else
        reply.add(GC_ROUND_CUR_MOVEMessage{turn + 1});
}

void RoyaleGame::poison(GameReply& reply) {  // hurts within the rings that were there, and then spreads
    // Rounds 0 and 1 give no ring, and nobody is hurt. From round 2 it is one ring, the edge
    // squares at distance 4, and from round 10 even the middle hurts.
    const int32_t rings = round / ROUNDS_A_RING;
    for (auto& piece : pieces) {
        // outcome() is asked again for each piece, so the poison stops once the game is decided
        // and spares the last one standing.
        if (piece.kind != Piece::PLAYER || distance(piece, MIDDLE, MIDDLE) <= MIDDLE - rings || outcome()) continue;
        if ((piece.hp -= POISON_HURT) > 0) continue;
        if (&piece == &pieces[0]) cause = End::POISON;
        remove(reply, piece);
    }
    // The new ring is announced now but hurts from the next round on, as rings was worked out
    // before.
    if (++round % ROUNDS_A_RING == 0) reply.add(GC_ROUND_MAP_DESTROYMessage{round / ROUNDS_A_RING});
}

void RoyaleGame::tellAttributes(GameReply& reply) const {
    const Piece& he = pieces[0];
    reply.add(GC_ROUND_ATTRIBUTEMessage{he.name, std::max(0, he.hp), he.attack, he.sight, standing()});
}

void RoyaleGame::remove(GameReply& reply, Piece& piece) {
    piece.kind = 0;
    reply.add(GC_ROUND_SPRITE_DESTROYMessage{{piece.id}});
}
