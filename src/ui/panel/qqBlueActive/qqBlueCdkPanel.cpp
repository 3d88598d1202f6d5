/*
 * Lists the gift codes from a server reply, ten to a page, in lines that can be copied. showCodes
 * opens the window with the reply's codes, and updateData hands them to the paged rows.
 */
#include "net/message/giftCodes.h"
#include "runtime/html.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "util/textStyle.h"

namespace {

class CodeRow final : public View {
public:
    CodeRow() : _line(put(make<GameTextField>(true), {})) {  // it can be marked and copied
        _line->defaultTextFormat(TextStyle::getTextFormat(0xFFFFFF));
        _line->room(340);
    }
    void update(const std::string& code, int place) {
        // The blank entry that updateData appends ends up here as a hidden row.
        visible = !code.empty();
        // The line is read as HTML, so the code is escaped. Places count from 0 but are shown from
        // 1.
        _line->myHtmlText(substitute(getString("qqBlue_cdk"), {place + 1, escapeHtml(code)}));
    }

private:
    Ref<GameTextField> _line;
};

// The codes that the server keeps for a member of the blue diamond.
class QQBlueCdkPanel final : public BasePanel {
public:
    QQBlueCdkPanel()
        : BasePanel({.panelId = 311,
                     .isMask = true,
                     .isPopType = true,
                     .size = {420, 390},
                     .picture = "panel_bg_0",
                     .title = "qqBlueWelfare_ckdTitle"}) {}

    void updateData(std::vector<std::string> codes) {
        // Ten codes thus make eleven entries and two pages, while nine still fit on one.
        codes.emplace_back();  // a full page is followed by an empty one
        _rows->show(std::move(codes));
    }

private:
    void initChildUI() override {
        inset({22, 44, 376, 290});
        _rows =
            put(make<PagedCells<CodeRow>>(CellGrid{.rows = 10, .step = {0, 27}, .pager = Point{110, 290}}), {40, 55});
    }
    Ref<PagedCells<CodeRow>> _rows;
};
const PanelEntry<QQBlueCdkPanel> entry{"qqBlueCdkPanel"};

void showCodes(const GC_GetBlueCdkStrsMessage& reply) { openWith(&QQBlueCdkPanel::updateData, reply.codes); }
const GoOnReply<&showCodes> onCodes;

}  // namespace
