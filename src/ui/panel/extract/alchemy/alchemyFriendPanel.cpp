/*
 * Lists friends, whose furnaces can be visited or who can be removed, and finds a player by ID to
 * add. Searching, adding and removing share one message that carries an operation, and
 * updateSelectFriend() sorts the replies by it. A search fills the lower line and enables the add
 * button; the other operations ask for the list again, and update() rebuilds the rows from it.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "manager/link/link.h"
#include "net/message/alchemy.h"
#include "ui/common/errorTip.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"

namespace {

using FriendOperation = CG_Act_Alchemy_Friend_OptMessage;

class AlchemyFriendItem final : public View {
public:
    AlchemyFriendItem(const FurnaceFriend& who, size_t row) {
        picture(row % 2 ? "Alchemy_bg4" : "Alchemy_bg3", {}, {440, 38});
        text({.at = {12, 9}, .width = 180, .color = Ink::link})->mytext(who.name);
        text({.at = {200, 9}})->mytext("Lv " + std::to_string(who.lv));
        // The uid is copied into the handler, since the row outlives the message that who refers
        // to.
        button({.at = {284, 5}, .word = "Alchemy_txt9", .background = "Alchemy_btn3"},
               [uid = who.friendUid] { Link{.panel = 500}(uid); });
        button({.at = {362, 5}, .word = "Alchemy_txt8", .background = "Alchemy_btn3"}, [this, uid = who.friendUid] {
            confirmThen<AlertNew>(lifeAround(*this), "确认删除该好友吗？",
                                  FriendOperation{uid, FriendOperation::REMOVE});
        });
        // Rows are 38 high and 40 apart, so row 3 starts at 120 and a gap of 2 remains.
        y = 40 * double(row);
    }
};

// Those whose furnaces the player may help, and a search for more.
class AlchemyFriendPanel final : public BasePanel {
public:
    AlchemyFriendPanel()
        : BasePanel(
              {.panelId = 499, .isMask = true, .isPopType = true, .size = {520, 440}, .title = "Alchemy_friendTitle"}) {
    }

    // Leaves _found as it was; the disabled button is what keeps an old find from being added.
    void clear() override {
        _input->text("");
        _name->mytext("角色：");
        _level->mytext("等级：");
        _add->enable(false);
    }

    void update(const GC_Act_Alchemy_FriendMessage& list) {
        _list->removeAllChildren();
        for (size_t row = 0; row < list.friends.size(); ++row)
            _list->addMyChild(make<AlchemyFriendItem>(list.friends[row], row));
        // Laid out once, after the last row is in, and then taken back to the top because the old
        // scroll position belongs to the old rows.
        _list->updateDisplayList();
        _list->scrollPosition(0);
    }

    void updateSelectFriend(const GC_Act_Alchemy_Friend_OptMessage& done) {
        // A search leaves the list as it is, so it returns before the list is asked for again.
        if (done.operation == FriendOperation::SEARCH) return found(done.who);
        // Empties the search, so adding again takes a new search first.
        if (done.operation == FriendOperation::ADD) clear();
        if (done.operation == FriendOperation::REMOVE) AutoTip::addItem("删除成功");
        send(CG_Act_Alchemy_FriendMessage{});
    }

private:
    void initChildUI() override {
        inset({20, 40, 480, 256});
        _list = put(make<ScrollContainer>(446, 240, make<ScrollBar>()), {28, 48});
        text({.at = {30, 312}, .color = Ink::label})->mytext("主公ID：");
        _input = put(make<InputTxt>(InputLook{.maxChars = 32, .allowed = "", .width = 250}), {110, 308});
        button({.at = {400, 306}, .background = ButtonUtil::MiddleYellow, .label = "Tìm"}, [this] { search(); });
        _name = text({.at = {30, 350}, .width = 220});
        _level = text({.at = {260, 350}});
        _add = button({.at = {400, 344}, .background = ButtonUtil::MiddleYellow, .label = "Thêm"}, [this] {
            // Reads _found at the press, so it sends whoever the latest search brought.
            send(FriendOperation{_found, FriendOperation::ADD});
        });
        text({.at = {20, 392}, .width = 480, .color = Ink::faint, .align = "center"})
            ->mytext("说明：炼丹炉帮助对象仅限本服好友，添加好友功能仅可添加本服玩家");
        // Uses the input, both texts and the button, so it stays below their creation.
        clear();
    }

    // An empty ID stops here with a tip and is not sent. The result comes back through
    // updateSelectFriend() to found().
    void search() const {
        if (_input->text().empty()) return ErrorTip::getInstance().alert("请输入主公ID");
        send(FriendOperation{_input->text(), FriendOperation::SEARCH});
    }

    void found(const FurnaceFriend& who) {
        _found = who.friendUid;
        _name->mytext("角色：" + who.name);
        _level->mytext("等级：" + std::to_string(who.lv));
        _add->enable(true);
    }

    std::string _found;
    Ref<ScrollContainer> _list;
    Ref<InputTxt> _input;
    Ref<GameTextField> _name, _level;
    Ref<Button> _add;
};
const PanelEntry<AlchemyFriendPanel> entry{"alchemyFriendPanel"};
const ReplyTo<&AlchemyFriendPanel::update> onFriends;
const ReplyTo<&AlchemyFriendPanel::updateSelectFriend> onOperation;

}  // namespace
