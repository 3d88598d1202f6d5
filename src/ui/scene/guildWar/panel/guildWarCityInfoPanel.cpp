#include "com/zolt/global/gameParam.h"
#include "globals/guildWarManager.h"
#include "globals/unionData.h"
#include "globals/userData.h"
#include "manager/link/link.h"
#include "ui/kit/ask.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/union/unionWar/cityPicture.h"
#include "ui/scene/guildWar/panel/guildWarWindow.h"

namespace {

using CityState = GC_GET_CORPS_INFOMessage;
using Scout = CG_GET_CORPS_SEEMessage;

void scout(Life& asked, const Scout& request, Button& pressed) {  // each answer costs a token
    confirmThen<AlertNew>(asked, "消耗一个刺探令，查看对方参战人数。<br>是否确认？",
                          [request, &pressed] { send(request, wholeRun(), {.until = pressed.off()}); });
}

class GuildWarAttackItem final : public View {
public:
    GuildWarAttackItem() {
        _name = text({.at = {8, 4}, .width = 210});
        _count = text({.at = {220, 4}, .width = 70, .align = "center"});
        _scouted = picture("GuildWar_txt26", {310, 2}, {80, 22});
        _scout = button({{316, 0}, "GuildWar_txt10"}, [this] { scout(lifeAround(*this), _request, *_scout); });
    }
    void update(const CityState::Attacker& guild) {
        const bool isKnown = guild.memberNum != CityState::NOT_SCOUTED;
        _request = {Scout::ATTACKER, guild.guildID, std::to_string(guild.serverID)};
        _name->mytext(substitute("{0}-{1}", {guild.serverID, guild.name}));
        _count->mytext(isKnown ? std::to_string(guild.memberNum) : "???");
        _scout->visible = !isKnown;
        _scouted->visible = isKnown && (guild.guildID != UnionData.unionId || guild.serverID != GameParam.sNum);
    }

private:
    Scout _request;
    Ref<GameTextField> _name, _count;
    Ref<Image> _scouted;
    Ref<Button> _scout;
};

// One city of the map war, and all that the player can do about it.
class GuildWarCityInfoPanel final : public BasePanel, public Shows<int> {
public:
    GuildWarCityInfoPanel() : BasePanel(guildWarWindow({.panelId = 468, .size = {700, 470}})) {}

    void show(int cityId) override {  // until its state has come nothing can be pressed
        _state = {.cityId = cityId};
        _actions->visible = false;
    }
    void update(const CityState& state) {
        const auto* const city = guildWarCityData().find(state.cityId);
        if (!city || state.cityId != _state.cityId) return;
        _state = state;
        _memberMax = city->memberMax;
        _title->show(substitute("cityName_{0}", {city->nameImg}));
        centreAcross(*_title);
        _picture->show(city->cityImg);
        _hot->visible = std::ranges::count(GuildWarManager.activeCityList, state.cityId);
        std::vector<Prize> prizes;
        for (const int gift : city->fightPrizeList) prizes.push_back({Prize::GIFT_BOX, gift, 1});
        _prizes->show(prizes);
        _attackers->show(state.attackers);
        showFigures();
        showActions();
    }
    void updateMemberNum(const GC_GET_CORPS_SEEMessage& seen, const Scout& asked) {
        if (seen.kind == Scout::GARRISON) {
            if (asked.id == _state.cityId) showGarrison(seen.count);
            return;
        }
        for (auto& guild : _state.attackers)  // each server numbers its own
            if (guild.guildID == seen.guildId && std::to_string(guild.serverID) == asked.serverId)
                guild.memberNum = seen.count;
        _attackers->show(_state.attackers, Refill::samePage);
    }
    template <class Reply>
    void regetCityInfo(const Reply&) {
        send(CG_GET_CORPS_INFOMessage{_state.cityId});
    }
    void clear() override {
        _attackers->show(std::vector<CityState::Attacker>());
        _prizes->clear();
    }

private:
    enum Line { GARRISON, COUNT, LEAGUE, ENCOURAGEMENT, EXPEDITION, KILLS };

