/*
 * Holds the base folders and builds file paths from them, as one shared object that is inline and
 * so the same in every source file. The picture and package getters differ in folder and default
 * extension and go through in(), which gives an empty string for an empty key. Sounds have their
 * own base folder and do not pass through in().
 */
#pragma once
#include <string>
#include <string_view>

// Whether files stand in the small wrapper: their length, their bytes, and where a trimmed picture belongs.
struct ResourceModeState {
    static constexpr int NORMAL = 0, ENCRYPT = 1;
    int mode = ENCRYPT;
};
inline ResourceModeState ResourceMode;

// Where pictures, packages and sounds lie. Keys are joined as they come.
struct ResourcePathState {
    std::string resourcePath = "resources/", soundPath = "sound/";

    // The number always gives a key, so this path is never empty: 7 becomes
    // "resources/role/7.png".
    std::string getRoleUrl(int id, std::string_view ext = ".png") const { return in("role/", std::to_string(id), ext); }
    std::string getHeroUrl(std::string_view key, std::string_view ext = ".png") const { return in("hero/", key, ext); }
    // No folder is added, so the key has to bring its own if the file lies deeper.
    std::string getPropUrl(std::string_view key, std::string_view ext = ".png") const { return in("", key, ext); }
    std::string getMapUrl(std::string_view key, std::string_view ext = ".jpg") const { return in("map/", key, ext); }
    // Shares its folder with getMapUrl; the extension alone tells the two files of one key apart.
    std::string getMapEffect(std::string_view key, std::string_view ext = ".pkg") const { return in("map/", key, ext); }
    std::string getTowerUrl(std::string_view key, std::string_view ext = ".png") const {
        return in("tower/", key, ext);
    }
    std::string getSkillUrl(std::string_view key, std::string_view ext = ".jpg") const {
        return in("skill/", key, ext);
    }
    std::string getSkillPvpUrl(std::string_view key, std::string_view ext = ".jpg") const {
        return in("pvpSkill/", key, ext);
    }
    std::string getShareIconPath(std::string_view key, std::string_view ext = ".png") const {
        return in("shareIcon/", key, ext);
    }
    std::string getTestUrl() const { return in("friend/", "test1", ".png"); }
    std::string getSoundPath(std::string_view name, std::string_view ext = ".mp3") const;

    // The folder must end with its slash and the extension begin with its dot, as neither is added
    // here.
    std::string in(std::string_view folder, std::string_view key, std::string_view ext) const;
};
inline ResourcePathState ResourcePath;
