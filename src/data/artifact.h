#pragma once
#include "base/point.h"
#include "data/table.h"

// A node of the tree that a hero's artifact or his mount beasts grow along.
struct HeroTreeNode {
    int id = 0, heroID = 0;
    std::string picture;
    int attr = 0;          // of artifactAttrData
    std::string previous;  // the nodes before it, separated by "|"; 0 for none
    int group = 0;         // the point of the tree that it belongs to
    Point position;
    int bg = 0, play = 0;
};
void readTreeNode(const Row&, HeroTreeNode&);

struct ArtifactTemplateData : HeroTreeNode {
    int equipID = 0, needLevel = 0, needGrade = 0;
};
const Table<ArtifactTemplateData>& artifactData();
const Table<std::vector<ArtifactTemplateData>>& artifactItemData();  // by group
const Table<int>& artifactHeroData();                                // the artifact of a hero

struct ArtifactEquipTemplateData {  // the four pieces of a hero's artifact
    int heroCode = 0, sort = 0;
    std::array<std::string, 4> equipList;
    std::array<int, 4> affixTypeList{};         // 1 attack, 2 speed, 3 hit points
    std::array<std::string, 4> affixAttribute;  // percent for each artifact level
};
const Table<ArtifactEquipTemplateData>& artifactEquipData();

struct ArtifactAttrTemplateData {  // a bonus of artifacts, mount beasts and spirit equipment
    int ID = 0;
    std::string name, desc;
    int attrType = 0;
    std::string typeDesc;  // in no column
    int addType = 0, addNum = 0;
    std::string icon, desc2;
    int addNumShow = 0;
};
const Table<ArtifactAttrTemplateData>& artifactAttrData();

struct ArtifactUpgradeTemplateData {
    int ID = 0;  // the level
    std::array<Prize, 3> expendList;
};
const Table<ArtifactUpgradeTemplateData>& artifactUpgradeData();
