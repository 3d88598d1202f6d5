/*
 * Lists the special copies by kind and shows how many free and paid runs are left. The server's
 * open message first follows a link to the panel, then update fills the two counters and chooses
 * the first tab. A chosen tab leads to getCertainType, which filters the stage table and hands the
 * matches to the paged cells. The button in a cell asks the world scene for the map of the stage
 * that the cell shows.
 */
#include "base/lang.h"
#include "data/dungeon.h"
#include "manager/link/campaign.h"
#include "manager/link/guild.h"
#include "net/message/specialCopy.h"
#include "ui/component/buttonText.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/texts.h"
#include "ui/scene/duplicate/duplicateWorldScene.h"
#include "util/colorUtil.h"

namespace {

// Sets how many tabs are made and the width over which they are centred, so both follow a change
// here.
constexpr int KINDS = 4;
constexpr GridLines BOX{12, 12, 13, 13};

// The kind is the hundreds digit of the code: 12345 % 1000 is 345, and 345 / 100 is 3.
int kindOf(const DuplicateTemplateData& stage) { return stage.codeId % 1000 / 100; }

class KindButton final : public Button {
public:
    using Button::Button;
    void selected(bool on) { ColorUtil::ringIf(on, *this, 0xFEEF00); }
};

class DuplicateStageItem final : public View {
public:
    static constexpr double WIDTH = 166, HEIGHT = 250;
    DuplicateStageItem() {
        stretched("panel_brown_bg", BOX, {0, 0, WIDTH, HEIGHT});
        _name = text({.at = {6, 10},
                      .width = WIDTH - 12,
                      .height = 22,
                      .color = Ink::gold,
                      .size = 14,
                      .bold = true,
                      .align = "center"});
        _level = text({.at = {6, 32}, .width = WIDTH - 12, .align = "center"});
        _towers = text({.at = {6, 178}, .width = WIDTH - 12, .align = "center"});
        // The handler reads _mapId at the moment of the click, so a cell that has been given
        // another stage enters the new one.
        const auto enter = put(make<ButtonText>("Vào", ButtonPictures::named(ButtonUtil::SmallYellow),
                                                [this](Button&) { DuplicateWorldScene::ask(_mapId); }),
                               {0, 206});
        // Centred afterwards, because the button's width is known only once it has been made.
        enter->x = (WIDTH - enter->width()) / 2;
    }
    // Expects a stage that is not null; getCertainType passes addresses of table entries.
    void update(const DuplicateTemplateData* stage) {
        _mapId = stage->codeId;
        _name->mytext(stage->des);
        _level->text(stage->level);
        _towers->text("Tối đa " + std::to_string(stage->towerNumMax) + " tháp");
        // A cell is filled again when the kind or page changes. Without this the monsters of
        // earlier stages would pile up in it.
        if (_monster) _monster->removeFromParent();
        _monster = clip({"Monster" + std::to_string(stage->monsterImgKey), "monster1000"}, {WIDTH / 2, 150});
        _monster->mouseEnabled = _monster->mouseChildren = false;
    }

private:
    int _mapId = 0;
    Ref<GameTextField> _name, _level, _towers;
    Ref<Clip> _monster;
};

// The special copies of all kinds, and how often they may still be played today.
class DuplicateStageChoosePanel final : public DropInPanel {
public:
    DuplicateStageChoosePanel() : DropInPanel({.panelId = 213}) {}

