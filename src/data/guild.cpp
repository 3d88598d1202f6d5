/*
 * Reads the guild's CSVs into static containers and hands them out by const reference. Rows are
 * keyed by their first column, except the funds, which keep file order in a vector, so level n
 * stands at n - 1. Posts need a further step: their rights arrive as one text, which
 * setPostionInfo splits into fields.
 */
#include "data/guild.h"

#include "base/number.h"

namespace {

Table<UnionInfoTemplateData> levels;
const TableFile levelFile("app_unionInfo.csv", levels, [](const Row& row, UnionInfoTemplateData& d) {
    row(0, d.unionLv, d.memberCaps, d.buildCaps, d.extendsCaps, d.buildUse, d.silverSwop);
    return d.unionLv;
});

Table<UnionPowerTemplateData> competences;
const TableFile competenceFile("app_unionCompetence.csv", competences, [](const Row& row, UnionPowerTemplateData& d) {
    // Columns 0 to 17 are read in three runs; upBranch and setInspire are in none of them and stay
    // 0.
    row(0, d.positionID, d.display, d.memberMax, d.transfer, d.declaration, d.setupInUnion, d.recommend);
    row(7, d.unionExtends, d.unionRise, d.openUnionEvents, d.outMember1, d.outMember2, d.dissolveUnion);
    row(13, d.addUnionName, d.addUnionPost, d.unionOperate, d.outUnion, d.oustUnion);
    return d.positionID;
});

SparseList<UnionPositionPowerTemplateData> posts;
const TableFile postFile("app_unionNewCompetence.csv", posts, [](const Row& row, UnionPositionPowerTemplateData& d) {
    row(0, d.codeId, d.positionName);
    // Goes through the setter so that positionInfo and the eight flags agree.
    d.setPostionInfo(row.text(2));
    row(3, d.positionNum);
    return d.codeId;
});

Table<UnionExtendsTemplateData> extensions;
const TableFile extensionFile("app_unionExtends.csv", extensions, [](const Row& row, UnionExtendsTemplateData& d) {
    // The lone d fills the Prize base, so exp stands after the prize's columns.
    row(0, d.codeId, d, d.exp);
    return d.codeId;
});

Table<UnionThNewTemplateData> sciences;
const TableFile scienceFile("app_unionscience.csv", sciences, [](const Row& row, UnionThNewTemplateData& d) {
    row(0, d.scienceId, d.type, d.level, d.nextlv, d.des, d.unionlv, d.sciencescale);
    d.costList = row.run(7, 10);
    d.studyList = row.run(13, 16);
    return d.scienceId;
});

Table<RedGiftData> redGifts;
const TableFile redGiftFile("app_redGift.csv", redGifts, [](const Row& row, RedGiftData& d) {
    row(0, d.id, d.shopId, d.type, d.goldIn, d.personMax, d.display);
    return d.id;
});

std::vector<UnionFundData> funds;
const TableFile fundFile("app_huntingfund.csv", funds,
                         [](const Row& row, UnionFundData& d) { row(0, d.id, d.gold, d.itemData); });

}  // namespace

// Replaces the text and all eight flags together, so a second call leaves nothing of the first.
void UnionPositionPowerTemplateData::setPostionInfo(const std::string& rights) {
    positionInfo = rights;
    auto parts = splitText(rights, ",");
    // A shorter text is filled up with empty parts and a longer one is cut, so the loop below
    // can't run past the end.
    parts.resize(8);
    size_t next = 0;
    // The order is that of the parts in the text, so it must not be rearranged: for
    // 1,0,1,0,0,0,0,0 only fireMember and setPrize get 1.
    for (int* right : {&fireMember, &setCondition, &setPrize, &upgradeUnion, &expandUnion, &changeDescribe, &openBoss,
                       &upgradeWarCar})
        *right = toInt(parts[next++]);
}

const Table<UnionInfoTemplateData>& unionInfoData() { return levels; }
const Table<UnionPowerTemplateData>& unionCompetenceData() { return competences; }
const SparseList<UnionPositionPowerTemplateData>& unionPositionPower() { return posts; }
const Table<UnionExtendsTemplateData>& unionExtendsData() { return extensions; }
const Table<UnionThNewTemplateData>& unionTechnologyNewData() { return sciences; }
const Table<RedGiftData>& redGiftData() { return redGifts; }
const std::vector<UnionFundData>& unionFundData() { return funds; }
