/*
 * Joins the game to the web page around it, and to the browser and the disk. init offers the
 * callbacks to the page, and they turn its values into server messages or PageActions calls. Calls
 * to the page go through callPage, which returns an empty text when there is none. A purchase goes
 * to the page or to the browser, depending on platform and device; after the browser, the purse is
 * asked for once the player comes back. Saving asks for a place first and reports through done or
 * failed.
 */
#include "util/jsUtil.h"

#include "base/clock.h"
#include "base/digest.h"
#include "base/number.h"
#include "base/utf8.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/share.h"
#include "globals/platformParam.h"
#include "globals/serverParam.h"
#include "globals/userData.h"
#include "globals/userIDList.h"
#include "mobi/global/localConfig.h"
#include "mobi/scene/loadingScene.h"
#include "net/message/identity.h"
#include "net/message/role.h"
#include "net/message/share.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "runtime/files.h"
#include "runtime/http.h"
#include "runtime/machine.h"
#include "util/purse.h"

namespace {

using Values = HostPageState::Values;
constexpr int LEVEL_UP_SHARE = 1, MAKE_UP_SHARE = 2, TRY_SHARE = 999;

// Ties together the listener and the delayed questions of one opening, so that openURL can end
// them in one go.
Life returns;  // of the player, once the purchase page has been opened

// A value that the page left out reads as empty, and a number becomes its text, so callers need
// not know which of the two types was sent.
std::string text(const Values& values, size_t index) {
    if (index >= values.size()) return "";
    if (const auto* number = std::get_if<double>(&values[index])) return numberText(*number);
    return std::get<std::string>(values[index]);
}
// The fallback stands in only for a missing value. One that is there goes through toInt, whatever
// it contains.
int32_t whole(const Values& values, size_t index, int32_t otherwise = 0) {
    return index < values.size() ? toInt(text(values, index)) : otherwise;
}

void sendShare(int32_t shareId) { send(CG_Share_InfoMessage{shareId, Launch.platform}); }
void sendTryShare(int32_t shareId) { send(CG_TryPlayShareMessage{shareId, Launch.platform}); }

void afterPurchase(const Values& values) {
    // Elsewhere the page's values are ignored and the purse is simply asked for. For XIN_MA they
    // go to the server, in the order 1, 2, 0, 3 and not as the page lists them.
    if (Launch.platform != PlatformParamState::XIN_MA) return askForPurse();
    send(CG_Loading_FB_PaymentMessage{text(values, 1), text(values, 2), whole(values, 0), text(values, 3)});
}
void identityKnown(const Values& values) {
    const std::string identity = text(values, 0);
    // The texts are compared exactly, so "1.0" or a missing value sends nothing.
    if (identity == "1" || identity == "0.5" || identity == "0") send(CG_Identity_VerifyMessage{identity});
}
void fastPayBack(const Values& values) {
    const std::string value = text(values, 0);
    if (value.empty() || value == "0")
        PageActions.toTenpayPanel();
    else
        PageActions.fastPayBack(value);
}

// What the page may call, by name.
const std::pair<std::string_view, void (*)(const Values&)> callbacks[] = {
    {"toVirtual", [](const Values&) { PageActions.toVirtual(); }},
    {"shareBack", [](const Values& v) { sendShare(whole(v, 0)); }},
    {"qqClock", [](const Values& v) { send(CG_Alarm_ClockMessage{whole(v, 0)}); }},
    {"buyCoin",
     [](const Values&) {
         // The purchase opens only once the index has passed the total: with a total of 20, from
         // 21 on.
         if (UserData.newGuidIndex > UserData.newGuidTotal) PageActions.toVirtual();
     }},
    {"buyGoldSuccess", afterPurchase},
    {"setNewVersionRan", [](const Values&) {}},
    {"tryPlayShare", [](const Values& v) { sendTryShare(whole(v, 0, 1)); }},
    {"chenmi", identityKnown},
    {"addApplyHandler", [](const Values&) { PageActions.askApplyInfo(); }},
    {"tenPayBack", fastPayBack},
    {"openShop", [](const Values&) { PageActions.toMall(); }},
};

// What a player asks for by a press, and only the page can give. Where there is none, he is told so.
constexpr std::string_view ASKED_FOR[]{"buy",       "buyXM",  "couponActivity", "getFastPay",    "hallActivities",
                                       "huangzuan", "invite", "member",         "showMarkeTask", "vipGift"};

void qqBlueShare(int shareId) {
    if (shareId == TRY_SHARE)
        sendTryShare(shareId);
    else
        sendShare(shareId);
}

std::string chanceDigest() { return md5(numberText(randomNumber())); }

std::string downloadName(std::string_view name) {
    std::string safe(name);
    // The character is taken as unsigned because the bytes of UTF-8 letters above 127 would be
    // negative in a signed char, and so count as lower than a space. "a/b:c" becomes "a_b_c",
    // while accented letters stay.
    std::ranges::replace_if(
        safe, [](unsigned char c) { return c < ' ' || c == 127 || c == '/' || c == '\\' || c == ':'; }, '_');
    return safe;
}

// Nobody tells what was bought, nor when: the player may look into the game before he pays, and then pay again. A
// payment may also take longer than his way back.
void askWhatWasBought() {
    const auto ask = [] { unprompted([] { askForPurse(); }); };
    ask();
    // Tied to returns, so opening the purchase page again drops the questions that are still
    // waiting.
    for (const double later : {5'000, 20'000}) after(returns, later, ask);
}

void fail(const Call& failed) {
    if (failed) failed();
}
void saveTo(const std::filesystem::path& place, std::span<const uint8_t> content, const JSUtil::Saved& done,
            const Call& failed) {
    // A true result from write means failure. On success done gets the full path of the file.
    if (Folder(place.parent_path()).write(place.filename().string(), content)) return fail(failed);
    if (done) done(place.string());
}

}  // namespace

