#pragma once
#include "runtime/display.h"
#include "runtime/text.h"

// What a loader queue shows while it works: a dimmed screen, a label and a bar. It comes below whatever else the prompt
// layer holds.
class LoadingWindow : public Container {
public:
    void open();
    void close() { removeFromParent(); }
    void text(std::string_view);
    const std::string& text() const { return _text; }
    void progress(double done, double total);

protected:
    virtual void build();
    virtual void background() { dim(0.2); }
    virtual void showPart(double part);  // from 0 to 1
    void dim(double alpha);
    void label(const Box&, uint32_t color, bool outlined);

private:
    std::string _text;
    double _part = 0;
    bool _built = false;  // on its first opening, since the screen's size is known then
    Ref<TextField> _label;
    Ref<Shape> _bar;
};
