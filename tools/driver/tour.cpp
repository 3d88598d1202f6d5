/*
 * Drives the client along the chosen ways one after another and gathers what goes wrong into one
 * text, which is thrown at the end. For each way Tour prepares and takes it, waits, checks error
 * tip, scene and window, saves a picture and goes home. An exception becomes a fault of that way,
 * and the tour goes on. While a Tour lives it also listens for missing texts and books them under
 * the current place.
 */
#include "tour.h"

#include <filesystem>
#include <stdexcept>

#include "base/lang.h"
#include "base/launch.h"
#include "driver.h"
#include "manager/link/home.h"
#include "runtime/stage.h"
#include "shownTexts.h"
#include "ui/common/errorTip.h"
#include "ui/kit/panel.h"
#include "ui/scene/sceneManager.h"
#include "ways.h"

namespace {

constexpr double SHOWN_AFTER = 1200;  // milliseconds: windows have flown in, and an error tip still stands

// Hidden or fully transparent objects and buttons give 0 together with all inside them. A bitmap
// counts only if it has a picture.
int picturesOn(const DisplayObject& object) {  // besides those of buttons
    if (!object.visible || object.alpha <= 0 || dynamic_cast<const Button*>(&object)) return 0;
    if (const auto* const bitmap = dynamic_cast<const Bitmap*>(&object)) return bitmap->picture() ? 1 : 0;
    int count = 0;
    if (const auto* const container = dynamic_cast<const Container*>(&object))
        for (const auto& child : container->children()) count += picturesOn(*child);
    return count;
}
bool isEmpty(const BasePanel& window) {
    // The first child is taken for the background. If it holds 1 picture and the whole window 1,
    // nothing else is drawn; a second picture elsewhere makes 2 > 1, and the window is not empty.
    const int frame = window.numChildren() ? picturesOn(*window.childAt(0)) : 0;
    return textsOn(window).empty() && picturesOn(window) <= frame;
}

class Tour {
public:
    Tour(Driver& driver, std::string folder) : _driver(driver), _folder(std::move(folder)) {
        std::filesystem::create_directories(_folder);
        LangManager.missing = [this, before = _missing](std::string_view key) {
            if (before) before(key);
            fault("no text " + std::string(key));
        };
    }
    ~Tour() { LangManager.missing = _missing; }

    void take(const Way& way) {
        _place = way.name;
        try {
            const int platform = Launch.platform;
            _driver.prepare(way);
            _driver.take(way);
            _driver.wait(SHOWN_AFTER);
            look(way);
            _driver.shot(_folder + "/" + way.name + ".png");
            goHome();
            Launch.platform = platform;
        } catch (const std::exception& error) {
            fault(error.what());
        }
    }

    void findLeftOut() {
        constexpr int NUMBERS = 1000;  // all windows and scenes have smaller ones
        _place = "no way leads to";
        for (int id = 1; id < NUMBERS; ++id) {
            if (UIManager::getPanelByID(uint32_t(id)) && !std::ranges::count(allWays(), id, &Way::panel))
                fault("window " + std::to_string(id));
            if (SceneManager::hadRegister(id) && id != SceneType.MAIN &&
                !std::ranges::count(allWays(), id, &Way::scene))
                fault("scene " + std::to_string(id));
        }
    }

    const std::string& faults() const { return _faults; }

private:
    void fault(const std::string& what) { _faults += "\n" + _place + ": " + what; }

    void look(const Way& way) {
        if (auto& tip = ErrorTip::getInstance(); tip.parent())
            for (const auto& shown : textsOn(tip)) fault("error tip \"" + shown.text + "\"");
        if (way.scene && SceneType.curType != way.scene) fault("scene " + std::to_string(way.scene) + " did not open");
        if (!way.panel) return;
        const auto* const window = UIManager::getPanelByID(uint32_t(way.panel));
        // The number must be found among the opened ones before window is used, so the order of
        // these branches matters.
        if (!std::ranges::count(UIManager::openedIds(), uint32_t(way.panel)))
            fault("window " + std::to_string(way.panel) + " did not open");
        else if (way.excuses.empty() && window->isOpened && isEmpty(*window))  // some windows share a number
            fault("window " + std::to_string(way.panel) + " is empty");
    }

    void goHome() {
        ErrorTip::getInstance().close();
        for (const uint32_t id : UIManager::openedIds()) UIManager::closePanel(id);
        constexpr double LEAVING = 400;  // windows fly out, and some lead on
        _driver.wait(LEAVING);
        // Looked at only after the wait, because a closing window may itself have changed the
        // scene.
        if (SceneType.curType == SceneType.MAIN) return;
        LinkManager::backToMainScene();
        _driver.wait(LEAVING);
        if (SceneType.curType != SceneType.MAIN) throw std::runtime_error("no way home");
    }

    Driver& _driver;
    const std::string _folder;
    // Initialised before the constructor's body sets its own handler, so it holds the earlier one,
    // which the new handler calls first and the destructor puts back.
    const std::function<void(std::string_view)> _missing = LangManager.missing;
    std::string _place, _faults;
};

}  // namespace

void tour(Driver& driver, const Step& step) {
    Tour tour(driver, step.text(0));
    // The first argument is the folder, the rest are names of ways. Windows and scenes without a
    // way are looked for only if no names were given.
    const std::vector<std::string> names(step.arguments.begin() + 1, step.arguments.end());
    for (const auto* way : waysNamed(names)) tour.take(*way);
    if (names.empty()) tour.findLeftOut();
    if (!tour.faults().empty()) throw std::runtime_error("the tour met with" + tour.faults());
}
