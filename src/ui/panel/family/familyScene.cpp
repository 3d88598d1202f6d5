/*
 * Shows a family's home: its name and notice, the week's activity with the rewards to choose from,
 * and links to the family's activities. A stronghold message fills the whole scene through updata,
 * which passes the weekly figures on to the canvas. When a reward or a saved notice is confirmed,
 * the scene shows a short message and requests the stronghold again, so what is on screen comes
 * from the server's answer and not from a local guess. Whether the save button is visible also
 * serves as state, because it decides if an incoming notice may replace the text in the input
 * field.
 */
#include "com/zolt/global/global.h"
#include "data/family.h"
#include "globals/familyData.h"
#include "manager/link/guild.h"
#include "manager/link/home.h"
#include "ui/common/session.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"

namespace {

using namespace LinkManager;
using Stronghold = GC_FamilyStronghold_PanelMessage;

// How active the family has been. For an active week each member chooses one of the rewards.
class FamilyWeekCanvas final : public View {
public:
    FamilyWeekCanvas() {
        const auto claim = [](int index) {
            Session::sendOrAsk(CG_FamilyStronghold_RewardMessage{index}, CG_FamilyStronghold_PanelMessage{});
        };
        inset({0, 0, 500, 376});
        _activity = text({.at = {14, 10}, .width = 470, .size = 13});
        // Three rows at steps of 100 take up 300 pixels, so the pager at y 302 sits just below the
        // last one.
        _rewards = put(make<PagedCells<ClaimRow>>(
                           CellGrid{.rows = 3, .step = {0, 100}, .pager = Point{180, 302}, .pagerOnlyIfNeeded = true},
                           ClaimRow::maker({}, claim)),
                       {10, 42});
    }
    void updata(int thisActive, int previousActive, int status) {
        _activity->myHtmlText(labelValueHtml("Năng động tuần này: ", thisActive) + "      " +
                              labelValueHtml("Tuần trước: ", previousActive));
        std::vector<ClaimLine> lines;
        // All the lines get the same status, since the choice is one for the whole week: the rows
        // change state together, not one by one.
        for (const auto& row : familystandardlistData())
            lines.push_back({row.index, "Thưởng tuần,<br>chọn một", {row}, status});
        _rewards->show(lines, Refill::samePage);
    }
    void clear() {
        _activity->text("");
        _rewards->show(std::vector<ClaimLine>());
    }

private:
    Ref<GameTextField> _activity;
    Ref<PagedCells<ClaimRow>> _rewards;
};

// The family's stronghold.
class FamilyScene final : public Scene {
public:
    FamilyScene() {
        stretchedGround(*this, "family_bg");
        // A block 980 wide, centred in the game: at a width of 1200 it starts at x 110. What is
        // put into it counts from its own left edge, while the back button below is placed from
        // the right edge of the game.
        const auto middle = put(make<View>(), {(Global.GAME_WIDTH() - 980) / 2.0, 0});
        middle->picture("family_titleBg", {340, 12}, {300, 46});
        middle->inset({50, 104, 350, 376});
        _name = middle->text(
            {.at = {50, 116}, .width = 350, .color = Ink::gold, .size = 20, .bold = true, .align = "center"});
        _name->text("家族名称");
        middle->picture("family_treeBtm", {160, 152}, {130, 130});
        _notice = middle->put(
            make<InputTxt>(InputLook{
                .maxChars = 76, .allowed = "", .width = 320, .height = 120, .align = "left", .multiline = true}),
            {65, 294});
        _notice->text("家族公告");
        // An empty notice is not sent; the click then does nothing.
        _save = middle->button({.at = {65, 432}, .background = "family_xiugaiBtn", .id = 1}, [this] {
            if (!_notice->text().empty()) send(CG_FamilyStronghold_UpdateNoticeMessage{_notice->text()});
        });
        _save->visible = false;  // until he is known to be the head
        middle->button({.at = {175, 432}, .background = "family_dbyBtn"}, toFamilyNMainPanel);
        middle->ruleButton({.at = {285, 432}, .background = "family_ruleBtn"}, "family_rule");

        middle->tab({.at = {430, 74}, .background = "family_info0Word_default", .selected = "family_info0Word_over"})
            ->selected(true);
        middle->picture("family_dabiaoWord", {790, 78}, {140, 24});
        _week = middle->put(make<FamilyWeekCanvas>(), {430, 104});

        _icons = middle->put(make<View>(), {320, 496});
        // The pictures count from 1 and the places from 0: the third link stands at x 250 and uses
        // family_item3.
        for (int place = 0; const Link& activity : {toFamilyBossScene, tofamilyFightScene, toFamilyCountryScene}) {
            _icons->button({.at = {place * 125.0, 0}, .background = "family_item" + std::to_string(place + 1)},
                           activity);
            ++place;
        }
        _icons->visible = false;
        button({.at = {Global.GAME_WIDTH() - 80.0, 522}, .background = "family_backBtn"}, [] { toMainTownScene(); });
    }
    void enter() override {}
    // Hiding the save button does more than lock it: the next updata then takes the notice from
    // the server again, so a draft left from an earlier visit does not stay in the field.
    void clear() override {
        _week->clear();
        _save->visible = false;
    }

    void updata(const Stronghold& family) {
        _name->mytext(family.familyName);
        // This must come before the button is set below, as it reads what the previous message
        // left. At the head's first message the button is still hidden, so the notice is filled in
        // and the button appears; at the second, perhaps after a claimed reward, the draft stays.
        if (!_save->visible) _notice->text(family.notice);  // else he may be writing it anew
        _week->updata(family.thisActive, family.previousActive, family.status);
        _icons->visible = true;
        _save->visible = family.myPosition == FAMILY_HEAD;
        // Two separate fields: myPosition decides who may save, while positionStatus leads just to
        // the congratulation.
        if (family.positionStatus == FAMILY_HEAD) AutoTip::alert("恭喜您，您被晋升为家族长!");
        if (family.positionStatus == GREAT_ELDER) AutoTip::alert("恭喜您，您被晋升为大长老！");
    }
    void rewarded(const GC_FamilyStronghold_RewardMessage&) { tell(getString("getSuccess")); }
    void saved(const GC_FamilyStronghold_UpdateNoticeMessage&) { tell("Đã lưu thông báo"); }

private:
    // Both confirmations end here. Their handlers read nothing from the replies, so the new state
    // has to be fetched with another panel message, which comes back through updata.
    static void tell(std::string_view success) {
        AutoTip::addItem(success);
        send(CG_FamilyStronghold_PanelMessage{});
    }

    Ref<GameTextField> _name;
    Ref<InputTxt> _notice;
    Ref<Button> _save;
    Ref<FamilyWeekCanvas> _week;
    Ref<View> _icons;
};
const SceneEntry<FamilyScene> entry{SceneType.FAMILY_SCENE};
const ReplyTo<&FamilyScene::updata> onStronghold;
const ReplyTo<&FamilyScene::rewarded> onRewarded;
const ReplyTo<&FamilyScene::saved> onSaved;

// Takes the post from the same message as the scene does, but keeps it in FamilyData, where code
// that has no access to the scene can read it.
void takePost(const Stronghold& family) { FamilyData.myPosition = family.myPosition; }
const OnReply<&takePost> onPost;

}  // namespace
