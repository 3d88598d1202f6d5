/*
 * Holds the windows for Santa's tasks: collecting pieces, words or heroes, a purchase, a new name,
 * and a general one with a gift. A task message reaches updata(), which looks up the row of the
 * current task in ConstObject and passes both to the fill() of the window's class. The fee windows
 * share their buttons and prize cell, and the condition windows add cells that light up. Claiming
 * clears the task at once and puts it back if refused; the following task is learned from the
 * event's state, handled in santaPanel.cpp.
 */
#include <cmath>

#include "base/number.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/christmasTask.h"
#include "data/shop.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "manager/tooltipManager.h"
#include "net/message/santa.h"
#include "ui/common/errorTip.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/buyShopRow.h"
#include "ui/panel/common/festivalParts.h"
#include "util/colorUtil.h"
#include "util/heroBuilders.h"
#include "util/tipHtml.h"

namespace {

using Task = GC_GET_SANTA_TASKMessage;
using TaskRow = ChristmasTaskTemplateData;
constexpr int SANTA = 413;
constexpr double WIDTH = 520;
constexpr Extent SIZE{WIDTH, 400};

// Sets what the task windows have in common and leaves their own id and size as given. It works on
// a copy, before the base class reads the flags.
PanelFlags taskWindow(PanelFlags flags) {
    flags.isMask = flags.isPopType = true;
    flags.frame = FrameStyle::gift;
    flags.title = "santaTask_title";
    return flags;
}

class SantaTaskPanel : public BasePanel {
public:
    explicit SantaTaskPanel(PanelFlags flags) : BasePanel(taskWindow(flags)) {}
    // The row is null when the id is not in the table, which can happen once the task has been
    // cleared, so each fill() has to cope with null.
    void updata(const Task& task) { fill(task, christmasTaskData().find(ConstObject.santaTaskId)); }

protected:
    virtual void fill(const Task&, const TaskRow*) = 0;

    // The task is over at once. The event's state names the next one, or this one again after a refusal.
    void claimPrize() {
        const auto askState = [] { send(CG_GET_SANTA_PANELMessage{}); };
        // Asking for the state after the claim brings the next task's id, which was set to 0
        // below.
        const auto granted = [askState] {
            AutoTip::claimed();
            askState();
        };
        // The id is captured by value here, before the last line of the method clears it. Without
        // the copy a refusal could not tell which task to restore.
        const auto refused = [this, askState, task = ConstObject.santaTaskId] {
            // Restored before the task is asked for again, because updata() finds the row of the
            // answer by this id.
            ConstObject.santaTaskId = task;
            askState();
            // The window may have been closed before the refusal came. If it is open, it is shown
            // as claimable right away, which also enables the claim button again, and the true
            // task is then fetched.
            if (isOpened) {
                fill({.status = Task::FULFILLED}, christmasTaskData().find(task));
                send(CG_GET_SANTA_TASKMessage{});
            }
        };
        send(CG_GET_SANTA_TASKREWARDMessage{}, wholeRun(), {.done = granted, .refused = refused});
        // Does not wait for the answer, so the rest of the program sees the task as finished from
        // now on.
        ConstObject.santaTaskId = ConstObject.santaTaskStatus = 0;
    }
};
const ReplyTo<&SantaTaskPanel::updata> onTask;

// A task with a prize to claim, and a quick finish for a fee.
class SantaFeeTaskPanel : public SantaTaskPanel {
protected:
    using SantaTaskPanel::SantaTaskPanel;
    // The place of the claim button beside the quick finish; alone, it is centred instead.
    static constexpr double CLAIM_X = 140;

