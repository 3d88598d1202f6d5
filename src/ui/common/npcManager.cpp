/*
 * Keeps townspeople walking on the current map with two timers that set themselves again: turn()
 * brings a walker, talk() lets one speak. init() clears the map, loads the resources and then lets
 * begin() start both timers. They hang on town().map, which clear() ends. Everyone enters through
 * add(), and left() takes back an undelivered gift and may send the same person round again.
 */
#include "ui/common/npcManager.h"

#include <algorithm>

#include "base/clock.h"
#include "base/drawing.h"
#include "com/zolt/utils/gameTimeout.h"
#include "globals/constObject.h"
#include "globals/friendUserData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "ui/common/loadRun.h"
#include "ui/kit/shell.h"
#include "ui/scene/sceneType.h"
#include "ui/units/lordAndTown.h"
#include "ui/units/npc.h"
#include "ui/units/units.h"
#include "util/waveUtil.h"

namespace {

// Only turn() heeds this limit; the merchant, Santa and the gift giver can come through add()
// beyond it.
constexpr size_t CROWD = 15;
constexpr std::array FORBIDDEN_PATHS{316, 317};
constexpr int FIRST_TALK = 20'000;  // milliseconds

// clear() resets the gifts and santaStaysAway, and init() the pool. The switches for Santa and the
// gift giver, and the news, last from map to map.
struct Town : Counted {
    std::vector<int> paths, pool;  // the pool: who has not walked yet
    int drops = 0;                 // gifts that may still be carried about
    bool started = false, giftGiver = false, santa = false, santaStaysAway = false;
    std::vector<std::string> news;
    Life map;
};
Town& town() { return shell<Town>(); }

int homeMap() { return UserData.curMapId > GUIDE_MAP ? UserData.curMapId % GUIDE_MAP : UserData.curMapId; }
// Ten maps make a chapter: map 10 gives 9 / 10 + 1 = 1, map 11 gives 10 / 10 + 1 = 2.
int chapter() { return (homeMap() - 1) / 10 + 1; }

bool merchantIsThere() { return GlobalVarData.openBlackShop && UserData.vipLv() >= 12; }
bool isGiftCarrier(int code) { return code == Npc::GIFT_CARRIER || code == Npc::OTHER_GIFT_CARRIER; }

Npc* present(int code) {
    const auto found = std::ranges::find_if(Units.npcs, [=](const auto& npc) { return npc->data.codeId == code; });
    return found == Units.npcs.end() ? nullptr : found->get();
}

bool santaIsDue() {
    return town().santa && !town().santaStaysAway && !present(Npc::SANTA) && SceneType.curType == SceneType.MAIN &&
           homeMap() == ConstObject.santaMapId && UserData.curWaveId == ConstObject.santaWaveId;
}
bool giftIsDue() {  // one at a time
    return town().drops > 0 && std::ranges::none_of(Units.npcs, [](const auto& npc) { return npc->carriesGift(); });
}

// Section 0 stands for every chapter. Gift carriers are left out of it because drawNext() draws
// them by chance, and the three named first have rules of their own.
bool walksHere(const NpcWalkTemplateData& row) {
    if (row.codeId == Npc::MERCHANT || row.codeId == Npc::SANTA || row.codeId == Npc::GIFT_GIVER) return false;
    return row.sectionIndex == chapter() || (row.sectionIndex == 0 && !isGiftCarrier(row.codeId));
}

int drawOrdinary() {  // 0: there is nobody; all have walked before one comes again
    auto& pool = town().pool;
    if (pool.empty())
        for (const auto& row : npcWalkData())
            if (walksHere(row)) pool.push_back(row.codeId);
    return pool.empty() ? 0 : takeAny(pool);
}

int drawNext() {
    if (santaIsDue()) return Npc::SANTA;
    constexpr double GIFTS = 0.19;
    if (giftIsDue() && randomNumber() < GIFTS)
        return randomNumber() < 0.5 ? Npc::GIFT_CARRIER : Npc::OTHER_GIFT_CARRIER;
    return drawOrdinary();
}

// While Santa is about, everybody knows where.
void tellOfSanta(NpcWalkTemplateData& row) {
    // The row stays as it is for Santa himself, while he is not about, or if his map is unknown.
    const auto* map = town().santa && row.codeId != Npc::SANTA ? mapData().find(ConstObject.santaMapId) : nullptr;
    if (!map) return;
    const int wave = WaveUtil::placeOnMap(ConstObject.santaMapId, ConstObject.santaWaveId);
    const std::string place = "ông già Noel ở " + map->name + " " + std::to_string(wave);
    row.talkMessage = {"1:ông già Noel ở đâu?;2:" + place + ";1:Đã hiểu"};
    row.words.push_back(place);  // for who has no lord yet to ask them
}

std::vector<GridPoint> drawPath() {  // empty: nobody walks this time
    const auto& paths = town().paths;
    if (paths.empty()) return {};
    const int id = anyOf(paths);
    const auto* row = std::ranges::count(FORBIDDEN_PATHS, id) ? nullptr : pathData().find(id);
    if (!row) return {};
    // A copy, since it may be reversed: half of the walkers take the way from its other end.
    auto path = row->path;
    if (randomNumber() < 0.5) std::ranges::reverse(path);
    return path;
}

void add(int code) {
    const auto* row = npcWalkData().find(code);
    // Asked again here, because a carrier listed for this chapter can also come out of the pool
    // without a gift being due.
    if (!row || (isGiftCarrier(code) && !giftIsDue())) return;
    const auto path = drawPath();
    if (path.empty()) return;
    // Counted only once a path is found, so a turn that brings nobody costs no gift.
    if (isGiftCarrier(code)) --town().drops;
    auto own = *row;
    tellOfSanta(own);
    UnitsManager::addNpc(make<Npc>(own, path));
}

void turn() {
    // Leaves before the timer is set again, which ends the chain until begin() starts a new one.
    if (UserData.isInPve) return;
    // The next turn comes after 2 to 10 seconds, even if the map is full now.
    GameIndexTimeout::setTimeout(town().map, turn, 2000 + static_cast<int>(randomNumber() * 8000));
    if (Units.npcs.size() < CROWD) add(drawNext());
}

void talk() {
    GameIndexTimeout::setTimeout(town().map, talk, 7000 + static_cast<int>(randomNumber() * 8000));
    if (Units.npcs.empty()) return;
    const Ref<Npc> npc = anyOf(Units.npcs);
    // If the draw falls on a gift carrier, nobody speaks until the next round.
    if (!npc->carriesGift()) npc->speak();
}

void begin() {
    town().drops = UserData.isFriendHome ? FriendUserData.npcDropNum : static_cast<int>(UserData.npcDropNum);
    if (merchantIsThere()) add(Npc::MERCHANT);
    if (town().giftGiver) add(Npc::GIFT_GIVER);
    // An empty map gets its first walker without delay; if the merchant or the gift giver has just
    // come, the next waits 2 seconds.
    GameIndexTimeout::setTimeout(town().map, turn, Units.npcs.empty() ? 0 : 2000);
    GameIndexTimeout::setTimeout(town().map, talk, FIRST_TALK);
}

}  // namespace

