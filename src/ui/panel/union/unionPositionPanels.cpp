/*
 * Shows who holds a post of the guild and lets its head appoint and dismiss, in two windows. The
 * first takes a post from its box, shows that post's rights from the local table at once and its
 * holders when the server replies. Picking a holder brings up buttons that dismiss him or open the
 * second window, where another post is chosen. Both windows send their changes through
 * changeOfficers(), which then has the lists ask again.
 */
#include "com/zolt/views/component/comboBox.h"
#include "data/guild.h"
#include "globals/unionData.h"
#include "manager/link/guild.h"
#include "net/message/union.h"
#include "ui/kit/window.h"
#include "ui/panel/union/unionLook.h"
#include "util/arenaUtil.h"

namespace {

// The titles are listed in the order of the posts, so index and post differ by FIRST_POST: entry 0
// is FIRST_POST and entry 2 is FIRST_POST + 2.
class PostBox final : public ComboBox {
public:
    explicit PostBox(int rows) : ComboBox(130, 23, 22) {
        std::vector<std::string> titles;
        for (int post = UnionData.FIRST_POST; post <= UnionData.LAST_POST; ++post)
            titles.push_back(UnionUtil::getPosition(post));
        verticalGap(1);
        rowCount(rows);
        dataProvider(titles);
    }
    int32_t post() const { return UnionData.FIRST_POST + selectedIndex(); }
};

// Declared here because both panels call it, and defined last because it needs
// UnionPositionCheckPanel to be complete.
void changeOfficers(const Request&);

// Who holds a post, and what it allows. The head may pick a holder, to move or to dismiss him.
class UnionPositionCheckPanel final : public BasePanel {
public:
    UnionPositionCheckPanel()
        : BasePanel(UnionLook::popUp({.panelId = 156,
                                      .size = {520, 380},
                                      .picture = "unionPosition_bg",
                                      .title = "unionPosition_titlePositionShow"})) {}

    void ask() override {
        // The old holders go first, so that nobody is listed under the newly chosen post while its
        // reply is under way.
        showHolders({});
        send(CG_Alliance_officerInfoMessage{_posts->post()});
        showRights();
    }
    void update(const GC_Alliance_officerInfoMessage& officers) {
        // Quick changes of the box can leave several replies under way; one for a post that is no
        // longer chosen is dropped.
        if (officers.titleId == _posts->post()) showHolders(officers.memberList);
    }
    void clear() override {
        showHolders({});
        _posts->selectedIndex(0);
    }

private:
    static constexpr Point CELL{150, 64};

    void initChildUI() override {
        _count = text({.at = {170, 50}, .color = Ink::faint});
        inset({20, 82, 480, 70});
        // The exchange hands out the old left and moves it on, so the columns stand at 30, 148,
        // 266 and 384.
        for (double left = 30; auto& column : _rights)
            column = text({.at = {std::exchange(left, left + 118), 94}, .width = 116, .leading = 8});
        inset({20, 160, 480, 200});
        _cells = put(make<View>(), {42, 170});
        // One pair of buttons serves all the cells. It stays hidden until select() has set
        // _selected and moved it, so its handlers have a holder to act on.
        _actions = put(make<View>(), {});
        _actions->button({.word = "unionPosition_setPosition", .background = "button2_soSmallBtn", .id = 1},
                         [this] { LinkManager::toUnionSetPosition(_posts->post(), _selected); });
        _actions->button({.at = {68, 0}, .word = "unionPosition_fire", .background = "unionPosition_btnBg", .id = 2},
                         [this] { changeOfficers(CG_Alliance_delOfficerMessage{_selected}); });
        _posts = put(make<PostBox>(5), {22, 48});
        _posts->setBtnBgBitmapData(ButtonPictures::named("unionMain_comboxBtn"));
        _posts->on(event::CHANGE, [this] { ask(); });
    }

    void showRights() {
        std::array<std::string, 4> columns;
        if (const auto* const row = unionPositionPower().find(_posts->post())) {
            _count->myHtmlText(substitute(getString("union_person_num"), {row->positionNum}));
            size_t shown = 0;
            // number counts each right, given or not, and picks its text, so the order of this
            // list must match the numbered strings. shown counts just the given ones and deals
            // them over the four columns: with rights 1, 3, 4, 6 and 8, the last falls under the
            // first.
            for (int number = 1;
                 const int right : {row->fireMember, row->setCondition, row->setPrize, row->upgradeUnion,
                                    row->expandUnion, row->changeDescribe, row->openBoss, row->upgradeWarCar}) {
                if (right == 1)
                    columns[shown++ % columns.size()] +=
                        getString("union_setPosition_power" + std::to_string(number)) + "<br>";
                ++number;
            }
        }
        for (size_t i = 0; i < columns.size(); ++i) _rights[i]->myHtmlText(columns[i]);
    }

