/*
 * Shows a hero's five pieces with their totals, the materials held, and the level that sets how
 * much one piece can hold. The opening reply sets the level and fills the hero list; choosing a
 * hero empties the slots and asks for his pieces, which updateHero() then fills in. A click on a
 * piece opens the panel for activating or strengthening it, depending on its state. After either
 * succeeds, the hero and the materials are asked for again, so the display rests on replies and
 * not on local sums. A raised level refreshes the level and the materials.
 */
#include "com/zolt/global/global.h"
#include "data/specialEquip.h"
#include "globals/userData.h"
#include "manager/link/home.h"
#include "manager/link/linkWorld.h"
#include "ui/common/errorTip.h"
#include "ui/common/session.h"
#include "ui/component/backButtton.h"
#include "ui/kit/ask.h"
#include "ui/kit/heroRail.h"
#include "ui/kit/window.h"
#include "ui/panel/rulePanel.h"
#include "ui/scene/specialEquip/specialEquipItem.h"
#include "util/bagItem.h"
#include "util/numUtil.h"

namespace {

constexpr uint32_t ACTIVATE_PANEL = 568, UPGRADE_PANEL = 569;
// The order is that of the counters on screen: updateMaterial() writes the stock of entry i into
// counter i.
constexpr std::array MATERIALS{10930, 10940, 10920, 10910, 5002};
// The order matters: the piece at index i stands for place i + 1.
constexpr std::array<Point, 5> PLACES{{{370, 84}, {540, 190}, {476, 350}, {264, 350}, {200, 190}}};

// "50000 (25.00%)": a total, and the part of the harm that it stands for.
std::string totalHtml(int64_t total, int64_t half) {
    // half is the total that stands for 50%. With half at 150000, a total of 50000 gives 50000 *
    // 10000 / 200000 = 2500 hundredths, shown as 25.00%. Each further point adds less than the one
    // before. Working in double keeps the product from overflowing.
    const int64_t hundredths = std::llround(double(total) * 10000 / double(total + half));
    // The remainder takes two digits, so 2505 becomes 25.05 and not 25.5.
    const std::string percent =
        substitute("{0}.{1}", {hundredths / 100, StringUtil::formatNumToString(int(hundredths % 100), 2)});
    return std::to_string(total) + Ink::gain(" (" + percent + "%)");
}

// The five special pieces of the highest heroes, and the level that caps them.
class SpecialEquipScene final : public Scene {
public:
    SpecialEquipScene() {
        const double middle = Global.STAGE_MOVECENTER(), right = Global.STAGE_MOVERIGHT();
        picture("SpecialEquip_bg", {}, {980, 600})->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
        centred("SpecialEquip_title", {425 + middle, 16});
        clip({"SpecialEquipEffect", "SpecialEquipEffect"}, {425 + middle, 290})->mouseEnabled = false;
        button({.at = {936 + right, 14}, .background = "SpecialEquip_ruleBtn"},
               [] { showRule("SpecialEquip_Rule", 2); });
        inset({10, 26, 122, 540});
        _heroes = put(
            make<HeroRail>(
                [this](const HeroVo& hero) { choose(hero); },
                PageLook{.gap = 486, .label = false, .left = "SpecialEquip_leftBtn", .right = "SpecialEquip_rightBtn"}),
            {12, 36});
        _heroes->turnPagerUpright();
        _heroes->choosesOnReturn = true;
        for (const Point at : PLACES)
            _pieces.push_back(
                put(make<SpecialEquipItem>([this](const SpecialPiece& piece) { work(piece); }), at + Point{middle, 0}));

        inset({160 + middle, 506, 530, 66});
        for (size_t i = 0; i < MATERIALS.size(); ++i) {
            // The columns are 106 apart, starting at 213; the count below is 100 wide and centred
            // on the same x as its icon.
            const double x = 213 + middle + 106 * double(i);
            centred("SpecialEquip_" + std::to_string(i + 1), {x, 514});
            _counts.push_back(text({.at = {x - 50, 542}, .width = 100, .bold = true, .align = "center"}));
        }

        const auto info = put(make<View>(), {716 + right, 110});
        _info = info->inset({0, 0, 250, 280});
        info->text({.at = {0, 12}, .width = 250, .color = Ink::gold, .size = 15, .bold = true, .align = "center"})
            ->mytext("Thần thú lực");
        info->picture("SpecialEquipNum_LV", {80, 48});
        _digits = info->put(make<View>(), {130, 48});
        // The first two lines belong to the level and are written by updateLevel(); the last two
        // are totals of the chosen hero and are emptied when another is chosen.
        for (int line = 0; line < 4; ++line) _lines.push_back(info->text({.at = {16, 96 + line * 28.0}, .width = 226}));
        _upgrade = info->button({.at = {76, 226}, .background = "SpecialEquip_upgradeBtn"}, [this] { raise(); });
        // Stays off until a level has arrived, since raise() reads it.
        _upgrade->enable(false);
    }

