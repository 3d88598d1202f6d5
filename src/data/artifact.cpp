/*
 * Loads the artifact trees, the artifact pieces, the bonuses and the cost of each level. One pass
 * over the node file fills three tables: nodes by id, the same nodes by group, and the artifact of
 * each hero. The other files fill one table each. The columns common to all hero trees are read by
 * readTreeNode, which is also open to other loaders.
 */
#include "data/artifact.h"

#include "data/map.h"

namespace {

Table<ArtifactTemplateData> nodes;
Table<std::vector<ArtifactTemplateData>> points;
Table<int> artifacts;
const auto readNode = [](const Row& row) {
    ArtifactTemplateData d;
    readTreeNode(row, d);
    row(2, d.equipID);
    row(10, d.needLevel, d.needGrade);
    nodes.put(d.id, d);
    points.group(d.group).push_back(d);
    // Written again for each node of a hero, which relies on all his nodes carrying the same
    // equipID.
    artifacts.put(d.heroID, d.equipID);
};
// The reader fills its tables by hand, so they are emptied by hand too; otherwise a second reading
// would add each node to its group once more.
const TableFile nodeFile("app_magicWeapons.csv", readNode, [] {
    nodes.clear();
    points.clear();
    artifacts.clear();
});

Table<ArtifactEquipTemplateData> equips;
const TableFile equipFile("app_equipAdditional.csv", equips, [](const Row& row, auto& d) {
    row(1, d.heroCode);
    // Each piece takes three columns: piece 2 reads 8, 9 and 10. The last one ends at column 13,
    // right before sort.
    for (size_t piece = 0; piece < 4; ++piece)
        row(2 + 3 * piece, d.equipList[piece], d.affixTypeList[piece], d.affixAttribute[piece]);
    row(14, d.sort);
    return d.heroCode;
});

Table<ArtifactAttrTemplateData> attributes;
const TableFile attributeFile("app_magicType.csv", attributes, [](const Row& row, auto& d) {
    row(0, d.ID, d.name, d.desc, d.attrType, d.addType, d.addNum);
    row(7, d.desc2, d.icon, d.addNumShow);
    return d.ID;
});

Table<ArtifactUpgradeTemplateData> levels;
const TableFile levelFile("app_weaponPoint.csv", levels, [](const Row& row, auto& d) {
    row(0, d.ID, d.expendList);
    return d.ID;
});

}  // namespace

// Leaves out column 2 and those from 10 on, whose meaning depends on the kind of tree; the caller
// reads them itself, as readNode does.
void readTreeNode(const Row& row, HeroTreeNode& d) {
    row(0, d.id, d.heroID);
    row(3, d.picture, d.attr, d.previous, d.group);
    // Both coordinates share column 7, parted by "|".
    d.position = scaledPoint(row.text(7), '|');
    row(8, d.bg, d.play);
}

const Table<ArtifactTemplateData>& artifactData() { return nodes; }
const Table<std::vector<ArtifactTemplateData>>& artifactItemData() { return points; }
const Table<int>& artifactHeroData() { return artifacts; }
const Table<ArtifactEquipTemplateData>& artifactEquipData() { return equips; }
const Table<ArtifactAttrTemplateData>& artifactAttrData() { return attributes; }
const Table<ArtifactUpgradeTemplateData>& artifactUpgradeData() { return levels; }
