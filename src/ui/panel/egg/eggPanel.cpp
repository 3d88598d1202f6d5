/*
 * Runs a game of smashing eggs that stand in a ring, with a hammer in place of the mouse pointer.
 * Replies enter through the ReplyTo objects at the end and refresh eggs, prices and score; moves
 * leave through play() and renew(), which hand over the lock on the buttons. The eggs' statuses
 * and the prize set are tied together: the n-th egg smashed gets the n-th prize, whichever egg it
 * is. The next price also follows from the number already smashed.
 */
#include <numbers>

#include "base/drawing.h"
#include "com/zolt/global/global.h"
#include "com/zolt/global/stageContainer.h"
#include "data/egg.h"
#include "globals/constObject.h"
#include "ui/common/session.h"
#include "ui/component/backButtton.h"
#include "ui/kit/ask.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/festivalParts.h"
#include "ui/panel/egg/eggShowView.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

// EGGS fixes the size of the ring, the number of prize lines and the end of the cost sum. RARE is
// the lowest quality that a renewal announces.
constexpr int EGGS = 8, RARE = 6;
constexpr Point RING{315, 232};

// Clips have it only on some frames.
std::optional<Box> hitArea(const Clip& clip) {
    const auto* const area = clip.child("area");
    // The box is converted to stage coordinates, since egg and hammer have different parents and
    // could not be compared otherwise.
    return area ? std::optional(area->toStage()(area->content())) : std::nullopt;
}

// One egg of the ring. Status 0 means intact; a positive status is the ordinal of the blow that
// smashed it, from 1, and thereby also selects its prize.
class EggItem final : public View {
public:
    EggItem() { clear(); }

    void updata(const GoldenEgg& egg) {
        visible = true;
        index = egg.index;
        status = egg.status;
        // An egg smashed earlier goes straight to its last frame, while smash() plays the breaking
        // from its start.
        if (status)
            _eggMc->gotoAndStop(_eggMc->totalFrames());
        else
            _eggMc->gotoAndStop("default");
        objs(nullptr);
    }
    void smash(int ordinal) {
        status = ordinal;
        _eggMc->gotoAndPlay("bit");
    }
    void objs(const GoldenEgg* inside) {
        _prize->visible = inside;
        fillCell(*_prize, inside ? &inside->prize : nullptr);
    }
    void clear() {
        visible = false;
        status = 0;
    }

    bool isIntact() const { return visible && status == 0; }
    bool isBeneath(const Clip& hammer) const {
        // Either clip may lack an area on its current frame, and then there is no hit. An
        // invisible hammer hits nothing either, which is how followPointer() stops blows by hiding
        // it.
        const auto own = hitArea(*_eggMc), head = hitArea(hammer);
        return isIntact() && hammer.visible && own && head && own->touches(*head);
    }
    void feel(const Clip& hammer) {
        const std::string_view label = isBeneath(hammer) ? "over" : "default";
        // This runs on every frame, so the clip is moved only when the label changes. Smashed eggs
        // are left out, or their breaking animation would be cut short.
        if (isIntact() && _eggMc->currentLabel() != label) _eggMc->gotoAndStop(label);
    }

    int index = 0, status = 0;

private:
    const Ref<Clip> _eggMc = clip({"EggMc", "egg"});
    const Ref<PrizeItem> _prize = put(Festival::smallCell(0.6), {-29, -44});
};

