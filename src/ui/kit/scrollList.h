/*
 * Makes one row per entry and stacks the rows at a fixed step inside a scroll container. Each
 * show() drops the old rows and builds new ones, so a row kept from outside is no longer the one
 * on screen.
 */
#pragma once
#include "com/zolt/views/component/scrollContainer.h"
#include "net/occasion.h"
#include "ui/kit/view.h"

// Rows beneath each other that scroll. A row shows an entry with update(entry).
//     _days = put(make<ScrollList<DayRow>>(Extent{400, 210}, 35, [] { return make<DayRow>(); }), {30, 200});
//     _days->show(days);
template <class Row>
class ScrollList final : public View {
public:
    ScrollList(Extent size, double step, std::function<Ref<Row>()> maker, const ScrollBarLook& bar = {})
        : _step(step), _maker(std::move(maker)) {
        _view = put(make<ScrollContainer>(size.width, size.height, make<ScrollBar>(bar)), {});
    }

    template <class Entry>
    void show(const std::vector<Entry>& list, bool fromTop = true) {
        constexpr size_t MOST = 500;  // whatever a server lists
        // Read before clear() empties the view. While Occasion.isAnew holds, the position is kept
        // even if the caller wants the top.
        const double position = fromTop && !Occasion.isAnew ? 0 : _view->scrollPosition();
        clear();
        for (size_t i = 0; i < std::min(list.size(), MOST); ++i) {
            rows.push_back(_maker());
            // With a step of 35 the third row stands at 70.
            rows.back()->y = _step * double(i);
            rows.back()->update(list[i]);
            _view->addMyChild(rows.back());
        }
        // The content is laid out first, so that the position is set against the new rows.
        _view->updateDisplayList();
        _view->scrollPosition(position);
    }
    void clear() {
        rows.clear();
        _view->removeAllChildren();
        _view->updateDisplayList();
    }

    std::vector<Ref<Row>> rows;

private:
    const double _step;
    const std::function<Ref<Row>()> _maker;
    Ref<ScrollContainer> _view;
};
