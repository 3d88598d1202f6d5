/*
 * Finds skills that have opened since the last look and presents them one by one in a popup.
 * showNewSkillOpenPanel() takes the news, loads the pictures and passes the skills to the panel's
 * queue; the button steps through it and closes the panel at the end. LordWindows.knownSkills
 * remembers what has been taken.
 */
#include "ui/panel/wuXing/newSkillOpenShowPanel.h"

#include <deque>

#include "globals/lordState.h"
#include "globals/roleData.h"
#include "manager/link/link.h"
#include "ui/kit/window.h"
#include "ui/panel/zhuGong/zhuGongSkillImage.h"
#include "util/lordForms.h"

namespace {

class NewSkillOpenShowPanel final : public BasePanel {
public:
    NewSkillOpenShowPanel()
        : BasePanel({.panelId = 104, .isMask = true, .isPopType = true, .frame = FrameStyle::tidings}) {}

    void updateData(std::vector<RoleTowerVo> skills) {
        _newSkillList.insert(_newSkillList.end(), skills.begin(), skills.end());
        showNext();
    }
    void clear() override { _newSkillList.clear(); }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        picture("fiveAttribute_skillPaper", {30, 56}, {360, 160});
        _skillImage = put(make<ZhuGongSkillImage>(), {50, 102});
        _des = text({.at = {132, 90}, .width = 240, .color = 0x52270C, .outline = false});
        centreAcross(*button({.at = {0, 236}, .word = "activity_btnSureWord", .background = ButtonUtil::SmallActBtn},
                             [this] { showNext(); }));
    }

    void showNext() {
        if (_newSkillList.empty()) return closePanel();
        // Copied, because pop_front() destroys the element and the lines below still need it.
        const RoleTowerVo skill = _newSkillList.front();
        _newSkillList.pop_front();
        _title->show(skill.isAoYi ? "fiveAttribute_openAoYiTitle" : "fiveAttribute_openSkillTitle");
        // Repeated for each skill, since the two title pictures may differ in width.
        centreAcross(*_title);
        _skillImage->setImage(skill.id, skill.isAoYi);
        _des->myHtmlText("<font color='#FFFFFF' size='16'><b>" + skill.name + ":</b></font>" +
                         substitute(getString("zhu_gong_skill_effect"), {"#52270C", 11, skill.des}));
    }

    std::deque<RoleTowerVo> _newSkillList;
    Ref<Image> _title;
    Ref<ZhuGongSkillImage> _skillImage;
    Ref<GameTextField> _des;
};
const PanelEntry<NewSkillOpenShowPanel> entry{"newSkillOpenShowPanel"};

}  // namespace

// Taking marks as known: a second call returns nothing until another skill opens. The flag is part
// of the key, so equal ids in the two lists count separately.
std::vector<RoleTowerVo> takeNewlyOpenSkills() {
    std::vector<RoleTowerVo> news;
    for (const bool isAoYi : {false, true})
        for (const auto& skill : HeroUtil::getOpenedSkillList(isAoYi))
            if (LordWindows.knownSkills.insert({isAoYi, skill.id}).second) news.push_back(skill);
    return news;
}

void showNewSkillOpenPanel() {
    constexpr Packages PICTURES{"RoleAssets"};
    // Taken before loading starts, so a call made meanwhile does not present the same skills
    // twice.
    if (auto news = takeNewlyOpenSkills(); !news.empty())
        Link{.load = PICTURES}.then([news] { openWith(&NewSkillOpenShowPanel::updateData, news); });
}
