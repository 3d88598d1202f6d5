/*
 * Shows the levels of an event one to a page beside a ranking, and starts single battles or quick
 * runs of several. Opening asks for the player's state and the ranking, and both buttons stay off
 * until the state is there. Each goes through fight, which works out the price, asks if gold is
 * needed and sends the request. The reply is handled outside the panel, and leads either to the
 * battle scene or to a list of prizes.
 */
#include "data/lordBattle.h"
#include "globals/userData.h"
#include "manager/link/events.h"
#include "manager/link/fights.h"
#include "manager/link/games.h"
#include "net/message/lordBattle.h"
#include "ui/common/session.h"
#include "ui/kit/ask.h"
#include "ui/kit/countField.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"

namespace {

using War = CG_CHRIST_WARMessage;

// The event of the lord battle: its levels one to a page, and who has scored most.
class MarsPanel final : public BasePanel {
public:
    MarsPanel() : BasePanel({.panelId = 439, .isMask = true, .frame = FrameStyle::wide, .title = "mars_title"}) {}

    void ask() override {
        send(CG_CHRIST_INIT_INFOMessage{});
        send(CG_CHRIST_RANKMessage{});
    }
    void clear() override {
        // Without a state showLevel turns both buttons off, so after a reopening no battle can
        // start at an old price.
        _lord.reset();
        _goesToLast = true;
        showLevel();
    }

    void update(const GC_CHRIST_INIT_INFOMessage& lord) {
        const auto last = std::ranges::find(_levels, lord.lastLevel, &MarsMapTemplateData::mapId);
        // The flag is used up by the first answer even if the level is not found, so later answers
        // leave the player on his page. Pages count from 1: a level at index 4 is page 5.
        if (std::exchange(_goesToLast, false) && last != _levels.end())
            _pager->set(int(last - _levels.begin()) + 1, int(_levels.size()));
        // Must be set before showLevel, which switches the buttons by it.
        _lord = lord;
        _own->myHtmlText(labelValueHtml("Sức chiến đấu của bạn: ", lord.attack) + "<br>" +
                         labelValueHtml("Điểm của bạn: ", lord.score) + "<br>" +
                         labelValueHtml("Lượt miễn phí hôm nay: ", lord.freeNum));
        showLevel();
    }
    void updateRank(const GC_CHRIST_RANKMessage& ranking) {
        std::vector<TableLine> lines;
        // Places follow the order of the message: the list is still empty when the first line is
        // made, which gives 0 + 1. The player's own line is marked by his id.
        for (const auto& one : ranking.places)
            lines.push_back({{int(lines.size()) + 1, one.name, one.score}, one.uid == UserData.uId});
        _ranks->show(lines);
    }

private:
    void initChildUI() override {
        for (const auto& level : marsMap()) _levels.push_back(level);
        ruleButton({.at = {674, 18}}, "mars_rule");
        inset({24, 50, 400, 316});
        _name = text({.at = {24, 58}, .width = 400, .color = Ink::gold, .size = 16, .bold = true, .align = "center"});
        _about = text({.at = {40, 88}, .width = 368});
        _prizes = put(make<RewardRow>(RewardLook{.centred = true}), {224, 205});
        _pager = put(make<PageButton>([this](int) {
                         _goesToLast = false;
                         showLevel();
                     }),
                     {178, 330});
        // At least one page is set even without levels; level() then returns null and not a row.
        _pager->set(1, std::max(1, int(_levels.size())));
        _fight = button({.at = {40, 400}, .background = ButtonUtil::BigYellow, .label = "Khiêu chiến"},
                        [this] { fight(War::BATTLE, 1); });
        _count = put(make<CountField>(CountField::Look{.most = 99}), {200, 405});
        _sweep = button({.at = {310, 400}, .background = ButtonUtil::BigYellow, .label = "Đánh nhanh"},
                        [this] { fight(War::FAST, _count->value()); });
        // Both buttons share one lock, which fight passes along with its request, so they are held
        // and released together.
        _begins.add(*_fight);
        _begins.add(*_sweep);
        _ranks = put(make<TextTable>(TableLook{.columns = {{"Hạng", 50}, {"Tên", 150}, {"Điểm", 80}}, .rows = 8}),
                     {436, 50});
        _own = text({.at = {446, 384}, .width = 270});
        showLevel();
    }

