/*
 * Shows the picture of a shop article or gift box with a tooltip. setIconPng picks the table by
 * kind, and both kinds share one step for picture and tip. Changing the background or the scale
 * places the picture anew.
 */
#include "ui/panel/common/giftItem.h"

#include "com/zolt/resource/resourcePath.h"
#include "data/gift.h"
#include "data/shop.h"
#include "ui/kit/texts.h"
#include "util/tipHtml.h"

GiftItem::GiftItem() {
    _bg = picture("");
    addChild(_img);
    // The tooltip hangs on the whole item, so its parts do not take the pointer themselves.
    mouseChildren = false;
    updateBg("common_bagItemBg_default");
}

void GiftItem::setIconPng(int id, Kind kind) {
    const auto show = [this](const std::string& imgKey, const std::string& tip) {
        _img->load(ResourcePath.getPropUrl(imgKey));
        tooltip(*this, tip, 170);
    };
    if (const auto* const row = kind == article ? shopData().find(id) : nullptr)
        show(row->imgKey, tip::described(row->name, row->des));
    else if (const auto* const box = kind == gift ? gifBoxData().find(id) : nullptr)
        show(box->imgKey, itemTip(Prize{Prize::GIFT_BOX, id, 1}));
    else
        clear();
}

void GiftItem::clear() {
    _img->clear();
    tooltip(*this, "");
}

void GiftItem::setScale(double factor) {
    constexpr Box ICON{0, 0, 78, 89};
    const Box area = _bg->picture() ? _bg->content() : ICON;
    _scale = factor;
    _img->scale(factor);
    _img->moveTo({(area.width - ICON.width * factor) / 2, (area.height - ICON.height * factor) / 2});
}

void GiftItem::updateBg(std::string_view symbol) {
    _bg->show(symbol);
    // Backgrounds may differ in size, so the picture is centred again at its present scale.
    setScale(_scale);
}
