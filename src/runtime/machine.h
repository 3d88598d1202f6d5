#pragma once
#include <cstddef>
#include <filesystem>
#include <functional>
#include <string>
#include <string_view>

struct SystemFacts {
    std::string maker{};                       // of the operating system
    double screenWidth = 0, screenHeight = 0;  // the whole screen, in its own pixels
    double stageWidth = 0, stageHeight = 0;    // what of it is ours
};

// What lies outside the window. A driver or a test puts its own in place, so that a run opens no browser.
class Machine {
public:
    virtual ~Machine() = default;
    virtual SystemFacts facts() const;
    virtual size_t memoryInUse() const;  // bytes
    virtual void quit();                 // the program ends after the current frame
    virtual std::string clipboard() const;
    virtual void clipboard(std::string_view);

    // Asks the player where to save a file, and goes on unless he cancels. A desktop without such a dialog takes the
    // folder for downloads, where it overwrites nothing.
    using Save = std::function<void(const std::filesystem::path&)>;
    virtual void askWhereToSave(const std::string& name, const Save&);

protected:
    friend bool openBrowser(std::string_view);
    virtual void browse(const std::string& address);
};
Machine& machine();
void useMachine(Machine*);  // null: the machine's own

std::filesystem::path freePlace(const std::filesystem::path& folder, const std::string& name);

// False: not a web address. Only those go out, and never through a shell.
bool openBrowser(std::string_view address);
bool isWebAddress(std::string_view);