    // Has to be called from initChildUI() of each derived window: fill() uses the cell, the
    // buttons and the fee without a null check.
    void build(std::string_view hint, Point prizeAt) {
        text({.at = {30, 42}, .width = WIDTH - 60, .color = Ink::gold, .bold = true, .align = "center"})->mytext(hint);
        _prize = put(Festival::bareCell(), prizeAt);
        _claim = untilTold(
            button({.at = {CLAIM_X, 325}, .word = "santaBack_getWrod", .background = ButtonUtil::BigYellow}, [this] {
                claimPrize();
                // Prevents a second claim while the first is on its way. After a refusal fill()
                // enables the button again.
                _claim->enable(false);
            }));
        _quick =
            untilTold(button({.at = {282, 325}, .word = "santa_comWord", .background = ButtonUtil::BigYellow}, [this] {
                confirmThen(shown, "Đồng ý làm nhiệm vụ nhanh?", [this] {
                    // The window closes without waiting. The answer is handled by
                    // finishedQuickly() in santaPanel.cpp, which asks for the next state.
                    send(CG_GET_SANTA_TASKGOLDMessage{});
                    closePanel();
                });
            }));
        _fee = text({.at = {251, 360}, .width = 160, .color = Ink::label, .align = "center"});
    }
    void fill(const Task& task, const TaskRow* row) override {
        // At most one of the two buttons is enabled: the quick finish while the task runs, the
        // claim once it is fulfilled.
        _quick->enable(task.status == Task::UNDER_WAY);
        _claim->enable(task.status == Task::FULFILLED);
        fillCell(*_prize, row);
        // Without a row there is no fee to name, and without the quick finish none to pay.
        _fee->mytext(row && _quick->visible ? substitute("Phí làm nhanh: {0}", {row->completeCost}) : "");
    }

    Ref<PrizeItem> _prize;
    Ref<Button> _claim, _quick;
    Ref<GameTextField> _fee;
};

// Its variant comes through show() and its task through fill(), and the two work in either order.
class SantaTaskBackPanel final : public SantaFeeTaskPanel, public Shows<int> {
public:
    SantaTaskBackPanel() : SantaFeeTaskPanel({.panelId = 578, .size = SIZE}) {}

    void show(int typePanel) override {
        // Types 1 and 2 have their own picture, all other values use the third: 7 gives
        // santaBack_infoWord3.
        _info->show(substitute("santaBack_infoWord{0}", {typePanel == 1 || typePanel == 2 ? typePanel : 3}));
        _quick->visible = typePanel != 1;
        // Type 1 has no quick finish, so the claim button moves to the middle: if it is 100 wide,
        // to (520 - 100) / 2 = 210. For other types it goes back to its usual place, as the window
        // is used again.
        _claim->x = _quick->visible ? CLAIM_X : (WIDTH - _claim->width()) / 2;
        // If fill() ran first, the fee may already be written; if it runs later, it sees the
        // hidden button and writes none.
        if (!_quick->visible) _fee->mytext("");
    }
    void clear() override { _name->mytext(""); }

private:
    void initChildUI() override {
        picture("santa_npc", {25, 70});
        _info = picture("", {210, 85});
        inset({210, 160, 280, 145});
        build("Hoàn thành nhiệm vụ để nhận quà của Ông Già Noel", {307, 172});
        // The cell's own name field gives way to the wider one below, which fill() writes.
        _prize->nameTextField()->removeFromParent();
        _name = text({.at = {210, 270}, .width = 280, .color = Ink::gold, .align = "center"});
    }
    void fill(const Task& task, const TaskRow* row) override {
        // Goes first, because the name is read from the data that it puts into the cell.
        SantaFeeTaskPanel::fill(task, row);
        _name->mytext(_prize->data() ? _prize->data()->name : "");
    }

    Ref<Image> _info;
    Ref<GameTextField> _name;
};
const PanelEntry<SantaTaskBackPanel> backEntry{"santaTaskBackPanel", SANTA};

// One cell for each condition, lit when it is met.
class SantaConditionPanel : public SantaFeeTaskPanel {
protected:
    using SantaFeeTaskPanel::SantaFeeTaskPanel;

