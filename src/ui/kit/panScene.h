#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/scene.h"

// A place larger than the screen. Its picture is a package whose display tree holds the houses by their names; the
// player pans it by dragging, and clicks where he wants to go.
class PanScene : public Scene {
public:
    PanScene();
    void exit() override {}
    void clear() override;

    DisplayObject* house(std::string_view name) const;  // null: not in yet, or the picture has none of that name

protected:
    void showPlace(std::string_view package, std::string_view otherwise = {});  // that one where the first is missing
    virtual void arrived() = 0;                                                 // the picture is in
    virtual void chosen(std::string_view house) = 0;                            // by a click
    virtual bool pans(const DisplayObject& /*pressed*/) { return true; }
    virtual void released() {}  // the player has let go, or the pointer has left

    const Ref<SWFLoader> _picture = make<SWFLoader>();
    const Ref<Container> _ground = make<Container>();  // the picture and what stands on it
    Box _reach;                                        // where the ground may be panned to

private:
    void load(std::string_view package, std::string_view otherwise);
    void complete();
    void press(const Event&);
    void click(const Event&);
    Point _pressedAt;
};
