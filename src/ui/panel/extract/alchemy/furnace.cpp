/*
 * Draws a furnace, whether the player's own or a friend's, from one State. show() redraws
 * everything: owner, helpers, product and the four slots around it. Each slot's mark() settles two
 * flags, which the press handler and isFull() read later, so both answer for the state last shown.
 * The material and refining effects share one _effect, and a new one ends the one before it.
 */
#include "ui/panel/extract/alchemy/furnace.h"

#include "base/number.h"
#include "data/alchemy.h"
#include "runtime/html.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/window.h"
#include "ui/panel/common/playerFace.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {
constexpr CellKeys SLOT_KEYS{"Alchemy_slotBG2", ""};
constexpr int helpMax = 3;

// A help made ready for display: show() looks up the material's name and works out the age once
// for each line.
struct HelpLine {
    FurnaceHelp help;
    std::string material;
    int secondsAgo;
};
}  // namespace

// Stays outside the unnamed namespace because the header forward-declares it and Furnace holds
// references to it.
class FurnaceSlot final : public PrizeItem {
public:
    explicit FurnaceSlot(Handler click) : PrizeItem(std::move(click), SLOT_KEYS) {
        setIconScale(0.7);
        numTxt()->visible = false;
        _mark = text({.at = {4, 2}, .size = 16, .bold = true});
        _added = text({.at = {24, 4}, .width = 58, .color = Ink::gain, .size = 11, .align = "right"});
    }

    // Sets the sign, the ring and both flags from one status. An urgent material with an addition
    // left shows "急", gets the ring and takes a press; with none left it keeps the "急" but loses
    // the other two. One that could merely be given then shows no sign at all.
    void mark(int status, bool mayAdd) {  // whatever he has brought on other days
        const bool enough = status == FurnaceMaterial::CAN_GIVE, isNeed = status == FurnaceMaterial::URGENT;
        isIn = status == FurnaceMaterial::FULL || status == FurnaceMaterial::ADDED_BY_VIEWER;
        takesOne = (enough || isNeed) && mayAdd;
        _mark->myHtmlText(isNeed ? Ink::lacking("急") : isIn ? Ink::gain("✓") : takesOne ? Ink::gold("+") : "");
        _added->mytext(status == FurnaceMaterial::ADDED_BY_VIEWER && data() ? "Đã giúp" : "");
        ColorUtil::ringIf(takesOne, *_bg, Ink::gold);
    }

    bool takesOne = false, isIn = false;

private:
    Ref<GameTextField> _mark, _added;
};

class HelpInfoItem final : public View {
public:
    HelpInfoItem() : _line(text({.width = 216, .size = 11, .leading = 1})) {}

    void update(const HelpLine& line) {
        // A time ahead of now counts as 0. Whole minutes are used: 59 seconds read as just now,
        // 150 as 2 minutes, and from 3600 on the hours are written.
        const int minutes = std::max(0, line.secondsAgo) / 60;
        const std::string ago = !minutes       ? "vừa xong"
                                : minutes < 60 ? substitute("{0} phút trước", {minutes})
                                               : StringUtil::getTimeHour(line.secondsAgo) + " trước";
        // The name is a player's own text, so it is escaped before it goes into the markup.
        _line->myHtmlText(Ink::link(escapeHtml(line.help.name)) + " đã thêm " + Ink::gold(line.material) + "<br>" +
                          Ink::faint(ago));
    }

private:
    const Ref<GameTextField> _line;
};

