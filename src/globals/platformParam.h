#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "base/launch.h"

// What tells the editions apart: device, operating system and the many platforms with features of their own.
struct PlatformParamState : Platform {
    static constexpr std::string_view PF_QUAB1230 = "quab1230", PF_PENGYOU = "pengyou", PF_QZONE = "qzone",
                                      PF_QQGAME = "qqgame", PF_RENREN = "renren", PF_FACEBOOK = "facebook",
                                      PF_Q_ADD = "qplus", PF_WEIBO = "tapp", PF_THREE366 = "3366", PF_MO_REL = "morel",
                                      PF_WEBSITE = "website", PF_UNION = "union", PF_YUE_NAN = "vn",
                                      PF_XIN_MA = "xinma", PF_BOX = "box", PF_KOREA = "korea", PF_TGP = "tgp",
                                      PF_OGP = "ogp";

    static constexpr int D_WEB = 1, D_PC = 2, D_MOBI = 3;
    static constexpr int O_IOS = 1;

    // By these ids the page names its platform, and the platform table is keyed.
    struct PlatformId {
        std::string_view pf;
        int id;
    };
    static constexpr PlatformId PLATFORM_IDS[] = {{PF_PENGYOU, 1},  {PF_QZONE, 2}, {PF_QQGAME, 3},   {PF_Q_ADD, 4},
                                                  {PF_THREE366, 5}, {PF_WEIBO, 6}, {PF_FACEBOOK, 7}, {PF_MO_REL, 10},
                                                  {PF_WEBSITE, 11}, {PF_UNION, 12}};

    int32_t device = D_WEB, os = 0, pfValue = -1;
    bool isQQ3366 = false, isOnlyUnion = false;
    std::string via, app_custom;
    int32_t ipNum = 0, hidePrivilege = 0;

    bool isOnlyQQGame() const;
    bool isOnlyQzone() const;
    bool isGoldPlatform() const;

    // The value behind a name: a parameter of the hosting page on the web, one of the login reply elsewhere. "" for
    // none.
    using Source = std::function<std::string(std::string_view name)>;
    void initParam(const Source&);
};
inline PlatformParamState PlatformParam;
