/*
 * Lets the player open the boxes of a store and shows what was in them. Box 1 first goes through a
 * window that asks for confirmation, while the others send their request at once. The answer to an
 * opening is used twice: the result window lists the rewards, and the store asks for its state
 * again. Key counts and the buttons that depend on them change only when that state arrives.
 * Names, prices and hints come from the local table, which may lack a row.
 */
#include "data/mysticalStore.h"
#include "manager/link/games.h"
#include "net/message/mysticalStore.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"

namespace {

constexpr CloseLook CLOSE{"MysticalStore_close"};
// Boxes 1 to 4 have a place in _boxes. The special one is outside that array, so it has neither a
// key count nor a button that update switches.
constexpr int BOXES = 4, SPECIAL_BOX = 5;

void openBox(int boxId) { send(CG_MysticalStore_OpenMessage{.boxId = boxId}); }

class MysticalStoreConfirmPanel final : public BasePanel {
public:
    MysticalStoreConfirmPanel()
        : BasePanel({.panelId = 575,
                     .isMask = true,
                     .isPopType = true,
                     .size = {320, 280},
                     .picture = "MysticalStore_bg1",
                     .close = CLOSE}) {}

    // Remembers the box for the button, which sends whatever _boxId was set last. A box without a
    // row in the table gets an empty price.
    void update(int boxId) {
        const bool isFirst = (_boxId = boxId) == 1;
        const auto* const row = mysticalStoreData().find(boxId);
        _title->show(isFirst ? "MysticalStore_title2" : "MysticalStore_title3");
        _box->show(isFirst ? "MysticalStore_box_1" : "MysticalStore_box_4");
        // Both pictures were just replaced and may differ in width, so they are centred anew each
        // time.
        centreAcross(*_title);
        centreAcross(*_box);
        _shine->visible = !isFirst;
        _price->mytext(row ? std::to_string(row->gold) : "");
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        _shine = picture("MysticalStore_icon4", {210, 50});
        _box = picture("", {0, 60});
        picture("MysticalStore_gold", {130, 182}, {22, 22});
        _price = text({.at = {156, 184}, .color = Ink::gold, .bold = true});
        centreAcross(
            *button({.at = {0, 220}, .word = "MysticalStore_txt3", .background = "MysticalStore_btn1"}, [this] {
                openBox(_boxId);
                closePanel();
            }));
    }

    int _boxId = 1;
    Ref<Image> _title, _box, _shine;
    Ref<GameTextField> _price;
};

class MysticalStoreResultPanel final : public BasePanel {
public:
    MysticalStoreResultPanel()
        : BasePanel({.panelId = 576,
                     .isMask = true,
                     .isPopType = true,
                     .size = {470, 305},
                     .picture = "MysticalStore_smallBg",
                     .title = "MysticalStore_smalltitle",
                     .close = {""}}) {}
    void update(std::vector<Prize> rewards) {
        // The list is taken by value so that it can be cut here: of twelve rewards the first ten
        // are shown.
        if (rewards.size() > ROOM) rewards.resize(ROOM);
        _rewards->show(rewards);
    }

private:
    // Two rows of five. At 98 apart from a top of 44 they end at 240, just above the button at
    // 252.
    static constexpr size_t ROOM = 10;
    void initChildUI() override {
        const RewardLook look{.step = {84, 98},
                              .columns = 5,
                              .centred = true,
                              .iconScale = 0.7,
                              .keys = CellKeys{"MysticalStore_itemBg", ""}};
        // The row is centred, so its place is the middle of the window: 235 of 470.
        _rewards = put(make<RewardRow>(look), {235, 44});
        centreAcross(*button({.at = {0, 252}, .word = "MysticalStore_sure1Btn", .background = "MysticalStore_btn1Bg"},
                             [this] { closePanel(); }));
    }
    Ref<RewardRow> _rewards;
};

// Four boxes in a row, of which each may hold the key to the next, and a special one above them.
class MysticalStorePanel final : public BasePanel {
public:
    MysticalStorePanel()
        : BasePanel({.panelId = 574,
                     .isMask = true,
                     .size = {700, 490},
                     .picture = "MysticalStore_bg",
                     .title = "MysticalStore_title",
                     .close = CLOSE}) {}

