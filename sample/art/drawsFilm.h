#pragma once
#include <filesystem>
#include <string>

#include "film.h"

// A static object in features/FEATURE.cpp draws the clips of a name, or the display tree of the package at a path,
// where the game needs parts, labels or events of them:
//     const DrawsFilm flag("UnionFlag*", [](std::string_view name) { Film film("cloth"); ...; return film; });
// "ArrowMc pc/ExpeditionMc.pkg" is the clip of that package alone.
struct DrawsFilm {
    DrawsFilm(std::string pattern, Film (*draw)(std::string_view name), const char* file = __builtin_FILE());
    static const DrawsFilm* find(std::string_view name);  // null: the general rules draw it

    const std::string pattern;
    Film (*const draw)(std::string_view name);
    const std::string source;  // what it draws is drawn again when this file changes
};
