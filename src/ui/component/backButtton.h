#pragma once
#include "base/life.h"
#include "runtime/clip.h"

// The icon in a corner that leads out of a scene. Scenes share three of them, and may ask for another way out once.
class BackButtton : public Container {
public:
    BackButtton(std::string_view iconSymbol, Call way, std::string_view tip = {});
    void show(Container& parent, Point at, Call onceInstead = {}, std::string_view tipKey = {});  // "": its own tip
    void unShow(Container& parent) { parent.removeChild(*this); }

private:
    Call _way, _once;
    const std::string _tip;
};
