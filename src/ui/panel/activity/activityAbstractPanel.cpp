/*
 * Builds and drives the parts that the gift windows share. claimable switches the button between
 * taking and leaving, and the derived btnHandler acts on _canClaim. claim remembers the items
 * before it sends, and book turns them into currencies once the grant arrives.
 */
#include "ui/panel/activity/activityAbstractPanel.h"

#include "com/zolt/manager/resourceManager.h"
#include "net/serviceManager.h"
#include "ui/kit/playOnce.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/purse.h"

namespace {

// The flags come by value, so the mask and the missing cross are forced whatever the derived
// window passed.
PanelFlags modalWithoutCross(PanelFlags flags) {
    flags.isMask = true;
    flags.close.background = "";
    return flags;
}

}  // namespace

ActivityAbstractPanel::ActivityAbstractPanel(PanelFlags flags, int32_t kind)
    : BasePanel(modalWithoutCross(flags)), _kind(kind) {}

void ActivityAbstractPanel::addAdviser() {
    picture("activity_icon", {448, 62});
    picture("activity_hero", {30, 34});
    _dialogTxt = text({.width = 253, .color = Ink::onPaper, .size = 13, .leading = 2, .outline = false});
}

// addAdviser must have run before, since the text field is used here without a test.
void ActivityAbstractPanel::playTitle(std::string speech) {
    if (!_titleMc) _titleMc = ResourceManager::getMovieClip("ActivityPanelTitle", "panelMc");  // it is loaded late
    if (!_titleMc) return;
    // Ending the earlier run drops its playEnd handler, so an old speech cannot appear over the
    // new one.
    _speaking.end();
    _dialogTxt->removeFromParent();
    _titleMc->on("playEnd", _speaking, [this, speech = std::move(speech)] {
        _titleMc->addChild(_dialogTxt);
        _dialogTxt->moveTo({22, 10});
        _dialogTxt->myHtmlText(speech);
    });
    put(_titleMc, {150, 52})->gotoAndPlay(1);
}

void ActivityAbstractPanel::addActionButton(Point at) {
    _button = button({.at = at, .word = "activity_btnLeaveWord", .background = ButtonUtil::SmallActBtn, .id = 1},
                     [this] { btnHandler(); });
}

void ActivityAbstractPanel::claimable(bool can) {
    _canClaim = can;
    _button->setIcon2(can ? "activity_btnGetWord" : "activity_btnLeaveWord");
}

void ActivityAbstractPanel::claim(const ActivityBean& gift, FollowUp then) {
    // The items are kept under the actId because book is given nothing else to find them by.
    _claimed[gift.actId] = gift.items;
    then.refused = [this, refused = then.refused](int code) {
        claimable(false);  // the button is the only way out of the window
        refused(code);
    };
    send(CG_Act_RewardMessage{.id = gift.id, .kind = _kind, .actId = gift.actId}, _life, std::move(then));
}

void ActivityAbstractPanel::book(int32_t actId) {
    // extract also removes the entry, so a repeated or unknown actId books nothing.
    if (const auto gift = _claimed.extract(actId)) EquipUtil::parseGetMoney(EquipUtil::parseArr(gift.mapped()));
}

void ActivityAbstractPanel::celebrate(PrizeItem& cell, Call ended) {
    playOnce(_life, {"PrizeFrameSuccess", "upMovie"}, {.at = Point{39, 39}, .parent = &cell}, std::move(ended));
}

// A window without an adviser has neither clip nor text, hence the tests. The button is not
// tested: addActionButton must have run.
void ActivityAbstractPanel::clear() {
    _speaking.end();
    if (_dialogTxt) _dialogTxt->removeFromParent();
    if (_titleMc) _titleMc->removeFromParent();
    claimable(false);
}
