/*
 * Pages through the horses in UserData.bagHorse, 18 at a time, and fetches single horses or many
 * at once. ask() empties the list and requests its blocks anew, update() takes over the page count
 * and the time of arrival, and moved() corrects the pages after horses have left. Each of these
 * ends in updataIU(), which draws the current page from the list.
 */
#include "base/clock.h"
#include "com/zolt/views/component/comboBox.h"
#include "globals/userData.h"
#include "net/message/horse.h"
#include "ui/common/errorTip.h"
#include "ui/component/pageButton.h"
#include "ui/kit/hangingPanel.h"
#include "ui/kit/window.h"
#include "ui/panel/bag/bagItem.h"
#include "ui/panel/heroList/equipPopMenu.h"

namespace {

constexpr int PAGE = 18, BLOCK = 10;  // cells of a page; pages that come at once
// The limit for one request when no filter is chosen: 360 horses are 20 pages.
constexpr size_t MOST_OF_ALL = 360;

struct HorseFilter {
    std::string_view label;
    int code = 0, quality = 0;
    // A code outweighs the quality, which counts only where the code is 0; with both 0 every horse
    // is taken.
    bool takes(const EquipVo& horse) const { return code ? horse.codeId == code : !quality || horse.trait == quality; }
};
constexpr HorseFilter FILTERS[]{{"Toàn Bộ"},         {"Xích Thố", 5701},  {"Tuyệt Ảnh", 5703}, {"Phi Điện", 5704},
                                {"Đích Lô", 5702},   {"Ô Chuy", 5709},    {"Ngựa Đỏ", 0, 4},   {"Ngựa Lam", 0, 3},
                                {"Ngựa Xanh", 0, 2}, {"Ngựa Trắng", 0, 1}};

// First page of the block that holds this page: 10 gives 1, 11 gives 11 and 25 gives 21.
int blockOf(int page) { return (page - 1) / BLOCK * BLOCK + 1; }
// Rounds up, so 19 horses fill 2 pages; an empty list gives 0, which moved() raises to 1.
int loadedPages() { return int(UserData.bagHorse.size() + PAGE - 1) / PAGE; }

// The temporary stable: horses that found the ranch full.
class HorseBagPanel final : public HangingPanel {
public:
    HorseBagPanel() : HangingPanel({.panelId = 319, .isMask = true, .size = {610, 440}, .title = "horseBag_title"}) {}

    void open(bool centred) override {
        HangingPanel::open(centred);
        _pager->clear();
    }
    void ask() override {  // for all that he has leafed through
        UserData.bagHorse.clear();
        _arrived.clear();
        // On page 25 this asks for the blocks that begin at 1, 11 and 21.
        for (int page = 1; page <= _pager->curNum(); page += BLOCK) send(CG_HorseBagMessage{page});
        updataIU();
    }
    void update(const GC_HorseBagMessage& list) {
        // The seconds left that come with a horse hold for this moment, so its clock starts again
        // with each reply.
        for (const auto& horse : list.horses) _arrived[horse.id] = worldMilliseconds();
        const int pages = std::max(1, list.pages);
        // If there are fewer pages than before, the player is taken back to the last one.
        _pager->set(std::min(_pager->curNum(), pages), pages);
        _serverHasMore = pages > loadedPages();
        updataIU();
    }
    void moved(const GC_getHorseFromBagMessage& horses) {
        AutoTip::addItem(substitute("{0} con ngựa đã về Mã Trường", {horses.ids.size()}));
        // While the server holds more than is loaded, only its own count is right, so the known
        // total stays until the next reply; otherwise the loaded horses can be counted here.
        const int pages = _serverHasMore ? _pager->totalNum() : std::max(1, loadedPages());
        const int page = std::min(_pager->curNum(), pages);
        _pager->set(page, pages);
        if (_serverHasMore) send(CG_HorseBagMessage{blockOf(page)});  // others move up into the gaps
        turnTo(page);
    }
    void clear() override { _menu->close(); }

private:
    void initChildUI() override {
        for (int i = 0; i < PAGE; ++i)
            _cells.push_back(
                put(make<BagItem>([this](BagItem& cell) { openMenu(cell); }), {32 + i % 6 * 92.0, 84 + i / 6 * 102.0}));
        _pager = put(make<PageButton>([this](int page) { turnTo(page); }), {0, 396});
        centreAcross(*_pager);
        button({.at = {170, 44}, .word = "horseBag_getAllPage"}, [this] { takeAll(); });
        _filter = put(make<ComboBox>(), {34, 48});
        _filter->rowCount(6);
        std::vector<std::string> labels;
        for (const auto& filter : FILTERS) labels.emplace_back(filter.label);
        _filter->dataProvider(labels);
        _menu = put(make<EquipPopMenu>(), {});
        _menu->close();
    }