class EggPanel final : public BasePanel {
public:
    EggPanel()
        : BasePanel(
              {.panelId = 239, .size = {900, 550}, .frame = FrameStyle::gift, .title = "egg_title", .close = {""}}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        UIManager::backButton().show(*this, {812, 462}, [this] { closePanel(); });
        addChild(_hammer);
        everyFrame(shown, [this] { followPointer(); });
        // Pressing only changes the hammer's picture; the blow falls on release, in strike().
        on(mouse::DOWN, shown, [this] { _hammer->gotoAndStop(2); });
        on(mouse::UP, shown, [this] { strike(); });
    }
    void update(const GC_Egg_InfoMessage& state) {
        showEggs(state.eggs, state.freeNum);
        updateNum(state.held);
        _time->myHtmlText(substitute("Thời gian hoạt động: {0}", {state.timeText}));
        _scoreView->updata(state.tiers, state.score);
    }
    // The request tells which eggs were meant: one index or ALL. Eggs already smashed are skipped,
    // and their prizes come from the stored set.
    void updataEgg(const GC_Egg_DropMessage& result, const CG_Egg_DropMessage& asked) {
        for (const auto& egg : _eggs) {
            if (!egg->isIntact() || (asked.index != asked.ALL && asked.index != egg->index)) continue;
            // The count is taken anew on each pass, because smash() has raised it. With two eggs
            // gone, smashing all gives the rest the ordinals 3 to 8 in ring order.
            egg->smash(smashed() + 1);
            egg->objs(prizeOf(egg->status));
        }
        _scoreView->updateScore(result.score);
        updateNum(result.held);
        // Must follow the loop, since the price depends on how many eggs are now smashed.
        showCost();
        if (result.prizeFlag == 1) _scoreView->playPrize(shown);
    }
    void updateRefresh(const GC_Egg_FreshMessage& fresh) {
        std::vector<std::string> rare;
        // Rare prizes are gathered into one notice; with none of them there is no notice.
        for (const auto& egg : fresh.eggs)
            if (egg.quality >= RARE) rare.push_back(coloured(egg.quality, EquipUtil::getBagItemVo(egg.prize).name));
        if (!rare.empty())
            AlertNotice::show(substitute("Chúa Công, tìm thấy {0}, đừng bỏ lỡ nó !", {StringUtil::join(rare, "、")}));
        showEggs(fresh.eggs, fresh.freeNum);
    }
    void updateScore(const GC_Egg_GetPointAwardMessage& award, const CG_Egg_GetPointAwardMessage& asked) {
        AutoTip::claimed();
        // The tier is marked first, because updateScore() draws the claim buttons from the marks;
        // granted() alone changes no button.
        _scoreView->granted(asked.tier);
        _scoreView->updateScore(award.point);
    }
    void clear() override {
        // This also gives back the mouse cursor, which would otherwise stay hidden on the whole
        // stage after closing.
        showHammer(false);
        UIManager::backButton().unShow(*this);
        _scoreView->clear();
        for (const auto& line : {_cost, _held, _free}) line->mytext("");
    }

private:
    void initChildUI() override {
        _time = text({.at = {32, 46}, .width = 520, .color = Ink::gold});
        ruleButton({.at = {572, 40}, .window = RuleLook::guildWar}, "egg");
        inset({28, 72, 576, 320});
        // Never drawn: it only marks, by its bounds, where the hammer replaces the cursor.
        _zone = clip({"EggArea", "egg"}, {28, 72});
        _zone->visible = false;
        for (int i = 0; i < EGGS; ++i) {
            // The eggs stand on an ellipse, clockwise from the top. Egg 0 is at (315, 124), egg 2
            // at angle π/2 is at (540, 232), and egg 4 is at the bottom at (315, 340).
            const double angle = 2 * std::numbers::pi * i / EGGS;
            _eggs.push_back(put(make<EggItem>(), RING + Point{225 * std::sin(angle), -108 * std::cos(angle)}));
            // Two rows of four lines: for i = 5 the column is 1 and the row is 1, which gives x
            // 178 and y 492.
            _prizeLines.push_back(
                text({.at = {36.0 + i % 4 * 142, 470.0 + i / 4 * 22}, .width = 142, .height = 22, .size = 11}));
        }
        _cost = text({.at = {RING.x - 110, RING.y - 36}, .width = 220, .align = "center"});
        _held = text({.at = {RING.x - 110, RING.y + 14}, .width = 220, .color = Ink::gold, .align = "center"});
        _smashAll = untilTold(button({.at = {40, 402}, .background = ButtonUtil::BigYellow, .label = "Đập Hết"},
                                     [this] { play(CG_Egg_DropMessage{}); }));
        _renew = untilTold(
            button({.at = {300, 402}, .background = ButtonUtil::BigYellow, .label = "Làm Mới"}, [this] { renew(); }));
        for (const auto& control : {_smashAll, _renew}) _playing.add(*control);
        _free = text({.at = {410, 408}, .width = 194});
        text({.at = {36, 446}, .color = Ink::label, .bold = true})->myHtmlText(getString("egg_prizeContent"));
        _scoreView = put(make<EggShowView>(), {620, 72});
        _hammer = clip({"Hammer", "egg"});
        _hammer->gotoAndStop(1);
        // The hammer lies right under the pointer, so it must not take mouse events meant for what
        // is beneath it.
        _hammer->visible = _hammer->mouseEnabled = _hammer->mouseChildren = false;
    }

