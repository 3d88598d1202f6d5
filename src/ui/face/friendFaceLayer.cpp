/*
 * Shows whose home is being visited, with face, name, level, invitation mark and the button back.
 * A visit takes two steps: updateFriendImg or updataNpcImg stores the marks, blanks the old words
 * through expect and loads the face, then update fills in the rest. _marks carries what the first
 * step knows into the second, so update has to come after it.
 */
#include "ui/face/friendFaceLayer.h"

#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "globals/friendUserData.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/home.h"
#include "runtime/html.h"
#include "ui/component/backButtton.h"
#include "ui/uiManager.h"
#include "util/jsUtil.h"
#include "util/stringUtil.h"

namespace {

bool hasHomePage() {  // of the visited player on the hosting platform
    // Id 1 counts as built in, so this friend's name never becomes a link, whatever the platform.
    const bool isBuiltIn = UserData.curFriendUId == Long::of(int64_t{1});
    return GameConfig.platform == PlatformParam.QQ_YELLOW && !isBuiltIn;
}

void goHome() { LinkManager::enterMainScene(UserData.curMapId, UserData.curWaveId); }

}  // namespace

FriendFaceLayer::FriendFaceLayer() {
    constexpr Point HEAD{12, 44};
    mouseEnabled = false;
    picture("face_friendUserBg", {4, 36});
    picture("face_noneHeadBg", HEAD);
    // Both pictures share one place, 5 inside the frame at 17, 49. The two methods that load a
    // face clear the other picture first, or two faces would lie over each other.
    put(_img, HEAD + Point{5, 5})->resize(50, 50);
    put(_npcImg, HEAD + Point{5, 5})->scale(0.4);
    _inviteImg = picture("", HEAD + Point{36, 36});
    put(_nameLabel, {80, 48});
    _lvLabel = text({.at = {80, 74}, .width = 120, .size = 11, .bold = true});
    _nameLabel->textField()->mouseEnabled = true;
    // For a link that starts with event: the event's text is what follows it, here the openId that
    // nameHtml wrote.
    _nameLabel->textField()->on(event::LINK, [](const Event& event) {
        if (hasHomePage()) JSUtil::toFriendHome(event.text);
    });
}

void FriendFaceLayer::updateFriendImg(std::string_view pictureUrl, FriendMarks marks) {
    expect(std::move(marks));
    _npcImg->clear();
    _img->load(pictureUrl);
}
void FriendFaceLayer::updataNpcImg(std::string_view heroKey, FriendMarks marks) {
    expect(std::move(marks));
    _img->clear();
    _npcImg->load(ResourcePath.getHeroUrl(heroKey));
}

void FriendFaceLayer::expect(FriendMarks marks) {
    _marks = std::move(marks);
    UIManager::backButton().unShow(*this);  // it comes with his home
    _nameLabel->setIconHtmlText("");
    _lvLabel->mytext("");
    _inviteImg->show("");
}

void FriendFaceLayer::update(std::string_view name, int level) {
    UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 80.0, Global.GAME_HEIGHT - 80.0}, goHome);
    // The player may have gone home or on to somebody else before this is called. Then name, level
    // and mark stay blank, while the button back is shown all the same.
    const bool isThisVisit = UserData.isFriendHome && UserData.curFriendUId == FriendUserData.uId;
    _nameLabel->setIconHtmlText(isThisVisit ? nameHtml(name) : "");
    _lvLabel->mytext(isThisVisit ? "Lv " + std::to_string(level) : "");
    _inviteImg->show(isThisVisit && _marks.isInvite ? "face_invite" : "");
}

std::string FriendFaceLayer::nameHtml(std::string_view name) const {
    // dealName works on the raw name and escaping comes after it, so it cannot cut an escaped sign
    // in half.
    std::string shown = escapeHtml(StringUtil::dealName(name));
    if (hasHomePage()) shown = "<a href='event:" + escapeHtml(_marks.openId) + "'><u>" + shown + "</u></a>";
    return PlatformUtil::signsHtml(_marks.member) + "<font color='#FFFFFF'>" + shown + "</font>";
}
