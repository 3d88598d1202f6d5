/*
 * Runs the bag panel between tabs, server and cells. Choosing a tab empties the page and asks for
 * its list; the reply becomes a BagStore, which apply() puts in _store before the pager and
 * showPage draw it. Replies about a change either alter _store and redraw, or fetch the list again
 * through askAgain, which comes back to the same page. Equipment arrives in blocks of ten pages,
 * so turning a page can fetch too. The lock button follows the security state in UserData.
 */
#include "com/zolt/manager/resourceManager.h"
#include "globals/userData.h"
#include "manager/link/social.h"
#include "manager/tooltipManager.h"
#include "net/message/equipSplit.h"
#include "net/message/gather.h"
#include "net/message/gift.h"
#include "net/message/lordMaterial.h"
#include "net/message/securityLock.h"
#include "ui/common/newGuide.h"
#include "ui/component/pageButton.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/bag/bagMenu.h"
#include "ui/panel/bag/bagStore.h"

namespace {

// One tab: the item type ties it to its replies, the icon names its pictures. A null ask marks
// equipment, for which askList sends a page request; isGuided marks tabs where a lesson can go on
// to a thing.
struct BagTab {
    int32_t itemType;
    std::string_view icon;
    void (*ask)();  // for its list; equipment comes page by page
    bool isGuided = false;
};
// The position here is the tab's index: initChildUI adds the tabs in this order, and show(int) and
// current() count on it.
constexpr BagTab TABS[]{{BagItemType::PROPS, "daoju", [] { send(CG_Get_Item_ListMessage{}); }},
                        {BagItemType::GIFT_BOXES, "baoxiang", [] { send(CG_Get_Gift_ListMessage{}); }, true},
                        {BagItemType::EQUIPMENT, "equip", nullptr},
                        {BagItemType::HERO_FRAGMENTS, "heroScrap", [] { send(CG_Hero_Fragment_ListMessage{}); }, true},
                        {BagItemType::EQUIP_FRAGMENTS, "equipScrap", [] { send(CG_Get_Fragment_ListMessage{}); }},
                        {BagItemType::COLLECTION_ITEMS, "collect", [] { send(CG_Get_Gather_ListMessage{}); }},
                        {BagItemType::MATERIALS, "wuXingMaterial", [] { send(CG_Material_ListMessage{}); }},
                        {BagItemType::SKILL_BOOKS, "skillBook", [] { send(CG_SkillbookListMessage{}); }}};

class BagPanel final : public DropInPanel, public Shows<>, public Shows<int> {
public:
    BagPanel()
        : DropInPanel({.panelId = 3, .size = {720, 460}, .picture = "panel_bg_bag", .title = "word_panelTitle_bag"}) {}

    void show() override { show(0); }
    void show(int tab) override { _tabs.choose(tab); }

    // Lists. One that another tab has asked for meanwhile is of no use.
    template <class List>
    void take(const List& list) {
        apply(List::itemType, BagStore(List::itemType, list.openNum, list.stacks));
    }
    void takeMaterials(const GC_Material_ListMessage& list) {
        std::vector<BagStack> stacks;
        for (const auto& one : list.arr) {
            // Time left by the server's own clock. A time of 1000 against a timeNow of 1300 gives
            // -300 and becomes 0; the upper bound lets the cast to 32 bits keep the value.
            const int64_t left = std::clamp<int64_t>(one.time.value() - list.timeNow.value(), 0, INT32_MAX);
            stacks.push_back({one.id, one.itemId, one.num, one.place, static_cast<int32_t>(left)});
        }
        apply(BagItemType::MATERIALS, BagStore(BagItemType::MATERIALS, list.openNum, stacks));
    }
    void takeEquipment(const GC_Send_Bag_ListMessage& list) {
        // A block asked for before the player turned on to another one is dropped, or its things
        // would land under the wrong pages.
        if (current().itemType != BagItemType::EQUIPMENT || list.currentPage != _block) return;
        apply(BagItemType::EQUIPMENT, BagStore(list));
        if (_store.hasTemporary() && _block == 1)
            AlertNotice::show("bạn có Trang Bị trong Rương tạm thời , hãy kiểm tra");
    }

