/*
 * Lists the lord's grade goals with their gifts and lets the player claim them. One message brings
 * the goals, which are kept in _goals; another confirms a claim, which marks the goal there as
 * taken. Both then rebuild the rows from _goals, so the list on screen follows that copy.
 */
#include "data/gift.h"
#include "net/message/improveAct.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"

namespace {

constexpr int LORD_GOALS = 1;

// Rewards for the grades that the lord reaches.
class RoleReachPanel final : public BasePanel {
public:
    RoleReachPanel()
        : BasePanel({.panelId = 225,
                     .isMask = true,
                     .size = {625, 491},
                     .picture = "panel_bg_red",
                     .lines = GridLines{90, 90, 110, 110},
                     .title = "roleChange_title_word"}) {}

    void updata(const GC_ImproveAct_InfoMessage& goals) {
        // Goals of other kinds come in the same message and must not replace the lord's.
        if (goals.kind != LORD_GOALS) return;
        _goals = goals.dataProvider;
        showGoals(Refill::firstPage);
    }
    void getSuccess(const GC_ImproveAct_AwardMessage& taken) {
        if (taken.kind != LORD_GOALS) return;
        // The goal is marked here, on the answer and not on the click, so a claim that gets none
        // leaves its row as it was. The page stays, so the player does not lose his place.
        for (auto& goal : _goals)
            if (goal.aid == taken.aid) goal.state = ReachRow::TAKEN;
        showGoals(Refill::samePage);
    }

private:
    void initChildUI() override {
        centreAcross(*picture("roleChange_bg", {0, 40}, {570, 90}));
        const auto claim = [](int aid) { send(CG_ImproveAct_AwardMessage{LORD_GOALS, aid}); };
        _rows = put(make<PagedCells<ClaimRow>>(CellGrid{.rows = 3, .step = {0, 102}, .pager = Point{236, 308}},
                                               ClaimRow::maker({.size = {570, 98}}, claim)),
                    {28, 138});
    }

    void showGoals(Refill refill) {
        std::vector<ClaimLine> lines;
        for (const auto& goal : _goals) {
            lines.push_back({goal.aid, substitute("Chúa công chuyển sinh đạt bậc {0}", {goal.needNum}),
                             giftContents(goal.gid), goal.claim()});
        }
        _rows->show(std::move(lines), refill);
    }

    std::vector<ReachRow> _goals;
    Ref<PagedCells<ClaimRow>> _rows;
};
const PanelEntry<RoleReachPanel> entry{"roleReachPanel"};
const ReplyTo<&RoleReachPanel::updata> onGoals;
const ReplyToBuilt<&RoleReachPanel::getSuccess> onTaken;

}  // namespace