    void initChildUI() override {
        picture("GuildWar_titleBg", {240, -10}, {220, 40});
        _title = picture("", {0, -3});
        inset({22, 44, 240, 366});
        _picture = put(make<CityPicture>(Extent{220, 170}), {32, 54});
        _hot = picture("GuildActive_hot", {212, 58});
        _status = picture("", {82, 232});
        _prizes = put(make<SmallPrizes>(SmallPrizesLook{"GuildWar_itemBG", 0.6, {76, 0}}), {39, 300});
        for (int i = 0; i < 3; ++i) picture(substitute("GuildWar_txt{0}", {20 - i}), {28 + i * 76.0, 360}, {76, 22});
        text({.at = {22, 272}, .width = 240, .color = Ink::label, .align = "center"})->mytext("Phần thưởng");

        inset({270, 44, 408, 180});
        for (const auto* const label :
             {"驻军信息：", "驻军人数：", "联盟：", "本城池鼓舞加成：", "军团远征加成：", "我的最大连斩："}) {
            const double y = 53 + double(_values.size()) * 28;
            text({.at = {280, y}, .color = Ink::label})->mytext(label);
            _values.push_back(text({.at = {400, y}, .width = 190}));
        }
        _values[COUNT]->mytext("???");
        inset({270, 230, 408, 180});
        text({.at = {278, 234}, .color = Ink::label, .bold = true})->mytext("Quân đoàn công thành");
        text({.at = {490, 234}, .width = 70, .color = Ink::label, .bold = true, .align = "center"})->mytext("Số người");
        _attackers = put(make<PagedCells<GuildWarAttackItem>>(
                             CellGrid{.rows = 4,
                                      .step = {0, 30},
                                      .pager = Point{145, 122},
                                      .pagerLook = {.left = "button2_preBtn", .right = "button2_nextBtn"},
                                      .leastPages = 0}),
                         {270, 258});
        buildActions();
    }
    void buildActions() {
        _actions = put(make<View>(), {});
        _scout = _actions->button({{600, 78}, "GuildWar_txt10"}, [this] {
            scout(shown, {Scout::GARRISON, _state.cityId, _state.serverId}, *_scout);
        });
        _drum = _actions->button({{600, 134}, "GuildWar_txt9"}, [this] {
            askOnce(shown, LocalCacheData.inspire,
                    "消耗一个攻城战鼓，使本军团所有人员本次攻城战属性提升10%。<br>是否确认？",
                    CG_CORPS_ENCOURAGEMessage{_state.cityId});
        });
        _kill = _actions->button({{600, 190}, "GuildWar_txt8"}, [this] {
            askOnce(shown, LocalCacheData.maxKill, "消耗一个勇气令，使连斩上限+1。<br>是否确认？",
                    CG_CORPS_ADD_KILLMessage{});
        });
        _actions->button({{30, 420}, "GuildWar_txt7", ButtonUtil::BigYellow},
                         [this] { Link{.panel = 467}(_state.records); });
        button({{150, 420}, "GuildWar_txt28", ButtonUtil::BigYellow}, [] { UIManager::openPanel(493); });
        _battle = _actions->button({{410, 420}, "GuildWar_txt3", ButtonUtil::LongYellow}, [this] { battle(); });
    }

