#include "com/zolt/views/component/scrollContainer.h"
#include "globals/userData.h"
#include "net/message/unionRed.h"
#include "net/occasion.h"
#include "runtime/html.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/union/unionLook.h"

namespace {

using Packet = GC_Alliance_GetRedGiftInfoMessage;

// The guild's red packets, one at a time: to grab from, or for the sender to take back what is left.
class UnionGetRedPanel final : public BasePanel {
public:
    UnionGetRedPanel()
        : BasePanel(UnionLook::popUp(
              {.panelId = 302, .size = {540, 420}, .picture = "unionPanel_bg3", .title = "unionRed_getTitle"})) {}

    void getRedInfo(const GC_Alliance_HasRedGiftMessage& list) {
        auto packets = list.dataProvider;  // those that he may still grab from come first
        std::ranges::stable_sort(packets, {}, &GC_Alliance_HasRedGiftMessage::Packet::state);
        const Long shown = _index < _ids.size() ? _ids[_index] : Long{};
        _ids.clear();
        for (const auto& packet : packets) _ids.push_back(packet.redEntityId);
        const auto same = std::ranges::find(_ids, shown);
        turnTo(same == _ids.end() ? 0 : size_t(same - _ids.begin()));
    }
    void updateList(const Packet& packet, const CG_Alliance_GetRedGiftInfoMessage& asked) {
        if (!isShown(asked.redEntityId)) return;
        _packet = packet;
        showLists();
        showGold(packet.goldHas);
        waitToGrab(packet.robCd);
        _expiry->clear();
        if (packet.disCd > 0) _expiry->countDown(packet.disCd, [this] { expire(); });
        if (packet.state == Packet::ended) return updataGetBtn();
        if (packet.state != Packet::open && packet.state != Packet::notForHim) return;
        _action->setIcon2("unionRed_getBtnTxt");
        _action->enable(packet.state == Packet::open && packet.robCd <= 0);
    }
    void getSuccess(const GC_Alliance_RobRedMessage& grab, const CG_Alliance_RobRedMessage& asked) {
        turnTo(_index);
        if (!isShown(asked.redEntityId)) return;
        waitToGrab(grab.robCd);
        showGold(grab.num);
    }
    void close() override {
        BasePanel::close();
        send(CG_Alliance_HasRedGiftMessage{});  // for the count in the window beneath
    }
    void clear() override {
        _ids.clear();
        _packet = {};
        turnTo(0);
        showLists();
        _gold->mytext(getString("union_goldTotal"));
    }

private:
    void initChildUI() override {
        _plain = picture("unionRed_smallListBg1", {20, 48}, {170, 268});
        _receivers = put(make<TextTable>(TableLook{
                             .columns = {{"Người nhận", 170}}, .rows = 8, .step = 26, .pager = UnionLook::PAGER}),
                         {20, 48});
        inset({198, 48, 322, 268});
        _grabs = put(make<ScrollContainer>(300, 250,
                                           make<ScrollBar>(ScrollBarLook{"unionRedGet_upBtn", "unionRedGet_downBtn",
                                                                         "unionRedGet_bar", "unionRedGet_track"})),
                     {204, 56});
        _gold = text({.at = {24, 328}, .color = Ink::gold});
        _grabWait = put(make<TimerLabel>("Còn chờ: "), {210, 328});
        _expiry = put(make<TimerLabel>("Hết hạn: "), {380, 328});
        _previous = button({.at = {110, 368}, .word = "unionRed_pBtnTxt", .background = UnionLook::SMALL, .id = 1},
                           [this] { turnTo(_index - 1); });
        _action = button({.at = {220, 366}, .word = "unionRed_getBtnTxt", .background = UnionLook::WIDE, .id = 2},
                         [this] { act(); });
        _next = button({.at = {354, 368}, .word = "unionRed_nBtnTxt", .background = UnionLook::SMALL, .id = 3},
                       [this] { turnTo(_index + 1); });
        clear();
    }

