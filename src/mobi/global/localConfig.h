#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <system_error>

// What the device remembers between two runs: the first addresses, how far its content is patched, the last login.
struct LocalConfigState {
    static constexpr const char* APP_ID = "nivelco.kmv8";
    static constexpr const char* FILE = "localConfig.xml";  // in the storage folder
    static constexpr std::string_view gameVer = "6.01";

    std::string webUrl, cdnUrl;  // end with "/"
    std::string payUrl;
    std::string followUrl;      // the page on which the game can be followed
    std::string vipNoticeLink;  // the link of a notice that stands for the VIP window of the hosting page
    std::string resVer = "0000.00", patchVer = "0000";
    bool isContentDamaged = false;  // found so in this run
    std::string lastLoginEmail;
    std::string lastLoginPass;  // kept by the protected store alone; without one it lasts for the run
    int32_t lastLoginServer = -1;
    std::function<void()> passFound;  // the protected store has answered; that may be long after load()

    void useBuiltIn();  // the addresses that the deployment's settings give
    void load();
    std::error_code save();
    std::string getFullPatchVersion(std::string_view patch) const { return resVer + "." + std::string(patch); }

private:
    void takeKept(const std::string& pass);
};
inline LocalConfigState LocalConfig;
