/*
 * Works out which packages and loose pictures the sample needs and what goes into each package.
 * The constructor adds rows from the game tables to the recorded ones, then the rows that both
 * imply. It goes through the files first, because symbols are placed by the packages found there.
 * Sets take up the many repeated rows, so the helpers here may ask for the same thing more than
 * once.
 */
#include "wishes.h"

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
#include "package/makeZip.h"
#include "package/writtenTables.h"
#include "runtime/files.h"

namespace {

// Where packages lie that are not at the top.
constexpr std::pair<std::string_view, std::string_view> FOLDERS[] = {
    {"skillRing", ""}, {"skill*", "pveSkillmc/"}, {"towerHero*", "pveHeromc/"}, {"Master*", "zhugongMc/"},
    {"pvpHero2", ""},  {"pvpHero", ""},           {"pvpHero*", "pvpImgmc/"}};

// Pictures that are needed before the main packages are in.
constexpr std::pair<std::string_view, std::string_view> EARLY[] = {{"map_mapBg", "pc/PreGameAssets.pkg"},
                                                                   {"chat_face*", "pc/FaceIconAssets.pkg"}};

// Symbols without a domain go here unless EARLY names another package for them.
constexpr const char* MAIN_PACKAGE = "pc/GameAssets.pkg";

// What no script need have met: the pictures that rows name, and all ten digits where one was seen.
std::vector<ArtRow> implied(const std::vector<ArtRow>& rows, const Looks& looks) {
    // The set holds views and not copies, so `rows` must stay as it is meanwhile. New rows go to a
    // list of their own.
    std::set<std::string_view> recorded;
    for (const auto& row : rows)
        if (row.kind == "picture" || row.kind == "clip") recorded.insert(stateless(row.name));
    std::vector<ArtRow> more;
    for (const auto& row : rows) {
        // A name with a star is a pattern and names no single picture.
        const bool isNamed = (row.kind == "look" || row.kind == "word") && row.name.find('*') == row.name.npos;
        if (isNamed && !recorded.contains(stateless(row.name)))
            more.push_back({Wishes::isArt(row.name) ? "file" : "picture", row.name, ""});
        // Just one digit at the end counts: "num7" has the stem "num" and passes, while "num12"
        // has the same stem but is two longer and is skipped.
        const std::string stem = row.name.substr(0, row.name.find_last_not_of("0123456789") + 1);
        if (row.kind != "picture" || stem.size() + 1 != row.name.size() || looks.of(row.name).kind != "digit") continue;
        // The digit that was seen is added again, which does no harm in a set.
        for (char digit = '0'; digit <= '9'; ++digit) more.push_back({"picture", stem + digit, row.rest, row.file});
    }
    return more;
}

// Reads the parsed game data, so parseGameData must have run. These rows leave `file` empty, and
// so `symbol` never puts a second copy of them into the main package.
std::vector<ArtRow> ofTables() {
    std::vector<ArtRow> rows;
    const auto clip = [&](const std::string& symbol, const std::string& domain) {
        rows.push_back({"clip", symbol, domain});
    };
    const auto picture = [&](const std::string& path) { rows.push_back({"file", "pc/" + path, ""}); };
    for (const auto& row : buildingData()) {
        // A row of level 2 looks for its clips in "tower2". The BuildTower clips are asked for in
        // "tower1" whatever the level.
        const std::string domain = "tower" + std::to_string(row.level);
        clip("Tower" + row.bodyKey, domain);
        clip("Bullet" + row.bulletKey, domain);
        clip("BulletEffect" + row.bulletEffectKey, domain);
        clip("GroundEffect" + row.bulletKey, domain);
        clip("BuildTower" + std::to_string(row.id), "tower1");
        picture("tower/" + row.imgKey + ".png");
        rows.push_back({"picture", "tower_body" + row.imgKey, ""});
        if (row.level == 2) rows.push_back({"picture", "tower_" + row.imgKey, ""});  // the buttons of both branches
    }
    for (const auto& map : mapData()) {
        // Asks for each monster in the domain of each map, whether or not the two meet in play.
        // Maps that share a domain type repeat the same rows.
        for (const auto& row : monsterData()) clip("Monster" + row.imgKey, "monster" + map.monsterDomainType);
        picture("map/" + std::to_string(map.id) + ".jpg");
        picture("map/" + map.imgKey + ".jpg");
        rows.push_back({"picture", "map_space" + map.spaceImage, ""});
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
    for (const auto& row : heroData()) clip("PvpHero" + row.pvpImg, "pvpHero" + row.pvpImg);
    // Only heroes with a super skill get this clip, each in a domain of its own.
    for (const auto& row : heroData())
        if (row.superSkill) clip("SuperHero" + std::to_string(row.id), "towerHero" + std::to_string(row.id));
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
    return rows;
}

}  // namespace

std::string Wishes::packageOf(const std::string& domain) const {
    // A package already known wins over the guesses below. The slash makes the whole file name
    // count, so "hero1" doesn't find "superhero1.pkg".
    for (const auto& [path, symbols] : packages)
        if (path.ends_with("/" + domain + ".pkg")) return path;
    // The first fit wins, so the exact names must stand before the wider patterns: "skillRing"
    // stays at the top, while "skill3" becomes "pc/pveSkillmc/skill3.pkg".
    for (const auto& [pattern, folder] : FOLDERS)
        if (fits(domain, pattern)) return "pc/" + std::string(folder) + domain + ".pkg";
    return "pc/" + domain + ".pkg";
}

bool Wishes::isArt(const std::string& path) {
    return (path.starts_with("pc/") || path.starts_with("res/")) && safePath(path) &&
           (path.ends_with(".pkg") || path.ends_with(".png") || path.ends_with(".jpg"));
}

// Passes over paths that are not art. Looking a package up in the map creates its entry, so it
// exists even when no symbol is ever put in it.
void Wishes::file(const std::string& path) {
    if (!isArt(path)) return;
    if (path.ends_with(".pkg"))
        packages[*_loaded.insert(path).first];
    else
        pictures.insert(path);
}

void Wishes::symbol(const ArtRow& row) {
    const std::string& domain = row.rest;
    std::string package = domain.empty() ? MAIN_PACKAGE : packageOf(domain);
    // EARLY is tried only for symbols without a domain; a named domain settles the package by
    // itself.
    if (domain.empty())
        for (const auto& [pattern, early] : EARLY)
            if (fits(row.name, pattern)) package = early;
    packages[package].insert(row.kind + " " + row.name);
    // A domain need not be named like its file. Symbols share one space of names, so any package that is in will do.
    if (!row.file.empty() && !_loaded.contains(package)) packages[MAIN_PACKAGE].insert(row.kind + " " + row.name);
}

Wishes::Wishes(std::vector<ArtRow> rows, const Looks& looks, const std::filesystem::path& tables) {
    // Fills the tables that ofTables reads, so it must come first.
    parseGameData(ZipArchive::open(makeZip(writtenTables(tables).files)));
    for (auto& row : ofTables()) rows.push_back(std::move(row));
    // Sees the recorded rows and the table rows together. The call is done before the loop begins,
    // so adding to `rows` here doesn't disturb it.
    for (auto& row : implied(rows, looks)) rows.push_back(std::move(row));
    // This loop must be over before symbols are placed, as packageOf and `symbol` look at the
    // packages it has found.
    for (const auto& row : rows)
        if (row.kind == "file") file(row.name);  // these tell where packages lie
    std::map<std::string, std::string> kinds;    // a name means one thing: a feature's row holds over the stock
    for (const auto& row : rows) {
        const bool isSymbol = row.kind == "picture" || row.kind == "clip";
        // emplace keeps the first kind a name came with, and recorded rows stand before the table
        // rows. If "picture X" was recorded, a "clip X" from the tables is dropped, while a second
        // "picture X" passes.
        if (!isSymbol || kinds.emplace(row.name, row.kind).first->second != row.kind) continue;
        // Own symbols go to the own package whatever domain their row gives.
        if (looks.isOwn(row.name))
            packages[std::string(OWN_PACKAGE)].insert(row.kind + " " + row.name);
        else
            symbol(row);
    }
}
