/*
 * Offers ways to friends, mail, notices, invitations, the kingdom, rankings and the champion
 * panel. Most call a named link, some build a bare one from a panel number, and the letters are
 * asked for by a message. An order string gives a row another state of the same panel, as with
 * championDecided, which differs from toChampionPanel in nothing else. Excuses pair a text with
 * the reason why it is to be expected.
 */
#include "manager/link/social.h"

#include "net/message/mail.h"
#include "net/serviceManager.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Shared by the three invitation rows whose button hands over to the page around the game, so that
// nothing changes on the screen.
constexpr const char* NO_PAGE = "it only calls the hosting page";
// The lone quote marks in some excuses belong to the strings: these texts begin or stop in the
// middle of a quoted name, so do not balance them. The letters cannot be opened twice, because
// closing their panel deletes them. textNotices ends on the same panel 18 as toNotice, one press
// further on.
const std::vector<Way> rows{
    {.name = "toFriendsPanel", .go = [] { toFriendsPanel(); }, .panel = 55},
    {.name = "toMailPanel", .go = [] { toMailPanel(); }, .panel = 346},
    {.name = "gmLetters",
     .go = [] { send(CG_User_Letter_ListMessage{}); },
     .panel = 87,
     .order = "letter=0",
     .excuses = {{"did not open again", "closing deletes the letters"}}},
    {.name = "toNotice", .go = [] { toNotice(); }, .panel = 18},
    {.name = "textNotices", .go = [] { toNotice(); }, .panel = 18, .steps = {"press \"Thông báo\""}},
    {.name = "shareFlaunt", .go = [] { Link{.panel = 69}(); }, .panel = 69},
    {.name = "toWeiXinPanel", .go = [] { toWeiXinPanel(); }, .panel = 454},
    {.name = "toWebChatPanel", .go = [] { toWebChatPanel(); }, .panel = 133},
    {.name = "cutScene", .go = [] { Link{.panel = 1126}(); }, .panel = 1126},
    {.name = "robberyTitles", .go = [] { Link{.panel = 122}(60); }, .panel = 122},
    {.name = "toServerSelectPanel", .go = toServerSelectPanel, .panel = 71},
    {.name = "toServer300Panel", .go = [] { toServer300Panel(); }, .panel = 486},
    {.name = "toInvitePanel", .go = [] { toInvitePanel(); }, .panel = 21},
    {.name = "toFriendActivePanel",
     .go = [] { toFriendActivePanel(); },
     .panel = 35,
     .excuses = {{"invite_btn_default\" does nothing", NO_PAGE}}},
    {.name = "toInviteFriendActivePanel",
     .go = [] { toInviteFriendActivePanel(); },
     .panel = 259,
     .activities = {201, 202},
     .excuses = {{"invite_btn_default\" does nothing", NO_PAGE}}},
    {.name = "toInviteBuyShowPanel",
     .go = [] { toInviteBuyShowPanel(); },
     .panel = 285,
     .excuses = {{"gold for CG_Shop_Buy_Item", "the prices stand on its pictures"}}},
    {.name = "toInviteBackPanel",
     .go = [] { toInviteBackPanel(); },
     .panel = 172,
     .excuses = {{"inviteBack_invite\" does nothing", NO_PAGE}}},
    {.name = "toKingDomPanel", .go = toKingDomPanel, .panel = 534},
    {.name = "kingdomTask",
     .go = toKingDomPanel,
     .panel = 536,
     .order = "give=3,7,1",
     .steps = {"press kingDom_btn2Word"}},
    {.name = "toKingDomShopPanel", .go = [] { toKingDomShopPanel(); }, .panel = 535},
    {.name = "toRank",
     .go = [] { toRank(); },
     .panel = 36,
     .excuses = {{"press \"rank_menuWord_40\"", "who first asks for his guild gets its first materials"}}},
    {.name = "toAllRankPanel", .go = [] { toAllRankPanel(); }, .panel = 481},
    {.name = "toSixYearScoreAPanel",
     .go = [] { toSixYearScoreAPanel(); },
     .panel = 549,
     .excuses = {{"press \"sixYearScore_abtn_unselected4\", press \"sixYearScore_word9", "that race still runs"}}},
    {.name = "toSixYearScoreZPanel",
     .go = [] { toSixYearScoreZPanel(); },
     .panel = 548,
     .steps = {"press sixYearScore_zbtn_unselected1"}},
    {.name = "toChampionPanel", .go = [] { toChampionPanel(); }, .panel = 555},
    {.name = "championDecided", .go = [] { toChampionPanel(); }, .panel = 555, .order = "champion=16"},
};
const Ways ways{"social", rows};

}  // namespace
