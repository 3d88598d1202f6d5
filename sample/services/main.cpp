// The services that the client talks to, for development: login, content, game and sockets on the loopback address.
//   sample_services [--port 8080] [--content FOLDER] [--state FOLDER] [--seed N] [--trouble "slow=500&path=game"]
#include <curl/curl.h>
#include <httplib.h>
#include <signal.h>

#include <algorithm>
#include <iostream>
#include <memory>
#include <thread>

#include "base/clock.h"
#include "base/number.h"
#include "base/zip.h"
#include "data/gameData.h"
#include "faults.h"
#include "order.h"
#include "runtime/files.h"
#include "sampleClock.h"
#include "sockets.h"
#include "world.h"

namespace {

std::string unescaped(std::string text) {
    std::ranges::replace(text, '+', ' ');
    const std::unique_ptr<char, decltype(&curl_free)> plain(curl_easy_unescape(nullptr, text.c_str(), 0, nullptr),
                                                            &curl_free);
    return plain.get();
}

// The library's own reading loses the "=" at the end of Base64.
std::map<std::string, std::string> pairs(std::string_view query) {
    std::map<std::string, std::string> values;
    for (size_t from = 0; from < query.size();) {
        const std::string piece(query.substr(from, query.find('&', from) - from));
        from += piece.size() + 1;
        const size_t equals = std::min(piece.find('='), piece.size());
        values.emplace(piece.substr(0, equals), unescaped(piece.substr(std::min(equals + 1, piece.size()))));
    }
    return values;
}

void answer(const httplib::Request& from, httplib::Response& to) {
    const std::string_view target = from.target;
    const WebRequest request{.path = from.path.substr(1),
                             .query = pairs(target.substr(std::min(target.find('?'), target.size() - 1) + 1)),
                             .body = from.body};

    if (from.has_header("X-Virtual-Time"))
        SampleClock::follow(int64_t(toReal(from.get_header_value("X-Virtual-Time"))));
    const Trouble trouble = troubleFor(request);
    const WebAnswer answer = serveInTrouble(trouble, request);
    to.status = answer.status;
    to.set_content(answer.body, answer.type.c_str());
    // A client on a virtual clock is told the delay instead of being kept waiting.
    if (trouble.slow && from.has_header("X-Virtual-Time"))
        to.set_header("X-Simulated-Delay", std::to_string(trouble.slow));
    else if (trouble.slow)
        std::this_thread::sleep_for(std::chrono::milliseconds(trouble.slow < 0 ? 120'000 : trouble.slow));
}

bool readOptions(int count, char** values) {
    for (int i = 1; i < count; i += 2) {
        const std::string_view name = values[i];
        if (i + 1 == count) return false;
        const std::string value = values[i + 1];
        if (name == "--port")
            Options.port = toInt(value);
        else if (name == "--content")
            Options.content = value;
        else if (name == "--state")
            Options.state = value;
        else if (name == "--seed")
            seedChance(uint64_t(toInt(value)));
        else if (name == "--trouble")
            carryOut(pairs(value));
        else
            return false;
    }
    return true;
}

}  // namespace

int main(int count, char** values) {
    if (!readOptions(count, values)) {
        std::cerr << "sample_services [--port N, 0 for any] [--content FOLDER] [--state FOLDER] [--trouble "
                     "\"slow=500&path=game\"]\n";
        return 2;
    }
    World.load();
    if (auto rules = Folder(Options.content).read("data.zip")) parseGameData(ZipArchive::open(std::move(*rules)));

    sigset_t ends;
    sigemptyset(&ends);
    sigaddset(&ends, SIGTERM);
    sigaddset(&ends, SIGINT);
    pthread_sigmask(SIG_BLOCK, &ends, nullptr);

    httplib::Server server;
    server.new_task_queue = [] { return new httplib::ThreadPool(32); };
    server.set_tcp_nodelay(true);
    server.set_socket_options([](int socket) {  // the library's own would share the port with another ./run
        constexpr int yes = 1;
        setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    });
    server.set_keep_alive_timeout(60);  // a client on a busy machine may connect, and send its request much later
    server.Get(".*", answer);
    server.Post(".*", answer);
    if (Options.port == 0) {
        Options.port = server.bind_to_any_port("127.0.0.1");
    } else if (!server.bind_to_port("127.0.0.1", Options.port)) {
        std::cerr << "Port " << Options.port << " is taken: is another ./run open?\n";
        return 1;
    }
    if (Options.port < 0) return 1;
    openSockets();
    std::thread([] {
        for (;; std::this_thread::sleep_for(std::chrono::milliseconds(40))) turnSockets();
    }).detach();
    std::cout << Options.address() << std::endl;
    if (!std::cout) {  // into a file on a full disk: whoever started us waits for it
        std::perror("sample services");
        _exit(1);
    }

    std::thread([&] {
        int signal = 0;
        sigwait(&ends, &signal);
        _exit(0);  // the state is written after every request; answers held back are nobody's loss
    }).detach();
    server.listen_after_bind();
}
