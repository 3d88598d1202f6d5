// Families side with one of three countries, feed its army and take cities for it.
#include "data/family.h"
#include "globals/familyData.h"
#include "manager/link/guild.h"
#include "net/message/familyActivities.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/countField.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/serverPager.h"
#include "ui/kit/tabGroup.h"
#include "ui/panel/family/familyLook.h"

namespace {

using Attack = GC_FamilyCountry_AttackMessage;
// Kept apart from its panel because CityCard needs the id too, to await the window before it
// attacks.
constexpr PanelFlags RESULT{.panelId = 1211,
                            .isMask = true,
                            .isPopType = true,
                            .size = {340, 190},
                            .picture = "familySetup_bg",
                            .title = "familyFight_resultTitle",
                            .close = {"family_closeBtn"}};

// The order is the server's numbering, counted from 1. A name put in between would rename all that
// follow.
constexpr std::array COUNTRIES{"Ngụy", "Thục", "Ngô"};
constexpr std::array CITIES{"Hứa Xương", "Lạc Dương", "Hán Trung", "Thành Đô", "Kiến Nghiệp", "Giang Hạ"};
// Turns a number from the server into a name. Country 2 is the second of its list, "Thục"; city 7
// is beyond the six names and is shown as "7", as are zero and negative numbers in their own
// digits. The test for at least 1 comes before the conversion to size_t, where a negative number
// would become a huge one.
std::string nameIn(const auto& names, int id) {
    return id >= 1 && size_t(id) <= names.size() ? names[size_t(id - 1)] : std::to_string(id);
}
std::string countryName(int id) { return nameIn(COUNTRIES, id); }
std::string cityName(int id) { return nameIn(CITIES, id); }

// Provisions for the army, and who has given some.
class FamilyCountryPanel final : public FamilyTablePanel {
public:
    FamilyCountryPanel()
        : FamilyTablePanel({.panelId = 1209,
                            .picture = "familyList_bg",
                            .title = "familyCountry_provisionTitle",
                            .table = {{{"Tộc nhân", 170}, {"Lương", 100}, {"Thời gian", 170}}},
                            .top = 90}) {}

    void ask() override { send(CG_FamilyCountry_ProvisionReportMessage{}); }
    // The report also carries the price of one provision. The button is enabled last, when there
    // is a price to reckon with.
    void update(const GC_FamilyCountry_ProvisionReportMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& one : list.reports) lines.push_back({{one.name, one.count, one.time}});
        _table->show(lines);
        _price = list.silver;
        _give->enable(true);
    }

private:
    void initChildUI() override {
        FamilyTablePanel::initChildUI();
        text({.at = {30, 55}, .color = Ink::label})->mytext("Số lương muốn góp:");
        _count = put(make<CountField>(CountField::Look{}), {170, 52});
        _give = untilTold(button({.at = {300, 48}, .background = ButtonUtil::BigYellow, .label = "Góp"}, [this] {
            // Read once at the click: the question, the cost and the message all use this number,
            // even if the field changes while the question is open.
            const int count = _count->value();
            // The product is taken in 64 bits: 100000 provisions at 50000 silver cost 5000000000,
            // more than an int holds.
            confirmThen({shown, _price}, substitute("Dùng {0} bạc góp {1} lương?", {int64_t(count) * *_price, count}),
                        [this, count] {
                            // The reply to the second message ends in update(), which brings the
                            // new list and price and enables the button again.
                            Session::sendThenAsk(CG_FamilyCountry_ProvisionMessage{count},
                                                 CG_FamilyCountry_ProvisionReportMessage{}, _give->off());
                        });
        }));
    }
    Quoted<int> _price;  // in silver, of one
    Ref<CountField> _count;
    Ref<Button> _give;
};
const PanelEntry<FamilyCountryPanel> provisionEntry{"familyCountryPanel"};
const ReplyTo<&FamilyCountryPanel::update> onProvisions;

// The officers choose the family's side, or take it back.
class FamilyCountrySelectPanel final : public FamilyTablePanel {
public:
    // Three rows without a pager, one for each country named above. A fourth country would need
    // room here.
    FamilyCountrySelectPanel()
        : FamilyTablePanel({.panelId = 1210,
                            .picture = "familyList_bg",
                            .title = "familyCountry_selectTitle",
                            .table = {.columns = {{"Nước", 110}, {"Gia tộc", 100}, {"Thế lực", 120}, {"", 100}},
                                      .rows = 3,
                                      .step = 50,
                                      .pager = {}},
                            .top = 50,
                            .bottom = 50}) {}

