#include "globals/unionData.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "runtime/html.h"
#include "ui/common/errorTip.h"
#include "ui/component/inputTxt.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/serverPager.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/union/sendsUnionMessage.h"
#include "ui/panel/union/unionLook.h"

namespace {

using List = GC_Alliance_RankMessage;
constexpr double SIDE = 250;  // the width of what stands beside the list

// The guild that the player has picked, and the way into it.
class UnionJoinModule final : public View {
public:
    UnionJoinModule() {
        inset({0, 0, SIDE, 262});
        _about = text({.at = {12, 10}, .width = SIDE - 24, .leading = 6});
        _join = button({.at = {SIDE / 2 - 50, 222}, .background = UnionLook::WIDE, .label = "Gia Nhập"},
                       [this] { SendsUnionMessage::sendMembershipMsg(CG_Alliance_joinMessage{_allianceId}); });
        clear();
    }
    void update(const UnionRankBean& guild) {
        _allianceId = guild.allianceId;
        _about->myHtmlText(
            "<b>" + Ink::gold(escapeHtml(guild.name)) + "</b><br>" +
            labelValueHtml("Đoàn trưởng: ", escapeHtml(guild.head)) + "<br>" +
            labelValueHtml("Thành viên: ", substitute("{0}/{1}", {guild.members, guild.cap})) + "<br>" +
            labelValueHtml("Yêu cầu: ", substitute("cấp {0}, VIP {1}", {guild.needLevel, guild.needVip})) + "<br>" +
            labelValueHtml("Tuyên ngôn: ", escapeHtml(guild.declaration)));
        canJoin(_canJoin);
    }
    void clear() {
        _allianceId = 0;
        _about->text("");
        canJoin(_canJoin);
    }
    int32_t allianceId() const { return _allianceId; }  // 0: none is picked
    void canJoin(bool can) {
        _canJoin = can;
        _join->enable(can && _allianceId);
    }

private:
    int32_t _allianceId = 0;
    bool _canJoin = true;
    Ref<GameTextField> _about;
    Ref<Button> _join;
};

// For a player without a guild: those that he may join, and what it takes to found one.
class UnionRankPanel final : public DropInPanel {
public:
    UnionRankPanel()
        : DropInPanel(
              UnionLook::window(
                  {.panelId = 108, .size = {760, 530}, .picture = "unionJoin_bg", .title = "unionJoin_titleBg"}),
              5) {}

    void update(const List& list) {
        if (list.kind != CG_Alliance_RankMessage::toJoin) return;
        _list = list;
        _pager->update(list.page, list.pages);
        showNeeds();
        const auto same = std::ranges::find(list.unions, _joinModule->allianceId(), &UnionRankBean::allianceId);
        pick(same == list.unions.end() ? 0 : size_t(same - list.unions.begin()));
        _wait->visible = list.joinWait > 0;
        if (list.joinWait <= 0) return;  // an earlier wait runs on unseen, and frees the button at its end
        _joinModule->canJoin(false);
        _wait->countDown(list.joinWait, [this] {
            _wait->visible = false;
            _joinModule->canJoin(true);
        });
    }
    void joined(const GC_Alliance_joinMessage& outcome) {
        if (outcome.status != outcome.joined) return AutoTip::addItem("Đã gửi đơn xin gia nhập");
        LinkManager::toUnion();
    }

    void open(bool centred) override {
        isMask = false;  // it is modal only beneath its pop-ups
        DropInPanel::open(centred);
        isMask = true;
    }
    void ask() override { _pager->askAgain(); }  // its action asks for the first page
    void countAnew() override {
        if (_list) showNeeds();
    }
    void clear() override {
        _list.reset();
        _needs->text("");
        _table->clear();
        _pager->clear();
        _joinModule->clear();
    }

private:
    void initChildUI() override {
        _table = put(
            make<TextTable>(TableLook{
                .columns = {{"Hạng", 55}, {"Quân đoàn", 140}, {"Cấp", 55}, {"Thành viên", 90}, {"Đoàn trưởng", 120}},
                .rows = 10,
                .step = 40,
                .pager = {}}),
            {20, 45});
        _pager =
            put(make<ServerPager>([](int page) { SendsUnionMessage::sendUnionRankMsg(0, page); }, UnionLook::PAGER),
                {190, 485});
        _joinModule = put(make<UnionJoinModule>(), {490, 45});
        _wait = put(make<TimerLabel>(Ink::lacking(getString("union_join_time"))), {496, 311});
        inset({490, 336, SIDE, 174});
        _needs = text({.at = {502, 346}, .width = SIDE - 24, .leading = 8});
        button({.at = {565, 468}, .word = "unionMain_creatUnion_2", .background = UnionLook::WIDE, .id = 1},
               [this] { create(); });
    }

