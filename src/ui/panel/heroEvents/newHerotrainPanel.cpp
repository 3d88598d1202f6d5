/*
 * The main panel keeps the whole event reply and draws eggs, claim button, own rank and both
 * ranking tabs from it. Opening an egg plays its clip, leads on to the prizes and asks for the
 * event again, so the new points arrive by the same path as the first. The second panel lists
 * gifts already won: a button in the main panel asks for the log, and the reply to that fills the
 * list.
 */
#include "data/battleRoyale.h"
#include "data/eggRank.h"
#include "manager/link/games.h"
#include "manager/link/heroes.h"
#include "net/message/openEggs.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/newEggs/openEggItems.h"
#include "util/bagItem.h"

namespace {

constexpr int ACTIVITY = 353;
// Shared by the reward panel and by the button that waits for it, so both speak of the same
// panelId.
constexpr PanelFlags REWARDS{
    .panelId = 474, .isMask = true, .isPopType = true, .size = {530, 310}, .title = "newHerotrain_rewardTitle"};

class NewHerotrainRankItem final : public OpenEggRankItem {
public:
    NewHerotrainRankItem() : OpenEggRankItem("newHerotrain") {}

private:
    // Takes the place of the base class's drawing and shows the rank in picture digits.
    void showPlace(View& place, int rank) override {
        place.put(make<DigitSlot>("newHerotrainNum", DigitSlot::Align::middle), {24, 13})->show(rank);
    }
};

// Three eggs to open, and a ranking by points that begins anew each day.
class NewHerotrainPanel final : public BasePanel {
public:
    NewHerotrainPanel()
        : BasePanel({.panelId = 473, .isMask = true, .size = {780, 470}, .title = "newHerotrain_title"}) {}

    void updata(const GC_Act_OpenEggs_OpenpanelMessage& event) {
        _event = event;
        _time->myHtmlText(Ink::label("活动时间：") + Ink::gain(periodText(event.start, event.end, "---")));
        fillCells(_eggs, event.eggs);
        _claim->state(event.claim);
        // Rank 0 stands for not being in the ranking and gets a text in place of a number.
        _rank->mytext(event.rank ? std::to_string(event.rank) : "未上榜");
        // Comes last because the tab's callback reads the lists from _event, which must hold the
        // new reply by then. Each new reply also brings the view back to today.
        _tabs.choose(0);
    }
    void showPirze(const GC_Act_OpenEggs_TriggerMessage& won, const CG_Act_OpenEggs_TriggerMessage& asked) {
        // Eggs count from 1 in the messages, so egg 1 is index 0. A 0 would wrap round to a huge
        // size_t and fail the bounds test like any number too high. The reply is copied into the
        // callback because the clip ends later.
        if (const auto egg = size_t(asked.egg - 1); egg < _eggs.size())
            _eggs[egg]->playMc(won, [won] { LinkManager::toMonoPolyRewardPanel(won.prizes); });
        // Sent at once, without waiting for the clip to end.
        send(CG_Act_OpenEggs_OpenpanelMessage{});  // the points have moved today's ranking
    }
    void getSuccess(const GC_Act_OpenEggs_AwardMessage&) {
        _claim->granted();
        AutoTip::claimed();
    }
    // _event keeps its old content; the next updata replaces it.
    void clear() override {
        for (const auto& egg : _eggs) egg->clear();
        _ranks->show(std::vector<OpenEggRankLine>());
    }

private:
    void initChildUI() override {
        _time = text({.at = {28, 44}, .size = 13});
        _time->mytext("领奖时间");
        // The item gets its number from 1, as the messages count, and the three stand 152 apart.
        for (size_t i = 0; i < _eggs.size(); ++i)
            _eggs[i] = put(make<OpenEggItem>("newHerotrain", int(i) + 1), {24 + double(i) * 152, 76});
        for (const auto* label : {"Hôm nay", "Hôm qua"})
            _tabs.add(tab({.at = {494 + double(_tabs.all().size()) * 98, 46},
                           .background = "button_menu_default",
                           .selected = "button_menu_selected",
                           .label = label}));
        _tabs.chosen = [this](int tab) {
            std::vector<OpenEggRankLine> lines;
            for (const auto& one : tab ? _event.yesterday : _event.today)
                if (lines.size() < newEggsData().size()) lines.push_back({one, tab == 1});
            _ranks->show(std::move(lines));
        };
        _ranks =
            put(make<PagedCells<NewHerotrainRankItem>>(CellGrid{
                    .rows = 5, .step = {0, 50}, .empty = EmptyCell::cleared, .pager = Point{70, 254}, .leastPages = 0}),
                {494, 80});
        text({.at = {500, 366}, .color = Ink::label})->mytext("Hạng của bạn:");
        _rank = text({.at = {594, 366}, .bold = true});
        _rank->mytext("排行");
        text({.at = {500, 388}, .color = Ink::faint})->mytext("排名每日0点重置");
        const ClaimLook look{.background = ButtonUtil::LongYellow, .ready = "newHerotrain_yrankWord"};
        _claim = untilTold(put(make<ClaimButton>(look, [] { send(CG_Act_OpenEggs_AwardMessage{}); }), {560, 418}));
        ruleButton({.at = {28, 420}, .word = "word2_ruleWord"}, "actHero_rule");
        button({.at = {110, 418}, .background = ButtonUtil::LongYellow, .label = "Quà đã nhận"}, [] {
            // The window is announced before the request goes out, so the wait has already begun
            // when the reply comes.
            awaitWindow(REWARDS.panelId);
            send(CG_Act_OpenEggs_AwardLogMessage{});
        });
    }

