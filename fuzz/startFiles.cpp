#include "globals/gameConfig.h"
#include "mobi/util/patchChain.h"

// The version list and the server configuration, as they come from the content server. Chance finds no whole XML, so
// give it some: fuzz_startFiles -seed_inputs=fuzz/startFiles/versionList.xml,fuzz/startFiles/config.xml
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    const std::string text(reinterpret_cast<const char*>(data), size);
    if (auto list = VersionList::parse(text)) PatchChain(list->patchs, "0000").next("0000");
    GameConfig = {};
    if (const XmlDocument xml = parseXml(text)) GameConfig.parseXML(xml);
    return 0;
}
