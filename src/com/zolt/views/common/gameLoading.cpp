/*
 * Loads batches of files, one file at a time, from the web or from the storage folder as its
 * source decides. A batch starts at once or waits for the running one; its items and their
 * translated copies go into a pending queue, whose head is fetched, unwrapped, opened and handed
 * to the batch's callbacks before the next is taken. When the queue is empty the batch is
 * completed and the next one begins. The current item, the batch and the total are shared by all
 * these steps, which works because only one fetch is under way at a time.
 */
#include "com/zolt/views/common/gameLoading.h"

#include "base/inAnyCase.h"
#include "com/zolt/manager/assetRecord.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/gameUtil.h"
#include "com/zolt/utils/tween.h"
#include "mobi/util/damagedContent.h"
#include "runtime/files.h"
#include "runtime/http.h"
#include "runtime/outside.h"

namespace {

constexpr std::string_view PACKAGE = ".pkg";
constexpr double PAUSE = 1;  // seconds before a failed file is asked for again

// Packages of the web edition that have a translated copy.
constexpr std::string_view TRANSLATE_ASSET_LIST[] = {"ActivityPFAssets",
                                                     "ArenaAssets",
                                                     "arenaIcon",
                                                     "BossBattleAssets",
                                                     "bossFastFight",
                                                     "BoxAssets",
                                                     "chapter1",
                                                     "chapter2",
                                                     "chapter3",
                                                     "chapter4",
                                                     "chapter5",
                                                     "chapter6",
                                                     "chapter7",
                                                     "cutMC",
                                                     "dieWarScene",
                                                     "equipFire",
                                                     "equipSynthesis",
                                                     "FacebookAssets",
                                                     "fightBtnMovie",
                                                     "fightResult",
                                                     "fightScene",
                                                     "FreeCallHeroAssets",
                                                     "gamble",
                                                     "GameAssets",
                                                     "GetHorse",
                                                     "heroRiseStar",
                                                     "heroTraitUp",
                                                     "HorseAssets",
                                                     "HorseGetShine",
                                                     "horseMatch",
                                                     "HorseStarEffect",
                                                     "iconMovie",
                                                     "MainTown",
                                                     "MallAssets",
                                                     "monsterBox",
                                                     "monsterSkill",
                                                     "MonthCardAssets",
                                                     "msWarAssets",
                                                     "NewComboSuitAssets",
                                                     "newGuideSkill",
                                                     "npcWalk",
                                                     "OpenServiceAssets",
                                                     "pacifyPeople",
                                                     "panelMc",
                                                     "pubHire",
                                                     "pveAutoFight",
                                                     "pveSkilShout",
                                                     "PvpAssets",
                                                     "pvpBoss",
                                                     "pvpFastFight",
                                                     "pvpScene",
                                                     "pvpSkill",
                                                     "QQBlueDiamondAssets",
                                                     "QQMemberVipAssets",
                                                     "QQYellowDiamondAssets",
                                                     "ReadmeAssets",
                                                     "robFood",
                                                     "roleTower",
                                                     "SectionMissionAssets",
                                                     "ShareAssets",
                                                     "skillRing",
                                                     "superBoss",
                                                     "SuperBossAssets",
                                                     "tower1",
                                                     "tower2",
                                                     "tower3",
                                                     "tower4",
                                                     "turnPlate",
                                                     "turnPlateNew",
                                                     "upMovie",
                                                     "vexilEffect",
                                                     "vexilMix",
                                                     "VipAssets",
                                                     "VirtualMoneyAssets",
                                                     "words",
                                                     "worldMap",
                                                     "WorldMapAssets",
                                                     "wuXingShow",
                                                     "wuxingUp",
                                                     "XmasAssets"};

// Gives the address of the translated copy, or an empty string for none. With "res/" as the
// resource path, "res/words.pkg" becomes "translate/resources/words.pkg". The name must match the
// list exactly, capitals included, so a package in a folder below the resource path has no copy.
std::string translatedOnWeb(const LoadItem& item) {
    if (item.requestType == RequestType::BYTES || !item.url.ends_with(PACKAGE) ||
        !item.url.starts_with(ResourcePath.resourcePath))
        return "";
    const auto file = std::string_view(item.url).substr(ResourcePath.resourcePath.size());
    const auto name = file.substr(0, file.size() - PACKAGE.size());
    const bool isListed = std::ranges::find(TRANSLATE_ASSET_LIST, name) != std::end(TRANSLATE_ASSET_LIST);
    return isListed ? "translate/resources/" + std::string(file) : "";
}
std::string translatedInStorage(const LoadItem& item) {
    const std::string copy = "translate/" + item.url;
    // Here no list decides but whether the copy exists, and files asked for as bytes can have one
    // too.
    return storageFolder().has(copy) ? copy : "";
}

void fetchFromWeb(const std::string& url, Life& life, LoadSource::Arrived arrived,
                  std::function<void(double, double)> progress) {
    const auto done = [arrived = std::move(arrived)](http::Answer answer) {
        if (answer.ok())
            arrived(std::move(answer.body));
        else
            arrived(std::nullopt);
    };
    // The version is added for the request alone. Cache marks, reports and callbacks go by the
    // plain address.
    http::get(GameUtil::versioned(url), life, done, std::move(progress));
}
// One file for each turn of the main loop, so that the picture goes on.
void fetchFromStorage(const std::string& url, Life& life, LoadSource::Arrived arrived,
                      std::function<void(double, double)>) {
    fromOutside(life.token(), [url, arrived = std::move(arrived)] { arrived(AssetUtil::loadFile(url)); });
}

// The type is part of the mark, so a file already loaded as bytes can still be loaded as content,
// and the other way round.
std::string mark(const LoadItem& item) { return item.url + "_" + std::to_string(static_cast<int>(item.requestType)); }

}  // namespace

