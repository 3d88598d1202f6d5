#pragma once
#include <vector>

#include "manager/link/link.h"
#include "net/followUp.h"

// What the steps of an action reach: packages, windows, scenes and servers. Tests put a record of their own in place.
class LinkWorld {
public:
    virtual ~LinkWorld() = default;
    virtual void load(PackageSet, const Packages&, Call loaded);
    virtual bool enter(int scene);  // false: there is no such scene yet
    virtual void open(uint32_t panelId, bool centre);
    virtual bool show(int scene, uint32_t panelId, const Showing&);  // in the scene if there is one; false: not there
    virtual void send(const Request&, FollowUp = {});
    virtual void insistOnLast(const Request&);  // until an answer comes, or the scene is left
    virtual void askSide(const std::vector<int32_t>& question, FollowUp = {});
    virtual void tell(Gate::Notice, std::string_view text);
};
LinkWorld& linkWorld();
void useLinkWorld(LinkWorld*);  // null: the game's own

// Single steps, for actions that are more than a row.
inline void ask(const Request& request) { linkWorld().send(request); }
inline void askSide(const std::vector<int32_t>& question, FollowUp then = {}) {  // a SideKind first
    linkWorld().askSide(question, std::move(then));
}
bool isOpen(uint32_t panelId);
