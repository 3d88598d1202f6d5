/*
 * Shows how a draw ended and offers another try or a direct purchase of the prize. Crowdfund::draw
 * notes the tab and the number of tries before it sends, and showResult joins that note with the
 * reply to open the window. show sorts the result into one of four outcomes, on which pictures,
 * text and buttons depend. A win shows the prize, while the other three outcomes show the offer to
 * buy it.
 */
#include "data/crowdfunding.h"
#include "globals/localCacheData.h"
#include "manager/link/shops.h"
#include "net/message/crowdfunding.h"
#include "ui/common/rewards.h"
#include "ui/kit/ask.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/crowdfund/crowdfund.h"
#include "util/bagItem.h"

namespace {

using Draw = CG_Crowdfunding_TryMessage;

// One note for each entry and mode. A second draw of the same kind overwrites the first, so the
// latest request counts.
struct AskedDraws : Counted {  // what the reply leaves out
    struct Asked {
        int panelType = 0, totalNum = 0;
    };
    std::map<std::pair<int, int>, Asked> byEntryAndMode;
};

// Whoever had no luck may buy the prize.
class CrowfundShowBuyItem final : public View {
public:
    CrowfundShowBuyItem() {
        _prize = put(make<PrizeItem>(), {});
        _offer = text({.at = {95, 6}, .width = 220});
        // Question and message are put together at the press, from the prize and price that updata
        // set last.
        button({.at = {95, 62}, .label = "Mua ngay"}, [this] {
            askOnce({lifeAround(*this), _price}, LocalCacheData.costCrowdfund,
                    substitute("Dùng {0} Vàng để mua phần thưởng này?", {*_price}),
                    CG_Crowdfunding_BuyMessage{.id = _cid});
        });
    }
    // Tab 0 pays price1, the other tab price2. failed adds the line about bad luck, which the
    // panel's own text leaves out for a single lost draw.
    void updata(int tab, const CrowdfundTemplateData& row, bool failed) {
        _cid = row.crowedId;
        _price = tab == 0 ? row.price1 : row.price2;
        _prize->update(row);
        _offer->myHtmlText(std::string(failed ? "Lần này chưa trúng.<br>" : "") +
                           labelValueHtml("Giá mua thẳng (vàng): ", *_price));
    }

private:
    int _cid = 0;
    Quoted<int> _price;
    Ref<PrizeItem> _prize;
    Ref<GameTextField> _offer;
};

class CrowfundShowPanel final : public BasePanel, public Shows<int, int, int, int, int, int> {
public:
    CrowfundShowPanel()
        : BasePanel(
              {.panelId = 366, .isMask = true, .isPopType = true, .size = {420, 330}, .frame = FrameStyle::tidings}) {}

    void show(int panelType, int successNum, int id, int tryNum, int isAll, int totalNum) override {
        _tab = panelType;
        _cid = id;
        const bool single = isAll == Draw::ONE;
        // A single draw is WON or LOST, a draw of all tries SOME_WON or ALL_LOST: 10 tries with 3
        // wins give SOME_WON, with none ALL_LOST.
        const auto outcome = single ? (successNum > 0 ? WON : LOST) : (successNum > 0 ? SOME_WON : ALL_LOST);
        const auto* const row = crowdfundingData().find(id);
        _content->show(outcome == WON ? "crowfundShow_bg1" : "crowfundShow_bg2");
        _heading->show(substitute("crowfundShow_congratulations{0}", {int(outcome)}));
        centreAcross(*_heading);
        _text->mytext(textOf(outcome, row, successNum, totalNum));
        _wins->visible = outcome == SOME_WON;
        _wins->show(successNum);
        // Prize and offer share the middle of the window, so at most one is visible; without a row
        // neither is.
        _prize->visible = row && outcome == WON;
        _buyView->visible = row && outcome != WON;
        if (row) {
            _prize->update(*row);
            _buyView->updata(panelType, *row, outcome == LOST);
        }

        _again->visible = single;
        // tryNum is what is left after this draw, so the button goes off with the last try.
        _again->enable(tryNum >= 1);
        _leave->setIcon2(single ? "crowfundShow_cancel" : "crowfundShow_sure");
        // Beside the button for another draw it stands at 235; alone it is centred, using its
        // width after the icon was set.
        _leave->x = single ? 235 : (frameWidth() - _leave->width()) / 2;
    }
    void bought(const GC_Crowdfunding_BuyMessage& done) {
        if (const auto* const row = crowdfundingData().find(done.cid)) showRewards({*row});
    }

    void clear() override {
        _again->enable(false);
        _text->mytext("");
        _content->show("");
        _heading->show("");
    }

private:
    // The values go into the names of the heading pictures, so neither the order nor the start at
    // 1 may change.
    enum Outcome { WON = 1, LOST, SOME_WON, ALL_LOST };

    static std::string textOf(Outcome outcome, const CrowdfundTemplateData* row, int wins, int draws) {
        const std::string prize = row ? EquipUtil::getBagItemVo(*row).name + "*" + std::to_string(row->itemNum) : "";
        if (outcome == WON) return "获得" + prize;
        if (outcome == SOME_WON) return substitute("共抽奖{0}次，获得{1}组{2}", {draws, wins, prize});
        // A single lost draw gets no text here, as CrowfundShowBuyItem says it.
        return outcome == ALL_LOST ? substitute("共抽奖{0}次，未获得奖励", {draws}) : "";
    }

    void initChildUI() override {
        _content = picture("", {25, 70});
        _heading = picture("", {0, 25});
        _wins = put(make<DigitSlot>("oriNum"), {345, 32});
        _text = text({.at = {30, 85}, .width = 360, .color = Ink::gold, .size = 14, .align = "center"});
        _prize = put(make<PrizeItem>(), {171, 135});
        _buyView = put(make<CrowfundShowBuyItem>(), {60, 135});
        // Closes at once; the reply to the new draw opens the window again with its own result.
        _again = button({.at = {110, 275}, .word = "crowfundShow_again"}, [this] {
            Crowdfund::draw(_tab, _cid, 1, true);
            closePanel();
        });
        _leave = button({.at = {235, 275}}, [this] { closePanel(); });
    }

    int _tab = 0, _cid = 0;
    Ref<Image> _content, _heading;
    Ref<DigitSlot> _wins;
    Ref<GameTextField> _text;
    Ref<PrizeItem> _prize;
    Ref<CrowfundShowBuyItem> _buyView;
    Ref<Button> _again, _leave;
};
const PanelEntry<CrowfundShowPanel> entry{"crowfundShowPanel", Crowdfund::ACTIVITY};
const ReplyTo<&CrowfundShowPanel::bought> onBought;

void showResult(const GC_Crowdfunding_TryMessage& drawn, const Draw& request) {
    // Copied out of the map. If no note exists for the key, [] makes one with zeros, so the window
    // would open for tab 0 with a total of 0.
    const auto asked = shell<AskedDraws>().byEntryAndMode[{request.cid, request.mode}];
    LinkManager::toCrowdfundShowPanel(asked.panelType, drawn.successNum, drawn.cid, drawn.tryNum, drawn.isAll,
                                      asked.totalNum);
}
const GoOnReply<&showResult> onDrawn;

}  // namespace

void Crowdfund::draw(int tab, int cid, int tries, bool single) {
    const Draw request{.mode = single ? Draw::ONE : Draw::ALL, .cid = cid};
    // Noted before sending, so that the reply finds it. tries is not part of the request; it
    // serves the text of the result.
    shell<AskedDraws>().byEntryAndMode[{cid, request.mode}] = {tab, tries};
    send(request);
}
