/*
 * Fills a share window from one table row: the id picks the text and the prizes, and the values go
 * into the gaps of the text. Both are kept, because the share button hands them on later. The
 * platform is looked at once, while the window is built; afterwards show and clear go by whether
 * the members' row of prizes exists.
 */
#include "base/launch.h"
#include "data/share.h"
#include "globals/platformParam.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "util/jsUtil.h"

namespace {

// What sharing a moment brings, to all and to members of a diamond. It is opened with the share's id and its values.
class ShareNewPanel final : public BasePanel, public Shows<int, std::vector<Value>> {
public:
    ShareNewPanel()
        : BasePanel({.panelId = 34, .isMask = true, .isPopType = true, .size = {460, 360}, .picture = "share_bg"}) {}

    void show(int shareId, std::vector<Value> values) override {
        // Comes before the lookup, so an id without a row leaves an empty window and not the text
        // of the last share.
        clear();
        _shareId = shareId;
        _values = std::move(values);
        const auto* const row = shareData().find(shareId);
        if (!row) return;
        _moment->mytext(substitute(row->des, _values));
        showRewards(*_normal, row->normalRewards);
        if (_members) showRewards(*_members, row->vipRewards);
    }
    void clear() override {
        _moment->mytext("");
        _normal->clear();
        if (_members) _members->clear();
    }

private:
    void initChildUI() override {
        _moment = text({.at = {30, 32}, .width = 400, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _normal = addRewards(90);
        text({.at = {50, 106}, .color = Ink::label, .size = 13, .bold = true})->mytext("Quà chia sẻ");
        text({.at = {30, 262}, .width = 400, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("shareNew"));
        const auto share =
            button({.at = {0, 302}, .word = "share_btnLabel", .background = ButtonUtil::LongYellow, .id = 1}, [this] {
                // clear leaves _shareId and _values alone, and the share below reads them after
                // the closing.
                closePanel();
                JSUtil::share(_shareId, _values);
            });
        centreAcross(*share);
        // What follows is for the two diamond platforms; elsewhere the share button keeps its
        // place in the middle.
        if (Launch.platform != PlatformParam.QQ_YELLOW && Launch.platform != PlatformParam.QQ_BLUE) return;

        const std::string diamond = Launch.platform == PlatformParam.QQ_YELLOW ? "qqYellow" : "qqBlue";
        _members = addRewards(185);
        picture("share_label_" + diamond, {50, 188});
        picture("share_label_1", {50, 216});
        share->x = 90;
        button({.at = {250, 300}, .background = "share_chargesBtn_" + diamond}, JSUtil::rechargeMoney);
    }
    Ref<SmallPrizes> addRewards(double top) {
        picture("share_contentBg", {30, top - 12}, {400, 78});
        return put(make<SmallPrizes>(SmallPrizesLook{.step = {63.5, 0}}), {0, top});
    }
    static void showRewards(SmallPrizes& cells, const std::vector<Prize>& rewards) {
        cells.show(rewards);
        // Needs the children that the call above has laid. The row moves 33.5 to the left for each
        // one after the first: x is 291.5 for one, 224.5 for three.
        cells.x = 291.5 - 33.5 * (cells.numChildren() - 1);
    }

    int _shareId = 0;
    std::vector<Value> _values;
    Ref<GameTextField> _moment;
    Ref<SmallPrizes> _normal, _members;  // the second is null on other platforms
};
const PanelEntry<ShareNewPanel> entry{"shareNewPanel"};

}  // namespace
