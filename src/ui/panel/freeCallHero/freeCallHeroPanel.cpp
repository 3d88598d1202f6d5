/*
 * Sells heroes for gold and pays gold back in daily portions, over four tabs: two page through the
 * heroes of a grade, two offer a single hero who can be rolled anew. openOffer() sets _curHeroId
 * for the tab, ask() requests that hero's state, and updata() shows the answer on the hero's card
 * and in the payback rows. Buying, claiming and rolling are followed by a new request, so what is
 * shown comes from the server. _spending locks the buy and roll buttons while a request is under
 * way.
 */
#include "data/heroOffer.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/pubHeroItem.h"
#include "ui/panel/freeCallHero/heroDataManager.h"
#include "util/heroBuilders.h"

namespace {

struct Offer {
    int grade;
    int firstHero;  // 0: the table's first
    std::string_view tipKey;
    std::string_view question{};  // before it is rolled anew; only the extra offers are
    bool isExtra() const { return !question.empty(); }
};
// The order is that of the tabs, and the last two are extra offers because they have a question.
// For those firstHero is only the id to ask with; the hero shown comes from the answer's heroID.
constexpr Offer OFFERS[]{
    {4, 440004, "freeCallHeroBack_tips"},
    {5, 0, "freeCallHeroBack_tips"},
    {4, 2000, "freeCallHeroBack_tips2", "Làm mới cần {0} vàng, xuất hiện ngẫu nhiên 1 tướng Đỏ miễn phí, xác nhận?"},
    {5, 1000, "freeCallHeroBack_tips1", "Làm mới cần {0} vàng, xuất hiện ngẫu nhiên 1 tướng Vàng miễn phí, xác nhận?"}};

struct HeroAsked {  // whom an answer is about
    int petId = 0;
};

// One hero with his price.
class HeroInfo final : public View {
public:
    HeroInfo(ButtonLock& spending, const std::function<void(int petId)>& buy) {
        _card = put(make<PubHeroItem>(), {(WIDTH - 102) / 2, 20});
        _terms = text({.at = {10, 145}, .width = WIDTH - 20, .align = "center"});
        _wait = put(make<TimerLabel>("Chờ: "), {70, 220});
        _buy = button({.at = {66, 250}, .background = ButtonUtil::BigYellow, .label = "Chiêu Mộ"}, [this, buy] {
            // The id is copied when the question appears, so a yes buys the hero it named even if
            // the card has changed since.
            confirmThen<AlertNew>(lifeAround(*this), substitute("Dùng {0} vàng chiêu mộ {1}?", {_entry.price, _name}),
                                  [buy, id = _entry.petId] { buy(id); });
        });
        spending.add(*_buy);
        clear();
    }

