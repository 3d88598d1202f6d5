#pragma once
#include "ui/kit/view.h"

// Every idle hero onto the map, or all towers away. An arrow folds both buttons in.
class TowerGroup final : public View {
public:
    TowerGroup();

private:
    void open(bool);
    Ref<Button> _arrow, _buildAll, _dismantleAll;
    bool _isOpen = true;
};
