#include "wishes.h"

#include <fstream>
#include <sstream>
#include <stdexcept>

#include "base/zip.h"
#include "data/building.h"
#include "data/collection.h"
#include "data/combat.h"
#include "data/equip.h"
#include "data/gameData.h"
#include "data/gift.h"
#include "data/hero.h"
#include "data/item.h"
#include "data/map.h"
#include "data/monster.h"
#include "data/role.h"
#include "data/roleSkill.h"
#include "data/shop.h"
#include "looks.h"

namespace {

// Where packages lie that are not at the top.
constexpr std::pair<std::string_view, std::string_view> FOLDERS[] = {
    {"skillRing", ""}, {"skill*", "pveSkillmc/"}, {"towerHero*", "pveHeromc/"}, {"Master*", "zhugongMc/"},
    {"pvpHero2", ""},  {"pvpHero", ""},           {"pvpHero*", "pvpImgmc/"}};

// Pictures that are needed before the main packages are in.
constexpr std::pair<std::string_view, std::string_view> EARLY[] = {{"map_mapBg", "pc/PreGameAssets.pkg"},
                                                                   {"chat_face*", "pc/FaceIconAssets.pkg"}};

void readTables(const std::filesystem::path& folder) {
    std::vector<std::pair<std::string, std::string>> tables;
    if (std::filesystem::is_directory(folder))
        for (const auto& entry : std::filesystem::directory_iterator(folder)) {
            std::ifstream in(entry.path());
            std::string rows;
            for (std::string row; std::getline(in, row);) rows += row + "\r\n";
            tables.emplace_back(entry.path().filename(), rows);
        }
    if (!tables.empty()) parseGameData(ZipArchive::open(makeZip(tables)));
}

std::vector<std::string> ofTables() {
    std::vector<std::string> lines;
    const auto clip = [&](const std::string& symbol, const std::string& domain) {
        lines.push_back("clip " + symbol + " " + domain);
    };
    const auto picture = [&](const std::string& path) { lines.push_back("file pc/" + path); };
    for (const auto& row : buildingData()) {
        const std::string domain = "tower" + std::to_string(row.level);
        clip("Tower" + row.bodyKey, domain);
        clip("Bullet" + row.bulletKey, domain);
        clip("BulletEffect" + row.bulletEffectKey, domain);
        clip("GroundEffect" + row.bulletKey, domain);
        clip("BuildTower" + std::to_string(row.id), "tower1");
        picture("tower/" + row.imgKey + ".png");
        if (row.level == 2) lines.push_back("picture tower_" + row.imgKey);  // the buttons of both branches
    }
    for (const auto& map : mapData()) {
        for (const auto& row : monsterData()) clip("Monster" + row.imgKey, "monster" + map.monsterDomainType);
        picture("map/" + std::to_string(map.id) + ".jpg");
        picture("map/" + map.imgKey + ".jpg");
        lines.push_back("picture map_space" + map.spaceImage);
    }
    for (const auto& row : skillData()) {
        clip("Skill" + row.effectKey, "skill" + std::to_string(row.domainKey));
        picture("skill/" + row.imgKey + ".jpg");
    }
    for (const auto* const skills : {&roleBuildNData(), &roleBuildSData()})
        for (const auto& row : *skills) {
            clip("Bullet" + row.bulletKey, "roleTower");
            clip("BulletEffect" + row.bulletEffectKey, "roleTower");
        }
    for (const auto& row : xingXiangData()) clip("Master_" + row.pic, "Master" + row.pic);
    for (const auto& row : effectData()) clip("BuffState" + row.mcKey, "fightScene");
    for (const auto& row : heroData()) picture("hero/" + row.imgKey + ".png");
    for (const auto& row : monsterData()) picture("monster/" + row.imgKey + ".png");
    for (const auto& row : propData()) picture(row.imgKey + ".png");
    for (const auto& row : materialData()) picture(row.imgKey + ".png");
    for (const auto& row : collectionItemData()) picture(row.imgKey + ".png");
    for (const auto& row : rolePvpSkillBookData()) picture(row.imgKey + ".png");
    for (const auto& row : shopData()) picture(row.imgKey + ".png");
    for (const auto& row : gifBoxData()) picture(row.imgKey + ".png");
    for (const auto& row : heroFragmentData()) picture(row.imgKey + ".png");
    for (const auto& row : sysScoreData()) picture(row.imgKey + ".png");
    for (const auto& row : equipData()) picture(row.imgKey + ".png");
    return lines;
}

}  // namespace

std::string Wishes::packageOf(const std::string& domain) const {
    for (const auto& [path, symbols] : packages)
        if (path.ends_with("/" + domain + ".pkg")) return path;
    for (const auto& [pattern, folder] : FOLDERS)
        if (fits(domain, pattern)) return "pc/" + std::string(folder) + domain + ".pkg";
    return "pc/" + domain + ".pkg";
}

void Wishes::file(const std::string& path) {
    if (!path.starts_with("pc/") && !path.starts_with("res/")) return;  // no art
    if (path.ends_with(".pkg"))
        packages[path];
    else if (path.ends_with(".png") || path.ends_with(".jpg"))
        pictures.insert(path);
}

void Wishes::line(const std::string& text) {
    std::istringstream in(text);
    std::string kind, name, domain;
    in >> kind >> name >> domain;
    if (kind == "file") return file(name);
    if (kind != "picture" && kind != "clip") return;  // texts are made elsewhere
    std::string package = domain.empty() ? "pc/GameAssets.pkg" : packageOf(domain);
    if (domain.empty())
        for (const auto& [pattern, early] : EARLY)
            if (fits(name, pattern)) package = early;
    packages[package].insert(kind + " " + name);
}

Wishes Wishes::read(const std::filesystem::path& sample) {
    std::ifstream in(sample / "art/asked.txt");
    if (!in) throw std::runtime_error("no list of what the client asks for");
    std::vector<std::string> lines;
    for (std::string text; std::getline(in, text);) lines.push_back(text);
    readTables(sample / "tables");
    for (auto& text : ofTables()) lines.push_back(std::move(text));

    Wishes wishes;
    for (const auto& text : lines)
        if (text.starts_with("file ")) wishes.line(text);  // these tell where packages lie
    for (const auto& text : lines)
        if (!text.starts_with("file ")) wishes.line(text);
    return wishes;
}
