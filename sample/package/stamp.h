#pragma once
#include <filesystem>
#include <string>
#include <vector>

// Tells by their names, sizes and times whether files and folders have changed since something was last made of them.
class Stamp {
public:
    Stamp(std::filesystem::path file, const std::vector<std::filesystem::path>& inputs);
    bool isCurrent() const;
    void keep() const;  // once the work is done

private:
    std::filesystem::path _file;
    std::string _now;
};
