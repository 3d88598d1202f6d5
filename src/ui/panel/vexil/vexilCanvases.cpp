/*
 * The canvases of the banner window: banners worn by a formation, banners carried by a hero, and
 * work tables for merging, breaking or selling, and exchanging. The work tables share
 * VexilWorkCanvas::update, which keeps a copy of the chosen banner, wipes the table and calls the
 * table's own preview; that fills in costs and results and enables what is possible. Banners of
 * heroes and of formations have separate messages, so most actions first ask VexilRules which kind
 * they hold. Their handlers read the banner directly and need one to be chosen.
 */
#include "ui/panel/vexil/vexilCanvases.h"

#include "base/number.h"
#include "data/banner.h"
#include "globals/constObject.h"
#include "manager/link/lord.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/itemTooltips.h"
#include "vo/vexilAppend.h"

namespace {

Ref<PagedCells<PrizeItem>> places(int rows, std::function<void(const Long& id)> takeOff) {
    // Every item holds its own copy of takeOff, because the items live on after this function
    // returns.
    const auto cell = [&] { return make<PrizeItem>([takeOff](EquipItem& item) { takeOff(item.data()->id); }); };
    return make<PagedCells<PrizeItem>>(
        CellGrid{.columns = 3, .rows = rows, .step = {104, 106}, .empty = EmptyCell::cleared}, cell);
}

bool canRise(const VexilVo& banner) {
    if (VexilRules::isAtTop(banner)) return false;
    // Being below the top is not enough: the table must also have a higher level of the same type.
    for (const auto& row : vexilData())
        if (row.type == banner.type && row.lv > banner.lv) return true;
    return false;
}

ButtonLook labelled(std::string_view label) { return {.background = ButtonUtil::FourWord, .label = label}; }

}  // namespace

VexilOnCanvas::VexilOnCanvas() {
    inset({0, 0, 360, 390});
    _places = put(places(2,
                         [this](const Long& id) {
                             if (isThere()) send(CG_Take_VexillumMessage{id, formationIndex()});
                         }),
                  {33, 52});
    _set = text({.at = {16, 258}, .width = 328, .size = 11, .align = "center", .leading = 0});
    text({.at = {12, 346}, .width = 336, .color = Ink::faint, .size = 11, .leading = 1})
        ->mytext("Nhấn cờ trong túi để cắm, nhấn cờ đang cắm để tháo. Mỗi loại thuộc tính chỉ cắm được 1 cờ.");
    formations = put(make<ComboBox>(170), {95, 14});
    formations->dataProvider({"Cờ đội chính", "Cờ chiến Lữ Bố", "Cờ liên server"});
    formations->on(event::CHANGE, [this] { askFor(formationIndex()); });
}

void VexilOnCanvas::askFor(int formation) {
    // Remembered with the request, so that its answer can be told from the answers to later
    // choices. If the player picks 1 and then 2, the answer for 1 finds 2 selected and is dropped,
    // and _awaits stays set until the answer for 2.
    const int chosen = formations->selectedIndex();
    const auto arrived = [this, chosen](bool came) {
        if (chosen != formations->selectedIndex()) return;  // another has been chosen since
        _awaits = false;
        if (came)
            _shown = chosen;
        else
            formations->selectedIndex(_shown);
    };
    _awaits = true;
    send(CG_UpVex_StyleMessage{formation}, wholeRun(),  // the server keeps the one that it was asked for last
         {.done = [arrived] { arrived(true); }, .refused = [arrived] { arrived(false); }, .afterTwin = true});
}

void VexilOnCanvas::update(const std::vector<VexilVo>& worn) {
    std::vector<int> codes;
    // The bonus depends on the whole set of codes, not on single banners.
    for (const auto& banner : worn) codes.push_back(banner.codeId);
    _places->show(worn);
    const std::string bonus = VexilAppend::getTipStrByLv(VexilAppend::getLvByData(codes));
    // Without a bonus the line tells how to earn one.
    _set->myHtmlText(bonus.empty() ? Ink::faint("Cắm đủ 5 cờ để nhận thưởng cả bộ")
                                   : Ink::gold("Thưởng cả bộ<br>") + bonus);
}

