#include "actions.h"
#include "manager/link/social.h"

TEST_F(Links, ofSocial) {
    expect({
        ACTION(getMyFriendList, (), "", "", "10207 1"),
        ACTION(toNotice, (), "MallAssets", "", "side 2 1, 5762"),
        ACTION(getHornMsg, (), "", "", "23006"),
        ACTION(getActivityHornMsg, (), "", "", "11226"),
        ACTION(getNewHornMsg, (), "", "", "23017"),
        ACTION(toRank, (), "MallAssets superMan", "36", "side 1 1 1 1"),
        ACTION(toInvitePanel, (), "", "21", "23000 0"),
        ACTION(toFriendActivePanel, (), "", "35", "23000 0"),
        ACTION(toFriendsPanel, (), "", "55", "10207 1"),
        ACTION(toServerSelectPanel, (), "", "71", ""),
        ACTION(toWebChatPanel, (), "WebChatAssets", "133", ""),
        ACTION(toGmMsgPanel, (LIST, 0), "", "87", ""),
        ACTION(toSecurityPanel, ("x"), "", "90", ""),
        ACTION(toInviteBackPanel, (), "InviteBackAssets", "172", ""),
        ACTION(toInviteFriendActivePanel, (), "inviteActiveAssets", "259", ""),
        ACTION(toInviteBuyShowPanel, (), "", "285", ""),
        ACTION(toMailPanel, (), "MallAssets", "346", "20603"),
        ACTION(toAllRankPanel, (), "", "481", "side 54 1"),
        ACTION(toServer300Panel, (), "Server300Assets", "486", ""),
        ACTION(toWeiXinPanel, (), "WeiXinAssets2", "454", ""),
        ACTION(toKingDomPanel, (), "kingDomAssets npcWalk kingZgMc", "534", "7224"),
        ACTION(toKingDomShopPanel, (), "kingDomAssets", "535", ""),
        ACTION(toKingDomTaskPanel, (7, 8, 9), "kingDomAssets", "536", "7222"),
        ACTION(toSixYearScoreZPanel, (), "sixYearScoreAssets", "548", ""),
        ACTION(toSixYearScoreAPanel, (), "sixYearScoreAssets", "549", ""),
        ACTION(toChampionPanel, (), "ChampionAssets ChampionEffect", "555", "7776"),
        ACTION(toShareLv, (7), "", "", ""),
        ACTION(toShareNew, (6, "a", "b"), "", "", ""),
        ACTION(toShareFlauntPanel, (), "", "", ""),
    });
}