    // Keeps the order of the columns, so index 0 is cond1. Without a row all nine values are 0.
    static std::array<int, 9> conditionsOf(const TaskRow* row) {
        if (!row) return {};
        return {row->cond1, row->cond2, row->cond3, row->cond4, row->cond5,
                row->cond6, row->cond7, row->cond8, row->cond9};
    }
    // The order of the calls matters: the first cell added stands for cond1, the second for cond2
    // and so on. Cells start dark.
    void addCell(Ref<DisplayObject> cell) {
        ColorUtil::setBlackColor(*cell);
        _cells.push_back(std::move(cell));
    }
    void fill(const Task& task, const TaskRow* row) override {
        SantaFeeTaskPanel::fill(task, row);
        // Darkens all cells first, so that none stays lit from an earlier task, even when the
        // method returns on the next line.
        for (const auto& cell : _cells) ColorUtil::setBlackColor(*cell);
        if (!row || task.conds.empty()) return;
        const auto values = conditionsOf(row);
        for (const auto& piece : splitText(task.conds, ",")) {
            // The message lists the met conditions by value, not by place. If the row has 11, 12,
            // 13 and the message says "13,11", cells 2 and 0 are lit. A value that is not in the
            // row gives 9.
            const auto place = size_t(std::ranges::find(values, toInt(piece)) - values.begin());
            // Rejects both the 9 of an unknown value and a condition that has no cell in this
            // window, such as cond6 where there are five.
            if (place < _cells.size()) ColorUtil::setNomalColor(*_cells[place]);
        }
    }

private:
    std::vector<Ref<DisplayObject>> _cells;
};

class SantaTaskTuPanel final : public SantaConditionPanel {
public:
    SantaTaskTuPanel() : SantaConditionPanel({.panelId = 582, .size = SIZE}) {}

private:
    void initChildUI() override {
        // Three rows of three, 78 apart: i = 5 is column 2 of row 1, at x = 60 + 156 = 216 and y =
        // 76 + 78 = 154.
        for (int i = 0; i < 9; ++i)
            addCell(picture(substitute("santaTu_{0}", {i + 1}), {60.0 + i % 3 * 78, 76.0 + i / 3 * 78}));
        inset({335, 125, 130, 130});
        build("Gom đủ chín mảnh tranh Giáng Sinh", {357, 142});
    }
};
const PanelEntry<SantaTaskTuPanel> piecesEntry{"santaTaskTuPanel", SANTA};

class SantaTaskWordPanel final : public SantaConditionPanel {
public:
    SantaTaskWordPanel() : SantaConditionPanel({.panelId = 583, .size = SIZE}) {}

private:
    void initChildUI() override {
        for (int i = 0; i < 6; ++i) {
            const Point at{70.0 + i % 3 * 145, 80.0 + i / 3 * 118};
            const auto cell = picture(substitute("santaWord_{0}", {i + 1}), at);
            // The first five pictures are conditions. The sixth stands for the result, so it is no
            // cell and is never darkened.
            if (i < 5) addCell(cell);
            // The sign stands to the left of its picture, so the first has none. The fourth begins
            // the second row and has its plus at x = 70 - 42 = 28; the sixth gets the equals sign.
            if (i > 0) picture(i < 5 ? "festival_plus" : "festival_equals", {at.x - 42, at.y + 36});
        }
        // The prize lies over the sixth picture, which is at (360, 198), and is therefore added
        // after it.
        build("Gom đủ năm chữ chúc mừng", {362, 200});
    }
};
const PanelEntry<SantaTaskWordPanel> wordsEntry{"santaTaskWordPanel", SANTA};

class SantaTaskPubPanel final : public SantaConditionPanel {
public:
    SantaTaskPubPanel() : SantaConditionPanel({.panelId = 580, .size = SIZE}) {}

