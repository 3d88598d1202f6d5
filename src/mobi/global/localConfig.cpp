/*
 * Keeps the client's addresses, patch state and last login in a small XML file, and the password
 * in the protected store. useBuiltIn() has to come before load(), which replaces the two base
 * addresses just where the file names others. The password may arrive later through takeKept(),
 * which then calls passFound.
 */
#include "mobi/global/localConfig.h"

#include "base/settings.h"
#include "base/xml.h"
#include "runtime/credentials.h"
#include "runtime/files.h"

void LocalConfigState::useBuiltIn() {
    // Adds the closing slash that callers rely on when they append a file name: "a/b" becomes
    // "a/b/". An empty setting stays empty.
    const auto base = [](std::string url) { return url.empty() || url.ends_with('/') ? url : url + "/"; };
    webUrl = base(setting("web_url"));
    cdnUrl = base(setting("cdn_url"));
    payUrl = setting("pay_url");
    followUrl = setting("follow_url");
    vipNoticeLink = setting("vip_notice_link");
}

void LocalConfigState::load() {
    // A file that is missing or can't be parsed gives no document, and the values set before stay.
    const auto file = storageFolder().readText(FILE);
    if (const auto document = parseXml(file.value_or(""))) {
        std::string web, cdn;
        readFields(document, {{"web_url", &web},
                              {"cdn_url", &cdn},
                              {"res_version", &resVer},
                              {"patch_version", &patchVer},
                              {"last_login_email", &lastLoginEmail},
                              {"last_login_pass", &lastLoginPass},
                              {"last_login_server", &lastLoginServer}});
        // Without these two the client could never reach anything again.
        if (!web.empty()) webUrl = web;
        if (!cdn.empty()) cdnUrl = cdn;
    }
    // The store is asked just when a login name is known without its password.
    if (lastLoginPass.empty() && !lastLoginEmail.empty())
        credentials().load(APP_ID, [this](const std::string& pass) { takeKept(pass); });
}

void LocalConfigState::takeKept(const std::string& pass) {
    if (!lastLoginPass.empty() || pass.empty()) return;  // he has logged in with another one meanwhile
    lastLoginPass = pass;
    if (passFound) passFound();
}

std::error_code LocalConfigState::save() {
    // Escaping keeps a "&" or "<" in a value from breaking the document that load() has to parse
    // again.
    const auto line = [](const char* name, std::string_view value) {
        return "\t<" + std::string(name) + ">" + xmlEscaped(value) + "</" + name + ">\n";
    };
    // The password's element is written empty on purpose; the password itself goes to the
    // protected store below, once the file has been written.
    const auto error = storageFolder().write(
        FILE, "<?xml version=\"1.0\" encoding=\"utf-8\"?>\n<root>\n" + line("web_url", webUrl) +
                  line("cdn_url", cdnUrl) + line("res_version", resVer) + line("patch_version", patchVer) +
                  line("last_login_email", lastLoginEmail) + line("last_login_pass", "") +
                  line("last_login_server", std::to_string(lastLoginServer)) + "</root>");
    // Also one that has not changed: a second client may have kept another account's meanwhile.
    if (!error && !lastLoginPass.empty()) credentials().keep(APP_ID, lastLoginPass);
    return error;
}