    // Kept whole, since changing tabs later reads it again without a new request.
    GC_Act_OpenEggs_OpenpanelMessage _event;
    std::array<Ref<OpenEggItem>, 3> _eggs;
    TabGroup<> _tabs;
    Ref<PagedCells<NewHerotrainRankItem>> _ranks;
    Ref<GameTextField> _time, _rank;
    Ref<ClaimButton> _claim;
};
const PanelEntry<NewHerotrainPanel> entry{"newHerotrainPanel", ACTIVITY};
const ReplyTo<&NewHerotrainPanel::updata> onEvent;
const ReplyTo<&NewHerotrainPanel::showPirze> onOpened;
const ReplyTo<&NewHerotrainPanel::getSuccess> onClaimed;

class NewHerotrainRewardPanel final : public BasePanel {
public:
    NewHerotrainRewardPanel() : BasePanel(REWARDS) {}

    void update(const GC_Act_OpenEggs_AwardLogMessage& log) {
        std::vector<BagItemVo> items;
        // The order of the log is kept.
        for (const Prize& gift : log.gifts) items.push_back(itemOf(gift));
        _cells->show(std::move(items));
    }
    // An empty log empties the cells, so no separate way of clearing is needed.
    void clear() override { update({}); }

private:
    static BagItemVo itemOf(const Prize& gift) {  // its equipment has a table of its own
        // Looks in the special table for equipment alone. Other kinds, and equipment whose id
        // isn't found there, take the general conversion below.
        const auto* const row = gift.itemType == Prize::EQUIPMENT ? eatEatEquipList().find(gift.itemId) : nullptr;
        if (!row) return EquipUtil::getBagItemVo(gift);
        // Only these four fields are filled from the row; the rest keep the defaults of BagItemVo.
        BagItemVo item;
        item.itemType = Prize::EQUIPMENT;
        item.imgKey = row->imgKey;
        item.name = row->name;
        item.des = row->des;
        return item;
    }
    void initChildUI() override {
        // Ten cells to a page, so an eleventh gift starts a second one.
        const CellGrid grid{
            .columns = 5, .rows = 2, .step = {96, 104}, .empty = EmptyCell::cleared, .pager = Point{176, 214}};
        _cells = put(make<PagedCells<PrizeItem>>(grid,
                                                 [] {
                                                     return make<PrizeItem>(
                                                         PrizeItem::Handler(),
                                                         CellKeys{"activity_equipBg_default", "activity_equipBg_over"});
                                                 }),
                     {30, 50});
    }
    Ref<PagedCells<PrizeItem>> _cells;
};
const PanelEntry<NewHerotrainRewardPanel> rewardEntry{"newHerotrainRewardPanel"};
const OpenOnReply<&NewHerotrainRewardPanel::update> onLog;

}  // namespace
