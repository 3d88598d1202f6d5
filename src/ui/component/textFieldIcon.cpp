/*
 * Shows marked-up text with its pictures in a container of their own, laid over the gaps that the
 * text field reports. A group stacks such texts at a fixed distance, empties the lines without a
 * record and drops records beyond its last line.
 */
#include "ui/component/textFieldIcon.h"

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"

namespace {

Ref<DisplayObject> pictureOf(const std::string& source) {  // those of items are files: "prop/2"
    if (source.find('/') == source.npos) return make<Image>(source);
    return make<SWFLoader>(ResourcePath.getPropUrl(source));
}

}  // namespace

TextFieldIcon::TextFieldIcon(double width) {
    _text = text({.width = width});
    addChild(_icons);
    _icons->mouseEnabled = _icons->mouseChildren = false;
}

void TextFieldIcon::setIconHtmlText(std::string_view html) {
    if (_text->autoSize() == AutoSize::None)
        _text->myHtmlText(html);
    else
        _text->htmlText(html);
    // The pictures are rebuilt after the text is set, since the gaps belong to the new text.
    _icons->removeChildren();
    constexpr double LETTERS = 8, ROOM = 5;  // their height, and what is free beneath their line
    for (const auto& gap : _text->gaps()) {
        const auto icon = pictureOf(gap.source);
        icon->resize(gap.box.width, gap.box.height);
        // Moves a picture down by half of what it is higher than the letters, but never beyond
        // ROOM: a gap 14 high gives 3, one of 20 gives 5 instead of 6, one below 8 gives 0.
        icon->moveTo({gap.box.x, gap.box.y + std::clamp((gap.box.height - LETTERS) / 2, 0.0, ROOM)});
        _icons->addChild(icon);
    }
}

TextIconGroup::TextIconGroup(int lines, double width, double lineHeight) {
    for (int i = 0; i < lines; ++i) _lines.push_back(put(make<TextFieldIcon>(width), {0, i * lineHeight}));
}
void TextIconGroup::updata(const std::vector<std::string>& html) {
    for (size_t i = 0; i < _lines.size(); ++i) _lines[i]->setIconHtmlText(i < html.size() ? html[i] : "");
}
