/*
 * Runs the treasure pavilion with two tabs: ornaments, drawn from a pool and given back, and
 * tactics, brewed in the shared slots. Choosing a tab only asks for its data; the answer goes
 * through showTab(), which drops it if another tab is selected by then, and otherwise reveals the
 * matching view. Draws, returns, new brews and unlocked tripods make the panel ask again, while
 * speeding up and collecting change the slots directly. clear() brings both views and the tabs
 * back to their empty state.
 */
#include "globals/userData.h"
#include "manager/tooltipManager.h"
#include "ui/common/errorTip.h"
#include "ui/common/rewards.h"
#include "ui/kit/ask.h"
#include "ui/kit/countField.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/polySoul/soulViews.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

// They are the server's, and stand in the rules only.
void tellPrices(Button& button) { TooltipManager::addTooltip(button, getString("polySoul_redRule1"), 240); }

// Tactics are brewed in three tripods.
class PolySecretItem final : public View {
public:
    PolySecretItem() {
        inset({0, 0, 696, 380});
        // These messages all carry the location itself, also the one that unlocks.
        const auto requests =
            MergeSlots::Requests{.unlock = [](int location) { send(CG_TreasurePavilion_Tripod_OpenMessage{location}); },
                                 .collect = [](int location) { send(CG_TreasurePavilion_GetMessage{location}); },
                                 .speedUp =
                                     [](int location, int price) {
                                         send(CG_TreasurePavilion_SpeedMessage{location, price});
                                     }};
        slots = put(make<MergeSlots>(requests), {158, 70});
        text({.at = {0, 26}, .width = 696, .color = Ink::faint, .align = "center"})
            ->mytext("Mỗi đỉnh luyện ra một bảo vật. Hết thời gian, nhấn vào bảo vật để nhận.");
        tellPrices(
            *button({.at = {284, 286}, .word = "polySoul_polyBtn_0", .background = ButtonUtil::BigYellow}, [this] {
                // Takes the first slot from the left that is open and empty; the player does not
                // choose one. Without any, the texts of type 0 tell him so.
                if (const auto location = slots->freeLocation())
                    return send(CG_TreasurePavilion_Tactical_DoMessage{*location});
                ErrorTip::getInstance().alert(
                    substitute(getString("polySoul_tip_2"), {getString("polySoul_0"), getString("polySoul_type_0")}));
            }));
    }
    Ref<MergeSlots> slots;
};

// How many of the ornaments at some places go back.
using GivenBack = std::map<int, int>;

class HeldOrnament final : public PrizeItem {
public:
    HeldOrnament(const GivenBack& givenBack, std::function<void(int place)> pressed) : _givenBack(givenBack) {
        // The place is read at the press and not when the cell is built, because update() may give
        // the cell another ornament.
        clickHandle = [this, pressed = std::move(pressed)](EquipItem&) { pressed(_place); };
    }
    void update(const Prize& ornament, int place) {
        _place = place;
        PrizeItem::update(ornament);
        // Comes after both the place and the item are set, since it reads the two.
        mark();
    }
    void mark() {
        // A cell without an ornament has no number to write.
        if (!data()) return;
        const auto back = _givenBack.find(_place);
        const bool isTicked = back != _givenBack.end();
        addState(isTicked ? "polySoulNew_tick" : "");
        // With 3 of 10 chosen it reads "3/10", with no tick just "10".
        numTxt()->mytext((isTicked ? std::to_string(back->second) + "/" : "") + std::to_string(data()->num));
    }

private:
    // Belongs to the PolyTreasureItem, which changes it in place. Cells see a new choice at their
    // next mark(), and the map has to outlive them.
    const GivenBack& _givenBack;
    int _place = 0;
};

