// Plays all music and effects of the sample world:
//   sample_sound SAMPLE OUT
// SAMPLE is this repository's sample folder. The MP3 files go to OUT/files/sound, and from there into the patches.
#include <iostream>

#include "effects.h"
#include "mix.h"
#include "mp3.h"
#include "package/stamp.h"
#include "runtime/files.h"
#include "score.h"

namespace {

constexpr int MUSIC = 64, EFFECT = 48;  // kilobits to a second

// The zither stands left, the flute right; what carries the beat in the middle.
double placeOf(const std::string& instrument) {
    if (instrument == "zither" || instrument == "bell") return .3;
    if (instrument == "flute" || instrument == "lute") return .7;
    return .5;
}

std::vector<uint8_t> track(const std::filesystem::path& file) {
    constexpr double LOUDNESS = .1, PEAK = .5;  // leaves room for effects
    const Score score = readScore(file);
    Mix mix(score.length);
    for (const Note& note : score.notes)
        mix.add(play(note.instrument, note.pitch, note.length), note.at, placeOf(note.instrument), note.strength);
    mix.echo(.35);
    mix.level(LOUDNESS, PEAK);
    return encodeMp3(mix.sides, MUSIC);
}

void write(const Folder& folder, const std::string& name, const std::vector<uint8_t>& file) {
    if (const auto error = folder.write(name + ".mp3", file)) throw std::system_error(error, name);
}

void make(const std::filesystem::path& sample, const std::filesystem::path& out) {
    const auto scores = sample / "sound" / "scores";
    const Stamp stamp(out / "sound.stamp", {"/proc/self/exe", scores});
    if (stamp.isCurrent()) return;
    const Folder folder(out / "files" / "sound");
    for (const auto& [name, wave] : effects()) write(folder, name, encodeMp3({&wave, 1}, EFFECT));
    for (const auto& entry : std::filesystem::recursive_directory_iterator(scores))
        if (entry.is_regular_file())
            write(folder, entry.path().lexically_relative(scores).replace_extension(), track(entry));
    stamp.keep();
}

}  // namespace

int main(int count, char** arguments) try {
    if (count != 3) {
        std::cerr << "sample_sound SAMPLE OUT\n";
        return 2;
    }
    make(arguments[1], arguments[2]);
    return 0;
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
