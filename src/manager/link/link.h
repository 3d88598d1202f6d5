#pragma once
#include <functional>
#include <string_view>
#include <tuple>
#include <vector>

#include "base/life.h"
#include "base/long.h"
#include "manager/link/gate.h"
#include "net/wire/frame.h"
#include "runtime/ref.h"
#include "ui/kit/shows.h"
#include "ui/scene/sceneType.h"

// Packages by their file names, with spaces between them.
struct Packages {
    std::string_view assets{}, domains{};
};

// What many features share, loaded before their own packages: the figures of all lords, that of the player's, and the
// sets of LoadRun and BackgroundLoadManager.
enum class PackageSet : uint8_t { none, lords, ownLord, monsters, towers, bossBattle, worldBoss, pvpFight, single };

// Data on their way to a window or a scene.
struct Showing {
    bool (*fits)(const Counted&) = nullptr;  // whether it shows such data
    std::function<void(Counted&)> show{};
};
template <class... Data>
Showing given(Data... data) {
    using Place = Shows<Data...>;
    return {[](const Counted& one) { return dynamic_cast<const Place*>(&one) != nullptr; },
            [data...](Counted& one) { dynamic_cast<Place&>(one).show(data...); }};
}

bool showIn(uint32_t panelId, const Showing&);  // whether it is open or not; false: it is not there

// One way into a feature, as a row that is called like a function. It loads what is missing, then goes there, hands
// over what is to be shown and asks the server. A window that is not there yet ends it where the window is needed; what
// went before stands.
struct Link {
    Gate gate{};
    PackageSet set{};
    Packages load{};
    int scene = 0;
    uint32_t panel = 0;
    bool centre = true;
    bool shows = false;      // the place is a Shows<>: it is to fill itself
    bool showFirst = false;  // before the window opens
    bool askFirst = false;   // before going anywhere
    std::vector<Request> ask{};
    uint32_t replyOpens = 0;  // the window that the reply to its request opens, see OpenOnReply

    void operator()() const { go(shows ? given() : Showing()); }
    template <class First, class... Data>
    void operator()(First first, Data... data) const {  // of types that only the feature knows
        go(given(std::move(first), std::move(data)...));
    }
    void go(Showing, Call then = {}) const;
    void then(Call call) const { go({}, std::move(call)); }  // before the requests
};

// A way that takes along what its window or scene shows. Arguments left out are zero, empty or null.
template <class... Data>
struct LinkWith {
    Link link;

    template <class... Given>
    requires(sizeof...(Given) <= sizeof...(Data)) void operator()(Given&&... values) const {
        std::tuple<Data...> all;
        take(all, std::index_sequence_for<Given...>(), std::forward<Given>(values)...);
        std::apply([this](auto&... data) { link.go(given(std::move(data)...)); }, all);
    }

private:
    template <size_t... Index, class... Given>
    static void take(std::tuple<Data...>& all, std::index_sequence<Index...>, Given&&... values) {
        ((std::get<Index>(all) = std::forward<Given>(values)), ...);
    }
};
