#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "base/life.h"
#include "com/zolt/views/common/pakzLoading.h"
#include "data/gameData.h"
#include "mobi/scene/startScreen.h"
#include "mobi/util/patchChain.h"
#include "runtime/http.h"

class ZipArchive;
struct LoadedFile;

// The first screen: brings the content up to date and, after the login, takes the player into the game.
class LoadingScene final : public StartScreen {
public:
    LoadingScene();

    void toLoginScene();  // once a game has begun the program ends instead: a second one would start on old state
    void loadGame(const std::vector<std::string>& params);  // "key=value" each, from the login service
    std::string getGameParam(std::string_view key) const;   // "" when the login gave none

private:
    struct Errand {  // one file of the content server
        std::string address, progress, failure;
    };
    void shown() override;
    void build();
    bool isScreenLargeEnough() const;
    void updateProgressBar(int percent, std::string_view text);    // in hundredths of a percent
    void fail(const std::string& told, const std::string& fault);  // the player; whoever runs the servers
    void fetch(const Errand&, std::function<void(http::Bytes)>);

    void checkVersion(std::string_view list);
    void patchResource();
    void unpack(const Patch&, http::Bytes archive);
    void unpackSlice(const Patch&);
    void patchFailed(const Patch&, std::error_code);

    void loadConfiguration();
    void loadGameData();
    void loadFirstResources();
    void onFirstResourceLoaded(const std::string& file, const LoadedFile&);
    void startGame();
    void readGameData();

    Ref<TextField> _loadText;
    Ref<Bitmap> _progressFg;
    double _progressWidth = 0;

    std::optional<PatchChain> _chain;
    std::optional<Unpacking> _unpacking;
    Life _slices;  // of longer work, one a frame

    bool _firstLogin = true;
    std::shared_ptr<const ZipArchive> _gameData;
    std::optional<GameDataReading> _reading;
    PakzLoading _pakz;
    std::set<std::string> _loadedResources;
    std::map<std::string, std::string, std::less<>> _gameParams;
};
