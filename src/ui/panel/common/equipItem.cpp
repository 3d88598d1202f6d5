/*
 * Draws an item cell from a background, a picture, a level and a name, stacked in that order.
 * Filling goes from update, which composes the name and level, to show, which stores the item,
 * loads the picture and sets the texts. The name's change handler then makes room for a second
 * line. Pointer handlers depend on _data, so an empty cell calls none of them.
 */
#include "ui/panel/common/equipItem.h"

#include "base/utf8.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "manager/tooltipManager.h"
#include "ui/kit/texts.h"
#include "util/constUtil.h"
#include "util/textStyle.h"

namespace {
constexpr double ICON_WIDTH = 78, ICON_HEIGHT = 89;
constexpr int HOLY_COLOUR = 9;
constexpr size_t LONG_NAME = 4;
constexpr double LINE = 17;  // the height of a name of one line
constexpr double TWO_LINES = 26;
constexpr double SMALL_CELL = 60;  // a name that is shown there stands below it, where there is room
constexpr double NAME_SIDE = 3;    // the ground has an edge
constexpr double ABOVE_NAME = 64;
bool isPortrait(const BagItemVo& item) { return item.imgKey.starts_with("hero/"); }  // drawn larger than items
}  // namespace

EquipItem::EquipItem(Handler click, const CellKeys& keys) : clickHandle(std::move(click)), _img(make<SWFLoader>()) {
    _bg = picture("");
    // The picture lets the pointer through, so the background beneath it is what the pointer
    // meets.
    _img->mouseEnabled = _img->mouseChildren = false;
    addChild(_img);
    _lvLabel = text({.at = {0, 60}, .width = 1, .size = 11, .align = "right"});
    _lvLabel->mytext("");  // or it counts as 100 high
    _nameLabel = text({.at = {NAME_SIDE, 75}, .width = 1, .size = 11, .align = "center", .leading = 0});
    _nameLabel->changed = [this](GameTextField& name) {  // a second line grows upward, over the picture
        // Shrinks a name to two lines in wider cells. The field is 6 narrower than the background,
        // so that takes a background wider than 66.
        if (name.width() > SMALL_CELL) TextStyle::fit(name, TWO_LINES);
        const double higher = name.parent() ? std::max(0.0, name.height() - LINE) : 0;
        // Moves the texts by the difference from the last time, as cells are reused. A name 26
        // high lifts them by 9; a following name of one line gives -9 and brings them back.
        raise(higher - std::exchange(_raised, higher));
        if (!_data || !isPortrait(*_data)) return;
        // A portrait shrinks to stay clear of the raised name. Lifted by 9, the part is 55/64, so
        // the picture becomes about 67 x 55 and moves some 5.5 to the right to stay centred under
        // its former width.
        const double part = (ABOVE_NAME - higher) / ABOVE_NAME;
        _img->resize(ICON_WIDTH * part, ABOVE_NAME * part);
        placeIcon();
        _img->x += ICON_WIDTH * (1 - part) / 2;
    };
    // Needs both labels and the background to exist, since it sets the widths from the picture it
    // has just shown.
    bgKeys(keys);

    onClick([this] {
        if (_data && clickHandle) clickHandle(*this);
    });
    on(mouse::ROLL_OVER, [this] {
        if (_data && onMouseOver) onMouseOver(*this);
        if (!_overKey.empty()) _bg->show(_overKey);
    });
    on(mouse::ROLL_OUT, [this] {
        if (_data && onMouseOut) onMouseOut(*this);
        // A selected cell keeps its look when the pointer leaves.
        if (!_selected) _bg->show(_defaultKey);
    });
}

void EquipItem::bgKeys(const CellKeys& keys) {
    _defaultKey = keys.defaultKey;
    _overKey = keys.overKey;
    _bg->show(_defaultKey);
    // Without a background picture the icon's own width serves, so the labels still get a usable
    // size.
    const double width = _bg->picture() ? _bg->width() : ICON_WIDTH;
    _lvLabel->width(width - 5);
    _nameLabel->width(width - 2 * NAME_SIDE);
    placeIcon();
}

void EquipItem::bgVisible(bool on) {
    _bg->visible = on;
    _img->mouseEnabled = !on;  // then nothing else is left that the pointer could meet
}

