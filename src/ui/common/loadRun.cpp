/*
 * Turns lists of needed files into one batch for the loading queue. The named loaders only put
 * names together and end in load(), which drops what isIn() finds, queues the rest and passes each
 * arrival to take(). What take() records in Resources is what isIn() looks up the next time, so
 * both must use the same names.
 */
#include "ui/common/loadRun.h"

#include <filesystem>

#include "base/lang.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "globals/constantType.h"
#include "ui/common/moduleLoading.h"
#include "util/stringUtil.h"

namespace {

bool isPicture(const AssetFile& one) { return one.file.ends_with(".png") || one.file.ends_with(".jpg"); }
std::string pathOf(const AssetFile& one) {
    // "pveSkillmc/skill16" gets ".pkg", while "pvpMap/bossWorldMap.jpg" keeps its own ending. The
    // normal form matters because the result is also the key of the picture cache and is compared
    // with the path that the queue reports.
    const std::string path = ResourcePath.in("", one.file, isPicture(one) ? "" : ".pkg");
    return std::filesystem::path(path).lexically_normal().generic_string();  // some lie beside the resource folder
}
std::string domainOf(const AssetFile& one) {
    // "pveSkillmc/skill16" gives "skill16". Without a slash find_last_of() returns npos, and
    // adding 1 wraps to 0, so the whole name is kept.
    return one.domain.empty() ? one.file.substr(one.file.find_last_of("/\\") + 1) : one.domain;
}
bool isIn(const AssetFile& one) {
    if (one.type != RequestType::DOMAIN) return Resources.merged.contains(one.file);
    const bool shared = !one.domain.empty();  // several packages stand under this name
    // A shared domain exists as soon as one of its packages is in, so it proves nothing about the
    // others; their own paths have to be known as well.
    return ResourceManager::isDomainExist(domainOf(one)) && (!shared || Resources.packages.contains(pathOf(one)));
}

std::optional<std::string> label(const AssetFile& one) {
    if (one.text.empty()) return {};
    return substitute(getString(one.text), {std::string_view(one.textValue)});
}

void take(const AssetFile& one, const LoadedFile& content) {
    if (one.type == RequestType::DOMAIN) return Resources.addToDomain(domainOf(one));
    if (content.picture) Resources.addToCacheResources(pathOf(one), content.picture);
    if (content.package) Resources.addToAssetResources(*content.package);
    // Recorded whatever the content held, bare bytes too, so that isIn() finds the file next time
    // and it is not asked for again.
    Resources.merged.insert(one.file);
}

}  // namespace

void LoadRun::load(Life& life, const std::vector<AssetFile>& files, Call onDone, bool showWindow) {
    LoadBatch batch{.openWindown = showWindow};
    // Kept as copies, because the callback below runs after the caller's list may have gone.
    std::vector<AssetFile> missing;
    for (const auto& one : files) {
        if (isIn(one)) continue;
        missing.push_back(one);
        batch.items.push_back({pathOf(one), one.type, label(one)});
    }
    // Here onDone runs before load() returns, so a caller must be ready for it by then.
    if (missing.empty()) {
        if (onDone) onDone();
        return;
    }
    // Does not ask whether the caller still lives: what has arrived is registered for later users
    // too. Only onDone depends on the Life.
    batch.itemLoadComplete = [missing](const std::string& path, const LoadedFile& content) {
        // Goes through the whole list, since two entries may have the same path and each needs its
        // own record.
        for (const auto& one : missing)
            if (pathOf(one) == path) take(one, content);
    };
    batch.allComplete = [alive = life.token(), onDone = std::move(onDone)] {
        if (alive && onDone) onDone();
    };
    ModuleLoading::addItems(std::move(batch));
}

void LoadRun::loadResources(Life& life, const Names& assets, const Names& domains, Call onDone, bool showWindow) {
    std::vector<AssetFile> files;
    for (const auto& file : assets) files.push_back({file, RequestType::ASSETS});
    for (const auto& file : domains) files.push_back({file});
    load(life, files, std::move(onDone), showWindow);
}

void LoadRun::singleAssets(Life& life, Call onDone) {
    // The picture is only fetched: the window that shows it loads it itself.
    load(life, {{"SingleAssets", RequestType::ASSETS}, {"common/weiYunPanelBg.png", RequestType::BYTES}},
         std::move(onDone));
}

void LoadRun::loadZhugongAssets(Life& life, const std::vector<int>& figures, Call onDone) {
    std::vector<AssetFile> files;
    for (const int figure : figures) files.push_back({"zhugongMc/Master" + std::to_string(figure)});
    load(life, files, std::move(onDone));
}

void LoadRun::loadHeroMC(Life& life, const std::vector<int>& heroCodes, Call onDone) {
    std::vector<AssetFile> files;
    // Codes outside this table are passed over. If none remains, load() goes on at once.
    for (const int code : heroCodes)
        if (std::ranges::find(ConstantType.SUPER_HERO_CODE_ARR, code) != ConstantType.SUPER_HERO_CODE_ARR.end())
            files.push_back({"pveHeromc/towerHero" + std::to_string(code)});
    load(life, files, std::move(onDone));
}

void LoadRun::loadWulalaAssets(Life& life, const std::vector<int>& pvpHeroes, const Names& monsterKinds, Call onDone) {
    std::vector<AssetFile> files;
    for (const int hero : pvpHeroes)
        files.push_back({.file = "pvpImgmc/pvpHero" + std::to_string(hero), .text = "initHeroIng"});
    for (const auto& kind : monsterKinds) files.push_back({.file = "monster" + kind, .text = "initMosterIng"});
    load(life, files, std::move(onDone));
}

void LoadRun::loadSoldierbattleAssets(Life& life, const Names& assets, const Names& clips, Call onDone) {
    std::vector<AssetFile> files;
    for (const auto& file : clips) files.push_back({.file = file, .domain = "soldierbattle"});
    // Two runs in a row: the clips are asked for after the assets. The inner call comes either at
    // once or while life's token still holds, so the reference is not used after its end.
    loadResources(life, assets, {}, [&life, files, onDone = std::move(onDone)] { load(life, files, onDone); });
}
