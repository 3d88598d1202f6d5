// One city of the city war, and the lists behind it: who has joined its fight, how the fights went, the player's own.
#include "data/cityWar.h"
#include "manager/link/guild.h"
#include "net/message/cityWar.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/union/unionWar/cityPicture.h"
#include "ui/scene/guildWar/panel/guildWarWindow.h"
#include "util/utils.h"

namespace {

using namespace LinkManager;

// Shared by the paged lists; the tables inside the city window have no pager.
constexpr PageLook ARROWS{.left = "unionMain_preBtn", .right = "unionMain_nextBtn"};

// The place is counted from the lines already added, so the first guild gets 1 and the numbering
// runs on across pages.
std::vector<TableLine> linesOf(const std::vector<WarGuild>& guilds) {
    std::vector<TableLine> lines;
    for (const auto& one : guilds) lines.push_back({{lines.size() + 1, one.name, one.level, one.memberNum}});
    return lines;
}
// The result stands between the two names and is told from the left side, the attacker: win == 1
// means the attacker won, any other value that he lost. The slot number comes from the server and
// is not counted here.
std::vector<TableLine> linesOf(const std::vector<CityWarPairing>& fights) {
    std::vector<TableLine> lines;
    for (const auto& one : fights)
        lines.push_back({{one.slot, one.leftName, one.win == 1 ? "thắng" : "thua", one.rightName}});
    return lines;
}
std::vector<TableColumn> guildColumns() { return {{"STT", 50}, {"Quân đoàn", 190}, {"Cấp", 60}, {"Thành viên", 90}}; }
std::vector<TableColumn> fightColumns() { return {{"Trận", 50}, {"Bên công", 140}, {"", 60}, {"Bên thủ", 140}}; }

// The left side shows the city itself from table data. On the right two blocks lie in the same
// spot, signing up and the fight, and the view in the reply decides which is visible. Actions that
// change the city ask for it again instead of patching the blocks.
class CityInfoPanel final : public BasePanel, public Shows<int> {
public:
    CityInfoPanel()
        : BasePanel(guildWarWindow({.panelId = 188,
                                    .size = {650, 410},
                                    .picture = "unionWar_cityInfoBg",
                                    .title = "unionWar_warCityTitle"})) {}