    void clear() override { _names->mytext(""); }

private:
    void initChildUI() override {
        for (size_t i = 0; i < _heroes.size(); ++i) {
            auto& [cell, image] = _heroes[i];
            // The same view is kept twice: in _cells for its colour and in _heroes for its picture
            // and visibility. Both use the same index.
            addCell(cell = put(make<View>(), {85.0 + double(i) * 125, 72}));
            cell->picture("santaPub_heroBg");
            // Put between background and frame, so that the frame covers the edges of the
            // portrait.
            image = cell->put(make<SWFLoader>(), {4, 4});
            image->scale(0.55);
            cell->picture("santaPub_heroFrame");
        }
        _names = text({.at = {30, 186}, .width = WIDTH - 60, .align = "center"});
        inset({195, 210, 130, 108});
        build("Chiêu mộ các tướng sau", {217, 215});
    }
    void fill(const Task& task, const TaskRow* row) override {
        std::string names;
        for (size_t i = 0; i < _heroes.size(); ++i) {
            const int code = conditionsOf(row)[i];
            // Here a condition is a hero's code, and 0 means none. Codes 12, 0, 15 leave the
            // middle cell hidden and the other two in place, provided both heroes are found.
            const HeroRef hero = code ? HeroUtil::getHeroVo(code) : HeroRef();
            _heroes[i].cell->visible = bool(hero);
            _heroes[i].image->load(hero ? ResourcePath.getHeroUrl(hero->imgKey) : "");
            if (hero) names += (names.empty() ? " " : ", ") + hero->name;
        }
        _names->mytext(names);
        // Lights the cells of the heroes already recruited, and sets prize, buttons and fee.
        SantaConditionPanel::fill(task, row);
    }

    struct HeroCell {
        Ref<View> cell;
        Ref<SWFLoader> image;
    };
    std::array<HeroCell, 3> _heroes;
    Ref<GameTextField> _names;
};
const PanelEntry<SantaTaskPubPanel> heroesEntry{"santaTaskPubPanel", SANTA};

// One window for two stages: while the task is under way it offers a shop item, and after that it
// shows the prize. The one button buys or claims, as _isOnSale stood at the latest fill().
class SantaTaskPreferPanel final : public SantaTaskPanel {
public:
    SantaTaskPreferPanel() : SantaTaskPanel({.panelId = 579, .size = {460, 340}}) {}