// The last value is triesAgain: a failed request to the web is repeated, while a file that storage
// can't give is passed over.
const LoadSource webSource{"加载资源中，请等待...", translatedOnWeb, fetchFromWeb, true};
const LoadSource storageSource{"Đang load tài nguyên, vui lòng đợi....", translatedInStorage, fetchFromStorage, false};

GameLoading::GameLoading(const LoadSource& source, Ref<LoadingWindow> window)
    : _source(source), _window(std::move(window)), _defaultText(source.defaultText) {}

// Made at the first call and shared from then on, so batches from different callers wait in one
// queue.
GameLoading& GameLoading::getInstance() {
    static GameLoading only(storageSource, make<LoadingWindow>());
    return only;
}

void GameLoading::addLoadItems(LoadBatch batch) {
    // _busy stays set from the first batch until none is waiting, so a batch added from within a
    // callback also lands here and doesn't disturb the current one.
    if (_busy) return _waiting.push_back(std::move(batch));
    _busy = true;
    begin(std::move(batch));
}

void GameLoading::begin(LoadBatch batch) {
    _batch = std::move(batch);
    for (auto& item : _batch.items) {
        AssetRecord::asked("file", item.url);
        // The original is queued before its copy, so that the copy, where both load at the first
        // try, is handed on last.
        _pending.push_back({item, item.url});
        LoadItem copy{_source.translated(item), item.requestType};
        if (copy.url.empty()) continue;
        // Content from a copy is reported under the original's address and can thus stand in for
        // it. Bytes keep the copy's address: "a.xml" from storage is reported as
        // "translate/a.xml".
        const std::string reportAs = item.requestType == RequestType::BYTES ? copy.url : item.url;
        _pending.push_back({std::move(copy), reportAs});
    }
    // Files already in the cache are counted as well; when they are skipped, the bar jumps ahead
    // by as many.
    _total = _pending.size();
    if (_batch.openWindown) {
        _window->progress(0, 100);
        _window->open();
    } else {
        _window->close();
    }
    nextItem();
}

// Skips what is in the cache, without calling back for it, and fetches the next file or finishes
// the batch. As the cache is asked anew each time, a file listed twice is fetched once. An empty
// batch finishes right away.
void GameLoading::nextItem() {
    while (!_pending.empty() && Resources.urlCache.contains(mark(_pending.front().item))) _pending.pop_front();
    if (_pending.empty()) return finish();
    // Kept in _current until the next item is taken, since whatever handles the result reads it
    // from there.
    _current = std::move(_pending.front());
    _pending.pop_front();
    _window->text(_current.item.text.value_or(_defaultText));
    const auto progress = [this](double loaded, double total) {
        // Without a known total the file counts as not begun.
        const double part = total > 0 ? loaded / total : 0;
        // The current file has already left _pending, hence the -1. With 4 files in all and 1
        // still waiting, half of the third gives 4 - 1 - 1 + .5 = 2.5 of 4.
        _window->progress(double(_total - _pending.size()) - 1 + part, double(_total));
        if (_batch.onProgress) _batch.onProgress(loaded, total);
    };
    _source.fetch(
        _current.item.url, _run, [this](auto file) { arrived(std::move(file)); }, progress);
}

