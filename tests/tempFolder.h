/*
 * Creates a uniquely named directory and deletes it with its contents at the end of scope.
 */
#pragma once
#include <stdlib.h>

#include <filesystem>

// A folder of the test's own, gone with it.
class TempFolder {
public:
    TempFolder() {
        std::string name = (std::filesystem::temp_directory_path() / "client-test-XXXXXX").string();
        // mkdtemp writes the final name over the X's, hence the changeable string.
        if (!mkdtemp(name.data())) throw std::runtime_error("No temporary folder");
        _path = name;
    }
    ~TempFolder() { std::filesystem::remove_all(_path); }
    TempFolder(const TempFolder&) = delete;
    operator const std::filesystem::path&() const { return _path; }

private:
    std::filesystem::path _path;
};
