#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/component/textFieldIcon.h"
#include "ui/tooltip/tooltipAbstract.h"

struct PvpMapUserBean {  // a player's figure on the PvP map
    std::string image, name;
    int lv = 0, win = 0, lose = 0;
};

// Who somebody on the PvP map is, beside the pointer.
class TooltipPvpWorldMapItem final : public TooltipAbstract {
public:
    TooltipPvpWorldMapItem();
    static void show(const PvpMapUserBean&);  // again while it is shown: it only follows the pointer
    static void close();

private:
    void fill(const PvpMapUserBean&);
    const Ref<SWFLoader> _head = make<SWFLoader>();
    const Ref<TextFieldIcon> _text = make<TextFieldIcon>(120);
};
