/*
 * Lists the guild's technologies and opens two windows for a single one, for studying it and for
 * giving to it. Both windows share a base that stores the chosen row, blanks what was offered
 * before, asks for the details and passes a matching reply to the derived class. After a success
 * the base looks up the new row and starts that round again, while the list swaps the row in
 * place. Rows are found by an id built from type and level, which ties all these parts together.
 */
#include "data/guild.h"
#include "manager/link/guild.h"
#include "ui/common/session.h"
#include "ui/component/bar.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/union/contributeNum.h"
#include "ui/panel/union/sendsUnionMessage.h"
#include "ui/panel/union/unionLook.h"
#include "util/bagItem.h"

namespace {

using Science = UnionThNewTemplateData;
using Detail = GC_Alliance_openTeckMessage;
// An id is type * LEVELS + level, so type 3 at level 7 is row 3007 and its next level is 3008.
// Changing this number breaks each lookup below that composes an id.
constexpr int LEVELS = 1000;  // ids that one technology may take
constexpr std::string_view BUTTON = "unionTechnologyNew_btnBg";

// The title picture depends on the type alone and stays the same from level to level.
std::string titleOf(const Science& row) { return "unionTechnologyNew_unionTxtBtm_" + std::to_string(row.type); }

class UnionTechnologyItem final : public View {
public:
    UnionTechnologyItem() {
        inset({0, 0, 214, 118});
        _title = picture("", {10, 6});
        _level = text({.at = {150, 8}, .width = 54, .color = Ink::gold, .align = "right"});
        _effect = text({.at = {10, 36}, .width = 194, .size = 11});
        _study = button({.at = {20, 82}, .word = "unionTechnologyNew_st", .background = BUTTON},
                        [this] { LinkManager::toUnionTechnologyStPanel(*_row); });
        _give = button({.at = {114, 82}, .word = "unionTechnologyNew_giveBtn", .background = BUTTON},
                       [this] { LinkManager::toUnionTechnologyUpPanel(*_row); });
    }
    // The row must not be null, and it must outlive the cell, because the buttons dereference the
    // stored pointer when pressed.
    void update(const Science* row) {
        _row = row;
        _title->show(titleOf(*row));
        _level->mytext("Lv" + std::to_string(row->level));
        _effect->myHtmlText(row->des);
        // For type 3 this is row 3001. If the guild's current row lists no study cost but the
        // first level does, the study button still shows.
        const auto* const first = unionTechnologyNewData().find(row->type * LEVELS + 1);  // his own level may be lower
        _study->visible = !row->studyList.empty() || (first && !first->studyList.empty());
        _give->visible = !row->costList.empty();
    }

private:
    const Science* _row = nullptr;
    Ref<Image> _title;
    Ref<GameTextField> _level, _effect;
    Ref<Button> _study, _give;
};

// The guild's technologies. All members raise them by gifts; each studies them for himself.
class UnionTechnologyNewPanel final : public BasePanel {
public:
    UnionTechnologyNewPanel()
        : BasePanel(UnionLook::window({.panelId = 413,
                                       .size = {700, 480},
                                       .picture = "unionTechnologyNew_bg",
                                       .title = "unionTechnologyNew_title"})) {}

    // Ids without a row in the table are skipped, so the list may be shorter than the reply.
    void updata(const GC_Alliance_TechInfoMessage& list) {
        _list.clear();
        for (const int32_t id : list.scienceIds)
            if (const auto* const row = unionTechnologyNewData().find(id)) _list.push_back(row);
        // The type makes up the high part of the id, so this orders the cells by type.
        std::ranges::sort(_list, {}, &Science::scienceId);
        _cells->show(_list);
    }
    // Matches by type, since the id itself has changed: reaching 3008 replaces 3007. The new id
    // keeps its place in the order, so no second sort is needed. An unknown id leaves the rows as
    // they were.
    void updataSuccess(const GC_Alliance_UpTechMessage& now) {
        const auto* const reached = unionTechnologyNewData().find(now.scienceId);
        for (auto& row : _list)
            if (reached && row->type == reached->type) row = reached;
        // Keeps the member on the page he was reading, unlike a fresh list.
        _cells->show(_list, Refill::samePage);
    }
    // An empty reply takes the normal path and leaves no row pointers in the list or the cells.
    void clear() override { updata({}); }

private:
    void initChildUI() override {
        _cells = put(make<PagedCells<UnionTechnologyItem>>(
                         CellGrid{.columns = 3,
                                  .rows = 3,
                                  .step = {222, 126},
                                  .pager = Point{285, 386},
                                  .pagerLook = {.gap = 40, .left = "unionWar_prev", .right = "unionWar_next"}}),
                     {21, 48});
        ruleButton({.at = {598, 432}, .word = "unionPanel_ruleWord", .background = BUTTON}, "union_NewTechnology");
    }
    std::vector<const Science*> _list;
    Ref<PagedCells<UnionTechnologyItem>> _cells;
};
const PanelEntry<UnionTechnologyNewPanel> listEntry{"unionTechnologyNewPanel"};
const ReplyTo<&UnionTechnologyNewPanel::updata> onList;
const ReplyTo<&UnionTechnologyNewPanel::updataSuccess> onRaised;

// One technology: what it does now and on its next level, and beneath that what its window asks for.
class TechnologyPanel : public BasePanel, public Shows<Science> {
public:
    TechnologyPanel(const PanelFlags& flags, UnionTechKind kind) : BasePanel(UnionLook::popUp(flags)), _kind(kind) {}

