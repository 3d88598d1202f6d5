/*
 * Describes most of these entrances as constants: the packages to load, the panel or scene to open
 * and the requests to send, each part left out where it isn't needed. Calling such a constant
 * follows it. The functions at the end are for entrances that first have to decide something.
 */
#pragma once
#include "manager/link/link.h"

// Mines, farm, captures, travels and the hotel of famous heroes.
namespace LinkManager {

inline constexpr Link toOrePanel{.load = {"OreAssets", "oreEffect"}, .panel = 164, .ask = {6010}};
inline constexpr Link toCollectionStonePanel{
    .load = {"CollectionStoneAssets", "CollectionStone"}, .panel = 324, .ask = {5458}};
// Names neither a package nor a request, so it adds no loading and no question of its own.
inline constexpr Link toCollectionStoneRankPanel{.panel = 325};
inline constexpr Link toCollectionStoneRankAwardPanel{.panel = 326};
inline constexpr Link toFarmPanel{.load = {"FarmAssets", "FarmEffect"}, .panel = 390, .ask = {5555}};
// Lists the farm's packages again, so that it doesn't rely on toFarmPanel having been followed
// before.
inline constexpr Link toBuySeedPanel{.load = {"FarmAssets", "FarmEffect"}, .panel = 391};
inline constexpr Link toActRedRobPanel{
    .load = {"RobAssets BillionAssets", "BillionOpenEffect"}, .panel = 531, .ask = {32629}};
inline constexpr Link toCapturePanel{.load = {"CaptureAssets", "gamble CaptureEffect"}, .panel = 556, .ask = {3000}};
inline constexpr Link toDragonsPanel{.load = {"RoleAssets"}, .panel = 185};
// The inner braces make one entry of 5770 and 0, where toMarsPanel lists two separate entries.
inline constexpr Link toDiscoveryScene{
    .load = {"DiscoveryAssets", "DiscoveryEffect"}, .scene = scenes::DISCOVERY_SCENE, .ask = {{5770, 0}}};
inline constexpr Link toExpandPanel{.load = {"expandAssets", "expandMc"}, .panel = 335, .ask = {20401}};
inline constexpr Link toMarsPanel{.load = {"MarsAssets"}, .panel = 439, .ask = {16701, 16707}};
inline constexpr Link toSuperManRankPanel{.panel = 228};

inline constexpr LinkWith<int> toSuperVisorPanel{{.load = {"OreAssets"}, .panel = 165}};  // mine
inline constexpr LinkWith<int> toExpandPrizePanel{{.panel = 336, .ask = {20408}}};        // page

inline constexpr LinkWith<int, int> toExpandSupportPanel{{.panel = 337}};  // supporters, prize

// For example, toRobFood(1, 0, 0) sends the same request as toRobFood(), but also opens panel 61.
void toRobFood(int kind = 1, int target = 0, int operateType = -1);  // without any: only asks for the state
void toRobWorldScene();
void toSuperManHotel();
void toSuperManTaskPanel();

}  // namespace LinkManager
