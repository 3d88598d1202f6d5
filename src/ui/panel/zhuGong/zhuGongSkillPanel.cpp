/*
 * Lists the lord's normal or special skills and sends the one chosen for a slot. The opener first
 * leaves the slot's skill id and flag in the LordSidePanel fields, then show picks the kind, sorts
 * the skills and fills the rows. A row's button reports its id to choose, which sends the request
 * and closes the panel.
 */
#include "globals/roleData.h"
#include "net/message/lordGrowth.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/zhuGong/lordSidePanel.h"
#include "ui/panel/zhuGong/zhuGongSkillImage.h"
#include "util/constUtil.h"

namespace {

constexpr int ONE_PAGE_NUM = 4, FIRST_ELEMENT = 11;
// The marks' order ties three things together: order 0 reads roleAttr[4], compares it with the
// lord's element 11 and draws role_1.
constexpr std::array<size_t, 5> REQUIREMENT_OF{4, 3, 1, 2, 0};  // metal, wood, water, fire, earth in roleAttr

class LordSkillRow final : public View {
public:
    explicit LordSkillRow(std::function<void(int id)> choose) {
        inset({0, 0, 272, 96});
        _image = put(make<ZhuGongSkillImage>(), {8, 16});
        _name = text({.at = {78, 6}, .width = 116, .height = 22, .color = Ink::gold, .bold = true});
        text({.at = {78, 28}, .color = Ink::label, .size = 11})->myHtmlText(getString("zhu_gong_open_state"));
        _marks = put(make<View>(), {80, 48});
        // Reads _id at the click, because rows are reused for other skills as pages turn.
        _button = button({.at = {200, 6}}, [this, choose = std::move(choose)] { choose(_id); });
        _inUse = text({.at = {190, 8}, .width = 76, .color = Ink::gain, .align = "center"});
        _inUse->myHtmlText(getString("zhu_gong_using"));
    }

    // The button is seen for open and closed skills but works only for open ones. A hidden skill
    // gives away neither name nor picture.
    void update(const RoleTowerVo& skill) {
        const auto state = skill.state();
        const bool isHidden = state == RoleTowerVo::Hidden;
        _id = skill.id;
        _inUse->visible = state == RoleTowerVo::InUse;
        _button->visible = state == RoleTowerVo::Open || state == RoleTowerVo::Closed;
        _button->enable(state == RoleTowerVo::Open);
        _button->setIcon2(state == RoleTowerVo::Open ? "role_roleChange" : "role_stateWaitingOpen");
        _name->mytext(isHidden ? "????" : skill.name);
        if (isHidden)
            _image->setSign(ZhuGongSkillImage::UNKNOWN);
        else
            _image->setImage(skill.id, skill.isAoYi);
        // Relies on the order of the states: Closed and whatever is numbered after it are grey.
        _image->grey(state >= RoleTowerVo::Closed);
        showConditions(skill, isHidden);
    }

private:
    // Marks fill rows of three: the fifth has place 4, so x is 4 % 3 * 60 = 60 and y is 4 / 3 * 22
    // = 22.
    void showConditions(const RoleTowerVo& skill, bool isHidden) {
        _marks->removeChildren();
        int place = 0;
        for (int order = 0; order < std::ssize(REQUIREMENT_OF); ++order) {
            const int wanted = skill.roleAttr()[REQUIREMENT_OF[size_t(order)]];
            // Elements not required are skipped, without leaving a gap since place does not
            // advance. A hidden skill gets all five marks, with question marks for numbers.
            if (!isHidden && wanted <= 0) continue;
            // An element the lord does not have yet counts as not met.
            const auto own = RoleData.wuXing.find(FIRST_ELEMENT + order);
            const bool met = !isHidden && own != RoleData.wuXing.end() && own->second.lv >= wanted;
            const Point at{place % 3 * 60.0, place / 3 * 22.0};
            _marks->picture("role_" + std::to_string(order + 1), at, {20, 20});
            _marks->text({.at = at + Point{22, 1}, .color = met ? Ink::gain : Ink::label})
                ->mytext(isHidden ? "?" : std::to_string(wanted));
            ++place;
        }
        // Without any element required, the line names the grade that opens the skill, or says
        // none.
        if (place > 0) return;
        const auto* grade = skill.transformLevel ? roleData().find(skill.transformLevel) : nullptr;
        _marks->text({.width = 186, .size = 11})
            ->myHtmlText(grade ? getString("zhuGong_skillOpen") + coloured(grade->codeId, grade->traitName)
                               : getString("zhu_gong_none"));
    }

    int _id = 0;
    Ref<ZhuGongSkillImage> _image;
    Ref<GameTextField> _name, _inUse;
    Ref<View> _marks;
    Ref<Button> _button;
};

// The lord's normal or special skills, of which one is chosen for a slot.
class ZhuGongSkillPanel final : public LordSidePanel, public Shows<std::string> {
public:
    ZhuGongSkillPanel() : LordSidePanel({.panelId = 98, .picture = "role_skillBg"}) {}

    void show(std::string kind) override {
        _isAoYi = kind != "skill";
        _title->show(_isAoYi ? "role_titleAoYi" : "role_titleJiNeng");
        centreAcross(*_title);
        auto skills = _isAoYi ? RoleData.towerAoYiData() : RoleData.towerNormalData();
        // By state first, then by id, so the declared order of the states decides what stands on
        // top.
        std::ranges::sort(skills, {}, [](const RoleTowerVo& skill) { return std::pair(skill.state(), skill.id); });
        _rows->show(std::move(skills));
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        const CellGrid grid{.rows = ONE_PAGE_NUM, .step = {0, 100}, .pager = Point{88, 402}, .leastPages = 0};
        const auto row = [this] { return make<LordSkillRow>([this](int id) { choose(id); }); };
        _rows = put(make<PagedCells<LordSkillRow>>(grid, row), {14, 36});
        // Gives the panel a title and rows before a caller names a kind.
        show("skill");
    }

    // The request carries the slot and the new id along with it, so they are at hand when the
    // answer comes. Normal skills have one slot; for special ones the flag left by the opener
    // tells which.
    void choose(int id) {
        using Request = CG_Skill_ChooseMessage;
        const int slot = _isAoYi ? currentOperateFlag : SkillSlotAsked::NORMAL;
        send(Request{_isAoYi ? Request::SPECIAL : Request::NORMAL, currentSkillId, id}, wholeRun(),
             {.carries = SkillSlotAsked{slot, id}});
        closePanel();
    }

    bool _isAoYi = false;
    Ref<Image> _title;
    Ref<PagedCells<LordSkillRow>> _rows;
};
const PanelEntry<ZhuGongSkillPanel> entry{"skillContiner"};

}  // namespace