    void ask() override { send(CG_FamilyCountry_ApplyPanelMessage{}); }
    // Builds one line for each country and decides which button, if any, goes with it. The
    // player's rights, the stage of the war and the family's present side all count.
    void update(const GC_FamilyCountry_ApplyPanelMessage& war) {
        std::vector<TableLine> lines;
        for (const auto& one : war.countries) {
            // The reference holds only until the next emplace_back, so the line gets its button
            // within the same turn.
            TableLine& line =
                lines.emplace_back(TableLine{{countryName(one.id), one.families, one.power}, one.id == war.ownCountry});
            // For other members, and once signing up is over, the list is there to read: the lines
            // get no buttons.
            if (!FamilyData.isOfficer() || war.stage != SIGNING_UP) continue;
            if (line.own) line.actions = {{"Rút Lui", [] { send(CG_FamilyCountry_CancelMessage{}); }}};
            if (!war.ownCountry) line.actions = {{"Theo", [id = one.id] { send(CG_FamilyCountry_ApplyMessage{id}); }}};
        }
        _table->show(lines);
    }
    // Serves the replies to both joining and withdrawing, whose content it doesn't need. ask()
    // renews this table, and the main message renews the scene, where the country's card shows the
    // same facts.
    template <class Reply>
    void changed(const Reply&) {
        ask();
        send(CG_FamilyCountry_MainMessage{});
    }

private:
    void initChildUI() override {
        FamilyTablePanel::initChildUI();
        text({.at = {20, frameHeight() - 40}, .width = 430, .color = Ink::label, .align = "center"})
            ->mytext("Tộc trưởng và đại trưởng lão chọn nước trong lúc ghi danh.");
    }
};
const PanelEntry<FamilyCountrySelectPanel> selectEntry{"familyCountrySelectPanel"};
const ReplyTo<&FamilyCountrySelectPanel::update> onSides;
const ReplyTo<&FamilyCountrySelectPanel::changed<GC_FamilyCountry_ApplyMessage>> onSided;
const ReplyTo<&FamilyCountrySelectPanel::changed<GC_FamilyCountry_CancelMessage>> onWithdrawn;

class FamilyCountryBattleResultPanel final : public BasePanel {
public:
    FamilyCountryBattleResultPanel() : BasePanel(RESULT) {}

    // Whatever isn't `won` counts as a city that held out.
    void update(const Attack& attack) {
        _outcome->myHtmlText(attack.result == Attack::won
                                 ? Ink::gain("Đã chiếm được " + cityName(attack.city) + "!")
                                 : cityName(attack.city) + " vẫn đứng vững, nhưng thành đã yếu đi.");
    }

private:
    void initChildUI() override {
        _outcome = text({.at = {20, 66}, .width = 300, .size = 14, .align = "center"});
        // The button is made at x 0 and then centred, when its width is known.
        centreAcross(*button({.at = {0, 136}, .word = "word_sure"}, [this] { closePanel(); }));
    }
    Ref<GameTextField> _outcome;
};
const PanelEntry<FamilyCountryBattleResultPanel> resultEntry{"familyCountryBattleResultPanel"};
// The same reply also reaches the battle scene, which asks for the field anew. This listener only
// sees to the window with the outcome.
const OpenOnReply<&FamilyCountryBattleResultPanel::update> onResult;

// The countries with the reward of the player's own, and the families within it.
class FamilyCountryRankPanel final : public FamilyTablePanel {
public:
    FamilyCountryRankPanel()
        : FamilyTablePanel({.panelId = 1212,
                            .picture = "familyList_bg",
                            .title = "familyCountry_rankTitle",
                            .table = {{{"Hạng", 90}, {"Tên", 230}, {"Thế lực", 160}}},
                            .top = 84,
                            .bottom = 150}) {}

