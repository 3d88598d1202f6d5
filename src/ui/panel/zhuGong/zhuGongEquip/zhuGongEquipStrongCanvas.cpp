/*
 * Strengthens the chosen piece of the lord and shows its gains, cost, success rate and wait. A
 * click in the list on the left sets _curEquipData, from which updateCurSelectedEquip() fills the
 * work side. strengthen() sends the request; the forge's state comes back through updateMagic(),
 * which sets the rate bar and starts or ends the countdown. The countdown label holds the time
 * left, and the button beside it follows that label.
 */
#include "ui/panel/zhuGong/zhuGongEquip/zhuGongEquipStrongCanvas.h"

#include "com/zolt/resource/resourcePath.h"
#include "data/cost.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "manager/link/equipment.h"
#include "manager/link/home.h"
#include "ui/component/growthFields.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "util/colorUtil.h"
#include "util/growthPreview.h"

ZhuGongEquipStrongCanvas::ZhuGongEquipStrongCanvas() {
    picture("roleEquipStrong_strongRedBg", {}, {294, 390});
    text({.at = {0, 40}, .width = 294, .color = Ink::gold, .size = 13, .bold = true, .align = "center"})
        ->mytext("Trang bị của Chúa công");
    _zhuGongEquipShow = put(make<EquipContiner>([this](const EquipRef& piece) {
                                _curEquipData = piece;
                                updateCurSelectedEquip();
                            }),
                            {14, 84});
    buildWork();
    // Comes last, since it writes to the fields that buildWork() has just made.
    clear();
}

void ZhuGongEquipStrongCanvas::buildWork() {
    inset({300, 0, 360, 390});
    _curEquipItem = put(make<EquipStrongItem>(), {316, 14});
    _curEquipItem->isZhuGong = true;
    _noneSign = picture("equipStrong_label_1", {440, 50});
    // Makes two fields for a row, the right-aligned one first, so showGrowth() gets eight in this
    // order. Row 2 lies at y = 18 + 2 * 23 = 64.
    for (int row = 0; row < 4; ++row) {
        _attriItems.push_back(text({.at = {406, 18 + row * 23.0}, .width = 90, .size = 11, .align = "right"}));
        _attriItems.push_back(text({.at = {504, 18 + row * 23.0}, .size = 11}));
    }

    picture("roleEquipStrong_strongInfoBg", {312, 122}, {336, 156});
    text({.at = {322, 130}, .width = 316, .color = Ink::faint, .size = 11, .align = "center", .leading = 1})
        ->myHtmlText(getString("timeChangeDesc"));
    _temperaBar = put(make<Bar>("roleEquipStrong_rateBar", "roleEquipStrong_rateBarBg"), {360, 174});
    put(make<SWFLoader>(ResourcePath.getPropUrl("prop/17")), {366, 204})->scale(0.7);
    _checkbox = put(make<CheckBox>(), {436, 216});
    _checkbox->textWidth(140);
    _checkbox->htmlText(substitute(getString("zhu_gong_Equip_protect_prompt"), {"#feef00"}));

    picture("equipStrong_word_cost", {320, 292});
    if (const auto coin = picture("face_smallYuanbao", {398, 292}); coin->picture()) coin->resize(22, 22);
    _costCoin = text({.at = {426, 294}, .color = Ink::gold, .bold = true});
    _cdLabel = put(make<TimerLabel>(), {500, 294});
    _cdLabel->tick = [this] { _cdBtn->wait(_cdLabel->leaveTime()); };
    _cdBtn =
        put(make<ClearWait>("cancelTaxCD", [] { LinkManager::reduceCd(ConstantType.CD_UP_TYPE_ZHUGONG_QIANG_HUA); }),
            {572, 291});
    button({.at = {370, 338}, .word = "word_equip_toStrong", .background = ButtonUtil::FourWord},
           [this] { strengthen(); });
    button({.at = {490, 338}, .word = "roleEquipStrong_autoTxt", .background = ButtonUtil::FourWord, .id = 1},
           [this] { strengthenAutomatically(); });
}

void ZhuGongEquipStrongCanvas::updateMagic(const LordForge& forge) {
    _temperaBar->update(forge.rate, 100);
    _temperaBar->text(std::to_string(forge.rate) + "%");
    ColorUtil::ringIf(forge.barState == 1, *_temperaBar, Ink::gold);
    _zhuGongEquipShow->updateZhuGongEquip();
    // The forge without a wait ends any countdown that still runs here.
    if (forge.cooldown == 0) return endWait();
    // A wait no longer than the one being counted changes nothing: with 300 left, an answer of 290
    // lets the countdown run on, while 400 starts it anew.
    if (forge.cooldown <= _cdLabel->leaveTime()) return;
    _cdLabel->limit = ConstObject.cdTimerLimit;
    _cdLabel->countDown(forge.cooldown, [this] { speedCdSuccess(); });
    // Called once by hand, so that the button shows the wait at once and not after the first tick.
    _cdLabel->tick();
}

void ZhuGongEquipStrongCanvas::speedCdSuccess() {
    endWait();
    send(CG_GET_QH_INFOMessage{});  // the colder forge succeeds more often
}

void ZhuGongEquipStrongCanvas::endWait() {
    _cdLabel->clear();
    _cdBtn->wait(0);
}

void ZhuGongEquipStrongCanvas::updateCurSelectedEquip(bool showGain) {
    // Answers from the server also lead here, and they may come before any piece is chosen.
    if (!_curEquipData) return;
    _curEquipItem->updateStrongItem(_curEquipData);
    _costCoin->mytext(std::to_string(_curEquipData->upNeedPrice()));
    showGrowth(_attriItems, EquipUtil::getAttriStrong(*_curEquipData), showGain);
    _noneSign->visible = false;
}

bool ZhuGongEquipStrongCanvas::hasChoice() const {
    if (!_curEquipData) AlertNotice::show(getString("chooseUpEquip"));
    return bool(_curEquipData);
}

void ZhuGongEquipStrongCanvas::strengthen() {
    // The choice is tested first, so a player without a piece is told so even during the pause
    // between two requests. That pause keeps quick clicks from sending several attempts.
    if (!hasChoice() || !_canStrong.isOver()) return;
    _canStrong.start();
    send(CG_ZG_EQUIP_ENHANCEMessage{_curEquipData->id, _checkbox->selected()});
}

void ZhuGongEquipStrongCanvas::strengthenAutomatically() const {
    constexpr int LORD_MODE = 1;
    if (!hasChoice()) return;
    LinkManager::toOneKeyStrong(LORD_MODE);
    // Hands over the piece and the time left, so the other panel starts from the same state.
    showIn(LinkManager::toOneKeyStrong.link.panel, given(_curEquipData, _cdLabel->leaveTime()));
}

// Forgets the piece and ends both the wait and the pause between requests. The tick box keeps its
// state.
void ZhuGongEquipStrongCanvas::clear() {
    _curEquipData = {};
    _canStrong.reset();
    _curEquipItem->clear();
    _noneSign->visible = true;
    _temperaBar->update(0, 100);
    _temperaBar->text("");
    _costCoin->mytext("");
    showGrowth(_attriItems, {});
    endWait();
}
