#pragma once
#include "net/message/union.h"
#include "ui/kit/serverPager.h"
#include "ui/kit/textTable.h"

// The guild's members, page by page from the server. Its window says what can be done with each.
class MemberRankModule final : public View {
public:
    using Equip = std::function<void(const UnionMemberBean&, TableLine&)>;
    static constexpr double WIDTH = 440;  // without the room for buttons

    MemberRankModule(double buttonsWidth, Equip);
    void updata(const GC_Alliance_memberRankInfoMessage&);
    void redraw();
    void clear();

    static void askFor(int page);
    void askAgain() const { _pager->askAgain(); }

private:
    const Equip _equip;
    std::vector<UnionMemberBean> _members;
    Ref<TextTable> _table;
    Ref<ServerPager> _pager;
};
