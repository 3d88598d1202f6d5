#pragma once
#include "manager/link/link.h"

// Friends, mail, notices, loudspeakers and leaderboards.
namespace LinkManager {

inline constexpr Link getHornMsg{.gate = {.wave = 5}, .ask = {23006}};
inline constexpr Link getActivityHornMsg{.ask = {11226}};
inline constexpr Link getNewHornMsg{.ask = {23017}};
inline constexpr Link toMailPanel{.load = {"MallAssets"}, .panel = 346, .ask = {20603}};
inline constexpr Link toWebChatPanel{.load = {"WebChatAssets"}, .panel = 133};
inline constexpr Link toInvitePanel{.panel = 21, .ask = {{23000, 0}}};
inline constexpr Link toFriendActivePanel{.panel = 35, .ask = {{23000, 0}}};
inline constexpr Link toInviteBackPanel{.load = {"InviteBackAssets"}, .panel = 172};
inline constexpr Link toInviteFriendActivePanel{.load = {"inviteActiveAssets"}, .panel = 259};
inline constexpr Link toInviteBuyShowPanel{.panel = 285};
inline constexpr Link toServer300Panel{.load = {"Server300Assets"}, .panel = 486};
inline constexpr Link toWeiXinPanel{.load = {"WeiXinAssets2"}, .panel = 454};
inline constexpr Link toKingDomShopPanel{.load = {"kingDomAssets"}, .panel = 535, .shows = true};
inline constexpr Link toSixYearScoreZPanel{.load = {"sixYearScoreAssets"}, .panel = 548};
inline constexpr Link toSixYearScoreAPanel{.load = {"sixYearScoreAssets"}, .panel = 549};
inline constexpr Link toChampionPanel{.load = {"ChampionAssets", "ChampionEffect"}, .panel = 555, .ask = {7776}};
inline constexpr Link toGmMsgPanel{.panel = 87};  // letters, kind of title

inline constexpr LinkWith<std::string, int, int> toSecurityPanel{{.panel = 90}};  // form, count, code

inline constexpr LinkWith<int, int, int> toKingDomTaskPanel{
    {.load = {"kingDomAssets"}, .panel = 536, .ask = {7222}}};  // status, group, task

void getMyFriendList(int page = 1);
void toFriendsPanel(int page = 1);
void toNotice(int kind = 1);
void toRank();
void toAllRankPanel();
void toServerSelectPanel();
void toKingDomPanel();

// Sharing is not part of this edition; its callers need not know.
inline void toShareLv(int) {}
inline void toShareNew(const auto&...) {}
inline void toShareFlauntPanel(bool = false) {}

}  // namespace LinkManager