    // Stores the id even if the table has no such city, since replies are matched against it; the
    // picture, name and prizes then stay as they were.
    void show(int cityId) override {
        _cityId = cityId;
        const auto* const city = unionWarCity().find(cityId);
        if (!city) return;
        _picture->load(ResourceUtil::getUnionWarCity1Url(city->cityImg));
        _name->show(substitute("unionWar_name_{0}", {city->nameImg}));
        // Centres the name in the 178 wide strip that starts at 34: a width of 100 gives 34 + 39 =
        // 73. The picture has to be set first, because its width counts.
        _name->x = 34 + (178 - _name->width()) / 2;
        _prizes->showGift(city->prizeId);
    }
    // Ignores an answer for a city no longer shown. After clear() the stored id is 0, so a late
    // answer for a real city fails this test too.
    void update(const GC_ARMYFIGHT_CITY_INFOMessage& city, const CG_ARMYFIGHT_CITY_INFOMessage& asked) {
        if (asked.cityId != _cityId) return;
        _fight->visible = city.view == city.FIGHT;
        _signUp->visible = !_fight->visible;
        // Stopped before the branches, so neither the fight view nor the early return below leaves
        // an old countdown running.
        _time->clear();
        if (_fight->visible) {
            _fightText->myHtmlText(city.fightText);
            _fights->show(linesOf(city.fights));
            return;
        }

        // Signing up refreshes the left side as well; the fight view returns before this.
        show(city.cityId);
        _guilds->show(linesOf(city.guilds));
        // Needs both the registration stage and a guild that has not joined yet.
        _join->enable(city.stage == CityWarStage::REGISTER && !city.joined);
        _free->enable(city.canFree == 1);
        // Without a stage or with no seconds left the clock stays empty.
        if (!city.stage || city.seconds <= 0) return;
        // Registration has its own wording; the other stages share one prefix.
        _time->prefixText(getString(city.stage == CityWarStage::REGISTER ? "union_city_cd1" : "union_city_cd"));
        _time->countDown(city.seconds, [this] { _time->clear(); });
    }
    // The button follows the reply at once, while the list of guilds has to be fetched again.
    void noFightSucc(const GC_ARMYFIGHT_CITY_WAR_FREEMessage& truce, const CG_ARMYFIGHT_CITY_WAR_FREEMessage& asked) {
        if (asked.cityId != _cityId) return;
        _free->enable(truce.canFree == 1);
        send(CG_ARMYFIGHT_CITY_INFOMessage{_cityId});  // its attackers have gone
    }
    // The new request brings back the longer guild list and the joined flag, which disables the
    // join button.
    void joined(const GC_ARMYFIGHT_JOINMessage&) { send(CG_ARMYFIGHT_CITY_INFOMessage{_cityId}); }
    // Hides both blocks, so nothing from the last city shows before the next reply picks one.
    void clear() override {
        _cityId = 0;
        _time->clear();
        _signUp->visible = _fight->visible = false;
    }

private:
    void initChildUI() override {
        picture("unionWar_cityInfoLift", {22, 44}, {202, 342});
        _picture = put(make<CityPicture>(Extent{178, 130}), {34, 56});
        picture("unionWar_cityNameBg", {34, 190}, {178, 28});
        _name = picture("", {34, 193});
        text({.at = {34, 226}, .width = 178, .color = Ink::label, .align = "center"})
            ->mytext("Thưởng giữ thành mỗi ngày");
        _prizes = put(make<SmallPrizes>(SmallPrizesLook{"unionPanel_itemBg", 0.6, {66, 62}, 2, 4}), {63, 252});
        _time = put(make<TimerLabel>(), {238, 52});

        // Puts a button in one of three columns at x 0, 132 and 264, all at the same height in
        // either block.
        const auto action = [](View& view, int place, std::string_view label, Call press) {
            return view.button({.at = {place * 132.0, 300}, .background = ButtonUtil::LongYellow, .label = label},
                               std::move(press));
        };
        _signUp = put(make<View>(), {234, 50});
        // Five rows without a pager; the third button below opens the complete list.
        _guilds = _signUp->put(make<TextTable>(TableLook{guildColumns(), 5, 44, false, std::nullopt}), {0, 36});
        _join = action(*_signUp, 0, "Tham chiến", [this] {
            // The id is read at the press, so the message names the city shown then, not the one
            // at the time of building.
            confirmThen(shown, "Báo danh tranh đoạt thành này?", CG_ARMYFIGHT_JOINMessage{_cityId});
        });
        _free = action(*_signUp, 1, "Miễn chiến", [this] { send(CG_ARMYFIGHT_CITY_WAR_FREEMessage{_cityId}); });
        action(*_signUp, 2, "Xem tất cả", [this] { toCityJoinUnionPanel(_cityId); });

        using List = CG_Alliance_fight_teamMessage;
        _fight = put(make<View>(), {234, 50});
        _fightText = _fight->text({.width = 390});
        _fights = _fight->put(make<TextTable>(TableLook{fightColumns(), 5, 38, false, std::nullopt}), {0, 36});
        action(*_fight, 0, "Toàn bộ chiến báo", [this] { toUnionFightResultPanel(_cityId, List::ALL); });
        action(*_fight, 1, "Của quân đoàn", [this] { toUnionFightResultPanel(_cityId, List::OWN); });
        // Needs no city, since it asks for the player's own fights; 207 is the panelId of
        // SelfReportPanel below.
        action(*_fight, 2, "Chiến báo của tôi",
               [] { Link{.ask = {CG_Alliance_fight_personMessage{}}, .replyOpens = 207}(); });
        // The row already holds three buttons, so this one takes the middle column and moves up by
        // 36, from 300 to 264.
        action(*_fight, 1, "Xem trận đánh", [this] { send(CG_Alliance_warReportMessage{_cityId}); })->y -= 36;
        // Comes last because it uses the clock and both blocks, which must have been made by then.
        clear();
    }

