#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

struct VexilVo;

// A banner as a small picture with its level. Who wants it pressed listens with onClick().
class VexilSimpleItem final : public View {
public:
    static constexpr double SIZE = 50;

    VexilSimpleItem();
    void update(const VexilVo&);
    void clear();
    int codeId() const { return _codeId; }  // 0: empty
    void starPos(Point at) { _stars->moveTo(at); }

private:
    int _codeId = 0;
    const Ref<SWFLoader> _img = make<SWFLoader>();
    Ref<GameTextField> _stars;
};
