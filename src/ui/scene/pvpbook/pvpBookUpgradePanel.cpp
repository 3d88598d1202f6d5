/*
 * Lists the player's books and, for the chosen one, shows what the next level does and costs. New
 * data comes in through show(), both from the caller and from the replies that told() passes on;
 * it fills the entries and then chooses one, and the chosen callback leads to describe(). The
 * upgrade button sends the id of the chosen book, and the reply brings the new list.
 */
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/scene/pvpbook/pvpBookTexts.h"

namespace {

class PvpBookUpgradeItem final : public View {
public:
    PvpBookUpgradeItem() {
        inset({0, 0, 260, 110});
        _mark = picture("PvpBook_selected", {}, {260, 110});
        _picture = picture("", {12, 14});
        _picture->scale(0.6);
        _name = text({.at = {122, 32}, .width = 130, .size = 12, .bold = true});
        handCursor = true;
    }
    void update(const PvpBookBean& book) {
        _picture->show(bookPicture(book));
        _name->myHtmlText(substitute("{0}<br>Lv{1}", {Ink::gold(bookName(book)), book.level}));
    }
    void selected(bool on) { _mark->visible = on; }

private:
    Ref<Image> _mark, _picture;
    Ref<GameTextField> _name;
};

class PvpBookUpgradePanel final : public BasePanel, public Shows<PvpBooks> {
public:
    PvpBookUpgradePanel()
        : BasePanel({.panelId = 563,
                     .isMask = true,
                     .size = {640, 420},
                     .picture = "PvpBook_bg",
                     .title = "PvpBook_title2",
                     .close = {"PvpBook_close"}}) {}

    void show(PvpBooks books) override {
        // Only the vector is moved out, so books.fragments can still be read below.
        _list = std::move(books.books);
        // Sets the visibility and tests it in one go; an entry without a book is hidden and not
        // filled.
        for (size_t i = 0; i < _entries.all().size(); ++i)
            if ((_entries.all()[i]->visible = i < _list.size())) _entries.all()[i]->update(_list[i]);
        _total->mytext(substitute("Tàn binh thư: {0}", {books.fragments}));
        // Without books the clamp below would get a lower bound of 0 and an upper one of -1, which
        // std::clamp does not allow.
        if (_list.empty()) return clear();
        // Keeps the choice when an upgrade brings a new list. The -1 that clear() leaves becomes
        // 0, and with one book in the list an index of 1 becomes 0 too.
        _entries.choose(std::clamp(_entries.selected(), 0, int(_list.size()) - 1));
    }
    void ask() override { send(CG_PvpBook_OpenMessage{}); }
    template <class Reply>
    void told(const Reply& books) {
        show(books);
    }
    void clear() override {
        _entries.select(-1);
        _upgrade->enable(false);
        for (const auto& field : {_name, _effect, _cost}) field->mytext("");
    }

private:
    void initChildUI() override {
        picture("PvpBook_bg2", {24, 46}, {300, 350});
        _picture = picture("PvpBook_item_1", {89, 86}, {170, 138});
        _name = text({.at = {24, 58}, .width = 300, .color = Ink::gold, .size = 15, .bold = true, .align = "center"});
        _effect = text({.at = {44, 236}, .width = 260, .color = Ink::faint, .align = "center"});
        _cost = text({.at = {44, 288}, .width = 260, .align = "right"});
        // Relies on the button being off while nothing is chosen, since at() throws for -1.
        _upgrade = button({.at = {125, 316}, .background = "PvpBook_btn4"},
                          [this] { send(CG_PvpBook_UpdateMessage{_list.at(size_t(_entries.selected())).bookId}); });
        _total = text({.at = {24, 362}, .width = 300, .color = Ink::label, .align = "center"});
        stretched("PvpBook_bg3", {5, 5, 10, 10}, {332, 46, 284, 350});
        for (const double y : {58, 178}) _entries.add(put(make<PvpBookUpgradeItem>(), {344, y}));
        _entries.chosen = [this](int index) { describe(_list.at(size_t(index))); };
        clear();
    }
    void describe(const PvpBookBean& book) {
        const auto* const level = pvpBookUpgradeData().find(book.upgradeKey());
        // A missing row and a nextID of 0 both count as the highest level: the button goes off and
        // the cost stays blank.
        const bool mayRise = level && level->nextID;
        _name->mytext(bookName(book));
        _picture->show(bookPicture(book));
        _effect->myHtmlText(mayRise ? "Cấp sau: " + bookEffect(level->nextID) : "Cấp tối đa");
        // The cost stands in the row of the present level, while the effect above is looked up
        // with the key of the next.
        _cost->mytext(mayRise ? substitute("Tiêu hao: {0}", {level->cost}) : "");
        _upgrade->enable(mayRise);
    }

    std::vector<PvpBookBean> _list;
    TabGroup<PvpBookUpgradeItem> _entries;
    Ref<Image> _picture;
    Ref<GameTextField> _name, _effect, _cost, _total;
    Ref<Button> _upgrade;
};
const PanelEntry<PvpBookUpgradePanel> entry{"pvpBookUpgradePanel"};
const ReplyTo<&PvpBookUpgradePanel::told<GC_PvpBook_OpenMessage>> onBooks;
const ReplyTo<&PvpBookUpgradePanel::told<GC_PvpBook_UpdateMessage>> onUpgrade;

}  // namespace
