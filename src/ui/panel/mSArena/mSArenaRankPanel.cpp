/*
 * Shows an arena ranking ten ranks at a time, with a tab for each of the three lines and one for
 * the top war when that is open. Opening picks the tab and works out the page count before a page
 * is asked for. The pager, the jump box, a change of tab and a click on the player's own rank then
 * meet in turnTo(), which moves the pager and sends the request. The reply comes back to update(),
 * which compares its page with the pager's before it fills the table.
 */
#include "globals/arenaData.h"
#include "globals/arenaHub.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/side.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"

namespace {

constexpr int ROWS = 10, LISTED = 5000;

// Division rounded up, so 10 ranks make one page, 11 make two and none make 0. It also tells on
// which page a rank stands: rank 37 is on page 4.
int pagesFor(int ranks) { return ranks > 0 ? (ranks - 1) / ROWS + 1 : 0; }

// The ranks of the three lines and of the top war.
class MSArenaRankPanel final : public DropInPanel, public Shows<bool> {
public:
    MSArenaRankPanel()
        : DropInPanel({.panelId = 227, .isMask = true, .size = {660, 470}, .title = "arenaRank_rankTitle"}) {}

    // Keeps the wish until open() reads it, so it has to come before the panel opens.
    void show(bool ofTopWar) override { _ofTopWar = ofTopWar; }
    void open(bool centred) override {
        DropInPanel::open(centred);
        const int line = ArenaHub.hasApplay ? std::clamp(ArenaHub.lineNum, 1, TOP_WAR) - 1 : 0;
        _tabs.select(_ofTopWar ? TOP_WAR : line);
        // A positive size from the arena data wins. Otherwise the size of the chosen line is used,
        // cut to LISTED; a tab that has no entry in lineSizes leaves the total at 0 and so gives
        // no pages.
        int total = ArenaData.rankListSize;
        if (total <= 0 && size_t(_tabs.selected()) < ArenaData.lineSizes.size())
            total = std::min(ArenaData.lineSizes[size_t(_tabs.selected())], LISTED);
        _pager->set(1, _input->total = pagesFor(total));
    }
    void ask() override { turnTo(_pager->curNum()); }

    void update(const SideCrossRanks& list) {
        // The own rank is taken before the page is compared, so it is refreshed even by a reply
        // whose rows are dropped.
        _myRank = list.myRank;
        const std::string own = getString("myRank") + ": " + Pigment{0xF1850E}(rankText(_myRank));
        _own->myHtmlText(isListed() ? "<a href='event:1'><u>" + own + "</u></a>" : own);
        // The player may have turned on while this reply was under way; its rows would then stand
        // under the wrong page number.
        if (list.page != _pager->curNum()) return;
        std::vector<TableLine> lines;
        // The flag beside the cells marks the player's own line.
        for (const auto& one : list.yesRank)
            lines.push_back({{one.rank, one.server, one.vipLv, one.name, one.lv, one.uid}, one.uid == UserData.uId});
        _rows->show(lines);
    }
    void clear() override {
        _rows->clear();
        _input->text("");
    }

private:
    static constexpr int TOP_WAR = 3;  // its tab, behind those of the lines

    void initChildUI() override {
        // MSTOPWAROPENED is added to the count, so 0 gives the three line tabs and 1 adds the top
        // war behind them. The pictures are numbered from 4: tab 0 takes label 4 and the top war
        // label 7.
        for (int i = 0; i < TOP_WAR + ArenaData.MSTOPWAROPENED; ++i)
            _tabs.add(tab({{30 + i * 98.0, 44},
                           "button_menu_default",
                           "button_menu_selected",
                           substitute("arenaRank_label{0}_normal", {i + 4}),
                           substitute("arenaRank_label{0}_select", {i + 4})}));
        _tabs.chosen = [this](int) { turnTo(1); };
        _rows = put(make<TextTable>(TableLook{.columns = {{"arenaRank_label_1", 80},
                                                          {"arenaRank_label_5", 90},
                                                          {"arenaRank_label_8", 70},
                                                          {"arenaRank_label_3", 180},
                                                          {"arenaRank_label_6", 72},
                                                          {"arenaRank_label_7", 120}},
                                              .rows = ROWS,
                                              .step = 31,
                                              .captionsArePictures = true,
                                              .pager = std::nullopt}),
                    {24, 74});
        const bool isPhone = PlatformParam.device == PlatformParam.D_MOBI;
        _own = text({.at = {420, isPhone ? 44.0 : 50}, .width = 214, .size = isPhone ? 16 : 11, .align = "right"});
        _own->mouseEnabled = true;
        // On a phone the whole field takes the click. Elsewhere the event comes from the link that
        // update() writes around the text.
        _own->on(isPhone ? mouse::CLICK : event::LINK, [this] {
            // A click on a phone needs no link, so the rank is tested again here. Nothing is sent
            // when the page with that rank is already up.
            if (isListed() && pagesFor(_myRank) != _pager->curNum()) turnTo(pagesFor(_myRank));
        });
        _pager = put(make<PageButton>([this](int page) { turnTo(page); }, PageLook{.gap = 90}), {240, 422});
        _input = put(make<InputTxt>(InputLook{.maxChars = 4}), {490, 423});
        // A zero in the box is ignored, as pages count from 1.
        button({.at = {560, 422}, .word = "arenaMain_jump"}, [this] {
            if (_input->num()) turnTo(_input->num());
        });
    }

    bool isListed() const { return _myRank >= 1 && _myRank <= LISTED; }
    void turnTo(int page) {
        // The total is raised where it is smaller than the page: with a total of 0, turning to
        // page 1 makes it 1.
        _pager->set(page, std::max(page, _pager->totalNum()));
        // The request kinds of the lines follow one another from LINE_RANKS in the order of the
        // tabs, so tab 2 asks for LINE_RANKS + 2. The top war has a kind and a view of its own.
        if (_tabs.selected() == TOP_WAR)
            askSide({SideKind::TOP_WAR_RANKS, SideCrossRanks::topWarView, page});
        else
            askSide({SideKind::LINE_RANKS + _tabs.selected(), SideCrossRanks::view, page});
    }

    bool _ofTopWar = false;
    int _myRank = 0;
    TabGroup<> _tabs;
    Ref<TextTable> _rows;
    Ref<GameTextField> _own;
    Ref<PageButton> _pager;
    Ref<InputTxt> _input;
};

const PanelEntry<MSArenaRankPanel> entry{"mSArenaRankPanel"};
const LatestReplyTo<&MSArenaRankPanel::update> onRanks;

}  // namespace
