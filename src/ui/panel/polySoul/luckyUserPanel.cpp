/*
 * Shows two lists that belong to the gathering panel: what lucky players have put in and got, and
 * the player's own gatherings. Both are opened by replies, and a reply is dropped if the panel
 * that its request came from has been closed meanwhile. A lucky row can hand its amounts back to
 * the gathering panel, and the lucky panel's button asks for the player's records of the type on
 * show.
 */
#include "data/soulGathering.h"
#include "manager/link/equipment.h"
#include "net/message/polySoul.h"
#include "runtime/html.h"
#include "ui/kit/hangingPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

constexpr uint32_t GATHERING = 274;
constexpr PanelFlags LUCKY_USERS{
    .panelId = 296, .isMask = true, .isPopType = true, .size = {520, 530}, .title = "polySoul_luckyTitle"};

// An id without an entry gives an empty Prize, so both lists can still draw the row.
Prize resultOf(int configId) {
    const Prize* gain = soulGainData().find(configId);
    return gain ? *gain : Prize{};
}
std::string listText(int number) { return getString("polySoul_listItem_txt_" + std::to_string(number)); }
bool isShown(uint32_t panelId) { return std::ranges::count(UIManager::openedIds(), panelId); }

class LuckyUserItem final : public View {
public:
    LuckyUserItem() {
        inset({0, 0, 470, 82});
        _result = put(make<PrizeItem>(), {6, 3});
        _result->scale(0.8);
        _name = text({.at = {86, 6}, .color = Ink::link});
        for (int i = 0; i < 4; ++i) _amounts.push_back(text({.at = {86 + i % 2 * 145.0, 32 + i / 2 * 22.0}}));
        button({.at = {378, 26}, .word = "polySoul_useOther"}, [this] {
            // The amounts only fill the input fields of the gathering panel. Nothing is sent until
            // the player starts a gathering there himself.
            showIn(GATHERING, given(_used));
            UIManager::closePanel(LUCKY_USERS.panelId);
        });
    }
    void update(const GC_JULING_SHIPINMessage::Lucky& user) {
        _used = user.used;
        _result->update(resultOf(user.configId));
        // The field reads HTML, so the name is escaped lest its characters be taken for markup.
        _name->myHtmlText(substitute(listText(1), {escapeHtml(user.name)}));
        // Text 1 is the name and texts 2 to 5 are the four amounts, hence i + 2. Text 6 is the
        // line of the records panel.
        for (size_t i = 0; i < _amounts.size(); ++i)
            _amounts[i]->myHtmlText(substitute(listText(int(i) + 2), {_used[i]}));
    }

private:
    SoulAmounts _used;
    Ref<PrizeItem> _result;
    Ref<GameTextField> _name;
    std::vector<Ref<GameTextField>> _amounts;
};

// What lucky players have put into their gatherings.
class LuckyUserPanel final : public HangingPanel {
public:
    LuckyUserPanel() : HangingPanel(LUCKY_USERS) {}
    void updateData(GC_JULING_SHIPINMessage list) {
        // Kept because the button asks for the records of this type long after the message is
        // gone.
        _type = list.soulType;
        _records->setIcon2("polySoul_myRecordBtn_" + std::to_string(_type));
        _rows->show(list.users);
    }

private:
    void initChildUI() override {
        _rows = put(make<PagedCells<LuckyUserItem>>(
                        CellGrid{.rows = 5, .step = {0, 86}, .pager = Point{172, 440}, .leastPages = 0}),
                    {25, 44});
        _records = button({.at = {390, 480}, .background = ButtonUtil::MiddleYellow},
                          [this] { send(CG_JULING_MYRECARDMessage{_type}); });
    }
    int _type = 0;
    Ref<PagedCells<LuckyUserItem>> _rows;
    Ref<Button> _records;
};
const PanelEntry<LuckyUserPanel> entry{"luckyUserPanel"};

void showLucky(const GC_JULING_SHIPINMessage& list) {
    if (isShown(GATHERING)) openWith(&LuckyUserPanel::updateData, list);
}
const GoOnReply<&showLucky> onLucky;

struct RecordLine final : View {
    RecordLine() {
        inset({0, 0, 392, 58});
        line = text({.at = {6, 4}, .width = 380, .color = 0xdabd7a, .leading = 2});
    }
    void update(const std::string& html) { line->myHtmlText(html); }
    Ref<GameTextField> line;
};

// The player's own gatherings.
class PolySoulRecordPanel final : public HangingPanel, public Shows<int, std::vector<SoulRecord>> {
public:
    PolySoulRecordPanel()
        : HangingPanel({.panelId = 286, .isMask = true, .isPopType = true, .size = {440, 410}}, atOnce) {}

    void show(int soulType, std::vector<SoulRecord> records) override {
        const std::string type = std::to_string(soulType);
        _title->show("polySoul_userPolyListWord_" + type);
        // The picture differs from type to type, so it is centred anew with each list.
        centreAcross(*_title);
        std::vector<std::string> lines;
        for (const auto& [itemId, used, configId] : records) {
            const BagItemVo prop = EquipUtil::getPropVo(itemId), result = EquipUtil::getBagItemVo(resultOf(configId));
            // The placeholders go by position: 0 and 1 are the prop's colour and name, 2 to 5 the
            // amounts, 6 the type, 7 and 8 the result's colour and name. A change of order here
            // must be made in text 6 as well.
            lines.push_back(
                substitute(listText(6), {colorStr(prop.trait), prop.name, used[0], used[1], used[2], used[3],
                                         getString("polySoul_type_" + type), colorStr(result.trait), result.name}));
        }
        _lines->show(lines);
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        _lines = put(make<PagedCells<RecordLine>>(
                         CellGrid{.rows = 5, .step = {0, 62}, .pager = Point{134, 320}, .leastPages = 0}),
                     {24, 44});
    }
    Ref<Image> _title;
    Ref<PagedCells<RecordLine>> _lines;
};
const PanelEntry<PolySoulRecordPanel> recordEntry{"polySoulRecordPanel"};

void showRecords(const GC_JULING_MYRECARDMessage& list) {
    if (isShown(LUCKY_USERS.panelId)) LinkManager::toPolySoulRecordPanel(list.soulType, list.records);
}
const GoOnReply<&showRecords> onRecords;

}  // namespace