    // Replaces the whole set. The order matters: prizeOf() reads _set, updata() of an egg hides
    // its prize, so prizes are put in after the cells are filled, and showCost() counts the new
    // statuses.
    void showEggs(const std::vector<GoldenEgg>& set, int freeNum) {
        _set = set;
        _freeNum = freeNum;
        fillCells(_eggs, set);
        for (const auto& egg : _eggs) egg->objs(prizeOf(egg->status));
        for (const auto& control : {_smashAll, _renew}) control->enable(true);
        listPrizes();
        showCost();
        _free->myHtmlText(freeNum > 0 ? substitute(getString("egg_freetNum"), {freeNum})
                                      : substitute(getString("egg_needGold"), {ConstObject.needEggGold}));
    }
    void listPrizes() {  // shuffled, or the lines would tell what comes next
        std::vector<GoldenEgg> listed;
        for (auto rest = _set; !rest.empty();) listed.push_back(takeAny(rest));
        // A stable sort puts the best quality first and keeps the shuffled order among equals.
        std::ranges::stable_sort(listed, std::greater(), &GoldenEgg::quality);
        for (size_t i = 0; i < _prizeLines.size(); ++i) {
            // Each line is emptied first, so that a set shorter than the lines leaves no old text
            // behind.
            _prizeLines[i]->mytext("");
            if (i >= listed.size()) continue;
            const auto item = EquipUtil::getBagItemVo(listed[i].prize);
            _prizeLines[i]->myHtmlText(coloured(listed[i].quality, item.name + "*" + std::to_string(item.num)));
        }
    }
    void showCost() {
        // An ordinal without a price counts as 0.
        const auto price = [](int ordinal) { return eggGold().find(ordinal) ? *eggGold().find(ordinal) : 0; };
        const int next = smashed() + 1;
        if (next > EGGS) return _cost->myHtmlText(getString("egg_costNum1"));
        int all = 0;
        // The sum is what smashing all the remaining eggs costs. After three blows, next is 4 and
        // the prices of ordinals 4 to 8 are added; after eight, next is 9 and a fixed text has
        // been shown instead.
        for (int ordinal = next; ordinal <= EGGS; ++ordinal) all += price(ordinal);
        _cost->myHtmlText(substitute(getString("egg_costNum"), {price(next), all}));
    }
    void updateNum(int held) { _held->myHtmlText(substitute(getString("egg_hasNum"), {held})); }
    int smashed() const {
        return int(std::ranges::count_if(_eggs, [](const auto& egg) { return egg->status > 0; }));
    }
    // Ordinals start at 1, so an intact egg with status 0 gets null and shows no prize. The
    // pointer leads into _set and is good only until the set is replaced.
    const GoldenEgg* prizeOf(int ordinal) const {
        return ordinal >= 1 && ordinal <= std::ssize(_set) ? &_set[size_t(ordinal - 1)] : nullptr;
    }

    void play(const Request& move) { Session::sendOrAsk(move, CG_Egg_InfoMessage{}, _playing.off()); }
    void renew() {
        const auto fresh = [this] {  // its answer does not tell what is left to pay with
            Session::sendThenAsk(CG_Egg_FreshMessage{}, CG_Egg_InfoMessage{}, _playing.off());
        };
        // A free renewal goes out at once; a paid one first names its price in gold.
        if (_freeNum > 0) return fresh();
        askOnce(shown, LocalCacheData.eggUpdata, substitute(getString("egg_needGoldTishi"), {ConstObject.needEggGold}),
                fresh);
    }

    // Hammer and cursor trade places, so one is hidden whenever the other is shown.
    void showHammer(bool on) { _hammer->visible = Global.stage->stage.cursorHidden = on; }
    void followPointer() {
        // With another window open or a notice running the hammer vanishes, so a release there
        // smashes nothing.
        if (UIManager::hasOpenedNum() >= 2 || AlertNotice::running()) return showHammer(false);
        showHammer(_zone->bounds().contains(mousePoint()));
        // The hammer moves before the eggs are asked, because they test against its present
        // position.
        _hammer->moveTo(mousePoint());
        for (const auto& egg : _eggs) egg->feel(*_hammer);
    }
    void strike() {
        // Back to the resting frame before the hit test, as the hammer's area depends on its
        // frame.
        _hammer->gotoAndStop(1);
        followPointer();                   // a finger comes down without having moved there
        if (!_smashAll->enable()) return;  // the next egg costs more
        // Where areas overlap the first egg in ring order wins, so a blow smashes one egg at most.
        const auto egg = std::ranges::find_if(_eggs, [this](const auto& one) { return one->isBeneath(*_hammer); });
        if (egg != _eggs.end()) play(CG_Egg_DropMessage{(*egg)->index});
    }

    std::vector<GoldenEgg> _set;  // in the order of its prizes
    int _freeNum = 0;
    ButtonLock _playing;  // from a press until the prices that it made old are there again
    std::vector<Ref<EggItem>> _eggs;
    std::vector<Ref<GameTextField>> _prizeLines;
    Ref<GameTextField> _time, _cost, _held, _free;
    Ref<Button> _smashAll, _renew;
    Ref<EggShowView> _scoreView;
    Ref<Clip> _zone, _hammer;
};
const PanelEntry<EggPanel> entry{"eggPanel", 268};
const ReplyTo<&EggPanel::update> onState;
const ReplyTo<&EggPanel::updataEgg> onSmash;
const ReplyTo<&EggPanel::updateRefresh> onRefresh;
const ReplyTo<&EggPanel::updateScore> onAward;

}  // namespace
