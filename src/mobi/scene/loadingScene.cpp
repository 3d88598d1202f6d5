/*
 * Leads the client from its first screen to the start of the game. It checks the version list,
 * applies patches one after another and goes to the login. loadGame() then continues with the
 * player's parameters: configuration, game data, first packages and, in slices, the tables.
 * HandOver is told at three points on this way. Each download begins the next step from its own
 * callback, so a failure just leaves its message on the screen and the chain stops there.
 */
#include "mobi/scene/loadingScene.h"

#include <charconv>

#include "base/digest.h"
#include "base/fault.h"
#include "base/lang.h"
#include "base/number.h"
#include "base/settings.h"
#include "base/utf8.h"
#include "base/xml.h"
#include "base/zip.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/global.h"
#include "com/zolt/global/resources.h"
#include "com/zolt/views/common/gameLoading.h"
#include "data/table.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "mobi/global/localConfig.h"
#include "mobi/scene/handOver.h"
#include "mobi/scene/loginScene.h"
#include "mobi/scene/startLoader.h"
#include "runtime/files.h"
#include "runtime/machine.h"
#include "runtime/stage.h"

namespace {

constexpr const char* CHECKING = "Đang kiểm tra phiên bản, vui lòng chờ....";
constexpr const char* STARTING = "Đang load tài nguyên khởi động Game";
constexpr const char* PACKAGE = ".pkg";
constexpr const char* CHECK_AGAIN = ", hãy kiểm tra lại kết nối Internet....";
const std::string VERSION_FAILURE = std::string("Lỗi tải dữ liệu phiên bản") + CHECK_AGAIN;
const std::string GAME_DATA_FAILURE = std::string("Lỗi tải Game Data") + CHECK_AGAIN;

// What the game can't begin without. The chat root and the game object may come with symbols of their own.
struct FirstResource {
    // A path without its extension, which fileOf() adds. `domain` matters for the type DOMAIN
    // alone.
    const char* file;
    RequestType type = RequestType::ASSETS;
    const char* domain = "";
};
// Both pvpHero packages register the same domain. The number of rows is also the divisor of the
// progress bar, so a new row needs no change there.
constexpr FirstResource FIRST_RESOURCES[] = {{"pc/iconMovie", RequestType::DOMAIN, "iconMovie"},
                                             {"pc/fightBtnMovie", RequestType::DOMAIN, "fightBtnMovie"},
                                             {"pc/FaceIconAssets"},
                                             {"pc/pvpHero", RequestType::DOMAIN, "pvpHero"},
                                             {"pc/pvpHero2", RequestType::DOMAIN, "pvpHero"},
                                             {"Game.wz4"},
                                             {"Game"},
                                             {"VN"},
                                             {"pc/PreGameAssets"}};
std::string fileOf(const FirstResource& resource) { return std::string(resource.file) + PACKAGE; }

// One entry with a table's name is enough. The contents aren't read here; damage shows later, in
// readGameData().
bool holdsTables(const ZipArchive& package) {
    for (size_t entry = 0; entry < package.size(); ++entry)
        if (TableFile::named(package.name(entry))) return true;
    return false;
}

// The web edition's language package carries the game data, in Base64 among its texts. Null: it has none.
std::shared_ptr<const ZipArchive> takeGameDataFromLanguage() {
    // Without this entry the result is null, and startGame() loads the PAKZ file instead.
    const auto carried = LangManager.langPackage.extract("DataCls");
    if (!carried) return nullptr;
    const std::string archive = fromBase64(carried.mapped());
    return ZipArchive::open({archive.begin(), archive.end()});
}

// Needs GameParam to be filled: sNum 12 and pf "abc" give "config/s12/config_abc.xml".
std::string configurationPath() {
    return "config/s" + std::to_string(GameParam.sNum) + "/config_" + GameParam.pf + ".xml";
}

// from_chars stops at the first character that isn't a digit and leaves the 0 where no number
// begins: "12a" gives 12, "a12" and "" give 0.
int leadingNumber(const std::string& text) {
    int number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

// Chooses the advice after a failed unpacking: these errors point to the device's protection, the
// others are told as a lack of storage.
bool isForbidden(std::error_code error) {
    return error == std::errc::permission_denied || error == std::errc::operation_not_permitted ||
           error == std::errc::read_only_file_system;
}

}  // namespace

LoadingScene::LoadingScene() : StartScreen(0) {}

void LoadingScene::shown() {
    // The text field marks a screen that is already built. Showing it again must not start a
    // second version check.
    if (!_loadText) build();
}

void LoadingScene::build() {
    const double width = Global.GAME_WIDTH(), height = Global.GAME_HEIGHT;
    if (const auto background = picture("assets/loading/loading_bg.png"))
        background->moveTo({centred(background->width()), 100});
    _loadText = text({.at = {0, height - 70, width, 30}, .size = 16}, CHECKING);
    // A screen that is too small ends the start here: there is no bar and no download, just the
    // message.
    if (!isScreenLargeEnough()) {
        _loadText->text("Màn hình điện thoại cần có độ phân giải tối thiểu 980x600 pixel !!!");
        return;
    }
    if (const auto back = picture("assets/loading/progress_bg.png")) {
        _progressWidth = back->width();
        back->moveTo({centred(_progressWidth), height - 100});
        // Begins 5 to the right of the frame's left edge: for a width of 1000 and a frame of 600,
        // at (1000 - 600 + 10) / 2 = 205 instead of 200. It starts with no width and grows in
        // updateProgressBar().
        _progressFg = picture("assets/loading/progress_fg.png", {(width - _progressWidth + 10) / 2, height - 100});
        if (_progressFg) _progressFg->width(0);
    }
    // Has to come before the download, which uses the stored address, and before checkVersion(),
    // which compares the stored versions.
    LocalConfig.load();
    fetch({LocalConfig.cdnUrl + "resourceVersion.xml", CHECKING, VERSION_FAILURE}, [this](const http::Bytes& list) {
        checkVersion({reinterpret_cast<const char*>(list.data()), list.size()});
    });
}

bool LoadingScene::isScreenLargeEnough() const {
    // On iOS the size comes from the machine, elsewhere from the stage.
    const bool ios = PlatformParam.os == PlatformParamState::O_IOS;
    const auto facts =
        ios ? machine().facts() : SystemFacts{.screenWidth = stage()->stageWidth, .screenHeight = stage()->stageHeight};
    return facts.screenWidth >= Global.GAME_WIDTH() && facts.screenHeight >= Global.GAME_HEIGHT;
}

// Despite its name, `percent` counts hundredths of a percent: 2550 shows as 25.5 and 10000 fills
// the bar. Callers with a plain percentage multiply it by 100.
void LoadingScene::updateProgressBar(int percent, std::string_view text) {
    _loadText->text(std::string(text) + " - " + numberText(percent / 100.0) + "%");
    if (_progressFg) _progressFg->width(_progressWidth * percent / 10000);
}

// The player reads `told`; the technical reason in `fault` goes to the report alone.
void LoadingScene::fail(const std::string& told, const std::string& fault) {
    reportFault(fault);
    _loadText->text(told);
}

// Downloads one file and calls `arrived` just for a good answer. The callbacks copy the texts they
// need, because the errand may be gone by the time they run.
void LoadingScene::fetch(const Errand& errand, std::function<void(http::Bytes)> arrived) {
    load(
        errand.address,
        [this, failure = errand.failure, arrived = std::move(arrived)](http::Answer answer) {
            if (answer.ok())
                arrived(std::move(answer.body));
            else
                _loadText->text(failure);
        },
        [this, text = errand.progress](double loaded, double total) {
            // 300 of 1200 bytes give 2500, a quarter of the bar. Without a known total it shows as
            // full rather than dividing by zero.
            updateProgressBar(total > 0 ? static_cast<int>(loaded * 10000 / total) : 10000, text);
        });
}

void LoadingScene::checkVersion(std::string_view xml) {
    const auto list = VersionList::parse(xml);
    if (!list)
        return fail(VERSION_FAILURE, "resourceVersion.xml: " + (parseXml(xml) ? "names no version" : xmlFault(xml)));
    // Patches can't bridge another game version, so the player is told to install the new client
    // and the start ends.
    if (list->gameVersion != LocalConfigState::gameVer) {
        reportFault("resourceVersion.xml: is for game " + list->gameVersion + ", this is " +
                    std::string(LocalConfigState::gameVer));
        _loadText->text("Game đã có phiên bản mới, hãy xoá bản cũ và tải bản mới nhất tại: " + LocalConfig.webUrl);
        return;
    }
    // Patches count from "0000" within each resource version. Saving at once lets the next run
    // begin from the same state.
    if (list->resourceVersion != LocalConfig.resVer) {
        LocalConfig.resVer = list->resourceVersion;
        LocalConfig.patchVer = "0000";
        LocalConfig.save();
    }
    // The steps below hold pointers and references to patches inside this chain, so it must stay
    // unchanged until the last one is unpacked.
    _chain.emplace(list->patchs, LocalConfig.patchVer);
    patchResource();
}

void LoadingScene::patchResource() {
    // Called again after each patch, with the version just reached. Null ends the round, and the
    // login opens even where the newest version can't be reached; that is merely reported.
    const Patch* patch = _chain->next(LocalConfig.patchVer);
    if (!patch) {
        if (LocalConfig.patchVer != _chain->newest())
            reportFault("resourceVersion.xml: no patch leads from " + LocalConfig.patchVer + " to " + _chain->newest());
        return toLoginScene();
    }
    const std::string progress = "Đang tải phiên bản Patch (" + _chain->counter() + ")";
    const std::string failure = "Lỗi tải phiên bản Patch: " + LocalConfig.getFullPatchVersion(patch->to) + CHECK_AGAIN;
    updateProgressBar(0, progress);
    // The digest is compared before unpacking, so a damaged download doesn't touch the storage
    // folder. The listed one is lowered because its letters may be capitals.
    fetch({patch->file, progress, failure}, [this, patch, failure](http::Bytes archive) {
        if (const std::string digest = md5(archive); digest != utf8::lowered(patch->md5))
            fail(failure, patch->file + ": its MD5 is " + digest + ", but in resourceVersion.xml " + patch->md5);
        else
            unpack(*patch, std::move(archive));
    });
}

void LoadingScene::unpack(const Patch& patch, http::Bytes archive) {
    _unpacking.emplace(std::move(archive));
    updateProgressBar(0, "Đang giải nén phiên bản Patch: " + LocalConfig.getFullPatchVersion(patch.to));
    // One slice per frame leaves time for drawing, so the bar moves while a large archive is
    // unpacked.
    stage()->on(event::ENTER_FRAME, _slices, [this, &patch] { unpackSlice(patch); });
}

void LoadingScene::unpackSlice(const Patch& patch) {
    if (const auto error = _unpacking->slice()) return patchFailed(patch, error);
    updateProgressBar(_unpacking->percent() * 100,
                      "Đang giải nén phiên bản Patch: " + LocalConfig.getFullPatchVersion(patch.to));
    if (!_unpacking->done()) return;
    // The new version is stored after the last slice, so a run that breaks off earlier fetches the
    // same patch again. If saving fails, the old number returns and the patch counts as not
    // applied.
    const std::string before = std::exchange(LocalConfig.patchVer, patch.to);
    if (const auto error = LocalConfig.save()) {
        LocalConfig.patchVer = before;
        return patchFailed(patch, error);
    }
    // The frame handler ends before its archive is dropped, or the next frame would use an empty
    // `_unpacking`. patchFailed() keeps the same order.
    _slices.end();
    _unpacking.reset();
    patchResource();
}

void LoadingScene::patchFailed(const Patch& patch, std::error_code error) {
    _slices.end();
    _unpacking.reset();
    reportFault(patch.file + " can't be unpacked into " + storageFolder().root().string() + ": " + error.message());
    updateProgressBar(
        5000, "Lỗi giải nén phiên bản Patch: " + LocalConfig.getFullPatchVersion(patch.to) +
                  (isForbidden(error) ? ", hãy kiểm tra bảo mật của thiết bị" : ", hãy kiểm tra dung lượng bộ nhớ"));
}

void LoadingScene::toLoginScene() {
    // `_firstLogin` holds until the first packages are requested. After that the way back to the
    // login is closed, and this quits the program.
    if (_firstLogin)
        goTo(startScreen<LoginScene>());
    else
        machine().quit();
}

// A missing key and a key without a value both give "".
std::string LoadingScene::getGameParam(std::string_view key) const {
    const auto found = _gameParams.find(key);
    return found == _gameParams.end() ? "" : found->second;
}

void LoadingScene::loadGame(const std::vector<std::string>& params) {
    // "uid=7" is stored as 7 under "uid"; a piece without "=" gets an empty value.
    for (const auto& piece : params) {
        const auto parts = splitText(piece, "=");
        _gameParams[parts[0]] = parts.size() > 1 ? parts[1] : "";
    }
    GameParam.uid = getGameParam("uid");
    GameParam.ran = getGameParam("ran");
    GameParam.pf = getGameParam("pf");
    GameParam.via = getGameParam("via");
    GameParam.appUrl = getGameParam("cdn") + "/";
    GameParam.sNum = leadingNumber(getGameParam("SNUM"));
    PlatformParam.initParam([this](std::string_view name) { return getGameParam(name); });
    // Comes after the parameters are set, as the listener may read them, and loadConfiguration()
    // needs sNum and pf for its path.
    HandOver.initGameStage();
    loadConfiguration();
}

void LoadingScene::loadConfiguration() {
    const std::string progress = "Đang tải cấu hình Game, vui lòng chờ....",
                      failure = std::string("Lỗi tải cấu hình Game") + CHECK_AGAIN;
    updateProgressBar(0, progress);
    fetch({LocalConfig.cdnUrl + configurationPath(), progress, failure}, [this, failure](const http::Bytes& bytes) {
        const std::string_view text(reinterpret_cast<const char*>(bytes.data()), bytes.size());
        const auto document = parseXml(text);
        if (!document) return fail(failure, configurationPath() + ": " + xmlFault(text));
        GameConfig.encrypKey = setting("loading_key");
        GameConfig.parseXML(document);
        // The web edition skips data.zip: its tables come with the language package or, failing
        // that, from the PAKZ file.
        if (PlatformParam.device == PlatformParamState::D_WEB)
            loadFirstResources();
        else
            loadGameData();
    });
}

void LoadingScene::loadGameData() {
    const std::string progress = "Đang tải Game Data, vui lòng chờ....";
    updateProgressBar(0, progress);
    fetch({LocalConfig.cdnUrl + "data.zip", progress, GAME_DATA_FAILURE}, [this](http::Bytes package) {
        _gameData = ZipArchive::open(std::move(package));
        // Stops here if the archive can't be opened or names no table, before the larger set of
        // packages is requested.
        if (_gameData && holdsTables(*_gameData))
            loadFirstResources();
        else
            fail(GAME_DATA_FAILURE, "data.zip: no ZIP archive with tables at its top");
    });
}

void LoadingScene::loadFirstResources() {
    updateProgressBar(0, STARTING);
    _firstLogin = false;
    // Each finished file goes to onFirstResourceLoaded(), and the game starts when the whole batch
    // is through.
    LoadBatch batch{
        .itemLoadComplete = [this](const auto& file, const auto& loaded) { onFirstResourceLoaded(file, loaded); },
        .allComplete = [this] { startGame(); },
        .openWindown = false};
    for (const auto& resource : FIRST_RESOURCES)
        batch.items.push_back({.url = fileOf(resource), .requestType = resource.type});
    GameLoading::getInstance().addLoadItems(std::move(batch));
}

void LoadingScene::onFirstResourceLoaded(const std::string& file, const LoadedFile& loaded) {
    // A set counts a file once even if it is reported twice. Three of the nine files give 30000 /
    // 9 = 3333, a third of the bar.
    _loadedResources.insert(file);
    updateProgressBar(static_cast<int>(_loadedResources.size() * 10000 / std::size(FIRST_RESOURCES)), STARTING);
    if (!loaded.package) return;  // a picture under a package's name
    const auto resource = std::ranges::find(FIRST_RESOURCES, file, fileOf);
    // Tested before the type, since the language package has a row among the plain assets too but
    // belongs to LangManager.
    if (file == GameConfig.lang + PACKAGE) {
        LangManager.langPackage = {loaded.package->texts().begin(), loaded.package->texts().end()};
        if (PlatformParam.device == PlatformParamState::D_WEB) _gameData = takeGameDataFromLanguage();
    } else if (resource != std::end(FIRST_RESOURCES) && resource->type == RequestType::DOMAIN) {
        Resources.addToDomain(resource->domain);
    } else {
        Resources.addToAssetResources(*loaded.package);
    }
}

void LoadingScene::startGame() {
    HandOver.initGame();
    // Data is already here from data.zip or the language package; otherwise the PAKZ file is
    // loaded first, and reading begins in its callback.
    if (_gameData) return readGameData();
    _pakz.load(GameConfig.resourcePreUrl + PakzLoading::FILE, [this](auto package) {
        _gameData = std::move(package);
        readGameData();
    });
}

void LoadingScene::readGameData() {
    // Hands the archive over to the reader and leaves `_gameData` empty.
    _reading.emplace(std::exchange(_gameData, {}));
    stage()->on(event::ENTER_FRAME, _slices, [this] {
        _reading->slice();
        updateProgressBar(_reading->percent() * 100, getString("initIng"));
        if (!_reading->done()) return;
        _slices.end();
        // Damage is judged after the last slice. The game's data is then not handed over, and the
        // message stays on the screen.
        if (_reading->isDamaged() || !_reading->foundTables()) return _loadText->text(GAME_DATA_FAILURE);
        _reading.reset();
        HandOver.initGameData();
    });
}