// Ornaments are drawn from a pool, and can be given back.
class PolyTreasureItem final : public View {
public:
    PolyTreasureItem() {
        const CellGrid row{.columns = 5, .step = {92, 0}, .empty = EmptyCell::cleared, .pager = Point{0, 108}};
        addGroup({0, 0, 480, 186}, "Có thể nhận được");
        _pool = put(make<PagedCells<PrizeItem>>(row), {13, 32});
        for (const int draws : {1, 10}) {
            const Point at{draws == 1 ? 270.0 : 372.0, 140};
            tellPrices(*button({.at = at, .label = "Tìm " + std::to_string(draws) + " lần"},
                               [draws] { send(CG_TreasurePavilion_Ornament_DoMessage{draws}); }));
        }
        addGroup({0, 194, 480, 186}, "Đang có: chọn để trả lại");
        // The cells come from a function of their own because each needs the shared map and the
        // handler for presses.
        _heldCells =
            put(make<PagedCells<HeldOrnament>>(
                    row, [this] { return make<HeldOrnament>(_givenBack, [this](int place) { tick(place); }); }),
                {13, 226});
        _count = put(make<CountField>(CountField::Look{},
                                      [this](int count) {
                                          // The field is visible only while _counted is ticked, so
                                          // the player changes an existing choice here and does
                                          // not add one.
                                          _givenBack[_counted] = count;
                                          mark();
                                      }),
                     {250, 336});
        tellPrices(*button({.at = {372, 334}, .label = "Trả lại"}, [this] { giveBack(); }));
        addGroup({488, 0, 208, 380}, "Vừa tìm được");
        _log = text({.at = {498, 32}, .width = 190, .leading = 6});
    }
    // Carries the choices over to the new list by looking up each chosen ornament in it. One
    // ticked at place 2 whose equal now stands at place 1 is kept under 1; one without an equal
    // loses its tick.
    void updata(const std::vector<Prize>& pool, const std::vector<Prize>& held) {
        GivenBack kept;  // what is as it was stays chosen
        // No place is -1, so the field hides unless the ornament it speaks of is found again.
        int counted = -1;
        for (const auto& [place, count] : _givenBack) {
            // The places in _givenBack still refer to the old list, so _held must not be replaced
            // before this loop is done.
            const auto same = std::ranges::find(held, _held[size_t(place)]);
            if (same == held.end()) continue;
            kept[int(same - held.begin())] = count;
            if (place == _counted) counted = int(same - held.begin());
        }
        _givenBack = std::move(kept);
        _counted = counted;
        _held = held;
        _count->visible = _givenBack.contains(_counted);
        _pool->show(pool, Refill::samePage);
        // The cells are filled after _givenBack is replaced, because each reads it while it is
        // updated.
        _heldCells->show(held, Refill::samePage);
    }
    void addGambleMsg(const std::vector<Prize>& drawn) {
        constexpr size_t LINES = 15;
        // Each line goes in at the front, so the latest stands on top: a draw of A and then B
        // reads B, A.
        for (const BagItemVo& item : EquipUtil::parseArr(drawn))
            _lines.insert(_lines.begin(), coloured(item.trait, item.name) + " x" + std::to_string(item.num));
        // Cuts off the oldest lines beyond 15. The min keeps resize() from adding empty lines to a
        // shorter log.
        _lines.resize(std::min(_lines.size(), LINES));
        _log->myHtmlText(StringUtil::join(_lines, "<br>"));
    }
    void clear() {
        // Nothing is found in an empty list, so this drops all choices and hides the field as
        // well.
        updata({}, {});
        _lines.clear();
        // Adds no line and only writes the emptied log to the screen.
        addGambleMsg({});
    }

private:
    void addGroup(const Box& box, std::string_view caption) {
        inset(box);
        text({.at = {box.x + 10, box.y + 6}, .color = Ink::gold, .bold = true})->mytext(caption);
    }
    void tick(int place) {  // or take the tick off
        // erase() gives the number of entries removed, so 0 means that the place was not ticked
        // and is to be ticked now. A stack of 8 starts with all 8 chosen and can be lowered to 1;
        // a second press takes the tick off.
        if (!_givenBack.erase(place)) {
            // Place and count are set before the field is touched, because the field's handler
            // writes to the entry of _counted.
            const int all = _givenBack[_counted = place] = _held[size_t(place)].itemNum;
            _count->bounds(1, all);
            _count->value(all);
        }
        // Taking the tick off the ornament that the field speaks of hides the field. Taking it off
        // another one leaves the field as it is.
        _count->visible = _givenBack.contains(_counted);
        mark();
    }
    void mark() {
        // Redraws ticks and numbers only; the cells keep their ornaments.
        for (const auto& cell : _heldCells->cells) cell->mark();
    }
    void giveBack() {
        CG_TreasurePavilion_Ornament_BackItemMessage request;
        std::vector<std::string> names;
        for (const auto& [place, count] : _givenBack) {
            request.items.push_back(_held[size_t(place)]);
            // The copy carries the whole stack, so its number is replaced by the chosen one. The
            // list in _held stays as it is.
            request.items.back().itemNum = count;
            const BagItemVo ornament = EquipUtil::getBagItemVo(request.items.back());
            names.push_back(substitute("{0} * {1}", {coloured(ornament.trait, ornament.name), count}));
        }
        // With nothing ticked he gets a hint in place of a question.
        if (names.empty()) return AutoTip::addItem("Hãy chọn vật phẩm muốn trả lại");
        // The request holds copies, so a tick changed later does not alter what the question
        // named.
        confirmThen(lifeAround(*this), substitute("Trả lại {0}?", {StringUtil::join(names, ", ")}), request);
    }
    std::vector<Prize> _held;
    GivenBack _givenBack;
    int _counted = 0;  // the place that the field speaks of
    Ref<CountField> _count;
    std::vector<std::string> _lines;
    Ref<PagedCells<PrizeItem>> _pool;
    Ref<PagedCells<HeldOrnament>> _heldCells;
    Ref<GameTextField> _log;
};