    // What has become of a thing.
    void sold(const GC_Sell_BagMessage& sale) {
        AutoTip::alert(getString("sellSuccess"));
        if (sale.itemType != current().itemType) return;
        if (replyIsOvertaken()) return refresh();  // he has sold more meanwhile, and less may be left
        if (auto* const thing = sale.left > 0 ? _store.find(sale.id) : nullptr)
            thing->num = sale.left;
        else
            _store.remove(sale.id);
        redraw();
    }
    void pullDownSuccess(const GC_Split_EquipMessage& split) {
        AutoTip::addItem(getString("pullDownSuccess"));
        if (split.itemType == current().itemType && _store.remove(split.id)) redraw();
    }
    void received(const GC_Bag_Receive_BackMessage& entry) {
        // A zero id stands for everything at once; the receive-all button sends its request
        // without one.
        const bool isHere = entry.itemType == current().itemType, isAll = entry.id.isZero();
        if (!isAll) AutoTip::claimed();
        if (!isHere) return;
        if (_store.receive(entry.id)) redraw();
        // After receiving everything, or equipment, the list is fetched again as well; other
        // single things rely on the store alone.
        if (isAll || entry.itemType == BagItemType::EQUIPMENT) askAgain();
    }
    void combined(const GC_Fragment_SynthesisMessage& made) {
        AutoTip::addItem(COMBINED);
        // Combining all at once has a type of its own that no tab carries, so it is matched with
        // the equipment fragment tab.
        const bool isAll = made.itemType == BagItemType::ALL_EQUIP_FRAGMENTS;
        if (current().itemType == (isAll ? BagItemType::EQUIP_FRAGMENTS : made.itemType)) askAgain();
    }
    void giftCombined(const GC_Gift_Fragment_SynthesisMessage& made) {
        AutoTip::addItem(COMBINED);
        if (made.itemType == current().itemType) askAgain();
    }
    void bookCombined(const GC_SkillbookSynthesisMessage&) {
        AutoTip::addItem(COMBINED);
        askAgain();
    }
    template <class Reply>
    void changed(const Reply&) {  // in a way that only the server knows
        askAgain();
    }
    void refined(const GC_Ti_Lian_StartMessage&) {
        AutoTip::addItem("Tinh luyện thành công!");
        askAgain();
    }
    void exchanged(const GC_Exchange_GatherGift_ListMessage& done) {
        if (done.exchangeId == done.SCORE_ALONE) return;
        AutoTip::claimed();
        askAgain();
    }
    void giftOpened(const GC_Gift_OpenMessage& gift) {
        usedUp(gift.id, gift.num);  // none: its choices have been offered, and it is still there
        showGained(gift.items);
    }
    void choiceGranted(const GC_SELECT_GIFT_DO& chosen, const CG_SELECT_GIFT_DO& asked) {
        usedUp(asked.id, 1);
        showGained({chosen});
    }
    void cellBought(const GC_Buy_MaxMessage& bought) {
        constexpr int BAG = 1;
        // Raised only when a list is there. From 0 it would become 1, and redraw would take the
        // empty store for a loaded one.
        if (bought.kind == BAG && _store.openNum) ++_store.openNum;
        redraw();
    }
    template <class Reply>
    void setLockState(const Reply&) {
        showLock();
    }

    void ask() override { showLock(); }
    void askAnew() override {
        showLock();
        askAgain();
    }
    void clear() override {
        _returnPage = 0;
        _menu->close();
        for (const auto& cell : _cells) cell->clear();
        _tabs.select(-1);
        showTemporary(false);
    }

private:
    void initChildUI() override {
        for (const auto& one : TABS) {
            const std::string icon = "bag_" + std::string(one.icon);
            // The count of tabs added so far places the next: the third has two before it and
            // stands at 25 + 84 * 2 = 193.
            _tabs.add(tab({.at = {25 + 84.0 * double(_tabs.all().size()), 36},
                           .background = "bag_menuBig_default",
                           .selected = "bag_menuBig_selected",
                           .word = icon + "_default",
                           .selectedWord = icon + "_selected"}));
        }
        _tabs.chosen = [this](int) { openTab(); };
        // Six cells to a row: i = 8 gives column 2 and row 1, at x 87 + 184 = 271 and y 72 + 102 =
        // 174.
        for (int i = 0; i < BagStore::PAGE; ++i)
            _cells.push_back(put(make<BagItem>([this](BagItem& cell) { openMenu(cell); }),
                                 {CELLS.x + i % 6 * 92.0, CELLS.y + i / 6 * 102.0}));
        _pager = put(make<PageButton>([this](int) { showPage(); }), {CELLS.x + 213, CELLS.y + 318});
        constexpr int QQ_BLUE = 2;
        if (Launch.platform == QQ_BLUE) tooltip(*_pager, getString("blueBagTip1"), 165);
        _lock = put(make<Button>(ButtonPictures{}, [](Button&) { pressLock(); }), {CELLS.x + 506, CELLS.y + 312});
        _temporary = clipButton("BagTempBagBtn", CELLS.x, [this] { toTemporary(); });
        _receiveAll = clipButton("BagGetAll", CELLS.x + 110,
                                 [this] { send(CG_Bag_ReceiveMessage{.id = {}, .itemType = current().itemType}); });
        showTemporary(false);
        _menu = put(make<EquipPopMenu>(), {});
        _menu->close();
        _menu->left = [this] {
            if (isOpened) tellLesson();
        };
    }

