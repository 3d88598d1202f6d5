/*
 * Plays sound effects and one repeating music track through soundDevice(), with its state in a
 * single Player. registerSound files an empty entry under the sound's path, and withSound fills it
 * at the first play, from storage or over http on the web. playMusic chooses the track and
 * startMusic hands it to the device; when it ends, trackEnded waits out the pause and calls
 * startMusic again. stopMusic breaks this circle by stopping the timer and ending the Player's
 * life.
 */
#include "com/zolt/manager/soundManager.h"

#include <map>
#include <optional>

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/gameTimer.h"
#include "globals/platformParam.h"
#include "mobi/util/assetUtil.h"
#include "runtime/http.h"
#include "runtime/soundDevice.h"

namespace {

constexpr std::string_view SOUNDS[] = {"die1",
                                       "die2",
                                       "die3",
                                       "die4",
                                       "explode11",
                                       "explode21",
                                       "battle1",
                                       "attack11",
                                       "attack21",
                                       "attack31",
                                       "closeDoor",
                                       "btnOver",
                                       "dorvakelin/Main",
                                       "dorvakelin/City",
                                       "dorvakelin/City2",
                                       "dorvakelin/CityNight",
                                       "dorvakelin/World",
                                       "dorvakelin/World2",
                                       "dorvakelin/Pvp",
                                       "dorvakelin/MsArena",
                                       "dorvakelin/MsWar"};

struct Player {
    std::map<std::string, SoundDevice::File, std::less<>> sounds;  // by path; null: not read yet
    SoundDevice::File track;
    std::string trackName;
    double audio = 0.6, music = 0.6;
    int32_t pause = 10'000;
    bool playing = false, hasPlayback = true;
    GameTimer replay{10'000, 1};
    Life life;  // of what the present track still waits for
};
// The optional lets reset() destroy the Player and build a new one in place. Plain assignment is
// not possible, because the GameTimer inside cannot be copied.
std::optional<Player>& kept() {
    static std::optional<Player> only(std::in_place);
    return only;
}
Player& player() { return *kept(); }

// Gives the sound once it is there: at once from storage, later from the content server.
void withSound(const std::string& path, Life& life, std::function<void(const SoundDevice::File&)> then) {
    auto& kept = player().sounds[path];
    if (kept) return then(kept);
    // An http answer may come after this call has returned. So the path is copied and the map
    // looked up anew, since a reset() in between would leave the reference above dangling. A
    // failed read stores nothing, and the next play tries again.
    const auto keep = [path](std::vector<uint8_t> bytes) {
        return player().sounds[path] = std::make_shared<const std::vector<uint8_t>>(std::move(bytes));
    };
    if (PlatformParam.device != PlatformParam.D_WEB) {
        if (auto bytes = AssetUtil::loadFile(path)) then(keep(std::move(*bytes)));
        return;
    }
    http::get(path, life, [keep, then = std::move(then)](http::Answer answer) {
        if (answer.ok()) then(keep(std::move(answer.body)));
    });
}

// The pointer leads to the key inside the map, which stays put while other sounds are added. It is
// null for a name that was not registered.
const std::string* pathOf(std::string_view name) {
    const auto found = player().sounds.find(ResourcePath.getSoundPath(name));
    return found == player().sounds.end() ? nullptr : &found->first;
}

void trackEnded() {
    Player& p = player();
    if (p.pause <= 0) return SoundManager::startMusic();
    // The timer stops after one tick, and its completion starts the music. Its count goes on from
    // one start to the next, but it is compared with >=, so the first tick of each run is also the
    // last.
    p.replay.delay = p.pause;
    p.replay.start(
        p.life, [] {}, [] { SoundManager::startMusic(); });
}

}  // namespace

void SoundManager::init() {
    for (const std::string_view name : SOUNDS) registerSound(name);
}
void SoundManager::registerSound(std::string_view name) {
    // try_emplace leaves an existing entry alone, so registering a name twice does not drop a file
    // already read.
    player().sounds.try_emplace(ResourcePath.getSoundPath(name));
}

double SoundManager::audioVolume() { return player().audio; }
void SoundManager::audioVolume(double volume) { player().audio = std::max(0.0, volume); }
double SoundManager::musicVolume() { return player().music; }
void SoundManager::musicVolume(double volume) {
    player().music = std::max(0.0, volume);
    soundDevice().musicVolume(player().music);
}

void SoundManager::playAudio(std::string_view name) {
    // With the switch off, the file is not even loaded. The volume is read when the sound is
    // ready, so a change made during loading still counts.
    const std::string* path = audioOff ? nullptr : pathOf(name);
    if (path) withSound(*path, wholeRun(), [](const auto& sound) { soundDevice().effect(sound, player().audio); });
}

void SoundManager::playMusic(std::string_view name, int32_t spaceTime) {
    Player& p = player();
    const std::string* path = pathOf(name);
    if (name == p.trackName && p.playing) {
        if (path) p.track = p.sounds[*path];  // the scene may have forgotten it on the way here
        return;
    }
    // This comes before the path is checked, so asking for an unregistered name also silences the
    // present music.
    stopMusic();
    if (!path) return;
    p.track = {};
    withSound(*path, p.life, [name = std::string(name), spaceTime](const auto& sound) {
        // Track and name are kept even when music is off, so that a later startMusic() has
        // something to play.
        player().track = sound;
        player().trackName = name;
        if (musicOff) return;
        player().pause = spaceTime;
        startMusic();
    });
}

void SoundManager::startMusic() {
    Player& p = player();
    if (!p.track) return;
    // When the device reports no playback, hasPlayback turns false and stopMusic() does nothing
    // until a later start succeeds.
    p.hasPlayback = soundDevice().music(p.track, p.music, p.life, trackEnded);
    if (p.hasPlayback) p.playing = true;
}

void SoundManager::stopMusic() {
    Player& p = player();
    if (!p.hasPlayback) return;
    p.replay.stop();
    p.life.end();
    soundDevice().stopAll();
    p.playing = false;
}

void SoundManager::clear() { player().track = {}; }
bool SoundManager::isPlaying() { return player().playing; }

void SoundManager::reset() {
    // This also drops the registered names and the files read, and sets both volumes back to 0.6.
    // init() must run again before a sound can play.
    kept().emplace();
    audioOff = musicOff = false;
}
