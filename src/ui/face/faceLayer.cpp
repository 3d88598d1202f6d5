/*
 * Puts together what lies over the home battlefield. HOME_CHANGED carries a bool that swaps the
 * player's own buttons for the visitor's layer and back. The map plate, switches and score are
 * shared objects, which join this layer only when collect is called.
 */
#include "ui/face/faceLayer.h"

#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/global.h"
#include "globals/platformParam.h"
#include "manager/link/home.h"
#include "ui/face/friendFaceLayer.h"
#include "ui/face/mapNameFace.h"
#include "ui/face/musicUnit.h"
#include "ui/face/myFaceLayer.h"
#include "ui/face/scoreFace.h"
#include "ui/kit/shell.h"

FaceLayer::FaceLayer() {
    mouseEnabled = false;
    addChild(&shell<MyFaceLayer>());
    if (PlatformParam.device == PlatformParam.D_MOBI) addChatBtn();
    // The event has to carry exactly a bool, as any_cast throws on another type.
    EventManager::addEventListener(GameEvent::HOME_CHANGED, _life,
                                   [this](const Event& event) { showOwner(std::any_cast<bool>(event.data)); });
}

void FaceLayer::collect() {
    addChild(&shell<MapNameFace>());
    // The switches hang on the plate, not on this layer, so they move along with it.
    shell<MapNameFace>().addChild(&shell<MusicUnit>());
    addChild(&shell<ScoreFace>());
}

void FaceLayer::showOwner(bool isOwnHome) {
    setChild(&shell<MyFaceLayer>(), isOwnHome);
    setChild(&shell<FriendFaceLayer>(), !isOwnHome);
}

void FaceLayer::addChatBtn() {
    const auto chat = button({.at = {4, Global.GAME_HEIGHT - 64.0}, .background = "face_chatIcon", .id = 1},
                             [] { LinkManager::toChatPanel(); });
    tooltip(*chat, getString("chat_des6"));
    const auto news = clip({"NewMsgEffect", "iconMovie"});
    // The mark takes no mouse, or it would catch presses meant for the chat button beneath it.
    news->mouseEnabled = news->mouseChildren = news->visible = false;
    chat->addChild(news);
    EventManager::addEventListener(GameEvent::CHAT_NEWS, _life, [news = Weak<Clip>(news)](const Event& event) {
        if (news) news->visible = std::any_cast<bool>(event.data);
    });
}
