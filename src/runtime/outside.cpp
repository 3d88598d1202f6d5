#include "runtime/outside.h"

#include <algorithm>
#include <chrono>
#include <deque>
#include <memory>
#include <mutex>

#include "runtime/transfer.h"

namespace {

using Milliseconds = std::chrono::milliseconds;

// Of a turn's time, what a busy download may take.
constexpr Milliseconds LONGEST_TRANSFER{5};

struct Door {
    Door() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        loop = curl_multi_init();
    }
    CURLM* loop;
    std::vector<OutsideSource*> sources;  // null: gone during a delivery
    bool delivering = false;

    std::mutex guard;
    std::deque<std::pair<LifeToken, Call>> calls;
};

// Never ends: another thread may still bring something while the program does.
Door& door() {
    static Door& only = *new Door;
    return only;
}

size_t countCalls() {
    const std::lock_guard lock(door().guard);
    return door().calls.size();
}
std::pair<LifeToken, Call> nextCall() {
    const std::lock_guard lock(door().guard);
    auto next = std::move(door().calls.front());
    door().calls.pop_front();
    return next;
}

// What they bring in themselves waits for the next delivery, as do those behind one that fails.
void deliverCalls() {
    for (size_t due = countCalls(); due > 0; --due) {
        const auto [life, call] = nextCall();
        if (life) call();
    }
}

}  // namespace

void deliverOutside() {
    Door& all = door();
    if (all.delivering) return;  // asked for by something that is being delivered
    all.delivering = true;
    const std::unique_ptr<bool, void (*)(bool*)> closing(&all.delivering, [](bool* open) { *open = false; });
    deliverCalls();

    const auto enough = std::chrono::steady_clock::now() + LONGEST_TRANSFER;
    int running = 0, ready = 0, left = 0;
    do {
        curl_multi_perform(all.loop, &running);
        while (const CURLMsg* message = curl_multi_info_read(all.loop, &left)) {
            if (message->msg != CURLMSG_DONE) continue;
            const CURLcode result = message->data.result;
            Transfer* transfer = nullptr;
            curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
            transfer->ended(result);
        }
        if (running) curl_multi_poll(all.loop, nullptr, 0, 0, &ready);
    } while (running && ready && std::chrono::steady_clock::now() < enough);

    for (size_t i = 0; i < all.sources.size(); ++i) {
        if (all.sources[i]) all.sources[i]->deliver();
    }
    std::erase(all.sources, nullptr);
}

void waitOutside(int milliseconds) {
    std::vector<pollfd> wanted;
    for (const OutsideSource* source : door().sources) {
        if (source) source->waitsFor(wanted);
    }
    std::vector<curl_waitfd> extra;
    for (const pollfd& one : wanted) {
        const int events =
            (one.events & POLLIN ? CURL_WAIT_POLLIN : 0) | (one.events & POLLOUT ? CURL_WAIT_POLLOUT : 0);
        extra.push_back({one.fd, static_cast<short>(events), 0});
    }
    curl_multi_poll(door().loop, extra.data(), static_cast<unsigned>(extra.size()), milliseconds, nullptr);
}

bool isSomethingOut() {
    if (countCalls()) return true;
    return std::ranges::any_of(door().sources, [](const OutsideSource* source) { return source && source->isOut(); });
}

void fromOutside(LifeToken life, Call call) {
    {
        const std::lock_guard lock(door().guard);
        door().calls.emplace_back(std::move(life), std::move(call));
    }
    curl_multi_wakeup(door().loop);
}

OutsideSource::OutsideSource() { door().sources.push_back(this); }
OutsideSource::~OutsideSource() { std::ranges::replace(door().sources, this, nullptr); }

Transfer::Transfer() : _handle(curl_easy_init()) {
    curl_easy_setopt(_handle, CURLOPT_PRIVATE, this);
    curl_easy_setopt(_handle, CURLOPT_QUICK_EXIT, 1L);  // else giving up waits until the name has been looked up
}
Transfer::~Transfer() {
    stop();
    curl_easy_cleanup(_handle);
}
void Transfer::start() {
    curl_multi_add_handle(door().loop, _handle);
    _running = true;
    int running = 0;
    curl_multi_perform(door().loop, &running);  // on its way at once, not with the next frame
}
void Transfer::stop() {
    if (_running) curl_multi_remove_handle(door().loop, _handle);
    _running = false;
}
