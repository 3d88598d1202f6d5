/*
 * Holds the links for friends, messages, rankings and sharing against the packages, places and
 * requests expected of them. Several consist of a request alone, with neither a package nor a
 * place.
 */
#include "actions.h"
#include "manager/link/social.h"
#include "net/message/mail.h"

TEST_F(Links, ofSocial) {
    // The word side marks a question put through askSide instead of send, so toNotice asks side 2
    // 1 first and then sends 5762. Different windows may rest on one request: 21 and 35 both send
    // 23000 with 0. The getHornMsg row needs a player who has reached wave 5, since linkTest.cpp
    // finds it silent at wave 4. The arguments of toKingDomTaskPanel do not appear in its request.
    expect({
        LEADS(getMyFriendList, (), "", "", "10207 1"),
        LEADS(toNotice, (), "MallAssets", "", "side 2 1, 5762"),
        LEADS(getHornMsg, (), "", "", "23006"),
        LEADS(getActivityHornMsg, (), "", "", "11226"),
        LEADS(getNewHornMsg, (), "", "", "23017"),
        LEADS(toRank, (), "MallAssets superMan", "36", ""),
        LEADS(toInvitePanel, (), "", "21", "23000 0"),
        LEADS(toFriendActivePanel, (), "", "35", "23000 0"),
        LEADS(toFriendsPanel, (), "", "55", "10207 1"),
        LEADS(toServerSelectPanel, (), "", "71", ""),
        LEADS(toWebChatPanel, (), "WebChatAssets", "133", ""),
        LEADS(toGmMsgPanel, (std::vector<GmLetter>(), 0), "", "87", ""),
        LEADS(toSecurityPanel, ("x"), "", "90", ""),
        LEADS(toInviteBackPanel, (), "InviteBackAssets", "172", ""),
        LEADS(toInviteFriendActivePanel, (), "inviteActiveAssets", "259", ""),
        LEADS(toInviteBuyShowPanel, (), "", "285", ""),
        LEADS(toMailPanel, (), "MallAssets", "346", "20603"),
        LEADS(toAllRankPanel, (), "", "481", ""),
        LEADS(toServer300Panel, (), "Server300Assets", "486", ""),
        LEADS(toWeiXinPanel, (), "WeiXinAssets2", "454", ""),
        LEADS(toKingDomPanel, (), "kingDomAssets npcWalk kingZgMc", "534", "7224"),
        LEADS(toKingDomShopPanel, (), "kingDomAssets", "535", ""),
        LEADS(toKingDomTaskPanel, (7, 8, 9), "kingDomAssets", "536", "7222"),
        LEADS(toSixYearScoreZPanel, (), "sixYearScoreAssets", "548", ""),
        LEADS(toSixYearScoreAPanel, (), "sixYearScoreAssets", "549", ""),
        LEADS(toChampionPanel, (), "ChampionAssets ChampionEffect", "555", "7776"),
        LEADS(toShareLv, (7), "", "", ""),
        LEADS(toShareNew, (6, "a", "b"), "", "", ""),
        LEADS(toShareFlauntPanel, (), "", "", ""),
    });
}
