/*
 * Looks an item up by kind and code and shows its picture, its coloured name and its tooltip.
 */
#include "ui/panel/common/newComboSuitImage.h"

#include "com/zolt/resource/resourcePath.h"
#include "ui/kit/texts.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"

NewComboSuitImage::NewComboSuitImage() {
    picture("common_heroBg");
    put(_img, {12, 7});
    _img->width(78);
    _img->height(86);
    _name = text({.at = {0, 92}, .width = 102, .height = 20, .size = 11, .align = "center"});
    _stars = text({.color = Ink::gold, .size = 11});
    mouseChildren = false;
}

void NewComboSuitImage::update(int code, bool owned, Kind kind) {
    // Clearing first means that a code without a picture leaves an empty cell, not the last item.
    // It takes the stars off too, so showStar() has to come after update().
    clear();
    const BagItemVo member = EquipUtil::getBagItemVo({kind, code, 1});
    if (member.imgKey.empty()) return;
    _img->load(ResourcePath.getPropUrl(member.imgKey));
    // Called for owned items too, so that a reused cell does not stay grey.
    ColorUtil::greyUnless(owned, *_img);
    _name->myHtmlText(coloured(member.trait, member.name));
    tooltip(*this, itemTip(member), 170);
}

void NewComboSuitImage::showStar(int stars, Point at) {
    _stars->text(stars > 0 ? "★" + std::to_string(stars) : "");
    _stars->moveTo(at);
}

void NewComboSuitImage::clear() {
    _img->clear();
    _name->text("");
    _stars->text("");
    tooltip(*this, "");
}
