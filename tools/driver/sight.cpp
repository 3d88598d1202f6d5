/*
 * Finds out what a player can see and press on the stage, and what to call it. seenOn lists the
 * visible objects with the masks over them, namesOf draws names from that list, and pressablesOn
 * joins these names with a point from pointOn at which a tap reaches the object. The list of
 * seenOn holds plain pointers, so it is good only while those objects live.
 */
#include "sight.h"

#include <cxxabi.h>

#include <algorithm>
#include <cmath>

#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/resources.h"
#include "com/zolt/manager/ownArt.h"
#include "runtime/clip.h"
#include "runtime/stage.h"
#include "runtime/text.h"
#include "ui/common/newGuide.h"
#include "ui/common/skillGuide.h"
#include "ui/component/button.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"

namespace {

void collect(DisplayObject& object, std::optional<Box> mask, std::vector<Seen>& all) {
    if (!object.visible || object.alpha <= 0) return;
    const auto* const container = dynamic_cast<const Container*>(&object);
    if (container && container->mask) {
        // Masks are turned into stage coordinates at once, so that nested ones can be cut with
        // each other; handed on by value, the result reaches the children but not the siblings.
        const Box own = container->toStage()(*container->mask);
        mask = mask ? mask->common(own) : own;
    }
    all.push_back({&object, mask});
    if (container)
        for (const auto& child : container->children()) collect(*child, mask, all);
}

std::string symbolOf(const Ref<Picture>& picture) {
    if (!picture) return "";
    // Looks for the very same picture, not an equal one; if several places know it, the first one
    // found names it.
    for (const auto& [symbol, known] : Resources.pictures)
        if (known == picture) return symbol;
    for (const auto& [path, known] : Resources.loadCache)
        if (known == picture) return path;
    for (const auto& [symbol, known] : ownArt()->symbols())
        if (const auto* const own = std::get_if<Ref<Picture>>(&known); own && *own == picture) return symbol;
    return "";
}

}  // namespace

Box Seen::cut(const Box& own) const {
    const Box box = object->toStage()(own);
    return mask ? mask->common(box) : box;
}

std::vector<Seen> seenOn(DisplayObject& object) {
    std::vector<Seen> all;
    collect(object, {}, all);
    return all;
}

std::vector<uint32_t> windowsShown() { return UIManager::openedWindows(); }

std::string whereabouts() {
    std::string text = "scene " + std::to_string(SceneType.curType);
    for (const uint32_t id : windowsShown()) text += ", window " + std::to_string(id);
    return text;
}

std::optional<Point> whereTheTutorialPoints() {
    // A skill guide under way goes before the main tutorial, and its own origin is the point.
    if (const auto& lesson = SkillGuide::getInstance(); lesson.inSkillGuide()) return lesson.toGlobal({});
    return NewGuide::getInstance().pointsAt();
}

std::string symbolOf(const DisplayObject& object) {
    if (const auto* const bitmap = dynamic_cast<const Bitmap*>(&object)) return symbolOf(bitmap->picture());
    if (const auto* const clip = dynamic_cast<const Clip*>(&object)) return std::string(clip->symbolName());
    return "";
}

std::string classOf(const DisplayObject& object) {
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(typeid(object).name(), nullptr, nullptr, nullptr), &std::free);
    std::string_view plain = name.get();
    // Template arguments are cut off first, or the last colon could lie inside them:
    // ui::Cell<ui::Hero> becomes ui::Cell, then Cell.
    plain = plain.substr(0, plain.find('<'));
    return std::string(plain.substr(plain.rfind(':') + 1));
}

std::optional<Point> pointOn(const DisplayObject& object) {
    Stage* const stage = object.stage();
    if (!stage) return {};
    const Box box = object.toStage()(object.content()).common({0, 0, stage->stageWidth, stage->stageHeight});
    if (box.empty()) return {};
    for (const double down : {0.5, 0.2, 0.8})
        for (const double across : {0.5, 0.2, 0.8}) {
            // The centre comes first, then points at a fifth and at four fifths: a box of 200 by
            // 50 at 100, 100 gives 200, 125, then 140, 125 and 260, 125.
            const Point at{box.x + box.width * across, box.y + box.height * down};
            // From the topmost thing at the point it climbs to the parents but stops at any other
            // button, so a point on a cell's inner button doesn't count for the cell.
            const DisplayObject* found = stage->under(at);
            while (found && found != &object && !dynamic_cast<const Button*>(found)) found = found->parent();
            if (found == &object) return at;
        }
    return {};
}

bool Pressable::isCalled(const std::string& name) const {
    return std::ranges::any_of(names, [&](const std::string& own) {
        // A star at the end asks for the beginning only: Shop* finds ShopSmall, and * alone finds
        // everything.
        if (name.ends_with('*')) return own.starts_with(name.substr(0, name.size() - 1));
        return own == name || own == name + "_up" || own == name + "_over" || own == name + "_disable" ||
               own == name + "_default";
    });
}

bool isInWindow(const Pressable& one) {
    if (!Global.game) return false;  // the start forms
    return Global.game->panelLayer->contains(*one.object) || Global.game->topLayer->contains(*one.object) ||
           Global.promptLayer->contains(*one.object);
}

std::vector<std::string> namesOf(DisplayObject& object) {
    constexpr size_t FEW = 8;  // a thing of more parts is a cell or a whole view, and its class tells most
    std::vector<std::string> names;
    const auto parts = seenOn(object);
    // Goes from front to back, so that the topmost text or picture comes first; with more than 32
    // parts these are all left out.
    for (auto part = parts.rbegin(); part != parts.rend() && parts.size() <= 4 * FEW; ++part) {
        const auto* const field = dynamic_cast<const TextField*>(part->object);
        if (auto name = field ? field->text() : symbolOf(*part->object); !name.empty()) names.push_back(name);
    }
    if (!object.name.empty()) names.push_back(object.name);
    // Lists show the first name: for a button of up to 8 parts that is its text or picture, if it
    // has one, and for all else the class.
    names.insert(dynamic_cast<const Button*>(&object) && parts.size() <= FEW ? names.end() : names.begin(),
                 classOf(object));
    return names;
}

std::vector<Pressable> pressablesOn(DisplayObject& root) {
    std::vector<Pressable> all;
    for (const Seen& seen : seenOn(root)) {
        DisplayObject& object = *seen.object;
        if (&object == &root || !object.listens(mouse::CLICK)) continue;
        const auto* const button = dynamic_cast<const Button*>(&object);
        if (const auto at = pointOn(object))
            all.push_back({&object, namesOf(object), *at, !button || button->enable()});
    }
    constexpr double LINE = 12;  // what differs less in height stands side by side
    // Reading order takes two passes, since "about as high" is no valid sorting rule: 100 is level
    // with 108 and 108 with 115, but 100 isn't with 115. A line holds what lies within 12 of its
    // first thing, so here 115 begins the next.
    std::ranges::stable_sort(all, {}, [](const Pressable& one) { return one.at.y; });
    for (auto first = all.begin(); first != all.end();) {
        const auto end = std::find_if(first, all.end(), [&](const auto& one) { return one.at.y > first->at.y + LINE; });
        std::stable_sort(first, end, [](const auto& a, const auto& b) { return a.at.x < b.at.x; });
        first = end;
    }
    return all;
}