    // 0 while no city is shown.
    int _cityId = 0;
    Ref<CityPicture> _picture;
    Ref<Image> _name;
    Ref<SmallPrizes> _prizes;
    Ref<TimerLabel> _time;
    Ref<View> _signUp, _fight;
    Ref<TextTable> _guilds, _fights;
    Ref<GameTextField> _fightText;
    Ref<Button> _join, _free;
};

// The complete list of guilds that joined, 13 to a page, with the same columns as the short table
// in the city window.
class CityJoinUnionPanel final : public BasePanel {
public:
    CityJoinUnionPanel()
        : BasePanel(guildWarWindow(
              {.panelId = 191, .size = {438, 490}, .picture = "unionWar_bg2", .title = "unionWar_joinUnionTitle"})) {}
    void update(const GC_ARMYFIGHT_FIGHTARMYINFOMessage& list) { _rows->show(linesOf(list.guilds)); }
    // Leaves no guilds of one city on view when the list is next opened for another.
    void clear() override { _rows->clear(); }

private:
    void initChildUI() override {
        _rows = put(make<TextTable>(TableLook{guildColumns(), 13, 28, false, ARROWS, 1}), {24, 46});
    }
    Ref<TextTable> _rows;
};

// One size for both report windows.
constexpr Extent REPORT{438, 360};

// Serves two lists, all fights of the city or those of the player's guild. Its window therefore
// gets no fixed title; each reply sets one by its list type.
class UnionFightResultPanel final : public BasePanel {
public:
    UnionFightResultPanel() : BasePanel(guildWarWindow({.panelId = 196, .size = REPORT, .picture = "unionWar_bg1"})) {}
    void update(const GC_Alliance_fight_teamMessage& list) {
        using List = CG_Alliance_fight_teamMessage;
        _rows->show(linesOf(list.fights));
        if (list.listType == List::ALL) _title->show("unionWar_fightViewTitle");
        if (list.listType == List::OWN) _title->show("unionWar_selfViewTitle");
        // The two titles may differ in width, so centring has to follow the choice of picture.
        centreAcross(*_title);
    }
    void clear() override { _rows->clear(); }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        _rows = put(make<TextTable>(TableLook{fightColumns(), 7, 33, false, ARROWS, 1}), {24, 46});
    }
    Ref<Image> _title;
    Ref<TextTable> _rows;
};

class SelfReportPanel final : public BasePanel {
public:
    SelfReportPanel()
        : BasePanel(guildWarWindow(
              {.panelId = 207, .size = REPORT, .picture = "unionWar_bg1", .title = "unionWar_selfViewTitle"})) {}
    // The result is told from the player's side, and any value other than 1 reads as a loss.
    void update(const GC_Alliance_fight_personMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& one : list.fights)
            lines.push_back(
                {{Utils::transDate(one.time), one.enemyGuild, one.enemyName, one.win == 1 ? "Thắng" : "Thua"}});
        _rows->show(lines);
    }

private:
    void initChildUI() override {
        _rows = put(
            make<TextTable>(TableLook{
                {{"Thời gian", 105}, {"Quân đoàn", 115}, {"Đối thủ", 110}, {"Kết quả", 60}}, 7, 33, false, ARROWS, 1}),
            {24, 46});
    }
    Ref<TextTable> _rows;
};

const PanelEntry<CityInfoPanel> city{"cityInfoPanel"};
const PanelEntry<CityJoinUnionPanel> guilds{"cityJoinUnionPanel"};
const PanelEntry<UnionFightResultPanel> fights{"unionFightResultPanel"};
const PanelEntry<SelfReportPanel> ownFights{"unionWarSelfReportPanel"};
const ReplyTo<&CityInfoPanel::update> onCity;
const ReplyTo<&CityInfoPanel::noFightSucc> onTruce;
const ReplyTo<&CityInfoPanel::joined> onJoined;
const LatestReplyTo<&CityJoinUnionPanel::update> onGuilds;
const LatestReplyTo<&UnionFightResultPanel::update> onFights;
const OpenOnReply<&SelfReportPanel::update> onOwnFights;

}  // namespace