    void update(const GC_MysticalStore_GetInfoMessage& store) {
        // Gathered in order of id, so that the keys of box id are at id - 1.
        const int keys[]{store.keys1, store.keys2, store.keys3, store.keys4};
        _time->mytext(periodText(store.start, store.end, " - ", DateForm::withoutYear));
        for (int id = 1; const auto& box : _boxes) {
            box.keys->mytext(std::to_string(keys[id - 1]));
            // A box needs the key counted one place before its own: box 3 looks at keys[1], which
            // is keys2. The first and the last box need none. Testing id == 1 first also keeps the
            // index from falling to -1.
            box.open->enable(id == 1 || id == BOXES || keys[id - 2] != 0);
            ++id;
        }
    }
    // The answer's content is not used here. The new key counts are fetched from the server and
    // not worked out from the rewards.
    void opened(const GC_MysticalStore_OpenMessage&) {
        anew([] { send(CG_MysticalStore_GetInfoMessage{}); });
    }
    void listWon(const GC_MysticalStore_RewardListMessage& won) { LinkManager::toMonoPolyRewardPanel(won.rewards); }

private:
    // The parts of a box that change after it is built. The name, picture and price are set once
    // in addBox.
    struct Chest {
        Ref<GameTextField> keys;
        Ref<Button> open;
    };

    void initChildUI() override {
        picture("MysticalStore_icon1", {225, 130});
        picture("MysticalStore_icon2", {435, 130});
        picture("MysticalStore_icon3", {330, 68});
        _time = text({.at = {0, 40}, .width = frameWidth(), .color = Ink::gain, .align = "center"});
        inset({24, 72, 130, 150});
        describe(SPECIAL_BOX, *button({.at = {290, 105}, .background = "MysticalStore_box_5", .id = SPECIAL_BOX},
                                      [] { openBox(SPECIAL_BOX); }));
        ruleButton({.at = {570, 80}, .background = "MysticalStore_rule"}, "MysticalStoreRule");
        button({.at = {560, 130}, .word = "MysticalStore_txt2", .background = "MysticalStore_btn3"},
               [] { send(CG_MysticalStore_RewardListMessage{}); });
        // The left edges are 24, 189, 354 and 519. Each box is 157 wide, which leaves gaps of 8
        // and an equal margin of 24 at both sides of the 700.
        for (int id = 1; id <= BOXES; ++id) addBox(id, 165.0 * id - 141);
    }
    void addBox(int id, double left) {
        // Ids start at 1 and the array at 0. It has to be a reference, or the fields made below
        // would not reach update.
        Chest& box = _boxes[static_cast<size_t>(id - 1)];
        // The keys are listed in a column at the left, 34 apart, and not beside their boxes.
        picture("MysticalStore_key_" + std::to_string(id), {40, 46 + 34.0 * id}, {30, 30});
        box.keys = text({.at = {80, 52 + 34.0 * id}, .bold = true});
        inset({left, 236, 157, 232});
        picture("MysticalStore_box_" + std::to_string(id), {left + 24, 246}, {110, 110});
        // May be null. The box is then built all the same, with an empty name and price and no
        // hint.
        const auto* const row = mysticalStoreData().find(id);
        text({.at = {left, 362}, .width = 157, .bold = true, .align = "center"})->mytext(row ? row->name : "");
        box.open = untilTold(button({.at = {left + 30, 390},
                                     .word = "MysticalStore_txt1",
                                     .background = id == BOXES ? "MysticalStore_btn2" : "MysticalStore_btn1",
                                     .id = uint32_t(id)},
                                    [id] {
                                        // Only the first box asks before it is opened; its window
                                        // then sends the same request as openBox does here.
                                        if (id == 1)
                                            openWith(&MysticalStoreConfirmPanel::update, id);
                                        else
                                            openBox(id);
                                    }));
        describe(id, *box.open);
        picture("MysticalStore_gold", {left + 50, 432});
        // Box 1 shows its gold price, the same one the confirmation shows, and the others show
        // keyGold.
        text({.at = {left + 76, 434}, .color = Ink::gold})
            ->mytext(row ? std::to_string(id == 1 ? row->gold : row->keyGold) : "");
    }
    static void describe(int id, Button& open) {
        if (const auto* const row = mysticalStoreData().find(id)) tooltip(open, row->des, 120);
    }

    std::array<Chest, BOXES> _boxes;
    Ref<GameTextField> _time;
};

const PanelEntry<MysticalStorePanel> store{"mysticalStorePanel"};
const PanelEntry<MysticalStoreConfirmPanel> question{"mysticalStoreConfirmPanel"};
const PanelEntry<MysticalStoreResultPanel> result{"mysticalStoreResultPanel"};
const ReplyTo<&MysticalStorePanel::update> onStore;
const ReplyTo<&MysticalStorePanel::opened> onBox;
const ReplyTo<&MysticalStorePanel::listWon> onWon;

// Opens the result window with the rewards of the answer, apart from the store's own handling of
// that answer in opened.
void showWon(const GC_MysticalStore_OpenMessage& box) { openWith(&MysticalStoreResultPanel::update, box.rewards); }
const GoOnReply<&showWon> onOpened;  // also for who has closed the store meanwhile

}  // namespace
