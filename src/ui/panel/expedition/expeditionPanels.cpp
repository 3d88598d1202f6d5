/*
 * Shows the defenders of an expedition's city and runs the shop for its tokens. The reply about a
 * city fills all three sheets of the first panel at once, and the tabs only change which of them
 * is visible. Its button sends the next request while challenges are left and shows a notice
 * otherwise. In the shop, a purchase sends the id of a row; the reply brings the new number of
 * tokens, and the reward shown is looked up by that id.
 */
#include "data/expedition.h"
#include "net/data/heroPvpBean.h"
#include "net/message/expedition.h"
#include "ui/common/rewards.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/pubHeroItem.h"
#include "ui/panel/common/tokenShop.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "ui/panel/common/wuXingItem.h"
#include "util/heroBuilders.h"
#include "vo/roleVo.h"
#include "vo/vexilVo.h"

namespace {

using City = GC_Expedition_CityInfoMessage;

// Who defends a city: his heroes, banners and five elements.
class ExpeditionWaveInfoPanel final : public DropInPanel {
public:
    ExpeditionWaveInfoPanel()
        : DropInPanel({.panelId = 320,
                       .isMask = true,
                       .size = {600, 440},
                       .picture = "expeditionInfo_bg",
                       .title = "expeditionInfo_waveTitle"}) {}

    // Each opening starts with the heroes' sheet. The choice also sets the background and hides
    // the other two sheets.
    void ask() override { _tabs.choose(0); }
    void update(const City& city) {
        clear();
        _fightNum = city.surplusChallengeNum;
        _count->show(_fightNum);
        showHeroes(city.heroes);
        // The cells take other types than the reply has, so banners and elements are converted
        // first. A banner needs only its code.
        std::vector<VexilVo> banners;
        for (const auto& banner : city.banners) banners.emplace_back(banner.code);
        _banners->show(banners);
        std::vector<WuXingBean> elements;
        for (const auto& one : city.elements) elements.push_back({one.wuXingKey, one.lv, one.exp});
        _elements->show(elements);
    }
    void clear() override {
        // With 0 here the button sends no request until the next city has been shown.
        _fightNum = 0;
        _count->show("");
        showHeroes({});
        _banners->show(std::vector<VexilVo>());
        _elements->show(std::vector<WuXingBean>());
    }

private:
    void initChildUI() override {
        for (int number = 1; number <= 3; ++number) {
            const std::string word = "expeditionInfo_tab_" + std::to_string(number);
            // The tabs stand at 20, 130 and 240. Their pictures are numbered from 1 but the sheets
            // from 0, hence the sheet + 1 for the background below.
            _tabs.add(tab({{20 + 110.0 * (number - 1), 50},
                           "button_menu_default",
                           "button_menu_selected",
                           word + "_d",
                           word + "_o"}));
        }
        picture("expeditionInfo_numLabel", {410, 52}, {130, 22});
        _count = put(make<DigitSlot>("rankNum"), {544, 50});
        _ground = picture("", {20, 82});
        // Holds the grid and the lord's line together, so that one flag shows or hides both.
        const auto heroes = put(make<View>(), {30, 92});
        // Ten heroes fill a page, and the pager appears only if there are more.
        _heroes = heroes->put(
            make<PagedCells<PubHeroItem>>(CellGrid{
                .columns = 5, .rows = 2, .step = {108, 118}, .pager = Point{410, 246}, .pagerOnlyIfNeeded = true}),
            {});
        _lord = heroes->text({.at = {0, 250}, .width = 400});
        _banners =
            put(make<PagedCells<VexilSimpleItem>>(CellGrid{.columns = 6, .rows = 3, .step = {86, 86}}), {60, 116});
        _elements = put(make<PagedCells<WuXingItem>>(CellGrid{.columns = 5, .step = {108, 0}}), {39, 170});
        // heroes is a local, so the handler keeps its own reference to it; the other two sheets
        // are fields.
        _tabs.chosen = [this, heroes](int sheet) {
            _ground->show("expeditionInfo_bg_" + std::to_string(sheet + 1));
            heroes->visible = sheet == 0;
            _banners->visible = sheet == 1;
            _elements->visible = sheet == 2;
        };
        centreAcross(
            *button({.at = {0, 390}, .word = "expeditionInfo_fight", .background = ButtonUtil::BlueMetalBtn}, [this] {
                // Checked at the click, against the number that came with the city shown last.
                if (_fightNum > 0)
                    send(CG_Expedition_HeroAttend_ListMessage{});
                else
                    AutoTip::alert(getString("exPedition_fightNum"));
            }));
    }

