#pragma once
#include <array>
#include <functional>
#include <string>
#include <vector>

#include "com/zolt/views/component/controls/gameLoader.h"
#include "runtime/ref.h"

class SWFLoader;

// Serves the pictures that widgets ask for by address: five at a time, each file once, however many wait for it.
class LoaderManager {
public:
    struct Request {
        Weak<SWFLoader> target{};  // a widget that is gone needs no picture
        std::function<void()> errorCallback{};
        std::function<void(double loaded, double total)> progressCallback{};
    };
    static void loadSwf(const std::string& url, int resourceMode, Request);
    static void clear();  // nobody waits any more

private:
    struct Job {
        std::string url;
        int resourceMode;
        std::vector<Request> requests;
        GameLoader* loader = nullptr;
        bool answered = false;  // its content is known and on the way
    };
    void startNext();
    void answer(const std::string& url, const LoadedFile&);
    void giveUpLate(GameLoader&);
    static LoaderManager& only();

    std::vector<Job> _jobs;
    std::array<GameLoader, 5> _loaders;
    Life _answers;
};
