#pragma once
#include "manager/link/link.h"

// Friends, mail, notices, loudspeakers and leaderboards.
namespace LinkManager {

extern const Link getHornMsg, getActivityHornMsg, getNewHornMsg, toMailPanel, toWebChatPanel, toInvitePanel,
    toFriendActivePanel, toInviteBackPanel, toInviteFriendActivePanel, toInviteBuyShowPanel, toServer300Panel,
    toWeiXinPanel, toRank, toAllRankPanel, toKingDomShopPanel, toSixYearScoreZPanel, toSixYearScoreAPanel,
    toChampionPanel;
extern const Link toGmMsgPanel;  // letters, kind of title

extern const LinkWith<std::string, int, int> toSecurityPanel;  // form, count, code

extern const LinkWith<int, int, int> toKingDomTaskPanel;  // status, group, task

void getMyFriendList(int page = 1);
void toFriendsPanel(int page = 1);
void toNotice(int kind = 1);
void toServerSelectPanel();
void toKingDomPanel();

// Sharing is not part of this edition; its callers need not know.
inline void toShareLv(int) {}
inline void toShareNew(const auto&...) {}
inline void toShareFlauntPanel(bool = false) {}

}  // namespace LinkManager
