#pragma once
#include "ui/component/inputTxt.h"

// How much of a material the player gives, and beneath it how that compares with what he holds. He may ask for more.
class ContributeNum final : public View {
public:
    ContributeNum(int maxNum, Call changed);

    void hold(std::string material, int owenNum);  // proposes all of it
    void maxNum(int most) { _box->total = most; }
    int curPromptNum() const { return _box->num(); }
    void clear();

private:
    void refresh();
    const Call _changed;
    std::string _material;
    int _owenNum = 0;
    Ref<InputTxt> _box;
    Ref<GameTextField> _cost;
};
