#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/guild.h"
#include "data/shop.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "net/message/unionRed.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/union/memberRankModule.h"
#include "ui/panel/union/unionLook.h"
#include "ui/panel/union/unionRedModule/redBadge.h"
#include "util/colorUtil.h"
#include "util/tipHtml.h"

namespace {

using Held = GC_Alliance_RedGiftsMessage;

// A kind of red packet, with those of it that the player holds.
class ChooseRedItem final : public View {
public:
    ChooseRedItem(const RedGiftData& kind, const ShopTemplateData& article, std::string_view textKey) : kind(kind) {
        inset({0, 0, 270, 76});
        _ring = picture("unionRed_selectBg", {}, {270, 76});
        const auto icon = put(make<SWFLoader>(ResourcePath.getPropUrl(article.imgKey)), {10, 7});
        icon->scale(0.7);
        tooltip(*icon, tip::described(article.name, article.des), 200);
        text({.at = {80, 16}, .width = 182})
            ->myHtmlText(substitute(getString(textKey), {"#feef00", kind.goldIn, maxNum()}));
        _badge = put(make<RedBadge>(), {48, 4});
        selected(false);
        update({});
    }

    void update(const Held& packets) {
        idList.clear();
        for (const auto& packet : packets.held)
            if (packet.rid == kind.id) idList.push_back(packet.redEntityId);
        _badge->show(idList.size());
        handCursor = !idList.empty();
        ColorUtil::greyIf(idList.empty(), *this);
    }
    void selected(bool on) { _ring->visible = on; }
    int maxNum() const { return kind.personMax - 1; }

    const RedGiftData& kind;
    std::vector<Long> idList;

private:
    Ref<Image> _ring;
    Ref<RedBadge> _badge;
};

// Which of his red packets the player sends.
class UnionChooseRedPanel final : public BasePanel {
public:
    UnionChooseRedPanel()
        : BasePanel(UnionLook::popUp(
              {.panelId = 300, .size = {590, 440}, .picture = "unionPanel_bg3", .title = "unionRed_chooseTitle"})) {}

    void updata(const Held& packets) {
        for (const auto& slot : _slots.all()) slot->update(packets);
        _slots.select(-1);
        _send->enable(false);
    }
    void clear() override { updata({}); }

    Long selectLong;  // these two outlive the window: the picker of members reads them
    int maxRole = 0;

private:
    void initChildUI() override {
        constexpr int SLOTS = 8, FIRST_WITH_OTHER_TEXT = 6;
        int place = -1;
        for (const auto& kind : redGiftData()) {
            if (++place == SLOTS) break;
            const auto* const article = shopData().find(kind.shopId);
            if (!article) continue;
            _slots.add(put(
                make<ChooseRedItem>(kind, *article, place < FIRST_WITH_OTHER_TEXT ? "union_redInfo" : "union_redInfo1"),
                {20 + place % 2 * 280.0, 48 + place / 2 * 84.0}));
        }
        _slots.gate = [this](int index) { return !slot(index).idList.empty(); };
        _slots.chosen = [this](int index) {
            selectLong = slot(index).idList.front();
            maxRole = slot(index).maxNum();
            _send->enable(true);
        };
        _send = button({.at = {0, 392}, .word = "unionRed_chooseBtnTxt", .background = UnionLook::WIDE},
                       [this] { sendChosen(); });
        centreAcross(*_send);
        ruleButton({.at = {492, 394}, .word = "unionPanel_ruleWord", .background = UnionLook::SMALL}, "union_redRule");
        clear();
    }
    const ChooseRedItem& slot(int index) const { return *_slots.all()[size_t(index)]; }

    void sendChosen() {
        constexpr uint32_t MY_UNION = 109;
        if (slot(_slots.selected()).kind.type == GC_Alliance_GetRedGiftInfoMessage::forSome) {
            LinkManager::toUnionSelectRolePanel();
        } else {
            send(CG_Alliance_SendRedMessage{selectLong});
            UIManager::closePanel(MY_UNION);
        }
        closePanel();
    }

    TabGroup<ChooseRedItem> _slots;
    Ref<Button> _send;
};
const PanelEntry<UnionChooseRedPanel> chooseEntry{"unionChooseRedPanel"};
const ReplyTo<&UnionChooseRedPanel::updata> onHeld;

// To whom it goes, where its kind lets the sender say so. A click on a member picks him, another lets him go.
class UnionRedSelectRolePanel final : public BasePanel {
public:
    UnionRedSelectRolePanel()
        : BasePanel(UnionLook::window(
              {.panelId = 415, .size = {660, 500}, .picture = "unionPanel_bg1", .title = "unionRed_chooseRoleTitle"})) {
    }

    void requestUnionMessage(const GC_Alliance_myInfoMessage&) { MemberRankModule::askFor(1); }
    void updataMemberInfo(const GC_Alliance_memberRankInfoMessage& page) {
        _members->updata(page);
        showPicked();
    }
    void clear() override {
        _picked.clear();
        _members->clear();
        showPicked();
    }

private:
    void initChildUI() override {
        _members = put(make<MemberRankModule>(0,
                                              [this](const UnionMemberBean& member, TableLine& line) {
                                                  line.own = std::ranges::count(_picked, member.uid, &UnionName::id);
                                                  if (member.uid != UserData.uId)
                                                      line.pick = [this, member] { toggle(member); };
                                              }),
                       {20, 50});
        _list = put(
            make<TextTable>(TableLook{
                .columns = {{"Người nhận", 170}}, .rows = 10, .step = 32, .pager = UnionLook::PAGER, .leastPages = 1}),
            {470, 50});
        _count = text({.at = {20, 456}, .width = 190, .color = Ink::label});
        _send = button({.at = {505, 448}, .word = "unionRed_chooseRoleTxt", .background = UnionLook::WIDE},
                       [this] { sendPacket(); });
        showPicked();
    }

    void toggle(const UnionMemberBean& member) {
        if (!std::erase_if(_picked, [&](const UnionName& one) { return one.id == member.uid; }))
            _picked.push_back({member.uid, member.name});
        _members->redraw();
        showPicked();
    }
    void showPicked() {
        std::vector<TableLine> lines;
        for (const auto& member : _picked) lines.push_back({{member.name}});
        _list->show(lines, Refill::samePage);
        _count->mytext(
            substitute("Đã chọn {0}/{1} người", {_picked.size(), permanentPanel<UnionChooseRedPanel>().maxRole}));
        _send->enable(!_picked.empty());
    }
    void sendPacket() {
        const auto& choice = permanentPanel<UnionChooseRedPanel>();
        if (int(_picked.size()) > choice.maxRole) return AutoTip::addItem(getString("union_maxRole"));
        CG_Alliance_SendRedMessage packet{choice.selectLong};
        for (const auto& member : _picked) packet.receivers.push_back(member.id);
        send(packet);
        closePanel();
    }

    std::vector<UnionName> _picked;
    Ref<MemberRankModule> _members;
    Ref<TextTable> _list;
    Ref<GameTextField> _count;
    Ref<Button> _send;
};
const PanelEntry<UnionRedSelectRolePanel> pickerEntry{"unionRedSelectRolePanel"};
const ReplyTo<&UnionRedSelectRolePanel::requestUnionMessage> onUnion;
const ReplyTo<&UnionRedSelectRolePanel::updataMemberInfo> onMembers;

}  // namespace
