#pragma once
#include <string>
#include <vector>

namespace script {  // windows have steps of another kind

// One line of a driver's script: a word and what follows it. A text in double quotes is one argument.
struct Step {
    int line = 0;
    std::string word;
    std::vector<std::string> arguments;
    size_t index = 0;  // among all steps, included ones too

    double number(size_t index) const;  // throws a message that names the line
    const std::string& text(size_t index) const;
    std::string shown() const;
};

}  // namespace script
using script::Step;

Step readStep(const std::string& line);
std::vector<Step> readScript(const std::string& file);  // throws when it can't be read
