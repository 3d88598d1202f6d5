/*
 * Reads scripts into one flat list of steps. readScript cuts each line into words with wordsOf,
 * puts the steps of an included file in the place of its include, and numbers them all at the end.
 * The arguments are checked only when a step's text or number is asked for.
 */
#include "script.h"

#include <cmath>
#include <filesystem>
#include <fstream>
#include <stdexcept>

#include "base/number.h"

namespace {

std::vector<std::string> wordsOf(const std::string& line) {
    std::vector<std::string> words;
    for (size_t at = 0; (at = line.find_first_not_of(" \t\r", at)) != line.npos;) {
        // A # starts a comment only where a word would begin, so a#b stays one word.
        if (line[at] == '#') break;
        const bool quoted = line[at] == '"';
        // `press "Big Shop" 2` gives press, Big Shop and 2. A quote that isn't closed takes the
        // rest of the line.
        const size_t from = at + quoted, to = std::min(line.find_first_of(quoted ? "\"" : " \t\r", from), line.size());
        words.push_back(line.substr(from, to - from));
        at = to + quoted;
    }
    return words;
}

}  // namespace

const std::string& Step::text(size_t index) const {
    if (index >= arguments.size())
        throw std::runtime_error("line " + std::to_string(line) + ": " + word + " asks for more");
    return arguments[index];
}
double Step::number(size_t index) const {
    const double value = toReal(text(index));
    if (std::isnan(value)) throw std::runtime_error("line " + std::to_string(line) + ": no number: " + text(index));
    return value;
}
std::string Step::shown() const {
    std::string all = std::to_string(line) + ": " + word;
    for (const auto& argument : arguments) all += " " + argument;
    return all;
}

Step readStep(const std::string& line) {
    const auto words = wordsOf(line);
    // A line without words makes at(0) throw; the line number and the index stay 0.
    return {.word = words.at(0), .arguments = {words.begin() + 1, words.end()}};
}

std::vector<Step> readScript(const std::string& file) {
    std::ifstream in(file);
    if (!in) throw std::runtime_error("can't read " + file);
    std::vector<Step> steps;
    std::string line;
    for (int number = 1; std::getline(in, line); ++number) {
        auto words = wordsOf(line);
        if (words.empty()) continue;
        const std::string word = words.front();
        words.erase(words.begin());
        if (word == "include") {
            const auto folder = std::filesystem::path(file).parent_path(), beside = folder / words.at(0);
            // A file beside the including one goes before one of that name in parts.
            const auto more = readScript(std::filesystem::exists(beside) ? beside : folder / "parts" / words.at(0));
            steps.insert(steps.end(), more.begin(), more.end());
            continue;
        }
        steps.push_back({number, word, std::move(words)});
    }
    // An included file has counted its own steps from 0, so the whole list is numbered again; line
    // still tells the place in the step's own file.
    for (size_t i = 0; i < steps.size(); ++i) steps[i].index = i;
    return steps;
}
