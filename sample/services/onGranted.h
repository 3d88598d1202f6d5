#pragma once
#include "game.h"

bool isRefused(const GameReply&);

// For a feature that counts what the player does in others: told of each such request that was not refused.
//     const OnGranted levies(24002, [](Player& player) { ++player.record<Deeds>().levies; });
struct OnGranted {
    OnGranted(int request, std::function<void(Player&)>);
    static void tell(int request, Visit&);
};

// Told of every request, refused or not, once it has been carried out.
struct OnServed {
    OnServed(std::function<void(int request, Visit&)>);
    static void tell(int request, Visit&);
};