    void showHolders(const std::vector<UnionName>& holders) {
        _actions->visible = false;
        _cells->removeChildren();
        _grounds.clear();
        for (const auto& holder : holders) {
            // Serves both as the index that select() compares and as the position, three cells to
            // a row: place 4, the fifth holder, lands at x 150, y 64.
            const size_t place = _grounds.size();
            const auto cell = _cells->put(make<View>(), {double(place % 3) * CELL.x, double(place / 3) * CELL.y});
            _grounds.push_back(cell->picture("unionPosition_playerBgNormal", {}, {134, 30}));
            cell->text({.at = {0, 4}, .width = 134, .size = 14, .align = "center"})
                ->mytext(ArenaUtil::getShowStr(StringUtil::trim(holder.name), 105, 14));
            cell->onClick([this, place, id = holder.id] { select(place, id); });
        }
    }
    void select(size_t place, Long id) {
        if (!UnionData.isHead()) return;
        for (size_t i = 0; i < _grounds.size(); ++i)
            _grounds[i]->show(i == place ? "unionPosition_playerBgSelected" : "unionPosition_playerBgNormal");
        _selected = id;
        // _actions lies beside _cells, not in it, so the offset of _cells is added, and 33 clears
        // the picture's height of 30. Place 4 gives x 42 + 150 = 192 and y 170 + 64 + 33 = 267.
        _actions->moveTo({_cells->x + double(place % 3) * CELL.x, _cells->y + double(place / 3) * CELL.y + 33});
        _actions->visible = true;
    }

    Long _selected;
    Ref<PostBox> _posts;
    Ref<GameTextField> _count;
    std::array<Ref<GameTextField>, 4> _rights;
    Ref<View> _cells, _actions;
    std::vector<Ref<Image>> _grounds;
};
const PanelEntry<UnionPositionCheckPanel> checkEntry{"unionCheckPositionPanel"};
const ReplyTo<&UnionPositionCheckPanel::update> onOfficers;

// Gives a member the post chosen in its box. The post passed to show() is displayed as his present
// one and does not move the box.
class UnionPositionSetPanel final : public BasePanel, public Shows<int, Long> {
public:
    UnionPositionSetPanel()
        : BasePanel({.panelId = 155,
                     .isMask = true,
                     .isPopType = true,
                     .size = {270, 222},
                     .picture = "panel_smallBg",
                     .title = "unionPosition_titlePositionSet"}) {}

    void show(int post, Long member) override {
        _playerID = member;
        _current->myHtmlText(substitute(getString("union_setPosition_curPos_pro"), {UnionUtil::getPosition(post)}));
    }
    void clear() override {
        _playerID = {};
        _posts->selectedIndex(0);
    }

private:
    void initChildUI() override {
        inset({30, 42, 210, 120});
        _current = text({.at = {38, 52}, .width = 194, .align = "center"});
        text({.at = {38, 90}, .width = 194, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("union_setPosition_prompt"));
        centreAcross(*button({.at = {0, 176}, .word = "word_sure", .background = ButtonUtil::TowWord}, [this] {
            // clear() sets the id to zero, so a confirmation without a member sends nothing and
            // just closes the window.
            if (!_playerID.isZero()) changeOfficers(CG_Alliance_setOfficerMessage{_playerID, _posts->post()});
            closePanel();
        }));
        _posts = put(make<PostBox>(4), {70, 122});
    }

    Long _playerID;
    Ref<GameTextField> _current;
    Ref<PostBox> _posts;
};
const PanelEntry<UnionPositionSetPanel> setEntry{"unionSetPositionPanel"};

// The server answers neither an appointment nor a dismissal but by a refusal, so the lists that are open ask again once
// it has heard of it.
void changeOfficers(const Request& request) {
    const auto ask = [] {
        // The panelId of UnionMyPanel, whose show() asks for its page of members again if the
        // window is already open.
        constexpr uint32_t MEMBERS = 109;
        permanentPanel<UnionPositionCheckPanel>().refresh();
        showIn(MEMBERS, given());
    };
    send(request, sceneLife(), {.done = ask, .refused = ask});
}

}  // namespace
