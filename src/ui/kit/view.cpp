/*
 * Makes the usual children of a window, and nearly every maker hands its child to put(), which
 * places and adds it. Image looks its picture up by name and remembers when that failed;
 * content(), hits() and draw() all ask isPlate(), so the bounds, the pressed area and what is seen
 * agree. Several makers first report to expectUse() or expectSize() how a symbol is going to be
 * used.
 */
#include "ui/kit/view.h"

#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/expectedSize.h"
#include "manager/link/guild.h"
#include "manager/tooltipManager.h"
#include "runtime/canvas.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/factory/widgetArt.h"
#include "ui/panel/rulePanel.h"
#include "util/textStyle.h"

void Image::show(std::string_view symbol) {
    picture(symbol.empty() ? Ref<Picture>() : ResourceManager::getBitmapData(symbol));
    // An empty name asks for nothing and so is not missing. The flag is set anew on each call, so
    // a later name that is found clears it.
    _isMissing = !symbol.empty() && !picture();
}

Ref<Clip> Image::clip(Symbol symbol) {
    if (const auto found = ResourceManager::getMovieClip(symbol.name, symbol.domain)) return found;
    static const auto nothing = std::make_shared<const ClipSymbol>(ClipSymbol{.frames = {{}}});
    const auto empty = make<Clip>(nothing);
    const auto ground = make<Image>();
    // Set by hand, since show() with an empty name leaves it false. Without it isPlate() would
    // refuse, and a clip that can be pressed would have no ground.
    ground->_isMissing = true;
    empty->addChild(ground);
    return empty;
}

bool Image::isPlate() const {
    if (!_isMissing || picture()) return false;
    // Worked out on each call, because listeners and parent may come after the constructor. Under
    // a parent that listens for clicks only the first child becomes a plate; a missing picture
    // laid over it as the second stays unseen unless it listens itself.
    return listens(mouse::CLICK) || (parent() && parent()->listens(mouse::CLICK) && parent()->childAt(0).get() == this);
}
Box Image::content() const { return isPlate() ? Box{0, 0, _plate.width, _plate.height} : Bitmap::content(); }
bool Image::hits(Point local) const { return isPlate() ? content().contains(local) : Bitmap::hits(local); }
void Image::draw(Canvas& canvas) const {
    if (!isPlate()) return Bitmap::draw(canvas);
    const auto plate = widgetPicture("component_plate");
    canvas.picture(*plate, {0, 0, double(plate->width()), double(plate->height())}, content(), smoothing);
}

Ref<Image> View::picture(std::string_view symbol, Point at) { return put(make<Image>(symbol), at); }

Ref<Image> View::picture(std::string_view symbol, Point at, Extent size) {
    expectSize(symbol, size.width, size.height);
    return put(make<Image>(symbol, size), at);
}

Ref<Container> View::inset(const Box& box) {
    return put(PanelBgFactory::createContentBg(1, box.width, box.height), {box.x, box.y});
}

Ref<BitmapScale9Grid> View::stretched(std::string_view symbol, const GridLines& lines, const Box& box) {
    expectUse(symbol, PictureUse::frame);
    const auto made = make<BitmapScale9Grid>(ResourceManager::getBitmapData(symbol), lines.top, lines.left,
                                             lines.bottom, lines.right);
    // A zero leaves that side at the width the grid has by itself.
    if (box.width > 0) made->width(box.width);
    if (box.height > 0) made->height(box.height);
    return put(made, {box.x, box.y});
}

Ref<Clip> View::clip(Symbol symbol, Point at) { return put(Image::clip(symbol), at); }

Ref<GameTextField> View::text(const TextLook& look) {
    const auto field = make<GameTextField>(false, look.outline);
    field->defaultTextFormat(
        TextStyle::getTextFormat(look.color, look.size, look.bold, look.align, look.leading, 0, look.font));
    field->room(look.width);
    // The height is copied into the callback, since look may be a temporary that is gone when the
    // text changes.
    if (look.height > 0) field->changed = [height = look.height](GameTextField& text) { TextStyle::fit(text, height); };
    return put(field, look.at);
}

Ref<Button> View::button(const ButtonLook& look, Call click) {
    // With neither word nor label the background has to be a finished button; otherwise it is a
    // blank one with something laid over it.
    expectUse(look.background, look.word.empty() && look.label.empty() ? PictureUse::button : PictureUse::blankButton);
    const auto made =
        make<Button>(ButtonPictures::named(look.background), [click = std::move(click)](Button&) { click(); });
    made->id = look.id;
    if (!look.word.empty()) made->setIcon2(look.word);
    if (!look.label.empty()) made->label(look.label);
    return put(made, look.at);
}

Ref<ButtonTab> View::tab(const TabLook& look) {
    for (const auto symbol : {look.background, look.selected})
        expectUse(symbol, look.word.empty() && look.label.empty() ? PictureUse::tab : PictureUse::blankTab);
    const auto word = [](std::string_view symbol) {
        expectUse(symbol, PictureUse::word);
        // Null stands for a word that is not given, so no lookup is made for an empty name.
        return symbol.empty() ? nullptr : ResourceManager::getBitmapData(symbol);
    };
    const auto made = make<ButtonTab>(ButtonPictures::named(look.background));
    if (!look.selected.empty()) made->selectedBgBtmData(ResourceManager::getBitmapData(look.selected));
    made->updateIcons({word(look.word), word(look.selectedWord)});
    if (!look.label.empty()) made->label(look.label);
    return put(made, look.at);
}

Ref<Button> View::ruleButton(const RuleLook& look, std::string_view rule, int pages) {
    // The click comes after this call has returned, so the rule is kept as a string of its own and
    // not as a view.
    const Call explain = [window = look.window, rule = std::string(rule), pages] {
        if (window == RuleLook::guildWar)
            LinkManager::toUnionWarRulePanel(rule);
        else
            showRule(rule, pages);
    };
    if (!look.background.empty()) return button({look.at, look.word, look.background}, explain);
    // The background is left out here so that the default of ButtonLook holds; passing the empty
    // one on would override it.
    if (!look.word.empty()) return button({look.at, look.word}, explain);
    return put(make<Button>(ButtonPictures{widgetPicture("component_rule")}, [explain](Button&) { explain(); }),
               look.at);
}

void View::tooltip(DisplayObject& target, std::string_view html, double width) {
    TooltipManager::addTooltip(target, html, width);
}
