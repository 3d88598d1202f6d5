#pragma once
#include <filesystem>
#include <string>
#include <vector>

// A piece of music in numbered notation, as sample/sound/scores/*.txt hold it:
//
//   tempo 66           quarters to a minute
//   key 65             the note 1, as keyboards count
//   flute 3 - 5 6 | 1' - - .
//
// Each word lasts an eighth: a note of the scale, "-" holds the one before, "." is silent, and notes written together
// share their eighth. ' and , lie an octave above and below. Lines of one instrument follow each other; what is shorter
// than the piece is played again and again.
struct Note {
    std::string instrument;
    double at = 0, length = 0;  // seconds
    double pitch = 0;           // as keyboards count
    double strength = 1;
};

struct Score {
    double length = 0;  // seconds
    std::vector<Note> notes;
};

Score readScore(const std::filesystem::path&);  // throws what it can't read
