/*
 * Trading runs from the outside in: the left grid holds owned books, the right grid what the
 * chosen one can become, and two middle cells hold the pair to be swapped. Choosing on the left
 * limits the number and fills the right grid from the exchange table; choosing on the right fills
 * the lower middle cell. The trade then sends both codes and the number. A new list from the
 * server empties the middle cells, so the player has to choose again.
 */
#include "ui/panel/heroTower/skillBookContainer.h"

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/roleSkill.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/errorTip.h"
#include "ui/common/session.h"
#include "util/colorUtil.h"
#include "util/tipHtml.h"

// One kind of cell serves both grids and the middle pair. A codeId of 0 marks it empty, and the
// click handlers and trade() test for that.
class SkillBookContainer::BookItem final : public View {
public:
    BookItem() {
        picture("common_bagItemBg_default")->scale(0.7);
        put(_picture, {3, 2})->scale(0.7);
        _count =
            text({.at = {0, 44}, .width = 56, .color = 0xfeef00, .size = 14, .align = "right", .font = "Arial Black"});
    }
    // Every call rewrites the whole cell and takes off its ring, so a caller that wants it marked
    // must call selected() afterwards. A code without a data row still stays in codeId but gets
    // neither tooltip nor picture path. A count of 0 shows no number.
    void update(int code, int count = 0, int needFloor = 0, bool isOpen = true) {
        const auto* const book = rolePvpSkillBookData().find(code);
        codeId = code;
        bookNum = count;
        canChange = isOpen;
        _picture->load(book ? ResourcePath.getPropUrl(book->imgKey) : "");
        const std::string floor =
            needFloor > 0 ? "<br>" + Ink::label(substitute("通关{0}层后可兑换", {needFloor})) : "";
        tooltip(*_picture, book ? tip::described(book->name, book->des) + floor : "", 150);
        _count->text(count > 0 ? std::to_string(count) : "");
        ColorUtil::greyUnless(isOpen, *this);
        selected(false);
    }
    void clear() { update(0); }
    void selected(bool on) { ColorUtil::ringIf(on, *_picture, Ink::lacking); }

    int codeId = 0, bookNum = 0;
    bool canChange = true;

private:
    const Ref<SWFLoader> _picture = make<SWFLoader>();
    Ref<GameTextField> _count;
};

SkillBookContainer::SkillBookContainer() {
    inset({0, 0, 475, 340});
    inset({162, 0, 150, 340});
    picture("heroTowerScene_prompt2", {11, 8}, {140, 22});
    picture("heroTowerScene_prompt1", {324, 8}, {140, 22});
    picture("heroTowerScene_prompt3", {187, 110}, {100, 22});
    // Cells run two to a row: index 5 is column 1, row 2, so it stands at left + 70 and 38 + 148 =
    // 186.
    const auto grid = [this](auto& cells, double left, void (SkillBookContainer::*choose)(BookItem&)) {
        for (size_t i = 0; i < CELLS; ++i) {
            BookItem& cell = *(cells[i] = put(make<BookItem>(), {left + double(i % 2) * 70, 38 + double(i / 2) * 74}));
            // The handler keeps a reference to the cell, so the cells made here must stay in
            // place; later updates refill them and do not replace them. Whether the cell is empty
            // is tested at the click.
            cell.onClick([this, &cell, choose] {
                if (cell.codeId) (this->*choose)(cell);
            });
        }
    };
    grid(_owned, 16, &SkillBookContainer::chooseOwned);
    grid(_wanted, 329, &SkillBookContainer::chooseWanted);
    _given = put(make<BookItem>(), {207, 34});
    _taken = put(make<BookItem>(), {207, 142});
    _numTxt = put(make<InputTxt>(InputLook{.background = "heroTowerScene_littleNumBg"},
                                 [this] {
                                     // While a book is given, the number cannot fall below 1;
                                     // without one the field is blanked.
                                     if (_given->codeId)
                                         _numTxt->num(std::max(1, _numTxt->num()));
                                     else
                                         _numTxt->text("");
                                 }),
                  {207, 232});
    _numTxt->addSteps("button_reduceBtn", "button_addBtn");
    _trade = button({.at = {202, 286}, .word = "heroTowerScene_wordChange", .background = ButtonUtil::TowWord, .id = 2},
                    [this] { trade(); });
    // Needs both grids, the middle cells and the number field, so it runs after they are built.
    clear();
}
// The header only declares BookItem, so the destructor, which releases the references to it, is
// defined here where the type is complete.
SkillBookContainer::~SkillBookContainer() = default;

void SkillBookContainer::update(const GC_SKILLBOOK_EXCHANGE_SKILLBOOKMessage& list, int maxFloor) {
    _maxFloor = maxFloor;
    _numTxt->num(1);
    _given->clear();
    _taken->clear();
    for (size_t i = 0; i < CELLS; ++i) {
        if (i < list.books.size())
            _owned[i]->update(list.books[i].bookId, list.books[i].bookNum);
        else
            _owned[i]->clear();
        // Only the ring is removed; the offers themselves stay until another owned book is chosen
        // or clear() is called.
        _wanted[i]->selected(false);
    }
}

void SkillBookContainer::clear() {
    update({}, 0);
    for (const auto& cell : _wanted) cell->clear();
}

void SkillBookContainer::chooseOwned(BookItem& book) {
    for (const auto& cell : _owned) cell->selected(cell.get() == &book);
    _given->update(book.codeId);
    // The limit is set before the number goes back to 1, so the new number is measured against
    // this book's stock.
    _numTxt->total = book.bookNum;
    _numTxt->num(1);
    const auto* const row = skillBookExchangeData().find(book.codeId);
    for (size_t i = 0; i < CELLS; ++i) {
        // A book without an exchange row, or with fewer offers than cells, yields null here, and
        // the cell is emptied.
        const auto* const offer = row && i < row->bookList.size() ? &row->bookList[i] : nullptr;
        // An offer for floor 30 is greyed while the highest floor is 25, and chooseWanted then
        // refuses it; at exactly 30 it is open.
        if (offer && rolePvpSkillBookData().has(offer->codeId))
            _wanted[i]->update(offer->codeId, 0, offer->needFloor, offer->needFloor <= _maxFloor);
        else
            _wanted[i]->clear();
    }
}

void SkillBookContainer::chooseWanted(BookItem& book) {
    if (!book.canChange) return ErrorTip::getInstance().alert("尚未达到可兑换的层数");
    for (const auto& cell : _wanted) cell->selected(cell.get() == &book);
    _taken->update(book.codeId);
}

void SkillBookContainer::trade() const {
    using Trade = CG_SKILLBOOK_EXCHANGE_SKILLBOOKMessage;
    const int count = _numTxt->num();
    if (!_given->codeId || !_taken->codeId) return AutoTip::addItem("Hãy chọn sách đem đổi và sách muốn nhận");
    // A number outside the stock sends nothing and shows no message: with 3 books held, 1 to 3
    // pass.
    if (count < 1 || count > _numTxt->total) return;
    Session::sendOrAsk(Trade{Trade::trade, _given->codeId, _taken->codeId, count}, Trade{}, _trade->off());
}
