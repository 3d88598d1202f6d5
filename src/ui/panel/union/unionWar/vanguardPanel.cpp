/*
 * Arranges up to three members of a guild in numbered slots, picked from a list that the server
 * sends page by page. Adding, moving and removing change the slots here alone, and each change
 * ends in showAll(), which builds both tables anew. OK turns the slots into one string and sends
 * it; the reply to that brings a tip and a request for the state of the war. A new page of members
 * replaces the lower list and leaves the slots as they are.
 */
#include "globals/unionData.h"
#include "net/message/cityWar.h"
#include "ui/common/errorTip.h"
#include "ui/kit/serverPager.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"

namespace {

// Which three members fight first, and in which order. Nothing is sent before OK.
class VanguardPanel final : public BasePanel {
public:
    VanguardPanel()
        : BasePanel({.panelId = 189,
                     .isMask = true,
                     .isPopType = true,
                     .size = {620, 560},
                     .title = "unionWar_vanguardTitle"}) {}

    void update(const GC_ARMYFIGHT_OPEN_XFMessage& saved) {
        // Slots being edited are kept if isAnew is set while OK is enabled; otherwise the saved
        // ones replace them. The state of OK has to be read before the last line here enables it.
        const bool isArranging = Occasion.isAnew && _save->enable();
        if (!isArranging) take(saved);
        updateMemberInfo({saved.total, saved.curPage, saved.members});
        _save->enable(true);
    }
    void updateMemberInfo(const GC_ARMYFIGHT_XF_TURNMessage& page) {
        _members = page.members;
        _pager->update(page.curPage, page.total);
        showAll();
    }
    void saved(const GC_ARMYFIGHT_SET_XFMessage&) {
        AutoTip::addItem("Đã bố trí quân tiên phong");
        send(CG_ARMYFIGHT_OPEN_PANELMessage{});
    }
    void clear() override { update({}); }

private:
    void initChildUI() override {
        const auto table = [this](std::string_view first, std::string_view second, int rows, double y) {
            return put(make<TextTable>(
                           TableLook{.columns = {{first, 60}, {second, 140}, {"Cấp", 50}, {"Chức vụ", 108}, {"", 214}},
                                     .rows = rows,
                                     .pager = std::nullopt}),
                       {24, y});
        };
        _slotRows = table("Vị trí", "Tiên phong", 3, 44);
        _memberRows = table("", "Thành viên", 10, 170);
        _pager = put(make<ServerPager>([](int page) { send(CG_ARMYFIGHT_XF_TURNMessage{page}); }), {60, 512});
        _save = untilTold(button({{380, 508}, "unionWar_ok", ButtonUtil::BigYellow},
                                 [this] { send(CG_ARMYFIGHT_SET_XFMessage{arrangement()}); }));
        // Resets nothing by itself: the saved arrangement is asked for again and its reply comes
        // to update().
        button({{490, 508}, "unionWar_cancel", ButtonUtil::BigYellow}, [] { send(CG_ARMYFIGHT_OPEN_XFMessage{}); });
    }

    // Positions count from 1, so index 1 fills _slots[0], and an index such as 0 or 4 is ignored.
    // The array is emptied first, so a position which the message leaves out ends up free.
    void take(const GC_ARMYFIGHT_OPEN_XFMessage& saved) {
        _slots = {};
        for (const auto& slot : saved.slots)
            if (slot.index >= 1 && slot.index <= int(_slots.size())) _slots[size_t(slot.index - 1)] = slot.member;
    }
    static TableLine lineOf(const Value& first, const UnionVanguardBean& one) {
        return {{first, one.name, one.level, UnionData.getPosition(one.position)}};
    }
    void showAll() {
        std::vector<TableLine> slots, members;
        for (size_t i = 0; i < _slots.size(); ++i) {
            slots.push_back(_slots[i] ? lineOf(i + 1, *_slots[i]) : TableLine{{i + 1}});
            if (!_slots[i]) continue;
            // The first slot trades places with the second, the others with the one above: 0 with
            // 1, 1 with 0, 2 with 1. The neighbour may be empty; then the member simply moves
            // there.
            const size_t other = i ? i - 1 : 1;
            slots.back().actions = {{i ? "Lên" : "Xuống",
                                     [this, i, other] {
                                         _slots[i].swap(_slots[other]);
                                         showAll();
                                     }},
                                    {"Bỏ", [this, i] {
                                         _slots[i].reset();
                                         showAll();
                                     }}};
        }
        for (const auto& one : _members) {
            TableLine& line = members.emplace_back(lineOf("", one));
            // Compared by uid, across pages: whoever has a slot is marked and gets no button to
            // add him, which keeps him from taking two slots.
            line.own = std::ranges::any_of(_slots, [&](const auto& slot) { return slot && slot->uid == one.uid; });
            // The action holds its own copy of the member, as the next page replaces _members.
            if (!line.own) line.actions = {{"Thêm", [this, one] { add(one); }}};
        }
        _slotRows->show(slots);
        _memberRows->show(members);
    }
    // Fills the first gap: if slots 1 and 3 are taken, the member goes to 2. With no slot free an
    // error is shown and nothing changes.
    void add(UnionVanguardBean member) {
        const auto free = std::ranges::find_if(_slots, [](const auto& slot) { return !slot; });
        if (free == _slots.end()) return ErrorTip::getInstance().alert(getString("union_vanguard_set_fail"));
        *free = std::move(member);
        showAll();
    }
    // Free slots are left out but the others keep their numbers: uid 71 in the first and 85 in the
    // third give "71:1,85:3".
    std::string arrangement() const {
        std::vector<std::string> entries;
        for (size_t i = 0; i < _slots.size(); ++i)
            if (_slots[i]) entries.push_back(substitute("{0}:{1}", {_slots[i]->uid, i + 1}));
        return StringUtil::join(entries, ",");
    }

    std::array<std::optional<UnionVanguardBean>, 3> _slots;
    std::vector<UnionVanguardBean> _members;
    Ref<TextTable> _slotRows, _memberRows;
    Ref<ServerPager> _pager;
    Ref<Button> _save;
};

const PanelEntry<VanguardPanel> entry{"vanguardPanel"};
const ReplyTo<&VanguardPanel::update> onVanguards;
const LatestReplyTo<&VanguardPanel::updateMemberInfo> onMembers;
const ReplyToBuilt<&VanguardPanel::saved> onSaved;

}  // namespace
