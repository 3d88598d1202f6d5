#pragma once
#include <vector>

#include "base/life.h"

class IRenderAble {
public:
    virtual void upDate() = 0;  // one tick
    Life rendered;              // while it is on the render list; ending it takes it off

protected:
    ~IRenderAble() = default;
};

// The clock of the soldier battle: one tick in each frame, or two.
class RenderManager {
public:
    bool speedUp = false;  // counts from the next startRender()

    void addToRenderList(IRenderAble&);  // it gets its first tick with the next one
    void removeAll();
    void startRender();
    void stopRender() { _rendering.end(); }

private:
    void tick();
    std::vector<std::pair<LifeToken, IRenderAble*>> _items;
    Life _rendering;
};

// Calls once, after so many ticks.
class DelayCall final : public IRenderAble {
public:
    void setItem(int ticks, Call call) {
        _ticks = ticks;
        _call = std::move(call);
    }
    void upDate() override;

private:
    int _ticks = 0;
    Call _call;
};
