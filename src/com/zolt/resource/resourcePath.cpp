/*
 * Joins folder, key and extension into the paths that loaders ask for.
 */
#include "com/zolt/resource/resourcePath.h"

#include "globals/gameConfig.h"
#include "globals/platformParam.h"

std::string ResourcePathState::in(std::string_view folder, std::string_view key, std::string_view ext) const {
    if (key.empty() || key.ends_with('/')) return "";  // a row without a picture leaves the bare folder of its kind
    return resourcePath + std::string(folder) + std::string(key) + std::string(ext);
}

std::string ResourcePathState::getSoundPath(std::string_view name, std::string_view ext) const {
    // "die1" gives "sound/die1.mp3", on the web with resourcePreUrl before it. SoundManager uses
    // the result as its map key, so both settings must stay the same between registering and
    // playing.
    const bool web = PlatformParam.device == PlatformParamState::D_WEB;
    return (web ? GameConfig.resourcePreUrl : "") + soundPath + std::string(name) + std::string(ext);
}