    void pick(size_t picked) {
        std::vector<TableLine> lines;
        for (const auto& guild : _list->unions)
            lines.push_back({.cells = {guild.rank, guild.name, guild.level,
                                       substitute("{0}/{1}", {guild.members, guild.cap}), guild.head},
                             .own = lines.size() == picked,
                             .pick = [this, place = lines.size()] { pick(place); }});
        _table->show(lines);
        fillCell(*_joinModule, picked < lines.size() ? &_list->unions[picked] : nullptr);
    }

    static int64_t silver() { return static_cast<int64_t>(UserData.silver); }

    void showNeeds() {
        const auto line = [](const std::string& what, int64_t have, int64_t need) {
            return "<br>" + what + " " + UnionData.getStausTxt(have, need);
        };
        _needs->myHtmlText(
            "<b>" + Ink::gold(getString("union_creat")) + "</b>" +
            line(substitute(getString("union_vipLv"), {_list->needViplv}), UserData.vipLv(), _list->needViplv) +
            line(getString("union_creatFunds"), silver(), _list->needSilver) +
            line(getString("union_armyOrders") + std::to_string(_list->needItems) + getString("union_ge"),
                 _list->hasItems, _list->needItems));
    }

    void create() {
        if (!_list) return;
        auto& tip = ErrorTip::getInstance();
        if (int64_t(UserData.vipLv()) < _list->needViplv)
            return tip.alert(substitute(getString("union_vipShort"), {_list->needViplv}));
        if (silver() < _list->needSilver)
            return tip.alert(substitute(getString("union_sliverShort"), {_list->needSilver}));
        if (_list->hasItems >= _list->needItems) return LinkManager::toCreatUnion();
        tip.alert(getString("union_armyShort"));
        send(CG_Alliance_createMessage{});  // without a name it founds nothing: the server only learns of the wish
    }

    std::optional<List> _list;
    Ref<TextTable> _table;
    Ref<ServerPager> _pager;
    Ref<UnionJoinModule> _joinModule;
    Ref<TimerLabel> _wait;
    Ref<GameTextField> _needs;
};
const PanelEntry<UnionRankPanel> rankEntry{"unionRankPanel"};
const LatestReplyTo<&UnionRankPanel::update> onList;
const ReplyTo<&UnionRankPanel::joined> onJoined;

class UnionCreatPanel final : public BasePanel {
public:
    UnionCreatPanel()
        : BasePanel(UnionLook::popUp({.panelId = 110,
                                      .size = {360, 200},
                                      .picture = "unionPanel_small1Bg",
                                      .title = "unionMain_creatUnion_1"})) {}

    void created(const GC_Alliance_createMessage& outcome) {
        if (outcome.status != outcome.CREATED) return;
        closePanel();
        LinkManager::toUnion();
    }
    void clear() override { _name->text(""); }

private:
    void initChildUI() override {
        text({.at = {20, 63}, .width = 100, .color = Ink::label, .align = "right"})->mytext(getString("union_uName"));
        _name = put(make<InputTxt>(InputLook{.maxChars = 12, .allowed = "", .width = 180}), {128, 60});
        text({.at = {20, 100}, .width = 320, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("union_inputTips"));
        centreAcross(*button({.at = {0, 148}, .word = "unionJoin_sure", .background = UnionLook::NORMAL}, [this] {
            const std::string name = StringUtil::trim(_name->text());
            if (!name.empty()) SendsUnionMessage::sendMembershipMsg(CG_Alliance_createMessage{name});
        }));
    }
    Ref<InputTxt> _name;
};
const PanelEntry<UnionCreatPanel> createEntry{"unionCreatPanel"};
const ReplyTo<&UnionCreatPanel::created> onCreated;

}  // namespace