VexilHeroCancas::VexilHeroCancas() {
    inset({0, 0, 360, 390});
    _hero = put(make<HeroItem>([](HeroItem&) { LinkManager::toSelectHeroPanel(); }), {129, 24});
    button({.at = {138, 148}, .background = ButtonUtil::MiddleYellow, .label = "Đổi Tướng"},
           [] { LinkManager::toSelectHeroPanel(); });
    _places = put(places(1,
                         [this](const Long& id) {
                             // Banners are shown here just while there is a hero, so a click on
                             // one can rely on heroData.
                             send(CG_TakeOff_VexHeroMessage{id, heroData()->id});
                         }),
                  {33, 206});
    text({.at = {12, 346}, .width = 336, .color = Ink::faint, .size = 11, .leading = 1})
        ->mytext("Mỗi tướng bậc 8 trở lên mang được 3 cờ tướng, có hiệu lực khi đấu tướng. Nhấn cờ đang mang để tháo.");
}

void VexilHeroCancas::updataHero(const HeroRef& hero) {
    fillCell(*_hero, hero ? &hero : nullptr);
    update();
}

void VexilHeroCancas::update() {
    // Without a hero the places are emptied instead of keeping the banners of the last one.
    _places->show(heroData() ? VexilRules::carriedBy(heroData()->id) : std::vector<VexilVo>());
}

VexilWorkCanvas::VexilWorkCanvas(const WorkTableLook& look)
    : WorkTable(look), _subject(put(make<PrizeItem>(), SUBJECT)) {}

void VexilWorkCanvas::update(const VexilVo* banner) {
    // A banner whose code is not in the table is treated as none. The previews and actions rely on
    // this and use the result of find without testing it.
    _banner = banner && vexilData().has(banner->codeId) ? std::optional(*banner) : std::nullopt;
    fillCell(*_subject, _banner);
    // Must come before preview, which may return early and then leaves the wiped table as the
    // result.
    wipe();
    preview();
}

VexilMixCanvas::VexilMixCanvas(Held held)
    : VexilWorkCanvas({.note = "Chọn cờ trong túi. Hai lá cờ giống nhau ghép thành một lá cao hơn 1 cấp."}),
      _held(std::move(held)) {
    _mix = action(labelled("Ghép Cờ"), [this] {
        if (VexilRules::isOfHero(*_banner))
            send(CG_Syn_VexHeroMessage{selectedId()});
        else
            send(CG_Synthesis_VexillumMessage{selectedId()});
    });
    _combine = action(labelled("Kết Hợp"), [this] { send(CG_Vexillum_combinationMessage{selectedId()}); });
}

void VexilMixCanvas::preview() {
    if (!_banner) return;
    const auto& row = *vexilData().find(_banner->codeId);
    // A combination needs both its partner and its result in the table; otherwise this is null and
    // the lines about it are left out.
    const auto* combined = vexilData().has(row.canComId) ? vexilData().find(row.completeId) : nullptr;
    std::vector<GrowthLine> lines;
    std::vector<WorkMaterial> needs;
    const bool rises = canRise(*_banner);
    if (rises) {
        lines = {{"Cấp", substitute("{0} → {1}", {_banner->lv, _banner->lv + 1})},
                 {"Phí ghép", substitute("{0} Bạc", {row.cost})}};
        // Merging uses two banners of the same kind, and the chosen one is among them.
        needs = {{{Prize::BANNER, row.id, 2}, _held(row.id)}};
    }
    // Added after the lines for merging, since one banner may allow both.
    if (combined) {
        lines.push_back({"Kết hợp với", vexilData().find(row.canComId)->name});
        lines.push_back({"Thành", combined->name});
        needs.push_back({{Prize::BANNER, row.canComId, 1}, _held(row.canComId)});
    }
    changes(lines);
    materials(needs);
    status(rises || combined ? BagItemUtil::getVexilAddDes(_banner->codeId) : getString("vexil_flagToplimit"));
    // The table shows what is needed even if the player has too few; the button alone depends on
    // the number held.
    _mix->enable(rises && _held(row.id) >= 2);
    // If the partner is the same kind, the chosen banner is counted in the number held, so one is
    // not enough and two are. For another kind, one is enough.
    _combine->enable(combined && _held(row.canComId) > (row.canComId == row.id ? 1 : 0));
}

