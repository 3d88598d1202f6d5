/*
 * Keeps a list of the drawers that register themselves on construction, and picks one by name.
 */
#include "drawsFilm.h"

#include "looks.h"

namespace {

std::vector<const DrawsFilm*>& all() {  // filled by static objects of other files
    // Made on first use, so it exists whichever static object registers first.
    static std::vector<const DrawsFilm*> list;
    return list;
}

}  // namespace

DrawsFilm::DrawsFilm(std::string pattern, Film (*draw)(std::string_view), const char* file)
    : pattern(std::move(pattern)), draw(draw), source(std::filesystem::path(file).filename()) {
    all().push_back(this);
}

const DrawsFilm* DrawsFilm::find(std::string_view name) {
    const DrawsFilm* best = nullptr;
    // The longest pattern wins; of equals, the first registered.
    for (const auto* const one : all())
        if (fits(name, one->pattern) && (!best || one->pattern.size() > best->pattern.size())) best = one;
    return best;
}