    const MarsMapTemplateData* level() const { return _levels.empty() ? nullptr : &_levels[_pager->curNum() - 1]; }
    void showLevel() {
        const auto* const row = level();
        // Comes before the return below, so the buttons are switched off even when there is no
        // level to show.
        _fight->enable(row && _lord);
        _sweep->enable(row && _lord);
        if (!row) return;
        _name->mytext(row->name);
        _about->myHtmlText(Ink::faint(row->des) + "<br>" + labelValueHtml("Sức chiến đấu cần có: ", row->needAttack) +
                           "<br>" + labelValueHtml("Điểm mỗi trận: ", row->score) + "<br>" +
                           labelValueHtml("Phí mỗi trận: ", std::to_string(row->costGold) + " Vàng"));
        std::vector<Prize> prizes;
        // The item's id itself is the test, so places with id 0 are left out.
        std::ranges::copy_if(row->equipList, std::back_inserter(prizes), &Prize::itemId);
        _prizes->show(prizes);
    }

    void fight(War::Kind kind, int count) {
        // Neither the level nor the state is checked here. That holds because showLevel enables
        // the buttons only when both exist.
        const auto& row = *level();
        // The request is copied into the callback, so what is sent after the question is what was
        // asked about, even if the page has been turned meanwhile.
        const auto begin = [this, war = War{kind, count, row.mapId}] {
            // How many free ones are left?
            Session::sendThenAsk(war, CG_CHRIST_INIT_INFOMessage{}, _begins.off());
        };
        // Free battles are used first: 10 runs with 3 free ones at 20 Gold cost 7 * 20 = 140. With
        // 10 or more free ones the price is 0, and the battle starts without a question.
        const int price = std::max(0, count - _lord->freeNum) * row.costGold;
        if (!price) return begin();
        // The level he fought last and the others use separate flags, so the question about one
        // does not settle the other.
        askOnce(shown, row.mapId == _lord->lastLevel ? LocalCacheData.marsCost : LocalCacheData.marsNew,
                substitute("Dùng {0} Vàng để đánh {1} {2} lần?", {price, row.name, count}), begin);
    }

    std::vector<MarsMapTemplateData> _levels;
    std::optional<GC_CHRIST_INIT_INFOMessage> _lord;  // none until the server has said what a battle costs him
    bool _goesToLast = true;  // with the first answer, unless he has turned to another level by then
    Ref<GameTextField> _name, _about, _own;
    Ref<RewardRow> _prizes;
    Ref<PageButton> _pager;
    Ref<Button> _fight, _sweep;
    ButtonLock _begins;
    Ref<CountField> _count;
    Ref<TextTable> _ranks;
};
const PanelEntry<MarsPanel> entry{"marsPanel"};
const ReplyTo<&MarsPanel::update> onInfo;
const ReplyTo<&MarsPanel::updateRank> onRank;

// The request comes along with the reply because it tells which kind was asked for, and so whether
// to enter a scene or list prizes.
void showWar(const GC_CHRIST_WARMessage& war, const War& asked) {
    if (asked.kind == War::BATTLE)
        return LinkManager::toZhugongBattleScene(war.mapCode, war.attNum, war.levelScore, war.equipScore,
                                                 war.monsterArr);
    std::vector<Prize> prizes;
    // Monsters without an item or with no pieces of it add nothing; equal items from several
    // monsters stay separate entries.
    for (const auto& monster : war.monsterArr)
        if (monster.prize.itemId && monster.prize.itemNum > 0) prizes.push_back(monster.prize);
    // The panel may have been closed before the reply came; the prizes are shown in either case.
    if (auto* const window = whileShown<MarsPanel>()) window->refresh();
    LinkManager::toMonoPolyRewardPanel(prizes);
}
const GoOnReply<&showWar> onWar;

}  // namespace