    void enter() override {
        UIManager::backMainTownButton().show(*this, {915 + Global.STAGE_MOVERIGHT(), 532},
                                             LinkManager::toMainTownScene);
    }
    void clear() override {
        _heroes->clear();
        _upgrade->enable(false);
    }

    void opened(const GC_SpecialEquip_OpenMessage& state) { updateLevel(state.level); }
    void raised(const GC_SpecialEquip_UpgradeMessage& level) {
        updateLevel(level.value);
        // Raising the level uses materials up, so their counts have to be fetched again.
        send(CG_SpecialEquip_MaterialMessage{});
    }
    void activated(const GC_SpecialEquip_ActivateMessage&) {
        UIManager::closePanel(ACTIVATE_PANEL);
        askAgain();
    }
    void strengthened(const GC_SpecialEquip_StrengthenMessage&) { askAgain(); }

    void updateMaterial(const GC_SpecialEquip_MaterialMessage& held) {
        for (size_t i = 0; i < MATERIALS.size(); ++i) {
            // A material that is not in the reply counts as 0, so an old number doesn't stay on
            // screen.
            const auto stack = std::ranges::find(held.itemList, MATERIALS[i], &SpecialStack::itemCode);
            _counts[i]->mytext(std::to_string(stack == held.itemList.end() ? 0 : stack->itemNum));
        }
    }

    void updateHero(const GC_SpecialEquip_Hero_InfoMessage& hero, const CG_SpecialEquip_Hero_InfoMessage& asked) {
        // The player may have moved on to another hero while the request was under way; a late
        // reply would put the wrong pieces into the slots.
        if (asked.id != _heroes->curHeroId()) return;
        int64_t hujia = 0, pojia = 0;
        for (const auto& piece : hero.pieces) {
            // Places count from 1. One outside the slots is left out of the display and of the
            // totals.
            if (piece.place < 1 || piece.place > std::ssize(_pieces)) continue;
            _pieces[size_t(piece.place - 1)]->update(piece, true);
            // Negative values add nothing to the totals.
            hujia += std::max(0, piece.hujia);
            pojia += std::max(0, piece.pojia);
            // Keeps an open upgrade panel in step with the piece it was opened for.
            if (piece.place == _clickedPlace && isOpen(UPGRADE_PANEL)) showIn(UPGRADE_PANEL, given(ofHero(piece)));
        }
        _lines[2]->myHtmlText("Tổng hộ giáp: " + totalHtml(hujia, 150000));
        _lines[3]->myHtmlText("Tổng phá giáp: " + totalHtml(pojia, 50000));
    }

private:
    void centred(std::string_view symbol, Point top) {
        const auto made = picture(symbol, top);
        // The width is known once the picture is made, so it is placed first and then moved left
        // by half.
        made->x -= made->width() / 2;
    }

    SpecialEquipUpgradeTemplateData row() const {
        // A level without a row gives an empty one, with limits of 0 and no costs, so callers need
        // no check of their own.
        const auto* found = specialEquipUpgradeData().find(*_level);
        return found ? *found : SpecialEquipUpgradeTemplateData{};
    }
    // The highest level is the one that has no row after it.
    bool isLast() const { return !specialEquipUpgradeData().has(_level + 1); }
    std::string costs(std::string_view between) const {
        std::vector<std::string> names;
        // Cost entries with item type 0 are empty places in the row and are skipped.
        for (const Prize& cost : row().itemList)
            if (cost.itemType)
                names.push_back(substitute("{0} * {1}", {EquipUtil::getBagItemVo(cost).name, cost.itemNum}));
        return StringUtil::join(names, between);
    }

