/*
 * Supplies the pictures of small controls, drawing those that the resource cache lacks.
 * widgetPicture() looks a name up, draws it if need be and stores the result under that name, so
 * later calls find it there. plainFace() builds on this to give unknown names a plate or a cross,
 * and isPlainFace() recognises these two by asking for them again.
 */
#include "ui/factory/widgetArt.h"

#include <map>

#include "com/zolt/manager/resourceManager.h"
#include "runtime/graphics.h"

namespace {

constexpr uint32_t GOLD = 0xe0b45c, DARK = 0x281d17;
constexpr double SIZE = 18;
constexpr std::string_view PLATE = "component_plate", CLOSE = "component_close";

// The shape is passed as a callable because fill and line must be set before its outline is drawn.
void framed(Graphics& g, auto shape) {
    g.beginFill(DARK, 0.85);
    g.line(1.5, GOLD);
    shape();
    g.endFill();
}
void sign(Graphics& g, bool plus) {
    framed(g, [&] { g.roundRect({1, 1, 18, 18}, 4); });
    g.line(2.5, GOLD);
    g.moveTo({5, 10});
    g.lineTo({15, 10});
    // Both signs share the frame and the horizontal stroke; the plus adds the vertical one.
    if (!plus) return;
    g.moveTo({10, 5});
    g.lineTo({10, 15});
}
void arrow(Graphics& g, double from, double to) {
    // The point lies at to, the flat side at from: 17 to 3 points left, 3 to 17 right.
    framed(g, [&] { g.polygon({{from, 2}, {to, 13}, {from, 24}}); });
}

struct Drawing {
    double width, height;
    void (*draw)(Graphics&);
};
// The keys are views of string literals, which live as long as the program. The outer lambdas
// capture nothing, as they must to convert to the plain function pointer in Drawing.
const std::map<std::string_view, Drawing> drawings{
    {"component_checkBox", {SIZE, SIZE, [](Graphics& g) { framed(g, [&] {
                                                              g.roundRect({1, 1, 16, 16}, 3);
                                                          }); }}},
    {"component_checkTick",
     {SIZE, SIZE,
      [](Graphics& g) {
          g.line(3, 0x7fe04a);
          g.moveTo({4, 9});
          g.lineTo({8, 13});
          g.lineTo({14, 5});
      }}},
    {"component_radioRing", {SIZE, SIZE, [](Graphics& g) { framed(g, [&] {
                                                               g.circle({9, 9}, 7.5);
                                                           }); }}},
    {"component_radioDot",
     {SIZE, SIZE,
      [](Graphics& g) {
          g.beginFill(0x7fe04a);
          g.circle({9, 9}, 4);
      }}},
    {"component_minus", {20, 20, [](Graphics& g) { sign(g, false); }}},
    {"component_plus", {20, 20, [](Graphics& g) { sign(g, true); }}},
    {"component_rule",
     {26, 26,
      [](Graphics& g) {  // an i in a ring
          framed(g, [&] { g.circle({13, 13}, 11.5); });
          g.beginFill(GOLD);
          g.circle({13, 7}, 1.8);
          g.rect({11.5, 10.5, 3, 9});
      }}},
    {"component_menuEntry", {170, 32, [](Graphics& g) { framed(g, [&] {
                                                            g.roundRect({1, 1, 168, 30}, 5);
                                                        }); }}},
    {CLOSE,
     {26, 26,
      [](Graphics& g) {
          framed(g, [&] { g.roundRect({1, 1, 24, 24}, 5); });
          g.line(3, GOLD);
          g.moveTo({8, 8});
          g.lineTo({18, 18});
          g.moveTo({18, 8});
          g.lineTo({8, 18});
      }}},
    {PLATE, {84, 30, [](Graphics& g) { framed(g, [&] {
                                           g.roundRect({1, 1, 82, 28}, 5);
                                       }); }}},
    {"component_prev", {20, 26, [](Graphics& g) { arrow(g, 17, 3); }}},
    {"component_next", {20, 26, [](Graphics& g) { arrow(g, 3, 17); }}},
};

}  // namespace

Ref<Picture> widgetPicture(std::string_view name) {
    // A picture already in the cache wins over the drawing. An unknown name skips the drawing and
    // goes straight to the resource manager.
    if (const auto found = drawings.find(name); found != drawings.end() && !ResourceManager::isExistBitmapData(name)) {
        const auto shape = make<Shape>();
        found->second.draw(shape->graphics());
        // The drawing is clipped to the size in the table, so a new entry must keep its strokes
        // within that.
        ResourceManager::addBitmapDataToCache(name,
                                              snapshot(*shape, {0, 0, found->second.width, found->second.height}));
    }
    return ResourceManager::getBitmapData(name);
}

Ref<Picture> plainFace(std::string_view name) {
    if (drawings.contains(name)) return widgetPicture(name);
    // Searching for "lose" matches both "close" and "Close": "button_close2" gets the cross,
    // "button_ok" the plate.
    return widgetPicture(name.find("lose") == name.npos ? PLATE : CLOSE);
}
bool isPlainFace(const Ref<Picture>& picture) {
    // Compares the references, not the pixels, so it relies on the cache handing out the same
    // picture for a name.
    return picture == widgetPicture(PLATE) || picture == widgetPicture(CLOSE);
}
