// The content server: version list, patches, game data and the configuration of each server.
#include "base/digest.h"
#include "base/xml.h"
#include "edition.h"
#include "runtime/files.h"
#include "sockets.h"
#include "web.h"
#include "world.h"

namespace {

Folder content() { return Folder(Options.content); }

// Pads with zeros: 7 becomes 0007. The `min` keeps the subtraction from wrapping around, so 12345
// stays as it is.
std::string four(size_t number) {
    const std::string digits = std::to_string(number);
    return std::string(4 - std::min<size_t>(digits.size(), 4), '0') + digits;
}

// Its version comes from the content itself, so that every change reaches the clients without anybody's care.
WebAnswer versionList(const WebRequest&) {
    std::string patchs, digests;
    // Counts up from patch/0000.zip and stops at the first number without a file, so an archive
    // behind a gap is not listed. Each leads one version on: 0003.zip goes from 0003 to 0004.
    for (size_t i = 0;; ++i) {
        const std::string file = "patch/" + four(i) + ".zip";
        const auto archive = content().read(file);
        if (!archive) break;
        const std::string digest = md5(*archive);
        digests += digest;
        patchs += "<patch><from>" + four(i) + "</from><to>" + four(i + 1) + "</to><file>" +
                  Options.address("cdn/" + file) + "</file><md5>" + digest + "</md5><size>" +
                  std::to_string(archive->size()) + "</size></patch>\n";
    }
    // The resource version is the first eight hex digits of an MD5 over all patch digests in
    // order, so adding or altering a listed archive changes it.
    return {.body = "<resources><game><version>6.01</version></game>\n<resource><version>" + md5(digests).substr(0, 8) +
                    "</version></resource>\n<patchs>\n" + patchs + "</patchs></resources>\n"};
}

WebAnswer configuration(const WebRequest& request) {
    // The server's name is what stands between the route's prefix and the next slash:
    // `cdn/config/s3/config_vn.xml` gives 3. The path must start with that prefix, whose length is
    // skipped unchecked.
    const size_t number = std::string_view("cdn/config/s").size();
    const std::string server = request.path.substr(number, request.path.find('/', number) - number);
    // The file name must carry the `pf` of the current edition, so after an order changes it, the
    // old name is no longer found.
    if (!request.path.ends_with("/config_" + World.record<Edition>().pf + ".xml")) return WebAnswer::notFound();
    // The server's name comes from the request's path, hence the escaping before it goes into an
    // attribute.
    std::string text =
        "<config><version>6.01</version><server hostname=\"s" + xmlEscaped(server) + "\" url=\"" +
        Options.address("game") + "\"/>\n<resource url=\"" + Options.address("cdn/") +
        "\"/><isReport>0,1</isReport><isDebug>0</isDebug><openStory>1</openStory><openNewGuide>1</openNewGuide>"
        "<openPanelReport>1</openPanelReport>\n<blacklist>0</blacklist><platform>" +
        std::to_string(World.record<Edition>().platform) +
        "</platform><lang>VN</lang>"
        "<popType>0</popType>\n<socketUrl url=\"127.0.0.1\" port=\"" +
        std::to_string(portOf(SocketServer::game)) + "\"/>\n";
    // All these services share one address; only the two report addresses below have their own
    // paths.
    for (const char* name :
         {"shareUrl", "rankUrl", "announceUrl", "cdKeyUrl", "arenaUrl", "bossWarRankUrl", "superBossUrl", "msWarUrl",
          "unionWarReportUrl", "unionBossUrl", "mSArenaUrl", "mSArena1Url", "mSArena2Url", "mSArena3Url", "mSTopWarUrl",
          "superManRankUrl", "inviteRechargeUrl"})
        text += "<" + std::string(name) + " url=\"" + Options.address("side") + "\"/>\n";
    text += "<battle3V3Url url=\"" + Options.address("teamReport/") + "\"/>\n";
    text += "<cityBattleUrl url=\"" + Options.address("cityReport/") + "\"/>\n";
    return {.body = text + "</config>\n"};
}

WebAnswer file(const WebRequest& request) {
    // Content paths are relative to the folder, without `cdn/`: `cdn/patch/0000.zip` reads
    // `patch/0000.zip`, the very file that `versionList` announces.
    const auto bytes = content().read(request.path.substr(std::string_view("cdn/").size()));
    if (!bytes) return WebAnswer::notFound();
    return {.body = {bytes->begin(), bytes->end()}, .type = "application/octet-stream"};
}

WebAnswer page(const WebRequest&) { return {.body = "Thế giới mẫu: ở đây không nạp tiền."}; }

const WebRoute routes[] = {{"cdn/resourceVersion.xml", versionList},
                           {"cdn/config/s", configuration},
                           {"cdn/", file},
                           {"pay", page}};  // all pages of an operator

}  // namespace
