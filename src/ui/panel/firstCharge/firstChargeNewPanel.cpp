/*
 * Previews the gifts of the first gold purchase and offers one button that claims them or leads to
 * payment, depending on the state last received. open() starts with the state TAKEN, button and
 * glow off, until update() brings a reply. Cells, art and tooltips are tied by index alone: a
 * prize's place in PREVIEW is also the number in its art names and its place in _areas.
 */
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "manager/link/platform.h"
#include "mobi/global/localConfig.h"
#include "net/message/recharge.h"
#include "runtime/graphics.h"
#include "ui/common/newGuide.h"
#include "ui/kit/window.h"
#include "util/heroBuilders.h"
#include "util/jsUtil.h"

namespace {

using State = GC_First_BuyGoldMessage;

constexpr std::string_view PACKAGE = "FirstChargeNew";
constexpr int HERO = 140025, PIECES_OF_EQUIPMENT = 5;
// The first PIECES_OF_EQUIPMENT entries must be the equipment, because addCell() gives only those
// numbers a Light and an ItemEffect clip.
constexpr Prize PREVIEW[]{{2, 3123, 0}, {2, 3223, 0}, {2, 3423, 0}, {2, 3323, 0},
                          {2, 3623, 0}, {5, HERO, 0}, {6, 103, 0},  {1, 1, 0}};

// The hero is told by his description rather than as an item; if he isn't found, the description
// is left empty.
std::string tipOf(const Prize& prize) {
    if (prize.itemId != HERO) return itemTip(prize);
    const auto hero = HeroUtil::getHeroVo(HERO);
    return substitute(getString("hero_stroy"), {Ink::label.code(), hero ? hero->desc : ""});
}

// What the first purchase of gold brings. All its art lies in a package of its own.
class FirstChargeNewPanel final : public BasePanel {
public:
    FirstChargeNewPanel()
        : BasePanel({.panelId = 123, .isMask = true, .size = {560, 380}, .close = {ButtonUtil::firstPanelClose}}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        if (centred) {
            x += 110;
            y += 25;
        }
        setState(State::TAKEN);
        for (size_t i = 0; i < _areas.size(); ++i) tooltip(*_areas[i], tipOf(PREVIEW[i]), 150);
        for (const auto& one : _clips) one->playAll(true);
    }
    void update(const State& reply, const CG_First_BuyGoldMessage& asked) {
        setState(reply.state);
        if (asked.mode == asked.CLAIM) AutoTip::claimed();
    }
    void clear() override {
        for (const auto& area : _areas) tooltip(*area, "");
        for (const auto& one : _clips) one->playAll(false);
        NewGuide::getInstance().endLesson();
    }

private:
    Ref<Clip> art(std::string_view name, Point at) { return clip({name, PACKAGE}, at); }

    void updateBg() override {
        _bgBox = make<Container>();
        _bgBox->addChild(art(GameConfig.platform == PlatformParam.QUAB ? "FirstChargeBg2" : "FirstChargeBg", {}));
    }

    void initChildUI() override {
        art("FirstChargeFigure", {-215, 30});
        art("FirstChargeTitle", {frameWidth() / 2, 10});
        // Five cells fill the first row, from x 58 to 422. The other three start one column in:
        // cell 5 lands at 58 + 0 + 91 = 149, with y 180.
        for (int i = 0; i < int(std::size(PREVIEW)); ++i)
            addCell(i, {58 + i % 5 * 91.0 + (i < 5 ? 0 : 91), 80 + i / 5 * 100.0});
        _button = button({{0, 305}, "firstCharge_word", "firstCharge_btn"}, [this] { press(); });
        centreAcross(*_button);
        // Placed from the button's x, so it has to follow centreAcross().
        _glow = art("BtnEffect", {_button->x - 3, _button->y - 3});
        _glow->mouseEnabled = _glow->mouseChildren = false;
    }

    void addCell(int number, Point at) {
        _clips.push_back(art("ItemEffectNewMc", at));
        if (number < PIECES_OF_EQUIPMENT) {
            _clips.push_back(art("Light", at));
            _clips.push_back(art("ItemEffect" + std::to_string(number), at));
        }
        art("Word" + std::to_string(number), at);
        const auto area = put(make<View>(), at);
        // A fully transparent rectangle gives the empty view a surface of 81 by 92, so the tooltip
        // has the whole cell to react to.
        area->graphics().beginFill(0, 0);
        area->graphics().rect({0, 0, 81, 92});
        _areas.push_back(area);
    }

    void setState(int state) {
        _state = state;
        // One assignment drives both, so glow and button agree: states below TAKEN turn them on.
        _button->enable(_glow->visible = state < State::TAKEN);
        _glow->playAll(_glow->visible);
    }

    void press() const {
        // An enabled button in a state other than READY leads to payment. In TAKEN setState() has
        // disabled it.
        if (_state == State::READY) return send(CG_First_BuyGoldMessage{.mode = CG_First_BuyGoldMessage::CLAIM});
        if (GameConfig.platform == PlatformParam.QUAB)
            JSUtil::openURL(LocalConfig.payUrl);
        else
            LinkManager::toVirtual();
    }

    int _state = State::TAKEN;
    std::vector<Ref<View>> _areas;
    std::vector<Ref<Clip>> _clips;
    Ref<Button> _button;
    Ref<Clip> _glow;
};
const PanelEntry<FirstChargeNewPanel> entry{"firstChargeNewPanel"};
const ReplyTo<&FirstChargeNewPanel::update> onState;

}  // namespace
