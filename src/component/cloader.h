#pragma once
#include <deque>
#include <set>

#include "com/zolt/utils/gameTimer.h"
#include "com/zolt/views/component/controls/gameLoader.h"
#include "ui/kit/shell.h"

// Brings a picture or a package for the chat, at once or when its turn comes: of those that wait only one loads at a
// time. All that wait for the same address share what came. Tries seven times.
class CLoader final : public Counted {
public:
    enum Priority { LOW = 0, HIGHT = 10 };
    struct Answer {
        std::function<void(const LoadedFile&)> init{};
        Call ioError{};
        std::function<void(double loaded, double total)> progress{};
    };
    explicit CLoader(Priority priority = LOW) : _priority(priority) {}
    ~CLoader() override { destroy(); }

    void load(std::string_view path, Answer);
    void destroy();  // nobody waits any more
    const std::string& url() const { return _url; }
    bool isLoading() const { return _isLoading; }

private:
    friend class CLoaderQueue;
    void startLoad();
    void failed();
    void arrived(const LoadedFile&);
    void take(const LoadedFile&);

    const Priority _priority;
    std::string _url;
    Answer _answer;
    GameLoader _loader;
    int _errors = 0;
    bool _isLoading = false;
};

// Those that wait. The first one loads.
class CLoaderQueue final : public Counted {
public:
    static CLoaderQueue& instance() { return shell<CLoaderQueue>(); }
    void join(CLoader&);
    void leave(const CLoader&);
    std::vector<Ref<CLoader>> takeOut(const std::string& url);  // all that wait for it
    void checkLoad();  // starts the first, and again when it has stood still for too long
    void moved();      // it makes progress

    std::set<std::string> succeeded;  // what has come once comes at once

private:
    template <class Gone>
    void remove(Gone);
    std::deque<CLoader*> _waiting;
    double _timeOut = 0;  // when the first was started or last made progress; 0: start it
    GameTimer _timer{2000};
    Life _life;
};