    void clear() override {
        tooltip(*_offer, "");
        _name->mytext("");
        _listPrice->mytext("");
        _price->mytext("");
        _strike->visible = false;
    }

private:
    void initChildUI() override {
        picture("santa_npc", {20, 65});
        text({.at = {210, 50}, .width = 220, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext("Ưu đãi Giáng Sinh");
        inset({210, 78, 220, 180});
        _offer = put(make<SWFLoader>(), {281, 92});
        _prize = put(Festival::bareCell(), {277, 92});
        _name = text({.at = {210, 172}, .width = 220, .align = "center"});
        _listPrice = text({.at = {210, 198}, .width = 220, .color = Ink::faint, .align = "center"});
        _strike = picture("santaPrefer_line", {275, 206});
        _price = text({.at = {210, 224}, .width = 220, .color = Ink::gold, .bold = true, .align = "center"});
        _button = untilTold(
            button({.at = {271, 275}, .word = "santaPrefer_buyWord", .background = ButtonUtil::BigYellow}, [this] {
                if (_isOnSale) {
                    buy();
                } else {
                    claimPrize();
                    success();
                }
            }));
        // Must come last, since it touches the fields made above. It hides the strike line until
        // there is a price to cross out.
        clear();
    }
    void fill(const Task& task, const TaskRow* row) override {
        // For this kind of task cond1 is the id of a shop row.
        const auto* const offer = row ? shopData().find(row->cond1) : nullptr;
        _offerId = offer ? offer->id : 0;
        _isOnSale = task.status == Task::UNDER_WAY;
        // An offer missing from the shop has no price, so the button stays disabled while the task
        // is under way.
        const bool priced = _isOnSale && offer;
        _button->setIcon2(_isOnSale ? "santaPrefer_buyWord" : "santaBack_getWrod");
        _button->enable(priced || task.status == Task::FULFILLED);
        _offer->visible = _isOnSale;
        _prize->visible = !_isOnSale;
        _strike->visible = priced;
        _name->mytext(priced ? offer->name : "");
        _listPrice->mytext(priced ? substitute("Giá gốc: {0}", {listPrice(*offer)}) : "");
        _price->mytext(priced ? substitute("Vàng: {0}", {offer->cost}) : "");
        _offer->load(offer ? ResourcePath.getPropUrl(offer->imgKey) : "");
        tooltip(*_offer, offer ? tip::described(offer->name, offer->des) : "", 160);
        fillCell(*_prize, row);
    }
    static int listPrice(const ShopTemplateData& offer) {
        // Works back from the reduced price, with the discount as the percentage that is left:
        // cost 50 at 30 gives 166.67, rounded to 167. A discount of 0 means no reduction and would
        // otherwise divide by zero. The factor 100.0 makes the calculation floating-point.
        return offer.discount ? int(std::lround(offer.cost * 100.0 / offer.discount)) : offer.cost;
    }
    void buy() {
        // The id is copied when the question is put, so a fill() in the meantime cannot change
        // what the player agrees to buy.
        confirmThen(shown, "Đồng ý mua?", [this, id = _offerId] {
            _button->enable(false);
            buyShopRow(
                id, 1, shown,
                {.done = [] { send(CG_GET_SANTA_TASKMessage{}); }, .refused = [this] { _button->enable(true); }});
        });
    }
    void success() { closePanel(); }

    int _offerId = 0;
    bool _isOnSale = false;
    Ref<SWFLoader> _offer;
    Ref<PrizeItem> _prize;
    Ref<GameTextField> _name, _listPrice, _price;
    Ref<Image> _strike;
    Ref<Button> _button;
};
const PanelEntry<SantaTaskPreferPanel> offerEntry{"santaTaskPreferPanel", SANTA};

class SantaTaskReNamePanel final : public SantaTaskPanel {
public:
    SantaTaskReNamePanel() : SantaTaskPanel({.panelId = 581, .size = {400, 250}}) {}
    void clear() override { _input->text(""); }

private:
    void initChildUI() override {
        text({.at = {30, 48}, .width = 340, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext("Ông Già Noel tặng bạn một lần đổi tên");
        _name = Festival::labelled(*this, "Tên hiện tại:", {65, 92}, 95);
        text({.at = {65, 128}, .color = Ink::label})->mytext("Tên mới:");
        _input =
            put(make<InputTxt>(InputLook{.maxChars = 12, .allowed = "^(<||>||{||})", .width = 170, .align = "left"}),
                {160, 125});
        button({.at = {80, 185}, .word = "santaRename_sureWord", .background = ButtonUtil::BigYellow}, [this] {
            // Trimmed first, so a name of nothing but spaces counts as empty and is not sent.
            const std::string name = StringUtil::trim(_input->text());
            if (name.empty())
                ErrorTip::getInstance().alert(getString("guildchangename1"));
            else
                rename(name);
        });
        button({.at = {222, 185}, .word = "santaRename_chanelWord", .background = ButtonUtil::BigYellow}, [this] {
            // Keeping the name is sent as a change to the current one. This finishes the task too,
            // and renamed() in santaPanel.cpp sees no difference and announces nothing.
            const auto keep = [this] { rename(UserData.userName); };
            Alert::show(shown, "Hủy bỏ thay đổi, nhiệm vụ sẽ hoàn thành!", {.ok = keep, .cancel = keep});
        });
    }
    // Depends on neither the task nor its row, so it also works when the row is null.
    void fill(const Task&, const TaskRow*) override { _name->mytext(UserData.userName); }
    void rename(const std::string& name) {
        send(CG_GET_SANTA_TASKCHNAMEMessage{name});
        // Closes at once; the new name is stored by renamed() when the answer arrives.
        closePanel();
    }

    Ref<GameTextField> _name;
    Ref<InputTxt> _input;
};
const PanelEntry<SantaTaskReNamePanel> nameEntry{"santaTaskReNamePanel", SANTA};

}  // namespace