void JSUtil::init() {
    if (PlatformParam.device != PlatformParamState::D_WEB || !HostPage.offer) return;
    // The callbacks read PageActions when they are called, not here, so the actions may be put in
    // place after init.
    for (const auto& [name, call] : callbacks) HostPage.offer(name, call);
}

std::string JSUtil::callPage(std::string_view function, const Values& values) {
    if (HostPage.call) return HostPage.call(function, values);
    // Only the names in ASKED_FOR tell the player. Without a page, a call such as "share" ends
    // quietly with an empty text.
    if (std::ranges::count(ASKED_FOR, function)) PageActions.tellClosed();
    return "";
}

void JSUtil::openURL(std::string_view address) {
    if (!openBrowser(address)) return PageActions.tellClosed();
    Stage::hasOrdered = true;  // the second page to pay on would still stand there unpaid, behind the first
    // Other addresses need no more than the opening. Only the payment page makes the game ask for
    // the purse on the player's return.
    if (address != LocalConfig.payUrl || !Global.stage) return;
    // The earlier listener has to end first, or each opening would add one more and a single
    // return would ask several times over.
    returns.end();
    Global.stage->stage.on(event::ACTIVATE, returns, askWhatWasBought);
}

void JSUtil::reLogin() {
    if (PlatformParam.device == PlatformParamState::D_WEB)
        callPage("jinru", {UserData.uId.text()});
    else
        startScreen<LoadingScene>().toLoginScene();
}

void JSUtil::buyItem(std::string_view itemId, int count) {
    const std::string item(itemId);
    // The platform is tested before the device, as both named platforms need arguments of their
    // own. Only FACE_BOOK passes the count on, and neither XIN_MA nor the payment address learns
    // which item was chosen.
    if (Launch.platform == PlatformParamState::FACE_BOOK)
        callPage("buy", {item, double(count)});
    else if (Launch.platform == PlatformParamState::XIN_MA)
        callPage("buyXM", {UserData.uId.number(), double(GameParam.sNum)});
    else if (PlatformParam.device == PlatformParamState::D_WEB)
        callPage("buy", {item});
    else
        openURL(LocalConfig.payUrl);
}

void JSUtil::share(int shareId, const std::vector<Value>& values) {
    if (PlatformParam.isQQ3366) return;
    if (PlatformParam.isOnlyQQGame()) return qqBlueShare(shareId);
    const auto* row = shareData().find(shareId);
    if (!row) return;
    const std::string des = values.size() ? substitute(row->des, values) : row->des;
    // The name is cut to its first five characters with utf8::sub, since a cut by bytes could
    // split a letter. Unlike the description, the title is substituted even when the caller gives
    // no values.
    const std::string title = substitute(row->title, {utf8::sub(UserData.userName, 0, 5)});
    const std::string icon = row->imgKey.empty() ? "" : ResourcePath.getShareIconPath(row->imgKey);
    callPage("share", {ServerParam.shareUrl + "?" + chanceDigest(), des, row->summary, title, icon, double(row->id)});
}

