/*
 * Shows the cities on a long map that slides behind a masked window, one page at a time. updata()
 * gives each city item its data, sets the arrow on the city that indexs() picks and turns to the
 * page where the arrow lies. The pager's buttons reach the same turnTo(), which slides the content
 * with cities and arrow on it, while the pager stays in place. A click on a city reports its
 * defender through the callback given to the constructor.
 */
#include "ui/scene/expedition/passView.h"

#include "com/zolt/global/global.h"
#include "com/zolt/utils/tween.h"
#include "runtime/html.h"
#include "util/colorUtil.h"

namespace {

// Positions on the map, in the order of the cities. The constructor makes one item for each entry,
// so the length of this table sets the number of cities shown.
constexpr Point PLACES[]{{173, 24},   {305, 83},   {399, 190},  {563, 147},  {694, 52},
                         {900, 80},   {1022, 230}, {1187, 198}, {1265, 56},  {1539, 54},
                         {1847, 146}, {2087, 105}, {2264, 227}, {2502, 260}, {2554, 34}};
constexpr int PAGES = 4;
constexpr double CITY_WIDTH = 96;

}  // namespace

class PassView::ExpeditionCityItem final : public View {
public:
    ExpeditionCityItem(int number, const std::function<void(Long)>& chosen) : _number(number) {
        _walls = picture("expeditionMain_city", {}, {CITY_WIDTH, 66});
        _label = text({.at = {-10, 64}, .width = CITY_WIDTH + 20, .size = 11, .align = "center", .leading = 0});
        handCursor = true;
        // The defender is read at the moment of the click, so the handler set here once follows
        // later updates.
        onClick([this, chosen] { chosen(_defender); });
    }
    void updata(const ExpeditionCity& city) {
        _defender = city.uid;
        // The name is escaped because the label is parsed as HTML, where a bracket in a name would
        // be taken for markup.
        const std::string holder = city.status == city.taken ? Ink::gain("Đã chiếm") : escapeHtml(city.name);
        _label->myHtmlText(Ink::gold(substitute("Ải {0}", {_number})) + "<br>" + holder);
        tooltip(*this, city.name.empty() ? "" : substitute("{0} Lv{1}", {escapeHtml(city.name), city.level}));
        // Cities still ahead are grey; the next one and those taken keep their colours.
        ColorUtil::greyUnless(city.status == city.next || city.status == city.taken, *_walls);
    }

private:
    const int _number;
    Long _defender;
    Ref<Image> _walls;
    Ref<GameTextField> _label;
};

PassView::PassView(Life& sceneIsCurrent, std::function<void(Long)> chosen) : _current(sceneIsCurrent) {
    // The layout is drawn for a width of 980 and the surplus goes to the window: a screen of 1200
    // gives 220 extra and a window of 1120.
    const double extra = Global.GAME_WIDTH() - 980;
    inset({-5, -5, 910 + extra, 380});
    const auto window = put(make<View>(), {});
    window->mask = Box{0, 0, 900 + extra, 370};
    _content = window->put(make<View>(), {});
    _map = _content->picture("expeditionMain_passMap", {0, -100}, {2780, 470});
    for (const Point place : PLACES)
        _cities.push_back(_content->put(make<ExpeditionCityItem>(int(_cities.size()) + 1, chosen), place));
    _arrow = _content->clip({"ArrowMc", "ExpeditionMc"});
    // The arrow lies above the city it marks and would otherwise catch the clicks meant for it.
    _arrow->mouseEnabled = _arrow->mouseChildren = false;
    _pager = put(make<PageButton>([this](int page) { turnTo(page); },
                                  PageLook{.gap = 800 + extra, .label = false, .scaleBtn = 1.6}),
                 {10, 8});  // above all cities: further down it lies on one or another, as the screen is wide
    _pager->set(1, PAGES);
    // Gives the items and the arrow a valid state before any reply: the first city is next, the
    // rest are ahead.
    updata({});
}
// Defined here, where ExpeditionCityItem is a complete type; the header only declares it.
PassView::~PassView() = default;

// Gives the index of the first city marked next. Without one it is the last city if all are taken,
// otherwise 0, also for an empty list. Three cities taken and the fourth next give 3.
size_t PassView::indexs(const std::vector<ExpeditionCity>& cities) {
    const auto next = std::ranges::find(cities, ExpeditionCity::next, &ExpeditionCity::status);
    if (next != cities.end()) return size_t(next - cities.begin());
    const bool allTaken = !cities.empty() && size_t(std::ranges::count(cities, ExpeditionCity::taken,
                                                                       &ExpeditionCity::status)) == cities.size();
    return allTaken ? cities.size() - 1 : 0;
}

void PassView::updata(const std::vector<ExpeditionCity>& cities) {
    // Items beyond the end of the list count as ahead. Only when the list is empty does the first
    // item count as next.
    for (size_t i = 0; i < _cities.size(); ++i)
        _cities[i]->updata(i < cities.size() ? cities[i]
                                             : ExpeditionCity{.status = cities.empty() && !i ? ExpeditionCity::next
                                                                                             : ExpeditionCity::ahead});
    // The limit keeps the index within PLACES even if more cities arrive than the map has places.
    const Point at = PLACES[std::min(indexs(cities), _cities.size() - 1)];
    _arrow->moveTo({at.x + (CITY_WIDTH - _arrow->width()) / 2 + 20, at.y});
    // Looks for the first page that shows the arrow at least 100 from its edges. With a screen of
    // 980 the pages cover 100 to 880, 700 to 1480, 1300 to 2080 and 1900 to 2680, so an arrow at
    // 800 turns to page 1 although page 2 shows it too. If no page fits, the map stays where it
    // is.
    for (int page = 1; page <= PAGES; ++page) {
        const double left = std::trunc((page - 1) * pageWidth() + 100);
        if (_arrow->x <= left || _arrow->x >= left + Global.GAME_WIDTH() - 200) continue;
        _pager->set(page, PAGES);
        return turnTo(page);
    }
}

// Dividing by the gaps between pages, not by the pages, makes the last one end at the map's right
// edge: (2780 - 980) / 3 is 600, and page 4 starts at 1800.
double PassView::pageWidth() const { return (_map->width() - Global.GAME_WIDTH()) / (PAGES - 1); }

void PassView::turnTo(int page) {
    tween(_current, *_content, 0.7, {.x = -std::trunc((page - 1) * pageWidth()), .ease = ease::cubicOut});
}
