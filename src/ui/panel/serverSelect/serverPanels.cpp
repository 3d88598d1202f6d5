/*
 * Holds two windows. The first spreads one vector of server names over nine buttons in a single
 * tab group: three that stay and six that a page control refills through showPage and fill. The
 * second is a poster with a row of five buttons, each of which leads to another part of the game.
 */
#include "globals/userData.h"
#include "manager/link/daily.h"
#include "manager/link/heroes.h"
#include "manager/link/lotteries.h"
#include "manager/link/platform.h"
#include "manager/link/shops.h"
#include "ui/common/errorTip.h"
#include "ui/component/pageButton.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"

namespace {

// Uses a ButtonTab for the look and the selected state, and lays its own text over it so that the
// name can be HTML.
class ButtonServer final : public View {
public:
    ButtonServer() {
        _tab = tab({.background = "serverSelect_tab", .selected = "serverSelect_tab_selected"});
        _name = text({.at = {0, 6}, .width = 200, .size = 19, .align = "center"});
    }
    void selected(bool on) { _tab->selected(on); }
    void htmlText(std::string_view html) { _name->myHtmlText(html); }

private:
    Ref<ButtonTab> _tab;
    Ref<GameTextField> _name;
};

class ServerSelectPanel final : public BasePanel, public Shows<std::vector<std::string>> {
public:
    ServerSelectPanel()
        : BasePanel({.panelId = 71, .isMask = true, .size = {480, 440}, .title = "serverSelect_title"}) {}

    void show(std::vector<std::string> names) override {
        _data = std::move(names);
        for (size_t i = 0; i < FIXED; ++i) fill(i, i);
        _buttons.select(0);
        // Rounds up over the names from index 2 on: 15 names leave 13 to list, and (13 + 5) / 6
        // gives 3 pages.
        _page->set(1, (int(_data.size()) - FIRST_LISTED + LISTED - 1) / LISTED);
        showPage(1);
    }

private:
    // Server 2 thus appears twice, on the third fixed button and as the first entry of page 1.
    static constexpr int FIXED = 3, LISTED = 6, FIRST_LISTED = 2;  // the list begins with the recommended one

    void initChildUI() override {
        // These three must be added before the listed ones: show and showPage count on places 0 to
        // 2 being fixed and 3 to 8 being paged.
        for (const Point at : {Point{32, 48}, {248, 48}, {248, 106}}) _buttons.add(put(make<ButtonServer>(), at));
        text({.at = {32, 116}, .width = 200, .color = Ink::gold, .size = 15, .bold = true, .align = "right"})
            ->mytext("Máy chủ đề cử:");
        inset({22, 162, 436, 206});
        // Two columns by three rows: button 3 lands at 248 across and 224 down.
        for (int i = 0; i < LISTED; ++i)
            _buttons.add(put(make<ButtonServer>(), {32.0 + i % 2 * 216, 174.0 + i / 2 * 50}));
        _page = put(make<PageButton>([this](int page) { showPage(page); }), {181, 330});
        centreAcross(*button({.at = {0, 382}, .background = ButtonUtil::BigYellow, .label = "Vào game"},
                             [this] { closePanel(); }));
    }
    void showPage(int page) {
        // A selection marks a place and not a server, so one in the paged part would slip to
        // another name when the page turns. One on a fixed button stays.
        if (_buttons.selected() >= FIXED) _buttons.select(-1);
        // Page 2 starts at server 8, from 1 * 6 + 0 + 2.
        for (int i = 0; i < LISTED; ++i) fill(size_t(FIXED + i), size_t((page - 1) * LISTED + i + FIRST_LISTED));
    }
    // An index past the end hides the button, which is how a short last page is shown.
    void fill(size_t place, size_t server) {
        ButtonServer& one = *_buttons.all()[place];
        one.visible = server < _data.size();
        if (one.visible) one.htmlText(_data[server]);
    }

    std::vector<std::string> _data;
    TabGroup<ButtonServer> _buttons;
    Ref<PageButton> _page;
};
const PanelEntry<ServerSelectPanel> servers{"serverSelectPanel"};

// Leads to the five activities with which a round number of servers is celebrated.
class Server300Panel final : public BasePanel {
public:
    Server300Panel()
        : BasePanel({.panelId = 486,
                     .isMask = true,
                     .size = {620, 400},
                     .frame = FrameStyle::gift,
                     .title = "server300_title"}) {}

private:
    // Of the five ways this is the one that first looks here whether its activity is open, and
    // tells the player if it is not.
    static void toLimitedOffer() {
        constexpr int ACTIVITY = 332;
        if (UserData.hasActivity(ACTIVITY))
            LinkManager::toLiuBossPanel();
        else
            ErrorTip::getInstance().alert("活动未开启");
    }
    void initChildUI() override {
        picture("server300_poster", {26, 44}, {568, 250});
        text({.at = {26, 304}, .width = 568, .color = Ink::gold, .size = 14, .align = "center"})
            ->mytext("活动时间：7月18日11:00-7月21日23:59");
        const std::pair<std::string_view, Call> ways[]{{"Quà mỗi ngày", [] { LinkManager::toYuanXiaoDayPanel(); }},
                                                       {"Nạp vàng", LinkManager::toVirtual},
                                                       {"Mua giới hạn", toLimitedOffer},
                                                       {"Tửu quán", LinkManager::toPub},
                                                       {"Luyện tướng", [] { LinkManager::toActHeroTrainPanel(); }}};
        for (uint32_t i = 0; const auto& [name, go] : ways) {
            button({.at = {27.0 + 114 * i, 340}, .background = ButtonUtil::BigYellow4, .id = i + 1, .label = name}, go);
            ++i;
        }
    }
};
const PanelEntry<Server300Panel> milestone{"server300Panel"};

}  // namespace