    // The row comes by value because askAnew() and changed() pass in existing rows; a reference to
    // _data would be moved onto itself. _data has to be set before await(), which reads it in the
    // gift window.
    void show(Science row) override {
        _data = std::move(row);
        _title->show(titleOf(_data));
        await();
        Session::insistOnEach(CG_Alliance_openTeckMessage{_data.scienceId, _kind});
    }
    void askAnew() override { show(_data); }
    // Both windows ask with the same message type, so the kind and the id must match. A late
    // answer for a technology viewed earlier is dropped.
    void update(const Detail& detail, const CG_Alliance_openTeckMessage& asked) {
        if (asked.kind != _kind || asked.scienceId != _data.scienceId) return;
        _level->mytext("Lv" + std::to_string(detail.lv));
        updata(detail);
    }
    // Compares types, because a gift or a study may have moved the id on to the next level.
    // Calling show() with the new row blanks the old costs and asks for fresh details.
    void changed(const GC_Alliance_UpTechMessage& now) {
        const auto* const row = unionTechnologyNewData().find(now.scienceId);
        if (!row || row->type != _data.type) return;
        AutoTip::addItem(_kind == TECH_STUDY ? "Nghiên cứu thành công" : "Quyên góp thành công");
        show(*row);
    }
    void clear() override { _level->text(""); }

protected:
    static constexpr std::string_view GROUND = "unionTechnologyNew_techBg";
    virtual void await() = 0;  // what was offered for another technology must not be pressed for this one
    virtual void updata(const Detail&) = 0;

    // Makes the fields that show(), update() and clear() write to, so a derived initChildUI() has
    // to call it.
    void build(std::string_view need) {
        inset({20, 44, 420, 100});
        _title = picture("", {32, 52});
        _level = text({.at = {360, 54}, .width = 66, .color = Ink::gold, .bold = true, .align = "right"});
        _current = text({.at = {32, 84}, .width = 396});
        _next = text({.at = {32, 112}, .width = 396});
        text({.at = {32, 152}, .color = Ink::label})->mytext(getString(need));
    }
    // Without a current row both texts are blank, even if nextId exists. A missing next row, as at
    // the top level, blanks the second text alone.
    void showEffects(const Science* now, int nextId) {
        const auto* const next = now ? unionTechnologyNewData().find(nextId) : nullptr;
        _current->myHtmlText(now ? Ink::label(getString("union_curKeji")) + now->des : "");
        _next->myHtmlText(next ? Ink::label(getString("union_nextKeji")) + next->des : "");
    }

