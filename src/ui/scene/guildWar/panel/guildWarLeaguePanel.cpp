// The leagues of the map war, and the window that founds one.
#include "globals/guildWarManager.h"
#include "ui/common/errorTip.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/scene/guildWar/panel/guildWarWindow.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

using Lists = CG_LEAGUE_GET_LISTMessage;

class CreateLeaguePanel final : public BasePanel {
public:
    CreateLeaguePanel()
        : BasePanel(guildWarWindow({.panelId = 504, .size = {360, 270}, .title = "league_createTitle"})) {}
    void created(const GC_LEAGUE_CREATEMessage&) { closePanel(); }
    void clear() override { _name->text(""); }

private:
    void initChildUI() override {
        constexpr Prize COST{3, 5099, 1};
        _name = put(make<InputTxt>(InputLook{.maxChars = 8, .allowed = "", .width = 200}), {80, 56});
        text({.at = {0, 86}, .width = 360, .color = Ink::faint, .align = "center"})->mytext("联盟名称最多八个字");
        const BagItemVo cost = EquipUtil::getBagItemVo(COST);
        const auto cell = put(make<PrizeItem>(), {137, 96});
        cell->bgVisible(false);
        cell->setIconScale(0.4);
        cell->update(cost);
        cell->nameTextField()->visible = cell->numTxt()->visible = false;
        text({.at = {0, 174}, .width = 360, .align = "center"})->myHtmlText(coloured(cost.trait, cost.name) + "*1");
        _found = button({.at = {131, 212}, .background = ButtonUtil::BigYellow, .label = "Xác nhận"}, [this] {
            if (_name->text().empty()) return ErrorTip::getInstance().alert("请先输入联盟名称");
            send(CG_LEAGUE_CREATEMessage{_name->text()}, shown, {.until = _found->off()});
        });
    }
    Ref<InputTxt> _name;
    Ref<Button> _found;
};

class GuildWarLeaguePanel final : public BasePanel {
public:
    GuildWarLeaguePanel() : BasePanel({.panelId = 503, .size = {620, 420}, .title = "league_title"}) {}

    void ask() override { _tabs.choose(ALL); }
    template <class Reply>
    void regetData(const Reply&) {
        _tabs.select(ALL);  // he may have no league of his own any more
        refresh();
    }
    void allowed(const GC_LEAGUE_ALLOWMessage&) { refresh(); }
    void dayTold(const GC_GET_MAP_INFOMessage&) {  // leagues are founded on one day only
        anew([] { send(Lists{Lists::ALL}); });
    }

    void updateLeague(const GC_LEAGUE_GET_LISTMessage& list) {
        const bool isMember = list.flag == 1, isLeagueDay = GuildWarManager.currentIndex == GuildWarManager.LEAGUE_DAY;
        _create->visible = !isMember && isLeagueDay;
        _dismiss->visible = isLeagueDay;
        _tabs.all()[OWN]->visible = _tabs.all()[APPLICATIONS]->visible = isMember;
        std::vector<TableLine> lines;
        for (const auto& one : list.leagues) {
            const bool hasApplied = std::ranges::count(list.applied, one.leagueId);
            lines.push_back({{one.name, one.leader, one.memberNum, hasApplied ? "Đã xin" : ""}, one.isOwn});
            if (!isMember && !hasApplied)
                lines.back().actions = {{"Xin vào", [id = one.leagueId] { send(CG_LEAGUE_JOINMessage{id}); }}};
        }
        _lists[ALL]->show(lines);
    }
    void updateMyLeague(const GC_LEAGUE_GET_JOIN_LISTMessage& own) {
        _league->mytext("联盟：" + own.league);
        _leader->mytext("盟主：" + own.leader);
        std::vector<TableLine> lines;
        for (const auto& one : own.guilds) lines.push_back(lineOf(one));
        _lists[OWN]->show(lines);
    }
    void updateAppLeague(const GC_LEAGUE_GET_ASK_LISTMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& one : list.guilds)
            lines.emplace_back(lineOf(one)).actions = {{"Đồng ý", [one] {
                                                            send(CG_LEAGUE_ALLOWMessage{one.guildId, one.serverId});
                                                        }}};
        _lists[APPLICATIONS]->show(lines);
    }