    Ref<Clip> clipButton(std::string_view symbol, double left, Call click) {
        const auto made = clip({symbol, "iconMovie"}, {left, CELLS.y + 312});
        made->handCursor = true;
        made->mouseChildren = false;
        made->onClick(std::move(click));
        return made;
    }

    // Tells the guide how far the player is: 0 while he still has to change tabs, 1 when a thing
    // is to be clicked, 2 when its menu is open. With gift boxes open and the arrow on another
    // tab, isThere turns false and 0 goes out.
    void tellLesson(bool offers = false) {  // it leads to a tab, to a thing there and to what its menu offers
        auto& guide = NewGuide::getInstance();
        bool isThere = current().isGuided;
        for (const auto& one : _tabs.all())
            if (!one->selected() && guide.hasArrowAt(*one)) isThere = false;
        guide.obeyedIn(panelId, !isThere ? 0 : offers ? 2 : 1);
    }

    // With no tab selected the index is -1; max makes it 0, so the props tab stands in and nothing
    // is read before the array.
    const BagTab& current() const { return TABS[std::max(_tabs.selected(), 0)]; }

    // Starts the tab from nothing. _block has to be 1 before askList, which sends it for
    // equipment, and a page remembered for the former tab must not be used here. The empty store
    // keeps redraw quiet until the list comes.
    void openTab() {
        _returnPage = 0;
        _block = 1;
        _store = {};
        showTemporary(false);
        _pager->clear();
        for (const auto& cell : _cells) cell->clear();
        askList();
        tellLesson();
    }
    void askList() {
        if (current().ask)
            current().ask();
        else
            send(CG_Get_Bag_PageMessage{.page = _block});
    }
    // The page waits in _returnPage until apply() uses it up, so a redraw that moves the pager
    // meanwhile does not change where the player returns.
    void askAgain() {  // and come back to the page
        _returnPage = _pager->curNum();
        askList();
    }

    void apply(int itemType, BagStore store) {
        if (itemType != current().itemType) return;
        _store = std::move(store);
        if (!UserData.inTutorial()) _menu->close();  // its arrow points there
        // The remembered page is used once. Page 9 of a list that now has 4 lands on 4. For a list
        // without pages the upper bound is raised to 1, as std::clamp needs it not below the lower
        // one.
        const int page = _returnPage ? std::exchange(_returnPage, 0) : _pager->curNum();
        _pager->set(std::clamp(page, 1, std::max(_store.pages(), 1)), _store.pages());
        showPage();
        showTemporary(_store.hasTemporary());
    }
    void redraw() {
        if (!_store.openNum) return;  // the list has yet to come
        // Removing things can leave fewer pages, so the last page may give way to the one before.
        _pager->set(std::clamp(_pager->curNum(), 1, std::max(_store.pages(), 1)), _store.pages());
        showPage();
    }

    void showPage() {
        const int first = (_pager->curNum() - 1) * BagStore::PAGE;
        constexpr int BLOCK = 10;  // pages of equipment that come at once
        // Integer division finds the block's first page: page 25 gives 24 / 10 * 10 + 1 = 21, page
        // 10 gives 1.
        const int block = (_pager->curNum() - 1) / BLOCK * BLOCK + 1;
        if (current().itemType == BagItemType::EQUIPMENT && block != _block) {
            // _block changes before the request, since askList sends it and takeEquipment compares
            // with it. The cells keep their content until the reply brings showPage back here with
            // equal blocks.
            _block = block;
            return askAgain();
        }
        for (int i = 0; i < BagStore::PAGE; ++i) {
            const auto [state, thing, seconds] = _store.at(first + i);
            auto& cell = *_cells[static_cast<size_t>(i)];
            // Without a thing only the lock is kept; other states are drawn as empty, so such a
            // cell opens no menu.
            if (thing)
                cell.updateItem(state, *thing, seconds);
            else
                cell.updateItem(state == BagCell::locked ? state : BagCell::empty);
        }
    }

    void usedUp(const Long& gift, int count) {
        auto* const thing = current().itemType == BagItemType::GIFT_BOXES ? _store.find(gift) : nullptr;
        if (!thing || !count) return;
        thing->num -= count;
        // The id is copied because remove drops the thing that holds it.
        if (thing->num <= 0) _store.remove(Long(thing->id));
        redraw();
    }
    void showGained(const std::vector<Prize>& gained) {  // on this tab: boxes out of a box, heroes' tokens
        const bool hasBoxes = std::ranges::count(gained, Prize::GIFT_BOX, &Prize::itemType) > 0;
        if (current().itemType == (hasBoxes ? BagItemType::GIFT_BOXES : BagItemType::HERO_FRAGMENTS)) askAgain();
    }