    // Sends nothing itself: choosing the tab leads to _tabs.chosen, which does. Within this class
    // COUNTRIES is the sheet and hides the list of names of the same name.
    void ask() override { _tabs.choose(COUNTRIES); }
    // Feeds two things from one reply: the rewards, which stay in view on both sheets, and the
    // table, which belongs to the first sheet only.
    void showCountries(const GC_FamilyCountry_CRankMessage& list) {
        // A country without a rank, given as 0, is shown the reward for the first place.
        const int place = std::max(1, list.myRank());
        auto rewards = rewardLines(familyCountryRewards(), list.myRank(), list.state);
        std::erase_if(rewards,
                      [&](const ClaimLine& line) { return line.id != place && line.state != ClaimState::READY; });
        _reward->show(rewards);
        std::vector<TableLine> lines;
        // The message has no rank for each country, so it comes from the position: the size is
        // read before the line is added, which makes the first one 1. The server's order is
        // therefore the ranking.
        for (const auto& one : list.itemList)
            lines.push_back(
                {{lines.size() + 1, substitute("{0} ({1} gia tộc)", {countryName(one.Id), one.familyNum}), one.power},
                 one.Id == list.myCountryId});
        // The player may have changed to the other sheet before this reply came. The table is then
        // left alone, or countries would stand under the families' tab.
        if (_tabs.selected() == COUNTRIES) _table->show(lines);
    }
    void showFamilies(const GC_FamilyCountry_FRankMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& one : list.places)
            lines.push_back({{one.rank, one.family, one.power}, one.rank == list.myRank});
        // As with the countries, a late reply must not overwrite the other sheet.
        if (_tabs.selected() == FAMILIES) _table->show(lines);
    }
    // The country list is asked for whichever sheet is open, as it alone carries the reward's
    // state. On the families' sheet only the rewards change.
    void rewarded(const GC_FamilyCountry_RewardMessage&) {
        AutoTip::claimed();
        send(CG_FamilyCountry_CRankMessage{});
    }

private:
    // The values are the positions of the tabs, so they must keep the order in which initChildUI()
    // adds them.
    enum Sheet { COUNTRIES, FAMILIES };

    void initChildUI() override {
        FamilyTablePanel::initChildUI();
        // exchange() hands out the old x and moves on by 110: the first tab stands at 20, the
        // second at 130.
        for (double x = 20; const char* const label : {"Các Nước", "Gia Tộc"})
            _tabs.add(tab({.at = {std::exchange(x, x + 110), 52},
                           .background = "button_menu_default",
                           .selected = "button_menu_selected",
                           .label = label}));
        // Each choice asks the server again, so neither sheet is kept from an earlier visit. Until
        // the reply comes, the table holds what it held before.
        _tabs.chosen = [](int sheet) {
            if (sheet == COUNTRIES)
                send(CG_FamilyCountry_CRankMessage{});
            else
                send(CG_FamilyCountry_FRankMessage{});
        };
        _reward = put(make<PagedCells<ClaimRow>>(
                          CellGrid{}, ClaimRow::maker({}, [](int row) { send(CG_FamilyCountry_RewardMessage{row}); })),
                      {20, frameHeight() - 110});
    }
    TabGroup<> _tabs;
    Ref<PagedCells<ClaimRow>> _reward;
};
const PanelEntry<FamilyCountryRankPanel> rankEntry{"familyCountryRankPanel"};
const ReplyTo<&FamilyCountryRankPanel::showCountries> onCountries;
const ReplyTo<&FamilyCountryRankPanel::showFamilies> onFamilies;
const ReplyTo<&FamilyCountryRankPanel::rewarded> onRewarded;

class FamilyCountryRecordPanel final : public FamilyTablePanel {
public:
    FamilyCountryRecordPanel()
        : FamilyTablePanel(
              {.panelId = 1213,
               .picture = "familyList_bg",
               .title = "familyBoss_recordTitle",
               .table = {.columns = {{"Thời gian", 140}, {"Bên công", 140}, {"Bên thủ", 140}, {"Kết quả", 90}},
                         .pager = {}}}) {}

    // The page belongs to the pager, so the request goes through it and is sent by the function it
    // was given in initChildUI().
    void ask() override { _pager->askAgain(); }
    void clear() override { _pager->clear(); }
    // The page number is taken from the reply, not from the request, so the pager agrees with the
    // lines on show.
    void update(const GC_FamilyCountry_BattleReportMessage& list) {
        std::vector<TableLine> lines;
        // The value that means a taken city in the result window stands for a victory here, so the
        // last column speaks of the attacker.
        for (const auto& one : list.reports)
            lines.push_back({{one.time, one.attacker, one.defender, one.result == Attack::won ? "Thắng" : "Thua"}});
        _table->show(lines);
        _pager->update(list.page, list.pages);
    }

private:
    void initChildUI() override {
        FamilyTablePanel::initChildUI();
        _pager = put(make<ServerPager>([](int page) { send(CG_FamilyCountry_BattleReportMessage{page}); }),
                     {0, frameHeight() - 42});
        // Only the height was settled above; the pager's place across is worked out from its own
        // width.
        centreAcross(*_pager);
    }
    Ref<ServerPager> _pager;
};
const PanelEntry<FamilyCountryRecordPanel> recordEntry{"familyCountryRecordPanel"};
const ReplyTo<&FamilyCountryRecordPanel::update> onReports;

