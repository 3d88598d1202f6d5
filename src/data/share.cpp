/*
 * Loads the share dialogs, the levels offered for sharing and the invitation prizes into three
 * tables keyed by id.
 */
#include "data/share.h"

namespace {

Table<ShareTemplateData> shares;
const TableFile shareFile("app_share.csv", shares, [](const Row& row, ShareTemplateData& d) {
    // The arguments follow the columns, not the struct: openType and imgKey come before shareType.
    row(0, d.id, d.des, d.summary, d.title, d.shareTitle, d.openType, d.imgKey, d.shareType);
    d.normalRewards = row.run(8, 8);
    // Two triples, at 11 and 14; the normal reward before them is a single one.
    d.vipRewards = row.run(11, 14);
    return d.id;
});

Table<LvUpShareTemplateData> levels;
const TableFile levelFile("app_lvUpShare.csv", levels, [](const Row& row, LvUpShareTemplateData& d) {
    row(0, d.id, d.needLevel);
    // Empty texts are left out and the later ones move up.
    for (const size_t column : {2, 3, 4})
        if (row.filled(column)) d.descArr.push_back(row.text(column));
    return d.id;
});

Table<InvitePrizeTemplateData> invites;
const TableFile inviteFile("app_invite.csv", invites, [](const Row& row, InvitePrizeTemplateData& d) {
    row(0, d.id, d.name, d.des);
    d.prizeItems = row.run(3, 12);
    return d.id;
});

}  // namespace

const Table<ShareTemplateData>& shareData() { return shares; }
const Table<LvUpShareTemplateData>& lvUpShareData() { return levels; }
const Table<InvitePrizeTemplateData>& invitePrizeData() { return invites; }
