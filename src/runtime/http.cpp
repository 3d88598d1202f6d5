#include "runtime/http.h"

#include <algorithm>
#include <cstring>
#include <list>
#include <memory>
#include <utility>

#include "base/clock.h"
#include "base/fault.h"
#include "base/number.h"
#include "base/utf8.h"
#include "base/zip.h"
#include "runtime/outside.h"
#include "runtime/transfer.h"

namespace http {
namespace {

constexpr size_t LARGEST_ANSWER = size_t(4) << 30;
constexpr long LONGEST_CONNECT = 30;      // seconds
constexpr double LONGEST_KEPT = 118'000;  // milliseconds for which an idle connection is taken again

bool isRepeatable = false;
std::function<void(Request)> otherNetwork;

// Connections that the machine has slept through are dead, and hold up whoever takes them. They seem younger than they
// are, since curl's clock stood still as well.
bool hasJustSlept() {
    constexpr double NAP = 1000;
    static double slept = worldMilliseconds() - clockMilliseconds(), until = 0;
    const double now = clockMilliseconds(), sleptByNow = worldMilliseconds() - now;
    if (std::abs(sleptByNow - slept) > NAP) {
        slept = sleptByNow;
        until = now + LONGEST_KEPT;
    }
    return now < until;
}

class Exchange final : public Transfer {
public:
    explicit Exchange(Request request) : _request(std::move(request)), _lastByte(clockMilliseconds()) {
        set(CURLOPT_URL, _request.url.c_str());
        set(CURLOPT_PROTOCOLS_STR, "http,https");
        set(CURLOPT_REDIR_PROTOCOLS_STR, curl_strnequal(_request.url.c_str(), "https:", 6) ? "https" : "http,https");
        set(CURLOPT_NOSIGNAL, 1L);
        set(CURLOPT_CONNECTTIMEOUT, LONGEST_CONNECT);
        set(CURLOPT_MAXAGE_CONN, long(LONGEST_KEPT / 1000));
        if (hasJustSlept()) set(CURLOPT_FRESH_CONNECT, 1L);
        set(CURLOPT_BUFFERSIZE, long(CURL_MAX_READ_SIZE));
        header("Accept-Encoding: identity");
        set(CURLOPT_WRITEDATA, this);
        set(CURLOPT_WRITEFUNCTION, &receive);
        set(CURLOPT_HEADERDATA, this);
        set(CURLOPT_HEADERFUNCTION, &receiveHeader);
        if (isRepeatable) {
            header(("X-Virtual-Time: " + std::to_string(epochMilliseconds())).c_str());
            set(CURLOPT_FORBID_REUSE, 1L);  // a driver forks, and its copies must share no connection
        }
        if (_request.isPost) {
            preparePost();
        } else {
            set(CURLOPT_FOLLOWLOCATION, 1L);
            set(CURLOPT_MAXREDIRS, 5L);
        }
        set(CURLOPT_HTTPHEADER, _headers.get());
    }

    void send() {
        if (!std::exchange(_isSent, true)) start();
    }
    bool isWanted() const { return static_cast<bool>(_request.life); }
    bool isFinished() const { return _finished; }
    bool isDue() const { return _finished && clockMilliseconds() >= _due; }

    void endSilence() {
        if (_finished || clockMilliseconds() - _lastByte < LONGEST_SILENCE) return;
        stop();
        fail("The server fell silent");
    }

    void tellProgress() {
        if (!_request.progress || _answer.body.size() == _told) return;
        _told = _answer.body.size();
        curl_off_t total = 0;
        curl_easy_getinfo(handle(), CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &total);
        _request.progress(static_cast<double>(_told), static_cast<double>(std::max<curl_off_t>(total, 0)));
    }

    void deliver() {
        unpack();  // not before: the progress is that of what comes over the line
        if (!_answer.ok()) report();
        if (_request.done) _request.done(std::move(_answer));
    }

private:
    void report() const {
        const std::string status = _answer.status == 200 ? "a web page" : "status " + std::to_string(_answer.status);
        reportFault(_request.url.substr(0, _request.url.find('?')) + ": " +  // behind it stands the login
                    (_answer.status ? status : _answer.error));
    }

    void header(const char* line) { _headers.reset(curl_slist_append(_headers.release(), line)); }

    void preparePost() {
        header("Content-Type: application/octet-stream");
        header("Expect:");  // no second round trip before a large body
        // Over HTTP/2 all share one connection, and those under way are lost when the server ends it.
        set(CURLOPT_HTTP_VERSION, long(CURL_HTTP_VERSION_1_1));
        set(CURLOPT_POST, 1L);
        set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(_request.body.size()));
        // Read from here, and with no way to rewind, a body can't go out again when a kept connection breaks: the
        // server may have done already what it was asked for.
        set(CURLOPT_READDATA, this);
        set(CURLOPT_READFUNCTION, &readBody);
    }

