#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

// A skill of the lord in its frame, 64 x 64, with what it does as its tooltip; or a sign in place of one.
class ZhuGongSkillImage final : public View {
public:
    static constexpr std::string_view EMPTY = "change", LOCKED = "open", UNKNOWN = "noShill";

    explicit ZhuGongSkillImage(Call click = {});

    bool setImage(int skillId, bool isAoYi);  // false: no such skill, and it stays as it was
    void setPvpSkillImage(int skillId);
    void setSign(std::string_view sign, std::string_view tip = {});
    void grey(bool);
    void selected(bool on) { _ring->visible = on; }
    int currentSkillId() const { return _skillId; }  // 0: none

    bool hasOpened = true;  // a locked one only shows its tooltip

private:
    void showSymbol(std::string_view);

    int _skillId = 0;
    Ref<Image> _icon, _ring;
    Ref<SWFLoader> _pvpIcon;
};
