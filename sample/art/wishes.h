/*
 * Holds the list of art to be made: packages with their symbols, loose pictures, and the fixed
 * paths that ship with the program. A Wishes is filled completely by its constructor, and callers
 * then read the two public collections. SHIPPED stands apart from them, so code that wants all the
 * art must go through it as well.
 */
#pragma once
#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "looks.h"

// What ships with the program.
inline constexpr const char* SHIPPED[] = {"assets/loading/loading_bg.png",
                                          "assets/loading/progress_bg.png",
                                          "assets/loading/progress_fg.png",
                                          "assets/login/login_bg.jpg",
                                          "assets/login/logo.png",
                                          "assets/login/bt_login.png",
                                          "assets/login/bt_login_hover.png",
                                          "assets/login/bt_register.png",
                                          "assets/login/bt_register_hover.png",
                                          "assets/loginForm/title.png",
                                          "assets/loginForm/back.png",
                                          "assets/loginForm/login.png",
                                          "assets/registerForm/register.png",
                                          "assets/charForm/create.png",
                                          "assets/charForm/1001.png",
                                          "assets/charForm/1002.png",
                                          "assets/charForm/1003.png",
                                          "assets/charForm/1004.png",
                                          "assets/charForm/1005.png",
                                          "assets/charForm/1006.png",
                                          "assets/charForm/1007.png",
                                          "assets/charForm/1008.png",
                                          "assets/charForm/1009.png",
                                          "assets/charForm/1010.png",
                                          "assets/button/button_comboBox.png",
                                          "assets/button/button_scrollBar_default.png",
                                          "assets/button/button_scrollBar_down.png",
                                          "assets/button/button_scrollBar_over.png",
                                          "assets/button/button_scrollDownBtn_default.png",
                                          "assets/button/button_scrollDownBtn_down.png",
                                          "assets/button/button_scrollDownBtn_over.png",
                                          "assets/button/button_scrollUpBtn_default.png",
                                          "assets/button/button_scrollUpBtn_down.png",
                                          "assets/button/button_scrollUpBtn_over.png"};

// The package beside these: all that rows call the client's own.
inline constexpr std::string_view OWN_PACKAGE = "own.pkg";

// What the client asks for: the rows that drivers recorded, and what the sample's tables name.
struct Wishes {
    // Takes the rows by value because it adds many of its own. Their order matters: where two rows
    // give one name different kinds, the earlier row holds.
    Wishes(std::vector<ArtRow>, const Looks&, const std::filesystem::path& tables);

    // Each entry is the kind, one space and the name, so readers split at the first space. A set
    // may be empty when a package was asked for but no symbol was placed in it.
    std::map<std::string, std::set<std::string>> packages;  // by path: "clip GameDoor", "picture map_mapBg"
    // Only .png and .jpg paths under "pc/" or "res/" get in, since `file` checks each with isArt.
    std::set<std::string> pictures;                         // by path

    // Tells a path from a symbol's name: it needs one of the two known top folders, one of three
    // endings, and safePath's consent.
    static bool isArt(const std::string& path);

private:
    // Sorts a path by its ending into `packages` or `pictures`.
    void file(const std::string& path);
    // Call only after all file rows have gone through `file`, or symbols may be placed by
    // guesswork in packages whose real path comes later.
    void symbol(const ArtRow&);
    // Gives a path for any domain, falling back on "pc/", the domain and ".pkg".
    std::string packageOf(const std::string& domain) const;

    // Filled by `file` alone. `packages` can't serve for this, as it also gains entries for
    // packages that only a symbol's domain suggested.
    std::set<std::string> _loaded;  // packages that the client is known to ask for
};
