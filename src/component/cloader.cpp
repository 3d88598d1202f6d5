/*
 * Loads files for many askers through one queue. load() starts at once for high priority or an
 * address that has come before; otherwise the loader joins the queue, of which the front one is
 * started. What arrives is handed to all that wait for the same address, and a failure frees the
 * queue while the loader tries again on its own. A timer starts the front one again when it stands
 * still.
 */
#include "component/cloader.h"

#include <algorithm>

#include "base/clock.h"
#include "component/root.h"

namespace {

constexpr int MOST_ERRORS = 6;  // the next one is told
constexpr double STANDSTILL = 5000;

std::string addressOf(std::string_view path) {
    const std::string address(path);
    return address.starts_with("http") ? address : Root::instance().resurl + address;
}

}  // namespace

void CLoader::load(std::string_view path, Answer answer) {
    destroy();
    _url = addressOf(path);
    _answer = std::move(answer);
    _errors = 0;
    auto& queue = CLoaderQueue::instance();
    if (_priority == HIGHT || queue.succeeded.contains(_url)) return startLoad();
    queue.join(*this);
    // Starts this one if the queue was idle; otherwise the time of the one in front is still
    // running and nothing happens.
    queue.checkLoad();
}

void CLoader::startLoad() {
    // Also the way to try again, so an earlier attempt may still be under way.
    _loader.stop();
    _isLoading = true;
    _loader.load({.url = _url,
                  .resourceMode = ResourceMode.mode,
                  .complete =
                      [this](const LoadedFile& content) {
                          if (content)
                              arrived(content);
                          else
                              failed();
                      },
                  .progress =
                      [this](double loaded, double total) {
                          if (_priority == LOW) CLoaderQueue::instance().moved();
                          if (_answer.progress) _answer.progress(loaded, total);
                      }});
}

void CLoader::failed() {
    CLoaderQueue::instance().leave(*this);  // it goes on trying, but holds up nobody
    // Failures one to six find 0 to 5 and start again; the seventh finds 6 and is told.
    if (_errors++ < MOST_ERRORS) return startLoad();
    _isLoading = false;
    // A copy, because who is told may call destroy() or load(), which replaces _answer while it
    // runs.
    if (const Call told = _answer.ioError) told();
}

void CLoader::arrived(const LoadedFile& content) {
    const Ref<CLoader> self = this;  // who is told may let go of it
    auto& queue = CLoaderQueue::instance();
    queue.succeeded.insert(_url);
    auto served = queue.takeOut(_url);
    // It is not in the queue when it was started at once or has failed before, but must get its
    // answer all the same.
    if (std::ranges::find(served, self) == served.end()) served.push_back(self);
    for (const auto& loader : served) loader->take(content);
}

void CLoader::take(const LoadedFile& content) {
    _loader.stop();
    _isLoading = false;
    if (const auto told = _answer.init) told(content);
}

void CLoader::destroy() {
    _loader.stop();
    _isLoading = false;
    _answer = {};
    // The queue holds plain pointers, so a loader must leave it before it dies; the destructor
    // comes through here.
    CLoaderQueue::instance().leave(*this);
}

void CLoaderQueue::join(CLoader& loader) {
    _waiting.push_back(&loader);
    if (!_timer.running()) _timer.start(_life, [this] { checkLoad(); });
}

template <class Gone>
void CLoaderQueue::remove(Gone gone) {
    const CLoader* const first = _waiting.empty() ? nullptr : _waiting.front();
    std::erase_if(_waiting, gone);
    // Only a new front one resets the time and starts. If one further back leaves, the load in
    // progress goes on undisturbed.
    if (first && (_waiting.empty() || _waiting.front() != first)) {
        _timeOut = 0;
        checkLoad();
    }
}
void CLoaderQueue::leave(const CLoader& loader) {
    remove([&](const CLoader* one) { return one == &loader; });
}
std::vector<Ref<CLoader>> CLoaderQueue::takeOut(const std::string& url) {
    std::vector<Ref<CLoader>> same;
    // Gathered before the removal, so that these references keep the loaders alive once they are
    // out of the queue.
    for (auto* const loader : _waiting)
        if (loader->url() == url) same.emplace_back(loader);
    remove([&](const CLoader* one) { return one->url() == url; });
    return same;
}

void CLoaderQueue::checkLoad() {
    if (_waiting.empty()) return _timer.stop();
    const double now = clockMilliseconds();
    // Up to 5000 ms without progress are allowed. A start after a standstill does not count as an
    // error.
    if (_timeOut > 0 && now - _timeOut <= STANDSTILL) return;
    // At least 1, since 0 means that the front one is yet to be started.
    _timeOut = std::max(now, 1.0);
    _waiting.front()->startLoad();
}

void CLoaderQueue::moved() { _timeOut = clockMilliseconds(); }
