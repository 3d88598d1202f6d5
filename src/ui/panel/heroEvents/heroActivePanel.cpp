/*
 * Lets the player light up a line of heroes, for free or for gold, in two panels. A button in the
 * first asks the server for the lines under that offer, and the reply goes to the second panel,
 * which groups the entries into lines and shows one line a page. Its button sends the offer and
 * the line on show, then closes the panel.
 */
#include "net/message/heroEvents.h"
#include "ui/component/pageButton.h"
#include "ui/kit/ask.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/window.h"
#include "ui/panel/common/heroItem.h"
#include "util/heroBuilders.h"

namespace {

// The cost line in update spells out 200 by itself, so a change of PRICE has to be made there too.
constexpr int FREE = 1, PAID = 2, PRICE = 200;  // the offers
// Stands outside the panel it describes because the first panel needs the same panelId before it
// sends its request.
constexpr PanelFlags SELECTION{
    .panelId = 438, .isMask = true, .isPopType = true, .size = {500, 330}, .title = "HeroActive_selectTitle"};

// Two offers to light up the star of a line of heroes.
class HeroActivePanel final : public BasePanel {
public:
    HeroActivePanel() : BasePanel({.panelId = 437, .size = {560, 380}, .title = "HeroActive_title"}) {}

private:
    void initChildUI() override {
        addOffer(FREE, 30, {"Hero8", "pvpHero8"}, "Kích hoạt miễn phí");
        addOffer(PAID, 290, {"Hero2", "pvpHero2"}, substitute("Kích hoạt với {0} Vàng", {PRICE}));
    }
    void addOffer(int offer, double left, Symbol figure, std::string_view terms) {
        inset({left, 50, 240, 300});
        for (const auto& shown :
             {clip({"HeroActiveEffect", "HeroActiveEffect"}, {left + 120, 160}), clip(figure, {left + 120, 220})})
            shown->mouseEnabled = shown->mouseChildren = false;
        text({.at = {left, 268}, .width = 240, .color = Ink::gold, .size = 14, .align = "center"})->mytext(terms);
        button(
            {.at = {left + 71, 302}, .background = ButtonUtil::BigYellow, .id = uint32_t(offer), .label = "Chọn Tướng"},
            [offer] {
                awaitWindow(SELECTION.panelId);
                send(CG_Act_LightUpHeroList_OpenMessage{offer});
            });
    }
};
const PanelEntry<HeroActivePanel> entry{"heroActivePanel"};

// One line of heroes a page, with the forms that count.
class HeroActiveSelectPanel final : public BasePanel {
public:
    HeroActiveSelectPanel() : BasePanel(SELECTION) {}

    // The offer is read from the request this reply belongs to. Entries are grouped by
    // heroCodeInit in order of first appearance: codes 5, 7, 5 give the lines {5, 5} and {7}. A
    // line is created only to take an entry at once, so front() always finds one.
    void update(const GC_Act_LightUpHeroList_OpenMessage& list, const CG_Act_LightUpHeroList_OpenMessage& asked) {
        _type = asked.value;
        _cost->mytext(_type == FREE ? "本次激活免费" : "本次激活消耗200金币");
        _lines.clear();
        for (const auto& entry : list.entries) {
            const auto line =
                std::ranges::find(_lines, entry.heroCodeInit, [](const auto& one) { return one.front().heroCodeInit; });
            (line == _lines.end() ? _lines.emplace_back() : *line).push_back(entry);
        }
        _activate->enable(!_lines.empty());
        showPage(_pager->refill(int(_lines.size())));
    }
    void clear() override {
        for (const auto& head : _heads) head->clear();
    }

private:
    void initChildUI() override {
        inset({22, 46, 456, 166});
        for (auto& head : _heads) head = put(make<HeroItem>(), {0, 58});
        _stars = text({.at = {0, 180}, .width = 500, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _pager = put(make<PageButton>([this](int page) { showPage(page); }), {0, 218});
        centreAcross(*_pager);
        _cost = text({.at = {0, 250}, .width = 500, .align = "center"});
        _activate = button({.at = {201, 276}, .background = ButtonUtil::BigYellow, .label = "Kích Hoạt"}, [this] {
            // Shared by both offers: the free one runs it at once, the paid one only after the
            // question.
            const Call activate = [this] {
                send(CG_Act_LightUpHeroList_AwardMessage{_type, _target});
                closePanel();
            };
            if (_type == FREE)
                activate();
            else
                confirmThen<AlertNew>(shown, substitute("确认消耗 {0} 金币激活此武将的将星吗？", {PRICE}), activate);
        });
    }
    // Pages count from 1, so page 1 is _lines[0]. Without lines _target keeps its old value, which
    // does no harm because update has turned the button off.
    void showPage(int page) {
        clear();
        size_t count = 0;
        int64_t stars = 0;
        if (!_lines.empty()) {
            const auto& line = _lines.at(size_t(page - 1));
            _target = line.front().heroCodeInit;
            // Only entries with status 1 get a head and add their stars. count moves on just for
            // these, so the heads fill from the left without gaps.
            for (size_t i = 0; i < std::min(line.size(), _heads.size()); ++i)
                if (line[i].status == 1) {
                    _heads[count++]->update(HeroUtil::getHeroVo(line[i].heroCode));
                    stars += line[i].heroStarNum;
                }
        }
        // With nothing to show, all four cleared heads stay visible as empty places.
        if (!count) count = _heads.size();
        for (size_t i = 0; i < _heads.size(); ++i) {
            _heads[i]->visible = i < count;
            // Spreads the visible heads 110 apart around a fixed middle: two stand at 144 and 254,
            // four at 34, 144, 254 and 364.
            _heads[i]->x = 254 + (double(i) - double(count) / 2) * 110;
        }
        _stars->mytext(substitute("Tướng Tinh ★ {0}", {stars}));
    }

    int _type = FREE, _target = 0;
    std::vector<std::vector<LightUpEntry>> _lines;
    std::array<Ref<HeroItem>, 4> _heads;
    Ref<GameTextField> _stars, _cost;
    Ref<PageButton> _pager;
    Ref<Button> _activate;
};
const PanelEntry<HeroActiveSelectPanel> selectEntry{"heroActiveSelectPanel"};
const OpenOnReply<&HeroActiveSelectPanel::update> onLines;

// A free function, since the panel that sent the request has already closed itself.
void activated(const GC_Act_LightUpHeroList_AwardMessage&) { AutoTip::addItem("Kích hoạt Tướng Tinh thành công!"); }
const OnReply<&activated> onActivated;

}  // namespace