    static size_t readBody(char* to, size_t size, size_t count, void* exchange) {
        auto& self = *static_cast<Exchange*>(exchange);
        const size_t part = std::min(size * count, self._request.body.size() - self._sent);
        std::memcpy(to, self._request.body.data() + self._sent, part);
        self._sent += part;
        self._lastByte = clockMilliseconds();
        return part;
    }
    static size_t receiveHeader(char*, size_t size, size_t count, void* exchange) {
        static_cast<Exchange*>(exchange)->_lastByte = clockMilliseconds();
        return size * count;
    }
    static size_t receive(char* from, size_t size, size_t count, void* exchange) {
        auto& self = *static_cast<Exchange*>(exchange);
        self._lastByte = clockMilliseconds();
        Bytes& body = self._answer.body;
        if (body.size() + size * count > LARGEST_ANSWER) return 0;
        try {
            body.insert(body.end(), from, from + size * count);
        } catch (const std::bad_alloc&) {
            return 0;  // ends the transfer with an error
        }
        return size * count;
    }

    void ended(CURLcode result) override {
        if (result != CURLE_OK) return fail(curl_easy_strerror(result));
        long status = 0;
        curl_easy_getinfo(handle(), CURLINFO_RESPONSE_CODE, &status);
        _answer.status = static_cast<int>(status);
        _finished = true;
        if (isRepeatable) simulateDelay();
    }
    // Some web servers and caches compress unasked. Others name a set of letters as the encoding, and libcurl's own
    // unpacking would refuse their answers.
    void unpack() {
        curl_header* encoding = nullptr;
        if (curl_easy_header(handle(), "Content-Encoding", 0, CURLH_HEADER, -1, &encoding) != CURLHE_OK) return;
        if (auto unpacked = inflated(_answer.body)) _answer.body = std::move(*unpacked);
    }
    void simulateDelay() {
        curl_header* line = nullptr;
        if (curl_easy_header(handle(), "X-Simulated-Delay", 0, CURLH_HEADER, -1, &line) != CURLHE_OK) return;
        const int delay = toInt(std::string_view(line->value));
        if (delay < 0) fail("The server fell silent");
        _due = clockMilliseconds() + (delay < 0 ? LONGEST_SILENCE : delay);
    }
    void fail(const char* why) {
        _answer = {.isUnsent = _request.isPost && !_sent, .error = why};
        _finished = true;
    }

    Request _request;
    Answer _answer;
    std::unique_ptr<curl_slist, decltype(&curl_slist_free_all)> _headers{nullptr, &curl_slist_free_all};
    size_t _sent = 0, _told = 0;
    double _lastByte, _due = 0;
    bool _isSent = false, _finished = false;
};

class Exchanges final : public OutsideSource {
public:
    void start(Request request) {
        const bool mustWait = isRepeatable && isOut();
        Exchange& latest = *_open.emplace_back(std::make_unique<Exchange>(std::move(request)));
        if (!mustWait) latest.send();
    }

    void deliver() override {
        for (auto it = _open.begin(); it != _open.end();) {
            Exchange& exchange = **it;
            if (exchange.isWanted()) exchange.send();
            exchange.endSilence();
            if (exchange.isWanted() && !exchange.isFinished() && isRepeatable) return;  // the later ones wait for it
            if (exchange.isWanted()) exchange.tellProgress();                           // may end the request's Life
            if (exchange.isWanted() && !exchange.isDue()) {
                ++it;
                continue;
            }
            const std::unique_ptr<Exchange> ended = std::move(*it);
            it = _open.erase(it);
            if (ended->isWanted()) ended->deliver();
        }
    }

    bool isOut() const override {
        return std::ranges::any_of(_open, [](const auto& one) { return one->isWanted() && !one->isFinished(); });
    }

private:
    std::list<std::unique_ptr<Exchange>> _open;  // in the order of sending
};

void start(Request request) {
    static Exchanges exchanges;
    if (otherNetwork)
        otherNetwork(std::move(request));
    else
        exchanges.start(std::move(request));
}

// By its words, as servers may name the type of their data as they like. What players have written can hold such words
// too, but no answer begins with it.
bool isPage(std::string_view text) {
    constexpr std::string_view BLANKS = "\xEF\xBB\xBF \t\r\n";
    constexpr std::string_view SIGNS[]{"<html", "<!doctype html", "<script", "<meta http-equiv"};
    constexpr size_t START = 1000;
    const size_t first = text.find_first_not_of(BLANKS);
    if (first == text.npos || text[first] != '<') return false;
    const std::string start = utf8::lowered(text.substr(first, START));
    return std::ranges::any_of(SIGNS, [&](std::string_view sign) { return start.find(sign) != start.npos; });
}

}  // namespace

bool Answer::ok() const { return status == 200 && !isPage(text()); }

void get(std::string url, Life& life, Done done, Progress progress) {
    start({.url = std::move(url), .life = life.token(), .done = std::move(done), .progress = std::move(progress)});
}

void post(std::string url, Bytes body, Life& life, Done done) {
    start({.url = std::move(url),
           .isPost = true,
           .body = std::move(body),
           .life = life.token(),
           .done = std::move(done)});
}

std::string escaped(std::string_view text) {
    constexpr std::string_view DIGITS = "0123456789ABCDEF";
    std::string out;
    for (const char c : text) {
        const auto byte = static_cast<uint8_t>(c);
        const bool letter = (byte | 0x20) >= 'a' && (byte | 0x20) <= 'z';
        if (letter || (c >= '0' && c <= '9') || std::string_view("-._~").find(c) != std::string_view::npos)
            out += c;
        else
            out += {'%', DIGITS[byte >> 4], DIGITS[byte & 15]};
    }
    return out;
}

void repeatable(bool on) { isRepeatable = on; }
void useNetwork(std::function<void(Request)> network) { otherNetwork = std::move(network); }

}  // namespace http
