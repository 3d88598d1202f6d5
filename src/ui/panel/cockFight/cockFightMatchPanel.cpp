/*
 * Lets the player join one of three rooms and wait there for opponents. update() brings the rooms,
 * while a press on a room's button sends a start or a cancel, answered in queued() or cancelled().
 * All of these end in updateMatch(), which sets the rooms, the waiting line and CockFightManager
 * to the same room number, with 0 for none. The manager alone remembers whether a wait is on, and
 * its timer event tells the window when that has ended.
 */
#include "com/zolt/events/eventManager.h"
#include "data/cockFight.h"
#include "ui/kit/window.h"
#include "ui/panel/cockFight/cockFightManager.h"
#include "ui/panel/common/smallPrizes.h"

namespace {

// A room, what it costs, and the prizes of its four places.
class CockRoom final : public View {
public:
    CockRoom(int room, ButtonLock& leaving) {
        constexpr double WIDTH = 190;
        inset({0, 0, WIDTH, 310});
        text({.at = {0, 10}, .width = WIDTH, .color = Ink::gold, .size = 15, .bold = true, .align = "center"})
            ->mytext(substitute("Phòng {0}", {room}));
        for (const auto& [id, row] : cockFightData()) {
            // The place of a prize is computed from its rank, so ranks outside the grid are passed
            // over.
            if (row.room != room || row.rank < 1 || row.rank > int(COCKS_A_BOUT)) continue;
            // Two columns 80 apart and two rows 84 apart. Rank 4 gives column 3 % 2 = 1 and row 3
            // / 2 = 1, which is the point {106, 124}.
            const Point at{26.0 + (row.rank - 1) % 2 * 80, 40.0 + (row.rank - 1) / 2 * 84};
            put(make<SmallPrizes>(SmallPrizesLook{"festival_cell", 0.55}), at)->show({row.reward});
            text({.at = {at.x, at.y + 59}, .width = 58, .color = Ink::faint, .align = "center"})
                ->mytext(substitute("Hạng {0}", {row.rank}));
        }
        _figures = text({.at = {0, 216}, .width = WIDTH, .align = "center"});
        // One button both joins and cancels, depending on _isMatching. Its id is the room number,
        // which updateMatch() compares with the room he waits in.
        _join = button({.at = {46, 266}, .background = ButtonUtil::BigYellow, .id = uint32_t(room)}, [this, room] {
            if (_isMatching)
                send(CG_CHICKEN_CANCELMessage{});
            else
                send(CG_CHICKEN_STARTMessage{room});
        });
        leaving.add(*_join);
    }
    void update(const GC_CHICKEN_PANLEMessage::Room& room) {
        _isListed = true;
        _figures->myHtmlText(labelValueHtml("Phí: ", substitute("{0} Vàng", {room.cost})) + "<br>" +
                             labelValueHtml("Đang chờ: ", substitute("{0}/{1}", {room.players, COCKS_A_BOUT})));
    }
    void forget() { _isListed = false; }
    void updateMatch(int room) {
        _isMatching = room == int(_join->id);
        _join->label(_isMatching ? "Hủy ghép" : "Vào phòng");
        // The room he waits in stays enabled so that he can cancel. With room 2 matched, rooms 1
        // and 3 are off, and with none matched every listed room is open.
        _join->enable(_isMatching || (_isListed && !room));  // never before its price is known
    }

private:
    bool _isListed = false, _isMatching = false;
    Ref<GameTextField> _figures;
    Ref<Button> _join;
};

class CockFightMatchPanel final : public BasePanel {
public:
    CockFightMatchPanel()
        : BasePanel({.panelId = 448,
                     .isMask = true,
                     .size = {640, 410},
                     .picture = "CockFight_BG2",
                     .title = "CockFight_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // Gives up a room still held from before. The join buttons are locked until the answer is
        // in, because cancelled() cannot tell which cancel it answers.
        send(CG_CHICKEN_CANCELMessage{}, shown, {.until = _leaving.off()});
        // The manager can end the wait without this window, through a refused poll or a bout that
        // begins, and the rooms and the waiting line then have to follow.
        EventManager::addEventListener(COCK_FIGHT_TIMER, shown, [this] {
            if (!isMatching()) updateMatch(0);
        });
    }
    void update(const GC_CHICKEN_PANLEMessage& state) {
        for (const auto& one : state.rooms)
            if (one.room >= 1 && one.room <= ROOMS) _rooms[size_t(one.room - 1)]->update(one);
        // The server no longer has him in a room although the wait is still on here, so the bout
        // is taken as begun, with 10 seconds of preparation. This must come before updateMatch(),
        // which would end the wait and hide the difference.
        if (isMatching() && !state.matching)
            CockFightManager::getInstance().prepare(PREPARATION);  // its start got lost
        updateMatch(state.matching);
    }
    void queued(const GC_CHICKEN_STARTMessage& start, const CG_CHICKEN_STARTMessage& asked) {
        // The same message type also starts a bout, and then it carries cocks. Without them it
        // only confirms that he is queued in the room he asked for.
        if (start.cocks.empty()) updateMatch(asked.room);
    }
    void cancelled(const GC_CHICKEN_CANCELMessage&) { updateMatch(0); }
    void clear() override {
        // Tested before updateMatch(0) below, which ends the wait and would leave nothing to
        // cancel.
        if (isMatching()) send(CG_CHICKEN_CANCELMessage{});  // whatever has closed it
        // The costs of this visit do not count for the next, so the join buttons stay off until
        // update() has listed the rooms again.
        for (const auto& room : _rooms) room->forget();
        updateMatch(0);
    }

private:
    static constexpr int ROOMS = 3, PREPARATION = 10;
    static bool isMatching() { return CockFightManager::getInstance().isWaiting(); }

    void initChildUI() override {
        ruleButton({.at = {24, 16}}, "cockfight_rule");
        // Rooms are 190 wide and 200 apart, so the third spans 425 to 615 of the window's 640.
        // Their index is the room number less one, as update() expects.
        for (int i = 0; i < ROOMS; ++i) _rooms.push_back(put(make<CockRoom>(i + 1, _leaving), {25.0 + 200 * i, 54}));
        _waiting = text({.at = {0, 372}, .width = 640, .color = Ink::gain, .align = "center"});
        updateMatch(0);
    }
    void closeHandler() override {
        send(CG_CHICKEN_CANCELMessage{});
        closePanel();
    }
    void updateMatch(int room) {
        for (const auto& one : _rooms) one->updateMatch(room);
        _waiting->mytext(room ? substitute("Đang tìm đối thủ ở phòng {0}...", {room}) : "");
        if (room)
            CockFightManager::getInstance().waitForRoom();
        else
            CockFightManager::getInstance().stopWaiting();
    }

    ButtonLock _leaving;  // the room of an earlier visit: its answer must not end a new wait
    std::vector<Ref<CockRoom>> _rooms;
    Ref<GameTextField> _waiting;
};
const PanelEntry<CockFightMatchPanel> entry{"cockFightMatchPanel"};
const ReplyTo<&CockFightMatchPanel::update> onRooms;
const ReplyTo<&CockFightMatchPanel::queued> onQueued;
const ReplyTo<&CockFightMatchPanel::cancelled> onCancelled;

}  // namespace
