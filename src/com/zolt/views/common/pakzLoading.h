#pragma once
#include <functional>
#include <memory>
#include <string>

#include "base/life.h"
#include "runtime/http.h"
#include "runtime/ref.h"

class LoadingWindow;
class ZipArchive;

// Fetches the game data for the web edition, when its language package brings none, over a map picture of its own. It
// tries again after each failure, in the end at the place where every server keeps a copy, and gives up at the fifth.
class PakzLoading {
public:
    static constexpr const char* FILE = "data/data";  // on the content server

    PakzLoading();
    ~PakzLoading();
    using Opened = std::function<void(std::shared_ptr<const ZipArchive>)>;
    void load(std::string url, Opened);

private:
    void fetch(const std::string& version);
    void arrived(http::Answer);
    void failed(const std::string& reason);
    void later(Call);

    const Ref<LoadingWindow> _window;
    std::string _url;
    Opened _opened;
    int _failures = 0;
    Life _run;
};
