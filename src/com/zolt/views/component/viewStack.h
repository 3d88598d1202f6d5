#pragma once
#include "runtime/display.h"

// Pages of which one is shown, the first to begin with.
class ViewStack : public Container {
public:
    void add(const Ref<Container>& page) {
        page->visible = numChildren() == 0;
        addChild(page);
    }
    void selectedIndex(int index) {
        for (int i = 0; i < numChildren(); ++i) childAt(i)->visible = i == index;
    }
};