    Science _data;

private:
    // Goes out with each request and is compared with each answer; it also picks the success
    // message.
    const UnionTechKind _kind;
    Ref<Image> _title;
    Ref<GameTextField> _level, _current, _next;
};
const ReplyTo<&TechnologyPanel::update> onDetail;
const ReplyTo<&TechnologyPanel::changed> onChanged;

class UnionTechnologyStPanel final : public TechnologyPanel {
public:
    UnionTechnologyStPanel()
        : TechnologyPanel(
              {.panelId = 278, .size = {460, 270}, .picture = GROUND, .title = "unionTechnologyNew_unionTitleBtn"},
              TECH_STUDY) {}

private:
    void initChildUI() override {
        build("union_stNeed");
        // Resized only if the picture is already there.
        if (const auto gold = picture("face_smallYuanbao", {92, 178}); gold->picture()) gold->resize(26, 26);
        picture("face_badge_icon", {262, 184})->scale(0.7);
        _costs = {text({.at = {124, 182}}), text({.at = {284, 182}})};
        _study = button({.at = {0, 222}, .word = "unionTechnologyNew_st", .background = BUTTON}, [this] {
            SendsUnionMessage::sendUnionTechnologyUpPanelMsg(TECH_STUDY, _data.scienceId, 0, 0, _study->off());
        });
        centreAcross(*_study);
    }
    // The button stays disabled until updata() knows whether a next level exists.
    void await() override {
        for (const auto& cost : _costs) cost->text("");
        _study->enable(false);
    }
    // Works from the member's own level in the reply, which may differ from the row the window was
    // opened with. For type 3 and lv 7 it shows row 3007 and offers 3008. With lv 0 the current id
    // is 3000; if that has no row, texts and costs stay blank, yet the button still follows 3001.
    void updata(const Detail& detail) override {
        const int id = _data.type * LEVELS + std::clamp(detail.lv, -1, LEVELS);
        const auto* const row = unionTechnologyNewData().find(id);
        showEffects(row, id + 1);
        _study->enable(unionTechnologyNewData().has(id + 1));
        // Stops at the shorter of the two labels and the cost list; labels beyond it keep the
        // blank from await().
        for (size_t i = 0; row && i < std::min(_costs.size(), row->studyList.size()); ++i)
            _costs[i]->mytext(std::to_string(EquipUtil::getBagItemVo(row->studyList[i]).num));
    }
    std::array<Ref<GameTextField>, 2> _costs;
    Ref<Button> _study;
};
const PanelEntry<UnionTechnologyStPanel> studyEntry{"unionTechnologyStPanel"};

class GiftLine final : public View {
public:
    GiftLine() {
        _bar = put(make<Bar>("activity_dayBarFont", "activity_dayBarBg"), {0, 4});
        // The values are read at the press, so the message carries what the latest update()
        // stored.
        _give = button({.at = {322, -2}, .word = "unionTechnologyNew_giveBtn", .background = BUTTON}, [this] {
            SendsUnionMessage::sendUnionTechnologyUpPanelMsg(_detail.donationType, _detail.techId, _itemCode,
                                                             _count->curPromptNum(), _give->off());
        });
        // Made after _give, which its callback switches: a count of 0 disables giving.
        _count = put(make<ContributeNum>(999, [this] { _give->enable(_count->curPromptNum() != 0); }), {192, 0});
    }
    // The bar compares what has been given with what the level needs: 20 given of 50 reads
    // "20/50". The number held goes to the count field.
    void update(const Prize& cost, const Detail& detail, int held, int given) {
        const BagItemVo item = EquipUtil::getBagItemVo(cost);
        _itemCode = item.codeId;
        _detail = detail;
        _bar->update(given, item.num);
        _bar->text(substitute("{0}/{1}", {given, item.num}));
        _count->hold(item.name, held);
        // Undoes the hiding in await(), so a line appears once its cost is known.
        visible = true;
    }

private:
    int _itemCode = 0;
    Detail _detail;
    Ref<Bar> _bar;
    Ref<ContributeNum> _count;
    Ref<Button> _give;
};

class UnionTechnologyUpPanel final : public TechnologyPanel {
public:
    UnionTechnologyUpPanel()
        : TechnologyPanel(
              {.panelId = 277, .size = {460, 320}, .picture = GROUND, .title = "unionTechnologyNew_unionTitleUp"},
              TECH_UPGRADE) {}

private:
    void initChildUI() override {
        build("union_upNeed");
        _lines = {put(make<GiftLine>(), {30, 182}), put(make<GiftLine>(), {30, 246})};
    }
    // The effects come from the row already at hand and show at once; the gift lines need numbers
    // from the reply and wait for it.
    void await() override {
        showEffects(&_data, _data.nextlv);
        for (const auto& line : _lines) line->visible = false;
    }
    // The guild may have risen since the window was opened, so the row for the level in the reply
    // replaces the stored one. If there is no such row, the old one stays.
    void updata(const Detail& detail) override {
        if (const auto* const now = unionTechnologyNewData().find(_data.type * LEVELS + detail.lv)) _data = *now;
        // Here the next row's id comes from the table's nextlv, whereas the study window adds 1 to
        // the id.
        showEffects(&_data, _data.nextlv);
        // The first cost belongs with item1 and offer1, the second with item2 and offer2. The size
        // checks leave a line hidden when the technology has fewer costs.
        if (_data.costList.size() > 0) _lines[0]->update(_data.costList[0], detail, detail.item1, detail.offer1);
        if (_data.costList.size() > 1) _lines[1]->update(_data.costList[1], detail, detail.item2, detail.offer2);
    }
    std::array<Ref<GiftLine>, 2> _lines;
};
const PanelEntry<UnionTechnologyUpPanel> upgradeEntry{"unionTechnologyUpPanel"};

}  // namespace
