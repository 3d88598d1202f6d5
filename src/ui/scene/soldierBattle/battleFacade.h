#pragma once
#include <any>
#include <string>
#include <vector>

#include "runtime/ref.h"

// Holds the proxies and mediators of the soldier battle by their names, and hands notifications to them: at once, and
// in the order of their registering.
class BattleFacade {
public:
    class Member : public Counted {
    public:
        virtual void handleNotification(std::string_view /*name*/, const std::any& /*body*/) {}
    };

    template <class Named>
    void add(const Ref<Named>& member) {  // it takes the place of one with the same name
        remove(Named::NAME);
        _members.emplace_back(Named::NAME, member);
    }
    template <class Named>
    Named* retrieve() const {  // null: none is registered
        for (const auto& [name, member] : _members)
            if (name == Named::NAME) return static_cast<Named*>(member.get());
        return nullptr;
    }
    void remove(std::string_view name) {
        std::erase_if(_members, [name](const auto& member) { return member.first == name; });
    }

    void sendNotification(std::string_view name, const std::any& body = {}) const {
        for (const auto& member : std::vector(_members)) member.second->handleNotification(name, body);
    }

private:
    std::vector<std::pair<std::string_view, Ref<Member>>> _members;
};
