#pragma once
#include "ui/kit/view.h"

// The faces to choose from. Any press beside it closes it.
class FacePanel final : public View {
public:
    FacePanel();

protected:
    void placed(Stage*) override;

private:
    void press(const Event&);
    Life _watching;
};
