#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "base/life.h"
#include "util/hostPage.h"
#include "util/stringUtil.h"

// What the game asks of its surroundings: the hosting page on the web, the system's browser elsewhere.
namespace JSUtil {

void init();  // the page's own way into the game; nothing without a page

std::string callPage(std::string_view function, const HostPageState::Values& = {});  // "" without a page

void openURL(std::string_view address);  // in the system's browser
void reLogin();
void buyItem(std::string_view itemId = "", int count = 0);  // the purchase page, of each platform its own

// Platform news
void share(int shareId, const std::vector<Value>& values = {});
void lvUpShare();
bool buQianShare(int num);  // for a make-up sign-in; whether it was shared
void qzoneShareDemoCall(int number);

void inviteFriend();
void openQQClock(int number);
void toFriendHome(std::string_view id);
void callTenpay(int number);

struct VipOffer {  // of a platform's membership, as the server sent it
    std::string openId{}, token{}, mid{}, actId{};
    int32_t zoneId = 0, serviceType = 1;
};
void qqVipActive(const VipOffer&, int mode = 1);

inline void rechargeMoney() { callPage("huangzuan"); }
inline void getNewRuntimeVersion() { callPage("newRuntime"); }
inline void getCoupon() { callPage("getCoupon"); }
inline void getCouponActivity() { callPage("couponActivity"); }
inline void getHallActivities() { callPage("hallActivities"); }
inline void fbGuidOverCall(std::string step = "c") { callPage("tutorial", {std::move(step)}); }
inline void fbLevelUpCall(int level) { callPage("levelUp", {double(level)}); }
inline void qChaXun() { callPage("qchaxun", {0.0}); }
inline void openImplenessWindow() { callPage("addApplyPanel"); }
inline void sendTenPayHttpRequest(std::string value) { callPage("regFastPay", {std::move(value)}); }
inline void callAlert(std::string text) { callPage("alert", {std::move(text)}); }
inline void callJsTest() { callPage("jsTest", {"test"}); }
inline void openMemberVIP() { callPage("member"); }
inline void openMarketTask() { callPage("showMarkeTask"); }

// Both ask the player where to save. If he cancels, neither call comes.
using Saved = std::function<void(const std::string& place)>;
void addDesktopUrl(std::string_view name, std::string_view address, Saved done = {}, Call failed = {});
void downLoadFile(std::string_view name, std::string_view address, Saved done,
                  std::function<void(double loaded, double total)> progress = {}, Call failed = {});

}  // namespace JSUtil
