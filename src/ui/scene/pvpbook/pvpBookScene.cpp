/*
 * Shows the player's books on three cards, each with its effect and the hero who carries it, and
 * leads to the panels for upgrading and exchange. _books is the scene's copy of the state: full
 * replies replace it and redraw the cards, smaller ones change it in place. A card is rebuilt from
 * nothing at each update, so it keeps no state of its own.
 */
#include "com/zolt/global/global.h"
#include "manager/link/lord.h"
#include "ui/component/backButtton.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/panel/common/playerFace.h"
#include "ui/scene/pvpbook/pvpBookTexts.h"
#include "util/heroUtil.h"

namespace {

class PvpBookItem final : public View {
public:
    static constexpr double WIDTH = 250;

    void update(const PvpBookBean& book) {
        begin(substitute("{0}  Lv{1}", {bookName(book), book.level}));
        picture(bookPicture(book), {40, 46}, {170, 138});
        text({.at = {18, 194}, .width = WIDTH - 36, .color = Ink::faint, .align = "center"})
            ->myHtmlText(bookEffect(book.upgradeKey()));
        // May be null when nobody carries the book; the face and the name below both allow for
        // that.
        const HeroRef hero = HeroUtil::getHeroByHeroID(book.heroId);
        put(make<PlayerFace>(), {26, 276})->showHero(hero ? hero->imgKey : "");
        text({.at = {92, 272}, .width = 146})->myHtmlText(hero ? hero->colorName() : "Chưa có tướng");
        // Keeps only the id, since book is a reference and what it refers to may be replaced
        // before the click.
        button({.at = {92, 298}, .background = ButtonUtil::FourWord, .label = "Chọn tướng"}, [id = book.bookId] {
            LinkManager::toSelectHeroPanel(std::function([id](HeroRef chosen) {
                if (chosen) send(CG_PvpBook_SetMessage{id, chosen->id});
            }));
        });
    }
    void lock() {
        begin("Chưa mở");
        picture("book_lock", {93, 130}, {64, 64});
    }

private:
    void begin(std::string_view title) {
        removeChildren();
        picture("PvpBook_bookBg", {}, {WIDTH, 350});
        text({.at = {0, 14}, .width = WIDTH, .color = Ink::gold, .size = 15, .bold = true, .align = "center"})
            ->mytext(title);
    }
};

class PvpBookScene final : public Scene {
public:
    PvpBookScene() {
        const double left = std::max(Global.IOS_BLACKAREA, 95 + Global.STAGE_MOVECENTER()), right = Global.GAME_WIDTH();
        sceneGround(*this, "PvpBook_bg4", "");
        picture("PvpBook_title3", {right / 2 - 130, 24}, {260, 46});
        for (size_t i = 0; i < _items.size(); ++i) _items[i] = put(make<PvpBookItem>(), {left + 270 * double(i), 110});
        const auto frame = [&](double place, std::string_view icon, uint32_t id, Call click) {
            return button({.at = {right - 270 + 85 * place, 505}, .word = icon, .background = "PvpBook_btn6", .id = id},
                          click);
        };
        // Reads _books at the moment of the click, so the panel also gets the fragments that
        // exchanged() has stored.
        frame(0, "PvpBook_icon2", 1, [this] { Link{.panel = 563}(_books); });
        frame(1, "PvpBook_icon3", 2, [] { Link{.panel = 564, .ask = {CG_PvpBook_Exchange_OpenMessage{}}}(); });
        picture("PvpBook_btn6", {right - 100, 505});  // the way out stands on it
    }
    void enter() override { UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 91.0, 511}); }

    template <class Reply>
    void update(const Reply& books) {
        _books = books;
        fill();
    }
    // No redraw is needed, as the cards do not show the fragments.
    void exchanged(const GC_PvpBook_ExchangeMessage& now) { _books.fragments = now.fragments; }
    void given(const GC_PvpBook_SetMessage&, const CG_PvpBook_SetMessage& asked) {
        for (auto& book : _books.books) {
            // The order of the two tests matters when the hero already has this very book: it is
            // emptied and then set again, while the other order would leave it empty.
            if (book.heroId == asked.heroId) book.heroId = {};  // he carries one
            if (book.bookId == asked.bookId) book.heroId = asked.heroId;
        }
        fill();
    }

private:
    void fill() {
        for (size_t i = 0; i < _items.size(); ++i) {
            // With two books the third card is locked; books past the third have no card.
            if (i < _books.books.size())
                _items[i]->update(_books.books[i]);
            else
                _items[i]->lock();
        }
    }
    PvpBooks _books;
    std::array<Ref<PvpBookItem>, 3> _items;
};
const SceneEntry<PvpBookScene> entry{SceneType.PVP_BOOK};
const ReplyTo<&PvpBookScene::update<GC_PvpBook_OpenMessage>> onBooks;
const ReplyTo<&PvpBookScene::update<GC_PvpBook_UpdateMessage>> onUpgrade;
const ReplyTo<&PvpBookScene::exchanged> onExchange;
const ReplyTo<&PvpBookScene::given> onHero;

}  // namespace