    void showHeroes(const std::vector<City::Hero>& lineUp) {
        std::vector<HeroVo> heroes;
        // Emptied first, because a line-up without a lord would otherwise leave the line of an
        // earlier city standing.
        _lord->text("");
        for (const auto& one : lineUp) {
            HeroPvpBean bean{.heroId = one.heroId,
                             .heroCode = one.heroCode,
                             .jewelryCodeId = one.jewelryCodeId,
                             .trait = one.trait,
                             .lv = one.lv,
                             .attack = one.attack.number(),
                             .hp = one.hp.number(),
                             .speed = one.speed,
                             .lvStar = one.lvStar};
            // The lord comes in the same list as his heroes but gets no cell. He is told in the
            // line under the grid, so he takes no place on its pages.
            if (one.heroCode == one.LORD)
                _lord->myHtmlText(
                    labelValueHtml("Chúa công xuất trận: ", substitute("Lv{0}, hình thái {1}", {one.lv, one.form()})));
            else
                heroes.push_back(*HeroUtil::getPvpHeroItem(bean));
        }
        _heroes->show(heroes);
    }

    int _fightNum = 0;
    TabGroup<> _tabs;
    Ref<DigitSlot> _count;
    Ref<Image> _ground;
    Ref<GameTextField> _lord;
    Ref<PagedCells<PubHeroItem>> _heroes;
    Ref<PagedCells<VexilSimpleItem>> _banners;
    Ref<PagedCells<WuXingItem>> _elements;
};
const PanelEntry<ExpeditionWaveInfoPanel> cityEntry{"expeditionWaveInfoPanel"};
const OpenOnReply<&ExpeditionWaveInfoPanel::update> onCity{{.latest = true}};

class ExPeditionExchangePanel final : public DropInPanel {
public:
    ExPeditionExchangePanel()
        : DropInPanel({.panelId = 321,
                       .isMask = true,
                       .size = {670, 480},
                       .picture = "panel_bg",
                       .title = "arenaExchange_titleLabel"}) {}

    void updata(const GC_Expedition_Exchange_TokenMessage& held) {
        // The shop is shown again with each new number of tokens, both when the number first comes
        // and after a purchase.
        _shop->show(expeditionExchangeData(),
                    {"expeditionInfo_token", Ink::gold(getString("exPedition_token")), held.tokens});
    }
    void exchanged(const GC_Expedition_ExchangeMessage& held, const CG_Expedition_ExchangeMessage& asked) {
        // What was bought is known only from the request, so its id is used to find the row. If no
        // row has that id, no reward is shown, but the tokens are still brought up to date.
        const auto row = std::ranges::find(expeditionExchangeData(), asked.id, &ExchangeTempData::id);
        if (row != expeditionExchangeData().end()) showRewards({row->exchangeObj});
        // Puts the number into the kind of message that updata takes, so both replies go the same
        // way.
        updata({held.tokens});
    }
    // The shop is back on its first page when the panel is opened again.
    void clear() override { _shop->firstPage(); }

private:
    void initChildUI() override {
        // The shop only reports the chosen row; which message goes out is settled here.
        _shop = put(make<TokenShop>([](const ExchangeTempData& row) { send(CG_Expedition_ExchangeMessage{row.id}); }),
                    {25, 48});
    }
    Ref<TokenShop> _shop;
};
const PanelEntry<ExPeditionExchangePanel> shopEntry{"exPeditionExchangePanel"};
const ReplyTo<&ExPeditionExchangePanel::updata> onTokens;
const ReplyTo<&ExPeditionExchangePanel::exchanged> onExchanged;

}  // namespace
