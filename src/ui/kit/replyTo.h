#pragma once
#include <concepts>

#include "net/occasion.h"
#include "net/reply.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "ui/kit/shell.h"

enum class Reach { shown, built };  // open now; or opened at some time, so that its content is there

// The windows, scenes or objects beside them that are an Owner, twins and derived ones too. An id picks one of them.
std::vector<Counted*> windowsIn(Reach, int id);
std::vector<Counted*> scenesIn(Reach, int id);
template <class Owner>
std::vector<Owner*> reach(Reach how, int id = 0) {
    std::vector<Counted*> places;
    if constexpr (std::derived_from<Owner, Scene>)
        places = scenesIn(how, id);
    else if constexpr (std::derived_from<Owner, BasePanel>)
        places = windowsIn(how, id);
    else
        places = {shellObject(typeid(Owner)).get()};
    std::vector<Owner*> owners;
    for (auto* const place : places)
        if (auto* const owner = dynamic_cast<Owner*>(place)) owners.push_back(owner);
    return owners;
}

template <class Owner>
Owner* whileShown(int id = 0) {  // null: it is closed, not made yet, or another scene has taken over
    const auto owners = reach<Owner>(Reach::shown, id);
    return owners.empty() ? nullptr : owners.front();
}

template <auto Member, class Reply, class... Question>
void handTo(Reach how, int id, const Reply& reply, const Question&... asked) {
    for (auto* const owner : reach<typename ReplySignature<decltype(Member)>::Owner>(how, id)) {
        (owner->*Member)(reply, asked...);
    }
}

// One line hands a reply to a member of a window or a scene, only while that is shown, or of what stands beside them:
//     const ReplyTo<&TaxPanel::update> onInfo;
// With a second parameter the member is given the request as well, `const CG_Y& asked`, or what the request carries. Of
// twins, which share their class, all take it, or the one with that id: `onInfo{19}`.
template <auto Member, Reach how = Reach::shown>
struct ReplyTo {
    ReplyTo(int id = 0) {
        ReplySignature<decltype(Member)>::bind(HandlerOrder::window, [id](const auto& reply, const auto&... asked) {
            handTo<Member>(how, id, reply, asked...);
        });
    }
};

// For a reply that only fills a window, where the last choice wins: one that a later question of the same id has
// overtaken is dropped. Not where it books something, nor where another window asks the same.
template <auto Member>
struct LatestReplyTo {
    LatestReplyTo(int id = 0) {
        ReplySignature<decltype(Member)>::bind(HandlerOrder::window, [id](const auto& reply, const auto&... asked) {
            if (!replyIsOvertaken()) handTo<Member>(Reach::shown, id, reply, asked...);
        });
    }
};

// ReplyTo for a reply that must reach it also when it has been closed meanwhile, such as one that books a prize.
template <auto Member>
using ReplyToBuilt = ReplyTo<Member, Reach::built>;

// For a reply that enters a scene or opens a window. A wish to go somewhere ends with the scene that it came from, so
// a late one is not heard; what it grants is booked by an OnReply of its own. What has to load first takes sceneLife().
//     const GoOnReply<&enterPass> onPass;
template <auto Function>
struct GoOnReply {
    GoOnReply() {
        ReplySignature<decltype(Function)>::bind(HandlerOrder::window, [](const auto& reply, const auto&... asked) {
            if (!replyIsLate()) Function(reply, asked...);
        });
    }
};
