/*
 * Draws one peerless piece as a background, a picture and a selection frame, stacked in that
 * order. update() looks the piece up and starts its picture.
 */
#include "ui/panel/zhuGong/peerless/peerlessItem.h"

#include "com/zolt/resource/resourcePath.h"
#include "util/tipHtml.h"

PeerlessItem::PeerlessItem() {
    _bg = picture("peerless_unActive");
    _picture = put(make<SWFLoader>(), {});
    _frame = picture("peerless_select");
    select(false);
    mouseChildren = false;
}

void PeerlessItem::bgKeys(std::string_view background, std::string_view selection) {
    _bg->show(background);
    _frame->show(selection);
    centrePicture(1);
}

void PeerlessItem::update(int codeId, double scale, const PeerLessSkillTemplateData* skill) {
    peerlessData = peerlessEquipData().find(codeId);
    // A null skill leaves the former one in place; clear() is what removes it.
    if (skill) peerlessSkillData = skill;
    if (!peerlessData) return clear();
    _picture->load(ResourcePath.getPropUrl(peerlessData->img));
    centrePicture(scale);
    tooltip(*this, tip::described(peerlessData->name, peerlessData->desc));
}

void PeerlessItem::centrePicture(double scale) {
    _picture->scale(scale);
    // Reckons with a fixed picture of 78 x 89, so it need not wait for the load. On a background
    // 90 wide, scale 0.8 gives x = (90 - 62.4) / 2 = 13.8.
    _picture->moveTo({(_bg->width() - 78 * scale) / 2, (_bg->height() - 89 * scale) / 2});
}

void PeerlessItem::clear() {
    tooltip(*this, "");
    _picture->clear();
    peerlessSkillData = nullptr;
}
