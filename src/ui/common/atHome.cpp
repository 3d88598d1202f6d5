#include "base/clock.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/stageContainer.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "manager/link/openings.h"
#include "net/message/backBuff.h"
#include "net/message/loginGift.h"
#include "net/message/lord.h"
#include "net/message/lordGrowth.h"
#include "net/message/mail.h"
#include "net/message/pet.h"
#include "net/message/platformEvents.h"
#include "net/message/role.h"
#include "net/message/securityLock.h"
#include "net/message/smallShops.h"
#include "net/message/task.h"
#include "net/message/vipGift.h"
#include "net/reply.h"
#include "ui/common/backgroundLoadManager.h"
#include "ui/common/newGuide.h"
#include "ui/common/session.h"
#include "ui/face/loginButtons.h"
#include "ui/kit/shell.h"
#include "util/purse.h"
#include "vo/petAppend.h"

// What the client asks about the player by itself: once he sees his home, and again each day.
namespace {

constexpr uint32_t BLACK_MARKET_VIP = 12;
void askForMerchant(uint32_t vipLevel) {
    if (vipLevel >= BLACK_MARKET_VIP) Session::insistOnEach(CG_Black_Shop_openInfoMessage{});
}

void seekMerchant(const GC_Loading_FB_RoleMessage& purse) {  // a payment may have raised his level
    if (!GlobalVarData.openBlackShop) askForMerchant(countOf(purse.vipLv));
}
const OnReply<&seekMerchant> onPurse;

// What icons, lord and letters show. Nothing waits for it, so it is asked for once the player sees his home.
const Request ABOUT_HIM[] = {
    CG_Main_Role_DataMessage{},        // the lord
    CG_Xing_Xiang_Open_ListMessage{},  // his figures
    CG_LordPvpSkillLoadMessage{},      // what he can do in fights between players
    CG_GET_WXINFOMessage{},            // his five elements
    CG_Lock_InfoMessage{},             // the player's own lock
};
const Request NEWS[] = {
    CG_IS_IWAN_AUTHORMessage{},      // whether the platform knows him
    CG_Old_User_Gift_InfoMessage{},  // gifts for old friends,
    CG_HuiliuMessage{},              // and for those who come back
    CG_GET_BACKBUFF_STATEMessage{},  // with what strengthens them
    CG_Vip_DueRemindMessage{},       // a membership that runs out
    CG_User_Letter_ListMessage{},    // letters of the game's makers
    CG_Mail_InfoMessage{},           // mail
};

// Gifts of the first seven days and of the first three. Whoever is refused them has had them: others take their place.
void askForFirstGifts() {
    for (const int32_t kind : {GC_Get_Activity_InfoMessage::SEVEN_DAYS, GC_Get_Activity_InfoMessage::THREE_DAYS})
        Session::insistOnEach(CG_Get_Activity_InfoMessage{kind},
                              [kind] { shell<LoginButtons>().update({.kind = kind}); });
}

// The scene and the open windows are brought up to date once the player lets them be: he may be typing or choosing, or
// looking at what he has just won.
void refreshOnceHeRests() {
    constexpr double REST = 30'000;
    static Life resting, watching;
    resting.end();
    watching.end();
    after(resting, REST, [] {
        watching.end();
        askForWindows();
    });
    for (const auto deed : {mouse::DOWN, mouse::WHEEL, event::KEY_DOWN})
        Global.stage->stage.on(deed, watching, refreshOnceHeRests);
}

// Free fights, the gifts of the townspeople and of the login, and the merchant come anew each day, and nothing else
// asks for them. The day begins at a full hour, wherever the server stands. Its clock may be a little behind, and not
// all players are to ask at once.
void awaitNewDay() {
    constexpr int64_t MINUTE = 60'000, HOUR = 60 * MINUTE;
    const double spread = randomNumber() * 10 * MINUTE;
    dueIn(wholeRun(), double(HOUR - (epochMilliseconds() - MINUTE) % HOUR) + spread, [] {
        askWhatHeHas();
        refreshOnceHeRests();  // what has been used up or claimed is there again
        askForFirstGifts();
        Session::insistOnEach(CG_Mail_InfoMessage{});  // such as rewards for the day's ranks
        askForMerchant(UserData.vipLv());
        awaitNewDay();
    });
}

void askForPet() {
    if (UserData.level >= PetAppend.LEVEL && !PetAppend.id) Session::insistOnEach(CG_DOGZY_OPENPANELMessage{1});
}
void awaitPet() {  // its skill goes into battle
    static Life watch;
    watch.end();
    askForPet();
    EventManager::addEventListener(GameEvent::LEVEL_UP, watch, askForPet);
}

void askAboutHim() {
    for (const Request& question : ABOUT_HIM) Session::insistOnEach(question);
}
void awaitLord() {  // the server refuses him until the player has come far enough, and each refusal is shown
    static Life watch;
    static int32_t lastWave;
    watch.end();
    lastWave = UserData.maxWaveId;
    askAboutHim();
    // The end of a battle may get lost; he then learns from his figures how far he has come.
    for (const auto news : {GameEvent::BEST_WAVE_CHANGED, GameEvent::PLAYER_LOADED})
        EventManager::addEventListener(news, watch, [] {
            const int32_t before = std::exchange(lastWave, UserData.maxWaveId);
            const auto isNew = [&](int32_t wave) { return before < wave && wave <= lastWave; };
            const bool mayCome = isNew(ConstantType.zhuGongShowWave) || isNew(ConstantType.zhuGongOpenWave());
            if (mayCome && !GlobalVarData.zhuGongOpen) askAboutHim();
        });
}

void sendOtherInitMessage() {
    awaitLord();
    awaitPet();
    askForFirstGifts();
    for (const Request& question : NEWS) Session::insistOnEach(question);
    if (!UserData.inTutorial())
        Session::insistOnEach(CG_Get_Task_Main_ListMessage{});  // whose lessons ask for them otherwise
    askForMerchant(UserData.vipLv());
    awaitNewDay();
}

const struct AtHome {
    AtHome() {
        BackgroundLoadManager.startGoesOn = [] {
            sendOtherInitMessage();
            if (UserData.inTutorial()) NewGuide::getInstance().reFreshReGuid();
        };
    }
} atHome;

}  // namespace
