#pragma once

// A way into a feature that this client does not have. It says that the feature is closed, and asks the server nothing.
struct ClosedLink {
    void operator()() const;
};

namespace LinkManager {

// Food robbery
inline constexpr ClosedLink toRobFood, toRobWorldScene;
// Mines
inline constexpr ClosedLink toOrePanel, toSuperVisorPanel;
// Ore collection
inline constexpr ClosedLink toCollectionStonePanel, toCollectionStoneRankPanel, toCollectionStoneRankAwardPanel;
// Farm
inline constexpr ClosedLink toFarmPanel, toBuySeedPanel;
// Red robbery, captures, travel, dragons
inline constexpr ClosedLink toActRedRobPanel, toCapturePanel, toDiscoveryScene, toDragonsPanel;
// The heroes' hotel
inline constexpr ClosedLink toSuperManHotel, toSuperManRankPanel, toSuperManTaskPanel;
// Missions of the chapters
inline constexpr ClosedLink toSectionMission, toSectionMissionComplete;
// The event of expansion
inline constexpr ClosedLink toExpandPanel, toExpandPrizePanel, toExpandSupportPanel;
// The older snowman
inline constexpr ClosedLink toSnowManPanel, toSnowManPopPanel, toSnowManAddPanel, toSnowManRankPanel;
// Further dice boards, the sliding puzzle
inline constexpr ClosedLink toMonoPolyScene, toMonoPolySmallPanel, toHuaRongDaoPanel;
// Events of platforms
inline constexpr ClosedLink toQQVipIntegraPanel, toAct51Panel, toWeiXinSuperGift, toQQTurnPlateNew,
    toQQVipNewYearActive;
// Daily tasks, buying banners, a second score window of the anniversary
inline constexpr ClosedLink toTaskDialy, toVexilBuyPanel, toAnnScorePanel;

}  // namespace LinkManager
