/*
 * Draws a head between its ground and its frame. Names of players and of heroes are turned into
 * addresses in different ways, and both end in show().
 */
#include "ui/panel/common/playerFace.h"

#include "com/zolt/resource/resourcePath.h"

std::string faceAddress(std::string_view image) {
    if (image.starts_with("http://") || image.starts_with("https://")) return std::string(image);
    // Only a bare file name passes, such as "12.png". "../12.png" fails by its first character,
    // "a/b.png" and "a?b" by one they contain.
    const bool isFileName = !image.empty() && image.front() != '.' && image.find_first_of("/\\:?#%") == image.npos;
    return isFileName ? ResourcePath.in("face/", image, "") : "";
}

PlayerFace::PlayerFace(std::string_view ground, std::string_view frame) {
    picture(ground, {}, {50, 50});
    put(_head, {})->resize(50, 50);
    picture(frame, {-8, -8}, {66, 66});
    mouseChildren = false;
}

void PlayerFace::showHero(std::string_view imgKey) { show(imgKey.empty() ? "" : ResourcePath.getHeroUrl(imgKey)); }

void PlayerFace::show(const std::string& address) { _head->load(address); }