void EquipItem::selected(bool on) {
    _selected = on;
    // Cells without a second background are given an empty over key; they stay on the default one
    // when selected.
    _bg->show(on && !_overKey.empty() ? _overKey : _defaultKey);
}

void EquipItem::setIconScale(double factor) {
    _iconScale = factor;
    placeIcon();
}
void EquipItem::placeIcon() {
    const Box area = _bg->picture() ? _bg->content() : Box{0, 0, ICON_WIDTH, ICON_HEIGHT};
    _img->scale(_iconScale);
    // Centres the scaled icon in the background: in an area 100 wide, at scale 0.5, it starts at
    // (100 - 39) / 2 = 30.5.
    _img->moveTo({(area.width - ICON_WIDTH * _iconScale) / 2, (area.height - ICON_HEIGHT * _iconScale) / 2});
}

void EquipItem::update(const EquipRef& equip, bool splitLevel) {
    const std::string name =
        coloured(equip->hallowlevel() > 0 && equip->hallowGrade() > 0 ? HOLY_COLOUR : equip->trait, equip->name);
    const std::string level = levelOf(*equip);
    // Counts characters, not bytes, and takes the plain name, since the colour markup would add to
    // the length. A name of five or more sends the level to its own label; a shorter one has it
    // appended.
    const bool split = splitLevel && utf8::length(equip->name) > LONG_NAME;
    show(equip, split ? name : name + " " + level);
    // Must follow show, which empties this label.
    _lvLabel->text(split ? level : "");
}

void EquipItem::show(std::shared_ptr<const BagItemVo> item, std::string_view nameHtml) {
    // Stored before the name is set, because the name's change handler reads it to tell portraits
    // from items.
    _data = std::move(item);
    handCursor = bool(clickHandle);
    const std::string url = ResourcePath.getPropUrl(_data->imgKey);
    _img->load(url);
    const bool large = isPortrait(*_data);
    // Sets the full portrait size before the name is written, so that the change handler can
    // shrink it afterwards.
    _img->resize(large ? ICON_WIDTH : 0, large ? ABOVE_NAME : 0);
    _lvLabel->text("");
    _nameLabel->myHtmlText(nameHtml);
    TooltipManager::addTooltip(*this, noTips ? "" : tip(*_data));
}

void EquipItem::raise(double by) {
    _nameLabel->y -= by;
    _lvLabel->y -= by;
}

std::string EquipItem::tip(const BagItemVo& item) const { return itemTip(item); }
std::string EquipItem::levelOf(const EquipVo& equip) const {  // what is yet to be made has none
    return equip.level ? "Lv" + std::to_string(equip.level) : "";
}

void EquipItem::clear() {
    handCursor = false;
    // Dropped before the name is emptied, so the change handler leaves the cleared picture alone.
    _data = {};
    _img->clear();
    _lvLabel->text("");
    _nameLabel->text("");
    TooltipManager::removeTooltip(*this);
    // A reused cell would otherwise carry the effects of its former item.
    for (auto* effect : {&_star, &_offering, &_holy}) drop(*effect);
}

void EquipItem::addEffect() {
    if (_star) return;
    _star = ResourceManager::getMovieClip("StarEffect", "iconMovie");
    if (_star) put(_star, {5, 5});
}
void EquipItem::addOfferingEffect(Size size) {
    constexpr std::string_view symbols[]{"OfferingSmallMc", "OfferingMc", "OfferingBigMc"};
    glow(_offering, symbols[size], 0);
}
void EquipItem::addHolyEffect(Size size) {
    constexpr std::string_view symbols[]{"HolySmallMc", "HolyMc", "HolyBigMc"};
    glow(_holy, symbols[size], 10);
}

void EquipItem::glow(Ref<Clip>& effect, std::string_view symbol, double above) {
    if (effect) return;
    effect = ResourceManager::getMovieClip(symbol, "iconMovie");
    // When no clip is available the reference stays null, so a later call tries again; once one
    // exists, further calls change nothing, not even its size.
    if (!effect) return;
    effect->mouseEnabled = effect->mouseChildren = false;
    put(effect, {_bg->width() / 2, _bg->height() / 2 - above});
}
void EquipItem::drop(Ref<Clip>& effect) {
    // Empties the reference as well as removing the clip, which lets glow or addEffect make a new
    // one.
    if (const auto gone = std::exchange(effect, {})) gone->removeFromParent();
}