Furnace::Furnace(std::string_view note) {
    picture("Alchemy_bg", {}, {410, 390});
    clip({"AlchemyEffect_2", "AlchemyEffect"}, {205, 150})->mouseEnabled = false;
    _product = put(make<PrizeItem>(EquipItem::Handler(), SLOT_KEYS), {162, 96});
    _product->setIconScale(0.7);
    // Shared by the four slots and given to no other cell, which is what makes the cast valid.
    // friendUid is read at the press, so it names the furnace shown at that time; empty means the
    // player's own.
    const auto add = [this](EquipItem& cell) {
        if (static_cast<FurnaceSlot&>(cell).takesOne) send(CG_Act_Alchemy_SendMessage{friendUid, cell.data()->codeId});
    };
    // The order matters: slot 0, at the top left, gets the formula's first material, and slot 3,
    // at the bottom right, its fourth.
    for (const Point at : {Point{40, 24}, {284, 24}, {40, 164}, {284, 164}})
        _slots.push_back(put(make<FurnaceSlot>(add), at));
    status = text({.at = {125, 204}, .width = 160, .align = "center"});
    additions = text({.at = {10, 266}, .width = 390, .color = Ink::gold, .align = "center"});

    inset({416, 0, 244, 390});
    _head = put(make<PlayerFace>("Alchemy_head", "Alchemy_headSlot"), {430, 14});
    _name = text({.at = {492, 14}, .width = 160, .color = Ink::gold, .size = 13, .bold = true});
    picture("Alchemy_txt1", {428, 76});
    const CellGrid grid{.rows = helpMax, .step = {0, 46}, .pager = Point{56, 142}, .leastPages = 0};
    _helps = put(make<PagedCells<HelpInfoItem>>(grid), {430, 102});
    text({.at = {428, 280}, .width = 222, .color = Ink::faint, .size = 11, .leading = 1})->myHtmlText(note);
}

// Defined here because the header only forward-declares the types that the members refer to.
Furnace::~Furnace() = default;

bool Furnace::show(const State& state) {
    // Formula 0 and an id missing from the table both give null. The cells are then emptied and
    // the result is false.
    const auto* formula = state.formula ? alchemyData().find(state.formula) : nullptr;
    _name->mytext(state.name);
    _head->showPlayer(state.head);

    std::vector<HelpLine> lines;
    for (const auto& help : state.helps) {
        // The age comes from the state's own clock reading, in milliseconds: a difference of 65000
        // makes 65 seconds, shown as 1 minute.
        lines.push_back({help, EquipUtil::getBagItemVo({Prize::ITEM, help.code, 1}).name,
                         toInt((state.now.number() - help.time.number()) / 1000)});
    }
    _helps->show(std::move(lines));

    fillCell(*_product, formula ? &formula->items[0] : nullptr);
    _product->numTxt()->mytext(formula ? substitute("{0}-{1}", {formula->min, formula->max}) : "");
    for (size_t i = 0; i < _slots.size(); ++i) {
        // Item 0 is the product, so slot i takes item i + 1. A formula therefore needs at least
        // five items.
        const auto* const material = formula ? &formula->items[i + 1] : nullptr;
        fillCell(*_slots[i], material);
        // Without a material this yields end() too, so one test below covers both an empty slot
        // and a material that the state doesn't list; either is marked with status 0.
        const auto known = material ? std::ranges::find(state.materials, material->itemId, &FurnaceMaterial::code)
                                    : state.materials.end();
        _slots[i]->mark(known == state.materials.end() ? 0 : known->status, state.additions > 0);
    }
    return formula;
}

// A material brought by the viewer counts as much as a full one, since mark() sets isIn for both.
bool Furnace::isFull() const {
    return std::ranges::all_of(_slots, [](const auto& slot) { return slot->isIn; });
}

// An empty State has formula 0, so show() blanks the names, helpers and cells. The additions line
// and friendUid stay as they are.
void Furnace::clear() {
    show({});
    status->mytext("");
    _effect.end();
}

void Furnace::playOver(const DisplayObject& cell) {
    // Centres the effect on the cell: a box at x 40 that is 60 wide puts it at 70.
    const Box box = cell.bounds();
    playOnce(_effect, {"AlchemyEffect_1", "AlchemyEffect"},
             {.at = Point{box.x + box.width / 2, box.y + box.height / 2}, .parent = this});
}

// Stops at the first slot holding the material. If none does, a running effect is still ended and
// no new one starts.
void Furnace::playAddEffect(int material) {
    _effect.end();
    for (const auto& slot : _slots)
        if (slot->data() && slot->data()->codeId == material) return playOver(*slot);
}

void Furnace::playAlchemyEffect() {
    _effect.end();
    playOver(*_product);
}
