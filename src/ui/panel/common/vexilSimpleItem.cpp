/*
 * Shows a banner's picture with its level as stars, and a tooltip made from its name and the text
 * for its codeId.
 */
#include "ui/panel/common/vexilSimpleItem.h"

#include "com/zolt/resource/resourcePath.h"
#include "util/itemTooltips.h"
#include "util/tipHtml.h"
#include "vo/vexilVo.h"

VexilSimpleItem::VexilSimpleItem() {
    addChild(_img);
    _img->width(SIZE);
    _img->height(SIZE);
    _stars = text({.at = {14, 35}, .color = Ink::gold, .size = 11});
    mouseChildren = false;
}

void VexilSimpleItem::update(const VexilVo& banner) {
    // A banner without a picture therefore leaves the item empty, with codeId() at 0, and not
    // showing the one before.
    clear();
    if (banner.imgKey.empty()) return;
    _codeId = banner.codeId;
    _img->load(ResourcePath.getPropUrl(banner.imgKey));
    _stars->text("★" + std::to_string(banner.lv));
    tooltip(*this, tip::described(banner.name, BagItemUtil::getVexilAddDes(banner.codeId)), 170);
}

void VexilSimpleItem::clear() {
    _codeId = 0;
    _img->clear();
    _stars->text("");
    tooltip(*this, "");
}
