/*
 * Fills a banner item from its table row; an unknown code leaves only code and item type set.
 */
#include "vo/vexilVo.h"

#include "data/banner.h"

VexilVo::VexilVo(int code) {
    codeId = code;
    itemType = Prize::BANNER;
    const auto* row = vexilData().find(code);
    if (!row) return;
    name = row->name;
    des = row->des;
    imgKey = row->imgKey;
    trait = row->trait;
    lv = row->lv;
    type = row->type;
    addType = row->addType;
}
