/*
 * Shows guild members page by page with a button to bless those who may still be blessed. The
 * pager sends the requests for pages, both on opening and on turning a page, and update() feeds it
 * the page numbers from the reply. A completed blessing makes the pager ask again, so the
 * remaining count and the member's row come from the server.
 */
#include "net/message/guildBlessing.h"
#include "ui/kit/serverPager.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"

namespace {

// The members of the player's guild, whom he may bless. The server hands them over seven at a time.
class WishPoolGuildPanel final : public BasePanel {
public:
    WishPoolGuildPanel()
        : BasePanel({.panelId = 550,
                     .isMask = true,
                     .isPopType = true,
                     .size = {440, 390},
                     .picture = "wishpool_bg3",
                     .title = "wishpool_title2",
                     .close = {"wishpool_close"}}) {}

    void ask() override { _pageBtn->askAgain(); }
    void clear() override { _pageBtn->clear(); }
    void update(const GC_WishPool_Bless_OpenMessage& list) {
        _timesTxt->mytext("祝福次数：" + std::to_string(list.blessings));
        _pageBtn->update(list.page, list.pages);
        std::vector<TableLine> lines;
        for (const auto& member : list.members) {
            lines.push_back({{member.name, member.level, member.mayBless ? "" : "Đã chúc"}});
            // The uid is copied into the action, because the click comes long after this message
            // is gone.
            if (member.mayBless)
                lines.back().actions = {{"Chúc phúc", [uid = member.uid] { send(CG_WishPool_BlessMessage{uid}); }}};
        }
        _members->show(std::move(lines));
    }
    void reGetGuildInfo(const GC_WishPool_BlessMessage&) { _pageBtn->askAgain(); }

private:
    void initChildUI() override {
        // The table's own paging is switched off: it holds one server page, and the ServerPager
        // below does the turning.
        const TableLook look{
            .columns = {{"Thành viên", 200}, {"Cấp", 90}, {"", 102}}, .step = 36, .pager = std::nullopt};
        _members = put(make<TextTable>(look), {24, 50});
        _timesTxt = text({.at = {28, 346}, .color = Ink::gold});
        _pageBtn =
            put(make<ServerPager>([](int page) { send(CG_WishPool_Bless_OpenMessage{page}); }, PageLook{.gap = 50}),
                {300, 342});
    }

    Ref<TextTable> _members;
    Ref<GameTextField> _timesTxt;
    Ref<ServerPager> _pageBtn;
};
const PanelEntry<WishPoolGuildPanel> entry{"wishPoolGuildPanel"};
const ReplyTo<&WishPoolGuildPanel::update> onMembers;
const ReplyTo<&WishPoolGuildPanel::reGetGuildInfo> onBlessed;

}  // namespace
