/*
 * Shows the guild's log a page at a time, filtered by time. Choosing a filter sends a request;
 * updata() keeps the whole list that comes back, and the pager turns through it without asking the
 * server again.
 */
#include "com/zolt/views/component/comboBox.h"
#include "globals/unionData.h"
#include "net/message/union.h"
#include "ui/kit/window.h"
#include "ui/panel/union/unionLook.h"

namespace {

// The guild's log.
class UnionEventsPanel final : public BasePanel, public Shows<> {
public:
    UnionEventsPanel()
        : BasePanel(UnionLook::popUp({.panelId = 128,
                                      .size = {560, 350},
                                      .picture = "unionPanel_bg4",
                                      .title = "unionVersion_2_unionEventsTitle"})) {}

    // Each showing starts from the filter for all times, and updata() then moves the box to match.
    void show() override { _timeSelectedIndex = ALL_TIMES; }
    void updata(const GC_Alliance_eventsMessage& log, const CG_Alliance_eventsMessage& asked) {
        // A reply to a filter chosen earlier is dropped, or it would put the wrong events under
        // the present one.
        if (asked.filter != _timeSelectedIndex) return;
        _eventsData = log.events;
        // The filter counts from -1 and the box from 0: filter -1 is the first entry, index 0, and
        // filter 1 is index 2.
        _filter->selectedIndex(_timeSelectedIndex + 1);
        // Rounds up: if ROWS were 4, 9 events would make 12 / 4 = 3 pages, and an empty log makes
        // 0.
        turnTo(_pager->refill(int(_eventsData.size() + ROWS - 1) / ROWS));
    }
    void clear() override {
        _eventsData.clear();
        turnTo(1);
    }

private:
    static constexpr int ALL_TIMES = -1, ROWS = UnionDataState::EVENTS_PER_PAGE;

    void initChildUI() override {
        for (int i = 0; i < ROWS; ++i) {
            const double top = 76 + 56 * i;
            inset({20, top, 520, 52});
            _rows.push_back(
                {text({.at = {30, top + 7}, .width = 370}),
                 text({.at = {400, top + 7}, .width = 130, .color = Ink::faint, .size = 11, .align = "right"})});
        }
        _pager = put(make<PageButton>([this](int page) { turnTo(page); }, UnionLook::PAGER), {0, 308});
        centreAcross(*_pager);
        text({.at = {22, 46}, .color = Ink::label})->mytext(getString("union_time"));
        _filter = put(make<ComboBox>(100, 21, 22), {95, 45});
        _filter->verticalGap(1);
        _filter->rowCount(6);
        _filter->setBtnBgBitmapData(ButtonPictures::named("unionMain_comboxBtn"));
        std::vector<std::string> labels;
        for (const auto& filter : UnionData.getTimeTypeList()) labels.push_back(filter.label);
        _filter->dataProvider(labels);
        _filter->on(event::CHANGE, [this] {
            _timeSelectedIndex = _filter->selectedIndex() - 1;
            send(CG_Alliance_eventsMessage{_timeSelectedIndex});
        });
    }

    void turnTo(int page) {
        // Must return no more than ROWS entries, as each one indexes _rows. Rows beyond its end
        // keep their old text, so a short page is blanked by the empty entries in it.
        const auto events = UnionData.getAllPageEvents(page, _eventsData);
        for (size_t i = 0; i < events.size(); ++i) {
            const auto& one = events[i];
            _rows[i].what->myHtmlText(one ? UnionData.getEventsTxt(one->eventType, one->contentArr) : "");
            _rows[i].when->mytext(one ? one->timeStr : "");
        }
    }

    struct Row {
        Ref<GameTextField> what, when;
    };
    std::vector<UnionEvent> _eventsData;
    int _timeSelectedIndex = ALL_TIMES;
    std::vector<Row> _rows;
    Ref<ComboBox> _filter;
    Ref<PageButton> _pager;
};
const PanelEntry<UnionEventsPanel> entry{"unionEventsPanel"};
const ReplyTo<&UnionEventsPanel::updata> onEvents;

}  // namespace
