/*
 * Runs the gift event's main panel: buying gifts, finding a receiver, the rankings and the prizes
 * for love points. A state message reaches updata(), which refreshes the shop cells, the record of
 * gifts, the rankings and the prize tier together. Looking up a player fills _receiver, which the
 * give button needs. Claiming a prize sends the tier kept in the button's id, and claimed() then
 * asks for the state again, so that the next tier can take its place.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/loveEvent.h"
#include "data/shop.h"
#include "manager/link/events.h"
#include "manager/link/linkWorld.h"
#include "net/message/sendGifts.h"
#include "net/message/side.h"
#include "runtime/html.h"
#include "ui/common/errorTip.h"
#include "ui/common/rewards.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/countField.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textRow.h"
#include "ui/panel/common/festivalParts.h"
#include "util/bagItem.h"

namespace {

constexpr std::string_view GOAL = "累计爱心值{0}点可领取";
// Also the number of columns, so cells 0 to 2 fill the upper row and an id from 3 on marks a love
// pack.
constexpr int ROW = 3;  // ordinary gifts; beneath them stand the love packs

class SendGiftsItem final : public View {
public:
    explicit SendGiftsItem(int id) : _isLovePack(id >= ROW) {
        picture(_isLovePack ? "sendGifts_loveBg" : "sendGifts_itemBg", {}, {150, 180});
        put(_picture, {36, 8});
        picture("face_QMoney", {48, 96});
        _cost = text({.at = {76, 99}, .color = Ink::gold, .bold = true});
        put(_count, {28, 120})->visible = !_isLovePack;
        _buy = button({.at = {42, 148}, .label = "Mua"}, [this] {
            // An empty cell has _shopId 0, which makes its button do nothing even though clear()
            // does not disable it.
            if (_shopId) buyShopRow(_shopId, _count->value(), CG_Act_BuySend_OpenPanelMessage{}, _buy->off());
        });
    }
    void update(const SendGiftsOffer& offer) {
        const auto* const row = shopData().find(offer.shopId);
        // An offer whose shop row is unknown is shown as an empty cell.
        if (!row) return clear();
        _count->countsOf(_shopId = offer.shopId);
        _picture->load(ResourcePath.getPropUrl(row->imgKey));
        _cost->mytext(std::to_string(row->cost));
        const std::string gold = Ink::label.code();
        tooltip(*_picture, substitute(getString("mall_propTip"), {gold, row->name, gold, row->des}), 170);
        // A love pack can be bought once, so a buyNum of 1 turns its button off. Ordinary gifts
        // have no such limit here.
        _buy->enable(!_isLovePack || offer.buyNum != 1);
    }
    void clear() {
        _count->countsOf(_shopId = 0);
        _cost->mytext("");
        _picture->clear();
        tooltip(*_picture, "");
    }

private:
    const bool _isLovePack;
    int _shopId = 0;
    const Ref<SWFLoader> _picture = make<SWFLoader>();
    const Ref<CountField> _count = make<CountField>(CountField::Look{.most = 99});
    Ref<GameTextField> _cost;
    Ref<Button> _buy;
};

class SendGiftsPanel final : public BasePanel {
public:
    SendGiftsPanel()
        : BasePanel({.panelId = 494,
                     .isMask = true,
                     .size = {850, 540},
                     .frame = FrameStyle::gift,
                     .title = "sendGifts_title"}) {}

    void open(bool) override {
        BasePanel::open();
        UIManager::hideMask();
        // Relative to the place that BasePanel::open() gives the panel, so it has to come after
        // that call.
        y += 10;
    }
    void updata(const GC_Act_BuySend_OpenPanelMessage& state) {
        _time->mytext("活动时间：" + periodText(state.start, state.end, "-", DateForm::withoutYear));
        _love->mytext(std::to_string(state.love));
        _gifts->show(state.offers);
        // Built anew from the records of each state, so that repeated messages do not pile up. The
        // text is shown as HTML later, hence the escaping of the other player's name.
        _infoStr.clear();
        for (const auto& record : state.records) {
            const auto item = EquipUtil::getBagItemVo(record.item);
            _infoStr += substitute(getString("sendGifts_info"),
                                   {escapeHtml(record.nameOther), item.name + "*" + std::to_string(item.num)});
        }
        // Choosing the selected tab again goes through its chosen callback, which asks for that
        // ranking anew.
        _tabs.choose(_tabs.selected());
        showTier(state.tiers, state.love);
    }
    void updataInfo(const GC_Act_BuySend_BindMessage& found) {
        _receiver = found;
        _receiverLabel->mytext("角色名:" + found.name + "  等级:" + std::to_string(found.level));
        _give->enable(true);
    }
    void updateRank(const SideGiftRanks& ranks) {
        std::vector<TextLine> lines;
        // The place is the number of lines so far plus one, so the rows must arrive in ranking
        // order.
        for (const auto& row : ranks.rows) lines.push_back({{lines.size() + 1, row.name, row.score}});
        _ranks->show(lines);
    }
    void claimed(const GC_Act_BuySend_AwardMessage&, const CG_Act_BuySend_AwardMessage& asked) {
        if (const auto* const tier = buyAndSendData().find(asked.aid))  // the cell may show the next one's gift
            showRewards({{tier->item.itemType, tier->item.itemId, 1}});
        // Brings a fresh state, from which showTier() works out the next tier to claim.
        send(CG_Act_BuySend_OpenPanelMessage{});
    }
    void clear() override {
        _gifts->show(std::vector<SendGiftsOffer>());
        _time->mytext("");
    }

private:
    void initChildUI() override {
        _time = text({.at = {30, 48}, .color = Ink::gain, .bold = true});
        ruleButton({.at = {470, 42}}, "sendGiftsRule");
        // The maker counts the cells as it creates them, and SendGiftsItem tells gifts from love
        // packs by that number. Creation must therefore follow the order of the cells, and the
        // offers must list the gifts before the packs.
        _gifts = put(make<PagedCells<SendGiftsItem>>(
                         CellGrid{.columns = ROW, .rows = 2, .step = {158, 208}, .empty = EmptyCell::cleared},
                         [id = 0]() mutable { return make<SendGiftsItem>(id++); }),
                     {30, 78});
        text({.at = {30, 263}, .color = Ink::gold})->mytext("*爱心大礼包每个只可购买一次");
        text({.at = {30, 482}, .color = Ink::faint})->mytext("*本次活动购买的或者赠送的道具会发送到背包，请注意查收");
        buildRanks();
        buildLookUp();
        buildTier();
    }
    void buildRanks() {
        // Tab 0 asks for GIFTS_BY_MONEY with 1, tab 1 for the kind numbered next with 2. The two
        // kinds must stay adjacent, in the order of the tabs.
        _tabs.chosen = [](int tab) { askSide({SideKind::GIFTS_BY_MONEY + tab, tab + 1}); };
        for (const int i : {0, 1})
            _tabs.add(tab({.at = {516.0 + i * 96, 46},
                           .background = "sendGifts_tab",
                           .selected = "sendGifts_tab_selected",
                           .label = i ? "Tình Yêu" : "Tài Phú"}));
        _tabs.select(0);
        button({.at = {736, 47}, .label = "Hôm Qua"}, [] { LinkManager::toSendYseterDayPanel(); });
        inset({510, 78, 312, 150});
        _ranks = put(make<PagedCells<TextRow>>(CellGrid{.rows = 5, .step = {0, 23}, .empty = EmptyCell::cleared},
                                               TextRow::maker({.columns = {{40}, {170}, {90}}})),
                     {516, 85});
        text({.at = {510, 204}, .width = 312, .color = Ink::faint, .align = "center"})
            ->mytext("榜单每天22:00点进行结算，请注意冲榜时间");
    }
    void buildLookUp() {
        inset({510, 236, 312, 112});
        const auto id =
            put(make<InputTxt>(InputLook{
                    .maxChars = 30, .allowed = "0-9 \\-", .width = 190, .align = "left", .prompt = "ID người nhận"}),
                {524, 247});
        button({.at = {736, 246}, .label = "Tìm"}, [id = id.get()] {
            // Trimmed first, because the field allows spaces and an entry of nothing else has to
            // count as empty.
            const std::string typed = StringUtil::trim(id->text());
            if (typed.empty()) return ErrorTip::getInstance().alert("请先输入主公ID");
            send(CG_Act_BuySend_BindMessage{typed});
            id->text("");
        });
        _receiverLabel = text({.at = {524, 280}, .width = 286});
        _give = button({.at = {550, 306}, .background = ButtonUtil::BigYellow, .label = "Tặng Quà"}, [this] {
            // A receiver has a name only after updataInfo() has stored one, which is also what
            // enables this button.
            if (!_receiver.name.empty())
                LinkManager::toSendShowPanel(_receiver.name, _receiver.level, _receiver.playerId);
        });
        _give->enable(false);
        // _infoStr is read at the press, so the receive panel, number 528, gets the records of the
        // latest state.
        button({.at = {684, 306}, .background = ButtonUtil::BigYellow, .label = "Quà Của Tôi"},
               [this] { Link{.panel = 528}(_infoStr); });
    }
    void buildTier() {
        inset({510, 356, 312, 150});
        _prize = put(make<PrizeItem>(), {526, 382});
        _love = Festival::labelled(*this, "Điểm tình yêu:", {630, 380}, 96);
        _love->mytext("520");
        _goal = text({.at = {630, 412}, .width = 186, .color = Ink::gold});
        _goal->mytext(GOAL);
        _receive = button({.at = {660, 450}, .background = ButtonUtil::BigYellow, .label = "Nhận"}, [this] {
            // The id is the aid of the tier to claim, set by showTier(); 0 means that none is
            // ready.
            if (_receive->id) send(CG_Act_BuySend_AwardMessage{int32_t(_receive->id)});
        });
    }

    // The cell shows the next goal, even while the button still claims an earlier tier.
    void showTier(const std::vector<SendGiftsTier>& tiers, int love) {
        // The last tier is the fallback for both goal and cell, for when no higher goal is left.
        // Without tiers both stay null, which empties the cell and the goal text.
        const auto* goal = tiers.empty() ? nullptr : buyAndSendData().find(tiers.back().aid);
        const auto* onShow = goal;
        bool hasGoal = false;
        _receive->id = 0;
        // The first ready tier goes to the button, and the first unreached one above the present
        // love becomes the goal. With 150 love and tiers at 100 (ready), 200 and 500 (not yet),
        // the button claims the first, while cell and goal show 200. Both may set onShow and the
        // later one wins, so the cell shows the goal only if the tiers come in rising order.
        for (const auto& tier : tiers) {
            const auto* const row = buyAndSendData().find(tier.aid);
            if (tier.status.isReady() && !_receive->id) {
                _receive->id = uint32_t(tier.aid);
                onShow = row;
            }
            if (tier.status == ClaimState::NOT_YET && !hasGoal && row && row->score > love) {
                hasGoal = true;
                goal = onShow = row;
            }
        }
        fillCell(*_prize, onShow ? &onShow->item : nullptr);
        _goal->mytext(goal ? substitute(GOAL, {goal->score}) : "");
        _receive->enable(_receive->id != 0);
    }

    std::string _infoStr;
    GC_Act_BuySend_BindMessage _receiver;
    TabGroup<> _tabs;
    Ref<PagedCells<SendGiftsItem>> _gifts;
    Ref<PagedCells<TextRow>> _ranks;
    Ref<GameTextField> _time, _love, _goal, _receiverLabel;
    Ref<PrizeItem> _prize;
    Ref<Button> _give, _receive;
};
const PanelEntry<SendGiftsPanel> entry{"sendGiftsPanel", 364};
const OpenOnReply<&SendGiftsPanel::updata> onState;
const ReplyTo<&SendGiftsPanel::updataInfo> onReceiver;
const ReplyTo<&SendGiftsPanel::updateRank> onRanks;
const ReplyTo<&SendGiftsPanel::claimed> onClaim;

}  // namespace
