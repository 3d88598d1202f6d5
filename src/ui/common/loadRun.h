#pragma once
#include <string>
#include <vector>

#include "base/life.h"
#include "com/zolt/views/common/gameLoading.h"

// One file that somebody needs. Names go without the ending of a package; one of ".png" or ".jpg" is a picture.
struct AssetFile {
    std::string file;
    RequestType type = RequestType::DOMAIN;
    std::string text{};       // key of what the loading window says
    std::string domain{};     // what it is registered as; "": the file's own name
    std::string textValue{};  // for the text's "{0}"
};

// Loads what is missing of the files that a feature needs, then goes on. With nothing missing it goes on at once; with
// a file that never comes it goes on as well, and the feature meets the gap when it looks a symbol up.
class LoadRun {
public:
    using Names = std::vector<std::string>;
    static void load(Life&, const std::vector<AssetFile>&, Call onDone = {}, bool showWindow = true);

    static void loadResources(Life&, const Names& assets, const Names& domains = {}, Call onDone = {},
                              bool showWindow = true);
    static void singleAssets(Life&, Call onDone);
    static void loadZhugongAssets(Life&, const std::vector<int>& figures, Call onDone);
    static void loadHeroMC(Life&, const std::vector<int>& heroCodes, Call onDone);
    static void loadWulalaAssets(Life&, const std::vector<int>& pvpHeroes, const Names& monsterKinds, Call onDone);
    static void loadSoldierbattleAssets(Life&, const Names& assets, const Names& clips, Call onDone);

    // The fixed sets of battles; see battleCast.h for who takes part.
    static void loadWarAssets(Life&, Call onDone = {});
    static void loadDieWarAssets(Life&, Call onDone = {});
    static void loadMonsterAssets(Life&, Call onDone = {});
    static void loadPvpAssets(Life&, int fightType, const std::vector<int>& heroImages, Call onDone = {});
    static void loadBossBattleAssets(Life&, Call onDone = {});
    static void loadSuperBossWorldAssets(Life&, Call onDone);
};