    bool isShown(Long id) const { return _index < _ids.size() && _ids[_index] == id; }
    bool isSender() const { return _packet.senderName == UserData.userName; }

    void turnTo(size_t index) {
        _index = index;
        _previous->enable(index > 0);
        _next->enable(index + 1 < _ids.size());
        _action->enable(false);  // until it is known what this packet allows
        _grabWait->clear();
        _expiry->clear();
        if (index < _ids.size()) unprompted([&] { askFor(_ids[index]); });  // he only leafs, and may do so quickly
    }
    void askFor(Long packet) {  // until it is known, nothing can be grabbed from it
        send(CG_Alliance_GetRedGiftInfoMessage{packet}, shown, {.refused = [this, packet](int feedback) {
                 if (feedback == Feedback::LOST && isShown(packet)) send(CG_Alliance_GetRedGiftInfoMessage{packet});
             }});
    }

    void showLists() {
        _receivers->visible = _packet.redType != Packet::forAll;
        _plain->visible = !_receivers->visible;
        std::vector<TableLine> names;
        for (const auto& member : _packet.roleList) names.push_back({{member.name}});
        _receivers->show(names);

        std::ranges::stable_sort(_packet.infoList, std::greater(), &Packet::Grab::state);
        const auto name = [](const std::string& full) { return escapeHtml(StringUtil::getRuleName(full)); };
        _grabs->removeAllChildren();
        for (double top = 0; const auto& grab : _packet.infoList) {
            const auto row = make<View>();
            row->text({.at = {0, top}, .width = 280})
                ->myHtmlText(substitute(getString("union_getRed"), {"#feef00", name(grab.accepterName), "#00FF00",
                                                                    name(_packet.senderName), "#feef00", grab.num}));
            top += row->height() + 4;
            _grabs->addMyChild(row);
        }
        _grabs->updateDisplayList();
        _grabs->scrollPosition(0);
    }
    void showGold(int gold) { _gold->mytext(getString("union_goldTotal") + std::to_string(gold)); }

    void waitToGrab(int seconds) {
        _grabWait->clear();
        if (seconds <= 0) return;
        _grabWait->countDown(seconds, [this] {
            _grabWait->clear();
            if (_packet.goldHas <= 0 || _packet.state == Packet::open) _action->enable(_packet.goldHas > 0);
        });
    }
    void expire() {
        _expiry->clear();
        _packet.state = Packet::ended;
        updataGetBtn();
    }
    void updataGetBtn() {
        const bool recovers = _packet.goldHas > 0 && isSender();
        _action->setIcon2(recovers ? "unionRed_getBtnTxt1" : "unionRed_getBtnTxt2");
        _action->enable(recovers);
    }

    void act() {
        _action->enable(false);
        if (_packet.state != Packet::ended)
            return send(CG_Alliance_RobRedMessage{_ids[_index]}, shown, {.refused = [this, packet = _ids[_index]] {
                            if (!isShown(packet)) return;
                            turnTo(_index);
                            _action->enable(true);
                        }});
        send(CG_Alliance_recoverMessage{_ids[_index]});
        closePanel();
    }

    std::vector<Long> _ids;
    size_t _index = 0;
    Packet _packet;
    Ref<Image> _plain;
    Ref<TextTable> _receivers;
    Ref<ScrollContainer> _grabs;
    Ref<GameTextField> _gold;
    Ref<TimerLabel> _grabWait, _expiry;
    Ref<Button> _previous, _action, _next;
};
const PanelEntry<UnionGetRedPanel> entry{"unionGetRedPanel"};
const ReplyTo<&UnionGetRedPanel::getRedInfo> onList;
const ReplyTo<&UnionGetRedPanel::updateList> onPacket;
const ReplyTo<&UnionGetRedPanel::getSuccess> onGrabbed;

}  // namespace
