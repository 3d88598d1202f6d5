#pragma once
#include "manager/link/link.h"
#include "ui/kit/replyTo.h"

// The player has asked for a window that a reply is to open. It holds for one reply, while he stays in this scene and
// opens no other that closes the rest.
// An action says so in its row: `.replyOpens = 551`.
void awaitWindow(uint32_t panelId);

struct ReplyOpens {
    Packages load{};       // what no action has loaded
    uint32_t panelId = 0;  // which of several twins
    bool latest = false;   // of what was asked for in a row only the last counts
};
void openOnReply(BasePanel&, const ReplyOpens&, Call fill);  // an open one is only filled

// ReplyTo for a window that its reply opens. A refresh or a late reply never brings a closed one back.
//     const OpenOnReply<&EventLinkPanel::update> onList;
template <auto Member>
struct OpenOnReply {
    explicit OpenOnReply(const ReplyOpens& how = {}) {
        using Signature = ReplySignature<decltype(Member)>;
        Signature::bind(HandlerOrder::window, [how](const auto& reply, const auto&... asked) {
            if (how.latest && replyIsOvertaken()) return;
            using Window = typename Signature::Owner;
            auto* const window =
                how.panelId ? dynamic_cast<Window*>(UIManager::getPanelByID(how.panelId)) : panel<Window>();
            if (window) openOnReply(*window, how, [=] { (window->*Member)(reply, asked...); });
        });
    }
};
