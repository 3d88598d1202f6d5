/*
 * Gathers the texts of a display tree with their places on the stage, walking from each visible
 * parent to its children; textsOnScreen then drops what lies off the screen.
 */
#include "shownTexts.h"

#include "runtime/stage.h"
#include "runtime/text.h"

namespace {

void collect(const DisplayObject& object, std::vector<ShownText>& texts) {
    // A hidden object hides its children too. Masks and covering windows aren't looked at, so a
    // text behind them is still listed.
    if (!object.visible || object.alpha <= 0) return;
    if (const auto* field = dynamic_cast<const TextField*>(&object); field && !field->text().empty())
        texts.push_back({field->password() ? std::string(field->text().size(), '*') : field->text(),
                         field->toStage()(field->content())});
    if (const auto* container = dynamic_cast<const Container*>(&object))
        for (const auto& child : container->children()) collect(*child, texts);
}

}  // namespace

std::vector<ShownText> textsOn(const DisplayObject& object) {
    std::vector<ShownText> texts;
    collect(object, texts);
    return texts;
}

std::vector<ShownText> textsOnScreen(const Stage& stage) {
    auto texts = textsOn(stage);
    const Box screen{0, 0, stage.stageWidth, stage.stageHeight};
    std::erase_if(texts, [&](const ShownText& one) { return !one.place.touches(screen); });
    return texts;
}
