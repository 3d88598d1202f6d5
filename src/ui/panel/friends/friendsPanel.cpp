/*
 * Shows the friends list six to a page, with a side column for a visit to a computer-run home and
 * for invitations. ask() and turnTo() request a page, and its reply reaches updata(), which sets
 * the pager and fills or empties the fixed rows. A click on a filled row starts a visit through
 * FriendVisit, one on an empty row an invitation. open() notes where the window starts from, and
 * arrive() and leave() animate it from there and back to the corner.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "manager/link/social.h"
#include "net/message/friends.h"
#include "runtime/html.h"
#include "ui/component/pageButton.h"
#include "ui/component/textFieldIcon.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/movingPanel.h"
#include "ui/kit/outsideClick.h"
#include "ui/kit/window.h"
#include "ui/panel/common/playerFace.h"
#include "ui/panel/friends/friendVisit.h"
#include "ui/scene/sceneType.h"
#include "util/jsUtil.h"
#include "util/platformUtil.h"

namespace {

constexpr int ROWS = 6;

// One row, made once and reused for each page. Whether _friend holds a value decides what the row
// stands for, so updata() and clear() must change it together with the texts.
class FriendItem final : public View {
public:
    FriendItem() {
        put(PanelBgFactory::createSimpleCtBg(1, 230, 57), {});
        _place = text({.at = {2, 18}, .width = 26, .color = Ink::gold, .bold = true, .align = "center"});
        _face = put(make<PlayerFace>(), {28, 1});
        _name = put(make<TextFieldIcon>(), {90, 8});
        _level = text({.at = {90, 30}, .color = Ink::faint});
        handCursor = true;
        onClick([this] {
            if (_friend)
                FriendVisit::begin(FriendBean(*_friend));
            else
                JSUtil::inviteFriend();
        });
        clear();
    }
    void updata(const FriendBean& one, int position) {
        _friend = one;
        _place->mytext(std::to_string(position + 1));
        _face->visible = true;
        _face->showPlayer(one.image);
        _name->setIconHtmlText(
            PlatformUtil::signsHtml({.blueLv = one.bluelv, .isYearBlue = one.isyearblue, .yellowLv = one.yellowLv}) +
            Ink::plain(escapeHtml(one.name)));
        _level->mytext(substitute(one.isInvite == 1 ? "Lv {0} · Đã mời" : "Lv {0}", {one.level}));
    }
    void clear() {
        _friend.reset();
        _place->mytext("");
        _face->visible = false;
        _name->setIconHtmlText(Ink::off("Chỗ trống"));
        _level->mytext("Mời bạn cùng chơi");
    }

private:
    std::optional<FriendBean> _friend;
    Ref<GameTextField> _place, _level;
    Ref<PlayerFace> _face;
    Ref<TextFieldIcon> _name;
};

// Grows out of the lower left corner, and goes back there at a click beside it.
class FriendsPanel final : public MovingPanel {
public:
    FriendsPanel() : MovingPanel({.panelId = 55, .size = {416, 470}, .close = {""}}) {}

    void open(bool centred) override {
        // Must be settled before the base class opens the window, because arrive() starts from
        // this point. A window that is already open moves on from where it stands and keeps its
        // scale.
        _from = isOpened ? Point{x, y} : CORNER;
        if (!isOpened) scale(SMALL);
        MovingPanel::open(centred);
        if (SceneType.curType == SceneType.MAIN) onOutsideClick(shown, *this, [this] { closeHandler(); });
    }
    void ask() override { LinkManager::getMyFriendList(_pager->curNum()); }  // its action asks for the first page
    void updata(const GC_Loading_FriendMessage& list) {
        // Keeps the pager valid for an empty list too: 0 pages and page 0 become page 1 of 1.
        const int pages = std::max(1, list.pages), page = std::clamp(list.page, 1, pages);
        _pager->set(page, pages);
        _shownPage = _pager->textField()->text();
        _invited->myHtmlText(substitute(getString("friends_desc_3"), {list.invited}));
        _npc->load(ResourcePath.getHeroUrl(NPC_IMAGE));
        // Position of the page's first friend, counted from 0: page 3 gives 12, so its rows are
        // numbered 13 to 18. The cap on the page keeps the product within an int.
        const int first = (std::min(page, 1'000'000) - 1) * ROWS;
        // Goes by the rows and not by the friends: a short page empties the rest of the rows, and
        // friends beyond the sixth are not shown.
        for (size_t i = 0; i < _rows.size(); ++i) {
            if (i < list.friends.size())
                _rows[i]->updata(list.friends[i], first + int(i));
            else
                _rows[i]->clear();
        }
    }
    void clear() override {
        _pager->clear();
        for (const auto& row : _rows) row->clear();
    }

private:
    static constexpr Point CORNER{50, 500};
    static constexpr double SMALL = 0.1;
    static constexpr const char* NPC_IMAGE = "1";

    void initChildUI() override {
        text({.at = {14, 18}, .width = 230, .color = Ink::gold, .size = 15, .bold = true, .align = "center"})
            ->mytext("Bạn Bè");
        for (int i = 0; i < ROWS; ++i) _rows.push_back(put(make<FriendItem>(), {14, 50.0 + 60 * i}));
        _pager = put(make<PageButton>([this](int page) { turnTo(page); }), {70, 422});

        inset({252, 18, 150, 434});
        (_npc = put(make<SWFLoader>(), {291, 34}))->scale(0.5);
        const auto line = [this](double y) { return text({.at = {260, y}, .width = 134, .align = "center"}); };
        line(104)->myHtmlText(getString("friends_desc_1"));
        button({.at = {285, 186}, .background = ButtonUtil::MiddleYellow, .label = "Ghé thăm"},
               [] { FriendVisit::begin({.id = Long(0, 1), .image = NPC_IMAGE}, true); });
        line(260)->myHtmlText(getString("friends_desc_2"));
        _invited = line(356);
        button({.at = {285, 404}, .background = ButtonUtil::MiddleYellow, .label = "Mời bạn"},
               [] { LinkManager::toInvitePanel(); });
    }
    // The arrows go on from the page that was asked for last; only the label waits for its list.
    void turnTo(int page) {
        // Puts back the label that updata() stored, so the number on show keeps matching the rows
        // until the new list is in.
        _pager->textField()->mytext(_shownPage);
        LinkManager::getMyFriendList(page);
    }
    void arrive() override {
        moveTo(_from);
        // Ends at full size from either start: out of the corner it grows from a tenth, while a
        // window that was already open only slides.
        tween(shown, *this, 0.5, {.x = 0, .y = 80, .scaleX = 1, .scaleY = 1});
    }
    // Shrinks to the same corner and scale from which open() starts a closed window.
    void leave() override { leaveTo(0.3, {.x = CORNER.x, .y = CORNER.y, .scaleX = SMALL, .scaleY = SMALL}); }

    Point _from;
    std::vector<Ref<FriendItem>> _rows;
    Ref<PageButton> _pager;
    std::string _shownPage;
    Ref<SWFLoader> _npc;
    Ref<GameTextField> _invited;
};
const PanelEntry<FriendsPanel> entry{"friendsPanel"};
const LatestReplyTo<&FriendsPanel::updata> onList;

}  // namespace
