/*
 * Shows up to six returned items and runs the caller's callback if the player agrees. show() keeps
 * the callback and fills the cells from the row of equipOfferingBackDic() under the given key; the
 * buttons then either run the callback and close, or just close.
 */
#include "data/equipGrowth.h"
#include "data/item.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

// Asks before the offerings of a piece are undone, and shows what comes back.
class EquipOfferingBackPanel final : public BasePanel, public Shows<int, Call> {
public:
    EquipOfferingBackPanel()
        : BasePanel({.panelId = 244,
                     .isMask = true,
                     .isPopType = true,
                     .size = {400, 370},
                     .picture = "equipStrong_offeringBackPanelBg",
                     .title = "equipStrong_titleOfferingBack"}) {}

    void show(int key, Call ok) override {
        _callBackFunc = std::move(ok);
        const auto* row = equipOfferingBackDic().find(key);
        for (size_t i = 0; i < _cells.size(); ++i) {
            // A key without a row gives default prizes, which go through the same check below as
            // real entries.
            const Prize entry = row ? (*row)[i] : Prize{};
            // Cells are reused between showings, so one whose item is unknown must be cleared, or
            // it would keep the item of the piece before.
            if (propData().has(entry.itemId))
                _cells[i]->update(Prize{Prize::ITEM, entry.itemId, entry.itemNum});
            else
                _cells[i]->clear();
        }
    }

private:
    void initChildUI() override {
        // Three cells to a row, by integer division: i = 4 lies in column 1 of row 1, at 157, 154.
        for (int i = 0; i < 6; ++i) _cells.push_back(put(make<PrizeItem>(), {52.0 + i % 3 * 105, 48.0 + i / 3 * 106}));
        text({.at = {20, 266}, .width = 360, .color = Ink::gold, .size = 11, .align = "center"})
            ->mytext("Trang Bị sau khi Hoàn Hồn sẽ trở về 10* và không trả lại Trang Bị phụ trợ");
        button({.at = {80, 314}, .word = "activity_btnSureWord", .background = ButtonUtil::BigYellow}, [this] {
            // The callback runs while the window is still open, and an empty one is skipped.
            if (_callBackFunc) _callBackFunc();
            closePanel();
        });
        button({.at = {222, 314}, .word = "activity_btnCancelWord", .background = ButtonUtil::BigYellow, .id = 1},
               [this] { closePanel(); });
    }

    Call _callBackFunc;
    std::vector<Ref<PrizeItem>> _cells;
};
const PanelEntry<EquipOfferingBackPanel> entry{"equipOfferingBackPanel"};

}  // namespace
