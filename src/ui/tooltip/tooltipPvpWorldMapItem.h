#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "net/message/pvpMap.h"
#include "ui/component/textFieldIcon.h"
#include "ui/tooltip/tooltipAbstract.h"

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
