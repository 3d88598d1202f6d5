/*
 * Fills the panels beside the board: the player's figures under a fixed instruction, the log of
 * fights and a one-line hint. The scene pushes all values in; the views ask for nothing but names,
 * which the log takes from the map. The log keeps its own lines and hands the whole list to its
 * text box after each change.
 */
#include "ui/scene/eatChicken/eatchickenViews.h"

#include "globals/userData.h"
#include "runtime/html.h"
#include "ui/kit/texts.h"
#include "ui/scene/eatChicken/eatchickenMap.h"

namespace {

constexpr double WIDTH = 200;

Ref<GameTextField> heading(View& view) {
    return view.text({.at = {0, 10}, .width = WIDTH, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
}

}  // namespace

EatMyInfoView::EatMyInfoView() {
    picture("eatChicken_sideBg", {}, {WIDTH, 270});
    _name = heading(*this);
    _figures = text({.at = {20, 42}, .width = WIDTH - 40, .size = 13, .leading = 8});
    text({.at = {14, 130}, .width = WIDTH - 28, .color = Ink::faint})
        ->mytext(
            "Đến lượt, chọn một ô sáng rồi xác nhận. Bước vào ô có đồ để nhặt, ô có địch để giao chiến. Đứng trong "
            "vùng "
            "độc màu tím sẽ mất sinh lực.");
}

void EatMyInfoView::updata(std::string_view name, int hp, int attack, int steps) {
    // The name is set as plain text, while the figures below need markup for their labels.
    _name->mytext(name);
    _figures->myHtmlText(labelValueHtml("Sinh lực: ", hp) + "<br>" + labelValueHtml("Công: ", attack) + "<br>" +
                         labelValueHtml("Số bước: ", steps));
}

void EatMyInfoView::clear() {
    _name->mytext("");
    _figures->mytext("");
}

EatBattleRecordView::EatBattleRecordView() {
    picture("eatChicken_recordBg", {}, {WIDTH, 340});
    heading(*this)->mytext("Chiến Báo");
    _box = put(make<RichTextField>(WIDTH - 24, 266), {12, 38});
    _standing = text({.at = {0, 310}, .width = WIDTH, .color = Ink::label, .align = "center"});
}

void EatBattleRecordView::updataRecord(const GC_ROUND_BATTLE_RECORDMessage& fight, const EatchickenMap& names) {
    constexpr size_t KEPT = 50;
    const auto named = [&](int id) {
        const bool isHe = id == fight.attacker && fight.attackerUid == UserData.uId;
        // The line is markup, so a name has to be escaped: a < in it would otherwise be read as
        // the start of a tag.
        return (isHe ? Ink::gold : Ink::link)(escapeHtml(names.nameOf(id)));
    };
    // Two blows make a round and a begun one counts whole: 5 blows give (5 + 1) / 2 = 3.
    auto line = named(fight.attacker) + " đánh " + named(fight.defender) +
                substitute(" {0} hiệp, gây {1} và chịu {2} sát thương.",
                           {(fight.blows.size() + 1) / 2, fight.dealt, fight.taken});
    // A loser of 0 means that both still stand, and the line ends with the damage.
    if (fight.loser) line += " " + named(fight.loser) + Ink::lacking(" gục ngã!");
    // The oldest line goes before the new one comes, so the list never passes 50 and the test for
    // equality is enough.
    if (_lines.size() == KEPT) _lines.erase(_lines.begin());
    _lines.push_back(line);
    _box->update(_lines);
}

void EatBattleRecordView::updataNum(std::string_view standing) { _standing->mytext(standing); }

void EatBattleRecordView::clear() {
    _lines.clear();
    _box->update(_lines);
    updataNum("");
}

EatTishiView::EatTishiView() {
    inset({0, 0, 260, 30});
    _hint = text({.at = {0, 5}, .width = 260, .size = 14, .align = "center"});
}
