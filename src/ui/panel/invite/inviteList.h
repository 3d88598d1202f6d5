#pragma once
#include "net/message/invitations.h"
#include "ui/kit/view.h"

// What inviting has brought: the tiers of prizes, or the friends who have played lately. 560 by 385.
class InviteList : public View {
public:
    enum Kind { prizes, activeFriends };
    static Ref<InviteList> of(Kind);

    virtual void update(const GC_Invite_ListMessage&) = 0;
    virtual void getPrizeSuccess(int) {}
    virtual void getAwardSuccess() {}
    virtual void clear() = 0;

protected:
    InviteList(std::string_view countKey, std::string_view tipKey);
    void showCount(std::optional<int>);

private:
    const std::string _countKey;
    Ref<GameTextField> _count;
};
