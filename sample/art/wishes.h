#pragma once
#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <vector>

// What the client asks for: the lines that a driver recorded, and what the sample's tables name.
struct Wishes {
    std::map<std::string, std::set<std::string>> packages;  // by path: "clip GameDoor", "picture map_mapBg"
    std::set<std::string> pictures;                         // by path
    static Wishes read(const std::filesystem::path& sample);

private:
    void line(const std::string&);
    void file(const std::string& path);
    std::string packageOf(const std::string& domain) const;
};