class CountryCard final : public View {
public:
    // The flag is made without a picture, which depends on the country and is put in by update().
    CountryCard() {
        inset({0, 0, 220, 320});
        _flag = picture("", {35, 24});
        _facts = text({.at = {10, 200}, .width = 200, .size = 14, .align = "center", .leading = 10});
    }
    // Takes a country together with whether it is the player's own, since the country itself
    // doesn't say. The flag is found by number: country 2 shows "familyCountry_flag2".
    void update(const std::pair<GC_FamilyCountry_MainMessage::Country, bool>& side) {
        const auto& [country, isOwn] = side;
        _flag->show("familyCountry_flag" + std::to_string(country.id));
        _facts->myHtmlText(labelValueHtml("Gia tộc: ", country.families) + "<br>" +
                           labelValueHtml("Thế lực: ", country.power) +
                           (isOwn ? "<br>" + Ink::gain("Phe của bạn") : ""));
    }

private:
    Ref<Image> _flag;
    Ref<GameTextField> _facts;
};

class FamilyCountryScene final : public FamilyPlace, public Shows<GC_FamilyCountry_MainMessage> {
public:
    static constexpr Packages PACKAGES{};

    FamilyCountryScene() : FamilyPlace("familyCountry_bg", "familyCountry_title", LinkManager::tofamilyScene) {
        _cards = _middle->put(make<PagedCells<CountryCard>>(CellGrid{.columns = 3, .step = {260, 0}}), {120, 150});
        // The second button opens nothing itself. It asks for the battlefield, and the reply leads
        // into that scene through onField.
        addActions({{"Chọn Nước", [] { openPanel<FamilyCountrySelectPanel>(); }},
                    {"Chiến Trường", [] { send(CG_FamilyCountry_PanelMessage{}); }},
                    {"Xếp Hạng", [] { openPanel<FamilyCountryRankPanel>(); }}});
    }
    // Each card gets its country and a mark worked out here from ownCountry. A family without a
    // side has 0 there, which matches no country numbered from 1, so no card is marked.
    void show(GC_FamilyCountry_MainMessage war) override {
        std::vector<std::pair<GC_FamilyCountry_MainMessage::Country, bool>> sides;
        for (const auto& country : war.countries) sides.emplace_back(country, country.id == war.ownCountry);
        _cards->show(sides);
        showStage(war.stage, war.seconds, LinkManager::toFamilyCountryScene);
    }

private:
    Ref<PagedCells<CountryCard>> _cards;
};
const SceneEntry<FamilyCountryScene> mainEntry{SceneType.FAMILY_COUNTRY_SCENE};
const GoOnReply<&enterPlace<FamilyCountryScene, GC_FamilyCountry_MainMessage>> onWar;

// A city as the server sends it, with what the card can't know by itself: whose side the player is
// on and whether he may attack. The battle scene works out both in show().
struct FieldCity : GC_FamilyCountry_PanelMessage::City {
    bool isOwn = false, mayAttack = false;
};

class CityCard final : public View {
public:
    CityCard() {
        picture("familyCountry_city", {35, 0}, {120, 96});
        inset({0, 98, 190, 80});
        _facts = text({.at = {0, 101}, .width = 190, .align = "center"});
        // The click reads _id when it happens, so it attacks the city that update() showed last.
        // The result window is awaited before the message goes out, so that this is in place when
        // the reply comes.
        _attack = button({.at = {0, 144}, .background = ButtonUtil::BigYellow, .label = "Công Thành"}, [this] {
            awaitWindow(RESULT.panelId);
            Session::sendOrAsk(CG_FamilyCountry_AttackMessage{_id}, CG_FamilyCountry_PanelMessage{});
        });
        // Centred in the card's width of 190 once the button has its own: one 90 wide would stand
        // at 50.
        _attack->x = (190 - _attack->width()) / 2;
    }
    // Must set the id together with the text, or the button would attack another city than the one
    // named above it.
    void update(const FieldCity& city) {
        _id = city.id;
        const std::string country = countryName(city.country);
        _facts->myHtmlText(Ink::gold(cityName(city.id)) + " (" + (city.isOwn ? Ink::gain(country) : country) + ")<br>" +
                           labelValueHtml("Phòng thủ: ", city.defence));
        _attack->enable(city.mayAttack);
    }

private:
    int32_t _id = 0;
    Ref<GameTextField> _facts;
    Ref<Button> _attack;
};