void GameLoading::arrived(std::optional<std::vector<uint8_t>> file) {
    // Only a file that didn't arrive is asked for again. One that arrived damaged is not, because
    // use() has already marked it as cached.
    const bool comesAgain = !file && _source.triesAgain;
    inAnyCase({[&] { file ? use(std::move(*file)) : failed(); }, [&] { comesAgain ? tryAgain() : nextItem(); }});
}

void GameLoading::use(std::vector<uint8_t> file) {
    // Now the current file counts in full: with 4 in all and 1 waiting, 3 of 4.
    _window->progress(double(_total - _pending.size()), double(_total));
    // Marked before it is unwrapped or opened, so a damaged file isn't fetched a second time
    // either.
    Resources.urlCache.insert(mark(_current.item));
    // These refer into _current, which stays put during the callbacks: a batch added there has to
    // wait.
    const auto& [item, reportAs] = _current;
    if (ResourceMode.mode == ResourceModeState::ENCRYPT) {
        auto unwrapped = AssetUtil::decryptData(std::move(file));
        if (!unwrapped) return DamagedContent::failedToLoad(item.url);
        // Stored under the address that itemLoadComplete gets, so the trim of a translated copy
        // replaces that of its original.
        if (unwrapped->trim) Resources.dynamicPngData.insert_or_assign(reportAs, *unwrapped->trim);
        file = std::move(unwrapped->payload);
    }
    const bool raw = item.requestType == RequestType::BYTES;
    // An empty file is acceptable as bytes, but there is nothing in it to open as content.
    if (!raw && file.empty()) return DamagedContent::failedToLoad(item.url);
    const LoadedFile content = raw ? LoadedFile{.bytes = std::move(file)} : openContent(item.url, std::move(file));
    // Raw bytes count as loaded without asking whether the content holds something, since they may
    // be empty.
    if (raw || content) {
        DamagedContent::loaded(item.url);
        if (_batch.itemLoadComplete) _batch.itemLoadComplete(reportAs, content);
    } else {
        DamagedContent::failedToLoad(item.url);
        if (_batch.onItemFailed) _batch.onItemFailed(item.url);
    }
}

// Runs after each failed try, so with a source that tries again, onItemFailed can be called
// several times for one file.
void GameLoading::failed() {
    DamagedContent::failedToLoad(_current.item.url);
    if (_batch.onItemFailed) _batch.onItemFailed(_current.item.url);
}

void GameLoading::tryAgain() {
    // Keeps the caption now showing for the next try.
    _current.item.text = _window->text();
    // It goes to the back, so the others come first: if A fails while B and C wait, the order is
    // B, C, A. Being pending again, it no longer counts as done, and _total stays right. The batch
    // isn't finished before it has arrived.
    _pending.push_back(std::move(_current));
    // A movement without goals serves as a timer and takes nothing from other movements of the
    // window. Stopping the window's tweens without calling their ends would drop it too, and
    // loading would not go on.
    tween(_run, *_window, PAUSE, {.end = [this] { nextItem(); }});  // by the clock, also before the game's frame runs
}

void GameLoading::finish() {
    // The callback is taken out of _batch first, so it doesn't depend on _batch, which the next
    // batch overwrites, and can't be called twice. _busy is still set while it runs, so a batch it
    // adds is queued and then begun by nextBatch().
    inAnyCase({std::exchange(_batch.allComplete, {}), [this] { nextBatch(); }});
}

void GameLoading::nextBatch() {
    if (_waiting.empty()) {
        // The window closes only when nothing waits; otherwise begin() decides whether it shows.
        _window->close();
        _busy = false;
        return;
    }
    // Taken off the queue before begin(), which can come straight back to this method if all the
    // files are cached.
    LoadBatch next = std::move(_waiting.front());
    _waiting.pop_front();
    begin(std::move(next));
}
