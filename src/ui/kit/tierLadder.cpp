/*
 * Keeps a list of tiers and _taken, the index of the one on sale: places below it are bought,
 * those above must wait. showTiers() rebuilds boxes and line when either changes, and select()
 * then brings button, prices and details in step with the chosen place. buildLadder() has to run
 * before showTiers(), clear() or forget(), since they use the button or the ladder that it makes.
 */
#include "ui/kit/tierLadder.h"

#include "com/zolt/resource/resourcePath.h"
#include "data/gift.h"
#include "runtime/graphics.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/rewardRow.h"

namespace {
constexpr double BOX = 80;  // of a frame, which the box's place is the middle of
constexpr double SAVING_LEFT = 400;
}  // namespace

TierLadder::TierLadder(PanelFlags flags, LadderLook look) : BasePanel(flags), _look(std::move(look)) {}
TierLadder::~TierLadder() = default;

void TierLadder::open(bool centred) {
    BasePanel::open(centred);
    if (centred) y += 32;
}

void TierLadder::buildLadder() {
    const double top = _look.bottom;
    _ladder = put(make<View>(), {});
    text({.at = {34, top}, .color = Ink::gold})->mytext("Giá (vàng):");
    _price = put(make<DigitSlot>(), {110, top});
    text({.at = {220, top}, .color = Ink::gold})->mytext("Giá gốc:");
    _worth = put(make<DigitSlot>(), {280, top});
    _price->show(0);
    _worth->show(0);
    Graphics& strike = put(make<Shape>(), {275, top + _worth->height() / 2})->graphics();
    strike.beginFill(0xff0000);
    strike.rect({0, -1, 95, 2});
    // Virtual, and called from here rather than from the constructor, so that a subclass's version
    // is the one that runs.
    buildDetails();
    _buy = button({.at = {0, top + 30}, .word = symbol("buy"), .background = _look.button}, [this] {
        // _taken is -1 before a state is known and equals the tier count once all are bought;
        // neither may index the list.
        if (_taken >= 0 && _taken < std::ssize(_tiers)) take(_taken, _tiers[static_cast<size_t>(_taken)]);
    });
    centreAcross(*_buy);
    _buy->enable(false);
    text({.at = {(frameWidth() - 546) / 2, _buy->bounds().bottom() + 4}, .width = 546})
        ->myHtmlText(getString(_look.tip));
}

void TierLadder::buildDetails() {
    const CellKeys cells{"activity_equipBg_default", "activity_equipBg_over"};
    _contents = put(make<RewardRow>(RewardLook{.step = {90, 0}, .centred = true, .keys = cells, .room = 570}),
                    {frameWidth() / 2, 270});
    _pointer = picture(symbol("pointer"));
    _pointer->visible = false;
    const auto label = picture(symbol("save"), {SAVING_LEFT, _look.bottom});
    _saving = put(make<DigitSlot>(), {label->bounds().right() + 5, _look.bottom});
    _saving->show(0);
}

void TierLadder::showTiers(std::vector<Tier> tiers, int taken) {
    // Each tier needs a place in boxes, which addBox() and showDetails() index without a check.
    if (tiers.size() > _look.boxes.size()) tiers.resize(_look.boxes.size());
    // Comes before the early return, so that an unchanged state also ends the button's rest.
    _rest.reset();
    if (tiers == _tiers && taken == _taken) return;
    forget();
    _tiers = std::move(tiers);
    _taken = std::max(0, taken);
    revealLine();
    for (int place = 0; place < std::ssize(_tiers); ++place) addBox(place);
    // Begins with the tier on sale. With all 5 of 5 taken it is place 4, which differs from
    // _taken, so the button stays disabled.
    if (!_tiers.empty()) select(std::min(_taken, static_cast<int>(_tiers.size()) - 1));
}

// The button rests as long as this handle is held; showTiers() lets go of it.
void TierLadder::clear() { _rest = _buy->off(); }
void TierLadder::forget() {
    _tiers.clear();
    _taken = -1;
    _boxes.clear();
    _ladder->removeChildren();
    _buy->enable(false);
}

void TierLadder::revealLine() {
    // One piece for each bought tier, leading to the next. With 5 tiers, 3 taken show 3 pieces,
    // and 5 taken show 4.
    for (int i = 0; i < _taken && i + 1 < std::ssize(_tiers); ++i) {
        const auto piece = _ladder->put(make<View>(), _look.line);
        piece->picture(symbol("line"));
        // Each piece holds the picture of the whole way and uncovers its own part; without
        // segments, piece 2 shows 280 to 420.
        piece->mask =
            i < std::ssize(_look.segments) ? _look.segments[static_cast<size_t>(i)] : Box{140.0 * i, 0, 140, 20};
    }
}

void TierLadder::addBox(int place) {
    const auto box = _ladder->put(make<View>(), _look.boxes[static_cast<size_t>(place)]);
    // The frame starts without a picture; paintBox() gives it one when select() runs.
    _boxes.push_back({box, box->picture("")});
    box->handCursor = true;
    box->mouseChildren = false;
    box->onClick([this, place] { select(place); });
    const auto* const gift = gifBoxData().find(_tiers[static_cast<size_t>(place)].giftId);
    // A gift that is not in the table leaves a box with just its frame, which can still be
    // selected.
    if (!gift) return;
    // The origin is the box's middle, so a picture of 64 starts at -32.
    const double size = pictureSize(place);
    box->put(make<SWFLoader>(ResourcePath.getPropUrl(gift->imgKey)), {-size / 2, -size / 2})->resize(size, size);
    box->text({.at = {-55, BOX / 2}, .width = 110, .size = 11, .align = "center"})->mytext(gift->name);
    tooltip(*box, gift->des, _look.tipWidth);
}

void TierLadder::select(int place) {
    for (int i = 0; const auto& box : _boxes) {
        paintBox(*box.view, *box.frame, i == place, i <= _taken);
        // Centred anew each time, as the frames for the various states may differ in size.
        box.frame->moveTo({-box.frame->width() / 2, -box.frame->height() / 2});
        ++i;
    }
    const Tier& tier = _tiers[static_cast<size_t>(place)];
    _buy->setIcon2(word(place, place < _taken));
    // Bought and later tiers can be looked at, but only the place equal to _taken can be bought.
    _buy->enable(place == _taken);
    _price->show(tier.price);
    _worth->show(tier.worth);
    showDetails(place, tier);
}

void TierLadder::showDetails(int place, const Tier& tier) {
    _contents->showGift(tier.giftId);
    // Worth 500 at a price of 300 saves 200; a price above the worth shows 0.
    _saving->show(std::max(0, tier.worth - tier.price));
    _pointer->visible = true;
    _pointer->moveTo({_look.boxes[static_cast<size_t>(place)].x - 15, _contents->y - _pointer->height()});
}

void TierLadder::buy(const Tier& tier) {
    buyShopRow(tier.shopId, 1, wholeRun(), {.done = [this] { refresh(); }, .until = _buy->off()});
}
void TierLadder::take(int, const Tier& tier) {
    buy(tier);
    closePanel();
}

std::string TierLadder::word(int, bool taken) const { return symbol(taken ? "hasBuy" : "buy"); }
double TierLadder::pictureSize(int) const { return 0.8 * BOX; }

void TierLadder::paintBox(View&, Image& frame, bool selected, bool reached) const {
    // The frame takes one of four pictures: selected and reached gives selectBg, selected but
    // still ahead gives select1Bg, and likewise with noselect.
    frame.show(symbol(std::string(selected ? "select" : "noselect") + (reached ? "Bg" : "1Bg")));
}