VexilBreakCanvas::VexilBreakCanvas()
    : VexilWorkCanvas({.materials = "Nhận được", .note = "Chọn cờ trong túi và số lượng. Chỉ cờ tướng mới bán được."}) {
    // A changed number runs the preview again, so the fee and the yield follow it.
    _count = put(make<CountField>(CountField::Look{}, [this](int) { preview(); }), {132, 256});
    _break = action(labelled("Phân Giải"), [this] {
        if (VexilRules::isOfHero(*_banner))
            send(CG_Broken_VexHeroMessage{selectedId(), _count->value()});
        else
            send(CG_Vexillum_excreteOutMessage{selectedId(), _count->value()});
    });
    _sell = action(labelled("Bán"), [this] {
        // Widened before the multiplication: 30000 for each of 100000 banners is 3000000000, more
        // than 32 bits with a sign can hold.
        const int64_t price = int64_t{vexilData().find(_banner->codeId)->sellPriceBase} * _count->value();
        confirmThen(lifeAround(*this),
                    substitute("Bán {0} * {1} lấy {2} Bạc?", {_banner->name, _count->value(), price}),
                    CG_Sell_VexHeroMessage{selectedId(), _count->value()});
    });
}

void VexilBreakCanvas::preview() {
    _count->visible = bool(_banner);
    _count->countsOf(selectedId().value());
    // The lower bound is 1, so the upper one is kept from falling below it when there is no banner
    // or its number is 0.
    _count->bounds(1, _banner ? std::max(1, _banner->num) : 1);
    if (!_banner) return;
    const auto& row = *vexilData().find(_banner->codeId);
    // The flag alone is not enough; the item gained must be known too, as it is read just below.
    const bool canBreak = row.canBreak && row.breakItem;
    changes({{"Phí phân giải", canBreak ? Value(int64_t{ConstObject.vexilBreakCost} * _count->value()).text : "-"}});
    // The yield grows with the number: 2 items for one banner make 6 for three.
    if (canBreak) materials({{{Prize::ITEM, row.breakItem->codeId, row.breakItem->num * _count->value()}}});
    _break->enable(canBreak);
    // Selling depends on the kind of banner alone, so a banner that cannot be broken may still be
    // sold.
    _sell->enable(VexilRules::isOfHero(*_banner));
}

VexilTransCanvas::VexilTransCanvas()
    : VexilWorkCanvas({.materials = "Tiêu hao và nhận được", .note = "Cờ cấp 1 có thể đổi thành cờ loại khác."}) {
    action(labelled("Chuyển Đổi"), [this] {
        if (VexilRules::isOfHero(*_banner))
            send(CG_Exchage_VexHeroMessage{selectedId(), _target});
        else
            send(CG_Vexillum_exchangeMessage{selectedId(), _target});
    });
    _targets = put(make<ComboBox>(170), CHANGES + Point{20, 34});
    _targets->on(event::CHANGE, [this] { showTarget(); });
}

void VexilTransCanvas::preview() {
    const auto* row = _banner ? vexilData().find(_banner->codeId) : nullptr;
    // The list is visible exactly when an exchange is possible, and the next line uses this as the
    // test.
    _targets->visible = row && row->canTrans && !row->transItems.empty();
    if (!_targets->visible) return status(row ? Ink::lacking("Cờ này không thể chuyển đổi") : "");
    std::vector<std::string> names;
    // The names keep the order of transItems, because showTarget uses the selected index to find
    // the terms there.
    for (const auto& target : row->transItems)
        names.push_back(EquipUtil::getBagItemVo({Prize::BANNER, toInt(target.codeId), 1}).name);
    _targets->dataProvider(std::move(names));
    // Shows the terms of the selected entry at once, without waiting for the player to change it.
    showTarget();
}

void VexilTransCanvas::showTarget() {
    // The access is checked: an index outside the list throws instead of reading past its end.
    const auto& terms = vexilData().find(_banner->codeId)->transItems.at(size_t(_targets->selectedIndex()));
    // Kept for the button, which sends this target together with the chosen banner.
    _target = toInt(terms.codeId);
    // The first entry is what is given up, set against the number held; the second is what comes
    // back and has no such number. The result of materials decides whether the action is ready.
    ready(materials({{{Prize::BANNER, _banner->codeId, toInt(terms.needNum)}, _banner->num},
                     {{Prize::BANNER, _target, toInt(terms.backNum)}}}));
}
