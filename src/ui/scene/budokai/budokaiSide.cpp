/*
 * Lays out one player's half of the stage from the ROWS table and shows whose turn it is. From a
 * step, slotsOf() finds the cells to be filled, and showTurn() marks them, lights their row and
 * shows the tip; showTime() sets the two digits of the clock. The picker sends an emote's number
 * to the server, and playFace() plays an emote by such a number.
 */
#include "ui/scene/budokai/budokaiSide.h"

#include "com/zolt/global/global.h"
#include "com/zolt/global/stageContainer.h"
#include "net/socketManager.h"
#include "ui/kit/playOnce.h"
#include "ui/panel/common/playerFace.h"

namespace {

constexpr double EDGE = 16, WIDTH = 236, STEP = 72;
constexpr int FACES = 6;

struct SlotRows {
    BudokaiStep::Phase phase;
    std::string_view caption;
    int slots;
    double top;
    // Slots wrap at three to a line, so the five of HEROES need 2 * 72 = 144, while the other
    // phases fit in 72.
    double height() const { return slots > 3 ? 2 * STEP : STEP; }
};
constexpr SlotRows ROWS[]{{BudokaiStep::BANS, "Cấm", 3, 130},
                          {BudokaiStep::HEROES, "Ra trận", 5, 232},
                          {BudokaiStep::BANNERS, "Cờ chiến", 3, 406},
                          {BudokaiStep::SKILLS, "Kỹ năng", 2, 508}};

}  // namespace

BudokaiSide::BudokaiSide(bool isLeft, const BudokaiCell::Click& slotClicked) : _isLeft(isLeft) {
    mouseEnabled = false;
    inset({across(EDGE, WIDTH), 12, WIDTH, 576});
    _face = put(make<PlayerFace>(), {across(EDGE + 14, 50), 20});
    _name = text({.at = {across(EDGE, WIDTH), 76},
                  .width = WIDTH,
                  .color = Ink::gold,
                  .size = 13,
                  .bold = true,
                  .align = "center"});
    _emote = button({.at = {across(EDGE + 76, 66), 32}, .label = "Biểu cảm"}, [this] { openFacePanel(); });
    _emote->onClick([](Event& click) { click.stop(); });  // on the stage it would close the picker
    _clock = clip({"Countdown", "BudokaiEffect"}, {across(EDGE + 162, 60), 20});
    for (const auto& row : ROWS) {
        text({.at = {across(EDGE + 166, 66), row.top - 26},
              .width = 66,
              .color = Ink::label,
              .bold = true,
              .align = "center"})
            ->mytext(row.caption);
        // For example, i = 4 in HEROES goes to column 1 of the second line, at 232 + 4 + 72 = 308
        // down.
        for (int i = 0; i < row.slots; ++i)
            _slots[row.phase].push_back(put(make<BudokaiCell>(row.phase, slotClicked),
                                            {across(EDGE + 16 + i % 3 * STEP, 60), row.top + 4 + i / 3 * STEP}));
    }
    _highlight = clip({isLeft ? "SelectLeft" : "SelectRight", "BudokaiEffect"}, {across(EDGE + 6, WIDTH - 12), 0});
    _highlight->mouseEnabled = _highlight->mouseChildren = false;
    clear();
}

void BudokaiSide::showPlayer(const GC_InteractiveArena_EnterMessage::Player& player, bool isMe) {
    uid = player.uid;
    _face->showPlayer(player.roleImg);
    _name->mytext(player.serverName + " " + player.roleName);
    _emote->visible = isMe;
}

// Empty when it is not this side's turn. In step 304 the right side fills 2 heroes from index 2,
// thus its third and fourth slots; the ranges in the step table must stay within the slot counts
// in ROWS.
std::vector<Ref<BudokaiCell>> BudokaiSide::slotsOf(const BudokaiStep& step) {
    if (!step.isTurnOf(_isLeft)) return {};
    const auto first = _slots[step.phase()].begin() + std::ptrdiff_t(step.firstSlot);
    return {first, first + std::ptrdiff_t(step.slots)};
}

// Marks of the last turn are wiped from all slots first, since the new step may fill others. The
// tip does not depend on whose turn it is: in step 201 the left side shows Tips1 and the right
// side Tips2.
void BudokaiSide::showTurn(const BudokaiStep& step, bool withTip) {
    _clock->visible = _highlight->visible = step.isTurnOf(_isLeft);
    for (const auto& [phase, slots] : _slots)
        for (const auto& slot : slots) slot->playCanChoose(false);
    for (const auto& slot : slotsOf(step)) slot->playCanChoose(true);
    removeChild(std::exchange(_tip, {}));
    const auto* const row = std::ranges::find(ROWS, step.phase(), &SlotRows::phase);
    // Without an actor the phase is NONE, which has no row, so the old tip is gone and nothing new
    // is lit.
    if (row == std::end(ROWS)) return;
    _highlight->gotoAndPlay(1);
    _highlight->y = row->top - 2;
    _highlight->height(row->height());
    if (!withTip) return;
    _tip = clip({"Tips" + std::to_string(_isLeft ? step.leftTip : step.rightTip), "BudokaiEffect"});
    _tip->moveTo({across(EDGE + 6, _tip->width()), row->top - 28});
}

void BudokaiSide::showTime(int seconds) {
    const int shown = std::min(seconds, 99);
    _clock->gotoAndPlay(1);
    // Zero is on frame 10: 30 seconds give frames 3 and 10, while 120 is capped to 99 and gives 9
    // and 9.
    for (const auto& [part, digit] : {std::pair{"shiwei", shown / 10}, {"gewei", shown % 10}})
        if (auto* const place = _clock->child<Clip>(part)) place->gotoAndStop(digit ? digit : 10);
}

void BudokaiSide::playFace(int face) {
    if (face < 1 || face > FACES) return;
    _emoting.end();
    const std::string name = "Face" + std::to_string(face);
    const auto played =
        playOnce(_emoting, {name, "BudokaiFace"}, {.at = Point{across(330, 0), 130}, .parent = parent()});
    if (!played) return;
    played->mouseEnabled = played->mouseChildren = false;
    played->scaleX = _isLeft ? -1 : 1;
}

void BudokaiSide::openFacePanel() {
    if (_facePanel) return;
    _facePanel = put(make<View>(), {across(EDGE + 40, 156), 64});
    _facePanel->picture("face_bg", {}, {156, 108});
    for (int i = 0; i < FACES; ++i) {
        const std::string face = "face_" + std::to_string(i + 1);
        _facePanel->button({.at = {9.0 + i % 3 * 47, 8.0 + i / 3 * 47}, .background = face},
                           [i] { SocketManager::getInstance().send(CG_InteractiveArena_ChatMessage{i + 1}); });
    }
    // A click that reaches the stage closes the picker, one on a face included, after its message
    // is sent.
    Global.stage->stage.on(mouse::CLICK, _picking, [this] {
        _picking.end();
        removeChild(std::exchange(_facePanel, {}));
    });
}

void BudokaiSide::clear() {
    _emoting.end();
    _picking.end();
    removeChild(std::exchange(_facePanel, {}));
    for (const auto& [phase, slots] : _slots)
        for (const auto& slot : slots) slot->clear();
    showTurn({}, false);
    _emote->visible = false;
}
