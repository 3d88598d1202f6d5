/*
 * Leads a player into the family scene or, if he has no family, to a scene where he can found one
 * or apply to one. Founding goes through a question about the cost, then a panel for the name, and
 * its success enters the family scene. Applying starts from a searchable, paged list; success
 * there closes the list and leaves him where he is, since the application has merely been sent.
 */
#include "com/zolt/global/global.h"
#include "manager/link/guild.h"
#include "manager/link/home.h"
#include "net/message/family.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/sceneBackground.h"
#include "ui/panel/family/familyLook.h"

namespace {

using namespace LinkManager;

void enter(const GC_FamilyStronghold_IsFamilyMessage& player) {
    if (player.isMember)
        tofamilyScene();
    else
        toFamilyCreateScene();
}
const GoOnReply<&enter> onMembership;

// For a player without a family: he founds one or looks for one.
class FamilyCreateScene final : public Scene {
public:
    FamilyCreateScene() {
        stretchedGround(*this, "familyCreate_bg");
        const double middle = Global.GAME_WIDTH() / 2.0;
        picture("family_titleBg", {middle - 150, 60}, {300, 46});
        // The question comes before the name is asked for. Agreeing just opens the setup panel;
        // the request to create goes out from there.
        button({.at = {middle - 230, 270}, .background = "familyCreate_cBtn"},
               [this] { confirmThen<AlertNew>(current, "创建家族需要消耗1000金币，是否继续？", toFamilySetupPanel); });
        button({.at = {middle + 30, 270}, .background = "familyCreate_jBtn"}, toFamilyListPanel);
        button({.at = {Global.GAME_WIDTH() - 80.0, 522}, .background = "familyCreate_backBtn"},
               [] { toMainTownScene(); });
    }
    void enter() override {}
};
const SceneEntry<FamilyCreateScene> sceneEntry{SceneType.FAMILY_CREATE_SCENE};

class FamilySetupPanel final : public BasePanel {
public:
    FamilySetupPanel()
        : BasePanel({.panelId = 727,
                     .isMask = true,
                     .size = {340, 190},
                     .picture = "familySetup_bg",
                     .title = "familySetup_title",
                     .close = {"family_closeBtn"}}) {}

    void success(const GC_FamilyStronghold_CreateMessage&) {
        closePanel();
        tofamilyScene();
    }
    // Without this a name typed earlier would still stand in the field.
    void clear() override { _name->text(""); }

private:
    void initChildUI() override {
        _name = put(make<InputTxt>(
                        InputLook{.maxChars = 6, .allowed = "", .width = 200, .height = 30, .prompt = "输入家族名称"}),
                    {70, 66});
        centreAcross(*button({.at = {0, 130}, .word = "familySetup_cWord", .background = "familySetup_cBtn"}, [this] {
            if (_name->text().empty()) return AutoTip::alert("请输入家族名称");
            // A lost reply leaves it open whether the family was founded. The membership message
            // settles it: its reply reaches enter above, which picks the scene for either answer.
            // Other kinds of feedback are not handled here.
            const auto lost = [](int feedback) {  // he may have one now
                if (feedback == Feedback::LOST) send(CG_FamilyStronghold_IsFamilyMessage{});
            };
            // The request is tied to the scene's life, not the panel's. The handler captures
            // nothing, so it does not depend on the panel still being there.
            send(CG_FamilyStronghold_CreateMessage{_name->text()}, sceneLife(), {.refused = lost});
        }));
    }
    Ref<InputTxt> _name;
};
const PanelEntry<FamilySetupPanel> setupEntry{"familySetupPanel"};
const ReplyTo<&FamilySetupPanel::success> onCreated;

class FamilyListPanel final : public FamilyTablePanel {
public:
    FamilyListPanel()
        : FamilyTablePanel({.panelId = 728,
                            .picture = "familyList_bg",
                            .title = "familyList_title",
                            .table = {.columns = {{"ID", 70},
                                                  {"Gia tộc", 110},
                                                  {"Tộc trưởng", 110},
                                                  {"Cấp", 45},
                                                  {"Nhân số", 75},
                                                  {"Yêu cầu", 120},
                                                  {"", 90}},
                                      .rows = ROWS,
                                      .step = 50},
                            .top = 88}) {}

    void updata(const GC_FamilyStronghold_ListMessage& list) {
        std::vector<TableLine> lines;
        // Each button keeps its own copy of the id, because it is pressed long after the message
        // has been handled.
        for (const auto& family : list.families)
            lines.push_back(
                {.cells = {family.id, family.name, family.head, family.level,
                           substitute("{0}/{1}", {family.members, family.cap}),
                           substitute("Cấp {0}, VIP {1}", {family.needLevel, family.needVip})},
                 .actions = {{"Xin Vào", [id = family.id] { send(CG_FamilyStronghold_JoinMessage{id}); }}}});
        // Rounds up to whole pages: 9 families at 4 rows give (9 + 3) / 4 = 3. An empty list gives
        // 0, which the go button checks for.
        _jump->total = (int(lines.size()) + ROWS - 1) / ROWS;
        _table->show(lines, Refill::samePage);
    }
    void success(const GC_FamilyStronghold_JoinMessage&) {
        AutoTip::addItem("Đã gửi đơn xin gia nhập");
        closePanel();
    }

private:
    static constexpr int ROWS = 4;

    void initChildUI() override {
        // Must come first if the table is to exist: the base creates _table here, and updata and
        // the go button use it.
        FamilyTablePanel::initChildUI();
        _search = put(make<InputTxt>(InputLook{.maxChars = 20,
                                               .allowed = "0-9 \\-",
                                               .width = 170,
                                               .background = "familyList_searchBg",
                                               .prompt = "输入家族ID"}),
                      {20, 52});
        // A search sends the same list message with the typed text, so its result comes back
        // through updata and replaces the rows. The text is read before the field is emptied.
        button({.at = {198, 51}, .word = "familyList_searchWord", .background = "familyList_searchBtn"}, [this] {
            send(CG_FamilyStronghold_ListMessage{_search->text()});
            _search->text("");
        });
        // Just the lower limit is kept while typing; the upper one depends on the list and is
        // applied when the go button is pressed.
        _jump = put(
            make<InputTxt>(InputLook{.maxChars = 4, .width = 44}, [this] { _jump->num(std::max(1, _jump->num())); }),
            {520, 322});
        _jump->minNum = _jump->total = 1;
        _jump->num(1);
        button({.at = {572, 321}, .background = "familyList_goBtn"}, [this] {
            // Turns a page into its first row: with 3 pages, 3 gives (3 - 1) * 4 = 8, and 9 is cut
            // to 3 first. With 0 pages the minimum would be 0, and 0 - 1 as size_t a huge index,
            // hence the check.
            if (_jump->total) _table->reveal(size_t(std::min(_jump->num(), _jump->total) - 1) * ROWS);
        });
    }
    Ref<InputTxt> _search, _jump;
};
const PanelEntry<FamilyListPanel> listEntry{"familyListPanel"};
const LatestReplyTo<&FamilyListPanel::updata> onList;
const ReplyTo<&FamilyListPanel::success> onApplied;

}  // namespace