void JSUtil::lvUpShare() {
    if (PlatformParam.isQQ3366) return;
    if (PlatformParam.isOnlyQQGame()) return qqBlueShare(LEVEL_UP_SHARE);
    if (const auto* row = shareData().find(LEVEL_UP_SHARE))
        callPage("share", {ServerParam.shareUrl + "?lv=" + std::to_string(UserData.level), row->des, row->summary,
                           row->title, ResourcePath.getShareIconPath(row->imgKey), double(row->id)});
}

bool JSUtil::buQianShare(int num) {
    if (PlatformParam.isOnlyQQGame()) {
        // The share goes to the server as a message, so the false below says only that no page has
        // confirmed it, not that it failed.
        qqBlueShare(MAKE_UP_SHARE);
        return false;
    }
    const auto* row = shareData().find(MAKE_UP_SHARE);
    // Only the answer "1" counts as shared. A missing row gives false, and so does a missing page,
    // whose answer is empty.
    return row &&
           callPage("share", {ServerParam.shareUrl + "?num=" + std::to_string(num) + "&ran=" + chanceDigest(), row->des,
                              row->summary, row->title, ResourcePath.getShareIconPath(row->imgKey)}) == "1";
}

void JSUtil::qzoneShareDemoCall(int number) {
    if (PlatformParam.isOnlyQzone())
        callPage("shareDemo", {double(number)});
    else
        qqBlueShare(number);
}

void JSUtil::inviteFriend() { callPage("invite", {UserData.uId.text()}); }
void JSUtil::toFriendHome(std::string_view id) { callPage("toHaoyou", {std::string(id)}); }
void JSUtil::callTenpay(int number) { callPage("getFastPay", {UserData.uId.number(), double(number)}); }

void JSUtil::openQQClock(int number) {
    if (!UserData.isOpenClock && PlatformParam.isOnlyQzone() && UserIDList::myUIDIsInList())
        callPage("QQAlarmClock", {double(number)});
}

void JSUtil::qqVipActive(const VipOffer& offer, int mode) {
    if (offer.actId.empty()) return;
    std::string target;
    // The form of the target depends on the platform. Mode 2 gives "2" on QQ_BLUE and "send" on
    // QQ_YELLOW, WEBSITE and TGP, where any other mode gives "self"; on the remaining platforms it
    // stays empty.
    const int platform = Launch.platform;
    if (platform == PlatformParamState::QQ_BLUE)
        target = std::to_string(mode);
    else if (platform == PlatformParamState::QQ_YELLOW || platform == PlatformParamState::WEBSITE ||
             platform == PlatformParamState::TGP)
        target = mode == 2 ? "send" : "self";
    callPage("vipGift", {offer.openId, offer.token, offer.mid, offer.actId, std::to_string(offer.zoneId), target,
                         double(offer.serviceType)});
}

void JSUtil::addDesktopUrl(std::string_view name, std::string_view address, Saved done, Call failed) {
    const std::string shortcut = "[InternetShortcut]\nURL=" + std::string(address) +
                                 "\nIconFile=%SystemRoot%\\system32\\shell32.dll\nIconIndex=242\n";
    // Checked before the player is asked for a place, so a refused address writes no file; he is
    // told, and failed is called.
    if (!isWebAddress(address)) {
        PageActions.tellClosed();
        return fail(failed);
    }
    machine().askWhereToSave(downloadName(name) + ".url", [shortcut, done, failed](const auto& place) {
        // The span points into the captured copy of the shortcut, which lives as long as this
        // callback; saveTo has to write it before returning.
        const std::span content(reinterpret_cast<const uint8_t*>(shortcut.data()), shortcut.size());
        saveTo(place, content, done, failed);
    });
}

void JSUtil::downLoadFile(std::string_view name, std::string_view address, Saved done,
                          std::function<void(double, double)> progress, Call failed) {
    if (!isWebAddress(address)) return fail(failed);
    // The address is copied into a string because the view may be gone by the time a place has
    // been chosen. Loading starts only then, since the place is needed to save the answer.
    const auto load = [address = std::string(address), done, progress, failed](const std::filesystem::path& place) {
        const auto loaded = [place, done, failed](const http::Answer& answer) {
            // The file is written only after a good answer, so a failed download leaves an
            // existing file at that place as it was.
            if (!answer.ok()) return fail(failed);
            saveTo(place, answer.body, done, failed);
        };
        http::get(address, wholeRun(), loaded, progress);
    };
    machine().askWhereToSave(downloadName(name), load);
}
