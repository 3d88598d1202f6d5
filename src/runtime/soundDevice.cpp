/*
 * Plays short effects and one music track at a time through SDL_mixer. An effect is decoded once
 * and kept for its file, while music streams from the file's bytes. The mixer reports a track's
 * end on its own thread, which passes it on with the token of the current round, so that a
 * replaced track no longer counts. If audio does not open, the calls do nothing and music()
 * returns false.
 */
#include "runtime/soundDevice.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <map>
#include <utility>

#include "runtime/outside.h"

namespace {

class Speakers final : public SoundDevice {
public:
    Speakers() {
        _open = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 2048) == 0;
        if (_open) Mix_AllocateChannels(32);
        only = this;
    }
    ~Speakers() override {
        if (!_open) return;
        // Chunks must not be playing when they are freed, and go before the mixer closes.
        stopAll();
        for (const auto& [file, chunk] : _chunks) Mix_FreeChunk(chunk);
        Mix_CloseAudio();
    }

    void effect(const File& file, double volume) override {
        if (!_open) return;
        auto& chunk = _chunks[file];
        if (!chunk) chunk = Mix_LoadWAV_RW(SDL_RWFromConstMem(file->data(), static_cast<int>(file->size())), 1);
        if (!chunk) return;
        // Takes any free channel. When all 32 are busy it returns -1, and the effect is left out.
        const int channel = Mix_PlayChannel(-1, chunk, 0);
        if (channel >= 0) Mix_Volume(channel, level(volume));
    }

    bool music(const File& file, double volume, Life& life, Call ended) override {
        if (!_open) return false;
        // Frees the old track before _file changes, since it still streams from there.
        silence();
        _file = file;  // streamed from there
        _track = Mix_LoadMUS_RW(SDL_RWFromConstMem(file->data(), static_cast<int>(file->size())), 1);
        Mix_VolumeMusic(level(volume));
        if (!_track || Mix_PlayMusic(_track, 1)) return false;
        _life = life.token();
        _ended = std::move(ended);
        Mix_HookMusicFinished([] {  // on the mixer's own thread
            fromOutside(only->_round.token(), [] { only->finished(); });
        });
        return true;
    }
    void musicVolume(double volume) override {
        if (_open) Mix_VolumeMusic(level(volume));
    }
    void stopAll() override {
        if (!_open) return;
        Mix_HaltChannel(-1);
        silence();
    }

private:
    static int level(double volume) { return static_cast<int>(std::clamp(volume, 0.0, 1.0) * MIX_MAX_VOLUME); }

    void silence() {
        // Unhooked first, because halting would report an end as well.
        Mix_HookMusicFinished(nullptr);
        _round.end();
        Mix_HaltMusic();
        if (_track) Mix_FreeMusic(_track);
        _track = nullptr;
        _ended = nullptr;
        _round.token();  // made here, so that the mixer's thread only reads it
    }
    void finished() {
        // Emptied before the call, so that the callback may start the next track and set its own.
        const Call ended = std::exchange(_ended, nullptr);
        if (ended && _life) ended();
    }

    static inline Speakers* only = nullptr;
    bool _open = false;
    std::map<File, Mix_Chunk*> _chunks;
    File _file;
    Mix_Music* _track = nullptr;
    LifeToken _life;
    Call _ended;
    Life _round;  // of one track
};

SoundDevice* replacement = nullptr;

}  // namespace

SoundDevice& soundDevice() {
    if (replacement) return *replacement;
    // Made on first use, so no audio opens while a replacement stands in.
    static Speakers speakers;
    return speakers;
}
void useSoundDevice(SoundDevice* device) { replacement = device; }