// The treasure pavilion.
class PolySoulNewPanel final : public BasePanel, public Shows<> {
public:
    // The values are the indexes of the tabs, so they must agree with the order in which
    // initChildUI() adds them.
    enum Tab { ORNAMENTS, TACTICS };
    PolySoulNewPanel()
        : BasePanel({.panelId = 387, .isMask = true, .size = {740, 530}, .title = "polySoulNew_title"}) {}

    void ask() override {
        // With no tab selected there is nothing to ask for yet; show() chooses one.
        if (_tabs.selected() >= 0) askTab();
    }
    void show() override {
        _tabs.all()[TACTICS]->visible = UserData.level >= SECOND_SOUL_TAB_LEVEL;
        _tabs.choose(ORNAMENTS);
    }
    void updataTrea(const GC_TreasurePavilion_Panel_TacticalMessage& data) {
        // MergeSlots knows types 0 and 1 only, and the comparison yields one of these whatever the
        // message says.
        if (showTab(TACTICS, data.head)) _tactics->slots->update(data.head.soulType == 1, data.slots);
    }
    void updataOran(const GC_TreasurePavilion_Panel_OrnamentMessage& data) {
        if (showTab(ORNAMENTS, data.head)) _ornaments->updata(data.pool, data.held);
    }
    // The reply is not read; the slot with its time comes with the fresh data.
    void treaSuccess(const GC_TreasurePavilion_Tactical_DoMessage&) { askTab(); }
    void speedSuccess(const GC_TreasurePavilion_SpeedMessage& slot) { _tactics->slots->speedSuccess(slot.location); }
    void getMergeItem(const GC_TreasurePavilion_GetMessage& slot) { _tactics->slots->getMergeItem(slot.location); }
    void openMergeItem(const GC_TreasurePavilion_Tripod_OpenMessage& slot) {
        _tactics->slots->openMergeItem(slot.location);
        // The slot is already shown as open; asking again brings the amounts at the top up to
        // date.
        askTab();
    }
    void getSuccess(const GC_TreasurePavilion_Ornament_DoMessage& drawn) {
        _ornaments->addGambleMsg(drawn.items);
        showRewards(drawn.items);
        askTab();
    }
    void getBackSuccess(const GC_TreasurePavilion_Ornament_BackItemMessage& back) {
        showRewards(back.rebackList);
        askTab();
    }
    void getGiftAwardSuccess(const GC_TreasurePavilion_AWARDMessage&) { _chest->getGiftAwardSuccess(); }
    void clear() override {
        // With -1 no answer matches in showTab(), so one that comes late is dropped until a tab is
        // chosen again.
        _tabs.select(-1);
        _ornaments->clear();
        _tactics->visible = _ornaments->visible = false;
    }

private:
    void initChildUI() override {
        // The word with id 1 labels the first tab, ORNAMENTS, at x 26, and id 0 labels TACTICS at
        // x 142.
        for (const int id : {1, 0})
            _tabs.add(tab({.at = {26 + 116.0 * (1 - id), 40},
                           .background = "polySoul_tab",
                           .selected = "polySoul_tabSelected",
                           .word = "polySoulNew_menuBtn_" + std::to_string(id)}));
        // Pressing the tab that is already selected asks for nothing.
        _tabs.gate = [this](int tab) { return tab != _tabs.selected(); };
        _tabs.chosen = [this](int) { askTab(); };
        ruleButton({.at = {530, 38}, .word = "dailySign_yBtn", .window = RuleLook::guildWar}, "polySoul_redRule");
        inset({22, 72, 696, 52});
        picture("userData_tip", {26, 87});
        for (int i = 0; i < 5; ++i) _amounts.push_back(put(make<SoulUserItem>(), {104 + 108.0 * i, 76}));
        _tactics = put(make<PolySecretItem>(), {22, 130});
        _ornaments = put(make<PolyTreasureItem>(), {22, 130});
        _chest = put(make<SoulGiftChest>([] { send(CG_TreasurePavilion_AWARDMessage{}); }), {632, 34});
        // Needs the views built above, so it stands last. It leaves both hidden until the first
        // answer.
        clear();
    }
    void askTab() {
        // Any selection other than TACTICS, also none, asks for the ornaments.
        if (_tabs.selected() == TACTICS)
            send(CG_TreasurePavilion_Panel_TacticalMessage{});
        else
            send(CG_TreasurePavilion_Panel_OrnamentMessage{});
    }
    // Tells the caller whether to fill its view. The views change places here and not at the
    // press, so the former one stays until the data for the other has come.
    bool showTab(Tab tab, const PavilionHead& head) {
        constexpr int LARGE_PICTURE = 5004;
        if (tab != _tabs.selected()) return false;
        _tactics->visible = tab == TACTICS;
        _ornaments->visible = tab == ORNAMENTS;
        _chest->awardState(head.awardState);
        // Reads one amount for each of the five views, so the head must hold at least five.
        for (size_t i = 0; i < _amounts.size(); ++i) {
            const auto& one = head.amounts[i];
            // The scale also moves the number: at 0.5 it stands at 42 and 13, at 0.37 closer to
            // the picture's corner.
            _amounts[i]->setData(one.itemType, one.itemId, one.num.value(), one.itemId == LARGE_PICTURE ? 0.37 : 0.5);
        }
        return true;
    }

    TabGroup<> _tabs;
    std::vector<Ref<SoulUserItem>> _amounts;
    Ref<PolySecretItem> _tactics;
    Ref<PolyTreasureItem> _ornaments;
    Ref<SoulGiftChest> _chest;
};
const PanelEntry<PolySoulNewPanel> entry{"polySoulNewPanel"};
const ReplyTo<&PolySoulNewPanel::updataTrea> onTactics;
const ReplyTo<&PolySoulNewPanel::updataOran> onOrnaments;
const ReplyTo<&PolySoulNewPanel::treaSuccess> onStarted;
const ReplyTo<&PolySoulNewPanel::speedSuccess> onSpedUp;
const ReplyTo<&PolySoulNewPanel::getMergeItem> onCollected;
const ReplyTo<&PolySoulNewPanel::openMergeItem> onUnlocked;
const ReplyToBuilt<&PolySoulNewPanel::getSuccess> onDrawn;  // both also tell who has closed it meanwhile
const ReplyToBuilt<&PolySoulNewPanel::getBackSuccess> onGivenBack;
const ReplyTo<&PolySoulNewPanel::getGiftAwardSuccess> onGift;

}  // namespace
