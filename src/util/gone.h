#pragma once
#include <map>

#include "base/long.h"
#include "net/newestState.h"
#include "ui/kit/shell.h"

// What the player has no more, by id: a late list still names it, and must not bring it back.
//     if (shell<Gone>().heroes.has(id)) continue;
struct Gone : Counted {
    class Ids {
    public:
        void add(const Long& id) { _gone[id].changes(); }
        bool has(const Long& id) const {  // since the answer that is being read was asked for
            const auto found = _gone.find(id);
            return found != _gone.end() && found->second.isNews();
        }

    private:
        std::map<Long, NewestState> _gone;
    };
    Ids heroes, equipment;
};