    void turnTo(int page) {
        // Only the first page of a block asks the server; page 12 relies on what page 11 has
        // fetched.
        if (page == blockOf(page)) send(CG_HorseBagMessage{page});
        updataIU();
    }
    void updataIU() {
        const auto& stable = UserData.bagHorse;
        // Page 2 starts at index 18. Cells beyond the end of the list get no horse and are drawn
        // empty, as are those whose horse has a codeId of 0.
        size_t index = size_t(_pager->curNum() - 1) * PAGE;
        for (const auto& cell : _cells) {
            BagThing thing;
            thing.equip = index < stable.size() ? stable[index] : nullptr;
            ++index;
            if (thing.equip && thing.equip->codeId)
                cell->updateItem(BagCell::temporary, thing, secondsLeft(*thing.equip));
            else
                cell->updateItem(BagCell::empty);
        }
        // Each redraw sets the filter back to the first entry, so a choice lasts only until the
        // next reply or turn of the page.
        _filter->selectedIndex(0);
    }
    int secondsLeft(const EquipVo& horse) {
        // A horse without a noted arrival starts its clock now. One told 3600 seconds that arrived
        // 90 seconds ago has 3510 left, and the result never falls below 0.
        const double arrived = _arrived.try_emplace(horse.id, worldMilliseconds()).first->second;
        return std::max(0, int(horse.time) - int((worldMilliseconds() - arrived) / 1000));
    }

    void openMenu(const BagItem& cell) {
        if (!cell.thing().equip) return;
        // The id is copied because the cell may show another horse by the time the menu is used.
        const Long id = cell.thing().equip->id;
        _menu->open(mousePoint(), {{"word_receive", [id] { send(CG_getHorseFromBagMessage{{id}}); }}});
        addChild(_menu);
    }
    void takeAll() {
        // The box's labels are built from FILTERS in order, so its index fits the table; a
        // negative index, for no choice, counts as the first entry.
        const int chosen = std::max(0, _filter->selectedIndex());
        std::vector<Long> ids;
        for (const auto& horse : UserData.bagHorse)
            if (horse && FILTERS[chosen].takes(*horse)) ids.push_back(horse->id);
        if (ids.empty()) return ErrorTip::getInstance().alert("Chưa có ngựa!");
        // The minimum matters: resizing a shorter list to 360 would fill it up with empty ids.
        if (chosen == 0) ids.resize(std::min(ids.size(), MOST_OF_ALL));
        send(CG_getHorseFromBagMessage{ids});
    }

    std::map<Long, double> _arrived;  // when each horse's time was told
    bool _serverHasMore = false;
    std::vector<Ref<BagItem>> _cells;
    Ref<PageButton> _pager;
    Ref<ComboBox> _filter;
    Ref<EquipPopMenu> _menu;
};
const PanelEntry<HorseBagPanel> entry{"horseBagPanel"};
const ReplyTo<&HorseBagPanel::update> onPages;
const ReplyTo<&HorseBagPanel::moved> onMoved;

}  // namespace
