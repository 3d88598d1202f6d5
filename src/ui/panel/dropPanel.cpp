/*
 * Shows received items as a row in the middle of a parent, then shrinks the row and flies it to a
 * target. One permanent panel serves all callers: updateDrop queues a row, and next starts it when
 * the panel is closed. The timed steps lead from growing through a pause to the flight, which ends
 * in the close handler. close then reports the arrival and schedules the next row, so rows do not
 * overlap.
 */
#include "ui/panel/dropPanel.h"

#include <deque>

#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/utils/tween.h"
#include "ui/kit/panel.h"
#include "ui/panel/common/prizeItem.h"

namespace {

// One row with its target and callbacks. The Ref keeps the parent alive while the row waits its
// turn.
struct Drop {
    std::vector<BagItemVo> items;
    Point to;
    Call gone, grown;
    Ref<Container> parent;
};

class DropPanel final : public BasePanel {
public:
    DropPanel() : BasePanel({.panelId = 70, .isPopType = true}) {}

    void add(Drop drop) {
        _waiting.push_back(std::move(drop));
        next();
    }
    // Reads the parent from _drop, so next must set that before it opens the panel. On a whole
    // layer the row is centred on the game area, elsewhere on the parent's own size.
    void open(bool) override {
        const auto& parent = *_drop.parent;
        const auto& game = *Global.game;
        const bool isLayer =
            &parent == game.panelLayer.get() || &parent == game.topLayer.get() || &parent == Global.promptLayer;
        moveTo(isLayer ? Point{Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0}
                       : Point{parent.width() / 2, parent.height() / 2});
        _drop.parent->addChild(this);
        isOpened = true;
    }
    void close() override {  // whoever closes it, what was to follow follows
        BasePanel::close();
        // _drop is emptied before gone runs. If gone queues another row, that row may start at
        // once, and clearing _drop afterwards would wipe it out.
        const Drop drop = std::exchange(_drop, {});
        if (drop.gone) drop.gone();
        // Tied to the whole run, because the panel is no longer shown at this point.
        after(wholeRun(), 1, [this] { next(); });
    }
    void clear() override { _row->removeChildren(); }

private:
    void initUI() override { addChild(_row); }

    void next() {
        if (isOpened || _waiting.empty()) return;
        _drop = std::move(_waiting.front());
        _waiting.pop_front();
        UIManager::openPanel(*this);
        fill();
        // Each item takes 104: 12 items need 1248, so a game width of 1000 scales the row to about
        // 0.8. Short rows keep full size. The count is not 0, since updateDrop turns empty lists
        // away.
        const double fits = std::min(1.0, Global.GAME_WIDTH() / (STEP * double(_drop.items.size())));
        // The last flight left the row at its target, so it returns to the panel's origin before
        // it grows again.
        _row->moveTo({});
        _row->scale(0);
        tween(shown, *_row, 0.2, {.scaleX = fits, .scaleY = fits, .end = _drop.grown});
        after(shown, 1000, [this] { leave(); });
    }
    void fill() {
        constexpr double CELL = 92, HEIGHT = 96;
        const auto count = double(_drop.items.size());
        // Cells are kept and reused, and more are made only for a longer row. Surplus cells stay
        // off the row because clear has emptied it.
        while (_cells.size() < _drop.items.size())
            _cells.push_back(
                make<PrizeItem>(PrizeItem::Handler{}, CellKeys{"common_bagItemBg_over", "common_bagItemBg_over"}));
        for (size_t i = 0; i < _drop.items.size(); ++i) {
            const auto& cell = _cells[i];
            cell->update(_drop.items[i]);
            // Centres the row on the panel's origin. Three cells of 92 with gaps of 12 are 300
            // wide, so they start at -150, -46 and 58.
            cell->moveTo({(-CELL * count - (STEP - CELL) * (count - 1)) / 2 + STEP * double(i), -HEIGHT / 2});
            _row->addChild(cell);
        }
    }
    void leave() {
        // The target is given on the parent but the row moves inside the panel, so the panel's
        // position is subtracted. With the panel at (500, 300), a target of (380, 585) becomes
        // (-120, 285).
        tween(shown, *_row, 0.3,
              {.x = _drop.to.x - x, .y = _drop.to.y - y, .scaleX = 0, .scaleY = 0, .ease = ease::linear, .end = [this] {
                   closeHandler();
               }});
    }

    static constexpr double STEP = 104;
    const Ref<Container> _row = make<Container>();
    std::vector<Ref<PrizeItem>> _cells;
    Drop _drop;
    std::deque<Drop> _waiting;
};
const PanelEntry<DropPanel> entry{"dropPanel"};

}  // namespace

void updateDrop(std::vector<BagItemVo> items, DropWay way) {
    // An empty list is dropped here, and neither gone nor grown is called for it.
    if (items.empty()) return;
    Ref<Container> parent = way.parent ? Ref<Container>(way.parent) : Global.game->panelLayer;
    permanentPanel<DropPanel>().add(
        {std::move(items), way.to, std::move(way.gone), std::move(way.grown), std::move(parent)});
}
