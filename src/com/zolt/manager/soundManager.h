#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// Effects by their registered name, and one music track that is played again after a pause. Files are read when they
// are first played; a name or a file that is missing plays nothing.
class SoundManager {
public:
    static void init();  // registers the game's sounds

    static inline bool audioOff = false, musicOff = false;  // the player's switches

    static double audioVolume();
    static void audioVolume(double);
    static double musicVolume();
    static void musicVolume(double);

    static void registerSound(std::string_view name);
    static void playAudio(std::string_view name);
    static void playMusic(std::string_view name, int32_t spaceTime = 10'000);  // milliseconds until it is played again
    static void startMusic();  // the current track from its start, whatever the switch says
    static void stopMusic();   // effects stop too
    static void clear();       // no current track
    static bool isPlaying();   // also during the pause
    static void reset();
};
