#pragma once
#include <concepts>

#include "net/reply.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "ui/kit/shell.h"

template <class Owner>
Owner* whileShown() {  // null: it is closed, not made yet, or another scene has taken over
    if constexpr (std::derived_from<Owner, Scene>) {
        return dynamic_cast<Owner*>(SceneManager::getCurrentScene());
    } else if constexpr (std::derived_from<Owner, BasePanel>) {
        auto* const window = panel<Owner>();
        return window && window->isOpened && window->hadInitChild ? window : nullptr;
    } else {
        return static_cast<Owner*>(shellObject(typeid(Owner)).get());
    }
}

// One line hands a reply to a member of a window or a scene, only while that is shown, or of what stands beside them:
//     const ReplyTo<&MoneyTreePanel::update> onState;
// With a second parameter the member is given the request as well: `const CG_Y& asked`.
template <auto Member>
struct ReplyTo {
    ReplyTo() {
        using Signature = ReplySignature<decltype(Member)>;
        Signature::bind(HandlerOrder::window, [](const auto& reply, const auto&... asked) {
            if (auto* const owner = whileShown<typename Signature::Owner>()) (owner->*Member)(reply, asked...);
        });
    }
};