    void updateLevel(int level) {
        // Has to come first: row(), isLast() and costs() below read the stored level, not the
        // parameter.
        _level = level;
        _upgrade->enable(true);
        const std::string armour = substitute("Max hộ giáp 1 kiện: {0}", {row().hujia});
        const std::string breaking = substitute("Max phá giáp 1 kiện: {0}", {row().pojia});
        const std::string tip =
            substitute("Thần thú lực<br>Cấp: {0}<br>{1}<br>{2}<br><br>{3}",
                       {level, armour, breaking, isLast() ? "Cấp tối đa" : "Tiến cấp cần: <br>" + costs("<br>")});
        tooltip(*_upgrade, tip, 150);
        tooltip(*_info, tip, 150);
        _lines[0]->mytext(armour);
        _lines[1]->mytext(breaking);
        _digits->removeChildren();
        _digits->addChild(NumUtil::getNum(level, "SpecialEquipNum", 18));

        // Only heroes of grade ULTIMATE or above are listed. The list is built anew with each
        // change of level.
        std::vector<RailHero> list;
        for (const auto& hero : UserData.hero)
            if (hero->tempData().grade >= HeroGrade::ULTIMATE) list.push_back({hero});
        _heroes->show(std::move(list));
    }

    void raise() {
        // The last level is refused before the question is put, as there is no further level to
        // pay for.
        if (isLast()) return ErrorTip::getInstance().alert("Cấp tối đa");
        confirmThen<AlertNew>({current, _level}, "Tiến cấp cần:<br>" + costs(", "), [this] {
            Session::sendOrAsk(CG_SpecialEquip_UpgradeMessage{}, CG_SpecialEquip_OpenMessage{}, _upgrade->off());
        });
    }

    void choose(const HeroVo& hero) {
        // Slots and totals are emptied at once, so that the previous hero's values don't stand
        // under the new one until the reply comes.
        for (const auto& piece : _pieces) piece->clear();
        _lines[2]->mytext("");
        _lines[3]->mytext("");
        send(CG_SpecialEquip_Hero_InfoMessage{hero.id});
    }
    void askAgain() const {
        // Without a chosen hero there is nobody to ask about, but the materials are still
        // refreshed.
        if (_heroes->chosen()) send(CG_SpecialEquip_Hero_InfoMessage{_heroes->curHeroId()});
        send(CG_SpecialEquip_MaterialMessage{});
    }

    HeroSpecialPiece ofHero(const SpecialPiece& piece) const {
        // The limits come from the current level's row, so a panel gets those that hold at the
        // time of the call.
        return {piece, _heroes->curHeroId(), _heroes->curHeroCodeID(), row().hujia, row().pojia};
    }
    void work(const SpecialPiece& piece) {
        // Remembered so that updateHero() can tell which piece an open upgrade panel is showing.
        _clickedPlace = piece.place;
        Link{.panel = piece.state == 0 ? ACTIVATE_PANEL : UPGRADE_PANEL}(ofHero(piece));
    }

    Quoted<int> _level;
    int _clickedPlace = 0;
    Ref<HeroRail> _heroes;
    std::vector<Ref<SpecialEquipItem>> _pieces;
    std::vector<Ref<GameTextField>> _counts, _lines;
    Ref<Container> _info;
    Ref<View> _digits;
    Ref<Button> _upgrade;
};
const SceneEntry<SpecialEquipScene> entry{SceneType.SPECIALEQUIP_SCENE};
// These tie the methods above to the replies they take as first parameter. updateHero() is also
// given the request that was answered, which lets it tell late replies apart.
const ReplyTo<&SpecialEquipScene::opened> onOpened;
const ReplyTo<&SpecialEquipScene::raised> onRaised;
const ReplyTo<&SpecialEquipScene::updateMaterial> onMaterials;
const ReplyTo<&SpecialEquipScene::updateHero> onHero;
const ReplyTo<&SpecialEquipScene::activated> onActivated;
const ReplyTo<&SpecialEquipScene::strengthened> onStrengthened;

}  // namespace