class FamilyCountryBattleScene final : public FamilyPlace, public Shows<GC_FamilyCountry_PanelMessage> {
public:
    static constexpr Packages PACKAGES{};

    // The way back differs from that of the other family scenes: it leads to the war's main scene,
    // by asking for its message, and only a refusal leads on to the family.
    FamilyCountryBattleScene()
        : FamilyPlace("familyCountry_battleBg", "familyCountry_title", [this] {
              // Who has been expelled meanwhile is refused there, and must get out all the same.
              send(CG_FamilyCountry_MainMessage{}, current, {.refused = [] { LinkManager::tofamilyScene(); }});
          }) {
        // Three columns and two rows hold the six cities that have names. The pager appears only
        // if the server sends more.
        _cities = _middle->put(
            make<PagedCells<CityCard>>(CellGrid{
                .columns = 3, .rows = 2, .step = {270, 200}, .pager = Point{305, 392}, .pagerOnlyIfNeeded = true}),
            {125, 115});
        _middle->inset({30, 64, 240, 26});
        _provisions = _middle->text({.at = {30, 67}, .width = 240, .align = "center"});
        _neutral = _middle->put(make<View>(), {625, 64});
        _neutral->inset({0, 0, 340, 26});
        _neutral->text({.at = {0, 3}, .width = 340, .align = "center"})
            ->mytext("Muốn công thành, hãy chọn nước trong lúc ghi danh.");
        addActions({{"Lương Thảo", [] { openPanel<FamilyCountryPanel>(); }},
                    {"Chiến Báo", [] { openPanel<FamilyCountryRecordPanel>(); }}});
    }
    // Draws the whole field from one message and runs again after each attack or gift. What
    // depends on the player's side is decided here, not in the cards.
    void show(GC_FamilyCountry_PanelMessage field) override {
        std::vector<FieldCity> cities;
        for (const auto& city : field.cities) {
            const bool isOwn = city.country == field.ownCountry;
            // Attacking takes a fight under way, a side of one's own and a city of another side.
            // With country 2 as his own, the player may attack a city of country 1 but not one of
            // 2; with 0, none at all. The values follow the order in FieldCity: the server's city
            // first, then the two marks.
            cities.push_back({city, isOwn, field.stage == FIGHTING && field.ownCountry && !isOwn});
        }
        // An attack renews the field, and the player should still see the page he attacked from.
        _cities->show(cities, Refill::samePage);
        _provisions->myHtmlText(labelValueHtml("Lương thảo: ", field.provisions) +
                                substitute(" (mỗi trận tốn {0})", {field.march}));
        // The hint is for those without a side, who find each attack button disabled.
        _neutral->visible = !field.ownCountry;
        showStage(field.stage, field.seconds, askAgain);
    }
    // Neither an attack's reply nor a gift's is used to alter the field. Both only show that it
    // has changed, and the server is asked for its new state.
    template <class Reply>
    void changed(const Reply&) {
        askAgain();
    }

private:
    // Static, so that show() can pass it on as a plain function, tied to no scene.
    static void askAgain() { send(CG_FamilyCountry_PanelMessage{}); }

    Ref<PagedCells<CityCard>> _cities;
    Ref<GameTextField> _provisions;
    Ref<View> _neutral;  // says why he cannot attack
};
const SceneEntry<FamilyCountryBattleScene> battleEntry{SceneType.FAMILY_COUNTRY_BATTLE_SCENE};
// The field's message leads into the scene by way of enterPlace, so the button in the country
// scene needs only to ask for it.
const GoOnReply<&enterPlace<FamilyCountryBattleScene, GC_FamilyCountry_PanelMessage>> onField;
const ReplyTo<&FamilyCountryBattleScene::changed<Attack>> onAttacked;
// A gift is made in the provisions panel. The scene listens as well, because it shows the army's
// stock.
const ReplyTo<&FamilyCountryBattleScene::changed<GC_FamilyCountry_ProvisionMessage>> onFed;

}  // namespace
