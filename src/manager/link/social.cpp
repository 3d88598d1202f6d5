/*
 * Leads to mail, friends, invitations, rankings and notices, and fetches the horn messages. Some
 * rows have no window and merely ask, for data that is wanted without opening anything. The
 * functions handle what needs steps in order: notices show their window before they ask, and the
 * kingdom window waits for two loads, its packages and then the heroes of its tasks.
 */
#include "manager/link/social.h"

#include <set>

#include "data/kingdomTask.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/champion.h"
#include "net/message/friends.h"
#include "net/message/horn.h"
#include "net/message/invitations.h"
#include "net/message/kingdom.h"
#include "net/message/mail.h"
#include "net/message/notice.h"
#include "net/message/side.h"
#include "ui/common/loadRun.h"
#include "ui/scene/sceneManager.h"

namespace LinkManager {

// Unlike the two rows below, this one carries a gate, with wave 5.
const Link getHornMsg{.gate = {.wave = 5}, .ask = {CG_Get_Horn_ListMessage{}}};
const Link getActivityHornMsg{.ask = {CG_Activity_Horn_ListMessage{}}};
const Link getNewHornMsg{.ask = {CG_Get_Barrage_Horn_ListMessage{}}};
const Link toMailPanel{.load = {"MallAssets"}, .panel = 346, .ask = {CG_Mail_Panel_InfoMessage{}}};
const Link toWebChatPanel{.load = {"WebChatAssets"}, .panel = 133};
// toFriendActivePanel sends the same question for window 35.
const Link toInvitePanel{.panel = 21, .ask = {CG_Invite_ListMessage{}}};
const Link toFriendActivePanel{.panel = 35, .ask = {CG_Invite_ListMessage{}}};
const Link toInviteBackPanel{.load = {"InviteBackAssets"}, .panel = 172};
const Link toInviteFriendActivePanel{.load = {"inviteActiveAssets"}, .panel = 259};
const Link toInviteBuyShowPanel{.panel = 285};
const Link toServer300Panel{.load = {"Server300Assets"}, .panel = 486};
const Link toWeiXinPanel{.load = {"WeiXinAssets2"}, .panel = 454};
const Link toRank{.load = {"MallAssets", "superMan"}, .panel = 36, .shows = true};
const Link toAllRankPanel{.panel = 481};
const Link toKingDomShopPanel{.load = {"kingDomAssets"}, .panel = 535, .shows = true};
const Link toSixYearScoreZPanel{.load = {"sixYearScoreAssets"}, .panel = 548};
const Link toSixYearScoreAPanel{.load = {"sixYearScoreAssets"}, .panel = 549};
const Link toChampionPanel{
    .load = {"ChampionAssets", "ChampionEffect"}, .panel = 555, .ask = {CG_Act_Champion_OpenMessage{}}};
const Link toGmMsgPanel{.panel = 87};
const LinkWith<std::string, int, int> toSecurityPanel{{.panel = 90}};
const LinkWith<int, int, int> toKingDomTaskPanel{
    {.load = {"kingDomAssets"}, .panel = 536, .ask = {CG_Act_Internal_ItemNumMessage{}}}};

}  // namespace LinkManager

// Asks for a page without touching a window; toFriendsPanel sends the same question and opens
// window 55 too.
void LinkManager::getMyFriendList(int page) { ask(CG_Loading_FriendMessage{page}); }
void LinkManager::toFriendsPanel(int page) { Link{.panel = 55, .ask = {CG_Loading_FriendMessage{page}}}(); }

void LinkManager::toNotice(int kind) {
    Link{.load = {"MallAssets"}}.then([kind] {
        // If showIn returns false, neither question below is sent. Shown first, the window is in
        // place before an answer can come.
        if (!showIn(18, given(kind))) return;  // opens itself once there is something to read
        askSide({SideKind::NOTICES, kind});
        ask(CG_GET_NOTICE_LISTMessage{});
    });
}

void LinkManager::toServerSelectPanel() {
    std::vector<std::string> servers;
    // Both ends count: the names run from game1 to game16.
    for (int i = 1; i <= 16; ++i) servers.push_back("game" + std::to_string(i));
    Link{.panel = 71}(servers);
}

void LinkManager::toKingDomPanel() {
    Link{.load = {"kingDomAssets", "npcWalk kingZgMc"}}.then([] {
        // A set, since several tasks may name one hero: codes 7, 3, 7 become 3, 7, and each is
        // loaded once.
        std::set<int> heroes;
        for (const auto& task : kingdomDic()) heroes.insert(task.heroCode);
        // The window opens from the callback, after the heroes are loaded; its link names no
        // packages, as the outer one has already brought them. The set is copied into a list here,
        // so it may end with this step.
        LoadRun::loadHeroMC(sceneLife(), {heroes.begin(), heroes.end()},
                            [] { Link{.panel = 534, .ask = {CG_Act_Internal_OpenPanelMessage{}}}(); });
    });
}
