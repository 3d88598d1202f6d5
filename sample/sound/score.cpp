/*
 * Turns a score text into one list of notes timed in seconds. Each line's first word is a setting
 * or picks a Voice, and the words after it are added to that Voice. Times stay in eighths until
 * the last line is read, because a short voice is repeated up to the end of the longest one, which
 * is known only then.
 */
#include "score.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

namespace {

struct Voice {  // times in eighths, pitches in half tones above the key
    std::vector<Note> notes;
    double length = 0;
    bool isHeld = false;  // "-" goes on with the last note

    void add(const std::string& word) {
        constexpr int STEPS[] = {0, 2, 4, 5, 7, 9, 11};
        if (word == "-") {
            // After "." there is nothing to hold, so "-" only makes the silence longer. After "56"
            // it lengthens the 6 alone.
            if (isHeld) notes.back().length += 1;
            length += 1;
            return;
        }
        isHeld = word != ".";
        const auto isNote = [](char c) { return c >= '1' && c <= '7'; };
        // The notes of a word share its eighth: "56" at eighth 3 gives two notes of length 0.5, at
        // 3 and at 3.5.
        const auto count = double(std::count_if(word.begin(), word.end(), isNote));
        // A word must open with a note, so that a ' or , further on has one in `notes` to move.
        if (isHeld && !isNote(word[0])) throw std::runtime_error("no note: " + word);
        double at = length;
        for (const char c : word) {
            if (isNote(c)) {
                notes.push_back({.at = at, .length = 1 / count, .pitch = double(STEPS[c - '1'])});
                at += 1 / count;
            } else if (c == '\'' || c == ',') {
                notes.back().pitch += c == ',' ? -12 : 12;
            } else if (isHeld) {
                throw std::runtime_error("no note: " + word);
            }
        }
        length += 1;
    }
};

// A bar of eight eighths leans on its first, and a little on each quarter.
double strengthAt(double eighth) {
    if (std::fmod(eighth, 8) == 0) return 1;
    return std::fmod(eighth, 2) == 0 ? .8 : .65;
}

}  // namespace

Score readScore(const std::filesystem::path& file) {
    std::ifstream in(file);
    if (!in) throw std::runtime_error("can't read " + file.string());
    double tempo = 60, key = 60, longest = 0;
    std::map<std::string, Voice> voices;
    for (std::string line; std::getline(in, line);) {
        std::istringstream words(line.substr(0, line.find('#')));
        std::string first;
        if (!(words >> first)) continue;
        if (first == "tempo" || first == "key") {
            words >> (first == "key" ? key : tempo);
            continue;
        }
        Voice& voice = voices[first];
        for (std::string word; words >> word;)
            if (word != "|") voice.add(word);
        longest = std::max(longest, voice.length);
    }
    // A minute has `tempo` quarters and an eighth is half of one: tempo 60 gives 0.5 seconds.
    const double eighth = 30 / tempo;
    Score score{.length = longest * eighth};
    for (const auto& [instrument, voice] : voices)
        for (double round = 0; round < longest && voice.length > 0; round += voice.length)
            for (const Note& note : voice.notes)
                if (round + note.at < longest)
                    score.notes.push_back({instrument, (round + note.at) * eighth, note.length * eighth,
                                           key + note.pitch, strengthAt(note.at)});
    return score;
}