void NpcManager::init(const std::vector<int>& pathIds) {
    clear();
    town().started = true;
    // The old pool was filled for the chapter of the former map, so drawOrdinary() has to fill it
    // anew.
    town().pool.clear();
    town().paths = pathIds;
    LoadRun::loadResources(town().map, {}, {"npcWalk", "panelMc"}, begin, false);
}

void NpcManager::clear() {
    town().map.end();
    UnitsManager::removeAllNpc();
    town().drops = 0;
    town().santaStaysAway = false;
}

void NpcManager::openGiftNPC(bool on) {
    town().giftGiver = on;  // wherever the player is: it is told once, and he comes with the next map
    if (SceneType.curType != SceneType.MAIN && SceneType.curType != SceneType.DIE_WORLD) return;
    Npc* const giver = present(Npc::GIFT_GIVER);
    if (on && !giver && town().started) add(Npc::GIFT_GIVER);
    // giftGiver is already false here, so left() will not bring him back.
    if (!on && giver) giver->gotoFadeOut();
}

void NpcManager::openBlackShop(bool on) {
    GlobalVarData.openBlackShop = on;
    // Switching it off removes nobody: a merchant on his way walks on, and left() then no longer
    // sends him round.
    if (merchantIsThere() && town().started && !UserData.isInPve && !present(Npc::MERCHANT)) add(Npc::MERCHANT);
}

void NpcManager::openSantaNPC(bool on) { town().santa = on; }
void NpcManager::clearSantaNpcShow() {
    // Set before he is removed, so that neither turn() nor left() can bring him again until
    // clear() lifts it.
    town().santaStaysAway = true;
    if (Npc* const santa = present(Npc::SANTA)) UnitsManager::removeNpc(*santa);
}

void NpcManager::showNPCAppendWords(std::string_view lines) {
    town().news = splitText(lines, "|");
    std::erase(town().news, "");
}
const std::vector<std::string>& NpcManager::appendNpcWords() { return town().news; }

void NpcManager::left(const Npc& npc, bool withGift) {
    const int code = npc.data.codeId;
    // add() took this gift off the count; back on it, another carrier can bring it.
    if (withGift) ++town().drops;
    // santaIsDue() is false while a Santa is among Units.npcs, so he returns only if the one who
    // leaves has been taken out before this call.
    const bool comesBack = (code == Npc::MERCHANT && merchantIsThere()) ||
                           (code == Npc::GIFT_GIVER && town().giftGiver) || (code == Npc::SANTA && santaIsDue());
    if (comesBack) add(code);
}
