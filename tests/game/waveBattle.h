#pragma once
#include "../fakeNetwork.h"
#include "battleground.h"
#include "globals/campaignData.h"
#include "net/serviceManager.h"
#include "runtime/outside.h"

// Waves that come on two ways, and the server that tells how they begin and end.
class WaveBattle : public Battleground {
protected:
    enum { WALKS = 1, THROUGH_AT_ONCE };  // paths

    WaveBattle() {
        UserData.isInPve = UserData.isInPveFighting = false;
        readRows("app_mapPath.csv", {{{0, "1"}, {2, "1,10|40,10"}}, {{0, "2"}, {2, "1,10"}}});
        readRows("app_monster.csv", {monsterOf("5", "1", "3"), monsterOf("6", "0", "0"), monsterOf("7", "99", "0")});
    }
    ~WaveBattle() override { CampaignData = {}; }

    static Cells monsterOf(const char* code, const char* hit, const char* magic) {
        return {{0, code}, {3, "1"}, {5, "100"}, {6, "24"}, {7, "1"}, {8, magic}, {9, hit}};
    }
    void killAll() {
        frame(2);
        while (!Units.monsters.empty()) Units.monsters[0]->harm(1000);
    }

    void refuseAll() {
        while (!network.open.empty()) network.answer(0, {.error = "not now"});
    }
    size_t find(int request) {  // what stands before it in line gets an empty answer
        for (size_t at = 0;; ++at) {
            if (at == network.open.size()) network.reply(at = 0, Reply());
            if (network.type(at) == request) return at;
        }
    }
    void answer(int request, const GameByteArray& body) {
        network.reply(find(request), body);
        while (isSomethingOut()) deliverOutside();  // it looks for its files
    }
    FakeNetwork network;
};
