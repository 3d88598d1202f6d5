/*
 * Draws window frames, content boxes and ornaments as vector shapes, so that they fit whatever
 * size is asked for. A FrameStyle selects default size and colours from a table, and small helpers
 * paint the ground, the fine lines and the corners. Later strokes lie over earlier ones, so the
 * order of the calls is part of the look.
 */
#include "ui/factory/panelBgFactory.h"

#include <map>

#include "com/zolt/manager/resourceManager.h"
#include "runtime/graphics.h"

namespace {

// Lacquered wood with a gilded edge.
struct Theme {
    uint32_t top, bottom;  // of the ground
    uint32_t gold;         // the fine line within the edge
};
constexpr uint32_t EDGE = 0x1b0f08, GOLD = 0xc79a4b, GROUND = 0x362720;
constexpr Theme BROWN{0x5a3a24, 0x2c1a10, GOLD}, RED{0x6e2416, 0x33100a, 0xe0b45c}, BLUE{0x2b3f52, 0x131e2a, 0xa9b9c4};

struct FrameLook {
    double width, height;
    Theme theme;
};
// Each FrameStyle needs an entry here: createPanelBg() reads the table with at(), which throws for
// a missing one.
const std::map<FrameStyle, FrameLook> frameStyles{
    {FrameStyle::standard, {615, 480, BROWN}}, {FrameStyle::small, {360, 250, BROWN}},
    {FrameStyle::tidings, {420, 300, RED}},    {FrameStyle::notice, {440, 360, BROWN}},
    {FrameStyle::gift, {681, 525, RED}},       {FrameStyle::shop, {618, 490, BROWN}},
    {FrameStyle::list, {616, 488, BLUE}},      {FrameStyle::wide, {740, 480, BROWN}},
    {FrameStyle::question, {360, 235, BROWN}},
};

void ground(Graphics& g, const Box& area, const Theme& theme, double radius) {
    // The gradient is tied to the top and bottom of the area, so both end colours are reached at
    // whatever height.
    g.beginGradient({{theme.top, 1, 0}, {theme.bottom, 1, 1}}, {0, area.y}, {0, area.bottom()});
    g.roundRect(area, radius);
    g.endFill();
}

void outline(Graphics& g, const Box& area, uint32_t rgb, double alpha, double radius) {
    g.line(1, rgb, alpha);
    // Half a unit inwards, a line of width 1 stays wholly inside the area: an edge from 0 to 100
    // is drawn from 0.5 to 99.5.
    g.roundRect(area.grown(-0.5), radius);
    g.line(0);
}

void corners(Graphics& g, const Box& area, uint32_t rgb) {  // a small right angle in each
    constexpr double LENGTH = 14;
    g.line(2, rgb);
    for (const double side : {1.0, -1.0})
        for (const double end : {1.0, -1.0}) {
            // The signs select the corner and also turn both arms inwards. With side -1 and end 1
            // it is the upper right one, whose arms run 14 down and 14 to the left.
            const Point at{side > 0 ? area.x : area.right(), end > 0 ? area.y : area.bottom()};
            g.moveTo({at.x, at.y + end * LENGTH});
            g.lineTo(at);
            g.lineTo({at.x + side * LENGTH, at.y});
        }
    g.line(0);
}

Ref<Container> contentBox(int style, double width, double height) {
    constexpr double DARKER[] = {0.35, 0.5, 0.2};
    auto box = make<Container>();
    Graphics& g = box->graphics();
    const Box area{0, 0, width, height};
    // The table holds how much shows through, so styles 1, 2 and 3 are 0.65, 0.5 and 0.8 opaque.
    // Other numbers take the nearest style: 0 counts as 1, and 7 as 3.
    g.beginFill(GROUND, 1 - DARKER[std::clamp(style, 1, 3) - 1]);
    g.roundRect(area, 4);
    g.endFill();
    outline(g, area, EDGE, 0.9, 4);
    return box;
}

}  // namespace

Ref<Container> PanelBgFactory::createPanelBg(FrameStyle style, double width, double height, std::string_view title) {
    const FrameLook& look = frameStyles.at(style);
    // Width and height fall back separately: the small style with width 700 and height 0 becomes
    // 700 x 250.
    const Box area{0, 0, width > 0 ? width : look.width, height > 0 ? height : look.height};

    auto frame = make<Container>();
    Graphics& g = frame->graphics();
    // From the outside inwards: the dark edge fills everything, the ground leaves 3 of it visible,
    // and the lines follow at 5 and 9 and the corners at 12.
    g.beginFill(EDGE);
    g.roundRect(area, 10);
    g.endFill();
    ground(g, area.grown(-3), look.theme, 8);
    outline(g, area.grown(-5), look.theme.gold, 0.9, 7);
    outline(g, area.grown(-9), EDGE, 0.6, 5);
    corners(g, area.grown(-12), look.theme.gold);
    if (title.empty()) return frame;

    auto picture = make<Bitmap>(ResourceManager::getBitmapData(title));
    // A title wider than the frame gets a negative x and juts out equally on both sides.
    picture->x = (area.width - picture->width()) / 2;
    frame->addChild(picture);
    return frame;
}

Ref<Container> PanelBgFactory::createContentBg(int style, double width, double height) {
    auto box = contentBox(style, width, height);
    outline(box->graphics(), Box{0, 0, width, height}.grown(-3), GOLD, 0.35, 3);
    return box;
}
Ref<Container> PanelBgFactory::createSimpleCtBg(int style, double width, double height) {
    return contentBox(style, width, height);
}

Ref<Shape> PanelBgFactory::createGradualShape(double width, double height) {
    auto shade = make<Shape>();
    // Black, denser at top and bottom (0.45) than in the middle (0.15).
    shade->graphics().beginGradient({{0, 0.45, 0}, {0, 0.15, 0.5}, {0, 0.45, 1}}, {0, 0}, {0, height});
    shade->graphics().rect({0, 0, width, height});
    return shade;
}

Ref<Shape> PanelBgFactory::getBgDecorate(double width, double height, double alpha) {  // hills in the mist
    auto hills = make<Shape>();
    Graphics& g = hills->graphics();
    // A fully transparent rectangle over the whole area, beneath the hills, which leave the upper
    // part empty.
    g.beginFill(0, 0);
    g.rect({0, 0, width, height});
    for (const double far : {0.5, 0.65, 0.8}) {  // each nearer one lies lower and its top further to the right
        const double foot = height * far, rise = height * 0.3, top = width * far, rest = width - top;
        g.beginFill(GOLD, far * 0.5);
        g.moveTo({0, height});
        g.lineTo({0, foot});
        g.curveTo({top / 2, foot - rise}, {top, foot});
        // Scaling the drop by rest / top gives both curves the same slope where they meet, so no
        // kink appears. For 400 x 200 and far 0.5 the first bends over (100, 40) to (200, 100),
        // the second over (300, 160) to (400, 160).
        g.curveTo({top + rest / 2, foot + rise * rest / top}, {width, foot + rise * rest / top});
        g.lineTo({width, height});
        g.endFill();
    }
    hills->alpha = alpha;
    return hills;
}

Ref<Shape> PanelBgFactory::createRightAngleLace(double width, double height) {
    auto lace = make<Shape>();
    const Box area{0, 0, width, height};
    outline(lace->graphics(), area, GOLD, 0.6, 0);
    corners(lace->graphics(), area.grown(-5), GOLD);
    return lace;
}
