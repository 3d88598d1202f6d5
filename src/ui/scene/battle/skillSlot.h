#pragma once
#include <optional>

#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"
#include "vo/skillVo.h"

// The button of a battle skill: its picture in a frame, and the veil that clears while it cools down.
class SkillSlot : public View {
public:
    static constexpr std::string_view PLAIN_FRAME = "battle_skill_frame_default";
    explicit SkillSlot(std::string_view frame = PLAIN_FRAME);  // until the pointer has been over it

    virtual void update(const SkillVo&);
    virtual void clear();
    const std::optional<SkillVo>& data() const { return _data; }
    virtual void renew(const SkillVo& same) { _data = same; }  // as strong as its hero is now

    void cdRun();  // it was used
    bool isInCD() const { return _isInCD; }

protected:
    virtual void press() = 0;
    virtual bool isReady() const { return _data && !_isInCD && !_lack->parent(); }  // it answers to the pointer
    void lacks(bool);                                                               // what it costs: it is veiled

    static constexpr Point PICTURE{15, 10};

private:
    const Ref<SWFLoader> _image = make<SWFLoader>();
    Ref<Image> _frame;
    const Ref<Shape> _cdShape, _lack;
    std::optional<SkillVo> _data;
    bool _isInCD = false;
    Life _cooling;
};
