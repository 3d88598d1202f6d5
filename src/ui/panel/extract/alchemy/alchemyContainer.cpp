/*
 * Runs the player's own furnace. Its buttons open the formula and friend windows or send the
 * refine and collect requests, and update() turns the server's latest state into texts and enabled
 * buttons. Nothing is worked out locally after a press; the next state message brings the change.
 */
#include "ui/panel/extract/alchemy/alchemyContainer.h"

#include "globals/userData.h"
#include "manager/link/link.h"
#include "ui/kit/window.h"

AlchemyContainer::AlchemyContainer()
    : Furnace("Nhấn vào nguyên liệu đang sáng để thêm vào lò. Đủ 4 nguyên liệu là có thể luyện; hãy nhờ bạn bè giúp.") {
    const auto add = [this](double x, std::string_view label, Call press) {
        return button({.at = {x, 330}, .background = ButtonUtil::MiddleYellow, .label = label}, std::move(press));
    };
    add(20, "Công Thức", [] { Link{.panel = 498}(); });
    _refine = add(116, "Luyện Chế", [this] {
        send(CG_Act_Alchemy_OptMessage{_formula, CG_Act_Alchemy_OptMessage::REFINE});
    });
    _collect = add(212, "Thu Đan", [] { send(CG_Act_Alchemy_Collect_OptMessage{}); });
    add(308, "Bạn Bè", [] { Link{.panel = 499, .ask = {CG_Act_Alchemy_FriendMessage{}}}(); });
    // Has to come last, as it disables two buttons that must exist by then.
    clear();
}

void AlchemyContainer::update(const GC_Act_Alchemy_OpenPanelMessage& own) {
    _formula = own.formula;
    const bool hasFormula =
        show({own.now, own.formula, own.additions, own.head, UserData.userName, own.materials, own.helps});
    // Finished pills come before a missing formula: with 2 ready and formula 0 the line tells of
    // the 2 pills.
    status->myHtmlText(own.ready > 0 ? Ink::gain(substitute("Đã luyện xong {0} viên", {own.ready}))
                       : hasFormula  ? ""
                                     : Ink::lacking("Chưa chọn công thức"));
    additions->mytext(
        substitute("Hôm nay còn {0} lần thêm nguyên liệu, {1} lần luyện", {own.additions, own.refinings}));
    // isFull() reads the marks that show() has just set, so this must stay below it.
    _refine->enable(hasFormula && own.refinings > 0 && isFull());
    _collect->enable(own.ready > 0);
}

void AlchemyContainer::clear() {
    Furnace::clear();
    _refine->enable(false);
    _collect->enable(false);
}
