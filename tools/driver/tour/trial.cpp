/*
 * Runs a deed in a forked copy of the client and brings back an Outcome through memory that both
 * share. trial() marks the state of the services, forks, waits, turns the ends of the copy into
 * faults and orders the services back to the mark. be() is the life of the copy: it sets limits
 * and signal handlers, does the deed and exits without returning. Trials may nest, and each depth
 * uses a mark of its own.
 */
#include "trial.h"

#include <dlfcn.h>
#include <execinfo.h>
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/time.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstring>
#include <fstream>
#include <memory>
#include <sstream>
#include <stdexcept>

#include "driver.h"
#include "runtime/socket.h"

namespace {

constexpr rlim_t LONGEST = 300;  // seconds of computing for one trial; the sanitizers need over 100
constexpr rlim_t LARGEST_GROWTH = rlim_t(1) << 30;
constexpr int CALLS = 48;

struct Shared {
    Outcome outcome;
    // Addresses from the copy can be read by the parent, since a fork keeps the program loaded at
    // the same place.
    void* calls[CALLS];
    int callCount = 0;
};
Shared* mine = nullptr;  // of the trial that this process is
// Raised in the copy alone: a trial started from the first process uses mark 0, one started inside
// it mark 1.
int depth = 0;

void noteCalls(int signal) {
    mine->callCount = backtrace(mine->calls, CALLS);
    // With the default action back, raising the signal again ends the copy by it, and the parent
    // reads the cause from the wait status.
    std::signal(signal, SIG_DFL);
    std::raise(signal);
}

std::string callsOf(const Shared& crashed) {  // the innermost of the program's own
    constexpr int TOLD = 4;
    Dl_info program, one;
    dladdr(reinterpret_cast<void*>(&noteCalls), &program);
    std::ostringstream command;
    command << "addr2line -Cfsp -e /proc/" << getpid() << "/exe </dev/null" << std::hex;
    // Entry 0 is noteCalls() itself. The others are return addresses, which point behind the call;
    // one less falls into the call and so finds its line.
    for (int i = 1; i < crashed.callCount; ++i)
        if (dladdr(crashed.calls[i], &one) && one.dli_fbase == program.dli_fbase)
            command << ' ' << static_cast<char*>(crashed.calls[i]) - static_cast<char*>(program.dli_fbase) - 1;
    const std::unique_ptr<FILE, int (*)(FILE*)> names(popen(command.str().c_str(), "r"), &pclose);
    std::string calls;
    char line[4096];
    for (int told = 0; names && told < TOLD && std::fgets(line, sizeof line, names.get());) {
        const std::string call = line;
        if (call.find("std::_") < call.find('(') || call.starts_with("std::")) continue;
        calls += (told++ ? "< " : " in ") + call.substr(0, 160);
    }
    return calls;
}

void limitGrowth() {
    rlim_t pages = 0;
    std::ifstream sizes("/proc/self/statm");
    for (int column = 0; column < 6; ++column) sizes >> pages;  // the sixth: data and stack
    // Measured from the size at the start: 50,000 pages of 4096 bytes are 204,800,000 bytes, which
    // with 1 GiB more gives a limit of 1,278,541,824.
    const rlimit data{pages * rlim_t(getpagesize()) + LARGEST_GROWTH, RLIM_INFINITY};
    setrlimit(RLIMIT_DATA, &data);
}

[[noreturn]] void be(Shared& shared, Driver& driver, const Report& report, const std::function<void(Outcome&)>& deed) {
    mine = &shared;
    ++depth;
    const rlimit computing{LONGEST, RLIM_INFINITY}, noCore{};
    setrlimit(RLIMIT_CPU, &computing);
    setrlimit(RLIMIT_CORE, &noCore);
    limitGrowth();
    for (const int signal : {SIGSEGV, SIGABRT, SIGFPE, SIGILL, SIGBUS, SIGXCPU, SIGVTALRM})
        std::signal(signal, noteCalls);
    try {
        deed(shared.outcome);
        shared.outcome.isOver = true;
    } catch (const std::exception& error) {
        report.fault(std::string("exception: ") + error.what());
    }
    driver.keepRecord();
    // Ends the copy without destructors or exit handlers, which belong to the parent's state. An
    // exception ends here with status 0 too, so it is not reported twice; isOver stays false.
    std::_Exit(0);
}

}  // namespace

bool holdsSocket() { return !Socket::traffic().empty(); }

void allowSeconds(int seconds) {
    // Counts the computing of this process, not its waiting. A forked copy doesn't inherit the
    // timer, and 0 seconds switch it off.
    const itimerval once{.it_interval = {}, .it_value = {seconds, 0}};
    setitimer(ITIMER_VIRTUAL, &once, nullptr);
}

Outcome trial(Driver& driver, const Report& report, const std::function<void(Outcome&)>& deed) {
    const std::unique_ptr<Shared, void (*)(Shared*)> shared(
        static_cast<Shared*>(mmap(nullptr, sizeof(Shared), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0)),
        [](Shared* page) { munmap(page, sizeof(Shared)); });
    if (shared.get() == MAP_FAILED) throw std::runtime_error("no memory for a trial");
    std::construct_at(shared.get());
    driver.order("mark=" + std::to_string(depth));
    driver.keepRecord();
    // Text still in a buffer would be copied by the fork and could be printed twice, as a nested
    // trial flushes as well.
    std::fflush(nullptr);

    const pid_t copy = fork();
    if (copy < 0) throw std::runtime_error("no process for a trial");
    if (copy == 0) be(*shared, driver, report, deed);
    int status = 0;
    waitpid(copy, &status, 0);
    if (WIFSIGNALED(status))
        report.fault((WTERMSIG(status) == SIGXCPU || WTERMSIG(status) == SIGVTALRM
                          ? "endless loop"
                          : "crash (" + std::string(strsignal(WTERMSIG(status))) + ")") +
                     callsOf(*shared));
    else if (status)
        report.fault("a sanitizer has ended the client, see above");

    try {
        driver.order("backTo=" + std::to_string(depth));
    } catch (const std::exception&) {
        throw std::runtime_error("the sample services have crashed at " + report.where());
    }
    // What the deed had noted before a crash is still in here, so isOver tells whether it is
    // complete.
    return shared->outcome;
}
