/*
 * Shows the yield, owner and defenders of one city and sends the player into battle for it. show()
 * fills in what the caller and the city data know, then updata() adds the figures and the
 * defenders when GC_Robcity_ViewCityMessage arrives. Both work on _cityId, so show() has to run
 * first.
 */
#include "data/cityBattle.h"
#include "net/message/robCity.h"
#include "ui/common/session.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/scene/city/cityUtil.h"

namespace {

// What a city yields and who defends it.
class CityItemInfoPanel final : public DropInPanel, public Shows<int, int> {
public:
    CityItemInfoPanel()
        : DropInPanel({.panelId = 270, .size = {480, 490}, .picture = "cityInfo_bg", .title = "cityInfo_title"}) {}

    void show(int cityId, int owner) override {
        _cityId = cityId;
        // Owners 1 to 3 use the pictures 0 to 2, so owner 2 gets cityMain_itemBg1. Any other value
        // leaves the picture as it is.
        if (owner >= 1 && owner <= 3) _owner->show("cityMain_itemBg" + std::to_string(owner - 1));
        const auto* const city = cityBattleData().find(cityId);
        _house->show(city ? "cityMain_house" + std::to_string(city->pic) : "");
        _attack->enable(CityUtil::isBattle(cityId));
    }
    void updata(const GC_Robcity_ViewCityMessage& view) {
        _produce->mytext(std::to_string(view.produce));
        // Without a row for the city there is no defense figure to set beside personNum, so the
        // text is left alone.
        if (const auto* const city = cityBattleData().find(_cityId))
            _present->mytext(substitute("{0}/{1}", {view.personNum, city->defense}));
        std::vector<TableLine> lines;
        for (const auto& one : view.defenders) lines.push_back({{one.roleName, one.roleLv, one.attack}});
        // Rounds up to whole pages: 17 defenders give (17 + 7) / 8 = 3, and none give 7 / 8 = 0,
        // which leaves the jump button without effect.
        _jump->total = (int(lines.size()) + ROWS - 1) / ROWS;
        _defenders->show(lines);
        // Asked again here, as the battle may have begun or ended between show() and this reply.
        _attack->enable(CityUtil::isBattle(_cityId));
    }
    void clear() override {
        _owner->show("");
        _produce->mytext("");
        _present->mytext("");
        _defenders->clear();
    }

private:
    // The table, the page count and the jump share this number. If they differed, a jump would
    // land in the middle of a page.
    static constexpr int ROWS = 8;

    void initChildUI() override {
        _owner = picture("", {40, 44});
        _house = picture("", {55, 54});
        picture("cityInfo_word1", {160, 50}, {100, 22});
        picture("cityInfo_word2", {160, 80}, {100, 22});
        picture("face_smallYuanbao", {330, 52});
        (_produce = text({.at = {270, 52}, .color = Ink::gold}))->mytext("0");
        (_present = text({.at = {270, 82}, .color = Ink::gold}))->mytext("0");
        _defenders =
            put(make<TextTable>(TableLook{.columns = {{"Tên", 200}, {"Cấp", 80}, {"Lực chiến", 140}}, .rows = ROWS}),
                {30, 120});
        _jump = put(make<InputTxt>(InputLook{.maxChars = 5, .width = 44}), {330, 400});
        button({.at = {380, 398}, .word = "cityInfo_jump", .background = "button_skillbtn"}, [this] {
            // A number past the end is cut to the last page. With 3 pages, 9 becomes 3 and reveals
            // line (3 - 1) * 8 = 16, counted from 0, which is the first line of that page.
            if (const int page = std::min(_jump->num(), _jump->total); page > 0)
                _defenders->reveal(size_t(page - 1) * ROWS);
        });
        _attack = button({.at = {202, 438}, .word = "cityInfo_battleWord", .id = 1}, [this] {
            // _cityId is read at the press, so the message names the city last given to show().
            Session::sendOrAsk(CG_Robcity_RunCityMessage{_cityId}, CG_Robcity_MyZoneMessage{});
            closePanel();
        });
    }

    int _cityId = 0;
    Ref<Image> _owner, _house;
    Ref<GameTextField> _produce, _present;
    Ref<TextTable> _defenders;
    Ref<InputTxt> _jump;
    Ref<Button> _attack;
};
const PanelEntry<CityItemInfoPanel> entry{"cityItemInfoPanel"};
const LatestReplyTo<&CityItemInfoPanel::updata> onView;

}  // namespace
