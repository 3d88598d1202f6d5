/*
 * Adds refining and collecting to Furnace, with buttons enabled by the latest server state.
 */
#pragma once
#include "ui/panel/extract/alchemy/furnace.h"

// The player's own furnace.
class AlchemyContainer final : public Furnace {
public:
    AlchemyContainer();
    void update(const GC_Act_Alchemy_OpenPanelMessage&);
    void clear();

private:
    int _formula = 0;
    Ref<Button> _refine, _collect;
};