    void showFigures() {
        const auto* const cap = guildWarMaxKillData().find(int(UserData.vipLv()));
        const auto* const drums = _state.encourage ? guildWarEncourageData().find(_state.encourage) : nullptr;
        _values[GARRISON]->mytext(_state.garrisonName);
        _values[LEAGUE]->mytext(_state.leagueName);
        _values[ENCOURAGEMENT]->mytext(substitute("{0}%", {drums ? drums->attr : 0}));
        _values[EXPEDITION]->mytext(substitute("{0}%", {_state.expedition}));
        _values[KILLS]->mytext(std::to_string(int64_t(cap ? cap->maxKill : 0) + _state.extraKill));
        _scout->visible = false;
        if (GuildWarManager.isFighting())
            showGarrison(_state.garrisonNum);
        else
            _values[COUNT]->mytext("???");
    }
    void showGarrison(int count) {
        _scout->visible = count == CityState::NOT_SCOUTED;
        _values[COUNT]->mytext(substitute("{0} / {1}", {_scout->visible ? Value("???") : Value(count), _memberMax}));
    }
    void showActions() {
        const auto& war = GuildWarManager;
        const bool isHere = _state.joinedCity == _state.cityId;
        _actions->visible = true;
        _battle->visible = war.isPastPeace();
        _battle->enable(war.isPastPeace() &&
                        (!_state.joinedCity || (!_state.chosenTarget && war.isController && !isHere)));
        _drum->visible = _kill->visible = war.isFighting() && isHere;

        constexpr std::string_view STATES[]{"", "GuildWar_txt15", "GuildWar_txt13", "GuildWar_txt11"};
        _status->show(size_t(_state.status) < std::size(STATES) ? STATES[_state.status] : "");
        if (_state.status == MapWarStatus::DEFENCE) _battle->setIcon2("GuildWar_txt2");
        if (_state.status == MapWarStatus::ATTACK) _battle->setIcon2("GuildWar_txt5");
        if (choosesTarget()) _battle->setIcon2("GuildWar_txt6");
    }
    bool choosesTarget() const {
        return _state.status == MapWarStatus::OTHER && GuildWarManager.isController && GuildWarManager.isFighting();
    }
    void battle() {
        using Target = CG_CORPS_SEL_CITYMessage;
        const int id = _state.cityId;
        if (_state.status == MapWarStatus::DEFENCE || _state.status == MapWarStatus::ATTACK)
            return confirmThen<AlertNew>(shown, "选择参战本城池后，本轮您将无法参战其他城池战斗。<br>是否确认？",
                                         CG_CORPS_JOIN_ARMYMessage{id});
        if (!choosesTarget()) return;
        const bool attacks = GuildWarManager.currentStep == MapWarStep::ATTACK;
        confirmThen<AlertNew>(shown,
                              attacks ? "选择本城池作为本次的攻打目标，确认后不可变更和选择其他城池"
                                      : "选择本城池作为本次的扩张目标，确认后不可变更和选择其他城池",
                              Target{attacks ? Target::ATTACK : Target::EXPAND, id});
    }

    CityState _state;
    int _memberMax = 0;
    Ref<Image> _title, _hot, _status;
    Ref<CityPicture> _picture;
    Ref<SmallPrizes> _prizes;
    std::vector<Ref<GameTextField>> _values;
    Ref<PagedCells<GuildWarAttackItem>> _attackers;
    Ref<View> _actions;
    Ref<Button> _scout, _drum, _kill, _battle;
};

const PanelEntry<GuildWarCityInfoPanel> entry{"guildWarCityInfoPanel"};
const ReplyTo<&GuildWarCityInfoPanel::update> onCity;
const ReplyTo<&GuildWarCityInfoPanel::updateMemberNum> onScouted;
const ReplyTo<&GuildWarCityInfoPanel::regetCityInfo<GC_CORPS_ENCOURAGEMessage>> onDrum;
const ReplyTo<&GuildWarCityInfoPanel::regetCityInfo<GC_CORPS_ADD_KILLMessage>> onKillBonus;
const ReplyTo<&GuildWarCityInfoPanel::regetCityInfo<GC_CORPS_SEL_CITYMessage>> onTarget;
const ReplyTo<&GuildWarCityInfoPanel::regetCityInfo<GC_CORPS_JOIN_ARMYMessage>> onJoined;
const ReplyTo<&GuildWarCityInfoPanel::regetCityInfo<GC_GET_MAP_INFOMessage>> onNewDay;

}  // namespace