    void updata(const HeroDataManager::Entry& entry, int heroCode, bool isHisTurn, int cooldown) {
        // Stops the previous hero's countdown first; its end would otherwise enable the button on
        // the old hero's terms.
        clear();
        _entry = entry;
        // These two ids stand for no hero: the card stays blank and the button off, with only a
        // notice that more heroes will come.
        if (entry.petId == HeroDataManager::RED_END || entry.petId == HeroDataManager::GOLD_END)
            return _terms->mytext("Sắp có thêm tướng mới");
        const auto hero = HeroUtil::getHeroVo(heroCode);
        _name = hero->colorName();
        _card->update(*hero);
        // isgotHero is true while he can still be bought: false gives the text for a hero already
        // recruited, and canBuy below needs it true.
        const std::string_view state = !entry.isgotHero ? "Đã chiêu mộ" : isHisTurn ? "" : "Cần chiêu mộ tướng trước";
        _terms->myHtmlText(
            labelValueHtml("Giá: ", substitute("{0} vàng", {entry.price})) + "<br>" +
            labelValueHtml("Đã hoàn: ",
                           substitute("{0}/{1}", {entry.gotGold, HeroDataManager::getBackGold(entry.petId)})) +
            "<br>" + Ink::gain(state));
        // Runs at once without a cooldown, otherwise when the countdown ends; until then the
        // button stays as clear() left it, disabled.
        const auto ready = [this, canBuy = isHisTurn && entry.isgotHero] {
            _wait->visible = false;
            _buy->enable(canBuy);
        };
        _wait->visible = true;
        if (cooldown > 0)
            _wait->countDown(cooldown, ready);
        else
            ready();
    }
    void clear() {
        _card->clear();
        _terms->mytext("");
        _wait->clear();
        _wait->visible = false;
        _buy->enable(false);
    }

private:
    static constexpr double WIDTH = 230;
    HeroDataManager::Entry _entry;
    std::string _name;
    Ref<PubHeroItem> _card;
    Ref<GameTextField> _terms;
    Ref<TimerLabel> _wait;
    Ref<Button> _buy;
};

// Heroes for gold, which comes back day by day.
class FreeCallHeroPanel final : public BasePanel {
public:
    FreeCallHeroPanel()
        : BasePanel({.panelId = 125, .isMask = true, .frame = FrameStyle::list, .title = "freeCallHero_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        openTabs();
        _tabs.select(0);
        openOffer();
    }
    void ask() override {
        send(CG_BUYHERO_INFOMessage{.petId = _curHeroId}, shown,
             {.carries = HeroAsked{_curHeroId}, .until = _spending.off()});
    }

    void updata(const GC_BUYHERO_INFOMessage& info, const HeroAsked& asked) {
        // Drops answers about a hero the player has since left. An id of 0 passes, as that request
        // was made before the first hero was known.
        if (asked.petId && asked.petId != _curHeroId) return;
        _freeRefreshes = info.freeRefreshes;
        if (offer().isExtra())
            _heroes.listExtra(_curHeroId, offer().grade, info.bought);
        else
            _heroes.listGrade(offer().grade, info.bought);
        const int pages = static_cast<int>(_heroes.list().size());
        // Keeps the page inside a list that may have changed: page 7 of a list of 5 becomes 5.
        // Pages count from 1, the list from 0.
        _pager->set(std::clamp(_pager->curNum(), 1, pages), pages);
        const auto& entry = _heroes.list()[static_cast<size_t>(_pager->curNum() - 1)];
        // The answer is about another hero than the one on this page, so it isn't shown; choose()
        // asks again with the page's own id, which then matches.
        if (entry.petId != _curHeroId && !offer().isExtra()) return choose(entry.petId);  // the table begins otherwise
        _hero->updata(entry, offer().isExtra() ? info.heroID : entry.petId, _heroes.getCurEnable(entry.petId),
                      info.cooldown);
        showGoldBack(info.receive);
    }
    void reGetInfo(const GC_EXTRA_HERO_INFOMessage&) {
        // The roll's own answer isn't read; the new hero comes with the state requested here.
        if (offer().isExtra()) refresh();
    }
    void clear() override {
        _hero->clear();
        showGoldBack({});
    }

private:
    void initChildUI() override {
        for (size_t i = 0; i < std::size(OFFERS); ++i)
            _tabs.add(tab({.at = {24 + 112.0 * double(i), 40},
                           .background = "freeCallHero_menu_default",
                           .selected = "freeCallHero_menu_selected",
                           .word = "freeCallHero_hero_" + std::to_string(i)}));
        _tabs.chosen = [this](int) {
            // Sets the hero that ask() sends, so it has to come first.
            openOffer();
            ask();
        };
        inset({20, 74, 230, 345});
        const auto buy = [this](int petId) { deal(CG_BUYHERO_BUYMessage{.petId = petId}, petId); };
        _hero = put(make<HeroInfo>(_spending, buy), {20, 74});
        _pager = put(make<PageButton>([this](int page) { turnTo(page); }), {74, 375});
        _reroll = button({.at = {102, 377}, .word = "freeCallHero_refresh"}, [this] { reroll(); });
        _spending.add(*_reroll);
        // The row's number isn't used: the request names the hero alone, not a day.
        const auto claim = [this](int) {
            deal(CG_BUYHERO_REWARDMessage{.petId = _curHeroId}, _curHeroId, AutoTip::claimed);
        };
        _goldBack = put(make<PagedCells<ClaimRow>>(
                            CellGrid{.rows = 5, .step = {0, 62}, .pager = Point{110, 313}, .pagerOnlyIfNeeded = true},
                            ClaimRow::maker({.size = {338, 58}, .labelWidth = 150}, claim)),
                        {258, 74});
        _tip = text({.at = {24, 426}, .width = 568, .color = Ink::faint});
    }

    void openTabs() {  // at each opening: he may have reached the level since the last one
        const bool isVip = UserData.vipLv() >= 4;
        for (size_t i = 1; i < std::size(OFFERS); ++i) {
            _tabs.all()[i]->enable(isVip);
            tooltip(*_tabs.all()[i], isVip ? "" : "Đạt VIP 4 sẽ mở");
        }
    }
    // A negative selection counts as the first tab.
    const Offer& offer() const { return OFFERS[std::max(0, _tabs.selected())]; }

    void openOffer() {
        clear();
        _tip->myHtmlText(substitute(getString(offer().tipKey), {10}));
        _pager->clear();
        _pager->visible = !offer().isExtra();
        _reroll->visible = offer().isExtra();
        // A fixed firstHero is used as it is. The second tab has 0, so it takes the petId of the
        // table's first entry, or stays at 0 while the table is empty; updata() then replaces the
        // 0 with the id on the page.
        _curHeroId = offer().firstHero || heroListData().empty() ? offer().firstHero : heroListData().front().petId;
    }
    void turnTo(int page) {
        if (page > std::ssize(_heroes.list())) return;
        // Blanked before asking, so the last hero can't be bought or taken for the new page's
        // while the answer is awaited.
        clear();
        choose(_heroes.list()[static_cast<size_t>(page - 1)].petId);
    }
    void choose(int petId) {
        _curHeroId = petId;
        ask();
    }

    void showGoldBack(const std::vector<HeroGoldBack>& days) {
        std::vector<ClaimLine> lines;
        for (const auto& day : days)
            lines.push_back({day.times,
                             substitute("Ngày {0}: hoàn {1} vàng", {day.times, Ink::gold(std::to_string(day.gold))}),
                             {},
                             day.state});
        // Stays on the page, so a claim further down the list doesn't throw the player back to the
        // start.
        _goldBack->show(lines, Refill::samePage);
    }
    void deal(const Request& request, int petId, const Call& done = {}) {  // the answer may be a result alone
        const auto settled = [this, done] {
            if (done) done();
            refresh();
        };
        send(request, shown, {.done = settled, .carries = HeroAsked{petId}, .until = _spending.off()});
    }
    void reroll() {
        // A free roll is offered as long as one is left; otherwise the extra offer's own question
        // names the price in gold.
        const std::string question = _freeRefreshes ? "Sử dụng lượt làm mới lần đầu miễn phí?"
                                                    : substitute(offer().question, {ConstObject.refreshGold});
        // The grade is copied now, so changing tabs before the yes can't roll the other offer.
        confirmThen<AlertNew>({shown, _freeRefreshes}, question, [this, grade = offer().grade] {
            send(CG_EXTRA_HERO_REFRESHMessage{.grade = grade}, shown, {.until = _spending.off()});
        });
    }

    HeroDataManager _heroes;
    ButtonLock _spending;  // from a press until the state that it made old is there again
    int _curHeroId = 0;
    Quoted<int> _freeRefreshes;
    TabGroup<> _tabs;
    Ref<HeroInfo> _hero;
    Ref<PagedCells<ClaimRow>> _goldBack;
    Ref<PageButton> _pager;
    Ref<Button> _reroll;
    Ref<GameTextField> _tip;
};
const PanelEntry<FreeCallHeroPanel> entry{"freeCallHeroPanel"};
const ReplyTo<&FreeCallHeroPanel::updata> onInfo;
const ReplyTo<&FreeCallHeroPanel::reGetInfo> onRolled;

}  // namespace
