#pragma once
#include <deque>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "base/life.h"
#include "com/zolt/views/common/loadingWindow.h"
#include "mobi/util/assetUtil.h"

enum class RequestType { BYTES = 1, ASSETS = 2, DOMAIN = 3 };

struct LoadItem {
    std::string url{};
    RequestType requestType = RequestType::ASSETS;
    std::optional<std::string> text{};  // shown while it loads
};

struct LoadBatch {
    std::vector<LoadItem> items{};
    std::function<void(const std::string& url, const LoadedFile&)> itemLoadComplete{};
    Call allComplete{};  // also when files are missing; a batch added from here follows at once
    std::function<void(double loaded, double total)> onProgress{};
    std::function<void(const std::string& url)> onItemFailed{};
    bool openWindown = true;
};

// Where a queue's files come from, and what differs with it.
struct LoadSource {
    std::string_view defaultText;
    std::string (*translated)(const LoadItem&);  // where a translated copy lies; "": there is none
    using Arrived = std::function<void(std::optional<std::vector<uint8_t>>)>;  // never inside the call
    void (*fetch)(const std::string& url, Life&, Arrived, std::function<void(double, double)> progress);
    bool triesAgain;  // a failed file comes back behind the others
};
extern const LoadSource webSource, storageSource;

// Loads files one after the other, batch after batch, and hands each to whoever asked. A file that was fetched once is
// skipped for the rest of the run. A translated copy follows its file and is reported under the same name.
class GameLoading {
public:
    GameLoading(const LoadSource&, Ref<LoadingWindow>);
    static GameLoading& getInstance();  // the one that reads from storage

    void addLoadItems(LoadBatch);
    bool isLoading() const { return _busy; }
    void text(std::string_view text) { _window->text(text); }
    void defaultTxt(std::string_view text) { _defaultText = text; }
    LoadingWindow& window() { return *_window; }

private:
    struct Pending {
        LoadItem item;
        std::string reportAs;
    };
    void begin(LoadBatch);
    void nextItem();
    void arrived(std::optional<std::vector<uint8_t>>);
    void use(std::vector<uint8_t> file);
    void failed();
    void tryAgain();
    void finish();
    void nextBatch();

    const LoadSource& _source;
    Ref<LoadingWindow> _window;
    std::string _defaultText;
    bool _busy = false;
    std::deque<Pending> _pending;
    size_t _total = 0;
    std::deque<LoadBatch> _waiting;
    LoadBatch _batch;
    Pending _current;
    Life _run;
};
