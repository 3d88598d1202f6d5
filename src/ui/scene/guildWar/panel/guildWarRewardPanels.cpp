// What the map war has brought the player, and the event that multiplies it.
#include "com/zolt/views/component/scrollContainer.h"
#include "globals/guildWarManager.h"
#include "manager/link/guild.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/scene/guildWar/panel/guildWarWindow.h"

namespace {

// One city's row: its name as a picture, and beside it the gifts it brought. A city id without an
// entry in the city data leaves out the name picture, but the gifts are still shown.
class GuildWarRewardItem final : public View {
public:
    GuildWarRewardItem(const MapWarRewards& rewards, int place) {
        // Rows alternate between two backgrounds by their place: 0 and 2 take Reward_itemBG2, 1
        // and 3 take Reward_itemBG1.
        picture(place % 2 ? "Reward_itemBG1" : "Reward_itemBG2", {}, {444, 63});
        if (const auto* const city = guildWarCityData().find(rewards.cityId))
            picture(substitute("cityName_{0}", {city->nameImg}), {20, 19});
        std::vector<Prize> prizes;
        for (const auto& gift : rewards.gifts) prizes.push_back({Prize::GIFT_BOX, gift.giftId, gift.num});
        put(make<SmallPrizes>(SmallPrizesLook{.background = "Reward_slotBG", .step = {76, 0}, .most = 3}), {210, 4})
            ->show(prizes);
    }
};

class GuildWarRewardPanel final : public BasePanel, public Shows<std::vector<MapWarRewards>> {
public:
    GuildWarRewardPanel()
        : BasePanel(
              guildWarWindow({.panelId = 470, .size = {512, 376}, .picture = "Reward_bg", .title = "Reward_title"})) {}

    void show(std::vector<MapWarRewards> cities) override {
        // The rows are built anew at each call, so those of an earlier show() have to go first or
        // the new ones would lie on top of them.
        _list->removeAllChildren();
        for (int place = 0; const auto& city : cities) {
            const auto row = make<GuildWarRewardItem>(city, place);
            // The place goes up only after the row has been built and positioned with it: places
            // 0, 1 and 2 stand at 0, 65 and 130.
            row->y = 65 * place++;
            _list->addMyChild(row);
            _claim->enable(!city.isReceived());
        }
        // The container is refreshed once, when the last row is in, and then set back to the top,
        // so an earlier scroll position doesn't carry over to the new list.
        _list->updateDisplayList();
        _list->scrollPosition(0);
    }

private:
    void initChildUI() override {
        inset({22, 44, 468, 266});
        const auto bar = make<ScrollBar>(ScrollBarLook{"Reward_upBtn", "Reward_downBtn", "Reward_bar", "Reward_track"});
        _list = put(make<ScrollContainer>(463, 260, bar), {25, 47});
        // The panel closes as soon as the request is sent, without waiting for the answer.
        _claim = button({{0, 322}, "Reward_txt", "button2_dailyBtn"}, [this] {
            send(CG_CORPS_GET_REWARDMessage{0});
            closePanel();
        });
        centreAcross(*_claim);
    }
    Ref<ScrollContainer> _list;
    Ref<Button> _claim;
};

// Takes what it shows from GuildWarManager each time ask() runs and sends no request. The text,
// the period and the city buttons are all replaced then.
class GuildWarActivePanel final : public BasePanel {
public:
    GuildWarActivePanel()
        : BasePanel(guildWarWindow(
              {.panelId = 553, .size = {440, 330}, .picture = "GuildActive_bg", .title = "GuildActive_title"})) {}

    void ask() override {
        const auto& war = GuildWarManager;
        _time->mytext(periodText(war.startTime, war.endTime, "-", DateForm::withoutYear));
        std::string description = "承蒙各位主公照顾，本季风调雨顺。\n以下城池的 ";
        // The decimal digits of activeType are switches, read from the lowest up, one for each
        // kind in this order. With 110 the first kind is skipped and the second and third are
        // named; a digit other than 1 leaves its kind out.
        for (int digits = war.activeType; const auto* const kind : {"参战人员", "夺城军团", "夺城人员"}) {
            if (digits % 10 == 1) description += Ink::lacking(kind) + " ";
            digits /= 10;
        }
        _description->myHtmlText(description + "奖励增加" + Ink::lacking(std::to_string(war.rewardRatio)) + "倍。");

        _cities->removeChildren();
        // Looks at no more than the first twelve entries. A zero or unknown id gets no button but
        // still uses up one of the twelve.
        for (int i = 0; i < std::min(int(war.activeCityList.size()), 12); ++i) {
            const int id = war.activeCityList[size_t(i)];
            if (!id || !guildWarCityData().has(id)) continue;
            _cities->button({.background = ButtonUtil::MiddleYellow, .label = guildWarCityName(id)},
                            [id] { LinkManager::toGuildWarCityPanel(id); });
        }
        // Starts at full size and takes off a tenth until the buttons fit or the size is down to
        // about half. Each try arranges and scales them, so the last one tried stays even if it
        // didn't fit.
        for (double size = 1; size > 0.5 && !arrangeCities(size);) size -= 0.1;
    }

private:
    // Long names take more lines; whether these have room in that size.
    bool arrangeCities(double size) {
        // Positions are in unscaled units, so the line gets longer as the size shrinks: at 0.8 it
        // holds 376 / 0.8 = 470. At full size three lines fit, as 84 + 28 = 112 is within 114.
        // Four lines need 126 + 28 = 154, which fits at 0.7 (107.8) but not at 0.8 (123.2).
        constexpr double WIDTH = 376, HEIGHT = 114, BUTTON = 28;
        constexpr Point STEP{94, 42};
        Point at;
        for (const auto& city : _cities->children()) {
            if (at.x + city->width() > WIDTH / size) at = {0, at.y + STEP.y};
            city->moveTo(at);
            // Short names keep to a grid of 94; a button wider than 90 pushes the next one
            // further, so that a gap of 4 remains.
            at.x += std::max(STEP.x, city->width() + 4);
        }
        _cities->scale(size);
        return (at.y + BUTTON) * size <= HEIGHT;
    }
    void initChildUI() override {
        _time = text({.at = {24, 48}, .width = 392, .bold = true, .align = "center"});
        _description = text({.at = {55, 84}, .width = 330, .bold = true});
        inset({24, 162, 392, 142});
        _cities = put(make<View>(), {37, 176});
    }
    Ref<GameTextField> _time, _description;
    Ref<View> _cities;
};

const PanelEntry<GuildWarRewardPanel> rewards{"guildWarRewardPanel"};
const PanelEntry<GuildWarActivePanel> bonus{"guildWarActivePanel"};

}  // namespace
