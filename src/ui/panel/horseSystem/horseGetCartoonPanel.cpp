/*
 * Stages the catching of horses. show() stores the catch and plays a clip whose "playItem" event
 * calls reveal(); from there each horse flies to its place and, once landed, counts up its number.
 * complete() then brings the shine and the buttons and calls the callback, if there is one. All
 * delays and tweens hang on _run, so clear() stops a show at any point. The reply to a fresh catch
 * opens the panel through showCatch().
 */
#include "manager/link/bag.h"
#include "net/message/horse.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

using Caught = GC_freshHorseMessage::Caught;
constexpr Extent SIZE{560, 400};
constexpr Point CENTRE{SIZE.width / 2, 160};

// A caught horse, which turns about its middle.
class HorseStrongItem final : public View {
public:
    HorseStrongItem() {
        _cell = make<PrizeItem>();
        // Shifted by half its size, the cell has its middle on the item's origin, about which
        // scaling and rotation work.
        put(_cell, {-_cell->width() / 2, -_cell->height() / 2});
        mouseEnabled = mouseChildren = visible = false;
    }
    void updateStrongItem(const Caught& horse) {
        _cell->update(Prize{Prize::EQUIPMENT, horse.code, 0});
        _number = horse.horseNum;
    }
    void playNumberHandler(Life& life, int step = 1) {  // counts up to how many there are
        constexpr int STEPS = 8;
        // Rounded up, so that a positive number never starts at x0 and the last step gives it
        // exactly: 10 shows x2 at step 1, x5 at step 4 and x10 at step 8. The 64-bit product
        // cannot overflow.
        _cell->numTxt()->mytext("x" + std::to_string((int64_t(_number) * step + STEPS - 1) / STEPS));
        // The life is kept by reference across the delay, so it must outlast the count; the panel
        // passes its own _run.
        if (step < STEPS) after(life, 50, [this, &life, step] { playNumberHandler(life, step + 1); });
    }
    void clear() {
        _cell->clear();
        visible = false;
    }

private:
    Ref<PrizeItem> _cell;
    int _number = 0;
};

class HorseGetCartoonPanel final : public BasePanel, public Shows<std::vector<Caught>, Call> {
public:
    HorseGetCartoonPanel()
        : BasePanel({.panelId = 183, .isMask = true, .isPopType = true, .size = SIZE, .close = {""}}) {}

    void show(std::vector<Caught> horses, Call landed) override {
        // Clearing comes before the new catch is stored, so no delayed flight of the old one can
        // reach into the new list.
        clear();
        _horses = std::move(horses);
        _landed = std::move(landed);
        _catch->visible = true;
        if (_catch->totalFrames() <= 1) return reveal();  // the clip is missing, and would never say when
        _catch->on("playItem", _run, [this] { reveal(); });
        _catch->gotoAndPlay(1);
    }
    void clear() override {
        _run.end();
        _catch->stop();
        _shine->stop();
        for (const auto& view : _views) view->clear();
        _catch->visible = _shine->visible = _buttons->visible = false;
    }

private:
    void updateBg() override {}
    void initChildUI() override {
        _catch = clip({"GetHorse", "GetHorse"}, CENTRE);
        _shine = clip({"HorseGetShine", "HorseGetShine"}, CENTRE);
        for (int i = 0; i < 10; ++i) _views.push_back(put(make<HorseStrongItem>(), {}));
        _buttons = put(make<View>(), {CENTRE.x, 320});
        _buttons->button({.at = {-150, 0}, .word = "activity_btnSureWord", .background = ButtonUtil::BigBrown},
                         [this] { closePanel(); });
        _buttons->button({.at = {20, 0}, .word = "horseScene_getTen", .background = ButtonUtil::BigBrown}, [this] {
            send(CG_freshHorseMessage{10});
            closePanel();
        });
        clear();
    }

    void reveal() {
        // A single horse has the centre to itself, and its landing, not a timer, completes the
        // show.
        if (_horses.size() == 1) return fly(0, CENTRE, [this] { complete(); });
        // There are ten views, so horses beyond the tenth are not drawn.
        for (size_t i = 0; i < std::min(_horses.size(), _views.size()); ++i) {
            // Two rows of five: index 7 is column 2 of row 1, at x = 280 - 175 + 180 = 285 and y =
            // 160 - 40 + 105 = 225.
            const Point place{CENTRE.x - 175 + double(i % 5) * 90, CENTRE.y - 40 + double(i / 5) * 105};
            after(_run, 100.0 * double(i), [this, i, place] { fly(i, place); });
        }
        // The tenth horse sets off at 900, so the buttons appear while it is still in flight.
        after(_run, 1000, [this] { complete(); });
    }
    void fly(size_t index, Point to, Call landed = {}) {
        HorseStrongItem& view = *_views[index];
        view.updateStrongItem(_horses[index]);
        view.moveTo({CENTRE.x, CENTRE.y - 300});
        view.scale(0.3);
        view.rotation = 0;
        view.visible = true;
        // The count begins only on landing, then the single horse's callback follows.
        const auto end = [this, &view, landed] {
            view.playNumberHandler(_run);
            if (landed) landed();
        };
        // 1440 degrees are four full turns, so the horse lands upright.
        tween(_run, view, 0.5, {.x = to.x, .y = to.y, .scaleX = 1, .scaleY = 1, .rotation = 1440, .end = end});
    }
    void complete() {
        _buttons->visible = _shine->visible = true;
        _shine->gotoAndPlay(1);
        if (_landed) _landed();
    }

    std::vector<Caught> _horses;
    Call _landed;
    Ref<Clip> _shine, _catch;
    std::vector<Ref<HorseStrongItem>> _views;
    Ref<View> _buttons;
    Life _run;
};
const PanelEntry<HorseGetCartoonPanel> entry{"horseGetCartoonPanel"};

void showCatch(const GC_freshHorseMessage& caught) { LinkManager::toHorseGetCartoonPanel(caught.horses, {}); }
const GoOnReply<&showCatch> onCatch;

}  // namespace
