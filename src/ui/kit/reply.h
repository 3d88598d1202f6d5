#pragma once
#include "net/reply.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"

template <class Owner>
Owner* shownNow() {  // the window or scene of this class, if the player sees it
    if constexpr (std::is_base_of_v<Scene, Owner>) {
        return dynamic_cast<Owner*>(SceneManager::getCurrentScene());
    } else {
        auto* const window = panel<Owner>();
        return window && window->isOpened ? window : nullptr;
    }
}

// One line beside a window or a scene hands it a reply, but only while it is shown:
//     const ReplyTo<&MoneyTreePanel::update> onState;
// A second parameter of the function asks for the request that caused the reply.
template <auto Member>
struct ReplyTo {
    ReplyTo() {
        using Signature = ReplySignature<decltype(Member)>;
        Signature::bind(HandlerOrder::window, [](const auto&... message) {
            if (auto* const owner = shownNow<typename Signature::Owner>()) (owner->*Member)(message...);
        });
    }
};