    // Writes both counters as left/most, for example 2/3, and goes back to the first kind whenever
    // the server reports. It needs the text fields, so initChildUI calls it only after making
    // them.
    void update(const GC_SpecialCopy_OpenPanelMessage& left) {
        const auto show = [](GameTextField& line, std::string_view label, int now, int most) {
            line.myHtmlText(labelValueHtml(getString(label), std::to_string(now) + "/" + std::to_string(most)));
        };
        show(*_free, "dupStageChoose_txt2", left.free, left.freeMax);
        show(*_paid, "dupStageChoose_txt3", left.paid, left.paidMax);
        _kinds.choose(0);
    }
    void clear() override { _kinds.select(0); }

private:
    void initChildUI() override {
        centreAcross(*picture("duplicatePanel_stagePanelTitle", {0, -14}));
        centreAcross(*stretched("panel_brown_bg", BOX, {0, 36, 580, 62}));
        centreAcross(*stretched("panel_brown_bg", BOX, {0, 104, 580, 284}));
        button({.at = {frameWidth() - 150, 404}, .word = "duplicatePanel_rule"},
               [] { LinkManager::toUnionWarRulePanel("duplicate"); });
        // Three cells with a step of 180 span 2 * 180 + 166 = 526. In a frame 600 wide this leaves
        // a margin of 37 on each side.
        const double left = (frameWidth() - 2 * STEP - DuplicateStageItem::WIDTH) / 2;
        _stages = put(make<PagedCells<DuplicateStageItem>>(
                          CellGrid{.columns = 3, .step = {STEP, 0}, .pager = Point{STEP + 20, 290}, .leastPages = 0}),
                      {left, 114});
        for (int kind = 1; kind <= KINDS; ++kind) addKind(kind);
        // Tabs count from 0 and kinds from 1.
        _kinds.chosen = [this](int index) { getCertainType(index + 1); };
        _free = text({.at = {left, 402}, .width = 240, .size = 14});
        _paid = text({.at = {left, 424}, .width = 240, .size = 14});
        update({.free = 2, .freeMax = 3, .paid = 2, .paidMax = 3});  // until the server tells
    }

    void addKind(int kind) {
        constexpr double WIDTH = 140;
        const auto tab =
            _kinds.add(make<KindButton>(ButtonPictures::named("duplicatePanel_tap" + std::to_string(kind))));
        // Each tab is centred in its own slot of 140, and the four slots, 560 together, are
        // centred in the frame. In a frame 600 wide, a tab 100 wide for kind 2 starts at 20 + 140
        // + 20 = 180.
        put(tab, {(frameWidth() - KINDS * WIDTH) / 2 + (kind - 1) * WIDTH + (WIDTH - tab->width()) / 2, 47});
        // The id carries the kind, which getCertainType reads to enable or disable the tab.
        tab->id = uint32_t(kind);
    }

    // One pass over the table collects the stages of the wanted kind and finds the highest kind
    // that has a stage. Tabs above that are disabled: with a highest kind of 3, tab 4 goes off. A
    // gap below it does not count, so tab 2 would stay on even without stages.
    void getCertainType(int kind) {
        // Starting at 1 keeps the first tab enabled even if the table is empty.
        int highest = 1;
        std::vector<const DuplicateTemplateData*> stages;
        for (const auto& stage : duplicateData()) {
            highest = std::max(highest, kindOf(stage));
            // The list holds addresses of table entries, not copies, so the table must outlive
            // what the cells show.
            if (kindOf(stage) == kind) stages.push_back(&stage);
        }
        for (const auto& tab : _kinds.all()) tab->enable(int(tab->id) <= highest);
        _stages->show(std::move(stages));
    }

    static constexpr double STEP = 180;
    TabGroup<KindButton> _kinds;
    Ref<PagedCells<DuplicateStageItem>> _stages;
    Ref<GameTextField> _free, _paid;
};
const PanelEntry<DuplicateStageChoosePanel> entry{"duplicateStageChoosePanel"};

void openPanel(const GC_SpecialCopy_OpenPanelMessage& left) {
    // The counts are copied into the continuation, as the reply itself need not exist any more
    // when the link has been followed.
    LinkManager::toDuplicateStagePanel.then([left] { permanentPanel<DuplicateStageChoosePanel>().update(left); });
}
const GoOnReply<&openPanel> onOpen;

}  // namespace
