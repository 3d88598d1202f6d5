/*
 * Shows the lord's opened skills against other players one to a page, with the skill that the
 * books lead to and the books it costs. The pager's number is the index into
 * RoleData.openedPvpSkillList, and showPage derives everything on view from that entry. Clicks
 * change nothing locally: raise and use send requests built from the ids the two PvpSkillShow
 * views hold, and the replies come back through changed to update, which fits the pager to the
 * list and draws the page again.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/pvpSkill.h"
#include "data/roleSkill.h"
#include "globals/lordState.h"
#include "globals/roleData.h"
#include "net/message/bag.h"
#include "net/message/lordGrowth.h"
#include "ui/common/errorTip.h"
#include "ui/common/session.h"
#include "ui/component/pageButton.h"
#include "ui/kit/window.h"
#include "ui/panel/common/skillItem.h"
#include "ui/panel/zhuGong/lordSidePanel.h"
#include "util/colorUtil.h"
#include "util/tipHtml.h"

namespace {

// Besides drawing, it remembers its id, which the panel reads back when it sends a request. An id
// without an entry, such as 0, gives an empty name.
class PvpSkillShow final : public View {
public:
    PvpSkillShow() {
        _name = text({.at = {-100, 0}, .width = 264, .color = Ink::gold, .bold = true, .align = "center"});
        _icon = put(make<SkillItem>(), {0, 22});
    }

    void show(int id, bool isLearned = true) {
        pvpSkillId = id;
        const auto* skill = skillPvpData().find(id);
        _name->mytext(skill ? skill->name : "");
        _icon->update(id, SkillItem::pvp);
        ColorUtil::greyUnless(isLearned, *this);
    }

    int pvpSkillId = 0;

private:
    Ref<GameTextField> _name;
    Ref<SkillItem> _icon;
};

// One book of the price with held and wanted numbers. Its answer is what decides whether the make
// button is on.
class BookCell final : public View {
public:
    BookCell() {
        // The handlers hold a plain pointer, so the picture has to remain a child of this cell for
        // as long as they can run.
        const auto ground = picture("hero_whiteEquip_default", {}, {60, 60});
        _image = put(make<SWFLoader>(), {6, 3});
        _image->scale(0.6);
        _count = text({.at = {-10, 62}, .width = 80, .align = "center"});
        mouseChildren = false;
        on(mouse::ROLL_OVER, [ground = ground.get()] { ground->show("hero_whiteEquip_over"); });
        on(mouse::ROLL_OUT, [ground = ground.get()] { ground->show("hero_whiteEquip_default"); });
    }

    // No cost, or a book without an entry, empties the cell and counts as enough, so unused cells
    // do not block the button. Holding 3 of 5 shows 3/5 in the lacking ink and returns false.
    bool show(const RolePvpSkillTemplateData::Material* cost) {  // false: too few
        const auto* book = cost ? rolePvpSkillBookData().find(cost->itemId) : nullptr;
        const int held = book ? LordWindows.getCertainBookNums(book->codeId) : 0;
        const bool enough = !book || held >= cost->itemNum;
        _image->load(book ? ResourcePath.getPropUrl(book->imgKey) : "");
        _count->myHtmlText(book ? (enough ? Ink::gain : Ink::lacking)(substitute("{0}/{1}", {held, cost->itemNum}))
                                : "");
        tooltip(*this, book ? tip::described(book->name, book->des) : "", 170);
        return enough;
    }

private:
    Ref<SWFLoader> _image;
    Ref<GameTextField> _count;
};

// The lord's skills against other players, one to a page: learned and raised with books, and put in use by a click.
class ZhuGongPvpSkillPanel final : public LordSidePanel {
public:
    ZhuGongPvpSkillPanel() : LordSidePanel({.panelId = 178, .picture = "pvpSkill_panel_bg"}) {}

    // Draws at once from what is already held, then asks for the book list; its reply draws again
    // with fresh numbers.
    void ask() override {
        update();
        send(CG_SkillbookListMessage{});
    }
    void askAnew() override {
        ask();
        send(CG_LordPvpSkillLoadMessage{});
    }
    void clear() override { _pager->clear(); }

    template <class Reply>
    void changed(const Reply&) {
        update();
    }

private:
    void initChildUI() override {
        centreAcross(*picture("pvpSkill_panel_title", {0, -10}));
        _current = put(make<PvpSkillShow>(), {118, 40});
        _current->handCursor = true;
        _current->onClick([this] { use(); });
        _state = text({.at = {10, 128}, .width = 280, .size = 11, .align = "center"});
        centreAcross(*picture("pvpSkill_panel_downArrows", {0, 150}, {30, 30}));
        _next = put(make<PvpSkillShow>(), {118, 184});
        centreAcross(*picture("pvpSkill_panel_line", {0, 288}, {260, 4}));
        for (const double x : {40, 120, 200}) _books.push_back(put(make<BookCell>(), {x, 304}));
        centreAcross(*(_make = button({.at = {0, 398}, .word = "word_skillMake"}, [this] { raise(); })));
        _pager = put(make<PageButton>([this](int) { showPage(); }), {102, 436});
    }

    // Keeps the page within the list: page 5 of a list now 3 long becomes 3. For an empty list the
    // upper bound is still 1, because std::clamp needs a lower bound no greater than the upper.
    void update() {
        const int pages = static_cast<int>(RoleData.openedPvpSkillList.size());
        _pager->set(std::clamp(_pager->curNum(), 1, std::max(1, pages)), pages);
        showPage();
    }

    // The cast turns a page number of 0 into a huge index, so the one comparison covers both ends.
    // With no such entry the views stay as they were.
    void showPage() {
        const auto place = static_cast<size_t>(_pager->curNum() - 1);
        if (place >= RoleData.openedPvpSkillList.size()) return;
        const RolePvpSkillVo& skill = RoleData.openedPvpSkillList[place];
        _current->show(skill.codeId, skill.status != 0);
        // Being in use is tested first, then learned, then not learned.
        _state->myHtmlText(skill.codeId == RoleData.curUsedPvpSkillId ? Ink::gain(getString("zhu_gong_using"))
                           : skill.status ? Ink::faint("Nhấn vào kỹ năng để sử dụng")
                                          : Ink::off("Chưa học"));
        // A learned skill leads to its next one, an unlearned skill to itself, so the same button
        // learns and raises. At the last step there is no target and _next gets id 0.
        const auto* target = rolePvpSkillData().find(skill.status ? skill.nextSkillId : skill.codeId);
        _next->show(target ? target->codeId : 0);
        // The operator &= does not cut short, so each cell is redrawn even after one lacks books.
        // Without a target all cells are empty and the button stays on, which lets raise tell that
        // the highest level is reached.
        bool enough = true;
        for (size_t i = 0; i < _books.size(); ++i)
            enough &= _books[i]->show(target && i < target->materialList.size() ? &target->materialList[i] : nullptr);
        _make->enable(enough);
    }

    // An id of 0 on the left means that nothing is shown yet; on the right it means there is
    // nothing higher. For a skill still to be learned both ids are the same. The list is asked for
    // after the upgrade, and its reply redraws the page.
    void raise() {
        if (!_current->pvpSkillId) return;
        if (!_next->pvpSkillId) return ErrorTip::getInstance().alert(getString("hightest_level"));
        Session::sendThenAsk(CG_LordPvpSkillUpgradeMessage{_current->pvpSkillId, _next->pvpSkillId},
                             CG_LordPvpSkillLoadMessage{}, _make->off());
    }
    // Sends the skill to be replaced along with the new one, and sends nothing for the one already
    // in use.
    void use() const {
        if (_current->pvpSkillId && _current->pvpSkillId != RoleData.curUsedPvpSkillId)
            send(CG_LordPvpSkillSwitchMessage{RoleData.curUsedPvpSkillId, _current->pvpSkillId});
    }

    Ref<PvpSkillShow> _current, _next;
    Ref<GameTextField> _state;
    // Cell i shows entry i of the target's materialList.
    std::vector<Ref<BookCell>> _books;
    Ref<Button> _make;
    Ref<PageButton> _pager;
};
// Skills, a switch of skill and the book list all end in the same full redraw.
const PanelEntry<ZhuGongPvpSkillPanel> entry{"zhuGongPvpSkill"};
const ReplyTo<&ZhuGongPvpSkillPanel::changed<GC_LordPvpSkillLoadMessage>> onSkills;
const ReplyTo<&ZhuGongPvpSkillPanel::changed<GC_LordPvpSkillSwitchMessage>> onSwitch;
const ReplyTo<&ZhuGongPvpSkillPanel::changed<GC_SkillbookListMessage>> onBooks;

}  // namespace
