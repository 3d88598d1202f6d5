#pragma once
#include "com/zolt/utils/gameTimer.h"
#include "ui/kit/view.h"

struct RoleXingXiangVo;

// The lord in his present form, who shows one of his skills after the other. He stands at its origin.
class ZhuGongFightShow final : public View {
public:
    void startShowFight(Life&);

private:
    void cast();

    std::vector<std::string> _bullets;
    size_t _next = 0;
    GameTimer _timer{2000};
    Life _shot;
};

// One form of the lord, 262 x 124.
class ZhuGongXingXiang final : public View {
public:
    explicit ZhuGongXingXiang(std::function<void(ZhuGongXingXiang&)> click);
    void update(const std::shared_ptr<RoleXingXiangVo>&);
    void clear();

    std::shared_ptr<RoleXingXiangVo> data;  // null: empty

private:
    Ref<Image> _ring;
    Ref<View> _figure;
    Ref<GameTextField> _name, _buff, _state;
};

// What opens a form, and the button that opens it or puts it on.
class ZhuGongOpenXingXiang final : public View {
public:
    explicit ZhuGongOpenXingXiang(Call close);
    void show(const RoleXingXiangVo&);

private:
    int _form = 0;
    Ref<GameTextField> _condition;
    Ref<Button> _open, _choose;
};
