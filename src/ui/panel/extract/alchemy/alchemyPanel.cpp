/*
 * Shows the furnace of one friend, with the prizes below it. The friend's uid lives in the furnace
 * itself: show() stores it and asks the server, the slots send it along with a material, and
 * update() and added() compare it with the request they answer. After an addition the whole state
 * is asked for again instead of being adjusted here.
 */
#include "ui/kit/dropInPanel.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/extract/alchemy/furnace.h"

namespace {

// A friend's furnace, to which the player may add once a day.
class AlchemyPanel final : public DropInPanel, public Shows<std::string> {
public:
    AlchemyPanel()
        : DropInPanel({.panelId = 500,
                       .isMask = true,
                       .isPopType = true,
                       .size = {720, 460},
                       .picture = "panel_bg",
                       .title = "word_extraceTitel"}) {}

    void show(std::string uid) override {
        // Must be stored before askAgain(), which reads it.
        _furnace->friendUid = std::move(uid);
        askAgain();
    }
    void askAnew() override { askAgain(); }
    void clear() override {
        // With the uid gone, a reply still on its way for this friend no longer matches and is
        // dropped.
        _furnace->friendUid.clear();
        _furnace->clear();
    }

    void update(const GC_Act_Alchemy_Friend_OpenPanelMessage& his,
                const CG_Act_Alchemy_Friend_OpenPanelMessage& asked) {
        // If friend A is opened and then B, A's late reply carries A's uid and must not be drawn
        // over B's furnace.
        if (asked.uid != _furnace->friendUid) return;
        const bool hasFormula =
            _furnace->show({his.now, his.formula, his.additions, his.head, his.name, his.materials, his.helps});
        _furnace->status->myHtmlText(hasFormula ? "" : "<font color='#FF0000'>好友未选择配方</font>");
        _row->show(his.row);
        // Turns what is left into what is done: 1 left shows 0/1, 0 left shows 1/1.
        showAdditions(1 - his.additions);
    }

    void added(const GC_Act_Alchemy_SendMessage& material, const CG_Act_Alchemy_SendMessage& asked) {
        // The same reply also answers additions to the player's own furnace, where the owner is
        // empty; ExtractPanel handles those.
        if (asked.owner != _furnace->friendUid) return;
        askAgain();
        // Plays on the slots as they stand, without waiting for the state just asked for.
        _furnace->playAddEffect(material.value);
    }

private:
    void initChildUI() override {
        _furnace =
            put(make<Furnace>(
                    "说明：<br>1.每天可为好友添加材料一次。<br>2.查看好友界面时，有“急”标识的材料为好友急缺的材料，"
                    "<br>可优先考虑帮TA添加哦~"),
                {30, 44});
        // Builds one prize cell; the paged row below uses it as its factory.
        const auto cell = [] {
            const auto made = make<PrizeItem>(EquipItem::Handler(), CellKeys{"Alchemy_slotBG", ""});
            made->setIconScale(0.7);
            return made;
        };
        _row =
            put(make<PagedCells<PrizeItem>>(CellGrid{.columns = 5, .step = {88, 0}, .empty = EmptyCell::cleared}, cell),
                {38, 336});
        _row->scale(0.9);
        button({.at = {522, 80}, .word = "Alchemy_txt10", .background = "Alchemy_btn5"}, [this] {
            send(CG_Act_Alchemy_Friend_OptMessage{_furnace->friendUid, CG_Act_Alchemy_Friend_OptMessage::ADD}, shown,
                 {.done = [] { AutoTip::addItem("Đã thêm bạn"); }});
        });
        // Stands until the first reply brings the real number.
        showAdditions(0);
    }

    void askAgain() const { send(CG_Act_Alchemy_Friend_OpenPanelMessage{.uid = _furnace->friendUid}); }
    void showAdditions(int made) const { _furnace->additions->mytext(substitute("今天已为好友添加{0}/1次", {made})); }

    Ref<Furnace> _furnace;
    Ref<PagedCells<PrizeItem>> _row;
};
const PanelEntry<AlchemyPanel> entry{"alchemyPanel"};
const ReplyTo<&AlchemyPanel::update> onFurnace;
const ReplyTo<&AlchemyPanel::added> onAdded;

}  // namespace