    void openMenu(BagItem& cell) {
        if (cell.stateType == BagCell::empty) return;
        TooltipManager::closeTip();
        _menu->open(mousePoint(), _choices.choices(current().itemType, cell));
        // Has to follow open(), which is given the mouse position.
        if (UserData.inTutorial()) _menu->moveTo({126, 165});  // where its arrow points
        addChild(_menu);
        tellLesson(cell.stateType == BagCell::item);
    }

    void toTemporary() {
        if (!_store.hasTemporary()) return;
        // Goes to the page where the index openNum lies, just past the open cells. With 20 cells
        // to a page and 50 open, that is 50 / 20 + 1 = 3.
        _pager->set(_store.openNum / BagStore::PAGE + 1, _store.pages());
        showPage();
    }
    void showTemporary(bool on) { _temporary->visible = _receiveAll->visible = on; }

    void showLock() {
        const bool isOpen = UserData.securityLockState == SecurityLock::none;
        auto pictures = ButtonPictures::named(isOpen ? "securityLock_lock_open" : "securityLock_lock_close", "_normal");
        pictures.down = ResourceManager::getBitmapData("securityLock_lockDown");
        _lock->resetBgBitmapData(pictures);
        tooltip(*_lock,
                getString(isOpen ? "security_lock_click_set_password" : "security_lock_click_operate_password"));
    }
    static void pressLock() {
        // The state has to be known first. This press only asks for it, and the reply redraws the
        // lock; a later press can open the panel.
        if (UserData.securityLockState == SecurityLock::unknown) return send(CG_Lock_InfoMessage{});
        LinkManager::toSecurityPanel(UserData.securityLockState == SecurityLock::none ? "set" : "operate");
    }

    static constexpr Point CELLS{87, 72};
    static constexpr std::string_view COMBINED = "Ghép thành công!";
    TabGroup<> _tabs;
    std::vector<Ref<BagItem>> _cells;
    Ref<PageButton> _pager;
    Ref<Button> _lock;
    Ref<Clip> _temporary, _receiveAll;
    Ref<EquipPopMenu> _menu;
    BagMenu _choices;
    BagStore _store;
    int _returnPage = 0;  // where to go when the next list comes; 0: stay
    int _block = 1;       // first page of the equipment that is here
};
const PanelEntry<BagPanel> entry{"bagPanel"};

const ReplyTo<&BagPanel::take<GC_Get_Item_ListMessage>> onItems;
const ReplyTo<&BagPanel::take<GC_Get_Gift_ListMessage>> onGifts;
const ReplyTo<&BagPanel::take<GC_Get_Fragment_ListMessage>> onEquipFragments;
const ReplyTo<&BagPanel::take<GC_Hero_Fragment_ListMessage>> onHeroFragments;
const ReplyTo<&BagPanel::take<GC_SkillbookListMessage>> onSkillBooks;
const ReplyTo<&BagPanel::take<GC_Get_Gather_ListMessage>> onCollection;
const ReplyTo<&BagPanel::takeMaterials> onMaterials;
const ReplyTo<&BagPanel::takeEquipment> onEquipment;
const ReplyTo<&BagPanel::sold> onSold;
const ReplyTo<&BagPanel::pullDownSuccess> onBrokenUp;
const ReplyTo<&BagPanel::received> onReceived;
const ReplyTo<&BagPanel::combined> onCombined;
const ReplyTo<&BagPanel::giftCombined> onGiftCombined;
const ReplyTo<&BagPanel::bookCombined> onBookCombined;
const ReplyTo<&BagPanel::changed<GC_Open_PositionMessage>> onReset;
const ReplyTo<&BagPanel::refined> onRefined;
const ReplyTo<&BagPanel::exchanged> onExchanged;
const ReplyTo<&BagPanel::choiceGranted> onChoice;
const ReplyTo<&BagPanel::giftOpened> onGiftOpened;
const ReplyTo<&BagPanel::cellBought> onCellBought;
// The reply's content is not read here: showLock goes by UserData, so the state there has to be up
// to date before these run.
const ReplyTo<&BagPanel::setLockState<GC_LockInfoMessage>> onLock;
const ReplyTo<&BagPanel::setLockState<GC_Set_PwdMessage>> onLockSet;
const ReplyTo<&BagPanel::setLockState<GC_Cancel_LockMessage>> onLockRemoved;
const ReplyTo<&BagPanel::setLockState<GC_Force_Cancel_LockMessage>> onLockForced;

}  // namespace