private:
    enum Tab : size_t { ALL, OWN, APPLICATIONS };
    static TableLine lineOf(const WarGuild& guild) {
        return {{guild.name, guild.serverId, guild.level, guild.memberNum}};
    }

    void initChildUI() override {
        for (double x = 30; const int word : {4, 6, 12}) {
            _tabs
                .add(tab({{x, 44},
                          "button_menu_default",
                          "button_menu_selected",
                          substitute("league_txt{0}", {word}),
                          substitute("league_txt{0}", {word + 1})}))
                ->visible = _views.empty();
            _views.push_back(put(make<View>(), {24, 74}));
            x += 98;
        }
        _tabs.chosen = [this](int chosen) {
            constexpr Lists::List TYPES[]{Lists::ALL, Lists::OWN, Lists::APPLICATIONS};
            send(Lists{TYPES[chosen]});
            for (int i = 0; const auto& view : _views) view->visible = i++ == chosen;
        };
        ruleButton({.at = {560, 42}}, "guildwar_league");

        const std::vector<TableColumn> guilds{
            {"Quân đoàn", 222}, {"Máy chủ", 90}, {"Cấp", 70}, {"Thành viên", 100}, {"", 90}};
        _lists = {_views[ALL]->put(make<TextTable>(TableLook{
                                       {{"Liên minh", 190}, {"Minh chủ", 192}, {"Quân đoàn", 100}, {"", 90}}, 7, 36}),
                                   {}),
                  _views[OWN]->put(make<TextTable>(TableLook{guilds, 4, 52, false, std::nullopt}), {0, 44}),
                  _views[APPLICATIONS]->put(make<TextTable>(TableLook{guilds, 7, 36}), {})};
        _create =
            _views[ALL]->button({.at = {440, 290}, .background = ButtonUtil::LongYellow, .label = "Lập liên minh"},
                                [] { openPanel<CreateLeaguePanel>(); });
        _league = _views[OWN]->text({.at = {8, 14}, .width = 200, .color = Ink::gold});
        _leader = _views[OWN]->text({.at = {215, 14}, .width = 220});
        _views[OWN]->text({.at = {440, 14}})->mytext("最大参战：1000");
        _dismiss =
            _views[OWN]->button({.at = {440, 290}, .background = ButtonUtil::LongYellow, .label = "Giải tán"}, [this] {
                confirmThen<AlertNew>(shown, "取消联盟后，所有军团将处于敌对状态。是否解散联盟？",
                                      CG_LEAGUE_CANCELMessage{});
            });
        _create->visible = _dismiss->visible = false;
    }

    TabGroup<> _tabs;
    std::vector<Ref<View>> _views;
    std::vector<Ref<TextTable>> _lists;
    Ref<GameTextField> _league, _leader;
    Ref<Button> _create, _dismiss;
};

const PanelEntry<CreateLeaguePanel> create{"createLeaguePanel"};
const PanelEntry<GuildWarLeaguePanel> entry{"guildWarLeaguePanel"};
const ReplyTo<&GuildWarLeaguePanel::updateLeague> onLeagues;
const ReplyTo<&GuildWarLeaguePanel::updateMyLeague> onOwn;
const ReplyTo<&GuildWarLeaguePanel::updateAppLeague> onApplications;
const ReplyTo<&GuildWarLeaguePanel::allowed> onAllowed;
const ReplyTo<&GuildWarLeaguePanel::dayTold> onDay;
const ReplyTo<&GuildWarLeaguePanel::regetData<GC_LEAGUE_JOINMessage>> onApplied;
const ReplyTo<&GuildWarLeaguePanel::regetData<GC_LEAGUE_CANCELMessage>> onDismissed;
const ReplyTo<&CreateLeaguePanel::created> onCreated;
const ReplyTo<&GuildWarLeaguePanel::regetData<GC_LEAGUE_CREATEMessage>> onFounded;

}  // namespace
