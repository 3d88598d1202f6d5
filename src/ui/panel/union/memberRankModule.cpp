/*
 * Shows the guild's members one page at a time. An answer is kept in _members and turned into
 * table lines by redraw(), which can therefore run again without a new request. The owner's _equip
 * completes each line, and the pager asks the server for other pages through askFor().
 */
#include "ui/panel/union/memberRankModule.h"

#include "globals/unionData.h"
#include "ui/panel/union/sendsUnionMessage.h"
#include "ui/panel/union/unionLook.h"

namespace {

// Units are whole and rounded down: 7500 seconds give 2 hours, 200000 give 2 days. Zero or less
// counts as online.
std::string lastSeen(int seconds) {
    constexpr int HOUR = 3600, DAY = 24 * HOUR;
    if (seconds <= 0) return "Trực tuyến";
    if (seconds < HOUR) return "Vừa rời";
    return seconds < DAY ? substitute("{0} giờ", {seconds / HOUR}) : substitute("{0} ngày", {seconds / DAY});
}

}  // namespace

MemberRankModule::MemberRankModule(double buttonsWidth, Equip equip) : _equip(std::move(equip)) {
    _table =
        put(make<TextTable>(TableLook{
                .columns =
                    {{"Tên", 120}, {"Cấp", 45}, {"Chức vị", 110}, {"Cống hiến", 85}, {"Vắng", 80}, {"", buttonsWidth}},
                .rows = CG_Alliance_memberRankInfoMessage::PER_PAGE,
                .step = 36,
                .pager = {}}),
            {});
    _pager = put(make<ServerPager>(askFor, UnionLook::PAGER), {0, _table->size().height + 8});
    _pager->x = (_table->size().width - _pager->width()) / 2;
}

void MemberRankModule::askFor(int page) {
    constexpr int ALL = 2, BY_CONTRIBUTION = 3;
    SendsUnionMessage::sendUnionMemberMsg(ALL, BY_CONTRIBUTION, page);
}

void MemberRankModule::updata(const GC_Alliance_memberRankInfoMessage& page) {
    _members = page.members;
    _pager->update(page.page, page.pages);
    redraw();
}

void MemberRankModule::redraw() {
    std::vector<TableLine> lines;
    for (const auto& member : _members) {
        // A post outside the officers' range has no title of its own here, so the member's rankId
        // names him instead.
        const bool isOfficer = member.post >= UnionData.FIRST_POST && member.post <= UnionData.LAST_POST;
        lines.push_back({{member.name, member.level, UnionData.getPosition(isOfficer ? member.post : member.rankId),
                          member.contribution, lastSeen(member.offlineSeconds)}});
        // Gets the line already in the list, so what it adds reaches the table.
        _equip(member, lines.back());
    }
    _table->show(lines);
}

// An empty page takes the usual way, so members, pager and table change together.
void MemberRankModule::clear() { updata({}); }
