/*
 * Lets the player pick one of three goods and one of its grades, and hands the payout schedule of
 * that pair to the owner as lines. Goods and grade are joined into one code: the second goods in
 * its third grade is 203. Choosing goods runs showGoods, which chooses a grade, which runs
 * showSchedule. The server's packs must come first through updataInvestGoods; until then _isTold
 * is false, which shuts both groups and the buy button.
 */
#include "ui/panel/banks/bankGoods.h"

#include "com/zolt/manager/resourceManager.h"
#include "data/investGoods.h"
#include "net/serviceManager.h"
#include "util/bagItem.h"

BankGoods::BankGoods(Owner owner) : _owner(std::move(owner)) {
    for (int i = 0; i < 3; ++i) {
        _goods.add(tab({.at = {14 + i * 72.0, 20},
                        .background = "banks_propBtn",
                        .selected = "banks_propBtn_selected",
                        .word = substitute("banks_{0}", {i + 1})}));
        _grades.add(put(make<RadioButton>(), {245, 12 + i * 29.0}));
    }
    _goods.gate = _grades.gate = [this](int) { return _isTold; };  // the answer chooses the first
    _goods.chosen = [this](int) { showGoods(); };
    _grades.chosen = [this](int grade) { showSchedule(codeOf(grade)); };
    _buy = button({.at = {480, 36}, .background = ButtonUtil::BigYellow, .label = "Mua"}, [this] {
        if (const auto* const row = investGoodsData().find(_code)) _owner.buy(row->shopCode);
    });
    _buy->enable(false);
}

void BankGoods::updataInvestGoods(const GC_InvestGoods_Panel_InfoMessage& bought) {
    _packs = bought.packs;
    // Must be set before the choice below, because the gates and the buy button's rule in
    // showSchedule read it.
    _isTold = true;
    _goods.choose(0);
}

void BankGoods::awaitReply() {
    _isTold = false;
    _buy->enable(false);
}

void BankGoods::getPropSuccess(int code, int index) {
    const auto pack = std::ranges::find(_packs, code, &Pack::investGoodsCode);
    if (pack == _packs.end()) return;
    const auto payout = std::ranges::find(pack->awardBean, index, &GC_InvestGoods_Panel_InfoMessage::Payout::index);
    // Changes the stored copy, so the payout still shows as taken when the player goes to another
    // grade and back.
    if (payout != pack->awardBean.end()) payout->status = BankReturn::TAKEN;
    if (code == _code) showSchedule(code);
}

void BankGoods::showGoods() {
    const auto bought =
        std::ranges::find(_packs, _goods.selected() + 1, [](const Pack& pack) { return pack.investGoodsCode / 100; });
    for (int grade = 0; const auto& choice : _grades.all())
        if (const auto* const row = investGoodsData().find(codeOf(grade++)))
            choice->setIcon(ResourceManager::getBitmapData(substitute("banks_{0}{1}", {row->costNum, row->itemNum})));
    // A bought 203 opens place 203 % 10 - 1 = 2, and with nothing bought place 0 opens. The clamp
    // keeps an unexpected last digit within the three buttons.
    _grades.choose(bought == _packs.end() ? 0 : std::clamp(bought->investGoodsCode % 10 - 1, 0, 2));
}

void BankGoods::showSchedule(int code) {
    _code = code;
    const auto* const row = investGoodsData().find(code);
    const auto isSameGoods = [code](const Pack& pack) { return pack.investGoodsCode / 100 == code / 100; };
    // A pack blocks the other grades of its goods too: owning 201 keeps the button off for 203,
    // since both give 2 when divided by 100.
    _buy->enable(_isTold && row && std::ranges::none_of(_packs, isSameGoods));
    if (!row) return _owner.showSchedule({});
    const auto pack = std::ranges::find(_packs, code, &Pack::investGoodsCode);
    const std::string name = EquipUtil::getBagItemVo(*row).name;
    std::vector<BankLine> lines;
    for (const auto& [num, dayNum] : row->propInfoList) {
        // The number of lines built so far is the index of the current day, so payouts pair with
        // propInfoList by position. Days past the end of awardBean get a default payout.
        const bool isTold = pack != _packs.end() && lines.size() < pack->awardBean.size();
        const auto payout =
            isTold ? pack->awardBean[lines.size()] : GC_InvestGoods_Panel_InfoMessage::Payout{.leftDay = dayNum};
        std::string when = dayNum == 0 ? "当天领取" : std::to_string(dayNum) + "天领取";
        if (isTold && payout.leftDay > 0) when += Ink::off(substitute(" (còn {0} ngày)", {payout.leftDay}));
        lines.push_back({when, name + " x" + std::to_string(num), payout.status,
                         [code, payout] { send(CG_InvestGoods_AwardMessage{.code = code, .index = payout.index}); }});
    }
    _owner.showSchedule(lines);
}
